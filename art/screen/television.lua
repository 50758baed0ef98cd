-- The television in the corner, and the chef's scenes on it. Other things in them have none of the chef's colours,
-- since outfits recolour those.

-- ---- The television itself. Its screen is a hole, and spr_tv_bgfinal lies behind it ----

local left, top, right, bottom = -92, -52, 58, 58
local middle_x, middle_y = (left + right) / 2, (top + bottom) / 2

local function glass() box(left, top, right - left, bottom - top) end

local function set(sway)
  box(-300, -300, 600, 300 + top) box(-300, bottom, 600, 300)
  box(-300, -300, 300 + left, 600) box(right, -300, 300, 600) erase()
  for side = -1, 1, 2 do
    local x = middle_x + side * 28 + sway
    line(2.5, middle_x, top - 6, x, top - 20) thin "tv_metal" circle(x, top - 21, 3.5) thin "danger"
    line(9, side * 66, bottom, side * 71, bottom + 12) paint "tv_dark"
  end
  line(12, left, top, 92, top, 92, bottom, left, bottom, left, top) box(right - 6, top, 40, bottom - top)
  for _, corner in ipairs {{left, top, 1, 1}, {right, top, -1, 1}, {left, bottom, 1, -1}, {right, bottom, -1, -1}} do
    placed(corner[1], corner[2], 0, corner[3], corner[4], polygon, 0, 0, 24, 6, 14, 8, 8, 14, 6, 24)
  end
  bold("tv", 3)
  line(2, left - 2, top - 3, 90, top - 3) mark "tv_light"
  for y = 20, 48, 6 do box(62, y, 26, 3) end mark "ink"
  for i, y in ipairs {-32, -2} do
    circle(75, y, 11) thin("tv_metal", "tv_metal_dark") placed(75, y, i * 70 + sway * 6, 1, 1, line, 3, 0, -9, 0, 9)
    mark "ink"
  end
end

local skies = {"#5c8cd8", "#3c5a8c", "#7a5a48", "#8a7a3c", "#4a4a5c", "#b0703c", "#3c4a5c", "#6a8a3c", "#a85c3c",
               "#3c9ac0", "#3c7a4a", "#241c4c", "#5cb05c", "#6a6a7a", "#4a6a48", "#7a5a3c", "#8ac0e0", "#6a4a3c",
               "#c070a8", "#4c2c4c"}
function pictures.spr_tv_bgfinal(frame)
  glass() plain(skies[frame + 1])
  beams(middle_x, middle_y, 8, 140) mark "#ffffff28"
end

function pictures.spr_tv_off() glass() plain "night" line(5, -70, -14, -44, -36) mark "night_light" set(0) end
function pictures.spr_tv_open(frame, row)
  local open = frame / (row.frames - 1)
  glass() plain "night"
  ellipse(middle_x, middle_y, 6 + 100 * math.min(open * 2, 1), math.max(2, 80 * (open * 2 - 1))) mark "white"
  set(0)
end
function pictures.spr_tv_whitenoise(frame)
  plate(left + 8, top + 8, right - left - 16, bottom - top - 16, 14) plain "night"
  snow(left, top, right - left, bottom - top, 3, frame)
  box(left, top + frame * 24, right - left, 9) mark "white"
end

-- ---- Things for the scenes, in the chef's size, around the middle of his head ----

local function backdrop(colour) box(-60, -50, 120, 100) plain(colour) end

local function wind(frame, colour)
  for i = 0, 7 do
    local x = chance(i, frame) * 110 - 70
    line(1.2, x, i * 8 - 30, x + 30, i * 8 - 30)
  end
  plain(colour or "white")
end

local function blaze(t, size) for i = -3, 3 do flame(i * 14, 32, size * (0.8 + chance(i) * 0.4), t + i * 0.37) end end

local function pan(x, y, angle)
  placed(x, y, angle, 1, 1, function()
    line(4, 0, 6, 0, -16) thin "wood_dark"
    circle(0, -30, 17) paint "ink_light" circle(0, -30, 12) mark "ink_light_shade"
  end)
