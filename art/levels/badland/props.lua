-- The desert's scenery.

local dull, soft, tint, shadow = props.dull, props.soft, props.tint, props.shadow
local lettering, words_of = props.lettering, props.words_of

-- ---- Signs ----

props.signs("badland", "", {
  highway_bus = {"blue", "paper", 78}, highway_totem = {"paper", "red", 78}, highway_dip = {"gold", "dark", 78},
  highway_flash = {"paper", "dark", 78}, highway_limit = {"paper", "red", 78}, highway_tower = {"paper", "dark"},
  mesas_mouth = {"paper", "red", 78}, mesas_hold = {"wood", "paper", 78}, mesas_bridge = {"paper", "red", 78},
  highway_lap = {"red", "paper"}, mesas_fishing = {"paper", "dark", 78},
  mesas_shelter = {"blue", "paper", 78}, mesas_solid = {"paper", "dark", 40}, mesas_dancers = {"paper", "red", 40},
  mesas_priest = {"gold", "dark", 78}, mesas_spit = {"wood", "paper"}, mesas_well = {"wood", "paper"},
  mesas_depth1 = {"blue", "paper", 62}, mesas_depth2 = {"blue", "paper", 40},
  lake_diving = {"paper", "red", 78},
  lake_howl = {"wood", "paper", false, 20}, lake_back = {"red", "paper", false, 100},
  lake_deep = {"blue", "paper", 78}, lake_ferry = {"blue", "paper", 78}, lake_river = {"paper", "red", 78},
  lake_diet = {"gold", "dark", 78},
  mart_refund = {"paper", "red"}, mart_roll = {"red", "paper"},
  mart_climb = {"gold", "dark"}, mart_heavy = {"paper", "dark"},
  mart_storm = {"blue", "paper"}, mart_down = {"red", "paper"},
  storm_rehearsal = {"gold", "dark"}, kiln_plates = {"paper", "red"},
  kiln_hop = {"gold", "dark"}, track_hurdles = {"gold", "dark", false, 128},
  track_duck = {"paper", "red", false, 160}, bank_assets = {"gold", "dark"},
})

-- ---- Umbrellas ----

local function open_umbrella(size, colour, band, broken)
  line(5 / size, 0, 0, 0, -96) bend(5 / size, 0, -4, 0, 6, 11, 6, 12, -3) soft "wood"
  blob(-78, -78, -62, -112, 0, -136, 62, -112, 78, -78, 52, -88, 26, -76, 0, -88, -26, -76, -52, -88) soft(colour)
  polygon(-26, -78, 26, -78, 11, -134, -11, -134) tint(band)
  if broken then polygon(40, -84, 78, -76, 50, -106) tint "dark" end
  line(4, 0, -132, 0, -144) soft "wood"
end
-- An umbrella stuck upright in the ground. It marks a place with something to find below.
pictures.spr_badland_marker = function()
  placed(0, -8, 0, 0.9, 0.9, open_umbrella, 0.9, "plum", "gold")
  ellipse(0, 0, 34, 7) soft "cheese"
end
-- A small umbrella from a cocktail
pictures.spr_badland_cocktail = function()
  placed(0, -2, 14, 1, 1, function()
    line(3, 0, 0, 0, -30) soft "wood"
    polygon(-19, -22, 19, -22, 0, -37) soft "pink"
    polygon(-6, -22, 6, -22, 0, -37) tint "paper"
  end)
end
pictures.spr_badland_mop = function()
  line(6, -40, -14, 34, -26) soft "wood"
  for i = -3, 3 do bend(6, -38, -14, -54, -14 + i * 3, -70, -10 + i * 5) end soft "paper"
  plate(-46, -24, 12, 20, 3) soft "red"
end

-- ---- The shops. Each front hides a door ----

