-- Taunts, jokes while nobody plays, and scenes. What he holds is drawn by `before` or `behind`, which count from the
-- ground below him.

local open = {grip = "open", grip2 = "open"}

-- One still pose a frame.
local function stills(poses) return function(_, frame) return poses[frame % #poses + 1] end end

local function pizza(x, y, size)
  return function()
    ellipse(x, y, size, size * 0.45) thin("crust", "crust_dark")
    ellipse(x, y - 1, size * 0.8, size * 0.32) mark "cheese"
    circle(x - size * 0.4, y - 2, 2) circle(x + size * 0.3, y, 2) circle(x, y - 4, 2) mark "sauce"
  end
end

local taunts = {
  {view = "front", hand = {-14, -32}, hand2 = {14, -32}, grip = "open", grip2 = "open", foot = {-18, 0, 20}, foot2 = {18, 0, -20}, mouth = "scream", eyes = "happy", squash = -0.1},
  {lean = -40, hand = {-18, 6}, hand2 = {26, -22}, grip2 = "point", foot = {-16, 0}, foot2 = {20, -18, -40}, mouth = "smirk", eyes = "half"},
  {view = "front", squash = 0.4, hand = {-16, 2}, hand2 = {16, 2}, grip = "thumb", grip2 = "thumb", foot = {-20, 0}, foot2 = {20, 0}, mouth = "tongue", eyes = "wink", hat_size = 1.5},
  {view = "back", squash = 0.1, lean = 14, head = -20, hand = {-16, 0}, hand2 = {16, 0}, foot = {-12, 0}, foot2 = {12, 0}},
  {turn = 180, rise = 22, hat_size = 0.5, hand = {-12, -30}, hand2 = {16, -30}, grip = "flat", grip2 = "flat", foot = {-22, 2, 60}, foot2 = {18, 4, -30}, mouth = "grin", eyes = "open"},
  {view = "front", hand = {4, -8}, hand2 = {-4, -8}, grip = "flat", grip2 = "flat", eyes = "shut", mouth = "smile", foot = {-14, 0, 0}, foot2 = {4, -12, 40}, squash = -0.08},
  {lean = 30, head = -30, hand = {22, 4}, hand2 = {26, -4}, grip = "flat", grip2 = "flat", foot = {-26, -12, 60}, foot2 = {4, 0}, mouth = "puffed", eyes = "happy"},
  {view = "front", hand = {-20, 0}, hand2 = {16, -30}, grip2 = "point", lean = -16, foot = {-14, 0}, foot2 = {18, 0}, eyes = "open", brow = 20, mouth = "grin", hat = 20},
  {view = "front", squash = 0.62, hat_size = 2.2, hand = {-22, 2}, hand2 = {22, 2}, grip = "open", grip2 = "open", mouth = "scream", eyes = "wide", look = {0, 0}},
  {lean = -14, hand = {16, -14}, hand2 = {22, -10}, grip = "fist", mouth = "o", eyes = "shut", squash = -0.06, foot = {-10, 0}, foot2 = {10, 0, -30},
   before = function() bend(5, 20, -44, 40, -44, 46, -36) polygon(42, -38, 58, -48, 60, -28) thin("star", "digit_shade") end},  -- plays a horn
  {view = "front", hand = {-16, -20}, hand2 = {16, -20}, grip = "flat", grip2 = "flat", eyes = "half", mouth = "smirk", foot = {-8, 0}, foot2 = {8, 0},
   before = function() pizza(-28, -60, 16)() pizza(28, -60, 16)() end},
}

-- Flashes behind a pose that grows.
local function super(pose, colour)
  return {pose, open, {behind = function(now)
    local reach = 60 + now.frame % 2 * 26
    for i = 0, 11 do
      local a, b = math.rad(i * 30 + now.frame * 9), math.rad(i * 30 + 15 + now.frame * 9)
      polygon(math.cos(a) * 26, -46 + math.sin(a) * 26, math.cos(a + 0.13) * reach, -46 + math.sin(a + 0.13) * reach, math.cos(b) * 26, -46 + math.sin(b) * 26)
    end
    cover("anywhere", now.frame % 2 == 0 and colour or "white")
  end}, {0, squash = 0.36}, {1, squash = -0.2}, {3, squash = 0.04}, {9, squash = 0}, tremble(1)}
end

sheet {
  taunt = {stills(taunts)},
  supertaunt1 = super({view = "front", hand = {-20, -30}, hand2 = {20, -30}, foot = {-22, 0, 10}, foot2 = {22, 0, -10}, mouth = "scream", eyes = "fire"}, "#ffd23f"),
  supertaunt2 = super({lean = -30, hand = {-20, 4}, hand2 = {28, -28}, foot = {-18, 0}, foot2 = {26, -22, -50}, mouth = "scream", eyes = "fire"}, "#ff5a8a"),
  supertaunt3 = super({view = "front", squash = 0.3, hand = {-26, -4}, hand2 = {26, -4}, foot = {-24, 0}, foot2 = {24, 0}, mouth = "grin", eyes = "fire", hat_size = 1.4}, "#5ad0ff"),
  supertaunt4 = super({lean = 24, head = -20, hand = {30, -20}, hand2 = {-26, -10}, foot = {-24, -10, 50}, foot2 = {8, 0}, mouth = "scream", eyes = "fire"}, "#a8ff5a"),

  -- ---- Nobody plays ----
  idle1 = {{look = {0, -1}, mouth = "flat"}, {0, hand = {-4, 19}}, {5, hand = {6, -30}, grip = "point", head = 8}, {8, hand = {10, -28}}, {11, hand = {5, -30}}, {14, hand = {10, -28}}, {17, hand = {6, -30}}, {20, hand = {-4, 19}, grip = "fist", head = 0}},
  idle2 = {{mouth = "smile", grip = "flat", grip2 = "flat", hand = {10, 2}, hand2 = {18, 0}, look = {0.6, -1}}, {0, squash = 0}, {4, squash = 0.1}, {6, squash = -0.08}, {14, squash = 0.1}, {23, squash = 0},
    {before = function(pose) pizza(20, -36 - 46 * math.abs(wave(pose.t * 1.5)), 14 + 4 * math.abs(wave(pose.t * 1.5)))() end}},
  idle3 = {tremble(1), {eyes = "wide", mouth = "wobbly", hand = {6, -2}, hand2 = {14, -2}, before = sweat(6, -66)}},
  idle4 = {{eyes = "wide", mouth = "wobbly", hand = {4, 0}, hand2 = {12, 0}, squash = 0.12}, {0, look = {1, 0}, head = 4}, {5, look = {1, 0}}, {7, look = {-1, 0}, head = -10}, {12, look = {-1, 0}}, {14, look = {0.6, -1}, head = -14}, {19, look = {0.6, -1}}, {23, look = {1, 0}, head = 4}},
  idle5 = {{mouth = "tongue", eyes = "half", before = sweat(10, -62)}, {0, hand = {-4, 19}, lean = 4}, {6, hand = {2, -26}, grip = "flat", head = -8}, {12, hand = {18, -28}, head = 6}, {16, hand = {24, -10}}, {21, hand = {-4, 19}, head = 0, grip = "fist"}},
  idle6 = {{view = "front", eyes = "happy", mouth = "grin"}, function(t) return {x = wave(t * 3) * 5, lean = wave(t * 3) * 12, hand = {-14, -6 + wave(t * 3) * 18}, hand2 = {14, -6 - wave(t * 3) * 18}, head = -wave(t * 3) * 14} end},
  idlefrown = {{mouth = "sad", brow = -20}, {0, head = 0, squash = 0}, {4, head = 22, squash = 0.1, lean = 12, eyes = "half", hat = 30}, {9, head = 22, squash = 0.1, lean = 12}},
  smirk = {{eyes = "half", mouth = "smirk"}, {0, head = 0}, {3, head = -6}},
  phoneidle = {{eyes = "open", hand = {8, -16}, before = function() bend(5, 2, -58, -4, -50, 4, -42) thin("danger", "scarf_shade") end}, {0, mouth = "open"}, {2, mouth = "smile"}, {4, mouth = "grin"}},
  idlevomit = {{before = function(pose)
    if pose.frame >= 28 and pose.frame < 43 then line(5, 30, -44, 40, -40, 42, 0) thin("pepper", "pepper_dark") end
  end}, {0, eyes = "open", mouth = "smile"}, {8, eyes = "half", mouth = "wobbly", hand = {8, 4}}, {20, mouth = "puffed", eyes = "wide", head = -10}, {28, mouth = "scream", eyes = "pinched", lean = 30, head = 16}, {42, lean = 30, head = 16}, {45, mouth = "tongue", eyes = "half", lean = 6, head = 0}},
  idlevomitblood = {{before = function(pose)
    if pose.frame >= 28 and pose.frame < 43 then line(7, 30, -44, 40, -40, 42, 0) thin("sauce", "sausage_dark") end
  end}, {0, eyes = "half", mouth = "wobbly"}, {20, mouth = "puffed", eyes = "wide", head = -10}, {28, mouth = "scream", eyes = "dizzy", lean = 34, head = 16}, {42, lean = 34, head = 16}, {45, mouth = "tongue", lean = 6, head = 0}},

  -- ---- Scenes ----
  bossintro = {{brow = 24}, {0, eyes = "wide", mouth = "o", squash = -0.2, lean = -14}, {2, eyes = "open", mouth = "grit", squash = 0.2, lean = 10, hand = {-16, 0}, hand2 = {22, -8}}, {5, squash = 0.1}, {7, squash = 0.2}},
  levelcomplete = {{view = "front", eyes = "happy", mouth = "grin", grip = "thumb"}, {0, squash = 0.4}, {3, squash = -0.26, rise = 16, hand = {-20, -28}, hand2 = {20, -28}}, {6, squash = 0.24, rise = 0}, {8, squash = 0, hand = {-18, -24}, hand2 = {10, 6}, foot = {-14, 0}, foot2 = {14, 0}}},
  screamtransition = {{0, eyes = "wide", mouth = "scream", squash = -0.1}, {4, eyes = "wide", mouth = "o", squash = 0}, {7, eyes = "open", mouth = "smile"}},
  knock = {{mouth = "smile", hand2 = {12, 16}}, {0, hand = {18, -12}}, {1, hand = {26, -14}}, {2, hand = {18, -12}}, {3, hand = {26, -14}}, {4, hand = {14, 0}}},
  givepizza = {{eyes = "happy", mouth = "grin", grip = "flat", grip2 = "flat"}, {0, hand = {4, 4}, hand2 = {12, 2}}, {4, hand = {24, -4}, hand2 = {30, -6}, lean = 16}, {7, hand = {24, -4}, hand2 = {30, -6}, lean = 16},
    {before = function(pose) pizza(math.min(10 + pose.frame * 5, 34), -42, 16)() end}},
  gnomepizza = {{eyes = "happy", mouth = "grin", grip = "flat", grip2 = "flat", before = function() pizza(22, -50, 16)() end}, {0, squash = 0.2, hand = {16, -8}, hand2 = {22, -10}}, {4, squash = -0.1, hand = {10, -12}, hand2 = {18, -14}}, {9, squash = 0.04}},
  gnomecutscene1 = {{lean = 16, head = 22, eyes = "half", mouth = "sad", hand = {6, 14}, hand2 = {10, 14}}, {0, squash = 0.06}, {2, squash = 0.12}},
  gnomecutscene2 = {{eyes = "happy", mouth = "grin", grip = "flat", grip2 = "flat", before = function() pizza(34, -42, 16)() end}, {0, hand = {10, 2}, hand2 = {16, 0}}, {4, hand = {26, -4}, hand2 = {32, -6}, lean = 16}, {7, lean = 16}},
  gnomecutscene3 = {{view = "front", look = {0, 0}, hand = {0, -22}, hand2 = {0, -22}, grip = "open", grip2 = "open"}, {0, eyes = "wide", mouth = "o", squash = -0.1}, {3, mouth = "scream", squash = 0.2}, {7, squash = -0.1}},
  gnomecutscene4 = {{view = "front", look = {0, 0}, hand = {0, -22}, hand2 = {0, -22}, grip = "open", grip2 = "open", eyes = "wide", mouth = "scream"}, tremble(2)},
  eatspaghetti = {{eyes = "happy", hand = {14, -6}, grip = "fist", before = function(pose) ellipse(30, -34, 15, 6) thin("white", "letter_shade") if pose.frame < 12 then for i = 0, 2 do bend(2, 22 + i * 5, -40, 20 + i * 4, -46 - i, 26, -50) end thin "cheese" end end},
    {0, mouth = "open", head = 6}, {2, mouth = "puffed", head = -4}, {5, mouth = "open", head = 6}, {7, mouth = "puffed", head = -4}, {10, mouth = "open"}, {12, mouth = "puffed"}, {15, mouth = "tongue"}},
  poweredup = {{view = "front", hand = {-18, -14}, hand2 = {18, -14}, foot = {-16, 0}, foot2 = {16, 0}, eyes = "fire", mouth = "grin", behind = steam(0, -70, "star")}, tremble(1), {0, squash = 0.1}, {4, squash = 0}},
  currentplayer = {flail(0.8), {eyes = "half", mouth = "o", wind = 1.5}, spin(1)},

  -- ---- With something in his hands ----
  golfidle = {{squash = 0.1, lean = 20, look = {0.4, 1}, mouth = "tongue", hand = {16, 12}, hand2 = {18, 8}, before = function() line(3, 14, -16, 34, -3) thin("tv_metal", "tv_metal_dark") line(5, 33, -3, 40, -2) thin("tv_metal_dark") end}, {0, x = 0}, {2, x = 1}},
  golfswing = {{mouth = "grit"}, {0, hand = {16, 12}, lean = 20}, {6, hand = {-26, -22}, lean = -20, hand2 = {-20, -24}}, {8, hand = {-24, -20}, lean = -20, hand2 = {-18, -22}}, {9, hand = {20, 12}, hand2 = {22, 8}, lean = 30}, {11, hand = {20, -30}, hand2 = {24, -30}, lean = 0, mouth = "grin"}, {12, lean = 0},
    {before = function(pose)
      local at = ({[0] = {34, -3}, {30, -2}, {14, -4}, {-10, -14}, {-34, -34}, {-50, -70}, {-44, -92}, {-44, -92}, {-40, -90}, {40, -4}, {62, -50}, {40, -96}, {34, -98}})[pose.frame]
      local hands = ({[9] = {24, -18}})[pose.frame] or {at[1] * 0.5, -34 + (at[2] + 34) * 0.45}
      line(3, hands[1], hands[2], at[1], at[2]) thin("tv_metal", "tv_metal_dark")
    end}},
}
