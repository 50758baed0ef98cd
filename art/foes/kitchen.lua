-- Enemies from the kitchen's shelves: tins, pots and machines.

-- ---- The fork knight: a very small man in a tin, with a very large fork ----

local function fork(pose)
  local bent = pose.bent or 0
  blob(-32, 0, -26, -5, -6, -2.5, 8, -3, 8, 3, -6, 2.5, -26, 5)
  blob(4, 0, 10, -9, 18, -14, 19, 0, 18, 14, 10, 9)
  for i = -1.5, 1.5 do
    local y, splayed = i * 8, i * bent * 10
    polygon(16, y - 2, 34, y - 2, 47 - bent * 8, y + splayed, 34, y + 2, 16, y + 2)
  end
  paint(pose.glow and "danger" or "star", pose.glow and "scarf" or "digit_shade")
  if pose.glow then for i = -1, 1, 2 do placed(34, i * 13, -90 - i * 20, 1, 1, flame, 0, 0, 10, pose.t + i / 3) end end
end

local function helmet(pose)
  local sway = wave(pose.t * 2 - 0.2) * 2
  circle(-5 + sway, -29, 5) circle(2 + sway, -31, 5.5) circle(-11 + sway, -25, 4) line(3, 0, -28, 0, -20) paint "pepper"
  line(5, -14, -2, -30, -6) paint "iron"  -- the helmet is a saucepan, with its handle
  blob(-16, 8, -16, -12, -10, -20, 10, -20, 17, -12, 17, 8, 0, 9) paint "steel"
  line(2, -11, -6, -10, -14, -5, -17) mark "white"
  plate(-5, -11, 24, 12, 3) mark "ink"
  if pose.mood then return end
  polygon(-1, -9, 6, -5, 5, -1, -1, -2) polygon(16, -9, 9, -5, 10, -1, 16, -2) mark(pose.glow or "eye")
end

local function tin()
  plate(-18, -29, 36, 29, 5) paint "steel"
  box(-18, -24, 36, 18) mark "trousers" line(2, -18, -10, 18, -10) mark "star"
end

local knight = {
  skin = "skin", legs = {10, 8, 6, "iron"}, shoe = {7, "steel"}, arms = {-10, 12, -27, 6, "iron", 5, "steel"},
  hat = {0, -42, helmet}, tool = fork, pose = {hand = {12, 2}, hand2 = {2, 3}},
  body = function(pose)
    placed(0, -7, 0, 1, 1, tin)
    if not pose.mood then return end
    line(4, 0, -36, 0, -42) circle(0, -46, 11) paint "skin"  -- the head under the helmet
    bend(1.2, -3, -56, -5, -61, -2, -63) bend(1.2, 1, -57, 2, -62, 6, -62) dab "ink"
    face(pose, 3, -48, 0.8, "skin")
  end,
}

foe("forknight", knight, {
  walk = {{stride = 7},
          function(t) return {hat = {0, -math.abs(wave(t - 0.1)) * 2, wave(t) * 4}, hand = {12, 2, wave(t) * 3}} end},
  scared = function(pose)  -- the knight hides in the tin, and waves a white flag
    quaking(pose, 18, 34, function()
      local flap, lift = wave(pose.t + 0.1) * 4, pose.frame // 2 * 5
      line(2, -10, -28, -18, -62) thin "wood"
      polygon(-18, -62, -36, -60 + flap, -35, -47 + flap, -15, -49) thin("white", "white_shade")
      box(-15, -34 - lift, 30, 12) dab "ink"
      peeping(pose, 3, -29 - lift, 0.6)
      tin()
      line(5, -18, -35 - lift, 18, -35 - lift) paint "steel"
    end)
  end,
  stun = {{hat = {-34, 14, 50}}},
  dead = function(pose)  -- the tin is open, and the knight lies there in a vest
    placed(-6, -6, 32, 1, 1, function()
      placed(-17, -30, -125, 1, 1, function() jagged(18, 0, 12, 19, 15) paint "steel" circle(18, 0, 9) mark "white" end)
      for side = -1, 1, 2 do bend(3, 0, -38, side * 12, -40, side * 18, -30) end paint "skin"
      plate(-6, -42, 12, 16, 3) paint "white"
      circle(2, -51, 11) paint "skin"
      grimace(pose, 4, -53, 0.7, "skin", "dizzy", "lolling")
      tin()
    end)
  end,
  -- The knight faces the new direction from the start of a turn, and the fork follows over his head.
  turn = {{0, hand = {-8, 0, -175}, lean = -14, squash = 0.1, hat = {-2, 0, -10}},
          {2, hand = {0, -16, -100}, squash = -0.1}, {4, hand = {12, 4, 8}, lean = 12, squash = 0.16, hat = {2, 2, 10}},
          {5, hand = {12, 2, 0}, lean = 2, squash = 0.04, hat = {0, 0, 0}}},
  ragestart = {{behind = steam(-18, -56)}, {0, hand = {12, 2}, lean = 0, squash = 0}, {4, glow = "danger_light"},
               {7, hand = {-6, 4}, lean = -18, squash = 0.2},
               function(t) return {foot = {-4 - (t * 3 % 1) * 14, -(t * 3 % 1) * 5, 30}} end},
  rageloop = {manners.run, {glow = "danger_light", hand = {14, 3}, behind = speed_lines(-50, -34, -18)}},
})

