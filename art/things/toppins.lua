-- The five toppins, and the take-away cartons in which they wait.

-- ---- The carton: it stands on (0, 0) ----

local function handle() bend(2.5, -14, 8, -12, -8, 12, -8, 14, 8) thin "tv_metal" end
local function lid() polygon(-29, 5, 29, 5, 18, -5, -18, -5) paint("sauce", "sausage_dark") end

local function carton(frame)
  placed(0, -53, 0, 1, 1, handle)
  polygon(-20, 0, 20, 0, 27, -42, -27, -42) paint "carton"
  word("HELP", 0, -13, 1.6, 2) mark "sauce"
  placed(0, -45, 0, 1, 1, lid)
  plate(-18, -36, 36, 18, 7) thin "ink"
  for side = -1, 1, 2 do ellipse(side * 7, -27, 5, frame == 5 and 1 or 6) end plain "white"
  for side = -1, 1, 2 do circle(side * 7 + (frame < 4 and -2 or 2), -26, 2) end mark "ink"
end
function pictures.spr_pizzaboxunopen(frame, row)
  local t = frame / row.frames
  placed(0, 30 - math.abs(wave(t)) * 3, wave(t) * 6, 1, 1, carton, frame)
end

function pictures.spr_pizzaboxunopen_debris(frame)
  if frame == 0 then return handle() end
  if frame == 1 then return placed(0, 0, 0, 0.8, 1, lid) end
  polygon(-13, -10, -4, -7, 2, -12, 12, -8, 9, 0, 13, 9, -10, 10) thin("carton", "carton_shade")
  word(({"HE", "LP", "", ""})[frame - 1], 0, -4, 1.6, 2) mark "sauce"
end

-- The broken carton: its sides fall outwards, and it shrinks.
local function burst_carton(t, colour)
  local size = math.min(1, (1 - t) * 3.5)
  placed(0, 0, 0, size, size, function()
    for side = -1, 1, 2 do
      placed(side * 15, -2, side * math.min(25 + t * 260, 88), side, 1, polygon, -3, 0, 3, 0, 3, -26, 0, -22, -3, -28)
    end
    polygon(-18, 0, 18, 0, 19, -9, 11, -5, 4, -12, -4, -6, -12, -11, -19, -7)
    paint(colour)
  end)
end

-- ---- The toppins: each stands on (0, 0), and returns the place of its face ----

local bodies = {}
function bodies.shroom()
  plate(-11, -24, 22, 24, 9) paint "mushroom"
  blob(-21, -22, -15, -35, 0, -40, 15, -35, 21, -22, 0, -21) paint("#e8884a", "#b85830")
  ellipse(-8, -32, 5, 3) circle(9, -29, 2.5) mark "crust_light"
  return 2, -13
end
function bodies.cheese()
  polygon(-16, 0, 16, 0, 16, -24, -16, -24) polygon(-16, -24, 16, -24, -8, -36) paint "cheese"
  polygon(-16, -24, 16, -24, -8, -36) mark "cheese_light"
  circle(-12, -6, 3.5) circle(-13, -18, 2) circle(15, -3, 3) mark "cheese_dark"
  return 3, -15
end
function bodies.tomato()
  ellipse(0, -15, 18, 15.5) paint("#ff4838", "sausage_dark") ellipse(-11, -20, 2.5, 4) mark "white"
  placed(0, -30, 0, 1, 0.55, star, 0, 0, 13) bend(2.5, 0, -30, 1, -36, 5, -38) thin "pepper"
  return 3, -16
end
function bodies.sausage()
  polygon(2, -38, -4, -47, 8, -46) thin "sausage_light"
  bend(21, 0, -10, -1, -20, 1, -30) paint("#f0705c", "sausage_dark") bend(2, -7, -10, -8, -20, -6, -30) mark "#ffd0b8"
  return 3, -26
end
function bodies.pineapple()
  polygon(-7, -28, -15, -41, -5, -37, 0, -49, 5, -37, 15, -41, 7, -28) paint "pepper"
  ellipse(0, -16, 15, 16.5) paint("#ffc83c", "#e08c2c")
  for _, at in ipairs {{-10, -20}, {-8, -9}, {-2, -3}, {6, -3}, {-4, -28}} do twinkle(at[1], at[2], 3) end
  mark "#e08c2c"
  return 3, -17
