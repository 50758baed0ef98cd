-- People of the tower, and some scenes of the chef and the prankster.

-- ---- The rider, on foot; rider.lua has more of him ----

local rider = person(builds.rider)
local dancing = {{view = "front", eyes = "happy", mouth = "grin", grip = "point", grip2 = "point"}, function(t)
  local beat = wave(t)
  return {x = beat * 6, lean = -beat * 12, head = beat * 12, hat = beat * 30, squash = 0.14 - math.abs(beat) * 0.18,
          hand = {-18, -6 + beat * 22}, hand2 = {18, -6 - beat * 22},
          foot = {-12, math.min(0, -beat * 8), 0}, foot2 = {12, math.min(0, beat * 8), 0}}
end}

actor("spr_lonevavevar_", rider, {
  idle = "idle", walk = "move", dash = "mach", mach3 = "mach4", skid = "machslide",
  bump = "hurtjump", hurt = "hurtjump", jumpstart = "jump", jump = "fall",
  crouch = "crouch", crouchwalk = "crawl", ladder = "laddermove", ladderdown = "ladderdown",
  groundpoundstart = "bodyslamstart", groundpound = "bodyslamfall", groundpoundland = "bodyslamland",
  dashjump = {flail(1), spin(1), {eyes = "dizzy", mouth = "open"}},
})
actor("spr_", rider, {
  gusdance = dancing,
  exitvavevar = {flail(1.4), {view = "front", eyes = "wide", look = {0, 1}, mouth = "scream", wind = 2}},
})

-- ---- The chef and the prankster ----

local function shivering(_, frame)
  return {shift = frame % 2 * 2, squash = 0.14, hand = {12, 4}, hand2 = {-4, 4}, foot = {-6, 0, 14}, foot2 = {4, 0},
          eyes = "pinched", mouth = frame % 2 == 0 and "grit" or "wobbly", worn = steam(24, 12)}
end

form(function() end, {
  finishingpunch1 = "finishingblow1", finishingpunch2 = "finishingblow2", finishingpunch3 = "finishingblow3",
  finishingpunch4 = "finishingblow4", groundedattack = "punch", ungroundedattack = "suplexmash2",
  airattackstart = "suplexdashjumpstart", airattack = "suplexdashjump", groundpoundjump = "jump",
  mrpinch = {flail(1),
             {turn = 60, hand2 = {10, -36}, grip2 = "fist", eyes = "wide", mouth = "scream", wind = 1, scarf = 30}},
})
form(function() return {skin = "spirit"} end, {freezeridle = {in_drawings(4), shivering}})

actor("spr_", chef_figure, {
  pepdance = dancing,
  pizzaportalentrancestart = acted({view = "front", eyes = "dizzy", mouth = "wobbly"},
      {2, scale = {0.2, 0.3}, rise = 30, turn = 200}, {2, scale = {0.6, 0.7}, rise = 16, turn = 60}, {2, squash = 0.4},
      {2, eyes = "open", look = {0, 0}, mouth = "grin"}),
})
local outdone = {
  noise_phasetrans1P = acted({}, {12, eyes = "keen", mouth = "flat"}, {12, eyes = "wide", mouth = "wobbly", lean = -8},
                             {4, stances.despair, squash = -0.25, hat_off = {0, -16, 0}}),
}
actor("spr_", chef_figure, outdone)
actor("spr_playerN_", person(prankster), outdone)

-- An old moose suit. The wearer looks out of its mouth.
local function suit(hero)
  return joined(hero, {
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
end
local plodding = {
  pepanimatronic = {in_drawings(4), go(9, 8, 4, 0.5), {hand = {24, 4}, hand2 = {22, 0}, eyes = "half", mouth = "sad"},
                    function(t) return {lean = wave(t) * 8} end},
}
actor("spr_", person(suit(chef)), plodding)
actor("spr_playerN_", person(suit(prankster)), plodding)

-- ---- The ending: everybody watches the tower sink ----

local function watching(build, x, feet, size, frame, pose)
  local sway = wave(frame / 12)
  placed(x, 0, 0, 1, 1, sized(person(build), size, feet),
         joined({t = frame / 12, frame = 0, head = -12 + sway * 3, squash = sway * 0.02, look = {1, -0.5}}, pose))
end
function pictures.spr_towerending_vavazuz(frame)
  watching(chef, 0, 46, 0.9, frame, {
    view = "back", head = 6, hand = {-12, 10}, hand2 = {12, 10}, wind = 0.9, scarf = 16,
  })
end
function pictures.spr_towerending_vavazuzN(frame)
  watching(prankster, 0, 46, 0.9, frame, {view = "back", head = 6, hand = {-16, 4}, hand2 = {26, -24}, grip2 = "open"})
end
function pictures.spr_towerending_vavevar(frame)
  watching(builds.rider, 0, 46, 0.9, frame, {view = "back", hand2 = {20, -20 + wave(frame / 12) * 3}, grip2 = "open"})
end
function pictures.spr_towerending_mrstick(frame)
  watching(builds.sticks, 0, 46, 0.8, frame, stances.despair)
end
function pictures.spr_towerending_vedir(frame)
  placed(0, 46, 0, 1.2, 1.2, sitting_rat, {t = frame / 12, eyes = "wide", look = {0, -1}, nod = -30})
end
function pictures.spr_towerending_bosses(frame)
  placed(960, 0, 0, -1, 1, function()
    watching(builds.painter, 110, 440, 1.1, frame, {lean = -8, eyes = "half", mouth = "smirk", hand2 = {28, -4, 10}})
    watching(builds.copy, 205, 430, 0.9, frame,
             {lean = -12, x = 6, eyes = "wide", look = {0, 1}, mouth = "grin", hand = {-8, 34}, hand2 = {10, 32}})
    watching(builds.gunslinger, 270, 446, 0.9, frame,
             {eyes = "half", mouth = "flat", hat_off = {18, 40, 80}, hand = {16, 6}, foot = {-16, 0}, foot2 = {12, 0}})
    watching(builds.wasp, 340, 436, 0.9, frame,
             {lean = -16, eyes = "happy", mouth = "scream", hand2 = {28, -14}, grip2 = "point"})
  end)
end
