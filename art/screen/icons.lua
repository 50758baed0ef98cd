-- Icons for what a control does, touch controls and pointers. Keys and pad buttons are in buttons.lua.

local function arrow(x, y, angle, size)
  placed(x, y, angle, size, size, polygon, -2, -7, 7, 0, -2, 7, -2, 2.5, -8, 2.5, -8, -2.5, -2, -2.5)
end

-- ---- Icons for the page of the controls ----

local controls = {function() arrow(24, 24, -90, 2) end, function() arrow(24, 24, 90, 2) end,
                  function() arrow(24, 24, 0, 2) end, function() arrow(24, 24, 180, 2) end}
local doing = {
  {squash = -0.1, hand = {-16, -24}, hand2 = {18, -24}, foot = {-12, -6, 30}, foot2 = {10, -8, 0}, mouth = "grin"},
  {lean = 34, hand = {30, -6}, hand2 = {34, -10}, grip = "open", grip2 = "open"},
  {lean = 40, legs = "wheel", mouth = "scream", hand = {-24, -8}, hand2 = {-20, -12}, hat = 60, wind = 1},
  {view = "front", hand = {-14, -32}, hand2 = {14, -32}, grip = "open", grip2 = "open", mouth = "grin", eyes = "happy"},
}
pictures.spr_controlicons = function(frame)
  if frame < 4 then controls[frame + 1]() paint("white", "letter_shade")
  elseif frame < 8 then
    local pose = {t = 0.1, frame = 0}
    for field, value in pairs(doing[frame - 3]) do pose[field] = value end
    placed(22, 22, 0, 0.46, 0.46, chef_figure, pose)
  elseif frame == 8 then box(12, 10, 8, 28) box(28, 10, 8, 28) paint("white", "letter_shade")
  else  -- two vertical arrows, for a jump and a slam
    arrow(24, 19, frame == 9 and -90 or 90, 1.8) box(8, 38, 32, 5) paint("star", "digit_shade")
  end
end

-- ---- Touch controls: eight skins, each released and held ----

local skins = {{"#ffffff", "#b8b0d0"}, {"#6cb8ff", "#3c7cc8"}, {"#ff6a6a", "#c03c50"}, {"#ffd23f", "#d88a20"},
               {"#7ae07a", "#3ca050"}, {"#c88aff", "#8450c0"}, {"#ff9a4a", "#c8602c"}, {"#4a4462", "#2a2440"}}
local function touch(name, size_x, size_y, draw)
  pictures[name] = function(frame)
    local skin, held = skins[frame // 2 + 1], frame % 2 == 1
    ellipse(size_x / 2, size_y / 2 + (held and 1 or 0), size_x / 2 - 1.5, size_y / 2 - 2)
    cover("anywhere", held and skin[2] or skin[1], skin[2], 0, held and 0 or 2, "ink", 1)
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
local function pointer() polygon(2, 2, 2, 24, 8, 18, 13, 28, 17, 26, 12, 16, 20, 16) paint("white", "letter_shade") end
pictures.spr_cursor = function(frame) placed(-8 + wave(frame / 4) * 2, -10, 0, 0.8, 0.8, pointer) end
pictures.spr_tap = function(frame)
  circle(20, 14, 12 + frame * 4) cover("anywhere", "white")
  circle(20, 14, 9 + frame * 4) erase()
  line(9, 20, 14 + (1 - frame) * 4, 20, 40) ellipse(24, 40, 12, 9) line(6, 30, 34, 30, 28) paint("skin", "skin_shade")
end

function pictures.spr_vusktextunbroken()  -- shown over the touch controls while the player moves them
  word("DRAG THE BUTTONS UNDER YOUR THUMBS", 260, 5, 2.8, 3.5)
  cover("anywhere", "white", "letter_shade", 0, 1, "ink", 2)
  word("HANDS OFF WHEN YOU ARE DONE", 260, 34, 2.4, 3) cover("anywhere", "digit", "digit_shade", 0, 1, "ink", 2)
end
