-- Traps and obstacles: rats, ice, bottles, cars.

local iron, iron_dark = "#6c6284", "#4a4462"
local ice, ice_dark = "#a8e0ff", "#6cb4e8"

local function shards(name, colour, darker)
  pictures["spr_" .. name] = function(frame, row)
    local size = row.width * 0.4
    placed(0, 0, frame * 70, 1, 1, polygon, -size, -size * 0.3, size * chance(frame),
           -size * 0.7, size, size * 0.5, -size * 0.2, size * 0.4)
    thin(colour, darker)
  end
end
shards("beer_debris", "#6cc04a", "#3c8a3c")
shards("breakabledoor_debris", "wood", "wood_dark")
shards("trash_debris", "steel", "steel_shade")
shards("pepanimatronic_debris", "wood", "wood_dark")
shards("supermetalblock_debris", "#ff7a3c", "#c8402c")

-- ---- Traps ----

pictures.spr_movingoutlet = function(frame)
  for i = 0, 3 do placed(0, 0, i * 90 + frame * 25, 1, 1, line, 2, 18, 0, 24, -5, 25, 4, 30, -1) end
  plain "danger_light"
  plate(-19, -21, 38, 42, 7) paint("white", "letter_shade")
  box(-9, -9, 4, 10) box(5, -9, 4, 10) ellipse(0, 10, 4, 3 + frame % 2 * 2)
  line(2, -13, -16, -3, -11) line(2, 13, -16, 3, -11) mark "ink"
end
pictures.spr_beartrap = function(frame, row)
  for side = -1, 1, 2 do
    placed(side * 4, 42, 0, side, 1, placed, 0, 0, -8 - frame / (row.frames - 1) * 66, 1, 1, function()
      for x = 6, 30, 8 do polygon(x - 4, -1, x + 4, -1, x, -13) end thin("white", "letter_shade")
      line(5, 0, 0, 35, 0) thin("danger", "scarf_shade")
    end) end
  circle(0, 40, 5) thin("tv_metal", "tv_metal_dark")
end
pictures.spr_toxicbutton = function(frame)
  plate(6, 10 + frame * 10, 20, 18 - frame * 10, 4) thin("#a8e040", "#68a028") box(2, 25, 28, 6) thin(iron, iron_dark)
end
pictures.spr_toxicspray = function()
  polygon(12, 8, 30, 1, 30, 23, 12, 16) thin("tv_metal", "tv_metal_dark")
  plate(1, 3, 17, 28, 5) thin("#a8e040", "#68a028") circle(9, 15, 4) box(7, 17, 5, 5) mark "ink"
end
pictures.spr_toxicfan = function(frame)
  polygon(22, -10, 31, 0, 22, 10) thin "danger_light"
  circle(0, 0, 24) paint(iron, iron_dark)
  circle(0, 0, 20) mark "ink"
  for i = 0, 2 do placed(0, 0, i * 120 + frame * 30, 1, 1, ellipse, 10, 0, 10, 5) end thin("#a8e040", "#68a028")
  circle(0, 0, 4) thin "tv_metal"
end
pictures.spr_icicle_spawner = function()
  polygon(2, 0, 30, 0, 26, 14, 21, 6, 16, 20, 11, 6, 6, 12) thin("#c8f0ff", ice_dark)
end
pictures.spr_electricwall = function(frame)
  box(1, 0, 30, 32) plain "#322c4a" box(0, 0, 4, 32) box(28, 0, 4, 32) plain "tv_metal_dark"
  if frame == 1 then line(3, 16, 0, 9, 8, 23, 15, 10, 24, 16, 32) plain "danger_light" end
end
function pictures.spr_bomb()
  for side = -1, 1, 2 do polygon(side * 3, -10, side * 15, -23, side * 15, -8, side * 8, 0) end paint "sauce"
  blob(-11, 4, -10, -12, 0, -17, 10, -12, 11, 4, 0, 23) paint "iron" box(-12, -4, 24, 5) mark "danger_light"
  placed(0, 6, 0, 0.5, 0.5, eyes.keen, {0, 1})
