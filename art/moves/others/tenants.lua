-- The tenants of the tower. Each picture is one joke, which a player can understand while running past.

local open = stances.open_hands
local rider, painter, gunslinger = person(builds.rider), person(builds.painter), person(builds.gunslinger)
local trickster = person(prankster)

local function drawn(name, draw)
  pictures[name] = function(frame, row) draw(frame / row.frames, frame) end
end
local function posed(figure, x, t, frame, pose)
  placed(x, 0, 0, 1, 1, figure, joined({t = t, frame = frame}, pose))
end
local function notice(text, x, y, wide, colour)
  placed(x, y, 0, 1, 1, function()
    box(-wide / 2, -11, wide, 22) paint(colour or "carton")
    word(text, 0, -5, 1.8, 2.2) mark "ink"
  end)
end

-- ---- The rider and the rat, floor by floor: they quarrel about a piece of cheese ----

local function wedge()
  polygon(-14, -4, 12, -19, 17, -8, 17, 4, -14, 4) paint "cheese"
  circle(8, -4, 3) circle(-4, -1, 2) mark "cheese_dark"
end

actor("spr_", rider, {
  vavevarchase = {{legs = "wheel", lean = -8, head = -14, eyes = "wide", look = {-1, 0}, brow = -20, mouth = "scream",
                   hand2 = {30, -10, 0}, grip2 = "flat", hold2 = lying_at(8, -6, 0, wedge), wind = 1, scarf = 20,
                   hat = 50, grip = "open", worn = sweat(-8, -10)},
                  function(t) return {y = wave(t * 2) * 2, hand = {-20, wave(t) * 12}} end},
})

-- The rat gains on its prey with each lunge, and falls back when its teeth meet.
drawn("spr_brickchase", function(t, frame)
  local lunge = frame < 6 and frame * 5 or (8 - frame) * 8
  placed(lunge - 14, 46, 0, 1, 1, function()
    rat {t = t, legs = "blur", eyes = frame < 6 and "glare" or "pinched", nod = frame < 6 and -frame * 4 or 14,
         mouth = frame < 6 and "scream" or nil}
    polygon(14, -24, 26, -13, 8 - wave(t * 2) * 4, 0) thin "white"  -- a napkin around the rat's neck
    if frame >= 6 then jagged(64, -16, 6, 11, 4) thin "star" end
  end)
end)

local pokes_out = {
  function() line(7, 30, 0, 54, 0) paint "wood" blob(50, -5, 62, -6, 64, 14, 54, 15) paint "shoe" end,
  function() bend(4, 30, 0, 50, -8, 60, 6, 74, -4) paint "ham" end,
  function() line(7, 30, 0, 54, 0) paint "green" circle(58, 0, 7) paint "skin" end,
  function() line(7, 30, 0, 56, 0) paint "wood" blob(52, 5, 64, 6, 66, -14, 56, -15) paint "shoe" end,
  function() line(5, 30, 0, 52, 0) paint "ham" placed(60, 6, 0, 0.8, 0.8, wedge) end,
}
local snarling = {t = 0, eyes = "glare", mouth = "scream"}
drawn("spr_gusbrickfightball", function(_, frame)
  for i, part in ipairs(pokes_out) do placed(0, 4, 150 + (i + frame * 2) % 5 * 56 + frame % 2 * 14, 1, 1, part) end
  for i = 0, 7 do
    local x, y = toward(i * 45 + frame * 19, 28)
    circle(x * 1.15, 6 + y * 0.85, 13 + chance(i, frame) * 5)
  end
  circle(0, 6, 28) paint "dust"
  for i = 0, 2 do placed(0, 6, i * 120 + frame * 50, 1, 1, bend, 2, 6, -14, 20, -10, 22, 4) end mark "dust_shade"
  if frame % 3 == 0 then placed(-4, 8, frame * 9 - 12, 0.9, 0.9, rat_head, snarling) end
  if frame % 3 == 1 then face({eyes = "dizzy", mouth = "scream", look = {0, 0}, brow = 0, t = 0}, 6, -2, 1) end
  if frame % 3 == 2 then jagged(0, 4, 7, 20, 8, frame * 20) thin "star" end
end)
function pictures.spr_gusbrickfightball_debris(frame)
  if frame == 0 then star(0, 0, 9) thin "star"
  elseif frame == 1 then polygon(-6, -6, 6, -6, 6, 7, 2, 7, 0, 1, -2, 7, -6, 7) thin "white"
  elseif frame == 2 then placed(0, 4, 0, 0.6, 0.6, wedge)
  else jagged(0, 0, 5, 9, 4, 0, 1) thin "fur" end
