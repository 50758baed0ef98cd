-- The golf club's gate in the tower, its title card and its treasure.

local function ball(x, y, size, angle, eye, mouth, look)
  placed(x, y, angle, size, size, function()
    circle(0, 0, 20) bold("white", 5, 2.4 / size)
    for _, at in ipairs {{-14, -4}, {-11, 5}, {-10, -12}, {-5, 13}, {-2, -16}, {-16, 3}} do
      circle(at[1], at[2], 1.6)
    end
    mark "white_shade"
    placed(4, -4, 0, 0.85, 0.85, eyes[eye], look or {1, 0}) placed(5, 10, 0, 0.7, 0.7, mouths[mouth])
    blob(-14, -16, -11, -24, 0, -27, 12, -24, 19, -17, 2, -17) bold("pepper", 2, 2.4 / size)
    circle(-2, -28, 3.5) bold("sauce", 0, 2.4 / size)
  end)
end

-- ---- The layers behind the gate ----

local views = {
  function() placed(-60, -40, 0, 0.4, 0.4, pictures.bg_clublawn_still1, 0, sprites.bg_clublawn_still1) end,
  function() placed(0, -62, 0, 0.4, 0.4, pictures.bg_clublawn_stillH1) end,
  function()
    box(0, 128, 320, 16) plain "#4c8c4c" box(0, 128, 320, 4) plain "#8cd06c"
    for i, x in ipairs {50, 210} do
      box(x, 70, 3, 60) plain "#e8e4d4"
      polygon(x + 3, 70, x + 34, 80, x + 3, 90) plain(i == 1 and "#d85848" or "#f0c050")
    end
    for i = 0, 6 do circle(104 + i * 13, 112 - math.sin(i / 6 * math.pi) * 56, 2.5) end plain "#f4f0e4a0"
    circle(104, 118, 9) plain "#f4f0e4"
  end,
}
function gate_views.golf(frame) views[frame + 1]() end

-- ---- The treasure: a golden pencil ----

level_treasures[11] = function()
  placed(0, 0, 38, 1, 1, function()
    polygon(-7, -4, 7, -4, 0, -20) paint "cheese_light" polygon(-2.5, -14, 2.5, -14, 0, -20) mark "ink"
    box(-7, -5, 14, 15) paint("brass", "brass_shade") box(-3, -5, 3, 15) mark "brass_light"
    plate(-7, 10, 14, 7, 3) paint "ham"
  end)
  twinkle(-13, -12, 6) plain "white"
end

-- ---- The card: the chef at the first hole ----

title_cards[11] = function()
  for i, colour in ipairs {"#5898c8", "#74b0d4", "#94c8dc", "#b4dce0"} do
    box(0, (i - 1) * 96, 960, 540) plain(colour)
  end
  circle(846, 92, 58) plain "#f8ecc0" for i = 0, 8 do circle(818 + i % 3 * 26, 66 + i // 3 * 26, 5) end plain "#e8d49c"
  blob(-60, 420, 160, 330, 420, 380, 700, 320, 1020, 400, 1020, 540, -60, 540) plain "#70b070"
  for i = 0, 11 do polygon(i * 90 - 60, 540, i * 90 - 15, 540, 400 + i * 18, 400, 392 + i * 18, 400) end plain "#7cc078"
  box(640, 262, 6, 170) bold("white", 0, 3) polygon(646, 262, 720, 286, 646, 310) bold("sauce", 4, 3)
  blob(-40, 478, 200, 440, 520, 452, 1000, 430, 1000, 580, -40, 580) bold("pepper", 0, 4)

  placed(796, 506, 0, 1.75, 1.75, pictures.spr_golf_marshal2, 0)

  swoosh(330, 330, 236, 150, 262, 26) plain "#ffffff70"
  enlarged(330, 372, 3.1, chef_figure, {
    t = 0.1, frame = 0, lean = -14, hat = 14, hat_size = 1.1, eyes = "keen", look = {1, 0.7},
    mouth = "grit", brow = 20, wind = 0.7,
    hand = {-22, -28}, hand2 = {-16, -34}, foot = {-16, 0, 0}, foot2 = {16, 0, 0}})
  placed(232, 300, -30, 1, 1, function()  -- the golf club is a ladle
    line(14, 0, 10, 0, -196) bold("wood", 4, 4)
    ellipse(20, -206, 42, 28) bold("steel", 8, 4)
    ellipse(20, -214, 30, 12) mark "steel_shade"
  end)
  polygon(506, 478, 546, 478, 530, 500, 526, 520, 522, 500) bold("sauce", 0, 3)
  ball(526, 424, 2.7, -8, "half", "smirk", {-1, -0.4})
end
