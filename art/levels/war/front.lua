-- The war's gate in the tower, its title card and its treasure.

-- ---- The layers behind the gate ----

local function helmet_pea(x, y, size, look)
  placed(x, y, 0, size, size, function()
    circle(0, 0, 15) thin("pea", "pea_shade") placed(1, -2, 0, 0.66, 0.66, eyes.wide, {look, 0})
    blob(-17, -8, -13, -20, 0, -26, 13, -20, 17, -8) thin("steel", "steel_shade")
    for k = -1, 1 do circle(k * 7, -16 + math.abs(k) * 2, 1.4) end mark "ink"
  end)
end

local views = {
  function() placed(-60, -10, 0, 1 / 3, 0.3, pictures.bg_peafront_still1, 0, sprites.bg_peafront_still1) end,
  function() placed(0, -28, 0, 1 / 3, 1 / 3, pictures.bg_peafront_stillH3) end,
  function()  -- soldiers of both sides
    for i, x in ipairs {34, 84, 200, 250} do helmet_pea(x, 112, 0.9, i < 3 and 1 or -1) end
    box(0, 122, 320, 22) plain "#f0dca0" for x = 0, 319, 20 do ellipse(x + 10, 123, 11, 5) end plain "#fcecc0"
    for x = 0, 319, 32 do ellipse(x + 8, 138, 10, 2) end plain "#d8c088"
  end,
}
function gate_views.war(frame) views[frame + 1]() end

-- ---- The treasure: a medal with a ring pull ----

level_treasures[19] = function()
  polygon(-12, -21, -2, -21, 5, -3, -3, -1) thin("scarf", "scarf_shade")
  polygon(12, -21, 2, -21, -5, -3, 3, -1) thin("pepper", "pepper_dark")
  ellipse(0, 7, 12, 13) thin("#ffd23f", "#d8841c")
  ellipse(0, 10, 6, 6.5) erase()
  ellipse(0, 10, 6, 6.5) ellipse(0, 10, 4.5, 5) cover("inside", "ink")
  ellipse(-4, -1, 3, 1.5) mark "#fff2b0" circle(0, -1, 2) mark "#b8661c"
  twinkle(11, -4, 6) plain "white"
end

-- ---- The card: the chef rides on a bursting tin ----

local function colander()
  for side = -1, 1, 2 do bend(4, side * 17, -16, side * 27, -16, side * 18, -24) end paint "steel"
  blob(-20, -13, -17, -28, 0, -36, 17, -28, 20, -13) paint "steel"
  for row = 0, 1 do for k = -1, 1 do circle(k * 9 + row * 4 - 2, -22 - row * 6, 1.7) end end mark "ink"
  plate(-22, -16, 44, 6, 3) paint "steel"
end

local function ring_pull()
  local loop = {}
  for i = 0, 12 do local x, y = toward(i * 30, 9) loop[#loop + 1] = x loop[#loop + 1] = y * 1.3 - 11 end
  line(5, table.unpack(loop)) polygon(-5, -3, 5, -3, 4, 5, -4, 5) paint "brass"
end

title_cards[14] = function()
  for i, colour in ipairs {"#7c2c4c", "#a03c48", "#c85444", "#e47848", "#f4a054"} do
    box(0, (i - 1) * 100, 960, 600) plain(colour)
  end
  for i = 0, 11 do placed(420, 400, i * 30 + 8, 1, 1, polygon, 0, 0, -46, -900, 46, -900) end plain "#ffe08c1c"
  for i, at in ipairs {{90, 214, 1}, {872, 196, 1.2}, {744, 154, 0.7}, {214, 168, 0.6}} do  -- corks
    for k = 0, 6 do local dx, dy = toward(k * 51, 24 * at[3]) circle(at[1] + dx, at[2] + dy, 17 * at[3]) end
    plain "#5c2c48"
    placed(at[1], at[2], i * 50, at[3], at[3], function() plate(-9, -14, 18, 28, 4) bold("wood_light", 3, 2) end)
  end
  blob(-20, 560, -20, 470, 130, 440, 300, 476, 480, 448, 700, 482, 860, 440, 980, 476, 980, 560) bold("#f4e0a8", 10, 4)
  for i = 0, 7 do
    for k = 0, 2 do bend(4, i * 130 + 10, 500 + k * 12, i * 130 + 50, 488 + k * 12, i * 130 + 96, 502 + k * 12) end
  end
  mark "#d8bc80"

  placed(474, 398, -11, 1, 1, function()
    -- The peas that shoot out of the tin
    for i = 0, 6 do circle(-236 - i * 36, 30 + i * 13 + i % 2 * 20, 52 - i * 3) end bold("#8cd048", 8, 3)
    for i = 0, 15 do
      circle(-230 - chance(i, 1) * 250, 20 + chance(i, 2) * 120 + i * 2, 13 + i % 3 * 3) thin("pea", "pea_shade")
    end
    placed(-206, -70, -38, 1, 1, ellipse, -20, -30, 17, 84) bold("steel", 4, 3)  -- the tin's open lid
    blob(-204, -84, -90, -108, 60, -112, 196, -88, 226, 0, 196, 92, 60, 114, -90, 110, -204, 88, -220, 0)
    bold("steel", 16, 4)
    for _, x in ipairs {-186, 176} do box(x, -130, 8, 260) end mark "white"
    box(-150, -130, 300, 260) mark "#e8f0d0"
    box(-150, -130, 300, 22) mark "pepper"
    box(-150, 84, 300, 60) mark "pepper"
    box(-150, 84, 300, 7) mark "sauce"
    box(-150, -113, 300, 7) mark "sauce"
    circle(-92, -8, 46) mark "pea"
    ellipse(-106, -24, 13, 8) mark "white"
    word("PEAS", 48, -28, 7.5, 9.5) mark "pepper_dark"
    word("BOTH SIDES AGREE", 40, 54, 2, 2.8) mark "sauce"
    ellipse(206, 0, 20, 82) mark "steel_shade"
  end)
  enlarged(500, 250, 2.6, chef_figure, {
    t = 0.1, frame = 0, lean = -8, hat_size = 0, worn = colander,
    eyes = "happy", mouth = "grin", wind = 1.2, scarf = 24,
    hand = {26, 8}, hand2 = {30, -34}, foot = {-22, -10, 20}, foot2 = {24, -8, -20}, hold2 = ring_pull})

  for i, at in ipairs {{742, 452, 1.9, -1}, {826, 440, 2.5, -1}, {918, 458, 2.1, -1}, {668, 478, 1.5, -1}} do
    helmet_pea(at[1], at[2], at[3], at[4])
  end
  -- A white flag
  line(5, 880, 440, 894, 330) polygon(894, 326, 960, 340, 890, 374) bold("white", 4, 3)
  placed(116, 340, -9, 1, 1, function()
    plate(-98, -46, 196, 92, 8) bold("carton", 5, 3)
    for i, text in ipairs(props.words_of "war_card") do word(text, 0, i * 38 - 72, 3, 4.4) end mark "sauce"
  end)
end
