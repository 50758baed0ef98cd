-- Backgrounds of a street of monsters, who are dressed up as a dentist, a tax inspector and a neighbour.
-- The landmark is a moon as large as a house. In pizza time it opens an eye.

local sky, clouds, hills = scenery.sky, scenery.clouds, scenery.hills
local stars, at, wide = scenery.stars, scenery.at, scenery.wide
local around = scenery.around

tiles("trickytreatgroup", {
  doorstep = {stone = {"bricks", "#9c5c8c"}, inside = "#1c1026", floor = {"ledge", "#ff9c3c"},
              platform = {"plank", "#e8a860"}, edge = {"crust", "#d89058"}},
  jars = {stone = {"boulders", "#a8744c"}, inside = "#1c120e", floor = {"drips", "#c8e070"},
          platform = {"plank", "#d8a860"}, edge = {"roots", "#c08850"}},
  hedgerow = {stone = {"boulders", "#44747c"}, inside = "#08161a", floor = {"grass", "#84e0a0"},
              platform = {"bamboo", "#98c8a8"}, edge = {"ivy", "#68b090"}},
  bedsheets = {stone = {"planks", "#8c4c60"}, inside = "#1c0c16", floor = {"carpet", "#e84848"},
               hem = "#f0c050", platform = {"runner"}, edge = {"fringe", "#e8b868"}},
})

-- ---- The street ----

local function moon(x, y, size, awake)
  for step = 3, 1, -1 do circle(x, y, size + step * 26) plain "#f8c88010" end
  circle(x, y, size) plain "#d8a878" circle(x - 6, y - 8, size - 10) mark "#e8c090"
  for _, hollow in ipairs {{-0.6, -0.3, 0.13}, {0.5, -0.56, 0.1}, {0.62, 0.2, 0.16}, {-0.3, 0.62, 0.11},
                           {-0.7, 0.26, 0.07}, {0.16, 0.74, 0.06}} do
    circle(x + hollow[1] * size, y + hollow[2] * size, hollow[3] * size)
  end
  mark "#d0a074"
  if not awake then
    bend(5, x - size * 0.34, y, x, y + size * 0.16, x + size * 0.34, y) mark "#b88460"  -- a closed eye
    return
  end
  blob(x - size * 0.5, y, x - size * 0.2, y - size * 0.3, x + size * 0.2, y - size * 0.3,
       x + size * 0.5, y, x + size * 0.2, y + size * 0.3, x - size * 0.2, y + size * 0.3)
  mark "#f4e4d0"
  circle(x + size * 0.06, y, size * 0.26) mark "#a04c70" circle(x + size * 0.06, y, size * 0.13) mark "#2c1030"
  for i = -2, 2 do line(4, x + i * size * 0.16, y - size * 0.3, x + i * size * 0.2, y - size * 0.42) end mark "#b88460"
end

-- A house without parallel walls. `lit` is the colour of its windows.
local function crooked_house(n, wall, roof, lit)
  local high, lean, half = 120 + n * 53 % 90, n % 2 * 36 - 18, 44 + n % 3 * 10
  polygon(-half, 10, half, 10, half * 1.15 + lean, -high, -half * 0.9 + lean, -high) plain(wall)
  for row = 0, high // 66 do
    for side = -1, 1, 2 do
      local x, y = side * half * 0.42 + lean * (row + 0.5) * 60 / high, -34 - row * 60
      if (n + row + side) % 4 ~= 0 then polygon(x - 11, y - 15, x + 13, y - 18, x + 11, y + 15, x - 13, y + 13) end
    end
  end
  mark(lit)
  polygon(-half - 12 + lean, -high + 4, half + 26 + lean, -high + 12, lean * 2.2, -high - 78) plain(roof)
  line(9, lean + half * 0.6, -high - 6, lean * 1.3 + half * 0.7, -high - 56) plain(roof)
end
local function row_of_houses(lit)
  for i = 0, 7 do at(i * 122 + 40, 428 + i % 2 * 8, 0.86, crooked_house, i, "#4a2450", "#3c1c48", lit) end
  hills("#3c1c48", 444, 14, 5)
end

