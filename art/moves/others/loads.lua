-- The player with something that he holds, wears or rides on: mostly his usual moves with something added.

local open = stances.open_hands
local function as_he_is() end

-- `plain` is {new move = usual move}. Each new move is the usual one with the same additions.
local function with(plain, ...)
  local rows = {}
  for name, move in pairs(plain) do rows[name] = like(move, ...) end
  return rows
end

-- ---- Guns ----

local shotgun, revolver = kitchen.mill, kitchen.icing_gun

local shouldered = {hold = shotgun, hand = {10, 10, -8}, hand2 = {22, 6}, grip = "fist", grip2 = "fist", eyes = "keen"}
local aiming = {hold = revolver, hand = {28, 4, 0}, grip = "fist", eyes = "keen", mouth = "grit"}
local downwards = {hold = shotgun, hand = {14, 12, 88}, hand2 = {14, 16}, foot = {-18, -10, 60}, foot2 = {-8, -14, 50},
                   look = {0.4, 1}, mouth = "grit", wind = 2}
local function iced() circle(19, -1, 8) circle(23, -8, 5) circle(25, -13, 2.5) thin("ham", "ham_shade") end
local blasting = acted(shouldered,
  {2, hold = firing(shotgun, 44), hand = {8, 4, 0}, lean = -12, eyes = "pinched", mouth = "grit"},
  {2, hand = {2, -4, -50}, lean = -30, hat_off = {10, -10, 20}, eyes = "wide", mouth = "o", foot2 = {18, -8, -40}},
  {2, hand = {8, 6, -24}, lean = -10, mouth = "grin"})

form(as_he_is, with({shotgunidle = "idle", shotgunwalk = "move", shotgunjump = "jump", shotgunfall = "fall",
                     shotgunland = "land", shotgunduck = "crouch", shotgungoduck = "couchstart", shotguncrawl = "crawl",
                     shotgunsuplexdash = "tackle"}, shouldered))
form(as_he_is,
     with({pistolidle = "idle", pistolwalk = "move", pistoljump1 = "jump", pistoljump2 = "fall", pistolland = "land"},
          aiming))
form(as_he_is, {
  shotgunpullout = acted(shouldered,
                         {3, hold = false, hand = {-22, 8}, look = {-1, 0.5}, eyes = "open", mouth = "tongue"},
                         {3, hand = {-16, -26, -100}, squash = -0.14, mouth = "grin"},
                         {2, hand = {12, 8, -60}, hand2 = {14, -8}},
                         {2, hand = {12, 10, -60}, hand2 = {12, 2}, squash = 0.12}, {2, mouth = "grin"}),
  shotgunshoot = blasting,
  shotgunjump1 = acted(downwards, {2, hold = firing(shotgun, 44), squash = -0.2, mouth = "scream"}, {3}),
  shotgunjump3 = {downwards, tremble(0.5)},
  shotgunjump2 = acted(shouldered, {3, squash = 0.48, hand = {14, 2, 40}, eyes = "pinched", mouth = "grit"},
                       {2, squash = 0.1}),
  pistolshot = acted(aiming, {2, hold = firing(revolver, 36), lean = 12},
                     {2, hand = {22, -10, -50}, lean = -10, eyes = "pinched"}, {2}),
  pistolintro = acted(aiming,
                      {3, hand = {38, -20, -90}, look = {0.3, -1}, eyes = "wide", mouth = "o", squash = -0.15},
                      {1, hand = {28, -4, 90}}, {1, hand = {28, -4, 210}}, {1, hand = {28, -4, 330}},
                      {3, hand = {40, -8, 190}, eyes = "wide", brow = -20, lean = -14},  -- held the wrong way round
                      {3, hand = {40, -8, 190}, eyes = "half", mouth = "flat", worn = iced}, {2}),
  pistolshotend = acted(aiming, {2}, {6, hand = {26, 2, -80}, eyes = "half", mouth = "o", before = steam(22, -66)}),
  crouchshoot = like("crouch", aiming,
                     function(_, frame) return {hold = frame == 0 and firing(revolver, 36) or revolver} end),
})
actor("spr_shotgun_", chef_figure, {
  shootair = {blasting[1], {foot = {-10, -6, 40}, foot2 = {12, -10, -20}, wind = 1.6}},
})

-- ---- A bomb that the player cannot let go ----

local function bomb(colour) return function(pose) placed(12, -8, 0, 1, 1, live_bomb, true, pose.frame, colour) end end
local at_arms_length = {hold = bomb "iron", hand = {36, 4, 0}, hand2 = {30, 0}, lean = -8, eyes = "wide", brow = -22,
                        mouth = "scream"}

