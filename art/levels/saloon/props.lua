-- The saloon's scenery. In every room the horse cheats or trains for the race.

local dull, flat, soft, tint, shadow, looks = props.dull, props.flat, props.soft, props.tint, props.shadow, props.looks
local words_of = props.words_of

-- ---- Signs ----

props.signs("saloon", "", {
  street_hours = {"paper", "dark", 44}, street_cheating = {"wood", "paper", 44}, street_hotel = {"gold", "dark", 44},
  street_bank = {"green", "paper", 44}, street_bullet = {"red", "paper", 40}, street_duel = {"paper", "red", 44},
  bar_horse = {"paper", "dark", 40}, bar_minute = {"gold", "dark", 44},
  bar_stairs = {"paper", "dark", 44}, bar_steed = {"red", "paper", 44},
  bar_start = {"gold", "dark", 44}, bar_key = {"paper", "blue", 44},
  cards_greedy = {"gold", "dark", 44}, cellar_gallop = {"paper", "red", 44}, bar_down = {"green", "paper", 44},
  bar_brakes = {"paper", "red", 40}, bar_shelf = {"wood", "paper"},
  cellar_ring = {"gold", "dark", 40}, cellar_cork = {"paper", "red", 40}, cellar_keg = {"wood", "paper", 36},
  cellar_magnets = {"blue", "paper", 40}, cards_sleeves = {"paper", "red", 44}, cards_twin = {"paper", "dark", 40},
  cards_fold = {"green", "paper", 40}, lap_double = {"gold", "red", 44}, stall_private = {"wood", "paper"},
  clock_start = {"gold", "dark", 40}, course_round = {"paper", "green", 40}, house_lean = {"paper", "red", 40},
})

-- ---- The horse. It is dull, since it cannot be raced here ----

local function horse(eye, jaw)  -- from the chest up, which is at (0, 0). The horse looks to the right.
  blob(-26, 6, -24, -34, -6, -74, 16, -78, 12, -40, 26, 6) soft "wood"
  bend(9, 2, -88, -14, -70, -16, -40) bend(7, -2, -92, 8, -100, 14, -92) soft "gold"
  polygon(2, -88, 0, -112, 14, -94) soft "wood"
  blob(-4, -70, 0, -96, 20, -100, 62, -82, 66, -66, 40, -62, 14, -58) soft "wood" ellipse(58, -74, 9, 10) tint "paper"
  circle(61, -78, 2) tint "dark"
  plate(26, -66, 40, 9 + jaw, 3) soft "dark" box(28, -65, 37, 5) box(29, -59 + jaw, 34, 4) flat "paper"
  for x = 34, 60, 6 do line(1, x, -66, x, -55 + jaw) end flat "dark"
  placed(18, -84, 0, 0.75, 0.75, eyes[eye], {1, 0.3}, dull.wood[1])
end
local function hoof(x, y, to_x, to_y)
  line(11, x, y, (x + to_x) / 2, (y + to_y) / 2 + 6, to_x, to_y) soft "wood" circle(to_x, to_y, 7) tint "dark"
end
local function card(x, y, angle, size, back)
  placed(x, y, angle, size or 1, size or 1, function()
    plate(-9, -13, 18, 26, 3) soft(back or "paper")
    if back then plate(-6, -10, 12, 20, 1) shadow(back) else polygon(0, -7, 5, 4, -5, 4) tint "red" end
  end)
end
local function fan(x, y, turn, back) for i = -2, 2 do card(x + i * 7, y + i * i, i * 14 + turn, 0.9, back) end end
local function bar_table(wide)
  line(9, 0, -44, 0, -4) ellipse(0, -4, 24, 5) soft "wood"
  ellipse(0, -50, wide, 9) soft "wood" ellipse(0, -53, wide - 5, 6) tint "green"
end
local function stack(x, y, count, colour)
  for i = 0, count - 1 do plate(x - 9 + i % 2, y - 5 - i * 5, 18, 5, 2) soft(i % 2 == 0 and colour or "paper") end
end

