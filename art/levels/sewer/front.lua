-- The drains' gate in the tower, their title card and their treasure.

-- ---- The layers behind the gate ----

local views = {
  function() placed(0, 0, 0, 1 / 4, 0.26, pictures.bg_cistern_still1, 0, sprites.bg_cistern_still1) end,
  function() placed(0, -40, 0, 1 / 3, 0.36, pictures.bg_cistern_fish) end,
  function()
    box(0, 124, 320, 20) plain "#3c8ca0" for x = 0, 319, 20 do ellipse(x + 10, 124, 10, 4) end plain "#8cd8dc"
    -- Chef's hats float by
    for i, x in ipairs {40, 150, 260} do placed(x, 112 + i % 2 * 4, i * 9 - 18, 0.7, 0.7, chef.hat, 0) end
  end,
}
function gate_views.sewer(frame) views[frame + 1]() end

-- ---- The treasure: a steaming pizza for number 8b ----

level_treasures[13] = function()
  placed(0, 4, -6, 1, 1, function()
    polygon(-21, -2, 21, -2, 17, -15, -17, -15) paint("carton", "carton_shade")
    box(-21, -2, 42, 14) paint("carton", "carton_shade")
    word("8B", 0, 0, 2.2, 2.6) mark "sauce" circle(0, -9, 4.5) mark "sauce"
  end)
  for side = -1, 1 do bend(1.8, side * 9, -14, side * 9 + 3, -18, side * 9 - 1, -21, side * 9 + 2, -24) end
  plain "#ffffff90"
  twinkle(17, 8, 5) plain "white"
end

-- ---- The card: the chef is washed down a drain ----

title_cards[13] = function()
  box(0, 0, 960, 540) plain "#d4e4e4"
  for x = 0, 960, 60 do for y = 0, 540, 60 do plate(x + 2, y + 2, 56, 56, 5) end end plain "#e8f4f0"
  ellipse(480, 400, 520, 230) bold("#a8c4c8", 0, 4) ellipse(480, 392, 490, 210) plain "#f4fcf8"
  for i, c in ipairs {"#8cd0dc", "#6cbccc", "#4ca4bc", "#3488a4"} do
    ellipse(480, 396 + i * 6, 450 - i * 88, 184 - i * 36) plain(c)
  end
  for turn = 0, 11 do  -- the whirlpool
    local a, r = turn * 0.55, 400 - turn * 30
    local x, y = 480 + math.cos(a) * r, 408 + math.sin(a) * r * 0.4
    line(6, x, y, x - math.sin(a) * 46, y + math.cos(a) * 18)
  end
  plain "#dcf8fc"
  ellipse(480, 428, 62, 26) bold("steel", 0, 3)
  ellipse(480, 428, 48, 19) plain "#141c2c"
  for i = -2, 2 do box(476 + i * 18, 408, 7, 40) end mark "steel"
  for side = -1, 1, 2 do  -- eyes in the drain
    ellipse(480 + side * 13, 428, 7, 8) plain "#f0dc6c" circle(480 + side * 13 + 2, 428, 3) plain "#141c2c"
  end
  placed(250, 372, -34, 3.2, 3.2, chef.hat, 0)
  placed(706, 330, 0, 1, 1, function()  -- the hat's owner, who holds on to the edge
    for side = -1, 1, 2 do
      plate(side * 70 - 26, -14, 52, 34, 14) bold("skin", 4, 3)
      for k = -1, 1 do line(2, side * 70 + k * 12, 2, side * 70 + k * 12, 16) end mark "skin_shade"
    end
    ellipse(0, -40, 66, 62) bold("skin", 8, 3)
    for i = -2, 2 do circle(i * 24, -96 - (i % 2) * 8, 17) end bold("shoe", 3, 3)
    placed(-6, -52, 0, 2.6, 2.6, eyes.wide, {-1, 0.4}) ellipse(-18, -22, 20, 15) bold("nose", 3, 3)
    placed(-2, -2, 0, 2, 1.6, mouths.wobbly)
  end)
  placed(850, 238, 9, 1, 1, function()
    plate(-74, -46, 148, 92, 8) bold("carton", 5, 3)
    for i, text in ipairs(props.words_of "sewer_card") do word(text, 0, i * 38 - 72, 3.6, 4.6) end mark "sauce"
  end)
  line(9, 120, 200, 120, 0) bold("brass", 2, 3)
  for y = 10, 190, 20 do circle(120, y, 7) end bold("brass", 2, 2)
  circle(120, 214, 24) bold("iron", 5, 3)
end
