-- The factory's gate in the tower, its title card and its treasure.

-- ---- The layers behind the gate ----

local views = {
  function()
    placed(-10, 0, 0, 0.3, 0.3, pictures.bg_packinghall_still1, 0, sprites.bg_packinghall_still1)
    placed(310, 0, 0, 0.3, 0.3, pictures.bg_packinghall_still1, 0, sprites.bg_packinghall_still1)
  end,
  function() placed(0, -26, 0, 0.5, 0.34, pictures.bg_packinghall_3) end,
  function()
    for i, x in ipairs {30, 110, 190, 270} do
      local half = 9 + i * 4  -- each box is larger than the one before, around the same pea
      box(x - half, 124 - half * 1.4, half * 2, half * 1.4) thin("#d8a468", "#a87848")
      box(x - 2, 124 - half * 1.4, 4, half * 1.4) mark "#f0d8a0"
    end
    box(0, 124, 320, 20) plain "#3c3654"
    for x = 4, 319, 20 do circle(x + 6, 134, 5) end plain "#a8a4c0"
    box(0, 124, 320, 3) plain "#f4c83c"
  end,
}
function gate_views.industrial(frame) views[frame + 1]() end

-- ---- The treasure: a sheet of golden bubble wrap ----

level_treasures[14] = function()
  placed(0, 1, -7, 1, 1, function()
    blob(-19, -15, 0, -17, 19, -15, 18, 2, 20, 16, 2, 15, -19, 17, -18, 0) thin("#ffd23f", "#d8841c")
    for row = 0, 3 do
      for i = 0, 3 do
        local x, y = -12 + i * 8, -10 + row * 7
        if (row * 4 + i) % 7 == 3 then ellipse(x, y + 1, 3, 1.5) mark "#b8661c"
        else circle(x, y, 3) mark "#f0a428" circle(x - 0.5, y - 1, 2) mark "#fff2b0" end
      end
    end
  end)
  twinkle(17, -15, 6) plain "white"
end

-- ---- The card: the chef in a box on the conveyor belt ----

title_cards[16] = function()
  box(0, 0, 960, 540) plain "#38446c"
  for row = 0, 8 do
    for x = row % 2 * 60 - 60, 960, 120 do if chance(x, row) < 0.5 then plate(x + 3, row * 46 + 3, 114, 40, 4) end end
  end
  plain "#404e78"
  for i, x in ipairs {60, 190, 850, 930} do  -- stacks of boxes
    for row = 0, 6 - i % 3 do
      local half = 62 - row * 5
      box(x - half + chance(i, row) * 14, 372 - row * 62, half * 2, 60) plain(row % 2 == 0 and "#6c5c6c" or "#605468")
      box(x - 6 + chance(i, row) * 14, 372 - row * 62, 12, 26) plain "#847078"
    end
  end
  for i = 0, 1 do placed(150 + i * 620, -20, 24 - i * 48, 1, 1, polygon, -40, 0, 40, 0, 200, 560, -200, 560) end
  plain "#fff0b014"

  box(-20, 424, 1000, 150) bold("#3c3654", 6, 4)  -- the conveyor belt
  for x = 0, 960, 96 do polygon(x, 432, x + 34, 432, x + 56, 448, x + 34, 464, x, 464, x + 22, 448) end
  mark "danger_light"
  for x = 40, 960, 110 do
    circle(x, 508, 25) bold("steel", 5, 3)
    line(5, x - 15, 508, x + 15, 508) line(5, x, 493, x, 523) mark "steel_shade"
  end

  placed(540, 420, -3, 0.86, 0.8, function()
    -- The lids
    for side = -1, 1, 2 do placed(side * 170, -262, side * -24, side, 1, polygon, -6, 0, 150, -20, 168, 26, 0, 34) end
    bold("#d89c5c", 6, 4)
    placed(-8, -266, 7, 3.8, 2, chef.hat, 0)  -- the hat, which sticks out of the carton
    polygon(-176, -260, 176, -260, 176, 0, -176, 0) bold("#e0a868", 16, 4)
    box(-30, -260, 60, 84) mark "#f4dca8" box(-30, -180, 60, 6) mark "#d0b07c"
    -- The chef's eyes look out of the box's hand-hole
    plate(-92, -166, 184, 84, 40) bold("ink", 0, 4) plate(-88, -162, 176, 76, 36) mark "#20142c"
    placed(0, -122, 0, 4.4, 3.6, eyes.wide, {-0.5, 0.5})
    for i, at in ipairs {{-146, -40}, {-112, -40}} do
      placed(at[1], at[2], 0, 1, 1, function() polygon(-13, 0, 0, -20, 13, 0) box(-5, 0, 10, 18) end)
    end
    box(-164, -16, 68, 6) plain "#8c5830"
    placed(48, -38, -9, 1, 1, function()  -- a stamp on the box
      plate(-112, -31, 224, 62, 6) plain "scarf" plate(-105, -24, 210, 48, 3) plain "#e8b478"
      word("FRAGILE", 0, -15, 5.2, 7) plain "scarf"
    end)
  end)
  placed(846, 320, 16, 1, 1, function()  -- the stamp's handle
    line(26, 20, -300, 0, -70) bold("steel", 6, 4) line(8, 14, -300, -6, -70) mark "white"
    circle(0, -70, 28) bold("brass", 5, 4)
    plate(-66, -44, 132, 40, 8) bold("wood", 6, 4)
    box(-60, -6, 120, 12) bold("scarf", 3, 3)
  end)
  placed(250, 424, 4, 1, 1, function()  -- the pea that the factory packs
    box(-46, -34, 92, 34) bold("carton", 5, 3) box(-46, -34, 92, 10) mark "#58a8d8" box(-46, -10, 92, 4) mark "#58a8d8"
    circle(0, -48, 19) bold("pea", 5, 3) ellipse(-6, -55, 5, 3) mark "white"
  end)
  placed(120, 322, -8, 1, 1, function()
    plate(-92, -46, 184, 92, 8) bold("carton", 5, 3)
    for i, text in ipairs(props.words_of "industrial_card") do word(text, 0, i * 38 - 72, 3.6, 4.6) end mark "sauce"
  end)
end
