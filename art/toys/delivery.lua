-- The pizza delivery: five gnomes, their houses, the carrier, and the chef who bakes.

local picture = toy.picture

-- ---- Gnomes: a hat, a nose and a beard ----

local function gnome(hat, beard, tip, tool)
  return {
    skin = "skin", face = {3, -29, 0.6}, legs = {4, 4, 4, "breeches"}, shoe = {4, "shoe"},
    arms = {-8, 9, -16, 4, hat, 3.5, "skin"},
    tool = tool, tool2 = tool, nose = function() circle(4, 7, 6) thin("nose", "skin_shade") end,
    hat = {0, -34, tip and function(pose) tip(pose.t) paint(hat) end or function() end},
    body = function()
      ellipse(0, -13, 10, 9) paint(hat) circle(1, -27, 10) paint "skin"
      blob(-8, -25, 3, -22, 12, -25, 11, -13, 4, -4, -4, -13) paint(beard)
    end,
  }
end
local function cutlery()
  line(1.6, 0, 3, 0, -9) line(1.2, -3, -15, -3, -9, 3, -9, 3, -15) line(1.2, 0, -9, 0, -15) thin "steel"
end
local function slice() polygon(0, 0, 14, -6, 14, 5) thin "cheese" circle(9, 0, 2) mark "sauce" end

local function customer(name, ...)
  local build = gnome(...)
  foe_look("spr_" .. name .. "_idle", joined(build, {tool = cutlery, tool2 = cutlery}), function(t)
    return {eyes = "glare", mouth = "scream", hand = {-8, wave(t) * 5}, hand2 = {9, -wave(t) * 5},
        squash = wave(t * 2) * 0.05}
  end)
  foe_look("spr_" .. name .. "_happy", joined(build, {tool2 = slice}), function(t)
    return {eyes = "happy", mouth = "cheeks", hop = math.abs(wave(t)) * 7, hand = {-9, -10}, hand2 = {10, -10},
        open = true,
            hat = {0, -math.abs(wave(t)) * 4}, before = lying_at(-16, -48 - t * 12, 0, kitchen.heart, 0.6)}
  end)
end
local function pointed() polygon(-11, 1, 0, -28, 12, 1) end
customer("gnomehouse1", "sauce", "white", pointed)
customer("gnomehouse2", "mould", "cheese", function(t) blob(-11, 1, -9, -14, -20, -8 + wave(t), -16, -19, 0, -21, 12,
    1) end)
customer("gnomehouse3", "pepper", "tv", function() polygon(-10, 1, -2, -32, 4, -26, 11, 1) line(3, -15, 0, 16, 0) end)
customer("gnomehouse4", "robe", "soot", function() polygon(-11, 1, -14, -20, -2, -10, 12, -22, 12, 1) end)
for _, name in ipairs {"gnomecustomer", "customeractor"} do
  customer(name, "brass", "wood", function() bend(7, 0, -8, 6, -18, -2, -24, 3, -29) polygon(-11, 1, 0, -14, 12, 1) end)
end
foe_look("spr_pizzacustomer", gnome("bow", "white", pointed), "idle")

local function wand()
  line(2.5, 0, 4, 0, -14) thin "wood" star(0, -17, 6) thin "star"
end
foe_look("spr_gnome4_idle",  -- this gnome practises magic
         joined(gnome("cap", "white", function() polygon(-13, 2, -4, -34, 3, -38, 14, 2) end, wand),
                {size = 1.7, tool2 = false}),
         function(t, frame)
           return {
             eyes = "shut", mouth = frame % 4 < 2 and "o" or "flat",
             squash = wave(t) * 0.04, hand = {12, -6 + wave(t) * 5, 30 + wave(t) * 25},
             before = function()
               for i = 0, 2 do twinkle(34 + i * 7, -50 + (frame * 3 + i * 9) % 30, 3 + (frame + i) % 3) end thin "star"
             end,
           }
         end)

local porter = gnome("sauce", "white")
local function big_pizza(x, y, angle, droop)
  placed(x, y, angle, 1, 1, function()
    blob(-50, droop, -30, -9, 0, -12, 30, -9, 50, droop, 28, 3, 0, 2, -28, 3) paint("crust", "crust_dark")
    blob(-43, droop - 3, -26, -9, 0, -11, 26, -9, 43, droop - 3, 0, -2) mark "cheese"
    for at = -30, 30, 15 do ellipse(at, -7 + math.abs(at) / 12, 4.5, 2) end mark "sauce"
  end)
