-- The monument's gate in the tower, its title card and its treasure.

-- ---- The layers behind the gate ----

local views = {
  function() placed(-40, -8, 0, 1 / 3, 1 / 3, pictures.bg_lawn_still1, 0, sprites.bg_lawn_still1) end,
  function() placed(0, -22, 0, 1 / 3, 1 / 3, pictures.bg_lawn_stillH1) end,
  function()
    placed(250, 134, 0, 0.42, 0.42, pictures.spr_lawn_column) placed(60, 134, 0, 0.42, 0.42, pictures.spr_lawn_tourists)
    placed(160, 134, 0, 0.5, 0.5, pictures.spr_lawn_ropes)
    box(0, 132, 320, 12) plain "#5cb83c" for x = 0, 319, 20 do box(x, 132, 10, 5) end plain "#9cd870"
  end,
}
function gate_views.ruin(frame) views[frame + 1]() end

-- ---- The treasure: a golden nose ----

level_treasures[2] = function()
  blob(-5, -21, 5, -21, 9, -2, 19, 10, 13, 18, 0, 16, -13, 18, -19, 10, -9, -2) paint "brass"
  ellipse(-9, 13, 4, 3) ellipse(9, 13, 4, 3) mark "brass_shade" line(3, -2, -15, -4, -2) mark "brass_light"
  twinkle(13, -12, 6) plain "white"
end

-- ---- The card: the chef with a lit bomb, and falling columns ----

local function falling(x, y, turn, size)
  placed(x, y, turn, size, size, function()
    box(-34, -150, 68, 300) bold("dust", 8, 4) for at = -20, 20, 13 do box(at, -144, 5, 288) end mark "dust_shade"
    polygon(-34, -150, 34, -150, 52, -176, -52, -176) box(-58, -194, 116, 20) bold("dust", 6, 4)
  end)
end
title_cards[2] = function()
  for i, colour in ipairs {"#8c3c48", "#a84c4c", "#c46450", "#dc8458", "#eca468"} do
    box(0, (i - 1) * 92, 960, 600) plain(colour)
  end
  circle(200, 330, 120) plain "#f4c478"
  for i = 1, 12 do circle(chance(i) * 960, 400 + chance(i, 2) * 50, 50 + chance(i, 3) * 40) end plain "#c87c60"
  falling(90, 300, -36, 0.9) falling(290, 306, -20, 0.86) falling(468, 290, 62, 0.6)
  for i = 1, 16 do
    placed(chance(i, 5) * 560, 60 + chance(i, 6) * 340, i * 40, 1, 1, polygon, -14, -8, 4, -16, 18, -2, 8, 13, -12, 10)
    bold("dust", 3, 2)
  end
  for i = 1, 11 do circle(i * 56 - 60, 448 - chance(i, 8) * 40, 34 + chance(i, 9) * 26) end bold("dust", 10, 3)
  box(0, 462, 960, 80) bold("pepper", 0, 3)
  for x = 0, 959, 120 do box(x, 465, 60, 14) end mark "#9ce06c"
  box(0, 496, 960, 50) plain "#8c7458"

  line(12, 830, 468, 830, 330) bold("wood", 4, 3)
  placed(830, 276, 4, 1, 1, function()
    plate(-106, -56, 212, 112, 10) bold("carton", 6, 4)
    for i, text in ipairs(props.words_of "ruin_card") do word(text, 0, i * 44 - 82, 5.4, 6) end mark "sauce"
  end)
  enlarged(620, 376, 2.3, chef_figure, {
    t = 0.1, frame = 0, lean = 10, hat = -10, eyes = "wide", look = {1, 0.4}, mouth = "smile", squash = -0.06,
    hand = {-10, -40}, hand2 = {14, -42}, foot = {-12, -2, 30}, foot2 = {18, -12, -24}})
  placed(624, 212, 8, 2.3, 2.3, live_bomb, true, 1)
end
