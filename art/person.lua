-- Draws a figure on two feet. A pose says where hands and feet are and how the body leans; the rest follows.
-- A build says what one figure looks like: see cast/chef.lua.
--
-- The figure looks to the right. Lengths are pixels, y grows downwards, angles are degrees clockwise: a positive
-- lean is forward. Feet stand at y = 0, hands are placed from the shoulders. `hand` and `foot` are those nearer to the
-- viewer, `hand2` and `foot2` the others. A third number turns them; without it a hand follows its arm.

local ground = 46   -- pixels from the origin down to the ground, in every picture
local middle = -38  -- height of the point around which `turn` turns the figure

local standing = {
  view = "side",                      -- or "front", "back"
  x = 0, y = 0,                       -- moves the hips
  lean = 0,
  squash = 0,                         -- 0.3 is broad and low, -0.3 long and thin
  belly = 0,                          -- how much rounder the body is, from 0 to 1
  turn = 0, rise = 0, shift = 0,      -- turns the whole figure, then moves it up and to the right
  scale = {1, 1},                     -- of the whole figure, from the ground
  head = 0, head_x = 0, head_y = 0, head_size = 1,  -- `head_size` 0 hides the head
  hat = 0, hat_size = 1,              -- how far the hat's top bends back; the hat's height, 0 for none
  hat_off = {0, 0, 0},                -- x and y from the hat's usual place, and its angle
  grip = "fist", grip2 = "fist",      -- the shape of each hand
  hand_size = 1,
  legs = "two",                       -- "wheel": a blur of running legs
  stride = 22,                        -- half the length of the wheel
  eyes = "open", look = {1, 0}, brow = 0, mouth = "smile",
  wind = 0.2,                         -- direction of the scarf: -0.3 straight down, 1 behind, 2.3 up, 3.5 ahead
  scarf = 0,                          -- pixels by which speed makes the scarf longer
  smear = 0,                          -- length of the streaks that head and body leave in the wind
}
local hanging = {
  side = {hand = {-9, 17}, hand2 = {13, 15}, foot = {-12, 0, 0}, foot2 = {8, 0, 0}},
  front = {hand = {-9, 17}, hand2 = {9, 17}, foot = {-8, 0, 0}, foot2 = {8, 0, 0}},
}
hanging.back = hanging.front
-- Functions that draw further things: `behind` and `before` the figure, placed from the ground; `hold`, from a hand;
-- `worn`, from the middle of the head. They are called with the pose, whose `build` is the figure's.
local further = {t = true, frame = true, mirrored = true, ball = true, behind = true, before = true, hold = true,
                 hold2 = true, worn = true}

local function on_ground(pose) return pose.turn == 0 and pose.rise == 0 end

