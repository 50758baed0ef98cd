-- Animals, goblins, machines and ghosts.

local function walker(colour, apart, size, draw) return function(pose) feet(pose, colour, apart, size) placed(0, -size, 0, 1, 1, draw, pose) end end

-- ---- Goblins: dough, with ears like slices ----

local function goblin(pose, hood)
  polygon(-10, -28, -31, -38, -12, -18) polygon(10, -28, 30, -39, 13, -18) paint("#a8d05a", "#6c9a38")
  blob(-11, 0, -12, -16, 12, -16, 11, 0) paint("wood", "wood_dark")
  blob(-15, -20, -10, -38, 3, -42, 15, -34, 17, -20, 8, -11, -9, -11) paint("#a8d05a", "#6c9a38")
  if hood then blob(-16, -26, -10, -42, 6, -48, 17, -32, 0, -34) paint(hood, "ink") end
  face(pose, 5, -28, 0.66)
end
local function with(hood, draw)
  return walker("shoe", 6, 6, function(pose) goblin(pose, hood) local x, y = fist(pose, "#a8d05a", 0, -10, 13, 4.5) if draw then draw(x, y, pose) end end)
end
foe("pizzagoblin", with("sauce", function(x, y, pose) if not pose.reach or pose.reach < 0.4 then circle(x, y - 9, 8) thin("#3a3450", "#1c1430") star(x + 6, y - 19, 4) thin "danger_light" end end))
foe("pepgoblin", with("white", function() end), {kick = function(t, frame) return frame < 3 and {lean = -10, mouth = "grit"} or {lean = -24, mouth = "grin", brow = 18, kicks = true} end})
foe("noisegoblin", with("#ffd23f", function(x, y) bend(3, x - 2, y - 13, x + 9, y, x - 2, y + 13) line(1, x - 2, y - 13, x - 2, y + 13) thin("wood", "wood_dark") end))
foe("canongoblin", with("#4a66c8", function(x, y) line(13, x - 4, y - 4, x + 18, y - 8) paint("#4a4462", "#2a2440") circle(x + 19, y - 8, 4) mark "ink" end))
foe("treasureguy", walker("shoe", 6, 6, function(pose)  -- his sack is larger than he is
  blob(-8, -6, -30, -4, -40, -26, -28, -48, -10, -44, -4, -26) paint("star", "digit_shade") line(5, -8, -44, 0, -52) paint("star", "digit_shade")
  letter("$", {left = -32, top = -36, unit_x = 3, unit_y = 3, width = 2.5}) dab "wood_dark"
  goblin(pose, "ink_light") fist(pose, "#a8d05a", 0, -10, 13, 4.5)
end))

-- ---- Animals ----

foe("badrat", walker("#ff9ab0", 9, 5, function(pose)
  bend(4, -18, -6, -32, -4, -38, -16) thin("#ff9ab0", "#d0607c") blob(-21, 0, -21, -18, -6, -27, 12, -25, 25, -10, 18, 0) paint("#8a82a0", "#5e5878") circle(-2, -27, 7) circle(12, -26, 6) paint("#ff9ab0", "#d0607c") face(pose, 10, -18, 0.66) circle(25, -10, 3.5) thin "#ff9ab0"
end))
foe("banditochicken", walker("danger", 6, 5, function(pose)
  polygon(-14, -12, -30, -24, -24, -6) paint("white", "letter_shade") blob(-15, 0, -18, -14, -6, -28, 4, -38, 15, -34, 14, -14, 10, 0) paint("white", "letter_shade") polygon(14, -28, 27, -24, 14, -20) thin("star", "digit_shade") face({eyes = pose.eyes, look = pose.look, brow = pose.brow, mouth = "none"}, 6, -28, 0.6)
  ellipse(4, -38, 19, 4) blob(-6, -38, -4, -50, 12, -50, 14, -38) paint("wood_dark", "ink")
end))
foe("pepbat", function(pose) placed(0, -16 + wave(pose.t) * 3, 0, 1, 1, function()
  for side = -1, 1, 2 do polygon(side * 10, -14, side * 38, -32 - wave(pose.t * 2) * 10, side * 36, -10 - wave(pose.t * 2) * 10, side * 26, -14, side * 20, -4) end paint("#7a4a9c", "#54306c")
  blob(-15, -14, -10, -28, 10, -28, 15, -14, 6, 2, -6, 2) polygon(-12, -24, -12, -38, -3, -27) polygon(12, -24, 12, -38, 3, -27) paint("sausage", "sausage_dark") face(pose, 2, -17, 0.72) end)
end)
foe("pizzaslug", function(pose)
  local sway = wave(pose.step or pose.t) * 4 blob(-30 - sway, 0, -26, -14, -4, -18, 10, -40, 24, -38, 26, -10, 24 + sway, 0) paint("crust", "crust_dark") bend(8, -24, -10, -4, -16, 6, -34) mark "cheese" line(3, 12, -38, 8, -50) line(3, 22, -38, 26, -50) thin "crust" face(pose, 16, -27, 0.68)
end)
local function anchovy(pose)
  placed(0, -22 + wave(pose.t) * 2, 0, 1, 1, function()
    polygon(-16, -2, -34, -16, -34, 12) paint("#6c9cc8", "#42709c") polygon(-6, -12, -14, -32 - wave(pose.t * 2) * 7, 8, -14) paint("#a8d0f0", "#6c9cc8")
    blob(-20, -2, -8, -16, 12, -16, 25, -2, 12, 13, -8, 13) paint("#6c9cc8", "#42709c") bend(4, -12, 8, 4, 11, 18, 5) mark "#c8e4f8" face(pose, 10, -4, 0.68)
  end)
