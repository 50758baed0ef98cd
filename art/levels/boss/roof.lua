-- The tower's roof, where the clock is met at last, and the sky over it.

tiles("bossgroup", {clockroof = {"blocks", "#7c6ca8", "#141024", "ledge", "#d0c4f0", "plank"}})

local function bells(colour, dark)  -- the tower's own, which nobody rings any more
  for _, x in ipairs {150, 810} do
    box(x - 70, 130, 14, 330) box(x + 56, 130, 14, 330) box(x - 84, 112, 168, 22) polygon(x - 90, 114, x, 60, x + 90, 114) plain(dark)
    blob(x - 46, 230, x - 30, 168, x, 150, x + 30, 168, x + 46, 230, x, 236) circle(x, 240, 10) plain(colour)
  end
end
local function starry(low, high, star) return function()
  for i = 0, 5 do box(0, i * 90, 960, 90) plain(colour_between(high, low, i / 5)) end
  for i = 0, 70 do circle(chance(i, 2) * 960, chance(i, 4) * 380, 1 + chance(i, 6) * 1.6) end plain(star)
end end
function pictures.bg_clockroof_2()
  starry("#40386c", "#1c1a3c", "#a8a4d4")()
  circle(560, 110, 50) plain "#d8d0b0" for _, at in ipairs {{545, 95, 9}, {578, 122, 12}, {548, 132, 6}} do circle(table.unpack(at)) end plain "#b8b094"
  bells("#6c6494", "#2c2850")
end
local function clouds(colour, y, seed) return function()
  for i = 0, 4 do
    for _, tile in ipairs {-960, 0, 960} do  -- they drift, and the picture repeats
      local x = tile + i * 200 + chance(i, seed) * 90
      ellipse(x, y, 90, 20) ellipse(x + 40, y - 16, 50, 22) ellipse(x - 30, y - 10, 40, 16)
    end
  end
  plain(colour)
end end
pictures.bg_clockroof_scroll = clouds("#4c4480", 330, 3)
pictures.bg_clockroof_scroll2 = clouds("#383264", 240, 7)

-- The keeper's own: a fairground, with the lights going round
function pictures.bg_clockroof_fair()
  box(0, 0, 960, 540) plain "#4c2c58"
  for turn = 0, 345, 30 do placed(480, 300, turn, 1, 1, polygon, 0, 0, -90, -700, 90, -700) end plain "#5c3464"
  circle(480, 300, 120) plain "#6c4070" circle(480, 300, 104) plain "#4c2c58"
  for turn = 0, 330, 30 do placed(480, 300, turn, 1, 1, circle, 0, -112, 4) end plain "#c89c7c"
  bells("#7c4c74", "#341c44")
end
function pictures.bg_clockroof_zigzag()
  for x = -60, 960, 120 do polygon(x, 0, x + 120, 0, x + 60, 46) end plain "#74406c"
  for x = 0, 960, 120 do circle(x, 50, 5) end plain "#d0a488"
end

-- The storm of the rush: darker than any fighter
function pictures.bg_clockroof_storm()
  for i = 0, 5 do box(0, i * 90, 960, 90) plain(colour_between("#2c2c54", "#5c5c8c", i / 5)) end
  bells("#60608c", "#1c1c38")
end
function pictures.bg_clockroof_rain()
  for i = 0, 90 do
    local x, y = chance(i, 5) * 960, chance(i, 7) * 540
    line(2, x, y, x - 8, y + 26)
  end
  plain "#5c6890"
end

-- Falling up: the sky that the two of them pass, and the tower
pictures.bg_roofsky_sky3 = starry("#f0b080", "#5c5ca0", "#fff0d0")
pictures.bg_roofsky_sky4 = clouds("#ffe0c0", 200, 5)
pictures.bg_roofsky_sky5 = clouds("#e8b8b0", 400, 9)
for floor = 1, 5 do
  pictures["bg_roofsky_tower" .. floor] = function()
    local wide, y, colours = 130 + floor * 26, floor * 90, {"#8c7cb8", "#7c9c88", "#b08c6c", "#6c8cb0", "#9c6c7c"}
    box(480 - wide / 2, y, wide, 92) plain(colours[floor])
    for x = 480 - wide / 2 + 14, 480 + wide / 2 - 20, 36 do plate(x, y + 24, 16, 30, 7) end plain "#ffe890"
    box(474 - wide / 2, y - 4, wide + 12, 8) plain "#3c3454"
  end
end
function pictures.bg_roofsky_towermeteor()  -- two of them, very small, very fast
  polygon(470, -10, 490, -10, 484, 60, 476, 60) plain "#fff0a8" circle(480, 62, 9) thin "danger"
end

-- ---- The gallery below it: every clock that has ever been late ----

tiles("hubgroup", {clockgallery = {"blocks", "#6c5c84", "#161022", "ledge", "#d8b878", "plank"}})
local function stopped(x, y, size, hour, c)
  placed(x, y, 0, size, size, function()
    circle(0, 0, 34) plain(c.bright) circle(0, 0, 28) plain(c.dark)
    for at = 0, 330, 30 do placed(0, 0, at, 1, 1, box, -1, -26, 2, 5) end plain(c.bright)
    placed(0, 0, hour * 30, 1, 1, box, -2, -15, 4, 16) placed(0, 0, 90 + hour * 7, 1, 1, box, -1, -23, 2, 24) plain(c.light)
  end)
end
walls("clockgallery", {"#1e182c", "#2a2238", "#342a44", "#403452", "#584868"},
  function(c) for x = 0, 191, 48 do box(x, 0, 4, 192) end plain(c.dark) end,
  function(c)
    stopped(70, 90, 1, 3, c) stopped(200, 160, 0.7, 11, c) stopped(330, 80, 1.2, 7, c) stopped(430, 190, 0.8, 1, c)
    plate(236, 210, 56, 174, 10) plain(c.light) box(246, 280, 36, 90) plain(c.deep)  -- a tall one, with its pendulum out
    stopped(264, 240, 0.62, 9, c) placed(264, 280, 24, 1, 1, function() box(-1, 0, 3, 60) circle(0, 64, 9) end) plain(c.bright)
  end,
  function(c)
    box(0, 0, 640, 14) plain(c.deep)
    for x = 60, 600, 260 do box(x, 0, 22, 540) plain(c.dark) box(x - 6, 14, 34, 12) plain(c.light) end
  end)

function pictures.bg_clockgallery_ceiling()  -- with all that hung from it
  for i = 1, 16 do
    local size = 8 + i % 5 * 5
    placed(40 + chance(i, 1) * 880, 40 + chance(i, 2) * 820, i * 50, 1, 1, polygon, -size, -size * 0.5, size * 0.2, -size, size, 0, size * 0.3, size * 0.8, -size * 0.7, size * 0.6)
    paint(i % 3 == 0 and "#8c78a4" or "#6c5c84", "#483c5c")
  end
  for i = 1, 3 do stopped(170 + i * 200, i * 260 - 100, 0.7, i * 3, {bright = "#a894c0", dark = "#3c3250", light = "#d8c8e8"}) end
end