end

-- The rider and the rat share one bandage.
function pictures.spr_gusbrickhurt()
  placed(40, 46, 0, -1.45, 1.45, sitting_rat, {t = 0, eyes = "bored", look = {-1, 0}, nod = 16})
  posed(rider, -38, 0, 0, {y = 8, lean = 4, eyes = "half", look = {-1, 0}, mouth = "sad", hat_size = 0,
                             foot = {18, -2, -70}, foot2 = {24, -6, -60}, hand = {10, 10}, hand2 = {8, 8},
                             worn = function() bend(2, 6, 4, 12, 5, 15, 2) dab "bruise" end})
  bend(7, -52, -9, -24, -14, -8, -6, 6, -4, 24, -10, 54, -12) line(6, -48, -15, -26, -18) line(6, 28, -16, 50, -17)
  paint "white"
  polygon(0, -4, -11, -16, -11, -1) polygon(0, -4, 11, -16, 11, -1) thin "white" circle(0, -5, 3) thin "white"
  ellipse(2, 43, 12, 3) thin "white" circle(2, 40, 2) thin "cheese"  -- the rest of the cheese
end

-- The rider holds the rat in his arms, and both tremble.
drawn("spr_gusbrickscared", function(t, frame)
  placed(frame % 2 * 3, 0, 0, 1, 1, function()
    posed(rider, 0, t, frame, joined(open, {view = "front", squash = 0.22, eyes = "wide", look = {0, -1}, brow = -24,
      mouth = frame % 2 == 0 and "grit" or "wobbly", hand = {-14, -26, -90}, hand2 = {14, -26, -90},
      foot = {-14, 0, 14}, foot2 = {14, 0, -14}, worn = sweat(0, 0)}))
    placed(0, -12, 0, 1.35, 1.35, sitting_rat, {t = t, eyes = "wide", look = {-1, 0}, mouth = "scream", nod = -10})
  end)
end)
local function at_ease(t, frame)
  placed(-34, 46, 0, 1.35, 1.35, sitting_rat, {t = t, eyes = "happy", nod = wave(t) * 8})
  posed(rider, 18, t, frame, {lean = -12, eyes = "happy", mouth = "grin", hand = {-8, 12},
    hand2 = {24, -12 + wave(t) * 3}, grip2 = "thumb", foot = {10, 0, 40}, foot2 = {2, 0}, worn = sweat(-4, -4, 0.7)})
end
drawn("spr_gusbricknotscared", at_ease)
drawn("spr_gusbricknotscaredL", function(t, frame) placed(0, 0, 0, -1, 1, at_ease, t, frame) end)

drawn("spr_vavevar_kidsparty", function(t, frame)
  line(3, 0, 0, 0, 22) thin "dough"
  placed(0, 52, 180 + wave(t) * 4, 0.85, 0.85, rider, {t = t, frame = frame, view = "front", rise = 8, wind = 2.3,
    eyes = "wide", look = {wave(t), 0}, mouth = "grin", foot = {-3, 0}, foot2 = {3, 0}, hand = {-18, -14},
    hand2 = {18, -14}, grip = "thumb", grip2 = "open"})
end)

-- ---- The bosses after their defeat ----

local function likeness(pose)  -- a portrait of the chef by the painter
  placed(14, -14, wave(pose.t) * 4, 1, 1, function()
    box(-20, -28, 40, 50) paint "brass" box(-16, -24, 32, 42) mark "carton"
    ellipse(-11, -11, 3, 9) ellipse(11, -11, 3, 9) thin "fur"
    placed(0, -2, 0, 0.55, 0.55, chef.hat, 20) circle(0, 6, 10) thin "ham"
    face({eyes = "dizzy", mouth = "tongue", look = {0, 0}, brow = 0, t = 0}, 0, 3, 0.55)
  end)
