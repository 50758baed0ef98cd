-- Photographs beside the credits, which show what became of everybody. (0, 0) is the middle of a photograph.

local floor = 92

local function who(build, x, size, pose, lifted)
  placed(x, 0, 0, (pose or {}).mirrored and -1 or 1, 1, sized(person(build), size, floor - (lifted or 0)),
         joined({t = 0, frame = 0}, pose or {}, {mirrored = false}))
end
local function hero(x, size, pose, lifted)
  placed(x, 0, 0, (pose or {}).mirrored and -1 or 1, 1, sized(chef_figure, size, floor - (lifted or 0)),
         joined({t = 0, frame = 0}, pose or {}, {mirrored = false}))
end
local function granny(x, size, awake)
  placed(x, floor - 45 * size, 0, size, size,
         pictures[awake and "spr_tutorialgranny_talk" or "spr_tutorialgranny_sleep"], 0, {frames = 8})
end

-- The room's wall and floor
local function indoors(wall, ground, stripe)
  box(-200, -140, 400, 280) plain(wall)
  for x = -190, 190, 38 do box(x, -140, 14, 220) end plain(stripe or wall)
  box(-200, 70, 400, 70) plain(ground) box(-200, 66, 400, 6) plain "#00000040"
end
local function outdoors(sky, ground, far)
  box(-200, -140, 400, 280) plain(sky)
  circle(120, -70, 26) plain "#fff0c880"
  ellipse(-90, 80, 100, 60) ellipse(90, 86, 104, 54) ellipse(0, 96, 120, 44) plain(far)
  box(-200, 70, 400, 70) plain(ground)
end
local function window(x, y, wide, high, light)
  plate(x - 5, y - 5, wide + 10, high + 10, 3) paint("wood", "wood_dark") box(x, y, wide, high) mark(light or "#a8d8f0")
  box(x + wide / 2 - 2, y, 4, high) box(x, y + high / 2 - 2, wide, 4) mark "wood_dark"
end
local function counter(x, wide, top)
  plate(x, floor - top, wide, top + 30, 4) paint("wood", "wood_dark")
  plate(x - 6, floor - top - 8, wide + 12, 12, 4) paint("crust", "crust_dark")
end
local function pizza(x, y, size)
  ellipse(x, y, size, size * 0.34) paint("crust", "crust_dark")
  ellipse(x, y - 2, size * 0.84, size * 0.26) mark "cheese"
  for i = -1, 1 do ellipse(x + i * size * 0.45, y - 2 + i % 2 * 3, size * 0.13, size * 0.06) end mark "sauce"
end

