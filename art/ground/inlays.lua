-- Inlays: pictures in the ground. src/rooms/mass.cpp places and dims them. Each fits into 160 x 96 around its origin.
-- These lie in the tower. A level has its own in art/levels/<level>/inlays.lua, as "spr_inlay_<level>_...".

local bone, soil, dark = "#dcd0b4", "#70584c", "#1c1424"
local timber, iron, red, pink, blue, yellow = "#a87c50", "#98a0b8", "#c05850", "#d890a0", "#6c8cbc", "#e8c058"
local function solid(colour) cover("anywhere", colour, colour, 0, 0, dark, 1) end

local function burrow() plate(-74, -6, 148, 46, 8) ellipse(0, -2, 74, 42) plain(soil) end
local function looks(x, y, size, eye, look, lids) placed(x, y, 0, size, size, eyes[eye], look or {1, 0}, lids) end
local function skull(x, y, turn)
  placed(x, y, turn, 1, 1, function()
    circle(0, 0, 13) box(-5, 8, 15, 9) solid(bone)
    circle(-2, 0, 3.5) circle(7, 0, 3.5) box(-1, 12, 1.5, 5) box(4, 12, 1.5, 5) mark(dark)
  end)
end
local function ribs(from, to, y, high)
  for x = from, to, 9 do bend(3, x - 2, y - high, x + 2, y, x - 2, y + high) end
