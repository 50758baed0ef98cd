-- People of the tower, and the chef's own small parts.

local open = stances.open_hands
local function breathing(t) return {squash = 0.03 + wave(t) * 0.03} end

-- ---- The seller ----

local function coin() ellipse(0, 0, 5, 5) thin("star", "digit_shade") end
local function rotor(pose)
  local reach = ({30, 12, 26, 6})[pose.frame % 4 + 1]
  line(2, 2, -46, 2, -53) thin "steel"
  line(3, 2 - reach, -54, 2 + reach, -54) thin "white"
end
local function takings()
  blob(-2, 4, -12, 16, -9, 26, 9, 26, 12, 16, 2, 4) paint "dough"
  circle(0, 18, 4) mark "star"
end

actor("spr_radav_", person(builds.sticks), {
  idle = {breathing,
          {lean = -6, head = -6, eyes = "half", mouth = "smirk", hand = {-10, 14}, foot = {6, 0, 40}, foot2 = {-2, 0},
           hand2 = {24, 6, 0}, grip2 = "flat"},
          function(t) return {look = {1, -wave(t / 2)}, hold2 = lying_at(4, -8 - wave(t / 2) * 26, 0, coin)} end},
  fly = {{worn = rotor, lean = 8, eyes = "happy", mouth = "grin", hand = {-18, 14}, hold = takings, hand2 = {20, -14},
          grip2 = "open"},
         function(t) return {foot = {-14 + wave(t) * 3, 0, 70}, foot2 = {-6 - wave(t) * 3, 2, 60}} end},
  laugh = {{lean = -22, head = -24, eyes = "happy", mouth = "scream", hand = {8, 12}, hand2 = {26, -12},
            hold2 = takings},
           function(_, frame) return {squash = frame % 2 * 0.12, hat_off = {0, frame % 2 * -8, 0}} end},
  refuse = {{lean = -14, head = -20, eyes = "shut", mouth = "sad", hand = {-10, 14}, grip2 = "open"},
            function(t)
              return {hand2 = {30 + wave(t * 2) * 4, -6, -90 + wave(t * 2) * 30}, head = -20 + wave(t * 2) * 6}
            end},
})

-- ---- The partner, on foot; rider.lua has more of him ----

local partner = person(builds.partner)
local dancing = {{view = "front", eyes = "happy", mouth = "grin", grip = "point", grip2 = "point"}, function(t)
  local beat = wave(t)
  return {x = beat * 6, lean = -beat * 12, head = beat * 12, hat = beat * 30, squash = 0.14 - math.abs(beat) * 0.18,
          hand = {-18, -6 + beat * 22}, hand2 = {18, -6 - beat * 22},
          foot = {-12, math.min(0, -beat * 8), 0}, foot2 = {12, math.min(0, beat * 8), 0}}
end}

actor("spr_lonevavevar_", partner, {
  idle = "idle", walk = "move", dash = "mach", mach3 = "mach4", skid = "machslide",
  bump = "hurtjump", hurt = "hurtjump", jumpstart = "jump", jump = "fall",
  crouch = "crouch", crouchwalk = "crawl", ladder = "laddermove", ladderdown = "ladderdown",
  groundpoundstart = "bodyslamstart", groundpound = "bodyslamfall", groundpoundland = "bodyslamland",
  dashjump = {flail(1), spin(1), {eyes = "dizzy", mouth = "open"}},
})
actor("spr_", partner, {
  gusdance = dancing,
  exitvavevar = {flail(1.4), {view = "front", eyes = "wide", look = {0, 1}, mouth = "scream", wind = 2}},
})

-- ---- The gunslinger ----

local fired = firing(revolver, 30)
local function dynamite() line(6, 0, 4, 0, -14) thin "danger" star(2, -21, 5) thin "danger_light" end

