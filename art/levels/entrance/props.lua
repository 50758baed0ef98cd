-- The first level's scenery.

local dull, soft, tint, shadow, looks = props.dull, props.soft, props.tint, props.shadow, props.looks
local lettering, sign = props.lettering, props.sign

-- ---- Signs ----

for name, text in pairs {
  yard_norunning = {{"NO", "RUNNING"}, "paper", "red", 56},
  yard_limit = {{"SPEED", "LIMIT 2"}, "paper", "red", 56},
  yard_maze = {{"HEDGE MAZE", "ALLOW 2 HOURS"}, "paper", "dark", 56},
  yard_moles = {{"MOLES ONLY"}, "paper", "dark"},
  yard_shed = {{"MUSHROOM HOUSE", "NO PEEKING"}, "wood", "paper"},
  cellar_jump = {{"JUMP!"}, "red", "paper"},  -- hangs at the edge of a drop
  cellar_duck = {{"DUCK"}, "red", "paper"},  -- hangs where the low gap is not in sight yet
  -- More boards that tell the player to duck. The first is read a second before the gap, and the last hangs over it.
  yard_ducks = {{"AND DUCKS"}, "paper", "dark"},
  yard_told = {{"TOLD YOU"}, "paper", "red"},
  kitchen_today = {{"TODAY:", "DUCK"}, "paper", "dark"},
  kitchen_ontop = {{"ON TOP:", "DUCK"}, "paper", "dark"},
  gallery_upstairs = {{"UPSTAIRS:", "DUCK"}, "red", "paper"},
  gallery_goose = {{"GOOSE"}, "gold", "dark"},
  cellar_still = {{"STILL NO LIFT", "JUMP!"}, "paper", "dark"},
  cellar_stairs = {{"STAIRS", "CANCELLED"}, "paper", "dark"},
  cellar_lift = {{"LIFT BROKEN", "USE BOTTOM"}, "paper", "dark"},
  lift_repaired = {{"LIFT", "REPAIRED"}, "paper", "dark"},
  lift_ceiling = {{"MIND THE", "CEILING"}, "paper", "red"},
  lift_wrong = {{"WRONG FLOOR"}, "paper", "dark"},
  lift_music = {{"LIFT 2: NOW", "WITH MUSIC"}, "gold", "dark"},
  lift_hatch = {{"HATCH", "FOOD ONLY"}, "gold", "dark"},
  roof_pigeons = {{"PIGEONS", "ONLY"}, "paper", "red", 56},
  roof_december = {{"DELIVERIES", "IN DECEMBER"}, "paper", "dark"},
  roof_door = {{"PLEASE USE", "THE DOOR"}, "gold", "dark"},
  kitchen_days = {{"DAYS WITHOUT", "A BOMB: 0"}, "paper", "red"},
  kitchen_rolls = {{"SPRING ROLLS"}, "paper", "red"},
  kitchen_queue = {{"JUMP", "THE QUEUE"}, "paper", "dark"},
  kitchen_sinkor = {{"SINK", "OR JUMP"}, "paper", "blue"},
  kitchen_china = {{"THE GOOD", "CHINA"}, "paper", "blue"},
  kitchen_fragile = {{"FRAGILE"}, "red", "paper"},
  kitchen_wash = {{"WASH"}, "paper", "blue"},
  kitchen_rinse = {{"RINSE"}, "paper", "blue"},
  kitchen_repeat = {{"REPEAT"}, "paper", "blue"},
  kitchen_oneleft = {{"ONE LEFT"}, "red", "paper"},
  kitchen_mills = {{"GREET ALL", "4 MILLS"}, "paper", "dark"},
  kitchen_notreasure = {{"NO TREASURE", "UP THERE"}, "gold", "dark"},
  gallery_notouch = {{"PLEASE WALK", "SLOWLY"}, "gold", "dark", 44},
  hall_quiet = {{"SHH! HE HOLDS", "THE ROOF UP"}, "paper", "dark", 50},
  hall_did = {{"HE DID"}, "paper", "dark", 50},
  hall_floor = {{"THE FLOOR,", "TOO"}, "red", "paper", 50},
  hall_lap = {{"SECOND", "HELPING?"}, "red", "paper"},
  hall_lappays = {{"A LAP PAYS", "2000 POINTS"}, "gold", "dark", 70},
  hall_lapcosts = {{"IT COSTS THE WHOLE", "WAY BACK. TOO LATE,", "AND ALL IS LOST."}, "paper", "dark", 70},
  hall_broom = {{"JUST A BROOM", "CUPBOARD"}, "paper", "dark"},
  secret_wall = {{"THE OTHER", "WALL!"}, "pink", "dark"},
  secret_tilt = {{"TILT"}, "dark", "flame"},
} do pictures["spr_" .. name] = sign(table.unpack(text)) end
pictures.spr_secret_normal = function(frame, row)
  placed(0, -row.height, 180, 1, 1, sign({"ALL NORMAL", "HERE"}, "paper", "red"), frame, row)
end

function pictures.spr_cellar_stripes() props.stripes(64) end