end
actor("spr_", sized(painter, 1.2), {
  dizirozadvengeful = {{lean = -8, eyes = "keen", mouth = "grin", hand2 = {32, 0, 0}, hold2 = likeness, grip = "point"},
                       function(t) return {hand = {18 + wave(t * 2) * 5, 8, -10}, squash = wave(t * 2) * 0.04} end},
})

-- A wanted poster, held upside down.
local function poster()
  box(-4, -26, 34, 44) paint "carton"
  placed(13, -8, 180, 0.42, 0.42, bust, chef, {t = 0, frame = 0, view = "front"})
end
actor("spr_", function(pose) placed(0, 0, 0, -1, 1, gunslinger, pose) end, {
  vigilanteunsure = {{lean = 10, eyes = "half", mouth = "flat", hand2 = {26, 0, 0}, hold2 = poster, grip = "claw"},
    function(t)
      return {hand = {-14, -20 + wave(t * 2) * 3, -60}, head = 12 + wave(t) * 6, hat_off = {4, -3, 14},
              before = function() placed(6, -106 + wave(t) * 2, 0, -1, 1, headline, "?", 3, "white", "white") end}
    end},
  vigilanteunsure2 = {open, tremble(1),
    {lean = -26, x = -8, squash = -0.15, eyes = "wide", mouth = "wobbly", brow = -22, hand = {-24, -20},
     hand2 = {24, -26}, foot = {-16, 0}, foot2 = {16, -14, -50}, hat_off = {-4, -18, -16}, worn = sweat(0, 0),
     behind = lying_at(52, -26, 60, poster)}},
})

local function own_weather(pose)
  for i = 0, 3 do
    ellipse(i * 10 - 6, -100 + (pose.t + i * 0.37) % 1 * 24, 1.6, 3) thin "water"
  end
  circle(-5, -106, 8) circle(8, -111, 11) circle(22, -106, 8) paint "soot"
end
actor("spr_", trickster, {
  noisevengeful2 = {{y = 24, lean = 16, head = 14, eyes = "half", look = {0, 1}, mouth = "sad", foot = {14, 0},
                     foot2 = {20, 0}, hand = {16, 12}, hat_size = 0.6, grip2 = "point", behind = own_weather},
                    function(t) return {hand2 = {26 + wave(t) * 5, 8, 60}} end},
  noisevengeful1 = {{lean = 18, squash = -0.2, eyes = "keen", mouth = "scream", hand_size = 1.3, foot = {-12, 0, 50},
                     worn = steam(-16, 0)},
                    function(t)
                      return {hand = {-22, -18 + wave(t * 2) * 8}, hand2 = {32, -20 - wave(t * 2) * 8},
                              foot2 = {14, math.min(0, wave(t) * 16), 0}}
                    end},
})

local function washer(wide, porthole)
  box(-wide + 6, 40, 10, 6) box(wide - 16, 40, 10, 6) paint "iron"
  plate(-wide, -34, wide * 2, 76, 5) paint "white"
  line(1.5, -wide, -20, wide, -20) mark "white_shade"
  circle(wide - 10, -27, 3.5) mark "sauce" box(8 - wide, -29, 18, 5) mark "water_shade"
  circle(0, 11, 26) thin("steel", "steel_shade") circle(0, 11, 21) thin "water"
  porthole()
end
-- The prankster in a spinning washing machine, with his legs outside.
drawn("spr_noisewashingmachinetower", function(t, frame)
  local squash = ({0.25, -0.15, -0.1})[frame + 1] or 0
  placed(0, 46, 0, 1 + squash, 1 - squash, placed, 0, -46, 0, 1, 1, function()
    for side = -1, 1, 2 do
      local x, y = side * (20 + wave(t * 2 + side / 4) * 10), -66 + wave(t * 2) * side * 5
      limb(prankster.limb, "bow", side * 7, -30, x, y, 42, side)
      ellipse(x + side * 6, y - 3, 12, 5) paint "cap"
    end
    for i = 0, 4 do circle(i * 12 - 24, -35 - chance(i, frame) * 5, 7) end thin "spirit"
    washer(34, function()
      placed(0, 11, 180 + frame * 50, 1, 1, function()
        circle(0, 0, 17) thin("pale", "pale_shade") box(-18, -20, 36, 9) mark "cap"
        face({eyes = "spiral", mouth = "grin", look = {0, 0}, brow = 0, t = t}, -1, -4, 0.85)
      end)
    end)
  end)
end)

