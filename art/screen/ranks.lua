-- The rank screen: the letter, and a pose of the chef for each rank.

function pictures.spr_rank_letter(frame)  -- drawn on a plate
  local colour = rank_colour(frame)
  if frame >= 3 then jagged(0, 0, frame * 4, 78 + frame * 4, 74) bold(frame == 3 and "white" or "brass", 3, 3) end
  circle(0, 0, 78) bold("white", 5, 4)
  circle(0, 0, 71) mark(colour) circle(0, 0, 66) mark "white"
  circle(0, 0, 58) mark "#e4def4" circle(2, 3, 56) mark "white"
  if frame == 0 then line(3, 40, -68, 34, -50, 46, -40, 40, -26) line(3, -76, 20, -58, 24, -52, 40) mark "ink" end
  placed(0, -6, 0, 1, 1, headline, rank_letters[frame], 12.5, colour, shade(colour))
end

function pictures.spr_ranksign(frame)
  box(-3, 0, 6, 32) paint "wood"
  placed(0, -8, 0, 0.8, 0.8, pictures.spr_ranks_hudfill, frame)
end

-- ---- Things that the chef holds, drawn around his hand ----

local function pizza(t, burnt)
  ellipse(0, -7, 21, 6.5) paint(burnt and "ink_light" or "crust")
  ellipse(0, -8, 17, 4) mark(burnt and "ink" or "cheese")
  for i = 0, 4 do local x, y = toward((t + i) * 72, 11) ellipse(x, y / 5 - 8, 3, 1.5) end
  mark(burnt and "danger" or "sauce")
end

local function cup()
  for side = -1, 1, 2 do bend(2.5, side * 10, -28, side * 18, -25, side * 8, -16) end paint "brass"
  blob(-12, -32, 12, -32, 10, -17, 0, -11, -10, -17) box(-2.5, -13, 5, 18) box(-9, 5, 18, 5) paint "brass"
  star(0, -23, 6) mark "white"
end

local function glitters(t, ...)
  for i, at in ipairs {...} do twinkle(at[1], at[2], 4 + wave(t + i / 3) * 3) end
  plain "white"
end

-- ---- A pose for each letter. What is in front of the chef and behind him is drawn around his feet ----

local poses = {}

function poses.waiting(t, frame)  -- bites his nails
  return {view = "front", eyes = "wide", look = {frame < 4 and 1 or 0.4, -0.6}, brow = -16, mouth = "grit",
          shift = frame % 2, hand = {6, -6 - frame % 2 * 2}, hand2 = {-6, -8 + frame % 2 * 2},
          foot = {-4, 0, 0}, foot2 = {4, 0, 0},
          before = function(pose) placed(0, -74, 0, 1.5, 1, sweat(0, 0, 0.7), pose) end}
end

function poses.d(t)  -- with a burnt pizza, in the rain
  return {view = "front", eyes = "half", look = {0.6, 1}, brow = -18, mouth = "wobbly", head = -8, lean = -5, hat = -80,
          hat_size = 0.65, squash = 0.1 + wave(t) * 0.02, hand = {-4, 21}, hand2 = {26, 10}, grip2 = "flat",
          hold2 = function()
            pizza(0, true)
            for i = 0, 2 do
              local up = (t + i / 3) % 1 circle(6 + wave(up) * 4, -16 - up * 34, 3 + up * 4) dab "ink_light"
            end
          end,
          before = function()
            for i = 0, 5 do
              local y = (t * 2 + chance(i)) % 1 * 30 - 104
              line(1, i * 9 - 26, y, i * 9 - 27, y + 6)
            end
            plain "water"
            circle(-22, -106, 8) circle(-6, -110, 11) circle(11, -107, 9) ellipse(-4, -103, 26, 5) paint "ink_light"
          end}
end

function poses.c(t, frame)  -- with one pea on a plate
  return {eyes = frame == 6 and "shut" or "half", look = {1, 0.8}, mouth = "flat", lean = -6, hand = {-8, 14},
          hand2 = {30, 6}, grip2 = "flat",
          hold2 = function()
            ellipse(6, -6, 19, 3.5) paint "white"
            circle(6 + wave(t) * 9, -11, 3) paint "pepper"
          end}
end

function poses.b(t)  -- with a good pizza
  return {view = "front", mouth = "smile", look = {0, 0}, head = wave(t) * 5, squash = wave(t * 2) * 0.02,
          hand = {-18, 2}, grip = "thumb", hand2 = {28, -4}, grip2 = "flat",
          hold2 = function() pizza(0) steam(0, -16) {t = t / 2} end}
end

function poses.a(t)  -- dances with two pizzas
  local beat = wave(t)
  local function spun(side) return function() placed(0, -8 + side * beat * 7, side * 10, 1, 1, pizza, t) end end
  return {view = "front", eyes = "wink", mouth = "grin", lean = beat * 7, x = beat * -3, grip = "flat", grip2 = "flat",
          hand = {-28, -12 - beat * 4}, hand2 = {28, -12 + beat * 4}, hold = spun(-1), hold2 = spun(1),
          foot = {-14, math.min(beat, 0) * 8, 0}, foot2 = {14, math.min(-beat, 0) * 8, 0}}
end

function poses.s(t)  -- jumps for joy
  local up = wave(t / 2)
  return {view = "front", eyes = "happy", mouth = "scream", rise = up * 14, squash = 0.14 - up * 0.2, grip = "open",
          hand = {-24, -14 - up * 14}, hand2 = {28, -12 - up * 10}, hold2 = cup,
          foot = {-12 - up * 12, -up * 6, up * 30}, foot2 = {12 + up * 12, -up * 6, -up * 30},
          behind = function() glitters(t, {-48, -88}, {-56, -34}, {60, -40}, {24, -112}) end}
end

function poses.p(t)  -- floats, with food circling around him
  local function dishes(front)
    for i, kind in ipairs {"shroom", "cheese", "tomato", "sausage", "pineapple"} do
      local x, y = toward((i + t * 5) * 72, 54)
      if (y > 0) == front then placed(x, y / 5 - 26, x / 2, 0.55, 0.55, food[kind]) end
    end
  end
  return {view = "front", eyes = "fire", mouth = "grin", brow = 20, rise = 12 + wave(t) * 2, wind = 1.6,
          hand = {-24, -12}, hand2 = {24, -14}, grip = "open", foot = {-10, -2, -30}, foot2 = {10, -2, 30},
          hold2 = function()
            placed(0, 0, 16, 1, 1, function()
              line(4, 0, 14, 0, -26) ellipse(0, -33, 8, 12) paint "brass" ellipse(-2, -35, 3, 6) mark "white"
            end)
          end,
          behind = function()
            for _, i in ipairs {-2, 2, -1, 1, 0} do flame(i * 15, -10, 56 - math.abs(i) * 13, t + i * 0.3) end
            dishes(false)
          end,
          before = function() dishes(true) glitters(t, {52, -96}, {-46, -84}) end}
end

for suffix, figure in pairs {[""] = chef_figure, N = sized(joker, 0.9), R = person(builds.rider)} do
  for rank, pose_at in pairs(suffix == "N" and pranksters_ranks or poses) do
    pictures["spr_rank_pose_" .. rank .. suffix] = function(frame, row)
      local t = frame / row.frames
      local pose = pose_at(t, frame)
      pose.t, pose.frame = t, frame
      ellipse(0, 160, 84, 11) plain "#241a3850"
      enlarged(0, 160 - 46 * 2.9, 2.9, figure, pose)
    end
  end
end
