-- The drains' ground.

local kerb, stripe, band = ground.kerb, ground.stripe, ground.band

function edge_kinds.couplings(c)  -- pipes with bolted joints
  box(-16, 3, 64, 11) kerb(c) stripe(5, 2, c.kerb_light) stripe(11, 2, c.kerb_dark)
  plate(9, 1.5, 14, 14, 2) kerb(c) for x = 12, 20, 8 do circle(x, 5, 1.2) circle(x, 12, 1.2) end mark "ink"
end
function edge_kinds.fat(c)
  box(-16, 2, 64, 5) for x = -16, 48, 16 do circle(x, 7, 6) circle(x + 8, 8, 4) end kerb(c)
  for x = -16, 48, 16 do circle(x - 2, 6, 1.5) end mark(c.kerb_light)
end
function edge_kinds.mosscap(c)
  box(-16, 2, 64, 6) for x = -12, 44, 9 do ellipse(x, 8, 6, 3 + x % 4) end kerb(c)
  for x = -8, 40, 16 do ellipse(x, 5, 3, 1.5) end mark(c.kerb_light)
end

function floor_kinds.wetstone(c, from, to, odd)
  plate(from, 2, to - from, 13, 3) cover("anywhere", c.top, c.top_dark, 0, 4, "ink", 2)
  stripe(2, 2, c.top_light) line(1.5, 5, 7, 14, 7) line(1.5, 19, 9, 27, 9) mark(c.top_light)
  if odd == 0 then
    ellipse(14, 7, 6, 2.5) mark "#f4f0e0"
  elseif odd then
    ellipse(10 + odd * 4, 10, 4, 1.5) mark(c.top_dark)
  end
end
function floor_kinds.tread(c, from, to, odd)  -- copper plates with a tread
  band(from, to, 12) cover("anywhere", c.top, c.top_dark, 0, 3, "ink", 2)
  stripe(2, 2, c.top_light)
  for x = 0, 32, 8 do placed(x, 8, 45, 1, 1, box, -3, -1, 6, 2) end mark(c.top_dark)
  if odd then circle(16, 8, 2) mark "ink" end
end

masonry_kinds.cobbles = {masonry_kinds.boulders[1], function(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, math.min(wide, high) * 0.4) cover("anywhere", c.face, c.dark, 2, 4)
  line(2, wide * 0.25, 5, wide * 0.55, 5) mark(c.light)
  -- A sock
  if luck > 0.72 and high > 24 then
    bend(2.5, wide * 0.3, high * 0.55, wide * 0.45, high * 0.4, wide * 0.62, high * 0.6, wide * 0.5, high * 0.75)
    mark(c.light)
  end
end}
masonry_kinds.bottles = {masonry_kinds.bricks[1], function(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, 3) cover("anywhere", c.face, c.dark, 2, 3) line(2, 5, 3, wide * 0.6, 3) mark(c.light)
  if luck > 0.66 then circle(wide * 0.5, high * 0.55, 3) mark(c.dark) end
end}
-- Glazed stones with the emblem of the waterworks: a fish with a tap
masonry_kinds.rounds = {masonry_kinds.glazed[1], function(c, wide, high, luck)
  plate(1, 1, 30, 30, 3) cover("anywhere", c.face, c.dark, 2, 3) line(2, 6, 12, 11, 7) mark(c.light)
  if luck > 0.7 then
    ellipse(14, 16, 7, 4.5) polygon(20, 16, 26, 11, 26, 21) mark(c.dark)
    circle(11, 15, 1.2) mark(c.light)
  end
end}
