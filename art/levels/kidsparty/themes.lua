-- A surprise party inside a cake of four tiers. Everybody hides, and nobody is good at it. Landmark: the cake itself,
-- whose candles burn down from tier to tier.

local around, wide = scenery.around, scenery.wide

tiles("kidspartygroup", {
  buffet = {"planks", "#c89c80", "#2c1824", "cloth", "#e8485c", "plank", hem = "#fff0e0", edge = "ribbon", kerb = "#e8b048"},
  sponge = {"sponge", "#ffe08c", "#6c3828", "jam", "#e84c64", "fingers", shelf = "#f4cc80", edge = "piped", kerb = "#fff4e0"},
  trifle = {"jellies", "#a4f0a0", "#1c5040", "cream", "#fff8ec", "candy", shelf = "#fff0f0", edge = "piped", kerb = "#f8b8cc"},
  chocolate = {"chocolate", "#f4c090", "#5c3430", "wafers", "#f8d898", "fingers", shelf = "#f0c884", edge = "wafer", kerb = "#f0c884"},
  icing = {"marble", "#fff4f0", "#5c3450", "sprinkled", "#ff9cbc", "candy", shelf = "#fff0f0", edge = "piped", kerb = "#ffb8cc"},
  cut = {"slice", "#f8e0c0", "#7c4c48", "cream", "#fff8ec", "candy", shelf = "#fff0f0", edge = "ribbon", kerb = "#e8485c"},
})

-- ---- Who hides, and how ----

local function hat(x, y, size, colour)
  polygon(x - 15 * size, y, x + 15 * size, y, x, y - 42 * size) plain(colour) circle(x, y - 42 * size, 5 * size) plain "#d8c490"
end
local function feet(x, y, colour) for side = -1, 1, 2 do ellipse(x + side * 11, y, 10, 6) end plain(colour) end
local function waving(x, y, colour)  -- what all of them do in pizza time
  circle(x, y, 15) line(7, x + 12, y + 12, x + 28, y - 12) circle(x + 29, y - 16, 6) plain(colour) circle(x - 5, y - 3, 2) circle(x + 5, y - 3, 2) plain "#2c1828"
end
local function candle(x, foot, high, colour, light, lit)
  plate(x - 15, foot - high, 30, high, 5) plain(colour) for y = foot - high + 10, foot - 8, 26 do polygon(x - 15, y, x + 15, y - 10, x + 15, y, x - 15, y + 10) end mark(light)
  line(3, x, foot - high, x, foot - high - 9) plain "#584058"
  if lit then circle(x, foot - high - 24, 34) plain "#ffe0a018" ellipse(x, foot - high - 22, 8, 14) plain "#f0b860" ellipse(x, foot - high - 19, 4, 8) plain "#fff0c0" end
