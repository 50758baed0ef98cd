-- Enemies that stand still until they are disturbed: clerk, grandpa, meatball, bottle, and the fish behind the sign.

-- ---- The clerk: a lemon asleep at the till ----

local function till()
  polygon(-20, 0, 20, 0, 20, -10, 12, -26, -20, -26) paint "steel"
  for x = 0, 10, 5 do circle(x, -20, 1.6) circle(x + 3, -14, 1.6) end mark "scarf"
  line(1.4, -20, -8, 20, -8) mark "ink"
end
local function lemon(pose, eyes, mouth)
  ellipse(0, 0, 18, 14) circle(-19, 0, 4) circle(19, 0, 4) paint("star", "digit_shade")
  grimace(pose, 3, -1, 0.65, "star", eyes, mouth)
  blob(-10, -10, 4, -14, 24, -11, 6, -7) thin("mint", "mint_shade")  -- the clerk's eyeshade
end

foe("clerk", {}, {
  idle = function(pose)
    till()
    placed(-2, -38, 10, 1 + wave(pose.t) * 0.04, 1 - wave(pose.t) * 0.06, lemon, pose, "shut", "o")
    bend(3, -14, -30, -22, -22, -23, -12 + wave(pose.t)) circle(-23, -10, 3) paint("star", "digit_shade")
    snoring(16, -56)(pose)
  end,
  dead = function(pose)  -- a long receipt, and the till on top
    bend(7, -14, -28, -30, -46, -14, -62, 2, -50, -10, -44, -4, -70, 26, -72, 40, -58) thin("white", "white_shade")
    for x = -30, 40, 5 do line(1, x, -76, x, -42) end mark "stone"
    placed(-14, -2, -24, 1, 1, function() box(10, -9, 22, 7) paint "steel" till() end)
    placed(26, -32, 130, 0.9, 0.9, lemon, pose, "dizzy", "o")
  end,
})

-- ---- Grandpa: a prune with strong forearms ----

local function dentures(gape)
  for side = -1, 1, 2 do
    placed(-8, 0, side * gape, 1, side, function()
      plate(0, 0, 17, 7, 3) thin "tongue" box(3, 0, 14, 3.5) mark "eye"
    end)
  end
end
local function slipper() blob(-7, 0, -6, -5, 4, -7, 11, -3, 10, 0) paint "sauce" circle(7, -7, 3) thin "white" end

local function prune()
  jagged(0, 0, 14, 21, 19) ellipse(0, 2, 17, 21) paint("bruise", "breeches_shade")
  for i = -1, 1 do bend(1.2, -13 + i * 4, -10, -16 + i * 4, 2, -11 + i * 5, 16) end mark "breeches_shade"
  for side = -1, 1, 2 do jagged(side * 16, -14, 5, 8, 4, side * 20) end thin "white"
end

local function forearm()  -- from the elbow to the right
  blob(-3, -3, 10, -11, 24, -9, 28, 0, 24, 9, 10, 10, -3, 3) paint("bruise", "breeches_shade")
  placed(13, 0, 90, 0.6, 0.6, kitchen.heart)
  circle(35, 0, 12) paint("bruise", "breeches_shade")
  for y = -5, 5, 5 do line(1.2, 40, y, 47, y) end mark "ink"
end

local grandpa = {
  skin = "bruise", face = {4, -40, 0.75}, pose = {eyes = "glare", mouth = "grit", arm = -80, elbow = {24, -24}},
  nose = function() line(4, -13, -10, -2, -7) line(4, 13, -10, 2, -7) thin "white" end,
  legs = {14, 6, 2.5, "bruise"}, shoe = {6, "sauce", slipper},
  body = function(pose)
    bend(2.5, -22, 0, -22, -24, -28, -26) thin "wood"
    line(3, -12, -28, -22, -24) line(3, 10, -30, pose.elbow[1], pose.elbow[2]) paint "bruise"
    placed(0, -34, 0, 1, 1, prune)
    placed(pose.elbow[1], pose.elbow[2], pose.arm, 1, 1, forearm)
  end,
}

foe("grandpa", grandpa, {
  idle = {function(_, frame) return {arm = -84 + frame % 2 * 16, mouth = frame % 4 < 2 and "grit" or "open"} end},
  punch = {{0, arm = 0, elbow = {16, -28}, lean = 16, mouth = "scream"}, {5, arm = 4, elbow = {14, -28}, lean = 10},
           {9, arm = -76, elbow = {24, -24}, lean = 0, mouth = "grit"},
           {before = during(0, 1, muzzle_flash(68, -28, 16))}},
  dead = function(pose)  -- the dentures have fallen out
    placed(-22, -34, -60, 1, 1, function()
      placed(-4, 14, 130, 0.8, 0.8, forearm) prune()
      grimace(pose, 2, -5, 0.7, "bruise", "dizzy", "o")
    end)
    for y = -1, 1 do line(1.6, 4, -36 + y * 7, 18, -36 + y * 7) end dab "white"
    placed(34, -38, 0, 1.3, 1.3, dentures, 24)
    placed(30, 0, 0, 1, 1, slipper) placed(10, 0, 0, 1, 1, slipper)
  end,
})

-- ---- The meatball ----

local function meatball(pose, eyes, mouth)
  for i = 0, 11 do local x, y = toward(i * 30, 24) circle(x, y, 7 + i % 2) end
  circle(0, 0, 27) paint("wood_dark", "shoe_shade")
  for i = 0, 8 do local x, y = toward(i * 40, 21) circle(x, y, 2) end mark "wood"
  blob(-26, -18, -12, -34, 14, -34, 26, -20, 16, -14, 10, -20, -2, -15, -10, -21, -18, -10) mark "sauce"
  blob(0, -30, 6, -39, 15, -38, 9, -31) thin("pepper", "pepper_dark")
  grimace(pose, 4, -3, 1, "wood_dark", eyes, mouth)
