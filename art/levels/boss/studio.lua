-- The arena of the first floor: a painter's studio, full of portraits of one man. The portraits take part in the fight.

local frame, frame_dark, line_dark = "#8c7444", "#645034", "#28203c"

tiles("bossgroup", {atelier = {stone = {"planks", "#9c7858"}, inside = "#1c1620", floor = {"boards", "#f0c890"}}})

-- ---- The man in the portraits. `mark` paints all of him, which keeps him within his pane of 80 x 104 ----

local function lids(slope)
  for side = -1, 1, 2 do
    local x = side * 9 + 5
    ellipse(x, 0, 7, 8) mark "#ccc8c0" circle(x + 2, 3, 2.5) mark(line_dark)
    polygon(x - 9, -12, x + 9, -12, x + 9, -slope * side, x - 9, slope * side) mark "#44345c"
  end
end
local moods = {
  proud = function()
    lids(0)
    bend(2.5, -8, 15, -4, 19, 5, 15, 14, 19, 20, 13) bend(2, 2, 24, 8, 25, 13, 21) mark(line_dark)
  end,
  sour = function()
    lids(6) line(4, -12, -11, 5, -3, 22, -11) mark(line_dark)
    blob(-8, 16, 5, 13, 18, 16, 16, 26, -6, 26) mark "#ccc8c0"
    line(1.5, -7, 20, 17, 20) for x = -3, 15, 6 do line(1.5, x, 14, x, 26) end mark(line_dark)
  end,
}
local function sitter(mood, skin, cap)
  blob(-36, 56, -26, 32, 0, 24, 26, 32, 36, 56) mark "#a09ca0"
  blob(-22, 26, -20, -14, 2, -22, 22, -14, 27, 10, 20, 32, -12, 34) mark(skin)
  bend(5, 2, -26, 4, -36, 12, -40) blob(-32, -8, -24, -26, 4, -32, 25, -22, 16, -14, -12, -14) mark(cap)
  moods[mood]()
end

-- A picture on the wall. Without a mood it shows its back.
local function hung(at, mood)
  placed(at.x, at.y, mood == "sour" and (at.x * 7 % 19 - 9) or 0, at.size, at.size, function()
    local function pane(by)
      if at.oval then return ellipse(0, 0, 44 + by, 56 + by) end
      box(-40 - by, -52 - by, 80 + by * 2, 104 + by * 2)
    end
    pane(11) plain(frame_dark) pane(8) plain(frame) pane(2) plain(frame_dark)
    pane(0) plain(mood and at.paper or "#94806c")
    if not mood then box(-5, -60, 10, 120) box(-50, -5, 100, 10) mark "#74604c" return end
    if at.many then  -- many copies of one picture
      local hues = {{"#7c5c9c", "#5c8050"}, {"#9c5c64", "#506c88"}, {"#4c7c84", "#94744c"}, {"#8c8448", "#744c74"}}
      for i, look in ipairs(hues) do
        placed(i % 2 * 40 - 20, (i > 2 and 26 or -26) + 2, 0, 0.5, 0.5, sitter, mood, table.unpack(look))
      end
      box(-1, -60, 2, 120) box(-50, -1, 100, 2) mark(frame_dark)
    else
      placed(at.far or 0, 6, 0, at.near or 1, at.near or 1, sitter, mood, "#6c548c", "#587c50")
    end
  end)
end
local gallery = {  -- these places avoid what the fight shows in the upper corners
  {x = 134, y = 196, size = 0.9, paper = "#586c74"}, {x = 238, y = 150, size = 0.5, paper = "#74645c", oval = true},
  {x = 240, y = 246, size = 0.6, paper = "#6c7458", many = true},
  {x = 134, y = 318, size = 0.5, paper = "#5c5c78", near = 1.9, far = -6},
  {x = 824, y = 194, size = 0.85, paper = "#6c5860", many = true}, {x = 722, y = 150, size = 0.5, paper = "#506870"},
  {x = 718, y = 250, size = 0.72, paper = "#786c54", oval = true}, {x = 826, y = 318, size = 0.5, paper = "#5c7064"},
}

-- ---- The room, with a window in the middle and a moving sky behind it ----

local function easel(x, mood)
  line(5, x - 34, 452, x, 250, x + 34, 452) line(5, x, 250, x + 6, 452) box(x - 40, 388, 80, 7) plain "#54402f"
  hung({x = x, y = 334, size = 0.78, paper = "#7c7870"}, mood)
end

local function studio(wall, light, dark, mood)
  return function()
    box(0, 0, 960, 540) plain(wall)
    for x = 0, 959, 60 do box(x, 0, 26, 370) end plain(light)
    box(0, 366, 960, 110) plain(dark) box(0, 362, 960, 6) plain(light)
    for x = 0, 959, 80 do box(x + 8, 380, 64, 60) end plain(wall)
    box(330, 30, 300, 300) circle(480, 60, 150) plain(dark)
    box(344, 40, 272, 276) circle(480, 60, 136) erase()
    for x = 412, 548, 68 do box(x - 3, 0, 6, 320) end
    for y = 100, 240, 70 do box(340, y, 280, 6) end plain(dark)
    box(318, 322, 324, 12) plain(light)
    for _, at in ipairs(gallery) do hung(at, mood) end
    easel(384, mood) easel(590, mood)
    for i, at in ipairs {{440, "#8c5450"}, {462, "#4c6c88"}, {520, "#94844c"}} do  -- pots of paint
      box(at[1], 428, 18, 24) plain "#6c7078"
      ellipse(at[1] + 9, 428, 9, 3.5) box(at[1] + 3, 428, 4, 8 + i * 3) plain(at[2])
    end
  end
end
pictures.bg_atelier_2 = studio("#3c5058", "#455b63", "#2f414b", "proud")
pictures.bg_dizirozad_phase2 = studio("#5c3440", "#683c48", "#462834", "sour")
pictures.bg_dizirozad_defeat = studio("#4c5c64", "#566871", "#3c4c56")

local function sky(top, below, cloud)
  return function()
    box(0, 0, 960, 540) plain(below) box(0, 0, 960, 160) plain(top)
    for x = 0, 959, 8 do box(x, 160, 4, 4) end plain(top)
    scenery.around(function()
      for i = 1, 9 do scenery.cloud(i * 107, 20 + chance(i, 5) * 250, 14 + chance(i, 7) * 16) end
    end)
    plain(cloud)
  end
end
pictures.bg_atelier_scroll = sky("#6c98ac", "#84a8b0", "#a4bcc0")
pictures.bg_dizirozad_defeatscroll = sky("#8c88a8", "#c09c94", "#dcc0a4")
