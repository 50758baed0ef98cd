-- Backgrounds of a manor that is for sale, and haunted by its late king.
-- Its landmark is the house in front of the moon, where a crown moves from window to window with a candle.

local around, wide, sky = scenery.around, scenery.wide, scenery.sky
local clouds, hills, stars = scenery.clouds, scenery.hills, scenery.stars

local dining_ground = {stone = {"wainscot", "#5ca070"}, inside = "#0c1c18", floor = {"banquet", "#fcf4e4"},
                       hem = "#d890a0", platform = {"loaf", "#e0a058"}, edge = {"lace", "#f0e4d0"}}

tiles("chateaugroup", {
  drive = {stone = {"slates", "#8494b4"}, inside = "#101424", floor = {"deadgrass", "#d0b468"},
           platform = {"hedge", "#587c64"}, edge = {"railing", "#646c90"}},
  halls = {stone = {"royal", "#a4588c"}, inside = "#200c20", floor = {"stair", "#e03848"},
           hem = "#f0c050", platform = {"chandelier"}, edge = {"gilding", "#dca844"}},
  dining = dining_ground,
  corridor = dining_ground,
  cabinets = {stone = {"delft", "#5484cc"}, inside = "#0c1430", floor = {"parquet", "#e0a054"},
              platform = {"plank", "#c88848"}, edge = {"plates", "#f0f0f8"}},
  ballroom = {stone = {"delft", "#5484cc"}, inside = "#0c1430", floor = {"lane", "#b87040"},
              platform = {"plank", "#c88848"}, edge = {"gilding", "#e4b860"}},
  attic = {stone = {"planks", "#a49cac"}, inside = "#14121c", floor = {"sheet", "#f0ecf8"},
           platform = {"plank", "#b8a8a0"}, edge = {"rafters", "#b49c90"}},
  cupboard = {stone = {"planks", "#c08c5c"}, inside = "#20140f", floor = {"boards", "#f0c078"},
              platform = {"plank", "#e0a058"}, edge = {"kerb", "#e4bc88"}},
})

local function crown(x, y, size)
  polygon(x - 12 * size, y, x - 15 * size, y - 15 * size, x - 6 * size, y - 7 * size, x, y - 18 * size,
          x + 6 * size, y - 7 * size, x + 15 * size, y - 15 * size, x + 12 * size, y)
end

-- ---- The drive ----

pictures.bg_drive_still1 = wide(function()
  sky("#1c2248", "#242c58", "#303c68", "#405276", "#587080", "#748c84")
  stars("#8890b4", 80)
  -- The moon is a whole cheese
  circle(600, 214, 168) plain "#f0e4a00c" circle(600, 214, 146) plain "#b8b48c" circle(594, 208, 136) mark "#c8c498"
  for _, at in ipairs {{530, 150, 20}, {660, 130, 12}, {690, 250, 24}, {560, 276, 15}} do
    circle(at[1], at[2], at[3])
  end
  mark "#a8a480"
  clouds("#46587c", 8, 120, 330)
end)

-- A row of windows for each storey. The king appears in one of them at a time.
local rooms = {{452, 372}, {528, 372}, {604, 372}, {680, 372}, {680, 290}, {604, 290}, {528, 290}, {604, 196}}
local function house(frame, sold)
  local wall, trim = "#1e1e3c", "#2c2c50"
  box(420, 250, 330, 500) box(560, 160, 90, 120) box(380, 330, 60, 420) box(740, 300, 66, 450)
  polygon(402, 254, 768, 254, 724, 208, 446, 208) polygon(546, 162, 664, 162, 605, 76)
  polygon(368, 332, 452, 332, 410, 250) polygon(728, 302, 818, 302, 773, 206)
  box(690, 170, 26, 60) box(470, 180, 22, 50) line(4, 605, 80, 605, 50) plain(wall)
  for _, at in ipairs {{410, 252}, {773, 208}} do circle(at[1], at[2], 6) end crown(605, 54, 0.9) plain(wall)
  for y = 330, 420, 82 do box(420, y, 330, 5) end box(402, 250, 366, 6) plain(trim)
  for i, at in ipairs(rooms) do
    local home = sold or i == frame + 1
    plate(at[1] - 19, at[2] - 28, 38, 50, 8) plain(trim)
    plate(at[1] - 15, at[2] - 24, 30, 42, 6) plain(home and (sold and "#b86450" or "#c8a458") or "#141430")
    if not sold and home then
      blob(at[1] - 10, at[2] + 18, at[1] - 9, at[2] - 4, at[1], at[2] - 10,
           at[1] + 9, at[2] - 4, at[1] + 10, at[2] + 18)
      crown(at[1], at[2] - 8, 0.55) mark "#3c3454"
    end
    box(at[1] - 1, at[2] - 24, 2, 42) mark(trim)
  end
  if sold then  -- a board across the house, which says that it is sold
    placed(585, 232, -4, 0.9, 0.9, function()
      box(-170, -22, 340, 44) plain "#a8a090"
      word(props.words_of "chateau_offer"[1] .. " " .. props.words_of "chateau_offer"[2], 0, -11, 4.2, 5) mark "#8c3c48"
    end)
  end
