-- Backgrounds of a stranded pirate ship that is now a hotel: the beach, the lobby, the bilge, the rigging and the
-- grotto. Pictures with "blown" in their names show the same views in pizza time, when towels fly about.

local sky, hills, at, wide, around = scenery.sky, scenery.hills, scenery.at, scenery.wide, scenery.around
local boards = masons.boards
local wood, gold, linen, bamboo = "#d89c58", "#f0c050", "#f4ecdc", "#e8d878"

tiles("beachgroup", {
  beach = {stone = {"boulders", "#dc7c8c"}, inside = "#301424", floor = {"drips", "#fce088"},
           platform = {"bamboo", bamboo}, edge = {"dunes", "#f8c878"}},
  hotel = {stone = {"planks", "#84543c"}, inside = "#1c0f14", floor = {"carpet", "#d43c50"},
           hem = gold, platform = {"runner"}, edge = {"hull", "#d8a04c"}},
  bilge = {stone = {"planks", "#5c8468"}, inside = "#0e1a18", floor = {"boards", "#c4d4a0"},
           platform = {"plank", wood}, edge = {"barnacles", "#8cac84"}},
  rigging = {stone = {"planks", "#b8845c"}, inside = "#24141c", floor = {"cloth", "#60a0d0"},
             hem = linen, platform = {"plank", wood}, edge = {"poles", "#f0dcb0"}},
  grotto = {stone = {"boulders", "#8c68b8"}, inside = "#150e2c", floor = {"drips", "#84f0d8"},
            platform = {"bamboo", "#b8e8d0"}, edge = {"ledges", "#b898d8"}},
  beachhut = {stone = {"planks", "#dc9c6c"}, inside = "#2c1420", floor = {"cloth", "#48b0b8"},
              hem = linen, platform = {"runner"}, edge = {"poles", linen}},
  sundeck = {stone = {"planks", "#c8a060"}, inside = "#24160f", floor = {"carpet", "#38a8b8"},
             hem = gold, platform = {"runner"}, edge = {"hull", gold}},
  bottle = {stone = {"glazed", "#58a890"}, inside = "#0c2420", floor = {"ledge", "#e0f4d0"},
            platform = {"truss", "#d0f0e0"}},
  tennisclub = {stone = {"bricks", "#c86c48"}, inside = "#2a1014", floor = {"lawn", "#68c060"},
                hem = linen, platform = {"runner"}, edge = {"kerb", linen}},
  openwater = {stone = {"boulders", "#5080b8"}, inside = "#0c1630", floor = {"drips", "#fce8a0"},
               platform = {"bamboo", bamboo}, edge = {"dunes", "#a0c8e8"}},
})

function edge_kinds.barnacles(c)  -- the hull below the waterline
  box(-16, 2, 64, 8) cover("anywhere", c.kerb, c.kerb_dark, 2, 2, "ink", 2)
  for i, x in ipairs {-3, 6, 17, 24} do circle(x, 9 + i % 2 * 3, 4) end
  cover("anywhere", "#d8d4c0", "#a8a894", 1, 1, "ink", 1)
  for i, x in ipairs {-3, 6, 17, 24} do circle(x, 10 + i % 2 * 3, 1.5) end mark "ink"
end

-- ---- Scenery of the backgrounds. (0, 0) is the foot of each thing ----

local function scoops(c, size)  -- an island of ice cream
  circle(-34 * size, -6, 38 * size) circle(36 * size, -4, 34 * size) plain(c[1])
  circle(0, -40 * size, 40 * size) plain(c[2])
  for i = -2, 2 do circle(i * 15 * size, -14 * size + math.abs(i) * 4, 11 * size) end plain(c[2])
  circle(4 * size, -84 * size, 9 * size) plain(c[3])
end
local function leek_palm(stalk, leaf, high, lean)
  bend(15, 0, 12, lean * 0.3, -high * 0.5, lean, -high) plain(stalk)
  for i = 0, 6 do
    local a = i / 6 * 3.4 - 3.25
    bend(11, lean, -high, lean + math.cos(a) * 30, -high + math.sin(a) * 24 - 8,
         lean + math.cos(a) * 62, -high + math.sin(a) * 16 + 18)
  end
  plain(leaf)
