-- What the ground of each level wears. The order of the tiles stands in src/rooms/terrain.h.

-- ---- What it is made of: marks on a tile of 32 x 32 ----

local made_of = {}

function made_of.bricks(theme)
  for y = 0, 1 do
    line(1, 0, y * 16 + 15.5, 32, y * 16 + 15.5) line(1, y * 16 + 15.5, y * 16, y * 16 + 15.5, y * 16 + 16)
  end
  mark(theme.joint)
  line(1, 2, 1.5, 12, 1.5) line(1, 18, 17.5, 28, 17.5)
  mark(theme.light)
end

function made_of.stones(theme)
  blob(2, 2, 13, 1, 18, 8, 14, 14, 4, 15, 1, 9) blob(21, 2, 30, 3, 30, 12, 24, 14, 19, 10) blob(3, 19, 11, 17, 14, 24, 10, 30, 2, 29) blob(17, 18, 29, 17, 31, 25, 26, 31, 17, 30)
  mark(theme.joint)
  blob(3, 3, 12, 2, 16, 7, 13, 12, 5, 13, 2, 9) blob(22, 3, 29, 4, 29, 10, 24, 12, 20, 9) blob(4, 20, 10, 18, 13, 23, 9, 28, 3, 27) blob(18, 19, 28, 18, 30, 24, 25, 29, 18, 28)
  mark(theme.light)
end

function made_of.planks(theme)
  for y = 0, 3 do line(1, 0, y * 8 + 7.5, 32, y * 8 + 7.5) end
  line(1, 10.5, 0, 10.5, 8) line(1, 25.5, 8, 25.5, 16) line(1, 5.5, 16, 5.5, 24) line(1, 19.5, 24, 19.5, 32)
  mark(theme.joint)
  line(1, 14, 3.5, 24, 3.5) line(1, 4, 11.5, 14, 11.5) line(1, 12, 20.5, 26, 20.5) line(1, 24, 27.5, 31, 27.5)
  mark(theme.light)
end

function made_of.earth(theme)
  for i = 0, 5 do ellipse(3 + chance(i) * 26, 3 + chance(i, 3) * 26, 1.5 + chance(i, 7) * 2, 1 + chance(i, 9) * 1.5) end
  mark(theme.joint)
  for i = 6, 9 do ellipse(3 + chance(i) * 26, 3 + chance(i, 3) * 26, 1.5, 1) end
  mark(theme.light)
end

function made_of.plates(theme)
  line(1, 0, 31.5, 32, 31.5) line(1, 31.5, 0, 31.5, 32)
  for _, at in ipairs {{4, 4}, {27, 4}, {4, 27}, {27, 27}} do circle(at[1], at[2], 1.5) end
  mark(theme.joint)
  line(1, 1, 0.5, 30, 0.5) line(1, 0.5, 1, 0.5, 30)
  mark(theme.light)
end

function made_of.ice(theme)
  line(1.5, 4, 14, 14, 4) line(1.5, 7, 18, 18, 7) line(1.5, 20, 29, 28, 21)
  mark(theme.light)
  line(1, 24, 6, 28, 10, 27, 15) line(1, 4, 26, 9, 24, 12, 28)
  mark(theme.joint)
end

function made_of.checks(theme)
  box(0, 0, 16, 16) box(16, 16, 16, 16)
  mark(theme.joint)
end

function made_of.holes(theme)  -- cheese
  circle(8, 9, 5) circle(24, 22, 6) circle(25, 5, 2) circle(8, 26, 2.5)
  mark(theme.joint)
  bend(1, 4, 13, 8, 17, 12, 13) bend(1, 19, 27, 24, 31, 29, 27)
  mark(theme.light)
end

function made_of.glazed(theme)
  for i = 0, 1 do line(1, 0, i * 16 + 15.5, 32, i * 16 + 15.5) line(1, i * 16 + 15.5, 0, i * 16 + 15.5, 32) end
  polygon(8, 3, 13, 8, 8, 13, 3, 8) polygon(24, 19, 29, 24, 24, 29, 19, 24)
  mark(theme.joint)
  line(1, 18, 6, 22, 2) line(1, 2, 22, 6, 18)
  mark(theme.light)
end

function made_of.marble(theme)
  line(1, 0, 31.5, 32, 31.5) line(1, 31.5, 0, 31.5, 32) line(1, 3, 22, 10, 18, 14, 10, 24, 7) line(1, 14, 10, 12, 4)
  mark(theme.joint)
  line(1, 1, 0.5, 30, 0.5) line(1, 14, 27, 21, 21, 28, 20)
  mark(theme.light)
