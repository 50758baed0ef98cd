-- Menus of earlier versions: a title with three slots, a manual, a pause, a level select.

local function picture_of(name, frame) pictures[name](frame, sprites[name]) end

-- ---- The title's three choices ----

-- Each figure stands on a pizza box with its label. If it is not chosen, only its tools are there.
local function stand(label)
  box(-52, 46, 104, 30) paint("carton", "carton_shade") box(-56, 40, 112, 10) paint("carton", "carton_shade")
  word(label, 0, 54, 2.2, 3.2) plain "sauce"
end
local function spanner() line(6, -8, 0, 24, 0) circle(28, 0, 9) paint "steel" circle(36, 0, 5) erase() end
local function broom()
  line(4, -34, 0, 26, 0) paint "wood" polygon(24, -5, 34, -12, 48, -14, 48, 14, 34, 12, 24, 5) paint "star"
end
local function on_stand(label, pose)
  return function(frame)
    stand(label)
    placed(0, -6, 0, 1, 1, chef_figure, joined({t = frame / 2, frame = frame}, pose(frame)))
  end
end
local function left_there(label, thing)
  return function() stand(label) placed(-14, 26, -8, 1, 1, thing) end
end
pictures.spr_file1 = on_stand("START", function(frame)
  return {squash = frame * 0.06, hand2 = {34, -8 - frame * 3}, grip2 = "thumb", mouth = "grin"}
end)
pictures.spr_file1confirm = on_stand("START", function(frame)
  return {lean = 22, legs = "wheel", eyes = "wide", mouth = "scream", hand = {-26, -6 + frame * 6},
          hand2 = {24, -8 - frame * 4}, wind = 1, scarf = 24}
end)
pictures.spr_file2 = on_stand("OPTIONS", function(frame)
  return {mouth = "tongue", look = {1, -1}, hand2 = {22, -10 - frame * 4, -50 + frame * 20}, hold2 = spanner,
          hand = {-12, 8}}
end)
pictures.spr_file2empty = left_there("OPTIONS", spanner)
pictures.spr_file3 = on_stand("ERASE", function(frame)
  return {lean = 14, eyes = "keen", mouth = "grit", hand2 = {16 + frame * 8, 4, 68 - frame * 14}, hold2 = broom,
          hand = {14, -4}}
end)
pictures.spr_file3empty = left_there("ERASE", broom)

function pictures.spr_filedoor()  -- the filing cabinet for saves, with the chef climbing into it
  plate(6, 2, 88, 94, 4) paint("steel", "steel_shade")
  box(14, 10, 72, 24) thin("steel", "steel_shade") box(14, 38, 72, 58) thin "night"
  box(40, 15, 20, 7) thin "carton" plate(42, 25, 16, 5, 2) mark "ink"
  for i = 0, 3 do box(20 + i * 5, 46 + i * 3, 34, 50) thin("carton", "carton_shade") end
  polygon(72, 38, 86, 38, 100, 46, 100, 96, 86, 96) thin("steel", "steel_shade") plate(91, 62, 4, 12, 2) mark "ink"
end

-- ---- Buttons ----

local function button(text, colour)
  return function(frame)  -- the last button is disabled
    local dull = frame == 2
    placed(0, 0, dull and 0 or frame * 4 - 2, 1, 1, function()
      plate(-58, -19, 116, 38, 8) bold(dull and "fur" or colour, 4)
      word(text, 0, -9, 2.8, 4.2) plain(dull and "fur_shade" or "white")
    end)
  end
end
pictures.spr_retry, pictures.spr_exit = button("RETRY", "green"), button("EXIT", "jacket")

function pictures.spr_menuselections()
  for i, text in ipairs {"LEVEL SELECT", "KEYS"} do
    word(text, 0, i * 42 - 76, 2.8, 5.4) cover("anywhere", "white", "letter_shade", 0, 2, "ink", 1.5)
  end
end

-- ---- The pause: scenes of the chef ----

local function suitcase()
  line(3, -6, 3, -6, -2, 8, -2, 8, 3) paint "wood"
  plate(-16, 2, 34, 24, 4) paint "wood" box(-9, 2, 4, 24) box(8, 2, 4, 24) mark "brass"
end
local function clockwise(pose)
  trace_round(0, -46, 60, 54, 200 + pose.frame * 30, 420 + pose.frame * 30, 8) thin "digit"
end
actor("spr_pauseOLD_", chef_figure, {
  resume = {go(14, 12, 6, 0.45), {lean = 14, mouth = "grin", wind = 0.8}},
  options = {{eyes = "half", mouth = "tongue", hand = {-12, 10}, hold2 = spanner},
             function(t) return {hand2 = {24, -6 + wave(t) * 5, -40 + wave(t) * 26}, hat = wave(t) * 10} end},
  restart = {{eyes = "dizzy", mouth = "wobbly", hand = {-20, -4}, hand2 = {20, -4}, grip = "open", grip2 = "open",
              behind = clockwise},
             function(t) return {lean = wave(t) * 10} end},
  exit = {{mirrored = true, look = {-1, 0}, mouth = "sad", hand = {-14, 18, 0}, hold = suitcase, grip2 = "open"},
          function(t) return {hand2 = {24, -24, -80 + wave(t) * 24}} end},
})

