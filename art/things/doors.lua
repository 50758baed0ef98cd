-- Doors, lifts and gates. A door's floor lies 96 px below its upper edge, and its middle 50 px from its left edge.

-- Adds an arch around x that reaches from `top` down to `floor`.
local function archway(x, top, half, floor)
  circle(x, top + half, half) box(x - half, top + half, half * 2, floor - top - half)
end

-- The same, built of stones of the width `thick`, with a keystone.
local function stone_arch(x, top, half, floor, thick, colour, dark)
  archway(x, top, half, floor) cover("anywhere", colour, dark, 3, 0, "ink", 1.5)
  for angle = -90, 90, 30 do placed(x, top + half, angle, 1, 1, line, 1.5, 0, 0, 0, -half) end
  for y = top + half + 17, floor - 6, 17 do line(1.5, x - half, y, x + half, y) end
  mark(dark)
  polygon(x - 10, top - 3, x + 10, top - 3, x + 6, top + thick + 1, x - 6, top + thick + 1) paint(colour, dark)
end

-- ---- Doors ----

local wooden, stone, gold = {"wood", "wood_dark"}, {"stone", "stone_shade"}, {"brass", "brass_shade"}

local function doorway(frame)
  stone_arch(50, -12, 47, 95, 12, table.unpack(frame))
  archway(50, 1, 35, 95) paint "#1c1430"
end

local function leaf(colour, dark)
  archway(50, 2, 34, 95) cover("anywhere", colour, dark, -2, -3, "ink", 1)
  for x = 32, 68, 17 do box(x, 0, 1.5, 96) end mark(dark)
  for y = 34, 76, 42 do line(5, 17, y, 36, y) polygon(34, y - 5, 44, y, 34, y + 5) end plain "ink_light"
  circle(73, 58, 4.5) thin("brass", "brass_shade")
end

-- `open` goes from 0 to 1. The door swings inwards, with its hinge on the left.
local function door(frame, inside, extra, open)
  return function(number)
    doorway(frame)
    if open then polygon(16, 95, 84, 95, 74, 84, 34, 84) mark "night_light" end
    placed(16, 0, 0, 1 - (open or 0) * 0.76, 1, placed, -16, 0, 0, 1, 1, leaf, table.unpack(inside))
    if extra then extra(number) end
  end
end

local function boards()
  for i, angle in ipairs {-13, 10, -5} do
    placed(50, 8 + i * 23, angle, 1, 1, function()
      polygon(-48, -7, 48, -7, 45, -1, 49, 7, -48, 7, -44, 1) paint("wood_light", "wood")
      circle(-39, 0, 1.8) circle(39, 0, 1.8) mark "ink"
    end)
  end
end

local function padlock()
  bend(5, -8, -8, -8, -18, 0, -23, 8, -18, 8, -8) thin("tv_metal", "tv_metal_dark")
  plate(-15, -10, 30, 26, 5) paint "brass"
  circle(0, 0, 3.5) polygon(0, 0, 3, 10, -3, 10) mark "ink"
end
local function chained()
  for link = -5, 5 do
    for side = -1, 1, 2 do
      placed(50 + link * 8, 50 + link * side * 5, side * 32, 1, 1, ellipse, 0, 0, 6, link % 2 == 0 and 4 or 2)
      thin("tv_metal", "tv_metal_dark")
    end
  end
  placed(50, 58, 0, 1.2, 1.2, padlock)
end

local function plaque(draw)
  return function(frame) circle(50, 36, 18) thin("carton", "carton_shade") placed(50, 36, 0, 1, 1, draw, frame) end
end
local toque = plaque(function() placed(0, 11, 0, 0.55, 0.55, chef.hat, 0) end)
local function numeral(number) word(tostring(number), 0, -10, 3.4, 5) plain "ink" end