end
local function hotel_ship(c, lit)
  polygon(-190, -64, 180, -30, 150, 50, -150, 50) plain(c[1])
  polygon(-206, -118, -110, -108, -110, -52, -190, -56) polygon(100, -60, 172, -54, 172, -32, 100, -40) plain(c[1])
  for i, x in ipairs {-120, -10, 90} do
    line(9, x, -44, x - 12, -230 + i * 14) line(6, x - 58, -168 + i * 10, x + 40, -158 + i * 10)
  end
  plain(c[2])
  for i, x in ipairs {-122, -12, 88} do  -- the sails are sheets
    polygon(x - 52, -160 + i * 10, x + 32, -152 + i * 10, x + 26, -92 + i * 8, x - 44, -96 + i * 8)
  end plain(c[3])
  for i = 0, 7 do circle(-150 + i * 42, -26 + i * 4, 8) end plain(lit)
  word("HOTEL", -18, 0, 4.6, 5.4) plain(c[3])
end
local function parasol(colour, band, size)
  line(5 * size, 0, 8, 0, -70 * size) plain(band)
  blob(-46 * size, -62 * size, -34 * size, -86 * size, 0, -98 * size, 34 * size, -86 * size, 46 * size, -62 * size)
  plain(colour)
  polygon(-15 * size, -62 * size, 15 * size, -62 * size, 5 * size, -98 * size, -5 * size, -98 * size) mark(band)
end
local function pineapple_ring(x, y, size, flesh, rind)
  for step = 3, 1, -1 do circle(x, y, size + step * 18) plain(flesh .. "20") end
  circle(x, y, size) plain(rind) circle(x, y, size * 0.9) plain(flesh)
  for turn = 0, 330, 30 do placed(x, y, turn, 1, 1, line, 3, 0, -size * 0.42, 0, -size * 0.82) end mark(rind)
end

-- ---- The beach: morning ----

local function sea(colour, foam, top)
  box(0, top, 960, 740) plain(colour)
  for row = 0, 5 do
    for i = 0, 6 do
      local x = chance(i, row) * 960
      around(function()
        bend(3, x - 26 - row * 5, top + 12 + row * 17, x, top + 7 + row * 17, x + 26 + row * 5, top + 12 + row * 17)
      end)
    end
  end
  plain(foam)
end
local function bay(colours, sun, cloud, ship, islands, lit)
  return wide(function()
    sky(table.unpack(colours))
    pineapple_ring(390, 130, 62, sun[1], sun[2])
    circle(390, 130, 20) plain(colours[2])
    scenery.clouds(cloud, 7, 60, 240)
    at(160, 404, 1, scoops, islands, 0.7) at(880, 404, 1, scoops, islands, 1)
    at(620, 364, 0.8, hotel_ship, ship, lit)
  end)
end
pictures.bg_beach_still1 = bay({"#3c88b8", "#4c98c0", "#64a8c4", "#84b8c8", "#a4c8c8", "#bcd0c0"},
                               {"#dccc84", "#b8a468"}, "#a8ccd4",
                               {"#7898a8", "#6c8898", "#b0c8c8"}, {"#88b0b8", "#98b8b0", "#a88c90"}, "#c8c890")
pictures.bg_beach_blown1 = bay({"#843c50", "#a04c50", "#bc6050", "#d47854", "#e49460", "#eca86c"},
                               {"#f8d888", "#e8a858"}, "#c87860",
                               {"#8c5060", "#7c4458", "#d8a088"}, {"#b87068", "#c88070", "#984c5c"}, "#f8d080")
function pictures.bg_beach_stillH1() sea("#4890a8", "#74acb4", 396) end
function pictures.bg_beach_blownH1() sea("#8c4c68", "#b86c70", 396) end
local function promenade(sand, colours, trunk, leaf)
  return function()
    hills(sand, 470, 12, 6)
    for i, x in ipairs {60, 250, 420, 600, 790, 900} do
      at(x, 474, 1, parasol, colours[i % 3 + 1], colours[4], 0.8 + i % 3 * 0.15)
    end
    for _, x in ipairs {150, 700} do at(x, 480, 1, leek_palm, trunk, leaf, 150 + x % 40, x % 60 - 20) end
  end
