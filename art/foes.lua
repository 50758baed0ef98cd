-- Enemies: each is a body, and all of them walk, tremble and fall in the same ways.
--
--   foe("weenie", function(pose) ... end)   draws spr_weenie_walk, spr_weenie_stun and whatever else there is
--
-- A body is drawn over (0, 0), where it stands, and looks to the right. `pose` has a time `t`, a `step` while it
-- walks, a `reach` from -1 (winding up) to 1 (out) when it strikes, and a face for `face`.

local ground = 46

-- ---- Parts of bodies ----

function face(pose, x, y, size, apart)  -- looks to the right: the mouth lies below and ahead
  placed(x, y, 0, size, size, function()
    placed(2, 12, 0, 0.9, 0.9, mouths[pose.mouth])
    eyes[pose.eyes](pose.look, "white")
    brows(pose.eyes, pose.brow)
  end)
end

function feet(pose, colour, apart, size)
  for side = -1, 1, 2 do
    local phase = ((pose.step or 0) + (side > 0 and 0.5 or 0)) % 1
    local x = side * apart + (pose.step and (phase < 0.5 and mix(6, -6, phase * 2) or mix(-6, 6, phase * 2 - 1)) or 0)
    local y = pose.step and phase >= 0.5 and -wave(phase - 0.5) * 5 or 0
    blob(x - size, y, x - size, y - size, x, y - size * 1.2, x + size * 1.4, y - size * 0.6, x + size * 1.5, y)
    paint(colour)
  end
end

-- A short arm with a fist: it swings when he walks, goes back and out when he strikes.
function fist(pose, colour, x, y, length, size)
  local reach = pose.reach or 0
  local turned = math.rad(pose.reach and mix(-140, 10, (reach + 1) / 2) or 70 + wave(pose.step or pose.t) * 30)
  local to_x, to_y = x + math.cos(turned) * length, y + math.sin(turned) * length
  line(size * 1.2, x, y, to_x, to_y) paint(colour)
  circle(to_x, to_y, size) paint(colour)
  return to_x, to_y
end

-- ---- Looks ----

-- Winds up, and is out on the frame at which the table says that it acts, or two thirds through.
local function strike(t, frame, row)
  local acts = tonumber(row.key_frames:match "%d+") or row.frames * 2 // 3
  if frame < acts then return {reach = -math.min(1, frame / math.max(acts - 2, 1)), lean = -16 * math.min(1, frame / math.max(acts - 2, 1)), squash = 0.12, brow = 18, mouth = "grit"} end
  local gone = (frame - acts) / math.max(row.frames - acts, 1)
  return {reach = 1 - gone, lean = 20 * (1 - gone), squash = -0.1 * (1 - gone), brow = 18, mouth = "open"}
end
local function walk(t) return {step = t, hop = math.abs(wave(t)) * 3, lean = wave(t) * 4} end
local function run(t) return {step = t * 2, hop = math.abs(wave(t * 2)) * 5, lean = 14, brow = 18, mouth = "grit"} end
local function breathe(t) return {squash = 0.04 + wave(t) * 0.04} end
local function angry(t, frame) return {shift = frame % 2 * 2 - 1, brow = 22, mouth = "grit", squash = 0.05 + wave(t) * 0.05} end

local looks = {
  idle = breathe, walk = walk, move = walk, run = run, chase = run, charge = run,
  turn = function(t) return {squash = 0.14 * wave(t / 2), mirrored = t < 0.5, step = t} end,
  scared = function(_, frame) return {shift = frame % 2 * 3 - 1.5, eyes = "wide", look = {0, 0}, mouth = "wobbly", squash = -0.08} end,
  stun = function(t) return {eyes = "dizzy", mouth = "tongue", squash = 0.2 + wave(t) * 0.04, lean = wave(t) * 6, rise = 25} end,  -- the game draws him 25 lower
  dead = function() return {eyes = "pinched", mouth = "tongue", turn = 150, squash = -0.06} end,
  rage = strike, throw = strike, attack = strike, punch = strike, kick = strike, shoot = strike,
  ragestart = angry, chargestart = angry, throwstart = angry, rageloop = angry,
  jump = function(t) return {squash = t < 0.2 and 0.2 or -0.14, mouth = "open"} end,
  fall = function(t) return {squash = -0.1, eyes = "wide", mouth = "open", shift = wave(t)} end,
  land = function(t) return {squash = 0.3 * (1 - t), eyes = "shut"} end,
  recovery = function(t) return {squash = 0.3 * (1 - t), eyes = t < 0.5 and "dizzy" or "open", mouth = "flat"} end,
  grabbed = function(_, frame) return {shift = frame % 2 * 2 - 1, eyes = "wide", look = {0, 0}, mouth = "scream", squash = -0.1} end,
  sleep = function(t) return {eyes = "shut", mouth = "o", squash = 0.16 + wave(t) * 0.05} end,
  taunt = function(t) return {eyes = "happy", mouth = "tongue", lean = wave(t) * 14} end,
}

local function draw_foe(body, look, pose)
  return function(frame, row)
    local t = frame / row.frames
    local now = {t = t, frame = frame, eyes = "open", look = {1, 0}, brow = 8, mouth = "flat", squash = 0, lean = 0, hop = 0, shift = 0, rise = 0, turn = 0}
    for _, part in ipairs {look(t, frame, row), pose or {}} do
      for field, value in pairs(part) do now[field] = value end
    end
    local high = 1 - now.squash
    placed(now.shift, ground - now.rise - now.hop, 0, now.mirrored and -1 or 1, 1, placed, 0, -24, now.turn, 1, 1, placed, 0, 24, 0,
           1 / math.sqrt(high), high, slanted, now.lean, body, now)
  end
end

-- `further` has looks that only this one knows, or others than usual. Whatever else has pictures as large as his
-- others is an attack.
function foe(kind, body, further)
  local usual = sprites["spr_" .. kind .. "_stun"] or sprites["spr_" .. kind .. "_dead"] or sprites["spr_" .. kind .. "_idle"]
  for _, row in ipairs(sprites) do
    local look = row.name:match("^spr_" .. kind .. "_(%w+)$")
    local draw = look and (further and further[look] or looks[look] or usual and row.width == usual.width and row.height == usual.height
                           and not look:find "hitbox" and row.name ~= "spr_" .. kind .. "_palette" and (row.frames < 7 and run or strike))
    if draw then pictures[row.name] = draw_foe(body, draw) end
  end
end
function foe_look(sprite, body, look) pictures[sprite] = draw_foe(body, looks[look] or look) end
