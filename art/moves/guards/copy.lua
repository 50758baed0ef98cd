-- The copy as the boss of the fourth floor: the chef in raw dough, who stands and moves wrongly. It winds up like the
-- chef, but exaggerates. Its hat and scarf have the colours of the player's outfit.

local open = stances.open_hands
local dough = person(builds.copy)

-- ---- Poses ----

local function breathing(t) return {squash = 0.04 + wave(t) * 0.05} end
local function wrong(t)
  return {eyes = "wide", look = {wave(t), wave(t + 0.25)}, mouth = "grin", head = 30 + wave(t) * 6, lean = -12, x = 6,
          hand = {-8, 34}, hand2 = {10, 32}, grip = "flat", grip2 = "flat"}
end
local eager = {eyes = "wide", look = {0.8, 0}, mouth = "grin", head = 14}

-- The puddle that the copy leaves on the floor. It shows where the copy will come up again.
local function puddle(size, t)
  ellipse(0, -2, 44 * size, 6 * size)
  for i = -2, 2 do circle(i * 17 * size, -3 - wave((t or 0) + i * 0.3), 5 * size) end
  paint "dough"
end
local function in_puddle(gone)  -- a hat floats on the puddle, and eyes look at the player
  return function(pose)
    puddle(0.5 + gone * 0.6, pose.t)
    if gone < 0.8 then return end
    for side = -1, 1, 2 do ellipse(side * 7 + 14, -8, 5.5, 6.5) thin "eye" circle(side * 7 + 15, -7, 1.6) mark "ink" end
    placed(-12, -6, -14, 0.9, 0.62, chef.hat, 40)
  end
end
-- `gone` goes from 0, not melted, to 1
local function melted(gone)
  if gone > 0.85 then return {head_size = 0, scale = {0.01, 0.01}, before = in_puddle(1)} end
  return {eyes = gone > 0.4 and "dizzy" or "wide", mouth = gone > 0.4 and "tongue" or "wobbly",
          hand = {-18 - gone * 14, 20 + gone * 20}, hand2 = {20 + gone * 16, 20 + gone * 20}, grip = "flat",
          grip2 = "flat", scale = {1 + gone * 0.7, 1 - gone * 0.95}, hat = 40, wind = -0.2, behind = in_puddle(gone)}
