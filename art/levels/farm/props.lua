-- The farm's scenery. Its crop is cutlery, its farmers are vegetables, and its hen is missing.

local flat, dull, soft, tint, shadow = props.flat, props.dull, props.soft, props.tint, props.shadow
local lettering, words_of, rosette = props.lettering, props.words_of, props.rosette

-- ---- Signs ----

props.signs("farm", "farm_", {
  yard_quiet = {"wood", "paper", 44}, yard_cow = {"paper", "red", 44}, yard_well = {"paper", "blue", 44},
  swing = {"gold", "dark", 44}, swing_down = {"gold", "dark", 44},
  swing_up = {"gold", "dark", 44}, swing_rats = {"gold", "dark", 44},
  bump = {"paper", "red", 40}, fields_forks = {"paper", "red", 44}, fields_spoons = {"green", "paper", 40},
  fields_ladles = {"green", "paper", 40}, fields_hay = {"paper", "red", 44}, mill_seedlings = {"paper", "green"},
  mill_flour = {"blue", "paper"}, show_best = {"blue", "paper", 50},
  show_judges = {"paper", "dark", 44}, show_stampede = {"blue", "paper", 44},
  show_tea = {"pink", "dark", 44}, show_hay = {"paper", "dark", 44},
  show_tea_over = {"pink", "dark", 44},
  fields_crows = {"paper", "red", 44}, loft_floors = {"paper", "red", 30}, loft_counted = {"paper", "red", 30},
  show_first = {"red", "paper"}, cube_contents = {"paper", "red"}, secret_patience = {"wood", "paper", 40},
  secret_round = {"wood", "paper", 40}, secret_behind = {"wood", "paper", 40}, nest_quiet = {"paper", "dark"},
})

-- ---- The posters. The reward rises from one to the next ----

local function portrait_of_hen()
  plate(-36, -106, 72, 58, 3) flat "blue"
  placed(-4, -52, 0, 1, 1, function()
    ellipse(-2, -12, 17, 11) polygon(-13, -18, -23, -28, -22, -18, -16, -8)
    line(10, 8, -14, 10, -30) circle(10, -32, 8) mark(dull.paper[1])
    circle(6, -41, 3) circle(10, -43, 3.5) circle(15, -41, 3) polygon(17, -35, 27, -31, 17, -28) mark(dull.red[1])
    circle(11, -34, 2) mark(dull.dark[1])
  end)
end
local function portrait_of_him()  -- the chef, drawn as a hat with feet
  plate(-36, -106, 72, 58, 3) flat "red"
  box(-14, -84, 28, 20) circle(-14, -88, 10) circle(0, -93, 12) circle(14, -88, 10) mark(dull.paper[1])
  ellipse(0, -56, 18, 12) mark(dull.orange[1]) circle(-6, -59, 2) circle(6, -59, 2) mark(dull.dark[1])
  for x = -5, 5, 10 do line(2.5, x, -98, x, -105) end mark(dull.orange[2])
