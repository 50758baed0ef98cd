-- The ground of the fridge, from its front to its oldest corner.

local kerb, stripe = ground.kerb, ground.stripe
local function top(c, deep) cover("anywhere", c.top, c.top_dark, 0, deep or 3, "ink", 2) end
local function shelf(c, deep) cover("anywhere", c.shelf, c.shelf_dark, 0, deep or 3, "ink", 2) end

-- ---- Floors ----

function floor_kinds.rack(c, from, to, odd)  -- the wires of a fridge's shelf
  for x = 4, 28, 8 do line(2.5, x, 5, x, 13) end plate(from, 10, to - from, 5, 2) top(c, 1)
  plate(from, 2, to - from, 6, 3) top(c, 2) stripe(2, 2, c.top_light)
  if odd == 0 then
    ellipse(14, 3, 7, 2) line(3, 17, 3, 17, 11) mark "#c07088"
  elseif odd then
    circle(8 + odd * 6, 5, 1.5) mark(c.top_dark)
  end
end
function floor_kinds.lettuce(c, from, to, odd)
  plate(from, 2, to - from, 9, 3) for i, x in ipairs {3, 11, 20, 29} do ellipse(x, 10, 6, 4 + i * 3 % 4) end top(c, 4)
  stripe(2, 2, c.top_light)
  for x = 3, 29, 13 do line(1.5, x, 4, x + 1, 11) line(1.2, x, 8, x - 4, 10) line(1.2, x, 8, x + 4, 10) end
  mark(c.top_light)
  if odd == 0 then
    circle(18, 8, 2.5) erase()
  elseif odd == 1 then
    bend(2.5, 14, 2, 15, -5, 21, -9) plain(c.top_dark)
  end
end
function floor_kinds.piping(c, from, to, odd)  -- a copper pipe
  plate(from, 9, to - from, 6, 2) cover("anywhere", c.top_dark, c.top_dark, 0, 0, "ink", 2)
  plate(from, 2, to - from, 9, 4) top(c, 3) stripe(4, 2, c.top_light)
  plate(12, 1.5, 8, 14, 2) top(c, 3) box(13, 4, 6, 2) mark(c.top_light)
  if odd == 0 then ellipse(25, 3, 5, 2) mark "#e8f0f0" end
end
function floor_kinds.snowcap(c, from, to, odd)
  plate(from, 2, to - from, 9, 4) for i, x in ipairs {0, 9, 19, 32} do ellipse(x, 9, 7, ({6, 4, 8, 6})[i]) end top(c, 4)
  stripe(2, 3, c.top_light)
  -- Footprints
  if odd == 0 then for x = 8, 20, 12 do ellipse(x, 7, 2, 1.2) ellipse(x + 6, 9, 2, 1.2) end mark(c.top_dark) end
end
function floor_kinds.glaze(c, from, to, odd)  -- smooth ice with cracks
  plate(from, 2, to - from, 12, 5) top(c, 5) stripe(2, 2, c.top_light)
  line(2, 4, 9, 10, 5) line(2, 9, 10, 13, 7) line(2, 22, 9, 27, 5) mark(c.top_light)
  if odd then line(1, 14 + odd, 4, 17, 8, 15 + odd, 12) mark(c.top_dark) end
end

-- ---- Walls and ceilings ----

function edge_kinds.wires(c)  -- the side of a wire shelf
  for x = -16, 32, 16 do bend(3, x + 2, 5, x + 2, 15, x + 8, 17, x + 14, 15, x + 14, 5) end kerb(c)
  box(-16, 2, 64, 5) kerb(c) stripe(3, 1.5, c.kerb_light)
end
function edge_kinds.frills(c)
  box(-16, 2, 64, 5) for i = -2, 5 do ellipse(i * 8 + 4, 8, 5, i % 2 == 0 and 7 or 5) end kerb(c)
  for i = -2, 5 do line(1.2, i * 8 + 4, 4, i * 8 + 4, 11) end mark(c.kerb_light)
end
function edge_kinds.windings(c)  -- a copper coil
  box(-16, 3, 64, 10) cover("anywhere", c.kerb_dark, c.kerb_dark, 0, 0, "ink", 2)
  for x = -12, 44, 8 do placed(x, 8, 14, 1, 1, plate, -3, -6, 6, 13, 3) end kerb(c)
  for x = -12, 44, 8 do line(1.2, x - 1, 5, x - 1.5, 10) end mark(c.kerb_light)
end
function edge_kinds.rime(c)
  box(-16, 2, 64, 5) for i, x in ipairs {-8, 2, 11, 24, 34} do circle(x, 7, ({6, 5, 7, 6, 5})[i]) end kerb(c)
  ellipse(9, 6, 3, 2) ellipse(23, 6, 2.5, 1.5) mark(c.kerb_light)
end
function edge_kinds.ribs(c)  -- the ribs of an old animal
  box(-16, 2, 64, 4) for x = 0, 32, 32 do bend(5, x - 12, 5, x - 6, 13, x + 8, 13, x + 12, 5) end kerb(c)
  for x = 0, 32, 32 do circle(x + 16, 5, 4) end kerb(c)
  for x = 0, 32, 32 do circle(x + 15, 4, 1.3) end mark(c.kerb_light)
