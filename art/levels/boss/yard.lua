-- The arena of the second floor: the yard where cucumbers are laid in. When it is dark, only the stove is left to
-- show who stands before it.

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
    for i = -1, 1 do placed(i * 27, -70 + i * 12, i * 7, 1, 1, ellipse, 0, 0, 12, 50) end mark(c.green)
    box(-34, -84, 68, 34) mark(c.hoop) ellipse(0, -67, 8, 13) mark(c.green)
    box(-40, -172, 80, 24) plain(c.hoop) box(-40, -154, 80, 4) mark(c.dark)
  end)
end

local function stove(c)  -- its door is a mouth, and its pipe goes nowhere
  box(468, 214, 24, 126) box(468, 214, 70, 24) box(514, 146, 24, 92) box(462, 290, 36, 8) box(508, 180, 36, 8)
  box(517, 120, 4, 30) box(531, 120, 4, 30) polygon(500, 124, 526, 108, 552, 124) plain(c.iron)
  plate(422, 330, 116, 112, 26) box(432, 436, 14, 14) box(514, 436, 14, 14) plain(c.iron)
  plate(440, 366, 80, 46, 14) plain(c.fire)
  for x = 452, 500, 16 do box(x, 366, 5, 46) end plain(c.iron)
  circle(452, 350, 5) circle(508, 350, 5) plain(c.fire)
end

local function yard(c)
  return function()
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
pictures.bg_pickleyard_Ring = yard {wood = "#6c4c4c", dark = "#4c3440", hoop = "#74707c", green = "#586450",
                                    glass = "#706478", iron = "#40384c", fire = "#905840", fence = "#7c6464"}
-- Light enough everywhere for a black figure before it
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
    for i, at in ipairs {{90, 70}, {330, 110}, {600, 84}, {860, 120}} do  -- rocks like stoppered bottles
      polygon(at[1] - 60, 340, at[1] - 40, 340 - at[2], at[1] + 40, 340 - at[2], at[1] + 66, 340)
      box(at[1] - 20, 316 - at[2], 40, 30) box(at[1] - 26, 306 - at[2], 52, 12)
    end
    box(0, 330, 960, 130)
    plain(hill)
  end
end
pictures.bg_pickleyard_2 = evening({"#54506c", "#645874", "#786478", "#8c7078", "#a08078"}, "#bc9c80", "#64546c")
function pictures.bg_vigilante_darksky() box(0, 0, 960, 540) plain "#602c24" end
pictures.bg_vigilante_closingsky = evening({"#6c98b0", "#88a8b0", "#a8b8a8", "#c8c49c", "#dcc88c"}, "#f0dca0",
                                              "#8ca090")

function pictures.spr_platformvigi()
  for _, x in ipairs {10, 118} do line(4, x, -14, x, 4) paint "linen" end
  plate(1, 1, 126, 13, 3) paint "wood"
  for _, x in ipairs {34, 66, 97} do box(x, 2, 2, 11) end mark "wood_dark"
  for _, x in ipairs {10, 118} do circle(x, 7, 2) end mark "ink"
end
