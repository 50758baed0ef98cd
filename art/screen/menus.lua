-- Logos, and the cards before and after a level.

-- Draws something larger by `size`, with a pen that gives it usual outlines.
function enlarged(x, y, size, draw, ...)
  local usual = pen
  pen = {outline = usual.outline, thickness = size, fine = math.max(size * 0.6, 1), shade_x = size * 2,
         shade_y = size * 2.5}
  placed(x, y, 0, size, size, draw, ...)
  pen = usual
end

-- Draws something at twice its size, including its outlines.
local function doubled(draw)
  local usual = cover
  function cover(where, colour, darker, x, y, outline, thickness)
    usual(where, colour, darker, 2 * (x or 0), 2 * (y or 0), outline, 2 * (thickness or 0))
  end
  placed(0, 0, 0, 2, 2, draw)
  cover = usual
end

-- ---- Logos ----

function logo(unit)
  placed(0, 0, -2, 1, 1, headline, "VANTRELL", unit, "digit", "danger")
  enlarged(-unit * 21.4, -unit * 3, unit / 9, placed, 0, 0, -14, 1, 1, chef.hat, 20)
end
function pictures.spr_title() logo(11) end
function pictures.spr_intro_title() logo(12) end

-- The logos appear on the chef's television, in a dark room.
local function on_air(case, darker, name, unit, show)
  box(-480, -270, 960, 540) plain "#1c1430"
  ellipse(0, 30, 450, 250) plain "#2c2048"
  box(-480, 214, 960, 56) plain "#241a3c"
  enlarged(0, 22, 2.05, living_room_set, case, darker, function()
    plate(-97, -66, 164, 128, 20) paint "night"
    placed(-15, -6, 0, 0.55, 0.55, show)
    placed(-15, 42, 0, 1, 1, headline, name, unit, "white", "letter_shade")
    bend(3, -88, -28, -84, -50, -62, -57) plain "night_light"
  end)
end

function pictures.spr_intro_quillfen()  -- a snail with its mouth on fire
  on_air("tv", "tv_dark", "THE VANTRELL STUDIO", 1.25, function()
    for i = 0, 3 do line(3, -126 + i % 2 * 20, -62 + i * 17, -84, -62 + i * 17) end plain "night_light"
    placed(-52, -36, -90, 1, 1, flame, 0, 0, 34, 0.1)
    blob(-70, 6, -20, -10, 30, -14, 44, -52, 68, -48, 66, -4, 30, 10) paint "mint"
    line(4, 50, -50, 34, -80) line(4, 62, -50, 54, -82) paint "mint"
    placed(44, -86, 0, 1.5, 1.3, eyes.wide, {1, 0}) placed(58, -30, 0, 0.9, 0.9, mouths.grit)
    circle(-12, -40, 40) bold("crust", 5) placed(-12, -40, 0, 1, 1, swirl, 0, 44, "crust_light", "crust_dark")
  end)
end

local function loud_pans()  -- an egg that sings in a pan
  on_air("#5cb0a8", "#387c7c", "LOUD PANS", 2, function()
    placed(-14, -30, 0, 1.7, 1.7, function()
      line(7, 28, 0, 60, -10) paint "wood"
      circle(0, 0, 33) paint "steel" circle(0, 0, 28) mark "ink_light"
      blob(-22, -4, -12, -20, 6, -22, 21, -10, 20, 12, 2, 22, -16, 16) dab "white"
      circle(0, 0, 14) paint "cheese"
      placed(0, -5, 0, 0.7, 0.7, eyes.pinched) placed(0, 3, 0, 0.6, 0.6, mouths.scream)
    end)
    for i = 0, 3 do
      placed(({-118, -100, 88, 112})[i + 1], i % 2 * 70 - 80, i * 14 - 20, 1.4, 1.4,
             pictures.spr_notes, i, sprites.spr_notes)
    end
  end)
end
function pictures.spr_intro_sound() doubled(loud_pans) end

-- ---- Time is up ----

