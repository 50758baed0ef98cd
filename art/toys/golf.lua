-- The golf ball, who is a gentleman, and his course.

local picture, visage = toy.picture, toy.face

-- Drawn around the ball's middle.
local function moustache()
  for side = -1, 1, 2 do bend(2.6, 2, 8, 2 + side * 6, 9.5, 2 + side * 12, 8, 2 + side * 13, 4) end plain "wood_dark"
  circle(2, 6, 3) thin "ham"
end
local function ball(its_eyes, mouth, more)
  circle(0, 0, 20) paint("white", "white_shade")
  for _, at in ipairs {{-14, -4}, {-11, 5}, {-10, -12}, {-5, 13}, {-2, -16}, {-16, 3}} do circle(at[1], at[2], 1.6) end
  mark "white_shade"
  visage(4, -4, 0.85, "white", its_eyes, mouth, joined({nose = moustache}, more or {}))
end
local function cap(x, y, angle)
  placed(x, y, angle, 1, 1, function()
    circle(-2, -9, 3.5) thin "sauce" blob(-14, 2, -11, -5, 0, -7, 12, -4, 19, 2, 2, 2) thin("pepper", "pepper_dark")
    line(1, -6, -7, -6, 3) line(1, 3, -7, 3, 3) line(1, -14, -2, 16, -2) mark "cheese"
  end)
end
local function gentleman(x, y, angle, ...)
  placed(x, y, angle, 1, 1, ball, ...) placed(x, y, angle, 1, 1, cap, -2, -18, -12)
end

picture("pizzaball_idle1", function(t)
  toy.squashed(0, 45, 0.08 + wave(t) * 0.05, gentleman, 0, -20, -10, "shut", "o")
  snoring(18, -2)({t = t})
end)
local function stroll(t)
  feet({step = t, stride = 8}, "shoe", 6, 5)
  gentleman(0, -25 - math.abs(wave(t)) * 3, -10 + wave(t * 2) * 3, "bored", "smirk")
end
picture("pizzaball_walk", function(t) placed(0, 45, 0, 1, 1, stroll, t) end)
picture("pizzaball_stun", function(t, frame)  -- the ball is afraid of the club
  placed(frame % 2 * 2 - 1, 25, 0, 1, 1, ball, "wide", "wobbly", {look = {-1, -0.7}, brow = -25})
  cap(-2, -1 - frame % 2 * 3, -20) sweat(0, 14)({t = t / 2})
end)
picture("pizzaball_roll", function(t)
  swoosh(0, 25, 28, t * 360 + 120, t * 360 + 250, 6) swoosh(0, 25, 28, t * 360 - 60, t * 360 + 70, 6)
  gentleman(0, 25, t * 360, "pinched", "scream")
end)
local flat = {0.62, 0.55, 0.3, -0.15, 0}
picture("pizzaball_hitwall", function(_, frame)  -- the ball looks back at the wall
  local left = 1 - flat[frame + 1]
  placed(-20, 25, 0, left, 1 / math.sqrt(left), gentleman, 20, 0, 0, "dizzy", "tongue")
  if frame < 3 then star(-4 + frame * 8, -10 - frame * 5, 6) star(frame * 10, 42, 4) thin "star" end
end)
picture("pizzaball_hitwall2", function(_, frame)
  toy.squashed(0, 45, flat[frame + 1], gentleman, 0, -20, 0, "pinched", "grit")
end)
picture("icon_pizzaball", function() circle(0, 0, 22) thin "pepper" placed(0, 1, 0, 0.85, 0.85, ball, "wide", "o") end)

picture("golf_aimuparrow", function(t)
  placed(0, wave(t) * 2, 22, 1, 1, polygon, 0, -20, 11, -4, 4, -4, 4, 18, -4, 18, -4, -4, -11, -4)
  paint("star", "digit_shade")
end)
picture("teleporteffect", function(t) dust(0, 10, 16, t) end)

-- ---- What the screen shows ----

