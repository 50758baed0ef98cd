-- Effects that disappear after their last frame. Their origin is 46 px above the player's feet.
-- An effect is nearly at its largest in the first frame, and falls apart in the others.
-- Effects on a running player are rings, open from the first frame, so that they never hide the player.

local feet = 46

-- Draws each of these sprites by `draw(t, frame, row)`: t goes from 0 to nearly 1.
local function particles(names, draw)
  for name in names:gmatch "%S+" do
    pictures["spr_" .. name] = function(frame, row) draw(frame / row.frames, frame, row) end
  end
end

local function slowing(t) return 1 - (1 - t) ^ 3 end  -- from 0 to 1, fast at first

-- Calls `draw` `count` times, each time turned a step further around (0, 0).
local function all_round(count, angle, draw)
  for i = 1, count do placed(0, 0, angle + i * 360 / count, 1, 1, draw, i) end
end

-- Adds a spark that points upwards, between two distances from (0, 0).
local function spark(near, far, width)
  polygon(0, -near, width, -mix(near, far, 0.7), 0, -far, -width, -mix(near, far, 0.7))
end

-- ---- Dust ----

-- Draws balls {x, y, radius} as one cloud. It dissolves from the side of (from_x, from_y), until only curls are left.
local function cloud(balls, t, from_x, from_y, colour)
  for _, ball in ipairs(balls) do circle(ball[1], ball[2], ball[3] * (1 - t * t * 0.5)) end
  cover("anywhere", colour or "white", shade(colour or "white"), 1, 3, colour and "ink" or "#7c7098", 1)
  if t < 0.4 then return end
  for _, ball in ipairs(balls) do
    local x, y, radius = table.unpack(ball)
    local far = math.max(math.sqrt((from_x - x) ^ 2 + (from_y - y) ^ 2), 1)
    local aside = radius * mix(1.5, 0.3, t) / far
    circle(x + (from_x - x) * aside, y + (from_y - y) * aside, radius * (0.5 + t * 0.3))
  end
  erase()
end

