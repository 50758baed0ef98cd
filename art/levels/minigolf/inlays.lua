-- Pictures in the golf course's ground.

local solid, looks, bone, red, yellow = inlay.solid, inlay.looks, inlay.bone, inlay.red, inlay.yellow
local white = "#f0ece0"

local function ball(x, y)
  circle(x, y, 7) solid(white) for i = -1, 1 do circle(x + i * 3, y + i % 2 * 3 - 1, 0.8) end mark(inlay.iron)
end

function pictures.spr_inlay_minigolf_umbrella()
  inlay.burrow()
  box(-14, -48, 28, 16) solid(bone) box(-10, -48, 20, 16) mark(inlay.dark)
  local fur = "#dcd0c8"
  plate(-34, 8, 16, 32, 5) plate(-30, 26, 46, 14, 5) solid(inlay.blue)
  ellipse(-6, 20, 13, 15) solid(fur) ellipse(-2, 2, 13, 11) solid(fur)
  bend(7, -8, -6, -18, -4, -22, 12) bend(7, 4, -6, 14, -4, 18, 12) solid(fur) looks(2, 0, 0.7, "half", {1, 0}, fur)
  line(3, 16, 24, 16, -16) plain(inlay.dark)
  blob(-30, -8, -18, -24, 4, -30, 28, -24, 40, -8, 28, -12, 16, -8, 4, -12, -8, -8, -18, -12) solid(red)
  polygon(4, -30, -8, -8, 4, -12, 16, -8) mark(bone)
  for i, x in ipairs {-62, -48, 36, 50, 64, 43, 57} do ball(x, i > 5 and 21 or 33) end ball(0, -38) ball(50, -18)
end
function pictures.spr_inlay_minigolf_strokes()
  inlay.burrow()
  for row = 0, 1 do for group = 0, 2 do
    local x, y = 6 + group * 22, -26 + row * 18
    for i = 0, 3 do line(2, x + i * 4, y, x + i * 4, y + 12) end line(2, x - 3, y + 10, x + 15, y + 2)
  end end plain(bone)
  line(4, -30, -6, -32, 14) line(4, -32, 14, -40, 26, -42, 38)
  line(4, -32, 14, -22, 26, -24, 38) inlay.ribs(-32, -30, 4, 4)
  line(4, -32, -2, -50, -10, -58, -26) line(4, -32, -2, -46, -18, -56, -28) solid(bone)
  line(3, -52, -22, -74, -44) plain(inlay.iron) polygon(-78, -46, -66, -46, -70, -36, -78, -38) solid(inlay.iron)
  inlay.skull(-28, -20, 10)
  line(2, 8, 38, 8, 32) plain(red) ball(8, 26)
end
function pictures.spr_inlay_minigolf_hen()  -- a hen on golf balls, the first of which has hatched
  circle(-4, -35, 5) circle(4, -36, 5) solid(red)
  blob(-62, -18, -50, -12, -34, -4, -16, -12, -12, -28, 0, -34, 10, -28, 12, -4, 6, 18,
        -16, 26, -44, 20, -58, 2) solid "#c88858"
  polygon(8, -22, 20, -18, 8, -13) solid(yellow)
  looks(2, -21, 0.55, "happy") bend(3, -38, 2, -26, 12, -12, 2) plain "#8c5840"
  for x = -46, -4, 14 do ball(x, 27) end
  for x = -70, 0, 10 do line(4, x, 30, x + 20, 43) line(4, x + 20, 31, x, 43) end solid(yellow)
  line(3, 46, 30, 44, 42, 51, 42) line(3, 56, 30, 57, 42, 64, 42) solid(yellow)
  circle(51, 18, 15) solid(white) for i = 0, 8 do circle(42 + i % 3 * 7, 22 + i // 3 * 4, 1.2) end mark(inlay.iron)
  polygon(64, 13, 76, 18, 64, 23) solid(yellow) looks(55, 12, 0.7, "wide", {-1, -0.3})
end
