-- The taxi, the police, the shuttle and the boat.

local picture, visage = toy.picture, toy.face
local yellow, blue = {"#ffc830", "#e08c20"}, {"#5880e0", "#3850a8"}

-- ---- The taxi, driven by a snail ----

local function wheel(x, y, radius, turned)
  ellipse(x, y, radius, radius) paint "iron"
  circle(x, y, radius * 0.55) thin("carton", "carton_shade")
  placed(x, y, turned, 1, 1, function() line(1.5, -radius / 2, 0, radius / 2, 0) line(1.5, 0, -radius / 2, 0,
      radius / 2) end)
  mark "sauce"
end

local function snail(t, fast)
  circle(-9, 2, 10) paint("wood", "wood_dark") bend(1.2, -9, 2, -6, 0, -9, -4, -14, 1, -9, 8) mark "wood_dark"
  blob(-4, 14, -3, -2, 4, -7, 11, -3, 10, 4, 7, 14) paint "goblin"
  for i, x in ipairs {3, 9} do
    local top = x + (fast and -7 or 1) + wave(t + i / 3)
    line(2, x, -5, top, -15) thin "goblin" circle(top, -17, 3.6) thin "white" circle(top + 1.4, -16, 1.3) mark "ink"
    if not fast then box(top - 4, -21, 8, 4) mark "goblin_shade" end
  end
  bend(1.2, 4, 1, 7, fast and 3 or 1, 10, 0) plain "ink"
  line(2.5, 15, -2, 19, 12) thin "iron"
end

local function doughnut(t, frame)  -- a police officer
  circle(0, 0, 15) paint("crust", "crust_dark")
  blob(-15, -3, -9, -14, 9, -14, 15, -3, 10, 5, 4, 2, -3, 7, -9, 3) mark "ham"
  ellipse(1, 7, 3.5, 3) thin "mouth"
  plate(-9, -7, 9, 6, 2) plate(2, -7, 9, 6, 2) line(1.5, -12, -6, 11, -6) plain "ink"
  bend(2.5, -6, 4, 1, 1, 8, 4) plain "wood_dark"
  polygon(-11, -11, -14, -20, 13, -22, 11, -11) paint(table.unpack(blue)) line(2.5, -10, -11, 17, -10) plain "ink"
  star(1, -16, 3.5) plain "star"
end

local function beacon(x, y, frame)
  local colour = frame % 2 == 0 and "danger" or "water"
  for side = -1, 1, 2 do line(2, x + side * 11, y - 5, x + side * 17, y - 8) end plain(colour)
  plate(x - 7, y - 10, 14, 12, 5) thin(colour) circle(x - 2, y - 6, 1.5) mark "white"
end

-- `car` says whether it is `fast` and of the `police`, and draws who is `inside` and `on_top`.
local function jalopy(t, frame, car)
  local colour, bounce = car.police and blue or yellow, wave(t) * (car.fast and 2.5 or 1)
  for i = 0, 1 do dust(-84 - i * 3, 26 - i * 12, 5, (t + i / 2) % 1) end
  placed(0, bounce, car.fast and wave(t + 0.25) * 2 - 2 or 0, 1, 1, function()
    line(4, -66, 22, -80, 24) thin("steel", "steel_shade")
    polygon(-66, -4, -62, -48, 26, -48, 36, -4) paint("night_light", "night")
    if car.inside then car.inside() end
    placed(10, -17, 0, 1, 1, car.police and doughnut or snail, t, car.fast)
    if car.police then
      for x = -48, -6, 20 do line(1.4, x, -48, x, -4) end
      thin "steel"
    end
    line(5, -66, -4, -62, -48) line(4, 26, -48, 36, -4) plate(-69, -54, 100, 8, 4) paint(table.unpack(colour))
    if car.on_top then car.on_top() elseif car.police then beacon(-18, -53, frame) else
      plate(-35, -64, 34, 11, 3) thin "white" word("TAXI", -18, -62, 1.2, 1.3) mark "ink"
    end
    blob(-74, 22, -73, -3, -56, -7, 30, -7, 66, -4, 79, 6, 78, 27, 50, 30, -54, 30) paint(table.unpack(colour))
    box(-80, 1, 130, 8) mark "white" toy.chequered(-78, 1, 32, 2, 4)
    line(1.2, -30, -7, -30, 26, 12, 26, 12, -7) line(2, -24, 13, -18, 13) mark "ink"
    -- A sticking plaster on the door
    placed(-2, 18, 20, 1, 1, function() box(-7, -2, 14, 4) box(-2, -7, 4, 14) end) mark "pale"
    plate(62, 13, 20, 12, 4) thin "white" for x = 67, 78, 5 do line(1, x, 13, x, 25) end mark "ink"
    line(2, 62, -3, 65, -9) thin "iron" circle(67, -13, 8) thin "white" circle(70, -12, 2.5) mark "ink"
    box(58, -23, 18, car.fast and 5 or 9) mark(colour[2])
  end)
  wheel(-46, 29 - math.max(bounce, 0) * (car.fast and 1 or 0), 16, car.fast and frame * 22 or 0)
  wheel(46, 33 + math.min(bounce, 0) * (car.fast and 2 or 0), 12, car.fast and frame * 22 or 0)
