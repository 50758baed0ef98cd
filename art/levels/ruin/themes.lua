-- Backgrounds of a monument on a guided tour: the lawn, the dig, the gorge, the temple and the gift shop. Pictures with
-- "fallen" in their names show the same views in pizza time, when all columns have fallen.

local sky, clouds, hills, at, wide = scenery.sky, scenery.clouds, scenery.hills, scenery.at, scenery.wide
local around = scenery.around
local tiled, boards, niche, shelves = masons.tiled, masons.boards, masons.niche, masons.shelves
local timbers, columns = masons.timbers, masons.columns
local wood, gold = "#d89850", "#f0b848"

tiles("ruingroup", {
  lawn = {stone = {"spoils", "#d4c094"}, inside = "#2c2430", floor = {"lawn", "#5cb83c"},
          platform = {"plank", wood}, edge = {"flutes", "#f0e4c4"}},
  dig = {stone = {"boulders", "#bc8434"}, inside = "#26160f", floor = {"boards", "#f4cc80"},
         platform = {"bamboo", "#d8c868"}, edge = {"poles", "#c8884c"}},
  gorge = {stone = {"beds", "#c0646c"}, inside = "#2a121e", floor = {"grass", "#50c8a0"},
           platform = {"plank", "#d0a878"}, edge = {"ledges", "#e09c90"}},
  temple = {stone = {"marble", "#3c9474"}, inside = "#0c1c1c", floor = {"mosaic", "#f4e4b8"},
            hem = "#d08c38", platform = {"runner"}, edge = {"meander", "#e0b450"}},
  giftshop = {stone = {"glazed", "#c8d0dc"}, inside = "#1c2030", floor = {"carpet", "#e0508c"},
              hem = gold, platform = {"truss", "#f0f0f8"}},
  burial = {stone = {"spoils", "#8c80c0"}, inside = "#14102c", floor = {"ledge", "#f0dcb0"},
            edge = {"meander", "#c8b4e0"}},
  workshop = {stone = {"planks", "#c87c40"}, inside = "#24120f", floor = {"girder", "#f0b440"},
              platform = {"truss"}, edge = {"poles", "#d8a058"}},
  snowglobe = {stone = {"sheets", "#c04c50"}, inside = "#280c18", floor = {"drips", "#f4f8ff"},
               platform = {"loaf", "#f4f8ff"}, edge = {"crust", "#f0c050"}},
  museum = {stone = {"marble", "#9c7c70"}, inside = "#1c1218", floor = {"carpet", "#a83c58"},
            hem = gold, platform = {"runner"}, edge = {"flutes", "#d8c8a8"}},
})

-- ---- Buildings. (0, 0) is the foot of each, `c` has the colours of its wall, shade and light ----

local function shaft(c, high, broken)
  box(-11, -high, 22, high + 6) box(-17, -8, 34, 14)
  if broken then polygon(-11, -high, -4, -high - 14, 3, -high - 5, 11, -high - 10, 11, -high) else
    box(-15, -high - 6, 30, 8) plate(-20, -high - 14, 40, 10, 4)
  end
  plain(c[1])
  for x = -5, 7, 6 do box(x, -high + 6, 2, high - 16) end mark(c[2])
  box(-11, -high + 4, 3, high - 12) mark(c[3])
end
-- A column. If it has `fallen`, it lies on the ground in two pieces.
local function column(c, high, fallen, broken)
  if not fallen then return shaft(c, high, broken) end
  placed(14, -8, 88, 1, 1, shaft, c, high * 0.55, true)
  placed(high * 0.62 + 20, -6, 93, 1, 1, shaft, c, high * 0.3, broken)
end
-- A temple with a slice of pizza as its gable.
local function temple(c, fallen)
  for i = 0, 2 do box(-120 + i * 8, -i * 8 - 4, 240 - i * 16, 12) end plain(c[1])
  for x = -90, 90, 36 do
    placed(x, -20, 0, 0.9, 0.9, column, c, fallen and 40 or 88, fallen and x % 72 == 18, fallen)
  end
  placed(fallen and -34 or 0, fallen and -26 or -112, fallen and 14 or 0, 1, 1, function()
    box(-112, -12, 224, 16) polygon(-112, -12, 0, -72, 112, -12) plain(c[1])
    polygon(-80, -18, 0, -60, 80, -18) mark(c[2])
    for i, x in ipairs {-36, 0, 34} do circle(x, i == 2 and -38 or -26, 9) end mark(c[3])
  end)
