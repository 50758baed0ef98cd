-- Backgrounds of the drains below the town, where delivery boys look for number 8b.
-- Landmarks are the cistern with its chain, and the cistern's huge goldfish.

local around, at, sky, wide = scenery.around, scenery.at, scenery.sky, scenery.wide

tiles("sewergroup", {
  grating = {stone = {"cobbles", "#7890a4"}, inside = "#101820", floor = {"wetstone", "#a8d878"},
             platform = {"plank", "#b89c74"}, edge = {"mosscap", "#74a860"}},
  pipeworks = {stone = {"bottles", "#4c9478"}, inside = "#0a1c18", floor = {"tread", "#f0985c"},
               platform = {"truss", "#e8a070"}, edge = {"couplings", "#d08454"}},
  fatberg = {stone = {"cheeses", "#d8a850"}, inside = "#2c1a10", floor = {"drips", "#fff0b8"},
             platform = {"loaf", "#f0d090"}, edge = {"fat", "#f0d898"}},
  cistern = {stone = {"rounds", "#e0ece8"}, inside = "#12303a", floor = {"tread", "#48b8c0"},
             platform = {"truss", "#70d0d0"}, edge = {"hull", "#58a8b0"}},
  sluice = {stone = {"bottles", "#8878b8"}, inside = "#18122c", floor = {"tread", "#f0c868"},
            platform = {"truss"}, edge = {"couplings", "#b8a0dc"}},
  marblerun = {stone = {"cheeses", "#e08c70"}, inside = "#2c1018", floor = {"drips", "#fff4d8"},
               platform = {"loaf"}, edge = {"fat", "#f8c8a0"}},
  lagoon = {stone = {"rounds", "#88c8e0"}, inside = "#0e2438", floor = {"wetstone", "#f8e8a8"},
            platform = {"bamboo"}, edge = {"mosscap", "#68b890"}},
  lodgings = {stone = {"planks", "#8c7060"}, inside = "#1a1214", floor = {"boards", "#e8c890"},
              edge = {"couplings", "#b89070"}},
})

-- ---- Under the street: daylight falls through the gratings. In pizza time it is sunset ----

local function shoe(x, y, colour, stride)
  placed(x, y, stride * 10, 1, 1, function()
    box(-7, -44, 14, 38) plain "#3c4c40"
    blob(-9, 2, -9, -10, 4, -10, 22, -3, 22, 2) plain(colour)
  end)
end
local function daylight(c)
  return wide(function()
    sky(table.unpack(c.sky))
    for i, x in ipairs {250, 560, 980} do
      polygon(x - 50, 0, x + 50, 0, x + 170 + i * 20, 720, x - 50, 720) plain(c.shaft)
      polygon(x - 24, 0, x + 24, 0, x + 110 + i * 10, 720, x - 10, 720) plain(c.shaft)
    end
  end)
end
pictures.bg_grating_still1 = daylight {
  sky = {"#88985c", "#748854", "#60784c", "#506848", "#445c44"}, shaft = "#fff4a824",
}
pictures.bg_grating_brown1 = daylight {
  sky = {"#cc7c50", "#b4684c", "#9c584c", "#844a4c", "#70404c"}, shaft = "#ffd07428",
}
local function vaults(colour, edge)  -- round tunnels as wide as a street
  return function()
    box(0, 0, 960, 540) plain(colour)
    circle(480, 270, 430) plain(edge)
    circle(480, 270, 414) erase()
  end
end
pictures.bg_grating_1 = vaults("#3c5440", "#4c6848")
pictures.bg_grating_brown = vaults("#643848", "#84484c")
function pictures.bg_grating_2()  -- a drain, with eyes in it
  at(40, 420, 1, function()
    circle(0, 0, 78) plain "#58704c"
    circle(0, 0, 62) plain "#2c4034"
    for x = -48, 48, 24 do box(x - 3, -58, 6, 116) end plain "#486044"
    ellipse(-14, 4, 6, 8) ellipse(12, 4, 6, 8) plain "#d0cc84"
  end)
end
function pictures.bg_grating_feet()  -- the shoes of people above the grating
  for i = 0, 7 do
    shoe(i * 120 + 20, 70, i % 2 == 0 and "#58503c" or "#684c40", i % 2)
    shoe(i * 120 + 62, 70, i % 2 == 0 and "#58503c" or "#684c40", 1 - i % 2)
  end
  box(0, 70, 960, 9) plain "#5c7450" for x = 0, 959, 16 do box(x, 70, 9, 9) end plain "#34483c"
end
function pictures.bg_sewer_steam()
  for i = 1, 9 do
    circle(chance(i, 1) * 900 + 30, chance(i, 2) * 460 + 40, 26 + i % 3 * 14)
    circle(chance(i, 1) * 900 + 62, chance(i, 2) * 460 + 52, 20 + i % 3 * 9)
  end
  plain "#c0d8d0"
