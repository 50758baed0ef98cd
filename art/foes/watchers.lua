-- Enemies that keep watch in the dark, and things that wake the monsters.

-- ---- The watchman: an onion under a saucepan ----

local function torch()
  line(6, -4, 0, 10, 0) paint "iron"
  polygon(9, -4, 17, -7, 17, 7, 9, 4) paint "steel"
  ellipse(17, 0, 2.5, 7) thin "danger_light"
end

local function whistle(pose)
  if not pose.blows then return end
  line(5, 10, -27, 24, -27) circle(24, -24, 6) paint "brass"
  for i = -1, 1 do
    local reach = 12 + pose.frame % 2 * 5
    placed(26, -28, i * 35 - 20, 1, 1, line, 2.5, reach, 0, reach + 10, 0)
  end
  thin "white"
end

local watchman = {
  skin = "pale", face = {5, -38, 0.9}, legs = {12, 6, 4, "breeches"}, shoe = {7, "boot"},
  arms = {-12, 13, -24, 4, "pale", 4.5}, tool2 = torch,
  pose = {eyes = "bored", hand2 = {7, -6}},
  nose = function() blob(-11, 11, -2, 5, 4, 7, 10, 5, 17, 11, 4, 10) thin "white" end,
  body = function()
    blob(-21, -26, -13, -46, 0, -56, 14, -46, 22, -26, 14, -11, -13, -11) paint "pale"
    bend(1.2, -6, -52, -16, -30, -9, -11) mark "pale_shade"
    box(-24, -19, 48, 10) mark "breeches"
  end,
  hat = {0, -49, function()
    bend(2.5, -2, -12, -5, -24, -11, -27) bend(2.5, 1, -12, 3, -27) thin "pepper"  -- a green sprout
    line(4, -14, -4, -34, -1) paint "wood"
    plate(-15, -15, 30, 15, 4) line(3, -17, 0, 17, 0) paint "steel"
  end},
}
foe("patroller", watchman, {
  idle = {function(_, frame)
    return {eyes = "wide", mouth = "o", lean = 10, hand2 = {9, -6 + frame % 2 * 2}, hand = {-8, -14}, hat = {0, -4}}
  end},
  turn = {{0, squash = 0}, {1, mirrored = true, squash = 0.1}, {2, mirrored = false, eyes = "glare"}, {5, squash = 0}},
  appear = {{0, squash = 0.8, eyes = "shut"}, {3, squash = 0.7, hat = {0, 0}},
            {5, squash = -0.25, hat = {0, -14}, eyes = "wide"}, {7, squash = 0.12},
            {9, squash = 0, hat = {0, 0}, eyes = "bored"}},
  alert = {{blows = true, before = whistle, eyes = "pinched", mouth = "cheeks", open = true}, function(t, frame)
    return {squash = -0.15 + frame % 2 * 0.08, hop = math.abs(wave(t * 1.5)) * 8,
            hat = {0, -12 - frame % 2 * 5, wave(t * 3) * 20}, hand = {-14, -14}, hand2 = {8, -24, -70}}
  end},
  scared = {{sits = true, eyes = "pinched", mouth = "scream", hands = "empty", hat = {0, 3, -8}}, function(_, frame)
    local odd = frame % 2  -- the watchman sits down and cries
    return {squash = 0.1 + odd * 0.08, hand = {-10, 12 - odd * 14}, hand2 = {12, odd * 14 - 2},
            foot = {15, 1 - odd * 7, -70}, foot2 = {20, odd * 7 - 6, -70}}
  end, {behind = function(pose)
    ellipse(0, -1, 54, 4) thin "water"
    for side = -1, 1, 2 do
      bend(5, 4, -28, side * 30, -50 - pose.frame % 2 * 5, side * 46, -28, side * 48, -3) paint "water"
      circle(side * (56 + pose.frame % 2 * 4), -8 - pose.frame % 2 * 7, 2.5) thin "water"
    end
  end}},
})

-- ---- The camera: an eye on a propeller, with teeth ----

