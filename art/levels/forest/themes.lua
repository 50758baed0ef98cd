-- Backgrounds of a forest, where gnomes grow vegetables for a show, live in them, and go hungry.
-- The landmark is the champion marrow, which is seen over every hedge. Pictures with "eaten" in their names show the
-- same views in pizza time, when the gnomes eat the vegetables.

local sky, clouds, hills, at, wide = scenery.sky, scenery.clouds, scenery.hills, scenery.at, scenery.wide
local around = scenery.around
local tiled, boards, striped = masons.tiled, masons.boards, masons.striped
local timbers, garlands, pipes, shelves = masons.timbers, masons.garlands, masons.pipes, masons.shelves
local wood, linen = "#d8b070", "#f4ecdc"

tiles("forestgroup", {
  woodsedge = {stone = {"boulders", "#a88460"}, inside = "#1c1814", floor = {"grass", "#9cc848"},
               platform = {"plank", wood}, edge = {"ivy", "#7cac48"}},
  allotment = {stone = {"soil", "#6c5460"}, inside = "#180e18", floor = {"lawn", "#58c070"},
               platform = {"bamboo", "#e0d080"}, edge = {"poles", "#c8a868"}},
  village = {stone = {"glazed", "#f0e0c4"}, inside = "#34182c", floor = {"ridge", "#e04c68"},
             platform = {"plank", "#f0d0a0"}, edge = {"hull", "#e87c88"}},
  glasshouse = {stone = {"bricks", "#7ca89c"}, inside = "#0c201c", floor = {"girder", "#f0f8f0"},
                platform = {"truss"}, edge = {"pipes", "#d4ece4"}},
  gardenshow = {stone = {"planks", "#d89c58"}, inside = "#2c140f", floor = {"cloth", "#58a05c"},
                hem = linen, platform = {"runner"}, edge = {"fringe", linen}},
  leekside = {stone = {"sheets", "#a8d084"}, inside = "#142414", floor = {"drips", "#f0fce0"},
              platform = {"plank", "#d8e8a0"}, edge = {"flutes", "#e0f4c8"}},
  marrow = {stone = {"jellies", "#78b84c"}, inside = "#102410", floor = {"ledge", "#f0e890"},
            platform = {"bamboo", "#f0d8a0"}, edge = {"ledges", "#c8e07c"}},
  rootways = {stone = {"soil", "#84609c"}, inside = "#180c24", floor = {"mosaic", "#f09c48"},
              hem = "#d87038", edge = {"roots", "#d8905c"}},
  ratschool = {stone = {"bricks", "#b86c58"}, inside = "#20101a", floor = {"boards", "#f0d090"},
               platform = {"plank", "#e8b878"}, edge = {"hull", "#f0d8b0"}},
  pottingshed = {stone = {"planks", "#8c7458"}, inside = "#1c1410", floor = {"boards", "#e8c88c"},
                 platform = {"plank", "#d8a868"}, edge = {"hull", "#98b868"}},
  cuptent = {stone = {"planks", "#b0544c"}, inside = "#240c14", floor = {"carpet", "#f0b840"},
             hem = linen, platform = {"runner"}, edge = {"fringe", linen}},
  skittlealley = {stone = {"planks", "#b88858"}, inside = "#22140f", floor = {"boards", "#f8dca0"},
                  platform = {"plank", "#e8b878"}, edge = {"hull", "#d86850"}},
  thornchimney = {stone = {"boulders", "#688c70"}, inside = "#0f1c18", floor = {"grass", "#d86c9c"},
                  platform = {"bamboo", "#d8c880"}, edge = {"roots", "#a88c6c"}},
  canopy = {stone = {"shingles", "#6ca850"}, inside = "#10200f", floor = {"grass", "#d8e068"},
            platform = {"plank", "#d8a868"}, edge = {"ivy", "#98cc58"}},
})

-- ---- Scenery of the backgrounds. (0, 0) is the foot of each thing; `eaten` says how much of it has been eaten ----

local function bites(eaten, ...)
  local spots = {...}
  for i = 1, eaten do
    local spot = spots[i]
    if spot then for n = -1, 1 do circle(spot[1] + n * spot[3] * 0.55, spot[2] + math.abs(n) * 4, spot[3] * 0.6) end end
  end
  if eaten > 0 then erase() end
