-- The opening film: an alarm clock orders a pizza. Nobody speaks in it.

local wide, high = 960, 540

-- ---- What several pictures show ----

local function bands(colours, from)
  for i, colour in ipairs(colours) do
    local top = (from or 0) + (i - 1) * (high - (from or 0)) / #colours
    box(-100, top, wide + 200, high - top + 4) for x = -96, wide + 96, 8 do box(x, top - 3, 4, 3) end
    plain(colour)
  end
end
-- A ray around a point in the middle of the screen, from turn `a` to turn `b`.
local function ray(y, a, b)
  polygon(480, y, 480 + wave(a) * 900, y + wave(a + 0.25) * 900, 480 + wave(b) * 900, y + wave(b + 0.25) * 900)
end
local night = {"#201c44", "#2a2452", "#382c60", "#4a3670", "#64447c", "#845484", "#a86c84"}

local function pizza(x, y, size, eaten)
  enlarged(x, y, size, function()
    ellipse(0, 0, 40, 13) paint("crust", "crust_dark") ellipse(0, -2, 34, 10) mark "cheese"
    for i = 0, 6 do ellipse(wave(i / 7) * 23, wave(i / 7 + 0.25) * 6 - 2, 5, 2.4) end
    ellipse(0, -2, 5, 2.4) mark "sauce"
    if eaten then polygon(10, 0, 50, -12, 50, 12) erase() end
  end)
end
local function steam(x, y, size, turn)
  for i = -1, 1 do
    local foot, sway = x + i * size * 22, size * 12 * wave((turn or 0.2) + i * 0.1)
    bend(size * 5, foot, y, foot + sway, y - size * 20, foot - sway * 0.6, y - size * 42,
         foot + sway * 0.8, y - size * 66)
  end
  plain "#ffffff70"
end
local function carton(x, y, size, turn)
  enlarged(x, y, size, placed, 0, 0, turn or 0, 1, 1, function()
    plate(-26, -9, 52, 11, 2) paint("carton", "carton_shade")
    box(-26, -4, 52, 1.5) mark "carton_shade"
    circle(0, -6, 3) mark "sauce"
  end)
end
local function his_shop(x, y, size)  -- the chef's shop: a room with an oven and a sofa
  enlarged(x, y, size, function()
    box(-46, -44, 92, 46) paint("#d89c64", "#b07848")
    box(-38, -34, 34, 22) thin "night_light"
    box(10, -32, 22, 34) paint "wood"
    polygon(-54, -42, -44, -62, 44, -62, 54, -42) paint "white"
    for i = 0, 4 do box(-46 + i * 20, -62, 10, 20) end mark "sauce"
    box(20, -80, 12, 20) paint "stone"
    placed(-22, -66, 0, 1, 1, function()
      plate(-24, -10, 48, 16, 3) paint "wood_light"
      word("PIZZA", 0, -7, 1.7, 1.8) plain "wood_dark"
    end)
  end)
end
local function clock(x, y, size, look, frame)
  enlarged(x, y, size, alarm_clock(look), frame or 0, sprites.spr_zerodizaz)
end
local function sticker(x, y, size, turn)
  placed(x, y, turn, size, size, function()
    plate(-30, -12, 60, 24, 3) plain "sauce"
    plate(-27, -9, 54, 18, 2) plain "danger"
    word("SOLD", 0, -6, 2.2, 2.3) plain "white"
  end)
end
local function streaks(colour, count, width, height, thick)
  for i = 1, count do
    local x, y, length = chance(i) * width, chance(i, 2) * height, 60 + chance(i, 3) * width * 0.5
    for _, from in ipairs {x, x - width} do box(from, y, length, thick * (0.5 + chance(i, 4))) end
  end
  plain(colour)
end

-- ---- Closing time ----

function pictures.spr_introasset5()
  bands(night)
  for i = 1, 90 do box(chance(i, 1) * wide, chance(i, 2) * 300, 2, 2) end plain "#d8d0f0"
