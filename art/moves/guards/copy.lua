-- The guard of the fourth floor: the chef in raw dough, who has not understood how one stands.

local function breathing(t) return {squash = 0.03 + wave(t) * 0.03} end
local function wrong(t)
  return {eyes = "wide", look = {wave(t), wave(t + 0.25)}, mouth = "grin", head = 30 + wave(t) * 6, lean = -12, x = 6,
          hand = {-8, 34}, hand2 = {10, 32}, grip = "flat", grip2 = "flat"}
end
actor("spr_fakevavazuz_", person(builds.copy), {
  idle = {breathing, wrong},
  walk = {go(-16, 20, 6, 0.4), wrong},
  bodyslamland = "bodyslamland",
  flailing = {wrong, flail(2.4)},
})
