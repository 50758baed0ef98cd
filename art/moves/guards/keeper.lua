-- The keeper of the clock: a showman and a landlord, delighted with everything. Nothing that he does looks like work.

local size, floor = 1.72, 78
local figure = person(builds.clockkeeper)
local function keeper(pose) placed(0, floor - 46 * size, 0, size, size, figure, pose) end
local function alone(pose) figure(pose) end

local proud = {eyes = "happy", mouth = "grin", foot = {-12, 0}, foot2 = {12, 0}, hand = {-16, 10}, hand2 = {18, 8}}
local function breathing(t) return {squash = 0.02 + wave(t) * 0.02, hat = wave(t) * 4} end
local laughing = joined(proud, {lean = 34, head = 24, mouth = "scream", eyes = "shut", hand = {6, 24}, hand2 = {16, 22}})
local function slapping(t) return {y = wave(t * 2) * 2, hand2 = {16, 18 + math.abs(wave(t * 2)) * 8}, hat = wave(t * 2) * 14} end
local hurt = {eyes = "pinched", mouth = "scream", hand = {-26, -14}, hand2 = {26, -16}, grip = "open", grip2 = "open",
              foot = {-18, -8, 50}, foot2 = {18, -10, -40}, hat_off = {0, -18, 20}, lean = -20}
local leaping = {eyes = "happy", mouth = "grin", hand = {-28, -14}, hand2 = {28, -14}, grip = "open", grip2 = "open",
                 foot = {-24, -10, 40}, foot2 = {24, -10, -40}}

-- He unhooks a pendulum as tall as himself.
local function pendulum() line(4, 0, 0, 0, -44) thin "steel" circle(0, -54, 15) thin("star", "digit_shade") circle(-4, -58, 4) mark "white" end
local function great_fist(grown) return function()
  placed(0, 0, 0, grown, grown, function() ellipse(6, 0, 15, 14) paint "white" for y = -6, 6, 6 do line(2, 10, y, 20, y) end mark "white_shade" end)
end end
local function great_boot(grown) return function()
  placed(34, -2, 0, grown, grown, function() blob(-10, 0, -9, -26, 8, -26, 12, -12, 34, -9, 38, 0) paint "boot" line(4, -10, 0, 38, 0) mark "ink" end)
end end

actor("spr_zadivadaz_", keeper, {
  idle = {in_drawings(5), proud, breathing},
  giddy = {go(16, 12, 8, 0.4), proud, {hand = {-24, -4}, hand2 = {26, -6}}},
  hurt = {in_drawings(3), hurt},
  intro3 = {leaping, tremble(1)},
  -- He lands, bows to an audience that is not there, and laughs.
  intro4 = acted(proud, {14, squash = 0.35, lean = 20, hand = {-22, 22}, hand2 = {24, 22}}, {10, hand2 = {24, -26}, grip2 = "open"},
    {14, lean = 44, head = -10, hand = {-22, -8}, hand2 = {6, 18}}, {13, laughing},
    {3, laughing, y = 2, hand2 = {14, 28}}, {3, laughing, y = -2}, {3, laughing, y = 2, hand2 = {14, 28}}, {4, laughing, y = -2}),
  phase3walk = {go(13, 10, 4, 0.5), {eyes = "keen", mouth = "grin"}},
  phase3walkback = {go(-11, 8, 3, 0.5), {eyes = "wide", mouth = "grin", lean = -8, hand = {-20, -6}, hand2 = {24, -10}, grip2 = "open"}},
  phase3flicker = {in_drawings(2), hurt, {lean = -8, hat_off = {0, -8, 10}}},
  phase3stunned = {stances.on_his_back, tremble(0.5)},
  phase3jumpstart = acted(proud, {5, squash = 0.4, hand = {-22, 20}, hand2 = {22, 20}, eyes = "keen"}),
  phase3jump = {leaping, {lean = 8}},
  phase3jumpland = acted(proud, {4, squash = 0.4, lean = 10}, {2, squash = 0.15}),
  -- The arm is wound up like a key, and lets go.
  bigpunch = acted({eyes = "keen", mouth = "grin", foot = {-22, 0}, foot2 = {18, 0}},
    {4, lean = -14, hand2 = {-18, -8}, hold2 = great_fist(0.8)}, {4, lean = -20, hand2 = {-26, 8}, hold2 = great_fist(1.1)},
    {4, lean = -24, hand2 = {-22, -18}, hold2 = great_fist(1.4)}, {4, lean = -26, hand2 = {-28, 2}, hold2 = great_fist(1.7)},
    {21, lean = 26, x = 8, hand2 = {52, -4, 0}, hold2 = great_fist(2.3), mouth = "scream"}, {5, lean = 8, hand2 = {24, 14}, hold2 = great_fist(1)}),
  swingingstart = acted(proud, {5, lean = -12, hand2 = {10, -40}, grip2 = "open"}, {5, lean = -6, hand2 = {14, -30}, hold2 = pendulum},
    {4, lean = -16, hand2 = {-22, -10}, hold2 = pendulum}),
  swinging = {go(16, 12, 5, 0.3), {lean = 20, eyes = "happy", mouth = "scream", hold2 = pendulum}, function(t)
    return {hand2 = {34 + wave(t) * 8, -4, 60 + wave(t) * 60}}
  end},
  stomp = acted({eyes = "keen", mouth = "grin", hand = {-24, -4}, hand2 = {26, -10}},
    {7, lean = -12, foot2 = {14, -22, -20}}, {7, lean = -20, foot2 = {20, -34, -30}, before = great_boot(1.1)},
    {6, lean = -26, foot2 = {24, -44, -40}, before = function() placed(0, -40, -20, 1, 1, great_boot(1.7)) end},
    {6, lean = 12, squash = 0.15, before = great_boot(2.2)}),
})

