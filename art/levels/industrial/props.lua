-- The factory's scenery. The factory packs one pea, and in each hall a showcase tells how far the packing has got.

local flat, soft, tint, shadow, looks = props.flat, props.soft, props.tint, props.shadow, props.looks
local lettering, words_of = props.lettering, props.words_of

props.signs("industrial", "factory_", {
  floor = {"paper", "dark", 72}, ride = {"paper", "blue"},
  duck = {"red", "paper", 72},
  drill = {"red", "paper", 44},
  stand = {"gold", "dark", 72}, flaps = {"paper", "blue"}, gift = {"pink", "dark"},
  keepup = {"paper", "red"}, attic = {"wood", "paper"}, runners = {"paper", "dark"},
  lanes = {"paper", "dark", 72}, lift = {"blue", "paper"}, tea = {"green", "paper"}, hot = {"paper", "red"},
  lunch = {"paper", "blue"}, fire = {"red", "paper"}, tell = {"paper", "dark"},
  refill = {"gold", "dark"}, pads = {"paper", "blue", 44},
  stairs = {"paper", "dark"}, person = {"red", "paper"}, class = {"blue", "paper"}, stop = {"red", "paper"},
  returns = {"green", "paper"}, again = {"gold", "dark"}, ticks = {"paper", "red"},
  club = {"red", "paper"}, club_rule = {"paper", "dark"}, pass = {"gold", "dark"},
  below = {"paper", "dark"}, above = {"paper", "dark"},
  brakes = {"paper", "red"}, inside = {"paper", "dark"},
})

-- ---- The pea ----

local function pea(x, y, size)
  circle(x, y, size) soft "green"
  circle(x - size * 0.3, y - size * 0.35, size * 0.3) tint "paper"
end
local function carton(x, foot, wide, high, open)
  box(x - wide / 2, foot - high, wide, high) soft "wood"
  box(x - wide * 0.07, foot - high, wide * 0.14, high * 0.5) tint "paper"
  if open then
    polygon(x - wide / 2, foot - high, x - wide * 0.78, foot - high - wide * 0.2,
            x - wide * 0.5, foot - high - wide * 0.26, x - wide * 0.2, foot - high)
    polygon(x + wide / 2, foot - high, x + wide * 0.78, foot - high - wide * 0.2,
            x + wide * 0.5, foot - high - wide * 0.26, x + wide * 0.2, foot - high)
    soft "wood"
  end
end
local stages = {
  function() pea(0, -82, 7) end,
  -- The pea on a matchbox
  function() box(-22, -92, 44, 18) soft "blue" box(-22, -86, 44, 6) tint "paper" pea(0, -97, 7) end,
  function()
    plate(-36, -108, 72, 34, 4) soft "red"
    plate(-39, -114, 78, 13, 3) soft "red"
    circle(18, -88, 8) tint "paper"
    word("37", 18, -92, 1.4, 1.5) tint "dark"
  end,
  function()
    box(-46, -142, 92, 68) soft "wood"
    for x = -46, 40, 23 do box(x, -142, 2, 68) end shadow "wood"
    line(9, -42, -78, 42, -138) soft "wood"
    circle(0, -108, 12) tint "dark" pea(0, -106, 5)  -- the pea looks out of a round window
  end,
}
for stage, draw in ipairs(stages) do
  pictures["spr_factory_pea" .. stage] = function()
    polygon(-44, 0, 44, 0, 34, -64, -34, -64) soft "stone" plate(-52, -74, 104, 12, 3) soft "stone"
    draw()
    plate(-52, -154, 104, 82, 14) plain "#d8f0f024" line(3, -40, -94, -40, -134, -30, -144) plain "#e8f8f880"
    plate(-62, -58, 124, 46, 4) soft "gold" lettering(words_of("industrial_step" .. stage), 112, -55, -15, "dark")
  end
end
local function cushion(here)
  polygon(-44, 0, 44, 0, 34, -52, -34, -52) soft "stone"
  blob(-52, -54, -40, -76, 0, -66, 40, -76, 52, -54, 0, -48) soft "red"
  for side = -1, 1, 2 do circle(side * 48, -58, 5) end soft "gold"
  if here then pea(0, -76, 8) else ellipse(0, -67, 9, 3) shadow "red" end
  plate(-50, -46, 100, 40, 4) soft "gold" lettering(words_of "industrial_step5", 90, -43, -9, "dark")
