-- Vegetables, sausages and whatever else has fallen out of the pantry. Each stands on his feet at (0, 0).

local function walker(colour, apart, size, draw)  -- feet, and above them the rest, which hops a little
  return function(pose) feet(pose, colour, apart, size) placed(0, -size, 0, 1, 1, draw, pose) end
end
local function hat(x, y, width, colour, dark, band)  -- with a brim
  ellipse(x, y, width, width * 0.26) blob(x - width * 0.55, y, x - width * 0.5, y - width * 0.7, x, y - width * 0.6, x + width * 0.5, y - width * 0.7, x + width * 0.55, y) paint(colour, dark)
  line(3, x - width * 0.55, y - 3, x + width * 0.55, y - 3) mark(band or "scarf")
end

-- ---- Sausages ----

local function sausage(pose)
  blob(-13, 0, -16, -22, -12, -46, 0, -53, 12, -46, 16, -22, 13, 0) paint("sausage", "sausage_dark")
  bend(3, -10, -10, -11, -26, -7, -42) mark "sausage_light"
  face(pose, 4, -34, 0.8)
  fist(pose, "sausage", -6, -18, 15, 5.5)
end
foe("sausageman", walker("shoe", 7, 7, sausage))
foe("weenie", walker("shoe", 6, 5, function(pose) placed(0, 0, 0, 0.85, 0.66, sausage, pose) end))
foe("rancher", walker("shoe", 7, 7, function(pose)
  sausage(pose) hat(0, -48, 21, "wood", "wood_dark")
  local x, y = fist(pose, "sausage", 6, -20, 16, 5.5) line(4, x, y, x + 15, y - 2) line(4, x, y, x - 1, y + 5) thin("tv_metal", "tv_metal_dark")
end))
foe("hillbilly", walker("shoe", 9, 8, function(pose) placed(0, 0, 0, 1.2, 1, sausage, pose) hat(0, -48, 26, "cheese_dark", "wood", "pepper_dark") end))
foe("hillbillymonster", walker("shoe", 9, 8, function(pose) placed(0, 0, 0, 1.2, 1, sausage, pose) hat(0, -48, 26, "cheese_dark", "wood", "pepper_dark") end))
foe("hamkuff", walker("shoe", 8, 7, function(pose)
  blob(-17, 0, -21, -22, -13, -42, 0, -50, 13, -42, 21, -22, 17, 0) paint("#ff9aa8", "#d0607c") ellipse(0, -47, 7, 5) thin("white", "letter_shade")
  face(pose, 4, -30, 0.85)
  for i = 0, 3 do circle(-18 + i * 5, -8 + wave(i / 4) * 3, 3.4) end thin("tv_metal", "tv_metal_dark")
end))
foe("weeniesquire", function(pose)  -- rides a sausage
  bend(17, -22, -18 - wave(pose.step or 0) * 2, 0, -13, 22, -20) paint("sausage", "sausage_dark") feet(pose, "sausage_dark", 13, 5)
  placed(-2, -20, 0, 0.72, 0.72, sausage, pose) line(4, 6, -30, 46, -34) thin("wood", "wood_dark") polygon(42, -40, 56, -34, 42, -29) thin("tv_metal", "tv_metal_dark")
end)

-- ---- Vegetables ----

