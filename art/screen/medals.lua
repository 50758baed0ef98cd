-- A medal for each achievement: one large thing on a rim in the level's colour. The things are drawn around (0, 0), and
-- reach about 34 px from there. src/menus/achievements/deeds.cpp has their order on a sheet.

local function borrowed(name, x, y, size, angle, frame)
  placed(x, y, angle or 0, size, size, pictures[name], frame or 0, sprites[name])
end
local function tilted(angle, draw) placed(0, 0, angle, 1, 1, draw) end
local function portrait(build, pose, size, y)
  placed(0, y or 2, 0, size or 1, size or 1, bust, build, joined({t = 0, frame = 0}, pose))
end
local function figures(text, x, y, unit) placed(x, y, 0, 1, 1, headline, text, unit, "digit", "danger") end
local function looking(kind, mouth, x, y, size, skin)
  face({eyes = kind, mouth = mouth, look = {0, 0}, brow = 0, t = 0}, x, y, size, skin)
end
local function sparkle(x, y, size) twinkle(x, y, size) thin "white" end
local function halo(x, y) bend(3, x - 13, y, x, y - 4, x + 13, y, x, y + 4, x - 13, y) thin "star" end
local function plaster(x, y, angle)
  placed(x, y, angle, 1, 1, function() line(7, -8, 0, 8, 0) thin "skin" box(-3, -4, 6, 8) mark "white" end)
end
local function toque(x, y, size, angle) placed(x, y, angle or 0, size, size, chef.hat, 0) end
local function bomb(x, y, size)
  placed(x, y, 0, size, size, function()
    bend(3, 8, -14, 13, -22, 20, -21) thin "dough"
    circle(0, 0, 18) line(9, 6, -10, 9, -15) paint "iron"
    ellipse(-7, -7, 4, 3) mark "steel"
    jagged(22, -22, 6, 8, 3) thin "danger_light"
  end)
end
local function sheet_ghost()
  blob(-20, 20, -21, -8, 0, -24, 21, -8, 20, 20) polygon(-21, 10, -23, 31, -11, 23, 0, 31, 11, 23, 23, 31, 21, 10)
  paint "spirit"
end
local function clock_face(text)
  box(-6, -34, 12, 10) line(7, 19, -18, 24, -24) paint "steel"
  circle(0, 3, 29) paint "sauce"
  circle(0, 3, 24) mark "white"
  word(text, 0, -14, 3.4, 4.2) word("MIN", 0, 11, 1.5, 2) mark "ink"
end

-- Strikes a thing through that must not happen.
local function never(thing)
  return function()
    thing()
    line(7, -27, 27, 27, -27) thin("scarf", "scarf_shade")
  end
end

-- ---- First floor ----

local sheets = {}