local function sooty(hero, _, stage)
  return stage == "sooty" and {skin = "soot", coat = "soot", body = function(view)
    hero.body(view)
    jagged(10, -12, 9, 20, 10, 0, 1) mark "soot"
  end}
end

form(sooty, {
  bombpepintro = acted(at_arms_length, {2, eyes = "open", mouth = "o", lean = 6},
                       {2, squash = -0.25, hat_off = {0, -14, 0}}),
  bombpeprun = like("mach1", at_arms_length),
  bombpeprunabouttoexplode = like("mach1", at_arms_length, function(_, frame)
    return {hold = bomb(frame % 2 == 0 and "danger" or "iron"), eyes = "pinched"}
  end),
  bombpepend = {{stage = "sooty", look = {0, 0}, mouth = "grit", hat_size = 0, hand = {22, 6}, hand2 = {24, 2},
                 worn = steam(0, -18, "soot")},
                open, function(_, frame) return {eyes = frame == 2 and "shut" or "open"} end},
})

-- ---- Skateboards, cars and mounts ----

local function skateboard()
  circle(-18, -4, 4) circle(18, -4, 4) thin("star", "digit_shade")
  bend(5, -33, -15, -24, -10, 24, -10, 33, -15) paint "robe"
end
local surfing = joined(open,
                       {lean = -8, squash = 0.16, foot = {-17, 0}, foot2 = {13, 0}, hand = {-26, -4}, hand2 = {28, 0},
                        mouth = "grin", wind = 1, scarf = 24, hat = 35})
local skating = joined(surfing, {rise = 12, behind = skateboard})
local function towed_by_balloon(pose)
  placed(-2, -138, wave(pose.t) * 4, 1.15, 1.15, rat_balloon,
         {eyes = "pinched", mouth = "none", look = {0, 0}, brow = 0}, 0)
end
local function swaying(t) return {lean = -8 + wave(t) * 5} end
local ollie = {in_drawings(2), skating, swaying,
               {turn = -14, behind = lying_at(8, 0, -14, skateboard), mouth = "o", wind = 1.6}}

form(as_he_is, {
  clown = {skating, swaying},
  clowncrouch = like("crouch", {rise = 12, behind = skateboard, wind = 1}),
  clownfall = ollie,
  clownbump = like("bump", {rise = 12, behind = lying_at(10, -8, -30, skateboard)}),
  clownwallclimb = {in_drawings(2), skating, swaying, {turn = -90, shift = -32, rise = 0, wind = -0.2,
                    behind = lying_at(18, -38, -90, skateboard)}},
  corpsestart = acted(joined(surfing, {rise = 13}), {3, stances.on_his_back, rise = 24},
                      {2, squash = 0.4, eyes = "pinched"}, {3}),
  corpsesurf = {surfing, {rise = 13}, swaying},
  ratballoon = {flail(0.6), {hand = {2, -34}, grip = "fist", eyes = "wide", look = {0, 1}, mouth = "wobbly",
                             wind = -0.2, hat = 50, behind = towed_by_balloon}},
  rockethitwall = "hurtjump",  -- also shown without the rocket, after a peel, a kick or a spring
})
actor("spr_playerN_", person(prankster), {clownjump = ollie})

local function astride(steed, rise)
  return {rise = rise, behind = steed, squash = 0.1, lean = 16, foot = {8, 4, 10}, foot2 = {14, -6, -10},
          hand = {22, 12}, hand2 = {22, 8}, mouth = "scream", eyes = "wide", wind = 1, scarf = 36, hat = 60}
end
local function rocket(lit)
  return function(pose)
    placed(-42, -22, -90, 1, 1, flame, 0, 0, lit, pose.t)
    polygon(-22, -22, -46, -44, -40, -22, -46, 0) paint "steel"
    line(22, -30, -22, 28, -22) paint "danger"
    for x = -24, 20, 18 do polygon(x, -34, x + 7, -34, x + 1, -10, x - 6, -10) end mark "white"
    polygon(32, -35, 60, -22, 32, -9) paint "steel"
  end
end
function pictures.spr_rocketparked(frame, row)
  local t = frame / row.frames
  line(4, -18, 48, -6, 28, 6, 28, 18, 48) paint "wood"
  placed(0, 46 + wave(t * 2), 0, 1, 1, rocket(7), {t = t})
  plate(-14, 7, 26, 7, 3) line(5, -14, 8, -17, 2) paint "shoe"  -- a saddle
  line(3, 22, 12, 19, -2, 13, -3) thin "steel"
