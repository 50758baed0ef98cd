-- The screen before a boss fight: two portraits that meet in front of flames, and the boss's name.

-- The player's portrait comes from the left, the boss's from the right. The name lies over their belts.
local function portrait(name, build, size, pose, x)
  pictures["spr_vs_portrait_" .. name] = function(_, row)
    local side = row.origin_x > 0 and -1 or 1
    placed(side * (x or 200), 0, 0, side, 1, enlarged, 0, -22 * size - 88, size, person(build),
           joined({t = 0.1, frame = 0, foot = {-14, 0}, foot2 = {14, 0}}, pose))
  end
end

-- The player's portrait against each boss, as the chef and as the prankster.
local function hero(guard, chefs, pranksters)
  portrait("player" .. guard, chef, 5, joined({hat = 16, wind = 1, scarf = 24}, chefs), 186)
  portrait("player" .. guard .. "N", prankster, 4.8, joined({hat = 10}, pranksters), 180)
end
hero("", {lean = 14, head = -10, eyes = "keen", mouth = "grit", hand = {-20, 0}, grip = "big", hand2 = {34, -4, -20},
          grip2 = "big"},
     {lean = 8, head = -8, eyes = "keen", mouth = "grin", hand = {-28, -12, -50}, grip = "claw", hand2 = {36, -14, -10},
      grip2 = "point"})
hero("_dizirozad",  -- holds up a kitchen tool like a sword
     {lean = 10, head = -6, eyes = "keen", mouth = "grit",
      hand = {-22, 8}, hand2 = {28, -8, -52}, hold2 = kitchen.spoon},
     {lean = 10, head = -4, eyes = "keen", mouth = "grin", hand = {-26, -14, -120}, grip = "open",
      hand2 = {30, -8, -52}, hold2 = kitchen.club})
hero("_vigilante",  -- with the revolver drawn
     {lean = -4, head = 6, eyes = "half", mouth = "flat", hand = {-24, 8}, hand2 = {24, 0, 0},
      hold2 = kitchen.icing_gun, hat = -14, wind = 0.7},
     {lean = -6, head = 8, eyes = "half", mouth = "smirk", hand = {-22, 8}, hand2 = {27, 0, 0},
      hold2 = kitchen.icing_gun})
hero("_noise",  -- with raised fists
     {lean = -6, head = -12, eyes = "pinched", mouth = "scream", hand = {-24, -14, -70}, grip = "big",
      hand2 = {26, -22, -60}, grip2 = "big", hat = -8, hat_off = {0, -7, -8}},
     {lean = 16, head = -6, eyes = "keen", mouth = "grit", hand = {-24, 4}, grip = "big", hand2 = {30, -6, -20},
      grip2 = "big"})
hero("_fakepep",  -- looks at the copy as into a mirror
     {lean = 8, head = 6, eyes = "wide", look = {1, 0}, brow = -16, mouth = "o", hand = {-30, -2}, grip = "flat",
      hand2 = {35, -6, -20}, grip2 = "open"},
     {lean = -10, head = -10, eyes = "wide", look = {1, 0}, mouth = "wobbly", hand = {-26, -10}, grip = "open",
      hand2 = {30, -10, -60}, grip2 = "flat"})

local function palette_knife()
  line(4, 0, 6, 0, -10) thin "wood" polygon(-5, -10, 5, -10, 3, -40, -1, -44) thin "steel"
end
portrait("dizirozad", builds.painter, 4.9, {lean = 12, head = -8, eyes = "keen", mouth = "grin", hand = {-30, 10},
                                            hand2 = {32, -8, 0}, hold2 = palette_knife, hat = 0, wind = 0.9}, 190)
portrait("vigilante", builds.gunslinger, 5.1, {lean = 4, head = 4, eyes = "half", mouth = "flat", hand = {-24, 10, 70},
                                               hand2 = {27, -2, 0}, hold2 = revolver, hat_off = {3, 3, 4}}, 210)
