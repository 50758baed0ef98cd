-- The airline's ground.

local kerb, stripe, band, inked, lit = ground.kerb, ground.stripe, ground.band, ground.inked, ground.lit

-- ---- Walls and ceilings ----

function edge_kinds.craters(c)  -- a rim of small craters
  box(-16, 2, 64, 6) for x = -12, 44, 14 do ellipse(x, 9, 8, 6) end kerb(c)
  for x = -12, 44, 14 do ellipse(x, 9, 4, 2.5) end mark(c.kerb_dark)
end
function edge_kinds.seals(c)  -- a rubber seal with rivets
  box(-16, 2, 64, 12) kerb(c)
  stripe(4, 2, c.kerb_light) stripe(9, 3, "ink")
  for x = 0, 32, 16 do circle(x, 6, 1.5) end mark "ink"
end
function edge_kinds.neon(c)
  box(-16, 2, 64, 10) cover("anywhere", "#443a6c", "#2c2448", 0, 3, "ink", 2)
  for x = -16, 48, 32 do plate(x - 13, 4, 26, 5, 2.5) end mark(c.kerb)
  for x = -16, 48, 32 do box(x - 10, 5, 20, 1.5) end mark(c.kerb_light)
end

-- ---- Floors ----

function floor_kinds.dust(c, from, to, odd)  -- moon dust with footprints
  band(from, to, 10) for x = 4, 28, 8 do ellipse(x, 11, 5, x % 16 == 4 and 5 or 3) end inked(c.top, c.top_dark, 4)
  stripe(2, 3, c.top_light)
  if odd then ellipse(10 + odd * 3, 8, 5, 2) mark(c.top_dark) end
end
function floor_kinds.conveyor(c, from, to, odd)
  band(from, to, 14) inked(c.top_dark, c.top_dark)
  stripe(2, 7, c.top) stripe(2, 2, c.top_light)
  for x = 0, 32, 8 do box(x, 4, 2, 5) end mark(c.top_dark)
  for x = 8, 24, 16 do circle(x, 12.5, 2.5) end mark "ink"
  if odd == 2 then plate(9, 4, 13, 4, 1) mark "#f4f0e0" end
end

-- ---- Stones ----

masonry_kinds.regolith = {masonry_kinds.boulders[1], function(c, wide, high, luck)
  local lean = (luck - 0.5) * 5
  blob(2, high * 0.4 + lean, wide * 0.25, 2, wide * 0.72 + lean, 2, wide - 2, high * 0.45 - lean,
       wide * 0.78, high - 3, wide * 0.24 - lean, high - 3)
  cover("anywhere", c.face, c.dark, 2, 4)
  if high > 15 then
    ellipse(wide * (0.3 + luck * 0.3), high * 0.5, 5, 4) mark(c.dark)
    ellipse(wide * (0.3 + luck * 0.3), high * 0.5 + 1.5, 4, 2.5) mark(c.light)
  end
end}
masonry_kinds.lockers = {masonry_kinds.sheets[1], function(c, wide, high, luck)  -- lockers
  for x = 0, wide - 32, 32 do plate(x + 1, 1, 30, high - 2, 4) end lit(c, wide)
  for x = 0, wide - 32, 32 do
    plate(x + 5, 6, 22, high - 13, 3) mark(c.light)
    plate(x + 6, 8, 20, high - 16, 2) mark(c.face)
    box(x + 12, high - 11, 8, 3) mark(c.dark)
  end
end}
masonry_kinds.chocolate = {masonry_kinds.sheets[1], function(c, wide, high)
  for x = 0, wide - 16, 16 do
    for y = 0, 16, 16 do
      plate(x + 1, y + 1, 14, 14, 2) cover("anywhere", c.face, c.dark, 1, 2) box(x + 3, y + 3, 9, 2) mark(c.light)
    end
  end
end}
-- Blocks of glass, some with an olive in them
masonry_kinds.pickled = {masonry_kinds.glazed[1], function(c, wide, high, luck)
  plate(1, 1, 30, 30, 5) cover("anywhere", c.face, c.dark, 3, 4)
  if luck > 0.55 then ellipse(16, 17, 7, 8) mark(c.dark) circle(16, 14, 2) mark(c.light) end
  bend(2, 5, 14, 6, 6, 14, 5) mark(c.light)
end}
