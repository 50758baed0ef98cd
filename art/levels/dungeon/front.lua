-- The dungeon's gate in the tower, its title card and its treasure.

-- ---- Old cheeses as inmates: each as large as the chef, with its foot at (0, 0) ----

local function stubble(x, y, wide)
  for i = 0, wide // 6 do circle(x - wide / 2 + i * 6, y + i % 2 * 5, 1) end mark "cheese_dark"
end
local toughs = {
  function()  -- a wheel with scars
    circle(0, -60, 60) bold("scarf", 10, 3) circle(-4, -60, 50) bold("cheese", 8, 2)
    circle(-34, -86, 8) circle(28, -98, 6) circle(-30, -28, 9) mark "cheese_dark"
    placed(0, -66, 0, 2, 2, eyes.keen, {0, 0.4}) placed(2, -34, 0, 1.8, 1.6, mouths.grit)
    line(3, -30, -96, -18, -74)
    for i = 0, 2 do line(3, -34 + i * 5, -86 + i * 7, -20 + i * 5, -92 + i * 7) end mark "sausage_dark"
  end,
  function()  -- a wedge with one eye
    polygon(-62, 0, 62, 0, 62, -62, 20, -118, -62, -48) bold("cheese", 10, 3)
    polygon(-62, -48, 20, -118, 62, -62) mark "cheese_light"
    circle(-36, -20, 9) circle(44, -26, 8) circle(6, -8, 6) mark "cheese_dark"
    line(5, -60, -50, 60, -62) mark "ink" ellipse(-8, -50, 13, 12) thin "ink"
    ellipse(22, -54, 11, 11) thin "eye" circle(19, -51, 4) mark "ink" line(6, 8, -68, 36, -62) mark "ink"
    line(4, -6, -26, 22, -22) mark "ink" line(3, 18, -24, 44, -32) thin "wood"
  end,
  function()  -- a blue cheese with a tattoo
    plate(-56, -104, 112, 104, 16) bold("#d8dcc8", 10, 3)
    for i = 0, 5 do
      bend(4, -50 + i * 20, -96 + i * 9, -40 + i * 18, -70 + i * 6, -52 + i * 22, -44 + i * 8)
    end mark "mould"
    placed(0, -74, 0, 1.9, 1.9, eyes.half, {0, 1}, "#b0b8b0")
    bend(6, -26, -54, -8, -62, 0, -56, 8, -62, 26, -54) thin "mould_shade"
    blob(0, -12, -18, -30, -10, -40, 0, -32, 10, -40, 18, -30) thin "scarf" word("MUM", 0, -31, 1.6, 2) plain "white"
  end,
  function()  -- a cheese so hard that a knife has broken in it
    polygon(-50, 0, -64, -44, -46, -110, 6, -128, 52, -96, 60, -30, 44, 0) bold("#d8a848", 12, 3)
    line(3, -40, -100, -26, -70, -34, -50) line(3, 44, -84, 30, -66) line(3, 36, -16, 20, -30) mark "#9c6c2c"
    placed(2, -82, 0, 2, 1.8, eyes.keen, {-0.4, 0.4}) line(6, -20, -46, 26, -50) mark "ink" stubble(4, -34, 60)
    polygon(-26, -122, -48, -152, -58, -144, -38, -112) thin "steel" line(7, -51, -146, -64, -164) thin "wood"
  end,
  function()  -- the smallest cheese
    circle(0, -26, 26) bold("white", 6, 3)
    placed(0, -30, 0, 1.2, 1.2, eyes.keen, {0, 0}) placed(0, -14, 0, 1, 1, mouths.grit)
  end,
}

-- ---- The layers behind the gate ----

local function convict(n)
  placed(0, 0, 0, 0.42, 0.42, toughs[n])
  bend(2, 20, -4, 30, -1, 38, -4) plain "ink" circle(44, -7, 8) thin("iron", "iron_shade")
