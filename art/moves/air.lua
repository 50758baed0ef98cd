-- Moves in the air: jumps, falls, slams and the super jump.

local open, loaded, on_his_belly = stances.open_hands, stances.loaded, stances.on_his_belly

-- The start of a jump, like a cork from a bottle
local springing = {squash = -0.4, lean = 4, head = -14, hand = {-12, 26}, hand2 = {16, 26}, grip = "flat",
                   grip2 = "flat", foot = {-8, 4, 80}, foot2 = {2, 2, 70}, hat_size = 0.7, hat = 14, wind = 0.1,
                   scarf = 14, mouth = "open", look = {0.6, -1}}
local rising = joined(open, {squash = -0.12, lean = -4, head = -10, belly = 0.1, hand = {-22, 14}, hand2 = {24, 14},
                             foot = {-18, -3, 90}, foot2 = {-8, 0, 70}, hat_size = 0.85, hat = 20, wind = 0.4,
                             scarf = 14, mouth = "grin"})
-- The hat falls more slowly than the player.
local falling = joined(open, {squash = -0.08, head = 8, look = {0.5, 1}, mouth = "o", hat_off = {-2, -7, -6},
                              wind = 1.7, scarf = 18})
local function paddling(t)
  return {hand = {-25, -2 + wave(t) * 6}, hand2 = {28, -4 - wave(t) * 6}, foot = {-11, -3 - wave(t) * 3, 40},
          foot2 = {10, -5 + wave(t) * 3, 10}}
end
local landed = joined(open, {squash = 0.5, belly = 0.2, hand = {-24, 4}, hand2 = {28, 4}, foot = {-17, 0},
                             foot2 = {11, 0}, eyes = "pinched", mouth = "grit", wind = 1.6})
local hurdling = {lean = 30, head = -12, hat = 50, eyes = "keen", mouth = "grin", hand = {-30, -6}, hand2 = {-30, -14},
                  grip = "flat", grip2 = "flat", foot = {-28, -12, 110}, foot2 = {26, -12, -45}, y = -4, wind = 1.35,
                  scarf = 30}
local flying = {lean = 74, head = -34, x = -14, y = -8, squash = -0.3, hat = 70, eyes = "keen", mouth = "grin",
                hand = {-30, 8}, hand2 = {50, 2}, foot = {-44, -16, 130}, foot2 = {-38, -26, 150}, wind = 1.15,
                scarf = 40}
local function curled(turn) return {ball = true, turn = turn, rise = 14, eyes = "open", scarf = 16} end

-- A large belly in front, and the rest of the body behind it
local bellying = joined(open, {lean = 90, head = -62, head_y = -8, x = -14, belly = 1.3, hand = {-18, -38},
                               hand2 = {42, -30}, foot = {-48, -56, 170}, foot2 = {-38, -70, 200}, eyes = "keen",
                               look = {0.3, 1}, mouth = "puffed", hat = -12, hat_size = 1.1, wind = 2.08, scarf = 44})
local function draught(pose)
  for i, x in ipairs {-50, -32, 50} do
    local top = -112 - chance(pose.frame, i) * 14
    polygon(x, top, x + 1.5, top + 30, x - 1.5, top + 30)
  end
  plain "white"
end
local function blast(reach)
  return function() dust(-reach, 0, 10, (reach - 36) / 40) dust(reach, 0, 10, (reach - 36) / 40) end
end
local flattened = joined(on_his_belly, {x = -14, belly = 0.2, squash = 0, grip = "open", grip2 = "open",
                                        hand = {-22, -8}, eyes = "pinched", mouth = "tongue", hat = 0, hat_size = 1,
                                        scarf = 6})

-- Pressed together like a spring
local charging = {squash = 0.5, head_y = 3, belly = 0.2, hand = {-18, 6}, hand2 = {22, 6}, foot = {-18, 0},
                  foot2 = {12, 0}, eyes = "keen", look = {0.4, -1}, mouth = "puffed", hat_size = 0.5, wind = 1.5}
local function glow(pose)
  for i = -3, 3 do
    local high = 88 - math.abs(i) * 12 - (i + pose.frame) % 2 * 16
    polygon(i * 9 - 13, -1, i * 17, -high, i * 9 + 13, -1)
  end
  plain "star"
end
local function boiling(_, frame)
  return {hat_off = {0, -(frame % 2) * 5, frame % 2 * 10 - 4}, worn = all(steam(-22, -6), steam(24, -10)),
          behind = glow}
end
local function shuffling(way)
  return function(t)
    local ahead, up = wave(t) * way, wave(t + 0.25) * 4
    return joined(charging, {foot = {-16 + ahead, math.min(-up, 0)}, foot2 = {10 - ahead, math.min(up, 0)}})
  end
