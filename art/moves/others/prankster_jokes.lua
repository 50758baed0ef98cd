-- The prankster's own jokes, with bombs, cushions, pies and a nose that he can change.

local open, front = stances.open_hands, {view = "front", look = {0, 0}}
local party = {"sauce", "star", "water", "pepper", "ham"}

-- ---- Props ----

local function bomb_at(x, y, size)
  return function(pose) placed(x, y, 0, size or 1, size or 1, live_bomb, true, pose.frame or 0) end
end
local function confetti(x, y, count, reach, spread)
  return function(pose)
    for i = 1, count do
      local far = (0.4 + 0.6 * i / count) * reach
      local dx, dy = toward((i * 0.618 % 1 - 0.5) * spread, far)
      placed(x + dx, y + dy, i * 50 + (pose.frame or 0) * 40, 1, 1, box, -4, -2.5, 8, 5) thin(party[i % 5 + 1])
    end
  end
end
local function cushion(flat)
  return function()
    ellipse(4, -9 * flat, 34, 11 * flat) paint "sauce"
    line(6, -30, -8 * flat, -38, -10 * flat) thin "sausage_dark"
  end
end
local function bad_air(x, y)
  return function()
    circle(x, y, 12) circle(x - 14, y + 4, 9) circle(x - 6, y - 11, 9) circle(x - 24, y - 6, 6) paint "mint"
  end
end
local function cream(pose)  -- a cream pie in the face
  blob(-25, -12, -14, -25, 6, -24, 24, -16, 26, 4, 19, 14, 16, 28, 9, 17, 0, 20, -7, 31, -12, 18, -24, 12) paint "white"
  circle(-9, -5, 2.6) circle(9, -5, 2.6) mark "ink" bend(2, -8, 8, 0, 13, 8, 8) mark "ink"
  noses.round(-3, 1) polygon(-22, -16, -14, -26, -8, -20, -18, -12) thin "crust"
end
local function note(x, y, angle, text, colour)
  return function()
    placed(x, y, angle, 1, 1, function()
      box(-17, -11, 34, 22) paint "white"
      word(text[1], 0, -8, 1.4, 1.5) word(text[2], 0, 2, 1.4, 1.5) plain(colour or "sauce")
    end)
  end
end
local function chair()  -- balanced on one leg
  line(4, 0, 0, 5, -26) line(4, 22, -10, 24, -30) line(4, 5, -26, 34, -30)
  line(4, 5, -26, -2, -58) line(4, 16, -28, 9, -58)
  line(4, -2, -58, 9, -58) line(3, 1, -44, 12, -44) paint "wood"
end
local function scarves(way)  -- tied to each other
  return function()
    for i = 1, #way - 1 do
      local a, b = way[i], way[i + 1]
      local angle = math.deg(math.atan(b[2] - a[2], b[1] - a[1]))
      placed((a[1] + b[1]) / 2, (a[2] + b[2]) / 2, angle, 1, 1, polygon, -11, -2, 0, -9, 11, -2, 11, 2, 0, 9, -11, 2)
      thin(party[i % 5 + 1])
    end
  end
end
local function toy_box()
  for i = 0, 4 do ellipse(0, -38 - i * 7, 15, 5) thin("steel", "steel_shade") end
  box(-30, -36, 60, 36) paint "water" for x = -24, 24, 16 do box(x - 4, -36, 8, 36) end mark "star"
  polygon(-30, -36, -62, -62, -56, -68, -24, -40) paint "water"
  line(3, 30, -18, 40, -18, 40, -8) thin "steel"
  circle(40, -6, 4) thin "sauce"
end
local function unicycle()
  circle(0, -18, 18) paint "ink_light" circle(0, -18, 14) erase()
  for i = 0, 3 do placed(0, -18, i * 45 + 10, 1, 1, line, 1.5, -14, 0, 14, 0) end thin "steel"
  line(4, 0, -18, 0, -46) thin "steel" ellipse(0, -48, 14, 4) paint "sauce"
