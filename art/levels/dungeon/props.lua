-- The dungeon's scenery.

local dull, soft, tint, shadow, looks = props.dull, props.soft, props.tint, props.shadow, props.looks
local lettering, words_of = props.lettering, props.words_of

-- ---- Signs ----

props.signs("dungeon", "", {
  cell_number = {"paper", "dark", 44}, cell_visitors = {"paper", "red"}, cell_cutlery = {"gold", "dark"},
    cell_wanted = {"paper", "dark"},
  vat_diving = {"paper", "red", 50}, vat_dipping = {"red", "paper", 50}, vat_temperature = {"blue", "paper"},
  hole_budget = {"paper", "dark"}, hole_new = {"red", "paper"},
  hole_staff = {"gold", "dark"}, sol_hours = {"paper", "dark"},
    sol_parole = {"red", "paper"}, sol_oldest = {"gold", "dark", 40},
  sol_full = {"paper", "red"}, sol_fuller = {"paper", "red"},
  last_quiet = {"paper", "dark"}, secret_fingers = {"paper", "red"}, secret_step = {"wood", "paper"},
  secret_dunking = {"paper", "blue"},
})

-- ---- The lift on each storey, with the reason why it does not work ----

local function lift(number, extra)
  local excuse = words_of("dungeon_lift" .. number)
  return function()
    box(-76, -176, 152, 176) soft "iron"
    for side = -1, 1, 2 do box(side == 1 and 1 or -62, -156, 61, 156) end soft "steel"
    for x = -50, 50, 20 do box(x - 1, -150, 2, 144) end shadow "steel"
    plate(-34, -204, 68, 32, 10) soft "dark"  -- the lift's display
    word(number == 10 and "?" or "-" .. number, 0, -198, 2.8, 3.2) plain(dull.flame[1])
    plate(84, -92, 20, 36, 5) soft "gold" circle(94, -82, 5) circle(94, -66, 5) tint "red"
    if extra then extra() end
    placed(0, -118, number % 2 * 8 - 4, 1, 1, function()  -- above the heads of enemies
      line(2, -80, -30, 0, -52, 80, -30) plain(dull.dark[1])
      plate(-96, -32, 192, 64, 4) soft "paper" lettering(excuse, 176, -28, 28, number % 2 == 0 and "dark" or "red")
    end)
  end
end
for number, extra in pairs {
  false,
  function()
    ellipse(-48, -4, 24, 4) plate(-70, -20, 40, 16, 6) soft "gold"
    polygon(-62, -20, -40, -20, -44, -32, -58, -32) soft "cheese"
  end,
  function() for x = -62, 62, 124 do line(9, x, -10, -x, -150) end soft "wood" end,
  function() end,
  function() for i = 0, 3 do ellipse(i * 26 - 20, -8 - i % 2 * 9, 8, 4) end tint "dark" end,
  function()
    placed(20, -20, -90, 1, 1, function() polygon(-10, -12, 0, -30, 10, -12) box(-4, -14, 8, 24) end) soft "red"
  end,
  function()
    ellipse(0, -2, 84, 6) plain "#70a4c0" for x = -40, 40, 40 do circle(x, -14 - x % 3 * 8, 5) end soft "blue"
  end,
  function()  -- flowers
    for x = -50, -26, 12 do line(2, x, -4, x, -32) end plain(dull.green[1])
    for x = -50, -26, 12 do circle(x, -36, 7) end soft "pink"
    for x = -50, -26, 12 do circle(x, -36, 2.5) end tint "gold"
  end,
  function()
    for y = -150, -20, 26 do for x = -56, 40, 32 do plate(x + y % 4 * 4, y, 30, 22, 3) end end soft "stone"
  end,
  false,
} do pictures["spr_lift_" .. number] = lift(number, extra or nil) end

for number = 1, 9 do
  pictures["spr_lift_number" .. number] = function()
    word("-" .. number, 0, -74, 11, 13) plain "#b08c58"
    for i = 1, 9 do circle(chance(i, number) * 110 - 55, -chance(i, number + 9) * 80, 3 + i % 3) end erase()
  end
end

