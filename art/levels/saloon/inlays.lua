-- Pictures in the saloon's ground.

local solid = inlay.solid

function pictures.spr_inlay_saloon_worm()  -- a worm with two guns in their holsters
  inlay.burrow()
  for side = -1, 1, 2 do
    placed(side * 58, 0, 0, side, 1, function()
      polygon(16, -26, -16, -18, -16, 22, 16, 26) solid(inlay.timber)
      for y = -14, 16, 8 do line(2, -10, y, 10, y - 1) end mark "#805c40"
    end)
  end
  bend(17, -18, 40, 6, 36, 2, 20, -4, 4, 0, -14) solid(inlay.pink)
  line(6, -12, 17, 12, 21) solid(inlay.dark) box(-3, 15, 7, 7) solid(inlay.yellow)
  for side = -1, 1, 2 do
    placed(side * 15, 20, 0, side, 1, function()
      line(6, 1, 0, 8, -7) solid(inlay.iron) polygon(-4, -1, 7, -1, 5, 16, 0, 16) solid(inlay.red)
    end)
  end
  inlay.looks(0, -15, 0.9, "half", {0, 0}, inlay.pink)
  ellipse(0, -25, 30, 5) blob(-14, -25, -13, -40, -4, -44, 0, -41, 4, -44, 13, -40, 14, -25) solid(inlay.timber)
  box(-14, -31, 28, 4) mark(inlay.red)
end
function pictures.spr_inlay_saloon_roots()
  for side = -1, 1, 2 do
    placed(0, 0, 0, side, 1, function()
      bend(13, 50, -48, 54, -26, 44, -10) bend(8, 44, -14, 48, 8, 36, 14, 28, 6)
      bend(5, 54, -26, 66, -10, 62, 12, 70, 26) bend(4, 48, 4, 56, 20, 50, 36)
      solid "#b89068"
      placed(14, 4, 14, 1, 1, function()
        line(4, 10, -8, 18, -8, 18, 8, 10, 8) solid(inlay.bone)
        box(-11, -14, 22, 30) solid(inlay.yellow) box(-6, -4, 3, 16) box(3, -4, 3, 16) mark "#b88c38"
        circle(-8, -15, 6) circle(0, -18, 7) circle(8, -15, 6) solid "#f0ece0"
      end)
      circle(31, 7, 5) solid "#b89068"
    end)
  end
  for x = -1, 1 do line(2, x * 8, -24, x * 14, -36) end plain(inlay.yellow)
end
function pictures.spr_inlay_saloon_rider()  -- a skeleton on a rocking horse
  bend(6, -60, 24, -34, 38, 2, 42, 38, 38, 62, 24) solid(inlay.red)
  for _, at in ipairs {{-26, -36}, {-14, -18}, {18, 22}, {30, 42}} do line(6, at[1], 14, at[2], 36) end
  solid(inlay.timber)
  bend(6, -32, 2, -48, 0, -54, 16) solid(inlay.red)
  blob(-34, 8, -20, -2, 12, 0, 26, -14, 36, -28, 46, -26, 64, -10, 58, -2, 44, -8, 36, 12, 10, 20, -24, 20)
  polygon(34, -24, 34, -36, 42, -26)
  solid(inlay.timber) bend(5, 30, -26, 20, -14, 16, 0) solid(inlay.red) circle(46, -17, 2.5) mark(inlay.dark)
  line(4, -8, 0, -10, -16) line(4, -8, 0, 6, 8, 0, 24, 8, 24) line(4, -9, -12, 8, -8, 24, -12)
  inlay.ribs(-14, -14, -8, 4) solid(inlay.bone)
  placed(-8, -26, 0, 0.8, 0.8, inlay.skull, 0, 0, 0)
  ellipse(-8, -34, 20, 4) blob(-17, -34, -15, -44, -8, -43, -1, -44, 2, -34) solid "#c89858"
end
