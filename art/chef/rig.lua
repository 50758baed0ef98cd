-- The chef. A pose says where his hands and feet are and how he leans; the rest follows.
--
-- He looks to the right. Lengths are pixels, y grows downwards, angles are degrees clockwise, so a positive
-- lean is forward. Feet stand at y = 0, hands are placed from the chest. `hand` and `foot` are those nearer
-- to us, `hand2` and `foot2` the others.

local ground = 46  -- below the origin, in every picture

local standing = {
  x = 0, y = 0,       -- of the hips, from where they are when he stands
  lean = 0,           -- of the body
  squash = 0,         -- 0.3 is broad and low, -0.3 long and thin
  turn = 0,           -- the whole figure, round its middle
  head = 0, head_x = 0, head_y = 0,
  hat = 0, hat_squash = 0,
  hand = {-3, 19}, hand2 = {9, 18}, grip = "fist", grip2 = "fist",
  foot = {-6, 0, 0}, foot2 = {7, 0, 0},
  eyes = "open", look = {1, 0}, brow = 0, mouth = "smile",
  wind = 0, flutter = 0,  -- the scarf: 0 hangs, 1 streams behind, 2 upwards
}

-- ---- Limbs ----

-- From a to b with a joint between them that bends to one side.
local function limb(width, colour, ax, ay, bx, by, length, side)
  local dx, dy = bx - ax, by - ay
  local reach = math.max(math.sqrt(dx * dx + dy * dy), 0.01)
  local out = math.sqrt(math.max(length * length - reach * reach, 0)) / 2 * side
  bend(width, ax, ay, (ax + bx) / 2 - dy / reach * out, (ay + by) / 2 + dx / reach * out, bx, by)
  paint(colour)
end

local function shoe(x, y, angle)
  placed(x, y, angle, 1, 1, function()
    blob(-7, -1, -6, -8, 0, -9, 5, -7, 11, -5, 11, -1, 2, 0)
    paint "shoe"
    line(2, -7, -0.5, 11, -0.5)
    mark "shoe_shade"
  end)
end

local function leg(hip_x, hip_y, foot)
  local x, y, angle = foot[1], foot[2], foot[3] or 0
  limb(8, "trousers", hip_x, hip_y, x - 1, y - 7, 20, -1)
  shoe(x, y, angle)
end

local hands = {
  fist = function() ellipse(0, 0, 6, 6) end,
  open = function()
    ellipse(0, 0, 5.5, 5.5)
    line(3.5, 0, 0, 3, -8) line(3.5, 0, 0, 7, -5) line(3.5, 0, 0, 8, 0) line(3.5, 0, 0, -4, -6)
  end,
  point = function() ellipse(0, 0, 5.5, 5.5) line(4, 0, -2, 11, -3) end,
  flat = function() ellipse(2, 0, 8, 4) end,
}
local function arm(shoulder_x, shoulder_y, hand, grip)
  local x, y = shoulder_x + hand[1], shoulder_y + hand[2]
  limb(8, "coat", shoulder_x, shoulder_y, x, y, 20, 1)
  placed(x, y, hand[3] or 0, 1, 1, hands[grip])
  paint "skin"
end

-- ---- Scarf ----

