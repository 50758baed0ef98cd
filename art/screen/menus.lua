-- Logos, ranks and the cards before a level.

local function pose_of(...)
  local pose = {}
  for _, part in ipairs {...} do for field, value in pairs(part) do pose[field] = value end end
  return pose
end
-- The chef, large: his feet so far below (0, 0).
local function large(size, feet, pose) placed(0, feet, 0, size, size, placed, 0, -46, 0, 1, 1, chef_figure, pose) end

-- ---- Logos ----

pictures.spr_intro_title = function() placed(0, 0, -3, 1, 1, function() word("VANTRELL", 0, -80, 14, 22) end) cover("anywhere", "digit", "danger", 0, 12, "ink", 6) placed(-268, -56, -20, 1.5, 1.5, chef.hat, 20) end
pictures.spr_title = function() placed(0, 0, -2, 1, 1, word, "VANTRELL", 0, -44, 13, 21) cover("anywhere", "digit", "danger", 0, 10, "ink", 5) end
pictures.spr_intro_quillfen = function() box(-240, -135, 480, 270) plain "#241a38" word("OUR STUDIO", 0, -20, 7, 9) plain "white" star(0, -70, 26) plain "digit" end
pictures.spr_intro_sound = function() box(-480, -270, 960, 540) plain "#241a38" word("LOUD PANS", 0, 40, 12, 17) plain "white" circle(-30, -70, 70) line(26, 30, -70, 170, -110) plain "tv_metal" circle(-30, -70, 54) plain "tv_metal_dark" end

-- ---- Ranks ----

local ranks = {{"D", "#7f9ad0", "#4c62a4"}, {"C", "#5fc07a", "#2f8a5c"}, {"B", "#4aa8f0", "#2a68c0"}, {"A", "#ff6a5a", "#c02c48"}, {"S", "#ffd23f", "#e8861c"}, {"P", "#c86aff", "#7a2cc8"}}
pictures.spr_rank_letter = function(frame)  -- served on a plate
  local name, colour, darker = table.unpack(ranks[frame + 1])
  circle(0, 0, 80) cover("anywhere", "white", "letter_shade", 3, 5, "ink", 4)
  circle(0, 0, 72) mark(colour) circle(0, 0, 68) mark "white" circle(0, 0, 62) mark "#e4def4" circle(2, 3, 60) mark "white"
  letter(name, {left = -27, top = -38, unit_x = 14, unit_y = 12.5, width = 20}) cover("anywhere", colour, darker, 0, 7, "ink", 4)
end
pictures.spr_ranksign = function(frame) box(-3, 0, 6, 32) paint("wood", "wood_dark") circle(0, -8, 22) paint(ranks[frame + 1][2], ranks[frame + 1][3]) word(ranks[frame + 1][1], 0, -18, 3.4, 5) mark "white" end
pictures.spr_pumpkincounter_rank = pictures.spr_ranks_hudfill

-- What he has cooked, on his hand.
local function pizza(pose, burnt)
  ellipse(0, -7, 21, 6.5) paint(burnt and "#4a3c48" or "crust", burnt and "ink" or "crust_dark") ellipse(0, -8, 17, 4) mark(burnt and "ink" or "cheese")
  for i = 0, 4 do
    local turned = (pose.t + i) / 5 * 2 * math.pi
    ellipse(math.cos(turned) * 11, -8 + math.sin(turned) * 2, 3, 1.5)
  end
  mark(burnt and "danger" or "sauce")
