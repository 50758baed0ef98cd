-- The tower's roof, where the last fight begins, and the sky above it.

tiles("bossgroup", {clockroof = {stone = {"blocks", "#7c6ca8"}, inside = "#141024", floor = {"ledge", "#d0c4f0"}}})

-- The tower's own clock fills the sky behind the fighters, with the town around it, far below.
local clock_x, clock_y, clock_size = 480, 226, 232

local function houses(y, count, wall, window, tall)  -- houses of different sizes, some with a chimney
  local step = 960 / count
  for i = 0, count - 1 do
    local x, wide, high = i * step + chance(i, count) * 10, step * (0.6 + chance(i, 3) * 0.35),
                          (20 + chance(i, count + 1) * 44) * (tall or 1)
    box(x, y - high, wide, high + 20)
    if i % 3 == 0 then
      box(x - 3, y - high - 5, wide + 6, 7)
    else
      polygon(x - 4, y - high, x + wide + 4, y - high, x + wide / 2, y - high - 12 - i % 4 * 7)
    end
    if i % 4 == 1 then box(x + wide * 0.7, y - high - 20, 6, 20) end
  end
  box(0, y, 960, 300) plain(wall)
  for i = 0, count - 1 do
    local x = i * step + chance(i, count) * 10
    for row = 0, 1 do if chance(i, row + 5) < 0.6 then box(x + 7 + row * 11, y - 12 + row * 16, 6, 8) end end
  end
  plain(window)
end
local function town(c)  -- the further away, the smaller and the mistier
  for row = 1, 4 do
    houses(336 + row * row * 6, 70 - row * 12, colour_between(c.low, c.town, row / 4), c.window, 0.3 + row * 0.14)
  end
end
local function clock_face(c, rim)
  box(clock_x - 150, 400, 300, 60) circle(clock_x, clock_y, clock_size + 26) plain(c.case)
  circle(clock_x, clock_y, clock_size + 8) plain(c.town)
  if rim then rim() end
  circle(clock_x, clock_y, clock_size) plain(c.face)
  for minute = 0, 354, 6 do
    placed(clock_x, clock_y, minute, 1, 1, box, -1.5, -clock_size + 6, 3, minute % 30 == 0 and 18 or 8)
  end
  for hour = 1, 12 do
    local x, y = toward(hour * 30 - 90, clock_size - 48)
    word(tostring(hour), clock_x + x, clock_y + y - 16, 4.6, 5.5)
  end
  plain(c.number)
end
local function belfries(colour)  -- frames for the swinging bells of art/things/guards/belfry.lua
  for _, x in ipairs {104, 856} do
    box(x - 62, 150, 12, 310) box(x + 50, 150, 12, 310) box(x - 74, 138, 148, 16)
    polygon(x - 82, 140, x, 92, x + 82, 140)
  end
  plain(colour)
end
local function roof_sky(c, above, rim)
  return function()
    for i = 0, 5 do box(0, i * 76, 960, 540) plain(colour_between(c.high, c.low, i / 5)) end
    if above then above() end
    town(c) clock_face(c, rim) belfries(c.belfry)
  end
end

pictures.bg_clockroof_2 = roof_sky({
  high = "#191838", low = "#443c74", town = "#211e42", window = "#b89468", case = "#37336a",
  face = "#2b2958", number = "#4f4b86", belfry = "#15142e",
},
  function()
    for i = 0, 70 do circle(chance(i, 2) * 960, chance(i, 4) * 330, 1 + chance(i, 6) * 1.6) end plain "#a8a4d4"
  end)
-- The sky while the keeper fights: a fairground with moving lights
pictures.bg_clockroof_fair = roof_sky({
  high = "#4c2c58", low = "#94587c", town = "#40244c", window = "#e0b080", case = "#74406c",
  face = "#5a3262", number = "#8a5680", belfry = "#341c44",
},
  function()
    for turn = 0, 345, 30 do placed(clock_x, clock_y, turn, 1, 1, polygon, 0, 0, -90, -800, 90, -800) end
    plain "#5c3464"
  end,
  function()
    for turn = 0, 345, 15 do placed(clock_x, clock_y, turn, 1, 1, circle, 0, -clock_size - 17, 5) end plain "#e0b080"
  end)
-- The storm in the last phase: pale and plain, since it lies in darkness. The clock's glass has cracked.
pictures.bg_clockroof_storm = function()
  roof_sky({high = "#7c7cb4", low = "#c4c4ec", town = "#a4a4d0", window = "#a4a4d0", case = "#b4b4dc",
            face = "#9c9ccc", number = "#b0b0dc", belfry = "#7474a8"})()
  line(3, 330, 60, 372, 118, 360, 150, 420, 196, 408, 232) line(2, 372, 118, 414, 112, 440, 128)
  line(2, 420, 196, 470, 190, 512, 214) line(2, 360, 150, 318, 176)
  plain "#d4d4f4"
