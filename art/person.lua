-- Whoever stands on two feet. A pose says where hands and feet are and how the body leans; the rest follows.
-- What makes somebody himself is his build: see chef/chef.lua.
--
-- He looks to the right. Lengths are pixels, y grows downwards, angles are degrees clockwise, so a positive
-- lean is forward. Feet stand at y = 0, hands are placed from the shoulders. `hand` and `foot` are those
-- nearer to us, `hand2` and `foot2` the others.

local ground = 46   -- below the origin, in every picture
local middle = -38  -- of the figure: what it turns round

local standing = {
  view = "side",                      -- or "front", "back"
  x = 0, y = 0,                       -- of the hips, from where they are when he stands
  lean = 0,
  squash = 0,                         -- 0.3 is broad and low, -0.3 long and thin
  turn = 0, rise = 0, shift = 0,      -- the whole figure, which is then moved up or on
  head = 0, head_x = 0, head_y = 0, head_size = 1,  -- 0: it is not seen
  hat = 0, hat_size = 1,              -- how far its top bends back, how high it is
  grip = "fist", grip2 = "fist",      -- how hands are held, and by a third number of `hand` how they are turned
  legs = "two",                       -- "wheel" when they are too fast to be seen
  eyes = "open", look = {1, 0}, brow = 0, mouth = "smile",
  wind = 0.1,                         -- the scarf: 0 hangs, 1 streams behind, 2 upwards
}
local hanging = {
  side = {hand = {-4, 19}, hand2 = {8, 18}, foot = {-7, 0, 0}, foot2 = {7, 0, 0}},
  front = {hand = {-8, 19}, hand2 = {8, 19}, foot = {-8, 0, 0}, foot2 = {8, 0, 0}},
}
hanging.back = hanging.front
local further = {t = true, frame = true, mirrored = true, ball = true, behind = true, before = true, hold = true, hold2 = true}

-- ---- Limbs ----

-- From a to b with a joint between them that bends to one side. Longer than it is, it stretches.
function limb(width, colour, ax, ay, bx, by, length, side)
  local dx, dy = bx - ax, by - ay
  local reach = math.max(math.sqrt(dx * dx + dy * dy), 0.01)
  local out = math.sqrt(math.max(length * length - reach * reach, 0)) / 2 * side
  bend(width * between(0.7, length / reach, 1), ax, ay, (ax + bx) / 2 - dy / reach * out,
       (ay + by) / 2 + dx / reach * out, bx, by)
  paint(colour)
end

local soles = {
  side = {-7, 13, function() blob(-7, -1, -7, -8, -1, -10, 5, -8, 13, -6, 13, -1, 2, 0) end},
  front = {-7, 7, function() blob(-7, -1, -6, -8, 0, -10, 6, -8, 7, -1, 0, 0) end},
}
soles.back = soles.front

local function shoe(view, colour, x, y, angle)
  local heel, toe, shape = table.unpack(soles[view])
  local turned = math.sin(math.rad(angle))
  y = y - math.max(heel * turned, toe * turned)  -- it stands on its lowest point
  placed(x, y, angle, 1, 1, function()
    shape()
    paint(colour)
    line(3, -9, -1, 14, -1)
    mark(shade(colour))
  end)
  return x + turned * 7, y - math.cos(math.rad(angle)) * 7
end

local function leg(pose, build, hip_x, hip_y, foot, side, length)
  -- The shoe lies over the leg, and the leg ends where the shoe's shaft is
  local x, y, angle = foot[1], foot[2], foot[3] or 0
  local turned = math.sin(math.rad(angle))
  local heel, toe = soles[pose.view][1], soles[pose.view][2]
  limb(build.limb, build.trousers, hip_x, hip_y, x + turned * 6,
       y - math.max(heel * turned, toe * turned) - math.cos(math.rad(angle)) * 6, length, side)
  shoe(pose.view, build.shoe, x, y, angle)
end

-- A blur with shoes all round it.
local function wheel(pose, build, hip_x)
  ellipse(hip_x, -11, 22, 11)
  paint(build.trousers)
  for i = 0, 2 do
    local turned = (pose.t * 2 + i / 3) * 2 * math.pi
    bend(1.6, hip_x + math.cos(turned) * 14, -11 + math.sin(turned) * 6, hip_x + math.cos(turned + 0.6) * 14,
         -11 + math.sin(turned + 0.6) * 6, hip_x + math.cos(turned + 1.2) * 14, -11 + math.sin(turned + 1.2) * 6)
  end
  mark(shade(build.trousers))
  for i = 0, 2 do
    local turned = (pose.t * 2 + i / 3) * 2 * math.pi
    shoe(pose.view, build.shoe, hip_x + math.cos(turned) * 21 - 3, -7 + math.sin(turned) * 7, math.cos(turned) * -25)
  end
