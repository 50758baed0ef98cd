-- The ground of each level: light where a player stands or climbs, dark inside. src/rooms/ground_tiles.cpp has the
-- order of the tiles, and ground/ draws their parts.

local reach = 24  -- px that a tile may stick out of its cell, at most

local function keep_between(left, right)
  box(-reach, -reach, left + reach, 80) box(right, -reach, 80, 80) erase()
end
local function keep_rows(top, bottom) box(-reach, -reach, 80, top + reach) box(-reach, bottom, 80, 80) erase() end

-- ---- The tiles ----

local above, right, below, left = 1, 2, 4, 8

local function rim(theme, sides, corners, odd)
  local function open(side) return sides & side ~= 0 end
  for side, at in pairs {[right] = {32, 0, 90}, [below] = {32, 32, 180}, [left] = {0, 32, 270}} do
    if open(side) then placed(at[1], at[2], at[3], 1, 1, side_rim, theme) end
  end
  for corner, at in pairs {[1] = {21, 0, 17}, [2] = {23, 23}, [4] = {-2, 23}, [8] = {0, 0, 17}} do
    if corners & corner ~= 0 then corner_stone(theme, table.unpack(at)) end
  end
  if open(below) and open(left) then corner_stone(theme, 2, 19) end
  if open(below) and open(right) then corner_stone(theme, 19, 19) end
  keep_rows(0, 32)
  keep_between(0, 32)
  if open(above) then
    floor_rim(theme, open(left) and -1 or -16, open(right) and 33 or 48, odd)
    keep_between(open(left) and -4 or 0, open(right) and 36 or 32)
  elseif odd then
    oddity(sides, odd)
  end
end
-- Whether a level can need this tile: no corner is open beside an open side.
local function occurs(sides, corners) return corners & (sides | sides >> 1 | sides << 3) == 0 end

-- Slopes that rise to the right: their width and height in cells, and the column and row of this cell.
local slopes = {{1, 1, 0, 0}, {2, 1, 0, 0}, {2, 1, 1, 0}, {3, 1, 0, 0}, {3, 1, 1, 0}, {3, 1, 2, 0},
                {4, 1, 0, 0}, {4, 1, 1, 0}, {4, 1, 2, 0}, {4, 1, 3, 0}, {1, 2, 0, 0}, {1, 2, 0, 1}}
local function surface(part)  -- height at the cell's left edge, and its rise within the cell
  local wide, high, column, row = table.unpack(slopes[part + 1])
  local rise = 32 * high / wide
  return (high - row) * 32 - column * rise, rise
end

local function slope_stones(theme, part)
  local y, rise = surface(part)
  stone_slab(theme, 0, 32, part % 4)
  polygon(0, y + 1, 32, y + 1 - rise, 32, -64, 0, -64) erase()
end
-- Shears the floor's rim and does not turn it, so that slopes and flat ground meet without a step.
local function slope_rim(theme, part, open)  -- open sides: 1 below, 2 behind
  local y, rise = surface(part)
  if open & 1 ~= 0 then placed(32, 32, 180, 1, 1, side_rim, theme) end
  if open & 2 ~= 0 then placed(32, 0, 90, 1, 1, side_rim, theme) end
  if open ~= 0 then polygon(0, y + 3, 32, y + 3 - rise, 32, -64, 0, -64) erase() keep_rows(0, 32) end
  placed(0, y, 90, 1, 1, slanted, -math.deg(math.atan(rise, 32)), placed, 0, 0, -90, 1, 1, floor_rim, theme, -16, 48)
  keep_between(y > 32 and 16 or 0, open & 2 == 0 and y - rise < 0 and 16 or 32)
  if open & 1 ~= 0 then keep_rows(-reach, 33) end
end

local function platform(theme, ends)  -- ends: 0 alone, 1 left end, 2 middle, 3 right end
  local begins, stops = ends < 2, ends == 0 or ends == 3
  if begins then shelf_bracket(theme) end
  if stops then placed(32, 0, 0, -1, 1, shelf_bracket, theme) end
  shelf_kinds[theme.platform](theme, begins and 2 or -16, stops and 30 or 48)
  keep_between(0, 32)
end

