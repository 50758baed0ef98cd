-- The walls behind the first level's rooms, three to a theme: 1 is what the wall is made of (192 x 192), 2 what stands
-- against it (480 x 384), 3 what holds the ceiling up (640 x 540). Each repeats in both directions.

-- A theme has five shades of one colour, from the darkest to the lightest.
local function walls(theme, shades, far, middle, near)
  local c = {deep = shades[1], dark = shades[2], wall = shades[3], light = shades[4], bright = shades[5]}
  pictures["bg_" .. theme .. "_1"] = function() box(0, 0, 192, 192) plain(c.wall) far(c) end
  pictures["bg_" .. theme .. "_2"] = function() middle(c) end
  pictures["bg_" .. theme .. "_3"] = function() near(c) end
end

local function grid(wide, high, draw)  -- over the far wall, and one more all round
  for row = -1, 192 // high do
    for column = -1, 192 // wide do draw(column * wide, row * high, column % (192 // wide), row % (192 // high)) end
  end
end

-- ---- Far ----

local function masonry(wide, high)
  return function(c)
    grid(wide, high, function(x, y, column, row)
      local luck = chance(column, row)
      if luck > 0.6 then return end
      box(x + row % 2 * wide / 2, y, wide - 4, high - 4) plain(luck < 0.2 and c.dark or c.light)
    end)
  end
end
local function tiled(c)
  grid(32, 32, function(x, y, column, row) if (column + row) % 2 == 0 then box(x, y, 32, 32) end end) plain(c.light)
end
local function striped(c) for x = 0, 191, 48 do box(x, 0, 20, 192) box(x + 32, 0, 3, 192) end plain(c.light) end
local function boards(c) for x = 0, 191, 48 do box(x, 0, 3, 192) box(x, x * 3 % 192, 48, 3) end plain(c.dark) end
local function bubbles(c)
  for i, at in ipairs {{40, 44, 22}, {140, 30, 12}, {120, 120, 30}, {30, 150, 12}, {172, 172, 8}, {84, 76, 6}} do
    circle(table.unpack(at)) plain(i % 2 == 0 and c.light or c.dark)
  end
end
local function lilies(c)
  grid(96, 96, function(x, y)
    for at = 0, 48, 48 do
      polygon(x + at, y + at - 16, x + at + 9, y + at, x + at, y + at + 16, x + at - 9, y + at)
    end
  end)
  plain(c.light)
end

-- ---- In the middle ----

local function arch(x, top, wide, high) box(x - wide / 2, top, wide, high) circle(x, top, wide / 2) end
local function niche(c, x, top, wide, high)
  arch(x, top, wide + 20, high + 10) plain(c.bright)
  arch(x, top, wide, high) plain(c.deep)
end
local function shelves(thing)  -- two of them, full
  return function(c)
    for _, at in ipairs {{30, 130}, {230, 310}} do
      for i = 0, 4 do placed(at[1] + 26 + i * 42, at[2], 0, 1, 1, thing, c, i + at[1]) end
      box(at[1], at[2], 220, 9) plain(c.bright)
      for x = at[1] + 20, at[1] + 190, 170 do polygon(x, at[2] + 9, x + 14, at[2] + 9, x, at[2] + 32) end plain(c.deep)
    end
  end
end

-- ---- Near ----

local function columns(c)
  box(60, 0, 76, 540) plain(c.bright)
  for x = 72, 120, 16 do box(x, 0, 4, 540) end plain(c.light)
  box(130, 0, 10, 540) plain(c.dark)
  box(48, 470, 100, 22) box(54, 500, 88, 10) plain(c.bright)
  box(54, 492, 88, 8) plain(c.dark)
end
local function timbers(c)
  box(80, 0, 40, 540) box(0, 60, 640, 30)
  line(20, 100, 190, 210, 80) line(20, 100, 190, -10, 80) line(20, 740, 190, 630, 80)
  plain(c.deep)
  box(84, 0, 4, 540) box(0, 64, 640, 4) circle(100, 76, 5) plain(c.dark)