end
local function poster(heading, picture, reward, ink)
  return function()
    placed(0, 0, chance(#reward, #reward[1]) * 6 - 3, 1, 1, function()
      plate(-46, -134, 92, 130, 3) soft "paper"
      for x = -38, 38, 76 do circle(x, -128, 2.5) end tint "iron"
      placed(0, -120, 0, 1, 1, function() word(words_of(heading)[1], 0, -8, 2.2, 2.8) mark(dull[ink][1]) end)
      lettering(reward, 84, -46, -8, "dark")
      picture()
    end)
  end
end
for i = 1, 6 do
  pictures["spr_farm_missing" .. i] = poster("farm_missing", portrait_of_hen, words_of("farm_reward" .. i), "red")
end
pictures.spr_farm_wanted = poster("farm_wanted", portrait_of_him, words_of "farm_hat", "red")

pictures.spr_farm_prints = function()  -- a hen's footprints
  for i = 0, 4 do
    local x, y = i * 38 - 76, i % 2 * 12 - 18
    line(3, x - 9, y, x + 6, y) line(3, x - 2, y, x + 7, y - 9) line(3, x - 2, y, x + 7, y + 9)
  end
  plain "#d8b070b0"
end

-- ---- The yard ----

pictures.spr_farm_churns = function()  -- eyes look out of one of them
  for i, x in ipairs {-44, 0, 42} do
    plate(x - 18, -58, 36, 58, 5) polygon(x - 18, -54, x - 10, -72, x + 10, -72, x + 18, -54)
    plate(x - 13, -82, 26, 11, 4) soft(i == 2 and "iron" or "steel")
    box(x - 18, -44, 36, 4) box(x - 18, -14, 36, 4) shadow(i == 2 and "iron" or "steel")
  end
  ellipse(0, -86, 10, 5) soft "dark" circle(-4, -87, 1.6) circle(4, -87, 1.6) flat "paper"
end
pictures.spr_farm_tractor = function(frame)  -- a cucumber on two slices of tomato
  local shake = frame % 2
  line(7, 34, -74 - shake, 34, -112 - shake) soft "dark"
  for i = 0, 2 do circle(36 - i * 12 - frame * 2, -124 - i * 13 - frame % 2 * 3, 6 + i * 3) end plain "#a89ca070"
  plate(-26, -92 - shake, 108, 44, 20) soft "green" for x = -8, 60, 17 do ellipse(x, -80 - shake, 5, 3) end tint "paper"
  plate(-66, -132 - shake, 52, 84, 6) soft "red"
  plate(-58, -124 - shake, 36, 34, 4) tint "blue"
  box(-74, -138 - shake, 68, 9) soft "wood"
  for _, at in ipairs {{-44, 38}, {58, 25}} do
    circle(at[1], -at[2], at[2]) soft "red" circle(at[1], -at[2], at[2] * 0.78) tint "pink"
    for turn = 0, 300, 60 do
      placed(at[1], -at[2], turn + frame * 15, 1, 1, ellipse, 0, -at[2] * 0.48, at[2] * 0.15, at[2] * 0.22)
    end
    tint "gold"
  end
end
pictures.spr_farm_bale = function()
  plate(-44, -46, 88, 46, 8) soft "gold"
  for i = 0, 8 do line(1.5, -38 + i * 9, -40 + i * 11 % 30, -30 + i * 9, -38 + i * 11 % 30) end shadow "gold"
  for x = -20, 20, 40 do box(x - 2, -46, 4, 46) end tint "red"
end
pictures.spr_farm_pump = function(frame)
  plate(-12, -92, 24, 92, 5) soft "green"
  placed(0, -84, frame < 2 and -24 or 8, 1, 1, line, 6, 0, 0, -52, -6) soft "iron"
  bend(8, 10, -70, 30, -72, 32, -52) soft "iron" polygon(14, -26, 50, -26, 45, 0, 19, 0) soft "wood"
  if frame >= 2 then line(4, 32, -48, 32, -26) plain "#8cb4c8" end
end
pictures.spr_farm_kennel = function()  -- the cow's kennel
  polygon(-60, 0, -60, -68, 0, -112, 60, -68, 60, 0) soft "wood"
  circle(0, -32, 25) box(-25, -32, 50, 32) tint "dark" word("DAISY", 0, -82, 2.2, 2.6) tint "paper"
  bend(5, 12, -2, 24, -14, 40, -5) flat "paper" circle(42, -6, 5) flat "dark"  -- the cow's tail
  polygon(-74, -62, 0, -122, 74, -62, 66, -54, 0, -106, -66, -54) soft "red"
end
pictures.spr_farm_barrow = function()
  line(5, 62, -44, -30, -22) line(6, 30, -26, 40, 0) soft "wood"
  polygon(-50, -52, 40, -52, 24, -20, -34, -20) soft "blue"
  for i = -2, 2 do
    placed(i * 15 - 4, -50, i * 12, 1, 1, function()
      line(4, 0, 0, 0, -26)
      if i % 2 == 0 then
        ellipse(0, -32, 6, 9)
      else
        box(-8, -36, 16, 6) for x = -8, 6, 4.6 do box(x, -48, 2.5, 14) end
      end
    end)
  end
  soft "steel"
  circle(-42, -12, 12) soft "dark" circle(-42, -12, 4) tint "steel"
end

-- ---- The fields ----

pictures.spr_farm_scarecrow = function(frame)  -- looks like the chef
  line(7, 0, 0, 0, -96) line(6, -54, -84, 54, -84) soft "wood"
  polygon(-24, -98, 24, -98, 30, -36, -30, -36) line(13, -48, -84, -14, -88) line(13, 14, -88, 48, -84) soft "paper"
  for y = -84, -52, 14 do circle(0, y, 2) end tint "dark"
  bend(9, -16, -100, 0, -92, 16, -100) line(7, -12, -98, -34, -88 + frame % 2 * 5) soft "red"
  circle(0, -118, 19) soft "gold"
  line(2, -9, -124, -3, -118) line(2, -3, -124, -9, -118) line(2, 4, -124, 10, -118)
  line(2, 10, -124, 4, -118) tint "dark"
  bend(2, -8, -108, 0, -105, 8, -109) tint "dark" circle(10, -114, 5) soft "red"
  box(-15, -150, 30, 20) circle(-14, -152, 10) circle(0, -157, 12) circle(14, -152, 10) soft "paper"
  for side = -1, 1, 2 do for i = -1, 1 do line(2, side * 54, -84, side * 64, -78 + i * 7) end end flat "gold"
  placed(-40, -90, 0, 0.8, 0.8, function()  -- a crow
    ellipse(0, -11, 14, 9) circle(11, -20, 7) polygon(-10, -14, -26, -6, -8, -6) soft "dark"
    polygon(17, -21, 27, -18, 17, -16) soft "orange"
    if frame ~= 2 then circle(13, -22, 1.8) flat "paper" end
  end)
end
pictures.spr_farm_shift = function()  -- a scarecrow's clothes on their stand
  line(6, 0, 0, 0, -128) line(6, -56, -64, 56, -64) soft "wood"
  polygon(-30, -76, 30, -76, 36, -14, -36, -14) line(15, -52, -64, -20, -70) line(15, 20, -70, 52, -64) soft "paper"
  for side = -1, 1, 2 do for i = -1, 1 do line(2, side * 56, -64, side * 66, -58 + i * 7) end end flat "gold"
  box(-19, -130, 38, 26) circle(-17, -132, 12) circle(0, -138, 14) circle(17, -132, 12) soft "paper"
end
pictures.spr_farm_pole = function() box(-4, -32, 8, 32) plain(dull.wood[1]) box(1, -32, 3, 32) plain(dull.wood[2]) end
local function crop(draw, metal)
  return function()
    for i = -2, 2 do placed(i * 34, 0, i % 2 * 8 - 4, 1, 1, draw, i) end soft(metal)
    for i = -2, 2 do
      for side = -1, 1, 2 do
        blob(i * 34, 2, i * 34 + side * 9, -10, i * 34 + side * 19, -13, i * 34 + side * 11, -2)
      end
    end
    soft "green"
  end
end
pictures.spr_farm_teaspoons = crop(function(i)
  line(4, 0, 0, 0, -38 - i % 3 * 8) ellipse(0, -50 - i % 3 * 8, 8, 13)
end, "steel")
pictures.spr_farm_whisks = crop(function(i)
  line(5, 0, 0, 0, -30) for x = -12, 12, 6 do bend(2, 0, -30, x, -48, 0, -66 - i % 2 * 6) end
end, "steel")
pictures.spr_farm_cart = function()  -- a cart full of cutlery
  polygon(-110, -70, 96, -70, 84, -28, -98, -28) soft "wood" box(-112, -76, 212, 9) soft "wood"
  for i = 0, 10 do
    placed(i * 18 - 94, -74, i * 23 % 40 - 20, 1, 1, function()
      line(5, 0, 4, 0, -34)
      if i % 3 == 0 then ellipse(0, -42, 8, 12) else box(-9, -42, 18, 7) for x = -9, 7, 5 do box(x, -56, 3, 16) end end
    end)
  end
  soft "steel"
  polygon(-110, -70, 96, -70, 93, -58, -107, -58) soft "wood"
  for x = -64, 52, 116 do
    circle(x, -24, 24) soft "wood" circle(x, -24, 17) tint "dark"
    for turn = 0, 135, 45 do placed(x, -24, turn, 1, 1, box, -2, -18, 4, 36) end tint "wood"
  end
  line(6, 92, -44, 126, -6) soft "wood"
end
pictures.spr_farm_ladder = function()
  line(6, -18, 0, -12, -190) line(6, 18, 0, 12, -190) for y = -14, -180, -24 do line(5, -17, y, 17, y) end soft "wood"
end
pictures.spr_farm_tree = function()  -- pans grow on the tree
  blob(-14, 0, -9, -70, -18, -120, 18, -120, 9, -70, 16, 0) soft "wood"
  for i, at in ipairs {{-46, -150, 42}, {44, -146, 44}, {0, -186, 50}, {-4, -132, 40}} do circle(table.unpack(at)) end
  soft "green"
  for i, at in ipairs {{-52, -136}, {26, -128}, {56, -160}, {-14, -186}, {-2, -146}} do
    line(3, at[1], at[2] - 16, at[1], at[2]) circle(at[1], at[2] + 9, 11)
  end
  soft "iron"
  for i, at in ipairs {{-52, -136}, {26, -128}, {56, -160}, {-14, -186}, {-2, -146}} do circle(at[1], at[2] + 9, 7) end
  flat "steel"
end

-- ---- The mill ----

pictures.spr_farm_sacks = function()
  for i, at in ipairs {{-34, 0}, {34, 0}, {0, -48}} do
    placed(at[1], at[2], i * 5 - 10, 1, 1, function()
      blob(-30, 0, -32, -34, -18, -50, -10, -62, 10, -62, 18, -50, 32, -34, 30, 0) soft "paper"
      box(-13, -54, 26, 4) tint "wood"
      word("00", 0, -36, 3, 3.6) tint "blue"
    end)
  end
end
pictures.spr_farm_millstone = function()
  placed(0, -46, 8, 1, 1, function()
    circle(0, 0, 46) soft "stone" circle(0, 0, 11) tint "dark"
    for turn = 0, 315, 45 do placed(0, 0, turn, 1, 1, line, 3, 4, -14, 14, -40) end shadow "stone"
  end)
end
pictures.spr_farm_sails = function(frame)
  for i = 0, 3 do
    placed(0, 0, i * 90 + frame * 15, 1, 1, function()
      line(14, 0, 0, 0, -130) box(-36, -166, 72, 42) for n = 0, 3 do plate(-36 + n * 20, -236, 12, 82, 5) end
      cover("anywhere", "#988c98", "#807688", 3, 4, "#40304c", 1)
    end)
  end
  circle(0, 0, 26) soft "wood" circle(0, 0, 9) tint "iron"
end
pictures.spr_farm_glasshouse = function()  -- a wall of the glasshouse
  box(-160, -190, 320, 190) plain "#a8d0c838"
  for x = -160, 160, 64 do box(x - 3, -190, 6, 190) end for y = -190, 0, 63 do box(-160, y - 3, 320, 6) end flat "steel"
  for i = 0, 4 do line(3, i * 64 - 146, -148, i * 64 - 124, -176) end plain "#e4f4f060"
end
pictures.spr_farm_seedlings = function(frame)  -- small forks in pots
  box(-84, -22, 168, 22) soft "orange" box(-88, -28, 176, 9) soft "orange" box(-80, -26, 160, 5) tint "dark"
  for i = 0, 5 do
    placed(i * 28 - 70, -26, (frame % 2 * 2 - 1) * (i % 2 * 2 - 1) * 3, 1, 1, function()
      line(3, 0, 0, 0, -18) box(-5, -22, 10, 4) for x = -5, 3, 4 do box(x, -29, 2, 9) end soft "steel"
      blob(0, -6, 9, -14, 15, -12, 8, -4) soft "green"
    end)
  end
end

-- ---- The showground ----

pictures.spr_farm_perch = function()  -- the winner's perch, which is empty
  plate(-44, -26, 88, 26, 4) soft "red" plate(-30, -44, 60, 20, 4) soft "gold"
  line(8, 0, -44, 0, -132) line(8, -36, -134, 36, -134) soft "wood" rosette(0, -86, "blue", "1")
  line(2, -8, -140, -30, -152) line(2, 8, -142, 26, -154) flat "paper"
end
pictures.spr_farm_marrow = function()
  blob(-120, -40, -92, -76, 0, -90, 92, -78, 122, -44, 96, -14, 0, -4, -96, -12) soft "green"
  for y = -70, -24, 15 do bend(4, -104, y + 10, 0, y - 3, 106, y + 8) end shadow "green"
  line(10, 116, -48, 138, -62) soft "green"
  rosette(-20, -48, "red", "2")
end
pictures.spr_farm_pumpkin = function()
  for _, at in ipairs {{-38, 34}, {38, 34}, {-18, 32}, {18, 32}, {0, 30}} do
    ellipse(at[1], -42, at[2], 42) soft "orange"
  end
  bend(9, 0, -82, 4, -98, 16, -102) soft "green" rosette(0, -40, "gold", "3")
end
pictures.spr_farm_judge = function(frame)  -- a pear with a clipboard
  blob(-24, 0, -30, -26, -16, -62, 0, -76, 16, -62, 30, -26, 24, 0) soft "green"
  ellipse(0, -76, 26, 6) box(-15, -96, 30, 20) soft "dark"
  placed(4, -52, 0, 0.8, 0.8, eyes[frame == 3 and "shut" or "half"], {0.4, 1}, dull.green[1])
  placed(26, -28, -14, 1, 1, function()
    plate(-12, -20, 26, 34, 3) soft "wood"
    box(-8, -14, 18, 24) flat "paper"
    for y = -10, 6, 5 do box(-5, y, 12, 1.5) end flat "dark"
  end)
end
pictures.spr_farm_score = function(frame)  -- the points that a judge gives
  local whom, points = table.unpack(words_of("farm_score" .. frame + 1))
  line(6, 0, 0, 0, -40) soft "wood" plate(-46, -110, 92, 78, 4) soft(frame == 3 and "red" or "paper")
  placed(0, 0, 0, 1, 1, word, whom, 0, -103, 2.8, 3.4) word(points, 0, -78, 5.2, 6)
  tint(frame == 3 and "paper" or "dark")
end
pictures.spr_farm_bunting = function()  -- the flags are round, since pointed shapes look dangerous
  bend(2, -160, -40, 0, -8, 160, -40) plain(dull.paper[2])
  for i = 0, 8 do
    local x = i * 36 - 144
    local y = -40 + 17 * (1 - (x / 160) ^ 2)
    box(x - 10, y, 20, 10) circle(x, y + 10, 10) flat(({"red", "paper", "blue", "gold"})[i % 4 + 1])
  end
end
pictures.spr_farm_teatable = function()
  line(6, -50, 0, -50, -50) line(6, 50, 0, 50, -50) soft "wood"
  box(-76, -62, 152, 12) for x = -70, 70, 20 do circle(x, -50, 10) end soft "paper"
  for i, x in ipairs {-50, -8, 44} do
    if i == 2 then
      plate(x - 20, -92, 40, 30, 12) bend(5, x + 18, -76, 32 + x, -82, x + 32, -92) soft "pink"
      circle(x, -95, 4) soft "pink"
    else polygon(x - 11, -76, x + 11, -76, x + 7, -62, x - 7, -62) circle(x + 12, -70, 5) soft "blue" end
  end
end
pictures.spr_farm_podium = function()
  box(-110, -44, 72, 44) box(-36, -68, 72, 68) box(38, -30, 72, 30) soft "wood"
  for i, at in ipairs {{-74, -34}, {0, -54}, {74, -24}} do word(({"2", "1", "3"})[i], at[1], at[2], 3.4, 4) end
  tint "paper"
end
pictures.spr_farm_crowd = function(frame)  -- spectators with hats
  for i = 0, 4 do
    local x, y = i * 46 - 92, (frame + i) % 2 * 3
    ellipse(x, -22 + y, 19, 24) soft(({"plum", "orange", "green", "red", "gold"})[i + 1])
    if i % 2 == 0 then
      ellipse(x, -43 + y, 24, 5) ellipse(x, -49 + y, 13, 9) soft "paper"
      box(x - 13, -48 + y, 26, 4) tint "red"
    else box(x - 20, -46 + y, 40, 5) box(x - 11, -64 + y, 22, 20) soft "dark" end
    placed(x + 3, -27 + y, 0, 0.6, 0.6, eyes.half, {1, 0}, dull.wood[1])
  end
end

-- ---- The secrets, and the nest ----

pictures.spr_farm_jars = function()
  box(-84, -8, 168, 8) soft "wood"
  for i = 0, 3 do
    local x = i * 42 - 63
    plate(x - 17, -56, 34, 48, 7) soft "steel" box(x - 14, -64, 28, 9) soft(i % 2 == 0 and "red" or "gold")
    for n = -1, 1 do line(3, x + n * 8, -14, x + n * 8, -34) ellipse(x + n * 8, -40, 4, 6) end plain "#d4dce0"
  end
end
pictures.spr_farm_nest = function(frame)  -- the hen, asleep
  for i = 0, 14 do
    line(5, chance(i) * 150 - 96, -4 - chance(i, 3) * 24, chance(i, 2) * 150 - 46, -4 - chance(i, 4) * 24)
  end
  soft "gold"
  placed(0, -18, 0, 2.2, 2.2, function()
    ellipse(-2, -12, 20, 13) polygon(-14, -18, -26, -28, -24, -18, -31, -18, -17, -6) circle(17, -13, 9) soft "paper"
    circle(10, -21, 3) circle(15, -23, 3.5) circle(20, -21, 3) polygon(24, -13, 34, -9, 24, -7) soft "red"
    placed(18, -13, 0, 0.5, 0.5, eyes.shut, {0, 0})
  end)
  blob(-84, 2, -78, -22, -30, -14, 30, -14, 78, -22, 84, 2) soft "gold"
  for i = 0, 9 do line(2, i * 15 - 70, -12, i * 15 - 60, -2) end shadow "gold"
  word("Z", 52 + frame % 2 * 3, -74 - frame * 4, 2.4 + frame * 0.3, 3) plain(dull.paper[1])
end

-- ---- The dark wall behind rooms that are half in the open, in pieces ----

pictures.spr_farm_earth = function()
  box(-64, -128, 128, 128) plain "#3c2c34"
  for row = 0, 7 do
    for i = 0, 5 do
      if chance(i, row) < 0.55 then ellipse(i * 24 - 52 + row % 2 * 10, row * 16 - 120, 8 + chance(row, i) * 3, 2.5) end
    end
  end
  mark "#483640"
  for i, at in ipairs {{-30, -90}, {34, -38}} do
    line(2, at[1], at[2], at[1] + 4, at[2] + 26) ellipse(at[1], at[2] - 4, 4, 7)
  end
  mark "#54424c"
end
pictures.spr_farm_boards = function()
  box(-64, -128, 128, 128) plain "#482c38"
  for x = -64, 63, 32 do box(x, -128, 2, 128) box(x + 2, (x * 5 + 640) % 128 - 128, 30, 2) end mark "#3a222e"
end
pictures.spr_farm_canvas = function()
  box(-64, -128, 128, 128) plain "#30284c" for x = -64, 63, 32 do box(x, -128, 14, 128) end mark "#3a3158"
end

pictures.spr_farm_board = function()  -- carries a poster where there is no wall
  for x = -36, 36, 72 do line(8, x, 0, x, -190) end soft "wood" plate(-56, -200, 112, 146, 4) soft "wood"
  for y = -164, -80, 36 do box(-54, y, 108, 2) end shadow "wood"
end