portrait("noise", builds.wasp, 4.8, {lean = -8, head = 6, eyes = "happy", mouth = "scream", hand = {-30, -16},
                                   grip = "open", hand2 = {30, -20, -60}, grip2 = "claw", hat = -10}, 200)
portrait("fakepep", builds.copy, 4.8, {lean = 8, head = 20, eyes = "wide", look = {0.4, -1}, mouth = "grin",
                                       hand = {-30, -2}, grip = "flat", hand2 = {35, -6, -20}, grip2 = "open", hat = 30,
                                       wind = 1}, 190)

function pictures.spr_vs_portrait_fakepepintro()  -- something with a hat lies under a sheet
  enlarged(-224, -176, 3.7, function()
    blob(-50, 8, -44, -14, -30, -28, -16, -22, -14, -44, -22, -56, -6, -68, 12, -66, 20, -54, 12, -42, 16, -24, 32, -30,
         46, -12, 50, 8) paint "linen"
    for _, at in ipairs {{-30, -18}, {-10, -46}, {8, -48}, {30, -20}} do
      bend(1.6, at[1], at[2], at[1] * 1.2, -6, at[1] * 1.3, 6)
    end
    mark "linen_shade"
    polygon(-52, 0, -30, 0, -44, 22) polygon(52, 0, 34, 0, 42, 26) paint "linen"
    blob(-50, 4, 50, 4, 38, 34, 0, 40, -38, 34) paint "water_shade" plate(-54, 0, 108, 8, 4) paint "water"
    for x = -30, 30, 20 do circle(x, 20, 3) end mark "water"
    ellipse(-14, -8, 5, 6.5) ellipse(6, -8, 5, 6.5) thin "eye" circle(-13, -6, 2) circle(7, -6, 2) mark "ink"
    for side = -1, 1, 2 do line(2.5, side * 10 - 9, -16, side * 10 + 1, -16) end mark "linen_shade"
  end)
end

-- ---- The names, each in a style of its own ----

local function title(name, text, unit, colour, darker, spot)
  sprites["spr_vs_title_" .. name].margin = 200  -- the band reaches the edges of wide screens, too
  pictures["spr_vs_title_" .. name] = function()
    placed(480, 110, -5, 1, 1, headline, "VS", 17, "white", "white_shade")
    polygon(-330, 437, 1290, 371, 1290, 475, -330, 541) bold("ink_light", 8, 5)
    for i = 1, 12 do
      local x, size = chance(i, 3) * 940, 8 + chance(i, 5) * 22
      placed(x, 470 - x * 0.04 + (chance(i, 7) - 0.5) * 90, 0, size / 10, size / 10, spot, i)
    end
    plain(darker)
    placed(480, 456, -2.3, 1, 1, headline, text, unit, colour, darker)
  end
end
local function splash(i)
  circle(0, 0, 8)
  for turn = 0, 300, 60 do placed(0, 0, turn + i * 20, 1, 1, circle, 12, 0, 2 + i % 3) end
end
local function drop() polygon(0, -12, 7, 2, 0, 9, -7, 2) circle(0, 3, 7) end
local function lozenge(i) placed(0, 0, i * 30, 1, 1, polygon, 0, -10, 7, 0, 0, 10, -7, 0) end
local function drip(i) blob(-8, 0, -4, -8, 6, -7, 9, 2, 4, 12 + i % 3 * 6, -4, 8) end
title("dizirozad", "THE PAINTER", 11, "#c49cff", "#7a4ac8", splash)
title("vigilante", "THE GHERKIN", 11, "#b8f07c", "#4c9a3c", drop)
title("noise", "THE DOZAV", 13, "#ffd83d", "#e08a1c", lozenge)
title("fakepep", "THE OTHER CHEF", 8.6, "#fff0cc", "#ccac7c", drip)
title("fakepepintro", "STILL RISING", 10, "#ffffff", "#8fa4c8", function() circle(0, 0, 7) end)

