-- Enemies that fly.

-- ---- The anchovy, with the lid of its tin ----

local function tin_key(x, y, turned)
  line(2.5, x, y, x, y - 12) ellipse(x, y - 17, 2 + math.abs(wave(turned)) * 6, 5) paint "brass"
  circle(x, y - 17, 1.5) mark "ink"
end
local function tin_lid(beat)
  placed(0, -28, -8, 1, beat, function()
    polygon(-12, 0, -20, -26, 6, -30, 10, 0) paint "steel"
    polygon(-12, -8, -15, -21, 4, -24, 6, -8) mark "scarf"
    line(7, -20, -27, 6, -31) paint "steel"
  end)
end
local function fish_tail(x, y, flick)
  polygon(x + 4, y, x - 12, y - 11 + flick, x - 7, y, x - 12, y + 11 + flick) paint "fish"
end
local function fish_head(pose, x, y)
  polygon(x - 6, y - 10, x + 6, y - 9, x + 24, y + 1, x + 6, y + 9, x - 6, y + 9) paint "fish"
  face(pose, x + 4, y - 4, 0.6, "fish")
end

-- `wound` says how much of the anchovy is wound around the key.
local function anchovy(pose)
  local wound = pose.wound or 0
  local tail = mix(-32, -12, wound) - (pose.stretch or 0)
  fish_tail(tail, -25 - wound * 22, wave(pose.t) * 3)
  blob(tail, -25, -8, -34, 16, -34, 16, -16, -8, -17) paint "fish"
  line(5, tail, -19, 16, -16) mark "white"
  if wound > 0 then
    circle(-10, -26, 7 + wound * 11) paint "fish"
    placed(-10, -26, wound * 500, wound, wound, bend, 1.6, 0, 0, 5, 3, 0, 9, -9, 1, -2, -12, 13, -4) mark "white"
    tin_key(-10, -28 - wound * 14, wound * 3)
  else
    tin_lid(pose.beat or wave(pose.t + 0.1))
  end
  fish_head(pose, 12, -25)
end

local ancho = {body = anchovy, pose = {eyes = "glare", mouth = "fangs"}}
foe_look("spr_ancho", ancho, function(t) return {hop = -wave(t) * 2} end)
foe("ancho", ancho, {
  chargestart = {{0, wound = 0.1, shift = 0, mouth = "grit"}, {7, eyes = "pinched"}, {10, wound = 1, shift = -12}},
  charge = {{beat = 0.3, stretch = 6, squash = 0.15, mouth = "scream", behind = speed_lines(-40, -10)}},
  rage1 = {{0, turn = 0, hop = 0, wound = 0.1}, {3, turn = -50, hop = 8}, {7, turn = 80, hop = 10, wound = 0.9}},
  rage2 = {{turn = 90, hop = 12, beat = 0.3, stretch = 8, mouth = "scream"},
           {behind = function(pose)  -- the air that the anchovy pushes aside, which hurts as well
             for way = -1, 1, 2 do
               for i = 0, 1 do
                 local out = 46 - i * 14 - pose.frame * 4
                 bend(2.5, way * 6, -2 - i * 8, way * out * 0.8, -12 - i * 8, way * out, -58 + i * 6)
               end
             end
             thin "white"
           end}},
  rage3 = {{0, turn = 90, hop = -2, eyes = "pinched", beat = 0.3}, {2, turn = 76}, {3, turn = 102}, {4, turn = 80},
           {5, turn = 98}, {7, turn = 90, hop = 0}, {9, turn = -20, hop = 8, eyes = "spiral"}, {11, turn = 0, hop = 0},
           {behind = during(0, 9, function(gone) dust(-34, 0, 13, gone) dust(34, 0, 13, gone) end)}},
  stun = {{beat = 0.4, rise = 12}},
  scared = function(pose)
    quaking(pose, 30, 50, function()
      local shut = 8 + pose.frame * 3
      fish_tail(-24, -26, wave(pose.t * 2) * 5)
      plate(-24, -40, 52, 28, 8) paint "steel"
      plate(-20, -36, 44, 20, 6) mark "ink" box(-20, -36, 14 + shut, 20) mark "scarf"
      peeping(pose, 17, -26, 0.5)
      line(7, shut - 8, -40, shut - 8, -13) paint "steel" tin_key(shut - 8, -42, pose.t)
    end)
  end,
  dead = function(pose)
    placed(0, -30, -20, 1, 1, function()
      line(2.5, -30, 0, 12, 0)
      for x = -22, 2, 8 do bend(2.5, x - 4, -14 - x / 4, x, 0, x - 4, 14 + x / 4) end thin "white"
      fish_tail(-30, 0, 0)
      fish_head({eyes = "dizzy", mouth = "o", look = {0, 0}}, 16, 0)
    end)
  end,
})

