-- The gunslinger as the boss of the second floor. Each of his weapons has its own outline, since he is only a black
-- figure during half of the fight. His shots and other things are in art/things/guards/.

local open = stances.open_hands
local function breathing(t) return {squash = 0.02 + wave(t) * 0.02} end

-- ---- Weapons ----

local function colt() placed(0, 1, 0, 1.45, 1.45, revolver) end
local fired = firing(colt, 40)
local function stick()
  line(7, 0, 6, 0, -18) thin("sauce", "sausage_dark")
  bend(2, 0, -18, 3, -24, 8, -24) star(8, -25, 6) thin "danger_light"
end
local function pistol()  -- with a jar of mustard on top
  plate(-6, -10, 26, 9, 2) box(18, -8, 12, 4) paint "iron" plate(2, -2, 9, 17, 3) thin("star", "digit_shade")
end
local function pistol_firing(pose)
  pistol()
  muzzle_flash(36, -6, 15)(pose.frame % 2 / 2)
end
local function stovepipe()
  plate(-38, -11, 70, 20, 4) paint "iron" plate(28, -15, 9, 28, 2) plate(-44, -14, 9, 26, 2) paint "steel"
  for x = -20, 16, 18 do line(2, x, -11, x, 9) end mark "iron_shade"
end
local function blown_out(pose) muzzle_flash(46, -40, 26)(pose.frame % 2 / 3) end
local function bellows(squeezed)
  return function(pose)
    local high = squeezed and 6 + pose.frame % 2 * 5 or 17
    polygon(-22, -high, 8, -3, 8, 3, -22, high) paint "sauce"
    line(5, -26, -high, 8, -3) line(5, -26, high, 8, 3) paint "wood" line(5, 8, 0, 24, 0) paint "steel"
    if not squeezed then flame(28, 3, 5, pose.t) end
  end
end

-- ---- Standing and walking ----

local easy = {eyes = "half", mouth = "flat", foot = {-16, 0}, foot2 = {13, 0}}
local waiting = {in_drawings(4), easy, {grip = "claw", wind = 0.8},
                 function(t) return {hand = {-18, 14 + wave(t) * 2}} end}
local drawn = joined(easy, {hold2 = colt, hand2 = {42, -6, 0}, hand = {-18, 14}, eyes = "keen"})
local recoil = {hand2 = {32, -20, -50}, lean = -14, hat_off = {2, -6, 8}}
local throwing = {lean = 30, x = 6, hand2 = {42, 2}, grip2 = "open", hand = {-26, -8}, foot = {-28, 0, 50},
                  foot2 = {18, 0}, eyes = "keen", mouth = "grin", hat = 0}
local raised = {lean = -8, hand2 = {10, -62, 0}, hold2 = stick, hand = {-22, 10}, eyes = "keen", look = {1, 0}}

-- The hat has dropped down to the gunslinger's feet, with only his eyes between them.
local function over_his_ears(pose)
  ellipse(5, 9, 15, 6) thin "ink" ellipse(2, 9, 2.5, 3) ellipse(10, 9, 2.5, 3) mark "eye"
  placed(0, 6, wave(pose.t * 2) * 4, 1.3, 1.7, builds.gunslinger.hat)
end
local hidden = {squash = 0.4, head_y = 8, eyes = "none", mouth = "none", hat_size = 0, worn = over_his_ears,
                hand = {-16, 8}, hand2 = {18, 8}, grip = "flat", grip2 = "flat", wind = 0.3}

local function brine(pose)
  for i = 0, 6 do
    local angle, far = i * 52 + pose.frame * 17, 20 + (pose.frame * 9 + i * 7) % 26
    local x, y = toward(angle, far)
    ellipse(x, y - 50, 3.4, 4.6)
  end
  thin("pea", "pea_shade")
end
local stung = joined(open, {eyes = "pinched", mouth = "scream", hand = {-28, -14}, hand2 = {30, -16},
                            hat_off = {0, -20, 12}, foot = {-20, -10, 60}, foot2 = {16, -14, -40}, belly = 0.15,
                            behind = brine})

local spurs = joined(easy, {lean = -58, head = 34, x = -16, y = -2, foot = {46, -14, -86}, foot2 = {52, -28, -92},
                            hand = {-26, 10}, hand2 = {-14, -22}, eyes = "keen", mouth = "grit", hat = -20, wind = 1,
                            scarf = 20})
local function sparks(pose)
  for i = 0, 2 do
    local gone = (pose.t + i / 3) % 1
    star(44 - gone * 60, -4 - gone * 16, 7 - gone * 4, i * 40)
  end
  thin "danger_light"
end

local leaping = {lean = 4, squash = -0.15, eyes = "keen", mouth = "grit", foot = {-20, -6, 90}, foot2 = {8, -12, 30},
                 hand = {-24, 12}, hand2 = {26, 12}, hat_off = {0, -4, 0}, wind = 0.2}
local twirling = joined(easy, {hold = pistol, hold2 = pistol, squash = 0.1, eyes = "keen"})
local shouldered = joined(leaping, {lean = -6, hold2 = stovepipe, hand2 = {18, -24, 26}, hand = {20, -2}, wind = 0.6,
                                    squash = 0})
