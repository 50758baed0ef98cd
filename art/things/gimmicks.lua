-- Things that throw the player, carry him or hurt him. Dangerous things are pointed, glowing or striped; helpful ones
-- are round.

-- ---- Springs ----

-- A round cushion on a coil that stands on (0, 0). `pressed` is 1 when it is flat, and below 0 when it has sprung up.
local function spring(high, pressed, colour, dark)
  local top = -high * (1 - pressed * 0.55)
  for i = 0, 2 do
    local from, to = mix(-5, top + 10, i / 3), mix(-5, top + 10, (i + 1) / 3)
    line(4, 17, from, -17, (from + to) / 2) thin "tv_metal_dark"
    line(5, -17, (from + to) / 2, 17, to) thin("white", "tv_metal")
  end
  plate(-28, -7, 56, 7, 3) paint "ink_light"
  placed(0, top, 0, 1 + pressed * 0.12, 1 - pressed * 0.25, function()
    plate(-32, -8, 64, 20, 10) paint(colour, dark)
    line(3, -25, -2, -18, -4) polygon(-10, 3, 0, -6, 10, 3, 4, 3, 4, 9, -4, 9, -4, 3) mark "white"
  end)
end
local function bounce(frame, row)
  local t = frame / row.frames
  return t < 0.1 and 1 or t < 0.35 and -1 or wave(t * 3) * 0.6 * (1 - t)
end

local springy = {"#4ce08c", "#22985c"}
for name, colours in pairs {[""] = springy, robot = {"steel", "steel_shade"}} do
  pictures["spr_superspring" .. (name == "" and "" or "_" .. name)] = function(frame, row)
    placed(0, 31, 0, 1, 1, spring, 39, wave(frame / row.frames) * 0.12, table.unpack(colours))
  end
  pictures["spr_superspring_" .. name .. "activate"] = function(frame, row)
    placed(0, 31, 0, 1, 1, spring, 39, bounce(frame, row), table.unpack(colours))
  end
end
-- A bottle of root beer. The game hangs it upside down, so it is drawn upright. `shaken` is 1 just before the cork
-- flies off.
local function corked(shaken, gone)
  placed(0, 31, shaken * 4, 1 + shaken * 0.1, 1 - shaken * 0.12, function()
    plate(-24, -40, 48, 40, 9) polygon(-24, -30, -9, -52, 9, -52, 24, -30) paint("#8c5c34", "#643c28")
    box(-24, -28, 48, 17) mark "cheese_light" polygon(-8, -14, 0, -26, 8, -14) mark "sauce"
    line(3, -17, -34, -11, -43) mark "white" plate(-11, -58, 22, 8, 3) thin "star"
    if gone then
      for i = -2, 2 do circle(i * 8, -60 - (2 - math.abs(i)) * 7 * gone, 8) end thin("white", "letter_shade")
    else
      plate(-10, -70, 20, 14, 4) paint("carton", "wood")
    end
  end)
end
pictures.spr_superspring_bottle = function(frame, row) corked(wave(frame / row.frames) * 0.5) end
pictures.spr_superspring_bottleactivate = function(frame, row)
  corked(1 - frame / row.frames, 1 - frame / row.frames)
end
local function side_spring(pressed) placed(-16, 0, 90, 1, 1, spring, 30, pressed, table.unpack(springy)) end
function pictures.spr_sidesuperspring() side_spring(0) end
function pictures.spr_sidesuperspring_bounce(frame, row) side_spring(bounce(frame, row)) end

local function mushroom(pressed)
  blob(-12, 33, -9, 8, 9, 8, 12, 33) paint("mushroom", "mushroom_dark")
  local top = -16 + pressed * 14
  blob(-42, 12, -34, top + 6, 0, top - 10, 34, top + 6, 42, 12, 0, 17) paint(table.unpack(springy))
  bend(4, -30, top + 10, -22, top + 2, -8, top - 3) mark "white"
