-- Furniture, and things to throw and to break.

-- ---- Furniture ----

local function dresser()
  box(-32, -64, 64, 108) paint("wood", "wood_dark")
  line(2, 0, -62, 0, 44) mark "wood_dark"
  circle(-6, -8, 3) circle(6, -8, 3) thin("star", "digit_shade")
  placed(0, -62, 0, 0.7, 0.7, chef.hat, 0)
end
pictures.spr_dresser = dresser
function pictures.spr_palettedresser()  -- the coats hang above the player's head
  box(-40, 36, 10, 9) box(30, 36, 10, 9) paint "wood_dark"
  box(-44, -72, 88, 110) paint("wood", "wood_dark")
  box(-37, -66, 74, 72) mark "night"
  line(2, -37, -60, 37, -60) mark "steel"
  for i, cloth in ipairs {"cap", "pepper", "danger", "cheese"} do
    placed(i * 17 - 42, -60, i % 2 * 10 - 5, 1, 1, function()
      line(1.5, 0, -2, 0, 6) plain "steel"
      polygon(-4, 5, 4, 5, 13, 12, 13, 32, 9, 32, 10, 48, -10, 48, -9, 32, -13, 32, -13, 12) thin(cloth)
      for y = 16, 40, 8 do circle(0, y, 1.3) end mark "white"
    end)
  end
  placed(20, -72, 14, 0.75, 0.75, prankster.hat, 0)
  box(-38, 12, 76, 19) thin("wood_light", "wood") circle(-12, 22, 2.5) circle(12, 22, 2.5) thin("star", "digit_shade")
  bend(7, 29, 10, 36, 13, 36, 30, 42, 32) thin "water"  -- a sock hangs out
  plate(-46, -80, 92, 11, 3) paint("wood_light", "wood")
end
for whose, cloth in pairs {[""] = {"coat", "scarf"}, N = {"suit", "bow"}} do
  pictures["spr_palettedresserdebris" .. whose] = function()  -- a coat with raised sleeves
    bend(10, -12, -14, -22, -12, -26, -24) bend(10, 12, -14, 23, -6, 26, 6)
    polygon(-13, -19, 13, -19, 17, 22, 3, 24, 0, 17, -3, 24, -17, 22) paint(cloth[1])
    for y = -6, 10, 8 do circle(-4, y, 1.6) circle(4, y, 1.6) end mark "ink"
    bend(6, -8, -20, 0, -15, 8, -20) paint(cloth[2])
  end
end
pictures.spr_computer = function(frame)
  box(-44, -34, 88, 60) paint("#c8c0d4", "#8a82a0")
  box(-36, -27, 72, 44) mark "#2a4438"
  for i = 0, 4 do box(-30, -21 + i * 7, 20 + (i * 13 + frame * 7) % 40, 3) end mark "#7af0b0"
  box(-30, 28, 60, 16) paint("#8a82a0", "#5e5878")
end
local function booth(picked)
  return function(frame)
    box(-24, -48, 48, 94) paint("danger", "scarf_shade")
    box(-17, -38, 34, 70) mark "#8fdcff"
    bend(5, -8, -16 + (picked and 30 or 0), 0, -22 + (picked and 30 or 0), 8, -16 + (picked and 30 or 0)) thin "#3a3450"
    box(-24, -56, 48, 10) paint("danger", "scarf_shade")
    if not picked then
      for i = -1, 1, 2 do bend(2, i * 30, -50, i * (36 + frame * 2), -40, i * 30, -30) end dab "white"
    end
  end
end
pictures.spr_phone = booth(false) pictures.spr_phonepicked = booth(true)
pictures.spr_phonedebris = function() bend(7, -12, 6, 0, -6, 12, 6) thin("#3a3450", "ink") end
local function television(broken)
  return function(frame)
    line(7, -18, 36, -22, 45) line(7, 18, 36, 22, 45) paint("tv_dark", "tv_dark")
    box(-32, -8, 64, 44) paint("tv", "tv_dark")
    box(-25, -1, 38, 30) mark(broken and "#2a2438" or frame % 2 == 0 and "#b4aec8" or "#6a6480")
    line(3, -4, -8, -14, -22) line(3, 4, -8, 14, -22) thin "tv_metal"
    circle(23, 8, 4) circle(23, 20, 4) thin "tv_metal"
  end