end
-- A round theatre like a pie, with a missing piece.
local function arena(c)
  for floor = 0, 2 do
    local half, y = 190 - floor * 10, -floor * 46
    if floor < 2 then
      box(-half, y - 46, half * 2, 54)
    else
      box(-half, y - 46, half * 0.9, 54) polygon(-half * 0.1 - 2, y - 46, 30, y, -half * 0.1 - 2, y)
    end
    plain(c[1])
    for x = -half + 18, floor < 2 and half - 20 or -40, 34 do box(x, y - 24, 16, 26) circle(x + 8, y - 24, 8) end
    mark(c[2])
    box(-half - 4, y - 46, floor < 2 and half * 2 + 8 or half * 0.9, 6) plain(c[3])
  end
end
local function asparagus(stalk, tip, high)  -- stands where other countries have cypresses
  blob(-9, 8, -11, -high * 0.6, -7, -high, 0, -high - 22, 7, -high, 11, -high * 0.6, 9, 8) plain(stalk)
  for i = 0, 4 do ellipse(i % 2 * 8 - 4, -high - 8 + i * 11, 4, 8) end mark(tip)
end
local function lemon_sun(x, y, size, rind, flesh, light)
  circle(x, y, size) plain(rind) circle(x, y, size * 0.88) plain(light)
  for turn = 0, 315, 45 do
    placed(x, y, turn + 10, 1, 1, blob, -2, -size * 0.12, -size * 0.26, -size * 0.7,
           0, -size * 0.82, size * 0.26, -size * 0.7)
  end
  plain(flesh)
end
local function coach(c)  -- a coach with passengers at its windows
  plate(-44, -38, 92, 32, 7) plain(c[1])
  for x = -36, 24, 15 do plate(x, -33, 12, 12, 2) end plate(39, -33, 9, 16, 2) mark(c[3])
  box(-44, -14, 92, 4) mark(c[2]) circle(-24, -5, 7) circle(28, -5, 7) plain "#2c3444"
end

-- The last whole column. It is seen from everywhere outside, and reached at the end of the level.
local function giant(c, fallen)
  placed(0, 0, 0, 2.1, 2.1, column, c, 128, fallen)
  if not fallen then line(3, 0, -296, 0, -340) plain(c[2]) polygon(0, -340, 40, -328, 0, -314) plain "#a87468" end
end

-- ---- The lawn: noon ----

local far, near = {"#8ca4b4", "#7890a8", "#a8bcc0"}, {"#a8a88c", "#8c9080", "#c0bc9c"}

pictures.bg_lawn_still1 = wide(function()
  sky("#2f5ca4", "#3c6cb0", "#4c7cb8", "#608fc0", "#7ca4c4", "#9cb8c0")
  lemon_sun(380, 120, 60, "#c4b860", "#d8cc74", "#e4dca0")
  at(860, 400, 1.1, arena, {"#7c9cbc", "#6888b0", "#8cacc4"})
  at(590, 402, 1, giant, {"#94a8b8", "#7c94ac", "#a8b8c0"})
  hills("#7898b0", 410, 30, 7)
end)
pictures.bg_lawn_fallen1 = wide(function()  -- dust in the air
  sky("#7c3848", "#944450", "#ac5450", "#c06854", "#d07c5c", "#dc9468")
  lemon_sun(380, 120, 60, "#d8744c", "#e89054", "#f0a868")
  at(860, 400, 1.1, arena, {"#a85c54", "#984c50", "#b86c5c"})
  at(460, 402, 1, giant, {"#b46c5c", "#9c5450", "#c07c64"}, true)
  hills("#a05850", 410, 30, 7)
end)
function pictures.bg_lawn_clouds() clouds("#88a8cc", 5, 60, 230) end
local function lawn_far(fallen)
  return function()
    at(230, 396, 0.9, temple, far, fallen)
    for i, x in ipairs {470, 560, 650, 830} do
      at(x, 404, 0.9, column, far, 100 + i % 3 * 22, fallen, i == 3)
    end
    for _, x in ipairs {60, 395, 740, 790} do at(x, 404, 0.8, asparagus, "#5c8c88", "#6c9c90", 70 + x % 40) end
    hills("#5c8c7c", 415, 20, 3)
  end