sheets.entrance = {"#7cc84a",
  function()
    tilted(24, function()
      box(-15, -24, 30, 52) paint "stone"
      box(-21, -31, 42, 10) box(-21, 22, 42, 9) paint "stone"
      looking("dizzy", "tongue", -1, -8, 0.95)
    end)
    star(-27, -18, 7) star(30, 18, 6) thin "star"
  end,
  function() clock_face "2" end,
  function() flame(0, 28, 36, 0.1) figures("99", 0, 10, 4.6) end,
}
sheets.medieval = {"#4a66c8",
  function()
    blob(-4, -18, -8, -34, -28, -32, -26, -14, -16, -22) paint "scarf"
    blob(-22, 28, -23, -6, 0, -23, 23, -6, 22, 28, 0, 31) paint "steel"
    line(6, -15, 0, 15, 0) for x = -9, 9, 9 do line(2, x, 12, x, 21) end mark "ink"
    sparkle(19, -17, 14) sparkle(-26, 16, 8)
  end,
  function()
    tilted(35, function()
      line(7, 0, 36, 0, 0) ellipse(3, -15, 15, 20) paint "steel"
      ellipse(4, -15, 9, 14) mark "white"
      -- A fork's bent tines
      bend(4, -4, 2, -16, -4, -19, -16, -27, -20) bend(4, -8, -12, -12, -28, -6, -37) paint "steel"
    end)
    star(18, 20, 9) thin "star"
  end,
  function()
    placed(-2, -30, 0, 1.25, 1.25, chef_figure, {t = 0, frame = 0, ball = true, turn = 30, eyes = "dizzy"})
    jagged(26, -14, 7, 14, 6) thin "star"
  end,
}
sheets.ruin = {"#8a9a6c",
  never(function() jagged(0, 0, 10, 36, 20, 0, 3) paint "danger" jagged(0, 0, 8, 21, 11, 15) mark "danger_light" end),
  function()
    placed(-6, 18, -14, 1.05, 1.05, rat_head, {t = 0, eyes = "wide", look = {0.3, -1}, mouth = "scream"})
    bomb(13, -17, 0.72)
  end,
  function()
    polygon(-31, 2, 18, -24, 31, -2, 31, 24, -31, 24) paint "cheese"
    polygon(-31, 2, 18, -24, 31, -2) mark "cheese_light"
    circle(-16, 13, 5) circle(18, 10, 6) mark "cheese_dark"
    line(2.5, 0, -1, -4, 8, 4, 14, -1, 25) mark "ink"
    box(-10, 29, 5, 5) box(6, 31, 5, 4) thin "cheese"
  end,
}
sheets.dungeon = {"#8a3040",
  never(function()
    flame(0, -4, 19, 0.2)
    blob(-26, -4, 26, -4, 24, 22, 0, 29, -24, 22) paint "iron"
    line(8, -25, -4, 25, -4) line(6, -14, -2, -14, 10) paint "sauce"
  end),
  function()
    polygon(-9, 12, -15, -14, 15, -14, 9, 12) paint "danger_light"
    polygon(-30, 29, -11, 6, 11, 6, 30, 29, 0, 35) paint "soot"
    line(7, -12, 7, 12, 7) line(5, 5, 8, 8, 18) mark "danger"
    toque(0, -13, 0.8)
  end,
  never(function()
    line(9, 4, 4, 25, 27) paint "wood"
    jagged(-5, -6, 14, 28, 23) paint "steel"
    circle(-5, -6, 5) thin "iron"
  end),
}

-- ---- Second floor ----

sheets.badland = {"#d8844c",
  function()
    plate(-20, 20, 40, 14, 4) paint "cheese"
    plate(-16, 7, 32, 14, 4) paint "scarf"
    plate(-12, -5, 24, 13, 4) paint "white"
    looking("happy", "none", -1, 2, 0.6)
    circle(-17, -19, 10) circle(0, -24, 13) circle(17, -19, 10) paint "steel"
    for _, x in ipairs {-22, -7, 8, 23} do ellipse(x, -4, 2, 3.5) thin "water" end
  end,
  function()
    box(-14, -32, 28, 16) paint "white" word("$", 0, -29, 1.7, 2) line(2, -8, -24, 8, -24) mark "ink"
    polygon(-20, -15, 20, -15, 27, 16, -27, 16) paint "brass"
    circle(-7, -3, 9) mark "bruise" looking("dizzy", "wobbly", 0, -3, 0.95)
    tilted(10, function() box(-22, 17, 54, 11) paint "wood" circle(5, 22, 2) mark "ink" end)
  end,
  never(function()
    for side = -1, 1, 2 do  -- two hooves from behind
      blob(side * 20, -34, side * 2, -34, side * 4, -6, side * 6, 12, side * 20, 12, side * 17, -8) paint "fur"
      polygon(side * 4, 10, side * 21, 10, side * 25, 29, side * 3, 29) paint "shoe"
    end
    bend(4, 0, -34, 3, -18, -2, -4) circle(-2, 0, 5) paint "fur"
  end),
}
sheets.graveyard = {"#5c6a84",
  never(function() sheet_ghost() looking("keen", "open", -1, -8, 1.1) end),
  function() placed(0, 8, 0, 0.9, 0.85, sheet_ghost) looking("wink", "grin", -1, 3, 0.9) toque(0, -10, 0.85, 8) end,
  function()
    blob(-32, 16, -26, -8, -10, -14, -18, 6, 0, 22, 28, 16, 16, 32, -16, 32) paint "water"
    placed(7, 0, 65, 1, 1, function()
      circle(0, -13, 15) box(-15, -13, 30, 36) paint "stone"
      word("RIP", 0, -10, 1.6, 2.2) mark "ink"
    end)
  end,
}
sheets.farm = {"#c84a3c",
  function()
    blob(-21, 12, -15, -14, 0, -24, 15, -14, 21, 12, 0, 32) paint "white"
    looking("happy", "smile", -1, 4, 1) halo(0, -31)
  end,
  function()
    polygon(-24, -12, -10, -25, 28, -25, 28, 13, 14, 27, -24, 27) paint "crust"
    box(-24, -12, 38, 39) mark "crust_light"
    circle(-4, -27, 6) circle(6, -30, 6) circle(15, -27, 6) paint "sauce"
    looking("keen", "none", -5, 0, 1) polygon(-11, 9, 1, 9, -5, 20) thin "star"
  end,
  function()
    jagged(0, 0, 10, 42, 24, 0, 5) thin "star"
    portrait(chef, {view = "front", eyes = "fire", mouth = "tongue", hat_size = 0.6}, 0.85, 4)
  end,
}
local function mug(x, y, angle)
  placed(x, y, angle, 1, 1, function()
    bend(4, 9, -7, 18, -4, 17, 4, 9, 7) paint "spirit"
    box(-11, -13, 22, 26) paint "spirit"
    line(2, -5, -7, -5, 7) mark "white" box(-11, 9, 22, 4) mark "brass"
  end)
