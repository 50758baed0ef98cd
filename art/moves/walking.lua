-- Standing, walking, crouching, ladders, doors: art/sheets.lua says how a row is read, art/person.lua what a
-- pose can say.

local crouched = {squash = 0.42, hand = {-2, 8}, hand2 = {12, 8}, foot = {-10, 0}, foot2 = {10, 0}, hat = 14, mouth = "flat"}
local sneaking = function(t) return {foot = {-8 + wave(t) * 7, -math.max(0, wave(t + 0.25)) * 4}, foot2 = {8 - wave(t) * 7, -math.max(0, -wave(t + 0.25)) * 4}} end
local battered = {lean = 16, head = 10, eyes = "half", mouth = "wobbly", hat = 30, hand = {4, 21}, hand2 = {14, 20}, squash = 0.1}
-- Whom he carries stands 40 px above the ground
local loaded = {hand = {-10, -20}, hand2 = {16, -20}, grip = "open", grip2 = "open", mouth = "grit", squash = 0.36, hat_size = 0.3}
local behind = {view = "back", hand = {-2, -24}, hand2 = {2, -24}}

sheet {
  -- ---- Standing ----
  idle = {{0, squash = 0, hat = -2}, {5, squash = 0.09, hat = 3}},
  panic = {tremble(1), {eyes = "wide", look = {0, 0}, mouth = "wobbly", hand = {8, -8}, hand2 = {14, -8}, before = sweat(6, -66), squash = 0.06}},
  ["3hpidle"] = {{eyes = "half", brow = 22, mouth = "grit", lean = 5, hand = {-14, 14}, hand2 = {16, 12}}, {0, squash = 0}, {4, squash = 0.07}},
  rageidle = {tremble(1), {eyes = "fire", mouth = "scream", lean = 8, hand = {-16, 8}, hand2 = {20, 6}, grip = "big", before = steam(-12, -66)}},
  hurtidle = {battered, {0, lean = 14}, {4, lean = 20}},
  winding = {{lean = 24, foot = {-10, 0}, foot2 = {10, 0}, hand = {6, 15}, hand2 = {12, 15}, mouth = "tongue", eyes = "shut", before = sweat(14, -58)},
             {0, squash = 0.05}, {4, squash = 0.16}},
  stunned = {{eyes = "dizzy", mouth = "tongue", before = dizzy_stars(4, -76), hand = {-6, 20}, hand2 = {10, 20}},
             {0, lean = -8, head = -8}, {6, lean = 8, head = 8}},
  facehurt = {{eyes = "dizzy", mouth = "grit", head_size = 0.92, before = dizzy_stars(4, -70)}, {0, lean = -4}, {3, lean = 4}},

  -- ---- Walking ----
  move = {go(11, 7, 3, 0.5), {wind = 0.4, lean = 6}},
  ["3hpwalk"] = {go(12, 12, 4, 0.5), {eyes = "half", brow = 22, mouth = "grit", lean = 10, wind = 0.4}},
  ragemove = {go(14, 14, 5, 0.45), {eyes = "fire", mouth = "scream", lean = 16, wind = 0.7, before = steam(-8, -66)}},
  hurtwalk = {go(8, 4, 1, 0.6), battered, {before = sweat(16, -58)}},
  haulingidle = {loaded, {0, squash = 0.34}, {4, squash = 0.4}},
  haulingwalk = {go(9, 6, 3, 0.55), loaded},
  haulingstart = {{mouth = "grit", eyes = "pinched"},
    {0, hand = {14, 14}, hand2 = {20, 12}, lean = 36, squash = 0.3, hat_size = 1}, {2, hand = {16, -6}, hand2 = {22, -8}, lean = 0, squash = 0.1},
    {4, hand = {-10, -20}, hand2 = {16, -20}, squash = 0.42, hat_size = 0.3}},
  walkfront = {go_front(9, 7, 3), {view = "front", mouth = "grin", wind = 0}},

  -- ---- Crouching ----
  couchstart = {{0, squash = 0.15, hat = -10}, {2, squash = 0.48, hat = 20, hand = {-2, 8}, hand2 = {12, 8}}},
  crouch = {crouched, {0, squash = 0.42}, {2, squash = 0.46}},
  crawl = {crouched, sneaking, {lean = 26, hand = {4, 10}, hand2 = {18, 10}}},
  crouchjump = {crouched, {foot = {-8, -4, 20}, foot2 = {6, -4, 20}}, {0, squash = 0.5}, {2, squash = 0.26}, {5, squash = 0.38}},
  crouchfall = {crouched, {foot = {-8, -5, 10}, foot2 = {8, -5, -10}, eyes = "wide", wind = 1.7}},
  crouchslide = {crouched, {lean = -18, foot = {16, -1, -20}, foot2 = {22, -1, -24}, hand = {-16, 6}, mouth = "grit", wind = 1}, {0, squash = 0.42}, {1, squash = 0.46}},
  crouchslip = {crouched, {lean = -24, foot = {18, -2, -26}, foot2 = {24, -2, -32}, hand = {-18, -4}, grip = "open", mouth = "open", eyes = "wide", wind = 1}},

  -- ---- Ladders ----
  Ladder = {behind, {hand = {-2, -30}, hand2 = {2, -20}, foot = {-8, -6, 0}}},
  laddermove = {{view = "back"}, function(t)
    local a = wave(t) * 8
    return {hand = {-2, -24 - a}, hand2 = {2, -24 + a}, foot = {-8, -6 + a * 0.7}, foot2 = {8, -6 - a * 0.7}, x = wave(t) * 1.5, y = -2}
  end},
  ladderdown = {behind, {foot = {-11, -4, 10}, foot2 = {11, -4, -10}, wind = 2, hand = {-2, -30}, hand2 = {2, -30}}, tremble(0.5)},

  -- ---- Doors, gates, boxes ----
  lookdoor = {{view = "back"}, {0, squash = 0, head = -6}, {3, squash = -0.06, head = 6}, {7, squash = 0.12, head = 0}},
  victory = {{view = "front", eyes = "happy", mouth = "grin", hand2 = {14, 8}},
    {0, squash = 0.3, hand = {-8, 16}}, {3, squash = -0.2, hand = {-10, -36}, rise = 14, foot = {-10, 0, 14}, foot2 = {10, 0, -14}},
    {5, squash = 0.2, rise = 0, foot = {-8, 0, 0}, foot2 = {8, 0, 0}}, {7, squash = 0, hand = {-6, -34}}, {11, squash = 0, hand = {-6, -34}}},
  entergate = {{view = "front"}, {0, eyes = "open", mouth = "grin", hand = {-14, -24}, grip = "open", squash = 0.1},
    {2, hand = {-20, -22}}, {4, hand = {-10, -26}}, {6, hand = {-20, -22}, squash = 0}, {8, view = "back", hand = {-8, 19}, grip = "fist", squash = 0.1},
    {10, squash = -0.05}, {12, squash = 0.08}, {15, squash = 0}},
  -- He is pressed as flat as a pizza: the box is all that hides him.
  downpizzabox = {{view = "front", hand = {-2, -30}, hand2 = {2, -30}, grip = "open", grip2 = "open", eyes = "wide", mouth = "scream", wind = 2},
    {0, squash = 0.2, rise = 0, head_size = 1}, {2, squash = -0.25, rise = 16, head_size = 1},
    {6, squash = 0.8, rise = -16, head_size = 0.4, hand = {-2, 0}, hand2 = {2, 0}}},
  uppizzabox = {{view = "front", eyes = "wide", mouth = "o", wind = 0, foot = {-6, 0, 30}, foot2 = {6, 0, -30}},
    {0, squash = 0.2, rise = 0, head_size = 1}, {2, squash = 0.4, rise = 16, head_size = 0.8},
    {6, squash = 0.8, rise = 70, head_size = 0.4}},

  -- ---- Found something ----
  gottreasure = {{view = "front", eyes = "happy", mouth = "grin", hand = {4, -46}, hand2 = {-4, -46}, grip = "open", grip2 = "open"}, {0, squash = 0.05}, {2, squash = -0.03}},
  keyget = {{view = "front", grip = "thumb", eyes = "wink", mouth = "grin"}, {0, squash = 0.3, hand = {-8, 12}}, {3, squash = -0.15, hand = {-12, -30}, rise = 10},
    {5, squash = 0.15, rise = 0}, {8, squash = 0, hand = {-12, -26}}, {13, squash = 0.05, hand = {-12, -28}}},
  Timesup = {{view = "front", eyes = "wide", look = {0, 0}, mouth = "scream", hand = {0, -26}, hand2 = {0, -26}, grip = "open", grip2 = "open"},
    {0, squash = -0.15, head = 0}, {2, squash = 0.2, head = -8}, {4, head = 8}, {6, head = -8}, {9, head = 0, squash = 0.25, eyes = "dizzy"}},
}
sheet {timesup = {{view = "front", eyes = "wide", look = {0, 0}, mouth = "wobbly", hand = {0, -26}, hand2 = {0, -26}, grip = "open", grip2 = "open"}, tremble(1)}}