-- ---- The roast pigeon, under a whisk ----

local function whisk(pose)
  local span = 10 + math.abs(wave(pose.t * 1.5 + 0.1)) * 20
  line(4, 0, 4, 0, -12) paint "wood"
  for side = -1, 1, 2 do
    for wide = 2, 6, 4 do
      bend(1.4, 0, -13, side * span * 0.7, -13 - wide, side * span, -13, side * span * 0.7, -13 + wide, 0, -13)
    end
  end
  thin "white"
end
local function drumstick(x, y, angle)
  placed(x, y, angle, 1, 1, function()
    line(3, 0, 0, 0, 15) circle(-2, 16, 2.5) circle(2, 16, 2.5) thin "white"
    ellipse(0, 2, 6, 8) paint "crust"
  end)
end
local function beak() polygon(4, 5, 22, 10, 4, 15) thin("brass", "brass_shade") end

local function pigeon(pose)
  drumstick(8, -14, 10 - (pose.legs or 0))
  polygon(-20, -34, -36, -46, -31, -34, -37, -28, -22, -22) paint "fur"
  ellipse(0, -30, 25, 21) paint(pose.colour or "crust")
  for x = -12, 4, 8 do line(2, x, -46, x - 7, -34) end mark "crust_dark"
  drumstick(-8, -14, 24 + (pose.legs or 0))
  circle(18, -46, 11) paint(pose.colour or "fur")
  line(3, 8, -37, 26, -35) mark "mint"
end
local bomber = {body = pigeon, skin = "fur", face = {20, -49, 0.6}, nose = beak, hat = {-4, -52, whisk},
                pose = {eyes = "bored", mouth = "none"}}
local strains = {{0, squash = 0, legs = 0, hop = 0, eyes = "glare"}, {2, colour = "scald", eyes = "pinched"},
                 {4, colour = "scarf"}, {6, squash = 0.34, legs = 70, hop = -2},
                 {7, squash = -0.22, legs = 30, hop = 8, colour = "crust", eyes = "wide"},
                 {9, eyes = "happy"}, {11, squash = 0, legs = 0, hop = 0}}

foe("kentukybomber", bomber, {
  move = {function(t) return {hop = wave(t) * 2, legs = wave(t) * 10} end},
  attack = strains, stun = {{mouth = "none", rise = 18}},
  scared = function(pose)
    quaking(pose, 32, 60, function()
      drumstick(-14, -16, 80 + pose.frame % 2 * 30) drumstick(14, -16, -80 - pose.frame % 2 * 30)
      placed(0, -62, 0, 1, 1, whisk, pose)
      ellipse(0, -26, 21, 22) paint "crust" circle(0, -50, 12) paint "fur"
      polygon(-4, -46, 0, -34, 4, -46) thin "brass"
      for side = -1, 1, 2 do
        placed(0, 0, 0, side, 1, function() bend(9, 18, -30, 30, -48, 16, -54, 6, -52) paint "crust" end)
      end
    end)
  end,
  dead = function()
    for i = 0, 6 do
      local x, y = toward(i * 33 - 190, 42)
      placed(x, y - 34, i * 70, 1, 1, blob, -9, 0, 0, -4, 9, 0, 0, 4) thin("fur", "fur_shade")
    end
    line(2.5, -4, -20, -10, -4) line(2.5, 4, -20, 12, -6) thin "brass"
    ellipse(0, -26, 10, 11) bend(4, 2, -34, -4, -44, 2, -54) circle(3, -57, 7) paint "ham"
    line(3, -9, -30, 4, -20) line(3, 9, -30, -4, -20) thin "ham"
    face({eyes = "dizzy", mouth = "none", look = {0, 0}}, 4, -59, 0.5, "ham", beak)
  end,
})