-- ---- The cafe: a radish with her date ----

builds.radish = {
  leg = 26, neck = 24, arm = 26, limb = 5,
  coat = "cap", trousers = "white", shoe = "sauce", skin = "ham", cap = "pepper",
  skull = function() ellipse(0, -1, 19, 17) polygon(-10, 10, 12, 10, 3, 23) end,
  body = function()
    polygon(-7, -24, 7, -24, 8, -10, 20, 10, -20, 10, -8, -10) paint "cap"
    for x = -6, 6, 4 do circle(x, -17 - math.abs(x) / 2, 2.4) end thin "white"
  end,
  nose = function(x, y) circle(x, y, 2.5) thin "ham_shade" end,
  hat = function(bent)
    for leaf = -1, 1 do
      placed(0, 0, leaf * (48 - bent * 0.4), 1, 1, function()
        ellipse(0, -15 - bent / 10, 7, 14 + bent / 10) paint "pepper" line(1.2, 0, 0, 0, -22) mark "pepper_dark"
      end)
    end
  end,
}
local radish = person(builds.radish)
local seated = {y = -2, foot = {14, -4, 20}, foot2 = {20, -2, 10}}
local function cup()
  bend(2, 0, -5, -5, -2, 0, 2) polygon(2, -8, 16, -8, 13, 4, 5, 4) thin("white", "white_shade")
end
local function cafe_stool(x)
  line(4, x, 22, x, 44) line(4, x - 9, 44, x + 9, 44) line(6, x - 13, 22, x + 13, 22) paint "wood"
end
local function cafe_table(name, pose_of, on_it)
  drawn(name, function(t, frame)
    placed(0, 66, 0, 1, 1, function()
      cafe_stool(56)
      placed(54, 46, 0, -1.1, 1.1, placed, 0, -46, 0, 1, 1, radish, joined({t = t, frame = frame}, pose_of(t, frame)))
      line(5, 0, 10, 0, 44) line(4, -14, 44, 14, 44) paint "iron"
      box(-30, 4, 60, 14) paint "white" for x = -26, 26, 16 do box(x, 4, 7, 14) end mark "sauce"
      on_it {t = t}
    end)
  end)
end
cafe_table("spr_radoveva1", function(t)
  local sip = math.max(0, wave(t))
  return joined(seated, {lean = -4, head = -sip * 12, eyes = "shut", mouth = "o", hand = {12, 14}, hold2 = cup,
                         hand2 = {22 - sip * 6, -2 - sip * 6, -sip * 25}})
end, function() ellipse(12, 2, 10, 2) thin "white" end)
cafe_table("spr_radoveva2", function(t, frame)
  return {lean = 22, x = -6, squash = -0.15, shift = frame % 2, eyes = "keen", mouth = "grit", hat = 90,
          hand2 = {22, 14}, hand = {-22, -24 + wave(t * 2) * 3, -120}, hold = kitchen.pan}
end, all(lying_at(-12, 0, 0, cup), steam(-3, -14)))
local function date(pose_of)
  return function(t, frame) cafe_stool(-34) posed(gunslinger, -32, t, frame, pose_of(t)) end
end
local function flower()
  line(2, 0, 4, 4, -16) thin "pepper" jagged(5, -20, 6, 8, 5) thin "white" circle(5, -20, 3) mark "star"
end
drawn("spr_vigilanteradoveva1", date(function(t)
  return joined(seated, {y = -4, lean = 10, head = wave(t) * 5, eyes = "happy", hand2 = {22, 0, 10}, hold2 = flower})
end))
drawn("spr_vigilanteradoveva2", date(function(t)  -- the date hides behind the table
  return joined(seated, {y = -4, lean = -14, squash = 0.3, shift = wave(t * 4 + 0.25), eyes = "none", mouth = "wobbly",
                         hat_off = {2, 12, 6}, hand = {-14, -10}, hand2 = {26, -8}, worn = sweat(0, 6)})
end))

-- ---- Other tenants ----

