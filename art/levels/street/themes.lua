-- Backgrounds of a town where everything is forbidden: the avenue at dusk, its flats, its jail, and a building site.
-- In pizza time searchlights sweep the sky, and parking tickets fall like snow.

local sky, stars, clouds, around = scenery.sky, scenery.stars, scenery.clouds, scenery.around
local linen, orange = "#f4ecdc", "#f08c34"

tiles("citygroup", {
  avenue = {stone = {"bricks", "#b0605c"}, inside = "#20101c", floor = {"ledge", "#e0d4cc"},
            hem = linen, platform = {"runner", "#5090a8"}, edge = {"kerb", "#d0b8b4"}},
  flats = {stone = {"planks", "#b88450"}, inside = "#20140f", floor = {"carpet", "#c85c74"},
           platform = {"plank", "#e8b070"}, edge = {"kerb", "#e4c090"}},
  cells = {stone = {"blocks", "#8ca494"}, inside = "#101a18", floor = {"ledge", "#c4d0c0"},
           platform = {"truss"}, edge = {"pipes", "#a8b8a8"}},
  site = {stone = {"sheets", "#5c74a0"}, inside = "#0c1226", floor = {"girder", orange},
          platform = {"truss", orange}, edge = {"poles", "#f0a860"}},
})

-- ---- The avenue ----

local far = {wall = "#54406c", dark = "#483660", lit = "#b88868"}
local near = {wall = "#3c2c54", dark = "#302446", lit = "#c89058"}

local function windows(c, n, wide, high, lit)
  for y = -high + 16, -30, 28 do
    for x = -wide + 10, wide - 20, 22 do
      box(x, y, 11, 15) plain(chance(x + n * 7, y) < lit and c.lit or c.dark)
    end
  end
end
local function house(c, n, lit)
  local wide, high = 46 + n % 3 * 12, 130 + chance(n, 4) * 150
  if n % 3 == 0 then  -- a water tank
    for x = -14, 14, 14 do box(x - 2, -high - 30, 4, 34) end
    box(-20, -high - 62, 40, 34) polygon(-24, -high - 60, 24, -high - 60, 0, -high - 78)
  elseif n % 3 == 1 then
    line(3, 8, -high, 8, -high - 46) line(3, -6, -high - 34, 22, -high - 34) line(3, 0, -high - 24, 16, -high - 24)
  else box(-wide * 0.6, -high - 18, wide * 1.2, 20) end
  box(-wide, -high, wide * 2, high + 160) plain(c.wall)
  box(-wide - 4, -high, wide * 2 + 8, 7) plain(c.dark)
  windows(c, n, wide, high, lit)
end
local function lights(x, y, size)  -- a traffic light that is always red
  box(-4 + x, y, 8, 300) plain(near.dark)
  plate(x - 17 * size, y - 84 * size, 34 * size, 92 * size, 8) plain(near.dark)
  for i = 0, 2 do
    circle(x, y - 68 * size + i * 30 * size, 17 * size) plain "#e0605014"
    circle(x, y - 68 * size + i * 30 * size, 10 * size) plain "#b44c4c"
  end
end
local function shop(n, awning)
  box(-84, -120, 168, 300) plain(near.wall)
  plate(-72, -112, 144, 24, 4) plain(near.dark)
  for x = -58, 44, 17 do if chance(x, n) < 0.8 then box(x, -104, 11, 8) end end mark(near.lit)
  for i = 0, 6 do
    polygon(-78 + i * 22, -80, -56 + i * 22, -80, -54 + i * 22, -54, -80 + i * 22, -54)
    plain(i % 2 == 0 and awning or "#7c6880")
  end
  box(-66, -50, 78, 60) plain "#8c6460" box(-26, -50, 4, 60) box(26, -50, 36, 100) plain(near.dark)
end

local function dusk(...)
  local colours = {...}
  return scenery.wide(function()
    sky(table.unpack(colours))
    stars("#a88cac", 36)
    clouds(colours[3], 8, 120, 320)
  end)
end
pictures.bg_avenue_still1 = dusk("#3a2c54", "#4a345f", "#5f4069", "#7c5070", "#9c6472", "#b87c74")
pictures.bg_avenue_search1 = scenery.wide(function()  -- searchlights
  sky("#1c2050", "#28285c", "#3c3068", "#583a70", "#7c4874", "#985870")
  for i, beam in ipairs {{160, 300}, {520, 400}, {900, 760}, {1160, 1240}} do
    polygon(beam[1], 640, beam[2] - 60, -20, beam[2] + 60, -20) plain(i % 2 == 0 and "#90a8f01c" or "#f0e8b01c")
  end
end)
local function roofs(lit)
  return function()
    for n, x in ipairs {60, 210, 330, 480, 610, 760, 890} do
      around(function() placed(x, 470, 0, 1, 1, house, far, n, lit) end)
    end
    box(0, 560, 960, 180) plain(far.dark)
  end
