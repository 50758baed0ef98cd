-- Backgrounds of a cheap airline's flight to the moon.
-- The landmark is the tower, tiny on its planet. A lost suitcase drifts through every view, a little nearer each time.

local sky, hills, stars, at, wide = scenery.sky, scenery.hills, scenery.stars, scenery.at, scenery.wide
local around = scenery.around

tiles("spacegroup", {
  terminal = {stone = {"lockers", "#98a0b4"}, inside = "#12141f", floor = {"carpet", "#f08838"},
              hem = "#f8e0a0", platform = {"truss", "#c8d0dc"}, edge = {"seals", "#d8dce4"}},
  moon = {stone = {"regolith", "#9cbcdc"}, inside = "#0c1224", floor = {"dust", "#f0f8ff"},
          platform = {"truss"}, edge = {"craters", "#c0d8f0"}},
  belt = {stone = {"beds", "#c07848"}, inside = "#20120e", floor = {"conveyor", "#f4e8c8"},
          platform = {"truss", "#f4e8c8"}, edge = {"dunes", "#f0d8a8"}},
  jar = {stone = {"pickled", "#58a868"}, inside = "#0c1e18", floor = {"drips", "#e8f48c"},
         platform = {"bamboo"}, edge = {"hull", "#a8e0b0"}},
  dutyfree = {stone = {"chocolate", "#a87058"}, inside = "#1c1018", floor = {"chequered", "#f0f0ff"},
              hem = "#f0509c", platform = {"runner"}, edge = {"neon", "#60e0e8"}},
  lostluggage = {stone = {"planks", "#a87c58"}, inside = "#1c1210", floor = {"boards", "#f0d0a0"},
                 edge = {"poles", "#d0a878"}},
  saucer = {stone = {"jellies", "#7c70d0"}, inside = "#141034", floor = {"drips", "#8cf0c8"},
            platform = {"truss"}, edge = {"seals", "#b8b0f0"}},
  simulator = {stone = {"planks", "#c8a070"}, inside = "#20160f", floor = {"boards", "#f8e0b0"},
               platform = {"loaf"}, edge = {"poles", "#e8c898"}},
  cockpit = {stone = {"sheets", "#5c7c8c"}, inside = "#0c1418", floor = {"girder", "#f8a848"},
             platform = {"truss"}, edge = {"pipes", "#90b4c4"}},
})
function floor_kinds.chequered(c, from, to, odd)
  plate(from, 2, to - from, 14, 2) cover("anywhere", c.top, c.top_dark, 0, 3, "ink", 2)
  for x = -16, 40, 16 do box(x, 3, 8, 5) box(x + 8, 8, 8, 5) end mark "#443a6c"
  box(-16, 2, 64, 2) mark(c.top_light)
end

-- ---- Things that fly, and buildings. (0, 0) is the foot of each ----

local function suitcase(x, y, size, turn, colours)
  at(x, y, size, function()
    placed(0, 0, turn, 1, 1, function()
      bend(5, -10, -20, 0, -34, 10, -20) plate(-30, -22, 60, 44, 6) plain(colours[1])
      box(-20, -22, 6, 44) box(14, -22, 6, 44) mark(colours[2]) circle(-2, 2, 7) mark(colours[3])
    end)
  end)
end
local function planet(x, y, size, c)  -- with the tower on it
  circle(x, y, size) plain(c[1])
  ellipse(x - size * 0.3, y - size * 0.3, size * 0.4, size * 0.2)
  ellipse(x + size * 0.35, y + size * 0.1, size * 0.34, size * 0.24)
  ellipse(x - size * 0.2, y + size * 0.5, size * 0.4, size * 0.18) mark(c[2])
  placed(x + size * 0.28, y - size * 0.93, 17, size / 60, size / 60, function()
    for floor = 0, 4 do box(-7 + floor, -8 - floor * 8, 14 - floor * 2, 9) end
    polygon(-5, -40, 5, -40, 0, -50) plain(c[3])
  end)
end
local function bottle_rocket(c, n)  -- a ketchup bottle
  polygon(-20, 0, -14, -110, -6, -132, -6, -150, 6, -150, 6, -132, 14, -110, 20, 0) plain(c[n % 2 + 1])
  polygon(-8, -148, 8, -148, 0, -176) plain(c[3])
  polygon(-20, 0, -36, 8, -18, -44) polygon(20, 0, 36, 8, 18, -44) plain(c[3])
  plate(-13, -86, 26, 40, 4) mark(c[3])
end
local function gantry(c)
  for x = -16, 12, 28 do box(x, -210, 4, 216) end
  for y = -200, 0, 28 do line(3, -14, y, 14, y + 28) line(2, 14, y, -14, y + 28) end
  box(-22, -216, 44, 8) box(14, -150, 40, 6) box(14, -70, 40, 6) plain(c)