end
sheets.saloon = {"#b87840",
  function() placed(-14, 15, 0, -1, 1, mug, 0, 0, 0) mug(13, 15, 0) mug(-2, -15, -14) end,
  function()
    box(-28, 12, 56, 14) paint "steel"
    blob(-22, 12, -19, -14, 0, -24, 19, -14, 22, 12, 0, 12) paint "sauce"
    word("9", 0, -15, 3.6, 4.5) mark "white"
  end,
  function()
    for angle = -28, 28, 28 do
      placed(0, 30, angle, 1, 1, function()
        plate(-14, -56, 28, 44, 3) paint "white"
        polygon(-8, -44, 8, -44, 0, -23) thin "cheese" circle(0, -38, 2.5) mark "sauce"
      end)
    end
  end,
}

-- ---- Third floor ----

sheets.beach = {"#4ab8e0",
  function()
    placed(-8, 12, -30, 1, 1, function()
      line(22, -12, 0, 6, 0) polygon(4, -10, 24, -19, 17, -4, 26, 2, 17, 6, 22, 18, 4, 10) paint "brass"
    end)
    circle(-12, 23, 10) paint "wood" circle(-12, 23, 3) mark "ink"
    bomb(15, -13, 0.7)
  end,
  function()
    ellipse(0, 16, 32, 16) paint "dough"
    line(6, -20, 9, 4, 24) line(6, 4, 9, -20, 24) mark "sauce"
    placed(13, -2, 18, 1, 1, function()
      line(4, 0, -30, 0, 0) line(4, -7, -30, 7, -30) paint "wood"
      polygon(-10, -4, 10, -4, 10, 12, 0, 21, -10, 12) paint "steel"
    end)
  end,
  never(function() bomb(-2, 5, 1.35) line(13, -28, 12, 24, 12) mark "sauce" line(4, -28, 12, 24, 12) mark "white" end),
}
sheets.forest = {"#5aa848",
  function()
    ellipse(-10, -20, 9, 14) ellipse(5, -21, 8, 12) paint "spirit"
    ellipse(0, 6, 27, 20) polygon(-24, 1, -37, 9, -24, 13) paint "star"
    line(6, -18, -14, -18, 26) line(6, -6, -16, -6, 28) mark "ink"
    looking("happy", "smile", 11, 2, 0.85)
  end,
  function()
    polygon(-20, 4, 20, 4, 22, 22, 29, 29, -29, 29, -22, 22) paint "wood"
    ellipse(0, 4, 20, 7) thin "wood_light"
    line(6, -10, -18, 30, -28) paint "wood_dark"
    polygon(-15, -27, -1, -30, 10, 2, -14, 5) paint "steel"
  end,
  function()
    circle(-3, 3, 28) paint "white"
    circle(-3, 3, 22) mark "sauce" circle(-3, 3, 15) mark "white" circle(-3, 3, 8) mark "sauce"
    line(4, -3, 3, 26, -26) thin "wood" polygon(16, -18, 18, -32, 26, -27, 33, -19) thin "pepper"
  end,
}
sheets.space = {"#8a5ae0",
  function()
    circle(0, 0, 30) paint "water"
    polygon(0, -22, 17, 0, 7, 0, 7, 20, -7, 20, -7, 0, -17, 0) thin "white"
    sparkle(-19, -19, 8)
  end,
  function()
    for i, y in ipairs {25, 15, 5} do ellipse(i % 2 * 5 - 3, y, 24, 6) paint "steel" end
    circle(-10, 6, 2) circle(2, 7, 2) circle(14, 6, 2) mark "star"
    jagged(2, -4, 8, 30, 14) thin "danger_light"
    line(13, -5, -30, -5, -14) paint "trousers"
    blob(-16, -2, -15, -17, 0, -15, 16, -17, 25, -8, 21, -1) paint "shoe"
  end,
  function()
    for side = -1, 1, 2 do
      placed(side * 4, 0, side * 14, side, 1, function()
        polygon(2, -27, 17, -22, 27, -4, 23, 17, 3, 27, -3, 13, 5, 3, -3, -10) paint "soot"
        circle(15, -8, 5) circle(13, 13, 3.5) mark "soot_shade"
      end)
    end
    jagged(0, 0, 6, 13, 5) thin "star"
  end,
}
local function golf_ball(x, y, radius)
  circle(x, y, radius) paint "white"
  for angle = 0, 300, 60 do
    local dx, dy = toward(angle, radius * 0.55)
    circle(x + dx, y + dy, radius / 9 + 0.5)
  end
  mark "white_shade"
