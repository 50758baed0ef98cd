-- The golf course's scenery: the club members, their buildings, and lost balls.

local flat, soft, tint, shadow, looks = props.flat, props.soft, props.tint, props.shadow, props.looks
local words_of = props.words_of

-- ---- Signs ----

props.signs("minigolf", "", {
  tee_1 = {"green", "paper", 44}, tee_2 = {"green", "paper", 44}, tee_3 = {"green", "paper", 44},
  tee_4 = {"green", "paper", 44}, tee_5 = {"green", "paper", 44}, tee_6 = {"green", "paper", 44},
  tee_7 = {"green", "paper", 44}, tee_8 = {"green", "paper", 44}, tee_9 = {"green", "paper", 44},
  club_members = {"paper", "dark", 44}, club_hedge = {"paper", "green", 44}, club_pond = {"blue", "paper", 44},
  club_tenth = {"gold", "dark", 44}, wonder_behind = {"paper", "red", 44}, wonder_demons = {"paper", "dark", 44},
  range_again = {"green", "paper", 44}, range_door = {"blue", "paper", 44},
  return_jump = {"gold", "dark"}, return_pit = {"red", "paper", 44}, trophy_cups = {"wood", "paper", 44},
  drive_short = {"paper", "dark", 44}, drive_long = {"paper", "dark", 44}, drive_out = {"red", "paper", 44},
  beds_quiet = {"paper", "dark", 44},
})

local function ball(x, y, size)
  circle(x, y, size) soft "paper"
  circle(x - size * 0.3, y - size * 0.2, size * 0.14) circle(x + size * 0.3, y, size * 0.14)
  circle(x, y + size * 0.4, size * 0.14) shadow "paper"
end

-- ---- The lawn ----

local function hedge(draw)  -- in a tub
  return function()
    line(7, 0, -20, 0, -44) soft "wood" draw() soft "green"
    for i = 0, 8 do ellipse(chance(i, 3) * 50 - 25, -58 - chance(i, 5) * 70, 4, 2) end shadow "green"
    polygon(-20, -24, 20, -24, 15, 0, -15, 0) soft "orange" box(-22, -26, 44, 7) soft "orange"
  end
