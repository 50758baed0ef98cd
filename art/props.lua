-- What the scenery of all levels has in common. (0, 0) is the middle of a thing's foot. Scenery cannot be touched, so
-- it has a soft outline and dull colours. Only things that break are painted like the rest of the game.

local dull = {  -- each colour with its shade
  wood = {"#96704c", "#74523c"}, iron = {"#6c7088", "#50546c"}, steel = {"#a0acbc", "#7c88a0"},
  stone = {"#94886c", "#7c705c"}, paper = {"#dcd0b4", "#bcac98"}, red = {"#b85450", "#8c3c48"},
  green = {"#649c54", "#487848"}, gold = {"#c8a450", "#9c783c"}, cheese = {"#d8b458", "#b48c44"},
  orange = {"#d08444", "#a8603c"}, pink = {"#d08ca0", "#a86c88"}, blue = {"#6c8cbc", "#506c9c"},
  dark = {"#342840", "#342840"}, plum = {"#8c549c", "#683c7c"}, flame = {"#f0c060", "#e08840"},
}
local function soft(name) cover("anywhere", dull[name][1], dull[name][2], 2, 3, "#40304c", 1) end
local function tint(name) mark(dull[name][1]) end
local function flat(name) plain(dull[name][1]) end  -- like `tint`, but also outside the last shape
local function shadow(name) mark(dull[name][2]) end

local function looks(x, y, size, eye, mouth)
  placed(x, y, 0, size, size, function() eyes[eye]({0, 0}) placed(0, 14, 0, 1, 1, mouths[mouth]) end)
end

-- ---- Signs ----

-- Returns the lines of a text of lang/english.txt.
local texts = {}
for name, text in english:gmatch '([%w_]+) = "([^"\n]*)"' do texts[name] = text:gsub("\\n", "\n") end
local function words_of(name)
  local lines = {}
  for line in (texts[name] or error("there is no text " .. name, 2)):gmatch "[^\n]+" do lines[#lines + 1] = line end
  return lines
end

-- Draws lines of text below each other, as large as fits between `top` and `bottom`.
local function lettering(lines, wide, top, bottom, colour)
  local longest = 0
  for _, text in ipairs(lines) do longest = math.max(longest, #text) end
  local step = (bottom - top) / #lines
  local unit = math.min(wide / longest / 5.4, step / 8.5)
  for i, text in ipairs(lines) do word(text, 0, top + (i - 0.5) * step - 3 * unit, unit, math.max(2, unit * 1.1)) end
  tint(colour)
end

-- A board that fills its sprite, on a post of the height `post`, or below two cords of the length `cords`, if there are
-- any.
local function sign(lines, colour, ink, post, cords)
  return function(_, row)
    local wide, top, bottom = row.width - 8, 4 - row.height + (cords or 0), -(post or 4)
    if cords then
      for side = -1, 1, 2 do box(side * (row.width / 2 - 24) - 1, -row.height, 3, cords + 6) end flat "iron"
    end
    if post then box(-4, -post - 4, 8, post + 4) soft "wood" end
    plate(-wide / 2, top, wide, bottom - top, 4) soft(colour)
    lettering(lines, wide - 14, top + 4, bottom - 4, ink)
  end
end

-- The signs of a level. Each shows the text `level`_NAME of lang/english.txt, on the sprite spr_`prefix`NAME.
-- `looks_of` has the further arguments of `sign` for each NAME.
local function signs(level, prefix, looks_of)
  for name, look in pairs(looks_of) do
    pictures["spr_" .. prefix .. name] = sign(words_of(level .. "_" .. name), table.unpack(look))
  end
end

-- ---- For several levels ----

local function cable() line(4, 0, -110, 0, 10) soft "iron" end  -- for a thing that would hang in the air

-- Warning stripes along a low edge
local function stripes(reach)
  box(-reach, -13, reach * 2, 13) plain "#d8b458"
  for x = -reach, reach - 4, 24 do polygon(x + 10, -13, x + 22, -13, x + 12, 0, x, 0) end mark "#342840"
end
local function rosette(x, y, colour, text)
  polygon(x - 12, y, x - 20, y + 38, x - 9, y + 32, x, y + 8)
  polygon(x + 12, y, x + 20, y + 38, x + 9, y + 32, x, y + 8) soft(colour)
  for turn = 0, 330, 30 do placed(x, y, turn, 1, 1, circle, 0, -18, 6) end circle(x, y, 18) soft(colour)
  circle(x, y, 13) tint "paper" word(text, x, y - 5, 1.8, 2.4) tint "dark"
end
local function chalk_arrow(height, angle)
  return function()
    placed(0, -height, angle, 1, 1, function() bend(7, -32, 2, 0, -4, 28, 0) line(7, 10, -16, 30, 0, 12, 16) end)
    plain "#c8bcb0"
  end
end

props = {dull = dull, soft = soft, tint = tint, flat = flat, shadow = shadow, looks = looks, lettering = lettering,
         sign = sign, signs = signs, words_of = words_of, stripes = stripes, rosette = rosette,
         chalk_arrow = chalk_arrow, cable = cable}

local function arrow() box(-14, -4, 16, 8) polygon(0, -12, 15, 0, 0, 12) end
local function pointer(text, colour, angle)
  return function()
    plate(-58, -42, 116, 38, 4) soft(colour)
    local side = angle == 180 and -1 or 1
    word(text, -16 * side, -32, 2.8, 3.5) placed(38 * side, -23, angle, 1, 1, arrow) tint "paper"
  end
end
for way, angle in pairs {right = 0, down = 90, left = 180, up = 270} do
  pictures["spr_waysign_exit" .. way] = pointer("EXIT", "green", angle)
end
for name, angle in pairs {lap = 40, lapleft = 180, lapup = 270} do  -- without a number: it serves every lap
  pictures["spr_waysign_" .. name] = pointer("LAP", "red", angle)
end

for way, angle in pairs {down = 90, up = 270} do pictures["spr_waysign_chalk" .. way] = chalk_arrow(40, angle) end
pictures.spr_waysign_chalkturn = function()
  line(7, -20, -10, 6, -10) bend(7, 6, -10, 44, -34, 6, -56)
  line(7, 6, -56, -26, -56) line(7, -12, -70, -28, -56, -12, -42)
  plain "#c8bcb0"
end
pictures.spr_waysign_footprints = function()  -- they lead straight up a wall
  for i = 0, 4 do
    local x, y = i % 2 * 22 - 11, -22 - i * 36
    ellipse(x, y - 6, 7, 12) ellipse(x, y + 13, 5.5, 5)
  end
  plain "#8c7484"
end

-- ---- Mice, for every level ----

function house_mouse(eye)
  bend(2, -12, -4, -30, 0, -32, -18) plain(dull.pink[1])
  ellipse(0, -11, 14, 11) soft "steel"
  circle(6, -30, 7) soft "pink"
  blob(4, -26, 16, -27, 28, -17, 12, -10) soft "steel"
  circle(28, -17, 2.5) plain(dull.pink[1])
  placed(15, -21, 0, 0.4, 0.4, eyes[eye], {1, 0})
end