end

picture("taxiidle", function(t, frame) jalopy(t, frame, {}) end)
picture("taximove", function(t, frame) jalopy(t, frame, {fast = true}) end)
picture("taxicop", function(t, frame) jalopy(t, frame, {fast = true, police = true}) end)

picture("taxicardboard", function(_, frame)  -- a cardboard taxi, which tips over towards the viewer
  placed(0, 45, 0, 1, ({1, 1, 0.98, 0.9, 0.7, 0.4, 0.08, 0.12})[frame + 1], function()
    polygon(-78, 0, -78, -52, -68, -52, -64, -104, 30, -104, 40, -54, 82, -48, 82, 0) paint("wood_light", "wood")
    polygon(-72, -14, -72, -48, -62, -48, -58, -98, 26, -98, 35, -49, 76, -43, 76, -14) mark(yellow[1])
    box(-50, -90, 70, 30) circle(-46, -14, 13) circle(46, -14, 13) mark "iron"
    word("REEL TAKSI", 0, -44, 2.2, 2.2) mark "sauce"
  end)
end)

picture("stopsign", function()
  line(4, 0, 44, 1, -30) ellipse(0, 43, 9, 2) thin("steel", "steel_shade")
  placed(1, -36, 6, 1, 1, function()
    circle(0, 0, 25) paint(table.unpack(yellow)) word("TAXI", 0, -12, 1.9, 2) mark "ink"
    box(-26, 4, 52, 10) mark "white" toy.chequered(-25, 4, 10, 2, 5)
  end)
  placed(2, 4, -8, 1, 1, function() box(-20, -6, 40, 12) thin "white" word("MAYBE", 0, -4, 1.3, 1.3) mark "ink" end)
end)

