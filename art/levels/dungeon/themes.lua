-- Backgrounds of a prison for food, from the reception down past the vats and the hole to the oldest cells.

local masonry, tiled, boards = masons.masonry, masons.tiled, masons.boards
local bubbles, niche = masons.bubbles, masons.niche

local function chain(x, colour)  -- from the top of the picture to its bottom
  for y = 0, 540, 36 do ellipse(x, y, 9, 15) end plain(colour)
  for y = 0, 540, 36 do ellipse(x, y, 3, 9) end erase()
  for y = 18, 540, 36 do line(6, x, y - 9, x, y + 9) end plain(colour)
end

tiles("dungeongroup", {
  reception = {stone = {"bricks", "#86a488"}, inside = "#141e20", floor = {"ledge", "#e4e8c4"},
               platform = {"truss"}, edge = {"chain", "#a4acbc"}},
  vats = {stone = {"hammered", "#d07c4c"}, inside = "#200e10", floor = {"grating", "#c8d8e0"},
          platform = {"truss"}, edge = {"lip", "#e0985c"}},
  liftshaft = {stone = {"sheets", "#586074"}, inside = "#06060a", floor = {"girder", "#f0c444"},
               platform = {"truss"}, edge = {"rack", "#8890a8"}},
  darkhole = {stone = {"boulders", "#3c4880"}, inside = "#080a18", floor = {"wax", "#f4ecd0"},
              edge = {"kerb", "#5064a4"}},
  solitary = {stone = {"tallied", "#c89c48"}, inside = "#201612", floor = {"mould", "#70b8a4"},
              edge = {"rind", "#b83c44"}},
  slicery = {stone = {"salami", "#d0606c"}, inside = "#260c16", floor = {"ledge", "#f4ece8"},
             platform = {"truss"}, edge = {"lip", "#b8c4d0"}},
  cobwebs = {stone = {"wool", "#b878a8"}, inside = "#1c1024", floor = {"boards", "#e8dcc0"}, hem = "#68a8a0"},
  biscuittin = {stone = {"biscuits", "#dca05c"}, inside = "#2a160e", floor = {"drips", "#fff0dc"},
                platform = {"loaf"}, edge = {"crust"}},
  lastcell = {stone = {"boulders", "#98744c"}, inside = "#1c120c", floor = {"boards", "#d8c49c"}, edge = {"roots"}},
})

-- ---- The inmates: dull, since they are only background. (0, 0) is the foot of each ----

local function stare(x, y, glum)
  for side = -1, 1, 2 do ellipse(x + side * 8, y, 6, 7) end plain "#84887c"
  for side = -1, 1, 2 do circle(x + side * 8 + 1, y + 1, 2) end mark "#20242c"
  if glum then bend(3, x - 8, y + 18, x, y + 13, x + 8, y + 18) else line(3, x - 7, y + 16, x + 7, y + 16) end
  plain "#20242c"
end
local inmates = {
  function()
    circle(0, -42, 42) plain "#6c6c4c" circle(-22, -64, 8) circle(24, -34, 9) circle(-14, -14, 5) mark "#5c5c44"
    stare(2, -50, true)
  end,
  function()
    blob(-14, 0, -34, -30, -30, -84, 4, -108, 32, -76, 30, -28, 12, 0) plain "#6c5460" box(-6, -124, 12, 22)
    circle(-7, -126, 8) circle(7, -126, 8) plain "#7c8088" stare(2, -66)
  end,
  function() ellipse(0, -34, 28, 34) plain "#747c84" stare(1, -40, true) end,
  function() line(34, -8, -20, 8, -62, -2, -104) plain "#6c4c4c" stare(0, -92) end,
  function()
    polygon(-44, 0, 44, 0, 44, -34, -20, -66) plain "#6c6c4c" circle(8, -16, 9) circle(-24, -12, 6) mark "#5c5c44"
    stare(16, -30, true)
  end,
}

-- A cell with bars in front of it, and its number. In pizza time the bars are bent, and a knotted sheet hangs out.
local function cell(c, x, y, wide, who, number, gone)
  plate(x - wide / 2 - 12, y - 152, wide + 24, 164, 10) plain(c.bright)
  box(x - wide / 2, y - 140, wide, 140) plain(c.deep)
  if who and not gone then placed(x, y, 0, 1, 1, inmates[who]) end
  for i = 1, 5 do
    local at = x - wide / 2 + wide * i / 6
    local bent = gone and (i == 3 and -22 or i == 4 and 22 or 0) or 0
    bend(7, at, y - 140, at + bent, y - 70, at, y)
  end
  box(x - wide / 2, y - 108, wide, 6) plain(c.light)
  if gone then
    bend(13, x, y - 66, x + 14, y - 20, x + 2, y + 30, x + 12, y + 78, x + 4, y + 120) plain "#8c8c90"
    for i = 0, 2 do circle(x + 10 - i % 2 * 6, y - 14 + i * 46, 11) end plain "#7c7c84"
  end
  plate(x - 22, y - 178, 44, 20, 3) plain(c.bright) word(number, x, y - 174, 2, 2.2) plain(c.deep)