end
local function serves(pose) return function() pizza(pose) end end
local dishes = {
  d = function(pose)
    pose.hold2 = function()
      pizza(pose, true)
      for i = 0, 2 do local up = (pose.t + i / 3) % 1 circle(4 + wave(up) * 4, -16 - up * 40, 3 + up * 5) dab("#3a3450", "ink") end
    end
  end,
  c = function(pose) pose.hold2 = function() ellipse(6, -6, 19, 3.5) paint "white" circle(6, -11 - math.max(wave(pose.t), 0) * 2, 3) thin("pepper", "pepper_dark") end end,
  b = function(pose) pose.hold2 = serves(pose) end,
  a = function(pose)
    pose.hold = function() placed(0, -8 - wave(pose.t) * 8, -10, 1, 1, pizza, pose) end
    pose.hold2 = function() placed(0, -8 + wave(pose.t) * 8, 10, 1, 1, pizza, pose) end
  end,
  s = function(pose)
    pose.hold2 = function()
      for side = -1, 1, 2 do bend(2.5, side * 10, -28, side * 18, -25, side * 8, -16) end thin("star", "digit_shade")
      blob(-12, -32, 12, -32, 10, -17, 0, -11, -10, -17) box(-2.5, -13, 5, 18) box(-9, 5, 18, 5) paint("star", "digit_shade") star(0, -23, 6) mark "white"
    end
  end,
  p = function(pose)
    pose.hold2 = function()
      placed(0, 0, 28, 1, 1, function() line(4.5, 0, 12, 0, -26) ellipse(0, -33, 8, 12) paint("star", "digit_shade") ellipse(-2, -35, 3, 6) mark "white" end)
      for i = 0, 2 do star(2 + i * 14, -48 + i * i * 7, 3 + wave(pose.t + i / 3) * 2) end dab "white"
    end
  end,
}
local poses = {
  waiting = {view = "front", eyes = "wide", mouth = "grit", hand = {5, -8}, hand2 = {-5, -8}},
  d = {view = "front", eyes = "half", mouth = "sad", head = -10, lean = -6, hat = -50, hat_size = 0.7, hand = {-4, 21}, hand2 = {28, 10}, grip2 = "flat"},
  c = {eyes = "half", mouth = "flat", hand = {-8, 14}, hand2 = {30, 4}, grip2 = "flat", lean = -6},
  b = {view = "front", eyes = "open", mouth = "smile", hand = {-12, 12}, hand2 = {28, -8}, grip2 = "flat"},
  a = {view = "front", eyes = "wink", mouth = "grin", hand = {-28, -14}, hand2 = {28, -14}, grip = "flat", grip2 = "flat", foot = {-14, 0, 0}, foot2 = {14, 0, 0}},
  s = {view = "front", eyes = "happy", mouth = "scream", hand = {-20, -34}, hand2 = {28, -24}, grip = "open", foot = {-20, 0, 10}, foot2 = {20, 0, -10}},
  p = {lean = -30, eyes = "fire", mouth = "grin", hand = {-20, 4}, hand2 = {34, -22}, foot = {-18, 0, 0}, foot2 = {24, -20, -50}, wind = 1},
}
for rank, pose in pairs(poses) do
  pictures["spr_rank_pose_" .. rank] = function(frame, row)
    local t = frame / row.frames
    local now = pose_of(pose, {t = t, frame = frame, squash = wave(t) * ((rank == "s" or rank == "p") and 0.12 or 0.04), y = 0})
    if dishes[rank] then dishes[rank](now) else now.shift = frame % 2 end
    large(2.9, 160, now)
  end
end
pictures.spr_timesup_sign = function()
  for side = -1, 1, 2 do bend(5, side * 100, -56, side * 104, -66, side * 96, -75) end thin("wood_light", "wood")  -- its ropes have snapped
  plate(-152, -58, 304, 118, 10) paint("wood", "wood_dark") plate(-142, -48, 284, 96, 6) mark "#fff6dc"
  word("TIME'S UP", 0, -34, 6, 9) cover("anywhere", "danger", "scarf_shade", 0, 4, "ink", 3)
  word("KITCHEN CLOSED", 0, 22, 2.4, 3) plain "ink"
end

-- ---- The cards before the levels, in the order of the television's backgrounds ----

local cards = {{"#5c4a8c", "#7a64b0"}, {"#3c6ca8", "#5c8cc8"}, {"#8c6a48", "#ac8a60"}, {"#a8943c", "#c8b45c"}, {"#5c5c70", "#7c7c94"}, {"#c87c3c", "#e89c58"}, {"#3c506c", "#5c7090"}, {"#7aa03c", "#9ac05c"}, {"#b8643c", "#d8845c"}, {"#3ca8d0", "#64c8e8"},
               {"#3c8a50", "#5caa70"}, {"#2c2460", "#4c4088"}, {"#5cc05c", "#84e084"}, {"#6c6c80", "#8c8ca4"}, {"#4c7a48", "#6c9a68"}, {"#8c6438", "#ac8450"}, {"#8ac8e8", "#b4e4f8"}, {"#745038", "#947058"}, {"#d078b0", "#f0a0d0"}, {"#5c2c5c", "#7c4c80"}}
pictures.spr_titlecard = function(frame)
  local colours = cards[frame + 1]
  box(0, 0, 960, 540) plain(colours[1])
  for i = 0, 15 do local a, b = math.rad(i * 22.5), math.rad(i * 22.5 + 11) polygon(480, 400, 480 + math.cos(a) * 900, 400 + math.sin(a) * 900, 480 + math.cos(b) * 900, 400 + math.sin(b) * 900) end plain(colours[2])
  placed(480, 480, 0, 3.4, 3.4, placed, 0, -46, 0, 1, 1, chef_figure, pose_of(poses[({"b", "a", "s", "p", "c"})[frame % 5 + 1]], {t = 0.2, frame = 0}))
end
local titles = {"FRONT DOOR", "KNIGHT SHIFT", "OLD STONES", "DEEP CELLAR", "DRY LAND", "COLD EARTH", "HAY DAY", "LAST ROUND", "SEASIDE", "GREEN THUMBS",
                "HIGH ORBIT", "MINI GOLF", "TRAFFIC", "DOWN THE DRAIN", "TIN CANS", "EVERYBODY OUT", "OVEN READY", "COLD CUTS", "UPSTAIRS", "CAKE DAY"}
local function title(text) return function() placed(448, 120, -2, 1, 1, word, text, 0, -40, math.min(11, 160 / #text), 18) cover("anywhere", "white", "digit", 0, 8, "ink", 6) end end
pictures.spr_titles1 = function(frame) title(titles[frame + 1])() end
pictures.spr_titles2 = function(frame) title(titles[frame + 11])() end
pictures.spr_titlecard_secret = function() pictures.spr_titlecard(11) end
pictures.spr_titles_secret = title "TELL NO ONE"
