-- The ending: the tower sinks into the ground, the mill is mended or not, and an inspector judges a meal.

local wide, high = 960, 540

-- ---- Dawn ----

local function sky(colours)
  for i, colour in ipairs(colours) do
    local top = (i - 1) * high / #colours
    box(0, top, wide, high - top) for x = 0, wide - 1, 8 do box(x, top - 3, 4, 3) end
    plain(colour)
  end
end
local morning = {"#5c5c9c", "#7c6ca4", "#a07ca4", "#c88c9c", "#e8a48c", "#f8c490", "#fce0a8"}

local function cloud(x, y, size, colour)
  ellipse(x, y, size * 4, size * 0.6) circle(x - size, y - size * 0.4, size * 0.9)
  circle(x + size * 0.7, y - size * 0.6, size * 1.1)
  plain(colour)
end

function pictures.spr_towerending_bg()
  sky(morning)
  circle(700, 330, 84) plain "#fff4cc60" circle(700, 330, 62) plain "#fff8e0"
  for i, at in ipairs {{120, 90, 20}, {380, 60, 15}, {640, 130, 22}, {880, 70, 16}, {240, 190, 13}} do
    cloud(at[1], at[2], at[3], i % 2 == 0 and "#d89ca8" or "#f0b4a4")
  end
  blob(-60, 600, -40, 300, 140, 270, 300, 296, 470, 286, 640, 300, 820, 272, 1000, 300, 1020, 600) plain "#b88c94"
  for i = 0, 17 do  -- the town
    local x = 24 + i * 54 + chance(i) * 20
    if math.abs(x - 468) > 130 then
      box(x, 282 - chance(i, 2) * 24, 26, 60) plain "#9c7888"
      box(x + 8, 290, 5, 7) plain "#f8d890"
    end
  end
end

function pictures.bg_wayhome_night()
  sky {"#141430", "#1c1a3c", "#262248", "#342c58", "#483c68"}
  for i = 1, 120 do circle(chance(i, 2) * wide, chance(i, 4) * 400, 1 + chance(i, 6) * 1.6) end plain "#c8c4e8"
end

-- The road home, by day and by night.
function pictures.bg_wayhome_road()
  box(0, 424, wide, 116) plain "#4c4460" box(0, 424, wide, 10) plain "#c8a88c" box(0, 434, wide, 5) plain "#2c2438"
  for x = 30, wide - 1, 160 do polygon(x, 484, x + 84, 484, x + 74, 498, x - 10, 498) end plain "#e8d8c0"
end

local function lawn()
  blob(-60, 620, -60, 412, 180, 404, 468, 398, 760, 404, 1020, 414, 1020, 620)
  cover("anywhere", "#5c8468", "#44685c", 0, -8, "ink", 2)
  blob(-60, 620, -60, 456, 200, 450, 420, 458, 640, 452, 1020, 460, 1020, 620)
  cover("anywhere", "#48705c", "#345448", 0, -8, "ink", 2)
  for i = 0, 40 do local x = 12 + i * 24 line(2, x, 480 + chance(i) * 50, x + 3, 470 + chance(i) * 50) end
  mark "#6c9878"
  placed(86, 446, -6, 1, 1, function()
    box(-4, -74, 8, 78) paint("wood", "wood_dark")
    plate(-60, -92, 120, 44, 4) paint("wood_light", "wood")
    word("TO LET", 0, -85, 2.2, 2.4) word("GOING DOWN", 0, -67, 1.7, 2) plain "wood_dark"
  end)
end

-- The ground in front of the tower: it sinks behind the hill's crest, at a height of 259.
function pictures.spr_towerending()
  blob(-60, 620, -60, 396, 130, 370, 280, 312, 384, 264, 468, 257, 552, 264, 656, 314, 810, 372, 1020, 400, 1020, 620)
  cover("anywhere", "#6c8c78", "#547468", 0, -8, "ink", 2)
  bend(13, 468, 268, 430, 292, 520, 326, 440, 362, 500, 410) mark "#c0a888"
  lawn()
