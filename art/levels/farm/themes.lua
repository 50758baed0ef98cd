-- Backgrounds of the farm on the day of its show. Vegetables run it, and grow cutlery.
-- Its landmark is the mill, whose sails are four forks. It is seen from the yard, and the player goes around it halfway
-- through the level. In pizza time all villagers are out with torches.

local sky, clouds, hills = scenery.sky, scenery.clouds, scenery.hills
local stars, at, wide = scenery.stars, scenery.at, scenery.wide
local around = scenery.around
local masonry, boards, striped = masons.masonry, masons.boards, masons.striped
local timbers, garlands, shelves = masons.timbers, masons.garlands, masons.shelves
local straw, wood, linen, gold = "#f0cc60", "#d89c58", "#f4ecdc", "#f0c050"

tiles("farmgroup", {
  barnyard = {stone = {"planks", "#c8504c"}, inside = "#24101a", floor = {"boards", straw},
              platform = {"plank", wood}, edge = {"thatch", "#f0d078"}},
  hayloft = {stone = {"planks", "#b0643c"}, inside = "#1e1014", floor = {"boards", straw},
             platform = {"plank", wood}, edge = {"poles", "#d8a860"}},
  fields = {stone = {"soil", "#9c6440"}, inside = "#26140f", floor = {"grass", "#84d048"},
            platform = {"plank", wood}, edge = {"roots", "#c89460"}},
  mill = {stone = {"bricks", "#e4dcd0"}, inside = "#2c2834", floor = {"drips", "#fffaf0"},
          platform = {"plank", wood}, edge = {"hull", "#b87c4c"}},
  stockcube = {stone = {"glazed", "#e0a83c"}, inside = "#38180c", floor = {"girder", "#f8e078"},
               platform = {"truss"}, edge = {"crust", "#f8dc90"}},
  showground = {stone = {"planks", "#5c74b8"}, inside = "#141430", floor = {"cloth", "#e0505c"},
                hem = linen, platform = {"runner"}, edge = {"fringe", gold}},
  showtent = {stone = {"planks", "#a85c80"}, inside = "#20102a", floor = {"cloth", "#48b0a0"},
              hem = linen, platform = {"runner"}, edge = {"fringe", gold}},
  rootcellar = {stone = {"soil", "#a87c5c"}, inside = "#1c1014", floor = {"boards", "#e8c88c"},
                platform = {"plank", wood}, edge = {"roots", "#d8b080"}},
  millcap = {stone = {"shingles", "#bc7450"}, inside = "#20121a", floor = {"boards", "#f4dcb0"},
             platform = {"plank", wood}, edge = {"poles", "#e0b070"}},
  cowshed = {stone = {"blocks", "#88a0a8"}, inside = "#141c28", floor = {"boards", straw},
             platform = {"plank", wood}, edge = {"hull", "#c8905c"}},
  nest = {stone = {"planks", "#c8964c"}, inside = "#2a180c", floor = {"boards", "#f8e088"},
          platform = {"plank", straw}, edge = {"thatch", "#f0d070"}},
})

-- ---- Scenery of the backgrounds. (0, 0) is the foot of each thing ----

local function tined(long, broad)  -- a fork with its points up
  line(broad * 0.22, 0, 0, 0, -long * 0.62) box(-broad / 2, -long * 0.72, broad, long * 0.14)
  for i = 0, 3 do box(-broad / 2 + i * broad * 0.28, -long, broad * 0.16, long * 0.32) end
end
local function spoon(long)
  line(long * 0.08, 0, 0, 0, -long * 0.7) ellipse(0, -long * 0.82, long * 0.11, long * 0.18)
end

