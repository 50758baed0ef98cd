-- The castle's scenery. The castle is run like a factory.

local dull, flat, soft, tint, shadow = props.dull, props.flat, props.soft, props.tint, props.shadow
local lettering, words_of = props.lettering, props.words_of

-- ---- Signs ----

props.signs("medieval", "", {
  castle_king = {"blue", "paper", 50}, castle_visors = {"paper", "dark", 50},
  castle_days = {"paper", "red", 50}, castle_beware = {"paper", "red", 44},
  castle_swords = {"paper", "dark", 40}, castle_wayout = {"green", "paper", 44},
  armoury_worn = {"blue", "paper"}, armoury_temper = {"red", "paper", 44},
  armoury_turnover = {"gold", "dark", 40}, armoury_dragon = {"paper", "red", 40},
  armoury_knees = {"paper", "blue"}, armoury_holes = {"paper", "dark", 30},
  armoury_cloakroom = {"gold", "dark", 40}, armoury_lanes = {"red", "paper"},
  armoury_shoes = {"paper", "dark"}, armoury_returns = {"red", "paper"}, roofs_nosliding = {"paper", "red", 44},
  roofs_dragon = {"paper", "dark", 44}, roofs_downpipe = {"wood", "paper", 40}, roofs_kicking = {"paper", "red", 44},
  roofs_gutter = {"blue", "paper", 40},
  keep_hop = {"red", "paper"},
  banquet_dress = {"gold", "dark", 50}, banquet_nodress = {"gold", "dark", 50},
  banquet_seats = {"paper", "red", 40}, banquet_sender = {"red", "paper", 40}, lost_property = {"blue", "paper"},
  tilt_hurdles = {"paper", "blue", 44}, tilt_down = {"red", "paper"}, clock_flies = {"paper", "dark"},
  press_down = {"paper", "blue", 44},
})

-- ---- Empty armour ----

local function helmet(metal, plume)  -- (0, 0) is the neck
  if plume then bend(9, 2, -36, -10, -50, -28, -46, -34, -26) soft(plume) end
  blob(-17, 0, -19, -26, 0, -38, 19, -26, 17, 0) soft(metal)
  box(-2, -22, 22, 4) for x = 4, 14, 5 do box(x, -14, 2, 9) end tint "dark"
end
local function suit(metal, trim)  -- on its hanger, from the rail at (0, 0)
  bend(3, 0, 0, 6, 6, 0, 14) line(3, -24, 26, 0, 14, 24, 26) plain(dull.iron[2])
  blob(-26, 30, 26, 30, 20, 70, 22, 84, -22, 84, -20, 70) soft(metal)
  for side = -1, 1, 2 do
    ellipse(side * 28, 36, 10, 9) line(11, side * 30, 42, side * 32, 74) soft(metal)
    line(13, side * 11, 88, side * 12, 124) ellipse(side * 15, 130, 12, 6) soft(metal)
  end
  box(-20, 78, 40, 7) plain(dull[trim][1])
  polygon(-9, 40, 9, 40, 9, 52, 0, 60, -9, 52) plain(dull[trim][1])
end
local function gauntlet(metal)
  polygon(-9, 0, -12, -16, 12, -16, 9, 0) blob(-10, -14, -12, -30, 0, -36, 11, -30, 10, -14)
  line(6, 10, -18, 17, -27) soft(metal)
  for x = -5, 5, 5 do line(1.5, x, -33, x, -24) end shadow(metal)
end

-- ---- The gatehouse ----

local function horse(coat, mane, frame)  -- a tethered horse, which swishes its tail now and then
  for _, x in ipairs {-38, -24, 22, 36} do line(9, x, -46, x, -4) end soft(coat)
  for _, x in ipairs {-38, -24, 22, 36} do box(x - 5, -6, 11, 6) end tint "dark"
  bend(7, -46, -66, -66, -60, -62 - frame % 2 * 16, -26 - frame % 2 * 10) soft(mane)
  ellipse(0, -60, 50, 24) blob(26, -60, 44, -108, 62, -110, 60, -60) soft(coat)
  blob(40, -100, 52, -126, 70, -118, 92, -96, 84, -84, 58, -90) polygon(50, -120, 52, -138, 62, -120) soft(coat)
  bend(8, 48, -120, 32, -104, 30, -74) soft(mane)
  box(-22, -84, 34, 24) tint "red" box(-22, -64, 34, 4) tint "gold"