pictures.spr_street_cheat = function(frame)
  box(-7, -210, 14, 210) soft "iron" polygon(-36, 0, 36, 0, 22, -16, -22, -16) soft "iron"
  saloon_dial(0, -226, 44, dull.paper[1], dull.dark[1])
  placed(-44, 0, 0, 0.95, 0.95, horse, frame % 4 == 3 and "shut" or "half", 1)
  bend(2.5, 6, -92, 22 + frame % 2 * 3, -150, -8, -258) flat "paper"
end
pictures.spr_bar_cheat = function(frame)  -- the horse has cards hidden in its shoes
  placed(-34, -30, 0, 1, 1, horse, frame == 3 and "wide" or "half", frame % 2)
  fan(44, -84, -10, "red")
  bar_table(74) stack(-40, -56, 4, "red") stack(24, -56, 2, "blue")
  hoof(-30, -14, 56, -12) card(64, -28, 16, 0.8) card(56, -30, -6, 0.8)
end
pictures.spr_bar_magnet = function(frame)  -- the horse pulls the roulette's ball with a magnet
  placed(-74, -26, 0, 0.95, 0.95, horse, "keen", 2)
  ellipse(30, -74, 70, 13) soft "wood" ellipse(30, -77, 60, 9) tint "dark"
  for i = 0, 7 do
    local at = i / 8 + frame / 32
    ellipse(30 + wave(at) * 47, -77 + wave(at + 0.25) * 6, 7, 2.5)
  end tint "red"
  circle(30, -84, 8) soft "gold" circle(62, -82, 4) flat "paper"
  line(9, 30, -62, 30, -4) ellipse(30, -4, 26, 5) soft "wood"
  bend(11, 48, -50, 48, -26, 62, -20, 76, -26, 76, -50) soft "red"
  box(42, -58, 12, 10) box(70, -58, 12, 10) flat "steel"
  hoof(-58, -24, 52, -22)
end
pictures.spr_bar_paint = function(frame)  -- the horse paints itself a start line further on
  for i = 0, 5 do box(44 + i % 2 * 9, -4 - i * 0, 9, 4) end flat "paper"
  placed(-40, -4, 12, 1, 1, horse, frame % 4 == 3 and "shut" or "happy", 1)
  hoof(-18, -20, 38, -26) line(4, 34, -34, 56, -8) soft "wood" polygon(50, -12, 62, -12, 64, -1, 54, -1) flat "paper"
  polygon(78, -26, 106, -26, 102, 0, 82, 0) soft "steel" ellipse(92, -26, 14, 4) flat "paper"
  line(3, 98, -24, 98, -10) flat "paper"
end
pictures.spr_cards_twins = function(frame)  -- two horses that look the same: one runs, the other arrives
  box(-84, -156, 168, 8) soft "gold"
  placed(-26, 0, 0, 0.95, 0.95, horse, "keen", 1)
  for side = -1, 1, 2 do
    for i = 0, 2 do
      local x = side * (46 + i * 15) - (frame % 4 == 1 and side > 0 and 5 or 0)
      blob(x - 9, -150, x + 9, -150, x + 11, -30, x + 9, 0, x - 9, 0, x - 11, -30)
    end
    soft "red"
  end
  placed(84, -8, 0, -0.8, 0.8, horse, frame == 2 and "wide" or "half", 0)
  line(3, 76, -44, 76, -6) flat "steel"
end
pictures.spr_cellar_training = function(frame)  -- the horse drinks from a barrel
  plate(-112, -158, 150, 34, 4) soft "gold"
  placed(-37, 0, 0, 1, 1, props.lettering, words_of "saloon_cellar_training", 138, -155, -127, "dark")
  placed(-48, 0, 0, 1.1, 1.1, horse, frame == 3 and "shut" or "happy", 2)
  blob(44, 0, 36, -44, 46, -88, 108, -88, 118, -44, 110, 0) soft "wood"
  for y = -72, -16, 56 do box(38, y, 78, 7) end tint "iron"
  line(5, 46, -58, 26, -58) soft "gold" line(4, 26, -56, 26, -44 + frame % 2 * 4) flat "gold"
  for i = 0, 3 do plate(-110 + i * 17, -26, 11, 26, 3) box(-107 + i * 17, -36, 5, 11) soft "green" end