pictures.spr_lock = padlock
pictures.spr_doorunvisited = door(stone, wooden)
pictures.spr_doorvisited = door(stone, wooden, nil, 1)
pictures.spr_doorkey = door(stone, wooden, chained)
function pictures.spr_doorkeyopen(frame) door(stone, wooden, nil, (frame + 1) / 3)() end
pictures.spr_doorblocked, pictures.spr_doorblockedsaloon = boards, boards
pictures.spr_cheftaskdoor = door(wooden, {"#5a8ad8", "#3a5ca8"}, toque)
pictures.spr_cheftaskdoor_gold = door(gold, {"#ffe48a", "#e8b03c"}, toque)
pictures.spr_cheftaskdoor_purple = door({"#b86ae0", "#7a3ab0"}, {"#dca0ff", "#a868d8"}, toque)
pictures.spr_goldendoor = door(gold, gold)
pictures.spr_goldendoorvisited = door(gold, gold, nil, 1)
pictures.spr_hubdoor = door(stone, wooden, plaque(function(frame) numeral(frame + 1) end))
pictures.spr_optiondoor = door(stone, {"#7a86a8", "#525e84"}, plaque(function(frame)
  for i = 0, 3 do placed(0, 0, i * 45 + frame * 11, 1, 1, box, -14, -3, 28, 6) end
  circle(0, 0, 10) thin("tv_metal", "tv_metal_dark") circle(0, 0, 4) mark "ink"
end))

function pictures.spr_divovudoor(frame)  -- the broom cupboard
  box(10, 2, 80, 93) paint("#5a8ad8", "#3a5ca8") box(19, 11, 62, 84)
  if frame == 1 then paint "#1c1430" polygon(19, 11, 34, 20, 34, 95, 19, 95) paint("steel", "steel_shade") return end
  paint("steel", "steel_shade") for y = 74, 88, 7 do line(2, 32, y, 68, y) end mark "steel_shade"
  circle(50, 40, 25) thin "white"  -- the janitor's sign
  placed(49, 40, 0, 0.52, 0.52, pictures.spr_divovu_opendoor, 0, sprites.spr_divovu_opendoor)
  circle(75, 69, 4) thin("star", "digit_shade")
end
function pictures.spr_pepperdoor()
  line(9, 50, 6, 56, -10) paint "pepper"
  for _, x in ipairs {4, 52, 26} do plate(x, 2, x == 26 and 48 or 44, 93, 20) paint("sauce", "sausage_dark") end
  archway(50, 30, 24, 95) paint "#1c1430"
end
function pictures.spr_pumpkingate()
  line(9, 50, 10, 56, -4) paint "pepper"
  for _, x in ipairs {24, 76, 50} do ellipse(x, 52, 27, 43) paint("#ff9a3c", "#d0641c") end
  polygon(22, 38, 40, 38, 31, 22) polygon(60, 38, 78, 38, 69, 22) archway(50, 44, 26, 95) plain "#1c1430"
  polygon(36, 46, 46, 44, 42, 56) polygon(54, 44, 64, 46, 58, 56) plain "#ff9a3c"
end
function pictures.spr_pumpkingate2() pictures.spr_pumpkingate() boards() end

-- ---- Lifts ----

-- A lift. `dial` is how many degrees its hand points to the right, `gap` the distance between its doors.
local function lift(dial, gap, extra)
  return function(frame)
    circle(50, -4, 24) paint "brass"
    circle(50, -4, 19) thin "carton"
    for angle = -70, 70, 35 do placed(50, -5, angle, 1, 1, line, 2, 0, -13, 0, -17) end mark "ink"
    placed(50, -5, dial, 1, 1, polygon, -3, 0, 3, 0, 0, -17) mark "scarf"
    box(5, 0, 90, 95) paint "brass" for x = 9, 89, 80 do box(x, 8, 2, 82) end mark "brass_shade"
    box(1, -5, 98, 9) paint "brass"
    box(16, 10, 68, 85) thin "#fff0b8" box(16, 60, 68, 3) box(16, 86, 68, 9) mark "sauce"
    for side = -1, 1, 2 do
      placed(50 + side * gap, 10, 0, side * (1 - gap / 34), 1, function()
        box(1, 0, 33, 85) thin("#3c9c98", "#28686c")
        for i = 0, 3 do line(1.5, 1, 70, 1 + 36 * math.sin(i * 0.2 + 0.15) * 1.6, 2 + i * i * 2) end box(0, 72, 34, 2)
        mark "#8cdcc8"
      end)
    end
    if extra then extra(frame) end
  end
