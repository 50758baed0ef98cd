-- Things that the chef uses for blows and taunts. Each is held at (0, 0) and points to the right.
-- None has a colour of the chef's clothes, since those change with the outfit.

kitchen = {}

function kitchen.pizza()
  ellipse(4, -7, 16, 6) thin("crust", "crust_dark")
  ellipse(4, -8, 13, 4) mark "cheese"
  circle(-3, -8, 2) circle(10, -7, 2) circle(4, -10, 2) mark "sauce"
end

function kitchen.pan()
  line(4, -4, 0, 18, 0) thin("wood", "wood_dark")
  ellipse(34, 0, 18, 15) paint "steel"
  ellipse(34, 0, 14, 11) mark "olive"
  blob(26, -2, 32, -8, 42, -4, 41, 5, 30, 7) mark "white"
  circle(34, -1, 3.5) mark "cheese"
end

function kitchen.fish()
  polygon(4, 0, -9, -8, -6, 0, -9, 8) polygon(16, -8, 22, -15, 29, -9)
  thin "water_shade"
  blob(2, 0, 14, -8, 30, -10, 44, 0, 30, 10, 14, 7) paint "water"
  bend(1.2, 28, -7, 26, 0, 28, 7) line(1.4, 39, 3, 45, 2) mark "ink"
  circle(35, -3, 3.4) thin "white"
  circle(35, -3, 1.3) mark "ink"
end

function kitchen.spoon()
  line(3, -5, 0, 14, 0) ellipse(20, 0, 7.5, 5) thin("wood", "wood_dark")
  ellipse(19, -2, 5, 3) mark "sauce"
end

function kitchen.loaf()
  line(11, -22, 0, 34, 0) paint "crust"
  for x = -16, 30, 11 do line(2, x, -4, x + 4, 2) end
  mark "crust_light"
end

function kitchen.club()
  line(2.5, -4, 0, 30, 0) line(6, 30, 0, 33, -6) thin("steel", "steel_shade")
end

function kitchen.mill()  -- a pepper mill, which serves as the shotgun. It is held by its waist.
  line(2.5, -17, -2, -22, -2, -22, -11) circle(-22, -12, 3) thin("steel", "steel_shade")
  ellipse(-10, -2, 8, 7.5) polygon(-4, -6, 8, -5.5, 29, -11, 29, 7, 8, 1.5, -4, 2) ellipse(10, -2, 3, 6) paint "wood"
  line(2, -2, -9, -2, 5) mark "wood_dark"
  plate(28, -12, 8, 20, 2) thin("steel", "steel_shade")
end
function kitchen.icing_gun()  -- serves as the revolver
  line(2.5, -12, -7, 0, -7) line(3, -13, -12, -13, -2) thin("steel", "steel_shade")
  plate(-3, -13, 22, 12, 3) thin("ham", "ham_shade") box(-1, -11, 16, 2) mark "white"
  polygon(19, -12, 29, -8, 29, -6, 19, -2) thin("steel", "steel_shade")
end
function kitchen.telephone()
  bend(5, -1, -11, -6, 0, 1, 10) circle(1, -11, 4.5) circle(4, 10, 4.5) thin("pepper", "pepper_dark")
end

function kitchen.key()
  line(4, -2, 0, 28, 0) line(3.5, 27, 0, 27, 7) line(3.5, 21, 0, 21, 6) circle(7, 0, 8) paint("cheese", "cheese_dark")
  circle(8, 0, 3) mark "ink"
end

function kitchen.pie()  -- a cream pie, for throwing
  polygon(-17, -2, 17, -2, 13, 6, -13, 6) thin("crust", "crust_dark")
  blob(-16, -2, -12, -11, -4, -9, 0, -17, 5, -9, 13, -10, 16, -2) thin("white", "white_shade")
  circle(0, -18, 3.5) thin "sauce"
end

function kitchen.heart()
  circle(-3.5, -3, 4.2) circle(3.5, -3, 4.2) polygon(-7.5, -1, 7.5, -1, 0, 8) thin("sauce_light", "sauce")
end

-- A jet of fire. Every second frame is mirrored.
function kitchen.blaze(pose)
  local function tongues(size)
    placed(0, 0, 0, size, pose.frame % 2 == 0 and size or -size, polygon,
           0, 0, 12, -9, 26, -17, 25, -9, 45, -12, 36, -3, 54, 2, 37, 5, 43, 14, 26, 9, 24, 16, 12, 9)
  end
  tongues(1) thin "danger"
  tongues(0.65) mark "danger_light"
end

-- Draws a thing in another place, for `before`, `behind`, `hold` and `worn`.
function lying_at(x, y, angle, thing, size)
  return function(pose) placed(x, y, angle, size or 1, size or 1, thing, pose) end
end
