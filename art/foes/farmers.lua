-- Farmers who are vegetables and fruit themselves.

local function leaf(x, y, angle, length, width, colour)
  placed(x, y, angle, 1, 1, function()
    blob(0, 0, -width, -length * 0.55, 0, -length, width, -length * 0.55) paint(colour or "pepper")
    line(1.2, 0, 0, 0, -length * 0.8) mark "pepper_dark"
  end)
end

-- ---- The turnip ----

local function greens(pose)
  local bristle, sway = pose.bristle or 0, wave(pose.t) * 5
  for i = -2, 2 do
    if bristle > 0 or i % 2 == 0 then
      leaf(i * 2, 2, mix(i * 22 - 24, i * 27, bristle) + sway, 22 + bristle * 14, 7 - bristle * 2.5)
    end
  end
end

local function hayfork()
  line(3, 0, 22, 0, -22) thin("wood", "wood_dark")
  bend(2.5, -7, -38, -6, -24, 6, -24, 7, -38) line(2.5, 0, -22, 0, -40) thin("white", "steel")
end

local function root()
  blob(-23, -48, -14, -64, 14, -64, 23, -48, 12, -26, 3, -12, -3, -12, -12, -26) paint "mushroom"
  ellipse(0, -66, 28, 19) mark "turnip"
  box(-14, -25, 28, 14) mark "trousers"
end

local turnip = {
  body = root, skin = "turnip", face = {5, -46, 0.95}, pose = {eyes = "bored", mouth = "sad", hand2 = {14, 4}},
  legs = {14, 4, 3, "trousers"}, shoe = {7, "shoe"}, arms = {-11, 11, -28, 3, "mushroom", 4},
  hat = {0, -64, greens}, tool2 = hayfork,
}
local lowers_fork = {bristle = 1, eyes = "glare", mouth = "scream", hand2 = {2, 2, 80}, hand = {10, 4},
                     hat = {0, 0, -18}}

foe("farmerbaddie", turnip, {
  run = {lowers_fork},
  scared = function(pose)  -- sunk into the ground up to the eyes, with the fork beside them
    local sunk = pose.frame % 2 * 4
    placed(-28, -12, -14 + sunk, 1, 1, hayfork)
    placed(0, -22 + sunk, 0, 1, 1, greens, {t = pose.t * 2, bristle = 0.4})
    ellipse(0, -6 + sunk, 21, 18) paint "turnip"
    peeping(pose, 4, -15 + sunk, 0.7)
    blob(-36, 4, -24, -8, 0, -5, 24, -9, 36, 4) paint "wood_dark"
    box(-50, 1, 100, 30) erase()
    for i = 0, 3 do circle((i % 2 * 2 - 1) * (26 + (pose.frame + i) % 4 * 5), -14 - (pose.frame + i) % 4 * 7, 3) end
    thin "wood_dark"
  end,
  dead = function()
    leaf(-6, -40, -70, 24, 7) leaf(-2, -42, -25, 22, 6)
    blob(-36, -10, -28, -24, -16, -28, -10, -42, 8, -44, 14, -30, 28, -24, 36, -10, 0, -6) paint "mushroom"
    bend(3, -26, -18, -8, -14, 12, -16, 26, -14) bend(3, -12, -34, 0, -38, 8, -35) mark "turnip"
    placed(2, -26, 0, 0.7, 0.7, eyes.dizzy)
    placed(24, -52, 205, 1, 1, hayfork)
    plate(-26, -32, 11, 8, 2) thin("cheese", "cheese_dark")
  end,
})

-- ---- The chestnut ----

local function burr(x, y, size) jagged(x, y, 8, size, size * 0.6) thin("pepper", "pepper_dark") end

local function basket(pose)
  placed(0, 0, pose.tipped or 0, 1, 1, function()
    if not pose.emptied then burr(4, 0, 8) burr(15, 1, 8) end
    polygon(-5, 3, 23, 3, 19, 19, -1, 19) paint("wood_light", "wood")
    line(1.2, -4, 8, 22, 8) line(1.2, -3, 14, 22, 14) mark "wood_dark"
  end)
end

local function husk(x, y, size) jagged(x, y, 16, size, size * 0.78) paint "pepper" end

