-- Before a fight: two portraits that crash together over flames, and the other's name.

-- The chef's comes from the left, a guard's from the right. A name will lie over their belts.
local function portrait(name, build, size, pose, x)
  pictures["spr_vs_portrait_" .. name] = function(_, row)
    local side = row.origin_x > 0 and -1 or 1
    placed(side * (x or 200), 0, 0, side, 1, enlarged, 0, -22 * size - 88, size, person(build),
           joined({t = 0.1, frame = 0, foot = {-14, 0}, foot2 = {14, 0}}, pose))
  end
end
portrait("player", chef, 5, {lean = 14, head = -10, eyes = "keen", mouth = "grit", hand = {-20, 0}, grip = "big",
                             hand2 = {34, -4, -20}, grip2 = "big", hat = 16, wind = 1, scarf = 24}, 186)
portrait("playerN", prankster, 4.8, {lean = 8, head = -8, eyes = "keen", mouth = "grin", hand = {-28, -12, -50},
                                     grip = "claw", hand2 = {36, -14, -10}, grip2 = "point", hat = 10}, 180)
local function palette_knife()
  line(4, 0, 6, 0, -10) thin "wood" polygon(-5, -10, 5, -10, 3, -40, -1, -44) thin "steel"
end
portrait("dizirozad", builds.painter, 4.9, {lean = 12, head = -8, eyes = "keen", mouth = "grin", hand = {-30, 10},
                                            hand2 = {32, -8, 24}, hold2 = palette_knife, hat = 0, wind = 0.9}, 190)
portrait("vigilante", builds.gunslinger, 5.1, {lean = 4, head = 4, eyes = "half", mouth = "flat", hand = {-24, 10, 70},
                                               hand2 = {27, -2, 0}, hold2 = revolver, hat_off = {3, 3, 4}}, 210)
portrait("noise", prankster, 4.8, {lean = -8, head = 6, eyes = "happy", mouth = "scream", hand = {-30, -16},
                                   grip = "open", hand2 = {42, -14, -20}, grip2 = "claw", hat = -10}, 200)
portrait("fakepep", builds.copy, 4.8, {lean = 8, head = 20, eyes = "wide", look = {0.4, -1}, mouth = "grin",
                                       hand = {-30, -2}, grip = "flat", hand2 = {35, -6, -20}, grip2 = "open", hat = 30,
                                       wind = 1}, 190)

function pictures.spr_vs_portrait_fakepepintro()  -- something has slept here, in a hat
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

-- ---- Names, each in its own stuff ----

local function title(name, text, unit, colour, darker, spot)
  sprites["spr_vs_title_" .. name].margin = 24  -- it shakes
  pictures["spr_vs_title_" .. name] = function()
    placed(480, 110, -5, 1, 1, headline, "VS", 17, "white", "white_shade")
    polygon(-60, 426, 1020, 382, 1020, 486, -60, 530) bold("ink_light", 8, 5)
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
title("noise", "THE DOZAV", 13, "#ff8cd0", "#d84aa0", lozenge)
title("fakepep", "THE OTHER CHEF", 8.6, "#fff0cc", "#ccac7c", drip)
title("fakepepintro", "STILL RISING", 10, "#ffffff", "#8fa4c8", function() circle(0, 0, 7) end)

if sprites.spr_vs_title_final then title("final", "TIME IS UP", 12, "#ff8c78", "#a81d44", drop) end

-- The clock, through which the keeper flickers
pictures.spr_vs_portrait_final = function(frame)
  if frame == 1 then
    return placed(-240, 0, 0, -1, 1, enlarged, 0, -190, 4.6, person(builds.clockkeeper),
                  {t = 0.1, frame = 0, eyes = "happy", mouth = "grin", hand = {-24, 4}, hand2 = {30, -10}, foot = {-14, 0}, foot2 = {14, 0}})
  end
  placed(-240, -230, -6, 2.6, 2.6, alarm_clock {jaw = 1, ring = 2}, 0, {frames = 2})
end

-- ---- Flames: a tile ----

sprites.spr_vs_flames.margin = 0
function pictures.spr_vs_flames()
  for row = -1, 3 do
    local y = row * 90
    for i = -1, 5 do
      local x = i * 64 + row % 3 * 21
      polygon(x, y + 1, x + 8, y - 34, x + 22, y - 8, x + 36, y - 62, x + 48, y - 14, x + 58, y - 30, x + 64, y + 1)
    end
    box(0, y, 320, 90) plain(({"#8c2038", "#b43040", "#d4502c"})[row % 3 + 1])
  end
end