end

local function fly(x, y, frame)
  ellipse(x - 2, y - 2 - frame % 2, 2.5, 1.5) ellipse(x + 2, y - 2 - frame % 2, 2.5, 1.5) thin "white"
  circle(x, y, 2.2) plain "ink"
end

local function plaster(x, y, angle)
  placed(x, y, angle, 1, 1, function() plate(-6, -2.5, 12, 5, 2) thin "dough" box(-2, -3, 4, 6) mark "carton" end)
end
local function bandage(y, angle) placed(0, y, angle, 1, 1, box, -19, -3, 38, 6) thin("white", "white_shade") end

-- ---- The scenes ----

local zoom = 1.65

-- `act` is called with the time and the frame, and returns a pose. The pose's `back` and `front` are drawn behind the
-- chef and in front of him, `shake` shakes the television, and `at` moves him across the screen. The prankster has
-- scenes of his own, but not for forms.
local function shows(name, act, build)
  local picture = sprites["spr_tv" .. name] and "spr_tv" .. name or "spr_tv_" .. name
  pictures[picture] = function(frame, row)
    local who, t = build or chef, frame / row.frames
    local pose = act(t, frame)
    local back, front, shake, at = pose.back, pose.front, (pose.shake or 0) * (frame % 2 * 2 - 1), pose.at or {0, 0}
    pose.back, pose.front, pose.shake, pose.at = nil
    pose.t, pose.frame = pose.t or t, frame
    placed(middle_x, middle_y + 4, 0, zoom, zoom, function()
      if back then back() end
      placed(at[1] + shake / 2, at[2], 0, 1, 1, function()
        placed(0, who.leg + who.neck + 14 - 46, 0, 1, 1, who == prankster and joker or person(who), pose)
        if front then front() end
      end)
    end)
    set(shake * 3)
  end
  if not build and sprites[picture .. "N"] then shows(name .. "N", second_programme[name] or act, prankster) end
end

