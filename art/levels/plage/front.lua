-- The beach's gate in the tower, its title card and its treasure.

local views = {
  function() placed(-40, -16, 0, 0.36, 0.36, pictures.bg_beach_still1, 0, sprites.bg_beach_still1) end,
  function() placed(-10, -60, 0, 0.4, 0.4, pictures.bg_beach_stillH3) end,
  function()
    for i, who in ipairs {"lobster", "lounger", "potato"} do
      placed(i * 106 - 52, 133, 0, 0.66, 0.66, pictures["spr_bay_" .. who], 0)
    end
    box(0, 131, 320, 13) plain "#fce088" for x = 8, 312, 16 do circle(x, 139, 3) end plain "#e8c070"
  end,
}
function gate_views.plage(frame) views[frame + 1]() end

-- ---- The treasure: a golden bucket and spade, under a towel ----

level_treasures[8] = function()
  line(5, 11, -18, 4, 6) polygon(-3, 4, 11, 7, 7, 20, -4, 18) paint "brass"
  polygon(-17, -6, 5, -6, 2, 15, -14, 15) paint "brass"
  bend(3, -16, -6, -6, -18, 4, -6) paint "brass"
  box(-13, -3, 4, 14) mark "brass_light"
  blob(-20, 4, -8, -2, 8, 0, 17, 8, 12, 18, -2, 13, -18, 17) paint "white"
  for i = -1, 1 do box(i * 10 - 4, -4, 4, 24) end mark "sauce"
  twinkle(14, -12, 6) plain "white"
end

-- ---- The card: the chef flees in a barrel along the beach ----

title_cards[8] = function()
  for i, colour in ipairs {"#3c9cd0", "#5cb0d8", "#84c4dc", "#acd8e0"} do
    box(0, (i - 1) * 72, 960, 560) plain(colour)
  end
  circle(130, 200, 62) bold("star", 0, 3)
  circle(130, 200, 22) mark "#acd8e0"
  for turn = 0, 330, 30 do placed(130, 200, turn, 1, 1, line, 4, 0, -28, 0, -52) end mark "#e0a030"
  box(0, 288, 960, 260) plain "#48b4c0"
  for i = 0, 16 do bend(5, i * 62 - 20, 316 + i % 3 * 20, i * 62, 308 + i % 3 * 20, i * 62 + 22, 316 + i % 3 * 20) end
  plain "#a8e0e0"
  blob(-20, 560, -20, 404, 200, 376, 520, 392, 760, 376, 980, 410, 980, 560) bold("#fce088", 0, 3)
  for i = 1, 40 do circle(chance(i, 3) * 960, 430 + chance(i, 4) * 110, 3) end mark "#e8c070"

  ellipse(330, 474, 150, 18) plain "#c89c5450"
  placed(330, 396, -14, 1, 1, function()  -- the chef rolls in a barrel
    placed(0, -62, 24, 1, 1, function()
      enlarged(0, -14, 2.5, chef_figure, {
        t = 0.1, frame = 0, lean = 8, hat = 18, eyes = "wide", look = {0.6, -1}, mouth = "scream",
        brow = -12, wind = 1.2, scarf = 24, hand = {-26, -24}, hand2 = {30, -28},
      })
    end)
    blob(-96, -34, -116, 30, -92, 86, 92, 86, 116, 30, 96, -34) bold("wood", 14, 4)
    for x = -60, 60, 40 do line(3, x, -32, x * 1.12, 28, x, 84) end mark "wood_dark"
    for _, y in ipairs {-16, 58} do bend(13, -110, y, 0, y + 12, 110, y) bold("steel", 4, 2) end
  end)
  for i = 0, 3 do line(7, 60 - i * 8, 400 + i * 22, 160 - i * 6, 396 + i * 22) end plain "#ffffffa0"

  placed(490, 214, 30, 1, 1, function()  -- the cannonball behind the chef
    for i = 1, 4 do circle(-36 - i * 34, -8 + i % 2 * 16, 34 - i * 5) end bold("white", 6, 2)
    circle(0, 0, 46) bold("#3a3450", 10, 4)
    ellipse(-14, -18, 12, 8) mark "white"
    placed(14, 4, 0, 2, 2, eyes.keen, {-1, 0.6})
  end)

  line(12, 690, 496, 760, 430) line(12, 900, 496, 800, 428) bold("wood", 0, 3)
  line(26, 668, 356, 760, 436, 916, 436) bold("scarf", 6, 3)
  ellipse(772, 408, 74, 30) circle(706, 346, 36) line(20, 816, 412, 904, 416) bold("sauce", 8, 3)
  line(5, 694, 314, 660, 262) line(5, 714, 312, 716, 256) bold("sauce", 0, 2)
  placed(714, 342, 0, 1.7, 1.7, eyes.half, {1, 0.4})
  placed(820, 356, 6, 1, 1, function()  -- a guest's newspaper
    plate(-66, -56, 66, 100, 4) plate(0, -56, 66, 100, 4) bold("white", 0, 3)
    word(props.words_of "plage_news"[1], -33, -44, 1.5, 2) plain "ink"
    for i = 0, 5 do box(-56, -22 + i * 10, 46, 4) end plain "letter_shade"
    polygon(2, -54, 34, -74, 34, 24, 2, 42) bold("letter_shade", 0, 3)
  end)
end