end
pictures.spr_castle_horse = function(frame)
  horse("wood", "dark", frame)
  placed(68, -108, 0, 0.75, 0.75, eyes[frame == 3 and "shut" or "half"], {1, 0}, dull.wood[1])
  line(2, 88, -92, 104, -52) plain(dull.paper[1]) line(8, 104, 0, 104, -62) soft "wood"
end
pictures.spr_castle_kingshorse = function(frame)  -- with a crown
  horse("paper", "gold", frame + 1) placed(68, -108, 0, 0.75, 0.75, eyes.happy, {1, 0})
  polygon(46, -130, 44, -150, 53, -142, 60, -154, 66, -141, 76, -148, 72, -126) soft "gold"
end
pictures.spr_castle_meter = function()
  line(7, 0, 0, 0, -60) soft "iron" plate(-17, -104, 34, 46, 12) soft "blue"
  circle(0, -88, 10) tint "paper"
  word(words_of "medieval_castle_meter"[1], 0, -74, 1.1, 1.4) line(2, 0, -88, 6, -94) tint "dark"
end
pictures.spr_castle_clock = function()  -- a time clock, dented by fists
  box(-62, -18, 124, 18) soft "iron" plate(-54, -196, 108, 182, 12) soft "wood"
  circle(0, -142, 44) soft "gold" circle(0, -142, 37) tint "paper"
  for turn = 0, 330, 30 do placed(0, -142, turn, 1, 1, box, -1.5, -35, 3, 7) end
  line(4, 0, -142, 0, -168) line(4, 0, -142, 18, -132) tint "dark"
  box(-36, -82, 72, 8) flat "dark"
  box(-16, -96, 32, 22) flat "paper"
  word(words_of "medieval_castle_clock"[1], 0, -92, 2, 2.4) flat "red"
  for i = 0, 4 do placed(0, -42, i * 72, 1, 1, line, 3, 0, 0, 6, -12, 2, -22) end flat "dark"  -- a dent
end
pictures.spr_castle_cards = function()
  for x = -56, 56, 112 do line(8, x, -20, x, 0) end box(-66, -136, 132, 100) soft "wood"
  for row = 0, 2 do
    for i = 0, 4 do
      local x, y = -54 + i * 23, -126 + row * 30
      if (i + row) % 4 ~= 3 then
        box(x, y, 16, 20) tint "paper"
        box(x + 3, y + 4, 10, 2) tint(i % 2 == 0 and "red" or "blue")
      end
      box(x - 2, y + 14, 20, 8) shadow "wood"
    end
  end
end
pictures.spr_castle_lances = function()
  for i = -2, 2 do
    line(5, i * 8, -20, i * 15, -150 + i * i * 6) ellipse(i * 12, -84, 8, 6)
    soft(({"red", "paper", "blue", "paper", "gold"})[i + 3])
  end
  polygon(-26, -52, 26, -52, 22, 0, -22, 0) soft "wood" box(-27, -42, 54, 5) box(-25, -14, 50, 5) tint "iron"
end
pictures.spr_castle_wall = function()  -- a piece of the castle's dark inner wall
  box(-64, -224, 128, 224) plain "#343c54"
  for y = -224, -1, 32 do
    for x = -64, 63, 32 do if chance(x, y) < 0.45 then plate(x + 2, y + 4, 28, 22, 8) end end
  end
  mark "#3e4862"
end
pictures.spr_castle_slit = function()  -- a narrow window in that wall, with daylight behind it
  masons.arch(0, -96, 46, 96) plain "#4c5874" masons.arch(0, -94, 28, 88) plain "#8ca4b8"
  box(-2, -110, 4, 110) box(-14, -56, 28, 4) mark "#4c5874" box(-30, -4, 60, 8) plain "#4c5874"
end
pictures.spr_castle_torch = function(frame)
  local sway = (frame % 2 * 2 - 1) * 2
  polygon(-7, -34, 7, -34, 3, 0, -3, 0) soft "iron"
  blob(-9, -34, -10, -48, sway, -66 + frame * 2, 10, -48, 9, -34) plain "#c87840"
  blob(-5, -35, -5, -44, -sway / 2, -54 + frame, 5, -44, 5, -35) plain "#ecc078"
