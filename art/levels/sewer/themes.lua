-- Below the town. One pizza was ordered to number 8b, and all the delivery boys are still looking. Landmark: the cistern,
-- with its chain; and its goldfish, who was small when he came.

local around, at = scenery.around, scenery.at

tiles("sewergroup", {
  grating = {"cobbles", "#7890a4", "#101820", "wetstone", "#a8d878", "plank", shelf = "#b89c74", edge = "mosscap", kerb = "#74a860"},
  pipeworks = {"bottles", "#4c9478", "#0a1c18", "tread", "#f0985c", "truss", shelf = "#e8a070", edge = "couplings", kerb = "#d08454"},
  fatberg = {"cheeses", "#d8a850", "#2c1a10", "drips", "#fff0b8", "loaf", shelf = "#f0d090", edge = "fat", kerb = "#f0d898"},
  cistern = {"rounds", "#e0ece8", "#12303a", "tread", "#48b8c0", "truss", shelf = "#70d0d0", edge = "hull", kerb = "#58a8b0"},
  sluice = {"bottles", "#8878b8", "#18122c", "tread", "#f0c868", "truss", edge = "couplings", kerb = "#b8a0dc"},
  marblerun = {"cheeses", "#e08c70", "#2c1018", "drips", "#fff4d8", "loaf", edge = "fat", kerb = "#f8c8a0"},
  lagoon = {"rounds", "#88c8e0", "#0e2438", "wetstone", "#f8e8a8", "bamboo", edge = "mosscap", kerb = "#68b890"},
  lodgings = {"planks", "#8c7060", "#1a1214", "boards", "#e8c890", "plank", edge = "couplings", kerb = "#b89070"},
})

-- ---- Under the street: daylight falls through the gratings, and so does everything else ----

local function shoe(x, y, colour, stride)
  placed(x, y, stride * 10, 1, 1, function() box(-7, -44, 14, 38) plain "#38505c" blob(-9, 2, -9, -10, 4, -10, 22, -3, 22, 2) plain(colour) end)
end
walls("grating", {"#17242c", "#1e2e37", "#263841", "#2f444c", "#445c62"}, masons.masonry(64, 32), function(c)
  for _, x in ipairs {110, 350} do  -- a shaft of light
    polygon(x - 44, 60, x + 44, 60, x + 92, 384, x - 20, 384) plain "#d8e8b80e"
    box(x - 56, 36, 112, 26) plain(c.bright) box(x - 48, 42, 96, 14) plain "#a8b890" for i = -5, 5 do box(x + i * 9 - 2, 36, 4, 26) end plain(c.bright)
  end
  circle(230, 230, 62) plain(c.bright) circle(230, 230, 50) plain(c.deep) for i = -2, 2 do box(228 + i * 18, 182, 4, 96) end plain(c.light)
  ellipse(214, 234, 5, 7) ellipse(232, 234, 5, 7) plain "#a8a878"
end, function(c)
  for _, x in ipairs {0, 320} do masons.arch(x + 160, 190, 250, 400) end plain(c.light) for _, x in ipairs {0, 320} do masons.arch(x + 160, 196, 218, 400) end erase()
  box(0, 0, 640, 26) plain(c.light)
end)
function pictures.bg_grating_feet()  -- the town has no idea
  for i = 0, 7 do shoe(i * 120 + 20, 70, i % 2 == 0 and "#5c5048" or "#6c4c50", i % 2) shoe(i * 120 + 62, 70, i % 2 == 0 and "#5c5048" or "#6c4c50", 1 - i % 2) end
  box(0, 70, 960, 9) plain "#445c62" for x = 0, 959, 16 do box(x, 70, 9, 9) end plain "#2f444c"
end
function pictures.bg_sewer_steam()
  for i = 1, 9 do circle(chance(i, 1) * 900 + 30, chance(i, 2) * 460 + 40, 26 + i % 3 * 14) circle(chance(i, 1) * 900 + 62, chance(i, 2) * 460 + 52, 20 + i % 3 * 9) end
  plain "#c0d8d0"
end
function pictures.bg_grating_socks()  -- before the ground: one of every pair
  for i = 0, 11 do
    local x = i * 80 + chance(i) * 30
    if i % 3 == 0 then line(13, x, 16, x, 56) line(13, x, 56, x + 22, 60) else ellipse(x + 10, 60, 22, 16 + i % 4 * 5) end
  end
  plain "#0a1216"
