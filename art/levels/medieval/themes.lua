-- Backgrounds of the castle, which is run like a factory. The landmark is the keep, whose roof is a slide down to a
-- great window.

local sky, clouds, hills, stars, at = scenery.sky, scenery.clouds, scenery.hills, scenery.stars, scenery.at
local masonry, tiled, boards, lilies = masons.masonry, masons.tiled, masons.boards, masons.lilies
local niche, columns, timbers, pipes = masons.niche, masons.columns, masons.timbers, masons.pipes
local wood, gold, linen = "#e0a058", "#f0c050", "#f4ecdc"

tiles("medievalgroup", {
  gatehouse = {stone = {"boulders", "#9498a8"}, inside = "#14141e", floor = {"grass", "#84c850"},
               platform = {"plank", wood}, edge = {"ivy", "#5c9c58"}},
  armoury = {stone = {"lames", "#6488b8"}, inside = "#0c1020", floor = {"girder", "#f0b048"},
             platform = {"truss"}, edge = {"mail", "#a8bcd4"}},
  roofs = {stone = {"shingles", "#c85c48"}, inside = "#221020", floor = {"ridge", "#f89058"},
           platform = {"plank", "#d8b070"}, edge = {"kerb", "#e8c8a0"}},
  greathall = {stone = {"blocks", "#c08c58"}, inside = "#1e1214", floor = {"carpet", "#a058d8"},
               hem = gold, platform = {"runner"}, edge = {"fringe", "#e0b048"}},
  keep = {stone = {"blocks", "#b08464"}, inside = "#1e1214", floor = {"carpet", "#a058d8"},
          hem = gold, platform = {"runner"}, edge = {"kerb", "#d0a878"}},
  tiltyard = {stone = {"planks", "#d0b070"}, inside = "#221814", floor = {"cloth", "#4878d0"},
              hem = linen, platform = {"plank", linen}, edge = {"dunes", "#e8d088"}},
  timeclock = {stone = {"sheets", "#c89848"}, inside = "#1c1010", floor = {"girder", "#58d0c0"},
               platform = {"truss"}, edge = {"pipes", "#e8b860"}},
  cloakroom = {stone = {"glazed", "#88b0a0"}, inside = "#10201e", floor = {"drips", "#f4f8ff"},
               platform = {"truss"}, edge = {"hull", "#c89060"}},
})

-- ---- Scenery of the backgrounds. (0, 0) is the foot of each thing ----

local function stones(x, y, wide, high, colour)  -- single stones on the shape that was painted last
  for row = 0, high // 20 do
    for i = 0, wide // 34 do
      if chance(i + x, row) < 0.3 then plate(x + i * 34 + row % 2 * 16, y + row * 20, 26, 12, 3) end
    end
  end
  mark(colour)
end

-- The keep: a tower with the great window, and beside it the long roof, which ends over the yard.
local function keep(c)
  for i = 0, 1 do box(-46 + i * 34, -330 + i * 24, 17, 90) box(-50 + i * 34, -336 + i * 24, 25, 8) end plain(c.dark)
   -- The roof's wall, with chimneys
  polygon(56, -214, 330, -60, 330, 60, 56, 60) plain(c.wall) stones(60, -190, 260, 220, c.stone)
  polygon(50, -240, 352, -68, 352, -50, 50, -204) plain(c.roof)
  line(2, 54, -222, 350, -58) mark(c.dark)
  box(-60, -250, 120, 310) for x = -68, 52, 30 do box(x, -274, 17, 32) end plain(c.wall)
  stones(-58, -240, 116, 280, c.stone) box(40, -250, 20, 310) mark(c.dark)
  circle(0, -168, 40) plain(c.roof) circle(0, -168, 32) plain(c.lit)  -- the window is a pizza with eight panes
  for turn = 0, 135, 45 do placed(0, -168, turn, 1, 1, box, -1.5, -32, 3, 64) end circle(0, -168, 12) mark(c.roof)
  for i = 0, 3 do box(92 + i * 54, -122 + i * 30, 14, 24) circle(99 + i * 54, -122 + i * 30, 7) end plain(c.dark)
  for i = 0, 3, 3 do box(92 + i * 54, -122 + i * 30, 14, 24) circle(99 + i * 54, -122 + i * 30, 7) end plain(c.lit)
  for x = -28, 14, 42 do box(x, -96, 14, 28) circle(x + 7, -96, 7) end plain(c.dark)