end
sheets.golf = {"#8ac85c",
  function()
    golf_ball(0, -19, 13)
    for side = -1, 1, 2 do bend(4, side * 16, -9, side * 28, -8, side * 24, 4, side * 10, 8) end paint "brass"
    blob(-19, -13, 19, -13, 15, 7, 0, 14, -15, 7) box(-3, 10, 6, 16) box(-14, 24, 28, 7) paint "brass"
    word("9", 0, -8, 2.4, 3) mark "ink"
  end,
  function()
    polygon(-34, 26, -8, -6, 6, 12) dab "white"
    golf_ball(0, 3, 17)
    for _, at in ipairs {{-3, -25}, {20, -17}, {27, 7}} do star(at[1], at[2], 10) thin "star" end
  end,
  function()
    line(3, 16, 10, 27, -28) line(7, 27, -28, 17, -31) thin "steel"
    plate(-27, 14, 48, 13, 5) paint "crust"
    plate(-29, 5, 52, 10, 4) paint "shoe" line(4, -29, 4, 23, 4) thin "pepper"
    blob(-27, 1, -22, -17, -3, -23, 16, -17, 21, 1, -3, 2) paint "crust"
    looking("wink", "none", -3, -10, 0.85)
  end,
}

-- ---- Fourth floor ----

