-- Things from earlier versions of the fights against the bosses, the keeper and the copy. All that hurts is pointed, or
-- looks dangerous.

local ground = 46
local drawn = toy.picture
local function standing_on_ground(draw, ...) placed(0, ground, 0, 1, 1, draw, ...) end

-- ---- The painter ----

function pictures.spr_moustache()  -- the game stretches it to ten times this width
  blob(0, -5, 14, -7, 30, -3, 38, 1, 42, -4, 47, -9, 46, 2, 38, 9, 24, 7, 10, 8, 0, 6) paint "ink_light"
  bend(2, 4, -2, 18, -3, 32, 2) mark "fur_shade"
end

drawn("rolling_bomb", function(t, frame)  -- a rolling pepper with a burning fuse
  placed(0, 23, t * 360, 1, 1, function()
    bend(4, 0, -18, 1, -24, 6, -27) thin "pepper_dark"
    jagged(7, -29, 6, 5 + frame % 2 * 3, 3, frame * 30) thin "danger_light"
    ellipse(-11, 1, 11, 18) ellipse(11, 1, 11, 18) ellipse(0, 0, 13, 20) paint "pepper"
    bend(2, -8, -16, -11, 0, -8, 16) bend(2, 8, -16, 11, 0, 8, 16) mark "pepper_dark"
    placed(0, -3, 0, 0.8, 0.8, eyes.keen, {0, 0}) placed(0, 8, 0, 0.7, 0.7, mouths.grit)
  end)
end)

drawn("falling_brick", function(t, frame)
  placed(0, 0, wave(t) * 8, 1, 1, function()
    for side = -1, 1, 2 do line(4, side * 18, -2, side * 25, -16 + frame % 2 * side * 5) end paint "sausage_dark"
    plate(-21, -14, 42, 30, 3) paint("sausage", "sausage_dark") box(-17, 10, 34, 3) mark "sausage_light"
    toy.face(1, -2, 0.85, "sausage", "wide", "scream")
  end)
end)

function pictures.spr_breakable_block()  -- a painting on canvas
  box(1, 1, 30, 30) paint("wood", "wood_dark") box(5, 5, 22, 22) thin "carton"
  circle(12, 13, 4) mark "robe" polygon(8, 26, 17, 15, 27, 27) mark "pepper"
  line(2, 21, 4, 17, 11, 22, 15, 15, 22, 18, 28) mark "ink"
end

drawn("charge_fx", function(_, frame)
  for i = 0, 2 do
    local reach = 44 - i * 12 + frame % 2 * 4
    swoosh(-8 - i * 5, 0, reach, -75, 10, 9) swoosh(-8 - i * 5, 0, reach, 75, -10, 9)
  end
  for i = 0, 4 do
    local gone = (frame / 6 + i * 0.37) % 1
    circle(34 - gone * 80, (chance(i, 3) - 0.5) * 70, 4 * (1 - gone) + 1) thin(({"sauce", "water", "star"})[i % 3 + 1])
  end
end)

-- ---- Eyes on sausages, and a box ----

drawn("hopping_eyes", function(t, frame)
  local flat = frame == 0 and 0.25 or frame == 2 and -0.12 or 0
  standing_on_ground(toy.squashed, 0, 0, flat, function()
    for side = -1, 1, 2 do
      line(9, side * 10, -5, side * 11, -20) paint("sausage", "sausage_dark")
      ellipse(side * 11, -33, 11, 14) paint "white"
      circle(side * 11 + 4, -34 + wave(t) * 4, 5) mark "ink"
      bend(1.2, side * 11 - 9, -27, side * 11 - 5, -26, side * 11 - 3, -22) mark "sauce_light"
    end
  end)
end)

drawn("surprise_box", function(t, frame)
  local lift = ({0, 2, 9, 11, 9, 2})[frame + 1]
  standing_on_ground(function()
    if lift > 5 then ellipse(0, -44, 20, 9) plain "ink" peeping({frame = frame}, 0, -46, 0.8) end
    box(-23, -42, 46, 42) paint "suit"
    for x = -12, 12, 24 do polygon(x, -34, x + 9, -21, x, -8, x - 9, -21) end mark "cap"
    placed(0, -42 - lift, frame % 2 * 6 - 3, 1, 1, function()
      ellipse(-9, -14, 9, 6) ellipse(9, -14, 9, 6) paint "star"
      plate(-26, -9, 52, 11, 3) paint "cap" box(-4, -9, 8, 11) mark "star"
    end)
  end)
end)

-- ---- The keeper, as a knight ----

function pictures.spr_flying_sword()  -- a bread knife
  polygon(-20, -8, 40, -8, 54, 4, 46, 8, 38, 4, 30, 8, 22, 4, 14, 8, 6, 4, -2, 8, -10, 4, -20, 8) paint "steel"
  line(2, -14, -4, 38, -4) mark "white"
  plate(-27, -14, 8, 28, 3) paint "brass" line(9, -50, 0, -30, 0) paint "wood" circle(-51, 0, 5) paint "brass"
end

function pictures.spr_goblin_bomb(frame)  -- a bomb with the keeper's top hat
  placed(0, 32, frame % 2 * 8 - 4, 1.1, 1.1, function()
    live_bomb(true, frame, frame % 3 == 2 and "danger" or "breeches")
    box(-6, -25, 12, 12) ellipse(0, -13, 11, 2.5) paint "ink_light" box(-6, -17, 12, 2.5) mark "star"
  end)
end