function pictures.spr_kentukybomb_fall(frame)  -- an egg
  placed(0, 32, wave(frame / 4) * 10, 1, 1, function()
    flame(0, -12, 8, frame / 4)
    blob(-11, 4, -7, -10, 0, -15, 7, -10, 11, 4, 0, 13) paint "carton"
    line(3, -12, 0, -6, -4, 0, 1, 6, -4, 12, 0) mark "danger"
  end)
end
function pictures.spr_kentukybombfire(frame)
  ellipse(0, 43, 27, 4) paint "white" ellipse(2, 39, 8, 5) thin("cheese", "cheese_dark")
  if frame >= 10 then return steam(0, 30, "stone") {t = frame / 12} end
  local size = math.min(14 + frame * 7, 27, 46 - frame * 3)
  flame(-15, 42, size * 0.6, frame / 8 + 0.3) flame(15, 42, size * 0.6, frame / 8 + 0.6) flame(0, 42, size, frame / 8)
end

-- ---- The visitor's saucer ----

local function cup(pose)
  bend(3, -12, -17, -23, -17, -21, -7, -10, -6) paint "white"
  blob(-15, -22, 15, -22, 12, -6, 6, 0, -6, 0, -12, -6) paint "white"
  ellipse(0, -22, 14, 3) thin "danger"
  face(pose, 2, -13, 0.55, "white")
end
local function saucer(pose)
  placed(pose.slid or 0, -20 - (pose.lifted or 0), pose.tipped or 0, 1, 1, cup, pose)
  blob(-36, -22, 0, -19, 36, -22, 22, -11, 0, -8, -22, -11) paint "white"
  line(2, -36, -20, 0, -17, 36, -20) mark "trousers"
  for i = -2, 2 do circle(i * 10, -13 - math.abs(i), 2.2) mark((i + pose.frame) % 2 == 0 and "danger" or "star") end
end