end
function pictures.bg_grating_socks()  -- in front of the ground: single socks
  for i = 0, 11 do
    local x = i * 80 + 8 + chance(i) * 30
    if i % 3 == 0 then
      line(13, x, 16, x, 56) line(13, x, 56, x + 22, 60)
    else
      ellipse(x + 10, 60, 22, 16 + i % 4 * 5)
    end
  end
  plain "#0a1216"
end

-- ---- The pipe works ----

pictures.bg_pipeworks_still1 = wide(function()
  sky("#343c74", "#3c4680", "#44508c", "#4c5a96", "#5464a0")
  for i, x in ipairs {80, 420, 830, 1120} do box(x, 0, 70 + i % 2 * 50, 720) end plain "#ffffff0a"
end)
function pictures.bg_pipeworks_2()  -- large pipes, with eyes in one of them
  local function mouth(x, y, size)
    circle(x, y, size) plain "#6474ac"
    circle(x, y, size * 0.84) plain "#3c4884"
    circle(x + size * 0.06, y + size * 0.08, size * 0.7) plain "#303a70"
  end
  box(0, 96, 960, 74) plain "#5868a4"
  box(0, 108, 960, 12) plain "#6474ac"
  for x = 140, 900, 480 do plate(x, 84, 36, 98, 10) end plain "#6474ac"
  mouth(300, 350, 130) mouth(770, 390, 84)
  plate(268, 296, 64, 118, 10) plain "#54609c"
  plate(276, 304, 48, 110, 8) plain "#b09870"
  word("8A", 300, 320, 3.4, 4) plain "#54609c"
  circle(314, 368, 3) plain "#54609c"
  box(756, 440, 28, 100) box(756, 0, 28, 96) plain "#405090"  -- runs down into the pipe below
end

function pictures.bg_pipeworks_valves()
  for i = 0, 9 do
    local x = i * 96 + 40
    box(x - 5, 30, 10, 40) circle(x, 26, 17) if i % 2 == 0 then box(x + 24, 46, 44, 30) end
  end
  plain "#141838"
end

-- ---- The fatberg: a cave of fondue ----

pictures.bg_fatberg_still1 = wide(function()  -- it glows from below
  sky("#5c3460", "#6c3c64", "#7c4868", "#90566c", "#a46870")
  around(function() ellipse(640, 700, 560, 150) end) plain "#ffc07420"
  around(function() ellipse(640, 710, 380, 90) end) plain "#ffc07420"
end)
function pictures.bg_fatberg_2()
  around(function()
    for i = 0, 5 do
      local x, long = i * 160 + 60, 90 + chance(i, 3) * 150
      plate(x - 40, -60, 80, long + 60, 40) ellipse(x + 80, 0, 70, 40)
    end
  end)
  plain "#8c5470"
  placed(690, 330, 18, 1, 1, function()  -- a fork stuck in the fondue
    line(16, 0, 130, 0, -60)
    for x = -30, 30, 30 do line(12, x, -70, x, -140) end line(14, -30, -66, 30, -66) plain "#84506c"
    plate(-42, -180, 84, 64, 12) plain "#9c646c"
  end)
  for _, at in ipairs {{150, 400, 34}, {240, 330, 16}, {430, 450, 24}, {880, 420, 18}} do circle(table.unpack(at)) end
  plain "#9c6070"
end
function pictures.bg_fatberg_drips()
  around(function() for i = 0, 12 do ellipse(i * 78 + 20, 66, 42, 26 + chance(i) * 26) end end) plain "#341a34"
end

-- ---- The cistern: as big as a church ----

local function hall(c)
  return wide(function()
    sky(table.unpack(c.sky))
    -- Arches, with more of the cistern behind them
    around(function() for x = 0, 1279, 320 do masons.arch(x + 160, 210, 210, 200) end end) plain(c.window)
    around(function() for x = 0, 1279, 320 do masons.arch(x + 160, 244, 150, 166) end end) plain(c.beyond)
    box(0, 404, 1280, 320) plain(c.water)
    around(function() for x = 0, 1279, 320 do box(x + 55, 404, 210, 90) ellipse(x + 160, 494, 105, 70) end end)
    plain(c.shine)
    for i = 0, 15 do plate(chance(i, 1) * 1150, 420 + i * 11, 90 + chance(i, 2) * 80, 4, 2) end plain(c.window)
  end)
end
pictures.bg_cistern_still1 = hall {
  sky = {"#1c5468", "#206074", "#286c80", "#30788a"}, window = "#4090a0",
  beyond = "#58a8b0", water = "#246478", shine = "#2c7084",
}
pictures.bg_cistern_brown1 = hall {
  sky = {"#583840", "#644044", "#704848", "#7c524c"}, window = "#946450",
  beyond = "#b07c58", water = "#644038", shine = "#70483c",
}
local function columns(colour, light)
  return function()
    for _, x in ipairs {120, 600} do
      box(x, 0, 96, 720) box(x - 16, 60, 128, 30) plain(colour)
      box(x + 14, 0, 12, 720) box(x + 40, 0, 8, 720) plain(light)
    end
    -- The chain
    for y = 0, 700, 40 do ellipse(420, y, 9, 17) end plain(light)
    for y = 0, 700, 40 do ellipse(420, y, 4, 10) end erase()
  end