end
for floor = 1, 4 do
  pictures["spr_elevatordown" .. floor] = lift(floor * 35 - 105, 0, plaque(function() numeral(floor) end))
end
pictures.spr_hubelevator = lift(0, 0, plaque(function()
  polygon(-9, -2, 9, -2, 0, -14) polygon(-9, 2, 9, 2, 0, 14) plain "ink"
end))
function pictures.spr_doornexthub(frame)
  if frame == 0 then return lift(-70, 0, chained)() end
  lift(70, 22)()
  polygon(38, 44, 46, 44, 46, 56, 54, 56, 54, 44, 62, 44, 50, 26) thin("pepper", "pepper_dark")
end

pictures.spr_rubble = function()
  placed(-18, -36, -35, 1, 1, box, -6, -24, 12, 48) paint("wood", "wood_dark")
  for layer = 2, 0, -1 do for i = layer, 6 - layer do
    local x, y, size = -48 + i * 16, -11 - layer * 16, 10 + chance(i, layer) * 3
    placed(x, y, chance(layer, i) * 90, 1, 1, polygon, -size, -size * 0.5, -2, -size, size,
           -size * 0.6, size * 0.8, size * 0.7, -size * 0.6, size * 0.8)
    paint((i + layer) % 2 == 0 and "#a8a0b8" or "#8a7e9c", "#6c6284")
  end end
end

-- ---- The gates of the levels ----

