-- The first level looks different from room to room. The theme of its yard is called "entrance".

local sky, clouds, hills, at = scenery.sky, scenery.clouds, scenery.hills, scenery.at
local broccoli, windmill, cottage, egg_sun = scenery.broccoli, scenery.windmill, scenery.cottage, scenery.egg_sun
local masonry, tiled, striped, boards = masons.masonry, masons.tiled, masons.striped, masons.boards
local bubbles, lilies, niche, shelves = masons.bubbles, masons.lilies, masons.niche, masons.shelves
local columns, timbers, pipes, garlands = masons.columns, masons.timbers, masons.pipes, masons.garlands
local wood, gold, linen = "#e0a058", "#f0c050", "#f4ecdc"

tiles("entrancegroup", {
  entrance = {stone = {"boulders", "#a88458"}, inside = "#2a1c1e", floor = {"grass", "#78c848"},
              platform = {"plank", wood}, edge = {"roots", "#b88450"}},
  winecellar = {stone = {"bricks", "#a85c74"}, inside = "#1a0e1a", floor = {"ledge", "#e0b488"},
                platform = {"plank", wood}},
  cheesecellar = {stone = {"cheeses", "#c08c3c"}, inside = "#20140e", floor = {"drips", "#f8ecc0"}},
  boilercellar = {stone = {"sheets", "#78849c"}, inside = "#0f1018", floor = {"girder", "#f08c48"},
                  platform = {"truss"}, edge = {"pipes", "#c88458"}},
  goodslift = {stone = {"planks", "#8c9468"}, inside = "#101a14", floor = {"girder", "#e8c858"},
               platform = {"truss"}, edge = {"pipes", "#90a078"}},
  kitchen = {stone = {"glazed", "#94b8c4"}, inside = "#122028", floor = {"cloth", "#d84c48"},
             hem = linen, platform = {"truss", "#d4dce8"}},
  scullery = {stone = {"glazed", "#c894ac"}, inside = "#1a1226", floor = {"drips", "#ecf4ff"},
              platform = {"truss"}, edge = {"pipes"}},
  pantry = {stone = {"planks", "#a87848"}, inside = "#1a140e", floor = {"cloth", "#5078c8"},
            hem = linen, platform = {"plank", wood}, edge = {"hull"}},
  bakery = {stone = {"bricks", "#c06c48"}, inside = "#200f12", floor = {"drips", "#fcecdc"},
            platform = {"loaf", wood}, edge = {"crust", "#e8b068"}},
  rooftops = {stone = {"shingles", "#5c8ca0"}, inside = "#161c2c", floor = {"ridge", "#8cc4cc"},
              platform = {"plank", wood}},
  gallery = {stone = {"marble", "#a89c94"}, inside = "#16161c", floor = {"carpet", "#ec5060"},
             hem = gold, platform = {"runner"}},
  pillarhall = {stone = {"marble", "#7c80b8"}, inside = "#0e0e1e", floor = {"ledge", "#c8ccec"}, platform = {"truss"}},
  laproom = {stone = {"chequers", "#b0acbc"}, inside = "#18101a", floor = {"ledge", "#e84848"}, platform = {"truss"}},
  hoard = {stone = {"boulders", "#b08438"}, inside = "#1e1210", floor = {"drips", "#ffd84c"},
           edge = {"dunes", "#f0c848"}},
  jelly = {stone = {"jellies", "#50b068"}, inside = "#0e2020", floor = {"drips", "#fff4e0"},
           platform = {"loaf", "#f0c888"}},
  arcade = {stone = {"chequers", "#7454c8"}, inside = "#08081a", floor = {"girder", "#40e0d8"}, platform = {"truss"}},
  topsy = {stone = {"planks", "#d088ac"}, inside = "#2c1834", floor = {"grass", "#90d0f0"}},
})

-- ---- The yard: late morning ----

local function leaning_tower(wall, dark)
  slanted(6, function()
    for floor = 0, 4 do
      local wide, y = 50 - floor * 5, -52 - floor * 46
      box(-wide, y, wide * 2, floor == 0 and 100 or 46) box(-wide - 6, y - 4, wide * 2 + 12, 8) plain(wall)
      for x = -1, 1 do plate(x * wide * 0.55 - 5, y + 14, 10, 22, 4) end box(wide - 8, y + 4, 8, 100) mark(dark)
    end
    polygon(-36, -240, 0, -296, 36, -240) plain(dark)
  end)