local function shop(colour, light, fade)
  box(-124, -190, 248, 190) soft(colour) for y = -160, -20, 20 do box(-124, y, 248, 2) end shadow(colour)
  for side = -1, 1, 2 do  -- a shop window on each side of the door, with an umbrella
    local x = side * 79
    plate(x - 36, -112, 72, 76, 4) soft "wood"
    box(x - 31, -107, 62, 66) tint "dark"
    box(x - 31, -107, 62, 12) shadow "blue"
    placed(x, -46, 0, 0.44, 0.44, open_umbrella, 0.44, side > 0 and light or "red", "paper")
    bend(1, x - 31, -88, x - 16, -96, x - 12, -107) plain(dull.steel[1])
    plate(x - 38, -38, 76, 10, 3) soft "wood"
  end
  box(-38, -126, 76, 126) soft "wood" box(-30, -118, 60, 118) tint "dark"  -- the door
  plate(-20, -112, 40, 22, 3) soft "paper" word("OPEN", 0, -106, 1.5, 2) tint "red"
  for i = 0, 7 do  -- an awning against the sun
    polygon(-136 + i * 34, -124, -102 + i * 34, -124, -98 + i * 29, -158, -127 + i * 29 + 0, -158)
    soft(i % 2 == 0 and "paper" or fade)
    circle(-119 + i * 34, -124, 17) box(-136 + i * 34, -158, 34, 34) tint(i % 2 == 0 and "paper" or fade)
  end
end
local function front(lines, colour, light, fade)
  return function()
    shop(colour, light, fade)
    plate(-118, -222, 236, 62, 6) soft "dark" lettering(lines, 216, -216, -166, "cheese")
  end
end
for i, look in ipairs {{"green", "blue", "red"}, {"green", "gold", "blue"}, {"blue", "gold", "plum"},
                       {"blue", "red", "green"}, {"plum", "green", "orange"}} do
  pictures["spr_mart_front" .. i] = front(words_of("badland_mart_front" .. i), table.unpack(look))
end
pictures.spr_mart_flat = function()  -- only a front, held up by struts
  line(8, -86, -6, -30, -130) line(8, 110, -4, 40, -130) soft "wood"
  placed(0, 0, 3, 0.92, 0.92, front(words_of "badland_mart_flat", "green", "gold", "orange"))
  for x = -92, 92, 184 do ellipse(x, -6, 22, 9) soft "cheese" end
end

-- Shelves as deep as a wall. Things in front of the ground look like goods on them.
pictures.spr_mart_rack = function()
  plate(-94, -124, 188, 124, 3) soft "steel" for row = 0, 1 do box(-88, -118 + row * 60, 176, 52) end tint "dark"
  for row = 0, 1 do
    for i = 0, 6 do
      local x, y = -76 + i * 25, -68 + row * 60
      if (i + row) % 3 == 2 then
        plate(x - 9, y - 34, 13, 32, 4) plate(x - 9, y - 12, 22, 11, 4) soft(row == 0 and "gold" or "blue")
      else
        line(8, x, y - 3, x, y - 36) bend(3, x, y - 36, x, y - 46, x + 7, y - 46, x + 8, y - 39)
        soft(({"red", "green", "plum", "orange"})[(i * 3 + row) % 4 + 1])
      end
    end
  end
end
pictures.spr_mart_stand = function()  -- an umbrella stand
  for i, x in ipairs {-30, -14, 2, 18, 32} do
    line(9, x, -20, x, -66) soft(({"red", "blue", "gold", "plum", "green"})[i])
    bend(4, x, -64, x, -86, x + 9, -86, x + 10, -76) soft "wood"
  end
  polygon(-46, -42, 46, -42, 38, 0, -38, 0) soft "steel" lettering({"99"}, 60, -34, -8, "red")
end
pictures.spr_mart_boots = function()
  for row = 0, 2 do
    for i = 0, 3 - row do
      local x = i * 38 - 66 + row * 19
      placed(x, -row * 44, 0, 1, 1, function() plate(-8, -44, 18, 40, 5) plate(-8, -15, 32, 15, 6) end)
      soft(({"gold", "red", "blue"})[(i + row) % 3 + 1])
    end
  end
