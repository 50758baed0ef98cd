-- The alarm clock, which comes when time is up, and the tower's money.

-- ---- The alarm clock ----

-- The fields of `look`: hurt; hands, how they point (56 is a frown); jaw (1 is open); nose (1: the door over it is
-- open); ring (0: the bells are still); lean
function alarm_clock(look) return function(frame, row)
  local t, ring = frame / row.frames, frame % 2 * 2 - 1
  local mood = type(look) == "function" and look(t, frame) or look
  if mood.lean then return placed(0, 0, mood.lean, 1, 1, alarm_clock(joined(mood, {lean = false})), frame, row) end
  ring = ring * (mood.ring or 1)
  for side = -1, 1, 2 do  -- the arms, held out
    local step = wave(t + side / 4)
    bend(8, side * 30, 48, side * 40 + step * 6, 58, side * 42 + step * 12, 64 + step * 4)
    paint("tv_metal", "tv_metal_dark")
    bend(7, side * 56, 10, side * 76, 18, side * 86, -2 + step * 8) paint("tv_metal", "tv_metal_dark")
    placed(side * 88, -8 + step * 8, side * 15, 1, 1, function()
      circle(0, 0, 9) for finger = -1, 1 do line(5, 0, 0, finger * 9, -13) end paint("white", "letter_shade")
    end)
    placed(side * 42, -58, side * 36 + ring * 7, 1, 1, function()
      circle(0, -22, 5) blob(-27, 8, -21, -12, 0, -20, 21, -12, 27, 8, 0, 9) paint("star", "digit_shade")
      bend(3, -16, 0, -12, -9, -4, -13) mark "white"
    end)
  end
  line(5, 0, -58, ring * 11, -84) paint("tv_metal", "tv_metal_dark")
  circle(ring * 12, -87, 8) paint("tv_metal", "tv_metal_dark")
  local heat = mood.heat or 0
  if heat > 0 then jagged(0, 0, 18, 66 + heat * 20, 60 + heat * 8, frame * 7) thin("danger_light", "danger") end
  circle(0, 0, 65) cover("anywhere", "danger", "scarf_shade", 5, 7, "ink", 2.5)
  circle(0, 0, 53) cover("anywhere", heat == 0 and "#fff6dc" or heat < 0.6 and "#ffb494" or "#ff7058",
                   heat == 0 and "#e8c8a8" or "scarf", -3, -4, "ink", 2)
  for hour = 0, 11 do placed(0, 0, hour * 30, 1, 1, line, hour % 3 == 0 and 4 or 2, 0, -45, 0, -53) end mark "ink"
  if mood.hurt then
    placed(0, -16, 0, 2.4, 2.2, eyes.dizzy) placed(0, 22, 0, 2, 1.8, mouths.tongue)
    -- The hands hang down
    for side = -1, 1, 2 do placed(0, 0, side * 14 + 180, 1, 1, line, 5, 0, 0, 0, -40) end plain "ink"
    line(2, 8, -52, 18, -36, 10, -30) mark "ink"
    return
  end
  local jaw = 18 + (mood.jaw or 0.6) * 26
  blob(-36, 10, 0, 16, 36, 10, 26, jaw - 6 + ring * 2, 0, jaw + 2 + ring * 2, -26, jaw - 6 + ring * 2) thin "mouth"
  if jaw > 30 then ellipse(0, jaw, 15, 9) mark "tongue" end
  for x = -32, 24, 11 do polygon(x - 1, 8, x + 11, 8, x + 5, math.min(27, jaw - 4)) end mark "white"
  for side = -1, 1, 2 do
    ellipse(side * 19, -15, 14, 13) thin("digit", "digit_shade") circle(side * 16, -11, 4) mark "ink"
    -- The clock's hands serve as its eyebrows
    placed(0, -12, side * (mood.hands or 56), 1, 1, polygon, -5, 0, -5, -36, -10, -36, 0, -50, 10, -36, 5, -36, 5, 0)
    plain "ink"
  end
  if not mood.nose then circle(0, -8, 7) thin("star", "digit_shade") return end
  local open = mood.nose
  plate(-15, -24, 30, 30, 4) thin "ink"  -- a little door, behind which a spring sits
  placed(-15, 0, 0, 1 - open * 1.6, 1, function() plate(0, -24, 30, 30, 4) thin("star", "digit_shade") end)
  if open > 0.8 then for i = 0, 3 do ellipse(0, -8 + i * 5, 9, 4) end thin "steel" end
end end
pictures.spr_zerodizaz = alarm_clock {}
function pictures.spr_timesup_clock(frame) enlarged(0, 0, 1.6, pictures.spr_zerodizaz, frame, sprites.spr_zerodizaz) end
pictures.spr_zerodizaz_hurt = alarm_clock {hurt = true}

-- The moves of the alarm clock in the fight on the roof.
local function clock(name, look) pictures["spr_zerodizaz_" .. name] = alarm_clock(look) end