local bone = "#dcd0b4"
local function dead(colour) cover("anywhere", colour, "#b8a890", 1, 2, "#40304c", 1) end
pictures.spr_lift_waiting = function()
  plate(52, -94, 22, 44, 5) soft "gold" circle(63, -82, 6) circle(63, -62, 6) tint "red"
  line(5, 4, -66, -2, -30) for y = -60, -40, 9 do bend(3, -12, y + 4, 2, y, 14, y + 4) end
  line(4, 4, -64, 28, -70, 55, -82) line(4, 2, -62, -16, -48, -8, -32) line(5, -2, -28, -16, -14, -12, 0)
  line(5, -2, -28, 10, -14, 8, 0)
  line(4, -12, -2, -4, -2) line(4, 8, -2, 16, -2) dead(bone)
  circle(8, -84, 14) box(4, -76, 14, 10) dead(bone) circle(8, -86, 4) circle(17, -86, 3.5) plain(dull.dark[1])
  blob(-8, -94, -2, -110, 14, -112, 24, -96, 8, -98) soft "red"
  bend(1.5, -12, -50, -26, -30, -28, 0) bend(1.5, 14, -92, 40, -100, 52, -92) plain "#d0c8d8"  -- cobwebs
  plate(-44, -22, 24, 22, 3) soft "wood" bend(3, -38, -22, -32, -30, -26, -22) plain(dull.dark[1])
end

pictures.spr_lift_cabin = function()  -- hangs from the origin
  box(-3, 0, 6, 190) plain(dull.dark[1]) circle(0, 188, 14) soft "iron"
  placed(0, 196, 5, 1, 1, function()
    polygon(-96, 24, 96, 24, 60, 0, -60, 0) soft "red" box(-92, 24, 184, 190) soft "iron"
    box(-80, 36, 160, 166) tint "dark"
    ellipse(-40, 172, 26, 30) polygon(-50, 148, -40, 118, -30, 148) soft "plum" looks(-38, 166, 1, "half", "flat")
    blob(14, 202, 8, 160, 24, 136, 50, 140, 62, 168, 56, 202) soft "cheese" looks(36, 160, 1, "shut", "none")
    box(22, 178, 46, 22) soft "paper" box(45, 178, 2, 22)
    for y = 182, 194, 4 do box(26, y, 16, 1.5) box(50, y, 14, 1.5) end shadow "paper"
    for x = -70, 70, 20 do box(x - 2, 36, 4, 166) end box(-80, 112, 160, 5) soft "steel"
    plate(-54, 6, 108, 16, 3) soft "paper" word(words_of "dungeon_lift_cabin"[1], 0, 9, 1.5, 1.7) tint "dark"
  end)
end

-- ---- The reception ----

local function wheel(x, y, size, face)  -- a round cheese, the same from every side
  circle(x, y, size) soft "cheese" circle(x - size * 0.4, y - size * 0.5, size / 6)
  circle(x + size * 0.5, y + size * 0.4, size / 5) shadow "cheese"
  if face then
    placed(x, y, 0, size / 24, size / 24, function() looks(face == "side" and 12 or 0, -6, 1, "half", "flat") end)
  end
end
pictures.spr_cell_mugshots = function()
  box(-132, -118, 264, 114) soft "wood"
  for i, face in ipairs {"front", "side", false} do
    local x = i * 84 - 168
    box(x - 36, -108, 72, 92) soft "paper" for y = -98, -50, 12 do box(x - 36, y, 72, 1.5) end shadow "paper"
    wheel(x, -66, 25, face)
    box(x - 26, -36, 52, 16) tint "dark" word("4711", x, -33, 1.6, 1.8) plain(dull.paper[1])
  end
end
pictures.spr_cell_height = function()
  box(-44, -216, 88, 212) soft "paper"
  for i = 0, 9 do box(-44, -206 + i * 20, i % 3 == 0 and 50 or 26, 2.5) end tint "dark"
  for i, name in ipairs(words_of "dungeon_cell_height") do word(name, 12, -222 + i * 60, 1.7, 2) end tint "red"