end
pictures.spr_mart_dummy = function()  -- a dummy in a raincoat
  line(6, 0, 0, 0, -30) ellipse(0, -3, 26, 5) soft "iron"
  polygon(-16, -126, 16, -126, 38, -28, -38, -28) soft "gold"
  line(13, -16, -116, -40, -70) line(13, 16, -116, 42, -76) soft "gold"
  line(2, 0, -120, 0, -30) for y = -108, -44, 20 do circle(6, y, 3) end shadow "gold"
  ellipse(0, -142, 16, 18) soft "wood"
  blob(-34, -148, -17, -156, -14, -170, 14, -170, 17, -156, 34, -148, 0, -144) soft "gold"
end
pictures.spr_mart_shower = function()  -- a shower in which umbrellas can be tried
  box(-50, -176, 100, 10) box(-50, -166, 8, 166) box(42, -166, 8, 166) soft "steel"
  box(-42, -166, 84, 166) plain "#7c98b040"
  box(-5, -166, 10, 22) ellipse(0, -140, 20, 7) soft "iron" bend(2, 8, -132, 8, -60, 8, -50) plain(dull.steel[2])
  plate(-44, -206, 88, 28, 4) soft "blue" word("TRY ME", 0, -199, 2.6, 3) tint "paper"
  placed(0, 0, 0, 1.2, 1.2, house_mouse, "half") placed(4, -26, 0, 0.3, 0.3, open_umbrella, 0.3, "red", "paper")
end
pictures.spr_mart_pile = function()  -- a pile of unopened boxes
  for i, at in ipairs {{-62, 0, 62, 46}, {6, 0, 58, 54}, {-34, -46, 64, 44}, {-22, -90, 46, 36}} do
    box(at[1], at[2] - at[4], at[3], at[4]) soft "wood"
    box(at[1] + at[3] / 2 - 5, at[2] - at[4], 10, at[4]) tint "paper"
    if i < 4 then bend(3, at[1] + 9, at[2] - 12, at[1] + 9, at[2] - 26, at[1] + 17, at[2] - 26) plain(dull.dark[1]) end
  end
end
pictures.spr_mart_till = function()  -- a till, and the picture of a pen in a frame
  box(-90, -46, 180, 46) soft "green"
  box(-98, -56, 196, 12) soft "paper"
  for x = -78, 60, 46 do plate(x, -38, 36, 30, 4) end shadow "green"
  box(54, -92, 32, 38) soft "gold" box(59, -87, 22, 28) tint "paper" line(3, 64, -66, 76, -80) tint "blue"
end

-- ---- The highway ----

pictures.spr_highway_stop = function()  -- a skeleton waits at a bus stop
  box(-92, -146, 184, 10) box(-86, -136, 8, 136) box(78, -136, 8, 136) soft "blue"
  box(-78, -136, 156, 100) plain "#8cb0c030"
  box(-62, -34, 124, 8) box(-50, -26, 8, 26) box(42, -26, 8, 26) soft "wood"
  ellipse(-8, -44, 13, 11) line(5, -8, -50, -8, -80) for y = -76, -56, 7 do bend(3, -20, y + 2, -8, y - 2, 4, y + 2) end
  line(5, -4, -40, 24, -42, 26, -4) line(5, 0, -38, 16, -38, 18, -4) line(4, 4, -72, 24, -56) soft "paper"
  circle(-6, -94, 15) box(-12, -86, 17, 12) soft "paper"
  circle(-2, -94, 4) circle(7, -94, 3.5) box(-2, -80, 2, 6) box(3, -80, 2, 6) tint "dark"
  ellipse(-7, -107, 22, 4) box(-19, -124, 24, 17) soft "red" circle(27, -58, 5) soft "gold"