end
pictures.spr_breakabletv = television()
pictures.spr_deliverypizzabox = function()
  box(-28, -12, 56, 24) paint("#f2ecd8", "#c8bc98")
  box(-28, -12, 56, 5) mark "sauce"
  word("HOT", 0, -3, 1.7, 2.6) mark "sauce"
end
pictures.spr_vavevarpizza = function()
  ellipse(0, 4, 28, 14) paint("crust", "crust_dark")
  ellipse(0, 2, 22, 10) mark "cheese"
  circle(-8, 0, 3) circle(6, 4, 3) circle(8, -3, 2.5) mark "sauce"
end

-- ---- Glass, hay, wheels ----

pictures.spr_glassblock = function()
  box(1, 1, 30, 30) cover("anywhere", "#c8f0ff", "#8fc8e8", 2, 3, "ink", 1)
  line(2, 7, 18, 18, 7) mark "white"
end
pictures.spr_breakabledoor = function()
  box(1, 1, 30, 94) paint("wood", "wood_dark")
  line(2, 11, 0, 11, 96) line(2, 21, 0, 21, 96) mark "wood_dark"
  box(1, 20, 30, 6) box(1, 68, 30, 6) mark "steel"
end
pictures.spr_minecart = function()
  blob(-36, 4, 36, 4, 28, 34, -28, 34) paint("steel", "steel_shade")
  line(5, -38, 4, 38, 4) paint("wood", "wood_dark")
  for _, x in ipairs {-18, 18} do circle(x, 38, 7) thin("#4a4462", "#2a2440") end
end
pictures.spr_car = function()
  blob(-82, 18, -80, -4, -46, -8, -28, -32, 30, -32, 50, -8, 80, -2, 82, 18) paint("danger", "scarf_shade")
  polygon(-36, -8, -22, -26, 0, -26, 0, -8) polygon(6, -8, 6, -26, 25, -26, 40, -8) mark "#c8f0ff"
  for _, x in ipairs {-48, 48} do circle(x, 20, 14) paint("#4a4462", "#2a2440") circle(x, 20, 6) mark "steel" end
end
pictures.spr_car_dead = pictures.spr_car
pictures.spr_motocycle = function()
  for _, x in ipairs {20, 76} do circle(x, 48, 15) paint("#4a4462", "#2a2440") circle(x, 48, 7) mark "steel" end
  blob(24, 40, 34, 20, 62, 20, 74, 38, 50, 48) paint("danger", "scarf_shade")
  line(4, 66, 24, 74, 8, 64, 4) paint("steel", "steel_shade")
end
local function barrel(turn)
  placed(0, 8, turn or 0, 1, 1, function()
    blob(-19, -30, 19, -30, 25, 0, 19, 30, -19, 30, -25, 0) paint("wood", "wood_dark")
    line(4, -24, -16, 24, -16) line(4, -24, 16, 24, 16) mark "steel"
  end)
end
pictures.spr_woodbarrel = function() barrel() end
pictures.spr_woodbarrel_float = function(frame) placed(0, wave(frame / 4) * 2, wave(frame / 4) * 4, 1, 1, barrel) end
local junk = {
  function() barrel() end,
  function()
    box(-20, 8, 40, 38) paint("wood", "wood_dark")
    line(4, -18, 10, 18, 44) line(4, 18, 10, -18, 44) mark "wood_light"
  end,
  function()
    blob(-16, 46, -18, 10, 18, 10, 16, 46) paint("steel", "steel_shade")
    ellipse(0, 10, 20, 5) paint("steel", "steel_shade")
  end,
  function() circle(0, 24, 21) paint("#4a4462", "#2a2440") circle(0, 24, 9) mark "dust" end,
  function()
    line(9, -10, 4, 8, 44) paint("white", "letter_shade")
    circle(-14, 2, 6) circle(-6, -2, 6) circle(4, 46, 6) circle(12, 42, 6) paint("white", "letter_shade")
  end,
  function() blob(-18, 46, -22, 22, 0, 2, 22, 22, 18, 46) paint("pepper", "pepper_dark") end,
  function() box(-22, 16, 44, 30) paint("tv", "tv_dark") box(-16, 21, 24, 20) mark "#2a2438" end,
  function() ellipse(0, 40, 24, 6) blob(-18, 38, -16, 18, 16, 18, 18, 38) paint("sauce", "sausage_dark") end,
}
pictures.spr_junk = function(frame) junk[frame % 8 + 1]() end
pictures.spr_randomobject = function() junk[2]() end pictures.spr_crate = function() junk[2]() end
pictures.spr_pepjunk = function() junk[4]() end
pictures.spr_cowboyhat = function()
  ellipse(0, 0, 34, 6) blob(-18, 0, -16, -24, 0, -18, 16, -24, 18, 0) paint("wood", "wood_dark")
  line(4, -18, -4, 18, -4) mark "scarf"
