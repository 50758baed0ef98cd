-- The scenery of the gnomes' gardens. Its vegetables have won prizes, and must not be eaten.

local flat, dull, soft, tint, shadow = props.flat, props.dull, props.soft, props.tint, props.shadow
local rosette = props.rosette

props.signs("forest", "forest_", {
  noteat = {"paper", "red", 40}, noteat2 = {"paper", "red", 44},
  noteat3 = {"paper", "red", 44}, bees = {"gold", "dark", 44},
  kitchen = {"red", "paper", 44}, starving = {"blue", "paper", 44},
  booth = {"gold", "dark", 44}, dash = {"gold", "dark", 44},
  slam = {"gold", "dark", 44}, kick = {"gold", "dark", 44}, punch = {"gold", "dark", 40}, pop = {"gold", "dark", 40},
  deliver1 = {"paper", "red", 40}, deliver2 = {"paper", "red", 40},
  deliver3 = {"paper", "red", 40}, deliver4 = {"paper", "red", 40},
  deliver5 = {"paper", "red", 44}, bee = {"gold", "dark"}, judges = {"blue", "paper", 44}, second = {"red", "paper", 76},
  ratshow = {"red", "paper", 44},
  champion = {"blue", "paper", 44}, worms = {"paper", "dark", 44},
  saw = {"paper", "red", 44},
  orders = {"dark", "paper"}, skittles = {"paper", "blue", 44}, balloons = {"paper", "red", 44},
  nofloor = {"wood", "paper", 44},
})

-- ---- Prize vegetables ----

local function bitten(x, y, size)
  for n = -1, 1 do circle(x + n * size * 0.55, y + math.abs(n) * 5, size * 0.6) end erase()
end
local function guilty(x)  -- a gnome beside a bitten vegetable
  line(4, x - 6, -4, x - 6, -12) line(4, x + 6, -4, x + 6, -12) soft "dark" ellipse(x, -22, 14, 15) soft "blue"
  circle(x, -42, 12) soft "orange" blob(x - 11, -42, x + 12, -42, x + 8, -24, x, -16, x - 8, -26) soft "paper"
  polygon(x - 13, -46, x + 2, -84, x + 13, -46) soft "red" circle(x + 5, -42, 4) tint "pink"
  placed(x + 2, -47, 0, 0.5, 0.5, eyes.open, {-1, -1})
end
local function cabbage()
  circle(0, -74, 76) soft "green" for i = -1, 1 do bend(5, i * 36, -4, i * 62, -76, i * 20, -146) end shadow "green"
  blob(-70, 0, -96, -40, -82, -84, -44, -44, -30, 0) blob(70, 0, 96, -40, 82, -84, 44, -44, 30, 0) soft "green"
end
pictures.spr_forest_cabbage = function() cabbage() rosette(0, -78, "blue", "1") end
pictures.spr_forest_cabbagegone = function()
  cabbage() bitten(56, -128, 40) bitten(-70, -104, 34)
  rosette(0, -70, "blue", "1") guilty(112)
end
local function radish()
  blob(-60, -52, -50, -104, 0, -124, 50, -104, 60, -52, 22, -6, 4, 0, -4, 0, -22, -6) soft "red"
  ellipse(-24, -84, 10, 16) tint "pink"
  for i = -1, 1 do blob(0, -116, i * 30 - 14, -160, i * 40, -196, i * 30 + 14, -160) end soft "green"
end
pictures.spr_forest_radish = function() radish() rosette(0, -66, "gold", "2") end
pictures.spr_forest_radishgone = function() radish() bitten(52, -92, 36) rosette(-8, -62, "gold", "2") guilty(92) end
pictures.spr_forest_leek = function()
  box(-24, -170, 48, 170) soft "paper" for x = -14, 14, 9 do line(2, x, -160, x, -8) end shadow "paper"
  for i = -2, 2 do
    blob(i * 8 - 8, -164, i * 26 - 10, -220 + i * i * 8, i * 40, -246 + i * i * 14,
         i * 26 + 10, -216 + i * i * 8, i * 8 + 8, -164)
  end
  soft "green"
  rosette(0, -96, "red", "3")
end
pictures.spr_forest_carrots = function()
  for i = -2, 2 do
    local x = i * 34
    blob(x - 10, 2, x - 12, -12, x, -20, x + 12, -12, x + 10, 2) soft "orange"
    for n = -1, 1 do bend(4, x, -18, x + n * 8, -36, x + n * 16, -44 - i % 2 * 8) end soft "green"
  end
end
pictures.spr_forest_canes = function()
  for x = -26, 26, 52 do line(6, x, 0, x * -0.12, -170) end line(6, 0, 0, 0, -176) soft "wood"
  for i = 0, 7 do ellipse(i % 2 * 24 - 12, -20 - i * 18, 12, 7) end soft "green"
  for i = 0, 3 do line(5, i % 2 * 30 - 15, -40 - i * 30, i % 2 * 34 - 17, -62 - i * 30) end soft "green"
end

-- ---- The wood ----