end
local carrying = {hand = {-5, -21}, hand2 = {7, -21}, open = true, eyes = "pinched", mouth = "grit"}
foe_look("spr_gnomepizza_idle", porter, {carrying, tremble(0.6), function(t)
  return {eyes = "wide", look = {0, -1}, squash = 0.1, before = function() big_pizza(0, -37, wave(t) * 3, 9) end}
end})
foe_look("spr_gnomepizza_walk", porter, {carrying, manners.walk, function(t)
  return {before = function() big_pizza(2, -41 - math.abs(wave(t)) * 3, wave(t) * 6, 6 + wave(t * 2) * 5) end}
end})
-- The carrier sinks down under the pizza, and waves a white flag
foe_look("spr_gnomepizza_dead", porter, {carrying, function(_, frame)
  local sunk = between(0, (frame - 2) / 5, 1) ^ 2
  return {squash = sunk * 0.8, mouth = sunk > 0.5 and "none" or "grit", shift = frame < 6 and frame % 2 * 2 - 1 or 0,
      before = function()
    big_pizza(0, -39 + sunk * 33, 0, 9 - sunk * 5)
    if frame < 8 then return end
    line(1.5, 6, -14, 8, -36) thin "wood" polygon(8, -36, 22, -33 + frame % 2 * 2, 8, -26) thin "white"
  end}
end})

-- ---- The gnomes' houses. The floor is at 192 ----

local function window(x, y)
  circle(x, y, 11) thin("cheese_light") line(2, x - 11, y, x + 11, y) line(2, x, y - 11, x, y + 11) mark "wood_dark"
end
local houses = {
  function()  -- a toadstool
    blob(54, 191, 62, 130, 66, 80, 140, 80, 146, 130, 156, 191, 104, 191) bold("mushroom", 6)
    box(132, 12, 14, 30) paint "stone"
    blob(16, 88, 40, 34, 102, 14, 164, 34, 188, 88, 102, 98) bold("sauce", 7)
    ellipse(62, 54, 15, 11) ellipse(116, 36, 13, 8) ellipse(152, 70, 14, 10) circle(100, 74, 8) mark "white"
    window(130, 118)
  end,
  function()  -- a wedge of cheese
    polygon(44, 190, 44, 112, 184, 44, 184, 190) bold("cheese", 7)
    polygon(44, 112, 184, 44, 184, 58, 44, 124) mark "cheese_light"
    circle(60, 150, 9) circle(176, 160, 14) circle(116, 104, 8) circle(146, 180, 6) mark "cheese_dark" window(154, 100)
    line(6, 84, 92, 84, 66, 96, 58) paint "steel"
  end,
  function()  -- a tin of tomatoes, with its lid for a roof
    placed(48, 62, -24, 1, 1, ellipse, 60, 0, 62, 9) bold("steel", 3)
    plate(48, 60, 120, 130, 8) bold("steel", 6) box(40, 76, 140, 100) mark "carton"
    word("TOMATO", 108, 82, 3, 3.4) mark "sauce"
    ellipse(142, 138, 19, 17) thin("scald", "scald_shade") star(142, 122, 9) thin "pepper" window(142, 140)
  end,
  function()  -- a log cabin of sausages
    for y = 180, 100, -20 do
      line(20, 56, y, 168, y) bold("sausage", 4) line(2, 64, y - 5, 90, y - 5) mark "sausage_light"
    end
    blob(30, 96, 56, 52, 112, 36, 168, 52, 188, 96, 112, 92) bold("crust", 7)
    for i = 0, 6 do ellipse(62 + i * 16, 62 + i % 2 * 12, 3.5, 2) end mark "dough" window(146, 136)
  end,
  function()  -- rings of pineapple under a cocktail parasol
    for i = 0, 4 do
      local x, y = 50 + i % 2 * 8, 165 - i * 24
      plate(x, y, 116, 25, 11) bold("brass", 4)
      for at = 14, 104, 15 do line(1.5, x + at, y + 5, x + at, y + 19) end mark "brass_shade"
    end
    line(3, 104, 70, 116, 20) thin "wood_light" circle(140, 59, 10) paint("sauce", "sausage_dark")
    polygon(64, 30, 120, 6, 166, 50) bold("ham", 3) line(2, 120, 6, 96, 38) line(2, 120, 6, 134, 46) mark "white"
    placed(112, 104, -8, 1, 1, function() box(-30, -9, 60, 18) thin "carton" word("SO WHAT", 0, -5, 1.5,
        1.6) mark "ink" end)
  end,
}
for number, walls in ipairs(houses) do
  picture("gnomehouse" .. number, function()
    walls()
    circle(100, 152, 17) box(83, 152, 34, 38) paint("wood", "wood_dark") line(1, 94, 134, 94, 190)
    line(1, 106, 134, 106, 190) mark "wood_dark"
    circle(111, 168, 2.5) thin "brass" circle(100, 151, 8) thin "white"
    word(tostring(number), 100, 146, 1.6, 1.8) mark "ink"
  end)
