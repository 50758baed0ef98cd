-- The war's scenery. Its soldiers are peas, and its weapons are food.

local flat, soft, tint = props.flat, props.soft, props.tint
local shadow, lettering, words_of = props.shadow, props.lettering, props.words_of

props.signs("war", "war_", {
  us = {"green", "paper"}, them = {"green", "paper"}, pepper = {"paper", "red", 72},
  outward = {"gold", "dark"}, bang = {"paper", "dark", 72},
  mashed = {"paper", "dark", 72}, officers = {"red", "paper", 112}, trench = {"gold", "dark", 72},
  kick = {"gold", "dark", 112}, dig = {"paper", "red", 88}, louder = {"red", "paper", 76},
  started = {"paper", "dark", 96},
  grass = {"green", "paper", 72}, ticks = {"red", "paper", 72},
  ball = {"paper", "red", 72}, roll = {"gold", "dark", 72}, shells = {"paper", "dark", 72},
  wave = {"red", "paper", 72}, lids = {"gold", "dark", 72},
  way1 = {"red", "paper"}, way2 = {"gold", "dark"}, way3 = {"green", "paper"}, lift = {"paper", "dark", 104},
  belts = {"paper", "dark", 72}, middle = {"paper", "red"}, lead = {"gold", "dark"}, crates = {"paper", "dark", 72},
  truce = {"blue", "paper"}, declare = {"blue", "paper", 72}, queue = {"paper", "dark", 72},
  range = {"paper", "red", 72}, opener = {"paper", "dark"},
})

-- ---- Peas and their helmets ----

local function pea(x, y, size, look, eye)
  circle(x, y, size) soft "green"
  placed(x + size * 0.1, y - size * 0.1, 0, size / 24, size / 24, eyes[eye or "open"], look or {1, 0})
end
local function colander(x, y, size)
  placed(x, y, 0, size, size, function()
    blob(-20, 0, -16, -15, 0, -21, 16, -15, 20, 0) soft "steel"
    for k = -1, 1 do circle(k * 9, -9 + math.abs(k) * 2, 1.8) end tint "dark"
    plate(-24, -3, 48, 5, 2) soft "steel"
  end)
end
local function soldier(x, y, size, look, eye) pea(x, y, size, look, eye) colander(x, y - size * 0.35, size / 17) end
local function tin(x, foot, wide, high, label)
  plate(x - wide / 2, foot - high, wide, high, 4) soft "steel"
  box(x - wide / 2, foot - high * 0.8, wide, high * 0.6) tint(label or "paper")
  circle(x, foot - high / 2, math.min(wide, high) * 0.18) tint "green"
end

-- ---- The depot ----

function pictures.spr_war_poster()  -- a poster for recruits
  box(-56, -150, 112, 146) soft "paper"
  box(-50, -144, 100, 88) tint "red"
  for i = 0, 11 do placed(0, -96, i * 30, 1, 1, polygon, 0, 0, -6, -44, 6, -44) end tint "orange"
  lettering(words_of "war_join", 100, -54, -8, "dark")
  soldier(0, -94, 25, {0.2, 0.4}, "keen") line(9, 22, -80, 10, -68) circle(8, -66, 8) soft "green"
end
function pictures.spr_war_timer()  -- a tomato with a timer
  ellipse(0, -62, 68, 58) soft "red"
  for i = -2, 2 do placed(0, -116, i * 34, 1, 1, ellipse, 0, -11, 7, 15) end soft "green"
  circle(0, -58, 40) soft "paper"
  for i = 0, 11 do local x, y = toward(i * 30, 33) if i % 6 ~= 3 then circle(x, y - 58, 2.2) end end tint "dark"
  word("0:40", 0, -69, 3.2, 3.8) tint "red" box(-40, -8, 80, 8) soft "wood"
end
function pictures.spr_war_stack()
  for row = 0, 2 do
    for i = 0, 2 - row do tin((i - (2 - row) / 2) * 48, -row * 54, 46, 54, (i + row) % 2 == 0 and "paper" or "gold") end
  end
