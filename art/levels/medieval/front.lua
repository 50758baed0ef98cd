-- The castle's gate in the tower, its title card and its treasure.

-- ---- The layers behind the gate ----

local views = {
  function() placed(0, 16, 0, 1 / 3, 1 / 4, pictures.bg_gatehouse_still1) end,
  function() placed(-20, -40, 0, 0.42, 0.42, pictures.bg_gatehouse_stillH1) end,
  function()  -- knights in a queue
    box(0, 132, 320, 12) for x = 0, 320, 10 do circle(x, 133, 5) end plain "#84c850"
    for i = 0, 5 do
      placed(i * 54 + 20, 104, 0, 0.6, 0.6, pictures.spr_forknight_idle, i, sprites.spr_forknight_idle)
    end
  end,
}
function gate_views.medieval(frame) views[frame + 1]() end

-- ---- The treasure: a golden tin opener ----

level_treasures[1] = function()
  placed(0, 0, -24, 1, 1, function()
    plate(-6, -4, 8, 25, 4) plate(3, -4, 8, 25, 4) paint "sauce"
    circle(2, -8, 10) paint "brass" polygon(-7, -12, -16, -22, -3, -17) paint "brass_light"
    circle(2, -8, 5) thin "steel" circle(2, -8, 1.5) mark "ink"
    line(5, 12, -8, 21, -8) circle(22, -12, 3) circle(22, -4, 3) paint "brass"
  end)
  twinkle(-10, -8, 6) plain "white"
end

-- ---- The card: the chef slides down the banister in his armour ----

local function banister(x) return 196 + x * 0.36 end  -- the height of the banister at x

title_cards[1] = function()
  box(0, 0, 960, 540) plain "#2c4448"
  for row = 0, 8 do
    for x = row % 2 * 40, 960, 80 do polygon(x, row * 60 - 18, x + 11, row * 60, x, row * 60 + 18, x - 11, row * 60) end
  end
  plain "#345054"
  -- A window with the evening sky
  masons.arch(820, 230, 170, 250) bold("#40605c", 6, 3) masons.arch(820, 234, 142, 250) plain "#c89c6c"
  for _, x in ipairs {780, 820, 860} do box(x - 2, 140, 4, 350) end box(740, 250, 160, 4) box(740, 330, 160, 4)
  mark "#40605c"

  for i = 0, 10 do  -- the stairs
    local x, y = i * 78 - 90, 290 + i * 27
    box(-10, y, x + 90, 400) bold(i % 2 == 0 and "#a87848" or "#b88454", 0, 2)
  end
  for i = 0, 10 do box(i * 78 - 90, 288 + i * 27, 80, 11) bold("#a058d8", 3, 2) end
  for x = 20, 700, 52 do  -- balusters
    local y = banister(x)
    line(7, x, y, x, y + 112) ellipse(x, y + 62, 11, 24) bold("#e0b048", 3, 2)
  end
  line(30, -30, banister(-30), 690, banister(690)) bold("wood", 8, 3)
  line(4, -30, banister(-30) - 8, 690, banister(690) - 8) plain "wood_light"
  polygon(672, 408, 744, 408, 736, 540, 680, 540) bold("wood", 0, 3) circle(708, 390, 36) bold("brass", 8, 3)
  ellipse(697, 376, 10, 7) plain "brass_light"

  for i = 0, 6 do  -- sparks
    local x = 60 + i * 38
    star(x, banister(x) - 22 - i % 3 * 16, 6 + i % 2 * 5) thin(i % 2 == 0 and "star" or "danger_light")
  end
  for i = 0, 3 do
    line(6, 20 - i * 10, banister(20) - 120 + i * 26, 160 + i * 8, banister(160 + i * 18) - 120 + i * 26)
  end
  plain "#ffffff90"
  placed(380, banister(380) - 16, 20, 1, 1, function()
    enlarged(0, -158, 3.4, knight_figure, joined(stances.on_his_belly, {
      t = 0.1, frame = 0, eyes = "happy", mouth = "none", wind = 1, scarf = 24, hat = 70, hat_size = 0.9,
      hand = {54, 4, 0}}))
  end)
  enlarged(868, 400, 2.7, pictures.spr_priest_idle, 2, sprites.spr_priest_idle)
  placed(770, 466, -10, 1, 1, function()  -- a cloakroom ticket for the armour
    plate(-50, -28, 100, 56, 6) bold("carton", 4, 3)
    for i, line in ipairs(props.words_of "medieval_ticket") do word(line, 0, i * 22 - 41, 2.4, 3) end mark "sauce"
  end)
  line(26, 856, 462, 836, 458) bold("poncho", 3, 3) circle(820, 456, 15) bold("mushroom", 3, 3)
end
