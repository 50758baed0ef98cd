-- Backgrounds of an exclusive club with nine shabby holes. The landmark is the clubhouse, which is built around a cup.

local sky, clouds, hills, stars, at = scenery.sky, scenery.clouds, scenery.hills, scenery.stars, scenery.at
local masonry, boards = masons.masonry, masons.boards
local pipes = masons.pipes
local linen = "#f4f0e4"

tiles("minigolfgroup", {
  clublawn = {stone = {"bricks", "#d0ccd4"}, inside = "#181c28", floor = {"turf", "#60b84c"},
              platform = {"plank", linen}, edge = {"hedge", "#5c9c50"}},
  wonders = {stone = {"plywood", "#c8604c"}, inside = "#1c1820", floor = {"bunker", "#f4dc9c"},
             platform = {"plank", "#7cb8dc"}, edge = {"plywood", "#e0b478"}},
  nightrange = {stone = {"sheets", "#5068a8"}, inside = "#0a0e20", floor = {"mat", "#50c8a0"},
                platform = {"truss"}, edge = {"netting", "#a8b4d4"}},
  ballreturn = {stone = {"lostballs", "#b4b0a4"}, inside = "#141418", floor = {"bristles", "#f0c040"},
                hem = "#60a4c8", platform = {"truss"}, edge = {"pipes", "#f0c040"}},
  trophyroom = {stone = {"panels", "#98583c"}, inside = "#1a1010", floor = {"carpet", "#388c68"},
                hem = "#f0c050", platform = {"runner"}, edge = {"fringe", "#e0b048"}},
  dormitory = {stone = {"planks", "#8c78b0"}, inside = "#16121e", floor = {"cloth", "#d85868"},
               hem = linen, platform = {"plank", linen}, edge = {"kerb", "#b8a4d8"}},
})

-- ---- Scenery of the backgrounds. (0, 0) is the foot of each thing ----

local function clubhouse(c)  -- built around a large cup
  line(15, -62, -150, -112, -146, -106, -92, -50, -76) line(15, 62, -150, 112, -146, 106, -92, 50, -76) plain(c.trim)
  blob(-78, -176, 78, -176, 66, -96, 26, -62, -26, -62, -66, -96) box(-14, -66, 28, 40) plain(c.wall)
  box(-84, -186, 168, 16) box(-60, -32, 120, 60) polygon(-76, -30, 76, -30, 60, -48, -60, -48) plain(c.trim)
  box(-2, -262, 4, 78) polygon(2, -262, 44, -250, 2, -238) plain(c.flag)
  for x = -42, 42, 28 do plate(x - 8, -158, 16, 34, 6) end plain(c.lit) box(-10, -20, 20, 50) plain(c.lit)
end
local function topiary(c, n)  -- hedges clipped into shapes
  box(-4, -30, 8, 50) plain(c.trunk)
  if n % 4 == 0 then  -- a cup
    blob(-26, -96, 26, -96, 20, -60, 6, -46, -6, -46, -20, -60) box(-14, -40, 28, 10) box(-4, -52, 8, 16)
    line(6, -24, -88, -40, -86, -36, -66, -18, -62) line(6, 24, -88, 40, -86, 36, -66, 18, -62)
  elseif n % 4 == 1 then  -- a ball on a tee
    circle(0, -78, 26) polygon(-12, -52, 12, -52, 4, -28, -4, -28)
  elseif n % 4 == 2 then  -- a golfer's swing
    circle(4, -98, 13) ellipse(0, -62, 16, 28) line(8, 4, -76, 30, -88)
    line(5, 28, -90, -18, -126) ellipse(-22, -128, 9, 6)
  else for i = 0, 2 do circle(0, -46 - i * 28, 22 - i * 5) end end
  plain(c.leaf)
end
local function member(c, n)  -- a club member in a deckchair
  line(5, -34, 0, -14, -34) line(5, 30, 0, 10, -34) line(8, -44, -52, -10, -22, 34, -24) plain(c.chair)
  ellipse(-2, -38, 26, 13) circle(-34, -58, 13) line(8, 18, -34, 44, -26) plain(c.coat)
  if n % 2 == 0 then
    polygon(-50, -62, -34, -76, -18, -64) box(-52, -64, 40, 4)
  else
    polygon(-20, -58, 20, -64, 22, -44, -16, -38)
  end
  plain(c.hat)
end

-- ---- The lawn: noon ----

