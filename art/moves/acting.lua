-- Taunts, jokes while nobody plays, and scenes.

local open, despair = stances.open_hands, stances.despair
local front = {view = "front", look = {0, 0}}
local at_us = {look = {-0.2, 0}, eyes = "half", mouth = "flat"}  -- for the moment after a joke has gone wrong

local function hat(pose) if pose.build.hat then pose.build.hat(0) end end  -- draws the hat of the figure

-- ---- Taunts ----

local function noodles()  -- serve as a moustache
  for side = -1, 1, 2 do bend(3.5, side * 2, 8, side * 14, 11, side * 27, 6, side * 29, -3, side * 23, -2) end
  thin("cheese", "cheese_dark")
end
local function tutu()
  ellipse(0, -23, 31, 8) thin("crust", "crust_dark")
  ellipse(0, -24, 27, 5.5) mark "cheese"
  circle(-19, -24, 2.5) circle(19, -24, 2.5) circle(-7, -21, 2.5) circle(8, -21, 2.5) mark "sauce"
end
local function plates()
  for i = 0, 7 do ellipse(4 + wave(i / 9) * 6, -7 - i * 5, 14, 2.6) thin("white", "white_shade") end
end
local function peephole() placed(0, -26, 0, 1, 1, eyes.open, {1, 0}) end

local taunts = acted({},
  -- A chef's kiss
  {2, lean = -20, head = -14, x = 4, eyes = "shut", mouth = "o", hand2 = {36, -16}, grip2 = "open", hand = {-16, 12},
   foot = {-22, -12, 110}, foot2 = {2, 0, 30}, hat = 40, wind = 1, scarf = 14,
   before = lying_at(44, -82, 14, kitchen.heart, 1.3)},
  -- A waiter whose plates are about to fall
  {2, front, lean = 14, head = -24, look = {-1, -1}, brow = -20, mouth = "grit", hand = {-30, -2, 0}, grip = "flat",
   hold = plates, hand2 = {24, -10}, grip2 = "open", foot = {-2, 0}, foot2 = {28, -16, -70}, hat = -30},
  -- A strong man with a big belly
  {2, front, belly = 1.1, eyes = "keen", mouth = "puffed", hand = {-24, -20}, hand2 = {24, -20}, foot = {-20, 0},
   foot2 = {20, 0}, y = -6, hat_size = 0.6, wind = 1.2},
  -- Upside down on the hat, with crossed arms
  {2, front, turn = 180, rise = 15, hat_size = 0.5, eyes = "half", mouth = "smirk", hand = {16, 9}, hand2 = {-16, 11},
   foot = {-26, -4, 40}, foot2 = {26, -4, -40}, wind = 0.4},
  -- Headless, with eyes behind a peephole
  {2, front, head_size = 0, squash = 0.2, hand = {4, 8}, hand2 = {-4, 8}, wind = 0.8,
   before = all(lying_at(0, -14, 0, hat, 1.9), lying_at(0, -16, 0, peephole))},
  -- A guitar solo on a loaf
  {2, lean = -42, head = -10, x = 6, y = 6, eyes = "pinched", mouth = "scream", hand = {22, 10, -32},
   hold = kitchen.loaf, hand2 = {40, -6}, foot = {-20, 0, 80}, foot2 = {24, 0}, hat = 60, wind = 1, scarf = 16},
  -- A ballet dancer
  {2, front, squash = -0.15, head = 14, eyes = "shut", mouth = "smile", hand = {-18, -34, -50}, hand2 = {30, -4},
   grip = "flat", grip2 = "flat", foot = {-2, 0, 80}, foot2 = {32, -14, -20}, y = -2, before = tutu, wind = 1,
   scarf = 14},
  -- A conjurer
  {2, front, hat_size = 0, eyes = "wide", look = {1, -0.6}, mouth = "o", lean = -8, hand = {-22, 10, 180},
   hold = lying_at(8, 10, 0, hat), hand2 = {26, -30, 80}, hold2 = kitchen.fish, foot = {-16, 0}, foot2 = {14, 0}},
  -- A gentleman with a moustache
  {2, front, head = -8, belly = 0.3, eyes = "half", mouth = "none", worn = noodles, hand = {-8, 12}, hand2 = {20, -12},
   foot = {-3, 0}, foot2 = {-14, 0, -50}, hat_size = 1.35},
  -- Lying down in the air, with a slice of pizza
  {2, lean = -66, head = 30, x = 8, y = -12, rise = 1, eyes = "wink", mouth = "smirk", hand = {-14, 16, 180},
   grip = "flat", hand2 = {22, -24, 0}, grip2 = "flat", hold2 = kitchen.pizza, foot = {38, -24, -40},
   foot2 = {30, -44, -50}, hat = 20, wind = 0})