end
pictures.bg_drive_still2 = function(frame) house(frame) end
pictures.bg_drive_sold2 = function() house(0, true) end

local function hedge(n, x, foot, size)  -- hedges clipped into shapes
  placed(x, foot, 0, size, size, function()
    ellipse(0, 4, 46, 26) line(15, 0, 0, 0, -110)
    if n % 3 == 0 then
      box(-29, -138, 58, 18) for k = -1, 1 do line(12, k * 23, -130, k * 23, -186) end ellipse(0, -122, 28, 18)
    elseif n % 3 == 1 then ellipse(0, -146, 30, 42)
    else blob(-11, -90, -12, -190, 6, -204, 20, -160, 18, -92) end
  end)
end
function pictures.bg_drive_stillH1()
  around(function() for i = 0, 7 do hedge(i * 2 + 1, i * 120 + 40, 478 + i % 2 * 10, 0.55) end end) plain "#34485c"
  hills("#34485c", 500, 24, 5)
end
function pictures.bg_drive_stillH3()
  around(function()
    for i = 0, 3 do hedge(i, i * 240 + 110, 506, 0.92 + i % 2 * 0.16) end
    for x = 0, 959, 30 do box(x, 470, 4, 50) circle(x + 2, 468, 4) end box(0, 482, 960, 4)
  end) plain "#283850"
  hills("#283850", 524, 18, 8)
end
function pictures.bg_drive_leaflets(frame)  -- flying leaflets. 960 x 540
  for i = 0, 6 do
    local x, y, beat = i * 137 + 50, 70 + chance(i, 3) * 250, (frame + i) % 4
    local lift = ({-9, -2, 6, -2})[beat + 1]
    polygon(x, y, x - 17, y + lift, x - 17, y + lift + 11, x, y + 12)
    polygon(x, y, x + 17, y + lift, x + 17, y + lift + 11, x, y + 12) plain "#8088a4"
    line(1, x, y, x, y + 12) plain "#505878"
  end
end
function pictures.bg_drive_cutlery()  -- in front of the ground
  for i = 0, 9 do
    local x = i * 96 + 40
    ellipse(x, 66, 44, 18)
    if i % 3 == 0 then
      line(7, x, 60, x, 30) box(x - 13, 20, 26, 9) for k = -1, 1 do line(5, x + k * 10, 24, x + k * 10, 6) end
    elseif i % 3 == 1 then
      line(7, x, 60, x, 30) ellipse(x, 22, 11, 15)
    end
  end
  plain "#0a0e1c"
end

-- ---- The halls, with portraits of vegetables and pastry ----

