-- Enemies from the pantry, and those who work there.

local function moustache(colour, curl)
  return function(pose)
    local tip = pose.mood and 6 or curl
    for side = -1, 1, 2 do blob(2, 6, 2 + side * 8, 6, 2 + side * 17, 8 + tip, 2 + side * 8, 11) end
    thin(colour)
  end
end

-- ---- The fencer: a toadstool with a skewer ----

local function skewer(pose)
  local limp = pose.limp or 0
  bend(2.5, 0, 0, 16, -limp * 4, 28 - limp * 3, limp * 2, 38 - limp * 12, limp * 16 + wave(pose.t * 2))
  thin "white"
  ellipse(5, 0, 4, 7) thin("pepper", "pepper_dark")
end

local function toadstool()
  blob(-25, 1, -18, -12, 0, -18, 17, -12, 23, 0, 0, -2) paint "trousers"
  ellipse(-12, -7, 4, 3) ellipse(2, -12, 4, 2.5) ellipse(13, -6, 3, 2) mark "white"
end

local on_guard = {hand = {20, 2}, hand2 = {-30, -12}, eyes = "bored", mouth = "none"}
foe("fencer", {
  skin = "mushroom", face = {4, -36, 0.85}, nose = moustache("ink", -6), pose = on_guard,
  legs = {11, 6, 4, "mushroom"}, shoe = {5.5, "iron"}, arms = {-6, 8, -22, 4, "mushroom", 4, "white"},
  hat = {0, -44, toadstool}, tool = skewer,
  body = function()
    blob(-13, -10, -11, -26, -10, -46, 11, -46, 13, -26, 14, -10, 0, -7) paint "mushroom"
    line(4, -14, -13, 14, -17) mark "scarf"
  end,
}, {
  idle = {{foot = {-5, 0}, foot2 = {6, 0}},
          function(t) return {hand = {18, 2, -24 + wave(t) * 8}, shift = wave(t) * 2} end},
  scared = function(pose)  -- the cap is pulled down to the feet
    quaking(pose, 22, 50, function()
      for side = -1, 1, 2 do ellipse(side * 8, -3, 7, 3.5) end paint "iron"
      blob(-25, -7, -17, -18, -13, -42, 0, -52, 13, -42, 17, -18, 25, -7, 0, -8) paint "trousers"
      ellipse(-7, -34, 3, 6) ellipse(5, -42, 3, 5) ellipse(7, -21, 4, 7) ellipse(-10, -15, 3, 4) mark "white"
      circle(-24, -8, 4.5) circle(24, -8, 4.5) paint "white"
    end)
  end,
  dead = function(pose)  -- on the skewer, with vegetables
    placed(0, -28, -14, 1, 1, function()
      line(2.5, -50, 0, 54, 0) thin "white"
      ellipse(-40, 0, 4, 11) paint "pepper" circle(40, 0, 8) paint "sauce"
      plate(-18, -12, 42, 24, 9) paint "mushroom"
      placed(-14, 0, -90, 1, 1, toadstool)
      placed(0, 0, -90, 1, 1, grimace, pose, 0, -3, 0.75, "mushroom", "dizzy", "none", moustache("ink", 8))
    end)
  end,
  chargestart = {{eyes = "glare"}, {0, squash = 0.24, hand = {10, 4, -40}, lean = 0},
                 {3, squash = -0.2, hand = {14, -14, -85}, foot = {4, -4, 40}, foot2 = {-4, -4, -30}},
                 {6, squash = -0.1, hand = {14, -14, -85}},
                 {9, squash = 0, hand = {20, -4, 0}, lean = 14, foot = {-8, 0, 20}, foot2 = {8, 0, -10}}},
  charge = {manners.run, {eyes = "glare", hand = {18, -4}}},
  rage = {{eyes = "glare"}, {0, hand = {18, 0}, lean = 0, squash = 0, foot = {0, 0}, foot2 = {0, 0}},
          {6, hand = {-8, -2}, lean = -24, squash = 0.16, foot = {0, 0}, foot2 = {8, -8, -40}},
          {7, hand = {24, -2}, lean = 32, foot = {-22, 0, 30}, foot2 = {18, 0, 0}, mouth = "scream"}, {11, lean = 28},
          {behind = rushing(7, 11)}},
})