end

-- ---- The terminal: dusk ----

local dusk = {"#4c6070", "#587078", "#40505f"}
pictures.bg_terminal_still1 = wide(function()
  sky("#1c3450", "#28485c", "#3c6068", "#5c7c70", "#8c9870", "#c4b078")
  stars("#a8a0cc", 50)
  circle(880, 150, 34) plain "#c8c0d0" circle(870, 142, 7) circle(892, 158, 5) mark "#aca4c0"  -- the moon
end)
function pictures.bg_terminal_stillH1()
  for i, x in ipairs {90, 330, 540, 850} do
    at(x, 424, 0.9, gantry, "#3c5060") at(x + 56, 424, 0.8 + i % 2 * 0.1, bottle_rocket, dusk, i)
  end
  hills("#38505c", 432, 12, 7)
end
function pictures.bg_terminal_stillH3()  -- coaches and hills
  for i = 0, 3 do at(i * 240 + 80, 492, 1, function()
    plate(-60, -40, 120, 36, 8) plain "#30444f"
    for x = -48, 32, 20 do plate(x, -33, 14, 12, 2) end plain "#a09c78"
    circle(-34, -4, 8) circle(34, -4, 8) plain "#1c2c38"
  end) end
  hills("#283c48", 492, 8, 11)
end
function pictures.bg_terminal_case() suitcase(300, 210, 0.35, 20, {"#84706c", "#6c5c60", "#a89080"}) end
function pictures.bg_terminal_queue()  -- in front of the ground: heads, bags and an umbrella
  for i = 0, 9 do
    local x = i * 96 + 20 + chance(i) * 30
    if i % 3 == 2 then
      plate(x - 24, 26, 48, 50, 6) bend(5, x - 9, 26, x, 12, x + 9, 26)
    else
      circle(x, 40, 17) box(x - 24, 52, 48, 20)
    end
    if i % 5 == 1 then ellipse(x, 22, 26, 6) end
  end
  plain "#101c26"
end

-- ---- The moon ----

pictures.bg_moon_still1 = wide(function()
  sky("#0c0c22", "#0e0e28", "#10112e", "#131534", "#171a3c", "#1c2044")
  stars("#8c94c4", 120)
  for step = 3, 1, -1 do circle(470, 170, 88 + step * 12) plain "#5c9cd010" end
  planet(470, 170, 88, {"#34609c", "#4c8068", "#7c6c98"})
end)
local function crater_field(colour, light, y, seed)
  hills(colour, y, 26, seed)
  for i = 1, 8 do
    around(function()
      ellipse(chance(i, seed) * 960, y + 26 + chance(i, seed + 1) * 80, 26 + i % 3 * 16, 6 + i % 3 * 3)
    end)
  end
  plain(light)
end
function pictures.bg_moon_stillH1()
  for _, x in ipairs {140, 620} do  -- a shuttle that has landed
    at(x, 424, 1, function()
      placed(0, 8, 154, 1, 1, bottle_rocket, {"#3c4c78", "#445480", "#34406c"}, 1)
      line(4, 60, 0, 60, -52) plate(34, -70, 52, 22, 3) plain "#4c5c88"
    end)
  end
  crater_field("#2c3a60", "#263252", 424, 5)
end
function pictures.bg_moon_stillH3() crater_field("#1f2a4a", "#19223e", 486, 9) end
function pictures.bg_moon_case() suitcase(620, 200, 0.55, -25, {"#64507c", "#503c68", "#8c6c80"}) end
function pictures.bg_moon_rocks()
  around(function() for i = 0, 11 do circle(i * 80 + chance(i) * 40, 62, 20 + chance(i, 3) * 18) end end)
  plain "#0a0e20"
end

-- ---- The belt of wreckage ----

local function seat(c) plate(-18, -52, 14, 52, 5) plate(-18, -14, 46, 14, 5) box(-2, -30, 26, 5) plain(c) end
local function spoon(c) line(6, 0, 10, 0, 60) ellipse(0, -4, 12, 17) plain(c) end
pictures.bg_belt_still1 = wide(function()
  sky("#0c1c28", "#10252e", "#163034", "#1e3e3c", "#2a4e42", "#3a5e48")
  for i = 1, 9 do
    around(function()
      ellipse(chance(i, 4) * 1280, 120 + chance(i, 6) * 360, 180 + chance(i) * 120, 18 + i % 3 * 12)
    end)
  end
  plain "#34604c"
  stars("#b8c8a8", 120)
  circle(880, 190, 150) plain "#a4603c"
  for i = 0, 4 do ellipse(880, 90 + i * 50, 140 - math.abs(i - 2) * 22, 11) end plain "#bc7848"
  planet(330, 150, 34, {"#3c609c", "#4c7c74", "#6c7c84"})
end)
function pictures.bg_belt_wreck()  -- drifting seats and spoons
  for i, thing in ipairs {seat, spoon, seat, spoon, spoon, seat} do
    at(chance(i, 2) * 960, 110 + i * 74, 0.8 + i % 3 * 0.3, function()
      placed(0, 0, i * 67, 1, 1, thing, i % 2 == 0 and "#4c6c60" or "#6c6450")
    end)
  end