end
function pictures.spr_factory_pea5() cushion(true) end
function pictures.spr_factory_pea5gone() cushion(false) end
function pictures.spr_factory_peaplane(frame, row)
  placed(0, -40 + wave(frame / row.frames) * 6, wave(frame / row.frames + 0.25) * 5, 1, 1, function()
    for i = -1, 1 do line(2, 56, i * 9 - 4, 84 + i % 2 * 10, i * 9 - 4) end tint "paper"
    polygon(-60, 4, 52, -20, 46, 8) soft "paper"
    polygon(-60, 4, 50, 2, 34, 20) soft "paper"
    for i = 0, 4 do polygon(i * 18 - 34, -1 - i * 3, i * 18 - 28, -2 - i * 3, i * 18 - 24, 4, i * 18 - 30, 4) end
    tint "red"
    pea(2, -15, 7)
  end)
end
function pictures.spr_factory_pealanded()
  placed(0, -10, -16, -1, 1, function()
    polygon(-60, 4, 52, -20, 46, 8) soft "paper"
    polygon(-60, 4, 50, 2, 34, 20) soft "paper"
  end)
  pea(4, -30, 7)
  plate(-52, -92, 104, 40, 4) soft "gold" lettering(words_of "industrial_step6", 94, -89, -55, "dark")
end

-- ---- The yard ----

function pictures.spr_factory_clock(frame)  -- a time clock
  box(-6, -20, 12, 20) soft "iron" plate(-34, -104, 68, 88, 8) soft "green" circle(0, -76, 22) soft "paper"
  placed(0, -76, frame * 90, 1, 1, line, 3, 0, 0, 0, -16) line(3, 0, -76, 9, -70) tint "dark"
  box(-20, -44, 40, 6) tint "dark"
  plate(-13, -62, 26, 22, 1) soft "paper"
  for y = -57, -47, 5 do box(-9, y, 18, 2) end tint "red"
end
function pictures.spr_factory_board()
  plate(-104, -104, 208, 100, 6) soft "paper"
  placed(-29, 0, 0, 1, 1, lettering, words_of "industrial_days", 138, -98, -10, "dark")
  plate(48, -92, 46, 76, 4) soft "dark" word("0", 71, -80, 8, 8) tint "flame"
end
pictures.spr_factory_cable = props.cable
function pictures.spr_factory_silo()  -- the silo for the pea
  for x = -70, 70, 46 do box(x - 5, -56, 10, 56) end soft "iron"
  plate(-90, -262, 180, 196, 22) soft "steel"
  polygon(-90, -86, 90, -86, 24, -36, -24, -36) soft "steel"
  ellipse(0, -258, 90, 24) soft "steel"
  for y = -220, -100, 60 do box(-90, y, 180, 3) end shadow "steel"
  plate(-74, -214, 148, 84, 6) soft "green" lettering(words_of "industrial_silo", 134, -206, -138, "paper")
end
function pictures.spr_factory_boiler(frame, row)  -- hangs in front of the ground
  plate(4, 4, 152, 248, 26) soft "red"
  for y = 40, 220, 60 do box(4, y, 152, 8) end shadow "red"
  for y = 44, 224, 60 do for x = 20, 150, 24 do circle(x, y, 2) end end tint "gold"
  circle(80, 134, 38) soft "gold" circle(80, 134, 31) tint "paper"
  placed(80, 134, 30, 1, 1, function() for turn = 0, 60, 20 do placed(0, 0, turn, 1, 1, box, -2, -30, 4, 8) end end)
  tint "red"
  placed(80, 134, 44 + wave(frame / row.frames) * 22, 1, 1, polygon, -3, 6, 0, -26, 3, 6) tint "dark"
end
function pictures.spr_factory_rings(frame, row)  -- smoke rings from a chimney whose mouth is at (0, 0)
  for i = 0, 1 do
    local t = (i + frame / row.frames) / 2
    local size = 20 + t * 34
    ellipse(wave(t / 2) * 16, -6 - t * 90, size, size * 0.4) plain "#c8c4b0"
    ellipse(wave(t / 2) * 16, -7 - t * 90, size * 0.62, size * 0.2) erase()
  end
