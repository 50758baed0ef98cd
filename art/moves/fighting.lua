-- Grabs, blows and parries. Each blow lands on the frame that the table names.

local open = stances.open_hands

-- Both hands in front, very large, which no other pose has
local snatching = {lean = 30, head = -12, x = -20, y = 6, hat = 40, eyes = "keen", mouth = "grin", hand = {62, 13, 0},
                   hand2 = {56, -14, -12}, grip = "claw", grip2 = "claw", hand_size = 1.55, foot = {-52, 0, 70},
                   foot2 = {8, 0, -14}, wind = 1.05, scarf = 22}
local pouncing = joined(snatching, {lean = 62, head = -28, x = -22, y = -6, squash = -0.2, hat = 62,
                                    hand = {60, 18, 10}, hand2 = {58, -8, -8}, foot = {-52, -12, 120},
                                    foot2 = {-44, -24, 140}})
local coiled = {lean = -26, squash = 0.16, x = -6, foot = {-20, 0}, foot2 = {12, -8, -30}, hat = -30, wind = 0.4}
local lunging = {lean = 28, head = -10, x = 0, y = 2, foot = {-32, 0, 55}, foot2 = {18, 0}, hand2 = {-28, -4}, hat = 55,
                 mouth = "scream", wind = 1.2, scarf = 20}
local at_ease = {lean = 6, squash = 0.08, mouth = "smirk", foot = {-15, 0}, foot2 = {11, 0}}

local function swung(...)
  local way = {...}
  return function() trace_round(table.unpack(way)) thin "white" end
end

-- A blow: the player winds up, and strikes on frame 4. The enemy hangs 60 px ahead, 45 px high.
local function blow(winding, further, striking, trace)
  return acted({eyes = "keen", mouth = "grit"}, {2, winding}, {2, winding, further}, {1, striking, behind = trace},
    {2, striking}, {1, at_ease})
end
-- A blow in few frames, which lands on frame 1.
local function quick(winding, striking, held)
  return acted({eyes = "keen", mouth = "grit"}, {1, winding}, {held or 3, striking})
end

local drawn_back = joined(coiled, {hand = {-34, 2}, grip = "big", hand2 = {26, 6}, grip2 = "point"})
local punching = joined(lunging, {hand = {58, -2, -8}, grip = "big", hand_size = 1.25})
local leg_back = {lean = 30, head = -14, foot = {-30, -20, 130}, foot2 = {2, 0}, hand = {20, 14}, hand2 = {-24, -10},
                  hat = 30}
local kicking = joined(open, {lean = -52, head = 18, x = 12, y = -4, foot = {58, -36, -90}, foot2 = {4, 0, 30},
                              hand = {-22, 8}, hand2 = {-30, -12}, mouth = "scream", hat = -40, wind = 0.7, scarf = 16})
local ducking = {squash = 0.45, lean = 20, hand = {-20, 8}, grip = "big", foot = {-20, 0}, foot2 = {14, 0},
                 look = {1, -1}}
local uppercut = {squash = -0.4, lean = 6, head = -26, head_x = -5, hand2 = {30, -46}, grip2 = "big", hand = {-16, 18},
                  foot = {-16, 0, 70}, foot2 = {-4, 0, 60}, mouth = "scream", hat = 45, hat_size = 0.8, wind = 0.1,
                  scarf = 20}
local overhead = joined(coiled, {hand = {-30, -18}, hand2 = {-34, -24}, hat = 20})
local hammering = joined(lunging, {lean = 50, squash = 0.1, hand = {36, 16}, hand2 = {40, 8}, hat = -40, wind = 2})

-- A parry, and the pose after it
local function parry(pose, x, y)
  local function spark(size) return function() star(x, y, size, size * 3) thin "star" end end
  return acted({eyes = "keen", mouth = "grin", wind = 1, scarf = 16},
    {2, pose, behind = spark(30), scale = {1.08, 1.04}}, {2, pose, behind = spark(16)},
    {3, pose, eyes = "half", mouth = "smirk", wind = 0.6}, {2, at_ease, wind = 0.3, scarf = 0})