-- ---- The rancher: a sausage who shoots from the hip ----

local function stetson()
  blob(-10, -1, -10, -15, -4, -17, 0, -14, 5, -17, 10, -14, 10, -1) paint "wood_light"
  line(3, -11, -4, 11, -4) mark "iron"
  bend(4, -24, -7, -16, 0, 16, 0, 24, -7) paint "wood_light"
end

local rancher = {
  skin = "sausage", face = {4, -44, 0.85}, nose = moustache("cheese_light", 7),
  pose = {eyes = "bored", mouth = "none", hand = {-8, 10, 70}},
  legs = {11, 8, 5, "sausage"}, shoe = {6, "shoe"}, arms = {-10, 10, -30, 4, "sausage", 4.5},
  hat = {0, -54, stetson}, tool = revolver,
  body = function(pose)
    blob(-13, -10, -14, -32, -11, -53, 0, -59, 11, -53, 14, -32, 13, -10, 0, -7) paint "sausage"
    bend(2.5, -9, -26, -10, -38, -7, -50) mark "sausage_light"
    if pose.undone then
      box(-15, -19, 30, 14) mark "white"
      for x = -9, 9, 6 do circle(x, -14 + x % 4, 1.6) end mark "scarf"
      plate(-15, -7, 30, 6, 3) paint "trousers"
    else
      box(-15, -19, 30, 14) mark "trousers" line(3, -15, -20, 15, -20) mark "iron" circle(5, -20, 3) mark "star"
    end
  end,
}

foe("rancher", rancher, {
  idle = {function(t) return {hand = {-11, 4, t * 360}} end},
  scared = function(pose)  -- the hands are up, and the trousers down
    local odd = pose.frame % 2
    posed(rancher, pose, {undone = true, eyes = "wide", brow = -20, hands = "empty", open = true, squash = -0.14,
                          bob = 6, hand = {-20, -34 - odd * 4}, hand2 = {20, -38 + odd * 4}, hat = {0, 2},
                          foot = {2 + odd * 3, 0}, foot2 = {-2 - odd * 3, 0}})
  end,
  dead = function(pose)  -- burst and burnt
    placed(0, -26, -20, 1, 1, function()
      jagged(0, -4, 9, 24, 14, 0, 4) paint "ham"
      for side = -1, 1, 2 do
        placed(0, 0, 0, side, 1, polygon, 10, -11, 3, -24, 20, -13, 30, -13, 30, 13, 20, 13, 4, 22, 10, 10, 15, 5, 9, 0,
               15, -5)
        circle(side * 30, 0, 13)
      end
      paint "sausage"
      box(-44, -14, 16, 28) mark "trousers"
      placed(30, 0, 90, 1, 1, grimace, pose, -2, -2, 0.7, "sausage", "dizzy", "none", moustache("cheese_light", 7))
      placed(44, 0, 80, 0.8, 0.8, stetson)
    end)
  end,
  -- The bullet leaves on frame 10, 20 px above the ground.
  throw = {{foot = {-4, 0}, foot2 = {5, 0}, eyes = "glare"},
           {0, hand = {-10, 8, 70}, lean = 0, squash = 0, hat = {0, 0}}, {3, hand = {-12, 0, -200}},
           {6, hand = {16, 10, -360}, squash = 0.1, lean = -8}, {9, hand = {16, 10, -360}, hat = {0, 1}, lean = -8},
           {10, hand = {12, 10, -368}, lean = -18, hat = {2, -10, 14}, eyes = "pinched"},
           {12, hand = {14, -6, -430}, lean = -4, squash = 0, hat = {0, 0, 0}, eyes = "bored"},
           {before = during(10, 10, muzzle_flash(36, -21, 13))}},
})

