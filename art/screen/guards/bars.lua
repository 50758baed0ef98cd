-- The screen of a boss fight: the hats that show a boss's health, the cards that heal the player, and the key to the
-- next floor.

local drawn = toy.picture

-- ---- The bar: each pip is the boss's hat ----

-- A white edge makes the pip visible on any sky.
local function pip(name, x, y, size, hat)
  drawn("pip_" .. name, function(t)
    silhouette("white", 2, placed, x, y, wave(t) * 7, size, size, hat, 0)
    placed(x, y, wave(t) * 7, size, size, hat, 0)
  end)
end
pip("dizirozad", 1, 9, 0.86, builds.painter.hat)
pip("vigilante", 0, 9, 0.72, builds.gunslinger.hat)
pip("noise", 0, 11, 0.6, builds.wasp.hat)
pip("fakepep", -3, 14, 0.8, function() chef.hat(34) end)
pip("clock", 0, 12, 1, function()
  blob(-15, 0, -12, -17, 0, -25, 12, -17, 15, 0) paint("star", "digit_shade") ellipse(-5, -13, 3, 5) mark "brass_light"
  box(-16, -3, 32, 5) paint("danger") circle(0, -26, 3) thin "steel"
end)
pip("final", 0, 13, 0.62, builds.clockkeeper.hat)

drawn("pip_appear", function(t)
  placed(30, 30, t * 90, 1, 1, function()
    for turn = 0, 315, 45 do
      placed(0, 0, turn, 1, 1, polygon, 8 + t * 14, 0, 16 + t * 10, -3 * (1 - t), 28, 0, 16 + t * 10, 3 * (1 - t))
    end
    thin "star"
    if t < 0.5 then jagged(0, 0, 8, 22 * (1 - t), 12 * (1 - t)) thin "white" end
  end)
end)

-- ---- Health that walks to the player ----

local function walking_card(t, frame, colour, hat)
  local up = math.abs(wave(t)) * 4
  for side = -1, 1, 2 do
    local lift = math.max(0, wave(t) * side) * 5
    line(3, side * 6, 22 - up, side * 6, 40 - lift) ellipse(side * 6 + 2, 42 - lift, 6, 3.5) paint "shoe"
  end
  placed(0, 5 - up, wave(t) * 6, 1, 1, function()
    plate(-15, -19, 30, 38, 4) paint(colour)
    hat()
    ellipse(-4, 10, 2, frame == 6 and 0.6 or 2.6) ellipse(4, 10, 2, frame == 6 and 0.6 or 2.6) dab "ink"
  end)
end
drawn("hp_card", function(t, frame)
  walking_card(t, frame, "scarf", function()
    circle(-6, -6, 5.5) circle(0, -9, 5.5) circle(6, -6, 5.5) box(-7, -4, 14, 11) thin("hat", "hat_shade")
  end)
end)
drawn("hp_cardN", function(t, frame)
  walking_card(t, frame, "bow", function() placed(0, 5, 0, 0.5, 0.5, prankster.hat, 0) end)
end)

-- ---- The key ----

local function key(t)
  placed(0, 4 + wave(t) * 2, 0, 1, 1, function()
    line(8, 0, -8, 0, 34) line(7, 2, 32, 14, 32) line(7, 2, 20, 11, 20) paint "brass"
    circle(0, -16, 17) paint "brass" circle(0, -16, 9.5) thin "night"
    circle(-4.5, -18, 3.5) circle(0, -20, 3.5) circle(4.5, -18, 3.5) box(-4, -17, 8, 8) mark "brass_light"
    local gleam = -30 + t * 90
    line(4, gleam - 8, 30, gleam + 14, -40) mark "brass_light"
  end)
end
drawn("bosskey", key)
actor("spr_", person(prankster), {
  bosskey_thief = {flail(0.8), {mirrored = true, eyes = "keen", mouth = "grin", hand = {-12, -24}, hand2 = {14, -24},
                                rise = 6, before = function(pose) placed(0, -104, 80, 1, 1, key, pose.t) end}},
})

-- ---- The last blow of a phase ----

drawn("starflash1", function(t) twinkle(0, 0, 46 * wave(t / 2 + 0.04)) thin "white" end)
drawn("starflash2", function(t)
  local size = wave(t / 2 + 0.04)
  jagged(0, 0, 6, 44 * size, 8 * size, t * 60) thin "star"
end)
function pictures.spr_blackoutline_band()
  box(0, -64, 256, 128) plain "black" box(0, -64, 256, 3) box(0, 61, 256, 3) plain "white"
end
local function glaring(name, build)
  sprites[name].margin = 52  -- up to the edges of the band, which the close-up shows twice as large
  pictures[name] = function()
    enlarged(118, 84, 5.4, bust, build, {t = 0, frame = 0, eyes = "keen", mouth = "grit", look = {1, 0}, hat = 30})
  end
end
glaring("spr_superattackeffect", chef)
glaring("spr_superattackeffectN", prankster)

-- Around a boss that can be hit, and has another phase
drawn("poweringup_glow", function(t, frame)
  for i = 0, 9 do
    local x, gone = i * 14 - 63, (t + i * 0.37) % 1
    ellipse(x, 44 - gone * 104, 3.5 * (1 - gone), 16 * (1 - gone) + 3)
  end
  plain(frame % 2 == 0 and "star" or "white")
  ellipse(0, 45, 60, 7) ellipse(0, 45, 52, 4) plain "star"
end)