-- Neighbours in disguise, who wave.
local function skeleton_in_cardigan(c, t)
  line(5, -7, 0, -6, -36) line(5, 7, 0, 6, -36) circle(0, -104, 14) box(-8, -96, 16, 9) plain(c.bone)
  blob(-20, -34, -20, -82, 0, -90, 20, -82, 20, -34) plain(c.wool)
  for i = 0, 2 do circle(0, -76 + i * 14, 2.5) end mark(c.dark)
  line(8, 17, -78, 30, -98 - wave(t) * 6) line(8, -17, -78, -24, -50) plain(c.wool)
  circle(-5, -105, 4) circle(5, -105, 4) mark(c.dark)
end
local function wolf_with_briefcase(c, t)
  blob(-22, 0, -24, -70, 0, -92, 24, -70, 22, 0) plain(c.suit)
  circle(0, -104, 17) polygon(-17, -108, -14, -134, -2, -116) polygon(17, -108, 14, -134, 2, -116)
  ellipse(12, -98, 14, 8) plain(c.fur)
  polygon(-4, -88, 4, -88, 2, -60, -2, -60) mark(c.bone) circle(-3, -107, 2.5) circle(7, -107, 2.5) mark(c.dark)
  line(8, 20, -70, 32, -46 + wave(t) * 2) plain(c.suit) plate(18, -46 + wave(t) * 2, 32, 22, 3) plain(c.wool)
end
local function letter_box(c)
  box(-3, -40, 6, 44) plate(-14, -62, 28, 24, 8) plain(c.wool)
  box(-8, -54, 16, 3) mark(c.dark)
end
local evening = {bone = "#a88c90", wool = "#7c4068", dark = "#341840", suit = "#44305c", fur = "#6c5068"}
local function front_gardens(frame)
  for x = 0, 959, 24 do box(x, 470, 8, 40) circle(x + 4, 470, 4) end box(0, 482, 960, 6) plain "#4c2858"
  at(150, 500, 1.1, skeleton_in_cardigan, evening, frame / 6)
  at(470, 504, 1.1, letter_box, evening) at(640, 502, 1.1, wolf_with_briefcase, evening, frame / 6 + 0.4)
  hills("#301444", 506, 10, 11)
end

pictures.bg_doorstep_still1 = wide(function()
  sky("#241038", "#341848", "#4a2058", "#642c64", "#84406c", "#a85870")
  stars("#a07c98", 80)
  moon(560, 230, 176)
end)
pictures.bg_doorstep_eye1 = wide(function()
  sky("#1c0c20", "#341024", "#50182c", "#742434", "#98383c", "#b85444")
  stars("#b88080", 80)
  moon(560, 230, 176, true)
end)
function pictures.bg_doorstep_clouds() clouds("#54306470", 5, 60, 260) end
function pictures.bg_doorstep_stillH1() row_of_houses "#c87c40" end
function pictures.bg_doorstep_dark1() row_of_houses "#2c1438" end
function pictures.bg_doorstep_stillH3(frame) front_gardens(frame) end
function pictures.bg_doorstep_fence()  -- in front of everything
  for x = 0, 959, 48 do box(x, 22, 14, 60) polygon(x, 24, x + 14, 24, x + 7, 8) end box(0, 40, 960, 8) plain "#140a1c"
end

-- ---- The cellar, with jars on its shelves ----

local function jar(c, n)  -- something with eyes in a jar
  plate(-17, -40, 34, 40, 7) plain(c.bright) plate(-14, -33, 28, 30, 5) plain(n % 2 == 0 and "#5c6c38" or "#7c5434")
  local look = n % 3 * 2 - 2
  circle(-6, -19, 5) if n % 4 ~= 1 then circle(6, -21, 5) end mark "#b8a888"
  circle(-6 + look, -18, 2) if n % 4 ~= 1 then circle(6 + look, -20, 2) end mark(c.deep)
  box(-14, -47, 28, 8) plain(c.light)
end
walls("jars", {
  shades = {"#241812", "#30201a", "#3c2a20", "#4a3628", "#6c503c"}, far = masons.masonry(64, 32),
  middle = masons.shelves(jar), near = masons.timbers,
})
function pictures.bg_jars_bottles()
  for i = 0, 11 do
    local x, high = i * 80 + 30, 22 + i * 29 % 24
    plate(x - 11, 66 - high, 22, high + 8, 6) box(x - 4, 50 - high, 8, 20)
  end
  plain "#120a08"
end

-- ---- The garden: a graveyard with doorbells ----

