-- The town's gate in the tower, its title card and its treasure.

local views = {
  function() placed(-60, -24, 0, 0.36, 0.36, pictures.bg_avenue_still1, 0, sprites.bg_avenue_still1) end,
  function() placed(-10, -104, 0, 0.4, 0.4, pictures.bg_avenue_stillH1) end,
  function()
    for i = 0, 2 do
      local x = 30 + i * 110
      plate(x, 104, 70, 22, 7) plate(x + 14, 90, 40, 20, 7) plain(i == 1 and "#c85c50" or "#4c5c88")
      box(x + 20, 95, 12, 9) box(x + 36, 95, 12, 9) plain "#e8d8a8"
      circle(x + 16, 127, 7) circle(x + 54, 127, 7) plain "#1c1424"
    end
    box(0, 133, 320, 11) plain "#a89098" for x = 0, 319, 40 do box(x, 137, 22, 3) end plain "#e0d4cc"
  end,
}
function gate_views.street(frame) views[frame + 1]() end

-- ---- The treasure: a pretzel in handcuffs ----

level_treasures[12] = function()
  line(6, -4, 14, -16, 2, -14, -10, -4, -12, 2, -2, 8, -12, 16, -8, 16, 4, 4, 14, -8, 2) paint "brass"
  for _, at in ipairs {{-10, -8}, {-2, 6}, {12, -6}, {10, 6}, {-13, 2}} do box(at[1], at[2], 2, 2) end mark "white"
  for side = -1, 1, 2 do circle(side * 13, 12, 6) circle(side * 13, 12, 3) end paint "steel"
  for side = -1, 1, 2 do circle(side * 13, 12, 3) end mark "ink" line(2, -7, 15, 0, 18, 7, 15) paint "steel"
  twinkle(16, -14, 6) plain "white"
end

-- ---- The card: the chef's car under a heap of parking tickets ----

local function ticket(x, y, angle, size)
  placed(x, y, angle, size, size, function()
    plate(-30, -42, 60, 84, 4) bold("white", 0, 2)
    box(-22, -32, 44, 12) mark "sauce"
    for i = 0, 3 do box(-22, -12 + i * 11, i % 2 == 0 and 44 or 32, 4) end mark "letter_shade"
  end)
end
title_cards[12] = function()
  for i, colour in ipairs {"#3a2c54", "#5f4069", "#8c5870", "#b87c74"} do
    box(0, (i - 1) * 90, 960, 560) plain(colour)
  end
  for i, x in ipairs {60, 210, 390, 560, 740, 900} do
    local high = 150 + chance(i, 3) * 130
    box(x - 66, 400 - high, 132, 300) plain "#4a3864"
    for y = 420 - high, 380, 38 do
      for wx = x - 50, x + 34, 32 do if chance(wx, y) < 0.4 then box(wx, y, 16, 22) end end
    end
    plain "#d8a868"
  end
  box(0, 404, 960, 140) plain "#3c3448"
  box(0, 398, 960, 12) plain "#d8c8c4"
  for x = 20, 940, 130 do box(x, 500, 74, 9) end plain "#e0d4cc"

  -- A traffic light that is always red
  line(16, 826, 420, 826, 170) bold("steel", 6, 3) plate(776, 60, 100, 210, 18) bold("ink_light", 6, 4)
  for i = 0, 2 do circle(826, 100 + i * 64, 25) plain "#ff6a5a" circle(818, 92 + i * 64, 8) plain "#ffc0b0" end

  ellipse(400, 492, 270, 20) plain "#00000040"
  placed(400, 372, 0, 1, 1, function()
    enlarged(0, -22, 2.7, chef_figure, {
      t = 0.2, frame = 0, lean = 2, hat = 10, eyes = "wide", look = {0.9, -0.6}, mouth = "scream",
      brow = -8, wind = 0.6, scarf = 12, hand = {-20, -18}, hand2 = {20, -18},
    })
  end)
  -- The car is a size too small for the chef
  plate(212, 376, 376, 94, 34) bold("scarf", 12, 4) plate(236, 404, 328, 12, 6) mark "white"
  for _, x in ipairs {286, 514} do circle(x, 470, 38) bold("ink_light", 8, 4) circle(x, 470, 15) bold("steel", 3, 2) end
  circle(572, 410, 15) bold("cheese", 3, 2) circle(228, 410, 11) bold("sauce", 3, 2)

  for i = 1, 26 do
    ticket(130 + chance(i, 2) * 560, 452 + chance(i, 4) * 60, chance(i, 6) * 360, 0.8 + chance(i, 7) * 0.3)
  end
  for i = 1, 9 do ticket(60 + chance(i, 12) * 700, 40 + chance(i, 14) * 260, chance(i, 16) * 360, 0.7) end
  ticket(470, 392, 14, 0.9)
end