-- Adds a ribbon along points {x, y, half its width}. `notch` is the depth of the cut at its end.
local function ribbon(way, notch)
  local edge = {}
  for i, at in ipairs(way) do
    local from, to = way[math.max(i - 1, 1)], way[math.min(i + 1, #way)]
    local angle = math.deg(math.atan(to[2] - from[2], to[1] - from[1]))
    local x, y = toward(angle + 90, at[3])
    table.insert(edge, 2 * i - 1, at[1] + x) table.insert(edge, 2 * i, at[2] + y)
    table.insert(edge, 2 * i + 1, at[1] - x) table.insert(edge, 2 * i + 2, at[2] - y)
    if i == #way then
      x, y = toward(angle, -notch)
      table.insert(edge, 2 * i + 1, at[1] + x) table.insert(edge, 2 * i + 2, at[2] + y)
    end
  end
  polygon(table.unpack(edge))
end

-- The trace of something that swings from one angle to another. It grows wider towards the end.
function trace_round(x, y, reach_x, reach_y, from, to, width)
  local way = {}
  for i = 0, 10 do
    local out_x, out_y = toward(mix(from, to, i / 10), 1)
    way[i + 1] = {x + out_x * reach_x, y + out_y * reach_y, width * i / 20}
  end
  ribbon(way, 0)
end

-- ---- Limbs ----

-- Draws an arm or leg from a to b, with the joint bent to `side`. It stretches if b is further away than `length`.
-- Returns the angle of the lower half.
function limb(width, colour, ax, ay, bx, by, length, side)
  local dx, dy = bx - ax, by - ay
  local reach = math.max(math.sqrt(dx * dx + dy * dy), 0.01)
  local out = math.sqrt(math.max(length * length - reach * reach, 0)) / 2 * side
  local joint_x, joint_y = (ax + bx) / 2 - dy / reach * out, (ay + by) / 2 + dx / reach * out
  bend(width * between(0.8, length / reach, 1), ax, ay, joint_x, joint_y, bx, by)
  paint(colour)
  return math.deg(math.atan(by - joint_y, bx - joint_x))
end

local soles = {
  side = {heel = -6, toe = 13, shape = {-6, -1, -6, -6, -1, -8, 4, -7, 10, -9, 15, -5, 13, -1, 3, 0}},
  front = {heel = -8, toe = 8, shape = {-8, -1, -7, -6, 0, -8, 7, -6, 8, -1, 0, 0}},
}
soles.back = soles.front

local function shoe(sole, colour, x, y, angle)
  placed(x, y, angle, 1, 1, function()
    blob(table.unpack(sole.shape))
    paint(colour)
    line(3, -9, -1, 16, -1)
    mark(shade(colour))
  end)
end

local function leg(pose, build, hip_x, hip_y, foot, side, length)
  local sole, angle = soles[pose.view], foot[3] or 0
  local up_x, up_y = toward(angle - 90, 5)
  -- The shoe's lowest point is on the ground
  local x, y = foot[1], foot[2] - math.max(sole.heel * up_x / 5, sole.toe * up_x / 5)
  limb(build.limb, build.trousers, hip_x, hip_y, x + up_x, y + up_y, length, side)
  shoe(sole, build.shoe, x, y, angle)
end

-- Running legs as a wheel of shoes with traces. The wheel's rim is on the ground.
local function wheel(pose, build, hip_x, hip_y)
  local x, y, wide, high = hip_x - 2, -15, pose.stride, 12.5
  local first = pose.t * 180 + 20
  for turned = first, first + 270, 90 do trace_round(x, y, wide, high, turned - 85, turned, 5.5) end
  thin "white"
  for turned = first, first + 270, 90 do
    local out_x, out_y = toward(turned, 1)
    local foot = {x + out_x * (wide + 2) - 2, math.min(y + 5 + out_y * high, 0), out_x * -65 + 15}
    leg(pose, build, hip_x, hip_y + 2, foot, -1, 14)
  end
end

-- Every hand points to the right, with its thumb above.
local function knuckles(skin, from, to)
  for y = -2, 2, 4 do line(1, from, y, to, y) end
  mark(shade(skin))
end
local hands = {
  fist = function(skin) ellipse(1, 0, 6.5, 6) paint(skin) knuckles(skin, 3, 8) end,
  open = function(skin)
    ellipse(0, 0, 5.5, 5.5)
    line(4, 0, -2, 9, -5) line(4, 0, 0, 11, 1) line(4, 0, 2, 8, 7) line(4, -1, -2, 1, -9)
    paint(skin)
  end,
  claw = function(skin)  -- fingers bent, about to grab
    ellipse(0, 0, 5, 5.5)
    bend(3.4, 0, -2, 4, -9, 10, -9) bend(3.4, 1, -1, 7, -3.5, 12, -2) bend(3.6, 0, 3, 4, 8, 10, 7)
    paint(skin)
  end,
  point = function(skin) ellipse(0, 0, 6, 5.5) line(4, 0, -2, 13, -2) paint(skin) end,
  flat = function(skin) ellipse(3, 0, 8, 4) line(4, 0, 0, 2, -5) paint(skin) end,
  big = function(skin)  -- a large fist, as if close to the viewer
    ellipse(2, 0, 11, 10.5)
    for y = -6, 6, 6 do circle(10 - math.abs(y) / 3, y, 4.2) end
    paint(skin)
    line(1, 8, -3, 15, -3) line(1, 8, 3, 15, 3) bend(1, -3, -3, 3, -5, 4, -10)
    mark "ink"
  end,
  glove = function()  -- a boxing glove
    circle(4, 0, 11) ellipse(-3, 1, 7, 9) paint "jacket"
    ellipse(3, -8, 7, 4) thin "jacket" line(3, -8, -7, -8, 8) mark "white"
  end,
  thumb = function(skin)  -- thumb up, the fingers bent across the fist
    ellipse(1, 0, 7, 6.5) bend(5, -3, 0, -5, -5, -7, -9)
    paint(skin)
    knuckles(skin, 0, 8)
  end,
}
-- Px from the wrist to the fingertips; 12 for the others
local fingers = {fist = 7, thumb = 7, flat = 9, big = 14, glove = 15}

-- Draws the sleeve, and returns a function that draws the hand. The head is drawn between them, so no arm hides a face.
local function arm(pose, build, x, y, hand, grip, side, hold)
  local hand_x, hand_y = x + hand[1], y + hand[2]
  if on_ground(pose) then
    hand_y = math.min(hand_y, -(hand[3] and 5 or fingers[grip] or 12) * pose.hand_size)
  end
  local along = limb(build.limb, build.coat, x, y, hand_x, hand_y, build.arm, side)
  return function()
    local angle, size = hand[3] or (hold or grip == "thumb") and 0 or along, pose.hand_size
    if hold then placed(hand_x, hand_y, angle, 1, 1, hold, pose) end
    local flipped = math.abs(angle) > 90 and -1 or 1
    placed(hand_x, hand_y, angle, size * (grip == "thumb" and side or 1), size * flipped, hands[grip], build.skin)
  end
end

-- ---- In the wind ----

-- The direction of the wind is the same however the figure is turned.
local function wind_angle(pose) return 110 + pose.wind * 70 - pose.turn * (pose.mirrored and -1 or 1) end

-- One end of the scarf, with a wave that grows towards its tip. In weak wind it leaves the back first, then hangs down.
local function scarf_end(pose, x, y, share, late, floor)
  local strength = between(0, math.abs(pose.wind) + pose.scarf / 30, 1)
  local length = (28 + 10 * strength + pose.scarf) * share
  local way = {}
  for i = 0, 12 do
    local gone = i / 12
    local ripple = wave(gone * (0.6 + length / 90) - pose.t - late)
    way[i + 1] = {x, math.min(y, floor), 2.5 + gone * 2 + ripple * gone * strength * 0.7}
    local lifted = (1 - strength) * (1 - gone) ^ 2 * 70
    local swing = ripple * (12 + 24 * strength) * (0.3 + gone)
    local step_x, step_y = toward(wind_angle(pose) + lifted + late * 40 + swing, length / 12)
    x, y = x + step_x, y + step_y
  end
  ribbon(way, 4)
end

local function scarf_ends(pose, build, x, y, floor)
  scarf_end(pose, x, y, 0.62, -0.35, floor)
  paint(shade(build.scarf))
  scarf_end(pose, x, y, 1, 0, floor)
  paint(build.scarf)
end

local function streaks(pose, colour, x, y)
  placed(x, y, wind_angle(pose), 1, 1, function()
    for i = -1, 1 do
      polygon(0, i * 8 - 5, 22 + pose.smear * (0.5 + chance(pose.frame, i + x) * 0.5), i * 9, 0, i * 8 + 5)
    end
  end)
  paint(colour)
end

-- ---- Head ----

local jaws = {scream = 9, open = 3, grin = 2, grit = 1}  -- px by which a mouth lowers the chin
local faces = {side = {eyes = 6, mouth = 5, nose = 18}, front = {eyes = 0, mouth = 0, nose = 0}}

local function skull(pose, build, face)
  if pose.view ~= "side" then ellipse(-17, 1, 4, 5) ellipse(17, 1, 4, 5) paint(build.skin) end
  build.skull()
  if face and jaws[pose.mouth] then ellipse(face.mouth, 6 + jaws[pose.mouth] / 2, 13, 9 + jaws[pose.mouth] / 2) end
  if face and pose.mouth == "puffed" then circle(face.mouth - 11, 8, 9) circle(face.mouth + 11, 8, 9) end
  paint(build.skin)
  if build.hair then build.hair(pose.view) end
  if pose.view == "side" then
    bend(1.2, -7, -1, -10, -2, -12, 1, -10, 5, -8, 5)
    dab "ink"
  end
end

local function head(pose, build)
  local face = faces[pose.view]
  skull(pose, build, face)
  if build.hat and pose.hat_size > 0 then
    local off = pose.hat_off
    placed(off[1], off[2] - 13, off[3] or 0, 1, pose.hat_size, build.hat, pose.hat)
  end
  if face then
    placed(face.mouth, 9, 0, 0.85, 0.85, mouths[pose.mouth])
    placed(face.eyes, -5, 0, 0.92, 0.92, function()
      eyes[pose.eyes](pose.look, build.skin)
      brows(pose.eyes, pose.brow)
    end)
    build.nose(face.nose, 3)
  end
  if pose.worn then pose.worn(pose) end
end

-- ---- Rolled up ----

-- A figure rolled up: chin on the knees, hat wrapped around the back.
local function ball(pose, build)
  circle(0, 0, 20)
  paint(build.coat)
  blob(-22, 10, -8, 6, 6, 6, 16, 22, -10, 26)
  mark(build.trousers)
  placed(3, 20, -30, 0.85, 0.85, shoe, soles.side, build.shoe, 0, 0, 0)
  if build.scarf then bend(5, -7, 2, -1, 9, 8, 10) paint(build.scarf) end
  local face = {eyes = pose.eyes, mouth = "flat", hat = 10, hat_size = 0.6, hat_off = {-10, 5, -58}}
  placed(6, -1, 0, 0.72, 0.72, head, joined(standing, face), build)
end

local function roll(pose, build)
  local wide, high = 1 + pose.squash, 1 - pose.squash
  if build.scarf and pose.scarf > 0 then
    scarf_ends({wind = pose.wind, scarf = pose.scarf, t = pose.t, turn = 0}, build, -12, -29 * high, -4)
  end
  if pose.scarf > 0 then
    local from = 215 + pose.frame % 4 * 12  -- the trace stays above the ball, and off the ground
    trace_round(0, -21, 28, 28, from, from + 95, 4)
    thin "white"
  end
  placed(0, -21 * high, 0, wide, high, placed, 0, 0, pose.turn, 1, 1, ball, pose, build)
end

-- ---- The whole figure ----

-- Distances of shoulders and hips from the spine, and the ways in which elbows and knees bend
local views = {
  side = {near = -5, far = 5, hip = -3, hip2 = 4, elbow2 = 1, knee = -1},
  front = {near = -11, far = 11, hip = -6, hip2 = 6, elbow2 = -1, knee = 1},
}
views.back = views.front

local function legs(pose, build, hip_x, hip_y)
  if pose.legs == "wheel" then return wheel(pose, build, hip_x, hip_y) end
  local view, length = views[pose.view], (build.leg - 4) * (1 - pose.squash * 0.4)
  leg(pose, build, hip_x + view.hip2, hip_y, pose.foot2, -1, length)
  leg(pose, build, hip_x + view.hip, hip_y, pose.foot, view.knee, length)
end

-- Finds the places of a figure's parts. The seat and the chin are never below the ground.
local function joints(pose, build)
  local high = 1 - pose.squash
  local wide = 1 / math.sqrt(math.max(high, 0.3))
  local up_x, up_y = toward(pose.lean - 90, high)
  local floor = on_ground(pose) and 0 or math.huge
  local hip_x, hip_y = pose.x, -build.leg * math.min(high, 1 + (high - 1) / 2) + pose.y
  if pose.legs == "wheel" then hip_y = math.min(hip_y, -23) end
  local lying = (up_x / high) ^ 2
  hip_y = math.min(hip_y, floor - mix(4 * high, (15 + 16 * pose.belly) * wide, lying))
  local function spine(length) return {hip_x + up_x * length, hip_y + up_y * length} end
  -- A stretched head is long in the direction of flight
  local head_squash = pose.squash * (pose.squash < 0 and math.cos(math.rad(pose.lean * 2)) or 1)
  local neck, head_high = spine(build.neck), (1 - head_squash * 0.55) * pose.head_size
  local head_x, head_y = toward(pose.lean * 0.8 + pose.head * 0.4 - 90, 14 * head_high)
  return {
    hip = spine(0), belly = spine(build.neck * 0.4), shoulder = spine(build.neck - 5), neck = neck,
    head = {neck[1] + head_x + pose.head_x + (pose.view == "side" and 1 or 0),
            math.min(neck[2] + head_y + pose.head_y, floor - 16 * head_high)},
    wide = wide, high = high, head_wide = (1 + head_squash * 0.4) * pose.head_size, head_high = head_high,
    floor = pose.wind < 0 and math.huge or floor - 5,
  }
end

local function trunk(pose, build)
  if pose.belly < 0.5 then return placed(0, 0, 0, 1 + pose.belly * 0.8, 1, build.body, pose.view) end
  local x, radius = pose.view == "side" and pose.belly * 6 or 0, 15 + pose.belly * 10  -- the belly as a ball
  circle(x, -9, radius)
  paint(build.coat)
  for y = -17, 3, 10 do circle(x * 2.2 - 4, y, 1.6) circle(x * 2.2 + 4, y, 1.6) end
  mark "ink"
end

local function stand(pose, build)
  local view, at = views[pose.view], joints(pose, build)
  local across_x, across_y = toward(pose.lean, 1)
  local function reach(shoulder, ...)
    return arm(pose, build, at.shoulder[1] + across_x * shoulder, at.shoulder[2] + across_y * shoulder * 0.5, ...)
  end
  local function far_arm() return reach(view.far, pose.hand2, pose.grip2, view.elbow2, pose.hold2) end
  local function scarf() scarf_ends(pose, build, at.neck[1] - across_x * 8, at.neck[2] - across_y * 8, at.floor) end
  local function near_arm() return reach(view.near, pose.hand, pose.grip, 1, pose.hold) end

  local in_front = {}  -- hands that are drawn after the head
  if pose.smear > 0 then streaks(pose, build.coat, table.unpack(at.belly)) end
  if pose.view ~= "front" then far_arm()() end
  if pose.view == "back" then near_arm()() elseif build.scarf then scarf() end
  legs(pose, build, table.unpack(at.hip))
  placed(at.hip[1], at.hip[2], pose.lean, at.wide, at.high, trunk, pose, build)
  if pose.view == "front" then in_front[1] = far_arm() end
  if pose.view ~= "back" then table.insert(in_front, near_arm()) end
  if build.scarf then
    if pose.view == "back" then scarf() end
    placed(at.neck[1], at.neck[2], pose.lean, at.wide, 1, bend, 8, -9, -1, 0, 1.5, 9, 0)
    paint(build.scarf)
  end
  if pose.head_size > 0 then
    placed(at.head[1], at.head[2], pose.lean * 0.5 + pose.head, at.head_wide, at.head_high, head, pose, build)
  end
  for _, hand in ipairs(in_front) do hand() end
end

people_seen = {}  -- names of the builds that were drawn, for tests of who is in a picture
local function filled(pose, build)
  if build.name then people_seen[build.name] = true end
  for field in next, pose do
    if standing[field] == nil and hanging.side[field] == nil and not further[field] then
      error("a pose has no \"" .. field .. "\"")
    end
  end
  return setmetatable(pose, {__index = function(_, field)
    return field == "build" and build or standing[field] or hanging[rawget(pose, "view") or "side"][field]
  end})
end

-- Draws head and shoulders, with the middle of the head at (0, 0).
function bust(build, pose)
  filled(pose, build)
  placed(0, 36, 0, 1.3, 1, build.body, pose.view)
  if build.scarf then line(11, -12, 17, 12, 17) paint(build.scarf) end
  placed(0, 0, pose.head, 1, 1, head, pose, build)
end

-- Returns a function that draws a figure with this build in a pose.
function person(build)
  return function(pose)
    filled(pose, build)
    if pose.behind then placed(0, ground, 0, 1, 1, pose.behind, pose) end
    placed(pose.shift, ground - pose.rise, 0, pose.scale[1], pose.scale[2], function()
      if pose.ball then return roll(pose, build) end
      placed(0, middle, pose.turn, pose.mirrored and -1 or 1, 1, placed, 0, -middle, 0, 1, 1, stand, pose, build)
    end)
    if pose.before then placed(0, ground, 0, 1, 1, pose.before, pose) end
  end
end

-- The same figure in another size, with its feet `feet` px below the origin.
function sized(figure, size, feet)
  return function(pose) placed(0, feet or ground, 0, size, size, placed, 0, -ground, 0, 1, 1, figure, pose) end
end
