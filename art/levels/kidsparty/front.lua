-- The party's gate in the tower, its title card and its treasure.

local views = {
  function() placed(0, -20, 0, 0.3, 0.3, pictures.bg_buffet_full, 0, sprites.bg_buffet_full) end,
  function()
    for i, x in ipairs {40, 130, 220, 290} do
      polygon(x - 9, 112, x + 9, 112, x, 86) plain(({"#e8485c", "#58b4c8", "#f4c840", "#8cc85c"})[i])
      circle(x, 85, 3) plain "white"
    end
  end,
  function()
    for x = 0, 319, 16 do box(x, 118, 8, 13) box(x + 8, 131, 8, 13) end plain "#e8485c"
    for x = 0, 319, 16 do box(x + 8, 118, 8, 13) box(x, 131, 8, 13) end plain "#fff0e0"
  end,
}
function gate_views.kidsparty(frame) views[frame + 1]() end

level_treasures[18] = function()  -- golden earplugs
  for side = -1, 1, 2 do
    placed(side * 9, 2, side * 24, 1, 1, function()
      blob(-6, 10, -6, -8, 0, -17, 6, -8, 6, 10) thin("#ffd23f", "#d8841c")
      plate(-8, 8, 16, 7, 3) thin("#ffe078", "#d8841c")
      line(2, -2, -8, -2, 4) mark "#fff6c8"
    end)
  end
  bend(2, -12, 16, 0, 25, 12, 16) plain "#b8661c" twinkle(13, -12, 6) plain "white"
end

-- ---- The card: the chef tiptoes in, and the guests hide behind a sofa ----

local function outline(x, y, size, ears)
  placed(x, y, 0, size, size, function()
    blob(-70, 160, -84, 20, -50, -80, 0, -104, 50, -80, 84, 20, 70, 160)
    if ears == 1 then
      box(-54, -130, 30, 60) box(24, -130, 30, 60)
    elseif ears == 2 then
      circle(-56, -78, 30) circle(56, -78, 30)
    elseif ears == 3 then
      polygon(-16, -96, 16, -96, 0, -160)
    end
    plain "#24142c"
  end)
end
local function eyes_in_the_dark(x, y, size)
  placed(x, y, 0, size, size, function()
    for side = -1, 1, 2 do ellipse(side * 24, -40, 13, 17) end plain "#ffe890"
    for side = -1, 1, 2 do circle(side * 20, -36, 5) end plain "#24142c"
    bend(5, -30, 0, 0, 14, 30, 0) plain "#ffe890"
  end)
end
title_cards[19] = function()
  for i, colour in ipairs {"#3c2450", "#4c2c5c", "#643868", "#804870"} do
    box(0, (i - 1) * 120, 960, 600) plain(colour)
  end
  polygon(0, 0, 250, 0, 640, 560, -60, 560) plain "#ffe0a030"  -- light through the open door
  for i = 0, 6 do
    for k = 0, 3 do
      local x = i * 150 + k * 36
      polygon(x, 20 + wave(k / 8) * 20, x + 30, 22 + wave((k + 1) / 8) * 20, x + 15, 62 + wave(k / 8) * 20)
      plain(({"#e8485c", "#f4c840", "#58b4c8", "#8cc85c"})[k + 1])
    end
  end
  local guests = {{548, 336, 1.05, 1}, {900, 330, 1.05, 3}, {666, 296, 1.25, 2}, {790, 326, 1.05}}
  for _, guest in ipairs(guests) do outline(table.unpack(guest)) end
  for _, guest in ipairs(guests) do eyes_in_the_dark(guest[1], guest[2], guest[3]) end
  box(-10, 474, 980, 90) plain "#5c3048" for x = 0, 959, 80 do box(x, 474, 40, 90) end plain "#683850"
  plate(578, 400, 320, 90, 22) bold("#e8485c", 8, 4)
  plate(556, 430, 52, 84, 16) plate(868, 430, 52, 84, 16) bold("#e8485c", 8, 4)
  plate(604, 452, 268, 44, 10) bold("#f07884", 5, 4)
  enlarged(256, 330, 3.6, person(joined(chef, {shoe = "white"})), {
    t = 0.1, frame = 0, lean = -8, head = 6, hat = -12, eyes = "wide", look = {1, 0}, mouth = "wobbly",
    brow = -16, foot = {-16, -14, 40}, foot2 = {14, 0, 30}, hand = {-26, -20}, hand2 = {26, -22},
    hold = function() line(2, 0, 4, 0, 12) blob(-8, 20, -6, 10, 4, 12, 12, 20) paint "shoe" end,
    hold2 = function() line(2, 0, 4, 0, 12) blob(-8, 20, -6, 10, 4, 12, 12, 20) paint "shoe" end,
  })
  word("SHH", 452, 150, 8, 9) plain "#ffe890a0"
end
