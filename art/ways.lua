-- What many moves have in common. Each function returns a part of a row in art/moves/.

-- Poses that more than one sheet starts from
stances = {
  open_hands = {grip = "open", grip2 = "open"},
  -- As low as possible, since the player slides through narrow gaps in this pose
  on_his_belly = {lean = 90, head = -38, x = -22, y = 14, squash = -0.25, scale = {1, 0.85}, foot = {-46, -3, 120},
                  foot2 = {-44, -14, 150}, hand = {46, 12, 0}, hand2 = {54, 2, 0}, grip = "flat", grip2 = "flat",
                  hat = 75, hat_size = 0.8, wind = 1.2, scarf = 34},
  on_his_back = {lean = -90, head = -20, head_y = -4, x = 18, y = 8, squash = -0.15, foot = {46, 0, -80},
                 foot2 = {40, -8, -70}, hand = {18, 2, -10}, hand2 = {12, -20}, grip = "open", grip2 = "open",
                 hat = -20, eyes = "dizzy", mouth = "tongue", wind = 0.9},
  -- A carried enemy lies 65 px above the ground, on the hands and the flattened hat
  loaded = {lean = -4, squash = 0.2, belly = 0.15, hat_size = 0.3, hand = {-19, -27, -110}, hand2 = {26, -28, -70},
            grip = "open", grip2 = "open", foot = {-17, 0}, foot2 = {11, 0}, mouth = "grit", brow = 14},
  despair = {view = "front", eyes = "wide", look = {0, 0}, brow = -24, mouth = "scream", hand = {-14, -24, -70},
             hand2 = {14, -24, -110}, grip = "open", grip2 = "open"},
}

-- Joins parts of poses into one. A later part overrides an earlier one.
function joined(...)
  local pose = {}
  for _, part in ipairs {...} do
    for field, value in next, part do
      if type(field) == "string" then pose[field] = value end
    end
  end
  return pose
end

-- A move in whole drawings, with nothing between them. First comes what they have in common, then each drawing with the
-- number of frames for which it is held, and the poses that it starts from. Held frames are equal, and take no room.
--
--   land = acted({mouth = "grit"}, {2, crouched, squash = 0.5}, {1, squash = -0.1}, {1}),
function acted(common, ...)
  local drawings, shown = {...}, {}
  for number, drawing in ipairs(drawings) do
    local pose = joined(common, {t = (number - 1) / #drawings, frame = #shown}, table.unpack(drawing, 2))
    pose = joined(pose, drawing)
    for _ = 1, drawing[1] do shown[#shown + 1] = pose end
  end
  local function at(_, frame, row)  -- spreads the drawings over any number of frames
    return shown[1 + math.floor(frame * (#shown - 1) / math.max(row.frames - 1, 1) + 0.5)]
  end
  return {at, {#shown - 1}}  -- this key has no fields; it stops the build if the table has fewer frames
end

-- Draws a repeating move in only `count` drawings, however many frames it has. Comes first in its row.
function in_drawings(count)
  return function(t)
    local drawing = math.floor(t * count + 0.001)
    return {t = drawing / count, frame = drawing}
  end
end

-- Where a foot is during a step: it moves back along the ground for the share `grounded` of the time, then up and
-- forward.
local function step(phase, length, lift, grounded)
  phase = phase % 1
  if phase <= grounded + 0.001 then
    local share = phase / grounded
    return {mix(length, -length, share) - 3, 0, share < 0.1 and -20 or share > 0.9 and 45 or 0}
  end
  local air = (phase - grounded) / (1 - grounded)
  return {-math.cos((air * 1.4 - 0.2) * math.pi) * length * 1.25 - 3, -wave(air / 2) ^ 0.6 * lift,
          mix(110, -45, between(0, air * 1.6 - 0.3, 1))}
end

-- Walks or runs. `length` is half the way of a foot on the ground, `lift` how high it is lifted, `bounce` how much the
-- hips go up and down. `grounded` is the share of time that a foot is on the ground: below a half, the figure flies
-- between the steps. `late` delays the steps.
-- A planted foot stays in place if the figure covers 2 * length / grounded in one round of the animation.
function go(length, lift, bounce, grounded, late)
  return function(t)
    t = t - (late or 0)
    local swing, reach = wave(t + 0.3), math.min(math.abs(length) * 1.3, 24)
    local function hand(ahead) return {ahead * reach, 16 - ahead * ahead * reach * 0.5 - ahead * reach * 0.15} end
    return {
      foot = step(t, length, lift, grounded), foot2 = step(t + 0.5, length, lift, grounded),
      hand = hand(-swing), hand2 = hand(swing),
      y = -wave(2 * t - grounded - 0.25) * bounce / 2 - bounce / 4, hat = 8 + wave(2 * t - 0.8) * 8,
    }
  end
end
function go_front(length, lift, bounce)  -- towards the viewer, or away
  return function(t)
    local function up(phase) return math.max(0, wave(phase)) * lift end
    return {
      foot = {-9, -up(t), -up(t) * 2}, foot2 = {9, -up(t + 0.5), up(t + 0.5) * 2},
      hand = {-12, 11 + wave(t) * length}, hand2 = {12, 11 - wave(t) * length}, hat = wave(t - 0.15) * 14,
      x = wave(t) * 2, y = -math.abs(wave(t)) * bounce, head = wave(t) * 4,
    }
  end
end

function spin(turns, start) return function(t) return {turn = (start or 0) + t * 360 * turns} end end
function tremble(amount) return function(_, frame) return {shift = frame % 2 * 2 * amount - amount} end end

-- Kicks with the feet in the air, and waves the arms.
function flail(strength)
  return function(t)
    local a, b = wave(t) * strength, wave(t + 0.25) * strength
    return {
      foot = {-10 + a * 7, -7 + b * 4, 20 + a * 25}, foot2 = {10 - a * 7, -7 - b * 4, 20 - a * 25},
      hand = {-25 + a * 3, -8 + b * 9}, hand2 = {28 - a * 3, -6 - b * 9}, grip = "open", grip2 = "open",
    }
  end
end

-- Joins several functions for `before` or `behind` into one.
function all(...)
  local parts = {...}
  return function(pose) for _, part in ipairs(parts) do part(pose) end end
end
