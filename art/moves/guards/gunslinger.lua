-- The guard of the second floor: slow, polite and fair. Who stands in his way sees him coming.

local open = stances.open_hands
local function breathing(t) return {squash = 0.03 + wave(t) * 0.03} end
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
