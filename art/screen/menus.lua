-- Title, pause, options, ranks and the cards before a level.

local function pose_of(...)
  local pose = {}
  for _, part in ipairs {...} do for field, value in pairs(part) do pose[field] = value end end
  return pose
end
-- The chef, large: his feet so far below (0, 0).
local function large(size, feet, pose) placed(0, feet, 0, size, size, placed, 0, -46, 0, 1, 1, chef_figure, pose) end

-- ---- The living room ----

function pictures.spr_mainmenu_bg(frame)
  box(0, 0, 960, 400) plain(frame == 0 and "#5c4468" or "#54386c")
  for x = 0, 940, 48 do for y = 0, 380, 48 do polygon(x + 24, y + 8, x + 34, y + 24, x + 24, y + 40, x + 14, y + 24) end end plain(frame == 0 and "#654c72" or "#5f4178")
  box(0, 386, 960, 16) plain "#8c6474"
  box(0, 402, 960, 138) plain "#7c5048" for x = -200, 1100, 90 do line(3, 480 + (x - 480) * 0.7, 402, 480 + (x - 480) * 1.6, 540) end plain "#6c443f"
  ellipse(480, 480, 380, 48) plain "#a84858" ellipse(480, 480, 340, 38) plain "#b85c68" ellipse(480, 480, 260, 26) plain "#a84858"
  box(386, 60, 188, 150) paint("wood", "wood_dark") box(398, 72, 164, 126) mark "#24285c"  -- the window, with the tower
  circle(530, 104, 16) mark "#e8e0c0" polygon(446, 198, 452, 118, 478, 96, 504, 118, 510, 198) mark "#3c3468" box(474, 130, 8, 10) box(462, 156, 8, 10) mark "#ffe48a" line(6, 480, 72, 480, 198) line(6, 398, 135, 562, 135) mark "wood_dark"
  for _, x in ipairs {130, 800} do box(x - 44, 96, 88, 66) paint("star", "digit_shade") box(x - 36, 104, 72, 50) mark "#f2ecd8" placed(x, 134, 0, 0.55, 0.55, x < 400 and chef.hat or function() star(0, -14, 30) end, 0) if x > 400 then mark "danger" end end
  if frame == 1 then for i = 0, 9 do bend(2, i * 96, 0, i * 96 + 48, 30, i * 96 + 96, 0) end dab "ink" for i = 0, 9 do circle(i * 96 + 48, 34, 9) end paint("#ff9a3c", "#d0641c") end
end
pictures.spr_menudark = function() box(0, 0, 960, 540) plain "#0c0824d8" end

-- A television on its stand; the screen shows who plays in that slot.
local function set(number)
  return function(show)
    box(-70, 76, 140, 34) paint("wood", "wood_dark")
    blob(-118, 0, -114, -70, -90, -84, 90, -84, 114, -70, 118, 0, 114, 66, 90, 80, -90, 80, -114, 66) paint(({"tv", "#5cb0a8", "#b86ac0"})[number], ({"tv_dark", "#387c7c", "#7c4090"})[number])
    blob(-96, 0, -92, -56, -70, -66, 40, -66, 62, -56, 66, 0, 62, 52, 40, 62, -70, 62, -92, 52) paint "#1c1830"
    if show then placed(-15, 0, 0, 1, 1, show) end
    for y = -40, 0, 40 do circle(90, y, 10) thin("tv_metal", "tv_metal_dark") line(2, 90, y, 96, y - 6) mark "ink" end
    for y = 26, 50, 7 do box(78, y, 24, 3) end dab "ink"
    line(4, -20, -84, -52, -108) line(4, 10, -84, 42, -108) thin("tv_metal", "tv_metal_dark")
  end
end
local function snow(frame) for y = -60, 56, 8 do for x = -76, 74, 8 do if chance(x + frame * 13, y) > 0.5 then box(x, y, 8, 8) end end end mark "#b4aec8" end
for number, prefix in ipairs {"spr_menutv_", "spr_menutv2_", "spr_menutv3_"} do
  local television = set(number)
  local function face_in(pose) placed(0, 22, 0, 1.3, 1.3, bust, chef, pose) end
  local function clipped(pose) return function() word(tostring(number), 0, -34, 11, 17) mark "#4a4470" end end
  pictures[prefix .. "idle"] = function() television(clipped()) end
  pictures[prefix .. "transition"] = function(frame) television(function() snow(frame) end) end
  pictures[prefix .. "selected"] = function(frame) television(function() blob(-80, 0, -76, -54, -56, -62, 52, -62, 74, -54, 78, 0, 74, 50, 52, 58, -56, 58, -76, 50) mark(frame % 2 == 0 and "#6cb8ff" or "#7cc4ff") word(tostring(number), 0, -34, 11, 17) mark "white" end) end
  pictures[prefix .. "confirm"] = function(frame) television(function() blob(-80, 0, -76, -54, -56, -62, 52, -62, 74, -54, 78, 0, 74, 50, 52, 58, -56, 58, -76, 50) mark(frame % 2 == 0 and "danger_light" or "danger") star(0, 0, 20 + frame * 3, frame * 12) mark "white" end) end