end
-- Turrets in the shape of pepper mills and salt cellars.
local function turret(c, n)
  local high, wide = 80 + chance(n, 4) * 90, 20 + n % 3 * 5
  if n % 2 == 0 then
    polygon(-wide * 0.7, -high, wide * 0.7, -high, wide, 90, -wide, 90) ellipse(0, -high * 0.45, wide * 0.7, 8)
    plain(c.wall)
    ellipse(0, -high - 4, wide * 1.1, 16) box(-3, -high - 34, 6, 20) circle(0, -high - 34, 7) plain(c.roof)
  else
    box(-wide, -high, wide * 2, high + 90) plain(c.wall) box(wide - 8, -high, 8, high + 90) mark(c.dark)
    polygon(-wide - 8, -high + 2, -wide * 0.5, -high - 40, wide * 0.5, -high - 40, wide + 8, -high + 2)
    ellipse(0, -high - 40, wide * 0.5, 6)
    plain(c.roof)
    for x = -1, 1 do circle(x * 6, -high - 24, 2) end mark(c.dark)
  end
  box(-4, -high + 22, 8, 18) circle(0, -high + 22, 4) plain(n % 3 == 0 and c.lit or c.dark)
end
local function pavilion(c, n)
  polygon(-46, -50, -8, -92, 8, -92, 46, -50) plain(c.roof)
  for x = -36, 36, 18 do circle(x, -50, 9) end plain(c.roof)
  box(-36, -50, 72, 90) plain(c.wall) for x = -30, 18, 24 do box(x, -44, 10, 90) end mark(c.stone)
  box(-1, -120, 3, 30) polygon(2, -120, 24 + n % 2 * 6, -113, 2, -106) plain(c.dark)
end
local function knights(colour)  -- knights on their way home, with lunch boxes
  for i = 0, 7 do
    placed(i * 118 + 30, 452 + i % 3 * 4, 0, 1, 1, function()
      blob(-16, -74, -17, -96, 0, -108, 17, -96, 16, -74) box(-15, -76, 30, 42) line(12, -7, -36, -15 + i % 2 * 8, 0)
      line(12, 7, -36, 15 - i % 2 * 6, 0)
      line(7, -12, -66, -20, -40) plate(-32, -42, 22, 16, 3) if i % 2 == 0 then bend(7, 0, -106, 14, -118, 26, -106) end
    end)
  end
  plain(colour)
end

-- ---- The gatehouse: early morning ----

local morning = {wall = "#6c80a4", stone = "#7488ac", dark = "#5c7098", roof = "#88708c", lit = "#d8b884"}
pictures.bg_gatehouse_still1 = scenery.wide(function()
  sky("#5478ac", "#6488b4", "#7c98b8", "#98a8b4", "#b4b0a4", "#c8b090")
  for size = 150, 90, -30 do circle(880, 330, size) plain "#f0d8a020" end
  circle(880, 330, 70) plain "#c89c5c" circle(880, 330, 60) plain "#dcb874"  -- the sun is a shield
  for turn = 0, 315, 45 do placed(880, 330, turn, 1, 1, circle, 0, -50, 5) end circle(880, 330, 18) mark "#c89c5c"
  clouds("#a8b0bc", 6, 330, 400)
end)
function pictures.bg_gatehouse_smoke() clouds("#8c9cb8", 7, 40, 190) end
function pictures.bg_gatehouse_stillH1()
  at(250, 400, 1, keep, morning)
  for n, x in ipairs {50, 664, 740, 850} do at(x, 410, 0.85, turret, morning, n) end
  hills("#6c9090", 420, 34, 7)