end
function pictures.spr_factory_trolley()
  carton(-34, -16, 60, 44) carton(28, -16, 52, 62)
  carton(-24, -60, 44, 34)
  box(-72, -18, 140, 9) line(6, 66, -12, 86, -84) soft "blue"
  circle(-50, -7, 7) circle(46, -7, 7) soft "iron"
end

-- ---- Packing ----

function pictures.spr_factory_up()  -- four cartons, each with its arrow in another direction
  for i, at in ipairs {{-62, -46, 0}, {62, -46, 90}, {-62, -138, 270}, {62, -138, 180}} do
    box(at[1] - 58, at[2] - 43, 116, 86) soft "wood" box(at[1] - 58, at[2] - 43, 116, 6) shadow "wood"
    placed(at[1], at[2], at[3], 1, 1, function()
      polygon(-14, -14, 0, -32, 14, -14) box(-5, -16, 10, 12) tint "red"
      lettering(words_of "industrial_up", 70, -2, 34, "dark")
    end)
  end
end
function pictures.spr_factory_cartons()
  carton(-40, 0, 76, 58) carton(42, 0, 70, 70)
  carton(-30, -58, 64, 50) carton(36, -70, 56, 40)
  carton(4, -110, 50, 38, true)
end
function pictures.spr_factory_flat()  -- a flattened crate
  polygon(-58, 0, 58, 0, 46, -9, -46, -9) soft "wood"
  polygon(-58, 0, -84, -4, -46, -9) polygon(58, 0, 84, -4, 46, -9) soft "wood"
  box(-4, -9, 8, 9) tint "paper"
  for i = -2, 2 do line(2, i * 20, -16, i * 30, -34 + i * i * 3) end plain "#e8dcc0"
end
function pictures.spr_factory_taperoll()
  circle(0, -38, 38) soft "gold" circle(0, -38, 19) soft "paper"
  circle(0, -38, 14) tint "dark"
  line(10, 28, -8, 92, -5) soft "gold"
end
function pictures.spr_factory_wrapped()  -- a foreman, wrapped in tape
  blob(-26, 0, -30, -60, -20, -104, 0, -122, 20, -104, 30, -60, 26, 0) soft "wood"
  for y = -16, -100, -20 do line(6, -30, y, 30, y - 12) end tint "paper"
  plate(-22, -92, 44, 14, 6) tint "dark" plate(-16, -146, 32, 14, 5) ellipse(0, -130, 26, 11) soft "gold"
end

-- ---- Sorting ----

function pictures.spr_factory_round(frame, row)  -- a carton goes round and round on a belt
  plate(-130, -104, 260, 100, 50) soft "iron" plate(-112, -86, 224, 64, 32) tint "dark"
  for x = -80, 80, 160 do circle(x, -54, 24) soft "steel" circle(x, -54, 6) tint "dark" end
  local t = frame / row.frames * 4
  local x, y, turned
  if t < 1.5 then x, y, turned = mix(-80, 80, t / 1.5), -104, 0
  elseif t < 2 then
    local a = (t - 1.5) * 360
    x, y, turned = 80 + math.sin(math.rad(a)) * 50, -54 - math.cos(math.rad(a)) * 50, a
  elseif t < 3.5 then x, y, turned = mix(80, -80, (t - 2) / 1.5), -4, 180
  else
    local a = 180 + (t - 3.5) * 360
    x, y, turned = -80 + math.sin(math.rad(a)) * 50, -54 - math.cos(math.rad(a)) * 50, a
  end
  placed(x, y, turned, 1, 1, carton, 0, 0, 46, 34)
end
function pictures.spr_factory_team()
  plate(-120, -128, 240, 124, 6) soft "gold" lettering(words_of "industrial_team", 216, -44, -8, "dark")
  for i = -1, 1 do
    plate(i * 74 - 30, -122, 60, 72, 4) soft "paper" plate(i * 74 - 24, -116, 48, 60, 3) tint "blue"
    plate(i * 74 - 11, -106, 22, 50, 11) soft "orange" looks(i * 74, -92, 0.6, i == 0 and "happy" or "open", "grin")
  end
