-- Ways from room to room. A door's floor lies 96 below its upper edge, and its middle 50 from its left.

-- ---- Doors ----

local function frame_of(colour, dark)
  blob(4, 97, 4, 36, 14, 12, 50, -2, 86, 12, 96, 36, 96, 97) box(4, 60, 92, 36) paint(colour, dark)
end
local function panel(colour, dark)
  blob(16, 97, 16, 42, 24, 22, 50, 12, 76, 22, 84, 42, 84, 97) box(16, 60, 68, 36) paint(colour, dark)
end
local function planks(colour)
  line(1.5, 33, 16, 33, 96) line(1.5, 50, 12, 50, 96) line(1.5, 67, 16, 67, 96) mark(colour)
end
local function door(frame, inside, extra)
  return function(number)
    frame_of(frame[1], frame[2])
    panel(inside[1], inside[2])
    planks(inside[2])
    circle(74, 62, 4) thin("star", "digit_shade")
    if extra then extra(number) end
  end
end
local wooden, stone, gold = {"wood", "wood_dark"}, {"#9a8ea8", "#6c6284"}, {"#ffd23f", "#d8901c"}

local function dark_way() panel("#1c1430", "#1c1430") end
local function boards()
  for i, angle in ipairs {-14, 12, -6} do placed(50, 20 + i * 20, angle, 1, 1, box, -48, -7, 96, 14) end
  paint("wood_light", "wood")
  for i = 1, 3 do circle(10, 22 + i * 18, 1.5) circle(90, 18 + i * 22, 1.5) end mark "ink"
end
local function lock()
  for _, way in ipairs {{8, 20, 92, 90}, {92, 20, 8, 90}} do line(5, table.unpack(way)) end thin("tv_metal", "tv_metal_dark")
  bend(5, 40, 46, 40, 34, 50, 28, 60, 34, 60, 46) thin("tv_metal", "tv_metal_dark")
  box(34, 44, 32, 26) thin("star", "digit_shade") circle(50, 54, 4) box(48, 54, 4, 10) mark "ink"
end
local function toque() placed(50, 48, 0, 0.8, 0.8, chef.hat, 0) end

pictures.spr_doorunvisited = door(stone, wooden)
pictures.spr_doorvisited = function() frame_of(stone[1], stone[2]) dark_way() polygon(16, 96, 16, 40, 30, 46, 30, 100) paint(wooden[1], wooden[2]) end
pictures.spr_doorkey = door(stone, wooden, lock)
pictures.spr_doorkeyopen = function(frame)
  frame_of(stone[1], stone[2]) dark_way()
  if frame < 2 then placed(50 - frame * 16, 0, 0, 1 - frame * 0.5, 1, function() box(-32, 24, 64, 72) paint(wooden[1], wooden[2]) end) end
end
-- The broom cupboard
pictures.spr_divovudoor = function(frame)
  box(10, 2, 80, 95) paint("#5a8ad8", "#3a5ca8") box(19, 11, 62, 86)
  if frame == 1 then paint "#1c1430" polygon(19, 11, 34, 20, 34, 96, 19, 96) paint("steel", "steel_shade") return end
  paint("steel", "steel_shade") for y = 74, 88, 7 do line(2, 32, y, 68, y) end mark "steel_shade"
  circle(50, 38, 19) thin "white" line(3, 58, 24, 48, 42) thin "wood" polygon(44, 38, 53, 43, 48, 53, 37, 47) thin("cheese", "cheese_dark")
  circle(74, 62, 4) thin("star", "digit_shade")