end
pictures.spr_cell_desk = function()
  box(-104, -62, 208, 62) soft "wood" for x = -92, 60, 50 do box(x, -50, 42, 40) end shadow "wood"
  plate(-112, -72, 224, 12, 4) soft "wood"
  blob(-82, -72, -78, -86, -66, -90, -54, -86, -50, -72) circle(-66, -93, 3) soft "gold"
  for i = 0, 6 do
    placed(4 + wave(i * 0.21) * 5, -77 - i * 5, wave(i * 0.4) * 5, 1, 1, box, -24, 0, 48, 5) soft "paper"
  end
  plate(50, -116, 50, 44, 5) soft "dark" word("3", 75, -108, 3.4, 4) plain(dull.flame[1])
end
pictures.spr_cell_glass = function()  -- two inmates on either side of a glass pane, each with a telephone
  box(-116, -124, 232, 120) soft "wood" box(-106, -114, 212, 84) tint "dark"
  ellipse(-56, -62, 30, 27) polygon(-68, -82, -56, -112, -44, -82) soft "plum" looks(-54, -68, 1, "shut", "sad")
  ellipse(58, -50, 22, 19) soft "cheese" looks(56, -56, 0.8, "shut", "sad")
  for _, at in ipairs {{-66, -56}, {-42, -56}, {48, -46}, {66, -46}} do
    line(3.5, at[1], at[2], at[1], at[2] + 20)
  end plain "#90c0d8"
  box(-4, -114, 8, 84) tint "steel"
  for side = -1, 1, 2 do bend(6, side * 28, -80, side * 20, -66, side * 26, -52) end soft "red"
  box(-116, -32, 232, 10) soft "steel" blob(-14, -32, -8, -46, 4, -42, 12, -48, 16, -32) soft "paper"
end
pictures.spr_cell_cake = function()  -- a cake with a file in it
  polygon(-48, -40, 48, -40, 38, 0, 30, 0, 26, -32, -26, -32, -30, 0, -38, 0) soft "wood"
  placed(6, -70, 24, 1, 1, function()
    box(-5, -66, 10, 70) soft "steel" for y = -60, -10, 6 do line(1.5, -5, y + 4, 5, y) end shadow "steel"
    plate(-7, -84, 14, 20, 4) soft "red"
  end)
  plate(-40, -74, 80, 34, 5) soft "pink" for x = -32, 36, 16 do circle(x, -70, 9) end tint "paper"
  box(-40, -56, 80, 5) tint "red" ellipse(0, -40, 52, 4) soft "steel"
end
pictures.spr_cell_earth = function()  -- earth from a tunnel, with a spoon
  blob(-60, 2, -40, -20, -10, -38, 18, -30, 44, -16, 62, 2) soft "wood"
  for i = 1, 8 do circle(chance(i, 5) * 90 - 45, -4 - chance(i, 8) * 16, 2 + i % 3) end shadow "wood"
  line(4, 10, -26, 24, -62) ellipse(27, -70, 7, 10) soft "steel"
end
pictures.spr_cell_sheet = function()  -- knotted sheets, which hang from the origin and end above the floor
  for i = 0, 5 do
    local x, y = wave(i * 0.3) * 7, i * 40
    blob(x - 6, y, x - 15, y + 16, x - 8, y + 36, x + 8, y + 36, x + 14, y + 18, x + 6, y)
    soft(i % 2 == 0 and "paper" or "blue")
  end
  for i = 1, 5 do circle(wave(i * 0.3 - 0.1) * 7, i * 40 - 2, 9) end soft "paper"
end

-- ---- The vats, which look like a public bath ----

pictures.spr_vat_guard = function()  -- a boiled egg as the lifeguard
  line(7, -34, 0, -22, -120) line(7, 34, 0, 22, -120)
  for y = -96, -20, 24 do line(5, -31 - y / 10, y, 31 + y / 10, y) end soft "paper"
  plate(-36, -126, 72, 10, 3) box(-36, -176, 8, 54) soft "red"
  ellipse(0, -152, 22, 28) soft "paper" line(8, -10, -126, 22, -122, 26, -100) soft "paper"
  plate(-14, -168, 14, 11, 4) plate(4, -168, 14, 11, 4) line(2.5, -18, -164, 20, -164) tint "dark"
  bend(2, -4, -146, 4, -144, 10, -148) plain(dull.dark[1])
  polygon(-28, -174, 28, -174, 12, -192, -12, -192) soft "red"