local function waits(_, frame)  -- the chef watches the game, and looks out at the player now and then
  local glances = frame >= 26 and frame < 35
  return {t = frame // 4 % 5 / 5, view = glances and "front" or "side", look = glances and {0, 0} or {1, 0.3},
          eyes = (frame == 25 or frame == 35) and "shut" or "open", mouth = glances and "flat" or "smile",
          at = {0, frame // 5 % 2}}
end

local function swats(_, frame)  -- the chef swats a fly that sits on his own nose
  if frame < 12 then
    local x, y = toward(frame * 50, 34 - frame * 2)
    return {view = "front", look = {x / 30, y / 30}, mouth = "flat", front = function() fly(x, y * 0.7, frame) end}
  elseif frame < 20 then
    return {t = 0, view = "front", eyes = "wide", look = {0, 0.8}, brow = 20, mouth = "smirk", hand2 = {18, 0},
            front = function() fly(0, -1, 0) pan(30, 14, 10 + math.min(frame - 12, 4) * 5) end}
  elseif frame < 25 then
    return {t = 0, view = "front", hand2 = {12, 6}, shake = 3, hat_size = 1.3, front = function() pan(24, 18, -52) end,
            back = function() jagged(0, 0, 9, 50, 26) plain "star" end}
  end
  return {t = frame % 6 / 6, view = "front", eyes = "dizzy", mouth = "tongue", head = wave(frame / 6) * 8,
          front = function() dizzy_stars(0, -16) {t = frame % 6 / 18} fly(frame * 2 - 26, 30 - frame, frame) end}
end

local function tosses(_, frame)  -- the chef tosses dough, which comes down late
  local function dough(y) ellipse(0, y, 22, 4 + frame % 2) paint "dough" end
  if frame < 8 then
    return {view = "front", eyes = "happy", mouth = "grin", hand = {-14, -8 - frame * 2}, hand2 = {14, -8 - frame * 2},
            grip = "open", grip2 = "open", front = function() dough(20 - frame * frame) end}
  elseif frame < 23 then
    local gives_up = frame >= 17
    return {t = 0, view = "front", look = gives_up and {0, 0} or {0, -1}, eyes = gives_up and "half" or "open",
            mouth = gives_up and "flat" or "o", hand = {-20, 0}, hand2 = {20, 0}, grip = "open", grip2 = "open"}
  end
  return {t = 0, view = "front", shake = frame < 26 and 3, at = {0, frame < 25 and 6 or 2}, front = function()
    local sag = math.min(frame - 23, 6)
    blob(-24, -6, -18, -24, 0, -27, 18, -24, 24, -6, 22, 10 + sag, 12, 8, 2, 12 + sag * 1.5, -10, 7, -21, 12 + sag)
    paint "dough"
    if frame > 27 then placed(0, -6, 0, 1, 1, eyes[frame == 32 and "shut" or "open"], {0, 0}) end
  end}
end

local function cheers(t)
  local beat = wave(t * 2)
  return {view = "front", eyes = "happy", mouth = "grin", head = wave(t) * 12, at = {0, -math.abs(beat) * 3},
          hand = {-17, -8 + beat * 6}, hand2 = {17, -8 - beat * 6}, grip = "thumb", grip2 = "thumb",
          back = function()
            backdrop "cheese" beams(0, 0, 8, 80, t * 45) mark "cheese_light"
            for side = -1, 1, 2 do twinkle(side * 32, -18, 7 + side * beat * 3) end thin "white"
          end}
end

local function winces(t, frame)
  return {view = "front", eyes = "pinched", mouth = "scream", head = wave(t * 2) * 14, hat = 60 * wave(t), shake = 3,
          hand = {-20, -16}, hand2 = {20, -10}, grip = "open", grip2 = "open",
          back = function() backdrop "sausage_dark" jagged(0, 0, 9, 56, 28, frame * 20, frame) mark "danger" end,
          front = function()
            line(1, 40, -30, 27, -19, 30, -10, 22, -4) line(1, 27, -19, 16, -22) line(1, 30, -10, 42, -4) plain "white"
          end}
end

local function panics(t, frame)
  return {view = "front", eyes = "wide", look = {wave(t) , 0}, mouth = "scream", shake = 1, at = {wave(t) * 9, -2},
          head = wave(t) * -10, hand = {-17, -12, -20}, hand2 = {17, -12, 20}, grip = "open", grip2 = "open",
          back = function()
            backdrop "sausage_dark" beams(0, -30, 2, 120, t * 180) mark "danger"
            for i = -2, 2 do
              placed(i * 19, (t + chance(i)) % 1 * 84 - 42, i * 40 + frame * 30, 1, 1, box, -5, -3, 10, 6)
            end
            thin("stone", "stone_shade")
          end,
          front = function() placed(0, -8, 0, 1.4, 1, sweat(0, 0, 0.7), {t = t}) end}
end

shows("idle", waits)
shows("idleanim1", swats)
shows("idleanim2", tosses)
for name, act in pairs {collect = cheers, hurt = winces, escape = panics} do
  shows(name, act)
  shows("vavevar" .. name, act, builds.rider)
end
shows("vavevar", waits, builds.rider)

shows("combo", function(t)  -- the chef cooks
  return {eyes = "half", brow = 22, mouth = "grin", at = {-14, math.abs(wave(t * 2)) * 2}, hand2 = {20, 4},
          back = function() backdrop "night" blaze(t, 24) end,
          front = function()
            placed(38, 16 - t ^ 3 * 4, 0, 1, 1, function()
              line(3, -18, 0, 0, 0) polygon(-6, -3, 18, -3, 14, 4, -2, 4) thin "ink_light"
            end)
            placed(44, 8 - wave(t / 2) * 30, t * 360, 0.55, 0.55, food.tomato)
          end}
end)
shows("mach3", function(t, frame)
  return {lean = 14, brow = 20, mouth = "grit", hat = 60, wind = 1, at = {-8, frame % 2 * 2 - 2},
          hand = {wave(t) * 22, 2}, hand2 = {-wave(t) * 22 + 6, 2}, back = function() wind(frame) end}
end)
shows("mach4", function(t, frame)
  return {lean = 20, eyes = "fire", mouth = "scream", hat = 85, wind = 1, shake = 2, head_size = 1.2, at = {-8, -2},
          back = function()
            backdrop "sausage_dark" wind(frame, "danger_light")
            for i = -1, 1 do placed(-4, i * 13, -90, 1, 1, flame, 0, 0, 28 - i * i * 6, t + i * 0.3) end
          end}
end)

-- The more often the chef was hurt, the more he is mended.
local repairs = {
  function() plaster(-12, 6, 30) end,
  function() plaster(0, 2, 45) plaster(0, 2, -45) end,
  function() ellipse(6, -5, 6.5, 7) thin "cap_shade" line(1.5, 2, -5, 10, -4) mark "ink" end,
  function() bandage(-15, -8) end,
  function() line(2, 4, 10, 24, 4) thin "white" circle(25, 4, 3) thin "sauce" end,
  function() plate(-19, 15, 38, 11, 4) paint "water" end,
  function() line(2, -38, -18, -16, -20) line(2, 16, -23, 34, -25) polygon(32, -29, 41, -26, 33, -20) thin "wood" end,
  function() bandage(11, 9) end,
  function() bandage(4, -12) bandage(-20, 10) end,
  function(t) line(2, -32, 30, -34, -8) thin "wood" polygon(-34, -8, -16, -5 + wave(t) * 2, -33, 4) thin "white" end,
}
for count in ipairs(repairs) do
  shows("hurtmilestone" .. count, function(t)
    return {view = "front", eyes = count < 7 and "half" or "open", look = {0, 0},
            mouth = count < 4 and "flat" or "wobbly",
            at = {0, wave(t)}, front = function() for i = 1, count do repairs[i](t) end end}
  end)
end

-- ---- Forms ----

-- A scene with one pose. Its `front` and `back` are called with the time and the frame.
local function form(name, pose)
  shows(name, function(t, frame)
    local now = {at = {0, wave(t) * 1.5}}
    for field, value in pairs(pose) do
      now[field] = (field == "front" or field == "back") and function() value(t, frame) end or value
    end
    return now
  end)
end

local function melted()
  blob(-30, 34, -25, -6, -14, -20, 14, -20, 25, -6, 30, 34) paint "cheese"
  circle(-17, 14, 4) circle(19, 4, 3) mark "cheese_dark"
  placed(0, -4, 0, 1, 1, eyes.half, {0, 0}, "cheese") placed(0, 12, 0, 1, 1, mouths.wobbly)
end

form("fireass", {view = "front", eyes = "wide", look = {0, 1}, mouth = "scream", shake = 2, hand = {-20, -22},
                 hand2 = {20, -22}, grip = "open", grip2 = "open", front = function(t) blaze(t, 11) end})
form("scaredjump", {view = "front", eyes = "wide", look = {0, 1}, mouth = "wobbly", hat_size = 1.3, shake = 1,
                    front = function(t) sweat(0, -6) {t = t} end})
form("firemouth", {eyes = "fire", mouth = "scream", shake = 1,
                   front = function(t) placed(16, 11, 90, 1, 1, flame, 0, 0, 17, t) end})
form("bombpep", {view = "front", eyes = "wide", look = {1, 0.5}, mouth = "wobbly", shake = 1, front = function(_, frame)
  circle(28, 18, 13) paint "ink_light" line(2, 30, 5, 33, -3) thin "wood_light"
  star(34, -6, 5 + frame % 2 * 3, frame * 20) thin "danger_light"
end})
form("cheesepep", {view = "front", front = melted})
form("squished", {view = "front", eyes = "pinched", mouth = "tongue", squash = 0.45, at = {0, -14},
                  front = function()
                    box(-50, -40, 100, 42) bold("steel", 3) word("1 TON", 0, -9, 1.3, 1.8) mark "ink"
                  end})
form("skateboard", {eyes = "happy", mouth = "tongue", hat = 45, wind = 1, lean = -8, hand2 = {26, -6}, grip2 = "thumb",
                    back = function(_, frame) wind(frame) end})
form("barrel", {look = {1, 0}, mouth = "none", front = function()
  plate(-27, 6, 54, 40, 6) paint "wood" for x = -16, 16, 11 do box(x, 6, 1, 40) end mark "wood_dark"
  box(-28, 13, 56, 5) thin("tv_metal", "tv_metal_dark")
end})
form("boxxedpep", {view = "front", front = function()
  box(-26, -20, 52, 46) paint "crust_light" box(-4, -20, 8, 8) mark "carton" plate(-15, -10, 30, 16, 5) mark "ink"
  placed(0, -2, 0, 0.9, 0.8, eyes.open, {0, 0}) word("FRAGILE", 0, 12, 1.1, 1.2) plain "sauce"
end})
form("knight", {view = "front", front = function()  -- the armour is a colander
  plate(-23, -22, 46, 44, 16) paint "steel" plate(-17, -10, 34, 11, 4) mark "ink"
  for i = 0, 9 do circle(i % 5 * 6 - 12, 8 + i // 5 * 6, 1.2) end mark "ink"
  circle(-6, -5, 2.5) circle(6, -5, 2.5) plain "white"
end})
form("ghost", {view = "front", front = function(t)  -- under a tablecloth
  blob(-28, 36, -23, -8, 0, -24, 23, -8, 28, 36) paint "spirit" box(-30, 20, 60, 4) mark "sauce"
  ellipse(-7, -5, 4, 6) ellipse(7, -5, 4, 6) ellipse(0, 10, 3, 4 + wave(t)) mark "ink"
end})
form("duva", {view = "front", look = {0, -1}, mouth = "flat", hat_size = 0, at = {0, 12},
              front = function(_, frame)
                placed(-2, -36, 0, 0.5, 0.5, pictures.spr_mortwalk, frame, sprites.spr_mortwalk)
              end})
form("golf", {eyes = "keen", mouth = "smirk", hand2 = {20, 0},
              hold2 = function() line(2, 0, 6, 6, -28) ellipse(10, -30, 7, 4) thin("tv_metal", "tv_metal_dark") end})
form("shotgun", {eyes = "half", brow = 20, mouth = "grin", hand2 = {18, 4},
                 hold2 = lying_at(0, 0, -36, kitchen.mill, 0.8)})
form("chainsaw", {eyes = "fire", mouth = "grin", shake = 1})
form("revolver", {eyes = "wink", mouth = "grin", hand2 = {18, 4}, hold2 = lying_at(0, 0, -36, kitchen.icing_gun, 0.8)})
form("rocket", {eyes = "wide", mouth = "grin", hat = 80, wind = 1, shake = 1, back = function(_, frame) wind(frame) end,
                front = function() box(-50, 18, 72, 20) polygon(22, 18, 44, 28, 22, 38) paint "danger" end})
form("weenie", {eyes = "happy", mouth = "open", hat = 40, wind = 1,
                front = function(t) placed(4, 26 + wave(t) * 2, 20, 2.6, 1.6, food.sausage) end})
shows("cheeseball", function(t, frame)
  return {back = function() wind(frame) end, front = function()
    circle(0, 0, 34) paint "cheese" placed(0, 0, t * 360, 1, 1, function()
      circle(-20, 12, 5) circle(16, -20, 4) circle(22, 14, 3) mark "cheese_dark"
      eyes.dizzy() placed(0, 13, 0, 1, 1, mouths.tongue)
    end)
  end}
end)
shows("tumble", function(t, frame)
  return {eyes = "dizzy", ball = true, turn = t * 360, at = {0, -38}, back = function() wind(frame) end}
end)
