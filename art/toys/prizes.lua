-- Things that give points once a run, and some that only stand there.

local picture, visage = toy.picture, toy.face

local function carton(its_eyes, mouth, t)
  bend(3, 6, -54, 9, -66, 18, -68) thin "sauce"
  polygon(-20, 0, -20, -44, -12, -56, -12, -61, 12, -61, 12, -56, 20, -44, 20, 0) paint("white", "white_shade")
  polygon(-22, -44, -12, -63, 12, -63, 22, -44) box(-22, -15, 44, 16) mark "water_shade"
  word("FREE", 0, -12, 1.6, 1.8) mark "white"
  visage(-1, -33, 0.75, "white", its_eyes, mouth, {t = t, frame = math.floor(t * 8)})
end
picture("freemilk", function(t) toy.squashed(0, 31, wave(t) * 0.04, carton, "happy", "smile", t) end)
picture("freemilksuprised", function(t) placed(0, 31, 0, 1 - wave(t / 2) * 0.35, 1, carton, "wide", "scream", t) end)

picture("weaponmachine", function(t, frame)
  placed(32, 32 - (frame == 1 and 2 or 0), 0, 1, 1, function()
    plate(-30, -29, 60, 60, 5) paint("sauce", "sausage_dark") box(-24, -23, 48, 28) thin "night"
    if frame < 5 then
      line(7, -12, -10, -16, -1) thin "wood" placed(-12 + frame % 2 * 2, -6, 0, 1.6, 1.4, revolver)
    else
      word("SOLD", 0, -20, 1.8, 2) word("OUT", 0, -8, 1.8, 2) plain "danger_light"
    end
    circle(-12, 17, 8) thin("brass", "brass_shade") word("4", 8, 10, 2.4, 2.8) plain "white"
    box(-10, 28, 20, 3) plain "ink"
  end)
end)

-- ---- Cards ----

local function card(colour) plate(-24, -32, 48, 63, 5) paint(colour) end
local function card_back()
  card "white" plate(-20, -28, 40, 55, 3) mark "sauce"
  for at = -70, 30, 10 do line(1, at, -30, at + 60, 30) line(1, at + 60, -30, at, 30) end mark "white"
  circle(0, 0, 11) thin "white" word("?", 0, -7, 2.2, 2.6) mark "sauce"
end
local suits = {
  pizza = function()
    polygon(-14, -16, 14, -16, 0, 22) thin("cheese", "cheese_dark") circle(-4, -7, 3.5) circle(5, -2, 3)
    circle(-1, 8, 2.5) mark "sauce"
    line(6, -13, -17, 13, -17) thin("crust", "crust_dark")
  end,
  skull = function()
    circle(0, 0, 14) box(-8, 8, 16, 12) thin("stone_light", "stone") circle(-6, 1, 4) circle(6, 1, 4)
    polygon(0, 6, -2, 10, 2, 10)
    line(1, -3, 14, -3, 20) line(1, 3, 14, 3, 20) mark "ink" box(-8, -19, 16, 8) circle(-7, -21, 5) circle(0, -23, 5)
    circle(7, -21, 5) thin "white"
  end,
  rat = function() placed(-4, 6, 0, 0.75, 0.75, rat_head, {eyes = "wink", t = 0}) end,
}
picture("flush_facedown", card_back)
for suit, sign in pairs(suits) do
  local function card_face() card "carton" sign() end
  picture("flush_" .. suit, card_face)
  picture("flush_" .. suit .. "transition", function(t, frame)
    placed(0, -wave(t / 2) * 5, 0, ({0.8, 0.45, 0.12, 0.4, 0.85, 1.15})[frame + 1], 1,
        frame < 3 and card_back or card_face)
  end)
end

-- ---- A terminal that gives more time ----

picture("nuketerminal", function(_, frame)
  polygon(6, 46, 58, 46, 62, 62, 2, 62) paint "steel"
  for x = 10, 50, 8 do box(x, 51, 5, 3) box(x + 2, 56, 5, 3) end mark "iron"
  plate(5, 2, 54, 44, 6) paint("green", "green_shade") plate(10, 7, 44, 33, 5) thin "night"
  word(frame % 2 == 0 and "HIT" or "+", 32, 11, 2, 2.2)
  word(frame % 2 == 0 and "ME" or "TIME", 32, 25, 1.9, 2.2) mark "mint"
  line(1.2, 50, 2, 46, 9, 52, 13) plain "ink"
end)
toy.crumbs("warterminal_debris", 15, "green", "green_shade", "mint")

-- ---- Space ----

picture("asteroid", function()  -- a meatball
  for i = 0, 11 do local x, y = toward(i * 30, 56 + chance(i) * 8) circle(x, y, 22 + chance(i, 2) * 4) end
  circle(0, 0, 66)
  bold("shoe", 10)
  for i = 1, 7 do local x, y = toward(i * 52, 58) ellipse(x, y, 7 + chance(i, 3) * 6, 7) end mark "shoe_shade"
  blob(-56, -70, 0, -96, 60, -70, 46, -44, 28, -52, 14, -30, -4, -50, -36, -38) mark "sauce"
  line(2, -84, 10, -56, 18, -48, 34, -30, 38) line(2, 84, 24, 58, 28, 50, 48) mark "ink"
  visage(0, -2, 2, "shoe", "bored", "flat", {look = {-1, 0}})
end)
toy.crumbs("asteroid_debris", 20, "shoe", "shoe_shade", "sauce")