end
function pictures.bg_belt_stillH3()  -- girders
  around(function()
    for y = 500, 700, 90 do
      box(0, y, 960, 12)
      for x = 0, 960, 60 do line(5, x, y + 6, x + 30, y + 90) line(5, x + 30, y + 90, x + 60, y + 6) end
    end
  end)
  plain "#142c30"
end
function pictures.bg_belt_case() suitcase(560, 230, 0.85, 35, {"#a4684c", "#7c4c40", "#c89c74"}) end
function pictures.bg_belt_peanuts()
  for i = 0, 13 do
    at(i * 70 + chance(i) * 30, 56 - i % 3 * 8, 1, function() circle(0, 0, 14) circle(18, 6, 14) end)
  end
  plain "#0a161a"
end

-- ---- The jar, where olives live ----

local function olive(x, y, size, c)
  ellipse(x, y, size, size * 1.2) plain(c.light)
  circle(x, y - size * 0.2, size * 0.62) plain(c.bright)
  circle(x + size * 0.15, y - size * 0.2, size * 0.3) plain(c.deep)
  ellipse(x, y + size * 0.9, size * 0.3, size * 0.16) mark "#9c6454"
end
walls("jar", {
  shades = {"#0f302c", "#163c34", "#1e483c", "#265444", "#3c7058"},
  far = function(c)
    for i = 1, 16 do circle(10 + chance(i, 1) * 172, 10 + chance(i, 2) * 172, 3 + i % 4 * 3) end plain(c.light)
    for i = 1, 16 do circle(9 + chance(i, 1) * 172, 9 + chance(i, 2) * 172, 1 + i % 4) end plain(c.bright)
  end,
  middle = function(c, frame)
    for i, spot in ipairs {{90, 96}, {250, 96}, {410, 96}, {170, 280}, {330, 280}} do  -- windows with olives in them
      local x, y = spot[1], spot[2]
      circle(x, y, 54) plain(c.bright) circle(x, y, 45) plain(c.deep)
      if i ~= 1 then  -- curtains
        polygon(x - 45, y - 8, x - 45, y - 45, x - 12, y - 45)
        polygon(x + 45, y - 8, x + 45, y - 45, x + 12, y - 45) mark "#4c6c54"
      end
      if i ~= 3 then
        olive(x + wave(frame / 8 + i * 0.2) * 5, y + 12, 22, c)
        if i % 2 == 0 then olive(x - 22, y + 28, 10, c) end
      end
    end
  end,
  near = function(c)
    -- The glass
    for x = 0, 640, 320 do box(x + 60, 0, 26, 540) plain "#6ca88830" box(x + 66, 0, 5, 540) plain "#a8d8b838" end
    box(0, 250, 640, 16) plain(c.bright)
  end,
})

-- ---- Duty free, with towers of chocolate ----

local function bars(c, x, y, rows)  -- a tower of chocolate bars
  for row = 0, rows - 1 do
    local half = 44 - row * 5
    plate(x - half, y - row * 16 - 15, half * 2, 14, 2) plain(row % 2 == 0 and "#7c5448" or "#6c4840")
    box(x - half + 6, y - row * 16 - 11, half, 5) plain "#a88468"
  end
end
local function shop(board)
  return function(c)
    plate(60, 40, 150, 74, 6) plain(c.bright) plate(67, 47, 136, 60, 3) plain(c.deep)
    placed(135, 0, 0, 1, 1, props.lettering, props.words_of(board), 124, 52, 102,
           board == "space_boarding" and "red" or "gold")
    circle(350, 78, 42) plain(c.bright) circle(350, 78, 35) plain "#94684c" word("%", 350, 60, 7, 8) plain "#d0b088"
    bars(c, 120, 300, 7) bars(c, 260, 300, 5) bars(c, 400, 300, 8)
    box(0, 300, 480, 10) plain(c.bright)
    for _, x in ipairs {135, 350} do  -- lamps under the shelf, which shine on what is below
      box(x - 1, 306, 3, 24) plate(x - 70, 330, 140, 18, 9) plain(c.bright)
      plate(x - 62, 335, 124, 8, 4) plain "#6ca8b8"
    end
  end
