-- The ice cube, the conjuror, the clone, and the bodybuilder.

-- ---- The ice cube ----

local function icicle(length) polygon(0, -6, length, 0, 0, 6) paint("white", "water") end

local cube = {
  pose = {eyes = "glare", mouth = "grit", spin = 0, reach = 24},
  body = function(pose)
    placed(0, -29, pose.spin, 1, 1, function()
      for angle = 45, 315, 90 do placed(0, 0, angle, 1, 1, placed, 16, 0, 0, 1, 1, icicle, pose.reach) end
      plate(-17, -17, 34, 34, 5) paint "water"
      line(2.5, -12, -2, -12, -12, -4, -12) mark "white"
    end)
    face(pose, 1, -33, 0.8, "water")
  end,
}

foe("pizzice", cube, {
  idle = {{before = during(6, 11, function(gone) circle(18 + gone * 18, -22, 2 + gone * 4) thin "white" end)}},
  walk = {{eyes = "spiral", reach = 30}, function(t)
    return {spin = t * 180, hop = 6, behind = function()
      for i = 0, 3 do swoosh(0, -35, 45, i * 90 + t * 180 - 30, i * 90 + t * 180 + 45, 14) end
    end}
  end},
  stun = {{reach = 12, spin = 12}},
  dead = function(pose)  -- a puddle with a face
    blob(-38, -20, -22, -30, 0, -28, 26, -32, 40, -20, 22, -10, 4, -13, -20, -9)
    for i = -1, 1 do ellipse(i * 24, -42 + math.abs(i) * 3 - (i == 0 and 14 or 0), 3, 5) end
    paint "water"
    bend(2, -30, -20, -22, -25, -14, -25) mark "white"
    face({eyes = "wide", look = {0, 0}, brow = -10, mouth = "o"}, 0, -31, 0.9, "water")
  end,
})

function pictures.spr_pizzice_projectile(frame)  -- flies down and to the right
  placed(-8, -8, 45, 1, 1, icicle, 26) twinkle(-4, -4, 3 + frame % 2 * 3) thin "white"
end

-- ---- The conjuror: a gherkin ----

local function top_hat()
  box(-8, -19, 16, 19) line(3, -14, 0, 14, 0) paint "iron" line(3, -8, -5, 8, -5) mark "scarf"
end
local function wand() line(3, 0, 3, 0, -16) thin "iron" line(3, 0, -16, 0, -20) thin "white" end
local function whiskers()
  for side = -1, 1, 2 do bend(1.6, 2, 8, 2 + side * 9, 10, 2 + side * 16, 6, 2 + side * 13, 3) end
  dab "ink"
end
local function warts(...)
  for _, at in ipairs {...} do circle(at[1], at[2], 1.6) end
  mark "pepper_dark"
end

local gherkin = {
  skin = "pepper", face = {7, -41, 0.7}, nose = whiskers,
  pose = {eyes = "bored", mouth = "smirk", cape = 0, hand2 = {12, 0, 30}},
  legs = {8, 4, 3, "iron"}, shoe = {5, "iron"}, arms = {-6, 2, -27, 3, "iron", 3.5, "white"},
  hat = {9, -53, top_hat}, tool2 = wand,
  body = function(pose)
    local flap, cape = wave(pose.t) * 3, pose.cape
    polygon(0, -34, -14, -48, -12, -34, -28 - flap - cape * 6, -6 - cape * 40, -20, -10 - cape * 14, -14, -4, 0, -8,
            cape * 22, -8 - cape * 10, cape * 32, -8 - cape * 38)
    paint "robe"
    bend(18, 7, -14, -2, -24, -1, -37, 8, -47) paint "pepper"
    warts({-6, -26}, {0, -18}, {7, -12}, {-5, -38}, {2, -26})
  end,
}

