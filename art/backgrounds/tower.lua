-- The tower's wall, 640 x 720, another one on each floor. It moves more slowly than the room as the view climbs. So it
-- has no storeys, which would not match the room's, but two bays of very tall openings. The second bay is half a
-- picture lower.

-- `bay` draws an opening around its middle. The openings lie 320 px apart, and 720 px below each other.
local function wall(theme, shades, surface, bay, pier)
  local c = {deep = shades[1], dark = shades[2], wall = shades[3], light = shades[4], bright = shades[5]}
  pictures["bg_" .. theme .. "_3"] = function()
    box(0, 0, 640, 720) plain(c.wall)
    surface(c)
    for _, at in ipairs {{160, 360, 1}, {480, 0, 2}, {480, 720, 2}} do
      placed(at[1], at[2], 0, 1.1, 1.1, bay, c, at[3])
    end
    for x = 0, 640, 320 do placed(x, 0, 0, 1, 1, pier, c) end
  end
end

-- ---- Surfaces ----

local function ashlar(c)
  for _, kind in ipairs {{c.light, 0, 0.35}, {c.dark, 0.35, 0.5}} do
    for y = 0, 719, 30 do
      for x = -64, 639, 64 do
        local luck = chance(x % 640, y)
        if luck >= kind[2] and luck < kind[3] then plate(x + y // 30 % 2 * 32, y + 2, 60, 26, 4) end
      end
    end
    plain(kind[1])
  end
end
local function boards(c)
  for y = 0, 719, 30 do box(0, y, 640, 3) box(chance(y) * 630, y, 3, 30) end plain(c.dark)
end
local function riveted(c)
  for y = 0, 719, 120 do
    box(0, y + 20, 640, 3) for x = 10, 639, 20 do circle(x, y + 32, 2.5) end
  end
  plain(c.dark)
end

-- ---- Openings, each enlarged on all sides by `grown` px ----

local function arched(grown) box(-100 - grown, -170, 200 + grown * 2, 430 + grown) circle(0, -170, 100 + grown) end
local function pointed(grown)
  local x = 104 + grown
  polygon(-x, 270 + grown, -x, -130, -x * 0.88, -190, -x * 0.55, -250 - grown / 2, 0, -306 - grown * 1.4,
          x * 0.55, -250 - grown / 2, x * 0.88, -190, x, -130, x, 270 + grown)
end
local function rounded(round)
  return function(grown) plate(-112 - grown, -280 - grown, 224 + grown * 2, 560 + grown * 2, round + grown) end
end
local function open(c, shape)
  shape(18) plain(c.bright) shape(7) plain(c.deep) shape(0) erase()
end

local function column(c)
  box(-24, 0, 48, 720) plain(c.light) box(-16, 0, 6, 720) plain(c.bright) box(14, 0, 10, 720) plain(c.dark)
  for y = 170, 530, 360 do plate(-31, y, 62, 20, 6) plain(c.bright) box(-24, y + 20, 48, 6) plain(c.deep) end
end

-- ---- The floors ----

wall("tower", {"#38243c", "#48304e", "#52385a", "#5a4062", "#6c5074"}, ashlar, function(c)
  open(c, arched)
  box(-100, 120, 200, 6) box(-3, 120, 6, 140) plain(c.deep)
  for side = -1, 1, 2 do  -- curtains
    placed(0, 0, 0, side, 1, function()
      polygon(0, -280, 116, -280, 120, 270, 84, 270, 100, 40, 76, -60, 36, -170) plain "#70304c"
      bend(4, 40, -270, 72, -120, 104, 30) bend(4, 84, -270, 98, -120, 110, 30, 102, 270) mark "#5c2844"
      line(9, 96, 44, 122, 34) plain "#987850"
    end)
  end
  for x = -96, 96, 64 do ellipse(x, -280, 36, 28) end plain "#7c3850" line(10, -130, -302, 130, -302) plain "#806448"
end, column)

local function ivy(x, y, long)
  for i = 0, long do ellipse(x + wave(i * 0.37 + x) * 9, y + i * 13, 9 - i / long * 4, 7) end
end
wall("tower1", {"#3c4050", "#4c5060", "#565a68", "#5e6270", "#747884"}, ashlar, function(c, bay)
  open(c, arched)
  for turn = -80, 80, 20 do placed(0, -170, turn, 1, 1, box, -1, -119, 3, 13) end plain(c.dark)
  for x = -84, 84, 28 do ellipse(x, 240, 8, 15) box(x - 4, 204, 8, 56) end box(-104, 194, 208, 14) plain(c.light)
  for i, x in ipairs {-98, -70, -40, 62, 92} do ivy(x, -262 + x * x / 130, 4 + (i * bay * 5) % 9) end
  cover("anywhere", "#4c7858", "#40644e", 2, 3)
  blob(-30, 296, 30, 296, 28, 330, 0, 354, -28, 330) plain(bay == 1 and "#784c54" or "#4c6080")
  placed(0, 322, 40, 1, 1, function() line(4, 0, 18, 0, -6) ellipse(0, -12, 6, 9) end) mark(c.bright)
end, column)

wall("tower2", {"#382034", "#442840", "#503048", "#58364c", "#644050"}, boards, function(c, bay)
  for y = -300, 270, 30 do  -- gaps between the boards
    local left, right = 96 + chance(y, bay) * 40, 96 + chance(y, bay + 2) * 40
    box(-left, y, left + right, 30)
  end
  erase()
  line(20, -160, -310, 160, -310) line(16, -150, -190, -50, -306) line(16, 150, -190, 50, -306)
  line(16, -160, 210, 160, bay == 1 and 210 or 250) plain(c.light)
  if bay == 1 then  -- chillies, hung up to dry
    bend(2, -150, -130, 0, -90, 150, -130) plain(c.deep)
    for x = -105, 105, 35 do
      local y = -92 - x * x / 560
      blob(x - 6, y, x + 6, y, x + 5, y + 20, x - 5, y + 36)
    end
    plain "#7c3038"
  else  -- a wheel
    for turn = 0, 135, 45 do placed(70, 170, turn, 1, 1, line, 6, -52, 0, 52, 0) end
    for turn = 0, 345, 15 do placed(70, 170, turn, 1, 1, line, 10, -7, 54, 7, 54) end circle(70, 170, 12) plain(c.dark)
  end
end, function(c)
  box(-20, 0, 40, 720) plain(c.bright) box(12, 0, 8, 720) plain(c.dark)
  for y = 30, 690, 120 do box(-10 + y % 7, y, 2, 60) end plain(c.light)
  for y = 50, 410, 360 do for i = 0, 3 do line(5, -21, y - 10 + i * 7, 21, y - 14 + i * 7) end end plain "#7c5858"
end)

wall("tower3", {"#1c3848", "#244654", "#2c525e", "#345c66", "#48747c"}, riveted, function(c, bay)
  if bay == 1 then
    open(c, rounded(70))
    for y = -200, 200, 40 do circle(-124, y, 3) circle(124, y, 3) end plain(c.dark)
    line(7, -70, -170, -30, -230) line(4, -70, -140, -10, -230) plain "#d0fff830"
  else
    for y = -218, 218, 218 do
      open(c, function(grown) circle(0, y, 90 + grown) end)
      for turn = 0, 330, 30 do placed(0, y, turn, 1, 1, circle, 0, 102, 3) end plain(c.dark)
    end
  end
end, function(c)
  box(-13, 0, 26, 720) plain(c.bright) box(5, 0, 8, 720) plain(c.light)
  for y = 110, 600, 240 do box(-18, y, 36, 16) end plain(c.deep)
end)

local function gear(x, y, size, colour)
  for turn = 0, 150, 30 do placed(x, y, turn, 1, 1, box, -size - 11, -size / 7, size * 2 + 22, size / 3.5) end
  circle(x, y, size) plain(colour)
  for turn = 0, 288, 72 do placed(x, y, turn, 1, 1, circle, 0, size * 0.56, size / 5) end erase()
end
wall("tower4", {"#262e34", "#30383e", "#3a4448", "#424c50", "#546060"}, riveted, function(c, bay)
  open(c, rounded(6))
  for y = -280, 200, 80 do  -- panes, some of them missing
    for x = -112, 40, 75 do if chance(x, y + bay) < 0.2 then box(x, y, 75, 80) end end
  end
  plain "#3a444890"
  for y = -200, 200, 80 do box(-112, y - 2, 224, 4) end box(-39, -280, 4, 560) box(36, -280, 4, 560) plain(c.deep)
  if bay == 1 then gear(-46, -250, 66, c.light) gear(62, -196, 40, c.bright) end
end, function(c)
  box(-30, 0, 60, 720) plain(c.deep)
  for y = 0, 719, 60 do line(6, -24, y, 24, y + 30, -24, y + 60) end
  box(-32, 0, 10, 720) box(22, 0, 10, 720) plain(c.bright)
end)

wall("tower5", {"#443068", "#5c4488", "#685098", "#725aa4", "#8c74bc"}, ashlar, function(c)
  open(c, pointed)
  for turn = 0, 345, 15 do placed(0, -200, turn, 1, 1, line, 8, -7, 54, 7, 54) end  -- a rose window
  for turn = 0, 120, 60 do placed(0, -200, turn, 1, 1, line, 4, -54, 0, 54, 0) end
  for x = -52, 52, 104 do bend(7, x - 52, -70, x - 36, -120, x, -152) bend(7, x + 52, -70, x + 36, -120, x, -152) end
  box(-4, -80, 8, 350) plain(c.deep)
  for x = -84, 84, 24 do box(x - 2, 214, 4, 56) circle(x, 212, 5) end box(-104, 230, 208, 4) plain(c.deep)
end, column)