end
pictures.spr_crashingplane = function(frame)  -- folded from a menu
  for i = 0, 2 do circle(30 + i * 14 + frame * 3, -22 - i * 9, 7 + i * 2) paint(iron, iron_dark) end
  flame(24, -6, 22, frame / 4)
  polygon(-60, 48, 10, -36, 22, -8) paint("white", "letter_shade")
  polygon(-60, 48, 22, -8, 62, 2) paint("white", "letter_shade")
  for i = 0, 2 do line(1.5, -8 + i * 14, 20 - i * 7, 14 + i * 14, 13 - i * 6) end mark "scarf"
end

-- ---- Rats, as wide as they are high ----

local function ton()
  polygon(-32, 0, 32, 0, 26, -28, -26, -28) thin "danger_light"
  for x = -24, 24, 16 do polygon(x - 6, 0, x + 2, 0, x + 5, -6, x - 3, -6) end mark "ink"
  word("1 T", 0, -24, 2.6, 4) mark "ink"
end

local function rat(size, fur, darker, eye, squash, sniff, heavy)
  placed(size / 2, size, 0, size / 64 * (1 + squash), size / 64 * (1 - squash), function()
    bend(3, -26, -8, -36, -14, -33, -30) thin "tongue"
    for side = -1, 1, 2 do circle(side * 19, -62, 11) paint(fur, darker) circle(side * 19, -62, 6) mark "tongue" end
    plate(-30, -61, 60, 60, 18) paint(fur, darker) ellipse(0, -12, 19, 15) mark "mushroom"
    ellipse(-17, -3, 9, 3) ellipse(17, -3, 9, 3) thin "tongue"
    placed(0, -44, 0, 0.9, 0.9, eyes[eye], {0, 0})
    box(-5, -29, 10, 9) thin "white" line(1, 0, -29, 0, -20) mark "ink"
    for side = -1, 1, 2 do
      line(1, side * 7, -32, side * 24, -36 - sniff) line(1, side * 7, -30, side * 24, -27 + sniff)
    end
    plain "ink"
    ellipse(0, -32 - sniff, 6, 4) thin "tongue"
    if heavy then ton() end
  end)
end
local function rats(size, fur, darker, lives, bumped, dead, heavy)
  pictures["spr_" .. lives] = function(frame, row)
    rat(size, fur, darker, "half", wave(frame / row.frames) * 0.025, frame % 2 * 2, heavy)
  end
  pictures["spr_" .. bumped] = function(frame, row)
    rat(size, fur, darker, "happy", wave((frame + 1) / 4) * 0.12 * (1 - frame / row.frames), 0, heavy)
  end
  pictures["spr_" .. dead] = function()
    placed(size * 0.45, size * 0.5, 180, 0.9, 0.9, rat, size, fur, darker, "dizzy", 0, 0)
  end
end
rats(64, "#9a90b0", "#6c6284", "ratblock", "ratblock1_bump", "ratblock_dead", true)  -- `true`: no run moves these
rats(32, "#9a90b0", "#6c6284", "ratblock6", "ratblock6_bump", "ratblock1x1_dead", true)
rats(64, "#f4f0f8", "scarf", "rattumbleblock", "rattumbleblock_bump", "rattumble_dead")  -- white and red, like pins
rats(96, "#f4f0f8", "scarf", "rattumbleblock_big", "rattumbleblock_big_bump", "rattumble_big_dead")
pictures.spr_ratblock1 = pictures.spr_ratblock
shards("ratblock_debris", "#9a90b0", "#6c6284")

-- ---- Ice ----

pictures.spr_iceblockslope = function()
  polygon(0, 32, 32, 0, 32, 32) plain(ice)
  line(3, 0, 33, 33, 0) mark "#e0f8ff"
  box(0, 29, 32, 3) mark(ice_dark)
end
pictures.spr_iceblock_melt = function(frame, row)
  local t = frame / row.frames
  for i = 0, 5 do placed(0, t * t * 10, i * 60 + 15, 1, 1, ellipse, 8 + t * 16, 0, 6 - t * 4, 4 - t * 2.5) end
  thin("water", "water_shade")