function pictures.spr_timesup_sign()
  for side = -1, 1, 2 do  -- torn ropes
    bend(6, side * 100, -56, side * 106, -72, side * 96, -86) paint "wood_light"
    for i = -1, 1 do line(2, side * 96, -86, side * 96 + i * 7, -96) end thin "wood_light"
  end
  plate(-152, -60, 304, 120, 10) bold("danger_light", 4, 3)
  for x = -260, 150, 36 do polygon(x, 60, x + 18, 60, x + 138, -60, x + 120, -60) end mark "ink"
  plate(-140, -48, 280, 96, 6) bold("carton", 0)
  placed(0, -13, 0, 1, 1, headline, "TIME'S UP", 5.8, "scarf", "scarf_shade")
  word("KITCHEN CLOSED", 0, 24, 2.4, 2.6) plain "ink"
end

-- ---- The cards before the levels ----

local function hall()
  box(0, 0, 960, 540) plain "#382c5c"
  for row = 0, 11 do
    for x = row % 2 * 48 - 48, 960, 96 do
      if chance(x, row) < 0.55 then plate(x + 3, row * 38 + 3, 90, 32, 5) end
    end
  end
  plain "#42346c"
  box(0, 452, 960, 88) bold("#5c4468", 0, 3)
end

local function note(x, y, angle, width, text)
  placed(x, y, angle, 1, 1, function()
    plate(-width / 2, -21, width, 42, 5) bold("carton", 4, 3)
    word(text, 0, -10, 3.4, 4) mark "sauce"
  end)
end

-- A front door with a hole in the shape of the chef.
local function front_door()
  hall()
  circle(250, 320, 180) box(70, 320, 360, 132) bold("stone", 10, 3)
  for angle = -90, 90, 22.5 do placed(250, 320, angle, 1, 1, line, 3, 0, 0, 0, -190) end mark "stone_shade"
  circle(250, 320, 150) box(100, 320, 300, 132) bold("wood", 0, 3)
  for x = 137, 380, 38 do box(x, 160, 3, 300) end mark "wood_dark"
  box(0, 454, 960, 86) plain "#5c4468"
  polygon(150, 455, 350, 455, 960, 500, 960, 540, 250, 540) plain "#b88878"
  placed(244, 346, 8, 1, 1, function()  -- the hole
    circle(-22, -104, 21) circle(2, -116, 25) circle(26, -104, 21) box(-24, -100, 52, 56)
    ellipse(2, -28, 38, 32) ellipse(0, 30, 34, 42)
    for side = -1, 1, 2 do
      line(20, 0, 14, side * 82, -14) circle(side * 88, -18, 17)
      line(22, 0, 50, side * 52, 86) ellipse(side * 62, 92 - side * 8, 26, 13)
    end
    cover("anywhere", "#a8e4ff", "wood_dark", -5, -3, "ink", 3)
  end)
  note(346, 254, 24, 104, "PULL")
  for i = 1, 4 do polygon(380, 286 + i * 30, 600, 270 + i * 32, 600, 277 + i * 32) end plain "cheese_light"
  for i, at in ipairs {{450, 224}, {470, 482}, {410, 420}, {760, 196}, {850, 236}, {120, 486}, {500, 180}} do
    enlarged(at[1], at[2], 2.2 + i % 3 * 0.6, pictures.spr_destroyable_debris, i % 4, sprites.spr_destroyable_debris)
  end
  enlarged(570, 364, 3, chef_figure, {
    t = 0.1, frame = 0, lean = 22, hat = 70, wind = 1, eyes = "happy", mouth = "grin", hand = {-26, 2},
    hand2 = {36, -8}, foot = {-26, -12, 60}, foot2 = {24, -10, -30},
    hold2 = function()  -- the door's handle, still in the chef's hand
      placed(12, 0, 10, 1, 1, function()
        polygon(0, -14, 5, -18, 7, -12, 12, -16, 13, 15, 8, 12, 5, 18, 0, 13) paint "wood"
        circle(-3, 0, 5) paint "brass"
      end)
    end})
  enlarged(850, 424, 2, pictures.spr_cheeseslime_scared, 1, sprites.spr_cheeseslime_scared)
end