local function mill(c, frame)
  polygon(-46, 60, -31, -190, 31, -190, 46, 60) plain(c.wall)
  for row = 0, 9 do
    for i = 0, 2 do if chance(row, i) < 0.4 then plate(-34 + i * 24 + row % 2 * 8, -176 + row * 22, 17, 9, 2) end end
  end
  polygon(24, -190, 31, -190, 46, 60, 32, 60) mark(c.shade)
  for i = 0, 2 do
    box(-7, -150 + i * 58, 14, 20) circle(0, -150 + i * 58, 7) plain(i == 1 and c.dark or c.lit)
  end
  blob(-40, -186, -36, -214, 0, -240, 36, -214, 40, -186) plain(c.roof) box(-42, -192, 84, 8) plain(c.dark)
  for i = 0, 3 do placed(0, -206, i * 90 + frame * 22.5 + 12, 1, 1, tined, 150, 46) end plain(c.sail)
  circle(0, -206, 11) plain(c.dark)
end
local function barn(c, n)
  box(-64, -64, 128, 90) plain(c.wall) for x = -56, 56, 14 do box(x, -64, 2, 90) end mark(c.shade)
  polygon(-74, -60, -50, -98, 0, -122, 50, -98, 74, -60, 62, -58, 44, -88, 0, -108, -44, -88, -62, -58) plain(c.roof)
  polygon(-62, -60, -44, -88, 0, -108, 44, -88, 62, -60) plain(c.wall)
  box(-20, -40, 40, 60) circle(0, -82, 10) plain(c.dark)
  if n % 2 == 0 then circle(0, -82, 6) plain(c.lit) end
end
local function silo(c)  -- a silo in the shape of a pepper mill
  box(-22, -130, 44, 150) plain(c.wall)
  for y = -112, 8, 24 do box(-22, y, 44, 3) end box(12, -130, 10, 150) mark(c.shade)
  circle(0, -130, 22) box(-3, -166, 6, 16) circle(0, -166, 7) plain(c.roof)
end
local function rick(c)
  blob(-34, 10, -38, -26, -16, -54, 0, -62, 16, -54, 38, -26, 34, 10) plain(c.straw)
  line(3, 0, -60, 0, -74) plain(c.dark)
end

