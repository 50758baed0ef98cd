-- The first level's rooms in pizza time. Each wall is the usual one, with a disaster in front of it.

local arch, ember, blaze, gold = masons.arch, "#a03c34", "#d07038", "#e8b050"

local function fire(x, y, size, t)  -- without an outline, so that it does not look like a hazard
  for i, colour in ipairs {ember, blaze, gold} do
    local grown = size * (1.25 - i * 0.3)
    for side = -1, 1 do
      local lick = wave(t + side * 0.3 + i * 0.15) * 0.2
      placed(x + side * size * 0.55, y, 0, grown, grown * (1.3 - math.abs(side) * 0.4 + lick), polygon,
             -0.5, 0, -0.45, -0.5, lick, -1.2, 0.45, -0.5, 0.5, 0)
    end
    plain(colour)
  end
end

-- ---- For several rooms ----

function pictures.bg_entrance_glow() scenery.glow("#ffffff", 960, 130, 34, 6) end
function pictures.bg_entrance_smoke() scenery.billows("#ffffff50", 10, 18, 26) end

-- Far walls that would turn grey if they were only tinted
for theme, wall in pairs {
  kitchen = {masons.tiled, "#683440", "#743c44"},
  scullery = {masons.tiled, "#703c7c", "#7c4688"},
  cheesecellar = {masons.bubbles, "#7c3c30", "#8c4c34", "#6c302c"},
  arcade = {function(c)
    for at = 0, 191, 48 do box(at, 0, 2, 192) box(0, at, 192, 2) end plain(c.light)
  end, "#481838", "#903850"},
} do
  local draw, colour, light, dark = table.unpack(wall)
  pictures["bg_" .. theme .. "_hot1"] = function()
    box(0, 0, 192, 192) plain(colour)
    draw {light = light, dark = dark}
  end
end

-- ---- The halls ----

function pictures.bg_pillarhall_doom2(frame)  -- meteors fall, and the wall has cracked
  pictures.bg_pillarhall_2()
  arch(240, 110, 80, 210) plain "#803048"
  for i = 1, 9 do
    local x, y = 206 + chance(i, 1) * 68, 70 + (chance(i, 2) * 240 + frame * 60) % 240
    line(2, x, y, x + 8, y - 24) circle(x, y, 2.5)
  end
  mark "#e8a878"
  box(238, 70, 4, 250) box(200, 180, 80, 4) mark "#4e4e84"
  line(4, 300, 330, 340, 300, 330, 262, 384, 226, 372, 190, 410, 150) line(3, 384, 226, 430, 236)
  line(3, 60, 20, 92, 66, 78, 104, 120, 140) plain "#1c1c3c"
end

function pictures.bg_laproom_race2(frame)  -- the stopwatch runs fast
  pictures.bg_laproom_2()
  circle(240, 190, 58) plain "#a83c3c"
  for turn = 0, 330, 30 do placed(240, 190, turn, 1, 1, box, -2, -54, 4, 10) end mark "#e8b890"
  placed(240, 190, frame * 45, 1, 1, function() line(6, 0, 10, 0, -46) end) circle(240, 190, 7) mark "#f0d8b0"
  for side = -1, 1, 2 do
    for i = 0, 2 do line(4, 240 + side * (84 + i * 13), 160 + i * 6, 240 + side * (84 + i * 13), 220 - i * 6) end
  end
  plain "#8c484c"
end

-- ---- The gallery, lit by lightning ----

local light_at = {[16] = 0.5, [17] = 1, [18] = 0.7, [21] = 0.8, [22] = 0.4}
function pictures.bg_gallery_storm1(frame)
  local function lit(dark, bright) return colour_between(dark, bright, light_at[frame] or 0) end
  box(0, 0, 192, 192) plain(lit("#1c2440", "#7884b0"))
  masons.lilies {light = lit("#242e50", "#8c98c0")}
end
function pictures.bg_gallery_storm2(frame)  -- the portraits show other faces when lightning strikes
  local light = light_at[frame] or 0
  local function lit(dark, bright) return colour_between(dark, bright, light) end
  for _, at in ipairs {{50, 60, 90, 120}, {190, 230, 140, 84}, {350, 70, 70, 70}} do
    local x, y, wide, high = table.unpack(at)
    box(x, y, wide, high) plain(lit("#3c4438", "#b8a868"))
    box(x + 8, y + 8, wide - 16, high - 16) plain(lit("#141c38", "#283860"))
    local middle, eyes = x + wide / 2, y + high * 0.45
    circle(middle, eyes, 14) ellipse(middle, y + high, 28, high * 0.4) mark(lit("#243056", "#e0e4f0"))
    if light > 0.45 then
      circle(middle - 5, eyes - 1, 4) circle(middle + 5, eyes - 1, 4) box(middle - 7, eyes + 8, 14, 2)
      for i = -1, 1 do box(middle - 16, y + high - 15 + i * 6, 32, 2.5) end
      mark "#283860"
    end
  end
