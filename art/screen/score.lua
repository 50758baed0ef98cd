-- The score's pizza, the rank beside it, and the combo's thermometer.

-- ---- The pizza. The digits stand on its middle, 30 px above the origin, so the toppings lie only on the rim ----

local middle = -28

local function on_rim(angle, share)
  local x, y = toward(angle, share)
  return x * 76, middle + y * 40
end

function pictures.spr_pizzascore()
  ellipse(0, middle + 7, 92, 51) bold("crust_dark", 0)
  ellipse(0, middle, 92, 51) cover("anywhere", "crust", "crust_dark", 1, 3, "ink", 1)
  bend(4, -82, middle - 10, -60, middle - 34, -16, middle - 46) mark "crust_light"
  for angle = 20, 360, 47 do local x, y = on_rim(angle, 1.13) ellipse(x, y, 4, 2) end mark "crust_dark"
  ellipse(0, middle, 79, 41) cover("anywhere", "sauce", "sausage_dark", -1, -3, "crust_dark", 1)
  ellipse(0, middle, 66, 29) mark "#84202c"
  for i = 1, 13 do  -- the cheese leaves the middle dark, so that the digits can be read
    local x, y = on_rim(i * 360 / 13, 0.8 + chance(i) * 0.06)
    ellipse(x, y, 11 + chance(i, 2) * 7, 6 + chance(i, 3) * 3)
  end
  for _, drip in ipairs {{-44, 22}, {-30, 34}, {36, 29}} do
    line(8, drip[1], middle + 30, drip[1], middle + 30 + drip[2]) circle(drip[1], middle + 31 + drip[2], 5.5)
  end
  cover("anywhere", "cheese", "cheese_dark", 1, 2, "sausage_dark", 1)
  for angle = 10, 360, 55 do local x, y = on_rim(angle, 0.84) ellipse(x - 2, y - 2, 4, 1.5) end mark "cheese_light"
end

local function topping(name, angles, draw)
  pictures["spr_pizzascore_" .. name] = function()
    for _, angle in ipairs(angles) do
      local x, y = on_rim(angle, 0.92)
      placed(x, y, 0, 1, 0.85, placed, 0, 0, angle * 3, 1, 1, draw)
    end
  end
end
topping("pepper", {25, 105, 195, 290}, function() bend(5, -9, 4, -6, -5, 3, -6, 9, 2) thin("pepper", "pepper_dark") end)
topping("pepperoni", {55, 150, 235, 330}, function()
  circle(0, 0, 11) thin("sausage", "sausage_dark")
  circle(-3, -3, 2) circle(4, 2, 1.6) circle(-2, 5, 1.4) mark "sausage_light"
end)
topping("olive", {0, 72, 172, 255, 308}, function() circle(0, 0, 6) thin "olive" circle(0, 0, 2.5) mark "cheese" end)
topping("shroom", {88, 126, 215, 272}, function()
  blob(-11, 0, -8, -9, 0, -12, 8, -9, 11, 0, 4, 2, 4, 9, -4, 9, -4, 2) thin("mushroom", "mushroom_dark")
end)

-- ---- The rank: a rosette with more ornament for each letter, which fills with its colour ----

rank_letters = {[0] = "D", "C", "B", "A", "S", "P"}
function rank_colour(rank) return "rank_" .. rank_letters[rank]:lower() end

local function rosette(rank, full)
  local colour = rank_colour(rank)
  if rank >= 4 then jagged(0, 0, rank * 4 - 4, 30, 24) end
  for i = 1, rank >= 2 and rank < 4 and rank * 4 or 0 do local x, y = toward(i * 90 / rank, 22) circle(x, y, 8) end
  circle(0, 0, rank < 2 and 29 or 25) bold(shade(colour), 0)
  circle(0, 0, 23) cover("anywhere", full and colour or "white", full and colour or "white_shade", 2, 3)
  if full then bend(3, -18, -5, -13, -14, -4, -18) mark "white" end
  letter(rank_letters[rank], {left = -7.5, top = -12, unit_x = 4.1, unit_y = 4, width = 7})
  cover("anywhere", full and "white" or colour, full and "white_shade" or shade(colour), 0, 2, "ink", 2)
end
function pictures.spr_ranks_hud(frame) rosette(frame, false) end
function pictures.spr_ranks_hudfill(frame) rosette(frame, true) end

-- ---- The combo: a thermometer that cools down. Its bulb holds the number ----