-- The chef on a board, flat on his belly
local function flat()
  line(8, -26, -17, 0, -17) line(4, -26, -16, -36, -12, -44, -13) line(4, -2, -16, 8, -12, 15, -13) circle(8, -21, 6)
  box(13, -29, 4, 12) circle(20, -27, 5) circle(21, -21, 5)
end

-- This sign stands on a beam that hangs from the ceiling. On the floor, players would take it for a crate.
function pictures.spr_cellar_mindhat()
  props.stripes(70)
  plate(-50, -76, 100, 54, 4) soft "cheese"
  word("MIND YOUR HAT", 0, -71, 1.35, 2) tint "dark"
  placed(-8, -25, 0, 0.85, 0.85, function()  -- a figure that lies flat, and an arrow
    flat()
    line(3, 34, -20, 52, -20) polygon(50, -27, 60, -20, 50, -13)
  end) tint "dark"
end

-- Shows how to break crates on the way down: jump up, then drop onto them
function pictures.spr_kitchen_flop()
  plate(-71, -116, 142, 112, 4) soft "paper"
  word("HOP, FLOP!", 0, -107, 2.4, 3) tint "dark"
  placed(4, -45, 0, 1, 1, flat)
  line(4, -56, -22, -56, -66) polygon(-65, -62, -56, -78, -47, -62) tint "dark"
  line(7, 52, -78, 52, -44) polygon(39, -48, 52, -26, 65, -48) tint "red"
  plate(-34, -44, 68, 34, 2) soft "wood"
  line(3, -8, -44, 2, -34, -6, -26, 6, -10) tint "dark"
end

-- ---- The yard ----

pictures.spr_yard_pier = function()  -- a pier with half an arch on each side
  box(-128, -256, 256, 256) plain "#7c8470"
  for y = -256, -1, 32 do
    for x = -128, 127, 64 do if chance(x, y) < 0.5 then box(x + y % 64 / 2 + 2, y + 2, 44, 26) end end
  end
  mark "#868e78"
  for x = -128, 128, 256 do circle(x, -130, 108) box(x - 108, -130, 216, 130) end mark "#6c7464"
  for x = -128, 128, 256 do circle(x, -130, 98) box(x - 98, -130, 196, 130) end erase()
end
pictures.spr_yard_wall = function()
  box(-64, -224, 128, 224) plain "#46505c"
  for y = -224, -1, 32 do
    for x = -64, 63, 32 do if chance(x, y) < 0.4 then plate(x + 2, y + 4, 28, 22, 6) end end
  end
  mark "#505a66"
end
pictures.spr_yard_tree = function()
  line(26, 0, 0, -4, -130) bend(12, 0, -90, 30, -110, 46, -150) soft "wood"
  circle(-52, -170, 50) circle(4, -208, 56) circle(56, -168, 48) ellipse(0, -160, 70, 36) soft "green"
  for i, at in ipairs {{-60, -166}, {-6, -226}, {16, -168}, {66, -180}} do  -- spoons and forks grow on the tree
    placed(at[1], at[2], i * 20 - 50, 1, 1, function()
      line(4, 0, -20, 0, 6)
      if i % 2 == 0 then ellipse(0, 12, 8, 11) else line(3, -6, 22, -6, 6, 6, 6, 6, 22) line(3, 0, 6, 0, 22) end
      soft "steel"
    end)
  end
end
pictures.spr_yard_bins = function()
  polygon(-60, -64, -8, -64, -13, 0, -55, 0) soft "iron"
  for x = -48, -20, 14 do line(2, x, -54, x, -8) end shadow "iron"
  plate(-64, -72, 60, 10, 4) soft "steel"
  box(10, -80, 44, 20) soft "dark" placed(32, -72, 0, 0.8, 0.8, eyes.half, {-1, 0}, dull.dark[1])
  polygon(6, -64, 58, -64, 53, 0, 11, 0) soft "iron" for x = 18, 46, 14 do line(2, x, -54, x, -8) end shadow "iron"
  placed(32, -86, -8, 1, 1, plate, -30, -5, 60, 10, 4) soft "steel"
end
pictures.spr_yard_cart = function()
  line(6, 60, -44, 104, -60) line(6, 60, -40, 64, 0) box(-76, -62, 146, 30) soft "wood"
  for i = 0, 7 do
    local x = -44 + wave(i * 0.17) * 9 + i * 2
    box(x, -76 - i * 13, 76, 12) soft "paper" box(x + 28, -73 - i * 13, 20, 5) tint "red"
  end
  circle(-30, -28, 27) soft "wood"
  circle(-30, -28, 19) shadow "wood" line(4, -52, -28, -8, -28) line(4, -30, -50, -30, -6)
  tint "wood"
end
pictures.spr_yard_carrot = function()
  for i = -2, 2 do bend(9, 0, -76, i * 10, -116, i * 20, -140 + i * i * 6) end soft "green"
  blob(-26, 10, -34, -60, -20, -86, 20, -86, 34, -60, 26, 10) soft "orange"
  line(2, -32, -66, -16, -64) line(2, 14, -18, 30, -20) line(2, -24, -42, -4, -40) shadow "orange"
  polygon(4, -52, 0, -24, 10, -30, 20, -24, 16, -52) soft "blue"  -- a rosette for the second place
  circle(10, -56, 14) soft "blue" word("2", 10, -64, 2.6, 3) tint "paper"
