-- Draws enemies. Each has a build, and all of them walk, fall and lie stunned in the same manners.
--
--   foe("rancher", build, {throw = {{0, hand = {4, 8}}, {10, hand = {16, 4}}}})
--
-- draws spr_rancher_throw by that row (sheets.lua says how it is read), and all sprites of the rancher that are named
-- after a manner. A row with the name of a manner adds to it. A function in place of a row draws the whole picture,
-- standing on (0, 0). Every enemy has such pictures of its panic, `scared`, and of its end, `dead`.
--
-- A build stands on (0, 0) and looks to the right. Only `body` is required:
--
--   body(pose)                  over the legs, under all the rest
--   skin, face = {x, y, size}, nose(pose)
--   legs = {length, apart, width, colour}, shoe = {size, colour, draw}, shoe2 if the far shoe differs
--   arms = {x, x2, y, width, colour, size of a hand, its colour}
--   hat = {x, y, draw}, tool(pose), tool2(pose)     in the near and in the far hand
--   pose                        the usual pose, which a look may change
--
-- A place is {x, y, angle}. Hands are placed from their shoulders, feet and the hat from where they usually are.
-- A pose has these places, the fields of `usual` below, and perhaps:
--
--   step, stride                progress of the walk from 0 to 1, and half the length of a step
--   hands = "empty", open, fist     no tools; fingers spread; how much larger the near hand is
--   sits                        on the ground, with the near leg in front of the body
--   mood                        "scared", "stunned" or "dead", for bodies that show it
--
-- and any field that the body or the tool of this enemy reads.

local ground = 46  -- px from the origin down to the ground, in every picture
local middle = 24  -- height of the point around which `turn` turns an enemy

-- ---- Limbs ----

-- Where a foot is during a step: it moves back along the ground, then forward through the air.
local function tread(pose, side)
  if not pose.step then return {0, 0, 0} end
  local phase, stride = (pose.step + (side > 0 and 0.5 or 0)) % 1, pose.stride or 6
  if phase < 0.5 then return {mix(stride, -stride, phase * 2), 0, 0} end
  return {mix(-stride, stride, phase * 2 - 1), -wave(phase - 0.5) * stride * 0.8, mix(40, -30, phase * 2 - 1)}
end

local function sole(size, colour)
  blob(-size, 0, -size, -size, 0, -size * 1.2, size * 1.4, -size * 0.6, size * 1.5, 0)
  paint(colour)
end

-- For bodies without a build: `feet` draws feet without legs, and `fist` an arm. The arm swings, or strikes if the pose
-- has a `reach` from -1 to 1.
function feet(pose, colour, apart, size)
  for side = -1, 1, 2 do
    local x, y = table.unpack(tread(pose, side))
    placed(side * apart + x, y, 0, 1, 1, sole, size, colour)
  end
end
function fist(pose, colour, x, y, length, size)
  local turned = math.rad(pose.reach and mix(-140, 10, (pose.reach + 1) / 2) or 70 + wave(pose.step or pose.t) * 30)
  local to_x, to_y = x + math.cos(turned) * length, y + math.sin(turned) * length
  line(size * 1.2, x, y, to_x, to_y) paint(colour)
  circle(to_x, to_y, size) paint(colour)
  return to_x, to_y
end

-- Draws something hard, which keeps its shape on a squashed and slanted body.
local function rigid(pose, x, y, angle, draw, ...)
  local high = 1 - pose.squash
  placed(x, y, 0, 1, 1, slanted, -pose.lean, placed, 0, 0, 0, math.sqrt(high), 1 / high, placed, 0, 0, angle or 0, 1, 1,
         draw, ...)
end

local function leg(pose, build, side, foot)
  local length, apart, width, colour = table.unpack(build.legs)
  local size, leather, boot = table.unpack(side > 0 and build.shoe2 or build.shoe)
  foot = foot or tread(pose, side)
  local tipped = math.sin(math.rad(foot[3] or 0)) * size  -- the height of a foot on its toe or heel
  local x, y = side * apart + foot[1], foot[2] + pose.bob - math.max(tipped * 1.4, -tipped)
  line(width, side * apart * 0.8, -length - 3, x, y - 4) paint(colour)
  rigid(pose, x, y, foot[3], boot or sole, size, leather)
end

local function hand(size, colour, open)
  circle(0, 0, open and size * 0.85 or size)
  if open then
    for i = -1, 1 do line(size * 0.6, 0, 0, i * size * 1.2, (math.abs(i) * 0.5 - 1.8) * size) end
  end
  paint(colour)
  if open or size < 8 then return end
  for i = -1, 1 do line(1.2, size * 0.55, i * size * 0.4, size, i * size * 0.4) end
  mark "ink"
  ellipse(-size * 0.1, -size * 0.65, size * 0.55, size * 0.35) thin(colour)
