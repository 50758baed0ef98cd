-- Running, skidding, walls and rolls. They are seen at full speed, so each must be known by its outline.
-- With each gear the player lies flatter, and his hat and scarf grow longer.

-- ---- The four gears ----

-- The first two show a new frame every 15 px, at any speed: a planted foot goes back by as much.
local strides = go(15, 15, 6, 0.25)
local function leaps(t)  -- the second gear: long leaps with high knees
  local feet = {{14, 0, -15}, {-1, 0, 0}, {-16, 0, 50}, {-36, -12, 110}, {-38, -18, 130}, {-25, -5, 75}, {18, -12, 0},
    {30, -11, -40}}
  local at = math.floor(t * 8 + 0.001)
  return {foot = feet[at + 1], foot2 = feet[(at + 4) % 8 + 1], y = ({-1, 2, -2, -6})[at % 4 + 1], x = -4,
          hat = 58 + wave(t * 2) * 6, hand = {-31, -1 + wave(t * 2) * 2}, hand2 = {-34, -8 + wave(t * 2 - 0.2) * 2}}
end
local second_gear = {lean = 48, head = -18, eyes = "keen", mouth = "grit", wind = 1.3, scarf = 32, grip = "flat",
                     grip2 = "flat"}
local third_gear = {legs = "wheel", stride = 25, x = -14, lean = 62, head = -26, squash = -0.08, hat = 80,
                    eyes = "keen", mouth = "scream", wind = 1.12, scarf = 52, hand = {-30, -4}, hand2 = {24, 22}}
-- The hat trails behind the player
local fourth_gear = {legs = "wheel", stride = 38, x = -26, lean = 82, head = -40, squash = -0.22, scale = {1.1, 1},
                     hat = 66, hat_size = 1.15, hat_off = {-6, -3, -14}, eyes = "wide", brow = 24, mouth = "scream",
                     wind = 1.14, scarf = 72, smear = 34, hand = {-40, 2}, hand2 = {-44, -2}, grip = "flat",
                     grip2 = "flat"}
local function rattle(t) return {y = -6 - wave(t * 2) * 2, head_y = wave(t + 0.1) * 1.5} end
local function pumping(t)
  local function fist(ahead) return {ahead * 29 - 3, 11 + ahead * 14} end
  return {hand = fist(-wave(t + 0.25)), hand2 = fist(wave(t + 0.25))}
end

-- ---- Brakes ----

-- Dust under the player's heels
local function spray(x, size)
  return function(pose)
    for i = 0, 2 do
      local gone = (pose.t + i / 3) % 1
      circle(x + gone * size * 2.4, -size * (0.6 + gone * 2.2), size * (0.55 - gone * 0.35))
    end
    thin("dust", "dust_shade")
  end
end
-- The hat and the scarf fly on ahead.
local braking = {lean = -44, head = 10, x = -2, y = 0, squash = -0.08, foot = {19, 0, -55}, foot2 = {38, 0, -62},
                 hand = {-26, 16}, hand2 = {-46, -2}, grip = "open", grip2 = "open", eyes = "wide", brow = -16,
                 mouth = "grit", hat = -34, wind = 3.25, scarf = 44, behind = spray(46, 11)}
local twisting = {view = "front", lean = -30, head = 12, squash = 0.2, foot = {-2, 0, 0}, foot2 = {28, 0, -25},
                  hand = {-16, 18}, hand2 = {20, -14}, look = {-1, 0}, mouth = "o", hat = -60}
-- The player has turned around but still slides. The run that follows begins with this drawing.
local scrabbling = {mirrored = true, legs = "wheel", stride = 20, x = -12, lean = 62, head = -26, squash = 0.15,
                    hat = 60, eyes = "keen", wind = 1.2, hand = {6, 22}, hand2 = {-28, -12}, grip2 = "fist"}

-- ---- Walls and rolls ----