end
-- Broken stones along the upper edge. They cover the ground where a secret wall was, which has no rim.
local function rubble(half, frame)
  for x = -half, half - 8, 8 do
    plate(x + 1, 1 - half, 7, 5 + chance(x, frame) * 7, 2) thin(x % 16 == 0 and "#b8a8a8" or "#94848c", "#6c5c70")
  end
end
pictures.spr_cutoff = function(frame) rubble(32, frame) end
pictures.spr_cutoffsmall = function(frame) rubble(16, frame) end
pictures.spr_32x32cutoff = function() pictures.spr_cutoffsmall(0) end

-- A block of cheese that crumbles under the player.
local function crumbling(bites) return function(frame, row)
  local gone = bites and (bites > 0 and frame / row.frames or 1 - (frame + 1) / row.frames) or 0
  if gone > 0.95 then return end
  box(1, 1, 62, 62) paint("cheese", "cheese_dark") box(1, 3, 62, 5) mark "cheese_light"
  local holes = {{15, 27, 8}, {44, 22, 4}, {47, 46, 9}, {22, 51, 5}, {32, 37, 3}}
  for _, at in ipairs(holes) do circle(at[1], at[2] + 1.5, at[3]) end mark "cheese_light"
  for _, at in ipairs(holes) do circle(table.unpack(at)) end mark "cheese_dark"
  line(2, 33, 3, 29, 11, 34, 17, 31, 22) mark "crust_dark"  -- a crack
  if gone > 0 then for i = 0, math.floor(gone * 12) do circle(chance(i) * 64, chance(i, 3) * 64, 13) end erase() end
end end
pictures.spr_destructibleplatform = crumbling(1) pictures.spr_destructibleplatform_reform = crumbling(-1)
pictures.spr_destructibleplatform_offleft = crumbling() pictures.spr_destructibleplatform_offright = crumbling()
pictures.spr_destructibleplatform_fallen = function()
  for i = 0, 7 do box(i * 8 + 1, 60 * (i % 2), 5, 2) end dab "cheese_dark"
end

pictures.spr_angrycloud = function(frame, row)
  placed(0, -82 + wave(frame / row.frames) * 2, 0, 1, 1, function()
    circle(-16, 0, 11) circle(0, -6, 14) circle(16, 0, 11) paint("#6c6284", "#4a4462")
    polygon(-4, 8, 6, 8, 0, 16, 6, 16, -6, 28, -2, 17, -8, 17) thin "danger_light"
  end)
end
pictures.spr_enemybird = function(frame, row)
  for i = -1, 1 do
    local x = i * 20 + wave(frame / row.frames + i / 3) * 4
    bend(3, x - 8, -3 + frame % 2 * 4, x, 0, x + 8, -3 + frame % 2 * 4)
  end
  thin "star"
end
pictures.spr_confettieffect = function(frame)
  placed(0, 0, frame * 40, 1, 1, box, -4, -2, 8, 4)
  plain(({"star", "danger", "water", "pepper", "bow", "suit"})[frame + 1])
end
pictures.spr_intro_white = function() box(0, 0, 64, 64) plain "white" end
pictures.spr_doortransition = function() circle(0, 0, 16) plain "black" end
pictures.spr_drip = function(frame) ellipse(0, math.min(frame, 5), 3, 4 + frame % 2) thin("pepper", "pepper_dark") end