end
pictures.spr_highway_drip = function()  -- a cactus on a drip
  line(22, 0, -8, 0, -112) bend(14, 0, -44, -34, -46, -33, -76) bend(14, 0, -58, 32, -60, 31, -86) soft "green"
  for y = -26, -100, -18 do line(2, -4, y, -4, y - 7) line(2, 5, y - 8, 5, y - 15) end shadow "green"
  placed(2, -102, 0, 0.8, 0.8, eyes.half, {0, 1}) placed(2, -88, 0, 0.8, 0.8, mouths.wobbly)
  plate(-9, -122, 20, 8, 3) soft "paper"
  line(4, 66, 0, 66, -150) line(4, 54, -146, 78, -146) ellipse(66, -2, 18, 4) soft "steel"
  plate(56, -142, 24, 38, 5) soft "paper"
  box(58, -116, 20, 10) tint "blue"
  bend(2, 68, -104, 60, -70, 44, -64, 36, -76) plain(dull.steel[1])
end
pictures.spr_highway_forecast = function()  -- a weather forecast: a sun for every day
  line(8, -120, 0, -120, -50) line(8, 120, 0, 120, -50) soft "wood"
  plate(-166, -146, 332, 106, 6) soft "blue" word("THIS WEEK", 0, -139, 2.8, 3.2) tint "paper"
  for i = 0, 6 do
    local x = i * 45 - 135
    plate(x - 20, -116, 40, 66, 4) tint "paper" word(("MTWTFSS"):sub(i + 1, i + 1), x, -111, 2, 2.4) tint "dark"
    for turn = 0, 315, 45 do placed(x, -76, turn, 1, 1, line, 3, 0, -13, 0, -18) end circle(x, -76, 10) tint "orange"
  end
end
pictures.spr_highway_pump = function()  -- a petrol pump for water
  ellipse(0, -2, 34, 6) soft "iron" plate(-24, -112, 48, 110, 7) soft "red" plate(-18, -104, 36, 30, 4) tint "paper"
  word("0000", 0, -94, 2, 2.4) tint "dark" circle(0, -126, 17) soft "blue" word("W", 0, -131, 1.8, 2.2) tint "paper"
  bend(4, 24, -88, 50, -70, 40, -20, 30, -44) plain(dull.dark[1])
end
pictures.spr_highway_tank = function()  -- a water tower
  for side = -1, 1, 2 do line(9, side * 58, -170, side * 84, 0) end line(5, -62, -150, 78, -30)
  line(5, 62, -150, -78, -30) line(5, -72, -84, 72, -84) soft "wood"
  box(-76, -180, 152, 12) soft "wood"
  plate(-68, -290, 136, 112, 6) soft "orange"
  for x = -52, 56, 18 do box(x, -288, 2, 108) end shadow "orange"
  for y = -262, -200, 50 do box(-70, y, 140, 6) end soft "iron" polygon(-78, -288, 78, -288, 0, -336) soft "red"
  plate(-46, -250, 92, 40, 4) soft "paper" lettering({"EMPTY", "SINCE"}, 80, -247, -213, "dark")
