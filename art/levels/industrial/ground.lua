-- The factory's ground, made mostly of packing material.

local kerb, stripe, band, inked, lit = ground.kerb, ground.stripe, ground.band, ground.inked, ground.lit

-- ---- Walls and ceilings ----

function edge_kinds.riveted(c)  -- a beam on its side
  box(-16, 2, 64, 12) kerb(c) stripe(4, 2, c.kerb_light) stripe(10, 2, c.kerb_dark)
  for x = 0, 32, 16 do circle(x + 8, 8, 1.6) end mark "ink"
end
function edge_kinds.tape(c)  -- with one loose end
  box(-16, 2, 64, 9) kerb(c) stripe(4, 2, c.kerb_light)
  plate(8, 2, 15, 11, 1) kerb(c) for x = 11, 20, 3 do box(x, 4, 1, 7) end mark(c.kerb_dark)
end
function edge_kinds.barred(c)  -- stripes in blue and white, since yellow and black would mean danger
  box(-16, 2, 64, 12) kerb(c)
  for x = -16, 48, 16 do polygon(x, 14, x + 8, 14, x + 18, 2, x + 10, 2) end mark(c.kerb_light)
end
function edge_kinds.perforated(c)  -- the perforated edge of paper
  box(-16, 2, 64, 9) for x = 0, 32, 8 do circle(x + 4, 11, 3) end kerb(c)
  stripe(4, 3, c.kerb_light)
end

-- ---- Floors ----

function floor_kinds.beam(c, from, to, odd)
  band(from, to, 15) inked(c.top_dark, c.top_dark)
  for x = -16, 48, 16 do line(2.5, x, 6, x + 8, 14, x + 16, 6) end mark(c.top)
  stripe(2, 5, c.top) stripe(2, 2, c.top_light) stripe(14, 3, c.top)
  if odd then circle(8 + odd * 5, 5, 1.2) mark "ink" end
end
function floor_kinds.parceltape(c, from, to, odd)  -- tape with a line of tiny letters
  band(from, to, 12) inked(c.top, c.top_dark)
  stripe(2, 2, c.top_light) box(2, 6, 12, 4) box(18, 6, 12, 4) mark(c.hem)
  for x = 4, 28, 3 do box(x, 7, 1, 2) end mark(c.top)
  if odd then polygon(20, 14, 34, 14, 34, 7) mark(c.top_dark) end
end
function floor_kinds.gridding(c, from, to, odd)
  band(from, to, 13) inked(c.top, c.top_dark, 4)
  stripe(2, 3, c.top_light)
  for x = 0, 32, 8 do plate(x + 2, 7, 4, 5, 1.5) end mark "ink"
  if odd then plate(9, 5, 14, 8, 2) mark(c.top_dark) end
end
function floor_kinds.stamps(c, from, to, odd)
  band(from, to, 10) for x = 0, 32, 8 do circle(x + 4, 12, 3) end inked(c.top, c.top_dark, 2)
  stripe(2, 2, c.top_light) stripe(6, 3, c.hem)
  if odd then circle(8 + odd * 5, 7, 4) mark(c.top_dark) circle(8 + odd * 5, 7, 2.5) mark(c.top) end
end

-- ---- Stones ----

masonry_kinds.sooty = {masonry_kinds.bricks[1], function(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, 2) lit(c, wide)
  if luck > 0.55 then ellipse(wide * luck, high, wide * 0.3, high * 0.4) mark(c.dark) end
  if luck < 0.12 then box(6, 6, wide - 14, 2) mark(c.dark) end
end}

local prints = {  -- signs printed on cartons, around (0, 0)
  function() polygon(-6, 0, 0, -8, 6, 0) box(-2, 0, 4, 8) end,
  function() blob(-5, -8, 5, -8, 4, 0, 0, 3, -4, 0) box(-1, 0, 2, 7) box(-4, 6, 8, 2) end,
  function() ellipse(0, -2, 9, 6) box(-10, -1, 20, 6) end,
  function() for x = -8, 7, 3 do box(x, -6, x % 2 + 1, 12) end end,
}
masonry_kinds.cartons = {masonry_kinds.boulders[1], function(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, 2) lit(c, wide)
  if wide > high then box(1, high / 2 - 2, wide - 2, 3) else box(wide / 2 - 2, 1, 3, high - 2) end mark(c.light)
  if high > 28 and luck > 0.35 then
    local number = math.floor(luck * 29) % 4 + 1
    placed(wide * 0.7, 11, 0, 0.8, 0.8, prints[number]) mark(c.dark)
  end
end}

masonry_kinds.casings = {masonry_kinds.sheets[1], function(c, wide, high, luck)  -- metal covers with slots and dials
  plate(1, 1, wide - 2, high - 2, 5) lit(c, wide)
  plate(5, 6, wide - 10, high - 12, 3) mark(c.dark) plate(6, 7, wide - 12, high - 14, 2) mark(c.face)
  if luck > 0.72 then for x = 12, wide - 14, 6 do box(x, 11, 3, 10) end mark(c.dark)
  elseif luck > 0.5 then circle(wide / 2, 16, 6) mark(c.dark) line(1.5, wide / 2, 16, wide / 2 + 4, 12) mark(c.light)
  else for x = 10, wide - 8, wide - 20 do circle(x, 16, 1.6) end mark(c.dark) end
end}

masonry_kinds.counters = {masonry_kinds.glazed[1], function(c, wide, high, luck)  -- tiles, some of them postmarked
  plate(1, 1, 30, 30, 4) lit(c, wide)
  line(2, 6, 12, 11, 7) mark(c.light)
  if luck > 0.7 then
    circle(18, 18, 7) mark(c.dark) circle(18, 18, 5.5) mark(c.face)
    line(1.5, 5, 16, 27, 16) line(1.5, 5, 20, 27, 20) mark(c.dark)
  elseif luck < 0.12 then plate(9, 10, 15, 11, 1) mark(c.dark) line(1.5, 9, 10, 16, 16, 24, 10) mark(c.light) end
end}