end
pictures.spr_burd = function(frame)
  polygon(10, -6, 21, -2, 10, 2) thin "danger" ellipse(0, 0, 13, 11) paint("#5a8ad8", "#3a5ca8")
  line(4, -4, 6, 9, 5) line(3, -4, 6, -16, 8) thin "scarf"
  circle(6, -4, 3.5) thin "white" circle(7, -4, 1.5) plain "ink"
  placed(-3, -2, wave(frame / 4) * 50 + 20, 1, 1, ellipse, -8, 0, 9, 4) thin("#8ab4f0", "#5a8ad8")
end
local function stove(lit)
  return function(frame)
    box(52, 14, 24, 34) paint(iron, iron_dark) box(22, 112, 14, 15) box(92, 112, 14, 15) paint(iron, iron_dark)
    plate(10, 42, 108, 76, 20) paint(lit and "#e0603c" or "#8a98c0", lit and "#a83030" or "#5f7098")
    placed(64, 62, 0, 1.2, 1.2, eyes[lit and "happy" or "shut"], {0, 0})
    plate(36, 82, 56, 28, 8) thin "#1c1430"
    if lit then for x = 48, 80, 16 do flame(x, 108, 13, frame / 4 + x / 50) end
    else for x = 40, 80, 12 do polygon(x, 82, x + 9, 82, x + 4, 98) end thin("#c8f0ff", ice_dark) end
  end
end
pictures.spr_instanttemp, pictures.spr_heater2 = stove(false), stove(true)

-- ---- Bottles ----

local function bottle(size)
  return function() placed(0, 0, 0, size, size, function()
    box(-4, -27, 8, 20) plate(-11, -10, 22, 37, 6) paint("#6cc04a", "#3c8a3c") box(-11, 3, 22, 14) mark "cheese_light"
    bend(2, -8, 11, -3, 8, 3, 12, 8, 9) mark "wood_dark"
    line(2, -6, -6, -6, 0) mark "white"
    box(-5, -30, 10, 4) thin "star"
  end) end
end
pictures.spr_beer, pictures.spr_bigbeer = bottle(1), bottle(1.45)

-- ---- The delivery car: a slice on wheels, driven by a tomato ----

local function wheel(x, y, turn)
  placed(x, y, turn, 1, 1, function()
    circle(0, 0, 11) paint("olive", "ink")
    circle(0, 0, 6) mark "tv_metal" line(2, -6, 0, 6, 0) mark "ink"
  end)
end
local function driver(eye)
  circle(0, 0, 17) paint("sauce", "sausage_dark")
  blob(-17, -9, -10, -21, 8, -21, 14, -12, 27, -9) paint("pepper", "pepper_dark")
  placed(5, -2, 0, 0.7, 0.7, function() eyes[eye]({0, 0}) placed(0, 14, 0, 0.7, 0.7, mouths.grit) end)
end
local function slice()
  polygon(-36, -4, 48, 22, 48, 30, -36, 34) paint("cheese", "cheese_dark")
  circle(-14, 16, 6) circle(14, 22, 5) mark "sausage"
  line(12, -37, -6, -37, 28) paint("crust", "crust_dark")
end
local function car(tilt, low, eye, frame)
  placed(0, 20, tilt, 1, 1, placed, 0, -20, 0, 1, 1, function()
    placed(-10, low * 1.5 - 14, 0, 1, 1, driver, eye) placed(0, low, 0, 1, 1, slice)
    wheel(-24, 34, frame * 45) wheel(28, 34, frame * 45)
  end)
end
pictures.spr_pizzacar_move = function(frame) car(0, frame % 2 * 2, "open", frame) end
pictures.spr_pizzacar_jump = function(frame) car(-25 + frame * 4, 0, "happy", frame) end
pictures.spr_pizzacar_fall = function(frame) car(12, -3, "wide", frame) end
pictures.spr_pizzacar_land = function(frame) car(0, 7 - frame * 2, "pinched", frame) end
pictures.spr_pizzacar_debris = function(frame)
  if frame < 2 then wheel(0, 0, 0)
  elseif frame == 4 then driver "dizzy"
  else placed(0, -6, frame * 40, 0.45, 0.45, slice) end
end