end
foe("ancho", anchovy)
for look, way in pairs {idle = "idle"} do foe_look("spr_ancho", anchovy, way) end
foe("ghoul", function(pose) placed(0, -8 + wave(pose.t) * 3, 0, 1, 1, function() blob(-18, 0, -20, -28, -8, -48, 10, -48, 20, -28, 18, 0, 9, -6, 0, 2, -9, -6) paint("#b8c8a0", "#80946c") face(pose, 4, -30, 0.95) end) end)
foe("ghostknight", function(pose) placed(0, -4 + wave(pose.t) * 2, 0, 1, 1, function() blob(-15, 0, -16, -24, 16, -24, 15, 0, 7, -5, 0, 2, -7, -5) paint("#c8d8f0", "#90a8d0") blob(-16, -22, -14, -46, 0, -54, 14, -46, 16, -22) paint("#a8b8d8", "#7488b4") box(-4, -38, 20, 9) mark "ink" ellipse(4, -34, 2.5, 3) ellipse(11, -34, 2.5, 3) mark "danger_light" polygon(0, -52, -14, -60, 2, -62) thin "danger" end) end)

-- ---- Knights, wizards and people ----

foe("forknight", walker("tv_metal_dark", 8, 7, function(pose)
  for i = -1, 1 do line(5, i * 9, -36, i * 10, -56) end box(-14, -38, 28, 6) paint("tv_metal", "tv_metal_dark") blob(-15, 0, -16, -24, -12, -38, 12, -38, 16, -24, 15, 0) paint("tv_metal", "tv_metal_dark") box(-3, -32, 18, 12) mark "ink" placed(6, -26, 0, 0.5, 0.5, eyes[pose.eyes], pose.look) line(4, -14, -10, 14, -10) mark "scarf" fist(pose, "tv_metal", 0, -14, 16, 5)
end))
foe("pizzard", walker("shoe", 7, 6, function(pose)
  polygon(-17, 0, 17, 0, 9, -30, -9, -30) paint("#7a4ac8", "#4c2a8c") circle(0, -32, 13) paint("skin", "skin_shade") polygon(-3, -26, 16, -26, 8, -5) thin("white", "letter_shade") face({eyes = pose.eyes, look = pose.look, brow = pose.brow, mouth = "none"}, 5, -34, 0.56) polygon(-18, -38, 18, -38, 4, -72) paint("cheese", "cheese_dark") circle(0, -46, 3) circle(5, -55, 2.4) mark "sauce"
  local x, y = fist(pose, "#7a4ac8", 2, -16, 15, 4.5) line(3, x, y + 12, x, y - 18) thin("wood", "wood_dark") star(x, y - 21, 7) thin("star", "digit_shade")
end))
local function farmer(shirt, dark, tool)
  return walker("shoe", 7, 7, function(pose)
    blob(-12, 0, -14, -22, 14, -22, 12, 0) paint(shirt, dark) blob(-12, -22, -11, -48, 0, -56, 11, -48, 12, -22) paint("cheese", "cheese_dark") for y = -44, -28, 6 do for x = -8, 8, 5 do circle(x, y, 1) end end mark "cheese_dark"
    face(pose, 4, -36, 0.66) ellipse(0, -50, 23, 5) blob(-11, -50, -9, -60, 9, -60, 11, -50) paint("wood_light", "wood") local x, y = fist(pose, "cheese", 2, -14, 15, 5) tool(x, y)
  end)