end

function pictures.spr_towerending_tower() placed(0, 80, 0, 0.74, 0.74, leaning_tower, true) end

function pictures.spr_towerending_puff(frame, row)
  local age = frame / row.frames
  for i = 0, 4 do
    circle(wave(i / 5) * 22 * age, wave(i / 5 + 0.25) * 12 * age - 6 - age * 12, (1 - age) * (20 - i * 2))
  end
  thin("#e8d8c0", "#c0a898")
end

function pictures.spr_glint(frame, row)
  local size = wave(frame / row.frames / 2) * 40
  polygon(0, -size, size * 0.14, -size * 0.14, size, 0, size * 0.14, size * 0.14, 0, size,
          -size * 0.14, size * 0.14, -size, 0, -size * 0.14, -size * 0.14)
  plain "#fffce0"
end

-- The place where the tower has sunk. Its roof still sticks out.
function pictures.bg_rubble()
  placed(660, 404, -9, 2.2, 2.2, function()
    blob(-104, 2, -84, -34, 0, -52, 84, -34, 104, 2) paint("steel", "steel_shade") circle(0, -58, 12) paint("brass")
    bend(6, -70, -20, -56, -34, -20, -42) mark "white"
  end)
  for i = 1, 150 do
    local x = chance(i) * 1000 - 20
    local deep = 34 + 96 * math.max(0, 1 - math.abs(x - 640) / 420)
    placed(x, 446 - chance(i, 2) * deep, i * 47, 1.5, 1.5, polygon, -19, -11, 13, -16, 19, 10, -11, 14)
    paint(({"#7c5468", "#8c6854", "#547468", "#686494", "#86505c", "#a08c88"})[i % 6 + 1], "#4c3c50")
  end
  -- Windows, one of them lit
  for i, at in ipairs {{150, 392, -14}, {402, 380, 21}, {880, 366, 9}} do
    placed(at[1], at[2], at[3], 1, 1, function()
      plate(-27, -32, 54, 64, 8) paint("wood", "wood_dark")
      plate(-18, -23, 36, 46, 5) mark(i == 2 and "#f8d068" or "#38304c")
      line(4, 0, -22, 0, 22) line(4, -17, 0, 17, 0) plain "wood_dark"
    end)
  end
  lawn()
end

-- ---- The mill ----

-- Without its head the mill is only a jar of pepper.
local function empty_mill()
  pepper_mill.trunk "wood"
  jagged(0, -106, 8, 32, 20, 0, 2) erase()
  for i = 1, 14 do circle(chance(i) * 90 - 45, -2 - chance(i, 2) * 8, 3) thin(i % 2 == 0 and "ink" or "pepper") end
  placed(44, -12, 74, 0.9, 0.9, pepper_mill.head, "wood", "dizzy", "flat", 0)
end
function mended_mill(look, mouth, turn, lift)
  return function(frame)
    local t = frame % 6 / 6
    pepper_mill.trunk "wood"
    for side = -1, 1, 2 do
      local up = side == 1 and (turn or 0) or 0
      bend(8, side * 24, -94, side * 40, -90 - up, side * 46, -74 - up * 1.6) paint "wood"
      pepper_mill.glove(side * 47, -70 - up * 1.7, side * 20)
    end
    placed(0, -134 + wave(t) * 2, wave(t) * (lift or 3), 1, 1, pepper_mill.head, "wood", look, mouth, 0.6)
  end
end
local function standing(draw) return function(frame, row) placed(0, 46, 0, 1, 1, draw, frame, row) end end

