-- What moves have in common: each gives a part of a row in art/moves/.

-- A foot's way: back along the ground for a share of its time, then forward through the air.
local function step(phase, length, lift, grounded)
  phase = phase % 1
  if phase < grounded then
    local share = phase / grounded
    return {mix(length, -length, share), 0, mix(-18, 28, share ^ 2)}
  end
  local air = (phase - grounded) / (1 - grounded)
  return {mix(-length, length, air), -wave(air / 2) * lift, mix(70, -18, air ^ 0.7)}
end

-- Half the length of a step, how high a foot is lifted, how much the hips bounce, the share of time that a foot
-- is on the ground: below a half he flies between the steps.
function go(length, lift, bounce, grounded, turns)
  return function(t)
    t = t * (turns or 1)
    local swing = wave(t + 0.25)
    return {
      foot = step(t, length, lift, grounded), foot2 = step(t + 0.5, length, lift, grounded),
      hand = {-swing * length - 2, 16 - math.abs(swing) * length * 0.4},
      hand2 = {swing * length + 4, 15 - math.abs(swing) * length * 0.4},
      y = -math.abs(wave(t)) * bounce, hat = wave(t * 2) * 6,
    }
  end
end
function go_front(length, lift, bounce)  -- towards us or away
  return function(t)
    local function up(phase) return math.max(0, wave(phase)) * lift end
    return {
      foot = {-8, -up(t), 0}, foot2 = {8, -up(t + 0.5), 0},
      hand = {-8, 18 - wave(t) * length}, hand2 = {8, 18 + wave(t) * length},
      x = wave(t) * 2, y = -math.abs(wave(t)) * bounce, head = wave(t) * 4,
    }
  end
end

function spin(turns, start) return function(t) return {turn = (start or 0) + t * 360 * turns} end end
function tremble(amount) return function(_, frame) return {shift = frame % 2 * 2 * amount - amount} end end

-- Feet that kick in the air, hands that row.
function flail(strength)
  return function(t)
    local a, b = wave(t), wave(t + 0.25)
    return {
      foot = {-8 + a * 6 * strength, -6 + b * 4 * strength, a * 40}, foot2 = {8 - a * 6 * strength, -6 - b * 4 * strength, -a * 40},
      hand = {-12 + a * 8 * strength, -14 + b * 8 * strength}, hand2 = {12 - a * 8 * strength, -14 - b * 8 * strength},
      grip = "open", grip2 = "open",
    }
  end
end

-- Several `before` or `behind` in one.
function all(...)
  local parts = {...}
  return function(pose) for _, part in ipairs(parts) do part(pose) end end
end
