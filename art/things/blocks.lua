-- Blocks and their pieces. A block's material tells how to break it: a crate breaks at any touch, cheese gives points,
-- steel needs full speed or a slam. Each is drawn from its upper left corner.

local function cube(size, colour, dark, light)
  box(1, 1, size - 2, size - 2) thin(colour)
  box(1, size - 4, size - 2, 3) box(size - 4, 1, 3, size - 2) mark(dark)
  box(1, 1, size - 3, 2) box(1, 1, 2, size - 3) mark(light)
end

local function cracks(size, light)
  for shift, colour in ipairs {light, "ink"} do
    placed(2 - shift, 2 - shift, 0, size / 32, size / 32, function()
      polygon(7, 1, 11, 1, 13, 7, 10, 11, 14, 17, 8, 11, 11, 7) line(32 / size, 12, 7, 18, 9)
      polygon(31, 18, 31, 21, 24, 22, 21, 29, 22.5, 21, 18, 17, 24, 20)
    end)
    plain(colour)
  end
end

-- ---- Materials ----

local function crate(size)
  local rim = size / 8
  cube(size, "wood_light", "wood", "#f8d498")
  box(rim + 2, rim + 2, size - 2 * rim - 4, size - 2 * rim - 4)
  cover("anywhere", "wood", "wood_dark", -1, -2, "wood_dark", 1)
  for i = 1, size // 16 do box(0, i * size // (size // 16 + 1), size, 1) end mark "wood_dark"
  line(rim + 3, 0, size, size, 0) mark "wood_dark" line(rim + 1, 0, size, size, 0) mark "wood_light"
  local nails = {rim / 2 + 2, size - rim / 2 - 2}
  for _, x in ipairs(nails) do for _, y in ipairs(nails) do circle(x, y, size / 40) end end
  plain "ink"
  cracks(size, "#f8d498")
end

local function smiling(colour, dark, light)
  return function(size, frame)
    placed(0, 0, 0, size / 32, size / 32, function()
      plate(1, 1, 30, 30, 5) cover("anywhere", colour, dark, 2, 3, "ink", 1)
      bend(1.5, 4, 11, 5, 5, 12, 4) mark(light)
      circle(25, 5, 3.5) circle(3, 24, 3.5) circle(27, 24, 2) circle(18, 30, 2.5) mark(dark)
      for x = 11, 21, 10 do ellipse(x, 14, 2, 3.2) end
      bend(1.5, 11, 20, 16, 23 + frame % 2 * 0.5, 21, 20) mark "ink"
      line(32 / size, 15, 1, 17, 4, 14, 7) line(32 / size, 31, 16, 27, 17, 26, 20) mark "ink"
      for x = 10, 20, 10 do circle(x + 0.5, 12.5, 0.9) end mark "white"
    end)
  end
end

local function plated(colour, dark, light)
  return function(size)
    cube(size, colour, dark, light)
    box(11, 11, size - 22, size - 22) cover("anywhere", dark, "ink_light", -2, -2, light, 1)
    line(5, 14, size, size, 14) line(2, 4, size, size, 4) mark(colour)
    for x = 0, 2 do
      for y = 0, 2, x == 1 and 2 or 1 do circle(6.5 + x * (size - 13) / 2, 6.5 + y * (size - 13) / 2, 2.2) end
    end
    cover("anywhere", light, light, 0, 0, "ink_light", 1)
    cracks(size, light)
  end
end

local function rock(colour, dark, light)
  return function(size)
    placed(0, 0, 0, size / 32, size / 32, function()
      polygon(3, 0.5, 28, 0.5, 31.5, 4, 31.5, 28, 29, 31.5, 3, 31.5, 0.5, 27, 0.5, 4) thin(colour)
      polygon(32, 2, 32, 32, 1, 32, 6, 27, 19, 28, 27, 25, 28, 11) circle(8, 20, 1.2) circle(22, 12, 1.5) mark(dark)
      polygon(0, 0, 29, 0, 24, 4, 7, 5, 4, 9, 3, 22, 0, 26) mark(light)
    end)
    cracks(size, light)
  end
end

