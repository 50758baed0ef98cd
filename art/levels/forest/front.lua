-- The forest's gate in the tower, its title card and its treasure.

-- ---- The layers behind the gate ----

local views = {
  function() placed(0, -14, 0, 1 / 3, 1 / 3, pictures.bg_allotment_still1, 0, sprites.bg_allotment_still1) end,
  function() placed(40, -24, 0, 0.38, 0.38, pictures.bg_allotment_stillH1) end,
  function()
    placed(70, 96, 0, 0.6, 0.6, pictures.spr_player_ratmountidle, 2, sprites.spr_player_ratmountidle)
    for i = 0, 2 do
      local name = "spr_gnomehouse" .. i + 1 .. "_idle"
      placed(180 + i * 46, 98, 0, -0.75, 0.75, pictures[name], i * 2, sprites[name])
    end
    box(0, 132, 320, 12) for x = 0, 320, 10 do circle(x, 133, 5) end plain "#58c070"
  end,
}
function gate_views.forest(frame) views[frame + 1]() end

-- ---- The treasure: a golden watering can ----

level_treasures[9] = function()
  placed(-2, 2, -8, 1, 1, function()
    bend(5, -12, -8, -24, -4, -14, 11) paint "brass"
    line(6, 10, 6, 24, -12) paint "brass" ellipse(25, -14, 7, 4) paint "brass"
    plate(-14, -12, 26, 28, 5) paint "brass" line(3, -9, -7, 5, -7) mark "brass_light"
    polygon(-4, 8, -1, -1, 2, 8) circle(-1, -2, 4) mark "sauce"
  end)
  twinkle(-12, -14, 6) plain "white"
end

-- ---- The card: the gnomes wait for their pizza ----

local function perfect_leek()
  box(-34, -190, 68, 200) bold("white", 8, 3) for x = -20, 20, 13 do line(3, x, -180, x * 0.9, -10) end mark "#d8e4c8"
  box(-34, -190, 68, 60) mark "#b8e084"
  for i = -2, 2 do
    blob(i * 10 - 12, -184, i * 40 - 16, -270 + i * i * 16, i * 58, -306 + i * i * 26,
         i * 40 + 16, -264 + i * i * 16, i * 10 + 12, -184)
    bold(i % 2 == 0 and "#58b054" or "#74c860", 5, 3)
  end
end
title_cards[9] = function()
  for i, colour in ipairs {"#3c4c7c", "#544c84", "#745084", "#985c80", "#c07878"} do
    box(0, (i - 1) * 88, 960, 600) plain(colour)
  end
  circle(540, 190, 150) plain "#e8b88c30" circle(540, 190, 112) plain "#f0cc9c"
  placed(-180, 60, 0, 0.84, 0.84, pictures.bg_gardenshow_stillH1)
  polygon(0, 420, 960, 380, 960, 600, 0, 600) plain "#6c4868"
  box(0, 462, 960, 100) bold("#58a05c", 0, 3) for x = 0, 959, 64 do box(x, 466, 32, 12) end mark "#90d088"

  box(454, 424, 172, 44) bold("wood", 5, 3) box(436, 400, 208, 28) bold("sauce", 5, 3)
  placed(540, 396, 0, 1.02, 1.02, perfect_leek)
  placed(540, 262, 4, 1, 1, function()
    plate(-92, -24, 184, 48, 6) bold("carton", 4, 3)
    word(props.words_of("forest_noteat")[1], 0, -12, 3.5, 4.2) mark "sauce"
  end)

  -- Gnomes in their houses
  for i, spot in ipairs {{394, 3, 1}, {676, 3.1, -1}, {770, 2.7, -1}, {870, 3.2, -1}} do
    local name = "spr_gnomehouse" .. i .. "_idle"
    placed(spot[1], 0, 0, spot[3], 1, enlarged, 0, 462 - 46 * spot[2] + (i % 2) * 6,
           spot[2], pictures[name], i * 2, sprites[name])
  end
  enlarged(170, 336, 2.7, pictures.spr_player_ratmountidle, 3, sprites.spr_player_ratmountidle)
  for i = 0, 4 do
    placed(150 + i % 2 * 14 - i * 3, 190 - i * 27, i * 4 - 9, 1, 1, function()
      plate(-62, -13, 124, 26, 4) bold("carton", 5, 3) box(-50, -3, 100, 5) mark "sauce"
    end)
  end
end