end
local function garland(y, colours)
  for x = 0, 1120, 160 do
    for i = 0, 6 do local at = x + 8 + i * 22 polygon(at, y + wave(i / 12) * 30, at + 18, y + wave((i + 0.8) / 12) * 30, at + 9, y + 26 + wave((i + 0.4) / 12) * 30) plain(colours[i % #colours + 1]) end
  end
end

-- ---- The buffet: the cake is as tall as the sky ----

local function big_cake(full, fire)
  local tiers = {{520, 190, "#a08468", "#a85c68"}, {400, 180, "#7c9480", "#b0a8a4"}, {290, 170, "#745858", "#a08c6c"}, {190, 150, "#a48c9c", "#b47890"}}
  local y = 720
  for i, tier in ipairs(tiers) do
    plate(680 - tier[1], y - tier[2], tier[1] * 2, tier[2] + 20, 16) plain(tier[3])
    if full then for k = 1, 12 do ellipse(680 - tier[1] + 30 + chance(i, k) * (tier[1] * 2 - 60), y - 20 - chance(k, i) * (tier[2] - 50), 7, 4) end mark "#2c182818" end
    plate(672 - tier[1], y - tier[2] - 8, tier[1] * 2 + 16, 26, 12) for k = 0, tier[1] * 2 // 46 do line(20, 690 - tier[1] + k * 46, y - tier[2] + 10, 690 - tier[1] + k * 46, y - tier[2] + 20 + chance(i, k) * 34) end plain(tier[4])
    if full then for k = -1, 1 do local x = 680 + k * tier[1] * 0.6 plate(x - 20, y - 80, 40, 54, 18) plain "#2c1c34" if fire then waving(x, y - 52, "#c0a884") else circle(x - 6, y - 56, 3) circle(x + 6, y - 56, 3) plain "#d8c490" end end end
    y = y - tier[2]
  end
  for k = -2, 2 do candle(680 + k * 64, y - 4, 66 + k % 2 * 14, "#a8889c", "#c4a4b0", true) end
  if fire then  -- nobody has blown them out
    for i = 0, 13 do local x = 400 + i * 44 placed(x, y + 20 + i % 3 * 120, 0, 1, 1, function() blob(-30, 30, -24, -20, -6, -70 - chance(i) * 50, 8, -20, 30, 30) end) end plain "#d07048c0"
    for i = 0, 13 do placed(400 + i * 44, y + 30 + i % 3 * 120, 0, 0.5, 0.6, function() blob(-30, 30, -24, -20, -6, -70, 8, -20, 30, 30) end) end plain "#e8b060"
  end
end
local function buffet_view(full, late)
  return wide(function()
    scenery.sky(table.unpack(late and {"#5c3048", "#74404c", "#905850", "#a87058"} or {"#3c3460", "#4c3c6c", "#644878", "#7c5880"}))
    if full then garland(50, late and {"#a05c50", "#b88454"} or {"#74587c", "#7c7088", "#8c6478"}) end
    big_cake(full, late)
  end)
end
pictures.bg_buffet_still1 = buffet_view(false)
pictures.bg_buffet_full = buffet_view(true)
pictures.bg_buffet_late = buffet_view(false, true)
pictures.bg_buffet_fire = buffet_view(true, true)
function pictures.bg_buffet_plates()
  for i = 0, 7 do
    local x = i * 120 + 50
    if i % 3 == 0 then ellipse(x, 60, 46, 12) ellipse(x, 50, 30, 16) elseif i % 3 == 1 then box(x - 4, 30, 8, 40) ellipse(x, 24, 17, 14) else polygon(x - 22, 64, x + 22, 64, x, 12) end
  end
  plain "#1c0c18"
end

-- ---- Rooms of the cake: a wall, something that sways, somebody behind it ----

local function inside(name, c, crumbs, folk)
  pictures["bg_" .. name .. "_still1"] = wide(function()
    box(0, 0, 1280, 740) plain(c.wall)
    around(function() crumbs(c) end)
    for i = 0, 4 do polygon(i * 256 + 90, 0, i * 256 + 130, 0, i * 256 + 210, 740, i * 256 + 10, 740) end plain "#fff0c00c"
  end)
  for _, late in ipairs {false, true} do
    pictures["bg_" .. name .. (late and "_found" or "_2")] = function()  -- 960 x 540
      garland(34, {c.light, c.bright, c.dark})
      folk(c, late)
    end
  end
end
local function hides(x, foot, high, late, cover_, hidden, colour)  -- somebody, and what he is behind
  if late then waving(x, foot - high - 4, colour) else hidden(x, foot, high) end
  cover_(x, foot, high)
end

inside("sponge", {wall = "#a88464", light = "#b8946c", bright = "#c8a478", dark = "#94705c"},
  function(c)
    for i = 1, 70 do ellipse(chance(i, 1) * 1280, chance(i, 2) * 720, 8 + chance(i, 3) * 16, 5 + chance(i, 4) * 8) end plain(c.dark)
    for y = 170, 660, 240 do box(0, y, 1280, 26) for x = 20, 1260, 70 do line(14, x, y + 20, x, y + 30 + chance(x, y) * 40) end end plain "#a05c60"
  end,
  function(c, late)
    for i, x in ipairs {140, 440, 760} do
      hides(x, 470, 110, late, function(at, foot, high) plate(at - 52, foot - high, 104, high, 6) plain(c.bright) box(at - 9, foot - high, 18, high) box(at - 52, foot - high * 0.6, 104, 16) mark(({"#a8646c", "#6c8c8c", "#8c6c94"})[i]) end,
        function(at, foot, high) hat(at + 16, foot - high + 4, 0.8, "#a8646c") end, "#c8a888")
    end
  end)
inside("trifle", {wall = "#5c8474", light = "#6c9484", bright = "#84a894", dark = "#4c7468"},
  function(c)
    for i = 1, 26 do local x, y = chance(i, 1) * 1280, chance(i, 2) * 700 if i % 3 == 0 then ellipse(x, y, 26, 24) elseif i % 3 == 1 then circle(x, y, 15) circle(x + 22, y + 8, 15) else line(8, x, y, x + 60, y + 40) ellipse(x + 70, y + 46, 20, 13) end end plain(c.dark)
    for i = 1, 60 do circle(chance(i, 5) * 1280, chance(i, 6) * 720, 2 + chance(i) * 5) end plain(c.light)
  end,
  function(c, late)
    for i, x in ipairs {190, 560, 830} do
      hides(x, 500, 130, late, function(at, foot, high) line(7, at, foot, at + 14, foot - high) plain(c.bright) if i == 2 then line(5, at + 14, foot - high, at + 34, foot - high - 10) plain(c.bright) end end,  -- behind a straw
        function(at, foot, high) circle(at + 8, foot - high * 0.5, 26) plain(c.light) hat(at + 8, foot - high * 0.5 - 22, 0.8, "#a8646c") end, "#b8c8a8")
    end
  end)
inside("chocolate", {wall = "#9c7460", light = "#ac846c", bright = "#c49c7c", dark = "#8c6454"},
  function(c)
    for y = 0, 719, 90 do for x = 0, 1279, 128 do plate(x + 8, y + 8, 112, 74, 8) end end plain(c.dark)
    for y = 0, 719, 90 do for x = 0, 1279, 128 do if chance(x, y) < 0.16 then ellipse(x + 64, y + 46, 24, 17) end end end plain(c.light)
  end,
  function(c, late)
    for i, x in ipairs {200, 700} do  -- a curtain has feet
      hides(x, 500, 230, late, function(at, foot, high) for k = -3, 3 do plate(at + k * 24 - 13, foot - high, 26, high - 12, 8) end plain(i == 1 and "#8c4c54" or "#7c5068") box(at - 100, foot - high - 12, 200, 12) plain(c.bright) end,
        function(at, foot) feet(at, foot, c.bright) end, "#c0a080")
    end
  end)
-- Who has not asked for lighter backgrounds sees the nuts
local plain_chocolate = pictures.bg_chocolate_still1
function pictures.bg_chocolate_full(frame, row)
  plain_chocolate(frame, row)
  for i = 1, 40 do ellipse(chance(i, 8) * 1280, chance(i, 9) * 720, 13, 9) end plain "#b48c70" for i = 1, 40 do ellipse(chance(i, 8) * 1280 - 3, chance(i, 9) * 720 - 3, 5, 2.5) end plain "#c4a080"
end
inside("icing", {wall = "#947c94", light = "#a48ca0", bright = "#bca4b0", dark = "#846c88"},
  function(c)
    for y = 40, 700, 110 do for x = 0, 1279, 80 do bend(7, x, y, x + 20, y + 26, x + 40, y + 4, x + 60, y + 26, x + 80, y) end end plain(c.dark)
    for i = 1, 50 do placed(chance(i, 1) * 1280, chance(i, 2) * 720, i * 40, 1, 1, box, -9, -3, 18, 6) end plain(c.bright)
  end,
  function(c, late)
    for i = 0, 5 do candle(i * 160 + 70, 540, 250 + i % 3 * 60, c.light, c.bright, true) end
    for _, x in ipairs {230, 710} do if late then waving(x, 440, "#d0b4b8") else circle(x - 4, 470, 3) circle(x + 8, 470, 3) plain "#e8d8b0" end end
  end)
inside("cut", {wall = "#c0a088", light = "#cca890", bright = "#d8b89c", dark = "#b09078"},
  function()
    for y = 0, 719, 180 do box(0, y, 1280, 70) plain "#c8ac7c" box(0, y + 70, 1280, 16) plain "#b87074" box(0, y + 86, 1280, 50) plain "#98ac8c" box(0, y + 136, 1280, 44) plain "#987468" end
    for i = 1, 80 do ellipse(chance(i, 1) * 1280, chance(i, 2) * 720, 7, 4) end plain "#8c685c50"
  end,
  function(c, late)
    for i = 0, 4 do waving(i * 200 + 80, 480 - i % 2 * 20, ({"#c89484", "#a4b48c", "#b4a0b4"})[i % 3 + 1]) if late then hat(i * 200 + 80, 466 - i % 2 * 20, 0.7, "#b87074") end end
  end)
function pictures.bg_sponge_hats()
  for i = 0, 9 do local x = i * 96 + 40 if i % 3 ~= 2 then polygon(x - 20, 70, x + 20, 70, x, 14) circle(x, 14, 6) else circle(x, 58, 20) line(3, x, 40, x + 8, 10) end end plain "#1c0c18"
end