local noon = {wall = "#a8acb8", trim = "#8c94a8", flag = "#b87868", lit = "#6c7c98", leaf = "#5c8c68",
              trunk = "#5c6858", chair = "#8c9c88", coat = "#98846c", hat = "#c4bca4"}
pictures.bg_clublawn_still1 = scenery.wide(function()
  sky("#5890b0", "#689cb8", "#7ca8bc", "#90b4bc", "#a4bcb4", "#b0c0a8")
  circle(900, 130, 62) plain "#c0ccc4" circle(900, 130, 54) plain "#d4d8c8"  -- the sun is a golf ball
  for i = 0, 4 do
    for k = 0, 4 do if (i - 2) ^ 2 + (k - 2) ^ 2 < 7 then circle(860 + i * 20 + k % 2 * 8, 92 + k * 19, 4) end end
  end
  mark "#c0ccc4"
  clouds("#a8c0c4", 7, 250, 380)
end)
function pictures.bg_clublawn_clouds() clouds("#8cb0c0", 6, 50, 200) end
function pictures.bg_clublawn_stillH1()
  hills("#7ca890", 400, 60, 3)
  at(560, 400, 1.1, clubhouse, noon)
  hills("#6c9c80", 430, 26, 7)
  for i, x in ipairs {130, 330, 800} do
    at(x, 430, 1, function() line(3, 0, 10, 0, -60) polygon(0, -60, 26, -52, 0, -44) end) plain "#a87c70"
  end
end
function pictures.bg_clublawn_stillH3()
  for n, x in ipairs {60, 230, 420, 640, 870} do at(x, 484, 1.05, topiary, noon, n) end
  for n, x in ipairs {320, 740} do at(x, 492, 0.9, member, noon, n) end
  hills("#5c9068", 490, 12, 11)
end
function pictures.bg_clublawn_daisies()  -- in front of the ground
  for i = 1, 15 do
    local x, high = 20 + i * 62 % 940, 20 + chance(i, 4) * 24
    bend(3, x, 66, x + 3, 60 - high / 2, x, 62 - high) circle(x, 60 - high, 7)
    if i % 5 == 0 then circle(x + 26, 58, 10) end
  end
  plain "#142820"
end
local function spray(colour)  -- water from the sprinklers
  return function()
    for i = 0, 3 do
      local x = i * 240 + 60
      for k = 1, 6 do
        local reach = k * 20
        for side = -1, 1, 2 do for step = 0, 5 do
          local t = step / 5 + k * 0.03
          circle(x + side * reach * t, 500 - math.sin(t * math.pi) * (170 - k * 14), 2.4)
        end end
      end
    end
    plain(colour)
  end
end
pictures.bg_clublawn_sprinklers = spray "#c8ecf490"

-- ---- The wonders ----

local dusk = {wall = "#b08c84", trim = "#987478", flag = "#9c5c5c", lit = "#d8b078"}
local function props_behind(colour, ...)
  for _, x in ipairs {...} do line(7, x, -90, x + 56, 30) end line(5, -50, 0, 60, 0) plain(colour)
end
local wonder = {
  function(c)
    props_behind(c.strut, 10, 40)
    polygon(-44, 30, -28, -120, 28, -120, 44, 30) plain(c.a) polygon(-38, -118, 38, -118, 0, -160) plain(c.b)
    for turn = 20, 290, 90 do placed(0, -112, turn, 1, 1, function() box(-3, -84, 6, 84) box(3, -82, 18, 54) end) end
    plain(c.d)
    box(-10, -14, 20, 46) plain(c.dark)
  end,
  function(c)
    props_behind(c.strut, 0, 50)
    box(-70, -70, 140, 100)
    for x = -82, 54, 136 do box(x, -120, 30, 150) for k = 0, 1 do box(x + k * 20, -132, 10, 14) end end
    for x = -50, 40, 22 do box(x, -82, 12, 14) end plain(c.b)
    masons.arch(0, -10, 44, 60) plain(c.dark) blob(10, -60, 40, -64, 46, -40, 20, -36) plain(c.a)
  end,
  function(c)
    props_behind(c.strut, 6, 44)
    polygon(-104, 30, -30, -118, -14, -110, 0, -120, 16, -108, 30, -118, 104, 30) plain(c.a)
    polygon(-30, -118, -14, -110, 0, -120, 16, -108, 30, -118, 44, -90, 24, -70,
            14, -86, 0, -56, -12, -84, -26, -74, -44, -90)
    plain(c.d)
    for i = 0, 2 do circle(i * 22 - 20, -150 - i * 16, 16 + i * 4) end plain(c.smoke)
    for i = 0, 2 do box(i * 22 - 22, -190 - i * 16, 2, 44) end plain(c.strut)
  end,
}
local far = {a = "#a4746c", b = "#7c88a4", d = "#c89c70", dark = "#5c4c60", strut = "#8c6c64", smoke = "#b0a0a8"}
local close = {a = "#8c5858", b = "#5c6c90", d = "#b08458", dark = "#3c3448", strut = "#6c4c4c", smoke = "#9c8c98"}
pictures.bg_wonders_still1 = scenery.wide(function()
  sky("#6888b0", "#8094b0", "#a0a0ac", "#bca8a0", "#d0b094", "#dcb888")
  for size = 120, 80, -20 do circle(890, 330, size) plain "#f4dca018" end circle(890, 330, 60) plain "#e4c890"
  clouds("#c4b0ac", 8, 150, 360)
end)
function pictures.bg_wonders_stillH1()
  at(170, 400, 0.9, clubhouse, dusk)
  at(430, 420, 0.95, wonder[1], far) at(680, 420, 0.9, wonder[2], far) at(900, 420, 0.8, wonder[3], far)
  hills("#b48c70", 424, 30, 5)