end
pictures.bg_entrance_still1 = scenery.wide(function()
  sky("#4c88b8", "#5490bc", "#609cc0", "#6ca4c0", "#7cb0c0", "#8cb8b8")
  egg_sun(330, 110, "#a4c4d4", "#d8c884", "#e4dcac")
  at(640, 390, 1.1, leaning_tower, "#7888b0", "#6874a0")
  hills("#74a0a4", 400, 50, 7)
end)
function pictures.bg_entrance_clouds() clouds("#84b0cc", 6, 60, 240) end
function pictures.bg_entrance_chives()  -- in front of the ground, at the room's lower edge
  for i = 1, 14 do
    local x, high = 30 + chance(i, 2) * 900, 26 + chance(i, 5) * 28
    for blade = -1, 1 do bend(5, x + blade * 7, 66, x + blade * 9, 64 - high / 2, x + blade * 17, 64 - high) end
    if i % 3 == 0 then circle(x, 62 - high, 7) end
  end
  plain "#1c3028"
end
function pictures.bg_entrance_stillH1()
  at(200, 385, 1, windmill, "#5c888c", "#507880")
  at(680, 392, 0.9, cottage, "#5c888c", "#84aca4")
  for _, x in ipairs {40, 380, 450, 820, 890} do
    at(x, 400, 0.5 + chance(x) * 0.3, broccoli, "#68988c", "#5c9084", "#689c90")
  end
  hills("#609084", 420, 46, 3)
end
function pictures.bg_entrance_stillH3()
  for _, x in ipairs {110, 420, 530, 800} do
    at(x, 462, 0.9 + chance(x) * 0.5, broccoli, "#588870", "#447864", "#50846c")
  end
  hills("#487c64", 480, 40, 11)
end

-- ---- The cellars ----

walls("winecellar", {
  shades = {"#34264c", "#40305c", "#4a3868", "#524072", "#645084"}, far = masonry(48, 24), near = timbers,
  middle = function(c)
    niche(c, 240, 170, 230, 130)
    for _, at in ipairs {{186, 252}, {294, 252}, {240, 166}} do
      circle(at[1], at[2], 47) plain(c.bright) circle(at[1], at[2], 39) plain(c.wall)
      for x = -20, 20, 20 do box(at[1] + x, at[2] - 40, 2, 80) end circle(at[1], at[2] + 20, 5) mark(c.deep)
    end
  end,
})

-- Blue cheese, so that yellow enemies stand out against it
walls("cheesecellar", {
  shades = {"#2c3c54", "#364860", "#40546c", "#485c74", "#5c7488"}, far = bubbles, near = columns,
  middle = shelves(function(c, n)
    for i = 0, n % 3 do plate(-19, -20 - i * 20, 38, 19, 7) end plain(c.bright)
  end),
})

walls("boilercellar", {
  shades = {"#38283c", "#463244", "#523a48", "#5a424e", "#70545c"}, far = masonry(96, 48), near = pipes,
  middle = function(c)
    plate(130, 90, 200, 230, 40) box(210, 0, 40, 384) plain(c.bright)
    for x = 150, 310, 20 do circle(x, 136, 3) circle(x, 296, 3) end plain(c.dark)
    plate(170, 190, 120, 70, 14) plain "#84482c"
    for x = 186, 270, 20 do box(x, 190, 8, 70) end plain(c.dark)
  end,
})

walls("goodslift", {  -- a lift behind each grating, and a dial for each
  shades = {"#1e3834", "#26443e", "#2e5048", "#365a50", "#4a7466"}, far = boards, near = timbers,
  middle = function(c)
    box(150, 120, 180, 264) plain(c.bright) box(162, 132, 156, 252) plain(c.deep)
    for x = 178, 310, 22 do box(x, 132, 4, 252) end for y = 160, 370, 36 do box(162, y, 156, 4) end plain(c.wall)
    circle(240, 96, 40) plain(c.bright) circle(240, 96, 32) plain(c.deep) line(5, 240, 96, 262, 78) plain(c.light)
    box(196, 96, 88, 24) plain(c.bright)
  end,
})

-- ---- The kitchens ----

walls("kitchen", {
  shades = {"#384460", "#445270", "#4e5e7e", "#556686", "#687a9a"}, far = tiled, near = pipes,
  middle = shelves(function(c, n)
    box(-16, -22 - n % 3 * 9, 32, 22 + n % 3 * 9) box(-20, -18 - n % 3 * 9, 40, 4) circle(0, -24 - n % 3 * 9, 4)
    plain(c.deep)
  end),
})

walls("scullery", {
  shades = {"#303868", "#3c4678", "#465084", "#4c588c", "#6470a4"}, far = tiled,
  middle = shelves(function(c)
    circle(0, -20, 20) plain(c.bright) circle(0, -20, 12) plain(c.light)
  end),
  near = function(c)
    for i = 1, 12 do
      local x, y, size = 40 + chance(i, 1) * 560, 40 + chance(i, 2) * 460, 10 + chance(i, 3) * 22
      circle(x, y, size) plain(c.bright) circle(x + 1, y + 1, size - 3) erase()
    end
  end,
})

