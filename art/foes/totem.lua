-- The howler, the totem of cheeses around which it dances, and the cloud that this brings.

-- ---- The howler. The game tints it yellow, which hides all differences in blue ----

local function cheese_knife()
  line(4, 0, 5, 0, -5) thin "wood_dark"
  polygon(-3, -5, -5, -20, -1, -31, 1, -25, 6, -29, 5, -19, 3, -5) thin("white", "steel")
  circle(0, -11, 1.4) circle(0, -18, 1.6) mark "ink"
end
function pictures.spr_arcprojectile_axe(frame, row)
  swoosh(0, 0, 22, frame * 60 - 220, frame * 60 - 100, 6)
  placed(0, 0, frame / row.frames * 360, 1.1, 1.1, placed, 0, 13, 0, 1, 1, cheese_knife)
end

local function wolf_ears(back)
  for x = -14, -2, 12 do
    placed(x, -14 + x / 6 + 2, x - back, 1, 1, function()
      polygon(-6, 2, 0, -19, 6, 2) paint "wood_dark" polygon(-2, 0, 0, -10, 2, 0) mark "sauce"
    end)
  end
end

local function wedge(pose)  -- around its middle; the point is the muzzle
  wolf_ears(pose.ears or 0)
  polygon(-20, -18, 30, -1, 30, 5, -20, 18) paint "crust"
  box(-21, -20, 5, 40) mark "sauce"
  circle(-9, 9, 3) circle(-10, -2, 1.6) mark "crust_dark"
  if pose.howls then
    polygon(31, 0, 8, 7, 31, 9) erase()
  else
    line(1.6, 4, 8, 28, 4) mark "ink" polygon(11, 7, 14, 13, 16, 6) polygon(19, 5, 22, 11, 24, 5) thin "eye"
  end
  circle(29, -3, 3.5) dab "ink"
  face(joined(pose, {eyes = pose.eyes, look = pose.look, brow = pose.brow, mouth = "none"}), 3, -5, 0.75, "crust")
end

local howler = {
  pose = {eyes = "glare", muzzle = 0, tail = 0, hand = {-6, 6, -30}},
  legs = {12, 7, 4, "wood_dark"}, shoe = {5.5, "wood_dark"}, arms = {-12, 6, -20, 3.5, "wood_dark", 4},
  tool = cheese_knife,
  body = function(pose)
    placed(-17, -18, pose.tail + wave(pose.t * 2) * 10, 1, 1, function()
      blob(2, 0, -8, -10, -22, -16, -18, -3, -8, 4) paint "wood_dark" circle(-22, -15, 6) mark "white"
    end)
    placed(0, -30, -pose.muzzle, 1, 1, wedge, pose)
  end,
}

foe("indiancheese", howler, {
  howl = {{howls = true, eyes = "shut", hands = "empty", open = true},
          {0, muzzle = 20, ears = 4, squash = 0.08, hand = {10, -8}},
          {2, muzzle = 58, ears = 20, squash = -0.1, hand = {22, -20}}, {5, muzzle = 54},
          {6, muzzle = 36, ears = 12, squash = 0},
          {before = during(1, 5, function(gone)
            for i = 0, 1 do swoosh(18, -60, 8 + (gone + i / 2) % 1 * 18, -110, -10, 4) end
          end)}},
  dance = {{eyes = "happy"}, function(t)
    local beat = wave(t * 2)
    return {hop = math.abs(beat) * 6, muzzle = 20 + beat * 24, tail = beat * 30,
            hand = {-14, -16 + beat * 8, beat * 50},
            foot = {-4, math.min(beat, 0) * 12, 30}, foot2 = {8, math.min(-beat, 0) * 12, -30}}
  end},
  jump = {{0, squash = -0.25, muzzle = 40, tail = -60, foot = {-6, 2, 50}, foot2 = {-6, 2, 50}},
          {7, squash = 0, muzzle = -16, tail = 30, foot = {-8, -8, 40}, foot2 = {12, -6, -30}}},
  turn = {{0, mirrored = true, squash = 0.1}, {4, squash = 0}, function(t) return {muzzle = wave(t / 2) * 70} end},
  scared = function(pose)  -- the ears are flat, and the tail is between the legs
    quaking(pose, 24, 40, function()
      for side = -1, 1, 2 do line(4, side * 6 - 6, -20, side - 6, -10, side * 9 - 6, -2) end paint "wood_dark"
      bend(8, -20, -24, -18, -12, -2, -8, 14, -12) paint "wood_dark" circle(16, -12, 6) mark "white"
      placed(0, -34, 38, 1, 1, wedge, joined(pose, {ears = 75, eyes = "wide", look = {0.5, -1}, brow = -24}))
    end)
  end,
  dead = function(pose)  -- grated
    for i = 0, 15 do
      placed(8 + chance(i) * 34, -44 + i * 3, chance(i, 1) * 180, 1, 1, bend, 2.5, -5, 0, 0, -2, 5, 0) thin "crust"
    end
    placed(-12, -32, -24, 1, 1, function()
      wolf_ears(-10)
      polygon(-20, -18, 6, -9, 2, -4, 8, 0, 2, 4, 7, 10, -20, 18) paint "crust" box(-21, -20, 5, 40) mark "sauce"
      grimace(pose, -6, -2, 0.65, "crust", "dizzy", "none")
      polygon(10, -24, 18, -24, 24, 22, 8, 22) paint "steel"
      for y = -16, 16, 8 do line(2, 13, y, 17, y) end mark "ink"
    end)
  end,
})

