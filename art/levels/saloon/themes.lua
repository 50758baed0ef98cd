-- Backgrounds of the saloon: the street in front of it, its bar, its cellar, and the card rooms.
-- The landmark is the clock tower. It shows one minute to closing time, like every other clock.

local sky, hills, stars, at = scenery.sky, scenery.hills, scenery.stars, scenery.at
local masonry, boards, pipes = masons.masonry, masons.boards, masons.pipes
local brass = "#f0b848"

tiles("saloongroup", {
  laststreet = {stone = {"planks", "#8488a4"}, inside = "#12101e", floor = {"boardwalk", "#e4d0a8"},
                edge = {"battens", "#a8a4b8"}},
  longbar = {stone = {"panels", "#a8503c"}, inside = "#1c0c10", floor = {"counter", "#f4bc70"},
             hem = brass, platform = {"runner"}, edge = {"brassrail", "#e8b048"}},
  stairwell = {stone = {"panels", "#a8503c"}, inside = "#1c0c10", floor = {"carpet", "#d85058"},
               hem = brass, platform = {"runner"}, edge = {"brassrail", "#e8b048"}},
  beercellar = {stone = {"bricks", "#a87c54"}, inside = "#1c1210", floor = {"foam", "#fff0cc"},
                platform = {"plank", "#d0985c"}, edge = {"hoops", "#c08850"}},
  cardrooms = {stone = {"chequers", "#b83c48"}, inside = "#200a14", floor = {"felt", "#48b070"},
               hem = "#8c4c34", platform = {"runner"}, edge = {"chips", "#e06058"}},
  clockwork = {stone = {"dials", "#b88c50"}, inside = "#18100e", floor = {"minutes", "#fff4dc"},
               platform = {"truss"}, edge = {"teeth", "#e0b058"}},
  racecourse = {stone = {"planks", "#d0a468"}, inside = "#201410", floor = {"lawn", "#84cc54"},
                platform = {"plank", "#f4f0e0"}, edge = {"poles", "#f0ece0"}},
  cardhouse = {stone = {"cards", "#5078c0"}, inside = "#0e1024", floor = {"felt", "#e85c58"},
               hem = "#f4ecd8", platform = {"runner"}, edge = {"chips", "#f4ecd8"}},
  horsestall = {stone = {"planks", "#b87c4c"}, inside = "#1e120e", floor = {"straw", "#f8d468"},
                edge = {"battens", "#c89c60"}},
})

-- ---- What tells the time ----

function saloon_dial(x, y, size, face, ink, closed)
  circle(x, y, size) plain(ink) circle(x, y, size * 0.9) plain(face)
  for turn = 0, 330, 30 do
    placed(x, y, turn, 1, 1, box, -size * 0.03, -size * 0.84, size * 0.06, size * (turn % 90 == 0 and 0.2 or 0.1))
  end
  placed(x, y, closed and 0 or -2, 1, 1, line, size * 0.12, 0, size * 0.1, 0, -size * 0.42)
  placed(x, y, closed and 0 or -13, 1, 1, line, size * 0.07, 0, size * 0.16, 0, -size * 0.76)
  circle(x, y, size * 0.09) mark(ink)
end
local dial = saloon_dial

-- ---- The street: night, with houses that are only fronts ----

local town = {wall = "#3c4474", dark = "#30376a", trim = "#4a5284", lit = "#c8944c"}
local near = {wall = "#282c58", dark = "#20234a", trim = "#343968", lit = "#a87440"}

local function clock_tower(c, closed)
  box(-44, -300, 88, 380) for y = -250, 20, 90 do box(-52, y, 104, 10) end plain(c.wall)
  polygon(-60, -300, 60, -300, 0, -372) box(-2, -396, 4, 30) plain(c.dark)
  polygon(2, -396, 34, -390, 26, -384, 34, -378, 2, -378) plain(c.dark)
  circle(0, -232, 62) plain(closed and "#c0503c30" or "#f0c06030")
  dial(0, -232, 50, closed and "#d0705c" or "#dcb880", c.dark, closed)
  for y = -150, 30, 60 do box(-12, y, 24, 32) end plain(c.dark)
  for x = -36, 36, 12 do box(x, -160, 1.5, 230) end mark(c.dark)
