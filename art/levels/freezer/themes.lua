-- Somebody's fridge, and it is huge. The further back, the older: today's cheese, last summer's salad, a frozen wedding,
-- the ice age. Landmark: the one lamp on the back wall. Nobody knows whether it goes out when the door shuts.

local around, wide, at, sky, hills = scenery.around, scenery.wide, scenery.at, scenery.sky, scenery.hills

tiles("freezergroup", {
  shelves = {"porcelain", "#f0ece4", "#48445a", "rack", "#f4d878", "grille", shelf = "#e8e0c8", edge = "wires", kerb = "#c8ccd8"},
  crisper = {"sprouts", "#5ca058", "#0e241c", "lettuce", "#b0dc68", "celery", shelf = "#cce09c", edge = "frills", kerb = "#88c060"},
  coils = {"louvres", "#7c7888", "#16121c", "piping", "#f0945c", "grille", shelf = "#e0b890", edge = "windings", kerb = "#d87c50"},
  icebox = {"cubes", "#4c80d0", "#101c40", "snowcap", "#f4f8ff", "fishfinger", shelf = "#e8a048", edge = "rime", kerb = "#b0d0f0"},
  thedeep = {"fossils", "#8c68c0", "#140c28", "glaze", "#a4f0cc", "grille", shelf = "#c8b8e8", edge = "ribs", kerb = "#d8c8b8"},
})

-- ---- Shelves: what is still in date. It watches the door ----

local function lid(x, y, half, colour) plate(x - half, y - 12, half * 2, 14, 4) plain(colour) end
local function jar(c, x, foot, half, high, filling, colour)  -- as high as a tower, if one is a chef
  plate(x - half, foot - high, half * 2, high, 12) plain(c.bright)
  plate(x - half + 4, foot - high + 4, half * 2 - 8, high - 8, 9) plain(c.light)
  plate(x - half + 4, foot - high + 26, half * 2 - 8, high - 30, 9) plain(c.deep) filling(x, foot)
  plate(x - half + 9, foot - high + 14, 5, high - 30, 2) plain(c.bright) lid(x, foot - high, half - 3, colour)
end
local function gherkin(x, y, turn)  -- with eyes; it was a long winter
  placed(x, y, turn, 1, 1, function()
    ellipse(0, 0, 13, 30) plain "#70805c" for i = 0, 3 do circle(i % 2 * 10 - 5, i * 11 - 10, 2) end mark "#84946c"
    for side = -1, 1, 2 do ellipse(side * 5, -14, 4, 5) end plain "#b0ac98" for side = -1, 1, 2 do circle(side * 5 + 1, -13, 2) end plain "#40384c"
  end)
