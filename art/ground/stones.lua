-- The stones of the ground. A slab is 32 px high and one or two cells wide. It is cut into stones, and each stone is
-- painted.

-- ---- Cuts: the stones of slab number n, as {x, y, wide, high} ----

local function rough(wide, n)
  if wide == 32 then
    return n % 2 == 0 and {{0, 0, 32, 32}} or {{0, 0, 32, 12 + n * 2}, {0, 12 + n * 2, 32, 20 - n * 2}}
  end
  return ({
    {{0, 0, 64, 32}},
    {{0, 0, 42, 32}, {42, 0, 22, 17}, {42, 17, 22, 15}},
    {{0, 0, 26, 32}, {26, 0, 38, 32}},
    {{0, 0, 24, 14}, {0, 14, 24, 18}, {24, 0, 40, 32}},
    {{0, 0, 64, 19}, {0, 19, 36, 13}, {36, 19, 28, 13}},
    {{0, 0, 39, 32}, {39, 0, 25, 32}},
  })[n + 1]
end
local function courses(wide, n)
  if wide == 32 then return {{0, 0, 32, 16}, {0, 16, 32, 16}} end
  local cut = ({40, 42, 38, 44, 40, 36})[n + 1]
  return {{0, 0, cut, 16}, {cut, 0, 64 - cut, 16}, {0, 16, 64 - cut, 16}, {64 - cut, 16, cut, 16}}
