-- The manor's scenery.

local soft, tint, shadow, lettering, words_of = props.soft, props.tint, props.shadow, props.lettering, props.words_of
local function crown(x, y, size)
  placed(x, y, 0, size, size, polygon, -12, 0, -15, -15, -6, -7, 0, -18, 6, -7, 15, -15, 12, 0)
end

-- All boards of the estate agent look alike, but for their colours.
props.signs("chateau", "manor_sign_", {
  sale = {"paper", "red", 72}, garden = {"paper", "green", 72}, priest = {"paper", "dark", 72},
  features = {"paper", "red"}, cellar = {"paper", "dark", 72}, similar = {"paper", "plum"},
  neighbours = {"paper", "plum"}, forty = {"paper", "dark"}, onair = {"red", "paper", 72}, hallway = {"paper", "red"},
  ensuite = {"blue", "paper"}, sleeps = {"paper", "blue"}, light = {"paper", "blue"}, again = {"paper", "blue"},
  ball = {"paper", "red"}, strike = {"paper", "red"},
  ghosts = {"paper", "dark"}, empty = {"paper", "red"}, relay = {"gold", "dark"}, openplan = {"paper", "blue"},
  hands = {"paper", "red"}, broom = {"wood", "paper"}, upstairs = {"paper", "red"}, included = {"paper", "red"},
  offer = {"red", "paper"}, offerpost = {"red", "paper", 72},
})

-- ---- The drive ----

local function agent(look)  -- the estate agent, with a rosette
  return function()
    placed(0, -48, 0, 1, 1, pictures[look], 0, sprites[look])
    for k = -1, 1, 2 do polygon(-6, -40, -6 + k * 7, -24, -6 + k * 2, -26) end soft "red"
    circle(-6, -42, 7) soft "gold" circle(-6, -42, 3) tint "paper"
  end
end
pictures.spr_manor_agent, pictures.spr_manor_agentpanic = agent "spr_grandma", agent "spr_grandma_panic"

