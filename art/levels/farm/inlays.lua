-- Pictures in the farm's ground.

local solid = inlay.solid

function pictures.spr_inlay_farm_missing()  -- the missing hen on holiday, beside her poster
  inlay.burrow()
  placed(-52, 14, -4, 1, 1, function()
    box(-19, -34, 38, 46) solid(inlay.bone) box(-14, -23, 28, 30) mark(inlay.blue)
    placed(0, 4, 0, 0.5, 0.5, function()
      ellipse(-2, -16, 17, 11) line(10, 8, -18, 10, -34) circle(10, -36, 8)
      polygon(-13, -18, -26, -30, -20, -10) mark(inlay.bone)
    end)
    box(-14, -30, 28, 4) mark(inlay.red)
  end)
  line(3, 40, 40, 34, -30) solid(inlay.timber)
  blob(-8, -10, 4, -32, 30, -44, 58, -38, 72, -20, 50, -18, 30, -16, 10, -12) solid(inlay.red)
  polygon(18, -14, 22, -42, 34, -46, 42, -17) mark(inlay.bone)
  plate(-24, 34, 74, 8, 3) solid(inlay.blue)
  placed(4, 36, -12, 1.1, 1.1, function()
    hen {sits = true, eyes = "shut"}
    plate(2, -38, 10, 7, 2) plate(14, -38, 9, 7, 2) line(2, 0, -37, 22, -37) plain(inlay.dark)
  end)
  polygon(50, 12, 68, 12, 59, 24) line(2, 59, 24, 59, 36) line(3, 53, 38, 65, 38) solid(inlay.yellow)
  line(2, 60, 12, 66, 2) plain(inlay.red)
end
function pictures.spr_inlay_farm_crop()  -- mice push cutlery up through the soil
  plate(-76, -12, 152, 56, 10) plain(inlay.soil)
  for i, x in ipairs {-26, 20, 62} do
    placed(x, -12, i == 2 and 24 or 0, 1, 1, function()
      line(4, 0, 40, 0, -14) solid(inlay.iron)
      if i == 2 then ellipse(0, -22, 7, 11) else box(-8, -20, 16, 7) for t = -8, 5, 5.5 do box(t, -33, 3, 15) end end
      solid(inlay.iron)
    end)
  end
  box(-76, -15, 152, 6) solid "#78b060"
  for _, x in ipairs {-26, 20, 62} do
    for side = -1, 1, 2 do blob(x, -12, x + side * 8, -22, x + side * 16, -24, x + side * 10, -13) end
  end
  solid "#78b060"
  for i, x in ipairs {-54, -12, 34} do
    placed(x, 43, 0, 0.85, 0.85, house_mouse, i == 2 and "shut" or "half")
    if i ~= 2 then line(3, x + 8, 32, x + 28, 24) plain(inlay.pink) end
  end
end
function pictures.spr_inlay_farm_spy()  -- a cow behind a newspaper with holes for its eyes
  inlay.burrow()
  for side = -1, 1, 2 do
    placed(0, 0, 0, side, 1, function()
      polygon(12, -24, 24, -44, 26, -22) solid(inlay.yellow) ellipse(34, -18, 13, 7) solid "#584860"
      line(10, 16, 30, 18, 40) solid "#f0ece0" line(9, 14, 42, 22, 42) solid "#584860"
    end)
  end
  plate(-24, -34, 48, 70, 16) solid "#f0ece0" ellipse(-14, -28, 14, 12) mark "#584860"
  polygon(-56, -14, 0, -8, 0, 34, -56, 28) polygon(56, -14, 0, -8, 0, 34, 56, 28) solid(inlay.bone)
  box(-1, -8, 2, 42) for y = 14, 24, 5 do box(-48, y, 38, 2) box(10, y, 38, 2) end mark "#a89c80"
  for side = -1, 1, 2 do
    circle(side * 13, 3, 9) mark(inlay.dark)
    circle(side * 13, 3, 7) mark "#ffffff"
    circle(side * 13 + 4, 3, 3) mark(inlay.dark)
  end
end