end
function pictures.spr_war_trolley()  -- a pea rides on a trolley with tins
  line(5, -86, -110, -64, -104, -46, -28, 58, -28) soft "iron"
  tin(-22, -40, 38, 44) tin(22, -40, 38, 44)
  soldier(2, -102, 17, {1, 0.3}, "keen")
  polygon(-66, -92, 74, -82, 58, -38, -48, -38) plain "#6c708866"
  for i = 0, 5 do line(2, -58 + i * 24, -90 + i * 2, -44 + i * 20, -38) end
  line(3, -66, -92, 74, -82) line(3, -54, -62, 66, -58) flat "iron"
  for _, x in ipairs {-38, 48} do circle(x, -9, 9) soft "dark" end
end
-- Tins that are marked with their date
for name, colour in pairs {nextyear = "green", tuesday = "gold", noon = "orange", now = "red"} do
  pictures["spr_war_" .. name] = function()
    ellipse(0, -146, 60, name == "now" and 28 or name == "noon" and 17 or 8) soft "steel"
    plate(-62, -150, 124, 150, 7) soft "steel"
    box(-62, -126, 124, 102) tint "paper" box(-62, -126, 124, 9) tint(colour) box(-62, -33, 124, 9) tint(colour)
    lettering(words_of "war_best", 100, -117, -91, "dark")
    lettering(words_of("war_" .. name), 112, -91, -53, colour == "gold" and "orange" or colour)
  end
end

-- ---- The trenches ----

function pictures.spr_war_bags()
  for row = 0, 2 do
    for i = 0, 3 - row do
      ellipse((i - (3 - row) / 2) * 56, -14 - row * 24, 32, 15) soft "paper"
      if i == 0 then word("RICE", (i - (3 - row) / 2) * 56, -19 - row * 24, 1.8, 1.8) tint "wood" end
    end
  end
end
function pictures.spr_war_catapult()
  polygon(-50, 0, 0, -56, 50, 0, 34, 0, 0, -38, -34, 0) soft "wood"
  placed(0, -52, -24, 1, 1, function() line(7, -84, 0, 60, 0) soft "steel" ellipse(78, 0, 25, 13) soft "steel" end)
  circle(72, -94, 11) circle(56, -90, 9) soft "green" circle(-78, -14, 14) soft "stone"
end
function pictures.spr_war_tent()  -- a tent made of a napkin, with feet that stick out
  polygon(-90, 0, 0, -92, 90, 0) soft "red"
  for i = -3, 3 do polygon(i * 26 - 6, 0, 0, -92, i * 26 + 6, 0) end tint "paper"
  polygon(-24, 0, 0, -62, 24, 0) tint "dark"
  for side = -1, 1, 2 do ellipse(side * 9, -7, 6, 8) end soft "green"
  line(3, 0, -92, 0, -112) flat "wood"
  word("Z", 30, -112, 3, 3) word("Z", 52, -134, 4, 4) tint "paper"
end
function pictures.spr_war_washing()
  for side = -1, 1, 2 do line(6, side * 110, 0, side * 110, -118) soft "wood" end
  bend(2.5, -110, -112, 0, -96, 110, -112) flat "paper"
  for i = -2, 2 do
    placed(i * 40, -98 + i * i * 2, i * 4, 1, 1, function()
      if i % 2 == 0 then
        polygon(-13, 0, 13, 0, 13, 24, 3, 20, -13, 26) soft "paper"
        circle(0, 11, 4) tint "green"
      else
        colander(0, 22, 0.7)
      end
    end)
  end