-- Rows of cutlery from the horizon down, each larger and nearer than the one before.
local function crops(top, rows, colour, dark, points)
  for row = 0, rows - 1 do
    local size, y = 12 + row * 9, top + row * (8 + row * 5)
    around(function()
      for i = 0, 960 // (size + 8) - 1 do
        local step = 960 / (960 // (size + 8))
        placed(i * step + row * 13, y + 6, 0, 1, 1, (i + row) % 5 == 0 and spoon or points and tined or spoon,
               size * 1.7, size * 0.5)
      end
    end)
    plain(colour_between(colour, dark, row / rows))
    box(0, y + 2, 960, 740) plain(colour_between(dark, colour, 0.15 + 0.3 * (row % 2)))
  end
end

-- ---- The yard: early morning ----

local early = {wall = "#8c8098", shade = "#7c708c", dark = "#685c80", roof = "#9c6c80",
               sail = "#b8a0a0", lit = "#e0b888", straw = "#b09c88"}
local dawn = {wall = "#84606c", shade = "#745464", dark = "#54445c", roof = "#9c9088",
              sail = "#a88c88", lit = "#dcb080", straw = "#a08c6c"}
pictures.bg_barnyard_still1 = wide(function()
  sky("#5c6ca0", "#7078a4", "#8c84a4", "#a890a0", "#c49c98", "#d8ac90")
  for turn = 0, 330, 30 do placed(940, 410, turn, 1, 1, polygon, -14, -70, 14, -70, 30, -700, -30, -700) end
  plain "#f0c89018"
  -- The sun is a fried egg
  circle(940, 410, 96) plain "#dcb488" circle(940, 410, 60) plain "#e4b064" ellipse(918, 386, 18, 10) plain "#ecc484"
  clouds("#b49ca8", 6, 90, 330)
end)
function pictures.bg_barnyard_stillH1(frame)
  hills("#8c8ca0", 430, 26, 5)
  at(262, 428, 1.25, mill, early, frame)
  for i, x in ipairs {60, 560, 780, 900} do at(x, 440, 0.7, i % 2 == 0 and barn or silo, early, i) end
  hills("#7c8094", 446, 20, 9)
end
function pictures.bg_barnyard_stillH3()
  for i, x in ipairs {130, 690} do at(x, 486, 1.3, barn, dawn, i) end
  at(240, 486, 1.2, silo, dawn) at(800, 486, 1.1, silo, dawn)
  for _, x in ipairs {400, 470, 560} do at(x, 492, 1, rick, dawn) end
  hills("#5c6878", 496, 18, 2)
  around(function()
    for x = 12, 950, 48 do box(x, 470, 8, 60) circle(x + 4, 470, 4) end box(0, 482, 960, 6) box(0, 502, 960, 6)
  end)
  plain "#4c5468"
end

-- ---- The fields: noon ----

local noon = {wall = "#a4b8bc", shade = "#94a8b4", dark = "#6c90a4", roof = "#a88884",
              sail = "#b8c0b8", lit = "#d0c48c", straw = "#b8b07c"}
pictures.bg_fields_still1 = wide(function()
  sky("#4484bc", "#5494c4", "#68a4c8", "#80b4cc", "#98c0c8", "#b0ccc0")
  circle(320, 130, 62) plain "#d8cc84" circle(320, 130, 50) plain "#e4dc9c"
end)
function pictures.bg_fields_clouds() clouds("#98bcd0", 6, 60, 280) end
function pictures.bg_fields_stillH1(frame)
  hills("#7cacac", 396, 30, 7)
  at(700, 400, 0.72, mill, noon, frame)
  at(470, 404, 0.5, barn, noon, 1) at(860, 404, 0.45, silo, noon) at(90, 404, 0.55, barn, noon, 2)
  hills("#74a08c", 410, 14, 3)
  crops(420, 4, "#84a88c", "#5c8c70", true)
end
function pictures.bg_fields_stillH3()
  around(function()
    for i = 0, 11 do at(i * 80 + 30, 520, 1, i % 4 == 2 and spoon or tined, 84 + i % 3 * 12, 26) end
  end)
  plain "#5c8474"
  hills("#4c7860", 512, 16, 11)
end

-- ---- The showground: sunset ----

local function marquee(c, n)
  polygon(-96, -54, 0, -120 - n * 10, 96, -54) plain(c.roof)
  for i = -2, 2, 2 do polygon(i * 38 - 10, -54, i * 38 + 10, -54, 0, -120 - n * 10) end mark(c.stripe)
  for x = -90, 90, 20 do circle(x, -54, 10) end plain(c.roof)
  box(-84, -52, 168, 90) plain(c.wall) for x = -84, 70, 28 do box(x, -46, 12, 90) end mark(c.shade)
  polygon(-18, 30, 0, -48, 18, 30) plain(c.lit)
  line(4, 0, -118 - n * 10, 0, -150 - n * 10) polygon(0, -150 - n * 10, 30, -142 - n * 10, 0, -132 - n * 10)
  plain(c.stripe)
end
local function wheel(c)  -- a Ferris wheel of eight slices
  line(10, -70, 20, 0, -150) line(10, 70, 20, 0, -150) plain(c.dark)
  circle(0, -150, 118) plain(c.wall) circle(0, -150, 104) erase()
  for turn = 0, 315, 45 do placed(0, -150, turn, 1, 1, box, -3, -108, 6, 108) end circle(0, -150, 16) plain(c.wall)
  for turn = 0, 7 do
    local a = math.rad(turn * 45 + 20)
    placed(math.cos(a) * 112, math.sin(a) * 112 - 142, 0, 1, 1, polygon, -16, -10, 16, -10, 0, 22)
  end
  plain(c.stripe)
end
local function marrow_balloon(c)
  blob(-120, -10, -92, -46, 0, -58, 92, -46, 120, -10, 92, 22, 0, 32, -92, 22) plain(c.wall)
  for y = -34, 18, 17 do line(5, -96, y, 0, y * 1.2 - 6, 96, y) end mark(c.shade)
  line(9, 116, -12, 140, -24) plain(c.dark)
  line(2, -30, 30, -18, 62) line(2, 30, 30, 18, 62) plate(-22, 60, 44, 22, 5) plain(c.dark)
  word("1ST", 0, -24, 6, 7) plain(c.lit)
end
local dusk = {wall = "#6c5484", shade = "#604c7c", roof = "#8c5c84", stripe = "#a8788c",
              dark = "#4c3c6c", lit = "#dca870", sail = "#7c6490", straw = "#806084"}
local eve = {wall = "#503f70", shade = "#463868", roof = "#6c4470", stripe = "#8c5878",
             dark = "#342a54", lit = "#c88c58", sail = "#503f70", straw = "#503f70"}
pictures.bg_showground_still1 = wide(function()
  sky("#34326c", "#484078", "#644c80", "#885c80", "#b0707c", "#cc8874")
  stars("#8c84b8", 30) circle(240, 400, 84) plain "#d89c74" circle(240, 400, 70) plain "#e4b07c"
  clouds("#74508480", 7, 140, 340)
end)
function pictures.bg_showground_balloon()
  at(520, 170, 0.8, marrow_balloon, {wall = "#5c7478", shade = "#6c8480", dark = "#483c64", lit = "#dcb48c"})
end
function pictures.bg_showground_stillH1(frame)
  at(760, 430, 1.1, wheel, dusk) at(100, 430, 0.7, mill, dusk, frame)
  for i, x in ipairs {260, 430, 590, 920} do at(x, 430, 0.62, marquee, dusk, i % 3) end
  hills("#544878", 436, 14, 4)
end
function pictures.bg_showground_stillH3()
  for i, x in ipairs {150, 520, 830} do at(x, 490, 1.1, marquee, eve, i % 3) end
  hills("#382f5c", 500, 12, 8)
  around(function()
    for x = 0, 960, 160 do
      line(5, x, 520, x, 380) bend(2, x, 384, x + 80, 424, x + 160, 384)
      for i = 1, 5 do local t = i / 6 circle(x + t * 160, 386 + 76 * t * (1 - t) + 6, 6) end
    end
  end)
  plain "#2c2650"
  around(function()
    for x = 0, 960, 160 do for i = 1, 5, 2 do local t = i / 6 circle(x + t * 160, 386 + 76 * t * (1 - t) + 6, 4) end end
  end)
  plain "#d8a468"
end

-- ---- Pizza time: the villagers search for the hen ----

pictures.bg_manhunt_still1 = wide(function()
  sky("#141838", "#1c2044", "#282850", "#38305c", "#503860", "#704454")
  stars("#7c84b8", 60) circle(860, 150, 60) plain "#c8c4a4" circle(880, 140, 50) plain "#1c2044"
end)
local function villager(n, frame)  -- a vegetable with a torch, from behind
  local tall = chance(n, 3) * 16
  if n % 3 == 0 then ellipse(0, -24, 17, 20) for i = -1, 1 do line(4, 0, -42, i * 11, -62) end
  elseif n % 3 == 1 then
    blob(-9, 0, -12, -34 - tall, 0, -48 - tall, 12, -34 - tall, 9, 0) line(4, 0, -46 - tall, 5, -58 - tall)
  else circle(0, -20, 18) box(-20, -38, 40, 5) box(-11, -52, 22, 16) end
  line(4, 14, -16, 28, -40 - frame % 2 * 5)
  if n % 2 == 0 then
    placed(28, -24 - frame % 2 * 5, 8, 1, 1, tined, 74, 20)
  else
    line(4, 28, -26, 30, -72 - frame % 2 * 5)
  end
end
local function torches(n, frame)
  if n % 2 == 0 then return end
  local y = -78 - frame % 2 * 5
  for size = 34, 14, -10 do circle(30, y, size) plain "#f0a04820" end
  blob(22, y + 8, 21, y - 4, 30 + frame % 2 * 4 - 2, y - 22, 39, y - 4, 38, y + 8) plain "#dc8444"
  blob(26, y + 7, 25, y, 30, y - 10, 35, y, 34, y + 7) plain "#f0c878"
end
function pictures.bg_manhunt_stillH1(frame)
  hills("#2c2c54", 420, 30, 7)
  at(262, 418, 1.1, mill, {wall = "#343460", shade = "#2c2c54", dark = "#1c1c40", roof = "#403460",
                           sail = "#4c4470", lit = "#d8a05c"}, frame)
  for i = 0, 11 do at(i * 80 + 34, 446 - i % 3 * 6, 0.8, torches, i, frame + i) end
  around(function() for i = 0, 11 do placed(i * 80 + 34, 446 - i % 3 * 6, 0, 0.8, 0.8, villager, i, frame + i) end end)
  plain "#1c1c3c"
  hills("#20203f", 440, 14, 3)
end
function pictures.bg_manhunt_stillH3(frame)
  for i = 0, 7 do at(i * 120 + 50, 514 - i % 3 * 5, 1.25, torches, i + 1, frame + i + 1) end
  around(function()
    for i = 0, 7 do placed(i * 120 + 50, 514 - i % 3 * 5, 0, 1.25, 1.25, villager, i + 1, frame + i + 1) end
  end)
  plain "#14142e"
  hills("#14142e", 508, 12, 5)
end

-- ---- In front of the ground, at a room's lower edge ----

local edge = scenery.edge
pictures.bg_barnyard_pails = edge("#241c30", 7, function(i)
  if i % 3 == 0 then polygon(-18, -34, 18, -34, 14, 4, -14, 4) bend(3, -18, -34, 0, -58, 18, -34)
  elseif i % 3 == 1 then for x = -16, 16, 8 do bend(3, x, 0, x + 2, -16, x * 1.6, -30 - chance(i, x) * 14) end
  else blob(-15, 4, -15, -30, -8, -42, 8, -42, 15, -30, 15, 4) box(-10, -50, 20, 6) end
end)
pictures.bg_fields_leaves = edge("#1c2c24", 13, function(i)
  for side = -1, 1 do blob(0, 4, side * 14 - 5, -18, side * 22, -38 - chance(i, side) * 12, side * 14 + 6, -16) end
end)
pictures.bg_showground_hats = edge("#181430", 9, function(i)
  circle(0, -6, 18)
  if i % 3 == 0 then
    box(-24, -22, 48, 5) plate(-14, -46, 28, 28, 4)
  elseif i % 3 == 1 then
    ellipse(0, -20, 28, 6) ellipse(0, -26, 15, 11)
  else for turn = -1, 1 do line(5, 0, -20, turn * 12, -46) end end
end)

-- ---- The hayloft: blue shadow behind yellow straw ----

local function packets(c, n)  -- packets of seed
  box(-15, -44, 30, 44) plain(c.bright) box(-15, -44, 30, 9) plain(({"#7c5c60", "#5c7c64", "#7c7450"})[n % 3 + 1])
  placed(0, -7, 0, 1, 1, n % 2 == 0 and spoon or tined, 26, 10) plain(c.dark)
end
walls("hayloft", {
  shades = {"#182838", "#203444", "#283f4e", "#304856", "#4a626c"}, far = boards, near = timbers,
  middle = function(c)
    shelves(packets)(c)
    placed(380, 70, 0, 1, 1, function()  -- a saddle
      line(4, -40, -50, -40, -20) line(4, 40, -50, 40, -20) circle(-40, -50, 5) circle(40, -50, 5)
      bend(6, -40, -20, 0, 26, 40, -20) plain(c.bright)
      blob(-26, 0, -12, -16, 12, -16, 26, 0, 0, 22) plain "#5c4c4c"
    end)
  end,
})

function pictures.bg_hayloft_torches()  -- the light of torches that pass outside, seen through gaps
  for _, at in ipairs {{90, 300}, {330, 190}, {520, 380}} do
    for size = 110, 50, -30 do ellipse(at[1], at[2], size * 0.7, size) plain "#f0a04812" end
    for x = -48, 48, 24 do box(at[1] + x, at[2] - 70 + math.abs(x), 3, 140 - 2 * math.abs(x)) end plain "#e0a058b0"
  end
end

-- ---- The mill: flour in the air, and turning wheels ----

local function cog(x, y, size, teeth, turn, colour, hub)
  circle(x, y, size)
  for i = 1, teeth do
    placed(x, y, i * 360 / teeth + turn, 1, 1, plate, -size * 0.13, -size * 1.16, size * 0.26, size * 0.3, 3)
  end
  plain(colour)
  for i = 0, 3 do placed(x, y, i * 90 + turn, 1, 1, circle, 0, -size * 0.52, size * 0.22) end
  circle(x, y, size * 0.14) plain(hub)
end
walls("mill", {
  shades = {"#2c3454", "#364062", "#404c6e", "#4a5678", "#646f90"}, far = masonry(48, 24),
  middle = function(c, frame)
    cog(130, 120, 78, 12, frame * 7.5, c.bright, c.deep) cog(232, 204, 44, 8, 12 - frame * 11.25, c.light, c.deep)
    for i, x in ipairs {330, 376, 424} do  -- sacks
      blob(x - 24, 330, x - 26, 296, x - 14, 276, x - 9, 264, x + 9, 264, x + 14, 276, x + 26, 296, x + 24, 330)
      plain(i == 2 and c.light or c.bright)
      word("00", x, 296, 2.6, 3) plain(c.dark)
    end
    box(300, 330, 156, 8) plain(c.deep)
  end,
  near = function(c)
    timbers(c)
    -- The shaft
    box(420, 0, 30, 540) plain(c.deep)
    for y = 0, 539, 45 do polygon(420, y + 30, 450, y + 10, 450, y + 18, 420, y + 38) end plain(c.dark)
  end,
})
function pictures.bg_mill_flour()
  for i = 1, 40 do circle(chance(i, 2) * 636 + 2, chance(i, 3) * 536 + 2, 1.5 + i % 3) end plain "#f4f0e838"
end

-- ---- The stock cube, with a hen on its wrapper ----

walls("stockcube", {
  shades = {"#481c1c", "#5c2824", "#6c3028", "#783a2c", "#94503c"}, far = masons.lilies,
  middle = function(c)
    circle(240, 236, 118) plain(c.bright) circle(240, 236, 106) plain(c.dark)
    placed(230, 296, 0, 3.6, 3.6, function()  -- a hen
      ellipse(-2, -8, 19, 13) polygon(-14, -15, -25, -28, -24, -17, -31, -18, -26, -10, -17, 0)
      line(11, 8, -11, 12, -26) circle(12, -27, 9) plain "#a88064"
      circle(7, -37, 4) circle(12, -39, 4.5) circle(17, -37, 4) polygon(19, -29, 31, -25, 19, -22) plain "#a85844"
      bend(1.6, 11, -28, 14, -31, 17, -28) plain(c.deep)
    end)
  end,
  near = function(c) box(0, 0, 640, 14) box(0, 20, 640, 4) plain(c.bright) end,
})

-- ---- In the tent ----

local function stands(c, shout)  -- spectators who are fruit and vegetables
  for row = 0, 2 do
    around(function()
      for i = 0, 9 do
        local x, y, n = i * 48 + row % 2 * 24, 150 + row * 72, i + row * 3
        if n % 4 == 0 then circle(x, y, 19) box(x - 22, y - 18, 44, 5) box(x - 12, y - 36, 24, 20)
        elseif n % 4 == 1 then
          blob(x - 10, y + 20, x - 13, y - 14, x, y - 34, x + 13, y - 14, x + 10, y + 20) ellipse(x, y - 26, 20, 5)
        elseif n % 4 == 2 then ellipse(x, y, 22, 17) for side = -1, 1 do line(5, x, y - 14, x + side * 10, y - 32) end
        else circle(x, y - 2, 16) circle(x - 8, y - 18, 7) circle(x + 6, y - 20, 8) end
        if shout and n % 2 == 0 then line(5, x + 12, y, x + 20, y - 34) line(5, x - 12, y, x - 20, y - 34) end
      end
    end)
    plain(row % 2 == 0 and c.bright or c.light)
    box(0, 166 + row * 72, 480, 14) plain(c.dark) box(0, 180 + row * 72, 480, 4) plain(c.deep)
  end
end
local violet = {"#241e44", "#302854", "#3c3262", "#463a6e", "#5c4c84"}
walls("showtent", {
  shades = violet, far = striped, middle = function(c) stands(c) end, near = garlands,
})
pictures.bg_showtent_uproar = wide(function(frame)
  placed(0, frame * 6, 0, 1, 1, stands, {deep = violet[1], dark = violet[2], light = violet[4], bright = violet[5]},
         true)
end)

-- ---- The secret rooms, and a nest ----

walls("rootcellar", {
  shades = {"#1c2c38", "#263844", "#30444e", "#384c56", "#50646c"}, far = masonry(48, 24), near = timbers,
  middle = shelves(function(c, n)
    plate(-15, -40, 30, 40, 6) plain(c.light) box(-11, -47, 22, 8) plain "#6c5c58"
    -- Pickled cutlery
    for i = -1, 1 do placed(i * 7, -4, 0, 1, 1, n % 2 == 0 and spoon or tined, 30, 6) end plain(c.bright)
  end),
})
walls("millcap", {
  shades = {"#243854", "#2c4462", "#365070", "#405a7a", "#587490"}, far = boards, near = timbers,
  middle = function(c, frame)
    cog(240, 200, 128, 16, frame * 5.6, c.light, c.dark) cog(420, 80, 52, 9, -frame * 10, c.bright, c.deep)
  end,
})
walls("cowshed", {
  shades = {"#382430", "#462e38", "#543840", "#5e4048", "#785a5c"}, far = boards, near = timbers,
  middle = function(c)
    -- Two stalls, with a sleeping hen in one and a rosette in the other
    box(10, 90, 12, 290) box(250, 90, 12, 290) box(0, 180, 480, 12) box(0, 260, 480, 12) plain(c.bright)
    ellipse(130, 160, 40, 30) circle(98, 132, 11) circle(162, 132, 11) plain(c.light)
    ellipse(130, 176, 26, 15) plain "#8c5c64"
    bend(3, 112, 152, 118, 157, 124, 152) bend(3, 136, 152, 142, 157, 148, 152) plain(c.deep)
    circle(370, 130, 22) polygon(358, 146, 366, 184, 374, 150, 384, 184, 384, 146) plain "#8c6450"
    circle(370, 130, 13) plain(c.bright)
  end,
})
walls("nest", {
  shades = {"#382c4c", "#46385a", "#544468", "#5e4e70", "#786890"}, far = boards, near = timbers,
  middle = function(c)
    for i, x in ipairs {90, 240, 390} do  -- portraits of hens
      ellipse(x, 196, 46, 56) plain "#8c7450" ellipse(x, 196, 37, 47) plain(c.deep)
      ellipse(x, 234, 26, 24) circle(x + 4, 192, 14) polygon(x + 15, 188, x + 30, 194, x + 15, 198) mark "#a89c9c"
      circle(x + 8, 188, 2.5) mark(c.deep)
      if i == 3 then polygon(x - 36, 216, x + 36, 174, x + 36, 184, x - 36, 226) plain "#5c4c4c" end
    end
  end,
})
