-- Pictures in the factory's ground.

local solid, looks = inlay.solid, inlay.looks
local bone, red, blue, iron, yellow = inlay.bone, inlay.red, inlay.blue, inlay.iron, inlay.yellow

function pictures.spr_inlay_industrial_proposal()
  line(9, -44, 14, -22, 20, -24, 40) line(9, -50, 14, -52, 38, -72, 40) solid(iron)
  plate(-64, -14, 32, 34, 4) solid(iron) circle(-48, -1, 5) mark(red)
  line(2, -46, -38, -46, -47) plain(bone) plate(-62, -40, 32, 24, 5) solid(iron) looks(-43, -29, 0.8, "happy")
  line(7, -40, -4, -20, 2, -4, -8) solid(iron)
  polygon(-2, -8, -8, -18, -2, -28, 9, -28, 15, -18, 9, -8) solid(yellow) circle(3.5, -18, 5) erase()
  box(32, 22, 44, 24) solid(inlay.timber) plate(30, -12, 48, 34, 9) solid(red) looks(50, 3, 0.8, "wide", {-1, 0})
  local function toast() box(-7, -4, 14, 13) ellipse(-3, -5, 6, 5) ellipse(3, -5, 6, 5) solid "#d8a868" end
  for i, x in ipairs {42, 62} do placed(x, -30 - i * 3, i * 28 - 42, 1, 1, toast) end
  line(2.5, 39, -11, 48, -11) line(2.5, 56, -11, 66, -11) mark(inlay.dark) box(76, -2, 4, 8) solid(bone)
end
function pictures.spr_inlay_industrial_magnet()  -- a worker hangs by his helmet from a magnet
  line(5, 0, -48, 0, -38) solid(iron)
  bend(17, -27, -6, -27, -24, 0, -36, 27, -24, 27, -6) solid(red) box(-37, -10, 20, 8) box(17, -10, 20, 8) mark(bone)
  line(6, -4, 24, -14, 42) line(6, 4, 24, 16, 38) line(6, -8, 12, -26, 20) line(6, 8, 12, 26, 22) solid(blue)
  plate(-10, 8, 20, 20, 6) solid(blue)
  circle(0, 2, 11) solid "#e0a888"
  looks(0, 3, 0.65, "wide", {0, 1}) blob(-16, -2, -12, -14, 0, -19, 12, -14, 16, -2) solid(iron)
  placed(-52, -8, 64, 1, 1, function()
    line(3, 0, -6, 0, 22) line(3, -5, -18, -5, -8, 5, -8, 5, -18) line(2, 0, -18, 0, -6) solid(iron)
  end)
  placed(52, -8, -50, 1, 1, function() line(3, 0, -8, 0, 22) ellipse(0, -12, 5, 8) solid(iron) end)
end
function pictures.spr_inlay_industrial_wheel()  -- a mouse in a wheel runs after cheese
  for i = 0, 11 do placed(54, 14, i * 30, 1, 1, box, -4, -26, 8, 10) end circle(54, 14, 20) solid(yellow)
  circle(54, 14, 7) mark(inlay.dark)
  for i = 0, 17 do placed(-24, 0, i * 20, 1, 1, box, -4, -48, 8, 10) end circle(-24, 0, 43) solid(iron)
  circle(-24, 0, 37) mark(inlay.soil)
  placed(-36, 32, -8, 0.95, 0.95, house_mouse, "wide")
  line(2.5, 0, -28, 0, -8) plain(bone) polygon(-14, 8, 10, 8, 10, -4, 2, -10) solid(yellow)
  circle(3, 2, 3) mark "#b88c38"
end