end
function pictures.spr_factory_teatable()
  box(-60, -44, 120, 8) box(-52, -38, 8, 38) box(44, -38, 8, 38) soft "wood"
  ellipse(-14, -62, 25, 18) bend(6, 8, -64, 24, -62, 30, -78) bend(5, -36, -72, -54, -62, -36, -52) soft "blue"
  circle(-14, -82, 5) soft "blue"
  plate(30, -62, 20, 18, 4) soft "paper"
  for i = 0, 1 do bend(2, 34 + i * 10, -66, 38 + i * 10, -74, 32 + i * 10, -82) end plain "#e8e8f080"
end
function pictures.spr_factory_mugs()  -- a row of hooks with one mug
  plate(-110, -70, 220, 20, 4) soft "wood"
  for x = -96, 96, 24 do bend(3, x, -52, x, -40, x + 7, -42) end soft "iron"
  plate(32, -42, 24, 26, 4) soft "red"
  bend(4, 56, -36, 66, -30, 56, -22) soft "red"
end

-- Hangs from the ceiling at (0, 0)
function pictures.spr_factory_lamp()
  polygon(-22, 96, 22, 96, 92, 300, -92, 300) plain "#f8dca014"
  polygon(-18, 96, 18, 96, 56, 300, -56, 300) plain "#f8dca014"
  line(3, 0, 0, 0, 72) flat "iron"
  polygon(-14, 68, 14, 68, 34, 94, -34, 94) soft "green"
  ellipse(0, 95, 16, 5) tint "flame"
end
function pictures.spr_factory_chute()
  polygon(-50, 0, 50, 0, 34, 60, 34, 104, -34, 104, -34, 60) soft "steel"
  for y = 20, 84, 32 do box(-50, y, 100, 4) end shadow "steel"
  carton(0, 128, 46, 36) plate(-40, 92, 80, 14, 4) soft "iron"
end
function pictures.spr_factory_hose()
  -- A machine that sells spaghetti
  plate(-40, -96, 80, 84, 6) soft "red"
  circle(0, -54, 28) tint "dark"
  for size = 24, 8, -8 do circle(0, -54, size) soft(size % 16 == 0 and "paper" or "cheese") end
end

-- ---- Quality control ----

function pictures.spr_factory_rejected()  -- a bin with rejected things
  polygon(-64, 0, 64, 0, 76, -62, -76, -62) soft "red" lettering(words_of "industrial_rejected", 116, -44, -12, "paper")
  circle(-36, -78, 19) soft "paper"
  circle(-36, -78, 6) tint "dark" box(-4, -94, 34, 32) soft "blue"
  polygon(38, -62, 66, -62, 52, -98) soft "gold"
end
function pictures.spr_factory_scale()
  line(7, 0, 0, 0, -120) line(6, -76, -108, 76, -122) soft "iron" circle(0, -116, 9) soft "gold"
  for side = -1, 1, 2 do
    line(2, side * 76, -114 - side * 7, side * 100, -50 - side * 14)
    line(2, side * 76, -114 - side * 7, side * 52, -50 - side * 14) flat "iron"
    ellipse(side * 76, -48 - side * 14, 32, 8) soft "gold"
  end
  carton(-76, -36, 40, 30) pea(76, -74, 6)
end
function pictures.spr_factory_stuck()
  carton(0, 0, 78, 54)
  placed(0, 0, 0, 1, 1, lettering, {"PASS"}, 50, -30, -8, "red")
end

-- ---- Dispatch ----

local function arm(hand, reach)  -- hangs from the ceiling at (0, 0)
  return function(frame, row)
    local t = frame / row.frames
    local down = reach * math.max(0, wave(t)) ^ 0.6
    plate(-34, 0, 68, 16, 4) soft "iron" box(-9, 14, 18, 40 + down) soft "steel" box(-5, 14, 5, 40 + down) tint "paper"
    placed(0, 52 + down, 0, 1, 1, hand, t)
  end
