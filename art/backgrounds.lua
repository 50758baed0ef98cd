-- What lies behind the ground: darker and duller than all that can be touched, without outlines. The picture
-- bg_LEVEL_NAME becomes the layer "Backgrounds_NAME" of each room of that level that has no background of its
-- own: see src/presentation/backgrounds.cpp for how the layers move. A picture repeats from edge to edge.


-- Drawn again beyond each edge, so that what reaches over one comes in on the other side.
local function around(draw)
  for x = -960, 960, 960 do placed(x, 0, 0, 1, 1, draw) end
end

-- From top to bottom, in steps.
local function sky(...)
  local colours = {...}
  local high = 540 / #colours
  for i, colour in ipairs(colours) do
    box(0, (i - 1) * high, 960, high + 1) plain(colour)
    if i > 1 then
      for x = 0, 959, 8 do box(x, (i - 1) * high - 2, 4, 2) end
      plain(colour)
    end
  end
end
local function clouds(colour, count, top, bottom)
  around(function()
    for i = 1, count do
      local x, y, size = chance(i, 3) * 960, mix(top, bottom, chance(i, 5)), 14 + chance(i, 7) * 20
      ellipse(x, y, size * 3, size * 0.5) circle(x - size * 0.8, y - size * 0.3, size * 0.7) circle(x + size * 0.5, y - size * 0.5, size)
    end
  end)
  plain(colour)
end
local function hills(colour, height, steep, seed)
  local places = {}
  for x = 0, 960, 96 do places[#places + 1] = {x, height - steep * chance(x % 960, seed)} end
  around(function()
    local outline = {}
    for _, at in ipairs(places) do outline[#outline + 1] = at[1] outline[#outline + 1] = at[2] end
    line(2, table.unpack(outline))
    outline[#outline + 1] = 960 outline[#outline + 1] = 560 outline[#outline + 1] = 0 outline[#outline + 1] = 560
    polygon(table.unpack(outline))
  end)
  plain(colour)
end
local function bricks(colour, every)
  for y = 0, 539, 18 do
    for x = 0, 959, 48 do
      if chance(x, y) < every then box(x + y // 18 % 2 * 24, y, 44, 14) end
    end
  end
  plain(colour)
end
local function stars(colour, count) for i = 1, count do box(chance(i, 1) * 960, chance(i, 2) * 400, 2, 2) end plain(colour) end

-- ---- The tower: a wall with windows, and the night outside ----

function pictures.bg_tower_still1()
  sky("#1f2048", "#282a5a", "#34346c", "#473f7c", "#5f4a84", "#7a5888")
  stars("#8a8cc0", 70)
  circle(700, 150, 62) plain "#c8bce0"
  circle(680, 136, 12) circle(722, 170, 16) circle(706, 122, 8) plain "#a89cc8"
  clouds("#3d3a72", 7, 90, 330)
  hills("#2f2a5c", 440, 90, 4)
  hills("#241f48", 500, 60, 8)
end

local function arched(x, y, width, height)
  box(x - width / 2, y, width, height)
  ellipse(x, y, width / 2, width / 2)
end
function pictures.bg_tower_1()
  box(0, 0, 960, 540) plain "#48304e"
  bricks("#4f3656", 0.5)
  bricks("#432c49", 0.16)
  for _, x in ipairs {240, 720} do
    arched(x, 190, 150, 200) plain "#5c4060"
    arched(x, 190, 126, 188) plain "#36223c"
    arched(x, 192, 114, 182) erase()
    box(x - 3, 130, 6, 250) box(x - 60, 250, 120, 6) plain "#5c4060"
    box(x - 84, 378, 168, 14) plain "#674a6a"
    box(x - 76, 392, 152, 6) plain "#36223c"
  end
  around(function() box(-34, 0, 68, 540) end) plain "#553a5a"
  around(function() box(-34, 0, 6, 540) box(-14, 0, 4, 540) box(10, 0, 4, 540) end) plain "#5f4364"
  around(function() box(28, 0, 6, 540) end) plain "#402a46"
  box(446, 0, 68, 540) plain "#553a5a"
  box(446, 0, 6, 540) box(466, 0, 4, 540) box(490, 0, 4, 540) plain "#5f4364"
  box(508, 0, 6, 540) plain "#402a46"
  box(0, 500, 960, 26) plain "#5f4364"  -- the next floor
  box(0, 498, 960, 4) plain "#6c4e70"
  box(0, 526, 960, 6) plain "#36223c"
  for x = 20, 940, 40 do polygon(x - 10, 532, x + 10, 532, x, 540) end plain "#553a5a"
  for _, x in ipairs {0, 480} do  -- a pizza for a coat of arms
    around(function() polygon(x - 22, 250, x + 22, 250, x, 310) end) plain "#7a4c50"
    around(function() ellipse(x, 250, 24, 7) end) plain "#86603f"
    around(function() circle(x - 6, 264, 4) circle(x + 6, 272, 4) circle(x, 288, 3) end) plain "#63303f"
  end
end
