-- Backgrounds of a cemetery for dishes.
-- Its landmark is the bell tower on the hill. It is seen from the gate, and climbed at the end. In pizza time the moon
-- has been bitten, and the dead get up and dance.

local sky, clouds, hills = scenery.sky, scenery.clouds, scenery.hills
local stars, at, wide = scenery.stars, scenery.at, scenery.wide
local around = scenery.around
local masonry, tiled, boards, striped, niche = masons.masonry, masons.tiled, masons.boards, masons.striped, masons.niche
local columns, timbers, pipes, garlands = masons.columns, masons.timbers, masons.pipes, masons.garlands

tiles("graveyardgroup", {
  graves = {stone = {"leftovers", "#6c80a0"}, inside = "#0e1424", floor = {"tufts", "#5cb8e0"},
            platform = {"plank", "#b8a88c"}, edge = {"kerbstones", "#8c9cb8"}},
  crypt = {stone = {"ossuary", "#dcd4b4"}, inside = "#141c14", floor = {"flags", "#9ce07c"},
           platform = {"truss", "#d8d0a8"}, edge = {"bones", "#f0e8cc"}},
  chapel = {stone = {"ashlar", "#9870c8"}, inside = "#180e2a", floor = {"tufts", "#e0b8f0"},
            platform = {"plank", "#d8a8c8"}, edge = {"cornice", "#ecdcf4"}},
  pit = {stone = {"coffins", "#9080a8"}, inside = "#140e20", floor = {"tufts", "#e0b8f0"},
         platform = {"plank", "#d8a8c8"}, edge = {"roots", "#b898b0"}},
  supper = {stone = {"glazed", "#b45848"}, inside = "#241014", floor = {"carpet", "#f0b850"},
            hem = "#fff0c8", platform = {"runner"}, edge = {"fringe", "#f0d090"}},
  mausoleum = {stone = {"veined", "#54546c"}, inside = "#08080f", floor = {"carpet", "#c83c5c"},
               hem = "#f0c050", platform = {"runner"}, edge = {"beading", "#d8a850"}},
  drain = {stone = {"coffins", "#a8704c"}, inside = "#1c100e", floor = {"ripples", "#b8e0a0"},
           platform = {"bamboo", "#c8b088"}, edge = {"roots", "#c89868"}},
  limbo = {stone = {"glazed", "#88b8d0"}, inside = "#101c30", floor = {"carpet", "#f8f4e8"},
           hem = "#f0c050", platform = {"runner"}, edge = {"fringe", "#e8e0f0"}},
  showroom = {stone = {"planks", "#b8906c"}, inside = "#1e1410", floor = {"boards", "#f0d8a8"},
              edge = {"poles", "#d8b888"}},
  hothouse = {stone = {"sheets", "#6c9c78"}, inside = "#0c1c14", floor = {"girder", "#f0f4d8"},
              platform = {"truss"}, edge = {"pipes", "#d0e0c8"}},
  wake = {stone = {"planks", "#8c5c54"}, inside = "#1c0e14", floor = {"carpet", "#3c9c88"},
          hem = "#f0d090", platform = {"runner"}, edge = {"fringe", "#d8b070"}},
})

-- ---- Scenery of the backgrounds. (0, 0) is the foot of each thing ----

local function artichoke(leaf, light, high)  -- stands where other cemeteries have yews
  box(-6, -26, 12, 34) plain(leaf)
  blob(-26, -30, -30, -high * 0.55, 0, -high, 30, -high * 0.55, 26, -30, 0, -20) plain(leaf)
  for row = 0, 3 do
    for i = -1, 1 do
      local x, y = i * (17 - row * 3) + row % 2 * 8 - 4, -36 - row * (high - 44) / 4.4
      bend(3, x - 7, y + 2, x, y - 14, x + 7, y + 2)
    end
  end
  mark(light)