end
local function gnome(x, y, size, eats)  -- mostly a hat
  placed(x, y, 0, size, size, function()
    polygon(-11, -20, 1, -52, 12, -20) ellipse(0, -10, 11, 12) line(4, -5, -2, -5, 4) line(4, 5, -2, 5, 4)
    if eats then line(4, 8, -14, 20, -26) circle(22, -30, 7) else line(4, 8, -14, 16, -4) end
  end)
end

-- The champion marrow: three screens high, on its end, with a scaffold.
local function champion(c, eaten)
  for side = -1, 1, 2 do box(side * 92 - 3, -330, 6, 350) end
  for y = -300, -60, 80 do box(-126, y, 252, 6) end plain(c.dark)
  blob(-66, 20, -84, -110, -70, -240, -30, -322, 0, -334, 30, -322, 70, -240, 84, -110, 66, 20) plain(c.green)
  for x = -46, 46, 23 do bend(7, x * 0.3, -326, x * 1.45, -150, x * 1.1, 20) end mark(c.stripe)
  bend(13, 0, -328, 6, -352, 26, -360) plain(c.dark)
  circle(0, -190, 30) polygon(-20, -172, -26, -120, -8, -136, 8, -136, 26, -120, 20, -172) plain(c.red)
  circle(0, -190, 20) plain(c.light) word("1", 0, -200, 5, 6) plain(c.dark)
  bites(eaten, {70, -262, 34}, {-84, -140, 40}, {84, -90, 38}, {-58, -290, 30}, {-76, -20, 36})
  gnome(-112, -303, 0.9, eaten > 0) gnome(104, -223, 0.8, eaten > 0) plain(c.dark)
end
local houses = {
  function(c)  -- a cabbage
    circle(0, -44, 54) plain(c.green) for i = -1, 1 do bend(4, i * 30, 0, i * 44, -50, i * 14, -92) end mark(c.stripe)
    ellipse(-46, -20, 22, 30) ellipse(46, -20, 22, 30) plain(c.stripe)
  end,
  function(c)  -- a radish
    blob(-44, -20, -36, -70, 0, -84, 36, -70, 44, -20, 16, 14, -16, 14) plain(c.red)
    for i = -1, 1 do blob(0, -78, i * 22 - 9, -110, i * 26, -132, i * 22 + 9, -110) end plain(c.green)
  end,
  function(c)  -- a pumpkin
    for x = -34, 34, 17 do ellipse(x, -36, 24, 44) end plain(c.orange) line(10, 0, -78, 8, -98) plain(c.green)
  end,
  function(c)  -- a leek
    box(-17, -128, 34, 140) plain(c.light)
    for i = -1, 1 do polygon(i * 12 - 9, -124, i * 12 + 9, -124, i * 34, -186) end plain(c.green)
  end,
}
local function house(c, n, eaten)
  houses[n % 4 + 1](c)
  bites(eaten and 2 or 0, {36 - n % 2 * 70, -64, 22}, {-30 + n % 3 * 20, -92, 20})
  box(-9, -22, 18, 30) circle(0, -22, 9) plain(c.dark) circle(n % 4 == 3 and 0 or 20, -46, 7) plain(c.lit)
end
local function birch(c, n)
  local high = 150 + chance(n, 3) * 60
  box(-8, -high, 16, high + 10) plain(c.light)
  for y = -high + 20, -10, 26 do box(-8 + y % 3 * 3, y, 8, 4) end mark(c.dark)
  circle(-26, -high, 32) circle(24, -high - 8, 36) circle(0, -high - 34, 34) plain(c.green)
  for i = 1, 6 do circle(chance(i, n) * 80 - 40, -high - 30 + chance(n, i) * 40, 6) end mark(c.stripe)
end

-- The far and the near hills of a theme, each whole and eaten.
local function land(name, far, near)
  for _, eaten in ipairs {false, true} do
    local ending = eaten and "eaten" or "still"
    pictures["bg_" .. name .. "_" .. ending .. "H1"] = function() far(eaten) end
    pictures["bg_" .. name .. "_" .. ending .. "H3"] = function() near(eaten) end
  end