end
local function label(text, x, y)
  box(x - #text * 4.5 - 3, y, #text * 9 + 6, 16) solid(bone) word(text, x, y + 3, 1.6, 1.6) mark(dark)
end

inlay = {solid = solid, burrow = burrow, looks = looks, skull = skull, ribs = ribs, label = label, bone = bone,
         soil = soil, dark = dark, timber = timber, iron = iron, red = red, pink = pink, blue = blue, yellow = yellow}

function pictures.spr_inlay_diner()  -- a skeleton at an empty table
  line(4, -36, 14, 22, 18) line(4, 22, 18, 42, 0, 58, 24, 66, 20) line(4, -24, 12, -12, -12) line(4, 6, 16, 12, -10)
  ribs(-22, 6, 16, 10) solid(bone)
  polygon(-42, 8, -26, 8, -30, 30) solid(red) skull(-50, 0, -15)
  line(3, -12, -10, -10, -24) for x = -15, -5, 5 do line(2, x, -24, x, -34) end line(2, -15, -24, -5, -24)
  line(3, 12, -8, 13, -18) blob(11, -16, 12, -36, 18, -28, 17, -17) solid(iron)
end
function pictures.spr_inlay_fish()  -- the skeleton of a fish, in front of a smaller fish
  line(4, -52, 0, 20, 0) polygon(-48, 0, -70, -18, -64, 0, -70, 18) ribs(-36, 4, 0, 17)
  polygon(14, -24, 50, -16, 30, 2, 48, 18, 14, 22) solid(bone)
  line(2, 22, -15, 28, -9) line(2, 28, -15, 22, -9) mark(dark)
  line(2, 48, 2, 64, 2) polygon(50, 2, 43, -3, 43, 7)
  polygon(63, -4, 74, 2, 63, 8) box(54, -3, 2, 10) box(58, -3, 2, 10)
  plain(bone)
end
function pictures.spr_inlay_mouseflat()
  burrow()
  line(2, 6, -44, 6, -30) plain(dark) polygon(-4, -20, 16, -20, 6, -32) solid(yellow)
  plate(-62, 0, 14, 36, 4) box(-56, 26, 44, 11) solid(red)
  placed(-34, 27, 0, 0.9, 0.9, house_mouse, "half")
  line(1.5, 34, -8, 44, 6, 56, -10) plain(iron)
  box(26, 6, 36, 31) solid(timber) box(30, 10, 28, 20) mark(blue) polygon(36, 26, 53, 26, 53, 14) mark(yellow)
end
function pictures.spr_inlay_mole()
  burrow()
  ellipse(-22, 14, 25, 24) solid "#74708c" polygon(-8, -6, 14, 0, -6, 8) solid "#74708c" circle(14, 0, 4) solid(pink)
  circle(-18, -3, 6) circle(-6, -4, 6) solid(bone) circle(-17, -3, 1.3) circle(-5, -4, 1.3) mark(dark)
  blob(-42, -6, -36, -22, -16, -24, -6, -13) solid(yellow)
  placed(38, 14, 172, 1, 1, function()
    box(-24, -18, 48, 36) solid(bone) word("MAP", 0, -14, 2, 2) mark(dark)
    bend(2, -16, 10, -4, 4, 8, 12, 16, 6) mark(red)
  end)
  circle(12, 20, 5) solid(pink) word("?", 8, -34, 2.6, 3) plain(bone)
end
function pictures.spr_inlay_courier()
  line(4, -44, 24, -12, 24, 2, 0, 26, 4, 30, 22) line(4, 2, -4, -26, -8, -34, -20) line(4, 2, 0, 6, -14) solid(bone)
  skull(10, -24, 10) blob(-4, -29, 4, -41, 20, -39, 24, -31) line(3, 20, -31, 34, -29) solid(red)
  for i = 0, 2 do box(-62 + i * 3, -28 - i * 8, 44, 7) solid(timber) end
  label("5 MINS", 42, 26)
end
function pictures.spr_inlay_mason()  -- a skeleton with a brick in its hand
  box(-46, -44, 92, 86) plain(soil)
  for y = -44, 30, 12 do for x = -58, 42, 100 do box(x + y // 12 % 2 * 4 - 4, y, 20, 10) end end solid(red)
  line(4, -12, -8, -16, 30, 6, 16, 18, 36) line(4, -12, 2, 8, 4, 16, -8) solid(bone) skull(-10, -20, 12)
  box(10, -20, 20, 10) solid(red) word("OH.", 18, -40, 1.8, 2) plain(bone)
end
function pictures.spr_inlay_dinosaur()
  bend(4, -76, 22, -54, 14, -24, -12, 16, -8, 38, -28) line(5, -26, 8, -18, 24, -28, 38, -16, 38)
  for x = -34, 14, 12 do bend(3, x, -8, x - 5, 6, x, 20) end line(2.5, 24, -12, 32, -4, 38, -6)
  plate(34, -44, 42, 18, 6) line(5, 40, -24, 68, -12) for x = 54, 70, 8 do polygon(x - 3, -27, x + 3, -27, x, -20) end
  solid(bone) circle(44, -36, 3.5) mark(dark)
  polygon(-18, -2, 10, 0, -6, 24) solid(yellow) circle(-8, 4, 2.5) circle(-3, 11, 2.5) mark(red)
end
function pictures.spr_inlay_worms()  -- both ends of one worm eat the same noodle
  burrow()
  bend(11, -40, -6, -52, 8, -44, 30, 0, 34, 44, 30, 52, 8, 40, -6) solid(pink)
  looks(-40, -12, 0.55, "open") looks(40, -12, 0.55, "half", {-1, 0}, pink)
  box(-2, 14, 4, 24) solid(timber) box(-24, 10, 48, 6) solid(red)
  bend(2, -34, -2, -16, 6, 16, 6, 34, -2) plain(yellow)
  circle(-4, -26, 5) circle(4, -26, 5) polygon(-9, -24, 9, -24, 0, -13) plain(red)
end
function pictures.spr_inlay_duck()
  polygon(-44, 6, -36, -34, 36, -34, 44, 6) solid(soil)
  ellipse(-2, 2, 22, 13) circle(10, -18, 11) polygon(-20, 0, -28, -14, -10, -6) solid(yellow)
  circle(13, -21, 2) mark(dark) ellipse(24, -15, 7, 3) solid(red)
  box(-46, 6, 92, 34) solid(timber) box(-34, 6, 7, 34) box(27, 6, 7, 34) box(-6, 10, 12, 13) mark(iron)
end
function pictures.spr_inlay_sock()
  box(-58, -40, 116, 62) plain(soil)
  for x = -58, 58, 29 do line(1, x, -40, x, 22) end for y = -40, 22, 31 do line(1, -58, y, 58, y) end plain(timber)
  line(16, -6, -28, -6, 2, 14, 8) solid(bone) box(-16, -30, 20, 5) box(-16, -20, 20, 5) circle(20, 10, 8) mark(red)
  label("900 B.C.", 0, 26)
end
function pictures.spr_inlay_potato()
  burrow()
  box(-56, -4, 7, 42) box(49, 10, 7, 28) box(-56, 24, 112, 7) solid(timber) ellipse(-34, 14, 15, 9) solid(bone)
  ellipse(-14, 6, 28, 17) solid "#c8a068" looks(-26, 2, 0.7, "shut")
  bend(2, -24, -10, -28, -22, -20, -28) ellipse(-16, -28, 5, 3) plain "#78b060"
  blob(-10, 25, -6, -10, 22, -4, 48, 12, 48, 25) solid(blue)
  for x = 2, 38, 12 do circle(x, 8 + x % 8 * 2, 2.5) end mark(bone)
  word("Z", 8, -28, 1.6, 2) word("Z", 22, -38, 2.2, 2) plain(bone)
end
function pictures.spr_inlay_escape()  -- a convict's tunnel that leads in a circle
  ellipse(0, 0, 76, 45) plain(soil) ellipse(0, -8, 46, 15) erase()
  plate(-28, 16, 42, 20, 8) line(7, -26, 30, -44, 26) line(5, 10, 26, 32, 30) solid(bone)
  for x = -44, 6, 10 do box(x, 12, 5, 28) end mark(dark)
  circle(20, 16, 11) solid(pink) looks(23, 14, 0.5, "wide")
  line(2.5, 32, 30, 46, 22) ellipse(50, 19, 6, 4) solid(iron)
  word("DAY 9000", 0, -39, 1.7, 1.8) plain(bone)
end