end
local function boards(wide) return {{0, 0, wide, 16}, {0, 16, wide, 16}} end
local function whole(wide) return {{0, 0, wide, 32}} end
local function shingled(wide)  -- two courses, the second one shifted by half a tile
  local cut = {}
  for x = 0, wide - 1, 16 do cut[#cut + 1] = {x, 0, 16, 16} end
  for x = -8, wide - 1, 16 do
    local from, to = math.max(x, 0), math.min(x + 16, wide)
    cut[#cut + 1] = {from, 16, to - from, 16}
  end
  return cut
end
local function beds(wide, n)  -- layers of rock, some of which end in this slab
  local high = ({9, 12, 8, 13, 10, 11})[n + 1]
  if wide == 32 then return {{0, 0, 32, high}, {0, high, 32, 32 - high}} end
  local cut = ({40, 64, 24, 64, 36, 64})[n + 1]
  return {{0, 0, 64, high}, {0, high, cut, 21 - high // 2}, {cut, high, 64 - cut, 21 - high // 2},
          {0, high + 21 - high // 2, 64, 11 - high + high // 2}}
end
local function squares(wide) return {{0, 0, 32, 32}, wide > 32 and {32, 0, 32, 32} or nil} end

-- ---- One stone, from (0, 0). `c` has its face, light and dark; `luck` is between 0 and 1 ----

local lit = ground.lit
local function block(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, 4) lit(c, wide)
  if high < 24 or luck < 0.4 then return end
  ellipse(wide * luck * 0.8, 19, 2.5, 1.5) circle(wide * luck * 0.8 - 6, 14, 1.2) mark(c.dark)
end
local function spoil(c, wide, high, luck)  -- a block that was once part of an ornament
  plate(1, 1, wide - 2, high - 2, 3) lit(c, wide)
  local x, y = wide / 2, high / 2
  if high < 28 or wide < 30 or luck < 0.42 then
    if luck > 0.3 then ellipse(wide * luck, high - 7, 2.5, 1.5) mark(c.dark) end
  elseif luck < 0.62 then  -- a column's drum
    for at = 7, wide - 6, 6 do box(at, 5, 2, high - 10) end mark(c.dark)
  elseif luck < 0.76 then  -- a rosette
    for turn = 0, 300, 60 do placed(x, y, turn, 1, 1, ellipse, 0, -7, 3, 5) end mark(c.dark)
    circle(x, y, 2) mark(c.light)
  elseif luck < 0.9 then  -- a piece of frieze
    for at = x - 13, x + 5, 9 do line(2, at, y + 5, at, y - 5, at + 6, y - 5, at + 6, y + 5) end mark(c.dark)
  else  -- half a line of text
    for i = 0, 2 do box(6, 8 + i * 6, (wide - 14) * (0.5 + chance(i, wide) * 0.5), 2) end mark(c.dark)
  end
end
local function bed(c, wide, high, luck)
  plate(0, 1, wide, high - 1, math.min(4, high / 2 - 1)) cover("anywhere", c.face, c.dark, 0, 3)
  line(1.5, 5, 3, wide * (0.3 + luck * 0.5), 3) mark(c.light)
end
local function boulder(c, wide, high, luck)
  local lean = (luck - 0.5) * 5
  blob(2, high * 0.4 + lean, wide * 0.25, 2, wide * 0.72 + lean, 2, wide - 2, high * 0.45 - lean,
       wide * 0.78, high - 3, wide * 0.24 - lean, high - 3)
  cover("anywhere", c.face, c.dark, 2, 4)
  ellipse(wide * 0.36, high * 0.28, wide * 0.15, 1.8) mark(c.light)
end
local function plank(c, wide, high, luck)
  box(1, 1, wide - 2, high - 2) lit(c, wide)
  bend(1, 10, 9, wide * luck, 6 + luck * 4, wide - 12, 9) circle(5, 8, 1.3) circle(wide - 7, 8, 1.3)
  if luck > 0.7 then ellipse(wide / 2, 8, 4, 2.5) end
  mark(c.dark)
end
local function sheet(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, 2) lit(c, wide)
  for y = 8, 23, 15 do circle(7, y, 2) circle(wide - 8, y, 2) end
  if luck > 0.7 and wide > 32 then for x = 20, 40, 6 do box(x, 11, 3, 11) end end
  mark(c.dark)
end
local function glazed(c, wide, high, luck)
  plate(1, 1, 30, 30, 3) lit(c, wide)
  line(2, 6, 12, 11, 7) mark(c.light)
  if luck < 0.6 then return end
  for turn = 0, 270, 90 do placed(15, 15, turn, 1, 1, ellipse, 0, -6, 2.5, 4) end mark(c.dark)
end
local function cheese(c, wide, high, luck)
  plate(1, 1, wide - 2, high - 2, 6) lit(c, wide)
  circle(wide * (0.25 + luck * 0.2), high * 0.55, high / 6) circle(wide * 0.72, high * luck, high / 7) mark(c.dark)
end
local function marble(c, wide, high, luck)
  box(1, 1, wide - 2, high - 2) lit(c, wide)
  local x = 8 + luck * (wide - 28)
  line(1, x, 28, x + 5, 20, x + 12, 17, x + 15, 8) line(1, x + 12, 17, x + 19, 20) mark(c.light)
end
local function jelly(c, wide, high)
  plate(1, 1, wide - 2, high - 2, 6) cover("anywhere", c.face, c.dark, 3, 4)
  bend(3, 6, 12, 8, 7, 14, 6) circle(19, 6, 1.5) mark(c.light)
end
local function shingle(c, wide, high)  -- a stone that is cut in half is round on one side only
  box(1, 0, wide - 2, 8) ellipse(wide / 2, 8, wide / 2 - 1, 7) cover("anywhere", c.face, c.dark, 2, 3)
  line(1.5, 4, 2, wide - 5, 2) mark(c.light)
end
local function lame(c, wide, high)  -- the overlapping bands of an armour, with rivets at both ends
  for y = high - 11, 1, -10 do
    plate(1, y, wide - 2, 11, 4) cover("anywhere", c.face, c.dark, 0, 3)
    line(1.5, 7, y + 2, wide * 0.7, y + 2) mark(c.light)
    circle(6, y + 6, 1.5) circle(wide - 6, y + 6, 1.5) mark(c.dark)
  end
end
local function soil(c, wide, high, luck)  -- furrows, with clods and a few roots
  plate(1, 1, wide - 2, high - 1, math.min(5, high / 2 - 1)) cover("anywhere", c.face, c.dark, 0, 3)
  for x = luck * 9, wide, 11 do
    ellipse(x, 2 + chance(x, high) * high, 3 + chance(x) * 4, 1.8) mark(chance(x, 2) < 0.4 and c.light or c.dark)
  end
  if luck > 0.8 then bend(1.2, wide * 0.3, 0, wide * 0.4, high * 0.7, wide * 0.7, high) mark(c.light) end
end
local function chequer(c)
  plate(1, 1, 14, 14, 3) plate(17, 17, 14, 14, 3) cover("anywhere", c.light, c.face, 2, 2)
  plate(17, 1, 14, 14, 3) plate(1, 17, 14, 14, 3) plain(c.dark)
end

masonry_kinds = ground.kinds {
  blocks = {rough, block}, bricks = {courses, block}, boulders = {rough, boulder}, planks = {boards, plank},
  sheets = {whole, sheet}, glazed = {squares, glazed}, cheeses = {rough, cheese}, marble = {whole, marble},
  jellies = {rough, jelly}, chequers = {squares, chequer}, shingles = {shingled, shingle}, lames = {whole, lame},
  spoils = {rough, spoil}, beds = {beds, bed}, soil = {beds, soil},
}

-- ---- A slab ----

local sunk = {[0] = 0.08, 0.5, 0.72, 0.88}  -- how dark a stone is, for each shade

function stone_slab(theme, shade, wide, n)
  local cut, stone = table.unpack(masonry_kinds[theme.of])
  box(0, 0, wide, 32) plain(theme.inside)
  for i, at in ipairs(cut(wide, n)) do
    local luck = chance(n + wide, i)
    local tone = math.floor(chance(i, n + 7) * 3)  -- only three tones, since a page has room for 255 colours
    local own = colour_between(theme.stone, theme.inside, 0.02 + tone * 0.06)
    local function dim(colour) return colour_between(colour, theme.inside, sunk[shade]) end
    local c = {face = dim(own), light = dim(colour_between(own, "#fff4dc", 0.22)),
               dark = dim(colour_between(own, theme.inside, 0.32))}
    placed(at[1], at[2], 0, 1, 1, stone, c, at[3], at[4], luck)
  end
end
