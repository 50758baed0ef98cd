-- The war's ground, made of things from a kitchen.

local kerb, stripe, band, inked, lit = ground.kerb, ground.stripe, ground.band, ground.inked, ground.lit

-- ---- Walls and ceilings ----

function edge_kinds.canrim(c)  -- the rolled rim of a tin, soldered
  box(-16, 8, 64, 5) cover("anywhere", c.kerb_dark, c.kerb_dark, 0, 0, "ink", 1)
  box(-16, 2, 64, 7) kerb(c) stripe(3, 2, c.kerb_light)
  plate(10, 2, 12, 13, 3) kerb(c) circle(16, 6, 1.4) circle(16, 11, 1.4) mark "ink"
end
function edge_kinds.dollops(c)  -- mash
  for i, at in ipairs {{-4, 7, 9, 7}, {8, 6, 8, 8}, {20, 8, 9, 7}, {28, 7, 9, 7}} do
    ellipse(at[1], at[2] + 1, at[3], at[4] - 2)
  end
  kerb(c)
  bend(1.5, 3, 8, 8, 11, 14, 7) bend(1.5, 18, 9, 23, 12, 29, 8) mark(c.kerb_dark)
  ellipse(9, 5, 4, 1.3) mark(c.kerb_light)
end
function edge_kinds.garnish(c)  -- rust, with parsley
  box(-16, 2, 64, 8) cover("anywhere", c.kerb_dark, c.kerb_dark, 0, 0, "ink", 2) stripe(3, 2, c.kerb)
  for _, at in ipairs {{5, 8, 4}, {11, 6, 4}, {9, 12, 3.5}, {16, 9, 3}} do circle(at[1], at[2], at[3]) end
  cover("anywhere", "#74a84c", "#4c7c40", 1, 2, "ink", 1)
end
function edge_kinds.duct(c)  -- a red duct with steel bands
  box(-16, 3, 64, 11) kerb(c) stripe(5, 2, c.kerb_light)
  plate(3, 2, 9, 14, 2) cover("anywhere", "#b8c4cc", "#7c8c9c", 1, 2, "ink", 1)
  circle(7.5, 6, 1.2) circle(7.5, 12, 1.2) mark "ink"
end

-- ---- Floors ----

function floor_kinds.lightened(c, from, to, odd)  -- a girder with holes in it
  band(from, to, 16) inked(c.top, c.top_dark, 4)
  stripe(2, 3, c.top_light)
  for x = 0, 32, 16 do plate(x + 3, 8, 10, 6, 3) end mark "ink"
  -- A pea that hides in a hole
  if odd then plate(3 + odd % 2 * 16, 8, 10, 6, 3) mark(c.top_dark) circle(8 + odd % 2 * 16, 11, 2) mark "#9ce04c" end
end
function floor_kinds.gravy(c, from, to, odd)
  band(from, to, 9) line(9, 6, 8, 6, 15) line(7, 17, 8, 17, 11)
  line(8, 27, 8, 27, odd and 20 + odd or 13) inked(c.top, c.top_dark)
  stripe(2, 3, c.top_light) ellipse(5, 13, 1.2, 3) ellipse(26, 12, 1, 2.5) mark(c.top_light)
  if odd == 1 then circle(16, 8, 3) mark "#8cc04c" end
end
function floor_kinds.parsley(c, from, to, odd)
  if odd then
    for i = -1, 1 do line(1.5, 14, 4, 14 + i * 5, -6 + i * i * 2) circle(14 + i * 5, -7 + i * i * 3, 3) end
    plain(c.top_dark)
  end
  band(from, to, 8)
  for i, x in ipairs {3, 10, 17, 24, 30} do circle(x, 9 + i % 2 * 3, 4.5) end inked(c.top, c.top_dark, 4)
  stripe(2, 2, c.top_light)
  for _, at in ipairs {{4, 9}, {12, 7}, {18, 11}, {26, 8}} do
    bend(1.2, at[1] - 2, at[2], at[1], at[2] - 2.5, at[1] + 2, at[2])
  end
  mark(c.top_light)