-- ---- The brute: a pepper mill ----

local function crank(pose)
  local turned = wave(pose.t + 0.25) * 13
  line(3, 0, 0, 0, -6, turned, -7) thin("steel", "steel_shade") circle(turned, -11, 4) thin("star", "digit_shade")
end

local function mill_foot()
  blob(-19, -7, -13, -18, -20, -32, 20, -32, 13, -18, 19, -7, 0, -6) paint "bow"
  line(4, -16, -17, 16, -17) mark "steel"
end
local function mill_head()
  plate(-20, -59, 41, 32, 8) paint "bow"
  line(2, -15, -36, -15, -52) mark "white"
end

local mill = {
  skin = "bow", face = {5, -46, 1}, pose = {eyes = "glare", mouth = "sad", hand = {-8, 16}, hand2 = {10, 14}},
  legs = {8, 9, 6, "iron"}, shoe = {7, "white"}, arms = {-16, 15, -30, 7, "iron", 9, "scarf"},
  hat = {0, -58, crank},
  body = function() mill_foot() mill_head() end,
}

local function ground_pepper(pose)
  for i = 0, 7 do circle(-20 - chance(i, pose.frame) * 22, -4 - chance(pose.frame, i) * 20, 1.4) end
  dab "ink"
end

foe("minijohn", mill, {
  idle = {manners.stun},  -- the game shows it only while the brute lies stunned
  stun = {function(t) return {turn = -t * 360, sits = false, rise = 22, lean = 0} end},
  dead = function(pose)  -- unscrewed
    line(3, -12, -22, 14, -56) thin("steel", "steel_shade")
    for i = 0, 3 do line(2, -8 + i * 4, -36 - i * 5, 2 + i * 4, -32 - i * 5) end thin "steel"
    placed(-24, 8, 24, 1, 1, mill_foot)
    placed(-4, -30, 42, 0.9, 0.9, function()
      mill_head() placed(0, -58, 0, 1, 1, crank, pose)
      grimace(pose, 3, -46, 0.9, "bow", "spiral", "wobbly")
    end)
    for i = 0, 11 do circle(8 + chance(i) * 26, -34 + chance(i, 2) * 34, 2) end dab "ink"
  end,
  charge = {manners.run, {mouth = "grit", behind = ground_pepper},
            function(t) return {hand = {wave(t) * 18, 4}, hand2 = {8 - wave(t) * 16, 0}} end},
  punchstart = {{mouth = "grit", foot2 = {12, 0, -20}}, {0, lean = -8, fist = 1}, {7, lean = -26, fist = 1.5},
                function(t) return {hand = {-12 + wave(t * 2) * 12, -6 - wave(t * 2 + 0.25) * 16}} end},
  punch = {{0, hand = {60, 0}, fist = 1.9, lean = 22, mouth = "scream", hand2 = {-26, 0}, foot = {-14, -2, 40}},
           {8, hand = {56, 0}, fist = 1.7, lean = 18, foot = {-12, 0, 20}},
           {11, hand = {6, 12}, fist = 1, lean = 2, mouth = "sad", hand2 = {6, 12}, foot = {0, 0, 0}},
           {behind = rushing(0, 7)}},
  rage1 = {{mouth = "scream"}, {0, squash = 0.3, hand = {-10, 18}, hand2 = {10, 18}},
           {2, squash = -0.25, hand = {-2, -32}, hand2 = {2, -32}}, {5, squash = 0, lean = -14, hand = {-8, -34}}},
  rage2 = {{mouth = "scream", turn = 50, hand = {44, 2}, hand2 = {22, -8}, fist = 1.5, foot = {-8, 2, 50}},
           {0, squash = -0.1}, {1, squash = -0.16}},
})

