-- The saloon's gate in the tower, its title card and its treasure.

-- ---- The layers behind the gate ----

local views = {
  function() placed(-60, -30, 0, 0.4, 0.4, pictures.bg_laststreet_still1, 0, sprites.bg_laststreet_still1) end,
  function() placed(-8, -44, 0, 0.42, 0.42, pictures.bg_laststreet_stillH1) end,
  function()  -- guests at the bar
    for i, guest in ipairs {"peanut", "pickle", "cheese", "peanut"} do
      placed(i * 76 - 34, 133, 0, 0.62, 0.62, pictures["spr_bar_" .. guest], i)
    end
    box(0, 131, 320, 13) plain "#a8503c" box(0, 131, 320, 4) plain "#f4bc70"
  end,
}
function gate_views.saloon(frame) views[frame + 1]() end

-- ---- The treasure: a golden horseshoe with an ace in it ----

level_treasures[7] = function()
  placed(4, -3, 18, 1, 1, function()
    plate(-8, -17, 17, 25, 3) paint "white"
    polygon(0, -12, 5, -3, -5, -3) mark "sauce"
    circle(-5, -13, 1.5) mark "sauce"
  end)
  bend(9, -12, 19, -18, 4, -10, -10, 0, -13, 10, -10, 18, 4, 12, 19) paint "brass"
  for side = -1, 1, 2 do for i = 0, 2 do circle(side * (12.5 + i % 2 * 2), 13 - i * 8, 1.4) end end mark "brass_shade"
  bend(2, -14, 4, -8, -8, 0, -11) mark "brass_light"
  twinkle(15, -11, 6) plain "white"
end

-- ---- The card: the chef and the racehorse play cards, and both cheat ----

local function playing_card(x, y, angle, size, back)
  placed(x, y, angle, size, size, function()
    plate(-30, -44, 60, 88, 8) bold(back and "sauce" or "white", 0, 3)
    if back then plate(-22, -36, 44, 72, 4) mark "sausage_dark" circle(0, 0, 13) mark "sauce"
    else
      polygon(0, -26, 20, 18, -20, 18) mark "cheese"
      circle(-5, 4, 5) circle(7, 9, 4) mark "sauce"
      word("A", -19, -38, 2.4, 2.8) mark "sauce"
    end
  end)
end
local function hand(x, y, count, lean, back)
  for i = 1, count do
    local at = i - (count + 1) / 2
    playing_card(x + at * 26, y + at * at * 4, at * 13 + lean, 0.92, back)
  end
end
local function hoof(...) line(34, ...) bold("wood", 6, 3) end

local function racehorse()  -- the horse looks to the left, at its cards
  polygon(30, 210, -80, 210, -70, 60, -34, -60, 60, -70, 110, 60, 130, 210) bold("wood", 16, 3)
  bend(30, 58, -110, 98, -60, 104, 0, 96, 60) bold("cheese", 6, 3)
  polygon(10, -130, 0, -186, 44, -140) polygon(44, -134, 54, -184, 78, -128) bold("wood", 6, 3)
  blob(64, -60, 74, -126, 34, -150, -20, -138, -128, -98, -146, -58, -120, -40, -40, -36, 20, -20) bold("wood", 12, 3)
  ellipse(-122, -74, 28, 34) mark "wood_light" circle(-134, -86, 5) circle(-116, -92, 5) mark "ink"
  plate(-138, -56, 96, 40, 10) bold("mouth", 0, 3) box(-134, -52, 88, 16) box(-130, -32, 80, 13) mark "white"
  for x = -122, -52, 14 do line(3, x, -54, x, -18) end mark "ink"
  placed(10, -92, 0, -3.6, 3.6, eyes.keen, {0.6, 0.3})
  bend(26, 70, -140, 34, -168, -6, -148) bold("cheese", 6, 3)
end

title_cards[7] = function()
  box(0, 0, 960, 540) plain "#1c3438"
  for row = 0, 7 do
    for x = row % 2 * 60, 960, 120 do
      polygon(x, row * 66 - 26, x + 16, row * 66, x, row * 66 + 26, x - 16, row * 66)
    end
  end
  plain "#243f44"
  polygon(420, 70, 540, 70, 900, 470, 60, 470) plain "#f0c86418"
  polygon(440, 70, 520, 70, 780, 470, 180, 470) plain "#f0c86418"
  saloon_dial(470, 238, 66, "#f4e4bc", "#241a38")

  playing_card(846, 206, 34, 0.75) playing_card(826, 190, 8, 0.75)  -- cards behind the horse's ear
  placed(752, 336, 0, 0.92, 0.92, racehorse)
  -- Cards in the chef's hat
  for _, at in ipairs {{182, 268, -58}, {174, 226, -38}, {322, 262, 52}, {320, 216, 30}} do
    playing_card(at[1], at[2], at[3], 0.62)
  end
  enlarged(236, 372, 3.3, chef_figure, {
    t = 0.1, frame = 0, lean = 6, hat = 8, hat_size = 1.1, eyes = "half", look = {1, 0},
    mouth = "smirk", brow = -8, wind = 0.3,
    hand = {20, 2}, hand2 = {28, -4}})

  ellipse(480, 520, 520, 92) bold("wood", 14, 4)
  ellipse(480, 506, 486, 72) bold("#48b070", 0, 3)
  ellipse(480, 498, 420, 50) mark "#5cc084"
  hand(360, 398, 5, -4, true) circle(322, 452, 20) bold("skin", 4, 3)
  hand(588, 400, 7, 6) hoof(690, 500, 650, 470, 610, 452) circle(604, 452, 22) bold("iron", 4, 3)
  for i = 0, 6 do ellipse(470 + i % 2 * 3, 508 - i * 10, 30, 10) bold(i % 2 == 0 and "sauce" or "white", 0, 2) end
  for i = 0, 3 do ellipse(534 - i % 2 * 3, 520 - i * 10, 30, 10) bold(i % 2 == 0 and "scarf" or "star", 0, 2) end
  playing_card(806, 494, 74, 0.6) playing_card(858, 508, 110, 0.6) playing_card(96, 500, 100, 0.6)
end