-- A super taunt: the figure ducks, and bursts into flashing rays.
function super_taunt(pose, colour)
  local function rays(turned, fill)
    return function()
      for angle = turned, turned + 330, 30 do placed(0, -46, angle, 1, 1, polygon, 0, 0, 30, -9, 78, 0, 30, 9) end
      plain(fill)
    end
  end
  local bursting = joined(open, {eyes = "fire", brow = 26, mouth = "scream", hand_size = 1.4, wind = 1.6, scarf = 24,
                                 t = 0},
                          pose)
  local bright, pale = {2, bursting, behind = rays(0, colour)}, {2, bursting, behind = rays(15, "white"), shift = 1}
  return acted({}, {2, front, squash = 0.5, eyes = "pinched", mouth = "puffed", hand = {2, 6}, hand2 = {-2, 6}}, bright,
    pale, bright, pale)
end

-- ---- Jokes ----

local function small_hat(size) return lying_at(0, -17, 0, hat, size) end
local lifting = {hat_off = {30, -8, 48}, hand2 = {32, -30}, look = {0, -1}, mouth = "flat"}
local function scratching(x) return {hand = {x, -26, -30}, grip = "claw", head = 6} end

local function dough(wide, high) return function() ellipse(4, -5 - high, wide, high) paint "dough" end end
local function dough_on_him()
  blob(-22, 12, -22, -10, -10, -24, 10, -24, 22, -10, 27, 6, 22, 18, 14, 9, 6, 20, -4, 10, -14, 22) paint "dough"
end
local function holes_in_it() dough_on_him() placed(7, -5, 0, 0.9, 0.9, eyes.half, {-0.2, 0}, "dough") end
local tossing = {hand2 = {26, 6, 0}, grip2 = "flat"}

local function shivering(sunk, side)
  return {2, shift = side, eyes = "wide", brow = -22, mouth = "grit", hand = {12, 8}, hand2 = {12, 5}, squash = 0.1,
          hat_size = 0, t = 0,
          worn = function(pose) placed(3, sunk - 13, side * 4, 1 + sunk / 38, 1 + sunk / 90, hat, pose) end}
end

-- The end of the scarf, as a snake
local function snake(x, y)
  return function(pose)
    bend(7, -8, -44, -26, -34, -38, -44, -36, y + 2, x, y)
    polygon(x - 2, y - 5, x + 9, y - 5, x + 3, y, x + 9, y + 5, x - 2, y + 5)
    paint(pose.build.scarf or pose.build.coat)
  end
end
local wary = {eyes = "wide", brow = -20, mouth = "wobbly", squash = 0.08, hand = {10, 6}, hand2 = {14, 4}}
local function tapped(x, y) return {scarf = -34, behind = snake(x, y)} end

local function wringing(twist, falls)
  local function rag(pose)
    bend(12 - twist * 3, 33, -35, 39, -35 + twist, 45, -35, 50, -36)
    paint(pose.build.cap or pose.build.coat)
    for x = 34, 48, 5 do line(1.2, x, -42, x + 4, -29) end
    mark "ink"
  end
  return {hat_size = 0, lean = 8, hand = {28, 6}, hand2 = {46, 4}, eyes = "pinched", mouth = "grit",
          before = all(falls, rag)}
end
local function stream(wide)
  return function() line(wide, 41, -32, 41, -4) ellipse(41, -2, wide * 2.2, 2.5) thin("water", "water_shade") end
end
local function catch(y, angle)
  return function()
    ellipse(41, -2, 20, 2.5) thin "water"
    placed(41 - angle / 4, y, 90 - angle, 0.7, 0.7, kitchen.fish)
  end
end

local function breath(size) return lying_at(10, 13, 6, kitchen.blaze, size) end
local tasting = {hold = kitchen.spoon}
local approving = {hand = {38, 8}, grip = "thumb", hand_size = 1.3}