end
pictures.spr_vat_buoy = function()  -- an onion ring
  circle(0, -34, 32) soft "gold" circle(0, -34, 17) erase()
  for turn = 0, 270, 90 do placed(0, -34, turn + 45, 1, 1, box, 16, -6, 18, 12) end tint "red"
end
pictures.spr_vat_chairs = function()  -- deckchairs
  for i, colour in ipairs {"red", "blue", "gold"} do
    local x = i * 76 - 152
    line(5, x - 26, 0, x + 4, -30) line(5, x + 18, 0, x - 26, -54) line(5, x + 26, -12, x + 4, -30) soft "wood"
    polygon(x - 30, -58, x - 18, -60, x + 8, -26, x + 30, -16, x + 24, -6, x - 2, -18) soft(colour)
  end
end
pictures.spr_vat_thermometer = function()
  plate(-36, -220, 72, 216, 12) soft "paper"
  for i, name in ipairs(words_of "dungeon_vat_thermometer") do word(name, 14, -236 + i * 44, 1.7, 2) end tint "dark"
  plate(-28, -206, 14, 166, 7) circle(-21, -34, 14) soft "steel" box(-25, -196, 8, 156)
  circle(-21, -34, 10) tint "red"
end
pictures.spr_vat_ladle = function()  -- hangs from the origin
  line(5, 0, 0, 0, 26) bend(9, 0, 24, 16, 34, 2, 50) line(14, 2, 52, 2, 176) soft "steel"
  blob(-72, 172, 76, 172, 66, 214, 28, 238, -26, 238, -62, 214) soft "steel" box(-72, 168, 148, 9) tint "steel"
  ellipse(2, 172, 62, 5) tint "red" for x = -40, 40, 40 do line(8, x, 172, x, 186 + x % 3 * 10) end soft "red"
end

-- ---- The hole, where everything is black ----

local function black() cover("anywhere", "#000000", "#000000") end
pictures.spr_hole_coats = function()
  line(6, 0, 0, 0, -84) line(6, -18, -1, 18, -1) blob(-22, -16, -20, -58, -8, -70, 10, -70, 22, -56, 20, -14)
  ellipse(0, -76, 20, 6) blob(-13, -76, -12, -92, 12, -92, 13, -76)
  -- An umbrella and a comb
  line(4, -18, -46, -50, -44) for y = -54, -34, 10 do line(3, -50, -44, -56, y, -70, y) end
  black()
end
pictures.spr_hole_coats2 = function()
  line(6, 0, 0, 0, -70) line(6, -16, -1, 16, -1)
  blob(-30, 0, -26, -22, -12, -34, 0, -46, 14, -32, 24, -20, 28, 0) bend(6, 0, -44, 6, -58, 16, -54) black()
end
local function lamp()
  circle(0, 0, 14) cover("anywhere", "#fff4b8", "#ffd870", 2, 2, "#40304c", 1)
  blob(-34, 0, -26, -26, 0, -38, 26, -26, 34, 0) soft "gold"
end
-- (0, 0) is the light. The ceiling hides the upper part of the cord.
for name, cord in pairs {lamp = 110, lowlamp = 420} do
  pictures["spr_hole_" .. name] = function()
    line(3, 0, -cord, 0, -34) plain(dull.dark[1])
    lamp()
  end
end
pictures.spr_hole_glow = function(_, row)  -- the light around a lamp, as far as it gives colour to figures
  local reach = row.width / 2
  for i = 0, 4 do
    circle(0, 0, reach * (1 - i * 0.17)) erase()
    circle(0, 0, reach * (1 - i * 0.17)) plain(("#fff0b4%02x"):format(20 + i * 18))
  end
end
pictures.spr_hole_heat = function()  -- (0, 0) is the surface of the sauce
  for i = 0, 4 do box(0, i * 32 - 160, 32, 32) plain(("#ff5030%02x"):format(8 + i * 16)) end
