-- The arena of the second floor: the yard of a pickle maker. When it is dark, only the stove's light shows the figures
-- in front of it.

tiles("vigilantegroup", {
  pickleyard = {stone = {"boulders", "#98785c"}, inside = "#20161e", floor = {"drips", "#ecc888"},
                platform = {"plank", "#c89058"}},
})

local function barrel(x, floor, size, c)
  placed(x, floor, 0, size, size, function()
    blob(-30, 0, -38, -45, -30, -90, 30, -90, 38, -45, 30, 0) plain(c.wood)
    for at = -20, 20, 13 do bend(2, at * 0.8, -90, at, -45, at * 0.8, 0) end mark(c.dark)
    for _, y in ipairs {-80, -14} do box(-40, y, 80, 8) end mark(c.hoop)
    ellipse(0, -46, 13, 20) mark(c.dark) ellipse(0, -46, 8, 15) mark(c.green)
  end)
end
local function jar(x, floor, size, c)  -- as large as a shed
  placed(x, floor, 0, size, size, function()
    plate(-46, -150, 92, 150, 18) plain(c.glass)
    if c.family then box(-40, -172, 80, 24) plain(c.hoop) box(-40, -154, 80, 4) mark(c.dark) return end
    for i = -1, 1 do placed(i * 27, -70 + i * 12, i * 7, 1, 1, ellipse, 0, 0, 12, 50) end mark(c.green)
    box(-34, -84, 68, 34) mark(c.hoop) ellipse(0, -67, 8, 13) mark(c.green)
    box(-40, -172, 80, 24) plain(c.hoop) box(-40, -154, 80, 4) mark(c.dark)
  end)
end

local function rocks(colour)  -- rocks in the shape of stoppered bottles
  for i, at in ipairs {{90, 70}, {330, 110}, {600, 84}, {860, 120}} do
    polygon(at[1] - 60, 340, at[1] - 40, 340 - at[2], at[1] + 40, 340 - at[2], at[1] + 66, 340)
    box(at[1] - 20, 316 - at[2], 40, 30) box(at[1] - 26, 306 - at[2], 52, 12)
  end
  box(0, 330, 960, 130)
  plain(colour)
end

local function stove(c)  -- a stove with a mouth for a door
  box(468, 214, 24, 126) box(468, 214, 70, 24) box(514, 146, 24, 92) box(462, 290, 36, 8) box(508, 180, 36, 8)
  box(517, 120, 4, 30) box(531, 120, 4, 30) polygon(500, 124, 526, 108, 552, 124) plain(c.iron)
  plate(422, 330, 116, 112, 26) box(432, 436, 14, 14) box(514, 436, 14, 14) plain(c.iron)
  plate(440, 366, 80, 46, 14) plain(c.fire)
  for x = 452, 500, 16 do box(x, 366, 5, 46) end plain(c.iron)
  circle(452, 350, 5) circle(508, 350, 5) plain(c.fire)
end

local function yard(c)
  return function()
    if c.hill then
      rocks(c.hill)
      bend(3, 60, 96, 300, 176, 526, 116) bend(3, 526, 116, 740, 176, 900, 96) plain(c.iron)
    end
    if c.glow then
      for i, colour in ipairs(c.glow) do
        ellipse(480, 380, 620 - i * 74, 500 - i * 62) plain(colour)
      end
    end
    box(0, 330, 960, 130) for x = 0, 959, 30 do box(x, 318, 24, 60) circle(x + 12, 318, 12) end plain(c.fence)
    for x = 0, 959, 30 do box(x + 24, 310, 6, 150) end box(0, 388, 960, 8) plain(c.dark)
    jar(124, 452, 1.25, c) jar(820, 452, 1.1, c)
    for _, at in ipairs {{214, 1}, {288, 0.85}, {250, 0.8, 88}, {690, 1}, {748, 0.8}, {628, 0.7}} do
      barrel(at[1], 452 - (at[3] or 0), at[2], c)
    end
    stove(c)
  end
end
pictures.bg_pickleyard_Ring = yard {wood = "#7c4c5c", dark = "#3c3c60", hoop = "#7c7c94", green = "#587064",
                                    glass = "#4c7480", iron = "#34305c", fire = "#a46448", fence = "#545c88",
                                    hill = "#5c5078", family = true}
-- Light enough everywhere for a black figure in front of it
pictures.bg_vigilante_darkring = yard {
  wood = "#844428", dark = "#6c3424", hoop = "#945030", green = "#743c20", glass = "#8c4828", iron = "#582c24",
  fire = "#fff0a8", fence = "#a0582c",
  glow = {"#743824", "#8c4828", "#a85c2c", "#c47434", "#dc9040", "#f0b058"}}
pictures.bg_vigilante_closingring = yard {wood = "#94684c", dark = "#6c4844", hoop = "#a09c90", green = "#78984c",
                                          glass = "#84a494", iron = "#544854", fire = "#6c5450", fence = "#ac8468"}

local function evening(colours, sun, hill)
  return function()
    for i, colour in ipairs(colours) do box(0, (i - 1) * 60, 960, 540) plain(colour) end
    if sun then circle(250, 190, 62) plain(sun) end
    if hill then rocks(hill) end
  end