end
local function pipes(c)
  box(90, 0, 34, 540) box(0, 100, 640, 22) box(420, 100, 18, 440) box(420, 0, 18, 40) circle(429, 40, 18) plain(c.deep)
  for y = 40, 500, 180 do box(84, y, 46, 14) end
  for x = 220, 560, 340 do box(x, 95, 12, 32) end
  box(96, 0, 5, 540) box(0, 104, 640, 3) plain(c.dark)
end
local function garlands(c)
  for i = 0, 15 do
    local x, y = i * 40 + 20, 130 - 70 * ((i - 7.5) / 7.5) ^ 2
    line(2, x - 20, y, x + 20, y) polygon(x - 14, y, x + 14, y, x, y + 32)
  end
  plain(c.bright)
end

-- ---- The cellars ----

walls("winecellar", {"#261a30", "#32223c", "#3a2844", "#422e4c", "#4e3858"}, masonry(48, 24), function(c)
  niche(c, 240, 170, 230, 130)
  for _, at in ipairs {{186, 252}, {294, 252}, {240, 166}} do
    circle(at[1], at[2], 47) plain(c.bright) circle(at[1], at[2], 39) plain(c.wall)
    for x = -20, 20, 20 do box(at[1] + x, at[2] - 40, 2, 80) end circle(at[1], at[2] + 20, 5) mark(c.deep)
  end
end, timbers)

walls("cheesecellar", {"#38281c", "#483422", "#523c26", "#5c462c", "#6c5434"}, bubbles, shelves(function(c, n)
  for i = 0, n % 3 do plate(-19, -20 - i * 20, 38, 19, 7) end plain(c.bright)
end), columns)

walls("boilercellar", {"#1c1e2c", "#2a2c3c", "#303444", "#383c4c", "#484c5c"}, masonry(96, 48), function(c)
  plate(130, 90, 200, 230, 40) box(210, 0, 40, 384) plain(c.bright)
  for x = 150, 310, 20 do circle(x, 136, 3) circle(x, 296, 3) end plain(c.dark)
  plate(170, 190, 120, 70, 14) plain "#84482c"
  for x = 186, 270, 20 do box(x, 190, 8, 70) end plain(c.dark)
end, pipes)

-- ---- The kitchens ----

walls("kitchen", {"#345458", "#406468", "#4a7274", "#517a7c", "#648c8c"}, tiled, shelves(function(c, n)
  box(-16, -22 - n % 3 * 9, 32, 22 + n % 3 * 9) box(-20, -18 - n % 3 * 9, 40, 4) circle(0, -24 - n % 3 * 9, 4)
  plain(c.deep)
end), pipes)

walls("scullery", {"#303868", "#3c4678", "#465084", "#4c588c", "#6470a4"}, tiled, shelves(function(c)
  circle(0, -20, 20) plain(c.bright) circle(0, -20, 12) plain(c.light)
end), function(c)
  for i = 1, 12 do
    local x, y, size = 40 + chance(i, 1) * 560, 40 + chance(i, 2) * 460, 10 + chance(i, 3) * 22
    circle(x, y, size) plain(c.bright) circle(x + 1, y + 1, size - 3) erase()
  end
end)

walls("pantry", {"#283020", "#343e28", "#3e4a30", "#465436", "#586640"}, boards, shelves(function(c, n)
  local high = 34 + n % 3 * 10
  plate(-15, -high, 30, high, 6) plain(c.bright) box(-12, -high - 6, 24, 7) box(-9, -22, 18, 12) plain(c.deep)
end), timbers)

