-- The views from the yard and through the tower's walls: still1 is the sky, which does not move, and stillH1 the land
-- in front of it. The floor mostly hides what lies below 400.
-- A sun is drawn away from the middle, where the chef is, and from the edges, where a wide picture would show it twice.

local around, at, sky = scenery.around, scenery.at, scenery.sky
local clouds, hills, stars = scenery.clouds, scenery.hills, scenery.stars

local function halo(x, y, size, colour)
  for step = 3, 1, -1 do circle(x, y, size + step * 16) plain(colour .. "18") end
end

-- ---- Plants and buildings. (0, 0) is the foot of each ----

local function broccoli(stalk, crown, light)
  line(16, 0, 20, 0, -34) line(9, 0, -24, -22, -52) line(9, 0, -24, 24, -54) plain(stalk)
  circle(-30, -62, 22) circle(0, -80, 28) circle(31, -64, 22) plain(crown)
  circle(-8, -90, 8) circle(-35, -68, 6) circle(26, -72, 6) circle(8, -80, 4) mark(light)
end
scenery.broccoli = broccoli
local function fork()
  line(5, 0, 0, 0, -52) line(4, -9, -78, -9, -54, 9, -54, 9, -78) line(4, 0, -54, 0, -78)
end
local function windmill(wall, sails)
  polygon(-34, 20, -20, -96, 0, -124, 20, -96, 34, 20) plain(wall) box(-7, -30, 14, 26) mark(sails)
  for turn = 25, 295, 90 do placed(0, -96, turn, 1, 1, fork) end plain(sails)
end
local function cottage(wall, lit)  -- a cottage in the shape of a teapot
  ellipse(0, -26, 38, 32) circle(0, -62, 7) bend(10, 30, -20, 48, -30, 56, -54) bend(7, -32, -44, -56, -36, -34, -10)
  plain(wall) box(-18, -38, 12, 14) box(6, -38, 12, 14) mark(lit)
end
local function egg_sun(x, y, white, yolk, light)
  blob(x - 92, y, x - 60, y - 50, x - 6, y - 66, x + 50, y - 62, x + 88, y - 12,
       x + 66, y + 44, x + 10, y + 54, x - 50, y + 52)
  plain(white) circle(x, y - 4, 34) plain(yolk) ellipse(x - 12, y - 16, 9, 6) mark(light)
end

scenery.windmill, scenery.cottage, scenery.egg_sun = windmill, cottage, egg_sun

-- ---- The entrance hall: night, with a bitten moon ----

pictures.bg_tower_still1 = scenery.wide(function()
  sky("#28285c", "#30306c", "#3c387c", "#4c4488", "#64508c", "#7c5c90")
  stars("#9898cc", 110)
  halo(560, 170, 84, "#b0a8f0")
  circle(560, 170, 84) plain "#c0b488"
  circle(520, 140, 15) circle(548, 214, 20) circle(506, 188, 8) circle(570, 116, 9) circle(580, 168, 7) mark "#a89c7c"
  circle(636, 128, 24) circle(626, 164, 24) circle(644, 196, 22) mark "#5c5898"
  clouds("#484084", 6, 230, 330)
end)
function pictures.bg_tower_stillH1()
  for _, x in ipairs {130, 420, 560, 830} do at(x, 385, 0.8 + chance(x) * 0.4, cottage, "#2c2858", "#b09860") end
  for _, x in ipairs {270, 690} do at(x, 390, 0.9, broccoli, "#2c2858", "#2c2858", "#343064") end
  hills("#2c2858", 400, 30, 4)
end

-- ---- Floor 1: a green morning ----

pictures.bg_tower1_still1 = scenery.wide(function()
  sky("#4c8890", "#589490", "#68a090", "#7ca88c", "#94b084", "#a4b480")
  for turn = 0, 330, 30 do placed(290, 150, turn, 1, 1, blob, 0, 0, -26, -200, 0, -280, 26, -200) end plain "#fff8c020"
  egg_sun(290, 150, "#b0c8b0", "#dcb860", "#e8d490")
  hills("#6c987c", 370, 60, 3, scenery.on_hills.towers)
end)
function pictures.bg_tower1_stillH1()
  at(600, 385, 1.2, windmill, "#588470", "#487064")
  for _, x in ipairs {60, 190, 330, 440, 790, 900} do
    at(x, 400, 0.8 + chance(x) * 0.7, broccoli, "#649070", "#4c7860", "#5c8868")
  end
  hills("#4c7860", 420, 40, 11)