clock("intro1", function(t) return {ring = t > 0.6 and 2 or 0, hands = 20 + t * 40, jaw = 0.1} end)
clock("intro2", function(t) return {ring = 3, hands = 64, jaw = 0.7 + wave(t * 4) * 0.4, lean = wave(t * 2) * 7} end)
clock("nosespit1", function(t) return {nose = math.min(t * 2.4, 0.8), jaw = 0, ring = t * 3, hands = 70} end)
clock("nosespit2", function() return {nose = 1, jaw = 0.2, hands = 40} end)
clock("nosespit3", function(t) return {nose = 1 - t, jaw = 0.6} end)
clock("attackstart", function(t)  -- the clock reaches for the player with both hands, and heats up
  return {ring = 5, hands = 80, jaw = 0.2, heat = t, lean = -8 - t * 10}
end)
clock("attack", {ring = 2, hands = 80, jaw = 1, heat = 1, lean = 14})
clock("attackland", function(t)  -- the clock glows
  return {ring = 1, jaw = 0.4, hands = 62, heat = 1, lean = wave(t * 8) * 3}
end)
clock("attackjump", function(t) return {jaw = 0.4, lean = wave(t) * 12} end)
clock("attackend", function(t) return {ring = 1 - t, lean = wave(t) * -6} end)
clock("recovering", function(t) return {hurt = t < 0.5, jaw = 0.1, lean = wave(t * 2) * 10} end)

-- The clock comes apart. In this picture it only rattles.
pictures.spr_zadivadaz_intro1 = alarm_clock(function(_, frame)
  return {ring = 7, hands = frame * 60, jaw = frame % 2, lean = frame % 2 * 16 - 8}
end)
function pictures.spr_zadivadaz_intro2(frame, row)
  local t = frame / (row.frames - 1)
  for i = 0, 7 do
    local dx, dy = toward(i * 45 + 20, t * t * 90)
    placed(dx, dy, t * 300 + i * 40, 1, 1, function()
      if i % 2 == 0 then bend(4, -8, 0, 0, -8, 8, 0, 0, 8) thin "steel"
      else
        for turn = 0, 300, 60 do placed(0, 0, turn, 1, 1, box, -3, -15, 6, 9) end
        circle(0, 0, 10) thin("star", "digit_shade")
      end
    end)
  end
  if t < 0.75 then
    placed(0, 0, t * 20, 1 + t * 0.25, 1 + t * 0.25, alarm_clock {ring = 9, jaw = 1, hands = t * 400}, frame, row)
  end
  if t > 0.5 then jagged(0, 0, 12, 100 * t, 50 * t, t * 60) paint "danger_light" end
end

-- ---- Money ----

pictures.spr_pigtotal = function()
  local pink, dark = "#ffb0c0", "#e07a90"
  line(8, -13, 14, -14, 24) line(8, 13, 14, 14, 24) paint(dark, dark)
  bend(2, 24, -2, 30, -6, 27, -10, 25, -6) thin(dark)
  ellipse(1, 2, 25, 20) polygon(-18, -10, -16, -25, -5, -15) paint(pink, dark)
  line(3, 0, -14, 12, -13) circle(-12, -3, 2.4) bend(1.5, -15, 12, -9, 13, -6, 9) mark "ink"
  ellipse(-24, 4, 6, 8) thin("#ff90a8", dark) circle(-26, 2, 1.2) circle(-26, 7, 1.2) mark "ink"
end
pictures.spr_pigtotal_coin = function(frame)
  local wide = ({10, 7, 3, 7})[frame + 1]
  ellipse(0, 0, wide, 10) thin("star", "digit_shade") line(2, 0, -5, 0, 5) mark "digit_shade"
end
pictures.spr_stickmoney = function()
  for _, angle in ipairs {-10, 6} do
    placed(0, 0, angle, 1, 1, function()
      box(-24, -10, 48, 20) thin("#9ad878", "pepper_dark")
      ellipse(0, 0, 7, 7) circle(-17, 0, 2) circle(17, 0, 2) mark "pepper_dark"
    end)
  end
end

-- The seller or the old landlord leans in from below the screen and waves money.
local function salesman(build) return function(frame, row)
  local t = frame / row.frames
  local pose = {t = t, frame = frame, view = "front", eyes = "wink", mouth = "grin",
                head = wave(t) * 6, hand = {-10, 14}, hand2 = {24, -12 + wave(t) * 5},
                hold2 = function() placed(2, -12, -70, 0.5, 0.5, pictures.spr_stickmoney) end}
  local size = row.height / 90
  placed(-10, row.height / 2 - 34 * size, 0, size, size, person(builds[build]), pose)
end end
pictures.spr_mrsticknotification = salesman "sticks"
pictures.spr_mrdizade_notification = salesman "elder"

-- The longest lap that the player has run, in violet if with rank P.
pictures.spr_lapbadge = function(frame)
  local perfect = ({false, false, true, true, false, true})[frame + 1]
  star(0, 2, 29) paint(perfect and "#c86aff" or "star", perfect and "#7a2cc8" or "digit_shade")
  word(("343455"):sub(frame + 1, frame + 1), 0, -7, 2.8, 4) thin "white"
end
pictures.spr_lapbadge_zembla = function(frame)
  placed(0, 0, 28, 0.9, 0.9, pictures.spr_lapbadge, frame)
  circle(20, -22, 4) circle(26, -12, 2.5) thin "#ff9ad0"
end