sheets.street = {"#e8a030",
  function()
    line(8, 14, 14, 30, 30) paint "wood"
    circle(-3, -3, 28) paint "steel" circle(-3, -3, 23) mark "iron"
    for y = -13, 5, 18 do
      bend(10, -18, y + 4, -10, y - 2, -2, y + 3, 6, y - 3, 13, y) thin "sausage"
      bend(2.5, -20, y + 4, -10, y - 2, -2, y + 3, 6, y - 3, 15, y) mark "ham"
    end
  end,
  function()
    for _, at in ipairs {{-19, -4, -34}, {19, -4, 38}, {0, -12, 6}} do
      placed(at[1], at[2], at[3], 1, 1, function()
        circle(0, -16, 6) line(6, 0, -14, 0, -4) ellipse(0, 6, 9, 14) paint "white"
        box(-6, -9, 12, 4) mark "sauce"
      end)
    end
    placed(-4, 21, -10, 0.75, 0.75, rat_head, {t = 0, eyes = "happy"})
  end,
  function()
    for side = -1, 1, 2 do polygon(side * 8, -22, side * 27, -30, side * 25, -6) end paint "ham"
    ellipse(0, 3, 28, 26) paint "ham"
    ellipse(0, 13, 13, 9) thin "ham_shade" ellipse(-5, 13, 2, 4) ellipse(5, 13, 2, 4) mark "ink"
    plate(-23, -11, 21, 13, 4) plate(2, -11, 21, 13, 4) line(3, -27, -9, 27, -9) dab "ink"
    sparkle(20, -11, 8)
  end,
}
sheets.sewer = {"#4aa088",
  function()
    circle(0, 1, 20) paint "carton"
    blob(-20, -6, -14, -22, 14, -22, 20, -8, 33, -5, 0, -7) paint "sauce"
    looking("happy", "grin", -1, 1, 0.85)
    box(-25, 21, 50, 9) paint "white" line(2, -25, 25, 25, 25) mark "sauce" halo(0, -31)
  end,
  function()
    circle(0, 0, 28) paint "ink_light"
    line(15, -22, -4, 22, -4) mark "skin" looking("dizzy", "none", 0, -4, 1.1)
    jagged(17, -24, 4, 16, 5, 25) thin("steel", "steel_shade")
    plaster(-6, 15, 14)
  end,
  never(function()
    for x = -14, 14, 14 do bend(6, x * 1.4, -22, x * 0.5, 0, x * 1.4, 22) end
    ellipse(0, -23, 24, 7) ellipse(0, 23, 24, 7) paint "cheese"
  end),
}
sheets.industrial = {"#8a94b4",
  function()
    polygon(-29, 12, -16, -2, 30, -2, 30, 8, 19, 24, -29, 24) paint "carton"
    line(2, -29, 13, 19, 13, 30, -1) mark "carton_shade"
    placed(0, -8, 0, 1.1, 0.8, looking, "wide", "none", 0, 0, 1) halo(0, -27)
  end,
  function()
    bend(19, -20, 22, -22, -2, -10, -20) paint "sausage"
    looking("dizzy", "wobbly", -17, -9, 0.75)
    box(19, -2, 14, 18) paint "white" ellipse(10, 6, 16, 15) circle(11, -9, 7) paint "scarf"
    sparkle(-4, 12, 9)
  end,
  function()
    bend(2.5, 0, -20, 4, -29, 14, -27) thin "steel" circle(16, -27, 4) thin "sauce"
    tilted(-10, function()
      box(-29, -4, 58, 12) paint "iron" plate(-23, -20, 46, 46, 5) paint "steel"
      looking("dizzy", "grit", -1, -4, 1.25)
    end)
  end,
}
sheets.freezer = {"#8fdcff",
  function()
    plate(-26, -26, 52, 52, 6) paint "water"
    circle(0, 4, 17) thin "star" looking("wide", "none", 0, -1, 0.75) polygon(-5, 7, 5, 7, 0, 15) thin "danger"
    line(3, -20, -10, -10, -20) dab "white" line(2, 26, -18, 16, -15, 15, -26) dab "ink"
  end,
  function()
    blob(-22, 0, -20, 22, 0, 34, 20, 22, 22, 0) paint "white"
    ellipse(0, 3, 16, 10) mark "goblin" looking("dizzy", "none", 0, 3, 0.9)
    blob(-21, -8, -10, -29, 14, -31, 28, -18, 14, -20, 20, -8) paint "scarf"
    line(8, -21, -9, 21, -9) circle(29, -14, 6) paint "white"
  end,
  function()
    line(3, 0, -8, 0, -34) thin "wood" polygon(1, -35, 23, -28, 1, -20) thin "scarf"
    polygon(-31, 24, 0, -14, 12, 2, 18, -4, 32, 22, 0, 35) paint "water"
    polygon(-20, 4, 0, -20, 24, 4, 12, 9, 4, 3, -5, 11) mark "white"
  end,
}

