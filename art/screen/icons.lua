-- Keys, pads and fingers.

-- ---- Keys ----

local function cap(width)
  box(1, 3, width - 2, 28) cover("anywhere", "letter_shade", "letter_shade", 0, 0, "ink", 1)
  box(2, 1, width - 4, 24) cover("anywhere", "white", "white", 0, 0, "ink", 1)
end
local function arrow(x, y, angle, size)
  placed(x, y, angle, size, size, polygon, -2, -7, 7, 0, -2, 7, -2, 2.5, -8, 2.5, -8, -2.5, -2, -2.5)
end
pictures.spr_tutorialkey = function() cap(32) end
local special = {function() arrow(16, 12, -90, 1.1) end, function() word("C", 16, 6, 2, 2.4) end, function() line(2.6, 8, 11, 8, 16, 24, 16, 24, 11) end, function() arrow(16, 13, -90, 1) end,
                 function() arrow(16, 13, 90, 1) end, function() arrow(16, 13, 0, 1) end, function() arrow(16, 13, 180, 1) end, function() line(2.6, 10, 8, 22, 18) line(2.6, 22, 8, 10, 18) end}
pictures.spr_tutorialkeyspecial = function(frame)
  cap(32)
  special[frame + 1]()
  if frame == 0 then box(11, 18, 10, 3) end
  mark "ink"
end
pictures.spr_tutorialbubble_rope = function() bend(5, 0, -70, 1, -30, 0, 4) thin("wood_light", "wood") end

-- ---- Pads: neutral shapes, so that they fit every maker's ----

local pad = {}
function pad.face(place)  -- four buttons, one of them lit: below, right, left, above
  local at = {{16, 25}, {25, 16}, {7, 16}, {16, 7}}
  for i, where in ipairs(at) do if i ~= place then circle(where[1], where[2], 5) end end thin("#8a84a4", "#5e5878")
  circle(at[place][1], at[place][2], 6.5) thin(({"pepper", "danger", "water", "star"})[place])
end
function pad.shoulder(side, lower)
  blob(side < 0 and 3 or 5, 26, side < 0 and 4 or 3, lower and 7 or 13, 16, lower and 4 or 11, side < 0 and 29 or 28, lower and 7 or 13, side < 0 and 27 or 29, 26) thin("tv_metal", "tv_metal_dark")
  word(side < 0 and "L" or "R", 16, lower and 10 or 15, 1.5, 2) mark "ink"
end
function pad.stick(side, angle)
  circle(16, 16, 14) thin("#5a5470", "#3c3654")
  local x, y = 16, 16
  if angle then x, y = 16 + math.cos(math.rad(angle)) * 5, 16 + math.sin(math.rad(angle)) * 5 end
  circle(x, y, 8.5) thin("tv_metal", "tv_metal_dark")
  if angle then arrow(x, y, angle, 0.75) else word(side < 0 and "L" or "R", 16, 12, 1.3, 2) end mark "ink"
end
function pad.cross(angle)
  box(11, 2, 10, 28) box(2, 11, 28, 10) thin("#5a5470", "#3c3654")
  placed(16, 16, angle, 1, 1, box, 5, -5, 9, 10) mark "star" arrow(16 + math.cos(math.rad(angle)) * 9, 16 + math.sin(math.rad(angle)) * 9, angle, 0.5) mark "ink"
end
function pad.small(lines) blob(4, 16, 8, 9, 24, 9, 28, 16, 24, 23, 8, 23) thin("tv_metal", "tv_metal_dark") for i = 1, lines do box(11, 9 + i * 3.5, 10, 1.6) end mark "ink" end

local function icons(name, list) pictures[name] = function(frame) local icon = list[frame + 1] if icon then pad[icon[1]](icon[2], icon[3]) end end end
icons("spr_gamepadicons", {{"face", 1}, {"face", 2}, {"face", 3}, {"face", 4}, {"shoulder", -1, true}, {"shoulder", 1, true}, {"shoulder", 1}, {"shoulder", -1}, {"stick", -1}, {"stick", 1},
                           {"cross", -90}, {"cross", 0}, {"cross", 90}, {"cross", 180}, {"small", 3}, {"small", 1}})
icons("spr_gamepadbuttons", {{"face", 3}, {"face", 1}, {"face", 2}, {"face", 4}, {"cross", -90}, {"cross", 90}, {"shoulder", -1, true}, {"shoulder", 1}, {"shoulder", -1}, {"shoulder", 1, true},
                             {"stick", -1}, {"stick", 1}, {"small", 3}, {"small", 1}, {"small", 2}, {"small", 2}, {"cross", 180}, {"cross", 0}})