end
function pictures.spr_introasset4()
  local x, y = 520, 112
  circle(x, y, 58) plain "#f4c888" circle(x, y, 50) mark "#fff0c8"
  circle(x - 24, y - 16, 10) circle(x - 16, y + 26, 8) circle(x + 20, y + 18, 12)
  circle(x + 10, y - 30, 7) mark "#f0d490"
  sticker(x + 38, y + 36, 1, -20)
end
function pictures.spr_introasset3()
  for i, at in ipairs {{60, 170, 20}, {360, 90, 24}, {590, 190, 18}, {860, 120, 26}, {990, 220, 16}} do
    ellipse(at[1] - 20, at[2], at[3] * 4, at[3] * 0.5) circle(at[1] - 20 - at[3], at[2] - at[3] * 0.4, at[3] * 0.8)
    circle(at[1] - 20 + at[3] * 0.6, at[2] - at[3] * 0.5, at[3])
    plain(i % 2 == 0 and "#745084" or "#8c5c88")
  end
end
function pictures.spr_introasset2()
  blob(-200, 620, -180, 436, -60, 432, 120, 420, 330, 430, 470, 404, 620, 366, 740, 372, 880, 410, 1020, 440, 1020, 620)
  cover("anywhere", "#3c5058", "#30404c", 0, -8, "ink", 2)
  placed(690, 374, 0, 1.05, 1.05, leaning_tower)
end
function pictures.spr_introasset1()  -- the chef goes home with the last pizza of the day
  blob(-60, 620, -60, 476, 200, 464, 520, 474, 820, 466, 1120, 480, 1120, 620)
  cover("anywhere", "#2c4444", "#22343c", 0, -8, "ink", 2)
  enlarged(340, 330, 3.3, chef_figure, {
    t = 0.1, frame = 0, lean = 4, head = -8, hat = 16, eyes = "shut", mouth = "smile", brow = -10, hand = {30, -4},
    hand2 = {32, -4}, grip = "flat", grip2 = "flat", foot = {-14, -6, 30}, foot2 = {14, 0, -14}, wind = 0.5,
  })
  carton(468, 306, 3.1, -3) steam(476, 268, 1)
end
function pictures.spr_introasset9()
  bands {"#5c3c64", "#74486c", "#905870", "#ac6c70", "#c88470"}
  for i = 1, 14 do circle(chance(i) * 1060 - 30, chance(i, 2) * 380, 18 + chance(i, 3) * 40) end plain "#f8d09018"
  enlarged(400, 230, 7.6, bust, chef, {
    t = 0, frame = 0, head = 12, hat = 12, eyes = "shut", mouth = "smile", brow = -14,
  })
  pizza(690, 480, 6.2) steam(690, 392, 2.2)
end

-- ---- Supper ----

function pictures.spr_intro_table(frame)
  blob(-60, 620, -60, 430, 480, 398, 1020, 430, 1020, 620) cover("anywhere", "#f4ece0", "#d8c8c0", 0, -8, "ink", 3)
  for x = 20, 960, 120 do polygon(x, 428, x + 60, 424, x + 74, 560, x - 14, 560) end mark "#d8485460"
  pizza(480, 460, 3.6) steam(480, 420, 1.6, frame / 4)
  placed(806, 430, 0, 1, 1, function()
    box(-8, -70, 16, 66) paint("white", "white_shade") ellipse(0, 0, 34, 9) paint "brass"
    placed(0, -72, wave(frame / 4) * 14, 1, 1 + frame % 2 * 0.25, flame, 0, 0, 24, frame / 4)
  end)
  placed(150, 436, 0, 1, 1, function()
    plate(-20, -66, 40, 68, 8) box(-8, -96, 16, 34) paint("#6c9c6c", "#4c7c54")
    plate(-15, -44, 30, 24, 2) mark "white"
  end)
