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
pictures.spr_rank_letter = function(frame) letter(ranks[frame + 1][1], {left = -44, top = -58, unit_x = 22, unit_y = 19, width = 34}) cover("anywhere", ranks[frame + 1][2], ranks[frame + 1][3], 0, 12, "ink", 6) end
pictures.spr_ranksign = function(frame) box(-3, 0, 6, 32) paint("wood", "wood_dark") circle(0, -8, 22) paint(ranks[frame + 1][2], ranks[frame + 1][3]) word(ranks[frame + 1][1], 0, -18, 3.4, 5) mark "white" end
pictures.spr_pumpkincounter_rank = pictures.spr_ranks_hudfill
local poses = {
  waiting = {view = "front", eyes = "wide", mouth = "grit", hand = {5, -8}, hand2 = {-5, -8}},
  d = {view = "front", eyes = "half", mouth = "sad", head = 14, lean = 10, hand = {-4, 21}, hand2 = {4, 21}}, c = {eyes = "half", mouth = "flat", hand = {4, 6}, hand2 = {16, 4}, lean = -6},
  b = {view = "front", eyes = "open", mouth = "smile", hand = {-14, -20}, grip = "thumb"}, a = {view = "front", eyes = "wink", mouth = "grin", hand = {-16, -22}, hand2 = {16, -22}, grip = "thumb", grip2 = "thumb", foot = {-14, 0, 0}, foot2 = {14, 0, 0}},
  s = {view = "front", eyes = "happy", mouth = "scream", hand = {-16, -34}, hand2 = {16, -34}, grip = "open", grip2 = "open", foot = {-20, 0, 10}, foot2 = {20, 0, -10}}, p = {lean = -30, eyes = "fire", mouth = "grin", hand = {-20, 4}, hand2 = {30, -28}, grip2 = "point", foot = {-18, 0, 0}, foot2 = {24, -20, -50}, wind = 1},
}
for rank, pose in pairs(poses) do
  pictures["spr_rank_pose_" .. rank] = function(frame, row)
    local t = frame / row.frames
    large(2.9, 160, pose_of(pose, {t = t, frame = frame, squash = wave(t) * ((rank == "s" or rank == "p") and 0.12 or 0.04), y = 0}))
  end
end
pictures.spr_timesup_sign = function() word("TIME'S UP", 0, -34, 7.4, 12) cover("anywhere", "danger", "scarf_shade", 0, 6, "ink", 5) end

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