end
function pictures.bg_gatehouse_queue() knights "#4c6484" end
local cloth = {wall = "#748ca0", stone = "#8490a0", dark = "#4c6c7c", roof = "#806c8c"}
function pictures.bg_gatehouse_stillH3()
  for i, x in ipairs {90, 350, 440, 700, 870} do at(x, 470, 0.9 + i % 2 * 0.2, pavilion, cloth, i) end
  hills("#54786c", 480, 30, 11)
end
function pictures.bg_gatehouse_thistles()  -- in front of the ground, at the room's lower edge
  for i = 1, 13 do
    local x, high = 30 + chance(i, 2) * 900, 22 + chance(i, 5) * 26
    bend(4, x, 66, x + 4, 64 - high / 2, x, 64 - high) ellipse(x, 60 - high, 8, 7)
    line(3, x - 6, 54 - high, x + 6, 54 - high)
    bend(4, x, 60, x + 12, 50, x + 20, 54)
  end
  plain "#182c30"
end

-- ---- The armoury: firelight on dark walls, which set off the blue steel of the enemies ----

walls("armoury", {
  shades = {"#2c1c24", "#3a242a", "#482c30", "#523434", "#6c4840"}, far = masonry(96, 48), near = pipes,
  middle = function(c, frame)
    local high = frame % 2 * 5 - frame // 2 * 3  -- the fire flickers
    box(216, 0, 48, 84) polygon(168, 96, 312, 96, 264, 40, 216, 40) plain(c.bright)  -- the chimney
    niche(c, 240, 180, 170, 120)
    ellipse(240, 300, 78, 44 + high) mark "#8c4428" ellipse(240, 308, 58, 30 + high) mark "#b86430"
    ellipse(240, 312, 34, 18 + high) mark "#d89448"
    for i = 0, 4 do circle(190 + i * 26, 250 - (i * 17 + frame * 12) % 48, 2) end mark "#d89448"
    box(130, 290, 220, 20) plain(c.bright) for x = 140, 330, 38 do box(x, 294, 30, 12) end plain(c.light)
    line(5, 60, 130, 60, 250) box(44, 238, 32, 18) line(5, 420, 130, 420, 236) circle(420, 244, 12) plain(c.bright)
     -- A hammer and a ladle
  end,
})
function pictures.bg_armoury_rail()  -- armour on a rail
  box(0, 96, 960, 8) plain "#2c1c24"
  for i = 0, 7 do
    placed(i * 120 + 60, 104, 0, 1, 1, function()
      line(3, 0, 0, 0, 12) polygon(-3, 12, 3, 12, 26, 28, -26, 28)
      blob(-26, 28, 26, 28, 20, 66, 22, 84, -22, 84, -20, 66) line(12, -28, 34, -30, 74) line(12, 28, 34, 30, 74)
      line(13, -11, 84, -12, 124) line(13, 11, 84, 12, 124) plain "#60463f"
      if i % 3 == 1 then box(-30, 20, 60, 112) plain "#8c746430" else box(-8, 40, 16, 14) mark "#7c5c4c" end
    end)
  end
end

-- ---- The roofs: sunset ----