end
local rocketing = {squash = -0.5, scale = {0.9, 1}, head = -24, head_x = -3, hand = {-6, 26}, hand2 = {14, -56},
                   grip2 = "big", foot = {-7, 8, 85}, foot2 = {0, 12, 85}, eyes = "keen", mouth = "grit", hat = 30,
                   hat_size = 0.6, wind = -0.2, scarf = 44, smear = 30}
local missile = joined(flying, {lean = 86, squash = -0.45, x = -24, hand2 = {56, 0}, grip2 = "big",
                                foot = {-56, -20, 150}, foot2 = {-52, -30, 160}, mouth = "scream", smear = 30,
                                scarf = 50})
-- The player's head is stuck in the ceiling, 62 px above the ground
local function stuck()
  return acted(joined(open, {head_size = 0, wind = 0}),
    {1, squash = 0.5, belly = 0.4, rise = 39, hand = {-22, 0}, hand2 = {24, 0}, foot = {-22, -6, 60},
     foot2 = {20, -6, -60}},
    {1, squash = -0.3, rise = 7, hand = {-10, 24}, hand2 = {12, 24}, foot = {-6, 4, 80}, foot2 = {4, 4, 80}},
    {2, rise = 17, hand = {-18, -1, 180}, hand2 = {18, -1, 0}, foot = {-18, -8, 60}, foot2 = {12, 0, 10}},
    {1, squash = -0.2, rise = 10, hand = {-18, -2, 180}, hand2 = {18, -2, 0}, foot = {-8, 0, 50},
     foot2 = {18, -10, -30}},
    {2, head_size = 1, squash = 0.15, eyes = "dizzy", mouth = "tongue", hat_size = 0.25, hand = {-22, -6},
     hand2 = {26, -6}})
end