end
pictures.spr_lock = function() bend(5, -8, -8, -8, -18, 0, -22, 8, -18, 8, -8) thin("tv_metal", "tv_metal_dark") box(-14, -9, 28, 24) thin("star", "digit_shade") circle(0, 1, 3.5) box(-1.5, 1, 3, 8) mark "ink" end
for name, boarded in pairs {doorblocked = true, doorblockedsaloon = true} do pictures["spr_" .. name] = boards end
pictures.spr_cheftaskdoor = door(wooden, {"#5a8ad8", "#3a5ca8"}, toque)
pictures.spr_cheftaskdoor_gold = door(gold, {"#ffe48a", "#e8b03c"}, toque)
pictures.spr_cheftaskdoor_purple = door({"#b86ae0", "#7a3ab0"}, {"#dca0ff", "#a868d8"}, toque)
pictures.spr_goldendoor = door(gold, gold)
pictures.spr_goldendoorvisited = function() frame_of(gold[1], gold[2]) dark_way() end
pictures.spr_pepperdoor = function() blob(8, 97, 6, 40, 20, 10, 50, 4, 80, 10, 94, 40, 92, 97) paint("sauce", "sausage_dark") line(9, 50, 6, 56, -10) paint("pepper", "pepper_dark") blob(28, 98, 28, 56, 50, 40, 72, 56, 72, 98) paint "#1c1430" end
pictures.spr_optiondoor = door(stone, {"#7a86a8", "#525e84"}, function(frame)
  placed(50, 50, frame * 11, 1, 1, function() for i = 0, 3 do placed(0, 0, i * 45, 1, 1, box, -22, -4, 44, 8) end circle(0, 0, 16) thin("tv_metal", "tv_metal_dark") circle(0, 0, 7) mark "ink" end)
end)
pictures.spr_hubdoor = door(stone, wooden, function(frame) letter(tostring(frame + 1), {left = 43, top = 34, unit_x = 4, unit_y = 4, width = 6}) thin "white" end)
pictures.spr_filedoor = door(stone, wooden)
pictures.spr_pumpkingate = function() blob(2, 97, 0, 50, 20, 14, 50, 8, 80, 14, 100, 50, 98, 97) paint("#ff9a3c", "#d0641c") polygon(24, 40, 40, 40, 32, 24) polygon(60, 40, 76, 40, 68, 24) blob(18, 97, 22, 58, 50, 50, 78, 58, 82, 97) mark "ink" end
pictures.spr_pumpkingate2 = function() pictures.spr_pumpkingate() boards() end
for i = 1, 4 do
  pictures["spr_elevatordown" .. i] = door({"#c8a05c", "#8c6a3c"}, {"tv_metal", "tv_metal_dark"}, function() letter(tostring(i), {left = 43, top = 40, unit_x = 4, unit_y = 4, width = 6}) thin "digit" end)
end
pictures.spr_doornexthub = door({"#c8a05c", "#8c6a3c"}, {"tv_metal", "tv_metal_dark"}, function(frame)
  if frame == 1 then polygon(34, 58, 66, 58, 50, 34) thin("pepper", "pepper_dark") return end
  line(5, 20, 36, 80, 84) line(5, 80, 36, 20, 84) thin("steel", "steel_shade") placed(50, 60, 0, 1.2, 1.2, pictures.spr_lock)
end)
pictures.spr_hubelevator = door({"#c8a05c", "#8c6a3c"}, {"tv_metal", "tv_metal_dark"}, function() polygon(38, 44, 62, 44, 50, 28) polygon(38, 56, 62, 56, 50, 72) thin("digit", "digit_shade") end)
pictures.spr_rubble = function()
  placed(-18, -36, -35, 1, 1, box, -6, -24, 12, 48) paint("wood", "wood_dark")
  for layer = 2, 0, -1 do for i = layer, 6 - layer do
    local x, y, size = -48 + i * 16, -11 - layer * 16, 10 + chance(i, layer) * 3
    placed(x, y, chance(layer, i) * 90, 1, 1, polygon, -size, -size * 0.5, -2, -size, size, -size * 0.6, size * 0.8, size * 0.7, -size * 0.6, size * 0.8)
    paint((i + layer) % 2 == 0 and "#a8a0b8" or "#8a7e9c", "#6c6284")
  end end
end

-- ---- The gates of the levels ----

