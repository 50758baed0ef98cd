-- What happens to him.

local thrown = {wind = 0.4, mouth = "scream", eyes = "pinched", lean = -36, hand = {-8, -24}, hand2 = {24, -22}, grip = "open", grip2 = "open",
                foot = {12, -8, -40}, foot2 = {26, -14, -50}, hat = -30}
local lying = {turn = -86, rise = -10, eyes = "dizzy", mouth = "tongue", hand = {-14, -10}, hand2 = {12, -16}, grip = "open", grip2 = "open", foot = {-6, 0, 0}, foot2 = {8, -2, 0}}

sheet {
  hurt = {{view = "front", eyes = "pinched", mouth = "scream", hand = {-20, -20}, hand2 = {20, -20}, grip = "open", grip2 = "open", foot = {-16, -6, 30}, foot2 = {16, -6, -30}, wind = 0.4, hat = -20}, {0, squash = -0.1, head = -8}, {2, squash = 0.1, head = 8}},
  hurtjump = {thrown, {0, head = -8}, {2, head = 10}},
  bump = {{wind = 0.3}, {0, lean = -34, squash = -0.14, mouth = "o", eyes = "pinched", hand = {-14, -20}, hand2 = {22, -20}, grip = "open", grip2 = "open", foot = {8, -4, -20}, foot2 = {22, -8, -40}},
          {3, lean = -18, squash = 0, foot = {-8, 0}, foot2 = {12, 0}, eyes = "dizzy"}, {5, lean = 0, hand = {-4, 16}, hand2 = {10, 16}, mouth = "flat"}},
  catched = {thrown, {lean = 0, hand = {-14, -14}, hand2 = {18, -14}}, flail(1)},
  deathstart = {{view = "front", eyes = "wide", look = {0, 0}, mouth = "scream", hand = {-20, -22}, hand2 = {20, -22}, grip = "open", grip2 = "open", squash = -0.16}, tremble(1)},
  deathend = {{view = "front", eyes = "dizzy", mouth = "tongue", hand = {-22, -12}, hand2 = {22, -12}, grip = "open", grip2 = "open", foot = {-18, -8, 30}, foot2 = {18, -8, -30}}, spin(1)},
  squished = {{view = "front", eyes = "pinched", mouth = "tongue"}, {0, squash = 0.4, hat_size = 0.5}, {1, squash = 0.66, hat_size = 0.3}, {3, squash = 0.66}},
  outofpizza1 = {thrown, {0, turn = 0}, {5, turn = -90}},
  outofpizza2 = {thrown, spin(-1)},
  outofpizza3 = {lying, {wind = 0.5}, {0, rise = 4, turn = -100}, {2, rise = -10, turn = -86}, {4, rise = -4}, {7, rise = -10}},
  outofpizza4 = {lying},
  slipbanan1 = {{mouth = "scream", eyes = "wide", wind = 0.5}, flail(1.2), spin(-1)},
  slipbanan2 = {lying, {wind = 0.7}, {0, mouth = "scream", eyes = "wide", hand = {-14, -10}}, {6, mouth = "tongue", eyes = "dizzy"}, {8, hand = {-12, -6}}},
  scaredjump1 = {{eyes = "wide", look = {0, 0}, mouth = "scream", grip = "open", grip2 = "open", wind = 0}, {0, squash = 0.3}, {1, squash = -0.34, hand = {-14, -30}, hand2 = {18, -30}, foot = {-8, -2, 40}, foot2 = {8, -2, -40}, hat_size = 1.2}, {4, squash = -0.14}},
  scaredjump2 = {{eyes = "wide", look = {0, 0}, mouth = "scream", wind = 1.6, hat_size = 1.2}, flail(1.8)},

  -- ---- His seat burns ----
  fireass = {{lean = 20, squash = -0.14, mouth = "scream", eyes = "wide", look = {-1, 0.4}, wind = 0, hand = {-20, 12}, hand2 = {20, -26}, grip = "open", grip2 = "open", foot = {-6, 0, 40}, foot2 = {10, -8, 20}}, tremble(1),
             {behind = function(pose) flame(-16, -12, 12, pose.t) flame(-22, -8, 9, pose.t + 0.4) flame(-10, -10, 9, pose.t + 0.7) end}},
  fireassend = {{mouth = "wobbly", eyes = "pinched", hand = {-16, 16}, grip = "open", lean = 14, before = steam(-18, -18, "dust_shade")}, {0, squash = 0.1}, {2, squash = 0.2}},
  fireassground = {{squash = 0.3, lean = -16, mouth = "grit", eyes = "pinched", foot = {14, -6, -30}, foot2 = {24, -4, -30}, hand = {-18, 8}, hand2 = {14, -6}, wind = 0.8, behind = steam(-14, -8, "dust_shade")}, {0, y = 0}, {2, y = -4}, {4, y = 0}, {6, y = -4}, {8, y = 0}},
}
