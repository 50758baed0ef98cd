-- The scenery of the fridge. The leftovers get older towards the back. In pizza time somebody has eaten from them.

local dull, soft, tint, shadow = props.dull, props.soft, props.tint, props.shadow
local lettering, words_of = props.lettering, props.words_of
local function label(name, x, y, wide, high, colour, ink)  -- `x` and `y` are its upper left corner
  plate(x, y, wide, high, 3) soft(colour or "paper")
  placed(x + wide / 2, 0, 0, 1, 1, lettering, words_of("freezer_" .. name),
         wide - 10, y + 2, y + high - 2, ink or "dark")
end

props.signs("freezer", "fridge_", {
  milk = {"paper", "blue"}, cold = {"red", "paper", 72}, gap = {"paper", "red", 72}, icicles = {"blue", "paper", 72},
  rise = {"paper", "blue"}, forks = {"red", "paper", 72}, juice = {"orange", "paper", 72},
  santa = {"paper", "red", 72}, salad = {"green", "paper", 72}, lids = {"green", "paper"},
  late = {"paper", "green", 72}, sat = {"gold", "dark", 72}, heat = {"red", "paper"},
  wake = {"plum", "paper", 72}, fingers = {"gold", "dark", 72}, back = {"paper", "red", 72},
  slippery = {"blue", "paper", 72},
  rocket = {"red", "paper", 72}, feet = {"red", "paper", 72}, museum = {"wood", "paper", 72},
  eggs = {"paper", "orange", 72}, double = {"gold", "dark"},
  wide = {"paper", "blue"}, here = {"paper", "dark"}, last = {"pink", "dark"}, sale = {"gold", "red", 72},
  fine = {"paper", "blue"}, wasfine = {"paper", "blue"}, soup = {"red", "paper"},
  slopes = {"paper", "blue"}, mountain = {"paper", "blue"}, hat = {"red", "paper", 72},
})

for way, angle in pairs {right = 0, left = 180} do
  pictures["spr_fridge_chalk" .. way] = props.chalk_arrow(24, angle)
end

-- ---- Leftovers, by age ----

local function tub(name, inside)
  plate(-58, -62, 116, 62, 12) soft "blue" plate(-48, -54, 96, 46, 8) tint "steel"
  if inside then inside() end
  label(name, -54, -34, 108, 27)
end
local function lid(x, y, turn) placed(x, y, turn, 1, 1, plate, -64, -6, 128, 13, 5) soft "red" end
local function mould(x, y, size)
  for turn = 0, 5 do circle(x + math.cos(turn) * size, y + math.sin(turn) * size * 0.7, size * 0.6) end soft "green"
end
function pictures.spr_fridge_today()
  polygon(-30, -60, 26, -62, 2, -96) soft "cheese"
  circle(0, -70, 5) circle(-10, -66, 4) tint "red" tub "today"
  lid(0, -62, 0)
end
-- Mould lifts the lid
function pictures.spr_fridge_friday() mould(20, -74, 10) tub "friday" lid(-6, -70, -9) end
function pictures.spr_fridge_summer()  -- last summer's leftovers, overgrown with mould
  mould(-24, -80, 15) mould(14, -92, 19) mould(40, -72, 11)
  -- With sunglasses
  for side = -1, 1, 2 do plate(14 + side * 11 - 8, -98, 17, 11, 4) end line(3, 4, -96, 26, -96) soft "dark"
  tub "summer" lid(4, -118, 13)
end
function pictures.spr_fridge_war()  -- a swollen tin
  ellipse(0, -38, 62, 36) plate(-50, -78, 100, 78, 8) soft "iron"
  plate(-54, -82, 108, 10, 4) plate(-54, -8, 108, 8, 3) soft "steel"
  for i, at in ipairs {{-34, -66}, {30, -14}, {38, -66}} do ellipse(at[1], at[2], 9, 4) end tint "orange"
  label("war", -50, -58, 100, 42)
end
function pictures.spr_fridge_iceage()
  plate(-72, -104, 144, 104, 16) plain "#7c8cc0" plate(-62, -94, 124, 84, 10) plain "#6878b0"
  -- A bone in a bowl
  ellipse(0, -42, 44, 14) blob(-44, -42, 44, -42, 28, -14, -28, -14) soft "stone"
  line(9, -14, -52, 26, -78) soft "paper"
  circle(22, -84, 7) circle(32, -76, 7) soft "paper"
  bend(4, -58, -60, -56, -86, -34, -90) plain "#a8b4dc" label("iceage", -46, -30, 92, 24)
