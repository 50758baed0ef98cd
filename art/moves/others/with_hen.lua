-- Moves with the hen on the player's hat.

local function as_he_is() end

local function nesting(more)
  return function(pose)
    placed(pose.frame % 2 * 2 - 3, -19, 0, 0.95, 0.95, hen,
           joined({sits = true, look = {0.3, 1}, neck = 2 + wave(pose.t) * 2}, more and more(pose.t) or {}))
    sweat(6, -52)(pose)
  end
end
local function flapping(t) return {screams = true, wing = 25 + wave(t) * 55, neck = 7} end
local nested = {hat_size = 0.3, hat = 0, hat_off = {0, 0, 0}, worn = nesting(), eyes = "half", mouth = "smile"}
local airborne = joined(nested, {worn = nesting(flapping), eyes = "happy", mouth = "grin"})
local hanging = joined(stances.open_hands, {
  hat_size = 0.3, hand = {-8, -38}, hand2 = {6, -38}, mouth = "grin", eyes = "happy", wind = 0,
  worn = function(pose) placed(0, -16, 0, 0.85, 0.85, hen, flapping(pose.t)) end,
})

local function by_the_legs(neck)
  return function() placed(0, 0, 90, 0.8, 0.8, hen, {screams = true, neck = neck, wing = 60}) end
end
local function swing(wind_up, blow, after)
  return acted({hold = by_the_legs(0), eyes = "keen", mouth = "grit", wind = 1}, {1, wind_up},
               {4, blow, hold = by_the_legs(12), mouth = "scream"},
               {3, after, mouth = "grin"})
end
local tucked = {foot = {-18, -12, 60}, foot2 = {20, -14, -50}}

form(as_he_is, {
  mortidle = like("idle", nested),
  mortwalk = like("move", nested),
  mortland = like("land", nested),
  mortjumpstart = like("jump", airborne),
  mortjump = like("fall", airborne),
  mortdoublejumpstart = acted(hanging, {2, squash = 0.3}, {3, squash = -0.16, foot = {-6, 2, 60}, foot2 = {4, 2, 60}}),
  mortdoublejump = {flail(1), hanging},
  mortthrow = acted({mouth = "grit"}, {2, hand = {-24, -14, -130}, hold = by_the_legs(0), lean = -20},
                    {2, stances.open_hands, hand = {36, -4}, lean = 30, mouth = "scream"}),
  mortattackfront = swing({lean = -24, hand = {-20, -20, -140}},
                          {lean = 16, hand = {22, -4, -4}, hand2 = {-30, 0}, foot = {-26, 0, 40},
                           foot2 = {16, 0}, hat = 50},
                          {lean = 20, hand = {16, 12, 30}}),
  mortattackup = swing({squash = 0.3, hand = {20, 10, 10}},
                       {squash = -0.1, lean = -14, hand = {20, -22, -92}, look = {0.3, -1}, hat = 60},
                       {lean = -20, hand = {-14, -22, -135}, look = {0, -1}}),
  mortattackdown = swing(joined(tucked, {lean = -16, hand = {-10, -28, -100}}),
                         joined(tucked, {lean = 20, hand = {0, 14, 90}, look = {0.2, 1}, wind = 2}),
                         joined(tucked, {lean = 24, hand = {-14, 16, 130}, look = {0, 1}, wind = 2})),
})