local function doorbell_stone(n, stone, brass)
  plate(-20, -52, 40, 60, 18) plain(stone) circle(0, -26, 6) mark(brass) circle(0, -26, 2.5) mark "#0c1c24"
  if n % 2 == 0 then box(-12, -42, 24, 3) mark "#0c1c24" end
end
pictures.bg_hedgerow_still1 = wide(function()
  sky("#081828", "#0c2234", "#123040", "#1a404c", "#265458", "#386c64")
  stars("#58848c", 60)
  moon(900, 110, 66)
end)
pictures.bg_hedgerow_eye1 = wide(function()
  sky("#14101c", "#241424", "#381c30", "#54283c", "#743c48", "#945450")
  stars("#a07478", 60)
  moon(900, 110, 66, true)
end)
function pictures.bg_hedgerow_stillH1()
  for i = 0, 6 do
    local x, high = i * 140 + 20, 110 + i * 47 % 80
    around(function() plate(x, 420 - high, 92, high + 40, 22) end)  -- clipped hedges
  end
  plain "#143840" hills("#143840", 430, 12, 7)
end
function pictures.bg_hedgerow_stillH3()
  for i = 0, 5 do at(i * 160 + 60, 486 + i % 2 * 6, 1.1, doorbell_stone, i, "#2c4c54", "#94905c") end
  hills("#0e2a34", 494, 14, 3)
end
function pictures.bg_hedgerow_mist() scenery.mist("#1a4a4c", 380, 240, 12, 14) end
function pictures.bg_hedgerow_leaves()
  around(function() for i = 0, 31 do circle(i * 30 + 10, 54 + chance(i) * 10, 20 + chance(i, 3) * 10) end end)
  plain "#061216"
end

-- ---- The house: ghosts disguised as people ----

local function masked(c, x, y, n)  -- a portrait of a ghost with a paper plate as its mask
  plate(x - 42, y - 54, 84, 108, 6) plain "#8c6844" plate(x - 34, y - 46, 68, 92, 4) plain(c.deep)
  blob(x - 28, y + 46, x - 20, y + 12, x, y, x + 20, y + 12, x + 28, y + 46) mark(c.bright)
  circle(x, y - 8, 20) mark "#b8a494"
  line(1, x - 20, y - 8, x - 32, y - 14) line(1, x + 20, y - 8, x + 32, y - 14) mark "#b8a494"
  circle(x - 7, y - 11, 3.5) circle(x + 7, y - 11, 3.5)
  bend(2.5, x - 8, y, x, y + 6 - n % 2 * 10, x + 8, y) mark(c.deep)
end
local function guest(c, n, t)
  local hop = -math.abs(wave(t + n * 0.3)) * 6
  blob(-20, 0, -21, -48 + hop, 0, -70 + hop, 21, -48 + hop, 20, 0) plain "#8c7480"
  if n % 3 == 0 then
    polygon(-4, -40 + hop, 4, -40 + hop, 6, -14 + hop, 0, -8 + hop, -6, -14 + hop) mark(c.deep)
    box(-18, -72 + hop, 36, 5) box(-12, -88 + hop, 24, 18) plain(c.bright)
  elseif n % 3 == 1 then
    for i = -1, 1 do circle(i * 11, -38 + hop, 4) end mark "#b89c58"
    circle(-14, -68 + hop, 8) circle(0, -74 + hop, 9) circle(14, -68 + hop, 8) plain "#6c5438"
  else plate(-15, -30 + hop, 30, 20, 2) mark "#a89c88" end
  circle(-7, -52 + hop, 3.5) circle(7, -52 + hop, 3.5) mark(c.deep)
end
walls("bedsheets", {
  shades = {"#241420", "#32202e", "#40293a", "#503448", "#705064"}, far = masons.striped,
  near = function(c) masons.garlands(c) end,
  middle = function(c, frame)
    masked(c, 90, 90, 0) masked(c, 250, 90, 1) masked(c, 410, 90, 2)
    for i = 0, 4 do placed(50 + i * 96, 330, 0, 1, 1, guest, c, i, frame / 6) end
    box(0, 330, 480, 8) plain(c.bright)
  end,
})
function pictures.bg_bedsheets_candles()
  for i = 0, 11 do
    local x, high = i * 80 + 30 + chance(i) * 20, 22 + chance(i, 3) * 30
    box(x - 8, 66 - high, 16, high) ellipse(x, 58 - high, 4, 7) ellipse(x, 64, 18, 6)
  end
  plain "#120810"
end