end
local function crowd(colour, y, size, eaten)  -- gnomes, in pizza time only
  if not eaten then return end
  local pale = colour_between(colour, "#e8c8a0", 0.45)
  local function each(draw)
    around(function()
      for i = 0, 9 do placed(i * 96 + 44, y - i % 3 * 5, 0, size * (i % 2 * 2 - 1), size, draw, i) end
    end)
  end
  each(function() polygon(-15, -24, 2, -66, 15, -24) ellipse(0, -8, 15, 16) line(5, 9, -14, 25, -26) end) plain(colour)
  each(function() blob(-10, -22, 10, -22, 8, -8, 0, 2, -8, -8) circle(1, -22, 5) end) plain(pale)
  each(function(i) if i % 3 == 0 then circle(32, -32, 13) else blob(22, -40, 40, -44, 46, -26, 28, -18) end end)
  plain(colour_between(pale, "#a04c3c", 0.4))
  each(function() circle(23, -38, 6) end) plain(colour)  -- the missing pieces
end

-- ---- The edge of the forest: morning dew ----

local dew = {green = "#7ca898", stripe = "#8cb4a0", red = "#a88c94", orange = "#b0a08c",
             light = "#b0c4b4", dark = "#648c8c", lit = "#d0cc9c"}
local wet = {green = "#548068", stripe = "#608c70", red = "#94706c", orange = "#9c8464",
             light = "#98ac98", dark = "#3c5c58", lit = "#c8bc7c"}
pictures.bg_woodsedge_still1 = wide(function()
  sky("#5488a0", "#6498a4", "#7ca8a4", "#94b4a0", "#acc0a0", "#c4caa4")
  -- The sun is half a lemon
  circle(300, 150, 66) plain "#d4cc9c"
  for turn = 0, 300, 60 do placed(300, 150, turn, 1, 1, ellipse, 0, -34, 9, 20) end mark "#c4bc80"
  clouds("#a8c4b4", 6, 60, 260)
end)
land("woodsedge", function(eaten)
  hills("#84aca0", 400, 26, 5) at(700, 408, 0.8, champion, dew, eaten and 5 or 0)
  for i, x in ipairs {80, 210, 420, 520} do at(x, 416, 0.62, house, dew, i, eaten) end
  hills("#749c8c", 420, 18, 9) crowd("#5c8480", 436, 0.7, eaten)
end, function(eaten)
  for i, x in ipairs {60, 250, 470, 600, 860} do at(x, 496, 1.1, birch, wet, i) end
  hills("#446c58", 500, 16, 3) crowd("#34544c", 512, 1.25, eaten)
end)

-- ---- The allotments, in straight rows ----

local clear = {green = "#70a488", stripe = "#80b090", red = "#b08488", orange = "#b89c78",
               light = "#b4c8b8", dark = "#5c8480", lit = "#d4c88c"}
local tilled = {green = "#4c8460", stripe = "#589068", red = "#9c6468", orange = "#a8804c",
                light = "#9cb494", dark = "#385048", lit = "#c8b470"}
pictures.bg_allotment_still1 = wide(function()
  sky("#4080a4", "#5090ac", "#68a0b4", "#84b0b4", "#a0bcb0", "#bcc8b0")
  clouds("#94bcc0", 7, 70, 300)
end)
local function canes(x) line(4, x - 22, 0, x, -84) line(4, x + 22, 0, x, -84) line(4, x, 0, x, -92) end
land("allotment", function(eaten)
  at(300, 402, 0.92, champion, clear, eaten and 4 or 0)
  for i, x in ipairs {60, 520, 640, 780, 900} do at(x, 412, 0.7, house, clear, i + 1, eaten) end
  hills("#6c9c88", 414, 10, 7) crowd("#548070", 434, 0.75, eaten)
end, function(eaten)
  around(function() for x = 40, 940, 120 do placed(x, 500, 0, 1, 1, canes, 0) end end) plain "#5c6c58"
  for i = 0, 7 do at(i * 120 + 100, 506, 0.7, houses[i % 3 == 0 and 2 or 1], tilled) end
  hills("#3c6850", 504, 6, 4) crowd("#2c4c44", 514, 1.25, eaten)
end)

