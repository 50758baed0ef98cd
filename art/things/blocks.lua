-- Blocks, whole. What breaks is cracked, what pays is round and bright, what hurts glows or is striped.


-- A bevelled cube with its upper left corner at (0, 0).
local function cube(size, colour, dark, light)
  box(1, 1, size - 2, size - 2) cover("anywhere", colour, colour, 0, 0, "ink", 1)
  box(1, size - 5, size - 2, 4) box(size - 5, 1, 4, size - 2) mark(dark)
  box(1, 1, size - 2, 2) box(1, 1, 2, size - 2) mark(light)
end
local function cracks(size, colour)
  local s = size / 32
  line(1.4, 6 * s, 2, 11 * s, 9 * s, 8 * s, 14 * s, 13 * s, 20 * s) line(1.4, 11 * s, 9 * s, 17 * s, 11 * s)
  line(1.4, 30 * s, 19 * s, 22 * s, 21 * s, 20 * s, 30 * s) line(1.4, 22 * s, 21 * s, 18 * s, 17 * s)
  mark(colour)
end

-- In the middle of a block, as large as a cell.
local signs = {}
function signs.face(size, frame)
  placed(size / 2 - 1, size / 2 - 4, 0, size / 46, size / 46, function()
    eyes[frame == 0 and "open" or frame == 1 and "shut" or "happy"]({0, 0})
    placed(0, 12, 0, 0.8, 0.8, mouths.smile)
  end)
