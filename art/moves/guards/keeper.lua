-- The keeper of the clock: a cheerful showman and landlord.

local size, floor = 1.72, 78
local figure = person(builds.clockkeeper)
local function as_tall(figure) return function(pose) placed(0, floor - 46 * size, 0, size, size, figure, pose) end end

local proud = {eyes = "happy", mouth = "grin", foot = {-12, 0}, foot2 = {12, 0}, hand = {-16, 10}, hand2 = {18, 8}}
local function breathing(t) return {squash = 0.02 + wave(t) * 0.02, hat = wave(t) * 4} end
local laughing = joined(proud, {lean = 34, head = 24, mouth = "scream", eyes = "shut",
                                hand = {6, 24}, hand2 = {16, 22}})
local hurt = {eyes = "pinched", mouth = "scream", hand = {-26, -14}, hand2 = {26, -16}, grip = "open", grip2 = "open",
              foot = {-18, -8, 50}, foot2 = {18, -10, -40}, hat_off = {0, -18, 20}, lean = -20}
local leaping = {eyes = "happy", mouth = "grin", hand = {-28, -14}, hand2 = {28, -14}, grip = "open", grip2 = "open",
                 foot = {-24, -10, 40}, foot2 = {24, -10, -40}}

local kicking = {lean = -40, head = 30, eyes = "keen", mouth = "scream", hand = {-30, -6}, hand2 = {-18, -22},
                 foot = {6, -6, -44}, foot2 = {18, -8, -44}, shift = -10}

-- The keeper unhooks a pendulum as tall as himself.
local function pendulum()
  line(4, 0, 0, 0, -44) thin "steel"
  circle(0, -54, 15) thin("star", "digit_shade")
  circle(-4, -58, 4) mark "white"
end
local function great_fist(grown) return function()
  placed(0, 0, 0, grown, grown, function()
    ellipse(6, 0, 15, 14) paint "white"
    for y = -6, 6, 6 do line(2, 10, y, 20, y) end mark "white_shade"
  end)
end end
local function boot()
  blob(-10, 0, -9, -26, 8, -26, 12, -12, 34, -9, 38, 0) paint "jacket"
  line(5, -10, 0, 38, 0) mark "star"
end
local function great_boot(grown) return function() placed(34, -2, 0, grown, grown, boot) end end
-- A boot on each foot, for the keeper's leap with the soles first
local function booted(x, y, angle, grown) return function()
  placed(x + 8, y - 5, angle, grown, grown, boot) placed(x - 8, y, angle, grown, grown, boot)
end end
local function standing_booted() for x = 9, -15, -24 do placed(x, 0, 0, 0.6, 0.6, boot) end end

-- Things that the keeper finds. He holds each up before he uses it, and each has its own outline.
local function television(frame)
  box(-26, -46, 52, 40) paint("tv", "tv_dark")
  box(-20, -40, 32, 28) mark "#3c2c5c"
  line(3, -4, -46, -14, -62) line(3, 4, -46, 16, -60) thin "tv_metal"
end
local function crate() plate(-20, -34, 40, 34, 3) paint "wood" line(4, -18, -32, 18, -2) mark "wood_light" end
local function organ(pose)  -- a barrel organ that fires notes
  plate(-20, -18, 34, 30, 4) paint "wood" box(-14, -12, 22, 8) mark "star"
  for i = -1, 1 do box(14, i * 8 - 5, 28 + (pose.frame + i) % 2 * 4, 6) end paint "brass"
  bend(3, -12, 12, -20, 20, -12 + wave(pose.frame / 4) * 6, 24) thin "steel"
end
local function sticks()  -- dynamite
  for i = -1, 1 do line(9, i * 10, 0, i * 13, -24) end paint("sauce", "sausage_dark")
  box(-16, -14, 32, 7) thin "white"
  bend(3, 0, -26, 4, -32, 10, -34) mark "ink"
  jagged(12, -37, 7, 13, 6, 0) thin "danger_light"
end
local function rat_in_hand(pose)
  placed(0, -2, (pose.frame or 0) * 40, 0.8, 0.8, sitting_rat, {t = pose.t, eyes = "wide"})
end

local rummaging = {lean = 20, head = 10, eyes = "keen", mouth = "grin", hand = {-6, 12}, hand2 = {4, 14},
                   look = {0.4, 1}, foot = {-14, 0}, foot2 = {14, 0}}