end
-- Gravestones of several shapes: toast, lid, egg, ladle.
local function stone(n, colour, shade_of)
  local kind = n % 5
  if kind == 0 then box(-17, -34, 34, 42) circle(-9, -36, 11) circle(9, -36, 11)
  elseif kind == 1 then box(-3, -20, 6, 28) circle(0, -32, 19) box(-4, -58, 8, 8)
  elseif kind == 2 then ellipse(0, -24, 16, 24) box(-12, -8, 24, 16)
  elseif kind == 3 then box(-4, -40, 8, 48) ellipse(0, -48, 14, 11)
  else box(-18, -38, 36, 46) box(-22, -44, 44, 8) end
  plain(colour)
  if kind == 0 or kind == 4 then box(-9, -28, 18, 3) box(-9, -21, 12, 3) mark(shade_of) end
end
-- The bell is a dish cover.
local function bell_tower(c)
  box(-150, -64, 150, 80) polygon(-162, -62, -75, -120, 12, -62) plain(c.wall)  -- the chapel
  polygon(-162, -60, -75, -120, 12, -60, 12, -52, -162, -52) plain(c.roof)
  for x = -126, -42, 42 do box(x, -38, 14, 30) circle(x + 7, -38, 7) end plain(c.lit)
  polygon(-38, 16, -30, -250, 30, -250, 38, 16) plain(c.wall)
  polygon(14, 16, 12, -250, 30, -250, 38, 16) mark(c.dark)
  for y = -220, -20, 50 do box(-40, y, 80, 5) end mark(c.dark)
  circle(0, -176, 20) plain(c.dark)
  circle(0, -176, 16) plain(c.lit)
  line(3, 0, -176, 0, -188) line(3, 0, -176, 7, -170) mark(c.dark)
  box(-36, -262, 72, 14) box(-30, -322, 8, 64) box(22, -322, 8, 64) plain(c.wall)
  circle(0, -280, 19) box(-22, -280, 44, 22) plain(c.lit)
  box(-22, -280, 44, 24) erase()
  box(-25, -282, 50, 5) circle(0, -301, 4) plain(c.lit)
  polygon(-44, -318, 44, -318, 0, -392) plain(c.roof) line(3, 0, -388, 0, -416) plain(c.dark)
  circle(0, -420, 5) plain(c.dark)
end
-- Dancing chefs, guests, and a roast chicken. `t` is between 0 and 1.
local function dancer(colour, hollow, n, t)
  local sway, hop = wave(t + n * 0.37), math.abs(wave(t * 2 + n * 0.2))
  placed(sway * 7, -hop * 12, sway * 7, 1, 1, function()
    line(6, -10, -48, -22 - sway * 8, -24, -18 - sway * 12, 2) line(6, 10, -48, 22 - sway * 8, -24, 20 - sway * 12, -4)
    line(6, 0, -50, 0, -96) ellipse(0, -50, 14, 8)
    for i = 0, 3 do bend(5, -15 + i, -92 + i * 9, 0, -84 + i * 9, 15 - i, -92 + i * 9) end
    line(6, 0, -94, -30, -92 - sway * 14, -40, -122 - sway * 16)
    line(6, 0, -94, 30, -92 + sway * 14, 42, -120 + sway * 16)
    circle(0, -118, 18) plate(-10, -108, 20, 14, 3)
    if n % 3 == 0 then box(-14, -146, 28, 14) circle(-11, -152, 11) circle(11, -152, 11) circle(0, -158, 12)
    elseif n % 3 == 1 then ellipse(0, -134, 27, 5) box(-14, -156, 28, 22) end
    plain(colour)
    circle(-7, -118, 5) circle(7, -118, 5) ellipse(0, -100, 6, 3 + hop * 2) mark(hollow)
  end)
end

-- ---- The lawn: midnight ----

local function cheese_moon(x, y, size, rind, cheese, hole, bitten)
  for step = 3, 1, -1 do circle(x, y, size + step * 18) plain(cheese .. "12") end
  circle(x, y, size) plain(rind) circle(x, y, size - 6) mark(cheese)
  for _, hollow in ipairs {{-0.4, -0.35, 0.17}, {0.1, -0.6, 0.1}, {0.3, 0.1, 0.2}, {-0.25, 0.35, 0.13},
                           {0.05, 0.66, 0.09}, {-0.66, 0.1, 0.08}} do
    circle(x + hollow[1] * size, y + hollow[2] * size, hollow[3] * size)
  end
  mark(hole)
  if not bitten then return end
  for _, tooth in ipairs {{0.9, -0.75, 0.36}, {0.66, -0.42, 0.34}, {0.62, -0.02, 0.33},
                          {0.9, 0.3, 0.34}, {1.1, -0.2, 0.5}} do
    circle(x + tooth[1] * size, y + tooth[2] * size, tooth[3] * size)
  end
  mark(bitten)
