-- The fridge's gate in the tower, its title card and its treasure.

-- ---- The layers behind the gate ----

local function jar(x, foot, half, high, colour)
  plate(x - half, foot - high, half * 2, high, 5) thin("#c8d4e8", "#a0b0d0")
  plate(x - half + 3, foot - high + 8, half * 2 - 6, high - 11, 3) mark(colour)
  plate(x - half + 1, foot - high - 5, half * 2 - 2, 7, 2) thin("#f0c050", "#c89030")
end
local views = {
  function() placed(0, 0, 0, 1 / 4, 0.26, pictures.bg_icebox_still1, 0, sprites.bg_icebox_still1) end,
  function() placed(0, -22, 0, 1 / 3, 1 / 3, pictures.bg_icebox_stillH1) end,
  function()
    jar(60, 130, 15, 62, "#58783c")
    ellipse(60, 102, 7, 16) plain "#8cb058"
    for side = -1, 1, 2 do circle(60 + side * 3, 94, 2.4) end plain "white"
    for side = -1, 1, 2 do circle(60 + side * 3, 94, 1) end plain "ink"
    -- Fish fingers
    jar(170, 130, 13, 34, "#b05c70")
    for i = 0, 2 do plate(238 + i * 3, 120 - i * 11, 44 - i * 6, 11, 3) thin("#e8a048", "#b87430") end
    box(0, 130, 320, 14) for x = 0, 320, 20 do ellipse(x, 131, 12, 5) end plain "#f4f8ff"
    for x = 10, 320, 40 do ellipse(x, 138, 9, 2) end plain "#c0d0ec"
  end,
}
function gate_views.freezer(frame) views[frame + 1]() end

-- ---- The treasure: an ice lolly ----

level_treasures[16] = function()
  placed(0, 0, 14, 1, 1, function()
    plate(-3.5, 8, 7, 16, 3) paint "wood_light"
    plate(-12, -19, 24, 31, 10) cover("anywhere", "#ff8cb0", "#d85c88", 2, 3, "ink", 1.5)
    box(-14, -3, 28, 20) mark "#ffd45c"
    line(2.5, -7, -9, -7, -13) mark "white"
    box(-13, -5, 26, 11) mark "carton"
    word("MINE", 0, -3.5, 1, 1.1) mark "ink"
    circle(11, -18, 6) erase() bend(1.6, 5, -17, 6, -12, 11, -11) plain "ink"
  end)
  twinkle(-13, -13, 5) plain "white"
end

-- ---- The card: the chef has licked the ice, and his tongue is stuck ----

local function tall_jar(x, foot, half, high, colour, lid)
  plate(x - half, foot - high, half * 2, high, 18) bold("#a4b4c8", 6, 3)
  plate(x - half + 9, foot - high + 26, half * 2 - 18, high - 36, 12) mark(colour)
  plate(x - half + 16, foot - high + 14, 9, high - 50, 4) mark "#d8e4f0"
  plate(x - half + 4, foot - high - 16, half * 2 - 8, 24, 6) bold(lid, 5, 3)
end
local function stiff(x, y, turn, look)  -- a frozen gherkin
  placed(x, y, turn, 1, 1, function()
    ellipse(0, 0, 27, 64) bold("pepper", 6, 3)
    for i = 0, 6 do circle(i % 2 * 26 - 13, i * 15 - 34, 3) end mark "pepper_dark"
    placed(0, -22, 0, 1.7, 1.7, eyes.half, look, "pepper") placed(0, 6, 0, 1.5, 1.5, mouths.flat)
  end)
end

title_cards[17] = function()
  box(0, 0, 960, 540) plain "#4c5888"
  for x = 0, 960, 80 do
    for y = 0, 540, 80 do plate(x + 3, y + 3, 74, 74, 8) plain((x + y) // 80 % 2 == 0 and "#5c6a9c" or "#546294") end
  end
  plate(380, -20, 200, 34, 12) plain "#fff0a0"
  polygon(400, 14, 560, 14, 860, 540, 100, 540) plain "#fff0a01c"
  polygon(430, 14, 530, 14, 700, 540, 260, 540) plain "#fff0a01c"

  tall_jar(84, 470, 70, 290, "#4c7048", "brass") stiff(66, 330, -9, {1, 0.2}) stiff(106, 392, 12, {1, -0.3})
  for i = 0, 2 do plate(-20 + i * 10, 470 + i * 40, 1000, 20, 6) end plain "#3c4674"
  for x = 12, 960, 34 do line(8, x, 474, x, 540) end bold("steel", 3, 2)
  plate(-20, 462, 1000, 22, 8) bold("white", 6, 4)

  -- The shelf above, covered with frost
  for x = 600, 960, 34 do line(8, x, 288, x, 326) end bold("steel", 3, 2)
  plate(566, 318, 420, 15, 6) bold("steel", 4, 3)
  plate(558, 268, 420, 26, 10) bold("white", 7, 4)
  tall_jar(900, 268, 46, 120, "#a04c64", "scarf")
  for i = 0, 2 do plate(720 + i * 8, 240 - i * 28, 120 - i * 16, 28, 7) bold("#e8a048", 5, 3) end
  for i = 0, 8 do ellipse(570 + i * 50, 270, 32 - i % 3 * 6, 10) end
  cover("anywhere", "white", "#b8d4f4", 0, 4, "ink", 3)

  enlarged(356, 338, 3, chef_figure, {
    t = 0.1, frame = 0, lean = -22, hat = 34, hat_size = 1.1, eyes = "wide", look = {1, 0.2},
    mouth = "scream", brow = -14, wind = 0.5, scarf = 8,
    hand = {44, -4}, hand2 = {50, -16}, grip = "flat", grip2 = "flat", foot = {-6, 0, -10}, foot2 = {34, -8, -40}})
  bend(25, 352, 348, 410, 376, 480, 320, 574, 282) cover("anywhere", "tongue", "#c8486c", 0, 7, "ink", 4)
  bend(4, 362, 350, 410, 370, 480, 316, 560, 284) mark "#c8486c"
  ellipse(582, 281, 22, 16) cover("anywhere", "tongue", "#c8486c", 0, 6, "ink", 4)
  for i = -1, 1 do line(5, 588 + i * 14, 256, 592 + i * 22, 240) end plain "white"

  line(5, 640, 120, 668, 150) line(5, 770, 120, 742, 150) bold("steel", 1, 2)
  placed(706, 182, 4, 1, 1, function()
    plate(-92, -46, 184, 92, 8) bold("carton", 5, 3)
    for i, text in ipairs(props.words_of "freezer_card") do word(text, 0, i * 38 - 72, 4, 4.6) end mark "sauce"
  end)
end