local function stones(theme, shade, column)
  if column >= 12 then return stone_slab(theme, shade, 32, column - 12) end
  placed(column % 2 * -32, 0, 0, 1, 1, stone_slab, theme, shade, 64, column // 2)
  keep_between(0, 32)
end

local function tile(theme, column, row)
  if row + column == 0 then box(0, 0, 32, 32) plain(theme.inside)
  elseif row < 16 then if occurs(column, row) then rim(theme, column, row) end
  elseif row == 16 then if column < #slopes then slope_stones(theme, column) else platform(theme, column - #slopes) end
  elseif row == 17 then if column < #slopes then slope_rim(theme, column, 0) end
  elseif row > 22 then if column < #slopes then slope_rim(theme, column, row - 22) end
  elseif row == 18 then rim(theme, 1 << column // 4, 0, column % 4)
  else stones(theme, row - 19, column) end
end

-- ---- The themes ----

-- A theme gives the kind and the colour of each part:
--
--   stone     what the ground is built of (ground/stones.lua), and `inside` the dark into which it sinks
--   floor     the rim on which a player stands (for all rims: ground/rims.lua), and `hem`, its second colour, if any
--   platform  if there is none: planks in the floor's colour
--   edge      runs along walls and ceilings; if there is none: a kerb, lighter than the stone
local function theme_of(look)
  local stone, floor, platform, edge = look.stone, look.floor, look.platform or {"plank"}, look.edge or {"kerb"}
  local theme = {of = stone[1], stone = stone[2], inside = look.inside, floor = floor[1], hem = look.hem,
                 platform = platform[1], edge = edge[1]}
  local kerb = edge[2] or colour_between(theme.stone, "#fff4dc", 0.35)
  for name, colour in pairs {top = floor[2], shelf = platform[2] or floor[2], kerb = kerb} do
    theme[name] = colour
    theme[name .. "_light"] = colour_between(colour, "#fffce8", 0.5)
    theme[name .. "_dark"] = colour_between(colour, "#48244c", 0.35)
  end
  return theme
end

function tiles(group, themes)
  for name, look in pairs(themes) do
    local theme = theme_of(look)
    local row = {name = "tiles " .. name, group = group, frames = 16 * 26, width = 32, height = 32, margin = reach}
    sprites[#sprites + 1] = row
    sprites[row.name] = row
    pictures[row.name] = function(frame) tile(theme, frame % 16, frame // 16) end
  end
end

local wood, gold, linen = "#e0a058", "#f0c050", "#f4ecdc"

tiles("hubgroup", {
  tower = {stone = {"blocks", "#a86478"}, inside = "#20121f", floor = {"carpet", "#38a890"},
           hem = gold, platform = {"runner"}},
  gutter = {stone = {"boulders", "#748ca0"}, inside = "#10161f", floor = {"drips", "#94d470"},
            platform = {"truss", "#a8c0c8"}},
  tower1 = {stone = {"blocks", "#c0a078"}, inside = "#261a24", floor = {"carpet", "#d84448"},
            hem = gold, platform = {"runner"}},
  tower2 = {stone = {"bricks", "#d08450"}, inside = "#281218", floor = {"boards", "#f0c078"}, hem = "#38b0a0"},
  tower3 = {stone = {"boulders", "#d89888"}, inside = "#14202e", floor = {"drips", "#f8dc90"},
            platform = {"bamboo", "#d8d068"}, edge = {"hull", "#b08058"}},
  tower4 = {stone = {"sheets", "#84948c"}, inside = "#12161a", floor = {"girder", "#f09838"},
            platform = {"truss"}, edge = {"pipes"}},
  tower5 = {stone = {"blocks", "#d8c4f4"}, inside = "#201430", floor = {"carpet", "#fff0a0"},
            hem = "#ffffff", platform = {"runner"}},
  outside = {stone = {"blocks", "#8474a8"}, inside = "#1a1228", floor = {"ledge", "#ccc4e0"}},
  alley = {stone = {"bricks", "#88889c"}, inside = "#16141e", floor = {"ledge", "#d0d0dc"}, platform = {"truss"}},
  cafe = {stone = {"planks", "#a06c44"}, inside = "#20120f", floor = {"cloth", "#d84c48"},
          hem = linen, platform = {"loaf", wood}},
  mansion = {stone = {"planks", "#84708c"}, inside = "#14101c", floor = {"carpet", "#68c098"},
             hem = "#d8d8e8", platform = {"runner"}},
  laundry = {stone = {"glazed", "#c8b488"}, inside = "#1c1a26", floor = {"drips", "#f0f4ff"},
             platform = {"truss"}, edge = {"pipes"}},
  studio = {stone = {"sheets", "#7060a4"}, inside = "#120e20", floor = {"girder", "#ff68d0"}, platform = {"truss"}},
  fair = {stone = {"chequers", "#d85c58"}, inside = "#30142a", floor = {"drips", "#ffd04a"},
          hem = linen, platform = {"runner"}},
  ruin = {stone = {"blocks", "#b09468"}, inside = "#221c18", floor = {"grass", "#68b84c"},
          platform = {"bamboo", "#d8d068"}, edge = {"roots"}},
  badland = {stone = {"boulders", "#c86c3c"}, inside = "#2a1416", floor = {"drips", "#f4c880"},
             platform = {"plank", wood}, edge = {"dunes"}},
})

tiles("practicegroup", {practice = {
  stone = {"planks", "#a8744a"}, inside = "#2a1c1e", floor = {"grass", "#8fd07a"}, platform = {"plank", wood},
}})
tiles("testgroup", {test = {
  stone = {"chequers", "#8c8caa"}, inside = "#1c1c2c", floor = {"ledge", "#c8c8dc"}, platform = {"truss"},
}})