end

local function arm(pose, build, side, at, tool)
  local near, far, y, width, colour, size, skin = table.unpack(build.arms)
  local x, swing = side < 0 and near or far, wave(pose.step or 0) * side * (pose.stride or 6)
  at = at or {side * 4 + swing, 10 - math.abs(swing) / 2 + wave(pose.t)}
  bend(width, x, y, x + at[1] * 0.55, y + at[2] * 0.5 + 2, x + at[1], y + at[2]) paint(colour)
  rigid(pose, x + at[1], y + at[2], at[3], function()
    local holds = tool and pose.hands ~= "empty"
    if holds then tool(pose) end
    hand(size * (side < 0 and pose.fist or 1), skin or colour, pose.open and not holds)
  end)
end

local function whole(build, pose)
  local reaches = pose.hand and pose.hand[1] > 24  -- behind the body, or the arm would hide the face
  if build.arms then arm(pose, build, 1, pose.hand2, build.tool2) end
  if build.arms and reaches then arm(pose, build, -1, pose.hand, build.tool) end
  if build.legs then leg(pose, build, 1, pose.foot2) end
  if build.legs and not pose.sits then leg(pose, build, -1, pose.foot) end
  build.body(pose)
  if build.legs and pose.sits then leg(pose, build, -1, pose.foot) end
  if build.hat then
    local x, y, draw = table.unpack(build.hat)
    rigid(pose, x + pose.hat[1], y + pose.hat[2], (pose.hat[3] or 0) + pose.lean / 2, draw, pose)
  end
  if build.face then
    local x, y, size = table.unpack(build.face)
    rigid(pose, x, y, pose.lean / 2, face, pose, 0, 0, size, build.skin, build.nose)
  end
  if build.arms and not reaches then arm(pose, build, -1, pose.hand, build.tool) end
end

-- ---- Manners ----

manners = {
  idle = function(t)
    return {squash = 0.04 + wave(t) * 0.09, lean = wave(t + 0.25) * 2,
            hat = {0, wave(t - 0.15) * 2.5, wave(t - 0.2) * 4}}
  end,
  -- The body is low when a foot comes down, and tall over the standing leg. The hat follows a moment later.
  walk = function(t)
    local up = math.abs(wave(t))
    return {step = t, stride = 9, bob = up * 6, squash = 0.14 - up * 0.24, lean = 5 + wave(t * 2) * 5,
            hat = {-2, 2 - math.abs(wave(t - 0.12)) * 4, wave(t * 2 - 0.25) * 9}}
  end,
  run = function(t)
    return {step = t, stride = 13, hop = math.abs(wave(t)) * 5, lean = 18, hat = {-4, wave(t * 2) * 2, -14}}
  end,
  fall = function(t, frame)
    return {squash = -0.12, eyes = "wide", look = {0, 1}, mouth = "open", open = true, hat = {0, -8 - frame % 2 * 2},
            hand = {-12, -14 + wave(t) * 4}, hand2 = {12, -14 - wave(t) * 4},
            foot = {-3, -2, 30}, foot2 = {3, -4, -20}}
  end,
  land = function(t) return {squash = 0.36 * (1 - t), eyes = "pinched", mouth = "grit"} end,
  sleep = function(t) return {eyes = "shut", mouth = "o", squash = 0.16 + wave(t) * 0.05} end,
  -- Also for a carried enemy. The game draws stunned enemies 25 px lower, which `rise` makes good.
  stun = function(t)
    return {mood = "stunned", eyes = "spiral", mouth = "lolling", squash = 0.16 + wave(t * 2) * 0.03, rise = 25,
            lean = wave(t) * 10 - 6, sits = true, hat = {-5, 1, -28}, hands = "empty", hand = {-13, 8}, hand2 = {11, 6},
            foot = {17, 2, -75 + wave(t) * 8}, foot2 = {20, 2, -60 - wave(t) * 8}}
  end,
}

-- ---- Pictures ----

local usual = {squash = 0, lean = 0, turn = 0, shift = 0, rise = 0, hop = 0, bob = 0, hat = {0, 0},
               eyes = "open", look = {1, 0}, brow = 8, mouth = "flat"}

-- `hop` lifts the whole enemy, `bob` all but the feet. `behind` and `before` are placed from the ground below.
local function draw_foe(build, pose)
  setmetatable(pose, {__index = function(_, field) return build.pose and build.pose[field] or usual[field] end})
  if pose.sits and build.legs then pose.bob = 1 - build.legs[1] end
  local high, size = 1 - pose.squash, build.size or 1
  placed(0, ground - pose.rise, 0, pose.mirrored and -size or size, size, function()
    if pose.behind then pose.behind(pose) end
    placed(pose.shift, -middle - pose.hop - pose.bob * high, pose.turn, 1, 1, placed, 0, middle, 0,
           1 / math.sqrt(high), high, slanted, pose.lean, whole, build, pose)
    if pose.before then pose.before(pose) end
  end)
