-- Grabs, blows, parries and taunts. A blow is out on the frame at which the table says that it strikes.

local dashing = {wind = 1, mouth = "grin", eyes = "open", brow = 16, lean = 46, hat = 60, hand = {30, -6}, hand2 = {36, -12}, grip = "open", grip2 = "open"}
local loaded = {hand = {-10, -20}, hand2 = {16, -20}, grip = "open", grip2 = "open", mouth = "grit", hat_size = 0.3}

local function ahead() for i = 0, 3 do line(2, -40 + i % 2 * 12, -62 + i * 14, 4, -62 + i * 14) end dab "white" end

-- Winds up until frame 3, strikes on frame 4, holds it, and comes back.
local function blow(before, after, trail)
  local strikes = {4}
  for field, value in pairs(after) do strikes[field] = value end
  local held = {6}
  for field, value in pairs(after) do held[field] = value end
  return {{brow = 22, wind = 0.6}, {0, hand = {-10, 12}, hand2 = {14, 12}, squash = 0.1}, before, strikes, held,
          {7, hand = {6, 14}, hand2 = {14, 12}, lean = 4, squash = 0, foot = {-7, 0, 0}, foot2 = {7, 0, 0}},
          {behind = function(pose) if pose.frame == 4 or pose.frame == 5 then trail() end end}}
end
-- The same in four frames: the act is on frame 1.
local function quick(before, after)
  local strikes, held = {1}, {2}
  for field, value in pairs(after) do strikes[field], held[field] = value, value end
  return {{brow = 22, wind = 0.6}, before, strikes, held, {3, hand = {8, 10}, hand2 = {14, 10}, lean = 6}}
end

