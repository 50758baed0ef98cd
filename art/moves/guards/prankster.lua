-- The prankster as the boss of the third floor: the moves that he only has there. While he can be hit, he looks out of
-- the picture, at the audience. His things are in art/things/guards/.

local open = stances.open_hands
local trickster = person(prankster)
local function held(frames, ...)  -- makes a drawing for `acted`
  local drawing = joined(...)
  drawing[1] = frames
  return drawing
end

-- ---- In front of the audience ----

local to_us = {view = "front", look = {0, 0}}
local bowing = joined(to_us, {lean = 0, squash = 0.3, head_y = 12, eyes = "shut", mouth = "grin", hand = {14, 12, 0},
                              grip = "flat", hand2 = {30, -4, -20}, grip2 = "open", hat = 0})
local listening = joined(to_us, {lean = -14, head = -10, eyes = "half", mouth = "smirk", hand = {-24, -22, -60},
                                 grip = "open", hand2 = {12, 12}, foot = {-16, 0}, foot2 = {10, 0}})
local basking = joined(to_us, open, {eyes = "happy", mouth = "grin", hand = {-30, -14}, hand2 = {30, -14}, head = -6})
local function hearts(pose)
  for i = 0, 2 do
    local gone = (pose.t + i / 3) % 1
    placed(16 + gone * 36, -74 - gone * 26 + wave(gone) * 4, 0, 1.1 - gone * 0.4, 1.1 - gone * 0.4, kitchen.heart)
  end
end
local function glitter(pose)
  for i = 0, 4 do
    local x, y = toward(i * 72 + pose.t * 60, 50)
    twinkle(x, y - 52, 5 + (pose.frame + i) % 3 * 3)
  end
  thin "star"
end

-- ---- Stunts ----

-- Things for his next stunts fly around the prankster.
local function props_round_him(pose)
  local thumb_nails = {
    function() plate(-12, -4, 24, 5, 2) circle(-7, 5, 3) circle(7, 5, 3) paint "steel" end,
    function() plate(-6, -10, 12, 20, 5) paint "star" polygon(-5, 10, 5, 10, 0, 18) thin "danger" end,
    function() for y = -9, 9, 6 do line(2.5, -7, y, 7, y - 4) end thin "danger" end,
    function() ellipse(0, -3, 11, 12) paint "suit" box(-4, 12, 8, 5) thin "wood" end,
  }
  for i, draw in ipairs(thumb_nails) do
    local turned = (pose.t * 2 + i / 4) % 1
    if wave(turned) * pose.side > 0 then placed(wave(turned + 0.25) * 62, wave(turned) * 10 - 46, 0, 1, 1, draw) end
  end
end
local function round_him(side)
  return function(pose) props_round_him {t = pose.t, side = side} end
end
local function whirling(view, way)
  return held(1, open, {view = view, mirrored = way < 0, look = {way, 0}, hand = {-42, -4, 180}, hand2 = {42, -4, 0},
                        grip = "claw", grip2 = "claw", foot = {-4, 0, 50}, foot2 = {4, 0, 50}, squash = -0.1,
                        eyes = "keen", mouth = "grin", hat = way * 50, behind = function(pose)
    trace_round(0, -46, 56, 12, 0, 300, 6) dab "white" round_him(-1)(pose)
  end, before = round_him(1)})
end
local spinning = {{1, lean = -20, squash = 0.2, hand = {-26, 4}, hand2 = {-20, -2}, eyes = "keen", mouth = "smirk"},
                  {2, lean = -34, squash = 0.3, hand = {-34, 0}, hand2 = {-30, -8}, eyes = "keen", mouth = "grin"}}
