-- The walls behind rooms without a view. Each theme has three layers: 1 is what the wall is made of (192 x 192), 2 what
-- stands against it (480 x 384), 3 what holds the ceiling up (640 x 540). Each repeats in both directions.

-- `look` has the functions `far`, `middle` and `near`, which draw these layers, and `shades`: five shades of a colour,
-- the darkest first.
function walls(theme, look)
  local shades = look.shades
  local c = {deep = shades[1], dark = shades[2], wall = shades[3], light = shades[4], bright = shades[5]}
  pictures["bg_" .. theme .. "_1"] = function() box(0, 0, 192, 192) plain(c.wall) look.far(c) end
  pictures["bg_" .. theme .. "_2"] = scenery.wide(function(frame) look.middle(c, frame) end)
  pictures["bg_" .. theme .. "_3"] = scenery.wide(function() look.near(c) end)
end

local function grid(wide, high, draw)  -- repeats `draw` over the far wall, and once beyond each edge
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
local function shelves(thing, upper, lower)  -- two full shelves
  return function(c)
    for _, at in ipairs {{30, upper or 130}, {230, lower or 310}} do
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
-- A line of flags that hangs through to `lowest`. They are round, since pointed shapes look dangerous.
local function garlands(c, flags, lowest, sag)
  flags, lowest, sag = flags or 16, lowest or 130, sag or 70
  local function height(i) return lowest - sag * ((2 * i + 1) / flags - 1) ^ 2 end
  for i = 0, flags - 1 do
    local x, y = i * 40 + 20, height(i)
    line(2, x - 20, height(i - 0.5), x + 20, height(i + 0.5)) box(x - 12, y, 24, 14) circle(x, y + 14, 12)
  end
  plain(c.bright)
end

masons = {grid = grid, masonry = masonry, tiled = tiled, striped = striped, boards = boards,
          bubbles = bubbles, lilies = lilies, arch = arch, niche = niche, shelves = shelves,
          columns = columns, timbers = timbers, pipes = pipes, garlands = garlands}

-- ---- The tower's side rooms ----

local function chains(c)
  for _, x in ipairs {150, 470} do
    for y = 0, 540, 36 do ellipse(x, y, 9, 15) end plain(c.deep)
    for y = 0, 540, 36 do ellipse(x, y, 3, 9) end erase()
    for y = 18, 540, 36 do line(6, x, y - 9, x, y + 9) end plain(c.deep)
  end
end
local function lamps(shade_of)  -- lamps on cords from the ceiling
  return function(c)
    box(0, 0, 640, 18) for _, at in ipairs {{160, 120}, {480, 220}} do box(at[1] - 1, 0, 3, at[2]) end plain(c.deep)
    for _, at in ipairs {{160, 120}, {480, 220}} do placed(at[1], at[2], 0, 1, 1, shade_of, c) end
  end
end

walls("gutter", {
  shades = {"#24343c", "#2e424a", "#385056", "#3e585c", "#50706e"}, far = masonry(48, 24),
  near = function(c) pipes(c) placed(130, 0, 0, 1, 1, chains, c) end,
  middle = function(c)
    circle(130, 110, 74) plain(c.bright) circle(130, 110, 58) plain(c.deep)  -- two drains, with eyes in one of them
    for x = 100, 160, 20 do box(x - 2, 50, 5, 120) end mark(c.dark)
    ellipse(120, 112, 6, 8) ellipse(140, 112, 6, 8) plain "#88a870"
    circle(122, 113, 2.5) circle(142, 113, 2.5) plain(c.deep)
    circle(360, 190, 50) plain(c.bright) circle(360, 190, 38) plain(c.deep)
    box(340, 204, 40, 180) box(340, 0, 40, 30) ellipse(360, 206, 32, 12) plain "#48785c"
    for i = 0, 5 do box(345 + i % 3 * 12, 220 + i * 26, 3, 26) end mark "#5c9068"
    plate(316, 20, 88, 26, 8) plain(c.bright)
  end,
})

walls("cafe", {
  shades = {"#48302c", "#5a3c34", "#68483c", "#705042", "#8c6850"}, far = striped,
  middle = shelves(function(c, n)
    for i = 0, n % 3 do
      local y = -16 - i * 17
      circle(14, y + 6, 6) polygon(-14, y, 14, y, 9, y + 16, -9, y + 16)
      plain(c.bright) circle(15, y + 6, 2.5) plain(c.wall)
    end
  end),
  near = lamps(function(c)  -- upside-down cups
    circle(0, 40, 12) plain "#b89860" circle(30, 18, 11) polygon(-18, 0, 18, 0, 32, 40, -32, 40) plain(c.deep)
  end),
})