end
function pictures.spr_rocketdead()
  placed(-6, 22, 0, 0.9, 1, rocket(1), {t = 0})
  circle(-52, 0, 7) circle(-46, -9, 5) thin "soot"
end

local function sausage_horse(pose)
  local buck = wave(pose.t) * 4
  for _, x in ipairs {-28, -18, 16, 26} do line(5, x, -16, x + wave(pose.t + x / 90) * 12, -3) end paint "sausage_dark"
  bend(20, -36, -26 - buck, -4, -21, 26, -26, 40, -44 + buck) polygon(-44, -28 - buck, -58, -38, -56, -22)
  paint "sausage"
  face({eyes = "wide", look = {1, 0}, brow = 0, mouth = "lolling", t = pose.t}, 43, -48 + buck, 0.7)
end
local function car(pose)
  plate(-52, -36, 106, 28, 10) paint "sauce"
  line(5, -52, -20, 54, -20) mark "cheese"
  for x = -32, 32, 64 do
    circle(x, -13, 13) paint "crust" circle(x, -13, 10) mark "cheese"
    for i = 0, 2 do placed(x, -13, (i + pose.t) * 120, 1, 1, circle, 5, 0, 2.5) end mark "sauce"
  end
end

local driving = joined(astride(false, 16), {before = car, foot = {8, -4}, mouth = "grin", eyes = "keen"})

form(as_he_is, {
  rocketstart = acted(astride(rocket(4), 14), {3, rise = 30, lean = -10, mouth = "grin", eyes = "happy", wind = 0},
                      {3, squash = 0.3, look = {-1, 0.5}, mouth = "o", wind = 0.2},
                      {2, behind = rocket(20), lean = -24}),
  rocket = {in_drawings(2), astride(rocket(22), 14), tremble(1)},
  rocketrun = {astride(rocket(22), 10), function(t)
    return {foot = {wave(t) * 18, 10 - math.max(wave(t + 0.25), 0) * 10, wave(t) * -40},
            foot2 = {wave(t) * -18, 10 - math.max(-wave(t + 0.25), 0) * 10, wave(t) * 40},
            look = {0.5, 1}, before = function() dust(-30, 0, 8, t) end}
  end},
  rocketslide = {astride(lying_at(0, -6, -20, rocket(6)), 16), tremble(1),
                 {lean = -34, foot = {34, 16, -60}, foot2 = {42, 14, -70}, hand = {30, 10}, hand2 = {28, 6},
                  eyes = "pinched", mouth = "grit", wind = 2.6, hat = -50,
                  before = function(pose) dust(52, 0, 10, pose.t) end}},
  rideweenie = {in_drawings(4), astride(sausage_horse, 16), function(t) return {y = wave(t) * 4, mouth = "grin"} end},
  weenieturn = acted(astride(false, 16),  -- the mount turns before its rider
                     {2, mirrored = true, behind = function(pose) placed(0, 0, 0, -0.6, 1.1, sausage_horse, pose) end},
                     {3, mirrored = true, behind = sausage_horse, lean = -20, mouth = "o"}),
  pizzacar = {in_drawings(2), driving, tremble(0.5)},
  pizzacarjump = acted(driving, {2, rise = 8, squash = 0.3},
                       {4, rise = 24, lean = -14, mouth = "open", eyes = "happy", before = lying_at(0, -8, -14, car)}),
  pizzacarfall = {driving, tremble(0.5), {rise = 36, eyes = "wide", look = {0.6, 1}, mouth = "scream", wind = 2,
                                          before = lying_at(0, -6, 9, car)}},
  pizzacarland = acted(driving, {2, rise = 2, squash = 0.4, eyes = "pinched", mouth = "grit",
                                 before = function(pose) placed(0, 0, 0, 1.12, 0.7, car, pose) end}, {2, rise = 22}),
  skateboard = {skating, swaying},
})
function pictures.spr_weeniemount(frame, row)  -- with a saddle, pawing the ground
  placed(0, 46, 0, 1, 1, function()
    sausage_horse({t = frame / row.frames})
    plate(-16, -35, 26, 17, 5) paint "cheese" line(2, -3, -18, -3, -11) circle(-3, -9, 3) thin "steel"
  end)
end

-- ---- Jet packs: a pepper on the player's back ----

local function jet_pack(hero, pose, stage)
  return {body = function(view)
    local lit = stage ~= "out" and stage ~= "spent"
    if lit then placed(-22, 2, 180, 1, 1, flame, 0, 0, stage == "pepper" and 22 or 15, pose.t) end
    placed(-22, -10, 0, 0.85, 1, chili_rocket, ({pepper = "sauce", spent = "soot"})[stage] or "brass")
    hero.body(view)
  end}