local sitters = {
  function()  -- an onion
    blob(-34, 70, -30, 26, 0, 14, 30, 26, 34, 70) plain "#7c5c48"
    blob(-26, 4, -18, -20, 0, -44, 18, -20, 26, 4, 0, 26) plain "#a88c70"
    bend(2, -14, 12, -10, -10, 0, -34) bend(2, 14, 12, 10, -10, 0, -34) mark "#8c7058"
    return 0, -4
  end,
  function()  -- a colonel: a sausage
    blob(-34, 70, -32, 28, 0, 20, 32, 28, 34, 70) plain "#4c6454"
    plate(-19, -38, 38, 66, 18) plain "#98604c"
    bend(7, -20, 10, 0, 4, 20, 10) plain "#c0b098"
    return 0, -8
  end,
  function()  -- a baroness: a risen dough
    blob(-36, 70, -32, 30, 0, 20, 32, 30, 36, 70) plain "#705878"
    circle(-18, -26, 15) circle(0, -34, 17) circle(18, -26, 15) plain "#b08c60"
    ellipse(0, -2, 25, 25) plain "#c0a074"
    for x = -16, 16, 8 do circle(x, 28, 4) end plain "#c8c0b0"
    return 0, -4
  end,
}
local function eyes_at(x, y, look, open)
  for side = -1, 1, 2 do ellipse(x + side * 8, y, 5.5, open and 7 or 2) end plain "#d0c8b4"
  if open then for side = -1, 1, 2 do circle(x + side * 8 + look, y + 1, 2.4) end plain "#241828" end
end
-- A picture frame, 96 x 124 inside. It cuts off what `inside` draws, but not what `over` draws.
local function framed(c, x, y, turn, inside, over)
  placed(x, y, turn, 1, 1, function()
    line(2, -30, -74, 0, -104, 30, -74) plain(c.deep)
    plate(-62, -76, 124, 152, 8) plain "#8c7040"
    plate(-56, -70, 112, 140, 6) plain "#70582f"
    crown(0, -72, 1.1) plain "#8c7040"
    box(-48, -62, 96, 124) plain(c.deep)
  end)
  placed(x, y, turn, 1, 1, inside)
  placed(x, y, turn, 1, 1, function()  -- drawn over what leans out of the frame
    box(-62, 62, 124, 14) plain "#8c7040" box(-56, 64, 112, 4) plain "#a08450"
    if over then over() end
  end)
end
local function portrait(c, n, x, y, turn, frame)
  local at = (frame + n * 5) % 16
  local hidden = at >= 9 and at < 14
  framed(c, x, y, turn, function()
    box(-48, -62, 96, 124) plain(({"#3c4c50", "#54443c", "#40405c"})[n])
    if hidden then
      placed(0, 66, 0, 1, 1, function() sitters[n]() end)
      if at > 10 then eyes_at(0, 56, at == 11 and -2 or 2, true) end
    else
      local ex, ey = sitters[n]()
      eyes_at(ex, ey, at < 4 and -2 or 2, at ~= 6)
      if at == 8 then ellipse(0, 14, 5, 7) else line(3, -6, 13, 6, 13) end plain "#503038"
    end
  end,
  hidden and function()
    for k = -1, 1, 2 do for j = 0, 2 do ellipse(k * 26 + j * 7 - 7, 64, 3.5, 6) end end plain "#b09878"
  end or nil)
end
-- The sitter has left, and walks away through the painted landscape with a suitcase
local function left_portrait(c, n, x, y, turn, frame)
  framed(c, x, y, turn, function()
    box(-48, -62, 96, 124) plain "#7c8078"
    ellipse(-20, 40, 60, 40) ellipse(40, 46, 50, 36) box(-48, 44, 96, 18) mark "#566050"
    local size, way = 0.34 - n * 0.05, (frame / 8 + n * 0.3) % 1
    placed(-30 + way * 60, 24 + n * 3 - math.abs(wave(way * 3)) * 4, 0, size, size, function()
      sitters[n]() plate(34, 40, 44, 34, 4) plain "#5c3c30"
    end)
  end)
end
local function gallery(hang)
  return function(c, frame)
    box(0, 180, 480, 5) box(0, 372, 480, 5) plain(c.bright)
    hang(c, 1, 86, 92, -3, frame) hang(c, 2, 246, 98, 2, frame) hang(c, 3, 400, 88, -1, frame)
    for i, x in ipairs {80, 240, 400} do  -- lamps between wainscots
      plate(x - 62, 206, 124, 150, 6) plain(c.light) plate(x - 52, 216, 104, 130, 5) plain(c.wall)
      circle(x, 280, 34) plain(c.light) circle(x, 280, 27) plain(c.dark) crown(x, 290, 1.1) plain(c.bright)
    end
  end