end
local function umbrella()
  line(3, 0, 8, 0, -34) thin "wood"
  blob(-28, -30, -22, -46, 0, -54, 22, -46, 28, -30, 14, -34, 0, -31, -14, -34) paint "star"
  polygon(-8, -32, 0, -54, 8, -32) mark "sauce"
end
local function toque() chef.hat(0) end

-- ---- Taunts ----

local taunts = acted({},
  {2, front, squash = 0.2, eyes = "wide", look = {0.2, -1}, mouth = "grin",
   hand = {-28, -8, 180}, hand2 = {28, -8, 0}, grip = "flat", grip2 = "flat", foot = {-20, 0}, foot2 = {20, 0},
   hat_size = 0.8, before = all(bomb_at(-36, -92), bomb_at(0, -122), bomb_at(36, -92))},
  {2, lean = -6, y = 12, x = -4, eyes = "wide", look = {-1, 0.4}, mouth = "o",
   hand = {-12, 20}, hand2 = {22, -8}, grip2 = "open", foot = {30, 0, -40}, foot2 = {40, -8, -50},
   hat = -50, behind = all(bad_air(-42, -18), cushion(0.8))},
  {2, front, open, head = -6, mouth = "none", eyes = "none", worn = cream,
   hand = {-32, -8}, hand2 = {32, -8}, foot = {-14, 0}, foot2 = {14, 0}},
  {2, lean = 96, head = 10, x = -8, eyes = "shut", mouth = "smile", hand = {16, 22}, grip = "flat", hand2 = {-6, 26},
   foot = {-8, 0}, foot2 = {10, 0}, hat = 30, before = note(-20, -50, -12, {"KICK", "ME"})},
  {2, stage = "sore", lean = 26, head = 8, eyes = "pinched", mouth = "scream",
   hand = {-28, -4}, hand2 = {-16, -18}, grip = "open", grip2 = "open", foot = {-22, 0, 40}, foot2 = {14, 0},
   hat = 90, before = confetti(26, -50, 22, 62, 100)},
  {2, lean = -14, head = -62, eyes = "open", look = {1, 0}, mouth = "grit",
   hand = {-30, -4}, hand2 = {28, 4}, grip = "open", grip2 = "open", foot = {-20, 0}, foot2 = {16, 0},
   hat = -60, before = lying_at(-1, -91, 4, chair, 0.85)},
  {2, front, stage = "round", belly = 1.1, y = -4, eyes = "half", mouth = "flat",
   hand = {-22, 14}, hand2 = {24, -14}, grip2 = "fist", hold2 = kitchen.spoon,
   foot = {-14, 0}, foot2 = {14, 0}, hat_size = 0, worn = lying_at(0, -14, 0, toque)},
  {2, front, open, rise = 34, eyes = "wide", mouth = "tongue", hand = {-36, -20}, hand2 = {36, -20},
   foot = {-2, 12}, foot2 = {2, 12}, head = 10, hat_size = 0.85, before = toy_box},
  {2, eyes = "wide", look = {1, 0.5}, mouth = "o", lean = -16,
   hand = {-14, 14}, hand2 = {34, -22}, foot = {-18, 0}, foot2 = {12, 0},
   before = scarves {{12, -62}, {28, -66}, {42, -80}, {58, -72}, {62, -52}, {54, -34}, {62, -16}, {48, -4}, {28, -4}}},
  {2, front, rise = 26, squash = 0.15, eyes = "open", look = {0.6, 1}, mouth = "wobbly",
   hand = {-32, 0}, grip = "open", hand2 = {22, -16, 0}, hold2 = umbrella,
   foot = {-9, -4, 20}, foot2 = {9, 10, 0}, hat_size = 0.8, lean = -8, behind = unicycle})

-- ---- Nobody plays ----

local at_us = {look = {-0.2, 0}, eyes = "half", mouth = "smirk"}
local function flag(pose)  -- a flag with BANG on it, out of a bomb
  live_bomb(false) line(2.5, 0, -12, 0, -44) thin "wood"
  placed(18, -38, -4 + (pose.frame or 0) % 4, 1, 1, function()
    box(-17, -10, 36, 20) paint "white"
    word("BANG", 1, -5, 1.6, 1.5) plain "sauce"
  end)
