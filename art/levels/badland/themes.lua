-- The backgrounds of the desert, from the highway through the mesas to the bed of a dry lake by night. Those with "wet"
-- in their names show the same views in pizza time, when it rains.

local sky, hills, at, wide, around = scenery.sky, scenery.hills, scenery.at, scenery.wide, scenery.around
local boards, tiled, timbers = masons.boards, masons.tiled, masons.timbers
local wood = "#d89c58"

tiles("desertgroup", {
  highway = {stone = {"boulders", "#dca43c"}, inside = "#2c1a14", floor = {"drips", "#f8e4a8"},
             platform = {"plank", wood}, edge = {"dunes", "#f0cc80"}},
  mesas = {stone = {"beds", "#c4503c"}, inside = "#280f14", floor = {"boards", "#f0b868"},
           platform = {"plank", wood}, edge = {"ledges", "#e88c58"}},
  drywell = {stone = {"bricks", "#a85444"}, inside = "#220e14", floor = {"boards", "#e8b070"},
             platform = {"plank", wood}, edge = {"poles", "#d8a070"}},
  lakebed = {stone = {"boulders", "#7c5cb0"}, inside = "#140e2a", floor = {"crackle", "#d4c4e4"},
             platform = {"bamboo", "#e0d8c0"}, edge = {"ledges", "#a890d0"}},
  lastshop = {stone = {"glazed", "#68c4a4"}, inside = "#0e2824", floor = {"mosaic", "#f0f4e8"},
              hem = "#e05c58", platform = {"truss", "#f0f0e0"}},
  stormcellar = {stone = {"sheets", "#7088a4"}, inside = "#10182a",
                 floor = {"girder", "#f0d860"}, platform = {"truss"}},
  kiln = {stone = {"bricks", "#c86038"}, inside = "#280c10", floor = {"drips", "#f8c048"},
          platform = {"plank", wood}, edge = {"crust", "#f0a050"}},
  donkeytrack = {stone = {"planks", "#a8844c"}, inside = "#20160f", floor = {"lawn", "#d8c058"},
                 platform = {"plank", wood}, edge = {"poles", "#e8d0a0"}},
  bankvault = {stone = {"sheets", "#5c8498"}, inside = "#0e1a24", floor = {"carpet", "#48a0c0"},
               hem = "#f0c050", platform = {"truss", "#c0d0d8"}},
})

function floor_kinds.crackle(c, from, to, odd)  -- cracked mud
  plate(from, 2, to - from, 13, 3) cover("anywhere", c.top, c.top_dark, 0, 4, "ink", 2)
  box(-16, 2, 64, 2) mark(c.top_light)
  line(1.5, 4, 3, 7, 8, 3, 14) line(1.5, 7, 8, 16, 9, 20, 14) line(1.5, 16, 9, 19, 3) line(1.5, 26, 3, 25, 9, 29, 14)
  if odd then line(1.5, 25, 9, 20, 7) end mark(c.top_dark)
end

-- ---- Scenery of the backgrounds. (0, 0) is the foot of each thing ----

