-- The ground of the manor.

local kerb, stripe, band, inked, lit = ground.kerb, ground.stripe, ground.band, ground.inked, ground.lit
local function small_crown(x, y)
  polygon(x - 6, y + 4, x - 7, y - 4, x - 3, y, x, y - 6, x + 3, y, x + 7, y - 4, x + 6, y + 4)
end

-- ---- Walls and ceilings ----

function edge_kinds.railing(c)  -- wrought iron, curled at the ends
  box(-16, 2, 64, 4) box(-16, 12, 64, 3) for x = 0, 32, 8 do box(x - 1, 4, 3, 10) end kerb(c)
  for x = 4, 28, 8 do circle(x, 9, 2.6) end cover("anywhere", c.kerb_light, c.kerb, 1, 1, "ink", 1)
end
function edge_kinds.gilding(c)  -- a gilded picture frame
  box(-16, 2, 64, 13) kerb(c) stripe(3, 2, c.kerb_light) stripe(11, 2, c.kerb_dark)
  for x = 0, 32, 16 do ellipse(x, 8, 5, 2.6) circle(x + 8, 8, 1.8) end mark(c.kerb_light)
end
function edge_kinds.lace(c)
  box(-16, 2, 64, 6) for x = -12, 44, 8 do circle(x, 10, 5) end kerb(c)
  for x = -12, 44, 8 do circle(x, 10, 1.8) end mark "ink" stripe(4, 1, c.kerb_dark)
end
function edge_kinds.plates(c)
  box(-16, 2, 64, 5) cover("anywhere", c.kerb_dark, c.kerb_dark, 0, 0, "ink", 1)
  for x = 0, 32, 16 do ellipse(x, 8, 7.5, 6.5) end kerb(c)
  for x = 0, 32, 16 do ellipse(x, 8, 4, 3.4) end mark(c.kerb_light)
  for x = 0, 32, 16 do circle(x, 8, 1.2) end mark "#5878c0"
end
function edge_kinds.rafters(c)  -- rafters, with an animal that looks out
  box(-16, 2, 64, 11) kerb(c) line(1.2, -16, 6, 14, 5, 48, 6) line(1.2, -16, 10, 20, 9, 48, 10) mark(c.kerb_dark)
  plate(4, 1.5, 7, 13, 2) kerb(c) circle(7.5, 5, 1.2) circle(7.5, 11, 1.2) mark "ink"
end

-- ---- Floors ----

function floor_kinds.deadgrass(c, from, to, odd)
  if odd then
    for i = -2, 2 do bend(1.8, 16 + i * 2, 4, 16 + i * 3, -4, 16 + i * 6, -9 + i * i) end plain(c.top_dark)
  end
  band(from, to, 7) for i, x in ipairs {2, 8, 13, 19, 25, 30} do line(4, x, 7, x + i % 3 * 2 - 2, 11 + i * 7 % 6) end
  inked(c.top, c.top_dark)
  stripe(2, 2, c.top_light) for x = 4, 28, 6 do line(1, x, 6, x + 2, 10) end mark(c.top_dark)
end
function floor_kinds.stair(c, from, to, odd)  -- a red carpet with its brass rod
  band(from, to, 14) inked(c.top, c.top_dark, 4)
  stripe(2, 2, c.top_light) stripe(6, 1.5, c.hem) stripe(12, 3, c.hem)
  for x = 8, 24, 16 do small_crown(x, 10) end mark(c.top_dark)
  if odd then ellipse(16, 9, 3 + odd, 2) mark(c.top_dark) end
end
function floor_kinds.banquet(c, from, to, odd)  -- a table that has not been cleared
  band(from, to, 8) for x = 0, 32, 16 do ellipse(x, 9, 8.5, 9) end inked(c.top, c.top_dark, 3)
  stripe(2, 2, c.top_light) for x = 0, 32, 16 do circle(x, 11, 1.8) end mark(c.hem) stripe(6, 1.5, c.hem)
  if odd == 1 then
    ellipse(9, 9, 5, 4) mark "#8c3c5c"
  elseif odd == 2 then
    circle(24, 8, 2) circle(20, 10, 1.3) mark "#8c3c5c"
  end
end
function floor_kinds.parquet(c, from, to, odd)
  band(from, to, 14) inked(c.top, c.top_dark, 3) stripe(2, 2, c.top_light)
  for x = -16, 32, 16 do line(1.5, x, 14, x + 8, 5, x + 16, 14) end mark(c.top_dark)
  if odd then polygon(8, 5, 16, 14, 0, 14) mark(c.top_light) end
end
function floor_kinds.lane(c, from, to, odd)  -- the parquet of a bowling alley
  band(from, to, 14) inked(c.top, c.top_dark, 3) stripe(2, 2, c.top_light)
  stripe(8, 2, "#f4f0e4")
  if odd == 1 then
    polygon(10, 5, 20, 9, 10, 13) mark "#f4f0e4"
  elseif odd == 2 then
    for x = 8, 20, 6 do circle(x, 9, 2) end mark "#f4f0e4"
  end
