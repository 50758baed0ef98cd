-- The copy's head, its shots, and the giant head in its corridor.

local drawn = toy.picture

-- ---- The copy's head ----

drawn("headprojectile", function(t, frame)
  placed(0, 24, 8 + wave(t) * 6, 0.86, 0.86, dough_head, "keen", "scream", 80)
  for i = 0, 2 do line(2, -40 - chance(frame, i) * 10, 12 + i * 12, -26, 12 + i * 12) end dab "white"
end)
drawn("headprojectile_idle", function(t)  -- the head lies still
  placed(0, 32, wave(t) * 14, 0.86, 0.86, dough_head, "half", "wobbly", 10)
end)

-- ---- Dough that flies ----

drawn("fakevavazuz_debris", function(_, frame)
  placed(0, 0, frame * 40 - 40, 1, 1, blob, -7, 4, -2, -10, 3, -4, 8, 5, 0, 10) thin("dough", "dough_shade")
end)
drawn("fakepepsplasheffect", function(t)
  local high, wide = wave(t / 2 + 0.12) * 44, 26 + t * 40
  for i = -3, 3 do
    local x = i / 3 * wide
    if t < 0.6 then polygon(x - 9 * (1 - t), 14, x * 1.2, 14 - high * (1.1 - math.abs(i) * 0.2), x + 9 * (1 - t),
                            14) end
    circle(x * 1.25, 10 - high * (1.2 - math.abs(i) * 0.2), 5 * (1 - t) + 1)
  end
  ellipse(0, 13, wide * 0.9, 5 * (1 - t) + 1)
  thin("dough", "dough_shade")
end)

-- ---- The giant head, as high as the corridor ----

drawn("giant_head", function(t, frame)
  local chew, wobble = math.abs(wave(t)) * 34, wave(t) * 5
  enlarged(0, 0, 5, function()
    for i = 0, 5 do  -- arms that drag the head over the floor
      placed(-34 + i * 13, 50, 0, 1, 1, blob, -8, 4, -6, -10 - wave(t + i * 0.3) * 3, 6, -10 - wave(t + i * 0.3) * 3, 8,
             4)
    end
    paint "dough"
    blob(-38, 50, -40, 0, -36, -46, 0, -51, 26, -48, 34, -20, 33, -4, 20, 8, 32, 14 + chew / 5, 36, 34, 26, 50)
    paint "dough"
    blob(2, 4, 30, -4, 36, 0, 26, 10, 32, 18 + chew / 4, 22, 26 + chew / 4, 4, 20 + chew / 5, -6, 12) thin "mouth"
    for i = 0, 3 do
      polygon(6 + i * 7, 2 - i, 13 + i * 7, 0 - i, 10 + i * 7, 9 - i)
      polygon(6 + i * 6, 23 + chew / 5, 12 + i * 6, 23 + chew / 5, 9 + i * 6, 15 + chew / 5)
    end
    mark "eye"
    for i, at in ipairs {{2, -22, 10}, {20, -24, 9}} do
      ellipse(at[1], at[2], at[3], at[3] * 1.35) thin "eye"
      circle(at[1] + 4 + wobble / 5 * (i * 2 - 3), at[2] + 3, 2.2) mark "ink"
    end
    blob(22, -12, 30, -14, 40, 4 + wobble / 3, 34, 8 + wobble / 3, 26, -2) thin("dough", "dough_shade")
    placed(-10, -42, -16, 1.1, 0.62, chef.hat, 34 + wobble * 2)
    bend(8, -39, 26, -20, 34, 2, 32) paint "scarf"
    for _, at in ipairs {{-30, -10}, {-24, 10}, {-12, 4}} do
      placed(at[1], at[2], 0, 1, 1, bend, 1.6, 0, 0, 3, 6, 0, 12)
    end
    mark "dough_shade"
  end)
end)

-- Laughter, which hurts
drawn("word_projectile", function() headline("HA!", 5.2, "danger_light", "danger") end)
