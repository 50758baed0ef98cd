-- What flies at somebody: it points where it goes, and glows or is striped when it hurts.

local function turning(names, size, draw)  -- turns as it flies
  for name in names:gmatch "%S+" do
    pictures["spr_" .. name] = function(frame, row) placed(0, 0, frame / row.frames * 360, size, size, draw, frame) end
  end
end
local function straight(names, size, draw)
  for name in names:gmatch "%S+" do
    pictures["spr_" .. name] = function(frame, row) placed(0, 0, 0, size, size, draw, frame / row.frames, frame) end
  end
end

local function bullet() blob(-12, -5, 4, -5, 13, 0, 4, 5, -12, 5) thin("star", "digit_shade") line(2, -8, -5, -8, 5) mark "digit_shade" end
straight("vavazuzbullet vavazuzbullet_dead enemybullet rancher_bullet slugbullet", 1, bullet)
straight("vavazuzbulletGIANT vavazuzbulletGIANT_dead", 3.2, bullet)
straight("ufogrounded_bullet", 1, function() ellipse(0, 0, 12, 5) thin("danger", "scarf_shade") ellipse(2, 0, 6, 2) mark "danger_light" end)
straight("warplaser", 1, function() ellipse(0, 0, 5, 19) thin("danger", "scarf_shade") ellipse(0, 0, 2, 13) mark "danger_light" end)
local function arrow() line(3, -18, 0, 14, 0) thin("wood", "wood_dark") polygon(12, -6, 23, 0, 12, 6) thin("steel", "steel_shade") polygon(-22, -5, -14, 0, -22, 5) thin "danger" end
straight("noisegoblin_arrow pizzaarrow playernoisearrow", 1, arrow)
straight("robotknife flying_sword", 1, function() polygon(-4, -5, 14, -4, 19, 0, 14, 4, -4, 5) thin("steel", "steel_shade") line(5, -16, 0, -5, 0) thin("wood", "wood_dark") end)
local function missile(t) blob(-18, -9, 8, -9, 22, 0, 8, 9, -18, 9) paint("danger", "scarf_shade") box(-10, -9, 6, 18) mark "white" polygon(-18, -9, -27, -15, -22, 0, -27, 15, -18, 9) paint("steel", "steel_shade") placed(-24, 0, -90, 1, 1, flame, 0, 0, 7, t) end
straight("bazooka_missile vavevar_warmissile", 0.9, missile)
pictures.spr_bossrocket = function(frame, row) placed(0, 0, 90, 1.2, 1.2, missile, frame / row.frames) end
turning("arcprojectile_axe", 1, function() line(5, 0, -20, 0, 22) thin("wood", "wood_dark") blob(2, -20, 18, -24, 20, -4, 2, -8) thin("steel", "steel_shade") end)
turning("spitcheesespike bigspitcheesespike pizzice_projectile", 1, function()
  jagged(0, 0, 7, 15, 6) thin "danger" circle(0, 0, 6) mark "danger_light"
end)
turning("farmerbaddie2_projectile", 1, function()
  jagged(0, 0, 8, 14, 8) thin "danger" circle(0, 0, 8) thin("pepper", "pepper_dark")
end)
turning("dynamite dynamite_stick dynamiteabouttoexplode", 1, function(frame) box(-5, -14, 10, 28) thin("danger", "scarf_shade") box(-5, -3, 10, 4) mark "white" bend(2, 0, -14, 4, -19, 8, -19) thin "wood_light" star(9, -20, 4 + frame % 2 * 2) thin "danger_light" end)
turning("bowlingball cog", 1, function() circle(0, 0, 26) paint("#3a3450", "#1c1430") circle(-8, -12, 3) circle(2, -14, 3) circle(-3, -4, 3) mark "ink" end)
straight("kentukykenny_projectile kentukylenny_projectile farmerbaddie3_projectile cheesedragonflames firemouth_projectile", 1, function(t) flame(0, 12, 13, t) end)
straight("pizzard_bolt", 1, function(_, frame) polygon(-20, -6, 2, -9, -3, -1, 21, 2, -4, 9, 2, 2) thin(frame % 2 == 0 and "danger_light" or "white", "danger") end)
turning("stickycheeseprojectile cheeserobot_goop cheeseblob taunt_shot", 1, function() blob(-12, 0, -7, -11, 8, -10, 13, 2, 5, 11, -8, 10) thin("cheese", "cheese_dark") circle(-3, -3, 2.5) mark "cheese_dark" end)
straight("canongoblinbomb_fly bomblit frontcanonbomb", 1, function(_, frame) circle(0, 0, 13) paint(frame % 2 == 0 and "#3a3450" or "#8a2c3c", "#1c1430") circle(-5, -5, 3) mark "white" star(10, -14, 5) thin "danger_light" end)
pictures.spr_pizzaarrowtrap = function() box(2, 2, 28, 60) paint("#a8a0b8", "#7a7290") circle(24, 32, 7) mark "ink" placed(14, 14, 0, 0.5, 0.5, eyes.open, {1, 0}) end
pictures.spr_noiserock = function() blob(-40, 44, -44, 10, -26, -14, 10, -18, 38, 0, 44, 28, 34, 45) paint("#a8a0b8", "#7a7290") line(2, -20, -8, -8, 10, -16, 24) mark "#7a7290" end
pictures.spr_scooterrock = function(frame) placed(0, 0, 0, 0.95, 0.95, pictures.spr_noiserock) if frame == 1 then line(4, -10, -16, 4, 8, -6, 24, 8, 44) dab "ink" end end

-- ---- Clouds that mean it ----

local function cloud(colour, dark, size)
  circle(-22 * size, 4 * size, 15 * size) circle(-4 * size, -8 * size, 20 * size) circle(20 * size, 2 * size, 16 * size) ellipse(0, 10 * size, 34 * size, 11 * size) paint(colour, dark)
end
for look, way in pairs {idle = function() return 1.5 end, spawn = function(t) return 0.3 + t * 1.2 end, attack = function() return 1.5 end, ["end"] = function(t) return 1.5 * (1 - t) end} do
  pictures["spr_totemcloud_" .. look] = function(frame, row)
    local size = way(frame / (row.frames - 1))
    if size < 0.2 then return end
    cloud(look == "attack" and frame >= 9 and frame % 2 == 0 and "white" or "#6c6284", "#4a4462", size)
    placed(0, 0, 0, size * 0.8, size * 0.8, function() eyes[look == "attack" and "fire" or "half"]({0, 0}, "#6c6284") end)
  end
end
pictures.spr_toxiccloud = function(frame, row) placed(0, wave(frame / row.frames) * 3, 0, 1, 1, cloud, "#a8e04a", "#6ca830", 0.95) placed(0, -2, 0, 0.8, 0.8, eyes.dizzy) end
pictures.spr_totemthunder_bolt = function(frame) polygon(-14, 0, 16, 0, 4, 130, 18, 130, -4, 348, 2, 170, -12, 170) paint(frame % 2 == 0 and "danger_light" or "white", "danger") end
pictures.spr_thunder_strike = function(frame) polygon(-20, 0, 24, 0, 6, 170, 26, 170, -4, 448, 2, 220, -18, 220) paint(frame % 2 == 0 and "danger_light" or "white", "danger") end