walls("bakery", {"#3c2024", "#502c2c", "#5a3430", "#643c34", "#764a3c"}, masonry(48, 24), function(c)
  niche(c, 240, 220, 170, 50)
  ellipse(240, 270, 76, 46) mark "#8c4828"
  for x = 196, 284, 44 do ellipse(x, 262, 19, 11) end plain(c.deep)
  box(130, 270, 220, 16) plain(c.bright)
end, timbers)

-- ---- The gallery and the halls ----

walls("gallery", {"#182c2c", "#203c38", "#284840", "#2e5046", "#3e6254"}, lilies, function(c)
  for _, at in ipairs {{50, 60, 90, 120}, {190, 230, 140, 84}, {350, 70, 70, 70}} do
    local x, y, wide, high = table.unpack(at)
    box(x, y, wide, high) plain "#56603c" box(x + 8, y + 8, wide - 16, high - 16) plain(c.deep)
    circle(x + wide / 2, y + high * 0.45, 14) ellipse(x + wide / 2, y + high, 28, high * 0.4) mark(c.wall)
  end
end, columns)

walls("pillarhall", {"#14142c", "#1c1c38", "#222242", "#28284a", "#343458"}, masonry(96, 48), function(c)
  niche(c, 240, 110, 80, 210)
  for i = 1, 14 do box(204 + chance(i, 1) * 70, 90 + chance(i, 2) * 220, 2, 2) end plain "#7c80b0"
  box(238, 70, 4, 250) box(200, 180, 80, 4) plain(c.bright)
end, columns)

walls("laproom", {"#301420", "#441c28", "#50222c", "#582830", "#74383c"}, striped, function(c)
  circle(240, 190, 70) box(228, 100, 24, 24) plain(c.bright) circle(240, 190, 58) plain(c.deep)  -- a stopwatch
  line(5, 240, 190, 226, 144) circle(240, 190, 7) plain(c.bright)
end, garlands)

walls("hoard", {"#301c20", "#402428", "#4c2a2c", "#563030", "#684038"}, lilies, function(c)
  niche(c, 240, 160, 180, 140)
  blob(150, 310, 200, 240, 240, 200, 290, 250, 330, 310) mark "#7c5c30"
end, garlands)

-- ---- The secrets ----

walls("jelly", {"#401838", "#542044", "#60284c", "#6c3054", "#844064"}, bubbles, function(c)
  for _, at in ipairs {{110, 120, -20}, {350, 280, 30}} do
    placed(at[1], at[2], at[3], 1, 1, function()
      bend(4, -24, 10, -10, -30, 6, -56) bend(4, 26, 16, 20, -24, 6, -56) circle(-26, 26, 24) circle(28, 32, 24)
      plain(c.bright)
    end)
  end
end, function(c)  -- a spoon
  ellipse(200, 130, 44, 64) line(18, 200, 180, 200, 470) plain(c.deep) ellipse(192, 122, 22, 38) plain(c.dark)
end)

walls("arcade", {"#0c0c20", "#14142c", "#181834", "#242450", "#3c3070"}, function(c)
  for at = 0, 191, 48 do box(at, 0, 2, 192) box(0, at, 192, 2) end plain(c.light)
end, function(c)
  for _, at in ipairs {{110, 110, "#50285c"}, {350, 270, "#1c4858"}} do
    for size = 60, 12, -16 do circle(at[1], at[2], size) plain(at[3]) circle(at[1], at[2], size - 6) plain(c.wall) end
  end
end, garlands)

walls("topsy", {"#485888", "#566898", "#6074a4", "#687cac", "#8094bc"}, striped, function(c)
  placed(240, 200, 180, 1, 1, function()  -- a window, with the sky at the bottom
    niche(c, 0, -40, 130, 130)
    circle(24, -56, 18) mark "#a8a890" ellipse(-30, 96, 70, 50) ellipse(50, 100, 50, 36) mark "#50787c"
    box(-2, -104, 4, 194) box(-65, 0, 130, 4) plain(c.bright)
  end)
end, function(c) placed(0, 540, 0, 1, -1, garlands, c) end)
