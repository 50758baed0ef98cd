-- Backgrounds of a surprise party inside a cake of four tiers, late in the evening. Guests hide everywhere. A dark veil
-- lies over the walls of the tiers, so they are painted in strong colours; the ground is lit.
-- The landmark is the cake itself, whose tiers have the colours of the rooms inside them.

local around, wide = scenery.around, scenery.wide

local marble = {stone = {"marble", "#fff4f0"}, inside = "#1c4468", floor = {"sprinkled", "#ff8cbc"},
                platform = {"candy", "#fff0f0"}, edge = {"piped", "#ffa8cc"}}
tiles("kidspartygroup", {
  buffet = {stone = {"planks", "#c89c80"}, inside = "#2c1824", floor = {"cloth", "#e8485c"},
            hem = "#fff0e0", edge = {"ribbon", "#e8b048"}},
  sponge = {stone = {"sponge", "#ffd070"}, inside = "#5c3010", floor = {"jam", "#f04464"},
            platform = {"fingers", "#f4cc80"}, edge = {"piped", "#fff4e0"}},
  trifle = {stone = {"jellies", "#a8ec7c"}, inside = "#0c4450", floor = {"cream", "#fff8ec"},
            platform = {"candy", "#fff0f0"}, edge = {"piped", "#fff0d8"}},
  chocolate = {stone = {"tablets", "#b87048"}, inside = "#482038", floor = {"wafers", "#f8d080"},
               platform = {"fingers", "#f0c884"}, edge = {"wafer", "#f0c070"}},
  icing = marble, wish = marble,
  cut = {stone = {"slice", "#f8e0c0"}, inside = "#7c4c48", floor = {"cream", "#fff8ec"},
         platform = {"candy", "#fff0f0"}, edge = {"ribbon", "#e8485c"}},
})

-- ---- Hidden guests ----

local function hat(x, y, size, colour)
  polygon(x - 15 * size, y, x + 15 * size, y, x, y - 42 * size) plain(colour)
  circle(x, y - 42 * size, 5 * size) plain "#f4dca0"
end
local function waving(x, y, colour)  -- a guest in pizza time: no longer hidden, and waving
  circle(x, y, 19) line(8, x + 14, y + 14, x + 34, y - 14) circle(x + 35, y - 19, 8) plain(colour)
  circle(x - 6, y - 4, 2.5) circle(x + 6, y - 4, 2.5) bend(2, x - 7, y + 5, x, y + 12, x + 7, y + 5) plain "#2c1828"
end
local function standing(x, y, foot, colour)  -- a waving guest who is seen down to the feet
  plate(x - 25, y + 14, 50, foot - y - 14, 20) plain(colour)
  waving(x, y, colour)
end
local function watching(x, y)
  for side = -1, 1, 2 do ellipse(x + side * 8, y, 5, 7) end plain "#fff0c0"
  for side = -1, 1, 2 do circle(x + side * 7, y + 1, 2) end plain "#2c1828"
end
local function candle(x, foot, high, colour, light, size)
  local half = 15 * (size or 1)
  plate(x - half, foot - high, half * 2, high, 5) plain(colour)
  for y = foot - high + half, foot - half, half * 2 do
    polygon(x - half, y, x + half, y - half * 0.7, x + half, y + half * 0.4, x - half, y + half * 1.1)
  end
  mark(light)
  line(3, x, foot - high, x, foot - high - 9) plain "#584058"
  for i, glow in ipairs {"#ffd87018", "#ffd87028", "#ffd87038"} do
    circle(x, foot - high - 24, half * (4.4 - i)) plain(glow)
  end
  ellipse(x, foot - high - 10 - half * 0.8, half * 0.55, half) plain "#ffb850"
  ellipse(x, foot - high - 8 - half * 0.6, half * 0.3, half * 0.6) plain "#fff8d0"