for i = 1, 9 do
  local way = i % 4
  spinning[#spinning + 1] = whirling(way % 2 == 1 and (way == 1 and "front" or "back") or "side", way == 0 and -1 or 1)
end
spinning[#spinning + 1] = {4, basking, before = glitter}

local function tenderiser()  -- a hammer for steaks, as large as the prankster
  line(6, 0, 26, 0, -38) paint "wood" plate(-30, -66, 60, 30, 5) paint "steel"
  for x = -24, 24, 12 do polygon(x - 6, -36, x + 6, -36, x, -25) polygon(x - 6, -66, x + 6, -66, x, -77) end
  paint "steel"
end
local overhead = {lean = -14, head = -10, eyes = "keen", mouth = "scream", hand = {6, -30, 0}, hand2 = {14, -26, 0},
                  behind = lying_at(4, -92, 8, tenderiser), foot = {-22, -6, 90}, foot2 = {6, -14, 30}, wind = 0}
local smashing = {lean = 40, x = -16, eyes = "pinched", mouth = "grit", hand = {28, 14, 0}, hand2 = {32, 6, 0},
                  behind = lying_at(30, -76, 180, tenderiser), hat = -40}
local function shaken(pose)
  for side = -1, 1, 2 do jagged(30 + side * 34, -4, 5, 14, 6, pose.frame * 30) end
  thin "star"
end

local function smoking_cap(pose)
  for i = 0, 3 do circle(-14 + i * 9, -26 - (pose.frame * 5 + i * 9) % 24, 4 + i % 2 * 2) end
  thin("soot", "soot_shade")
end
local singed = joined(to_us, {eyes = "wide", mouth = "flat", squash = 0.16, y = 8, foot = {-26, 0, 60},
                              hand = {-14, 18}, foot2 = {26, 0, -60}, hand2 = {14, 18}, worn = smoking_cap, hat = 50})

-- A dummy of the prankster, with a fuse as its horn.
local function fuse(share)
  return function(pose)
    local x, y = mix(42, 16, share), mix(-26, -32, share)
    bend(3, 12, -20, 22, -38, x, y) thin "wood_light"
    star(x, y, 9 + pose.frame % 2 * 4, pose.frame * 25) thin "danger_light"
  end
end
local function dummy(frames, pose, share, more)
  return held(frames, pose, more or {}, {worn = fuse(share)})
end

local function gatling(pose)  -- six pepper mills in a ring
  plate(-24, -9, 28, 20, 4) paint "iron"
  for i = 0, 2 do
    local y = -7 + (i * 7 + pose.frame * 3) % 18
    line(5, 2, y, 44, y)
  end
  paint "wood" plate(38, -10, 9, 24, 2) paint "brass"
end
local heavy = {lean = -14, head = 6, hold2 = gatling, hand2 = {34, 8, 0}, hand = {20, 12}, foot = {-20, 0},
               foot2 = {16, 0}, eyes = "keen", mouth = "grin"}

local kicking = joined(open, {lean = -40, head = 16, foot = {52, -26, -80}, foot2 = {0, 0, 20}, hand = {-28, -8},
                              hand2 = {-16, -22}, mouth = "scream", eyes = "keen", hat = -30})

-- ---- Rage ----

local hearing_it = {view = "front", eyes = "wide", look = {-1, 0}, mouth = "flat"}
local boiling = {eyes = "fire", mouth = "grit", lean = 10, hand = {-22, 12}, hand2 = {24, 12}, hand_size = 1.3,
                 foot = {-18, 0}, foot2 = {14, 0}, worn = all(steam(-18, -14), steam(20, -14))}
local stamping = joined(boiling, {view = "front", mouth = "scream", hand = {-26, -30}, hand2 = {26, -30}})

local function stamps(count)
  local drawings = {}
  for i = 1, count do
    local left = i % 2 == 0
    drawings[i] = held(2, stamping, {foot = {-14, left and -20 or 0, 0}, foot2 = {14, left and 0 or -20, 0},
                                     squash = left and 0.12 or -0.05, lean = left and 8 or -8})
  end
  return table.unpack(drawings)
end

-- ---- The pictures ----

actor("spr_playerN_", trickster, {
  spin = acted({}, table.unpack(spinning)),
  bodyslam = "bodyslamfall", mach3 = "mach4", noisebombthrow = "throw",
  bombend = acted(singed, {6}, {2, squash = -0.05, y = 0, foot = {-10, 0}, foot2 = {10, 0}, lean = 14},
    {2, squash = -0.05, y = 0, foot = {-10, 0}, foot2 = {10, 0}, lean = -14, hat = -50}, {4, basking, worn = false}),
  noisebombkick = acted({}, {2, lean = 20, foot = {-34, -16, 110}, foot2 = {4, 0}, hand2 = {24, -8}, eyes = "keen"},
    {2, lean = 26, foot = {-40, -26, 130}, foot2 = {4, 0}, hand2 = {26, -12}, eyes = "keen", mouth = "grit"},
    {3, kicking}, {2, lean = -10, mouth = "grin", eyes = "happy"}),
  minigunstart = acted(heavy, {4, squash = 0.3, hold2 = false, hand2 = {18, 18}, look = {0.5, 1}, mouth = "o"},
    {3, squash = 0.36, hand2 = {20, 16, 50}, mouth = "grit"}, {3, lean = -30, hand2 = {22, -8, -50}, mouth = "grit"},
    {2, lean = 10, squash = 0.2}, {4}),
  minigunidle = {heavy, tremble(0.5), function(t) return {hand2 = {34, 8 + wave(t) * 3, 0}, hat = wave(t) * 12} end},
})

actor("spr_noise_", trickster, {
  intro1 = acted({}, {3, view = "back", hand = {-24, -14}, hand2 = {24, -14}, grip = "open", grip2 = "open"},
    {2, view = "back", hand = {-26, -30}, hand2 = {26, -30}}, {2, view = "back", squash = 0.3},
    {1, turn = 90, rise = 24, foot = {-20, -10, 60}}, {1, turn = 180, rise = 34}, {1, turn = 270, rise = 24},
    {2, squash = 0.35, mouth = "grin", eyes = "keen"}, {4, basking, before = glitter},
    {2, basking, squash = 0.1, before = glitter}, {2, basking, squash = -0.06, before = glitter},
    {2, basking, squash = 0.1, before = glitter}),
  intro2 = acted(to_us, {2, bowing}, {2, hand = {8, -14, -60}, grip = "flat", eyes = "shut", mouth = "puffed"},
    {3, eyes = "wink", mouth = "open", hand2 = {34, -14, -10}, grip2 = "open", before = hearts}, {1, listening},
    {2, listening, lean = -20, squash = 0.1}, {2, listening}),
  intro3 = acted({}, {3, listening, eyes = "wide", mouth = "flat"}, {3, eyes = "half", mouth = "flat", look = {1, 0}},
    {2, lean = -20, eyes = "keen", mouth = "grit", hand = {-26, -6}, hand2 = {-16, -10}},
    {4, lean = 24, eyes = "keen", mouth = "grin", hand = {-26, 4}, hand2 = {42, -6, 0}, grip2 = "point",
     foot = {-24, 0, 40}, foot2 = {14, 0}}),

  vulnerable1 = acted({}, {2, basking}, {3, bowing}, {3, bowing, squash = 0.42, head_y = 16}),
  vulnerable1loop = {in_drawings(4), listening, function(t)
    return {lean = -14 + wave(t) * 5, hand = {-24, -22 + wave(t * 2) * 3, -60}}
  end},
  vulnerable2 = acted(to_us, {3, hand = {8, -14, -60}, grip = "flat", eyes = "shut", mouth = "puffed", squash = 0.06},
    {4, eyes = "happy", mouth = "open", hand2 = {34, -12, -10}, grip2 = "open", lean = -8, before = hearts},
    {3, eyes = "happy", mouth = "grin", hand2 = {30, -4, 0}, grip2 = "open", before = hearts}),
  vulnerablesmile = {in_drawings(5), basking, {before = glitter},
                     function(t) return {squash = 0.04 + wave(t) * 0.05, hat = wave(t) * 14} end},

  copyexplode = acted({}, dummy(4, basking, 0), dummy(3, bowing, 0.3), dummy(3, basking, 0.6),
    dummy(2, basking, 0.8, {eyes = "wide", look = {0, -1}, mouth = "flat"}),
    dummy(2, basking, 1, {belly = 0.8, scale = {1.1, 1.05}, eyes = "pinched", mouth = "puffed"}),
    dummy(2, basking, 1, {belly = 1.4, scale = {1.2, 1.1}, eyes = "pinched", mouth = "puffed"})),

  crusherjump = {overhead, tremble(0.5), {squash = -0.1}},
  crusherfall = {overhead, tremble(1), {lean = 10, head = 8, look = {0.4, 1}, wind = 2, rise = 4}},
  crusherland = acted(smashing, {3, squash = 0.2, before = shaken}, {2, shift = 2, before = shaken},
    {2, eyes = "happy", mouth = "grin"},
    {3, basking, behind = false}),

  phasetrans1 = acted({}, {5, joined(hearing_it, {lean = -4})}, {4, hearing_it, look = {1, 0}},
    {3, hearing_it, eyes = "half", look = {0, 0}},
    {4, boiling, worn = false, eyes = "keen"}, {4, boiling}, stamps(5)),
})