end
for name, verdict in pairs {today = "yum", friday = "hmm", iceage = "why"} do  -- eaten, with a fork left in them
  pictures["spr_fridge_" .. name .. "gone"] = function()
    line(5, 20, -50, 52, -112) line(4, 44, -108, 62, -100)
    for i = 0, 2 do line(3, 45 + i * 8, -108 + i * 4, 52 + i * 8, -124 + i * 4) end soft "steel"
    lid(74, -8, 4) tub(verdict)
  end
end

-- ---- Shelves ----

local function gherkin(x, y, turn)
  placed(x, y, turn, 1, 1, function()
    ellipse(0, 0, 20, 46) soft "green"
    for i = 0, 4 do circle(i % 2 * 18 - 9, i * 15 - 30, 2.5) end shadow "green"
  end)
end
function pictures.spr_fridge_jarfront()  -- the front of a block that is a jar: 352 x 370, from its upper left corner
  plate(6, 4, 340, 364, 30) soft "steel" plate(18, 44, 316, 312, 22) tint "dark"
  for i = 0, 13 do gherkin(52 + i % 7 * 42 + i // 7 * 8, 112 + i // 7 * 172 + i % 3 * 16, i * 37 % 40 - 20) end
  for x = 16, 336, 32 do box(x, 10, 14, 24) end shadow "steel" plate(34, 60, 10, 270, 5) tint "paper"
  placed(176, 196, -3, 1, 1, function()
    plate(-112, -50, 224, 100, 4) soft "paper"
    lettering(words_of "freezer_counted", 204, -46, 46, "red")
  end)
end
function pictures.spr_fridge_jar()  -- an empty jar of honey, four times as high as the chef
  plate(-62, -248, 124, 248, 22) soft "steel"
  plate(-52, -216, 104, 206, 16) tint "dark"
  plate(-52, -70, 104, 60, 16) tint "gold"
  plate(-44, -204, 8, 180, 4) tint "paper"
  plate(-66, -274, 132, 36, 8) soft "red"
  for x = -56, 50, 16 do box(x, -270, 6, 28) end shadow "red"
  placed(2, -130, 5, 1, 1, label, "mine", -46, -28, 92, 52, "gold")
end
function pictures.spr_fridge_butter()
  plate(-78, -12, 156, 12, 5) soft "steel"
  plate(-56, -50, 96, 40, 5) soft "cheese"
  for i = 0, 2 do bend(3, -40 + i * 22, -46, -34 + i * 22, -34, -40 + i * 22, -22) end shadow "cheese"
  plate(46, -40, 18, 28, 4) soft "cheese"
end
function pictures.spr_fridge_yellowsnow()
  blob(-48, -34, -30, -66, -6, -78, 20, -66, 48, -34) soft "cheese" ellipse(-8, -64, 11, 5) tint "paper"
  blob(-60, -40, 60, -40, 40, 0, -40, 0) soft "blue" label("eat", -44, -34, 88, 28)
end
function pictures.spr_fridge_carton()  -- a carton of juice that lies on its side
  polygon(-110, -4, -110, -92, 50, -92, 96, -66, 96, -30, 50, -4) soft "orange"
  polygon(50, -92, 96, -66, 96, -30, 50, -4) shadow "orange"
  plate(92, -58, 22, 20, 4) soft "paper"
  circle(-74, -48, 26) tint "flame"
  circle(-74, -48, 20) tint "gold"
  label("shake", -38, -76, 80, 52)
  bend(9, 112, -46, 126, -40, 128, -6) tint "flame"
  ellipse(136, -4, 40, 5) soft "flame"
end
function pictures.spr_fridge_eggbox()
  for i = 0, 3 do ellipse(-54 + i * 36, -38, 15, 21) end soft "paper"
  plate(-78, -34, 156, 34, 9) soft "stone"
  for i = 0, 4 do plate(-74 + i * 36, -42, 6, 34, 3) end shadow "stone"
end
function pictures.spr_fridge_egg()
  ellipse(0, -28, 21, 27) soft "paper"
  ellipse(-7, -38, 5, 8) plain "#f0e8d0"
  ellipse(0, -5, 24, 8) soft "wood"
end
function pictures.spr_fridge_eggcracked()
  pictures.spr_fridge_egg() line(2.5, -20, -30, -10, -36, -2, -28, 8, -36, 20, -29) plain "#4c3c50"
  ellipse(-5, -18, 3.5, 5) ellipse(7, -18, 3.5, 5) plain "#4c3c50"
end

-- ---- The drawer ----

function pictures.spr_fridge_calendar()  -- a calendar with the picture of a beach
  line(3, -20, -176, 0, -190) line(3, 20, -176, 0, -190) soft "iron"
  box(-4, -70, 8, 70) soft "wood"
  plate(-62, -178, 124, 116, 5) soft "paper"
  -- The picture: a melting snowman
  box(-54, -146, 108, 46) tint "blue"
  box(-54, -116, 108, 16) tint "cheese"
  circle(34, -134, 9) tint "flame"
  ellipse(-14, -112, 12, 11) circle(-14, -127, 8) tint "paper"
  placed(0, 0, 0, 1, 1, lettering, words_of "freezer_july", 96, -176, -148, "red")
  for row = 0, 2 do for i = 0, 6 do box(-50 + i * 15, -94 + row * 10, 10, 6) end end shadow "paper"
end
function pictures.spr_fridge_stall()
  for side = -1, 1, 2 do box(side * 104 - 5, -170, 10, 170) end soft "wood"
  plate(-112, -62, 224, 62, 4) soft "red"
  for x = -100, 90, 40 do box(x, -54, 20, 46) end tint "paper"
  for i = 0, 6 do plate(-126 + i * 36, -196, 36, 46, 10) soft(i % 2 == 0 and "red" or "paper") end
  plate(-86, -140, 172, 42, 4) soft "gold" lettering(words_of "freezer_food", 160, -137, -101, "dark")
  -- Steam
  for i = -1, 1 do bend(4, i * 44, -66, i * 44 + 7, -76, i * 44 - 5, -84, i * 44 + 4, -94) end plain "#d8d8c860"
end
function pictures.spr_fridge_leaf()
  blob(-40, 0, -30, -16, -6, -22, 20, -17, 40, 0) soft "green"
  line(2.5, -34, -3, 30, -7) shadow "green"
  line(2, -12, -5, -4, -15) line(2, 6, -6, 14, -14) shadow "green"
end

-- ---- The back wall, and a frozen wedding ----

function pictures.spr_fridge_lamp(frame)
  line(7, 0, -200, 0, -120) soft "iron"
  plate(-30, -130, 60, 40, 8) soft "steel"
  for y = -122, -100, 10 do box(-30, y, 60, 3) end shadow "steel"
  circle(0, -56, 56 + frame % 2 * 4) plain "#ffe08c30"
  ellipse(0, -54, 38, 44) soft "flame"
  ellipse(0, -50, 28, 33) plain "#fff0b8"
  ellipse(-12, -68, 6, 11) plain "#fffce8"
end
function pictures.spr_fridge_study(_, row)  -- hangs from the ceiling
  for side = -1, 1, 2 do line(3, side * 80, -160, side * 80, -60) end soft "iron"
  props.sign(words_of "freezer_study", "paper", "dark")(0, {width = row.width, height = 70})
end
function pictures.spr_fridge_banner()
  bend(4, -290, -96, 0, -64, 290, -96) soft "iron"
  local letters = words_of("freezer_wedding")[1]
  for i = 1, #letters do
    local t = (i - 0.5) / #letters
    local y = -94 + wave(t / 2) * 17
    if letters:sub(i, i) ~= " " then
      placed(-270 + t * 540, y, (0.5 - t) * 10, 1, 1, function()
        plate(-17, 0, 34, 46, 5) soft(i % 2 == 0 and "pink" or "paper")
        word(letters:sub(i, i), 0, 8, 4.6, 5) tint "dark"
      end)
    end
  end
end
local function cake(bitten)
  plate(-70, -10, 140, 10, 4) soft "steel"
  for tier = 0, 3 do
    local half = 60 - tier * 13
    plate(-half, -50 - tier * 38, half * 2, 42, 6) soft "paper"
    for x = -half + 8, half - 6, 14 do circle(x, -46 - tier * 38, 6) end tint "pink"
  end
  -- The bride and groom on top
  for side = -1, 1, 2 do
    plate(side * 9 - 6, -194, 12, 30, 5) soft(side < 0 and "dark" or "paper")
    circle(side * 9, -199, 6) soft "pink"
  end
  if bitten then for i = 0, 4 do circle(58 - i % 2 * 6, -34 - i * 26, 20) end erase() end
end
function pictures.spr_fridge_cake() cake(false) end
function pictures.spr_fridge_cakegone() cake(true) end
function pictures.spr_fridge_guests()
  for i = 0, 3 do
    local x = -150 + i * 100
    plate(x - 22, -96, 44, 60, 8) soft "wood" placed(x - 6, -44, 0, 1.3, 1.3, house_mouse, "shut")
    if i % 2 == 0 then
      plate(x - 8, -112, 22, 24, 3) plate(x - 16, -92, 38, 6, 3) soft "dark"
    else
      ellipse(x + 3, -90, 22, 7) soft "pink"
      circle(x + 12, -96, 6) soft "red"
    end
  end
  plate(-200, -52, 400, 16, 6) soft "paper"
  for x = -190, 190, 20 do circle(x, -36, 10) end soft "paper"
  box(-180, -36, 12, 36) box(168, -36, 12, 36) soft "wood"
  for i = 0, 3 do ellipse(-112 + i * 100, -54, 18, 4) end soft "steel"
end

-- ---- The ice box ----

function pictures.spr_fridge_raft()  -- a piece of a raft: 96 x 136, from its upper left corner
  for row = 0, 2 do
    plate(2, 2 + row * 45, 92, 42, 8) soft "orange"
    for i = 0, 16 do ellipse(10 + i * 23 % 78, 9 + row * 45 + i * 13 % 29, 3, 2) end tint "cheese"
    for i = 0, 10 do circle(12 + i * 31 % 74, 10 + row * 45 + i * 17 % 28, 1.6) end shadow "orange"
  end
end
function pictures.spr_fridge_spinach()
  blob(-62, 0, -58, -90, -40, -122, 40, -122, 58, -90, 62, 0) soft "green"
  box(-46, -128, 92, 12) soft "paper"
  ellipse(0, -102, 20, 9) line(3, -24, -102, 26, -102) shadow "green"
  label("spinach", -54, -84, 108, 66)
end
function pictures.spr_fridge_hotjar()
  plate(-60, -190, 120, 190, 20) soft "steel"
  plate(-50, -164, 100, 154, 14) tint "dark"
  plate(-50, -150, 100, 140, 14) tint "red"
  for i = 0, 8 do ellipse(-34 + i * 29 % 72, -140 + i * 15, 7, 4) end shadow "red"
  plate(-64, -212, 128, 30, 7) soft "gold" label("hot", -50, -118, 100, 62, "paper", "red")
end
function pictures.spr_fridge_peas()
  plate(-44, -58, 88, 58, 10) soft "green"
  plate(-34, -44, 68, 30, 4) tint "paper"
  for i = 0, 3 do circle(-21 + i * 14, -29, 6) end shadow "green"
end

-- ---- The deep ----

function pictures.spr_fridge_cave()  -- a cave painting: hunters run after a pizza
  local function hunter(x, stride)
    line(5, x, -40, x, -78) line(5, x - 14 * stride, -16, x, -40, x + 14 * stride, -18)
    line(5, x - 16, -58, x, -68, x + 20, -76) circle(x, -86, 9) box(x - 8, -108, 16, 16) ellipse(x, -110, 15, 9)
  end
  hunter(-110, 1) hunter(-52, 1) line(4, -100, -92, -58, -104) line(4, -42, -92, 6, -104) plain "#b88468"
  -- A pizza with legs
  circle(80, -62, 36) plain "#b88468" circle(80, -62, 28) erase()
  circle(70, -70, 7) circle(92, -58, 7) circle(74, -48, 6) line(5, 62, -32, 50, -14)
  line(5, 96, -32, 112, -16) plain "#b88468"
end

-- The museum. Each exhibit stands on a plinth with its name.
local function exhibit(name, piece)
  pictures["spr_fridge_" .. name] = function()
    piece()
    plate(-74, -62, 148, 62, 6) plain "#7c8cc0" plate(-80, -68, 160, 12, 4) plain "#a8b4dc"
    label(name, -66, -52, 132, 46)
  end
end
exhibit("firstpizza", function()  -- of stone, with a bite mark
  circle(0, -118, 52) soft "stone" circle(0, -118, 40) shadow "stone"
  for i = 0, 5 do circle(math.cos(i * 1.2) * 24, -118 + math.sin(i * 1.2) * 24, 7) end tint "red"
  circle(46, -150, 17) circle(30, -166, 12) erase()
end)
exhibit("lastdiet", function()  -- a leaf under glass
  plate(-46, -158, 92, 92, 30) plain "#a8d0e870" blob(-22, -72, -18, -92, 2, -102, 24, -84, 10, -70) soft "green"
  line(2, -16, -74, 14, -92) shadow "green" plate(-36, -144, 7, 62, 3) plain "#e8f4ff"
end)
exhibit("firstbill", function()  -- a bill on a stone tablet
  plate(-44, -176, 88, 112, 18) soft "stone"
  for row = 0, 4 do box(-30, -156 + row * 15, 36 - row % 2 * 10, 5) box(18, -156 + row * 15, 12, 5) end shadow "stone"
  box(-30, -82, 60, 6) tint "red"
end)

-- The hill of the last room is a mammoth in the ice. The pictures of its body and of its head use the room's
-- coordinates: each begins at `x`, `y` of the room.
local coat, coat_shade, coat_edge = "#b8a4e0", "#9c84c8", "#20123c"
local function furry(shade_x, shade_y) cover("anywhere", coat, coat_shade, shade_x, shade_y, coat_edge, 6) end
local function strands(x, y, count, step)
  for i = 0, count - 1 do
    local at_x, at_y = x + i * step, y + i % 3 * 16
    bend(5, at_x, at_y - 24, at_x + 6, at_y, at_x - 6, at_y + 24)
  end
  mark "#8068ac"
end

function pictures.spr_mammoth_body()
  placed(-1400, -832, 0, 1, 1, function()
    for _, x in ipairs {1640, 2470} do plate(x, 1280, 150, 216, 30) end
    cover("anywhere", coat_shade, "#806cb0", -8, 0, coat_edge, 6)
    for _, x in ipairs {1790, 2290} do plate(x, 1280, 170, 224, 34) end
    polygon(1430, 1390, 1430, 1160, 1546, 1138, 1836, 848, 2300, 848, 2490, 944, 2770, 1224, 2740, 1330, 2620, 1390)
    for i = 0, 14 do polygon(1440 + i * 80, 1380, 1520 + i * 80, 1380, 1474 + i * 80, 1424) end
    furry(-10, 14)
    strands(1640, 1130, 8, 30) strands(1960, 1130, 12, 34) strands(2400, 1100, 7, 34)
    strands(1600, 1300, 10, 34) strands(2010, 1310, 9, 34) strands(2390, 1290, 9, 34)
    for _, x in ipairs {1790, 2290} do for i = 0, 2 do ellipse(x + 34 + i * 51, 1498, 20, 16) end end mark "#f0e4cc"
    blob(1450, 1170, 1560, 1156, 1612, 1220, 1600, 1330, 1540, 1400, 1490, 1360, 1460, 1280) furry(6, 10)
  end)
end

-- `turn` is how far the head is lifted, in degrees; `open` how far its eye is open, from 0 to 1; `look` the direction
-- of the eye, where -1 is ahead
local function mammoth_head(turn, open, look)
  placed(1470 - 680, 1250 - 960, turn, 1, 1, placed, -1470, -1250, 0, 1, 1, function()
    for i = 0, 10 do  -- the trunk
      local share = i / 10
      circle(mix(1096, 790, share), mix(1216, 1446, share), mix(84, 24, share))
    end
    circle(762, 1444, 22)
    blob(1104, 1080, 1190, 1072, 1284, 1080, 1400, 1144, 1500, 1170, 1500, 1330, 1400, 1390, 1220, 1380, 1070, 1320)
    furry(6, 12)
    for i = 0, 5 do line(5, 822 + i * 42, 1396 - i * 35, 850 + i * 42, 1440 - i * 29) end mark "#8068ac"
    strands(1350, 1230, 4, 34) strands(1300, 1330, 5, 34)
    local way = {{1170, 1330}, {1130, 1400}, {1060, 1446}, {980, 1440}, {930, 1396}}
    for i = 1, #way - 1 do
      line(42 - i * 6, way[i][1], way[i][2], way[i + 1][1], way[i + 1][2])
      circle(way[i + 1][1], way[i + 1][2], 17 - i * 2.6)
    end
    cover("anywhere", "#fff4dc", "#d8c4a8", 3, 5, coat_edge, 5)
    ellipse(1190, 1180, 62, 54) cover("anywhere", "#fff8e8", "#d8ccb8", 3, 5, coat_edge, 5)
    circle(1190 + look * 26, 1186, 22) mark "#20123c" circle(1184 + look * 26, 1178, 7) mark "#ffffff"
    local lid = mix(1238, 1150, open)  -- the eyelid's lower edge
    polygon(1120, 1116, 1262, 1116, 1262, lid, 1120, lid) mark(coat_shade)
    line(7, 1132, lid, 1248, lid) plain(coat_edge)
    line(20, 1122, 1112, 1262, 1100 + 14 * open) cover("anywhere", "#8068ac", "#8068ac", 0, 0, coat_edge, 4)
  end)
end
-- The mammoth sleeps, and blinks when the player comes by.
function pictures.spr_mammoth_head(frame)
  local breath = {0, 0.3, 0.6, 0.3, 0, 0.3, 0.6, 0.3}
  mammoth_head(breath[frame + 1], frame == 5 and 0.5 or frame == 6 and 0.8 or 0, frame == 6 and 0.6 or 0)
end
function pictures.spr_mammoth_awake(frame)
  local nod = {2, 3, 3.6, 3, 2, 1.4}
  mammoth_head(nod[frame + 1], 1, frame < 3 and 0.8 or -0.6)
end
function pictures.spr_mammoth_tag()
  bend(3, -60, -118, -20, -100, -70, -62) soft "iron"
  placed(0, -34, 6, 1, 1, function()
    polygon(-120, 0, -94, -38, 120, -38, 120, 38, -94, 38) soft "cheese"
    circle(-92, 0, 7) tint "dark"
    placed(18, 0, 0, 1, 1, lettering, words_of "freezer_good", 176, -34, 34, "red")
  end)
end

-- ---- The coils are warm at last ----

function pictures.spr_fridge_furcoat()  -- a polar bear's fur on a line, beside its trousers
  bend(4, -246, 4, 0, 26, 246, 4) soft "dark" circle(-246, 4, 6) circle(246, 4, 6) soft "steel"
  placed(-96, 18, 3, 1, 1, function()
    for side = -1, 1, 2 do
      bend(44, side * 46, 62, side * 98, 50, side * 110, 12) bend(52, side * 30, 180, side * 44, 236, side * 46, 268)
    end
    blob(-62, 50, -78, 130, -70, 214, 70, 214, 78, 130, 62, 50) soft "paper"
    for side = -1, 1, 2 do circle(side * 34, 6, 15) end ellipse(0, 36, 46, 38) soft "paper"
    ellipse(0, 50, 20, 14) shadow "paper" ellipse(0, 42, 9, 6) tint "dark"
    -- The eyes are shut, since the fur is empty
    for side = -1, 1, 2 do line(3, side * 18 - 6, 28, side * 18 + 6, 28) end tint "dark"
    line(5, 0, 82, 0, 206) plain(dull.dark[1]) for y = 82, 204, 9 do box(-7, y, 14, 3) end plain(dull.steel[2])
    plate(-6, 76, 12, 18, 4) soft "gold"
    for side = -1, 1, 2 do for i = -1, 1 do ellipse(side * 45 + i * 13, 278, 5, 7) end end plain(dull.paper[2])
  end)
  for i = 0, 5 do circle(-164 + i * 24, 318 + i * 17 % 26, 4) end plain "#a8c4d8"
  -- The bear's trousers
  polygon(44, 20, 176, 8, 182, 70, 128, 74, 120, 52, 108, 76, 52, 82) soft "pink"
  for i = 0, 5 do circle(64 + i * 22, 36 + i % 2 * 20, 6) end tint "red"
  for _, x in ipairs {-206, -190, -6, 8, 56, 164} do box(x, 2 + (250 - math.abs(x)) * 0.06, 7, 22) end soft "wood"
end
