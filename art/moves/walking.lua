-- Standing, walking, crouching, ladders, doors: art/sheets.lua says how a row is read, art/person.lua what a
-- pose can say.

local open, loaded, despair = stances.open_hands, stances.loaded, stances.despair

-- The hat moves a moment after the body.
local function breathing(depth)
  return function(t)
    return {squash = depth * (1 - wave(t + 0.25)) / 2, hat_size = 1 + wave(t + 0.1) * depth * 0.6,
            head = -3 + wave(t) * 2}
  end
end
local function glancing(t, frame)
  return {look = {t < 0.5 and 1 or -1, 0}, hat_off = {0, -(frame % 2) * 3, frame % 2 * 8 - 4}}
end
-- The player walks about 12 px a frame. His heels come down on frames 3 and 8, where the game adds the dust.
local function walking(lift, bounce) return go(18, lift, bounce, 0.3, 0.3) end

local angry = {eyes = "keen", mouth = "grit", lean = 12, head = -4, head_y = 3, hand_size = 1.25, hat = -14}
local raging = {eyes = "fire", brow = 28, mouth = "scream", lean = 16, head = -14, hand_size = 1.4, wind = 1.7,
                scarf = 10, hat_off = {-2, -7, -8}, worn = steam(-18, -12)}
local battered = {lean = 30, head = 4, head_y = 3, eyes = "half", mouth = "wobbly", hat = -75, hand = {6, 18},
                  hand2 = {12, 15}, grip = "flat", grip2 = "flat", wind = 0.4, x = -6}
-- The player ducks into gaps of one cell, with his head between his shoulders and a flat hat
local crouched = {squash = 0.5, head_y = 6, hat_size = 0.4, hand = {-16, 10}, hand2 = {20, 10}, foot = {-15, 0},
                  foot2 = {9, 0}, mouth = "flat", look = {0.6, -1}, wind = 0.7, scale = {1, 0.84}}
local on_all_fours = {lean = 86, head = -38, head_y = 4, x = -20, squash = -0.1, y = 4, scale = {1, 0.78}, hat = 40,
                      hat_size = 0.3, grip = "flat", grip2 = "flat", mouth = "tongue", wind = 1.1}
local on_ladder = {view = "back", wind = -0.1}
local function rungs(t)
  local pull = wave(t + 0.25) * 9
  return {hand = {-14, -24 - pull}, hand2 = {14, -24 + pull}, foot = {-9, -7 + pull * 0.7},
          foot2 = {9, -7 - pull * 0.7}, x = pull / 3, lean = -pull / 1.5, y = -2, hat = -pull}
end
local cheering = {view = "front", eyes = "happy", mouth = "grin"}
local gathering = {squash = 0.35, hand = {-8, 8}, hand2 = {8, 8}, foot = {-12, 0}, foot2 = {12, 0}, hat_size = 0.75}
local proud = {lean = 8, head = -12, belly = 0.15, hand = {-24, -32}, hand2 = {9, 13}, hand_size = 1.2, foot = {-15, 0},
               foot2 = {15, 0}, wind = 0.9, scarf = 14}
local leap_for_joy = {
  {2, gathering, eyes = "pinched"},
  {1, squash = -0.35, rise = 8, hand = {-16, -38}, hand2 = {16, -38}, foot = {-6, 0, -40}, foot2 = {6, 0, 40},
   mouth = "scream"},
  {3, rise = 18, hand = {-20, -30}, hand2 = {20, -30}, foot = {-24, -10, 50}, foot2 = {24, -10, -50},
   mouth = "scream", hat_off = {0, -10, 12}, wind = 0.6, grip = "open", grip2 = "open"},
  {1, gathering, hat_size = 1, hat_off = {0, -16, -10}}, {1, proud, squash = -0.12, hat_size = 0.7},
  {4, proud, eyes = "wink"},
}
local function triumph() return acted(cheering, table.unpack(leap_for_joy)) end

