-- The prankster's fight: his things, his helpers, and the owner of the cafe, who fetches him at the end.

local ground = 46
local drawn = toy.picture

-- ---- The skateboard: a tea trolley. Its rider stands 22 px above the floor ----

drawn("loose_board", function(t, frame)
  for _, x in ipairs {-30, 30} do
    line(3, x, 26, x, 38) paint "steel" circle(x, 40, 6.5) paint "iron"
    placed(x, 40, t * 360, 1, 1, line, 2, -4, 0, 4, 0) mark "steel"
  end
  line(4, -40, 30, -47, 8) line(4, -47, 8, -40, 8) paint "brass"
  plate(-42, 22, 84, 8, 3) paint "wood" box(-42, 22, 84, 3) mark "wood_light"
  local hop = frame % 2 * 2
  blob(30, 22 - hop, 28, 12 - hop, 38, 12 - hop, 37, 22 - hop) bend(2, 38, 14 - hop, 43, 15 - hop, 38, 19 - hop)
  thin("white", "white_shade")
end)

-- ---- Bombs: olives ----

local function bomb(t, frame, wide, high, colour)
  placed(0, ground, 0, wide, high, function()
    bend(3, 2, -30, 4, -38, 12, -40) thin "wood_light"
    star(13, -41, 6 + frame % 2 * 3, frame * 25) thin "danger_light"
    circle(0, -16, 16.5) paint(colour or "iron") circle(0, -30, 5) thin "sauce"
    placed(1, -19, 0, 0.72, 0.72, eyes.keen, {0, 0}) placed(1, -9, 0, 0.75, 0.75, mouths.grin)
  end)
end
drawn("playerN_noisebomb", function(t, frame) bomb(t, frame, 1 - wave(t) * 0.06, 1 + wave(t) * 0.06) end)
drawn("playerN_noisebombflash", function(t, frame)
  bomb(t, frame, 1.05, 1.05, frame % 2 == 0 and "danger" or "iron")
end)
drawn("playerN_noisebombland", function(t, frame)
  local high = ({0.6, 0.55, 0.7, 0.85, 0.7, 1.2, 1.15, 1.05})[frame + 1]
  bomb(t, frame, 1 / math.sqrt(high), high)
end)
drawn("playerN_noisebombhitwall", function(t, frame) bomb(t, frame, 0.65 + frame * 0.1, 1.2 - frame * 0.05) end)

drawn("big_bomb", function(t, frame) bomb(t, frame, 2.1 - wave(t) * 0.08, 2.1 + wave(t) * 0.08) end)
function pictures.spr_big_key()
  placed(0, 0, 8, 1, 1, function()
    line(9, 0, -10, 0, 44) line(8, 2, 42, 16, 42) line(8, 2, 28, 12, 28) paint "brass"
    for side = -1, 1, 2 do circle(side * 13, -26, 14) end paint "brass"
    for side = -1, 1, 2 do circle(side * 13, -26, 6.5) end thin "night"
  end)
end

-- ---- Balloons ----

drawn("empty_balloon", function(t)
  placed(0, wave(t) * 3, wave(t) * 5, 1, 1, function()
    line(1.5, -22, 24, -26, -50) line(1.5, 22, 24, 26, -50) dab "ink"
    blob(-14, -38, -40, -62, -34, -90, 0, -98, 34, -90, 40, -62, 14, -38) paint "wasp"
    for x = -20, 20, 20 do bend(8, x * 0.3, -38, x * 1.5, -70, x * 0.5, -98) end mark "sting"
    polygon(-25, 20, 25, 20, 20, 46, -20, 46) paint "wood"
    line(1.5, -25, 29, 25, 29) line(1.5, -25, 38, 25, 38) mark "wood_dark"
  end)
end)

