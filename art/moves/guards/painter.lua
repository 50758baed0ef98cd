-- The painter as the boss of the first floor. A pose shows what attack comes next; while he can be hit, he is dazed.
-- His statues and helpers are in art/things/guards/.

local open = stances.open_hands
local function breathing(t) return {squash = 0.03 + wave(t) * 0.03} end

-- ---- The painter's tools ----

local function brush() line(3, 0, 6, 0, -16) thin "wood" blob(-3, -16, 0, -29, 3, -16) thin "sauce" end
local function lance()  -- a long brush for ceilings
  line(6, 0, -46, 0, 20) paint "wood" box(-10, 18, 20, 9) paint "steel"
  polygon(-11, 27, 11, 27, 0, 62) paint "sauce" line(2, -4, 28, -1, 44) mark "sauce_light"
end
local function mirror(pose)
  line(4, 0, 0, 0, -10) ellipse(0, -24, 12, 15) paint "cheese"
  ellipse(0, -24, 9, 12) mark "water" line(2, -5, -18 - pose.frame % 4, 3, -30 - pose.frame % 4) mark "white"
end
local function marble_nose()
  circle(12, -2, 9.5) ellipse(5, 3, 5, 4) ellipse(19, 3, 5, 4) thin("white", "white_shade")
end

-- ---- Before and during an attack ----

local admiring = {lean = -8, head = -12, eyes = "half", mouth = "smirk", hand = {-16, 18}, hand2 = {30, -6, 10},
                  hold2 = brush}
local seething = {lean = 14, head = -6, head_y = 4, eyes = "keen", mouth = "grit", hand = {-20, 12}, hand_size = 1.2,
                  hand2 = {30, 6, 60}, hold2 = brush, foot = {-20, 0}, foot2 = {16, 0}, wind = 0.8}
local charging = {lean = 60, head = -30, x = -22, y = -8, squash = -0.1, legs = "wheel", eyes = "keen", mouth = "grit",
                  hand = {18, 16}, hand_size = 1.2, hand2 = {46, 6, 84}, hold2 = brush, hat_off = {-8, -2, -14},
                  wind = 1.1, scarf = 34}
local function scraping(pose)  -- dust under the painter's soles before he rushes off
  for i = 0, 4 do
    local gone = (pose.t * 3 + i / 5) % 1
    circle(-24 - i * 9 - gone * 8, -5 - gone * 20, 11 - gone * 7)
  end
  paint "dust"
end
local revving = {lean = -26, head = 14, x = 6, legs = "wheel", eyes = "keen", mouth = "grit", hand = {-26, 6},
                 hand_size = 1.2, hand2 = {44, 0, 86}, hold2 = brush, behind = scraping, wind = 0.6}
local braking = {lean = -46, head = 26, x = 8, eyes = "wide", mouth = "grit", foot = {24, 0, -35}, foot2 = {38, 0, -35},
                 hand = {-30, -10}, hand2 = {-16, -24}, wind = 2.6, scarf = 14}
local function smoking(pose)
  for i = 0, 4 do
    local gone = (pose.t * 2 + i / 5) % 1
    circle(12 + i * 10 + gone * 6, -4 - gone * 30, 12 - gone * 7)
  end
  paint "dust"
end
-- The brush hangs below the painter like a sting.
local hanging = {x = -12, lean = 14, head = 10, look = {0.8, 1}, eyes = "keen", mouth = "grit", hand = {40, 2, 0},
                 hand2 = {36, -16, 0}, before = lying_at(32, -50, 0, lance), foot = {-26, -22, 110},
                 foot2 = {-14, -30, 120}}
local function draught(pose)
  for i, x in ipairs {-50, -28, 6} do line(2, x, -124 - chance(pose.frame, i) * 14, x, -96) end
  dab "white"
end

-- ---- While the painter can be hit ----