end

-- The last lamp belongs to a huge fish, and the player runs through it. The fish has a head, three bellies and a rump.
-- (0, 0) of each lies at the height of the upper lip, 224 px above the ground inside.
local skin, deep, flesh, sore = "#7c9464", "#54704c", "#8c3c4c", "#a85460"
local function hide(...) polygon(...) cover("anywhere", skin, deep, 0, 12, "#40304c", 3) end
function pictures.spr_hole_fish()
  blob(-26, 30, -46, -40, -10, -140, 80, -206, 190, -196, 280, -160, 280, 20)
  cover("anywhere", skin, deep, 8, -14, "#40304c", 3)
  hide(-14, 228, 340, 228, 340, 322, 0, 322, -30, 262)  -- its end lies outside the picture, so it has no edge
  box(0, 0, 258, 226) plain(flesh) box(-12, 222, 352, 12) plain(sore)
end
function pictures.spr_hole_belly()
  hide(-16, -164, 528, -164, 528, -90, -16, -90) hide(-16, 224, 528, 224, 528, 322, -16, 322)
  box(0, -98, 512, 324) plain(flesh) box(0, 222, 512, 12) box(0, -98, 512, 10) plain(sore)
  for x = 64, 448, 128 do
    bend(16, x - 14, -90, x + 34, 70, x - 14, 222) plain "#c8b08c"
    bend(5, x - 17, -90, x + 31, 70, x - 17, 222) plain "#dccca8"
  end
end
function pictures.spr_hole_rump()
  hide(-16, -164, 150, -60, 262, 60, 262, 322, -16, 322)
  box(0, 96, 262, 128) plain(flesh)
  box(0, 222, 262, 12) box(0, 94, 262, 8) box(0, -98, 8, 200) plain(sore)
end
function pictures.spr_hole_bone()  -- a bone that is stuck. (0, 0) is its upper left corner.
  for _, x in ipairs {4, 156} do circle(x, 5, 9) circle(x, 18, 9) end plate(0, 2, 160, 18, 6) soft "paper"
end
function pictures.spr_hole_eaten()  -- lamps that the fish has swallowed
  for i, at in ipairs {{-58, -20, 150}, {54, -22, 205}, {-4, -46, 166}} do
    for reach = 60, 20, -20 do circle(at[1], at[2] - 6, reach) plain "#fff0b41c" end
    placed(at[1], at[2], at[3], 0.9, 0.9, lamp)
  end
end
function pictures.spr_hole_grin()  -- the fish's teeth and an eye, which show in the dark
  for i = 0, 6 do polygon(i * 40 - 12, -4, i * 40 + 20, -4, i * 40 + 2, 30 + i % 3 * 12) end plain "#e8e4c8"
  ellipse(86, -116, 46, 40) cover("anywhere", "#e8e4c8", "#b8b494", 3, 5, "#40304c", 2)
  circle(62, -100, 15) mark "#241c34" polygon(36, -164, 140, -164, 140, -122, 36, -138) mark(deep)
end
function pictures.spr_hole_tail(frame)  -- a tail that comes out of the wall at (0, 0)
  local beat = wave(frame / 8) * 16
  blob(-30, -60, 60, -34, 120, -12 + beat / 2, 196, -92 + beat, 176, beat,
       204, 84 + beat, 120, 22 + beat / 2, 60, 48, -30, 70)
  cover("anywhere", skin, deep, 4, 8, "#40304c", 2)
  for i = -1, 1 do line(4, 136, 4 + beat / 2, 180, i * 50 + beat) end mark(deep)
end
function pictures.spr_hole_lure(frame)  -- like the other lamps, but on the fish's own cord
  local x = wave(frame / 8) * 9
  bend(7, 208, -244, 120, -330, 0, -290, x, -34) cover("anywhere", skin, deep, 1, 2, "#40304c", 1)
  placed(x, 0, x, 1, 1, lamp)
end

-- ---- Solitary ----