-- Only the crank shows, until the mill screws itself out of the ground
function pictures.spr_minijohn_ground(frame, row)
  local out = frame / (row.frames - 1)
  placed(frame % 2 * 2, 104 - out * 26, 0, 1, 1, function()
    mill.body()
    placed(0, -58, 0, 1, 1, crank, {t = out * 2})
    face({eyes = "glare", look = {1, 0}, mouth = "none"}, 5, -46, 1, "bow")
  end)
  box(-40, 46, 80, 80) erase()
  for i = -2, 2 do circle(i * 10, 44 - chance(i, frame) * out * 8, 3 + out * 2) thin("wood", "wood_dark") end
end
function pictures.spr_minijohn_grounddebris(frame)
  placed(0, 0, frame * 80, 1, 1, blob, -7, -4, 5, -7, 8, 4, -4, 7) thin("wood", "wood_dark")
end

-- ---- The robot: a toaster that cooks ----

local function toast(_, burnt)
  blob(-11, 4, -11, -10, -14, -16, 0, -20, 14, -16, 11, -10, 11, 4) paint(burnt and "soot" or "crust")
  blob(-7, 4, -7, -10, -9, -14, 0, -16, 9, -14, 7, -10, 7, 4) mark(burnt and "soot_shade" or "dough")
end

local function knife()
  line(4, 0, 4, 0, -6) thin "wood"
  polygon(-3, -6, -3, -28, 4, -20, 4, -6) thin("white", "steel")
end

local toaster = {
  skin = "steel", face = {5, -41, 0.95}, pose = {eyes = "bored", mouth = "grit"},
  legs = {12, 8, 4, "iron"}, shoe = {7, "steel"}, arms = {-17, 17, -28, 4, "iron", 5.5, "steel"},
  hat = {0, -56, toast}, tool = function(pose) if pose.hands == "knife" then knife() end end,
  body = function(pose)
    bend(2, -18, -16, -28, -10 + wave(pose.t) * 3, -34, -18) dab "ink" box(-39, -24, 7, 7) thin "white"  -- the plug
    plate(-20, -54, 40, 43, 9) paint "steel"
    line(2.5, -15, -34, -15, -45, -11, -49) mark "white"
    line(5, -20, -19, 20, -19) mark "scarf"
  end,
}

local function heat(pose)  -- the hot air in front of the robot, as far as it hurts
  for i = 0, 2 do swoosh(28 - i * 11 - pose.frame % 2 * 2, -33, 38, -62 + i * 10, 62 - i * 10, 8 - i * 2) end
end

foe("robot", toaster, {
  dead = function(pose)
    for side = -1, 1, 2 do
      line(2, side * 6, -40, side * 16, -48, side * 6, -52, side * 22, -58, side * 12, -63, side * 22, -68) thin "steel"
      placed(side * 22, -68, side * 32, 1, 1, toast, pose, true)
    end
    posed(joined(toaster, {hat = false}), pose, {eyes = "dizzy", mouth = "o", squash = 0.22, hand = {-10, 18},
          hand2 = {10, 18}, foot = {-12, 0, 60}, foot2 = {12, 0, -60}})
  end,
  stun = {function(t) return {hat = {0, -4 - math.abs(wave(t)) * 14, wave(t) * 20}} end},
  attack = {{0, hand = {-10, -20, -40}, hands = "knife", lean = -14, eyes = "glare"},
            {1, hand = {-14, -16, -70}, lean = -20}, {2, hand = {52, -14, 80}, hands = "empty", lean = 18},
            {5, hand = {48, -4, 80}, lean = 14}, {9, hand = {-4, 10, 0}, lean = 0}},
  machstart = {{eyes = "glare", behind = steam(-22, -40)}, function(t)
    return {step = t * t * 3, stride = 6 + t * 8, lean = t * 22, hat = {-t * 4, t * 8, 0}}
  end},
  mach = {manners.run, {eyes = "fire", lean = 26, hand = {-18, -2}, hand2 = {-30, -8},
                        behind = all(heat, steam(-26, -34), speed_lines(-48, -30, -12))}},
  slap = {{eyes = "glare", open = true, hands = "empty"}, {0, hand = {-4, 10, 0}, lean = 0, fist = 1},
          {8, hand = {-22, -22, -40}, lean = -18, fist = 2}, {10, hand = {-28, -14, -70}, lean = -24},
          {11, hand = {84, -10, 70}, lean = 18, fist = 2.4, mouth = "scream"}, {15, hand = {84, 6, 100}, fist = 2.2},
          {16, hand = {30, 10, 110}, fist = 1.4}, {17, hand = {4, 10, 90}, lean = 0, fist = 1, mouth = "grit"},
          {behind = during(11, 12, function() swoosh(24, -24, 66, -150, -25, 14) end)}},
  tackle = {{eyes = "glare"}, {0, squash = 0, lean = 0, hand = {-4, 10}},
            {7, squash = 0.3, lean = -18, hand = {-12, 2}},
            {8, squash = 0, lean = 34, hand = {22, 6}, eyes = "pinched"}, {13, lean = 30},
            {15, lean = 6, hand = {4, 10}},
            function(t, frame) return {step = frame > 7 and t * 4 or nil, stride = 12} end,
            {behind = all(rushing(8, 14), during(8, 14, function(_, pose) heat(pose) end))}},
})

