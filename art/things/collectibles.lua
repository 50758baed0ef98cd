-- What one picks up, and who then runs behind.

-- ---- Food ----

local food = {}
function food.shroom() blob(-13, 1, -10, -9, 0, -13, 10, -9, 13, 1) thin("sauce", "sausage_dark") circle(-5, -5, 2.5) circle(5, -3, 2) circle(0, -10, 1.8) mark "white" blob(-6, 0, 6, 0, 5, 11, -5, 11) thin("mushroom", "mushroom_dark") end
function food.cheese() polygon(-13, 8, 13, 8, 13, -2, -8, -10) thin("cheese", "cheese_dark") polygon(-13, 8, 13, 8, 13, -1, -13, -1) mark "cheese_light" circle(-4, 4, 2.5) circle(6, 3, 2) mark "cheese_dark" end
function food.tomato() blob(-12, 0, -9, -9, 0, -8, 9, -9, 12, 0, 8, 10, -8, 10) thin("sauce", "sausage_dark") polygon(0, -7, -7, -11, -2, -9, 0, -15, 2, -9, 7, -11) thin("pepper", "pepper_dark") bend(2, -7, -4, -8, 0, -6, 4) mark "sauce_light" end
function food.sausage() bend(9, -10, 4, -2, 7, 8, 0, 10, -6) thin("sausage", "sausage_dark") bend(2, -9, 2, -2, 5, 6, -1) mark "sausage_light" line(2, -13, 3, -16, 1) line(2, 11, -9, 13, -12) thin "sausage_dark" end
function food.pineapple() ellipse(0, 3, 9, 11) thin("#ffb83c", "#d8802c") for i = -2, 2 do line(1, i * 6 - 8, -8, i * 6 + 8, 14) line(1, i * 6 + 8, -8, i * 6 - 8, 14) end mark "#d8802c" polygon(-8, -8, -9, -16, -3, -11, 0, -18, 3, -11, 9, -16, 8, -8) thin("pepper", "pepper_dark") end
local kinds = {"shroom", "cheese", "tomato", "sausage", "pineapple"}

local function bobbing(draw, size)  -- a hop in four frames
  return function(frame, row)
    local t = frame / row.frames
    placed(0, wave(t) * 1.5, wave(t) * 8, size * (1 + wave(t) * 0.06), size * (1 - wave(t) * 0.06), draw, frame)
  end
end
for number, kind in ipairs(kinds) do
  pictures["spr_collect_" .. kind] = bobbing(food[kind], 1)
  pictures["spr_collecticon" .. number] = bobbing(food[kind], 1)
end
pictures.spr_bigcollect = bobbing(function() placed(0, 0, 0, 2, 2, function() food.tomato() end) star(-22, -18, 7) star(22, 16, 6) thin "star" end, 1)

local function slice(tip)
  blob(-12, -9, 0, -14, 12, -9, 11, -4, -11, -4) thin("crust", "crust_dark")
  polygon(-11, -5, 11, -5, 0, tip) thin("cheese", "cheese_dark")
  circle(-4, -1, 2.6) circle(4, 1, 2.4) circle(0, 6, 2) mark "sauce"
end
pictures.spr_escapecollect = bobbing(function() slice(14) end, 1)
pictures.spr_pizzaslice_collect = pictures.spr_escapecollect
pictures.spr_pizzaslice = function(frame, row) placed(0, 0, frame / row.frames * 360, 1.7, 1.7, slice, 14) end
pictures.spr_pizzacoin = function(frame, row) placed(0, 0, 0, math.max(0.15, math.abs(wave(frame / row.frames + 0.25))), 1, function() circle(0, 0, 12) thin("star", "digit_shade") circle(0, 0, 8) mark "digit_shade" placed(0, 0, 0, 0.5, 0.5, slice, 14) end) end

local function key(frame)
  circle(-8, 0, 10) thin("star", "digit_shade") circle(-8, 0, 4) mark "ink" circle(-8, 0, 3) erase()
  line(5, 3, 0, 20, 0) line(4, 12, 0, 12, 7) line(4, 19, 0, 19, 8) thin("star", "digit_shade")
end
pictures.spr_key = bobbing(key, 1)
pictures.spr_keyfollow = bobbing(key, 1)
pictures.spr_giantkey = bobbing(key, 1.9)

-- ---- Treasures: a frame a level ----