end
pictures.spr_yard_cabbages = function()
  for x = -46, 46, 46 do
    ellipse(x, -10, 25, 10) circle(x, -22, 18) soft "green" bend(2, x - 12, -32, x, -20, x - 4, -6) shadow "green"
  end
end
pictures.spr_yard_hedge = function()  -- a wall of the maze
  for i, at in ipairs {{-18, -16}, {18, -16}, {-18, -50}, {18, -50}, {-18, -86}, {18, -86}, {-16, -118}, {16, -120}} do
    circle(at[1], at[2], 15 + i % 3)
  end
  box(-26, -122, 52, 122) thin("#58a848", "#3c8040")
  for i = 0, 8 do
    local x, y = -14 + i % 3 * 16, -14 - i * 12
    bend(2, x - 6, y, x, y - 6, x + 6, y)
  end
  mark "#3c8040"
end
pictures.spr_yard_camper = function()
  polygon(-84, 0, -30, -84, 24, 0) soft "orange" polygon(-46, 0, -30, -50, -14, 0) tint "dark"
  placed(-30, -20, 0, 0.7, 0.7, eyes.half, {1, 0}, dull.dark[1])
  line(4, 56, 0, 56, -60) soft "wood" plate(28, -72, 58, 30, 4) soft "paper" word("DAY 12", 57, -64, 1.7, 2) tint "red"
end
pictures.spr_yard_snail = function()  -- a snail with the start number 1
  line(14, -30, -7, 22, -7) line(13, 22, -7, 28, -34) line(3, 24, -36, 20, -52) line(3, 32, -36, 38, -52) soft "paper"
  placed(29, -54, 0, 0.8, 0.7, eyes.half, {1, 0})
  circle(-8, -30, 22) soft "red" word("1", -8, -40, 3.2, 4) tint "paper"