end
function pictures.spr_introasset10(frame)  -- the fork and the knife beat time
  local beat = wave(frame / 4) * 8
  enlarged(480, 262, 3.8, chef_figure, {
    t = 0, frame = 0, view = "front", eyes = "happy", mouth = "tongue", hat = 6 + beat / 2,
    head = beat / 2, hand = {-30, -16 + beat}, hand2 = {30, -16 - beat},
    hold = function()
      line(2.4, 0, 6, 0, -16)
      for i = -1, 1 do line(1.4, i * 3, -16, i * 3, -25) end line(2, -3, -16, 3, -16) paint "steel"
    end,
    hold2 = function() line(3, 0, 6, 0, -8) paint "wood" blob(-2, -8, -3, -24, 2, -28, 3, -8) paint "steel" end,
  })
  enlarged(480, 262, 3.8, function()
    blob(-15, -4, 15, -4, 17, 14, 0, 26, -17, 14) paint("white", "white_shade")
    for x = -12, 12, 8 do box(x, -4, 3, 30) end mark "#d84854"
  end)
end

-- ---- Something rings ----

function pictures.spr_dramalines(frame)
  for i = 0, 29 do
    local turn, reach = (i + chance(i, frame) * 0.7) / 30, 300 + chance(i, frame + 5) * 130
    local x, y, side = wave(turn), wave(turn + 0.25), 14 + chance(i, frame + 9) * 12
    polygon(480 + x * reach, 270 + y * reach * 0.62, 480 + x * 900 - y * side, 270 + y * 900 + x * side,
            480 + x * 900 + y * side, 270 + y * 900 - x * side)
  end
  plain "white"
end
function pictures.spr_introasset11()
  enlarged(480, 318, 8, bust, chef, {
    t = 0, frame = 0, view = "front", eyes = "wide", look = {0, 0}, brow = -30,
    mouth = "o", hat = 0, hat_off = {0, -7, 6},
  })
end
local function shutter(from, till)
  box(from, 0, till - from, high) paint("#5c8c74", "#40645c")
  for y = 12, high, 30 do box(from + 22, y, till - from - 44, 17) end mark "#40645c"
  for y = 9, high, 30 do box(from + 22, y, till - from - 44, 3) end mark "#7cac90"
end
function pictures.spr_intro_surprisedsplit1() shutter(0, 480) end
function pictures.spr_intro_surprisedsplit2() shutter(480, 960) end
function pictures.spr_intro_surprisedsplit3()
  box(0, 0, wide, high) plain "#d84854"
  for i = 0, 15, 2 do ray(270, i / 16, (i + 1) / 16) end
  plain "#f07050"
end

-- ---- The clock ----

function pictures.spr_introasset12()
  bands {"#2c1c48", "#4c2450", "#782c54", "#a83c50", "#d85c4c", "#f08850"}
  for i = 0, 23, 2 do ray(480, 0.25 + i / 24 / 2, 0.25 + (i + 0.8) / 24 / 2) end
  plain "#ffd86830"
  for i = 0, 15 do
    local x, tall = i * 62 - 10, 50 + chance(i, 7) * 70
    box(x, high - tall, 64, tall) polygon(x - 4, high - tall, x + 32, high - tall - 30, x + 68, high - tall)
    plain "#24183c"
  end
end
function pictures.spr_intro_zerodizaz1() clock(480, 322, 2.9, {jaw = 0.1, hands = 44, ring = 2}) end
function pictures.spr_introasset15()
  box(0, 0, wide, high) plain "#1c1430"
  for i = 0, 23, 2 do ray(270, i / 24, (i + 1) / 24) end
  plain "#34204c"
end
local function order_slip(size)
  placed(0, 0, 0, size, size, function()
    plate(-26, 0, 52, 66, 2) paint("white", "white_shade")
    for i = 0, 12 do polygon(-26 + i * 4, 66, -24 + i * 4, 70, -22 + i * 4, 66) end thin "white"
    ellipse(0, 18, 15, 9) thin "cheese"
    for i = -1, 1 do circle(i * 7, 18, 2.2) end mark "sauce"
    for y = 34, 58, 7 do box(-18, y, 36 - y % 3 * 8, 2.6) end plain "ink_light"
  end)