local gold = {"#ffd23f", "#d8841c"}
local treasures = {
  function() box(-14, -4, 28, 16) thin(table.unpack(gold)) polygon(-14, -4, -14, -14, -7, -8, 0, -17, 7, -8, 14, -14, 14, -4) thin(table.unpack(gold)) circle(0, 4, 3.5) mark "sauce" end,
  function() blob(-12, -14, 12, -14, 9, 2, 0, 7, -9, 2) thin(table.unpack(gold)) box(-3, 5, 6, 7) box(-9, 11, 18, 5) thin(table.unpack(gold)) end,
  function() polygon(0, 17, -17, -4, -10, -14, 10, -14, 17, -4) thin("#8fe4ff", "#4aa4e0") polygon(-10, -13, 10, -13, 6, -4, -6, -4) mark "white" end,
  function() ellipse(0, 3, 12, 14) thin(table.unpack(gold)) bend(3, -11, 0, 0, 4, 11, 0) mark "sauce" circle(-5, 10, 2) circle(5, 10, 2) mark "pepper" end,
  function() circle(0, 4, 13) thin("#b8f0d0", "#60b890") circle(-4, -1, 4) mark "white" polygon(-6, -8, 0, -16, 6, -8) thin(table.unpack(gold)) end,
  function() line(5, -12, 14, 8, -8) thin("wood", "wood_dark") star(10, -11, 9) thin(table.unpack(gold)) end,
  function() ellipse(0, 8, 16, 7) thin(table.unpack(gold)) blob(-11, 6, -9, -8, 0, -14, 9, -8, 11, 6) thin("#ff9ad0", "#c85a98") circle(0, -15, 3) thin "sauce" end,
}
local function treasure(frame) treasures[frame % #treasures + 1]() if frame >= 7 then star(14, 12, 6) thin(frame < 14 and "pepper" or "scarf") end end
pictures.spr_treasure1 = treasure
pictures.spr_papertreasure = function() box(-16, -18, 32, 36) thin("#f2ecd8", "#c8bc98") for i = 0, 4 do line(2, -10, -10 + i * 6, 10 - i % 2 * 6, -10 + i * 6) end mark "#8a7e68" end
pictures.spr_papertreasure_got = pictures.spr_papertreasure
pictures.spr_burgertreasure = function()
  blob(-19, -2, -14, -15, 0, -18, 14, -15, 19, -2) thin("crust", "crust_dark") line(6, -17, 2, 17, 2) thin("pepper", "pepper_dark") line(7, -16, 7, 16, 7) thin("sausage_dark") blob(-18, 11, 18, 11, 14, 18, -14, 18) thin("crust", "crust_dark")
  for i = -1, 1 do ellipse(i * 8, -11, 2, 1.2) end mark "white"
end
pictures.spr_burgertreasure_got = pictures.spr_burgertreasure
for name, draw in pairs {
  beer = function() box(-10, -10, 17, 24) thin("#ffc040", "#d88a20") bend(4, 8, -4, 16, -1, 15, 7, 8, 8) thin "white" blob(-12, -8, -8, -16, 2, -17, 10, -12, 8, -6) thin "white" end,
  bottle = function() blob(-8, 17, -8, -2, -3, -9, -3, -18, 3, -18, 3, -9, 8, -2, 8, 17) thin("pepper", "pepper_dark") box(-7, 2, 14, 9) mark "white" end,
  gasoline = function() box(-13, -10, 24, 26) thin("sauce", "sausage_dark") bend(4, -8, -12, 0, -18, 8, -12) thin "sauce" line(3, -6, 0, 4, 10) line(3, 4, 0, -6, 10) mark "white" end,
  graffiti = function() box(-8, -8, 16, 25) thin("#5ad0ff", "#2a90c8") box(-5, -15, 10, 7) thin("tv_metal", "tv_metal_dark") circle(10, -16, 4) circle(16, -20, 3) thin "#ff5ad0" end,
  hat = function() ellipse(0, 8, 19, 6) thin("wood", "wood_dark") blob(-11, 7, -10, -10, 0, -7, 10, -10, 11, 7) thin("wood", "wood_dark") line(4, -11, 3, 11, 3) mark "scarf" end,
} do pictures["spr_" .. name .. "treasure"] = bobbing(draw, 1) end
pictures.spr_treasureshadow = function() ellipse(0, 0, 28, 6) plain "#00000050" end
pictures.spr_treasureeffect = function(frame, row)
  for i = 0, 7 do local turned, reach = i / 8 * 2 * math.pi, 20 + frame / row.frames * 26 star(math.cos(turned) * reach, math.sin(turned) * reach, 6 * (1 - frame / row.frames) + 1) end
  thin "star"
end
pictures.spr_startgate_toppinheads = function(frame) placed(0, 2, 0, 0.95, 0.95, food[kinds[frame + 1]]) end
pictures.spr_startgate_secreteye = function(frame) if frame == 0 then bend(2.5, -10, 0, 0, 4, 10, 0) dab "white" else ellipse(0, 0, 11, 8) thin "white" circle(0, 0, 4) mark "ink" end end
pictures.spr_startgate_treasure = function()  -- a cushion on a column
  box(-30, 10, 24, 44) paint("#c8c0d4", "#8a82a0") for x = -24, -12, 6 do line(1.5, x, 12, x, 52) end mark "#8a82a0"
  box(-37, 52, 38, 8) box(-37, 7, 38, 6) paint("#c8c0d4", "#8a82a0") ellipse(-18, 3, 21, 5) paint("sauce", "sausage_dark")
end

-- ---- The toppins: they stand 46 below their origin ----

local bodies = {
  shroom = function(pose) blob(-8, 0, -9, -14, 9, -14, 8, 0) paint("mushroom", "mushroom_dark") blob(-17, -13, -13, -28, 0, -33, 13, -28, 17, -13, 0, -10) paint("sauce", "sausage_dark") circle(-7, -22, 3) circle(7, -24, 2.5) mark "white" face(pose, 2, -10, 0.42) end,
  cheese = function(pose) polygon(-14, 0, 14, 0, 14, -18, -10, -28) paint("cheese", "cheese_dark") circle(-7, -5, 2.5) circle(9, -4, 2) mark "cheese_dark" face(pose, 2, -14, 0.46) end,
  tomato = function(pose) blob(-15, -12, -11, -25, 0, -25, 11, -25, 15, -12, 9, 0, -9, 0) paint("sauce", "sausage_dark") polygon(0, -22, -8, -27, -2, -25, 0, -33, 2, -25, 8, -27) thin("pepper", "pepper_dark") face(pose, 3, -15, 0.48) end,
  sausage = function(pose) blob(-8, 0, -10, -16, -7, -32, 3, -34, 10, -24, 9, 0) paint("sausage", "sausage_dark") bend(2, -6, -8, -7, -18, -4, -28) mark "sausage_light" face(pose, 3, -24, 0.44) end,
  pineapple = function(pose) blob(-11, 0, -13, -13, -9, -25, 9, -25, 13, -13, 11, 0) paint("#ffb83c", "#d8802c") polygon(-8, -24, -11, -35, -3, -29, 0, -39, 3, -29, 11, -35, 8, -24) paint("pepper", "pepper_dark") face(pose, 3, -15, 0.46) end,
}
local boxed = function(colour) return function(body) return function(pose)  -- jumps out of a cage
  if pose.t < 0.45 then box(-17, -34, 34, 34) paint("#2a2440", "#2a2440") end
  placed(0, -math.max(0, wave(pose.t * 0.9 - 0.3)) * 16, 0, 1, 1, body, pose)
  if pose.t < 0.45 then for x = -14, 14, 7 do line(2.5, x, -34, x, 0) end line(4, -17, -34, 17, -34) line(4, -17, 0, 17, 0) thin(colour) end
end end end
for kind, body in pairs(bodies) do
  local function draw(pose) feet(pose, "shoe", 6, 5) placed(0, -4, 0, 1, 1, body, pose) end
  for look, way in pairs {idle = "idle", walk = "walk", taunt = "taunt",
                          panic = function(t) return {step = t * 2, hop = math.abs(wave(t)) * 8, eyes = "wide", look = {0, 0}, mouth = "scream", brow = -10} end} do
    foe_look("spr_pizzakin" .. kind .. "_" .. look, draw, way)
  end
  foe_look("spr_pizzakin" .. kind .. "_intro", boxed("tv_metal")(draw), function(t) return {mouth = t < 0.4 and "sad" or "grin", eyes = t < 0.4 and "open" or "happy", squash = t > 0.85 and 0.16 or 0, brow = -8} end)
  foe_look("spr_pizzakin" .. kind .. "_introwinter", boxed("water")(draw), function(t) return {mouth = t < 0.4 and "wobbly" or "grin", eyes = t < 0.4 and "shut" or "happy", shift = t < 0.4 and wave(t * 8) or 0} end)
end
