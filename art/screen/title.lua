-- The title: the chef's living room with three televisions.

function pictures.spr_window_icon() placed(0, 11, 0, 0.7, 0.7, bust, chef, {view = "front", mouth = "grin"}) end

-- ---- The room ----

local floor = 405  -- the floor's height, which is the same in the menu's backdrop
local wall, boards = "#5c4468", "#7c5048"
function pictures.sprite1122() box(0, 0, 64, 48) plain(wall) box(0, 48, 64, 16) plain(boards) end

local function neon(halo)
  for _, width in ipairs {34, 24} do placed(486, 54, -2, 1, 1, line, width * 2.6, -150, 0, 150, 0) plain(halo) end
  placed(486, 54, 0, 1, 1, logo, 7.4)
end

-- The window, with the tower in it.
local function window()
  box(818, 158, 108, 150) plain "#30388c"
  circle(900, 184, 14) mark "#fff4d0"
  for i = 1, 9 do circle(822 + chance(i, 1) * 60, 162 + chance(i, 2) * 80, 1) end mark "white"
  polygon(838, 308, 850, 222, 844, 222, 846, 210, 866, 186, 884, 214, 886, 226, 880, 224, 884, 308) mark "#1c1840"
  for i = 0, 3 do box(856 + i % 2 * 10, 230 + i * 18, 6, 9) end mark "#ffd860"
end

local function pizza_boxes(x, bottom, count, width)
  for i = 1, count do
    local left, top = x - width / 2 + (chance(i, x) - 0.5) * 16, bottom - i * 16
    box(left, top, width, 15) paint("#d8bc8c", "#b8986c")
    box(left + width * 0.3, top + 5, width * 0.4, 4) mark "#c0503c"
  end
end

local function portrait(x, y, angle, draw)
  placed(x, y, angle, 1, 1, function()
    box(-36, -42, 72, 84) paint("#c8963c", "#946428")
    box(-28, -34, 56, 68) mark "#3c5c68"
    draw()
  end)
end

function pictures.spr_mainmenu_bg(frame)
  box(0, 0, 960, floor) plain(wall)
  for x = 24, 940, 48 do
    for y = 24, 340, 48 do polygon(x, y - 15, x + 9, y, x, y + 15, x - 9, y) end
  end
  plain "#654c72"
  box(0, floor, 960, 540 - floor) plain(boards)
  for x = -200, 1100, 90 do line(3, 480 + (x - 480) * 0.7, floor + 2, 480 + (x - 480) * 1.6, 536) end plain "#6c443f"
  ellipse(480, 484, 390, 50) plain "#a84858" ellipse(480, 484, 352, 41) plain "#b85c68"
  ellipse(480, 484, 270, 28) plain "#a84858"

  neon "#ffb06014"
  box(808, 148, 128, 170) paint "wood" window() box(802, 312, 140, 12) paint "wood"
  portrait(280, 160, -6, function() placed(0, 8, 0, 0.75, 0.75, bust, chef, {view = "front", mouth = "grin"}) end)
  portrait(680, 160, 5, function()
    polygon(-20, -20, 20, -20, 0, 28) thin("cheese", "cheese_dark")
    line(7, -19, -21, 19, -21) thin("crust", "crust_dark")
    circle(-5, -8, 4) circle(5, 2, 3) mark "sausage"
  end)
  pizza_boxes(480, 436, 9, 130)
  pizza_boxes(76, 470, 5, 104)
  line(5, 120, 500, 176, 508) circle(190, 510, 17) paint("tv_metal", "tv_metal_dark")  -- an empty pan
  if frame == 0 then return end
  for _, at in ipairs {{76, 368}, {872, 290}} do
    placed(at[1], at[2], 0, 1, 1, pumpkin_face, 24)
  end
  for _, x in ipairs {236, 724} do
    line(1, x, 0, x, 62) plain "white_shade"
    for i = -1, 1 do line(2, x - 14, 70 + i * 8, x + 14, 70 - i * 8) end circle(x, 70, 8) plain "ink"
    circle(x - 3, 69, 2) circle(x + 3, 69, 2) plain "white"
  end
end

