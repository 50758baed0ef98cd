-- People of the levels: the stringy cheese, the cow, pigs, warriors, the rider in the war, and bystanders.

local picture, visage = toy.picture, toy.face

-- ---- The stringy cheese, which hangs from above ----

picture("mrpinch_body", function(t)
  blob(-28, -8, -18, -27, 4, -30, 26, -20, 29, 4, 18, 22, -16, 22)
  for i, x in ipairs {-18, -2, 16} do
    line(7, x, 16, x, 26 + wave(t + i / 3) * 4) circle(x, 28 + wave(t + i / 3) * 4, 5)
  end
  paint "cheese" circle(-19, -14, 4) circle(21, 10, 3) circle(10, -24, 3) mark "cheese_dark"
end)
picture("mrpinch_face1", function() visage(0, -7, 1.15, "cheese", "wide", "grin", {look = {0, 1}, brow = 18}) end)
picture("mrpinch_face2", function()
  circle(-15, 5, 5) circle(18, 5, 5) plain "scald" visage(0, -7, 1.15, "cheese", "pinched", "grit")
  sweat(0, -16)({t = 0.1})
end)
picture("mrpinch_face3", function() visage(0, -5, 1.15, "cheese", "bored", "lolling", {look = {0, 0}}) end)
picture("mrpinch_arm", function()
  circle(0, 0, 6) line(3, 0, 0, 0, 9) circle(0, 10, 2.5) thin("cheese", "cheese_dark")
end)
local function cheese_hand(spread, length)
  circle(0, 0, 10)
  for finger = -1.5, 1.5 do line(6, 0, 0, toward(170 + finger * spread, length)) end
  paint "cheese"
end
picture("mrpinch_handopen", function(t) cheese_hand(34 + wave(t) * 9, 18) end)
picture("mrpinch_handgrab", function(t)
  cheese_hand(36, 10 + wave(t)) for y = -5, 5, 5 do line(1.2, -13, y, -4, y) end mark "ink"
end)
picture("mrpinch_handrest", function() placed(0, 0, -80, 1, 1, cheese_hand, 20, 16) end)

-- ---- The cow: a large body on thin legs ----

local function cow(t, runs)
  local y = runs and 12 - math.abs(wave(t)) * 4 or 14
  for i, x in ipairs {-28, -18, 14, 24} do
    local ahead = runs and wave(t + i * 0.3) * 13 or 0
    line(4, x, y + 10, x + ahead, 41) thin "white" box(x + ahead - 3, 40, 7, 5) thin "iron"
  end
  bend(2, -38, y - 8, -46, y - (runs and 16 or -2), -52 + wave(t) * 3, y - (runs and 20 or -12)) thin "white"
  ellipse(-8, y + 19, 9, 6) line(2, -12, y + 22, -13, y + 27) line(2, -4, y + 22, -3, y + 27) thin "ham"
  plate(-40, y - 14, 72, 32, 11) paint("white", "white_shade")
  blob(-34, y - 16, -14, y - 16, -18, y, -30, y + 2) circle(4, y + 8, 8) circle(12, y - 12, 6) mark "iron"
  placed(36, y - (runs and 2 or 12), runs and 22 or 0, 1, 1, function()
    for side = -1, 1, 2 do bend(3.5, side * 7, -12, side * 14, -17, side * 13, -25) end thin "dough"
    ellipse(0, -3, 13, 13) paint("white", "white_shade")
    local chew = runs and 0 or wave(t) * 2
    ellipse(7 + chew, 9, 14, 9) paint "ham" circle(6 + chew, 6, 1.6) circle(14 + chew, 6, 1.6) mark "ink"
    if runs then steam(20, 2)({t = t / 2}) else line(1.5, 12, 14, 23, 16 + chew) plain "pepper" end
    visage(2, -6, 0.7, "white", runs and "glare" or "bored", "none")
  end)
end
picture("cow_idle", function(t) cow(t) end)
picture("cow_run", function(t) cow(t, true) end)

-- ---- Pigs in town ----

