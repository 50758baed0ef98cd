-- The arena of the third floor: a ring under a tent, which falls down when the giant balloon comes.

tiles("bossgroup", {circus = {
  stone = {"chequers", "#b45c64"}, inside = "#24142c",
  floor = {"carpet", "#f4c050"}, hem = "#fff0d0", platform = {"runner"},
}})

local cloth, stripe, night = "#3f3070", "#543f88", "#231c42"

-- The prankster's face, as large as the tent allows
local function crest(c)
  placed(480, 166, 0, 0.95, 0.95, function()
    circle(0, 20, 62) polygon(-40, 8, -62, -58, -20, -30, 0, -78, 20, -30, 62, -58, 40, 8)
    for _, at in ipairs {{-62, -60}, {0, -80}, {62, -60}} do circle(at[1], at[2], 11) end plain(c)
    for side = -1, 1, 2 do ellipse(side * 20, 14, 10, 14) end
    blob(-40, 38, 0, 50, 40, 38, 26, 66, 0, 74, -26, 66) polygon(-6, 24, 6, 24, 34, 34) mark(stripe)
    for x = -24, 24, 12 do line(2, x, 40, x * 0.9, 74) end mark(c)
  end)
end

function pictures.bg_circus_scroll()
  box(0, 0, 960, 540) plain(cloth)
  for i = -9, 9 do
    local a, b = i * 110, i * 110 + 55
    polygon(480 + a * 0.1, -90, 480 + b * 0.1, -90, 480 + b * 1.3, 330, 480 + a * 1.3, 330)
  end
  plain(stripe)
  crest "#35285f"
  box(0, 282, 960, 200) plain(night)
  for i = 0, 11 do circle(i * 87, 282, 44) end plain "#683c68"
  box(0, 262, 960, 20) plain "#2c5c74" box(0, 282, 960, 5) plain "#8c7858"
  for i = 0, 11 do star(i * 87, 306, 8, 0) end plain "#8c7858"
  for _, x in ipairs {180, 780} do
    box(x - 9, 0, 18, 482) plain "#2c5c74"
    for y = -10, 474, 44 do polygon(x - 9, y + 18, x + 9, y, x + 9, y + 20, x - 9, y + 38) end mark "#8c7c84"
  end
  bend(3, 180, 44, 330, 96, 480, 60) bend(3, 480, 60, 630, 96, 780, 44) plain "#2a2050"
end

-- ---- The audience: food ----

local guests = {
  function(c) box(-13, -26, 26, 60) for i = -1, 1 do circle(i * 10, -30 - i * i, 9) end plain(c) end,  -- a loaf
  function(c) circle(0, -18, 18) box(-16, -14, 32, 50) plain(c) star(0, -35, 9, 0) plain "#486048" end,
  function(c) ellipse(0, -24, 13, 22) blob(-18, 30, -17, -6, 0, -22, 17, -6, 18, 30) plain(c)
    line(3, 0, -44, 4, -52) plain "#6c5448" end,
  function(c) blob(-22, -20, -14, -42, 0, -47, 14, -42, 22, -20) plain(c) box(-11, -22, 22, 56) plain "#988a94" end,
  function(c) polygon(-14, -34, 14, -34, 10, 34, -10, 34) circle(0, -32, 14) plain(c)
    for i = -1, 1 do line(4, 0, -42, i * 9, -56) end plain "#486048" end,
  function(c) circle(0, -20, 17) box(-15, -16, 30, 50) plain(c) for i = -1, 1 do line(2, i * 4, -36, i * 9, -48) end
    plain "#6c8058" end,
}
local coats = {"#90705c", "#8c4850", "#84804c", "#844c74", "#9c6848", "#786090"}

-- A guest of each kind, seated and then with both arms up. The direction in which guests look is a picture of its own.
function pictures.spr_circus_guest(frame)
  local kind, cheers = frame // 2 + 1, frame % 2 == 1
  if cheers then
    for side = -1, 1, 2 do line(6, side * 14, -4, side * 22, -24, side * 19, -42) end plain(coats[kind])
  end
  guests[kind](coats[kind])
  for side = -1, 1, 2 do ellipse(side * 6, -22, 4, 5) end plain "#b8b0bc"
  if cheers then ellipse(0, -10, 5, 5) else box(-4, -11, 8, 2) end plain "#2c1c38"
end
function pictures.spr_circus_glance() for side = -1, 1, 2 do circle(side * 6, 0, 1.8) end plain "#1c1430" end

-- The player's hat on a guest's head. The more health the boss has lost, the more guests wear one.
function pictures.spr_circus_fan()
  box(-9, -13, 18, 14) for i = -1, 1 do circle(i * 8, -15 - (1 - i * i) * 3, 8) end plain "#9894ac"
  box(-9, -3, 18, 3) plain "#6c6884"