end
pictures.spr_mushroom = function() mushroom(0) end
pictures.spr_mushroom_bounce = function(frame, row) mushroom(bounce(frame, row)) end
pictures.spr_bounceplank = function()
  bend(9, 4, 8, 32, 4, 60, 8) paint("wood", "wood_dark")
  box(8, 12, 8, 20) box(48, 12, 8, 20) paint("tv_metal", "tv_metal_dark")
end
function pictures.spr_tomatoblock(frame, row)
  local wobble = wave(frame / row.frames) * 0.15
  placed(32, 63, 0, 2.4 + wobble, 2.5 - wobble, placed, 0, -12.5, 0, 1, 1, food.tomato)
end
pictures.spr_balloon = function(frame, row)
  local sway = wave(frame / row.frames) * 3
  bend(1.5, 0, 10, sway, 26, -sway, 44) dab "ink"
  blob(-22 + sway, -18, -14, -42, 0, -46, 14, -42, 22 + sway, -18, 6, 10, -6, 10) paint("#ff5a8a", "#c83a68")
  bend(4, -14, -20, -10, -34, -2, -40) mark "white"
end

-- ---- Things that carry the player ----

function pictures.spr_dashpad(frame)
  plate(-32, 22, 64, 10, 4) paint "ink_light"
  for i = 0, 2 do
    placed(i * 19 - 27, 14, 0, 1, 1, polygon, 0, -12, 9, -12, 19, 0, 9, 12, 0, 12, 9, 0)
    paint(i == frame and "white" or springy[1], springy[i == frame and 1 or 2])
  end
end

function pictures.spr_movingplatform(frame)  -- a tray that flies
  for _, x in ipairs {20, 76} do
    line(3, x, 12, x, 23) thin "ink_light"
    ellipse(x, 24, ({15, 8, 3, 8})[frame + 1], 2.5) thin "white"
  end
  plate(1, 1, 94, 13, 6) paint "brass" line(2, 7, 3, 88, 3) mark "brass_light"
  for x = 12, 84, 18 do circle(x, 9, 1.5) end mark "wood_dark"
end
function pictures.spr_fallingplatform()  -- a biscuit
  for x = 7, 90, 9 do circle(x, 10, 6) end plate(1, 1, 94, 11, 3) paint("crust_light", "crust")
  for x = 10, 90, 11 do circle(x, 7, 1.2) end mark "crust_dark"
  line(1.5, 28, 0, 33, 7, 29, 16) line(1.5, 66, 0, 60, 9, 68, 16) mark "ink"
end

function pictures.spr_ladder()  -- without ends, so that pieces join
  for y = 5, 21, 16 do box(4, y, 24, 5) end thin("wood_light", "wood")
  for x = 1, 24, 23 do box(x, 0, 7, 32) end plain "ink"
  for x = 2, 25, 23 do box(x, 0, 5, 32) end cover("anywhere", "wood_light", "wood", 2, 0)
  for x = 3, 26, 23 do box(x, 6, 2, 2) box(x, 22, 2, 2) end mark "wood_dark"
end
pictures.spr_stairs = pictures.spr_ladder

-- The piece of a rail, polished on top. It has no ends either.
local function rail(left, right)
  for _, stripe in ipairs {{0, 9, "ink"}, {1, 7, "brass"}, {2, 2, "brass_light"}, {6, 2, "brass_shade"}} do
    local top, thick = stripe[1], stripe[2]
    polygon(0, left + top, 32, right + top, 32, right + top + thick, 0, left + top + thick) plain(stripe[3])
  end
  placed(16, (left + right) / 2 + 10, 0, 1, 1, function() box(-2, 0, 4, 4) circle(0, 5, 3) thin "steel" end)
end
function pictures.spr_grindrail() rail(0, 0) end
function pictures.spr_grindrailslope() rail(32, 0) end