pictures.spr_johnresurrection_pillar = standing(empty_mill)
pictures.spr_johnresurrected_pillar2 = standing(mended_mill("happy", "grin"))
pictures.spr_johnresurrected_pillar3 = standing(function(frame, row)  -- the mill grinds faster and faster
  local turn = frame / row.frames
  placed(0, 0, 0, 1, 1, pepper_mill.trunk, "wood")
  placed(0, -134, 0, math.cos(turn * 2 * math.pi) * 0.3 + 0.8, 1, pepper_mill.head, "wood", "keen", "grit", 0.4)
  for i = 0, 3 do circle(wave(turn + i / 4) * 50, -30 - (frame * 9 + i * 17) % 60, 3) end thin "ink"
end)
pictures.spr_johnresurrected_pillar4 = standing(function(frame)
  local hit = frame >= 3
  slanted(hit and 18 or -frame * 8, function()
    pepper_mill.trunk "wood"
    placed(hit and 14 or -6, -134, hit and 30 or -20, 1, 1, pepper_mill.head,
           "wood", "keen", hit and "scream" or "grit", 0.8)
  end)
  if hit then star(84, -132, 30 - (frame - 3) * 8) thin "danger_light" end
end)
for i, colour in ipairs {"wood", "star"} do
  pictures["spr_johnresurrection_debris" .. i] = function(frame)
    placed(0, 0, frame * 40, 1, 1, polygon, -9, -5, 4, -10, 10, 3, -3, 9) paint(colour)
  end
end

-- The mop, which finds its friend, the mill.
local function mop(draw) return function(frame, row) placed(0, 0, 0, 1, 1, draw, frame / row.frames, frame) end end
function lonely_mop(lean, look, mouth, arms)
  slanted(lean, function()
    line(7, 0, 44, 0, -26) paint("wood", "wood_dark")
    for i = -3, 3 do bend(7, i * 2, -28, i * 9, -18, i * 8, 8) end paint("white", "white_shade")
    circle(0, -28, 17) paint("white", "white_shade")
    placed(0, -28, 0, 0.9, 0.9, function() eyes[look]({0, 0}) placed(0, 12, 0, 0.8, 0.8, mouths[mouth]) end)
    for side = -1, 1, 2 do bend(5, side * 6, -4, side * 22, arms, side * 26, arms * 2) end paint "skin"
  end)
end
pictures.spr_johnresurrection_divovu = mop(function(t)
  lonely_mop(10 + wave(t) * 3, "shut", "sad", 8)
  ellipse(10, -14 + t * 30, 3, 4) thin "water"
end)
pictures.spr_johnresurrected_divovu1 = mop(function(t, frame) lonely_mop(frame % 2 * 2 - 8, "wide", "o", -4) end)
pictures.spr_johnresurrected_divovu2 = mop(function(t)
  placed(0, -math.abs(wave(t)) * 14, 0, 1, 1, lonely_mop, wave(t) * 10, "happy", "grin", -16)
end)

function pictures.spr_johnresurrected_zadivadazdark()
  placed(0, 79 - 46 * 1.72, 0, 1.72, 1.72, person(builds.clockkeeper),
         {t = 0, frame = 0, hand = {-26, -16}, hand2 = {26, -18}, foot = {-18, -8, 50}, foot2 = {18, -10, -40}})
  cover("inside", "#241c34")
end