end

-- The chef before them, from behind when he looks at the middle one.
local watching = {left = {mirrored = true, mouth = "smile"}, middle = {view = "back"}, right = {mouth = "smile"}}
local function watch(...)
  local ways = {...}
  return function(frame, row)
    local t = frame / row.frames
    large(1.9, 96, pose_of(watching[ways[math.min(#ways, math.floor(t * #ways) + 1)]], {t = t, frame = frame, squash = #ways > 1 and 0.12 * wave(t / 2) or 0.03 * wave(t)}))
  end
end
for name, ways in pairs {left = {"left"}, middle = {"middle"}, right = {"right"}, lefttomiddle = {"left", "middle"}, middletoleft = {"middle", "left"}, middletoright = {"middle", "right"}, righttomiddle = {"right", "middle"}, forwardtoleft = {"right", "left"}} do
  pictures["spr_titlepep_" .. name] = watch(table.unpack(ways))
end
pictures.spr_titlepep_angry = function(frame) large(1.9, 96, {t = 0, frame = frame, view = "front", eyes = "open", look = {0, 0}, brow = 24, mouth = "grit", shift = frame % 2}) end
pictures.spr_titlepep_punch = function(frame) large(1.9, 96, {t = 0, frame = frame, view = "front", eyes = ({"pinched", "dizzy"})[frame % 2 + 1], mouth = ({"scream", "tongue", "grit"})[frame % 3 + 1], lean = ({-24, 20, -14, 26, -30, 12})[frame + 1], head = ({-20, 24, -30, 16, -10, 30})[frame + 1]}) end

pictures.spr_intro_title = function() placed(0, 0, -3, 1, 1, function() word("VANTRELL", 0, -80, 14, 22) end) cover("anywhere", "digit", "danger", 0, 12, "ink", 6) placed(-268, -56, -20, 1.5, 1.5, chef.hat, 20) end
pictures.spr_title = function() placed(0, 0, -2, 1, 1, word, "VANTRELL", 0, -44, 13, 21) cover("anywhere", "digit", "danger", 0, 10, "ink", 5) end
pictures.spr_intro_quillfen = function() box(-240, -135, 480, 270) plain "#241a38" word("OUR STUDIO", 0, -20, 7, 9) plain "white" star(0, -70, 26) plain "digit" end
pictures.spr_intro_sound = function() box(-480, -270, 960, 540) plain "#241a38" word("LOUD PANS", 0, 40, 12, 17) plain "white" circle(-30, -70, 70) line(26, 30, -70, 170, -110) plain "tv_metal" circle(-30, -70, 54) plain "tv_metal_dark" end

-- ---- Beside the televisions ----

pictures.spr_towerstatusmenu = function() box(-44, -60, 88, 150) paint("#8a6a9c", "#5f4674") for i = -1, 1 do box(i * 32 - 11, -78, 22, 20) end paint("#8a6a9c", "#5f4674") polygon(-20, -78, 20, -78, 0, -94) paint "sauce" box(-30, 10, 60, 40) paint "#2a2440" end
pictures.spr_percentstatemenu = function(frame) circle(0, 0, 27) paint(({"#8a98b8", "#9ab0c8", "#a8c8c0", "#b8d8a0", "#e0e080", "#ffd860", "#ffb840", "#ff8a40", "#ff5ad0"})[frame + 1]) placed(0, -4, 0, 0.95, 0.95, function() eyes[({"dizzy", "half", "half", "open", "open", "open", "happy", "happy", "fire"})[frame + 1]]({0, 0}) placed(0, 15, 0, 0.9, 0.9, mouths[({"sad", "sad", "flat", "flat", "smile", "smile", "grin", "open", "scream"})[frame + 1]]) end) end
pictures.spr_menu_finaljudgement = function(frame) placed(0, 0, -5, 1, 1, word, ({"RAW", "BURNT", "BLAND", "EDIBLE", "TASTY", "FAST FOOD", "PERFECT", "HOW"})[frame + 1], 0, -10, 3.6, 5) cover("anywhere", "danger", "scarf_shade", 0, 2, "ink", 2) end
pictures.spr_menu_approvedjohn = function() circle(0, 0, 26) paint("pepper", "pepper_dark") line(7, -12, 0, -3, 10, 13, -11) mark "white" end
pictures.spr_menu_approvedzurazi = function() circle(0, 0, 26) paint("cheese", "cheese_dark") line(7, -12, 0, -3, 10, 13, -11) mark "white" end
pictures.spr_menu_byebye = function(frame) placed(0, 14, 0, 0.9, 0.9, chef_figure, {t = 0, frame = frame, view = "front", hand = {-14 - frame % 2 * 8, -24}, grip = "open", mouth = "grin", eyes = "happy"}) end
pictures.spr_menu_filedelete = function(frame) placed(0, 14, 0, 0.6, 0.6, chef_figure, {t = 0, frame = frame, hand = {22, 0}, mouth = "grin", eyes = "half"}) circle(34, 32, 12) paint("#3a3450", "#1c1430") star(42, 16, 6 + frame % 2 * 3, frame * 20) thin "danger_light" end
local function prompt(text, icon) return function() box(4, 8, 184, 46) paint("#3c3460", "#2a2448") word(text, 106, 20, 3.2, 4.6) mark "white" placed(30, 30, 0, 1, 1, icon) end end
pictures.spr_quitgame = prompt("QUIT", function() box(-12, -14, 18, 28) thin("wood", "wood_dark") line(4, 0, 0, 16, 0) thin "danger" end)
pictures.spr_deletefile = prompt("DELETE", function() circle(0, 2, 11) thin("#4a4462", "#2a2440") star(9, -12, 5) thin "danger_light" end)
pictures.spr_controlstamberly = function(frame)
  box(4, 4, 216, 120) paint("#3c3460", "#2a2448")
  if frame == 0 then for i, at in ipairs {{112, 26}, {78, 60}, {112, 60}, {146, 60}} do placed(at[1] - 14, at[2] - 10, 0, 0.95, 0.95, pictures.spr_tutorialkey) end else blob(50, 60, 66, 34, 160, 34, 176, 60, 168, 100, 140, 80, 86, 80, 58, 100) paint("tv_metal", "tv_metal_dark") circle(146, 52, 5) circle(158, 60, 5) mark "danger" box(70, 54, 20, 6) box(77, 47, 6, 20) mark "ink" end
end
pictures.spr_restart = function(frame) word("CHANGES NEED A RESTART", 0, -8, 3, 4) cover("anywhere", frame == 0 and "white" or "digit", "letter_shade", 0, 2, "ink", 1.5) end

-- ---- Pause and options ----

local function sheet_icon(draw) return function() circle(0, 0, 29) paint("#52477c", "#3c3460") draw() end end
local icons = {
  function() polygon(-9, -14, 15, 0, -9, 14) thin("pepper", "pepper_dark") end,
  function() for i = 0, 3 do placed(0, 0, i * 45, 1, 1, box, -18, -4, 36, 8) end circle(0, 0, 13) thin("tv_metal", "tv_metal_dark") circle(0, 0, 5) mark "ink" end,
  function() bend(6, 12, -8, 0, -15, -13, -6, -12, 8, 2, 15, 13, 8) thin("digit", "digit_shade") polygon(5, -14, 19, -14, 15, 0) thin "digit" end,
  function() box(-16, -16, 18, 32) thin("wood", "wood_dark") polygon(4, -4, 10, -4, 10, -12, 22, 0, 10, 12, 10, 4, 4, 4) thin("danger", "scarf_shade") end,
  function() polygon(-16, -6, -8, -6, 2, -15, 2, 15, -8, 6, -16, 6) thin("white", "letter_shade") bend(3, 8, -8, 13, 0, 8, 8) bend(3, 13, -13, 20, 0, 13, 13) thin "white" end,
  function() box(-18, -13, 36, 24) thin("tv", "tv_dark") box(-14, -9, 28, 16) mark "water" box(-7, 11, 14, 5) thin "tv_dark" end,
  function() placed(0, 10, 0, 0.9, 0.9, chef.hat, 0) end,
  function() placed(-18, -17, 0, 1.15, 1.15, pictures.spr_tutorialkey) end,
  function() blob(-12, -15, 12, -15, 9, 1, 0, 6, -9, 1) thin("digit", "digit_shade") box(-3, 4, 6, 7) box(-9, 10, 18, 5) thin("digit", "digit_shade") end,
  function() polygon(16, -6, 0, -6, 0, -14, -16, 0, 0, 14, 0, 6, 16, 6) thin("white", "letter_shade") end,
  function() star(0, 0, 18) thin("suit", "suit_shade") end,
}
pictures.spr_pause_icons = function(frame) sheet_icon(icons[frame + 1])() end
local function slice(frame) placed(wave(frame / 6) * 4, 0, -90, 1.5, 1.5, pictures.spr_pizzaslice_collect, 0, {frames = 1}) end
pictures.spr_pause_cursor = slice
pictures.spr_pause_cursorhalloween = function(frame) placed(wave(frame / 6) * 4, 0, 0, 1, 1, function() circle(0, 2, 20) paint("#ff9a3c", "#d0641c") polygon(-10, -2, -3, -2, -7, -9) polygon(3, -2, 10, -2, 7, -9) blob(-11, 5, 11, 5, 6, 13, -6, 13) mark "ink" end) end
pictures.spr_pause_border = function(frame) blob(-130, -150, -96, -120, -60, -112, -30, -70, -10, -40, 4, 4, -130, 4) paint(frame == 0 and "sauce" or "#ff9a3c", frame == 0 and "sausage_dark" or "#d0641c") circle(-60, -50, 14) circle(-96, -80, 10) circle(-34, -18, 9) mark(frame == 0 and "cheese" or "#3c3460") end
pictures.spr_pause_vine = function(frame) bend(8, -10, 10, 120, 34, 240, 14, 360, 36, 490, 8) paint("pepper", "pepper_dark") for i = 0, 7 do placed(30 + i * 60, 34 + i % 2 * 10, i % 2 * 40 - 20, 1, 1, function() if frame == 0 then blob(-13, 0, -8, -12, 8, -12, 13, 0, 6, 14, -6, 14) paint("sauce", "sausage_dark") else circle(0, 4, 13) paint("#ff9a3c", "#d0641c") end end) end end
for i, body in ipairs {"shroom", "tomato", "cheese"} do
  local function floating(frame, row) placed(0, wave(frame / row.frames) * 5, 0, 2.6, 2.6, pictures["spr_collect_" .. body], frame, {frames = 6}) placed(0, -46, 0, 1, 1, function() ellipse(0, 0, 26, 7) cover("anywhere", "digit", "digit_shade", 0, 2, "ink", 1) ellipse(0, 0, 18, 3) erase() end) end
  pictures["spr_pause_priest" .. i] = floating pictures["spr_pause_priesthalloween" .. i] = floating
end
pictures.spr_slider = function() box(0, 10, 200, 12) cover("anywhere", "white", "letter_shade", 0, 3, "ink", 1) end
pictures.spr_option_knob = function(frame) box(-8, 1, 16, 30) paint(frame == 0 and "digit" or "danger", frame == 0 and "digit_shade" or "scarf_shade") end
pictures.spr_option_knobsound = function(frame) circle(0, 16, 11 + frame) paint("digit", "digit_shade") line(3, 3, 6, 3, 20) thin "ink" circle(0, 20, 3) mark "ink" end
pictures.spr_option_bg = function(frame)
  local colours = ({{"#6c4a8c", "#765496"}, {"#4a6c8c", "#547696"}, {"#8c5a4a", "#966454"}, {"#4a8c6c", "#549676"}, {"#8c7c4a", "#968654"}, {"#8c4a6c", "#965476"}, {"#5a5a7c", "#646486"}})[frame + 1]
  box(0, 0, 64, 64) plain(colours[1]) placed(16, 18, 0, 0.55, 0.55, function() polygon(-22, -10, 22, -10, 0, 30) end) placed(48, 50, 180, 0.55, 0.55, function() polygon(-22, -10, 22, -10, 0, 30) end) plain(colours[2])
end
pictures.sprite1122 = function() box(0, 0, 64, 64) plain "#3c2c4c" end

-- ---- Ranks ----

local ranks = {{"D", "#7f9ad0", "#4c62a4"}, {"C", "#5fc07a", "#2f8a5c"}, {"B", "#4aa8f0", "#2a68c0"}, {"A", "#ff6a5a", "#c02c48"}, {"S", "#ffd23f", "#e8861c"}, {"P", "#c86aff", "#7a2cc8"}}
pictures.spr_rank_letter = function(frame) letter(ranks[frame + 1][1], {left = -44, top = -58, unit_x = 22, unit_y = 19, width = 34}) cover("anywhere", ranks[frame + 1][2], ranks[frame + 1][3], 0, 12, "ink", 6) end
pictures.spr_ranksign = function(frame) box(-3, 0, 6, 32) paint("wood", "wood_dark") circle(0, -8, 22) paint(ranks[frame + 1][2], ranks[frame + 1][3]) word(ranks[frame + 1][1], 0, -18, 3.4, 5) mark "white" end
pictures.spr_pumpkincounter_rank = pictures.spr_ranks_hudfill
local poses = {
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
