-- The saloon's ground.

local kerb, stripe, band, inked, lit = ground.kerb, ground.stripe, ground.band, ground.inked, ground.lit

-- ---- Walls and ceilings ----

function edge_kinds.brassrail(c)  -- the foot rail of a bar
  box(-16, 3, 64, 7) kerb(c) stripe(4, 2, c.kerb_light)
  plate(11, 1.5, 10, 13, 4) kerb(c) circle(14, 5, 1.5) mark(c.kerb_light)
end
function edge_kinds.hoops(c)  -- the staves and hoops of a barrel
  for x = -16, 40, 8 do plate(x, 2, 8, 13, 2) end kerb(c)
  box(-16, 6, 64, 4) cover("anywhere", "#7c8098", "#585c74", 0, 1, "ink", 1)
  for x = 4, 28, 8 do circle(x, 8, 1) end mark "#b8bccc"
end
function edge_kinds.chips(c)
  for x = -16, 40, 8 do plate(x, 2, 8, 12, 2) end kerb(c)
  for x = -16, 32, 16 do box(x + 2, 4, 4, 3) box(x + 2, 10, 4, 3) end mark(c.kerb_light)
end
function edge_kinds.battens(c)  -- boards nailed over other boards
  box(-16, 2, 64, 5) kerb(c)
  plate(3, 3, 18, 9, 1) kerb(c) circle(6, 6, 1) circle(18, 6, 1) mark "ink"
end
function edge_kinds.teeth(c)  -- the teeth of a wheel
  for x = 0, 48, 16 do plate(x - 12, 4, 8, 11, 2) end box(-16, 2, 64, 7) kerb(c)
  stripe(4, 2, c.kerb_light)
end

-- ---- Floors ----

function floor_kinds.boardwalk(c, from, to, odd)  -- boards seen from their ends, on a beam
  box(from + 2, 10, to - from - 4, 7) cover("anywhere", c.top_dark, c.top_dark, 0, 0, "ink", 1)
  band(from, to, 10) inked(c.top, c.top_dark)
  stripe(2, 3, c.top_light)
  for x = 0, 24, 8 do box(x + 7, 2, 1, 10) end mark "ink"
  if odd then circle(3 + odd * 8, 8, 1) end mark "ink"
end
function floor_kinds.counter(c, from, to, odd)  -- a polished bar with a brass rail below
  plate(from + 2, 12, to - from - 4, 5, 2) cover("anywhere", c.hem, c.hem, 0, 0, "ink", 1)
  band(from, to, 10) inked(c.top, c.top_dark)
  stripe(2, 2, c.top_light)
  line(1, 4, 7, 15, 7) line(1, 20, 9, 28, 9) mark(c.top_dark)
  -- The ring that a glass has left
  if odd then bend(1.5, 6 + odd * 4, 8, 9 + odd * 4, 5, 13 + odd * 4, 8) mark(c.top_light) end
end
function floor_kinds.foam(c, from, to, odd)  -- beer foam
  for x = 4, 28, 8 do line(6, x, 8, x, 11 + (x * 5 + (odd or 0) * 6) % 9) end
  band(from, to, 9) for x = 0, 32, 8 do circle(x + 4, 4 + x % 16 / 8, 4.5) end
  inked(c.top, c.top_dark)
  stripe(4, 2, c.top_light)
  for x = 2, 26, 8 do circle(x, 9 + x % 3, 1.2) end mark(c.top_dark)
end
function floor_kinds.felt(c, from, to, odd)  -- green cloth, a leather edge, brass studs
  box(from, 9, to - from, 8) cover("anywhere", c.hem, c.hem, 0, 2, "ink", 2)
  band(from, to, 9) inked(c.top, c.top_dark)
  stripe(2, 2, c.top_light)
  for x = 4, 28, 8 do circle(x, 13.5, 1.5) end mark "#f0c050"
  if odd == 0 then box(10, 4, 8, 4) mark "#f4f0e0" box(13, 5, 2, 2) mark "#d04048" end  -- a card
end
function floor_kinds.minutes(c, from, to)  -- the rim of a dial
  band(from, to, 14) inked(c.top, c.top_dark)
  stripe(2, 2, c.top_light)
  for x = 0, 24, 8 do box(x + 3, x == 0 and 5 or 9, 2, x == 0 and 8 or 4) end mark "ink"
end
function floor_kinds.straw(c, from, to, odd)  -- straw with round ends, so that it does not look dangerous
  for x = 4, 28, 8 do ellipse(x, 11, 6, 5 + x % 3) end
  band(from, to, 10) inked(c.top, c.top_dark)
  for x = 1, 29, 7 do line(1.5, x, 4 + x % 4, x + 8, 6 - x % 3) end mark(c.top_light)
  for x = 4, 28, 12 do line(1.5, x, 11, x + 7, 7) end mark(c.top_dark)
  if odd then line(2, 10, 5, 16 + odd * 2, 0) plain(c.top_dark) end
end

-- ---- Stones ----

masonry_kinds.panels = {masonry_kinds.sheets[1], function(c, wide, high, luck)  -- the front of a bar
  box(1, 1, wide - 2, high - 2) lit(c, wide)
  plate(6, 6, wide - 12, high - 12, 3) mark(c.dark)
  plate(8, 8, wide - 17, high - 17, 2) mark(c.face)
  if luck > 0.7 and wide > 32 then  -- a carved glass
    polygon(wide / 2 - 5, 10, wide / 2 + 5, 10, wide / 2 + 3, 22, wide / 2 - 3, 22) mark(c.dark)
  else
    line(1.5, 10, 9.5, wide * (0.4 + luck * 0.4), 9.5) mark(c.light)
  end
end}
masonry_kinds.cards = {masonry_kinds.glazed[1], function(c, wide, high, luck)  -- playing cards, most of them face down
  plate(1, 1, 30, 30, 4) cover("anywhere", c.light, c.dark, 0, 2)
  if luck > 0.86 then
    polygon(16, 6, 24, 16, 16, 26, 8, 16) mark(c.dark)
  else
    plate(4, 4, 24, 24, 2) mark(c.face)
    for y = 8, 24, 8 do for x = 8, 24, 8 do polygon(x, y - 3, x + 3, y, x, y + 3, x - 3, y) end end mark(c.dark)
  end
end}
masonry_kinds.dials = {masonry_kinds.glazed[1], function(c, wide, high, luck)  -- clock faces, each at another time
  plate(1, 1, 30, 30, 3) lit(c, wide)
  if luck < 0.45 then
    for x = 7, 25, 18 do for y = 7, 25, 18 do circle(x, y, 2) end end mark(c.dark)
    return
  end
  circle(16, 16, 11) mark(c.dark) circle(16, 16, 9) mark(c.light)
  line(2, 16, 16, 16, 9) placed(16, 16, luck * 700, 1, 1, line, 2, 0, 0, 0, -6) mark(c.dark)
end}