end
function pictures.spr_war_mess()  -- peas at a table
  soldier(-60, -74, 23, {1, 0.4}, "half") soldier(64, -74, 23, {-1, 0.4}, "half")
  line(7, -84, 0, -74, -46) line(7, 84, 0, 74, -46) soft "wood" plate(-110, -54, 220, 11, 3) soft "wood"
  blob(-70, -44, -50, -58, 40, -58, 56, -44, 40, -22, 30, -44, -20, -44, -30, -28, -40, -44) soft "orange"
  placed(-10, -60, 70, 1, 1, tin, 0, 0, 24, 32) ellipse(60, -58, 20, 5) soft "paper"
  placed(20, -62, -20, 1, 1, ellipse, 0, -6, 18, 5) soft "paper"
  circle(-36, -60, 5) circle(-88, -58, 5) circle(84, -6, 5) soft "green"
end
function pictures.spr_war_picnic()
  polygon(-100, 0, -76, -18, 86, -18, 100, 0) soft "paper"
  for i = -3, 3 do polygon(i * 26 - 7, 0, i * 23 - 6, -18, i * 23 + 6, -18, i * 26 + 7, 0) end tint "red"
  plate(-44, -54, 66, 42, 5) soft "wood"
  bend(5, -38, -52, -11, -84, 16, -52) soft "wood"
  for y = -46, -20, 8 do box(-42, y, 62, 2) end shadow "wood"
  plate(34, -52, 17, 38, 5) soft "green" plate(38, -64, 9, 14, 2) soft "green" ellipse(66, -14, 16, 5) soft "paper"
end
function pictures.spr_war_arrow()  -- a chalk cross on a floor that is about to break
  line(7, -24, -74, 24, -26) line(7, 24, -74, -24, -26) plain "#d8c8b0"
end

-- ---- The front ----

function pictures.spr_war_wreck()  -- an overturned tank
  placed(0, -36, 180, 1, 1, function()
    plate(-84, -34, 168, 52, 14) soft "orange"
    box(-84, -16, 168, 20) tint "paper"
    placed(0, -7, 0, 1, 1, lettering, words_of "war_upright", 120, -9, 10, "red")
    plate(-34, -60, 68, 28, 10) soft "steel" line(9, 30, -48, 92, -58) soft "steel"
  end)
  for i = -1, 1 do circle(i * 52, -60, 17) soft "dark" circle(i * 52, -60, 6) tint "steel" end
end
function pictures.spr_war_corks()
  for i, at in ipairs {{-54, 0, 8}, {-18, 0, -6}, {22, 0, 4}, {58, 0, -12}, {-36, -25, 84},
                       {4, -25, 0}, {40, -25, 96}, {0, -50, 12}} do
    placed(at[1], at[2] - 13, at[3], 1, 1, function()
      plate(-12, -13, 24, 26, 4) soft "wood"
      circle(-3, 2, 2) circle(5, -4, 1.5) shadow "wood"
    end)
  end
end
function pictures.spr_war_drain()  -- eyes behind the bars of a drain
  plate(-60, -64, 120, 60, 24) soft "iron"
  plate(-50, -54, 100, 48, 18) tint "dark"
  for i = -2, 2 do box(i * 19 - 3, -54, 6, 50) end flat "iron"
  ellipse(-9, -30, 5, 7) ellipse(10, -30, 5, 7) flat "gold"
