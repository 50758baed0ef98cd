-- The airline's gate in the tower, its title card and its treasure.

-- ---- The layers behind the gate ----

local views = {
  function() placed(-40, 8, 0, 1 / 3, 1 / 3, pictures.bg_moon_still1, 0, sprites.bg_moon_still1) end,
  function() placed(0, -24, 0, 1 / 3, 1 / 3, pictures.bg_moon_stillH1) end,
  function()
    for i, x in ipairs {46, 150, 262} do
      placed(x, 92 + i % 2 * 10, i * 14 - 20, 0.62, 0.62, pictures.spr_rocketparked, 0, sprites.spr_rocketparked)
    end
    box(0, 130, 320, 14) for x = 10, 320, 46 do ellipse(x, 131, 20, 6) end plain "#d0e0f0"
    for x = 10, 320, 46 do ellipse(x, 132, 11, 3) end plain "#8ca4c4"
  end,
}
function gate_views.space(frame) views[frame + 1]() end

-- ---- The treasure: a suitcase ----

level_treasures[10] = function()
  placed(0, 2, -8, 1, 1, function()
    bend(4, -7, -11, 0, -22, 7, -11) paint "wood" plate(-20, -12, 40, 29, 4) paint("sauce", "sausage_dark")
    box(-13, -12, 4, 29) box(9, -12, 4, 29) mark "brass"
    -- Stickers on the suitcase
    circle(-2, -2, 5) mark "digit" polygon(0, 4, 7, 4, 3.5, 11) mark "mint" box(-8, 7, 6, 4) mark "white"
  end)
  twinkle(15, -12, 6) plain "white"
end

-- ---- The card: the chef in a narrow seat ----

title_cards[10] = function()
  for i, colour in ipairs {"#0c0c28", "#121336", "#1a1a48", "#24225c", "#302c70"} do
    box(0, (i - 1) * 110, 960, 600) plain(colour)
  end
  for i = 1, 90 do box(chance(i, 1) * 960, chance(i, 2) * 540, 3, 3) end plain "#a8b4e8"
  for step = 3, 1, -1 do circle(150, 470, 170 + step * 18) plain "#68b0e818" end
  circle(150, 470, 170) bold("#3c78c0", 14, 3)
  ellipse(90, 420, 70, 30) ellipse(230, 500, 60, 40) ellipse(120, 350, 34, 12) mark "#5cb078"
  placed(236, 326, 31, 1.2, 1.2, function()  -- the tower on its planet
    for floor = 0, 4 do box(-16 + floor * 2, -20 - floor * 18, 32 - floor * 4, 20) end
    polygon(-10, -90, 10, -90, 0, -112) bold("#b08ca8", 3, 2)
  end)
  -- The moon
  circle(880, 380, 64) bold("#dce4f4", 10, 3)
  circle(860, 360, 13) circle(900, 396, 17) circle(896, 350, 7) mark "#a8b4d0"

  placed(520, 392, -13, 1, 1, function()
    for i = 0, 3 do line(8 - i, -420 - i * 26, -22 + i * 18, -236, -16 + i * 14) end plain "#ffffff60"
    blob(-190, -34, -270, -18, -330, 4, -268, 24, -190, 38) thin "danger"
    blob(-190, -18, -240, -6, -270, 4, -236, 14, -190, 22) thin "danger_light"
    polygon(-190, -46, -244, -96, -128, -46) polygon(-190, 50, -244, 100, -128, 50) bold("sauce", 4, 3)
    blob(-196, -46, 130, -52, 250, -16, 262, 4, 250, 22, 130, 58, -196, 50) bold("white", 14, 3)
    blob(130, -52, 250, -16, 262, 4, 250, 22, 130, 58) mark "sauce"
    for x = -150, 90, 80 do circle(x, 33, 10) end mark "steel"
    word("AIR-ISH", -28, -36, 7, 6) mark "pepper"
  end)
  enlarged(500, 258, 2.5, chef_figure, {  -- the chef's knees are at his ears
    t = 0.1, frame = 0, lean = 4, hat = -18, eyes = "wide", look = {1, 0},
    mouth = "wobbly", wind = 1, scarf = 16, squash = 0.05,
    hand = {20, -2}, hand2 = {32, -4}, foot = {-20, -20, -30}, foot2 = {22, -20, 30}})
  placed(622, 268, -6, 1, 1, function()  -- the dinner
    plate(-50, -6, 100, 13, 5) bold("steel", 3, 3)
    circle(-26, -14, 9) thin "pepper"
    polygon(-6, -7, 22, -7, 8, -28) thin "cheese"
    box(28, -20, 10, 14) thin "water"
  end)
  placed(800, 226, 10, 1, 1, function()
    plate(-84, -44, 168, 88, 8) bold("carton", 5, 3)
    for i, text in ipairs(props.words_of "space_card") do word(text, 0, i * 36 - 68, 3.3, 4.4) end mark "sauce"
  end)
end
