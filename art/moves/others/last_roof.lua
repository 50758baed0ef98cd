-- The player on the tower's roof before the last fight: he gets up, finds his hat, looks up at the clock, and shouts
-- back.

local tired = {lean = 12, head = 10, eyes = "half", mouth = "flat", hand = {-12, 22}, hand2 = {14, 22}, foot = {-14, 0},
               foot2 = {12, 0}, squash = 0.1}
local looking_up = {lean = -8, head = -26, eyes = "wide", look = {0.6, -1}, mouth = "o", hand = {-18, 14},
                    hand2 = {18, 12}, grip = "open", grip2 = "open", foot = {-16, 0}, foot2 = {14, 0}}
local shouting = {lean = 16, head = -14, eyes = "keen", mouth = "scream", hand = {-28, -4}, hand2 = {30, -14},
                  grip = "big", grip2 = "big", foot = {-24, 0}, foot2 = {18, 0}, wind = 1, scarf = 14}

-- The player's rage rises
local boiling = {lean = 14, head = 14, eyes = "pinched", mouth = "grit", hand = {-16, 20}, hand2 = {18, 20},
                 grip = "big", grip2 = "big", foot = {-18, 0}, foot2 = {16, 0}}

local waking = {
  zadivadaz_pepintro = acted(boiling, {8, y = 1}, {6, squash = 0.2, hat_off = {0, -4, 0}},
                             {6, squash = 0.3, hat_off = {0, -10, 0}}, {1, shouting},
                             {1, shouting, y = -2}, {1, shouting}, {1, shouting, y = -2}),
  pepbossintro1 = {in_drawings(4), tired, function(t) return {squash = 0.1 + wave(t) * 0.04} end},
  pepbossintro2 = {in_drawings(4), looking_up, tremble(0.5)},
  pepbossintro3 = {in_drawings(4), shouting, tremble(1)},
}
actor("spr_", person(chef), waking)
actor("spr_playerN_", person(prankster), waking)