local dusk = {wall = "#483f70", stone = "#504678", dark = "#383060", roof = "#64487c", lit = "#dcaa64"}
pictures.bg_roofs_still1 = scenery.wide(function()
  sky("#343468", "#443c78", "#5c4884", "#7c5488", "#a06880", "#c08878")
  stars("#9c98cc", 40)
  for size = 170, 110, -30 do circle(930, 400, size) plain "#f0c89020" end
  circle(930, 400, 92) plain "#d8a07c" circle(930, 400, 80) plain "#e4bc8c"
  for i = 0, 2 do box(830, 372 + i * 26, 200, 4 + i * 3) end mark "#b87c7c"
end)
function pictures.bg_roofs_clouds() clouds("#6c5088", 8, 90, 300) end
function pictures.bg_roofs_stillH1()
  at(600, 430, 1.15, keep, dusk)
  for n, x in ipairs {40, 130, 240, 330} do at(x, 430, 1, turret, dusk, n) end
  hills("#403866", 440, 20, 4)
end
local near = {wall = "#342c58", stone = "#3c3260", dark = "#2a2248", roof = "#4c2f5c", lit = "#b8844c"}
function pictures.bg_roofs_stillH3()
  for n, x in ipairs {70, 270, 480, 610, 850} do at(x, 520, 1, turret, near, n + 3) end
  bend(2, 270, 424, 375, 450, 480, 418) bend(2, 610, 424, 730, 458, 850, 428) plain "#2a2248"
  for x = 296, 448, 38 do polygon(x, 434, x + 22, 434, x + 22, 462, x + 11, 470, x, 462) end plain "#5c3c64"
  hills("#342c58", 520, 30, 9)
end
function pictures.bg_roofs_pots()  -- chimney pots, in front of everything
  for i = 0, 6 do
    local x, high = 40 + i * 140 + chance(i) * 60, 22 + chance(i, 3) * 28
    polygon(x - 13, 64, x - 10, 64 - high, x + 10, 64 - high, x + 13, 64) box(x - 13, 60 - high, 26, 6)
    if i % 3 == 1 then
      ellipse(x + 40, 56, 15, 9) circle(x + 54, 46, 7) polygon(x + 59, 44, x + 68, 47, x + 59, 50)
      polygon(x + 26, 52, x + 12, 46, x + 28, 60)
    end
  end
  plain "#1c1230"
end

-- ---- The great hall: dark green, so that gold and purple shine ----

walls("greathall", {
  shades = {"#16282c", "#1e3438", "#264044", "#2c484a", "#40605c"}, far = lilies, near = columns,
  middle = function(c)
    masons.arch(120, 110, 130, 200) plain(c.bright) masons.arch(120, 110, 112, 190) plain "#3c4c70"
     -- A window with the evening sky
    circle(139, 116, 16) mark "#8c8c94" for x = 82, 158, 38 do box(x - 2, 40, 4, 260) end
    for y = 150, 250, 50 do box(60, y, 120, 4) end mark(c.bright)
    -- A coat of arms with a spoon, a fork and a bib
    line(4, 316, 140, 316, 40) line(4, 404, 140, 404, 40) box(296, 34, 128, 8) plain(c.dark)
    polygon(306, 130, 414, 130, 414, 210, 360, 262, 306, 210) plain(c.bright)
    polygon(314, 138, 406, 138, 406, 206, 360, 250, 314, 206) plain "#5c3c5c"
    placed(360, 194, 40, 1, 1, function() line(6, 0, 44, 0, -20) ellipse(0, -34, 11, 17) end)
    placed(360, 194, -40, 1, 1, function()
      line(6, 0, 44, 0, -20) for x = -9, 9, 9 do line(4, x, -20, x, -46) end line(4, -9, -20, 9, -20)
    end)
    mark "#a08c5c"
  end,
})

local function edge_of_table(draw)  -- stands in front of everything, at a room's lower edge
  return function() for i = 0, 7 do placed(60 + i * 120 + chance(i) * 40, 64, 0, 1, 1, draw, i) end plain "#140c18" end