pictures.spr_sol_ham = function()
  plate(-70, -164, 140, 160, 8) soft "stone" box(-58, -152, 116, 138) tint "dark"
  blob(-16, -16, -40, -50, -32, -108, 8, -134, 40, -96, 34, -46, 14, -16) soft "pink"
  ellipse(4, -128, 14, 8) tint "paper" looks(2, -90, 1.2, "half", "sad")
  for x = -44, 44, 22 do box(x - 3, -152, 6, 138) end soft "iron"
end
pictures.spr_sol_bed = function()
  line(4, -84, -70, -84, 0) line(4, 84, -52, 84, 0) box(-88, -34, 176, 8) soft "iron"
  blob(-84, -34, -80, -50, 0, -46, 80, -50, 84, -34) soft "gold"
  for i = 0, 9 do line(2, i * 16 - 70, -36, i * 16 - 64, -54) end shadow "gold"
  plate(-80, -60, 44, 16, 7) soft "paper" placed(36, -46, 0, 1, 1, house_mouse, "half")
end
pictures.spr_sol_calendar = function()
  box(-50, -112, 100, 108) soft "paper" box(-50, -112, 100, 26) tint "red"
  lettering(words_of "dungeon_sol_calendar", 90, -110, -88, "paper")
  for y = 0, 3 do
    for x = 0, 4 do
      line(2, x * 18 - 42, -78 + y * 18, x * 18 - 32, -68 + y * 18)
      line(2, x * 18 - 32, -78 + y * 18, x * 18 - 42, -68 + y * 18)
    end
  end
  tint "dark"
