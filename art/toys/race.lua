-- The horse and its race.

local picture, visage = toy.picture, toy.face

local function head(its_eyes, jaw, t)
  polygon(-9, -6, -11, -18, -3, -9) polygon(-3, -8, -2, -19, 3, -8) paint("wood", "wood_dark")
  blob(-10, 0, -5, -10, 6, -9, 24, -6, 27, 4, 12, 6, -4, 8) paint("wood", "wood_dark")
  ellipse(23, -2, 9, 9) mark "wood_light"
  circle(22, -3, 1.5) mark "ink"
  if jaw then
    plate(7, 3, 22, 9 + jaw, 3) thin "mouth" box(8, 3, 21, 6) box(9, 8 + jaw, 19, 4) thin "white"
    for x = 13, 24, 5 do line(1, x, 3, x, 12 + jaw) end mark "ink"
  else
    bend(1.6, 10, 6, 16, 2, 25, 5) plain "ink" ellipse(22, 8, 6, 3) thin "tongue"
  end
  visage(2, -6, 0.55, "wood", its_eyes, "none", {t = t, brow = jaw and 10 or -25})
end
local function rosette(x, y)
  line(2.5, x, y, x - 3, y + 10) line(2.5, x, y, x + 3, y + 10) thin "water_shade"
  jagged(x, y, 8, 6.5, 5) thin "water_shade" circle(x, y, 3) mark "star"
end
local function leg(x, y, thigh, shin)
  local knee_x, knee_y = toward(thigh, 16)
  local hoof_x, hoof_y = toward(shin, 15)
  line(3, x, y, x + knee_x, y + knee_y, x + knee_x + hoof_x, y + knee_y + hoof_y)
  circle(x + knee_x, y + knee_y, 2.6) thin("wood", "wood_dark")
  placed(x + knee_x + hoof_x, y + knee_y + hoof_y, shin - 90, 1, 1, polygon, -3, -3, 3, -3, 5, 2, -4, 2) thin "iron"
end
local function trunk(x, y, t, neck_x, neck_y)
  bend(5, x - 14, y - 3, x - 23, y - 8 + wave(t) * 4, x - 30, y - 2 - wave(t) * 4)
  line(6, x + 4, y - 8, neck_x - 7, neck_y - 3) thin "cheese"
  ellipse(x, y, 16, 9) line(9, x + 9, y - 3, neck_x - 2, neck_y + 2) paint("wood", "wood_dark")
end

picture("horsey", function(t)
  local y = -2 + wave(t) * 2
  for i, x in ipairs {-18, 2, -15, 5} do
    local swing = wave(t + i * 0.27) * 55
    if i == 3 then trunk(-8, y, t, 10, y - 15) end
    leg(x, y + 4, 90 + swing, 90 + swing + 40 + wave(t + i * 0.27 + 0.25) * 40)
  end
  placed(14, y - 16, wave(t) * 6, 1, 1, head, "glare", 1, t) rosette(3, y)
end)
picture("horsey_win", function(t, frame)  -- the horse rears up and laughs
  leg(-14, 2, 80 + wave(t) * 25, 100) leg(-8, 2, 80 - wave(t) * 25, 100)
  placed(-8, -4, -55, 1, 1, trunk, 0, 0, t, 16, 2)
  leg(-6, -10, 170 + wave(t * 2) * 20, 250) leg(0, -8, 30, -10 + wave(t * 2) * 15)
  placed(4, -19, -12 - frame % 2 * 12, 1, 1, head, "happy", 4 + frame % 2 * 4, t) rosette(-3, -3)
end)
picture("horsey_lose", function(t)  -- the horse has collapsed
  leg(-16, 22, 215, 130) leg(4, 22, -35, 50) trunk(-8, 22, 0, 8, 2) leg(-12, 26, 170, 180) leg(0, 26, 10, 0)
  placed(10, 0, 24 + wave(t) * 4, 1, 1, head, "bored", nil, t)
  ellipse(10, 2 + t * 24, 2, 3) thin "water"
  circle(-14, -26, 7) circle(-4, -29, 8) circle(6, -25, 6) thin("soot", "soot_shade")
  for x = -14, 2, 8 do line(1, x, -18 + (t * 2 + x / 5) % 1 * 12, x - 1, -14 + (t * 2 + x / 5) % 1 * 12) end
  plain "water"
end)
picture("icon_horsey", function()
  circle(0, 0, 22) thin "water_shade" placed(-8, 2, 0, 0.95, 0.95, head, "glare", 1, 0)
end)

-- The start line. A chilli with a revolver starts the race.
local function start_line(text, colour, starter)
  line(4, 12, 126, 12, 30) thin("white", "white_shade") for y = 44, 120, 20 do box(8, y, 8, 10) end mark "sauce"
  plate(2, 12, 60, 24, 4) paint(colour) word(text, 32, 18, 2, 2.2) mark "ink"
  placed(34, 127, 0, 1, 1, starter)
end
local function chilli(its_eyes, mouth, arm, t)
  feet({}, "shoe", 5, 4)
  local x, y = toward(arm, 18)
  line(2.5, 6, -24, 15, -26, 15 + x, -26 + y) thin "sauce" placed(17 + x, -26 + y, arm, 0.55, 0.55, revolver)
  bend(3, 0, -44, -1, -52, -6, -54) thin "pepper"
  blob(0, -3, -10, -22, -9, -42, 8, -43, 10, -24) paint("sauce", "sausage_dark")
  visage(0, -32, 0.6, "sauce", its_eyes, mouth, {look = {-1, 0}, t = t})
end
picture("racestart", function(t)
  start_line("RACE?", "star", function() chilli("glare", "grit", -85 + wave(t) * 5, t) end)
end)
picture("racestart_start", function(t, frame)
  start_line("GO!", frame % 2 == 0 and "mint" or "white", function()
    toy.squashed(0, 0, 0.3 * (1 - t), chilli, "pinched", "scream", -90, t)
    if frame < 6 then jagged(11, -66 - frame * 2, 7, 17 - frame * 2, 7, frame * 20) thin "danger_light" end
  end)
end)
picture("racestart_finished", function()
  start_line("GONE", "steel", function() placed(4, 0, -14, 1, 1, chilli, "shut", "o", 80, 0) end)
end)
picture("raceend", function(t)
  line(4, 6, 126, 6, 8) thin("white", "white_shade") circle(6, 6, 4) thin "brass"
  for column = 0, 5 do
    for row = 0, 3 do
      box(8 + column * 9, 12 + row * 9 + wave(t - column / 6) * column * 0.7, 9, 9)
      plain((column + row) % 2 == 0 and "ink" or "white")
    end
  end
  box(1, 119, 62, 8) thin "white" toy.chequered(0, 119, 16, 2, 4)
end)
picture("horseyblock", function()
  box(1, 1, 62, 62) paint("wood", "wood_dark") for x = 16, 48, 16 do line(1, x, 0, x, 64) end mark "wood_dark"
  box(0, 52, 64, 12) mark "white" toy.chequered(0, 52, 11, 2, 6)
  bend(7, 19, 10, 15, 28, 32, 43, 49, 28, 45, 10) thin("steel", "steel_shade") word("1", 32, 15, 2.8, 3.2) plain "star"
end)