end
local halls = {"#10282c", "#18363a", "#204448", "#284e52", "#386266"}
walls("halls", {
  shades = halls, middle = gallery(portrait),
  far = function(c)
    masons.grid(48, 48, function(x, y, column, row)
      local at = x + row % 2 * 24
      ellipse(at + 12, y + 20, 6, 11) ellipse(at + 3, y + 26, 4, 8) ellipse(at + 21, y + 26, 4, 8)
      box(at + 8, y + 33, 8, 3) plain(c.light)
    end)
  end,
  near = function(c)
    masons.columns(c)
    plate(316, 0, 32, 9, 3) box(330, 0, 4, 70) plain(c.bright)  -- a chandelier, on a hook in the wall
    for k = -2, 2 do bend(5, 332, 70, 332 + k * 22, 112, 332 + k * 38, 92) box(328 + k * 38, 76, 8, 18) end
    plain "#806838"
    for k = -2, 2 do ellipse(332 + k * 38, 70, 4, 7) circle(332 + k * 38, 72, 18) end plain "#f0c87020"
    for k = -2, 2 do ellipse(332 + k * 38, 70, 3.5, 6) end plain "#c8a868"
  end,
})
pictures.bg_halls_gone2 = function(frame)
  gallery(left_portrait)({deep = halls[1], dark = halls[2], wall = halls[3], light = halls[4], bright = halls[5]},
                         frame)
end
function pictures.bg_halls_candles()  -- in front of the ground
  for i = 0, 9 do
    local x = i * 96 + 46
    if i % 2 == 0 then
      box(x - 3, 30, 6, 40) bend(5, x - 20, 26, x - 16, 44, x, 46, x + 16, 44, x + 20, 26)
      for k = -1, 1 do box(x + k * 20 - 4, 10, 8, 18) end ellipse(x, 66, 18, 8)
    else ellipse(x, 70, 30, 26) circle(x, 40, 8) end
  end
  plain "#120a10"
end

-- ---- The dining floor ----

local function dinner(late)
  return function(c, frame)
    for i, x in ipairs {80, 240, 400} do  -- chairs with high backs
      plate(x - 34, 120, 68, 150, 16) plain "#3c2834"
      plate(x - 25, 132, 50, 90, 12) plain "#543848"
      crown(x, 120, 1) plain "#3c2834"
    end
    box(0, 232, 480, 14) plain "#886872"
    box(0, 244, 480, 60) for x = 0, 480, 40 do ellipse(x + 20, 304, 20, 13) end plain "#7c5c68"
    for x = 0, 480, 40 do line(2, x, 250, x, 306) end plain "#6c4c58"
    for _, x in ipairs {40, 200, 360} do box(x, 310, 14, 70) end box(0, 378, 480, 6) plain "#3c2834"
    local breath = wave(frame / 8)
    for i, x in ipairs {70, 230, 390} do
      if i == 2 then  -- something under a dish cover lifts it
        local lift = late and 14 + math.abs(breath) * 8 or math.max(0, breath) * 9
        ellipse(x, 231, 44, 6) plain "#707888"
        if lift > 2 then
          box(x - 26, 231 - lift, 52, lift) plain "#20141c"
          for side = -1, 1, 2 do circle(x + side * 9, 230 - lift / 2, 3) end plain "#b0a868"
        end
        blob(x - 36, 230 - lift, x - 30, 204 - lift, x, 190 - lift, x + 30, 204 - lift, x + 36, 230 - lift)
        plain "#8c94a0"
        circle(x, 190 - lift, 5) plain "#8c94a0"
      else
        box(x - 3, 180, 6, 50) bend(5, x - 24, 176, x - 18, 198, x, 200, x + 18, 198, x + 24, 176)
        ellipse(x, 231, 16, 5) plain "#806c48"
        for k = -1, 1 do
          box(x + k * 24 - 4, 158 - math.abs(k) * -4, 8, 18) plain "#a89c8c"
          circle(x + k * 24, 150, 20) plain "#f0c87018"
          ellipse(x + k * 24 + (frame + k) % 3 - 1, 152, 3.5, 7 + (frame + k) % 2 * 2) plain "#c89c50"
        end
      end
      ellipse(x + 62, 231, 24, 5) plain "#a8a098"
      bend(1, x + 40, 230, x + 56, 212, x + 66, 196) line(1, x + 52, 222, x + 64, 228) plain "#a8a098"
    end
  end