function pumpkin_face(size)
  placed(0, 0, 0, size / 20, size / 20, function()
    box(-2, -22, 5, 8) paint "pepper"
    ellipse(0, 2, 21, 18) paint("#ff9a3c", "#d0641c")
    polygon(-11, -1, -3, -1, -7, -9) polygon(3, -1, 11, -1, 7, -9) blob(-11, 5, 11, 5, 6, 13, -6, 13) mark "ink"
  end)
end

-- The room in the dark, with its lights: the sign, the window, three lamps, two eyes. The room's map has the same
-- places.
function pictures.spr_menudark()
  box(0, 0, 960, 540) plain "#0c0824e4"
  neon "#ff70401c"
  window()
  for _, at in ipairs {{284, 364}, {480, 196}, {676, 364}} do circle(at[1] + 90, at[2] + 62, 3) end plain "#ff4040"
  placed(482, 396, 0, 1.9, 1.9, eyes.open, {0, 0})
end

-- ---- The televisions ----

local function glass() plate(-97, -66, 164, 128, 20) end

function living_room_set(light, dark, show)
  line(4, -20, -84, -52, -106) line(4, 10, -84, 42, -106) circle(-52, -106, 4) circle(42, -106, 4)
  thin("tv_metal", "tv_metal_dark")
  line(10, -70, 76, -82, 104) line(10, 70, 76, 82, 104) paint "wood"
  blob(-118, 0, -114, -70, -90, -84, 90, -84, 114, -70, 118, 0, 114, 66, 90, 80, -90, 80, -114, 66) paint(light, dark)
  for y = -46, -10, 36 do circle(90, y, 11) thin("tv_metal", "tv_metal_dark") line(2, 90, y, 96, y - 6) mark "ink" end
  for y = 16, 44, 7 do box(78, y, 24, 3) end dab "ink"
  circle(90, 62, 3) thin "#ff4040"
  show()
end

function snow(left, top, width, height, grain, seed)  -- on what was painted last
  for _, grey in ipairs {{"#6c6888", 0.33}, {"#d8d4e8", 0.66}} do
    for y = top, top + height - 1, grain do
      for x = left, left + width - 1, 2 * grain do
        if chance(x + seed * 13.7, y) > grey[2] then box(x, y, 2 * grain, grain) end
      end
    end
    mark(grey[1])
  end
end

local sets = {
  {"spr_menutv_", "tv", "tv_dark", sky = "#6cb8ff"},
  {"spr_menutv2_", "#5cb0a8", "#387c7c", sky = "#ffb86a"},
  {"spr_menutv3_", "#b86ac0", "#7c4090", sky = "#8ce0a0"},
}
for number, set in ipairs(sets) do
  local function channel() word(tostring(number), -76, -54, 4, 6) thin "#7cff6a" end
  local shows = {
    idle = function()
      glass() paint "#1c1830"
      word(tostring(number), -15, -34, 11, 17) mark "#4a4470"
      bend(5, -84, -24, -80, -48, -56, -54) mark "#3c3660"
    end,
    transition = function(frame)
      glass() paint "#1c1830"
      if frame == 0 then box(-97, -5, 164, 6) mark "white" return end
      snow(-98, -66, 168, 128, 3, frame)
      box(-97, -66 + frame * 41 % 116, 164, 12) mark "#9c98b8"
      channel()
    end,
    selected = function(frame, t)  -- the chef runs on the screen
      glass() paint(set.sky, set.sky)
      for i = 0, 4 do local x = 70 - (t + chance(i)) % 1 * 220 line(3, x, -50 + i * 19, x + 44, -50 + i * 19) end
      mark "white"
      box(-97, 48, 164, 16) mark "brick"
      placed(-16, 4, 0, 1, 1, chef_figure, {t = t, frame = frame, legs = "wheel", lean = 28, wind = 1, hat = 60,
                                             eyes = "wide", mouth = "scream", hand = {-22, 2}, hand2 = {26, -4}})
      channel()
    end,
    confirm = function(frame, t)
      glass() paint("danger", "danger")
      star(-15, 0, 104, frame * 6) mark "danger_light"
      placed(-15, 12 - math.abs(wave(t)) * 10, 0, 0.95, 0.95, chef_figure,
             {t = t, frame = frame, view = "front", eyes = "happy", mouth = "open",
              hand = {-16, -26}, hand2 = {16, -26}})
      plate(-84, 37, 138, 22, 6) plain "#241c40"
      if frame % 6 < 4 then word("COMING!", -15, 42, 3, 2.6) plain "#ffffff" end  -- blinks
    end,
  }
  for name, show in pairs(shows) do
    pictures[set[1] .. name] = function(frame, row)
      living_room_set(set[2], set[3], function() show(frame, frame / row.frames) end)
    end
  end