-- ---- The manual ----

-- Draws a sprite on a page of the manual. Its arguments are the sprite's name and frame, x, its size, its height, and
-- -1 to mirror it.
local floor = 372
local function shown(name, frame, x, size, y, way)
  placed(x, y or floor, 0, way or 1, 1, enlarged, 0, -46 * size, size, picture_of, "spr_" .. name, frame)
end
local function arrow(x, y, to_x, to_y, bulge)
  bend(5, x, y, (x + to_x) / 2, (y + to_y) / 2 - (bulge or 0), to_x, to_y)
  local angle = math.deg(math.atan(to_y - y + (bulge or 0) * 2, to_x - x))
  placed(to_x, to_y, angle, 1, 1, polygon, -4, -11, 15, 0, -4, 11)
  plain "sauce"
end
local function part(text, x, y, to_x, to_y)  -- a name, and a line to the thing that it names
  line(2, x + (to_x < x and -1 or 1) * #text * 6.5, y + 8, to_x, to_y) plain "ink"
  word(text, x, y, 2.2, 2.8) plain "ink"
end
local function masonry(x, y, wide, high)
  box(x, y, wide, high) paint("brick", "brick_joint")
  for row = 0, high // 20 do
    local top = y + row * 20
    line(2, x, top, x + wide, top)
    for joint = x + row % 2 * 20, x + wide, 40 do line(2, joint, top, joint, top + 20) end
  end
  mark "brick_joint"
end

local pages = {
  function()
    shown("player_idle", 0, 480, 2.4)
    part("LID", 700, 130, 520, 160) part("HANDLE", 730, 226, 540, 236) part("EXHAUST", 220, 250, 428, 286)
    part("TYRES", 230, 340, 440, 362)
  end,
  function()
    shown("player_move", 1, 340, 1.8, nil, -1) shown("player_move", 4, 620, 1.8)
    arrow(220, 290, 160, 290) arrow(740, 290, 800, 290)
  end,
  function()
    shown("player_mach1", 2, 220, 1.5) shown("player_mach", 1, 450, 1.7) shown("player_mach4", 1, 720, 2)
  end,
  function()
    shown("player_jump", 3, 330, 1.6, 300) shown("player_fall", 1, 630, 1.6, 330)
    arrow(200, 350, 280, 210, 10) arrow(400, 170, 560, 190, 40)
  end,
  function()
    masonry(640, 132, 120, 240)
    shown("player_mach", 2, 330, 1.6) shown("player_machclimbwall", 1, 608, 1.6, 290) arrow(430, 350, 530, 280, -20)
  end,
  function()
    shown("player_lunge", 2, 380, 1.8) shown("slimeidle", 0, 590, 1.8) arrow(400, 200, 560, 230, 30)
  end,
  function()
    shown("player_throw", 4, 280, 1.8) shown("cheeseslime_stun", 1, 520, 1.6, 300) shown("slimeidle", 2, 740, 1.7)
    arrow(370, 190, 470, 200, 20)
  end,
  function()
    shown("player_bodyslamfall", 1, 340, 1.6, 310) shown("player_bodyslamland", 1, 620, 1.7)
    arrow(460, 200, 460, 290)
  end,
  function()
    masonry(250, 160, 460, 40) jagged(560, 180, 11, 52, 34, 10) plain "carton"
    shown("player_superjumpprep", 1, 350, 1.6) shown("player_superjump", 1, 560, 1.3, 286) arrow(560, 360, 560, 310)
  end,
  function()
    shown("player_taunt", 0, 380, 1.9) shown("forknight_stun", 1, 620, 1.8)
    jagged(505, 270, 9, 36, 18) paint "star"
  end,
  function()
    shown("player_move", 2, 690, 1.7)
    for i, who in ipairs {"tomato", "sausage", "shroom", "pineapple", "cheese"} do
      shown("pizzakin" .. who .. "_idle", i % 6, 130 + i * 84, 1.5)
    end
  end,
  function()
    placed(700, floor, 0, 1, 1, enlarged, 0, -112, 1.1, picture_of, "spr_hungrypillar_angry", 1)
    shown("player_mach", 1, 330, 1.8, nil, -1) arrow(210, 270, 140, 270)
  end,
  function()
    shown("player_mach4", 2, 300, 1.8) shown("player_stunned", 1, 650, 1.8)
    line(3, 480, 130, 480, floor) plain "carton_shade"
  end,
}

function pictures.spr_manual(page)
  local title, what, joke = table.unpack(props.words_of("manual_" .. page))
  box(0, 0, 960, 540) plain "jacket" box(14, 14, 932, 512) plain "carton" box(14, 14, 932, 78) plain "jacket"
  line(3, 70, floor + 1, 890, floor + 1) plain "carton_shade"
  pages[page + 1]()
  placed(480, 54, 0, 1, 1, headline, title, 6, "white", "white_shade")
  word(what, 480, 412, 2.8, 3.6) plain "ink"
  word(joke, 480, 456, 2.4, 2.8) plain "sauce"
  if page > 0 then word(page .. " OF 12", 480, 498, 1.8, 2.2) plain "stone_shade" end
end