-- The last shot: by night, on the rubble, granny gets her pizza.
function pictures.spr_theendshot()
  sky {"#1c1c40", "#24244c", "#302c5c", "#403868", "#584878", "#745888"}
  for i = 1, 90 do box(chance(i, 1) * wide, chance(i, 2) * 330, 2, 2) end plain "#d8d0f0"
  circle(180, 110, 54) plain "#f4c888" circle(180, 110, 46) mark "#fff0c8"
  local function stone(i, x, y)
    placed(x, y, i * 47, 1.6, 1.6, polygon, -20, -12, 14, -18, 20, 10, -12, 16)
    paint(({"#8c7c94", "#78687c", "#a0707c", "#6c8478"})[i % 4 + 1], "#54485c")
  end
  for i = 1, 90 do
    local x = chance(i) * 900 + 30
    stone(i, x, 560 - chance(i, 2) * math.max(20, 190 - math.abs(x - 520) * 0.42))
  end
  for i = 1, 18 do stone(i, 640 + i % 6 * 24, 500 - i // 6 * 28) end  -- the rubble under the chef
  placed(704, 0, 0, -1, 1, sized(chef_figure, 1.35, 412), {
    t = 0, frame = 0, lean = 16, eyes = "happy", mouth = "smile", hand = {20, -6}, hand2 = {34, -8},
    foot = {-10, -4, 30}, foot2 = {8, 0, 20},
  })
end

function pictures.spr_theendshot_granny(frame, row)
  placed(0, 0, 0, 1.9, 1.9, pictures.spr_tutorialgranny_sleep, frame, row)
  box(-40, -18 + wave(frame / row.frames) * 2, 96, 20) paint("carton", "carton_shade")
end

-- ---- The inspector ----

local function table_top(colour)
  blob(-40, 720, -40, 440, 480, 410, 1000, 440, 1000, 720)
  cover("anywhere", colour or "#f4ece0", "#d8c8c0", 0, -6, "ink", 2)
  for x = 40, 960, 120 do polygon(x, 440, x + 60, 440, x + 78, 660, x - 18, 660) end mark "#e0505860"
  ellipse(480, 452, 190, 30) paint("white", "white_shade") ellipse(480, 448, 150, 21) mark "#e4e0ec"
end
local function face(look, mouth, tear, nod)  -- the inspector has a bowler, a monocle and a large napkin
  local chews = nod or 0
  placed(790, 300, 0, 2, 2, function()
    blob(-58, 140, -50, 40, -20, 24, 20, 24, 50, 40, 60, 140, 62, 200, -60, 200) paint("#3c3450", "#2c2440")
    polygon(-20, 26, 20, 26, 0, 74) paint("white", "white_shade")
    placed(0, 30, chews * 4, 1, 1, placed, 0, -30 + math.abs(chews) * 3, 0, 1, 1, function()
      ellipse(0, 0, 34, 36) paint("skin", "skin_shade")
      ellipse(0, 10, 9, 8) thin("nose", "skin_shade")
      placed(0, -6, 0, 1.5, 1.5, function() eyes[look]({-1, 0.4}) end) placed(0, 22, 0, 1.2, 1.1, mouths[mouth])
      placed(0, 16, chews * 7, 1, 1, function()
        for side = -1, 1, 2 do
          placed(side * 2, 0, -side * 8, side, 1, blob, 0, 0, 10, -3, 22, 4, 30, -4, 24, 9, 8, 8)
        end
      end)
      paint("wood_dark")
      ellipse(0, -30, 46, 8) blob(-32, -30, -30, -62, 30, -62, 32, -30) paint("#2c2440", "#1c1830")
      box(-31, -40, 62, 7) mark "sauce"
      circle(15, -8, 12) line(2, 26, -2, 32, 30) thin "brass" circle(15, -8, 9) plain "#d8f0ff60"
      if tear then ellipse(-18, 8 + tear * 5, 4, 7) ellipse(22, 12 + tear * 4, 4, 7) thin "water" end
    end)
  end)
end
local function lid(x, y, turn)
  placed(x, y, turn, 1, 1, function()
    blob(-140, 0, -128, -90, 0, -130, 128, -90, 140, 0) paint("steel", "steel_shade") circle(0, -136, 14) paint("brass")
    bend(8, -100, -30, -84, -86, -30, -104) mark "white"
  end)
end

function pictures.spr_finaljudgement(frame)  -- the inspector eats
  table_top()
  local bite = frame // 4
  face("keen", "flat", nil, wave(bite / 4))
  lid(480 + bite % 2 * 4, 452 - bite % 2 * 6, bite % 2 * 3)
  word("THE INSPECTOR IS EATING", wide / 2, 60, 6, 7) bold("star", 3)
end

-- What lies under the cloche: a title, the inspector's face, and the dish.
local function dough(colour) ellipse(480, 440, 120, 18) paint(colour or "dough") end
local verdicts = {
  yousuck = {"BURNT", "half", "sad", function(frame)
    ellipse(480, 438, 110, 20) paint("#2c2430", "#1c1820")
    for i = -1, 1 do bend(6, 480 + i * 50, 410, 490 + i * 50, 386 - frame * 6, 478 + i * 50, 360) end plain "#584c60a0"
  end},
  confused = {"PUZZLING", "dizzy", "wobbly", function()
    circle(480, 400, 56) paint("crust", "crust_dark")
    for i = 0, 5 do circle(480 + wave(i / 6) * 66, 400 + wave(i / 6 + 0.25) * 60, 10) end paint("sauce")
  end},
  quick = {"FAST FOOD", "wide", "o", function(frame)
    for i = -1, 1 do bend(9, 330, 446 + i * 9, 470, 440 + i * 8, 640, 430 + i * 14) end plain "#3c3450"
    cloud(660 + frame * 4, 424, 12, "#d8d0d8")
  end},
  officer = {"ARRESTED", "keen", "flat", function()
    polygon(420, 440, 540, 440, 480, 340) paint("cheese", "cheese_dark")
    for i = 0, 2 do circle(458 + i * 22, 424 - i % 2 * 24, 8) end mark "sauce"
    for side = -1, 1, 2 do trace_round(480 + side * 44, 424, 16, 16, 0, 1, 6) end thin "steel"
    line(4, 456, 424, 504, 424) thin "steel"
  end},
  nojudgement = {"BLAND", "half", "flat", function() dough() end},
  notbad = {"TASTY", "happy", "grin", function()
    for i = 0, 1 do
      ellipse(480, 440 - i * 24, 116, 18) paint("cheese", "cheese_dark")
      for k = -2, 2 do circle(480 + k * 38, 438 - i * 24, 8) end mark "sauce"
    end
  end},
  wow = {"PERFECT", "happy", "wobbly", function(frame)
    ellipse(480, 438, 124, 20) paint("cheese", "cheese_dark")
    for k = -2, 2 do circle(480 + k * 40, 436, 10) end mark "sauce"
    for i = 0, 6 do star(480 + wave(i / 7 + frame / 20) * 170, 370 + wave(i / 7 + 0.25 + frame / 20) * 56, 10) end
    thin "star"
  end, true},
  holyshit = {"HOW", nil, nil, function()
    for side = -1, 1, 2 do
      blob(790 + side * 34 - 26, 520, 790 + side * 34 - 22, 490, 790 + side * 34 + 8, 490,
           790 + side * 34 + 30, 508, 790 + side * 34 + 30, 522)
      paint("boot")
      bend(4, 790 + side * 34 - 8, 480, 790 + side * 34, 466, 790 + side * 34 - 8, 450)
    end
    dough "cheese"
  end},
}
for name, verdict in pairs(verdicts) do
  pictures["spr_endingrank_" .. name] = function(frame)
    frame = frame // 4
    table_top()
    if verdict[2] then face(verdict[2], verdict[3], verdict[5] and frame, frame * 2 - 1) end
    verdict[4](frame)
    lid(250, 430 - frame * 2, -24)
    word(verdict[1], 370, 196, 11, 12) bold("star", 4)  -- the word lies below the totals
  end
end

local plates = {{"#584858", "#6c5868"}, {"#6c5c9c", "#7c6cac"}, {"#c87840", "#d88c50"}, {"#40688c", "#5078a0"},
                {"#8c8478", "#9c9488"}, {"#589460", "#68a470"}, {"#d8a840", "#e8bc58"}, {"#b84878", "#c85c8c"}}
function pictures.spr_endingrank_bg(frame)  -- each rank has a tablecloth of its own
  local colours = plates[frame + 1]
  box(0, 0, 128, 128) plain(colours[1])
  for x = 0, 1 do box(x * 64, (1 - x) * 64, 64, 64) end plain(colours[2])
end
