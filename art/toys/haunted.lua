-- The ghost of the king, and the things that he haunts. A haunted thing has his eyes and his crown.

local picture, visage = toy.picture, toy.face

local function crown(x, y, angle, size)
  placed(x, y, angle, size, size, function()
    polygon(-12, 0, -16, -16, -7, -8, 0, -19, 7, -8, 16, -16, 12, 0) thin("brass", "brass_shade")
    circle(0, -5, 2.5) mark "sauce"
  end)
end
local function glowing_eyes(x, y, size, t)
  placed(x, y, 0, size, size, function()
    for side = -1, 1, 2 do polygon(side * 2, 0, side * 13, -7, side * 12, 5, side * 4, 5) end thin "mint"
    for side = -1, 1, 2 do circle(side * 8 + wave(t) * 2, 1.5, 1.8) end mark "ink"
  end)
end
local function wisps(x, y, reach, t)
  for i = 0, 2 do
    local gone = (t + i / 3) % 1
    ellipse(x + (i - 1) * reach + wave(gone) * 3, y - gone * 18, 4 - gone * 2, 6 - gone * 3) thin "spirit"
  end
end

local function king(t, stretch, mouth)
  blob(-26, -10, -12, -30, 14, -30, 29, -8, 24, 20, 2, 34, -20 - stretch, 38 + wave(t) * 5 - stretch,
      -44 - stretch / 2, 28 - wave(t) * 7 - stretch, -26, 18)
  paint "spirit"
  for x = -20, 24, 11 do circle(x, 17 - math.abs(x) / 5, 7) end thin("white", "white_shade")
  for x = -20, 24, 11 do circle(x, 18 - math.abs(x) / 5, 1.3) end mark "ink"
  visage(8, -12, 1.1, "spirit", "glare", mouth, {nose = function()
    for side = -1, 1, 2 do blob(2, 6, 2 + side * 10, 5, 2 + side * 19, 1, 2 + side * 12, 11) end thin "white"
  end})
  crown(0, -29 - wave(t) * 2, -10 - stretch, 1.2)
end
picture("kingghost", function(t)
  placed(0, wave(t) * 3, 0, 1, 1, king, t, 0, "grin")
  -- The sceptre: a drumstick
  line(2.5, 36, 28, 42, -8) thin "brass" ellipse(43, -14, 6, 8) thin("crust", "crust_dark")
  circle(38, 16, 5) thin "spirit"
end)
picture("kingghost_dash", function(t, frame)
  placed(-12, 0, 0, 1, 1, speed_lines(-20, 0, 24), {frame = frame}) placed(6, 0, 12, 1.15, 0.85, king, t, 16, "scream")
end)

local function television(t, on)
  line(1.5, -14, -38, 0, -24, 10, -37) thin "steel" line(4, -20, 24, -24, 30) line(4, 20, 24, 24, 30) thin "wood_dark"
  plate(-32, -25, 64, 51, 7) paint("wood", "wood_dark") circle(25, -12, 3) circle(25, -2, 3) mark "brass"
  plate(-27, -20, 46, 41, 9) thin(on and "spirit" or "night_light")
  if not on then bend(2, -21, -4, -19, -12, -12, -15) return mark "ink_light" end
  box(-28, -20 + t * 38, 48, 4) mark "white"
  visage(-5, -2, 0.9, "spirit", "wide", t < 0.5 and "scream" or "wobbly", {look = {wave(t), 0}, brow = -25})
  crown(-4, -25, 10, 0.7)
  -- The ghost's hands knock on the glass from inside
  for side = -1, 1, 2 do circle(side * 18 - 4, 8 + side * wave(t) * 5, 4) end thin "white"
end
picture("kingghost_tv", function() television(0) end)
picture("kingghost_tv2", function(t, frame) placed(frame % 2 * 2 - 1, 0, 0, 1, 1, television, t, true) end)
toy.crumbs("tvtrap_debris", 12, "wood", "wood_dark", "spirit")

