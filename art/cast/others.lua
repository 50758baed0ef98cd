-- Builds of those who have pictures of their own: art/moves/others/ says what they do.

local function moustache(x, y, colour)
  ellipse(x, y, 6, 5) paint("nose", "skin_shade")
  blob(x - 13, y + 9, x - 6, y + 4, x, y + 6, x + 6, y + 4, x + 13, y + 9, x + 5, y + 11, x, y + 9, x - 5, y + 11) paint(colour, "ink")
end
local function round_nose(x, y) ellipse(x, y, 6, 5) paint("nose", "skin_shade") end
local function no_nose() end
local function big_skull() blob(-17, 0, -14, -13, 0, -15, 14, -12, 17, 0, 16, 10, 8, 15, -6, 15, -15, 10) end
local function barrel_chest(colour, wide)
  return function() blob(-12 * wide, 0, -15 * wide, -9, -11 * wide, -22, 0, -26, 11 * wide, -22, 15 * wide, -9, 12 * wide, 0, 0, 5) paint(colour) end
end
local function brimmed(colour, band, tall)
  return function() ellipse(0, -1, 25, 5) blob(-13, -1, -12, -tall, 0, -tall + 4, 12, -tall, 13, -1) paint(colour) line(4, -14, -4, 14, -4) mark(band) end
end

builds = {
  -- The partner: short and broad, who does the deliveries
  partner = {leg = 12, neck = 21, arm = 19, limb = 8, coat = "green", trousers = "wood", shoe = "shoe", skin = "skin", scarf = "cheese", cap = "white",
    skull = big_skull, body = barrel_chest("green", 1.2), nose = function(x, y) moustache(x, y, "wood_dark") end,
    hat = function() blob(-17, 0, -22, -10, -10, -19, 10, -19, 22, -10, 17, 0) paint("white", "letter_shade") line(5, -15, 0, 15, 0) paint("white", "letter_shade") end},
  -- The gunslinger
  gunslinger = {leg = 17, neck = 24, arm = 22, limb = 7, coat = "poncho", trousers = "breeches", shoe = "boot", skin = "cheese", scarf = "scarf", cap = "wood",
    skull = big_skull, body = barrel_chest("poncho", 1), nose = no_nose, hat = brimmed("wood", "scarf", 18)},
  -- A man of sticks
  sticks = {leg = 20, neck = 24, arm = 24, limb = 3, coat = "white", trousers = "white", shoe = "white", skin = "white", cap = "white",
    skull = function() circle(0, 0, 15) end, body = function() line(4, 0, 2, 0, -24) paint("white", "letter_shade") end, nose = no_nose, hat = brimmed("ink", "white", 20)},
  -- The painter
  painter = {leg = 14, neck = 30, arm = 24, limb = 10, coat = "sauce", trousers = "breeches", shoe = "boot", skin = "sauce", cap = "pepper",
    skull = function() blob(-19, 2, -16, -14, 0, -11, 16, -14, 19, 2, 12, 15, -12, 15) end, body = barrel_chest("sauce", 1.5), nose = no_nose,
    hat = function() blob(-20, 0, -22, -9, -6, -16, 14, -12, 18, 0) paint "breeches" line(4, -2, -14, 0, -20) paint("pepper", "pepper_dark") end},
  -- The keeper of the clock, whose face it is
  clockkeeper = {leg = 24, neck = 24, arm = 26, limb = 6, coat = "breeches", trousers = "ink_light", shoe = "boot", skin = "white", scarf = "scarf", cap = "ink_light",
    skull = function() circle(0, 0, 19) end, body = barrel_chest("breeches", 0.85), nose = function(x, y) circle(x - 10, y, 3) paint("star", "digit_shade") end, hat = brimmed("ink_light", "star", 30)},
  -- Melted copies of the chef
  copy = {leg = 15, neck = 25, arm = 24, limb = 8, coat = "dough", trousers = "trousers", shoe = "shoe", skin = "dough", scarf = "scarf", cap = "dough",
    skull = big_skull, body = chef.body, nose = round_nose, hat = function(bent) chef.hat(bent + 20) end},
  knight = {leg = 15, neck = 25, arm = 21, limb = 9, coat = "steel", trousers = "steel", shoe = "steel", skin = "steel", scarf = "scarf", cap = "steel",
    skull = big_skull, body = barrel_chest("steel", 1.15), nose = function(x, y) box(x - 16, y - 12, 17, 11) mark "ink" end,
    hat = function(bent) blob(-18, 10, -19, -6, 0, -16, 19, -6, 18, 4) paint "steel" bend(8, 0, -14, -8 - bent / 6, -26, -22 - bent / 4, -24) paint("danger", "scarf_shade") end},
  ghost = {leg = 15, neck = 25, arm = 21, limb = 8, coat = "spirit", trousers = "spirit", shoe = "spirit", skin = "spirit", scarf = "spirit", cap = "spirit",
    skull = big_skull, body = barrel_chest("spirit", 1), nose = function(x, y) ellipse(x, y, 7, 5.5) paint "spirit" end, hat = function(bent) chef.hat(bent) end},
  citizen = {leg = 13, neck = 22, arm = 19, limb = 7, coat = "#7a9ad8", trousers = "breeches", shoe = "shoe", skin = "skin", cap = "wood",
    skull = big_skull, body = barrel_chest("water", 1), nose = round_nose, hat = function() blob(-17, 3, -15, -7, 0, -11, 15, -7, 17, 3) paint("wood", "wood_dark") end},
  elder = {leg = 12, neck = 20, arm = 19, limb = 7, coat = "bow", trousers = "bow", shoe = "shoe", skin = "skin", scarf = "white", cap = "white",
    skull = big_skull, body = barrel_chest("bow", 1.2), nose = round_nose, hat = function() for i = -2, 2 do circle(i * 8, i * i * 2 - 5, 7) end paint("white", "letter_shade") end},
}
