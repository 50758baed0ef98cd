-- The arena of the fourth floor, where dough rises, and the rooms behind it: the pantry through which the player runs
-- from it, and a quiet larder.

local linen = "#f4ecdc"
tiles("bossgroup", {
  provingroom = {stone = {"glazed", "#88a4ac"}, inside = "#14202a", floor = {"drips", "#fcecdc"},
                 platform = {"truss", "#c8ccd0"}},
  darkpantry = {stone = {"planks", "#7478a0"}, inside = "#10101c", floor = {"cloth", "#a888d0"},
                hem = linen, platform = {"plank", "#8c88b0"}},
  larder = {stone = {"bricks", "#a4847c"}, inside = "#1a1420", floor = {"boards", "#ecc898"}},
})

local dough, dough_light = "#a89470", "#b8a680"

-- A bowl under a cloth. `risen` says how far the dough has risen over its edge.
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
  return function()
    box(0, 0, 960, 540) plain(wall)
    for y = -72, 470, 36 do for x = y // 36 % 2 * 36, 959, 72 do box(x, y, 34, 34) end end plain(light)
    for row = 0, 1 do  -- the upper corners stay free for what the fight shows there
      local y = 246 + row * 130
      for i = 0, 6 do  -- all between the room's walls
        local risen_so_far = risen * (0.75 + chance(i, row) * 0.6)
        bowl(144 + i * 112, y, 0.92, risen_so_far, i + row * 9)
      end
      box(30, y + 4, 900, 10) plain(dark) box(30, y + 4, 900, 3) plain(light)
    end
    for _, x in ipairs {30, 307, 643, 922} do box(x, 150, 10, 300) end plain(dark)
    box(300, 0, 360, 8) plain(dark)
    for i = 0, 6 do
      local x = 324 + i * 52
      line(3, x, 4, x, 44) plain(dark)
      if i % 2 == 0 then
        line(16, x, 50, x, 100) line(5, x, 44, x, 112)  -- rolling pins and whisks
      else
        for turn = -1, 1 do bend(3, x, 46, x + turn * 20, 76, x, 104) end
      end
      plain(dark)
    end
  end
end
pictures.bg_provingroom_2 = proving("#3c4c5c", "#435464", "#2c3a4a", 0)
pictures.bg_fakepep_phase2 = proving("#54404c", "#5e4854", "#3c2c3a", 1)

-- In front of everything, once the wall has burst: the dough that comes from the left
function pictures.bg_fakepep_chase()
  blob(-40, 480, -40, -120, 130, -110, 300, 20, 330, 180, 290, 330, 340, 480) plain(dough)
  for i = 0, 5 do ellipse(60 + i * 50, 470 - i * 8, 26, 40 + chance(i) * 40) end plain(dough)
  blob(-40, 470, -40, -120, 90, -100, 190, 40, 200, 200, 150, 340, 190, 470) mark(dough_light)
  ellipse(110, 120, 34, 44) ellipse(220, 116, 30, 40) plain "#d0c8b8"
  circle(130, 130, 10) circle(236, 126, 9) plain "#30283c"
  blob(60, 230, 160, 215, 290, 225, 270, 350, 160, 380, 80, 340) plain "#4c2838"
end

