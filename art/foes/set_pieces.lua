-- Figures that fill a room or the screen: the captain, the dragon, and the prankster with his boxes.

-- ---- The captain, with a telescope ----

local function paper_hat()
  polygon(-17, 0, 0, -20, 17, 0) paint "carton"
  for y = -11, -5, 3 do line(0.6, -4, y, 7, y) end mark "stone_shade"
  polygon(-23, -5, 23, -5, 16, 2, -16, 2) paint "carton"
end

local function captain(pose, ears, eyes, mouth, arms)
  placed(0, -70 + wave(pose.t) * 2, 0, 2.3, 2.3, function()
    blob(-20, 46, -18, 18, 0, 12, 18, 18, 22, 46) paint "trousers"
    for side = -1, 1, 2 do ellipse(side * 16, 18, 6, 3) end circle(4, 30, 1.5) circle(4, 37, 1.5) thin "brass"
    goblin_head(pose, ears, eyes, mouth)
    jagged(1, 19, 7, 9, 5, 0, 1) thin("white", "white_shade")
    placed(0, -9, -6, 1, 1, paper_hat)
    arms()
  end)
end

local function sleeve(...)
  local way = {...}
  bend(6, ...) paint "trousers"
  circle(way[#way - 1], way[#way], 4.5) paint "goblin"
end

function pictures.spr_frontcanongoblin_captain(frame, row)
  local t = frame / row.frames
  captain({t = t, frame = frame}, 14, "wink", "fangs", function()
    placed(8, 0, -14 + wave(t) * 8, 1, 1, function()  -- the thick end is at the captain's eye
      for i = 2, 0, -1 do plate(i * 10, i * 1.6 - 6, 12, 12 - i * 3.2, 1) thin("brass", "brass_shade") end
    end)
    sleeve(16, 22, 26, 16, 22, 3 + wave(t) * 2)
  end)
end
function pictures.spr_frontcanongoblin_captainleave(frame, row)
  captain({t = 0, frame = frame}, 44, "shut", "wobbly", function()
    sleeve(-16, 22, -28, 8, -9, -6)
    ellipse(12, 4 + frame / row.frames * 14, 1.4, 2.2) thin "water"
  end)
end

local function mortar(swell, back)
  placed(40, back, 24, 1, 1, function()
    blob(-34, 20, -36 - swell, -40, -24 - swell / 2, -104, 24 + swell / 2, -104, 36 + swell, -40, 34, 20)
    bold("iron", 8)
    line(4, -22, -30, -15, -92) mark "steel_shade"
    line(7, -50, -56, 50, -56) mark "brass"
    plate(-32, -118, 64, 18, 6) bold("iron", 5)
  end)
end
function pictures.spr_frontcanongoblin_canon() mortar(0, 0) end
function pictures.spr_frontcanongoblin_canonfire(frame)
  if frame < 11 then return mortar(frame * 1.6, frame * 1.5 + frame % 2 * 2) end
  placed(90, -124, -66, 1, 1, muzzle_flash(0, 0, 48), (frame - 11) / 4)
  mortar(-5, (frame - 11) * 4)
end

function pictures.spr_frontcanonbomb(frame) placed(0, 0, 180 + frame % 3 * 10, 1.5, 1.5, live_bomb, true, frame) end
function pictures.spr_frontcanonbomb_debris(frame)
  jagged(0, 0, 3, 9, 5, frame * 50, frame) thin("iron", "iron_shade")
end
function pictures.spr_frontcanoncrosshair(frame, row)
  local reach = 26 + wave(frame / row.frames) * 4
  circle(0, 0, reach) thin "danger" circle(0, 0, reach - 5) erase()
  for i = 0, 3 do placed(0, 0, i * 90 + frame * 11.25, 1, 1, polygon, reach + 12, -7, reach - 14, 0, reach + 12, 7) end
  circle(0, 0, 3) thin(frame % 2 == 0 and "danger_light" or "danger")
end

-- ---- The dragon, of melted cheese. It looks to the left, and sits 127 px below its origin ----

local function dragon_head(pose)
  for x = 8, 24, 16 do polygon(x - 7, -20, x + 12, -48, x + 8, -16) end paint "crust"
  placed(0, 10, -pose.jaw, 1, 1, function()
    blob(20, -6, -50, -2, -48, 12, 10, 18) line(6, -34, 10, -34, 24 + wave(pose.t) * 4) bold("cheese", 4)
    for x = -42, -14, 14 do polygon(x - 4, 0, x, -9, x + 4, 0) end thin "eye"
  end)
  blob(30, 6, 24, -22, -6, -28, -24, -14, -56, -14, -60, 4, -20, 10) circle(10, 8, pose.cheek) bold("cheese", 5)
  ellipse(-48, -7, 4, 3) mark "crust_dark"
  placed(-2, -14, 0, -1, 1, face, joined(pose, {mouth = "none"}), 0, 0, 1.4, "cheese")
end

local function dragon(pose)
  pose = joined({head = {-44, -78, 0}, jaw = 0, cheek = 0, foot = 0, belly = 0, eyes = "bored", look = {1, 0.5},
                brow = 10},
                pose)
  local x, y, tilt = table.unpack(pose.head)
  local belly, drip = pose.belly, wave(pose.t) * 4
  placed(42, 14 - belly, wave(pose.t * (pose.flaps or 1)) * 24, 1, 1, polygon, 0, 8, 8, -22, 30, -26, 24, -14, 30, -6,
         20, -2, 20, 8)
  paint "sauce"
  bend(20, 70, 110, 106, 104, 116, 76 + drip) polygon(104, 72 + drip, 122, 48 + drip, 130, 76 + drip)
  blob(-70 - belly, 120, -62 - belly, 60, -20, 6 - belly, 44, 14 - belly, 84, 70, 92, 122, 10, 126)
  bend(38, 0, 40, 14 + x / 8, -10 + (y + 78) / 6, x + 44, y + 6 - (y + 78) / 3, x + 14, y)
  if pose.hangs then bend(12 - drip, 6, 120, 8 + drip, 160, 6, 220) line(5, 50, 120, 50, 160 + drip) end
  bold("cheese", 9)
  ellipse(-34 - belly, 88, 30 + belly / 2, 40) mark "cheese_light"
  for _, hole in ipairs {{44, 60, 10}, {62, 96, 7}, {24, 34, 5}, {22, -14, 4}} do circle(table.unpack(hole)) end
  mark "cheese_dark"
  bend(10, -30, 44, -52, 48, -58, 60) paint "cheese"
  placed(-20 - pose.foot * 20, 127 - pose.foot * 46, pose.foot * 34, 1, 1, function()
    blob(34, -2, 36, -42, 6, -48, -8, -24, -44, -18, -48, -2) bold("cheese", 6)
    for toe = -46, -22, 12 do polygon(toe + 5, -12, toe - 7, -1, toe + 6, -1) end thin "eye"
  end)
  placed(x, y, tilt, 1, 1, dragon_head, pose)
end

actor("spr_cheesedragon_", dragon, {
  idle = {function(t) return {head = {-44, -78 + wave(t) * 4, wave(t + 0.2) * 3}, belly = wave(t) * 2} end},
  stomp = {{eyes = "glare"}, {0, foot = 0, head = {-44, -78, 0}}, {8, foot = 1.3, head = {-10, -92, -20}},
           {11, foot = 1.5, head = {-4, -96, -24}}, {12, foot = 0, head = {-60, -50, -10}, belly = 10, jaw = 20},
           {15, foot = 0, head = {-48, -70, 0}, belly = 0, jaw = 0}},
  breath = {{0, head = {-44, -78, 0}, belly = 0, cheek = 0, jaw = 10, eyes = "wide"},
            {10, head = {0, -96, 30}, belly = 22, cheek = 24, jaw = 0},
            {12, head = {4, -96, 32}, belly = 24, cheek = 26},
            {14, head = {-50, 30, 4}, belly = 8, cheek = 0, jaw = 44, eyes = "fire"},
            {20, head = {-50, 40, 4}, belly = -6, jaw = 40}, {23, head = {-46, -60, 0}, belly = 0, jaw = 0}},
  hurt = {{eyes = "spiral", jaw = 30}, function(t) return {head = {10 - wave(t * 2) * 26, -84, 36}, foot = 0.5} end},
  goingup = {{eyes = "pinched", head = {-20, -104, 40}, hangs = true, flaps = 3, belly = -10, jaw = 12}},
})

function pictures.spr_cheesedragonflames(frame, row) placed(18, 0, -90, 1, 1, flame, 0, 0, 28, frame / row.frames) end
function pictures.spr_bowlingball(frame)
  circle(0, 0, 28) bold("robe", 6)
  bend(3, -20, -6, -16, -16, -7, -21) mark "white"
  placed(0, 0, frame * 90, 1, 1, function() circle(2, -8, 4) circle(13, -5, 4) ellipse(6, 8, 4.5, 6) end) mark "ink"
end

-- ---- The boxes: the prankster is in one, and copies of him are in four ----

local function copy(draw)
  return function(eyes)
    draw()
    placed(0, -13, 0, 0.9, 0.9, prankster.hat, 0)
    polygon(8, 3, 28, 2, 8, 9) thin("danger", "danger")  -- a carrot for the beak
    circle(-3, -3, 4.5) circle(8, -4, 3.5) thin "eye"
    if eyes == "dizzy" then return end
    circle(-4, -1, 1.6) circle(9, -5, 1.4) dab "ink"
  end
end

local roles = {
  [0] = function(eyes)
    bust(prankster, {eyes = eyes, mouth = eyes == "dizzy" and "scream" or "grin", brow = 16, t = 0})
  end,
  copy(function()  -- made of a mop
    line(4, 0, 0, 0, 44) paint "wood"
    for i = -3, 3 do bend(4, i * 2, -13, i * 5, -2, i * 6, 16 + i % 2 * 4) thin("dust", "dust_shade") end
  end),
  copy(function()  -- made of a sock
    bend(20, -2, 40, -4, 8, 2, -4, 14, 6) paint "white"
    for y = 18, 38, 10 do line(4, -16, y, 12, y) end circle(22, 10, 8) mark "scarf"
  end),
  copy(function()  -- made of a melon
    line(3, 0, 10, 0, 44) paint "wood" ellipse(0, 3, 20, 18) paint "pepper"
    for x = -14, 14, 9 do bend(3, x * 0.6, -16, x, 3, x * 0.6, 22) end mark "pepper_dark"
  end),
  copy(function()  -- made of a mirror
    line(6, 0, 14, 0, 44) ellipse(0, 2, 16, 20) paint "brass" ellipse(0, 2, 11, 15) thin "water"
    line(2, -7, 12, 6, 4) line(1.4, -3, 15, 6, 10) mark "white"
  end),
}

local function present(tilt)  -- `tilt` is how far the lid is open, to the left
  box(-29, 4, 58, 41) paint "scarf" box(-5, 4, 10, 42) mark "star"
  placed(-32, 4, -tilt, 1, 1, function()
    for side = -1, 1, 2 do placed(32, -11, 0, side, 1, blob, 0, 0, 8, -11, 17, -8, 12, 0) end
    paint("star", "digit_shade")
    box(0, -11, 64, 11) paint "scarf" box(27, -12, 10, 13) mark "star"
  end)
end
function pictures.spr_presentbox_shut() present(0) end

for number, role in pairs(roles) do
  local function out(share, sway)
    if share > 0.2 then placed(0, 24 - share * 50, sway, 1, math.min(1, share), role, "open") end
    box(-40, 44, 80, 60) erase()
    present(math.min(share * 2, 1) * 125)
  end
  local name = "spr_presentbox" .. number
  pictures[name .. "_up"] = function(frame) out(({0.1, 0.4, 0.9, 1.3, 1.15, 0.9, 1.05, 1})[frame + 1], 0) end
  pictures[name .. "_open"] = function(frame, row) out(1, wave(frame / row.frames) * 10) end
  pictures[name .. "_down"] = function(frame) out(({1.1, 1.15, 0.9, 0.6, 0.35, 0.2, 0.1, 0})[frame + 1], 0) end
  pictures[name .. "_dead"] = function() placed(0, 0, -50 + number * 40, 1, 1, role, "dizzy") end
end

function pictures.spr_iceblockminiboss()
  box(1, 1, 318, 30) thin("water", "water_shade")
  for x = 10, 300, 36 do line(2, x, 22, x + 14, 6) end line(3, 0, 3, 320, 3) mark "white"
end

local function sleigh(frame, rider, ...)  -- a gravy boat on skates, with a rocket
  placed(-66, 14, 180, 0.8, 0.8, kitchen.blaze, {frame = frame})
  if rider then placed(-6, -24 + frame % 2 * 2, 0, 1, 1, rider, ...) end
  bend(4, -52, 44, 40, 44, 62, 38, 62, 26) line(3, -28, 30, -28, 44) line(3, 22, 30, 22, 44) paint "brass"
  blob(-64, -18, -40, -2, 30, -2, 78, -20, 52, 16, 20, 33, -36, 33, -60, 14) paint "scarf"
  bend(3, -58, 4, -30, 14, 26, 14, 58, 0) mark "star"
end
function pictures.spr_santasleight(frame) sleigh(frame, roles[0], "happy") end
function pictures.spr_santasleightpep(frame)  -- the chef is carried along
  placed(0, 16, 0, 0.85, 0.85, sleigh, frame, bust, chef, {
    t = 0, frame = frame, eyes = "wide", mouth = "scream", hat = 40, head = frame * 6 - 3,
  })
end
function pictures.spr_santasleight2_empty(frame) sleigh(frame) end

-- The prankster bows, searches, and holds up the present from frame 53 on.
actor("spr_", person(prankster), {santanoise = {
  {0, hand = {-14, -16}, hand2 = {14, -16}, mouth = "scream", eyes = "wide", lean = 0},
  {12, hand = {-14, -16}, hand2 = {14, -16}, squash = 0, lean = 0},
  {14, squash = 0.3, eyes = "pinched", mouth = "grit"},
  {18, squash = 0, lean = 0, eyes = "happy", mouth = "grin"}, {24, lean = 50, hand = {-22, -8}, hand2 = {4, 12}},
  {30, lean = 50},
  {34, lean = -6, hand = {-16, 18}, hand2 = {-22, 16}, eyes = "open", look = {-1, 1}, mouth = "tongue"},
  {38, hand = {-22, 10}}, {42, hand = {-14, 20}}, {46, hand = {-22, 10}, hand2 = {-22, 16}, lean = -12},
  {52, hand2 = {22, -16}, lean = 14, eyes = "keen", mouth = "grin"}, {59, hand = {-4, -20}, hand2 = {8, -20}, lean = 0},
}})