function pictures.spr_machine_part()
  bend(4, 10, 8, 22, 4, 12, 16, 26, 14, 16, 24, 28, 24) thin "steel"
  placed(-4, -4, 14, 1, 1, function()
    for turn = 0, 315, 45 do placed(0, 0, turn, 1, 1, polygon, -6, -18, -4, -26, 4, -26, 6, -18) end
    circle(0, 0, 20) paint "iron"
    circle(0, 0, 13) mark "steel" circle(0, 0, 6) mark "ink"
  end)
end

drawn("enemy_carrier", function(t, frame)  -- a wrap with an enemy in it. The game draws it 25 px lower.
  placed(0, -30, wave(t) * 10, 1, 1, function()
    for side = -1, 1, 2 do
      local kick = (frame % 2 * 2 - 1) * side * 5
      line(5, side * 8, 16, side * 12, 28 + kick) ellipse(side * 12 + 3, 30 + kick, 7, 4) paint "boot"
    end
    blob(-19, -22, 0, -30, 19, -22, 21, 12, 10, 21, -10, 21, -21, 12) paint "dough"
    ellipse(0, -22, 17, 7) mark "pepper_dark" for x = -10, 10, 10 do circle(x, -23, 4) end mark "sauce"
    polygon(-24, -2, 24, -14, 24, 24, -24, 24) mark "white" line(2, -22, -1, 22, -12) mark "white_shade"
    box(-15, -16, 30, 12) mark "ink" peeping({frame = frame}, 0, -10, 0.6)
  end)
end)

function pictures.spr_fallout_backdrop()  -- a glowing oven. The picture repeats upwards.
  box(0, 0, 960, 540) plain "#54303c"
  for i = 0, 29 do
    local x, y, size = chance(i, 1) * 960, chance(i, 2) * 540, 24 + chance(i, 3) * 50
    for _, again in ipairs {-540, 0, 540} do ellipse(x, y + again, size * 1.8, size * 0.5) end
  end
  plain "#643a40"
  for i = 0, 15 do
    local x, y = (i % 4 + mix(0.2, 0.8, chance(i, 5))) * 240, (i // 4 + mix(0.25, 0.75, chance(i, 6))) * 135
    placed(x, y, chance(i, 7) * 360, 1, 1, function()
      polygon(-15, -13, 15, -13, 0, 20) plain "#8c5040" line(7, -15, -14, 15, -14) plain "#74443c"
      circle(-4, -4, 3) circle(4, 0, 3) circle(0, 8, 2) plain "#74443c"
    end)
  end
end

-- ---- The copy's arms, which come out of walls and ceilings ----

local function fist(x, open)
  if open then
    for _, y in ipairs {-14, -5, 5, 13} do line(7, x - 5, y / 2, x + 14, y * 1.3) end
  end
  circle(x, 0, 13) paint "dough"
  if not open then for y = -6, 6, 6 do line(1.5, x + 4, y, x + 12, y) end mark "ink" end
end

-- An arm that reaches `out` px to the right from its hole at (0, 0).
local function dough_arm(out, open)
  jagged(0, 0, 9, 24, 19, 10, 3) paint "stone" ellipse(0, 0, 14, 17) mark "ink"
  if out == 0 then  -- hidden
    placed(2, -5, 0, 0.7, 0.7, eyes.half, {1, 0}, "dough")
    for x = -8, 8, 8 do line(5.5, x, 11, x, 16) thin("dough", "dough_shade") end
    return
  end
  bend(13, -4, 0, out * 0.4, 5 * wave(out / 60), out, 0) paint "dough"
  for i = 1, 3 do circle(out * i / 4, i % 2 * 4 - 2, 1.8) end mark "dough_shade"
  fist(out + 5, open)
end
-- How far the arm reaches in each frame: hidden, drawn back, stretched out
local reaches = {0, 3, 14, 50, 54, 50, 30, 6}
local function limb_look(frame) dough_arm(reaches[frame + 1], frame == 2 or frame == 3) end
function pictures.spr_hidden_limb(frame) placed(-15, 12, 0, 1, 1, limb_look, frame) end
function pictures.spr_hidden_limb_ceiling(frame) placed(0, 0, frame == 0 and 0 or 90, 1, 1, limb_look, frame) end

-- ---- A lazy copy of the prankster, with a satellite dish ----

local slacker = sized(person(prankster), 0.85)
local function dish(pose)  -- worn as a hat
  placed(-2, -14, -14 + wave(pose.t) * 10, 1, 1, function()
    line(5, 0, 4, 0, -8) paint "iron"
    blob(-30, -30, -18, -10, 0, -4, 18, -10, 30, -30, 0, -20) paint("steel", "steel_shade")
    line(2.5, 0, -18, 0, -34) thin "iron" circle(0, -36, 4) paint "sauce"
  end)
end
local function signals(pose)
  for i = 1, 3 do
    local wide = (pose.frame + i) % 3 > 0 and i * 6 or 0
    if wide > 0 then bend(2.5, -14 - wide, -98 - wide, -14, -105 - i * 8, -14 + wide, -98 - wide) end
  end
  dab "white"
end
drawn("satellite_body", function(t, frame)
  slacker {t = t, frame = frame, lean = -26, x = -10, y = 13, head = 20, eyes = "half", mouth = "smirk", hat_size = 0,
           worn = dish, hand = {-16, 18, 90}, grip = "flat", hand2 = {22, 6, -20}, grip2 = "point", foot = {26, 0, -60},
           foot2 = {34, 0, -50}, before = signals}
end)
function pictures.spr_noisesatellitedead()
  slacker {t = 0, frame = 0, turn = -40, rise = 10, eyes = "dizzy", mouth = "scream", hand = {-24, -20},
           hand2 = {26, -18}, grip = "open", grip2 = "open", foot = {-16, -10, 40}, foot2 = {18, -14, -30},
           hat_size = 0, worn = dish}
end