end
pictures.bg_avenue_stillH1, pictures.bg_avenue_awakeH1 = roofs(0.25), roofs(0.85)
function pictures.bg_avenue_flash(frame)  -- the flashing lights of police cars
  local x = ({230, 250, nil, 700, 720, nil})[frame + 1]
  for i = x and 4 or 0, 1, -1 do ellipse(x, 430, 70 + 80 * i, 20 + 75 * i) plain "#5c94ff30" end
end
function pictures.bg_avenue_stillH2()
  for n, where in ipairs {{110, "#a06068"}, {330, "#5c8490"}, {640, "#8c8458"}, {850, "#a06068"}} do
    placed(where[1], 560, 0, 1, 1, shop, n, where[2])
  end
  lights(490, 450, 1)
  box(0, 606, 960, 140) plain(near.dark)
end
function pictures.bg_avenue_scroll(_, row)  -- a traffic jam on the flyover
  box(0, 372, 960, 26) plain "#44335c" box(0, 364, 960, 5) plain "#54406c"
  for i = 0, 11 do
    local x = i * 80 + chance(i, 2) * 20
    plate(x, 348, 46, 17, 5) plate(x + 10, 338, 24, 14, 5) plain "#34284c"
    circle(x + 2, 357, 3) plain "#d06058" circle(x + 44, 357, 3) plain "#e8d090"
  end
end
local function tickets(count)
  return function()
    for i = 1, count do
      placed(chance(i, 1) * 600 + 20, chance(i, 2) * 500 + 20, chance(i, 3) * 360, 1, 1, function()
        box(-8, -11, 16, 22) plain "#d8d0c0" box(-5, -7, 10, 3) box(-5, -1, 10, 2) box(-5, 3, 7, 2) plain "#b05858"
      end)
    end
  end
end
pictures.bg_avenue_ticket, pictures.bg_avenue_tickets = tickets(1), tickets(10)
function pictures.bg_avenue_meters()  -- expired parking meters
  for i = 0, 7 do
    local x = i * 120 + 50
    box(x - 4, 22, 8, 44) plate(x - 13, -2, 26, 30, 11) plain "#140c1c"
    box(x - 7, 5, 14, 7) plain "#3c2838"
  end
end

-- ---- The flats ----

local paper = {"#3a2a34", "#4c3840", "#5c444a", "#684e52", "#84645c"}
local function flat_of(panic)
  return function(c)
    box(0, 0, 480, 6) box(0, 300, 480, 8) plain(c.bright)
    -- A window on the wall opposite
    plate(60, 90, 90, 120, 5) plain(c.bright) box(68, 98, 74, 104) plain(panic and "#58648c" or c.deep)
    box(103, 98, 4, 104) box(68, 146, 74, 4) plain(c.bright)
    for i, frame in ipairs {{230, 120, 46, 58}, {300, 100, 34, 44}, {350, 138, 54, 40}} do
      plate(frame[1], frame[2], frame[3], frame[4], 3) plain(c.bright)
      box(frame[1] + 6, frame[2] + 6, frame[3] - 12, frame[4] - 12) plain(i == 2 and c.wall or c.dark)
    end
    line(3, 430, 0, 430, 60) polygon(408, 84, 452, 84, 440, 56, 420, 56) plain(c.bright)
    circle(430, 90, 9) plain "#c8a06c"
    polygon(408, 96, 452, 96, 480, 300, 380, 300) plain "#e8c08010"
  end
end
walls("flats", {
  shades = paper, middle = flat_of(false),
  far = function(c)
    masons.striped(c)
    masons.grid(48, 48, function(x, y, column, row) if (column + row) % 2 == 0 then circle(x + 10, y + 22, 5) end end)
    plain(c.bright)
  end,
  near = function(c)
    for x = 0, 639, 320 do box(x + 40, 0, 26, 540) plain(c.deep) box(x + 44, 0, 4, 540) plain(c.dark) end
    box(0, 0, 640, 12) box(0, 508, 640, 32) plain(c.deep)
  end,
})

-- ---- The cells ----