-- ---- The village, with washing on the lines ----

local rosy = {green = "#8c9c98", stripe = "#98a8a0", red = "#b88494", orange = "#c09c8c",
              light = "#c8b8b8", dark = "#84708c", lit = "#e0c898"}
local near_rosy = {green = "#6c847c", stripe = "#7c9084", red = "#a86478", orange = "#b0806c",
                   light = "#b8a4a4", dark = "#604c6c", lit = "#dcb478"}
pictures.bg_village_still1 = wide(function()
  sky("#7478a8", "#8888b0", "#a098b4", "#b8a8b0", "#ccb4ac", "#dcc0a8")
  circle(240, 330, 74) plain "#e0c09c" clouds("#bcacb8", 6, 60, 280)
end)
land("village", function(eaten)
  at(640, 404, 0.9, champion, rosy, eaten and 5 or 0)
  for i = 0, 6 do at(i * 138 + 40, 418, 0.85, house, rosy, i * 3 + 1, eaten) end
  hills("#8c84a0", 420, 12, 5) crowd("#746c90", 438, 0.75, eaten)
end, function(eaten)
  for i, x in ipairs {110, 390, 620, 850} do at(x, 500, 1.35, house, near_rosy, i, eaten) end
  around(function()
    for x = 0, 960, 240 do bend(2, x, 372, x + 120, 412, x + 240, 372) end
    for i = 0, 11 do local x = i * 80 + 30 local y = 376 + 34 * (1 - ((x % 240 - 120) / 120) ^ 2)
      if i % 3 == 0 then polygon(x, y, x + 26, y, x + 20, y + 34) else plate(x, y, 22, 26, 3) end end
  end)
  plain "#8c6c88" hills("#5c5074", 506, 10, 2) crowd("#483c5c", 514, 1.25, eaten)
end)

-- ---- The showground: evening ----

local amber = {green = "#a08c60", stripe = "#ac9868", red = "#b8705c", orange = "#c4885c",
               light = "#d4b084", dark = "#705048", lit = "#f0d08c"}
local embers = {green = "#7c7048", stripe = "#887c50", red = "#9c5048", orange = "#a86c44",
                light = "#c0986c", dark = "#5c3c3c", lit = "#ecc070"}
local function marquee(c)
  polygon(-100, -56, 0, -128, 100, -56) plain(c.red)
  for i = -2, 2, 2 do polygon(i * 40 - 11, -56, i * 40 + 11, -56, 0, -128) end mark(c.light)
  for x = -92, 92, 23 do circle(x, -56, 11) end plain(c.light)
  box(-84, -52, 168, 80) plain(c.orange)
  polygon(-20, 30, 0, -46, 20, 30) plain(c.dark)
end
pictures.bg_gardenshow_still1 = wide(function()
  sky("#8c6458", "#a8745c", "#c08864", "#d49c70", "#e0b080", "#e8c090")
  for size = 160, 100, -30 do circle(420, 360, size) plain "#f8e0a01c" end circle(420, 360, 78) plain "#f0d090"
  clouds("#d4a078", 6, 60, 280)
end)
land("gardenshow", function(eaten)
  at(820, 410, 1.12, champion, amber, eaten and 5 or 0)
  for _, x in ipairs {90, 290, 500, 640} do at(x, 418, 0.7, marquee, amber) end
  hills("#a07454", 422, 10, 3) crowd("#8c5c4c", 440, 0.75, eaten)
end, function(eaten)
  for i, x in ipairs {180, 660} do at(x, 500, 1.25, marquee, embers, i) end
  around(function() for x = 0, 960, 160 do line(5, x, 520, x, 392) bend(2, x, 396, x + 80, 436, x + 160, 396) end end)
  plain "#543838"
  around(function()
    for i = 0, 23 do local x = i * 40 + 20 circle(x, 404 + 28 * (1 - ((x % 160 - 80) / 80) ^ 2), 8) end
  end)
  plain "#c89868"
  hills("#6c4840", 508, 8, 6) crowd("#4c3030", 514, 1.25, eaten)
end)

