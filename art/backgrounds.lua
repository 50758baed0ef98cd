-- What lies behind the ground: darker and duller than all that can be touched, without outlines. The picture
-- bg_LEVEL_NAME becomes the layer "Backgrounds_NAME" of each room of that level that has no background of its
-- own: see src/presentation/backgrounds.cpp for how the layers move. A picture repeats from edge to edge.


-- Drawn again beyond each edge, so that what reaches over one comes in on the other side.
local function around(draw)
  for x = -960, 960, 960 do placed(x, 0, 0, 1, 1, draw) end
end

-- From top to bottom, in steps.
local function sky(...)
  local colours = {...}
  local high = 540 / #colours
  for i, colour in ipairs(colours) do
    box(0, (i - 1) * high, 960, high + 1) plain(colour)
    if i > 1 then
      for x = 0, 959, 8 do box(x, (i - 1) * high - 2, 4, 2) end
      plain(colour)
    end
  end
end
local function clouds(colour, count, top, bottom)
  around(function()
    for i = 1, count do
      local x, y, size = chance(i, 3) * 960, mix(top, bottom, chance(i, 5)), 14 + chance(i, 7) * 20
      ellipse(x, y, size * 3, size * 0.5) circle(x - size * 0.8, y - size * 0.3, size * 0.7) circle(x + size * 0.5, y - size * 0.5, size)
    end
  end)
  plain(colour)
