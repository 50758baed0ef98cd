-- Backgrounds: darker and duller than all that can be touched, and without outlines. src/presentation/scenery/themes.h
-- says which picture is which layer of a room.
-- A picture repeats from edge to edge. A sky is 1280 x 720, and the land before it 720 high, to fill a 4:3 screen. A
-- wide screen shows little more than their upper 540 rows.
-- The tower, the yard and the walls of rooms are in backgrounds/.

-- Draws a thing three times, one picture's width apart, so that what leaves one edge comes in at the other.
local span = 960  -- the width of the picture that is being drawn
local function around(draw)
  for x = -span, span, span do placed(x, 0, 0, 1, 1, draw) end
end
local function at(x, y, size, draw, ...)
  local with = {...}
  around(function() placed(x, y, 0, size, size, draw, table.unpack(with)) end)
end
-- Makes a picture that may be wider than 960.
local function wide(draw)
  return function(frame, row) span = row and row.width or 960 draw(frame, row) span = 960 end
end

-- Paints a sky in bands of these colours, from top to bottom.
local function sky(...)
  local colours = {...}
  local high = 540 / #colours
  for i, colour in ipairs(colours) do
    box(0, (i - 1) * high, span, 720) plain(colour)
    if i > 1 then
      for x = 0, span - 1, 8 do box(x, (i - 1) * high - 2, 4, 2) end
      plain(colour)
    end
  end
end
local function cloud(x, y, size)
  ellipse(x, y, size * 3, size * 0.5) circle(x - size * 0.8, y - size * 0.3, size * 0.7)
  circle(x + size * 0.5, y - size * 0.5, size)
end
local function clouds(colour, count, top, bottom)
  around(function()
    for i = 1, count do cloud(chance(i, 3) * span, mix(top, bottom, chance(i, 5)), 14 + chance(i, 7) * 20) end
  end)
  plain(colour)
end
-- A line of hills. `draw` draws something on each top.
local function hills(colour, height, steep, seed, draw)
  local places = {}
  for x = 0, span, span // 10 do places[#places + 1] = {x, height - steep * chance(x % span, seed)} end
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
    outline[#outline + 1] = span outline[#outline + 1] = 740 outline[#outline + 1] = 0 outline[#outline + 1] = 740
    polygon(table.unpack(outline))
  end)
  plain(colour)
end
local function stars(colour, count)
  for i = 1, count do box(chance(i, 1) * span, chance(i, 2) * 400, 2, 2) end plain(colour)
end

-- ---- Under the sky ----

-- Shapes that stand on the hills, without a colour. They differ with `n`. Wide ones reach far down, since the
-- ground can fall away beside its top.
local on_hills = {
  trees = function(n)
    local s = 0.7 + chance(n, 2) * 0.6
    box(-4, -40 * s, 8, 46 * s) polygon(0, -120 * s, 34 * s, -62 * s, -34 * s, -62 * s)
    polygon(0, -90 * s, 42 * s, -26 * s, -42 * s, -26 * s)
  end,
  cacti = function(n)
    if n % 2 == 0 then
      line(14, 0, 6, 0, -70) bend(10, -24, -50, -24, -26, 0, -24) bend(10, 22, -64, 22, -38, 0, -36)
    else
      polygon(-68, 44, -44, -70, 40, -76, 70, 44)
    end
  end,
  towers = function(n)
    local high = 60 + chance(n, 4) * 90
    box(-26, -high, 52, high + 28) for i = -1, 1 do box(i * 20 - 7, -high - 12, 14, 14) end
    if n % 2 == 0 then polygon(-30, -high - 8, 30, -high - 8, 0, -high - 60) end
  end,
  houses = function(n)
    local high = 90 + chance(n, 4) * 130
    box(-44, -high, 88, high + 40) if n % 2 == 0 then box(10, -high - 26, 16, 30) end
  end,
  steps = function(n)
    if n % 2 == 0 then
      for i = 0, 4 do box(-64 + i * 12, -20 * i - 20, 128 - i * 24, 70 + i * 20) end
    else
      line(8, 0, 6, 8, -60)
      for i = 0, 4 do bend(5, 8, -60, 8 + math.cos(i * 1.3) * 26, -74, 8 + math.cos(i * 1.3) * 40, -54) end
    end
  end,
  stacks = function(n)
    local high = 80 + chance(n, 4) * 80
    box(-40, -40, 80, 76) box(-16, -high, 20, high) box(14, -high + 24, 14, high)
    circle(-8, -high - 18, 14) circle(8, -high - 34, 18)
  end,
  tents = function(n)
    if n % 2 == 0 then
      polygon(-70, 44, 0, -80, 70, 44) line(4, 0, -80, 0, -100) polygon(0, -100, 22, -92, 0, -84)
    else
      ellipse(0, -60, 15, 20) line(2, 0, -40, 4, 8)
    end
  end,
  flags = function(n)
    if n % 2 == 0 then line(4, 0, 8, 0, -80) polygon(0, -80, 34, -66, 0, -52) else ellipse(0, 0, 46, 16) end
  end,
  rocks = function(n) blob(-30, 8, -26, -20 - chance(n) * 30, 0, -40 - chance(n) * 30, 28, -16, 34, 8) end,
}