end

-- ---- The reception, in striped daylight ----

local cells = {{120, 1, "7"}, {360, 2, "8"}, {600, nil, "9"}, {840, 3, "10"}, {120, 4, "12"}, {360, nil, "13"},
  {600, 5, "14"}}
local function wing(gone)
  return function(c)
    for i, at in ipairs(cells) do cell(c, at[1], i < 5 and 180 or 430, 120, at[2], at[3], gone) end
    plate(780, 300, 120, 142, 6) plain(c.bright) box(790, 310, 100, 132) plain(c.dark)  -- the guard's door
    box(800, 322, 80, 40) plain(c.wall) word("GUARD", 840, 330, 2, 2.4) plain(c.bright)
    circle(880, 386, 5) plain(c.bright)
    for y = 200, 450, 250 do box(0, y, 960, 12) plain(c.bright) box(0, y + 12, 960, 5) plain(c.dark) end
  end
end
local shades = {"#202c44", "#2a3850", "#34445e", "#3a4c66", "#526884"}
walls("reception", {
  shades = shades, far = masonry(48, 24), middle = wing(false),
  near = function(c)
    for _, x in ipairs {100, 420} do  -- sunlight through the bars
      scenery.around(function()
        for i = 0, 3 do
          polygon(x - 44 + i * 24, 0, x - 28 + i * 24, 0, x + 226 + i * 40, 540, x + 196 + i * 40, 540)
        end
      end)
      plain "#fff4b014"
    end
  end,
})
local c = {deep = shades[1], dark = shades[2], wall = shades[3], light = shades[4], bright = shades[5]}
pictures.bg_reception_fled = function() wing(true)(c) end
pictures.bg_reception_searchlight = function()
  ellipse(240, 250, 150, 110) plain "#fff8c810" ellipse(240, 250, 130, 92) plain "#fff8c812"
end
pictures.bg_reception_queue = function()  -- the queue of new inmates
  for i = 0, 11 do
    local x, high = i * 80 + 30, 26 + chance(i, 3) * 16
    if i % 4 == 0 then circle(x, 64 - high / 2, high * 0.7) elseif i % 4 == 1 then ellipse(x, 70 - high, 15, high)
    elseif i % 4 == 2 then polygon(x - 26, 64, x + 26, 64, x + 26, 64 - high, x - 10, 50 - high)
    else line(26, x, 64, x + 4, 60 - high) end
    line(3, x + 34, 64, x + 34, 30) circle(x + 34, 28, 4) bend(3, x + 34, 32, x + 74, 46, x + 114, 32)
  end
  plain "#0c1418"
end

-- ---- The vats: hot, and lit from below ----

walls("vats", {
  shades = {"#10242c", "#183038", "#203c44", "#28484e", "#3c6064"},
  far = function(c)
    masonry(96, 64)(c)
    for y = 6, 191, 64 do for x = 8, 191, 32 do circle(x, y, 2) end end plain(c.dark)
  end,
  middle = function(c)
    line(10, 150, 0, 150, 120) bend(16, 150, 110, 176, 130, 150, 154) plain(c.bright)  -- very large ladles
    line(22, 150, 150, 150, 236) blob(20, 236, 280, 236, 268, 300, 200, 344, 100, 344, 32, 300) plain(c.light)
    box(14, 228, 272, 14) plain(c.bright) ellipse(150, 230, 120, 10) plain "#6c3834"
    plate(380, 60, 190, 260, 50) plain(c.light) plate(420, 110, 110, 110, 55) plain(c.bright)  -- a boiler
    circle(475, 165, 44) plain "#6c3834" bend(10, 440, 160, 460, 146, 480, 160, 510, 150) mark "#80443c"
    for x = 400, 550, 30 do circle(x, 84, 4) circle(x, 296, 4) end plain(c.dark)
    box(462, 0, 26, 62) box(462, 318, 26, 202) plain(c.light)
    box(640, 180, 290, 14) box(660, 410, 270, 14) plain(c.bright)  -- food on shelves
    plate(660, 90, 110, 92, 14) box(650, 84, 130, 14) circle(715, 78, 10) plate(800, 110, 110, 72, 10)
    box(790, 104, 130, 12) plain(c.light)
    bend(10, 676, 410, 664, 340, 700, 316) polygon(760, 410, 780, 320, 820, 320, 840, 410) circle(800, 306, 20)
    box(860, 350, 50, 60) plain(c.light)
  end,
  near = function(c)
    for _, y in ipairs {70, 330} do
      box(0, y, 640, 12) box(0, y + 46, 640, 12)
      for x = 0, 639, 80 do line(8, x, y + 10, x + 40, y + 48) line(8, x + 40, y + 48, x + 80, y + 10) end
    end
    box(290, 0, 44, 540) plain(c.deep)
    for y = 20, 530, 60 do circle(304, y, 4) circle(320, y, 4) end plain(c.wall)
  end,
})
-- Covers a whole room: clear above, red below.
function pictures.bg_vats_glow() scenery.glow("#c02c10", 320, 150, 24, 5) end
function pictures.bg_vats_steam() scenery.billows("#c8e8e414", 9, 14, 22) end
pictures.bg_vats_sparks = function()
  for i = 1, 22 do circle(chance(i, 1) * 950 + 4, chance(i, 2) * 530 + 4, 1 + i % 3 * 0.8) end plain "#ffb060a0"