-- ---- The drumstick, who is too hot ----

local function bone()
  line(7, 0, 2, 1, -9) circle(-3, -11, 4.5) circle(5, -11, 4.5) paint "white"
end

local drumstick = {
  skin = "crust", face = {4, -35, 0.9}, pose = {eyes = "glare", mouth = "grin"},
  legs = {10, 6, 3, "danger"}, shoe = {5.5, "danger"}, arms = {-14, 14, -26, 4, "crust", 4.5},
  hat = {0, -49, bone}, tool = function(pose) if pose.fire then flame(0, -2, pose.fire, pose.t * 2) end end,
  body = function(pose)
    blob(-15, -12, -17, -28, -8, -48, 8, -48, 17, -28, 15, -12, 0, -7)
    for i = 0, 9 do circle(wave(i / 10 + 0.05) * (15 - wave(i / 10 + 0.3) * -2), -26 + wave(i / 10 + 0.3) * 16, 4) end
    paint "crust"
    for i = 0, 6 do circle(-12 + i * 4, -12 - i % 3 * 4, 1.4) end mark "crust_light"
  end,
}

foe("kentukykenny", drumstick, {
  scared = function(pose)  -- the flame is out, and the skin has goose pimples
    quaking(pose, 20, 50, function()
      for side = -1, 1, 2 do line(3, side * 6, -14, side, -8, side * 8, -2, side * 13, -2) end paint "danger"
      placed(0, -48, 30, 1, 1, bone)
      jagged(0, -31, 16, 23, 18, pose.frame * 11) paint "pale"
      for i = 0, 11 do circle(-15 + i % 4 * 9, -43 + i // 4 * 13 + i % 2 * 3, 1.2) end mark "pale_shade"
      grimace(pose, 3, -36, 0.8, "pale", "wide", "grit")
      line(4, -17, -22, 8, -16) line(4, 17, -22, -8, -15) thin("pale", "pale_shade")
    end)
    bend(2, 10, -62, 14 + wave(pose.t) * 3, -68, 10, -74, 14 - wave(pose.t) * 3, -80) thin "soot"
  end,
  dead = function(pose)  -- eaten down to the bone
    placed(0, -28, 52, 1, 1, function()
      line(8, 0, -24, 0, 24) circle(-6, -27, 8) circle(6, -27, 8) circle(-4, 27, 6) circle(4, 27, 6) paint "white"
      jagged(0, 10, 5, 9, 5, 0, 1) thin("crust", "crust_dark")
      grimace(pose, 0, -28, 0.65, "white", "dizzy", "none")
    end)
  end,
  idle = {{behind = steam(-12, -50)}},
  throw = {{0, hand = {-4, 10}, lean = 0, fire = 2, squash = 0},
           {3, hand = {-14, -8}, fire = 11, eyes = "wide", look = {-1, -0.4}, mouth = "o", lean = 6},
           {7, hand = {-16, -20}, fire = 15, lean = -22, squash = 0.1, eyes = "pinched", mouth = "scream"},
           {8, hand = {46, -14}, hands = "empty", lean = 22, squash = -0.12, eyes = "glare"},
           {11, hand = {18, 2}, lean = 0, squash = 0, mouth = "cheeks"},
           {behind = during(8, 9, function() swoosh(0, -32, 38, -150, -30, 9) end)}},
})

-- ---- The wizard: a slice for a hat, noodles for a beard ----

local function whisk(pose)
  line(3, 0, 6, 0, -12) thin "wood"
  for i = -1, 1 do bend(1.2, 0, -12, i * 6, -22, 0, -29) end thin "steel"
  if pose.spark then star(0, -28, pose.spark + pose.frame % 2 * 3, pose.frame * 25) thin "danger_light" end
end

local function noodles(pose)
  for i = -2, 2 do
    local sway = wave(pose.t + i / 5) * 2
    bend(2.5, i * 4 + 1, 13, i * 4 + sway, 21, i * 3 - sway, 31 - math.abs(i) * 3)
    thin "cheese_light"
  end
  if not pose.mood then ellipse(6, 8, 6, 4.5) thin("nose", "skin_shade") end
end

local function slice(pose)
  blob(-14, -1, -8, -16, -8 + wave(pose.t) * 2, -32, 5, -18, 14, -1) paint "cheese"
  circle(2, -9, 3) circle(-4, -18, 2.2) circle(-7, -6, 2) mark "sauce"
  line(7, -16, 0, 16, 0) paint "crust"
end

foe("pizzard", {
  skin = "skin", face = {4, -39, 0.8}, nose = noodles, pose = {eyes = "glare", mouth = "none", hand2 = {14, 2, 14}},
  legs = {6, 6, 3, "skin"}, shoe = {5.5, "scarf"}, arms = {-9, 9, -26, 6, "robe", 4, "skin"},
  hat = {0, -49, slice}, tool2 = whisk,
  body = function()
    blob(-17, -6, -9, -32, 9, -32, 17, -6, 0, -5) paint "robe"
    star(-9, -12, 3.5) star(11, -10, 3) mark "star"
    circle(0, -39, 13) paint "skin"
  end,
}, {
  scared = function(pose)  -- only hat and feet are still visible
    feet({step = pose.t, stride = 9}, "scarf", 7, 6)
    placed(wave(pose.t) * 3, -48 - pose.frame % 2 * 4, wave(pose.t + 0.1) * 14, 1, 1, slice, pose)
    for i = 0, 3 do twinkle(wave(i * 0.37 + pose.t) * 13, -14 - i * 8, 3 + (i + pose.frame) % 2 * 3) end
    thin "danger_light"
  end,
  dead = function(pose)  -- a heap of noodles under the hat
    for i = 0, 8 do
      local x, top = i * 6 - 24, -40 + math.abs(i - 4) ^ 2 * 1.4
      bend(3.5, x * 1.4, -4, x + 7, top / 3, x - 6, top * 0.7, x * 0.6, top, x + 9, top * 0.6, x * 1.2 + 4,
           -2 + i % 3 * 3)
      thin "cheese_light"
    end
    grimace(pose, 0, -24, 0.75, "cheese_light", "dizzy", "none")
    placed(10, -38, 50, 0.8, 0.8, slice, pose)
  end,
  throw = {{0, hand2 = {14, 0, 10}, spark = 1, lean = 0, squash = 0, hat = {0, 0}},
           {3, hand2 = {16, -22, 10}, spark = 7, hand = {-14, -12}, squash = -0.12},
           {5, hand2 = {20, -28, 0}, spark = 11, lean = -18, hat = {0, 0}, eyes = "fire"},
           {6, hand2 = {12, -14, 80}, spark = 13, lean = 16, squash = 0.06, hat = {-4, -8, -24}, hand = {-16, 0}},
           {9, hand2 = {14, 0, 20}, spark = 0, lean = 0, squash = 0, hat = {0, 0, 0}, eyes = "glare", hand = {-4, 10}}},
})

-- ---- The visitor: a stuffed olive without its saucer ----

local function aerial(pose)
  local sway = wave(pose.t * 2) * 2
  line(2, 0, 0, sway, -14) thin "wood_light"
  star(sway, -16, 4.5 + (pose.spark or 0), pose.frame * 18) thin(pose.spark and "danger_light" or "water")
  ellipse(0, 0, 8, 4.5) paint "sauce"
end

local function ray_gun()
  ellipse(5, -3, 8, 5) line(2, 10, -3, 19, -3) thin("steel", "steel_shade")
  line(2, 14, -8, 14, 2) circle(20, -3, 2.5) thin "danger"
end

local visitor = {
  skin = "pepper", face = {4, -33, 0.95}, pose = {eyes = "open", brow = -14, mouth = "o", hand2 = {8, 6, 30}},
  legs = {11, 6, 3, "pepper_dark"}, shoe = {6, "steel"}, arms = {-14, 13, -22, 3, "pepper_dark", 4, "steel"},
  hat = {0, -47, aerial}, tool2 = ray_gun,
  body = function()
    ellipse(0, -28, 16, 20) paint "pepper"
    bend(2.5, -11, -26, -10, -36, -6, -42) mark "goblin"
    box(-17, -15, 34, 8) mark "steel"
  end,
}

foe("ufogrounded", visitor, {
  scared = function(pose)  -- the stuffing jumps out by parachute
    posed(joined(visitor, {hat = false}), pose, {eyes = "wide", look = {-0.6, -1}, mouth = "sad", hands = "empty",
          open = true, squash = 0.12, hand = {-8, -24 - pose.frame % 2 * 5}, hand2 = {10, 6}})
    ellipse(0, -41, 7, 2.5) dab "ink"
    placed(-20, -84, wave(pose.t) * 14, 1, 1, function()
      line(1, -16, 0, 0, 20, 16, 0) dab "ink"
      blob(-18, 0, -12, -11, 12, -11, 18, 0, 0, -2) paint "white"
      ellipse(0, 24, 7, 8) paint "sauce" peeping(pose, 1, 23, 0.45)
    end)
  end,
  dead = function(pose)  -- with a hole through the middle
    placed(-8, -26, -70, 1, 1, function()
      ellipse(0, 0, 19, 23) paint "pepper"
      grimace(pose, 0, -14, 0.6, "pepper", "dizzy", "none")
      ellipse(0, 5, 10, 11) thin "pepper_dark" ellipse(0, 5, 7, 8) erase()
    end)
    for y = -1, 1 do line(1.6, 18, -34 + y * 6, 27, -37 + y * 6) end dab "white"
    placed(39, -41, -18, 1, 1, blob, -10, 0, 0, -6, 10, 0, 0, 6) paint "wood"
  end,
  land = {{0, squash = 0.55, eyes = "pinched", lean = 0}, {4, squash = 0.45, eyes = "spiral", mouth = "lolling"},
          {8, squash = -0.14, lean = 0}, {9, lean = 14, eyes = "pinched", mouth = "flat"}, {10, lean = -14},
          {11, squash = 0, lean = 0, eyes = "open", mouth = "o"},
          function(_, frame) return {step = frame > 10 and (frame - 10) / 8 or nil} end},
  -- The visitor looks into the gun's barrel first.
  throw = {{0, hand2 = {8, 6, 30}, lean = 0, spark = 0, shift = 0},
           {3, hand2 = {28, -8, -170}, mouth = "flat", eyes = "wink"}, {6, hand2 = {28, -8, -170}, eyes = "wide"},
           {8, hand2 = {8, -20, 0}, eyes = "glare", mouth = "grin", spark = 2},
           {10, hand2 = {8, -20, 0}, lean = 4, spark = 5, shift = 0},
           {11, hand2 = {8, -20, -10}, lean = -22, spark = 0, shift = -4, eyes = "pinched", mouth = "scream"},
           {13, hand2 = {8, -4, -30}, lean = -4, shift = 0}, {before = during(11, 12, muzzle_flash(30, -48, 12))}},
})

-- ---- The monkey, with a banana ----

local function banana(pose)
  local left = pose.banana or 16
  if left > 1 then bend(5, 0, -4, 1, -4 - left / 2, -1, -4 - left) thin "cheese_light" end
  bend(5, 0, 7, 1, -4) bend(3, 0, -6, -6, -6, -8, 0) bend(3, 1, -6, 7, -6, 9, 0) thin("star", "digit_shade")
end

local function bobble_hat()
  blob(-11, 2, -8, -8, 0, -11, 8, -8, 11, 2) circle(0, -13, 4) paint "bow"
  line(3, -12, -1, 12, -1) mark "white"
end

local monkey = {
  skin = "wood_light", face = {5, -37, 0.8}, pose = {eyes = "bored", mouth = "smile", hand2 = {15, 2}},
  legs = {8, 6, 5, "wood"}, shoe = {6, "wood_light"}, arms = {-8, 8, -21, 4, "wood", 4.5, "wood_light"},
  hat = {0, -47, bobble_hat}, tool2 = banana,
  body = function(pose)
    local sway = wave(pose.t) * 3
    bend(4, -8, -11, -22, -11, -28 + sway, -24, -21 + sway, -30, -18 + sway, -23)
    paint "wood"
    ellipse(0, -16, 12, 11) paint "wood" ellipse(3, -14, 6, 7) mark "wood_light"
    circle(-15, -37, 7) circle(16, -38, 6) paint "wood" circle(-16, -37, 3.5) mark "wood_light"
    circle(0, -36, 14) paint "wood"
    ellipse(7, -28, 12, 7.5) paint("wood_light", "wood")
  end,
}

foe("swedishmonkey", monkey, {
  scared = function(pose)  -- the monkey eats banana after banana
    local odd = pose.frame % 2
    for i = 0, 2 do
      local gone = (pose.t + i / 3) % 1
      placed(-8 - gone * 38, -52 - wave(gone / 2) * 22, gone * 300, 1, 1, banana, {banana = 0})
    end
    posed(joined(monkey, {tool = banana}), pose, {eyes = "wide", brow = -20, mouth = "cheeks", sits = true,
          squash = odd * 0.1, foot = {20, 0, -70}, foot2 = {16, 0, -60}, hand = {22 + odd * 20, 2 - odd * 16, -70},
          hand2 = {34 - odd * 16, -4, -75}})
  end,
  dead = function(pose)  -- the monkey slips on the banana's peel
    placed(22, -6, 0, 1.4, 1.4, banana, {banana = 0})
    swoosh(0, -30, 40, 40, -50, 7)
    posed(monkey, pose, {turn = -125, rise = 14, eyes = "wide", mouth = "o", hands = "empty", open = true,
                         hand = {-18, -6}, hand2 = {16, -12}, foot = {-4, 10, 30}, foot2 = {14, 8, -30}, hat = {0, -8}})
  end,
  -- The monkey bites twice, and throws the peel over his shoulder on frame 15.
  throw = {{0, hand2 = {15, 2, 0}, banana = 16, lean = 0, mouth = "open", eyes = "wide"},
           {3, hand2 = {20, -4, -70}, banana = 16, lean = 8, mouth = "scream"},
           {4, hand2 = {16, -4, -70}, banana = 8, mouth = "cheeks", eyes = "happy"}, {7, banana = 8, mouth = "scream"},
           {8, hand2 = {12, -4, -70}, banana = 0, mouth = "cheeks"},
           {12, hand2 = {20, 6, 30}, lean = 6, eyes = "bored"}, {14, hand2 = {12, -34, -60}, lean = -6},
           {15, hand2 = {-36, -30, -90}, lean = -14, hands = "empty", mouth = "smirk"},
           {17, hand2 = {-10, -4, 0}, lean = 0}, function(_, frame) return {squash = frame % 2 * 0.05} end},
})

-- ---- The golf demon: a damaged golf ball ----

local function blaze(pose)
  for i = 0, 2 do placed(-10 + i * 3, -44 + i * 14, -65, 1, 1, flame, 0, 0, 20 - i * 3, pose.t + i / 3) end
end

foe("golfdemon", {
  skin = "white", face = {6, -32, 1}, pose = {eyes = "glare", mouth = "fangs"},
  legs = {8, 8, 4, "scarf"}, shoe = {6, "scarf"}, arms = {-17, 17, -24, 4, "scarf", 4.5},
  body = function(pose)
    local sway = wave(pose.t) * 3
    bend(3, -16, -16, -30, -14, -32 + sway, -28) polygon(-38 + sway, -26, -32 + sway, -38, -26 + sway, -27)
    for side = -1, 1, 2 do blob(side * 16, -38, side * 21, -48, side * 17, -60, side * 13, -49, side * 5, -44) end
    paint "scarf"
    circle(0, -28, 21) paint "white"
    for i = 0, 8 do circle(-16 + i % 3 * 6, -38 + i // 3 * 10 + i % 3 * 2, 1.6) end mark "white_shade"
  end,
}, {
  idle = {manners.sleep, {sits = true, foot = {22, 0, -70}, foot2 = {18, 0, -60}, before = snoring(22, -44)}},
  idle2 = {{0, eyes = "shut", mouth = "o", squash = 0.2, hop = 0},
           {2, eyes = "popped", mouth = "dropped", squash = -0.2}, {4, hop = 16, hand = {-10, -16}, hand2 = {10, -16}},
           {7, hop = 0, squash = 0.24, eyes = "glare", mouth = "grit"},
           {10, eyes = "fire", mouth = "scream", squash = 0, lean = 0, hand = {-10, -4}, hand2 = {10, -4}},
           {13, lean = 14}, {behind = during(10, 13, function(_, pose) blaze(pose) end)}},
  charge = {manners.run,
            {eyes = "fire", mouth = "scream", hand = {44, 4}, hand2 = {14, -10}, open = true, behind = blaze}},
})

-- ---- The delivery boy, who waits for a tip ----

local function cartons(pose)
  for i = 0, 2 do
    box(-8 + wave(pose.t + i / 5) * i, -10 - i * 7, 28, 6) thin("dough", "dough_shade")
    box(2 + wave(pose.t + i / 5) * i, -9 - i * 7, 8, 3) mark "sauce"
  end
end

local boy = {
  skin = "pale", face = {3, -48, 0.8}, pose = {eyes = "bored", hand2 = {18, 4}},
  legs = {16, 4, 4, "trousers"}, shoe = {6.5, "white"}, arms = {-7, 6, -30, 4, "pale", 4},
  tool2 = cartons, hat = {-1, -57, function()
    blob(-12, 2, -9, -7, 8, -8, 12, 1) line(3, -10, 1, -21, 3) paint "bow"
  end},
  body = function()
    plate(-9, -35, 18, 20, 5) paint "bow" line(3, -10, -24, 10, -24) mark "white"
    ellipse(0, -46, 12, 14) paint "pale" circle(-7, -41, 1) circle(-4, -38, 1) circle(-8, -37, 1) mark "nose"
  end,
}
foe("pizzaboy", boy, {})
foe_look("spr_pizzaboy", boy, {manners.idle, {before = during(2, 8, function(gone)  -- a bubble of gum
  if gone > 0.8 then star(10, -39, 11) else circle(7 + gone * 9, -38, 2 + gone * 10) end
  thin("ham", "ham_shade")
end)}})

-- ---- The ham with the chain ----

local ham = {
  skin = "ham", face = {4, -36, 0.9}, pose = {eyes = "glare", mouth = "fangs"},
  legs = {8, 8, 5, "ham"}, shoe = {7, "iron"}, arms = {-16, 16, -26, 6, "ham", 6}, hat = {0, -52, bone},
  body = function() blob(-18, -8, -21, -28, -10, -50, 10, -50, 21, -28, 18, -8) paint "ham" end,
}

local function cuff(pose)  -- twirled around a finger
  placed(0, 0, pose.t * 360, 1, 1, function()
    ellipse(0, 8, 3, 6) thin("sausage", "sausage_dark")
    bend(2.5, 0, 14, 6, 20, 0, 26, -6, 20, 0, 14) thin "steel"
  end)
end

foe("hamkuff", joined(ham, {tool2 = cuff}), {
  idle = {{hand2 = {14, -4}}},
  chain1 = {{hands = "empty", mouth = "grin", hand = {22, 8}, hand2 = {0, 10}, foot2 = {8, 0, -30}},
            function(t) return {lean = -14 + wave(t) * 4} end},
  chain2 = {tremble(1), {hands = "empty", lean = -28, eyes = "pinched", mouth = "grit", hand = {42, 12},
                         hand2 = {14, 12}, foot2 = {14, 0, -40}}},
  hurt = {manners.stun},
})
function pictures.spr_hamkuff_sausage() ellipse(12, 0, 12, 5.5) thin("sausage", "sausage_dark") end