local function sick(colour)
  local function pouring() bend(7, 30, -30, 40, -22, 43, -3) ellipse(43, -3, 11, 3) thin(colour, shade(colour)) end
  local heaving = {lean = 46, head = 0, x = -10, eyes = "pinched", mouth = "scream", hat = -50, hand = {-2, 16},
                   before = pouring}
  return acted({}, {8, eyes = "half", mouth = "wobbly", hand = {12, 12}},
    {10, eyes = "wide", mouth = "wobbly", belly = 0.4, hand = {16, 12}},
    {10, lean = -12, eyes = "wide", mouth = "puffed", squash = -0.15, hand = {14, -8, -80}, grip = "open"},
    {8, heaving}, {8, heaving, squash = 0.1}, {2, at_us, mouth = "tongue"})
end

local serving = {eyes = "happy", mouth = "grin", grip2 = "flat", hold2 = kitchen.pizza, hand = {-14, 12}}
local function handing_over()
  return acted(serving, {2, hand2 = {20, 6}}, {2, lean = -8, hand2 = {26, -10}},
    {4, lean = 24, hand2 = {38, 8}, foot = {-20, 0, 50}})
end
local function slurping(left)
  return {before = function()
    if left > 0 then
      bend(3, 9, -49, 22, -42 + left * 3, 34, -34) ellipse(36, -34, 4 * left, 2.5 * left)
      thin("cheese", "cheese_dark")
    end
    ellipse(36, -31, 16, 3) thin("white", "white_shade")
  end}
end
local golfing = {lean = 22, head = 6, x = -6, look = {0.6, 1}, mouth = "tongue", hold = kitchen.club,
                 hand = {16, 12, 42}, hand2 = {10, 10}}

