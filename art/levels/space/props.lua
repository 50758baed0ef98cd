-- The scenery of the flight to the moon.

local dull, soft, tint, shadow = props.dull, props.soft, props.tint, props.shadow
local lettering, words_of = props.lettering, props.words_of

-- ---- Signs ----

props.signs("space", "sign_", {
  queue = {"paper", "dark", 72}, desk = {"blue", "paper", 72}, off = {"paper", "red", 72},
  crash = {"green", "paper", 72},
  float = {"paper", "red", 72}, storeys = {"blue", "paper", 72}, switches = {"gold", "dark", 72},
  climb = {"paper", "blue"},
  miles = {"blue", "paper", 72}, aim = {"paper", "red", 72}, station = {"green", "paper", 72},
  connect = {"gold", "dark", 72},
  belt = {"paper", "dark", 72}, brine = {"green", "paper"}, wipe = {"paper", "red", 72}, neck = {"gold", "dark"},
  sizes = {"pink", "dark"}, three = {"red", "paper"}, aisles = {"blue", "paper"}, tills = {"paper", "red"},
  transfer = {"gold", "dark", 72}, lost = {"paper", "dark"}, round = {"red", "paper"}, simulator = {"paper", "blue"},
  pilot = {"gold", "dark"}, pop = {"red", "paper"}, scream = {"red", "paper"}, class = {"gold", "dark"},
})

-- Three small pictures tell how to open the floor: hold somebody up, jump, and slam down on the button.
local function little_chef(x, y, holds)
  line(4, x, y, x, y - 13) line(3, x, y, x - 5, y + 9) line(3, x, y, x + 5, y + 9)
  circle(x, y - 19, 5) box(x - 6, y - 31, 12, 8) tint "dark"
  if holds then
    line(3, x, y - 11, x + 9, y - 25) ellipse(x + 9, y - 33, 9, 6) tint "dark"
  else
    line(3, x - 8, y - 4, x + 8, y - 4) tint "dark"
  end
end
function pictures.spr_sign_button()
  plate(-108, -142, 216, 138, 6) soft "gold"
  for i = -1, 1 do plate(i * 68 - 31, -134, 62, 74, 4) end tint "paper"
  little_chef(-72, -80, true) little_chef(0, -92, true) polygon(-14, -70, 14, -70, 0, -86) tint "red"
  placed(68, -102, 180, 1, 1, little_chef, 0, 0) polygon(54, -128, 82, -128, 68, -114) box(50, -69, 36, 6) tint "red"
  lettering(words_of "space_button", 196, -56, -8, "dark")
end

-- What carries a thing that nothing else holds. (0, 0) is the middle of that thing's upper edge.
function pictures.spr_space_balloons()
  for x = -30, 30, 60 do line(2, x, 0, x * 0.8, -40) end plain "#a09cb4"
  for i, x in ipairs {-24, 24} do
    ellipse(x, -62, 22, 27) polygon(x - 4, -30, x + 4, -30, x, -37) soft(({"red", "gold"})[i])
    ellipse(x - 8, -70, 4, 7) mark "#ffffff40"
  end
end
function pictures.spr_sign_legs()  -- under the signs with pictures
  for x = -80, 80, 160 do box(x - 4, -72, 8, 72) end soft "wood"
end