end
local function banana(x, y, angle)
  return function()
    placed(x, y, angle, 1, 1, function()
      bend(5, 0, -8, -8, -6, -15, 1) bend(5, 0, -8, 8, -6, 15, 1) bend(5, 0, -8, 1, -3, 2, 2)
      line(3, 0, -8, 0, -13) thin("star", "digit_shade")
    end)
  end
end
local function notes(x, y)
  return function(pose)
    for i = 0, 1 do
      local up = ((pose.frame or 0) % 8 / 8 + i / 2) % 1
      placed(x + i * 12, y - up * 22, 0, 1, 1, function()
        circle(0, 0, 3.5) line(2, 3, 0, 3, -12) line(2, 3, -12, 8, -9)
      end)
      thin "white"
    end
  end
end
local function pane(pose)  -- an invisible pane of glass
  line(2, 26, -112, 12, -84) line(2, 40, -112, 12, -58) line(2, 44, -40, 34, -20) dab "white"
end
local function shine(x, y, size) return function() twinkle(x, y, size) thin "white" end end
local function cloth(pose) blob(-8, -7, 6, -8, 9, 4, 2, 10, -9, 6) paint "water" end
local rubbing = {lean = -6, look = {1, 0.4}, eyes = "half", mouth = "tongue", hold2 = cloth}
local zapped = joined(front, open, {
  stage = "bones", eyes = "wide", mouth = "grit", hand = {-24, -16}, hand2 = {24, -16},
  foot = {-18, 0}, foot2 = {18, 0}, hat_off = {0, -14, 0},
})
local function bolt(turned) return function() jagged(0, -52, 11, 64, 38, turned, 2) thin "star" end end
local function blowing(size, up)
  return {3, stage = size, rise = up, eyes = size > 14 and "wide" or "pinched", mouth = "puffed", look = {1, 0},
          hand2 = {18, -12, 0}, grip2 = "thumb", foot = {-8, up > 0 and 6 or 0, up}, foot2 = {8, up > 0 and 8 or 0, up}}
end

local function bottle(colour)
  return function()
    box(-3, -32, 6, 9) thin "wood"
    plate(-8, -25, 16, 27, 5) thin(colour, shade(colour)) box(-8, -15, 16, 9) mark "white"
  end
end
-- The prankster drinks from a bottle, swells, and spouts it all out
local function drinks_and_spouts(colour, drop)
  local function pouring(pose)
    for i = 0, 8 do drop(28 + i * 2 + wave(i / 3 + pose.t * 5) * 5, -34 + i * 4, 3 + i % 3 * 2, i) end
  end
  local spouting = {lean = 40, x = -10, eyes = "happy", mouth = "scream", hat = -40, hand = {-16, -6}, hand2 = {8, 14},
                    before = pouring}
  local drinking = {hand2 = {30, -22, -130}, hold2 = bottle(colour), eyes = "shut", mouth = "o", lean = -16, head = -12}
  return acted({}, {8, drinking}, {10, belly = 0.7, eyes = "wide", mouth = "puffed", hand = {14, 12}},
    {10, belly = 1.2, squash = -0.12, eyes = "wide", look = {0, 0.4}, mouth = "puffed",
     hand = {20, 6}, hand2 = {28, 4}},
    {8, spouting}, {8, spouting, squash = 0.1}, {2, at_us})
end
local function bubble(x, y, size)
  circle(x, y, size) thin "spirit" circle(x - size / 3, y - size / 3, 1) mark "white"
end
local function shred(x, y, _, i) placed(x, y, i * 50, 1, 1, box, -4, -2.5, 8, 5) thin(party[i % 5 + 1]) end
function pictures.spr_vomitN(frame) bubble(0, 0, 3 + frame % 4) end
function pictures.spr_vomit2N(frame) shred(0, 0, 0, frame) end

local feeling = joined(front, open, {eyes = "wide", mouth = "o", before = pane})

