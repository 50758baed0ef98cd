-- Enemies from the stove, and the bin.

-- ---- The smoked eel ----

local function smoke_curl(pose, x, y)
  local sway = wave(pose.t) * 3
  bend(3, x, y, x - 5 + sway, y - 7, x + 2 - sway, y - 14, x - 2, y - 23, x - 11 + sway, y - 20, x - 7, y - 15)
  thin("stone_light", "stone")
end

local function eel_head(pose, x, y)
  polygon(x - 8, y - 4, x - 22, y - 9, x - 15, y + 7) paint "sausage_dark"
  blob(x - 13, y, x - 6, y - 11, x + 10, y - 9, x + 22, y + 1, x + 16, y + 11, x - 4, y + 11) paint "eel"
  ellipse(x + 8, y + 12, 16, 5) mark "belly"
  face(pose, x + 6, y - 4, 0.75, "eel")
end

-- `lump` says how far a cough has come from the tail, `neck` how far the head is stretched out.
local function eel(pose)
  local creep, neck = wave(pose.step or 0) * 5, pose.neck or 0
  local spine = {-40, -10 - creep / 2, -32, -7, -20 + creep, -17 - creep, -6, -7, 10 + creep / 2, -8, 11, -20,
                 1 + neck * 0.6, -29, 4 + neck, -39}
  polygon(-36, -8, -52, -22 - creep, -47, -9, -52, -1) paint "sausage_dark"
  bend(13, table.unpack(spine))
  if pose.lump and pose.lump < 1 then
    local at = 1 + math.floor(pose.lump * 7) * 2
    circle(spine[at], spine[at + 1] - 5, 10 + pose.lump * 6)
  end
  paint "eel"
  bend(3, -40, -4, -32, -1, -20 + creep, -11 - creep, -6, -1, 14, -3, 17, -20, 8 + neck * 0.6, -29) mark "belly"
  smoke_curl(pose, 6 + neck, -50)
  eel_head(pose, 10 + neck, -41)
end

local function retch(blow)
  return {{0, lump = 0, neck = 0, eyes = "bored", mouth = "flat"}, {4, eyes = "wide", look = {-1, 1}, mouth = "wobbly"},
          {blow - 3, lump = 0.9, neck = -6, eyes = "pinched", mouth = "cheeks"}, {blow - 1, lump = 0.99, neck = -14},
          {blow, lump = 1, neck = 20, mouth = "spits"}, {blow + 2, neck = 14, eyes = "half", mouth = "lolling"},
          {blow + 3, neck = 2}}
end

foe("pizzaslug", {body = eel, pose = {eyes = "bored", mouth = "sad"}}, {
  walk = {{bob = 0, lean = 0}},
  turn = {about_turn(false)},
  cough = retch(13),
  rage = retch(12),
  scared = function(pose)
    quaking(pose, 28, 60, function()
      polygon(0, -8, -24, -10, -16, -3, -24, 1) paint "sausage_dark"
      bend(12, -6, -6, 8, -12, 20, -30, 4, -42, -6, -30) paint "eel"
      bend(12, 4, -20, -10, -16, -21, -30, -8, -42, 4, -34) paint "eel"
      bend(12, 8, -20, -2, -28, -2, -46, 0, -58 - pose.frame % 2 * 3) paint "eel"
      eel_head({t = pose.t, frame = pose.frame, eyes = "wide", mouth = "grit", look = {1, 0}, brow = -22}, 2,
               -64 - pose.frame % 2 * 3)
    end)
  end,
  dead = function(pose)
    polygon(-30, -12, -46, -26, -42, -12, -46, -6) paint "soot"
    polygon(-34, -8, -18, -20, -8, -40, 2, -44, 12, -24, 34, -8) paint "stone"
    for i = 0, 7 do circle(-18 + chance(i) * 38, -12 - chance(i, 2) * 14, 1.5) end mark "soot"
    circle(0, -41, 3) mark "danger"
    placed(2, -24, 0, 0.8, 0.8, eyes.dizzy)
    smoke_curl(pose, 0, -48)
  end,
})

-- ---- The fondue pot, on clockwork ----

local function fondue_fork(x, y, angle, colour)
  placed(x, y, angle, 1, 1, function()
    line(2, 0, 0, 0, -20) line(1.6, -3, -28, -3, -20, 3, -20, 3, -28) thin "steel"
    line(4, 0, 2, 0, -7) thin(colour)
  end)
end

local function pot_lid()
  blob(-22, 2, -14, -7, 0, -9, 14, -7, 22, 2) circle(0, -12, 4) paint "copper"