end

-- ---- Floor 2: a tomato sets behind pancakes ----

pictures.bg_tower2_still1 = scenery.wide(function()
  sky("#683468", "#884068", "#a84c60", "#c06058", "#d07c58", "#d89860")
  halo(640, 190, 104, "#ffc878")
  circle(640, 190, 104) plain "#c05450" circle(640, 190, 94) plain "#d87c5c"
  for turn = 0, 300, 60 do
    placed(640, 190, turn, 0.8, 0.8, function()
      blob(0, -26, -34, -86, 0, -104, 34, -86) plain "#c05450"
      ellipse(-11, -80, 4, 7) ellipse(11, -80, 4, 7) ellipse(0, -56, 4, 7) mark "#e0a068"
    end)
  end
  for i = 1, 9 do around(function() line(8, i * 107, 60 + chance(i) * 200, i * 107 + 130, 60 + chance(i) * 200) end) end
  plain "#a04c68"
end)
local function pancakes(count)
  for i = 0, count do
    plate(-70 + wave(i * 0.3) * 7, -i * 22, 140, 24, 11) plain(i % 2 == 0 and "#8c4850" or "#98504e")
  end
  local top = -count * 22
  ellipse(0, top + 3, 60, 8) line(12, -36, top, -36, top + 40) line(10, 24, top, 24, top + 64) plain "#70384c"
  box(-15, top - 16, 30, 14) plain "#c88c5c"
end
local function cowboy_cactus()
  line(20, 0, 20, 0, -100) bend(12, -30, -84, -28, -54, 0, -50) bend(12, 30, -70, 28, -40, 0, -38)
  ellipse(0, -106, 30, 5) plate(-12, -126, 24, 22, 6) plain "#603448"
end
function pictures.bg_tower2_stillH1()
  at(140, 400, 1, pancakes, 7) at(300, 400, 0.7, pancakes, 4) at(700, 400, 1.1, pancakes, 5)
  for _, x in ipairs {470, 540, 880} do at(x, 410, 0.6 + chance(x) * 0.5, cowboy_cactus) end
  hills("#603448", 425, 24, 9)
end

-- ---- Floor 3: under the sea ----

local function whale(body, belly)
  blob(-150, -10, -90, -10, -20, -62, 90, -66, 140, -10, 110, 46, 0, 56, -90, 24)
  blob(-140, 0, -190, -50, -176, -6, -196, 30) plain(body)
  ellipse(50, 66, 130, 40) mark(belly)
  bend(3, 140, 2, 96, 18, 62, 6) circle(70, -18, 5) mark "#1c5c84"
  blob(-6, 24, 24, 28, -14, 74) plain(body)
  box(54, -92, 34, 30) circle(52, -98, 14) circle(72, -106, 16) circle(90, -98, 14) plain "#90d4d8"
