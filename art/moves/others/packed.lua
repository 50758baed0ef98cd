-- The player in a box, a barrel or a dustbin. Little of him is visible, so he is built like an enemy.

local function carton(hero)
  return {
    legs = {8, 9, 5, hero.trousers}, shoe = {7, hero.shoe}, pose = {eyes = "bored", mouth = "none"},
    hat = {-4, -33, function(pose) placed(0, 0, 0, 0.7, 0.4, hero.hat, wave(pose.t) * 20) end},
    body = function(pose)
      for side = -1, 1, 2 do
        placed(side * 21, -32, 0, side, 1, placed, 0, 0, pose.lids or 50, 1, 1, box, 0, -2, pose.lids and 26 or 15, 5)
      end
      paint "wood_light"
      box(-22, -33, 44, 26) paint "wood_light"
      line(1.5, -14, -11, -14, -23) line(1.5, -18, -19, -14, -24, -10, -19) plate(-4, -29, 24, 14, 4) mark "ink"
      plate(-3, -28, 22, 12, 4) mark(shade(hero.skin))
      face(pose, 8, -22, 0.7, hero.skin)
    end,
  }
end

local sliding = {bob = -7, foot = {38, 0, -70}, foot2 = {18, 0, -60}, lean = -10, eyes = "wide", hat = {-4, 0, -30},
                 behind = speed_lines(-22, -10)}
local boxed = {
  boxxedpepidle = "idle",
  boxxedpepwalk = "walk",
  boxxedpepair = {manners.fall, {mouth = "none", hat = {0, -4}, lids = -25}},
  boxxedpepintro = {{bob = -7}, {0, squash = -0.5, eyes = "wide", foot = {0, -1}, foot2 = {0, -1}, hop = 0},
                    {2, squash = 0.3, eyes = "pinched"},
                    {5, squash = 0, eyes = "spiral", foot = {0, -1}, foot2 = {0, -1}, hop = 0},
                    {7, hop = 12, foot = {-6, 8, 30}, foot2 = {6, 8, -30}, eyes = "wide"},
                    {9, hop = 7, foot = {0, 7}, foot2 = {0, 7}, eyes = "bored"}},
  boxxedpepdashstart = {sliding, {lean = -24}},
  boxxedpepdash = {sliding},
  boxxedpepdashend = {sliding, {behind = false}, {0, lean = 20}, {3, lean = 0, eyes = "bored"}},
}

-- A barrel with a figure lying in it: hat and face stick out at one end, shoes at the other.
local function tube(hero, colour, hoops)
  return {pose = {eyes = "wide", mouth = "scream"}, body = function(pose)
    for i = 0, 1 do ellipse(-32, -14 - i * 14 + wave(pose.t + i / 2) * 3, 5, 9) paint(hero.shoe) end
    placed(26, -34, 10, 0.8, 0.7, hero.hat, 70)
    circle(28, -22, 15) paint(hero.skin)
    face(pose, 33, -26, 0.7, hero.skin, function() hero.nose(12, 7) end)
    plate(-29, -42, 50, 42, 8) paint(colour)
    for y = -32, -8, 11 do line(1.2, -30, y, 22, y) end mark(shade(colour))
    line(4, -20, -43, -20, 0) line(4, 12, -43, 12, 0) mark(hoops)
  end}
end

local function barrel_end(hero)
  return function(frame, row)
    placed(0, 20, frame / row.frames * 360, 1, 1, function()
      circle(0, 0, 25) paint "steel" circle(0, 0, 21) thin("wood", "wood_dark")
      circle(0, 0, 15) thin(hero.skin)
      face({eyes = "spiral", mouth = "wobbly", t = 0}, 0, -4, 0.8, hero.skin, function() hero.nose(2, 7) end)
    end)
  end
end