end

-- ---- The chef on his sofa, seen from behind ----

local function seated(pose)
  sized(chef_figure, 1.9, 107)(pose)
  line(12, -84, 104, -88, 120) line(12, 84, 104, 88, 120) paint "wood"
  blob(-96, 108, -98, 76, -60, 66, 0, 72, 60, 66, 98, 76, 96, 108, 0, 110) paint("#3c8a6c", "#28604c")
  for x = -48, 48, 48 do circle(x, 88, 3) end mark "#28604c"
  for _, x in ipairs {-104, 104} do plate(x - 16, 62, 32, 48, 14) paint("#48a07c", "#28604c") end
  box(54, 84, 22, 16) thin "#c8b45c"  -- a patch
end

local function remote() box(-3, -20, 7, 18) thin "ink_light" circle(0.5, -16, 1.5) mark "danger" end
local watching = {
  forward = {view = "front", look = {0, 0}, mouth = "flat"},
  left = {mirrored = true, hand = {34, 10}, hold = remote, look = {1, -0.4}},
  middle = {view = "back", hand2 = {14, -20}, hold2 = remote},
  right = {hand = {34, 10}, hold = remote, look = {1, -0.4}},
}
local function watch(from, to)
  return function(frame, row)
    local t = frame / row.frames
    local pose = {t = t, frame = frame, squash = to and 0.12 * wave(t / 2) or 0.03 * wave(t)}
    for field, value in pairs(watching[t >= 0.4 and to or from]) do pose[field] = value end
    seated(pose)
  end
end
for _, way in ipairs {"left", "middle", "right"} do pictures["spr_titlepep_" .. way] = watch(way) end
for _, turn in ipairs {"forwardtoleft", "lefttomiddle", "middletoleft", "middletoright", "righttomiddle"} do
  pictures["spr_titlepep_" .. turn] = watch(turn:match "(.*)to(.*)")
end

function pictures.spr_titlepep_angry(frame)
  seated {t = 0, frame = frame, view = "front", look = {0, 0}, brow = 24, mouth = "grit", shift = frame % 2,
          hand2 = {18, -16 - frame % 2 * 5}}
end
function pictures.spr_titlepep_punch(frame)
  local reels = {-24, 20, -14, 26, -30, 12}
  seated {t = 0, frame = frame, view = "front", eyes = frame % 2 == 0 and "pinched" or "dizzy",
          mouth = ({"scream", "tongue", "grit"})[frame % 3 + 1], lean = reels[frame + 1], head = reels[6 - frame]}
end

-- The chef's face, very close. It appears to players who wait too long.
function pictures.spr_mainmenu_jumpscare()
  star(0, 0, 54, 36) star(0, 0, 54) paint "danger_light"
  placed(0, 2, 0, 2.4, 2.4, function()
    chef.skull() paint "skin"
    placed(0, 6, 0, 1.1, 0.9, mouths.scream) placed(0, -7, 0, 1, 1, eyes.wide, {0, 0}) chef.nose(0, 0)
  end)
end
function pictures.spr_staticjumpscare(frame) box(0, 0, 960, 540) plain "#1c1830" snow(0, 0, 960, 540, 6, frame) end

-- ---- The data of a save ----