local ufo = {body = saucer, pose = {eyes = "bored", mouth = "flat"}}
foe_look("spr_ufolive", ufo, function(t) return {turn = wave(t) * 4, before = steam(0, -48)} end)
foe("ufolive", ufo, {
  throw = {{0, tipped = 20, lifted = 6, slid = -4, eyes = "glare", mouth = "grin"},
           {2, tipped = 70, lifted = 22, slid = -14},
           {3, tipped = 130, lifted = 34, slid = -14}, {5, tipped = 120, lifted = 32, slid = -12},
           {7, tipped = 0, lifted = 2, slid = 0}},
  stun = {{tipped = -80, lifted = 12, slid = 10, rise = 18}},
  scared = {function(t, frame)
    local side = frame % 2 * 2 - 1
    return {mouth = "wobbly", eyes = "wide", turn = -side * 10,
            tipped = side * 22, slid = side * 6, lifted = 12 + frame // 2 * 10, behind = sweat(0, -60)}
  end},
  dead = function()
    for i = 0, 6 do
      local x, y = toward(i * 51, 20 + i % 2 * 12)
      placed(x * 1.2, y - 42, i * 77, 1, 1, function()
        polygon(-11, -5, 10, -8, 3, 1, 5, 10) paint "white" line(2, -11, -4, 10, -7) mark "trousers"
      end)
    end
    bend(3, -2, -50, -12, -50, -11, -38, -1, -38) paint "white"
    placed(8, -44, 20, 0.55, 0.55, eyes.dizzy)
  end,
})

local function scalding(frame)  -- a drop of tea that flies to the right
  blob(12, 0, 6, -7, -4, -4, -18 - frame * 3, 0, -4, 4, 6, 7) thin "danger"
  ellipse(4, 0, 5, 3) mark(frame == 0 and "danger_light" or "white")
end
pictures.spr_warplaserhoming = scalding
function pictures.spr_warplaser(frame) placed(0, 2, 90, 1, 1, scalding, frame) end

-- ---- The bat: a crepe ----

local function browned(x, y, wide, high)
  for i = 0, 9 do circle(x + (chance(i, 4) - 0.5) * wide, y + (chance(i, 7) - 0.5) * high, 1.5 + i % 3 * 0.6) end
  mark "crust"
end
local function clog(x, y, angle)
  placed(x, y, angle, 1, 1, function()
    polygon(-8, -7, 1, -6, 3, -10, 13, -7, 19, -10, 18, -1, 12, 4, 3, 4, 2, 2, -1, 2, -2, 4, -8, 4) paint "trousers"
    ellipse(-3, -7, 4, 2) mark "ink" circle(9, -3, 2.2) mark "white"
  end)
end

local function crepe(pose)
  local beat, foot = pose.beat or wave(pose.t), pose.kick or {2, -2, 20}
  line(3, 0, -16, foot[1], foot[2] - 4) paint "crust_dark" clog(table.unpack(foot))
  for side = -1, 1, 2 do
    placed(0, -26, side * (beat * 26), side, 1, polygon, 0, -14, 20, -22, 42, -10, 33, -6, 32, 4, 22, 0, 17, 10, 9, 5,
           0, 12)
  end
  polygon(-11, -38, -9, -54, -2, -42) polygon(11, -38, 9, -54, 2, -42) ellipse(0, -30, 13, 15)
  paint("crust_light", "crust") browned(0, -30, 70, 24)
  face(pose, 2, -33, 0.7, "crust_light")
end

local kicks = {{0, kick = {2, -2, 20}, lean = 0, beat = 0, mouth = "grin"},
               {4, kick = {-26, -8, 90}, lean = 12, beat = -1},
               {7, kick = {-38, -26, 150}, lean = 20, beat = -1.4, mouth = "grit"},
               {8, kick = {52, -14, -40}, lean = -16, beat = 1, mouth = "scream"},
               {11, kick = {54, -22, -60}, lean = -16},
               {13, kick = {10, -4, 0}, lean = 0, beat = 0, mouth = "fangs"},
               {behind = during(8, 9, function() swoosh(0, -34, 62, 32, 0, 12) end)}}

foe("pepbat", {body = crepe, pose = {eyes = "glare", mouth = "fangs"}}, {
  move = {}, kick = kicks, stun = {{beat = 1.4, kick = {14, -4, -50}}},
  idle = function(pose)  -- folded, and hanging by a clog
    placed(0, -50, wave(pose.t) * 6, 1, 1, function()
      clog(-3, -2, 180)
      polygon(-7, 40, -10, 51, -1, 43) polygon(7, 40, 10, 51, 1, 43) polygon(0, 0, 19, 38, 0, 44, -19, 38)
      paint("crust_light", "crust") browned(0, 26, 26, 26)
      line(1.4, 2, 4, -9, 26) line(1.4, -4, 14, 14, 27) mark "crust_dark"
      placed(0, 34, 180, 0.6, 0.6, pose.frame > 8 and eyes.wink or eyes.shut, {0, -1})
    end)
  end,
  scared = function(pose)
    quaking(pose, 14, 60, function()
      clog(0, -3, pose.frame % 2 * 30)
      plate(-9, -58, 18, 50, 4) paint("crust_light", "crust") browned(0, -34, 14, 44)
      line(1.4, -9, -48, 9, -22) mark "crust_dark"
      ellipse(0, -58, 9, 4) thin "plum" peeping(pose, 1, -63, 0.55)
    end)
  end,
  dead = function()
    bend(2, -30, -6, -40, -24, -34, -46) bend(2, 30, -72, 42, -56, 38, -36) dab "white"
    placed(0, -42, -24, 1, 1, function()
      blob(-34, 6, -22, -10, 0, -8, 22, -14, 35, -6, 22, 9, 0, 12, -20, 10) paint("crust", "crust_dark")
      plate(-22, -12, 10, 7, 2) thin "cheese_light"
      placed(4, 1, 180, 0.7, 0.55, eyes.dizzy)
    end)
    clog(10, -10, 140)
  end,
})

-- ---- The ghoul: something under a dish cover ----

local function dish_cover()
  blob(-24, 0, -20, -16, 0, -25, 20, -16, 24, 0, 0, 1) circle(0, -28, 4) line(3, -26, 0, 26, 0) paint "steel"
  bend(2.5, -17, -6, -15, -14, -8, -19) mark "white"
end

local function ghoul(pose)
  local lift, sway, trail = pose.lift or 0, wave(pose.t) * 4, pose.trail or 0
  polygon(-22, -36, 22, -36, 22 - trail * 0.5, -12, 14 - trail, -2 + sway, 6 - trail, -12, -4 - trail, -sway,
          -12 - trail, -12, -30 - trail, -4 + sway, -24 - trail * 0.5, -22)
  paint "white"
  line(2, -40 - trail, -17, 24, -19) mark "trousers"
  if lift > 0 then
    placed(-24, -37, 0, 1, 1, function() polygon(0, 0, 46, 0, toward(-lift, 46)) dab "mouth" end)
    for x = -6, 18, 8 do polygon(x - 3, -37, x, -46, x + 4, -37) end thin "eye"
  end
  line(4, -26, -36, 26, -36) paint "steel"
  placed(-24, -39, -lift, 1, 1, placed, 24, 0, 0, 1, 1, function()
    if lift > 0 then for x = -4, 20, 8 do polygon(x - 4, 0, x, 11, x + 3, 0) end thin "eye" end
    dish_cover()
    face({t = pose.t, frame = pose.frame, eyes = pose.eyes, look = pose.look, brow = 8, mouth = "none"}, 7, -11, 0.7,
         "steel")
  end)
end

foe("ghoul", {body = ghoul, pose = {eyes = "bored", look = {1, 1}}}, {
  idle = {function(t) return {hop = wave(t) * 3} end},
  attackstart = {{0, lift = 4, shift = 0, turn = 0, eyes = "glare"}, {3, lift = 14}, {4, lift = 8},
                 {9, lift = 58, shift = -10, turn = -8}},
  attack = {{eyes = "fire", trail = 20, turn = 12}, function(_, frame) return {lift = 50 - frame % 3 * 18} end},
  stun = {{lift = 10}},
  dead = function(pose)
    placed(6, -54, 150, 1, 1, function() dish_cover() placed(0, -11, 0, 0.7, 0.7, eyes.dizzy) end)
    bend(12, -34, -22, -16, -10, 2, -18, 22, -8) paint "white" bend(2, -34, -22, -16, -10, 2, -18, 22, -8)
    mark "trousers"
  end,
})
local crockery = {
  function() placed(0, 8, 0, 0.65, 0.65, dish_cover) end,
  function() circle(0, 0, 14) paint "white" circle(0, 0, 10) mark "trousers" circle(0, 0, 8) mark "white" end,
  function() placed(4, 8, 0, 0.75, 0.75, cup, {eyes = "dizzy", mouth = "none", look = {0, 0}}) end,
  function() polygon(-16, -8, 10, -4, 17, -10, 8, 8, -8, 8) ellipse(0, 10, 8, 2) paint "white" end,
  function() polygon(-7, 13, -5, -6, 5, -6, 7, 13) paint "white" ellipse(0, -8, 6, 5) paint "steel" end,
}
function pictures.spr_ghoul_gibs(frame) crockery[frame + 1]() end

-- ---- The ghost knight: a colander, mitts and a fork, with nobody inside ----

local function colander()
  blob(-19, 0, -16, -15, 0, -22, 16, -15, 19, 0, 0, 1) line(3, -25, 0, 25, 0) box(-7, -26, 14, 5) paint "spirit"
  for i = -2, 2 do circle(i * 7, -6, 1.5) circle(i * 5, -13, 1.5) end mark "ink"
end
local function mitt(x, y, angle)
  placed(x, y, angle, 1, 1, function()
    ellipse(3, 0, 9, 6.5) ellipse(1, -7, 3, 4.5) box(-9, -5, 6, 10) paint "scarf" box(-10, -6, 4, 12) mark "white"
  end)
end
local function carving_fork(x, y, angle)
  placed(x, y, angle, 1, 1, function()
    line(4, -14, 0, 6, 0) thin("wood", "wood_dark")
    line(2.5, 6, 0, 20, 0) bend(2.5, 38, -5, 22, -4, 22, 4, 38, 5) thin "white"
  end)
end

local function nobody(pose)
  local float = wave(pose.t) * 3
  mitt(14, -24 - float, -10)
  carving_fork(2, -23 - float, pose.mood and 50 or 0)
  mitt(-8, -22 - float, 10)
  placed(0, -52 + float, pose.mood and -24 or 0, 1, 1, function()
    face({t = pose.t, frame = pose.frame, eyes = pose.mood and "spiral" or "fire", brow = 0, look = {1, 0},
          mouth = "none"},
         4, 7, 0.75)
    colander()
  end)
end

foe("ghostknight", {body = nobody}, {
  move = {}, turn = {about_turn(true)},
  scared = function(pose)
    quaking(pose, 28, 34, function()
      placed(0, -30, 180, 1.1, 1.1, function()
        peeping(pose, 0, 2 + pose.frame // 2 * 4, 0.6)
        colander()
      end)
      mitt(-19, -34, 70) mitt(19, -34, 110)
    end)
  end,
  dead = function()
    placed(-14, -64, -60, 1, 1, colander) mitt(30, -58, -60) mitt(-30, -16, 160) carving_fork(8, -30, 50)
  end,
})

-- ---- The bee: a honey dipper ----

local function drip(x, y, size)
  blob(x, y - size * 2, x + size, y, x, y + size, x - size, y) thin("brass", "brass_shade")
end
function pictures.spr_bee_debris() drip(0, 2, 6) end

function pictures.spr_bee_fly(frame)
  local beat = frame % 2
  polygon(2, -3, -31, 3, 2, 4) thin("wood_light", "wood") polygon(-20, -2, -31, 3, -20, 5) mark "danger"
  for i = 0, 1 do
    placed(6 + i * 5, -8, -40 + i * 40 + beat * 30, 1, 1, ellipse, 0, -10, 5, 10 - beat * 2) thin "spirit"
  end
  for i, high in ipairs {8, 11, 12, 11} do
    ellipse(i * 5 - 5, 0, 3.5, high) thin(i % 2 == 0 and "iron" or "brass")
  end
  circle(20, 0, 9) paint "brass"
  face({eyes = "glare", mouth = "none", look = {1, 0}}, 21, -1, 0.55, "brass")
  drip(7, 17 + frame * 3, 2.5)
end

-- ---- The potato battery ----

local function nails()
  for side = -1, 1, 2 do
    line(3, side * 7, -8, side * 12, -25) line(3, side * 8, -26, side * 16, -24) thin(side < 0 and "copper" or "steel")
  end
end
local function potato(colour)
  blob(-20, 2, -14, -12, 2, -13, 16, -11, 20, 3, 10, 15, -10, 14) paint(colour)
  circle(-14, 4, 1.2) circle(15, 5, 1.2) circle(-9, 10, 1.2) mark "ink"
end

function pictures.spr_electricpotato(frame)
  jagged(0, 0, 11, 38, 24, frame * 13, frame) thin(frame % 2 == 0 and "danger_light" or "water")
  jagged(0, 0, 11, 29, 19, frame * 13, frame) erase()
  placed(frame % 2 * 2 - 1, 0, 0, 1, 1, function()
    nails() potato "wood"
    face({t = frame / 8, frame = frame, eyes = "wide", brow = 20, look = {wave(frame / 4), 0}, mouth = "grit"}, 0, -2,
         0.65)
  end)
  line(2, -11, -27, -4, -31 + frame % 2 * 7, 3, -24 - frame % 2 * 7, 11, -27) dab "white"
end

-- ---- The santa: a dumpling with a beard of cotton wool ----

local function balloon(x, y, colour, size)
  ellipse(x, y, 9 * size, 11 * size) polygon(x, y + 9 * size, x - 3, y + 14 * size, x + 3, y + 14 * size) paint(colour)
  ellipse(x - 3 * size, y - 4 * size, 2, 3) mark "white"
end
local function beard(x, y)
  for _, at in ipairs {{-9, 0}, {0, 1}, {9, 0}, {-5, 8}, {5, 8}, {0, 14}} do circle(x + at[1], y + at[2], 6) end
  paint "white"
end
local function dumpling()
  blob(-24, -30, -18, -52, 0, -62, 18, -52, 24, -30, 12, -17, -12, -17) paint "dough"
  for i = -1, 1 do bend(1.4, i * 3, -62, i * 10, -56, i * 14, -50) end mark "dough_shade"
end
local function bobble_hat()
  polygon(-11, 0, -20, -14, 0, -13, 11, 0) paint "scarf" line(5, -11, 0, 11, 0) circle(-21, -13, 4) paint "white"
end
local function gift(x, y, size)
  placed(x, y, 0, size, size, function()
    ellipse(-6, -18, 6, 4) ellipse(6, -18, 6, 4) thin "star"
    box(-15, -15, 30, 30) paint "scarf" box(-3, -15, 6, 30) box(-15, -3, 30, 6) mark "star"
  end)
end

local function santa(pose)
  local dive, sway = pose.dive or 0, wave(pose.t) * 3
  for i, colour in ipairs {"scarf", "mint", "star"} do
    local x, y = (i - 2) * 18 + sway, -104 - i % 2 * -5 - 6
    line(1, 0, -56, x, y + 12) dab "white" balloon(x, y, colour, 1)
  end
  placed(dive * 10, -40, dive * 85, 1, 1, placed, 0, 40, 0, 1, 1, function()
    for side = -1, 1, 2 do
      local kick = wave(pose.t * (1 + dive * 2) + side / 4) * 4
      line(4, side * 8, -20, side * 8 + kick, -11) paint "scarf" ellipse(side * 8 + kick + 2, -9, 6, 3.5) paint "iron"
    end
    dumpling()
    placed(0, -60, 0, 1, 1, bobble_hat)
    face(pose, 5, -45, 0.75, "dough")
    line(1, -22, -42, -2, -24 + sway, 23, -42) dab "ink" beard(5, -24 + sway)
  end)
  placed(38, -34, -dive * 60, 1 + dive * 0.3, 1 + dive * 0.3, function()
    blob(-7, -10, 7, -10, 16, 10, 6, 22, -12, 18, -13, 4) polygon(-6, -8, -12, -18, 11, -18, 6, -8) paint "poncho"
  end)
  if pose.gives then gift(0, 2, 0.8) end
end

foe("fakesanta", {body = santa, pose = {eyes = "half", mouth = "grin"}}, {
  idle = {{squash = 0}},
  dropenemy = {{0, dive = 0.3}, {2, dive = 1}, {5, dive = 1}, {7, dive = 0, eyes = "glare", look = {0, 1}},
               {9, eyes = "happy"},
               function(_, frame) return {gives = frame == 7} end},
  dead = function()
    for i, colour in ipairs {"scarf", "mint", "star"} do
      bend(1, -10, -56, -24 - i * 4, -70, -16 * i, -96 + i * 10) dab "white"
      jagged(-16 * i, -98 + i * 10, 5, 8, 3, i * 20) thin(colour)
    end
    placed(0, -40, -35, 0.8, 1.15, placed, 0, 40, 0, 1, 1, function()
      ellipse(0, -8, 4, 7) ellipse(16, -10, 4, 7) paint "iron" dumpling()
    end)
    jagged(14, -52, 8, 30, 18) thin "danger_light" placed(12, -56, -35, 1.3, 1.3, beard, 0, 0)
    line(1.4, 30, -58, 60, -70) line(1.4, 32, -50, 62, -52) dab "white"
    placed(4, -96, -20, 1, 1, bobble_hat)
  end,
})
function pictures.spr_fakesanta_present(frame) placed(0, 30, wave(frame / 4) * 8, 1, 1, gift, 0, 0, 1) end