end
pictures.bg_lawn_stillH1, pictures.bg_lawn_fallenH1 = lawn_far(false), lawn_far(true)
function pictures.bg_lawn_coach() at(300, 424, 1, coach, {"#b07c68", "#8c6060", "#b8c4c0"}) end
local function lawn_near(fallen)
  return function()
    for i, x in ipairs {90, 520, 700} do at(x, 466, 1.25, column, near, ({150, 84, 190})[i], fallen, i == 2) end
    for _, x in ipairs {250, 330, 860} do at(x, 470, 1.1, asparagus, "#407454", "#508460", 90 + x % 50) end
    hills("#4c7c54", 478, 24, 11)
  end
end
pictures.bg_lawn_stillH3, pictures.bg_lawn_fallenH3 = lawn_near(false), lawn_near(true)
function pictures.bg_lawn_ropes()  -- in front of the ground, at the room's lower edge
  for x = 40, 920, 176 do line(6, x, 70, x, 26) circle(x, 20, 7) bend(5, x, 30, x + 88, 60, x + 176, 30) end
  for i = 0, 5 do circle(i * 176 + 128, 66, 20 + i % 2 * 6) end
  plain "#1c2c24"
end

-- ---- The dig: layers of earth by lamplight. The wall has cool colours, and what can be touched has warm ones ----