end

-- Toppins have faces of their own, since the usual ones are too large.
local function small_face(mood, blinks)
  for side = -1, 1, 2 do
    if mood == "glad" or blinks then
      line(1.6, side * 5 - 3, 0, side * 5, blinks and 0 or -3, side * 5 + 3, 0) plain "ink"
    elseif mood == "afraid" then
      ellipse(side * 5, -3, 4.5, 6) thin "white" box(side * 5 - 1, -4, 2, 2) plain "ink"
    else
      ellipse(side * 5, -1, 2.6, 4) plain "ink" box(side * 5 - 1, -4, 2, 2) plain "white"
    end
  end
  if mood == "calm" then bend(1.5, -3, 5, 0, 7, 3, 5) return plain "ink" end
  blob(-4, 4, 4, 4, 3, 9, -3, 9) thin "mouth" circle(0, 10, 2.5) mark "tongue"
end

-- `step` says where the legs are in a stride. `arms` goes from 0, down, to 1, up.
local function toppin(body, pose)
  local high, stride = 1 - (pose.squash or 0), pose.step and wave(pose.step) * 7 or 0
  placed(0, -(pose.hop or 0) - 20, pose.turn or 0, 1, 1, placed, 0, 20, 0, 1 / math.sqrt(high), high, function()
    for side = -1, 1, 2 do
      local x, y = side * (5 + stride) - (pose.step and side * 5 or 0), -3 - math.max(side * stride, 0) * 0.4
      line(3, side * 4, -10, x, y) plain "ink" ellipse(x + 2, y, 5, 3) thin "shoe"
      local hand_x, hand_y = side * 21, mix(-12, -36, pose.arms or 0) + side * stride * 0.5
      line(2.5, side * 8, -20, hand_x, hand_y) plain "ink" circle(hand_x, hand_y, 3) thin "white"
    end
    placed(0, -6, 0, 1, 1, function()
      local x, y = body()
      placed(x, y, 0, 1, 1, small_face, pose.mood or "calm", pose.blinks)
    end)
  end)
end

local ways = {
  idle = function(t) return {squash = wave(t) * 0.05} end,
  walk = function(t) return {step = t, hop = math.abs(wave(t)) * 4, turn = 8} end,
  panic = function(t)
    return {step = t, hop = wave(t + 0.1) * 3 + 3, arms = 1, mood = "afraid", turn = wave(t + 0.25) * 8}
  end,
  taunt = function() return {hop = 6, arms = 1, mood = "glad", turn = -12, squash = -0.1} end,
}
local function leap(t)  -- the toppin stretches, turns a somersault, and lands
  local flight = between(0, (t - 0.1) / 0.7, 1)
  return {hop = wave(flight / 2) * 66, turn = between(0, flight * 1.5 - 0.25, 1) * 360, arms = flight > 0 and 1 or 0,
          squash = (flight == 0 or flight == 1) and 0.3 or -0.12, mood = flight > 0 and "glad", blinks = flight == 0}
end

local floor = 46
for kind, body in pairs(bodies) do
  for look, way in pairs(ways) do
    pictures["spr_pizzakin" .. kind .. "_" .. look] = function(frame, row)
      placed(0, floor, 0, 1, 1, toppin, body, way(frame / row.frames))
    end
  end
  for look, colour in pairs {intro = "carton", introwinter = "water"} do
    pictures["spr_pizzakin" .. kind .. "_" .. look] = function(frame, row)
      placed(0, floor, 0, 1, 1, toppin, body, leap(frame / row.frames))
      placed(0, floor, 0, 1, 1, burst_carton, frame / row.frames, colour)
    end
  end
end

function pictures.spr_pizzakinpineapple_effect(frame)  -- startled; the first frame is calm
  if frame == 0 then circle(12, 6, 2.5) return thin "water" end
  word(string.rep("!", frame), 0, -12, 3.4, 4) thin "danger_light"
end
