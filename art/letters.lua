-- Letters, as lines from point to point in a grid of 5 by 7: "06 00 40" goes from the lower left to the upper left to
-- the upper right. Small letters begin in row 2, and reach down to row 8. Each font draws this alphabet with a pen of
-- its own, mostly in white, which the game tints.

local strokes = {
  A = "06 02 20 42 46;04 44", B = "03 00 30 41 42 33 03 06 36 45 44 33", C = "41 30 10 01 05 16 36 45",
  D = "00 06 26 44 42 20 00", E = "40 00 06 46;03 33", F = "40 00 06;03 33", G = "40 10 01 05 16 46 43 33",
  H = "00 06;40 46;03 43", I = "00 06", J = "30 35 26 16 05", K = "00 06;40 03 46", L = "00 06 46",
  M = "06 00 23 40 46", N = "06 00 46 40", O = "10 30 41 45 36 16 05 01 10", P = "06 00 30 41 42 33 03",
  Q = "10 30 41 45 36 16 05 01 10;24 46", R = "06 00 30 41 42 33 03;23 46", S = "41 30 10 01 02 13 33 44 45 36 16 05",
  T = "00 40;20 26", U = "00 05 16 36 45 40", V = "00 26 40", W = "00 16 23 36 40", X = "00 46;40 06",
  Y = "00 23 40;23 26", Z = "00 40 06 46",

  a = "43 32 12 03 05 16 36 45;42 46", b = "00 06;03 12 32 43 45 36 16 05", c = "43 32 12 03 05 16 36 45",
  d = "40 46;43 32 12 03 05 16 36 45", e = "04 44 43 32 12 03 05 16 36", f = "30 20 11 16;02 32",
  g = "42 47 38 18;43 32 12 03 05 16 36 45", h = "00 06;03 12 32 43 46", i = "02 06;00 00", j = "22 27 18 08;20 20",
  k = "00 06;32 04 36", l = "00 05 16", m = "06 02;03 12 23 26;23 32 43 46", n = "06 02;03 12 32 43 46",
  o = "12 32 43 45 36 16 05 03 12", p = "02 08;03 12 32 43 45 36 16 05", q = "42 48;43 32 12 03 05 16 36 45",
  r = "06 02;03 12 32", s = "42 12 03 14 34 45 36 06", t = "10 15 26 36;02 32", u = "02 05 16 36 45;42 46",
  v = "02 26 42", w = "02 16 24 36 42", x = "02 46;42 06", y = "02 05 16 36;42 47 38 18", z = "02 42 06 46",

  ["0"] = "10 30 41 45 36 16 05 01 10", ["1"] = "01 20 26", ["2"] = "01 10 30 41 42 06 46",
  ["3"] = "01 10 30 41 42 33 13;33 44 45 36 16 05", ["4"] = "36 30 04 44", ["5"] = "40 00 02 32 43 45 36 16 05",
  ["6"] = "40 20 02 05 16 36 45 44 33 03", ["7"] = "00 40 16",
  ["8"] = "10 30 41 42 33 13 02 01 10;13 04 05 16 36 45 44 33", ["9"] = "06 26 44 41 30 10 01 02 13 43",

  ["!"] = "00 03;06 06", ["."] = "06 06", [","] = "16 07", [":"] = "02 02;05 05", ["?"] = "01 10 30 41 42 23;26 26",
  ["'"] = "00 01", ['"'] = "00 01;20 21", ["-"] = "03 33", ["_"] = "07 47",
  ["["] = "10 00 06 16", ["]"] = "00 10 16 06",
  ["("] = "10 01 05 16", [")"] = "00 11 15 06", ["&"] = "46 12 11 20 31 04 05 16 26 44",
  ["#"] = "10 16;30 36;02 42;04 44",
  ["*"] = "11 35;31 15;03 43", ["/"] = "40 06", ["$"] = "41 30 10 01 02 13 33 44 45 36 16 05;20 26",
  ["+"] = "03 43;21 25", ["="] = "02 42;04 44", ["%"] = "40 06;00 10 11 01 00;35 45 46 36 35",
  ["▼"] = "03 43 25 13 33 25",

  ["Б"] = "40 00 06 36 45 44 33 03", ["Г"] = "06 00 40", ["б"] = "40 20 02 05 16 36 45 44 33 03",
  ["в"] = "02 06 36 45 34 04;34 43 32 02",
  ["д"] = "08 06 46 48;16 22 32 36", ["ж"] = "02 24 42;06 24 46;22 26",
  ["з"] = "02 32 43 34 14;34 45 36 06", ["и"] = "02 06 42 46",
  ["л"] = "06 15 12 42 46", ["н"] = "02 06;42 46;04 44", ["ь"] = "02 06 36 45 34 04", ["я"] = "46 42 12 03 14 44;24 06",
}
local accented = {["Á"] = "A", ["É"] = "E", ["Í"] = "I", ["Ó"] = "O", ["Ú"] = "U", ["á"] = "a",
                  ["é"] = "e", ["í"] = "i", ["ó"] = "o", ["ú"] = "u"}

