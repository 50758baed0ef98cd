-- Cheese that creeps and spits.

local function holes(...)
  for _, hole in ipairs {...} do ellipse(table.unpack(hole)) end
  mark "cheese_dark"
end

-- ---- The slime: a dollop with a quiff ----

local shapes = {
  calm = function(pose)
    local sway, tail = wave(pose.t - 0.2) * 3, pose.tail or 0
    blob(-25 - tail, -2, -17 - tail / 3, -10, -16, -28, -8, -42, 5, -44, 16, -35, 19, -18, 19, -8, 23, -2, 0, 0.5)
    bend(7, 0, -42, -2 + sway / 2, -48, -7 + sway, -51) bend(4, -7 + sway, -52, -12 + sway, -50, -12 + sway, -46)
    paint "cheese"
    holes({-10, -13, 3.5, 3}, {-17 - tail / 2, -4, 2.5, 1.5}, {11, -5, 3, 2}, {-2, -5, 2})
    bend(2.5, -12, -25, -10, -33, -5, -39) mark "cheese_light"
  end,
  stunned = function(pose)  -- a slime that runs like melted cheese
    local swell = wave(pose.t) * 2
    blob(-32 - swell, -2, -22, -9, -16, -24, -2, -33, 14, -28, 21, -10, 31 + swell, -3, 20, 0, -20, 0)
    bend(6, -3, -31, -13, -33, -21, -26, -22, -19 + swell)
    paint "cheese"
    holes({-14, -8, 4, 2.5}, {-25, -3, 2.5, 1.5}, {21, -4, 3, 1.5})
  end,
  dead = function()  -- a splash with a shoe's print
    blob(-26, -14, -24, -36, -8, -52, 14, -48, 21, -26, 16, -2, -6, 6)
    for _, drop in ipairs {{-95, 42, 5}, {-150, 36, 3.5}, {20, 44, 4}, {52, 50, 6}, {100, 36, 4}, {170, 33, 3}} do
      local angle, reach, size = table.unpack(drop)
      placed(-2, -23, angle, 1, 1, function()
        polygon(14, -11, 28, -3, reach, -1.5, reach, 1.5, 28, 3, 14, 11) ellipse(reach, 0, size * 1.3, size)
      end)
    end
    paint "cheese"
    placed(-7, -8, 25, 1, 1, function()
      ellipse(5, 0, 11, 7) plate(-18, -6, 9, 12, 3) mark "crust_dark"
      for x = -1, 11, 4 do line(1.4, x, -4, x, 4) end mark "cheese_dark"
    end)
  end,
}
local slime = {
  skin = "cheese", pose = {eyes = "bored", mouth = "smirk"},
  body = function(pose)
    shapes[pose.mood or "calm"](pose)
    face(pose, 5, pose.mood == "stunned" and -20 or pose.mood and -35 or -28, 1, "cheese")
  end,
}

foe("cheeseslime", slime, {
  scared = function(pose)  -- melted, all but the eyes
    local ripple = wave(pose.t + 0.1) * 4
    blob(-38 - ripple, -2, -24, -7, -10, -9 + ripple / 2, 8, -11, 24, -7 - ripple / 2, 37 - ripple, -2, 20, 0, -20, 0)
    bend(4, -14, -6, -19, -15, -25 + ripple, -16)
    for x = 0, 14, 14 do bend(4, x, -6, x + ripple * (x - 7) / 10, -16, x, -24 - ripple * (x - 7) / 10) end
    paint "cheese"
    holes({-26, -3, 4, 1.5}, {25, -3, 3, 1.5})
    bend(1.6, -2, -4, 2, -6, 6, -4, 10, -6, 14, -4) mark "ink"
    placed(7, -30, ripple * 3, 1, 1, peeping, pose, 0, 0, 1.15)
  end,
  stun = {{squash = 0}},
  dead = {{mood = "dead", eyes = "beaten", mouth = "gaps", turn = -20}},
  -- The slime draws back like a catapult, and shoots forward on frame 11.
  rage = {{eyes = "glare"}, {0, squash = 0, lean = 0, mouth = "fangs", tail = 0},
          {6, squash = 0.26, lean = -26, mouth = "grit"}, {10, squash = 0.34, lean = -36, tail = 0, shift = -3},
          {11, squash = 0.12, lean = 40, mouth = "scream", tail = 22, shift = 6},
          {16, squash = 0.08, lean = 32, tail = 16}, {19, squash = 0.1, lean = -6, mouth = "grit", tail = 0, shift = 0},
          {behind = rushing(11, 16)}},
})
foe_look("spr_slimeidle", slime, "idle")
foe_look("spr_slimemove", slime, function(t)  -- the head goes ahead, and the rest follows
  return {squash = 0.04 - wave(t) * 0.13, lean = 5 + wave(t) * 11, tail = 5 + wave(t + 0.1) * 7}
end)

