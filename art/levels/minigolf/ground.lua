-- The golf course's ground.

local kerb, stripe, band, inked = ground.kerb, ground.stripe, ground.band, ground.inked

-- ---- Walls and ceilings ----

function edge_kinds.hedge(c)
  box(-16, 2, 64, 8) for x = 0, 32, 8 do circle(x, 10, 4.5) end kerb(c)
  stripe(3, 2, c.kerb_light)
  for x = 3, 27, 8 do ellipse(x, 8, 2, 1.2) ellipse(x + 4, 11, 2, 1.2) end mark(c.kerb_dark)
end
function edge_kinds.plywood(c)  -- with its layers showing
  box(-16, 2, 64, 11) kerb(c)
  for y = 4, 10, 3 do box(-16, y, 64, 1) end mark(c.kerb_dark)
  plate(9, 3, 14, 8, 1) cover("anywhere", "#a8b0bc", "#788094", 0, 1, "ink", 1)
  circle(12, 7, 1) circle(20, 7, 1) mark "ink"
end
function edge_kinds.netting(c)
  for x = -16, 40, 8 do line(1.2, x, 4, x + 8, 15) line(1.2, x + 8, 4, x, 15) end plain(c.kerb_light)
  box(-16, 2, 64, 5) kerb(c) circle(16, 4.5, 1.2) mark "ink"
end

-- ---- Floors ----

function floor_kinds.turf(c, from, to, odd)  -- striped felt with a white line
  band(from, to, 12) inked(c.top, c.top_dark)
  box(0, 2, 16, 9) mark(c.top_light) stripe(2, 2, c.top_light)
  stripe(11, 3, "#f4f4ec")
  if odd == 0 then ellipse(20, 6, 4, 2) mark(c.top_dark) elseif odd == 1 then circle(9, 4, 2.5) mark "#f4f4ec" end
end
function floor_kinds.bunker(c, from, to, odd)  -- raked sand
  band(from, to, 11) inked(c.top, c.top_dark)
  for x = -16, 32, 16 do
    bend(1.2, x, 6, x + 4, 4.5, x + 8, 6, x + 12, 7.5, x + 16, 6)
    bend(1.2, x, 10, x + 4, 8.5, x + 8, 10, x + 12, 11.5, x + 16, 10)
  end
  mark(c.top_dark) stripe(2, 2, c.top_light)
  if odd == 0 then ellipse(16, 6, 6, 2) mark(c.top_dark) end
end
function floor_kinds.mat(c, from, to, odd)
  band(from, to, 13) inked(c.top, c.top_dark)
  stripe(2, 3, c.top_light) for x = 1, 31, 4 do box(x, 5, 1, 7) end mark(c.top_dark)
  box(0, 12, 16, 3) mark "#f0c444"
end
function floor_kinds.bristles(c, from, to, odd)
  for x = 2, 30, 4 do line(3, x, 10, x + (x + (odd or 0)) % 3 - 1, 16 + x % 3 * 2) end
  cover("anywhere", c.hem, c.hem, 0, 0, "ink", 1)
  band(from, to, 10) inked(c.top, c.top_dark) stripe(2, 3, c.top_light)
  for x = 8, 24, 16 do circle(x, 8, 1.3) end mark "ink"
end

-- ---- Stones ----

masonry_kinds.lostballs = {masonry_kinds.boulders[1], function(c, wide, high, luck)  -- golf balls
  local size = 8
  for row = 0, high // 14 do
    for i = 0, wide // 15 do
      local x, y = 7 + i * 15 + row % 2 * 7, 8 + row * 14
      if x < wide and y < high + 2 then
        circle(x, y, size - 1) cover("anywhere", c.face, c.dark, 1, 2)
        circle(x - 2, y - 2, 1.4) mark(c.light) circle(x + 2, y, 1) circle(x - 1, y + 3, 1) mark(c.dark)
      end
    end
  end
end}
masonry_kinds.plywood = {masonry_kinds.sheets[1], function(c, wide, high, luck)  -- painted, and held by nails
  box(1, 1, wide - 2, high - 2) cover("anywhere", c.face, c.dark, 2, 2)
  line(2, 4, 3, wide * 0.7, 3) mark(c.light)
  if luck > 0.45 then  -- peeling paint
    blob(wide * luck * 0.6, 8, wide * luck * 0.6 + 16, 5, wide * luck * 0.6 + 20, 16, wide * luck * 0.6 + 6, 22)
    mark(c.light)
    bend(1, wide * luck * 0.6 + 4, 12, wide * luck * 0.6 + 16, 11) mark(c.dark)
  end
  for _, x in ipairs {5, wide - 5} do for _, y in ipairs {6, 26} do circle(x, y, 1.3) end end mark(c.dark)
end}