local function armour(t, haunted, spikes)
  for i = 0, 6 do
    placed(0, 12, i * 36 - 108, 1, 1, polygon, -6, -14, 0, -24 - spikes * (i % 6 == 0 and 36 or 34), 6, -14)
  end
  thin(spikes > 0.5 and "danger_light" or "steel", spikes > 0.5 and "danger" or "steel_shade")
  for side = -1, 1, 2 do line(7, side * 8, 26, side * 9, 40) ellipse(side * 12, 42, 8, 3) end paint "steel"
  ellipse(0, 12, 19, 19) paint "steel" line(1.2, 0, -6, 0, 30) line(3, -20, 22, 20, 22) mark "steel_shade"
  placed(haunted and 0 or 5, haunted and -20 - wave(t) * 2 or -14, haunted and 0 or 22, 1, 1, function()
    plate(-15, -15, 30, 28, 10) paint "steel" box(-13, -6, 26, 10) mark "ink"
    for x = -6, 6, 6 do line(1.2, x, 7, x, 11) end mark "ink"
    if haunted then glowing_eyes(0, -1, 0.9, t) crown(0, -14, 0, 0.8) end
  end)
end
picture("kingghost_spike", function() armour(0, false, 0) end)
picture("kingghost_spike2", function(t, frame)
  wisps(0, 0, 28, t) placed(frame % 2 * 2 - 1, 0, 0, 1, 1, armour, t, true, 0.15 + wave(t * 2) * 0.1)
end)
picture("kingghost_spike3", function(t, frame) armour(t, true, frame == 0 and 0.7 or 1 - frame % 2 * 0.1) end)

local function anchor()
  for y = -46, -34, 6 do ellipse(0, y + 2, 2.5, 3.5) end thin "steel"
  circle(0, -24, 7) line(9, 0, -20, 0, 24) line(6, -16, -12, 16, -12) bend(9, -27, 6, -18, 21, 0, 27, 18, 21, 27, 6)
  paint("steel", "steel_shade") circle(0, -24, 3) mark "ink"
  for side = -1, 1, 2 do polygon(side * 19, 8, side * 31, -8, side * 35, 12) end paint("danger_light", "danger")
end
picture("kingghost_anchor", anchor)
picture("kingghost_anchor2", function(t)
  wisps(0, -10, 32, t)
  placed(0, 0, wave(t) * 5, 1, 1, function()
    anchor() glowing_eyes(0, 2, 1.2, t) crown(13, -16, 24, 0.6)
    for x = -15, 9, 6 do polygon(x, 19, x + 6, 19, x + 3, 27) end thin "white"
  end)
end)

-- A boot on a spring, in a box.
local function kicker(t, haunted, out)
  local x = 30 + out * 22
  for i = 0, 5 do line(2.5, mix(12, x, i / 6), -30 + i % 2 * 14, mix(12, x, (i + 1) / 6), -16 - i % 2 * 14) end
  thin "steel"
  placed(x, -22, -out * 30, 1, 1, function()
    polygon(-4, -22, 12, -22, 12, 0, 26, 4, 30, 16, -4, 16) paint "shoe" box(-6, 12, 40, 5) mark "ink"
    line(1.2, 6, -14, 12, -12) line(1.2, 6, -8, 12, -6) mark "dough"
  end)
  plate(-18, -52, 34, 51, 5) paint("robe", "robe_shade")
  circle(-1, -14, 6) mark(haunted and "danger_light" or "robe_shade")
  if haunted then glowing_eyes(0, -36, 1, t) crown(-1, -52 - math.abs(wave(t)) * 3, -8, 0.9) end
end
picture("kingghost_pinball", function() kicker(0, false, -0.3) end)
picture("kingghost_pinball2", function(t) kicker(t, true, wave(t) * 0.2 - 0.2) end)
picture("kingghost_pinball3", function(t, frame)
  kicker(t, true, ({1, 1, 0.8, 0.4, 0.6, 0.2, 0, -0.2})[frame + 1])
  if frame < 2 then jagged(74, -50, 6, 11, 5) thin "star" end
end)

picture("crosspriest_cross", breadstick_cross)
picture("crossshine", function(t) twinkle(0, 0, 3 + wave(t / 2 + 0.1) * 7) thin "cheese_light" end)