local blind = {eyes = "none", hat_off = {5, 10, 16}, mouth = "tongue"}  -- the beret has slipped over his eyes
local sitting = joined(blind, open, {lean = -24, head = 16, x = -6, y = 16, foot = {30, 0, -80}, foot2 = {38, -2, -70},
                                     hand = {-26, 22}, hand2 = {26, 20}, wind = 0, belly = 0.25})
local thrown = joined(open, {lean = -40, head = 20, eyes = "pinched", mouth = "scream", hand = {34, 2},
                             hand2 = {36, -16}, foot = {22, -12, -60}, foot2 = {32, -24, -70}, hat_off = {6, -12, 20},
                             wind = 3.3})
-- The painter is stuck in the floor up to his belt. What lies below is erased.
local function broken_floor()
  box(-120, 0, 240, 90) erase()
  for i = -3, 3 do ellipse(i * 15, -1, 10 - math.abs(i), 8 - math.abs(i)) end
  paint "dust"
end
local function in_floor(pose) return joined(open, {rise = -22, before = broken_floor}, pose) end

-- The painter mourns in front of his ruined work.
local mourning = joined(open, {lean = -4, head = 22, head_y = 4, y = 16, x = -10, foot = {26, 0, -70},
                               foot2 = {34, -2, -60}, eyes = "half", look = {0.6, 1}, mouth = "wobbly", belly = 0.2,
                               hand = {12, 14, 0}, hold2 = marble_nose, hat_off = {-3, 0, -10}, wind = 0})

-- ---- Tiny: a beret with legs ----

local function tiny(pose)
  for side = -1, 1, 2 do
    local x, y = side * 8, 0
    if pose.runs then
      x, y = x + wave(pose.t + side / 4) * 10, -math.max(0, wave(pose.t + side / 4 + 0.25)) * 8
    elseif pose.flies then
      x, y = side * 12, 2 - pose.flies * side
    end
    line(3.5, side * 6, -12, x, y - 4) ellipse(x + 3, y - 3, 7, 4) paint "boot"
  end
  blob(-15, -10, -13, -24, 13, -24, 16, -10, 0, -6) paint "robe"
  placed(5, -15, 0, 0.62, 0.62, eyes[pose.eyes or "wide"], pose.look or {pose.runs and -1 or wave(pose.t), 0})
  placed(0, -20, pose.tilt or 0, 1, pose.high or 1, function()
    bend(5, 0, -20, 2, -33, 11, -37) blob(-32, 4, -27, -15, 0, -24, 26, -14, 31, 3, 12, 0, -12, 0) paint "pepper"
    bend(1.6, -18, -10, -6, -16, 6, -16) mark "goblin"
  end)
end
local function tiny_look(name, look)
  pictures["spr_dizirozad_mini" .. name] = function(frame, row)
    placed(0, 46, 0, 1, 1, tiny, joined({t = frame / row.frames}, look(frame / row.frames, frame % 2 * 2 - 1)))
  end
end
tiny_look("idle", function(_, side) return {tilt = side * 3} end)
tiny_look("move", function(t) return {runs = true, tilt = wave(t * 2) * 6, high = 1 + wave(t * 2) * 0.08} end)
tiny_look("jump", function(t) return {flies = 3, high = 1.3 - t * 0.4, tilt = -12, look = {0, -1}} end)
tiny_look("fall", function(_, side) return {flies = side * 4, high = 1.15, tilt = side * 4, look = {0, 1}} end)
function pictures.spr_dizirozad_minidead() placed(-4, 22, 150, 1, 1, tiny, {t = 0, flies = 4, eyes = "dizzy"}) end

