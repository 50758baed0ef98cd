-- The cemetery's gate in the tower, its title card and its treasure.

-- ---- The layers behind the gate ----

local views = {
  function() placed(-40, 8, 0, 1 / 3, 1 / 3, pictures.bg_graves_still1, 0, sprites.bg_graves_still1) end,
  function() placed(0, -24, 0, 1 / 3, 1 / 3, pictures.bg_graves_stillH1) end,
  function()
    for i, text in ipairs(props.words_of "graveyard_gate") do
      placed(i * 100 - 46, 134, i * 4 - 8, 0.8, 0.8, function()
        plate(-25, -52, 50, 60, 18) thin("stone", "stone_shade") word(text, 0, -36, 2, 2.8) mark "iron"
      end)
    end
    box(0, 132, 320, 12) for x = 2, 318, 6 do line(2.5, x, 134, x + x % 4 - 1, 127 + x % 5) end plain "#5cb8e0"
    box(0, 138, 320, 6) plain "#3c84b0"
  end,
}
function gate_views.graveyard(frame) views[frame + 1]() end

-- ---- The treasure: a will, written on a napkin ----

level_treasures[5] = function()
  placed(0, 0, -8, 1, 1, function()
    polygon(-17, -20, 17, -20, 19, 15, 8, 21, -19, 19) paint "white"
    for i = 0, 3 do line(1.8, -12, -13 + i * 6, ({11, 7, 12, 2})[i + 1], -13 + i * 6) end mark "iron"
    bend(1.8, 0, 13, 4, 7, 7, 14, 12, 9) mark "sauce"  -- the signature
    polygon(8, 21, 19, 15, 10, 13) thin "white_shade"
    circle(-11, 13, 5) mark "sauce" circle(-11, 13, 2.5) mark "white"  -- the seal
  end)
  twinkle(13, -15, 6) plain "brass"
end

-- ---- The card: the chef runs from his own ghost ----

local function tomb(x, y, angle, size, lines)
  placed(x, y, angle, size, size, function()
    plate(-62, -150, 124, 190, 54) bold("stone", 8, 3)
    for i, text in ipairs(lines) do word(text, 0, -146 + i * 42, 4, 5) end mark "iron"
  end)
end
local function spook(x, y, size)  -- the chef's ghost
  placed(x, y, -10, size, size, function()
    line(22, 40, -6, 88, 10) circle(92, 12, 15) bold("spirit", 4, 3)
    blob(-150, 74, -104, 30, -66, -34, -34, -82, 14, -100, 54, -72, 64, -14, 48, 34,
         12, 24, -12, 56, -44, 40, -72, 78, -104, 62)
    bold("spirit", 8, 3)
    placed(18, -50, 0, 2.6, 2.6, eyes.happy, {1, 0}) placed(22, -16, 0, 2.4, 2.4, mouths.grin)
    line(22, -24, -18, -64, 4) circle(-68, 6, 15) bold("spirit", 4, 3)
    placed(6, -90, 8, 2.1, 2.1, chef.hat, 0)
  end)
end
title_cards[5] = function()
  for i, colour in ipairs {"#141c48", "#1c2858", "#283c70", "#385488", "#4c7098"} do
    box(0, (i - 1) * 92, 960, 600) plain(colour)
  end
  for i = 1, 50 do box(chance(i, 1) * 960, chance(i, 2) * 330, 3, 3) end plain "#9cb0d8"
  for i, radius in ipairs {176, 154} do circle(200, 286, radius) plain(i == 1 and "#f0dc8c18" or "#f0dc8c28") end
  circle(200, 286, 132) plain "#f0d47c"
  circle(150, 236, 24) circle(240, 210, 15) circle(252, 306, 30) circle(150, 320, 18) circle(96, 280, 13) mark "#d4ac54"
  for _, x in ipairs {420, 560, 910} do  -- artichokes
    blob(x - 40, 460, x - 44, 350, x, 270, x + 44, 350, x + 40, 460) plain "#1c3058"
    for row = 0, 2 do
      for i = -1, 1 do
        bend(4, x + i * 24 - 9, 400 - row * 36, x + i * 24, 384 - row * 36, x + i * 24 + 9, 400 - row * 36)
      end
    end
    mark "#284070"
  end
  local function ground(x) return 372 + x * 0.13 end
  polygon(0, ground(0), 960, ground(960), 960, 560, 0, 560) bold("#2c7cac", 0, 3)
  for x = 0, 959, 16 do line(5, x, ground(x) + 8, x + 9, ground(x) - 10 - chance(x) * 9) end plain "#5cb8e0"
  polygon(0, ground(0) + 4, 960, ground(960) + 4, 960, ground(960) + 20, 0, ground(0) + 20) plain "#5cb8e0"
  polygon(0, ground(0) + 70, 960, ground(960) + 70, 960, 560, 0, 560) plain "#1c4c74"

  local names = props.words_of "graveyard_card"
  tomb(76, 396, -14, 0.85, {names[1], names[2]}) tomb(884, 500, 12, 0.85, {names[3]})
  for i = 0, 3 do line(7, 190 + i * 12, 300 + i * 34, 320 + i * 10, 316 + i * 34) end plain "#ffffff70"
  for i = 1, 10 do  -- flying earth
    placed(190 + chance(i, 5) * 170, 380 + chance(i, 6) * 76, i * 40, 1, 1, polygon,
           -12, -7, 4, -14, 16, -2, 7, 11, -10, 10)
    bold("shoe", 3, 2)
  end

  enlarged(440, 322, 2.9, function() placed(0, 0, 8, 1, 1, pictures.spr_corpsesurf, 0, sprites.spr_corpsesurf) end)
  enlarged(440, 308, 2.35, chef_figure, {  -- the chef rides on a corpse
    t = 0.1, frame = 0, lean = -8, hat = -14, eyes = "wide", look = {1, -0.4},
    mouth = "scream", wind = 1, scarf = 20, squash = -0.04,
    hand = {-38, -22}, hand2 = {40, -26}, foot = {-17, -2, 0}, foot2 = {16, -2, 0}})
  for i = 0, 2 do line(6, 560 + i * 10, 262 + i * 34, 622 + i * 8, 252 + i * 34) end plain "#d8f0ff90"
  spook(752, 344, 1)
end