local function scarf_tail(x, y, pose, length, width, late)
  local way = {{-0.35, 1}, {-1, 0.1}, {-0.5, -1}}  -- hanging, behind, upwards
  local low = math.min(math.floor(pose.wind) + 1, 2)
  local share = pose.wind - low + 1
  local dx, dy = mix(way[low][1], way[low + 1][1], share), mix(way[low][2], way[low + 1][2], share)
  local points = {x, y}
  for i = 1, 4 do
    local along = i / 4 * length * (0.6 + 0.5 * math.min(pose.wind, 1))
    local swing = wave(pose.flutter - i * 0.22 - late) * i * (0.5 + math.min(pose.wind, 1))
    points[#points + 1] = x + dx * along - dy * swing
    points[#points + 1] = y + dy * along + dx * swing
  end
  bend(width, table.unpack(points))
  paint "scarf"
end

-- ---- Head ----

local eyes = {
  open = function(pose)
    for _, x in ipairs {3.5, 11} do
      ellipse(x, -3, 4, 5.5)
      cover("anywhere", "eye", nil, 0, 0, "ink", 1)
      ellipse(x + pose.look[1] * 1.5, -2.5 + pose.look[2] * 2.5, 1.6, 2.2)
      mark "ink"
    end
  end,
  wide = function(pose)
    for _, x in ipairs {3, 12} do
      ellipse(x, -4.5, 5.2, 7)
      cover("anywhere", "eye", nil, 0, 0, "ink", 1)
      ellipse(x + pose.look[1] * 1.5, -4 + pose.look[2] * 3, 1.2, 1.2)
      mark "ink"
    end
  end,
  shut = function()
    bend(1.6, 0, -3, 3.5, -1, 7, -3) bend(1.6, 9, -3, 11.5, -1, 14, -3)
    dab "ink"
  end,
  happy = function()
    bend(1.8, 0, -1, 3.5, -5, 7, -1) bend(1.8, 9, -1, 11.5, -5, 14, -1)
    dab "ink"
  end,
  pinched = function()  -- > <
    line(1.8, 0, -6, 6, -3, 0, 0) line(1.8, 14, -6, 9, -3, 14, 0)
    dab "ink"
  end,
}

local mouths = {
  smile = function() bend(1.6, 3, 7.5, 7, 9.5, 12, 7) dab "ink" end,
  flat = function() line(1.6, 4, 8, 11, 8) dab "ink" end,
  sad = function() bend(1.6, 3, 10, 7, 7, 12, 9) dab "ink" end,
  grin = function()
    blob(1, 5, 7, 6.5, 14, 4, 12, 10, 6, 11) cover("anywhere", "eye", nil, 0, 0, "ink", 1)
    line(1, 2, 8, 14, 7.5) line(1, 5, 4, 5, 12) line(1, 9, 4, 9, 12) mark "ink"
  end,
  open = function()
    blob(3, 6, 8, 5, 13, 6, 11, 12, 5, 12) cover("anywhere", "mouth", nil, 0, 0, "ink", 1)
    ellipse(8, 12, 4, 2.5) mark "tongue"
  end,
  scream = function()
    blob(1, 5, 8, 4, 15, 5, 14, 15, 7, 18, 2, 14) cover("anywhere", "mouth", nil, 0, 0, "ink", 1)
    ellipse(8, 16, 5, 4) mark "tongue"
    line(2.4, 1, 5.5, 15, 5.5) mark "eye"
  end,
}

local function hat(pose)
  placed(-1, -9, -4 + pose.hat * 0.3, 1 + pose.hat_squash * 0.4, 1 - pose.hat_squash, function()
    local bent = pose.hat / 90  -- the upper part lags behind
    local x, y = -bent * 22, -27 + math.abs(bent) * 9
    polygon(-12, 2, 12, 2, 12 + x * 0.4, -14, -11 + x * 0.4, -14)
    circle(x - 10, y + 2, 8) circle(x + 1, y - 3, 10) circle(x + 12, y + 2, 8) ellipse(x * 0.8 + 1, y + 8, 14, 7)
    paint "hat"
    bend(1, -4 + x * 0.2, -6, -4 + x * 0.5, -12, -5 + x * 0.7, -17) bend(1, 5 + x * 0.2, -6, 5 + x * 0.5, -12, 6 + x * 0.7, -18)
    mark "hat_shade"
    polygon(-12, 2, 12, 2, 12, -4, -12, -4)
    paint "hat"
  end)
end

local function head(pose)
  blob(-14, -2, -9, -13, 3, -14, 13, -10, 15, 0, 13, 10, 5, 14, -6, 12, -13, 6)
  paint "skin"
  mouths[pose.mouth](pose)
  eyes[pose.eyes](pose)
  ellipse(16, 2, 6, 5)
  paint("nose", "skin_shade")
  ellipse(-7, 2, 3.5, 4.5)
  paint "skin"
  if pose.eyes == "open" or pose.eyes == "wide" then
    local up = pose.eyes == "wide" and -6 or 0
    placed(3, -10 + up, pose.brow, 1, 1, function() line(2.6, -4, 0, 4, 0) end)
    placed(12, -10 + up, pose.brow, 1, 1, function() line(2.6, -3, 0, 3.5, 0) end)
    dab "ink"
  end
  hat(pose)
end

-- ---- The whole figure ----

function chef(pose)
  setmetatable(pose, {__index = standing})
  local wide, high = 1 + pose.squash * 0.8, 1 - pose.squash
  local lean = math.rad(pose.lean)
  local hip_x, hip_y = pose.x, -17 * high + pose.y
  local chest = 22 * high
  local neck_x, neck_y = hip_x + math.sin(lean) * (chest + 5), hip_y - math.cos(lean) * (chest + 5)
  local shoulder_x, shoulder_y = hip_x + math.sin(lean) * (chest - 3), hip_y - math.cos(lean) * (chest - 3)

  placed(0, ground, 0, 1, 1, function()
    placed(0, -34, pose.turn, 1, 1, placed, 0, 34, 0, 1, 1, function()
      arm(shoulder_x + 5, shoulder_y, pose.hand2, pose.grip2)
      scarf_tail(neck_x - 8, neck_y, pose, 30, 6, 0.3)
      leg(hip_x + 4, hip_y, pose.foot2)
      leg(hip_x - 3, hip_y, pose.foot)
      placed(hip_x, hip_y, pose.lean, wide, high, function()
        blob(-13, 0, -15, -9, -10, -22, 0, -26, 10, -22, 16, -10, 14, 0, 0, 5)
        paint "coat"
        circle(7, -17, 1.3) circle(9.5, -11, 1.3) circle(9.5, -5, 1.3)
        mark "ink"
      end)
      scarf_tail(neck_x - 8, neck_y, pose, 36, 7, 0)
      placed(neck_x + pose.head_x, neck_y + pose.head_y, pose.lean * 0.5 + pose.head, 1, 1, function()
        placed(1, -11, 0, 1 + pose.squash * 0.5, 1 - pose.squash * 0.6, head, pose)
      end)
      placed(neck_x, neck_y + 1, pose.lean, 1, 1, function()
        line(8, -8, 0, 8, 0.5)
        paint "scarf"
      end)
      arm(shoulder_x - 5, shoulder_y, pose.hand, pose.grip)
    end)
  end)
end
