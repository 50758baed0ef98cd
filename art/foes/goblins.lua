-- Goblins, with large noses, and slices of pizza for ears. Each has a trade, and the hat for it.

local function ear(angle)
  placed(10, 0, angle, 1, 1, function()
    polygon(0, -7, 21, -2, 0, 7) paint "cheese"
    circle(7, -1, 2.4) circle(13, -1.5, 1.5) mark "sauce"
    line(4, 1, -7, 1, 7) mark "crust"
  end)
end

local function nose() blob(0, 3, 9, 2, 19, 8, 17, 11, 3, 9) thin("goblin", "goblin_shade") end

local function skull(colour) blob(-14, 5, -11, -8, 2, -12, 14, -6, 16, 7, 9, 16, -7, 16) paint(colour or "goblin") end

local function ears(x, y, angle)
  for side = -1, 1, 2 do placed(x + side * 2, y, 0, side, 1, ear, angle) end
end

-- Drawn around the point between the eyes.
function goblin_head(pose, ears_at, eyes, mouth)
  ears(0, -1, ears_at) skull()
  grimace(pose, 4, 0, 0.85, "goblin", eyes, mouth, nose)
end

-- The legs of a goblin whose head is stuck in something. They point to the left, and kick.
local function kicking_legs(pose)
  for side = -1, 1, 2 do
    placed(0, side * 4, side * 18 + wave(pose.frame / 4 + 0.1) * side * 24, 1, 1, function()
      line(4, 0, 0, -20, 0) paint "goblin" ellipse(-22, 3, 4, 7) paint "shoe"
    end)
  end
end

local function goblin(shirt, build)
  local trade = build.body
  build.skin, build.face, build.nose = "goblin", {4, -37, 0.85}, nose
  build.legs, build.shoe = {9, 5, 4, "goblin"}, {5.5, "shoe"}
  build.arms = {-7, 8, -20, 4, "goblin", 4}
  build.pose = build.pose or {}
  build.pose.eyes, build.pose.mouth = "glare", build.pose.mouth or "fangs"
  build.body = function(pose)
    blob(-11, -8, -9, -22, 9, -22, 12, -8, 0, -6) paint(shirt)
    if trade then trade(pose) end
    local angle = (pose.mood and 44 or pose.ears or -14) + wave(pose.t * 2 - 0.2) * 7
    ears(0, -38, angle)
    placed(0, -37, 0, 1, 1, skull)
  end
  return build
end

-- ---- The bomber ----

-- A bomb, around its middle. It sleeps until it is lit, then it holds its breath.
function live_bomb(lit, frame, colour)
  colour = colour or "iron"
  bend(2.5, 0, -12, 1, -16, 5, -17) thin "wood_light"
  circle(0, 0, 13) paint(colour)
  bend(2, -9, -3, -7, -7, -4, -9) mark "steel"
  face({eyes = lit and "wide" or "bored", look = {0, lit and -1 or 0}, brow = -20, mouth = lit and "grit" or "none"},
       2, -1, 0.55, colour)
  if lit then jagged(7, -19, 6, 6 + frame % 2 * 3, 3, frame * 30) thin "danger_light" end
end

function pictures.spr_pizzagoblinbomb_plain(frame, row) placed(0, 32, frame / row.frames * 360, 1, 1, live_bomb) end
function pictures.spr_pizzagoblinbomb_lit(frame)
  local swell = 1 + frame % 3 * 0.08
  placed(0, 45 - 13 * swell, 0, swell, swell, live_bomb, true, frame, frame % 3 == 2 and "danger" or "iron")
end

local function bomb(pose) placed(0, -13, 0, 0.9, 0.9, live_bomb, pose.fuse == "lit", pose.frame) end

local function headscarf(pose)
  local flap = wave(pose.t * 2) * 2
  polygon(-10, -1, -21, -12 + flap, -13, -13) blob(-13, 3, -10, -6, 2, -9, 12, -4, 14, 1, 0, 0) paint "sauce"
  circle(-5, -4, 1.4) circle(2, -6, 1.4) circle(8, -2, 1.4) mark "white"
end

local function loose_bomb(x, y, angle) return function(pose) placed(x, y, angle, 1, 1, bomb, pose) end end

local bomber = goblin("wood", {hat = {1, -46, headscarf}, tool = bomb, pose = {hand = {-15, 0}}})