local function own_hat() prankster.hat(0) end
local rolling = joined(open, {hand = {-20, -34}, hand2 = {20, -34}, foot = {-25, -7}, foot2 = {25, -7}, mouth = "open"})
local cartwheel = {
  {2, squash = 0.3, hand = {-20, 0}, hand2 = {24, 0}, eyes = "keen", mouth = "grin"},
  {1, rolling, turn = 80, rise = 12}, {1, rolling, turn = 180, rise = 16}, {1, rolling, turn = 280, rise = 12},
  {7, front, open, squash = 0.08, eyes = "happy", mouth = "grin", hand = {-32, -14}, hand2 = {32, -14},
   foot = {-16, 0}, foot2 = {16, 0}, before = confetti(0, -70, 16, 62, 200)},
}

-- After a boss the prankster performs for eight seconds, without any applause.
local function encores()
  local drawings = {table.unpack(cartwheel)}
  local function shows(frames, ...)
    local drawing = joined(...)
    drawing[1] = frames
    drawings[#drawings + 1] = drawing
  end
  local bowing = {lean = 74, head = 14, eyes = "shut", mouth = "smile", hand = {-14, 18}, hand2 = {30, 14},
                  grip2 = "open", hat = 40}
  local function rose() line(2, -6, 0, 8, 0) thin "pepper" circle(10, 0, 5) thin("danger", "scarf_shade") end
  shows(16, bowing)
  for _, way in ipairs {1, -1} do shows(8, {eyes = "wide", look = {way, 0}, mouth = "flat", lean = way * 6}) end
  for i = 1, 10 do  -- the prankster applauds himself
    shows(2, {eyes = "happy", mouth = "grin", hand = {16 + i % 2 * 8, -4}, hand2 = {32 - i % 2 * 6, -4}, grip = "flat",
              grip2 = "flat"})
  end
  shows(8, {look = {0.4, -1}, mouth = "open", head = -16, hand2 = {24, -34}, before = lying_at(24, -124, -40, rose)})
  shows(12, {eyes = "half", mouth = "smirk", lean = -8, hand = {-16, 8}, hand2 = {12, 12},
             worn = lying_at(12, 12, 0, rose)})
  shows(14, bowing, {hat_off = {0, -6, 40}})
  for i = 1, 8 do  -- the prankster waits, and taps a foot
    shows(3, {eyes = "half", look = {1, 0.8}, mouth = "flat", hand = {-12, 14}, hand2 = {22, 0, 0},
              foot2 = {12, 0, i % 2 * -30}})
  end
  shows(20, front, {eyes = "wide", look = {0, -1}, mouth = "o", hand = {-12, 14}, hand2 = {12, 14}})
  shows(8, front, open, {eyes = "wide", look = {0, -1}, mouth = "o", squash = 0.1, hand = {-24, -10},
                         hand2 = {24, -10}})
  return acted({}, table.unpack(drawings))
end

actor("spr_playerN_", joker, {
  taunt = taunts,
  supertaunt1 = super_taunt({view = "front", hand = {-28, -30, 0}, hand2 = {28, -30, 0}, hold = bomb_at(0, -16),
                             hold2 = bomb_at(0, -16), foot = {-28, 0}, foot2 = {28, 0}}, "star"),
  supertaunt2 = super_taunt({stage = "blower", lean = -30, hand = {-30, -12}, hand2 = {20, 16},
                             foot = {-16, 0}, foot2 = {34, -30, -60}, hat = 50}, "danger"),
  supertaunt3 = super_taunt({view = "front", rise = 22, hand = {-26, -10, -20}, hand2 = {26, -10, 20},
                             hold = umbrella, hold2 = umbrella, grip = "fist", grip2 = "fist",
                             foot = {-24, -8, 60}, foot2 = {24, -14, -60}, hat_size = 0.8}, "water"),
  supertaunt4 = super_taunt({view = "front", stage = "round", hand = {-34, -8, -90}, hand2 = {34, -8, -90},
                             hold = lying_at(0, 0, 90, kitchen.pie), hold2 = lying_at(0, 0, 90, kitchen.pie),
                             grip = "flat", grip2 = "flat", foot = {-28, -16, 60}, foot2 = {6, 0}}, "pepper"),

  -- A bomb that only lets out a flag
  idle1 = acted({}, {6, hand2 = {28, 0, 0}, hold2 = bomb_at(8, -8), eyes = "happy", mouth = "grin"},
    {6, hand2 = {30, 2, 0}, hold2 = bomb_at(8, -8), eyes = "wide", look = {1, 0.5}, mouth = "o", squash = 0.05},
    {10, lean = -22, x = -14, eyes = "pinched", mouth = "grit", hand = {-2, -18, -60}, hand2 = {16, -18, -100},
     grip = "flat", grip2 = "flat", before = bomb_at(44, -13)},
    {4, lean = -22, x = -14, eyes = "wide", look = {1, 0.5}, mouth = "flat",
     hand = {-2, -18, -60}, hand2 = {16, -18, -100}, before = lying_at(40, -13, 0, flag)},
    {8, x = -14, at_us, before = lying_at(40, -13, 0, flag)},
    {14, x = -14, open, eyes = "happy", mouth = "open", hand = {-26, -6}, hand2 = {26, -8},
     before = lying_at(40, -13, 0, flag)}),
  -- The prankster polishes his nose until it goes limp
  idle2 = acted({}, {4, rubbing, hand2 = {18, -18, 0}}, {4, rubbing, hand2 = {30, -20, 0}},
    {4, rubbing, hand2 = {18, -18, 0}}, {4, rubbing, hand2 = {30, -20, 0}},
    {8, head = -16, eyes = "happy", mouth = "grin", hand = {-16, 8}, before = shine(38, -72, 13)},
    {4, stage = "limp", eyes = "wide", look = {1, 1}, mouth = "flat"},
    {10, stage = "limp", eyes = "half", look = {1, 1}, mouth = "wobbly", head = 8},
    {4, stage = "limp", eyes = "pinched", mouth = "puffed", hand2 = {12, -12, 0}, grip2 = "thumb"},
    {6, eyes = "happy", mouth = "grin", hat = 30, before = shine(38, -70, 8)}),
  -- The prankster shakes his own hand, with a buzzer in it
  idle3 = acted({}, {8, front, open, look = {-1, 0.5}, hand = {-28, 0}, hand2 = {28, 0}, mouth = "smile"},
    {6, front, eyes = "happy", mouth = "grin", hand = {8, 12}, hand2 = {-6, 12}},
    {2, zapped, behind = bolt(0)}, {2, zapped, behind = bolt(16), shift = 2}, {2, zapped, behind = bolt(0)},
    {2, zapped, behind = bolt(16), shift = 2}, {2, zapped, behind = bolt(0)},
    {2, zapped, behind = bolt(16), shift = 2},
    {12, front, eyes = "dizzy", mouth = "tongue", hat = 60, squash = 0.1, worn = steam(-8, -24, "soot"),
     hand = {-24, 4}, hand2 = {24, 4}, grip = "claw", grip2 = "claw"},
    {10, front, eyes = "half", mouth = "smirk", hand2 = {26, -12}, grip2 = "thumb"}),
  -- The prankster puts down a banana skin, waits, and slips on it himself
  idle4 = acted({}, {6, lean = 40, hand2 = {30, 24}, eyes = "keen", mouth = "grin",
                     look = {0.5, 1}, before = banana(42, -3, 0)},
    {12, lean = -8, eyes = "half", look = {-1, -1}, mouth = "o", hand = {-16, 14},
     before = all(banana(42, -3, 0), notes(34, -62))},
    {4, look = {1, 0.5}, mouth = "flat", x = 8, foot2 = {34, -6, -20}, before = banana(42, -3, 0)},
    {4, open, turn = -60, rise = 26, eyes = "wide", mouth = "scream", hand = {-26, -18}, hand2 = {28, -18},
     foot = {-6, -6}, foot2 = {26, -8}, before = banana(58, -40, 50)},
    {16, stances.on_his_back, before = banana(-28, -32, 10)}, {6, lean = 0, at_us, worn = banana(26, -2, 20)}),
  -- The prankster blows up his nose through his thumb until the air escapes
  idle5 = acted({}, blowing(2, 0), blowing(5, 0), blowing(8, 0), blowing(11, 0),
    blowing(14, 8), blowing(17, 18), blowing(20, 26), blowing(23, 30),
    {2, open, stage = "limp", turn = 70, rise = 34, shift = -14, eyes = "wide", mouth = "scream"},
    {2, open, stage = "limp", turn = 190, rise = 30, shift = 14, eyes = "wide", mouth = "scream"},
    {2, open, stage = "limp", turn = 300, rise = 14, shift = -6, eyes = "pinched", mouth = "scream"},
    {12, stage = "limp", squash = 0.3, eyes = "dizzy", mouth = "tongue", hat = -60, foot = {-20, 0}, foot2 = {20, 0}},
    {6, stage = "limp", at_us, mouth = "flat"}),
  -- A mime behind panes of glass
  idle6 = acted({}, {6, feeling, hand = {-24, -16, -90}, hand2 = {26, 0, -90}},
    {6, feeling, hand = {-26, 0, -90}, hand2 = {24, -18, -90}, look = {1, -1}},
    {10, feeling, stage = "flat", squash = 0.1, mouth = "open", hand = {-24, -14, -90}, hand2 = {24, -14, -90}},
    {8, feeling, eyes = "half", mouth = "flat", hand = {-12, 14}, hand2 = {12, -16, -60}},
    {8, eyes = "happy", mouth = "grin", hand2 = {32, 2}, grip2 = "fist", lean = 10, foot2 = {24, -10, -20}},
    {10, front, open, eyes = "shut", mouth = "grin", squash = 0.2, head_y = 8, hand = {-30, 0}, hand2 = {30, 0}}),
  idlevomit = drinks_and_spouts("water", bubble),
  idlevomitblood = drinks_and_spouts("sauce", shred),

  -- ---- Usual scenes, which the prankster performs in his own way ----
  -- A cartwheel
  victory = acted({}, table.unpack(cartwheel)),
  levelcomplete = encores(),
  -- The prankster sneezes out the key
  keyget = acted({}, {3, eyes = "wide", look = {1, 0}, mouth = "flat", hand2 = {20, -14}},
    {3, eyes = "pinched", mouth = "puffed", hand2 = {26, -16}, lean = -10, squash = 0.1},
    {12, open, head = -10, eyes = "happy", mouth = "grin", hand = {-26, -8}, hand2 = {28, 2},
     before = lying_at(36, -66, 80, kitchen.key)}),
  -- The prankster hides in his own collar
  timesup = acted(front, {2, eyes = "wide", look = {0, -1}, mouth = "o", hand = {-18, -4}, hand2 = {18, -4}},
    {2, squash = 0.2, eyes = "pinched", mouth = "grit", hand = {-16, -30}, hand2 = {16, -30}},
    {6, squash = 0.35, head_size = 0, hand = {-14, 10}, hand2 = {14, 10},
     before = all(lying_at(0, -24, 0, own_hat, 2.1), lying_at(0, -34, 0, function() eyes.wide {0, -0.6} end))}),
  -- The air escapes from the prankster
  hurt = {in_drawings(2), open, {stage = "limp", eyes = "dizzy", mouth = "scream", hand = {-30, -22}, hand2 = {26, -26},
                                 foot = {-24, -14, 80}, foot2 = {20, -22, -70}, hat = -70, wind = 0.6,
                                 behind = confetti(0, -46, 14, 66, 360)},
    function(t) return {turn = t * 30 - 40, rise = 6, squash = t * 0.2 - 0.1} end},
  -- Squashed to a spring
  squished = acted({stage = "spring", eyes = "dizzy", mouth = "wobbly"}, {1, scale = {1.2, 0.6}},
    {3, scale = {1.45, 0.3}}),
  -- The prankster dies like an actor
  deathend = {{eyes = "shut", mouth = "o", lean = -24, head = -18, hand = {8, 4}, grip = "flat", hand2 = {10, -30, -90},
               grip2 = "flat", foot = {-6, 0}, foot2 = {32, -22, -60}, hat = -60, rise = 10}, spin(1, 20)},
})