end
pictures.bg_cistern_stillH1 = columns("#205c70", "#2c6c80")
pictures.bg_cistern_brownH1 = columns("#50343c", "#604044")
function pictures.bg_cistern_fish()
  at(420, 300, 1.1, function()
    ellipse(0, 0, 170, 84) polygon(-140, 0, -260, -90, -220, 0, -260, 90)
    polygon(-30, -74, 40, -130, 70, -60) plain "#b87850"
    ellipse(10, 34, 130, 44) plain "#c88c5c"
    for i = 0, 4 do bend(6, -80 + i * 30, -40, -64 + i * 30, 0, -80 + i * 30, 40) end mark "#a86848"
    circle(108, -20, 22) plain "#e8dcb0"
    circle(113, -18, 10) plain "#1c3c4c"
    bend(6, 144, 26, 130, 40, 106, 36) plain "#845040"
  end)
end
function pictures.bg_cistern_ducks()
  for i = 0, 7 do
    local x = i * 120 + 40
    ellipse(x, 58, 30, 15) if i % 2 == 0 then circle(x + 20, 38, 12) polygon(x + 30, 36, x + 44, 40, x + 30, 44) end
  end
  plain "#08181f"
end

-- ---- The secret rooms, and the place where a delivery boy sleeps ----

walls("sluice", {
  shades = {"#183438", "#1f3e42", "#28494d", "#32565a", "#4c7478"}, far = masons.striped, near = masons.pipes,
  middle = function(c)
    box(0, 0, 480, 5) plain(c.bright)
    for i, x in ipairs {80, 240, 400} do  -- gloves on a line
      line(2, x, 0, x, 80 + i % 2 * 60) plain(c.bright)
      plate(x - 24, 80 + i % 2 * 60, 48, 56, 12)
      for k = -1, 1 do line(12, x + k * 15, 136 + i % 2 * 60, x + k * 15, 164 + i % 2 * 60) end plain(c.bright)
    end
  end,
})
walls("marblerun", {
  shades = {"#203050", "#283a5c", "#314468", "#3b4f74", "#566c90"}, far = masons.bubbles, near = masons.timbers,
  middle = function(c)
    for i = 0, 4 do
      local x, y, fall = i % 2 * 60 + 40, 50 + i * 70, 40 - i % 2 * 80
      local rolled = i % 2 == 0 and 40 + i * 40 or 30  -- the marble lies on its track
      line(12, x, y, x + 320, y + fall)
      circle(x + rolled, y + rolled / 320 * fall - 22, 16)
    end
    plain(c.bright)
  end,
})
walls("lagoon", {
  shades = {"#442c44", "#503450", "#5c3c58", "#684660", "#84607c"}, far = masons.striped, near = masons.garlands,
  middle = function(c)
    -- A sunset, painted on the wall
    circle(240, 250, 110) plain "#a87468" for y = 230, 350, 26 do box(100, y, 280, 9) end plain(c.wall)
    for _, x in ipairs {70, 420} do
      bend(10, x, 384, x + 12, 260, x - 6, 180)
      for turn = 0, 4 do
        bend(9, x - 6, 180, x - 6 + math.cos(turn * 0.8 + 3) * 40, 150, x - 6 + math.cos(turn * 0.8 + 3) * 66, 190)
      end
    end
    plain "#5c7060"
    for _, x in ipairs {70, 420} do ellipse(x, 384, 46, 16) end plain "#a87468"  -- the palms' islands
  end,
})
walls("lodgings", {
  shades = {"#24303c", "#2c3a48", "#354554", "#405062", "#5c6c80"}, far = masons.boards, near = masons.timbers,
  middle = function(c)
    -- A map on the wall
    plate(50, 70, 150, 100, 5) plain "#a89c80"
    line(3, 60, 150, 90, 120, 130, 140, 170, 90) plain "#9c5c54"
    word("?", 172, 78, 3, 3.6) plain "#9c5c54"
    -- Tally marks
    for i = 0, 15 do
      for k = 0, 4 do
        line(3, 260 + i % 8 * 24 + k * 4, 80 + i // 8 * 40, 260 + i % 8 * 24 + k * 4, 104 + i // 8 * 40)
      end
    end
    plain(c.bright)
  end,
})

-- ---- Notes scratched into the wall, shown if the option "light backdrops" is off ----

local function notes_on(name, texts)
  pictures["bg_" .. name .. "_rich"] = function()
    for i, text in ipairs(texts) do word(text, 210 + (i - 1) % 3 * 330, 190 + (i - 1) // 3 * 180 + i % 2 * 40, 5, 5) end
    plain "#ffffff20"
  end
end
notes_on("cistern", {"8B?", "NOT 8B", "TIP: NONE", "TOO DEEP", "MUM?", "COLD NOW"})
notes_on("pipeworks", {"8A", "8A AGAIN", "8C", "WHO LIVES", "IN A PIPE?", "ASK A RAT"})
