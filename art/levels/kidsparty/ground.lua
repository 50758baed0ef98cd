-- The ground: a cake, with another kind for each tier. It is lit, and the walls behind it are dark.

local kerb, stripe, band, inked = ground.kerb, ground.stripe, ground.band, ground.inked
local sprinkles = {"#e8485c", "#f4c840", "#58b4c8", "#8cc85c"}

-- ---- Walls and ceilings ----

function edge_kinds.piped(c)  -- piped cream
  for i = 0, 3 do ellipse(i * 11 - 2, 8, 7, 6) end kerb(c)
  for i = 0, 3 do bend(1.5, i * 11 - 6, 8, i * 11 - 2, 4, i * 11 + 3, 7) end mark(c.kerb_light)
end
function edge_kinds.wafer(c)
  box(-16, 2, 64, 11) kerb(c)
  for x = -16, 40, 8 do line(1, x, 2, x + 8, 13) line(1, x + 8, 2, x, 13) end mark(c.kerb_dark)
  stripe(3, 1.5, c.kerb_light)
end
function edge_kinds.ribbon(c)
  box(-16, 4, 64, 7) kerb(c) stripe(5, 2, c.kerb_light)
  polygon(16, 7, 6, 1, 7, 13) polygon(16, 7, 26, 1, 25, 13) kerb(c) circle(16, 7, 3) kerb(c)
end

-- ---- Floors ----

function floor_kinds.jam(c, from, to, odd)
  band(from, to, 9) line(8, 7, 8, 7, 12) line(7, 25, 8, 25, odd and 18 + odd or 14) inked(c.top, c.top_dark, 4)
  stripe(2, 3, c.top_light)
  for _, at in ipairs {{4, 8}, {12, 9}, {19, 7}, {28, 9}} do circle(at[1], at[2], 1) end mark(c.top_dark)
end
function floor_kinds.sprinkled(c, from, to, odd)
  band(from, to, 10) line(9, 5, 8, 5, 12) line(7, 17, 8, 17, 15)
  line(8, 28, 8, 28, odd and 20 or 11) inked(c.top, c.top_dark, 4)
  stripe(2, 2, c.top_light)
  for i, at in ipairs {{4, 7, 30}, {12, 6, -40}, {20, 9, 10}, {27, 6, 70}} do
    placed(at[1], at[2], at[3], 1, 1, box, -2, -0.8, 4, 1.6) mark(sprinkles[i])
  end
  -- A candle
  if odd == 2 then line(4, 14, 2, 14, -10) thin("white", "white_shade") ellipse(14, -13, 2, 3.5) thin "star" end
end
function floor_kinds.wafers(c, from, to, odd)
  band(from, to, 12) inked(c.top, c.top_dark, 3)
  for x = -16, 40, 8 do line(1, x, 4, x + 8, 12) line(1, x + 8, 4, x, 12) end mark(c.top_dark)
  stripe(2, 2, c.top_light)
  if odd then polygon(10 + odd * 4, 0, 18 + odd * 4, 0, 14 + odd * 4, 9) erase() end  -- a piece is missing
end
function floor_kinds.cream(c, from, to, odd)
  band(from, to, 8) for i = 0, 3 do ellipse(i * 11, 5, 7, 7) end inked(c.top, c.top_dark, 4)
  for i = 0, 3 do bend(1.5, i * 11 - 4, 5, i * 11, 1, i * 11 + 4, 4) end mark(c.top_light)
  if odd == 1 then circle(16, -4, 5) thin("#e8485c", "#a82c4c") line(1.5, 17, -8, 21, -15) plain "ink" end
end

-- ---- Platforms ----

function shelf_kinds.candy(c, from, to)
  plate(from, 2, to - from, 9, 4) inked(c.shelf, c.shelf_dark, 2)
  for x = -8, 40, 10 do polygon(x, 3, x + 5, 3, x + 1, 10, x - 4, 10) end mark "#e8485c"
end
function shelf_kinds.fingers(c, from, to)  -- sponge fingers
  for x = 0, 16, 16 do plate(x + 0.5, 2, 15, 10, 5) end
  if from < 0 then plate(from, 2, 16, 10, 5) end inked(c.shelf, c.shelf_dark, 3)
  for x = 4, 28, 8 do circle(x, 5, 1) end mark(c.shelf_light)
end

-- ---- Stones ----

masonry_kinds.sponge = {masonry_kinds.blocks[1], function(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, 4) cover("anywhere", c.face, c.dark, 2, 3)
  for i = 1, math.floor(wide / 7) do
    ellipse(5 + chance(i, wide + luck * 9) * (wide - 10), 5 + chance(i, luck * 50) * (high - 9),
            1.5 + chance(i) * 1.6, 1.4)
  end
  mark(c.dark)
  if luck > 0.7 and high > 14 then
    box(2, high * 0.46, wide - 4, 3) mark(colour_between(c.face, "#c03c54", 0.6))
  else
    line(1.5, 6, 3.5, wide * 0.5, 3.5) mark(c.light)
  end
end}
masonry_kinds.tablets = {masonry_kinds.glazed[1], function(c, wide, high, luck)
  plate(1, 1, 30, 30, 3) cover("anywhere", c.face, c.dark, 2, 3)
  plate(6, 6, 20, 20, 2) mark(c.light)
  plate(8, 8, 18, 18, 2) mark(c.face)
  if luck > 0.82 then
    circle(27, 4, 7) circle(20, 1, 5) mark(c.dark)
  elseif luck > 0.6 then
    ellipse(17, 17, 5, 4) mark(c.dark)
  end
end}
masonry_kinds.slice = {masonry_kinds.sheets[1], function(c, wide, high, luck)  -- a slice through all tiers
  box(0, 0, wide, high) cover("anywhere", c.face, c.face, 0, 0)
  box(0, 0, wide, 7) mark(colour_between(c.face, "#f4d880", 0.7))
  box(0, 7, wide, 3) mark(colour_between(c.face, "#d84860", 0.7))
  box(0, 10, wide, 8) mark(colour_between(c.face, "#98cc90", 0.6))
  box(0, 18, wide, 3) mark(c.light)
  box(0, 21, wide, 8) mark(colour_between(c.face, "#a86c50", 0.7))
  for i = 1, 5 do circle(chance(i, luck * 40) * wide, 2 + chance(i, luck * 90) * (high - 4), 1.4) end mark(c.dark)
end}

-- The pieces into which secret blocks break
for name, colours in pairs {debris = {"#ffe08c", "#e84c64"}, topdebris = {"#fff4f0", "#ff9cbc"}} do
  pictures["spr_kidsparty_" .. name] = function(frame)
    placed(0, 0, frame * 70, 1, 1, blob, -9, -6, 7, -9 + frame, 9, 5, -3, 8 - frame)
    thin(colours[1 + frame % 2], colour_between(colours[1 + frame % 2], "#6c3828", 0.3))
  end
end