-- Rounds the blunt corners of a line. Sharp ones stay.
local function rounded(corners)
  local smooth = {corners[1]}
  for i = 2, #corners - 1 do
    local a, b, c = corners[i - 1], corners[i], corners[i + 1]
    local ax, ay, cx, cy = a[1] - b[1], a[2] - b[2], c[1] - b[1], c[2] - b[2]
    local to_a, to_c = math.sqrt(ax * ax + ay * ay), math.sqrt(cx * cx + cy * cy)
    local blunt = (ax * cx + ay * cy) / (to_a * to_c) < -0.6
    for step = 0, blunt and 4 or 0 do
      local from = blunt and (1 - step / 4) ^ 2 * math.min(0.5, 1 / to_a) or 0
      local to = (step / 4) ^ 2 * math.min(0.5, 1 / to_c)
      smooth[#smooth + 1] = {b[1] + ax * from + cx * to, b[2] + ay * from + cy * to}
    end
  end
  smooth[#smooth + 1] = corners[#corners]
  return smooth
end

-- Adds a letter to the shape. The pen says where the letter's grid begins, and how large a step of the grid is.
function letter(code, pen)
  local plain = accented[code]
  if plain then
    local x = pen.left + (plain:lower() == "i" and 0 or 1.6 * pen.unit_x)
    local y = pen.top + (plain:lower() == plain and 0 or -2 * pen.unit_y)
    line(pen.width, x, y + pen.unit_y * 0.6, x + pen.unit_x, y - pen.unit_y * 0.4)
  end
  for part in (strokes[plain or code] or ""):gmatch "[^;]+" do
    local corners, places = {}, {}
    for x, y in part:gmatch "(%d)(%d)" do corners[#corners + 1] = {tonumber(x), tonumber(y)} end
    -- Small letters have too few pixels for round corners
    for _, at in ipairs(pen.unit_x > 2.5 and rounded(corners) or corners) do
      places[#places + 1], places[#places + 2] = pen.left + at[1] * pen.unit_x, pen.top + at[2] * pen.unit_y
    end
    line(pen.width, table.unpack(places))
  end
end

local narrow = {["I"] = 1.6, ["!"] = 1.6, ["."] = 1.6, ["'"] = 1.6, [" "] = 3, ["1"] = 3.4, ["J"] = 4.4}

-- Calls `draw` with each letter, its number, and its left and right edge, in steps of the grid from the text's middle.
local function each_letter(text, gap, draw)
  local all, number = 0, 0
  for code in text:gmatch "." do all = all + (narrow[code] or 5.4) + gap end
  local left = 0.7 + (gap - all) / 2
  for code in text:gmatch "." do
    number = number + 1
    draw(code, number, left, left + (narrow[code] or 5.4) - 1.4)
    left = left + (narrow[code] or 5.4) + gap
  end
end

-- Adds a word whose middle lies at x. `unit` is a step of the grid; a letter with its gap takes about five.
function word(text, x, top, unit, width)
  each_letter(text, 0, function(code, _, left)
    letter(code, {left = x + left * unit, top = top, unit_x = unit, unit_y = unit, width = width})
  end)
end

-- Paints a headline around (0, 0): fat, tilted letters, each with its outline and its shadow. Another `seed` tilts them
-- in another way.
function headline(text, unit, colour, darker, seed)
  local edge = math.max(1.5, unit * 0.42)
  for _, shadow in ipairs {true, false} do
    each_letter(text, 0.8, function(code, number, left, right)
      local sway = (number + (seed or 0)) % 2 * 2 - 1
      local pen = {left = (left - right) / 2 * unit, top = -3.3 * unit, unit_x = unit, unit_y = unit * 1.1,
                   width = unit * 1.75}
      placed((left + right) / 2 * unit, sway * unit * 0.25 + (shadow and edge * 1.4 or 0),
             sway * (1 + 4 * chance(number, seed)), 1, 1, letter, code, pen)
      cover("anywhere", shadow and "ink" or colour, shadow and "ink" or darker, 0, unit * 0.5, "ink", edge)
    end)
  end
end

-- ---- Fonts ----

local function font(name, letters, pen)
  local codes = {}
  for _, code in utf8.codes(letters) do codes[#codes + 1] = utf8.char(code) end
  pictures[name] = function(frame)
    letter(codes[frame + 1], pen)
    cover("anywhere", pen.colour or "white", pen.shade or "white", 0, pen.shade and 2 or 0, "ink", pen.outline)
  end
end

local small_letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz"
local text = {left = 2, top = 11, unit_x = 2, unit_y = 2, width = 2}
local credits = {left = 2.5, top = 8.5, unit_x = 2, unit_y = 2.5, width = 3, outline = 1.5}
local large = {left = 5, top = 5, unit_x = 3.6, unit_y = 3.6, width = 6, outline = 1.5, shade = "letter_shade"}
local small = {left = 3, top = 3, unit_x = 1.75, unit_y = 1.6, width = 2.6, outline = 1}
local score = {left = 6, top = 13, unit_x = 3.9, unit_y = 4.3, width = 7, outline = 2.5,
               colour = "digit", shade = "digit_shade"}
local middling = {left = 5, top = 4, unit_x = 2.8, unit_y = 2.6, width = 4.6, outline = 1.5, shade = "letter_shade"}

font("spr_bigfont", "ABCDEFGHIJKLMNOPQRSTUVWXYZ!.1234567890:?", large)
font("spr_smallfont", "ABCDEFGHIJKLMNOPQRSTUVWXYZ!.:?1234567890", small)
font("spr_tutorialfont", small_letters .. "!,.:0123456789'?-", text)
-- The credits use no East Asian letters, whose places are left empty
font("spr_creditsfont", small_letters .. ".:!0123456789?'\"ÁÉÍÓÚáéíóú_-[]▼()&#       *яиБжидГзвбнль", credits)
font("spr_moneyfont", "0123456789$-", middling)
font("spr_collectfont", "0123456789", score)
font("spr_combofont", "0123456789/:", large)
font("spr_combofont2", "0123456789",
     {left = 5, top = 5, unit_x = 3.2, unit_y = 3.5, width = 6, outline = 2, shade = "letter_shade"})
font("spr_smallnumber", "1234567890-+", small)
font("spr_wartimerfont1", "1234567890", {
  left = 7, top = 7, unit_x = 3.8, unit_y = 4.4, width = 6.5, outline = 2, colour = "digit", shade = "digit_shade",
})
font("spr_wartimerfont2", "1234567890", {
  left = 7, top = 7, unit_x = 3.8, unit_y = 4.4, width = 6.5, outline = 2, colour = "danger", shade = "scarf_shade",
})
font("spr_vuskfont", "54321", {left = 20, top = 12, unit_x = 11, unit_y = 9, width = 16, outline = 3,
                               colour = "digit", shade = "digit_shade"})