end
local function drawings(count, way)
  local all_of_them = {}
  for i = 0, count - 1 do
    local pose = joined(melted(way > 0 and i / (count - 1) or 1 - i / (count - 1)))
    pose[1] = 1
    all_of_them[#all_of_them + 1] = pose
  end
  return table.unpack(all_of_them)
end

-- ---- Moves on walls and ceilings ----

local function on_ceiling(pose) placed(0, 30, 0, 1, -1, dough, pose) end
local function up_wall(pose) placed(-30, 15, -90, 1, 1, dough, pose) end
local function down_wall(pose) placed(-30, 15, 90, 1, -1, dough, pose) end

local running = {lean = 40, x = -12, y = -4, squash = 0.1, legs = "wheel", head = -20, eyes = "wide", look = {1, 0},
                 mouth = "scream", wind = 1, scarf = 24, hat = 50}
local function noodles(t)  -- the arms trail behind and wave
  return {hand = {-40, 8 + wave(t) * 10}, hand2 = {-36, -8 - wave(t) * 10}, grip = "open", grip2 = "open",
          y = wave(t * 2) * 3 - 4}
end
local mach = {running, noodles}

-- ---- The rocket: a spring of dough ----

local coiled = {squash = 0.62, belly = 0.3, head_y = 6, eyes = "keen", look = {0.3, -1}, mouth = "puffed",
                hand = {-30, 10}, hand2 = {34, 10}, grip = "flat", grip2 = "flat", foot = {-26, 0}, foot2 = {22, 0},
                hat_size = 0.4}
local splashed = {scale = {1.5, 0.35}, eyes = "pinched", mouth = "grit", hand = {-34, 4}, hand2 = {38, 4},
                  grip = "open", grip2 = "open", foot = {-30, 0}, foot2 = {26, 0}, hat_off = {0, -24, 0}}
local rocketing = {squash = -0.55, scale = {0.9, 1}, head = -10, hand = {6, -58}, hand2 = {16, -58}, grip = "big",
                   grip2 = "big", foot = {-6, 10, 85}, foot2 = {2, 14, 85}, eyes = "wide", look = {0, -1},
                   mouth = "grin", hat_size = 0.4, wind = -0.2, scarf = 40}
local winding_up = acted({}, {2, eager, look = {0, -1}, squash = 0.1},
  {2, eager, squash = 0.3, hand = {-26, -10}, hand2 = {28, -10}},
  {3, coiled, squash = 0.5}, {2, splashed}, {2, coiled}, {1, coiled, squash = 0.7},
  {1, squash = -0.2, hand = {-8, -40}, hand2 = {12, -40}, eyes = "keen"},
  {1, rocketing})

-- ---- The copy's head comes off ----

function dough_head(look, mouth, bent)
  builds.copy.skull() paint "dough"
  placed(0, -13, 0, 1, 1, chef.hat, bent or 0)
  placed(5, 9, 0, 0.85, 0.85, mouths[mouth])
  placed(6, -5, 0, 0.92, 0.92, eyes[look], {1, 0})
  builds.copy.nose(18, 3)
end
local function held_head(look, mouth, angle)
  return lying_at(0, -22, angle or 0, function() dough_head(look, mouth, 20) end)
end
local headless = {head_size = 0}
local function unscrewing(view, mirrored)
  return {view = view, mirrored = mirrored, head_y = -4, hand = {-20, -26, -60}, hand2 = {20, -26, -120}, grip = "open",
          grip2 = "open", eyes = "dizzy", mouth = "wobbly", look = {0, 0}}
end
local function turned(frames, ...)
  local drawing = unscrewing(...)
  drawing[1] = frames
  return drawing
end

-- ---- Struck ----

-- The print of the fist that hit the copy.
local function dent()
  plate(-12, -46, 24, 22, 8) thin("dough_shade", "dough_shade")
  for y = -40, -30, 5 do line(1.6, 0, y, 10, y) end line(1.6, -9, -42, -4, -36, -8, -30) mark "dough"
end
local struck = joined(open, {lean = -30, belly = 0.3, eyes = "pinched", mouth = "o", hand = {30, -2}, hand2 = {32, -12},
                             foot = {12, 0, -30}, foot2 = {24, 0, -30}, hat = -40, before = dent, wind = 3})
local function loaf(t)  -- the copy as a loaf that has been dropped
  placed(0, 0, 0, 1 + wave(t) * 0.03, 1 - wave(t) * 0.04, function()
    bend(7, 34, -8, 48, -4, 60, -5) bend(7, -34, -9, -46, -3, -58, -4) paint "dough"
    blob(-46, 0, -44, -20, -20, -31, 16, -32, 42, -22, 47, 0) paint "dough"
    for x = -24, 16, 20 do bend(5, x - 5, -14, x + 4, -22, x + 12, -24) end mark "dough_shade"
    bend(9, 22, -28, 28, -16, 26, -2) paint "scarf" polygon(22, -6, 32, -6, 38, 1, 18, 1) paint "scarf"
    placed(52, -14, 96, 0.8, 0.8, chef.hat, 20)
    for x = 25, 35, 10 do bend(2.2, x, -14, x + 3, -10, x + 6, -14) end
    ellipse(38, -5, 3, 3.5) dab "ink"
  end)
end
function pictures.spr_fakevavazuz_vulnerable(frame, row) placed(0, 46, 0, 1, 1, loaf, frame / row.frames) end

-- ---- The pictures ----

local function crunch() jagged(24, -44, 9, 52, 34, 10) thin "star" end
local hugging = {lean = 14, eyes = "happy", mouth = "grin", hand = {36, 2}, hand2 = {34, -10}, grip = "open",
                 grip2 = "open", head = 10}
local trailing = {lean = 64, x = -22, head = -46, eyes = "wide", mouth = "grin", hand = {-4, 60, 180},
                  hand2 = {-14, 60, 180}, grip = "flat", grip2 = "flat", foot = {-26, 0, 30}, foot2 = {14, 0}, hat = 40}
local snatching = {lean = 44, head = -20, x = -20, y = 4, eyes = "wide", mouth = "scream", hand = {66, 12, 0},
                   hand2 = {62, -14, -10}, grip = "claw", grip2 = "claw", hand_size = 1.6, foot = {-48, 0, 70},
                   foot2 = {6, 0, -14}, wind = 1.05, scarf = 26, hat = 50}
local upside_down = {view = "front", rise = 32, turn = 180, hand = {-16, -44, 90}, hand2 = {16, -44, 90}, grip = "flat",
                     grip2 = "flat", eyes = "half", look = {0, 0}, mouth = "smile", foot = {-10, -2, 0},
                     foot2 = {10, -2, 0}, wind = -0.3}
local twisted = joined(open, {view = "front", eyes = "wide", look = {0, 0}, brow = 30, mouth = "scream",
                              head_size = 1.35, squash = -0.2, hand = {-34, -26}, hand2 = {34, -26},
                              hat_off = {0, -10, 0}})
local function posing(pose)
  return acted(joined({eyes = "happy", mouth = "grin", look = {0, 0}}, pose),
    {2, scale = {1.25, 1.2}, eyes = "wide"}, {2, scale = {1.1, 1.1}}, {4}, {3, shift = 2}, {3})
end

actor("spr_fakevavazuz_", dough, {
  idle = {breathing, wrong},
  walk = {go(-16, 20, 6, 0.4), wrong},
  intro1 = acted(upside_down, {3}, {2, foot = {-18, -8, 20}}, {5}),  -- on its hands
  intro2 = acted({}, {2, upside_down, eyes = "wide", look = {1, 0}},
    {2, upside_down, eyes = "wide", look = {1, 0}, mouth = "o"},
    {1, eager, turn = 90, rise = 20}, {1, eager, squash = 0.4}, {4, wrong(0.1), look = {1, 0}}),
  intro3 = acted({}, {2, eager, squash = 0.3, mouth = "puffed"}, {2, twisted, scale = {1.1, 1.1}},
    {1, twisted, lean = 8, squash = -0.3},
    {1, twisted, lean = -8}, {1, twisted, lean = 8, squash = -0.3}, {1, twisted, lean = -8}),
  intro4 = acted({}, {2, twisted, mouth = "grit", squash = 0.1, head_size = 1.1},
    {2, eyes = "open", mouth = "smile", lean = 0, squash = -0.1},
    {3, eyes = "open", mouth = "smile"}, {3, wrong(0)}),

  jump = like("jump", {eyes = "wide", mouth = "grin"}), fall = like("fall", {eyes = "wide", mouth = "grin"}),

  -- Flat like a pancake, then like a meteor
  bodyslamstart = acted({eyes = "wide", mouth = "grin"}, {1, squash = 0.3}, {1, scale = {1.3, 0.6}},
    {4, splashed, eyes = "wide", look = {0, -1}, mouth = "grin"},
    {2, splashed, scale = {1.7, 0.22}}),
  bodyslamjump = acted(joined(open, {eyes = "keen", look = {0.6, 1}, mouth = "grin"}), {2, rocketing},
    {3, hand = {-34, -20}, hand2 = {36, -20}, foot = {-24, -10, 90}, foot2 = {20, -14, -40}},
    {1, hand = {-36, -10}, hand2 = {38, -10}, foot = {-26, -12, 90}, foot2 = {22, -16, -40}},
    {1, hand = {-36, -20}, hand2 = {38, -20}, foot = {-22, -12, 90}, foot2 = {18, -16, -40}},
    {1, hand = {-36, -14}, hand2 = {38, -14}, foot = {-26, -12, 90}, foot2 = {22, -16, -40}}),
  bodyslamfall = like("bodyslamfall", {eyes = "wide", mouth = "scream"}),
  bodyslamland = like("bodyslamland", {eyes = "dizzy"}),

  grabdashstart = {trailing, function(t)
    return {hand = {-4 - t * 22, 60, 180}, hand2 = {-14 - t * 22, 60, 180}}
  end},
  grabdash = acted(snatching, {2, smear = 26, hand_size = 1.8}, {3}, {3, hand = {62, 10, 8}, hand2 = {64, -18, -20}},
    {2, lean = 30, hand_size = 1.3}),
  grabattack = acted(hugging, {2}, {2, lean = -12, squash = -0.1},
    {3, squash = 0.3, hand = {24, 2}, hand2 = {24, -10}, eyes = "pinched", behind = crunch},
    {3, open, eyes = "wide", mouth = "o", hand = {34, -10}, hand2 = {36, -20}}, {2, wrong(0)}),

  mach = mach,
  superjumpstart = winding_up, superjump = {rocketing, tremble(1)},

  throwhead = acted({}, {3, eager, hand2 = {22, -22, -110}, grip2 = "point"},
    {3, eager, hand2 = {22, -26, -110}, grip2 = "point", eyes = "happy"},
    turned(2, "side"), turned(1, "front"), turned(1, "side", true), turned(1, "back"), turned(1, "side"),
    turned(1, "front"),
    {3, headless, squash = -0.1, hand = {-14, -34, 0}, hand2 = {14, -34, 0}, grip = "open", grip2 = "open",
     before = lying_at(0, -98, -10, function() dough_head("wide", "o", 0) end)},
    {6, headless, lean = -8, hand2 = {30, -12, 0}, hold2 = held_head("happy", "grin")},
    {6, headless, lean = -34, hand2 = {-24, -26, 0}, hold2 = held_head("wide", "grin", -40), foot = {-22, 0},
     foot2 = {24, -20, -50}},
    {4, headless, lean = -44, hand2 = {-32, -16, 0}, hold2 = held_head("wide", "scream", -60), foot = {-22, 0},
     foot2 = {24, -26, -50}},
    {4, headless, lean = 44, x = 8, hand2 = {50, 6}, grip2 = "open", hand = {-30, -10}, foot = {-34, 0, 50},
     foot2 = {18, 0}}),
  flailing = {headless, open, go(20, 16, 8, 0.3), {lean = 22, x = -6}, function(t)
    local out, up = wave(t) * 10, wave(t + 0.25) * 22
    return {hand = {-30 + out, -26 + up}, hand2 = {34 - out, -26 - up}}
  end},
  gethead = acted({}, {2, headless, squash = 0.3, hand2 = {24, 20}, hold2 = held_head("dizzy", "tongue", 20)},
    {2, headless, hand = {-12, -34, 0}, hand2 = {14, -34, 0},
     before = lying_at(0, -94, 180, function() dough_head("wide", "o", 0) end)},
    {1, view = "back"}, {1, mirrored = true, eyes = "dizzy"}, {2, wrong(0)}),

  supertaunt1 = posing {view = "front", hand = {-34, -30, -90}, hand2 = {34, -30, -90}, hand_size = 1.6, belly = 0.5,
                        foot = {-18, 0}, foot2 = {18, 0}},
  supertaunt2 = posing {view = "front", hand = {-40, 20}, hand2 = {40, -44}, grip = "open", grip2 = "open",
                        foot = {-44, -6, 50}, foot2 = {44, -6, -50}, y = 14, mouth = "scream"},
  supertaunt3 = posing {lean = -30, head = 20, belly = 1.2, hand2 = {44, -18, 0}, grip2 = "thumb", hand = {-20, 6},
                        hand_size = 1.7, eyes = "wink", foot = {-20, 0}, foot2 = {20, -14, -40}},

  stagger = acted(struck, {2, lean = -44, squash = 0.1}, {2, lean = -36},
    {2, lean = -24, eyes = "dizzy", mouth = "wobbly"},
    {2, lean = -10, eyes = "wide", look = {-0.4, 1}, mouth = "flat", hand = {6, 12}}),
  flicker = {in_drawings(4), struck, {foot = {-18, -8, 50}, foot2 = {16, -10, -30}},
             function(t) return {lean = wave(t) * 14} end},
  stun = {struck, {turn = -50, rise = 8, foot = {20, -10, -60}, foot2 = {30, -20, -70}, eyes = "dizzy",
                   mouth = "tongue", before = false}, tremble(1)},

  deform = acted({}, drawings(8, 1)),
  reform = acted({}, drawings(12, -1)),
})
for name, look in pairs {machup = {up_wall, mach}, machdown = {down_wall, mach}, machceiling = {on_ceiling, mach},
                         superjumpdownstart = {on_ceiling, winding_up},
                         superjumpdown = {on_ceiling, {rocketing, tremble(1)}},
                         deformdown = {on_ceiling, acted({}, drawings(8, 1))}} do
  actor("spr_fakevavazuz_", look[1], {[name] = look[2]})
end
