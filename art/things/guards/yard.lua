-- The gunslinger's shots, and the things that he throws and calls.

local ground = 46
local drawn = toy.picture

-- ---- Shots ----

-- The shot is slow, and hurts from its seventh frame on.
drawn("revolver_shot", function(_, frame)
  if frame > 6 then
    local flicker = frame % 2 * 6
    polygon(-4, -7, -30 - flicker, -3, -18, 0, -32 + flicker, 4, -4, 7) thin "danger"
    polygon(-4, -4, -18 - flicker / 2, 0, -4, 4) mark "danger_light"
  end
  plate(-12, -6.5, 16, 13, 4) polygon(2, -6.5, 17, 0, 2, 6.5) thin("brass", "brass_shade")
  box(-8, -7, 3, 14) mark "ink"
  ellipse(1, -2, 3, frame < 2 and 1 or 3.6) thin "eye" circle(2, -1.5, 1.2) mark "ink"
  if frame > 6 then line(2, -4, -8, 5, -4) dab "ink" end
end)
drawn("cheesebullet_dead", function(t, frame)
  for i = 0, 5 do
    placed(0, 0, i * 60 + 20, 1, 1, function() ellipse(6 + frame * 3, 0, 5 - frame, 3 - frame * 0.5) end)
  end
  thin("brass", "brass_shade")
  if frame < 3 then star(0, 0, 12 - frame * 3, frame * 30) thin "danger_light" end
end)
drawn("rapid_bullet", function()
  jagged(0, 0, 8, 9, 4.5) thin "danger" circle(0, 0, 4) mark "danger_light"
end)
drawn("bossrocket", function(_, frame)  -- a tin of beans that flies down and ahead
  placed(0, 0, 45, 1, 1, function()
    placed(-20, 0, -90, 1, 1, flame, 0, 0, 12, frame / 2.5)
    polygon(-20, -10, -28, -18, -8, -10) polygon(-20, 10, -28, 18, -8, 10) paint "sauce"
    plate(-20, -10, 32, 20, 3) paint "steel" polygon(11, -10, 29, 0, 11, 10) paint "sauce"
    box(-12, -10, 16, 20) mark "cheese" circle(-4, 0, 4) mark "sauce"
  end)
end)

-- Fire from the floor. After the ninth frame it is smoke, which does not hurt.
drawn("floor_blast", function(_, frame)
  placed(0, ground, 0, 1, 1, function()
    if frame > 9 then
      for i = -1, 1 do circle(i * (12 + frame), -30 - frame * 3 + i * i * 12, 22 - frame * 1.4) end
      return thin("soot", "soot_shade")
    end
    local high = ({30, 52, 68, 72, 68, 64, 58, 50, 42, 30})[frame + 1]
    local function spikes(size)
      local lick = frame % 2 * 2 - 1
      polygon(-30 * size, 0, -26 * size, -high * 0.45 * size, -16 * size, -high * 0.32 * size, -9 * size,
              -high * 0.8 * size, lick * 3, -high * size, 9 * size, -high * 0.66 * size, 17 * size, -high * 0.36 * size,
              27 * size, -high * 0.5 * size, 30 * size, 0)
    end
    spikes(1) paint "danger" spikes(0.66) mark "danger_light" spikes(0.34) mark "white"
  end)
end)

-- ---- From above ----

drawn("vigilantecrate_alert", function()
  polygon(0, -21, 22, 18, -22, 18) paint "danger_light"
  line(5, 0, -7, 0, 6) circle(0, 12, 2.6) mark "ink"
end)