picture("getingetin", function(t, frame)
  polygon(-14, 8, 14, 8, 0, 26 + wave(t) * 3) paint "danger"
  placed(0, -10, frame % 2 * 6 - 3, 1, 1, headline, "GET IN!", 3, "digit", "danger", frame // 2)
end)

-- ---- The rides: each passenger has a picture of their own ----

local function street(sky, far, near, lit)
  return function(_, frame)
    box(0, 0, 960, 540) plain(sky)
    for x = -frame * 80 - 240, 960, 240 do box(x, 150, 90, 400) box(x + 100, 80, 70, 400) box(x + 176, 200, 60, 400) end
    plain(far)
    for x = -frame * 160 - 480, 960, 480 do
      polygon(x, 470, x + 20, 190, x + 240, 190, x + 220, 470)
      polygon(x + 270, 470, x + 284, 280, x + 444, 280, x + 430, 470)
    end
    plain(near)
    for x = -frame * 160 - 480, 960, 480 do
      for y = 220, 420, 50 do plate(x + 50, y, 150, 14, 7) if y > 300 then plate(x + 305, y, 110, 14, 7) end end
    end
    mark(lit)
    box(0, 460, 960, 80) plain "iron_shade" box(0, 456, 960, 8) plain "soot"
    for x = -frame * 110, 960, 330 do box(x, 510, 190, 7) end plain "dust_shade"
    for i = 1, 9 do local x, y = chance(i, frame) * 900, chance(frame, i) * 440 line(2, x, y, x + 130, y) end plain(lit)
  end
end
picture("taxi_ridebg", street("#2c2c60", "#38387c", "#484494", "#c8a860"))
picture("taxi_ridebgpanic", street("#701c34", "#902838", "#50142c", "#ff8030"))

local function ride(name, size, car)
  picture("taxitransition_" .. name, function(_, frame)
    local usual = pen
    pen = {outline = "ink", thickness = 3.5, fine = 1, shade_x = 7, shade_y = 9}
    placed(490, 520 - 46 * size, 0, size, size, jalopy, frame / 2 + 0.1, frame, joined({fast = true}, car(frame)))
    pen = usual
  end)
end
local function passenger(x, y, size, build, pose)
  placed(x, y, 0, size, size, bust, build, joined({t = 0, frame = 0}, pose))
end

-- The taxi's meter prints a bill so long that it hangs out of the window.
ride("pep", 4.5, function(frame)
  return {inside = function()
    passenger(-45, -19, 0.72, chef, {eyes = "wide", look = {1, -0.6}, mouth = "scream", brow = -25,
        hat = 70 + frame * 12})
    bend(5, -18, -30, -22, -12, -40, -4 + frame, -62, -14, -76, -22 + frame * 5, -90, -16 - frame * 5, -104, -26)
    thin "carton"
    for x = -100, -30, 5 do line(0.6, x, -30, x + 1, 0) end mark "carton_shade"
    plate(-30, -45, 27, 14, 2) paint "steel" box(-28, -43, 23, 10) mark "ink"
    word(frame == 0 and "$997" or "$998", -16.5, -41, 1.05, 1) mark "danger"
  end}
end)

-- The prankster in a taxi, with notes that show his own face.
ride("pepN", 4.5, function(frame)
  return {inside = function()
    passenger(-45, -19, 0.72, joined(prankster, {nose = noses.blower}),
              {eyes = "happy", mouth = "puffed", hat = 60 + frame * 14})
    for i = 0, 2 do
      placed(-84 - i * 12 + frame * 3, -44 - i * 9, 20 - i * 25 + frame * 10, 1, 1, function()
        box(-9, -5, 18, 10) thin "mint"
        word("HA", 0, -3, 1.1, 1) mark "ink"
      end)
    end
  end}
end)

-- The rat sits inside the taxi, and the rider on top.
ride("gus", 3.5, function(frame)
  return {inside = function()
    ellipse(-44, -8, 19, 14) paint "fur"
    placed(-46, -26, -14, 0.8, 0.8, rat_head, {eyes = "happy", t = 0})
    line(4, -30, -6, -16, -14) ellipse(-14, -18, 3, 6) paint "ham"
    polygon(-22, -46, -12, -46, -17, -38) thin "water" line(0.8, -17, -38, -17, -32, -24, -20) plain "white"
  end, on_top = function()
    placed(-22, -72, 84, 0.72, 0.72, placed, 0, -8, 0, 1, 1, person(builds.rider),
           {t = frame / 2, frame = frame, eyes = "half", mouth = "flat", wind = 2, scarf = 14, head = -50})
    for _, x in ipairs {-38, -24} do bend(1.6, x - 3, -52, x - 2, -76, x + 1, -86, x + 4, -76, x + 3, -52) end
    thin "wood_light"
  end}
end)

-- The chef and the alarm clock in one taxi.
ride("zerodizaz", 4.5, function(frame)
  return {inside = function()
    placed(-22, -24, 0, 0.3, 0.3, pictures.spr_zerodizaz, frame, sprites.spr_zerodizaz)
    passenger(-53, -22, 0.6, chef, {eyes = "wide", look = {1, 0.2}, mouth = "wobbly", brow = -25, hat = 30})
    placed(-50, -9, 180 + frame * 5, 1, 1, function()  -- the chef hides behind a newspaper
      box(-13, -6, 26, 13) thin "carton" word("NEWS", 0, -1, 1, 0.9) mark "ink"
    end)
    placed(-56, -30, 0, 0.6, 0.6, sweat(0, 0), {t = frame / 4})
  end}
end)

-- The chef between two police officers.
ride("cop", 4.5, function(frame)
  return {police = true, inside = function()
    placed(-38, -19, 0, 0.55, 0.75, bust, chef, {t = 0, frame = 0, view = "front", eyes = "wide",
        look = {frame * 2 - 1, 0}, mouth = "puffed", brow = -25})
    placed(-56, -17, 6, 0.7, 1, doughnut) placed(-19, -17, -6, -0.7, 1, doughnut)
  end}
end)

-- ---- The police ----

picture("policebooth", function(_, frame)
  polygon(-36, 58, -32, -36, 32, -36, 36, 58) paint(table.unpack(blue))
  box(-24, -22, 48, 38) thin "night"
  local awake = frame > 0 and frame < 7
  placed(0, awake and -2 or 6, awake and 0 or 20, 0.95, 0.95, doughnut)
  box(-30, 14, 60, 6) thin "white" word("HALT", 0, 30, 2.4, 2.6) plain "white"
  polygon(-44, -34, -30, -50, 30, -50, 44, -34) paint "iron"
  if awake then beacon(0, -52, frame) jagged(34, 0, 6, 10 + frame % 2 * 5, 5) thin "white"
  else plate(-7, -60, 14, 10, 4) thin "steel" snoring(26, -14)({t = 0.2}) end
end)

picture("policecar", function(t, frame)  -- a police officer in a car that is far too small
  placed(0, wave(t) * 2, -4, 1, 1, function()
    line(3, 4, -8, 26, -22) thin(table.unpack(blue))
    for i = 0, 1 do
      local x, y = toward(t * 360 + i * 50, 6 + i * 9)
      bend(2, 28 + x - 4, y - 28, 28 + x, y - 32, 32 + x, y - 28, 28 + x, y - 24, 24 + x, y - 28)
    end
    thin "steel"
    placed(-8, -16, 8, 1.35, 1.35, doughnut) beacon(-8, -47, frame)
    blob(-48, 30, -46, 4, -20, 2, 30, 2, 50, 12, 50, 32, 0, 35) paint(table.unpack(blue))
    box(-22, 0, 40, 36) mark "white" star(-2, 17, 9) thin "star"
    plate(36, 20, 17, 10, 3) thin "white" line(1, 42, 20, 42, 30) line(1, 47, 20, 47, 30) mark "ink"
    circle(42, 9, 6) thin "white" circle(44, 10, 2) line(2.5, 35, 3, 49, 8) mark "ink"
  end)
  wheel(-28, 34, 11, frame * 22) wheel(28, 34, 11, frame * 22)
  placed(-28, 0, 0, 1, 1, speed_lines(4, 18, 32), {frame = frame})
end)

function pictures.spr_policecar_dead()  -- the broken police car, with the officer
  placed(0, 6, 8, 1, 1, function()
    blob(-48, 34, -40, 14, -18, 8, -4, 16, 8, 4, 30, 10, 46, 22, 50, 36, 0, 40) paint(table.unpack(blue))
    polygon(-20, 0, 12, 12, 4, 40, -22, 40) mark "white"
    line(2, -30, 12, -22, 22, -28, 30) line(2, 24, 8, 20, 20, 28, 28) mark "ink"
    circle(40, 26, 6) thin "white" line(2, 37, 23, 43, 29) line(2, 43, 23, 37, 29) mark "ink"
  end)
  placed(-4, -22, 170, 1.35, 1.35, doughnut)
  wheel(-44, 36, 11, 20) placed(52, 14, 0, 1, 1, wheel, 0, 0, 11, 70)
  steam(20, -2, "soot")({t = 0.3})
end

-- ---- The shuttle. Its origin is its nose ----

local function shuttle(t, burns, pilot)
  if burns then placed(0, 186, 180, 1, 1, flame, 0, 0, 28, t) end
  for side = -1, 1, 2 do
    polygon(side * 30, 120, side * 70, 170, side * 74, burns and 206 or 233, side * 58, 196, side * 30, 180)
    paint("sauce", "sausage_dark")
  end
  polygon(-22, 174, 22, 174, 30, 192, -30, 192) paint "iron"
  blob(0, 14, 30, 40, 46, 96, 42, 156, 30, 180, -30, 180, -42, 156, -46, 96, -30, 40) paint("steel", "steel_shade")
  box(-50, 0, 100, 50) mark "sauce" box(-50, 136, 100, 14) mark "white" toy.chequered(-49, 136, 14, 2, 7)
  placed(18, 166, -20, 1, 1, box, -12, -4, 24, 8) mark "pale"
  line(3, 0, 16, 0, 8) circle(0, 7, 5) paint "brass"
  circle(0, 90, 29) paint "brass" circle(0, 90, 23) thin("water_shade")
  if pilot then pilot() else bend(3, -14, 86, -10, 77, -2, 73) mark "white" end
end
local function pressed_to_glass(frame)
  circle(0, 90, 22) mark "skin"
  visage(-1, 88, 0.95, "skin", "wide", "grit", {look = {0, frame % 2 - 0.5}, brow = -25,
      nose = function() ellipse(1, 7, 8, 4) thin "nose" end})
end
picture("spaceshuttle", function(t)
  shuttle(t)
  if t > 0 then circle(0, 7, 4) plain "danger" end
  box(-26, 200, 52, 35) paint("wood", "wood_dark") word("THIS", 0, 205, 1.7, 1.8)
  word("END UP", 0, 219, 1.5, 1.8) mark "ink"
end)
picture("shuttlemove", function(t, frame) shuttle(t, true, function() pressed_to_glass(frame) end) end)

local function rat_at_ease()
  circle(0, 90, 22) mark "water_shade"
  placed(-1, 92, -119, 0.62, 0.62, rat_head, {eyes = "happy", t = 0})
end
-- The chef or the rider hangs on outside. The rider's rat sits inside.
picture("spaceshuttle_launch", function(_, number)
  local frame, rider = number % 2, number >= 2
  placed(760, 470, 119, 1, 1, enlarged, 0, 0, 2.2, shuttle, frame / 4, true, rider and rat_at_ease or nil)
  placed(300, 96, 0, 1, 1, enlarged, 0, 0, 2.2, function()
    placed(70, 22, 112, 1, 1, rider and person(builds.rider) or chef_figure, {
      t = frame / 2, frame = frame, eyes = "wide", mouth = "scream", brow = -25, squash = -0.3, head = -70,
      hat = not rider and 60 + frame * 20 or nil, wind = -0.3, scarf = 20,
      hand = {22, -26}, hand2 = {26, -20}, grip = "claw",
      grip2 = "claw", foot = {-14 - frame * 6, 2, 70}, foot2 = {frame * 6 - 4, 4, 60}})
  end)
end)

function pictures.bg_space1()
  box(0, 0, 960, 540) plain "#181238"
  for i = 1, 90 do circle(8 + chance(i, 1) * 944, 8 + chance(i, 2) * 524, 1 + chance(i, 3) * 1.4) end plain "stone"
  for i = 1, 14 do twinkle(16 + chance(i, 4) * 928, 16 + chance(i, 5) * 508, 8) end plain "cheese_light"
  circle(200, 160, 54) dab("cheese_dark", "crust_dark") circle(180, 144, 11) circle(222, 180, 14)
  circle(214, 128, 6) mark "crust_dark"
  circle(730, 400, 30) dab("pepper_dark", "night_light") ellipse(742, 394, 10, 13) mark "sausage_dark"
end

toy.crumbs("shuttle_cheesedebris", 12, "cheese", "cheese_dark", "cheese_dark")
toy.crumbs("shuttle_moondebris", 12, "stone", "stone_shade", "stone_shade")
toy.crumbs("shuttle_olivedebris", 12, "pepper", "pepper_dark", "sauce")

local function tiny_slime(squash, its_eyes, mouth)
  toy.squashed(0, 45, squash, function()
    line(1.2, 0, -14, 2, -22) plain "ink" circle(2, -23, 2) thin "mint"
    blob(-10, 0, -8, -11, 0, -16, 8, -11, 10, 0) thin("mint", "mint_shade") visage(1, -9, 0.42, "mint", its_eyes, mouth)
  end)
end
picture("tinyslime_idle", function(t) tiny_slime(wave(t) * 0.1, "open", "smile") end)
picture("tinyslime_jump", function() tiny_slime(-0.4, "happy", "open") end)
picture("tinyslime_fall", function() tiny_slime(-0.2, "wide", "o") end)

-- ---- The motorboat: a gravy boat with a whisk as its propeller ----

picture("motorboat", function(t, frame)
  line(3, 10, 16, 7, 34) thin "steel" ellipse(7, 39, 2 + frame % 2 * 3, 7) thin("steel", "steel_shade")
  plate(2, 3, 20, 15, 5) paint("sauce", "sausage_dark")
  polygon(16, 16, 100, 16, 126, 7, 118, 26, 102, 46, 30, 46, 18, 34) paint("white", "white_shade")
  line(4, 14, 24, 100, 24, 124, 15) mark "water_shade" word("GRAVY", 62, 31, 1.7, 1.8) mark "water_shade"
  circle(106, 27, 5) thin "white" circle(108, 27, 2) mark "ink"
  for i = 0, frame > 0 and 2 or -1 do circle(110 + i * 5, 42 - (t + i / 3) % 1 * 10, 2.5) thin "water" end
end)
