-- Things that grab the player, burn him or make him slip.

-- ---- Hooks and hands ----

local function hook(x, y)
  line(5, x, y, x, y + 16) bend(5, x, y + 16, x + 11, y + 22, x + 4, y + 33, x - 8, y + 29, x - 9, y + 22)
  paint "steel"
end
function pictures.spr_hookup(frame)  -- a hook under a whirling whisk
  hook(16, 10)
  ellipse(16, 2, 20 * math.abs(math.cos(frame * 0.8)) + 4, 3) thin("star", "digit_shade")
  circle(16, 7, 6) paint("#5ad08a", "#2a8a5c")
end
function pictures.spr_ladderhorizontal(frame)
  hook(16, 10)
  ellipse(0, 5, 2.5, 12 * math.abs(math.cos(frame * 0.8)) + 3) thin("star", "digit_shade")
  blob(2, 5, 10, -3, 26, -2, 36, 5, 26, 12, 10, 13) paint("#5ad08a", "#2a8a5c")
end

-- A grabbing oven mitt. `open` goes from 0 to 1.
local function mitt(open, mood)
  placed(0, -22, 0, 1, 1, function()
    placed(-12, 4, 20 + open * 35, 1, 1, ellipse, 0, 14, 8, 15)
    blob(-18, -14, 18, -14, 23, 8, 18 + open * 4, 24 + open * 12, 2, 28 + open * 12, -10, 18, -20, 4)
    paint("#ff7aa8", "#c84a80")
    for i = -3, 3 do line(1.2, i * 11 - 24, -14, i * 11 + 24, 44) line(1.2, i * 11 + 24, -14, i * 11 - 24, 44) end
    mark "#e05c94"
    plate(-21, -26, 42, 13, 5) paint "white"
    face({eyes = mood, look = {0, 1}, brow = 16, mouth = "grin"}, 2, 2, 0.8)
  end)
end
function pictures.spr_grabbiehand(frame, row)
  local t = frame / row.frames
  placed(0, 20 + wave(t) * 3, 0, 1, 1, mitt, 0.6 + wave(t + 0.25) * 0.4, "open")
end
function pictures.spr_grabbiehand_catch(frame) placed(frame % 2 * 2 - 1, -6, 0, 1, 1, mitt, 0, "happy") end

-- ---- Water and platforms ----

function pictures.spr_current(frame)
  box(0, 3, 32, 29) plain "#3cc8d8"
  box(0, 3, 32, 3) mark "#d8fcff"
  for x = -32, 32, 32 do
    local at = x + frame * 8
    line(3, at + 4, 10, at + 12, 17, at + 4, 24) line(2, at + 18, 17, at + 28, 17)
  end
  mark "#d8fcff"
  box(0, 28, 32, 4) mark "#2aa0b8"
end

function pictures.spr_piranneapplewater(frame)  -- a pineapple with teeth
  local gape = ({4, 9, 14, 0, 1, 5, 8, 5})[frame + 1]
  for x = -10, 10, 10 do polygon(x * 0.5 - 6, 14, x * 0.5 + 6, 14, x * 1.5, 36) end paint "pepper"
  ellipse(0, 0, 16, 20) paint("star", "digit_shade")
  for i = -2, 2 do line(1.2, i * 9 - 14, 20, i * 9 + 14, -20) line(1.2, i * 9 + 14, 20, i * 9 - 14, -20) end
  mark "digit_shade"
  if gape > 0 then
    polygon(0, -3, -gape, -21, gape, -21) thin "mouth"
    for y = -19, -9, 5 do
      local x = gape * (y + 3) / -18
      polygon(-x, y - 2, -x + 5, y, -x, y + 2) polygon(x, y - 2, x - 5, y, x, y + 2)
    end
    mark "white"
  end
  placed(0, 5, 0, 0.75, 0.6, eyes.wide, {0, -1})
end