end

-- ---- The pipe works: 8, 8a, 8c ----

walls("pipeworks", {"#2c2030", "#36283a", "#403044", "#4a3a4e", "#685468"}, masons.masonry(48, 24), function(c)
  for i, y in ipairs {70, 210, 330} do box(0, y, 480, 30) plain "#6c5058" box(0, y + 4, 480, 5) plain "#886468" for x = 60 + i * 30, 480, 160 do box(x, y - 5, 18, 40) end plain "#7c5c60" end
  for i, x in ipairs {80, 240, 400} do  -- doors, none of them right
    plate(x - 30, 110 + i % 2 * 4, 60, 96, 8) plain(c.bright) plate(x - 24, 118 + i % 2 * 4, 48, 88, 6) plain(c.dark) circle(x + 14, 166, 3) plain "#a8907c"
    word(({"8", "8A", "8C"})[i], x, 130, 3.4, 4) plain "#a8907c"
  end
end, masons.pipes)
function pictures.bg_pipeworks_valves()
  for i = 0, 9 do
    local x = i * 96 + 40
    box(x - 5, 30, 10, 40) circle(x, 26, 17) if i % 2 == 0 then box(x + 24, 46, 44, 30) end
  end
  plain "#140c16"
end

-- ---- The fatberg: a cave of fondue ----

walls("fatberg", {"#2c2440", "#362c4a", "#403456", "#4b3e60", "#6a5878"}, masons.bubbles, function(c)
  for i = 0, 5 do line(26 + i % 3 * 8, i * 80 + 40, -20, i * 80 + 40, 60 + i * 37 % 110) end plain "#8c7458"
  for i = 0, 2 do  -- forks; their owners have let go
    placed(90 + i * 150, 300, i * 24 - 20, 1, 1, function()
      line(7, 0, 60, 0, -90) for x = -14, 14, 14 do line(5, x, -90, x, -132) end line(6, -14, -90, 14, -90) plain "#786c8c"
      plate(-18, -150, 36, 30, 5) plain "#8c6c58"
    end)
  end
  for i = 0, 6 do circle(i * 80, 350, 44 + i % 2 * 12) end plain "#8c7458"
end, function(c) for _, x in ipairs {100, 420} do blob(x - 70, 0, x + 70, 0, x + 26, 200, x + 44, 540, x - 44, 540, x - 26, 200) end plain(c.light) end)
function pictures.bg_fatberg_drips()
  for i = 0, 12 do ellipse(i * 78 + 20, 66, 42, 26 + chance(i) * 26) end plain "#181020"
end

-- ---- The cistern: as big as a house, and better kept ----

local function hall(c, water, shine)
  for x = 0, 480, 160 do
    masons.arch(x + 80, 120, 124, 96) plain(c.bright) masons.arch(x + 80, 126, 104, 90) plain(c.deep)
    box(x - 14, 96, 28, 120) plain(c.light)
  end
  box(0, 216, 480, 168) plain(water)
  for x = 0, 480, 160 do box(x + 18, 216, 124, 96) ellipse(x + 80, 312, 62, 50) end plain(shine)  -- and again, upside down
  for i = 0, 9 do line(3, chance(i, 1) * 420, 236 + i * 14, chance(i, 1) * 420 + 50, 236 + i * 14) end plain(c.bright)
end
walls("cistern", {"#173848", "#1e4454", "#265060", "#2f5c6c", "#4a7c88"}, masons.tiled, function(c) hall(c, "#20485c", "#2a566a") end, function(c)
  masons.columns(c)
  for y = 0, 520, 26 do ellipse(420, y, 6, 11) end plain "#6c8c8c" for y = 0, 520, 26 do ellipse(420, y, 2, 6) end erase()  -- the chain. Nobody dares
end)
function pictures.bg_cistern_brown2() hall({deep = "#2c1c28", light = "#54404c", bright = "#7c5c58"}, "#5c4030", "#6c4c38") end
function pictures.bg_cistern_fish()  -- he came in a bag
  at(420, 300, 1, function()
    ellipse(0, 0, 170, 84) polygon(-140, 0, -260, -90, -220, 0, -260, 90) polygon(-30, -74, 40, -130, 70, -60) plain "#8c6454"
    for i = 0, 4 do bend(5, -70 + i * 30, -50, -54 + i * 30, 0, -70 + i * 30, 50) end mark "#7c5850"
    circle(108, -20, 20) plain "#c8c4a8" circle(112, -18, 9) plain "#1c2c38" bend(5, 140, 26, 126, 38, 104, 36) plain "#5c4040"
  end)