end
function floor_kinds.lattice(c, from, to, odd)
  band(from, to, 16) inked(c.top_dark, c.top_dark)
  for x = -16, 32, 16 do line(2.5, x, 6, x + 16, 15) line(2.5, x + 16, 6, x, 15) end mark(c.top)
  stripe(2, 5, c.top) stripe(2, 2, c.top_light) stripe(15, 3, c.top)
  for x = 0, 32, 16 do circle(x, 5, 1.2) end mark "ink"
  if odd then circle(8, 10.5, 2.4) mark "#ffd84c" end
end

-- ---- Platforms ----

function shelf_kinds.lid(c, from, to)  -- the long lid of a tin
  box(from + 5, 7, to - from - 10, 5) cover("anywhere", c.shelf_dark, c.shelf_dark, 0, 0, "ink", 1)
  plate(from, 2, to - from, 7, 3) inked(c.shelf, c.shelf_dark, 2) stripe(2, 2, c.shelf_light)
  for x = 8, 24, 16 do box(x, 10, 6, 1) end mark(c.shelf_light)
end

-- ---- Stones ----

masonry_kinds.corrugated = {masonry_kinds.sheets[1], function(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, 2) lit(c, wide)
  for x = 7, wide - 6, 8 do box(x, 2, 3, high - 4) end mark(c.dark)
  for x = 11, wide - 6, 8 do box(x, 3, 1.5, high - 7) end mark(c.light)
  -- Some labels show a pea
  if luck > 0.66 and wide > 32 then plate(18, 8, 28, 15, 2) mark(c.dark) circle(32, 15.5, 5) mark(c.light) end
end}

masonry_kinds.mash = {masonry_kinds.boulders[1], function(c, wide, high, luck)
  local lean = (luck - 0.5) * 5
  blob(1, high * 0.45 + lean, wide * 0.2, 1, wide * 0.75 + lean, 2, wide - 1, high * 0.5 - lean,
       wide * 0.8, high - 2, wide * 0.22 - lean, high - 2)
  cover("anywhere", c.face, c.dark, 2, 4)
  if wide > 30 and high > 16 then  -- marks of a fork
    for i = 0, 3 do bend(1.3, wide * 0.28, 8 + i * 4, wide * 0.5, 5 + i * 4 + luck * 4, wide * 0.74, 9 + i * 4) end
    mark(c.dark)
  end
  if luck < 0.3 then
    circle(wide * 0.4, high * 0.6, 3) mark(c.light)
  else
    ellipse(wide * 0.34, high * 0.2, wide * 0.14, 1.6) mark(c.light)
  end
end}

masonry_kinds.rusted = {masonry_kinds.sheets[1], function(c, wide, high, luck)  -- rusty metal with remains of paint
  plate(1, 1, wide - 2, high - 2, 2) lit(c, wide)
  local paint_ = colour_between(c.face, "#4c7c84", 0.62)
  if luck < 0.75 then
    blob(3, 4, wide * 0.4, 3, wide * (0.5 + luck * 0.5), 6, wide * (0.4 + luck * 0.6), high * 0.55,
         wide * 0.5, high * (0.5 + luck * 0.5), 5, high * 0.8)
    mark(paint_)
  else
    blob(wide * 0.5, 6, wide - 4, 5, wide - 5, high - 6, wide * 0.66, high - 9) mark(paint_)
  end
  for _, x in ipairs {6, wide - 7} do for y = 7, 24, 17 do circle(x, y, 1.8) end end mark(c.dark)
end}

masonry_kinds.lids = {masonry_kinds.glazed[1], function(c, wide, high, luck)  -- tiles, some of them lids
  plate(1, 1, 30, 30, 2) lit(c, wide)
  if luck < 0.42 then line(2, 6, 12, 11, 7) mark(c.light) return end
  circle(16, 16, 12) mark(c.dark)
  circle(16, 16, 10.5) mark(c.face)
  circle(16, 16, 7.5) mark(c.dark) circle(16, 16, 6) mark(c.face)
  if luck > 0.8 then ellipse(16, 19, 4, 5) mark(c.light) ellipse(16, 20, 2, 2.6) mark(c.dark) end
end}