-- ---- The gunner: a pressure cooker on castors, with a stovepipe ----

local function castor(x, y)
  circle(x, y, 7) paint "iron"
  circle(x, y, 2.5) mark "steel"
end

local function stovepipe(pose)
  local bulge, droop = pose.bulge or 0, pose.mood and 16 or 0
  bend(14, -30, 0, 10, 0, 44, droop) ellipse(10 + bulge * 2, 0, 12, 6 + bulge) paint "iron"
  for x = -18, 30, 16 do line(1.5, x, -14, x, 20) end mark "steel_shade"
  placed(47, droop, droop * 2, 1, 1, plate, -4, -11, 9, 22, 3) paint "danger"
end

local function lid()
  blob(-23, 0, -16, -8, 16, -8, 23, 0) line(4, 0, -8, 0, -13) paint "steel" circle(0, -14, 3.5) thin "danger"
end

local cooker = {
  skin = "sausage", face = {6, -42, 0.8}, pose = {eyes = "glare", mouth = "none"},
  hat = {0, -52, lid},
  body = function(pose)
    placed(pose.recoil or 0, -44, 0, 1, 1, stovepipe, pose)
    plate(-15, -54, 32, 24, 8) paint "sausage"
    line(5, -31, -28, 31, -28) paint "iron"
    plate(-24, -35, 48, 29, 7) paint "steel"
    circle(4, -20, 8) thin "white"
    polygon(4, -20, 12, -28, 14, -17) mark "danger"
    placed(4, -20, (pose.bulge or 0) * 16 - 50 + wave(pose.t * 2) * 14, 1, 1, line, 1.5, 0, 0, 0, -7) mark "ink"
    castor(-15, -7) castor(15, -7)
  end,
}

foe("bazookabaddie", cooker, {
  idle = {{behind = steam(0, -70)}},
  walk = {{bob = 0}},
  scared = function(pose)  -- steam comes out at both sides
    for side = -1, 1, 2 do placed(side * 26, -40, side * 70, 1.3, 1.3, steam(0, 0), pose) end
    posed(cooker, pose, {eyes = "pinched", bulge = 8, squash = 0.26 - pose.frame % 2 * 0.14, hat = {0, 6}})
  end,
  dead = function(pose)
    placed(0, 4, -14, 1, 1, function()
      blob(-12, -30, -8, -52, -24, -62, -16, -76, 2, -80, 20, -74, 24, -60, 8, -52, 12, -30) paint "white"
      placed(2, -80, 24, 1, 1, lid)
      grimace(pose, 0, -67, 0.7, "white", "dizzy", "none")
      bend(12, 20, -26, 36, -24, 44, -6) paint "iron"
      jagged(0, -32, 9, 27, 16, 0, 2) plate(-24, -33, 48, 27, 7) paint "steel"
      circle(4, -18, 8) thin "white" line(1.5, 4, -18, 12, -12, 10, -6) dab "ink"
    end)
  end,
  throw = {{0, bulge = 0, squash = 0}, {6, bulge = 8, squash = 0.12, recoil = 0, lean = 0, hat = {0, 0}},
           {7, bulge = 0, squash = -0.06, recoil = -12, lean = -14, hat = {-2, -16, -20}, eyes = "pinched"},
           {10, squash = 0, recoil = 0, lean = 0, hat = {0, 0, 0}, eyes = "glare"},
           {before = during(7, 8, muzzle_flash(50, -46, 22))}},
})
function pictures.spr_tank_wheel() castor(0, 0) end