end
pictures.spr_lap_table = function(frame)
  placed(-52, -30, 0, 1.1, 1.1, horse, frame == 3 and "wink" or "happy", 1 + frame % 2)
  fan(40, -90, 0, "blue") bar_table(96)
  for i = 0, 3 do stack(-44 + i * 21, -56, 2 + i * 2 % 5, ({"red", "blue", "gold", "green"})[i + 1]) end
end
pictures.spr_street_armour = function(frame)  -- the horse hides a tray under its poncho
  placed(0, 0, 0, 1.05, 1.05, horse, frame == 1 and "shut" or "keen", 1)
  polygon(-40, 0, -22, -46, 22, -46, 38, 0) soft "green"
  for x = -30, 26, 14 do polygon(x, -8, x + 7, -16, x + 14, -8) end tint "gold"
  ellipse(4, -18, 20, 14) soft "steel" ellipse(4, -18, 14, 9) shadow "steel"
end

-- ---- The street ----

pictures.spr_street_trough = function(frame)
  for x = -50, 50, 100 do box(x - 5, -14, 10, 14) end soft "wood"
  polygon(-66, -40, 66, -40, 58, -10, -58, -10) soft "wood" ellipse(0, -40, 60, 5) flat "blue"
  for x = -40, 40, 40 do ellipse(x + frame * 3, -41, 8, 1.5) end tint "paper"
  line(2, -58, -26, 58, -26) shadow "wood"
end
pictures.spr_street_post = function(frame)  -- a ball of tumbleweed is tethered to a post
  for x = -60, 20, 80 do line(9, x, 0, x, -56) end line(8, -72, -46, 32, -46) soft "wood"
  bend(2, 18, -46, 38, -30, 56, -26 - frame % 2) flat "paper"
  local y = -22 - frame % 2 * 2
  circle(74, y, 21) soft "orange"
  for i = 0, 4 do placed(74, y, i * 36 + frame * 6, 1, 1, bend, 2, -19, 0, 0, -9, 19, 0) end shadow "orange"
  for side = -1, 1, 2 do polygon(74 + side * 5, y - 22, 74 + side * 15, y - 28, 74 + side * 15, y - 17) end soft "red"
end
pictures.spr_street_lamp = function()
  line(7, 0, 0, 0, -150) soft "iron" polygon(-20, 0, 20, 0, 9, -12, -9, -12) soft "iron"
  for size = 40, 20, -20 do circle(0, -168, size) plain "#f0c06018" end
  polygon(-14, -184, 14, -184, 10, -150, -10, -150) soft "flame" polygon(-18, -184, 18, -184, 0, -200) soft "iron"
