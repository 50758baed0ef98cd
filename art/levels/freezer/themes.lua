-- Backgrounds of a huge fridge. The further back, the older is what it holds: fresh cheese, old salad, a frozen
-- wedding, the ice age.
-- Its landmark is the one lamp on the back wall.

local around, wide, at = scenery.around, scenery.wide, scenery.at
local row_of, sky, hills = scenery.row_of, scenery.sky, scenery.hills

tiles("freezergroup", {
  shelves = {stone = {"porcelain", "#f0ece4"}, inside = "#48445a", floor = {"rack", "#f4d878"},
             platform = {"grille", "#e8e0c8"}, edge = {"wires", "#c8ccd8"}},
  crisper = {stone = {"sprouts", "#5ca058"}, inside = "#0e241c", floor = {"lettuce", "#b0dc68"},
             platform = {"celery", "#cce09c"}, edge = {"frills", "#88c060"}},
  coils = {stone = {"louvres", "#7c7888"}, inside = "#16121c", floor = {"piping", "#f0945c"},
           platform = {"grille", "#e0b890"}, edge = {"windings", "#d87c50"}},
  icebox = {stone = {"cubes", "#4c80d0"}, inside = "#101c40", floor = {"snowcap", "#f4f8ff"},
            platform = {"fishfinger", "#e8a048"}, edge = {"rime", "#b0d0f0"}},
  thedeep = {stone = {"fossils", "#8c68c0"}, inside = "#140c28", floor = {"glaze", "#a4f0cc"},
             platform = {"grille", "#c8b8e8"}, edge = {"ribs", "#d8c8b8"}},
})

-- ---- The shelves: fresh food, as large as houses, and pale, so that players stand out against it ----

local function bottle_of_milk()
  plate(-62, -250, 124, 256, 26) plate(-34, -330, 68, 100, 20) plate(-42, -346, 84, 28, 10)
end
local function honey() plate(-86, -190, 172, 196, 34) plate(-76, -222, 152, 40, 12) end
local function gouda() polygon(-150, 6, -150, -70, 96, -170, 150, -96, 150, 6) end
local function gouda_holes() circle(-70, -46, 20) circle(20, -66, 28) circle(96, -34, 16) circle(74, -124, 13) end
local function jelly()
  blob(-104, -12, -84, -112, -50, -140, 50, -140, 84, -112, 104, -12) plate(-134, -14, 268, 20, 9)
end
local function carton() polygon(-70, 6, -70, -190, -34, -254, 34, -254, 70, -190, 70, 6) plate(-38, -280, 76, 32, 6) end
local function label_of(x, y, wide, high) plate(x - wide / 2, y, wide, high, 12) end
local function larder(name, c)
  pictures["bg_shelves_" .. name .. "1"] = wide(function()
    sky(table.unpack(c.sky))
    around(function() for x = 0, 1279, 320 do plate(x + 14, -60, 292, 860, 46) end end) plain(c.panel)
    for step = 0, 2 do
      polygon(470 - step * 26, 30, 590 + step * 26, 30, 760 + step * 90, 720, 300 - step * 90, 720) plain(c.beam)
    end
    plate(430, -20, 200, 56, 22) plain(c.panel) plate(444, 8, 172, 34, 16) plain(c.lamp)
  end)
  pictures["bg_shelves_" .. name .. "H1"] = function()
    for _, on in ipairs {{130, bottle_of_milk}, {330, gouda}, {590, honey}, {800, jelly}} do
      at(on[1], 430, 1, on[2])
    end
    plain(c.far)
    at(330, 430, 1, gouda_holes) at(130, 430, 1, label_of, 0, -150, 88, 80)
    at(590, 430, 1, label_of, 0, -130, 116, 74) plain(c.far_light)
    at(800, 430, 1, ellipse, -40, -112, 22, 11) plain(c.far_light)
    box(0, 430, 960, 16) plain(c.far_light) box(0, 446, 960, 300) plain(c.far)
  end
  pictures["bg_shelves_" .. name .. "H3"] = function()
    for i, x in ipairs {90, 400, 690} do at(x, 560, 0.8, ({carton, jelly, honey})[i]) end plain(c.near)
    around(function() box(0, 556, 960, 200) end) plain(c.near)
  end