-- A mesa like a slice of lasagne: pasta, sauce, and dried cheese on its sides.
local function mesa(c, half, high, seed)
  polygon(-half - high * 0.22, 240, -half - 14, 0, -half, -high, half, -high, half + 14, 0, half + high * 0.22, 240)
  plain(c[1])
  local y, layer = -high, 0
  while y < 240 do
    local thick = 10 + chance(layer, seed) * 12
    local outline = {-half * 2 - 60, y + thick}
    for x = -half * 2 - 60, half * 2 + 60, 24 do
      outline[#outline + 1] = x outline[#outline + 1] = y + wave(x / 190 + layer * 0.3 + seed) * 4
    end
    outline[#outline + 1] = half * 2 + 60 outline[#outline + 1] = y + thick
    polygon(table.unpack(outline)) mark(c[layer % 2 + 2])
    y, layer = y + thick + 8 + chance(seed, layer) * 10, layer + 1
  end
  local outline = {-half - 3, -high - 5, half + 3, -high - 5}
  for i = 0, 8 do
    local x = half - i * half / 4
    outline[#outline + 1] = x + half / 10 outline[#outline + 1] = -high + 8
    outline[#outline + 1] = x outline[#outline + 1] = -high + 12 + chance(i, seed) * high * 0.3
    outline[#outline + 1] = x - half / 10 outline[#outline + 1] = -high + 8
  end
  polygon(table.unpack(outline)) plain(c[4])
end
-- The landmark: a rock in the shape of an umbrella.
local function umbrella_rock(c)
  polygon(-17, 60, -9, -120, -12, -196, 12, -196, 9, -120, 20, 60) plain(c[1])
  blob(-128, -182, -112, -232, -60, -276, 0, -292, 60, -276, 112, -232, 128, -182,
       84, -196, 42, -180, 0, -196, -42, -180, -84, -196)
  plain(c[1])
  for _, x in ipairs {-84, -42, 0, 42, 84} do bend(3, x, -194, x * 0.8, -244, x * 0.1, -288) end mark(c[3])
  for i = 0, 3 do box(-20, -160 + i * 42, 44, 9) end mark(c[2])
  line(7, 0, -288, 0, -312) plain(c[1])
end
local function cactus(colour, high, flowers)
  line(15, 0, 12, 0, -high) bend(10, 0, -high * 0.4, -25, -high * 0.42, -24, -high * 0.74)
  bend(10, 0, -high * 0.56, 24, -high * 0.58, 23, -high * 0.88) plain(colour)
  if not flowers then return end
  for _, x in ipairs {{0, -high - 8}, {-24, -high * 0.74 - 6}, {23, -high * 0.88 - 6}} do
    for turn = 0, 288, 72 do placed(x[1], x[2], turn, 1, 1, circle, 0, -6, 4.5) end
  end
  plain(flowers)
end
local function hotplate(x, y, size, iron, glow, light)  -- a glowing hotplate, which serves as the sun
  for step = 3, 1, -1 do circle(x, y, size + step * 18) plain(light .. "20") end
  circle(x, y, size) plain(iron)
  for ring = 0.89, 0.25, -0.21 do
    circle(x, y, size * ring + 5) plain(glow) circle(x, y, size * ring - 4) plain(iron)
  end
  circle(x, y, size * 0.12) plain(light)
end
local function pylon(colour)
  line(5, -12, 6, 0, -120) line(5, 12, 6, 0, -120)
  for y = -20, -90, -24 do line(2, -10 - y * 0.07, y, 10 + y * 0.07, y - 20) end
  line(4, -26, -104, 26, -104) line(4, -20, -84, 20, -84) plain(colour)
end

-- ---- The highway: a bleached sky ----

pictures.bg_highway_still1 = wide(function()
  sky("#84a8ac", "#94b0ac", "#a8bcb0", "#bcc4b0", "#ccccb0", "#d4ccac")
  hotplate(390, 130, 62, "#b49c84", "#e0b080", "#f0e0b4")
  for _, x in ipairs {120, 850, 1120} do
    at(x, 400, 1, mesa, {"#a8b4a8", "#b0b8a8", "#a0aca4", "#b8bcac"}, 70 + x % 50, 80 + x % 70, x)
  end
  at(640, 412, 0.85, umbrella_rock, {"#9caca4", "#a4b0a4", "#94a4a0"})
end)
pictures.bg_highway_wet1 = wide(function()
  sky("#3c4c5c", "#445464", "#4c5c6c", "#566674", "#60707a", "#6c7a80")
  scenery.clouds("#334250", 16, 0, 110)
  for _, x in ipairs {120, 850, 1120} do
    at(x, 400, 1, mesa, {"#54646c", "#5a6a70", "#4e5e68", "#607074"}, 70 + x % 50, 80 + x % 70, x)
  end
  at(640, 412, 0.85, umbrella_rock, {"#4c5c68", "#52626c", "#465660"})
end)
local function highway_far(c, flowers)
  return function()
    at(190, 400, 1, mesa, c, 90, 96, 4) at(640, 410, 1, mesa, c, 130, 140, 9)
    for x = 60, 900, 240 do at(x, 412, 0.9, pylon, c[3]) end
    for x = 60, 900, 240 do
      around(function()
        bend(2, x - 22, 318, x + 98, 346, x + 218, 318) bend(2, x + 20, 318, x + 140, 350, x + 260, 318)
      end)
    end
    plain(c[3])
    hills(c[5], 425, 18, 5)
    for _, x in ipairs {400, 850} do at(x, 430, 0.8, cactus, c[6], 70, flowers) end
  end
end
pictures.bg_highway_stillH1 = highway_far {"#a08c80", "#b49c88", "#907c78", "#c0ac90", "#9c8c80", "#748880"}
pictures.bg_highway_wetH1 = highway_far({"#5c6c74", "#647478", "#526068", "#6c7c80", "#54646c", "#4c7468"}, "#c87c98")
local function highway_near(ground, green, flowers)
  return function()
    hills(ground, 478, 20, 11)
    for i, x in ipairs {90, 330, 560, 800} do at(x, 482, 1.1, cactus, green, 60 + i * 19 % 50, flowers) end
    for i, x in ipairs {210, 690} do around(function() placed(x, 480, 0, 1, 1, function()
      for turn = 0, 170, 24 do bend(3, -24, -20, wave(turn / 360) * 22, -20 + wave(turn / 360 + 0.25) * 24, 24, -20) end
      circle(0, -20, 9)
    end) end) end plain(colour_between(ground, "#000000", 0.15))  -- balls of spaghetti, like tumbleweed
  end
end
pictures.bg_highway_stillH3 = highway_near("#8c7c78", "#587c74")
pictures.bg_highway_wetH3 = highway_near("#465860", "#3c6c58", "#d87ca0")
function pictures.bg_highway_airship()
  ellipse(320, 96, 74, 27) polygon(250, 96, 226, 76, 226, 116) plate(296, 120, 50, 14, 5) plain "#a87c6c"
  box(250, 90, 140, 5) plain "#c09c80"
  line(2, 226, 96, 204, 96) polygon(30, 78, 204, 78, 204, 114, 30, 114, 42, 96) plain "#c8bc9c"
  word("UMBRELLAS!", 118, 86, 2.8, 3) plain "#94605c"
end

-- In front of the ground, at the room's lower edge
function pictures.bg_highway_verge()
  for x = 30, 930, 150 do
    line(9, x, 70, x, 26) circle(x, 22, 6)
    if x % 300 == 30 then
      bend(6, x + 60, 70, x + 74, 40, x + 68, 20) ellipse(x + 84, 62, 18, 14) ellipse(x + 102, 60, 12, 17)
    end
  end
  box(0, 40, 960, 6) plain "#281c20"
end

-- ---- The mesas: late in the afternoon ----

local rock = {"#a85448", "#b86c50", "#944444", "#cc8c5c"}
pictures.bg_mesas_still1 = wide(function()
  sky("#9c4c58", "#b05c54", "#c47050", "#d48854", "#dc9c60", "#e0ac70")
  hotplate(340, 170, 84, "#a85048", "#f0a050", "#ffe08c")
  for i = 1, 7 do around(function() line(6, i * 171, 50 + chance(i) * 190, i * 171 + 150, 50 + chance(i) * 190) end) end
  plain "#b8645c"
  at(600, 414, 1.1, umbrella_rock, {"#a85c54", "#b46858", "#9c5050"})
  for _, x in ipairs {110, 1030} do
    at(x, 410, 1, mesa, {"#b46c58", "#c07c5c", "#a86054", "#c88c64"}, 90, 110 + x % 60, x)
  end
end)
pictures.bg_mesas_wet1 = wide(function()
  sky("#343c54", "#3c445c", "#464e66", "#50586e", "#5c6276", "#686c7c")
  scenery.clouds("#2a3248", 16, 0, 110)
  at(600, 414, 1.1, umbrella_rock, {"#4c5068", "#52566c", "#464a62"})
  for _, x in ipairs {110, 1030} do
    at(x, 410, 1, mesa, {"#565a70", "#5c6074", "#50546a", "#646878"}, 90, 110 + x % 60, x)
  end
end)
local function mesas_far(c)
  return function()
    at(110, 410, 1, mesa, c, 100, 170, 2) at(420, 410, 1, mesa, c, 70, 90, 5) at(780, 410, 1, mesa, c, 110, 220, 8)
    hills(c[3], 412, 20, 3)
  end
end
pictures.bg_mesas_stillH1 = mesas_far(rock)
pictures.bg_mesas_wetH1 = mesas_far {"#54505c", "#5c5660", "#4a4856", "#686470"}
local function mesas_near(ground, green, flowers)
  return function()
    at(250, 470, 1, mesa, {ground, colour_between(ground, "#e08858", 0.12), colour_between(ground, "#200c18", 0.14),
                           colour_between(ground, "#e0a060", 0.24)}, 100, 90, 3)
    hills(ground, 486, 26, 12)
    for i, x in ipairs {60, 430, 640, 880} do at(x, 492, 1, cactus, green, 64 + i * 23 % 40, flowers) end
  end
end
pictures.bg_mesas_stillH3 = mesas_near("#743c44", "#5c4c50")
pictures.bg_mesas_wetH3 = mesas_near("#3c3c4c", "#345448", "#c86c90")
function pictures.bg_mesas_train()  -- a train with umbrellas on its wagons
  box(0, 352, 960, 4) for x = 10, 950, 40 do box(x, 356, 6, 30) end plain "#944c48"
  plate(560, 306, 74, 40, 5) box(606, 288, 32, 26) box(570, 284, 12, 26) circle(576, 276, 9)
  circle(556, 268, 13) circle(528, 258, 17) plain "#80444a"
  for i = 0, 3 do
    local x = 646 + i * 62
    box(x, 322, 52, 24) plain "#80444a"
    for n = 0, 2 do blob(x - 1 + n * 18, 322, x + 7 + n * 18, 308, x + 15 + n * 18, 322) end
    plain(i % 2 == 0 and "#b8645c" or "#c88458")
  end
  for x = 570, 880, 31 do circle(x, 348, 6) end plain "#6c3844"
end

function pictures.bg_mesas_wheels()
  for x = 60, 900, 240 do
    circle(x, 66, 44) plain "#240f16" circle(x, 66, 35) erase()
    for turn = 0, 150, 30 do placed(x, 66, turn, 1, 1, line, 5, -38, 0, 38, 0) end circle(x, 66, 9)
    plate(x + 92, 24, 40, 50, 8) box(x + 88, 36, 48, 4) plain "#240f16"
  end
end

-- ---- The lake bed: night ----

local violet = {"#3c3468", "#463c74", "#342c5c", "#544884"}
local function croissant(x, y, size, dough, light, dark)
  placed(x, y, -28, size, size, function()
    for turn = -104, 104, 4 do
      local thick = 30 * math.cos(math.rad(turn) * 0.8) + 5
      circle(wave(turn / 360) * 64, -wave(turn / 360 + 0.25) * 64 + 20, thick)
    end
    plain(dough)
    for turn = -80, 80, 32 do placed(0, 20, turn + 8, 1, 1, bend, 5, -3, -26, 5, -64, -4, -104) end mark(dark)
    for turn = -64, 64, 32 do placed(0, 20, turn, 1, 1, ellipse, -5, -80, 5, 9) end mark(light)
  end)
end
local function wreck(c, glass)  -- of a ferry
  polygon(-150, -58, 120, -30, 96, 24, -108, 24) plain(c[1])
  polygon(-60, -48, 50, -37, 46, -86, -64, -97) plain(c[1]) polygon(6, -88, 34, -85, 30, -128, 2, -131) plain(c[2])
  for i = 0, 2 do circle(-40 + i * 32, -68 + i * 3, 8) end plain(glass)
  line(4, -110, -54, -118, -150) plain(c[1]) line(5, -146, -46, 118, -19) mark(c[4])
end
local function bones(colour)
  bend(7, -120, -16, -40, -34, 60, -26, 100, -18) polygon(-110, -18, -150, -44, -138, -14, -152, 8)
  for i = 0, 6 do
    bend(5, -78 + i * 24, -27, -84 + i * 24, -62 + math.abs(i - 4) * 6, -70 + i * 24, -78 + math.abs(i - 4) * 9)
  end
  blob(86, -46, 130, -44, 152, -16, 120, 4, 88, 2) plain(colour) circle(120, -26, 7) erase()
end
local function lake_sky(wet)
  return wide(function()
    if wet then
      sky("#2c4470", "#34527c", "#406488", "#507894", "#648ca0", "#7ca0ac")
      scenery.clouds("#243a60", 16, 0, 110)
    else
      sky("#181c40", "#1e224a", "#262a56", "#303260", "#3c3a6a", "#4c4474")
      scenery.stars("#8c8cc4", 150)
      for step = 3, 1, -1 do circle(400, 154, 90 + step * 18) plain "#c0b0f010" end
      croissant(400, 170, 0.9, "#c4a878", "#dcc898", "#a08460")
    end
    at(650, 420, 1.25, umbrella_rock, wet and {"#486c8c", "#507494", "#40607c"} or {"#3c3a6c", "#444074", "#302e5c"})
    for _, x in ipairs {130, 1010} do
      at(x, 420, 1, mesa,
         wet and {"#486c8c", "#507494", "#406080", "#5c809c"} or {"#383464", "#3e386c", "#302c5a", "#4a4278"},
         110, 90 + x % 90, x)
    end
  end)
end
pictures.bg_lakebed_still1, pictures.bg_lakebed_wet1 = lake_sky(false), lake_sky(true)
local function lake_far(c, glass)
  return function()
    at(720, 420, 1.1, wreck, c, glass) at(220, 424, 1.1, bones, c[4]) hills(c[3], 432, 14, 8)
  end
end
pictures.bg_lakebed_stillH1 = lake_far(violet, "#b8a068")
pictures.bg_lakebed_wetH1 = lake_far({"#44647c", "#4c6c84", "#3c586c", "#587888"}, "#c0b878")
local function lake_near(ground, light)
  return function()
    hills(ground, 492, 20, 6)
    -- Buoys on the dry ground
    for _, x in ipairs {140, 610} do around(function() placed(x, 492, x % 20 - 6, 1, 1, function()
      polygon(-20, 0, 20, 0, 12, -44, -12, -44) line(4, 0, -44, 0, -66) circle(0, -70, 7) end) end) end plain(light)
    for _, x in ipairs {380, 860} do around(function()
      for n = -2, 2 do bend(5, x + n * 9, 498, x + n * 15, 470, x + n * 13, 452 - n % 2 * 12) end end) end plain(ground)
  end
end
pictures.bg_lakebed_stillH3 = lake_near("#28224c", "#4c3c64")
pictures.bg_lakebed_wetH3 = lake_near("#34506c", "#54748c")
function pictures.bg_lakebed_ferry()  -- camels carry the ferry
  for i = 0, 2 do
    local x = 250 + i * 44
    ellipse(x, 388, 17, 9) line(8, x - 14, 384, x - 20, 368) ellipse(x - 25, 366, 9, 5)
    line(3, x - 18, 364, x - 14, 352) line(3, x - 21, 364, x - 21, 351)
    for n = -10, 10, 20 do line(4, x + n, 390, x + n + i % 2 * 4, 410) end
  end
  line(2, 370, 384, 440, 380) polygon(430, 366, 640, 366, 610, 398, 460, 398)
  box(480, 340, 110, 28) box(540, 314, 18, 28) plain "#4a4078"
  for x = 480, 590, 110 do circle(x, 400, 12) end plain "#3a3264"
  for x = 494, 580, 21 do box(x, 346, 11, 10) end plain "#a89468"
end

function pictures.bg_lakebed_bones()
  for x = 110, 900, 320 do
    placed(x, 72, 0, 0.7, 0.7, bones, "#0e0a20")
    ellipse(x + 160, 70, 24, 15) bend(5, x + 140, 70, x + 150, 40, x + 172, 38) plain "#0e0a20"
  end
end

-- ---- In the rain ----

function pictures.bg_badland_rain()
  for i = 1, 150 do
    local x, y = chance(i, 1) * 930 + 15, chance(i, 2) * 690
    line(2, x, y, x - 7, y + 22 + i % 3 * 4)
  end
  plain "#b8d8f070"
end

-- ---- In the rock: the well, and the workings beside it ----

local function strata(c)
  for i, colour in ipairs {c.light, c.dark, c.deep, c.light, c.dark} do
    local outline = {}
    for x = -8, 200, 8 do
      outline[#outline + 1] = x outline[#outline + 1] = i * 38 - 16 + wave(x / 192 + i * 0.29) * 7
    end
    line(({10, 6, 4, 13, 8})[i], table.unpack(outline)) plain(colour)
  end
  for i = 1, 8 do ellipse(16 + chance(i, 1) * 160, 16 + chance(i, 2) * 160, 4 + i % 3 * 2, 2 + i % 2) end
  plain(c.bright)
end
walls("drywell", {
  shades = {"#241c3c", "#2e2448", "#3a2e56", "#44365f", "#5c4c78"}, far = strata,
  middle = function(c)
    for _, at in ipairs {{60, 40}, {330, 210}} do  -- marks of earlier water levels
      local x, y = at[1], at[2]
      box(x, y, 34, 150) plain(c.bright) box(x + 4, y + 4, 26, 142) plain(c.dark)
      for n = 0, 8 do box(x + 4, y + 14 + n * 15, n % 2 == 0 and 14 or 8, 3) end mark(c.bright)
    end
    placed(250, 130, 14, 1, 1, function()  -- a dripping pipe
      box(-70, -12, 96, 24) box(20, -17, 14, 34) plain(c.bright) ellipse(34, 0, 5, 12) plain(c.deep)
    end)
  end,
  near = function(c)
    timbers(c)
    box(430, 0, 4, 250) plain(c.dark) plate(408, 246, 48, 46, 6) plain(c.deep) box(404, 252, 56, 6) mark(c.dark)
  end,
})

function pictures.bg_drywell_buckets()
  for _, x in ipairs {190, 640} do
    box(x, 0, 3, 540) plain "#54466c"
    polygon(x - 16, 220, x + 18, 220, x + 13, 250, x - 11, 250)
    bend(3, x - 14, 222, x + 1, 196, x + 16, 222) plain "#54466c"
    ellipse(x + 1, 220, 15, 4) plain "#84705c"
  end
end

-- ---- The shops ----

local stock = {"#84484c", "#4c5c80", "#7c6c48", "#4c6c5c", "#6c4870"}
local function open_umbrella(x, y, colour, rib)
  line(3, x, y - 30, x, y - 8) bend(3, x, y - 8, x, y - 2, x + 9, y - 2, x + 9, y - 8)
  blob(x - 36, y - 30, x - 28, y - 54, x, y - 66, x + 28, y - 54, x + 36, y - 30,
       x + 20, y - 34, x, y - 28, x - 20, y - 34)
  line(3, x, y - 62, x, y - 74) plain(colour)
  for side = -1, 1, 2 do bend(1.5, x + side * 15, y - 34, x + side * 13, y - 54, x, y - 66) end mark(rib)
end
local function shop_shelves(c, sold_out)
  for row, y in ipairs {96, 224, 352} do
    for i = 0, 4 do
      local x = 40 + i * 92
      if sold_out then
        if (i + row) % 3 == 0 then bend(1, x - 12, y - 60, x, y - 44, x + 14, y - 60) plain(c.light) end
      elseif (i + row) % 3 == 0 then  -- boots
        for side = 0, 20, 20 do plate(x + side - 16, y - 42, 14, 42, 4) plate(x + side - 16, y - 13, 23, 13, 5) end
        plain(stock[(i + row) % 5 + 1])
      elseif (i + row) % 3 == 1 then
        for n = -1, 1 do
          line(9, x + n * 15, y - 4, x + n * 15, y - 58) circle(x + n * 15, y - 66, 5)
          plain(stock[(i + n + row) % 5 + 1])
        end
      else
        open_umbrella(x, y, stock[(i * 2 + row) % 5 + 1], c.wall)
      end
    end
    box(0, y, 480, 8) plain(c.bright) box(0, y + 8, 480, 5) plain(c.deep)
  end
  if sold_out then
    for i, at in ipairs {{130, 70}, {360, 198}, {200, 326}} do
      placed(at[1], at[2], i * 7 - 14, 1, 1, function()
        box(-56, -15, 112, 30) plain "#a89c84"
        word("SOLD OUT", 0, -8, 2.5, 2.8) plain "#7c3c44"
      end)
    end
  end
end
local lamp_lit = {"#40283c", "#4c3248", "#5a3e54", "#64475d", "#80607a"}
local function striplights(c, lit)
  for _, x in ipairs {130, 450} do
    polygon(x - 60, 40, x + 60, 40, x + 130, 540, x - 130, 540) plain(lit .. "14")
    box(x - 70, 20, 140, 9) plain(c.bright)
    plate(x - 64, 29, 128, 10, 5) plain(lit)
  end
end
walls("lastshop", {
  shades = lamp_lit, far = tiled, middle = function(c) shop_shelves(c) end,
  near = function(c) striplights(c, "#d8e8c8") end,
})
function pictures.bg_lastshop_tubes(frame)  -- one tube flickers
  striplights({bright = lamp_lit[5]}, (frame == 3 or frame == 5) and "#6c6874" or "#d8e8c8")
end
function pictures.bg_lastshop_wet2()
  shop_shelves({deep = lamp_lit[1], light = lamp_lit[4], bright = lamp_lit[5]}, true)
end
function pictures.bg_lastshop_handles()  -- in front of the ground: the handles of umbrellas in a bin
  for x = 40, 920, 160 do
    for n = 0, 2 do
      bend(7, x + n * 22, 72, x + n * 22, 26 + n % 2 * 10, x + n * 22 + 9, 16 + n % 2 * 10,
           x + n * 22 + 17, 30 + n % 2 * 10)
    end
    box(x - 14, 48, 74, 30)
  end
  plain "#0a201e"
end

-- ---- The secrets ----

-- A cellar for shelter from storms.
walls("stormcellar", {
  shades = {"#2c2038", "#382a44", "#443450", "#4e3c5a", "#6a5474"}, far = boards, near = timbers,
  middle = function(c)
    -- A barometer, and flashes of lightning on hangers
    circle(110, 90, 62) plain(c.bright) circle(110, 90, 54) plain(c.deep)
    for turn = -120, 120, 30 do placed(110, 90, turn, 1, 1, box, -2, -50, 4, 10) end plain(c.bright)
    placed(110, 90, 118, 1, 1, polygon, -4, 8, 4, 8, 0, -40) plain "#a86c50" circle(110, 90, 6) plain(c.bright)
    word("DRIER", 110, 112, 2.4, 2.6) plain(c.bright)
    box(270, 210, 180, 9) plain(c.bright)
    for i = 0, 2 do
      local x = 296 + i * 58
      line(2, x, 214, x, 230) plain(c.deep)
      line(7, x, 230, x - 12, 258, x + 10, 282, x - 10, 310, x + 6, 336) plain "#8c7c54"
    end
  end,
})

walls("kiln", {
  shades = {"#1c2438", "#263044", "#303c52", "#38465c", "#50607a"}, far = masons.masonry(48, 24), near = timbers,
  middle = function(c)
    for i, x in ipairs {120, 360} do  -- ovens, with some embers left
      masons.arch(x, 190, 150, 120) plain(c.bright) masons.arch(x, 196, 122, 114) plain(c.deep)
      for n = 0, 5 do circle(x - 50 + n * 20, 304, 12 + n % 3 * 3) end plain "#6c3c48"
      for n = 0, 5 do circle(x - 48 + n * 20, 306, 5) end mark "#985048"
      box(x - 82, 306, 164, 12) plain(c.bright)
    end
  end,
})

pictures.bg_donkeytrack_still1 = wide(function()
  sky("#5c80a0", "#6c90a4", "#80a0a8", "#94aca8", "#a8b8a8", "#b8c0a8")
  for i = 0, 15 do line(2, i * 80, 60 + math.abs(i % 4 - 2) * 10, i * 80 + 80, 60 + math.abs((i + 1) % 4 - 2) * 10) end
  plain "#7c9498"
  for i = 0, 31 do
    placed(i * 40 + 20, 62 + math.abs((i / 2 + 0.25) % 4 - 2) * 10, 0, 1, 1, plate, -12, 0, 24, 26, 8)
    plain(({"#98848c", "#8c9c84", "#a49c84"})[i % 3 + 1])
  end
end)
local function fans(c, size, step)  -- the spectators in the stands
  for x = 0, 959, step do
    local n = x // step
    ellipse(x + step / 2, 30, size, size * 1.5) ellipse(x + step / 2 - size * 0.5, 6, size * 0.2, size * 0.7)
    ellipse(x + step / 2 + size * 0.5, 6, size * 0.2, size * 0.7)
    plain(c[n % #c + 1])
    circle(x + step / 2 - size * 0.3, 30 - size * 0.6, size * 0.16)
    circle(x + step / 2 + size * 0.3, 30 - size * 0.6, size * 0.16) plain "#2c3040"
  end
end
function pictures.bg_donkeytrack_stillH1()
  box(0, 300, 960, 440) plain "#70848c"
  for row = 0, 3 do
    at(row % 2 * 20, 300 + row * 52, 1, fans, {"#8c8c94", "#987c7c", "#7c9088", "#948c70"}, 15, 40)
    box(0, 348 + row * 52, 960, 10) plain "#5c7078"
  end
end
function pictures.bg_donkeytrack_stillH3()
  box(0, 480, 960, 260) plain "#4c6068" for x = 0, 959, 48 do box(x, 480, 24, 60) end mark "#586c70"
  box(0, 474, 960, 8) plain "#7c8c84"
end

walls("bankvault", {
  shades = {"#3c2c24", "#4a382c", "#584436", "#624d3e", "#80664c"}, far = tiled, near = masons.columns,
  middle = function(c)
    for row = 0, 2 do
      for column = 0, 3 do
        local x, y = 14 + column * 120, 12 + row * 126
        plate(x, y, 96, 104, 6) plain(c.bright) plate(x + 6, y + 6, 84, 92, 4) plain(c.dark)
        circle(x + 48, y + 44, 13) plain(c.bright)
        line(4, x + 48, y + 44, x + 58, y + 36) plain(c.deep)
        box(x + 30, y + 76, 36, 10) plain(c.light)
      end
    end
  end,
})
