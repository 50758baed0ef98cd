-- Mechanical entertainers from a children's party. The head of each is drawn around its middle, since it also fills the
-- screen. In the dark each is known by its gait: one marches, one slithers, one lurches, one dangles.
-- Their poses have a `jaw`, from 0 (shut) to 1.

-- An eye: a lamp in a dark socket
local function lamp(pose, x, y, size, skin)
  if pose.eyes == "shut" then
    ellipse(x, y, size, size) thin(shade(skin))
    bend(1.6, x - size, y, x, y + size * 0.5, x + size, y)
    return mark "ink"
  end
  ellipse(x, y, size, size * 1.15) thin "night"
  if pose.mood then
    line(1.8, x - size / 2, y - size / 2, x + size / 2, y + size / 2)
    line(1.8, x + size / 2, y - size / 2, x - size / 2, y + size / 2)
    return mark "white"
  end
  local roll = pose.squint and -x / 8 or 1
  circle(x, y, size * 0.72) mark "danger_light"
  circle(x + roll * size * 0.25, y, size * (pose.eyes == "wide" and 0.16 or 0.3)) mark "ink"
end

local function maw(x, y, wide, open, count)
  local low = 3 + open
  blob(x - wide, y - 2, x, y - 1, x + wide, y - 2, x + wide * 0.8, y + low, x, y + low + 2, x - wide * 0.8, y + low)
  thin "mouth"
  ellipse(x, y + low + 2, wide * 0.5, open * 0.4 + 0.1) mark "tongue"
  local step = wide * 2 / count
  for i = 0, count - 1 do
    local left = x - wide + i * step
    polygon(left, y - 4, left + step, y - 4, left + step / 2, y + 3 + i % 2 * 2)
    if open > 4 then polygon(left + step / 2, y + low + 4, left + step * 1.4, y + low + 4, left + step, y + low - 3) end
  end
  mark "eye"
end

local function party_hat(colour)
  polygon(-7, 0, 7, 0, 0, -19) paint(colour)
  line(2.5, -8, -2, 8, -8) line(2.5, -8, -9, 8, -15) mark "white"
  circle(0, -19, 3) thin "star"
end

local function sparks(gone)
  for i = 0, 4 do placed(0, -56, i * 40 - 80, 1, 1, line, 2.5, 0, -34 - gone * 8, 0, -40 - gone * 6) end
  thin "danger_light"
end

local slumped = {eyes = "shut", jaw = 0.25, lean = 16, squash = 0.2, hand = {2, 20}, hand2 = {6, 20}}
local function asleep(t) return joined(slumped, {squash = 0.2 + wave(t) * 0.025, before = snoring(26, -66)}) end
-- A twitch first, then the whole figure moves
local waking = {
  {behind = during(4, 8, sparks)}, joined(slumped, {0}), {1, shift = 3}, {2, shift = -3, eyes = "wide"},
  {3, shift = 0, squash = 0.3, lean = 16, jaw = 0.2, hand = {2, 20}, hand2 = {6, 20}},
  {4, squash = -0.14, lean = -12, jaw = 1, hand = {-16, -20}, hand2 = {16, -20}, open = true},
  {6, shift = 3}, {7, shift = -3}, {8, shift = 2, squash = -0.1, lean = -8, jaw = 1},
  {11, shift = 0, squash = 0.06, lean = 8, jaw = 0.3, hand = {26, 4}, hand2 = {20, 2}},
}
local function chomping(t) return {jaw = 0.5 + wave(t * 2) * 0.5} end
local broken = {mood = "dead", jaw = 1}

local function monster(name, build, rows)
  build.pose = {jaw = 0.3}
  foe(name, build, joined({introidle = {asleep}, intro = waking}, rows))
end

-- ---- The mushroom: clockwork, which marches ----

local function shroom_head(pose)
  local drop = pose.jaw * 9
  plate(-15, -10, 32, 24, 4) paint "mushroom"
  box(-11, 7, 26, 6 + drop) thin "mouth"
  for x = -10, 10, 5 do box(x, 6, 4, 4) box(x, 8 + drop, 4, 4) end mark "eye"
  plate(-15, 12 + drop, 32, 6, 2) paint "steel"
  circle(-13, 11, 2.5) thin "steel"
  lamp(pose, -5, -2, 6, "mushroom") lamp(pose, 9, -2, 5, "mushroom")
  placed(0, -9 - pose.jaw * 3, -pose.jaw * 6, 1, 1, function()  -- the cap clatters like a lid
    blob(-33, 0, -27, -14, 0, -24, 27, -14, 34, 0, 0, -1) paint "scarf"
    for _, at in ipairs {{-19, -8, 4.5}, {-2, -15, 5.5}, {18, -9, 4.5}} do  -- screws for spots
      circle(at[1], at[2], at[3]) thin "steel"
      line(1.4, at[1] - 3, at[2] + 2, at[1] + 3, at[2] - 2) mark "ink"
    end
  end)