end
pictures.spr_castle_flag = function(frame, row)
  line(6, 0, 0, 0, -170) soft "wood" circle(0, -174, 7) soft "gold"
  local t, cloth = frame / row.frames, {}
  for i = 0, 5 do cloth[#cloth + 1], cloth[#cloth + 2] = 3 + i * 17, -164 + i * 3 + wave(i / 5 - t) * i * 1.6 end
  for i = 5, 0, -1 do cloth[#cloth + 1], cloth[#cloth + 2] = 3 + i * 17, -124 - i * 3 + wave(i / 5 - t) * i * 1.6 end
  polygon(table.unpack(cloth)) soft "red" circle(28, -144, 10) tint "paper" circle(28, -144, 5) tint "red"
end
pictures.spr_castle_bars = function()
  for x = -88, 88, 22 do line(5, x, -94, x, -2) end box(-96, -70, 192, 6) box(-96, -22, 192, 6) soft "iron"
end
local function guard(x, y)  -- the duck from the moat
  ellipse(x, y - 5, 20, 11) circle(x + 18, y - 22, 11)
  polygon(x - 20, y - 8, x - 28, y - 20, x - 8, y - 12) soft "cheese"
  polygon(x + 27, y - 24, x + 42, y - 20, x + 27, y - 17) soft "orange"
  blob(x + 6, y - 26, x + 7, y - 38, x + 19, y - 42, x + 30, y - 36, x + 29, y - 27) soft "steel"
  circle(x + 22, y - 23, 1.8) plain "#342840"
end
pictures.spr_castle_moat = function(frame)  -- a duck with a helmet guards the moat
  box(-192, -38, 384, 38) plain "#5c88a8" box(-192, -38, 384, 5) mark "#94b8c8"
  for i = 0, 7 do box(i * 50 - 190 + frame * 8, -26 + i % 3 * 9, 22, 2) end mark "#7ca4bc"
  local y = -38 + frame % 2 * 2
  guard(70, y)
end
pictures.spr_castle_chain = function()  -- the drawbridge's chain, from the lower left to the upper right
  for i = 0, 13 do ellipse(i * 16 - 104, -8 - i * 11, 8, 5) end soft "iron"
end
pictures.spr_castle_whistle = function(frame)  -- the whistle at the end of the shift
  line(8, 0, 0, 0, -30) soft "iron" plate(-14, -66, 28, 38, 6) soft "gold" box(-14, -50, 28, 6) tint "dark"
  circle(0, -70, 7) soft "gold"
  for side = -1, 1, 2 do
    for i = 0, 2 do circle(side * (24 + i * 13 + frame * 4), -50 - i * 6, 6 + i * 3 + frame % 2) end
  end
  plain "#a8a4cc"
  if frame == 3 then return end
  placed(0, -96 - frame * 4, frame % 2 * 10 - 5, 1, 1, word, words_of "medieval_castle_whistle"[1], 0, 0, 2.6, 3.4)
  flat "paper"
end

-- ---- The armoury ----

pictures.spr_armoury_helmets = function()  -- dented helmets
  box(-104, -8, 208, 8) soft "wood"
  for i = 0, 3 do
    placed(i * 50 - 76, -8, i * 7 - 10, 1, 1, function()
      helmet(i % 2 == 0 and "steel" or "iron", ({"red", false, "blue", "gold"})[i + 1])
      ellipse(-8 + i * 3, -26, 6, 5) shadow(i % 2 == 0 and "steel" or "iron")
    end)
  end
end
pictures.spr_armoury_anvil = function()  -- a baguette on the anvil
  polygon(-24, 0, -16, -20, -16, -34, 16, -34, 16, -20, 24, 0) blob(-54, -52, 40, -56, 40, -34, -26, -34) soft "iron"
  placed(4, -60, -8, 1, 1, function()
    line(15, -46, 0, 44, 0) soft "orange" for x = -30, 30, 20 do line(3, x, 5, x + 6, -5) end tint "paper"
  end)
end
pictures.spr_armoury_grinder = function(frame)
  line(8, -36, 0, -6, -52) line(8, 36, 0, 6, -52) soft "wood" circle(0, -56, 34) soft "stone"
  for i = 0, 3 do placed(0, -56, i * 90 + frame * 22, 1, 1, box, -2, -30, 4, 12) end shadow "stone"
  circle(0, -56, 6) tint "iron"
  for i = 0, 4 do circle(38 + (i * 9 + frame * 7) % 30, -62 - i * 5 + frame % 2 * 4, 2) end flat "flame"
end
pictures.spr_armoury_barrel = function(frame)  -- a sword in a barrel of hot soup
  polygon(-30, -60, 30, -60, 26, 0, -26, 0) soft "wood" box(-32, -48, 64, 5) box(-30, -16, 60, 5) tint "iron"
  ellipse(0, -60, 30, 7) soft "orange" line(7, 6, -62, 22, -98) soft "steel" box(14, -112, 18, 16) soft "dark"
  for i = 0, 2 do
    bend(4, i * 14 - 22, -72 - frame * 3, i * 14 - 16, -84 - frame * 3, i * 14 - 24, -96 - frame * 3)
  end
  plain "#9c8890"
end
pictures.spr_armoury_tin = function()  -- a tin of polish
  plate(-26, -44, 52, 44, 5) soft "blue" box(-26, -44, 52, 8) tint "steel" box(-22, -30, 44, 20) tint "paper"
  word(words_of "medieval_armoury_tin"[1], 0, -25, 1.6, 2) tint "red"
end
pictures.spr_armoury_lunch = function()
  plate(-34, -40, 68, 40, 8) soft "red" bend(5, -14, -40, 0, -56, 14, -40) soft "iron"
  box(-34, -26, 68, 3) plain(dull.red[2])
  box(-26, -20, 52, 14) flat "paper" word(words_of "medieval_armoury_lunch"[1], 0, -16, 1.5, 1.6) flat "dark"
end
pictures.spr_armoury_score = function()
  box(-110, -112, 220, 112) soft "dark" box(-102, -104, 204, 96) tint "green"
  word(words_of "medieval_armoury_score"[1], -50, -96, 2.6, 3) word("10", -50, -60, 5, 6)
  word(words_of "medieval_armoury_score"[2], 50, -96, 2.6, 3) word("?", 50, -60, 5, 6)
  tint "paper"
end
pictures.spr_armoury_pins = function()
  for i, x in ipairs {-40, 0, 40} do
    placed(x, 0, i == 3 and 14 or 0, 1, 1, function()
      blob(-12, -2, -14, -30, -5, -50, 5, -50, 14, -30, 12, -2) circle(0, -56, 10) soft "paper"
      box(-9, -46, 18, 4) tint "red"
    end)
  end
end

-- ---- The roofs ----

pictures.spr_roofs_tabards = function()  -- tabards on a washing line
  line(6, -190, 0, -190, -150) line(6, 190, 0, 190, -150) soft "wood"
  bend(2, -190, -144, 0, -122, 190, -144) plain(dull.paper[1])
  for i, colour in ipairs {"blue", "gold", "red", "green", "plum"} do
    local x = i * 68 - 204
    polygon(x - 24, -132, x + 24, -132, x + 24, -62, x + 12, -50, x, -62, x - 12, -50, x - 24, -62) soft(colour)
    polygon(x - 8, -114, x + 8, -114, x + 8, -100, x, -90, x - 8, -100) tint "paper"
  end
end
pictures.spr_roofs_chimney = function()
  box(-30, -120, 60, 130) soft "orange" for y = -110, 0, 16 do box(-30, y, 60, 2) box(y % 32 - 10, y, 2, 16) end
  shadow "orange"
  box(-38, -128, 76, 14) soft "stone"
  for x = -18, 18, 36 do plate(x - 10, -152, 20, 26, 4) soft "red" end
end
pictures.spr_roofs_vane = function()
  line(5, 0, 0, 0, -110) soft "iron" line(5, -50, -96, 44, -96) line(4, 44, -108, 58, -108) line(4, 44, -96, 60, -96)
  line(4, 44, -84, 58, -84) line(5, 44, -108, 44, -84) ellipse(-54, -96, 14, 9) soft "gold"
  circle(0, -114, 7) soft "gold"
end
pictures.spr_roofs_gargoyle = function()  -- with a bucket under its mouth
  blob(-30, 0, -30, -50, -6, -72, 26, -66, 34, -44, 14, -26, 16, 0) polygon(-22, -58, -44, -86, -10, -70) soft "stone"
  placed(12, -54, 0, 0.9, 0.9, eyes.half, {1, 1}, dull.stone[1]) line(3, 18, -36, 32, -38) shadow "stone"
  polygon(26, -24, 54, -24, 50, 0, 30, 0) soft "blue"
end

pictures.spr_roofs_loose = function()  -- missing tiles over a secret wall, with light behind them
  for i, at in ipairs {{0, 16}, {32, 32}, {8, 48}} do
    box(at[1] + 1, at[2], 14, 8) ellipse(at[1] + 8, at[2] + 8, 7, 7)
    cover("anywhere", "#b078dc", "#7c4ca8", 0, -5, "ink", 1)
  end
  line(2, 40, 0, 34, 12, 44, 22) line(2, 26, 40, 36, 52, 30, 63) plain "ink"
end

-- ---- The great hall ----

local function tapestry(title, cloth, draw)
  return function()
    line(7, -84, -236, 84, -236) soft "wood" for x = -84, 84, 168 do circle(x, -236, 8) end soft "gold"
    polygon(-72, -232, 72, -232, 72, -24, 48, -4, 24, -24, 0, -4, -24, -24, -48, -4, -72, -24) soft(cloth)
    box(-62, -224, 124, 148) shadow(cloth)
    placed(0, -82, 0, 1, 1, draw) plate(-64, -76, 128, 46, 4) soft "gold"
    lettering(words_of(title), 118, -72, -34, "dark")
  end
end
pictures.spr_banquet_january = tapestry("medieval_banquet_january", "plum", function()
  placed(0, 0, 0, 2.2, 2.2, helmet, "steel", "red") star(44, -118, 14) tint "gold"
end)
pictures.spr_banquet_february = tapestry("medieval_banquet_february", "red", function()  -- the same helmet, mirrored
  placed(0, 0, 0, -2.2, 2.2, helmet, "steel", "red")
end)
pictures.spr_banquet_march = tapestry("medieval_banquet_march", "blue", function()
  placed(-34, 40, 0, 0.95, 0.95, function()
    blob(-10, -40, 6, -120, 36, -130, 84, -90, 74, -66, 40, -76, 40, -40) polygon(14, -124, 14, -150, 30, -128)
    soft "wood"
    bend(10, 8, -128, -12, -90, -14, -44) soft "dark" placed(44, -104, 0, 1, 1, eyes.half, {1, 0}, dull.wood[1])
  end)
end)
pictures.spr_banquet_april = tapestry("medieval_banquet_april", "green", function()
  placed(-4, -12, 0, 2.4, 2.4, house_mouse, "happy") placed(14, -58, 10, 0.9, 0.9, helmet, "iron", "gold")
end)
pictures.spr_banquet_may = tapestry("medieval_banquet_may", "gold", function()  -- an empty picture frame
  line(3, -30, -126, 0, -142, 30, -126) box(-40, -126, 80, 92) soft "wood" box(-32, -118, 64, 76) tint "dark"
end)
pictures.spr_banquet_throne = function()  -- on castors
  plate(-50, -190, 100, 160, 20) soft "gold" plate(-38, -178, 76, 100, 14) tint "plum"
  for x = -50, 50, 50 do circle(x, x == 0 and -206 or -192, 11) end soft "gold"
  plate(-60, -80, 120, 26, 8) soft "plum" box(-62, -112, 16, 84) box(46, -112, 16, 84) box(-56, -56, 112, 36)
  soft "gold"
  for x = -48, 48, 32 do circle(x, -9, 9) soft "dark" circle(x, -9, 3) tint "steel" end
end
pictures.spr_banquet_chandelier = function()
  line(3, 0, -300, 0, -50) plain(dull.iron[1])
  line(3, 0, -96, -96, -44) line(3, 0, -96, 96, -44) plain(dull.iron[1])
  ellipse(0, -36, 108, 14) soft "gold"
  for x = -90, 90, 36 do
    box(x - 5, -66, 10, 26) soft "paper" ellipse(x, -74, 5, 9) plain(dull.flame[1])
    ellipse(x, -72, 2, 4) mark "#fff0c0"
  end
end
pictures.spr_banquet_rope = function() line(3, 0, -288, 0, 0) plain(dull.iron[1]) end  -- above a low chandelier
pictures.spr_banquet_doormat = function()
  polygon(-48, 0, -38, -16, 38, -16, 48, 0) soft "orange"
  word(words_of "medieval_banquet_doormat"[1], 0, -12, 1.5, 1.6) tint "dark"
end
pictures.spr_banquet_feet = function()  -- somebody hides behind a tapestry
  for x = -16, 16, 32 do blob(x - 10, 0, x - 9, -12, x + 4, -14, x + 16, -4, x + 15, 0) soft "orange" end
  line(7, -50, -150, 50, -150) soft "wood" polygon(-44, -148, 44, -148, 44, -16, 22, -10, 0, -16, -22, -10, -44, -16)
  soft "plum"
  placed(0, -62, 0, 1.5, 1.5, helmet, "steel", "gold")
end

-- ---- The top of the keep: a roof, the great window, and the table behind the window ----

local function roof(drop)  -- lies over the ground, from (0, 0) two cells to the right
  return function()
    local function row(y, high) polygon(0, y, 64, y + drop, 64, y + drop + high, 0, y + high) end
    row(0, 44) plain "#8c3c40"
    for line = 2, 0, -1 do
      for i = 0, 3 do
        local x = i * 16 + line % 2 * 8
        if x <= 48 then ellipse(x + 8, 12 + line * 11 + (x + 8) / 64 * drop, 7.5, 8) end
      end
      if line == 1 then ellipse(0, 23, 7.5, 8) ellipse(64, 23 + drop, 7.5, 8) end
      cover("anywhere", line == 0 and "#d86c50" or "#c05848", "#8c3c40", 1, 3)
    end
    polygon(-40, -60, 0, -60, 0, 140, -40, 140) polygon(64, -60, 104, -60, 104, 140, 64, 140) erase()
    row(1, 9) plain "#f89058" row(9, 3) plain "#c86048" row(0, 2) row(12, 2) plain "ink"
    for x = 8, 56, 16 do box(x, 3 + x / 64 * drop, 1.5, 6) end plain "#c86048"
  end
end
pictures.spr_keep_slope, pictures.spr_keep_ridge = roof(32), roof(0)
pictures.spr_keep_wall = function()  -- the hall's wall, 640 x 640
  box(-320, -640, 640, 640) plain "#2c484a"
  for row = 0, 6 do
    for x = -300 + row % 2 * 40, 319, 80 do
      local y = -600 + row * 92
      polygon(x, y - 16, x + 9, y, x, y + 16, x - 9, y)
    end
  end
  mark "#34524f"
  for _, x in ipairs {-200, 40} do  -- windows with the evening sky
    masons.arch(x, -470, 124, 300) plain "#40605c" masons.arch(x, -470, 104, 290) plain "#5c4c78"
    circle(x + 17, -400, 14) mark "#b89078" for i = -1, 1 do box(x + i * 34 - 2, -530, 4, 360) end
    for y = -440, -220, 55 do box(x - 60, y, 120, 4) end mark "#40605c"
  end
  box(180, -640, 84, 640) plain "#40605c" for x = 192, 248, 18 do box(x, -640, 5, 640) end mark "#34524f"
  box(168, -70, 108, 24) box(168, -640, 108, 30) plain "#4a6c66"
  box(-320, -110, 488, 14) box(276, -110, 44, 14) plain "#40605c"
end
pictures.spr_keep_glass = function(frame)  -- a pane of the great window
  box(0, 0, 64, 64) thin "#5c6078"
  for i, at in ipairs {{4, 4, 26, 26}, {34, 4, 26, 26}, {4, 34, 26, 26}, {34, 34, 26, 26}} do
    box(table.unpack(at)) thin(({"#f0b848", "#e05c58", "#58a8e0", "#78c860"})[i])
  end
  line(3, 8, 20, 20, 8) line(3, 38, 50, 50, 38) plain "#ffffffa0"
  circle(32, 32, 9) thin "#f8e8c0"
end
pictures.spr_keep_table = function()  -- the table's cloth; players can run beneath
  -- The legs are long enough for every height of the table: the ground hides the rest.
  for x = -112, 112, 224 do box(x - 8, -96, 16, 208) end soft "wood"
  box(-128, -112, 256, 46) for x = -112, 112, 32 do circle(x, -66, 16) end plain "#ccc4bc"
  for x = -128, 120, 32 do box(x, -112, 10, 52) end mark "#b8acb0" box(-128, -112, 256, 7) mark "#a058c8"
end
pictures.spr_keep_chair = function()
  plate(-26, -122, 52, 122, 12) soft "wood" plate(-18, -114, 36, 60, 8) tint "plum"
  for x = -26, 26, 52 do circle(x, -122, 7) end soft "gold"
end
pictures.spr_keep_feast = function()
  ellipse(0, -6, 88, 7) soft "steel" ellipse(0, -34, 54, 30) soft "orange" ellipse(-16, -46, 18, 8) tint "gold"
  for side = -1, 1, 2 do
    line(12, side * 40, -32, side * 66, -48) soft "orange"
    circle(side * 70, -52, 8) soft "paper"
  end
  for x = -70, 70, 28 do ellipse(x, -10, 12, 6) end soft "green"
end
pictures.spr_keep_jelly = function(frame)
  placed(0, 0, frame % 2 * 3 - 1.5, 1, 1, function()
    for i = 0, 2 do plate(-38 + i * 9, -28 - i * 20, 76 - i * 18, 28, 10) end soft "green"
    for x = -20, 20, 13 do line(3, x * 0.6, -60, x, -10) end shadow "green" circle(0, -74, 8) soft "red"
  end)
  ellipse(0, -3, 48, 4) soft "steel"
end

local function lid()  -- the lid of the roast: three blocks wide and two high
  box(0, 116, 192, 12) thin("#c8ccdc", "#8c94ac")
  blob(10, 116, 16, 50, 96, 10, 176, 50, 182, 116) cover("anywhere", "#b8c0d4", "#7c84a0", 10, 8, "ink", 3)
  ellipse(58, 52, 14, 22) plain "#f0f4ff" circle(96, 12, 9) thin("#f0c050", "#c88c30")
end
for i = 0, 5 do
  pictures["spr_keep_lid" .. i] = function()
    placed(-(i % 3) * 64, -(i // 3) * 64, 0, 1, 1, lid)
    box(-200, -140, 200, 400) box(64, -140, 200, 400) box(-200, -200, 500, 200) box(-200, 64, 500, 200) erase()
  end
end
pictures.spr_keep_chimney = function()
  box(0, 0, 64, 64) thin("#c8704c", "#8c443c")
  for y = 14, 46, 16 do box(1, y, 62, 2) box(y % 32 + 8, y - 14, 2, 14) box(y % 32 + 32, y - 14, 2, 14) end
  mark "#8c443c"
end
pictures.spr_keep_banner = function(frame, row)  -- hangs from the rafters
  local t, left, right = frame / row.frames, {}, {}
  for i = 0, 10 do
    local sway = wave(t - i / 9) * i * 0.7
    left[#left + 1], left[#left + 2] = -62 + sway, -400 + i * 36
    table.insert(right, 1, -400 + i * 36) table.insert(right, 1, 62 + sway)
  end
  left[#left + 1], left[#left + 2] = wave(t - 1.2) * 8, -8
  for _, at in ipairs(right) do left[#left + 1] = at end
  polygon(table.unpack(left)) soft "plum" box(-80, -120, 160, 12) tint "gold" box(-80, -100, 160, 5) tint "gold"
  circle(0, -250, 44) tint "gold" circle(0, -250, 36) shadow "plum"
  placed(0, -246, 40, 1, 1, function() line(6, 0, 34, 0, -14) ellipse(0, -22, 9, 13) end)
  placed(0, -246, -40, 1, 1, function()
    line(6, 0, 34, 0, -14) for x = -8, 8, 8 do line(3.5, x, -14, x, -32) end line(3.5, -8, -14, 8, -14)
  end)
  tint "gold"
  box(-72, -410, 144, 12) soft "wood"
end

-- ---- Lost property ----

pictures.spr_lost_gauntlets = function()
  blob(-120, 4, -70, -44, -10, -92, 50, -56, 120, 4) soft "iron"
  for row = 0, 4 do
    for i = 0, 8 - row * 2 do
      placed((i - 4 + row) * 25, -row * 20, chance(row, i) * 150 - 75, 1, 1, gauntlet,
             (i + row) % 3 == 0 and "iron" or "steel")
    end
  end
end
pictures.spr_lost_suits = function()
  line(6, -130, -150, 130, -150) soft "iron"
  for i, trim in ipairs {"red", "gold", "blue"} do
    placed(i * 86 - 172, -146, 0, 1, 1, suit, i == 2 and "iron" or "steel", trim)
  end
end

-- ---- The secrets ----

pictures.spr_tilt_dummy = function()
  line(8, 0, 0, 0, -120) line(7, -58, -92, 58, -92) soft "wood"
  blob(-24, -44, -28, -96, 0, -108, 28, -96, 24, -44) soft "cheese" circle(0, -126, 21) soft "paper"
  placed(0, -130, 0, 0.9, 0.9, eyes.dizzy) line(3, -8, -112, 0, -115, 9, -111) flat "dark"
  circle(62, -92, 18) soft "blue" circle(62, -92, 8) tint "gold"
end
pictures.spr_tilt_hurdle = function()
  box(5, 2, 5, 30) box(22, 2, 5, 30) thin("wood", "wood_dark")
  box(1, 4, 30, 10) box(1, 19, 30, 8) thin("white", "carton_shade")
  for x = 2, 18, 16 do
    polygon(x + 5, 5, x + 11, 5, x + 6, 13, x, 13) polygon(x + 5, 20, x + 11, 20, x + 6, 26, x, 26)
  end
  mark "danger"
end
pictures.spr_tilt_sack = function()
  line(5, 32, 0, 32, 14) thin("wood", "wood_dark")
  blob(10, 60, 5, 40, 14, 20, 32, 13, 50, 20, 59, 40, 54, 60) thin("carton", "carton_shade")
  line(4, 22, 18, 42, 18) mark "wood_dark" circle(32, 40, 10) mark "danger" circle(32, 40, 4) mark "carton"
end
pictures.spr_tilt_judge = function()  -- a judge asleep in a high chair
  line(5, -28, 0, -16, -110) line(5, 28, 0, 16, -110) for y = -84, -28, 28 do line(4, -22, y, 22, y) end soft "wood"
  ellipse(0, -124, 22, 18) soft "red" circle(0, -152, 17) soft "pink" placed(0, -154, 0, 0.8, 0.8, eyes.shut, {0, 0})
  polygon(-15, -162, 15, -162, 10, -186, -10, -186) soft "dark" word("Z", 26, -184, 2, 2.2) flat "paper"
end
pictures.spr_clock_gear = function(frame, row)
  local turned = frame / row.frames * 30
  for i = 0, 11 do placed(0, -88, i * 30 + turned, 1, 1, box, -9, -84, 18, 22) end circle(0, -88, 70) soft "gold"
  for i = 0, 5 do placed(0, -88, i * 60 + turned, 1, 1, ellipse, 0, -42, 13, 16) end shadow "gold"
  circle(0, -88, 14) tint "dark"
end
pictures.spr_clock_cuckoo = function()
  polygon(-62, -92, 0, -146, 62, -92) soft "red" box(-48, -94, 96, 94) soft "wood"
  circle(0, -52, 30) tint "dark" ellipse(0, -40, 18, 14) circle(4, -58, 12) soft "blue"
  placed(6, -61, 0, 0.6, 0.6, eyes.half, {1, 0}, dull.blue[1]) polygon(14, -60, 28, -55, 14, -51) soft "gold"
  plate(18, -40, 14, 14, 3) soft "paper"
end
pictures.spr_press_board = function()  -- the folded-out legs of an ironing board
  line(5, -44, -62, 34, -4) line(5, 44, -62, -34, -4) soft "steel"
  for x = -34, 34, 68 do circle(x, -4, 5) end flat "dark"
end
pictures.spr_press_iron = function()
  polygon(-56, 0, 60, 0, 30, -40, -50, -40) soft "steel" box(-56, -8, 120, 8) tint "iron"
  bend(10, -40, -40, -36, -70, 10, -72, 18, -42) soft "red"
  for i = 0, 2 do bend(4, i * 26 - 40, -84, i * 26 - 33, -96, i * 26 - 44, -108, i * 26 - 36, -122) end plain "#b8a8c4"
end