foe("pizzagoblin", bomber, {
  -- The bomber throws the bomb up and catches it
  idle = {{hands = "empty", open = true, look = {-1, -0.6}, mouth = "grin"}, function(t)
    return {hand = {-17, -math.max(0, wave(t)) * 5}, before = loose_bomb(-25, -22 - wave(t / 2) * 22, t * 90 - 30)}
  end},
  walk = {function(t) return {hand = {-16, -1 + wave(t * 2) * 2, wave(t) * 10}} end},
  scared = function(pose)  -- the lit bomb jumps from hand to hand
    local side = ({-1, 0, 1, 0})[pose.frame + 1]
    posed(bomber, pose, {eyes = "wide", look = {side, -1}, brow = -20, mouth = "scream", hands = "empty", open = true,
                         ears = 50, lean = side * 10, hand = {-24, -10 - side * 8}, hand2 = {24, -10 + side * 8},
                         foot = {-4, math.min(side, 0) * 9, 20}, foot2 = {4, math.min(-side, 0) * 9, -20}})
    placed(side * 34, -76 + math.abs(side) * 34, side * 40, 0.9, 0.9, live_bomb, true, pose.frame, "danger")
  end,
  dead = function(pose)  -- a heap of soot with eyes
    jagged(0, -26, 11, 31, 17, 0, 3)
    for i, at in ipairs {{-27, -52, 4}, {24, -56, 5}, {32, -8, 3}, {-4, -66, 3}} do circle(table.unpack(at)) end
    paint "soot"
    placed(2, -28, 0, 1, 1, eyes.open, {0, 0})
    bend(2.5, 22, -30, 32, -34, 34, -42) thin "wood_light"
  end,
  -- The bomber kisses the bomb, winds up, throws it on frame 11, and covers his ears.
  throw = {{0, hand = {-15, 0, 0}, lean = 0, squash = 0, mouth = "grin", hand2 = {6, 8}, foot2 = {0, 0, 0}, ears = -14},
           {3, hand = {36, 12, -10}, lean = 8, mouth = "spits", eyes = "shut"}, {5, hand = {36, 12, -10}, lean = 12},
           {7, hand = {-18, -16, -30}, lean = -22, squash = -0.1, eyes = "glare", mouth = "grin", hand2 = {14, -6},
            foot2 = {10, -12, -50}},
           {10, hand = {-24, -6, -60}, lean = -30, squash = 0.1, foot2 = {12, -16, -60}, ears = -30},
           {11, hand = {48, -4, 40}, lean = 24, squash = -0.14, mouth = "scream", hands = "empty", hand2 = {-12, 4},
            foot2 = {8, 0, 0}, ears = 10},
           {12, hand = {42, 8, 80}, lean = 28, squash = 0},
           {14, hand = {-7, -17, 0}, hand2 = {9, -17}, lean = -4, squash = 0.2, eyes = "pinched", mouth = "grit",
            ears = 60},
           {behind = during(11, 12, function() swoosh(0, -34, 38, -160, -30, 9) end),
            before = during(3, 6, function(gone) placed(34, -52 - gone * 14, 0, 0.7, 0.7, kitchen.heart) end)}},
})

-- ---- The gunner, who wears a cannon and fires it by a cord ----

local function cannon(pose)
  local bulge = pose.bulge or 0
  bend(2, -16, -8, -22, -12, -24, -4) thin "wood_light"
  blob(-17, -4, -13, -15 - bulge, 2, -15 - bulge, 24, -11, 24, 2, 2, 3 + bulge / 2, -13, 4) paint "iron"
  line(2, -9, -12 - bulge, 16, -9) mark "steel_shade"
  plate(22, -14, 7, 19, 3) paint "iron"
end

foe("canongoblin", goblin("scarf", {hat = {0, -48, cannon}, pose = {ears = 18}}), {
  walk = {function(t) return {hat = {0, 0, wave(t) * 6}, squash = 0.05} end},
  scared = function(pose)  -- head first in the barrel
    placed(-14, -24, 22, 1, 1, function()
      kicking_legs(pose)
      ellipse(0, 0, 10, 10) paint "scarf"
      placed(32, 5, 0, -1.15, 1.15, cannon, {bulge = 3 + pose.frame % 2 * 4})
    end)
  end,
  dead = function(pose)  -- the barrel has burst open like a banana's peel, with the gunner inside
    placed(0, -30, 24, 1, 1, function()
      placed(0, 18, -90, 1, 1, kicking_legs, pose)
      for side = -1, 1, 2 do
        placed(0, 0, 0, side, 1, blob, 4, 6, 14, -10, 30, -12, 38, 4, 28, -3, 18, 2, 12, 14)
      end
      blob(-12, -2, 12, -2, 14, 18, 0, 25, -14, 18) paint "iron"
      placed(0, -20, 0, 1, 1, goblin_head, pose, -70, "spiral", "gaps")
    end)
  end,
  throw = {{0, hand = {-4, 10}, squash = 0, bulge = 0, lean = 0, shift = 0, hat = {0, 0, 0}, mouth = "grin"},
           {4, hand = {-16, -30}, squash = -0.05}, {8, hand = {-20, -10}, eyes = "pinched", mouth = "grit", bulge = 1},
           {12, squash = 0.16, bulge = 8, lean = 6, shift = 0, hat = {0, 0, 0}, hand = {-20, -6}},
           {13, squash = 0.04, bulge = 0, lean = -24, shift = -5, hat = {-4, -2, 4}, eyes = "wide", mouth = "scream"},
           {16, squash = 0, lean = -4, shift = 0, hat = {0, 0, 0}, hand = {-6, 8}, eyes = "spiral", mouth = "grin"},
           {before = during(13, 14, muzzle_flash(24, -50, 20))}},
})