end
function signs.bomb() circle(0, 2, 9) line(3, 5, -6, 9, -11) thin("#3a3450", "ink") circle(10, -12, 2.5) mark "danger" thin "danger" end
function signs.skull() ellipse(0, -2, 9, 8) box(-5, 3, 10, 6) thin("#f2ecd8", "#c4b89c") circle(-4, -1, 2.4) circle(4, -1, 2.4) mark "ink" line(1, -2, 5, -2, 9) line(1, 2, 5, 2, 9) mark "ink" end
function signs.barrel() blob(-7, -9, 7, -9, 9, 0, 7, 9, -7, 9, -9, 0) thin("wood", "wood_dark") line(2, -9, -4, 9, -4) line(2, -9, 4, 9, 4) mark "tv_metal_dark" end
function signs.cheese() circle(0, 0, 9) thin("cheese", "cheese_dark") circle(-3, -2, 2) circle(4, 3, 2) mark "cheese_dark" end
function signs.bullet() blob(-9, -4, 3, -4, 9, 0, 3, 4, -9, 4) thin("star", "digit_shade") end
function signs.fist() circle(0, 0, 8) thin("skin", "skin_shade") line(1, 2, -4, 7, -4) line(1, 2, 0, 8, 0) line(1, 2, 4, 7, 4) mark "skin_shade" end
function signs.flame() flame(0, 10, 11, 0) end
function signs.ball() circle(0, 0, 8) thin("white", "letter_shade") for i = 0, 3 do circle(-3 + i % 2 * 5, -3 + i // 2 * 5, 1) end mark "letter_shade" end
function signs.tnt() box(-13, -7, 26, 14) thin("white", "letter_shade") for i, code in ipairs {"T", "N", "T"} do letter(code, {left = -18 + i * 8, top = -4, unit_x = 1.25, unit_y = 1.3, width = 1.5}) end mark "ink" end
function signs.star() star(0, 1, 11) thin("star", "digit_shade") end
function signs.horse() blob(-8, 8, -6, -2, -1, -10, 3, -6, 9, -2, 6, 2, 2, 1, 3, 8) thin("wood", "wood_dark") circle(2, -4, 1.3) mark "ink" end

-- Names with the side of the block in pixels; colour, dark, light; cracked, striped; what is shown on it.
local function blocks(names, size, colours, sign, way)
  for name in names:gmatch "%S+" do
    pictures["spr_" .. name] = function(frame)
      cube(size, colours[1], colours[2], colours[3])
      if way == "striped" then for x = -size, size, 16 do polygon(x, 0, x + 8, 0, x + size + 8, size, x + size, size) end mark(colours[2]) end
      if way == "cracked" then cracks(size, colours[2]) end
      if sign == "face" then signs.face(size, frame) elseif sign then placed(size / 2, size / 2, 0, 1, 1, signs[sign]) end
    end
  end
end

local wood, stone, cheese = {"wood", "wood_dark", "wood_light"}, {"#a8a0b8", "#7a7290", "#c8c0d4"}, {"cheese", "cheese_dark", "cheese_light"}
local steel, rust, dough = {"#8fa0c0", "#5f7098", "#b8c8e0"}, {"#b8683c", "#8a4630", "#d88a54"}, {"#f0dcb4", "#d0b088", "#fff4d8"}
local red, forest, space = {"#e0443c", "#a82838", "#ff7a6a"}, {"#6cae4a", "#46823a", "#98d068"}, {"#7a6ad0", "#5242a0", "#a498f0"}
local violet, pumpkin = {"#a85ac0", "#7a3a98", "#d08ae0"}, {"#ff9a3c", "#d0641c", "#ffc47a"}

blocks("destroyable", 32, wood, nil, "cracked")
blocks("bigdestructibles", 64, wood, nil, "cracked")
blocks("destroyable2", 32, cheese, "face")
blocks("bigbreakable", 64, cheese, "face")
blocks("halloweensmallblock", 32, pumpkin, "face")
blocks("halloweenbigblock", 64, pumpkin, "face")
blocks("destroyablegolf", 32, forest, "ball")
blocks("generaldestroyable", 64, wood, nil, "cracked")
blocks("metalblock", 64, steel, nil, "cracked")
blocks("hotmetalblock", 64, {"#ff7a3c", "#c8402c", "#ffc07a"}, "flame")
blocks("barrelblock", 64, wood, "barrel", "cracked")
blocks("bombblock destructible_goblinraid", 64, stone, "bomb", "cracked")
blocks("cheeseballblock", 64, stone, "cheese", "cracked")
blocks("shotgunblock", 64, steel, "bullet", "cracked")
blocks("enemyblock", 64, red, "fist", "cracked")
blocks("tntblock explosive_goblinraid", 64, red, "tnt")
blocks("rockblock", 64, stone, nil, "cracked")
blocks("destructiblerockblock", 64, stone, "flame", "cracked")
blocks("motorcycleblock", 64, rust, "ball", "striped")
blocks("warblock dungeonblock factoryblock", 64, rust, "bomb", "striped")
blocks("marbleblock", 64, {"#eeeaf4", "#b8b0d0", "#ffffff"}, nil, "cracked")
blocks("johndestructible", 64, violet, "skull", "cracked")
blocks("mortblock", 64, wood, "star", "cracked")
blocks("onewaybigblock", 64, wood, "fist", "striped")
blocks("bigforestblock", 64, forest, nil, "cracked")
blocks("smallforestblock", 32, forest, nil, "cracked")
blocks("bigspaceblock", 64, space, "star")
blocks("smallspaceblock", 32, space, nil, "cracked")
blocks("secretbigblock secretdestroyable", 64, stone, nil, "cracked")
blocks("secretblock", 32, stone, nil, "cracked")
blocks("secretmetalblock", 64, steel, nil, "cracked")
blocks("rollblock fightballblock", 32, rust, nil, "cracked")
blocks("vavevardestroyable", 64, dough, nil, "cracked")
blocks("pizzaballblock", 64, forest, "ball", "striped")
blocks("horseyblock", 64, wood, "horse", "striped")
blocks("crashplaneblock", 64, steel, "bomb", "striped")
blocks("meatblock", 64, {"#e8707c", "#b04460", "#ffa8a8"}, nil, "striped")
blocks("tutorialtargetblock", 64, red, nil, "striped")
blocks("tutorialtrap", 32, red, nil, "striped")
blocks("iceblock_breakable freezerblock", 64, {"#a8e0ff", "#6cb4e8", "#e0f8ff"}, nil, "cracked")
blocks("iceblock iceblock_temp", 32, {"#a8e0ff", "#6cb4e8", "#e0f8ff"})
blocks("spaceblock", 32, {"#ff7aa8", "#c84a80", "#ffb0cc"}, "star")
blocks("reversespaceblock", 32, {"#5ac8e8", "#2a90b8", "#a0e8ff"}, "star")
blocks("gnomecustomerblock gnomecustomerblockfinal", 64, dough, "cheese", "striped")
for _, name in ipairs {"spaceblock_open", "reversespaceblock_open"} do
  pictures["spr_" .. name] = function()
    for i = 0, 3 do for side = 0, 1 do box(2 + i * 8, side * 30, 4, 2) box(side * 30, 2 + i * 8, 2, 4) end end
    dab(name == "spaceblock_open" and "#ff7aa8" or "#5ac8e8")
  end
end

-- ---- What is left of them ----

local function flat_block(name, size, colours)  -- about its middle
  pictures["spr_" .. name] = function() placed(-size / 2, -size / 4, 0, 1, 0.5, cube, size, table.unpack(colours)) end
end
flat_block("bigdoughblockdead", 64, dough)
flat_block("doughblockdead", 32, dough)
flat_block("harddoughblockdead", 64, {"#eeeaf4", "#b8b0d0", "#ffffff"})

local function bursting(name, size)
  pictures["spr_" .. name] = function(frame, row)
    local t = frame / row.frames
    for i = 0, 7 do
      local turned = i / 8 * 2 * math.pi + 0.3
      placed(math.cos(turned) * size * (0.3 + t * 0.9), math.sin(turned) * size * (0.3 + t * 0.9) + t * t * 20, t * 200 + i * 40, 1 - t * 0.6, 1 - t * 0.6, box, -size / 5, -size / 5, size / 2.5, size / 2.5)
    end
    thin("cheese", "cheese_dark")
  end
end
bursting("pizzablockdead", 16)
bursting("bigpizzablockdead", 34)

local function pieces(names, colours)
  for name in names:gmatch "%S+" do
    pictures["spr_" .. name] = function(frame, row)
      local places, size = {}, row.width * 0.42
      for i = 0, 4 do
        local turned, reach = i / 5 * 2 * math.pi + frame * 1.3, size * (0.6 + 0.5 * chance(frame, i))
        places[#places + 1] = math.cos(turned) * reach
        places[#places + 1] = math.sin(turned) * reach
      end
      polygon(table.unpack(places)) thin(colours[1], colours[2])
    end
  end
end
pieces("destroyable_debris barrelblock_debris mortblock_debris skateboarddebris1 skateboarddebris2", wood)
pieces("debris cheeseball_debris", cheese)
pieces("halloweendebris", pumpkin)
pieces("rockblock_debris secretdebris bombblock_debris cheeseballblock_debris spike_debris tvtrap_debris", stone)
pieces("secretmetalblock_debris shotgunblock_debris", steel)
pieces("enemyblock_debris", red)
pieces("fightballblock_debris lavapot_debris", rust)
pieces("johndestructible_debris", violet)
pieces("iceblock_debris", {"#a8e0ff", "#6cb4e8"})
pieces("pizzaballblock_debris", forest)
pieces("asteroid_debris", space)
pieces("tvdebris", {"tv", "tv_dark"})
pieces("baddie_debris baddiegibs", {"#e8707c", "#b04460"})