icons("spr_joystickicons", {{"stick", -1, 180}, {"stick", -1, 0}, {"stick", -1, -90}, {"stick", -1, 90}, {"stick", 1, 180}, {"stick", 1, 0}, {"stick", 1, -90}, {"stick", 1, 90}})

-- ---- What a control does, on the page of the controls ----

local controls = {function() arrow(24, 24, -90, 2) end, function() arrow(24, 24, 90, 2) end, function() arrow(24, 24, 0, 2) end, function() arrow(24, 24, 180, 2) end}
local doing = {{squash = -0.1, hand = {-16, -24}, hand2 = {18, -24}, foot = {-12, -6, 30}, foot2 = {10, -8, 0}, mouth = "grin"}, {lean = 34, hand = {30, -6}, hand2 = {34, -10}, grip = "open", grip2 = "open"},
               {lean = 40, legs = "wheel", mouth = "scream", hand = {-24, -8}, hand2 = {-20, -12}, hat = 60, wind = 1}, {view = "front", hand = {-14, -32}, hand2 = {14, -32}, grip = "open", grip2 = "open", mouth = "grin", eyes = "happy"}}
pictures.spr_controlicons = function(frame)
  if frame < 4 then controls[frame + 1]() paint("white", "letter_shade")
  elseif frame < 8 then local pose = {t = 0.1, frame = 0} for field, value in pairs(doing[frame - 3]) do pose[field] = value end placed(22, 22, 0, 0.46, 0.46, chef_figure, pose)
  elseif frame == 8 then box(12, 10, 8, 28) box(28, 10, 8, 28) paint("white", "letter_shade")
  else placed(24, 24, frame == 9 and -90 or 90, 1, 1, function() arrow(6, 0, 0, 1.4) arrow(-10, 0, 0, 1.4) end) paint("star", "digit_shade") end
end

-- ---- On the glass: eight skins, each up and held ----

local skins = {{"#ffffff", "#b8b0d0"}, {"#6cb8ff", "#3c7cc8"}, {"#ff6a6a", "#c03c50"}, {"#ffd23f", "#d88a20"}, {"#7ae07a", "#3ca050"}, {"#c88aff", "#8450c0"}, {"#ff9a4a", "#c8602c"}, {"#4a4462", "#2a2440"}}
local function touch(name, size_x, size_y, draw)
  pictures[name] = function(frame)
    local skin, held = skins[frame // 2 + 1], frame % 2 == 1
    ellipse(size_x / 2, size_y / 2 + (held and 1 or 0), size_x / 2 - 1.5, size_y / 2 - 2) cover("anywhere", held and skin[2] or skin[1], skin[2], 0, held and 0 or 2, "ink", 1)
    if draw then placed(size_x / 2, size_y / 2 + (held and 1 or 0), 0, 1, 1, draw) mark "ink" end
  end
end
touch("spr_z_button", 27, 29, function() arrow(0, 0, -90, 0.95) end)
touch("spr_x_button", 27, 29, function() ellipse(0, 1, 5, 5) for i = -1, 1 do line(2.6, i * 3.4, 0, i * 4, -7) end end)
touch("spr_c_button", 27, 29, function() star(0, 0, 8) end)
touch("spr_S_button", 27, 29, function() arrow(-4, 0, 0, 0.7) arrow(4, 0, 0, 0.7) end)
touch("spr_joybase", 59, 59)
touch("spr_joystick", 41, 41)
touch("spr_esc_button", 41, 44, function() box(-7, -8, 5, 16) box(2, -8, 5, 16) end)
touch("spr_f5_button", 36, 39, function() word("F5", 0, -6, 1.7, 2.2) end)
pictures.spr_touch_cursor = function() polygon(2, 2, 2, 24, 8, 18, 13, 28, 17, 26, 12, 16, 20, 16) paint("white", "letter_shade") end
pictures.spr_cursor = function(frame) placed(-8 + wave(frame / 4) * 2, -10, 0, 0.8, 0.8, pictures.spr_touch_cursor) end
pictures.spr_tap = function(frame) circle(20, 14, 12 + frame * 4) cover("anywhere", "white") circle(20, 14, 9 + frame * 4) erase() line(9, 20, 14 + (1 - frame) * 4, 20, 40) ellipse(24, 40, 12, 9) line(6, 30, 34, 30, 28) paint("skin", "skin_shade") end