end
pictures.bg_beach_stillH3 = promenade("#a89c80", {"#a87078", "#6890a0", "#a89460", "#c0b8a0"}, "#a0a88c", "#5c8c74")
pictures.bg_beach_blownH3 = promenade("#985c58", {"#84405c", "#6c4c70", "#9c6848", "#c89078"}, "#a86c60", "#744c54")
function pictures.bg_beach_gulls()  -- gulls, some with chips in their beaks
  for i = 1, 6 do
    local x, y = 60 + i * 142, 60 + chance(i, 4) * 150
    bend(5, x - 24, y - 6, x - 11, y - 13, x, y) bend(5, x, y, x + 11, y - 13, x + 24, y - 6) plain "#d0dcd8"
    if i % 2 == 0 then box(x - 3, y + 5, 4, 11) plain "#d0b060" end
  end
end
function pictures.bg_plage_towels()
  for i = 1, 11 do
    placed(chance(i, 1) * 860 + 50, chance(i, 2) * 620 + 50, i * 37, 0.9, 0.9, function()
      blob(-30, -16, 0, -22, 30, -12, 32, 14, 0, 10, -30, 18)
      plain(({"#e8808c", "#70b8c8", "#f0d078", "#f4ecdc"})[i % 4 + 1])
      for x = -20, 20, 13 do line(3, x, -20, x, 18) end mark "#fff8e860"
    end)
  end
end
function pictures.bg_beach_feet()  -- in front of the ground: feet and hats of the guests
  for x = 60, 900, 168 do
    for side = -1, 1, 2 do ellipse(x + side * 12, 50, 9, 16) circle(x + side * 17, 34, 5) end
    if x % 336 == 60 then
      polygon(x + 52, 70, x + 106, 70, x + 100, 34, x + 58, 34) bend(4, x + 60, 36, x + 79, 12, x + 98, 36)
    else
      ellipse(x + 80, 68, 32, 22)
    end
  end
  plain "#2c1424"
end

-- ---- The hotel: a lobby that leans ----

local function porthole(c, x, y, size, fish, turn)
  circle(x, y, size) plain(c.bright) circle(x, y, size * 0.82) plain "#3c6c84"
  placed(x, y, turn or 0, size / 60, size / 60, function()
    if fish == 1 then
      ellipse(2, 4, 25, 14) polygon(-18, 4, -38, -10, -38, 18) plain "#b08860"
      circle(15, 0, 4) plain "#1c2c3c"
    elseif fish == 2 then
      ellipse(0, 14, 34, 30) plain "#84789c"
      circle(-12, 4, 8) circle(12, 4, 8) plain "#d8d8d0"
      circle(-11, 6, 3) circle(13, 6, 3) ellipse(0, 22, 9, 5) plain "#1c2c3c"
    else for i = 0, 4 do circle(i * 13 - 26, 20 - i % 3 * 20, 4 + i % 2 * 2) end plain "#6c9cac" end
  end)
  for turned = 0, 315, 45 do placed(x, y, turned, 1, 1, circle, 0, -size * 0.91, 2.5) end plain(c.deep)
end
walls("hotel", {
  shades = {"#16343c", "#1e424a", "#265058", "#2e5a60", "#8c7848"}, far = masons.striped,
  middle = function(c)
    porthole(c, 110, 110, 62, 2) porthole(c, 350, 280, 62, 1)
    for _, at in ipairs {{300, 60}, {60, 260}} do  -- portraits of captains
      plate(at[1], at[2], 90, 110, 5) plain(c.bright) box(at[1] + 8, at[2] + 8, 74, 94) plain(c.deep)
      ellipse(at[1] + 45, at[2] + 62, 19, 22) plain "#84685c"
      polygon(at[1] + 14, at[2] + 46, at[1] + 76, at[2] + 46, at[1] + 45, at[2] + 20) plain "#48343c"
      blob(at[1] + 26, at[2] + 70, at[1] + 64, at[2] + 70, at[1] + 56, at[2] + 100, at[1] + 34, at[2] + 100)
      plain "#a0948c"
    end
  end,
  near = function(c)
    box(60, 0, 40, 540) plain "#54382c" for y = 40, 520, 60 do box(54, y, 52, 9) end plain "#6c4c38"
    box(0, 0, 640, 12) plain "#54382c"
    for _, x in ipairs {260, 480} do  -- the lamps hang straight, which shows that the room leans
      line(3, x, 0, x - 14, 110) plain "#54382c"
      plate(x - 34, 108, 40, 12, 5) polygon(x - 30, 118, x + 2, 118, x - 6, 144, x - 22, 144) plain "#b89c60"
      circle(x - 14, 130, 60) plain "#f8e0a010"
    end
  end,
})
function pictures.bg_hotel_bells()  -- in front of the ground: bells and keys of the reception
  box(0, 50, 960, 14)
  for x = 70, 900, 190 do
    circle(x, 48, 17) circle(x, 27, 5)
    for n = 0, 2 do plate(x + 60 + n * 17, 28, 11, 26, 4) circle(x + 65 + n * 17, 26, 6) end
  end
  plain "#0e1418"
