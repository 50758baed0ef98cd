-- The scenery of the seaside hotel: guests, and things that are reserved by a towel.

local flat, soft, tint, shadow = props.flat, props.soft, props.tint, props.shadow
local words_of = props.words_of

props.signs("plage", "", {
  bay_run = {"blue", "paper", 44}, bay_slam = {"paper", "red", 44}, bay_roll = {"gold", "dark", 44},
  bay_low = {"paper", "red", 44}, bay_reserved = {"paper", "blue", 44},
  bay_shower = {"blue", "paper"}, bay_sand = {"paper", "dark", 44},
  bay_door = {"blue", "paper", 44}, bay_step = {"gold", "dark", 44}, bay_nodoor = {"blue", "paper", 44},
  hotel_stars = {"gold", "dark"}, hotel_lift = {"paper", "red", 44}, hotel_parry = {"red", "paper", 44},
  hotel_pool = {"paper", "blue", 44}, hotel_deck = {"gold", "dark", 44},
  bilge_swim = {"paper", "blue", 44}, bilge_walls = {"gold", "dark", 44}, rigging_plank = {"paper", "red", 44},
  rigging_jump = {"blue", "paper", 44}, grotto_pools = {"paper", "dark", 44}, grotto_slide = {"blue", "paper", 44},
  grotto_pool1 = {"red", "paper"}, grotto_pool2 = {"blue", "paper"}, grotto_bowling = {"red", "paper", 44},
  grotto_strike = {"red", "paper", 44},
  deck_free = {"paper", "blue", 44},
})

local function towel(x, y, wide, colour)  -- a towel laid over something
  blob(x - wide / 2, y, x - wide / 2, y - 12, x, y - 16, x + wide / 2, y - 12,
       x + wide / 2, y + 18, x, y + 13, x - wide / 2, y + 20)
  soft(colour)
  for i = -1, 1 do box(x + i * wide * 0.28 - 3, y - 12, 6, 28) end tint "paper"
end

-- ---- The beach ----

local function parasol(colour, other)
  return function()
    line(6, 0, 0, 0, -150) soft "paper" ellipse(0, -2, 18, 6) soft "cheese"
    blob(-82, -122, -62, -160, 0, -178, 62, -160, 82, -122, 55, -128, 28, -120, 0, -128, -28, -120, -55, -128)
    soft(colour)
    polygon(-28, -124, 28, -124, 10, -176, -10, -176) tint(other) circle(0, -180, 5) soft(other)
  end
end
pictures.spr_bay_parasol, pictures.spr_bay_parasol2 = parasol("pink", "paper"), parasol("blue", "gold")
local function guest(body, paper_up, eye)  -- in a deckchair, behind a newspaper
  return function(frame)
    line(6, -52, 0, -10, -36) line(6, 40, 0, -6, -34) soft "wood" line(12, -62, -70, -14, -24, 52, -24) soft "green"
    body()
    plate(0, -84 + (frame == 5 and 3 or 0), 44, 38, 3) soft "paper"
    box(22, -82, 1.5, 34) for i = 0, 3 do box(5, -76 + i * 7, 14, 2) box(26, -76 + i * 7, 14, 2) end shadow "paper"
    if eye then placed(-34, -72, 0, 0.6, 0.6, eyes[eye], {1, 0}) end
  end
end
pictures.spr_bay_lobster = guest(function()
  ellipse(-6, -40, 32, 13) circle(-36, -68, 16) line(7, 4, -46, 22, -56) line(6, 24, -34, 56, -30) soft "red"
  line(2, -42, -82, -58, -102) line(2, -34, -84, -34, -106) flat "red"
end, true, "half")
pictures.spr_bay_potato = guest(function()
  ellipse(-8, -42, 34, 18) circle(-36, -66, 18) line(9, 18, -36, 50, -30) soft "orange"
  ellipse(-38, -80, 26, 6) plate(-52, -96, 28, 17, 6) soft "paper"
end)
pictures.spr_bay_celery = guest(function()
  line(19, 44, -34, -34, -62) soft "green"
  for i = -1, 1 do bend(8, -36, -64, -50, -84 + i * 9, -56 + i * 12, -98 + i * 5) end soft "green"
end, true, "shut")
pictures.spr_bay_lounger = function()  -- a lounger with a towel on it
  line(6, -52, 0, -10, -36) line(6, 40, 0, -6, -34) soft "wood"
  line(12, -62, -70, -14, -24, 52, -24) soft "blue"
  towel(14, -34, 60, "pink")
