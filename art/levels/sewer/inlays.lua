-- Pictures in the drains' ground.

local solid, looks, red, blue = inlay.solid, inlay.looks, inlay.red, inlay.blue
local skin = "#e0a888"

function pictures.spr_inlay_sewer_shoulder()  -- a plumber reaches through a pipe, and touches his own shoulder
  bend(17, 50, 22, 68, 16, 68, -20, 50, -38, -40, -38, -62, -26, -60, -10) solid "#78a080"
  box(40, 11, 9, 22) box(-71, -10, 22, 8) solid "#78a080"
  plate(-34, 10, 36, 36, 8) solid(blue) line(10, -10, 18, 20, 22, 42, 22) solid(red)
  circle(-12, -8, 17) solid(skin) blob(-30, -12, -24, -28, -2, -28, 6, -14) line(4, 0, -14, 14, -13) solid(red)
  looks(-10, -6, 0.8, "wide", {-1, 0}) ellipse(-6, 5, 3, 3) mark(inlay.dark)
  line(9, -60, -2, -58, 14, -40, 16) solid(red) circle(-35, 15, 6) line(4, -35, 13, -25, 11) solid(skin)
end
function pictures.spr_inlay_sewer_teeth()  -- a mouse brushes a crocodile's teeth
  local green = "#78a868"
  blob(-78, 0, -70, -26, -50, -38, 10, -38, 62, -47, 74, -38, 20, -20, -30, -4, -34, 10, 20, 26,
       72, 28, 74, 42, 10, 46, -50, 44, -74, 28) solid(green)
  circle(-44, -33, 13) solid(green) looks(-42, -34, 0.8, "happy") circle(66, -40, 2.5) mark(inlay.dark)
  for i = 0, 4 do
    local x = i * 16 - 8
    polygon(x - 5, -10 - i * 6, x + 7, -15 - i * 6, x + 3, 2 - i * 6)
    polygon(x - 5, 21 + i * 1.5, x + 7, 24 + i, x + 1, 10 + i * 1.5)
  end solid "#f4f0e4"
  placed(62, 28, 0, -1.1, 1.1, house_mouse, "keen") line(3.5, 46, 10, 18, -1) solid(inlay.timber)
  placed(16, -3, 28, 1, 1, function() plate(-13, -7, 20, 13, 5) solid "#f4f0e4" end)
  for i, x in ipairs {0, -6, 8, 24, -10} do circle(x, i % 3 * 7 - 16, 3 + i % 2) end solid "#c8e0f0"
end
function pictures.spr_inlay_sewer_leaks()
  box(-80, 16, 160, 24) solid "#78a080" for x = -70, 66, 68 do box(x, 12, 9, 32) end solid "#78a080"
  local plum = "#b870b0"
  for side = -1, 1, 2 do for i = 1, 4 do
    bend(7, side * 8, -4, side * (10 + i * 13), 18 - i * 9, side * (13 + i * 14), 20 + i % 2 * 8)
  end end solid(plum)
  ellipse(0, -22, 23, 24) solid(plum) looks(0, -20, 1.1, "pinched")
  line(6, 0, 26, 0, -6) bend(4, 0, -6, -10, -14, -20, -4) bend(4, 0, -6, 10, -14, 20, -4) plain "#a8dcff"
  for i, x in ipairs {-30, -24, 28, 34} do circle(x, i % 2 * 9 - 8, 2.5) end plain "#a8dcff"
end