local squinting = {eyes = "half", mouth = "flat", foot = {-16, 0}, foot2 = {12, 0}}
local drawn = joined(squinting, {hold = revolver, hand = {28, 4, 0}, eyes = "keen"})
local kick = {hand = {22, -8, -50}, lean = -12, hat_off = {2, -6, 8}}
local waiting = {in_drawings(4), squinting,
                 function(t) return {hand = {-16, 14 + wave(t) * 2}, grip = "claw", wind = 0.8} end}

actor("spr_playerV_", person(builds.gunslinger), {
  idle = waiting,
  bootsmove = like("mach1", {eyes = "keen"}),
  revolverstart = acted(drawn, {2, hand = {-14, 16, 80}}, {2, hand = {8, 12, -160}}, {2}),
  revolverhold = {drawn, breathing},
  revolvershoot = acted(drawn, {2, hold = fired}, {2, kick}, {2}),
  revolverend = acted(drawn, {2, hand = {22, 2, -80}, mouth = "o"}, {2, hand = {-14, 16, 80}},
                      {1, hold = false, hand = {-14, 16}}),
  airrevolver = acted(joined(drawn, {foot = {-12, -8, 40}, foot2 = {10, -12, -10}, wind = 1.6}), {2, hold = fired},
                      {2, kick}, {2}),
  dynamitethrow = acted(squinting, {3, hold = dynamite, hand = {-24, -16, -30}, lean = -20},
                        {3, open, hand = {34, -6}, lean = 28, mouth = "grin"}, {2}),
  superjump = like("superjump", {worn = steam(-14, 10, "soot")}),
})
actor("spr_", person(builds.gunslinger), {vigilanteNPC = waiting})

-- ---- The painter ----

local function brush() line(3, 0, 6, 0, -16) thin "wood" blob(-3, -16, 0, -29, 3, -16) thin "sauce" end
local admiring = {lean = -8, head = -12, eyes = "half", mouth = "smirk", hand = {-14, 16}, hand2 = {28, -4, 10},
                  hold2 = brush}
local shoulder_first = {lean = 34, head = 10, eyes = "keen", mouth = "grit", hand = {16, 8}, hand2 = {-24, 4}, wind = 1}

actor("spr_dizirozad_", sized(person(builds.painter), 1.2), {
  idle = {in_drawings(4), admiring, breathing},
  move = {go(13, 9, 4, 0.45), admiring, {wind = 0.9}},
  shoulderstart = acted(shoulder_first, {6, lean = -10, foot = {-24, -6, 60}}, {4, lean = -16, squash = 0.2},
                        {6, foot = {-24, 0, 40}}),
  shoulderloop = {go(18, 12, 4, 0.3), shoulder_first},
})

-- ---- The copy, who has not understood how one stands ----

local function wrong(t)
  return {eyes = "wide", look = {wave(t), wave(t + 0.25)}, mouth = "grin", head = 30 + wave(t) * 6, lean = -12, x = 6,
          hand = {-8, 34}, hand2 = {10, 32}, grip = "flat", grip2 = "flat"}
end
actor("spr_fake", person(builds.copy), {
  pep_idle = {breathing, wrong},
  pep_walk = {go(-16, 20, 6, 0.4), wrong},
  vavazuz_bodyslamland = "bodyslamland",
  vavazuz_flailing = {wrong, flail(2.4)},
})

-- ---- The chef ----

local function shivering(_, frame)
  return {shift = frame % 2 * 2, squash = 0.14, hand = {12, 4}, hand2 = {-4, 4}, foot = {-6, 0, 14}, foot2 = {4, 0},
          eyes = "pinched", mouth = frame % 2 == 0 and "grit" or "wobbly", worn = steam(24, 12)}
end

actor("spr_player_", chef_figure, {
  finishingpunch1 = "finishingblow1", finishingpunch2 = "finishingblow2", finishingpunch3 = "finishingblow3",
  finishingpunch4 = "finishingblow4", groundedattack = "punch", ungroundedattack = "suplexmash2",
  airattackstart = "suplexdashjumpstart", airattack = "suplexdashjump", groundpoundjump = "jump",
  mrpinch = {flail(1),
             {turn = 60, hand2 = {10, -36}, grip2 = "fist", eyes = "wide", mouth = "scream", wind = 1, scarf = 30}},
})
actor("spr_player_", dressed(chef, function() return {skin = "spirit"} end),
      {freezeridle = {in_drawings(4), shivering}})

