-- Fights by rounds look like a boxing booth at a fair: lamps, gloves, and a hammer with a bell.

local function lamps(x, y, to_x, to_y, count, size)
  for i = 0, count - 1 do
    local share = i / (count - 1)
    circle(mix(x, to_x, share), mix(y, to_y, share), size)
  end
  thin "cheese_light"
end

-- ---- Before the fight: cards ----

local function card(build, size, x, pose)
  enlarged(x, 447 - 46 * size, size, person(build),
           joined({t = 0.1, frame = 0, eyes = "keen", mouth = "grit", grip = "glove", grip2 = "glove", wind = 1}, pose))
end
local function bills()
  for i = -1, 1 do
    placed(4, 0, i * 16 - 60, 1, 1, function() plate(0, -6, 28, 12, 1) thin "pepper" circle(14, 0, 3) mark "white" end)
  end
end
local contenders = {
  chef = function() card(chef, 4.4, 170, {lean = 12, head = -8, hand = {-14, 0}, hand2 = {31, -10}, hat = 14}) end,
  painter = function()
    card(builds.painter, 4.1, 225, {lean = 10, mouth = "grin", hand = {-24, -14}, hand2 = {34, -16}})
  end,
  gunslinger = function()
    card(builds.gunslinger, 4.3, 230, {eyes = "half", mouth = "flat", hand = {-16, 4}, hand2 = {30, -8}})
  end,
  prankster = function()
    card(prankster, 4.3, 225, {lean = -6, eyes = "happy", mouth = "scream", hand = {-26, -18}, hand2 = {32, -14}})
  end,
  seller = function()  -- the seller offers money
    card(builds.sticks, 3.9, 225, {lean = -10, eyes = "half", mouth = "smirk", hand = {-14, 4}, grip = "open",
                                   hand2 = {28, -4, 0}, grip2 = "fist", hold2 = bills})
  end,
}
local function from_the_right(draw) placed(415, 0, 0, -1, 1, draw) end
local guards = {contenders.painter, contenders.gunslinger, contenders.prankster, contenders.seller}

pictures.spr_vsvavazuz = contenders.chef
function pictures.spr_vsvavazuzshadow() silhouette("ink", 0, contenders.chef) end
function pictures.spr_vsnoise() from_the_right(contenders.prankster) end
function pictures.spr_vsnoiseshadow() silhouette("ink", 0, pictures.spr_vsnoise) end
function pictures.spr_bosscontrollerOLD_card(frame) from_the_right(guards[frame + 1]) end

function pictures.spr_vstitle()
  for side = -1, 1, 2 do line(5, 480 + side * 250, 0, 480 + side * 220, 60) end paint "wood_light"
  placed(480, 96, -2, 1, 1, function()
    plate(-300, -62, 600, 124, 16) bold("jacket", 8, 4)
    plate(-286, -48, 572, 96, 10) bold("carton", 0, 2)
    lamps(-293, -55, 293, -55, 20, 5) lamps(-293, 55, 293, 55, 20, 5)
    placed(0, -14, 0, 1, 1, headline, "BOXING BOOTH", 6.6, "scarf", "scarf_shade")
    word("TONIGHT ONLY, AS EVERY NIGHT", 0, 25, 2, 2.5) plain "ink"
  end)
  placed(480, 250, 0, 1, 1, headline, "VS", 15, "white", "white_shade")
end

-- ---- Between the rounds: the board that is carried round the ring ----

local rounds = {"ROUND 1", "ROUND 2", "ROUND 3", "ROUND 4", "ROUND 5", "AGAIN!"}
function pictures.spr_bossrounds(frame)
  placed(0, 0, frame % 2 * 4 - 2, 1, 1, function()
    line(9, -60, 30, -60, 98) line(9, 60, 30, 60, 98) paint "wood"
    plate(-184, -74, 368, 132, 14) bold("jacket", 6, 4)
    plate(-168, -58, 336, 100, 8) bold("carton", 0, 2)
    lamps(-176, -66, 176, -66, 13, 5) lamps(-176, 50, 176, 50, 13, 5)
    placed(0, -8, 0, 1, 1, headline, rounds[frame + 1], 8, "digit", "danger")
  end)
  for side = -1, 1, 2 do  -- a hand of the pea that carries the board
    plate(side * 60 - 15, 68, 30, 26, 10) paint "pea"
    for y = 75, 87, 6 do line(2, side * 60 - 6, y, side * 60 + 14, y) end mark "pea_shade"
  end
end

-- ---- The clock: a hammer moves towards a bell, and the round ends when it rings ----

function pictures.spr_bosstimer_bar()
  line(8, 4, 4, 442, 4, 442, 42, 4, 42, 4, 4) paint "wood"
  lamps(14, 4, 420, 4, 24, 2.6)
end
sprites.spr_bosstimer_barfill.margin = 0
function pictures.spr_bosstimer_barfill()
  box(0, 0, 23, 30) plain "danger_light"
  polygon(0, 0, 11.5, 0, 23, 15, 11.5, 30, 0, 30, 11.5, 15) plain "danger"