walls("pantry", {
  shades = {"#342c3c", "#423848", "#4e4252", "#56485a", "#6c5c70"}, far = boards, near = timbers,
  middle = shelves(function(c, n)
    local high = 34 + n % 3 * 10
    plate(-15, -high, 30, high, 6) plain(c.bright) box(-12, -high - 6, 24, 7) box(-9, -22, 18, 12) plain(c.deep)
  end),
})

walls("bakery", {
  shades = {"#40304c", "#4e3a54", "#5a445c", "#624c62", "#786074"}, far = masonry(48, 24), near = timbers,
  middle = function(c)
    niche(c, 240, 220, 170, 50)
    ellipse(240, 270, 76, 46) mark "#8c4828"
    for x = 196, 284, 44 do ellipse(x, 262, 19, 11) end plain(c.deep)
    box(130, 270, 220, 16) plain(c.bright)
  end,
})

-- ---- The gallery and the halls ----

walls("gallery", {
  shades = {"#202c4c", "#28385c", "#304268", "#374a70", "#4a5e88"}, far = lilies, near = columns,
  middle = function(c)
    for _, at in ipairs {{50, 60, 90, 120}, {190, 230, 140, 84}, {350, 70, 70, 70}} do
      local x, y, wide, high = table.unpack(at)
      box(x, y, wide, high) plain "#56603c" box(x + 8, y + 8, wide - 16, high - 16) plain(c.deep)
      circle(x + wide / 2, y + high * 0.45, 14) ellipse(x + wide / 2, y + high, 28, high * 0.4) mark(c.wall)
    end
  end,
})

walls("pillarhall", {
  shades = {"#242448", "#2e2e58", "#363664", "#3c3c6e", "#4e4e84"}, far = masonry(96, 48), near = columns,
  middle = function(c)
    niche(c, 240, 110, 80, 210)
    for i = 1, 14 do box(204 + chance(i, 1) * 70, 90 + chance(i, 2) * 220, 2, 2) end plain "#7c80b0"
    box(238, 70, 4, 250) box(200, 180, 80, 4) plain(c.bright)
  end,
})

walls("laproom", {
  shades = {"#441c2c", "#582434", "#662c38", "#70343e", "#8c484c"}, far = striped, near = garlands,
  middle = function(c)
    circle(240, 190, 70) box(228, 100, 24, 24) plain(c.bright) circle(240, 190, 58) plain(c.deep)  -- a stopwatch
    line(5, 240, 190, 226, 144) circle(240, 190, 7) plain(c.bright)
  end,
})

walls("hoard", {
  shades = {"#402430", "#522c38", "#60343c", "#6a3c42", "#80504c"}, far = lilies, near = garlands,
  middle = function(c)
    niche(c, 240, 160, 180, 140)
    blob(150, 310, 200, 240, 240, 200, 290, 250, 330, 310) mark "#7c5c30"
  end,
})

-- ---- The secrets ----

walls("jelly", {
  shades = {"#401838", "#542044", "#60284c", "#6c3054", "#844064"}, far = bubbles,
  middle = function(c)
    for _, at in ipairs {{110, 120, -20}, {350, 280, 30}} do
      placed(at[1], at[2], at[3], 1, 1, function()
        bend(4, -24, 10, -10, -30, 6, -56) bend(4, 26, 16, 20, -24, 6, -56) circle(-26, 26, 24) circle(28, 32, 24)
        plain(c.bright)
      end)
    end
  end,
  near = function(c)  -- a spoon
    ellipse(200, 130, 44, 64) line(18, 200, 180, 200, 470) plain(c.deep) ellipse(192, 122, 22, 38) plain(c.dark)
  end,
})

walls("arcade", {
  shades = {"#181838", "#20204c", "#282858", "#34346c", "#504088"}, near = garlands,
  far = function(c)
    for at = 0, 191, 48 do box(at, 0, 2, 192) box(0, at, 192, 2) end plain(c.light)
  end,
  middle = function(c)
    for _, at in ipairs {{110, 110, "#50285c"}, {350, 270, "#1c4858"}} do
      for size = 60, 12, -16 do circle(at[1], at[2], size) plain(at[3]) circle(at[1], at[2], size - 6) plain(c.wall) end
    end
  end,
})

walls("topsy", {
  shades = {"#485888", "#566898", "#6074a4", "#687cac", "#8094bc"}, far = striped,
  near = function(c) placed(0, 540, 0, 1, -1, garlands, c) end,
  middle = function(c)
    placed(240, 200, 180, 1, 1, function()  -- a window that is upside down
      niche(c, 0, -40, 130, 130)
      circle(24, -56, 18) mark "#a8a890" ellipse(-30, 96, 70, 50) ellipse(50, 100, 50, 36) mark "#50787c"
      box(-2, -104, 4, 194) box(-65, 0, 130, 4) plain(c.bright)
    end)
  end,
})