local stone = {"#1c2826", "#26332f", "#303f3a", "#394a44", "#4c5e55"}
walls("cells", {
  shades = stone, far = masons.masonry(64, 32),
  middle = function(c)
    plate(50, 60, 110, 100, 4) plain(c.bright) box(60, 70, 90, 80) plain "#1c2440" circle(126, 92, 9) plain "#8c9070"
    for x = 66, 150, 20 do box(x, 68, 6, 84) end plain(c.bright)
    for group = 0, 3 do  -- groups of tally marks
      for i = 0, 3 do line(3, 220 + group * 46 + i * 8, 90, 218 + group * 46 + i * 8, 118) end
      if group < 3 then line(3, 214 + group * 46, 116, 250 + group * 46, 92) end
    end
    plain(c.bright)
    box(210, 250, 200, 12) polygon(214, 262, 238, 262, 214, 300) polygon(406, 262, 382, 262, 406, 300)
    plate(214, 232, 60, 20, 8) plain(c.bright)
  end,
  near = function(c)
    for x = 20, 620, 40 do if x < 150 or x > 430 then box(x, 0, 8, 540) end end plain(c.deep)
    box(0, 40, 150, 10) box(430, 40, 210, 10) box(0, 470, 150, 10) box(430, 470, 210, 10) plain(c.deep)
  end,
})

-- ---- The site ----

local function crane(c, size, hook)
  box(-7, -330, 14, 480) plain(c) for y = -320, 120, 26 do line(3, -7, y, 7, y + 26) end
  polygon(-90, -330, 250, -330, 250, -322, -90, -322) line(4, 0, -386, 240, -330)
  line(4, 0, -386, -84, -330) box(-4, -388, 8, 60)
  box(-92, -330, 34, 30) line(2, hook, -326, hook, -190) box(hook - 16, -190, 32, 22) plain(c)
end
pictures.bg_site_still1 = scenery.wide(function()
  sky("#101a3c", "#162248", "#1e2c56", "#283664", "#344270", "#44507c")
  stars("#7484b4", 80)
  for size = 110, 80, -15 do circle(560, 210, size) plain "#e8d8a812" end
  circle(560, 210, 62) plain "#c8bc94" circle(540, 226, 9) circle(582, 238, 6) circle(574, 206, 5) plain "#b0a480"
  -- A hard hat
  blob(496, 186, 504, 140, 560, 126, 616, 140, 624, 186) box(484, 180, 152, 10) box(552, 122, 16, 60) plain "#b88440"
end)
pictures.bg_site_dawn = scenery.wide(function()  -- a red traffic light in place of the sun
  sky("#2c3c68", "#40487a", "#5c5686", "#806488", "#a87888", "#c89088")
  stars("#7888b8", 24)
  clouds("#8c6c8c", 9, 170, 330)
  for size = 150, 110, -20 do circle(640, 330, size) plain "#f0c89012" end
  circle(640, 330, 92) plain "#d8a880"
  for i = 0, 3 do box(540, 338 + i * 20, 200, 4 + i * 3) end plain "#b88088"
  -- The barrier, with the traffic light
  polygon(500, 286, 800, 262, 801, 278, 501, 302) plain "#c0b0b4"
  for x = 520, 760, 60 do
    local y = 300 - (x - 500) * 0.08
    polygon(x, y, x + 16, y - 16, x + 44, y - 18, x + 28, y - 2)
  end
  plain "#a85c68"
  lights(480, 300, 1.5)
end)
function pictures.bg_site_stillH1()
  placed(200, 500, 0, 1, 1, crane, "#2c3c6c", 1, 150) placed(720, 540, 0, -0.8, 0.8, crane, "#2c3c6c", 1, 90)
  for n, x in ipairs {20, 420, 560, 900} do
    around(function()
      placed(x, 520, 0, 0.9, 0.9, house, {wall = "#2a3866", dark = "#22305a", lit = "#7c7c78"}, n, 0.12)
    end)
  end
  box(0, 600, 960, 140) plain "#22305a"
end
function pictures.bg_site_stillH3()  -- the steel frame of unfinished floors
  for x = 0, 959, 120 do box(x + 20, 360 + chance(x, 3) * 90, 12, 400) end
  for y = 440, 700, 90 do box(0, y, 960, 10) end plain "#1c284c"
  for x = 0, 959, 240 do line(4, x + 30, 620, x + 140, 530) line(4, x + 30, 530, x + 140, 620) end plain "#18223f"
end
function pictures.bg_site_pots()  -- pots as hard hats, in front of the ground
  for i = 0, 7 do
    local x, y = i * 120 + 40 + chance(i, 4) * 24, 40 + chance(i, 5) * 10
    circle(x, y + 12, 15) box(x - 22, y + 22, 44, 40) plate(x - 18, y - 12, 36, 20, 6)
    box(x + 16, y - 6, 20, 5) plain "#0a1020"
  end
end
