-- Things that startle the player: the keeper of the clock in his shower, a fake ghost, a pig, a false chef.

-- ---- The shower ----

local function tub_and_pipe(frame)
  bend(4, -44, 30, -46, -70, -36, -108, -12, -104) paint "steel"
  polygon(-16, -108, 0, -102, -18, -92) paint "steel"
  if frame then
    for i = 0, 3 do
      local gone = (frame / 3 + i * 0.3) % 1
      line(2, -10 + i * 3 + gone * (6 + i * 5), -96 + gone * 16, -8 + i * 4 + gone * (6 + i * 5), -90 + gone * 16)
    end
    plain "water"
  end
end
local function tub()
  circle(-34, 41, 5) circle(34, 41, 5) paint "brass"
  blob(-52, 12, 0, 12, 52, 12, 42, 36, 0, 40, -42, 36) paint "white"
  line(6, -52, 12, 52, 12) paint "white"
end
local function curtain(right, bulge)
  line(3, -50, -74, 52, -74) paint "brass"
  polygon(-46, -72, right, -72, right + bulge, -30, right, 14, -46, 14) paint "mint"
  for x = -34, right - 4, 14 do bend(1.5, x, -72, x + bulge, -30, x, 14) end mark "mint_shade"
  for i = 0, 7 do  -- ducks
    local x, y = -36 + i % 4 * 22 + i // 4 * 8, -50 + i // 4 * 34
    ellipse(x, y, 5, 3.5) circle(x + 3, y - 5, 2.8)
  end
  mark "star"
end
local function keeper(size, frame)
  placed(0, 0, 0, size, size, function()
    pictures.spr_zerodizaz(frame, sprites.spr_zerodizaz)
    blob(-62, -40, -56, -86, 0, -104, 56, -86, 62, -40, 0, -54) paint "ham"  -- the keeper's shower cap
    for i = -2, 2 do circle(i * 22, -76 + i % 2 * 12, 6) end mark "white"
  end)
end
local function suds(x, y, frame)
  for i = 0, 3 do circle(x + i * 8 - 12, y + wave(frame / 6 + i * 0.4) * 2, 5 + i % 2 * 2) end thin("white", "spirit")
end

function pictures.spr_zerodizazshower2(frame)
  local scrub = wave(frame / 6)
  tub_and_pipe(frame)
  ellipse(8 + scrub * 2, -72, 22, 13) paint "ham"
  line(3, 30, -66, 42, -92 + scrub * 8) paint "wood" ellipse(44, -97 + scrub * 8, 6, 9) paint "dough"
  curtain(46, scrub * 5) tub() suds(34, 8, frame)
end
function pictures.spr_zerodizazshower3(frame)
  tub_and_pipe(frame)
  placed(-36 + frame % 2, -42, -24, 1, 1, keeper, 0.42, frame)
  placed(0, 0, 0, -1, 1, curtain, 14, -8)
  circle(-12, -22, 6) paint "white"
  tub() suds(-30, 8, frame)
end
function pictures.spr_zerodizazshower4(frame)
  placed(0, -30, 14, 1, 1, function()
    keeper(0.6, frame)
    polygon(-38, 16, 38, 16, 32 + wave(frame / 6) * 4, 46, -44 + wave(frame / 6) * 6, 50) paint "mint"
    suds(-26, 14, frame)
  end)
  for i = 0, 3 do ellipse(-44 + i * 16, 22 + (frame * 5 + i * 9) % 20, 2, 3.5) thin "water" end
end
function pictures.spr_zerodizaz_showerprop()
  tub_and_pipe() curtain(-28, 3)
  ellipse(14, 4, 11, 7) circle(21, -6, 6) paint "star"
  polygon(26, -8, 33, -5, 26, -3) thin "danger" circle(22, -8, 1.2) dab "ink"
  tub()
end

-- ---- The fake ghost: a sheet on a spring, with its price tag ----

function pictures.spr_halloweenjumpscare(frame)
  local sway = wave(frame / 4) * 7
  line(3, 0, 44, -10, 38, 10, 32, -10, 26, 10, 20, 0, 12) thin "steel"
  placed(0, 16, sway, 1, 1, function()
    blob(-24, -4, -22, -40, -40, -58, -20, -58, -14, -84, 14, -84, 20, -58, 40, -58, 22, -40, 24, -4,
         12, -10, 0, 0, -12, -10)
    paint "white"
    ellipse(-7, -66, 4, 6) ellipse(8, -68, 5, 7) ellipse(0, -46, 7, 10) mark "ink"
    line(1, 36, -56, 35, -42) dab "ink" box(30, -42, 10, 14) thin "star"
  end)
end

-- ---- The pig in the dark ----

local function pig(pleased)
  local skin, dark = "#c87890", "#985070"
  local function cover_with(colour) cover("anywhere", colour, dark, 14, 18, "ink", 5) end
  for side = -1, 1, 2 do polygon(side * 90, -170, side * 250, -250, side * 235, -70) end cover_with(dark)
  ellipse(0, 20, 270, 230) cover_with(skin)
  placed(0, -70, 0, 11, 7, eyes[pleased and "wink" or "half"], {0, 0}, skin)
  ellipse(0, 60, 100, 66) cover_with "#e098a8"
  ellipse(-38, 58, 16, 28) ellipse(38, 58, 16, 28) mark "ink"
  placed(0, 175, 0, 9, 6, mouths[pleased and "grin" or "flat"])
  if not pleased then return end
  -- The part that sticks out above the floor
  plate(290, -120, 120, 150, 40) bend(64, 326, -80, 350, -140, 330, -184) cover_with(skin)
  for y = 8, -100, -36 do line(36, 376, y, 436, y) cover_with(skin) end
end
function pictures.bg_pigdark() pig(false) end
function pictures.bg_pigdarkthumb() pig(true) end

function pictures.spr_superpinballmachine()
  line(7, 16, 50, 10, 92) line(7, 112, 50, 118, 92) paint "steel"
  plate(2, 2, 124, 54, 6) paint "robe"
  for x = 14, 114, 20 do circle(x, 12, 4) end mark "star"
  polygon(24, 44, 56, 24, 54, 34, 104, 24, 70, 48, 72, 38) mark "danger"
end
