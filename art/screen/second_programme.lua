-- The prankster's scenes on the television, by the names that television.lua uses. It also says how a scene is read.
-- Lengths are in the prankster's own size, around the middle of his head.

second_programme = {}
local acts, front = second_programme, {view = "front", look = {0, 0}}

local function backdrop(colour) box(-60, -50, 120, 100) plain(colour) end
local function yoyo(y)
  line(1.2, 30, 2, 30, y) plain "white" circle(30, y, 7) thin("sauce", "sausage_dark") circle(30, y, 2.5) mark "white"
end
local function juggled(t, count, reach)  -- bombs fly over the prankster's head and back through his hands
  return function()
    for i = 1, count do
      local x, y = toward(t * 360 + i * 360 / count, reach)
      placed(x, y * 0.8 - 2, 0, 0.75, 0.75, live_bomb, true, i)
    end
  end
end

function acts.idle(_, frame)  -- plays with a bomb, and winks now and then
  local sinks, winks = math.abs(wave(frame % 20 / 40)), frame >= 28 and frame < 36
  return {t = frame // 4 % 5 / 5, view = winks and "front" or "side", look = {1, winks and 0 or sinks},
          eyes = winks and "wink" or "open", mouth = winks and "tongue" or "smirk", at = {-12, 0},
          hand2 = {24, -8 + sinks * 3}, front = function() yoyo(8 + sinks * 22) end}
end

