-- A hero in a carton, a barrel or a dustbin. Little of him is seen, so he is built as the foes are.

local function carton(hero)
  return {
    legs = {8, 9, 5, hero.trousers}, shoe = {7, hero.shoe}, pose = {eyes = "bored", mouth = "none"},
    hat = {-4, -33, function(pose) placed(0, 0, 0, 0.7, 0.4, hero.hat, wave(pose.t) * 20) end},
    body = function(pose)
      box(-22, -33, 44, 26) polygon(-22, -33, -31, -27, -22, -29) paint "wood_light"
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
  boxxedpepair = {manners.fall, {mouth = "none", hat = {0, -4}}},
  boxxedpepintro = {{bob = -7}, {0, squash = -0.5, eyes = "wide", foot = {0, -1}, foot2 = {0, -1}, hop = 0},
                    {2, squash = 0.3, eyes = "pinched"},
                    {5, squash = 0, eyes = "spiral", foot = {0, -1}, foot2 = {0, -1}, hop = 0},
                    {7, hop = 12, foot = {-6, 8, 30}, foot2 = {6, 8, -30}, eyes = "wide"},
                    {9, hop = 7, foot = {0, 7}, foot2 = {0, 7}, eyes = "bored"}},
  boxxedpepdashstart = {sliding, {lean = -24}},
  boxxedpepdash = {sliding},
  boxxedpepdashend = {sliding, {behind = false}, {0, lean = 20}, {3, lean = 0, eyes = "bored"}},
}

-- He lies in it on his belly: hat and face at one end, shoes at the other.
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
  for name, row in pairs(boxed) do foe_look(prefix .. name, carton(hero), row) end
  pictures[prefix .. "barrelroll"] = barrel_end(hero)
end
foe_look("spr_boxxedpep_air", carton(chef), boxed.boxxedpepair)
foe_look("spr_player_barrelslipnslide", tube(chef, "wood", "steel"), {tremble(1)})
foe_look("spr_player_trashslide", tube(chef, "steel", "iron"), {tremble(1)})
