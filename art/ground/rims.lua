-- The rims of the ground next to the air. Each is drawn for one cell, x = 0 to 32, with the air above y = 0. A band
-- goes from `from` to `to`. They lie outside the cell, unless the band ends in it.

-- Functions for all ground, also used by the levels' own ground.lua
ground = {
  inked = function(colour, darker, deep) cover("anywhere", colour, darker or colour, 0, deep or 3, "ink", 2) end,
  band = function(from, to, high) plate(from, 2, to - from, high, 3) end,
  stripe = function(y, high, colour) box(-16, y, 64, high) mark(colour) end,
  kerb = function(c) cover("anywhere", c.kerb, c.kerb_dark, 2, 2, "ink", 2) end,
  lit = function(c, wide)  -- a stone, lit from above
    cover("anywhere", c.face, c.dark, 2, 3)
    line(2, 5, 3, wide * 0.6, 3) mark(c.light)
  end,
  kinds = function(known)  -- a table to which levels add their own kinds, each under a name that is still free
    return setmetatable({}, {__index = known, __newindex = function(_, name, kind)
      if known[name] then error("there is a kind \"" .. name .. "\" already", 2) end
      known[name] = kind
    end})
  end,
}
local inked, band, stripe = ground.inked, ground.band, ground.stripe

-- ---- Floors: the brightest part of the ground. `odd` is 0 to 3 in the few cells that differ, else nil ----

floor_kinds = ground.kinds {}

function floor_kinds.ledge(c, from, to, odd)
  band(from, to, 13) inked(c.top, c.top_dark, 4)
  stripe(2, 3, c.top_light)
  box(15, 5, 2, 10) mark(c.top_dark)
  if odd then circle(5 + odd * 7, 8, 1.5) circle(26 - odd * 2, 9, 1) mark(c.top_dark) end
end