end
larder("still", {sky = {"#a8d0d8", "#9ccad6", "#90c2d2", "#84b8cc", "#7cb0c8"}, panel = "#ffffff14",
                 beam = "#fff8d01c", lamp = "#fff4c0", far = "#78a8c0", far_light = "#84b4c8", near = "#6c9cb8"})
larder("warm", {sky = {"#f0b878", "#e8a870", "#dc986c", "#cc8868", "#bc7c68"}, panel = "#ffffff14", beam = "#fff0a01c",
                lamp = "#fff0b0", far = "#b47464", far_light = "#c08068", near = "#a0645c"})

-- ---- The drawer: a forest of limp celery ----

local function celery(colour, light, n)  -- bent over
  local lean = n % 2 == 0 and 1 or -1
  for i = -1, 1 do
    local x, high = i * 17, 170 + chance(n, i) * 50
    bend(17, x, 10, x, -high * 0.7, x + lean * 10, -high, x + lean * 40, -high * 0.96, x + lean * 52, -high * 0.74)
    plain(colour)
    bend(3, x - 3, 6, x - 3, -high * 0.7, x + lean * 8, -high * 0.97) plain(light)
    for leaf = 0, 6 do circle(x + lean * (54 + wave(leaf * 0.37) * 15), -high * 0.74 + leaf * 8, 12) end plain(colour)
    line(2.5, x + lean * 54, -high * 0.72, x + lean * 56, -high * 0.74 + 44) plain(light)
  end
end
local function cabbage(colour, light, n)
  local size = 36 + chance(n, 3) * 26
  circle(0, -size * 0.6, size) circle(-size * 0.8, -size * 0.3, size * 0.6)
  circle(size * 0.8, -size * 0.3, size * 0.6) plain(colour)
  line(3, 0, 0, 0, -size * 1.2) bend(2.5, 0, -size * 0.2, -size * 0.4, -size * 0.4, -size * 0.6, -size)
  bend(2.5, 0, -size * 0.2, size * 0.4, -size * 0.4, size * 0.6, -size) mark(light)
end
local function frost(x, y, size, colour)  -- frost in the shape of a flower
  for turn = 0, 300, 60 do
    placed(x, y, turn, size, size, function()
      line(3, 0, 0, 0, -60)
      for step = 18, 46, 14 do line(2.4, 0, -step, -12, -step - 12) line(2.4, 0, -step, 12, -step - 12) end
    end)
  end
  plain(colour)
end
local function drawer(more)
  return wide(function()
    sky("#5c9474", "#689e78", "#78aa7c", "#88b680", "#98c088", "#a8cc90")
    around(function() for x = 0, 1279, 160 do plate(x + 16, -20, 20, 600, 10) end end) plain "#ffffff0a"
    -- The drawer's handle, from inside
    around(function() plate(470, 64, 340, 60, 30) end) plain "#78ac80"
    around(function() plate(482, 74, 316, 36, 18) end) plain "#649a78"
    if more then more() end
  end)
end
pictures.bg_crisper_still1 = drawer()
pictures.bg_crisper_rich = drawer(function()
  for i = 0, 8 do
    around(function() frost(90 + i * 142, 210 + chance(i, 2) * 200, 0.6 + chance(i) * 0.8, "#b0d4a4") end)
  end
  for _, x in ipairs {350, 990} do  -- caterpillars on ice skates, and their tracks
    around(function() bend(3, x - 90, 210, x - 30, 150, x + 30, 236, x + 90, 166, x + 40, 130, x - 10, 186) end)
    plain "#c0dcb0"
    for k = 0, 4 do circle(x + 90 + k * 14, 156 - wave(k / 8) * 6, 10) end plain "#ccd08c"
    circle(x + 148, 150, 12) plain "#d4d894"
    circle(x + 152, 147, 2.4) plain "#3c5048"
    ellipse(x + 148, 140, 13, 4) plate(x + 140, 126, 16, 14, 5) plain "#8c6c74"
  end
end)
function pictures.bg_crisper_stillH1()
  for i, x in ipairs {40, 170, 330, 470, 620, 760, 890} do
    at(x, 424, 0.8 + chance(i, 5) * 0.4, celery, "#649c6c", "#74aa74", i)
  end
  hills("#5c9468", 428, 18, 5)
end
function pictures.bg_crisper_stillH3()
  for i, x in ipairs {90, 250, 430, 560, 740, 880} do at(x, 494, 1, cabbage, "#4c845c", "#589064", i) end
  hills("#447854", 492, 12, 9)