end

local function coil(x, y, angle, length)
  placed(x, y, angle, 1, 1, function()
    local turns = {}
    for i = 0, 8 do turns[i * 2 + 1], turns[i * 2 + 2] = (i % 2 * 2 - 1) * 4, -i / 8 * length end
    line(2, table.unpack(turns)) thin "steel"
  end)
end

local function pot(pose)
  local key = 2 + math.abs(wave(pose.t)) * 8
  line(3, -18, -28, -32, -28) ellipse(-35, -28 - key * 0.7, 5, key * 0.7) ellipse(-35, -28 + key * 0.7, 5, key * 0.7)
  paint "brass"
  blob(-18, -46, 18, -46, 24, -28, 16, -11, -16, -11, -24, -28) paint "copper"
  plate(-21, -51, 42, 7, 3) line(5, -14, -46, -14, -37) line(4, 17, -46, 18, -40) paint "cheese"
end

foe("cheeserobot", {
  body = pot, skin = "copper", face = {4, -33, 0.85}, pose = {eyes = "glare", mouth = "grit"},
  legs = {12, 10, 3, "steel"}, shoe = {6, "iron"}, hat = {0, -53, pot_lid},
}, {
  throw = {{0, squash = 0, lean = 0, mouth = "cheeks", eyes = "wide"}, {5, squash = 0.2, lean = -12},
           {6, squash = -0.12, lean = 22, mouth = "spits", eyes = "pinched"}, {9, squash = 0, lean = 0, mouth = "grit"},
           function(_, frame)
             return frame < 7 and {hat = {0, -6 - frame % 2 * 6 - frame, (frame % 2 * 2 - 1) * 24},
                                   behind = steam(-14, -56)} or {}
           end},
  dead = function(pose)
    coil(-10, -36, -38, 40) coil(4, -38, 6, 44) coil(14, -32, 56, 34)
    placed(8, -84, 24, 0.8, 0.8, pot_lid)
    circle(-36, -68, 7) circle(44, -52, 7) thin "eye" circle(-38, -70, 2) circle(46, -50, 2) mark "ink"
    fondue_fork(-26, -22, -80, "scarf") fondue_fork(24, -16, 100, "bow") fondue_fork(22, -50, 30, "star")
    polygon(-24, -40, -14, -30, -6, -42, 4, -30, 14, -42, 24, -34, 18, -10, -18, -10) paint "copper"
    line(5, -10, -28, -10, -18) line(5, 8, -28, 8, -22) mark "cheese"
  end,
})

function pictures.spr_cheeserobot_goop(frame)
  local wobble = wave(frame / 4) * 3
  blob(16, 0, 8, -13 - wobble, -6, -9, -20, -5 + wobble, -10, 1, -19, 8, -4, 10, 8, 13 + wobble) paint "cheese"
  circle(7, -4, 3) mark "cheese_light"
end

-- ---- The bin, which steps on its own pedal ----

local function bin(pose)
  local lift, open = pose.lift or 0, pose.open_by or 0
  line(4, 14, -4, 36, -7 + open / 16) paint "iron"
  polygon(-20, -46, 20, -46, 17, 0, -17, 0) paint "steel"
  line(1.4, -13, -40, -11, -4) line(1.4, -7, -16, -7, -4) line(1.4, 3, -10, 3, -4) mark "steel_shade"
  ellipse(0, -46, 19, 3) thin "ink"
  face(pose, 4, -32, 0.8, "steel")
  bend(4, 16, -18, 27, -24 - lift, 28, -13 - lift) paint "steel_shade"
  placed(29, -8 - lift + open / 20, -lift * 1.5, 1, 1, blob, -6, 0, -5, -7, 2, -6, 11, -3, 10, 0) paint "scarf"
  placed(-21, -47, -open, 1, 1, function() blob(0, 1, 6, -7, 21, -9, 36, -7, 43, 1) paint "steel" end)
end

foe("invtrash", {body = bin, pose = {eyes = "bored", mouth = "smirk"}}, {
  idle = {function(t) return {lift = math.abs(wave(t)) * 4, look = {1, 1}} end},
  throw = {{0, lift = 18, open_by = 0, lean = -8, squash = 0, mouth = "tongue"},
           {1, lift = 30, open_by = 0, lean = -14},
           {2, lift = 0, open_by = 100, lean = 10, squash = -0.1, eyes = "wide", mouth = "o"},
           {4, open_by = 50, lean = 0}, {5, open_by = 0, squash = 0.1, eyes = "pinched"}},
})