-- ---- Fifth floor ----

sheets.chateau = {"#7a4ac8",
  function()
    beams(0, -6, 10, 34) plain "brass_light"
    box(-7, -31, 14, 62) box(-23, -16, 46, 14) paint "brass"
    circle(0, -9, 4) thin "sauce"
  end,
  never(function()
    circle(0, -25, 7) line(7, 0, -20, 0, 26) line(6, -13, -12, 13, -12) bend(7, -24, 8, -15, 23, 0, 28, 15, 23, 24, 8)
    polygon(-31, 12, -26, -2, -16, 9) polygon(31, 12, 26, -2, 16, 9) paint "steel"
    circle(0, -25, 2.5) mark "ink"
  end),
  function()
    ellipse(0, -5, 27, 24) plate(-15, 10, 30, 19, 3) paint "carton"
    circle(-11, 0, 7) circle(11, 0, 7) polygon(0, 7, 4, 14, -4, 14) for x = -7, 7, 7 do line(1.5, x, 21, x, 30) end
    polygon(-6, -31, 9, -31, 2, -21, 6, -15, -1, -6, 0, -15, -5, -20) mark "ink"
  end,
}
sheets.kidsparty = {"#ff9ec4",
  function()
    tilted(-30, function()
      polygon(-33, 0, -10, -5, -8, 5, -30, 15) paint "wood"
      line(5, -10, -4, 18, -4) line(5, -10, 2, 18, 2) paint "steel"
    end)
    jagged(23, -14, 8, 17, 8) thin "star"
    for i, colour in ipairs {"suit", "bow", "sauce", "cap", "water"} do
      local x, y = toward(i * 44 - 200, 19)
      box(x + 12, y - 12, 5, 5) thin(colour)
    end
  end,
  function()
    circle(-3, 26, 6) paint "iron"
    blob(-29, 22, -21, 10, -18, -10, -3, -17, 12, -10, 15, 10, 23, 22, -3, 23) paint "brass"
    looking("shut", "o", -4, 0, 0.95)
    word("Z", 15, -33, 2.6, 3.5) word("Z", 27, -16, 1.8, 2.6) thin "white"
  end,
  never(function()
    line(3, 0, 14, -9, 9, 9, 5, -9, 1, 0, -3) thin "steel"
    box(-19, 13, 38, 19) paint "cap" star(0, 23, 7) mark "star"
    circle(-19, -19, 8) circle(19, -19, 8) paint "sauce" circle(0, -16, 17) paint "white"
    looking("wide", "grin", -1, -20, 0.8)
  end),
}
sheets.war = {"#6c7c3c",
  function()
    blob(-26, 12, -22, -14, 0, -25, 22, -14, 26, 12, 0, 12) line(7, -31, 13, 31, 13) paint "green"
    plaster(-9, -10, -30) plaster(11, -4, 40) plaster(-8, 3, 8)
  end,
  function()
    circle(0, 0, 27) paint "sauce" circle(0, 0, 21) mark "white"
    for angle = 0, 270, 90 do placed(0, 0, angle, 1, 1, line, 4, 0, -14, 0, -33) end thin "sauce"
    jagged(0, 0, 7, 10, 6, 0, 2) dab "ink"
  end,
  function() clock_face "1" end,
}

-- ---- The others ----

sheets.halloween = {"#ff9a3c",
  function() pumpkin_face(27) figures("30", 12, 22, 2.8) end,
  function()
    for x = -13, 13, 13 do placed(x, -17 - (x == 0 and 7 or 0), x * 2, 1, 1, pumpkin_face, 9) end
    blob(-20, -12, 20, -12, 27, 18, 0, 32, -27, 18) paint "dough"
    word("10", 0, 0, 3.2, 4) mark "robe"
  end,
}
sheets.bosses = {"#e8313e",
  function() portrait(builds.painter, {eyes = "dizzy", mouth = "wobbly"}, 0.85, 0) end,
  function() portrait(builds.gunslinger, {eyes = "dizzy", mouth = "sad"}, 0.85, 0) end,
  function() portrait(builds.wasp, {eyes = "dizzy", mouth = "tongue"}, 0.85, 4) end,
  function() portrait(builds.copy, {eyes = "dizzy", mouth = "grin", hat_size = 0.7}, 0.85, 4) end,
  function() borrowed("spr_zerodizaz_hurt", 0, 0, 0.42) end,
}