end

local hands = {
  fist = function(skin)
    ellipse(0, 0, 7, 6.5)
    paint(skin)
    line(1, 3, -3.5, 6, -3.5) line(1, 3, 0, 7, 0) line(1, 2, 3.5, 6, 3.5)
    mark(shade(skin))
  end,
  open = function(skin)
    ellipse(0, 1, 6, 6)
    line(4.5, -2, 0, -4, -9) line(4.5, 1, 0, 1, -10) line(4.5, 3, 0, 6, -8) line(4.5, -3, 1, -9, -1)
    paint(skin)
  end,
  point = function(skin) ellipse(0, 0, 6.5, 6) line(4.5, 0, -2, 13, -3) paint(skin) end,
  flat = function(skin) ellipse(1, 0, 8, 4.5) line(4, 0, 0, 3, -5) paint(skin) end,
  thumb = function(skin)  -- at the edge of the fist, and fingers across: else it is another finger
    ellipse(1, 0, 7, 6.5) bend(5, -3, 0, -5, -5, -7, -9)
    paint(skin)
    line(1, 1, -3, 7, -3) line(1, 0, 0, 8, 0) line(1, 1, 3, 7, 3)
    mark(shade(skin))
  end,
  big = function(skin)  -- a fist that comes at somebody
    ellipse(0, 0, 11, 10)
    paint(skin)
    line(1, 5, -5.5, 10, -5.5) line(1, 5, 0, 11, 0) line(1, 4, 5.5, 10, 5.5)
    mark(shade(skin))
  end,
}
local function arm(build, x, y, hand, grip, side, hold)
  limb(build.limb, build.coat, x, y, x + hand[1], y + hand[2], build.arm, side)
  if hold then placed(x + hand[1], y + hand[2], hand[3] or 0, 1, 1, hold) end
  placed(x + hand[1], y + hand[2], hand[3] or 0, side, 1, hands[grip], build.skin)
end

-- ---- Scarf ----