end
local night = {wall = "#30466c", dark = "#283c60", roof = "#3c4a78", lit = "#b8a870"}
pictures.bg_graves_still1 = wide(function()
  sky("#182450", "#1e2e5c", "#263c6c", "#304c7c", "#3c5e88", "#4c7090")
  stars("#8c9cc0", 70)
  cheese_moon(430, 158, 88, "#b89858", "#d8c480", "#b8a060")
end)
pictures.bg_graves_bitten1 = wide(function()
  sky("#3c1c50", "#50245c", "#682c60", "#843c60", "#a05060", "#b86860")
  stars("#c89cb0", 70)
  cheese_moon(430, 158, 88, "#c88858", "#e8bc78", "#c89458", "#502c5c")
end)
function pictures.bg_graves_clouds() clouds("#34507c", 6, 60, 260) end
function pictures.bg_graves_stillH1()
  for i, x in ipairs {60, 150, 300, 390, 860, 925} do at(x, 410, 0.75, artichoke, "#2c4468", "#34507a", 86 + x % 50) end
  hills("#2c4468", 424, 26, 7)
  at(640, 396, 0.9, bell_tower, night)
  around(function() blob(440, 480, 520, 410, 600, 390, 690, 390, 780, 420, 860, 480) end) plain "#2c4468"
end
function pictures.bg_graves_stillH3()
  for i, x in ipairs {40, 130, 205, 350, 430, 560, 640, 720, 880} do
    at(x, 476 + i % 3 * 4, 1, stone, i, "#20365c", "#2a4670")
  end
  for _, x in ipairs {285, 800} do at(x, 482, 1.35, artichoke, "#1c3054", "#243c64", 120) end
  hills("#1c3054", 488, 18, 11)
end
function pictures.bg_graves_dancers(frame)
  for i = 0, 5 do
    at(i * 160 + 60, 482 - i % 2 * 14, 1.25, dancer, i % 2 == 0 and "#b8889c" or "#a07890", "#50305c", i, frame / 6)
  end
end
function pictures.bg_graves_mist() scenery.mist("#a8c4d8", 360, 280, 14, 16) end
-- In front of the ground, at the room's lower edge: parsley, and the backs of gravestones
function pictures.bg_graves_lilies()
  for i = 0, 7 do
    local x = i * 120 + 45
    if i % 3 == 1 then box(x - 26, 16, 52, 60) circle(x - 13, 18, 14) circle(x + 13, 18, 14)
    else
      for n = -2, 2 do
        local high = 50 - n * n * 6 - i % 2 * 8
        bend(3, x, 66, x + n * 8, 66 - high * 0.6, x + n * 15, 66 - high) circle(x + n * 15, 64 - high, 7)
        circle(x + n * 15 - 6, 69 - high, 5) circle(x + n * 15 + 6, 69 - high, 5)
      end
    end
  end
  plain "#0c1630"
end

-- ---- The crypt: niches with lunch boxes ----

local function lunch_box(c, n)  -- with a label
  plate(-25, -30, 50, 30, 5) plain(c.light)
  box(-25, -19, 50, 3) mark(c.deep)
  bend(4, -9, -30, 0, -41, 9, -30) plain(c.light)
  plate(-13, -14, 26, 9, 1) plain(n % 2 == 0 and "#6c7c5c" or "#5c7468")