end
local dining = {"#3c2430", "#54343f", "#6a4450", "#77505a", "#94686c"}
walls("dining", {
  shades = dining, middle = dinner(false),
  far = function(c)  -- wallpaper with pineapples and pears
    for x = 0, 191, 48 do box(x, 0, 2, 192) end plain(c.light)
    masons.grid(48, 64, function(x, y, column, row)
      local at = x + 24
      if (column + row) % 2 == 0 then
        ellipse(at, y + 36, 9, 13) for k = -1, 1 do line(4, at, y + 24, at + k * 7, y + 13) end
      else
        ellipse(at, y + 40, 10, 9) ellipse(at, y + 30, 6, 8) line(2, at, y + 24, at + 3, y + 17)
      end
      plain(c.light)
    end)
  end,
  near = function(c)
    for k = 0, 1 do  -- a pair of curtains, tied back
      placed(k * 640, 0, 0, 1 - k * 2, 1, function()
        blob(-40, -300, 62, -120, 56, 120, 26, 268, 48, 400, 62, 560, -40, 800) plain "#48242f"
        for i = 0, 1 do
          bend(4, 14 + i * 24, -20, 14 + i * 20, 140, 10 + i * 6, 264) line(4, 10 + i * 16, 290, 14 + i * 14, 560)
        end
        mark "#582c38"
        plate(-10, 262, 42, 12, 5) plain "#806c48" circle(30, 282, 6) plain "#806c48"
      end)
    end
  end,
})
pictures.bg_dining_late2 = function(frame) dinner(true)({}, frame) end
-- The endless hallway. After 60 cells the game sets the player back by 60 cells, which must not be noticed. So the
-- width of each of these pictures fits a whole number of times into the distance by which its layer moves meanwhile.
pictures.bg_corridor_1 = function() pictures.bg_dining_1() end
function pictures.bg_corridor_2(frame)  -- 384 x 384, with doors that all look alike
  for _, foot in ipairs {166, 345} do
    box(0, foot - 34, 384, 34) plain "#54343f"
    for x = 0, 383, 48 do plate(x + 4, foot - 29, 40, 24, 3) end plain "#60404c"
    for i, x in ipairs {96, 288} do
      plate(x - 42, foot - 128, 84, 128, 6) plain "#3c2430"
      plate(x - 34, foot - 120, 68, 120, 4) plain "#6c5044"
      for y = 0, 1 do plate(x - 25, foot - 108 + y * 56, 50, 44, 4) end mark "#5c4238"
      word("13", x, foot - 98, 2.8, 3.4) mark "#a08458" circle(x + 25, foot - 56, 4) mark "#a08458"
      if i == 2 then  -- one door opens a little, now and then
        local open = ({0, 0, 0, 7, 13, 13, 7, 0})[frame % 8 + 1]
        if open > 0 then box(x - 34, foot - 120, open, 120) mark "#140c14" end
        if open > 12 then for k = 0, 1 do circle(x - 27, foot - 74 + k * 9, 2.6) end mark "#c0b868" end
      end
    end
    for _, x in ipairs {0, 192, 384} do
      circle(x, foot - 92, 34) plain "#f0c87014"
      box(x - 3, foot - 88, 6, 20) bend(4, x - 12, foot - 84, x, foot - 72, x + 12, foot - 84) plain "#806c48"
      ellipse(x, foot - 95, 4, 8) plain "#c89c50"
    end
  end
end
function pictures.bg_corridor_3()  -- 544 x 540
  for x = 0, 544, 544 do
    box(x - 16, 0, 32, 540) plain "#48242f"
    box(x - 11, 0, 4, 540) box(x + 7, 0, 4, 540) plain "#582c38"
  end
end