-- The giant balloon with the prankster's face. It fills the tent, and stretches the cloth around it.
drawn("giant_balloon", function(_, frame)
  box(0, 0, 960, 540) plain "#352a60"
  for turn = 0, 345, 30 do
    local x, y = toward(turn, 700)
    local x2, y2 = toward(turn + 15, 700)
    polygon(480, 250, 480 + x, 250 + y, 480 + x2, 250 + y2)
  end
  plain "#463776"
  for i = 1, frame - 3 do  -- the cloth begins to tear
    local x = i * 700 % 960
    line(9, x, -10, x + 24, 50, x - 12, 96, x + 16, 150 + frame * 20) plain "#2c3054"
  end
  local size = ({0.35, 0.6, 0.85, 1.1, 1.35, 1.6, 1.85, 2.1})[frame + 1]
  placed(480, 250, frame % 2 * 4 - 2, size, size, function()
    polygon(-16, 176, 16, 176, 0, 150) plain "#6c441c"
    ellipse(0, 0, 150, 160) plain "#8c5c24" ellipse(-14, -12, 128, 138) plain "#9c6c2c"
    ellipse(-70, -84, 26, 40) plain "#b88c48"
    for side = -1, 1, 2 do ellipse(side * 44, -34, 27, 36) end plain "#e8e0dc"
    for side = -1, 1, 2 do circle(side * 38, -26, 9) end plain "#281c30"
    blob(-80, 30, 0, 44, 80, 30, 62, 84, 0, 104, -62, 84) plain "#5c1c3c"
    box(-70, 34, 140, 14) mark "#e8e0dc" blob(-6, -14, 10, -16, 74, 2, 10, 14, -6, 12) plain "#c8a094"
  end)
end)

-- ---- The stagehands: peas ----

local function helper(t, frame, cap, second)
  feet({t = t, step = t, stride = 4}, "boot", 8, 7)
  circle(0, -22, 19) paint "pea"
  blob(-17, -30, -12, -42, 8, -44, 17, -34, 27, -32, 16, -27) paint(cap)
  placed(4, -24, 0, 0.8, 0.8, second and eyes.half or eyes.open, {0.7, -1}, "pea")
  placed(4, -12, 0, 0.7, 0.7, mouths[second and "flat" or "o"])
  local sway = wave(t) * 4
  line(4, 16, -4, 30 + sway, -104) paint "iron" line(4, 30 + sway, -104, 54 + sway, -112) paint "iron"
  placed(58 + sway, -113, 70, 1, 1, function() plate(-8, -5, 16, 10, 4) paint "steel" circle(10, 0, 8) paint "soot" end)
  circle(17, -18, 5.5) circle(22 + sway / 3, -44, 5.5) paint "pea" line(5, 14, -26, 22 + sway / 3, -44) paint "pea"
end
drawn("mic_holder", function(t, frame) placed(0, ground, 0, 1, 1, helper, t, frame, "sting", false) end)
drawn("micnoise2", function(t, frame) placed(0, ground, 0, -1, 1, helper, t, frame, "wasp", true) end)

-- ---- The owner of the cafe ----

local owner = person(builds.radish)
local function coffee_pot()
  bend(4, -8, -12, -17, -8, -8, 2) paint "steel" bend(5, 8, -2, 16, -8, 18, -17) paint "steel"
  polygon(-8, -18, 8, -18, 11, 8, -11, 8) paint "steel" circle(0, -20, 3.5) paint "ink_light"
end
drawn("finale_figure", function(t, frame)
  local pose = joined(go(12, 9, 4, 0.45)(t), {t = t, frame = frame, lean = 26, head = -12, eyes = "keen",
                                              mouth = "grit", hat = 60, hand = {-52, -40, 200}, hand2 = {30, 0, 0},
                                              hold2 = lying_at(8, -4, 0, coffee_pot, 1.35)})
  placed(-26, ground, 0, -0.78, 0.78, placed, 0, -ground, 0, 1, 1, owner, pose)
  for i = 0, 1 do
    local gone = (t + i / 2) % 1
    circle(-52 - gone * 8, -14 - gone * 22, 3 + gone * 3)
  end
  thin "white"
end)