end
local function garland(y, colours)
  for x = 0, 1120, 160 do
    for i = 0, 6 do
      local at = x + 8 + i * 22
      polygon(at, y + wave(i / 12) * 30, at + 18, y + wave((i + 0.8) / 12) * 30,
              at + 9, y + 26 + wave((i + 0.4) / 12) * 30)
      plain(colours[i % #colours + 1])
    end
  end
end

-- ---- The buffet, with a very tall cake ----

-- Each tier: half its width, its height, its colour, its icing
local tiers = {{560, 190, "#b88c58", "#a84464"}, {440, 180, "#5c9c84", "#c8c0b0"},
               {320, 170, "#805048", "#b88c60"}, {210, 150, "#b08cac", "#c87898"}}
local function window(x, y, late)
  plate(x - 26, y - 40, 52, 74, 24) plain "#5c2c50"
  plate(x - 21, y - 35, 42, 64, 20) plain(late and "#f0a050" or "#e8c070")
  if late then
    waving(x - 6, y + 10, "#78405c")
  else
    polygon(x - 14, y + 29, x + 14, y + 29, x, y - 10) mark "#78405c"
  end
end
local function big_cake(full, fire)
  local y = 720
  for i, tier in ipairs(tiers) do
    local half, high, body, icing = table.unpack(tier)
    local deep = high + (i == 1 and 140 or 20)  -- the lowest reaches under the floor
    plate(680 - half, y - high, half * 2, deep, 16) plain(body)
    if i == 1 then
      for x = 690 - half, 660 + half, 34 do box(x, y - high, 12, deep) end
      mark(colour_between(body, "#ffe0a0", 0.25))
    elseif i == 3 then
      for x = 680 - half, 680 + half, 64 do plate(x + 6, y - 84, 52, 62, 6) end
      mark(colour_between(body, "#ffc890", 0.18))
    else
      for x = 680 - half, 680 + half, 60 do circle(x + 30, y - 40, 10) end mark(colour_between(body, "#ffffff", 0.3))
    end
    if full then for k = -2, 2 do if i < 3 or k % 2 == 0 then window(680 + k * half * 0.4, y - 66, fire) end end end
    plate(670 - half, y - high - 10, half * 2 + 20, 30, 14)
    for k = 0, half * 2 // 46 do
      line(22, 690 - half + k * 46, y - high + 10, 690 - half + k * 46, y - high + 20 + chance(i, k) * 34)
    end
    plain(icing)
    box(684 - half, y - high - 5, half * 2 - 8, 5) mark(colour_between(icing, "#ffffff", 0.35))
    y = y - high
  end
  for k = -2, 2 do
    candle(680 + k * 72, y - 4, 56 + k % 2 * 14, "#dcc8d0", ({"#b85c80", "#5c90b0", "#c09458"})[k % 3 + 1])
  end
  if fire then  -- burning candles
    for i = 0, 13 do
      local x = 400 + i * 44
      placed(x, y + 20 + i % 3 * 120, 0, 1, 1, function()
        blob(-30, 30, -24, -20, -6, -70 - chance(i) * 50, 8, -20, 30, 30)
      end)
    end
    plain "#d07048c0"
    for i = 0, 13 do
      placed(400 + i * 44, y + 30 + i % 3 * 120, 0, 0.5, 0.6, function()
        blob(-30, 30, -24, -20, -6, -70, 8, -20, 30, 30)
      end)
    end
    plain "#e8b060"
  end
end
local function buffet_view(full, late)
  return wide(function()
    scenery.sky(table.unpack(late and {"#5c3048", "#74404c", "#905850", "#a87058"} or
                             {"#183464", "#245080", "#387894", "#60a09c"}))
    if full then
      if not late then scenery.stars("#a0c8d8", 80) end
      garland(50, late and {"#a05c50", "#b88454"} or {"#a85080", "#4c80a8", "#a88450"})
    end
    placed(150, 128, 0, 0.5, 0.5, big_cake, full, late)  -- all of the cake is seen from the gate
  end)
end
pictures.bg_buffet_still1 = buffet_view(false)
pictures.bg_buffet_full = buffet_view(true)
pictures.bg_buffet_late = buffet_view(false, true)
pictures.bg_buffet_fire = buffet_view(true, true)
function pictures.bg_buffet_plates()
  for i = 0, 7 do
    local x = i * 120 + 50
    if i % 3 == 0 then
      ellipse(x, 60, 46, 12) ellipse(x, 50, 30, 16)
    elseif i % 3 == 1 then
      box(x - 4, 30, 8, 40) ellipse(x, 24, 17, 14)
    else
      polygon(x - 22, 64, x + 22, 64, x, 12)
    end
  end
  plain "#1c0c18"
end

-- ---- Rooms in the cake: a wall, something that sways, and a hidden guest ----

local function inside(name, c, wall, folk)
  pictures["bg_" .. name .. "_still1"] = wide(function()
    box(0, 0, 1280, 740) plain(c.wall)
    around(function() wall(c) end)
  end)
  for _, late in ipairs {false, true} do
    pictures["bg_" .. name .. (late and "_found" or "_2")] = function() folk(c, late) end  -- 960 x 540
  end
end
local function shelf(y, colour, light) box(0, y, 960, 16) plain(colour) box(0, y, 960, 5) plain(light) end

-- The lowest tier: raspberry, with presents
local function present(x, foot, wide_, high, colour, ribbon)
  box(x - wide_ / 2, foot - high, wide_, high) plain(colour)
  box(x - 11, foot - high, 22, high) mark(ribbon)
  box(x - wide_ / 2, foot - high, wide_, 12) mark "#ffffff40"
  for side = -1, 1, 2 do
    blob(x, foot - high, x + side * 16, foot - high - 26, x + side * 44, foot - high - 24,
         x + side * 38, foot - high - 4)
  end
  circle(x, foot - high - 5, 9) plain(ribbon)
end
inside("sponge", {wall = "#ecc420", light = "#ffdc48", bright = "#fff8c0", dark = "#b08018"},
  function(c)
    for x = 0, 1279, 160 do box(x, 0, 80, 720) end plain(c.light)
    for y = 50, 700, 120 do for x = 40, 1279, 160 do circle(x, y, 8) circle(x + 80, y + 60, 8) end end plain(c.bright)
  end,
  function(c, late)
    garland(24, {"#ffd060", "#60d0d8", "#fff0e0"})
    for _, at in ipairs {{130, -0}, {450, 1}, {770, 2}} do
      local x, i = at[1], at[2]
      if late then waving(x + 60, 470 - 150, "#f0c8a0") else hat(x + 58, 470 - 118, 1, "#60d0d8") end
      present(x, 470, 190, 120, ({"#40a8b8", "#e0a838", "#8c60d0"})[i + 1], ({"#fff0c0", "#e84868", "#ffd060"})[i + 1])
      present(x + 112, 470, 84, 70, ({"#e0a838", "#8c60d0", "#40a8b8"})[i + 1], "#fff0e0")
      if not late and i == 1 then watching(x - 50, 470 - 70) end
    end
    shelf(470, c.dark, c.bright)
  end)

-- The second tier: jelly, with fruit and other things in it
local function fruit(x, y, kind)
  if kind == 0 then
    circle(x, y, 38) plain "#f09830"
    circle(x, y, 32) plain "#ffc860"
    for k = 0, 3 do placed(x, y, k * 45, 1, 1, box, -32, -2, 64, 4) end plain "#f09830"
  elseif kind == 1 then
    bend(4, x - 16, y, x + 6, y - 50, x + 30, y + 6) plain "#60b048"
    circle(x - 18, y + 8, 19) circle(x + 30, y + 14, 19) plain "#e83858"
    circle(x - 24, y + 2, 5) circle(x + 24, y + 8, 5) plain "#ffa0a8"
  else
    blob(x - 28, y - 20, x, y - 28, x + 28, y - 20, x, y + 36) plain "#f04868"
    polygon(x - 24, y - 18, x, y - 34, x + 24, y - 18, x, y - 12) plain "#68b84c"
    for k = -1, 1 do circle(x + k * 11, y - 4, 2) circle(x + k * 6, y + 12, 2) end plain "#ffe090"
  end
end
inside("trifle", {wall = "#14a07c", light = "#28b48c", bright = "#80e4b8", dark = "#107860"},
  function(c)
    for y = 0, 719, 180 do
      local edge = {0, y + 130}
      for x = 0, 1280, 40 do edge[#edge + 1] = x edge[#edge + 1] = y + 40 + wave(x / 320) * 14 end
      edge[#edge + 1] = 1280 edge[#edge + 1] = y + 130 polygon(table.unpack(edge))
    end plain(c.light)
    for i = 1, 90 do circle(chance(i, 5) * 1280, chance(i, 6) * 720, 3 + chance(i) * 8) end plain(c.bright .. "70")
    for i = 0, 14 do fruit(60 + i % 5 * 256 + i // 5 * 90, 90 + i // 5 * 240 + i % 2 * 90, i % 3) end
  end,
  function(_, late)
    for i, x in ipairs {170, 500, 820} do  -- guests behind spoons
      if late then
        standing(x + 64, 390, 500, "#e0f0b8")
      else
        circle(x + 22, 420, 24) plain "#e0f0b8" watching(x + 30, 416)
        hat(x + 22, 400, 0.9, "#f04868")
      end
      line(13, x, 480, x + 16, 190) ellipse(x + 20, 150, 34, 52) plain "#c8d8f0"
      ellipse(x + 22, 150, 24, 41) plain "#98b0d8"
      if i == 2 then ellipse(x + 12, 126, 7, 12) plain "#ffffff" end
    end
    for x = -20, 980, 60 do circle(x, 492, 34) end box(0, 496, 960, 24) plain "#fff0dc"
    for x = 10, 980, 60 do bend(4, x - 24, 492, x - 2, 476, x + 20, 492) end plain "#f0c8c0"
  end)

-- The third tier: a box of chocolates, with a theatre in it
local function star(x, y, size)
  local at = {}
  for k = 0, 9 do
    local r = k % 2 == 0 and size or size * 0.45
    at[#at + 1] = x + wave(k / 10) * r at[#at + 1] = y - wave(k / 10 + 0.25) * r
  end
  polygon(table.unpack(at))
end
inside("chocolate", {wall = "#2c48b0", light = "#3c5cc8", bright = "#ffd060", dark = "#203898"},
  function(c)
    for y = 0, 719, 120 do
      for x = 0, 1279, 128 do polygon(x + 64, y + 6, x + 122, y + 60, x + 64, y + 114, x + 6, y + 60) end
    end
    plain(c.light)
    for y = 0, 720, 120 do for x = 0, 1279, 128 do star(x, y, 17) end end plain(c.bright)
  end,
  function(c, late)
    for i, x in ipairs {190, 670} do  -- feet under a curtain
      if late then
        standing(x - 120, 340, 468, "#f0c8a0") standing(x + 100, 370, 468, "#c8e0a0")
      else
        for side = -1, 1, 2 do ellipse(x - 40 + side * 13, 462, 13, 8) ellipse(x + 50 + side * 13, 462, 13, 8) end
        plain "#f0c8a0"
      end
      for k = -4, 4 do
        plate(x + k * 30 - 16, 60, 32, late and 200 or 390, 12) plain(k % 2 == 0 and "#d83050" or "#b02048")
      end
      for k = -4, 4 do circle(x + k * 30, late and 260 or 450, 8) end plain(c.bright)
      if not late and i == 2 then watching(x + 15, 300) end
    end
    for x = 0, 959, 120 do ellipse(x + 60, 62, 62, 40) end box(0, 20, 960, 40) plain "#e84060"
    for x = 0, 959, 120 do bend(6, x, 62, x + 30, 96, x + 60, 102, x + 90, 96, x + 120, 62) end plain(c.bright)
    shelf(468, "#8c5030", "#f0c070")
  end)
-- With the option "light backdrops" off, the picture also has the chocolates
local plain_chocolate = pictures.bg_chocolate_still1
function pictures.bg_chocolate_full(frame, row)
  plain_chocolate(frame, row)
  for i = 0, 29 do
    local x, y = 64 + i % 10 * 128, 60 + i // 10 * 240 + i % 2 * 120
    ellipse(x, y + 14, 36, 12) plain "#f0d090"
    plate(x - 28, y - 20, 56, 36, 16) plain(i % 3 == 0 and "#f0dcc0" or "#9c5434")
    bend(4, x - 18, y - 6, x - 6, y - 14, x + 6, y - 4, x + 18, y - 12) plain(i % 3 == 0 and "#9c5434" or "#f0c890")
  end
end

-- The top tier: icing and candles
inside("icing", {wall = "#2488c8", light = "#40a0dc", bright = "#c0ecff", dark = "#1c68a0"},
  function(c)
    for y = 40, 700, 120 do
      for x = 0, 1279, 80 do bend(10, x, y, x + 20, y + 30, x + 40, y + 4, x + 60, y + 30, x + 80, y) end
    end
    plain(c.light)
    for i = 1, 110 do
      placed(chance(i, 1) * 1280, chance(i, 2) * 720, i * 40, 1, 1, plate, -10, -3, 20, 6, 3)
      plain(({"#ffd060", "#70dcd0", "#f49cd8", "#ffffff"})[i % 4 + 1])
    end
  end,
  function(c, late)
    for _, x in ipairs {215, 695} do
      if late then standing(x + 95, 400, 500, "#f0d0b8") elseif x < 500 then watching(x, 440) end
    end
    around(function()
      for i = 0, 5 do
        candle(i * 160 + 70, 490, 200 + i % 3 * 80, ({"#fff0f0", "#ffe0a0", "#c8f0f0"})[i % 3 + 1],
               ({"#f05c98", "#f08840", "#40a8c8"})[i % 3 + 1], 1.7)
      end
    end)
    for x = -20, 980, 48 do circle(x, 496, 27) end box(0, 498, 960, 22) plain(c.bright)
    for x = 4, 980, 48 do bend(4, x - 18, 496, x - 2, 482, x + 16, 496) end plain "#fff0f8"
  end)

-- Outside, on the very top, with the town below
pictures.bg_wish_still1 = wide(function()
  scenery.sky("#28508c", "#4078a8", "#6ca4b4", "#a8c4ac", "#e0cc9c")
  scenery.stars("#e8f0e0", 70)
  circle(900, 150, 60) plain "#e8d0c0" circle(924, 136, 52) plain "#4078a8"
  scenery.hills("#4c7c94", 520, 40, 5, scenery.on_hills.houses)
end)
local function balloon(x, y, size, colour, light)
  bend(2, x, y + size, x + 8, y + size + 50, x - 4, y + size + 110) plain "#d8c0d0"
  ellipse(x, y, size * 0.84, size) polygon(x - 6, y + size + 7, x + 6, y + size + 7, x, y + size - 4) plain(colour)
  ellipse(x - size * 0.3, y - size * 0.4, size * 0.18, size * 0.28) plain(light)
end
local balloons = {{"#b85c80", "#d890a8"}, {"#5c90b0", "#90b8cc"}, {"#c09458", "#dcbc8c"}, {"#6ca084", "#9cc4ac"}}
for _, late in ipairs {false, true} do
  pictures["bg_wish_" .. (late and "found" or "2")] = function()
    for i, at in ipairs {{90, 250, 38}, {160, 180, 46}, {420, 300, 34}, {640, 170, 48},
                         {710, 260, 36}, {880, 330, 32}} do
      balloon(at[1], at[2] - (late and 90 or 0), at[3], table.unpack(balloons[i % 4 + 1]))
    end
    garland(30, {"#b85c80", "#c09458", "#5c90b0"})
  end
end

-- The hall, where all guests have come out
inside("cut", {wall = "#4c84b8"},
  function()
    local function tip(turn)  -- of a ray, which ends at the picture's side, where the next picture's rays begin
      local reach = math.min(1200, 640 / math.abs(wave(turn)))
      return 640 + wave(turn) * reach, 420 + wave(turn + 0.25) * reach
    end
    for i = 0, 15 do
      local x, y = tip((i - 0.25) / 16)
      polygon(640, 420, x, y, tip((i + 0.25) / 16))
    end
    plain "#5c94c4"
    for i = 1, 70 do
      placed(chance(i, 1) * 1280, chance(i, 2) * 720, i * 50, 1, 1, box, -7, -3, 14, 6)
      plain(({"#90b8d0", "#a0b4c8", "#b8b4a8"})[i % 3 + 1])
    end
  end,
  function(_, late)
    garland(34, {"#c87c74", "#d0b07c", "#c4c4b4"})
    for i, at in ipairs {{60, 200}, {330, 150}, {560, 230}, {860, 170}} do
      balloon(at[1], at[2], 36, table.unpack(balloons[i]))
    end
    for i = 0, 7 do
      local x, y, colour = i * 120 + 50, 476 - i % 3 * 16, ({"#c8a088", "#a8b890", "#b4a4bc", "#c8b488"})[i % 4 + 1]
      plate(x - 30, y + 12, 60, 120, 24) plain(colour)
      waving(x, y, colour)
      if late or i % 2 == 0 then hat(x, y - 14, 0.8, ({"#b8686c", "#6c8cac", "#c09c58"})[i % 3 + 1]) end
    end
    -- The table hides their feet
    box(0, 504, 960, 36) plain "#c4bcb0" for x = 0, 959, 40 do box(x, 504, 20, 36) end mark "#b87878"
  end)

function pictures.bg_sponge_hats()
  for i = 0, 9 do
    local x = i * 96 + 40
    if i % 3 ~= 2 then
      polygon(x - 20, 70, x + 20, 70, x, 14) circle(x, 14, 6)
    else
      circle(x, 58, 20) line(3, x, 40, x + 8, 10)
    end
  end
  plain "#1c0c28"
end