end
local function niches(c, dances, frame)
  for row = 0, 1 do
    for i = 0, 2 do
      local x, y, n = 80 + i * 160 + row * 80, 110 + row * 192, i + row * 3
      around(function()
        niche(c, x, y, 96, 62)
        if n == 4 and not dances then  -- flasks
          for k = -1, 1 do
            plate(x + k * 28 - 10, y + 22 + k % 2 * 6, 20, 40 - k % 2 * 6, 5)
            box(x + k * 28 - 6, y + 12 + k % 2 * 6, 12, 10)
          end
          plain(c.light)
        elseif dances then placed(x, y + 62, 0, 0.62, 0.62, dancer, c.bright, c.deep, n, frame / 6)
        else placed(x, y + 62, 0, 1, 1, lunch_box, c, n) end
      end)
    end
  end
end
local function vaults(c)  -- the vaults under the hill
  for _, x in ipairs {0, 320} do
    box(x + 130, 90, 60, 450) plain(c.bright)
    box(x + 176, 90, 14, 450) plain(c.light)
    box(x + 120, 90, 80, 16) box(x + 122, 496, 76, 20) plain(c.light)
  end
  box(0, 0, 640, 92) plain(c.bright)
  for x = 0, 640, 320 do ellipse(x, 92, 126, 74) end erase()
  box(0, 0, 640, 8) plain(c.light)
end
walls("crypt", {
  shades = {"#0c1c18", "#152820", "#1c3228", "#233c30", "#345444"}, far = masonry(48, 24),
  middle = function(c) niches(c) end, near = vaults,
})
pictures.bg_crypt_dance2 = wide(function(frame)
  niches({deep = "#0c1c18", light = "#5c3c44", bright = "#946468"}, true, frame)
end)
function pictures.bg_crypt_urns()  -- dark, in front of everything
  for i = 0, 7 do
    local x = i * 120 + 40
    if i % 2 == 0 then
      blob(x - 10, 66, x - 24, 34, x - 10, 10, x + 10, 10, x + 24, 34, x + 10, 66) box(x - 15, 4, 30, 8) circle(x, 2, 5)
    else
      circle(x, 50, 18) box(x - 11, 48, 22, 18) line(6, x + 24, 60, x + 56, 56)
      circle(x + 24, 58, 5) circle(x + 57, 54, 5)
    end
  end
  plain "#070f0d"
end

-- ---- Chapel hill: fog at dusk, with the tower near by ----

local dusk = {wall = "#4c7478", dark = "#44686e", roof = "#5c6c80", lit = "#c8c490"}
pictures.bg_chapel_still1 = wide(function()
  sky("#2c5464", "#38646c", "#487674", "#5c887c", "#749c84", "#8cac8c")
  for size = 130, 60, -35 do circle(880, 250, size) plain "#d8dca418" end circle(880, 250, 46) plain "#b8c498"
end)
pictures.bg_chapel_bitten1 = wide(function()
  sky("#4c2458", "#602c60", "#7c3c64", "#985064", "#b46c68", "#c88870")
  cheese_moon(430, 158, 88, "#c88858", "#e8bc78", "#c89458", "#683464")
end)
function pictures.bg_chapel_stillH1()
  at(330, 420, 1.25, bell_tower, dusk)
  for _, x in ipairs {560, 640, 810} do at(x, 420, 0.9, artichoke, "#4c7478", "#54808a", 90 + x % 40) end
  hills("#4c7478", 426, 24, 5)
end
function pictures.bg_chapel_stillH3()
  for i, x in ipairs {50, 140, 215, 470, 560, 650, 900} do
    at(x, 480 + i % 3 * 4, 1.15, stone, i + 2, "#34585f", "#3e666c")
  end
  for _, x in ipairs {340, 790} do at(x, 488, 1.4, artichoke, "#305258", "#3a6066", 110) end
  hills("#305258", 494, 22, 3)
end

-- ---- The mausoleum of expensive dishes ----