local wall = 16  -- px from the origin to the front edge of the player's collision mask
local climbing = {turn = -90, shift = wall - 38, rise = -10, wind = -0.3}
local function pawing(t) return {hand = {26 + wave(t) * 14, 34, 0}, hand2 = {26 - wave(t) * 16, 30, 0}} end
local function clambering(t)
  local pull = wave(t) * 8
  return {hand = {22, 2 - pull, -80}, hand2 = {13, -30 + pull, -80}, foot = {wall, -8 + pull * 0.7, -90},
          foot2 = {wall, -10 - pull * 0.7, -90}}
end
local pancake = {shift = wall - 9, scale = {0.45, 1.1}, head = -14, eyes = "wide", look = {0, 0}, mouth = "puffed",
                 hand = {16, -42, -90}, hand2 = {10, 6, -90}, grip = "open", grip2 = "open", foot = {18, -2, -90},
                 foot2 = {18, -10, -90}, belly = 0.2, wind = 1, scarf = 60}
local function rolling(t) return {ball = true, turn = t * 360, eyes = "open", wind = 1, scarf = 20} end
-- As low as possible, for the low gaps through which the player slides
local sledging = {lean = -84, head = 22, x = 10, y = 12, foot = {32, -3, -70}, foot2 = {34, -10, -60}, hand = {4, -14},
                  hand2 = {16, -12}, hat = 62, eyes = "happy", mouth = "grin", wind = 1.1, scarf = 40,
                  scale = {1.05, 0.85}}
local on_his_belly = stances.on_his_belly

local function sparks(pose)
  for i = 0, 2 do star(-28 - i * 8, -4 - chance(pose.frame, i) * (6 + i * 6), 5 - i, pose.frame * 25) end
  plain "star"
end

local function running_punch(fist, other, grip)
  return {leaps, second_gear, {[other] = {-28, 0}, [grip] = "big"}, {0, [fist] = {54, 6}, lean = 56},
    {2, [fist] = {48, 6}, lean = 54}, {4, [fist] = {-12, 10}, lean = 48}}
end