end
-- The far side of a pot, seen from inside. The origin is the middle of its rim.
pictures.spr_sol_cauldron = function()
  polygon(-448, 0, 448, 0, 448, 864, 320, 992, -320, 992, -448, 864) plain "#30303f"
  for _, at in ipairs {{-400, 60, "#383849"}, {-300, 34, "#383849"}, {250, 90, "#2a2a38"}, {380, 50, "#2a2a38"}} do
    box(at[1], 0, at[2], 1000) mark(at[3])
  end
  for i, y in ipairs {150, 420, 610} do  -- marks of earlier levels
    local edge = {}
    for x = -448, 448, 56 do edge[#edge + 1] = x edge[#edge + 1] = y + wave(x / 300 + i * 0.4) * 9 end
    line(5 + i, table.unpack(edge))
  end
  mark "#54303c"
  for y = 60, 960, 180 do for x = -430, 430, 86 do circle(x, y, 6) end end mark "#444458"
  box(-452, -12, 904, 30) plain "#50506a" box(-452, -12, 904, 7) plain "#64647e"
end

-- ---- The last cell ----

pictures.spr_last_poster = function()  -- a travel poster that hangs by one pin
  placed(-54, -150, 16, 1, 1, function()
    box(0, 0, 120, 140) soft "paper" box(8, 8, 104, 96) tint "blue" ellipse(60, 104, 62, 26) tint "gold"
    circle(88, 30, 12) tint "flame" line(6, 34, 96, 42, 52) tint "wood"
    for a = -2, 2 do bend(6, 42, 52, 42 + a * 12, 42 + a * a * 2, 42 + a * 18, 54 + a * a * 3) end tint "green"
    for i, text in ipairs(words_of "dungeon_last_poster") do word(text, 60, 96 + i * 13, 1.4, 1.7) end tint "red"
    circle(4, 4, 4) plain(dull.red[1])
  end)
end
pictures.spr_last_spoons = function()  -- spoons, each more worn than the one before
  box(-100, -64, 200, 8) soft "wood"
  for i = 0, 7 do
    local x, worn = i * 25 - 88, i * 6
    line(5, x, -56, x, -8 - worn * 0.9) soft "steel"
    if i < 4 then ellipse(x, -8 - worn, 8, 11 - i * 2) soft "steel" end
  end
end

-- ---- The secrets ----

pictures.spr_secret_ham = function()  -- hangs from the origin, half sliced
  line(3, 0, 0, 0, 34) plain(dull.dark[1])
  blob(-14, 32, 12, 32, 34, 74, 30, 120, 0, 132, -30, 118, -34, 74) soft "pink"
  polygon(-40, 150, 40, 150, 40, 108, -40, 116) erase()
  ellipse(0, 112, 31, 6) soft "red" ellipse(-4, 112, 8, 2.5) tint "paper"
end
pictures.spr_secret_chair = function()  -- an armchair for a spider, with her knitting
  plate(-58, -74, 116, 16, 6) plate(-52, -136, 104, 60, 18) soft "plum"
  for x = -50, 50, 14 do line(4, x, -58, x * 1.2, 0) end soft "wood"
  circle(20, -86, 15) soft "blue" bend(2, 8, -92, 22, -78, 34, -88) bend(2, 10, -80, 20, -96, 32, -80) shadow "blue"
  line(2.5, 4, -108, 30, -72) line(2.5, 38, -106, 12, -74) plain(dull.steel[1])
end
pictures.spr_secret_cup = function()
  bend(9, 44, -70, 76, -64, 48, -34) soft "blue" polygon(-56, -96, 56, -96, 44, -8, -44, -8) soft "blue"
  ellipse(0, -96, 56, 9) soft "wood"
  placed(16, -112, 18, 1, 1, plate, -24, -34, 48, 56, 5) soft "gold"
  ellipse(0, -4, 72, 6) soft "paper" looks(-6, -54, 1.1, "shut", "smile")
end

-- ---- Solitary, filled by one inmate from storey to storey ----

local function stripes(from, to, wide) for y = from, to, 34 do box(-wide, y, wide * 2, 15) end mark "#42415a" end
local function skin() cover("anywhere", "#6c6270", "#5a5062", 3, 5, "#282636", 1) end
local function cloth() cover("anywhere", "#51516a", "#47475f", 3, 5, "#282636", 1) end
pictures.spr_inmate_head = function()
  blob(-210, 4, -180, -44, -90, -66, 90, -66, 180, -44, 210, 4) cloth() stripes(-60, 0, 220)
  blob(-112, -50, -128, -130, -84, -214, 10, -226, 96, -206, 128, -124, 108, -46, 0, -28) skin()
  for _, at in ipairs {{-84, -150, 8}, {70, -176, 10}, {92, -100, 7}, {-60, -66, 6}} do
    ellipse(at[1], at[2], at[3], at[3] * 0.6)
  end
  mark "#544a5c"
  plate(-94, -236, 190, 46, 16) cloth() for x = -84, 90, 34 do box(x, -236, 15, 46) end mark "#42415a"
  for side = -1, 1, 2 do  -- eyes that look down
    ellipse(side * 36, -136, 24, 20) plain "#a09ca4" ellipse(side * 36 + 4, -128, 6, 8) mark "#282636"
    box(side * 36 - 26, -158, 52, 20) mark "#5a5062" line(3, side * 36 - 24, -138, side * 36 + 24, -138) mark "#282636"
  end
  bend(5, -34, -82, 0, -90, 34, -82) plain "#383040"
end
pictures.spr_inmate_belly = function()
  blob(-250, 0, -262, -80, -240, -158, 240, -158, 262, -80, 250, 0) cloth() stripes(-150, 0, 270)
  for side = -1, 1, 2 do  -- folded arms
    bend(44, side * 226, -140, side * 190, -66, side * 40, -58 - side * 6) cloth()
    ellipse(side * -36, -62 + side * 12, 30, 22) skin()
  end
  plate(-56, -148, 112, 34, 4) plain "#8c8894" word("1", 0, -142, 3, 3) plain "#42415a"
end
pictures.spr_inmate_feet = function()
  for side = -1, 1, 2 do
    box(side * 110 - 62, -158, 124, 96) cloth() for y = -150, -70, 34 do box(side * 110 - 62, y, 124, 15) end
    mark "#42415a"
    blob(side * 110 - 74, 0, side * 110 - 78, -46, side * 110, -84, side * 110 + 78, -46, side * 110 + 74, 0) skin()
    for i = -2, 2 do ellipse(side * 110 + i * 29, -14 - i * side * 3, 15, 14) end skin()
  end
  line(6, 40, -84, 0, -60, -20, -10) plain "#42415a" circle(-4, -20, 20) plain "#383648"
end