-- The colours of the wall, its shade and the roof, and the sign over the entrance.
local gates = {
  tutorial = {"#7a9ac0", "#54749c", "#4a66c8", function() placed(0, 14, 0, 0.7, 0.7, chef.hat, 0) end},
  exit = {"#6a6284", "#4a4462", "#d83a2c", function()
    polygon(-12, -4, 2, -4, 2, -12, 14, 0, 2, 12, 2, 4, -12, 4) thin "pepper"
  end},
  entrance = {"#b09a78", "#785f50", "#7cc84a", function()
    circle(-6, 0, 7) line(4, 0, 0, 13, 0) line(3, 7, 0, 7, 6) line(3, 12, 0, 12, 6) thin("star", "digit_shade")
    circle(-6, 0, 2.5) mark "ink"
  end},
  medieval = {"#a8a0b8", "#7a7290", "#d83a2c", function()
    polygon(-10, -12, 10, -12, 10, 2, 0, 13, -10, 2) thin("#4a66c8", "#33448c")
    line(3, 0, -10, 0, 10) line(3, -9, -3, 9, -3) mark "star"
  end},
  ruin = {"#8a9a6c", "#627048", "#6cae4a", function()
    polygon(-12, 12, -12, 4, -7, 4, -7, -4, -3, -4, -3, -11, 3, -11, 3, -4, 7, -4, 7, 4, 12, 4, 12, 12)
    thin("#d8b878", "#a8884c")
  end},
  dungeon = {"#6c5c84", "#483c60", "#8a3040", function()
    ellipse(0, -2, 10, 9) box(-5, 4, 10, 7) thin "#f2ecd8"
    circle(-4, -2, 2.5) circle(4, -2, 2.5) mark "ink"
  end},
  badland = {"#d8844c", "#a85830", "#f0c078", function()
    line(6, 0, 12, 0, -10) bend(5, -10, -4, -10, 3, 0, 3) bend(5, 10, -8, 10, -1, 0, -1) thin("pepper", "pepper_dark")
  end},
  graveyard = {"#5c6a84", "#3c4862", "#8a98b0", function()
    blob(-8, 12, -8, -6, 0, -12, 8, -6, 8, 12) thin("#b8c0d0", "#8088a0")
    line(2, 0, -7, 0, 5) line(2, -4, -3, 4, -3) mark "ink"
  end},
  farm = {"#c84a3c", "#94302c", "#f2ecd8", function()
    blob(-12, 0, -6, -8, 6, -8, 12, 0, 6, 9, -6, 9) thin("#ffb0c0", "#e07a90")
    ellipse(0, 2, 6, 4.5) mark "#e07a90"
    circle(-2, 2, 1) circle(2, 2, 1) mark "ink"
  end},
  saloon = {"#b87840", "#84502c", "#7a3a2c", function()
    blob(-8, 10, -8, -8, 6, -8, 6, 10) thin("#ffc040", "#d88a20")
    bend(3, 6, -4, 13, -2, 12, 5, 6, 6) thin "white"
    ellipse(-1, -9, 9, 4) thin "white"
  end},
  plage = {"#f0d090", "#c8a060", "#4ab8e0", function()
    polygon(-12, 4, 12, 4, 7, 12, -7, 12) thin("wood", "wood_dark")
    polygon(-1, 2, -1, -13, 10, 0) thin("white", "letter_shade")
  end},
  forest = {"#7a5c3c", "#54402c", "#5aa848", function()
    polygon(0, -13, 10, 4, -10, 4) thin("#5aa848", "#3a7a34")
    box(-3, 4, 6, 8) thin "wood_dark"
  end},
  space = {"#4a4c8c", "#303268", "#8a5ae0", function()
    circle(0, 0, 9) thin("#ff9a5c", "#c8602c")
    bend(3, -14, 5, 0, 4, 14, -5) thin "digit"
  end},
  golf = {"#8ac85c", "#5c9a3c", "#ffffff", function()
    line(2, -4, 12, -4, -12) mark "ink"
    polygon(-4, -13, 10, -8, -4, -3) thin "sauce"
    line(2.5, -4, 12, -4, -12) thin "white"
  end},
  street = {"#8a8a98", "#5e5e70", "#e8c040", function()
    blob(-13, 6, -12, -1, -7, -2, -4, -8, 5, -8, 8, -2, 13, 0, 13, 6) thin("digit", "digit_shade")
    circle(-7, 7, 3.5) circle(7, 7, 3.5) thin "#3a3450"
  end},
  sewer = {"#5c7a5c", "#3c563f", "#7ac04a", function()
    circle(0, 0, 11) thin("#5c7a5c", "#3c563f")
    circle(0, 0, 7) mark "#22301f"
    blob(-5, 4, 0, 1, 5, 4, 5, 13, 0, 15, -5, 12) thin("#9ae04a", "#5cb030")
  end},
  industrial = {"#a87a5c", "#74503c", "#e8a030", function()
    for i = 0, 3 do placed(0, 0, i * 45, 1, 1, box, -13, -2.5, 26, 5) end
    circle(0, 0, 9) thin("tv_metal", "tv_metal_dark")
    circle(0, 0, 3.5) mark "ink"
  end},
  freezer = {"#a8d8f0", "#70a8d0", "#ffffff", function()
    for i = 0, 2 do placed(0, 0, i * 60, 1, 1, line, 3, 0, -12, 0, 12) end thin("#8ad0ff")
  end},
  war = {"#7a8050", "#545a34", "#d8402c", function()
    circle(0, 3, 9) line(4, 4, -6, 8, -11) thin("#3a3450", "ink")
    circle(9, -12, 3) thin "danger"
  end},
  kidsparty = {"#f090c0", "#c06090", "#ffe14a", function()
    ellipse(0, -3, 8, 10) thin("#ff5a8a", "#c83a68")
    bend(1.5, 0, 8, 3, 11, -1, 14) mark "ink" dab "ink"
  end},
  chateau = {"#6a4a70", "#4a3050", "#c83a5c", function()
    blob(-9, 11, -9, -6, 0, -13, 9, -6, 9, 11, 5, 7, 0, 11, -5, 7) thin("white", "letter_shade")
    circle(-3, -3, 2) circle(3, -3, 2) mark "ink"
  end},
  secret = {"#3c3468", "#282248", "#c86aff", function()
    letter("?", {left = -7, top = -9, unit_x = 3.4, unit_y = 3.2, width = 5}) thin "#c86aff"
  end},
}