-- Wall, its shade, roof, and the sign over the way in.
local function sign(draw) return function() circle(0, 20, 19) paint("white", "letter_shade") placed(0, 20, 0, 0.85, 0.85, draw) end end
local gates = {
  tutorial = {"#7a9ac0", "#54749c", "#f2d49a", function() chef.hat(0) end}, exit = {"#6a6284", "#4a4462", "#d83a2c", function() polygon(-12, -4, 2, -4, 2, -12, 14, 0, 2, 12, 2, 4, -12, 4) thin "pepper" end},
  entrance = {"#b09a78", "#785f50", "#7cc84a", function() circle(-6, 0, 7) line(4, 0, 0, 13, 0) line(3, 7, 0, 7, 6) line(3, 12, 0, 12, 6) thin("star", "digit_shade") circle(-6, 0, 2.5) mark "ink" end},
  medieval = {"#a8a0b8", "#7a7290", "#d83a2c", function() polygon(-10, -12, 10, -12, 10, 2, 0, 13, -10, 2) thin("#4a66c8", "#33448c") line(3, 0, -10, 0, 10) line(3, -9, -3, 9, -3) mark "star" end},
  ruin = {"#8a9a6c", "#627048", "#6cae4a", function() polygon(-12, 12, -12, 4, -7, 4, -7, -4, -3, -4, -3, -11, 3, -11, 3, -4, 7, -4, 7, 4, 12, 4, 12, 12) thin("#d8b878", "#a8884c") end},
  dungeon = {"#6c5c84", "#483c60", "#8a3040", function() ellipse(0, -2, 10, 9) box(-5, 4, 10, 7) thin "#f2ecd8" circle(-4, -2, 2.5) circle(4, -2, 2.5) mark "ink" end},
  badland = {"#d8844c", "#a85830", "#f0c078", function() line(6, 0, 12, 0, -10) bend(5, -10, -4, -10, 3, 0, 3) bend(5, 10, -8, 10, -1, 0, -1) thin("pepper", "pepper_dark") end},
  graveyard = {"#5c6a84", "#3c4862", "#8a98b0", function() blob(-8, 12, -8, -6, 0, -12, 8, -6, 8, 12) thin("#b8c0d0", "#8088a0") line(2, 0, -7, 0, 5) line(2, -4, -3, 4, -3) mark "ink" end},
  farm = {"#c84a3c", "#94302c", "#f2ecd8", function() blob(-12, 0, -6, -8, 6, -8, 12, 0, 6, 9, -6, 9) thin("#ffb0c0", "#e07a90") ellipse(0, 2, 6, 4.5) mark "#e07a90" circle(-2, 2, 1) circle(2, 2, 1) mark "ink" end},
  saloon = {"#b87840", "#84502c", "#7a3a2c", function() blob(-8, 10, -8, -8, 6, -8, 6, 10) thin("#ffc040", "#d88a20") bend(3, 6, -4, 13, -2, 12, 5, 6, 6) thin "white" ellipse(-1, -9, 9, 4) thin "white" end},
  plage = {"#f0d090", "#c8a060", "#4ab8e0", function() polygon(-12, 4, 12, 4, 7, 12, -7, 12) thin("wood", "wood_dark") polygon(-1, 2, -1, -13, 10, 0) thin("white", "letter_shade") end},
  forest = {"#7a5c3c", "#54402c", "#5aa848", function() polygon(0, -13, 10, 4, -10, 4) thin("#5aa848", "#3a7a34") box(-3, 4, 6, 8) thin "wood_dark" end},
  space = {"#4a4c8c", "#303268", "#8a5ae0", function() circle(0, 0, 9) thin("#ff9a5c", "#c8602c") bend(3, -14, 5, 0, 4, 14, -5) thin "digit" end},
  golf = {"#8ac85c", "#5c9a3c", "#ffffff", function() line(2, -4, 12, -4, -12) mark "ink" polygon(-4, -13, 10, -8, -4, -3) thin "sauce" line(2.5, -4, 12, -4, -12) thin "white" end},
  street = {"#8a8a98", "#5e5e70", "#e8c040", function() blob(-13, 6, -12, -1, -7, -2, -4, -8, 5, -8, 8, -2, 13, 0, 13, 6) thin("digit", "digit_shade") circle(-7, 7, 3.5) circle(7, 7, 3.5) thin "#3a3450" end},
  sewer = {"#5c7a5c", "#3c563f", "#7ac04a", function() circle(0, 0, 11) thin("#5c7a5c", "#3c563f") circle(0, 0, 7) mark "#22301f" blob(-5, 4, 0, 1, 5, 4, 5, 13, 0, 15, -5, 12) thin("#9ae04a", "#5cb030") end},
  industrial = {"#a87a5c", "#74503c", "#e8a030", function() for i = 0, 3 do placed(0, 0, i * 45, 1, 1, box, -13, -2.5, 26, 5) end circle(0, 0, 9) thin("tv_metal", "tv_metal_dark") circle(0, 0, 3.5) mark "ink" end},
  freezer = {"#a8d8f0", "#70a8d0", "#ffffff", function() for i = 0, 2 do placed(0, 0, i * 60, 1, 1, line, 3, 0, -12, 0, 12) end thin("#8ad0ff") end},
  war = {"#7a8050", "#545a34", "#d8402c", function() circle(0, 3, 9) line(4, 4, -6, 8, -11) thin("#3a3450", "ink") circle(9, -12, 3) thin "danger" end},
  kidsparty = {"#f090c0", "#c06090", "#ffe14a", function() ellipse(0, -3, 8, 10) thin("#ff5a8a", "#c83a68") bend(1.5, 0, 8, 3, 11, -1, 14) mark "ink" dab "ink" end},
  chateau = {"#6a4a70", "#4a3050", "#c83a5c", function() blob(-9, 11, -9, -6, 0, -13, 9, -6, 9, 11, 5, 7, 0, 11, -5, 7) thin("white", "letter_shade") circle(-3, -3, 2) circle(3, -3, 2) mark "ink" end},
  secret = {"#3c3468", "#282248", "#c86aff", function() letter("?", {left = -7, top = -9, unit_x = 3.4, unit_y = 3.2, width = 5}) thin "#c86aff" end},
}
level_signs = {}  -- what stands for each level, about as large as a coin
for name, look in pairs(gates) do
  level_signs[name] = look[4]
  pictures["spr_gate_" .. name] = function(frame)
    if frame == 1 then  -- shut: it fades when he comes near, and shows what lies behind
      blob(-42, 144, -42, 84, -28, 60, 0, 50, 28, 60, 42, 84, 42, 144) dab(look[2], look[2])
      line(2, 0, 50, 0, 144) line(2, -20, 56, -20, 144) line(2, 20, 56, 20, 144) mark(look[1])
      return
    end
    box(-74, 36, 148, 108) paint(look[1], look[2])
    for _, x in ipairs {-74, 54} do box(x, 24, 20, 120) paint(look[1], look[2]) box(x - 3, 18, 26, 12) paint(look[3]) end
    polygon(-60, 40, 0, 4, 60, 40) paint(look[3])
    for y = 60, 130, 18 do line(1.5, -52, y, -44, y) line(1.5, 46, y + 8, 53, y + 8) end dab(look[2])
    blob(-48, 146, -48, 84, -32, 56, 0, 45, 32, 56, 48, 84, 48, 146) paint(look[2])
    blob(-42, 144, -42, 84, -28, 60, 0, 50, 28, 60, 42, 84, 42, 144) dab("#1c1430", "#1c1430")
    sign(look[4])()
  end
  pictures["spr_gatebg_" .. (name == "entrance" and "default" or name)] = function(frame)  -- the farthest layer first
    local outdoors = "bg_" .. (name == "golf" and "minigolf" or name) .. "_still"
    if sprites[outdoors .. "H1"] and sprites[outdoors .. "H3"] then  -- the level itself, from afar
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
    for x = 0, 320, 40 do places[#places + 1] = x places[#places + 1] = (frame == 1 and 80 or 112) - 30 * chance(x % 320, frame) end
    places[#places + 1] = 320 places[#places + 1] = 144
    polygon(table.unpack(places)) plain(frame == 1 and look[2] or look[3])
  end
end

-- ---- The way out of a level ----

local function exit_gate(opened)
  return function(frame)
    box(-70, -64, 140, 160) paint("#a8a0b8", "#7a7290")
    for _, x in ipairs {-84, 56} do box(x, -80, 28, 176) paint("#c8c0d4", "#8a82a0") box(x - 4, -92, 36, 16) paint("sauce", "sausage_dark") end
    blob(-46, 98, -46, -10, -30, -38, 0, -48, 30, -38, 46, -10, 46, 98) paint("#1c1430", "#1c1430")
    if not opened then
      for x = -36, 36, 18 do line(6, x, -42, x, 96) end for y = -20, 80, 32 do line(5, -46, y, 46, y) end
      mark "tv_metal"
    else
      for i = 0, 3 do circle(0, 30, 54 - i * 13 - frame * 3) mark(({"#7a3ac8", "#b05af0", "#e8a0ff", "#ffffff"})[i + 1]) end
    end
    box(-54, 97, 108, 30) erase()  -- it stands flat on the floor
    box(-42, -88, 84, 26) paint("white", "letter_shade")
    word("EXIT", 0, -83, 2.7, 4) mark "sauce"
  end
end
pictures.spr_exitgate = exit_gate(false)
pictures.spr_exitgate_open = exit_gate(true)

-- Rings that turn into the depth.
local function portal(colours, opening)
  return function(frame, row)
    local t = frame / row.frames
    local size = row.width * 0.44 * (opening == 1 and (t + 0.1) or opening == -1 and (1 - t) or 1)
    for i = 0, 4 do
      local turned = (t + i * 0.17) * 2 * math.pi
      ellipse(math.cos(turned) * size * 0.08 * i, math.sin(turned) * size * 0.08 * i, size * (1 - i * 0.19), size * (1 - i * 0.19) * 1.05)
      if i == 0 then paint(colours[1], colours[1]) else mark(colours[i % #colours + 1]) end
    end
  end
end
local gold_light = {"#ffd23f", "#d8701c", "#fff3b0"}
pictures.spr_arena_pizzaportal = portal(gold_light)
pictures.spr_arena_pizzaportal_appear = portal(gold_light, 1)
pictures.spr_arena_pizzaportal_vanish = portal(gold_light, -1)