end
pictures.bg_tower3_still1 = scenery.wide(function()
  sky("#44acb8", "#389cb4", "#308cac", "#287ca4", "#246c98", "#20608c")
  around(function() for x = 60, 1279, 213 do polygon(x, 0, x + 70, 0, x - 77, 720, x - 227, 720) end end)
  plain "#c8fff018"
  placed(380, 170, -6, 1, 1, whale, "#2874a0", "#58a8c0")
  for i = 1, 26 do circle(20 + chance(i, 2) * 1240, 20 + chance(i, 4) * 380, 2 + chance(i) * 4) end plain "#b0f0f040"
end)
local function fish() ellipse(0, 0, 14, 8) polygon(-10, 0, -24, -9, -24, 9) plain "#1c6080" end
function pictures.bg_tower3_stillH1()
  for i = 0, 6 do at(110 + i % 4 * 40 + i // 4 * 20, 110 + i // 4 * 30 + i % 2 * 8, 1, fish) end
  around(function() placed(300, 150, 0, -1, 1, fish) end)  -- one fish swims against the others
  for i = 0, 13 do  -- noodles as kelp
    local x, high = i * 68 + chance(i) * 40, 90 + chance(i, 3) * 150
    around(function()
      bend(9, x, 440, x + 14, 440 - high * 0.3, x - 12, 440 - high * 0.6, x + 12, 440 - high * 0.85, x, 440 - high)
    end)
  end
  plain "#207078"
  around(function() placed(640, 410, -14, 1.7, 1.7, cottage, "#1c5474", "#58a8a8") end)
  hills("#1c5474", 430, 30, 5)
end

-- ---- Floor 4: smog over a town of bottles ----

pictures.bg_tower4_still1 = scenery.wide(function()
  sky("#384448", "#46564c", "#586850", "#708050", "#8c9450", "#a0a054")
  polygon(230, 540, 300, 0, 420, 0) polygon(760, 540, 560, 0, 680, 0) plain "#f0f8a018"
  clouds("#4c5c4c", 8, 30, 150)
  line(58, 410, 160, 560, 160) polygon(390, 160, 356, 132, 356, 188)
  plate(456, 186, 64, 20, 6) plain "#7c5048"  -- an airship
  word("EAT", 486, 143, 5.5, 6) mark "#c8ac60"
  hills("#68744c", 400, 30, 6, scenery.on_hills.stacks)
end)
local function bottle_house(n)
  local wide, high = 30 + n % 3 * 7, 110 + chance(n, 4) * 90
  plate(-wide, -high, wide * 2, high + 160, n % 2 == 0 and 22 or 4)
  if n % 2 == 0 then
    box(-11, -high - 50, 22, 54) box(-15, -high - 58, 30, 12)
  else
    polygon(-wide, -high, -wide + 10, -high - 28, wide - 10, -high - 28, wide, -high)
  end
  plain(n % 2 == 0 and "#3c4840" or "#46523f")
  for y = -high + 24, 100, 22 do for x = -20, 12, 16 do if chance(x + n, y) < 0.4 then box(x, y, 8, 10) end end end
  mark "#949050"
end
function pictures.bg_tower4_stillH1()
  for n = 1, 10 do at(n * 96 - 40, 440, 1, bottle_house, n) end
  box(0, 470, 960, 250) plain "#3c4840"
end

-- ---- Floor 5 and the roof: a red storm. A veil over the view behind the floor halves its light ----

local function farfalle(colour)  -- noodles in the shape of bats
  polygon(0, 0, -22, -14, -18, -5, -24, 2, -17, 10)
  polygon(0, 0, 22, -14, 18, -5, 24, 2, 17, 10) circle(0, 0, 5) plain(colour)
end
local function cross_moon(lit)  -- a moon with a cross face
  halo(0, 0, 110, "#ffd8b0")
  circle(0, 0, 110) plain(lit "#f8a890")
  circle(-70, -40, 13) circle(60, 70, 16) circle(40, -84, 9) circle(-60, 60, 8) mark(lit "#e89084")
  polygon(-44, -24, 0, -4, -6, 12, -38, 6) polygon(64, -24, 20, -4, 26, 12, 58, 6)
  line(6, -20, 54, -4, 44, 24, 44, 40, 54) mark(lit "#b04860")
end
local function storm(light)
  local function lit(colour) return colour_between("#140c20", colour, light) end
  return scenery.wide(function()
    sky(lit "#842858", lit "#a83060", lit "#cc4060", lit "#e85860", lit "#f87c68", lit "#ffa078")
    placed(320, 170, 0, 1, 1, cross_moon, lit)
    line(5, 800, 60, 764, 170, 800, 176, 750, 320) line(3, 764, 170, 720, 216) plain(lit "#ffe0c0")
    clouds(lit "#702450", 12, 10, 70)
  end), function()
    for i = 1, 7 do at(i * 131, 110 + chance(i, 3) * 170, 0.6 + chance(i) * 0.5, farfalle, lit "#642450") end
    clouds(lit "#b04468", 22, 370, 430)
    box(0, 460, 960, 260) plain(lit "#843060")
    clouds(lit "#843060", 30, 430, 480)
  end
end
pictures.bg_tower5_still1, pictures.bg_tower5_stillH1 = storm(1)
pictures.bg_outside_still1, pictures.bg_outside_stillH1 = storm(0.62)
