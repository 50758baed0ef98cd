-- The pillar that holds up the tower: a sleeping pepper mill, as high as a house. Also its smaller relatives.

-- Adds a turned shape. Its arguments are half its width and its height, in turn, from the bottom up.
local function turned(...)
  local profile, left, places = {...}, {}, {}
  for i = 1, #profile - 3, 2 do
    for step = 0, 6 do
      local half = mix(profile[i], profile[i + 2], (1 - math.cos(step / 6 * math.pi)) / 2)
      local y = -mix(profile[i + 1], profile[i + 3], step / 6)
      places[#places + 1], places[#places + 2] = half, y
      left[#left + 1] = {-half, y}
    end
  end
  for i = #left, 1, -1 do places[#places + 1], places[#places + 2] = table.unpack(left[i]) end
  polygon(table.unpack(places))
end

local function timber(colour) cover("anywhere", colour, shade(colour), 9, 2, "ink", 2) end
local function ring(half, y) plate(-half, y - 4, half * 2, 8, 3) bold("brass", 2) end

local function trunk(colour)
  turned(31, 4, 33, 26, 19, 76, 27, 104) timber(colour)
  bend(5, -23, -18, -22, -38, -12, -68) mark(colour .. "_light")
  if colour == "wood" then  -- only the wooden ones have seams
    line(2, 30, -58, 12, -52, 14, -42, 0, -36, 4, -26, -6, -18) line(2, 14, -42, 24, -32) line(2, 0, -36, -10, -42)
    mark "ink"
  end
  ring(35, -4) ring(23, -78)
end

-- `lift` goes from 0, hanging, to 1, standing on end.
local function moustache(lift)
  for side = -1, 1, 2 do
    placed(side * 2, 7, -side * lift * 42, side, 1, blob, 0, -4, 12, -5, 24, 3, 36, 1, 30, 13, 14, 13, 0, 5)
  end
  paint "white"
  ellipse(0, 1, 8, 7) paint("nose", "skin_shade") circle(-3, -2, 2) mark "skin"
end

-- Drawn around the middle of the face.
local function head(colour, look, mouth, lift)
  line(5, 0, -30, 0, -48, 26, -48) thin("tv_metal", "tv_metal_dark")
  plate(21, -64, 10, 17, 4) circle(0, -40, 8) bold("brass", 2)
  plate(-33, -36, 66, 70, 26) timber(colour)
  bend(4, -26, -12, -22, -25, -10, -30) mark(colour .. "_light")
  placed(0, 20, 0, 1.3, 1.3, mouths[mouth])
  placed(0, -12, 0, 1.8, 1.5, eyes[look], {0, 0}, colour)
  for side = -1, 1, 2 do
    placed(side * 13, look == "wide" and -31 or -22, side * (10 + lift * 12), 1, 1, ellipse, 0, 0, 11, 4)
  end
  paint "white"
  moustache(lift)
end

local function glove(x, y, angle)
  placed(x, y, angle, 1, 1, function()
    circle(0, 0, 7) for finger = -1, 1 do line(5, 0, 0, finger * 7, -12) end paint "white"
  end)
end

local function asleep(t)
  local breath = wave(t)
  placed(0, 0, 0, 1 + breath * 0.025, 1, trunk, "wood")
  for side = -1, 1, 2 do bend(8, side * 24, -96, side * 33, -74, side * 10, -62) paint "wood" end
  circle(-5, -62, 7) paint "white" circle(6, -61, 7) paint "white"
  placed(0, -132 - breath * 1.5, 4, 1, 1, function()
    head("wood", "shut", "o", 0.12 + breath * 0.12)
    circle(-15 - breath * 4, 3, 9 + breath * 5) thin("#c8f0ff", "water")
    circle(-18 - breath * 5, -breath * 2, 2) mark "white"
  end)
  for i = 0, 1 do
    local up = (t + i) / 2
    letter("Z", {left = -48 - up * 14, top = -160 - up * 40, unit_x = 1.4 + up * 2, unit_y = 1.1 + up * 1.4, width = 3})
  end
  thin "white"
end

local function terrified(frame, t)
  local shiver = frame % 2 * 2 - 1
  slanted(shiver * 1.5, function()
    trunk "wood"
    for side = -1, 1, 2 do
      bend(8, side * 22, -94, side * 42, -92, side * 50, -112 + side * shiver * 6) paint "wood"
      glove(side * 51, -117 + side * shiver * 6, side * 14 + shiver * 16)
    end
    placed(-shiver * 2, -136, shiver * 3, 1, 1.06, head, "wood", "wide", "scream", 1)
  end)
  placed(0, -166, 0, 2, 1.5, sweat(0, 0), {t = t / 2})
end

pepper_mill = {trunk = trunk, head = head, glove = glove, asleep = asleep, terrified = terrified}

local floor = 96
function pictures.spr_hungrypillar(frame, row) placed(0, floor, 0, 1, 1, asleep, frame / row.frames) end
function pictures.spr_hungrypillar_angry(frame, row) placed(0, floor, 0, 1, 1, terrified, frame, frame / row.frames) end
function pictures.spr_solidpillar() placed(0, floor, 0, 1, 1, asleep, 0) end

function pictures.spr_hungrypillar_dead()  -- broken in two, with pepper between the halves
  placed(-22, floor, 16, 1, 1, function()
    trunk "wood"
    jagged(0, -112, 9, 36, 24, 0, 2) erase()
  end)
  for i = 1, 24 do
    circle(chance(i) * 120 - 60, chance(i, 2) * 56 - 32, 3 + i % 3)
    thin(({"sauce", "carton", "pepper", "stone"})[i % 4 + 1])
  end
  glove(-52, -20, -60) glove(56, 18, 100)
  placed(4, -58, -28, 1, 1, head, "wood", "dizzy", "tongue", 0.7)
end

-- ---- The pillar's ancestors, in stone ----

function pictures.spr_deadjohnparent()
  box(3, 74, 58, 21) bold("stone", 4)
  placed(32, 47, 0, 0.88, 0.85, head, "stone", "dizzy", "flat", 0)
  line(2, 44, 18, 40, 25, 46, 30) line(2, 12, 76, 20, 83, 16, 94) line(2, 20, 83, 32, 85) plain "ink"
end

local function ancestor(look, mouth, lift)
  return function(frame)
    placed(32 + frame % 2, 191, 0, 0.92, 0.96, function()
      trunk "stone"
      placed(0, -132, 0, 1, 1, head, "stone", look, mouth, lift)
    end)
  end
end
pictures.spr_pillarentrance = ancestor("half", "flat", 0)
pictures.spr_pillarentrance_panic = ancestor("wide", "scream", 1)
pictures.spr_pillarentrance_secret = ancestor("wink", "grin", 0.5)

-- ---- Small pillars: pepper mills are solid during the escape, salt cellars before it ----

-- A small pillar that is solid.
local function on_guard(colour, darker)
  return function(frame)
    plate(1, 7, 30, 24, 5) cover("anywhere", colour, darker, 3, 3, "ink", 1)
    plate(1, 1, 30, 7, 2) thin("tv_metal", "tv_metal_dark")
    for x = 8, 24, 8 do box(x - 1, 3, 2, 2) end mark "ink"
    for side = -1, 1, 2 do
      ellipse(16 + side * 6, 17, 4, 4.5) thin "white"
      box(15 + side * 6 + wave(frame / 4) * 2, 16, 3, 4) line(2, 16 + side * 11, 11, 16 + side * 2, 14) plain "ink"
    end
    line(2, 12, 27, 16, 25, 20, 27) plain "ink"
  end
end
-- Shows only its corners, as faint as the wall behind it: otherwise a row of them would look like a bridge
local function off_duty(frame)
  for _, x in ipairs {2, 26} do for _, y in ipairs {2, 26} do
    box(x, y == 2 and 2 or 28, 4, 2) box(x == 2 and 2 or 28, y, 2, 4)
  end end
  line(1.5, 8, 15, 11, 17, 14, 15) line(1.5, 18, 15, 21, 17, 24, 15) circle(16, 22, 1.5 + wave(frame / 4) * 0.8)
  plain "#40385c78"
end
pictures.spr_minipillarwoke, pictures.spr_minipillarsleep = on_guard("wood", "wood_dark"), off_duty
pictures.spr_reverseminipillar_woke, pictures.spr_reverseminipillar_sleep = on_guard("#e4f4ff", "#90bcd8"), off_duty