end
pictures.spr_club_cup = hedge(function()
  bend(9, -26, -124, -48, -118, -42, -92, -20, -88) bend(9, 26, -124, 48, -118, 42, -92, 20, -88)
  blob(-32, -134, 32, -134, 24, -88, 8, -70, -8, -70, -24, -88) box(-5, -74, 10, 20) plate(-18, -58, 36, 14, 5)
end)
pictures.spr_club_ball = hedge(function() circle(0, -104, 33) polygon(-16, -70, 16, -70, 6, -44, -6, -44) end)
pictures.spr_club_swing = hedge(function()
  circle(6, -134, 14) ellipse(0, -84, 19, 38) line(10, 4, -104, 32, -118)
  line(7, 30, -122, -18, -156) ellipse(-24, -158, 12, 7)
end)
pictures.spr_club_sleeper = function(frame)
  line(6, -46, 0, -8, -44) line(6, 34, 0, -14, -36) soft "wood" line(11, -56, -66, -14, -24, 42, -28) soft "blue"
  blob(-34, -36, -28, -58, 0, -58 - frame % 4 // 2 * 3, 24, -44, 24, -30, -8, -26) soft "paper"
  circle(-42, -66, 17) soft "orange" placed(-40, -64, 0, 0.7, 0.7, eyes.shut, {0, 0})
  polygon(-64, -74, -44, -92, -22, -76) soft "red" line(7, 20, -34, 50, -32) soft "orange"
  if frame % 8 < 6 then word("Z", -18 + frame % 8 * 3, -96 - frame % 8 * 4, 2 + frame % 8 * 0.2, 2.6) flat "paper" end
end
pictures.spr_club_bag = function()
  for i = -1, 2 do line(4, i * 6, -50, i * 12 - 2, -94 - i % 2 * 8) ellipse(i * 12 + 2, -96 - i % 2 * 8, 8, 5) end
  soft "steel"
  polygon(-15, -62, 17, -62, 13, 0, -13, 0) soft "red" box(-14, -44, 29, 6) box(-13, -14, 27, 6) tint "gold"
  plate(-8, -34, 16, 16, 3) shadow "red"
end
pictures.spr_club_cart = function()
  for x = -34, 34, 68 do circle(x, -11, 11) soft "dark" circle(x, -11, 4) tint "steel" end
  polygon(-58, -14, -58, -36, -20, -38, -14, -20, 20, -20, 28, -44, 58, -40, 60, -14) soft "paper"
  line(4, -46, -36, -50, -92) line(4, 38, -42, 30, -92) soft "steel" plate(-64, -100, 110, 11, 4) soft "green"
  plate(-24, -46, 28, 12, 4) soft "red"
end
pictures.spr_club_tea = function()
  line(6, 0, -36, 0, -2) ellipse(0, -3, 18, 4) soft "steel" ellipse(0, -40, 46, 8) soft "paper"
  blob(-16, -46, -18, -62, 0, -68, 14, -62, 12, -46) bend(5, 12, -60, 24, -66, 28, -72) soft "blue"
  plate(22, -54, 14, 10, 3) soft "paper"
  for i = 0, 2 do polygon(-40 + i * 7, -46 - i * 4, -22 + i * 3, -46 - i * 4, -31 + i * 4, -56 - i * 3) end
  soft "cheese"
end
pictures.spr_club_sprinkler = function(frame)
  line(5, 0, 0, 0, -14) soft "iron" plate(-10, -20, 20, 7, 3) soft "gold"
  for side = -1, 1, 2 do for i = 1, 9 do
    local t = (i + frame / 4) / 9
    circle(side * t * 90, -22 - math.sin(t * math.pi) * 62, 3.2 - t * 1.4)
  end end plain "#b8dce8"
end
pictures.spr_club_house = function()  -- the clubhouse, built around a golden cup
  box(-150, -150, 300, 150) soft "paper" for y = -130, -10, 20 do box(-148, y, 296, 1.5) end shadow "paper"
  box(-160, -162, 320, 16) soft "green" polygon(-166, -162, 166, -162, 130, -190, -130, -190) soft "red"
  bend(12, -62, -262, -98, -254, -92, -212, -52, -206) bend(12, 62, -262, 98, -254, 92, -212, 52, -206) soft "gold"
  blob(-72, -280, 72, -280, 58, -216, 26, -188, -26, -188, -58, -216) soft "gold" box(-78, -288, 156, 12) soft "gold"
  for x = -110, 110, 55 do
    if x ~= 0 then
      plate(x - 17, -112, 34, 52, 4) soft "blue"
      box(x - 1, -112, 2, 52) box(x - 17, -88, 34, 2) tint "paper"
    end
  end
  plate(-26, -92, 52, 92, 4) soft "green" circle(16, -44, 3) tint "gold"
  plate(-48, -140, 96, 22, 4) soft "green" word(words_of "minigolf_club_house"[1], 0, -136, 1.7, 2.2) flat "paper"
end

-- ---- The wonders ----

local function struts(...)
  for _, x in ipairs {...} do line(8, x, -150, x + 80, 0) end line(6, 30, -70, 96, -70) soft "wood"
end
pictures.spr_wonder_mill = function(frame, row)
  struts(10, 40)
  polygon(-64, 0, -44, -230, 44, -230, 64, 0) soft "red"
  for y = -200, -20, 44 do line(1.5, -56, y, 56, y) end shadow "red"
  polygon(-56, -226, 56, -226, 0, -290) soft "blue" plate(-22, -74, 44, 74, 16) soft "dark"
  line(9, -32, -14, 32, -34) line(9, -32, -50, 32, -40) soft "wood"  -- the struts that hold up the front
  for turn = 0, 270, 90 do
    placed(0, -206, turn + frame * 90 / row.frames, 1, 1, function()
      box(-4, -128, 8, 128) soft "wood"
      box(4, -124, 30, 88) soft "paper"
      for y = -110, -50, 22 do box(4, y, 30, 2) end shadow "paper"
    end)
  end
  circle(0, -206, 10) soft "gold"
end
pictures.spr_wonder_castle = function()
  struts(20, 60)
  box(-100, -120, 200, 120) soft "blue"
  for x = -122, 82, 204 do box(x, -190, 40, 190) for i = 0, 1 do box(x + i * 26, -206, 14, 18) end soft "blue" end
  for x = -72, 56, 32 do box(x, -136, 18, 18) end soft "blue"
  masons.arch(0, -40, 54, 40) soft "dark" for x = -18, 18, 12 do line(2, x, -62, x, 0) end tint "iron"
  -- Peeling paint
  blob(40, -96, 74, -102, 82, -72, 52, -66) tint "wood" blob(-92, -40, -70, -46, -62, -22, -84, -16) tint "wood"
end
pictures.spr_wonder_volcano = function(frame)  -- a volcano that smokes
  struts(0, 50)
  polygon(-140, 0, -44, -170, -20, -158, 0, -172, 24, -156, 44, -170, 140, 0) soft "plum"
  polygon(-44, -170, -20, -158, 0, -172, 24, -156, 44, -170, 60, -142, 34, -118,
          20, -138, 2, -84, -16, -132, -34, -112, -58, -146)
  tint "flame"
  for i = 0, 3 do circle(i * 20 - 26, -196 - i * 16 - frame * 3, 13 + i * 4) end soft "paper"
end
pictures.spr_wonder_rake = function()
  line(6, 0, 0, 12, -92) soft "wood"
  box(-20, -104, 66, 8) for i = 0, 5 do line(4, -17 + i * 12, -104, -17 + i * 12, -114) end soft "iron"
end

-- ---- The range ----

pictures.spr_range_light = function()
  line(8, -18, 0, -6, -270) line(8, 18, 0, 6, -270) for y = -240, -20, 40 do line(4, -14, y + 34, 14, y) end soft "iron"
  plate(-58, -326, 116, 58, 5) soft "iron"
  for row = 0, 1 do for i = 0, 3 do circle(i * 26 - 39, -312 + row * 26, 10) soft "flame" end end
end
pictures.spr_range_board = function()
  for x = -84, 84, 168 do box(x - 5, -60, 10, 60) end soft "iron" plate(-130, -190, 260, 134, 6) soft "dark"
  for i, line in ipairs(words_of "minigolf_range_board") do
    word(line, 0, -208 + i * 30, 2.8, 3.2) flat(i == 1 and "flame" or "paper")
  end
end
pictures.spr_range_bucket = function()
  for i = -1, 1 do ball(i * 15, -48, 9) end ball(0, -58, 9) polygon(-28, -44, 28, -44, 20, 0, -20, 0) soft "red"
  bend(3, -26, -40, -32, -22, 0, -16, 32, -22, 26, -40) flat "steel" ball(44, -8, 8)
end
pictures.spr_range_machine = function(frame)  -- a machine that sells balls
  plate(-34, -130, 68, 130, 8) soft "blue"
  plate(-26, -122, 52, 54, 6) soft "dark"
  for row = 0, 2 do for i = 0, 2 do circle(i * 15 - 15, -106 + row * 15, 6.5) end end tint "paper"
  plate(-20, -58, 40, 14, 3) tint "gold"
  box(-14, -28, 28, 16) flat "dark"
  looks(0, -48, 0.6, frame == 2 and "shut" or "half", "none")
end
pictures.spr_range_bench = function()
  for x = -48, 48, 96 do box(x - 4, -30, 8, 30) end soft "iron"
  plate(-62, -38, 124, 9, 3) plate(-62, -62, 124, 12, 3) soft "wood"
end

-- ---- The ball return ----

pictures.spr_return_heap = function()
  for row = 0, 3 do for i = 0, 6 - row * 2 do ball(i * 19 - 57 + row * 19, -9 - row * 15, 10) end end
end
pictures.spr_return_crate = function()
  for i = -1, 1 do ball(i * 20, -62, 10) end box(-44, -56, 88, 56) soft "wood"
  box(-44, -54, 88, 3) box(-44, -30, 88, 3) shadow "wood"
  word(words_of "minigolf_return_crate"[1], 0, -22, 2.4, 2.8) flat "paper"
end
pictures.spr_return_pipe = function(frame)  -- a ball drops out now and then
  circle(0, -40, 37) soft "steel" circle(0, -40, 31) flat "dark"  -- the hole in the wall
  plate(-26, -60, 52, 74, 6) soft "gold" box(-32, -10, 64, 14) soft "gold" ellipse(0, 14, 22, 6) flat "dark"
  if frame < 4 then ball(0, 26 + frame * 16, 9) end
end
pictures.spr_return_camp = function(frame)  -- a tent and a camp fire
  polygon(-70, 0, -10, -86, 50, 0) soft "green" polygon(-34, 0, -10, -60, 14, 0) flat "dark"
  for i = -1, 1 do line(6, 76 + i * 14, 0, 76 - i * 14, -6) end soft "wood"
  polygon(66, -6, 76, -30 - frame % 2 * 6, 88, -6) flat "flame"
  for i = 0, 4 do line(2, 112 + i * 7, -60, 112 + i * 7, -42) end line(2, 106, -44, 146, -58) flat "paper"
end

-- ---- Cups and beds ----

pictures.spr_trophy_case = function()
  box(-110, -130, 220, 130) soft "wood" box(-100, -120, 200, 50) box(-100, -60, 200, 50) shadow "wood"
  for row = 0, 1 do for i = 0, 4 do
    placed(i * 38 - 76, -72 + row * 60, 0, 0.8, 0.8, function()
      blob(-14, -44, 14, -44, 10, -22, 3, -14, -3, -14, -10, -22) box(-8, -6, 16, 6)
      box(-2, -16, 4, 12) soft((i + row) % 3 == 0 and "gold" or "steel")
    end)
  end end
end
pictures.spr_beds_bed = function(frame)
  for x = -70, 70, 140 do box(x - 5, -56, 10, 56) end plate(-70, -26, 140, 14, 3) soft "wood"
  ellipse(-44, -34, 22, 10) soft "paper"
  blob(-30, -26, -24, -46 - frame % 4 // 2 * 2, 20, -50, 66, -40, 66, -26) soft "red"
end