end

-- ---- The lift: black iron in front of lit bricks ----

walls("liftshaft", {
  shades = {"#4c3830", "#5c4638", "#6c5444", "#765e4c", "#907458"}, far = masonry(48, 24),
  middle = function(c)
    circle(240, 200, 112) plain(c.light) circle(240, 200, 104) plain(c.dark)  -- the dial
    for i = 0, 9 do
      local a = math.rad(198 + i * 16)
      word(tostring(i), 240 + math.cos(a) * 82, 194 + math.sin(a) * 82, 2.2, 2.8)
    end
    plain(c.bright)
    placed(240, 206, 56, 1, 1, polygon, -5, 0, 5, 0, 0, -66) circle(240, 206, 12) plain "#8c4c3c"
    for side = -1, 1, 2 do  -- the buttons
      circle(640 + side * 40, 480, 26) plain(c.light)
      placed(640 + side * 40, 480, side * 90, 1, 1, polygon, -12, 8, 12, 8, 0, -12) plain(side < 0 and c.dark or c.deep)
    end
  end,
  near = function(c)
    for _, x in ipairs {70, 390} do
      box(x, 0, 40, 540) plain(c.deep)
      for y = 0, 539, 30 do box(x + 8, y + 8, 24, 12) end plain(c.dark)
    end
  end,
})
pictures.bg_liftshaft_cables = function()  -- knots in the cables show that they move
  for i, x in ipairs {150, 172, 194, 500, 522} do
    box(x, 0, 7, 540) plain(i % 2 == 0 and "#342a2c" or "#3c3032")
    for y = i * 30, 539, 180 do box(x - 4, y, 15, 26) plain "#2a2224" end
  end
end

function pictures.bg_liftshaft_chain() chain(300, "#0c0c1468") end  -- in front of everything

-- ---- The hole: light enough to show black things ----

walls("darkhole", {
  shades = {"#50689c", "#6078a8", "#6c84b4", "#7890bc", "#8ca4cc"},
  far = function(c)
    for i, at in ipairs {{40, 50, 50, 34}, {140, 40, 44, 40}, {96, 118, 52, 36}, {10, 150, 40, 30},
      {170, 170, 34, 40}} do
      for x = -192, 192, 192 do for y = -192, 192, 192 do ellipse(at[1] + x, at[2] + y, at[3], at[4]) end end
      plain(i % 2 == 0 and c.light or c.dark)
    end
  end,
  middle = function(c)
    for i, at in ipairs {{80, 210}, {330, 250}} do  -- burning candles
      local x, y = at[1], at[2]
      for step = 3, 1, -1 do circle(x, y - 60, 24 + step * 18) plain "#fff4c81c" end
      box(x - 10, y - 36, 20, 40) ellipse(x + 24, y - 4, 9, 18) plain "#b4b8c0" box(x - 46, y, 92, 12) plain(c.deep)
      ellipse(x, y - 50, 6, 12) plain "#f0e0a0"
    end
  end,
  near = function(c)  -- dripstones, from above and from below
    for _, at in ipairs {{110, 60}, {430, 34}} do
      local x, wide = at[1], at[2]
      polygon(x - wide - 14, 0, x + wide + 14, 0, x + wide, 60, x + wide * 0.6, 200, x + wide * 0.55, 330,
              x + wide, 480, x + wide + 14, 540, x - wide - 14, 540, x - wide, 480, x - wide * 0.6, 340,
              x - wide * 0.5, 210, x - wide, 60)
    end
    plain "#5c74a8"
  end,
})
local function pair_of_eyes(x, y, open)
  ellipse(x, y, 24, 16) plain "#38487c"
  for side = -1, 1, 2 do ellipse(x + side * 9, y, 6, 7 * open) end plain "#ccd0b8"
  if open > 0.5 then for side = -1, 1, 2 do ellipse(x + side * 9 + 1, y, 2, 4) end plain "#1c2444" end