local pumping = {lean = -10, hold2 = bellows(false), hand2 = {38, 6, 0}, hand = {18, 16}, eyes = "keen", mouth = "grit",
                 foot = {-20, 0}, foot2 = {16, 0}}

-- A jet of fire, from the nozzle to 200 px ahead of the gunslinger
local function jet(pose, long)
  local sway = pose.frame % 2 * 2 - 1
  local function tongues(size)
    local places = {0, 0}
    for i = 1, 7 do
      places[#places + 1], places[#places + 2] = i * 20 * long, -(8 + i * 2.6 + i % 2 * 7 * sway) * size
    end
    table.move({162 * long, -6 * size * sway, 140 * long, 2}, 1, 4, #places + 1, places)
    for i = 7, 1, -1 do
      places[#places + 1], places[#places + 2] = i * 20 * long - 6, (6 + i * 1.8 + i % 2 * 6 * sway) * size
    end
    polygon(table.unpack(places))
  end
  placed(40, -28, 0, 1, 1, function()
    tongues(1) paint "danger" tongues(0.6) mark "danger_light" tongues(0.25) mark "white"
  end)
end
local function blazing(pose)
  return joined(pumping, {lean = 14, hold2 = bellows(true), before = function(it) jet(it, pose) end, hat = 0})
end

-- ---- The duel: a hand over the holster ----

local function holstered(_, frame)
  return {hand = {-20, 15 + frame % 2, 60}, grip = "claw", hand2 = {20, 14, 110}, grip2 = "claw", eyes = "keen",
          look = {1, 0}, lean = 6, squash = 0.08, foot = {-22, 0}, foot2 = {18, 0}, wind = 1,
          scarf = 10 + frame % 3 * 3}
end

-- ---- The pictures ----

local gunslinger = person(builds.gunslinger)
actor("spr_playerV_", gunslinger, {
  idle = waiting,
  panic = "panic",
  hurt = {in_drawings(4), stung, function(t) return {lean = wave(t) * 10} end},
  stun = {stung, {lean = -50, head = 20, x = 6, foot = {22, -12, -60}, foot2 = {32, -24, -70}, hand = {34, 0},
                  hand2 = {36, -16}}, tremble(1)},

  revolverstart = acted(drawn, {2, hand2 = {14, 16, 80}, lean = 6}, {2, hand2 = {30, 10, -40}}, {2}),
  revolverhold = {drawn, breathing},
  revolvershoot = acted(drawn, {2, hold2 = fired, lean = 8}, {2, recoil}, {2}),
  revolverend = acted(drawn, {2, hand2 = {28, -8, -80}, mouth = "o"}, {2, hand2 = {14, 16, 80}},
    {1, hold2 = false, hand2 = {14, 16}}),
  airrevolver = acted(joined(drawn, {foot = {-12, -8, 40}, foot2 = {10, -12, -10}, wind = 1.6}), {2, hold2 = fired},
    {2, recoil}, {2}),
  dynamitethrow = acted({}, {2, throwing}, {1, throwing, lean = 14, hand2 = {26, 14}},
    {1, easy, hold2 = stick, hand2 = {18, 14, 60}}, {1, raised, hand2 = {24, -30, 20}}, {3, raised}),

  crouchmove = {go(12, 9, 3, 0.45), hidden, {hand = hidden.hand, hand2 = hidden.hand2}},
  mach1 = acted({eyes = "keen", mouth = "grit", hand = {-28, -4}, hand2 = {24, 10}, lean = 30, x = -4, wind = 0.9},
    {2, foot = {-34, -12, 100}, foot2 = {10, 0}, before = function() dust(-30, 0, 8, 0.2) end},
    {2, foot = {4, -16, 10}, foot2 = {10, 0}},
    {2, foot = {-36, -12, 100}, foot2 = {10, 0}, before = function() dust(-36, 0, 10, 0.4) end},
    {2, foot = {10, -4, 20}, foot2 = {-20, 0, 40}}),
  bootsmove = like("mach1", {lean = 34, eyes = "keen", mouth = "grit"}),
  divekickstart = acted(spurs, {2, lean = 20, foot = {-10, -6, 40}, foot2 = {6, -10, 20}, hand2 = {26, -10}, y = -6},
    {2, lean = -20, y = -10, foot = {20, -18, -40}, foot2 = {26, -30, -50}}, {4}),
  divekick = {spurs, tremble(0.5), {behind = sparks}},

  jump = acted(leaping, {1, squash = 0.3, foot = {-16, 0}, foot2 = {12, 0}, y = 4}, {4}, {1, foot = {-18, -8, 80}},
    {1, foot = {-20, -4, 90}}, {1, squash = 0}),
  fall = {leaping, {squash = 0, wind = 1.7, hat_off = {0, -9, 0}, look = {0.6, 1}, hand = {-26, -8}, hand2 = {28, -8}},
          function(t) return {foot = {-14, -4 + wave(t) * 3, 40}, foot2 = {12, -6 - wave(t) * 3, 10}} end},
  superjump = like("superjump", {worn = steam(-14, 10, "soot")}),

  bodyslamprep = "bodyslamstart", bodyslam = "bodyslamfall", bodyslamland = "bodyslamland", bootsjump = "airdash2",
  dive = {spurs, {turn = 60, wind = 2}}, crazyrun = "mach4", mach2boost = "machslideboost",
  mach3boost = like("mach1", {lean = 34}),
})
actor("spr_", gunslinger, {vigilanteNPC = waiting})

local dozing = joined(easy, {head = 16, head_y = 3, eyes = "none", mouth = "flat", hat_off = {4, 8, 10},
                             hand = {16, 10, 0}, grip = "flat", hand2 = {-8, 12, 180}, grip2 = "flat"})
local whistling = joined(easy, {hand2 = {17, -17, -100}, grip2 = "point", mouth = "o", eyes = "happy", lean = -8,
                                head = -14})
local function watch()
  circle(0, -2, 8) thin("brass", "brass_shade") circle(0, -2, 5) mark "white"
  line(1, 0, -2, 0, -6) line(1, 0, -2, 3, -2) mark "ink"
end
local function shrill(pose)
  for i = 1, 3 do bend(2, 30 + i * 8, -78 - i * 3, 34 + i * 9, -72, 30 + i * 8, -64 + i * 3) end
  if pose.frame % 2 == 0 then dab "white" else dab "star" end
end

actor("spr_vigilante_", gunslinger, {
  intro1 = {in_drawings(6), dozing, function(t) return {squash = 0.05 + wave(t) * 0.05} end,
            {before = snoring(20, -96)}},
  intro2 = acted(easy, {4, dozing}, {3, hat_off = {2, 2, 4}, eyes = "half", head = 8, hand2 = {18, -26, -80},
                                     grip2 = "point"},
    {5, hand2 = {20, -30, -80}, grip2 = "point", hat_off = {0, -5, -12}, eyes = "keen", lean = -4}, {1, squash = 0.12},
    {5, lean = 20, hand2 = {44, -4, 0}, grip2 = "point", eyes = "keen", mouth = "scream", hat_off = {0, -4, 0}}),
  impatient = acted(joined(easy, {hand = {16, 8, 0}, grip = "flat", hand2 = {-8, 10, 180}, grip2 = "flat"}),
    {3}, {2, foot2 = {13, 0, -20}}, {2}, {2, foot2 = {13, 0, -20}}, {2}, {2, foot2 = {13, 0, -20}},
    {7, hold2 = watch, hand2 = {24, -4, 0}, grip2 = "fist", look = {1, 0.8}, head = 10, foot2 = {13, 0, -20}}),

  order = acted(whistling, {3, mouth = "flat", hand2 = {18, 4, -60}}, {3, squash = -0.08, mouth = "puffed"},
    {2, before = shrill},
    {2, before = shrill, squash = 0.08}, {4, hand2 = {22, -44, -90}, mouth = "smirk", eyes = "half", look = {0.4, -1},
                                          head = -20}),
  uziprepare = {twirling, function(t)
    return {hand = {-24, -2, t * 720}, hand2 = {30, -4, t * 720 + 40}, lean = wave(t * 2) * 4}
  end},
  uzi = {leaping, {lean = 24, head = 10, look = {0.5, 1}, hold = pistol_firing, hold2 = pistol_firing,
                   hand = {6, 18, 84}, hand2 = {28, 12, 68}, mouth = "scream", wind = 1.2}, tremble(1)},
  bazooka = acted(shouldered, {2, hand2 = {-14, 8, -40}, lean = 10}, {3, hand2 = {6, -16, 0}}, {6, squash = 0.08},
    {2, shift = -8, lean = -26, hat_off = {0, -14, -14}, before = blown_out},
    {3, lean = -14, worn = steam(26, 6, "soot")}),

  flamethrowerintro = acted(pumping, {2, hand2 = {20, 16, 60}, lean = 10}, {3}, {2, hold2 = bellows(true), lean = 4},
    {3}, {2, hold2 = bellows(true), lean = 4},
    {2, lean = -16, mouth = "puffed"}, {2, lean = -20, mouth = "puffed", squash = 0.12}),
  flamethrower = acted({}, {1, blazing(0.4)}, {1, blazing(0.75)}, {1, blazing(1), lean = 16}, {1, blazing(1)},
    {1, blazing(0.95), lean = 16}, {1, blazing(1)},
    {1, blazing(1), lean = 16}, {1, blazing(0.95)}),
  flamethrowerturn = acted(pumping, {2, lean = 0}, {2, view = "front", hand2 = {20, 6, 0}},
    {2, view = "back", hand2 = {-14, 6, 180}}, {2, mirrored = true}),
  flamethrowerend = acted(pumping, {3, worn = steam(40, 14, "soot")}, {3, hand2 = {20, 16, 60}},
    {2, easy, hold2 = false, hand2 = {16, 14}}),

  duel = {easy, holstered},
})
local his_match = {vavazuz_duel = {holstered, {brow = 10, mouth = "grit"}}}
actor("spr_", chef_figure, his_match)
actor("spr_playerN_", person(prankster), his_match)