end
-- A high front, the shed behind it, and the struts that hold the front up.
local function false_front(c, n, closed)
  local high, wide = 120 + chance(n, 4) * 70, 48 + n % 3 * 10
  polygon(-wide + 12, -64, wide + 50, -64, wide + 70, -38, wide + 70, 90, -wide + 12, 90) plain(c.dark)
  line(6, wide + 46, -60, wide - 4, -high + 18) line(4, wide + 20, -62, wide - 4, -high + 52) plain(c.trim)
  box(-wide, -high, wide * 2, high + 90) plain(c.wall)
  if n % 3 == 0 then box(-wide * 0.6, -high - 22, wide * 1.2, 24)
  elseif n % 3 == 1 then circle(0, -high, wide * 0.55) box(-wide * 0.8, -high - 8, wide * 1.6, 10)
  else for i = 0, 2 do box(-wide + i * 14, -high - i * 10 - 10, (wide - i * 14) * 2, 12) end end
  plain(c.wall)
  box(-wide - 6, -high - 4, wide * 2 + 12, 9) box(-wide - 4, -high * 0.5, wide * 2 + 8, 6) plain(c.trim)
  plate(-wide * 0.7, -high + 16, wide * 1.4, 18, 3) plain(c.dark)
  for x = -wide * 0.5, wide * 0.4, wide * 0.3 do box(x, -high + 22, wide * 0.2, 5) end mark(c.trim)
  for i = -1, 1 do
    box(i * wide * 0.6 - 8, -high * 0.5 + 16, 16, 26) plain((n + i) % 3 == 0 and not closed and c.lit or c.dark)
    box(i * wide * 0.6 - 1, -high * 0.5 + 16, 2, 26) plain(c.wall)
  end
end

pictures.bg_laststreet_still1 = scenery.wide(function()
  sky("#141a40", "#1a214c", "#232858", "#303062", "#443a6c", "#5c4870")
  stars("#7c84b4", 70)
  for size = 130, 90, -20 do circle(900, 170, size) plain "#f0d89814" end
  circle(900, 170, 70) plain "#c8b48c" circle(900, 170, 60) plain "#dccca0"  -- the moon is a chip
  for turn = 0, 300, 60 do placed(900, 170, turn, 1, 1, polygon, -13, -69, 13, -69, 11, -59, -11, -59) end
  mark "#a8707c"
  circle(900, 170, 42) mark "#c8b48c" circle(900, 170, 38) mark "#dccca0"
  placed(900, 170, 45, 1, 1, box, -13, -13, 26, 26) mark "#c8b48c"
  hills("#343868", 452, 60, 5, function(n)  -- rocks, flat on top
    if n % 2 == 0 then polygon(-70, 12, -44, -52 - n % 3 * 22, 40, -52 - n % 3 * 22, 70, 12) end
  end)
end)
local function town_of(closed)
  return function()
    for n, x in ipairs {50, 190, 690, 880} do at(x, 430, 0.92, false_front, town, n, closed) end
    at(470, 430, 1.05, clock_tower, town, closed)
    hills("#363e6c", 440, 16, 7)
  end
end
pictures.bg_laststreet_stillH1, pictures.bg_laststreet_closedH1 = town_of(false), town_of(true)
function pictures.bg_laststreet_stillH3()
  for n, x in ipairs {120, 590, 800} do at(x, 500, 1.05, false_front, near, n + 3) end
  at(340, 500, 1, function()  -- a water tower with a tap
    for x = -36, 36, 24 do line(5, x, 40, x * 0.8, -90) end line(4, -32, -30, 26, -70) line(4, 32, -30, -26, -70)
    plain(near.dark)
    box(-42, -170, 84, 82) polygon(-50, -168, 50, -168, 0, -206) plain(near.wall)
    for y = -156, -100, 26 do box(-44, y, 88, 4) end plain(near.trim)
  end)
  hills("#262a54", 504, 14, 11)