end

-- ---- What lies on top ----

-- Each draws along a line from (0, 0) to (length, 0), its open side up.
local tops = {}
function tops.ledge(theme, length)
  line(7, -9, 3, length + 9, 3) mark(theme.top)
  line(2, -9, 3, length + 9, 3) mark(theme.top_light)
  line(1, -9, 7, length + 9, 7) mark "ink"
end
function tops.grass(theme, length)
  line(7, -9, 3, length + 9, 3)
  for x = -8, length + 8, 8 do polygon(x, 4, x + 8, 4, x + 4, 11) end
  mark(theme.top)
  line(2, -9, 3, length + 9, 3) mark(theme.top_light)
end
function tops.drips(theme, length)  -- cheese, snow, slime
  line(7, -9, 3, length + 9, 3)
  for x = -32, length + 32, 32 do line(7, x + 6, 4, x + 6, 12) line(5, x + 18, 4, x + 18, 8) line(6, x + 27, 4, x + 27, 15) end
  mark(theme.top)
  line(2, -9, 3, length + 9, 3) mark(theme.top_light)
end

local function rim(theme, x1, y1, x2, y2)  -- of sides and ceilings
  line(8, x1, y1, x2, y2) mark(theme.trim)
  line(3, x1, y1, x2, y2) mark "ink"
end

-- ---- The tiles ----

local function ground(theme, open_sides, open_corners)
  local function open(sides, side) return sides & side ~= 0 end
  box(0, 0, 32, 32) dab(theme.fill, theme.fill)
  made_of[theme.of](theme)
  if open(open_sides, 4) then rim(theme, -8, 32, 40, 32) end
  if open(open_sides, 2) then rim(theme, 32, -8, 32, 40) end
  if open(open_sides, 8) then rim(theme, 0, -8, 0, 40) end
  for corner, at in pairs {[2] = {32, 32}, [4] = {0, 32}} do
    if open(open_corners, corner) then rim(theme, at[1], at[2], at[1], at[2] + 0.1) end
  end
  if open(open_sides, 1) then
    placed(0, 0, 0, 1, 1, tops[theme.on_top], theme, 32)
    line(3, -8, 0, 40, 0) mark "ink"
    if open(open_sides, 2) then line(3, 32, -8, 32, 12) mark "ink" end
    if open(open_sides, 8) then line(3, 0, -8, 0, 12) mark "ink" end
  end
end

-- Rising to the right: how many cells wide and high, and which of them this is.
local slopes = {{1, 1, 0, 0}, {2, 1, 0, 0}, {2, 1, 1, 0}, {3, 1, 0, 0}, {3, 1, 1, 0}, {3, 1, 2, 0}, {4, 1, 0, 0}, {4, 1, 1, 0}, {4, 1, 2, 0}, {4, 1, 3, 0},
                {1, 2, 0, 0}, {1, 2, 0, 1}}
local function slope(theme, part)
  local wide, high, column, row = table.unpack(part)
  local x1, y1, x2, y2 = -column * 32, (high - row) * 32, (wide - column) * 32, -row * 32
  polygon(x1, y1, x2, y2, x2, 64, x1, 64) dab(theme.fill, theme.fill)
  made_of[theme.of](theme)
  local length = math.sqrt((x2 - x1) ^ 2 + (y2 - y1) ^ 2)
  placed(x1, y1, math.deg(math.atan(y2 - y1, x2 - x1)), 1, 1, function()
    tops[theme.on_top](theme, length)
    line(4, -8, 0, length + 8, 0) mark "ink"
  end)
end

local function platform(theme, ends)  -- 0 alone, 1 left end, 2 middle, 3 right end
  local left, right = ends < 2 and 1 or -8, (ends == 0 or ends == 3) and 31 or 40
  if ends < 2 then box(4, 8, 5, 7) dab "ink" end
  if ends == 0 or ends == 3 then box(23, 8, 5, 7) dab "ink" end
  box(left - 1, 0, right - left + 2, 12) dab("ink", "ink")
  box(left + 1, 2, right - left - 2, 8) mark(theme.plank)
  box(left + 1, 2, right - left - 2, 2) mark(theme.plank_light)
  if ends ~= 3 then box(31, 2, 1, 8) mark "ink" end
end