-- ---- The totem: three wheels of cheese ----

local wheels = {{30, "cheese", "sad"}, {25, "sauce", "wobbly"}, {20, "mushroom", "flat"}}

local function totem(t)  -- without `t` it is still, and sulks
  for i, wheel in ipairs(wheels) do
    local wide, colour, mouth = table.unpack(wheel)
    local turned = t and (t * (i % 2 * 2 - 1) + i / 3)
    placed(t and wave(turned) * 5 or 0, 62 - i * (t and 35 or 32), 0, 1, 1, function()
      plate(-wide, -15, wide * 2, 30, 7) paint(colour, colour == "sauce" and "sausage_dark" or nil)
      line(2, -wide, -11, wide, -11) mark(colour == "sauce" and "sauce_light" or "white")
      if not t then return face({eyes = "bored", look = {i - 2, 0.4}, mouth = mouth}, (i - 2) * 5, -2, 0.7, colour) end
      if wave(turned + 0.25) > -0.6 then
        face({eyes = "fire", brow = 24, mouth = "open"}, wave(turned) * (wide - 10), -3, 0.7, colour)
      end
      for side = -1, 1, 2 do bend(1.6, side * (wide + 2), -6, side * (wide + 8), 0, side * (wide - 4), 7) end
      dab "white"
    end)
  end
end
function pictures.spr_totemcheese_inactive() totem() end
function pictures.spr_totemcheese(frame, row) totem(frame / row.frames) end

-- ---- The cloud: a meringue ----

local function meringue(size, dark, look)
  local colour = colour_between("#c4bcd4", "#4a4462", dark)
  placed(0, 0, 0, size * (1 + dark * 0.1), size, function()
    for x = -44, 44, 22 do
      local top = -34 + math.abs(x) / 3
      ellipse(x, 14, 17, 15) blob(x - 16, 4, x - 6, top + 14, x - 5, top + 2, x + 7, top - 3, x + 3, top + 6, x + 16, 4)
    end
    paint(colour, colour_between(colour, "#241a38", 0.3))
    for x = -44, 44, 22 do circle(x + 3, -35 + math.abs(x) / 3, 8) end mark "crust_dark"  -- burnt tips
    if size > 0.5 then face(look, 0, 4, 1, "stone") end
  end)
end
local sulk = {eyes = "bored", look = {0, 1}, mouth = "sad"}

function pictures.spr_totemcloud_spawn(frame) meringue(math.min(1.1, (frame + 1) / 7) - frame // 8 * 0.1, 0, sulk) end
function pictures.spr_totemcloud_idle(frame, row)
  placed(0, wave(frame / row.frames) * 2, 0, 1, 1, meringue, 1, 0, sulk)
end
function pictures.spr_totemcloud_end(frame) if frame < 9 then meringue(1 - frame / 9, 0, sulk) end end
function pictures.spr_totemcloud_attack(frame)
  if frame >= 11 then return meringue(0.9, (15 - frame) / 5, {eyes = "pinched", mouth = "scream"}) end
  if frame > 3 then
    jagged(0, 6, 9, 56 + frame * 2, 30, frame * 17, frame) thin "danger_light" box(-90, -90, 180, 70) erase()
  end
  placed(frame % 2 * 2, 0, 0, 1, 1, meringue, 1 + frame / 70, frame / 10,
         {eyes = "glare", look = {0, 1}, mouth = "cheeks"})
end

function pictures.spr_totemthunder_bolt(frame)
  local way = {0, 24}
  for i = 1, 9 do
    way[#way + 1], way[#way + 2] = (i % 2 * 2 - 1) * (5 + chance(i, frame) * 7), 24 + i * 35
  end
  jagged(0, 336, 7, 22, 8, frame * 20) line(12, table.unpack(way)) thin "danger_light"
  line(4, table.unpack(way)) mark "white"
end