end

-- A turn around the body's axis in eight frames, which begins to the right. `side` has what differs in profile.
local function revolving(common, side, sway)
  local function facing(view, way)
    return {1, sway(way), view = view, look = {way, 0}, wind = way < 0 and 3.4 or 1.1}
  end
  return acted(common, facing("front", 1), facing("front", 0), facing("front", -1), {1, side, mirrored = true},
    facing("back", -1), facing("back", 0), facing("back", 1), {1, side})
end

local astride = {hand = {4, 24}, hand2 = {-4, 24}, foot = {-28, -14, 70}, foot2 = {28, -14, -70}}
local function on_his_hands(way)
  return {lean = -way * 34, x = way * 8, y = -6, foot = {way * 16 - 26, -14 + way * 10, 60},
          foot2 = {way * 16 + 26, -14 - way * 10, -60}, hand = {-3, 34, 180}, hand2 = {3, 34, 0}, hat = way * 36}
end

local function throwing(winding, letting_go, frames)
  return acted({eyes = "keen", mouth = "grit"}, {2, winding}, {frames - 3, letting_go, open, hand_size = 1.2},
    {1, at_ease})
end

sheet {
  -- ---- Grab dash ----
  suplexdash = acted(snatching,
    {1, lean = 24, x = -14, squash = 0.14, hand = {46, 12, 0}, hand2 = {44, -12, -30}, hand_size = 1.3},
    {2, lean = 38, squash = -0.15, hand = {68, 14, 0}, hand2 = {62, -12, -12}, hand_size = 1.7, smear = 26}, {2},
    {2, hand = {58, 11, 8}, hand2 = {58, -16, -20}}, {2},
    {1, lean = 36, x = -14, hand = {52, 14, 0}, hand2 = {48, -10, -10}, hand_size = 1.35}),
  attackdash = {in_drawings(1), snatching},
  suplexdashjumpstart = acted(pouncing, {1, lean = 44, hand = {44, 14, 0}, hand2 = {44, -12, -30}, hand_size = 1.3},
    {2, squash = -0.35, hand_size = 1.7, smear = 26}, {2}),
  suplexdashjump = {pouncing},
  -- The player shakes his sore fingers
  suplexbump = {in_drawings(2), open, {lean = -30, head = 10, mouth = "wobbly", eyes = "pinched", hat = -40,
                                       hand_size = 1.3, wind = 0.5, foot = {6, -4, -30}, foot2 = {18, -10, -50}},
    function(t) return {hand = {30, 4, 60 - t * 160}, hand2 = {34, -14, t * 160 - 60}} end},
  suplexcancel = acted(joined(open, {mouth = "o", foot = {-12, -6, 40}, foot2 = {10, -4, 20}, hand = {-24, -2},
                                     hand2 = {26, -2}}),
    {1, mirrored = true, lean = -20, wind = 0.9}, {1, view = "back", wind = 1},
    {1, view = "front", look = {0, 0}, wind = 3.2}, {3, wind = 1.4, scarf = 12}),
  suplexland = like("backflip"),
  grab = acted({lean = 10, hand2 = {32, 4}, hand = {-20, -8}, grip = "big", mouth = "grin", eyes = "keen",
                foot = {-18, 0}, foot2 = {12, 0}},
    {2}, {2, hand = {-23, -4}}),
  tackle = {pouncing, {hand_size = 1.1}},
  charge = {in_drawings(2), go(16, 12, 4, 0.4),
    {lean = 30, hand = {30, 8}, hand2 = {34, 0}, eyes = "keen", mouth = "grit", wind = 1}},

  -- ---- Holding an enemy ----
  -- The hands follow the enemy who is swung: in front on frame 1, behind on frame 5
  swingding = revolving({mouth = "scream", eyes = "keen", scarf = 16, squash = 0.06,
                         behind = swung(0, -32, 46, 9, 200, 500, 5)},
    {lean = -28, x = 2, hand = {44, 2}, hand2 = {38, -4}, foot = {2, 0, -20}, foot2 = {12, 0, -30}, hat = 45,
     wind = 1.1},
    function(way) return {lean = -way * 16, hat = way * 40, hand = {7 + way * 26, 6}, hand2 = {-7 + way * 26, 6}} end),
  swingdingend = acted(joined(lunging, open, {hand = {48, 8}, hand2 = {46, -10}, hand_size = 1.3, eyes = "keen"}),
    {1, behind = swung(6, -30, 58, 14, 170, 10, 9)}, {3},
    {2, lean = 14, hand = {28, 10}, hand2 = {30, -2}, mouth = "grin", hand_size = 1}),
  -- The player rides on the enemy's back
  piledriver = revolving({rise = 36, mouth = "scream", eyes = "keen", hat_off = {0, -8, 0}, scarf = 14, squash = 0.1},
    {lean = 14, hand = {8, 24}, hand2 = {10, 24}, foot = {28, -8, -60}, foot2 = {32, -14, -70}, wind = 1.8},
    function(way) return joined(astride, {hat = way * 24}) end),
  piledriverland = acted(joined(open, {rise = 30, x = 4, y = 8, mouth = "grit", eyes = "pinched", hand = {-24, -4},
                                       hand2 = {28, -6}, foot = {28, -6, -70}, foot2 = {32, -12, -70}}),
    {3, squash = 0.55, belly = 0.4, rise = 22, hat_off = {0, -26, 0}, wind = 2,
     behind = function() dust(-36, 0, 11, 0.2) dust(52, 0, 11, 0.2) end},
    {2, squash = 0.2, hat_size = 0.5}, {3, squash = -0.05, rise = 36, eyes = "keen", mouth = "grin"}),
  shoulder = throwing(overhead, joined(hammering, {hand = {20, 24}, hand2 = {26, 22}}), 6),
  throw = throwing(overhead, joined(lunging, {hand = {44, 8}, hand2 = {42, -8}}), 7),
  diagonalupthrow = throwing(ducking, joined(lunging, {lean = 10, head = -20, hand = {40, -14}, hand2 = {32, -30}}), 6),
  diagonaldownthrow = throwing(overhead, hammering, 6),

  -- ---- Finishing blows ----
  finishingblow1 = blow(drawn_back, {lean = -40, hand = {-42, 0}, hand_size = 1.25, mouth = "puffed"}, punching,
    swung(4, -40, 58, 26, 170, 20, 13)),
  finishingblow2 = blow(leg_back, {lean = 48, foot = {-34, -42, 170}, mouth = "puffed"}, kicking,
    swung(8, -42, 52, 36, 160, 10, 12)),
  -- The player breathes in, and strikes with his belly
  finishingblow3 = blow(joined(open, {lean = 24, head = -24, x = -10, belly = -0.4, squash = -0.15, hand = {-24, -6},
                                      hand2 = {-26, -14}, eyes = "shut", mouth = "scream"}),
    {lean = 36, x = -18, belly = -0.55, eyes = "wide", mouth = "puffed"},
    joined(open, {lean = -28, head = -6, x = 24, y = -8, belly = 1.5, hand = {-36, 8}, hand2 = {-40, -10},
                  foot = {-6, 0, 50}, foot2 = {10, 0, 40}, eyes = "happy", mouth = "puffed", hat = 40, wind = 1,
                  scarf = 20}),
    function() star(56, -38, 26, 10) thin "white" end),
  finishingblow4 = blow(joined(overhead, {hand = {-30, -18, -125}, hold = kitchen.pan}),
    {lean = -42, hand = {-34, -10, -165}, mouth = "grin"},
    joined(hammering, {hand = {30, 4, -26}, hand2 = {18, 10}, hold = kitchen.pan}),
    swung(10, -34, 70, 70, -130, -20, 20)),
  finishingblow5 = blow(joined(coiled, {hand = {-24, 4, 170}, hold = kitchen.fish, eyes = "half", mouth = "smirk"}),
    {lean = -36, hand = {-32, -2, 200}},
    joined(lunging, {lean = 22, hand = {38, 2, -20}, hold = kitchen.fish, eyes = "happy", mouth = "grin"}),
    swung(8, -32, 68, 20, 170, 10, 14)),
  uppercutfinishingblow = blow(ducking, {squash = 0.58, hat_size = 0.6, mouth = "puffed"}, uppercut,
    swung(4, -56, 46, 52, 95, -40, 16)),
  punch = quick(drawn_back, punching),
  suplexmash1 = quick(joined(coiled, {head = -24}),
    joined(lunging, {lean = 56, head = 24, head_size = 1.25, eyes = "pinched", mouth = "grit", hand = {-26, -2},
                     hat = 85})),
  suplexmash2 = quick(leg_back, kicking),
  suplexmash3 = quick(ducking, uppercut),
  suplexmash4 = quick(overhead, joined(hammering, {grip = "big", grip2 = "big"})),
  uppunch = quick(ducking, uppercut, 4),
  backkick = quick(coiled, joined(leg_back, {lean = 50, foot = {-44, -24, 100}}), 4),
  lunge = acted({eyes = "keen", mouth = "grit"}, {7, drawn_back},
    {6, lunging, hand = {-30, -2}, hand2 = {36, 4}, grip = "big"}),
  lungehit = acted(joined(punching, {eyes = "pinched"}), {2, drawn_back}, {2, hand_size = 1.6}, {1, shift = 2}, {1}),

  -- ---- Parries ----
  parry1 = parry({lean = -14, hand = {22, 10, -70}, hold = kitchen.pan, hand2 = {-22, -8}, foot = {-20, 0},
                  foot2 = {14, 0}, hat = 30},
    40, -56),
  parry2 = parry({lean = -22, head = 8, x = 6, belly = 1.1, hand = {-18, 14}, hand2 = {-22, 6}, foot = {-14, 0},
                  foot2 = {14, 0}, hat = 24},
    38, -32),
  parry3 = parry(joined(kicking, {x = 2, foot = {34, -40, -100}, foot2 = {-2, 0, 20}, mouth = "grin"}), 38, -48),

  -- ---- Dancing on the floor ----
  breakdance = revolving({mouth = "grin", eyes = "happy", squash = 0.2, scarf = 12, grip = "flat", grip2 = "flat"},
    {lean = -52, x = 12, y = -2, foot = {36, -14, -50}, foot2 = {42, -30, -70}, hand = {-6, 30, 180},
     hand2 = {-14, 30, 180}, hat = 40, wind = 1},
    on_his_hands),
  breakdancesuper = acted({turn = 180, rise = 4, mouth = "scream", eyes = "happy", legs = "wheel", hand = {-24, -8},
                           hand2 = {26, -8}, grip = "open", grip2 = "open", hat_size = 0.2, wind = 1, scarf = 16},
    {1}, {1, view = "front", t = 0.25}),
  breakdanceuppercut = acted(joined(uppercut, {eyes = "keen", hand2 = {20, -50}}),
    {2, behind = swung(0, -56, 40, 50, 100, -50, 14)},
    {1, view = "front", head_x = -3, behind = swung(0, -30, 30, 7, 180, 480, 6)}, {1, mirrored = true},
    {1, view = "back", behind = swung(0, -50, 30, 7, 0, 300, 6)}, {2},
    {2, squash = -0.1, hand2 = {28, -32}, grip2 = "fist", mouth = "grin", wind = 0.9}),
  breakdanceuppercutend = like("stomp", {eyes = "keen"}),
}