end

foe("meatball", {}, {
  idle = function(pose)
    placed(0, -31, 0, 1 + wave(pose.t) * 0.03, 1, meatball, pose, pose.frame > 5 and "wink" or "shut", "o")
    if pose.frame <= 5 then snoring(26, -56)(pose) end
  end,
  roll = function(pose) placed(0, -32, pose.t * 360, 1, 1, meatball, pose, "wide", "scream") end,
  dead = function(pose)  -- crumbs
    for i = 0, 12 do
      local x, y = toward(i * 83 + pose.frame * 8, 8 + i * 2.4)
      jagged(x, y - 32, 5, 10 - i / 2, 7 - i / 3, i * 20) paint(i % 4 == 3 and "sauce" or "wood_dark")
    end
    placed(0, -34, pose.frame * 10, 0.8, 0.8, eyes.dizzy)
  end,
})

-- ---- The cannon: a bottle that has been shaken ----

local function bottle(cork, back)
  placed(-back, 0, -back, 1, 1, function()
    if cork then plate(26 + cork, -6, 13, 12, 3) paint("wood_light", "wood") end
    plate(-44, -16, 50, 32, 10) polygon(2, -15, 20, -7, 32, -7, 32, 7, 20, 7, 2, 15)
    paint("pepper_dark", "green_shade")
    box(16, -10, 18, 20) mark "brass" box(-32, -24, 24, 48) mark "carton"
    line(2.5, -4, -10, 10, -6) mark "goblin"
    jagged(-20, -4, 7, 9, 4) mark "danger"
  end)
  for x = -30, 2, 32 do
    circle(x - back / 2, 24, 14) paint "wood"
    for i = 0, 2 do placed(x - back / 2, 24, i * 60 - back * 6, 1, 1, line, 1.6, -11, 0, 11, 0) end mark "wood_dark"
  end
end
function pictures.spr_autocanon_idle() bottle(0, 0) end
function pictures.spr_autocanon_shoot(frame)
  bottle(frame > 5 and (frame - 7) * 4 or nil, 10 * (1 - frame / 7))
  if frame < 2 then muzzle_flash(34, -4, 18)(frame / 2) end
end

-- ---- The piranha: part fish, part pineapple ----

local function tail(beat)
  for i = -1, 1 do placed(-16, 0, i * 32 + beat, 1, 1, polygon, 0, -6, -22, 0, 0, 6) end
  paint "pepper"
end

local function piranha(gape, beat)  -- around its middle
  tail(beat)
  polygon(-12, 0, 17, -gape * 0.5, 17, gape * 0.5) dab "mouth"
  for side = 1, -1, -2 do
    placed(-12, 0, side * gape, 1, side, function()
      for x = 10, 31, 7 do polygon(x - 3.5, 1, x, -7, x + 3.5, 1) end thin "eye"
      blob(-9, -2, -7, 12, 10, 18, 28, 13, 36, 1, 14, 1) paint("star", "digit_shade")
      for x = -16, 32, 8 do line(1, x, 0, x + 18, 20) line(1, x + 18, 0, x, 20) end mark "digit_shade"
    end)
  end
  placed(-12, 0, -gape, 1, 1, face, {eyes = "glare", look = {1, 0}, mouth = "none"}, 13, -13, 0.65, "star")
end

local function core(pose)
  tail(0)
  polygon(-15, -13, -6, -5, 6, -5, 15, -14, 15, 14, 6, 5, -6, 5, -15, 13) paint "cheese_light"
  ellipse(-16, 0, 5, 14) ellipse(19, 0, 9, 15) paint("star", "digit_shade")
  grimace(pose, 20, -3, 0.5, "star", "dizzy", "none")
end

local gapes = {6, 26, 40, 2, 22, 36}
foe("piraneapple", {}, {
  bite = function(pose) placed(0, -26, 0, 1, 1, piranha, gapes[pose.frame + 1], wave(pose.t) * 20) end,
  leap = function(pose) placed(0, -32, -70, 1, 1, piranha, gapes[pose.frame + 1], wave(pose.t) * 20) end,
  dead = function(pose) placed(0, -28, -20, 1.2, 1.2, core, pose) end,
  sign = function()
    line(5, 0, 0, 0, -34) paint "wood"
    polygon(-30, -28, 30, -28, 0, -80) paint("danger_light", "digit_shade")
    line(5, -30, -28, 30, -28, 0, -80, -30, -28) mark "danger"
    placed(-1, -43, 0, 0.38, 0.38, piranha, 30, 0)
    jagged(20, -54, 8, 15, 10) erase()  -- a bite out of the sign
  end,
})
function pictures.spr_piraneapple_projectile(frame)
  placed(2, 0, 0, 0.6, 0.6, piranha, gapes[frame + 1], frame % 2 * 20)
end
function pictures.spr_piraneapple_projectile_dead() placed(0, 0, 30, 0.7, 0.7, core, {frame = 0}) end
function pictures.spr_pineappleprojectilespawn(frame)  -- a pineapple that opens its mouth
  local size = math.min(0.6, 0.15 + frame * 0.09)
  placed(frame % 2 * 2, 0, 90 - between(0, frame - 8, 5) * 18, size, size, piranha, math.max(0, frame - 8) * 8, 0)
end
