-- Running, skidding, walls, rolls: what is seen at full speed, and so has to be told apart by its shape alone.

local fast = {mouth = "grit", wind = 1, hat = 45, lean = 32}
local braking = {lean = -30, foot = {20, 0, -22}, foot2 = {28, 0, -26}, x = -4, y = 3, hand = {-20, -12}, hand2 = {18, -16},
                 grip = "open", grip2 = "open", mouth = "grit", eyes = "pinched", hat = -50, wind = 0.3, head = 12}
local function scrape(pose)  -- dust from the heels
  for i = 0, 2 do dust(34 + i * 7, 0, 5 - i, (pose.t * 2 + i / 3) % 1) end
end
local climbing = {turn = -90, shift = -22}  -- his feet on the wall

local function rolling(turns)
  return function(t) return {ball = true, turn = t * 360 * (turns or 1), eyes = "pinched"} end
end

sheet {
  -- ---- On the ground ----
  mach1 = {go(18, 14, 7, 0.35), {mouth = "grit", wind = 0.8, hat = 20, lean = 16}, {0, lean = 6}, {7, lean = 28}},
  mach = {go(24, 18, 8, 0.3), fast, {hand = {-24, -4}, hand2 = {-19, -9}}},
  mach4 = {{mouth = "scream", eyes = "wide", wind = 1, lean = 42, hat = 70, legs = "wheel", hand = {-26, -10}, hand2 = {-22, -16}, grip = "flat", grip2 = "flat"},
           {0, y = 0}, {3, y = -2}},
  crazyrun = {{mouth = "scream", eyes = "fire", wind = 1, lean = 52, hat = 85, legs = "wheel", hand = {-30, -12}, hand2 = {-26, -18}, grip = "flat", grip2 = "flat", squash = -0.12},
              tremble(1), {behind = speed_lines(-70, -52, -34, -12)}},
  dashpadmach = {{mouth = "scream", eyes = "wide", wind = 1, legs = "wheel", behind = speed_lines(-66, -44, -20)},
                 {0, lean = -30, hat = -30, squash = -0.2, hand = {-26, -20}, hand2 = {-22, -24}}, {3, lean = 60, hat = 85, squash = -0.25}, {10, lean = 42, hat = 70, squash = 0}},
  machhit = {go(24, 18, 6, 0.3), fast, {hand = {-20, 4}, hand2 = {30, -4}, grip2 = "big"}},
  machpunch1 = {go(22, 16, 5, 0.3), fast, {eyes = "open", brow = 20, grip = "big", hand2 = {-16, 0}}, {0, hand = {34, -4}, lean = 44}, {1, hand = {32, -4}}, {4, hand = {-10, 4}, lean = 32}},
  machpunch2 = {go(22, 16, 5, 0.3), fast, {eyes = "open", brow = 20, grip2 = "big", hand = {-20, 0}}, {0, hand2 = {32, -10}, lean = 44}, {1, hand2 = {30, -10}}, {4, hand2 = {-10, 0}, lean = 32}},
  mach3hit = {{legs = "wheel", wind = 1, mouth = "scream", eyes = "pinched"}, {0, lean = 62, head = 14, hat = 85, squash = 0.1}, {1, lean = 62}, {4, lean = 42, head = 0, squash = 0, hat = 70}},

  -- ---- Stopping and turning ----
  machslidestart = {{0, lean = 12, hat = 30, foot = {10, 0, -10}, foot2 = {16, 0, -14}, hand = {-16, 4}, wind = 1, mouth = "o", eyes = "wide"}, braking, {3, lean = -32, hat = -55, foot = {22, 0, -24}, foot2 = {30, 0, -28}, hand = {-20, -12}}},
  machslide = {braking, tremble(0.5), {before = scrape}},
  machslideend = {{0, lean = -24, foot = {16, 0, -18}, foot2 = {24, 0, -20}, hat = -40, hand = {-18, -8}, hand2 = {16, -10}, mouth = "grit", eyes = "pinched"},
                  {2, lean = 14, hat = 30, foot = {-4, 0, 0}, foot2 = {10, 0, 0}, hand = {-6, 18}, hand2 = {12, 16}}, {4, lean = 0, hat = 0, mouth = "smile", eyes = "open"}},
  machslideboost = {{before = scrape, mouth = "grit", brow = 20}, {0, lean = -34, foot = {20, 0, -22}, foot2 = {28, 0, -26}, hat = -60, hand = {-18, -14}, hand2 = {20, -14}, squash = 0},
                    {4, lean = -50, squash = 0.25, hat = 30, foot = {14, 0, -10}, foot2 = {26, 0, -10}}, {6, lean = -58, squash = 0.3, hat = 50}},
  machslideboostfall = {braking, {rise = 2, wind = 1.6, foot = {16, -6, -10}, foot2 = {24, -8, -30}}, tremble(0.5)},
  mach3boost = {{before = scrape, mouth = "scream", eyes = "pinched"}, {0, lean = -44, foot = {24, 0, -26}, foot2 = {34, 0, -30}, hat = -80, hand = {-20, -20}, hand2 = {20, -22}, squash = -0.1},
                {5, lean = -60, squash = 0.3, hat = 20, foot = {16, 0, -10}, foot2 = {30, 0, -10}}, {8, lean = -66, squash = 0.36, hat = 60}},
  mach3boostfall = {braking, {lean = -44, mouth = "scream", wind = 1.6, foot = {18, -8, -10}, foot2 = {28, -10, -30}}, tremble(1)},
  machslideboost3fall = {braking, {lean = -44, mouth = "scream", eyes = "fire", wind = 1.6, foot = {18, -8, -10}, foot2 = {28, -10, -30}}, tremble(1)},

  -- ---- Walls ----
  machclimbwall = {climbing, {legs = "wheel", lean = 20, hat = 50, wind = -0.2, mouth = "grit", hand = {20, 4}, hand2 = {24, -4}, grip = "open", grip2 = "open"}, {0, hand = {24, 6}, hand2 = {14, -2}}, {3, hand = {10, 10}, hand2 = {28, -6}}},
  clingwall = {{lean = -10, mouth = "wobbly", hand = {20, -6}, hand2 = {16, -20}, grip = "open", grip2 = "open", foot = {14, -10, -70}, foot2 = {14, -2, -70}, x = 2}, {0, y = 0}, {3, y = -6}},
  walljumpstart = {{mouth = "open", wind = 1}, {0, lean = 30, squash = 0.3, foot = {-20, -10, 80}, foot2 = {-18, -2, 80}, x = -4}, {2, lean = 50, squash = -0.25, foot = {-26, -4, 70}, foot2 = {-20, 0, 60}, hand = {24, -14}, hand2 = {28, -8}}, {5, lean = 24, squash = 0, hand = {-18, -8}, hand2 = {-12, -14}}},
  walljumpend = {{lean = 20, wind = 1.4, hat = 30, hand = {-22, -8}, hand2 = {-14, -16}, foot = {-14, -4, 40}, foot2 = {8, -8, 10}}, {0, y = 0}, {1, y = -2}},
  hitwall = {{eyes = "pinched", mouth = "grit", wind = 0.2}, {0, squash = -0.35, lean = 12, x = 8, hand = {18, -14}, hand2 = {18, -24}, hat = -30, grip = "open", grip2 = "open"},
             {1, squash = -0.35, x = 10}, {3, squash = 0.1, x = -4, lean = -30, hand = {-16, -18}, hand2 = {18, -18}, hat = 40, eyes = "dizzy"}, {7, lean = -18, x = 0}},
  wallsplat = {{view = "front", eyes = "dizzy", mouth = "tongue", grip = "open", grip2 = "open", hand = {-16, -14}, hand2 = {16, -14}, foot = {-20, -14, 50}, foot2 = {20, -14, -50}},
               {0, squash = 0.2, rise = 10}, {1, squash = 0, rise = 10}, {4, squash = -0.1, rise = 8}, {7, squash = -0.25, rise = 0}},

  -- ---- Rolls and dives ----
  machroll = {rolling(), {before = speed_lines(-36, -14)}},
  rollgetup = {{wind = 1}, {0, lean = 70, squash = 0.4, hat = 40, mouth = "grit", hand = {-18, 0}, hand2 = {-14, -4}}, {4, lean = 32, squash = 0, hat = 45}},
  dive = {{turn = 50, lean = 10, squash = -0.16, wind = 1, hat = 50, mouth = "grin", hand = {20, -22}, hand2 = {24, -18}, grip = "flat", grip2 = "flat", foot = {-16, -4, 70}, foot2 = {-8, 0, 70}}, tremble(0.5)},
  backslide = {{turn = -84, rise = -9, lean = -6, wind = 0.6, mouth = "grin", eyes = "happy", hand = {-6, -16}, hand2 = {4, -18}, foot = {8, -4, -30}, foot2 = {14, -2, -20}}, tremble(0.5)},
  backslideland = {{wind = 1, mouth = "open"}, {0, turn = -20, rise = 0, squash = 0.2}, {2, turn = -84, rise = -9, squash = 0}},
  tumblestart = {{eyes = "wide", mouth = "scream", wind = 1}, {0, lean = 40, hand = {20, -10}, hand2 = {26, -6}, foot = {-20, -4, 60}}, {2, lean = 74, squash = 0.25, hand = {14, 12}, hand2 = {20, 10}, foot = {-22, -16, 90}, foot2 = {-10, -8, 70}}},
  tumble = {rolling(), {eyes = "dizzy"}},
  tumbleend = {{eyes = "dizzy", mouth = "tongue"}, {0, squash = 0.45, lean = -20, rise = 0}, {3, squash = -0.2, lean = -40, rise = 10, hand = {-20, -16}, hand2 = {18, -20}}, {6, squash = 0.15, rise = 0, lean = -8, hand = {-8, 18}, hand2 = {10, 18}}},
  slipnslide = {{turn = 82, rise = -14, wind = 1, mouth = "grin", eyes = "happy", hand = {12, -26}, hand2 = {4, -28}, grip = "flat", grip2 = "flat", foot = {-8, 2, 60}, foot2 = {2, 4, 60}, hat = 20}, tremble(0.5)},
  jumpdive1 = {{wind = 1, mouth = "grin"}, {0, turn = 60, squash = 0.2, rise = -10}, {4, turn = 74, squash = -0.2, rise = 0, hand = {14, -28}, hand2 = {6, -30}, grip = "flat", grip2 = "flat"}},
  jumpdive2 = {{turn = 76, squash = -0.2, wind = 1, mouth = "grin", hand = {14, -28}, hand2 = {6, -30}, grip = "flat", grip2 = "flat", foot = {-6, 4, 60}, foot2 = {4, 6, 60}}, tremble(0.5)},
  grind = {{lean = -14, squash = 0.2, hand = {-22, -10}, hand2 = {22, -14}, grip = "open", grip2 = "open", foot = {-14, 0, 0}, foot2 = {14, 0, 0}, mouth = "grin", wind = 1, hat = 30}, {0, lean = -18}, {2, lean = -8},
    {before = function(pose) for i = 0, 3 do line(1.6, -16 - i * 5, -2 - chance(pose.frame, i) * 10, -20 - i * 6, -4 - chance(pose.frame, i) * 14) end dab "star" end}},
}
