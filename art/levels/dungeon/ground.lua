-- The dungeon's ground.

local kerb, stripe, band, lit = ground.kerb, ground.stripe, ground.band, ground.lit

-- ---- Walls and ceilings ----

function edge_kinds.chain(c)
  for x = -16, 48, 32 do
    plate(x - 11, 2, 22, 12, 6) kerb(c)
    line(2, x - 6, 5, x + 4, 5) mark(c.kerb_light)
    plate(x - 5, 6, 10, 4, 2) mark "ink"
  end
  for x = 0, 32, 32 do plate(x - 8, 5, 16, 5, 2) kerb(c) end
end
function edge_kinds.lip(c)  -- the rim of a copper pan
  box(-16, 2, 64, 12) kerb(c)
  stripe(4, 3, c.kerb_light) stripe(10, 2, c.kerb_dark)
  circle(16, 8.5, 3) thin(c.kerb_dark)
end
function edge_kinds.rack(c)  -- the rack in which the lift's cogs run
  for x = -16, 48, 16 do plate(x + 3, 6, 10, 10, 2) end box(-16, 2, 64, 7) kerb(c)
  stripe(3, 2, c.kerb_light)
end
function edge_kinds.rind(c)  -- red wax with a bite mark
  box(-16, 2, 64, 11) kerb(c)
  stripe(4, 2, c.kerb_light)
  circle(10, 14, 4) circle(16, 15, 4) circle(22, 14, 4) mark(c.stone)
end

-- ---- Floors ----

function floor_kinds.grating(c, from, to, odd)
  band(from, to, 14) cover("anywhere", c.top, c.top_dark, 0, 3, "ink", 2)
  stripe(2, 3, c.top_light)
  for x = 4, 28, 8 do plate(x - 2.5, 7, 5, 6, 2) end mark "ink"
  if odd == 0 then line(3, 12, 10, 12, 20) thin "steel" circle(12, 22, 4) thin "steel" end  -- a spoon that is stuck
end
function floor_kinds.mould(c, from, to, odd)
  for x = 4, 28, 8 do circle(x, 4 + x % 16 / 8, 5) end
  band(from, to, 10) for x = 0, 32, 8 do circle(x, 10 + x % 3, 4.5) end
  cover("anywhere", c.top, c.top_dark, 0, 3, "ink", 2)
  for x = 4, 28, 8 do circle(x - 1, 3 + x % 16 / 8, 1.5) end mark(c.top_light)
  if odd then circle(12 + odd * 3, 9, 2) circle(18 + odd * 3, 11, 1.2) mark(c.top_dark) end
end
function floor_kinds.wax(c, from, to, odd)  -- wax that has run down from candles
  band(from, to, 9)
  for x = 4, 28, 8 do line(6, x, 8, x, 10 + (x * 7 + (odd or 1) * 5) % 11) end
  cover("anywhere", c.top, c.top_dark, 2, 3, "ink", 2)
  stripe(2, 3, c.top_light)
end

-- ---- Stones ----

local function tally(x, y, count)  -- four strokes, and a fifth across them
  for i = 0, math.min(count, 4) - 1 do line(1.5, x + i * 4, y, x + i * 4, y + 9) end
  if count > 4 then line(1.5, x - 3, y + 8, x + 15, y + 1) end
end

masonry_kinds.tallied = {masonry_kinds.cheeses[1], function(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, 6) lit(c, wide)
  if high > 24 and wide > 30 and luck > 0.45 then
    tally(7, 9, 5) if wide > 37 then tally(28, 9, 1 + math.floor(luck * 9) % 5) end
    mark(c.dark)
  else
    circle(wide * (0.25 + luck * 0.2), high * 0.55, high / 6) circle(wide * 0.72, high * luck, high / 7) mark(c.dark)
  end
end}
masonry_kinds.hammered = {masonry_kinds.sheets[1], function(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, 3) lit(c, wide)
  for y = 9, 25, 8 do for x = 7 + y % 16 / 4, wide - 6, 9 do ellipse(x, y, 2.6, 2) end end mark(c.light)
  for y = 9, 25, 8 do for x = 8 + y % 16 / 4, wide - 5, 9 do ellipse(x, y + 1, 2.2, 1.6) end end mark(c.face)
end}
masonry_kinds.salami = {masonry_kinds.boulders[1], function(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, math.min(wide, high) * 0.42) cover("anywhere", c.dark, c.dark)
  plate(3, 3, wide - 6, high - 6, math.min(wide, high) * 0.36) mark(c.face)
  for i = 1, wide // 5 do
    circle(6 + chance(i, luck) * (wide - 12), 6 + chance(luck, i) * (high - 12), 1 + i % 3 * 0.6)
  end
  mark(c.light)
end}
masonry_kinds.biscuits = {masonry_kinds.sheets[1], function(c, wide, high, luck)
  for x = 5, wide - 4, 6 do circle(x, 4, 3) circle(x, high - 4, 3) end
  for y = 5, high - 4, 6 do circle(4, y, 3) circle(wide - 4, y, 3) end
  box(3, 3, wide - 6, high - 6) cover("anywhere", c.face, c.dark, 2, 2)
  box(6, 6, wide - 12, 1.5) mark(c.light)
  for x = 10, wide - 9, 11 do for y = 11, 21, 10 do circle(x, y, 1.6) end end mark(c.dark)
end}
masonry_kinds.wool = {masonry_kinds.boulders[1], function(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, math.min(wide, high) * 0.45) cover("anywhere", c.face, c.dark, 2, 4)
  for i = 0, wide // 6 do bend(1.5, i * 6 - 6, high - 2, i * 6 + 2, high * 0.4, i * 6 + 12, 2) end mark(c.dark)
  bend(1.5, 3, high * 0.4, wide * 0.5, high * (0.2 + luck * 0.3), wide - 3, high * 0.5) mark(c.light)
end}
