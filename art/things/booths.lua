-- Booths in which the chef and the rider take turns: small huts with a curtain. Their floor lies 46 px below the
-- origin.

local function hut(colour, drawn, inside)
  box(-50, -74, 100, 120) paint "night"
  if inside then inside() end
  for side = -1, 1, 2 do  -- `drawn` says how far the curtain is shut
    local edge = side * mix(42, -1, drawn)
    polygon(side * 50, -74, side * mix(24, -1, drawn), -74, edge, -10, edge, 40, side * 50, 40) paint(colour)
    for x = 0, 48, 12 do line(1.5, side * x, -74, side * (x + 2), 40) end mark(shade(colour))
    box(side * 53 - 4, -76, 8, 122) paint "wood"
  end
  polygon(-64, -70, -52, -94, 52, -94, 64, -70)
  for x = -54, 54, 18 do circle(x, -70, 9) end
  paint(colour)
  for x = -45, 45, 36 do polygon(x, -60, x * 0.82, -96, x * 0.82 + 15, -96, x + 18, -60) end mark "white"
end

local function riding(pose) mounted(pose) end  -- `mounted` is defined only after this file is read
local function small(figure, pose) return function() sized(figure, 0.85)(pose) end end

local function sign(name, colour, other)
  pictures[name] = function()
    hut(colour, 0)
    box(-3, 0, 6, 46) paint "wood"
    circle(0, -18, 33) paint "star" circle(0, -18, 28) mark "white"
    placed(-2, -14, 0, 0.8, 0.8, bust, joined(other, {body = function() end, scarf = false}),
           {t = 0, frame = 0, hat_size = other == chef and 0.6 or 1, mouth = "grin", eyes = "wink"})
  end
end
sign("spr_vavevarsign", "sauce", builds.rider)
sign("spr_pepsign", "green", chef)
sign("spr_pepsignN", "green", prankster)

local function booth(name, whose, colour, figure, bored, ready)
  local function waiting(frame, row)
    hut(colour, 0, small(figure, joined({t = frame / row.frames, frame = frame, squash = frame // 3 * 0.05}, bored)))
  end
  pictures[name .. whose] = waiting
  pictures[name .. "1" .. whose] = waiting
  -- The curtain shuts, and the other one steps out.
  pictures[name .. "2" .. whose] = function(frame)
    local pose = joined({t = 0, frame = frame}, ready)
    if frame >= 9 then
      hut(colour, 0)
      pose.squash = frame == 9 and -0.25 or frame == 10 and 0.2 or 0
      figure(pose)
      for side = -1, 1, 2 do twinkle(side * (40 + frame * 2), -40 - side * 10, 24 - frame) end
      return thin "star"
    end
    local rattle = frame > 2 and frame % 2 * 2 - 1 or 0
    placed(0, 46, rattle * 3, 1, 1, placed, 0, -46, 0, 1, 1, hut, colour, math.min(frame / 2, 1), small(figure, pose))
    if rattle ~= 0 then dust(rattle * 52, 40, 12, frame % 3 / 3) end
  end
end

booth("spr_vavazuzswitch", "", "sauce", chef_figure,
      {view = "front", eyes = "half", look = {0, 0}, mouth = "flat", hand = {14, 8}, hand2 = {-14, 6}},
      {view = "front", eyes = "happy", mouth = "grin", hand = {-22, -16}, hand2 = {22, -16}, grip = "open",
       grip2 = "open"})
booth("spr_vavazuzswitch", "N", "sauce", person(prankster),
      {eyes = "half", mouth = "smirk", lean = -10, hand = {-14, 8}, foot2 = {16, -4, -40}},
      {view = "front", eyes = "wink", mouth = "grin", hand = {-28, -14}, hand2 = {28, -14}, grip = "open",
       grip2 = "open"})
booth("spr_vavevarswitch", "", "green", riding,
      {eyes = "shut", mouth = "o", lean = 30, head = 20, stage = {eyes = "bored"}},
      {eyes = "happy", mouth = "grin", hand = {-16, -24}, grip = "open", stage = {eyes = "happy", nod = -14}})

-- ---- The cards in between ----

local function card(ground, rays, name, figure, pose)
  return function()
    box(0, 0, 960, 540) plain(ground)
    beams(480, 260, 14, 700, 4) mark(rays)
    placed(480, 250, -4, 3.4, 3.4, figure, joined({t = 0.25, frame = 0}, pose))
    placed(480, 470, -4, 1, 1, headline, name, 9, "star", "digit_shade")
  end
end
pictures.spr_charswitch_cardvavevar = card("green_shade", "green", "VAVEVAR & VEDIR", riding, {
  mirrored = true, shift = 4, lean = 14, eyes = "keen", mouth = "grin", hand2 = {30, -10}, grip2 = "point", wind = 1,
  stage = {legs = "blur", eyes = "glare"},
})
pictures.spr_charswitch_cardpep = card("black", "night", "VAVAZUZ", chef_figure, {
  view = "front", eyes = "wide", look = {0, 0}, brow = -20, mouth = "grin", hat_size = 0.7, hat = 40, squash = 0.1,
  hand = {-24, -8}, hand2 = {24, -8}, grip = "thumb", grip2 = "thumb", before = sweat(0, -62, 1),
})
pictures.spr_charswitch_cardpepN = card("black", "night", "NOT VAVAZUZ", person(prankster), {
  eyes = "wink", mouth = "tongue", hat = 20, lean = -8, hand = {-20, 12}, hand2 = {14, -18}, grip2 = "flat",
  foot2 = {20, -12, -40},
})