-- A snail that sprays letters on walls.
drawn("spr_skorvtower", function(t)
  local nod = wave(t) * 2
  blob(-44, 45, -20, 32, 10, 30, 12, 2, 24, -6 + nod, 35, 4, 33, 44, 0, 46) paint "goblin"
  circle(-13, 14, 25) paint "poncho"
  bend(2.5, -13, 14, -7, 11, -11, 3, -24, 10, -19, 27, -2, 27, 4, 8, -10, -5) mark "poncho_shade"
  line(3.5, 19, 0, 16, -18 + nod) line(3.5, 28, 0, 31, -18 + nod) paint "goblin"
  face({eyes = "half", mouth = "none", look = {1, 0}, brow = 0, t = t}, 24, -22 + nod, 1.15, "goblin")
  placed(25, 10, 0, 0.8, 0.8, mouths.smirk)
  blob(12, -28 + nod, 16, -38 + nod, 32, -38 + nod, 36, -28 + nod) line(4, 14, -29 + nod, 2, -27 + nod) paint "sauce"
  box(36, 14, 11, 22) paint "steel" box(36, 20, 11, 9) mark "suit" line(4, 28, 26, 38, 28) paint "goblin"
  for i = 0, 3 do circle(50 + (t + i / 4) % 1 * 16, 10 + (i - 1.5) * ((t + i / 4) % 1) * 7, 2.2) end dab "suit"
end)

-- The park's attraction: a fat dragon of cheese. It looks to the left.
drawn("spr_cheesedragontower", function(t)
  local beat = wave(t * 2 + 0.1)
  local function wing(x)
    placed(x, -40, beat * 35, 1, 1, polygon, 0, 4, 2, -26, 26, -20, 17, -12, 22, -4) paint "sauce"
  end
  wing(-6)
  bend(16, 30, 10, 70, 18 + wave(t) * 5, 92, -6) polygon(84, -8, 106, -28, 104, 2) paint "cheese"
  for _, x in ipairs {-18, 22} do
    line(13, x, 30, x + 6 + wave(t) * 4, 60) ellipse(x + wave(t) * 4, 64, 12, 7) paint "cheese"
  end
  ellipse(0, 0, 54, 44) bend(26, -34, -14, -58, -24, -64, -50) bold("cheese", 5)
  circle(-14, 14, 10) circle(20, -10, 8) circle(30, 20, 6) circle(-24, -16, 5) mark "cheese_dark"
  wing(10)
  polygon(-64, -76, -52, -96, -50, -70) paint "white"
  blob(-46, -58, -56, -78, -80, -78, -116, -62, -116, -44, -60, -40) paint "cheese"
  circle(-108, -60, 2.5) bend(2, -114, -48, -90, -47, -76, -52) mark "ink"
  ellipse(-96, -39, 6, 10 + beat * 2) thin "tongue"
  placed(-72, -68, 0, -1.1, 1.1, eyes.half, {1, 0}, "cheese_dark")
  sweat(-58, -78, 1.4) {t = t}
  line(2, 0, 44, 0, 76) thin "dough" placed(0, 88, wave(t) * 4, 1, 1, function()
    box(-26, -12, 52, 26) paint "wood" line(3, -26, -3, 26, -3) mark "wood_dark"  -- the empty car of the ride
  end)
end)

-- The slime that the player has killed, with a notice.
local function survivor(t, skin, says)
  local sag = wave(t) * 2
  line(3, 24, 30, 28, -24) thin "wood" notice(says, 26, -32 + sag, 84)
  blob(-28, 46, -24, 22, -10, 2 + sag, 8, 0 + sag, 20, 20, 28, 46, 0, 47) paint(skin)
  face({eyes = "beaten", mouth = "gaps", look = {1, 0}, brow = 0, t = t}, 1, 17 + sag, 0.9, skin)
  line(6, -13, 6 + sag, 11, 2 + sag) thin "white"
end
drawn("spr_zurazi", function(t) survivor(t, "cheese", "I'M FINE") end)
drawn("spr_zurazighost", function(t)
  placed(0, -10 + wave(t) * 4, 0, 1, 1, function()
    survivor(t, "spirit", "WOOOW")  -- the word reads the same when the game mirrors the picture
    bend(3, -14, -8, -2, -12, 10, -8, -2, -4, -14, -8) thin "star"
  end)
end)

-- ---- Tenants in disguise, at Halloween ----

