-- Enemies with training: prawns, the ninja, the soldier, the turret and the tank.

-- ---- The prawns: curved like a question mark, in a jacket that is too tight ----

local function pincer(pose)
  local gap = pose.snip or 10
  placed(9, 3, gap, 1, 1, polygon, 0, -2, 24, -2, 17, 8, 2, 11) paint "scald"
  placed(0, 0, -gap / 2, 1, 1, function()
    ellipse(7, -1, 12, 13) polygon(6, -14, 22, -14, 33, -6, 36, 2, 24, -3, 10, -1) paint "scald"
    circle(5, -8, 1.8) circle(12, -10, 1.4) polygon(28, -12, 40, -2, 36, 4, 27, -2) mark "carton"
  end)
  if pose.holds then pose.holds() end
end

local function tail_fan(x, y, angle)
  placed(x, y, angle, 1, 1, function()
    for i = -1, 1 do placed(0, 0, i * 32, 1, 1, ellipse, 0, 8, 4, 9) thin("prawn_shade") end
  end)
end

local function feelers(pose)
  local sway = wave(pose.t) * 3
  bend(1.6, 4, 0, 2, -14, -14, -18 + sway, -26, -8 + sway) bend(1.6, 8, 0, 12, -16, 0, -24 - sway, -12, -24)
  thin "prawn"
end

local prawn = {
  skin = "prawn", face = {10, -58, 0.75}, pose = {eyes = "glare", mouth = "smirk", hand = {-2, 12},
                                                  hand2 = {15, 14, 10}},
  legs = {12, 5, 3, "prawn_shade"}, shoe = {7, "white"}, arms = {-14, 2, -38, 5, "jacket", 3, "prawn"},
  hat = {4, -68, feelers}, tool2 = pincer,
  body = function()
    tail_fan(-8, -14, 70)
    bend(11, -6, -14, 2, -20, -4, -32) bend(21, -7, -34, -11, -52, 0, -62, 13, -56) polygon(16, -66, 36, -54, 18, -47)
    paint "prawn"
    line(1.4, -22, -54, -6, -50) line(1.4, -13, -70, -4, -54) line(1.4, -6, -20, 8, -16) mark "prawn_shade"
    blob(-20, -46, -6, -44, 6, -45, 7, -26, -4, -23, -16, -27) polygon(-22, -44, -27, -56, -10, -45) paint "jacket"
    polygon(0, -46, 8, -46, 8, -26, 2, -26, 4, -35) mark "prawn" circle(3, -35, 2) thin "brass"
  end,
}

local junk = {
  function() box(-9, -12, 18, 24) paint "steel" box(-9, -6, 18, 12) mark "scarf" ellipse(8, -16, 9, 3) thin "steel" end,
  function() plate(-10, -16, 14, 28, 3) plate(-10, 2, 28, 12, 5) paint "shoe" circle(15, 6, 3) mark "pale" end,
  function() kitchen.fish() end, function() kitchen.telephone() end,
  function() plate(-7, -6, 14, 22, 4) box(-3, -18, 6, 14) paint "leek" box(-7, 0, 14, 9) mark "carton" end,
  function() box(-15, -8, 30, 16) paint "sausage" line(1.4, -4, -8, 0, 0, -3, 8) mark "ink" end,
}
function pictures.spr_junkenemy(frame) placed(0, 28, frame * 37, 1, 1, junk[frame + 1]) end
local function blade() placed(27, -8, -70, 1, 1, pictures.spr_robotknife, 0, sprites.spr_robotknife) end
local function old_boot() placed(34, -8, -30, 1, 1, junk[2]) end