local function pig(coat, hat, tool)
  return {
    skin = "ham", face = {4, -38, 0.7}, pose = {eyes = "bored", mouth = "smile"},
    legs = {7, 6, 5, "ham"}, shoe = {4.5, "boot"}, arms = {-11, 11, -20, 4.5, coat, 3.5, "ham"}, hat = {0, -47, hat},
    tool = tool,
    nose = function()
      ellipse(15, 8, 11, 8) thin("tongue", "ham_shade") circle(13, 8, 2.2) circle(20, 8, 2.2) mark "ink"
    end,
    body = function()
      bend(1.6, -14, -12, -21, -11, -21, -17, -17, -15, -23, -20) thin "ham"
      ellipse(0, -16, 15, 11) paint(coat) circle(7, -17, 1.2) circle(7, -12, 1.2) mark "star"
      polygon(-13, -40, -17, -53, -5, -47) polygon(8, -47, 17, -53, 15, -40) ellipse(1, -35, 16, 13) paint "ham"
    end,
  }
end
local pigs = {
  male = {pig("breeches", function() blob(-8, 0, -7, -9, 7, -9, 8, 0) line(2.5, -12, 0, 12, 0) thin "iron" end,
              function() box(-8, 2, 16, 11) thin("wood", "wood_dark") end),
          {hand = {-13, -16}, hand2 = {13, -16}, fist = 1.8, eyes = "wink", mouth = "grin", lean = -8,
          foot2 = {9, 0, -30}}},
  female = {pig("bow", function() ellipse(0, 0, 17, 3.5) ellipse(0, -3, 8, 6) thin "cheese" jagged(6, -6, 6, 5,
  3) thin "sauce" end,
                function() bend(1.2, -4, 6, 0, -1, 4, 6) plain "ink" plate(-6, 5, 12, 9, 3) thin "sauce" end),
            {hand = {-4, -24}, hand2 = {16, 2}, eyes = "wink", mouth = "spits", lean = 12, foot = {-12, -12, 80},
            open = true}},
}
for sex, row in pairs(pigs) do
  local build, pose = table.unpack(row)
  foe_look("spr_pigcitizen_" .. sex .. "_walk", build, "walk")
  foe_look("spr_pigcitizen_" .. sex .. "_panic", build, {manners.run, function(t)
    return {eyes = "wide", mouth = "scream", lean = -6, hands = "empty", open = true, hat = {-3, -10, wave(t) * 25},
            hand = {-10, -18 + wave(t) * 6}, hand2 = {12, -18 - wave(t) * 6}}
  end})
  foe_look("spr_pigcitizen_" .. sex .. "_pose", build, {joined(pose, {hands = "empty", before = function()
    twinkle(30, -60, 8) twinkle(-30, -30, 6) thin "white"
  end})})
end

-- ---- The five toppins with muscles, but thin legs ----

local heads = {
  {"mushroom", function() blob(-19, -2, -13, -14, 0, -18, 13, -14, 19, -2, 0, -2) paint("#e8884a", "#b85830") end},
  {"cheese", function() polygon(-12, 0, 12, 0, -6, -14) paint "cheese" circle(-4, -5, 2) mark "cheese_dark" end},
  {"scald", function() placed(0, -2, 0, 1, 0.6, star, 0, 0, 13) line(2.5, 0, -2, 3, -10) thin "pepper" end},
  {"sausage_light", function() polygon(0, 0, -6, -11, 7, -10) thin "sausage" end},
  {"brass", function() polygon(-7, 0, -15, -13, -5, -9, 0, -21, 5, -9, 15, -13, 7, 0) paint "pepper" end},
}
for number, head in ipairs(heads) do
  local skin, top = table.unpack(head)
  local build = {
    skin = skin, face = {4, -55, 0.62}, pose = {eyes = "glare", mouth = "grit", hand = {-9, 18}, hand2 = {9, 18}},
    legs = {16, 4, 2.5, skin}, shoe = {4, "shoe"}, arms = {-20, 20, -40, 10, skin, 8}, hat = {1, -62, top},
    body = function(pose)
      blob(-7, -15, -22, -42, 0, -47, 22, -42, 7, -15) paint(skin)
      bend(1.2, -12, -35, -5, -32, 1, -37, 7, -32, 14, -35) line(1.2, 1, -36, 1, -22)
      line(1.2, -4, -27, 6, -27) mark "ink"
      polygon(-9, -20, 9, -20, 0, -10) thin "iron" circle(1, -54, 12) paint(skin)
    end,
  }
  local name = "spr_toppinwarrior" .. number
  foe_look(name .. "_idle", build, function(t) return {squash = t * 0.08} end)
  foe_look(name .. "_run", build, "run")
  foe_look(name .. "_pose", build, {{hand = {-14, -20}, hand2 = {14, number % 2 == 0 and 12 or -20}, eyes = "wink",
      mouth = "grin",
                                     lean = number * 5 - 15}})
  foe_look(name .. "_hurt", build, {{eyes = "pinched", mouth = "scream", lean = 20, hop = 6, hand = {22, 26},
                                     hand2 = {2, 24}, foot2 = {16, -12, -60}}})  -- a cramp in the leg