function pictures.bg_dining_glasses()  -- in front of the ground
  for i = 0, 11 do
    local x = i * 80 + 40
    if i % 3 == 2 then
      plate(x - 12, 24, 24, 50, 8) box(x - 5, 6, 10, 24)
    else
      box(x - 2, 40, 4, 24) ellipse(x, 34, 14, 15) box(x - 15, 16, 30, 12) erase()
      box(x - 2, 40, 4, 24) blob(x - 14, 26, x + 14, 26, x + 8, 46, x - 8, 46) ellipse(x, 64, 14, 4)
    end
  end
  plain "#100a10"
end

-- ---- The cabinets, where the china has eyes ----

local function book(x, foot, wide_, high, colour)
  box(x, foot - high, wide_, high) plain(colour)
  box(x, foot - high + 7, wide_, 3) mark "#7c6a50"
end
local covers = {"#5c3e3c", "#484c44", "#42485c", "#5e4c38", "#4e3a4c"}
local function china(n, x, foot, t)
  local pale, blue = "#645a70", "#484462"
  if n == 0 then  -- a teapot
    ellipse(x, foot - 17, 22, 17) circle(x, foot - 36, 4)
    bend(6, x + 18, foot - 14, x + 30, foot - 20, x + 32, foot - 32) plain(pale)
    box(x - 24, foot - 13, 48, 3) mark(blue)
    for side = -1, 1, 2 do ellipse(x + side * 7, foot - 21, 3.4, t == 3 and 1 or 4.4) end mark "#283048"
  elseif n == 1 then
    for k = 0, 2 do ellipse(x, foot - 4 - k * 6, 20 - k * 2, 4) plain(k == 1 and blue or pale) end
    polygon(x - 11, foot - 34, x + 11, foot - 34, x + 7, foot - 18, x - 7, foot - 18) plain(pale)
  else
    circle(x, foot - 22, 22) plain(pale)
    circle(x, foot - 22, 16) mark(blue)
    circle(x, foot - 22, 13) mark(pale)
    crown(x, foot - 15, 0.8) mark(blue)
  end
end
local function cupboards(c, frame)
  for i, left in ipairs {14, 254} do
    plate(left, 34, 212, 340, 6) plain(c.bright)
    box(left + 10, 48, 192, 312) plain(c.deep)
    polygon(left - 6, 36, left + 218, 36, left + 190, 18, left + 22, 18) plain(c.bright)
    crown(left + 106, 20, 1.2) plain(c.bright)
    for shelf = 0, 3 do
      local foot = 122 + shelf * 78
      if (shelf + i) % 2 == 0 then
        for k = 0, 3 do china((k + shelf) % 3, left + 36 + k * 46, foot, (frame + k) % 8) end
      else
        local x = left + 14
        for k = 0, 10 do
          local wide_ = 12 + (k * 7 + shelf) % 3 * 3
          -- One book moves out and back in
          local out = k == 5 and i == 1 and ({0, 3, 7, 12, 12, 7, 3, 0})[frame % 8 + 1] or 0
          book(x, foot - out, wide_, 44 + (k * 5 + shelf) % 4 * 5, covers[(k + shelf * 2) % 5 + 1]) x = x + wide_ + 2
        end
      end
      box(left + 10, foot, 192, 7) plain(c.bright)
    end
  end
end
walls("cabinets", {
  shades = {"#20101c", "#2e1824", "#40222c", "#4c2a32", "#643c3c"}, far = masons.striped, middle = cupboards,
  near = function(c)
    -- A library ladder
    for _, x in ipairs {70, 110} do box(x, 0, 8, 540) end for y = 20, 520, 44 do box(74, y, 40, 7) end plain "#54343c"
    box(0, 14, 640, 10) plain "#806838" circle(74, 19, 9) circle(114, 19, 9) plain "#54343c"
  end,
})
function pictures.bg_cabinets_cups()
  for i = 0, 10 do
    local x = i * 88 + 40
    if i % 3 == 0 then
      ellipse(x, 52, 28, 22) circle(x, 28, 5) bend(7, x + 22, 54, x + 38, 46, x + 40, 30)
    else
      blob(x - 20, 34, x + 20, 34, x + 12, 64, x - 12, 64) circle(x + 20, 46, 8) ellipse(x, 66, 28, 5)
    end
  end
  plain "#0a0c18"