-- ---- The beating: kitchen work ----

local chef_figure = person(chef)
local blows = {  -- the chef's hands, how the other lies before him, and how he is dealt with
  {{hand = {18, 20}, hand2 = {26, 22}, grip = "flat", grip2 = "flat", lean = 26}, {90, 0.8, 0.6}},  -- kneaded
  {{hand = {-14, -30}, hand2 = {40, 6}, lean = 20}, {0, 1, 1}},
  {{hand = {-20, 6}, hand2 = {38, -12}, lean = 14}, {-20, 1, 1}},
  {{hand = {36, 14}, hand2 = {-16, -8}, lean = 30}, {-40, 1, 1}},  -- tenderised
  {{hand = {24, 24, 90}, hand2 = {34, 24, 90}, grip = "flat", grip2 = "flat", lean = 36}, {90, 1.3, 0.35}},  -- rolled out
  {{hand = {-24, -12}, hand2 = {30, -34}, lean = -10}, {180, 1, 1}},
  {{hand = {20, -30}, hand2 = {30, -36}, lean = -4}, {140, 1, 0.9}},  -- tossed like a pizza
  {{hand = {14, 10}, hand2 = {44, -2}, lean = 24}, {20, 1, 1}},
  {{hand = {30, 0}, hand2 = {30, 14}, lean = 16}, {60, 0.9, 0.9}},  -- whisked
  {{hand = {-28, 2}, hand2 = {42, 10}, lean = 28}, {-70, 1, 1}},
  {{hand = {40, -8}, hand2 = {-20, 14}, lean = 18}, {-110, 1, 1}},
  {{hand = {20, 22}, hand2 = {30, 20}, lean = 30}, {90, 1, 0.5}},
  {{hand = {-8, -38}, hand2 = {14, -40}, lean = -14}, {0, 0.8, 1.25}},  -- stretched
  {{hand = {34, 18}, hand2 = {44, 4}, lean = 26}, {30, 1, 1}},
  {{hand = {-26, -20}, hand2 = {48, -4, 0}, lean = 34}, {-30, 1, 1}},
}
for number, blow in ipairs(blows) do
  pictures["spr_zadivadaz_beatdown" .. number] = function(frame, row)
    local t, jolt = frame / row.frames, frame % 2 * 6 - 3
    local turn, wide, high = table.unpack(blow[2])
    placed(52 + jolt, 10, turn + jolt * 3, 1.15 * wide, 1.15 * high, figure,
           joined(hurt, {t = t, frame = frame, turn = 0, eyes = number % 3 == 0 and "dizzy" or "pinched"}))
    jagged(34, 6, 9, 40 + jolt * 2, 18, frame * 30, number) thin "danger_light"
    placed(-34, 14, 0, 1.9, 1.9, chef_figure, joined(blow[1], {t = t, frame = frame, grip = blow[1].grip or "big", grip2 = blow[1].grip2 or "big",
           eyes = "keen", mouth = number % 4 == 0 and "scream" or "grit", foot = {-16, 0}, foot2 = {14, -4}, wind = 2, scarf = 20, hat = 10 + jolt}))
  end
end
function pictures.spr_zadivadaz_piledriverfinal(frame, row)
  local t = frame / row.frames
  for i = -3, 3 do line(3, i * 30, -120 - frame % 2 * 8, i * 22, -40) end thin "white"
  placed(0, 40, 180, 1.4, 1.4, figure, joined(hurt, {t = t, frame = frame, lean = 0, hat_off = {0, 0, 0}, hat = 20}))
  placed(0, -20, 0, 1.9, 1.9, chef_figure, {t = t, frame = frame, hand = {-12, 26}, hand2 = {14, 26}, grip = "big", grip2 = "big", eyes = "keen",
         mouth = "scream", foot = {-20, -8, 40}, foot2 = {20, -8, -40}, wind = 2.4, scarf = 30, hat = -20})
end
sprites.bg_piledrivercloseshot.margin = 0
function pictures.bg_piledrivercloseshot(frame)
  box(0, 0, 960, 540) plain "#28284c"
  for i = 0, 30 do
    local x = chance(i, 1) * 960
    line(4 + i % 3 * 3, x, -20, x, 200 + chance(i, frame) * 400)
  end
  plain "#5c5c90"
  local jolt = frame % 2 * 8 - 4
  placed(300 + jolt, 500, 8, 7.5, 7.5, chef_figure, {t = 0.1, frame = frame, eyes = "keen", mouth = "scream", hand = {-30, 0}, hand2 = {30, 4}, wind = 2.6, scarf = 30, hat = -30})
  placed(700 - jolt, -60, 186, 7.5, 7.5, figure, joined(hurt, {t = 0.1, frame = frame, lean = 0, eyes = "wide", hat_off = {0, 0, 0}}))
end