end
picture("baddiespawn", function(t) dust(0, 12, 18, t) twinkle(-12, -8 - t * 12, 8 - t * 6) thin "star" end)
local function button(top)
  return function()
    plate(-22, top, 44, 20, 6) paint("sauce", "sausage_dark") word("FLEX", 0, top + 3, 1.5, 1.6) mark "white"
    box(-31, 26, 62, 5) paint "steel" box(-32, 32, 64, 32) erase()
  end
end
picture("toppinwarriorbutton", button(12))
picture("toppinwarriorbutton_pressed", button(22))

-- ---- The rider in the war, with a gun for any shot ----

local function launcher(loaded)
  return function()
    if loaded then placed(50, -36, 0, 0.55, 0.55, rat_head, {eyes = "bored", t = 0}) end
    plate(-34, -44, 74, 18, 4) polygon(34, -44, 46, -48, 46, -22, 34, -26) paint("pepper_dark", "night_light")
    box(-14, -46, 5, 22) box(18, -46, 5, 22) mark "star"
  end
end
local rider = person(builds.rider)
actor("spr_vavevar_", rider, {
  war1 = {function(t) return {squash = 0.1 + wave(t) * 0.03, eyes = "keen", mouth = "grit", head_y = -8, hand = {14, 0},
                              before = lying_at(0, 12 + wave(t), 0, launcher(true))} end},
  war2 = {function(t, frame)
    return {turn = -t * 70, eyes = "wide", mouth = "scream", hand = {24, -8}, hand2 = {28, -14}, grip = "open",
        grip2 = "open",
            foot = {8, -6, -40}, foot2 = {20, -12, -60}, hat_off = {t * 16, -t * 22, t * 60}, before = function()
              placed(t * 14, 12 - t * 10, -t * 25, 1, 1, launcher(false))
              if frame < 3 then muzzle_flash(52, -24, 18)(frame / 3) end
            end}
  end},
})
picture("vavevar_warmissile", function(t)
  placed(-14, 0, -90, 1, 1, flame, 0, 0, 9, t)
  polygon(-16, -13, -4, -6, -4, 6, -16, 13) thin "sauce" plate(-14, -7, 26, 14, 4) thin("pepper_dark")
  placed(13, 2, 0, 0.52, 0.52, rat_head, {eyes = "wide", mouth = "scream", t = t})
end)

-- ---- Bystanders ----

local function grandma(t, panics)
  bend(3, -28, 40, 0, 46, 28, 40) line(3, -14, 44, -22, -20) line(3, 14, 44, 12, 24, -18, 24) thin("wood", "wood_dark")
  local up = panics and -12 - t * 8 or 0
  placed(0, up, 0, 1, 1, function()
    line(4, 10, 22, panics and 26 or 17, panics and 22 or 37) thin "pale"
    blob(-16, 24, -14, 0, 4, -2, 18, 22) paint "robe" circle(-10, -24, 7) thin "white"
    circle(0, -11, 12) paint "pale" blob(-13, -10, -8, -23, 8, -23, 2, -17, -6, -15) mark "white"
    visage(4, -11, 0.55, "pale", panics and "wide" or "shut", panics and "scream" or "smile")
    line(1.2, 8, 12, 22, -2 + t * 8 + up) line(1.2, 20, 12, 10, -t * 6 + up) thin "steel"
    bend(6, 15, 11, 26, 18, 32, 34, 42, 42 - up) thin "sauce"
  end)
end
picture("grandma", function(t) placed(0, 0, t * 8 - 2, 1, 1, grandma, t) end)
picture("grandma_panic", function(t) grandma(t, true) end)

local function bee(t, poses)
  ellipse(-3, -11, 4, 7 - wave(t * 2 + 0.25) * 2) ellipse(3, -11, 4, 7 + wave(t * 2 + 0.25) * 2) thin "spirit"
  polygon(-10, -2, -18, 1, -10, 3) ellipse(0, 0, 12, 9) thin("star", "digit_shade") box(-8, -10, 3, 20)
  box(-2, -10, 3, 20) mark "ink"
  if not poses then return visage(7, -2, 0.4, "star", "open", "smile") end
  plate(2, -5, 7, 5, 2) plate(9, -5, 7, 5, 2) line(1.5, 4, 6, 14, 10, 17, 4) plain "ink"
  twinkle(17, -11, 5) thin "white"