-- ---- The medal ----

local function medal(rim, thing)
  jagged(0, 0, 16, 41.5, 38) cover("anywhere", rim, colour_between(rim, "#241a38", 0.35), 2, 3, "ink", 1.5)
  circle(0, 0, 36) cover("anywhere", colour_between(rim, "#fff6e0", 0.72), nil, 0, 0, "ink", 1)
  thing()
end

-- A medal that has not been won yet: only its outline.
local function in_the_dark(thing)
  medal("#443a68", function() circle(0, 0, 36) plain "#564a7c" end)
  silhouette("ink", 0, thing)
end

for name, sheet in pairs(sheets) do
  local things = #sheet - 1
  pictures["spr_achievement_" .. name] = function(frame)
    if frame < things then medal(sheet[1], sheet[frame + 2]) else in_the_dark(sheet[frame - things + 2]) end
  end
end

for _, letter in ipairs {"S", "P"} do
  local colour = "rank_" .. letter:lower()
  local function rank() headline(letter, 7, colour, shade(colour)) end
  pictures["spr_achievement_" .. letter:lower() .. "rank"] = function(floor)
    if floor == 5 then return in_the_dark(rank) end
    medal(colours[colour], rank)
    circle(25, 25, 13) paint "white" word(tostring(floor + 1), 25, 18, 2.4, 3) mark "ink"
  end
end

-- ---- The pages that show medals ----

function pictures.spr_achievement_pause_bg()  -- light enough for a dark medal at half its strength to show
  box(0, 0, 64, 64) plain "#a03c50"
  star(16, 16, 10) star(48, 48, 10, 36) plain "#ac4858"
end

-- The levels floor by floor, by the names in `level_signs`.
local floors = {"entrance", "medieval", "ruin", "dungeon", "badland", "graveyard", "farm", "saloon", "plage", "forest",
                "space", "golf", "street", "sewer", "industrial", "freezer", "chateau", "kidsparty", "war"}
function pictures.spr_cheftasksign(frame)
  local level = floors[frame + 1]
  local title = level_title(level)
  plate(-138, -18, 276, 44, 5) paint("wood_light", "wood")
  circle(-114, 4, 17) thin "carton" placed(-114, 4, 0, 1, 1, level_signs[level])
  local unit = math.min(3.4, 43 / #title)
  word(title, 20, 4 - unit * 3, unit, unit * 1.2) plain "ink"
end

-- ---- The tasks of an earlier version ----

local function shotgun() borrowed("spr_shotgun", -16, -28, 1, -30) end
local function s_rank() headline("S", 6, "rank_s", "rank_s_shade") end
local function with_guest(thing) return function() thing() borrowed("spr_skorvtower", 18, 16, 0.42) end end
for name, thing in pairs {
  skorvshotgun = with_guest(shotgun), dungeonbackup = shotgun, srank = s_rank, skorvsrank = with_guest(s_rank),
  combo10 = function() figures("10", 0, 0, 5) end, knight = never(sheets.medieval[2]),
  secret = function() borrowed("spr_secretportal_idle", 0, 0, 0.6) end,
  toppin = function() borrowed("spr_pizzakinshroom_idle", 0, -10, 1) end,
  treasure = function() borrowed("spr_treasure1", 0, 0, 1.4) end,
} do
  pictures["bg_KOVA" .. name] = function(done) if done == 1 then medal("#c8844a", thing) else in_the_dark(thing) end end
end
function pictures.bg_cowboytaskcomplete() headline("TASK COMPLETE", 3.2, "digit", "danger") end