end
function pictures.spr_war_ringpull()  -- the ring pull of the great tin
  local loop = {}
  for i = 0, 16 do local x, y = toward(i * 22.5, 34) loop[#loop + 1] = x loop[#loop + 1] = y - 48 end
  line(11, table.unpack(loop)) soft "gold" plate(-16, -14, 32, 14, 5) soft "gold" circle(0, -7, 4) shadow "gold"
end
function pictures.spr_war_bullseye()
  line(6, -20, 0, -14, -50) line(6, 20, 0, 14, -50) soft "wood"
  circle(0, -88, 46) soft "paper" circle(0, -88, 34) tint "red"
  circle(0, -88, 22) tint "paper"
  circle(0, -88, 12) tint "green" bend(2, -5, -86, 0, -82, 5, -86) circle(-4, -92, 1.5) circle(4, -92, 1.5) tint "dark"
end

-- The label of the great tin, in four parts. The player who runs up on its left side has time to read, but sees only a
-- narrow column beside the television. The player who falls down inside, on its right, sees peas and no halved words.
local paper, print, faint = "#4c5a3c", "#a4ac7c", "#64704c"
local column, column_wide = -206, 204
local function pea(x, y, size)
  circle(x, y, size) plain(faint)
  circle(x, y, size * 0.8) plain "#7c9450"
  ellipse(x - size * 0.3, y - size * 0.35, size * 0.2, size * 0.13) plain(print)
end
local function label(draw)
  return function()
    box(-320, 0, 640, 520) plain(paper)
    for x = -312, 312, 624 do box(x - 5, 0, 10, 520) end box(column + 112, 0, 4, 520) plain(faint)
    for y = 0, 520, 130 do pea(236, y + 65, 46) pea(110, y, 58) pea(-18, y + 65, 46) end
    placed(column, 0, 0, 1, 1, draw)
  end
end
local function lines(name, top, bottom)
  local all, longest = words_of("war_" .. name), 0
  for _, line_ in ipairs(all) do longest = math.max(longest, #line_) end
  local unit, step = math.min(column_wide / longest / 5.4, 8), (bottom - top) / #all
  for i, line_ in ipairs(all) do word(line_, 0, top + (i - 0.5) * step - 3 * unit, unit, unit * 1.1) end plain(print)
end
pictures.spr_war_label1 = label(function() pea(0, 190, 96) lines("label1", 320, 420) end)
pictures.spr_war_label2 = label(function() lines("label2", 40, 480) end)
pictures.spr_war_label3 = label(function()
  lines("label3", 10, 400)
  plate(-94, 410, 188, 96, 8) plain(print)
  for i = 0, 14 do box(-82 + i * 11, 420, 3 + chance(i) * 5, 76) end plain(paper)
end)
pictures.spr_war_label4 = label(function() lines("label4", 30, 490) end)

-- ---- The cannery ----

function pictures.spr_war_press(frame, row)  -- a press that hangs from the ceiling, and pushes lids down
  local t = frame / row.frames
  local down = t < 0.2 and (t / 0.2) ^ 2 or t < 0.45 and 1 or 1 - (t - 0.45) / 0.55
  plate(-46, 0, 92, 30, 5) soft "red"
  box(-8, 26, 16, 40 + down * 30) soft "steel"
  plate(-38, 62 + down * 30, 76, 18, 4) soft "iron"
end
function pictures.spr_war_boiler(frame, row)
  plate(-70, -150, 140, 150, 34) soft "iron"
  for y = -120, -20, 50 do box(-70, y, 140, 5) end shadow "iron"
  plate(-20, -176, 40, 30, 6) soft "red"
  circle(0, -84, 34) soft "paper"
  local x, y = toward(100 + wave(frame / row.frames) * 14, 25)
  line(4, 0, -84, x, -84 + y) tint "red"
  for a = 70, 130, 15 do local dx, dy = toward(a, 28) circle(dx, dy - 84, 3) end tint "red"
end
function pictures.spr_war_valve()
  line(14, 0, 0, 0, -66) soft "red"
  circle(0, -84, 26) soft "steel" circle(0, -84, 17) tint "dark"
  for i = 0, 2 do placed(0, -84, i * 60, 1, 1, box, -25, -3, 50, 6) end flat "steel"
  circle(0, -84, 6) tint "red"
end
function pictures.spr_war_winners()
  plate(-118, -122, 236, 118, 6) soft "green"
  plate(-104, -108, 62, 62, 5) tint "dark"
  word("0", -73, -97, 7, 7) tint "paper"
  placed(40, 0, 0, 1, 1, lettering, words_of "war_winners", 140, -112, -14, "paper")
end
function pictures.spr_war_rattled()  -- a tin with eyes
  ellipse(0, -88, 43, 26) soft "steel"
  plate(-44, -92, 88, 92, 6) soft "steel"
  box(-46, -74, 92, 52) tint "paper"
  circle(0, -48, 15) tint "green"
  placed(0, -50, 0, 0.5, 0.5, eyes.wide, {0, -0.6})
end
function pictures.spr_war_counter()  -- a customs counter
  soldier(20, -104, 26, {-1, 0.3}, "half")
  plate(-90, -84, 180, 84, 5) soft "wood"
  plate(-98, -92, 196, 14, 4) soft "wood"
  box(-62, -104, 34, 12) soft "paper"
  plate(-54, -122, 18, 18, 3) soft "red"
  word("PEAS?", 0, -58, 4.4, 5) tint "paper"
end

-- ---- Peace ----

function pictures.spr_war_table(frame)  -- the table of the peace talks, with soldiers of both sides
  for i = -2, 2 do if i ~= 0 then soldier(i * 74, -92, 25, {i > 0 and -0.5 or 0.5, -1}, "wide") end end
  line(5, -14, -64, -14, -110) line(5, 14, -64, 14, -110) plate(-18, -112, 36, 9, 3) soft "wood"  -- an empty chair
  for side = -1, 1, 2 do line(8, side * 170, 0, side * 160, -60) end soft "wood"
  plate(-196, -70, 392, 12, 3) soft "wood"
  for i = -7, 7 do circle(i * 26, -58, 13) end box(-194, -70, 388, 12) soft "paper"
  for i = -7, 7, 2 do box(i * 26 - 7, -70, 14, 12) end tint "red"
  for i = -2, 2 do
    ellipse(i * 74, -74, 22, 6) soft "paper"
    if i ~= 0 then circle(i * 74 - 6, -80, 5) circle(i * 74 + 6, -80, 5) soft "orange" end
  end
end
function pictures.spr_war_treaty()  -- a peace treaty in a tin
  polygon(-74, 0, 74, 0, 60, -40, -60, -40) soft "stone"
  plate(-50, -150, 100, 112, 6) soft "gold"
  box(-50, -130, 100, 72) tint "paper"
  lettering(words_of "war_treaty", 88, -126, -62, "dark")
  for i, at in ipairs {{-58, -120, 70}, {56, -104, -60}, {-20, -152, 170}, {28, -152, 196}} do
    placed(at[1], at[2], at[3], 1, 1, function() line(5, 0, 0, 0, 30, 8, 44) soft "steel" end)
  end
  line(2, -20, -142, -12, -134, -16, -128) line(2, 30, -54, 38, -48) tint "dark"
end
function pictures.spr_war_openers()
  for i = 0, 8 do
    placed(-70 + i * 17, -8 - i % 3 * 7, 60 + chance(i) * 60, 1, 1, function()
      line(6, 0, -18, 0, 14, 7, 22) soft(i % 2 == 0 and "steel" or "red")
    end)
  end
end

-- ---- The blast door: the lid of the last tin, which stands open ----

function pictures.spr_blastdooropen()
  plate(2, -14, 96, 112, 22) cover("anywhere", "steel", "steel_shade", 3, 3, "ink", 1.5)
  for y = 2, 86, 28 do circle(9, y + 6, 2.4) circle(91, y + 6, 2.4) end mark "ink"
  plate(16, 0, 68, 110, 16) cover("anywhere", "#1c1430", "#1c1430", 0, 0, "ink", 1.5)
  polygon(16, 95, 84, 95, 74, 84, 30, 84) mark "night_light"
  -- The lid from its edge
  plate(-13, -6, 25, 100, 11) cover("anywhere", "green", "green_shade", 3, 3, "ink", 1.5)
  box(-11, 10, 21, 5) box(-11, 72, 21, 5) mark "green_shade"
  ellipse(-4, 42, 5, 14) thin("brass", "brass_shade") line(3, -4, 30, -4, 54) mark "brass_shade"
  box(-40, 96, 180, 40) erase()
end
