-- The opening of a new save: the chef and the rider arrive at the tower.

local function glow(x, y, width, height)
  box(x, y, width, height) circle(x + width / 2, y, width / 2) plain "#ffd868"
end

-- One floor of the tower, around the middle of its foot. Each is crooked.
local function storey(wide, high, colour, dark, windows)
  polygon(-wide, 2, wide, 2, wide - 5, -high, -wide + 5, -high) cover("anywhere", colour, dark, 14, 0, "ink", 2)
  for y = -high + 12, -6, 12 do
    for x = -wide + 8, wide - 30, 22 do if chance(x, y + wide) < 0.4 then box(x, y, 15, 2) end end
  end
  mark(dark)
  for i = 1, windows do glow((i - (windows + 1) / 2) * 30 - 9, -high * 0.55, 11, 15) end
  box(-wide - 3, -high - 7, 2 * wide + 6, 9) paint("crust", "crust_dark")
  for i = 0, 3 do
    local x = -wide + 12 + chance(i, wide) * (2 * wide - 24)
    line(6, x, -high, x, -high + 6 + chance(i, high) * 12)
  end
  thin("cheese", "cheese_dark")
end

function leaning_tower(cold)  -- drawn around the middle of its foot
  local x, y = 0, 0
  for i, floor in ipairs {{92, 62, -2, "#9a5a6e", "#6c4060"}, {76, 54, 4, "#b0784c", "#80503c"},
                          {84, 52, -5, "#5c8c74", "#40645c"},
                          {62, 50, 6, "#7c74b0", "#585088"}, {50, 48, -4, "#a85454", "#783c48"}} do
    placed(x, y, floor[3], 1, 1, storey, floor[1], floor[2], floor[4], floor[5], floor[1] // 22)
    x, y = x + floor[3] * 1.6, y - floor[2] - 6
    if i == 3 then line(9, x + 78, y + 30, x + 112, y + 30, x + 112, y - 10) paint("steel", "steel_shade") end
  end
  placed(x, y, 5, 1, 1, function()  -- a roof like a pot's lid
    blob(-52, 0, -40, -24, 0, -34, 40, -24, 52, 0) circle(0, -40, 8) paint("steel", "steel_shade")
  end)
  if not cold then for i = 0, 3 do circle(x + 118 + i * 12, y + 82 - i * 22, 9 + i * 3) end plain "#8c7498" end
  box(-18, -28, 36, 30) circle(0, -28, 18) paint("ink") glow(-12, -26, 24, 28)
end

function pictures.spr_towerintro()
  for i, colour in ipairs {"#241e48", "#302658", "#443068", "#5c3c74", "#7c4878", "#a05878", "#c87474", "#e89870"} do
    box(0, (i - 1) * 54, 960, 200) for x = 0, 959, 8 do box(x, (i - 1) * 54 - 3, 4, 3) end plain(colour)
  end
  for i = 1, 70 do box(chance(i, 1) * 960, chance(i, 2) * 230, 2, 2) end plain "#d8d0f0"
  circle(200, 108, 52) plain "#f4c888" circle(200, 108, 45) mark "#fff0c8"  -- the moon is a pizza, with a sticker
  circle(178, 94, 9) circle(186, 130, 7) circle(218, 126, 10) circle(208, 82, 6) mark "#f0d490"
  placed(236, 138, -20, 1, 1, function()
    box(-24, -9, 48, 18) plain "sauce"
    word("SOLD", 0, -5, 1.7, 1.8) plain "white"
  end)
  for i, at in ipairs {{90, 250, 16}, {400, 190, 20}, {880, 150, 15}, {560, 290, 13}} do
    ellipse(at[1], at[2], at[3] * 4, at[3] * 0.5) circle(at[1] - at[3], at[2] - at[3] * 0.4, at[3] * 0.8)
    circle(at[1] + at[3] * 0.6, at[2] - at[3] * 0.5, at[3])
    plain(i % 2 == 0 and "#745084" or "#8c5c88")
  end
  blob(-60, 560, -40, 410, 120, 384, 300, 412, 470, 392, 700, 420, 1000, 380, 1020, 560) plain "#684474"
  blob(400, 580, 520, 452, 640, 392, 760, 378, 880, 400, 1000, 460, 1020, 580)
  cover("anywhere", "#3c5058", "#30404c", 0, -8, "ink", 2)
  placed(750, 392, 0, 1, 1, leaning_tower)
  bend(9, 748, 396, 690, 412, 790, 436, 640, 462, 700, 492, 520, 512) plain "#b89470"
  blob(-60, 580, -40, 466, 100, 460, 260, 451, 400, 468, 560, 520, 600, 580)
  cover("anywhere", "#2c4444", "#22343c", 0, -8, "ink", 2)
  for i = 0, 14 do local x = 20 + i * 34 line(2, x, 492 + chance(i) * 36, x + 3, 484 + chance(i) * 36) end
  mark "#44645c"
  placed(384, 468, 4, 1, 1, function()
    box(-4, -84, 8, 86) paint("wood", "wood_dark")
    polygon(-62, -100, 50, -100, 68, -78, 50, -56, -62, -56) paint("wood_light", "wood")
    word("TOP FLOOR", -2, -93, 2.1, 2.4) word("NO LIFT", -2, -75, 2.1, 2.4) plain "wood_dark"
  end)
end

-- The chef trembles, and the rider points at the bell.
function pictures.spr_towerintro_vavazuz(frame)
  sized(chef_figure, 0.8) {t = frame / 4, frame = frame, shift = frame % 2, lean = -10, head = -20,
                           hat = 40 + frame % 2 * 8, eyes = "wide", look = {0.8, -1}, mouth = "open", brow = -20,
                           wind = 0.8, foot = {-3 - frame % 2 * 3, 0, 0}, foot2 = {3 + frame % 2 * 3, 0, 0}}
end
function pictures.spr_towerintro_vavevar(frame)
  sized(person(builds.rider), 0.8) {
    t = frame / 4, frame = frame, lean = -4, head = -12, eyes = "happy", mouth = "grin",
    hand2 = {24, -14 - frame % 2 * 4}, grip2 = "open",
  }
end
function pictures.spr_towerintro_zerodizaz(frame)
  placed(0, wave(frame / 4) * 2, frame % 2 * 8 - 4, 1, 1, function()
    circle(-20, -24, 10) circle(20, -24, 10) paint("star", "digit_shade")
    circle(0, 0, 30) paint("danger", "scarf_shade") circle(0, 0, 23) mark "white"
    placed(0, -5, 0, 0.95, 0.95, function() eyes.half({-1, 1}) placed(0, 15, 0, 1.1, 1, mouths.grin) end)
  end)
end

function pictures.spr_pepcooter(frame)
  placed(-8, -16 + frame % 2, 0, 1, 1, chef_figure, {
    t = frame / 4, frame = frame, lean = 14, y = 6, hat = 50, wind = 1, hand = {24, 6}, hand2 = {26, 4}, mouth = "grin",
  })
  for x = -30, 34, 64 do circle(x, 35, 11) paint("boot") circle(x, 35, 4) mark "steel" end
  line(4, 34, 34, 26, -14) paint "steel"
  blob(-44, 32, -38, 14, -14, 16, -6, 27, 22, 27, 26, 8, 34, 12, 32, 33) paint "bow"
end

-- ---- Other pictures ----

function pictures.spr_creditimages()  -- a group photograph of the staff
  box(-158, -88, 316, 176) paint("wood", "wood_dark") box(-148, -78, 296, 156) mark "water_shade"
  for i, build in ipairs {builds.rider, chef, builds.elder} do
    placed(i * 84 - 168, 30, 0, 1, 1, person(build), {t = 0, frame = 0, view = "front", mouth = "grin"})
  end
end