walls("mansion", {
  shades = {"#20343c", "#284248", "#304e52", "#38585a", "#4c706c"}, far = lilies,
  middle = function(c)
    for i, at in ipairs {{110, 110}, {340, 260}} do  -- portraits under sheets
      local x, y = at[1], at[2]
      ellipse(x, y, 58, 76) plain(c.bright) ellipse(x, y, 48, 66) plain(c.deep)
      blob(x - 34, y + 70, x - 24, y - 10, x, y - 36, x + 24, y - 10, x + 34, y + 70) mark(c.light)
      ellipse(x - 9, y - 6, 4, 7) ellipse(x + 9, y - 6, 4, 7)
      if i == 1 then
        bend(5, x - 20, y + 8, x - 10, y + 16, x, y + 11, x + 10, y + 16, x + 20, y + 8)
      else
        ellipse(x, y + 16, 5, 8)
      end
      mark(c.deep)
    end
  end,
  near = function(c)
    timbers(c)
    for turn = 0, 90, 18 do placed(120, 90, turn, 1, 1, line, 1, 0, 0, 170, 0) end
    for size = 100, 160, 30 do bend(1, 120 + size, 90, 120 + size * 0.64, 90 + size * 0.64, 120, 90 + size) end
    plain(c.bright)
  end,
})

walls("laundry", {
  shades = {"#34506c", "#406080", "#4c6c8c", "#547496", "#6c8cac"}, far = tiled, near = pipes,
  middle = function(c)
    for i, at in ipairs {{60, 50}, {290, 210}} do
      local x, y = at[1] + 65, at[2] + 84
      plate(at[1], at[2], 130, 150, 10) plain(c.bright) circle(x, y, 48) box(x - 52, y - 74, 60, 12) plain(c.dark)
      circle(x, y, 38) plain(c.deep) box(x - 40, y - 4, 80, 50) mark(c.wall)
      if i == 1 then
        line(12, x - 6, y - 20, x - 6, y + 8, x + 10, y + 14)
      else
        ellipse(x, y + 14, 18, 10) polygon(x - 12, y + 14, x - 28, y + 4, x - 28, y + 24)
      end
      mark(c.bright)
    end
  end,
})

walls("alley", {
  shades = {"#3c2838", "#4c3240", "#5a3c48", "#62444e", "#7c5c60"}, far = masonry(48, 24), near = pipes,
  middle = function(c)
    for i, at in ipairs {{70, 50}, {310, 220}} do
      local x, y = at[1], at[2]
      box(x - 8, y - 8, 96, 126) box(x - 16, y + 112, 112, 10) plain(c.bright)
      box(x, y, 80, 110) plain(i == 1 and "#8c7050" or c.deep)
      if i == 1 then  -- a cat
        ellipse(x + 40, y + 106, 22, 30) circle(x + 40, y + 66, 16)
        polygon(x + 24, y + 64, x + 26, y + 40, x + 40, y + 56, x + 54, y + 40, x + 56, y + 64)
        mark(c.deep)
      else
        line(14, x - 6, y + 24, x + 86, y + 44) line(14, x - 6, y + 86, x + 86, y + 66) plain(c.bright)
      end
    end
  end,
})

walls("studio", {
  shades = {"#28204c", "#322a5c", "#3c3268", "#443a74", "#5c4c90"}, far = tiled,
  middle = function(c)
    for _, at in ipairs {{110, 110}, {350, 280}} do  -- golden pizzas in frames, like golden records
      circle(at[1], at[2], 64) plain(c.bright) circle(at[1], at[2], 56) plain(c.deep)
      for turn = 0, 300, 60 do placed(at[1], at[2], turn, 1, 1, circle, 0, 38, 8) end
      circle(at[1], at[2], 17) mark "#743c80"
      circle(at[1], at[2], 3) mark(c.deep)
    end
  end,
  near = lamps(function(c)
    polygon(-14, 30, 14, 30, 90, 300, -90, 300) plain "#ffb0f014" plate(-18, 0, 36, 40, 6) plain(c.deep)
  end),
})