end
function pictures.bg_laststreet_weed()
  for _, where in ipairs {{200, 470, 26}, {700, 486, 18}} do
    local x, y, size = table.unpack(where)
    for i = 0, 4 do
      bend(3, x - size, y + i * 4 - 8, x, y - size - 4 + i * 9, x + size, y + 8 - i * 4,
           x, y + size - i * 5, x - size, y)
    end
  end
  plain "#4c4058"
end
function pictures.bg_laststreet_hats()
  for i = 0, 10 do
    local x, y = i * 88 + 40, 44 + chance(i, 3) * 14
    if i % 4 == 3 then
      line(7, x, 66, x, 14) line(6, x - 26, 26, x + 30, 26) plain "#0c0c1c"
    else
      ellipse(x, y, 32, 5) blob(x - 15, y, x - 14, y - 20, x - 4, y - 17, x + 5, y - 22, x + 14, y - 18, x + 15, y)
      circle(x, y + 12, 15) box(x - 22, y + 22, 44, 40) plain "#0c0c1c"
    end
  end
end

-- ---- The bar: a green wall with a mirror ----

local function bottle(x, y, n, colour)
  local high = 24 + n % 3 * 7
  plate(x - 6, y - high, 12, high, 3) box(x - 2.5, y - high - 12, 5, 14) plain(colour)
  box(x - 6, y - high * 0.6, 12, 7) mark "#a89468"
end
local function mirror(c, x, y, wide, high, depth)  -- a mirror that shows another mirror
  plate(x - wide / 2 - 8, y - high / 2 - 8, wide + 16, high + 16, 8) plain(depth % 2 == 0 and "#8c6a3c" or "#74583a")
  box(x - wide / 2, y - high / 2, wide, high) plain(depth % 2 == 0 and "#3c5870" or "#48647c")
  if depth > 5 then return end
  polygon(x - wide * 0.42, y + high * 0.5, x - wide * 0.2, y - high * 0.5,
          x - wide * 0.1, y - high * 0.5, x - wide * 0.32, y + high * 0.5)
  mark "#587890"
  mirror(c, x + wide * 0.06, y + high * 0.04, wide * 0.66, high * 0.66, depth + 1)
end
local bar = {"#14282c", "#1c3438", "#243e42", "#2a464a", "#42605c"}
local c = {deep = bar[1], dark = bar[2], wall = bar[3], light = bar[4], bright = bar[5]}
local function gallery(c, y, light)  -- a floor with a railing, for figures in the background
  box(0, y, 960, 12) plain(light) box(0, y + 12, 960, 6) plain(c.deep)
  for x = 20, 959, 40 do box(x, y + 18, 14, 8) end plain(c.dark)
end
local function shelf(x, y, wide, closed)
  box(x, y, wide, 9) plain "#6c4838" box(x, y + 9, wide, 4) plain(c.deep)
  if closed then return end
  for i = 0, wide // 22 - 1 do
    if (i + x) % 7 ~= 4 then
      bottle(x + 14 + i * 22, y, i + x, ({"#50745c", "#7c5c3c", "#68506c"})[(i * 2 + x) % 3 + 1])
    end
  end
end
local function chair(x, y, angle)  -- put up on a table
  placed(x, y, angle, 1, 1, function()
    box(-17, -8, 34, 7) for side = -14, 12, 26 do box(side, -54, 5, 48) end box(-17, -2, 5, 40) box(12, -2, 5, 40)
    box(-15, 20, 30, 6) box(-15, 32, 30, 6)
  end)
end
local function back_of_the_bar(closed)
  mirror(c, 240, 176, 330, 190, 0)
  shelf(20, 330, 190, closed) shelf(270, 330, 190, closed)
  dial(612, 120, 46, closed and "#a8685c" or "#a89468", "#3c3028", closed)
  box(592, 168, 40, 120) plain "#6c4838" box(598, 176, 28, 104) plain(c.deep)
  line(4, 612, 176, 612 + (closed and 0 or 8), 246) circle(612 + (closed and 0 or 8), 250, 11) plain "#8c7048"
  shelf(520, 420, 190, closed)
  plate(770, 70, 150, 104, 10) plain "#8c6a3c" box(780, 80, 130, 84) plain(c.deep)  -- a portrait of the founder
  ellipse(845, 164, 46, 34) ellipse(845, 122, 20, 24) mark "#5c6858"
  ellipse(845, 104, 34, 6) box(826, 88, 38, 16) mark "#465048"
  bend(6, 826, 132, 838, 126, 845, 131, 852, 126, 864, 132) mark "#a89468"
  shelf(740, 280, 200, closed)
  gallery(c, 506, c.bright)
