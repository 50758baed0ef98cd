-- In the air: jumps, falls, slams and the super jump.

local falling = {wind = 1.8, hat = 0, hat_size = 1.12, hand = {-18, -12}, hand2 = {18, -14}, grip = "open", grip2 = "open",
                 foot = {-9, -3, 24}, foot2 = {9, -6, -10}, mouth = "o"}
local belly = {turn = 84, rise = -2, wind = 1.7, mouth = "scream", eyes = "wide", hand = {-8, -26}, hand2 = {20, -24}, grip = "open", grip2 = "open",
               foot = {-16, -4, 40}, foot2 = {12, -4, -10}, hat = -40}
local rocketing = {squash = -0.3, hand = {4, -44}, hand2 = {2, 20}, foot = {-4, 4, 70}, foot2 = {4, 6, 70}, wind = 0, mouth = "grit", hat = 0, hat_size = 0.6}
local missile = {turn = 88, rise = 2, squash = -0.3, hand = {4, -42}, hand2 = {10, 14}, foot = {-4, 4, 70}, foot2 = {4, 6, 70}, wind = 1, mouth = "scream", eyes = "pinched", hat = 20}
local charging = {squash = 0.36, hand = {-12, 12}, hand2 = {18, 12}, foot = {-11, 0}, foot2 = {12, 0}, mouth = "grit", eyes = "pinched", hat_size = 0.8}
-- With his head in the ceiling, 62 px above the ground
local stuck = {flail(1), {hat_size = 0.5, eyes = "dizzy", mouth = "tongue", wind = 0, head_size = 0}}

