-- What stands about in the club. At each hole a marshal asks for quiet, and at each he has had less of it.

local dull, soft, tint, looks = props.dull, props.soft, props.tint, props.looks
local sign, words_of, lettering = props.sign, props.words_of, props.lettering
local function flat(name) plain(dull[name][1]) end

-- ---- Signs ----

for name, look in pairs {
  dress = {"gold", "dark", 44}, run = {"paper", "red", 44}, high = {"green", "paper", 44}, low = {"green", "paper", 44},
  pond = {"blue", "paper", 40}, follow = {"paper", "green", 44}, after = {"gold", "dark", 44}, nose = {"blue", "paper", 44},
  range = {"paper", "red", 44}, score = {"dark", "gold", 60}, brush = {"paper", "dark", 36}, jump = {"gold", "dark"},
  tenth = {"green", "paper", 44}, home = {"gold", "dark", 44}, wall = {"paper", "blue", 44},
} do pictures["spr_golf_" .. name] = sign(words_of("golf_" .. name), table.unpack(look)) end

-- ---- The marshal. `hole` is how many balls have found him ----

local function board(hole, text, colour)
  local wide, high = 98 - hole * 6, 58 - hole * 4
  line(4, 30, -96, 34, -150) soft "wood"
  placed(34, -148, hole * 2 - 4, 1, 1, function()
    plate(-wide / 2, -high, wide, high, 4) soft "paper" lettering(words_of(text), wide - 8, 4 - high, -4, colour)
  end)
end
local function marshal(hole, shouts, frame)
  for side = -1, 1, 2 do line(11, side * 10, -36, side * 11, -6) end soft "dark"
  if hole > 3 then plate(2, -36, 19, 34, 5) soft "paper" line(2, 4, -26, 20, -20) line(2, 4, -14, 20, -10) flat "iron" end
  if hole > 7 then line(5, -40, -76, -34, 0) line(5, -46, -76, -32, -76) soft "wood" end
  plate(-23, -90, 46, 58, 11) soft "red" box(-2, -84, 4, 48) flat "gold" polygon(-9, -90, 9, -90, 0, -74) flat "paper"
  if hole > 2 then bend(11, -18, -78, -26, -58, 4, -54) soft "paper" line(3, -18, -60, 12, -88) flat "paper"
  else line(11, -18, -80, -30, -60, -20, -44) soft "red" end
  if hole > 5 then plate(-22, -62, 44, 18, 4) soft "paper" end
  line(11, 16, -80, 32, -98) soft "red" circle(32, -98, 8) soft(hole > 4 and "paper" or "pink")
  placed(0, -106 - (shouts and frame % 2 * 3 or 0), hole > 6 and -8 or 0, 1, 1, function()
    circle(0, 0, 20) soft "pink" ellipse(-4, 6, 14, 5) flat "paper"
    looks(2, -3, 0.85, shouts and "wide" or "shut", shouts and "scream" or "flat")
    blob(-22, -8, -17, -22, 0, -26, 17, -22, 20, -9) soft "green" box(-22, -11, 54, 5) soft "green"
    if hole > 1 then line(7, -20, -14, 20, -4) soft "paper" end
    if hole > 4 then line(7, -19, 2, 18, -14) soft "paper" end
    if hole > 6 then circle(14, -26, 7) soft "pink" end
  end)
  board(hole, shouts and "golf_fore" or "golf_quiet", shouts and "red" or "green")
end
for hole = 1, 9 do
  pictures["spr_golf_marshal" .. hole] = function(frame) marshal(hole, false, frame) end
  pictures["spr_golf_fore" .. hole] = function(frame) marshal(hole, true, frame) end
end

-- ---- Who else is a member ----

pictures.spr_golf_asleep = function(frame)  -- since the front nine
  for _, x in ipairs {-34, 30} do line(5, x, -26, x - 6, -2) line(5, x - 6, -26, x, -2) end soft "wood"
  polygon(-56, -62, -40, -66, -16, -24, 44, -26, 44, -18, -24, -16) soft "green"
  ellipse(2, -38 - frame % 4 // 2 * 2, 28, 14) soft "plum" line(9, 24, -32, 58, -22) soft "paper" ellipse(60, -24, 6, 9) soft "wood"
  circle(-32, -66, 15) soft "pink" looks(-28, -66, 0.6, "shut", frame % 4 > 1 and "o" or "flat")
  polygon(-52, -74, -32, -88, -14, -72) soft "paper"
end
pictures.spr_golf_bag = function()  -- and what it is really for
  for i = 0, 3 do line(4, i * 7 - 10, -70, i * 11 - 18, -104) end soft "steel"
  ellipse(-20, -106, 8, 6) soft "wood" ellipse(18, -106, 8, 6) soft "iron"
  plate(2, -124, 11, 40, 5) soft "gold"  -- a baguette
  polygon(-18, -76, 18, -76, 14, 0, -14, 0) soft "red" box(-19, -80, 38, 9) soft "gold" plate(-9, -46, 18, 26, 4) soft "wood"
end
pictures.spr_golf_cart = function()
  box(-52, -96, 5, 70) box(40, -96, 5, 70) soft "steel" plate(-66, -106, 124, 13, 6) soft "green"
  polygon(-70, -54, -50, -58, -40, -30, 30, -30, 36, -62, 66, -56, 72, -16, -72, -16) soft "paper"
  box(-20, -50, 44, 9) soft "red" box(14, -70, 9, 30) soft "red"
  for _, x in ipairs {-44, 44} do circle(x, -14, 14) soft "dark" circle(x, -14, 6) tint "steel" end
  for i = 0, 3 do circle(44 + i % 2 * 12, -64 - i * 5, 6) end soft "paper"
end
pictures.spr_golf_heap = function()  -- found, and lost again
  for row = 0, 3 do for i = 0, 6 - row * 2 do
    circle(i * 16 - 48 + row * 16, -9 - row * 13, 9) soft((i + row * 3) % 5 == 0 and "cheese" or "paper")
  end end
end