end
walls("longbar", {
  shades = bar, middle = function() back_of_the_bar(false) end,
  far = function(c)
    masons.lilies(c)
    for x = 0, 191, 96 do box(x + 46, 0, 3, 192) end plain(c.dark)
  end,
  near = function()
    box(0, 0, 640, 6) plain "#0e1c20"  -- the rail of the lamps
    for _, lamp in ipairs {{150, 96}, {470, 150}} do
      local x, y = lamp[1], lamp[2]
      for i = 1, 3 do
        polygon(x - 24, y + 24, x + 24, y + 24, x + 24 + i * 26, y + 24 + i * 80, x - 24 - i * 26, y + 24 + i * 80)
        plain "#ffc86410"
      end
      for size = 84, 28, -28 do circle(x, y + 20, size) plain "#ffc06018" end
      box(x - 2, 0, 4, y) polygon(x - 8, y - 6, x + 8, y - 6, x + 36, y + 24, x - 36, y + 24) plain "#0e1c20"
      ellipse(x, y + 26, 13, 8) plain "#d8a058"
    end
  end,
})
local function fighter(x, y, lean, high)
  placed(x, y, lean, 1, 1, function()
    line(13, -8, -34, -18, 0) line(13, 8, -34, 20, -4)
    blob(-18, -30, -20, -78, 0, -88, 20, -76, 18, -30) circle(4, -100, 16)
    ellipse(4, -112, 26, 5) box(-8, -128, 24, 15)
    line(10, 12, -72, 40, -84 - high) circle(44, -86 - high, 9) line(10, -12, -70, -38, -90 + high)
  end)
end
function pictures.bg_longbar_closing(frame)  -- two guests fight between the chairs
  back_of_the_bar(true)
  for i, x in ipairs {70, 260, 800} do
    box(x - 46, 440, 92, 9) box(x - 5, 446, 10, 60) chair(x - 20, 438, 180) chair(x + 22, 438, 180) plain "#14242a"
  end
  local lean = frame % 2 * 12
  fighter(470, 506, 14 - lean, frame % 2 * 16) placed(590, 506, 0, -1, 1, fighter, 0, 0, lean, 16 - frame % 2 * 16)
  for turn = 0, 300, 60 do placed(530, 396, turn + frame * 20, 1, 1, line, 5, 0, -18, 0, -30) end
  placed(536, 316, frame * 90, 1, 1, function() chair(0, 0, 0) end) plain "#0e1a20"
end
function pictures.bg_longbar_glasses()  -- in front of everything: glasses
  for i = 0, 8 do
    local x, high = i * 106 + 40 + chance(i) * 30, 26 + i % 3 * 8
    if i % 4 == 2 then
      plate(x - 9, 62 - high, 18, high + 6, 4) box(x - 4, 44 - high, 8, 22)
    else
      polygon(x - 15, 62 - high, x + 15, 62 - high, x + 12, 66, x - 12, 66)
      bend(5, x + 14, 66 - high, x + 28, 50, x + 13, 62)
      ellipse(x, 62 - high, 17, 6)
    end
  end
  plain "#100a10"
end

-- ---- The landings, with the doors of guest rooms ----

local night = {"#221a38", "#2c2246", "#362b54", "#3e325e", "#5c4c80"}
local function guest(x, y, step)  -- a guest with a nightcap and a candle
  placed(x, y, step * 5, 1, 1, function()
    line(12, -8, -30, -16 - step * 5, 0) line(12, 8, -30, 18 + step * 5, -2)
    blob(-24, -26, -24, -70, 0, -84, 24, -70, 24, -26)
    circle(0, -96, 17) bend(13, -6, -110, 8, -126, 34, -112) circle(38, -110, 7)
    line(8, 16, -62, 42, -44) plate(28, -44, 44, 30, 5) box(44, -50, 12, 8)
  end)
  plain "#1c1632"
