-- The monument's scenery.

local dull, soft, tint, shadow = props.dull, props.soft, props.tint, props.shadow
local lettering, words_of = props.lettering, props.words_of

local marble = {"#c4bca4", "#9c9488"}
local function stony(colour)
  cover("anywhere", colour or marble[1], colour and shade(colour) or marble[2], 3, 3, "#40304c", 1)
end
local function cut() mark(marble[2]) end

-- ---- Signs ----

props.signs("ruin", "", {
  lawn_past = {"paper", "red", 48}, lawn_tour = {"gold", "dark", 124},
  dig_brushes = {"paper", "dark"}, dig_whistle = {"wood", "paper"}, dig_spring = {"paper", "red"},
  dig_roll = {"paper", "red"}, gorge_echo = {"paper", "dark", 44},
  gorge_tape = {"paper", "red", 132}, gorge_stand = {"paper", "dark", 84},
  temple_touch = {"red", "paper"}, temple_arms = {"wood", "paper"},
  shop_rubble = {"paper", "red"}, shop_till = {"gold", "dark"}, burial_patience = {"gold", "dark"},
  workshop_days = {"paper", "red"}, globe_price = {"paper", "red", 124}, museum_nose = {"gold", "dark"},
})

-- A numbered plaque in front of everything that the chef will wreck, and a note that the guides add afterwards.
-- The plaque stands higher than other things, and higher than the chef's hat.
local function plaque(number, lines, hangs)
  if hangs then
    line(3, -84, -162, -84, -116) line(3, 84, -162, 84, -116)
  else
    box(-62, -40, 9, 100) box(53, -40, 9, 100)
  end
  soft "iron"
  plate(-124, -122, 248, 86, 8) soft "gold" plate(-118, -116, 236, 74, 5) soft "dark"
  placed(28, 0, 0, 1, 1, lettering, lines, 172, -114, -44, "paper")
  circle(-90, -79, 25) soft "paper" word(number, -90, -79 - 3.4 * 3.1, #number > 1 and 2.6 or 3.4, 3.6) tint "dark"
end
for number = 1, 13 do
  local before, after = words_of("ruin_plaque" .. number), words_of("ruin_corrected" .. number)
  local hangs = number == 12  -- this one hangs over a floor that comes and goes
  pictures["spr_plaque_" .. number] = function() placed(0, -60, 0, 1, 1, plaque, tostring(number), before, hangs) end
  pictures["spr_plaque_" .. number .. "b"] = function() placed(0, -60, 0, 1, 1, function()
    plaque(tostring(number), before, hangs)
    placed(28, -79, number % 2 * 6 - 3, 1, 1, function()
      box(-90, -37, 180, 74) soft "paper"
      lettering(after, 172, -35, 35, "red")
      for x = -84, 84, 168 do placed(x, -32, x / 3, 1, 1, box, -13, -5, 26, 10) end tint "cheese"
    end)
  end) end
end
for name, number in pairs {nothing4 = "4", nothing9 = "9", nothing12 = "12"} do
  local lines = words_of("ruin_" .. name)
  pictures["spr_plaque_" .. name] = function() placed(0, -60, 0, 1, 1, plaque, number, lines, number ~= "4") end
end

-- ---- The lawn ----

local function drum(x, y, wide, high)
  box(x - wide / 2, y - high, wide, high) stony()
  for at = x - wide / 2 + 7, x + wide / 2 - 6, 9 do box(at, y - high + 3, 3, high - 6) end cut()
end
local function capital(x, y)
  polygon(x - 30, y, x + 30, y, x + 42, y - 16, x - 42, y - 16) box(x - 46, y - 28, 92, 13) stony()
  for side = -1, 1, 2 do circle(x + side * 34, y - 8, 8) end cut()
end
pictures.spr_lawn_column = function()
  box(-40, -14, 80, 14) stony()
  for i = 0, 3 do drum(i % 2 * 2 - 1, -14 - i * 52, 60 - i * 2, 52) end capital(0, -222)
  placed(6, -122, -24, 1, 1, function()
    for turn = -45, 45, 90 do placed(0, 0, turn, 1, 1, plate, -20, -6, 40, 12, 5) end soft "pink"
  end)
end
pictures.spr_lawn_fallen = function()  -- the same column in pizza time
  box(-150, -14, 70, 14) stony()
  for i = 0, 2 do placed(-56 + i * 68, 0, 90 + i % 2 * 5, 1, 1, drum, -28, 26, 56, 52) end
  placed(156, -32, 78, 1, 1, capital, 0, 16)
  for i = 1, 7 do circle(chance(i) * 260 - 130, -3, 3 + i % 3 * 2) end stony()
end
pictures.spr_lawn_bench = function()
  box(-70, -34, 140, 12) box(-56, -24, 16, 24) box(40, -24, 16, 24) stony()
  placed(-18, -33, 0, 0.9, 0.9, house_mouse, "half") placed(30, -33, 0, -0.9, 0.9, house_mouse, "shut")
end
pictures.spr_lawn_tourists = function()  -- a guide with a flag, and tourists
  for i, x in ipairs {-78, -32, 12} do
    placed(x, 0, 0, 1.1, 1.1, house_mouse, i == 2 and "wide" or "open")
    box(x + 6, -32, 17, 12) soft "dark" circle(x + 15, -26, 4) tint "steel"
    if i == 3 then ellipse(x + 8, -46, 17, 5) circle(x + 8, -49, 9) soft "cheese" end
  end
  line(3, 92, 0, 92, -112) soft "wood" polygon(92, -112, 92, -78, 58, -95) soft "red"
  placed(78, 0, 0, -1.2, 1.2, house_mouse, "shut")
end
pictures.spr_lawn_turnstile = function()
  box(-50, -66, 14, 66) box(36, -66, 14, 66) soft "iron"
  for turn = 0, 120, 60 do placed(0, -46, turn + 8, 1, 1, line, 6, -30, 0, 30, 0) end soft "steel"
  circle(0, -46, 9) soft "red" box(-56, -74, 26, 12) box(30, -74, 26, 12) soft "gold"
end
local function coach(traveller)
  plate(-186, -136, 372, 112, 18) soft "orange" box(-186, -64, 372, 12) tint "paper"
  for x = -170, 110, 56 do plate(x, -122, 48, 44, 5) end plate(166, -122, 20, 62, 4) tint "blue"
  for i, x in ipairs {-146, -34, 22} do traveller(i, x) end
  word("PAST & CO", 0, -48, 4, 4.4) tint "dark"
  for x = -112, 112, 224 do circle(x, -22, 24) soft "dark" circle(x, -22, 11) tint "steel" end
end
pictures.spr_lawn_coach = function()  -- a coach full of tourists
  coach(function(i, x) placed(x, -78, 0, i == 2 and -1 or 1, 1, house_mouse, "open") end)
end
pictures.spr_lawn_lastcoach = function()  -- a coach buried in the ground, with skeletons in it
  blob(-232, 0, -238, -96, -160, -190, 40, -206, 200, -168, 240, -70, 226, 4) plain(inlay.soil)
  placed(0, -8, 5, 1, 1, function()
    coach(function(i, x) inlay.skull(x + 8, -98, i * 9 - 18) end)
    inlay.skull(88, -98, 6) plate(98, -104, 26, 17, 4) inlay.solid(inlay.iron) circle(111, -95, 6) plain(inlay.yellow)
    for turn = 0, 315, 45 do placed(111, -95, turn, 1, 1, line, 2, 11, 0, 19, 0) end plain(inlay.bone)
    for turn = 0, 90, 30 do placed(-186, -136, turn, 1, 1, line, 1.5, 0, 0, 62, 0) end
    for size = 22, 54, 16 do bend(1.5, -186 + size, -136, -186 + size * 0.6, -136 + size * 0.6, -186, -136 + size) end
    plain(inlay.bone)
  end)
  for i = 0, 11 do circle(-214 + i * 39, -2 - chance(i, 5) * 12, 10 + chance(i, 3) * 13) end inlay.solid "#8c7864"
end
pictures.spr_lawn_topiary = function()  -- a hedge clipped into the shape of a column
  box(-30, -26, 60, 26) soft "red" box(-34, -32, 68, 9) soft "orange" box(-4, -44, 8, 14) soft "wood"
  plate(-16, -150, 32, 112, 8) plate(-28, -166, 56, 20, 9) plate(-24, -54, 48, 18, 8) soft "green"
  for i = 1, 14 do circle(chance(i) * 28 - 14, -56 - chance(i, 2) * 100, 3) end shadow "green"
end
pictures.spr_lawn_ropes = function()
  bend(5, -100, -48, -50, -18, 0, -48) bend(5, 0, -48, 50, -18, 100, -48) soft "red"
  for x = -100, 100, 100 do line(6, x, -4, x, -52) circle(x, -56, 7) ellipse(x, -3, 13, 4) end soft "gold"
end

-- ---- The dig ----

pictures.spr_dig_vase = function()  -- a glued vase, and a piece that is left over
  box(-44, -34, 88, 8) box(-36, -28, 8, 28) box(28, -28, 8, 28) soft "wood"
  blob(-14, -36, -32, -74, -22, -104, -10, -112, -12, -126, 12, -126, 10, -112, 28, -98, 22, -66, 14, -36) soft "orange"
  polygon(-24, -100, 2, -104, -6, -80, -28, -78) mark(dull.paper[1]) box(-34, -64, 70, 7) tint "dark"
  line(2, 2, -126, -6, -100, 8, -84, -6, -62, 6, -36) line(2, -30, -78, -6, -82) line(2, 8, -84, 30, -92) tint "paper"
  bend(8, 22, -92, 44, -100, 38, -122) soft "orange"  -- the handle
  placed(58, -6, 30, 1, 1, polygon, -12, 0, 4, -13, 10, 2) soft "orange"
end
pictures.spr_dig_sieve = function()
  line(6, -52, 0, -26, -76) line(6, 52, 0, 26, -76) line(6, -52, 0, 52, 0) soft "wood"
  placed(0, -78, -8, 1, 1, function()
    box(-54, -12, 108, 22) soft "wood"
    box(-47, -3, 94, 6) tint "steel"
    for x = -44, 44, 8 do box(x, -3, 2, 6) end tint "dark"
    circle(-20, -16, 8) soft "red" polygon(0, -12, 26, -12, 10, -34) soft "cheese" circle(34, -16, 6) soft "paper"
  end)
  for i = 0, 4 do circle(i * 13 - 26, -40 + i * 7 % 20, 2) end plain(dull.orange[2])
end
pictures.spr_dig_tools = function()  -- brushes, and dynamite
  for i = 0, 3 do
    placed(-94 + i * 16, 0, i * 5 - 8, 1, 1, function()
      line(3, 0, -14, 0, -42) soft "wood"
      box(-4, -16, 8, 14) soft "paper"
    end)
  end
  for i, x in ipairs {6, 44, 82} do
    plate(x - 15, -104 + i % 2 * 10, 30, 104 - i % 2 * 10, 6) soft "red" box(x - 15, -52, 30, 14) tint "paper"
    bend(3, x, -102 + i % 2 * 10, x + 4, -118, x + 16, -122) soft "paper"
  end
end
pictures.spr_dig_barrow = function()
  line(6, 40, -34, 92, -50) line(5, 34, -30, 44, 0) soft "wood"
  circle(-42, -14, 14) soft "dark"
  circle(-42, -14, 5) tint "steel"
  for i = 0, 6 do circle(i * 14 - 44, -58 - chance(i) * 12, 13) end soft "orange"
  placed(8, -74, -20, 1, 1, function()
    ellipse(0, 0, 16, 6) ellipse(-17, -4, 6, 6) ellipse(17, -4, 6, 6) soft "paper"
  end)
  polygon(-62, -58, 58, -58, 36, -22, -34, -22) soft "blue"
end
pictures.spr_dig_fossil = function()  -- a fossil pizza
  box(-88, -128, 176, 124) soft "wood" box(-80, -120, 160, 90) tint "dark"
  placed(0, -75, 0, 1, 1, function()
    for turn = 10, 330, 40 do
      placed(0, 0, turn, 1, 1, function()
        polygon(0, -5, -10, -36, 10, -36) plain "#a89c80"
        circle(0, -27, 4) plain "#786c58"
      end)
    end
  end)
  lettering({"TODAY'S", "SPECIAL"}, 120, -28, -8, "paper")
end
pictures.spr_dig_string = function()  -- strings that divide the ground into squares
  for x = -110, 110, 44 do line(4, x, 0, x, -26) end soft "wood"
  for y = -20, -10, 10 do line(1.5, -110, y, 110, y) end plain(dull.paper[1])
  for i = 0, 4 do box(i * 44 - 98, -20, 16, 11) end tint "paper"
end

-- ---- The gorge ----

pictures.spr_gorge_telescope = function()  -- a coin-operated telescope
  line(9, 0, 0, 0, -64) ellipse(0, -3, 26, 5) soft "iron"
  placed(0, -84, -14, 1, 1, function()
    plate(-36, -15, 66, 30, 10) soft "steel"
    box(28, -18, 12, 36) soft "gold"
    for y = -7, 7, 14 do circle(-36, y, 6) end soft "dark"
  end)
  box(-13, -62, 26, 26) soft "red" box(-2, -56, 4, 13) tint "dark"
end
pictures.spr_gorge_photo = function()  -- a picture with a hole for the face
  line(6, -54, 0, -54, -20) line(6, 54, 0, 54, -20) soft "wood"
  plate(-74, -190, 148, 176, 6) soft "blue" box(-74, -60, 148, 46) tint "orange"
  polygon(-26, -26, 26, -26, 34, -100, -34, -100) tint "paper" circle(0, -122, 30) tint "paper"
  box(-26, -172, 52, 24) circle(-18, -172, 14) circle(4, -178, 17) circle(22, -170, 12) tint "paper"
  circle(0, -122, 21) plain "#241a38"
  placed(0, -130, 0, 0.8, 0.8, eyes.half, {1, 0})  -- a face in the hole
  box(-34, -82, 68, 7) tint "red"
end
pictures.spr_gorge_rail = function()
  for x = -110, 110, 55 do line(6, x, 0, x, -50) end line(6, -118, -46, 14, -46, 70, -20)
  line(5, -118, -24, 118, -24) soft "iron"
end
pictures.spr_gorge_picnic = function()
  polygon(-84, 0, 84, 0, 60, -14, -60, -14) soft "red"
  for x = -64, 56, 24 do polygon(x, 0, x + 11, 0, x + 9, -14, x + 1, -14) end tint "paper"
  box(-40, -48, 56, 36) soft "wood" bend(4, -36, -48, -12, -78, 12, -48) soft "wood"
  placed(40, -8, 0, 1, 1, house_mouse, "shut") circle(-56, -18, 8) soft "green"
end

-- A pier of the aqueduct, dull since nobody stands on it. The deck lies on its top.
local function pier(high)
  box(-36, -high, 72, high) plain "#8c7484" for y = -high, -40, 40 do
    for x = -36, 4, 36 do if chance(x, y) < 0.5 then box(x + 2, y + 2, 32, 36) end end
  end
  mark "#967e8c" box(24, -high, 12, high) mark "#7c6678"
end
pictures.spr_gorge_pier = function()
  box(-128, -480, 256, 130) plain "#8c7484"
  for x = -128, 128, 256 do ellipse(x, -350, 92, 96) end erase()
  pier(480) box(-46, -360, 92, 12) box(-50, -16, 100, 16) box(-128, -480, 256, 14) plain "#a08898"
end
pictures.spr_gorge_stump = function()
  pier(150)
  polygon(-40, -120, -40, -180, 40, -180, 40, -150, 12, -132, -4, -146, -20, -118) erase()
  box(-50, -16, 100, 16) plain "#a08898"
  for i = 1, 6 do
    placed(chance(i, 3) * 200 - 100, -10, i * 40, 1, 1, polygon, -18, -8, 4, -16, 20, -2, 8, 12, -14, 10)
  end
  plain "#967e8c"
end

-- ---- The temple ----

local function statue(pose)
  box(-40, -30, 80, 30) box(-46, -38, 92, 9) stony()
  polygon(-22, -38, 22, -38, 16, -104, 26, -138, -26, -138, -16, -104) stony()
  for x = -12, 12, 8 do bend(2, x, -42, x * 0.6, -76, x * 0.8, -102) end cut()
  circle(-27, -132, 8) circle(27, -132, 8) stony() box(-7, -150, 14, 14) ellipse(0, -168, 18, 21) stony()
  bend(3, -8, -162, 0, -157, 8, -162) box(-10, -174, 6, 3) box(4, -174, 6, 3) cut()
  pose()
end
pictures.spr_temple_waiter = function()  -- a statue with a tray
  statue(function()
    blob(-18, -176, -20, -196, 0, -204, 20, -196, 18, -176) stony()
    ellipse(0, -210, 40, 6) stony() circle(-14, -218, 7) polygon(0, -214, 24, -214, 14, -230) soft "cheese"
  end)
end
pictures.spr_temple_mitten = function()  -- a statue, restored with a mitten and a spoon
  statue(function()
    line(13, 28, -132, 58, -118, 60, -148) soft "blue"
    blob(50, -146, 46, -176, 62, -186, 74, -174, 72, -148) ellipse(46, -158, 7, 10) soft "red"
    line(9, -28, -132, -56, -104) soft "wood" polygon(-54, -112, -76, -92, -64, -82) soft "wood"
  end)
end
pictures.spr_temple_crate = function()  -- a crate of stone arms
  for i, at in ipairs {{-44, -20}, {-18, 8}, {10, -12}, {40, 22}} do
    placed(at[1], -58, at[2], 1, 1, function()
      line(12, 0, 0, 0, -50) stony() circle(0, -58, 11) stony()
      for finger = -1, 1 do line(5, finger * 7, -62, finger * 9, i == 3 and -66 or -78) end stony()
    end)
  end
  box(-66, -66, 132, 66) soft "wood" for y = -44, -22, 22 do box(-66, y, 132, 3) end shadow "wood"
  lettering(words_of "ruin_temple_crate", 110, -60, -6, "paper")
end
pictures.spr_temple_altar = function()  -- an altar with coins on it
  box(-62, -52, 124, 10) box(-50, -42, 100, 34) box(-60, -10, 120, 10) stony()
  for x = -36, 36, 24 do line(2, x - 6, -16, x - 6, -34, x + 6, -34, x + 6, -24) end cut()
  ellipse(0, -56, 30, 6) soft "gold" for i = 0, 3 do circle(i * 12 - 18, -62 - i % 2 * 3, 5) end soft "gold"
end
pictures.spr_temple_head = function()
  placed(0, -52, 24, 1, 1, function()
    ellipse(0, 0, 48, 54) stony()
    for x = -20, 20, 40 do ellipse(x, -4, 11, 7) end box(-32, -18, 24, 4)
    box(8, -18, 24, 4) bend(4, -16, 32, 0, 26, 16, 34)
    cut()
    for i = -3, 3 do circle(i * 15, -44 + i * i * 2.4, 12) end stony()
  end)
end

pictures.spr_temple_shrine = function()  -- a niche for the last column
  masons.arch(0, -190, 300, 190) plain "#88503c" masons.arch(0, -190, 268, 190) plain "#2c1018"
  for turn = -80, 80, 20 do placed(0, -120, turn, 1, 1, polygon, -5, 0, 5, 0, 16, -196, -16, -196) end mark "#5c3428"
  circle(0, -120, 74) mark "#74482c"
  for turn = -90, 90, 15 do placed(0, -190, turn, 1, 1, circle, 0, -142, 5) end plain "#b08c48"
end

-- ---- The gift shop ----

pictures.spr_shop_rack = function()
  line(7, 0, 0, 0, -150) ellipse(0, -4, 36, 6) soft "iron"
  for row = 0, 2 do
    for side = -1, 1, 2 do
      local x, y = side * 31, -144 + row * 44
      placed(x, y, side * 4, 1, 1, function()
        box(-27, 0, 54, 38) soft "paper" box(-23, 4, 46, 30) tint(({"blue", "orange", "green"})[(row + side) % 3 + 1])
        box(-4, 9, 8, 22) box(-8, 7, 16, 4) tint "paper"
      end)
    end
  end
end
pictures.spr_shop_counter = function()  -- a shop counter, with the till open
  box(-100, -58, 200, 58) soft "blue" for x = -86, 60, 46 do plate(x, -48, 36, 38, 4) end shadow "blue"
  box(-108, -68, 216, 12) soft "paper"
  box(-60, -104, 62, 38) soft "red"
  polygon(-60, -104, 2, -104, -6, -130, -52, -130) soft "iron"
  box(-46, -124, 34, 12) tint "green"
  for x = -50, -8, 14 do for y = -96, -78, 10 do box(x, y, 9, 6) end end tint "paper"
  polygon(34, -68, 84, -68, 76, -82, 42, -82) soft "orange" box(36, -76, 46, 4) tint "green"
end
pictures.spr_shop_globe = function()
  polygon(-62, 0, 62, 0, 48, -34, -48, -34) soft "red" lettering({"OLD STONES"}, 84, -28, -8, "paper")
  circle(0, -94, 70) soft "blue" ellipse(0, -44, 56, 16) tint "paper"
  box(-9, -124, 18, 78) box(-16, -132, 32, 9) mark(marble[1])
  for i = 1, 18 do circle(chance(i) * 116 - 58, -150 + chance(i, 3) * 104, 2 + i % 2) end tint "paper"
  bend(4, -52, -112, -44, -138, -22, -152) tint "paper"
end
pictures.spr_shop_columns = function()  -- small columns for sale
  box(-74, -46, 148, 8) box(-66, -40, 8, 40) box(58, -40, 8, 40) soft "wood"
  for i = 0, 4 do
    local x = i * 28 - 56
    box(x - 6, -84, 12, 38) box(x - 10, -90, 20, 7) box(x - 9, -50, 18, 5)
    stony()
    for at = -3, 3, 3 do box(x + at - 0.5, -82, 1, 30) end cut()
  end
end

-- ---- Behind the walls ----

pictures.spr_burial_urns = function()
  for i, x in ipairs {-46, 0, 46} do
    local lid = ({"cheese", "red", "green"})[i]
    blob(x - 12, 0, x - 22, -34, x - 12, -62, x + 12, -62, x + 22, -34, x + 12, 0) soft "plum"
    box(x - 24, -38, 48, 5) tint "gold" circle(x, -74, 14) soft(lid)
    placed(x, -80, 0, 0.6, 0.6, eyes[i == 2 and "half" or "shut"], {0, 0})
  end
end
pictures.spr_burial_sausage = function()
  plate(-104, -46, 208, 46, 20) soft "gold" plate(-92, -42, 184, 34, 16) tint "dark"
  line(24, -66, -26, 62, -26) soft "paper" for x = -70, 66, 13 do line(2, x, -38, x + 9, -14) end shadow "paper"
  placed(54, -30, 0, 0.7, 0.7, eyes.shut)
end
pictures.spr_workshop_plans = function()
  line(6, -56, 0, -40, -62) line(6, 56, 0, 40, -62) soft "wood"
  placed(0, -70, -6, 1, 1, box, -74, -7, 148, 12) soft "wood"
  placed(0, -80, -6, 1, 1, function()
    box(-56, -6, 96, 6) soft "blue" circle(48, -5, 6) soft "blue"
    line(3, -30, -6, -20, -34) soft "cheese" placed(20, -6, 0, 0.8, 0.8, house_mouse, "half")
  end)
end
pictures.spr_workshop_plunger = function()
  box(-30, -48, 60, 48) soft "red"
  box(-30, -30, 60, 6) tint "paper"
  line(5, 0, -46, 0, -78) line(8, -24, -80, 24, -80) soft "iron"
  bend(3, 30, -12, 60, -4, 78, -16, 104, -2) plain(dull.dark[1])
end
pictures.spr_globe_snowman = function()  -- a snowman made of a column's drums
  drum(0, 0, 52, 40) drum(2, -40, 44, 36) ellipse(0, -92, 24, 22) soft "paper"
  placed(2, -98, 0, 0.9, 0.9, eyes.open, {1, 0}) polygon(4, -90, 34, -86, 4, -82) soft "orange"
  line(4, -24, -60, -56, -84) line(4, 26, -62, 56, -78) soft "wood"
  ellipse(0, -112, 30, 5) box(-17, -136, 34, 24) soft "dark"
end
pictures.spr_museum_case = function()  -- a glass case with an empty cushion
  box(-60, -34, 120, 34) box(-68, -42, 136, 9) soft "wood"
  lettering(words_of "ruin_museum_case", 100, -32, -6, "cheese")
  ellipse(0, -50, 36, 9) soft "red"
  box(-58, -172, 116, 130) plain "#c8e0f028"
  box(-58, -172, 4, 130) box(54, -172, 4, 130) box(-62, -178, 124, 8) soft "gold"
  line(5, -40, -70, -14, -150) line(2, -28, -64, -4, -140) plain "#e8f4f838"
end
pictures.spr_museum_face = function()
  ellipse(0, -180, 190, 176) plain "#6c5458"
  for i = -5, 5 do circle(i * 34, -326 + i * i * 7, 32) end plain "#7c6264"
  for i = -5, 5 do circle(i * 34 - 6, -332 + i * i * 7, 13) end plain "#8c7270"
  for side = -1, 1, 2 do
    ellipse(side * 78, -214, 46, 26) plain "#8c7270" circle(side * 62, -208, 15) mark "#3c2a34"
    placed(side * 78, -254, side * 12, 1, 1, plate, -50, -8, 100, 17, 8) plain "#584248"
  end
  polygon(-8, -196, 8, -196, 34, -128, 26, -112, -26, -112, -34, -128) plain "#4c363e"  -- the place of the broken nose
  for side = -1, 1, 2 do ellipse(side * 12, -124, 8, 6) end plain "#34222c"
  bend(13, -70, -64, 0, -86, 70, -60) plain "#4c363e"
  line(4, 120, -300, 100, -260, 118, -236, 96, -200) line(3, 100, -260, 78, -254) plain "#584248"
end