local function camera(frame, open, eye)
  local blade = frame % 2 == 0 and 20 or 8
  line(3, -4, -14, -4, -26) paint "iron" ellipse(-4, -28, blade, 2.5) thin "white"
  box(-20, -2, 38, 6 + open * 14) thin "mouth"
  for side = -1, 1, 2 do
    placed(-22, 4, side * open * (side > 0 and 34 or 12), 1, 1, function()
      if open > 0 then
        for x = 10, 34, 8 do plate(x, -4 - side * 2, 7, 8, 2) end thin "eye"
      end
      plate(0, side > 0 and 0 or -22, 42, side > 0 and 11 or 22, 4) paint "steel"
      if side > 0 then return end
      circle(7, -15, 2.5) mark(frame % 6 < 3 and "danger" or "iron")
      plate(30, -23, 10, 24, 3) paint "iron"
      ellipse(39, -11, 8, 10) thin "eye"
      if eye then ellipse(43, -11, eye, eye * 1.4) else line(2, 35, -16, 44, -6) line(2, 44, -16, 35, -6) end
      mark "ink"
    end)
  end
end
function pictures.spr_camerapatrol(frame) placed(0, wave(frame / 6) * 2, 0, 1, 1, camera, frame, 0, 3.5) end
function pictures.spr_teeth_alert(frame)
  placed(frame % 2 * 2, 0, -6, 1, 1, camera, frame, frame % 3 / 2 * 0.8 + 0.2, 1.5)
end
function pictures.spr_camerapatrol_stun(frame) placed(0, -16, wave(frame / 4) * 8 + 8, 1, 1, camera, 1, 0.25) end
function pictures.spr_camerapatrol_dead()
  placed(0, 0, -35, 1, 1, camera, 1, 1)
  bend(4, 8, 8, 26, 18, 14, 30, 34, 38) thin "shoe"  -- the camera's film
end

-- ---- The countdown: from five to one, ever larger and redder, then the bang ----

local urgency = {"white", "cheese_light", "danger_light", "tv", "scald"}
function pictures.spr_patrolalert_number(frame)
  local step, shiver = frame // 3, (frame % 3 - 1) * (frame // 3) * 2.5
  placed(0, 0, shiver, 1, 1, function()
    if step == 5 then jagged(0, 0, 9, 30, 20) else circle(0, 0, 18 + step * 2) end
    bold(urgency[step + 1] or "danger", 0)
    word(step == 5 and "!" or tostring(5 - step), 0, -12 - step, 4 + step / 3, 5 + step / 3)
    plain(step == 5 and "white" or "ink")
  end)
end

-- ---- Gate and trap ----

function pictures.spr_monstergate(frame)
  for x = 7, 25, 9 do line(4, x, 10, x, 116) polygon(x - 4, 115, x + 4, 115, x, 127) end paint "steel"
  for _, y in ipairs {2, 92} do
    box(1, y, 30, 14) paint "danger_light"
    for x = -6, 30, 12 do line(5, x, y + 16, x + 12, y - 2) end mark "ink"
  end
  circle(16, 52, 13) paint "iron"  -- a bell, since the gate opens when it is rung
  placed(16, 44, wave(frame / 4) * 25, 1, 1, function()
    circle(0, 16, 2.5) blob(-9, 14, -5, 3, 0, 0, 5, 3, 9, 14, 0, 14) thin("brass", "brass_shade")
  end)
end

function pictures.spr_soundtrap(frame)  -- a rubber hen that holds her breath
  local swell = wave(frame / 4) * 1.5
  line(3, -16, 26, -29, 22) line(3, -16, 28, -28, 30) thin "danger"
  ellipse(-3, 23 - swell / 2, 18, 8 + swell) bend(8, 8, 22, 17, 14, 16, -4) circle(16, -8, 8) paint "cheese"
  for i = -1, 1 do circle(14 + i * 5, -18 + math.abs(i) * 2, 3) end thin "scarf"
  ellipse(25, -4, 4, 6 + swell) thin "scarf" ellipse(26, -4, 1.8, 3.5 + swell) mark "mouth"
  placed(15, -9, 0, 0.5, 0.5, eyes.wide, {-1, -0.5})
end