end
function pictures.spr_bosstimer_hammer()
  line(5, 0, -2, 0, 26) paint "wood"
  plate(-11, -6, 22, 14, 3) paint "jacket" box(-4, -6, 8, 14) mark "brass"
end

local function bell(swing)
  line(5, 0, -30, 0, -16) paint "iron"
  placed(0, -16, swing, 1, 1, function()
    circle(-swing / 5, 33, 5) paint "iron"
    blob(-22, 30, -15, 18, -13, 4, 0, -3, 13, 4, 15, 18, 22, 30, 0, 33) paint "brass"
    line(3, -16, 22, 16, 22) mark "brass_shade" ellipse(-7, 9, 2.5, 6) mark "brass_light"
  end)
end
function pictures.spr_bosscontrollerOLD_bell(frame)
  if frame == 0 then return bell(0) end
  local side = frame % 2 * 2 - 1
  for _, away in ipairs {-1, 1} do
    for i = 0, 1 do
      bend(3, away * (27 + i * 7), -10 - i * 4, away * (32 + i * 8), 2, away * (27 + i * 7), 14 + i * 4)
    end
  end
  thin "white"
  bell(side * (30 - frame * 3))
end

-- ---- The corners ----

local function corner(build, size, y, calm, hurt)
  local seated = joined(build, {body = function(view) placed(0, -14, 0, 0.75, 0.55, build.body, view) end})
  return function(suffers)
    circle(0, 0, 66) paint "jacket" circle(0, 0, 57) mark "night_light"
    for turn = 0, 330, 30 do placed(0, 0, turn, 1, 1, polygon, 0, 0, 58, -8, 58, 8) end mark "night"
    enlarged(0, y, size, bust, seated, joined({t = 0, frame = 0, hat = 10}, suffers and hurt or calm))
    if suffers then enlarged(6, y - 5 * size, size * 0.8, dizzy_stars(0, -14), {t = 0.1, frame = 0}) end
    for i = 0, 1 do line(5, -64 + i * 4, 38 + i * 12, 64 - i * 4, 38 + i * 12) end paint "white"
    plate(-60, 58, 120, 16, 4) paint "brass" lamps(-50, 66, 50, 66, 7, 3.5)
    for side = -1, 1, 2 do
      placed(side * 36, 44 - (suffers and side * 6 or 0), side * 14, side * 1.5, 1.5, function()
        ellipse(-8, 6, 6, 5) thin "white" circle(0, 0, 10) paint "jacket"
      end)
    end
  end
end
local corners = {
  corner(chef, 1.7, 6, {mouth = "grit", brow = 14, hat_size = 0.8},
         {eyes = "pinched", mouth = "scream", hat_size = 0.6}),
  corner(builds.painter, 1.8, 4, {eyes = "keen", mouth = "grin"}, {eyes = "dizzy", mouth = "wobbly"}),
  corner(builds.gunslinger, 1.8, 4, {eyes = "half", mouth = "flat"}, {eyes = "dizzy", mouth = "sad"}),
  corner(prankster, 1.7, 8, {eyes = "keen", mouth = "grin"}, {eyes = "dizzy", mouth = "tongue"}),
  corner(builds.sticks, 1.5, 12, {eyes = "half", mouth = "smirk"}, {eyes = "wide", mouth = "scream"}),
}
function pictures.spr_round_boss_art(frame) corners[frame // 2 + 1](frame % 2 == 1) end

-- ---- The super attack ----

function pictures.spr_super_start_fx(frame, row)
  local t = frame / row.frames
  for i = 0, 7 do
    placed(0, 0, i * 45 + t * 60, 1, 1, polygon, 30 + t * 40, -9 * (1 - t), 92 - t * 10, 0, 30 + t * 40, 9 * (1 - t))
  end
  thin(frame % 2 == 0 and "danger_light" or "white")
  if t > 0.7 then return end
  jagged(0, 0, 12, 60 * (1 - t), 34 * (1 - t), t * 90) thin "danger"
  jagged(0, 0, 12, 44 * (1 - t), 24 * (1 - t), -t * 90) mark "danger_light"
end

function pictures.spr_superattack_bg()  -- the game repeats this picture, and moves it up by 20 px a frame
  box(0, 0, 960, 540) plain "#a81d44"
  for i = 0, 23 do
    local x, length = i * 41 + chance(i, 1) * 16, 120 + chance(i, 2) * 260
    local y = chance(i, 3) * 540
    for _, again in ipairs {-540, 0} do
      polygon(x, y + again, x + 9 + i % 3 * 7, y + again + length * 0.3, x + 5, y + again + length)
    end
  end
  plain "#e8313e"
  for i = 0, 11 do
    local x, y = i * 83 + chance(i, 4) * 40, chance(i, 5) * 540
    for _, again in ipairs {-540, 0} do polygon(x, y + again, x + 6, y + again + 60, x + 3, y + again + 220) end
  end
  plain "#ffd83d"
end