-- The painter shrinks like a balloon, but his beret does not.
local painter = sized(person(builds.painter), 1.18)
local function shrinking(name, from, to)
  pictures["spr_dizirozad_mini" .. name] = function(frame, row)
    local left, shiver = mix(from, to, frame / (row.frames - 1)), frame % 2 * 6 - 3
    if left < 0.25 then return placed(shiver / 2, 46, 0, 1, 1, tiny, {t = 0, tilt = shiver}) end
    placed(shiver, 46, 0, left * 0.8 + 0.2, left, placed, 0, -46, 0, 1, 1, painter,
           joined(open, {t = frame / row.frames, frame = frame, eyes = "wide", look = {0, 1}, mouth = "scream",
                         hand = {-22, -18}, hand2 = {24, -20}, hat_off = {0, -8, shiver * 3}}))
  end
end
shrinking("start", 1, 0.1)
shrinking("end", 0.1, 1)

-- ---- The pictures ----

local enchanted = {mirrored = true, lean = -10, eyes = "half", mouth = "smirk", hold2 = mirror, hand2 = {34, -8, 0},
                   hand = {-12, -12, -60}, grip = "flat"}
local holding_it_in = {lean = 18, head = 14, mouth = "puffed", eyes = "pinched", hand = {20, -12, -60}, grip = "flat"}
local laughing = {lean = -26, head = -24, eyes = "happy", mouth = "scream", hand = {14, 10}, hand2 = {44, -8},
                  grip2 = "point", belly = 0.1}