end

local function clouds(colour, y, seed) return function()
  for i = 0, 4 do
    for _, tile in ipairs {-960, 0, 960} do  -- the picture repeats to the side, since it drifts
      local x = tile + i * 200 + chance(i, seed) * 90
      ellipse(x, y, 80, 7) ellipse(x + 40, y - 5, 44, 9) ellipse(x - 30, y - 3, 34, 7)
    end
  end
  plain(colour)
end end
pictures.bg_clockroof_scroll = clouds("#ffffff1c", 352, 3)  -- these clouds lie lower than the roof
pictures.bg_clockroof_scroll2 = clouds("#ffffff14", 322, 7)

function pictures.bg_clockroof_zigzag()
  for x = -60, 960, 120 do polygon(x, 0, x + 120, 0, x + 60, 46) end plain "#74406c"
  for x = 0, 960, 120 do circle(x, 50, 5) end plain "#d0a488"
end
function pictures.bg_clockroof_rain()
  for i = 0, 90 do
    local x, y = chance(i, 5) * 960, chance(i, 7) * 540
    line(2, x, y, x - 8, y + 26)
  end
  plain "#5c6890"
end

-- ---- Over the clouds ----

-- The sky above the storm, with the sun. Both fighters pass it on their way up and on their way down.
function pictures.bg_roofsky_4()
  local colours = {"#4c4c90", "#6460a0", "#8474ac", "#a888ac", "#cc9ca4", "#e8b098", "#f4c49c", "#f8d4ac"}
  for i, colour in ipairs(colours) do
    box(0, (i - 1) * 76, 960, 720) for x = 0, 959, 8 do box(x, (i - 1) * 76 - 3, 4, 3) end plain(colour)
  end
  box(0, 630, 960, 90) plain(colours[1])  -- a high screen shows this colour above the picture
  circle(480, 270, 250) plain "#f8d8a428" circle(480, 270, 214) plain "#f8dcac38" circle(480, 270, 178) plain "#fce4b8"