local function under_a_sheet(name, wide, high, shoe, gives_away)
  drawn("spr_halloweennpc" .. name, function(t)
    local sway, top = wave(t) * 3, 40 - high
    line(5, -8, 30, -8, 42) line(5, 8, 30, 8, 42) ellipse(-6, 42, 9, 4) ellipse(13, 42, 9, 4) paint(shoe)
    blob(-wide, 30, -wide + 3 + sway, top + 18, sway, top, wide - 3 + sway, top + 18, wide, 30)
    for x = -wide + 5, wide - 4, (wide * 2 - 10) / 4 do circle(x, 28, 6) end
    line(11, wide - 8, top + 38, wide + 10, top + 28 - sway * 2) paint "white"
    ellipse(sway - 2, top + 19, 3.5, 5) ellipse(sway + 9, top + 20, 3.5, 5) mark "ink"
    placed(sway, top + 5, 0, 1, 1, gives_away, t)
  end)
end
under_a_sheet("", 32, 66, "shoe", function(t)
  builds.rider.hat(0)
  bend(4, -31, 44, -46, 44, -52 + wave(t) * 4, 24) paint "ham"
end)
under_a_sheet("_gunslinger", 20, 72, "boot", builds.gunslinger.hat)
under_a_sheet("_painter", 32, 84, "boot", builds.painter.hat)
under_a_sheet("_prankster", 17, 78, "cap", function() prankster.hat(0) polygon(13, 18, 34, 17, 14, 26) thin "pale" end)

-- ---- The tailor ----

local function shears(pose)
  for side = -1, 1, 2 do
    placed(6, -4, -40 + side * (10 + wave(pose.t * 2) * 9), 1, 1, function()
      polygon(-6, -2, 26, 0, -6, 3) circle(-8, 0, 4) thin("steel", "steel_shade")
    end)
  end
end
local function banknotes()
  for angle = -30, 30, 30 do placed(0, 0, angle, 1, 1, box, -6, -24, 12, 22) thin("pepper", "pepper_dark") end
end
actor("spr_mrdizade_", person(builds.elder), {
  idle = {{lean = -6, eyes = "half", look = {1, 0.6}, mouth = "sad", hand = {-10, 12}, hand2 = {24, 4, 0},
           hold2 = shears}},
  smile = {{view = "front", eyes = "happy", mouth = "grin", hold2 = banknotes, grip = "thumb", hand = {-18, -4}},
           function(t) return {hand2 = {20, -14, wave(t) * 25}, rise = math.abs(wave(t)) * 6} end},
})
function pictures.spr_mrdizade_house()  -- a pincushion as a house
  for i, colour in ipairs {"star", "water", "mint", "white"} do
    placed(0, -50, i * 26 - 65, 1, 1, function()
      line(2.5, 0, 0, 0, -86) thin "steel" circle(0, -86, 6) thin(colour)
    end)
  end
  box(-88, -56, 176, 102) bold("plaster", 4)
  blob(-104, -50, -80, -96, 0, -112, 80, -96, 104, -50, 0, -44) bold("sauce", 6)
  for x = -50, 50, 50 do bend(2, x * 0.4, -112, x, -84, x * 1.2, -46) end mark "sausage_dark"
  box(-26, -24, 52, 70) thin "night"
  box(-78, -22, 40, 44) box(38, -22, 40, 44) thin "spirit"
  for x = -58, 58, 116 do placed(x, 0, 0, 0.55, 0.55, pictures.spr_palettedresserdebris) end
  notice("TAILOR", 0, -50, 76)
end

-- ---- Pictures of the older tower ----

drawn("spr_laundrymachine", function(t)
  washer(32, function() placed(0, 11, t * 360, 0.7, 0.7, pictures.spr_hattreasure, 0, sprites.spr_hattreasure) end)
end)
function pictures.spr_factorysensor(frame)
  box(-46, -70, 10, 116) box(36, -70, 10, 116) box(-46, -80, 92, 22) paint "steel"
  for y = -46, 34, 20 do line(1.5, -34, y, 34, y) end dab(frame == 0 and "danger" or "danger_light")
  ellipse(0, -69, 14, 8) thin "eye" circle(frame * 10 - 5, -69, 4) mark "sauce"
end