end

-- Draws one sprite of a build, or of a mere body, by a row or by the name of a manner.
function foe_look(sprite, build, look)
  if not sprites[sprite] then error("sprites.tsv has no " .. sprite, 2) end
  if type(build) == "function" then build = {body = build} end
  if type(look) == "string" then look = manners[look] or error("there is no manner \"" .. look .. "\"", 2) end
  if type(look) == "function" then look = {look} end
  pictures[sprite] = function(frame, row) draw_foe(build, pose_at(look, frame, row)) end
end

function foe(kind, build, rows)
  local prefix = "spr_" .. kind .. "_"
  for name, row in pairs(rows) do
    if type(row) == "function" then
      foe_look(prefix .. name, row, {})
    else
      foe_look(prefix .. name, build, manners[name] and {manners[name], table.unpack(row)} or row)
    end
  end
  for name in pairs(manners) do
    if sprites[prefix .. name] and not rows[name] then foe_look(prefix .. name, build, name) end
  end
end

-- ---- For pictures that a function draws ----

-- Draws a build in a pose with these fields.
function posed(build, pose, fields)
  placed(0, -ground, 0, 1, 1, draw_foe, build, joined({t = pose.t, frame = pose.frame}, fields))
end

-- Draws a worried face, whatever the pose says.
function grimace(pose, x, y, size, skin, eyes, mouth, nose)
  face({t = pose.t, frame = pose.frame, eyes = eyes, mouth = mouth, look = {1, 0}, brow = -22}, x, y, size, skin, nose)
end

-- Draws only the eyes, which dart about, of an enemy in hiding.
function peeping(pose, x, y, size)
  placed(x, y, 0, size, size, eyes.wide, {pose.frame % 4 < 2 and 1 or -1, 0})
end

-- Draws something that trembles, with strokes beside it that show the trembling.
function quaking(pose, wide, high, draw)
  local side = pose.frame % 2 * 2 - 1
  placed(side * 2, 0, side * 3, 1, 1, draw)
  for i = 0, 1 do
    local x = -side * (wide + 5 + i * 5)
    bend(1.6, x, -high * 0.75 + i * 4, x - side * 2, -high / 2, x, -high * 0.25 - i * 4)
  end
  dab "white"
end

-- A round slice, turned by `angle`, with its `rind` around its `flesh`.
function cutlet(x, y, angle, wide, high, rind, flesh)
  placed(x, y, angle, 1, 1, function()
    ellipse(0, 0, wide, high) ellipse(0, 3, wide, high) paint(rind)
    ellipse(0, 0, wide - 2.5, high - 1.5) mark(flesh)
  end)
end

-- ---- For rows ----

-- Draws something from frame `first` to `last`. `draw` is told how far it has come, from 0 to nearly 1.
function during(first, last, draw)
  return function(pose)
    if pose.frame >= first and pose.frame <= last then draw((pose.frame - first) / (last - first + 1), pose) end
  end
end

-- A hop in which an enemy turns around. `turned_already`: the game turns this enemy before the look, not after it.
function about_turn(turned_already)
  return function(t)
    return {mirrored = (t < 0.5) == turned_already, hop = wave(t / 2) * 7, squash = -wave(t / 2) * 0.3}
  end
end

function muzzle_flash(x, y, size)
  return function(gone)
    local at, reach = x + gone * 8, size * (1 - gone * 0.6)
    star(at, y, reach, 90) star(at, y, reach * 0.8, 54) thin "danger"
    star(at, y, reach * 0.6, 90) star(at, y, reach * 0.5, 54) mark "danger_light"
  end
end

function revolver() line(4, 0, -4, 18, -4) circle(5, -4, 4.5) thin("steel", "steel_shade") end
function firing(gun, length)  -- the muzzle flashes in the first frames of a look
  return function(pose) gun() muzzle_flash(length, -3, length / 2)(pose.frame / 3) end
end

function rushing(first, last)
  return during(first, last, function(_, pose) speed_lines(-46, -30, -14)(pose) end)
end

function snoring(x, y)
  return function(pose)
    for i = 0, 1 do
      local gone = (pose.t + i / 2) % 1
      local size = 0.6 + gone
      placed(x + gone * 12, y - gone * 20, 10, size, size, line, 2, -3, -3, 3, -3, -3, 3, 3, 3) thin "white"
    end
  end
end
