-- Things that the player collects.

-- ---- Food: each is drawn around its middle, as large as a cell ----

food = {}
function food.shroom()
  plate(-6, -2, 12, 15, 5) thin("mushroom", "mushroom_dark")
  blob(-14, 1, -10, -10, 0, -14, 10, -10, 14, 1, 0, 3) thin("#e8884a", "#b85830")
  ellipse(-5, -8, 4, 2.5) circle(6, -5, 2) mark "crust_light"
end
function food.cheese()
  polygon(-13, 10, 13, 10, 13, -2, 2, -11, -13, -2) thin("cheese", "cheese_dark")
  polygon(-13, -2, 13, -2, 2, -11) mark "cheese_light"
  circle(-6, 4, 2.8) circle(5, 2, 2) circle(10, 9, 3) mark "cheese_dark"
end
function food.tomato()
  ellipse(0, 1, 13, 11.5) thin("#ff4838", "sausage_dark")
  ellipse(-7, -2, 2.5, 3.5) mark "white"
  placed(1, -10, 0, 1, 0.6, star, 0, 0, 9) line(2, 1, -10, 3, -15) thin "pepper"
end
function food.sausage()
  placed(0, -1, -25, 1, 1, function()
    bend(10, -10, -3, -4, 2, 4, 2, 10, -3) thin("#e8604c", "sausage_dark")
    bend(2, -11, -3, -7, 1, -3, -2, 1, 3, 5, -1, 9, 0, 11, -4) mark "cheese"
  end)
end
function food.pineapple()
  polygon(-6, -5, -10, -14, -3, -11, 0, -18, 3, -11, 10, -14, 6, -5) thin("pepper", "pepper_dark")
  ellipse(0, 4, 10, 11) thin("#ffc83c", "#e08c2c")
  for i = -2, 2 do line(1, i * 7 - 8, -6, i * 7 + 8, 14) line(1, i * 7 + 8, -6, i * 7 - 8, 14) end mark "#e08c2c"
end
function food.slice()
  polygon(-11, -6, 11, -6, 0, 15) thin("cheese", "cheese_dark")
  circle(-4, -1, 2.6) circle(5, 1, 2.4) circle(0, 7, 2) mark "sauce"
  bend(5, -11, -7, 0, -10, 11, -7) thin("crust_light", "crust")
end
local kinds = {"shroom", "cheese", "tomato", "sausage", "pineapple"}

local function bobbing(draw, size)
  return function(frame, row)
    local t = frame / row.frames
    placed(0, wave(t + 0.25) * 1.5, wave(t) * 8, size * (1 + wave(t) * 0.06), size * (1 - wave(t) * 0.06), draw, t)
  end
end
for number, kind in ipairs(kinds) do
  pictures["spr_collect_" .. kind] = bobbing(food[kind], 1)
  pictures["spr_collecticon" .. number] = bobbing(food[kind], 1)
end

pictures.spr_bigcollect = bobbing(function(t)  -- a whole pizza with a face
  circle(0, 0, 30) paint("crust_light", "crust")
  circle(0, 0, 24) thin "sauce"
  for i = 1, 8 do local x, y = toward(i * 45, 15) circle(x, y, 7 + i % 2) end circle(0, 0, 16) mark "cheese"
  for side = -1, 1, 2 do
    ellipse(side * 8, -6, 5.5, 7) thin "white" circle(side * 7, -5, 3) mark "olive"
  end
  bend(4, -11, 8, 0, 14, 11, 8) thin "sausage"
  twinkle(-23, -23, 6 + wave(t) * 5) twinkle(25, 19, 5 - wave(t) * 4) plain "white"
end, 1)