end

-- ---- The kitchens ----

function pictures.bg_bakery_burnt2(frame)  -- burning bread
  pictures.bg_bakery_2()
  ellipse(240, 270, 76, 46) plain "#602c2c"
  fire(196, 290, 30, frame / 4) fire(284, 290, 30, frame / 4 + 0.4) fire(240, 292, 42, frame / 4 + 0.2)
  for x = 204, 276, 36 do ellipse(x, 278, 15, 9) end plain "#2c1c28"
  box(130, 290, 220, 12) plain "#786074"
end

local function on_shelves(thing)
  for _, at in ipairs {{30, 130}, {230, 310}} do
    for i = 0, 4 do placed(at[1] + 26 + i * 42, at[2], 0, 1, 1, thing, i + at[1]) end
  end
end
function pictures.bg_pantry_rattle2(frame)  -- the jars hop on their shelves
  box(0, 0, 0, 0)
  for _, at in ipairs {{30, 130}, {230, 310}} do
    box(at[1], at[2], 220, 9) plain "#6c5c70"
    for x = at[1] + 20, at[1] + 190, 170 do polygon(x, at[2] + 9, x + 14, at[2] + 9, x, at[2] + 32) end plain "#342c3c"
  end
  on_shelves(function(n)
    local high, up = 34 + n % 3 * 10, (n + frame) % 2
    placed(0, -up * 9, (n % 3 - 1) * up * 14, 1, 1, function()
      plate(-15, -high, 30, high, 6) plain "#84687c"
      box(-12, -high - 6 - up * 5, 24, 7) box(-9, -22, 18, 12) plain "#40304c"
    end)
  end)
end
function pictures.bg_kitchen_boil2(frame)  -- the pots boil over
  pictures.bg_kitchen_2()
  on_shelves(function(n)
    local top, up = -22 - n % 3 * 9, (n + frame) % 4
    box(-16, top, 32, -top) box(-20, top + 4, 40, 4) plain "#6c4858"
    for i = -2, 2 do circle(i * 7, top - 1 - (i + frame) % 2 * 3, 6) end
    for side = -1, 1, 2 do line(6, side * 15, top, side * 16, top + 8 + up * 3) end
    plain "#c8a8a0"
    placed(0, top - 12 - up * 4, (up - 1.5) * 12, 1, 1, function() box(-18, -3, 36, 5) circle(0, -5, 4) end)
    plain "#584058"
  end)
end

-- ---- The cellars ----

function pictures.bg_boilercellar_hot2(frame)
  pictures.bg_boilercellar_2()
  plate(130, 90, 200, 230, 40) plain(frame % 2 == 0 and "#98483c" or "#a85040")
  for x = 150, 310, 20 do circle(x, 136, 3) circle(x, 296, 3) end plain "#602c34"
  plate(170, 190, 120, 70, 14) plain "#5c2428"
  for i, x in ipairs {192, 268, 230} do fire(x, 258, i == 3 and 38 or 26, frame / 4 + i * 0.3) end
  for x = 186, 270, 20 do box(x, 190, 8, 70) end plain "#48242c"
  for side = -1, 1, 2 do  -- steam comes out at both ends of the top seam
    for i = 0, 3 do circle(230 + side * (112 + i * 16 + frame * 3), 120 - i * 9, 7 + i * 3.5) end
  end
  plain "#d8b8a860"
end

function pictures.bg_cheesecellar_fondue2(frame)  -- all the cheese melts
  pictures.bg_cheesecellar_2()
  on_shelves(function(n)
    local drop = (frame * 14 + n * 9) % 56
    for i = 0, n % 3 do plate(-20, -19 - i * 17, 40, 19, 9) end
    bend(9, -10, -4, -12, 20, -9, 26 + n % 4 * 9) bend(7, 9, -4, 10, 12, 9, 18 + n % 3 * 8)
    ellipse(-9, 34 + n % 4 * 9 + drop, 4, 6)
    plain "#b07838"
    ellipse(-6, -8, 7, 3) plain "#c89048"
  end)
end

function pictures.bg_winecellar_burst2(frame)  -- the barrels have burst
  pictures.bg_winecellar_2()
  for i, at in ipairs {{186, 252, -1}, {294, 252, 1}, {240, 166, 1}} do
    local x, y, side = at[1], at[2] + 20, at[3]
    local far = 44 + (frame + i) % 4 * 5
    for high = 0, 1 do bend(9 - high * 4, x, y, x + side * far * 0.6, y - 14, x + side * far, 400 - high * 10) end
    for drop = 0, 3 do circle(x + side * (far + drop * 7 - 8), 250 + (drop * 47 + frame * 24) % 110, 3) end
  end
  ellipse(240, 384, 150, 14 + frame % 2 * 3) plain "#b8405c"
end