local function tube() plate(-50, -13, 140, 26, 13) end

function pictures.spr_tv_combobubbleback(frame)
  tube() plain(frame == 0 and "night" or "danger")
  if frame == 1 then box(-50, 6, 140, 8) mark "scarf" end
end
function pictures.spr_tv_combobubblefill(frame)  -- the boiling end of the thermometer's column
  box(-2, -13, 16, 26) ellipse(14, 0, 12 + frame % 2 * 2, 13) plain "danger"
  box(-2, 6, 32, 8) mark "scarf"
  ellipse(24, 0, 9 + frame % 2 * 2, 15) mark "danger_light"
  for i = 0, 2 do circle(i * 6 + 2, 9 - (frame * 5 + i * 7) % 20, 2) end mark "cheese_light"
end

local function thermometer(hot)
  return function(frame)
    plate(-6, 10, 74, 28, 6) bold(hot and "cheese" or "stone", 2)
    word("COMBO", 31, 22, 2, 2.4) mark "ink"
    plate(-50, -18, 145, 36, 18) circle(-62, 0, 33) bold("white", 2)
    tube() paint "ink" tube() erase()
    line(2, -20, -8, 70, -8) plain "#ffffff90"
    for x = -14, 76, 15 do box(x, 7, 2, 6) end plain "#ffffffc0"
    circle(-62, 0, 27) cover("anywhere", hot and "danger" or "stone", hot and "scarf" or "stone_shade", 3, 5, "ink", 1)
    bend(3, -83, -6, -77, -17, -66, -22) mark(hot and "danger_light" or "white")
    for i = 0, hot and 2 or -1 do circle(-76 + i * 15, 22 - (frame * 4 + i * 7) % 16, 2) end mark "danger_light"
  end
end
pictures.spr_tv_combobubble = thermometer(true)
pictures.spr_tv_deadcombobubble = thermometer(false)

function pictures.spr_tv_combomascot()  -- an exhausted chilli
  bend(7, -3, 22, 6, 12, 9, 0) bend(19, 0, 4, 3, -4, -1, -9) paint("scarf", "#84202c")
  bend(2.5, 9, 4, 10, -2, 8, -9) mark "danger_light"
  blob(-11, -13, -1, -20, 10, -13, 0, -10) line(4, -1, -17, 5, -25) paint "pepper"
  placed(0, -4, 0, 0.75, 0.75, eyes.dizzy)
  placed(0, 6, 0, 0.7, 0.7, mouths.tongue)
end

-- ---- The words for a combo ----

local praise = {"TASTY", "CRISPY", "SPICY", "JUICY", "SIZZLING", "AL DENTE", "EXTRA HOT", "FLAMBE", "OVERDONE",
                "ON FIRE", "ILLEGAL", "STOP IT", "HE COOKS", "NO MERCY", "UNREAL", "GRANDE"}
local inks = {"digit", "rank_a", "rank_b", "rank_c", "mint", "rank_p"}
local his_own = {"HONK", "PFFT", "BOING", "SPLAT", "TADAA", "KABOOM", "NO HANDS", "ENCORE",
                 "WHO DID IT", "SO RUDE", "SHAMELESS", "OLE", "MY NOSE",
                 "I BOW", "CURTAIN", "BRAVO ME"}
for name, words in pairs {spr_comboend_title1 = praise, spr_comboend_title1N = his_own} do
  pictures[name] = function(frame)
    local text, colour = words[frame // 2 + 1], inks[frame // 2 % #inks + 1]
    headline(text, math.min(4.2, 31 / #text), colour, shade(colour), frame)
  end
end
function pictures.spr_comboend()  -- a bill. The title lies 30 px below its origin, the sum 70 px.
  local edge = {100, -4, -100, -4}
  for i = 0, 20 do edge[#edge + 1], edge[#edge + 2] = i * 10 - 100, 92 + i % 2 * 6 end
  polygon(table.unpack(edge)) bold("carton", 3)
  for x = -90, 84, 12 do box(x, 57, 7, 2) end mark "carton_shade"
  plate(-36, 66, 72, 23, 6) mark "night_light"
  word("SUM", -66, 72, 2, 2) word("PAID", 67, 72, 2, 2) mark "night_light"
end
function pictures.spr_combovery()
  placed(0, 0, -8, 1, 1, function()
    plate(-29, -11, 58, 22, 5) paint "scarf"
    word("VERY", 0, -6, 2.2, 2.6) mark "white"
  end)
end