local chestnut = {
  skin = "shoe", face = {6, -34, 0.85}, pose = {eyes = "glare", mouth = "smirk", hand2 = {10, 2}},
  legs = {10, 7, 4, "pepper_dark"}, shoe = {6.5, "wood_light"}, arms = {-16, 15, -24, 3, "pepper_dark", 4},
  tool2 = basket,
  body = function()
    husk(-5, -34, 28)
    blob(-14, -22, -12, -42, 2, -52, 6, -58, 10, -50, 22, -38, 21, -18, 4, -12) paint "shoe"
    ellipse(4, -10, 20, 6) mark "dough"
  end,
}
local peers = {look = {0.4, 1}, eyes = "open", brow = 20}

foe("farmerbaddie2", chestnut, {
  ready = {peers, function(t) return {lean = 12 + wave(t) * 6} end},
  run = {{mouth = "scream", hand2 = {10, 0}, tipped = -70, lean = 26}},
  throw = {peers, {0, turn = 0, hand2 = {10, 2}, tipped = 0, foot = {0, 0, 0}, squash = 0},
           {5, turn = 42, foot = {-14, -6, 60}, hand2 = {4, -12}}, {8, turn = 46, hand2 = {4, -12}, mouth = "grin"},
           {12, turn = -12, hand2 = {-4, -44}, tipped = -20, foot = {0, 0, 0}, squash = -0.14},
           {13, turn = 24, hand2 = {12, 14}, tipped = 140, squash = 0.14, mouth = "scream"},
           {16, turn = 0, hand2 = {10, 2}, tipped = 20, squash = 0},
           function(_, frame) return {emptied = frame >= 13} end},
  scared = function(pose)
    quaking(pose, 28, 52, function()
      husk(0, -27, 28)
      line(2.5, -2, -50, 4, -40, -1, -32, 5, -22, 0, -14, 4, -4) mark "ink"
      if pose.frame > 1 then ellipse(3, -29, 7, 8) thin "eye" circle(6, -29, 2) mark "ink" end
    end)
  end,
  dead = function()  -- a chestnut that has burst
    for side = -1, 1, 2 do
      placed(side * 22, -22, side * 40, side, 1, function()
        polygon(0, -24, 10, -26, 12, -16, 22, -12, 17, -2, 22, 8, 11, 11, 8, 22, 0, 18, 5, 0) paint "pepper"
      end)
    end
    for i = 0, 5 do circle(toward(i * 60, 12), -52 + select(2, toward(i * 60, 12)), 10) end paint "carton"
    polygon(-14, -38, -6, -32, 0, -40, 7, -32, 14, -38, 10, -22, -10, -22) paint "shoe"
    placed(0, -53, 0, 0.8, 0.8, eyes.dizzy)
  end,
})

-- ---- The chilli ----

local function bellows(pose)
  local gap = pose.gap or 6
  polygon(0, -16, -gap, 6, gap, 6) paint "dough"
  line(3, 0, -16, -gap - 2, 11) line(3, 0, -16, gap + 2, 11) thin("wood", "wood_dark")
  line(3, 0, -16, 0, -25) thin "brass"
end

local function pod(colour)
  blob(-10, -64, 0, -70, 11, -64, 11, -40, 5, -18, -6, -10, -18, -14, -7, -22, -10, -42) paint(colour)
  bend(2, -6, -36, -7, -48, -6, -60) mark "sauce_light"
end

local function stalk(pose)
  bend(4, 0, 0, 0, -9, -7, -14) polygon(-12, 5, -6, -3, 7, -3, 13, 5, 5, 2, 0, 6, -5, 2) paint "pepper"
  if pose.ablaze then flame(0, -2, pose.ablaze, pose.t) end
end

local chilli = {
  skin = "scarf", face = {3, -54, 0.75}, pose = {eyes = "glare", mouth = "grin", hand2 = {14, 4}},
  legs = {16, 4, 3, "pepper_dark"}, shoe = {6, "shoe"}, arms = {-9, 9, -36, 3, "pepper_dark", 4},
  hat = {0, -69, stalk}, tool2 = bellows,
  body = function(pose) pod(pose.colour or "scarf") end,
}