end
pictures.spr_factory_armstamp = arm(function()
  plate(-12, 0, 24, 18, 4) soft "gold"
  plate(-38, 16, 76, 22, 5) soft "wood"
  box(-34, 38, 68, 7) soft "red"
end, 34)
pictures.spr_factory_armtape = arm(function(t)
  plate(-10, 0, 20, 20, 4) soft "iron"
  circle(0, 38, 26) soft "gold"
  placed(0, 38, t * 360, 1, 1, function() for turn = 0, 240, 120 do placed(0, 0, turn, 1, 1, circle, 0, -16, 4) end end)
  shadow "gold"
  circle(0, 38, 9) tint "dark"
end, 20)
pictures.spr_factory_armlabel = arm(function(t)
  plate(-30, 0, 60, 26, 6) soft "blue"
  box(-24, 26, 48, 6 + t * 22) soft "paper"
  box(-18, 30, 28, 2) tint "red"
end, 24)
function pictures.spr_factory_counter()
  plate(-110, -150, 220, 150, 8) soft "wood"
  box(-96, -138, 192, 82) tint "dark"
  for x = -96, 96, 16 do box(x, -138, 3, 82) end tint "steel"
  box(-116, -58, 232, 12) soft "paper"
  plate(-62, -120, 124, 42, 3) soft "paper" lettering(words_of "industrial_closed", 112, -116, -82, "red")
end
function pictures.spr_factory_lostshelf()
  for y = -40, -120, -80 do box(-76, y, 152, 7) end box(-80, -160, 7, 160) box(73, -160, 7, 160) soft "wood"
  carton(-44, -40, 46, 34) carton(22, -40, 46, 26) carton(-34, -120, 40, 30) pea(30, -128, 8)  -- another pea
  plate(-66, -112, 132, 30, 3) soft "paper" lettering(words_of "industrial_lost", 122, -110, -84, "dark")
end

-- The great crate, as long as the hall. The player sees its stern first, and its bow from the other side much later.
local function planks(from, to)
  for y = 0, 351, 44 do box(from, y + 1, to - from, 42) plain(y % 88 == 0 and "#6c5444" or "#64503f") end
  for y = 0, 351, 44 do box(from, y + 1, to - from, 3) end plain "#7c6450"
end
local function brace(x)
  box(x, 0, 34, 352) plain "#80664e"
  box(x + 28, 0, 6, 352) plain "#544234"
  for y = 22, 330, 44 do circle(x + 14, y, 4) end plain "#544234"
end
function pictures.spr_greatcrate_middle()
  planks(0, 512) brace(0) brace(256)
  for x = 145, 401, 256 do
    circle(x, 110, 34) plain "#80664e"
    circle(x, 110, 25) plain "#2c3440"
    circle(x - 8, 102, 7) plain "#4c5c68"
  end
end
function pictures.spr_greatcrate_stern()
  planks(0, 512) brace(0) brace(478)
  plate(70, 60, 300, 110, 6) plain "#b8a888"
  placed(220, 0, 0, 1, 1, lettering, words_of "industrial_stern", 270, 72, 158, "red")
  for i = 0, 2 do
    placed(140 + i * 80, 270, 0, 1, 1, function() polygon(-26, 0, 0, -40, 26, 0) box(-9, -2, 18, 40) end)
  end
  plain "#3c2c28"
end
function pictures.spr_greatcrate_bow()
  planks(0, 512) brace(0) brace(478)
  polygon(512, 352, 512, 130, 400, 352) erase()  -- cuts the bow's slant
  line(14, 512, 120, 396, 352) plain "#80664e"
  plate(150, 40, 320, 90, 6) plain "#b8a888"
  placed(310, 0, 0, 1, 1, lettering, words_of "industrial_bow", 290, 50, 120, "dark")
  -- An anchor
  line(9, 290, 160, 290, 250) bend(12, 240, 226, 290, 276, 340, 226)
  line(9, 262, 186, 318, 186) circle(290, 158, 12) plain "#3c2c28"
end

-- ---- Returns, and the secrets ----