end
local function landing(open)
  return function(frame)
    for i, number in ipairs {"11:57", "11:58", "11:59"} do
      local x = i * 320 - 180
      plate(x - 62, 250, 124, 214, 4) plain(night[5]) box(x - 52, 260, 104, 204) plain(open and "#a87448" or night[2])
      if open then
        polygon(x - 52, 260, x - 90, 274, x - 90, 476, x - 52, 464) plain(night[3])
        polygon(x - 52, 464, x + 52, 464, x + 90, 484, x - 90, 484) plain "#a8744840"
      else
        for row = 0, 1 do
          for side = 0, 1 do plate(x - 42 + side * 46, 274 + row * 96, 38, 82, 3) plain(night[3]) end
        end
        circle(x + 40, 366, 5) plain "#a08450"
      end
      plate(x - 34, 214, 68, 26, 4) plain "#a08450" word(number, x, 220, 2.2, 2.6) plain(night[1])
      for side = -1, 1, 2 do
        circle(x + side * 110, 300, 34) plain "#ffc06014"
        polygon(x + side * 110 - 10, 306, x + side * 110 + 10, 306, x + side * 110 + 15, 284, x + side * 110 - 15, 284)
        plain "#c09050"
        box(x + side * 110 - 2, 306, 4, 18) plain(night[1])
      end
      if open then guest(x + 78 - frame * 10, 470, frame % 2 * 2 - 1) end
    end
    box(0, 464, 960, 10) plain(night[5]) box(0, 474, 960, 6) plain(night[1])
    -- A picture of mountains
    plate(90, 40, 220, 120, 6) plain "#8c7048" box(100, 50, 200, 100) plain(night[1])
    polygon(110, 150, 170, 74, 220, 150) polygon(190, 150, 240, 92, 290, 150) plain(night[4])
    circle(262, 74, 12) plain "#a08450"
    plate(620, 30, 110, 140, 50) plain "#8c7048" plate(630, 40, 90, 120, 42) plain(night[1])
    blob(640, 160, 646, 110, 676, 96, 706, 110, 712, 160) circle(676, 84, 20) mark(night[5])
  end
end
local function lowered(draw)  -- so far that the ground floor hides the numbers of the doors below it
  return function(frame) placed(0, 36, 0, 1, 1, draw, frame) end
end
walls("stairwell", {
  shades = night, middle = lowered(landing(false)),
  far = function(c)
    masons.striped(c)
    masons.grid(48, 64, function(x, y, column, row)
      if (column + row) % 2 == 0 then ellipse(x + 34, y + 30, 4, 8) end
    end)
    plain(c.bright)
  end,
  near = function(c)  -- the banister
    for x = 0, 639, 40 do plate(x + 14, 420, 12, 110, 5) ellipse(x + 20, 470, 10, 20) end
    box(0, 400, 640, 20) box(0, 524, 640, 16) plain(c.deep)
    box(0, 403, 640, 3) plain(c.dark)
  end,
})
pictures.bg_stairwell_leaving = lowered(landing(true))

-- ---- The cellar ----

local vault = {"#18223a", "#1f2b46", "#273552", "#2e3d5a", "#44547a"}
local function cask(x, y, size, burst)
  circle(x, y, size) plain "#4c4258" circle(x, y, size * 0.86) plain(burst and "#151c30" or "#5c4c60")
  if burst then
    for turn = 0, 315, 45 do
      placed(x, y, turn, 1, 1, polygon, -size * 0.3, -size * 0.9, size * 0.3,
             -size * 0.9, chance(turn) * 12, -size * 0.4)
    end
    plain "#5c4c60"
    ellipse(x, y + size * 0.7, size * 0.9, size * 0.3) line(size * 0.5, x, y + size * 0.6, x + 4, y + size * 1.6)
    circle(x - size * 0.5, y + size, size * 0.3) plain "#8c90a8"
    return
  end
  for i = -2, 2 do box(x + i * size * 0.32 - 1, y - size * 0.84, 2, size * 1.68) end mark "#4c4258"
  box(x - size * 0.6, y - 5, size * 1.2, 10) mark "#4c4258"
  plate(x - 5, y + size * 0.4, 10, 18, 2) line(5, x - 9, y + size * 0.4, x + 9, y + size * 0.4) plain "#8c7458"
