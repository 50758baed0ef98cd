-- The tutorial: a school for chefs in a gymnasium. All of this is background, and so duller than things that can be
-- touched. Things that stand have their origin on the floor.

local edge = "#2c3450"
local timber, timber_dark, leather, leather_dark = "#96785c", "#745a48", "#8c6060", "#6c484c"
local iron, iron_dark, paper, chalk = "#7482a4", "#586488", "#c4c4bc", "#d8e4d8"
local function dull(colour, darker) cover("anywhere", colour, darker or colour, 2, 2, edge, 1) end

tiles("hubgroup", {tutorial = {
  stone = {"bricks", "#58a08c"}, inside = "#101e24", floor = {"boards", "#f0b868"}, hem = "#d85048",
}})

-- ---- The backdrop: the morning, the town, and the wall with its windows ----

pictures.bg_tutorial_still1 = scenery.wide(function()
  for i, colour in ipairs {"#7490b4", "#809cbc", "#8ea8c0", "#a0b4c4", "#b4c0c4"} do
    box(0, (i - 1) * 56, 1280, 720) plain(colour)
  end
  for i = 1, 11 do scenery.cloud(i * 110 - 30, 90 + chance(i, 5) * 100, 12 + chance(i, 7) * 10) end
  plain "#b8c8d4"
end)

function pictures.bg_tutorial_stillH1()
  for i = 0, 11 do
    local x, top = i * 80, 220 + chance(i, 2) * 40
    box(x, top, 80, 460 - top) polygon(x - 2, top, x + 40, top - 30, x + 82, top) box(x + 54, top - 38, 10, 30)
    plain(i % 2 == 0 and "#667c9c" or "#6e84a4")
    for y = top + 16, 420, 34 do box(x + 16, y, 12, 16) box(x + 50, y, 12, 16) end
    plain "#8498b0"
  end
end

local function window(x)
  box(x - 84, 150, 168, 130) circle(x, 150, 84) plain "#5a6a8c"
  box(x - 74, 150, 148, 122) circle(x, 150, 74) erase()
  for at = -25, 25, 50 do box(x + at - 2, 78, 4, 196) end
  for y = 150, 210, 60 do box(x - 76, y, 152, 4) end
  plain "#4a5878"
  box(x - 92, 276, 184, 10) plain "#627294"
end