end

-- ---- The ballroom, now a bowling alley ----

walls("ballroom", {
  shades = {"#2c2038", "#3a2c48", "#493a58", "#544564", "#6c5c7c"}, far = masons.lilies,
  middle = function(c, frame)
    for i, x in ipairs {120, 360} do  -- mirrors
      masons.arch(x, 120, 176, 250) plain "#8c7040"
      masons.arch(x, 122, 160, 244) plain "#5c6078"
      for k = 0, 2 do line(9, x - 60 + k * 26, 330, x + k * 26, 90 + k * 20) end mark "#68708a"
      if i == 2 then  -- the king's ghost is seen in one of them
        local t = frame / 8
        placed(x + wave(t) * 26, 250, wave(t) * 8, 1, 1, function()
          blob(-24, 50, -22, -14, 0, -32, 22, -14, 24, 50, 10, 40, 0, 52, -10, 40) mark "#98a4b0"
          circle(-7, -8, 3) circle(8, -8, 3) mark "#3c3c58"
          crown(0, -26, 0.9) mark "#a88c50"
        end)
      else
        for k = -1, 1 do
          placed(x + k * 40, 330, 0, 1, 1, blob, -11, 34, -13, 4, -5, -16, -7, -30,
                 0, -38, 7, -30, 5, -16, 13, 4, 11, 34)
        end
        mark "#7c8090"
        for k = -1, 1 do box(x + k * 40 - 7, 308, 14, 4) end mark "#8c4c50"
      end
    end
  end,
  near = function(c)
    masons.columns(c)
    -- The ten pins, drawn in chalk
    for k = 0, 4 do for row = 0, k do circle(380 + (row - k / 2) * 30, 210 - k * 26, 9) end end plain "#a098a8"
    for k = 0, 4 do for row = 0, k do circle(380 + (row - k / 2) * 30, 210 - k * 26, 6) end end erase()
    bend(4, 380, 320, 420, 280, 384, 236) line(4, 372, 248, 384, 234, 396, 246) plain "#a098a8"
  end,
})
function pictures.bg_ballroom_pins()
  for i = 0, 11 do
    local x = i * 80 + 40
    if i % 4 == 3 then
      circle(x, 52, 24)
    else
      blob(x - 12, 70, x - 14, 48, x - 5, 30, x - 7, 16, x, 8, x + 7, 16, x + 5, 30, x + 14, 48, x + 12, 70)
    end
  end
  plain "#0c0a18"
end

-- ---- The attic ----

local function covered(kind, x, foot, c, frame)  -- something under a dust sheet. One kind moves.
  local t = (frame + kind * 3) % 12
  if kind == 0 then
    blob(x - 50, foot, x - 44, foot - 60, x - 36, foot - 130, x, foot - 138,
         x + 10, foot - 70, x + 50, foot - 60, x + 54, foot)
  elseif kind == 1 then
    blob(x - 60, foot, x - 54, foot - 70, x - 8, foot - 84, x, foot - 150,
         x + 10, foot - 84, x + 54, foot - 72, x + 60, foot)
  else blob(x - 38, foot, x - 32, foot - 90, x, foot - 124 - (t == 5 and 6 or 0), x + 32, foot - 90, x + 38, foot) end
  plain(c.bright)
  for k = -1, 1 do bend(4, x + k * 14, foot - 60, x + k * 20, foot - 30, x + k * 24, foot) end mark(c.light)
  for k = -2, 2 do ellipse(x + k * 20, foot + 1, 11, 6) end plain(c.bright)
  if kind == 2 and t > 3 and t ~= 8 then
    for side = -1, 1, 2 do ellipse(x + side * 9 + (t > 8 and 3 or -3), foot - 86, 4, 6) end mark(c.deep)
  end