function acts.idleanim1(_, frame)  -- draws a moustache on the glass from inside, and stands behind it
  local drawn, fits = between(0, frame / 16, 1), frame >= 22
  return joined(front, {t = 0, eyes = fits and "happy" or "open", look = {0.4, 0.6},
                        mouth = fits and "grin" or "tongue", at = {fits and 0 or -16, fits and 0 or 3},
                        hand2 = not fits and {22 + drawn * 10, -6} or nil, front = function()
    if frame > 33 then return end
    for side = -1, 1, 2 do
      local ring = {}
      for turned = 0, between(0, drawn * 3 - (side + 3) / 2, 1) * 360, 30 do
        local x, y = toward(turned + 180, 10.5)
        ring[#ring + 1], ring[#ring + 2] = side * 10.5 + x, y - 5
      end
      if #ring > 2 then line(2.5, table.unpack(ring)) end
    end
    thin "ink"
    if drawn > 0.2 then
      bend(4, 0, 9, 10 * drawn, 14, 24 * drawn, 4) bend(4, 0, 9, -10 * drawn, 14, -24 * drawn, 4) thin "ink"
    end
  end})
end

function acts.idleanim2(_, frame)  -- a curtain closes, and only the nose stays outside
  local shut = between(0, math.min(frame / 8, (35 - frame) / 6), 1)
  return joined(front, {t = 0, eyes = "shut", mouth = "smile", squash = shut * 0.1, front = function()
    for side = -1, 1, 2 do
      local edge = side * mix(52, -3, shut)
      polygon(side * 60, -50, edge, -50, edge + side * 3, 0, edge, 50, side * 60, 50) paint("sauce", "sausage_dark")
      for i = 1, 3 do line(1.5, mix(edge, side * 60, i / 4), -50, mix(edge, side * 60, i / 4), 50) end
      mark "sausage_dark"
    end
    if shut == 1 then placed(0, 0, wave(frame / 8) * 14, 1.5, 1.5, prankster.nose, 4, 0) end
  end})
end

function acts.collect(t, frame)  -- catches falling toppings in his cap
  return joined(front, {eyes = "happy", mouth = "open", hat_size = 0, head = wave(t) * 8,
                        at = {0, 2}, hand = {-20, -20}, hand2 = {20, -20},
                        back = function() backdrop "water" beams(0, 0, 8, 80, t * 45) mark "white" end,
                        front = function()
    for i, topping in ipairs {food.tomato, food.cheese, food.shroom} do
      placed(i * 17 - 34, (t + i / 3) % 1 * 36 - 52, frame * 30, 0.45, 0.45, topping)
    end
    placed(0, -22, 180, 1, 0.8, prankster.hat, 0)
  end})
end

function acts.hurt(t, frame)  -- the nose is limp
  return {stage = "limp", eyes = "wide", look = {1, 1}, brow = -24, mouth = "wobbly",
          at = {-10, 0}, shake = 3, hand = {-14, -14}, grip = "open",
          back = function() backdrop "robe" jagged(8, 6, 9, 54, 26, frame * 20, frame) mark "star" end,
          front = function() placed(10, 0, 0, 1, 1, sweat(0, -4), {t = t}) end}
end

function acts.escape(t, frame)  -- only the cap and the eyes are left
  return joined(front, {head_size = 0, at = {0, 8}, shake = 2, hand = {-16, -4}, hand2 = {16, -4}, back = function()
    backdrop "sausage_dark" beams(0, -30, 2, 120, t * 180) mark "danger"
  end, front = function()
    placed(0, 16, frame % 2 * 4 - 2, 2, 2, prankster.hat, 0)
    placed(0, 4, 0, 1.1, 1.1, eyes.wide, {wave(t), 0})
  end})
end

function acts.combo(t)
  return joined(front, {
    eyes = "fire", mouth = "grin", hat_size = 0.6, at = {0, 8},
    hand = {-22, -4 + wave(t * 2) * 5}, hand2 = {22, -4 - wave(t * 2) * 5}, grip = "open", grip2 = "open",
    back = function() backdrop "night" for i = -3, 3 do flame(i * 14, 34, 20 + chance(i) * 8, t + i * 0.37) end end,
    front = juggled(t, 4, 40),
  })
end

local function streaks(frame, colour)
  for i = 0, 7 do local x = chance(i, frame) * 110 - 70 line(1.2, x, i * 8 - 30, x + 30, i * 8 - 30) end plain(colour)
end
function acts.mach3(t, frame)  -- holds on to his cap
  return {lean = 14, eyes = "pinched", mouth = "puffed", hat = 80, wind = 1,
          at = {-16, frame % 2 * 2 - 2}, hand = {4, -28}, hand2 = {16, -28},
          grip = "flat", grip2 = "flat", back = function() streaks(frame, "white") end}
end
function acts.mach4(t, frame)  -- the nose glows
  return {lean = 20, stage = "sore", eyes = "fire", mouth = "grin", hat = 95, wind = 1, shake = 2, head_size = 1.1,
          at = {-20, -2}, back = function() backdrop "sausage_dark" streaks(frame, "danger_light") end,
          front = function() flame(42, 10, 13, t) end}
end

-- The more often the prankster was hurt, the more his nose is repaired or replaced.
for count, nose in ipairs {"plastered", "knotted", "pegged", "splinted", "carrot", "sausage",
                           "tap", "bulb", "spring", "label"} do
  acts["hurtmilestone" .. count] = function(t)
    return {stage = nose, eyes = count < 7 and "half" or "open", look = {1, 0.4},
            mouth = count < 4 and "flat" or "wobbly", at = {-14, wave(t + 0.25)}}
  end
end

-- ---- Forms: the prankster makes use of each ----
-- Most of these scenes have two pictures, in which a wave moves only if it begins a quarter later.

local function own_hat(x, y, size, angle) placed(x, y, angle or 0, size, size, prankster.hat, 0) end

function acts.fireass(t)  -- toasts a marshmallow over the flames
  return {eyes = "happy", mouth = "tongue", at = {-14, 0}, hand2 = {20, 0}, front = function()
    for i = -3, 3 do flame(i * 14, 34, 11 * (0.8 + chance(i) * 0.4), t / 2 + i * 0.37) end
    line(1.5, 12, 24, 42, 4) plain "wood" plate(34, -4, 16, 11, 5) thin("white", "dough")
  end}
end
function acts.scaredjump(t)  -- the hat has jumped off
  return joined(front, {eyes = "wide", mouth = "o", hat_size = 0, at = {0, 10}, shake = 1, hand = {-18, -14},
                        hand2 = {18, -14}, front = function() own_hat(0, -26 - wave(t) * 3, 1, 12) end})
end
function acts.firemouth(t)  -- breathes fire through the nose
  return {eyes = "keen", mouth = "puffed", at = {-24, 0}, shake = 1,
          front = function() placed(9, 3, 90, 1, 1, flame, 0, 0, 20, t) end}
end
function acts.bombpep(_, frame)  -- a bomb with the prankster's cap and nose
  return joined(front, {head_size = 0, at = {0, 6}, front = function()
    placed(0, 2, 0, 2, 2, live_bomb, true, frame) own_hat(-4, -14, 0.8) placed(0, 4, 0, 1, 1, prankster.nose, 6, 0)
  end})
end
function acts.cheesepep(t)  -- a cheese fondue, with a fork that dips in
  return {eyes = "none", mouth = "none", hat_size = 0, at = {-8, 4}, front = function()
    blob(-26, 34, -22, -8, -12, -20, 14, -20, 22, -6, 26, 34) paint "cheese" circle(-13, 12, 4) mark "cheese_dark"
    placed(2, -5, 0, 1, 1, eyes.happy) prankster.nose(12, 4)
    local dips = wave(t + 0.25) * 4
    line(2, 44, -34, 20, 14 + dips) thin "steel" box(13, 10 + dips, 11, 9) thin("crust", "crust_dark")
  end}
end
function acts.squished(t)  -- a playing card
  return joined(front, {head_size = 0, at = {0, 60}, front = function()
    placed(0, -60, wave(t + 0.25) * 5, 0.62, 0.62, function()
      plate(-27, -38, 54, 76, 5) paint "white"
      word("J", -20, -33, 2, 2.4) word("J", 20, 24, 2, 2.4) mark "sauce"
      placed(0, 6, 0, 0.8, 0.8, function()
        prankster.skull() paint "pale" eyes.dizzy() mouths.tongue() own_hat(0, -12, 0.9)
      end)
    end)
  end})
end
function acts.skateboard(_, frame)  -- rides with his eyes shut
  return joined(front, {eyes = "shut", mouth = "smile", hat = 50, wind = 1, head = -10,
                        hand = {-12, -22}, hand2 = {12, -22},
                        back = function() streaks(frame, "white") end})
end
function acts.barrel(t)  -- a barrel with the nose as its tap
  return {eyes = "none", mouth = "none", hat_size = 0, front = function()
    plate(-30, -34, 56, 80, 8) paint "wood" for x = -19, 17, 12 do box(x, -34, 1, 80) end mark "wood_dark"
    for y = -24, 24, 48 do box(-31, y, 58, 6) end thin("tv_metal", "tv_metal_dark")
    circle(0, 4, 9) plain "ink" placed(wave(t + 0.25) * 3, 4, 0, 1.2, 1.2, prankster.nose, 4, 0)
    if t < 0.5 then line(2, 38, 8, 38, 14) thin "water" end
  end}
end
function acts.boxxedpep(t)  -- a box that stands upside down, with his legs on top
  return joined(front, {head_size = 0, at = {0, 60}, front = function()
    for side = -1, 1, 2 do
      line(5, side * 10, -56, side * 12, -74 + wave(t + 0.25) * side * 3) paint "bow"
      ellipse(side * 15, -76 + wave(t + 0.25) * side * 3, 9, 5) paint "cap"
    end
    box(-26, -64, 52, 44) paint "crust_light" box(-4, -64, 8, 7) mark "carton"
    word("THIS SIDE", 0, -54, 0.9, 1.1) word("DOWN", 0, -44, 1.3, 1.3) mark "sauce"
  end})
end
function acts.knight(t)  -- a kettle
  return {eyes = "none", mouth = "none", hat_size = 0, at = {-6, 0}, front = function()
    line(9, 14, 6, 30, 0, 38, -10) paint "steel"
    blob(-24, 20, -24, -10, -12, -22, 12, -22, 22, -10, 22, 20) paint "steel"
    bend(4, -18, -18, 0, -40, 18, -18) paint "wood" plate(-9, -9, 24, 10, 4) plain "ink"
    circle(0, -4, 2.2) circle(9, -4, 2.2) plain "white" circle(42 + t * 4, -18 - t * 10, 3 + t * 4) dab "white"
  end}
end
function acts.ghost(t)  -- a sheet with a nose
  return joined(front, {head_size = 0, front = function()
    blob(-28, 36, -23, -2, -30, -28, -14, -16, 0, -20, 14, -16, 30, -28, 23, -2, 28, 36) paint "spirit"
    ellipse(-8, -4, 4, 6) ellipse(6, -4, 4, 6) mark "ink"
    placed(0, wave(t + 0.25), 0, 1, 1, blob, -2, 4, 8, 2, 25, 3, 9, 10, -2, 10) thin("spirit", "water_shade")
  end})
end
function acts.duva(_, frame)  -- the hen sits on his nose
  return {eyes = "open", look = {1, -0.3}, mouth = "wobbly", at = {-16, 8}, front = function()
    placed(15, -12, 0, 0.42, 0.42, pictures.spr_mortwalk, frame, sprites.spr_mortwalk)
  end}
end
function acts.golf(t)  -- the golf ball lies on his nose
  return {look = {1, 0}, eyes = "wide", mouth = "wobbly", at = {-14, 0}, front = function()
    circle(31, -8, 6) thin("white", "white_shade")
    placed(6, -30 + wave(t + 0.25) * 3, -50, 1, 1, function()
      line(2.5, 0, -20, 0, 16) thin "steel" ellipse(-4, 18, 8, 4) thin "tv_metal"
    end)
  end}
end
function acts.shotgun(t)  -- a flower grows out of the mill's barrel
  return {eyes = "happy", mouth = "smile", at = {-14, 4}, hand2 = {18, 8},
          hold2 = lying_at(0, 0, -30, kitchen.mill, 0.7),
          front = function()
            line(2, 36, 8, 40, -12) thin "pepper"
            for i = 0, 4 do local x, y = toward(i * 72 + t * 30, 6) circle(40 + x, y - 16, 4) end thin "ham"
            circle(40, -16, 3) thin "star"
          end}
end
function acts.chainsaw(_, frame)  -- shaves with the saw
  return {look = {1, 0.6}, mouth = "puffed", shake = 1, at = {-10, 0}, front = function()
    blob(-8, 8, 4, 10, 14, 14, 12, 26, -2, 24) thin "white"
    plate(8, 12 + frame % 2, 50, 12, 6) thin "steel"
    for x = 12, 52, 6 do polygon(x, 12, x + 3, 8, x + 6, 12) end plain "steel"
  end}
end
function acts.revolver(t)  -- squirts water into his own face
  return {eyes = "pinched", mouth = "tongue", at = {-12, 0}, hand2 = {28, 2},
          front = function()
            placed(44, 6, 0, -0.8, 0.8, kitchen.icing_gun) bend(3, 34, 0, 22, -10, 10, -7) thin "water"
            for i = 0, 3 do circle(8 - i * 5, -12 - (t + i / 4) % 1 * 12, 2.2) end thin "water"
          end}
end
function acts.rocket(t, frame)  -- watches a film, with popcorn
  return {eyes = "none", mouth = "open", hat = 70, wind = 1, at = {-8, 0}, hand2 = {16, 8},
          back = function() streaks(frame, "white") end, front = function()
            box(-6, -12, 13, 9) thin "danger" box(8, -12, 12, 9) thin "water" line(2, -14, -9, 18, -10) plain "white"
            polygon(20, 12, 40, 12, 37, 36, 23, 36) thin("white", "sauce")
            for i = 0, 3 do circle(23 + i * 5, 10 - (i + frame) % 2 * 4, 4) end thin "star"
          end}
end
function acts.weenie(t)  -- catches a sausage with a lasso
  return {eyes = "keen", mouth = "grin", hat = 30, at = {-10, 8}, hand2 = {10, -22}, front = function()
    placed(6, 30 + wave(t + 0.25) * 2, 14, 2.6, 1.6, food.sausage)
    line(1.8, 14, -16, 20, -34)
    placed(20, -36, wave(t + 0.25) * 12, 1, 1, bend, 1.8, -24, 0, 0, -7, 24, 0, 0, 7, -24, 0)
    thin "dough"
  end}
end
function acts.cheeseball(t, frame)  -- only the nose and the cap stick out of the cheese
  return {eyes = "none", mouth = "none", hat_size = 0, head_size = 0, back = function() streaks(frame, "white") end,
          front = function()
            placed(0, 0, t * 360, 1, 1, function()
              placed(26, 0, 0, 1.3, 1.3, prankster.nose, 1, 0) own_hat(-4, -24, 0.7)
              circle(0, 0, 26) paint "cheese" circle(-14, 12, 5) circle(8, -18, 4) circle(14, 16, 4) mark "cheese_dark"
            end)
          end}
end
function acts.tumble(t, frame)  -- a spinning top
  return joined(front, {head_size = 0, at = {0, 60}, back = function() streaks(frame, "white") end, front = function()
    local wide = 0.4 + math.abs(wave(t + 0.1)) * 0.6
    placed(0, -62, 180 + wave(t) * 8, wide, 0.8, function()
      prankster.skull() paint "pale" own_hat(0, -12, 0.9) placed(0, -4, 0, 1, 1, eyes.dizzy)
    end)
    placed(0, -78, -90, 1, wide, prankster.nose, 4, 0)
    for side = -1, 1, 2 do bend(1.5, side * 24, -76, side * 32, -60, side * 24, -44) end plain "white"
  end})
end
