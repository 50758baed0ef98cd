-- The arena of the fourth floor and what lies behind it: where dough is left alone for too long, the pantry through
-- which one runs from it, and a quiet larder.

local linen = "#f4ecdc"
tiles("bossgroup", {
  provingroom = {"glazed", "#88a4ac", "#14202a", "drips", "#fcecdc", "truss", shelf = "#c8ccd0"},
  darkpantry = {"planks", "#7478a0", "#10101c", "cloth", "#a888d0", "plank", hem = linen, shelf = "#8c88b0"},
  larder = {"bricks", "#a4847c", "#1a1420", "boards", "#ecc898", "plank"},
})

local dough, dough_light = "#a89470", "#b8a680"

-- A bowl under its cloth, and by how much it has risen over.
local function bowl(x, y, size, risen, n)
  placed(x, y, 0, size, size, function()
    if risen > 0 then
      local top = -14 - 64 * risen
      blob(-50 * risen, -30, -30 * risen, top, 20 * risen, top - 3, 52 * risen, -30, 40, -16, -40, -16) plain(dough)
      for i = -1, 1 do ellipse(i * 34, -22, 9, 12 + chance(n, i + 2) * 26 * risen) end plain(dough)
      ellipse(-10, -50 * risen - 10, 14 * risen, 6 * risen) mark(dough_light)
      ellipse(-9, -38 * risen, 3, 4) ellipse(11, -38 * risen, 3, 4)
      bend(2.5, -12, -27 * risen, 1, -22 * risen, 15, -28 * risen) plain "#4c4048"
    else
      blob(-44, -18, -34, -44, 0, -54, 34, -44, 44, -18)
      polygon(-44, -22, -30, 0, -18, -20) polygon(44, -22, 32, 4, 16, -20) plain "#94908c"
      for i = -2, 2 do bend(2, i * 15, -22, i * 13, -38, i * 9, -50) end mark "#7c6c78"
    end
    blob(-42, -24, 42, -24, 30, 4, 0, 8, -30, 4) plain "#5c6c84" box(-46, -22, 92, 5) mark "#70809a"
  end)
end
local function proving(wall, light, dark, risen)
  return arenas.picture(function()
    box(0, -90, 960, 900) plain(wall)
    for y = -72, 470, 36 do for x = y // 36 % 2 * 36, 959, 72 do box(x, y, 34, 34) end end plain(light)
    for row = 0, 2 do
      local y = 128 + row * 124
      for i = 0, 7 do
        local risen_so_far = risen * (0.75 + chance(i, row) * 0.6)
        bowl(92 + i * 112, y, 0.92, risen_so_far, i + row * 9)
      end
      box(30, y + 4, 900, 10) plain(dark) box(30, y + 4, 900, 3) plain(light)
    end
    for _, x in ipairs {30, 330, 622, 922} do box(x, 20, 10, 430) end plain(dark)
  end)
end
pictures.bg_provingroom_2 = proving("#3c4c5c", "#435464", "#2c3a4a", 0)
pictures.bg_fakepep_phase2 = proving("#54404c", "#5e4854", "#3c2c3a", 1)

-- Before it all, when the wall has burst: what comes from the left
pictures.bg_fakepep_chase = arenas.picture(function()
  blob(-40, 480, -40, -120, 130, -110, 300, 20, 330, 180, 290, 330, 340, 480) plain(dough)
  for i = 0, 5 do ellipse(60 + i * 50, 470 - i * 8, 26, 40 + chance(i) * 40) end plain(dough)
  blob(-40, 470, -40, -120, 90, -100, 190, 40, 200, 200, 150, 340, 190, 470) mark(dough_light)
  ellipse(110, 120, 34, 44) ellipse(220, 116, 30, 40) plain "#d0c8b8"
  circle(130, 130, 10) circle(236, 126, 9) plain "#30283c"
  blob(60, 230, 160, 215, 290, 225, 270, 350, 160, 380, 80, 340) plain "#4c2838"
end)

walls("darkpantry", {"#1c1c34", "#26263f", "#2f2f4a", "#363652", "#484868"}, masons.boards,
      masons.shelves(function(c, n)
  local high = 30 + n % 3 * 12
  plate(-15, -high, 30, high, 6) plain(c.bright) box(-12, -high - 6, 24, 7) box(-9, -22, 18, 12) plain(c.deep)
end), masons.timbers)
walls("larder", {"#30303c", "#3c3c48", "#464650", "#4e4c56", "#646068"}, masons.masonry(48, 24),
      masons.shelves(function(c, n)
  if n % 3 == 0 then
    ellipse(0, -14, 18, 14) plain "#74604c" line(3, -8, -22, 6, -18) mark "#5c4c44"
  else
    plate(-12, -30, 24, 30, 6) plain(c.bright) box(-10, -34, 20, 6) plain(c.deep)
  end
end), masons.timbers)

-- A storm is on. Its lightning shows how far one still has to go.
function pictures.bg_darkpantry_storm(frame)
  local light = ({[16] = 0.55, [17] = 1, [18] = 0.7, [21] = 0.8, [22] = 0.4})[frame] or 0
  local glass = colour_between("#3c4470", "#f4f8ff", light)
  if light > 0 then polygon(250, 250, 390, 250, 560, 540, 330, 540) plain(light > 0.6 and "#c8d4ff38" or "#c8d4ff20") end
  plate(240, 96, 160, 170, 8) plain "#181830" plate(250, 106, 140, 150, 4) plain(glass)
  if light > 0.6 then line(5, 290, 106, 306, 150, 294, 162, 318, 214, 308, 222, 326, 256) mark "#fff8c8" end
  for i = 0, 7 do line(1.5, 262 + i * 17, 112 + i * 37 % 90, 256 + i * 17, 140 + i * 37 % 90) end
  mark(colour_between("#5c6898", "#c8d4f4", light))
  box(316, 106, 8, 150) box(250, 176, 140, 7) mark "#181830"
end