local snapshots = {
  [0] = {"FIRST WALL, THEN LUNCH", function()  -- the painter paints a wall, and the copy holds the ladder
    indoors("#d8c8e0", "#8c7498")
    circle(-40, -40, 84) paint("crust", "crust_dark") circle(-40, -40, 70) mark "cheese"
    for i, at in ipairs {{-76, -64}, {-30, -84}, {0, -30}, {-60, -14}} do circle(at[1], at[2], 11) end mark "sauce"
    polygon(-40, -40, 44, -58, 40, 10) plain "#d8c8e0" line(3, 50, 96, 78, -70) line(3, 84, 96, 102, -70)
    for y = -50, 80, 26 do line(3, 76 - (y + 50) * 0.15, y, 100 - (y + 50) * 0.1, y) end paint("wood", "wood_dark")
    who(builds.painter, 84, 1.1, {mirrored = true, hand2 = {30, -24}, eyes = "keen", mouth = "tongue", foot = {-8, -6}},
        66)
    who(builds.copy, 136, 0.95, {mirrored = true, hand = {20, -26}, hand2 = {26, -20},
                                 eyes = "wide", mouth = "wobbly", lean = -10})
    placed(-130, floor, 0, 0.9, 0.9, sitting_rat, {t = 0, eyes = "happy"})
  end},
  {"THE FASTEST LID IN TOWN", function()  -- the gunslinger opens jars
    indoors("#e0c08c", "#98683c", "#d8b47c")
    for i = 0, 5 do plate(-176 + i * 62, -104, 36, 46, 8) thin("#9cc890", "#6c9c6c") box(-172 + i * 62, -110, 28, 8) end
    thin("brass")
    box(-190, -56, 380, 7) paint("wood", "wood_dark")
    counter(-40, 220, 44)
    who(builds.gunslinger, -84, 1.15, {hand2 = {34, -18}, hand = {20, -14}, eyes = "keen", mouth = "grit", lean = 8})
    placed(-26, 16, 20, 1, 1, function() plate(-16, -20, 32, 40, 7) thin("#9cc890", "#6c9c6c") end)
    star(-22, -14, 15) thin "danger_light" placed(12, -44, 40, 1, 1, box, -14, -4, 28, 8) thin "brass"
    granny(120, 1, true)
  end},
  {"GUESS WHO LAUGHED", function()  -- the clock's keeper jumps up from a whoopee cushion
    indoors("#ecc8d8", "#a86c80", "#e4bccc")
    window(-170, -110, 70, 70)
    for i = 1, 14 do circle(14 + chance(i) * 90, 10 + chance(i, 2) * 60, 7 + chance(i, 3) * 8) end plain "#c8e09c"
    who(builds.clockkeeper, 44, 1.05, {
      eyes = "wide", mouth = "o", hat_off = {0, -26, 20}, foot = {-10, -10}, foot2 = {14, -12},
      hand = {-24, -16}, hand2 = {26, -18},
    }, 34)
    ellipse(44, 84, 34, 12) paint("danger", "scarf_shade")
    who(builds.wasp, -70, 1.15, {lean = -14, eyes = "happy", mouth = "scream", hand2 = {34, 0}, grip2 = "point"})
    hero(134, 1, {mirrored = true, eyes = "shut", mouth = "puffed", hand = {8, -16}, hand2 = {12, -18}})
  end},
  {"DONE AT LAST", function()  -- the chef takes the copy out of the oven
    indoors("#f0d0a0", "#b07848", "#e8c490")
    plate(-60, -112, 200, 214, 10) paint("steel", "steel_shade") plate(-40, -76, 160, 120, 8) mark "#782c1c"
    for i = 0, 4 do flame(-24 + i * 32, 44, 16, i / 5) end
    who(joined(builds.copy, {coat = "crust", trousers = "crust", skin = "crust", shoe = "crust_dark"}), 40,
        1, {view = "front", eyes = "happy", mouth = "grin", hand = {-26, -26}, hand2 = {26, -26}}, 40)
    box(-70, 50, 220, 10) paint("steel", "steel_shade")
    hero(-126, 1.1, {hand2 = {34, 4}, hand = {28, 8}, eyes = "happy", mouth = "open", lean = 10})
    for i = -1, 1 do bend(4, 40 + i * 40, -74, 50 + i * 40, -90, 40 + i * 40, -104) end plain "#ffffffb0"
  end},
  {"ONLY 4211 TO GO", function()  -- the old landlord counts bricks, and the seller writes the number down
    outdoors("#c0d4e8", "#88a070", "#a0b0a0")
    for i = 1, 46 do
      placed(60 + chance(i) * 130, floor - chance(i, 2) * 70, i * 50, 1, 1, polygon, -16, -9, 12, -14, 16, 8, -10, 12)
      paint(({"#9a5a6e", "#b0784c", "#5c8c74", "#7c74b0"})[i % 4 + 1], "#4c3c50")
    end
    who(builds.elder, 10, 1.15, {eyes = "half", mouth = "flat", hand2 = {32, -10}, grip2 = "point", lean = 8})
    who(builds.sticks, -76, 1.05, {eyes = "keen", mouth = "flat", hand2 = {24, -6}, hand = {14, 0}})
    placed(-46, 30, -10, 1, 1, plate, -14, -18, 28, 36, 2) thin "white"
    for i = 0, 5 do box(-112 - i % 3 * 20, floor - 10 - i // 3 * 11, 18, 10) end thin("#b0784c", "#80503c")
  end},
  {"STILL THE SAME ROUND", function()  -- the rider brings granny an empty box
    outdoors("#343060", "#3c4860", "#484078")
    plate(60, -96, 130, 200, 4) paint("#a06c5c", "#784c48") plate(92, -36, 62, 140, 6) mark "#f8d890"
    granny(124, 0.9, true)
    placed(-70, floor, 0, 1.7, 1.7, sitting_rat, {t = 0, eyes = "half"})
    who(builds.rider, -62, 0.95, {eyes = "wide", mouth = "wobbly", hand2 = {34, -6}, hand = {20, -2}}, 50)
    plate(-20, -4, 62, 12, 2) paint("carton", "carton_shade")
    placed(12, -6, -40, 1, 1, plate, 0, -3, 58, 6, 2) paint("carton", "carton_shade")
  end},
  {"TODAY: SWIMMING IN SAUCE", function()  -- the five friends at school
    indoors("#3c5c50", "#8c6848", "#446858")
    word("2 + 2 IS PIZZA", -36, -112, 4, 4) mark "white"
    who(builds.elder, 136, 1.1, {mirrored = true, hand2 = {40, -20}, grip2 = "point", eyes = "half", mouth = "open"})
    for i = 0, 4 do
      placed(i * 54 - 164, 44 - i % 2 * 4, 0, 1, 1, function()
        circle(0, 0, 22) paint(({"crust", "cheese", "sauce", "sausage", "star"})[i + 1])
        if i < 4 then line(5, 12, -10, 20, -34) paint(({"crust", "cheese", "sauce", "sausage"})[i + 1]) end
        placed(0, -4, 0, 0.9, 0.9, function()
          eyes[i == 4 and "shut" or "happy"]({0, 0}) placed(0, 12, 0, 0.8, 0.8, mouths[i == 4 and "o" or "grin"])
        end)
      end)
      box(i * 54 - 188, 66, 46, 9) paint("wood_light", "wood")
    end
  end},
  {"HE SEASONS EVERYTHING", function()  -- the mended mill at dinner
    indoors("#f0d8a8", "#a87848", "#e8cc98")
    window(-40, -116, 80, 60, "#f8b890")
    placed(0, 66, 0, 0.72, 0.72, mended_mill("happy", "grin", 24), 0)
    counter(-150, 300, 22) pizza(0, 60, 60)
    hero(-124, 1, {eyes = "shut", mouth = "puffed", hand2 = {26, -4}, lean = 6})
    placed(126, 50, 0, 1.2, 1.2, lonely_mop, -8, "happy", "grin", -14)
    for i = 1, 40 do circle(-140 + chance(i) * 280, -34 + chance(i, 2) * 110, 1.6) end plain "ink"
  end},
  {"HE HOLDS HATS", function()  -- the mill without its head serves as a hatstand
    indoors("#c8c0b4", "#8c7c6c", "#beb4a8")
    placed(0, floor, 0, 0.95, 0.95, pepper_mill.trunk, "wood")
    for side = -1, 1, 2 do line(6, side * 18, -10, side * 60, -36) end thin "steel"
    for i = -1, 1 do
      plate(i * 58 - 22, -52 - (i == 0 and 26 or 0), 44, 12, 5)
      plate(i * 58 - 16, -86 - (i == 0 and 26 or 0), 32, 38, 14)
    end
    paint("white", "white_shade")
    hero(-124, 1.05, {hand2 = {38, -34}, eyes = "half", mouth = "sad"})
    placed(126, 50, 0, 1.2, 1.2, lonely_mop, 12, "shut", "sad", 8)
  end},
  {"FOUR MINUTES, NOT ONE MORE", function()  -- the clock times the chef's cooking
    indoors("#fce4b8", "#b87c4c", "#f4d8a8")
    counter(-90, 180, 26)
    for side = -1, 1, 2 do circle(side * 24, -62, 14) end paint("star", "digit_shade")
    circle(0, -18, 46) paint("danger", "scarf_shade") circle(0, -18, 35) mark "white"
    placed(0, -26, 0, 1.4, 1.4, function() eyes.keen({1, 0}) placed(0, 13, 0, 1, 1, mouths.grit) end)
    line(4, 0, -18, 0, -46) line(4, 0, -18, 16, -8) mark "ink"
    plate(58, 36, 26, 22, 4) paint "white" ellipse(71, 32, 12, 16) paint("white", "white_shade")
    hero(-134, 1.1, {eyes = "wide", look = {1, 0}, mouth = "wobbly", hand = {10, -20}, hand2 = {18, -22}})
    placed(138, floor, 0, 1, 1, sitting_rat, {t = 0, eyes = "wide"})
  end},
  {"IT WAS A BET", function()  -- the clock's keeper washes up, and the painter brings more plates
    indoors("#b8d4dc", "#6c8c98", "#accad4")
    plate(-30, 30, 130, 70, 10) paint("steel", "steel_shade")
    for i = 1, 16 do circle(-26 + chance(i) * 120, 24 + chance(i, 2) * 14, 6 + i % 4) end thin "#e8f8ff"
    for i = 0, 12 do ellipse(150 + i % 3 * 4, 84 - i * 14, 40, 8) paint "white" end
    who(builds.keeper_in_shirt, -66, 1.2, {lean = 14, eyes = "half", mouth = "flat", hand2 = {36, 10}, hand = {30, 14}})
    who(builds.painter, -150, 0.95, {eyes = "happy", mouth = "grin", hand2 = {26, -22}, hand = {14, -24}})
    for i = 0, 4 do ellipse(-122, -4 - i * 9, 28, 6) paint "white" end
  end},
  {"NEARLY THROUGH", function()  -- the mop and the rat dig for cheese
    outdoors("#b8a890", "#7c6450", "#a08c74")
    polygon(-196, 140, -196, 14, -120, 34, -70, 88, 50, 90, 110, 40, 196, 18, 196, 140) paint("#6c5444", "#54403c")
    placed(-10, 66, 0, 1.2, 1.2, lonely_mop, 14, "keen", "grit", 10)
    line(4, 18, 30, 52, 78) paint("wood", "wood_dark")
    polygon(44, 70, 62, 74, 58, 96, 44, 88) paint("steel", "steel_shade")
    for i = 1, 9 do circle(50 + chance(i) * 70, -20 - chance(i, 2) * 60, 4 + i % 3) end thin("#8c7058", "#6c5444")
    placed(-124, 44, 0, 1.1, 1.1, sitting_rat, {t = 0, eyes = "happy"})
    who(builds.sticks, 142, 0.9, {mirrored = true, eyes = "half", mouth = "flat", hand2 = {22, -12}, grip2 = "point"},
        60)
  end},
  {"THE MOON IS NOT SOLD YET", function()  -- the chef and the rider on the stairs to the moon
    box(-200, -140, 400, 280) plain "#242048"
    for i = 1, 60 do box(chance(i) * 400 - 200, chance(i, 2) * 230 - 130, 2, 2) end plain "#d8d0f0"
    circle(70, -20, 92) plain "#f4c888" circle(70, -20, 80) mark "#fff0c8"
    circle(30, -50, 14) circle(90, 22, 10) circle(104, -54, 12) mark "#f0d490"
    placed(126, 10, 24, 1.3, 1.3, function()
      box(-24, -9, 48, 18) plain "sauce"
      word("SOLD?", 0, -5, 1.6, 1.7) plain "white"
    end)
    for i = 0, 9 do box(-200 + i * 24, 92 - i * 15, 26, 8) end paint("stone", "stone_shade")
    hero(-56, 0.8, {eyes = "keen", mouth = "grit", lean = 14, hand2 = {24, -16}, foot2 = {10, -12}}, 44)
    who(builds.rider, -128, 0.8, {eyes = "half", mouth = "wobbly", lean = 18, hand = {14, -8}, hand2 = {18, -10}}, 2)
    plate(-122, 14, 44, 9, 2) plate(-120, 5, 44, 9, 2) plate(-122, -4, 44, 9, 2) paint("carton", "carton_shade")
  end},
}

function pictures.spr_endingcard(frame)
  local snapshot = snapshots[frame]
  placed(480, 226, frame * 5 % 7 - 3, 0.9, 0.9, function()
    snapshot[2]()
    -- The frame covers what sticks out of the photograph
    for side = -1, 1, 2 do box(side * 192 - 14, -146, 28, 292) end
    box(-206, -146, 412, 20) box(-206, 100, 412, 46) paint("white", "white_shade")
    word(snapshot[1], 0, 113, 2, 2.2) plain "ink"
  end)
end