pictures.spr_forest_birch = function()
  box(-12, -230, 24, 230) soft "paper" for y = -214, -20, 30 do box(-12 + y % 3 * 5, y, 12, 5) end tint "dark"
  for _, at in ipairs {{-44, -232, 44}, {42, -238, 46}, {0, -280, 48}, {0, -220, 40}} do circle(table.unpack(at)) end
  soft "green"
end
pictures.spr_forest_hive = function(frame)
  line(6, -30, 0, -18, -44) line(6, 30, 0, 18, -44) soft "wood"
  for i = 0, 4 do plate(-44 + math.abs(i - 1.5) * 7, -62 - i * 20, 88 - math.abs(i - 1.5) * 14, 23, 11) end soft "gold"
  circle(0, -74, 11) tint "dark"
  for i = 0, 2 do
    local x, y = wave((i + frame / 4) / 3) * 56, -120 + i * 26 + frame % 2 * 4
    ellipse(x, y, 6, 4) flat "gold"
    box(x - 1, y - 4, 3, 8) tint "dark"
  end
end
pictures.spr_forest_stump = function(frame)  -- a tree stump with an oven in it
  blob(-110, 0, -84, -40, -78, -150, 78, -150, 84, -40, 110, 0) soft "wood"
  ellipse(0, -150, 78, 16) soft "orange"
  ellipse(0, -150, 46, 9) shadow "orange"
  masons.arch(0, -66, 84, 66) plain(dull.dark[1])
  ellipse(0, -14, 34, 18 + frame % 2 * 5) plain(dull.flame[2])
  ellipse(0, -10, 20, 11 + frame % 2 * 4) plain(dull.flame[1])
  box(-62, -196, 18, 48) soft "iron"
  for i = 0, 2 do circle(-53 + i * 8, -206 - i * 16 - frame * 3, 7 + i * 4) end plain "#d8d0c870"
end
pictures.spr_forest_lamp = function()  -- a glowing toadstool
  for size = 70, 40, -15 do circle(0, -74, size) plain "#f0d88c14" end
  blob(-10, 0, -8, -60, 8, -60, 10, 0) soft "paper"
  blob(-44, -56, -34, -92, 0, -106, 34, -92, 44, -56) soft "red"
  for i = -1, 1 do circle(i * 22, -76 - (1 - i * i) * 14, 6) end tint "paper"
end

-- ---- The village ----

pictures.spr_forest_washing = function(frame)
  for x = -150, 150, 300 do line(6, x, 0, x, -132) end soft "wood"
  bend(2, -150, -128, 0, -104, 150, -128) plain(dull.paper[2])
  for i = 0, 5 do
    local x, sway = i * 48 - 118, wave((i + frame) / 4) * 3
    local y = -126 + 12 * (1 - (x / 150) ^ 2)
    if i % 3 == 0 then
      polygon(x, y, x + 26, y, x + 13 + sway, y + 52)
    else
      polygon(x, y, x + 30, y, x + 30 + sway, y + 36, x + sway, y + 36)
    end
    soft(({"red", "paper", "blue"})[i % 3 + 1])
  end
end
pictures.spr_forest_letterbox = function()
  line(7, 0, 0, 0, -52) soft "wood"
  plate(-22, -84, 44, 34, 12) soft "red"
  box(-12, -72, 24, 4) tint "dark"
  polygon(22, -78, 34, -78, 34, -70, 22, -70) soft "gold"
end
pictures.spr_forest_oven = function(frame)  -- the chef's oven, with five pizzas in it
  box(44, -270, 40, 110) soft "stone"
  for i = 0, 3 do circle(64 + i * 9 - frame * 4, -284 - i * 13 - frame * 5, 12 + i * 4) end plain "#40304cb0"
  blob(-140, 0, -144, -70, -96, -160, 0, -192, 96, -160, 144, -70, 140, 0) soft "red"
  for row = 0, 5 do for i = -3, 3 do box(i * 38 + row % 2 * 19 - 17, -172 + row * 28, 34, 3) end end shadow "red"
  blob(-80, -24, -78, -84, -40, -122, 40, -122, 78, -84, 80, -24) tint "dark"
  for i = 0, 4 do
    local x = i * 30 - 60
    blob(x - 13, -24, x - 10, -52 - (i + frame) % 2 * 16, x, -80 - (i + frame) % 2 * 18, x + 10, -50, x + 13, -24)
  end tint "flame"
  for i = 0, 4 do ellipse(0, -32 - i * 9, 46 - i * 3, 6) end soft "dark"
  box(-104, -24, 208, 12) soft "stone"
end
pictures.spr_forest_can = function()
  plate(-30, -52, 60, 52, 6) soft "steel"
  line(9, 28, -14, 62, -52) ellipse(65, -56, 12, 7) soft "steel"
  bend(6, -26, -46, -56, -40, -28, -8) soft "steel"
end
pictures.spr_forest_gnomes = function(frame)
  for i = 0, 3 do placed(i * 46 - 70, (frame + i) % 2 * 2, 0, i % 2 * 2 - 1, 1, guilty, 0) end
end

-- ---- The show ----