end
function pictures.bg_wonders_stillH3()
  at(120, 496, 1.1, wonder[3], close) at(470, 496, 1, wonder[2], close) at(800, 496, 1.1, wonder[1], close)
  hills("#94705c", 500, 24, 13)
end
function pictures.bg_wonders_rakes()
  for i = 0, 7 do
    local x = i * 124 + 40
    if i % 3 == 1 then
      circle(x, 56, 12)
    else
      line(5, x, 66, x + 8, 18) box(x - 8, 10, 34, 7) for k = 0, 4 do box(x - 7 + k * 7, 4, 3, 8) end
    end
  end
  plain "#2a1820"
end

-- ---- The range, by night ----

pictures.bg_nightrange_still1 = scenery.wide(function()
  sky("#101838", "#142044", "#182850", "#20345c", "#2c4468", "#385470")
  stars("#7890b8", 70)
  circle(330, 120, 46) plain "#a8b4c0" circle(330, 120, 40) plain "#bcc8cc"
  for i = 0, 3 do for k = 0, 3 do circle(306 + i * 16 + k % 2 * 8, 96 + k * 16, 3) end end mark "#a8b4c0"
end)
local lamp_light = {wall = "#2c4064", trim = "#243658", flag = "#3c4c70", lit = "#c8b070"}
local function floodlight(c, n)
  polygon(-30, -250, 30, -250, 190, 40, -190, 40) plain "#fff0b010"
  for side = -1, 1, 2 do line(5, side * 16, 30, side * 5, -230) end
  for y = -200, 10, 42 do line(3, -12, y + 30, 12, y) end
  plate(-44, -276, 88, 44, 5) plain(c.trim)
  for row = 0, 1 do for i = 0, 3 do circle(i * 20 - 30, -264 + row * 20, 7) end end plain "#dccc94"
end
function pictures.bg_nightrange_stillH1()
  at(220, 420, 1, clubhouse, lamp_light)
  for n, x in ipairs {470, 840} do at(x, 430, 1, floodlight, lamp_light, n) end
  hills("#203858", 432, 20, 4)
  for i, mark_at in ipairs {"100", "200", "300", "LOST"} do
    local x = i * 230 - 110
    at(x, 440, 1, function()
      box(-3, -40, 6, 50) plate(-36, -66, 72, 30, 4) plain "#4c6890"
      word(mark_at, 0, -58, 2.6, 3) plain "#182848"
    end)
  end
end
function pictures.bg_nightrange_stillH3()  -- nets with balls in them
  for x = 0, 959, 240 do box(x, 150, 10, 420) plain "#16244a" end
  for i = 0, 47 do line(1, i * 20, 160, i * 20 + 300, 540) line(1, i * 20 + 300, 160, i * 20, 540) end plain "#6c88b040"
  for i = 1, 12 do circle(chance(i, 2) * 940 + 10, 220 + chance(i, 3) * 260, 6) end plain "#8ca0b8"
  hills("#182c4c", 520, 14, 9)
end
function pictures.bg_nightrange_moths() scenery.moths("#f4f0d070", 16) end
function pictures.bg_nightrange_buckets()
  for i = 0, 6 do
    local x = i * 140 + 50
    polygon(x - 24, 24, x + 24, 24, x + 18, 66, x - 18, 66)
    for k = -1, 1 do circle(x + k * 13, 20, 8) end circle(x + 50, 58, 8)
  end
  plain "#080c1a"