-- ---- The treetops ----

local leafy = {green = "#4c8470", stripe = "#588c74", light = "#a0b4a0", dark = "#3c6460"}
pictures.bg_canopy_still1 = wide(function()
  sky("#346878", "#44787c", "#588884", "#709884", "#8ca88c", "#a4b494") clouds("#7c9c90", 6, 60, 300)
end)
function pictures.bg_canopy_stillH1()
  for i, x in ipairs {80, 290, 480, 700, 860} do at(x, 560, 1.5, birch, leafy, i + 4) end
  hills("#3c6c64", 500, 40, 5)
end
function pictures.bg_canopy_stillH3()
  around(function() for i = 0, 15 do circle(i * 60 + 20, 520 + chance(i) * 30, 50 + chance(i, 3) * 26) end end)
  plain "#2c5448"
end

-- ---- In front of the ground, at a room's lower edge ----

local edge = scenery.edge
pictures.bg_woodsedge_ferns = edge("#14261f", 11, function(i)
  for side = -1, 1, 2 do for n = 1, 3 do bend(5, 0, 4, side * n * 9, -26 + n * 4, side * n * 17, -20 + n * 9) end end
end)
pictures.bg_allotment_cans = edge("#140f1c", 6, function(i)
  if i % 2 == 0 then
    plate(-17, -34, 34, 36, 4) line(6, 16, -10, 40, -34) ellipse(42, -37, 8, 5) bend(4, -16, -30, -34, -24, -16, -6)
  else for x = -16, 16, 16 do blob(x - 7, 2, x - 9, -22, x, -40 - chance(i, x) * 12, x + 9, -22, x + 7, 2) end end
end)
pictures.bg_gardenshow_hats = edge("#241014", 10, function(i)
  polygon(-19, -6, (i % 3 - 1) * 8, -54 + i % 2 * 10, 19, -6) ellipse(0, 0, 21, 14)
end)

-- ---- Indoors ----