local function portrait_of(c, x, y, n)
  plate(x - 44, y - 56, 88, 112, 6) plain "#7c6040" plate(x - 36, y - 48, 72, 96, 4) plain(c.deep)
  if n == 1 then  -- a lobster
    ellipse(x, y + 14, 15, 26) circle(x - 20, y - 16, 11) circle(x + 20, y - 16, 11)
    line(5, x - 8, y, x - 20, y - 10) line(5, x + 8, y, x + 20, y - 10)
  elseif n == 2 then  -- a wedding cake
    box(x - 28, y + 14, 56, 22) box(x - 19, y - 6, 38, 20) box(x - 10, y - 24, 20, 18) circle(x, y - 30, 5)
  else  -- a bottle
    box(x - 12, y - 8, 24, 44) box(x - 5, y - 36, 10, 30) circle(x, y - 6, 12)
  end
  mark "#84586c"
  line(9, x - 44, y - 34, x - 20, y - 56) plain "#120c18"
end
walls("mausoleum", {
  shades = {"#1a1020", "#24162c", "#2c1c36", "#352440", "#523c58"}, far = masons.lilies,
  middle = function(c, frame)
    portrait_of(c, 90, 130, 1) portrait_of(c, 250, 250, 2) portrait_of(c, 410, 130, 3)
    for i, x in ipairs {170, 330} do  -- a bracket of candles, high on the wall
      line(5, x, 130, x, 96) bend(5, x - 26, 84, x - 26, 112, x, 112, x + 26, 112, x + 26, 84) plain "#7c6040"
      for side = -1, 1 do
        local tall = 16 + (side + i) % 2 * 6
        box(x + side * 26 - 4, 86 - tall, 8, tall) plain "#a89c90"
        circle(x + side * 26, 74 - tall, 16) plain "#e8b07014"
        ellipse(x + side * 26 + (frame + side) % 2, 78 - tall, 3, 6) plain "#c8945c"
      end
    end
  end,
  near = function(c)
    columns(c)
    for _, x in ipairs {-20, 620} do
      blob(x - 90, 0, x + 90, 0, x + 70, 60, x + 30, 200, x + 20, 380, x - 20, 380, x - 30, 200, x - 70, 60)
    end
    plain "#4c1c34"
    box(0, 0, 640, 8) for _, x in ipairs {-20, 620} do box(x - 26, 250, 52, 12) end plain "#7c6040"
  end,
})
function pictures.bg_mausoleum_candles()
  for i = 0, 11 do
    local x, high = i * 80 + 30 + chance(i) * 20, 22 + chance(i, 3) * 34
    box(x - 8, 66 - high, 16, high) circle(x - 6, 62 - high * 0.5, 5) ellipse(x, 58 - high, 4, 7) ellipse(x, 64, 18, 6)
  end
  plain "#08060c"
end

-- ---- The drain, below the graves ----

local function roots_of(c, x, long, seed)
  for i = 0, 4 do
    local drift = chance(i, seed) * 90 - 45
    bend(9 - i, x, 20, x + drift * 0.3, long * 0.3, x + drift, long * (0.5 + chance(i, seed + 1) * 0.5))
  end
end
walls("drain", {
  shades = {"#20182c", "#281e34", "#30253e", "#392c48", "#54445c"},
  far = function(c)
    for i = 1, 12 do ellipse(12 + chance(i, 1) * 168, 12 + chance(i, 2) * 168, 6 + i % 4 * 5, 4 + i % 3 * 3) end
    plain(c.light)
    for i = 1, 7 do circle(12 + chance(i, 5) * 168, 12 + chance(i, 6) * 168, 2 + i % 3) end plain(c.bright)
  end,
  middle = function(c, frame)
    for i, at_ in ipairs {{110, 96}, {350, 250}} do  -- two coffins, the first too short for its owner
      local x, y = at_[1], at_[2]
      polygon(x - 96, y - 20, x + 40, y - 34, x + 92, y - 22, x + 92, y + 22, x + 40, y + 34, x - 96, y + 20)
      plain "#5c4048"
      for k = -1, 1 do line(2, x - 90, y + k * 11, x + 86, y + k * 13) end mark(c.dark)
      if i == 1 then
        for side = -1, 1, 2 do
          line(8, x - 94, y + side * 9, x - 116, y + side * 9) ellipse(x - 122, y + side * 9 - 6, 7, 12)
        end
        plain "#74606c"
      else
        -- Somebody looks out
        circle(x + 20, y - 2, 12) plain(c.deep) circle(x + 16, y - 4, 3) circle(x + 25, y - 4, 3) plain "#a89c78"
      end
    end
  end,
  near = function(c)
    for i, x in ipairs {60, 210, 400, 560} do roots_of(c, x, 150 + i % 2 * 90, i) end plain(c.bright)
    for i, x in ipairs {130, 480} do roots_of(c, x, 120, i + 9) end plain(c.light)
    -- The pipe from which the roots hang
    box(0, 6, 640, 34) plain(c.light)
    box(0, 32, 640, 8) plain(c.dark)
    for x = 90, 640, 210 do box(x, 0, 22, 46) end plain(c.bright)
  end,
})
function pictures.bg_drain_roots()
  for i = 0, 9 do
    local x = i * 96 + 30
    bend(8, x - 30, 70, x, 20 + i % 3 * 8, x + 34, 70) bend(4, x, 40, x + 14, 20, x + 8, 6) circle(x + 8, 6, 4)
  end
  plain "#120a10"