end

-- ---- The ball return: a tunnel with lost balls ----

local tunnel = {"#20283c", "#283248", "#303c54", "#38445c", "#50607c"}
local function drift(x, y, wide)
  for row = 0, 4 do for i = 0, wide // 18 - row * 2 do circle(x + row * 18 + i * 18, y - row * 15, 9.5) end end
  plain "#7c8494"
  for row = 0, 4 do for i = 0, wide // 18 - row * 2 do circle(x + row * 18 + i * 18 - 2, y - row * 15 - 2, 3) end end
  plain "#949cac"
end
walls("ballreturn", {
  shades = tunnel, far = masonry(64, 32),
  middle = function(c, frame)
    for _, y in ipairs {70, 420} do
      box(0, y, 960, 40) plain "#8c7434" box(0, y + 6, 960, 6) plain "#a88c44" box(0, y + 34, 960, 6) plain(c.deep)
      for x = 110, 959, 240 do box(x, y - 6, 26, 52) end plain "#9c8038"
      -- Rolling balls
      for i = 0, 3 do circle(i * 240 + frame * 60 + 30, y + 21, 12) end plain "#949cac"
    end
    drift(90, 410, 210) drift(610, 410, 150)
    ellipse(460, 370, 34, 44) circle(460, 312, 26) plain "#746878"
    line(10, 436, 360, 410, 392) line(10, 484, 360, 508, 392) plain "#746878"
    polygon(438, 326, 482, 326, 470, 384, 450, 384) plain "#949cac"
    polygon(436, 306, 484, 306, 476, 288, 444, 288) box(440, 304, 62, 6) plain "#8c5c54"
    -- Eyes in the tent
    for side = -1, 1, 2 do circle(460 + side * 9, 314, 3) end plain(c.deep)
    plate(530, 180, 170, 90, 6) plain(c.bright) plate(538, 188, 154, 74, 4) plain(c.deep)
    word("BALLS LOST", 615, 198, 2, 2.2) word("ALL", 615, 224, 4, 4.4) plain "#a88c44"
  end,
  near = function(c)
    for _, x in ipairs {140, 460} do
      box(x - 9, 0, 18, 540) plain(c.deep)
      for y = 30, 539, 90 do circle(x, y, 26) end plain(c.deep)
      for y = 30, 539, 90 do for turn = 0, 150, 30 do placed(x, y, turn, 1, 1, box, -2, -24, 4, 48) end end
      plain(c.dark)
    end
  end,
})

-- ---- A room of cups, and the dormitory ----

walls("trophyroom", {
  shades = {"#1c3430", "#24403a", "#2c4a42", "#34544a", "#4c7060"}, far = masons.lilies, near = masons.columns,
  middle = masons.shelves(function(c, n)
    local size = 0.8 + n % 3 * 0.15
    placed(0, 0, 0, size, size, function()
      blob(-15, -44, 15, -44, 11, -22, 3, -14, -3, -14, -11, -22) box(-9, -6, 18, 6) box(-2, -16, 4, 12)
      line(3, -14, -40, -22, -38, -18, -26, -10, -24) line(3, 14, -40, 22, -38, 18, -26, 10, -24)
    end)
    plain(n % 4 == 0 and "#a08c50" or c.bright)
  end, 184, 320),
})
walls("dormitory", {
  shades = {"#241c34", "#2c2440", "#362c4c", "#3e3456", "#564a74"}, far = boards, near = masons.timbers,
  middle = function(c)
    -- Sleeping club members. No ceiling or floor of the three corridors cuts a bed.
    for _, bed in ipairs {{40, 162}, {260, 258}, {40, 356}} do
      local x, y = table.unpack(bed)
      box(x, y - 50, 10, 70) box(x + 170, y - 34, 10, 54) box(x, y, 180, 10) plain(c.bright)
      box(x - 16, y + 20, 212, 8) plain(c.light)
      blob(x + 10, y, x + 14, y - 26, x + 60, y - 34, x + 120, y - 24, x + 170, y - 20, x + 170, y) plain "#70404c"
      ellipse(x + 32, y - 26, 24, 12) plain(c.light) circle(x + 36, y - 34, 13) plain "#6c4858"
      word("Z", x + 62, y - 54, 2, 2.4) word("Z", x + 80, y - 64, 3, 3) plain(c.bright)
    end
  end,
})