end

-- ---- Platforms ----

function shelf_kinds.grille(c, from, to)
  for x = 4, 28, 8 do line(2, x, 5, x, 12) end plate(from, 10, to - from, 4, 1) shelf(c, 1)
  plate(from, 2, to - from, 6, 2) shelf(c, 2) stripe(2, 2, c.shelf_light)
end
function shelf_kinds.celery(c, from, to)
  plate(from, 2, to - from, 10, 4) shelf(c, 3)
  for y = 4, 8, 4 do line(1.2, from + 4, y, to - 4, y) end mark(c.shelf_light)
end
function shelf_kinds.fishfinger(c, from, to)
  plate(from, 2, to - from, 13, 3) shelf(c, 4)
  for i = 0, 9 do ellipse(i * 7 % 32 + 1, 4 + i * 5 % 9, 1.6, 1) end mark(c.shelf_light)
  for i = 0, 6 do circle(i * 11 % 32 + 2, 5 + i * 4 % 8, 1) end mark(c.shelf_dark)
end

-- ---- Masonry ----

masonry_kinds.porcelain = {masonry_kinds.glazed[1], function(c, _, _, luck)  -- white tiles, some of them stained
  plate(1, 1, 30, 30, 5) cover("anywhere", c.face, c.dark, 3, 3)
  bend(2.5, 5, 15, 6, 6, 15, 5) mark(c.light)
  if luck > 0.82 then ellipse(19, 10, 5, 3) line(3, 20, 10, 20, 24) line(2.4, 16, 10, 16, 17) mark(c.dark)
  elseif luck < 0.2 then for turn = 0, 120, 60 do placed(17, 17, turn, 1, 1, line, 2, -7, 0, 7, 0) end mark(c.light) end
end}
masonry_kinds.sprouts = {masonry_kinds.cheeses[1], function(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, math.min(wide, high) * 0.42) cover("anywhere", c.face, c.dark, 2, 4)
  if high < 15 then line(1.5, 6, high / 2, wide - 8, high / 2) return mark(c.light) end
  local x, y = wide * (0.4 + luck * 0.2), high - 4
  line(2, x, y, x, 5) bend(1.5, x, y - 4, x - wide * 0.2, y - 8, x - wide * 0.3, 8)
  bend(1.5, x, y - 4, x + wide * 0.2, y - 8, x + wide * 0.3, 8) mark(c.light)
end}
masonry_kinds.louvres = {masonry_kinds.sheets[1], function(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, 2) cover("anywhere", c.face, c.dark, 2, 3)
  if luck > 0.5 then
    for y = 8, 23, 5 do plate(8, y, wide - 16, 3, 1) end mark(c.dark)
    for y = 8, 23, 5 do box(9, y + 3, wide - 18, 1) end mark(c.light)
  else line(1.5, 4, 4, wide - 5, 4) mark(c.light) for x = 6, wide, wide - 12 do circle(x, 26, 2) end mark(c.dark) end
end}
masonry_kinds.cubes = {masonry_kinds.glazed[1], function(c, _, _, luck)
  plate(1, 1, 30, 30, 7) cover("anywhere", c.face, c.dark, 3, 4)
  plate(7, 7, 17, 17, 5) mark(c.light) plate(9, 9, 17, 17, 5) mark(c.face) bend(2, 5, 12, 6, 6, 12, 5) mark(c.light)
  if luck > 0.8 then
    ellipse(16, 17, 5, 3) polygon(20, 17, 25, 13, 25, 21) mark(c.dark)
  elseif luck < 0.25 then
    circle(20, 20, 1.5) circle(15, 22, 1) mark(c.light)
  end
end}
masonry_kinds.fossils = {masonry_kinds.boulders[1], function(c, wide, high, luck)
  local lean = (luck - 0.5) * 6
  polygon(2, high * 0.45 + lean, wide * 0.2, 2, wide * 0.7 + lean, 2, wide - 2, high * 0.4 - lean,
          wide * 0.85, high - 2, wide * 0.2 - lean, high - 2)
  cover("anywhere", c.face, c.dark, 3, 4)
  polygon(wide * 0.22, 4, wide * 0.66 + lean, 4, wide * 0.5, high * 0.34) mark(c.light)
  if high < 28 or wide < 30 then return end
  if luck > 0.72 then  -- a fossil: a spiral
    bend(2.5, wide * 0.36, high * 0.7, wide * 0.34, high * 0.4, wide * 0.62, high * 0.4,
         wide * 0.64, high * 0.72, wide * 0.46, high * 0.72, wide * 0.5, high * 0.58)
    mark(c.light)
  elseif luck < 0.2 then
    line(2, 10, high * 0.62, wide - 10, high * 0.62)
    for x = 13, wide - 12, 5 do line(1.5, x, high * 0.48, x, high * 0.76) end mark(c.light)
  end
end}