end
picture("gnomecustomer", function()
  line(5, 32, 62, 32, 30) thin("wood", "wood_dark") plate(12, 10, 40, 24, 9) paint "sauce" box(20, 19, 24, 4) mark "ink"
end)

-- ---- Rats on strike ----

local function picket(demand, colour)
  return function(t, frame)
    box(1, 1, 62, 62) paint(colour) box(7, 6, 50, 32) mark "night"
    placed(27, 26 + wave(t), 0, 0.7, 0.7, rat_head, {eyes = "glare", mouth = frame % 2 == 0 and "scream", t = t})
    placed(32, 49, frame % 2 * 4 - 2, 1, 1, function() box(-28, -10, 56, 20) thin "carton" word(demand, 0, -5, 1.45,
        1.7) mark "sauce" end)
  end
end
picture("gnomecustomerblock", picket("PIZZA!", "wood"))
picture("gnomecustomerblockfinal", picket("ALL 5!", "brass"))
picture("ratrunaway", function(t)
  placed(0, 30, 0, 0.45, 0.45, rat, {t = t, legs = "blur", eyes = "happy"}) placed(8, 6, -10, 1, 1, slice)
end)

-- ---- The chef ----

local function dough(t)
  return function() ellipse(6, -84 - wave(t / 2) * 10, 15 + wave(t * 2) * 5, 3.5) thin("dough", "dough_shade") end
end
local offers = {hand2 = {26, 0, 0}, grip2 = "flat", mouth = "grin"}
actor("spr_vavevar_", person(builds.rider), {
  idle = "idle",
  makepizza = {function(t)
    return {look = {0.3, -1}, head = -16, mouth = "tongue", hand = {-8, -22 - wave(t) * 6},
        hand2 = {16, -24 + wave(t) * 6},
            grip = "open", grip2 = "open", squash = wave(t) * 0.06, before = dough(t)}
  end},
  showpizza = {offers, {hold2 = kitchen.pizza, eyes = "happy"}, {0, hand2 = {8, 10, 0}, lean = -8},
  {3, hand2 = {30, -6, 0}, lean = 10},
               {5, hand2 = {27, 0, 0}, lean = 6}},
  givepizza = {offers, {0, lean = 6, hand2 = {27, 0, 0}}, {2, lean = 20, hand2 = {34, -4, 0}},
  {7, lean = -4, hand2 = {10, 12, 0}},
               function(_, frame) return {hold2 = frame < 3 and kitchen.pizza or nil} end},
  point = {{eyes = "keen", grip2 = "point", lean = 8}, function(t, frame)
    return {hand2 = {28 + wave(t * 2) * 3, -8, 0}, mouth = frame % 3 == 0 and "grit" or "scream"}
  end},
})
picture("vavevar_pummel", function(t, frame)
  for i, colour in ipairs {"skin", "shoe", "skin", "hat"} do
    local x, y = toward(i * 90 + frame * 67, 46)
    line(7, 0, 0, x, y * 0.75) paint(i % 2 == 0 and "trousers" or "green") circle(x, y * 0.75, 9) paint(colour)
  end
  for i = 0, 7 do local x, y = toward(i * 45 + frame * 20, 22) circle(x, y * 0.8 + 4, 15 + chance(i, frame) * 5) end
  circle(0, 4, 20) paint "dust"
  -- The game mirrors this picture, so the words are drawn mirrored.
  placed(0, 2, frame % 2 * 30 - 15, -1, 1, headline, ({"LATE", "COLD", "BENT"})[frame // 2 + 1], 2.2, "digit", "danger")
end)