end
walls("dutyfree", {
  shades = {"#183c3c", "#1e4846", "#265450", "#30605a", "#4c7c74"}, far = masons.tiled, middle = shop "space_delayed",
  near = function(c) box(0, 0, 640, 8) plain(c.bright) end,
})
function pictures.bg_dutyfree_boarding2()
  shop "space_boarding" ({deep = "#183c3c", light = "#30605a", bright = "#8c6458", wall = "#265450"})
end
function pictures.bg_dutyfree_case() suitcase(470, 250, 1.7, -12, {"#98584c", "#743f3c", "#c08c74"}) end
function pictures.bg_dutyfree_bottles()
  for i = 0, 11 do
    local x, high = i * 80 + 30 + chance(i) * 16, 26 + i % 3 * 10
    if i % 4 == 1 then
      box(x - 26, 40, 52, 30)
    else
      plate(x - 11, 66 - high, 22, high + 8, 5) box(x - 4, 52 - high, 8, 18)
    end
  end
  plain "#0a1c1e"
end
function pictures.bg_space_lamps(frame)  -- warning lamps, which turn in pizza time
  local function light(long)
    polygon(0, 0, long, -long * 0.2, long, long * 0.2) polygon(0, 0, -long, -long * 0.2, -long, long * 0.2)
  end
  for _, x in ipairs {160, 640} do
    for y = 90, 630, 540 do  -- the lower lamps are those of the next copy of the picture, and shine into this one
      for long = 80, 240, 80 do
        at(x, y, 1, placed, 0, 0, frame * 60, 1, 1, light, long) plain "#ff403c10"
      end
    end
  end
end

-- ---- Lost property, and the secret rooms ----

walls("lostluggage", {
  shades = {"#243044", "#2c3a50", "#34445c", "#3e4e66", "#586a84"}, far = masons.boards, near = masons.timbers,
  middle = masons.shelves(function(c, n)
    if n % 3 == 0 then
      plate(-15, -32, 32, 32, 4) bend(4, -6, -32, 0, -41, 6, -32) plain(c.bright)
      box(-9, -32, 4, 32) mark(c.light)
    elseif n % 3 == 1 then
      line(4, 0, 0, 0, -60) bend(4, 0, -4, 6, 3, 10, -4) polygon(-9, -12, 0, -64, 9, -12) plain(c.light)
    else plate(-17, -20, 34, 20, 9) line(3, -8, -20, 8, -20) plain(c.bright) end
  end),
})
walls("saucer", {
  shades = {"#143c3c", "#1a4646", "#225050", "#2a5c5c", "#407878"}, far = masons.bubbles, near = masons.pipes,
  middle = function(c, frame)
    for i, x in ipairs {90, 250, 410} do  -- dials
      circle(x, 110 + i % 2 * 150, 50) plain(c.bright) circle(x, 110 + i % 2 * 150, 41) plain(c.deep)
      placed(x, 110 + i % 2 * 150, wave(frame / 6 + i * 0.3) * 60, 1, 1, polygon, -5, 0, 0, -34, 5, 0) plain "#b8a860"
    end
  end,
})
walls("simulator", {
  shades = {"#1c2450", "#232c5a", "#2b3566", "#343f72", "#4c5890"}, far = masons.boards, near = masons.timbers,
  middle = function(c)
    box(0, 0, 480, 5) plain(c.bright)
    for i = 1, 9 do  -- cardboard stars on strings
      local x, y = chance(i, 3) * 440 + 20, 60 + chance(i, 5) * 280
      line(1.5, x, 0, x, y) plain(c.bright) star(x, y, 10 + i % 3 * 4) plain "#a89860"
    end
    circle(360, 130, 46) plain "#8c7c60"
    plate(330, 118, 60, 26, 3) plain "#a89874"
    word("MOON", 360, 124, 2, 2.6) plain "#5c5048"
  end,
})
walls("cockpit", {
  shades = {"#281c34", "#30233e", "#392b49", "#443556", "#605074"}, far = masons.tiled, near = masons.pipes,
  middle = function(c, frame)
    for row = 0, 3 do
      for i = 0, 9 do
        local on = chance(i + frame * 3, row) < 0.4
        if (i + row) % 4 == 3 then line(5, 34 + i * 46, 70 + row * 86, 34 + i * 46, 48 + row * 86) plain(c.bright) end
        circle(34 + i * 46, 70 + row * 86, 9) plain(on and (row % 2 == 0 and "#a06c54" or "#6c9478") or c.dark)
      end
    end
  end,
})