foe("coolpinea", walker("shoe", 8, 7, function(pose)
  blob(-17, 0, -19, -18, -13, -37, 13, -37, 19, -18, 17, 0) paint("#ffb83c", "#d8802c")
  for i = -3, 3 do line(1, i * 9 - 14, -40, i * 9 + 14, 2) line(1, i * 9 + 14, -40, i * 9 - 14, 2) end mark "#e89a30"
  polygon(-12, -35, -17, -52, -5, -44, 0, -58, 5, -44, 17, -52, 12, -35) paint("pepper", "pepper_dark")
  face(pose, 4, -24, 0.8)
  if pose.eyes == "open" then box(-8, -30, 12, 7) box(6, -30, 12, 7) line(2, -12, -29, 18, -29) thin "ink" end  -- sunglasses
end))
foe("clownmato", walker("danger", 8, 8, function(pose)
  circle(-17, -27, 7) circle(17, -27, 7) circle(-12, -36, 6) circle(12, -36, 6) paint("#5ad0ff", "#2a90c8")
  blob(-19, -14, -14, -32, 0, -33, 14, -32, 19, -14, 12, 0, -12, 0) paint("sauce", "sausage_dark") polygon(0, -30, -8, -36, 0, -34, 8, -36) thin("pepper", "pepper_dark")
  face(pose, 2, -19, 0.75) circle(9, -14, 4) thin("star", "digit_shade")
end))
foe("peasanto", walker("shoe", 7, 7, function(pose)
  blob(-14, 0, -19, -22, -13, -41, 0, -39, 13, -41, 19, -22, 14, 0) paint("danger", "scarf_shade") bend(5, 0, -38, 2, -46, -5, -50) thin("pepper", "pepper_dark") face(pose, 4, -26, 0.8) fist(pose, "danger", -8, -14, 14, 5)
end))
foe("pickle", walker("pepper_dark", 6, 6, function(pose)
  blob(-11, 0, -15, -24, -9, -46, 3, -50, 13, -38, 14, -16, 11, 0) paint("#7ab83c", "#4c8a2c") for i = 0, 6 do circle(-9 + i % 3 * 9, -6 - i * 6, 1.5) end mark "#4c8a2c" face(pose, 4, -32, 0.75) fist(pose, "#7ab83c", -6, -16, 14, 4.5)
end))
foe("soldier", walker("shoe", 7, 7, function(pose)
  circle(0, -22, 20) paint("#8aa84a", "#5c7a30") face(pose, 5, -22, 0.8) blob(-21, -28, -16, -46, 0, -51, 16, -46, 21, -28) paint("#5c6a3c", "#3c4a28")
  local x, y = fist(pose, "#8aa84a", 2, -12, 13, 5) line(5, x - 8, y, x + 16, y - 2) thin("#4a4462", "#2a2440")
end))
foe("ufolive", function(pose)
  placed(0, -22 + wave(pose.t) * 3, 0, 1, 1, function() circle(0, -10, 13) paint("pepper", "pepper_dark") face(pose, 3, -14, 0.55) ellipse(0, 0, 27, 9) paint("tv_metal", "tv_metal_dark") for i = -1, 1 do circle(i * 15, 1, 3) end mark "star" end)
end)
foe("ufogrounded", walker("pepper_dark", 6, 6, function(pose) circle(0, -20, 18) paint("pepper", "pepper_dark") face(pose, 4, -22, 0.8) line(2, -6, -36, -10, -47) line(2, 6, -36, 10, -47) thin "pepper_dark" circle(-10, -48, 3.5) circle(10, -48, 3.5) thin "danger" end))
foe("fencer", walker("shoe", 7, 7, function(pose)
  blob(-10, 0, -12, -20, 12, -20, 10, 0) paint("mushroom", "mushroom_dark") blob(-21, -19, -15, -39, 0, -45, 15, -39, 21, -19, 0, -15) paint("#7a8ad8", "#4c5ca8") face(pose, 4, -14, 0.62)
  local x, y = fist(pose, "mushroom", 3, -9, 12, 4.5) line(2.5, x, y, x + 32, y - 4) thin("white", "letter_shade") circle(x + 3, y, 4) thin("star", "digit_shade")
end))
foe("monstershroom", walker("tv_metal_dark", 11, 10, function(pose) box(-15, -28, 30, 28) paint("tv_metal", "tv_metal_dark") blob(-32, -26, -24, -50, 0, -57, 24, -50, 32, -26, 0, -22) paint("sauce", "sausage_dark") circle(-12, -40, 5) circle(10, -44, 4) mark "white" face(pose, 4, -18, 0.8) end))
foe("monstertomato", walker("shoe", 10, 9, function(pose) blob(-26, -20, -19, -45, 0, -47, 19, -45, 26, -20, 17, 0, -17, 0) paint("sauce", "sausage_dark") face(pose, 5, -28, 1) line(1.5, -14, -46, -20, -120) line(1.5, 14, -46, 20, -120) dab "ink" end))
foe("puppetmonster", walker("shoe", 10, 9, function(pose) blob(-26, -20, -19, -45, 0, -47, 19, -45, 26, -20, 17, 0, -17, 0) paint("sauce", "sausage_dark") face(pose, 5, -28, 1) end))
foe("piraneapple", function(pose) placed(0, -10, 0, 1, 1, function()
  blob(-20, -10, -16, -32, 14, -34, 24, -16, 16, 2, -12, 2) paint("#ffb83c", "#d8802c") polygon(-14, -28, -28, -40, -20, -24, -36, -24, -18, -16) paint("pepper", "pepper_dark") face(pose, 8, -20, 0.85) end)
end)
foe("swedishmonkey", walker("wood_dark", 8, 7, function(pose)
  bend(4, -10, -4, -24, -10, -24, -26, -16, -30) thin("wood", "wood_dark") blob(-13, 0, -15, -20, 15, -20, 13, 0) paint("wood", "wood_dark") circle(-16, -30, 6) circle(18, -30, 6) circle(1, -31, 16) paint("wood", "wood_dark") ellipse(5, -27, 11, 10) mark "wood_light"
  face(pose, 5, -33, 0.68) local x, y = fist(pose, "wood", -4, -14, 14, 4.5) bend(5, x - 2, y - 8, x + 4, y, x, y + 8) thin("star", "digit_shade")
end))

-- ---- From the oven and the freezer ----