function pictures.spr_factory_number(frame)  -- the years until a parcel arrives, which grow more and more
  line(5, -60, -124, -60, -150) line(5, 60, -124, 60, -150) soft "iron" plate(-92, -126, 184, 122, 8) soft "dark"
  lettering({words_of "industrial_serving"[1]}, 160, -120, -92, "paper")
  word(("%03d"):format(frame + 4), 0, -82, 7, 7) tint "red"
  lettering({words_of "industrial_serving"[2]}, 160, -32, -10, "gold")
end
function pictures.spr_factory_tickets()
  box(-5, -60, 10, 60) soft "iron"
  plate(-24, -104, 48, 48, 10) soft "red"
  blob(-10, -66, 10, -66, 12, -36, 2, -22, -8, -34) soft "paper"
  word("NO", 1, -56, 1.8, 1.8) tint "dark"
end
function pictures.spr_factory_ring()  -- the ropes of a boxing ring
  for x = -190, 190, 380 do
    box(x - 8, -112, 16, 112) soft "steel"
    plate(x - 14, -118, 28, 80, 6) soft(x < 0 and "red" or "blue")
  end
  for i, y in ipairs {-96, -70, -44} do bend(6, -176, y, 0, y + 12, 176, y) soft(({"red", "paper", "blue"})[i]) end
end
function pictures.spr_factory_bag()
  line(3, 0, -190, 0, -130) flat "iron"
  plate(-24, -132, 48, 104, 16) soft "red"
  box(-24, -96, 48, 8) box(-24, -60, 48, 8) tint "paper"
  carton(0, -74, 30, 22)
end
function pictures.spr_factory_score()
  plate(-110, -110, 220, 106, 6) soft "dark"
  lettering(words_of "industrial_score", 200, -104, -10, "flame")
end

-- ---- Wrapped things, known by their outlines ----

local function wrapped(name, shape, strings, x, y, hung)
  pictures["spr_wrapped_" .. name] = function()
    if hung then line(4, 4, -90, 4, -hung) flat "red" end
    shape() soft "wood"
    strings() shadow "red"
    line(1.5, x, y, x + 14, y + 16) flat "paper"
    placed(x + 30, y + 30, 6, 1, 1, function()
      plate(-36, -15, 72, 30, 3) soft "paper"
      lettering(words_of "industrial_guess", 64, -13, 13, "red")
    end)
  end
end
wrapped("octopus", function()
  for i = -3.5, 3.5 do bend(17, i * 10, -60, i * 22, -40, i * 26, -12, i * 31, -14 - i % 2 * 14) end
  blob(-46, -52, -54, -104, -30, -146, 30, -146, 54, -104, 46, -52)
end, function()
  line(4, 0, -150, 0, -50) bend(4, -54, -92, 0, -84, 54, -92)
  for i = -3.5, 3.5 do line(3, i * 22 - 9, -40, i * 22 + 9, -36) end
end, 34, -126)
wrapped("bicycle", function()
  for side = -1, 1, 2 do circle(side * 58, -38, 38) circle(side * 58, -38, 22) end
  line(12, -58, -38, -20, -88, 34, -88, 58, -38) line(12, -20, -88, 0, -38, 34, -88) line(12, -58, -38, 0, -38)
  line(12, -20, -88, -26, -106) plate(-46, -116, 40, 14, 6) line(12, 34, -88, 28, -118) line(12, 12, -122, 46, -116)
end, function()
  for side = -1, 1, 2 do line(4, side * 58, -76, side * 58, 0) line(4, side * 58 - 38, -38, side * 58 + 38, -38) end
  line(3, 0, -96, 12, -80)
end, 44, -112, 220)
wrapped("chef", function()  -- the chef
  plate(-34, -72, 68, 70, 18) plate(-38, -16, 34, 16, 6) plate(4, -16, 34, 16, 6) ellipse(0, -92, 32, 28)
  ellipse(36, -90, 15, 10) box(-20, -146, 40, 40) for x = -20, 20, 20 do circle(x, -148, 17) end
  bend(15, -30, -62, -56, -44, -50, -22) bend(15, 30, -62, 56, -44, 50, -22)
end, function()
  line(4, 0, -164, 0, -2) line(4, -36, -48, 36, -48) line(4, -32, -96, 34, -96) line(4, -24, -116, 24, -116)
end, 38, -72)