local function alien(t, its_eyes, mouth, wave_by)
  for side = -1, 1, 2 do line(1.5, side * 5, -10, side * 9, -20) thin "mint" circle(side * 9, -21, 2.5) thin "star" end
  if wave_by then line(3, 6, 14, 18 + wave_by, 0) circle(19 + wave_by, -2, 3.5) thin "mint" end
  ellipse(0, 17, 7, 9) thin("robe", "robe_shade") ellipse(0, 0, 14, 12) thin("mint", "mint_shade")
  visage(0, -2, 0.6, "mint", its_eyes, mouth, {look = {0, -1}, brow = -20})
end
picture("ufoexterior", function(t, frame)  -- a pizza pan under a glass dome, with an alien in it
  polygon(-36, 26, 36, 26, 52, 60, -52, 60) plain(frame % 2 == 0 and "cheese_light" or "mint")
  ellipse(0, -10, 56, 46) paint("spirit", "spirit_shade") placed(-18, -24, 0, 1, 1, alien, t, "happy", "grin")
  plate(14, -28, 22, 30, 6) thin "sauce"
  ellipse(0, 12, 120, 22) bold("steel", 6)
  for i = 0, 6 do circle(i * 30 - 90, 16 - math.abs(i - 3) * 2, 6) thin((i + frame) % 4 == 0 and "danger" or "star") end
end)
picture("alienbyebye", function(t, frame)
  line(3, -3, 30, -4, 42) line(3, 3, 30, 4, 42) thin "mint" box(-26, 28, 16, 14) thin("wood", "wood_dark")
  placed(0, 8, 0, 1, 1, alien, t, frame < 7 and "happy" or "wide", frame < 7 and "grin" or "sad",
      frame < 8 and frame % 2 * 8 - 3 or nil)
  if frame >= 8 then word("HEY", 0, -34, 2.2, 2.4) thin "white" end
end)
picture("alienpickup", function(t)
  circle(0, 0, 29) thin("spirit", "spirit_shade")
  placed(0, wave(t) * 2 - 1, 0, 0.9, 0.9, alien, t, "open", "smile", wave(t) * 3)
end)

picture("olivebubbledeco", function(t)
  ellipse(0, 0, 16 + wave(t), 16 - wave(t)) thin("goblin", "goblin_shade") ellipse(6, 2, 5, 7) mark "sauce"
  bend(2, -11, -2, -9, -8, -3, -11) mark "white"
end)
toy.crumbs("olivebubbledeco_debris", 5, "goblin", "goblin_shade")

picture("cheeseboat", function()
  polygon(2, 8, 40, 18, 150, 18, 189, 3, 160, 62, 26, 62) bold("cheese", 6)
  circle(46, 38, 9) circle(96, 58, 11) circle(136, 34, 7) circle(84, 28, 5) mark "cheese_dark"
  circle(112, 40, 6) thin("wood_light", "wood")  -- a cork in one of the holes
end)

-- ---- Machines ----

picture("beatbox", function(_, frame)
  toy.squashed(0, 45, frame % 2 * 0.14, function()
    line(1.2, 14, -28, 26, -46) bend(2.5, -12, -28, -10, -36, 10, -36, 12, -28) thin "steel"
    plate(-26, -29, 52, 28, 4) paint("sauce", "sausage_dark") box(-5, -24, 10, 7) mark "carton"
    for side = -1, 1, 2 do
      circle(side * 15, -14, 8 + frame % 2 * 2) thin "iron" circle(side * 15, -14, 3) mark "steel"
    end
  end)
end)

picture("pizzamech", function()  -- a waiter, whose tray is the platform
  for side = -1, 1, 2 do
    line(16, 128 + side * 28, 210, 128 + side * 36, 280) bold("iron", 3)
    plate(98 + side * 42, 274, 60, 23, 9) bold("steel", 4)
    line(14, 128 + side * 56, 140, 128 + side * 100, 110, 128 + side * 92, 34) bold("iron", 3)
    circle(128 + side * 100, 110, 13) paint "brass"
  end
  plate(68, 118, 120, 104, 18) bold("steel", 8) circle(128, 178, 28) thin("crust", "crust_dark")
  circle(128, 178, 22) mark "cheese"
  circle(118, 170, 5) circle(138, 176, 5) circle(126, 190, 4) mark "sauce"
  polygon(108, 122, 148, 140, 148, 122, 108, 140) thin "ink"
  plate(92, 52, 72, 64, 12) bold("steel", 6) visage(126, 78, 1.7, "steel", "bored", "grit", {look = {0, 0}})
  plate(2, 2, 252, 28, 10) bold("tv_metal", 5)
end)