-- Surrounds a number whose upper edge is at (8, 10)
function pictures.spr_towerstatusmenu()
  placed(8, 0, 0, 1, 1, function()
    polygon(-22, -76, 22, -76, 0, -94) paint "sauce"
    box(-48, -60, 96, 146)
    for i = -1, 1 do box(i * 36 - 12, -78, 24, 20) end
    paint("#a884b8", "#7c5c90")
    for y = -46, 80, 20 do box(-48 + (y + 46) % 40 * 3.6, y, 24, 2) end mark "#7c5c90"
    plate(-43, 6, 86, 40, 5) thin "#2a2440"
    word("PERCENT", 0, 58, 2, 2) thin "white"
  end)
end

local moods = {
  {"#8a98b8", "half", "sad"}, {"#9ab0c8", "half", "flat"}, {"#a8c8c0", "open", "flat"}, {"#b8d8a0", "open", "smirk"},
  {"#e0e080", "open", "smile"}, {"#ffd860", "wink", "smile"},
  {"#ffb840", "happy", "grin"}, {"#ff8a40", "happy", "open"},
  {"#ff5ad0", "fire", "scream"},
}
function pictures.spr_percentstatemenu(frame)
  local colour, look, mouth = table.unpack(moods[frame + 1])
  circle(0, 0, 27) paint(colour)
  placed(0, -6, 0, 1.2, 1.2, eyes[look], {0, 0}, colour)
  placed(0, 11, 0, 1.1, 1.1, mouths[mouth])
end

function pictures.spr_menu_finaljudgement(frame)
  local verdicts = {"PUZZLING", "FAST FOOD", "INSPECTED", "BURNT", "BLAND", "TASTY", "PERFECT", "HOW"}
  placed(0, 0, -5, 1, 1, function()
    plate(-84, -20, 168, 40, 6) paint("dust", "dust_shade")
    word(verdicts[frame + 1], 0, -10, 3.3, 5) mark "sauce"
  end)
end

local function seal(colour)
  return function()
    star(0, 0, 27) star(0, 0, 27, 36) circle(0, 0, 20) paint(colour)
    line(6, -10, 0, -3, 8, 11, -9) mark "white"
  end
end
pictures.spr_menu_approvedjohn = seal "pepper"
pictures.spr_menu_approvedzurazi = seal "suit"

-- ---- Prompts and questions. The game draws the bound buttons on them ----

local function card(x, y, width, height) plate(x, y, width, height, 10) paint("#3c3460", "#2a2448") end
local function prompt(text, left, width)
  return function() card(6, 8, width, 46) word(text, left, 22, 3, 3.2) mark "white" end
end
pictures.spr_quitgame = prompt("QUIT", 90, 126)
pictures.spr_deletefile = prompt("DELETE", 116, 180)

function pictures.spr_controlstamberly(frame)
  card(6, 8, 212, 112)
  if frame == 0 then
    plate(164, 50, 46, 28, 4) thin("tv_metal", "tv_metal_dark")
    for x = 168, 203, 7 do box(x, 54, 4, 4) box(x, 61, 4, 4) end box(174, 69, 26, 4) mark "ink"
  elseif frame == 2 then  -- a finger
    circle(187, 52, 9) thin("white", "white_shade")
    line(9, 187, 53, 187, 74) blob(175, 66, 199, 62, 204, 70, 199, 84, 180, 84) thin("skin", "skin_shade")
  else
    blob(164, 62, 172, 50, 202, 50, 210, 62, 207, 79, 196, 70, 178, 70, 167, 79) thin("tv_metal", "tv_metal_dark")
    circle(198, 58, 2.5) circle(203, 63, 2.5) mark "danger" box(170, 59, 11, 3) box(174, 55, 3, 11) mark "ink"
  end
end

function pictures.spr_menu_byebye(frame)
  placed(0, 14, 0, 1, 1, chef_figure, {t = 0, frame = frame, view = "front", hand = {-14 - frame % 2 * 8, -24},
                                       grip = "open", mouth = "o", eyes = "shut", hat = 70})
end
function pictures.spr_menu_filedelete(frame)
  placed(-10, 10, 0, 0.75, 0.75, chef_figure, {t = 0, frame = frame, hand = {22, 0}, mouth = "grin", eyes = "half"})
  circle(26, 30, 14) paint("#5a5478", "#3a3450")
  star(32, 11, 6 + frame % 2 * 3, frame * 20) thin "danger_light"
end