-- A mint. It is half transparent until the escape begins, which would make a warm colour look muddy.
pictures.spr_escapecollect = bobbing(function(t)
  local function edged(colour) cover("anywhere", colour, colour, 0, 0, "#145c68", 1) end
  for side = -1, 1, 2 do placed(0, 0, -20, side, 1, polygon, 6, 0, 17, -7, 15, 0, 17, 7) end edged "#b8fff0"
  circle(0, 0, 10) edged "white"
  for i = 0, 2 do placed(0, 0, (i + t) * 120, 1, 1, bend, 3.5, 0, 0, 5, -3, 10, 1) end mark "#28e0c0"
end, 1)

pictures.spr_pizzaslice_collect = bobbing(food.slice, 1)
function pictures.spr_pizzaslice(frame, row) placed(0, 0, frame / row.frames * 360, 1.7, 1.7, food.slice) end
function pictures.spr_pizzacoin(frame, row)
  placed(0, 0, 0, math.max(0.15, math.abs(wave(frame / row.frames + 0.25))), 1, function()
    circle(0, 0, 12) thin("star", "digit_shade") circle(0, 0, 8) mark "digit_shade"
    placed(0, 0, 0, 0.5, 0.5, food.slice)
  end)
end

local function key(frame)
  circle(-8, 0, 10) thin("star", "digit_shade") circle(-8, 0, 4) mark "ink" circle(-8, 0, 3) erase()
  line(5, 3, 0, 20, 0) line(4, 12, 0, 12, 7) line(4, 19, 0, 19, 8) thin("star", "digit_shade")
end
pictures.spr_key = bobbing(key, 1)
pictures.spr_keyfollow = bobbing(key, 1)
pictures.spr_giantkey = bobbing(key, 1.9)

-- ---- Treasures: a frame for each level ----

level_treasures = {  -- a level draws its own beside its rooms, in art/levels/
  [0] = function()  -- a golden rolling pin
    placed(0, 0, -30, 1, 1, function()
      line(5, -24, 0, 24, 0) circle(-25, 0, 4) circle(25, 0, 4) thin("sauce", "sausage_dark")
      plate(-17, -9, 34, 18, 4) paint "brass" line(2, -13, -5, 12, -5) mark "white"
      for i, gem in ipairs {"water", "sauce", "mint"} do circle(i * 10 - 20, 2, 3) thin(gem) end
    end)
  end,
}
local gold = {"#ffd23f", "#d8841c"}
local others = {
  function()
    blob(-12, -14, 12, -14, 9, 2, 0, 7, -9, 2) thin(table.unpack(gold))
    box(-3, 5, 6, 7) box(-9, 11, 18, 5) thin(table.unpack(gold))
  end,
  function()
    polygon(0, 17, -17, -4, -10, -14, 10, -14, 17, -4) thin("#8fe4ff", "#4aa4e0")
    polygon(-10, -13, 10, -13, 6, -4, -6, -4) mark "white"
  end,
  function()
    ellipse(0, 3, 12, 14) thin(table.unpack(gold))
    bend(3, -11, 0, 0, 4, 11, 0) mark "sauce"
    circle(-5, 10, 2) circle(5, 10, 2) mark "pepper"
  end,
  function()
    circle(0, 4, 13) thin("#b8f0d0", "#60b890")
    circle(-4, -1, 4) mark "white"
    polygon(-6, -8, 0, -16, 6, -8) thin(table.unpack(gold))
  end,
  function() line(5, -12, 14, 8, -8) thin("wood", "wood_dark") star(10, -11, 9) thin(table.unpack(gold)) end,
  function()
    ellipse(0, 8, 16, 7) thin(table.unpack(gold))
    blob(-11, 6, -9, -8, 0, -14, 9, -8, 11, 6) thin("#ff9ad0", "#c85a98")
    circle(0, -15, 3) thin "sauce"
  end,
}
function pictures.spr_treasure1(frame)
  if level_treasures[frame] then return level_treasures[frame]() end
  others[(frame - 1) % 6 + 1]()
  if frame >= 7 then star(14, 12, 6) thin(frame < 14 and "pepper" or "scarf") end