end
function pictures.spr_intro_zerodizaz2(frame)
  frame = frame - frame % 2
  clock(480, 236, 4.6, {jaw = 0.4, hands = 64, ring = 2}, frame / 2)
  enlarged(480, 372, 3, placed, 0, 0, frame * 2 - 2, 1, 1, order_slip, 1)
end
function pictures.spr_intro_spiralBG(frame)
  local colours = {"#34204c", "#5c2c5c"}
  box(0, 0, wide, high) plain(colours[1])
  for arm = 0, 2 do
    local edge = {}
    for i = 0, 30 do
      local turn, reach = (arm / 3) - frame / 18 + i / 40, i * i * 0.72
      edge[#edge + 1] = 480 + wave(turn) * reach edge[#edge + 1] = 270 + wave(turn + 0.25) * reach
    end
    for i = 30, 0, -1 do
      local turn, reach = (arm / 3) + 1 / 6 - frame / 18 + i / 40, i * i * 0.72
      edge[#edge + 1] = 480 + wave(turn) * reach edge[#edge + 1] = 270 + wave(turn + 0.25) * reach
    end
    polygon(table.unpack(edge)) plain(colours[2])
  end
end
function pictures.spr_intro_pepscared(frame)
  local shiver = ({-5, 5, 0})[frame + 1]
  enlarged(480 + shiver, 300, 4.4, chef_figure, {
    t = frame / 3, frame = frame, view = "front", eyes = "wide", look = {0, -0.4},
    brow = -30, mouth = "wobbly", hat_off = {shiver, -12 - frame * 2, shiver * 3},
    hand = {-6, -8}, hand2 = {6, -8}, foot = {-4, 0, 0}, foot2 = {4, 0, 0},
  })
  for i = 0, 3 do ellipse(330 + i % 2 * 300 + shiver, 120 + i * 30 + frame * 8, 8, 14) end thin "water"
end

-- ---- What the clock wants, and what happens if the pizza comes late ----

function pictures.spr_intro_plot1BG()
  box(0, 0, 128, 128) plain "#783c5c"
  for i = 0, 1 do circle(32 + i * 64, 32 + i * 64, 22) plain "#8c4868" end
end
function pictures.spr_intro_plotzerodizazBG()
  placed(96, 104, 0, 0.62, 0.62, alarm_clock {jaw = 0.2}, 0, sprites.spr_zerodizaz) cover("inside", "#5c2c5c")
end
local function dial(x, y, size, gone)
  enlarged(x, y, size, function()
    circle(0, 0, 30) paint("danger", "scarf_shade") circle(0, 0, 24) mark "#fff6dc"
    local edge = {0, 0}
    for i = 0, 20 do edge[#edge + 1] = wave(gone * i / 20) * 22 edge[#edge + 1] = -wave(gone * i / 20 + 0.25) * 22 end
    if gone > 0 then polygon(table.unpack(edge)) mark "danger_light" end
    placed(0, 0, gone * 360, 1, 1, line, 3.4, 0, 0, 0, -19) plain "ink" circle(0, 0, 3) plain "ink"
  end)
end
function pictures.spr_intro_plot1(frame)
  local lean = frame < 2 and -2 or 2
  placed(480, 270, lean, 1, 1, function()
    plate(-310, -226, 620, 452, 8) bold("white", 4) for i = 0, 14 do circle(-290 + i * 41, -226, 9) end erase()
    pizza(-190, -20, 2.9)
    for i = 0, 4 do
      box(-34 - i % 2 * 6, 130 - i * 56, 90, 50) paint(({"#9a5a6e", "#b0784c", "#5c8c74", "#7c74b0", "#a85454"})[i + 1])
      for k = 0, 2 do box(-20 + k * 26 - i % 2 * 6, 146 - i * 56, 12, 16) end mark "night_light"
    end
    line(15, 84, 170, 84, -90) polygon(56, -80, 112, -80, 84, -136) bold("danger", 3)
    dial(206, 10, 2.6, 0.16 + frame // 2 * 0.06)
  end)
end
function pictures.spr_intro_plot2BG()
  box(0, 0, 128, 128) plain "#40688c"
  box(0, 0, 64, 64) box(64, 64, 64, 64) plain "#4c7498"
end
function pictures.spr_intro_plot2(frame)
  blob(-60, 620, -60, 440, 480, 410, 1020, 440, 1020, 620) cover("anywhere", "#5c8468", "#44685c", 0, -8, "ink", 3)
  his_shop(400, 440, 3.6)
  dial(800, 140, 2.8, 0.75 + frame // 2 * 0.2)
end
function pictures.spr_introasset13()  -- a steel hand, about to put up a sticker
  bend(40, 990, 330, 860, 300, 740, 250) bold("steel", 4)
  placed(700, 236, 200, 7, 7, function()
    circle(0, 0, 6) line(4, 2, -3, 12, -4) line(4, 2, 1, 13, 1) line(4, 2, 5, 11, 6)
  end)
  bold("white", 4)
  sticker(560, 214, 2.9, -10)
end
function pictures.spr_intro_plot3BG()
  box(0, 0, 240, 270) plain "#a83c50"
  for i = 1, 14 do
    local x, y = chance(i) * 230, chance(i, 2) * 270
    for _, top in ipairs {y, y - 270} do box(x, top, 4 + chance(i, 3) * 6, 90) end
  end
  plain "#c85c5c"
end
function pictures.spr_intro_plot3(frame)  -- the shop is carried off
  local swing = ({-5, -5, 5, 5})[frame + 1]
  placed(440, -40, swing, 1, 1, function()
    line(9, 0, 0, 0, 150) bold("steel", 3) bend(14, 0, 150, 26, 176, 0, 200, -24, 184) bold("steel", 3)
    line(5, -4, 182, -110, 300) line(5, 4, 182, 110, 300) bold("crust", 2)
    placed(0, 470, -6, 1, 1, his_shop, 0, 0, 3.1)
    enlarged(40, 500, 2.8, function()
      plate(-34, -22, 68, 24, 8) paint("sauce")
      plate(-38, -8, 76, 18, 6) paint("sauce")
      for x = -28, 28, 56 do line(4, x, 10, x, 16) end paint "wood"
    end)
  end)
  sticker(560, 250, 1.8, 12 + swing)
end
function pictures.spr_introasset14()  -- the chef is pulled off his feet
  enlarged(700, 400, 2.7, chef_figure, {
    t = 0.3, frame = 1, turn = -24, lean = -30, eyes = "wide", look = {-1, -1}, mouth = "scream", brow = -30, hat = 60,
    wind = -0.3, hand = {-34, -30}, hand2 = {-30, -34}, foot = {12, -12, 30}, foot2 = {22, -6, 50}, mirrored = false,
  })
end

-- ---- The road ----

function pictures.bg_film_sky()
  box(0, 0, 480, 270) plain "#2a2452"
  for i = 0, 5 do
    local x, y = i % 3 * 160 + 40, i // 3 * 135 + 40 + i % 2 * 30
    star(x, y, 9) circle(x + 70, y + 30, 3)
  end
  plain "#4a3c78"
end
function pictures.bg_film_hills()
  blob(-200, 620, -160, 330, 0, 290, 160, 320, 320, 270, 480, 300, 640, 280, 800, 330, 960, 290, 1120, 320, 1160, 620)
  plain "#483c74"
end
function pictures.bg_film_town()
  for i = 0, 11 do
    local x, tall = i * 80, 90 + chance(i, 3) * 90
    box(x + 4, 430 - tall, 66, tall + 120) polygon(x, 430 - tall, x + 37, 430 - tall - 26, x + 74, 430 - tall)
    plain "#5c4880"
    for k = 0, 3 do if chance(i, k + 9) > 0.4 then box(x + 14 + k % 2 * 28, 446 - tall + k // 2 * 34, 12, 16) end end
    plain "#f0c070"
  end
  box(0, 420, 960, 120) plain "#5c4880"
end
function pictures.bg_film_tower()
  blob(500, 600, 560, 440, 680, 400, 800, 440, 870, 600) plain "#3c3058" placed(690, 404, 0, 0.72, 0.72, leaning_tower)
end
function pictures.bg_film_fence()
  box(0, 362, 480, 9) box(0, 396, 480, 9) plain "#7c5468"
  for x = 8, 479, 30 do polygon(x, 350, x + 8, 340, x + 16, 350, x + 16, 434, x, 434) end plain "#946478"
  plate(300, 346, 118, 42, 4) plain "#d89c64" word("NO LIFT", 359, 357, 2.6, 2.8) plain "wood_dark"
end
function pictures.bg_film_road()
  box(0, 430, 480, 110) plain "#3c3450" box(0, 430, 480, 12) plain "#b09480" box(0, 442, 480, 5) plain "#6c5868"
  for x = 20, 479, 120 do polygon(x, 486, x + 64, 486, x + 56, 498, x - 8, 498) end plain "#e8d8c0"
end

-- ---- The chef runs after the clock ----

function pictures.spr_intro_skyfrombottom1()
  box(0, 0, 480, 270) plain "#2a2452"
  for i = 1, 40 do box(chance(i) * 478, chance(i, 2) * 268, 2, 2) end plain "#d8d0f0"
end
function pictures.spr_intro_skyfrombottom2()
  box(0, 0, 480, 270) plain "#f08850"
  for i = 0, 5 do ellipse(i % 3 * 160 + 60, i // 3 * 135 + 50, 50, 9) end plain "#f8a868"
end
function pictures.spr_introasset8() placed(760, 690, -14, 2.1, 2.1, leaning_tower) end

-- The chef charges towards the viewer, with the fist in front.
local function charging(x, y, frame, face)
  for side = -1, 1, 2 do
    local up = (frame % 2 == 0) == (side == 1)
    bend(58, x + side * 56, y + 130, x + side * 108, y + 190 - (up and 60 or 0),
         x + side * 104, y + 300 - (up and 90 or 0))
    bold("trousers", 4)
    blob(x + side * 104 - 80, y + 330 - (up and 80 or 0), x + side * 104 - 60, y + 250 - (up and 90 or 0),
         x + side * 104 + 60, y + 250 - (up and 90 or 0), x + side * 104 + 80, y + 330 - (up and 80 or 0))
    bold("shoe", 4)
  end
  enlarged(x, y, 6, bust, chef, joined({
    t = frame / 4, frame = frame, view = "front", head = frame % 2 * 4 - 2, hat = 20, wind = 1.6,
  }, face))
end
function pictures.spr_intro_running(frame)
  frame = frame // 2
  charging(440, 220, frame, {eyes = "keen", mouth = "grit", brow = 20})
  carton(620, 330 - frame * 12, 5, -10 + frame * 6)
end
function pictures.spr_intro_machrun(frame)  -- the chef runs towards the viewer, past two slimes
  frame = frame // 2
  for i = 0, 21 do
    local turn = (i + chance(i, frame)) / 22
    polygon(480 + wave(turn) * 250, 270 + wave(turn + 0.25) * 200, 480 + wave(turn) * 800,
            270 + wave(turn + 0.25) * 800, 480 + wave(turn + 0.014) * 800, 270 + wave(turn + 0.264) * 800)
  end
  plain "white"
  charging(480, 290, frame, {eyes = "keen", mouth = "scream", brow = 26})
  for side = -1, 1, 2 do
    enlarged(480 + side * 130, 100 + (frame + side) % 2 * 10, 2, placed, 0, 0, side * 18,
             1, 1, pictures.spr_slimeidle, frame, sprites.spr_slimeidle)
  end
end
function pictures.spr_intro_styleshot1(frame)
  local up = math.min(frame // 2, 3) / 3
  for i = 0, 11, 2 do
    local a, b = i / 12 + 0.02, (i + 1) / 12 + 0.02
    polygon(330, 300, 330 + wave(a) * 1100, 300 + wave(a + 0.25) * 1100,
            330 + wave(b) * 1100, 300 + wave(b + 0.25) * 1100)
  end
  plain "#ffd86860"
  enlarged(330, 306, 4.1, chef_figure, {
    t = up, frame = frame, view = "side", lean = -8 * up, head = -6 * up, eyes = "keen", mouth = "smirk",
    hand2 = {mix(16, 22, up), mix(14, -34, up)}, grip2 = "flat", hand = {-16, 6},
    foot = {-16, 0, 0}, foot2 = {18, 0, 0}, wind = 0.9, scarf = 14 * up,
  })
  carton(330 + mix(96, 104, up), mix(330, 104, up), 3.6, -4)
end
function pictures.spr_intro_styleshot2()
  enlarged(690, 318, 3.9, person(builds.rider), {
    t = 0, frame = 0, mirrored = true, eyes = "half", mouth = "smirk",
    hand = {24, -8}, hand2 = {26, -10}, before = function()
      placed(-34, -62, 180, 1, 1, function()
        plate(-20, -14, 40, 28, 2) paint("white", "white_shade")
        bend(1.6, -14, 8, -4, 2, 2, 8, 12, -6) plain "sauce"
        polygon(8, -10, 14, -2, 16, -10) plain "ink"
      end)
    end,
  })
end

-- ---- In the way ----

function pictures.spr_intro_vavevarmap(frame)
  person(builds.rider) {t = frame / 4, frame = frame, eyes = "half", look = {1, 0.6}, mouth = "flat",
                          hand = {18, 2}, hand2 = {22, 0}, before = function()
                            placed(26, -36 + frame % 2, 180, 1, 1, function()
                              plate(-15, -11, 30, 22, 2) paint("white", "white_shade")
                              bend(1.4, -10, 6, -3, 1, 2, 6, 9, -5) plain "sauce"
                            end)
                          end}
end
function pictures.spr_intro_radav1(frame)
  person(builds.sticks) {t = frame / 4, frame = frame, rise = 6, eyes = "happy", mouth = "grin",
                         hand2 = {20, -20 - frame % 2 * 4}, grip2 = "open", foot = {-8, -8, 30}, foot2 = {10, -6, 20}}
end
function pictures.spr_intro_radav2()
  person(builds.sticks) {t = 0, frame = 0, turn = -70, rise = 20, eyes = "dizzy", mouth = "scream", hand = {-20, -14},
                         hand2 = {22, -10}, grip = "open", grip2 = "open", foot = {-16, -8, 30}, foot2 = {18, -12, -30}}
end

-- ---- Nose to dial ----

function pictures.spr_animeshot3() box(0, 0, 480, 270) plain "#34204c" streaks("#5c2c5c", 26, 480, 270, 7) end
function pictures.spr_animeshot5() box(0, 0, 480, 270) plain "#a83c50" streaks("#e0685c", 34, 480, 270, 9) end
function pictures.spr_animeshot1() clock(800, 270, 3.6, {jaw = 0.2, hands = 70, lean = -10}) end
function pictures.spr_animeshot2()
  enlarged(290, 300, 9.5, bust, chef, {t = 0, frame = 0, head = 4, hat = 20, eyes = "keen", brow = 26, mouth = "grit"})
end
function pictures.spr_animeshot4()  -- the eyes, with a tomato in each pupil
  box(0, 60, 1050, 420) plain "skin"
  for side = -1, 1, 2 do
    local x = 525 + side * 210
    ellipse(x, 290, 160, 120) bold("eye", 5) circle(x - side * 30, 296, 64) plain "ink"
    circle(x - side * 30, 302, 36) plain "sauce"
    star(x - side * 30, 268, 20) plain "pepper"
    circle(x - side * 30 - 12, 290, 8) plain "white"
    polygon(x - 190, 60, x + 190, 60, x + 190, side == 1 and 170 or 300, x - 190, side == 1 and 300 or 170) plain "skin"
    line(44, x - side * 150, 276, x + side * 150, 150) bold("shoe", 4)
  end
  ellipse(525, 400, 116, 76) bold("nose", 4)
  box(0, 56, 1050, 10) box(0, 476, 1050, 10) plain "ink"
end

-- ---- The bosses, by floors ----

local function portrait(name, colours, build, pose, label)
  pictures["spr_intro_" .. name] = function()
    box(0, 0, wide, high) plain(colours[1])
    for i = 0, 19, 2 do ray(300, i / 20, (i + 1) / 20) end
    plain(colours[2])
    enlarged(480, 292, 4.7, person(builds[build]), joined({t = 0, frame = 0}, pose))
    box(0, 0, wide, 26) box(0, high - 26, wide, 26) box(0, 0, 26, high)
    box(wide - 26, 0, 26, high) paint("wood", "wood_dark")
    plate(380, 486, 200, 44, 4) bold("brass", 3) word(label, 480, 496, 4, 4.2) plain "ink"
  end
end
portrait("dizirozad", {"#6c5c9c", "#7c6cac"}, "painter",
         {eyes = "half", mouth = "smirk", hand2 = {26, -22}, hand = {-22, 4}}, "1")
portrait("vigilante", {"#d89c50", "#e8b060"}, "gunslinger",
         {eyes = "keen", mouth = "flat", hand = {-12, 12}, hand2 = {18, 12}, grip2 = "claw"}, "2")
portrait("noise", {"#b84878", "#c85c8c"}, "wasp",
         {eyes = "happy", mouth = "grin", hand = {-26, -16}, hand2 = {26, -18}, grip = "open", grip2 = "open"}, "3")
portrait("fakevavazuz", {"#40586c", "#4c687c"}, "copy",
         {view = "front", eyes = "open", look = {0, 0}, mouth = "grin"}, "4")

-- ---- The clock rings ----

function pictures.spr_intro_vavazuzversus()
  box(0, 0, 320, 180) plain "#f4c848"
  for i = 0, 3 do
    polygon(i * 80, 0, i * 80 + 40, 0, i * 80 + 80, 90, i * 80 + 40, 180, i * 80, 180, i * 80 + 40, 90)
  end
  plain "#fcdc78"
end
function pictures.spr_intro_punch(frame)
  local step = frame // 2
  if step < 3 then
    enlarged(400 - step * 30, 290, 4.6, chef_figure, {
      t = 0, frame = frame, lean = -6 - step * 8, eyes = "keen", brow = 20, mouth = "grit",
      hand = {-20 - step * 8, -2 - step * 4}, grip = "big", hand_size = 1 + step * 0.2,
      hand2 = {22, -4}, foot = {-20, 0, 0}, foot2 = {20, 0, 0}, wind = 0.8,
    })
    return
  end
  local size = ({13, 22, 36})[step - 2]
  if step < 5 then
    enlarged(360, 200, 4.6, bust, chef, {
      t = 0, frame = frame, view = "front", eyes = "keen", brow = 26, mouth = "scream", hat = 20,
    })
  end
  enlarged(500, 300, size, function()
    plate(-8, -5, 16, 12, 4) paint "skin"
    for i = 0, 3 do plate(i * 4.2 - 8.4, -7 + math.abs(i - 1.4) * 0.7, 4.4, 10, 2) paint "skin" end
    line(4.6, -7, 5, 2, 4) paint "skin"
  end)
end
