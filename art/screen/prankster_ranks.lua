-- The prankster's poses on the rank screen, read like the chef's in ranks.lua.

pranksters_ranks = {}
local ranks, front = pranksters_ranks, {view = "front", look = {0, 0}}

function ranks.waiting(t, frame)  -- plucks the petals off a flower
  local function flower()
    line(2.5, 0, 6, 0, -18) thin "pepper"
    for i = 1, 8 - frame do local x, y = toward(i * 45, 9) circle(x, y - 24, 5) end thin "white"
    circle(0, -24, 4.5) thin "star"
  end
  return {look = {1, 0.2}, brow = -18, mouth = "wobbly", lean = 4, hand = {24, -4}, hand2 = {30, 0, 0}, hold2 = flower,
          foot = {-3, 0}, foot2 = {6, 0},
          before = function() ellipse(46, t * 40 - 42, 5, 3) thin "white" end}
end

function ranks.d(t, frame)  -- pulled off the stage by a hook
  return {lean = -16, x = -4, eyes = "wide", look = {1, 0}, brow = -20, mouth = "scream", shift = frame % 2 * -3,
          hand = {28, -16}, hand2 = {34, -4}, grip = "open", grip2 = "open",
          foot = {16, -4, -40}, foot2 = {30, -10, -50},
          hat = 50,
          before = function()
            bend(5, -98, -63, -36, -56, -6, -52, 4, -44, -8, -38) paint "wood"
            for _, at in ipairs {{-14, -78, 7}, {-2, -24, 6}, {12, -92, 5}} do
              jagged(at[1], at[2], 7, at[3] * 1.5, at[3]) thin("sauce", "sausage_dark")
            end
            local flies = t * 50 circle(64 - flies, -80 + flies * 0.3, 7) thin("sauce", "sausage_dark")
          end}
end

function ranks.c(t)  -- holds out his cap, and only a moth comes
  return {hat_size = 0, eyes = "half", look = {1, 0.8}, mouth = "flat", hand = {-10, 14}, hand2 = {26, 8},
          hold2 = lying_at(6, 0, 180, function() prankster.hat(0) end, 0.9),
          before = function()
            local x, y, beat = 40 + wave(t) * 8, -74 + wave(t * 2) * 5, 3 + math.abs(wave(t * 2)) * 4
            ellipse(x - 4, y, beat, 4) ellipse(x + 4, y, beat, 4) thin "dust" line(2, x, y - 4, x, y + 5) plain "ink"
          end}
end

function ranks.b(t)  -- balances a ball on his nose
  return {head = -14, look = {1, -1}, mouth = "smirk", lean = wave(t) * 4, hand = {-28, 2}, hand2 = {28, 0},
          grip = "flat", grip2 = "flat", foot2 = {16, -8 - wave(t) * 3, -30},
          before = function()
            placed(34 + wave(t) * 3, -91, t * 360, 1, 1, function()
              circle(0, 0, 14) thin("sauce", "sausage_dark")
              polygon(0, 0, 13, -5, 13, 5) polygon(0, 0, -13, -5, -13, 5) mark "star"
            end)
          end}
end

function ranks.a(t)  -- on stilts
  local sway = wave(t)
  return joined(front, {rise = 30, lean = sway * 6, eyes = "happy", mouth = "grin", hat_size = 0.85, grip = "open",
                        grip2 = "open", hand = {-28, -12 + sway * 8}, hand2 = {28, -12 - sway * 8},
                        foot = {-9, 0}, foot2 = {9, 0},
                        before = function()
                          for side = -1, 1, 2 do
                            local step = math.max(side * sway, 0) * 6
                            line(5, side * 10, -46, side * 13, -step) box(side * 10 - 8, -34, 16, 5)
                          end
                          paint "wood"
                        end})
end

function ranks.s(t)  -- wins a golden nose
  local function trophy()
    box(-9, -2, 18, 7) paint "wood" line(4, 0, -2, 0, -9) paint "brass"
    blob(-9, -14, -3, -20, 12, -21, 32, -22, 13, -12, -6, -9) paint "brass"
    twinkle(26, -24, 5 + wave(t) * 3) plain "white"
  end
  return {lean = -10, head = -8, eyes = "happy", mouth = "open", hand = {-16, 6}, grip = "flat", hand2 = {24, -30, 0},
          hold2 = trophy, foot = {-16, 0}, foot2 = {16, 0, 0}, squash = 0.04 * wave(t * 2),
          before = function()
            for i = 0, 4 do  -- roses
              local y = (t + i * 0.38) % 1 * 118 - 118
              placed(i * 27 - 58, y, i * 70 + t * 360, 1, 1, function()
                line(2, 0, 0, 0, 12) thin "pepper" circle(0, -2, 5) thin("danger", "scarf_shade")
              end)
            end
          end}
end

function ranks.p(t, frame)  -- fireworks
  return joined(front, {rise = 34, squash = 0.12, eyes = "fire", brow = 20, mouth = "grin", hat_size = 0.8, wind = 1.6,
                        hand = {-30, -10}, hand2 = {30, -10}, grip = "open", grip2 = "open",
                        foot = {-22, 2, 60}, foot2 = {22, 2, -60},
                        behind = function()
                          for i, at in ipairs {{-52, -96}, {54, -104}, {-4, -122}} do
                            jagged(at[1], at[2], 9, 8 + (t + i / 3) % 1 * 22, 5, i * 20)
                            plain(({"danger_light", "star", "mint"})[i])
                          end
                          placed(0, -27, 0, 2.1, 2.1, live_bomb, true, frame)
                        end,
                        before = function()
                          for i = 1, 3 do
                            local x, y = toward(i * 120 + t * 120, 58)
                            placed(x, y / 4 - 62, 0, 0.7, 0.7, live_bomb, true, frame + i)
                          end
                        end})
end