end
local views = {
  function()
    box(0, 0, 320, 144) plain "#3c5064"
    for y = 40, 140, 12 do
      for x = 0, 319, 32 do if chance(x, y) < 0.35 then box(x + y % 24, y, 28, 9) end end
    end plain "#445a70"
    for x = 40, 280, 120 do
      box(x - 16, 56, 32, 20) plain "#d8dca8" for i = 0, 3 do box(x - 14 + i * 9, 56, 3, 20) end plain "#2c3c50"
    end
    for x = 40, 280, 120 do polygon(x - 16, 76, x + 16, 76, x + 60, 144, x + 10, 144) end plain "#607474"
  end,
  function()
    for x = 53, 319, 107 do
      plate(x - 26, 72, 52, 62, 6) plain "#586e84" box(x - 21, 78, 42, 56) plain "#1c2838"
      for side = -1, 1, 2 do ellipse(x + side * 6, 100, 4, 5) end plain(x == 160 and "#1c2838" or "#b8b88c")
      for i = 0, 3 do box(x - 18 + i * 11, 78, 4, 56) end plain "#586e84"
    end
  end,
  function()
    box(0, 132, 320, 12) plain "#e4e8c4" box(0, 137, 320, 7) plain "#86a488"
    for i, n in ipairs {1, 5, 2, 3} do placed(i * 78 - 42, 133, 0, 1, 1, convict, n) end
  end,
}
function gate_views.dungeon(frame) views[frame + 1]() end

-- ---- The treasure: a golden spoon ----

level_treasures[3] = function()
  placed(0, 0, 38, 1, 1, function()
    line(6, 0, 2, 0, 19) circle(0, 19, 4.5) paint "brass"
    blob(-11, -8, -9, 1, 0, 5, 9, 1, 11, -8, 4, -7, 0, -11, -5, -7) paint "brass"
    blob(-7, -5, -5, 0, 0, 2, 5, 0, 7, -5, 0, -7) mark "brass_shade" line(2, -1, 8, -1, 16) mark "brass_light"
    for _, at in ipairs {{-10, -14}, {-6, -20}, {0, -22}, {6, -20}, {10, -14}} do
      circle(at[1], at[2], 1.3)
    end plain "brass_light"
  end)
  twinkle(-11, 6, 6) plain "white"
end

-- ---- The card: the chef lights a match, and eyes look at him ----

title_cards[3] = function()
  box(0, 0, 960, 540) plain "#0e0c1e"
  for i, radius in ipairs {330, 270, 214, 160, 104} do  -- the light of the match
    circle(470, 330, radius) plain(({"#1c1630", "#33203c", "#5a3040", "#8c4c40", "#c87c48"})[i])
  end
  for _, at in ipairs {{70, 150, 1}, {900, 210, 1.3}, {820, 96, 0.8}, {170, 70, 0.7}, {60, 400, 1.2},
                       {914, 420, 0.9}} do
    for side = -1, 1, 2 do ellipse(at[1] + side * 12 * at[3], at[2], 9 * at[3], 11 * at[3]) end plain "#c8b868"
    for side = -1, 1, 2 do
      circle(at[1] + side * 12 * at[3] + (470 - at[1]) * 0.008, at[2] + 3, 4 * at[3])
    end mark "#0e0c1e"
  end
  for _, at in ipairs {{1, 268, 402, 1.35, 6}, {3, 702, 408, 1.3, -4}, {4, 112, 500, 1.6, 8},
                       {2, 846, 506, 1.5, -6}} do
    placed(at[2], at[3], at[5], at[4], at[4], toughs[at[1]])
  end
  ellipse(470, 482, 120, 16) plain "#0e0c1e60"
  enlarged(470, 346, 2.9, chef_figure, {
    t = 0.1, frame = 0, view = "front", eyes = "wide", look = {0.6, 0},
    mouth = "wobbly", hat = -16, wind = -0.3, brow = -14,
    squash = 0.06, hand = {-15, 6}, hand2 = {24, -14},
    hold2 = function()
      line(2.5, 0, 0, 4, -15) thin "wood_light"
      blob(-1, -15, 0, -24, 5, -31, 9, -23, 9, -16) thin "danger" ellipse(4, -19, 2.6, 4) mark "danger_light"
    end})
  placed(322, 520, 0, 1.7, 1.7, toughs[5])
end