function pictures.bg_tutorial_stillH3()
  box(0, 0, 960, 720) plain "#44526f"
  for y = 0, 280, 20 do
    for x = 0, 959, 48 do if chance(x, y) < 0.25 then box(x + y // 20 % 2 * 4, y, 44, 16) end end
  end
  plain "#4a5876"
  box(0, 316, 960, 404) plain "#3e5064"  -- tiles up to half the wall
  for y = 316, 719, 28 do for x = 0, 959, 32 do if (x // 32 + y // 28) % 2 == 0 then box(x, y, 32, 28) end end end
  plain "#42566a"
  box(0, 308, 960, 8) box(0, 0, 960, 16) plain "#56668a"
  window(240) window(720)
  -- The light through the windows
  for x = 240, 720, 480 do polygon(x - 74, 286, x + 74, 286, x + 200, 720, x + 10, 720) end plain "#ffe8b014"
  for x = 0, 960, 960 do  -- the clock
    box(x - 20, 16, 40, 292) plain "#4e5c7c" circle(x, 160, 44) plain "#586888" circle(x, 160, 36) mark "#3c4864"
    line(4, x - 10, 134, x, 160, x - 3, 140) circle(x, 160, 5) mark "#68789c"
  end
  -- A basketball hoop with a frying basket, and an egg in it
  box(428, 120, 104, 76) plain "#586888" box(458, 150, 44, 36) mark "#4a5878"
  ellipse(480, 182, 11, 14) plain "#8890a4"
  line(4, 452, 190, 508, 190) for x = -21, 21, 14 do line(2, 480 + x, 190, 480 + x * 0.7, 226) end
  line(2, 462, 208, 498, 208) line(2, 465, 226, 495, 226) plain "#786070"
  for x = 0, 480, 480 do  -- bunting
    for i = 0, 11 do
      local at = x + 20 + i * 40
      local y = 26 + math.sin((i + 0.5) / 12 * math.pi) * 30
      box(at - 12, y, 24, 10) circle(at, y + 10, 12) plain(({"#605470", "#646468", "#48646c"})[i % 3 + 1])
    end
  end
end

-- ---- Blackboards: the lesson of each room ----

-- The chef in chalk, with (0, 0) at his hips. Hands and feet are placed from there.
local function pupil(x, y, turn, hands, feet)
  placed(x, y, turn, 1, 1, function()
    line(2, 0, 0, 0, -12) line(2, hands[1], hands[2], 0, -9, hands[3], hands[4])
    line(2, feet[1], feet[2], 0, 0, feet[3], feet[4])
    circle(0, -17, 5) circle(5, -16, 2) box(-4, -30, 8, 7) circle(-4, -31, 3.5) circle(4, -31, 3.5) circle(0, -34, 4)
  end)
  plain(chalk)
end
local arms_up, arms_out, astride, running = {-9, -20, 9, -20}, {-9, -4, 11, -12}, {-6, 12, 6, 12}, {-12, 8, 10, 10}

-- A dotted line along these points, with an arrowhead at the last.
local function arrow(...)
  local at = {...}
  for i = 1, #at - 3, 2 do
    local dx, dy = at[i + 2] - at[i], at[i + 3] - at[i + 1]
    local length = math.sqrt(dx * dx + dy * dy)
    for along = 0, length - 3, 6 do circle(at[i] + dx * along / length, at[i + 1] + dy * along / length, 1.2) end
    if i == #at - 3 then
      placed(at[i + 2], at[i + 3], math.deg(math.atan(dy, dx)), 1, 1, line, 2, -7, -5, 0, 0, -7, 5)
    end
  end
  plain "#e8d488"
end
local function stroke(...) line(2, ...) plain(chalk) end
local function victim(x, y)
  ellipse(x, y, 9, 7) plain "#e8d488"
  circle(x - 3, y - 1, 1.2) circle(x + 3, y - 1, 1.2) mark "#34504c"
end

local lessons = {
  jump = {"UP IS THAT WAY", function()
    stroke(-80, 40, -8, 40, -8, 30, 20, 30, 20, 40, 80, 40)
    arrow(-52, 34, -38, 4, -20, -6)
    pupil(4, 12, 10, arms_up, running) arrow(26, -4, 44, 6, 56, 32)
  end},
  crouch = {"BE LESS TALL", function()
    stroke(-80, 40, 80, 40)
    stroke(-30, -16, -30, 22, 50, 22, 50, -16)
    pupil(0, 32, 90, arms_up, astride)
    box(-46, 8, 9, 8) circle(-46, 6, 4) circle(-37, 6, 4) plain(chalk)
    arrow(44, 32, 74, 32)
  end},
  grab = {"MEETING PEOPLE", function()
    stroke(-80, 40, 80, 40) pupil(-52, 27, 12, arms_out, astride)
    arrow(-32, 12, 4, 12) victim(18, 12) victim(50, 32)
    victim(70, 32) victim(60, 18)
  end},
  run = {"TAKE A LONG RUN-UP", function()
    stroke(-80, 40, 80, 40) stroke(50, 40, 50, -4, 74, -4, 74, 40)  -- a block of iron with a face
    circle(57, 10, 2) circle(67, 10, 2) plain(chalk) stroke(56, 22, 59, 19, 62, 22, 65, 19, 68, 22)
    arrow(40, -14, -72, -14) arrow(-72, 4, -56, 26, -30, 30)
    for y = 12, 28, 8 do stroke(-24 + y, y, -2, y) end
    pupil(18, 28, 40, arms_out, running)
  end},
  wall = {"WALLS ARE FLOORS", function()
    stroke(-80, 40, 20, 40, 44, 22, 44, -18)
    arrow(-70, 32, 4, 32, 18, 24)
    pupil(32, 2, -90, arms_out, running)
  end},
  superjump = {"CEILINGS ARE CLOSER", function()
    stroke(-80, 40, 80, 40) stroke(-10, -16, 70, -16)
    arrow(-70, 32, 6, 32, 6, -6)
    pupil(34, 12, 0, arms_up, {-2, 12, 2, 12})
    star(52, -8, 5, 0) star(18, -8, 4, 20)
  end},
  slam = {"USE YOUR LUNCH", function()
    stroke(-80, 30, -22, 30, -12, 40) stroke(80, 30, 22, 30, 12, 40)
    pupil(-10, 6, 90, arms_up, astride) arrow(-40, -14, -40, 22)
    arrow(44, -14, 44, 22)
  end},
  climb = {"DO NOT LOOK DOWN", function()
    stroke(-70, 38, -34, 38) stroke(-18, 20, 18, 20)
    stroke(34, 0, 70, 0) pupil(-52, 25, 0, arms_up, astride)
    arrow(-34, 22, -20, 6, -2, 12) arrow(10, 6, 28, -12, 48, -8)
  end},
  throw = {"FREE DELIVERY", function()
    stroke(-80, 40, 80, 40) pupil(-56, 27, 12, arms_out, astride)
    arrow(-38, 12, -12, 12) pupil(6, 12, 90, arms_up, astride)
    for size = 15, 3, -4 do circle(62, 12, size) plain(size % 8 == 7 and chalk or "#34504c") end
  end},
  pillar = {"LOAD-BEARING. HIT IT", function()
    stroke(-80, 40, 80, 40)
    stroke(-80, -16, -30, -12, 0, -17, 80, -14)
    stroke(-30, 40, -24, 12, -34, -12)
    stroke(-8, 40, -4, 12, -14, -14)
    pupil(40, 27, 25, arms_up, running) arrow(58, 20, 80, 20)
  end},
}
for name, lesson in pairs(lessons) do
  pictures["spr_lesson_" .. name] = function()
    line(1.5, -60, -60, 0, -78, 60, -60) plain(edge)
    box(-100, -60, 200, 120) dull(timber, timber_dark)
    box(-93, -53, 186, 104) mark "#34504c"
    word(lesson[1], 0, -45, 1.7, 1.8) plain(chalk)
    lesson[2]()
  end
end

-- ---- Gymnasium equipment ----

function pictures.spr_gym_bars()  -- onion rings to swing on
  line(7, -42, -3, -36, -182) line(7, 42, -3, 36, -182) line(8, -42, -182, 42, -182) dull(timber, timber_dark)
  for x = -17, 17, 34 do
    local y = -104 + x * 0.6
    line(2, x, -178, x, y) plain(paper)
    circle(x, y + 12, 13) dull("#b89868", "#947850") circle(x, y + 12, 6) erase()
  end
end
function pictures.spr_gym_horse()  -- a ham to vault over
  line(6, -26, -36, -36, -2) line(6, 26, -36, 36, -2) dull(timber, timber_dark)
  line(8, 30, -52, 56, -54) circle(59, -59, 6) circle(59, -49, 6) dull(paper, iron)
  blob(-52, -52, -40, -72, 0, -70, 38, -58, 38, -46, 0, -34, -40, -34) dull(leather, leather_dark)
  ellipse(-42, -53, 7, 15) mark "#b08884"
  bend(3, -22, -70, -15, -86, -8, -70) bend(3, 4, -68, 11, -83, 18, -64) dull(iron)
end
-- A piece of a post. It is made of the floor's bricks, so that nobody tries to break it.
function pictures.spr_gym_post()
  box(0, 0, 32, 32) thin("#4c9c84", "#387868")
  box(1, 10, 30, 2) box(1, 21, 30, 2) box(15, 1, 2, 9) box(7, 12, 2, 9) box(23, 12, 2, 9) box(15, 23, 2, 8)
  mark "#2c5c54"
end
function pictures.spr_gym_weights()  -- two cheeses on a rolling pin
  line(7, -58, -24, 58, -24) dull(timber, timber_dark)
  for x = -36, 36, 72 do
    ellipse(x, -24, 13, 24) dull("#b0a068", "#8c8058")
    circle(x - 3, -34, 3) circle(x + 4, -20, 4) circle(x - 4, -11, 2.5) mark "#8c8058"
  end
end
function pictures.spr_gym_lockers()  -- eyes look out of the third one
  for i = 0, 3 do
    local x = i * 36 - 72
    box(x, -108, 36, 108) dull(iron, iron_dark)
    for y = -96, -80, 7 do box(x + 9, y, 18, 2) end box(x + 27, -58, 3, 12) mark(edge)
  end
  box(5, -74, 26, 12) plain(edge)
  circle(13, -68, 4) circle(23, -68, 4) plain(paper)
  circle(14, -68, 1.5) circle(24, -68, 1.5) plain(edge)
end
function pictures.spr_gym_sack()  -- a punchbag of flour, which hangs from its origin
  line(2, 0, 0, 0, 60) plain(edge)
  blob(-8, 56, 8, 56, 10, 68, 26, 84, 27, 138, 0, 146, -27, 138, -26, 84, -10, 68) dull("#b0aca4", "#8c8c94")
  ellipse(-9, 98, 8, 9) mark "#7c6c90"
  line(2, -13, 98, -5, 98) circle(10, 98, 2.5) bend(2, -8, 122, 0, 115, 10, 123) mark(edge)
end
function pictures.spr_gym_lamp()  -- a colander; it hangs from its origin
  line(2, 0, 0, 0, 44) plain(edge)
  circle(0, 68, 8) plain "#e8e0b0"
  blob(-26, 66, -20, 48, 0, 42, 20, 48, 26, 66) dull(iron, iron_dark)
  for x = -14, 14, 7 do circle(x, 54 + x % 2 * 5, 1.4) end mark "#e8e0b0"
end
function pictures.spr_gym_dent()
  placed(0, -46, -8, 1, 1, function()
    ellipse(0, 0, 15, 20) circle(0, -28, 15) box(-11, -62, 22, 26) circle(-10, -64, 10)
    circle(10, -64, 10) circle(0, -70, 10)
    line(10, -34, -30, -8, -10, 8, -10, 36, -24) line(11, -24, 36, 0, 10, 26, 34)
  end)
  cover("anywhere", "#2c3450", "#3a4460", -3, -3, "#64749c", 2)
end
function pictures.spr_gym_jury()  -- three ladles hold up their marks
  for i, marks in ipairs {"3", "2", "?"} do
    local x = i * 52 - 104
    line(3, x + 16, -44, x + 16, -100) dull(timber)
    box(x + 2, -124, 28, 28) dull(paper) word(marks, x + 16, -119, 2.8, 3) plain(edge)
    line(5, x - 4, -40, x - 4, -60) ellipse(x - 4, -72, 15, 16) dull(iron, iron_dark)
    line(2, x - 13, -75, x - 6, -75) line(2, x - 2, -75, x + 5, -75)
    bend(2, x - 9, -63, x - 4, -67, x + 1, -63) mark(edge)
  end
  box(-84, -46, 168, 46) dull(leather, leather_dark) word("JURY", 0, -32, 3, 3) mark(paper)
end
function pictures.spr_gym_cups()  -- a shelf of prizes for taking part
  for i, high in ipairs {22, 34, 14} do
    local x = i * 36 - 72
    polygon(x - 12, -high - 12, x + 12, -high - 12, x + 3, -10, x + 3, -4, x + 9, 0, x - 9, 0, x - 3, -4, x - 3, -10)
    dull("#b0a068", "#8c8058")
  end
  box(-58, 0, 116, 7) dull(timber, timber_dark)
  box(-44, 9, 88, 15) dull(paper) word("ALSO RAN", 0, 12, 1.6, 1.6) plain(edge)
end
function pictures.spr_gym_arrow()  -- a carrot shows the way
  box(-3, -50, 6, 50) dull(timber, timber_dark)
  for y = -8, 8, 8 do line(4, -24, -56, -40, -56 + y * 1.4) end dull("#5c8c68", "#487058")
  blob(-28, -56, -22, -69, 6, -65, 38, -56, 6, -47, -22, -43) dull("#c88458", "#a06848")
  line(1.5, -10, -66, -10, -58) line(1.5, 6, -54, 6, -48) mark "#a06848"
end
function pictures.spr_gym_spot()  -- marks a place to stand
  box(-3, -40, 6, 40) dull(timber, timber_dark)
  box(-36, -78, 72, 42) dull(paper, iron) word("STAND", 0, -72, 2, 2.2) word("HERE", 0, -55, 2, 2.2) plain(leather_dark)
end
-- A sign over the tutorial's gate, as wide as the gate. It is bright, so that nobody overlooks it.
function pictures.spr_gym_enrol()
  line(4, -60, -176, -60, -150) line(4, 60, -176, 60, -150) plain(edge)
  polygon(-92, -152, 92, -152, 92, -36, 40, -36, 0, -4, -40, -36, -92, -36) paint "cheese"
  word("NEW HERE?", 0, -142, 2.8, 3.2) word("LESSONS!", 0, -112, 2.8, 3.2) word("COME IN", 0, -76, 2.8, 3.2) plain "ink"
end
local function banner(text)
  return function()
    line(2, -150, -34, -136, -18) line(2, 150, -34, 136, -18) plain(edge)
    polygon(-138, -20, 0, -14, 138, -20, 130, 2, 138, 22, 0, 28, -138, 22, -130, 2) dull(leather, leather_dark)
    word(text, 0, -3, 2.8, 3.2) mark(paper)
  end
end
pictures.spr_gym_welcome = banner "SCHOOL OF HASTE"
pictures.spr_gym_rule = banner "NO WALKING IN HALL"
pictures.spr_gym_farewell = banner "FINAL EXAM"

function pictures.spr_doorblockedtutorial(frame, row)
  pictures.spr_doorunvisited(frame, row)
  pictures.spr_doorblocked(frame, row)
  placed(50, 30, -6, 1, 1, function()
    box(-34, -10, 68, 20) thin("white", "letter_shade")
    word("NO RESITS", 0, -4, 1.3, 1.5) plain "sauce"
  end)
end