function floor_kinds.carpet(c, from, to, odd)
  for x = 4, 28, 8 do line(3, x, 12, x + (odd == x // 8 and 2 or 0), odd == x // 8 and 22 or 17) end
  cover("anywhere", c.hem, c.hem, 0, 0, "ink", 1)
  band(from, to, 12) inked(c.top)
  stripe(2, 3, c.top_light) stripe(11, 3, c.hem)
  for x = 8, 24, 16 do polygon(x - 4, 7.5, x, 5, x + 4, 7.5, x, 10) end mark(c.top_dark)
  if odd == 0 then
    box(11, 4, 12, 8) mark "#6c8cbc" for x = 12, 21, 3 do box(x, 4, 1, 2) box(x, 10, 1, 2) end mark "ink"
  end
end

function floor_kinds.grass(c, from, to, odd)
  if odd then
    for i = -1, 1 do bend(2.5, 16 + i * 3, 2, 16 + i * 4, -4, 16 + i * 8 + odd - 1, -9 + i * i * 3) end
    plain(c.top_dark)
  end
  if odd == 0 then circle(15, -10, 3.5) plain "#e4e4d4" circle(15, -10, 1.4) plain "#d8b458" end
  band(from, to, 10) ellipse(6, 11, 6, 5) ellipse(17, 12, 6, odd and 9 or 7) ellipse(27, 11, 5, 4)
  inked(c.top, c.top_dark, 4)
  box(-16, 2, 64, 3) for x = 4, 28, 8 do polygon(x - 3, 5, x + 3, 5, x, 8) end mark(c.top_light)
end

function floor_kinds.drips(c, from, to, odd)  -- cheese, icing, slime, suds
  band(from, to, 10) line(8, 8, 8, 8, 13) line(7, 23, 8, 23, odd and 19 + odd * 2 or 11)
  inked(c.top, c.top_dark)
  stripe(2, 3, c.top_light)
  if odd then circle(22, 17 + odd * 2, 1.2) mark(c.top_light) end
end

function floor_kinds.boards(c, from, to, odd)
  band(from, to, 13) inked(c.top, c.hem or c.top_dark, 4)
  stripe(2, 2, c.top_light)
  box(22, 2, 2, 9) circle(18, 7, 1.2) circle(28, 7, 1.2) line(1, 2, 7.5, 12, 7.5)
  if odd then ellipse(7, 7, 2 + odd, 2.5) end
  mark(c.top_dark)
end

function floor_kinds.girder(c, from, to, odd)
  band(from, to, 14) inked(c.top_dark)
  stripe(2, 4, c.top) stripe(2, 2, c.top_light) stripe(13, 3, c.top)
  for x = 8, 24, 16 do circle(x, 9.5, 2) end mark(c.top_light)
  if odd then circle(8 + odd % 2 * 16, 9.5, 2) mark "ink" end
end

function floor_kinds.cloth(c, from, to, odd)  -- a tablecloth
  band(from, to, 12) for x = 4, 28, 8 do circle(x, 13, 4) end inked(c.hem)
  for x = -16, 40, 16 do box(x, 2, 8, 6) box(x + 8, 8, 8, 6) end mark(c.top)
  if odd then ellipse(8 + odd * 5, 9, 5, 4) line(3, 7 + odd * 5, 10, 7 + odd * 5, 15) mark(c.top_dark) end
end

function floor_kinds.ridge(c, from, to, odd)  -- the ridge of a roof, with overlapping round tiles
  band(from, to, 8) for x = 0, 32, 16 do plate(x - 3, 2, 11, 13, 4) end inked(c.top, c.top_dark, 4)
  stripe(2, 3, c.top_light)
  for x = 8, 24, 16 do box(x, 5, 1.5, 6) end mark(c.top_dark)
  if odd == 0 then ellipse(14, 7, 4, 2) mark "#dce4e0" elseif odd then line(1, 12, 4, 15, 8, 12, 10) mark "ink" end
end

function floor_kinds.lawn(c, from, to, odd)  -- mown in stripes, with clean edges
  band(from, to, 11) inked(c.top, c.top_dark, 4)
  box(0, 2, 16, 7) mark(c.top_light) stripe(2, 2, c.top_light)
  for x = 2, 30, 4 do box(x, 9, 1, 3) end mark(c.top_dark)
  if odd == 0 then bend(2, 18, 3, 18, -5, 22, -12) plain(c.top_dark)  -- one long blade of grass
  elseif odd == 1 then circle(10, 4, 3) mark "#f4f0e0" circle(10, 4, 1.2) mark "#e0b040" end
end

function floor_kinds.mosaic(c, from, to, odd)
  band(from, to, 13) inked(c.top, c.top_dark, 3)
  stripe(2, 2, c.top_light) stripe(6, 6, c.hem)
  for x = 0, 24, 8 do box(x + 1, 6, 3, 3) box(x + 5, 9, 3, 3) end mark(c.top_light)
  if odd then box(odd * 8 + 1, 6, 7, 6) mark(c.top_dark) end
end

function floor_rim(theme, from, to, odd)
  box(math.max(from, 0), 8, math.min(to, 32) - math.max(from, 0), 14) plain(colours.ink .. "58")  -- the rim's shadow
  floor_kinds[theme.floor](theme, from, to, odd)
end

-- ---- Walls and ceilings ----

local function kerb(theme) cover("anywhere", theme.kerb, theme.kerb_dark, 2, 2, "ink", 2) end

local function dull(colour) cover("anywhere", colour, colour, 0, 0, "ink", 1) end
local on_walls = {  -- upright, in the middle of the cell
  [0] = function() circle(0, 3, 7) dull "#8c90a8" circle(0, 3, 4) erase() circle(0, -5, 3) dull "#8c90a8" end,
  function() ellipse(-3, 0, 7, 4) ellipse(3, 4, 6, 3) circle(4, -4, 2.5) plain "#5c8050" end,
  function() for turn = -40, 40, 80 do placed(0, 0, turn, 1, 1, plate, -9, -3, 18, 6, 2) dull "#d0b090" end end,
  function()
    plate(-9, -6, 18, 12, 4) plain "ink" ellipse(-3, 0, 2.5, 3) ellipse(4, 0, 2.5, 3) plain "#d0c8b8"
    circle(-3, 1, 1.2) circle(4, 1, 1.2) plain "ink"
  end,
}
local under_ceilings = {  -- from the middle of the edge; thin and round, so that they don't look dangerous
  [0] = function()
    for x = -12, 12, 8 do line(1, x, 0, 0, 15) end
    bend(1, -9, 4, 0, 6, 9, 4) bend(1, -5, 9, 0, 10, 5, 9) plain "#d0c8d890"
  end,
  function()
    line(1, 0, 0, 0, 16) plain "#d0c8d890" circle(0, 18, 2.5) line(1, -5, 15, 5, 21) line(1, 5, 15, -5, 21) plain "ink"
  end,
  function() ellipse(0, 0, 10, 4) line(4, -3, 0, -3, 8) line(3, 5, 0, 5, 5) plain "#5c8050" end,
  function() bend(2, 0, 0, 0, 8, 4, 12, 0, 16, -4, 12) plain "#8c90a8" end,
}

-- Each repeats every 32 px, and must stay below y = 2, where the air begins.
edge_kinds = ground.kinds {}

function edge_kinds.roots(c)  -- two roots, twisted around each other
  for _, turn in ipairs {0, 16} do
    for x = -32 + turn, 32, 32 do bend(6, x, 11, x + 5, 5.5, x + 16, 5, x + 26, 6, x + 32, 11) end
    kerb(c)
  end
  bend(2, 9, 12, 7, 17, 11, 21) bend(1.5, 25, 12, 27, 16, 24, 18) plain(c.kerb_dark)
end
function edge_kinds.hull(c)  -- overlapping planks, and a brass nail
  box(-16, 8, 64, 7) cover("anywhere", c.kerb_dark, c.kerb_dark, 0, 0, "ink", 1)
  box(-16, 2, 64, 7) kerb(c)
  box(22, 2, 2, 7) mark "ink" circle(18, 5.5, 1.5) circle(28, 5.5, 1.5) mark "#f0c050"
end
function edge_kinds.dunes(c)  -- ripples of sand or snow
  box(-16, 2, 64, 5) for x = -32, 32, 32 do blob(x - 2, 5, x + 10, 16, x + 22, 11, x + 34, 5) end kerb(c)
  bend(1.5, 3, 7, 11, 11, 20, 7) circle(26, 5, 1) mark(c.kerb_light)
end
function edge_kinds.pipes(c)
  box(-16, 3, 64, 10) kerb(c) stripe(4, 2, c.kerb_light)
  plate(12, 2, 8, 13, 1) kerb(c) circle(16, 5, 1) circle(16, 11, 1) mark "ink"
end
function edge_kinds.crust(c)  -- the crimped edge of a pie
  for x = -12, 44, 8 do ellipse(x, 7.5, 4, 5.5) end kerb(c)
  for x = 0, 32, 8 do line(1, x, 3, x - 1, 11) end mark(c.kerb_dark)
end
function edge_kinds.flutes(c)  -- a column along every wall
  box(-16, 2, 64, 12) kerb(c) stripe(4, 2, c.kerb_light) stripe(8, 1, c.kerb_dark) stripe(11, 1, c.kerb_dark)
  box(15, 2, 2, 12) mark "ink"
end
function edge_kinds.poles(c)  -- scaffold poles, tied with rope
  box(-16, 3, 64, 7) kerb(c) stripe(4, 2, c.kerb_light)
  for x = 10, 18, 4 do plate(x, 1.5, 4, 10.5, 1) end cover("anywhere", "#e8dcb8", "#b8a080", 0, 2, "ink", 1)
end
function edge_kinds.meander(c)
  box(-16, 2, 64, 13) kerb(c)
  for x = -16, 32, 16 do
    line(1.8, x + 1, 12, x + 1, 5, x + 12, 5, x + 12, 9.5, x + 6.5, 9.5) line(1.8, x + 1, 12.4, x + 17, 12.4)
  end
  mark(c.kerb_dark)
end
function edge_kinds.ledges(c)  -- rock ledges, worn by water
  for i, x in ipairs {-32, 0, 32} do plate(x - 2, 2, 22, 13, 5) plate(x + 14, 2, 20, 8, 4) end kerb(c)
  for x = -32, 32, 32 do line(1.5, x + 3, 9, x + 15, 9) end mark(c.kerb_dark)
end

function edge_kinds.ivy(c)
  bend(3, -2, 5, 8, 9, 18, 4, 34, 6) cover("anywhere", c.kerb_dark, c.kerb_dark, 0, 0, "ink", 1)
  for i, at in ipairs {{3, 7, 5}, {11, 8, 6}, {20, 7, 5}, {28, 9, 6}, {15, 14, 4}, {35, 7, 5}} do
    circle(at[1], at[2], at[3])
  end
  kerb(c)
  for _, at in ipairs {{3, 6}, {12, 7}, {21, 6}, {28, 8}} do ellipse(at[1], at[2], 2, 1.2) end mark(c.kerb_light)
end
function edge_kinds.mail(c)  -- the hem of a mail shirt, under a bar
  for y = 9, 17, 4 do for x = -4 + y % 8, 36, 8 do circle(x, y, 4) end end kerb(c)
  for y = 9, 17, 4 do for x = -4 + y % 8, 36, 8 do circle(x, y, 1.8) end end mark "ink"
  box(-16, 2, 64, 6) kerb(c) stripe(3, 2, c.kerb_light)
end
function edge_kinds.fringe(c)  -- a pelmet with tassels
  for x = 0, 32, 16 do line(3, x, 8, x, 17) circle(x, 13, 2.5) end kerb(c)
  box(-16, 2, 64, 5) for x = 8, 40, 16 do ellipse(x, 7, 8, 6) end kerb(c)
  stripe(3, 2, c.kerb_light)
end

function edge_kinds.thatch(c)  -- straw, under a lath
  for x = -14, 46, 4 do line(3, x, 7, x + (x % 3 - 1), 12 + x * 5 % 6) end kerb(c)
  for x = -12, 44, 8 do line(1, x, 8, x + 1, 14) end mark(c.kerb_dark)
  box(-16, 2, 64, 5) cover("anywhere", c.kerb_dark, c.kerb_dark, 0, 0, "ink", 1) stripe(3, 1, c.kerb)
end

function edge_kinds.kerb(c)  -- in single stones, where the ground is built of stones
  if c.of == "blocks" or c.of == "bricks" or c.of == "boulders" then
    for x = -16, 32, 16 do plate(x + 1, 2, 14, x % 32 == 0 and 10 or 7, 2) end
  else
    box(-16, 2, 64, 7)
  end
  box(-16, 2, 64, 3) kerb(c)
end

function side_rim(theme) edge_kinds[theme.edge](theme) end
function corner_stone(theme, x, y, high)
  plate(x, y, 11, high or 11, (theme.edge == "kerb" or theme.edge == "hull") and 2 or 5) kerb(theme)
end
function oddity(side, odd)  -- side: 2 right, 4 below, 8 left
  if side == 4 then
    placed(16, 32, 0, 1, 1, under_ceilings[odd])
  else
    placed(side == 2 and 11 or 21, 16, 0, 1, 1, on_walls[odd])
  end
end

-- ---- Platforms: thin, since players jump up through them ----

shelf_kinds = ground.kinds {}

function shelf_kinds.plank(c, from, to)
  band(from, to, 8) inked(c.shelf, c.shelf_dark, 2)
  stripe(2, 2, c.shelf_light) box(15, 2, 2, 8) circle(11, 6, 1) circle(21, 6, 1) mark(c.shelf_dark)
end
function shelf_kinds.truss(c, from, to)
  line(2, 2, 8, 8, 15, 16, 8, 24, 15, 30, 8) box(from + 3, 14, to - from - 6, 2)
  cover("anywhere", c.shelf_dark, c.shelf_dark, 0, 0, "ink", 1)
  box(from, 2, to - from, 7) inked(c.shelf) stripe(2, 2, c.shelf_light)
end
function shelf_kinds.bamboo(c, from, to)
  band(from, to, 8) inked(c.shelf, c.shelf_dark, 2) stripe(3, 2, c.shelf_light)
  plate(14, 1, 4, 10, 1) thin(c.shelf_dark)
end
function shelf_kinds.loaf(c, from, to)
  plate(from, 2, to - from, 11, 5) inked(c.shelf, c.shelf_dark)
  for x = 8, 24, 16 do line(2.5, x - 3, 7, x + 3, 3) end mark(c.shelf_light)
end
function shelf_kinds.runner(c, from, to)  -- a strip of the floor's carpet
  for x = 8, 24, 16 do circle(x, 10, 4.5) end cover("anywhere", c.hem, c.hem, 0, 0, "ink", 1)
  band(from, to, 7) inked(c.shelf, c.shelf_dark, 2) stripe(2, 2, c.shelf_light)
end

function shelf_bracket(theme)  -- drawn under the left end
  bend(3, 6, 10, 6, 20, 11, 19, 14, 13, 20, 10) cover("anywhere", theme.kerb_dark, theme.kerb_dark, 0, 0, "ink", 1)
end