-- Dust that rolls along the ground, to the left or to both sides, with the largest ball in front.
local function rolling(reach, size, sides)
  return function(t)
    local balls = {}
    for side = -1, sides == 2 and 1 or -1, 2 do
      for i = 0, t < 0.6 and 3 or 1 do
        local radius = size * (1 - i * 0.2) * (0.7 + slowing(t) * 0.3)
        local x = reach * (0.45 + slowing(t) * 0.55) - i * size * 0.8
        balls[#balls + 1] = {side * x, feet - radius - t * size * (1.1 - i * 0.3), radius}
      end
      if t < 0.4 then polygon(0, feet, side * reach * 0.8, feet, side * reach * 0.6, feet - size) end
    end
    cloud(balls, t, 0, feet)
  end
end
particles("particle_landing landcloud", rolling(36, 8, 2))
particles("particle_startdust slidecloud dashcloud dashcloud2 jumpdust", rolling(36, 10, 1))
particles("pogoeffect", rolling(44, 10, 2))
particles("particle_dash superdashcloud", function(t)
  rolling(62, 16, 1)(t)
  for i = 1, t < 0.5 and 3 or 0 do placed(-6, feet - 4, -86 + i * 17, 1, 1, spark, 30 + t * 110, 74 + t * 40, 2) end
  plain "white"
end)
particles("particle_groundpound groundpoundeffect", function(t)
  for i = -3, t < 0.4 and 3 or -4 do placed(0, feet, i * 24, 1, 1, spark, 26 + t * 150, 78 + t * 50 - i % 2 * 16, 5) end
  thin "danger_light"
  rolling(88, 17, 2)(t)
  for i = 1, 8 do circle((chance(i) - 0.5) * 170 * (0.3 + t), feet - 8 - wave(t / 2) * (30 + i * 5), 3.5 - t * 2) end
  thin "stone"
end)
-- A ring of dust, and the wake of the jump
particles("particle_jumpcloud particle_formjump highjumpcloud1 highjumpcloud2", function(t)
  for i = -1, t < 0.5 and 1 or -2 do placed(i * 10, feet, 0, 1, 1, spark, 6 + t * 70, 40 + t * 30 - i * i * 12, 2) end
  plain "white"
  local balls = {}
  for i = 1, 7 do
    local x, y = toward(i * 360 / 7, 14 + slowing(t) * 16)
    balls[i] = {x, feet - 7 + y * 0.2, 6.5 + y * 0.06}
  end
  cloud(balls, t, 0, feet - 7)
end)
particles("particle_step", function(t) cloud({{-3 - t * 7, -3 - t * 7, 5}, {2 - t * 3, -1 - t * 2, 3}}, t, 6, 2) end)

local function puff(colour)
  return function(t, _, row)
    local size, balls = row.width * 0.2, {}
    for i = 1, 7 do
      local x, y = toward(i * 360 / 7 + chance(i) * 20, size * (0.7 + slowing(t) * 1.1))
      balls[i] = {x, y - t * size * 0.4, size * (0.55 + i % 2 * 0.25)}
    end
    if t < 0.3 then circle(0, 0, size * 1.1) end
    cloud(balls, t, 0, 0, colour)
  end
end
particles("chainsawpuff smokingprojectile_puff", puff "stone")
particles("heatpuff", puff "danger_light")

-- A cloud where a figure bursts or vanishes. Its balls fly apart and leave the middle empty.
local function wreath(colour)
  return function(t, _, row)
    local size, balls = row.width * 0.1, {}
    for i = 1, 9 do
      local x, y = toward(i * 40 + chance(i) * 14, size * (5 + slowing(t) * 1.5 + i % 2 * 0.7))
      balls[i] = {x, y - t * size, size * (0.65 + chance(i, 2) * 0.6) * (1 - t * 0.3)}
    end
    cloud(balls, t, 0, 0, colour)
  end
end
particles("punchdust particle_poof particle_deflate gusbrickcloud genericpoofeffect", wreath())
particles("escapespawn", wreath "cap")
-- A small puff. The game makes several at once, behind flying enemies and out of things that break.
local function wisp(colour, far)
  return function(t)
    local reach = 1 + slowing(t) * far
    cloud({{-6 * reach, 2 * reach, 5.5}, {3 * reach, -5 * reach, 7}, {6 * reach, 5 * reach, 4}}, t, 0, 0, colour)
  end
end
particles("cloudeffect", wisp("dust", 0.6))
particles("deadjohnsmoke", wisp(nil, 2))
particles("stampedeclouds", function(t)
  cloud({{-24, -13 - t * 12, 13}, {0, -19 - t * 18, 19}, {25, -12 - t * 10, 12}}, t, 0, 10, "dust")
end)

for name, colour in pairs {beachsand = "crust_light", sand = "crust", snow = "white", planet = "stone"} do
  particles(name .. "particle", function(t)
    circle(-3, -2 - t * 6, 3 - t) circle(3 + t * 2, -1, 2.4 - t) thin(colour)
  end)
end

-- ---- Speed: around the middle of the body, 15 px below the origin ----

particles("speedlines", function(_, frame)
  for i = 0, 4 do
    placed(-30 - chance(frame, i) * 30, -24 + i * 15, 90, 1, 1, spark, -40 - chance(i, frame) * 30, 0, 1.8)
  end
  plain "white"
end)
particles("speedlinesup", function(_, frame)
  for i = 0, 5 do placed(-44 + i * 17, chance(frame, i) * 50, 0, 1, 1, spark, -50 - chance(i, frame) * 30, 0, 1.8) end
  plain "white"
end)

-- The air in front of a running player: an arc to the right, whose ends flutter back.
local function bow(colour, light, frame, size)
  for _, layer in ipairs {{colour, 1}, {light, 0.5}} do
    for side = -1, 1, 2 do
      local flutter, thick = chance(frame, side) * 26, layer[2]
      placed(0, 0, 0, size, size * side, polygon, 44 + thick * 14, 0, 40 + thick * 11, 19 + thick * 3, 26 + thick * 5,
             34 + thick * 7, 2 - flutter * 0.4, 44 + thick * 9, 6, 44 + thick * 2, -16 - (14 + flutter) * thick, 49,
             2, 41, 24, 31, 37, 16, 41, 0)
    end
    plain(layer[1])
  end
end
particles("chargeeffect", function(_, frame)
  placed(frame % 2 * 3, 6, 0, 1, 1, bow, "danger_light", "white", frame, 1)
end)
particles("crazyruneffect", function(t, frame)
  placed(8 - t * 30, 6, 0, 1, 1, bow, "danger", "danger_light", frame, 1 + t * 0.4)
end)
particles("superslameffect", function(_, frame) placed(0, 14, 90, 1, 0.9, bow, "danger_light", "white", frame, 1) end)
particles("piledrivereffect", function(t, frame)
  placed(0, 14, 90, 1 - t * 0.7, 1, bow, "water", "white", frame, 1 + t * 0.5)
end)

particles("crazyrunothereffect", function(t)  -- rings of air that the player has broken through
  for i = 2, 0, -1 do
    local x, high = 10 - i * 22 - slowing(t) * 30, (52 - i * 13) * (0.7 + slowing(t) * 0.5)
    ellipse(x, 10, high * 0.3, high) plain(i == 0 and "white" or "danger_light")
    ellipse(x + 6 * (1 - t) + 0.5, 10, high * 0.3, high - 3 * (1 - t)) erase()
  end
end)

-- ---- Sparks and stars ----

local function sparks(y, from, wide)
  return function(_, frame)
    for i = 0, 6 do
      local near = 4 + chance(i, frame) * 22
      placed(0, y, from + chance(frame, i) * wide, 1, 1, spark, near, near + 14 + chance(i + 3, frame) * 16, 2.2)
    end
    plain "danger_light"
    jagged(0, y, 6, 11, 4, frame * 25, frame) plain "white"
  end
end
particles("grindeffect", sparks(feet - 2, -92, 70))
particles("chainsaweffect", sparks(0, 0, 360))

particles("slapstar hurtstars", function(_, frame)
  star(0, 0, 14 - frame * 1.5, frame * 15) paint(frame % 2 == 0 and "star" or "white", "digit_shade")
end)

local function glitter(colour)
  return function(t, _, row)
    local size = row.width * 0.5 * math.min(0.6 + t * 3, (1 - t) * 1.3, 1)
    twinkle(0, 0, size) plain(colour)
    twinkle(0, 0, size * 0.55) plain "white"
    if t > 0.3 then all_round(4, 45, function() circle(0, -row.width * 0.45 * t, 1.5) end) plain(colour) end
  end
end
particles("particle_keysparkle grabeffect grabhangeffect factorycreateeffect", glitter "star")
particles("particle_teleport", glitter "mint")
for i = 1, 5 do
  particles("superchargeeffect" .. i, function(t, frame)
    placed(0, 0, i * 72 + frame * 9, frame % 2 * 2 - 1, 1.2 - t * 0.7,
           polygon, 4, -17, -7, 3, -1, 2, -4, 17, 8, -4, 1, -3)
    thin(frame % 2 == 0 and "white" or "star")
  end)
end

-- A ring of long points, which bursts. After that only the points fly on.
local function bang(points, colour, light, seed)
  return function(t, frame, row)
    local size = row.width * 0.62
    if t < 0.3 then
      local hole = size * (0.84 + t * 0.5)
      jagged(0, 0, points, size * (1.5 + t * 0.5), hole * 1.08, 0, seed) paint(frame == 0 and light or colour, colour)
      jagged(0, 0, points, size * (1.2 + t * 0.45), hole, 0, seed) mark(light)
      jagged(0, 0, points, hole * 1.08 + 1.5, hole * 0.9 + 1.5) mark "ink"
      jagged(0, 0, points, hole * 1.08, hole * 0.9) erase()
    else
      all_round(points, 0, function(i)
        local far = size * (1 + t * 0.8) * (0.8 + chance(i, seed) * 0.2)
        spark(far, far + size * (1.1 - t) * 0.6, 7 * (1 - t) + 1)
      end)
      thin(colour)
    end
  end
end
particles("bangeffect machalleffect shotgunimpact", bang(8, "star", "white", 1))
particles("particle_impact bumpeffect", bang(7, "white", "white", 2))
particles("kungfueffect", bang(9, "danger", "danger_light", 3))
particles("spikehurteffect", bang(11, "scarf", "white", 4))
particles("pistoleffect", bang(5, "danger_light", "white", 5))
particles("stompeffect", function(...) placed(0, 0, 0, 1.3, 0.55, bang(8, "star", "white", 6), ...) end)
for i, colour in ipairs {"star", "danger", "suit", "water"} do
  particles("explosioneffect_punch" .. i, bang(6 + i, colour, "white", i))
end

local function ring(radius, width, colour)
  circle(0, 0, radius) plain(colour) circle(0, 0, radius - width) erase()
end
local function pop(colour, drops)
  return function(t, _, row)
    local radius = row.width * (0.5 + slowing(t) * 0.16)
    if t < 0.6 then ring(radius, 6 * (0.7 - t), "white") end
    all_round(drops, 12, function(i) spark(radius * (0.85 + t * 0.4), radius * (1.4 - i % 2 * 0.2), 4 * (1 - t)) end)
    thin(colour)
  end
end
particles("particle_pop balloonpop", pop("suit", 7))
particles("particle_bubblepop", pop("water", 10))
particles("parryeffect", pop("white", 8))
particles("pizzaportalfade vavazuzteleporteffect", pop("mint", 12))

-- Rays behind a taunting figure
particles("taunteffect baddietaunteffect tauntafterimage tinytaunt", function(t, frame, row)
  local reach, y = row.width * 0.62 * (frame == 0 and 0.75 or 1 - t ^ 4 * 0.5), row.width > 64 and 6 or 20
  jagged(0, y, 12, reach, reach * 0.62, frame // 2 * 15, frame // 2) paint("danger", "danger")
  jagged(0, y, 12, reach * 0.84, reach * 0.54, frame // 2 * 15, frame // 2) mark "star"
end)

-- ---- Fire ----

-- An explosion shows fire as long as it hurts: up to the frame in the table's `key_frames`, or for half its frames. The
-- rest is smoke.
local function explosion(_, frame, row)
  local size, last = row.width * 0.42, tonumber(row.key_frames:match "%d+") or row.frames // 2
  local function balls(count, reach, radius, rise)
    local all = {}
    for i = 1, count do
      local x, y = toward(i * 360 / count + chance(i, count) * 24 + frame * (count % 2 * 14 - 7),
                          reach * (0.85 + chance(i) * 0.3))
      all[i] = {x, y - rise, radius * (0.8 + i % 2 * 0.35)}
    end
    return all
  end
  if frame == 0 then
    jagged(0, 0, 10, size * 1.3, size * 0.5, 0, 1) return paint("white", "white")
  elseif frame > last then
    local t = (frame - last) / (row.frames - last)
    return cloud(balls(9, size * (0.75 + t * 0.2), size * 0.34, t * size * 0.25), 0.3 + t * 0.7, 0, 0, "stone_shade")
  end
  local t = frame / last
  jagged(0, 0, 11, size * (1.6 - t * 0.7), size * 0.6, frame * 7, frame) thin "danger_light"
  for layer, colour in ipairs {"scarf", "danger", "danger_light", "white"} do
    local share = 1 - (layer - 1) * (0.17 + t * 0.17)
    local reach = size * (0.5 + slowing(t) * 0.22) * share
    if share > 0.1 then
      for _, ball in ipairs(balls(10 - layer, reach, size * 0.36 * share, layer * t * 2)) do
        circle(table.unpack(ball))
      end
      circle(0, 0, reach)
      if layer == 1 then bold(t > 0.75 and "stone_shade" or colour, 4) else plain(colour) end
    end
  end
end
particles([[bombexplosion playerexplosion particle_explosion dynamiteexplosion explosioneffect
            noisedynamiteexplode]], explosion)

particles("flamecloud player_firemouthjumpdust", function(t)
  for _, i in ipairs {-1, 1, 0} do
    flame(i * 18 * (0.7 + t), feet - 2, (24 - i * i * 8) * (1 - t * 0.85), t + i * 0.3)
  end
end)
particles("firemouthflame", function(t) flame(0, 8, 13 * (1 - t * 0.8), t * 2) end)

-- ---- Water, sweat, bubbles, notes ----

local function drop(size)
  circle(0, 0, size) polygon(-size * 0.85, -size * 0.5, 0, -size * 2.3, size * 0.85, -size * 0.5)
end

particles("watereffect", function(t)  -- a splash: a crown that collapses, and drops that fly off it
  local high, wide = 46 * math.max(wave(0.12 + t * 0.5), 0), 9 + slowing(t) * 6
  for i = -2, 2 do
    local x, y = i * wide * 1.3, feet - high * (1 - math.abs(i) * 0.18)
    polygon(i * wide * 0.6 - 9, feet, x, y, i * wide * 0.6 + 9, feet) circle(x, y + 2, 3.5 * (1 - t))
  end
  ellipse(0, feet - 1, wide * 3, 4 * (1 - t) + 1)
  cover("anywhere", "water", "white", 0, -3, "water_shade", 1)
  for i = -3, 3 do
    placed(i * 20 * (0.4 + t), feet - 30 - (44 - math.abs(i) * 9) * wave(t * 0.6), i * 20 + 180, 1, 1, drop, 4 - t * 2)
  end
  cover("anywhere", "white", "water", 1, 1, "water_shade", 1)
end)
particles("sweat", function(t)
  placed(t * 8, t * t * 10 - 4, -30 + t * 30, 1, 1, drop, 4.5) thin("water", "water_shade")
end)
particles("vomit", function(_, frame) drop(2.5 + frame % 3) thin("pepper", "pepper_dark") end)
particles("bubbles", function(_, frame)
  circle(0, 0, 5 + frame % 2) thin("#c8f0ff", "water") circle(-2, -2, 1.5) mark "white"
end)
particles("notes", function(_, frame)
  ellipse(-5, 8, 4.5, 3.5) line(2.5, -1, 8, -1, -9)
  if frame % 2 == 0 then ellipse(8, 5, 4.5, 3.5) line(2.5, 12, 5, 12, -11) end
  line(3.5, -1, -8, frame % 2 == 0 and 12 or 6, frame % 2 == 0 and -11 or -5)
  thin(({"star", "scarf", "water", "pepper"})[frame + 1])
end)

-- ---- Pieces: another one in each frame ----

function shards(names, colour, dark)
  particles(names, function(_, frame, row)
    local size, places = row.width * 0.4, {}
    for i = 0, 4 do
      places[#places + 1], places[#places + 2] = toward(i * 72 + frame * 75, size * (0.55 + 0.55 * chance(frame, i)))
    end
    polygon(table.unpack(places)) thin(colour, dark or shade(colour))
    polygon(0, 0, size * 2, -size / 2, 0, size * 2) mark(dark or shade(colour))
  end)
end
shards("glassdebris", "#c8f0ff", "#8fc8e8")
shards("deadjohn_debris", "stone")
shards("forestblock_debris", "pepper")
shards("tntblockdebris", "sauce", "sausage_dark")
shards("tube_debris", "#5cc8a8", "#358a80")
shards("knightdebris", "tv_metal")
shards("boxxeddebris", "#d8a468", "#a87444")

particles("metaldebris secretmetalblock_debris shotgunblock_debris", function(_, frame)  -- a nut, a bolt, a plate
  if frame == 0 then jagged(0, 0, 3, 9, 9) thin("steel", "steel_shade") circle(0, 0, 3.5) return mark "ink" end
  if frame == 1 then box(-3, -6, 6, 17) box(-8, -10, 16, 6) return thin("steel", "steel_shade") end
  polygon(-12, -10, 10, -12, 4, -2, 12, 3, -10, 11) thin("steel", "steel_shade") circle(-6, -5, 2) mark "white"
end)
particles("wooddebris barrel_debris destroyable_debris barrelblock_debris", function(_, frame)
  placed(0, 0, frame * 50, 1 - frame % 2 * 0.25, 1, function()
    polygon(-13, -4, 9, -4, 14, -2, 8, 0, 12, 4, -13, 4, -10, 0) thin(frame < 2 and "wood_light" or "wood", "wood_dark")
    circle(-6, 0, 1.2) mark "ink"
  end)
end)
particles("cheese_debris slimedebris cheesepep_chunk cheeseball_debris", function(_, frame)
  placed(0, 2, frame * 70, 1, 1, drop, 6 - frame % 3) thin("cheese", "cheese_dark")
end)
particles("debris", function(_, frame)
  polygon(-8, 6, 8, 6, 8, -2 - frame, -5, -7 + frame) thin("cheese", "cheese_dark") circle(2, 1, 2.2) mark "cheese_dark"
end)
particles("pizzadebris", function(_, frame) placed(0, 0, frame * 80, 0.7, 0.7, food.slice) end)

-- Pieces that are knocked out of enemies, which are made of food
local giblets = {
  function()
    circle(0, 0, 7) thin("sausage", "sausage_dark") circle(-2, -2, 1.5) circle(3, 1, 1.5) mark "sausage_light"
  end,
  function() circle(0, 0, 6) thin "white" circle(2, 0, 2.5) mark "ink" end,
  function() bend(4.5, -7, 4, -5, -4, 3, -5, 7, 2) thin("pepper", "pepper_dark") end,
  function() drop(5) thin("sauce", "sausage_dark") end,
  function() polygon(-5, -6, 5, -6, 5, 7, 2, 7, 0, 1, -2, 7, -5, 7) thin("white", "white_shade") end,
  function() circle(0, 0, 5.5) thin "olive" circle(0, 0, 2) mark "cheese" end,
}
particles("baddiegibs baddie_debris", function(_, frame) giblets[frame % #giblets + 1]() end)