end
pictures.spr_bay_crater = function()  -- a hole in the sand, with a towel in it
  blob(-70, 0, -44, -18, -20, -8, 20, -8, 44, -18, 70, 0) soft "cheese"
  ellipse(0, -4, 40, 7) flat "dark" towel(8, -12, 52, "blue")
end
pictures.spr_bay_castle = function()  -- a sandcastle
  for x = -44, 44, 44 do
    polygon(x - 18, 0, x + 18, 0, x + 13, -44 - (x == 0 and 22 or 0), x - 13, -44 - (x == 0 and 22 or 0))
  end
  soft "cheese"
  box(-44, -26, 88, 26) soft "cheese"
  masons.arch(0, -12, 16, 12) flat "dark"
  line(2, 0, -66, 0, -88) flat "wood"
  polygon(0, -88, 18, -82, 0, -76) flat "red"
end
pictures.spr_bay_chair = function(frame)  -- the lifeguard
  for side = -1, 1, 2 do line(8, side * 36, 0, side * 20, -130) end
  for y = -110, -20, 30 do line(6, -32 + y * -0.06, y, 32 + y * 0.06, y) end soft "paper"
  plate(-32, -140, 64, 10, 3) soft "red"
  ellipse(0, -162, 19, 21) circle(0, -188, 15) soft "cheese"
  placed(2, -190, 0, 0.7, 0.7, eyes[frame == 3 and "shut" or "half"], {0.4, 1})
  ellipse(0, -202, 22, 5) plate(-12, -214, 24, 12, 4) soft "red"
  line(5, 12, -168, 34, -156) soft "cheese"
  circle(42, -148, 13) soft "red" circle(42, -148, 6) flat "paper"
end
pictures.spr_bay_ice = function()
  plate(-56, -64, 100, 46, 8) soft "paper"
  box(-56, -50, 100, 9) tint "pink"
  for x = -34, 24, 58 do circle(x, -12, 12) soft "iron" circle(x, -12, 4) tint "paper" end
  line(5, -6, -62, -6, -108) soft "wood"
  blob(-62, -100, 0, -130, 52, -100) soft "pink"
  polygon(-20, -100, 8, -100, 2, -124, -12, -124) tint "paper"
  word(words_of "plage_bay_melted"[1], -6, -38, 2, 2.4) flat "red"
end

-- ---- The hotel and its bilge ----

pictures.spr_hotel_desk = function(frame)  -- a reception desk with a bell
  plate(-96, -74, 192, 74, 6) soft "wood"
  plate(-104, -82, 208, 12, 4) soft "gold"
  for x = -64, 64, 64 do plate(x - 24, -60, 48, 46, 3) shadow "wood" end
  blob(30, -82, 32, -94, 44, -98, 56, -94, 58, -82) soft "gold"
  circle(44, -100, 3) soft "gold"
  plate(-70, -110, 44, 28, 3) soft "paper"
  word("?", -48, -106, 2.4, 2.8) flat "red"
end
pictures.spr_hotel_cannon = function()  -- a cannon with tulips in it
  circle(-26, -18, 18) soft "wood" circle(-26, -18, 5) tint "gold"
  placed(0, -34, -36, 1, 1, function() plate(-46, -17, 100, 34, 14) plate(46, -21, 14, 42, 5) soft "iron" end)
  for i = -1, 1 do
    line(4, 46 + i * 7, -68, 56 + i * 16, -104 - i * 4) soft "green"
    ellipse(56 + i * 16, -110 - i * 4, 9, 11) soft(i == 0 and "red" or "pink")
  end
end
pictures.spr_hotel_trolley = function()
  line(5, -50, -14, -50, -110, 50, -110, 50, -14) soft "gold"
  plate(-58, -20, 116, 9, 3) soft "red"
  for x = -46, 46, 92 do circle(x, -6, 6) soft "iron" end
  plate(-42, -56, 46, 36, 5) soft "wood"
  plate(4, -48, 34, 28, 5) soft "blue"
  plate(-30, -78, 40, 22, 5) soft "green"
  towel(22, -56, 30, "paper")
end
pictures.spr_hotel_plant = function()
  for i = -2, 2 do bend(9, 0, -40, i * 14, -78, i * 30, -92 + i * i * 6) end soft "green"
  polygon(-22, -42, 22, -42, 16, 0, -16, 0) soft "orange"