local function striped(colour, dark, light)
  return function(size)
    cube(size, colour, dark, light)
    for x = -size, size, 24 do polygon(x, 0, x + 12, 0, x + size + 12, size, x + size, size) end mark(dark)
  end
end

local function smooth(colour, dark, light)
  return function(size)
    cube(size, colour, dark, light)
    line(3, size * 0.2, size * 0.45, size * 0.45, size * 0.2)
    line(1.5, size * 0.25, size * 0.62, size * 0.62, size * 0.25)
    mark(light)
  end
end

local stone, steel = rock("stone", "stone_shade", "stone_light"), plated("#9cb0d4", "#62749c", "#dce8fc")
local cheese, pumpkin = smiling("cheese", "cheese_dark", "cheese_light"), smiling("#ff9a3c", "#d0641c", "#ffc47a")
local dough, marble = rock("dough", "dough_shade", "carton"), rock("#eeeaf4", "#b8b0d0", "white")
local rust, red = {"#c87444", "#8a4630", "#e8a068"}, {"#e0443c", "#a82838", "#ff7a6a"}
local ice = {"#a8e0ff", "#6cb4e8", "#f0fcff"}

-- ---- Round signs that tell what opens a block ----

local signs = {}
function signs.bomb() circle(-1, 2, 9) line(3, 4, -6, 8, -10) thin "ink_light" star(10, -12, 5) thin "danger" end
function signs.barrel()  -- the player in a barrel
  circle(-5, -9, 4) circle(5, -9, 4) circle(0, -11, 4.5) box(-5, -9, 10, 9) thin "white"
  blob(-7, 0, 7, 0, 9, 6, 7, 13, -7, 13, -9, 6) thin("wood_dark", "wood_dark")
  box(-9, 2, 18, 2) box(-9, 9, 18, 2) mark "steel"
end
function signs.cheese()
  circle(0, 0, 10) thin("cheese", "cheese_dark") circle(-3, -2, 2) circle(4, 3, 2) mark "cheese_dark"
end
function signs.bullet()
  box(-11, -5, 14, 10) ellipse(3, 0, 9, 5) thin("star", "digit_shade") box(-7, -5, 2, 10) mark "ink"
end
function signs.foe()
  polygon(-12, 9, 12, 9, 0, -12) thin "cheese" line(2, -5, 0, -1, 3) line(2, 5, 0, 1, 3) mark "ink"
end
function signs.flame() flame(0, 9, 13, 0) end
function signs.wheel() circle(0, 0, 11) thin "ink_light" circle(0, 0, 6) mark "steel" circle(0, 0, 2) mark "ink" end
function signs.tnt() word("TNT", 0, -5, 1.7, 2) plain "ink" end
function signs.star() star(0, 1, 13) thin("star", "digit_shade") end
function signs.arrow() polygon(-12, -4, 1, -4, 1, -11, 13, 0, 1, 11, 1, 4, -12, 4) thin "sauce" end
function signs.lock()
  circle(0, -4, 8) thin "steel" circle(0, -4, 4) plain "carton"
  box(-10, -3, 20, 14) thin("cheese", "cheese_dark") circle(0, 3, 2.5) box(-1, 3, 2, 5) mark "ink"
end

local function blocks(names, material, sign)
  for name in names:gmatch "%S+" do
    pictures["spr_" .. name] = function(frame, row)
      material(row.width, frame)
      if not sign then return end
      circle(row.width / 2, row.width / 2, 17) thin("carton", "carton_shade")
      placed(row.width / 2, row.width / 2, 0, 1, 1, signs[sign])
    end
  end
end