picture("pizzaball_golfhit", function()
  line(5, -30, 0, -36, -60) thin("wood", "wood_dark")
  placed(-91, -100, -3, 1, 1, function()
    line(5, 0, 40, 6, 100) thin("wood", "wood_dark")
    plate(-34, -46, 112, 84, 8) paint("pepper_dark", "night_light") plate(-30, -24, 64, 58, 6) mark "night"
    word("STROKES", 22, -41, 2.3, 2.4) mark "white"
  end)
  gentleman(-32, -92, -12, "bored", "smirk", {look = {-1, 0}})
end)
picture("pizzaball_primoburg", function()
  plate(-42, -66, 120, 62, 8) paint("pepper_dark", "night_light") plate(12, -62, 62, 54, 6) mark "night"
  word("PAR", -15, -28, 2.8, 3) mark "white" star(-15, -46, 13) thin "star"
end)

local tallies = {
  {"CHEF'S KISS", "star", function(frame)
    gentleman(0, 0, -16, "happy", "grin") twinkle(25, -14, 5 + frame % 2 * 3)
    twinkle(-24, 8, 8 - frame % 2 * 3) thin "star"
  end},
  {"AL DENTE", "pepper", function() gentleman(0, 0, -6, "wink", "smirk") end},
  {"SOGGY", "water", function(frame) gentleman(0, 2, 8, "bored", "sad", {look = {-1, 0.5}}) sweat(0,
  -8)({t = frame / 8}) end},
  {"SEND IT BACK", "steel", function(frame)  -- the ball hides behind dark glasses
    ball("none", "none")
    polygon(-20, 12, -18, -24, 20, -24, 22, 12, 12, 9, 4, 13, -8, 9) paint("wood_light", "wood")
    ellipse(-6, -8, 5, 4) ellipse(9, -8, 5, 4) thin "white" circle(-8 + frame // 2 * 4, -7, 1.6)
    circle(7 + frame // 2 * 4, -7, 1.6) mark "ink"
    line(2, -7, -3, -7, 3 + frame) line(2, 10, -3, 10, 6 - frame) plain "water"
  end},
}
for place, tally in ipairs(tallies) do
  local praise, colour, how_he_takes_it = table.unpack(tally)
  picture("pizzaball_rank" .. place, function(_, frame)
    placed(0, -50, frame % 2 * 3 - 1.5, 0.5, 0.5, function()
      plate(-120, -66, 240, 132, 14) paint(colour)
      plate(-110, -56, 220, 112, 8) mark "#f2ecd8"
      for i = 1, 3 do star(i * 40 - 36, -20, 19) thin(i <= 4 - place and "star" or "dust_shade") end
      word(praise, 0, 24, 3.4, 4) plain "ink"
      enlarged(-62, -19, 1.6, how_he_takes_it, frame)
    end)
  end)
end

-- ---- The course ----

picture("ballgoal", function(t)  -- the hole is a mouth
  line(3, 78, 92, 78, 6) thin "white" polygon(77, 5, 46, 13 + wave(t) * 3, 77, 28) thin("sauce", "sausage_dark")
  blob(4, 95, 12, 62, 30, 42, 48, 38, 66, 42, 84, 62, 92, 95, 48, 95) paint("pepper", "pepper_dark")
  plate(24, 56 - wave(t) * 2, 48, 50, 20) mark "ink" ellipse(48, 94, 15, 8) mark "tongue"
  box(38, 55 - wave(t) * 2, 9, 8) box(49, 55 - wave(t) * 2, 9, 8) thin "white"
  visage(48, 40, 1, "pepper", "wide", "none", {look = {-1, 0}})
end)
picture("goalsign", function(t)
  placed(0, wave(t) * 4, 0, 1, 1, function()
    polygon(-10, -4, 10, -4, 10, 14, 22, 14, 0, 38, -22, 14, -10, 14) paint "danger"
    placed(0, -22, 0, 1, 1, headline, "HOLE", 3.4, "digit", "danger")
  end)
end)
picture("golfhoop", function(_, frame)  -- an onion ring
  ellipse(0, 0, 25, 76) paint("crust", "crust_dark")
  for i = 0, 17 do local x, y = toward(i * 20 + frame * 5, 1) circle(x * 20, y * 70, 2) end mark "crust_light"
  ellipse(0, 0, 14, 63) thin "cheese_light" ellipse(1, 0, 11, 60) erase()
  twinkle(({-18, 16, 20, -14})[frame + 1], frame * 34 - 52, 7) thin "white"
end)
picture("destroyablegolf", function(_, frame)
  plate(1, 1, 30, 30, 4) paint("pepper", "pepper_dark")
  line(1.5, 4 + frame * 7, 0, 8 + frame * 5, 7, 16, 12)
  line(1.5, 16, 20, 26 - frame * 6, 26, 22 - frame * 4, 32) mark "ink"
  circle(16, 16, 7) thin("white", "white_shade") circle(14, 14, 1) circle(18, 15, 1) circle(15, 18, 1) mark "stone"
end)
picture("pizzaballblock", function()  -- a block with the club's emblem
  box(1, 1, 62, 62) paint("pepper_dark", "night_light")
  for at = -64, 64, 32 do line(1, at, 0, at + 64, 64) line(1, at + 64, 0, at, 64) end mark "pepper"
  circle(32, 26, 18) paint "brass" ellipse(32, 35, 10, 3) mark "ink" line(2, 32, 35, 32, 14) mark "ink"
  polygon(33, 13, 45, 18, 33, 24) mark "sauce"
  box(6, 47, 52, 12) thin "carton" word("PUTT 1ST", 32, 50, 1.15, 1.2) mark "ink"
end)
toy.crumbs("pizzaballblock_debris", 18, "pepper_dark", "night_light", "brass")

-- ---- The magnet: a gentleman with a large nose ----

local function nose(swell, colour, its_eyes, t)
  for side = -1, 1, 2 do placed(26, -14, side * 20 + wave(t * 2) * 18 + 20, 1, 1, ellipse, 12, side * 5, 12, 4) end
  thin "white"
  circle(22, -16, 17) paint "pale"
  placed(14, 8, 0, 1 + swell, 1 + swell, function()
    blob(4, -28, -12, -18, -36, -6, -50, 8, -42, 24, -14, 26, 10, 22, 16, 4)
    circle(6, 14, 13) paint(colour, "skin_shade")
    ellipse(-26, 19, 10, 6 + swell * 14) ellipse(2, 20, 7, 5 + swell * 10) mark "mouth"
    ellipse(-36, 4, 5, 3) mark "pale"
  end)
  placed(18, -24, 0, -1, 1, visage, 0, 0, 0.8, "pale", its_eyes, "none", {t = t})
  placed(26, -33, 14, 1, 1, function() box(-7, -11, 14, 11) box(-12, -2, 24, 3) thin "iron" end)
end
-- This nose is drawn above its origin, so that the ball shows in its nostril.
local function sir_nose(look, draw)
  picture("sirnose_" .. look, function(t, frame) placed(10, -26, 0, 1, 1, draw, t, frame) end)
end
sir_nose("idle", function(t) nose(wave(t) * 0.03, "skin", "bored", t) end)
sir_nose("suck", function(t, frame)
  nose(0.12 + frame % 2 * 0.06, "skin", "pinched", t)
  for i = 0, 3 do
    local gone = (t + i * 0.3) % 1 placed(-14, 30, 130 + i * 16, 1, 1, line, 2, 24 - gone * 20, 0, 14 - gone * 14, 0)
  end
  plain "white"
end)
sir_nose("cooldown", function(t)
  nose(-0.1, "scald", "spiral", t / 2) ellipse(-10, 34 + wave(t) * 2, 3.5, 7 + wave(t) * 3) thin "mint"
end)