sheet {
  -- ---- Grab dash ----
  suplexdash = {dashing, {0, lean = 14, hand = {-14, -6}, hand2 = {-8, -8}, squash = 0.2, foot = {-14, 0, 20}, foot2 = {14, 0, -10}}, {1, lean = 50, hand = {32, -4}, hand2 = {38, -12}, squash = -0.12},
                {8, lean = 44, foot = {-24, 0, 40}, foot2 = {22, 0, -14}}, {9, lean = 36, squash = 0}, {behind = speed_lines(-50, -30, -10)}},
  attackdash = {dashing, {foot = {-24, 0, 40}, foot2 = {22, 0, -14}, behind = speed_lines(-50, -30, -10)}, {0, lean = 40}, {9, lean = 48}},
  suplexdashjumpstart = {dashing, {0, lean = 20, squash = 0.3}, {1, lean = 54, squash = -0.25, foot = {-24, -2, 60}, foot2 = {-14, 0, 60}}, {4, lean = 56, squash = -0.1}},
  suplexdashjump = {dashing, {lean = 58, foot = {-24, -6, 60}, foot2 = {-14, 0, 50}}, tremble(0.5)},
  suplexbump = {{lean = -30, mouth = "o", eyes = "wide", wind = 0.3, hand = {-16, -20}, hand2 = {20, -22}, grip = "open", grip2 = "open", foot = {6, -4, -30}, foot2 = {18, -8, -40}}, {0, head = -8}, {2, head = 8}},
  suplexcancel = {{wind = 1, mouth = "open"}, spin(1), {0, squash = 0.1}, {3, squash = 0.35}, {5, squash = 0}},
  suplexland = {{wind = 0.8, mouth = "grin"}, spin(-1), {0, squash = -0.1}, {4, squash = 0.34}, {7, squash = 0}},
  grab = {{lean = 10, hand = {26, -6}, hand2 = {30, -10}, mouth = "grin", brow = 20}, tremble(1)},
  tackle = {dashing, {lean = 66, squash = -0.2, foot = {-24, -6, 60}, foot2 = {-14, 0, 60}}, tremble(0.5)},
  charge = {loaded, go(16, 12, 4, 0.4), {squash = 0.3, lean = 20, wind = 1, hand = {-10, -20}, hand2 = {16, -20}}},

  -- ---- With somebody in his hands ----
  swingding = {{mouth = "scream", eyes = "pinched", wind = 1, hat = 30, squash = 0.05},
    {0, view = "side", mirrored = false, hand = {30, -2}, hand2 = {32, -6}, lean = -14}, {1, view = "front", hand = {6, 2}, hand2 = {-6, 2}, lean = 0}, {2, view = "side", hand = {30, -2}, hand2 = {32, -6}, lean = -14, mirrored = true},
    {3, view = "side"}, {4, view = "back", hand = {6, -4}, hand2 = {-6, -4}, lean = 0}, {5, view = "back", mirrored = false}, {6, view = "side", hand = {30, -2}, hand2 = {32, -6}, lean = -14}},
  swingdingend = {{wind = 1, mouth = "grin"}, {0, lean = 34, hand = {34, -10}, hand2 = {38, -16}, grip = "open", grip2 = "open", foot = {-18, 0, 30}, foot2 = {16, 0}}, {2, lean = 34}, {5, lean = 4, hand = {8, 12}, hand2 = {14, 12}}},
  piledriver = {{turn = 180, rise = 22, hat_size = 0.6, wind = 1.8, mouth = "grin", eyes = "wide", hand = {-8, -6}, hand2 = {14, -6}}, {0, view = "side"}, {2, view = "front"}, {4, view = "side"}, {5, mirrored = true}, {6, view = "back"}},
  piledriverland = {{mouth = "grit", eyes = "pinched", hand = {18, 10}, hand2 = {22, 8}, foot = {-14, 0}, foot2 = {14, 0}, before = function(pose) dust(-30, 0, 9, pose.t) dust(34, 0, 9, pose.t) end}, {0, squash = 0.5}, {2, squash = 0.44}, {7, squash = 0.3}},
  shoulder = {{mouth = "grit"}, {0, hand = {-10, -20}, hand2 = {16, -20}, squash = 0.3, hat_size = 0.4}, {2, hand = {22, 16}, hand2 = {26, 14}, grip = "open", grip2 = "open", lean = 40, squash = 0.1, hat_size = 1}, {5, lean = 10, hand = {8, 16}}},
  throw = {{mouth = "grit", wind = 0.6}, {0, hand = {-18, -20}, hand2 = {-12, -24}, lean = -24}, {2, hand = {32, -8}, hand2 = {36, -12}, grip = "open", grip2 = "open", lean = 34}, {4, lean = 30}, {6, lean = 0, hand = {6, 16}}},
  diagonalupthrow = {{mouth = "grit", wind = 0.2}, {0, hand = {-14, 10}, hand2 = {8, 14}, squash = 0.3}, {2, hand = {22, -30}, hand2 = {26, -28}, grip = "open", grip2 = "open", squash = -0.2, lean = 10}, {5, squash = 0, hand = {10, 10}}},
  diagonaldownthrow = {{mouth = "grit", wind = 0.4}, {0, hand = {-14, -24}, hand2 = {-6, -26}, squash = -0.15}, {2, hand = {26, 16}, hand2 = {30, 12}, grip = "open", grip2 = "open", squash = 0.2, lean = 34}, {5, lean = 8, hand = {8, 14}}},

  -- ---- Finishing blows ----
  finishingblow1 = blow({3, hand = {-32, -6}, hand2 = {18, 4}, grip = "big", lean = -34, squash = 0.16, mouth = "grit", eyes = "open"},
                        {hand = {48, -6}, hand2 = {-10, 4}, lean = 44, squash = -0.1, mouth = "scream", eyes = "pinched", foot = {-22, 0, 30}, foot2 = {16, 0}}, ahead),
  finishingblow2 = blow({3, lean = 24, squash = 0.2, foot2 = {4, -4, 20}, mouth = "grit"},  -- a kick
                        {foot = {-8, 0, 0}, foot2 = {46, -28, -50}, lean = -38, mouth = "grin", hand = {-22, -10}, hand2 = {14, -18}}, function() swoosh(4, -20, 54, 18, -50, 16) end),
  finishingblow3 = blow({3, lean = -30, head = -26, squash = 0.1, mouth = "grit", eyes = "pinched"},  -- with his head
                        {lean = 56, head = 30, head_size = 1.25, squash = -0.14, mouth = "grit", hand = {-24, -4}, hand2 = {-18, -8}, foot = {-20, 0, 30}, foot2 = {14, 0}}, ahead),
  finishingblow4 = blow({3, hand = {-26, -22}, hand2 = {-20, -26}, lean = -30, grip = "big", grip2 = "big", mouth = "grit"},  -- both fists from above
                        {hand = {42, 6}, hand2 = {44, -2}, lean = 50, squash = 0.16, mouth = "scream", foot = {-18, 0, 20}, foot2 = {18, 0}}, function() swoosh(4, -30, 52, -110, 10, 18) end),
  finishingblow5 = blow({3, hand = {-24, 8}, grip = "open", lean = -20, squash = 0.14, mouth = "grin", eyes = "happy"},  -- a slap
                        {hand = {44, -16}, grip = "open", hand2 = {-12, 12}, lean = 30, squash = -0.06, mouth = "grin", eyes = "wink", foot = {-16, 0, 20}, foot2 = {14, 0}}, function() swoosh(4, -40, 56, 40, -30, 18) end),
  uppercutfinishingblow = blow({3, hand = {-12, 22}, grip = "big", squash = 0.46, lean = 16, mouth = "grit"},
                               {hand = {22, -48}, hand2 = {-8, 18}, grip = "big", squash = -0.3, lean = 6, mouth = "scream", foot = {-8, -4, 50}, foot2 = {6, 0, 60}, rise = 8}, function() for i = 0, 2 do line(2, 12 + i * 9, 0, 12 + i * 9, -40 + i * 8) end dab "white" end),
  punch = quick({0, hand = {-20, -4}, lean = -14, grip = "big", mouth = "grit"}, {hand = {38, -6}, lean = 28, grip = "big", mouth = "scream", foot = {-16, 0, 20}, foot2 = {14, 0}}),
  suplexmash1 = quick({0, head = -24, lean = -18, mouth = "grit"}, {head = 26, lean = 44, head_size = 1.2, eyes = "pinched", mouth = "grit", hand = {-20, 0}, hand2 = {-14, -4}}),
  suplexmash2 = quick({0, lean = 14, squash = 0.14}, {foot = {-6, 0}, foot2 = {38, -26, -50}, lean = -30, mouth = "grin", hand = {-18, -12}, hand2 = {14, -16}}),
  suplexmash3 = quick({0, hand = {-6, 18}, squash = 0.3, grip = "big", mouth = "grit"}, {hand = {22, -38}, grip = "big", squash = -0.2, mouth = "scream", hand2 = {-6, 16}}),
  suplexmash4 = quick({0, hand = {-14, -26}, hand2 = {-8, -28}, lean = -14, mouth = "grit"}, {hand = {32, 8}, hand2 = {36, 4}, grip = "big", grip2 = "big", lean = 40, mouth = "scream"}),
  uppunch = quick({0, hand = {-6, 18}, squash = 0.3, grip = "big"}, {hand = {8, -44}, grip = "big", squash = -0.2, mouth = "scream"}),
  backkick = quick({0, lean = 14}, {foot = {-38, -22, 60}, foot2 = {6, 0}, lean = 36, mouth = "grin", hand = {12, 8}, hand2 = {20, 6}}),
  lunge = {{mouth = "grit", brow = 22, wind = 1, grip = "big", lean = 30}, {0, hand = {-20, -6}, lean = -20}, {6, hand = {-28, -8}, lean = -30}, {7, hand = {-26, -4}, lean = 34, foot = {-24, 0, 30}, foot2 = {20, 0}}, {12, hand = {-28, -4}, lean = 38}},
  lungehit = {{mouth = "scream", eyes = "pinched", grip = "big", wind = 0.8}, {0, hand = {-20, -4}, lean = -10}, {2, hand = {50, -6}, lean = 46, foot = {-22, 0, 30}, foot2 = {18, 0}}, tremble(1)},

  -- ---- Parries ----
  parry1 = {{eyes = "pinched", mouth = "grin"}, {0, hand = {28, -20}, grip = "open", lean = -20, squash = -0.1}, {3, lean = -14}, {8, hand = {10, 10}, lean = 0, squash = 0, eyes = "open"},
            {behind = function(pose) if pose.frame < 3 then star(36, -54, 22 - pose.frame * 5, pose.frame * 20) dab "star" end end}},
  parry2 = {{view = "front", eyes = "shut", mouth = "smirk"}, {0, hand = {14, -6}, hand2 = {-14, -6}, squash = 0.1}, {4, squash = 0}, {8, hand = {-8, 18}, hand2 = {8, 18}, eyes = "open"},
            {behind = function(pose) if pose.frame < 3 then star(0, -40, 48 - pose.frame * 8, pose.frame * 20) dab "star" end end}},
  parry3 = {{eyes = "happy", mouth = "grin"}, {0, foot2 = {32, -34, -70}, lean = -34, hand = {-22, -14}, hand2 = {16, -20}}, {3, lean = -30}, {8, lean = 0, foot2 = {7, 0, 0}, hand = {-4, 18}, eyes = "open"},
            {behind = function(pose) if pose.frame < 3 then star(38, -40, 22 - pose.frame * 5, pose.frame * 20) dab "star" end end}},

  -- ---- Dancing on the floor ----
  breakdance = {{mouth = "grin", eyes = "happy", wind = 1}, function(t)
    local a = t * 2 * math.pi
    return {squash = 0.34, lean = -30, foot = {math.cos(a) * 26, -4 - math.sin(a) * 10, 0}, foot2 = {-math.cos(a) * 26, -4 + math.sin(a) * 10, 0}, hand = {-14, 16}, hand2 = {math.sin(a) * 20, -14}}
  end},
  breakdancesuper = {{turn = 180, rise = 4, mouth = "scream", eyes = "pinched", legs = "wheel", hand = {-14, -18}, hand2 = {18, -18}, hat_size = 0.4, wind = 1}, tremble(1)},
  breakdanceuppercut = {{mouth = "scream", eyes = "pinched", wind = 0.3, grip = "big", squash = -0.14}, {0, view = "side", hand = {18, -36}}, {2, view = "front", hand = {8, -40}}, {4, view = "back", hand = {8, -40}}, {6, view = "side", hand = {18, -36}}, {foot = {-8, -6, 40}, foot2 = {6, 0, 50}}},
  breakdanceuppercutend = {{mouth = "open", wind = 1.6, hand = {-18, -14}, hand2 = {18, -14}}, {0, view = "side"}, {1, view = "front"}, {2, view = "back"}, {3, view = "front"}},
}