blocks("destroyable destroyable3 bigdestructibles generaldestroyable desertdestroyable", crate)
blocks("destroyable2 bigbreakable", cheese)
blocks("halloweensmallblock halloweenbigblock", pumpkin)
blocks("metalblock secretmetalblock", steel)
blocks("hotmetalblock", plated("#ff7a3c", "#c8402c", "#ffd890"), "flame")
blocks("shotgunblock", steel, "bullet")
blocks("crashplaneblock", steel, "bomb")
blocks("barrelblock", crate, "barrel")
blocks("onewaybigblock", dough, "arrow")
blocks("vavevardestroyable", dough)
blocks("marbleblock", marble)
blocks("rockblock secretbigblock secretdestroyable secretblock", stone)
blocks("bombblock destructible_goblinraid", stone, "bomb")
blocks("cheeseballblock", stone, "cheese")
blocks("destructiblerockblock", stone, "flame")
blocks("enemyblock", rock(table.unpack(red)), "foe")
blocks("tntblock explosive_goblinraid", striped(table.unpack(red)), "tnt")
blocks("tutorialtargetblock", smooth(table.unpack(red)), "lock")
blocks("motorcycleblock", plated(table.unpack(rust)), "wheel")
blocks("warblock dungeonblock factoryblock", plated(table.unpack(rust)), "bomb")
blocks("rollblock fightballblock", rock(table.unpack(rust)))
blocks("johndestructible", rock("#a85ac0", "#7a3a98", "#d08ae0"))
blocks("bigforestblock smallforestblock", rock("pepper", "pepper_dark", "#a8e078"))
blocks("bigspaceblock smallspaceblock", rock("#7a6ad0", "#5242a0", "#a498f0"))
blocks("iceblock_breakable freezerblock", rock(table.unpack(ice)))
blocks("iceblock iceblock_temp", smooth(table.unpack(ice)))

function pictures.spr_meatblock()
  plate(1, 1, 62, 62, 10) cover("anywhere", "#e8707c", "#b04460", 3, 4, "ink", 1)
  bend(3, 2, 14, 20, 10, 36, 18, 62, 10) bend(2, 2, 50, 24, 54, 62, 44) mark "#ffc8c8"
  circle(32, 34, 9) thin "carton" circle(32, 34, 4) mark "carton_shade"
end

for name, colours in pairs {spaceblock = {"#ff7aa8", "#c84a80", "#ffb0cc"},
                            reversespaceblock = {"#5ac8e8", "#2a90b8", "#a0e8ff"}} do
  pictures["spr_" .. name] = function() cube(32, table.unpack(colours)) placed(16, 16, 0, 0.8, 0.8, signs.star) end
  pictures["spr_" .. name .. "_open"] = function()
    for i = 0, 3 do for side = 0, 1 do box(2 + i * 8, side * 30, 4, 2) box(side * 30, 2 + i * 8, 2, 4) end end
    dab(colours[1])
  end
end

-- ---- Pieces ----

for name, material in pairs {bigdoughblockdead = dough, doughblockdead = dough, harddoughblockdead = marble} do
  pictures["spr_" .. name] = function(_, row) placed(-row.width / 2, -row.width / 4, 0, 1, 0.5, material, row.width) end
end

local function bursting(frame, row)  -- open in the middle, since it is drawn in front of the player who runs through
  local t, size = frame / row.frames, row.width / 64
  if frame < 2 then
    jagged(0, 0, 9, 32 * size, 25 * size, frame * 20, frame) thin(frame == 0 and "white" or "star")
    circle(0, 0, 21 * size) erase()
  end
  for i = 1, 6 do
    local x, y = toward(i * 60 + 15, size * (22 + t * 18))
    placed(x, y + t * t * 20, t * 200 + i * 40, size * (0.7 - t * 0.5), size * (0.7 - t * 0.5), food.cheese)
  end
end
pictures.spr_pizzablockdead, pictures.spr_bigpizzablockdead = bursting, bursting

shards("skateboarddebris1 skateboarddebris2", "wood")
shards("halloweendebris", "#ff9a3c", "#d0641c")
shards("rockblock_debris secretdebris bombblock_debris cheeseballblock_debris spike_debris", "stone")
shards("enemyblock_debris", table.unpack(red))
shards("fightballblock_debris lavapot_debris", table.unpack(rust))
shards("johndestructible_debris", "#a85ac0", "#7a3a98")
shards("iceblock_debris", table.unpack(ice))
shards("tvdebris", "tv")

-- Ground without terrain, which practice rooms show. The game stretches it to any size, so it has only one colour.
function pictures.spr_solid() box(0, 0, 32, 32) plain "wood_light" end
function pictures.spr_slope() polygon(0, 32, 32, 0, 32, 32) plain "wood_light" end
function pictures.spr_platform() box(0, 0, 32, 8) plain "wood_light" end