pictures.spr_railv = function(frame)
  box(7, -4, 18, 40) paint("#5a5470", "#3c3654")
  for i = -1, 4 do line(2, 10, i * 8 + frame % 8, 16, i * 8 - 4 + frame % 8, 22, i * 8 + frame % 8) end mark "tv_metal"
end

-- ---- Water, sauce, air ----

local function surface(colour, light, dark)
  return function(frame)
    local t = frame / 4
    local places = {}
    for x = 0, 32, 8 do places[#places + 1] = x places[#places + 1] = 5 + wave(x / 32 + t) * 2.5 end
    places[#places + 1] = 32 places[#places + 1] = 32 places[#places + 1] = 0 places[#places + 1] = 32
    polygon(table.unpack(places)) plain(colour)
    local crest = {}
    for x = -8, 40, 8 do crest[#crest + 1] = x crest[#crest + 1] = 6 + wave(x / 32 + t) * 2.5 end
    line(3, table.unpack(crest)) mark(light)
    circle((frame * 9 + 6) % 32, 22 - frame * 2, 2) circle((frame * 9 + 21) % 32, 27 - frame, 1.5) mark(light)
    box(0, 28, 32, 4) mark(dark)
  end
end
-- Each bubble grows for three frames, and has burst in the fourth.
function pictures.spr_boilingsauce(frame)
  local hot = surface("sauce", "danger_light", "sauce")
  local function bubble(x, age)
    if age == 3 then
      for side = -1, 1, 2 do circle(x + side * 6, -3, 1.6) end circle(x, -7, 2) plain "danger"
    else
      ellipse(x, 5, 3 + age * 1.8, 3 + age * 2.2) cover("anywhere", "danger", "sauce", 1, 2, "sausage_dark", 1)
      ellipse(x - 1 - age * 0.6, 3.5 - age, 1, 1.4) mark "danger_light"
    end
  end
  bubble(9, frame) bubble(24, (frame + 2) % 4)
  hot(frame)
end
pictures.spr_risingboilingsauce = pictures.spr_boilingsauce
pictures.spr_water_surface = surface("#4aa4e8", "#c8f0ff", "#3c8ad0")
pictures.spr_hubwater = pictures.spr_water_surface
pictures.spr_water = function(frame)
  box(0, 0, 32, 128) plain "#6cc4f0"
  for i = 0, 3 do
    for y = -32, 128, 32 do
      line(3, 5 + i * 8, y + (frame * 8 + i * 11) % 32, 5 + i * 8, y + 14 + (frame * 8 + i * 11) % 32)
    end
  end
  mark "#c8f0ff"
end
pictures.spr_ventilator = function(frame)
  box(4, 18, 56, 14) paint("tv_metal", "tv_metal_dark")
  ellipse(32, 16, 24 * math.abs(math.cos(frame * 0.9)) + 3, 3.5) thin("#8fa0c0", "#5f7098")
  circle(32, 16, 4) thin "danger"
end
pictures.spr_ventilator_leaf = function(frame)
  placed(0, 0, frame * 60, 1, 1, ellipse, 0, 0, 6, 3) thin("pepper", "pepper_dark")
end

-- ---- Things that hurt ----

local function spikes(frame)
  for i = 0, 2 do polygon(i * 10 + 1, 26, i * 10 + 6, i == 1 and 1 or 4, i * 10 + 11, 26) end
  cover("anywhere", "white", "steel_shade", 3, 0, "ink", 1)
  box(0, 0, 32, 12) mark "danger"
  box(1, 25, 30, 6) thin "danger_light"
  for x = -4, 32, 8 do polygon(x + 4, 25, x + 8, 25, x + 4, 31, x, 31) end mark "ink"
  if frame < 3 then twinkle(frame * 10 + 6, 5, 5) plain "white" end
end
pictures.spr_spike, pictures.spr_movingspike = spikes, spikes
pictures.spr_icicle = function()
  polygon(6, 2, 26, 2, 20, 34, 16, 60, 11, 34) paint("#c8f0ff", "#6cb4e8")
  line(2, 12, 8, 14, 30) mark "white"
end
local function saw(size, angle)
  placed(0, 0, angle, 1, 1, function()
    local teeth = {}
    for i = 0, 17 do  -- the teeth lean in the direction in which the blade turns
      for _, at in ipairs {{0, 1}, {13, 0.78}} do
        local x, y = toward(i * 20 + at[1], size * at[2])
        teeth[#teeth + 1], teeth[#teeth + 2] = x, y
      end
    end
    polygon(table.unpack(teeth)) paint("#eef2fc", "#8a94b4")
    for turn = 0, 240, 120 do placed(0, 0, turn, 1, 1, polygon, size * 0.4, -2, size * 0.74, -8, size * 0.74, 5) end
    mark "#c4cce0"
    circle(0, 0, size * 0.42) mark "tv_metal_dark" circle(0, 0, size * 0.24) thin "danger"
  end)
end
pictures.spr_pizzacutter1 = function()
  circle(0, 0, 20) paint("sauce", "sausage_dark")
  circle(0, 0, 8) mark "tv_metal"
end
pictures.spr_pizzacutter2 = function(frame) saw(35, frame * 10) end
function pictures.spr_pizzacutterthwomp1()  -- the rod is long enough to reach any ceiling
  box(-5, -112, 10, 140) paint("steel", "steel_shade")
  for y = -104, 0, 24 do box(-5, y, 10, 4) end mark "steel_shade"
  for side = -1, 1, 2 do bend(6, 0, 72, side * 16, 84, side * 13, 122) end paint("steel", "steel_shade")
  plate(-10, 6, 20, 66, 8) paint("sauce", "sausage_dark")
  box(-5, 14, 4, 44) mark "sauce_light"
  box(-10, 62, 20, 5) mark "steel"
end
pictures.spr_mine = function(frame)
  blob(2, 32, 4, 18, 16, 12, 28, 18, 30, 32) paint("#3a3450", "#241a38")
  circle(16, 17, 5) mark(frame % 2 == 0 and "danger" or "sausage_dark")
end
pictures.spr_wirewall = function(frame)
  for x = 4, 28, 8 do line(1.5, x, 0, x + wave(frame / 4) * 2, 16, x, 32) end
  for y = 4, 28, 8 do line(1.5, 0, y, 32, y) end dab "danger"
end

-- ---- Switches and signs ----

local function button(colour, dark, low)
  return function(frame)
    box(6, 26, 52, 6) thin("#6c6284", "#4a4462")
    blob(12, 27, 14, frame == 1 and 22 or low, 50, frame == 1 and 22 or low, 52, 27) paint(colour, dark)
  end
end
pictures.spr_baddiebutton = button("danger", "scarf_shade", 14)
pictures.spr_baddiebutton_perma = button("#5ad08a", "#2a8a5c", 14)
-- A bell on a counter, with a clock in it. The gates stay open as long as the clock's hand turns.
local function bell(low, turn)
  box(6, 26, 52, 6) thin("#6c6284", "#4a4462") if low < 20 then box(29, low - 5, 6, 8) thin "tv_metal" end
  blob(12, 27, 14, low, 50, low, 52, 27) paint("star", "digit_shade")
  placed(32, (low + 27) / 2 + 1, 0, 1, math.max(0.3, (27 - low) / 15), function()
    circle(0, 0, 6.5) mark "white" placed(0, 0, turn, 1, 1, line, 2, 0, 0, 0, -5) mark "ink"
  end)
end
pictures.spr_timedgateclock = function() bell(12, -20) end
pictures.spr_timedgateclock_press = function(frame) bell(12 + frame * 3, frame * 90) end
pictures.spr_timedgateclock_pressed = function() bell(22, 0) end
pictures.spr_timedgateclock_release = function(frame) bell(22 - frame * 3, frame * 90) end
local function bars(high, colour)
  return function()
    for x = 5, 27, 11 do line(5, x, 0, x, high) polygon(x - 4, high - 8, x + 4, high - 8, x, high) end
    for y = 16, high - 16, 32 do line(4, 0, y, 32, y) end thin(colour or "tv_metal", "tv_metal_dark")
  end
end
pictures.spr_timedgate = function()
  bars(96, "star")()
  circle(16, 44, 13) paint("star", "digit_shade")
  circle(16, 44, 9) mark "white"
  line(2.5, 16, 44, 16, 37) line(2.5, 16, 44, 13, 38) mark "ink"
end
pictures.spr_baddiegate = bars(96, "danger")
for _, look in ipairs {"close", "open"} do
  pictures["spr_arenagate_" .. look] = function(frame, row)
    local t = (frame + 1) / row.frames
    placed(0, 0, 0, 1, math.max(0.1, look == "close" and t or 1 - t), bars(128))
  end
end
pictures.spr_arenagate_opened = function() bars(12)() end

pictures.spr_grabicon = function(frame)
  placed(0, wave(frame / 6) * 2, 0, 0.9, 0.9, function()
    circle(0, 2, 7) line(5, -5, 0, -7, -9) line(5, -1, -2, -1, -12) line(5, 3, 0, 5, -10)
    line(5, 6, 3, 11, -4) bold("white", 2)
  end)
end
pictures.spr_grabmarker = pictures.spr_grabicon
function pictures.spr_uparrow(frame, row)
  placed(0, wave(frame / row.frames) * 3, 0, 1, 1, function()
    polygon(-13, -2, 0, -16, 13, -2) line(4, -13, -2, 0, -16, 13, -2, -13, -2) plate(-6, -4, 12, 19, 3) bold("digit", 3)
    line(2, -8, -5, -1, -12) mark "white"
  end)
end
pictures.spr_checkpoint = function()
  line(5, 0, -56, 0, 46) thin("tv_metal", "tv_metal_dark")
  polygon(2, -56, 30, -44, 2, -30) paint("#5ad08a", "#2a8a5c")
  ellipse(0, 45, 14, 4) thin "#6c6284"
end
function pictures.spr_tutorialtarget()
  circle(32, 32, 30) bold("wood_light", 3)
  for i = 0, 3 do circle(32, 32, 26 - i * 7) plain(i % 2 == 0 and "white" or "scarf") end
  line(1.5, 14, 8, 21, 17, 17, 22, 24, 27) line(1.5, 60, 42, 50, 43, 46, 50) plain "ink"
end
pictures.spr_lampost = function(frame)
  line(8, 0, -150, 0, 0) paint("#5a5470", "#3c3654")
  blob(-20, -150, -14, -178, 14, -178, 20, -150) paint(frame % 2 == 0 and "danger_light" or "digit", "digit_shade")
  polygon(-18, -178, 18, -178, 0, -192) paint("#5a5470", "#3c3654")
  ellipse(0, -3, 18, 5) paint("#5a5470", "#3c3654")
end

-- A serving hatch with a bell. It is open widest in the frame in which an enemy comes out.
function pictures.spr_baddiespawner(frame)
  box(-30, -22, 60, 68) paint("steel", "steel_shade") box(-23, -14, 46, 60) mark "ink"
  local shut = 60 * math.abs(frame - 5) / 5
  box(-23, -14, 46, shut + 1) thin("wood", "wood_dark")
  for y = -6, shut - 16, 8 do box(-23, y, 46, 1.5) end mark "wood_dark"
  placed(0, -24, frame == 0 and 0 or frame % 2 * 30 - 15, 1, 1, function()
    blob(-10, 0, -7, -9, 0, -12, 7, -9, 10, 0) thin("star", "digit_shade")
  end)
end