local pizzaboy = walker("shoe", 7, 7, function(pose) blob(-11, 0, -12, -20, 12, -20, 11, 0) paint("sauce", "sausage_dark") circle(0, -32, 15) paint("skin", "skin_shade") face(pose, 5, -32, 0.7) blob(-16, -36, -10, -49, 10, -49, 16, -36) box(10, -39, 13, 4) paint("sauce", "sausage_dark")
  box(4, -19, 30, 8) thin("#f2ecd8", "#c8bc98") box(4, -19, 30, 2) mark "sauce" circle(10, -10, 4) thin("skin", "skin_shade") end)
foe("pizzaboy", pizzaboy) foe_look("spr_pizzaboy", pizzaboy, "idle")
foe("golfburger", walker("shoe", 9, 7, function(pose)
  blob(-23, -2, 23, -2, 19, 6, -19, 6) paint("crust", "crust_dark") line(8, -21, -8, 21, -8) paint("sausage_dark") line(6, -23, -14, 23, -14) paint("pepper", "pepper_dark") blob(-24, -17, -17, -39, 0, -44, 17, -39, 24, -17) paint("crust", "crust_dark") for i = -1, 1 do ellipse(i * 9, -38 + math.abs(i) * 3, 2, 1.2) end mark "white"
  face(pose, 5, -28, 0.75) local x, y = fist(pose, "crust", 6, -10, 14, 5) line(3, x, y, x + 12, y + 16) thin("tv_metal", "tv_metal_dark")
end))
foe("meatball", function(pose) placed(0, -16, (pose.step or 0) * 360, 1, 1, function() circle(0, 0, 16) paint("#a85a3c", "#7a3a2c") for i = 0, 4 do circle(math.cos(i * 1.3) * 10, math.sin(i * 1.3) * 10, 2) end mark "#7a3a2c" face(pose, 2, -3, 0.7) end) end)
local function snowman(pose)
  circle(0, -13, 17) paint("white", "#b8d0f0") circle(0, -35, 13) paint("white", "#b8d0f0") circle(2, -16, 1.6) circle(3, -9, 1.6) mark "ink" face(pose, 4, -37, 0.62) polygon(8, -34, 24, -31, 8, -29) thin("danger", "scarf_shade") line(6, -11, -25, 11, -25) thin("pepper", "pepper_dark")
end
foe("pizzice", snowman)
foe("newpizzice", snowman)
foe("kentukykenny", walker("shoe", 7, 7, function(pose)  -- a drumstick, breaded
  line(7, 0, -40, 4, -54) circle(1, -55, 4.5) circle(8, -54, 4.5) paint("white", "letter_shade") blob(-14, 0, -19, -20, -9, -40, 9, -42, 19, -20, 14, 0) paint("crust", "crust_dark") for i = 0, 5 do circle(-10 + i * 4, -6 - i % 3 * 9, 1.6) end mark "crust_light" face(pose, 4, -26, 0.8) fist(pose, "crust", -8, -14, 14, 5)
end))
foe("kentukybomber", function(pose) placed(0, -14 + wave(pose.t) * 2, 0, 1, 1, function()
  for side = -1, 1, 2 do blob(side * 12, -22, side * 34, -38 - wave(pose.t * 2) * 8, side * 38, -22 - wave(pose.t * 2) * 8, side * 16, -12) end paint("white", "letter_shade")
  blob(-14, 4, -18, -16, -9, -34, 9, -36, 18, -16, 14, 4) paint("crust", "crust_dark") face(pose, 4, -20, 0.8) end)
end)
foe("bazookabaddie", walker("shoe", 9, 8, function(pose)
  blob(-20, 0, -22, -26, -12, -44, 12, -44, 22, -26, 20, 0) paint("tv_metal", "tv_metal_dark") box(-12, -38, 26, 18) mark "skin" face(pose, 4, -30, 0.72) line(15, -20, -50, 28, -52) paint("#5c6a3c", "#3c4a28") circle(29, -52, 5) mark "ink"
end))
foe("shrimp", walker("shoe", 7, 7, function(pose)
  bend(19, 8, 0, -7, -14, -5, -32, 6, -41) paint("#ff9a7a", "#d8604c") line(1.5, -16, -10, 0, -12) line(1.5, -17, -20, 0, -21) mark "#d8604c" bend(2, 10, -46, 24, -56, 34, -48) dab "#d8604c" face(pose, 6, -38, 0.75) fist(pose, "#ff9a7a", 4, -18, 15, 5.5)
end))
foe("ninja", walker("ink", 7, 7, function(pose) blob(-11, 0, -12, -20, 12, -20, 11, 0) paint("#3c3460", "#2a2448") circle(0, -33, 16) paint("#3c3460", "#2a2448") box(-4, -38, 22, 10) mark "skin" face({eyes = pose.eyes, look = pose.look, brow = pose.brow, mouth = "none"}, 6, -33, 0.6) bend(4, -14, -38, -26, -40 + wave(pose.t * 2) * 4, -34, -34) paint("scarf", "scarf_shade") fist(pose, "#3c3460", 2, -14, 17, 5.5) end))
