-- What the second chef does on the television: by the names of television.lua, which also says how an act is read.
-- Lengths are in his own measures, round the middle of his head.

second_programme = {}
local acts, front = second_programme, {view = "front", look = {0, 0}}

local function backdrop(colour) box(-60, -50, 120, 100) plain(colour) end
local function yoyo(y)
  line(1.2, 30, 2, 30, y) plain "white" circle(30, y, 7) thin("sauce", "sausage_dark") circle(30, y, 2.5) mark "white"
end
local function juggled(t, count, reach)  -- over his head, and back through his hands
  return function()
    for i = 1, count do
      local x, y = toward(t * 360 + i * 360 / count, reach)
      placed(x, y * 0.8 - 2, 0, 0.75, 0.75, live_bomb, true, i)
    end
  end
end

function acts.idle(_, frame)  -- it is always the same trick, and he is always pleased
  local sinks, winks = math.abs(wave(frame % 20 / 40)), frame >= 28 and frame < 36
  return {t = frame // 4 % 5 / 5, view = winks and "front" or "side", look = {1, winks and 0 or sinks},
          eyes = winks and "wink" or "open", mouth = winks and "tongue" or "smirk", at = {-12, 0},
          hand2 = {24, -8 + sinks * 3}, front = function() yoyo(8 + sinks * 22) end}
end

function acts.idleanim1(_, frame)  -- he draws on our side of the glass, and then looks whom it fits
  local drawn, fits = between(0, frame / 16, 1), frame >= 22
  return joined(front, {t = 0, eyes = fits and "happy" or "open", look = {0.4, 0.6},
                        mouth = fits and "grin" or "tongue", at = {fits and 0 or -16, fits and 0 or 3},
                        hand2 = not fits and {22 + drawn * 10, -6} or nil, front = function()
    if frame > 33 then return end
    for side = -1, 1, 2 do
      local ring = {}
      for turned = 0, between(0, drawn * 3 - (side + 3) / 2, 1) * 360, 30 do
        local x, y = toward(turned + 180, 10.5)
        ring[#ring + 1], ring[#ring + 2] = side * 10.5 + x, y - 5
      end
      if #ring > 2 then line(2.5, table.unpack(ring)) end
    end
    thin "ink"
    if drawn > 0.2 then
      bend(4, 0, 9, 10 * drawn, 14, 24 * drawn, 4) bend(4, 0, 9, -10 * drawn, 14, -24 * drawn, 4) thin "ink"
    end
  end})
end

function acts.idleanim2(_, frame)  -- the curtain falls, but for the best of him
  local shut = between(0, math.min(frame / 8, (35 - frame) / 6), 1)
  return joined(front, {t = 0, eyes = "shut", mouth = "smile", squash = shut * 0.1, front = function()
    for side = -1, 1, 2 do
      local edge = side * mix(52, -3, shut)
      polygon(side * 60, -50, edge, -50, edge + side * 3, 0, edge, 50, side * 60, 50) paint("sauce", "sausage_dark")
      for i = 1, 3 do line(1.5, mix(edge, side * 60, i / 4), -50, mix(edge, side * 60, i / 4), 50) end
      mark "sausage_dark"
    end
    if shut == 1 then placed(0, 0, wave(frame / 8) * 14, 1.5, 1.5, prankster.nose, 4, 0) end
  end})
end

function acts.collect(t, frame)  -- it rains, and he has brought his cap
  return joined(front, {eyes = "happy", mouth = "open", hat_size = 0, head = wave(t) * 8,
                        at = {0, 2}, hand = {-20, -20}, hand2 = {20, -20},
                        back = function() backdrop "water" beams(0, 0, 8, 80, t * 45) mark "white" end,
                        front = function()
    for i, topping in ipairs {food.tomato, food.cheese, food.shroom} do
      placed(i * 17 - 34, (t + i / 3) % 1 * 36 - 52, frame * 30, 0.45, 0.45, topping)
    end
    placed(0, -22, 180, 1, 0.8, prankster.hat, 0)
  end})
end

function acts.hurt(t, frame)  -- it was his nose, of all things
  return {stage = "limp", eyes = "wide", look = {1, 1}, brow = -24, mouth = "wobbly",
          at = {-10, 0}, shake = 3, hand = {-14, -14}, grip = "open",
          back = function() backdrop "robe" jagged(8, 6, 9, 54, 26, frame * 20, frame) mark "star" end,
          front = function() placed(10, 0, 0, 1, 1, sweat(0, -4), {t = t}) end}
end

function acts.escape(t, frame)  -- nobody is in
  return joined(front, {head_size = 0, at = {0, 8}, shake = 2, hand = {-16, -4}, hand2 = {16, -4}, back = function()
    backdrop "sausage_dark" beams(0, -30, 2, 120, t * 180) mark "danger"
  end, front = function()
    placed(0, 16, frame % 2 * 4 - 2, 2, 2, prankster.hat, 0)
    placed(0, 4, 0, 1.1, 1.1, eyes.wide, {wave(t), 0})
  end})
end

function acts.combo(t)
  return joined(front, {
    eyes = "fire", mouth = "grin", hat_size = 0.6, at = {0, 8},
    hand = {-22, -4 + wave(t * 2) * 5}, hand2 = {22, -4 - wave(t * 2) * 5}, grip = "open", grip2 = "open",
    back = function() backdrop "night" for i = -3, 3 do flame(i * 14, 34, 20 + chance(i) * 8, t + i * 0.37) end end,
    front = juggled(t, 4, 40),
  })
end

local function streaks(frame, colour)
  for i = 0, 7 do local x = chance(i, frame) * 110 - 70 line(1.2, x, i * 8 - 30, x + 30, i * 8 - 30) end plain(colour)
end
function acts.mach3(t, frame)  -- he holds on to what he has
  return {lean = 14, eyes = "pinched", mouth = "puffed", hat = 80, wind = 1,
          at = {-16, frame % 2 * 2 - 2}, hand = {4, -28}, hand2 = {16, -28},
          grip = "flat", grip2 = "flat", back = function() streaks(frame, "white") end}
end
function acts.mach4(t, frame)  -- it glows at its tip
  return {lean = 20, stage = "sore", eyes = "fire", mouth = "grin", hat = 95, wind = 1, shake = 2, head_size = 1.1,
          at = {-20, -2}, back = function() backdrop "sausage_dark" streaks(frame, "danger_light") end,
          front = function() flame(42, 10, 13, t) end}
end

-- The more often he was hurt, the less of his nose is his own.
for count, nose in ipairs {"plastered", "knotted", "pegged", "splinted", "carrot", "sausage",
                           "tap", "bulb", "spring", "label"} do
  acts["hurtmilestone" .. count] = function(t)
    return {stage = nose, eyes = count < 7 and "half" or "open", look = {1, 0.4},
            mouth = count < 4 and "flat" or "wobbly", at = {-14, wave(t + 0.25)}}
  end
end