function pictures.spr_knightplatform()
  for _, x in ipairs {18, 110} do polygon(x - 12, 16, x + 12, 16, x, 31) end paint "steel"
  box(1, 1, 126, 17) paint("#a8a0b8", "#7a7290")
  for x = 32, 96, 32 do line(1.5, x, 0, x, 18) end mark "#7a7290"
  blob(54, 6, 74, 6, 73, 22, 64, 31, 55, 22) paint "scarf" star(64, 17, 7) mark "star"
end

-- ---- Floors, at the bottom of their cells ----

function pictures.spr_stickycheese()
  blob(-6, 34, -4, 25, 5, 22, 9, 12, 13, 22, 22, 25, 28, 20, 36, 25, 38, 34) paint "cheese"
  ellipse(20, 29, 3, 2) ellipse(4, 28, 2, 1.5) mark "cheese_dark"
end
function pictures.spr_wetfloor()
  ellipse(16, 31, 21, 4) thin "water" line(1.5, 4, 29.5, 13, 29.5) mark "white"
  circle(22, 23, 4) circle(27, 26, 2.5) thin "white"
end
function pictures.spr_poodebris()
  ellipse(16, 30, 20, 5) ellipse(12, 24, 10, 5) ellipse(13, 19, 5, 4) paint("#8a5a34", "#5c3a24")
  bend(1.5, 24, 20, 27, 15, 23, 10, 26, 4) dab "#a8d05a"
