-- The player covered in cheese: a lump that moves like an enemy. Only his hat, his nose and one shoe are visible.

local function drips(pose)
  for i, x in ipairs {-19, 20} do
    local gone = (pose.t + i / 2) % 1
    line(3, x, -24, x * 1.2, -18 + gone * 8) circle(x * 1.2, -16 + gone * 12, 3)
  end
end

local function lump(hero)
  return {
    skin = "cheese", face = {5, -33, 1}, nose = function() hero.nose(10, 7) end,
    pose = {eyes = "bored", mouth = "wobbly"},
    hat = {-2, -46, function(pose) placed(0, 0, 0, 0.9, 0.75, hero.hat, 30 + wave(pose.t) * 10) end},
    body = function(pose)
      local tail = pose.tail or 0
      placed(-22 - tail, -9, -60 + wave(pose.t) * 14, 1, 1, blob, -5, 3, -5, -12, 1, -14, 5, -6, 5, 3) paint(hero.shoe)
      blob(-27 - tail, -2, -21, -14, -19, -36, -8, -49, 10, -49, 20, -36, 21, -14, 27, -2, 16, 0, -16, 0)
      drips(pose)
      paint "cheese"
      bend(2, -14, -24, -13, -12, -17, -4) bend(2, -4, -14, -3, -8, -5, -3) ellipse(13, -7, 3, 2) mark "cheese_dark"
      bend(2.5, -14, -32, -11, -40, -6, -44) mark "cheese_light"
    end,
  }
end

-- Threads between the player and the wall or floor that he leaves.
local function threads(angle, length)
  return function(pose)
    placed(0, -24, angle, 1, 1, function()
      for i = -1, 1 do bend(2.5, i * 9, 14, i * 7 + wave(pose.t + i / 3) * 2, 20 + length / 2, i * 12, 24 + length) end
      thin("cheese", "cheese_dark")
    end)
  end
end

local function crawling(t)
  return {squash = 0.14 - wave(t) * 0.12, lean = 8 + wave(t) * 12, tail = 4 + wave(t + 0.1) * 6}
end
local function stuck(turn, shift, rise)
  return function(t)
    return {turn = turn, shift = shift, rise = rise, lean = wave(t + 0.25) * 5, squash = 0.3, eyes = "wide",
            mouth = "grit"}
  end
end

local rows = {
  cheesepepidle = {manners.idle},
  cheesepepwalk = {crawling, {eyes = "glare", mouth = "grit"}},
  cheesepepintro = {{0, squash = -0.3, eyes = "wide", look = {0, -1}, mouth = "scream", hat = {0, -12}},
                    {3, squash = 0.55, eyes = "pinched", mouth = "cheeks", hat = {0, -22}},
                    {6, squash = -0.08, eyes = "spiral", mouth = "lolling", hat = {0, 0}},
                    {9, squash = 0.04, eyes = "bored"}},
  cheesepepjumpstart = {{eyes = "pinched", mouth = "cheeks"}, {0, squash = 0.15}, {3, squash = 0.48}},
  cheesepepjump = {{eyes = "wide", look = {0.4, -1}, mouth = "open", behind = threads(0, 14)},
                   {0, squash = -0.4}, {3, squash = -0.15}},
  cheesepepfall = {manners.fall},
  cheesepepland = {{0, squash = 0.55, eyes = "pinched", mouth = "grit"}, {2, squash = -0.08, eyes = "bored"}},
  cheesepepstickside = {stuck(-90, -6, 0)},
  cheesepepstickceiling = {stuck(180, 0, 14)},
  cheesepepstickfloor = {crawling},
}

local function ball(hero)
  return function(frame, row)
    placed(0, 19, frame / row.frames * 360, 1, 1, function()
      placed(0, -19, 0, 0.75, 0.5, hero.hat, 40)
      ellipse(-12, 26, 8, 5) ellipse(12, 26, 8, 5) paint(hero.shoe)
      circle(0, 0, 26) paint "cheese"
      ellipse(-15, 9, 4, 3) ellipse(-12, -15, 3, 2.5) ellipse(10, 19, 3, 2) mark "cheese_dark"
      face({eyes = "spiral", mouth = "cheeks", t = 0}, 3, -6, 1, "cheese", function() hero.nose(8, 7) end)
    end)
  end
end

for prefix, hero in pairs(heroes) do
  for name, row in pairs(rows) do
    if sprites[prefix .. name] then foe_look(prefix .. name, lump(hero), row) end
  end
  pictures[prefix .. "cheeseballplayer"] = ball(hero)
end
local off_the_wall = {{eyes = "pinched", mouth = "grit", behind = threads(90, 14)}, {0, lean = 40, squash = 0.1},
                      {3, lean = 8, squash = -0.3}}
foe_look("spr_cheesepep_walljump", lump(chef), off_the_wall)
foe_look("spr_playerN_cheesepep_walljump", lump(prankster), off_the_wall)