-- ---- The archer ----

local function bow(pose)
  local drawn = pose.drawn or 0
  line(1, -drawn / 5, -18, -drawn, 0, -drawn / 5, 18) dab "white"
  bend(3, -drawn / 5 - 2, -19, 3, -10, 3, 10, -drawn / 5 - 2, 19) thin("wood", "wood_dark")
  if drawn < 2 then return end
  line(2, -drawn, 0, 32 - drawn, 0) thin "wood_light"
  polygon(30 - drawn, -4, 39 - drawn, 0, 30 - drawn, 4) thin "danger"
end

local function feathered()
  blob(-4, -8, -12, -22, -20, -24, -13, -12) thin("scarf", "scarf_shade")
  polygon(-15, 3, -5, -13, 20, 1) paint "bow"
end

local archer = goblin("bow", {hat = {1, -46, feathered}, tool2 = bow, pose = {hand2 = {14, 0}}})

foe("noisegoblin", archer, {
  scared = function(pose)  -- the archer is wrapped in the string, and hops
    placed(0, -(pose.frame % 2) * 9, wave(pose.t + 0.1) * 16, 1, 1, function()
      ellipse(2, -3, 8, 3.5) paint "shoe"
      placed(-12, -32, 200, 1, 1.3, bow, {drawn = 0})
      blob(-4, -5, -9, -20, -8, -36, 8, -36, 9, -20, 4, -5) paint "bow"
      for y = -32, -8, 6 do line(2, -9, y + 2, 9, y - 2) end
      bend(1.5, 8, -20, 22, -28, 26, -16, 16, -18, 28, -6) thin "white"
      placed(0, -50, 0, 1, 1, goblin_head, pose, -75, "wide", "wobbly")
      placed(1, -59, 0, 1, 1, feathered)
    end)
  end,
  dead = function(pose)  -- hung up on the bow
    placed(0, -54, -90, 1.8, 1.9, bow, {drawn = 0})
    posed(archer, pose, {eyes = "dizzy", mouth = "lolling", ears = 75, hands = "empty", rise = -4, hat = {0, 3, 30},
                         hand = {0, 18}, hand2 = {2, 18}, foot = {2, 6, 70}, foot2 = {-2, 6, 70}})
    line(1.2, -35, -52, 0, -18, 35, -52) dab "white"
  end,
  throw = {{0, hand = {-4, 10}, hand2 = {14, 0}, drawn = 0, lean = 0, squash = 0},
           {4, hand = {32, -6}, hand2 = {22, -6}, drawn = 3, mouth = "tongue", eyes = "wink"},
           {14, hand = {10, -6}, drawn = 27, lean = -16, mouth = "grit"},
           {17, hand = {7, -6}, hand2 = {22, -6}, drawn = 30, lean = -20, squash = 0.1},
           {18, hand = {-18, -14}, hand2 = {24, -12}, drawn = 0, lean = 12, squash = -0.12, eyes = "wide", mouth = "o"},
           {21, hand = {-4, 10}, hand2 = {14, 0}, lean = 0, squash = 0, eyes = "glare", mouth = "grin"}},
})

-- ---- The kicker, with one large boot ----

local function boot(_, leather)
  plate(-7, -19, 14, 19, 3) plate(-7, -12, 30, 12, 6) paint(leather)
  circle(21, -6, 7) mark "steel" box(-8, -3, 32, 3) mark "iron"
  for y = -16, -10, 3 do line(1.2, 2, y, 8, y) end mark "white"
end

local kicker = goblin("white", {
  shoe2 = {12, "danger", boot}, pose = {hand2 = {6, 2}},
  hat = {1, -45, function() line(5, -12, 0, 13, -1) paint "scarf" end},
  body = function() for x = -8, 8, 8 do line(3, x, -24, x, -4) end mark "scarf" end,
})