if sprites.spr_vs_title_final then title("final", "TIME IS UP", 12, "#ff8c78", "#a81d44", drop) end

-- The clock. The keeper shows through it for a moment.
pictures.spr_vs_portrait_final = function(frame)
  if frame == 1 then
    return placed(-240, 0, 0, -1, 1, enlarged, 0, -190, 4.6, person(builds.clockkeeper),
                  {t = 0.1, frame = 0, eyes = "happy", mouth = "grin", hand = {-24, 4}, hand2 = {30, -10},
                   foot = {-14, 0}, foot2 = {14, 0}})
  end
  placed(-240, -230, -6, 2.2, 2.2, alarm_clock {jaw = 1, ring = 2}, 0, {frames = 2})
end

-- ---- The patterns that rise behind the portraits: tiles of three rows, each in its own colour ----

local function rising(name, colours, row_of)
  sprites["spr_vs_" .. name].margin = 0
  pictures["spr_vs_" .. name] = function()
    for row = -1, 3 do row_of(row % 3 * 21, row * 90, colours[row % 3 + 1], row % 3) end
  end
end
rising("flames", {"#8c2038", "#b43040", "#d4502c"}, function(shift, y, colour)
  for x = shift - 64, 320, 64 do
    polygon(x, y + 1, x + 8, y - 34, x + 22, y - 8, x + 36, y - 62, x + 48, y - 14, x + 58, y - 30, x + 64, y + 1)
  end
  box(0, y, 320, 90) plain(colour)
end)
rising("paint", {"#3c2470", "#563494", "#7448b4"}, function(shift, y, colour, row)  -- paint that runs upwards
  for x = shift - 80, 400, 80 do
    line(34, x, y, x, y - 26) line(22, x + 26, y, x + 26, y - 62) line(16, x + 52, y, x + 52, y - 12)
    circle(x + 52, y - 42, 7)
  end
  box(0, y, 320, 90) plain(colour)
  for x = shift - 40, 400, 160 do jagged(x, y + 8, 7, 15, 9, row * 50) end
  plain(({"#a83c50", "#c49038", "#4c8cb4"})[row + 1])
end)
rising("poncho", {"#24543c", "#98542c", "#3c7844"}, function(_, y, colour, row)  -- cloth with thorns
  local function zigzag(top, high, step)
    local edge = {}
    for x = 0, 320, step do table.insert(edge, x) table.insert(edge, top - (x / step % 2) * high) end
    for x = 320, 0, -step do table.insert(edge, x) table.insert(edge, top + 15 - (x / step % 2) * high) end
    polygon(table.unpack(edge))
  end
  for x = 0, 288, 32 do polygon(x, y + 1, x + 16, y - 22, x + 32, y + 1) end
  box(0, y, 320, 90) plain(colour)
  zigzag(y + 30, 16, 20) plain(({"#c8943c", "#d8a850", "#c8943c"})[row + 1])
  for x = 20, 300, 40 do polygon(x - 7, y + 55, x, y + 46, x + 7, y + 55, x, y + 64) end plain "#1c3c30"
end)
rising("motley", {}, function(_, y)  -- diamonds, with a bell where they meet
  box(0, y, 320, 90) plain "#2c2636"
  for x = 0, 320, 64 do polygon(x - 32, y + 45, x, y, x + 32, y + 45, x, y + 90) end plain "#b4701c"
  for x = 32, 288, 64 do circle(x, y + 45, 5) end plain "#b83434"
  for x = 0, 320, 64 do circle(x, y, 5) circle(x, y + 90, 5) end plain "#b83434"
end)
rising("dough", {"#5c3438", "#7c4a3c", "#9c6444"}, function(shift, y, colour)  -- rising dough
  for x = shift - 64, 384, 64 do circle(x, y, 30) circle(x + 32, y - 8, 22) circle(x + 14, y - 44, 9) end
  box(0, y, 320, 90) plain(colour)
end)