sheet {
  -- ---- On the ground ----
  mach1 = {strides, {eyes = "keen", mouth = "smirk", wind = 1}, {0, lean = 14, head = -4, hat = 10, scarf = 4},
    {7, lean = 40, head = -14, hat = 48, scarf = 22}},
  mach = {leaps, second_gear},
  mach4 = {third_gear, rattle, pumping},
  crazyrun = {fourth_gear, rattle},
  -- The feet run away ahead of the body
  dashpadmach = acted(third_gear,
    {2, x = 14, lean = -48, head = 20, squash = -0.3, hand = {-26, -10}, hand2 = {-30, -20}, grip = "open",
     grip2 = "open", eyes = "wide", hat = 50, scarf = 20},
    {2, x = 8, lean = -14, head = 0, squash = -0.2, hand = {-26, -2}, grip = "open", eyes = "wide", hat = 60,
     scarf = 30},
    {2, fourth_gear}, {2, fourth_gear}, {2, lean = 70}, {1}),
  machpunch1 = running_punch("hand", "hand2", "grip"),
  machpunch2 = running_punch("hand2", "hand", "grip2"),
  mach3hit = acted(third_gear,
    {2, lean = 74, head = 20, head_size = 1.2, eyes = "pinched", mouth = "grit", hat = 20, hand = {-30, 2}, smear = 30},
    {1, lean = 68, head = -6, eyes = "pinched", hat = 60, hand = {-24, -12}}, {2, mouth = "grin"}),

  -- ---- Stopping and turning ----
  machslidestart = acted(braking,
    {1, lean = 12, head = 0, foot = {6, 0, -20}, foot2 = {22, 0, -35}, hand = {-22, -4}, hand2 = {20, 6}, mouth = "o",
     hat = 20, wind = 1.5, behind = false},
    {1, lean = -26, hat = -20, wind = 2.7, scarf = 34}, {1, lean = -50, squash = 0.12, hat = -70}, {1}),
  machslide = {braking, function(t) return {lean = -44 + wave(t) * 3, hat = -34 + wave(t + 0.3) * 8} end},
  machslideend = acted({},
    {1, braking, lean = -24, foot = {6, 0, -25}, foot2 = {20, 0, -30}, scarf = 6, behind = false},
    {1, lean = 24, hat = -50, foot = {-10, 0, 40}, hand = {-22, -4}, hand2 = {20, 8}, grip = "open", grip2 = "open",
     mouth = "o", eyes = "wide", wind = 2.2},
    {1, lean = 8, squash = 0.16, hat = -24, eyes = "shut", mouth = "o", wind = 1}, {1, lean = -4, hat = 16, wind = 0.5},
    {1}),
  machslideboost = acted(braking, {1, lean = -20, hat = -10, wind = 2.4}, {1, lean = -48}, {1, twisting},
    {1, scrabbling, lean = 52, squash = 0.25}, {1, scrabbling}, {2, scrabbling, x = -6, lean = 54, squash = 0.05}),
  machslideboostfall = {braking, scrabbling, {behind = false, rise = 3}, rattle},
  mach3boost = acted(joined(braking, {scarf = 44, mouth = "scream", behind = spray(46, 14)}),
    {1, lean = -20, hat = -10, wind = 2.4}, {1, lean = -56, hat = -75}, {1, lean = -62, squash = 0.15, hat = -85},
    {1, twisting}, {1, scrabbling, lean = 56, squash = 0.3}, {1, scrabbling, lean = 70, squash = 0.25},
    {1, scrabbling, lean = 72, stride = 26}, {2, third_gear, mirrored = true, grip2 = "fist"}),
  machslideboost3fall = {braking, scrabbling, {behind = false, rise = 3, mouth = "scream", scarf = 44}, rattle},

  -- ---- Walls ----
  machclimbwall = {climbing, rattle, pawing, {legs = "wheel", stride = 22, x = -8, lean = 58, head = -4, hat = 85,
                                              eyes = "keen", mouth = "grit", scarf = 44, grip = "flat",
                                              grip2 = "flat"}},
  clingwall = {clambering, {x = -8, y = -4, lean = -2, head = -26, head_x = -6, look = {0.3, -1}, brow = -16,
                            mouth = "wobbly", hat = 25, wind = 0, grip = "open", grip2 = "open"}},
  walljumpstart = acted({eyes = "keen", mouth = "grin", wind = 0.4, scarf = 24},
    {1, lean = 40, squash = 0.35, x = -4, y = -10, foot = {-wall, -12, 90}, foot2 = {-wall, -2, 90}, hand = {-16, 8},
     hand2 = {14, 12}},
    {2, lean = 40, head = -24, squash = -0.35, foot = {-24, 0, 110}, foot2 = {-18, 4, 100}, hand = {-22, 16},
     hand2 = {34, -28}, hat = 55, smear = 20},
    {1, ball = true, turn = 60, rise = 14}, {1, ball = true, turn = 180, rise = 14},
    {1, ball = true, turn = 300, rise = 14}),
  walljumpend = {{lean = 26, head = -8, wind = 1.4, scarf = 26, hat = 45, eyes = "keen", mouth = "grin",
                  hand = {-28, -6}, hand2 = {20, 10}, foot = {-22, -8, 90}, foot2 = {16, -10, -20}, y = -3}},
  hitwall = acted({grip = "open", grip2 = "open", eyes = "dizzy", mouth = "tongue", wind = 2.8, scarf = 10,
                   worn = dizzy_stars(0, -16)},
    {2, pancake, worn = false},
    {1, lean = -34, squash = -0.2, head = -20, hat = -60, hand = {28, 4}, hand2 = {30, -8}, foot = {14, -8, -50},
     foot2 = {24, -16, -60}},
    {2, lean = -46, hat = -30, hand = {-24, 6}, hand2 = {24, -14}, foot = {14, -12, -60}, foot2 = {22, -24, -80}},
    {2, lean = -22, hat = 30, hand = {-26, -4}, hand2 = {24, -6}, foot = {-2, -2, -20}, foot2 = {18, -10, -40},
     wind = 2},
    {1, lean = -6, squash = 0.1, hat = 10, wind = 1}),
  wallsplat = acted(pancake, {1, scale = {0.3, 1.2}, shift = wall - 6}, {3, wind = 0.5, scarf = 30},
    {1, lean = -20, head = -24, hat = 40, eyes = "dizzy", scale = {0.6, 1.05}, shift = 4, wind = 0.2, scarf = 0},
    {1, lean = -36, hat = -30, eyes = "dizzy", scale = {0.85, 1}, shift = 0, hand = {-24, -4}, hand2 = {18, -4},
     wind = 0.2, scarf = 0},
    {2, scale = {1.15, 0.85}, shift = -6, head = 0, eyes = "dizzy", mouth = "tongue", hand = {-18, 10},
     hand2 = {14, 12}, foot = {-12, 0}, foot2 = {6, 0}, wind = 0.3, scarf = 0}),

  -- ---- Rolls and dives ----
  machroll = {rolling},
  mach2jump = {rolling, {rise = 6, wind = 1.2}},
  rollgetup = acted(second_gear, {1, ball = true, turn = 330, squash = 0.15, wind = 1},
    {1, lean = 74, head = -36, squash = 0.3, hat = 70, hand = {8, 16}, hand2 = {-26, -10}, foot = {-20, 0, 60},
     foot2 = {6, 0}},
    {1, lean = 64, head = -30, squash = -0.25, hat = 75, hand = {-30, 4}, hand2 = {32, 4}, foot = {-30, 0, 70},
     foot2 = {8, -10, 20}, smear = 24},
    {1, leaps(3 / 8), lean = 56}, {1, leaps(4 / 8)}),
  dive = {{turn = 136, rise = 20, head = -14, squash = -0.25, hat = 6, wind = 1.6, scarf = 36, eyes = "keen",
           mouth = "grin", hand = {-6, 27}, hand2 = {14, 25}, grip = "flat", grip2 = "flat", foot = {-5, 2, 70},
           foot2 = {4, 4, 70}}},
  backslide = {sledging, tremble(0.5), {behind = spray(36, 6)}},
  backslideland = acted(sledging,
    {1, lean = -40, foot = {20, -16, -60}, foot2 = {26, -26, -70}, eyes = "open", hat = 30}, {1, scale = {1.15, 0.7}},
    {1}),
  tumblestart = acted({eyes = "wide", mouth = "scream", wind = 1, scarf = 16, grip = "open", grip2 = "open"},
    {1, lean = 44, head = -24, hand = {26, 2}, hand2 = {28, -12}, foot = {-28, -14, 110}, foot2 = {-4, 0, 50},
     hat = 50},
    {1, turn = 70, rise = 11, squash = 0.3, lean = 40, hand = {16, 12}, hand2 = {20, 4}, hat = 70},
    {1, ball = true, turn = 150}),
  tumble = {rolling, {eyes = "dizzy", scarf = 10}},
  tumbleend = acted({eyes = "dizzy", mouth = "tongue", grip = "open", grip2 = "open"}, {1, ball = true, squash = -0.3},
    {1, ball = true, turn = -70, rise = 6},
    {2, lean = -50, hat = -40, hand = {-24, 2}, hand2 = {22, -18}, foot = {12, -14, -60}, foot2 = {20, -24, -80},
     wind = 2},
    {1, lean = -16, squash = 0.35, hat = 30}, {2, lean = 6, squash = 0.1, worn = dizzy_stars(0, -16)}),
  slipnslide = {on_his_belly, {eyes = "happy", mouth = "scream"}, tremble(0.5)},
  jumpdive1 = acted(joined(on_his_belly, {eyes = "keen", mouth = "grin"}), {1, squash = 0.25},
    {2, turn = -24, rise = 14, squash = -0.3, smear = 20}, {2, turn = -10, rise = 9, squash = -0.2}),
  jumpdive2 = {on_his_belly, {turn = 8, rise = 9, squash = -0.15, eyes = "keen", mouth = "grin"}},
  grind = {{lean = 14, head = -8, squash = 0.18, grip = "open", grip2 = "open", foot = {-17, 0, 0},
            foot2 = {15, 0, -12}, eyes = "happy", mouth = "scream", wind = 1.2, scarf = 32, hat = 50},
    function(t) return {hand = {-28, 2 + wave(t) * 6}, hand2 = {28, 4 - wave(t) * 6}} end, {before = sparks}},
}