-- In front of each shuttle: what the player can no longer reach after the flight.
local icons = {
  shroom = function() circle(0, -3, 11) box(-4, 0, 8, 11) tint "red" end,
  cheese = function() polygon(-13, 8, 13, 8, 8, -10) tint "cheese" end,
  tomato = function() circle(0, 1, 11) tint "red" box(-4, -12, 8, 4) tint "green" end,
  sausage = function() line(9, -9, 6, 9, -6) tint "orange" end,
  pineapple = function() ellipse(0, 3, 8, 11) tint "gold" polygon(-7, -7, 0, -17, 7, -7) tint "green" end,
  key = function() circle(-6, -2, 7) line(4, 0, 0, 13, 5) tint "dark" end,
  portal = function() circle(0, 0, 12) tint "plum" circle(0, 0, 6) tint "pink" end,
}
for name, list in pairs {lastcall_1 = {"shroom", "cheese", "key", "portal"},
                         lastcall_2 = {"tomato", "sausage", "portal", "key"}, lastcall_3 = {"pineapple", "portal"}} do
  pictures["spr_" .. name] = function()
    line(6, -60, -76, -60, 0) line(6, 60, -76, 60, 0) soft "iron"
    plate(-104, -190, 208, 118, 8) soft "dark" plate(-96, -148, 192, 44, 4) tint "paper"
    for i, icon in ipairs(list) do placed((i - (#list + 1) / 2) * 44, -126, 0, 1, 1, icons[icon]) end
    lettering(words_of "space_lastcall", 180, -186, -152, "flame")
    lettering(words_of "space_left", 180, -100, -76, "flame")
  end
end
for gate = 1, 5 do  -- hangs high on the wall, where the player jumps over it
  pictures["spr_gate_" .. gate] = function()
    plate(-40, -84, 80, 80, 10) soft "gold" word(tostring(gate), 0, -74, 9, 10) tint "dark"
  end
end

-- ---- The terminal ----

local function board(lines, colour)
  return function()
    for x = -90, 90, 180 do line(6, x, 0, x, -170) end soft "iron"
    plate(-140, -316, 280, 152, 8) soft "dark"
    for row = 0, 2 do plate(-130, -306 + row * 47, 260, 40, 3) end plain "#241c30"
    for row, line in ipairs(lines) do lettering({line}, 244, -304 + (row - 1) * 47, -268 + (row - 1) * 47, colour) end
  end
end
pictures.spr_terminal_board = board({"MOON   DELAYED", "LUNCH  DELAYED", "PILOT   WANTED"}, "cheese")
pictures.spr_terminal_boarding = board({"MOON  BOARDING", "LUNCH BOARDING", "YOU   BOARDING"}, "red")
function pictures.spr_terminal_ropes()
  bend(5, -100, -48, -50, -18, 0, -48) bend(5, 0, -48, 50, -18, 100, -48) soft "blue"
  for x = -100, 100, 100 do line(6, x, -4, x, -52) circle(x, -56, 7) ellipse(x, -3, 13, 4) end soft "steel"
end
function pictures.spr_terminal_trolley()
  plate(-40, -42, 54, 32, 4) soft "red" plate(-34, -74, 42, 32, 4) soft "blue" plate(-26, -96, 30, 22, 4) soft "orange"
  line(5, -48, -8, 40, -8) line(5, 40, -8, 54, -70) line(5, 54, -70, 68, -70) soft "steel"
  circle(-34, -5, 6) circle(28, -5, 6) soft "iron"
  placed(-14, -96, 0, 0.9, 0.9, house_mouse, "half")
end
function pictures.spr_terminal_seats()
  for i, x in ipairs {-72, 0, 72} do
    plate(x - 30, -70, 56, 34, 8) soft "orange" plate(x - 32, -40, 62, 12, 5) soft "orange"
    if i ~= 2 then
      placed(x - 4, -40, 0, 1.2, 1.2, house_mouse, "shut") line(1.5, x + 14, -48, x + 20, -22)
      line(1.5, x + 18, -48, x + 25, -24) plain(dull.steel[1])
    end
  end
  line(6, -96, -24, 96, -24) line(5, -70, -24, -70, 0) line(5, 70, -24, 70, 0) soft "iron"
end
function pictures.spr_terminal_scanner()
  plate(-70, -120, 140, 120, 12) soft "steel" box(-44, -92, 88, 92) tint "dark"
  plate(-26, -40, 52, 34, 4) tint "blue"
  line(3, -16, -22, 16, -22) for x = -10, 12, 7 do line(2, x, -30, x - 3, -14) end tint "paper"
  plate(30, -152, 60, 40, 5) soft "iron" plate(35, -147, 50, 30, 3) tint "green"
end

-- ---- The moon ----

function pictures.spr_moon_shuttle()  -- a shuttle that has landed nose first
  placed(10, -24, 152, 1, 1, function()
    polygon(-34, 40, -24, -90, 0, -140, 24, -90, 34, 40) soft "paper"
    polygon(-24, -90, 0, -140, 24, -90) tint "red"
    polygon(-34, 40, -64, 56, -30, -30) polygon(34, 40, 64, 56, 30, -30) soft "red"
    for y = -60, 10, 35 do circle(0, y, 10) end soft "blue"
  end)
  for i = 0, 5 do ellipse(i * 44 - 110, -6 - i % 2 * 4, 30, 12) end soft "steel"
  for i = 0, 2 do circle(-70 - i * 8, -90 - i * 26, 10 + i * 5) end plain "#8c94b460"
end
function pictures.spr_moon_mat()
  polygon(-66, 0, 66, 0, 54, -12, -54, -12) soft "wood" lettering(words_of "space_welcome", 96, -11, -1, "paper")
end
function pictures.spr_moon_chair()  -- a mouse with a helmet in a deckchair
  line(6, -58, 0, -10, -40) line(6, -10, -40, -58, -62) line(6, 10, 0, -40, -44) soft "wood"
  line(12, -50, -56, -8, -30) line(12, -8, -30, 44, -26) soft "red"
  placed(-14, -34, -14, 1.2, 1.2, house_mouse, "shut") circle(14, -58, 26) plain "#c8e8f838"
  bend(3, -2, -68, 4, -78, 14, -80) plain "#e8f4fc"
  line(4, 66, 0, 66, -92) soft "steel" polygon(30, -88, 102, -88, 66, -116) soft "orange"
end
function pictures.spr_moon_flag()  -- a menu as a flag
  line(5, 0, 0, 0, -110) soft "steel"
  box(2, -108, 60, 50) soft "paper"
  for i = 0, 3 do box(10, -100 + i * 10, 44 - i % 2 * 14, 3) end tint "dark"
end

-- ---- The belt ----

function pictures.spr_belt_luggage()
  plate(-90, -40, 62, 40, 5) soft "red" plate(-20, -58, 46, 58, 5) soft "green" plate(34, -34, 60, 34, 5) soft "plum"
  bend(5, -68, -40, -58, -54, -48, -40) bend(5, -6, -58, 3, -70, 12, -58) bend(5, 54, -34, 64, -46, 74, -34) soft "iron"
  line(7, 60, -40, 96, -72) soft "wood"  -- a paddle
end
function pictures.spr_belt_seat()  -- a seat with its passenger
  plate(-40, -92, 30, 92, 10) plate(-40, -34, 82, 24, 8) soft "blue" plate(-6, -54, 44, 9, 4) soft "steel"
  placed(-6, -34, 0, 1.4, 1.4, house_mouse, "wide") line(4, -30, -20, 30, -20) tint "paper"
end

-- ---- The jar, where olives live ----

local function olive_person(x, y, size, eye, hat)
  ellipse(x, y - size, size * 0.8, size) soft "green" circle(x, y - size * 1.5, size * 0.3) tint "red"
  placed(x, y - size * 1.05, 0, size / 22, size / 22, eyes[eye], {0.6, 0})
  if hat then
    ellipse(x, y - size * 1.9, size * 0.7, size * 0.14)
    box(x - size * 0.4, y - size * 2.4, size * 0.8, size * 0.5) soft "dark"
  end
end
function pictures.spr_jar_family()
  plate(-124, -70, 248, 34, 14) plate(-130, -40, 260, 26, 8) soft "plum"
  for x = -112, 112, 224 do plate(x - 16, -62, 32, 61, 10) end soft "plum"
  olive_person(-62, -36, 30, "wide", true) olive_person(4, -36, 26, "wide") olive_person(56, -36, 16, "open")
end
function pictures.spr_jar_sofa()  -- a sofa with the prints of its guests
  plate(-124, -70, 248, 34, 14) plate(-130, -40, 260, 26, 8) soft "plum"
  for x = -112, 112, 224 do plate(x - 16, -62, 32, 61, 10) end soft "plum"
  for i, x in ipairs {-62, 4, 56} do ellipse(x, -40, 24 - i * 4, 5) end shadow "plum" box(-84, -58, 22, 14) soft "paper"
end
function pictures.spr_jar_lamp()
  line(6, 0, 0, 0, -120) ellipse(0, -4, 24, 5) soft "iron"
  polygon(-18, -152, 18, -152, 36, -112, -36, -112) soft "cheese"
end
function pictures.spr_jar_table()
  box(-56, -44, 112, 9) line(6, -44, -36, -50, 0) line(6, 44, -36, 50, 0) soft "wood"
  ellipse(-22, -49, 20, 5) soft "paper"
  for i = 0, 2 do ellipse(-32 + i * 10, -54, 5, 5) end soft "green"
  plate(14, -76, 22, 32, 5) soft "blue"
end
function pictures.spr_jar_hole()  -- a hole in the wall, with stars behind it
  for i = 0, 11 do placed(0, -100, i * 30, 1, 1, polygon, -26, -70, 26, -66, 4, -118) end
  circle(0, -100, 88) plain "#0c1c1c"
  for i = 1, 12 do box(chance(i) * 130 - 65, -160 + chance(i, 2) * 120, 3, 3) end plain "#8c9cc0"
end

-- ---- Duty free ----

local function chocolate(x, y, wide)
  polygon(x - wide / 2, y, x + wide / 2, y, x + wide / 2 - 8, y - 18, x - wide / 2 + 8, y - 18) soft "plum"
  box(x - wide / 2 + 12, y - 13, wide - 24, 7) tint "pink"
end
function pictures.spr_dutyfree_tower()
  for row = 0, 7 do chocolate(row % 2 * 4 - 2, -row * 19, 150 - row * 15) end
  placed(0, -152, 0, 0.8, 0.8, house_mouse, "happy")
end
function pictures.spr_dutyfree_till()
  plate(-96, -62, 192, 62, 6) soft "pink"
  box(-102, -72, 204, 13) soft "paper"
  plate(-60, -106, 60, 36, 4) soft "iron"
  plate(-54, -102, 48, 14, 2) tint "green"
  word("$$$", -30, -100, 2, 1.6) tint "dark" placed(46, -72, 0, -1.3, 1.3, house_mouse, "half")
end
function pictures.spr_dutyfree_perfume()
  for i, x in ipairs {-44, 0, 44} do
    plate(x - 17, -46 - i % 2 * 12, 34, 46 + i % 2 * 12, 6) soft(({"blue", "plum", "orange"})[i])
    box(x - 6, -60 - i % 2 * 12, 12, 14) soft "gold"
  end
  for i = 0, 4 do circle(22 + i * 12, -86 - i % 3 * 8, 2 + i % 2) end plain "#c8b8e0"
end

-- ---- Lost property ----

function pictures.spr_lost_pile()  -- a pile of lost suitcases, with a mouse asleep on it
  for i, at in ipairs {{-90, 0, "red"}, {-24, 0, "blue"}, {46, 0, "green"}, {104, 0, "orange"}, {-58, -40, "plum"},
                       {10, -40, "gold"}, {76, -40, "pink"}, {-22, -80, "steel"}, {44, -80, "wood"}} do
    plate(at[1] - 31, at[2] - 38, 62, 38, 5) soft(at[3])
    bend(4, at[1] - 9, at[2] - 38, at[1], at[2] - 48, at[1] + 9, at[2] - 38) soft "iron"
  end
  placed(12, -118, 0, 1, 1, house_mouse, "shut")
end
function pictures.spr_terminal_economy()  -- a seat that hangs on balloons
  local balloons = {{-58, -198, "green"}, {56, -204, "plum"}, {0, -226, "gold"}, {-30, -162, "blue"}, {34, -158, "red"}}
  for _, at in ipairs(balloons) do line(1.5, at[1], at[2] + 34, 0, -78) end plain "#a09cb4"
  for _, at in ipairs(balloons) do
    ellipse(at[1], at[2], 30, 37) polygon(at[1] - 5, at[2] + 42, at[1] + 5, at[2] + 42, at[1], at[2] + 34) soft(at[3])
    ellipse(at[1] - 11, at[2] - 14, 5, 9) mark "#ffffff40"
  end
  plate(-44, -112, 26, 92, 9) plate(-44, -44, 84, 24, 9) soft "blue"  -- the seat
  placed(4, -42, 0, 1.5, 1.5, house_mouse, "half")
  plate(-32, -66, 66, 8, 3) soft "dark" box(4, -68, 12, 12) soft "steel"
  plate(-22, -58, 62, 9, 4) soft "blue" line(3, 26, -20, 30, 0) plate(12, -2, 40, 26, 4) soft "wood"
end
