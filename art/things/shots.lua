-- Flying shots. Each points where it flies, and glows or is striped if it hurts.

local function turning(names, draw)  -- turns while it flies
  for name in names:gmatch "%S+" do
    pictures["spr_" .. name] = function(frame, row) placed(0, 0, frame / row.frames * 360, 1, 1, draw, frame) end
  end
end
local function straight(names, draw)
  for name in names:gmatch "%S+" do
    pictures["spr_" .. name] = function(frame, row) draw(frame / row.frames, frame) end
  end
end

straight("rancher_bullet slugbullet", function(_, frame)
  polygon(-10, -4, -26 - frame % 2 * 6, 0, -10, 4) plain "danger"
  polygon(-12, -5, 4, -5, 15, 0, 4, 5, -12, 5) thin("star", "digit_shade") box(-9, -5, 2, 10) mark "ink"
end)
straight("ufogrounded_bullet", function()
  ellipse(0, 0, 12, 5) thin "danger" ellipse(2, 0, 6, 2) mark "danger_light"
end)
straight("noisegoblin_arrow pizzaarrow", function()
  line(3, -18, 0, 14, 0) thin("wood", "wood_dark")
  polygon(12, -6, 23, 0, 12, 6) polygon(-22, -5, -14, 0, -22, 5) thin "danger"
end)
straight("robotknife", function()
  polygon(-4, -5, 20, -5, 10, 4, -4, 5) thin("white", "steel_shade") line(5, -16, -1, -5, -1) thin "danger"
end)
straight("bazooka_missile", function(t)
  placed(-24, 0, -90, 1, 1, flame, 0, 0, 7, t)
  polygon(-18, -9, -27, -15, -22, 0, -27, 15, -18, 9) paint "steel"
  blob(-18, -9, 8, -9, 22, 0, 8, 9, -18, 9) paint("danger", "scarf_shade") box(-10, -9, 6, 18) mark "white"
end)
straight("kentukykenny_projectile kentukylenny_projectile farmerbaddie3_projectile", function(t)
  flame(0, 12, 13, t)
end)
straight("pizzard_bolt", function(_, frame)
  polygon(-20, -6, 2, -9, -3, -1, 21, 2, -4, 9, 2, 2) thin(frame % 2 == 0 and "danger_light" or "white", "danger")
end)
straight("canongoblinbomb_fly", function(_, frame)
  circle(0, 0, 13) paint(frame % 2 == 0 and "#3a3450" or "#8a2c3c", "#1c1430") circle(-5, -5, 3) mark "white"
  star(10, -14, 5) thin "danger_light"
end)

turning("spitcheesespike bigspitcheesespike", function()
  jagged(0, 0, 7, 15, 6) thin "danger" circle(0, 0, 6) mark "danger_light"
end)
turning("farmerbaddie2_projectile", function()
  jagged(0, 0, 8, 14, 8) thin "danger" circle(0, 0, 8) thin("pepper", "pepper_dark")
end)
turning("dynamite", function(frame)
  box(-5, -14, 10, 28) thin("danger", "scarf_shade") box(-5, -3, 10, 4) mark "white"
  bend(2, 0, -14, 4, -19, 8, -19) thin "wood_light" star(9, -20, 4 + frame % 2 * 2) thin "danger_light"
end)
turning("stickycheeseprojectile cheeseblob", function()
  jagged(0, 0, 5, 17, 8, 0, 1) circle(0, 0, 9) thin("cheese", "cheese_dark") circle(-3, -3, 2.5) mark "cheese_dark"
end)

function pictures.spr_pizzaarrowtrap()
  box(2, 2, 28, 60) paint "stone" circle(24, 32, 7) mark "ink"
  placed(14, 14, 0, 0.7, 0.7, eyes.half, {1, 0}, "stone")
end

local function boulder()
  polygon(-36, 44, -45, 14, -28, -13, 8, -19, 37, -2, 45, 26, 34, 44) bold("stone", 6)
  polygon(-45, 14, -28, -13, 8, -19, 2, -8, -22, -3, -32, 16) mark "stone_light"
end
pictures.spr_noiserock = boulder
function pictures.spr_scooterrock(frame)
  placed(0, 0, 0, 0.95, 0.95, boulder)
  if frame == 1 then line(4, -10, -16, 4, 8, -6, 24, 8, 42) dab "ink" end
end

function pictures.spr_toxiccloud(frame, row)
  placed(0, wave(frame / row.frames) * 3, 0, 1, 1, function()
    circle(-21, 4, 14) circle(-4, -8, 19) circle(19, 2, 15) ellipse(0, 10, 32, 10) paint("#a8e04a", "#6ca830")
    placed(0, -2, 0, 0.8, 0.8, eyes.dizzy)
  end)
end
