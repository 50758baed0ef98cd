-- Figures that are built like enemies but do no harm. Some carry the player off.

-- ---- The priest: a bulb of garlic, who ends the player's forms ----

local function halo(y)
  return function(pose)
    local at = y + wave(pose.t) * 2
    bend(2.5, 0, at - 4, 13, at, 0, at + 4, -13, at, 0, at - 4) thin("star", "digit_shade")
  end
end

local friar = {
  skin = "mushroom", face = {3, -45, 0.85},
  pose = {eyes = "shut", mouth = "smile", hand = {15, 6}, hand2 = {-2, 4}},
  arms = {-13, 14, -27, 8, "poncho", 4.5, "mushroom"},
  body = function(pose)
    ellipse(-9, -3, 7, 3) ellipse(11, -3, 7, 3) paint "mushroom"
    blob(-23, -4, -18, -22, -10, -34, 10, -34, 19, -22, 24, -4, 0, -3) paint "poncho"
    bend(2.5, -21, -15, 0, -12, 22, -15) bend(2.5, -9, -13, -11, -9, -10, -4) mark "dough"
    bend(3, 0, -68, wave(pose.t) * 2 + 1, -75, 7, -79) thin("pepper", "pepper_dark")
    blob(-20, -42, -14, -57, -4, -63, 0, -71, 4, -63, 14, -57, 20, -42, 12, -31, -12, -31) paint "mushroom"
    bend(1.2, -3, -62, -12, -50, -11, -32) bend(1.2, 1, -66, 1, -56) bend(1.2, 5, -61, 12, -54) mark "mushroom_dark"
  end,
}

