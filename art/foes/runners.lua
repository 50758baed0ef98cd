-- Enemies that run at the player, or away from him.

-- ---- The snowman: three scoops of ice cream, the top one always late ----

local function scoop(x, y, size, colour)
  ellipse(x, y, size, size * 0.9)
  for i = -2, 2 do circle(x + i * size * 0.33, y + size * (0.8 - i * i * 0.06), size * 0.22) end
  paint(colour)
end

local function cone()
  polygon(0, -6, 26, 1, 0, 7) thin("crust", "crust_dark")
  for x = 2, 16, 6 do line(1, x, -6, x + 5, 7) line(1, x + 5, -6, x, 7) end mark "crust_dark"
end

local function snowman(pose)
  local lag, flail = pose.lag or 0, wave(pose.t) * 9
  feet(pose, "shoe", 7, 6)
  line(3, 8, -38, 22, -42 - flail, 27, -50 - flail) thin "crust"
  scoop(0, -22, 17, "mint")
  scoop(-lag * 0.3, -45, 14, "ham")
  line(3, -10, -38, -24, -42 + flail, -30, -50 + flail) thin "crust"
  placed(-lag, -65 - (pose.loose or 0), -lag, 1, 1, function()
    circle(-2, -14, 4) thin "scarf"
    scoop(0, 0, 14, "white")
    face(pose, 3, -3, 0.65, "white", function() placed(4, 6, 0, 1.3, 1.2, cone) end)
  end)
end

local scoops = {body = snowman, pose = {eyes = "glare", mouth = "grin"}}
foe("newpizzice", scoops, {
  walk = {function(t) return {stride = 12, lean = 12, lag = 18 + wave(t) * 4, loose = 1 + wave(t * 2)} end},
  turn = {{0, squash = 0.2, lag = 10, loose = 4, eyes = "pinched"}, {1, lag = -12, loose = 8, squash = -0.1},
          {3, lag = 0, loose = 16, squash = 0, eyes = "wide"}, {4, lag = 14, loose = 4},
          function(_, frame) return {mirrored = frame >= 3} end},
  stun = {function(t) return {lag = wave(t) * 14, loose = 7} end},
})
function pictures.spr_newpizzice_gibs(frame)
  if frame == 3 then return placed(-12, 0, 0, 1, 1, cone) end
  scoop(0, -1, 12, ({"mint", "ham", "white"})[frame + 1])
  if frame == 2 then placed(0, -2, 0, 0.6, 0.6, eyes.dizzy) end
end

-- ---- The squire: a cocktail onion ----

local function toothpick(length)
  polygon(-14, -2, length - 14, -2, length, 0, length - 14, 2, -14, 2) thin("wood_light", "wood")
  polygon(-14, 0, -24, -7, -21, 0, -24, 7) thin "scarf"
end

local function onion(pose)
  bend(4, 0, -36, -3, -44, -13, -44 + wave(pose.t * 2) * 2) thin("pepper", "pepper_dark")
  blob(-15, -14, -12, -28, 0, -38, 12, -28, 15, -14, 0, -3) paint "carton"
  bend(1.2, -2, -34, -10, -20, -6, -6) mark "carton_shade"
  face(pose, 4, -22, 0.7, "carton")
  bend(4, -2, -6, 6, 0, 2, 8) paint "steel" ellipse(5, 10, 6, 3.5) paint "iron"
  placed(4, pose.grip or -8, pose.lance or -70, 1, 1, function() toothpick(62) circle(0, 0, 4) paint "steel" end)
end

local function steed(pose)
  local swing, sag = pose.step and wave(pose.step) * (pose.stride or 4) or 0, wave(pose.t) * 2
  for i, x in ipairs {-28, -19, 15, 24} do
    local foot = x + swing * (i > 2 and 1 or -1) * (i % 2 == 0 and 1 or 0.6)
    line(4, x, -16, foot, -3) paint "sausage_dark" ellipse(foot + 1, -2, 4, 2.5) thin "iron"
  end
  polygon(-40, -25, -52, -34, -51, -20) paint "sausage_light"
  bend(18, -34, -24, -16, -19 + sag, 14, -19 + sag, 28, -30, 36, -42) paint "sausage"
  bend(3, -30, -29, -22, -22, -14, -26, -6, -20, 14, -23, 20, -33, 27, -38, 28, -48) mark "cheese"
  placed(37, -45, 0, 0.55, 0.55, pose.mood and eyes.dizzy or eyes.half, {1, 0}, "sausage")
  placed(-4, -27 + sag - (pose.bounce or 0), 0, 1, 1, onion, pose)
end