end

-- ---- The bilge ----

local function ribs(c)
  for _, x in ipairs {60, 380} do
    bend(36, x + 80, 0, x + 14, 130, x, 270, x + 14, 410, x + 80, 540) plain(c.deep)
    bend(6, x + 68, 0, x + 2, 130, x - 12, 270, x + 2, 410, x + 68, 540) plain(c.dark)
  end
  -- The beam of the next deck, half of it at each edge
  box(0, 0, 640, 11) box(0, 529, 640, 11) plain(c.deep) box(0, 532, 640, 4) plain(c.dark)
end
walls("bilge", {
  shades = {"#2c1c2c", "#382636", "#443040", "#4e3849", "#70545c"}, far = boards, near = ribs,
  middle = function(c)
    porthole(c, 350, 110, 56, 3)
    for i, at in ipairs {{60, 250}, {122, 250}, {91, 200}} do  -- tins of soup
      plate(at[1] - 30, at[2] - 50, 60, 50, 13) plain(c.bright)
      box(at[1] - 32, at[2] - 42, 64, 5) box(at[1] - 32, at[2] - 14, 64, 5) plain(c.dark)
      if i == 3 then word("SOUP", at[1], at[2] - 33, 1.9, 2.2) plain(c.deep) end
    end
    box(20, 250, 142, 9) plain(c.light)
    for i = 0, 3 do bend(3, 260 + i * 50, 330, 270 + i * 50, 350, 258 + i * 50, 372) end plain(c.light)
  end,
})
function pictures.bg_bilge_drips()
  for i = 1, 14 do
    blob(chance(i, 1) * 930 + 10, chance(i, 2) * 520 + 14, chance(i, 1) * 930 + 15, chance(i, 2) * 520 + 4,
         chance(i, 1) * 930 + 20, chance(i, 2) * 520 + 14)
  end
  for i = 1, 14 do ellipse(chance(i, 1) * 930 + 15, chance(i, 2) * 520 + 14, 4, 5) end plain "#7ca8b070"
end

-- ---- The rigging, high above the beach ----

local function from_above(colours, sand, foam, dots)
  return wide(function()
    sky(table.unpack(colours))
    scenery.clouds(colour_between(colours[6], "#ffffff", 0.3), 8, 70, 300)
    for i = 0, 15 do around(function() circle(i * 84, 470 + wave(i * 0.21) * 16, 72) end) end plain(foam)
    for i = 0, 15 do around(function() circle(i * 84, 484 + wave(i * 0.21) * 16, 72) end) end plain(sand)
    for i = 1, 60 do circle(chance(i, 6) * 1270 + 5, 438 + chance(i, 7) * 110, 3 + i % 2) plain(dots[i % 3 + 1]) end
  end)
end
pictures.bg_rigging_still1 = from_above({"#4484bc", "#5494c4", "#6ca4c8", "#88b4cc", "#70acbc", "#5c9cb0"},
                                        "#c0b48c", "#a0c4c0", {"#b8707c", "#e0dcc8", "#5c8ca0"})
pictures.bg_rigging_blown1 = from_above({"#843c50", "#a04c50", "#bc6050", "#d47854", "#a85c60", "#8c4c60"},
                                        "#b87860", "#d09878", {"#803c54", "#e8b890", "#6c4868"})