-- These jokes belong to the chef. The prankster's are in others/prankster_jokes.lua.
actor("spr_player_", chef_figure, {
  taunt = taunts,
  supertaunt1 = super_taunt({view = "front", hand = {-28, -28}, hand2 = {28, -28}, foot = {-28, 0}, foot2 = {28, 0},
                       hat_off = {0, -12, 0}},
    "star"),
  supertaunt2 = super_taunt({lean = -36, hand = {-24, 6}, hand2 = {30, -30, -50}, hold2 = kitchen.pan, grip2 = "fist",
                       foot = {-18, 0}, foot2 = {30, -24, -60}, hat = 50},
    "danger"),
  supertaunt3 = super_taunt({view = "front", belly = 1.4, y = -8, hand = {-32, -12}, hand2 = {32, -12}, grip = "fist",
                       grip2 = "fist", foot = {-26, 0}, foot2 = {26, 0}},
    "water"),
  supertaunt4 = super_taunt({view = "front", lean = 12, hand = {-22, -14, -130}, hand2 = {22, -18, -50},
                             hold = kitchen.fish, hold2 = kitchen.fish, grip = "fist", grip2 = "fist",
                             hand_size = 1, foot = {-28, -16, 60}, foot2 = {6, 0}},
    "pepper"),

  -- ---- Nobody plays ----
  -- Under his hat the chef finds a smaller hat, and under that one another
  idle1 = acted({}, {4, scratching(-12), look = {0, -1}, mouth = "flat"},
    {2, scratching(-8), look = {0, -1}, mouth = "flat"},
    {4, scratching(-12), look = {0, -1}, mouth = "flat", brow = 14}, {8, lifting, worn = small_hat(0.6)},
    {4, lifting, worn = small_hat(0.6), eyes = "wide", mouth = "o"},
    {10, lifting, hand = {-20, -36}, eyes = "wide", mouth = "o",
     worn = all(small_hat(0.36), lying_at(-23, -20, -35, hat, 0.6))},
    {8, lifting, at_us, hand = {-20, -36}, worn = all(small_hat(0.36), lying_at(-23, -20, -35, hat, 0.6))},
    {4, squash = 0.25, hat_size = 0.6, eyes = "pinched", hand = {-14, -28}, hand2 = {16, -28}},
    {4, look = {-1, 0}, mouth = "o"}),
  -- The dough comes down late
  idle2 = acted(tossing, {4, hold2 = dough(14, 4)},
    {4, squash = 0.25, hand2 = {24, 12, 0}, hold2 = dough(17, 3), eyes = "keen"},
    {2, squash = -0.25, head = -20, hand2 = {26, -34}, look = {0.4, -1}, mouth = "grin",
     before = lying_at(26, -106, 0, dough(6, 12))},
    {8, head = -24, look = {0.2, -1}, mouth = "grin", hat = 20},
    {6, head = -24, look = {0.2, -1}, mouth = "flat", brow = -16, hat = 20},
    {6, at_us, open, hand = {-22, 2, 200}, hand2 = {24, 2, -20}, head_y = 3},
    {2, at_us, before = lying_at(-3, -104, 0, dough(20, 6))},
    {4, squash = 0.4, hat_size = 0, worn = dough_on_him, hand = {-22, 2}}, {8, hat_size = 0, worn = holes_in_it},
    {4, head = -16, eyes = "pinched", mouth = "wobbly", hat = 30, hand2 = {13, 15}, grip2 = "fist"}),
  idle3 = acted({}, shivering(0, -1), shivering(0, 1), shivering(0, -1), shivering(0, 1), shivering(8, -1),
    shivering(8, 1), shivering(8, -1), shivering(8, 1), shivering(18, -1), shivering(18, 1), shivering(18, -1),
    shivering(18, 1), shivering(30, -1), shivering(30, 1), {8, shivering(30, 0), hand = {-9, 17}, hand2 = {13, 15}},
    {4, shivering(30, 0), open, hand = {-18, -12}, hand2 = {26, -12}, squash = 0.25},
    {4, open, squash = -0.25, hand = {-18, -34}, hand2 = {22, -34}, hat_off = {0, -12, 0}, eyes = "wide",
     mouth = "open"},
    {4, at_us}),
  idle4 = acted(wary, {6, lean = 14, head = -6}, {4, lean = 18, head = -16, look = {0.4, -1}, tapped(-34, -56)},
    {4, lean = 14, head = -6, tapped(-32, -70)}, {2, lean = 10, tapped(-18, -58)}, {2, lean = 10, tapped(-28, -62)},
    {6, lean = 4, look = {-1, 0}, mouth = "flat", tapped(-22, -58)},
    {8, open, mirrored = true, rise = 14, lean = -20, squash = -0.3, mouth = "scream", hand = {-22, -22},
     hand2 = {30, -22}, hat_off = {0, -18, 0}, foot = {-4, -6, -30}, foot2 = {18, -14, -50}, wind = 0.6},
    {4, mirrored = true, squash = 0.3, eyes = "pinched", hat_size = 0.7, wind = 0},
    {6, mirrored = true, look = {1, 0.6}, wind = 0}, {6, at_us, squash = 0, hand = {-9, 17}, hand2 = {13, 15}}),
  idle5 = acted({}, {4, eyes = "half", mouth = "tongue", hand = {4, -26, 0}, grip = "flat", worn = sweat(0, -10)},
    {4, eyes = "shut", mouth = "tongue", hand = {24, -26, 0}, grip = "flat", head = -8, worn = sweat(0, -10)},
    {4, lifting, eyes = "half"}, {4, wringing(0, stream(3))}, {4, wringing(1, stream(6)), squash = 0.1},
    {4, wringing(2, stream(9)), squash = 0.16}, {2, wringing(2, catch(-32, 0))},
    {8, wringing(1, catch(-7, 90)), eyes = "wide", look = {0.8, 1}, mouth = "o"},
    {8, wringing(1, catch(-10, 104)), at_us}, {6, hat = -80, at_us}),
  idle6 = acted({}, {4, tasting, hand = {30, 10, -25}, mouth = "open"},
    {6, tasting, hand = {36, 4, 215}, lean = 6, eyes = "shut", mouth = "o"},
    {6, eyes = "happy", mouth = "puffed", approving}, {6, eyes = "wide", look = {0, 0}, mouth = "flat", approving},
    {4, eyes = "fire", mouth = "puffed", squash = 0.25, hat_off = {0, -6, 8},
     worn = all(steam(-22, -6), steam(24, -10))},
    {4, open, eyes = "fire", mouth = "scream", lean = -12, squash = -0.2, hat_off = {0, -20, -10}, hand = {-24, 4},
     worn = breath(0.8), wind = 1},
    {4, open, eyes = "fire", mouth = "scream", lean = -18, squash = -0.1, hat_off = {-4, -26, 12}, hand = {-26, -4},
     worn = breath(1.1), wind = 1},
    {6, eyes = "dizzy", mouth = "o", squash = 0.15, hat = -50, worn = steam(26, 8, "dust_shade")},
    {8, eyes = "half", mouth = "wobbly", hat = -50, approving, worn = sweat(4, -4)}),
  idlevomit = sick "pepper",
  idlevomitblood = sick "sausage",
})

