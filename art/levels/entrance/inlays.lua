-- Pictures in the first level's ground.

local solid = inlay.solid

function pictures.spr_inlay_entrance_locks()  -- a door with many locks, and a mouse hole
  box(-52, -46, 82, 88) solid "#805c40" box(-44, -40, 66, 82) solid(inlay.timber)
  for x = -28, 6, 17 do box(x, -40, 2, 82) end mark "#805c40"
  ellipse(-8, 42, 19, 27) mark(inlay.dark)
  for y = -34, 0, 15 do box(-50, y, 78, 6) solid(inlay.iron) end
  for y = -34, 0, 15 do
    circle(-12, y + 2, 5) solid(inlay.bone)
    plate(-19, y + 2, 14, 11, 2) solid(inlay.yellow)
    circle(-12, y + 7, 1.5) mark(inlay.dark)
  end
  placed(30, 42, 0, 1, 1, house_mouse, "happy")
  polygon(54, 22, 76, 18, 74, 34, 56, 34) solid(inlay.yellow) circle(66, 27, 2.5) mark "#b88c38"
end
function pictures.spr_inlay_entrance_tap()  -- a skeleton under the tap of a barrel
  polygon(-76, -32, -60, -41, -42, -44, -24, -41, -8, -32, -8, 10, -24, 19, -42, 22, -60, 19, -76, 10)
  solid(inlay.timber)
  for x = -62, -28, 34 do box(x, -46, 6, 70) end mark(inlay.iron)
  box(-8, -4, 18, 7) box(4, -4, 7, 13) box(1, -14, 3, 12) box(-5, -17, 15, 5) solid(inlay.yellow)
  ellipse(7.5, 15, 3, 4) solid(inlay.red)
  line(4, 14, 38, 44, 38, 60, 20, 76, 40) line(4, 44, 38, 74, 41) inlay.ribs(20, 38, 38, 7) solid(inlay.bone)
  placed(-2, 33, -90, 1, 1, inlay.skull, 0, 0, 0)
end
local function ant(x, y, size)
  placed(x, y, 0, size, size, function()
    for i = -1, 1 do line(2, i * 3, -6, i * 6, 0) end line(2, 2, -8, 5, -17) line(2, -3, -8, -3, -17)
    ellipse(-8, -8, 6.5, 5) circle(0, -7, 3.5) circle(8, -9, 5) solid "#dc7c54"
    circle(9.5, -10, 1.7) mark(inlay.bone)
  end)
end
function pictures.spr_inlay_entrance_ants()  -- one ant carries a whole slice of pizza
  for x = -64, -14, 25 do ant(x, 42, 0.9) end circle(-39, 20, 7) solid "#78b060"
  placed(38, 4, -8, 1, 1, function()
    polygon(-30, -42, 44, -12, -30, 20) solid(inlay.yellow)
    for _, at in ipairs {{-16, -24}, {-14, 4}, {8, -14}} do circle(at[1], at[2], 6) end mark(inlay.red)
    line(10, -30, -42, -30, 20) solid(inlay.timber)
  end)
  ant(40, 42, 1.4)
end
