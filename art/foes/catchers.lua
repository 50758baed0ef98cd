-- Enemies that catch things and send them back: the burger and the big cheese.

-- ---- The burger, who plays golf ----

local function top_bun()
  blob(-25, 0, -20, -14, 0, -20, 20, -14, 25, 0, 0, 1) paint "crust"
  for i = 0, 3 do ellipse(-18 + i * 5, -6 - i % 2 * 6, 1.8, 1) end mark "cheese_light"
end
local function lettuce() for x = -24, 24, 8 do circle(x, x % 16 / 6, 4) end paint "pepper" end
local function patty() plate(-26, -4, 52, 9, 4) paint "shoe" end
local function cheese_slice() polygon(-24, -2, 24, -2, 14, 2, 8, 9, 0, 2, -24, 1) thin("cheese", "cheese_dark") end
local function bottom_bun() plate(-23, -4, 46, 9, 4) paint "crust" end

local function flat_cap()
  blob(-14, 2, -12, -6, 6, -7, 22, 1, 8, 2) circle(-2, -9, 3) paint "white"
  for x = -9, 9, 6 do line(1.4, x, -8, x, 3) end mark "scarf"
end
local function club() line(2.5, 0, -4, 0, 36) thin "steel" blob(-2, 33, 10, 32, 12, 39, -2, 39) thin "iron" end

local burger = {
  skin = "crust", face = {8, -45, 0.7}, pose = {eyes = "bored", mouth = "none", hand = {-6, -2, 150}},
  legs = {15, 9, 3, "white"}, shoe = {6, "white"}, arms = {-20, 20, -29, 3, "crust", 4, "white"},
  hat = {0, -55, flat_cap}, tool = club,
  body = function(pose)
    for side = -1, 1, 2 do circle(side * 9 + wave(pose.step or 0) * side * 2, -14, 7) end paint "green"
    for x = -14, 14, 5 do line(1, x, -22, x, -6) end mark "star"
    placed(0, -22, 0, 1, 1, bottom_bun) placed(0, -29, 0, 1, 1, patty) placed(0, -32, 0, 1, 1, cheese_slice)
    placed(0, -36, 0, 1, 1, lettuce) placed(0, -38, 0, 1, 1, top_bun)
  end,
}

foe("golfburger", burger, {
  -- A waggle of the club. The blow falls on frame 6.
  golf = {{look = {1, 1}, eyes = "glare", hand2 = {-6, 6}}, {0, hand = {34, -2, -14}, shift = -3, lean = 0},
          {1, hand = {34, -2, -34}, shift = 3}, {2, hand = {34, -2, -10}, shift = -3},
          {4, hand = {0, -20, 140}, lean = -16, shift = 0}, {5, hand = {0, -24, 175}, lean = -20},
          {6, hand = {36, 0, -30}, lean = 8}, {8, hand = {40, -26, -170}, lean = -10, foot = {-6, -2, 60}},
          {9, eyes = "happy"}, {11, hand = {30, -28, -220}},
          {behind = during(6, 7, function() swoosh(0, -36, 44, 170, 30, 12) end)}},
  scared = function(pose)  -- eyes peep out of the closed bun
    quaking(pose, 26, 30, function()
      local gap = pose.frame // 2 * 5
      box(-20, -14 - gap, 40, 10) dab "ink" peeping(pose, 6, -11 - gap / 2, 0.5)
      placed(0, -5, 0, 1, 1, bottom_bun) placed(0, -12 - gap, 0, 1, 1, top_bun) placed(0, -29 - gap, 0, 1, 1, flat_cap)
    end)
  end,
  dead = function(pose)
    for i, layer in ipairs {bottom_bun, patty, cheese_slice, lettuce, top_bun} do
      placed(wave(i * 0.3) * 16, 10 - i * 15, wave(i * 0.3 + 0.2) * 24, 0.9, 0.9, layer)
    end
    grimace(pose, 2, -74, 0.6, "crust", "dizzy", "none")
  end,
})

-- ---- The big cheese, who hugs ----

local function soft_cheese(pose)
  local ooze = wave(pose.t) * 2
  blob(-46, -4, -42, -40, -36, -74, 0, -84, 36, -74, 42, -40, 47, -4, 0, 0) paint("mushroom", "mushroom_dark")
  blob(-22, -2, -26, -30, -18, -66, 10, -72, 34, -62, 38, -30, 40 + ooze, -6, 54 + ooze, -2, 20, 0)
  thin("cheese_light", "cheese")
  circle(-10, -14, 4) circle(26, -12, 3) circle(4, -7, 2) mark "cheese"
  ellipse(-12, -40, 5, 3) ellipse(32, -40, 4, 3) mark "ham"
end

local big_cheese = {
  skin = "cheese_light", face = {9, -52, 1.25}, pose = {eyes = "happy", mouth = "open", open = true},
  arms = {-36, 34, -52, 11, "mushroom", 9}, body = soft_cheese,
  hat = {-4, -82, function() blob(-4, 0, -14, -12, -2, -14) blob(0, 0, 4, -16, 14, -10) paint "pepper" end},
}

foe("bigcheese", big_cheese, {
  idle = {function(t) return {hand = {-30, -16 + wave(t) * 6, -50}, hand2 = {32, -16 + wave(t) * 6, 50}} end},
  -- The big cheese squeezes the thing, lifts it over his shoulder, and throws it on frame 15.
  throw = {{0, hand = {62, 12, 60}, hand2 = {18, 6, -30}, lean = 0, squash = 0, mouth = "smile"},
           {3, squash = 0.1}, {5, hand = {62, 12, 60}, hand2 = {18, 6, -30}, squash = 0, lean = 0},
           {8, hand = {50, 8, 0}, hand2 = {-4, 4, -30}, eyes = "wide", mouth = "o"},
           {10, hand = {14, 4, -20}, lean = -8},
           {12, hand = {-8, -20, -20}, hand2 = {30, -20, 50}, lean = -20, eyes = "pinched", mouth = "grit"},
           {14, hand = {-4, -22, -20}, lean = -23, squash = 0},
           {15, hand = {80, -20, 70}, hand2 = {10, 16, 120}, lean = 20, squash = -0.06, mouth = "scream"},
           {17, hand = {76, -24, 20}, lean = 8, eyes = "happy", mouth = "open"},
           {19, hand = {60, -30, -20}, lean = 0, squash = 0},
           {before = during(0, 9, function(gone)
             local x = mix(34, -10, math.max(0, gone - 0.5) * 2.5)
             bend(11, -36, -48, -12, -26, x, -32) circle(x, -33, 10) paint("mushroom", "mushroom_dark")
           end)},
           {behind = during(15, 16, function() swoosh(0, -50, 76, -160, -30, 16) end)}},
  dead = function(pose)  -- melted
    blob(-60, -14, -30, -40, 0, -34, 34, -44, 62, -16, 44, -8, 40, 12, 30, -6, -14, -6, -22, 18, -30, -8)
    paint "cheese_light"
    placed(-14, -44, -16, 1, 1, ellipse, 0, 0, 36, 10) paint("mushroom", "mushroom_dark")
    grimace(pose, 16, -28, 1, "cheese_light", "dizzy", "smile")
  end,
})