local function sails(cloth, dark, mast)
  return function()
    for i, x in ipairs {180, 640} do
      around(function()
        box(x - 11, 0, 22, 740) box(x - 150, 130 + i * 30, 300, 12) box(x - 130, 390 + i * 20, 260, 10)
      end)
      plain(mast)
      around(function()
        polygon(x - 138, 142 + i * 30, x + 138, 142 + i * 30, x + 118, 366 + i * 30,
                x, 340 + i * 30, x - 118, 366 + i * 30)
      end) plain(cloth)
      around(function() for n = -2, 2 do line(2, x + n * 50, 144 + i * 30, x + n * 43, 350 + i * 30) end end) mark(dark)
    end
  end
end
pictures.bg_rigging_stillH1 = sails("#a8bcc4", "#98acb8", "#88949c")
pictures.bg_rigging_blownH1 = sails("#985460", "#8a4c5a", "#7a4454")
local function laundry(colours, rope)
  return function()
    for row = 0, 1 do
      local y = 250 + row * 200
      around(function() bend(3, 0, y, 240, y + 26, 480, y) bend(3, 480, y, 720, y + 26, 960, y) end) plain(rope)
      for i = 0, 9 do
        local x = 48 + i * 96 + row * 30
        local top = y + 3 + math.abs(wave(x / 960)) * 20
        if i % 4 == 0 then plate(x - 13, top, 26, 22, 3) box(x - 13, top + 14, 11, 32) box(x + 2, top + 14, 11, 32)
        elseif i % 4 == 1 then polygon(x - 24, top, x + 24, top, x + 21, top + 62, x - 22, top + 58)
        elseif i % 4 == 2 then
          for n = 0, 12, 12 do plate(x - 10 + n, top, 9, 32, 3) plate(x - 10 + n, top + 23, 16, 9, 4) end
        else blob(x - 17, top, x + 17, top, x + 20, top + 36, x, top + 30, x - 20, top + 36) end
        plain(colours[i % #colours + 1])
      end
    end
  end
end
pictures.bg_rigging_stillH3 = laundry({"#a87884", "#8ca4a0", "#b0a480", "#7c98b0"}, "#84888c")
pictures.bg_rigging_blownH3 = laundry({"#84445c", "#986458", "#b07854", "#704c6c"}, "#6c4048")

-- ---- The grotto, with glowing pools ----

local function pools(c)
  for i, at in ipairs {{130, 150, 84}, {334, 330, 100}} do
    for step = 3, 1, -1 do ellipse(at[1], at[2], at[3] + step * 14, 24 + step * 10) plain "#70e0d010" end
    ellipse(at[1], at[2], at[3], 22) plain(c.bright) ellipse(at[1], at[2] - 3, at[3] * 0.9, 16) plain "#4c9c9c"
    for n = -1, 1 do ellipse(at[1] + n * 34, at[2] - 4 + n * 2, 15, 3) end plain "#74bcb0"
  end
  for i = 0, 2 do  -- glowing mushrooms
    local x = 230 + i * 28
    line(7, x, 190, x, 164 - i % 2 * 12) plain(c.light) ellipse(x, 160 - i % 2 * 12, 15, 9) plain "#689c98"
  end
end
walls("grotto", {
  shades = {"#171638", "#1f2046", "#2a2a56", "#333464", "#485080"}, far = masons.bubbles, middle = pools,
  near = function(c)
    for i, x in ipairs {50, 140, 300, 410, 540} do  -- stalactites and stalagmites
      blob(x - 30, -8, x - 14, 70 + i % 3 * 44, x, 120 + i % 3 * 60, x + 14, 70 + i % 3 * 44, x + 30, -8)
      circle(x, 112 + i % 3 * 60, 13)
      if i % 2 == 0 then blob(x - 50, 548, x - 26, 470, x - 10, 424, x + 8, 470, x + 34, 548) end
    end
    for i = 0, 10 do  -- the ledge between them, half of it at each edge
      for y = 0, 540, 540 do ellipse(i * 64, y, 44, 14 + i % 10 % 3 * 5) end
    end
    plain(c.deep)
  end,
})
function pictures.bg_grotto_jellies()  -- jellyfish
  for i = 1, 5 do
    local x, y = i * 180 - 40, 90 + chance(i, 3) * 300
    circle(x, y, 34) plain "#80f0e810"
    blob(x - 17, y + 6, x - 14, y - 12, x, y - 18, x + 14, y - 12, x + 17, y + 6) plain "#6c94b8"
    for n = -2, 2 do bend(2, x + n * 6, y + 6, x + n * 8, y + 18, x + n * 5, y + 30) end plain "#587ca4"
  end
end

-- ---- The second lap, the treasure room and the secret rooms ----

walls("beachhut", {
  shades = {"#3c5060", "#465c6c", "#526a78", "#5c7482", "#788e98"}, far = boards, near = masons.garlands,
  middle = function(c)
    for i = 0, 2 do  -- towels on hooks
      local x = 70 + i * 150
      circle(x, 60, 6) plain(c.bright)
      polygon(x - 26, 64, x + 26, 64, x + 32, 180, x - 30, 172) plain(({"#8c6474", "#7c8c78", "#94845c"})[i + 1])
      for y = 90, 150, 30 do box(x - 34, y, 70, 9) end mark(c.light)
    end
    porthole(c, 360, 300, 50, 3)
  end,
})
walls("sundeck", {
  shades = {"#443a58", "#504666", "#5e5474", "#685e7e", "#847a98"}, far = masons.striped, near = masons.garlands,
  middle = function(c)
    for i, at in ipairs {{100, 180}, {340, 330}} do placed(at[1], at[2], 0, 1, 1, parasol, c.bright, c.light, 1.3) end
  end,
})
walls("tennisclub", {
  shades = {"#243c50", "#2e485c", "#385468", "#425f74", "#607c90"}, far = masons.lilies, near = masons.columns,
  middle = function(c)
    for i, at in ipairs {{110, 110}, {350, 290}} do  -- trophies: rackets
      placed(at[1], at[2], i * 50 - 75, 1, 1, function()
        ellipse(0, -30, 34, 44) plain(c.bright) ellipse(0, -30, 26, 36) plain(c.dark)
        for n = -2, 2 do line(2, n * 10, -64, n * 10, 4) line(2, -26, -30 + n * 13, 26, -30 + n * 13) end mark(c.bright)
        line(9, 0, 12, 0, 62) plain(c.bright)
      end)
      circle(at[1] + 60, at[2] + 40, 11) plain "#8ca060"
    end
  end,
})

pictures.bg_bottle_still1 = wide(function()  -- the sea, seen from inside a bottle
  sky("#2c6468", "#387478", "#448484", "#58948c", "#70a494", "#88b09c")
  pineapple_ring(390, 150, 70, "#a8b888", "#8ca080")
  circle(640, 300, 400) circle(640, 300, 386) plain "#e0fff010" bend(16, 250, 80, 210, 220, 240, 380) plain "#e0fff028"
end)
function pictures.bg_bottle_stillH1() sea("#3c7c7c", "#5c9890", 404) end
function pictures.bg_bottle_stillH3()
  for _, x in ipairs {240, 720} do at(x, 440, 1, function()  -- other bottles with letters
    placed(0, -40, x % 50 - 12, 1, 1, function()
      box(-60, -34, 120, 60) plain "#8ca08c"
      for n = 0, 3 do box(-48, -24 + n * 12, 96 - n * 13, 4) end mark "#5c7c74"
    end)
  end) end
  hills("#346868", 490, 14, 5)
end
pictures.bg_openwater_still1 = bay({"#3c6ca8", "#4c7cb0", "#6090b8", "#7ca4c0", "#98b4c4", "#b0c0c0"},
                                   {"#e0d08c", "#bca870"}, "#98b8cc",
                                   {"#7890a8", "#6c8098", "#a8bcc8"}, {"#88a4b8", "#98b0b8", "#a08894"}, "#c8c890")
function pictures.bg_openwater_stillH1() sea("#3c74a0", "#6494b4", 392) end
function pictures.bg_openwater_stillH3()  -- a rope of floats, with swimmers
  for _, y in ipairs {456, 500} do
    for x = 0, 959, 32 do
      circle(x + y % 32, y + wave(x / 480) * 5, 8) plain(x // 32 % 3 == 0 and "#98606c" or "#a8b0a8")
    end
  end
  for _, x in ipairs {170, 520, 830} do
    at(x, 478, 1, function() circle(0, -9, 14) plain "#a08070" ellipse(0, -18, 15, 8) plain "#985c68" end)
  end
  box(0, 520, 960, 220) plain "#34688c"
end