end
function pictures.spr_poo_debris(frame) ellipse(0, 0, 3 + frame % 2, 2 + frame // 2) thin "#8a5a34" end

-- ---- Cheese and sauce from above ----

function pictures.spr_cheesemaker(frame)  -- a fondue pot that spits cheese
  local swell = frame < 3 and frame + 1 or 0
  if frame < 4 then ellipse(32, 54 + frame * 2, 4 + frame * 2, 5 + frame * 2) paint "cheese" end
  box(24, 42, 16, 12) paint "steel"
  blob(6 - swell, 6, 58 + swell, 6, 58 + swell, 32, 44, 46, 20, 46, 6 - swell, 32) paint("tv", "tv_dark")
  plate(2, 0, 60, 10, 4) paint "steel"
  face({eyes = swell > 0 and "pinched" or "open", look = {0, 1}, brow = -12,
        mouth = swell > 0 and "wobbly" or "o"}, 31, 23, 0.9)
end

local function cauldron()
  for side = -1, 1, 2 do line(7, side * 20, 22, side * 25, 30) circle(side * 36, -12, 6) end
  blob(-30, -20, 30, -20, 36, 6, 20, 28, -20, 28, -36, 6) paint "ink_light"
  blob(-28, -22, -18, -32, -6, -27, 8, -35, 28, -22) paint("sauce", "sausage_dark")
  plate(-35, -24, 70, 9, 4) paint "steel"
  line(6, 12, -22, 12, -4) thin "sauce"
end
function pictures.spr_lavapot() line(2, -36, -14, 0, -48, 36, -14) thin "steel" cauldron() end
function pictures.spr_lavapotfall() placed(0, 0, 24, 1, 1, cauldron) end

-- ---- Hay ----

local function bale(colour, dark)
  for i = 0, 7 do line(2, 6 + i * 7, 6, 4 + i * 8, -1 - chance(i) * 4) end
  plate(1, 1, 62, 62, 7) paint(colour, dark)
  for i = 0, 22 do
    local x, y = 2 + chance(i) * 50, 5 + i * 2.5
    line(1.4, x, y, x + 11, y + chance(i, 1) * 4 - 2)
  end
  mark(dark)
  line(3, 17, 0, 17, 64) line(3, 47, 0, 47, 64) mark "wood_dark"
end
local function blaze(size, t)
  for i = 0, 3 do flame(10 + i * 15, 8 + i % 2 * 5, size * (1 - i % 2 * 0.25), t + i * 0.3) end
  flame(18, 44, size * 0.6, t + 0.5) flame(46, 54, size * 0.6, t + 0.1)
end
function pictures.spr_haystack() bale("#e8cc6c", "#b8943c") end
function pictures.spr_haystackburningup(frame, row)
  pictures.spr_haystack() blaze(6 + frame * 2.5, frame / row.frames)
end
function pictures.spr_haystackburning(frame, row) bale("#e0883c", "#8c4428") blaze(21, frame / row.frames) end
function pictures.spr_haystackrope()
  line(6, 16, 0, 16, 50) ellipse(16, 52, 7, 6) line(3, 14, 54, 10, 63)
  line(3, 18, 54, 22, 63) thin("wood_light", "wood")
  for y = 2, 54, 6 do line(1.4, 10, y + 3, 22, y - 2) end mark "wood_dark"
end

-- ---- The prankster's traps ----

local trickster = person(builds.wasp)
local function aloft(pose)
  placed(0, wave(pose.t) * 2, 0, 1, 1, function()
    line(1.5, -22, 24, -26, -50) line(1.5, 22, 24, 26, -50) dab "ink"
    blob(-14, -38, -40, -62, -34, -90, 0, -98, 34, -90, 40, -62, 14, -38) paint "wasp"
    for x = -20, 20, 20 do bend(8, x * 0.3, -38, x * 1.5, -70, x * 0.5, -98) end mark "sting"
    sized(trickster, 0.8, 40)(pose)
    polygon(-25, 20, 25, 20, 20, 46, -20, 46) paint("wood", "wood_dark")
    line(1.5, -25, 29, 25, 29) line(1.5, -25, 38, 25, 38)
    for x = -12, 12, 12 do line(1.5, x, 20, x, 46) end mark "wood_dark"
  end)
end
actor("spr_noisehotair", aloft, {[""] = "idle", throw = "throw", drop = "throw"})
actor("spr_noisepushrock", trickster, {[""] = like("move", {
  lean = 24, hand = {24, -2}, hand2 = {26, -8}, grip = "open", grip2 = "open", mouth = "grit",
})})
function pictures.spr_noisematch(frame, row)
  line(4, -6, 14, 1, -2) thin "wood_light" flame(2, 0, 9, frame / row.frames) circle(2, -2, 3) thin "scarf"
end
function pictures.spr_noisedynamite(frame)
  bend(2, 0, -14, 6, -26, 16, -22 + frame % 2) thin "wood_light"
  for x = -22, 8, 15 do plate(x, -14, 14, 45, 4) paint("sauce", "sausage_dark") end
  box(-24, 2, 48, 12) thin("star", "digit_shade")
  for x = -24, 24, 12 do line(4, x, 15, x + 8, 1) end mark "ink"
end

-- ---- Animals ----

local fur, fur_dark = "#a898a8", "#786880"
-- `kick` goes from 0 to 1. The donkey stands 66 px below the origin.
local function donkey(kick, look)
  local function leg(x, y, to_x, to_y)
    line(9, x, y, to_x, to_y) paint(fur, fur_dark) circle(to_x, to_y, 6) paint "ink_light"
  end
  leg(14, 34, 14, 60) leg(-16, 34 - kick * 18, -16 - kick * 46, 60 - kick * 36)
  placed(18, 30, kick * 24, 1, 1, function()
    bend(3, -48, -12, -60, -8 - kick * 14, -60, 6 - kick * 30) circle(-60, 8 - kick * 32, 5) paint "ink_light"
    ellipse(-18, -4, 33, 20) line(20, 4, -8, 14, -30) paint(fur, fur_dark)
    box(-32, -26, 24, 20) mark "scarf" box(-32, -9, 24, 3) mark "star"
  end)
  leg(24, 38, 25, 60) leg(-24, 36 - kick * 22, -26 - kick * 44, 60 - kick * 58)
  placed(36 + kick * 8, -4 + kick * 14, -kick * 20, 1, 1, function()
    placed(-9, -12, -18, 1, 1, ellipse, 0, -16, 5, 17) placed(3, -13, 14 + kick * 30, 1, 1, ellipse, 0, -16, 5, 17)
    ellipse(0, 0, 16, 16) paint(fur, fur_dark)
    ellipse(15, 10, 15, 11) paint "mushroom" circle(23, 6, 1.6) mark "ink"
    box(12, 15, 12, 8 + kick * 3) thin "white" line(1, 18, 15, 18, 26) mark "ink"
    placed(2, -5, 0, 0.85, 0.85, eyes[look], {-1, 0}, fur)
  end)
end
function pictures.spr_cowidle(frame) donkey(0, frame == 1 and "shut" or "half") end
function pictures.spr_cowbounce(frame)  -- squashed flat, then stretched
  local high = ({0.5, 0.62, 0.85, 1.15, 1.2, 1.08})[frame + 1]
  placed(0, 66, 0, 1 / math.sqrt(high), high, placed, 0, -66, 0, 1, 1, donkey, 0, "fire")
end
function pictures.spr_cowkick(frame)
  donkey(({1, 1, 0.9, 0.6, 0.3, 0.1})[frame + 1], frame < 4 and "happy" or "half")
end

function pictures.spr_spiderweb()
  local function spoke(i, reach)
    return math.cos(i * math.pi / 4 + 0.4) * reach, math.sin(i * math.pi / 4 + 0.4) * reach
  end
  for i = 0, 7 do
    line(1.5, 0, 0, spoke(i, 47))
    for reach = 14, 38, 12 do
      local x, y = spoke(i, reach)
      local sag_x, sag_y = spoke(i + 0.5, reach * 0.8)
      bend(1.5, x, y, sag_x, sag_y, spoke(i + 1, reach))
    end
  end
  thin "white"
end
function pictures.spr_spider(frame, row)  -- a spider with her knitting
  for i = 0, 3 do
    local x, lift = -20 + i * 11, wave(frame / row.frames + i / 2) * 4
    bend(2.5, x * 0.4, 4, x - 4, 6 + lift, x - 2 + lift, 23)
  end
  thin "ink_light"
  for i = 0, 3 do  -- her legs wear socks
    local lift = wave(frame / row.frames + i / 2) * 4
    line(5, -22 + i * 11 + lift, 17, -22 + i * 11 + lift, 22, -18 + i * 11 + lift, 23)
    thin(i % 2 == 0 and "scarf" or "bow")
  end
  ellipse(-9, -3, 15, 13) circle(10, -2, 11) paint "breeches"
  placed(11, -5, 0, 0.7, 0.7, eyes.open, {1, 1})
  line(1.5, 16, 12, 30, 0) line(1.5, 18, 0, 30, 14) thin "steel" circle(24, 8, 5) thin "white"
end

function pictures.spr_priestangel(frame, row)  -- a dumpling
  for side = -1, 1, 2 do
    placed(side * 14, 0, side * wave(frame / row.frames) * 28, side, 1, blob, 0,
           4, 8, -16, 28, -20, 22, -6, 24, 2, 12, 8)
    paint "white"
  end
  blob(-18, 8, -14, -12, 0, -18, 14, -12, 18, 8, 0, 18) paint "dough"
  face({eyes = "happy", mouth = "o", brow = 0}, -1, -3, 0.8)
  bend(3, -12, -27, 0, -31, 12, -27, 0, -24, -12, -27) thin "star"
end

-- The tips of the peel lie on the floor, 45 below the origin.
function pictures.spr_slipnslide_peel()
  blob(-20, 44, -12, 36, -4, 26, 0, 22, 4, 26, 12, 36, 21, 44, 8, 43, 0, 37, -8, 43) paint("star", "digit_shade")
  ellipse(0, 39, 4, 6) thin "cheese_light" line(3, 0, 23, 2, 18) thin "wood_dark"
end