end

local robot = {
  legs = {17, 7, 4, "iron"}, shoe = {8, "steel"}, arms = {-8, 9, -33, 3.5, "iron", 5.5, "steel"},
  body = function(pose)
    local turned = pose.eyes == "shut" and 0.6 or math.abs(wave(pose.t)) * 0.8 + 0.2
    for side = -5, 5, 10 do ellipse(-25, -27 + side * turned, 4, 5 * turned) end
    line(3, -10, -27, -22, -27) paint "brass"
    plate(-12, -40, 25, 26, 3) paint "steel"
    line(2, -12, -19, 13, -19) mark "steel_shade" circle(4, -26, 3) mark "danger"
    placed(1, -58, pose.lean / 2, 1, 1, shroom_head, pose)
  end,
}
local reaching = {hand = {27, -1, 90}, hand2 = {24, -5, 90}, open = true}
monster("robotmonster", robot, {
  idle = {chomping, reaching},
  dead = {broken, {turn = 180, hop = 26, foot = {-20, -6, 40}, foot2 = {22, -10, -70}, hand = {-18, 12},
                   hand2 = {18, 12}}},  -- the mushroom stands on its cap, and marches on
})
foe_look("spr_monstershroom_chase", robot, {chomping, reaching, function(t)
  local kick = wave(t + 0.05)  -- the legs goose-step
  local function leg(swing) return {swing * 17, -math.max(swing, 0) * 13, -math.max(swing, 0) * 70} end
  return {foot = leg(kick), foot2 = leg(-kick), hop = math.abs(kick) * 3, lean = -4}
end})
foe_look("spr_monstershroom_fall", robot, {manners.fall, {jaw = 1}})

-- ---- The cheese: all mouth, which slithers ----

local function cheese_head(pose)
  local roll = pose.step and wave(pose.step) or 0
  blob(-44 - roll * 7, 27, -34, 14 - roll * 5, -25, -8 + roll * 5, -8, -25, 14, -27,
       30, -12, 34, 10, 40 + roll * 4, 27, 0, 28)
  paint "cheese"
  ellipse(-22, 12, 5, 4) ellipse(-31, 22, 4, 2.5) ellipse(-15, -6, 3, 3) mark "cheese_dark"
  local open = pose.jaw * 17
  maw(11, 3, 19, open, 5)
  bend(2, 2, 2, 0, 5 + open / 2, 3, 7 + open) bend(2, 21, 2, 23, 5 + open / 2, 20, 7 + open)
  dab "cheese_light"  -- strings of cheese
  lamp(pose, -2, -10, 6, "cheese") lamp(pose, 22, -9, 4.5, "cheese") lamp(pose, 11, -17, 7.5, "cheese")
  placed(-12, -22, -28 + roll * 12, 1, 1, party_hat, "suit")
end

local cheese = {body = function(pose) placed(0, -28, 0, 1, 1, cheese_head, pose) end}
monster("blobmonster", cheese, {
  idle = {chomping},
  dead = function()  -- the upper half has come off at the mouth
    for x = -18, 18, 12 do bend(3, x, -70, x * 0.5, -42, x * 1.2, -12) end paint "cheese_light"
    for x = -24, 16, 10 do polygon(x, -14, x + 10, -14, x + 5, -25) polygon(x, -66, x + 10, -66, x + 5, -55) end
    thin "eye"
    blob(-42, 0, -32, -15, 0, -16, 32, -15, 42, 0, 0, 1) paint "cheese"
    bend(8, 4, -18, 28, -22, 40, -10) paint "tongue"
    blob(-32, -65, -22, -85, 0, -91, 22, -85, 32, -65, 0, -66) paint "cheese"
    for x = -15, 15, 15 do lamp(broken, x, -79 + math.abs(x) / 4, 6, "cheese") end
    placed(-16, -86, -34, 1, 1, party_hat, "suit")
  end,
})
foe_look("spr_monstercheese_chase", cheese, function(t)
  return {step = t, jaw = 0.5 + wave(t) * 0.5, squash = 0.08 - wave(t) * 0.16, lean = 14 + wave(t - 0.2) * 12}
end)
foe_look("spr_monstercheese_jump", cheese,
         {{eyes = "wide"}, {0, squash = 0.35, jaw = 0}, {3, squash = -0.5, jaw = 1, turn = 0, rise = 0},
          {7, squash = -0.1, turn = 180, rise = 44}})