end
-- Draws things that drift by on all sides as well, since the picture repeats.
local function passing(draw)
  return function()
    for i = 0, 8 do placed((i % 3 - 1) * 960, (i // 3 - 1) * 540, 0, 1, 1, draw) end
  end
end
pictures.bg_roofsky_sky3 = passing(function()
  for i = 1, 60 do box(chance(i, 2) * 960, chance(i, 4) * 540, 2, 2 + i % 3 * 3) end plain "#d8ccdc"
end)
local function cloud(x, y, size, colour)
  ellipse(x, y, size * 4, size * 0.7) circle(x - size * 1.4, y - size * 0.5, size)
  circle(x + size * 0.3, y - size * 0.9, size * 1.3) circle(x + size * 1.9, y - size * 0.4, size * 0.8)
  plain(colour)
end
pictures.bg_roofsky_sky5 = passing(function()
  for i, at in ipairs {{110, 90, 17}, {880, 180, 20}, {60, 330, 15}, {800, 420, 18}} do
    cloud(at[1], at[2], at[3], i % 2 == 0 and "#c8a0b8" or "#b894b4")
  end
  placed(190, 232, 0, 1, 1, function()  -- geese
    for i = -2, 2 do
      local x, y = math.abs(i) * -26, i * 17
      bend(4, x - 16, y - 6, x - 4, y - 9, x + 2, y, x + 8, y - 9, x + 18, y - 4)
    end
  end)
  plain "#5c5484"
end)
pictures.bg_roofsky_sky4 = passing(function()
  for _, at in ipairs {{40, 190, 30}, {930, 60, 34}, {900, 320, 26}} do cloud(at[1], at[2], at[3], "#f4dcd0") end
  for i = 0, 7 do cloud(i * 140 - 10, 500 + i % 2 * 16, 30, "#74709c") end  -- the upper side of the storm's clouds
end)

-- The tower on which the fighters fall, and the town around it
local foot_x, foot_y = 470, 506
function pictures.bg_roofsky_tower1()
  blob(-60, 620, -40, 400, 140, 380, 330, 402, 520, 384, 700, 400, 860, 376, 1000, 396, 1020, 620) plain "#8c7ca4"
end
function pictures.bg_roofsky_tower2()
  houses(436, 29, "#78689c", "#d8b890") houses(478, 19, "#5c5084", "#f8d890")
end
function pictures.bg_roofsky_tower3()
  placed(foot_x + 8, foot_y - 260, 5, 0.8, 0.8, function()  -- the clock behind the lid, at twelve
    box(-10, 30, 20, 40) paint("steel") circle(0, 0, 46) paint("star", "digit_shade") circle(0, 0, 37) mark "white"
    for hour = 0, 330, 30 do placed(0, 0, hour, 1, 1, box, -1.5, -34, 3, 7) end
    box(-2, -28, 4, 30) box(-3.5, -19, 7, 20) mark "ink"
  end)
  placed(foot_x, foot_y, 0, 0.8, 0.8, leaning_tower)
end
function pictures.bg_roofsky_tower4()
  blob(120, 740, 210, 560, 350, 508, foot_x, 494, 590, 506, 730, 556, 820, 740)
  cover("anywhere", "#4c6478", "#3c4c64", 0, -8, "ink", 2)
end
function pictures.bg_roofsky_tower5()
  for i = 0, 5 do cloud(i * 190 - 40, 548 + i % 2 * 14, 26, "#e8ccc8") end
end
function pictures.bg_roofsky_towermeteor()  -- both fighters from afar, with a trail of fire
  for _, tile in ipairs {0, 720} do  -- the picture repeats downwards, since it moves down
    placed(foot_x + 10, tile + 100, 0, 1, 1, function()
      polygon(-34, 0, -20, -170, -10, -110, 0, -280, 11, -120, 21, -190, 34, 0) circle(0, 0, 34) plain "danger"
      polygon(-21, 0, -7, -90, 0, -170, 8, -90, 21, 0) circle(0, 0, 22) plain "danger_light"
      circle(0, 8, 7) ellipse(0, -8, 6, 12) line(3, -14, -6, 14, -6) plain "ink"
    end)
  end
end

-- ---- In the ruins ----

function pictures.bg_clockroof_ruins()
  local c = {low = "#d89c94", town = "#6c5884", window = "#f8d890"}
  for i, colour in ipairs {"#54549c", "#7c70a8", "#a888ac", "#cc98a0", "#e8ac94", "#f4c49c"} do
    box(0, (i - 1) * 62, 960, 540) for x = 0, 959, 8 do box(x, (i - 1) * 62 - 3, 4, 3) end plain(colour)
  end
  circle(320, 330, 96) plain "#f8d8a460" circle(320, 330, 70) plain "#fce4b8"
  town(c)
  placed(640, 452, 24, 1, 1, function()  -- half of the clock's face, which has fallen down
    local edge = {}
    for at = 180, 360, 12 do local x, y = toward(at, 214) edge[#edge + 1] = x edge[#edge + 1] = y end
    for x = 190, -190, -38 do edge[#edge + 1] = x edge[#edge + 1] = chance(x) * 60 - 10 end
    line(30, table.unpack(edge)) polygon(table.unpack(edge)) plain "#8c78a0"
    polygon(table.unpack(edge)) plain "#a894b4"
    for i, hour in ipairs {10, 11, 12, 1, 2} do
      local x, y = toward(180 + i * 30, 166)
      placed(x, y, i * 30 - 90, 1, 1, word, tostring(hour), 0, -14, 4, 5)
    end
    line(3, -20, -10, 10, -60, -6, -96, 40, -140, 30, -200) line(2, 10, -60, 70, -84)
    plain "#74648c"
  end)
end

-- ---- The gallery below the roof, full of stopped clocks ----

tiles("hubgroup", {clockgallery = {stone = {"blocks", "#6c5c84"}, inside = "#161022", floor = {"ledge", "#d8b878"}}})
local function stopped(x, y, size, hour, c)
  placed(x, y, 0, size, size, function()
    circle(0, 0, 34) plain(c.bright) circle(0, 0, 28) plain(c.dark)
    for at = 0, 330, 30 do placed(0, 0, at, 1, 1, box, -1, -26, 2, 5) end plain(c.bright)
    placed(0, 0, hour * 30, 1, 1, box, -2, -15, 4, 16)
    placed(0, 0, 90 + hour * 7, 1, 1, box, -1, -23, 2, 24) plain(c.light)
  end)
end
walls("clockgallery", {
  shades = {"#1e182c", "#2a2238", "#342a44", "#403452", "#584868"},
  far = function(c) for x = 0, 191, 48 do box(x, 0, 4, 192) end plain(c.dark) end,
  middle = function(c)
    stopped(70, 90, 1, 3, c) stopped(200, 160, 0.7, 11, c) stopped(330, 80, 1.2, 7, c) stopped(430, 190, 0.8, 1, c)
    -- A tall clock, with its pendulum taken out
    plate(236, 210, 56, 174, 10) plain(c.light) box(246, 280, 36, 90) plain(c.deep)
    stopped(264, 240, 0.62, 9, c)
    placed(264, 280, 24, 1, 1, function() box(-1, 0, 3, 60) circle(0, 64, 9) end) plain(c.bright)
  end,
  near = function(c)
    box(0, 0, 640, 14) plain(c.deep)
    for x = 60, 600, 260 do
      box(x, 0, 22, 540) plain(c.dark)
      box(x, 0, 3, 540) box(x + 19, 0, 3, 540) box(x - 6, 14, 34, 12) plain(c.light)
    end
  end,
})

function pictures.spr_clock_behind()  -- the tower's clock from behind, with a mouse that stops its hand
  local edge, face, ink = "#4c405c", "#a89878", "#3c3250"
  for i = 3, 1, -1 do circle(0, 0, 176 + i * 16) plain "#f0d8900c" end
  circle(0, 0, 178) plain(edge) circle(0, 0, 160) plain(face) circle(0, 0, 118) plain "#b8a884"
  for hour = 1, 12 do
    placed(0, 0, hour * -30, 1, 1, function()  -- the numbers run backwards, since this is the back
      placed(0, -138, 0, -1, 1, word, tostring(hour), 0, -11, 3.6, 4) box(-1.5, -118, 3, 8)
    end)
  end
  plain "#6c5c68"
  for turn = 0, 150, 30 do placed(0, 0, turn + 15, 1, 1, box, -2, -160, 4, 320) end plain "#8c7c70"
  placed(0, 0, 1, 1, 1, polygon, -8, 0, 8, 0, 5, -74, 0, -92, -5, -74) plain(ink)
  placed(0, 0, 16, 1, 1, polygon, -5, 16, 5, 16, 3, -138, -3, -138) plain(ink)
  circle(0, 0, 15) plain(ink) circle(0, 0, 6) plain(edge)
  -- A mouse in a nightcap holds back the long hand.
  line(3, 37, -130, 84, -34) plain "#e0d0b0"
  placed(112, 12, 34, -2.1, 2.1, function()
    house_mouse "shut" polygon(0, -30, 26, -30, -12, -56) props.soft "red" circle(-12, -56, 5) props.soft "paper"
    line(5, 10, -12, 24, -8) circle(25, -8, 4) props.soft "steel"
  end)
end

function pictures.spr_clock_sundial()  -- a sundial; a mouse with a lamp makes its shadow
  local function stone() cover("anywhere", "#94889c", "#746880", 3, 4, "#2c2440", 1) end
  polygon(-52, -176, 60, -232, 40, -96, -60, -96) plain "#f8e0a028"
  box(-58, -14, 116, 14) box(-46, -26, 92, 13) polygon(-26, -26, 26, -26, 18, -84, -18, -84) stone()
  polygon(-34, -84, 34, -84, 44, -98, -44, -98) ellipse(0, -102, 78, 15) stone() ellipse(0, -105, 68, 11) mark "#d8c8a0"
  for turn = 10, 170, 20 do
    local x, y = math.cos(math.rad(turn)), math.sin(math.rad(turn))
    line(2, x * 48, -105 + y * 7, x * 62, -105 + y * 10)
  end
  mark "#5c4c64" polygon(0, -108, -8, -104, -60, -100, -50, -108) mark "#8c7c78"  -- the shadow
  polygon(-8, -106, 14, -106, 14, -150) cover("anywhere", "#c8a450", "#9c783c", 2, 3, "#2c2440", 1)
  placed(58, -108, 0, -1.5, 1.5, house_mouse, "half")
  line(5, 48, -132, 36, -166) props.soft "steel"
  placed(30, -176, 24, 1, 1, function()
    plate(-14, -9, 40, 18, 5) props.soft "red" polygon(-14, -10, -30, -17, -30, 17, -14, 10) props.soft "steel"
    ellipse(-30, 0, 4, 15) plain "#fff0b8"
  end)
end

function pictures.bg_clockgallery_ceiling()  -- a fallen ceiling, with clocks in it
  for i = 1, 16 do
    local size = 8 + i % 5 * 5
    placed(40 + chance(i, 1) * 880, 40 + chance(i, 2) * 820, i * 50, 1, 1, polygon, -size, -size * 0.5,
           size * 0.2, -size, size, 0, size * 0.3, size * 0.8, -size * 0.7, size * 0.6)
    paint(i % 3 == 0 and "#8c78a4" or "#6c5c84", "#483c5c")
  end
  for i = 1, 3 do
    stopped(170 + i * 200, i * 260 - 100, 0.7, i * 3, {bright = "#a894c0", dark = "#3c3250", light = "#d8c8e8"})
  end
end