sheet {
  -- ---- Jump and fall ----
  jump = acted({}, {2, springing}, {1, rising, squash = -0.24}, {2, rising},
    {1, rising, squash = 0.08, hand = {-26, 6}, hand2 = {26, 6}, foot = {-18, -12, 90}, foot2 = {-6, -8, 70},
     hat_size = 1, wind = 0.9},
    {1, falling, squash = 0.12, head = 0, hand = {-26, -4}, hand2 = {28, -6}, foot = {-13, -10, 30},
     foot2 = {12, -12, -10}, look = {1, 0}, mouth = "smile", hat_off = {0, -2, 0}, wind = 1.2},
    {1, falling, paddling(0), wind = 1.5}),
  jump2 = {rising},
  fall = {falling, paddling},
  fall2 = {falling, paddling},
  land = acted({}, {1, landed, hat_off = {0, -10, 0}}, {1, landed, squash = 0.34, hat_size = 0.5, wind = 1},
    {1, squash = -0.12, hat_size = 1.15, hand = {-12, 14}, wind = 0.5}, {1}),
  land2 = acted({lean = 10, wind = 1.1},
    {1, landed, lean = 16, foot = {-12, 0, 30}, foot2 = {12, 0}, hat_off = {0, -8, 0}},
    {1, squash = 0.3, hat_size = 0.55, foot = {-16, -6, 70}, foot2 = {0, 0}, hand = {-16, 10}, hand2 = {18, 10}},
    {2, squash = -0.1, hat_size = 1.12, hat = 14, foot = {2, -10, 30}, foot2 = {-12, 0, 20}}),
  airdash1 = acted(hurdling, {1, squash = -0.2, wind = 0.6}, {1}),
  airdash2 = {hurdling, {scarf = 14}},
  secondjump1 = acted({wind = 0.8}, {2, springing, lean = 30, hat = 45, eyes = "keen", wind = 0.5, scarf = 26},
    {1, curled(50)}, {1, curled(110)}, {1, curled(170)}, {1, curled(230)}, {1, curled(290)}, {1, curled(350)},
    {2, hurdling, squash = 0.15, foot = {-16, -12, 80}, foot2 = {16, -14, -20}, wind = 1.1}),
  secondjump2 = {hurdling},
  mach3jump = acted({wind = 0.9},
    {2, flying, lean = 52, x = -6, foot = {-32, -2, 110}, foot2 = {-26, -8, 120}, hand2 = {40, -18}, wind = 0.7,
     mouth = "scream"},
    {1, curled(80), scarf = 44}, {1, curled(170), scarf = 44}, {1, curled(260), scarf = 44},
    {1, curled(350), scarf = 44},
    {2, hurdling, lean = 20, foot = {-34, -20, 130}, foot2 = {34, -20, -70}, mouth = "scream", wind = 1.1, scarf = 48},
    {2, hurdling, lean = 50, head = -22, x = -8, hat = 72, mouth = "scream", wind = 1.2, scarf = 50}),
  longjump = acted(flying,
    {1, lean = 44, squash = 0.2, x = -4, y = 0, foot = {-18, 0, 60}, foot2 = {4, 0}, hand2 = {-20, 0}},
    {3, lean = 56, squash = -0.45, foot = {-40, -2, 110}, foot2 = {-34, -8, 120}, hand2 = {48, -16}, wind = 0.8,
     smear = 26},
    {3, lean = 66, wind = 1}, {2}),
  longjumpend = {flying},
  hanstandjump = acted({wind = 0.8},  -- from a handstand
    {2, turn = 170, squash = 0.25, rise = 22, hat_size = 0.3, hand = {-14, -34, -90}, hand2 = {16, -34, -90},
     grip = "flat", grip2 = "flat", foot = {-14, -10, 60}, foot2 = {12, -6, 20}, eyes = "pinched", mouth = "grit"},
    {1, turn = 170, squash = -0.1, rise = 34, hat_size = 0.4, hand = {-12, -40, -90}, hand2 = {14, -40, -90},
     grip = "flat", grip2 = "flat", foot = {-6, 0, 60}, foot2 = {6, 0, 60}, eyes = "keen", mouth = "grin"},
    {1, curled(260)}, {2, hurdling}),
  rampjump = acted({wind = 0.8, scarf = 26}, {2, springing, lean = 30}, {1, curled(-90)}, {1, curled(-220)},
    {4, lean = -50, head = 26, y = -6, hand = {-20, -14}, hand2 = {26, -20}, grip2 = "thumb", foot = {22, -22, -60},
     foot2 = {14, -36, -40}, eyes = "wink", mouth = "grin", hat = 30, wind = 1}),
  backflip = acted({wind = 0.6}, {2, springing, lean = -20}, {1, curled(-70)}, {1, curled(-150)}, {1, curled(-230)},
    {1, curled(-310)}, {2, falling, paddling(0)}),
  superspringplayer = acted({view = "front", squash = -0.45, hand = {-8, -50}, hand2 = {8, -50}, grip = "flat",
                             grip2 = "flat", foot = {-4, 6, -60}, foot2 = {4, 6, 60}, wind = -0.25, scarf = 40,
                             mouth = "scream", eyes = "wide", look = {0, -1}, hat_size = 0.6},
    {1}, {1, view = "side"}, {1, view = "back"}, {1, view = "side", mirrored = true}),
  stompprep = acted({eyes = "happy", mouth = "grin"}, {2, landed, eyes = "keen", mouth = "grin"}, {2, springing},
    {4, open, hand = {-26, -16}, hand2 = {28, -16}, foot = {-26, -16, 100}, foot2 = {26, -16, -70}, wind = 0.7,
     scarf = 10}),
  stomp = {falling, paddling, {mouth = "grin", eyes = "happy"}},

  -- ---- Long falls ----
  machfreefall = {falling, paddling, {mouth = "wobbly", eyes = "half", lean = 14, hat_size = 0.6}},
  facestomp = {flail(1.2),
    {turn = 80, head = -30, wind = 2.2, scarf = 26, mouth = "scream", eyes = "wide", brow = -20, hat = 75}},
  freefall = {flail(1.5), spin(1, 140), {wind = 2.25, scarf = 30, mouth = "scream", eyes = "wide", brow = -20}},
  facehurtup = acted({eyes = "pinched", mouth = "wobbly", hat_size = 0.55, grip = "open"},
    {1, flattened, hat_size = 0.55},
    {2, lean = 74, head = 10, x = -14, squash = 0.15, hand = {2, 20}, hand2 = {14, 20}, foot = {-22, 0, 60},
     foot2 = {-12, 0, 20}},
    {2, lean = 26, head = 10, squash = 0.2, hand = {26, -6, -80}, hat = -40},
    {2, lean = -8, squash = -0.05, hand = {20, -14, -90}, hat = 20}),

  -- ---- Body slam ----
  bodyslamstart = acted(bellying,
    {1, lean = -16, head = -12, head_y = 0, x = 0, belly = 0, squash = -0.25, hand = {-22, -22}, hand2 = {28, -24},
     foot = {-10, 0, 60}, foot2 = {4, 0, 60}, eyes = "shut", mouth = "scream", wind = 0, scarf = 8},
    {2, lean = -6, head = -4, head_y = -4, x = 0, y = -8, belly = 0.9, hand = {-28, -6}, hand2 = {34, -10},
     foot = {-18, -6, 60}, foot2 = {14, -6, 0}, eyes = "wide", wind = 0.6, scarf = 8},
    {1, lean = 40, head = -28, x = -8, y = -6, belly = 1.2, hand = {-28, -20}, hand2 = {42, -12},
     foot = {-38, -16, 110}, foot2 = {-30, -26, 130}, wind = 1.3, scarf = 14},
    {2, lean = 76, head = -52, foot = {-44, -40, 150}, foot2 = {-36, -54, 170}, wind = 1.9, scarf = 20}),
  bodyslamfall = {bellying, tremble(1), {behind = draught}},
  bodyslamland = acted(flattened,
    {2, scale = {1.3, 0.42}, hat_off = {-10, -60, 0}, hat_size = 1.8, wind = 2.2, scarf = 50, behind = blast(56)},
    {1, scale = {0.95, 1}, foot = {-36, -26, 160}, foot2 = {-28, -34, 180}, hat_off = {0, -12, 0}, wind = 1.9,
     behind = blast(64)},
    {2, scale = {1.08, 0.75}, hat_size = 0.55}),
  poundcancel1 = {open, {view = "front", squash = -0.3, hand = {-14, -34}, hand2 = {14, -34}, foot = {-7, 2},
                         foot2 = {7, 2}, eyes = "keen", look = {0, 1}, mouth = "grit", hat_off = {0, -10, 0}, wind = 2,
                         scarf = 34}},
  poundcancel2 = acted(joined(landed, {view = "front", foot = {-22, 0}, foot2 = {22, 0}, hand = {-20, 4},
                                       hand2 = {20, 4}}),
    {2, squash = 0.62, hat_off = {0, -20, 0}, behind = blast(44)}, {1, hat_size = 0.4, behind = blast(56)},
    {2, squash = 0.3, hat_size = 0.55}),

  -- ---- Super jump ----
  superjumpprep = acted(charging,
    {1, squash = -0.1, lean = -24, belly = 0, foot = {4, 0, -30}, foot2 = {20, 0, -40}, hand = {-24, -14},
     hand2 = {26, -16}, hat = -40, hat_size = 1, mouth = "open", scarf = 24},
    {1, squash = 0.25, lean = -12, hat = -30, hat_size = 1, scarf = 14}, {1, squash = 0.6, hat_size = 0.9}, {2}),
  superjumppreplight = {charging, tremble(1), boiling},
  superjumpright = {shuffling(6), boiling},
  superjumpleft = {shuffling(-6), boiling},
  superjump = {rocketing},
  Sjump = {in_drawings(2), rocketing},
  Sjumpstart = acted({}, {2, charging}, {2, rocketing}),
  superjumpland = stuck(),
  Sjumpcancelstart = acted({eyes = "keen", mouth = "grit", scarf = 20},
    {1, rocketing, squash = -0.2, smear = 0, scarf = 24}, {2, curled(-40), wind = 0.2},
    {2, lean = -24, squash = 0.2, y = -8, hand = {-32, -6}, grip = "big", hand2 = {28, 2}, grip2 = "point",
     foot = {-12, -8, 50}, foot2 = {16, -16, -30}, wind = 0.7, hat = -30},
    {3, lean = -36, squash = 0.36, x = -10, y = -12, hand = {-34, -2}, grip = "big", hand2 = {30, 0}, grip2 = "point",
     foot = {-16, -10, 50}, foot2 = {8, -18, -30}, wind = 1.2, hat = -45},
    {1, missile}),
  Sjumpcancel = {missile},
  Sjumpcancelland = acted(joined(on_his_belly, {eyes = "pinched", mouth = "grit"}), {2, scale = {1.15, 0.6}}, {3}),
  Sjumpcancelslide = {on_his_belly, {eyes = "keen", mouth = "grit"}},

  -- ---- Under a load ----
  haulingjump = acted(loaded,
    {2, squash = 0.08, belly = 0, foot = {-10, 6, 80}, foot2 = {2, 6, 70}, eyes = "pinched", wind = 0},
    {6, foot = {-16, -2, 60}, foot2 = {12, -5, 0}, wind = 0.4}),
  haulingfall = {loaded, {foot = {-16, -2, 40}, foot2 = {10, -2, -10}, eyes = "wide", brow = -16, look = {0.4, 1},
                          mouth = "wobbly", wind = 1.3, scarf = 10}},
  haulingland = acted(loaded,
    {2, squash = 0.42, foot = {-22, 0}, foot2 = {16, 0}, hand = {-19, -36, -110}, hand2 = {26, -37, -70},
     hat_size = 0.8, eyes = "wide", mouth = "puffed"},
    {2}),
}