-- The exit, with a hole for everybody who has run through the wall.
local function way_out()
  hall()
  beams(730, 300, 14, 900) plain "#ff70541c"
  local function hole(x, y, angle, size, shape)
    placed(x, y, angle, size, size, shape)
    cover("anywhere", "#ffc890", "#f08c60", -5, -3, "ink", 3)
  end
  local function limbs(wide, low)
    for side = -1, 1, 2 do
      line(15, 0, -8, side * (wide + 26), -40) circle(side * (wide + 30), -44, 12)
      line(17, side * 8, 10, side * 24, low) ellipse(side * 32, low + 4, 19, 10)
    end
  end
  hole(102, 356, -7, 1, function()  -- the painter
    blob(-46, 30, -30, -40, 0, -70, 30, -40, 46, 30, 0, 58) limbs(34, 78)
    ellipse(6, -72, 44, 15) line(6, 4, -80, 10, -98)
  end)
  hole(262, 344, 5, 1, function()  -- the gunslinger
    blob(-27, 40, -30, -50, 0, -84, 30, -50, 27, 40, 0, 60) limbs(22, 88)
    ellipse(0, -76, 58, 9) box(-26, -108, 52, 34)
  end)
  hole(346, 200, 14, 0.78, function()  -- the prankster
    ellipse(0, 4, 30, 44) circle(0, -42, 27) limbs(24, 66)
    for _, x in ipairs {-46, 0, 46} do
      line(15, 0, -52, x, -92 + math.abs(x) / 3) circle(x, -94 + math.abs(x) / 3, 9)
    end
  end)
  hole(190, 196, -4, 0.8, function()  -- granny in her rocking chair
    ellipse(0, 4, 32, 38) circle(-2, -42, 23) circle(-14, -66, 12) line(15, 6, 26, 48, 34) ellipse(54, 30, 10, 15)
    line(8, -36, -70, -28, 52) line(8, 34, 34, 30, 52) bend(8, -62, 48, 0, 72, 62, 48)
  end)
  for i = 0, 4 do  -- the five toppins
    hole(350 + (i - 2) * 19, i % 2 == 0 and 430 or 392, i * 9 - 18, 0.32, function()
      ellipse(0, 0, 26, 34) limbs(16, 42)
    end)
  end

  circle(730, 320, 180) box(550, 320, 360, 132) bold("stone", 10, 3)
  for angle = -90, 90, 22.5 do placed(730, 320, angle, 1, 1, line, 3, 0, 0, 0, -190) end mark "stone_shade"
  circle(730, 320, 150) box(580, 320, 300, 132) bold("wood", 0, 3)
  for x = 617, 860, 38 do box(x, 160, 3, 300) end mark "wood_dark"
  box(0, 454, 960, 86) plain "#5c4468"
  note(744, 262, -5, 112, "PUSH")
  plate(612, 330, 16, 62, 6) bold("brass", 3, 3)
  for i, at in ipairs {{300, 470}, {60, 500}, {180, 492}, {398, 488}, {884, 486}, {440, 150}} do
    enlarged(at[1], at[2], 2.2 + i % 3 * 0.6, pictures.spr_destroyable_debris, i % 4, sprites.spr_destroyable_debris)
  end
  enlarged(492, 372, 3, chef_figure, {
    t = 0.1, frame = 0, lean = -24, wind = -0.6, eyes = "shut", mouth = "grit", hand = {44, -4}, hand2 = {42, 4},
    foot = {-12, 0, 0}, foot2 = {34, -14, -70}})
end

-- The number is the frame that the level's gate asks for. A level draws its own card in art/levels/.
title_cards = {[0] = front_door, [15] = way_out}
function pictures.spr_titlecard(frame) title_cards[frame]() end

level_titles = {"FRONT DOOR", "KNIGHT SHIFT", "OLD STONES", "DEEP CELLAR", "DRY LAND", "COLD EARTH", "HAY DAY",
                "LAST ROUND", "SEASIDE", "GREEN THUMBS", "HIGH ORBIT", "MINI GOLF", "TRAFFIC", "DOWN THE DRAIN",
                "TIN CANS", "EVERYBODY OUT", "OVEN READY", "COLD CUTS", "UPSTAIRS", "CAKE DAY"}
local places = {entrance = 1, medieval = 2, ruin = 3, dungeon = 4, badland = 5, graveyard = 6, farm = 7, saloon = 8,
                plage = 9, forest = 10, space = 11, golf = 12, street = 13, sewer = 14, war = 15, exit = 16,
                industrial = 17, freezer = 18, chateau = 19, kidsparty = 20}
function level_title(name) return level_titles[places[name]] end
local function title(text) placed(448, 78, -2, 1, 1, headline, text, math.min(12, 132 / #text), "digit", "danger") end
function pictures.spr_titles1(frame) title(level_titles[frame + 1]) end
function pictures.spr_titles2(frame) title(level_titles[frame + 11]) end
function pictures.spr_titles_secret() title "TELL NO ONE" end