end
local function house(wide, high, colour, trim, name, top)  -- a house's front, with the struts that hold it up
  return function()
    polygon(wide / 2 - 10, -high * 0.66, wide / 2 + 46, -high * 0.5, wide / 2 + 46, 0, wide / 2 - 10, 0) soft "dark"
    line(7, wide / 2 + 52, 0, wide / 2 - 8, -high + 30)
    line(6, wide / 2 + 30, 0, wide / 2 - 8, -high * 0.55) soft "wood"
    box(-wide / 2, -high, wide, high) soft(colour)
    for y = -high + 14, -6, 14 do box(-wide / 2 + 2, y, wide - 4, 1.5) end shadow(colour)
    if top == "round" then circle(0, -high, wide * 0.3) soft(colour) circle(0, -high - 4, wide * 0.16) tint(trim)
    elseif top == "steps" then
      for i = 1, 2 do box(-wide * (0.5 - i * 0.14), -high - i * 16, wide * (1 - i * 0.28), 17) end soft(colour)
    end
    box(-wide / 2 - 8, -high - 6, wide + 16, 12) soft(trim) box(-wide / 2 - 4, -104, wide + 8, 8) soft(trim)
    plate(-wide * 0.42, -high + 14, wide * 0.84, 30, 4) soft(trim)
    word(words_of("saloon_" .. name)[1], 0, -high + 21,
         math.min(3, wide * 0.8 / #words_of("saloon_" .. name)[1] / 5.6), 3)
    flat "dark"
    for side = -1, 1, 2 do
      box(side * wide * 0.3 - 15, -90, 30, 42) soft "dark"
      box(side * wide * 0.3 - 1, -90, 2, 42) box(side * wide * 0.3 - 15, -70, 30, 2) tint(colour)
    end
    box(-16, -84, 32, 84) soft(trim)
    plate(-11, -76, 22, 30, 2) plate(-11, -40, 22, 32, 2) shadow(trim)
    circle(10, -40, 2.5) tint "paper"
  end
end
pictures.spr_street_house1 = house(190, 210, "plum", "gold", "house_1", "round")
pictures.spr_street_house2 = house(160, 190, "blue", "paper", "house_2", "steps")
pictures.spr_street_house3 = house(220, 176, "stone", "red", "house_3")
pictures.spr_street_house4 = house(210, 176, "red", "paper", "house_4")
pictures.spr_street_house5 = house(190, 182, "green", "gold", "house_5", "steps")
pictures.spr_street_swing = function()  -- the swing doors
  for side = -1, 1, 2 do
    box(side * 52 - 6, -150, 12, 150) soft "wood"
    placed(side * 46, 0, 0, -side, 1, function()
      blob(0, -104, 18, -100, 42, -112, 42, -34, 18, -44, 0, -40) soft "red"
      for y = -94, -50, 11 do box(6, y, 30, 4) end shadow "red"
    end)
  end
  box(-66, -162, 132, 14) soft "wood"
end

local function window(guest)  -- a lit window in a house whose roof can be run over
  return function()
    box(-36, -84, 72, 84) soft "wood" box(-29, -77, 58, 70) flat "flame"
    if guest then guest() end
    box(-2, -77, 4, 70) box(-29, -46, 58, 4) plain(dull.wood[2]) box(-42, -8, 84, 8) soft "wood"
  end
end
pictures.spr_street_window1 = window(function()  -- a guest at cards
  ellipse(-8, -18, 17, 14) circle(-6, -42, 11) ellipse(-6, -50, 18, 3) box(-14, -60, 16, 10) mark "#8c5c40"
  fan(16, -30, 0)
end)
pictures.spr_street_window2 = window(function()
  for side = -1, 1, 2 do polygon(side * 29, -77, side * 6, -77, side * 22, -40, side * 18, -7, side * 29, -7) end
  tint "red"
end)
pictures.spr_street_dark = function()  -- a boarded-up window
  box(-36, -84, 72, 84) soft "wood" box(-29, -77, 58, 70) flat "dark"
  for i = 0, 2 do placed(0, -62 + i * 22, i * 14 - 12, 1, 1, plate, -40, -6, 80, 12, 2) end soft "wood"
  box(-42, -8, 84, 8) soft "wood"
end
local function marquee(lit)
  return function(frame)
    for x = -90, 90, 180 do line(6, x, -108, x, -90) end plate(-150, -96, 300, 96, 12) soft "wood"
    plate(-138, -84, 276, 72, 8) flat "dark"
    word(words_of "saloon_marquee"[1], 0, -64, 4.6, 5.2) flat(lit and "flame" or "red")
    for i = 0, 12 do
      for side = 0, 1 do
        circle(i * 23 - 138, -90 + side * 84, 4) plain(lit and (i + side + frame) % 2 == 0 and "#f0c060" or "#705048")
      end
    end
  end
end
pictures.spr_street_marquee, pictures.spr_street_closed = marquee(true), marquee(false)
pictures.spr_street_porch = function()
  box(-8, -416, 16, 416) soft "wood" box(-13, -14, 26, 14) box(-13, -392, 26, 10) soft "wood"
  for side = -1, 1, 2 do bend(8, side * 4, -360, side * 14, -386, side * 40, -410) end soft "wood"
end

-- ---- The bar ----

pictures.spr_bar_piano = function(frame, row)
  local low = ({0, 0, 0, 22, 34, 34, 22, 4})[frame + 1]
  placed(0, 0, 0, 1 + low * 0.003, 1 - low * 0.009, function()
    for x = -46, 46, 92 do box(x - 6, -18, 12, 18) end soft "wood"
    plate(-64, -112, 128, 98, 6) soft "wood"
    box(-70, -118, 140, 10) soft "wood"
    plate(-52, -102, 104, 32, 4) shadow "wood"
    box(-68, -60, 136, 12) soft "paper" for x = -58, 56, 10 do if x % 40 ~= 2 then box(x, -60, 5, 7) end end tint "dark"
    looks(0, -90, 1.1, low > 20 and "pinched" or low > 0 and "wide" or "half", "none")
  end)
  if low > 20 then bend(3, -30, -118, 0, -134, 34, -124) flat "paper" end
end
pictures.spr_bar_tap = function()
  box(-56, -14, 112, 14) soft "wood"
  box(-46, -66, 92, 12) soft "gold"
  for x = -40, 40, 80 do box(x - 6, -60, 12, 48) end soft "gold"
  for i, x in ipairs {-26, 0, 26} do
    line(5, x, -58, x, -40) soft "steel" line(7, x, -68, x + i * 3 - 6, -92) soft(({"red", "green", "plum"})[i])
  end
  polygon(-10, -32, 10, -32, 8, -14, -8, -14) soft "orange" ellipse(0, -32, 11, 4) flat "paper"
end
local function drinker(body, hat, eye) return function(frame)
  line(5, -12, 0, -9, -38) line(5, 12, 0, 9, -38) soft "wood" plate(-17, -44, 34, 8, 3) soft "red"
  body()
  if hat then ellipse(0, -106, 27, 5) plate(-14, -126, 28, 21, 6) soft "dark" end
  looks(2, -84, 0.75, frame == 3 and "shut" or eye, "flat")
  line(5, 16, -66, 32, -72) soft "dark"
  polygon(28, -88, 44, -88, 42, -70, 30, -70) soft "orange"
  ellipse(36, -88, 9, 3) flat "paper"
end end
pictures.spr_bar_peanut = drinker(function()
  ellipse(0, -62, 21, 20) circle(0, -88, 18) soft "orange"
  for y = -78, -50, 12 do for x = -10, 10, 10 do circle(x, y, 1.5) end end shadow "orange"
end, true, "half")
pictures.spr_bar_pickle = drinker(function()
  blob(-15, -46, -19, -80, 0, -112, 18, -80, 15, -46) soft "green"
  for i = 0, 4 do circle(i * 6 - 12, -54 - i % 2 * 8, 2) end shadow "green"
end, false, "shut")
pictures.spr_bar_cheese = drinker(function()
  polygon(-26, -46, 28, -46, 24, -104, -20, -78) soft "cheese"
  circle(-8, -58, 4) circle(12, -56, 3) shadow "cheese"
end, true, "half")
pictures.spr_bar_chairs = function()  -- chairs on a table
  bar_table(56)
  for side = -1, 1, 2 do
    placed(side * 24, -60, 180, side, 1, function()
      for x = -14, 14, 28 do line(4, x, 0, x, -34) line(4, x, 34, x, 0) end
      box(-18, -4, 36, 7) box(-16, 18, 32, 5) soft "wood"
    end)
  end
end
pictures.spr_bar_bottles = function()
  box(-90, -8, 180, 8) soft "wood"
  for i = 0, 7 do
    local x, high = i * 22 - 78, 30 + i * 7 % 3 * 8
    plate(x - 7, -8 - high, 14, high, 4) box(x - 3, -20 - high, 6, 14)
    soft(({"green", "orange", "plum", "blue"})[i % 4 + 1])
    box(x - 7, -8 - high * 0.6, 14, 8) tint "paper"
  end
end
pictures.spr_bar_clock = function(frame)
  plate(-34, -200, 68, 200, 8) soft "wood" plate(-24, -116, 48, 96, 4) shadow "wood"
  saloon_dial(0, -158, 29, dull.paper[1], dull.dark[1])
  placed(0, -112, wave(frame / 8) * 11, 1, 1, function() line(3, 0, 0, 0, 60) circle(0, 66, 11) soft "gold" end)
end
pictures.spr_bar_clock12 = function(frame)  -- the clock strikes
  plate(-34, -200, 68, 200, 8) soft "wood" plate(-24, -116, 48, 96, 4) shadow "wood"
  saloon_dial(0, -158, 29, dull.red[1], dull.dark[1], true)
  placed(30, -206, frame % 2 * 14 - 7, 1, 1, function()
    word(words_of "saloon_bar_bong"[1], 6, -22, 2.6, 3.4) flat "paper"
  end)
end

-- ---- The cellar ----

local function barrel(x, y, size, front)
  placed(x, y, 0, size, size, function()
    if front then
      circle(0, -34, 34) soft "wood"
      for i = -2, 2 do box(i * 12 - 1, -64, 2, 60) end shadow "wood"
      circle(0, -34, 34) shadow "wood"
      circle(0, -34, 28) soft "wood" for i = -2, 2 do box(i * 10 - 1, -60, 2, 52) end shadow "wood"
      line(7, 0, -18, 0, -6) line(5, -9, -18, 9, -18) soft "gold"
    else
      blob(-22, 0, -29, -36, -22, -74, 22, -74, 29, -36, 22, 0) soft "wood"
      for _, y in ipairs {-64, -16} do box(-28, y, 56, 6) end tint "iron"
      for i = -1, 1 do box(i * 13 - 1, -74, 2, 74) end shadow "wood"
    end
  end)
end
pictures.spr_cellar_barrels = function() barrel(-38, 0, 1, true) barrel(38, 0, 1, true) barrel(0, -60, 1, true) end
pictures.spr_cellar_barrel = function() barrel(0, 0, 1) end
pictures.spr_cellar_burst = function(frame)  -- a burst barrel
  for i = -2, 2 do placed(i * 13, 0, i * 13, 1, 1, plate, -7, -40 + i * i * 3, 14, 44, 3) end soft "wood"
  box(-46, -16, 92, 5) tint "iron"
  for i = 0, 6 do circle(i * 17 - 52, -6 - (i * 5 + frame * 3) % 9, 10 + i % 3 * 3) end soft "paper"
end
pictures.spr_cellar_crate = function()
  box(-40, -52, 80, 52) soft "wood" box(-40, -50, 80, 3) box(-40, -28, 80, 3) shadow "wood"
  for x = -28, 28, 19 do box(x - 4, -70, 8, 18) soft "green" end
  word(words_of "saloon_cellar_crate"[1], 0, -20, 2.2, 2.6) flat "paper"
end

-- ---- The card rooms ----

pictures.spr_cards_table = function()
  bar_table(92) stack(-62, -56, 5, "red")
  stack(-40, -56, 3, "blue") card(-6, -62, 80, 0.9)
  card(16, -60, 100, 0.9, "red") stack(54, -56, 7, "gold")
end
pictures.spr_cards_aces = function()  -- a picture with five aces
  plate(-88, -76, 176, 76, 6) soft "gold" box(-78, -66, 156, 56) shadow "plum"
  for i = -2, 2 do card(i * 29, -38 + i * i * 1.5, i * 7, 1.35) end
end
pictures.spr_cards_chips = function()
  for i, at in ipairs {{-34, 9, "red"}, {-12, 14, "blue"}, {10, 6, "green"}, {32, 11, "gold"}} do
    stack(at[1], 0, at[2], at[3])
  end
end
pictures.spr_cards_lamp = function()
  for side = -1, 1, 2 do line(2, side * 40, 0, side * 34, 62) end flat "dark"
  polygon(-44, 58, 44, 58, 66, 88, -66, 88) soft "green" box(-66, 86, 132, 6) soft "gold"
end

-- ---- In the shafts ----

pictures.spr_saloon_lift = function(frame)
  line(5, 0, -292, 0, -400) soft "iron"
  plate(-92, -296, 184, 296, 10) soft "wood"
  plate(-78, -236, 156, 222, 4) flat "flame"
  plate(-78, -236, 156, 222, 4) shadow "wood"
  placed(-10, -16, 0, 1.3, 1.3, horse, frame == 3 and "shut" or "half", 0)
  placed(0, -158, -14, 1, 1, function() plate(-18, -22, 36, 24, 4) soft "red" box(-20, -2, 42, 6) tint "gold" end)
  for i = -3, 3 do line(3, i * 22 - 14, -14, i * 22 + 14, -236) line(3, i * 22 + 14, -14, i * 22 - 14, -236) end
  flat "gold"
  plate(-92, -14, 184, 14, 4) soft "gold" plate(-66, -284, 132, 36, 4) flat "dark"
  word(words_of "saloon_lift"[1], 0, -276, 3.2, 3.8) flat(frame % 2 == 0 and "flame" or "red")
end
pictures.spr_saloon_window = function(frame)  -- dancers behind a window
  box(-84, -210, 168, 210) soft "wood" box(-72, -198, 144, 186) flat "flame"
  for side = -1, 1, 2 do
    local lean = (frame % 2 * 2 - 1) * 7
    placed(side * 26, -14, lean * side, 1, 1, function()
      polygon(-22, 0, 22, 0, 10, -66, -10, -66) ellipse(0, -82, 13, 15) line(8, 0, -58, side * -26, -78)
      if side < 0 then ellipse(0, -94, 24, 4) box(-12, -110, 24, 16) else circle(8, -98, 8) end
    end)
  end
  mark "#8c5c40"
  for side = -1, 1, 2 do polygon(side * 72, -198, side * 24, -198, side * 56, -110, side * 50, -12, side * 72, -12) end
  soft "red"
  box(-3, -198, 6, 186) box(-72, -112, 144, 6) plain(dull.wood[2]) box(-94, -12, 188, 14) soft "wood"
end
pictures.spr_saloon_odds = function()  -- a poster of the champion
  plate(-82, -236, 164, 236, 4) soft "paper"
  for side = -1, 1, 2 do circle(side * 72, -226, 4) circle(side * 72, -10, 4) end tint "iron"
  plate(-62, -186, 124, 112, 4) flat "green" placed(-14, -76, 0, 0.95, 0.95, horse, "happy", 1)
  for i, line in ipairs(words_of "saloon_champion_record") do word(line, 0, i * 26 - 88, 1.9, 2.6) end flat "dark"
  word(words_of "saloon_champion"[1], 0, -222, 3, 3.8) flat "red"
end

-- ---- Behind the walls ----

pictures.spr_saloon_hoofs = function()  -- hoofprints to the right
  for i = 0, 4 do
    placed(i * 30 - 66, -5 - i % 2 * 5, 90, 1, 1, bend, 4, -5, 6, -7, -3, 0, -8, 7, -3, 5, 6)
  end
  plain "#d8c49c"
end
pictures.spr_saloon_hoofsup = function()
  for i = 0, 4 do placed(i % 2 * 22 - 11, -16 - i * 32, 0, 1, 1, bend, 5, -7, 8, -9, -4, 0, -11, 9, -4, 7, 8) end
  plain "#d8c49c"
end
pictures.spr_stall_decks = function()  -- stacks of marked cards
  for row = 0, 2 do
    for i = 0, 4 - row do
      local x, y = i * 36 - 72 + row * 18, -row * 24
      plate(x - 15, y - 24, 30, 23, 3) soft(({"red", "blue", "green"})[(i + row) % 3 + 1])
      box(x - 10, y - 18, 20, 11) flat "paper" word(({"A", "A", "A"})[i % 3 + 1], x, y - 16, 1.5, 1.6) flat "dark"
    end
  end
end
pictures.spr_stall_manger = function(frame)
  polygon(-60, -46, 60, -46, 44, 0, -44, 0) soft "wood"
  for i = 0, 7 do card(i * 14 - 50, -50 - i % 3 * 5, i * 37 % 60 - 30, 0.8, i % 2 == 0 and "red" or nil) end
  box(-64, -46, 128, 8) soft "wood"
end

-- ---- What flies out of a loose wall ----

pictures.spr_saloon_splinters = function(frame)  -- boards of the upper floors
  placed(0, 0, frame * 47, 1, 1, polygon, -11, -3, 7, -5, 11, 0, 6, 5, -10, 4) soft "wood"
end
pictures.spr_saloon_shards = function(frame)  -- bottles from the cellar
  placed(0, 0, frame * 71, 1, 1, polygon, -8, -6, 4, -9, 9, 2, -2, 9) soft "green"
end