-- Every level's entrance looks like a restaurant's: an awning between two lamps.
local function front(wall, dark, roof, sign, title)
  box(-76, 28, 152, 115) bold(wall, 0)
  for row = 0, 7 do
    box(-76, 40 + row * 14, 152, 1.5)
    for x = -66 + row % 2 * 12, 76, 24 do box(x, 40 + row * 14, 1.5, 14) end
  end
  box(-76, 28, 152, 22) mark(dark)
  stone_arch(0, 39, 52, 143, 10, "stone_light", "stone_shade")
  archway(0, 50, 42, 143) paint "#1c1430"
  for side = -1, 1, 2 do
    line(2, side * 67, 48, side * 67, 62) plain "ink"
    polygon(side * 67 - 7, 64, side * 67 + 7, 64, side * 67 + 5, 80, side * 67 - 5, 80) paint("brass_light", "brass")
    polygon(side * 67 - 9, 65, side * 67 + 9, 65, side * 67, 57) thin "ink_light"
  end
  polygon(-70, 6, 70, 6, 84, 32, -84, 32) for x = -72, 72, 24 do ellipse(x, 32, 12, 9) end bold(roof, 0)
  for x = -48, 48, 48 do polygon(x * 0.83 - 10, 6, x * 0.83 + 10, 6, x + 12, 32, x + 12, 44, x - 12, 44, x - 12, 32) end
  mark "carton"
  box(-90, 31, 180, 12) mark "#241a3830"
  circle(0, -16, 24) bold("brass", 2) circle(0, -16, 20) thin("white", "letter_shade")
  placed(0, -16, 0, 1, 1, sign)
  if not title then return end
  local unit = math.min(2, 22 / #title)
  plate(-66, 7, 132, 18, 4) paint("wood_light", "wood")  -- high enough for the player's hat, and the arrow above it
  word(title, 0, 16 - unit * 3, unit, 2) mark "ink"
end

-- The shutters of a gate. They fade when the player comes near, and show the level in their shape.
local function shutters(wall, dark)
  archway(0, 50, 42, 143) cover("anywhere", dark, "ink_light", -3, -5)
  for side = -1, 1, 2 do circle(side * 21, 88, 13) plate(side * 21 - 14, 112, 28, 24, 3) end mark(wall)
  box(-1, 50, 2, 94) for side = -1, 1, 2 do circle(side * 21, 88, 10) end mark "ink"
  for side = -1, 1, 2 do circle(side * 21, 88, 8.5) circle(side * 6, 107, 2.5) end mark "brass"
end

level_signs = {}  -- a sign for each level, about as large as a coin
for name, look in pairs(gates) do
  level_signs[name] = look[4]
  pictures["spr_gate_" .. name] = function(frame)
    (frame == 0 and front or shutters)(look[1], look[2], look[3], look[4], level_title(name))
  end
  pictures["spr_gatebg_" .. (name == "entrance" and "default" or name)] = function(frame)
    if gate_views[name] then return gate_views[name](frame) end
    local outdoors = "bg_" .. (name == "golf" and "minigolf" or name) .. "_still"
    if sprites[outdoors .. "H1"] and sprites[outdoors .. "H3"] then  -- the level's outdoor background, from afar
      return placed(0, -24 - frame * 6, 0, 1 / 3, 1 / 3, pictures[outdoors .. ({"1", "H1", "H3"})[frame + 1]])
    end
    if sprites["bg_" .. name .. "_1"] then  -- or its wall
      return frame == 0 and placed(0, 0, 0, 1 / 3, 1 / 3, pictures["bg_" .. name .. "_1"])
    end
    if frame == 0 then
      box(0, 0, 320, 144) plain(look[1])
      circle(240, 40, 18) plain(look[3])
      return
    end
    local places = {0, 144}
    for x = 0, 320, 40 do
      places[#places + 1] = x places[#places + 1] = (frame == 1 and 80 or 112) - 30 * chance(x % 320, frame)
    end
    places[#places + 1] = 320 places[#places + 1] = 144
    polygon(table.unpack(places)) plain(frame == 1 and look[2] or look[3])
  end
end

-- ---- The way out of a level ----

local function gatehouse(lit, frame)
  for side = -1, 1, 2 do
    box(side * 72 - 13, -56, 26, 151) bold("stone", 5)
    for y = -40, 80, 20 do box(side * 72 - 13, y, 26, 1.5) end mark "stone_shade"
    box(side * 72 - 17, 83, 34, 12) box(side * 72 - 17, -64, 34, 10) paint "stone"
    if lit then placed(side * 72, -74, 0, 1, 1, beams, 0, 0, 4, 30, frame * 22) plain "#c8ffb0a0" end
    archway(side * 72, -84, 9, -65) paint(lit and "rank_b" or "ink_light")
  end
  stone_arch(0, -62, 62, 95, 14, "stone_light", "stone_shade")
  plate(-50, -104, 100, 40, 7) bold(lit and "rank_b" or "ink_light", 3)
  word("EXIT", 0, -94, 3.4, 4.6) mark(lit and "white" or "stone_shade")
  for i = 0, 8 do
    for y = -104, -64, 40 do circle(i * 11 - 44, y, 2.5) end
    thin(not lit and "stone_shade" or (i + frame) % 4 < 2 and "brass_light" or "brass_shade")
  end
  archway(0, -47, 47, 95)
end

function pictures.spr_exitgate()
  gatehouse(false) paint "#1c1430"
  for x = -36, 36, 18 do line(5, x, -48, x, 84) polygon(x - 4, 84, x + 4, 84, x, 95) end
  for y = -18, 70, 29 do line(4, -47, y, 47, y) end
  mark "steel_shade"
  placed(0, -16, -7, 1, 1, function()
    line(1.5, -24, 16, 0, 0, 24, 16) plain "carton"
    plate(-35, 14, 70, 22, 3) paint "carton" word("NOT YET", 0, 20, 1.9, 2.2) mark "sauce"
  end)
end

function pictures.spr_exitgate_open(frame, row)  -- with a fine day behind it
  gatehouse(true, frame) paint("#8cdcff", "#8cdcff")
  beams(0, 50, 9, 150, frame / row.frames * 40) mark "#fff8d0"
  circle(0, 50, 24) mark "star"
  ellipse(-30, 92, 60, 34) ellipse(44, 92, 50, 28) mark "pepper"
  polygon(-5, 60, 5, 60, 36, 96, -36, 96) mark "scarf"
  for x = -36, 36, 18 do line(5, x, -48, x, -30 + math.abs(x) / 6) end mark "steel_shade"
end

function pictures.spr_exitgate_hand()  -- a hand from above that holds the gate by its sign
  box(-24, -120, 48, 84) bold("ink_light", 6)
  plate(-30, -44, 60, 16, 4) bold("white", 3) circle(18, -36, 3) mark "brass"
  ellipse(0, -8, 31, 22) bend(15, -24, -10, -42, 0, -42, 18) bold("white", 4)
  for x = -14, 22, 18 do line(15, x, 2, x + 2, 24) end bold("white", 3)
end

-- A pizza box without a bottom. The game turns it upside down for ceilings, so nothing is written on it.
function pictures.spr_boxofpizza(frame, row)
  local t = frame / row.frames
  for side = -1, 1, 2 do placed(side * 30, 3, side * (wave(t) * 6 - 28), side, 1, box, 0, -2, 17, 5) end paint "carton"
  box(-31, 1, 62, 30) paint "carton"
  for x = -31, 30, 8 do box(x, 23, 4, 4) box(x + 4, 27, 4, 4) end mark "sauce"
  plate(-27, -4, 54, 11, 5) mark "ink"
  placed(0, 16 + wave(t) * 1.5, 0, 0.8, 0.62, food.slice)
end

-- ---- The gate of an arena ----

local function portal(size)
  return function(frame, row)
    local t = frame / row.frames
    local radius = row.width * 0.44 * size(t)
    circle(0, 0, radius) paint("brass_shade", "danger")
    swirl(t, radius * 1.2, "brass", "white")
  end
end
pictures.spr_arena_pizzaportal = portal(function() return 1 end)
pictures.spr_arena_pizzaportal_appear = portal(function(t) return t + 0.1 end)
pictures.spr_arena_pizzaportal_vanish = portal(function(t) return 1 - t end)