actor("spr_dizirozad_", painter, {
  intro1 = {in_drawings(4), enchanted, function(t) return {head = wave(t) * 10} end},
  intro2 = acted({hand = {-16, 16}},
    {3, enchanted, eyes = "wide", look = {-1, 0}, mouth = "flat"},
    {2, view = "front", eyes = "wide", look = {1, 0}, mouth = "o", squash = 0.1},
    {2, open, eyes = "wide", mouth = "o", lean = -10, squash = -0.12, hat_off = {0, -12, 0}, hand = {-24, -10}},
    {3, lean = 22, eyes = "half", mouth = "flat", head = 10, hand2 = {20, 14}}),
  intro3 = acted({}, {3, holding_it_in}, {3, holding_it_in, squash = 0.14},
    {2, laughing, lean = -6, head = -6, squash = -0.14}, {2, laughing}, {2, laughing, squash = 0.1}),
  intro3loop = {laughing, function(_, frame)
    return {squash = frame % 2 * 0.14, hat_off = {0, frame % 2 * -9, 0}, y = frame % 2 * -2}
  end},
  intro3end = acted({}, {2, laughing, squash = 0.2},
    {2, eyes = "shut", mouth = "flat", lean = -4, hand2 = {10, -14, -60}, grip2 = "flat"},
    {2, seething, hand2 = {-6, -34, -60}, lean = -18, mouth = "scream"},
    {4, seething, hand2 = {46, -4, 86}, lean = 26}),

  idle = {in_drawings(4), admiring, breathing},
  sour = {in_drawings(6), seething, {worn = steam(-14, -14)},
    function(t, frame) return {squash = 0.05 + wave(t) * 0.05, shift = frame % 2} end},
  move = {go(16, 10, 4, 0.4), blind, open,
    {lean = -14, head = 10, hand2 = {30, -8}, hand = {-26, -4}, wind = 1}},
  scared = {in_drawings(2), open,
    {eyes = "wide", look = {0, 0}, brow = -24, mouth = "scream", hand = {-20, -34, -110}, hand2 = {22, -34, -70},
     foot = {-16, -10, 60}, foot2 = {12, -14, -30}, hat_off = {0, -14, 8}, wind = 1.6},
    function(t) return {lean = t * 16 - 8} end},

  shoulderstart = {revving, tremble(1.5)},
  shoulderloop = {charging, {behind = speed_lines(-90, -64, -30)}, function(t) return {y = wave(t * 2) * 3 - 8} end},
  shoulderturn = acted(joined(braking, {before = smoking}),
    {1, lean = -8, foot = {10, 0, -30}, foot2 = {24, 0, -30}}, {2, lean = -30}, {3}),
  -- Turned to the other side
  shoulderturnloop = {revving, tremble(1.5), {mirrored = true, behind = false, before = smoking}},
  shoulderhurtstart = acted(thrown,
    {2, scale = {0.62, 1.12}, mouth = "puffed", lean = 0, hand = {20, 0}, hand2 = {22, -20}},
    {3, hat_off = {4, -26, 40}}, {3, lean = -70, hat_off = {4, -34, 70}},
    {2, sitting, hat_off = {5, -18, 30}, squash = 0.3}),
  shoulderhurt = {sitting, {worn = dizzy_stars(0, -28)},
    function(t) return {lean = -24 + wave(t) * 5, squash = 0.06 + wave(t) * 0.03} end},

  jump = acted({eyes = "keen", hold2 = brush, wind = 0.2},
    {2, squash = -0.2, lean = 20, mouth = "grit", hand = {-26, 14}, hand2 = {20, -40}, foot = {-18, 4, 80},
     foot2 = {-6, 2, 70}},
    {4, lean = 12, mouth = "grin", hand = {-28, 2}, hand2 = {24, -36, -20}, foot = {-26, -8, 100},
     foot2 = {6, -12, 10}}),
  fall = {{lean = 6, eyes = "keen", look = {0.6, 1}, mouth = "grin", hand = {-30, -14}, hand2 = {26, -34, 0},
           hold2 = brush, wind = 1.8, scarf = 14, hat_off = {0, -8, 0}},
    function(t) return {foot = {-16, -8 + wave(t) * 3, 60}, foot2 = {12, -10 - wave(t) * 3, 20}} end},
  groundpoundstart = acted(hanging, {2, turn = -30, rise = 4}, {2, rise = 10}, {6, rise = 12, scale = {1.05, 1.05}}),
  groundpound = {hanging, tremble(1), {rise = 8, wind = 2, scarf = 40, foot = {-20, -38, 150}, foot2 = {-4, -48, 160},
                                       hat_off = {0, -12, 0}, behind = draught}},
  groundpoundland = acted({},
    {1, in_floor {lean = -8, head = 14, hand = {-36, 16, 150}, hand2 = {38, 14, 30}, belly = 0.3, eyes = "dizzy",
                  mouth = "tongue", worn = dizzy_stars(0, -30)}},
    {1, in_floor {eyes = "keen", mouth = "grit", hand = {-26, 16, 180}, hand2 = {28, 16, 0}, squash = 0.2}},
    {1, in_floor {eyes = "keen", mouth = "puffed", rise = -14, squash = -0.2}},
    {2, open, rise = 16, eyes = "wide", mouth = "o", foot = {-18, 4, 60}, foot2 = {12, 2, 30}, hand = {-26, -14},
     hand2 = {28, -14}, squash = -0.15},
    {2, squash = 0.4, eyes = "pinched", hand = {-26, 4}, hand2 = {30, 4}}, {1, seething}),
  rolling = {function(t) return {ball = true, turn = t * 360, eyes = "wide", rise = 4, scale = {1.4, 1.4}} end},

  contemplate = {in_drawings(7), mourning, {worn = sweat(6, 2, 0.9)},
    function(t) return {hand2 = {27 + wave(t) * 4, 6 - math.max(0, wave(t)) * 16, 0}} end},

  stun = {open, blind, {lean = -20, head = 14, foot = {6, -8, -40}, foot2 = {22, -12, -60}, hand = {-28, -6},
                        hand2 = {28, -10}, belly = 0.2},
    function(t) return {turn = wave(t) * 8, hat_off = {5, 8 - wave(t * 2) * 2, 16}} end},
  hurtplayer = {thrown, {lean = -26, eyes = "wide", look = {1, 0}, mouth = "wobbly", hand = {-22, -24},
                         hand2 = {24, -26}}},
  charge = {charging, {behind = speed_lines(-90, -60)}},
})