sheet {
  -- ---- Jump and fall ----
  jump = {{wind = 0, mouth = "open"}, {0, squash = 0.35, hand = {-12, 16}, hand2 = {14, 16}, hat_size = 0.7}, {1, squash = -0.26, hand = {-8, -26}, hand2 = {18, -30}, hat_size = 0.9, foot = {-8, 0, 50}, foot2 = {4, 2, 60}},
          {5, squash = -0.06, hand = {-14, -18}, hand2 = {20, -18}, hat_size = 1.05, foot = {-12, -8, 40}, foot2 = {10, -10, -10}}, {7, squash = 0, wind = 0.9, hat_size = 1.12}},
  jump2 = {{wind = 0, mouth = "open", squash = -0.2, hand = {-8, -26}, hand2 = {18, -30}, foot = {-8, 0, 50}, foot2 = {4, 2, 60}}},
  fall = {falling, {0, foot = {-9, -3, 24}, foot2 = {9, -6, -10}, hand = {-18, -12}}, {2, foot = {-9, -7, 10}, foot2 = {9, -2, 14}, hand = {-20, -18}}},
  fall2 = {falling, {eyes = "wide"}},
  land = {{mouth = "grit", eyes = "pinched"}, {0, squash = 0.46, hand = {-16, 6}, hand2 = {18, 6}, hat_size = 0.6}, {1, squash = 0.3}, {2, squash = -0.1, eyes = "open", mouth = "smile", hat_size = 1.15}, {3, squash = 0, hand = {-6, 18}, hand2 = {10, 18}, hat_size = 1}},
  land2 = {{lean = 8, mouth = "smile", foot = {-10, 0, 20}, foot2 = {12, 0, -8}}, {0, squash = 0.4, hat_size = 0.7}, {2, squash = -0.06, hat_size = 1.1}, {3, squash = 0, hat_size = 1}},
  airdash1 = {{wind = 1, mouth = "open", lean = 24, foot = {-16, -2, 50}, foot2 = {16, -12, -20}}, {0, hand = {14, -22}, hand2 = {22, -16}}, {1, hand = {16, -16}, hand2 = {24, -10}, lean = 30}},
  airdash2 = {{wind = 1, mouth = "open", lean = 30, foot = {-18, -4, 50}, foot2 = {14, -10, -10}, hand = {-20, -8}, hand2 = {20, -16}, hat = 20}, {0, y = 0}, {1, y = -1}},
  mach2jump = {{wind = 1, mouth = "grin", hat = 30}, function(t) return {ball = true, turn = t * 360, rise = 6, eyes = "open"} end},
  secondjump1 = {function(t) return {ball = true, turn = t * 720, rise = 8, eyes = "open"} end},
  secondjump2 = {{wind = 1.5, lean = 26, mouth = "grin", hand = {-24, -10}, hand2 = {-18, -18}, foot = {-14, -8, 40}, foot2 = {10, -12, 0}, hat = 30}, {0, y = 0}, {1, y = -2}},
  mach3jump = {{wind = 1, mouth = "scream", eyes = "wide"}, spin(1), {0, squash = -0.2}, {5, squash = 0.3}, {9, squash = 0, lean = 34}, {legs = "wheel", lean = 20, hand = {-20, -14}, hand2 = {-16, -20}}},
  longjump = {{wind = 1, mouth = "grin", hat = 40}, {0, lean = 30, squash = 0.2, hand = {-18, 2}, hand2 = {-12, 0}}, {2, lean = 54, squash = -0.34, hand = {24, -20}, hand2 = {30, -14}, foot = {-26, -6, 60}, foot2 = {-18, 0, 60}}, {8, lean = 60, squash = -0.26}},
  longjumpend = {{wind = 1.2, mouth = "grin", hat = 40, lean = 62, squash = -0.2, hand = {22, -18}, hand2 = {28, -12}, foot = {-24, -8, 60}, foot2 = {-16, -2, 60}}, tremble(0.5)},
  rampjump = {{wind = 1, mouth = "grin", eyes = "happy"}, {0, lean = 40, squash = -0.2}, {3, turn = -20, lean = -20, hand = {-22, -20}, hand2 = {26, -22}, foot = {-18, -14, -10}, foot2 = {20, -16, 10}, grip = "thumb", grip2 = "open", squash = 0}, {7, turn = -10}},
  backflip = {{wind = 0.6, mouth = "grin"}, spin(-1), {0, squash = -0.1}, {4, squash = 0.3}, {7, squash = 0}},
  superspringplayer = {{view = "front", squash = -0.3, hand = {4, -44}, hand2 = {-4, -44}, grip = "flat", grip2 = "flat", foot = {-3, 2, 40}, foot2 = {3, 2, -40}, wind = 0, mouth = "scream", eyes = "wide", hat_size = 0.8},
                       {2, view = "back"}},
  stompprep = {{mouth = "grin", eyes = "happy", wind = 0.2}, {0, squash = 0.4, foot = {-12, 0}, foot2 = {12, 0}}, {2, squash = -0.24, hand = {-20, -24}, hand2 = {22, -24}, foot = {-6, 2, 40}, foot2 = {8, 2, 40}}, {7, squash = 0, hand = {-22, -14}, hand2 = {24, -14}}},
  stomp = {falling, {mouth = "grin", eyes = "happy", wind = 1.4}, {0, hand = {-20, -14}}, {1, hand = {-20, -20}}},

  -- ---- Long falls ----
  machfreefall = {falling, {mouth = "wobbly", eyes = "half", lean = 14}, {0, hand = {-18, -20}}, {2, hand = {-20, -10}}},
  freefall = {flail(1.6), {wind = 2, mouth = "scream", eyes = "wide", hat_size = 1.2}, spin(1)},
  facestomp = {{turn = 150, wind = 2, mouth = "scream", eyes = "wide", hat_size = 0.9}, flail(1.3), {0, lean = -6}, {2, lean = 6}},
  facehurtup = {{eyes = "dizzy", mouth = "grit"}, {0, turn = 90, rise = -20, squash = 0.1, hand = {8, -4}}, {3, turn = 40, rise = -8, squash = 0.3, hand = {14, -8}}, {6, turn = 0, rise = 0, squash = 0, hand = {14, -14}}},

  -- ---- Body slam ----
  bodyslamstart = {{mouth = "grin", wind = 0.4}, {0, squash = 0.2, turn = 0}, {2, turn = -60, squash = -0.1, rise = 8, eyes = "open"}, {5, turn = -276, squash = 0.1, rise = 4, eyes = "wide", mouth = "scream"}},
  bodyslamfall = {belly, tremble(1), {behind = function() for i = 0, 3 do line(1.6, -24 + i * 16, -72 - i % 2 * 8, -24 + i * 16, -56 - i % 2 * 8) end dab "white" end}},
  bodyslamland = {belly, {rise = -11, head = -50, hand = {-2, -30}, hand2 = {6, -30}, eyes = "pinched", mouth = "grit", before = function(pose) dust(-40, 0, 9, pose.t) dust(40, 0, 9, pose.t) end},
                  {0, squash = -0.35, hat = -70}, {1, squash = -0.35}, {4, squash = 0}},
  poundcancel1 = {{turn = 40, legs = "two", mouth = "grit", wind = 1.8, hand = {-14, -20}, hand2 = {-8, -24}, foot = {-4, 2, 30}, foot2 = {8, 2, 30}, squash = -0.1}, tremble(0.5)},
  poundcancel2 = {{mouth = "grit", eyes = "pinched", before = function(pose) dust(-30, 0, 8, pose.t) dust(30, 0, 8, pose.t) end}, {0, squash = 0.5, foot = {-18, 0}, foot2 = {18, 0}, hand = {-16, 4}, hand2 = {18, 4}}, {4, squash = 0.1}},

  -- ---- Super jump ----
  superjumpprep = {{mouth = "grit"}, {0, squash = 0.1}, {4, squash = 0.4, hand = {-12, 12}, hand2 = {18, 12}, foot = {-11, 0}, foot2 = {12, 0}, eyes = "pinched", hat_size = 0.8}},
  superjumppreplight = {charging, tremble(1), {before = steam(-14, -50), behind = steam(16, -50)}},
  superjumpright = {charging, go(7, 4, 1, 0.6), {hand = {-12, 12}, hand2 = {18, 12}, before = steam(-14, -50)}},
  superjumpleft = {charging, go(-7, 4, 1, 0.6), {hand = {-12, 12}, hand2 = {18, 12}, before = steam(-14, -50)}},
  superjump = {rocketing, tremble(0.5), {behind = function(pose) flame(-4, 4, -9, pose.t) flame(6, 4, -7, pose.t + 0.3) end}},
  Sjump = {rocketing, tremble(0.5)},
  Sjumpstart = {{mouth = "grit"}, {0, squash = 0.45, hand = {-12, 10}, hand2 = {16, 10}}, {3, squash = -0.3, hand = {4, -42}}},
  superjumpland = {stuck[1], stuck[2], {0, squash = 0.5, rise = 36}, {1, squash = -0.2, rise = 14}, {3, squash = 0.05, rise = 24}, {5, squash = -0.1, rise = 18, head_size = 0},
                   {6, squash = -0.1, rise = 0, head_size = 0.9}},
  Sjumpcancelstart = {{wind = 0.3, mouth = "grin"}, {0, squash = -0.2, hand = {4, -40}}, {3, squash = 0.2, lean = -40, hand = {-22, -4}, hand2 = {16, -10}, grip = "big"}, {7, lean = -56, squash = 0.3, hand = {-30, 0}, eyes = "pinched"}, {8, lean = 40, squash = -0.2, hand = {30, -6}}},
  Sjumpcancel = {missile, tremble(0.5), {before = speed_lines(-56, -36, -22)}},
  Sjumpcancelland = {{wind = 0.8, mouth = "grit"}, {0, turn = 84, rise = -14, squash = -0.1}, {4, turn = 0, rise = 0, squash = 0.2, lean = 20}},
  Sjumpcancelslide = {{turn = 84, rise = -14, squash = -0.1, wind = 1, mouth = "grit", eyes = "pinched", hand = {10, -24}, hand2 = {2, -26}, foot = {-4, 4, 60}, foot2 = {4, 6, 60}}, tremble(0.5)},
  supersidejump = {missile, tremble(0.5)},
  supersidejumpland = {stuck[1], stuck[2], {turn = 90, shift = -24}, {0, squash = 0.5}, {1, squash = -0.2}, {3, squash = 0.05}, {5, squash = -0.1, head_size = 0}, {6, head_size = 0.9}},

  -- ---- Under a load ----
  haulingjump = {{hand = {-10, -20}, hand2 = {16, -20}, grip = "open", grip2 = "open", mouth = "grit", hat_size = 0.3, wind = 0.2}, {0, squash = 0.46}, {2, squash = 0.26, foot = {-8, -2, 40}, foot2 = {8, 0, 50}}, {7, squash = 0.34, foot = {-10, -6, 20}, foot2 = {10, -6, 0}}},
  haulingfall = {{hand = {-10, -20}, hand2 = {16, -20}, grip = "open", grip2 = "open", mouth = "wobbly", eyes = "wide", hat_size = 0.3, squash = 0.34, wind = 1.8, foot = {-10, -6, 20}, foot2 = {10, -6, 0}}, tremble(0.5)},
  haulingland = {{hand = {-10, -20}, hand2 = {16, -20}, grip = "open", grip2 = "open", mouth = "grit", eyes = "pinched", hat_size = 0.3}, {0, squash = 0.56}, {3, squash = 0.36}},
}