end
pictures.spr_papertreasure = function()
  box(-16, -18, 32, 36) thin("#f2ecd8", "#c8bc98")
  for i = 0, 4 do line(2, -10, -10 + i * 6, 10 - i % 2 * 6, -10 + i * 6) end mark "#8a7e68"
end
pictures.spr_papertreasure_got = pictures.spr_papertreasure
pictures.spr_burgertreasure = function()
  blob(-19, -2, -14, -15, 0, -18, 14, -15, 19, -2) thin("crust", "crust_dark")
  line(6, -17, 2, 17, 2) thin("pepper", "pepper_dark")
  line(7, -16, 7, 16, 7) thin("sausage_dark")
  blob(-18, 11, 18, 11, 14, 18, -14, 18) thin("crust", "crust_dark")
  for i = -1, 1 do ellipse(i * 8, -11, 2, 1.2) end mark "white"
end
pictures.spr_burgertreasure_got = pictures.spr_burgertreasure
for name, draw in pairs {
  beer = function()
    box(-10, -10, 17, 24) thin("#ffc040", "#d88a20")
    bend(4, 8, -4, 16, -1, 15, 7, 8, 8) thin "white"
    blob(-12, -8, -8, -16, 2, -17, 10, -12, 8, -6) thin "white"
  end,
  bottle = function()
    blob(-8, 17, -8, -2, -3, -9, -3, -18, 3, -18, 3, -9, 8, -2, 8, 17) thin("pepper", "pepper_dark")
    box(-7, 2, 14, 9) mark "white"
  end,
  gasoline = function()
    box(-13, -10, 24, 26) thin("sauce", "sausage_dark")
    bend(4, -8, -12, 0, -18, 8, -12) thin "sauce"
    line(3, -6, 0, 4, 10) line(3, 4, 0, -6, 10) mark "white"
  end,
  graffiti = function()
    box(-8, -8, 16, 25) thin("#5ad0ff", "#2a90c8")
    box(-5, -15, 10, 7) thin("tv_metal", "tv_metal_dark")
    circle(10, -16, 4) circle(16, -20, 3) thin "#ff5ad0"
  end,
  hat = function()
    ellipse(0, 8, 19, 6) thin("wood", "wood_dark")
    blob(-11, 7, -10, -10, 0, -7, 10, -10, 11, 7) thin("wood", "wood_dark")
    line(4, -11, 3, 11, 3) mark "scarf"
  end,
} do pictures["spr_" .. name .. "treasure"] = bobbing(draw, 1) end
pictures.spr_treasureshadow = function() ellipse(0, 0, 28, 6) plain "#00000050" end
function pictures.spr_treasureeffect(frame, row)
  local t = frame / row.frames
  beams(0, 0, 8, 44, t * 45) plain "#fff2b0a0"
  for i = 0, 3 do
    local x, y = toward(i * 90 + 40, 22 + (t + i / 4) % 1 * 26)
    twinkle(x, y, 9 * wave((t + i / 4) % 1 / 2) + 1)
  end
  plain "white"
end
pictures.spr_startgate_toppinheads = function(frame) placed(0, 2, 0, 0.95, 0.95, food[kinds[frame + 1]]) end
pictures.spr_startgate_secreteye = function(frame)
  if frame == 0 then
    bend(2.5, -10, 0, 0, 4, 10, 0) dab "white"
  else
    ellipse(0, 0, 11, 8) thin "white" circle(0, 0, 4) mark "ink"
  end
end
pictures.spr_startgate_treasure = function()  -- a cushion on a column
  box(-30, 10, 24, 44) paint("#c8c0d4", "#8a82a0") for x = -24, -12, 6 do line(1.5, x, 12, x, 52) end mark "#8a82a0"
  box(-37, 52, 38, 8) box(-37, 7, 38, 6) paint("#c8c0d4", "#8a82a0")
  ellipse(-18, 3, 21, 5) paint("sauce", "sausage_dark")
end