end
-- The edge of water on flat ground, beside an obj_water, whose waves it continues
pictures.spr_badland_shore = function(frame)
  local edge = {0, 32}
  for turn = 0, 0.25, 0.03125 do
    edge[#edge + 1] = wave(turn) * 15
    edge[#edge + 1] = 32 - wave(turn + 0.25) * (27 - wave(frame / 4) * 2.5)
  end
  polygon(table.unpack(edge)) plain "#4aa4e8" box(0, 28, 16, 4) mark "#3c8ad0"
  line(3, -8, edge[4] + 1, table.unpack(edge, 3)) mark "#c8f0ff"
end
pictures.spr_highway_skids = function()  -- tyre marks
  for i = 0, 5 do
    local x = chance(i) * 200 - 190
    bend(6, x, -4 - i % 2 * 5, x + 60, -3 - i % 2 * 5, x + 130 + chance(i, 2) * 60, -5 - i % 2 * 5)
  end
  plain "#2c1c2490"
end

-- ---- The mesas ----

pictures.spr_mesas_wellhouse = function()
  for i = 0, 4 do for n = 0, 2 do plate(-62 + i * 25 + n % 2 * -8, -18 - n * 17, 25, 17, 4) end end soft "stone"
  line(8, -50, -50, -50, -130) line(8, 50, -50, 50, -130) soft "wood" polygon(-78, -124, 78, -124, 0, -164) soft "red"
  box(-50, -112, 100, 7) soft "wood"
  line(2, 0, -106, 0, -86) plain(dull.paper[1])
  polygon(-15, -88, 15, -88, 11, -62, -11, -62) soft "steel"
  circle(0, -70, 4) tint "dark"
end
pictures.spr_mesas_boat = function()  -- a boat on the dry lake bed
  blob(-70, 0, -58, -44, -20, -60, 34, -58, 66, -34, 76, 0) soft "orange"
  placed(4, -62, -9, 1, 1, function()
    polygon(-112, -44, 116, -44, 84, 4, -78, 4) soft "blue" box(-114, -50, 232, 9) soft "paper"
    line(7, -8, -48, -8, -190) soft "wood"
    polygon(-2, -180, -2, -70, 76, -70) soft "paper"
    polygon(20, -100, 44, -100, 36, -84, 22, -86) tint "dark"
    word("HOPE II", 0, -31, 2.6, 3) plain(dull.paper[1])
  end)
end
pictures.spr_mesas_kegs = function()  -- barrels of gunpowder
  for i, at in ipairs {{-42, 0}, {14, 0}, {-14, -58}} do
    plate(at[1] - 25, at[2] - 58, 50, 58, 11) soft "red"
    box(at[1] - 27, at[2] - 48, 54, 6) box(at[1] - 27, at[2] - 17, 54, 6) soft "iron"
    if i == 3 then word("BANG", at[1], at[2] - 36, 1.9, 2.2) plain(dull.paper[1]) end
  end
  bend(3, 36, -20, 56, -4, 74, -10, 92, -3) plain(dull.paper[1])
end
pictures.spr_mesas_adit = function()  -- the way out of the dry well
  polygon(-48, 0, -44, -138, 44, -138, 48, 0) plain "#241420"
  for side = -1, 1, 2 do line(13, side * 50, 0, side * 45, -140) soft "wood" end
  line(15, -58, -144, 58, -144) soft "wood"
end
pictures.spr_mesas_windpump = function()
  line(6, -44, 0, -8, -190) line(6, 44, 0, 8, -190)
  for y = -20, -150, -44 do line(3, -44 - y * 0.19, y, 36 + y * 0.19, y - 40) end soft "wood"
  for turn = 0, 315, 45 do placed(0, -200, turn, 1, 1, polygon, -5, -8, 5, -8, 15, -56, -9, -60) end soft "steel"
  circle(0, -200, 9) soft "iron"
  polygon(8, -204, 60, -204, 82, -222, 82, -180, 60, -196, 8, -196) soft "red"
end
pictures.spr_mesas_billboard = function()  -- a billboard on two high posts, with an umbrella
  for x = -130, 130, 130 do line(11, x, 0, x, -80) end line(6, -130, -10, 0, -78) line(6, 130, -10, 0, -78) soft "wood"
  plate(-190, -270, 380, 196, 6) soft "wood"
  box(-180, -260, 360, 176) tint "blue"
  box(-180, -114, 360, 30) tint "cheese"
  placed(58, 0, 0, 1, 1, lettering, words_of "badland_mesas_billboard", 212, -250, -130, "paper")
  placed(-106, -110, -10, 1, 1, open_umbrella, 1, "red", "paper")
  for x = -120, 120, 80 do line(3, x, -270, x, -286) polygon(x - 11, -286, x + 11, -286, x + 7, -296, x - 7, -296) end
  soft "iron"
end

-- ---- The lake bed ----

pictures.spr_lake_board = function()  -- a diving board, high above the dry ground
  line(9, -70, 0, -50, -150) line(9, -20, 0, -34, -150)
  for y = -24, -130, -26 do line(4, -66 + y * -0.13, y, -24 + y * 0.1, y) end soft "steel"
  placed(0, -156, -3, 1, 1, plate, -82, -6, 196, 12, 4) soft "blue"
  line(5, -70, -160, -70, -196) line(5, -70, -194, -20, -194) soft "steel"
end
pictures.spr_lake_guard = function()  -- a mouse asleep on a lifeguard's seat
  line(8, -44, 0, -30, -112) line(8, 44, 0, 30, -112) for y = -24, -96, -24 do line(5, -40, y, 40, y) end soft "wood"
  box(-42, -122, 84, 11) box(-42, -168, 9, 50) soft "wood" placed(-8, -120, 0, 1.5, 1.5, house_mouse, "shut")
  placed(26, -118, 8, 0.72, 0.72, open_umbrella, 0.72, "red", "paper")
  circle(-62, -70, 23) soft "red" circle(-62, -70, 13) soft "paper" circle(-62, -70, 10) erase()
end
pictures.spr_lake_deckchair = function()
  line(5, -50, 0, 36, -66) line(5, 40, 0, -20, -52) soft "wood"
  polygon(-46, -14, -4, -22, 40, -74, 28, -80, -12, -36, -48, -28) soft "blue"
  ellipse(62, -6, 17, 7) soft "paper" line(3, 62, -8, 62, -22) plain(dull.red[1])
end
pictures.spr_lake_anchor = function()
  placed(0, -64, 16, 1, 1, function()
    line(11, 0, -40, 0, 52) line(9, -24, -22, 24, -22) bend(11, -46, 20, -36, 54, 0, 56, 36, 54, 46, 20) soft "iron"
    circle(0, -52, 13) soft "iron" circle(0, -52, 6) erase()
  end)
  ellipse(4, 0, 56, 9) soft "plum"
end
pictures.spr_lake_fish = function()  -- only its bones are left
  line(5, -70, -22, 40, -22) polygon(-66, -22, -96, -44, -88, -22, -96, 0)
  for i = 0, 5 do
    bend(4, -50 + i * 15, -22 - 22 + math.abs(i - 3) * 4, -44 + i * 15, -22,
         -50 + i * 15, 22 - 22 - math.abs(i - 3) * 4)
  end
  blob(36, -40, 70, -38, 92, -20, 70, -4, 36, -2) soft "paper"
  circle(64, -26, 6) tint "dark"
  line(2, 72, -14, 90, -16) tint "dark"
  plate(-24, -64, 36, 18, 3) soft "gold" word("HI", -6, -60, 1.7, 2) tint "dark"
end
-- A rain gauge, in which the pillar stands
pictures.spr_lake_gauge = function()
  box(-118, -14, 236, 14) soft "iron"
  box(-100, -214, 200, 200) plain "#8ca8d030" box(-100, -214, 8, 200) box(92, -214, 8, 200) plain(dull.steel[2])
  for i = 0, 11 do box(-90, -28 - i * 16, i % 3 == 0 and 34 or 18, 3) end plain(dull.paper[2])
  for i, text in ipairs {"DAMP", "WET", "HA HA"} do word(text, 70, 16 - i * 58 - 30, 1.5, 2) plain(dull.paper[2]) end
  polygon(-138, -262, 138, -262, 104, -212, -104, -212) soft "steel"
  plate(-66, -252, 132, 26, 4) soft "gold"
  word("RAIN: 0.0", 0, -245, 2.2, 2.6) tint "dark"
end

-- ---- For all parts of the desert ----

pictures.spr_highway_cactus = function()
  line(24, 0, -8, 0, -124) bend(15, 0, -52, -38, -54, -37, -88) bend(15, 0, -70, 34, -72, 33, -98) soft "green"
  for y = -30, -112, -18 do line(2, -5, y, -5, y - 7) line(2, 5, y - 8, 5, y - 15) end shadow "green"
  ellipse(0, -132, 36, 6) plate(-15, -156, 30, 26, 7) soft "wood"
end
pictures.spr_highway_pads = function()  -- prickly pears
  for _, at in ipairs {{0, -26, 25, 28}, {-26, -60, 17, 21}, {22, -68, 20, 23}, {-4, -96, 15, 18}} do
    ellipse(table.unpack(at)) soft "green"
  end
  for i = 1, 14 do circle(chance(i, 3) * 60 - 32, -14 - chance(i, 4) * 80, 1.5) end plain(dull.paper[1])
end
pictures.spr_highway_rocks = function()
  blob(-66, 0, -56, -34, -22, -46, 6, -26, 12, 0) blob(4, 0, 14, -58, 46, -70, 72, -36, 78, 0) soft "cheese"
  bend(2, -44, -26, -28, -34, -14, -28) bend(2, 26, -48, 44, -56, 56, -42) shadow "cheese"
end
pictures.spr_highway_tyres = function()
  for i = 0, 3 do
    plate(-34 + i % 2 * 5, -22 - i * 20, 64, 21, 9) soft "iron"
    box(-24 + i % 2 * 5, -14 - i * 20, 44, 4) tint "dark"
  end
end
pictures.spr_mesas_cart = function()
  polygon(-52, -62, 52, -62, 40, -16, -40, -16) soft "iron"
  box(-56, -68, 112, 9) soft "steel"
  for x = -24, 24, 48 do circle(x, -11, 11) soft "wood" end
  for i = 0, 3 do blob(-44 + i * 22, -66, -36 + i * 22, -84 - i % 2 * 8, -20 + i * 22, -66) end soft "red"
end
pictures.spr_mesas_lamp = function()
  line(8, 0, 0, 0, -132) line(6, 0, -128, 34, -128) soft "wood" line(2, 32, -126, 32, -112) plain(dull.dark[1])
  plate(20, -112, 24, 32, 6) soft "iron" plate(25, -107, 14, 22, 4) tint "flame" ellipse(0, -2, 20, 5) soft "stone"
end
pictures.spr_mesas_crates = function()
  for i, at in ipairs {{-58, 0, 56}, {2, 0, 50}, {-34, -56, 48}} do
    local x, y, size = table.unpack(at)
    box(x, y - size, size, size) soft "wood" line(4, x + 6, y - 6, x + size - 6, y - size + 6) shadow "wood"
  end
end
pictures.spr_lake_shell = function()
  blob(-44, 0, -58, -36, -34, -72, 0, -84, 34, -72, 58, -36, 44, 0) soft "pink"
  for i = -2, 2 do bend(3, i * 8, -4, i * 18, -40, i * 19, -74 + i * i * 4) end shadow "pink"
end
pictures.spr_lake_reeds = function()
  for i = -2, 2 do bend(4, i * 10, 0, i * 13, -50, i * 17 + 3, -84 + i * i * 6) end soft "wood"
  for i = -2, 2, 2 do placed(i * 17 + 3, -90 + i * i * 6, i * 8, 1, 1, plate, -6, -22, 12, 32, 6) soft "orange" end
end
pictures.spr_lake_buoy = function()  -- a buoy on its side
  placed(0, -6, 14, 1, 1, function()
    polygon(-36, 0, 36, 0, 20, -74, -20, -74) soft "red"
    polygon(-31, -22, 31, -22, 26, -46, -26, -46) tint "paper"
    line(5, 0, -74, 0, -98) soft "iron"
    circle(0, -104, 9) soft "gold"
  end)
  ellipse(0, -2, 50, 8) soft "plum"
end
pictures.spr_lake_hut = function()
  box(-46, -120, 92, 116) soft "paper" for x = -46, 34, 23 do box(x, -120, 12, 116) end tint "blue"
  polygon(-58, -118, 58, -118, 0, -160) soft "red"
  plate(-20, -88, 40, 84, 4) soft "wood"
  circle(0, -66, 8) tint "dark" box(-50, -6, 100, 6) soft "wood"
end

for i, colour in ipairs {"#dca43c", "#c4503c", "#7c5cb0"} do  -- pieces in the colour of each part's ground
  pictures["spr_badland_debris" .. i] = function(frame)
    placed(0, 0, frame * 70, 1, 1, polygon, -9, -5, 1, -10 + frame, 9, -3, 6, 7 - frame, -6, 8)
    thin(colour, colour_between(colour, "#280f14", 0.4))
  end
end

-- ---- The secrets ----

pictures.spr_storm_sheet = function()  -- a metal sheet that makes thunder when it is shaken
  box(-64, -150, 128, 9) line(6, -58, -144, -58, 0) line(6, 58, -144, 58, 0) soft "wood"
  blob(-40, -136, 40, -136, 36, -90, 42, -50, -38, -50, -42, -90) soft "steel"
  for y = -120, -66, 16 do bend(2, -34, y, 0, y + 7, 34, y) end shadow "steel"
  placed(-90, 0, 0, 1.1, 1.1, house_mouse, "wide")
end
pictures.spr_storm_fan = function()
  line(9, 0, 0, 0, -50) ellipse(0, -4, 40, 7) soft "iron" circle(0, -92, 50) soft "steel" circle(0, -92, 42) tint "dark"
  for turn = 0, 240, 120 do placed(0, -92, turn + 20, 1, 1, ellipse, 0, -20, 11, 20) end tint "blue"
  circle(0, -92, 8) tint "gold"
  word("WIND", 0, -30, 2, 2.4) plain(dull.paper[1])
end
pictures.spr_kiln_stack = function()
  for side = -1, 1, 2 do
    for i = 0, 8 - side do
      ellipse(side * 36 + wave(i * 0.23) * 5, -6 - i * 9, 32, 7) soft(i % 3 == 1 and "blue" or "paper")
    end
  end
end
pictures.spr_track_podium = function()  -- the winners' podium, with three horseshoes
  box(-36, -74, 72, 74) soft "gold" box(-108, -48, 72, 48) soft "steel" box(36, -34, 72, 34) soft "orange"
  word("1", 0, -48, 4, 4.4) word("2", -72, -34, 3, 3.4) word("3", 72, -26, 2.4, 3) plain(dull.dark[1])
  for i, x in ipairs {-72, 0, 72} do
    local y = ({-48, -74, -34})[i]
    bend(5, x - 13, y, x - 13, y - 22, x + 13, y - 22, x + 13, y) line(8, x - 17, y - 2, x - 9, y - 2)
    line(8, x + 9, y - 2, x + 17, y - 2) soft "iron"
  end
end
pictures.spr_track_arch = function()
  box(-150, -150, 12, 150) box(138, -150, 12, 150) soft "wood" box(-158, -196, 316, 50) soft "red"
  for i = 0, 19 do for n = 0, 2 do if (i + n) % 2 == 0 then box(-158 + i * 16, -196 + n * 17, 16, 17) end end end
  tint "paper"
  plate(-86, -188, 172, 34, 4) soft "dark" word("FINISH", 0, -180, 3.2, 3.8) tint "cheese"
end
pictures.spr_bank_safe = function()  -- a safe door with several locks
  plate(-100, -200, 200, 200, 10) soft "steel" circle(0, -100, 86) soft "iron" circle(0, -100, 74) soft "steel"
  for turn = 0, 300, 60 do placed(0, -100, turn, 1, 1, function() line(8, 0, -12, 0, -48) circle(0, -52, 8) end) end
  soft "gold"
  circle(0, -100, 17) soft "gold"
  for turn = 15, 345, 30 do placed(0, -100, turn, 1, 1, circle, 0, -80, 4) end tint "dark"
end
pictures.spr_bank_pedestal = function()
  box(-54, -16, 108, 16) polygon(-36, -70, 36, -70, 44, -16, -44, -16) box(-48, -82, 96, 13) soft "stone"
  lettering({"REAL RAIN"}, 64, -52, -32, "dark") ellipse(0, -84, 34, 7) soft "red"
end
pictures.spr_bank_ropes = function()
  bend(5, -100, -48, -50, -18, 0, -48) bend(5, 0, -48, 50, -18, 100, -48) soft "blue"
  for x = -100, 100, 100 do line(6, x, -4, x, -52) circle(x, -56, 7) ellipse(x, -3, 13, 4) end soft "gold"
end