foe("pepgoblin", kicker, {
  scared = function(pose)  -- the kicker hides in the boot
    quaking(pose, 26, 44, function()
      local out = pose.frame // 2 * 4
      ears(-10, -40 - out, -50)
      placed(-10, -37 - out, 0, 0.85, 0.85, skull)
      peeping(pose, -8, -41 - out, 0.7)
      placed(-10, 0, 0, 1.9, 1.9, boot, 12, "danger")
    end)
  end,
  dead = function(pose)  -- the kicker hangs on the lace of the flying boot
    bend(1.5, -20, -44, -6, -36, 4, -28) thin "white"
    placed(-26, -32, -20, -1.4, 1.4, boot, 12, "danger")
    placed(22, -22, 75, 0.75, 0.75, function()
      placed(0, 24, -90, 1, 1, kicking_legs, pose)
      blob(-9, 10, 9, 10, 10, 26, -10, 26) paint "white"
      goblin_head(pose, 60, "dizzy", "lolling")
    end)
  end,
  kick = {{0, foot2 = {-8, -4, 30}, lean = 10, hop = 0, mouth = "grin", hand = {-6, 6}, hand2 = {6, 6}},
          {2, foot2 = {-40, -6, 100}, lean = 26, hand = {16, 0}, hand2 = {14, -8}},
          {3, foot2 = {34, -8, -50}, lean = -26, mouth = "scream", hand = {-18, -8}, hand2 = {-4, -22}},
          {4, foot2 = {40, -22, -85}, lean = -30},
          {6, foot2 = {10, -6, -20}, lean = -6, mouth = "grin", hand = {-8, 6}},
          {behind = during(3, 4, function() swoosh(0, -22, 46, 30, -50, 14) end)}},
})

-- ---- The thief, with a sack larger than himself ----

local function sack(pose)
  placed(-20, -24 + wave(pose.t * 2) * 2, 0, 1, 1, function()
    blob(10, 12, -6, 18, -19, 8, -16, -14, 0, -20, 10, -8) polygon(0, -18, 0, -29, 13, -24) paint "dough"
    box(-14, 0, 9, 9) mark "wood"
    circle(3, -29, 4) circle(10, -27, 4) thin("star", "digit_shade")
  end)
end

local function woollen() blob(-14, 3, -10, -8, 2, -11, 12, -6, 14, 2) circle(0, -13, 4) paint "iron" end

local thief = goblin("iron", {hat = {1, -46, woollen}, body = sack, pose = {hand = {-8, -8}, mouth = "grin"}})
foe("treasureguy", thief, {
  idle = {function(t) return {look = {t < 0.5 and 1 or -1, 0}} end},
  run = {{eyes = "wide", look = {-1, 0}, mouth = "scream", hand2 = {18, -4}, ears = 10}},
  scared = function(pose)  -- head first in the sack
    local swell = 1.3 + pose.frame % 2 * 0.1
    placed(2, -54, 90, 1.3, 1.3, kicking_legs, pose)
    placed(20 * swell, 6, 0, swell, 2.6 - swell, sack, pose)
  end,
  dead = function(pose)
    jagged(0, -26, 7, 30, 15, 10, 5) paint "dough"
    box(-20, -22, 9, 9) mark "wood"
    for i = 0, 9 do
      local x, y = toward(i * 36, 34 + chance(i) * 12)
      ellipse(x, y - 28, 2.5 + i % 2 * 2, 4.5) thin("star", "digit_shade")
    end
    placed(0, -30, 170, 0.85, 0.85, goblin_head, pose, 20, "dizzy", "gaps")
  end,
})

function pictures.spr_treasureguy_underground(frame)  -- only the ears stick out of the ground
  for side = -1, 1, 2 do placed(side * 3, 48, 0, side, 1, ear, -66 + (frame + side) % 4 * 6) end
  blob(-18, 46, -10, 39, 0, 36, 11, 39, 18, 46) paint "wood_dark"
  box(-30, 47, 60, 12) erase()
end

function pictures.spr_treasureguybox(frame, row)
  local lift = math.abs(wave(frame / row.frames)) * 8
  box(-22, 18, 44, 27) paint "wood" box(-4, 20, 8, 10) thin "star"
  circle(-10, 16, 6) circle(2, 14, 6) circle(12, 17, 5) thin("star", "digit_shade")
  placed(-22, 14, -14 - lift * 2, 1, 1, blob, 0, 0, 2, -14, 42, -14, 44, 0) paint "wood"
end