local function tiles(level, theme)
  local row = {name = "tiles " .. level, group = theme.group or level .. "group", frames = 16 * 17, width = 32, height = 32, margin = 0}
  sprites[#sprites + 1] = row
  sprites[row.name] = row
  pictures[row.name] = function(frame)
    local column, line = frame % 16, frame // 16
    if line < 16 then ground(theme, column, line)
    elseif column < #slopes then slope(theme, slopes[column + 1])
    else platform(theme, column - #slopes) end
  end
end

-- ---- The levels ----

-- Fill, its joints and lights; what lies on top with its light; the trim of sides; planks with their light.
local function theme(of, on_top, colours, group)
  return {of = of, on_top = on_top, fill = colours[1], joint = colours[2], light = colours[3], top = colours[4], top_light = colours[5],
          trim = colours[6], plank = colours[7] or "#d8944c", plank_light = colours[8] or "#f4bc6c", group = group}
end

local tower = theme("bricks", "ledge", {"#9a5a6e", "#7d4560", "#ae6c7c", "#f2d49a", "#fff0c4", "#c27a7e"}, "hubgroup")
for level, look in pairs {
  tower = tower, start = tower,
  gutter = theme("stones", "drips", {"#74889c", "#586a80", "#88a0b0", "#88c878", "#c0f0a0", "#94a8b8"}, "hubgroup"),
  tower1 = theme("bricks", "ledge", {"#c0a078", "#9c7c60", "#d4b88c", "#d84a48", "#ff8870", "#d8bc90"}, "hubgroup"),
  tower2 = theme("bricks", "ledge", {"#cc7c48", "#a45c38", "#e09458", "#48b8a0", "#90e8c8", "#e4a064"}, "hubgroup"),
  tower3 = theme("bricks", "ledge", {"#a8ccc8", "#7ca4ac", "#c8e4dc", "#ffc850", "#fff0a0", "#d0e8e0"}, "hubgroup"),
  tower4 = theme("bricks", "ledge", {"#788470", "#5c6858", "#8c9880", "#f09030", "#ffc860", "#98a488", "#a8b4cc", "#dce4f4"}, "hubgroup"),
  tower5 = theme("bricks", "ledge", {"#9480c0", "#74609c", "#ac98d4", "#ff4060", "#ff98a0", "#b8a4dc"}, "hubgroup"),
  outside = theme("bricks", "ledge", {"#5c4c7c", "#443860", "#706090", "#b0a8c8", "#e0dcf0", "#80709c"}, "hubgroup"),
  alley = theme("plates", "ledge", {"#8c8ca0", "#6c6c84", "#a4a4b8", "#d0d0dc", "#f4f4fc", "#a8a8bc"}, "hubgroup"),
  cafe = theme("checks", "drips", {"#8c5838", "#7c4a30", "#a06c48", "#fff0d8", "#ffffff", "#b07c54"}, "hubgroup"),
  mansion = theme("planks", "ledge", {"#64546c", "#483c54", "#786880", "#78c8a0", "#b8f0c8", "#84748c"}, "hubgroup"),
  laundry = theme("checks", "drips", {"#b0c8e0", "#98b4d4", "#c8dcf0", "#ffffff", "#ffffff", "#d0e0f4"}, "hubgroup"),
  studio = theme("plates", "ledge", {"#54487c", "#3c3460", "#6c5c98", "#ff5ad0", "#ffb0f0", "#7868a4"}, "hubgroup"),
  fair = theme("checks", "drips", {"#d8504c", "#c04044", "#e87060", "#ffd04a", "#fff0a0", "#ec8068"}, "hubgroup"),
  tutorial = theme("bricks", "ledge", {"#5c9484", "#487a70", "#70a894", "#f0b868", "#ffe0a0", "#84bca4"}, "hubgroup"),
  practice = theme("planks", "ledge", {"#a8744a", "#8a5a3c", "#bc8858", "#8fd07a", "#c4f0a0", "#c4925c"}),
  test = theme("checks", "ledge", {"#7a7a98", "#6c6c8a", "#8c8caa", "#c8c8dc", "#f0f0ff", "#9c9cba"}),
  entrance = theme("stones", "grass", {"#9a8468", "#785f50", "#b09a78", "#7cc84a", "#b8ec6c", "#b8a47c"}),
  medieval = theme("stones", "ledge", {"#8c88a4", "#6c688a", "#a09cb8", "#d85a48", "#ff9078", "#a8a4c0"}),
  ruin = theme("stones", "grass", {"#b09468", "#8c7250", "#c4ac7c", "#5cb04a", "#94dc6c", "#c8b088"}),
  dungeon = theme("bricks", "ledge", {"#6c5c8c", "#54466e", "#80709e", "#b0a0c8", "#dcd0f0", "#8c7cac"}),
  badland = theme("earth", "drips", {"#c86c3c", "#a04e30", "#dc8850", "#f4c07c", "#ffe0a8", "#dc8c58"}),
  graveyard = theme("earth", "grass", {"#5c5474", "#463f5c", "#70688a", "#7c9c8c", "#a8c8b4", "#787094"}),
  farm = theme("earth", "grass", {"#a87044", "#845432", "#c08858", "#84c840", "#bcf060", "#c08c60"}),
  saloon = theme("planks", "ledge", {"#b07840", "#8c5a30", "#c89050", "#e0b878", "#fff0b8", "#c89458"}),
  plage = theme("earth", "drips", {"#e8c07c", "#d0a460", "#f4d498", "#fff0c0", "#ffffff", "#f0cc90"}),
  forest = theme("earth", "grass", {"#8c5c3c", "#6c442e", "#a4704c", "#4ca840", "#84d860", "#a4784c"}),
  space = theme("stones", "drips", {"#8068b8", "#625098", "#9880d0", "#c0a8f0", "#e8dcff", "#9c84cc"}),
  minigolf = theme("checks", "grass", {"#a8744c", "#98663f", "#bc885c", "#58c050", "#98ec78", "#bc8c60"}),
  street = theme("bricks", "ledge", {"#a05c4c", "#7c443c", "#b8705c", "#b0b0c0", "#dcdce8", "#b87864"}),
  sewer = theme("bricks", "drips", {"#6c8c70", "#547058", "#809e84", "#a0e048", "#d4ff80", "#84a488"}),
  industrial = theme("plates", "ledge", {"#a88058", "#84603e", "#bc9468", "#f0b830", "#ffe070", "#bc9870"}),
  freezer = theme("ice", "drips", {"#78b0dc", "#5c94c4", "#a8d8f4", "#f4fcff", "#ffffff", "#98c8ec"}),
  war = theme("earth", "ledge", {"#7c7048", "#605638", "#94885c", "#a8a068", "#d0c88c", "#908458"}),
  kidsparty = theme("checks", "drips", {"#c070a8", "#b06098", "#d488bc", "#ffe8f4", "#ffffff", "#d48cbc"}),
  chateau = theme("bricks", "ledge", {"#74506c", "#5a3c56", "#8a6480", "#c0506c", "#f0889c", "#8c6884"}),
} do tiles(level, look) end

-- The first level changes its clothes from room to room. Its yard is "entrance", above.
for name, look in pairs {
  winecellar = {"bricks", "ledge", {"#8a5468", "#6c3e54", "#9e6678", "#d8a878", "#f4d0a0", "#a87080"}},
  cheesecellar = {"holes", "drips", {"#c89440", "#a47030", "#e0b058", "#f0e0a8", "#fff8d8", "#e0a848"}},
  boilercellar = {"plates", "ledge", {"#6c7484", "#545a6c", "#848c9c", "#e88848", "#ffb878", "#8890a0"}},
  kitchen = {"glazed", "ledge", {"#a8c4cc", "#84a4b8", "#d0e4e8", "#d85a48", "#ff9078", "#d0e0e4"}},
  scullery = {"glazed", "drips", {"#8c9cd0", "#7080b8", "#b0bce4", "#e8f4ff", "#ffffff", "#a8b4e0"}},
  pantry = {"planks", "ledge", {"#a87c50", "#845c3c", "#bc9060", "#e8c888", "#fff0c0", "#c49860"}},
  bakery = {"bricks", "drips", {"#b86848", "#944c3c", "#cc8058", "#fcecdc", "#ffffff", "#d08860"}},
  gallery = {"marble", "ledge", {"#b8a898", "#9c8c84", "#d0c4b0", "#c8384c", "#f0687c", "#e0c070"}},
  pillarhall = {"marble", "ledge", {"#686c9c", "#545684", "#7c80b0", "#b8bce0", "#e4e8ff", "#888cb8"}},
  laproom = {"checks", "ledge", {"#a8a4b4", "#58546c", "#c0bccc", "#e84848", "#ff9080", "#d0ccdc"}},
  hoard = {"stones", "drips", {"#a07838", "#7c582c", "#b88c44", "#ffd84c", "#fff4b0", "#c09848"}},
  jelly = {"ice", "drips", {"#58b868", "#409858", "#90e098", "#fff4e0", "#ffffff", "#80d488"}},
  arcade = {"checks", "ledge", {"#5844a0", "#4c388c", "#7058b8", "#40e0d8", "#c0fff8", "#e858b0"}},
  topsy = {"planks", "grass", {"#d890b0", "#b87098", "#e8a8c4", "#90d0f0", "#d0f0ff", "#ecb0c8"}},
} do tiles(name, theme(look[1], look[2], look[3], "entrancegroup")) end