end
function pictures.bg_freezer_snow()
  for i = 0, 46 do around(function() circle(chance(i, 1) * 960, 8 + chance(i, 2) * 524, 1.5 + i % 4) end) end
  plain "#f4fcf0"
end
function pictures.bg_freezer_mist()
  for i = 1, 9 do
    around(function() ellipse(chance(i, 1) * 900, chance(i, 2) * 440 + 50, 120 + i % 3 * 50, 16 + i % 3 * 9) end)
  end
  plain "#e8e8f0"
end

-- ---- The back wall, with its warm pipes ----

local function lamp(x, y)
  for step = 6, 1, -1 do circle(x, y, 60 + step * 52) plain "#ffb8680c" end
  box(x - 6, -10, 12, y - 80) plain "#7c4448" plate(x - 40, y - 96, 80, 44, 12) plain "#8c5050"
  ellipse(x, y, 56, 66) plain "#f0a868"
  ellipse(x, y + 3, 42, 50) plain "#fcc880"
  ellipse(x - 16, y - 20, 10, 16) plain "#ffe8b0"
end
pictures.bg_coils_still1 = wide(function()
  sky("#5c3044", "#643448", "#6c384a", "#743e4c", "#7c444e")
  around(function() for x = 0, 1279, 320 do for y = -40, 700, 240 do plate(x + 8, y + 8, 304, 224, 20) end end end)
  plain "#ffc0a008"
end)
function pictures.bg_coils_still2() lamp(530, 190) end
function pictures.bg_coils_rich()  -- magnets with letters, and moths around the lamp
  for i, text in ipairs {"M", "I", "L", "K"} do
    word(text, 250 + i * 40, 350 + i % 2 * 16, 8, 9) plain(({"#94545c", "#80586c", "#946454", "#886060"})[i])
  end
  lamp(530, 190)
  for i = 0, 6 do
    local x, y = toward(i * 51 + 10, 104 + i % 3 * 30)
    placed(530 + x, 190 + y, i * 51, 1, 1, function()
      ellipse(-9, -4, 9, 6) ellipse(9, -4, 9, 6) ellipse(-6, 5, 6, 4) ellipse(6, 5, 6, 4) plain "#c08468"
      line(4, 0, -8, 0, 9) plain "#7c4850"
    end)
  end
end
-- A thick pipe that winds up the whole wall. Something cold flows through it now and then.
function pictures.bg_coils_2(frame)
  local function run(width, dy)
    line(width, 150, 135 + dy, 490, 135 + dy) line(width, 150, 405 + dy, 490, 405 + dy)
    bend(width, 490, 135 + dy, 590, 140 + dy, 590, 400 + dy, 490, 405 + dy)
    for _, y in ipairs {-135, 405} do bend(width, 150, y + dy, 50, y + 5 + dy, 50, y + 265 + dy, 150, y + 270 + dy) end
  end
  run(64, 0) plain "#844c50" run(10, -14) plain "#905858"
  local x = 170 + frame / 8 * 280 ellipse(x, 135, 30, 15) ellipse(640 - x, 405, 30, 15) plain "#9c6868"
end

-- ---- The ice box: cliffs of ice cubes ----

local function cube(x, foot, size, face, light, turn)
  placed(x, foot, turn or 0, 1, 1, function()
    plate(-size / 2, -size, size, size, size * 0.18) plain(face)
    plate(-size * 0.36, -size * 0.86, size * 0.72, size * 0.16, size * 0.07)
    plate(-size * 0.36, -size * 0.86, size * 0.14, size * 0.6, size * 0.06) plain(light)
  end)
end
pictures.bg_icebox_still1 = wide(function()
  sky("#6c68ac", "#8478b8", "#a08cc0", "#bca0c4", "#d4b4c4", "#e4c8c4")
  around(function() ellipse(860, 400, 300, 110) end) plain "#fff0d02c"
  around(function() ellipse(860, 410, 190, 70) end) plain "#fff0d02c"
  scenery.clouds("#a890c4", 8, 60, 250)
end)
function pictures.bg_icebox_stillH1()  -- heaps of ice cubes
  for i = 0, 7 do
    for row = 0, ({3, 1, 0, 2, 4, 2, 0, 1})[i + 1] do
      at(i * 120 + 50 + chance(i, row) * 24, 410 - row * 74, 1, cube, 0, 0, 78,
         (i + row) % 2 == 0 and "#8884c0" or "#807cb8", "#9c98cc", chance(row, i) * 16 - 8)
    end
  end
  hills("#7878b4", 412, 20, 5)
