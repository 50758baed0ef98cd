-- The builds of further people. art/moves/others/ has their moves.

local function no_nose() end
local function round_nose(x, y) ellipse(x, y, 6, 5) thin("nose", "skin_shade") end

local function chest(colour, wide)
  blob(-12 * wide, 0, -15 * wide, -9, -11 * wide, -20, 0, -24, 11 * wide, -20, 15 * wide, -9, 12 * wide, 0, 0, 4)
  paint(colour)
end

local function brimmed(colour, band, tall, brim)
  return function()
    polygon(-10, -1, -12, -tall, 12, -tall, 10, -1) ellipse(0, -1, brim, 3.5) paint(colour)
    line(3, -11, -6, 11, -6) mark(band)
  end
end

builds = {}

-- The rider: short and broad, with goggles and an apron.
builds.rider = {
  name = "rider",
  leg = 15, neck = 20, arm = 19, limb = 7,
  coat = "green", trousers = "wood", shoe = "shoe", skin = "skin", scarf = "cheese", cap = "green",
  skull = function() blob(-17, 2, -13, -11, 0, -14, 13, -11, 18, 2, 16, 12, 0, 16, -14, 12) end,
  body = function(view)
    chest("green", 1.3)
    if view ~= "back" then plate(view == "side" and 2 or -10, -14, 20, 20, 4) mark "white" end
  end,
  hair = function(view) if view == "back" then ellipse(0, -1, 17, 13) paint "wood" end end,
  nose = function(x, y) circle(x, y, 6.5) thin("nose", "skin_shade") end,
  hat = function(bent)
    blob(-14, 0, -20 - bent / 8, 14 - bent / 8, -12 - bent / 8, 17 - bent / 8, -7, 2)  -- the cap's flap
    blob(-16, 3, -13, -9, 0, -13, 13, -9, 15, 1) paint "wood"
    line(3, -16, -2, 15, -4) mark "ink"
    circle(3, -6, 4.5) circle(12, -6, 4) thin "water"
  end,
}

-- The seller: a breadstick with an eyeshade, and a pencil behind the ear.
builds.sticks = {
  leg = 26, neck = 20, arm = 27, limb = 3.5,
  coat = "crust", trousers = "crust", shoe = "boot", skin = "crust", cap = "bow",
  skull = function() plate(-9, -46, 21, 64, 10) end,
  body = function(view)
    local x = view == "side" and 2 or 0
    plate(-6, -21, 13, 24, 3) paint "breeches"
    polygon(x - 4, -24, x + 4, -24, x, -10) mark "white"
    bend(1.2, x, -7, x - 3, -3, x - 6, -6) mark "star"
  end,
  nose = function(x, y)
    local middle = x / 2
    line(1.6, middle - 12, y - 1, middle - 7, y + 3, middle, y + 1, middle + 7, y + 3, middle + 12, y - 1) dab "ink"
  end,
  hair = function()
    for y = -38, -24, 7 do line(2.5, -3, y + 2, 6, y - 2) end mark "crust_light"
    line(3, -20, 2, -6, -7) thin "star"
  end,
  hat = function() line(3, -10, -3, 10, -3) polygon(-2, -5, 12, -5, 26, 3, 4, 0) paint "bow" end,
}

-- The gunslinger: a gherkin in a poncho. From afar this is a triangle under a flat brim.
builds.gunslinger = {
  leg = 22, neck = 22, arm = 22, limb = 6,
  coat = "poncho", trousers = "breeches", shoe = "boot", skin = "pepper", scarf = "dough", cap = "wood",
  skull = function()
    blob(-13, 4, -11, -13, 2, -18, 14, -12, 16, 4, 13, 17, -8, 16)
    circle(-13, -4, 2.5) circle(-12, 10, 2.5) circle(15, 12, 2.5)
  end,
  body = function()
    polygon(-7, -24, 7, -24, 27, -2, 15, 0, 0, 9, -15, 0, -27, -2) paint "poncho"
    line(3, -23, -8, 0, 2, 23, -8) mark "dough" line(2, -27, -2, 0, 8, 27, -2) mark "dough"
  end,
  nose = function(x, y) line(1.5, x - 6, y + 7, x + 12, y + 4) thin "wood_light" end,  -- a toothpick between the lips
  hat = brimmed("wood", "ink", 13, 30),
}