-- The fighter searches the jacket for a thing, and throws it on frame 9.
local function rummages(find)
  return {{0, hand2 = {4, 8, 60}, lean = 0, squash = 0, look = {0, 1}, eyes = "open", mouth = "tongue"},
          {1, hand2 = {0, 2, 150}, lean = 16, squash = 0.14}, {2, hand2 = {2, 8, 130}, lean = 22},
          {3, hand2 = {-2, 0, 165}, lean = 14}, {4, hand2 = {2, 8, 130}, lean = 22, squash = 0.16},
          {5, hand2 = {14, -28, -70}, lean = -4, squash = -0.1, eyes = "happy", mouth = "grin"},
          {8, hand2 = {-26, -30, -150}, lean = -24, eyes = "glare", look = {1, 0}},
          {9, hand2 = {20, -6, 0}, lean = 22, squash = 0.06, mouth = "scream"},
          {12, hand2 = {15, 14, 10}, lean = 2, squash = 0, mouth = "smirk"},
          function(_, frame)
            return {holds = frame >= 5 and frame < 9 and find or nil, snip = frame >= 9 and 36 or 4}
          end,
          {behind = during(9, 10, function() swoosh(0, -44, 48, -150, -10, 10) end)}}
end

foe("shrimp", prawn, {
  idle = {function(_, frame) return {snip = frame % 6 < 2 and 34 or 2} end},
  walk = {{stride = 11, lean = 10}},
  jump = {{0, squash = -0.2, hand2 = {8, -24, -70}}, {5, squash = 0, hand2 = {12, -8, -20}},
          {foot = {-4, -4, 40}, foot2 = {6, -8, -20}}},
  fall = {{hand2 = {14, -14, -60}}},
  stun = {{hands = "full", hand2 = {18, 8, -14}}},
  -- The dash begins on frame 5.
  punch = {{0, hand2 = {-8, 0, -120}, lean = -8, shift = 0, mouth = "grit", foot2 = {4, -4, -20}, snip = 0},
           {2, hand2 = {-40, -6, -175}, lean = -22}, {4, hand2 = {-46, -2, -180}, lean = -28, foot2 = {12, -12, -50}},
           {5, hand2 = {14, 14, 0}, lean = 8, shift = -12, mouth = "scream", foot2 = {8, 0, 0}},
           {14, hand2 = {16, 14, 0}, lean = 6, shift = -12},
           {17, hand2 = {15, 14, 10}, lean = 4, shift = 0, mouth = "smirk"},
           {behind = rushing(5, 12)}},
  knife = rummages(blade), throw = rummages(old_boot), throwshared = rummages(),
  scared = function(pose)
    quaking(pose, 30, 56, function()
      bend(15, 14, -42, -6, -48, -20, -30, -10, -10, 10, -9, 21, -22) paint "prawn"
      for angle = 60, 260, 40 do placed(0, -28, angle, 1, 1, line, 1.4, 10, 0, 32, 0) end mark "prawn_shade"
      placed(0, -28, 190, 1, 1, box, 8, -9, 24, 18) mark "jacket"
      placed(4, -56, -10, 0.8, 0.8, feelers, pose)
      grimace(pose, 12, -46, 0.65, "prawn", "wide", "none")
      tail_fan(21, -22, 180)
    end)
  end,
  dead = function(pose)  -- peeled, beside the jacket
    placed(-30, -58, -40, 1, 1, function()
      line(5, -22, -12, -8, -6, 8, -6, 22, -14) blob(-11, -10, 11, -10, 11, 10, -11, 10) paint "jacket"
      polygon(-4, -11, 4, -11, 0, 10) mark "ink"
    end)
    placed(-34, -18, 150, 0.8, 0.8, pincer, {snip = 40})
    tail_fan(6, -12, 20)
    bend(7, 6, -12, 14, -22, 8, -34) bend(13, 8, -34, 6, -50, 18, -60, 28, -54) paint "carton"
    for y = -46, -20, 8 do line(2.5, 0, y, 20, y + 2) end mark "ham"
    line(2.5, 2, -40, 16, -26) line(2.5, 18, -40, 6, -26) thin "carton"
    grimace(pose, 22, -58, 0.6, "carton", "pinched", "wobbly")
  end,
})

-- ---- The ninja: a leek ----

