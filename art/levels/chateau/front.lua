-- The manor's gate in the tower, its title card and its treasure.

-- ---- The layers behind the gate ----

local function king(x, y, size) placed(x, y, 0, size, size, pictures.spr_kingghost, 1, sprites.spr_kingghost) end

local views = {
  function() placed(-40, -22, 0, 1 / 3, 1 / 3, pictures.bg_drive_still1, 0, sprites.bg_drive_still1) end,
  function() placed(-36, -14, 0, 1 / 3, 1 / 3, pictures.bg_drive_still2, 2) end,
  function()
    placed(0, -38, 0, 1 / 3, 1 / 3, pictures.bg_drive_stillH3)
    box(0, 126, 320, 20) plain "#8494b4" for x = 0, 319, 20 do ellipse(x + 10, 127, 11, 5) end plain "#d0b468"
    king(236, 92, 0.62)
  end,
}
function gate_views.chateau(frame) views[frame + 1]() end

-- ---- The treasure: a doorknob ----

level_treasures[17] = function()
  plate(-21, -20, 13, 40, 4) thin("#ffd23f", "#d8841c") for y = -14, 14, 28 do circle(-14.5, y, 1.8) end mark "#8c4c1c"
  polygon(-9, -6, 0, -4, 0, 6, -9, 8) thin("#d8841c", "#b8661c")
  ellipse(7, 1, 13, 15) thin("#ffd23f", "#d8841c")
  ellipse(2, -7, 4, 3) mark "#fff2b0"
  polygon(1, 8, 0, -1, 4, 3, 8, -3, 12, 3, 16, -1, 15, 8) mark "#b8661c"
  twinkle(13, -14, 6) plain "white"
end

-- ---- The card: the chef reads the brochure, and the furniture and a ghost read along ----

local function watching(x, y, size, look, eye) placed(x, y, 0, size, size, eyes[eye or "wide"], look) end

local function wardrobe()  -- the doors are ajar
  polygon(-118, -322, 118, -322, 84, -366, -84, -366) bold("wood_light", 6, 4)
  plate(-104, -330, 208, 400, 12) bold("wood", 10, 4)
  for side = -1, 1, 2 do
    plate(side * 48 - 42, -150, 84, 200, 8) mark "wood_dark"
    plate(side * 48 - 35, -143, 70, 186, 6) mark "wood"
  end
  box(-3, -170, 6, 240) mark "ink" bend(7, -46, -186, 0, -174, 46, -186) mark "ink"
  for side = -1, 1, 2 do circle(side * 16, -60, 8) end bold("brass", 2, 2)
  watching(-4, -248, 4.2, {1, 0.8})
end
local function lamp()  -- with eyes
  bend(13, 60, 180, 50, 20, 30, -110, -26, -176) bold("brass", 4, 3) ellipse(60, 188, 60, 17) bold("brass", 4, 3)
  placed(-40, -184, -32, 1, 1, function()
    circle(0, 34, 22) bold("cheese_light", 3, 3) polygon(-40, -44, 40, -44, 84, 34, -84, 34) bold("sauce", 10, 4)
    for x = -76, 76, 19 do circle(x, 38, 8) end bold("cheese", 2, 2) watching(0, -8, 2.7, {-1, 1})
  end)
end
local function clock()
  plate(-52, -250, 104, 420, 14) bold("plum", 8, 4) polygon(-66, -244, 66, -244, 0, -304) bold("plum", 8, 4)
  circle(0, -186, 43) bold("carton", 4, 3)
  watching(0, -196, 2.2, {1, 0.9}, "open") line(4, 0, -170, -20, -164) line(4, 0, -170, 17, -166) mark "ink"
  plate(-26, -122, 52, 170, 10) mark "night" line(5, 0, -122, 14, 8) mark "brass" circle(15, 12, 16) mark "brass"
end
local function armchair()
  blob(-170, 160, -176, 0, -150, -150, -80, -204, 0, -216, 80, -204, 150, -150, 176, 0, 170, 160) bold("pepper", 16, 5)
  for row = 0, 1 do for k = -2, 2 do circle(k * 50 + row * 25 - 12, -64 + row * 44, 5) end end mark "pepper_dark"
  watching(0, -146, 4.6, {0, 1})
end
local function arms()
  for side = -1, 1, 2 do
    plate(side * 160 - 40, 10, 80, 190, 34) bold("pepper", 10, 5)
    circle(side * 160, 46, 22) mark "pepper_dark"
    circle(side * 160, 46, 12) mark "pepper"
  end
  plate(-130, 96, 260, 70, 26) bold("pepper", 10, 5)
end
local function brochure()
  polygon(0, -46, -108, -62, -108, 58, 0, 74) bold("carton", 6, 4)
  placed(-54, 0, 4, 1, 1, function()
    box(-42, -40, 84, 66) mark "robe"
    circle(16, -14, 20) mark "cheese_light"
    box(-20, -8, 40, 34) polygon(-28, -6, 28, -6, 0, -32) mark "ink"
    for x = -12, 8, 20 do box(x, 2, 7, 10) end mark "cheese"
    for i = 0, 1 do line(4, -30, 37 + i * 11, 30 - i * 20, 37 + i * 11) end mark "carton_shade"
  end)
  polygon(0, -46, 108, -62, 108, 58, 0, 74) bold("carton", 6, 4)
  placed(48, 8, -7, 1, 1, function()
    for i, text in ipairs(props.words_of "chateau_card") do word(text, 0, i * 30 - 62, 1.8, 2.6) end mark "sauce"
  end)
end

local function sitting()
  placed(150, 414, 6, 1, 1, wardrobe)
  placed(872, 360, -9, 1, 1, clock)
  placed(756, 352, 0, 1, 1, lamp)
  placed(508, 350, 0, 1, 1, armchair)
  -- The ghost of the king, who reads along
  enlarged(352, 176, 2.6, pictures.spr_kingghost, 2, sprites.spr_kingghost)
  enlarged(508, 372, 2.7, chef_figure, {
    t = 0.1, frame = 0, lean = 0, hat_size = 0.8, eyes = "wide", look = {0, 1}, mouth = "smile",
    hand = {-26, 6}, hand2 = {26, 6}, foot = {-16, 4, 0}, foot2 = {18, 4, 0}})
  placed(508, 350, 0, 1, 1, arms)
  placed(508, 424, 2, 1.12, 1.12, brochure)
  for side = -1, 1, 2 do circle(508 + side * 122, 428, 21) bold("skin", 4, 3) end
end

title_cards[18] = function()
  box(0, 0, 960, 540) plain "#3c2450"
  for x = 0, 959, 80 do box(x, 0, 36, 540) end plain "#462a5c"
  for x = 40, 959, 80 do
    for y = 60, 440, 90 do
      placed(x + 18, y + x % 160 / 2, 0, 1.2, 1.2, polygon, -9, 6, -12, -8, -5, -1, 0, -11, 5, -1, 12, -8, 9, 6)
    end
  end
  plain "#5a3870"
  polygon(660, 300, 180, 560, 840, 560) plain "#ffe08c20"
  box(0, 462, 960, 90) bold("wood_dark", 0, 4) for y = 484, 530, 22 do line(3, 0, y, 960, y) end mark "#6c3c2c"
  ellipse(480, 514, 400, 40) bold("scarf", 8, 4)
  ellipse(480, 510, 350, 28) mark "cheese"
  ellipse(480, 510, 338, 24) mark "scarf"
  placed(62, 116, 0, 0.83, 0.83, sitting)
end