actor("spr_", chef_figure, {
  pepdance = dancing,
  pizzaportalentrancestart = acted({view = "front", eyes = "dizzy", mouth = "wobbly"},
      {2, scale = {0.2, 0.3}, rise = 30, turn = 200}, {2, scale = {0.6, 0.7}, rise = 16, turn = 60}, {2, squash = 0.4},
      {2, eyes = "open", look = {0, 0}, mouth = "grin"}),
  noise_phasetrans1P = acted({}, {12, eyes = "keen", mouth = "flat"}, {12, eyes = "wide", mouth = "wobbly", lean = -8},
                             {4, stances.despair, squash = -0.25, hat_off = {0, -16, 0}}),
})

-- In a moose suit that has seen too many birthdays. He looks out of its mouth.
local suit = joined(chef, {
  coat = "wood", trousers = "wood", shoe = "wood_dark", scarf = false, limb = 11,
  body = function()
    blob(-16, 2, -17, -12, -10, -24, 10, -24, 19, -12, 16, 2, 0, 6) paint "wood"
    line(1.5, 9, -22, 11, 4) mark "steel" box(-12, -10, 8, 8) mark "robe"
  end,
  hair = function() blob(-21, 8, -19, -14, -4, -16, -4, 10, 16, 15, 12, 21, -12, 19) paint "wood" end,
  hat = function()
    for side = -1, 1, 2 do placed(0, 0, 0, side, 1, line, 4, 8, -14, 16, -22, 12, -33, 16, -22, 22, -26, 24, -36) end
    paint "dough"
    blob(-20, 2, -14, -17, 8, -18, 18, -12, 34, -10, 34, 0, 10, 0) paint "wood"
    circle(31, -8, 3.5) mark "ink" box(18, -1, 5, 5) box(25, -1, 5, 5) thin "eye"
    circle(0, -11, 5) circle(10, -13, 4) thin "eye" circle(-2, -12, 1.5) circle(11, -11, 1.5) dab "ink"
  end,
})
actor("spr_", person(suit), {
  pepanimatronic = {in_drawings(4), go(9, 8, 4, 0.5), {hand = {24, 4}, hand2 = {22, 0}, eyes = "half", mouth = "sad"},
                    function(t) return {lean = wave(t) * 8} end},
})

-- ---- The end: all watch the tower fall ----

local function watching(build, x, feet, size, pose)
  placed(x, 0, 0, 1, 1, sized(person(build), size, feet),
         joined({t = 0, frame = 0, head = -12, look = {1, -0.5}}, pose))
end
function pictures.spr_towerending_vavazuz()
  watching(chef, 0, 46, 0.9, {view = "back", head = 6, hand = {-12, 10}, hand2 = {12, 10}, wind = 0.9, scarf = 16})
end
function pictures.spr_towerending_vavevar()
  watching(builds.partner, 0, 46, 0.9, {view = "back", hand2 = {20, -20}, grip2 = "open"})
end
function pictures.spr_towerending_mrstick() watching(builds.sticks, 0, 46, 0.8, stances.despair) end
function pictures.spr_towerending_vedir()
  placed(0, 46, 0, 1.2, 1.2, sitting_rat, {t = 0, eyes = "wide", look = {0, -1}, nod = -30})
end
function pictures.spr_towerending_bosses()
  placed(960, 0, 0, -1, 1, function()
    watching(builds.painter, 110, 440, 1.1, admiring)
    watching(builds.copy, 180, 430, 0.9, wrong(0))
    watching(builds.gunslinger, 250, 446, 0.9, joined(squinting, {hat_off = {18, 40, 80}, hand = {16, 6}}))
    watching(prankster, 325, 436, 0.9,
             {lean = -16, eyes = "happy", mouth = "scream", hand2 = {28, -14}, grip2 = "point"})
  end)
end
