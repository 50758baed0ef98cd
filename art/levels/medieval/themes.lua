-- The castle is run like a works. Landmark: the keep, whose roof is a slide that ends at a great window.

local sky, clouds, hills, stars, at = scenery.sky, scenery.clouds, scenery.hills, scenery.stars, scenery.at
local around = scenery.around
local masonry, tiled, boards, lilies = masons.masonry, masons.tiled, masons.boards, masons.lilies
local niche, columns, timbers, pipes = masons.niche, masons.columns, masons.timbers, masons.pipes
local wood, gold, linen = "#e0a058", "#f0c050", "#f4ecdc"

tiles("medievalgroup", {
  gatehouse = {"boulders", "#9498a8", "#14141e", "grass", "#84c850", "plank", shelf = wood, edge = "ivy", kerb = "#5c9c58"},
  armoury = {"lames", "#6488b8", "#0c1020", "girder", "#f0b048", "truss", edge = "mail", kerb = "#a8bcd4"},
  roofs = {"shingles", "#c85c48", "#221020", "ridge", "#f89058", "plank", shelf = "#d8b070", kerb = "#e8c8a0"},
  greathall = {"blocks", "#c08c58", "#1e1214", "carpet", "#a058d8", "runner", hem = gold, edge = "fringe", kerb = "#e0b048"},
  tiltyard = {"planks", "#d0b070", "#221814", "cloth", "#4878d0", "plank", hem = linen, shelf = linen, edge = "dunes", kerb = "#e8d088"},
  timeclock = {"sheets", "#c89848", "#1c1010", "girder", "#58d0c0", "truss", edge = "pipes", kerb = "#e8b860"},
  cloakroom = {"glazed", "#88b0a0", "#10201e", "drips", "#f4f8ff", "truss", edge = "hull", kerb = "#c89060"},
})

-- ---- What stands in this country. (0, 0) is its foot ----

-- Seen from afar: a tower with the great window, and beside it the long roof, which ends over the yard.
local function keep(wall, roof, dark, lit)
  box(-60, -250, 120, 290) for x = -66, 54, 30 do box(x, -270, 16, 30) end plain(wall)
  polygon(58, -214, 330, -60, 330, 40, 58, 40) plain(wall)
  polygon(50, -236, 350, -66, 350, -52, 50, -210) plain(roof)
  circle(0, -168, 34) plain(roof) circle(0, -168, 28) plain(lit)
  for turn = 0, 135, 45 do placed(0, -168, turn, 1, 1, box, -1.5, -28, 3, 56) end mark(dark)
  for i = 0, 3 do box(92 + i * 52, -120 + i * 30, 14, 24) end box(-30, -100, 12, 26) box(18, -100, 12, 26) plain(dark)
  for i = 0, 1 do box(-50 + i * 34, -320 + i * 20, 16, 60) end plain(wall)  -- it is a works, after all
end
local function turret(wall, roof, n)
  local high, wide = 70 + chance(n, 4) * 90, 20 + n % 3 * 6
  box(-wide, -high, wide * 2, high + 90) plain(wall)
  polygon(-wide - 9, -high + 2, 0, -high - 40 - wide, wide + 9, -high + 2) plain(roof)
end

-- ---- The gatehouse: early morning, the first shift ----

pictures.bg_gatehouse_still1 = scenery.wide(function()
  sky("#5c78ac", "#6c84b0", "#8494b0", "#9ca4ac", "#b4ac9c", "#c4b08c")
  for size = 150, 90, -30 do circle(880, 330, size) plain "#f0d8a020" end
  circle(880, 330, 70) plain "#c89c5c" circle(880, 330, 60) plain "#dcb874"  -- the sun is a shield
  for turn = 0, 315, 45 do placed(880, 330, turn, 1, 1, circle, 0, -50, 5) end circle(880, 330, 18) mark "#c89c5c"
end)
function pictures.bg_gatehouse_smoke() clouds("#8c9cb4", 7, 40, 190) end
function pictures.bg_gatehouse_stillH1()
  at(250, 400, 1, keep, "#6c7c9c", "#84708c", "#56668c", "#d0b080")
  for n, x in ipairs {60, 690, 760, 860} do at(x, 410, 0.8, turret, "#6c7c9c", "#84708c", n) end
  hills("#6c8c94", 420, 34, 7)
end
function pictures.bg_gatehouse_stillH3()
  for i, x in ipairs {90, 330, 420, 700, 880} do  -- pavilions, one a trade
    at(x, 470, 1, function()
      polygon(-44, -50, 0, -96, 44, -50) box(-36, -50, 72, 70) plain(i % 2 == 0 and "#6c7c94" or "#847c94")
      box(-8, -44, 16, 60) plain "#4c6074"
      line(2, 0, -94, 0, -112) plain "#4c6074"
    end)
  end
  hills("#54786c", 480, 30, 11)