foe("weeniesquire", {body = steed, pose = {eyes = "half", mouth = "smirk"}}, {
  walk = {{stride = 5, lean = 0, bob = 0}},
  charge = {{eyes = "glare", mouth = "scream", lance = 4, grip = 2, stride = 13, behind = speed_lines(-52, -38, -10)},
            function(t)
              return {step = t, hop = math.abs(wave(t / 2)) * 4, bounce = math.abs(wave(t / 2 - 0.2)) * 6}
            end},
  stun = {{lance = -150}},
  dead = function(pose)  -- the squire lies there without a steed, still smiling
    placed(0, -24, -8, 1.15, 1.15, function()
      bend(4, 2, -6, 15, 0, 13, 8) paint "steel" ellipse(17, 10, 6, 3.5) paint "iron"
      bend(1.4, 12, -12, 26, -6, 38, -16) dab "white"
      onion({t = 0, frame = 0, eyes = "happy", mouth = "grin", look = {1, 0}, brow = 0, lance = -24})
    end)
  end,
})

-- ---- The bad rat, dressed for dinner ----

local function knife() line(3, 0, 4, 0, -5) polygon(-2, -5, -2, -25, 4, -17, 4, -5) thin("white", "steel") end
local function fork()
  line(2.5, 0, 4, 0, -14) line(1.6, -4, -24, -4, -14, 4, -14, 4, -24) line(1.6, 0, -14, 0, -24) thin("white", "steel")
end
local function kinked(x, y, up)
  line(3, x, y, x - 12, y - up * 0.2, x - 10, y - 9 - up * 0.5, x - 22, y - 10 - up * 0.6, x - 20, y - 20 - up)
  paint "ham"
end
local function napkin(...)
  polygon(...) paint "white"
  for i = -6, 6 do line(2, i * 7, -70, i * 7, 10) line(2, -50, i * 7 - 28, 50, i * 7 - 28) end mark "scarf"
end
local function snout()
  blob(0, 2, 10, 1, 22, 8, 10, 12, 0, 11) thin("fur", "fur_shade") circle(22, 7, 3.5) thin "ham"
end
local function rat_ear(x, y) circle(x, y, 8) paint "fur" circle(x + 1, y, 4.5) mark "ham" end

local rat = {
  skin = "fur", face = {5, -42, 0.7}, nose = snout, pose = {eyes = "glare", mouth = "fangs", hand = {-6, 2},
                                                            hand2 = {12, 2}},
  legs = {6, 9, 4, "ham"}, shoe = {6, "ham"}, arms = {-13, 12, -24, 3.5, "fur", 3.5, "ham"}, tool = fork, tool2 = knife,
  body = function(pose)
    kinked(-18, -12, pose.tail or wave(pose.t) * 3)
    rat_ear(8, -54) rat_ear(-8, -51)
    blob(-21, -12, -15, -28, -9, -46, 4, -51, 13, -42, 15, -28, 21, -12, 0, -4) paint "fur"
    napkin(-11, -31, 14, -31, 4, -10)
  end,
}
local flies_at = {turn = 62, squash = -0.15, hop = 2, mouth = "scream", hand = {30, -24, 24}, hand2 = {12, -22, 28},
                  foot = {-4, 6, 80}, foot2 = {0, 4, 70}, tail = -16}