end
function pictures.bg_icebox_raft()
  placed(300, 404, 0, 1, 1, function()
    for i = 0, 4 do plate(-80 + i * 33, -12, 30, 22, 5) end plain "#b08c80"
    line(5, 0, -12, 0, -96) plain "#7c6488"
    polygon(4, -94, 62, -44, 4, -36) plain "#d0bcc8"
    ellipse(-40, -24, 14, 12) circle(-34, -40, 9) circle(-42, -46, 6) plain "#6c647c"
    line(3, -28, -26, -12, -44) plain "#6c647c"
  end)
end
function pictures.bg_icebox_avalanche()  -- things from the top shelf fall with the snow
  local function tumbling(draw) for up = 0, 540, 540 do around(function() placed(0, -up, 0, 1, 1, draw) end) end end
  for i = 0, 11 do
    local x, y, size = i * 80, 60 + i * 173 % 540, 34 + chance(i, 2) * 30
    tumbling(function()
      for k = -2, 2 do
        circle(x + k * size * 0.5, y + k * size * 0.2 + size * 0.3, size * (0.5 + chance(k, i) * 0.4))
      end
    end)
    plain "#b4b8ec"
    tumbling(function()
      for k = -2, 2 do circle(x + k * size * 0.5, y + k * size * 0.2, size * (0.4 + chance(k, i) * 0.4)) end
    end)
    plain "#dce0fc"
  end
  for i = 0, 3 do  -- rolling snowballs
    local x, y, size = i * 240 + 60, 90 + i * 233 % 540, 58 + i % 2 * 20
    tumbling(function() circle(x, y, size) end) plain "#a0a4e0"
    tumbling(function() circle(x - size * 0.1, y - size * 0.12, size * 0.86) end) plain "#eceffe"
    tumbling(function()
      bend(5, x - size * 0.5, y, x - size * 0.3, y - size * 0.5, x + size * 0.3, y - size * 0.4,
           x + size * 0.4, y + size * 0.1, x, y + size * 0.3)
    end)
    plain "#c4c8f0"
  end
  for i = 0, 5 do
    tumbling(function()
      placed(i * 160 + 90, 80 + i * 211 % 500, i * 70, 1, 1, function()
        plate(-16, -40, 32, 32, 4) plate(-30, -12, 60, 9, 3)
      end)
    end)
  end
  plain "#545090"
end
function pictures.bg_icebox_stillH3()
  for i = 0, 9 do
    at(i * 96 + 30, 500 + chance(i) * 10, 1, cube, 0, 0, 66 + i % 3 * 22,
       i % 2 == 0 and "#6468a8" or "#5c60a0", "#7478b4", chance(i, 4) * 40 - 20)
  end
  around(function() box(0, 484, 960, 260) end) plain "#54589a"
end

-- ---- The deep, with things frozen in the ice ----

pictures.bg_thedeep_still1 = wide(function()
  sky("#100e2c", "#131234", "#17163c", "#1c1a46", "#221f50", "#2a265a")
  scenery.stars("#8c8cc4", 110)
end)
local function curtain(y, seed, high, colour)  -- northern lights: rays that are brightest at their feet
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
local kept = {  -- frozen in the ice, each with a surprised face
  function()
    ellipse(0, 0, 44, 20) polygon(-36, 0, -66, -22, -66, 22) polygon(-10, -16, 8, -36, 22, -14) circle(24, -4, 4)
  end,
  function() plate(-34, -26, 68, 52, 8) line(4, -10, -26, -26, -50) line(4, 8, -26, 26, -48) end,  -- a television
  -- A hat
  function()
    ellipse(0, 22, 36, 9) plate(-22, -12, 44, 32, 5) circle(-16, -18, 15) circle(4, -26, 18) circle(20, -15, 13)
  end,
  function() bend(10, 0, 0, 12, -10, 20, 8, 0, 22, -24, 6, -12, -28, 20, -30, 40, -4) end,
  function()
    line(10, -30, 24, 26, -24)
    for side = -1, 1, 2 do circle(-30 + side * 7, 24 + side * 7, 9) circle(26 + side * 7, -24 + side * 7, 9) end
  end,
}
function pictures.bg_thedeep_stillH1()
  around(function()
    for i = 0, 5 do
      local x, y = i * 160, 380 - chance(i, 8) * 110
      polygon(x - 50, 740, x - 20, y + 40, x + 30, y, x + 110, y + 14, x + 160, y + 90, x + 210, 740)
    end
  end)
  plain "#2c2c62"
  around(function()
    for i = 0, 5 do
      local x, y = i * 160, 380 - chance(i, 8) * 110
      polygon(x + 30, y, x + 110, y + 14, x + 70, y + 60, x + 20, y + 44)
    end
  end)
  plain "#3c3e7a"
  for i = 0, 5 do placed(i * 160 + 74, 444 - i % 2 * 26, i * 40 - 60, 1, 1, kept[i % 5 + 1]) end plain "#46498a"