local function leek_top(pose)
  local sway = wave(pose.t) * 5
  for i = -1, 1 do
    placed(i * 3, 2, i * 26 + sway - 8, 1, 1, polygon, -4, 0, -5, -18, 0, -27 + math.abs(i) * 4, 5, -18, 4, 0)
    paint "leek"
  end
end

local leek = {
  skin = "sash", face = {3, -62, 0.65},
  pose = {eyes = "glare", mouth = "none", hand = {18, 2}, hand2 = {14, -8, 20}, open = true},
  legs = {22, 6, 3, "carton"}, shoe = {5, "sash"}, arms = {-7, 7, -46, 3, "carton", 3.5}, hat = {0, -73, leek_top},
  body = function(pose)
    local flap = wave(pose.t * 2) * 4
    bend(3, -6, -66, -18, -68 + flap, -30, -63 - flap) bend(3, -6, -65, -16, -60 - flap, -25, -56 + flap) paint "sash"
    plate(-8, -76, 17, 56, 6) paint "carton"
    box(-9, -78, 19, 30) mark "goblin" box(-9, -69, 19, 18) box(-9, -33, 19, 6) mark "sash"
  end,
}
local crane = {{0, foot2 = {0, 0, 0}, hand = {-8, 0}, hand2 = {10, 0}, lean = 0},
               {2, foot2 = {10, -28, 60}, hand = {-22, -20, -70}, hand2 = {22, -20, 70}, lean = -4},
               {4, foot2 = {8, -32, 70}, hand = {-24, -24, -70}, hand2 = {24, -24, 70}, lean = -8},
               {15, foot2 = {8, -20, 40}, hand = {-12, -8}, hand2 = {12, -8}, lean = 0}, {17, foot2 = {0, 0, 0}}}
