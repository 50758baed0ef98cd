-- Moves and shots that the game no longer shows.

local function carving_knife(pose)  -- an electric carving knife, which serves as the chainsaw
  plate(6, -8, 48, 12, 5)
  for x = 12 + pose.frame % 2 * 4, 50, 8 do polygon(x - 3, 3, x, 9, x + 3, 3) end
  paint "steel"
  plate(-12, -11, 24, 18, 5) paint "danger"
end
local function sawing(angle, ...)
  return {tremble(1), joined({hold = carving_knife, hand = {18, 10, angle}, eyes = "keen", mouth = "grin"}, ...)}
end
local hopping = {rise = 34, hand = {12, 14, 90}, foot = {-18, -10, 60}, foot2 = {-8, -14, 50}, look = {0.3, 1}}
local function aiming(x, y, angle, fires)
  local gun = kitchen.icing_gun
  return {{hold = fires and firing(gun, 36) or gun, hand = {x, y, angle}, eyes = "keen", mouth = "grit",
           look = {x / 28, y / 28}}}
end

form(function() end, {
  chainsawrev = sawing(10, {hand2 = {-22, -18}, mouth = "grit"}),
  chainsawidle = sawing(-30),
  chainsawdashstart = sawing(-70, {lean = -18}),
  chainsawdash = sawing(0, {lean = 30, legs = "wheel", wind = 1, scarf = 30, hat = 60}),
  chainsawhit = sawing(0, {lean = 20, eyes = "fire", mouth = "scream"}),
  chainsawhitwall = sawing(-80, {lean = -34, eyes = "dizzy", mouth = "o"}),
  chainsawair = sawing(-20, {foot = {-14, -8, 40}, wind = 2}),
  chainsawpogo1 = sawing(90, hopping), chainsawpogo2 = sawing(90, hopping),
  chainsawpogobounce = sawing(90, hopping, {squash = 0.3, eyes = "pinched"}),
  aimup = aiming(34, -20, -90), aimdiagonal = aiming(24, -14, -45),
  pistol = aiming(28, 4, 0, true), shootup = aiming(34, -20, -90, true), shootdiagonal = aiming(24, -14, -45, true),
})

local function alight(pose) flame(0, -4, 34, pose.t) end
actor("spr_meteorpep_", chef_figure, {
  impact = {flail(1), {behind = alight, eyes = "wide", mouth = "scream"}},
  flying = {flail(1), {behind = alight, turn = -70, eyes = "fire", mouth = "scream"}},
  land = {stances.on_his_back, {before = steam(0, -30, "soot")}},
})

function pictures.spr_playernoisearrow()
  line(2, -20, 0, 12, 0) thin "wood" polygon(10, -6, 22, 0, 10, 6) thin("steel", "steel_shade")
end
function pictures.spr_playersmokehitbox(frame, row) dust(0, 20, 16, frame / row.frames) end
function pictures.spr_playerspikecheese() jagged(0, 0, 8, 14, 8) thin("cheese", "cheese_dark") end
function pictures.spr_firemouth_projectile(frame) placed(16, 0, -90, 1, 1, flame, 0, 0, 13, frame / 2) end
function pictures.spr_mortflyaway(frame)
  placed(0, -16, -20, 0.8, 0.8, pictures.spr_mortwalk, frame, sprites.spr_mortwalk)
end