local deeper = {lean = 28, hand2 = {0, 20}, hand = {-4, 18}, mouth = "tongue", hat = 14}
local high = {lean = -12, head = -8, eyes = "happy", mouth = "scream", hand = {-24, 6}, hand2 = {8, -50, 0},
              grip2 = "flat", foot = {-18, 0}, foot2 = {16, 0}}
local function found(thing) return joined(high, {hold2 = thing}) end

actor("spr_zadivadaz_", as_tall(figure), {
  -- The keeper lies beaten, and gets up laughing
  phase3_intro1 = acted(joined(stances.on_his_back, {}), {6}, {3, squash = 0.1}, {3}),
  phase3_intro2 = acted(proud, {10, lean = 60, squash = 0.4, eyes = "dizzy", hand = {-10, 24}, hand2 = {20, 24}},
    {5, lean = 40, squash = 0.3, eyes = "pinched"},
    {7, lean = -10, hand = {-26, -20}, hand2 = {28, -20}, hat_off = {0, -20, 180}},
    {14, hand2 = {12, -40}, lean = 4}, {14}, {3, laughing}, {3, laughing, y = -3}),
  phase3_intro3 = acted(hurt, {5, hat_off = {0, -14, 10}}, {1, y = 1}, {1, y = -1}, {1, y = 1}),
  grabitemtransition = acted(rummaging, {1, deeper}, {1}, {1, hand2 = {18, -10}, lean = 0}, {3, found()}),
  -- In the round with the revolver
  grabitem = acted(rummaging, {4}, {4, deeper}, {3}, {3, deeper}, {4, lean = 12, hand2 = {8, 4}, mouth = "o"}),
  grabbox = acted(rummaging, {4}, {6, found(crate)}, {4, found(crate), lean = -24, hand2 = {-12, -50, 0}}),
  grabdynamite = acted(rummaging, {4}, {6, found(sticks)}, {4, found(sticks), lean = -24, hand2 = {-12, -50, 0}}),
  -- The keeper looks at the wall here, so he turns round to the player.
  grabgun = acted(rummaging, {5}, {5, found(organ)},
                  {4, mirrored = true, hold2 = organ, hand2 = {24, 4}, hand = {16, 14}}),
  machinegun = {in_drawings(4), proud,
                {mirrored = true, hold2 = organ, hand2 = {24, 2, 0}, hand = {8, 14}, lean = -10, mouth = "scream"},
                tremble(2)},
  grabTV = acted(rummaging, {12}, {12, deeper}, {9, found(television), squash = 0.2},
    {11, found(television), lean = -26, hand2 = {-14, -46, 0}},
    {4, mirrored = true, lean = 30, hand2 = {44, -6}, grip2 = "open", mouth = "grin"}),
  throwaway = acted(proud, {4, lean = -24, hand2 = {-34, -30}, grip2 = "open"},
                    {4, lean = -12, hand2 = {-26, -10}}, {6, hand2 = {20, -10}, eyes = "shut"}),
  -- A bow
  pinup = acted(proud, {6, lean = -18, hand2 = {-2, -44}, hand = {-20, 16}, foot2 = {30, -8, -30}},
    {6, lean = -22, hand2 = {-4, -46}, eyes = "shut", foot2 = {32, -12, -40}},
    {7, lean = 40, head = -12, hand = {-26, -12}, hand2 = {8, 22}, hat_off = {20, 10, 30}}, {5}),
  pullinglevel1 = acted(rummaging, {8, lean = 40, hand = {22, 26}, hand2 = {28, 28}},
    {13, lean = 46, hand = {22, 28}, hand2 = {30, 30}, mouth = "grit", squash = 0.2},
    {7, lean = -14, hand = {18, -2}, hand2 = {26, 0}, eyes = "happy", mouth = "scream"}),
  pullinglevel2 = acted(rummaging, {8, lean = 24, hand = {20, 8}, hand2 = {28, 8}},
                        {7, lean = 48, hand = {22, 28}, hand2 = {30, 30}, mouth = "grit"}),
  ratballstart = acted(rummaging, {6}, {5, found(rat_in_hand)},
                       {11, hand = {16, 4}, hand2 = {26, 0}, hold2 = rat_in_hand, eyes = "happy", lean = 0}),
  ratballidle = {in_drawings(4), proud, {hand2 = {26, -2}, grip2 = "open"}, breathing},
  ratballthrow = acted(proud, {10, lean = -18, hand2 = {-22, -18}, hold2 = rat_in_hand},
    {8, lean = -28, hand2 = {-30, -26}, hold2 = rat_in_hand, foot2 = {24, -14, -30}},
    {4, lean = 30, hand2 = {46, -2}, grip2 = "open"}),
  ratballcatch = acted(proud, {3, lean = -16, hand2 = {14, -10}, hold2 = rat_in_hand},
                       {3, hand2 = {22, 4}, hold2 = rat_in_hand}),
  ratballend = acted(rummaging, {5, hold2 = rat_in_hand, hand2 = {14, 6}}, {5, deeper}),
  idle = {in_drawings(5), proud, breathing},
  giddy = {go(16, 12, 8, 0.4), proud, {hand = {-24, -4}, hand2 = {26, -6}}},
  hurt = {in_drawings(3), hurt},
  intro3 = {leaping, tremble(1)},
  -- The keeper lands, bows and laughs.
  intro4 = acted(proud, {14, squash = 0.35, lean = 20, hand = {-22, 22}, hand2 = {24, 22}},
    {10, hand2 = {24, -26}, grip2 = "open"},
    {14, lean = 44, head = -10, hand = {-22, -8}, hand2 = {6, 18}}, {13, laughing},
    {3, laughing, y = 2, hand2 = {14, 28}}, {3, laughing, y = -2},
    {3, laughing, y = 2, hand2 = {14, 28}}, {4, laughing, y = -2}),
  -- In the last round
  phase3walk = {go(13, 10, 4, 0.5), {eyes = "keen", mouth = "grin"}},
  phase3walkback = {go(-11, 8, 3, 0.5),
                    {eyes = "wide", mouth = "grin", lean = -8, hand = {-20, -6}, hand2 = {24, -10}, grip2 = "open"}},
  phase3flicker = {in_drawings(2), hurt, {lean = -8, hat_off = {0, -8, 10}}},
  phase3stunned = {stances.on_his_back, tremble(0.5)},
  phase3jumpstart = acted(kicking, {
    1, squash = 0.3, lean = -10, foot = {-8, 0}, foot2 = {10, 0}, shift = 0, before = standing_booted,
  },
    {4, lean = -24, before = booted(0, -8, -26, 0.65)}),
  phase3jump = acted(kicking, {2, before = booted(2, -9, -44, 0.72)},
                     {4, lean = -46, before = booted(3, -5, -36, 0.8)}),
  phase3jumpland = acted(proud, {4, squash = 0.4, lean = 10, eyes = "keen", before = standing_booted},
                         {2, squash = 0.15, before = standing_booted}),
  -- The arm is wound up like a key, and lets go.
  bigpunch = acted({eyes = "keen", mouth = "grin", foot = {-22, 0}, foot2 = {18, 0}, hand2 = {24, -8}, grip2 = "point"},
    {4, lean = -12, hand = {-26, -2, 180}, hold = great_fist(0.8)},
    {4, lean = -18, hand = {-32, -20, 215}, hold = great_fist(1.2)},
    {4, lean = -22, hand = {-38, 0, 170}, hold = great_fist(1.6)},
    {4, lean = -28, hand = {-34, -24, 215}, hold = great_fist(2.1)},
    {21, lean = 26, x = 8, hand = {-20, 10}, hold = false, grip2 = "fist",
     hand2 = {52, -4, 0}, hold2 = great_fist(2.3), mouth = "scream"},
    {5, lean = 8, hand2 = {24, 14}, hold2 = great_fist(1)}),
  swingingstart = acted(proud, {5, lean = -12, hand2 = {10, -40}, grip2 = "open"},
    {5, lean = -6, hand2 = {14, -30}, hold2 = pendulum},
    {4, lean = -16, hand2 = {-22, -10}, hold2 = pendulum}),
  swinging = {go(16, 12, 5, 0.3), {lean = 20, eyes = "happy", mouth = "scream", hold2 = pendulum}, function(t)
    return {hand2 = {34 + wave(t) * 8, -4, 60 + wave(t) * 60}}
  end},
  stomp = acted({eyes = "keen", mouth = "grin", hand = {-24, -4}, hand2 = {26, -10}},
    {7, lean = -12, foot2 = {14, -22, -20}}, {7, lean = -20, foot2 = {20, -34, -30}, before = great_boot(1.1)},
    {6, lean = -26, foot2 = {24, -44, -40}, before = function() placed(0, -40, -20, 1, 1, great_boot(1.7)) end},
    {6, lean = 12, squash = 0.15, before = great_boot(2.2)}),
})

function pictures.spr_zadivadaz_piledriver(frame, row)
  placed(0, 20, 180 + frame % 2 * 6 - 3, size, size, figure,
         joined(leaping, {t = frame / row.frames, frame = frame, hat_off = {0, 10, 0}}))
end