local function layers(c)
  for i, colour in ipairs {c.dark, c.light, c.deep, c.wall, c.light, c.dark, c.wall} do
    local outline = {}
    for x = -8, 200, 8 do
      outline[#outline + 1] = x outline[#outline + 1] = i * 27 - 20 + wave(x / 192 + i * 0.37) * 6
    end
    line(({9, 5, 12, 4, 7, 14, 5})[i], table.unpack(outline)) plain(colour)
  end
  for i = 1, 9 do ellipse(14 + chance(i, 1) * 164, 14 + chance(i, 2) * 164, 3 + i % 3 * 2, 2 + i % 2) end
  plain(c.bright)
end
walls("dig", {
  shades = {"#241f3a", "#2e2a48", "#383454", "#423e60", "#5c5878"}, far = layers,
  middle = function(c)
    placed(150, 130, 12, 1, 1, function()  -- a fossil pizza, with one slice taken
      circle(0, 0, 78) plain(c.bright) circle(0, 0, 65) plain(c.light)
      for turn = 0, 315, 45 do placed(0, 0, turn, 1, 1, line, 3, 0, 0, 0, -76) end mark(c.dark)
      for turn = 22, 300, 45 do
        placed(0, 0, turn, 1, 1, function()
          circle(0, -42, 11) plain(c.bright)
          bend(2, 6, -42, 0, -49, -6, -42, 0, -37, 3, -42) mark(c.dark)
        end)
      end
      polygon(0, 0, -6, -90, -80, -62) erase()
    end)
    -- Ribs
    for i, x in ipairs {330, 358, 386} do box(x, 268 + i * 4, 8, 50) ellipse(x + 4, 268 + i * 4, 8, 6) end
    line(7, 318, 296, 408, 300) plain(c.light)
  end,
  near = function(c)
    timbers(c)
    for _, x in ipairs {350, 540} do
      for size = 90, 40, -25 do circle(x, 190, size) plain "#f0a04812" end
      box(x - 1, 0, 3, 170) plain(c.deep)
      plate(x - 12, 168, 24, 32, 6) plain "#a87840"
      plate(x - 7, 174, 14, 20, 4) plain "#d8b068"
    end
  end,
})

function pictures.bg_dig_buckets()
  box(0, 96, 960, 3) plain "#5c5878"
  for i = 0, 7 do
    local x = i * 120 + 40
    line(2, x, 98, x, 116) plain "#5c5878"
    ellipse(x, 119, 14, 6) plain "#8c6c44"
    polygon(x - 16, 118, x + 16, 118, x + 11, 142, x - 11, 142) plain "#54506c"
  end
end

function pictures.bg_dig_spades()  -- in front of the ground, at the room's lower edge
  for i = 0, 5 do
    local x = i * 160 + 40
    circle(x, 74, 34 + i % 2 * 8) line(5, x + 26, 60, x + 38 + i % 2 * 8, 6)
    line(6, x + 30 + i % 2 * 8, 6, x + 46 + i % 2 * 8, 8)
    if i % 2 == 0 then plate(x + 66, 34, 34, 40, 9) end
  end
  plain "#17111f"
end

-- ---- The gorge: rose rock in mist, with an aqueduct above ----

local function cliff(colour, dark, left, top, seed)  -- a cliff of ledges, from `left` on
  for i = 0, 9 do
    local y = top + i * 62
    plate(left - chance(i, seed) * 34, y, 130 + chance(i, seed) * 60, 90, 16)
  end
  plain(colour)
  for i = 0, 9 do plate(left - chance(i, seed) * 34 + 8, top + i * 62 + 50, 100, 7, 3) end mark(dark)
end
local function arches(c, fallen)  -- the aqueduct: eight arches, 960 px wide
  box(0, 176, 960, 22) box(0, 168, 960, 5) plain(c[1])
  for x = 0, 960, 120 do box(x - 15, 190, 30, 540) end plain(c[1])
  for x = 60, 900, 120 do box(x - 46, 238, 92, 6) box(x - 50, 196, 100, 40) circle(x, 244, 45) end plain(c[1])
  for x = 60, 900, 120 do circle(x, 250, 40) box(x - 40, 250, 80, 50) end erase()
  box(0, 300, 960, 12) plain(c[1])
  for x = 0, 960, 120 do box(x - 15, 200, 4, 540) end plain(c[3])
  for x = 0, 960, 120 do box(x + 8, 200, 7, 540) end plain(c[2])
  if fallen then
    polygon(260, 150, 480, 150, 500, 330, 400, 300, 380, 420, 250, 400)
    polygon(700, 150, 930, 150, 910, 360, 720, 330) erase()
  else
    polygon(496, 150, 580, 150, 590, 330, 500, 300) erase()
  end
end
pictures.bg_gorge_still1 = wide(function()
  sky("#5c7ca0", "#6c8ca8", "#7c9cac", "#90acb0", "#a4bab4", "#b4c4b8")
  circle(900, 130, 54) plain "#c8d0bc"
  at(220, 0, 1, cliff, "#7c98a8", "#748fa2", 0, 210, 3) at(640, 0, 1, cliff, "#7c98a8", "#748fa2", 0, 250, 5)
  at(1000, 0, 1, cliff, "#7c98a8", "#748fa2", 0, 180, 8)
  at(520, 330, 0.8, giant, {"#8ca4ac", "#7c98a4", "#9cb0b4"})
end)
pictures.bg_gorge_fallen1 = wide(function()
  sky("#803c50", "#94485c", "#a85860", "#bc6c64", "#cc8068", "#d89070")
  circle(900, 130, 54) plain "#f0a870"
  at(220, 0, 1, cliff, "#a46068", "#985864", 0, 210, 3) at(640, 0, 1, cliff, "#a46068", "#985864", 0, 250, 5)
  at(1000, 0, 1, cliff, "#a46068", "#985864", 0, 180, 8)
end)
local road = {"#a49a94", "#90867f", "#b8aea4"}
function pictures.bg_gorge_stillH1() arches(road) end
function pictures.bg_gorge_fallenH1() arches(road, true) end
function pictures.bg_gorge_mist() scenery.mist("#b8ccc8", 330, 300, 16, 16) end
function pictures.bg_gorge_stillH3()
  at(60, 0, 1, cliff, "#706c88", "#66627e", 0, 300, 2) at(540, 0, 1, cliff, "#706c88", "#66627e", 0, 360, 7)
  for _, x in ipairs {110, 590} do
    around(function()
      bend(5, x, x == 110 and 300 or 360, x + 14, 280, x + 4, 250) circle(x - 6, 246, 16) circle(x + 18, 250, 13)
    end)
  end
  plain "#4c7878"
end
function pictures.bg_gorge_ferns()
  for i = 1, 12 do
    local x = 20 + i * 76
    for side = -1, 1, 2 do
      for n = 1, 3 do bend(5, x, 68, x + side * n * 9, 36 + n * 4, x + side * n * 17, 40 + n * 9) end
    end
  end
  plain "#221826"
end

-- ---- The temple: red walls, with painted waiters ----

local function tesserae(c)
  masons.grid(16, 16, function(x, y, column, row)
    local luck = chance(column, row)
    if luck < 0.5 then box(x + 1, y + 1, 14, 14) plain(luck < 0.2 and c.dark or c.light) end
  end)
end
local function waiter(c, carries, panics)  -- painted in profile
  ellipse(4, -128, 15, 17) polygon(16, -132, 26, -124, 16, -121) box(-2, -116, 10, 14) plain "#84503c"
  blob(-14, -126, -12, -148, 8, -148, 12, -136, -2, -132, -6, -114) plain(c.deep)
  polygon(-18, -104, 20, -104, 12, -60, 24, -26, -22, -26, -10, -60) plain "#94805c"
  box(-13, -64, 26, 6) plain "#7c4034"
  box(-14, -26, 8, 24) box(10, -26, 8, 24) box(-14, -6, 18, 6) box(10, -6, 18, 6) plain "#84503c"
  if panics then line(7, -14, -98, -38, -116, -34, -150) else line(7, -14, -98, -36, -78, -22, -58) end
  line(7, 16, -98, 40, -96, 46, panics and -150 or -122) plain "#84503c"
  ellipse(11, -130, panics and 5 or 3, panics and 5 or 2) plain(c.deep)
  if panics then ellipse(17, -119, 4, 5) plain(c.deep) end
  placed(panics and 66 or 46, panics and -22 or -128, panics and 130 or 0, 1, 1, carries)
end
local red_shades = {deep = "#34141c", dark = "#481c24", wall = "#54222a", light = "#602a30", bright = "#88503c"}
local function frieze(c, panics)
  for _, y in ipairs {26, 218} do box(0, y, 480, 8) box(0, y + 148, 480, 8) end plain(c.bright)
  placed(96, 172, 0, 0.95, 0.95, waiter, c, function()
    box(-30, 0, 60, 5) plain "#947038"
    ellipse(0, -5, 24, 6) plain "#947038"
    for x = -12, 12, 12 do circle(x, -7, 4) end plain "#7c4034"
  end, panics)
  placed(320, 172, 0, 0.95, 0.95, waiter, c, function()
    box(-3, -20, 6, 26) ellipse(0, -24, 14, 8) plain "#947038" box(-10, -40, 20, 12) plain "#7c4034"
  end, panics)
  placed(200, 364, 0, 0.95, 0.95, waiter, c, function()  -- the bill
    box(-12, -24, 24, 74) plain "#94805c" for y = -16, 40, 9 do box(-8, y, 16, 3) end plain "#7c4034"
  end, panics)
  placed(420, 364, 0, -0.95, 0.95, waiter, c, function() end, panics)
  for x = 0, 479, 8 do box(x, 0, 1, 384) end for y = 0, 383, 8 do box(0, y, 480, 1) end erase()
end
walls("temple", {
  shades = {"#34141c", "#481c24", "#54222a", "#602a30", "#88503c"}, far = tesserae, middle = function(c) frieze(c) end,
  near = columns,
})
function pictures.bg_temple_panic2() frieze(red_shades, true) end

function pictures.bg_temple_mice()  -- a wall painting: mice carry off cheese
  for _, y in ipairs {26, 218} do
    for i = 0, 4 do
      local x = i * 26 + y % 50 * 4
      ellipse(x, y - 5, 8, 5) circle(x + 8, y - 8, 4) line(1, x - 7, y - 3, x - 15, y - 6) plain "#947038"
    end
    polygon(y % 50 * 4 - 4, y - 12, y % 50 * 4 + 112, y - 12, y % 50 * 4 + 54, y - 24) plain "#94805c"
  end
end

function pictures.bg_temple_heads()  -- in front of the ground: the heads of statues
  for i = 0, 4 do
    local x = i * 192 + 60
    placed(x, 62, i * 25 - 40, 1, 1, function()
      ellipse(0, 0, 30, 34)
      for turn = -60, 60, 30 do placed(0, 0, turn, 1, 1, circle, 0, -32, 10) end polygon(26, -4, 40, 8, 26, 10)
    end)
    box(x + 70, 40, 44, 30) box(x + 64, 34, 56, 8)
  end
  plain "#081414"
end

-- ---- The gift shop ----

local function postcards(c, fallen)  -- hang on strings; in pizza time they show fallen columns
  box(0, 0, 640, 6) plain(c.deep)
  for i, x in ipairs {60, 250, 440} do
    box(x + 40, 0, 2, 154) plain(c.deep)
    for n = 0, 1 do  -- below them, the shirts go by
      box(x + n % 2 * 4, 40 + n * 64, 78, 50) plain "#8c9c90"
      box(x + 4 + n % 2 * 4, 44 + n * 64, 70, 42) plain(({"#5880a0", "#a87858", "#587c60"})[(i + n) % 3 + 1])
      if fallen then
        box(x + 16 + n % 2 * 4, 74 + n * 64, 20, 8) box(x + 40 + n % 2 * 4, 75 + n * 64, 18, 8)
      else
        box(x + 34 + n % 2 * 4, 52 + n * 64, 9, 34) box(x + 30 + n % 2 * 4, 50 + n * 64, 17, 4)
      end
      plain "#a8a890"
    end
  end
end
walls("giftshop", {
  shades = {"#123840", "#184850", "#1e545c", "#266068", "#3c8084"}, far = tiled, near = function(c) postcards(c) end,
  middle = shelves(function(c, n)
    if n % 3 == 0 then  -- a snow globe with a column
      plate(-15, -8, 30, 8, 3) plain "#88644c"
      circle(0, -22, 17) plain(c.bright)
      box(-4, -30, 8, 22) box(-7, -33, 14, 4) plain "#a8a890"
      for i = 1, 5 do circle(chance(i, n) * 22 - 11, -34 + chance(n, i) * 22, 1.5) end plain "#c8d8d8"
    elseif n % 3 == 1 then
      polygon(-14, -26, 14, -26, 9, 0, -9, 0) box(12, -20, 8, 4) box(12, -10, 6, 4) box(17, -20, 4, 14) plain "#a87060"
      circle(0, -14, 5) plain(c.bright)
    else  -- half a bust
      box(-9, -8, 18, 8) ellipse(0, -20, 11, 14) box(-3, -14, 6, 8) plain "#909c94" box(2, -36, 14, 30) erase()
    end
  end),
})
function pictures.bg_giftshop_globes()  -- in front of the ground: snow globes on a shelf
  box(0, 54, 960, 12)
  for i = 0, 7 do
    local x = i * 120 + 50
    if i % 2 == 0 then circle(x, 30, 22) polygon(x - 20, 56, x + 20, 56, x + 14, 44, x - 14, 44)
    else box(x - 7, 14, 14, 42) box(x - 13, 10, 26, 8) box(x - 12, 48, 24, 8) end
  end
  plain "#10202c"
end
function pictures.bg_giftshop_shirts()
  box(0, 150, 960, 4) plain "#3c8084"
  for i = 0, 5 do
    local x = i * 160 + 60
    line(2, x, 152, x, 166) plain "#3c8084"
    polygon(x - 18, 166, x + 18, 166, x + 38, 182, x + 28, 194, x + 20, 188, x + 20, 222,
            x - 20, 222, x - 20, 188, x - 28, 194, x - 38, 182)
    plain(({"#84605c", "#7c8c84", "#88785c"})[i % 3 + 1])
    box(x - 4, 184, 8, 26) box(x - 8, 182, 16, 4) plain "#a8a890"
  end
end
function pictures.bg_giftshop_fallen3() postcards({deep = "#123840"}, true) end

-- Crumbs that fall everywhere in pizza time
function pictures.bg_lawn_crumbs()
  for i = 1, 26 do
    local size = 3 + i % 4 * 2
    placed(20 + chance(i, 1) * 920, 20 + chance(i, 2) * 680, i * 50, 1, 1, polygon, -size, -size * 0.4,
           size * 0.2, -size, size, 0, size * 0.3, size * 0.8, -size * 0.7, size * 0.6)
  end
  plain "#c0a888"
end

-- ---- The secret rooms ----

-- A tomb for a wheel of cheese. The signs on its wall are a recipe.
walls("burial", {
  shades = {"#140f34", "#1c1644", "#241d50", "#2d265e", "#4a4080"}, near = columns,
  far = function(c)
    masons.grid(48, 48, function(x, y, column, row)
      local n = (column * 3 + row * 5) % 6
      placed(x + 24, y + 24, 0, 1, 1, function()
        if n == 0 then ellipse(0, 0, 11, 6) circle(0, 0, 2)
        elseif n == 1 then polygon(-9, 9, 9, 9, 0, -10)
        elseif n == 2 then for i = -1, 1 do bend(2, -10, i * 6, -4, i * 6 - 3, 4, i * 6 + 3, 10, i * 6) end
        elseif n == 3 then line(3, 0, 11, 0, -2) for i = -4, 4, 4 do line(2, i, -11, i, -2) end line(2, -4, -2, 4, -2)
        elseif n == 4 then ellipse(0, 2, 8, 10) bend(2, 0, -8, 4, -14, 9, -12)
        else box(-9, 2, 18, 7) circle(-4, -4, 4) circle(5, -5, 4) end
        plain(c.light)
      end)
    end)
  end,
  middle = function(c)
    placed(150, 300, 0, 1, 1, function()
      plate(-70, -220, 140, 220, 50) plain(c.bright) plate(-58, -208, 116, 200, 44) plain(c.deep)
      circle(0, -150, 38) plain "#8c7444"
      for i, at in ipairs {{-16, -160, 7}, {14, -138, 9}, {10, -168, 5}} do circle(table.unpack(at)) end mark "#70583c"
      polygon(-50, -150, -38, -196, 0, -206, 38, -196, 50, -150, 40, -110, 30, -150, 0, -184, -30, -150, -40, -110)
      plain "#3c5088"
      for i = 0, 5 do box(-34, -96 + i * 14, 68, 6) end plain "#8c7444"
    end)
    for i = 1, 12 do circle(300 + chance(i, 1) * 150, 40 + chance(i, 2) * 300, 2 + i % 2) end plain "#8880b0"
  end,
})

-- The restorers' workshop.
walls("workshop", {
  shades = {"#122c5c", "#17356a", "#1c3e78", "#234884", "#4870a8"}, near = timbers,
  far = function(c)
    for at = 0, 191, 24 do box(at, 0, at % 96 == 0 and 2 or 1, 192) box(0, at, 192, at % 96 == 0 and 2 or 1) end
    plain(c.light)
  end,
  middle = function(c)
    local function bomb(x, y, size)
      circle(x, y, size) plain(c.bright)
      circle(x, y, size - 3) plain(c.wall)
      bend(3, x + size * 0.6, y - size * 0.7, x + size, y - size * 1.3, x + size * 1.5, y - size * 1.2) plain(c.bright)
    end
    for _, x in ipairs {60, 110, 160} do box(x, 60, 22, 120) box(x - 6, 50, 34, 10) end plain(c.bright)
    for _, x in ipairs {60, 110, 160} do box(x + 3, 63, 16, 114) end plain(c.wall)
    bomb(220, 160, 18) line(3, 196, 40, 130, 20, 60, 36) polygon(60, 28, 44, 40, 62, 46) plain(c.bright)
    for i = 0, 6 do
      placed(300 + i * 22, 352 - i % 2 * 5, i * 47, 1, 1, function()
        box(-14, -8, 28, 16) plain(c.bright)
        box(-11, -5, 22, 10) plain(c.wall)
      end)
    end
  end,
})

pictures.bg_snowglobe_still1 = wide(function()
  sky("#284878", "#30548a", "#3a6098", "#4870a4", "#5c84b0", "#7498b8")
  at(330, 330, 1, function()  -- a face looks in from outside
    ellipse(0, 0, 210, 250) plain "#587c5c" ellipse(-78, -40, 56, 70) ellipse(78, -40, 56, 70) plain "#a8b4a0"
    circle(-60, -20, 24) circle(96, -20, 24) plain "#24303c" ellipse(0, 60, 60, 40) plain "#4c7050"
  end)
  circle(900, 250, 330) circle(900, 250, 324) plain "#ffffff10"
end)
function pictures.bg_snowglobe_stillH1()
  for i, x in ipairs {150, 480, 760} do
    at(x, 430, 1.2, column, {"#88a0c0", "#7890b4", "#a4b8cc"}, 90 + i * 24, false, i == 2)
  end
  hills("#a8bcd0", 440, 36, 4)
end
function pictures.bg_snowglobe_snow()
  for i = 1, 60 do circle(chance(i, 1) * 952 + 4, chance(i, 2) * 712 + 4, 1.5 + i % 3) end plain "#e8f0f8"
end

walls("museum", {
  shades = {"#241424", "#341c30", "#3e2438", "#482c40", "#6c4c54"}, far = masons.lilies, near = columns,
  middle = function(c)
    niche(c, 240, 150, 190, 180)
  end,
})