local function rays(pose)
  for i = 0, 8 do placed(0, -44, i * 28 - 112, 1, 1, line, 3, 0, -36, 0, -42 - (i + pose.frame // 2) % 2 * 10) end
  thin "star"
end

local function wings(pose)
  for side = -1, 1, 2 do
    local beat = side * wave(pose.t) * 22
    placed(side * 12, -30, beat, side, 1, blob, 0, 0, 14, -20, 34, -24, 28, -10, 30, -4, 20, 0, 18, 6)
  end
  paint "white"
end

foe_look("spr_priest_idle", friar, "idle")
foe_look("spr_priest_pray", friar, {{open = true, mouth = "open", eyes = "happy", behind = rays}, function(t)
  return {hand = {-12, -20 + wave(t * 2) * 4, -20}, hand2 = {12, -20 - wave(t * 2) * 4, 20}, squash = -0.06,
          lean = wave(t) * 6}
end})

-- A cross of two breadsticks, for the friar's brother.
function breadstick_cross()
  line(6, 0, -19, 0, 19) line(6, -11, -7, 11, -7) thin("crust_light", "crust") twinkle(0, -7, 5) mark "white"
end
local crusader = joined(friar, {tool2 = function() placed(2, -14, 8, 1, 1, breadstick_cross) end,
    hat = {0, 0, halo(-84)}})
foe_look("spr_crosspriest_idle", crusader, {manners.idle, {eyes = "glare", mouth = "flat", hand2 = {12, -2}}})
foe_look("spr_crosspriest_pray", crusader, {{eyes = "fire", mouth = "scream", behind = rays}, function(t)
  return {hand2 = {14, -26 + wave(t * 2) * 4}, hand = {-14, -16}, hop = math.abs(wave(t)) * 4, squash = -0.06}
end})

foe_look("spr_angelpriest", friar, function(t) return {rise = 6 + wave(t) * 3, behind = wings, before = halo(-84)} end)

-- ---- The three farmers, who are thrown at haystacks ----

local function cob(dungarees, tool)
  return {
    skin = "cheese", face = {3, -40, 0.75}, pose = {mouth = "smile", brow = -6, hand2 = {10, 2}}, tool2 = tool,
    legs = {9, 6, 5, dungarees}, shoe = {6, "shoe"}, arms = {-10, 10, -26, 4, "pepper", 4},
    hat = {0, -51, function()
      blob(-9, 0, -7, -9, 7, -9, 9, 0) ellipse(0, 0, 21, 3.5) paint("wood_light", "wood")
      line(2, -9, -4, 9, -4) mark(dungarees)
    end},
    body = function()
      plate(-12, -54, 24, 47, 10) paint "cheese"
      for y = -48, -26, 5 do line(1, -12, y, -6, y) end line(1, -8, -52, -8, -22) mark "cheese_dark"
      box(-13, -19, 26, 13) box(-7, -26, 3, 8) box(5, -26, 3, 8) mark(dungarees)
    end,
  }
end

local function torch(pose) line(4, 0, 5, 0, -10) thin "wood" flame(0, -9, 9, pose.t) end
local function shovel() line(3, 0, 12, 0, -14) thin "wood" plate(-8, -26, 16, 14, 3) thin "steel" end
local function crook() bend(3, 0, 12, 0, -18, 5, -26, 12, -22, 11, -15) thin "wood" end

local farmers = {
  {"farmerpeasanto", cob("sauce", torch)}, {"farmer2", cob("trousers", shovel)}, {"farmer3", cob("green", crook)},
}
for number, farmer in ipairs(farmers) do
  local name, build = table.unpack(farmer)
  foe("farmer" .. number .. "follow", build, {})
  foe_look("spr_" .. name, build, function(t)  -- the farmer waves for a lift
    return {hand = {-12, -22 + wave(t) * 5, wave(t) * 30}, open = true, mouth = "open", hop = math.abs(wave(t)) * 3}
  end)
  foe_look("spr_" .. name .. "projectile", build, {tremble(1), {turn = 80, rise = 22, shift = -8, squash = -0.1,
           eyes = "glare", mouth = "grit", hand2 = {6, -24}, hand = {-2, 14}}})
end

-- ---- The chieftain: a big, old cheese ----

foe_look("spr_chieftainNPC", {
  skin = "cheese", face = {5, -42, 1}, pose = {eyes = "bored", mouth = "none", hand2 = {14, -4}},
  legs = {8, 9, 6, "iron"}, shoe = {7, "boot"}, arms = {-19, 19, -26, 6, "iron", 5, "cheese"},
  nose = function() bend(5, -9, 20, -8, 9, 2, 7, 12, 9, 13, 20) thin "white" end,
  tool2 = function(pose) placed(0, 0, pose.t * 360, 1, 1, function() line(2, 0, 0, 0, 13, 4, 13) thin "star" end) end,
  hat = {0, -54, function()
    blob(-21, 4, -16, -11, 0, -15, 16, -11, 21, 2) paint "scarf"
    line(3, -21, -2, 21, -4) mark "ink" circle(3, -5, 5) circle(13, -5, 5) thin "water"
  end},
  body = function()
    plate(-22, -58, 44, 51, 12) paint "cheese"
    box(-23, -26, 20, 20) box(12, -26, 12, 20) mark "iron"
  end,
}, "idle")

-- ---- Ghosts ----

local function wisp(pose, width, top)
  local sway = wave(pose.t) * 4
  blob(-width, top, width, top, width * 0.8, top + 16, sway - 4, -4, -26 - sway, 0, -width * 0.7, top + 18)
end

-- The ghost from the pepper mill that the player has broken.
local spook = {
  skin = "spirit", face = {5, -48, 1}, pose = {eyes = "glare", mouth = "sad", open = true},
  arms = {-16, 15, -32, 6, "spirit", 6},
  body = function(pose)
    wisp(pose, 15, -32) paint "spirit"
    plate(-20, -61, 41, 32, 12) circle(0, -66, 6) paint "spirit"
  end,
}
foe_look("spr_johnghost", spook, function(t) return {hop = wave(t) * 3, hand = {-10, 2, -70}, hand2 = {16, 0, 80}} end)
foe_look("spr_johnghost_charge", spook, {tremble(1), {lean = 28, eyes = "fire", mouth = "scream", hand = {50, 4, 80},
                                                     hand2 = {24, -8, 70}, behind = speed_lines(-56, -38, -20)}})

-- The ghost of the chequered flag.
local flag = {
  skin = "white", face = {4, -46, 1}, pose = {eyes = "glare", mouth = "grin", open = true},
  arms = {-16, 16, -32, 6, "white", 5},
  body = function(pose)
    wisp(pose, 20, -36) ellipse(0, -42, 21, 22) paint "white"
    for y = 0, 2 do for x = -5, 2 do if (x + y) % 2 == 0 then box(x * 8, -24 + y * 8, 8, 8) end end end
    mark "iron"
  end,
}
foe_look("spr_lapghost", flag, function(t)
  return {hop = wave(t) * 3, lean = 16, hand = {46, 4 + wave(t) * 4, 80}, hand2 = {20, -8 - wave(t) * 4, 70}}
end)
foe_look("spr_lapghost_carry", flag, function(t)
  return {hop = wave(t) * 2, eyes = "happy", open = false, hand = {2, 34}, hand2 = {-2, 34}}
end)
