-- The desert's gate in the tower, its title card and its treasure.

-- ---- The layers behind the gate ----

local function walking_umbrella(x, flip)  -- with an advertising board on each side
  placed(x, 133, 0, flip and -0.42 or 0.42, 0.42, function()
    for side = -12, 12, 24 do line(6, side * 0.6, -30, side, 0) end plain "#3c2c44"
    blob(-14, -96, -12, -30, 12, -30, 14, -96) plain "#4c5c88"
    plate(-30, -90, 60, 62, 4) plain "#d8c49c" word("BUY", 0, -72, 3.6, 4) plain "#9c4844"
    blob(-56, -98, -42, -134, 0, -152, 42, -134, 56, -98, 28, -106, 0, -96, -28, -106) plain "#b84c54"
  end)
end
local views = {
  function() placed(-46, -14, 0, 1 / 3, 1 / 3, pictures.bg_mesas_still1, 0, sprites.bg_mesas_still1) end,
  function() placed(0, -12, 0, 1 / 3, 1 / 3, pictures.bg_mesas_stillH1) end,
  function()
    box(0, 130, 320, 14) plain "#e8b468" box(0, 130, 320, 3) plain "#f8d890"
    walking_umbrella(60) walking_umbrella(190, true)
    for _, x in ipairs {122, 268} do
      line(8, x, 134, x, 92) bend(5, x, 116, x - 13, 115, x - 12, 98) bend(5, x, 110, x + 12, 109, x + 11, 94)
    end
    plain "#4c7c60"
  end,
}
function gate_views.badland(frame) views[frame + 1]() end

-- ---- The treasure: a raindrop in a jar ----

level_treasures[4] = function()
  plate(-14, -14, 28, 34, 7) paint "spirit"
  blob(0, -6, 7, 5, 4, 13, -4, 13, -7, 5) thin("water", "water_shade")
  line(2.5, -9, -6, -9, 9) mark "white"
  plate(-12, -22, 24, 9, 3) paint "wood"
  twinkle(14, -15, 6) plain "white"
end

-- ---- The card: an umbrella full of holes ----

title_cards[4] = function()
  for i, colour in ipairs {"#8c3c58", "#b04c54", "#cc6450", "#e08450", "#eca45c"} do
    box(0, (i - 1) * 92, 960, 600) plain(colour)
  end
  for step = 3, 1, -1 do circle(250, 230, 130 + step * 30) plain "#ffe08c20" end
  circle(250, 230, 130) plain "#a04c48"
  for ring = 118, 30, -29 do circle(250, 230, ring) plain "#f8b050" circle(250, 230, ring - 13) plain "#a04c48" end
  circle(250, 230, 14) plain "#ffe08c"
  for _, at in ipairs {{90, 190, 150}, {440, 120, 100}, {890, 170, 210}} do  -- lasagne
    local x, half, high = table.unpack(at)
    polygon(x - half - 20, 470, x - half, 470 - high, x + half, 470 - high, x + half + 20, 470) plain "#b05848"
    for y = 470 - high, 470, 40 do box(x - half - 30, y + 20, half * 2 + 60, 15) end mark "#c87450"
    polygon(x - half - 4, 464 - high, x + half + 4, 464 - high, x + half * 0.7, 490 - high, x + half * 0.4, 478 - high,
            x, 504 - high, x - half * 0.5, 480 - high, x - half * 0.8, 498 - high)
    plain "#e8a860"
  end
  box(0, 462, 960, 80) bold("crust", 0, 3) box(0, 465, 960, 10) mark "crust_light"
  for i = 0, 9 do line(4, i * 110, 486 + i % 3 * 14, i * 110 + 50, 494 + i % 2 * 12, i * 110 + 84, 484 + i % 3 * 14) end
  mark "crust_dark"

  enlarged(590, 376, 2.5, chef_figure, {
    t = 0.1, frame = 0, lean = -8, hat = 16, eyes = "wide", look = {0.4, -1}, mouth = "scream", brow = -18, wind = 0.6,
    hand = {-24, -6}, hand2 = {20, -42}, foot = {-16, 0, 0}, foot2 = {14, 0, 0}})
  placed(652, 262, 6, 0.84, 0.84, function()
    line(9, 0, 96, 0, -96) bend(9, 0, 92, 2, 112, 18, 112, 20, 96) bold("wood", 2, 3)
    blob(-236, -86, -206, -168, -100, -224, 0, -238, 100, -224, 206, -168, 236, -86,
         176, -112, 118, -84, 60, -108, 0, -82, -60, -108,
         -118, -84, -176, -112)
    bold("scarf", 14, 4)
    for side = -1, 1, 2 do
      polygon(side * 60, -108, side * 118, -84, side * 60, -216, side * 20, -234)
    end
    mark "dust"
    -- Holes in the umbrella
    ellipse(-150, -150, 34, 24) ellipse(104, -176, 26, 19) ellipse(180, -122, 18, 13) mark "ink"
    ellipse(-150, -148, 26, 17) ellipse(104, -174, 19, 13) ellipse(180, -121, 12, 8) mark "danger"
    for i, at in ipairs {{-206, -170, 34}, {-140, -214, 46}, {-60, -236, 40}, {20, -246, 56},
                         {96, -228, 44}, {164, -196, 50}, {222, -124, 30}} do
      placed(at[1], at[2], 0, 1, 1, flame, 0, 0, at[3], i * 0.37)
    end
  end)
  placed(622, 372, 82, 1.25, 1.35, function()  -- somebody breathes fire
    blob(-16, 8, -34, -60, -50, -130, -22, -104, -4, -176, 16, -112, 44, -142, 34, -60, 16, 8) bold("danger", 0, 3)
    blob(-9, 4, -20, -54, -18, -82, -2, -118, 12, -80, 20, -50, 9, 4) mark "danger_light"
  end)
end