end
pictures.bg_greathall_goblets = edge_of_table(function(i)
  if i % 3 == 0 then line(5, 0, 0, 0, -52) line(4, -14, -40, -14, -30, 14, -30, 14, -40) ellipse(0, -2, 16, 4)
    box(-4, -60, 8, 12)
  else blob(-12, -44, 12, -44, 9, -22, 0, -18, -9, -22) line(4, 0, -20, 0, 0) ellipse(0, -1, 13, 4) end
end)
pictures.bg_armoury_tools = edge_of_table(function(i)
  if i % 2 == 0 then
    line(6, 0, 0, 6, -44) placed(6, -48, 8, 1, 1, box, -15, -9, 30, 18)
    else blob(-18, 0, -19, -26, 0, -38, 19, -26, 18, 0)
  end
end)

-- ---- The secret rooms, and lost property ----

walls("tiltyard", {
  shades = {"#1c2c50", "#24365e", "#2c406c", "#344a78", "#486090"}, far = masons.striped, near = masons.garlands,
  middle = function(c)
    for row = 0, 2 do  -- vegetables in the stands
      for place = 0, 12 do  -- the first one again at the other edge
        local i = place % 12
        local x, y, tall = place * 40 + row % 2 * 20, 130 + row * 76, chance(i, row) * 14
        if (i + row) % 3 == 0 then
          box(x - 8, y - 26 - tall, 16, 60 + tall) circle(x, y - 26 - tall, 8)
          else circle(x, y - tall, 17) box(x - 2, y - 30 - tall, 4, 18)
        end
        if (i * 5 + row) % 11 == 0 then box(x - 12, y - 34 - tall, 24, 20) end
      end
      plain(row % 2 == 0 and c.bright or c.light)
      box(0, 146 + row * 76, 480, 16) plain(c.dark) box(0, 162 + row * 76, 480, 5) plain(c.deep)
    end
  end,
})

walls("timeclock", {
  shades = {"#1c2838", "#243444", "#2c4050", "#344a5a", "#486474"}, far = boards, near = pipes,
  middle = function(c, frame)
    placed(240, 190, wave(frame / 8) * 16, 1, 1, function() box(-5, 0, 10, 164) circle(0, 168, 22) end) plain(c.bright)
     -- A clock with its pendulum
    circle(240, 190, 130) plain(c.bright) circle(240, 190, 116) plain(c.dark)
    for turn = 0, 330, 30 do placed(240, 190, turn, 1, 1, box, -4, -106, 8, turn % 90 == 0 and 28 or 15) end
    line(10, 240, 190, 240, 112) line(10, 240, 190, 296, 216) circle(240, 190, 16) plain(c.bright)
  end,
})

pictures.bg_tiltyard_heads = edge_of_table(function(i)  -- the heads of the front row
  circle(-20, -20, 16) circle(22, -26 + i % 3 * 8, 15) box(-36, -10, 72, 12)
  if i % 3 == 0 then box(12, -56, 20, 22) box(6, -38, 32, 5) elseif
  i % 3 == 1 then bend(5, -20, -34, -12, -48, -24, -54) else line(4, 22, -20, 38, -58)
    polygon(38, -58, 58, -52, 36, -44) end
end)

local function pegs(c)  -- coats on numbered pegs, one of them empty
  for _, at in ipairs {{20, 60}, {250, 240}} do
    box(at[1], at[2], 210, 10) plain(c.bright)
    for i = 0, 4 do
      local x, y = at[1] + 24 + i * 40, at[2] + 10
      if (i + at[1]) % 5 ~= 3 then
        local hem = y + 84 + i % 2 * 14
        polygon(x - 6, y + 4, x + 6, y + 4, x + 17, y + 22, x + 15, hem, x - 15, hem, x - 17, y + 22)
        plain(i % 2 == 0 and c.light or c.bright) box(x - 1, y + 10, 2, 70) plain(c.dark)
      end
      box(x - 2, y, 4, 8) plain(c.deep)
    end
  end
end
walls("cloakroom", {
  shades = {"#34243c", "#42304a", "#503c58", "#5a4462", "#74587c"}, far = tiled, middle = pegs, near = timbers,
})