end

-- ---- The armoury: forge light on dark walls, so that blue steel parts from them ----

walls("armoury", {"#2c1c24", "#3a242a", "#482c30", "#523434", "#6c4840"}, masonry(96, 48), function(c)
  niche(c, 240, 180, 170, 120)
  ellipse(240, 296, 78, 40) mark "#a04c28" ellipse(240, 306, 54, 26) mark "#d08838"
  box(130, 290, 220, 20) plain(c.bright)
  box(216, 0, 48, 84) polygon(180, 84, 300, 84, 264, 40, 216, 40) plain(c.bright)
end, pipes)

-- ---- The roofs: the sun sets, and nobody goes home ----

pictures.bg_roofs_still1 = scenery.wide(function()
  sky("#343468", "#443c78", "#5c4884", "#7c5488", "#a06880", "#c08878")
  stars("#9c98cc", 40)
  circle(930, 392, 96) plain "#d8a880" circle(930, 392, 84) plain "#e4c090"
end)
function pictures.bg_roofs_clouds() clouds("#6c5088", 8, 90, 300) end
function pictures.bg_roofs_stillH1()
  at(600, 430, 1.2, keep, "#443c6c", "#5c4474", "#383060", "#d8a860")
  for n, x in ipairs {40, 130, 240, 330} do at(x, 430, 1, turret, "#443c6c", "#5c4474", n) end
  hills("#443c6c", 440, 20, 4)
end
function pictures.bg_roofs_stillH3()
  for n, x in ipairs {70, 270, 480, 610, 850} do at(x, 520, 1, turret, "#342c58", "#442f5c", n + 3) end
  hills("#342c58", 520, 30, 9)
end

-- ---- The great hall: dark green, so that gold and purple shine ----

walls("greathall", {"#16282c", "#1e3438", "#264044", "#2c484a", "#40605c"}, lilies, function(c)
  for i, x in ipairs {40, 280} do
    box(x, 30 + i * 30, 150, 210) plain(c.bright) box(x + 10, 40 + i * 30, 130, 190) plain(c.dark)
  end
end, columns)

-- ---- The secrets, and what was lost ----

walls("tiltyard", {"#1c2c50", "#24365e", "#2c406c", "#344a78", "#486090"}, masons.striped, function(c)
  for row = 0, 2 do  -- the stands are full: turnips, leeks, and one who came with a hat
    for i = 0, 11 do
      local x, y, tall = i * 40 + row % 2 * 20, 130 + row * 76, chance(i, row) * 14
      if (i + row) % 3 == 0 then box(x - 8, y - 26 - tall, 16, 60 + tall) circle(x, y - 26 - tall, 8)
      else circle(x, y - tall, 17) box(x - 2, y - 30 - tall, 4, 18) end
      if (i * 5 + row) % 11 == 0 then box(x - 12, y - 34 - tall, 24, 20) end
    end
    plain(row % 2 == 0 and c.bright or c.light)
    box(0, 146 + row * 76, 480, 16) plain(c.dark) box(0, 162 + row * 76, 480, 5) plain(c.deep)
  end
end, masons.garlands)

walls("timeclock", {"#1c2838", "#243444", "#2c4050", "#344a5a", "#486474"}, boards, function(c)
  circle(240, 190, 150) plain(c.bright) circle(240, 190, 134) plain(c.dark)
  for turn = 0, 330, 30 do placed(240, 190, turn, 1, 1, box, -4, -124, 8, turn % 90 == 0 and 30 or 16) end
  line(10, 240, 190, 240, 100) line(10, 240, 190, 306, 220) circle(240, 190, 16) plain(c.bright)
end, pipes)

local function pegs(c)  -- coats, numbered; 7 is still waiting for its owner
  for _, at in ipairs {{20, 60}, {250, 240}} do
    box(at[1], at[2], 210, 10) plain(c.bright)
    for i = 0, 4 do
      local x, y = at[1] + 24 + i * 40, at[2] + 10
      if (i + at[1]) % 5 ~= 3 then
        polygon(x - 6, y + 4, x + 6, y + 4, x + 17, y + 22, x + 15, y + 84 + i % 2 * 14, x - 15, y + 84 + i % 2 * 14, x - 17, y + 22)
        plain(i % 2 == 0 and c.light or c.bright) box(x - 1, y + 10, 2, 70) plain(c.dark)
      end
      box(x - 2, y, 4, 8) plain(c.deep)
    end
  end
end
walls("cloakroom", {"#34243c", "#42304a", "#503c58", "#5a4462", "#74587c"}, tiled, pegs, timbers)