foe("badrat", rat, {
  stunfall = {manners.stun},
  attack1 = {{0, turn = 0, tail = 0, squash = 0, mouth = "tongue"}, {3, turn = 34, tail = 20, squash = 0.12},
             {9, turn = 44, tail = 26, squash = 0.24, mouth = "grin"}, function(_, frame)
               local whet = frame % 2 * 7
               return {hand = {34 + whet, -6, 20}, hand2 = {24 - whet, -10, -70}, foot = {6, -2, -30},
                       foot2 = {-4, -8, -30},
                       before = function() if whet > 0 then twinkle(44, -26, 8) thin "danger_light" end end}
             end},
  attack2 = {flies_at, tremble(1), {behind = speed_lines(-38, -24, -10)}},
  attack2end = {flies_at, {0, turn = 62}, {3, turn = 50}, {behind = function(pose) dust(-24, 0, 10, pose.t) end}},
  attack3 = {{0, turn = 40, mouth = "grit", eyes = "wide", hand = {36, -8, 60}, hand2 = {16, -10, 60},
              foot2 = {0, 0, 0}},
             {3, turn = -22, foot2 = {14, -4, -40}, hand = {44, 4, 100}, hand2 = {20, 0, 100}}, {10, turn = -14},
             {13, turn = 0, foot2 = {0, 0, 0}, eyes = "glare", mouth = "sad"},
             {behind = function(pose) dust(18, 0, 8, pose.t * 3 % 1) end}},
  scared = function(pose)  -- the rat plays dead with a lily, and peeps
    local peeks = pose.frame > 1
    kinked(-24, -4, -14)
    for _, x in ipairs {-18, -8} do
      line(4, x, -22, x - 2 + pose.frame % 2 * 2, -40) paint "ham" ellipse(x + 1, -42, 6, 3) paint "ham"
    end
    rat_ear(30, -8)
    blob(-28, -8, -20, -26, 0, -24, 20, -20, 30, -10, 20, 0, -16, 0) polygon(16, -18, 24, -36, 29, -14) paint "fur"
    circle(24, -36, 3) thin "ham"
    line(2, 4, -22, 5, -42) thin "pepper" polygon(5, -38, -2, -52, 5, -47, 12, -52) thin "white"
    if peeks then ellipse(20, -14, 7, 9) thin "eye" circle(24, -14, 2) mark "ink"
    else line(2, 16, -16, 24, -8) line(2, 24, -16, 16, -8) dab "ink" end
  end,
  dead = function()  -- flat like a rug
    placed(0, -40, 14, 1, 1, function()
      polygon(0, -40, 44, 0, 0, 38, -44, 0) paint "white"
      line(3, 0, -34, 37, 0, 0, 32, -37, 0, 0, -34) mark "scarf"
      line(3, 0, 14, -6, 22, 4, 26, -2, 34) paint "ham"
      for i = 0, 3 do placed(0, 2, 45 + i * 90, 1, 1, line, 4, 0, 0, 0, 22) end
      circle(-11, -17, 5) circle(11, -17, 5) ellipse(0, 5, 11, 12) polygon(-10, -6, 0, -30, 10, -6) paint "fur"
      circle(0, -29, 3) thin "ham"
      placed(0, -10, 0, 0.6, 0.6, eyes.dizzy)
    end)
  end,
})

-- ---- The hen: oven-ready and sleepy ----

local function frill() polygon(-5, 0, -7, -9, -2, -6, 0, -10, 3, -6, 7, -9, 5, 0) thin "white" end
local function claw() for i = -1, 1 do line(2.5, 0, -3, i * 7 + 3, -1) end thin("brass", "brass_shade") end
local function sleeping_mask()
  line(2, -12, -1, 0, 0) dab "ink"
  ellipse(0, 0, 6.5, 6) ellipse(10, 0, 6.5, 6) thin("robe", "robe_shade")
  bend(1.2, -3, 0, 0, 2, 3, 0) bend(1.2, 7, 0, 10, 2, 13, 0) mark "white"
end

local function hen(pose)
  local neck, back = pose.neck or 0, pose.head_back or 0
  blob(-22, -40, -28, -52, -14, -48, 4, -50, 18, -40, 12, -26, -10, -24) bend(6, 8, -44, 13, -52, 12 - back, -60 - neck)
  paint "pale"
  for i = 0, 5 do circle(-16 + i * 5, -32 - chance(i) * 12, 0.9) end mark "pale_shade"
  placed(-2, -40, pose.wing or 0, 1, 1, line, 5, 0, 0, -9, 5, -13, -2) thin("pale", "pale_shade")
  placed(13 - back, -65 - neck, pose.nod or 0, 1, 1, function()
    circle(-5, -9, 3.5) circle(0, -11, 4) circle(5, -9, 3.5) ellipse(7, 10, 3, 4.5) thin "scarf"
    circle(0, 0, 9) paint "pale"
    local gape = pose.gape or 0
    polygon(6, 0, 21, 3 - gape, 8, 5) polygon(6, 4, 18, 5 + gape, 6, 8) thin("brass", "brass_shade")
    face(pose, 2, -3, 0.55, "pale")
    if pose.mask then placed(-2 - pose.mask * 0.4, -2 - pose.mask, -pose.mask * 3, 1, 1, sleeping_mask) end
  end)
end

