-- Pictures in the monument's ground.

local solid = inlay.solid

local function walker(x, size, lean)  -- a walking skeleton, with its feet at y = 44
  placed(x, 44, lean, size, size, function()
    line(4, -12, 0, -2, -14, 0, -20) line(4, 12, -2, 4, -12, 0, -20) line(4, 0, -20, 2, -42) inlay.ribs(0, 2, -32, 7)
    line(4, 2, -38, 16, -30) solid(inlay.bone)
  end)
end
function pictures.spr_inlay_ruin_tour()
  for i, x in ipairs {-62, -34, -6} do
    walker(x, 0.7, 4)
    placed(x + 4, 5, 0, 0.75, 0.75, function()
      circle(-8, -12, 7) circle(8, -13, 7) solid(inlay.bone) inlay.skull(0, 0, 6)
    end)
    if i ~= 2 then box(x + 4, 18, 14, 9) solid(inlay.blue) circle(x + 13, 22, 3) mark(inlay.dark) end
  end
  walker(36, 1, 6) line(3, 56, 14, 62, -44) solid(inlay.bone) polygon(61, -44, 78, -34, 60, -26) solid(inlay.red)
  inlay.skull(42, -10, 0)
end
function pictures.spr_inlay_ruin_mummy()  -- a mummy wraps itself in toilet paper
  inlay.burrow()
  line(5, -22, 22, -24, 40, -16, 40) line(5, -8, 22, -6, 40, 2, 40) solid(inlay.bone)
  blob(-28, 22, -28, -8, -15, -14, -2, -8, -2, 22, -15, 26) line(8, -4, -4, 20, -8)
  ellipse(-14, -24, 14, 15) solid "#f0ece0"
  for y = -34, 18, 8 do line(1.5, -32, y + 4, 4, y) end mark "#a8a090"
  inlay.looks(-10, -24, 0.7, "half", {1, 0}, "#f0ece0")
  bend(5, 20, -8, 32, 10, 48, -18) plain "#f0ece0"
  box(44, -36, 26, 4) box(66, -36, 4, 16) solid(inlay.iron)
  circle(54, -20, 14) solid "#f0ece0"
  circle(54, -20, 5) solid(inlay.timber)
end
function pictures.spr_inlay_ruin_titan()  -- a stone titan holds up the ground, and a mouse tickles him
  local stone = "#c8c4b0"
  placed(-22, 0, 0, 1, 1, function()
    for side = -1, 1, 2 do
      placed(0, 0, 0, side, 1, function()
        line(12, 7, 26, 32, 20, 28, 38) line(8, 26, 41, 38, 41) line(11, 14, 4, 38, -4, 36, -26) solid(stone)
      end)
    end
    polygon(-22, -2, 22, -2, 14, 32, -14, 32) solid(stone)
    polygon(-17, 16, 17, 16, 20, 34, 0, 38, -20, 34) solid(inlay.blue)
    ellipse(0, -12, 19, 20) solid(stone)
    placed(0, -16, 0, 1.2, 1.2, eyes.pinched) placed(0, -2, 0, 1.1, 1.1, mouths.grit)
  end)
  box(-76, -46, 152, 13) solid(inlay.iron) for x = -70, 66, 17 do box(x, -43, 8, 7) end mark "#707890"
  for side = -1, 1, 2 do ellipse(side * 36 - 22, -31, 9, 5) end solid(stone)
  placed(48, 42, 0, -0.9, 0.9, house_mouse, "happy")
  line(2, 28, 26, 8, 8) blob(22, 18, 18, 4, 2, 0, 6, 14) solid(inlay.yellow) line(1.5, 24, 22, 6, 4) mark "#b88c38"
end
