-- The cemetery's ground.

local kerb, stripe, band, inked, lit = ground.kerb, ground.stripe, ground.band, ground.inked, ground.lit

-- ---- Walls and ceilings ----

function edge_kinds.bones(c)  -- bones, end to end
  for x = -16, 48, 32 do
    box(x - 11, 5, 22, 6) for side = -1, 1, 2 do circle(x + side * 12, 5, 4) circle(x + side * 12, 10, 4) end
    kerb(c)
    line(1.5, x - 8, 7, x + 6, 7) mark(c.kerb_light)
  end
end
function edge_kinds.cornice(c)  -- piped icing
  box(-16, 2, 64, 7) kerb(c) stripe(4, 2, c.kerb_light)
  for x = -8, 40, 16 do circle(x, 11, 5.5) kerb(c) bend(1.5, x - 3, 12, x, 8, x + 3, 11) mark(c.kerb_dark) end
end
function edge_kinds.beading(c)  -- gold with pearls
  box(-16, 2, 64, 5) kerb(c) stripe(3, 1.5, c.kerb_light)
  for x = -12, 44, 8 do circle(x, 10, 3.5) end kerb(c)
  for x = -12, 44, 8 do circle(x - 1, 9, 1) end mark(c.kerb_light)
end
function edge_kinds.kerbstones(c)  -- stones of different sizes
  for x = -32, 32, 32 do plate(x + 1, 2, 17, 11, 5) plate(x + 18, 2, 13, 8, 4) end kerb(c)
  for x = -32, 32, 32 do line(1.5, x + 5, 5, x + 12, 5) line(1.5, x + 21, 5, x + 26, 5) end mark(c.kerb_light)
end

-- ---- Floors ----

function floor_kinds.tufts(c, from, to, odd)  -- long grass
  for x = 2, 30, 4 do
    local high = 4 + (x * 7 + (odd or 2) * 5) % 6
    bend(2, x, 4, x + 1, 3 - high / 2, x + (x % 8 == 2 and 3 or -2), 2 - high)
  end
  plain(c.top_dark)
  band(from, to, 11) for x = 4, 28, 8 do ellipse(x, 12, 5, x % 16 == 4 and 6 or 4) end inked(c.top, c.top_dark, 4)
  stripe(2, 3, c.top_light)
  if odd == 1 then
    circle(16, -9, 3.5) circle(12, -6, 3) circle(20, -6, 3) plain "#6cc878"
    box(15, -4, 2, 8) plain(c.top_dark)
  end
end
function floor_kinds.flags(c, from, to, odd)  -- flagstones, worn in the middle
  plate(from, 2, to - from, 14, 2) inked(c.top, c.top_dark, 4)
  stripe(2, 3, c.top_light)
  box(-1, 2, 2, 14) box(31, 2, 2, 14) mark "ink"
  if odd then line(1.5, 6 + odd * 4, 5, 12 + odd * 3, 9, 9 + odd * 4, 14) mark(c.top_dark) end
end
function floor_kinds.ripples(c, from, to, odd)  -- set ripples of something that has run down
  band(from, to, 11) for x = 0, 32, 16 do ellipse(x, 12, 8, 5) end inked(c.top, c.top_dark, 4)
  for x = 8, 24, 16 do bend(2, x - 7, 6, x, 3, x + 7, 6) end mark(c.top_light)
  if odd then circle(10 + odd * 4, 10, 2) mark(c.top_light) end
end

-- ---- Stones ----

local function fishbone(x, y)
  line(1.5, x - 11, y, x + 9, y)
  for i = -2, 2 do line(1.5, x + i * 4 - 1, y - 4 + math.abs(i), x + i * 4 + 1, y + 4 - math.abs(i)) end
  polygon(x + 8, y - 4, x + 15, y, x + 8, y + 4) polygon(x - 10, y, x - 15, y - 4, x - 15, y + 4)
end

-- Boulders, some with a fishbone in them
masonry_kinds.leftovers = {masonry_kinds.boulders[1], function(c, wide, high, luck)
  masonry_kinds.boulders[2](c, wide, high, luck)
  if high > 26 and wide > 36 and luck > 0.62 then fishbone(wide / 2, high * 0.58) mark(c.light) end
end}
masonry_kinds.ossuary = {masonry_kinds.bricks[1], function(c, wide, high, luck)  -- the ends of stacked bones
  if luck < 0.3 then
    plate(1, 1, wide - 2, high - 2, 5) lit(c, wide)
    return
  end
  for i = 0, wide // 16 - 1 do
    local x = (i + 0.5) * wide / (wide // 16)
    circle(x - 3.2, high / 2, 5) circle(x + 3.2, high / 2, 5)
  end
  cover("anywhere", c.face, c.dark, 1, 2)
  for i = 0, wide // 16 - 1 do circle((i + 0.5) * wide / (wide // 16) - 3, high / 2 - 2, 1.3) end mark(c.light)
end}
-- Stones with carved shapes: a window, a clover
masonry_kinds.ashlar = {masonry_kinds.blocks[1], function(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, 2) lit(c, wide)
  if high < 28 or luck < 0.5 then return end
  local x, y = wide / 2, high / 2
  if luck < 0.75 then for turn = 0, 270, 90 do placed(x, y, turn, 1, 1, circle, 0, -4.5, 4) end
  else box(x - 5, y - 2, 10, 10) circle(x, y - 2, 5) end
  mark(c.dark)
end}
-- Black marble with veins
masonry_kinds.veined = {masonry_kinds.sheets[1], function(c, wide, high, luck)
  box(1, 1, wide - 2, high - 2) cover("anywhere", c.face, c.dark, 2, 3)
  local x = 6 + luck * (wide - 30)
  line(1.5, x, 29, x + 6, 20, x + 14, 17, x + 18, 6) line(1, x + 14, 17, x + 22, 21) mark(c.light)
  line(2, 5, 4, wide * 0.5, 4) mark(c.light)
end}
masonry_kinds.coffins = {masonry_kinds.planks[1], function(c, wide, high, luck)  -- earth with coffins in it
  if luck < 0.55 then
    blob(1, 8, wide * 0.3, 1, wide * 0.7, 2, wide - 1, 8, wide * 0.7, high - 1, wide * 0.3, high - 2)
    cover("anywhere", c.face, c.dark, 1, 3)
    circle(wide * luck, 6, 1.5) circle(wide * (1 - luck), 10, 1.2) mark(c.light)
  else
    polygon(2, 3, wide * 0.7, 1, wide - 2, 5, wide - 2, high - 5, wide * 0.7, high - 1, 2, high - 3)
    cover("anywhere", c.light, c.face, 0, 3)
    line(1, 6, 8, wide - 8, 8) circle(6, 5, 1) circle(wide - 8, 6, 1) mark(c.dark)
  end
end}