end
function pictures.bg_drain_drops()
  for i = 1, 26 do
    local x, y = chance(i, 1) * 940 + 10, chance(i, 2) * 690 + 14
    ellipse(x, y, 2, 5) circle(x, y + 3, 3)
  end
  plain "#6c8c9c"
end

-- ---- Limbo, a waiting room ----

local function waiting(c, n, t)  -- ghosts under tablecloths
  local y = -wave(t + n * 0.3) * 2
  blob(-17, 0, -18, -34 + y, 0, -50 + y, 18, -34 + y, 17, 0) plain(n % 2 == 0 and "#7c98b0" or "#8c90b0")
  circle(-6, -33 + y, 3) circle(6, -33 + y, 3) if n % 3 == 0 then ellipse(0, -22 + y, 4, 5) end mark(c.deep)
  if n % 3 == 1 then box(-15, -16, 30, 20) plain "#a8a890" box(-11, -11, 22, 2) box(-11, -6, 15, 2) plain(c.dark) end
end
walls("limbo", {
  shades = {"#202c54", "#28365f", "#30406a", "#3a4a76", "#566a92"}, far = striped,
  middle = function(c, frame)
    plate(40, 44, 170, 66, 6) plain(c.bright) plate(46, 50, 158, 54, 4) plain(c.deep)
    placed(125, 0, 0, 1, 1, props.lettering, props.words_of "graveyard_now", 140, 54, 100, "gold")
    circle(350, 84, 42) plain(c.bright) circle(350, 84, 35) plain(c.deep)  -- a clock without hands
    for turn = 0, 330, 30 do placed(350, 84, turn, 1, 1, box, -2, -31, 4, 7) end mark(c.bright)
    for number, x in pairs {["7"] = 259, ["8"] = 436} do  -- beside the board and the clock, never before them
      plate(x - 32, 56, 64, 44, 8) plain(c.light)
      word(number, x, 66, 4, 5) plain(c.deep)
    end
    for i = 0, 5 do
      local x = 40 + i * 80
      plate(x - 30, 216, 60, 46, 8) box(x - 32, 256, 64, 12) box(x - 3, 266, 6, 34) plain(c.light)
      if i ~= 3 then placed(x, 258, 0, 1, 1, waiting, c, i, frame / 6) end
    end
    box(0, 296, 480, 6) plain(c.light)
  end,
  near = function(c) box(0, 0, 640, 6) plain(c.bright) end,
})

-- ---- The supper room, with ghosts at the tables ----

walls("supper", {
  shades = {"#3c1c28", "#4c2430", "#5c2e38", "#6c3840", "#8c5450"}, far = striped, near = columns,
  middle = function(c)
    for _, x in ipairs {120, 360} do
      line(3, x, 0, x, 70) polygon(x - 34, 92, x + 34, 92, x + 16, 68, x - 16, 68) plain(c.bright)
      ellipse(x, 96, 22, 7) plain "#d8a868"
      polygon(x - 84, 250, x + 84, 250, x + 96, 384, x - 96, 384) plain "#a8846c"  -- a table with its cloth
      for fold = -60, 60, 30 do line(3, x + fold, 258, x + fold * 1.15, 384) end mark "#94705c"
      ellipse(x, 250, 84, 10) plain "#bc9c80"
      blob(x - 34, 246, x - 30, 218, x, 204, x + 30, 218, x + 34, 246) circle(x, 202, 5) plain "#88606c"
      for side = -1, 1, 2 do
        line(5, x + side * 58, 246, x + side * 58, 216) plain "#d0b494"
        ellipse(x + side * 58, 208, 4, 8) plain "#e8b060"
      end
    end
  end,
})