sheet {
  idlefrown = acted({mouth = "sad", brow = -20}, {3},
    {7, head = 16, squash = 0.1, lean = 14, eyes = "half", hat = -60, wind = 0}),
  smirk = {in_drawings(1), {eyes = "half", mouth = "smirk", head = -6}},
  phoneidle = acted({hand = {-12, -12}, hand_size = 0.8, hold = lying_at(8, -2, -20, kitchen.telephone, 1.2),
                     head = -8},
    {3, mouth = "open", hand2 = {24, 2}, grip2 = "open"}, {3, eyes = "half"}),

  -- ---- Scenes ----
  bossintro = acted({eyes = "keen", mouth = "grit", lean = 8, hand = {16, 8}, hand2 = {28, -2}, foot = {-18, 0},
                     foot2 = {12, 0}, wind = 0.8},
    {3, open, eyes = "wide", brow = -20, mouth = "scream", squash = -0.25, lean = -16, hand = {-24, -10},
     hand2 = {28, -10}, hat_off = {0, -14, 0}},
    {2, squash = 0.08}, {3, squash = 0.18, hand = {20, 4}, hand2 = {24, 4}}),
  screamtransition = acted(despair, {4}, {3, mouth = "o", hand = {-12, 6}, hand2 = {12, 6}},
    {3, eyes = "shut", mouth = "smile", hand = {-9, 17}, hand2 = {9, 17}}),
  knock = acted({hand = {-12, 12}, lean = 6}, {2, hand2 = {20, -22}, t = 0}, {2, hand2 = {34, -14}, lean = 10, t = 0},
    {2, hand2 = {20, -22}, t = 0}, {2, hand2 = {34, -14}, lean = 10, t = 0}),
  givepizza = handing_over(),
  gnomepizza = acted(serving, {4, squash = 0.2, hand2 = {28, 4}, eyes = "wide", mouth = "o"},
    {6, squash = -0.1, hand2 = {28, -16}}),
  gnomecutscene1 = {in_drawings(2),
    {lean = 16, head = 18, eyes = "half", mouth = "sad", hat = -70, hand = {10, 16}, hand2 = {6, 16}, wind = 0}},
  gnomecutscene2 = handing_over(),
  gnomecutscene3 = acted(despair, {3, mouth = "o", squash = 0.2}, {5, squash = -0.2}),
  gnomecutscene4 = {in_drawings(2), despair, tremble(2)},
  eatspaghetti = acted({eyes = "happy", mouth = "o", hand2 = {28, 12, 0}, grip2 = "flat"}, {4, slurping(3)},
    {4, slurping(2), head = -8}, {2, slurping(1), head = -14}, {6, slurping(0), mouth = "puffed", belly = 0.6}),
  poweredup = {in_drawings(2), front, {hand = {-22, -16}, hand2 = {22, -16}, foot = {-18, 0}, foot2 = {18, 0},
                                       eyes = "fire", mouth = "grin", hand_size = 1.3,
                                       worn = all(steam(-24, -8, "star"), steam(24, -8, "star"))},
    tremble(1)},
  currentplayer = {flail(0.8), {eyes = "half", mouth = "puffed", wind = 1.2}, spin(1)},

  -- ---- Golf ----
  golfidle = acted(golfing, {2}, {2, x = -9, hand = {18, 12, 46}}),
  golfswing = acted(golfing, {2}, {3, lean = 6, hand = {-10, 10, 150}},
    {4, lean = -24, hand = {-20, -20, -110}, hand2 = {-26, -22}, mouth = "grit", eyes = "keen"},
    {1, lean = 30, hand = {16, 8, 20}, mouth = "scream",
     behind = function() trace_round(4, -42, 46, 34, 220, 60, 10) thin "white" end},
    {3, lean = -12, head = -10, hand = {30, -22, -100}, hand2 = {24, -22}, look = {1, -0.6}, mouth = "grin",
     foot = {-16, 0, 60}}),
}
