-- Enemies that stroll about: the clown, the salami, and the little sausages.

-- ---- The clown: a tomato on a spring ----

local function spring(high, lean)
  local way = {}
  for i = 0, 6 do way[#way + 1], way[#way + 2] = (i % 2 * 2 - 1) * 8 + lean * i / 6, -4 - high * i / 6 end
  line(2.5, table.unpack(way)) thin("steel", "steel_shade")
end

local function clown_shoe() blob(-10, 0, -9, -6, 4, -6, 16, -10, 22, -5, 18, 0) paint("star", "digit_shade") end
local function ruff() for x = -16, 16, 8 do circle(x, -math.abs(x) / 5, 5) end paint "white" end
local function red_nose() circle(5, 7, 5) thin("water", "water_shade") end

local function tomato(pose)  -- around its middle
  placed(0, 16, 0, 1, 1, ruff)
  ellipse(0, 0, 20, 17) paint("sauce", "sausage_dark")
  bend(2.5, -15, -2, -13, -9, -8, -12) mark "sauce_light"
  placed(0, -17, 0, 1, 0.55, jagged, 0, 0, 5, 15, 5) line(3, 0, -17, 2, -25) paint "pepper"
  face(pose, 4, -4, 0.8, "sauce", red_nose)
end

local clown = {
  pose = {eyes = "happy", mouth = "grin", high = 14, sway = 0, flat = 0},
  body = function(pose)
    spring(pose.high, pose.sway) clown_shoe()
    placed(pose.sway, -20 - pose.high, pose.sway * 2, 1 + pose.flat, 1 - pose.flat, tomato, pose)
  end,
}

foe("clownmato", clown, {
  hop = {{0, high = 2, flat = 0.2}, {2, high = 24, flat = -0.14}, {5, high = 16, flat = 0}},
  bounce = {{eyes = "wide", mouth = "scream", high = 22}, function(t, frame)
    return {sway = (frame % 2 * 2 - 1) * -24 * (1 - t)}
  end},
  stun = {function(t) return {high = 8, sway = 22 + wave(t) * 5, lean = 0} end},
  dead = function(pose)  -- a tomato that has been thrown
    for x = -14, 14, 14 do line(5, x, -26, x, -8 + x / 3) end
    jagged(0, -32, 9, 34, 17, 8, 7) paint("sauce", "sausage_dark")
    for i = 0, 6 do placed(0, -32, i * 51, 1, 1, ellipse, 16, 0, 3, 1.5) end mark "cheese_light"
    grimace(pose, 0, -36, 0.7, "sauce", "dizzy", "sad", red_nose)
    placed(-4, -50, -110, 1, 1, spring, 26, 0)
  end,
})

local function balloon(size)
  polygon(-3, size * 1.3, 3, size * 1.3, 0, size) ellipse(0, 0, size, size * 1.15) paint("sauce", "sausage_dark")
  face({eyes = "happy", mouth = "grin"}, 1, -3, size / 24, "sauce", red_nose)
end
function pictures.spr_clownballoon(frame, row)
  bend(1, 0, 8, wave(frame / row.frames) * 4, 26, 0, 44) dab "white"
  placed(0, -18, wave(frame / row.frames) * 6, 1, 1, balloon, 20)
end
function pictures.spr_clownballoon_projectile(frame) placed(0, 0, frame * 90, 1, 1, balloon, 14) end

-- ---- The salami, with a bowler ----

local function bowler()
  blob(-11, 0, -10, -11, 0, -15, 10, -11, 11, 0) line(3.5, -17, 0, 17, 0) paint "iron"
  line(2, -11, -4, 11, -4) mark "scarf"
end

local function brolly() bend(2.5, 6, 0, 4, -6, 0, -4, 0, 22) thin "wood" polygon(-4, 6, 4, 6, 0, 22) thin "iron" end

local function tin(bulge)  -- around its middle
  blob(-10, -13, 10, -13, 11 + bulge, 0, 10, 13, -10, 13, -11 - bulge, 0) ellipse(0, -13, 10, 2 + bulge) paint "steel"
  box(-20, -8, 40, 16) mark "danger_light"
  jagged(0, 0, 7, 8, 4) mark "danger"
end

local function fat(x, y, wide, high)
  for i = 0, 9 do circle(x + (chance(i) - 0.5) * wide, y + (i / 9 - 0.5) * high, 1.3 + i % 2 * 0.6) end
  mark "ham"
end

local salami = {
  skin = "sausage", face = {3, -44, 0.75}, pose = {eyes = "bored", mouth = "sad", hand2 = {10, 2, -20}},
  legs = {10, 5, 3, "iron"}, shoe = {6, "iron"}, arms = {-8, 8, -27, 3, "iron", 3.5, "white"},
  hat = {0, -55, bowler}, tool2 = brolly,
  body = function()
    plate(-11, -58, 22, 50, 10) paint "sausage"
    fat(-1, -19, 18, 18)
    polygon(-3, -30, 9, -24, 9, -30, -3, -24) thin "white"
  end,
}

foe("sausageman", salami, {
  scared = function(pose)  -- the salami hides behind a newspaper
    for side = -1, 1, 2 do line(3, side * 3, -14, side * (2 + pose.frame % 2 * 4), -7, side * 6, -2) end
    ellipse(-8, -2, 6, 2.5) ellipse(8, -2, 6, 2.5) paint "iron"
    placed(0, -54 - pose.frame % 2 * 4, 0, 1, 1, bowler)
    quaking(pose, 30, 56, function()
      polygon(-29, -56, 0, -51, 29, -56, 29, -17, 0, -12, -29, -17) paint "carton"
      line(1, 0, -51, 0, -12) box(-24, -50, 19, 6) mark "ink"
      for y = -39, -21, 5 do line(1.4, -24, y, -5, y + 2) end line(1.4, 5, -22, 24, -25) mark "stone_shade"
      peeping(pose, 14, -39, 0.65)
      circle(-29, -34, 3.5) circle(29, -34, 3.5) paint "white"
    end)
  end,
  dead = function(pose)  -- the skin comes off in one strip
    placed(22, -40, 60, 1, 1, function()
      bend(5, 6, 10, -10, 20, 10, 30, -12, 42, 14, 52, -6, 66, -22, 64) paint "sausage"
      line(2, 0, 10, 0, 58) thin "white"
      for y = 58, 64, 6 do line(3, 0, 56, y - 61, 70, y - 55, 72) end paint "iron"
      plate(-11, -14, 22, 26, 10) paint "sausage"
      grimace(pose, 1, -2, 0.7, "sausage", "dizzy", "flat")
      placed(0, -16, -14, 1, 1, bowler)
    end)
  end,
})

function pictures.spr_whoop(frame) placed(0, 28, frame % 2 * 20 - 10, 1.2, 1.2, tin, frame % 3 * 3) end

function pictures.spr_whoophand(frame)  -- a boxing glove, with the rest of its spring
  placed(-16, 0, -90, 1, 1, spring, 14 + frame % 2 * 8, 0)
  plate(-20, -9, 10, 18, 2) paint "white"
  blob(-12, -10, 2, -15, 14, -11, 17, 2, 10, 14, -10, 11) paint "scarf"
  ellipse(0, -9, 8, 5) thin("scarf", "scarf_shade")
  bend(2, 10, -6, 13, 0, 11, 6) dab "sauce_light"
end

-- ---- The weenie, with a bathing cap ----

local function bathing_cap()
  blob(-11, 4, -9, -7, 0, -11, 9, -7, 11, 3, 0, 0) paint "water"
  jagged(-6, -4, 5, 5, 2.5) thin "white"
end

local weenie = {
  skin = "skin", face = {3, -32, 0.6}, pose = {mouth = "smile", brow = -8},
  legs = {7, 4, 3, "skin"}, shoe = {4.5, "skin"}, arms = {-7, 7, -21, 2.5, "skin", 2.5}, hat = {0, -40, bathing_cap},
  body = function()
    plate(-9, -44, 18, 38, 8) paint("nose", "sausage")
    box(-10, -16, 20, 10) mark "white" line(2, -10, -12, 10, -12) mark "trousers"
  end,
}

foe("weenie", weenie, {
  scared = function(pose)  -- the weenie holds its nose, and dives
    posed(weenie, pose, {eyes = "pinched", mouth = "cheeks", turn = 24, hop = 6 + pose.frame % 2 * 5, open = true,
                         hand = {16, -7}, hand2 = {0, -30 - pose.frame // 2 * 4}, sits = false,
                         foot = {-10, -6, 90}, foot2 = {-16, -4, 90}})
  end,
  roll = function(pose)  -- the weenie rolls as a ring, biting its own toes
    placed(0, -21, pose.t * 360, 1, 1, function()
      circle(0, 0, 21) paint("nose", "sausage")
      polygon(0, 0, -24, 6, -16, 20) mark "white"
      circle(0, 0, 7) thin "ink" circle(0, 0, 6) erase()
      placed(13, -4, 150, 0.8, 0.8, bathing_cap)
      placed(2, -13, 90, 0.45, 0.45, eyes.wide, {0, 1})
    end)
  end,
})