for prefix, hero in pairs(heroes) do
  for name, row in pairs(boxed) do
    if sprites[prefix .. name] then foe_look(prefix .. name, carton(hero), row) end
  end
  pictures[prefix .. "barrelroll"] = barrel_end(hero)
end
foe_look("spr_boxxedpep_air", carton(chef), boxed.boxxedpepair)
local flap = {{eyes = "pinched", foot = {0, 3, 40}, foot2 = {0, 3, 40}}, {0, lids = -70, squash = 0.2},
              {1, lids = 60, squash = -0.25}, {2, lids = 75}, {4, lids = -25, squash = -0.1}}
foe_look("spr_boxxedpep_flap", carton(chef), flap)
foe_look("spr_playerN_boxxedpep_flap", carton(prankster), flap)
function pictures.spr_boxxedpep_spin(frame)
  for i = 2, 0, -1 do
    placed(0, 24, frame * 15 - i * 22, 1, 1, box, -20, -20, 40, 40)
    thin(({"wood_light", "wood", "wood_dark"})[i + 1])
  end
  for i = 0, 1 do trace_round(0, 24, 36, 30, frame * 60 + i * 180, frame * 60 + i * 180 + 110, 6) end thin "white"
  face({eyes = "spiral", mouth = "none", t = frame / 6}, 0, 22, 0.85, "wood_light")
end

local function peeking(hero)
  return {pose = {mouth = "none"}, body = function(pose)
    open_barrel(function()
      local up = pose.peek or 0
      plate(-14, -60 - up, 30, 20 + up, 3) paint "ink_light"
      placed(0, -61 - up, pose.hat[3] or 0, 1, 0.8, hero.hat, 10 + wave(pose.t) * 12)
      face(pose, 3, -53 - up, 0.75, "ink_light")
    end)
  end}
end
local barrelled = {
  idle = {function(t) return {look = {t < 0.5 and 1 or -1, 0}, peek = math.abs(wave(t)) * 2} end},
  move = {function(t) return {turn = wave(t) * 13, hop = 2 + math.abs(wave(t)) * 3, eyes = "keen"} end},
  jump = {{eyes = "pinched"}, {0, squash = -0.25, peek = -8}, {5, squash = 0, peek = 2}},
  fall = {tremble(0.5), {squash = -0.08, peek = 10, eyes = "wide", look = {0, 1}}},
  land = {{eyes = "pinched"}, {0, squash = 0.3, peek = -10}, {3, squash = 0, peek = 0}},
}

-- Stuck with the head first.
local function stuck_in_bin(hero)
  return function(frame)
    for side = -1, 1, 2 do
      local kick = wave(frame / 3) * side
      local x, y = side * 20 + kick * 9, -4 + kick * 6
      limb(hero.limb + 1, hero.trousers, side * 9, 30, x, y, 36, side)
      ellipse(x + side * 4, y - 3, 10, 5.5) paint(hero.shoe)
    end
    ellipse(0, 38, 31, 12) paint(hero.coat)
    circle(-10, 28, 14) circle(10, 28, 14) paint(hero.trousers)
    sweat(0, 20, 1.2) {t = frame / 6}
  end
end
local binned = {
  jump = {tremble(1), {turn = -90, hop = 14}},
  jump2 = {{hop = 10, mouth = "o"}, {0, turn = -80}, {4, turn = 14}},
  fall = {tremble(1), {turn = 24, hop = 8, look = {0.5, 1}}},
  slide = {tremble(1)},
}

for prefix, hero in pairs(heroes) do
  for name, row in pairs(barrelled) do foe_look(prefix .. "barrel" .. name, peeking(hero), row) end
  foe_look(prefix .. "barrelslipnslide", tube(hero, "wood", "steel"), {tremble(1)})
  pictures[prefix .. "trashstart"] = stuck_in_bin(hero)
  for name, row in pairs(binned) do foe_look(prefix .. "trash" .. name, tube(hero, "steel", "iron"), row) end
end