-- The poses of `crane`, with a `blow` in each frame in which the leek strikes.
local function flurry(blow)
  return function(sprite)
    foe_look(sprite, leek, function(_, frame, row)
      if frame < 5 or frame > 13 then return pose_at(crane, frame, row) end
      local out = (frame - 5) % 3
      return joined(blow(({1, 0.85, 0.55})[out + 1], (frame - 5) // 3), {eyes = "pinched"})
    end)
  end
end
flurry(function(out, nth)
  return {lean = -20, foot2 = {66 * out, -20 - nth * 16, -80}, hand = {-16, -6}, hand2 = {-4, -16},
          behind = function() swoosh(0, -26, 70 * out, 22 - nth * 14, -4 - nth * 14, 12) end}
end) "spr_ninja_kickattack"
flurry(function(out)
  return {lean = 14, squash = 0.12, open = false, hand2 = {46 * out, 2}, hand = {-12, 8}, foot = {-12, 0, 0},
          foot2 = {12, 0, 0}, before = function() muzzle_flash(62, -40, 14)(1 - out) end}
end) "spr_ninja_punchattack"

foe("ninja", leek, {
  idle = {function(t) return {step = t, stride = 5, squash = 0.08 + wave(t * 2) * 0.04} end},
  uppercut = {{squash = -0.15, open = false, hand2 = {12, -40}, hand = {-10, 14}, foot = {-2, 4, 70},
               foot2 = {12, -22, 50}},
              function(t)
                return {behind = function()  -- the leek turns like a drill
                  for i = 0, 2 do
                    local y, out = -10 - i * 22, 40 + wave(t + i / 3) * 6
                    bend(3, -out, y - 4, 0, y + 8, out, y - 4)
                  end
                  dab "white"
                end}
              end},
  scared = function(pose)  -- the leek hides behind a mask on a stick
    local shake = pose.frame % 2 * 3
    posed(leek, pose, {squash = 0.3, lean = -14, eyes = "wide", look = {1, 0}, brow = -20, open = false,
                       hand2 = {24, 6}, hand = {36, 12}, foot = {5 - shake, 0, 0}, foot2 = {shake - 5, 0, 0}})
    line(2.5, 26, -22, 26 + shake, -44) thin "wood_light"
    placed(26 + shake, -56, shake * 3, 1, 1, function()
      ellipse(0, 0, 12, 14) paint "pale"
      blob(-13, -9, -10, -18, 7, -19, 11, -10) line(3, -11, -10, -22, -8) paint "bow"
      face({eyes = "bored", mouth = "flat", look = {1, 0}}, 3, -2, 0.8, "pale")
    end)
    sweat(-8, -56)(pose)
  end,
  dead = function(pose)
    placed(22, -84, 40, 1, 1, leek_top, pose)
    for i = 0, 5 do
      local x, y, angle = -22 + i * 8 + i % 2 * 9, -10 - i * 13, i * 23 % 50 - 25
      cutlet(x, y, angle, 12, 6, i == 4 and "sash" or "goblin", "white")
      placed(x, y, angle, 1, 1, ellipse, 0, 0, 5, 2) mark "goblin_shade"
    end
    placed(10, -62, 17, 0.55, 0.55, eyes.dizzy)
  end,
})

-- ---- The soldier: a pea with a pod and a straw ----

local function helmet() blob(-14, 3, -11, -8, 0, -11, 11, -8, 15, 3) line(3, -16, 3, 18, 3) paint "green" end
local function straw(pose)
  if pose.stabs then
    line(4, -4, 0, 6, 0) thin "iron" polygon(6, -4, 24, -4, 34, 2, 6, 3) thin("white", "steel")
    return
  end
  line(4, -14, 0, 22, 0) thin "white"
  for x = -12, 20, 8 do line(2.5, x, -3, x + 2, 3) end mark "scarf"
end
local function pea_pod(open)
  blob(-4, -66, -15, -44, -15, -20, -2, -7, 13, -16, 14, -36, 2, -48) bend(2.5, -4, -64, -8, -71, -14, -68) paint "leek"
  if open then blob(-3, -54, -8, -36, -2, -14, 8, -20, 8, -38) mark "leek_shade" end
end

local pea = {
  skin = "pea", face = {6, -42, 0.7}, pose = {eyes = "glare", mouth = "sad", hand2 = {6, 4, -80}},
  legs = {9, 5, 4, "leek"}, shoe = {7, "iron"}, arms = {-12, 11, -26, 3.5, "leek", 3.5, "pea"},
  hat = {3, -52, helmet}, tool2 = straw,
  body = function(pose)
    pea_pod(true)
    circle(3, -17, 6) thin("pea", "pea_shade") circle(3, -26, 7) thin("pea", "pea_shade")
    circle(4, -40, 13 + (pose.blown or 0)) paint "pea"
  end,
}
local function parsley(pose, x, y)
  line(4, x, y, x, y - 16) paint "pepper"
  for i, at in ipairs {{-17, -22}, {17, -22}, {-11, -40}, {12, -41}, {0, -52}, {0, -25}} do
    jagged(x + at[1], y + at[2] + wave(pose.t + i / 6), 9, 14, 10, i * 20) paint "pepper"
  end
end
local aims = {hand2 = {14, -14, 0}, hand = {30, -8}}

foe("soldier", pea, {
  walk = {{stride = 10, lean = -3}},
  bush = function(pose)
    feet({}, "iron", 7, 7) parsley(pose, 0, -6)
    if pose.frame > 4 then placed(3, -42, 0, 0.55, 0.55, eyes.open, {pose.frame > 7 and -1 or 1, 0}) end
  end,
  idleend = {{0, squash = 0.3, hand = {-4, -26}}, {3, squash = -0.12, hand = {-6, -30}, mouth = "scream"},
             {6, squash = 0, hand = {-4, 8}}, {7, hand = {10, -24}, mouth = "sad"}, {9, hand = {10, -24}},
             {before = during(0, 5, function(gone, pose)
               placed(-gone * 34, -6 - wave(gone * 0.4) * 44, -gone * 70, 1 - gone * 0.6, 1 - gone * 0.6, parsley,
                      pose, 0, 0)
             end)}},
  shootstart = {{0, hand2 = {6, 4, -80}, blown = 0, lean = 0, mouth = "o"}, {3, hand2 = aims.hand2, hand = aims.hand},
                {4, mouth = "cheeks", eyes = "wide"}, {7, blown = 8, lean = -14, hat = {0, -8}}, {0, hat = {0, 0}}},
  shoot = {aims, {0, blown = 0, lean = -16, hat = {-4, -10, -20}, eyes = "pinched", mouth = "spits"},
           {2, blown = 6, lean = -6, hat = {0, -5, 0}, mouth = "cheeks"}, {4, blown = 3},
           {7, blown = 0, lean = 0, hat = {0, 0, 0}, eyes = "half", mouth = "lolling"},
           {before = during(0, 1, muzzle_flash(42, -44, 11))}},
  knife = {{stabs = true, mouth = "scream"}, function(_, frame)
    local out = frame == 0 and -1 or frame % 3 == 0 and 0.5 or 1
    return {hand2 = {8 * out, 0, 0}, lean = 12 * out, shift = 0, foot = {-8, 0, 0}, foot2 = {10, 0, 0}}
  end},
  scared = function(pose)
    quaking(pose, 18, 60, function() pea_pod() bend(1.4, -2, -58, 4, -36, 0, -10) mark "ink" end)
  end,
  dead = function(pose)
    for side = -1, 1, 2 do placed(side * 3, 0, side * 44, side * 0.75, 0.75, pea_pod, true) end
    circle(-14, -50, 6) circle(18, -56, 7) circle(2, -36, 5) thin("pea", "pea_shade")
    circle(0, -70, 13) paint "pea" grimace(pose, 2, -73, 0.65, "pea", "dizzy", "o")
    placed(-18, -92, -40, 1, 1, helmet)
  end,
})

function pictures.spr_enemybullet()
  polygon(2, -5, -15, 0, 2, 5) plain "danger"
  circle(5, 0, 6) thin("danger_light", "danger") circle(6, -2, 1.6) mark "white"
end

-- ---- The turret: an icing gun. Its frames show how far the plunger is drawn back ----

local function plunger(x, y)
  line(3, x + 18, y, x, y) thin "steel" circle(x - 2, y, 5) paint "steel" circle(x - 2, y, 1.5) mark "ink"
end

function pictures.spr_turret_gun(frame)
  for i = -1, 1 do line(3, 0, 4, i * 14, 29) end paint "iron"
  plunger(-18 - frame * 4.6, -5)
  polygon(16, -12, 32, -4, 32, 0, 16, 3) paint "steel"
  plate(-13, -14 - frame, 31, 19 + frame * 1.5, 5) paint "ham"
  line(3, -10, -18, -10, 10) line(3, 15, -18, 15, 10) mark "white"
  face({eyes = frame > 0 and "glare" or "bored", mouth = "none", look = {1, 0}}, 3, -6, 0.6, "ham")
end
function pictures.spr_turret_debris1() jagged(0, 0, 6, 10, 6) thin("ham", "ham_shade") end
function pictures.spr_turret_debris2() polygon(-8, -7, 10, -1, 10, 2, -8, 7) thin("steel", "steel_shade") end

-- ---- The tank: a mincer ----

local function tracks(pose)
  plate(-28, -16, 56, 16, 8) paint "iron"
  for x = -19, 19, 12.6 do
    circle(x, -8, 4.5) thin "steel" placed(x, -8, (pose.step or 0) * 360, 1, 1, line, 1.4, 0, 0, 4, 0) mark "ink"
  end
end
local function crank(pose)
  local reach = math.cos(math.rad(pose.cranked or pose.t * 360)) * 20
  line(4, -22, -36, -33, -36, -33, -36 - reach) paint "iron" line(7, -35, -36 - reach, -46, -36 - reach) paint "wood"
end

local function mincer(pose)
  local snout, funnel = pose.snout or 0, pose.funnel or 0
  crank(pose)
  polygon(-11, -46, -21 - funnel, -70 - funnel, 15 + funnel, -70 - funnel, 5, -46) paint "steel"
  ellipse(-3, -70 - funnel, 18 + funnel, 4) thin "sausage_dark"
  box(-10, -24, 20, 10) paint "steel_shade"
  plate(-25, -52, 48, 31, 12) line(15, 18, -42, 28 + snout, -46) paint "steel"
  ellipse(33 + snout, -47, 6, 12 + (pose.swollen or 0)) paint "brass"
  for i = -1, 1 do circle(34 + snout, -47 + i * 6, 1.8) end mark "ink"
  face(pose, 2, -40, 0.75, "steel")
  tracks(pose)
end

foe("tank", {body = mincer, pose = {eyes = "glare", mouth = "grit"}}, {
  walk = {function(t) return {bob = 0, lean = 0, squash = wave(t * 2) * 0.03} end},
  turn = {about_turn(true)},
  spawnenemy = {{0, funnel = 10, squash = -0.15, eyes = "pinched", mouth = "o"}, {3, funnel = 2, squash = 0.16},
                {5, funnel = 0, squash = 0, eyes = "happy", mouth = "smile"}},
  shoot = {{0, cranked = 0, snout = 0, swollen = 0, squash = 0, lean = 0},
           {5, cranked = 900, snout = -8, swollen = 7, squash = 0.14, lean = 4, mouth = "cheeks", eyes = "wide"},
           {6, snout = 12, swollen = 0, squash = -0.1, lean = -16, eyes = "pinched", mouth = "scream"},
           {10, cranked = 990, snout = 0, squash = 0, lean = 0, eyes = "glare", mouth = "grin"},
           {before = during(6, 7, muzzle_flash(40, -52, 15))}},
  chargestart = {{0, turn = 0, cranked = 0}, {7, turn = -24, cranked = 1260}, {eyes = "fire"},
                 function(t) return {step = t * 3, behind = function() dust(-34, 0, 14, t * 3 % 1) end} end},
  charge = {{eyes = "fire", mouth = "scream", lean = 12, behind = speed_lines(-60, -30, -8)},
            function(t) return {step = t, cranked = t * 720, hop = wave(t) + 1} end},
  hitwall = {{0, snout = -16, swollen = 8, squash = -0.45, lean = -10, eyes = "pinched"},
             {5, squash = -0.3, lean = 8, eyes = "spiral", mouth = "lolling"},
             {13, snout = -14, swollen = 7, squash = -0.2, lean = -6},
             {14, snout = 10, swollen = 0, squash = 0.2, eyes = "wide", mouth = "o"},
             {17, snout = 0, squash = 0, lean = 0},
             {rise = 25, before = during(3, 13, function(_, pose) dizzy_stars(0, -92)(pose) end)}},
  dead = function(pose)  -- minced by itself
    bend(9, -22, -14, -42, -8, -44, -24, -34, -28) paint "iron"
    placed(0, -34, -20, 1, 1, function()
      for i = -2, 2 do bend(4, 6, i * 4, 20, i * 8 - 4, 32, i * 10 + 5, 46, i * 13) thin("steel", "steel_shade") end
      circle(47, -27, 6) circle(48, 1, 6) thin "eye" circle(49, -29, 2) circle(47, 4, 2) mark "ink"
      polygon(-8, -3, -30, -16, -30, 16, -8, 3) paint "steel"
      for x = -12, 0, 5 do placed(x, 0, 24, 1, 1, ellipse, 0, 0, 3.5, 9) thin("steel", "steel_shade") end
      ellipse(6, 0, 6, 14) paint "brass"
      line(4, -8, -6, -6, -24, 2, -30) paint "iron" line(7, 2, -31, 10, -38) paint "wood"
    end)
  end,
})