end
function pictures.bg_thedeep_stillH3()
  for i = 0, 7 do
    at(i * 120 + 40, 530, 1, function()
      polygon(-90, 20, -60, -50 - chance(i) * 30, 0, -76 - chance(i, 2) * 40, 56, -46, 84, 20)
    end)
  end
  plain "#1d1a42"
  around(function() box(0, 520, 960, 220) end) plain "#1d1a42"
end

-- ---- In front of the ground ----

local function egg() ellipse(0, -14, 20, 25) end
local function bottle() plate(-17, -30, 34, 60, 8) plate(-8, -52, 16, 30, 4) end
local function tub() plate(-34, -18, 68, 40, 6) plate(-38, -26, 76, 11, 4) end
local function radish() circle(0, -10, 22) for i = -1, 1 do bend(6, 0, -24, i * 8, -40, i * 16, -46) end end
local function leaf(i) ellipse(0, -6, 44, 22 + i % 3 * 6) ellipse(-26, -14, 20, 16) ellipse(24, -16, 22, 16) end
local function valve() box(-5, -30, 10, 40) circle(0, -34, 18) end
local function elbow() bend(15, -30, 20, -30, -22, 0, -28, 30, -22, 30, 20) end
local function block(i) placed(0, 0, i * 13 % 20 - 10, 1, 1, plate, -24, -34 + i % 3 * 8, 48, 70, 9) end
local function stone(i) ellipse(0, 0, 52, 24 + i % 3 * 8) end
pictures.bg_shelves_eggs = row_of("#2c3c58", 80, egg, egg, egg, bottle, tub, egg, bottle)
pictures.bg_crisper_leaves = row_of("#183c2c", 80, leaf, leaf, radish, leaf)
pictures.bg_coils_valves = row_of("#241020", 120, elbow, valve)
pictures.bg_icebox_cubes = row_of("#20285c", 60, block)
pictures.bg_thedeep_stones = row_of("#0a0818", 96, stone)

-- ---- Pizza time: the door is open, and somebody reaches in ----

function pictures.bg_freezer_drips()
  for i = 0, 29 do
    around(function()
      local x, y, s = chance(i, 1) * 960, 40 + chance(i, 2) * 470, 3 + i % 3 * 2
      circle(x, y, s) polygon(x - s * 0.9, y - s * 0.4, x, y - s * 3.4, x + s * 0.9, y - s * 0.4)
    end)
  end
  plain "#e8d0b4"
end
function pictures.bg_freezer_door(frame)
  polygon(300, 0, 900, 0, 700, 540, 40, 540) plain "#ffd07818"
  polygon(400, 0, 800, 0, 560, 540, 160, 540) plain "#ffd07818"
  local reach = wave(frame / 8) * 22
  placed(610 - reach * 0.4, 120 + reach, 24, 1, 1, function()  -- a hand with a fork
    polygon(-54, -400, 54, -400, 44, 20, -44, 20) plate(-56, 0, 112, 92, 34)
    for i = 0, 3 do line(23, -40 + i * 27, 76, -44 + i * 28, 124 + i % 3 * 8) end line(24, 50, 30, 88, 84)
    line(13, 0, 90, -14, 240) line(11, -46, 236, 24, 250)
    for i = -1, 1 do line(8, -11 + i * 30, 244 + i * 5, -18 + i * 30, 300 + i * 5) end
  end)
  plain "#28142880"
end