function pictures.spr_manor_front()
  box(-150, -452, 300, 452) plain "#4a4868"
  for y = -444, -1, 24 do
    for x = -150, 149, 50 do if chance(x, y) < 0.5 then plate(x + y // 24 % 2 * 20 + 2, y, 40, 18, 3) end end
  end
  mark "#545274"
  box(-150, -240, 300, 16) plain "#686488" box(-150, -20, 300, 20) plain "#3c3a58"
  for i, at in ipairs {{-76, -340}, {76, -340}, {-76, -122}} do
    masons.arch(at[1], at[2], 84, 100) plain "#686488" masons.arch(at[1], at[2], 68, 92) plain "#24223c"
    if i == 2 then
      blob(at[1] - 26, at[2] + 90, at[1] - 24, at[2] + 10, at[1], at[2] - 12,
           at[1] + 24, at[2] + 10, at[1] + 26, at[2] + 90)
      mark "#7c90a4"
      crown(at[1], at[2] - 6, 1) mark "#a89050"
      for side = -1, 1, 2 do ellipse(at[1] + side * 9, at[2] + 16, 4, 6) end mark "#24223c"
    end
    for side = -1, 1, 2 do
      polygon(at[1] + side * 34, at[2] - 30, at[1] + side * 8, at[2] - 34,
              at[1] + side * 30, at[2] + 92, at[1] + side * 34, at[2] + 92)
    end
    mark "#7c4858"
  end
  masons.arch(76, -120, 104, 120) plain "#686488"
  masons.arch(76, -118, 86, 118) plain "#6c4838"
  box(74, -160, 4, 160) mark "#4a3230"
  for side = -1, 1, 2 do circle(76 + side * 12, -60, 5) end mark "#c8a450"
  line(4, 10, -200, 10, -170) plain "#3c3a58"
  circle(10, -156, 40) plain "#f0c8701c"
  plate(0, -172, 20, 30, 5) soft "flame"
end
function pictures.spr_manor_fountain()  -- dried up
  for i, wide in ipairs {86, 56, 30} do
    line(10, 0, -i * 38 + 38, 0, -i * 38) soft "stone"
    blob(-wide, -i * 38, wide, -i * 38, wide * 0.5, -i * 38 + 20, -wide * 0.5, -i * 38 + 20) soft "steel"
  end
  line(6, 0, -114, 6, -146) ellipse(7, -154, 10, 14) soft "steel" bend(2, -40, -76, -30, -50, -34, -38) plain "#8ca0a8"
end
function pictures.spr_manor_van()  -- a removal van, in pizza time
  plate(44, -112, 78, 90, 12) soft "plum"
  plate(64, -100, 46, 38, 6) tint "dark"
  plate(-128, -150, 178, 128, 6) soft "plum"
  placed(-39, 0, 0, 1, 1, lettering, words_of "chateau_removals", 150, -138, -66, "paper")
  box(-120, -56, 162, 6) tint "gold"
  for _, x in ipairs {-84, -36, 82} do circle(x, -19, 19) soft "dark" circle(x, -19, 8) tint "steel" end
  placed(-140, -26, -14, 1, 1, function()
    plate(-40, -46, 66, 46, 14) plate(-48, -22, 16, 26, 6) plate(18, -22, 16, 26, 6) soft "green"
  end)
end

-- ---- The halls ----

local function picture_frame(turn, inside)
  return function()
    line(2, -34, -128, 0, -166, 34, -128) plain "#40304c"
    placed(0, -74, turn, 1, 1, function()
      plate(-60, -68, 120, 136, 7) soft "gold"
      box(-47, -55, 94, 110) tint "dark" inside()
    end)
  end
end
pictures.spr_manor_askew = picture_frame(-13, function()
  box(-47, -55, 94, 110) tint "blue"
  blob(-38, 60, -34, 4, 0, -22, 34, 4, 38, 60) tint "steel"
  crown(0, -14, 1.5) tint "gold"
  for side = -1, 1, 2 do ellipse(side * 11, 6, 6, 8) end tint "paper"
  for side = -1, 1, 2 do circle(side * 11 - 3, 8, 3) end bend(4, -14, 26, 0, 20, 14, 28) tint "dark"
end)
function pictures.spr_manor_cases()  -- suitcases, in pizza time
  plate(-70, -46, 80, 46, 5) soft "red"
  plate(4, -36, 66, 36, 5) soft "green"
  plate(-50, -80, 64, 34, 5) soft "wood"
  plate(-30, -104, 44, 24, 9) soft "plum"
  for _, at in ipairs {{-30, -46}, {37, -36}, {-18, -80}} do
    bend(4, at[1] - 11, at[2], at[1], at[2] - 10, at[1] + 11, at[2])
  end
  soft "dark"
  box(-58, -46, 6, 46) box(-8, -46, 6, 46) box(16, -36, 5, 36) box(54, -36, 5, 36) tint "dark"
end
function pictures.spr_manor_hats()  -- a hatstand full of crowns
  line(7, 0, 0, 0, -150) line(5, -28, 0, 0, -14, 28, 0)
  for i, y in ipairs {-146, -112, -78} do bend(5, -44 + i * 4, y, 0, y + 18, 44 - i * 4, y) end soft "wood"
  for i, y in ipairs {-146, -112, -78} do for side = -1, 1, 2 do crown(side * (44 - i * 4), y, 0.9) soft "gold" end end
  crown(0, -152, 1.7) soft "gold" circle(0, -160, 4) tint "red"
end

-- ---- The dining floor ----

function pictures.spr_manor_cake()  -- an old wedding cake
  for i, wide in ipairs {76, 56, 34} do
    plate(-wide, -20 - i * 38, wide * 2, 42, 8) soft "pink"
    for x = -wide + 10, wide - 8, 16 do ellipse(x, -14 - i * 38, 8, 9) end tint "paper"
  end
  line(5, -12, -134, -12, -156) line(5, 12, -134, 12, -156) soft "paper"
  plate(-92, -20, 184, 12, 4) soft "steel"
  for side = -1, 1, 2 do circle(side * 66, -6, 6) end soft "dark"
  for k = 0, 3 do bend(1, -76, -54 - k * 14, -60 + k * 10, -90, -34, -134 + k * 8) end
  line(1, -76, -54, -34, -134) plain "#e0dce8"
end
function pictures.spr_manor_throne()
  plate(-38, -150, 76, 150, 14) soft "red"
  crown(0, -146, 2) soft "gold"
  for y = -120, -70, 24 do for x = -20, 20, 20 do circle(x, y, 3) end end tint "gold"
  for side = -1, 1, 2 do line(9, side * 44, 0, side * 44, -66) circle(side * 44, -68, 9) end
  plate(-48, -48, 96, 18, 6) soft "wood"
end
function pictures.spr_manor_misprint()  -- a fault in the wallpaper, 128 x 128
  box(-64, -128, 128, 128) plain "#77505a" for x = -64, 63, 48 do box(x, -128, 2, 128) end plain "#8c6068"
  for i = 0, 3 do
    placed(i % 2 * 54 - 30, i // 2 * 58 - 90, 180, 1, 1, function()
      ellipse(0, 0, 12, 16) for j = -1, 1 do line(4, 0, -12, j * 8, -25) end
    end)
  end
  plain "#b08c80"
  polygon(64, -128, 64, -76, 30, -128) plain "#38242c"
  polygon(64, -76, 30, -128, 34, -86) plain "#b09090"
end

-- ---- The cabinets ----

function pictures.spr_manor_globe()  -- a globe with a crown at each haunted place
  bend(7, -44, -70, 0, -8, 44, -70) line(7, 0, -34, 0, -8) plate(-34, -9, 68, 9, 4) soft "wood"
  ellipse(0, -78, 40, 40) soft "blue"
  blob(-26, -94, -6, -108, 8, -92, -4, -70, -22, -74) blob(8, -72, 28, -80, 30, -58, 12, -50) tint "green"
  for _, at in ipairs {{-10, -90}, {20, -66}, {-14, -58}} do crown(at[1], at[2], 0.5) end tint "gold"
end
function pictures.spr_manor_books()
  for i, at in ipairs {{0, 92, "red"}, {6, 78, "green"}, {-5, 86, "blue"}, {3, 64, "plum"}, {-2, 74, "wood"}} do
    plate(at[1] - at[2] / 2, -i * 19, at[2], 18, 3) soft(at[3])
    box(at[1] - at[2] / 2 + 8, -i * 19 + 4, 5, 10) tint "gold"
  end
  blob(-16, -95, -16, -112, 16, -112, 12, -95) soft "paper" circle(19, -105, 5) soft "paper"
end
function pictures.spr_manor_score()
  line(4, -80, -170, -80, -130) line(4, 80, -170, 80, -130) plain "#40304c"
  plate(-112, -136, 224, 132, 6) soft "wood"
  plate(-102, -126, 204, 112, 3) tint "dark"
  lettering(words_of "chateau_score", 184, -120, -56, "paper")
  for i = 0, 24 do line(2, -88 + i * 7 + i // 5 * 2, -48, -88 + i * 7 + i // 5 * 2, -28) end
  for i = 0, 4 do line(2, -92 + i * 37, -32, -60 + i * 37, -44) end tint "paper"
end
for name, side in pairs {chalkright = 1, chalkleft = -1} do  -- chalk arrows on the wall of the bowling alley
  pictures["spr_manor_" .. name] = function()
    for k = -1, 1 do line(7, side * (k * 44 - 12), -64, side * (k * 44 + 12), -40, side * (k * 44 - 12), -16) end
    plain "#b8b0c0"
  end
end
function pictures.spr_manor_skull()  -- a skull of china. It can be broken, so it is painted like things that break.
  blob(4, 26, 8, 8, 32, 2, 56, 8, 60, 26, 55, 42, 46, 46, 45, 60, 19, 60, 18, 46, 9, 42) thin("#fbf8f4", "#b8bcdc")
  ellipse(20, 29, 8, 9) ellipse(44, 29, 8, 9) polygon(32, 36, 28, 44, 36, 44) mark "#3c58b0"
  circle(17, 26, 2.5) circle(41, 26, 2.5) mark "#fbf8f4"
  for x = 26, 38, 6 do box(x - 0.7, 50, 1.6, 10) end mark "#3c58b0"
  for k = -2, 2 do circle(32 + k * 8, 11 + k * k * 0.8, 2) end mark "#5c80d8"
  line(2, 50, 8, 45, 15, 50, 19) line(2, 10, 40, 16, 43) mark "ink"
end

-- ---- The attic ----

function pictures.spr_manor_moonbeam()  -- moonlight through the roof, 240 x 420
  polygon(-30, -420, 50, -420, 110, 0, -110, 0) plain "#d8e0ff16"
  polygon(-10, -420, 30, -420, 60, 0, -50, 0) plain "#d8e0ff14"
  for i = 0, 12 do circle(chance(i, 2) * 110 - 55, -chance(i, 4) * 380 - 12, 1.6) end plain "#d8e0ff60"
end
pictures.spr_manor_cable = props.cable
function pictures.spr_manor_trunk()
  plate(-62, -58, 124, 58, 6) soft "wood"
  plate(-66, -80, 132, 30, 10) soft "wood"
  for _, x in ipairs {-44, 34} do box(x, -80, 10, 80) end tint "gold"
  plate(-12, -60, 24, 22, 4) soft "gold"
  polygon(12, -80, 46, -84, 62, -34, 40, -46, 34, -28, 24, -50) soft "paper"  -- a spare sheet
end
function pictures.spr_manor_lobster()  -- a rocking lobster
  bend(8, -70, -14, 0, 0, 70, -14) soft "wood" line(6, -30, -6, -22, -34) line(6, 30, -6, 22, -34) soft "wood"
  for i = 0, 3 do ellipse(-34 + i * 15, -46 - i * 3, 14, 17) end soft "red"
  ellipse(34, -60, 24, 20) soft "red"
  line(6, 44, -72, 60, -94) ellipse(64, -104, 12, 16) soft "red"
  polygon(60, -124, 68, -124, 66, -104) erase()
  polygon(-40, -52, -74, -66, -70, -40) soft "red" plate(-18, -74, 36, 16, 6) soft "blue"
end
function pictures.spr_manor_telescope()
  for k = -1, 1 do line(5, 0, -70, k * 34, 0) end soft "wood"
  placed(0, -78, -34, 1, 1, function()
    plate(-46, -11, 52, 22, 4) plate(4, -14, 54, 28, 4) soft "gold"
    plate(54, -17, 10, 34, 4) soft "dark"
  end)
end

-- ---- The broom cupboard ----

function pictures.spr_manor_brooms()
  for i, x in ipairs {-60, -20, 24, 62} do
    placed(x, 0, i * 4 - 10, 1, 1, function()
      line(5, 0, -40, 0, -180) soft "wood"
      if i % 2 == 0 then
        for k = -3, 3 do line(5, k * 2, -44, k * 6, -4) end soft "paper"
      else
        polygon(-10, -46, 10, -46, 24, 0, -24, 0) soft "cheese"
        for k = -2, 2 do line(1.5, k * 4, -40, k * 9, 0) end shadow "cheese"
        box(-11, -44, 22, 6) tint "red"
      end
    end)
  end
end
function pictures.spr_manor_bucket()
  polygon(-30, -48, 30, -48, 22, 0, -22, 0) soft "steel"
  box(-40, -36, 80, 5) tint "blue"
  bend(3, -30, -48, 0, -84, 30, -48) soft "iron"
end

-- ---- What is left of a wall with something behind it ----

for name, look in pairs {hall = {"#a4588c", "#6c3460"}, dining = {"#5ca070", "#386c50"},
                         tile = {"#5484cc", "#34588c"}} do
  pictures["spr_manor_" .. name .. "debris"] = function(frame)
    if frame == 0 then
      polygon(-10, -5, 4, -10, 10, 2, -3, 9)
    elseif frame == 1 then
      plate(-9, -6, 18, 12, 2)
    elseif frame == 2 then
      polygon(-7, 7, 1, -9, 8, 6)
    else
      plate(-6, -6, 12, 12, 3)
    end
    thin(look[1], look[2])
  end
end