foe("pickle", gherkin, {
  -- The trick comes on frame 2.
  attack = {{0, cape = 0, squash = 0.24, hand2 = {-6, -24, -60}, eyes = "glare", lean = -14},
            {1, squash = 0.3, cape = 0},
            {2, cape = 1, squash = -0.15, hand2 = {16, -4, 90}, hand = {-14, -18}, mouth = "scream", lean = 0},
            {8, cape = 0.9, squash = -0.05}, {9, cape = 0.4},
            function(_, frame) return {foot2 = {10, -(frame % 2) * 14, -60}, hat = {0, -(frame % 2) * 5}} end,
            {before = during(2, 8, function(gone)
              for i = 0, 5 do local x, y = toward(i * 60 + gone * 90, 24) star(x, y - 28, 6, gone * 200) end
              thin "danger_light"
            end)}},
  scared = function(pose)  -- the conjuror hides in the hat, with the rabbit
    quaking(pose, 20, 36, function()
      for side = -1, 1, 2 do placed(-5, -32, side * 16 - pose.frame // 2 * 14, 1, 1, ellipse, 0, -16, 4, 14) end
      paint "white"
      ellipse(9, -35, 10, 9) paint "pepper" peeping(pose, 10, -39, 0.55)
      placed(0, -32, 180, 1.9, 1.6, top_hat)
    end)
  end,
  dead = function(pose)  -- sawn in two
    polygon(-3, -58, 7, -58, 4, -6, -1, -12, 1, -18, -3, -24, 0, -30, -4, -36, -1, -42, -5, -48) paint "steel"
    plate(-5, -70, 15, 13, 4) paint "wood"
    placed(-12, -24, -14, 1, 1, function()
      for y = -4, 4, 8 do line(3, -18, y, -30, y * 2, -30, y * 2 - 6) end paint "iron"
      plate(-22, -9, 22, 18, 8) paint "pepper" ellipse(0, 0, 3, 9) thin "goblin"
    end)
    placed(14, -24, 14, 1, 1, function()
      plate(0, -10, 28, 20, 9) paint "pepper" ellipse(0, 0, 3, 9) thin "goblin"
      placed(27, 0, 90, 0.8, 0.8, top_hat)
      grimace(pose, 14, -3, 0.55, "pepper", "dizzy", "none", whiskers)
    end)
  end,
})

-- ---- The clone of the chef, in unbaked dough ----

local function limp_toque(pose)
  local sag = wave(pose.t) * 2
  bend(19, 0, -4, -3, -16, -14, -20 + sag) circle(-20, -14 + sag, 10) circle(-17, -25 + sag, 9)
  line(4, -24, -8, -25, 2 + sag * 2) paint "dough"
  bend(1.4, -11, -2, 0, -4, 11, -2) mark "dough_shade"
end
local function dough_nose() blob(2, 3, 11, 3, 15, 10, 13, 19, 9, 11, 2, 9) thin("dough", "dough_shade") end

local clone = {
  skin = "dough", face = {5, -54, 0.9}, nose = dough_nose, pose = {eyes = "bored", look = {1, 0.6}, mouth = "wobbly"},
  legs = {12, 8, 8, "dough"}, shoe = {8, "dough"}, arms = {-10, 10, -34, 6, "dough", 6.5}, hat = {0, -64, limp_toque},
  body = function(pose)
    blob(-17, -12, -11, -36, 10, -36, 20, -16, 12, -7, 0, -10) line(4, 14, -12, 15, -4 + wave(pose.t) * 2) paint "dough"
    circle(6, -26, 1.6) circle(8, -19, 1.6) mark "shoe_shade"
    line(6, -10, -37, 10, -37) bend(5, -10, -37, -20, -32, -22, -20) paint("ham", "ham_shade")
    blob(-15, -52, -10, -66, 10, -66, 17, -52, 16, -40, 4, -37, -12, -40) paint "dough"
  end,
}

local function lump(pose, high)
  blob(-26 - (40 - high) / 3, -2, -18, -high * 0.7, 0, -high, 18, -high * 0.6, 28 + (40 - high) / 3, -2, 0, 0)
  paint "dough"
  placed(-2, 4 - high, -20, 1, high / 40, limp_toque, pose)
  if high > 14 then grimace(pose, 6, -high * 0.6, 0.7, "dough", "bored", "none", dough_nose) end
end

foe("pepclone", clone, {
  idle = {{hand = {-4, 22}, hand2 = {8, 22}}},
  run = {{hand = {-22, 6}, hand2 = {-30, -2}, mouth = "lolling"}},
  stun = {{rise = 0}},  -- the clone is not drawn lower when stunned
  -- The clone's fist swells, and falls on frame 14.
  attack = {{0, hand = {-4, 12}, fist = 1, lean = 0, eyes = "bored", look = {-1, -0.5}},
            {5, hand = {-22, -10}, fist = 1.4}, {12, hand = {-28, -24}, fist = 3, lean = -18, eyes = "glare"},
            {13, hand = {-30, -20}, fist = 3, lean = -22}, {14, hand = {44, 8}, lean = 16, mouth = "scream"},
            {22, hand = {44, 10}, fist = 2.8, lean = 14}, {23, hand = {22, 24}, fist = 1.6, mouth = "wobbly"},
            {26, hand = {4, 18}, fist = 1, lean = 0},
            {behind = during(14, 15, function() swoosh(0, -34, 54, -150, -10, 16) end)}},
  scared = function(pose) quaking(pose, 26, 34, function() lump(pose, 36 - pose.frame % 2 * 4) end) end,
  death = function(pose) lump(pose, 50 - pose.frame * 4.6) end,
})

-- ---- The bodybuilder: a pineapple with thin legs ----

local function quiff(pose)
  local wilt = pose.wilt or 0
  for i = -2, 2 do
    placed(i * 3, 2, 20 + i * 20 + wilt * (i * 34 - 20), 1, 1, blob, -4, 0, -3, -12, wilt * i * 4,
           -24 + math.abs(i) * 2,
           3, -12, 4, 0)
  end
  paint(wilt > 0 and "wood" or "pepper")
end

local function biceps(pose)
  if not pose.flexes then return end
  for side = -1, 1, 2 do circle(side * 29, -44 - pose.frame % 2, 7) end
  paint "crust"
end

local function shades(pose)
  if pose.eyes ~= "none" then return end
  polygon(-15, -6, 15, -6, 12, 3, 3, 3, 0, -2, -3, 3, -12, 3) dab "ink"
  line(1.4, -10, 0, -7, -4) line(1.4, 5, 0, 8, -4) mark "white"
end

local function rind(top)
  for i = -4, 4 do line(1, i * 9 - 20, 0, i * 9 + 20, top) line(1, i * 9 + 20, 0, i * 9 - 20, top) end
  mark "digit_shade"
end

local hunk = {
  skin = "star", face = {3, -42, 0.85}, nose = shades,
  pose = {eyes = "none", mouth = "grin", hand = {-10, 16}, hand2 = {10, 16}},
  legs = {14, 4, 2.5, "crust"}, shoe = {4.5, "white"}, arms = {-20, 20, -40, 9, "crust", 6}, hat = {0, -54, quiff},
  body = function(pose)
    biceps(pose)
    blob(-6, -12, -15, -28, -23, -47, -12, -54, 12, -54, 23, -47, 15, -28, 6, -12) paint("star", "digit_shade")
    rind(-56)
    box(-12, -19, 24, 9) mark "scarf"
  end,
}

local vain = {
  {flexes = true, hand = {-18, -18}, hand2 = {18, -18}, foot = {-6, 0}, foot2 = {6, 0}},
  {flexes = true, hand = {-10, -16}, hand2 = {24, -24, 40}, lean = -12, foot = {-14, 0, 40}, mouth = "smirk"},
  {hand = {14, 20}, hand2 = {-12, 20}, fist = 1.3, lean = 14, squash = 0.14, mouth = "grit", foot2 = {12, 0}},
}

foe_look("spr_coolpinea", hunk, "idle")
foe("coolpinea", hunk, {
  walk = {function(t) return {lean = wave(t) * 7, hand = {-10, 12 + wave(t) * 6}, hand2 = {10, 12 - wave(t) * 6}} end},
  taunt = {function(_, frame) return vain[frame + 1] end, {before = function() twinkle(16, -32, 7) thin "white" end}},
  parry = {{flexes = true, hand = {-16, -4}, hand2 = {-6, -14}, mouth = "smirk", foot2 = {12, 0, -40}},
           {0, lean = -26, squash = -0.16}, {5, lean = -6, squash = 0},
           {before = during(0, 2, muzzle_flash(22, -34, 14))}},
  ragestart = {{0, turn = 0, squash = 0}, {3, turn = 0, squash = 0.3}, {7, turn = 180, squash = 0}},
  rage = {{turn = 180, rise = 8, foot = {-18, 0}, foot2 = {18, 0}}, function(t) return {mirrored = t % 0.5 > 0.2} end},
  scared = function(pose)  -- deflated
    quaking(pose, 16, 50, function()
      for side = -1, 1, 2 do
        line(2.5, side * 3, -14, side, -8, side * 6, -1, side * 10, -1)
        bend(2.5, side * 8, -36, side * 14, -24, side * 13, -8)
      end
      paint "crust"
      plate(-10, -48, 20, 37, 9) paint("star", "digit_shade") rind(-50)
      box(-12, -18, 24, 8) mark "scarf"
      placed(0, -50, 0, 1.1, 1.1, quiff, {wilt = 1.2})
      grimace(pose, 1, -36, 0.65, "star", "wide", "wobbly")
    end)
  end,
  dead = function(pose)  -- cut into rings, with the sunglasses on
    for i = 0, 3 do
      local x, y, angle = (i % 2 * 2 - 1) * 7, -4 - i * 14, (i % 2 * 2 - 1) * 12
      cutlet(x, y, angle, 13 + i * 3.5, 6, "crust", "cheese_light") ellipse(x, y, 5, 2) dab "ink"
    end
    placed(4, -58, 10, 0.9, 0.9, quiff, pose)
    placed(-26, -62, -30, 0.9, 0.9, shades, {eyes = "none"})
  end,
})
