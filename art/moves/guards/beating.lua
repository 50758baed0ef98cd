-- How the keeper of the clock is beaten, in fifteen recipes. Each leaves something on him. A recipe has six drawings:
-- four wind up, and two strike. The scene stops for a moment at the first drawing.
--
-- The cook and the keeper are separate pictures, since both the chef and the prankster can be the cook. Each recipe
-- draws the cook last: in the cook's own picture, everything that was drawn before him is erased.

local size = 1.9
local cook_figure  -- the cook who is drawn, or nil in the keeper's own picture

-- ---- What the recipes leave on the keeper ----

-- A spring with something at its end
local function spring(x, y, angle, length, end_piece)
  placed(x, y, angle, 1, 1, function()
    local way = {0, 0}
    for i = 1, 6 do way[#way + 1] = i % 2 * 8 - 4 way[#way + 1] = -length * i / 6 end
    line(2, table.unpack(way)) thin "steel"
    placed(0, -length, 0, 1, 1, end_piece)
  end)
end
local function small_hand() polygon(-3, 0, 0, -13, 3, 0) thin "ink_light" end
local function cog() jagged(0, -5, 8, 8, 5.5) thin("brass", "brass_shade") circle(0, -5, 2) mark "ink" end
local function lump(x, y, angle)
  placed(x, y, angle, 1, 1, function()
    blob(-6, 3, -6, -7, 0, -12, 6, -7, 6, 3) paint("scald")
    line(2.5, -4, -8, 3, -2) line(2.5, 3, -8, -4, -2) mark "dust"
  end)
end
local function leek(side)
  placed(side * 17, 1, side * 72, 1, 1, function()
    polygon(-4, -14, -11, -34, -4, -27, 0, -38, 4, -27, 11, -34, 4, -14) paint("leek")
    plate(-4, -18, 8, 18, 3) paint("white")
  end)
end
local function whipped_cream()
  ellipse(0, -19, 17, 6) ellipse(1, -27, 12, 6) ellipse(0, -34, 7, 5)
  polygon(-5, -36, 5, -36, 4, -43) paint("carton", "carton_shade")
  circle(3, -45, 5.5) paint("sauce")
  bend(1.6, 4, -50, 7, -57, 13, -59) dab "leek_shade"
  circle(1.5, -47, 1.4) mark "white"
end

-- What the keeper wears on his head after each recipe, until the end of the scene.
local worn = {
  {3, function() spring(4, -17, 14, 20, small_hand) end, 13},
  {4, function() lump(-9, -16, -28) end},
  {5, function()
    ellipse(13, -5, 9, 10) ellipse(12, -5, 6, 7.5) plain "bruise"
    placed(6, -5, 0, 0.92, 0.92, eyes.dizzy, {0, 0})
  end, 12},
  {7, function() spring(-15, -9, -62, 18, cog) end, 11},
  {9, function()
    for i = 1, 14 do local x, y = toward(i * 137, 4 + i) circle(x, y, 1.3) end mark "ink"
    circle(18, 3, 6) thin("scald")
  end, 12},
  {11, function() leek(-1) leek(1) end},
  {13, whipped_cream},
}
local function battered(after)
  local shirtless = after >= 8
  local build = joined(after == 0 and builds.clockkeeper or builds.keeper_in_shirt, {})
  if after >= 6 then build.trousers = "scald" end  -- his underpants
  if shirtless then
    build.body = function()
      blob(-11, 0, -13, -9, -9, -20, 0, -24, 9, -20, 13, -9, 11, 0, 0, 4) paint "scald"
      for y = -17, -1, 8 do circle(5, y, 1.8) end mark "white"
    end
  end
  if after >= 12 then build.skin, build.coat = "soot", "soot" end
  return person(build), function()
    for _, mark_left in ipairs(worn) do
      if after >= mark_left[1] and after < (mark_left[3] or 99) then mark_left[2]() end
    end
  end
end

local limp = {eyes = "pinched", mouth = "scream", hand = {-20, 10}, hand2 = {22, 8},
              grip = "open", grip2 = "open", foot = {-14, 0}, foot2 = {14, 0}}
local function him_after(after)
  local figure, marks = battered(after)
  local hat = after == 0 and 1 or after == 1 and 0.5 or after == 2 and 0.16 or 0
  return function(x, y, turn, wide, high, pose)
    placed(x, y, turn, size * wide, size * high, figure,
           joined(limp, {t = pose.frame / 6, hat_size = hat, worn = marks}, pose))
  end
end

-- ---- Tools, held at (0, 0) ----

local function whisk(frame) return function()
  line(5, -6, 0, 14, 0) paint "wood"
  for i = -1, 1 do bend(1.8, 14, 0, 30, i * 12 + frame % 2 * 3, 46, 0) bend(1.8, 14, 0, 30, -i * 12, 46, 0) end
  thin "steel"
end end
local function mallet()
  line(5, -8, 0, 32, 0) paint "wood"
  for x = 23, 37, 7 do polygon(x, 8, x + 8, 8, x + 4, 16) end paint "steel" box(22, -20, 24, 29) paint "steel"
end
local function pan() line(5, -6, 0, 20, 0) paint "wood" plate(20, -19, 7, 38, 3) paint "iron" end  -- seen from its edge
local function peeler() line(5, -6, 0, 8, 0) paint "pepper" bend(3, 8, -5, 20, 0, 8, 5) thin "steel" end
local function leek_in_hand()
  plate(-12, -4.5, 26, 9, 4) paint "white"
  polygon(-10, -4, -34, -12, -26, -3, -38, 0, -26, 3, -34, 12, -10, 4) paint "leek"
end
local function torch(frame) return function()
  plate(-8, -5, 22, 11, 3) paint "pepper" line(4, 12, -1, 20, -1) thin "steel"
  if frame >= 4 then return end
  polygon(20, -5, 40 + frame % 2 * 8, -14, 36, -4, 58 - frame % 2 * 6, -1, 36, 3, 44, 11, 20, 3) thin "danger"
  polygon(20, -2, 40, -1, 20, 2) mark "danger_light"
end end
local function icing_bag()
  polygon(-16, -13, -20, 0, -16, 13, 16, 3, 16, -3) paint "water"
  polygon(16, -4, 26, -1.5, 26, 1.5, 16, 4) thin "steel"
end

-- ---- Furniture ----

local function table_top(x, wide)
  for _, leg in ipairs {x + 14, x + wide - 23} do box(leg, 70, 9, 29) end paint "wood_dark"
  plate(x, 58, wide, 15, 4) paint "wood" line(2, x + 6, 62, x + wide - 8, 62) mark "wood_light"
end
local function puffs(x, y, frame, count, colour)
  for i = 1, count do
    circle(x + (i - (count + 1) / 2) * 17, y - 4 - chance(i, frame) * 12, 5 + chance(frame, i) * 4)
  end
  cover("anywhere", colour or "dust", shade(colour or "dust"), 1, 2, "ink", 1)
end
local function strokes(x, y, from, to, near, far)  -- short lines where a blow has landed
  for angle = from, to, 30 do placed(x, y, angle, 1, 1, polygon, near, -4, far, 0, near, 4) end thin "danger_light"
end
local function drops(x, y, frame, colour)
  for i = 1, 7 do
    local dx, dy = toward(-160 + i * 20, 34 + chance(i, frame) * 34)
    ellipse(x + dx, y + dy, 4, 5)
  end
  thin(colour)
end

-- ---- The recipes ----

local working = {eyes = "keen", mouth = "grit", foot = {-16, 0}, foot2 = {14, 0}, wind = 1.4, scarf = 16}
local function cook(frame, pose, x, y)
  if not cook_figure then return end
  placed(0, 0, 0, 1, 1, box, -400, -300, 800, 600) erase()
  placed(x or -84, y or 12, 0, size, size, cook_figure,
         joined(working, {t = frame / 6, frame = frame, hat = 8 + frame % 2 * 6}, pose))
end
local function both_hands(x, y, angle, grip)
  return {hand = {x - 8, y, angle}, hand2 = {x, y, angle}, grip = grip, grip2 = grip}
end

local recipes = {
  function(f, strikes, him)  -- kneaded
    table_top(-46, 228)
    him(80, strikes and 42 or 34, 90, strikes and 0.6 or 0.95, strikes and 1.16 or 0.95)
    if strikes then puffs(40, 56, f, 7) end
    cook(f, joined({mouth = "tongue"},
      strikes and joined(both_hands(42, 4, 60, "flat"), {lean = 40, x = 8}) or both_hands(30, -30 + f * 4, 20, "flat")))
  end,
  function(f, _, him)  -- rolled out
    table_top(-46, 238)
    him(74 + f * 2, 44 + f * 1.4, 90, 0.85 - f * 0.09, 0.95 + f * 0.06, {eyes = "wide"})
    local at = 4 + f * 22
    placed(at, 34 + f * 2, -62, 1, 1, function()
      line(9, -54, 0, 54, 0) paint "wood_dark"
      plate(-38, -16, 76, 32, 9) paint "wood"
      line(3, -30, -8, 28, -8) mark "wood_light"
    end)
    cook(f, joined(both_hands(34 + f, 2, 10, "fist"), {lean = 14 + f * 5, x = f * 3}), -90 + f * 6)
  end,
  function(f, strikes, him)  -- whisked
    him(88, -16 - f % 2 * 6, f % 2 * 24 - 12, 1, 1, {
      eyes = "dizzy", hand = {-24, -14}, hand2 = {24, -18}, hat_size = 0.16, hat_off = {f * 2, -12 - f * 5, f * 40},
    })
    for i = -1, 1, 2 do bend(4, 88 - i * 52, -44, 88, -22 + i * 10, 88 + i * 52, -40) end thin "carton"
    blob(22, 40, 154, 40, 138, 92, 88, 100, 38, 92) paint "steel"
    ellipse(88, 41, 68, 10) paint("carton", "carton_shade")
    drops(88, 30, f, "carton")
    cook(f, {hand2 = {34 + f % 2 * 8, -14, 4 + f % 2 * 12}, hold2 = whisk(f), hand = {28, 12},
             lean = 14, mouth = strikes and "scream" or "grit"})
  end,
  function(f, strikes, him)  -- tenderised
    him(84, strikes and 45 or 12, strikes and 0 or -6, strikes and 1.3 or 1, strikes and 0.62 or 1,
        strikes and {} or {eyes = "wide", look = {-0.4, -1}, mouth = "wobbly"})
    if strikes then strokes(84, 6, -170, -10, 56, 84) end
    cook(f, strikes and {lean = 26, x = 6, hand2 = {34, -22, 8}, hold2 = mallet, mouth = "scream"} or
               {lean = -16, hand2 = {-4 - f * 2, -44, -60 - f * 12}, hold2 = mallet, hand = {-20, 6}})
  end,
  function(f, strikes, him)  -- seared: the keeper meets the pan
    him(strikes and 100 or 84, 12, strikes and 22 or 0, strikes and 0.84 or 1, 1,
        strikes and {hand = {24, -12}, hand2 = {30, -6}} or {eyes = "dizzy", mouth = "wobbly"})
    if strikes then
      strokes(66, -34, -150, -30, 50, 80)
      for i = 1, 3 do box(74 + i * 14, -88 + i * 9, 8, 10) end thin "white"
    end
    cook(f,
      strikes and {lean = 24, x = 8, hand2 = {42, -26, -6}, hold2 = pan, mouth = "scream"} or
      {lean = -20, hand2 = {-30, -10 - f * 3, 190}, hold2 = pan, hand = {24, 4}})
  end,
  function(f, strikes, him)  -- grated
    local slides = strikes and 34 or f * 4
    placed(104, 54, 40, 1, 1, function()
      plate(-112, -2, 190, 26, 5) paint "steel"
      for x = -100, 66, 14 do ellipse(x, 7, 4, 2.5) ellipse(x + 7, 16, 4, 2.5) end mark "iron"
    end)
    him(66 + slides, -10 + slides * 0.84, -50, 0.9, 0.92, {hand = {-14, -20}, hand2 = {14, -24}, eyes = "wide"})
    for i = 1, 6 do bend(4, 40 + i * 15, 84 + i % 2 * 9, 48 + i * 15, 76 + i % 2 * 9, 54 + i * 15, 88 + i % 2 * 6) end
    paint "ink_light"
    cook(f, joined(both_hands(26 + slides * 0.4, -16 + slides * 0.4, 30, "fist"), {lean = 10 + slides * 0.6}))
  end,
  function(f, strikes, him)  -- thrown like a pizza
    local y = strikes and -66 or -84 - f * 8
    placed(64, y, wave(f / 6) * 8, 1, 1, function()
      for i = 0, 3 do local dx, dy = toward(f * 30 + i * 90 + 20, 1) line(11, dx * 70, dy * 20, dx * 112, dy * 34) end
      paint "white"
      ellipse(0, 0, 92, 27) paint "ham" ellipse(0, -4, 62, 19) paint "white"
      placed(0, -9, 0, 1.7, 1.1, eyes.dizzy, {0, 0}) placed(0, 5, 0, 2, 0.8, mouths.wobbly)
    end)
    for side = -1, 1, 2 do bend(4, 64 + side * 100, y - 30, 64 + side * 128, y, 64 + side * 96, y + 32) end
    plain "white"
    cook(f, {lean = -6, head = -16, look = {0.6, -1}, eyes = "happy", mouth = "grin", hand = {20, -30, -90},
             hand2 = {strikes and 44 or 36, strikes and -30 or -36, -90}, grip = "open", grip2 = "open"}, -64)
  end,
  function(f, strikes, him)  -- peeled
    him(96, 12, f % 2 * 10 - 5, f % 2 == 0 and -1 or 1, 1, {eyes = "wide", hand = {-22, -26}, hand2 = {22, -26}})
    for i = 0, 2 do bend(11, 60, 2 + i * 17, 96, 16 + i * 17, 132, 4 + i * 17) end paint "ham"
    bend(11, 62, 4, 26, 30 - f * 4, 30, 62, -4, 66 + f * 3, -2, 88, 28, 94) paint "ham"
    cook(f, {hand2 = {strikes and 44 or 30 + f * 3, strikes and -16 or 4 - f * 2, 10}, hold2 = peeler,
             hand = {22, 14}, lean = 16, mouth = strikes and "grin" or "tongue"})
  end,
  function(f, strikes, him)  -- peppered
    him(strikes and 92 or 84, 12, strikes and 14 or -8, 1, 1,
      strikes and {lean = 24, hand = {-26, -10}} or
      {lean = -14, head = -14, eyes = "shut", mouth = "o", hand = {-12, 6}})
    for i = 1, 12 do circle(50 + chance(i, f) * 76, -80 + chance(f, i) * 84, 2.6) end plain "ink"
    if strikes then puffs(142, 14, f, 4, "white") strokes(112, 2, -40, 50, 40, 84) end
    cook(f, {lean = 6, hand2 = {40, -46 - f % 2 * 4, 62}, hold2 = kitchen.mill,
             hand = {28, -34}, mouth = "grin", eyes = "happy"}, -78)
  end,
  function(f, strikes, him)  -- squeezed like a lemon
    blob(30, 78, 146, 78, 134, 99, 42, 99) paint "water"
    polygon(66, 80, 88, 36, 110, 80) paint "cheese"
    line(3, 88, 40, 80, 78) line(3, 88, 40, 96, 78) mark "cheese_dark"
    him(88, strikes and -22 or -40, 180 + f % 2 * 30 - 15, strikes and 1.2 or 0.95, strikes and 0.72 or 0.95,
        {hand = {-22, -4}, hand2 = {22, -4}, foot = {-8, 0}, foot2 = {8, 0}})
    drops(88, 66, f, "cheese_light")
    cook(f, joined(both_hands(strikes and 44 or 36, strikes and -24 or -40, 20, "flat"),
                   {lean = strikes and 24 or 4, mouth = strikes and "scream" or "grit"}), -70)
  end,
  function(f, strikes, him)  -- stuffed with leeks
    him(84, 12, strikes and f % 2 * 10 - 5 or 0, 1, 1,
        strikes and {eyes = "wide", mouth = "puffed"} or {eyes = "wide", look = {-1, 0}, mouth = "wobbly"})
    if strikes then
      for side = -1, 1, 2 do
        placed(84 + side * 32, -24, side * 72, size, size, function()
          polygon(-4, -8, -11, -28, -4, -21, 0, -32, 4, -21, 11, -28, 4, -8) paint "leek"
          plate(-4, -12, 8, 13, 3) paint "white"
        end)
      end
    end
    cook(f, strikes and {lean = 20, x = 4, hand2 = {22, -20, 0}, grip2 = "flat", hand = {-10, 10}, mouth = "scream"} or
               {lean = -6 - f * 2, hand2 = {20 - f * 3, -20, 0}, hold2 = leek_in_hand,
                hand = {-22, -12, 30}, hold = leek_in_hand})
  end,
  function(f, strikes, him, done)  -- flambeed
    local now = strikes and done or him
    now(88, 12, f % 2 * 6 - 3, 1, 1,
      strikes and {eyes = "wide", look = {-0.6, 0}, mouth = "flat", hand = {-14, 14}, hand2 = {16, 14}} or
      {hand = {-26, -18}, hand2 = {26, -18}, foot = {-18, -8, 40}})
    if strikes then for i = 0, 3 do circle(70 + i * 12, -72 - i * 14 - f % 2 * 5, 10 - i) end thin("stone")
    else for i = 0, 2 do flame(60 + i * 28, 30 - i % 2 * 40, 26, (f + i) / 6) end end
    cook(f, {lean = 10, hand2 = {32, -8, 0}, hold2 = torch(f), hand = {-18, 10},
             eyes = strikes and "happy" or "keen", mouth = "grin"})
  end,
  function(f, strikes, him, done)  -- iced
    local now = strikes and done or him
    now(88, 26, 0, 1, 1, {eyes = strikes and "wide" or "half", look = {0, -1}, mouth = "flat",
                          hand = {-10, 18}, hand2 = {12, 18}})
    if not strikes then
      for i = 0, f do ellipse(88, -50 - i * 10, 30 - i * 6, 10) end paint("carton", "carton_shade")
    end
    cook(f, {lean = 4, hand2 = {40, -44 - f * 2, 50}, hold2 = not strikes and icing_bag,
             grip2 = strikes and "open" or "fist", hand = {30, -36}, mouth = "tongue",
             eyes = strikes and "happy" or "keen"}, -70)
  end,
  function(f, strikes, him)  -- served, with a chef's kiss
    for i = 0, 8 do circle(-8 + i * 24, 74 + i % 2 * 5, 17) end paint "leek"
    him(88, 34, 90, 0.9, 0.9, {eyes = "dizzy", mouth = "none", hand = {-6, 14}, hand2 = {8, 12}})
    circle(112, 34, 15) paint "sauce" bend(3, 112, 20, 114, 12, 120, 8) dab "ink"
    ellipse(88, 88, 124, 10) paint "steel" ellipse(88, 85, 104, 5) mark "white"
    cook(f,
      strikes and {lean = -22, head = -14, eyes = "shut", mouth = "o", hand2 = {36, -22},
                   grip2 = "open", before = lying_at(46, -88, 14, kitchen.heart, 1.7)} or
               {lean = -6, eyes = "shut", mouth = "o", hand2 = {16, -12, -120}, grip2 = "fist"}, -96)
  end,
  function(f, strikes, him)  -- sent back with a boxing glove
    him(strikes and 104 or 86, strikes and -10 or 12, strikes and 20 or 0, 1, 1,
      strikes and {lean = 30, foot = {-2, -14, 30}, foot2 = {30, -16, -30}, hand = {-4, 22}, hand2 = {20, 22}} or
      {eyes = "dizzy", mouth = "wobbly"})
    if strikes then strokes(86, 22, -170, 190, 78, 112) end
    cook(f,
      strikes and {lean = 32, x = 12, hand2 = {46, -2, -14}, grip2 = "glove", hand_size = 2,
                   mouth = "scream", hand = {-20, 4}, grip = "fist"} or
               {lean = -26, hand2 = {-26 - f * 2, 4, 180}, grip2 = "glove", hand_size = 1.4 + f * 0.15, hand = {22, 0}})
  end,
}

-- Makes the keeper's picture, and one for each cook
local function drawn(name, cook_name, draw)
  pictures["spr_zadivadaz_" .. name] = draw
  for letter, build in pairs {[""] = chef, N = prankster} do
    pictures["spr_zadivadaz_" .. cook_name .. letter] = function(frame, row)
      cook_figure = person(build)
      draw(frame, row)
      cook_figure = nil
    end
  end
end

local blows = {[1] = true, [4] = true, [5] = true, [15] = true}  -- recipes whose first drawings strike
local larger = 1.25
for number, recipe in ipairs(recipes) do
  drawn("beatdown" .. number, "cook" .. number, function(frame)
    frame = frame - frame % 2  -- every drawing is shown for two frames, which halves the room they need
    if blows[number] then frame = (frame + 4) % 6 end
    local function him_at(after)
      local draw = him_after(after)
      return function(x, y, turn, wide, high, pose)
        draw(x, y, turn, wide, high, joined({frame = frame}, pose or {}))
      end
    end
    placed(0, 0, 0, larger, larger, recipe, frame, frame >= 4, him_at(number - 1), him_at(number))
  end)
end

-- ---- Down ----

local finished = him_after(#recipes)
drawn("piledriverfinal", "cookfalls", function(frame)
  placed(0, 0, 0, larger, larger, function()
    for i = -3, 3 do line(4, i * 32, -150 - (frame + i) % 2 * 14, i * 26, -70) end plain "white"
    finished(0, 62, 180, 0.9, 0.9, {frame = frame, eyes = "wide", hand = {-26, -6}, hand2 = {26, -6},
                                    foot = {-12, 0}, foot2 = {12, 0}})
    cook(frame, {hand = {-14, 26}, hand2 = {16, 26}, grip = "big", grip2 = "big", mouth = "scream",
                 foot = {-20, -8, 40}, foot2 = {20, -8, -40}, wind = 2.4, scarf = 30, hat = -20}, 0, -34)
  end)
end)

sprites.bg_piledrivercloseshot.margin = 0
function pictures.bg_piledrivercloseshot(frame)
  frame = frame % 2
  box(-160, -90, 1280, 720) plain "#3c3c74"
  for i = 0, 40 do
    local x = chance(i, 1) * 1280 - 160
    line(4 + i % 3 * 3, x, -100, x, chance(i, frame) * 480 + 160)
  end
  plain "#7474b0"
  finished(718 - frame * 8, -46, 186, 3.95, 3.95, {
    frame = frame, eyes = "wide", mouth = "wobbly", hand = {-26, -14}, hand2 = {26, -16},
  })
end
for letter, build in pairs {[""] = chef, N = prankster} do
  sprites["spr_zadivadaz_cookclose" .. letter].margin = 0
  pictures["spr_zadivadaz_cookclose" .. letter] = function()
    placed(254, 532, 4, 7.5, 7.5, person(build), {
      t = 0.1, frame = 0, eyes = "keen", mouth = "scream", hand = {-30, 0}, hand2 = {30, 4},
      wind = 2.6, scarf = 30, hat = -30,
    })
  end
end

function pictures.spr_zadivadaz_served(frame)  -- the keeper lies on a plate, and one foot still twitches
  finished(0, -12, 180, 0.8, 0.8, {frame = frame, foot = {-16, 0, 0},
                                   foot2 = {16, frame >= 8 and frame % 2 * -8 or 0, frame >= 8 and -20 or 0}})
end