-- The player cheers for eight seconds after he has beaten a boss, until the key comes down.
local function curtain_call()
  local drawings = {}
  local function shows(frames, ...)
    local drawing = joined(...)
    drawing[1] = frames
    drawings[#drawings + 1] = drawing
  end
  for _, part in ipairs(leap_for_joy) do drawings[#drawings + 1] = part end
  shows(20, proud, {eyes = "wink", lean = 4})
  local thanks = {view = "front", squash = 0.26, head_y = 12, eyes = "shut", hand = {12, 12, 0}, grip = "flat",
                  hand2 = {26, 0, -20}, grip2 = "open"}
  for side = -1, 1, 2 do
    shows(4, {eyes = "happy", lean = side * 8, hand = {-22, -14}, hand2 = {22, -14}, grip = "open", grip2 = "open"})
    shows(14, thanks, {mirrored = side > 0})
  end
  for i = 1, 6 do  -- the player looks at his nails
    shows(3, {view = "side", lean = -8, head = -10, eyes = "half", mouth = "smirk", hand = {-12, 8, -60},
              hand2 = {4 + i % 2 * 7, -2, -70}})
  end
  shows(8, {view = "side", lean = 4, eyes = "shut", mouth = "puffed", hand = {-12, 8, -60}, hand2 = {26, -12, -80}})
  for _, way in ipairs {1, -1, 1} do  -- the player looks around for more applause
    shows(10, {view = "side", eyes = "wide", look = {way, 0}, mouth = "flat", hand = {-12, 14}, hand2 = {12, 14}})
  end
  for i = 1, 8 do
    shows(2, {view = "side", eyes = "half", mouth = "flat", hand = {10, 6, 0}, hand2 = {14, 0, 0}, lean = -4,
              foot2 = {12, 0, i % 2 * -30}})
  end
  shows(20, {view = "front", eyes = "wide", look = {0, -1}, mouth = "o", head = 0, hand = {-12, 16}, hand2 = {12, 16}})
  shows(8, {view = "front", eyes = "wide", look = {0, -1}, mouth = "o", squash = 0.1, hand = {-20, -10},
            hand2 = {20, -10}, grip = "open", grip2 = "open"})
  return acted(cheering, table.unpack(drawings))
end
local diving_in = joined(open, {view = "front", eyes = "wide", look = {0, 0}, mouth = "o", hand = {-12, -34},
                                hand2 = {12, -34}})

sheet {
  -- ---- Standing ----
  idle = {breathing(0.08), {lean = -3, wind = 0.3}},
  panic = {tremble(1), glancing, {eyes = "wide", brow = -22, mouth = "grit", hand = {14, 5}, hand2 = {16, 4}, lean = -6,
                                  squash = 0.1, foot = {-14, 0, 14}, foot2 = {6, 0, 0}, worn = sweat(0, -12)}},
  ["3hpidle"] = {in_drawings(4), angry, breathing(0.1),
    {hand = {-17, 12}, hand2 = {20, 10}, foot = {-17, 0}, foot2 = {11, 0}, wind = 0.6}},
  rageidle = {in_drawings(4), raging, tremble(1),
    {hand = {-22, 0}, hand2 = {26, 10}, squash = 0.12, foot = {-19, 0}, foot2 = {13, 0}}},
  hurtidle = {in_drawings(4), battered,
    function(t) return {lean = 32 + wave(t) * 4, hat = -75 + wave(t - 0.2) * 8} end},
  winding = {in_drawings(4), {x = -10, head = -14, hand = {-4, 17}, hand2 = {0, 15}, mouth = "tongue", eyes = "half",
                              hat = -50, worn = sweat(0, -10), wind = 0},
    function(t) return {lean = 46 + wave(t) * 8, belly = 0.1 - wave(t) * 0.15} end},
  stunned = {in_drawings(6), open, {eyes = "dizzy", mouth = "tongue", worn = dizzy_stars(0, -20)}, function(t)
    return {lean = wave(t) * 14, x = -wave(t) * 4, head = wave(t - 0.15) * 12, hat = -wave(t - 0.3) * 36, squash = 0.06}
  end},
  facehurt = {in_drawings(3), {eyes = "dizzy", mouth = "wobbly", squash = 0.08, hat = -30, hat_size = 0.55,
                               hand = {-8, 20}, hand2 = {10, 19}, worn = dizzy_stars(0, -24)},
    function(t) return {lean = wave(t) * 4} end},

  -- ---- Walking ----
  move = {walking(13, 6), {lean = 4, head = -8, wind = 0.85, scarf = 4}},
  ["3hpwalk"] = {walking(20, 7), angry, {lean = 20, wind = 0.9, scarf = 6}},
  ragemove = {walking(22, 8), raging, {lean = 26}},
  hurtwalk = {go(17, 6, 3, 0.4, 0.3), battered, function(t) return {lean = 36 + wave(t) * 7} end,
    {worn = sweat(0, -10)}},
  haulingidle = {in_drawings(4), loaded,
    function(t) return {x = wave(t) * 2, lean = -4 - wave(t) * 4, look = {0.6, -1}} end},
  haulingwalk = {loaded, go(16, 7, 2, 0.37, 0.27), {hand = loaded.hand, hand2 = loaded.hand2, y = -3, wind = 0.8}},
  haulingstart = acted(loaded,
    {1, lean = 44, squash = 0.25, x = -12, hand = {26, 10}, hand2 = {30, 0}, eyes = "keen", hat_size = 1},
    {1, lean = -6, squash = 0.4, hand = {-22, -6}, hand2 = {28, -6}, eyes = "pinched", hat_size = 0.8},
    {1, squash = 0.42, hand = {-24, -18}, hand2 = {30, -18}, eyes = "pinched", mouth = "puffed", hat_size = 0.5},
    {1, squash = 0.34, hand = {-22, -26}, hand2 = {28, -26}, eyes = "wide", mouth = "puffed"}, {1, squash = 0.1}),
  walkfront = {go_front(8, 8, 4), {view = "front", look = {0, 0}, mouth = "grin"}},

  -- ---- Crouching ----
  couchstart = acted(crouched, {1, squash = 0.3, head_y = 2, hat_size = 1, hat_off = {0, -14, 0}},
    {1, squash = 0.58, hat_size = 0.8, hat_off = {0, -6, 0}}, {1, hat_size = 0.3}),
  crouch = {in_drawings(2), crouched},
  crawl = {on_all_fours, function(t)
    local ahead, up = wave(t) * 8, wave(t + 0.25) * 4
    return {foot = {-40 + ahead, math.min(-up, 0), 80}, foot2 = {-38 - ahead, math.min(up, 0), 80},
            hand = {4 - ahead, 18 + math.min(up, 0) * 2, 0}, hand2 = {36 + ahead, 14 - math.max(up, 0) * 2, 0}}
  end},
  crouchjump = acted(crouched, {2, squash = 0.3, foot = {-12, 0, 50}, foot2 = {6, 0, 50}, wind = 0},
    {4, foot = {-13, -3, 20}, foot2 = {9, -3, -20}, hand = {-20, 0}, hand2 = {24, 2}}),
  crouchfall = {crouched, open, {foot = {-13, -2, 20}, foot2 = {9, -3, -20}, hand = {-22, -6}, hand2 = {26, -2},
                                 look = {0.5, 1}, mouth = "o", wind = 1.7, hat_size = 0.6}},
  crouchslide = {crouched,
    {lean = -24, foot = {10, 0, -40}, foot2 = {22, 0, -45}, mouth = "grit", look = {1, 0}, wind = 1}},
  crouchslip = {stances.on_his_belly, {eyes = "keen", mouth = "grin"}},

  -- ---- Ladders ----
  Ladder = {on_ladder, rungs},
  laddermove = {on_ladder, rungs},
  ladderdown = {{view = "back", foot = {-17, -8, 50}, foot2 = {17, -8, -50}, hand = {-14, -28}, hand2 = {14, -28},
                 wind = 1.9, scarf = 14, hat_off = {0, -9, 0}}},

  -- ---- Doors, gates, boxes ----
  lookdoor = acted({view = "back"}, {1, view = "side", squash = 0.12, look = {-1, 0}, hat = -14},
    {2, squash = -0.06, hat = 16, hand2 = {14, -10}},
    {2, lean = 6, foot = {-8, -7}, hand = {-12, 8}, scale = {0.97, 0.97}},
    {3, lean = -5, foot2 = {8, -7}, hand2 = {12, 8}, hat = -12, scale = {0.93, 0.93}}),
  victory = triumph(),
  levelcomplete = curtain_call(),
  entergate = acted(joined(cheering, {grip = "open", hand2 = {9, 13}, belly = 0.1}),
    {2, squash = 0.2, hand = {-16, -6}}, {2, lean = -8, hand = {-26, -22}, hat = 16},
    {2, lean = 8, hand = {-16, -34}, hat = -16, eyes = "wink"}, {2, lean = -8, hand = {-26, -22}, hat = 16},
    {2, view = "side", eyes = "keen", mouth = "smirk", grip = "fist", squash = 0.14, hand = {-14, 12}, wind = 1,
     scarf = 14},
    {2, view = "back", grip = "fist", lean = 7, foot = {-8, -9}, hand = {-14, 6}, wind = 0.6, scale = {0.96, 0.96}},
    {4, view = "back", grip = "fist", lean = -7, foot2 = {8, -9}, hand2 = {14, 6}, scale = {0.9, 0.9}}),
  -- The player is sucked into the box like a noodle. Only the box hides him.
  downpizzabox = acted(diving_in, {1, gathering, look = {0, 1}},
    {2, squash = -0.2, rise = 14, look = {0, 1}, mouth = "grin"},
    {1, scale = {0.6, 1}, mouth = "scream", wind = 2.2, hat_off = {0, -12, 0}},
    {1, scale = {0.5, 0.5}, mouth = "scream", wind = 2.2, hat_off = {0, -50, 0}},
    {1, scale = {0.7, 0.16}, hat_size = 3, hat_off = {0, -70, 0}}, {1, scale = {0.5, 0.05}}),
  uppizzabox = acted(diving_in, {1, gathering, look = {0, -1}}, {1, look = {0, -1}, squash = -0.1, hat_size = 0.4},
    {1, scale = {0.7, 0.85}, rise = 4, hat_size = 0.2, mouth = "scream", wind = -0.3},
    {1, scale = {0.5, 0.7}, rise = 16, hat_size = 0, mouth = "scream", wind = -0.3},
    {1, scale = {0.5, 0.4}, rise = 36, hat_size = 0, wind = -0.3, scarf = 50},
    {1, scale = {0.5, 0.2}, rise = 52, hat_size = 0, wind = -0.3, scarf = 80}, {1, scale = {0.4, 0.05}, rise = 62}),

  -- ---- A treasure, a key, the end of the run ----
  -- The treasure hangs 104 px above the ground, just within the player's reach
  gottreasure = acted(joined(cheering, open, {hand = {-12, -54, -65}, hand2 = {12, -54, -115}, mouth = "scream",
                                              hat_size = 0.6, wind = 0.7, scarf = 10}),
    {2, squash = -0.14, x = -2, foot = {-10, 0, -40}, foot2 = {20, -10, -50}},
    {2, squash = -0.1, x = 2, foot = {-20, -10, 50}, foot2 = {10, 0, 40}}),
  keyget = acted(cheering, {2, gathering, eyes = "wide", mouth = "o", look = {0, 0}},
    {2, view = "side", rise = 10, squash = -0.2, wind = 0},
    {2, view = "back", rise = 16, hand = {-20, -4}, hand2 = {20, -4}, wind = 1}, {2, gathering},
    {6, proud, hold = lying_at(0, -4, -90, kitchen.key)},
    {4, proud, hold = lying_at(0, -4, -80, kitchen.key), eyes = "wink", mouth = "open", hand2 = {18, 0},
     grip2 = "thumb"}),
  timesup = acted(despair, {2, mouth = "o", hand = {-16, 12}, hand2 = {16, 12}, squash = 0.05},
    {2, squash = -0.35, hand = {-13, -32, -70}, hand2 = {13, -32, -110}, hat_off = {0, -16, 0}, wind = 1.6},
    {1, lean = -12, head = -12, hat = -40}, {1, lean = 12, head = 12, hat = 40},
    {1, lean = -10, head = -10, squash = 0.1, hat = -50}, {1, squash = 0.25, hat = 60},
    {2, squash = 0.36, eyes = "pinched", hat = 95, hand = {-16, -18, -70}, hand2 = {16, -18, -110}, foot = {-19, 0, 60},
     foot2 = {19, 0, -60}, worn = sweat(0, -4, 1.3)}),
}
