-- The guard of the first floor, who is in love with his own face.

local function breathing(t) return {squash = 0.03 + wave(t) * 0.03} end
local function brush() line(3, 0, 6, 0, -16) thin "wood" blob(-3, -16, 0, -29, 3, -16) thin "sauce" end
local admiring = {lean = -8, head = -12, eyes = "half", mouth = "smirk", hand = {-14, 16}, hand2 = {28, -4, 10},
                  hold2 = brush}
local shoulder_first = {lean = 34, head = 10, eyes = "keen", mouth = "grit", hand = {16, 8}, hand2 = {-24, 4}, wind = 1}

actor("spr_dizirozad_", sized(person(builds.painter), 1.2), {
  idle = {in_drawings(4), admiring, breathing},
  move = {go(13, 9, 4, 0.45), admiring, {wind = 0.9}},
  shoulderstart = acted(shoulder_first, {4, lean = -10, foot = {-24, -6, 60}}, {3, lean = -16, squash = 0.2},
                        {5, foot = {-24, 0, 40}}),
  shoulderloop = {go(18, 12, 4, 0.3), shoulder_first},
})