end
walls("shelves", {"#3c3854", "#4a4662", "#56526e", "#605c78", "#9890a0"}, function(c)
  masons.grid(48, 48, function(x, y, column, row)
    plate(x + 2, y + 2, 44, 44, 6) plain((column + row) % 2 == 0 and c.light or c.wall) if chance(column, row) > 0.7 then bend(2, x + 9, y + 20, x + 10, y + 10, x + 20, y + 9) plain(c.bright) end
  end)
end, function(c, frame)
  local bob = function(turns) return wave(frame / 8 + turns) * 6 end
  jar(c, 60, 356, 44, 230, function(x) gherkin(x - 12, 260 + bob(0), 8) gherkin(x + 16, 196 + bob(0.4), -10) gherkin(x + 10, 310 + bob(0.7), 70) end, "#907c58")
  jar(c, 168, 356, 38, 120, function(x, foot) for i = 0, 7 do ellipse(x - 18 + i % 3 * 18, foot - 16 - i // 3 * 22, 9, 11) end plain "#a89c90" end, "#7c6470")
  plate(232, 334, 120, 22, 8) plain(c.bright) blob(246, 336, 250, 290, 292, 276, 334, 290, 338, 336) plain "#8c7460" for i = 0, 3 do line(5, 260 + i * 20, 300, 266 + i * 20, 322) end mark "#a08870"  -- yesterday's roast
  polygon(378, 356, 378, 250, 402, 222, 446, 222, 446, 356) plain(c.light) polygon(402, 222, 446, 222, 436, 200, 412, 200) plain(c.bright) ellipse(412, 304, 22, 26) mark "#8c7c84"
  box(0, 356, 480, 6) box(0, 368, 480, 4) for x = 0, 479, 16 do box(x, 356, 3, 16) end plain(c.bright)
  for i = 0, 4 do plate(232 + i % 2 * 5, 148 - i * 9, 88 - i % 2 * 10, 9, 4) end plain(c.bright) ellipse(276, 100, 26, 16) plain "#98846c"  -- plates; the cleanest is below
  plate(352, 112, 92, 45, 7) plain "#74687c" plate(346, 104, 104, 13, 5) plain(c.bright) word("?", 398, 120, 4, 4.6) plain(c.bright)
  box(212, 157, 268, 6) box(212, 168, 268, 4) for x = 212, 479, 16 do box(x, 157, 3, 15) end plain(c.bright)
end, function(c)
  for _, x in ipairs {40, 360} do  -- what the shelves hang on
    box(x, 0, 30, 540) plain(c.deep) box(x + 4, 0, 4, 540) plain(c.dark) for y = 14, 530, 36 do plate(x + 13, y, 8, 20, 4) end plain(c.light)
  end
  for _, x in ipairs {215, 535} do
    polygon(x - 34, 42, x + 34, 42, x + 190, 540, x - 190, 540) plain "#ffe07c24" polygon(x - 26, 42, x + 26, 42, x + 96, 540, x - 96, 540) plain "#ffe07c24"
    plate(x - 44, 14, 88, 26, 10) plain(c.bright) plate(x - 36, 24, 72, 20, 9) plain "#f0d890"
  end
end)

-- ---- The drawer: a forest of celery, and it has given up ----

local function celery(colour, light, n)  -- it used to stand
  local lean = n % 2 == 0 and 1 or -1
  for i = -1, 1 do
    local x, high = i * 17, 170 + chance(n, i) * 50
    bend(17, x, 10, x, -high * 0.7, x + lean * 10, -high, x + lean * 40, -high * 0.96, x + lean * 52, -high * 0.74) plain(colour)
    bend(3, x - 3, 6, x - 3, -high * 0.7, x + lean * 8, -high * 0.97) plain(light)
    for leaf = 0, 6 do circle(x + lean * (54 + wave(leaf * 0.37) * 15), -high * 0.74 + leaf * 8, 12) end plain(colour)
    line(2.5, x + lean * 54, -high * 0.72, x + lean * 56, -high * 0.74 + 44) plain(light)
  end
end
local function cabbage(colour, light, n)
  local size = 36 + chance(n, 3) * 26
  circle(0, -size * 0.6, size) circle(-size * 0.8, -size * 0.3, size * 0.6) circle(size * 0.8, -size * 0.3, size * 0.6) plain(colour)
  line(3, 0, 0, 0, -size * 1.2) bend(2.5, 0, -size * 0.2, -size * 0.4, -size * 0.4, -size * 0.6, -size) bend(2.5, 0, -size * 0.2, size * 0.4, -size * 0.4, size * 0.6, -size) mark(light)
end
local function frost(x, y, size, colour)  -- a flower of it
  for turn = 0, 300, 60 do
    placed(x, y, turn, size, size, function()
      line(3, 0, 0, 0, -60) for step = 18, 46, 14 do line(2.4, 0, -step, -12, -step - 12) line(2.4, 0, -step, 12, -step - 12) end
    end)
  end
  plain(colour)
end
local function drawer(more)
  return wide(function()
    sky("#3c6058", "#44685c", "#4c7262", "#567c68", "#62886e", "#709476")
    around(function() for x = 0, 1279, 160 do plate(x + 16, -20, 20, 600, 10) end end) plain "#ffffff0a"
    around(function() plate(470, 64, 340, 60, 30) end) plain "#507866" around(function() plate(482, 74, 316, 36, 18) end) plain "#426a5e"  -- its handle, from within
    if more then more() end
  end)
end
pictures.bg_crisper_still1 = drawer()
pictures.bg_crisper_rich = drawer(function()
  for i = 0, 8 do around(function() frost(90 + i * 142, 210 + chance(i, 2) * 200, 0.6 + chance(i) * 0.8, "#7c9c84") end) end
  for _, x in ipairs {350, 990} do  -- caterpillars have been ice skating
    around(function() bend(3, x - 90, 210, x - 30, 150, x + 30, 236, x + 90, 166, x + 40, 130, x - 10, 186) end) plain "#94b498"
    for k = 0, 4 do circle(x + 90 + k * 14, 156 - wave(k / 8) * 6, 10) end plain "#a0ac74" circle(x + 148, 150, 12) plain "#b0b880" circle(x + 152, 147, 2.4) plain "#3c5048"
    ellipse(x + 148, 140, 13, 4) plate(x + 140, 126, 16, 14, 5) plain "#8c6c74"
  end
end)
function pictures.bg_crisper_stillH1()
  for i, x in ipairs {40, 170, 330, 470, 620, 760, 890} do at(x, 424, 0.8 + chance(i, 5) * 0.4, celery, "#416a52", "#628c66", i) end
  hills("#3a604e", 428, 18, 5)
end
function pictures.bg_crisper_stillH3()
  for i, x in ipairs {90, 250, 430, 560, 740, 880} do at(x, 494, 1, cabbage, "#34584c", "#406858", i) end
  hills("#2c4c44", 492, 12, 9)
end
function pictures.bg_freezer_snow()
  for i = 0, 46 do around(function() circle(chance(i, 1) * 960, 8 + chance(i, 2) * 524, 1.5 + i % 4) end) end plain "#d4e0d0"
end
function pictures.bg_freezer_mist()
  for i = 1, 9 do around(function() ellipse(chance(i, 1) * 900, chance(i, 2) * 440 + 50, 120 + i % 3 * 50, 16 + i % 3 * 9) end) end plain "#e8e8f0"
end

-- ---- The back wall: it hums. It has one song ----

local function lamp(x, y)
  for step = 5, 1, -1 do circle(x, y, 40 + step * 34) plain "#ffd8800c" end
  box(x - 5, y - 130, 10, 80) plain "#54485c" plate(x - 26, y - 62, 52, 30, 8) plain "#6c5c68"
  ellipse(x, y, 34, 40) plain "#e0bc70" ellipse(x, y + 2, 25, 30) plain "#f4dc94" ellipse(x - 10, y - 12, 6, 10) plain "#fff4cc"
end
pictures.bg_coils_still1 = wide(function()
  box(0, 0, 1280, 740) plain "#342e42"
  for row = 0, 5 do for i = 0, 7 do
    plate(i * 160 + 3, row * 130 + 3, 154, 124, 4) plain((row + i) % 3 == 0 and "#3c354a" or "#383146")
    for k = 0, 1 do circle(i * 160 + 13 + k * 134, row * 130 + 14, 3) circle(i * 160 + 13 + k * 134, row * 130 + 116, 3) end plain "#4c445a"
  end end
end)
function pictures.bg_coils_still2() lamp(500, 180) end
function pictures.bg_coils_rich()  -- with moths, who came for the lamp, and magnets, on the wrong side of the door
  for i, text in ipairs {"M", "I", "L", "K"} do word(text, 270 + i * 34, 300 + i % 2 * 14, 6.5, 8) plain(({"#a07c84", "#7c98a0", "#a89c70", "#7c9c80"})[i]) end
  lamp(500, 180)
  for i = 0, 9 do
    local x, y = toward(i * 36 + 10, 84 + i % 3 * 30)
    placed(500 + x, 180 + y, i * 51, 0.9, 0.9, function() ellipse(-9, -4, 9, 6) ellipse(9, -4, 9, 6) ellipse(-6, 5, 6, 4) ellipse(6, 5, 6, 4) plain "#b09c84" line(4, 0, -8, 0, 9) plain "#5c4c54" end)
  end
end
local copper, shine, dim = "#805444", "#a07054", "#5c3c3c"
walls("coils", {"#241e30", "#2c2638", "#342e42", "#3c354a", "#544a60"}, masons.tiled, function(c, frame)
  local function run(width, colour)
    for i = 0, 3 do
      local y = 40 + i * 88
      line(width, 60, y, 420, y) line(width, 60, y + 44, 420, y + 44)
      bend(width, 420, y, 448, y + 4, 448, y + 40, 420, y + 44)
      if i < 3 then bend(width, 60, y + 44, 32, y + 48, 32, y + 84, 60, y + 88) end
    end
    line(width, 60, 40, 60, -20) line(width, 60, 348, 60, 400) plain(colour)
  end
  run(18, dim) run(14, copper)
  for i = 0, 7 do line(3, 64, 36 + i * 44, 416, 36 + i * 44) end plain(shine)
  for i = 0, 7 do  -- something cold is on its way
    local along = (frame / 8) * 180 + i % 2 * 60
    for k = 0, 1 do local x = along + k * 180 if i % 2 == 1 then x = 480 - x end if x > 74 and x < 406 then ellipse(x, 40 + i * 44, 13, 7) end end
  end
  plain "#b8907c"
  for _, x in ipairs {130, 350} do box(x, 24, 10, 344) plain(c.bright) for y = 40, 348, 44 do circle(x + 5, y, 3) end plain(c.deep) end
end, function(c)
  box(70, 0, 54, 540) plain(c.deep) box(78, 0, 6, 540) plain(c.wall) for y = 50, 500, 150 do plate(62, y, 70, 24, 6) plain(c.dark) circle(74, y + 12, 3) circle(120, y + 12, 3) plain(c.bright) end
end)

-- ---- The ice box: cliffs of cubes, in the light that comes through the seal ----

local function cube(x, foot, size, face, light, turn)
  placed(x, foot, turn or 0, 1, 1, function()
    plate(-size / 2, -size, size, size, size * 0.18) plain(face)
    plate(-size * 0.36, -size * 0.86, size * 0.72, size * 0.16, size * 0.07) plate(-size * 0.36, -size * 0.86, size * 0.14, size * 0.6, size * 0.06) plain(light)
  end)
end
pictures.bg_icebox_still1 = wide(function()
  sky("#4c4874", "#5c5080", "#705c88", "#886c90", "#a08094", "#b49498")
  around(function() ellipse(860, 400, 300, 110) end) plain "#f0c8a81c" around(function() ellipse(860, 410, 190, 70) end) plain "#f0c8a81c"
  scenery.clouds("#7c6890", 8, 60, 250)
end)
function pictures.bg_icebox_stillH1()  -- somebody dropped the tray
  for i = 0, 7 do
    for row = 0, ({3, 1, 0, 2, 4, 2, 0, 1})[i + 1] do at(i * 120 + 50 + chance(i, row) * 24, 410 - row * 74, 1, cube, 0, 0, 78, (i + row) % 2 == 0 and "#5c5c8c" or "#565684", "#6c6c98", chance(row, i) * 16 - 8) end
  end
  hills("#50507c", 412, 20, 5)
end
function pictures.bg_icebox_raft()  -- they have been out there since the tray was dropped
  placed(300, 404, 0, 1, 1, function()
    for i = 0, 4 do plate(-80 + i * 33, -12, 30, 22, 5) end plain "#8c6c60" line(5, 0, -12, 0, -96) plain "#6c5464" polygon(4, -94, 62, -44, 4, -36) plain "#988490"
    ellipse(-40, -24, 14, 12) circle(-34, -40, 9) circle(-42, -46, 6) plain "#6c647c" line(3, -28, -26, -12, -44) plain "#6c647c"
  end)
end
function pictures.bg_icebox_stillH3()
  for i = 0, 9 do at(i * 96 + 30, 500 + chance(i) * 10, 1, cube, 0, 0, 66 + i % 3 * 22, i % 2 == 0 and "#3c3c68" or "#404270", "#4c4e7c", chance(i, 4) * 40 - 20) end
  around(function() box(0, 484, 960, 260) end) plain "#363660"
end

-- ---- The deep: nobody has been here since. Things have been kept, though ----

pictures.bg_thedeep_still1 = wide(function()
  sky("#100e2c", "#131234", "#17163c", "#1c1a46", "#221f50", "#2a265a")
  scenery.stars("#8c8cc4", 110)
end)
local function curtain(y, seed, high, colour)  -- rays, and the brightest part of each is its foot
  for step, share in ipairs {1, 0.82, 0.64, 0.48, 0.33, 0.2, 0.09} do
    local function rays()
      for x = 0, 952, 8 do
        local foot = y + wave(x / 480 + seed) * 38 + wave(x / 192 + seed * 2) * 14
        local up = high * (0.66 + wave(x / 320 + seed) * 0.16 + chance(x // 16, seed) * 0.34)
        box(x, foot - up * share, 8, up * share)
      end
    end
    rays() erase() rays() plain(colour .. ("%02x"):format(10 + step * 15))
  end
end
function pictures.bg_thedeep_lights1() curtain(262, 0.1, 200, "#40d090") end
function pictures.bg_thedeep_lights2() curtain(340, 0.6, 130, "#b858c8") end
local kept = {  -- in the ice, each with a face of surprise
  function() ellipse(0, 0, 44, 20) polygon(-36, 0, -66, -22, -66, 22) polygon(-10, -16, 8, -36, 22, -14) circle(24, -4, 4) end,
  function() plate(-34, -26, 68, 52, 8) line(4, -10, -26, -26, -50) line(4, 8, -26, 26, -48) end,  -- a television
  function() ellipse(0, 22, 36, 9) plate(-22, -12, 44, 32, 5) circle(-16, -18, 15) circle(4, -26, 18) circle(20, -15, 13) end,  -- a hat. He was not the first
  function() bend(10, 0, 0, 12, -10, 20, 8, 0, 22, -24, 6, -12, -28, 20, -30, 40, -4) end,
  function() line(10, -30, 24, 26, -24) for side = -1, 1, 2 do circle(-30 + side * 7, 24 + side * 7, 9) circle(26 + side * 7, -24 + side * 7, 9) end end,
}
function pictures.bg_thedeep_stillH1()
  around(function()
    for i = 0, 5 do local x, y = i * 160, 380 - chance(i, 8) * 110 polygon(x - 50, 740, x - 20, y + 40, x + 30, y, x + 110, y + 14, x + 160, y + 90, x + 210, 740) end
  end)
  plain "#2c2c62"
  around(function() for i = 0, 5 do local x, y = i * 160, 380 - chance(i, 8) * 110 polygon(x + 30, y, x + 110, y + 14, x + 70, y + 60, x + 20, y + 44) end end) plain "#3c3e7a"
  for i = 0, 5 do placed(i * 160 + 74, 444 - i % 2 * 26, i * 40 - 60, 1, 1, kept[i % 5 + 1]) end plain "#46498a"
end
function pictures.bg_thedeep_stillH3()
  for i = 0, 7 do at(i * 120 + 40, 530, 1, function() polygon(-90, 20, -60, -50 - chance(i) * 30, 0, -76 - chance(i, 2) * 40, 56, -46, 84, 20) end) end plain "#1d1a42"
  around(function() box(0, 520, 960, 220) end) plain "#1d1a42"
end

-- ---- Before the ground ----

local function row_of(name, colour, step, ...)
  local things = {...}
  pictures[name] = function()
    for i = 0, 960 // step - 1 do at(i * step + step / 2 + chance(i, step) * 16 - 8, 70, 1, things[i % #things + 1], i) end plain(colour)
  end
end
local function egg() ellipse(0, -14, 20, 25) end
local function bottle() plate(-17, -30, 34, 60, 8) plate(-8, -52, 16, 30, 4) end
local function tub() plate(-34, -18, 68, 40, 6) plate(-38, -26, 76, 11, 4) end
local function radish() circle(0, -10, 22) for i = -1, 1 do bend(6, 0, -24, i * 8, -40, i * 16, -46) end end
local function leaf(i) ellipse(0, -6, 44, 22 + i % 3 * 6) ellipse(-26, -14, 20, 16) ellipse(24, -16, 22, 16) end
local function valve() box(-5, -30, 10, 40) circle(0, -34, 18) end
local function elbow() bend(15, -30, 20, -30, -22, 0, -28, 30, -22, 30, 20) end
local function block(i) placed(0, 0, i * 13 % 20 - 10, 1, 1, plate, -24, -34 + i % 3 * 8, 48, 70, 9) end
local function stone(i) ellipse(0, 0, 52, 24 + i % 3 * 8) end
row_of("bg_shelves_eggs", "#1a1624", 80, egg, egg, egg, bottle, tub, egg, bottle)
row_of("bg_crisper_leaves", "#0c1c18", 80, leaf, leaf, radish, leaf)
row_of("bg_coils_valves", "#100c16", 120, elbow, valve)
row_of("bg_icebox_cubes", "#12142c", 60, block)
row_of("bg_thedeep_stones", "#0a0818", 96, stone)

-- ---- Pizza time: the door stands open. Somebody is up late, and hungry ----

function pictures.bg_freezer_drips()
  for i = 0, 29 do
    around(function() local x, y, s = chance(i, 1) * 960, 40 + chance(i, 2) * 470, 3 + i % 3 * 2 circle(x, y, s) polygon(x - s * 0.9, y - s * 0.4, x, y - s * 3.4, x + s * 0.9, y - s * 0.4) end)
  end
  plain "#e8d0b4"
end
function pictures.bg_freezer_door(frame)
  polygon(300, 0, 900, 0, 700, 540, 40, 540) plain "#ffd07818" polygon(400, 0, 800, 0, 560, 540, 160, 540) plain "#ffd07818"
  local reach = wave(frame / 8) * 22
  placed(610 - reach * 0.4, 120 + reach, 24, 1, 1, function()  -- with a fork
    polygon(-54, -400, 54, -400, 44, 20, -44, 20) plate(-56, 0, 112, 92, 34) for i = 0, 3 do line(23, -40 + i * 27, 76, -44 + i * 28, 124 + i % 3 * 8) end line(24, 50, 30, 88, 84)
    line(13, 0, 90, -14, 240) line(11, -46, 236, 24, 250) for i = -1, 1 do line(8, -11 + i * 30, 244 + i * 5, -18 + i * 30, 300 + i * 5) end
  end)
  plain "#28142880"
end