walls("glasshouse", {
  shades = {"#1c4448", "#245054", "#2c5c60", "#346668", "#548888"}, far = tiled, near = pipes,
  middle = function(c, frame)
    for x = 0, 479, 160 do box(x, 0, 8, 384) end for y = 60, 380, 128 do box(0, y, 480, 6) end plain(c.bright)
    for i = 0, 4 do  -- tomatoes, on strings
      local x = i * 96 + 50
      line(2, x, 60, x, 260) plain "#487858"
      for n = 0, 2 do circle(x + (n % 2 * 2 - 1) * 13, 90 + n * 62, 13) end plain "#8c5c58"
      for n = 0, 4 do ellipse(x + (n % 2 * 2 - 1) * 12, 62 + n * 44, 12, 6) end plain "#487858"
    end
  end,
})
-- A leek from inside, with gnomes behind its windows
walls("leekside", {
  shades = {"#1c3c34", "#24483c", "#2c5446", "#345e4e", "#4c7864"}, far = striped, near = masons.columns,
  middle = function(c)
    for i, spot in ipairs {{90, 110}, {330, 250}} do
      circle(spot[1], spot[2], 40) plain(c.bright) circle(spot[1], spot[2], 32) plain(c.deep)
      gnome(spot[1], spot[2] + 34, 1.15) mark(i == 1 and "#6c5058" or "#50607c")
      box(spot[1] - 34, spot[2] - 3, 68, 4) box(spot[1] - 2, spot[2] - 32, 4, 64) plain(c.bright)
    end
  end,
})
walls("rootways", {
  shades = {"#281838", "#342044", "#402a50", "#4a325a", "#644874"}, far = masons.bubbles, near = timbers,
  middle = function(c, frame)
    box(0, 0, 480, 12) plain(c.deep)
    for i, x in ipairs {60, 190, 350} do  -- carrots that grow through the ceiling
      local long = 150 + i % 2 * 60
      blob(x - 30, 0, x + 30, 0, x + 18, long * 0.5, x + 3, long, x - 3, long, x - 18, long * 0.5) plain "#8c5448"
      for y = 24, long - 40, 30 do line(2, x - 14, y, x + 2, y + 3) end plain "#7c4844"
    end
    local y = 306 + frame % 2 * 3  -- a worm with a hat
    bend(15, 230, 384, 236, y + 30, 262, y) plain "#8c6480"
    circle(264, y - 4, 11) plain "#8c6480"
    ellipse(264, y - 13, 18, 4) box(254, y - 32, 20, 20) plain(c.deep)
    circle(268, y - 5, 2) plain "#e0d0d8"
  end,
})
walls("ratschool", {
  shades = {"#183840", "#20444c", "#285058", "#305a60", "#487478"}, far = boards, near = function() end,
  middle = function(c)  -- at heights at which no ceiling or floor of its two rooms cuts anything
    garlands(c, 12, 78, 50)
    box(30, 130, 200, 130) plain(c.bright) box(38, 138, 184, 114) plain "#24403c"
    word("RAT + 1", 130, 152, 4, 5) word("= 2 JUMPS", 130, 196, 3.6, 4.4) plain "#8ca498"
    -- A class photograph
    for i, x in ipairs {290, 360, 430} do
      box(x - 26, 150 + i % 2 * 24, 52, 64) plain(c.bright)
      circle(x, 182 + i % 2 * 24, 15) circle(x - 12, 168 + i % 2 * 24, 8)
      circle(x + 12, 168 + i % 2 * 24, 8) plain "#64707c"
    end
  end,
})
walls("pottingshed", {
  shades = {"#20303a", "#283a44", "#30444e", "#384e56", "#50686c"}, far = boards, near = timbers,
  middle = shelves(function(c, n)
    polygon(-15, -24, 15, -24, 11, 0, -11, 0) box(-17, -30, 34, 8) plain "#805c54"
    if n % 2 == 0 then for i = -1, 1 do line(3, 0, -30, i * 10, -50) end plain "#587c60" end
  end, 184, 320),
})
walls("cuptent", {
  shades = {"#281e48", "#342858", "#403266", "#4a3c72", "#605088"}, far = striped, near = garlands,
  middle = shelves(function(c, n)
    polygon(-13, -44, 13, -44, 6, -18, -6, -18) bend(3, -12, -40, -22, -32, -8, -24) bend(3, 12, -40, 22, -32, 8, -24)
    box(-3, -18, 6, 10) box(-10, -8, 20, 8) plain(n % 2 == 0 and "#94804c" or "#7c7c94")
  end, 178, 320),  -- so that the ceiling and the floor of the only such room cut no cups
})
walls("skittlealley", {
  shades = {"#1c3048", "#243a54", "#2c4460", "#344e6a", "#4c6680"}, far = boards, near = timbers,
  middle = function(c)
    for i = 0, 5 do
      local x = 40 + i * 34
      blob(x - 10, 290, x - 12, 260, x - 4, 232, x, 220, x + 4, 232, x + 12, 260, x + 10, 290) plain(c.bright)
      box(x - 5, 238, 10, 5) plain "#805060"
    end
    box(20, 290, 210, 8) plain(c.bright) box(290, 200, 160, 100) plain(c.bright) box(298, 208, 144, 84) plain(c.deep)
    word("RAT", 334, 220, 3, 3.6) word("9", 334, 252, 4, 5) word("YOU", 406, 220, 3, 3.6)
    word("0", 406, 252, 4, 5) plain "#8c9cac"
  end,
})
walls("thornchimney", {
  shades = {"#34203c", "#402a48", "#4c3454", "#563e5e", "#705878"}, far = masons.bubbles,
  middle = function(c)
    for i = 0, 2 do local x = 70 + i * 160 bend(9, x, 0, x + 50, 120, x - 30, 250, x, 384) end plain(c.light)
    for i = 0, 4 do
      local x, y = 60 + i * 92, 60 + i % 3 * 110
      for turn = 0, 288, 72 do placed(x, y, turn, 1, 1, ellipse, 0, -12, 9, 11) end plain "#845070"
      circle(x, y, 7) plain "#a88468"
    end
  end,
  near = function(c)
    for _, x in ipairs {90, 460} do bend(26, x, 0, x + 40, 180, x - 20, 360, x, 540) end plain(c.deep)
  end,
})
