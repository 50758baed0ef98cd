-- The player is hurt. Every blow knocks his hat off.

local open, lying = stances.open_hands, stances.on_his_back

local spread = joined(open, {view = "front", eyes = "pinched", mouth = "scream", hand = {-30, -20}, hand2 = {30, -20},
                             hand_size = 1.25, foot = {-28, -6, 55}, foot2 = {28, -6, -55}, y = -4, wind = 0.6,
                             scarf = 6})
local thrown = joined(open, {lean = -40, head = 10, eyes = "pinched", mouth = "scream", hand = {36, 4},
                             hand2 = {34, -14}, foot = {20, -10, -60}, foot2 = {28, -22, -70}, hat = -40,
                             hat_off = {6, -10, 10}, wind = 3.3})
local scared = {eyes = "wide", look = {0, 0}, brow = -24, mouth = "scream", head_size = 1.1, hat_off = {0, -16, 0}}

local function seeing_stars(pose)
  for i, at in ipairs {{-52, -92}, {52, -104}, {52, -46}} do
    star(at[1], at[2], (pose.frame + i) % 2 == 0 and 9 or 6, i * 20 + pose.frame * 25)
  end
  thin "star"
end
local clutching = {eyes = "wide", look = {-1, 0.6}, brow = -24, mouth = "scream", hand = {-18, 10}, grip = "open"}

sheet {
  hurt = {in_drawings(2), spread, {behind = seeing_stars},
    function(t) return {turn = t * 14 - 20, squash = t * 0.3 - 0.12, hat_off = {8, -19, 24 + t * 30}} end},
  -- Hit from behind, with the belly in front
  hurtjump = {in_drawings(2), open, {lean = -38, head = -14, x = 10, y = -8, belly = 0.3, eyes = "pinched",
                                     mouth = "scream", hand = {-24, 16}, hand2 = {24, -28}, hand_size = 1.25,
                                     foot = {-18, -2, 100}, foot2 = {-6, 2, 80}, wind = 0.8, behind = seeing_stars},
    function(t) return {hat_off = {-4, -16 - t * 8, -14 - t * 30}, squash = t * 0.2 - 0.15} end},
  bump = acted(open,
    {2, thrown, lean = -28, foot = {6, -2, -40}, foot2 = {20, -10, -60}, mouth = "o", hat_off = {4, -5, 8}},
    {2, lean = -18, eyes = "dizzy", mouth = "wobbly", hand = {-24, -2}, hand2 = {24, -2}, foot = {-14, 0},
     foot2 = {12, -4, -40}, hat = 30},
    {2, squash = 0.12, eyes = "half", mouth = "flat", hat = -12}),
  catched = {flail(1), {eyes = "wide", look = {0, -1}, mouth = "wobbly", brow = -20, head_y = 4, hat = -30, wind = 0}},
  deathstart = {in_drawings(1), spread, scared},
  deathend = {spread, {eyes = "dizzy", mouth = "tongue", hand_size = 1, hat_size = 0.5, wind = 2}, spin(1, 20)},
  squished = acted({view = "front", eyes = "wide", look = {0, 0}, mouth = "puffed"}, {1, scale = {1.3, 0.55}},
    {3, scale = {1.6, 0.25}}),
  outofpizza1 = acted(thrown, {2, spread}, {2}, {2, turn = -40}),
  outofpizza2 = {thrown, spin(-1, -40)},
  outofpizza3 = acted(lying, {2, scale = {1.15, 0.6}}, {2, rise = 8, foot = {30, -20, -100}, foot2 = {24, -30, -110}},
    {4}),
  outofpizza4 = {lying},
  slipbanan1 = {in_drawings(6), flail(1.2), {mouth = "scream", eyes = "wide", brow = -20, wind = 1.6}, spin(-1, -40)},
  slipbanan2 = acted(lying, {2, scale = {1.15, 0.6}, eyes = "pinched", mouth = "grit"},
    {3, foot = {36, -34, -120}, foot2 = {26, -44, -140}, eyes = "wide", mouth = "scream", hand = {6, -22}},
    {2, foot2 = {38, -22, -90}}, {2, worn = dizzy_stars(10, -12)}),
  scaredjump1 = acted(joined(open, scared), {1, squash = 0.4, hand = {-22, 4}, hand2 = {26, 4}, hat_off = {0, 0, 0}},
    {2, squash = -0.5, hand = {-22, -30}, hand2 = {28, -30}, foot = {-8, 2, 80}, foot2 = {4, 2, 80}, wind = 0},
    {2, flail(1.4)(0)}),
  scaredjump2 = {flail(1.6), scared, {wind = 1.6}},

  -- ---- Running with a burning seat ----
  fireass = {clutching, {lean = 34, head = -34, x = -8, y = -10, squash = -0.15, hand2 = {32, -22}, grip2 = "open",
             hat = 30, hat_off = {-2, -8, 0}, wind = 1.2, behind = lying_at(-12, -30, 140, kitchen.blaze)},
             function(t)
               local ahead, up = wave(t) * 9, wave(t + 0.25) * 6
               return {foot = {6 + ahead, -10 + up, 20}, foot2 = {6 - ahead, -10 - up, 20}}
             end},
  fireassend = acted(joined(clutching, {lean = 22, head = -16, x = -8, eyes = "half", mouth = "wobbly",
                                        behind = steam(-28, -22, "dust_shade")}),
    {2, hand = {-20, 12}}, {2, hand = {-22, 18}, squash = 0.1}),
  fireassground = {in_drawings(4), open, {lean = -14, head = 4, mouth = "grit", eyes = "pinched", foot = {28, -6, -70},
                                          foot2 = {34, -12, -80}, hand = {-26, -16}, hand2 = {28, -22}, wind = 1.2,
                                          scarf = 10,
                                          behind = all(lying_at(-8, -12, 196, kitchen.blaze),
                                            steam(-44, -26, "dust_shade"))},
    function(_, frame) return {y = 18 - frame % 2 * 5, squash = 0.2 - frame % 2 * 0.2} end},
}