end
local function lumber(walking)
  return function(c, frame)
    box(0, 340, 480, 10) plain(c.light)
    for i = 0, 2 do
      local hop = walking and (frame + i) % 2 * 12 or 0
      covered(i, i * 160 + 80, 336 - hop, c, frame)
      if walking then for side = -1, 1, 2 do box(i * 160 + 78 + side * 22, 336 - hop, 5, hop + 4) end plain(c.deep) end
    end
    -- A trunk
    plate(166, 60, 96, 66, 4) plain(c.light) box(166, 80, 96, 5) box(206, 76, 16, 14) plain(c.wall)
    for x = 180, 248, 68 do line(2, x, 0, x, 62) line(2, x, 348, x, 384) end plain(c.light)  -- from the shelf above it
  end
end
local attic = {"#181c34", "#232842", "#2e344e", "#3a405a", "#586078"}
walls("attic", {
  shades = attic, middle = lumber(false),
  far = function(c)
    for y = 0, 191, 32 do box(0, y, 192, 2) for x = y * 3 % 96, 191, 96 do box(x, y, 2, 32) end end plain(c.dark)
    for _, at in ipairs {{40, 38, 34, 22}, {140, 134, 40, 20}} do  -- holes in the roof, and the stars behind them
      blob(at[1] - at[3], at[2], at[1] - 10, at[2] - at[4], at[1] + at[3], at[2] - 6, at[1] + 12, at[2] + at[4])
      plain "#0e1230"
      for k = 0, 5 do
        circle(at[1] + chance(k, at[1]) * 44 - 22, at[2] + chance(k, at[2]) * 24 - 12, k == 0 and 2.6 or 1.3)
      end
      mark "#b8b890"
    end
  end,
  near = function(c)
    masons.timbers(c)
    for turn = 0, 90, 18 do placed(120, 90, turn, 1, 1, line, 1, 0, 0, 150, 0) end
    for size = 60, 140, 26 do bend(1, 120 + size, 90, 120 + size * 0.64, 90 + size * 0.64, 120, 90 + size) end
    plain(c.bright)
  end,
})
pictures.bg_attic_walking2 = function(frame)
  lumber(true)({deep = attic[1], dark = attic[2], wall = attic[3], light = attic[4], bright = attic[5]}, frame)
end
function pictures.bg_attic_moths(frame)
  for i = 0, 8 do
    local x, y, open = i * 104 + 40, 50 + chance(i, 6) * 420, (frame + i) % 2 * 4 + 3
    ellipse(x - open, y, open, 6) ellipse(x + open, y, open, 6) plain "#7c8098" box(x - 1, y - 5, 2, 11) plain "#4c5068"
  end
end
function pictures.bg_attic_boxes()
  for i = 0, 9 do
    local x = i * 96 + 40
    if i % 3 == 0 then
      plate(x - 34, 24, 68, 50, 4) box(x - 38, 20, 76, 9)
    elseif i % 3 == 1 then
      blob(x - 30, 74, x - 24, 30, x, 16, x + 24, 30, x + 30, 74)
    else
      plate(x - 22, 40, 44, 40, 3) box(x - 2, 26, 4, 20) circle(x, 26, 6)
    end
  end
  plain "#0a0a14"
end

-- ---- The broom cupboard ----

walls("cupboard", {
  shades = {"#4c4438", "#5c5244", "#6c6050", "#786a58", "#948068"}, far = masons.boards,
  middle = masons.shelves(function(c, n)
    if n % 3 == 0 then
      plate(-13, -38, 26, 38, 5) plain "#7c8c88"
      box(-13, -28, 26, 14) mark "#b8b09c"
      box(-4, -46, 8, 10) plain "#a0605c"
    elseif n % 3 == 1 then
      for i = 0, 2 do plate(-17, -12 - i * 12, 34, 11, 4) plain(i == 1 and "#a89878" or "#88a090") end
    else
      polygon(-16, -30, 16, -30, 12, 0, -12, 0) plain "#7888a0"
      bend(2, -16, -30, 0, -46, 16, -30) plain "#7888a0"
    end
  end),
  near = function(c)
    box(0, 0, 640, 6) box(300, 0, 3, 150) plain(c.deep)
    circle(301, 166, 60) plain "#f0d89014"
    circle(301, 166, 40) plain "#f0d89018"
    circle(301, 164, 13) plain "#e0cc90"
  end,
})
