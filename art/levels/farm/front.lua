-- The farm's gate in the tower, its title card and its treasure.

-- ---- The layers behind the gate ----

local views = {
  function() placed(0, -14, 0, 1 / 3, 1 / 3, pictures.bg_fields_still1, 0, sprites.bg_fields_still1) end,
  function() placed(-60, -26, 0, 0.38, 0.38, pictures.bg_fields_stillH1, 0, sprites.bg_fields_stillH1) end,
  function()  -- farmers run after the chef, who carries the hen
    placed(230, 134, 0, 0.5, 0.5, pictures.spr_farm_missing1, 0, sprites.spr_farm_missing1)
    for i, x in ipairs {40, 92} do
      placed(x, 104, 0, 0.6, 0.6, pictures.spr_farmerbaddie_walk, i * 3, sprites.spr_farmerbaddie_walk)
    end
    placed(160, 104, 0, 0.6, 0.6, pictures.spr_player_mortwalk, 2, sprites.spr_player_mortwalk)
    box(0, 132, 320, 12) for x = 0, 320, 10 do circle(x, 133, 5) end plain "#84d048"
  end,
}
function gate_views.farm(frame) views[frame + 1]() end

-- ---- The treasure: a square egg ----

level_treasures[6] = function()
  placed(0, 2, -10, 1, 1, function()
    plate(-15, -17, 30, 34, 7) paint "white"
    line(2, -9, -11, 4, -11) mark "brass_light" plate(3, 2, 9, 11, 4) mark "white_shade"
    placed(0, 1, 0, 0.5, 0.5, eyes.half, {0, 0}, colours.white)
  end)
  twinkle(12, -14, 6) plain "white"
end

-- ---- The card: the chef hides the hen under his hat ----

title_cards[6] = function()
  for i, colour in ipairs {"#4888bc", "#5c9cc8", "#74b0cc", "#90c0c8", "#acccbc"} do
    box(0, (i - 1) * 84, 960, 600) plain(colour)
  end
  circle(170, 120, 64) plain "#f0dc8c" circle(170, 120, 50) plain "#f8eca8"
  for i = 0, 3 do circle(620 + i * 46, 92 + i % 2 * 12, 30 + i % 2 * 12) end plain "#d0e4e0"
  polygon(0, 380, 260, 336, 560, 368, 960, 322, 960, 600, 0, 600) plain "#7cb06c"
  placed(-440, 46, 0, 0.84, 0.84, pictures.bg_fields_stillH1, 1, sprites.bg_fields_stillH1)
  box(0, 374, 960, 200) plain "#88b85c"
  for row = 0, 3 do  -- the crop
    for i = 0, 15 do
      local x, y, size = i * 66 + row % 2 * 33 - 10, 388 + row * 20, 0.7 + row * 0.16
      placed(x, y, 0, size, size, function()
        line(5, 0, 0, 0, -30) box(-10, -38, 20, 8) for n = 0, 3 do box(-10 + n * 5.7, -52, 3, 16) end
      end)
    end
    plain(({"#a8c4b4", "#b4ccc0", "#c4d8cc", "#d4e4dc"})[row + 1])
  end
  box(0, 462, 960, 100) bold("#84d048", 0, 3) for x = 0, 959, 48 do box(x, 466, 26, 9) end mark "#b8ec80"

  line(16, 716, 480, 716, 220) line(16, 872, 480, 872, 220) bold("wood", 5, 3)  -- a board with a poster
  placed(796, 292, 3, 0.9, 0.9, function()
    plate(-122, -162, 244, 324, 6) bold("carton", 6, 4)
    local lines = props.words_of "farm_card"
    word(lines[2], 0, 88, 3.2, 3.6) mark "ink" word(lines[3], 0, 120, 4.2, 4.6) mark "sauce"
    plate(-86, -94, 172, 166, 4) plain "#a8d0dc"
    placed(0, -128, 0, 1, 1, headline, lines[1], 5.2, "scarf", "scarf_shade")
    enlarged(-14, 62, 2.7, hen, {look = {0.4, 0}, neck = 3, wing = -8})
  end)

  for i = -1, 1, 2 do  -- the hen's feet stick out of the chef's hat
    placed(432 + i * 15, 230, i * 13, 0.86, 0.86, function()
      line(8, 0, 0, 0, -56) line(7, 0, -56, -17, -76) line(7, 0, -56, 1, -83)
      line(7, 0, -56, 18, -74) bold("danger_light", 2, 3)
    end)
  end
  enlarged(430, 388, 2.8, chef_figure, {
    t = 0.1, frame = 0, lean = -4, eyes = "half", look = {-0.6, -0.9}, mouth = "puffed",
    hand = {-14, -4}, hand2 = {-6, -2}, scarf = 10})
  for i, at in ipairs {{318, 92, -20}, {560, 90, 34}, {600, 330, 80}, {300, 220, -70}} do
    enlarged(at[1], at[2], 2.2, placed, 0, 0, at[3], 1, 1, pictures.spr_duva_debris, 0, sprites.spr_duva_debris)
  end
  for i, at in ipairs {{528, 250}, {568, 206}, {610, 230}} do
    enlarged(at[1], at[2], 2.4, pictures.spr_notes, i % 4, sprites.spr_notes)
  end
end