pictures.spr_forest_jury = function(frame)
  box(-110, -54, 220, 14) for x = -100, 100, 25 do circle(x, -40, 12) end soft "paper"
  line(7, -84, 0, -84, -40) line(7, 84, 0, 84, -40) soft "wood"
  for i = -1, 1 do placed(i * 66, -48, 0, 0.9, 0.9, guilty, 0) end
  bend(5, -40, -62, 0, -52 - frame % 2 * 4, 40, -62) flat "gold"
  for x = -30, 30, 10 do box(x, -62, 1.5, 6) end flat "dark"
end
-- The champion marrow from inside, with windows. Its pieces stand on top of each other.
local function flesh(wide, windows)
  return function()
    box(-wide / 2, -320, wide, 320) plain "#5f8a4c"
    for x = -wide / 2 + 16, wide / 2, 32 do box(x - 5, -320, 10, 320) end plain "#557f46"
    for _, x in ipairs(windows) do circle(x, -170, 66) end plain "#a9bf6a"
    for _, x in ipairs(windows) do circle(x, -170, 54) end erase()
    for _, x in ipairs(windows) do box(x - 3, -224, 6, 108) box(x - 54, -173, 108, 6) end plain "#a9bf6a"
    for x = -wide / 2 + 24, wide / 2, 48 do ellipse(x, -40, 7, 14) ellipse(x, -296, 7, 14) end plain "#d8d6a0"
  end
end
pictures.spr_forest_flesh, pictures.spr_forest_hall = flesh(192, {0}), flesh(448, {-112, 112})
pictures.spr_forest_rind = flesh(448, {})
pictures.spr_forest_cup = function()
  box(-44, -26, 88, 26) soft "red"
  polygon(-40, -120, 40, -120, 18, -62, -18, -62) bend(8, -36, -112, -70, -96, -26, -74)
  bend(8, 36, -112, 70, -96, 26, -74)
  box(-7, -62, 14, 24) box(-26, -40, 52, 14) soft "gold" word("1", 0, -108, 5, 6) tint "dark"
end
-- The fronts of a podium's three places. The podium itself is the room's ground.
for place, colour in ipairs {"gold", "blue", "red"} do
  pictures["spr_forest_place" .. place] = function() rosette(0, -30, colour, tostring(place)) end
end
pictures.spr_forest_ropes = function()
  bend(5, -80, -48, -40, -20, 0, -48) bend(5, 0, -48, 40, -20, 80, -48) soft "red"
  for x = -80, 80, 80 do line(6, x, -4, x, -52) circle(x, -56, 7) ellipse(x, -3, 13, 4) end soft "gold"
end
pictures.spr_forest_scaffold = function()
  for x = -60, 60, 120 do line(8, x, 0, x, -190) end line(6, -60, -10, 60, -180) soft "wood"
  box(-72, -100, 144, 10) box(-72, -192, 144, 10) soft "wood"
end
pictures.spr_forest_bunting = function()
  -- The poles are long enough for every room: the ground hides the rest.
  for x = -160, 160, 320 do line(6, x, -44, x, 230) end soft "wood"
  bend(2, -160, -40, 0, -8, 160, -40) plain(dull.paper[2])
  for i = 0, 8 do
    local x = i * 36 - 144
    local y = -40 + 17 * (1 - (x / 160) ^ 2)
    box(x - 10, y, 20, 10) circle(x, y + 10, 10) flat(({"green", "paper", "orange"})[i % 3 + 1])
  end
end

-- ---- Below ----

pictures.spr_forest_worm = function(frame)
  bend(20, -30, 0, -34, -52, -6, -62 - frame % 2 * 3) soft "pink" circle(0, -66 - frame % 2 * 3, 15) soft "pink"
  placed(4, -68 - frame % 2 * 3, 0, 0.55, 0.55, eyes.half, {0.5, 0}, dull.pink[1])
  ellipse(0, -80 - frame % 2 * 3, 24, 5) box(-13, -104 - frame % 2 * 3, 26, 24) soft "dark"
end

-- A worm that comes up out of the pit and snaps shut. Its hat falls down after it.
pictures.spr_forest_snapper = function(frame)
  local rise, gape, hat = table.unpack(({
    {0, 16, 0}, {16, 30, 0}, {44, 44, 0}, {64, 50, 0}, {70, 6, 18}, {66, 0, 26}, {40, 4, 14}, {12, 8, 2},
  })[frame + 1])
  local x, y = 8, -96 - rise
  bend(34, -14, 0, -34, y / 2, x, y) bold("#c87c94", 8, 3)
  for side = -1, 1, 2 do
    placed(x, y, side * gape, side, 1, function()
      blob(-4, 14, 30, 10, 34, -22, 12, -56, 0, -50) bold("#c87c94", 6, 3)
      for i = 0, 2 do polygon(0, -14 - i * 12, -9, -19 - i * 12, 0, -24 - i * 12) end flat "paper"
    end)
  end
  placed(x, y - 14, 0, 0.9, 0.9, eyes.keen, {0, -0.6})
  placed(x, y - 60 - hat, hat / 2, 1, 1, function() ellipse(0, 0, 28, 6) box(-15, -30, 30, 28) soft "dark" end)
end