local function scarf_tail(colour, x, y, pose, length, width, late)
  local way = math.rad(110 + pose.wind * 70 - pose.turn)  -- it hangs down in whatever way he is turned
  local way_x, way_y = math.cos(way), math.sin(way)
  local strength = math.min(pose.wind, 1)
  local points = {x, y}
  for i = 1, 5 do
    local along = i / 5 * length * (0.55 + 0.6 * strength)
    local swing = wave(pose.t * (strength > 0.5 and 2 or 1) - i * 0.2 - late) * i * (0.3 + 0.8 * strength)
    points[#points + 1] = x + way_x * along - way_y * swing
    points[#points + 1] = math.min(y + way_y * along + way_x * swing, pose.turn == 0 and -4 or 99)  -- not into the ground
  end
  bend(width, table.unpack(points))
  paint(colour)
end

-- ---- Head ----

local face_at = {side = 8, front = 0}
local function head(pose, build)
  local front = pose.view ~= "side"
  if front then ellipse(-17, 1, 4, 5) ellipse(17, 1, 4, 5) paint(build.skin) end
  build.skull()
  paint(build.skin)
  if pose.view == "back" then bend(1.4, -6, 7, 0, 9, 6, 7) bend(1.4, -5, 11, 0, 13, 5, 11) mark(shade(build.skin)) end
  if pose.view ~= "back" then
    local x = face_at[pose.view]
    placed(x, 8, 0, 1, 1, mouths[pose.mouth])
    placed(x, -5, 0, 1, 1, eyes[pose.eyes], pose.look, build.skin)
    build.nose(front and 0 or 18, 2)
    if not front then ellipse(-9, 2, 4, 5) paint(build.skin) end
    placed(x, -5, 0, 1, 1, brows, pose.eyes, pose.brow, front)
  end
  if build.hat then placed(0, -13, 0, 1, pose.hat_size, build.hat, pose.hat) end
end

-- Rolled up, seen from the side: the hat is pressed against him.
local function ball(pose, build)
  blob(-24, -6, -22, -18, -10, -25, 2, -24, 0, -14, -14, -4) paint(build.cap)
  placed(11, 17, 150, 0.9, 0.9, function() soles.side[3]() paint(build.shoe) end)
  circle(0, 1, 20) paint(build.coat)
  blob(-18, -6, -10, -17, 4, -20, 14, -12, 8, -2, -6, 2) paint(build.skin)
  line(5, -19, -4, -10, -16, 0, -21) paint(build.cap)
  if build.scarf then bend(7, -17, 4, -4, 6, 10, 0, 18, -10) paint(build.scarf) end
  placed(-1, -9, -28, 0.75, 0.75, eyes[pose.eyes], pose.look, build.skin)
  build.nose(13, -13)
  circle(5, 12, 6.5) paint(build.skin)
end

-- ---- The whole figure ----

local views = {
  side = {near = -4, far = 5, hip = -3, hip2 = 4, bend = 1, bend2 = 1},
  front = {near = -12, far = 12, hip = -5, hip2 = 5, bend = 1, bend2 = -1},
}
views.back = views.front

local function stand(pose, build)
  local view = views[pose.view]
  local high = 1 - pose.squash
  local wide = 1 / math.sqrt(math.max(high, 0.3))
  local lean = math.rad(pose.lean)
  local hip_x, hip_y = pose.x, -build.leg * high + pose.y
  local function up(length) return hip_x + math.sin(lean) * length * high, hip_y - math.cos(lean) * length * high end
  if pose.legs == "wheel" then hip_y = hip_y - 5 end
  local grounded = pose.turn == 0 and pose.rise == 0
  if grounded then  -- he does not sit in the ground
    hip_y = math.min(hip_y, -math.abs(math.sin(lean)) * 14 * wide - math.cos(lean) * 6 * high)
  end
  local neck_x, neck_y = up(build.neck)
  local shoulder_x, shoulder_y = up(build.neck - 6)

  local function above_ground(hand)
    return grounded and {hand[1], math.min(hand[2], -6 - shoulder_y), hand[3]} or hand
  end

  if pose.view == "side" then arm(build, shoulder_x + view.far, shoulder_y, above_ground(pose.hand2), pose.grip2, 1, pose.hold2) end
  if build.scarf then scarf_tail(build.scarf, neck_x - 6, neck_y, pose, 30, 6, 0.3) end
  if pose.legs == "wheel" then
    wheel(pose, build, hip_x)
  else
    leg(pose, build, hip_x + view.hip2, hip_y, pose.foot2, -view.bend2, (build.leg + 5) * high)
    leg(pose, build, hip_x + view.hip, hip_y, pose.foot, -view.bend, (build.leg + 5) * high)
  end
  placed(hip_x, hip_y, pose.lean, wide, high, build.body, pose.view)
  if build.scarf then
    scarf_tail(build.scarf, neck_x - 6, neck_y, pose, 36, 7, 0)
    placed(neck_x, neck_y, pose.lean, 1, 1, line, 9, -8, 0, 8, 0)
    paint(build.scarf)
  end
  if pose.head_size > 0 then
    placed(neck_x + pose.head_x, neck_y + pose.head_y, pose.lean * 0.5 + pose.head, (1 + (wide - 1) * 0.6) * pose.head_size,
           (1 - pose.squash * 0.7) * pose.head_size, placed, 1, -14, 0, 1, 1, head, pose, build)
  end
  if pose.view ~= "side" then arm(build, shoulder_x + view.far, shoulder_y, above_ground(pose.hand2), pose.grip2, -1, pose.hold2) end
  arm(build, shoulder_x + view.near, shoulder_y, above_ground(pose.hand), pose.grip, 1, pose.hold)
end

local function filled(pose)
  for field in next, pose do
    if standing[field] == nil and hanging.side[field] == nil and not further[field] then
      error("a pose has no \"" .. field .. "\"")
    end
  end
  return setmetatable(pose, {__index = function(_, field)
    return standing[field] or hanging[rawget(pose, "view") or "side"][field]
  end})
end

-- Head and shoulders, round the middle of the head.
function bust(build, pose)
  filled(pose)
  placed(0, 36, 0, 1.3, 1, build.body, pose.view)
  if build.scarf then line(11, -12, 17, 12, 17) paint(build.scarf) end
  placed(0, 0, pose.head, 1, 1, head, pose, build)
end

-- A figure with that build, for the pose sheets.
function person(build)
  return function(pose)
    filled(pose)
    if pose.behind then placed(0, ground, 0, 1, 1, pose.behind, pose) end
    placed(pose.shift, ground - pose.rise, 0, 1, 1, function()
      if pose.ball then
        placed(0, -24, pose.turn, 0.8 + pose.squash / 2, 0.8 - pose.squash, ball, pose, build)
      else
        placed(0, middle, pose.turn, pose.mirrored and -1 or 1, 1, placed, 0, -middle, 0, 1, 1, stand, pose, build)
      end
    end)
    if pose.before then placed(0, ground, 0, 1, 1, pose.before, pose) end
  end
end

-- The same figure in another size, with its feet somewhere else below its origin.
function sized(figure, size, feet)
  return function(pose) placed(0, feet or ground, 0, size, size, placed, 0, -ground, 0, 1, 1, figure, pose) end
end