end
pictures.bg_darkhole_eyes = function(frame)
  for i, at in ipairs {{300, 120}, {830, 410}, {560, 640}} do
    local blink = (frame + i * 5) % 16
    pair_of_eyes(at[1], at[2], blink == 0 and 0.1 or blink == 1 and 0.4 or 1)
  end
end

function pictures.bg_darkhole_moths() scenery.moths("#f4f0d0a0", 14) end

-- ---- Solitary: old cheese, and walls full of tally marks ----

walls("solitary", {
  shades = {"#2c2840", "#38324e", "#443c5a", "#4c4464", "#645c80"}, far = bubbles,
  near = function(c) chain(110, c.deep) chain(430, c.deep) end,
  middle = function(c)
    local function tally(x, y, groups, rows, last)  -- the last group has only `last` marks
      for row = 0, rows - 1 do
        for group = 0, groups - 1 do
          local at, top = x + group * 34, y + row * 34
          local count = row == rows - 1 and group == groups - 1 and last or 5
          for i = 0, math.min(count, 4) - 1 do line(3, at + i * 6, top, at + i * 6 + 1, top + 22) end
          if count > 4 then line(3, at - 4, top + 18, at + 22, top + 4) end
        end
      end
      plain(c.bright)
    end
    tally(40, 60, 6, 4, 3) tally(420, 30, 3, 7, 5) tally(690, 200, 7, 3, 1) tally(150, 400, 9, 5, 4)
    tally(640, 520, 4, 5, 2)
  end,
})
pictures.bg_solitary_spores = function()
  for i = 1, 26 do circle(chance(i, 4) * 630 + 5, chance(i, 6) * 530 + 5, 1.5 + i % 3) end plain "#90d8c038"
end

-- ---- The secrets ----

walls("slicery", {
  shades = {"#14342c", "#1c4036", "#244c40", "#2c5649", "#406e5e"}, far = tiled, near = masons.pipes,
  middle = function(c)
    box(0, 60, 480, 10) plain(c.bright)
    for i, x in ipairs {60, 170, 290, 400} do
      line(4, x, 70, x, 100) plain(c.bright)
      if i % 2 == 0 then ellipse(x, 160, 34, 62) plain "#6c4450" ellipse(x - 10, 150, 8, 30) plain "#7c5460"
      else for y = 0, 3 do ellipse(x, 116 + y * 40, 17, 22) end plain "#64403c" end
    end
  end,
})
-- Knitting for a spider
walls("cobwebs", {
  shades = {"#2c2440", "#382e4c", "#443858", "#4c4062", "#64587c"}, far = boards, near = masons.timbers,
  middle = function(c)
    bend(4, 0, 60, 120, 92, 240, 60, 360, 92, 480, 60) plain(c.bright)
    for i = 0, 7 do
      local x, y = 30 + i * 60, 76 + math.abs(wave(i / 8)) * 10
      line(20, x, y, x, y + 44, x + 16, y + 52) plain(i % 2 == 0 and "#6c5070" or "#50607c")
      box(x - 10, y + 12, 20, 6) mark(c.bright)
    end
    box(60, 330, 130, 10) box(70, 336, 8, 42) box(172, 336, 8, 42) box(0, 378, 480, 6) plain(c.bright)
    circle(100, 306, 24) plain "#6c5070" bend(3, 80, 296, 100, 316, 122, 300)
    bend(3, 84, 314, 104, 292, 120, 314) mark "#7c6080"
    circle(148, 312, 18) plain "#50607c" line(4, 130, 270, 160, 318) line(4, 168, 272, 140, 318) plain(c.bright)
  end,
})
walls("biscuittin", {
  shades = {"#1c3c60", "#244870", "#2c547e", "#345e88", "#4c789c"}, far = masons.lilies, near = masons.garlands,
  middle = function(c)
    plate(60, 120, 130, 110, 30) bend(14, 180, 140, 230, 150, 186, 200) plain(c.bright)  -- a teapot
    bend(5, 100, 110, 110, 90, 96, 70, 108, 50) bend(5, 140, 110, 150, 90, 136, 70, 148, 50) plain(c.light)
    ellipse(125, 240, 100, 10) plain(c.bright)
  end,
})
walls("lastcell", {
  shades = {"#283440", "#32404c", "#3c4c58", "#445662", "#5c7078"}, far = masonry(48, 24), near = masons.columns,
  middle = function(c)
    niche(c, 240, 170, 90, 120)
  end,
})