end
-- A line of hills; `draw` puts something on each top.
local function hills(colour, height, steep, seed, draw)
  local places = {}
  for x = 0, 960, 96 do places[#places + 1] = {x, height - steep * chance(x % 960, seed)} end
  if draw then
    around(function()
      for i = 1, #places - 1 do placed(places[i][1], places[i][2], 0, 1, 1, draw, i) end
    end)
    plain(colour)
  end
  around(function()
    local outline = {}
    for _, at in ipairs(places) do outline[#outline + 1] = at[1] outline[#outline + 1] = at[2] end
    line(2, table.unpack(outline))
    outline[#outline + 1] = 960 outline[#outline + 1] = 560 outline[#outline + 1] = 0 outline[#outline + 1] = 560
    polygon(table.unpack(outline))
  end)
  plain(colour)
end
local function bricks(colour, every)
  for y = 0, 539, 18 do
    for x = 0, 959, 48 do
      if chance(x, y) < every then box(x + y // 18 % 2 * 24, y, 44, 14) end
    end
  end
  plain(colour)
end
local function stars(colour, count) for i = 1, count do box(chance(i, 1) * 960, chance(i, 2) * 400, 2, 2) end plain(colour) end

-- ---- Under the sky ----

-- What stands on the hills, as a shape alone; n makes one differ from the next.
local on_hills = {
  trees = function(n) local s = 0.7 + chance(n, 2) * 0.6 box(-4, -40 * s, 8, 46 * s) polygon(0, -120 * s, 34 * s, -62 * s, -34 * s, -62 * s) polygon(0, -90 * s, 42 * s, -26 * s, -42 * s, -26 * s) end,
  cacti = function(n) if n % 2 == 0 then line(14, 0, 6, 0, -70) bend(10, -24, -50, -24, -26, 0, -24) bend(10, 22, -64, 22, -38, 0, -36) else polygon(-60, 6, -44, -70, 40, -76, 60, 6) end end,
  tombs = function(n) if n % 3 == 0 then line(6, 0, 6, 0, -60) bend(4, 0, -40, -16, -56, -30, -54) bend(4, 0, -50, 14, -68, 30, -64) else box(-14, -30, 28, 36) circle(0, -30, 14) end end,
  towers = function(n) local high = 60 + chance(n, 4) * 90 box(-26, -high, 52, high + 8) for i = -1, 1 do box(i * 20 - 7, -high - 12, 14, 14) end if n % 2 == 0 then polygon(-30, -high - 8, 30, -high - 8, 0, -high - 60) end end,
  houses = function(n) local high = 90 + chance(n, 4) * 130 box(-44, -high, 88, high + 8) if n % 2 == 0 then box(10, -high - 26, 16, 30) end end,
  barns = function(n) if n % 3 == 0 then box(-44, -50, 88, 60) polygon(-54, -48, 0, -92, 54, -48) box(60, -84, 26, 90) circle(73, -84, 13) else ellipse(0, 0, 30, 22) end end,
  steps = function(n) if n % 2 == 0 then for i = 0, 4 do box(-64 + i * 12, -20 * i - 20, 128 - i * 24, 30 + i * 20) end else line(8, 0, 6, 8, -60) for i = 0, 4 do bend(5, 8, -60, 8 + math.cos(i * 1.3) * 26, -74, 8 + math.cos(i * 1.3) * 40, -54) end end end,
  palms = function(n) if n % 2 == 0 then bend(7, 0, 8, 8, -40, 20, -84) for i = 0, 5 do local a = i * 0.63 + 3 bend(7, 20, -84, 20 + math.cos(a) * 26, -92 + math.sin(a) * 12, 20 + math.cos(a) * 46, -74 + math.sin(a) * 6) end end end,
  stacks = function(n) local high = 80 + chance(n, 4) * 80 box(-40, -40, 80, 50) box(-16, -high, 20, high) box(14, -high + 24, 14, high) circle(-8, -high - 18, 14) circle(8, -high - 34, 18) end,
  spires = function(n) local high = 70 + chance(n, 4) * 110 polygon(-20, 8, 0, -high, 20, 8) polygon(4, 8, 22, -high * 0.6, 38, 8) end,
  tents = function(n) if n % 2 == 0 then polygon(-50, 8, 0, -80, 50, 8) line(4, 0, -80, 0, -100) polygon(0, -100, 22, -92, 0, -84) else ellipse(0, -60, 15, 20) line(2, 0, -40, 4, 8) end end,
  flags = function(n) if n % 2 == 0 then line(4, 0, 8, 0, -80) polygon(0, -80, 34, -66, 0, -52) else ellipse(0, 0, 46, 16) end end,
  rocks = function(n) blob(-30, 8, -26, -20 - chance(n) * 30, 0, -40 - chance(n) * 30, 28, -16, 34, 8) end,
}

-- The sky from above to below; far and near hills with what stands on them; the sun's or moon's colour.
local function outdoors(level, colours, far, near, light, more)
  pictures["bg_" .. level .. "_still1"] = function()
    sky(table.unpack(colours))
    if light then circle(690, 130, 54) plain(light) end
    if more then more() end
  end
  pictures["bg_" .. level .. "_stillH1"] = function() hills(far[1], 430, 70, 3, on_hills[far[2]]) end
  pictures["bg_" .. level .. "_stillH3"] = function() hills(near[1], 510, 50, 11, on_hills[near[2]]) end
end
local function cloudy(colour) return function() clouds(colour, 9, 60, 300) end end
local function starry(colour) return function() stars(colour, 90) end end

outdoors("entrance", {"#7ab8d0", "#88c4d6", "#98ced8", "#acd8da", "#c0e0d8"}, {"#7cab9c", "towers"}, {"#5c8c78", "trees"}, "#f0ecc8", cloudy "#b0dce0")
outdoors("practice", {"#a8b4c8", "#b4bccc", "#c0c4d0", "#ccccd4"}, {"#98a4b8", "rocks"}, {"#8894ac", "flags"}, nil, cloudy "#c4ccd8")
outdoors("test", {"#3c4058", "#444860", "#4c5068", "#545870"}, {"#383c54", "houses"}, {"#30344c", "rocks"}, nil, starry "#6c7090")
outdoors("medieval", {"#6c8cb8", "#7c9cc0", "#90acc8", "#a8bccc"}, {"#6c84a0", "towers"}, {"#546c80", "trees"}, "#e8e4c8", cloudy "#a0b4cc")
outdoors("ruin", {"#8ca88c", "#9cb494", "#acc0a0", "#bcccac"}, {"#7c9878", "steps"}, {"#5c7c5c", "trees"}, "#ecebc0", cloudy "#b4c8ac")
outdoors("badland", {"#c87c58", "#d48c60", "#dc9c6c", "#e4b080"}, {"#b06c50", "cacti"}, {"#8c5040", "cacti"}, "#f4dca0", cloudy "#e0a478")
outdoors("graveyard", {"#2c3450", "#343c5c", "#3c4868", "#4a5474"}, {"#28304c", "tombs"}, {"#1e2640", "tombs"}, "#b8c0d8", starry "#707ca0")
outdoors("farm", {"#88b4cc", "#9cc0cc", "#b0cccc", "#c8d8c8"}, {"#98b080", "barns"}, {"#789864", "barns"}, "#f4ecc0", cloudy "#c0d8d8")
outdoors("plage", {"#68b0cc", "#7cbcd0", "#94c8d4", "#b0d4d4"}, {"#5c9cb4", "rocks"}, {"#c0ac80", "palms"}, "#f4ecc0", cloudy "#a8d4dc")
outdoors("forest", {"#6c8c70", "#7c9c78", "#8cac84", "#a0bc90"}, {"#54785c", "trees"}, {"#3c5c48", "trees"}, "#dce4b0", cloudy "#98b490")
outdoors("space", {"#14142c", "#181834", "#1e1c3e", "#24204a"}, {"#302c5c", "rocks"}, {"#26224c", "spires"}, "#7a5c9c", starry "#8c8cc0")
outdoors("minigolf", {"#84b4cc", "#98c4cc", "#acd0cc", "#c4dccc"}, {"#84b088", "flags"}, {"#64946c", "trees"}, "#f4ecc0", cloudy "#b8d8d8")
outdoors("street", {"#54486c", "#645074", "#745878", "#886478"}, {"#483e60", "houses"}, {"#383250", "houses"}, "#e0b888", starry "#8c7c98")
outdoors("industrial", {"#7c6c60", "#887664", "#948068", "#a08c70"}, {"#685a54", "stacks"}, {"#504644", "stacks"}, nil, cloudy "#948474")
outdoors("freezer", {"#8cacc8", "#9cb8d0", "#acc4d8", "#c0d4e0"}, {"#88a8c4", "spires"}, {"#6c90b0", "spires"}, "#e8f0f4", cloudy "#c0d4e4")
outdoors("war", {"#6c6450", "#786c54", "#88785c", "#988468"}, {"#585444", "houses"}, {"#444234", "rocks"}, "#c88c5c", cloudy "#847860")
outdoors("kidsparty", {"#6c5884", "#7c6090", "#8c6c98", "#a07ca0"}, {"#5c4c78", "tents"}, {"#4a3c64", "tents"}, "#e8b8c8", starry "#a890b8")
outdoors("chateau", {"#2c2440", "#382c4c", "#443458", "#523e62"}, {"#2a2240", "towers"}, {"#1f1932", "trees"}, "#c8a8b8", starry "#7c6c90")

-- ---- The tower: one wall in many lights, and from each floor another view ----

local openings = {
  arched = function(x, y, width, height) box(x - width / 2, y, width, height) circle(x, y, width / 2) end,
  pointed = function(x, y, width, height) box(x - width / 2, y, width, height) polygon(x - width / 2, y, x - width / 3, y - width / 2, x, y - width * 0.8, x + width / 3, y - width / 2, x + width / 2, y) end,
  round = function(x, y, width) circle(x, y + 70, width / 2) end,
  square = function(x, y, width, height) box(x - width / 2, y + 150 - height, width, height * 2 - 150) end,
}
-- `wall`: its colour, bricks light and dark, columns, their edges, and shadows.
local function tower_wall(theme, opening, wide, wall)
  local plaster, light, dark, column, edge, shadow = table.unpack(wall)
  pictures["bg_" .. theme .. "_1"] = function()
    box(0, 0, 960, 540) plain(plaster)
    bricks(light, 0.5)
    bricks(dark, 0.16)
    for _, x in ipairs {240, 720} do
      openings[opening](x, 190, wide + 36, 200) plain(edge)
      openings[opening](x, 190, wide + 12, 188) plain(shadow)
      openings[opening](x, 190, wide, 182) erase()
      if opening == "round" then
        for i = 0, 11 do circle(x + wave(i / 12) * (wide / 2 + 12), 260 + wave(i / 12 + 0.25) * (wide / 2 + 12), 3) end plain(shadow)
      else
        box(x - 3, opening == "square" and 150 or 186 - wide / (opening == "pointed" and 1.25 or 2), 6, opening == "square" and 230 or 190 + wide / (opening == "pointed" and 1.25 or 2))
        box(x - wide / 2 - 6, 250, wide + 12, 6) box(x - wide / 2 - 28, 378, wide + 56, 22) plain(edge)
        box(x - wide / 2 - 20, 400, wide + 40, 6) plain(shadow)
      end
    end
    for _, x in ipairs {0, 480, 960} do
      box(x - 34, 0, 68, 540) plain(column)
      box(x - 34, 0, 6, 540) box(x - 14, 0, 4, 540) box(x + 10, 0, 4, 540) plain(edge)
      box(x + 28, 0, 6, 540) plain(dark)
    end
    box(0, 500, 960, 26) plain(column)  -- the next storey
    box(0, 498, 960, 4) plain(edge)
    box(0, 526, 960, 6) plain(shadow)
    for x = 20, 940, 40 do polygon(x - 10, 532, x + 10, 532, x, 540) end plain(column)
  end
end

local function night()
  sky("#1f2048", "#282a5a", "#34346c", "#473f7c", "#5f4a84", "#7a5888")
  stars("#8a8cc0", 70)
  circle(700, 150, 62) plain "#c8bce0"
  circle(680, 136, 12) circle(722, 170, 16) circle(706, 122, 8) plain "#a89cc8"
  clouds("#3d3a72", 7, 90, 330)
  hills("#2f2a5c", 440, 90, 4)
  hills("#241f48", 500, 60, 8)
end
pictures.bg_tower_still1 = night
tower_wall("tower", "arched", 114, {"#48304e", "#4f3656", "#432c49", "#553a5a", "#5f4364", "#36223c"})

pictures.bg_gutter_still1 = night
tower_wall("gutter", "round", 110, {"#34404c", "#3a4854", "#2e3a46", "#404e5a", "#4c5c66", "#242c38"})

function pictures.bg_tower1_still1()  -- morning, among the trees
  sky("#78b4d4", "#8cc4d8", "#a8d4d8", "#c8e0cc", "#e4e4b8")
  circle(250, 230, 40) plain "#f8f0c0"
  clouds("#d4e8e4", 8, 60, 230)
  hills("#84b094", 350, 60, 3, on_hills.towers)
  hills("#5c9470", 440, 50, 11, on_hills.trees)
end
tower_wall("tower1", "arched", 190, {"#5c5468", "#645c70", "#554d62", "#6a6278", "#787088", "#443c52"})

function pictures.bg_tower2_still1()  -- sunset over the desert
  sky("#8c4468", "#b85060", "#d86c54", "#ec9454", "#f4bc68")
  circle(700, 300, 90) plain "#fce090"
  clouds("#c85c60", 6, 80, 240)
  hills("#b05844", 390, 50, 5, on_hills.cacti)
  hills("#80403c", 470, 40, 9)
end
tower_wall("tower2", "square", 250, {"#68402f", "#714733", "#5f392c", "#784c36", "#885a3e", "#4a2c26"})

function pictures.bg_tower3_still1()  -- noon, far above the sea
  sky("#4c9cd8", "#64b0e0", "#80c4e4", "#a4d8e8")
  box(0, 310, 960, 230) plain "#3880b8"
  for i = 1, 70 do box(chance(i, 4) * 940, 318 + chance(i, 6) * 210, 10 + chance(i) * 20, 2) end plain "#64a8d0"
  for x = 130, 900, 230 do ellipse(x, 312, 44, 9) plain "#d8c890" placed(x - 8, 306, 0, 0.4, 0.4, on_hills.palms, 2) plain "#4c9470" end
  clouds("#e0f0f4", 9, 100, 270)
end
tower_wall("tower3", "round", 230, {"#285460", "#2d5c68", "#244c58", "#32646e", "#407680", "#1c3c48"})

function pictures.bg_tower4_still1()  -- dusk in the smog of the town
  sky("#38405c", "#4c5464", "#687064", "#909068", "#b4a468")
  clouds("#585e60", 9, 60, 260)
  hills("#4c5054", 400, 30, 6, on_hills.stacks)
  hills("#2c3040", 470, 20, 2, on_hills.houses)
  for i = 1, 220 do box(chance(i, 8) * 960 // 12 * 12, 384 + chance(i, 9) * 150 // 14 * 14, 5, 7) end plain "#c8ac58"
end
tower_wall("tower4", "square", 300, {"#3a443e", "#404c44", "#343d39", "#46524a", "#546256", "#282f2e"})

local function storm()  -- above the clouds
  sky("#301834", "#541c3c", "#802844", "#b03c4c", "#d85c54")
  stars("#9c6c80", 60)
  circle(250, 190, 70) plain "#e8b8a8"
  circle(228, 170, 14) circle(276, 214, 18) circle(264, 156, 8) plain "#cc988c"
  line(4, 740, 130, 704, 220, 736, 226, 690, 340) line(2, 704, 220, 664, 262) plain "#f4d8b0"
  clouds("#44182f", 10, 60, 140)
  clouds("#6c3450", 22, 350, 440)
  box(0, 480, 960, 60) plain "#48243e"
  clouds("#48243e", 30, 440, 500)
end
pictures.bg_tower5_still1, pictures.bg_outside_still1 = storm, storm
tower_wall("tower5", "pointed", 150, {"#443660", "#4c3c6a", "#3c3056", "#524272", "#645084", "#2c2242"})

-- Rooms without a window: `pattern` is drawn every 120 pixels.
local function papered(theme, plaster, ink, pattern)
  pictures["bg_" .. theme .. "_1"] = function()
    box(0, 0, 960, 540) plain(plaster)
    for x = 0, 960, 120 do for y = 0, 540, 108 do placed(x, y, 0, 1, 1, pattern) end end
    plain(ink)
  end
end
papered("cafe", "#5c3c34", "#68463a", function() box(-14, 0, 28, 108) ellipse(48, 54, 7, 11) ellipse(72, 54, 7, 11) circle(60, 0, 5) end)
papered("mansion", "#283c40", "#304a4c", function() polygon(0, -30, 20, 0, 0, 30, -20, 0) circle(60, 48, 14) polygon(46, 48, 74, 48, 76, 72, 67, 66, 60, 73, 53, 66, 44, 72) box(29, 0, 2, 108) box(89, 0, 2, 108) end)
papered("laundry", "#4c6c88", "#587a96", function() for x = 0, 80, 40 do for y = 0, 72, 36 do box(x + 2, y + 2, 36, 32) end end end)
papered("alley", "#4c343c", "#583c44", function() for y = 0, 90, 18 do for x = 0, 80, 40 do box(x + y // 18 % 2 * 20 - 20, y + 1, 37, 15) end end end)
papered("studio", "#30284c", "#3a305a", function() ellipse(20, 60, 11, 8) box(28, 20, 3, 40) polygon(28, 20, 46, 30, 31, 32) for y = 84, 104, 5 do box(0, y, 120, 1) end circle(86, 36, 4) end)

outdoors("fair", {"#f0a8b0", "#f4b8b0", "#f4ccb4", "#f4dcc0"}, {"#d898a8", "tents"}, {"#b87c9c", "tents"}, nil, function()
  clouds("#f8d0cc", 7, 40, 220)
  line(10, 600, 460, 680, 220, 760, 460) circle(680, 220, 150) plain "#e0a090"  -- a big wheel, in eight slices
  circle(680, 220, 134) plain "#f0c898"
  for i = 0, 7 do line(4, 680, 220, 680 + wave(i / 8) * 150, 220 + wave(i / 8 + 0.25) * 150) circle(680 + wave(i / 8 + 0.06) * 96, 220 + wave(i / 8 + 0.31) * 96, 16) end
  plain "#e0a090"
end)

-- ---- Within walls ----

local function indoors(level, wall, light, dark, draw)
  pictures["bg_" .. level .. "_1"] = function()
    box(0, 0, 960, 540) plain(wall)
    bricks(light, 0.3)
    bricks(dark, 0.2)
    draw(light, dark)
  end
end
local function pillars(light, dark)
  for _, x in ipairs {0, 480} do
    around(function() box(x - 30, 0, 60, 540) end) plain(light)
    around(function() box(x + 22, 0, 8, 540) end) plain(dark)
  end
  box(0, 506, 960, 20) plain(light)
  box(0, 526, 960, 5) plain(dark)
end
indoors("dungeon", "#3c3450", "#443c5a", "#342c46", function(light, dark)
  pillars(light, dark)
  for _, x in ipairs {240, 720} do for y = 90, 210, 24 do ellipse(x, y, 5, 10) end box(x - 20, 214, 40, 8) plain "#5c5474" end
end)
indoors("saloon", "#5c4434", "#664c3a", "#503a2c", function(light, dark)
  pillars(light, dark)
  for _, x in ipairs {240, 720} do box(x - 130, 300, 260, 8) box(x - 130, 220, 260, 8) plain(light) for i = 0, 9 do box(x - 118 + i * 26, 266 + i % 3 * 4, 10, 34 - i % 3 * 4) box(x - 112 + i * 26, 190 + i % 2 * 6, 10, 30 - i % 2 * 6) end plain "#74604c" end
end)
indoors("sewer", "#3c4c44", "#44564c", "#34423c", function(light, dark)
  for _, y in ipairs {120, 390} do box(0, y, 960, 34) plain "#4e6458" box(0, y + 26, 960, 8) plain(dark) for x = 60, 900, 240 do box(x, y - 5, 22, 44) end plain "#5a7264" end
  circle(480, 270, 74) plain "#4e6458" circle(480, 270, 58) plain "#26322c"
end)