end
function pictures.spr_circus_fanN()
  polygon(-10, 1, -17, -15, -4, -9, 0, -19, 4, -9, 17, -15, 10, 1) plain "#a88c4c"
  for _, at in ipairs {{-17, -15}, {0, -19}, {17, -15}} do circle(at[1], at[2], 3) end plain "#8c5060"
end

function pictures.spr_circus_card(frame)  -- a card of the jury
  box(-2, -20, 4, 40) plain "#5c4858" plate(-20, -46, 40, 30, 5) plain "#aca8b8"
  word(({"10", "9", "2"})[frame + 1], 0, -41, 3, 3.4) plain "#4c2c54"
end

function pictures.spr_circus_bench() box(0, 0, 96, 38) plain "#5c4878" box(0, 0, 96, 4) plain "#74608c"
  for x = 0, 95, 48 do box(x, 4, 3, 34) end plain "#44346030" end
function pictures.spr_circus_ring()
  for i = 0, 1 do plate(i * 96, 0, 92, 30, 8) plain(i == 0 and "#2c5c74" or "#74406c") star(i * 96 + 46, 15, 9, 0)
    plain "#a08858" end
end

function pictures.spr_circus_applause()  -- the sign that asks for applause
  for _, x in ipairs {-70, 70} do box(x - 1.5, 0, 3, 30) end plain "#2a2050"
  plate(-92, 24, 184, 40, 8) plain "#241c40"
  plate(-87, 29, 174, 30, 5) plain "#3c3060"
  word("APPLAUSE", 0, 34, 3.2, 3.4) plain "#64548c"
end

function pictures.spr_circus_lamp(frame)  -- hangs from (0, 0), and is lit in the second half of the first phase
  box(-1.5, 0, 3, 16) polygon(-8, 16, 8, 16, 11, 22, -11, 22) plain "#2a2050"
  blob(-12, 22, 12, 22, 15, 36, 0, 50, -15, 36) plain(frame == 1 and "#ac8c60" or "#6c5874")
  for x = -5, 5, 10 do line(2, x, 22, x, 46) end mark(frame == 1 and "#8c6c4c" or "#54446c")
end

-- The tent is down, and the guests look out from under its cloth.
function pictures.bg_circus_3()
  box(0, 0, 960, 540) plain "#2c3054"
  box(0, 0, 960, 140) plain "#242848"
  for i = 1, 70 do box(chance(i, 1) * 960, chance(i, 2) * 300 - 60, 2, 2) end plain "#8088b0"
  circle(256, 84, 44) plain "#a8a49c" circle(240, 72, 10) circle(270, 98, 7) plain "#94908c"
  line(16, 250, 460, 330, 170) line(14, 640, 460, 560, 210) plain "#2c5c74"
  polygon(-10, 900, -10, 360, 60, 330, 140, 372, 240, 300, 330, 200, 400, 330, 480, 372, 560, 236, 640, 340, 720, 370,
          800, 322, 900, 366, 970, 340, 970, 900)
  plain "#4a3878"
  for x = -40, 960, 110 do polygon(x, 900, x + 30, 170, x + 60, 170, x + 55, 900) end mark "#604a90"
  for i = 0, 7 do
    local x, y = 50 + i * 122, 408 + i % 2 * 14
    blob(x - 28, y + 16, x - 20, y - 14, x + 20, y - 14, x + 28, y + 16) plain(night)
    for side = -1, 1, 2 do ellipse(x + side * 8, y, 5, 6) end plain "#c8bcb0"
    for side = -1, 1, 2 do circle(x + side * 8, y + 1, 2) end plain "#281c30"
  end
end

-- Hides everything else while the two fighters roll over the floor.
function pictures.bg_noisebossBG3(frame)
  frame = frame // 2 * 2  -- changes on every second frame, since the game plays it at full speed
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

-- The sign that the owner of the cafe brings along
function pictures.spr_circus_vacancy()
  for _, x in ipairs {-90, 90} do box(x - 2, 0, 4, 60) end plain "#44304c"
  plate(-170, 56, 340, 104, 14) plain "#5c3c50" plate(-162, 64, 324, 88, 10) plain "#c8a878"
  word("WAITER WANTED", 0, 76, 3.9, 5) plain "#5c3040"
  placed(0, 126, -5, 1, 1, function()
    plate(-72, -16, 144, 32, 6) plain "#a04848" word("FOUND HIM", 0, -10, 2.6, 3.6) plain "#e8d8c0"
  end)
end