local function onion(eye, mouth, frame)
  local sway = wave(frame / 8)
  bend(4, 0, -20, 2, -29, 8 + sway * 3, -33) bend(3, 0, -20, -4, -28, -10 + sway * 3, -29) paint "leek"
  blob(-19, -2, -10, -17, 0, -23, 10, -17, 19, -2, 13, 11, -13, 11) paint "spirit"
  for x = -10, 10, 10 do bend(1.4, x / 3, -21, x, -8, x * 0.9, 8) end mark "spirit_shade"
  polygon(-22, 0, 22, 0, 26, 24 + sway * 4, 15, 17, 7, 28 - sway * 4, -3, 18, -13, 28 + sway * 4, -20, 17, -27, 23)
  paint "linen"
  for _, at in ipairs {{-12, 8}, {2, 10}, {14, 8}, {-6, 17}, {9, 18}} do box(at[1], at[2], 4, 4) end mark "sauce"
  placed(2, -6, 0, 0.85, 0.85, eyes[eye], {1, 0}) placed(3, 5, 0, 0.8, 0.8, mouths[mouth])
end
drawn("johnecheese", function(_, frame) onion("wide", "scream", frame) end)
drawn("johnecheese_dead", function() placed(0, 0, 160, 1, 1, onion, "dizzy", "tongue", 0) end)

-- Two tins that stand in the gunslinger's place: a brave one and a frightened one.
local function tin(high, label, eye, mouth)
  line(5, -9, 34, -12, 43) line(5, 9, 34, 12, 43) ellipse(-13, 44, 8, 3.5) ellipse(14, 44, 8, 3.5) paint "iron"
  line(5, -20, 4, -32, high) line(5, 20, 4, 32, high) paint "steel"
  plate(-21, -22, 42, 58, 4) paint "steel" box(-21, -12, 42, 38) mark(label)
  for size = 14, 4, -5 do circle(0, 14, size) mark(size % 2 == 0 and "white" or "sauce") end
  ellipse(0, -22, 21, 6) thin("steel", "steel_shade")
  placed(10, -32, -24, 1, 1, ellipse, 0, 0, 19, 6) thin("steel", "steel_shade")  -- a lid as the hat
  placed(1, -6, 0, 0.8, 0.8, eyes[eye], {0, 0}, "steel") placed(1, 4, 0, 0.65, 0.65, mouths[mouth])
end
drawn("target_dummy", function(_, frame)
  if frame == 0 then tin(16, "pea", "half", "smirk") else tin(-18, "cheese", "wide", "wobbly") end
end)

-- ---- Pieces ----

shards("vigilante_tindebris", "steel", "steel_shade")
drawn("vigilante_shotdebris", function(t) jagged(0, 0, 5, 9 - t * 5, 4 - t * 2, t * 90) thin "danger_light" end)
drawn("vigilante_cowdebris", function(_, frame)
  placed(0, 0, frame * 60, 1, 1, function()
    if frame % 3 == 0 then bend(5, -7, 8, -9, -6, 0, -10, 9, -6, 7, 8) thin "steel"
    elseif frame % 3 == 1 then box(-9, -7, 18, 14) thin "scarf" box(-9, 3, 18, 3) mark "star"
    else for i = -1, 1 do line(4, 0, 6, i * 8, -7) end thin("fur", "fur_shade") end
  end)
end)

-- ---- The duel ----

local function sign(name, board, text, unit, colour, darker)
  pictures["spr_duel_" .. name] = function()
    for _, x in ipairs {-64, 64} do line(4, x, 0, x, 60) end plain "wood_dark"
    board()
    placed(0, 92, 0, 1, 1, headline, text, unit, colour, darker)
  end
end
sign("ready", function() plate(-138, 48, 276, 88, 42) paint "water_shade" plate(-128, 57, 256, 70, 34) mark "water" end,
     "READY", 8, "white", "white_shade")
sign("shoot", function()
  placed(0, 84, 0, 1, 0.5, jagged, 0, 0, 15, 158, 118, 6) bold("danger", 5, 3)
  placed(0, 84, 0, 1, 0.5, jagged, 0, 0, 15, 138, 102, 6) mark "danger_light"
end, "SHOOT", 7.6, "sauce", "sausage_dark")