local dozes = {mask = 0, eyes = "none", nod = 30, neck = -8}
foe("banditochicken", {
  body = hen, pose = {eyes = "wide", mouth = "none", brow = 0}, legs = {27, 5, 3, "brass"}, shoe = {5, "brass", claw},
}, {
  sleep = {dozes, {mouth = "none", squash = 0, foot = {10, -18, 70}, before = snoring(30, -70)},
           function(t) return {nod = 30 + wave(t) * 12} end},
  wake = {{0, mask = 0, eyes = "none", nod = 30, neck = -8, gape = 0, squash = 0.1, wing = 0},
          {2, mask = 0, nod = 10, neck = -10, squash = 0.25, gape = 0},
          {3, mask = 9, nod = -40, neck = 12, gape = 9, squash = -0.1, eyes = "pinched", wing = 90},
          {6, mask = 20, nod = -40, neck = 10, gape = 10, wing = 40},
          {7, mask = 26, nod = 0, neck = 6, gape = 5, eyes = "popped", squash = 0}, {9, mask = 12, wing = 100}},
  chase = {manners.run, {stride = 22, lean = 4, head_back = 20, nod = -24, gape = 7, look = {-1, 0}},
           function(t) return {wing = 60 + wave(t * 2) * 50} end},
  scared = {function(_, frame)
    return {mouth = "none", eyes = "none", mask = 0, neck = -16, head_back = 10, wing = frame % 2 * 90,
            foot = {10, 0, 0}, foot2 = {-10, 0, 0}, squash = -0.16 - frame % 2 * 0.1, lean = -13 - frame % 2 * 4,
            behind = sweat(0, -60)}
  end},
  dead = function()
    placed(0, -16, -12, 1, 1, function()
      ellipse(0, 0, 40, 7) paint "white" jagged(-27, -6, 6, 8, 5) jagged(28, -6, 6, 8, 5) thin "pepper"
      for i = 0, 1 do
        placed(-10 + i * 9, -18, -42 + i * 16, 1, 1, function()
          ellipse(0, -6, 7, 12) line(4, 0, -10, 0, -30) paint "crust" placed(0, -29, 0, 1, 1, frill)
        end)
      end
      blob(-22, -4, -18, -20, 4, -28, 24, -16, 22, -3) paint "crust"
      line(1.4, -6, -28, -4, 0) line(1.4, 10, -28, 10, 0) line(1.4, -22, -12, 26, -12) mark "white"
      placed(16, -24, 30, 0.9, 0.9, sleeping_mask)
    end)
  end,
})

function pictures.spr_dynamiteabouttoexplode(frame)
  placed(0, 0, frame * 90, 1.1, 1.1, function()
    ellipse(0, 0, 8, 12) box(-5, -13, 10, 26) thin(frame % 2 == 0 and "white" or "danger_light", "danger")
  end)
end

-- ---- Clockwork teeth, in a cap ----

local function gum(way, teeth)  -- the upper or the lower one
  placed(0, 0, 0, 1, way, function()
    for i = 0, 4 do if teeth then plate(10 + i * 7, -7, 7, 8, 2) thin("white", "white_shade") end end
    blob(0, -2, 2, -13, 24, -16, 44, -12, 45, -6, 22, -6) paint "ham"
  end)
end

local function teeth(pose)
  local gape, key = pose.gape or 10, 2 + math.abs(wave(pose.t)) * 5
  if not pose.legless then feet(pose, "suit", 7, 6) end
  line(3, -14, -22, -24, -22) ellipse(-27, -22 - key, 4, key) ellipse(-27, -22 + key, 4, key) paint "brass"
  if not pose.toothless then polygon(-14, -22, 14, -22 - gape * 0.6, 16, -20) dab "mouth" end
  placed(-16, -21, gape * 0.15, 1, 1, gum, -1, not pose.toothless)
  placed(-16, -22, -gape, 1, 1, function()
    gum(1, not pose.toothless)
    placed(12 + pose.hat[1], -13 + pose.hat[2], -14, 0.7, 0.7, prankster.hat, 0)
    face({t = pose.t, frame = pose.frame, eyes = pose.eyes, look = pose.look, brow = pose.brow, mouth = "none"},
         33, -19, 0.65, "ham")
  end)
end

foe("noisey", {body = teeth, pose = {eyes = "glare"}}, {
  walk = {function(_, frame)
    local snap = frame % 4 + 1
    return {gape = ({0, 22, 44, 30})[snap], shift = ({10, 4, 0, 5})[snap]}
  end},
  grabbed = {function(t) return {turn = 50 + wave(t) * 10, gape = 30, eyes = "bored"} end},
  scared = function(pose)  -- upright, and chattering so hard that they leave the ground
    local odd = pose.frame % 2
    quaking(pose, 32, 70, function()
      posed({body = teeth}, pose, {turn = -75, hop = 8 + odd * 6, gape = odd * 14, eyes = "wide", brow = -22,
                                   hat = {0, -10 - odd * 5}})
    end)
  end,
  dead = function(pose)
    posed({body = teeth}, pose, {turn = 20, hop = 6, gape = 95, toothless = true, legless = true, eyes = "dizzy"})
    for i = 0, 6 do
      placed(18 + chance(i) * 32, -20 - i * 9, i * 50, 1, 1, plate, -3.5, -4, 7, 8, 2) thin("white", "white_shade")
    end
  end,
})