end
foe("farmerbaddie", farmer("#4a66c8", "#33448c", function(x, y) line(3, x - 2, y + 14, x + 4, y - 22) thin("wood", "wood_dark") for i = -1, 1 do line(2, x + 4 + i * 4, y - 22, x + 5 + i * 4, y - 32) end thin("tv_metal", "tv_metal_dark") end))
foe("farmerbaddie2", farmer("sauce", "sausage_dark", function(x, y) circle(x, y - 8, 6) thin("pepper", "pepper_dark") end))
foe("farmerbaddie3", farmer("pepper", "pepper_dark", function(x, y) line(4, x, y + 6, x, y - 10) thin("wood", "wood_dark") flame(x, y - 8, 8, 0.2) end))
local function elder(hair, coat, dark) return walker("shoe", 7, 7, function(pose)
  blob(-13, 0, -14, -24, 14, -24, 13, 0) paint(coat, dark) circle(0, -36, 15) paint("skin", "skin_shade") circle(-13, -38, 6) circle(13, -38, 4) circle(-8, -48, 5) paint(hair, "letter_shade") face(pose, 4, -36, 0.7) ellipse(16, -32, 5, 4) paint("nose", "skin_shade") fist(pose, coat, 0, -14, 16, 6.5) end) end
foe("grandpa", elder("white", "#8a6a4c", "#5c4430"))
foe("clerk", elder("wood_dark", "#5a8ad8", "#3a5ca8"))
foe("patroller", walker("shoe", 7, 7, function(pose) blob(-13, 0, -14, -24, 14, -24, 13, 0) paint("#3c5ca8", "#28407c") circle(0, -35, 15) paint("#f4ecf4", "#c8b4d0") face(pose, 3, -37, 0.66) blob(-17, -40, -12, -53, 12, -53, 17, -40) box(8, -42, 14, 4) paint("#3c5ca8", "#28407c") star(2, -47, 4) thin "star" end))

-- ---- Machines ----

foe("robot", walker("tv_metal_dark", 9, 8, function(pose) box(-15, -26, 30, 26) paint("tv_metal", "tv_metal_dark") circle(-7, -8, 3) mark "danger" box(-19, -56, 38, 28) paint("tv_metal", "tv_metal_dark") face(pose, 3, -45, 0.78) line(3, 0, -56, 0, -66) thin "tv_metal" circle(0, -67, 4) thin "danger" fist(pose, "tv_metal", 0, -16, 18, 7) end))
foe("cheeserobot", walker("tv_metal_dark", 9, 7, function(pose) blob(-20, 0, -20, -40, 20, -40, 20, 0) paint("tv_metal", "tv_metal_dark") ellipse(0, -40, 20, 6) paint("tv_metal", "tv_metal_dark") box(-20, -24, 40, 15) mark "cheese" face(pose, 4, -30, 0.8) end))
foe("tank", function(pose)
  for i = -1, 1 do placed(i * 17, -8, (pose.step or 0) * 360, 1, 1, function() circle(0, 0, 8) paint("#4a4462", "#2a2440") line(2, -6, 0, 6, 0) mark "tv_metal" end) end
  blob(-29, -10, -26, -26, 26, -26, 30, -10) paint("#8aa84a", "#5c7a30") line(8, 10, -36, 40, -38) paint("#5c7a30", "#3c4a28") blob(-18, -24, -14, -44, 14, -44, 18, -24) paint("#8aa84a", "#5c7a30") face(pose, 3, -34, 0.66)
end)
foe("minijohn", walker("wood_dark", 9, 8, function(pose)  -- a pepper mill with a temper
  blob(-18, 0, -14, -17, -19, -34, 19, -34, 14, -17, 18, 0) paint("wood", "wood_dark") blob(-17, -35, -15, -50, 15, -50, 17, -35) paint("wood", "wood_dark") circle(0, -53, 5) paint("star", "digit_shade") face(pose, 4, -28, 0.85) fist(pose, "wood", -4, -18, 20, 9)
end))
foe("camerapatrol", function(pose) placed(0, -46 + wave(pose.t) * 2, 0, 1, 1, function() box(-20, -13, 34, 26) paint("#4a4462", "#2a2440") circle(18, 0, 11) paint("tv_metal", "tv_metal_dark") circle(20, 0, 6) mark(pose.eyes == "dizzy" and "ink" or "danger") end) end)
for look, way in pairs {spr_camerapatrol = "idle"} do foe_look(look, function(pose) placed(0, -46 + wave(pose.t) * 2, 0, 1, 1, function() box(-20, -13, 34, 26) paint("#4a4462", "#2a2440") circle(18, 0, 11) paint("tv_metal", "tv_metal_dark") circle(20, 0, 6) mark "danger" end) end, way) end
