-- The prankster looks unlike the chef in everything: legs like stilts, tails, a beak, and a cap with two horns.
-- As the boss of the third floor he wears a wasp's colours, so that he is not mistaken for the player.

local function horn(colour)
  blob(-7, 2, -5, -16, 12, -29, 24, -14, 11, -18, 8, -10, 8, 2) paint(colour)
  circle(24, -11, 4) thin("star", "digit_shade")
end

local function trickster(name, suit, cap, bow)
  return {
    name = name,
    leg = 30, neck = 21, arm = 27, limb = 4.5,
    coat = suit, trousers = bow, shoe = cap, skin = "pale", cap = cap,
    skull = function() blob(-13, 0, -11, -12, 0, -15, 12, -12, 14, 0, 13, 11, 14, 21, 1, 15, -11, 8) end,
    body = function(view)
      local tails = view == "side" and {-25, 9, -12, 6, -13, 15, 0, 0} or {-15, 13, 0, 2, 15, 13, 8, -8}
      polygon(-8, -8, table.unpack(tails))
      paint(suit)
      blob(-6, 1, -6, -10, -9, -19, 0, -22, 9, -19, 7, -9, 7, 1, 0, 3) paint(suit)
      for y = -15, -3, 8 do polygon(1, y - 4, 5, y, 1, y + 4, -3, y) end mark(cap)
      for x = -14, 14, 7 do circle(x, -18 - math.abs(x) / 5, 4.5) end paint(bow)  -- a ruff
    end,
    nose = function(x, y)
      if x == 0 then ellipse(0, y, 3.5, 6) else placed(x, y, 0, 1, 1, blob, -7, -3, 2, -3, 17, -5, 4, 3, -6, 3) end
      thin("pale", "pale_shade")
    end,
    hair = function(view)
      if view == "back" then ellipse(0, 2, 15, 17) polygon(4, 10, 15, 8, 15, 22) paint(cap) end
    end,
    hat = function(bent)  -- in the wind the front horn flips over, and both trail behind
      placed(5, 0, -bent * 0.3, bent < 40 and 1 or -1, 1, horn, suit)
      placed(-5, 0, -bent * 0.55, bent > -40 and -1 or 1, 1, horn, cap)
      bend(5, -12, 1, 0, -2, 12, 0) paint(bow)
    end,
  }
end

prankster = trickster("prankster", "suit", "cap", "bow")
builds.wasp = trickster("wasp", "wasp", "sting", "ruff")
cast("spr_playerN_", person(prankster))
heroes.spr_player_, heroes.spr_playerN_ = chef, prankster

-- If a sprite whose name ends in "N" or "R" has no drawing of its own, it is drawn like the sprite without that letter,
-- with the prankster or the rider in the chef's place.
local drawn, stand_ins = getmetatable(pictures).__index, {N = prankster, R = builds.rider}
getmetatable(pictures).__index = function(_, name)
  if drawn[name] then return drawn[name] end
  local chefs, whose = name:match "^(.+)([NR])$"
  return drawn[chefs] and function(...)
    local first, figure = chef, chef_figure
    chef, chef_figure = stand_ins[whose], person(stand_ins[whose])
    drawn[chefs](...)
    chef, chef_figure = first, figure
  end
end

-- The rider on foot, without his rat
cast("spr_playerR_", person(builds.rider))
heroes.spr_playerR_ = builds.rider

-- ---- The prankster's noses. The `stage` of a pose names his nose; a number inflates it ----

local function striped(from, to, y, width)
  line(width, from, y, to, y) thin "white"
  for x = from + 4, to - 2, 9 do line(3, x, y - width, x + 3, y + width) end mark "sauce"
end
noses = {
  blower = function(x, y)  -- a party blower, which unrolls
    striped(x - 4, x + 40, y - 2, 7) circle(x + 42, y - 9, 9) thin "white" circle(x + 42, y - 9, 4) mark "sauce"
  end,
  sore = function(x, y) placed(x, y, 0, 1, 1, blob, -8, -5, 2, -7, 16, -8, 19, 1, 8, 7, -6, 6) thin "nose" end,
  round = function(x, y) circle(x + 3, y, 8) thin("sauce", "sausage_dark") circle(x, y - 3, 2) mark "white" end,
  limp = function(x, y) bend(7, x - 6, y, x + 8, y - 4, x + 9, y + 17) thin("pale", "pale_shade") end,
  none = function() end,
  -- The prankster's own nose with a plaster, and noses that replace it
  plastered = function(x, y) prankster.nose(x, y) plate(x + 1, y - 5, 8, 10, 2) thin "dough" end,
  knotted = function(x, y)
    line(6, x - 4, y, x + 8, y) line(5, x + 18, y, x + 28, y - 4) circle(x + 13, y, 8) thin("pale", "pale_shade")
    circle(x + 13, y, 3) mark "pale_shade"
  end,
  pegged = function(x, y)
    prankster.nose(x, y) polygon(x + 6, y - 14, x + 12, y - 14, x + 10, y + 8, x + 5, y + 8) thin("wood", "wood_dark")
    line(2, x + 4, y - 3, x + 13, y - 3) thin "steel"
  end,
  splinted = function(x, y)
    box(x - 4, y + 2, 34, 5) thin "star"
    prankster.nose(x, y) for at = 2, 14, 12 do box(x + at, y - 6, 4, 14) end thin "white"
  end,
  carrot = function(x, y)
    polygon(x - 6, y - 7, x + 30, y, x - 6, y + 7) thin("tv", "tv_dark")
    for at = 2, 14, 6 do line(1, x + at, y - 4, x + at + 2, y) end mark "tv_dark"
  end,
  sausage = function(x, y) bend(9, x - 2, y, x + 12, y + 5, x + 24, y - 4) thin("sausage", "sausage_dark") end,
  tap = function(x, y)
    line(6, x - 4, y, x + 18, y, x + 18, y + 8) line(3, x + 7, y, x + 7, y - 8)
    line(4, x + 1, y - 9, x + 13, y - 9) thin("steel", "steel_shade")
    ellipse(x + 18, y + 18, 2.5, 4) thin "water"
  end,
  bulb = function(x, y)
    box(x - 6, y - 5, 9, 10) thin "steel"
    circle(x + 13, y, 11) thin("star", "digit_shade")
    circle(x + 10, y - 4, 3) mark "white"
  end,
  spring = function(x, y)
    for at = 0, 20, 5 do ellipse(x + at, y, 3, 7) end thin("steel", "steel_shade") circle(x + 27, y, 6) thin "sauce"
  end,
  label = function(x, y) box(x - 6, y - 9, 30, 18) thin "white" word("NOSE", x + 9, y - 4, 1.3, 1.3) mark "sauce" end,
}
local bones = {coat = "white", trousers = "white", shoe = "ink_light", skin = "white",
               cap = "ink_light", limb = 3, nose = noses.none,
               body = function()
                 line(3, 0, 0, 0, -20)
                 for y = -17, -5, 6 do line(2.5, -8, y, 8, y) end line(3, -6, 1, 6, 1) thin "white"
               end}
local function with_nose(_, pose, stage)
  local blown = type(stage) == "number" and function(x, y)
    line(7, x - 4, y, x + 4, y) ellipse(x + 6 + stage * 0.9, y, 6 + stage, 4 + stage * 0.95)
    thin(stage > 14 and "nose" or "pale", "pale_shade")
    if stage > 14 then ellipse(x + 6 + stage, y - stage / 2, 4, 3) mark "white" end
  end
  if stage == "bones" then return bones end
  return {nose = blown or noses[stage]}
end
joker = dressed(prankster, with_nose)
