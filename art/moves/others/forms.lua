-- What the chef turns into, and what he rides or carries: his own moves with something added.

local function over(names, ...)  -- {form's move = plain move}
  local rows = {}
  for name, plain in pairs(names) do
    if sprites["spr_player_" .. name] or sprites["spr_playerN_" .. name] then rows[name] = like(plain, ...) end
  end
  sheet(rows)
end

-- ---- In his hands ----

local function shotgun() line(6, -12, 4, 0, 0) thin("wood", "wood_dark") line(5, 0, -1, 28, -3) thin("steel", "steel_shade") end
local function pistol() line(5, 0, 0, 15, -3) line(5, 0, 0, -2, 6) thin("steel", "steel_shade") end
local function chainsaw() box(-6, -9, 20, 15) thin("danger", "scarf_shade") line(8, 14, -2, 48, -4) thin("steel", "steel_shade") for i = 0, 7 do circle(16 + i * 4, -7, 1.4) end mark "ink" end
local aiming = {hand = {14, 6}, hand2 = {24, 2}, mouth = "grit", brow = 16}
over({shotgunidle = "idle", shotgunwalk = "move", shotgunfall = "fall", shotgunjump = "jump", shotgunland = "land", shotgunduck = "crouch", shotgungoduck = "couchstart", shotguncrawl = "crawl",
      shotgunsuplexdash = "tackle", shotgunpullout = "idle"}, {hold = shotgun}, aiming)
over({pistolidle = "idle", pistolwalk = "move", pistoljump1 = "jump", pistoljump2 = "fall", pistolland = "land", pistolintro = "idle"}, {hold = pistol}, aiming)
local function shot(x, y) return function(pose) if pose.frame < 2 then star(x, y, 13 - pose.frame * 5, pose.frame * 20) thin("danger_light", "danger") end end end
sheet {
  shotgunshoot = {{hold = shotgun, brow = 18, mouth = "grit", before = shot(62, -36)}, {0, hand = {20, -2}, lean = -22, squash = 0.1}, {3, lean = -10}, {9, hand = {14, 6}, lean = 0, squash = 0}},
  shotgunjump1 = {{hold = shotgun, brow = 18, mouth = "scream", before = shot(12, 16), hand2 = {-14, -18}}, {0, hand = {8, 14, 80}, squash = -0.2}, {4, hand = {8, 12, 80}, squash = 0}},
  shotgunjump3 = {{hold = shotgun, mouth = "grit", hand = {6, 14, 84}, hand2 = {12, 14}, wind = 1.8, squash = -0.1}, tremble(0.5)},
  shotgunjump2 = {{hold = shotgun, mouth = "grit", hand = {6, 10, 70}}, {0, squash = 0.5}, {4, squash = 0.05}},
  pistolshot = {{hold = pistol, brow = 18, mouth = "grit", before = shot(58, -38)}, {0, hand = {32, -6}, lean = 10}, {2, hand = {24, -14, -20}, lean = -10}, {5, hand = {20, 0}, lean = 0}},
  pistolshotend = {{hold = pistol, eyes = "half", mouth = "smirk", before = steam(20, -60)}, {0, hand = {30, -6}}, {3, hand = {10, -16, -70}}, {7, hand = {10, -16, -70}}},
  pistol = {{hold = pistol, hand = {30, -6}, before = shot(56, -40)}}, aimup = {{hold = pistol, hand = {4, -26, -90}}}, aimdiagonal = {{hold = pistol, hand = {20, -20, -45}}},
  shootup = {{hold = pistol, hand = {4, -26, -90}}}, shootdiagonal = {{hold = pistol, hand = {20, -20, -45}}}, crouchshoot = like("crouch", {hold = pistol, hand = {26, 0}, before = shot(56, -24)}),
}
over({chainsawidle = "idle", chainsawair = "fall", chainsawdash = "mach", chainsawdashstart = "mach1", chainsawhit = "grab", chainsawhitwall = "bump", chainsawrev = "idle",
      chainsawpogo1 = "jump", chainsawpogo2 = "fall", chainsawpogobounce = "land", minigunidle = "idle", minigunstart = "idle"}, {hold = chainsaw, mouth = "scream", hand = {14, 4}, hand2 = {20, 0}}, tremble(1))

-- ---- On his head and round him ----

local function bird(x, y) return function(pose) placed(x, y + wave(pose.t) * 1.5, 0, 1, 1, function()
  blob(-12, 0, -14, -12, -2, -16, 4, -26, 14, -22, 12, -4, 6, 1) paint("white", "letter_shade") polygon(13, -20, 22, -16, 13, -13) thin("star", "digit_shade") circle(8, -19, 1.8) mark "ink" polygon(2, -26, 6, -33, 10, -25) thin "danger"
end) end end
over({mortidle = "idle", mortwalk = "move", mortjump = "fall", mortjumpstart = "jump", mortland = "land", mortthrow = "throw", mortattackfront = "finishingblow5", mortattackup = "uppercutfinishingblow", mortattackdown = "diagonaldownthrow",
      mortdoublejump = "fall", mortdoublejumpstart = "jump"}, {hat_size = 0.35, before = bird(2, -78)})
local function can(colour, dark, light) return function() blob(-24, -4, -27, -26, -25, -46, 25, -46, 27, -26, 24, -4) paint(colour, dark) for _, y in ipairs {-12, -36} do line(4, -28, y, 28, y) end mark(light) end end
over({barrelidle = "idle", barrelmove = "move", barreljump = "jump", barrelfall = "fall", barrelland = "land", barrelslipnslide = "machslide"}, {before = can("wood", "wood_dark", "steel")})
over({trashslide = "machslide", trashjump = "jump", trashjump2 = "backflip", trashfall = "fall", trashstart = "panic"}, {before = can("steel", "steel_shade", "steel_shade")})
sheet {barrelroll = {function(t) return {ball = true, turn = t * 360, eyes = "dizzy"} end, {behind = can("wood", "wood_dark", "steel")}}}
local function breath(pose) for i = 0, 2 do flame(34 + i * 11, -40, 10 - i * 2, pose.t + i * 0.3) end end
over({firemouth = "mach", firemouthidle = "idle", firemouthdash = "tackle", firemouthspin = "backflip"}, {mouth = "scream", eyes = "fire", before = breath})
sheet {
  firemouthintro = {{0, mouth = "open", eyes = "happy"}, {6, mouth = "puffed", eyes = "wide"}, {12, mouth = "wobbly", eyes = "wide", squash = 0.1}, {20, mouth = "scream", eyes = "fire", squash = -0.2}, {23, squash = 0}, tremble(1),
                    {before = function(pose) if pose.frame > 18 then breath(pose) end end}},
  firemouthend = {{before = steam(10, -62)}, {0, mouth = "open", eyes = "pinched"}, {5, mouth = "puffed", eyes = "shut"}, {9, mouth = "scream", eyes = "half", squash = 0.1}, {11, mouth = "smile", squash = 0}},
}
local function fuse(pose) bend(3, 0, -98, 6, -108, 14, -108) thin "wood_light" star(16, -109, 6 + pose.frame % 2 * 2, pose.frame * 20) thin "danger_light" end
over({bombpeprun = "mach", bombpeprunabouttoexplode = "mach4", bombpepintro = "panic", bombpepend = "stunned"}, {eyes = "wide", mouth = "wobbly", before = fuse})

-- ---- Under his feet ----

local function board(pose) line(6, -30, -12, -24, -9, 24, -9, 30, -13) paint("#7a5ad8", "#4c34a0") circle(-16, -4, 4) circle(16, -4, 4) thin("star", "digit_shade") end
over({clown = "grind", clowncrouch = "crouchslide", clownfall = "fall", clownjump = "jump", clownbump = "bump", skateboard = "grind", corpsesurf = "grind", corpsestart = "jump"}, {rise = 12, before = board})
over({clownwallclimb = "machclimbwall"})
local function steed(draw, rise) return {rise = rise, foot = {-12, -8, 20}, foot2 = {12, -8, -10}, hand = {10, 10}, hand2 = {18, 8}, before = draw} end
local function rocket(pose) line(20, -40, -12, 30, -12) paint("danger", "scarf_shade") polygon(28, -23, 56, -12, 28, -1) paint("white", "letter_shade") flame(-44, -10, 12, pose.t) end
over({rocket = "idle", rocketrun = "mach", rocketslide = "machslide", rocketstart = "idle"}, steed(rocket, 22))
over({rockethitwall = "hurtjump"}, {})  -- also after a peel, a kick or a spring: no rocket
local function sausage_horse(pose) local hop = wave(pose.t) * 4 bend(20, -38, -20 - hop, 0, -15, 38, -26 + hop) paint("sausage", "sausage_dark") for _, x in ipairs {-26, -14, 16, 28} do line(5, x, -10, x + wave(pose.t + x / 50) * 10, 0) end thin "sausage_dark" placed(44, -32, 0, 0.6, 0.6, eyes.open, {1, 0}) end
over({rideweenie = "idle", weenieturn = "idle"}, steed(sausage_horse, 28))
local function car(pose) blob(-54, -6, -52, -24, -26, -30, 26, -30, 52, -22, 56, -6) paint("sauce", "sausage_dark") line(5, -50, -16, 50, -16) mark "cheese" for _, x in ipairs {-32, 32} do placed(x, -6, pose.t * 360, 1, 1, function() circle(0, 0, 11) paint("crust", "crust_dark") line(2, -8, 0, 8, 0) mark "sauce" end) end end
over({pizzacar = "idle", pizzacarjump = "jump", pizzacarfall = "fall", pizzacarland = "land"}, steed(car, 22))
local function rat(size) return function(pose)
  local run = wave(pose.t * 2) * 6
  placed(0, 0, 0, size or 1, size or 1, function()
    for i, x in ipairs {-18, -8, 12, 22} do line(6, x, -8, x + (i % 2 * 2 - 1) * run, -1) end thin("#ff9ab0", "#d0607c") bend(4, -30, -16, -44, -14, -50, -28) thin("#ff9ab0", "#d0607c")
    blob(-32, -8, -32, -28, -8, -36, 18, -34, 40, -18, 34, -5, 0, -2) paint("#8a82a0", "#5e5878") circle(14, -38, 8) paint("#ff9ab0", "#d0607c") placed(24, -24, 0, 0.6, 0.6, eyes[pose.eyes], pose.look) circle(41, -17, 4) thin "#ff9ab0"
  end)
end end
local riding = steed(rat(), 26)
local partner = person(builds.partner)
local mounted = {ratmountidle = "idle", ratmountmove = "move", ratmountjump = "jump", ratmountfall = "fall", ratmountland = "land", ratmountmach3 = "mach", ratmountattack = "mach", ratmountbump = "bump", ratmountdashjump = "longjumpend", ratmounthurt = "hurtjump",
                 ratmountbounce = "land", ratmountbounceside = "clingwall", ratmountgameover = "deathend", ratmountspit = "parry1", ratmountsupertaunt = "supertaunt1", ratmounttaunt = "taunt", ratmounttimesup = "Timesup", ratmountidleanim = "idle6",
                 ratmountmushroombounce = "backflip", ratmountballoon = "idle", ratmountballoonend1 = "jump", ratmountballoonend2 = "backflip", ratmountballoonend3 = "fall", ratballoon = "fall"}
local looks = {}
for name, plain in pairs(mounted) do looks[name] = like(plain, riding) end
for _, name in ipairs {"ratmountwalljump", "ratmountgroundpound", "ratmountgroundpoundfall"} do looks[name] = {function(t) return {ball = true, turn = t * 360, eyes = "pinched"} end} end
actor("spr_player_rat", partner, (function() local short = {} for name, move in pairs(looks) do short[name:sub(4)] = move end return short end)())
actor("spr_ratmount_", partner, {enterdoor = like("lookdoor", riding), exitdoor = like("walkfront", riding), skid = like("machslide", riding)})
actor("spr_lonevavevar_", partner)
actor("spr_vavevar_", partner, {givepizza = "givepizza", makepizza = "idle2", showpizza = "gnomepizza", point = like("grab", {grip = "point"}), pummel = "panic", war1 = "shotgunidle", war2 = "shotgunshoot"})
actor("spr_vavevarchase", partner, {[""] = "mach"})

-- ---- Another body ----

actor("spr_player_knightpep", sized(person(builds.knight), 1.12), {idle = "idle", walk = "move", fall = "fall", jump = "jump", jumpstart = "couchstart", land = "land", charge = "crouchslide", downslope = "crouchslide", start = "victory", thunder = "panic"})
actor("spr_player_ghost", person(builds.ghost), {idle = "fall", dash = "superjump", dashright = "tackle", dashup = "superjump", dashupright = "dive", dashdown = "facestomp", dashdownright = "dive", jump = "jump", ["end"] = "squished"})
local function boxed(pose) box(-26, -50, 52, 44) paint("#d8a468", "#a87444") line(1.5, -26, -34, 26, -34) mark "#a87444" box(-6, -50, 12, 20) mark "#f0d0a0" end
over({boxxedpepidle = "idle", boxxedpepwalk = "move", boxxedpepair = "fall", boxxedpepdash = "machslide", boxxedpepdashstart = "machslide", boxxedpepdashend = "machslideend", boxxedpepintro = "panic"}, {before = boxed, y = 4})
actor("spr_boxxedpep_air", chef_figure, {[""] = like("fall", {before = boxed, y = 4})})

-- ---- What is left ----

over({airattack = "finishingblow2", airattackstart = "jump", groundedattack = "punch", ungroundedattack = "finishingblow2", finishingpunch1 = "finishingblow1", finishingpunch2 = "finishingblow2", finishingpunch3 = "finishingblow3", finishingpunch4 = "finishingblow4",
      groundpoundjump = "jump", hanstandjump = "backflip", freezeridle = "idle3", mrpinch = "hurtjump", bodyslam = "bodyslamfall", bombend = "stunned", climbwall = "machclimbwall", doublejump = "jump", doublejumpfall = "fall", spin = "backflip",
      mach3 = "mach4", wallcling = "clingwall", wallclingstart = "clingwall", hookshot1 = "grab", hookshot2 = "grab", pogostart = "jump", pogofall = "fall", pogofallmach = "longjumpend", pogobounce = "stompprep", pogobouncemach = "stompprep"})
local pack = {behind = function(pose) box(-26, -44, 12, 24) thin("steel", "steel_shade") flame(-20, -14, -12, pose.t) end}
over({jetpackstart = "jump", jetpackstart2 = "superjump", jetpackmid = "backflip", jetpackend = "fall", jetpackboost = "tackle", jetpackslide = "machslide"}, pack)
local bombed = {hold = function() circle(0, -10, 9) thin("#3a3450", "#1c1430") end}
over({noisebomb = "idle", noisebombflash = "panic", noisebombhitwall = "bump", noisebombkick = "finishingblow2", noisebombland = "land", noisebombslide = "machslide", noisebombspinjump = "backflip", noisebombthrow = "throw"}, bombed)
pictures.spr_player_pistoleffect = function(frame) star(0, 0, 22 - frame * 4, frame * 20) thin("danger_light", "danger") end
pictures.spr_player_fightball = function(frame, row)
  local t = frame / row.frames
  for i = 0, 7 do local turned = i / 8 * 6.28 + t * 6.28 circle(math.cos(turned) * 24, 10 + math.sin(turned) * 20, 17) end paint("dust", "dust_shade")
  placed(-26, -8, t * 60 - 30, 0.8, 0.8, chef.hat, 30) for i = 0, 2 do local turned = i * 2.1 + t * 6.28 circle(math.cos(turned) * 36, 10 + math.sin(turned) * 30, 7) end paint "skin"
  star(30, -22, 9, frame * 30) star(-34, 26, 7, frame * 30) thin "star"
end