end
-- The sun, the yard and the family react to the fight (src/bosses/floor/onlookers.h), and darken with it.
pictures.bg_pickleyard_2 = evening {"#345c84", "#486e8c", "#647c8c", "#84808c", "#a0807c"}
function pictures.bg_vigilante_darksky() box(0, 0, 960, 540) plain "#602c24" end
pictures.bg_vigilante_closingsky = evening({"#6c98b0", "#88a8b0", "#a8b8a8", "#c8c49c", "#dcc88c"}, "#f0dca0",
                                              "#8ca090")

function pictures.spr_platformvigi()
  for _, x in ipairs {10, 118} do line(4, x, -14, x, 4) paint "linen" end
  plate(1, 1, 126, 13, 3) paint "wood"
  for _, x in ipairs {34, 66, 97} do box(x, 2, 2, 11) end mark "wood_dark"
  for _, x in ipairs {10, 118} do circle(x, 7, 2) end mark "ink"
end

function pictures.spr_pickleyard_sun(frame)  -- the sun looks away when the gunslinger is struck
  circle(0, 0, 58) plain "#b89478" circle(-5, -6, 46) plain "#c4a084"
  for side = -1, 1, 2 do
    if frame == 1 then bend(4, side * 20 - 9, -4, side * 20, 4, side * 20 + 9, -4)
    else polygon(side * 20 - 15, -12, side * 20 + 15, -12, side * 20 + 10, 6, side * 20 - 10, 6) end
  end
  if frame == 0 then line(4, -20, -10, 20, -10) end
  bend(3, -12, 24, 0, frame == 1 and 16 or 30, 12, 24) plain "#84606c"
end

-- Three cucumbers. Each is drawn calm, glad and shocked.
local kin = {{"#5c7c54", "#48644c"}, {"#6c8458", "#54684c"}, {"#50745c", "#40604c"}}
function pictures.spr_pickleyard_relative(frame)
  local who, mood = frame // 3 + 1, frame % 3
  blob(-15, 90, -16, 0, -12, -18, 0, -25, 12, -18, 16, 0, 15, 90) plain(kin[who][1])
  for i = 0, 4 do circle(i % 2 * 14 - 7, 22 + i * 11, 2.5) end mark(kin[who][2])
  if mood == 2 then for side = -1, 1, 2 do line(3, side * 10, -7, side * 3, -3, side * 10, 1) end plain "#2c3c44"
  else for side = -1, 1, 2 do ellipse(side * 6, 0, 5, 6) end plain "#a8b4a4" end
  if mood == 0 then box(-4, 11, 9, 2) else ellipse(0, 12, 5, mood == 2 and 6 or 3) end plain "#2c3c44"
  if who == 1 then  -- an old lady
    for i = -2, 2 do circle(i * 6, -21 + i * i, 6) end plain "#8c8494"
  elseif who == 2 then blob(-12, 8, 0, 4, 12, 8, 8, 12, 0, 9, -8, 12) plain "#4c4450"
  else ellipse(0, -18, 22, 4) plate(-10, -30, 20, 13, 4) plain "#7c5c54" end
end
function pictures.spr_pickleyard_glance() for side = -1, 1, 2 do circle(side * 6, 0, 2) end plain "#242c3c" end
function pictures.spr_pickleyard_label(frame)
  box(-46, -46, 92, 46) plain "#8c8890" box(-43, -43, 86, 40) mark "#7c5064"
  word(frame == 0 and "FAMILY" or "IN", 0, -39, 2.2, 2.6) word(frame == 0 and "SIZE" or "LAWS", 0, -20, 2.2, 2.6)
  plain "#b0a8ac"
end

function pictures.spr_pickleyard_cow(frame)  -- the cow looks over the fence, to the right
  local chew = ({0, 3, 5, 2})[frame % 4 + 1]
  blob(-60, 90, -56, 26, -20, 8, 6, 20, 12, 90) plain "#8c8498" ellipse(-34, 40, 14, 18) mark "#4c4468"
  for side = -1, 1, 2 do
    bend(6, side * 14, -22, side * 27, -26, side * 24, -40) plain "#a8987c"
    ellipse(side * 27, -10, 12, 6) plain "#4c4468"
  end
  blob(-19, -18, 0, -26, 19, -18, 17, 10, 14, 22, -14, 22, -17, 10) plain "#8c8498"
  ellipse(-11, -10, 10, 12) mark "#4c4468"
  for side = -1, 1, 2 do ellipse(side * 9, -7, 5, 6) end plain "#b8b0b8"
  for side = -1, 1, 2 do circle(side * 9 + 2, -5, 2) box(side * 9 - 6, -14, 12, 6) end plain "#3c3458"
  ellipse(chew - 2, 24 + chew / 3, 18, 10) plain "#a07c84"
  if frame > 3 then  -- a hat in the cow's mouth
    placed(16 + chew, 28, 24 + chew * 3, 1, 1, function() ellipse(10, 0, 22, 5) plate(2, -14, 18, 14, 4) end)
    plain "#84583c"
  else
    bend(3, 8 + chew, 26, 22 + chew, 26, 32 + chew, 18 - chew) plain "#a49468"
  end
  for side = -1, 1, 2 do ellipse(side * 6 + chew - 2, 19 + chew / 3, 2, 3) end plain "#644860"
end

function pictures.spr_pickleyard_lamp(frame)  -- a jar with a candle
  box(-1.5, 0, 3, 14) box(-9, 12, 18, 6) plain "#34305c"
  plate(-12, 17, 24, 28, 6) plain(frame == 1 and "#88786c" or "#54708c")
  box(-4, 31, 8, 11) plain "#8c8494"
  if frame == 1 then ellipse(0, 26, 3, 6) plain "#b8a47c" end
end