-- ---- The showroom of the mason ----

walls("showroom", {
  shades = {"#1c2838", "#243244", "#2c3c4e", "#354658", "#506474"}, far = boards, near = timbers,
  middle = function(c)
    for _, at_ in ipairs {{20, 150}, {240, 326}} do
      for i = 0, 3 do
        local x = at_[1] + 32 + i * 54
        placed(x, at_[2], 0, 1.15, 1.15, stone, i + at_[1], c.bright, c.wall)
        line(1.5, x + 10, at_[2] - 24, x + 16, at_[2] - 12) plate(x + 8, at_[2] - 13, 18, 11, 2) plain "#a89870"
      end
      box(at_[1], at_[2], 222, 9) plain "#6c5c54"
      for x = at_[1] + 20, at_[1] + 190, 170 do polygon(x, at_[2] + 9, x + 14, at_[2] + 9, x, at_[2] + 32) end
      plain(c.deep)
    end
  end,
})

-- ---- The hothouse, with wreaths of parsley ----

local function wreath(x, y, size, leaf, light, ribbon)
  for turn = 0, 345, 15 do placed(x, y, turn, 1, 1, circle, 0, -size, size * (0.26 + turn % 30 / 200)) end plain(leaf)
  for turn = 7, 345, 30 do placed(x, y, turn, 1, 1, circle, 0, -size * 1.06, size * 0.1) end mark(light)
  polygon(x - 4, y + size, x - 22, y + size * 1.8, x - 8, y + size * 1.8)
  polygon(x + 4, y + size, x + 22, y + size * 1.8, x + 8, y + size * 1.8)
  circle(x, y + size, size * 0.2) plain(ribbon)
end
walls("hothouse", {
  shades = {"#1c3050", "#243a5c", "#2c4668", "#345074", "#4c6c8c"}, far = tiled,
  middle = function(c)
    for i, at_ in ipairs {{90, 96}, {250, 96}, {410, 96}, {170, 280}, {330, 280}} do
      line(2, at_[1], at_[2] - 80, at_[1], at_[2] - 30) circle(at_[1], at_[2] - 80, 4) plain(c.bright)  -- on a nail
      wreath(at_[1], at_[2], 36, "#3c6860", "#548474", i % 2 == 0 and "#74587c" or "#6c7498")
    end
  end,
  near = function(c)
    for x = 0, 480, 160 do box(x + 76, 0, 8, 540) end box(0, 60, 640, 8) plain(c.bright)  -- panes
    for x = 0, 480, 160 do line(4, x + 80, 64, x, 0) line(4, x + 80, 64, x + 160, 0) end plain(c.bright)
    box(0, 250, 640, 14) plain(c.light)
  end,
})

-- ---- The wake ----

walls("wake", {
  shades = {"#1c2c3c", "#243648", "#2c4052", "#364a5c", "#50687c"}, far = masons.lilies,
  middle = function(c)
    -- The portrait of a stack of pancakes
    plate(60, 60, 130, 150, 8) plain "#8c7450" plate(70, 70, 110, 130, 5) plain(c.deep)
    for i = 0, 2 do plate(88 + i * 8, 158 - i * 20, 74 - i * 16, 22, 7) end mark "#a08c64"
    circle(125, 108, 7) mark "#9c5c60"
    line(12, 60, 96, 100, 60) plain "#10141c"
    wreath(350, 130, 48, "#3c6854", "#54846c", "#8c5c64")
    box(0, 300, 480, 10) plain(c.bright)
  end,
  near = function(c)
    garlands({bright = "#141c28"})
  end,
})
