-- The arena of the third floor: a ring under a tent. It holds until the giant balloon.

tiles("bossgroup", {circus = {
  stone = {"chequers", "#b45c64"}, inside = "#24142c",
  floor = {"carpet", "#f4c050"}, hem = "#fff0d0", platform = {"runner"},
}})

local function spectator(n, c)  -- food that came to see somebody fall
  local kind = n % 4
  if kind == 0 then box(-14, -26, 28, 40) for i = -1, 1 do circle(i * 11, -30 - i * i, 9) end circle(0, -38, 9)
  elseif kind == 1 then circle(0, -18, 18)
  elseif kind == 2 then ellipse(0, -22, 13, 24)
  else circle(0, -28, 12) circle(0, -8, 14) end
  plain(c)
  for side = -1, 1, 2 do ellipse(side * 6, -22, 3.5, 4.5) end plain "#a89894"
  for side = -1, 1, 2 do circle(side * 6 + 1, -21, 1.6) end plain "#281c30"
end
local function stands()
  for row = 0, 2 do
    local y = 344 + row * 38
    for i = 0, 17 do
      local x = i * 56 + row % 2 * 28
      placed(x, y + 6 - wave(chance(i, row)) * 4, 0, 0.9, 0.9, spectator, math.floor(chance(i, row + 3) * 8),
             colour_between("#503c50", "#644c58", row / 2))
    end
    box(0, y + 8, 960, 60) plain(colour_between("#403044", "#503c4e", row / 2))
  end
end

function pictures.bg_circus_scroll()
  box(0, 0, 960, 540) plain "#74505c"
  for i = -9, 9 do
    local a, b = i * 110, i * 110 + 55
    polygon(480 + a * 0.1, -90, 480 + b * 0.1, -90, 480 + b * 1.3, 330, 480 + a * 1.3, 330)
  end
  plain "#8c6c68"
  for i = 0, 11 do circle(i * 87, 300, 46) end plain "#5c3c50"
  box(0, 296, 960, 160) plain "#382a3e"
  stands()
  for x = 0, 959, 96 do plate(x, 428, 92, 30, 8) end plain "#84545c"
  for x = 0, 959, 192 do plate(x, 428, 92, 30, 8) end plain "#9c8874"
  for _, x in ipairs {180, 780} do box(x - 9, 0, 18, 430) end plain "#54405c"
  line(3, 180, 60, 480, 96, 780, 60) plain "#54405c"
end

-- The tent is down. Whoever sat in it looks out from under the cloth.
function pictures.bg_circus_3()
  box(0, 0, 960, 540) plain "#2c3054"
  box(0, 0, 960, 140) plain "#242848"
  for i = 1, 70 do box(chance(i, 1) * 960, chance(i, 2) * 300 - 60, 2, 2) end plain "#8088b0"
  circle(256, 84, 44) plain "#a8a49c" circle(240, 72, 10) circle(270, 98, 7) plain "#94908c"
  line(16, 250, 460, 330, 170) line(14, 640, 460, 560, 210) plain "#54405c"
  polygon(-10, 900, -10, 360, 60, 330, 140, 372, 240, 300, 330, 200, 400, 330, 480, 372, 560, 236, 640, 340, 720, 370,
          800, 322, 900, 366, 970, 340, 970, 900)
  plain "#74505c"
  for x = -40, 960, 110 do polygon(x, 900, x + 30, 170, x + 60, 170, x + 55, 900) end mark "#8c6c68"
  for i = 0, 7 do
    local x, y = 50 + i * 122, 408 + i % 2 * 14
    blob(x - 28, y + 16, x - 20, y - 14, x + 20, y - 14, x + 28, y + 16) plain "#382a3e"
    for side = -1, 1, 2 do ellipse(x + side * 8, y, 5, 6) end plain "#c8bcb0"
    for side = -1, 1, 2 do circle(x + side * 8, y + 1, 2) end plain "#281c30"
  end
end

-- While two roll over the floor as one, nobody sees anything else.
function pictures.bg_noisebossBG3(frame)
  frame = frame // 2 * 2  -- it is shown at full speed
  box(0, 0, 960, 540) plain "#54305c"
  for turn = 0, 330, 30 do
    local angle = turn + frame * 5
    local x, y = toward(angle, 700)
    local x2, y2 = toward(angle + 15, 700)
    polygon(480, 300, 480 + x, 300 + y, 480 + x2, 300 + y2)
  end
  plain "#643c68"
  for i = 0, 17 do
    local y, from = chance(i, 2) * 430, (chance(i, 3) * 960 + frame * 160) % 1260 - 300
    box(from, y, 130 + chance(i, 4) * 160, 4)
  end
  plain "#8c5c80"
end

-- What the owner of the cafe brings along
function pictures.spr_circus_vacancy()
  for _, x in ipairs {-90, 90} do box(x - 2, 0, 4, 60) end plain "#44304c"
  plate(-170, 56, 340, 104, 14) plain "#5c3c50" plate(-162, 64, 324, 88, 10) plain "#c8a878"
  word("WAITER WANTED", 0, 76, 3.9, 5) plain "#5c3040"
  placed(0, 126, -5, 1, 1, function()
    plate(-72, -16, 144, 32, 6) plain "#a04848" word("FOUND HIM", 0, -10, 2.6, 3.6) plain "#e8d8c0"
  end)
end