-- ---- The sausage: very tall, which lurches ----

local function sausage_head(pose)
  polygon(2, -22, -6, -34, 2, -31, 9, -35, 6, -22) paint "sausage"
  line(30, 1, -9, 0, 16) paint "sausage"
  line(2.5, -10, 12, -8, -12) mark "sausage_light"
  line(3, -1, -24, 8, -24) thin "wood_light"
  lamp(pose, -3, -9, 5, "sausage") lamp(pose, 11, -11, 7.5, "sausage")
  local open = pose.jaw * 13
  blob(-9, 2, 5, 2, 18, 1, 15, 7 + open, 4, 10 + open, -7, 7 + open) thin "mouth"
  ellipse(4, 10 + open, 7, open * 0.4 + 0.1) mark "tongue"
  box(0, 2, 5, 8) box(7, 2, 5, 6) thin "eye"
  bend(2.5, -11, -16, -6, -20, -1, -16, 5, -22, 11, -19, 18, -23) thin "cheese"  -- one eyebrow, of mustard
end

local sausage = {
  legs = {12, 6, 4, "sausage"}, shoe = {9, "shoe"}, shoe2 = {6, "white"}, arms = {-11, 11, -36, 4, "sausage", 7},
  body = function(pose)
    line(28, -1, -22, 0, -42) paint "sausage"
    for y = -30, -16, 7 do line(2, -12, y + 3, 2, y - 2) end mark "sausage_dark"
    placed(1, -59, 0, 1, 1, sausage_head, pose)
    polygon(-11, -36, 14, -36, 6, -18) paint "white"  -- a napkin
    circle(4, -30, 2.5) circle(8, -26, 1.5) mark "cheese"
  end,
}
monster("hillbillymonster", sausage, {
  dead = function()  -- served in a bun
    placed(0, -30, -12, 1, 1, function()
      line(22, -28, -10, 14, -10) paint("crust", "crust_dark")
      for y = -8, 2, 10 do line(4, -40, y, -56, y * 1.6) ellipse(-57, y * 1.6 - 5, 4, 8) end paint "shoe"
      line(24, -36, -2, 20, -2) paint "sausage"
      placed(36, -4, 70, 0.85, 0.85, sausage_head, broken)
      line(3, -38, -4, -29, -12, -20, -3, -11, -12, -2, -3, 7, -12, 14, -5) thin "cheese"
      line(20, -30, 12, 16, 12) paint("crust", "crust_dark")
    end)
  end,
})
foe_look("spr_hillbilly_chase", sausage, function(t)
  local swing = wave(t)  -- the hands trail behind
  return {step = t + 0.25, stride = 15, hop = math.max(swing, 0) * 7, lean = 24 + swing * 13, jaw = 0.6 + swing * 0.4,
          hand = {-22 - swing * 6, 22 - swing * 9}, hand2 = {-26 + swing * 6, 20 + swing * 9}}
end)
function pictures.spr_hillbillymonster_blood(frame)  -- mustard
  blob(0, -6, 3 + frame % 2, 2, 0, 5, -3 - frame // 2, 2) thin("cheese", "cheese_dark")
end

-- ---- The tomato: a puppet on a cross that nobody holds ----

local function tomato_head(pose)
  local drop = pose.jaw * 11
  ellipse(0, 0, 25, 21) paint("sauce", "sausage_dark")
  bend(2.5, -19, -4, -16, -11, -10, -15) mark "sauce_light"
  circle(-15, 7, 4) circle(20, 6, 3.5) mark "ham"
  box(-7, 7, 20, 12 + drop) thin "mouth"  -- a dummy's chin
  for x = -6, 9, 5 do box(x, 6, 4, 4) end mark "eye"
  for x = -6, 9, 5 do box(x, 9 + drop, 4, 4) end thin "eye"
  plate(-8, 13 + drop, 22, 9, 3) paint("sauce", "sausage_dark")
  lamp(pose, -6, -5, 7.5, "sauce") lamp(pose, 12, -5, 7.5, "sauce")
  placed(0, -20, 0, 1, 0.5, jagged, 0, 0, 5, 16, 6, 20) paint "pepper"
end

local function cross(half) line(4, -half, 0, half, 0) line(4, -7, 4, 7, -4) paint "wood" end

local tomato = {body = function(pose)
  local sway, lift = pose.sway or 0, pose.hand and -pose.hand[2] or 0
  local hands = {{-30, -24 - lift * 0.7 + sway * 7}, {31, -24 - lift * 0.7 - sway * 7}}
  for i, at in ipairs(hands) do line(1, at[1], at[2], i * 44 - 66, -84 + (3 - i * 2) * sway * 4) end
  line(1, 0, -60, 0, -84) plain "white"
  placed(0, -84, -sway * 10, 1, 1, cross, 24)
  for i, at in ipairs(hands) do
    local side = i * 2 - 3
    local knee, foot = side * 6 + sway * side * 5, side * 7 - (pose.trails or 0) - sway * side * 5
    line(3.5, side * 4, -18, knee, -9, foot, -2) ellipse(foot + 2, 0, 5, 3) paint "wood_light"
    line(3.5, side * 6, -26, side * 18, -18, at[1], at[2]) paint "wood_light"
    circle(at[1], at[2], 4.5) paint "white"
  end
  plate(-8, -30, 16, 15, 4) paint "robe"
  placed(0, -47, pose.lean + sway * 9, 1, 1, tomato_head, pose)
end}
monster("puppetmonster", tomato, {
  dead = function()  -- the pieces hang like a mobile
    for i, at in ipairs {{-42, -66}, {-28, -34}, {30, -44}, {43, -72}} do
      line(1, at[1], -92 + at[1] / 8, at[1], at[2]) plain "white"
      line(3.5, at[1], at[2], at[1] + 5, at[2] + 10, at[1], at[2] + 20) paint "wood_light"
      circle(at[1], at[2] + 22, 4.5) paint(i % 3 == 1 and "white" or "wood_light")
    end
    line(1, 0, -92, 0, -50) plain "white"
    placed(0, -92, 7, 1, 1, cross, 44)
    placed(0, -38, 165, 0.8, 0.8, tomato_head, broken)
  end,
})
foe_look("spr_monstertomato_chase", tomato, function(t, frame)
  return {sway = wave(t), jaw = frame % 2, trails = 12, turn = 10, hand = {0, -14}}
end)

-- ---- The faces that fill the screen ----

local heads = {  -- size, distance from the top, distance from the middle
  [0] = {shroom_head, 8.4, 305}, {cheese_head, 8.6, 330, -30}, {tomato_head, 8.8, 250}, {sausage_head, 8.4, 305, -30},
}
local party = {"suit", "bow", "star", "rank_c"}

local function close_up(draw)
  local before = pen
  pen = {outline = "ink", thickness = 5, fine = 1, shade_x = 14, shade_y = 16}
  draw()
  pen = before
end

function pictures.spr_jumpscare_bg()
  beams(480, 290, 14, 700) plain "#a00828"
  jagged(480, 290, 14, 430, 300) plain "night"  -- a dark middle, since two of the heads are red
end
function pictures.spr_jumpscare_portrait(frame)
  local head, size, y, x = table.unpack(heads[frame])
  for i = 1, 46 do  -- confetti
    placed(chance(i, frame) * 960, chance(frame + 9, i) * 540, i * 50, 1, 1, box, -12, -6, 24, 12)
    thin(party[i % 4 + 1])
  end
  close_up(function()
    for side = -1, 1, 2 do
      placed(480 + side * 375, 400, side * 16, side, 1, function()
        line(44, 0, 0, 0, 220) paint "iron"
        circle(0, 0, 58) line(36, 0, 10, -88, 0)
        for i = -1, 1 do line(36, i * 20, 0, i * 58, math.abs(i) * 14 - 112) end
        paint "white"
      end)
    end
    placed(480 + (x or 0), y, frame % 2 * 12 - 6, size, size, head, {t = 0, jaw = 1, eyes = "wide", squint = true})
  end)
end

-- Somebody else behind that door, who is frightened as well.
function pictures.spr_jumpscare_oktoberfestbg()
  for i = 0, 3 do
    local x, top = i * 290 + 40, 190 + i % 2 * 70
    polygon(x - 290, 540, x, top, x + 290, 540) plain "#3c9020"
    polygon(x - 60, top + 66, x, top - 2, x + 60, top + 66, x + 20, top + 50, x - 10, top + 80) mark "#e0f8c8"
  end
end
function pictures.spr_jumpscare_oktoberfest()
  close_up(function()
    placed(430, 300, -8, 8, 8, function()
      for side = -1, 1, 2 do
        bend(4, side * 7, -14, side * 11, -27, side * 20, -28) paint "stone"
        ellipse(side * 23, -8, 9, 4) paint "coat"
      end
      line(18, 0, 20, -2, 40) blob(-15, -10, 0, -18, 15, -10, 14, 14, 0, 25, -14, 14) paint "coat"
      polygon(-6, 21, 6, 21, 5, 28, 2, 26, 0, 31, -2, 26, -5, 28) paint "stone"  -- the beard
      ellipse(0, 11, 12, 12) paint "ham"
      ellipse(-3.5, 3.5, 1.2, 1.8) ellipse(3.5, 3.5, 1.2, 1.8) mark "ink"
      placed(0, -6, 0, 1, 1, eyes.happy)
      ellipse(0, 15, 6, 7) thin "mouth" ellipse(0, 20, 4, 3) box(-3, 7, 6, 3.5) mark "tongue"
    end)
    for i, at in ipairs {{690, 330}, {780, 220}, {870, 300}, {130, 250}} do
      placed(at[1], at[2], i * 14 - 30, 1, 1, function()
        ellipse(0, 0, 28, 21) line(10, 23, 0, 23, -95) bend(12, 23, -95, 50, -75, 55, -48) paint "star"
      end)
    end
  end)
end

function pictures.spr_monster_debris(frame)
  if frame == 0 then jagged(0, 0, 7, 12, 8) paint "brass" circle(0, 0, 3) mark "ink"
  elseif frame == 1 then line(3, -10, 8, 2, 8, -8, 0, 6, 0, -4, -8, 10, -8) thin "steel"
  else lamp({}, 0, 0, 8, "steel") end
end

function pictures.spr_monsteralert(frame)
  jagged(0, 0, 9, 22, 17, frame * 20) paint(frame == 0 and "danger" or "danger_light")
  lamp({}, -7, -4, 5) lamp({}, 7, -4, 5) maw(0, 6, 10, 2, 4)
end

function pictures.spr_puppet_string() box(-1, -64, 2, 64) plain "white_shade" end

-- ---- The pineapple, which only jumps out ----

local function pineapple(pose)
  for i = -2, 2 do placed(0, -24, i * 24, 1, 1, polygon, -6, 0, 0, -28 + math.abs(i) * 4, 6, 0) end
  paint "pepper"
  ellipse(0, 2, 25, 31) paint "brass"
  for i = -3, 3 do line(1.2, i * 13 - 30, -30, i * 13 + 30, 34) line(1.2, i * 13 + 30, -30, i * 13 - 30, 34) end
  mark "brass_shade"
  lamp(pose, -10, -10, 7.5, "brass") lamp(pose, 10, -10, 7.5, "brass")
  maw(0, 6, 17, pose.jaw * 18, 5)
end

local gestures = {
  function(side, out) return side * (20 + out * 30), 6 - out * 40 end,  -- both hands go up
  function(side, out) return side * (12 + out * 24), -10 end,           -- both hands move aside
  function(side, out) return side * 12 + out * side * 40, 14 - math.max(side, 0) * out * 44 end,  -- one hand goes up
}
for i, gesture in ipairs(gestures) do
  pictures["spr_pineapplemonster" .. i] = function(frame)
    local out = between(0, (frame - 2) / 2, 1)
    local size = frame < 3 and 0.8 - frame * 0.06 or frame == 4 and 1.22 or 1.1
    if frame > 3 then jagged(0, 0, 11, 76, 52, frame * 11, frame) plain(frame % 2 == 0 and "danger" or "suit") end
    placed(0, 6, out * (frame % 2 * 8 - 4 + (i - 2) * 12), size, size, function()
      pineapple({eyes = out > 0 and "wide" or "shut", jaw = out, squint = true})
      for side = -1, 1, 2 do
        local x, y = gesture(side, out)
        line(4, side * 22, 8, x, y) paint "pepper"
        circle(x, y, 6) for finger = -1, 1 do line(4, x, y, x + finger * 7, y - 10) end paint "white"
      end
    end)
  end
end
function pictures.spr_monsterpineapple_dead()  -- the pineapple as a drink, with a straw and a parasol
  line(4, 6, -10, 14, -48, 32, -54) paint "ham"
  placed(-10, -14, -24, 1, 1, function()
    line(2, 0, 0, 0, -30) thin "wood_light" polygon(-22, -26, 0, -40, 22, -26) paint "suit"
  end)
  blob(-25, -16, 0, -16, 25, -16, 24, 16, 0, 34, -24, 16) paint "brass"
  ellipse(0, -16, 24, 6) thin "cheese_light"
  for x = -10, 10, 20 do lamp(broken, x, 0, 7, "brass") end
  maw(0, 15, 13, 6, 4)
end