end
function pictures.bg_cistern_ducks()
  for i = 0, 7 do
    local x = i * 120 + 40
    ellipse(x, 58, 30, 15) if i % 2 == 0 then circle(x + 20, 38, 12) polygon(x + 30, 36, x + 44, 40, x + 30, 44) end
  end
  plain "#08181f"
end

-- ---- The secrets, and where the first boy sleeps ----

walls("sluice", {"#183438", "#1f3e42", "#28494d", "#32565a", "#4c7478"}, masons.striped, function(c)
  for i, x in ipairs {80, 240, 400} do  -- gloves on a line; each is the left one
    line(2, x, 0, x, 80) plain(c.bright) plate(x - 24, 80 + i % 2 * 60, 48, 56, 12) for k = -1, 1 do line(12, x + k * 15, 136 + i % 2 * 60, x + k * 15, 164 + i % 2 * 60) end plain(c.bright)
  end
end, masons.pipes)
walls("marblerun", {"#203050", "#283a5c", "#314468", "#3b4f74", "#566c90"}, masons.bubbles, function(c)
  for i = 0, 4 do line(12, i % 2 * 60 + 40, 50 + i * 70, i % 2 * 60 + 360, 90 + i * 70 - i % 2 * 80) circle(i % 2 * 60 + 120 + i * 20, 44 + i * 70, 16) end plain(c.bright)
end, masons.timbers)
walls("lagoon", {"#442c44", "#503450", "#5c3c58", "#684660", "#84607c"}, masons.striped, function(c)
  circle(240, 250, 110) plain "#a87468" for y = 230, 350, 26 do box(100, y, 280, 9) end plain(c.wall)  -- a sunset, painted on the wall by somebody who missed it
  for _, x in ipairs {70, 420} do bend(10, x, 384, x + 12, 260, x - 6, 180) for turn = 0, 4 do bend(9, x - 6, 180, x - 6 + math.cos(turn * 0.8 + 3) * 40, 150, x - 6 + math.cos(turn * 0.8 + 3) * 66, 190) end end plain "#5c7060"
end, masons.garlands)
walls("lodgings", {"#24303c", "#2c3a48", "#354554", "#405062", "#5c6c80"}, masons.boards, function(c)
  plate(50, 70, 150, 100, 5) plain "#a89c80" line(3, 60, 150, 90, 120, 130, 140, 170, 90) plain "#9c5c54" word("?", 172, 78, 3, 3.6) plain "#9c5c54"  -- his map
  for i = 0, 15 do for k = 0, 4 do line(3, 260 + i % 8 * 24 + k * 4, 80 + i // 8 * 40, 260 + i % 8 * 24 + k * 4, 104 + i // 8 * 40) end end plain(c.bright)  -- days
end, masons.timbers)

-- ---- The far wall once more, for machines with time to look at it: whoever got lost here has left a note ----

local function notes_on(name, ink, notes)
  pictures["bg_" .. name .. "_rich"] = function()
    for x = 0, 384, 192 do for y = 0, 192, 192 do placed(x, y, 0, 1, 1, pictures["bg_" .. name .. "_1"]) end end
    for i, note in ipairs(notes) do word(note, 96 + i % 3 * 192, 40 + (i - 1) * 58, 2.6, 2.6) plain(ink) end
    for i = 0, 11 do for k = 0, 3 do line(2.5, 40 + i % 4 * 150 + k * 6, 78 + i // 4 * 124, 40 + i % 4 * 150 + k * 6, 98 + i // 4 * 124) end end plain(ink)  -- nights
  end
end
notes_on("cistern", "#3a6874", {"8B?", "NOT 8B", "DAY 9000", "TOO DEEP", "MUM?", "COLD NOW"})
notes_on("pipeworks", "#544458", {"8A", "8A AGAIN", "8C", "WHO LIVES", "IN A PIPE", "ASK A RAT"})