end
picture("beedeco", function(t) bee(t) end)
picture("beedecotaunt", function() placed(0, 0, -20, 1, 1, bee, 0, true) end)

local clerk = {  -- a rat with a briefcase
  legs = {9, 4, 3, "ham"}, shoe = {4, "ham"}, arms = {-7, 7, -24, 3, "fur", 3, "ham"},
  tool = function() box(-7, 2, 14, 10) thin("wood", "wood_dark") end,
  body = function(pose)
    bend(2.5, -8, -10, -20, -6, -26, -16 + wave(pose.t) * 3) thin "ham"
    ellipse(0, -19, 10, 13) paint "fur" polygon(4, -28, 8, -14, 5, -10, 2, -14) thin "sauce"
    placed(1, -36, pose.nod or 0, 0.62, 0.62, rat_head, pose)
  end,
}
foe_look("spr_stupidratprop1", clerk, {manners.walk, {eyes = "bored"}})
foe_look("spr_stupidratprop2", clerk, function(t) return {eyes = "wide", look = {wave(t), -0.5}, nod = -14,
    hand2 = {-2, -22 + wave(t * 2) * 2}} end)

local function mascot(t, costume)  -- somebody in a worn olive costume, who waves
  line(7, -9, -26, -10, -4) line(7, 9, -26, 10, -4) paint "pepper_dark" ellipse(-13, -3, 10, 4)
  ellipse(13, -3, 10, 4) paint "white"
  line(6, 20, -60, 34 + wave(t) * 4, -84) line(6, -20, -60, -28, -34) paint "pepper_dark"
  circle(35 + wave(t) * 5, -88, 7) paint "white"
  ellipse(0, -60, 26, 38) paint(costume or "pepper", costume and "tv_dark" or "pepper_dark")
  if costume then polygon(-16, -92, 16, -92, 4, -118) line(3, -24, -92, 24, -92) thin "robe" else ellipse(0, -96, 10,
      6) thin "sauce" end
  visage(0, -72, 1.2, "pepper", "wide", "grin", {look = {0, 0}})
  line(1, 0, -46, 0, -24) for y = -44, -26, 4 do line(1, -2, y, 2, y) end plain "steel"
end
picture("KLV", function(t) mascot(t) end)
picture("KLVhalloween", function(t) mascot(t, "tv") end)

-- The dragon far away, black against the sky, with a tie and a briefcase.
picture("cheesedragonshadow", function(t)
  local beat, swing = wave(t) * 44, wave(t + 0.3) * 5
  bend(11, -44, 14, -92, 30, -132, 8) polygon(-128, 16, -156, 8, -138, -14)  -- tail
  blob(-62, 10, -30, -10, 20, -12, 52, 0, 40, 26, 0, 38, -40, 30)
  bend(20, 36, 8, 72, 10, 88, -22) blob(78, -44, 104, -52, 126, -36, 154, -30, 156, -10, 118, -4, 82, -8)
  polygon(92, -42, 62, -66, 108, -50) polygon(106, -46, 88, -76, 120, -44)  -- horns
  polygon(70, -10, 62, -2, 24, -32 + swing, 16, -52 + swing, 36, -48 + swing)  -- tie
  line(9, 14, 28, 34, 48) line(8, -30, 28, -52, 42) line(7, -52, 42, -62, 36)
  plate(8 + swing, 52, 54, 27, 4) line(3, 24 + swing, 53, 26 + swing, 44) line(3, 26 + swing, 44, 44 + swing, 44)
  line(3, 44 + swing, 44, 46 + swing, 53)
  if beat < 0 then beat = beat * 1.4 end
  polygon(14, 6, -22, -14 - beat * 1.5, -80, -14 - beat * 0.9, -66, -6 - beat * 0.6, -92, 2 - beat * 0.4, -66,
          6 - beat * 0.2, -74, 16, -24, 18)
  plain "night"
  ellipse(112, -29, 13, 11) box(8 + swing, 62, 22, 2) box(40 + swing, 62, 22, 2) erase()
  polygon(96, -44, 128, -42, 128, -31, 96, -35) circle(117, -26, 3) plain "night"  -- a tired eye
end)