end
pictures.spr_bilge_tins = function()
  for _, at in ipairs {{-32, 0}, {32, 0}, {0, -54}} do
    plate(at[1] - 28, at[2] - 54, 56, 54, 6) soft "steel"
    box(at[1] - 28, at[2] - 40, 56, 26) tint "red"
    word(words_of "plage_bilge_soup"[1], at[1], at[2] - 34, 1.7, 2) flat "paper"
  end
end
pictures.spr_bilge_bucket = function(frame)  -- a bucket under a leak
  polygon(-24, -36, 24, -36, 18, 0, -18, 0) soft "iron"
  ellipse(0, -36, 24, 5) flat "blue"
  ellipse(0, -110 + frame * 16, 3, 6) plain "#94c0c8"
end
pictures.spr_bilge_hammock = function(frame)
  line(6, -88, 0, -88, -100) line(6, 88, 0, 88, -100) soft "wood"
  bend(22, -72, -78, 0, -34 - frame % 2 * 3, 72, -78) soft "paper"
  bend(3, -88, -92, -70, -78) bend(3, 88, -92, 70, -78) flat "wood"
  circle(-40, -72, 13) soft "orange"
  placed(-38, -72, 0, 0.5, 0.5, eyes.shut, {0, 0}) blob(-26, -60, 0, -72, 40, -68, 50, -60, 0, -42) soft "blue"
end

-- ---- The rigging and the grotto ----

pictures.spr_rigging_laundry = function(frame)
  line(6, -150, 0, -150, -118) line(6, 150, 0, 150, -118) soft "wood"
  bend(2, -150, -114, 0, -98, 150, -114) flat "paper"
  for i, colour in ipairs {"pink", "paper", "blue", "gold", "red"} do
    local x, sway = i * 54 - 162, wave(i / 5 + frame / 6) * 5
    if i % 2 == 1 then
      polygon(x - 20, -104, x + 20, -104, x + 18 + sway, -50, x - 18 + sway, -46)
    else
      polygon(x - 17, -102, x + 17, -102, x + 17, -84, x + 14 + sway, -56, x + 3, -56,
              x, -78, x - 3, -56, x - 14 + sway, -56, x - 17, -84)
    end
    soft(colour)
  end
end
pictures.spr_rigging_gull = function(frame)
  line(3, -5, 0, -3, -12) line(3, 6, 0, 4, -12) flat "orange"
  ellipse(0, -24, 22, 13) circle(17, -40, 10) polygon(-16, -28, -38, -22, -14, -14) soft "paper"
  polygon(25, -42, 40, -38, 25, -34) flat "orange"
  circle(20, -42, 2) flat "dark" if frame == 2 then box(32, -36, 4, 15) flat "gold" end
end
pictures.spr_rigging_rope = function()
  for i = 0, 3 do ellipse(0, -8 - i * 9, 36 - i * 5, 9) soft "cheese" end
  bend(6, 24, -8, 54, -2, 70, -6) soft "cheese"
end
pictures.spr_grotto_bones = function()  -- the skeleton of a guest, with a drink
  line(6, -52, 0, -10, -36) line(6, 40, 0, -6, -34) soft "wood" line(12, -62, -70, -14, -24, 52, -24) soft "plum"
  circle(-42, -74, 15) box(-48, -62, 14, 8) soft "paper"
  for side = 0, 1 do circle(-46 + side * 11, -75, 3.5) end flat "dark"
  line(4, -30, -62, 10, -34)
  for i = 0, 3 do line(4, -26 + i * 9, -64 + i * 6, -16 + i * 9, -44 + i * 5) end line(4, 10, -34, 50, -30) soft "paper"
  polygon(-62, -88, -22, -88, -30, -98, -54, -98) soft "red"
  line(4, -26, -58, 4, -46, 30, -54) soft "paper" polygon(28, -64, 44, -64, 40, -44, 32, -44) soft "orange"
end
pictures.spr_grotto_shell = function()
  blob(-40, 0, -46, -26, -20, -54, 0, -58, 20, -54, 46, -26, 40, 0) soft "pink"
  for i = -2, 2 do line(3, i * 5, 0, i * 17, -48 + i * i * 5) end shadow "pink"
end
pictures.spr_grotto_glow = function(frame)
  for i, x in ipairs {-26, 0, 24} do
    line(8, x, 0, x + i * 2 - 4, -26 - i % 2 * 18) soft "paper"
    circle(x + i * 2 - 4, -30 - i % 2 * 18, 20 + frame % 2 * 2) plain "#80f0e820"
    ellipse(x + i * 2 - 4, -30 - i % 2 * 18, 16, 10) soft "blue"
  end
end