foe("farmerbaddie3", chilli, {
  ready = {{look = {0, -1}, eyes = "open", brow = 20}, function(t) return {gap = 6 + wave(t) * 3, lean = -6} end},
  run = {{eyes = "fire", mouth = "scream", colour = "danger", hand2 = {-30, 10, 60}, ablaze = 14},
         function(t) return {behind = function() flame(2, -4, 34, t) end, gap = 6 + wave(t * 2) * 4} end},
  throw = {{0, squash = 0, gap = 3, hand2 = {14, 4, 0}, ablaze = 2, look = {0, -1}},
           {4, gap = 11, hand2 = {20, 14, -80}, mouth = "cheeks", colour = "danger"}, {6, gap = 2, squash = 0.25},
           {8, gap = 11}, {9, colour = "danger_light", eyes = "pinched"}, {10, gap = 2},
           {12, squash = 0.5, gap = 11, ablaze = 12, hand2 = {20, 14, -80}},
           {13, squash = -0.3, gap = 1, ablaze = 18, eyes = "fire", mouth = "scream", colour = "scarf"},
           {16, squash = 0, ablaze = 2, hand2 = {14, 4, 0}, eyes = "half", mouth = "o"}},
  scared = function(pose)  -- green again, with trembling knees
    local knock = pose.frame % 2 * 4
    line(3, -8, -20, -2 - knock, -10, -10, -2) line(3, -4, -20, -8 + knock * 2, -10, 4, -2) paint "pepper_dark"
    ellipse(-13, -3, 7, 3) ellipse(8, -3, 7, 3) paint "shoe"
    bend(9, 6, -16, -8, -22, -18, -40) bend(18, -15, -34, -16, -56, 0, -66 + knock, 16, -52 + knock) paint "pea"
    placed(22, -42 + knock, 150, 1, 1, stalk, {})
    grimace(pose, -4, -62 + knock, 0.7, "pea", "wide", "wobbly")
    sweat(-4, -70)(pose)
  end,
  dead = function()  -- burst like a firecracker
    for i = 0, 4 do
      placed(0, -34, i * 40 - 80, 1, 1, function() bend(6, 0, 0, 2, -16, 0, -28, -8, -30) paint "scarf" end)
    end
    for i = 0, 8 do ellipse(toward(i * 24 - 186, 44), -34 + select(2, toward(i * 24 - 186, 44)), 2.5, 3) end
    thin "cheese_light"
    blob(-10, -38, 10, -38, 6, -18, -6, -6, -16, -8, -8, -18) paint "scarf"
    placed(0, -30, 0, 0.65, 0.65, eyes.dizzy)
    placed(6, -86, 30, 1, 1, stalk, {})
  end,
})

-- ---- The plum pudding, with a match ----

local function holly()
  for side = -1, 1, 2 do
    placed(0, 0, side * -20, side, 1, polygon, 0, 0, 5, -7, 8, -4, 13, -8, 14, -3, 20, -1, 14, 2, 12, 6, 7, 2)
    thin("leek", "leek_shade")
  end
  circle(-3, -3, 3.2) circle(3, -4, 3.2) thin "scarf"
end

local function match(pose)
  line(3, 0, 8, 0, -26) thin("wood_light", "wood") ellipse(0, -28, 4, 5.5) thin "scarf"
  if pose.alight then flame(0, -28, 8, pose.t) end
end

foe("peasanto", {
  skin = "plum", face = {5, -28, 0.85}, pose = {eyes = "half", mouth = "grin", hand2 = {9, 0, 14}},
  legs = {7, 9, 4, "plum"}, shoe = {6, "scarf"}, arms = {-20, 20, -20, 4, "plum", 4, "white"},
  hat = {0, -52, holly}, tool2 = match,
  body = function()
    blob(-24, -8, -22, -34, 0, -52, 22, -34, 24, -8, 0, -7) paint "plum"
    for i = 0, 6 do circle(-20 + i * 6.5, -12 - chance(i) * 12, 1.6) end mark "ink"
    ellipse(0, -54, 22, 14) line(6, -14, -44, -16, -32) line(5, -6, -44, -6, -38) mark "carton"
  end,
}, {
  flameattack = {manners.run, {alight = true, eyes = "wide", mouth = "scream", open = true, lean = 8,
                               hat = {0, -3, -10}},
                 function(t)
                   return {hand = {-8, -16 + wave(t) * 6}, hand2 = {6, -14, 20},
                           behind = function()
                             for i = -1, 1 do flame(6 + i * 16, -10, 54 - i * i * 16, t + i / 5) end
                           end}
                 end},
  dead = function(pose)
    jagged(0, -22, 7, 16, 12, 10, 3) paint "iron"
    line(1.4, -10, -14, -4, -18, 2, -12) mark "danger"
    placed(1, -25, 0, 0.55, 0.55, eyes.wide, {0, -1})
    placed(0, -44, 8, 1.5, 1.5, holly)
    bend(3, 22, -8, 28, -22, 26, -34, 32, -40) circle(33, -41, 3.5) thin "iron"
    steam(-20, -36, "stone")(pose)
  end,
})