end
pictures.spr_yard_washing = function()
  line(6, -134, 0, -134, -130) line(6, 134, 0, 134, -130) soft "wood"
  bend(2, -134, -124, 0, -104, 134, -124) plain(dull.paper[1])
  polygon(-50, -114, 50, -114, 62, -50, 12, -44, 0, -70, -12, -44, -62, -50) soft "paper"
  for i = 0, 9 do circle(-44 + i % 5 * 22, -98 + i // 5 * 30 + i % 2 * 8, 5) end tint "red"
  for x = -98, 92, 190 do line(13, x, -114, x, -80, x + 14, -76) soft "blue" box(x - 8, -108, 16, 5) tint "paper" end
end

-- ---- The roofs ----

pictures.spr_roof_pigeon = function()  -- a carrier pigeon
  line(3, -6, -8, -6, 0) line(3, 4, -8, 4, 0) soft "orange"
  ellipse(0, -22, 24, 15) polygon(-16, -26, -42, -22, -18, -12) circle(18, -42, 12) soft "blue"
  polygon(28, -44, 38, -40, 28, -37) soft "gold" placed(20, -45, 0, 0.45, 0.45, eyes.half, {1, 0}, dull.blue[1])
  line(2, 12, -32, 6, -18) shadow "blue" plate(-4, -20, 20, 13, 3) soft "paper"
end
local function goggles() line(4, 8, -46, 28, -46) circle(21, -45, 7) soft "wood" circle(21, -45, 4) tint "blue" end
pictures.spr_roof_plane = function(frame)  -- a pigeon flies a plane
  for y = -20, 20, 40 do line(2, -108, 0, -166, y) end plain(dull.wood[1])
  placed(-8, -4, 0, 1, 1, function() pictures.spr_roof_pigeon() goggles() end)
  bend(6, 4, -38, -18, -34, -42, -44 + frame * 5) soft "red"
  blob(-108, -14, -20, -24, 66, -26, 84, 2, 60, 26, -30, 22, -100, 6) polygon(-110, 0, -118, -44, -84, -16) soft "red"
  circle(-52, 2, 12) tint "paper" plate(-36, 18, 96, 12, 6) soft "gold" line(4, 0, 24, 8, 48) soft "iron"
  circle(10, 50, 10) soft "dark" circle(86, 0, 7) soft "gold"
  ellipse(94, 0, 4, frame == 0 and 46 or 20) plain "#dcd0b4b0"
end
pictures.spr_roof_banner = function(frame)
  local sway = frame == 0 and 4 or -4
  blob(-232, -26, -120, -30 - sway, 0, -26, 120, -30 + sway, 232, -26, 232, 26, 120, 22 + sway, 0, 26, -120, 22 - sway,
       -232, 26, -214, 0) soft "paper"
  word("TIRED OF FLAPPING?", 0, -14, 4.2, 5) tint "red"
end
pictures.spr_roof_parachute = function(frame)  -- a pigeon lands by parachute
  placed(0, -60, frame == 0 and -4 or 4, 1, 1, function()
    for x = -72, 72, 36 do line(1.5, x, -60, 0, 40) end plain(dull.paper[1])
    blob(-84, -40, -70, -96, 0, -124, 70, -96, 84, -40, 42, -52, 0, -42, -42, -52) soft "paper"
    for i = 1, 9 do circle(chance(i, 3) * 120 - 60, -106 + chance(i, 5) * 46, 4 + i % 4) end tint "red"
    placed(0, 78, 0, 1, 1, function()
      pictures.spr_roof_pigeon() placed(20, -45, 0, 0.9, 0.9, eyes.wide, {0, 1})
      plate(-54, -16, 34, 26, 4) soft "wood" line(3, -44, -18, -30, -18) tint "dark"
    end)
  end)
end
pictures.spr_roof_tower = function(frame)
  polygon(-38, -226, 38, -226, 54, 0, -54, 0) soft "paper"
  for y = -210, -20, 60 do polygon(-60, y, 60, y, 60, y + 26, -60, y + 26) end mark(dull.red[1])
  plate(-92, -326, 184, 88, 8) soft "blue"
  for side = -1, 1, 2 do placed(side * 36 - 4, -240, 0, side, 1, pictures.spr_roof_pigeon) end
  for side = -1, 1, 2 do placed(side * 56 - 4, -285, 0, 0.9, 0.9, eyes.wide, {-1, 0}) end
  plate(-100, -244, 200, 40, 5) soft "gold" word("ARRIVALS", 0, -236, 4, 5) tint "dark"
  plate(-104, -338, 208, 16, 6) line(4, 0, -336, 0, -362) soft "iron"
  circle(0, -366, 8) soft(frame == 0 and "red" or "paper")
end
pictures.spr_roof_aprons = function()  -- aprons on a line, each with more stains than the one before
  for i = 0, 4 do
    local x = -184 + i * 92
    polygon(x - 12, 0, x + 12, 0, x + 14, 22, x + 28, 28, x + 30, 84, x - 30, 84, x - 28, 28, x - 14, 22) soft "paper"
    for spot = 1, i * i do
      circle(x - 20 + chance(i, spot) * 40, 32 + chance(spot, i) * 44, 3 + chance(i * spot) * 5)
    end
    tint(i % 2 == 0 and "red" or "orange")
  end
end
pictures.spr_roof_pots = function()
  for x = -24, 24, 24 do polygon(x - 8, -34, x + 8, -34, x + 11, 0, x - 11, 0) soft "orange" end
  for x = -24, 24, 24 do box(x - 10, -38, 20, 8) end soft "red"
end
pictures.spr_roof_window = function()
  plate(-24, -152, 48, 152, 3) thin("#e8d8b8", "#b89870")
  for y = -144, -40, 48 do box(-17, y, 34, 42) end mark "#a8e0f0"
  for y = -144, -40, 48 do polygon(-12, y + 30, 6, y + 4, 13, y + 4, -12, y + 39) end mark "#e8fcff"
end

-- ---- The cellars ----

pictures.spr_cellar_cask = function()
  polygon(-80, 0, -56, -44, 56, -44, 80, 0) soft "wood"
  circle(0, -104, 90) soft "iron" circle(0, -104, 80) soft "wood"
  for x = -56, 56, 28 do box(x, -190, 2, 170) end shadow "wood"
  word("VINTAGE", 0, -144, 3, 4) word("TEATIME", 0, -116, 3, 4) tint "paper"
  box(-6, -74, 12, 26) box(-14, -80, 28, 7) soft "gold" ellipse(0, -36, 4, 7) soft "red"
end
pictures.spr_cellar_tipsy = function()
  ellipse(6, -3, 52, 3) plain(dull.red[2])
  plate(-58, -24, 50, 22, 8) box(-12, -18, 24, 10) soft "green" box(-46, -24, 20, 22) tint "paper"
  placed(40, -2, -20, -1, 1, house_mouse, "dizzy") word("HIC", 36, -62, 2, 2) plain(dull.paper[1])
end
pictures.spr_cellar_lantern = function()
  line(2, 0, -92, 0, -50) plain(dull.iron[1])
  polygon(-16, -44, 16, -44, 12, -8, -12, -8) soft "flame" ellipse(0, -22, 4, 8) mark "#fff0c0"
  polygon(-20, -42, 0, -58, 20, -42) box(-14, -9, 28, 6) soft "iron"
end
pictures.spr_cellar_cracks = function()  -- over a wall that breaks
  line(3, 30, 0, 22, 14, 34, 28, 20, 44, 30, 64) line(2, 34, 28, 50, 22, 62, 30) line(2, 22, 14, 4, 20)
  line(2, 20, 44, 2, 48) line(2, 26, 54, 46, 48, 54, 58)
  cover("anywhere", "ink", "ink", 0, 0, "#e8b8b0", 1)
end
pictures.spr_cellar_wheels = function()
  for i, x in ipairs {0, -10, 8} do
    plate(x - 54 + i * 5, -i * 36, 108 - i * 10, 35, 12) soft(i == 2 and "red" or "cheese")
    circle(x - 20, 18 - i * 36, 5) circle(x + 16, 12 - i * 36, 4) shadow(i == 2 and "red" or "cheese")
  end
  looks(8, -96, 0.9, "half", "smirk")
  for x = -14, 30, 22 do bend(3, x, -116, x + 10, -126, x, -136) bend(3, x, -136, x - 10, -146, x, -156) end
  plain(dull.green[1])
end
pictures.spr_cellar_trap = function()
  box(-16, -9, 84, 8) soft "wood" line(3, 24, -10, -8, -44) circle(24, -12, 5) soft "steel"
  polygon(36, -10, 64, -10, 64, -30) soft "cheese"
  placed(-50, 0, 0, 1, 1, house_mouse, "half")
  bend(2, -30, -12, 10, -80, 54, -62) line(1, 54, -62, 56, -26) plain(dull.paper[1])
end
pictures.spr_cellar_chains = function()
  for x = -72, 72, 144 do
    for y = -416, -8, 16 do ellipse(x, y + 8, 4, 9) end soft "steel"
    for y = -408, -8, 16 do line(3, x, y + 2, x, y + 12) end shadow "steel"
  end
end
pictures.spr_cellar_hats = function()  -- hats that have been lost
  for _, at in ipairs {{-28, -16, -80}, {54, -1, 0}, {4, -1, 0}} do
    placed(at[1], at[2], at[3], 1, 1, function()
      polygon(-13, 0, 13, 0, 16, -30, -16, -30) ellipse(0, -34, 23, 12) soft "paper"
      for x = -7, 7, 7 do line(1.5, x, -10, x * 1.3, -28) end box(-14, -8, 28, 2) shadow "paper"
    end)
  end
end
pictures.spr_cellar_boiler = function()
  box(-16, -260, 32, 80) box(-62, -16, 20, 16) box(42, -16, 20, 16) soft "iron"
  plate(-80, -196, 160, 184, 36) soft "red"
  for x = -56, 56, 16 do circle(x, -176, 2.5) circle(x, -28, 2.5) end shadow "red"
  for x = -32, 32, 64 do
    circle(x, -134, 22) soft "paper" line(3, x, -134, x - x / 3, -148) circle(x, -134, 4) tint "dark"
  end
  plate(-50, -92, 100, 48, 12) soft "flame" for x = -36, 36, 18 do box(x - 3, -92, 6, 48) end tint "dark"
end
pictures.spr_cellar_coal = function()
  line(5, 20, -30, 44, -84) line(5, 36, -88, 52, -80) soft "wood"
  for i = 0, 14 do
    local x = chance(i, 2) * 110 - 55
    circle(x, -10 - chance(i) * (50 - math.abs(x) * 0.9), 12)
    cover("anywhere", "#484458", "#2c2838", 2, 3, "#201c2c", 1)
  end
  placed(-6, -28, 0, 0.7, 0.7, eyes.open, {1, 0})
end

-- ---- The second lift ----

local function note(x, y) ellipse(x, y, 6, 4.5) line(2.5, x + 5, y, x + 5, y - 18, x + 12, y - 13) end
local function hanging_stage(wall)  -- `wall` is the side on which it is fastened: -1 or 1
  plate(-62, -6, 124, 10, 3) soft "wood" line(5, wall * 30, 4, wall * 62, 26) soft "iron"
end
pictures.spr_lift_bass = function(frame)
  hanging_stage(1)
  placed(-34, -6, 0, 1.7, 1.7, house_mouse, "half")
  line(7, 28, -60, 34, -122) ellipse(26, -28, 23, 23) ellipse(28, -60, 17, 17) soft "orange"
  line(2, 26, -18, 34, -118) tint "paper" line(3, 2, -46 + frame * 9, 50, -40 - frame * 9) soft "wood"
  note(-40 + frame * 6, -96 - frame * 12) plain(dull.gold[1])
end
pictures.spr_lift_tuba = function(frame)
  hanging_stage(-1)
  placed(30, -6, 0, -1.7, 1.7, house_mouse, "wide")
  circle(-18, -36, 24) soft "gold" circle(-18, -36, 11) shadow "gold"
  line(9, -36, -40, -38, -84) polygon(-44, -76, -30, -76, -10 + frame * 4, -112, -64 - frame * 4, -112) soft "gold"
  ellipse(-37, -112, 27 + frame * 4, 7) tint "dark" note(-6, -122 - frame * 8) plain(dull.gold[1])
end
pictures.spr_lift_encore = function(frame)
  placed(-50, 0, frame * 5, 1.7, 1.7, house_mouse, "half")
  polygon(18, 0, 54, 0, 60, -34, 12, -34) soft "paper" ellipse(36, -34, 25, 7) tint "dark"
  line(4, 92, 0, 92, -60) soft "wood" plate(50, -96, 84, 42, 4) soft "paper" word("TIPS", 92, -86, 3.4, 4) tint "red"
end

-- ---- The kitchens ----

local function stove()
  box(-70, -70, 140, 70) soft "iron"
  box(-56, -44, 112, 34) tint "dark"
  line(2, -46, -34, 46, -34) line(2, -46, -22, 46, -22) shadow "iron"
  for x = -48, 48, 24 do circle(x, -57, 5) end tint "paper"
  box(-74, -76, 148, 8) soft "steel"
end
local function steam(x, top)
  for i = -1, 1 do
    bend(4, x + i * 20, top, x + i * 20 + 7, top - 16, x + i * 20 - 5, top - 32, x + i * 20 + 3, top - 46)
  end
  plain "#8094a0"
end
pictures.spr_kitchen_soup = function()  -- soup so thick that the ladle stands upright
  stove() steam(-8, -134)
  line(5, 30, -120, 34, -186) ellipse(35, -194, 11, 9) soft "wood"
  plate(-44, -124, 88, 48, 8) box(-52, -124, 104, 8) soft "steel"
  line(7, -26, -118, -26, -98) line(7, -10, -118, -10, -108) tint "pink"
end
pictures.spr_kitchen_stove = function()  -- a burnt pancake on a stove
  stove() steam(0, -104)
  polygon(-36, -94, 36, -94, 28, -77, -28, -77) line(6, 34, -90, 72, -98) soft "dark"
  bend(7, -24, -96, -42, -96, -48, -78) soft "cheese"
end
pictures.spr_kitchen_pans = function()
  line(5, -100, -104, 100, -104) soft "iron"
  for i = 0, 3 do
    local x, size = i * 50 - 76, 16 + i * 7 % 10
    line(6, x, -104, x, -60) circle(x, -60 + size, size) soft(i % 2 == 0 and "orange" or "steel")
  end
  placed(-26, -40, 0, 0.9, 0.9, eyes.dizzy)  -- the print of a face
end
pictures.spr_kitchen_cook = function()
  box(-56, -124, 112, 120) soft "gold" box(-48, -116, 96, 70) tint "blue"
  lettering({"SHORT FUSE,", "GOOD HEART"}, 104, -42, -8, "dark")
  circle(0, -74, 24) box(-6, -104, 12, 10) soft "dark" bend(2, 0, -104, 6, -114, 16, -108) plain(dull.flame[1])
  looks(0, -80, 0.9, "open", "grin")
end
pictures.spr_kitchen_sink = function()
  bend(6, 50, -66, 50, -124, 24, -100) soft "steel"
  for i = 0, 9 do
    placed(-24 + wave(i * 0.13) * 10, -76 - i * 9, wave(i * 0.3) * 6, 1, 1, ellipse, 0, 0, 28, 4) soft "paper"
  end
  for i = 0, 6 do circle(i * 18 - 54, -72 - chance(i) * 8, 11) end soft "steel"
  box(-60, -36, 8, 36) box(52, -36, 8, 36) plate(-72, -70, 144, 40, 8) soft "blue"
end
pictures.spr_kitchen_foam = function()
  for i = 0, 22 do circle(i * 11 - 121, -14 - chance(i, 2) * 26 * (1 - (i / 11 - 1) ^ 2), 14 + chance(i) * 12) end
  cover("anywhere", "#ccd8ec", "#9cacd0", 2, 3, "#40304c", 1)
  for i = 0, 9 do circle(chance(i, 4) * 200 - 100, -18 - chance(i, 6) * 24, 3 + i % 4) end mark "white"
end
pictures.spr_kitchen_plates = function()
  for i = 0, 10 do
    local x = wave(i * 0.15) * 4
    polygon(x - 25, -9 - i * 8, x + 25, -9 - i * 8, x + 15, -1 - i * 8, x - 15, -1 - i * 8) thin("white", "white_shade")
    box(x - 25, -8 - i * 8, 50, 2) mark "trousers"
  end
end
pictures.spr_kitchen_tower = function()  -- a tower of dirty dishes
  for i = 0, 25 do
    local x, wide = wave(i * 0.06) * 9 * i / 25, 30 + chance(i) * 16
    local y = -8 - i * 8
    polygon(x - wide, y, x + wide, y, x + wide - 12, y + 8, x - wide + 12, y + 8) thin("white", "white_shade")
    box(x - wide, y + 1, wide * 2, 2) mark(i % 5 == 2 and "scarf" or "trousers")
  end
  placed(wave(1.5) * 9, -208, 0, 1, 1, pictures.spr_kitchen_teapot)
end
pictures.spr_kitchen_teapot = function()
  bend(7, 14, -24, 28, -26, 29, -48) bend(5, -18, -44, -40, -34, -18, -16) ellipse(0, -26, 22, 24) circle(0, -54, 5)
  paint "white" box(-22, -46, 44, 4) mark "trousers" looks(0, -30, 0.8, "wide", "o")
end
pictures.spr_kitchen_jars = function()
  for i, colour in ipairs {"red", "green", "orange"} do
    local x, high = i * 52 - 104, i == 2 and 92 or 64
    plate(x - 23, -high, 46, high, 9) soft(colour) box(x - 19, -high - 9, 38, 10) soft "gold"
    if i == 2 then looks(x, -58, 1, "wide", "flat") else box(x - 14, -40, 28, 20) soft "paper" end
  end
end
pictures.spr_kitchen_sausages = function()
  for i = 0, 5 do
    placed(i * 36 - 90, -16 - (i - 2.5) ^ 2 * 7, (2.5 - i) * 17, 1, 1, line, 15, -12, 0, 12, 0) soft "red"
  end
end
pictures.spr_kitchen_sacks = function()
  for _, sack in ipairs {{-34, "FLOUR"}, {34, "FLOOR"}} do
    local x = sack[1]
    blob(x - 34, 0, x - 34, -50, x - 12, -76, x + 12, -76, x + 34, -50, x + 34, 0)
    polygon(x, -70, x - 16, -90, x + 16, -90) soft "paper" word(sack[2], x, -42, 2, 2.4) tint "blue"
  end
end
pictures.spr_kitchen_dough = function()  -- a dough that has risen
  blob(-70, -30, -84, -100, -40, -160, 30, -166, 84, -110, 76, -30, 84, -6, 60, -4, 50, -30) soft "paper"
  bend(9, -78, -96, 0, -84, 80, -100) tint "wood" box(-10, -96, 20, 22) tint "gold"  -- a belt around the dough
  for i = 1, 7 do circle(chance(i, 3) * 90 - 45, -112 - chance(i, 5) * 36, 3 + i % 3) end shadow "paper"
  polygon(-56, -42, 56, -42, 38, 0, -38, 0) soft "blue"
end
pictures.spr_kitchen_loaves = function()
  for i = -2, 2 do
    placed(i * 9, -20, i * 11, 1, 1, function()
      line(17, 0, 0, 0, -96 + i % 2 * 16) soft "orange"
      for y = -76, -36, 20 do line(3, -4, y + 4, 4, y - 4) end tint "paper"
    end)
  end
  polygon(-38, -46, 38, -46, 30, 0, -30, 0) soft "wood" for y = -36, -8, 12 do box(-40, y, 80, 2) end shadow "wood"
end
pictures.spr_kitchen_bell = function()
  box(-30, -26, 60, 26) soft "wood" word("RING", 0, -19, 2.2, 2.6) tint "paper"
  circle(0, -60, 5) blob(-26, -28, -22, -48, 0, -58, 22, -48, 26, -28) paint("star", "digit_shade")
end

-- ---- The gallery ----

local function painting(ground, title, draw)
  return function(_, row)
    local wide, high = row.width - 6, row.height - 30
    box(-wide / 2, -high - 26, wide, high) soft "gold"
    box(-wide / 2 + 10, -high - 16, wide - 20, high - 20) soft(ground)
    placed(0, -36, 0, 1, 1, draw)
    box(-#title * 5 - 4, -22, #title * 10 + 8, 19) soft "gold" word(title, 0, -18, 1.8, 2) tint "dark"
  end
end
pictures.spr_gallery_pear = painting("blue", "AUNT PEAR", function()
  ellipse(0, -30, 38, 29) ellipse(0, -76, 22, 30) soft "green" line(4, 0, -104, 6, -116) soft "wood"
  for x = -28, 28, 14 do circle(x, -46, 9) end soft "paper" looks(0, -82, 1, "half", "sad")
end)
pictures.spr_gallery_general = painting("red", "GEN. BRIE", function()
  polygon(-44, -2, 44, -2, 30, -84, -30, -84) soft "cheese" for x = -26, 4, 15 do circle(x, -18, 5) end tint "red"
  blob(-48, -80, 0, -116, 48, -80, 0, -86) soft "dark" looks(0, -62, 1.1, "open", "none")
  bend(6, -22, -50, -10, -40, 0, -48) bend(6, 22, -50, 10, -40, 0, -48) soft "wood"
end)
pictures.spr_gallery_sausage = painting("green", "THE LONG BARON", function()  -- very long, to be seen at full speed
  line(40, -300, -36, 290, -36) polygon(-316, -36, -338, -50, -338, -22) soft "red" box(-270, -50, 520, 4) tint "pink"
  looks(284, -42, 1, "half", "smirk") box(272, -80, 26, 22) box(264, -60, 42, 5) soft "dark"
end)
pictures.spr_gallery_lunch = painting("dark", "STILL LIFE", function()
  ellipse(0, -14, 44, 8) soft "paper"
  word("GONE TO", 0, -76, 2.2, 2.4) word("LUNCH", 0, -54, 2.2, 2.4) plain(dull.paper[1])
end)
pictures.spr_gallery_bust = function()  -- the marble bust of a dumpling with a wreath, without a face
  box(-14, -44, 28, 40) box(-22, -8, 44, 7) box(-22, -48, 44, 7) soft "steel"
  ellipse(0, -68, 23, 21) soft "steel"
  for x = -12, 12, 8 do bend(2, x / 3, -86, x, -72, x * 1.2, -56) end
  line(2, -6, -38, 3, -30, -3, -22, 5, -12) shadow "steel"
  for i = -2, 2 do placed(i * 10, -90 + i * i * 2, i * 30, 1, 1, ellipse, 0, 0, 4, 8) soft "stone" end
end
pictures.spr_gallery_ropes = function()
  bend(5, -60, -48, 0, -4, 60, -48) soft "red"
  for x = -60, 60, 120 do line(5, x, -4, x, -52) circle(x, -56, 6) ellipse(x, -3, 11, 3) end soft "gold"
end

-- ---- The halls ----

pictures.spr_hall_window = function()
  polygon(-96, -300, 96, -300, 170, 0, -170, 0) plain "#3c3c68"
  circle(0, -330, 116) soft "iron" circle(0, -330, 104) soft "orange" circle(0, -330, 90) tint "cheese"
  for i = 0, 7 do placed(0, -330, i * 45 + 22, 1, 1, circle, 0, -46 - i % 2 * 20, 13) end tint "red"
  for i = 0, 3 do placed(0, -330, i * 45, 1, 1, line, 5, -106, 0, 106, 0) end tint "dark"
end
pictures.spr_hall_candles = function()
  line(5, 0, -4, 0, -104) bend(5, -30, -96, 0, -50, 30, -96) ellipse(0, -4, 18, 4) soft "iron"
  for x = -30, 30, 30 do
    local top = x == 0 and -130 or -120
    box(x - 4, top, 8, 26) soft "paper" ellipse(x, top - 9, 4, 8) plain(dull.flame[1])
  end
end
local function chandelier()  -- hangs from a hook at its top
  bend(6, -62, -34, 0, 6, 62, -34) line(6, 0, -84, 0, -8) soft "iron" ellipse(0, -10, 12, 8) soft "gold"
  for x = -62, 62, 31 do
    local y = x == 0 and -36 or -34 + (62 - math.abs(x)) * 0.25
    box(x - 4, y - 24, 8, 24) soft "paper"
  end
end
pictures.spr_hall_chandelier = function()
  line(3, 0, -236, 0, -84) plain(dull.iron[1])
  chandelier()
  for x = -62, 62, 31 do ellipse(x, x == 0 and -69 or -67 + (62 - math.abs(x)) * 0.25, 4, 8) end plain(dull.flame[1])
end
pictures.spr_hall_wreck = function()  -- the chandelier, fallen down
  placed(-14, 4, -24, 1, 1, chandelier)
  for i = 0, 4 do ellipse(-70 + i * 34, -4, 8 - i % 2 * 3, 4) end soft "paper"
end
pictures.spr_hall_bedside = function()
  box(-24, -44, 48, 44) soft "wood" box(-18, -36, 36, 14) shadow "wood" circle(0, -29, 2) tint "gold"
  circle(-11, -76, 6) circle(11, -76, 6) soft "gold"
  circle(0, -61, 16) soft "red" circle(0, -61, 11) tint "paper" line(2, 0, -69, 0, -61, 6, -58) tint "dark"
  for x = 44, 70, 26 do blob(x - 12, -1, x - 10, -8, x + 6, -14, x + 13, -1) soft "pink" end
end
pictures.spr_hall_flags = function()
  for side = -1, 1, 2 do
    placed(0, 0, side * 24, side, 1, function()
      line(4, 0, -4, 0, -110) soft "wood" box(2, -110, 48, 36) soft "paper"
      for i = 0, 11 do if (i + i // 4) % 2 == 0 then box(2 + i % 4 * 12, -110 + i // 4 * 12, 12, 12) end end tint "dark"
    end)
  end
end
pictures.spr_hall_gold = function()
  line(4, 30, -30, 52, -110) soft "wood" polygon(44, -106, 60, -102, 72, -132, 44, -138) soft "cheese"  -- the broom
  blob(-92, 4, -50, -40, -6, -78, 40, -44, 92, 4) soft "gold"
  for i = 1, 22 do ellipse(chance(i) * 130 - 65, -6 - chance(i, 2) * 56, 6, 3) end tint "flame"
end

-- ---- The secrets ----

pictures.spr_secret_frame = function()  -- a portal covers it when it opens
  box(-44, -10, 88, 10) circle(0, -56, 64) soft "iron" circle(0, -56, 54) soft "plum"
  for size = 44, 12, -16 do circle(0, -56, size) shadow "plum" circle(0, -56, size - 6) tint "plum" end
end
pictures.spr_secret_pudding = function()
  for i = 0, 2 do plate(-60 + i * 14, -44 - i * 32, 120 - i * 28, 40, 14) end soft "red"
  for x = -30, 30, 20 do line(3, x, -70, x * 1.4, -14) end tint "pink"
  circle(0, -116, 10) soft "paper" ellipse(0, -4, 72, 4) soft "steel"
end
pictures.spr_secret_bumper = function()
  for i = 0, 11 do placed(0, -56, i * 30, 1, 1, circle, 0, -47, 5) end plain(dull.flame[1])
  circle(0, -56, 38) soft "pink" circle(0, -56, 29) tint "dark" word("100", 0, -65, 3, 3.5) tint "flame"
end
pictures.spr_secret_dinner = function()  -- a laid table, upside down on the ceiling
  placed(0, -160, 0, 1, -1, function()
    for x = -84, 84, 168 do
      box(x - 14, -36, 28, 6) box(x - 14, -32, 5, 32) box(x + 9, -32, 5, 32) box(x * 1.14 - 3, -76, 6, 44)
    end
    box(-44, -50, 7, 50) box(37, -50, 7, 50) soft "wood"
    box(-58, -60, 116, 22) soft "paper" for x = -52, 52, 20 do box(x, -60, 9, 22) end tint "red"
    line(8, 0, -76, 0, -118) ellipse(0, -134, 5, 8) ellipse(0, -152, 3, 5) soft "orange"
    polygon(-24, -80, 24, -80, 14, -61, -14, -61) soft "blue"
  end)
end
pictures.spr_secret_lamp = function()  -- a lamp that hangs upside down, from the floor
  line(2, 0, 0, 0, -70) plain(dull.dark[1]) circle(0, -100, 11) soft "flame"
  polygon(-8, -68, 8, -68, 32, -98, -32, -98) soft "green"
end