end
function floor_kinds.sheet(c, from, to, odd)  -- a dust sheet over furniture
  band(from, to, 9) for i, at in ipairs {{3, 14}, {12, 10}, {21, 15}, {29, 11}} do ellipse(at[1], 9, 6, at[2] - 7) end
  inked(c.top, c.top_dark, 3)
  stripe(2, 2, c.top_light) for _, x in ipairs {7, 16, 25} do line(1.3, x, 6, x + 1, 12) end mark(c.top_dark)
  if odd == 0 then plate(12, 6, 8, 6, 1) mark "#b88c6c" line(1, 12, 9, 20, 9) mark "#f4ecdc" end
end

-- ---- Stones ----

masonry_kinds.slates = {masonry_kinds.boulders[1], function(c, wide, high, luck)  -- boulders, split by frost
  local lean = (luck - 0.5) * 6
  polygon(2, high * 0.35 + lean, 7, 2, wide - 8 + lean, 1.5, wide - 2, high * 0.4,
          wide - 4, high - 3, wide * 0.3, high - 2, 2, high - 6)
  cover("anywhere", c.face, c.dark, 2, 4)
  line(2, 8, 4, wide * 0.6, 4) mark(c.light)
  if high > 16 then
    line(1.4, 4, high * 0.55, wide * 0.45, high * 0.48 + lean)
    line(1.4, wide * 0.5, high * 0.72, wide - 5, high * 0.66) mark(c.dark)
  end
end}
-- Plum-coloured marble, some of it with a crown
masonry_kinds.royal = {masonry_kinds.marble[1], function(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, 2) lit(c, wide)
  if luck > 0.74 and wide > 32 then
    circle(wide / 2, 16, 11) mark(c.dark) small_crown(wide / 2, 17) mark(c.light)
  else
    local x = 8 + luck * (wide - 30)
    bend(1.3, x, 29, x + 4, 20, x + 12, 17, x + 16, 5) line(1, x + 11, 17, x + 20, 22) mark(c.light)
    bend(1.3, x - 8, 30, x - 4, 24, x + 1, 22) mark(c.dark)
  end
end}
masonry_kinds.wainscot = {masonry_kinds.marble[1], function(c, wide, high, luck)  -- upright green planks
  for x = 0, wide - 1, 16 do
    plate(x + 0.5, 1, 15, high - 2, 1) cover("anywhere", c.face, c.dark, 2, 2)
    box(x + 3, 3, 2, high - 8) mark(c.light)
  end
  if luck > 0.6 then ellipse(8 + math.floor(luck * 9 % 2) * 16, 18, 2.4, 4) mark(c.dark) end
end}
masonry_kinds.delft = {masonry_kinds.glazed[1], function(c, wide, high, luck)  -- tiles with small pictures
  plate(1, 1, 30, 30, 3) lit(c, wide)
  if luck < 0.5 then
    line(2, 6, 12, 11, 7)
    for _, at in ipairs {{5, 5}, {26, 5}, {5, 26}, {26, 26}} do circle(at[1], at[2], 2) end mark(c.light)
    return
  end
  circle(16, 16, 11) mark(c.light)
  if luck < 0.66 then
    blob(9, 22, 10, 11, 16, 8, 22, 11, 23, 22, 19, 19, 16, 22, 13, 19) mark(c.dark)
    circle(13, 14, 1.3) circle(18, 14, 1.3) mark(c.light)
  elseif luck < 0.82 then
    line(2, 16, 9, 16, 22) bend(2, 10, 17, 12, 22, 16, 23, 20, 22, 22, 17) circle(16, 9, 2) mark(c.dark)
  else small_crown(16, 17) mark(c.dark) end
end}

-- ---- Platforms ----

function shelf_kinds.hedge(c, from, to)  -- clipped flat
  for x = from + 5, to - 5, 7 do ellipse(x, 10, 6, 4 + x % 3 * 1.5) end band(from, to, 9) inked(c.shelf, c.shelf_dark)
  stripe(2, 2, c.shelf_light) for x = 3, 30, 6 do bend(1.2, x - 2, 9, x, 7, x + 2, 9) end mark(c.shelf_light)
end
function shelf_kinds.chandelier(c, from, to)
  for x = 0, 32, 16 do ellipse(x, 13, 3, 5) end cover("anywhere", "#d8ecf4", "#94b4cc", 1, 2, "ink", 1)
  band(from, to, 7) inked(c.hem, "#b87c2c", 2)
  stripe(2, 2, "#fff0b0") for x = 8, 24, 16 do circle(x, 6, 1.4) end mark "#b87c2c"
end