local giant = {size = 2.1, body = slime.body, pose = slime.pose}
foe("cheeseballspawner", giant, {
  idle = {{mouth = "wobbly"}},
  burp = {{0, mouth = "cheeks", eyes = "wide", squash = 0.16, lean = -10},
          {1, mouth = "scream", eyes = "pinched", squash = -0.12, lean = 14}, {4, squash = 0, lean = 8},
          {6, mouth = "smile", eyes = "happy", squash = 0.08, lean = 0}},
})

function pictures.spr_cheeseball_roll(frame, row)
  placed(0, 27, frame / row.frames * 360, 1, 1, function()
    circle(0, 0, 19) paint "cheese"
    holes({-8, -6, 4}, {7, 8, 3}, {8, -9, 2.5})
  end)
end

-- ---- The blue cheese, who spits ----

local function fly(pose)
  local x, y = -8 + wave(pose.t + 0.25) * 16, -54 + wave(pose.t * 2) * 3
  ellipse(x - 2, y - 3, 2.5, 2) ellipse(x + 2, y - 3, 2.5, 2) thin "white"
  circle(x, y, 2) dab "ink"
end

local function crumb(x, y, size, angle)
  placed(x, y, angle, size, size, polygon, -1, -0.7, 0.3, -1, 1, -0.2, 0.7, 0.9, -0.8, 0.8) paint "mushroom"
  placed(x, y, angle, size, size, polygon, -1, -0.7, -0.5, -0.9, -0.4, 0.9, -0.9, 0.9) mark "mould"
end

local blue_cheese = {
  skin = "mushroom", face = {5, -28, 1}, pose = {eyes = "glare", mouth = "sad"},
  arms = {-18, 18, -20, 4, "mushroom", 4},
  body = function(pose)
    polygon(-21, 0, 24, 0, 21, -34, -8, -49, -21, -52) paint "mushroom"
    polygon(-22, 0, -15, 0, -15, -50, -22, -52) mark "mould"
    bend(2, -14, -8, -9, -12, -6, -6, 0, -8) bend(2, -12, -44, -9, -37, -13, -32) bend(2, 12, -2, 15, -8, 20, -7)
    circle(-9, -20, 2) circle(5, -3, 1.5) mark "mould_shade"
  end,
}

foe("spitcheese", blue_cheese, {
  scared = function(pose)  -- fumes rise, and the blue cheese holds its nose away from itself
    for i = -1, 1 do
      local sway = wave(pose.t + i / 3) * 4
      bend(3, i * 13 - 12, -46, i * 15 - 12 + sway, -56, i * 17 - 12 - sway, -66, i * 19 - 12 + sway, -76)
    end
    thin("goblin", "goblin_shade")
    local odd = pose.frame % 2
    posed(joined(blue_cheese, {arms = false}), pose, {eyes = "pinched", mouth = "none", lean = -12, squash = -0.1})
    bend(4, 12, -14, 28, -16, 36, -26 - odd * 4) paint "mushroom"  -- the arm, with the nose in its hand
    placed(40, -34 - odd * 4, 0, 1, 1, function()
      blob(-6, -14, 2, -8, 14, 2, 8, 7, -8, 6) paint("mould", "mould_shade")
      ellipse(3, 3, 3, 1.6) mark "ink"
      ellipse(-6, 2, 4, 7) paint "mushroom"
    end)
  end,
  dead = function(pose)
    for i, at in ipairs {{-26, -8, 7}, {22, -6, 8}, {-4, -4, 6}, {-30, -36, 5}, {30, -30, 6}, {-12, -58, 6},
                         {18, -56, 4}, {34, -48, 3}, {-20, -22, 4}} do
      crumb(at[1], at[2], at[3], i * 50)
    end
    crumb(2, -31, 16, 14)
    grimace(pose, 4, -34, 0.7, "mushroom", "dizzy", "wobbly")
  end,
  idle = {{behind = fly, hand = {12, 9}, hand2 = {4, 9}}},
  throw = {{0, mouth = "cheeks", squash = 0.2, lean = -16},
           {2, mouth = "spits", eyes = "pinched", squash = -0.22, lean = 16, hand = {-14, -4}, hand2 = {-4, 8}},
           {3, squash = -0.16, lean = 12},
           {5, mouth = "lolling", eyes = "glare", squash = 0.08, lean = 0, hand = {-4, 9}}},
})