end
local function cellar(burst)
  return scenery.wide(function()
    box(0, 0, 1280, 720) plain(vault[3])
    for y = 0, 719, 24 do for x = 0, 1279, 64 do
      local luck = chance(x, y)
      if luck < 0.4 then box(x + y // 24 % 2 * 32, y, 59, 20) plain(luck < 0.2 and vault[2] or vault[4]) end
    end end
    for i = 0, 2 do
      local x = 213 + i * 427
      masons.arch(x, 300, 372, 420) plain(vault[5]) masons.arch(x, 300, 340, 420) plain(vault[1])
      for row = 0, 2 do
        for k = 0, 2 - row % 2 do
          cask(x - 108 + k * 108 + row % 2 * 54, 640 - row * 100, 52, burst and (i + k + row) % 3 ~= 1)
        end
      end
      box(x - 166, 692, 332, 30) plain(vault[2])
    end
    if burst then
      ellipse(640, 730, 900, 50) for x = 0, 1280, 60 do circle(x, 690 + chance(x) * 12, 26) end plain "#8c90a8"
    end
  end)
end
pictures.bg_beercellar_still1, pictures.bg_beercellar_burst1 = cellar(false), cellar(true)
function pictures.bg_beercellar_2(frame)  -- the pendulum of a clock that hangs two floors above
  placed(300, -260, wave(frame / 12) * 13, 1, 1, function()
    box(-5, 0, 10, 520) plain "#5c5468" circle(0, 540, 46) plain "#806c58" circle(0, 540, 36) plain "#907c5c"
    ellipse(-12, 526, 10, 14) mark "#a8946c"
  end)
end
pictures.bg_beercellar_3 = function()
  for y = 40, 360, 320 do
    box(0, y, 640, 16) box(0, y + 26, 640, 8) plain "#141c30"
    box(0, y + 3, 640, 3) plain "#2c3850"
  end
  for _, x in ipairs {120, 440} do
    box(x - 9, 0, 18, 540) plain "#141c30" circle(x, 210, 24) plain "#141c30"
    for turn = 0, 120, 60 do placed(x, 210, turn, 1, 1, box, -3, -19, 6, 38) end mark "#2c3850"
  end
end
function pictures.bg_beercellar_crates()
  for i = 0, 6 do
    local x, high = i * 138 + 20, 28 + i % 3 * 8
    if i % 2 == 0 then box(x, 64 - high, 70, high) for k = 0, 3 do box(x + 6 + k * 16, 50 - high, 8, 18) end
    else ellipse(x + 40, 64, 44, high) end
  end
  plain "#0c0e18"
end
function pictures.bg_beercellar_drops()
  for i = 1, 16 do ellipse(chance(i, 1) * 620 + 10, chance(i, 2) * 510 + 14, 2, 5 + i % 3 * 2) end plain "#fff4d870"
end

-- ---- The card rooms: blue, and full of smoke ----

local smoke = {"#1a1c40", "#22254c", "#2a2e58", "#313660", "#4a5080"}
local function playing_card(x, y, angle, size, back, draw)
  placed(x, y, angle, size, size, function()
    plate(-22, -32, 44, 64, 5) plain(back or "#98949c")
    if draw then draw() end
  end)
end
-- The suit of these cards is a slice of pizza
local function pip() polygon(0, -13, 11, 9, -11, 9) plain "#80505c" circle(-3, 2, 2) circle(3, 5, 2) mark "#98949c" end
local function player(x, y, hat)  -- a card player, dim behind the smoke
  blob(x - 50, y, x - 46, y - 60, x - 14, y - 78, x + 14, y - 78, x + 46, y - 60, x + 50, y) circle(x, y - 92, 24)
  ellipse(x, y - 106, 42, 7)
  if hat then box(x - 22, y - 134, 44, 30) else ellipse(x, y - 112, 24, 18) end plain "#40467c"
end
local function gamblers(closed)
  -- A picture with five aces
  plate(92, 50, 250, 120, 8) plain "#6c5c58" box(102, 60, 230, 100) plain(smoke[1])
  for i = -2, 2 do playing_card(217 + i * 40, 112 + i * i * 3, i * 9, 0.85, nil, pip) end
  if not closed then player(620, 330, true) player(800, 330, false) end
  ellipse(710, 330, 190, 22) polygon(530, 334, 890, 334, 850, 372, 570, 372) plain "#34584c"
  ellipse(710, 328, 176, 15) plain "#3c6654"
  polygon(694, 370, 726, 370, 722, 452, 760, 466, 660, 466, 698, 452) plain "#5c4c58"
  gallery({deep = smoke[1], dark = smoke[2]}, 466, smoke[5])
  if closed then placed(640, 322, 180, 1, 1, chair, 0, 0, 0) placed(760, 322, 180, 1, 1, chair, 0, 0, 0) plain "#232750"
  else
    for i = -1, 1 do
      playing_card(620 + i * 14, 300, i * 16, 0.5, "#80505c") playing_card(800 + i * 14, 300, i * 16, 0.5, "#50688c")
    end
    for i = 0, 3 do plate(690 + i * 5, 318 - i * 6, 30, 7, 2) plain(i % 2 == 0 and "#907c5c" or "#80505c") end
  end
  -- A wheel of fortune, with a pedal under it
  circle(240, 320, 74) plain "#6c5c58" circle(240, 320, 64) plain(smoke[1])
  for turn = 0, 330, 30 do
    placed(240, 320, turn, 1, 1, polygon, -15, -60, 15, -60, 6, -26, -6, -26)
    plain(turn % 60 == 0 and "#70424c" or "#3c4468")
  end
  circle(240, 320, 24) plain "#6c5c58" circle(240, 320, 8) plain(smoke[1])
  bend(14, 208, 400, 210, 436, 240, 440, 270, 436, 272, 400) plain "#70424c"
  box(200, 394, 16, 12) box(264, 394, 16, 12) plain "#98949c"
end
walls("cardrooms", {
  shades = smoke, middle = function() gamblers(false) end,
  far = function(c)
    masons.grid(96, 96, function(x, y, column, row)
      placed(x + 24, y + 24, 0, 1, 1, function() polygon(0, -14, 12, 10, -12, 10) end)
      placed(x + 72, y + 72, 0, 1, 1, function() circle(0, -3, 10) box(-6, 4, 12, 8) end)
    end)
    plain(c.light)
    for x = 0, 191, 48 do box(x, 0, 2, 192) end plain(c.dark)
  end,
  near = function()
    box(0, 0, 640, 6) plain "#12142c"  -- the rail of the lamps
    for _, x in ipairs {160, 480} do
      for i = 1, 3 do
        polygon(x - 54, 96, x + 54, 96, x + 54 + i * 30, 96 + i * 90, x - 54 - i * 30, 96 + i * 90) plain "#c8f0a010"
      end
      for side = -1, 1, 2 do line(2, x + side * 36, 0, x + side * 30, 66) end plain "#12142c"
      polygon(x - 40, 62, x + 40, 62, x + 64, 96, x - 64, 96) plain "#24543c" box(x - 64, 94, 128, 5) plain "#c8b070"
    end
  end,
})
function pictures.bg_cardrooms_closing2() gamblers(true) end
function pictures.bg_cardrooms_smoke()
  for i = 1, 8 do
    local x, y, size = chance(i, 2) * 640, 60 + chance(i, 5) * 420, 12 + chance(i, 7) * 16
    for dx = -640, 640, 640 do
      ellipse(x + dx, y, size * 4, size * 0.5) ellipse(x + dx + size * 2, y - size * 0.6, size * 2, size * 0.5)
    end
  end
  plain "#b0b4d816"
end
function pictures.bg_cardrooms_hands()  -- in front of everything: hands with cards
  for i = 0, 4 do
    local x = i * 192 + 90
    for k = -1, 2 do placed(x + k * 11, 66, k * 13 - 6, 1, 1, plate, -11, -46, 22, 50, 3) end circle(x + 2, 66, 20)
  end
  plain "#0c0a18"
end

-- ---- The secret rooms ----

local function gear(x, y, size, teeth, angle, colour, hub)
  for i = 0, teeth - 1 do
    placed(x, y, angle + i * 360 / teeth, 1, 1, box, -size * 0.12, -size * 1.16, size * 0.24, size * 0.3)
  end
  circle(x, y, size) plain(colour) circle(x, y, size * 0.7) plain(hub)
  for i = 0, 2 do placed(x, y, angle + i * 60, 1, 1, box, -size * 0.08, -size * 0.72, size * 0.16, size * 1.44) end
  circle(x, y, size * 0.24) plain(colour)
end
walls("clockwork", {
  shades = {"#14303c", "#1a3a46", "#204450", "#264c58", "#3c6468"}, far = masonry(96, 48), near = pipes,
  middle = function(c, frame)
    gear(150, 150, 96, 12, frame * 30 / 8, c.bright, c.dark) gear(318, 236, 66, 8, 8 - frame * 45 / 8, c.light, c.deep)
    gear(416, 96, 44, 6, frame * 60 / 8, c.bright, c.dark)
  end,
})

walls("racecourse", {
  shades = {"#28486c", "#305478", "#3a6084", "#42688c", "#5c80a0"},
  far = function(c)
    -- The sky is a sewn cloth
    for x = 0, 191, 32 do for y = 0, 191, 24 do box(x + y % 48 / 24 * 16, y, 10, 2) end end plain(c.light)
  end,
  middle = function(c)
    box(0, 0, 480, 5) plain(c.bright)  -- a rail: clouds hang from it, and the board stands on it
    for _, cloud in ipairs {{90, 80}, {380, 50}} do
      local x, y = table.unpack(cloud)
      line(2, x, 0, x, y - 20) plain(c.bright)  -- the cloud hangs on a string
      ellipse(x, y, 60, 18) circle(x - 20, y - 12, 20) circle(x + 16, y - 16, 24) plain(c.bright)
    end
    box(120, 170, 240, 134) plain "#4c5c54" box(130, 180, 220, 114) plain "#2c3c44"
    for i, line in ipairs(props.words_of "saloon_odds") do word(line, 240, 156 + i * 34, 2.5, 2.8) end plain "#98a890"
    box(150, 304, 12, 80) box(318, 304, 12, 80) plain "#4c5c54"
  end,
  near = function(c)  -- winning posts
    for i, x in ipairs {60, 560} do
      box(x, 0, 14, 540) plain(c.bright) for y = i * 20, 539, 60 do box(x, y, 14, 30) end mark(c.dark)
    end
  end,
})

walls("cardhouse", {
  shades = {"#402030", "#50283a", "#5c3042", "#643848", "#80505c"}, far = masons.striped, near = masons.garlands,
  middle = function(c)
    for row = 0, 3 do
      for i = 0, 3 - row do
        local x, y = 60 + i * 120 + row * 60, 384 - row * 92
        line(7, x, y, x + 46, y - 86) line(7, x + 106, y, x + 60, y - 86)
        if row < 3 and i < 3 - row then line(7, x + 44, y - 90, x + 182, y - 90) end
      end
    end
    plain(c.bright)
  end,
})

walls("horsestall", {
  shades = {"#2c2c48", "#363654", "#403f60", "#484868", "#605c80"}, far = boards, near = masons.timbers,
  middle = function(c)
    -- A photo finish
    plate(50, 140, 170, 110, 6) plain "#80684c" box(60, 150, 150, 90) plain(c.deep)
    box(150, 154, 4, 82) mark "#98a0a8"
    blob(60, 220, 60, 176, 96, 172, 140, 196, 144, 210, 110, 216, 92, 238) mark "#80684c"
    bend(5, 138, 210, 148, 216, 158, 210) plain "#a8606c" circle(104, 188, 4) mark(c.deep)
    for i, x in ipairs {290, 350, 410} do
      bend(9, x - 16, 190, x - 20, 158, x, 146, x + 20, 158, x + 16, 190) plain(i == 2 and "#8c7450" or c.bright)
    end
    box(260, 206, 190, 8) plain(c.bright)
    for i = 0, 6 do plate(40 + i * 60, 290 - i % 3 * 14, 36, 94, 4) plain(i % 2 == 0 and "#5c4460" or "#44587c") end
  end,
})