-- The painter: a very broad aubergine, whose stalk serves as a beret.
local function aubergine(skin, smock, cap, spots)
  return {
    leg = 15, neck = 30, arm = 27, limb = 9,
    coat = skin, trousers = spots and "ink_light" or skin, shoe = spots and "boot" or skin, skin = skin,
    scarf = spots and "star", cap = cap,
    skull = function() blob(-16, 4, -13, -13, 2, -16, 15, -11, 18, 4, 17, 16, -14, 16) end,
    body = function(view)
      blob(-24, 0, -28, -14, -17, -31, 15, -32, 30, -15, 27, 1, 0, 8) paint(skin)
      if view == "back" then line(4, -26, -12, 0, -8, 28, -12) mark(smock) return end
      blob(-4, -22, 24, -22, 34, 4, 0, 10) mark(smock)
      if spots then circle(9, -13, 3.5) mark "sauce" circle(19, -6, 3) mark "water" circle(8, -3, 2.5) mark "star" end
    end,
    nose = function(x, y) bend(2, x - 16, y - 1, x - 12, y + 4, x - 4, y + 2, x + 4, y + 4, x + 9, y - 3) dab "ink" end,
    hat = function()
      bend(4, -2, -8, -1, -17, 5, -20) blob(-24, 5, -18, -8, 4, -12, 18, -3, 10, 0, -8, -1) paint(cap)
    end,
  }
end
builds.painter = aubergine("robe", "white", "pepper", true)
builds.marble_painter = aubergine("marble", "white", "marble")

-- The keeper of the clock, with the clock's face.
builds.clockkeeper = {
  leg = 28, neck = 24, arm = 26, limb = 6,
  coat = "breeches", trousers = "ink_light", shoe = "boot", skin = "white", scarf = "scarf", cap = "ink_light",
  skull = function() circle(0, 0, 19) end, body = function() chest("breeches", 0.85) end,
  nose = no_nose, hat = brimmed("ink_light", "star", 30, 22),
}

-- The keeper without coat and cape, for hard work.
builds.keeper_in_shirt = joined(builds.clockkeeper, {
  coat = "white", trousers = "steel", scarf = false,
  body = function(view)
    chest("ham", 0.85)
    for side = -1, 1, 2 do line(2.5, side * 6 + 1, -24, side * 7 + 1, 4) end mark "ink_light"
    if view == "back" then return end
    polygon(2, -20, -5, -25, -5, -15) polygon(2, -20, 9, -25, 9, -15) thin("star", "digit_shade")
  end,
})

-- The copy of the chef, of unbaked dough.
builds.copy = joined(chef, {
  name = "copy",
  leg = 26, arm = 32, coat = "dough", trousers = "dough", shoe = "dough_shade", skin = "dough", hair = false,
  skull = function() chef.skull() line(5, -9, 10, -10, 21) circle(-10, 23, 3.5) line(4, 14, 10, 15, 17) end,
  body = function() chest("dough", 0.9) circle(5, -13, 2.6) circle(9, -4, 1.5) mark "ink" end,
  nose = function(x, y) blob(x - 5, y - 3, x + 4, y - 3, x + 7, y + 13, x + 1, y + 13) thin("dough", "dough_shade") end,
  hat = function(bent) chef.hat(bent + 60) end,
})

builds.elder = {
  leg = 15, neck = 20, arm = 19, limb = 7,
  coat = "bow", trousers = "bow", shoe = "shoe", skin = "skin", scarf = "white", cap = "white",
  skull = chef.skull, body = function() chest("bow", 1.2) end, nose = round_nose,
  hat = function()
    for i = -2, 2 do circle(i * 8, i * i * 2 - 5, 7) end
    paint "white"
  end,
}