end
local thrust = {squash = -0.2, hand = {-6, 20}, hand2 = {12, 18}, foot = {-4, 2, 60}, foot2 = {6, 2, 60},
                mouth = "scream", eyes = "wide", look = {0.3, -1}, wind = -0.2, scarf = 20}
local level = joined(thrust, {turn = 80, head = -55, look = {1, 0}, eyes = "keen", mouth = "grin", hat = 60, wind = 1})

form(jet_pack, {
  jetpackstart2 = {in_drawings(2), thrust, tremble(1)},
  jetpackmid = acted(joined(open, {stage = "spent", eyes = "wide", look = {-1, 0.5}, mouth = "o"}), {1, turn = 40},
                     {1, turn = 120}, {1, turn = 200}, {1, turn = 280}, {1, turn = 340}),
  jetpackend = {flail(1), {stage = "spent", eyes = "wide", look = {0, 1}, mouth = "wobbly", wind = 2,
                           before = steam(-30, -56, "soot")}},
  jetpackboost = {in_drawings(2), level, tremble(1)},
  jetpackslide = {in_drawings(2), stances.on_his_belly, tremble(1), {mouth = "grit"}},
  doublejump = {thrust},
  doublejumpfall = like("fall", {stage = "out"}),
})
local peppered = {in_drawings(2), thrust, open, tremble(1), {stage = "pepper", hand = {-20, 8}, hand2 = {22, 8}}}
actor("spr_player_", dressed(chef, jet_pack), {jetpackstart = peppered})
actor("spr_playerN_", dressed(prankster, jet_pack), {
  pepperstart = peppered,
  jetpackstart = acted(thrust, {4, stage = "out", squash = 0.3, look = {-1, 0.5}, mouth = "grin"}, {2, turn = 40},
                       {2, level}),
})

-- ---- Only the prankster's ----

local function on_pogo(spring, pose)
  local function stick()
    for i = 0, 3 do line(2, 4, -2 - spring * i / 4, 16, -2 - spring * (i + 0.5) / 4) end thin "steel"
    line(4, 10, -spring - 4, 10, -spring - 44) line(4, -4, -spring - 5, 20, -spring - 5) paint "danger"
  end
  return joined({behind = stick, rise = spring + 6, foot = {-2, 0}, foot2 = {8, 0}, hand = {16, 10}, hand2 = {10, 8},
                 lean = 12, x = -8, squash = 0.2, mouth = "grin"}, pose or {})
end
local function bouncing(mood)
  return acted(mood, {1, on_pogo(8)}, {2, on_pogo(1, {squash = 0.45})}, {3, on_pogo(18, {squash = 0})})
end
local furious = {eyes = "fire", hat = 50}
local function washer(pose) placed(0, -31, 0, 1, 1, pictures.spr_washingmachine, pose.frame) end
local washed = joined(open,
                      {rise = 24, before = washer, hand = {-24, -14}, hand2 = {26, -14}, eyes = "dizzy",
                       mouth = "grin"})
form(as_he_is, {
  hookshot1 = acted(washed, {2, rise = 56, eyes = "wide", mouth = "o"}, {2, rise = 6, eyes = "pinched"}, {2}),
  hookshot2 = {washed, function(t) return {lean = wave(t) * 16, hat = wave(t - 0.2) * 40} end},
})
local function bomb_below(pose) placed(-10, -28, 0, 1, 1, bomb "iron", pose) end

actor("spr_playerN_", person(prankster), {
  climbwall = "machclimbwall",
  wallclingstart = "clingwall", wallcling = like("clingwall", {eyes = "keen", mouth = "grin"}),
  pogostart = acted({}, {2, on_pogo(14, {rise = 30, foot = {-16, -8, 40}})}, {3, on_pogo(14)}),
  pogofall = {on_pogo(14), function(t) return {hat = wave(t) * 14} end},
  pogofallmach = {on_pogo(14), furious, tremble(1)},
  pogobounce = bouncing {}, pogobouncemach = bouncing(furious),
  noisebombspinjump = {spin(1), {lean = 50, squash = 0.3, hand = {16, 16}, hand2 = {20, 12}, foot = {14, -10, -40},
                       foot2 = {20, -14, -50}, mouth = "grin", eyes = "happy", before = bomb_below}},
})
function pictures.spr_playerN_noisebombslide(frame)
  placed(-10, 39, 0, 1, 1, bomb "iron", {frame = frame})
  dust(-20, 46, 6, frame / 4)
end