walls("darkpantry", {
  shades = {"#1c1c34", "#26263f", "#2f2f4a", "#363652", "#484868"}, far = masons.boards, near = masons.timbers,
  middle = masons.shelves(function(c, n)
    local high = 30 + n % 3 * 12
    plate(-15, -high, 30, high, 6) plain(c.bright) box(-12, -high - 6, 24, 7) box(-9, -22, 18, 12) plain(c.deep)
  end),
})
local stores = {
  function()
    ellipse(0, -14, 20, 14) plain "#8c6c4c"
    for at = -9, 9, 9 do line(2.5, at - 3, -10, at + 3, -20) end mark "#a48460"
  end,
  function()
    plate(-14, -36, 28, 36, 7) plain "#6c7068" box(-11, -42, 22, 7) plain "#84684c" box(-9, -24, 18, 12) plain "#a89c84"
  end,
  function() polygon(-20, 0, 20, 0, 20, -10, -20, -22) plain "#a88c50" circle(8, -7, 3) mark "#8c7040" end,
  function() ellipse(0, -15, 13, 15) plain "#74584c" line(2, 0, -28, 4, -36) plain "#586848" end,
}
-- The quiet larder, with a sleeping mouse.
function pictures.bg_larder_2()
  box(0, 0, 960, 540) plain "#4c4048"
  for y = -72, 470, 24 do
    for x = -48, 959, 48 do
      if chance(x, y) < 0.4 then box(x + y // 24 % 2 * 24, y, 44, 20) end
    end
  end
  plain "#544850"
  box(400, 84, 160, 190) circle(480, 84, 80) plain "#382c3c"
  box(412, 92, 136, 172) circle(480, 88, 68) plain "#3c4c78" circle(510, 96, 24) mark "#d8d0b8"
  for i = 1, 9 do circle(416 + chance(i, 1) * 120, 50 + chance(i, 2) * 170, 1.4) end mark "#a8b0d0"
  box(476, 20, 8, 250) box(404, 158, 152, 7) plain "#382c3c"
  polygon(412, 274, 548, 274, 620, 470, 380, 470) plain "#a8b8e018"
  for _, shelf in ipairs {{84, 220}, {84, 330}, {640, 220}, {640, 330}} do
    for i = 0, 4 do placed(shelf[1] + 28 + i * 46, shelf[2], 0, 1, 1, stores[(i + shelf[2]) % 4 + 1]) end
    box(shelf[1], shelf[2], 240, 9) plain "#705444" box(shelf[1], shelf[2] + 9, 240, 3) plain "#382c3c"
  end
  for i = 0, 5 do  -- hanging sausages
    local x = 226 + i * 28
    line(2, x, 0, x, 40) plain "#382c3c" for y = 50, 50 + i % 3 * 30, 30 do ellipse(x, y, 8, 15) end plain "#84504c"
  end
  placed(300, 446, 0, 0.9, 0.9, function()  -- a mouse asleep in a slipper
    ellipse(0, -10, 44, 12) plain "#6c5470" ellipse(8, -18, 20, 13) plain "#8c8490" circle(-6, -27, 8) plain "#a08890"
    bend(2, 16, -18, 20, -15, 24, -18) plain "#382c3c" ellipse(-14, -12, 32, 14) plain "#7c6080"
  end)
end

-- The window in the dark pantry. Lightning shows how far the player still has to go.
function pictures.bg_darkpantry_storm(frame)
  local light = ({[16] = 0.55, [17] = 1, [18] = 0.7, [21] = 0.8, [22] = 0.4})[frame] or 0
  local glass = colour_between("#3c4470", "#f4f8ff", light)
  if light > 0 then
    polygon(250, 250, 390, 250, 560, 540, 330, 540) plain(light > 0.6 and "#c8d4ff38" or "#c8d4ff20")
  end
  plate(240, 96, 160, 170, 8) plain "#181830" plate(250, 106, 140, 150, 4) plain(glass)
  if light > 0.6 then line(5, 290, 106, 306, 150, 294, 162, 318, 214, 308, 222, 326, 256) mark "#fff8c8" end
  for i = 0, 7 do line(1.5, 262 + i * 17, 112 + i * 37 % 90, 256 + i * 17, 140 + i * 37 % 90) end
  mark(colour_between("#5c6898", "#c8d4f4", light))
  box(316, 106, 8, 150) box(250, 176, 140, 7) mark "#181830"
end

-- The part of the arena's wall that breaks: the same tiles, but cracked, with dough in the cracks
function pictures.spr_fakepepwall()
  box(0, 0, 64, 128) paint "#88a4ac"
  for y = 0, 96, 32 do box(0, y, 64, 2) end for x = 31, 63, 32 do box(x, 0, 2, 128) end mark "#5c747c"
  line(5, 20, 0, 32, 34) line(5, 32, 34, 14, 70) line(4, 14, 70, 36, 128)
  line(4, 32, 34, 60, 56) line(4, 14, 70, 0, 84) mark "#14202a"
  for _, at in ipairs {{32, 36, 6}, {14, 70, 7}, {24, 100, 5}, {46, 46, 4}} do circle(at[1], at[2], at[3]) end
  mark(dough_light)
end