-- Draws `count` things along a room's lower edge, in front of the ground, as one shape.
local function edge(colour, count, draw)
  return function()
    for i = 0, count - 1 do at((i + 0.5) * 960 / count + chance(i) * 30 - 15, 66, 1, draw, i) end
    plain(colour)
  end
end
-- The same with several things in turn, one every `step` px.
local function row_of(colour, step, ...)
  local things = {...}
  return function()
    for i = 0, 960 // step - 1 do
      at(i * step + step / 2 + chance(i, step) * 16 - 8, 70, 1, things[i % #things + 1], i)
    end
    plain(colour)
  end
end

-- ---- Clouds, smoke and glow ----

-- Banks of cloud. They lie up to `deep` px below `top`, and are `thick` to `thick + more` high.
local function mist(colour, top, deep, thick, more)
  around(function()
    for i = 1, 12 do
      ellipse(chance(i, 1) * 960, top + chance(i, 2) * deep, 150 + chance(i) * 90, thick + chance(i, 4) * more)
    end
  end)
  plain(colour)
end
local function moths(colour, count)
  for i = 1, count do
    local x, y = chance(i, 2) * 920 + 20, chance(i, 3) * 500 + 20
    for side = -1, 1, 2 do placed(x, y, side * 30, side, 1, ellipse, 3.5, -1, 3.5, 2) end
  end
  plain(colour)
end
-- Smoke or steam, in a picture of 640 x 540 that repeats in both directions.
local function billows(colour, count, least, more)
  for i = 1, count do
    local x, y, size = chance(i, 2) * 640, chance(i, 5) * 540, least + chance(i, 7) * more
    for dx = -640, 640, 640 do for dy = -540, 540, 540 do
      circle(x + dx, y + dy, size) circle(x + dx + size, y + dy + size * 0.7, size * 0.7)
      circle(x + dx - size, y + dy + size, size * 0.6)
    end end
  end
  plain(colour)
end
-- A glow from below, which does not scroll. It begins at `top`, and grows stronger every `step` px.
local function glow(colour, wide, top, step, sway)
  for i = 0, 11 do
    local edge = {}
    for x = 0, wide, 40 do edge[#edge + 1] = x edge[#edge + 1] = top + i * step + wave(x / 320 + i * 0.3) * sway end
    for _, corner in ipairs {wide, 950, 0, 950} do edge[#edge + 1] = corner end
    polygon(table.unpack(edge)) erase()
    polygon(table.unpack(edge)) plain(("%s%02x"):format(colour, i * 9 + 8))
  end
end

scenery = {edge = edge, row_of = row_of, around = around, at = at, wide = wide, sky = sky, cloud = cloud,
           clouds = clouds, hills = hills, stars = stars, on_hills = on_hills, mist = mist, moths = moths,
           billows = billows, glow = glow}

-- Draws the layers of an outdoor level: the sky's colours from top to bottom, the far and the near hills with what
-- stands on them, and the colour of the sun or moon.
local function outdoors(level, colours, far, near, light, more)
  pictures["bg_" .. level .. "_still1"] = wide(function()
    sky(table.unpack(colours))
    if light then circle(690, 130, 54) plain(light) end
    if more then more() end
  end)
  pictures["bg_" .. level .. "_stillH1"] = function() hills(far[1], 430, 70, 3, on_hills[far[2]]) end
  pictures["bg_" .. level .. "_stillH3"] = function() hills(near[1], 510, 50, 11, on_hills[near[2]]) end
end
local function cloudy(colour) return function() clouds(colour, 9, 60, 300) end end
local function starry(colour) return function() stars(colour, 90) end end

outdoors("practice", {"#a8b4c8", "#b4bccc", "#c0c4d0", "#ccccd4"}, {"#98a4b8", "rocks"},
         {"#8894ac", "flags"}, nil, cloudy "#c4ccd8")
outdoors("test", {"#3c4058", "#444860", "#4c5068", "#545870"}, {"#383c54", "houses"},
         {"#30344c", "rocks"}, nil, starry "#6c7090")
outdoors("ruin", {"#8ca88c", "#9cb494", "#acc0a0", "#bcccac"}, {"#7c9878", "steps"},
         {"#5c7c5c", "trees"}, "#ecebc0", cloudy "#b4c8ac")
outdoors("badland", {"#c87c58", "#d48c60", "#dc9c6c", "#e4b080"}, {"#b06c50", "cacti"},
         {"#8c5040", "cacti"}, "#f4dca0", cloudy "#e0a478")

outdoors("fair", {"#9c6c9c", "#b0789c", "#c0889c", "#cc9c9c"}, {"#a06c90", "tents"},
         {"#805480", "tents"}, nil, function()
           clouds("#c490a8", 7, 40, 220)
           line(10, 600, 460, 680, 220, 760, 460) circle(680, 220, 150) plain "#a87080"  -- a Ferris wheel
           circle(680, 220, 134) plain "#c8a088"
           for i = 0, 7 do
             line(4, 680, 220, 680 + wave(i / 8) * 150, 220 + wave(i / 8 + 0.25) * 150)
             circle(680 + wave(i / 8 + 0.06) * 96, 220 + wave(i / 8 + 0.31) * 96, 16)
           end
           plain "#a87080"
         end)

-- ---- What lies over a background, or over the whole room ----

function pictures.spr_kidspartybg()  -- a wallpaper of smiling faces
  box(0, 0, 128, 128) plain "#701838"
  for _, at in ipairs {{32, 32}, {96, 96}} do
    placed(at[1], at[2], 0, 1, 1, function()
      ellipse(-11, -6, 9, 12) ellipse(11, -6, 9, 12) bend(4, -18, 14, 0, 24, 18, 14) plain "#f06070"
      circle(-9, -4, 3) circle(9, -4, 3) plain "#301020"
    end)
  end
end

function pictures.spr_world5dara()  -- a landscape painted on cloth, with a patch
  sky("#88a8c8", "#98b8cc", "#acc8d0", "#c0d4cc")
  circle(690, 130, 54) plain "#e8dca0"
  hills("#80a888", 430, 70, 3, on_hills.trees)
  for x = 0, 959, 240 do for y = 0, 539, 12 do box(x, y, 2, 6) end end
  for x = 40, 959, 80 do circle(x, 12, 7) end
  plain "#586078"
  box(380, 210, 90, 70) plain "#c89898"
  for x = 386, 466, 10 do box(x, 205, 2, 10) box(x, 275, 2, 10) end plain "#586078"
end

function pictures.spr_patrol_lightgradient(_, row)
  for step = 1, 16 do
    local size = row.width * (17 - step) / 16
    circle(0, 0, size) erase()
    circle(0, 0, size) plain(("#ffffff%02x"):format(math.min(step * 22, 255)))
  end
end

-- Nothing of these pictures may stick out of their frame, however small it is.
for _, row in ipairs(sprites) do
  if row.name:find "^spr_gatebg_" or row.name:find "^bg_%w+_1$" or row.name:find "lightgradient$" or
      row.name == "spr_hole_rump" then
    row.margin = 0
  end
end
