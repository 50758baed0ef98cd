-- Portals, pumpkins, and small things on the way through a level.

local function turning(frame, row) return frame / row.frames end

-- ---- Portals ----

-- Draws three spiral arms on the shape that was painted last. While `t` goes up by 1, each turns to the place of the
-- next.
function swirl(t, radius, colour, core)
  for arm = 0, 2 do
    local places = {}
    for i = -10, 10 do
      local far = 1 - math.abs(i) / 10
      local x, y = toward((arm + t) * 120 - far * 230 + (i > 0 and 55 or 0), radius * far)
      places[#places + 1], places[#places + 2] = x, y
    end
    polygon(table.unpack(places))
  end
  mark(colour)
  circle(0, 0, radius * 0.15) mark(core)
end

-- The round hatch in front of a secret. `open` goes from 0, shut, to 1.
local function hatch(open, t)
  circle(0, 0, 54) paint("star", "digit_shade")
  for i = 0, 9 do circle(wave(i / 10) * 49, wave(i / 10 + 0.25) * 49, 2.2) end mark "wood_dark"
  circle(0, 0, 43) thin "cap_shade"
  swirl(t, 52, "rank_p", "white")
  for i = 0, 2 do star(wave(t / 3 + i / 3) * 31, wave(t / 3 + i / 3 + 0.25) * 31, 6, t * 72) end mark "white"
  placed(-44, 0, 0, mix(1, -0.2, open), 1, function()  -- the lid swings out on the left
    circle(44, 0, 44) paint "cap"
    if open < 0.5 then
      circle(44, 0, 33) mark "cap_shade"
      bend(7, 31, -10, 34, -28, 68, -24, 46, 2) line(7, 46, 2, 45, 8) circle(45, 21, 4.5) mark "star"
    end
  end)
end
pictures.spr_secretportal_idle = function(frame, row) hatch(1, turning(frame, row)) end
pictures.spr_secretportal_open = function(frame, row) hatch((frame + 1) / row.frames, turning(frame, row)) end
pictures.spr_secretportal_close = function(frame, row) hatch(1 - frame / (row.frames - 1), turning(frame, row)) end

-- The ring around a lap's portal: chequered, and always turning.
local function ring(size, t)
  placed(0, 0, 0, size, size, function()
    circle(0, 0, 64) paint("white", "white")
    for i = 0, 7 do placed(0, 0, (i + t) * 45, 1, 1, polygon, 0, 0, 80, 0, 74, 31) end
    mark "ink_light"
    circle(0, 0, 51) paint("mint_shade", "#1c7a60")
    swirl(t, 62, "mint", "white")
  end)
end
pictures.spr_lapportal = function(frame, row)
  ring(1, turning(frame, row))
  placed(0, 0, wave(turning(frame, row)) * 7, 1, 1, headline, "LAP", 4.8, "white", "letter_shade")
end
pictures.spr_lapportal_enter = function(frame, row) ring(1.06 - turning(frame, row), frame / 3) end
pictures.spr_lapportalentrance = function(frame, row) ring(math.min(0.15 + frame / 7, 1), frame / 3) end

pictures.spr_lap2visual_zembla = function(frame)  -- crooked letters
  for i, code in ipairs {"L", "A", "P", tostring(frame + 2)} do
    placed(i * 76 - 200 + (i == 4 and 20 or 0), i % 2 * 12 - 6, i % 2 * 28 - 14, 1, 1,
           headline, code, 11, "#ff9ad0", "#c85a98")
  end
end

pictures.spr_helltoggle = function(frame)
  local stuff = ({{"wood", "wood_dark"}, {"steel", "steel_shade"}, {"sauce", "sausage_dark"}})[frame + 1]
  placed(0, 16, frame * 36 - 36, 1, 1, function()
    line(5, 0, 0, 0, -32) paint "tv_metal"
    circle(0, -36, 8) paint("star", "digit_shade")
  end)
  blob(-27, 31, -25, 14, 0, 5, 25, 14, 27, 31) box(-27, 22, 54, 9) paint(table.unpack(stuff))
  for i = 0, 2 do circle(i * 14 - 14, 22, 4) mark(i == frame and "danger_light" or "ink") end
end

-- ---- Pumpkins ----

local function pumpkin(t, lit)
  line(6, 0, -20, 4, -29) paint("pepper", "pepper_dark")
  for _, x in ipairs {-14, 14, 0} do
    ellipse(x, 4, x == 0 and 17 or 15, x == 0 and 26 or 24) paint("#ff9028", "#d0601c")
  end
  local glow = lit and "danger_light" or "ink"
  circle(-10, -3, 7) circle(11, -4, 5) blob(-17, 10, 0, 14, 17, 9, 9, 22, -8, 22) thin(glow)
  circle(-10 + wave(t) * 3, -2, 2.5) circle(11 + wave(t) * 2, -4, 2) plain "ink"
  box(-1, 12, 6, 6) thin "#ff9028"
end
pictures.spr_pumpkin = function(frame, row)
  placed(0, 0, wave(turning(frame, row)) * 4, 1, 1, pumpkin, turning(frame, row), true)
end
function pictures.spr_pumpkin_large(frame, row) enlarged(0, 0, 3, pictures.spr_pumpkin, frame, row) end
pictures.spr_pumpkinviewer = function(frame) pumpkin(frame / 2 + 0.25, true) end
pictures.spr_pumpkincounter = function()
  line(8, 0, -30, 6, -42) paint("pepper", "pepper_dark")
  for _, x in ipairs {-20, 20, 0} do ellipse(x, 4, 23, 36) paint("#ff9028", "#d0601c") end
end
pictures.spr_pumpkincounter_rank = function(frame)  -- sweets
  local colour = ({"steel", "water", "pepper", "sauce", "star", "cap"})[frame + 1]
  polygon(0, 0, -34, -14, -30, 0, -34, 14) polygon(0, 0, 34, -14, 30, 0, 34, 14) paint(colour)
  circle(0, 0, 22) paint(colour)
  word(("DCBASP"):sub(frame + 1, frame + 1), 0, -12, 4, 5) thin "white"
end

-- ---- Pursuers ----

-- The waiter's ghost: a tablecloth with a bow tie.
local function cloth(t, carries)
  local hem = {-26, -6, -22, -34, 0, -46, 22, -34, 26, -6}
  for i = 0, 6 do hem[#hem + 1], hem[#hem + 2] = 28 - i * 10 - i, 32 + (i % 2) * -9 + wave(t + i / 5) * 4 end
  blob(table.unpack(hem)) paint("white", "white_shade")
  for i = -3, 3 do box(i * 14 - 3, 8, 6, 40) end box(-45, 14, 90, 5) mark "#f4a0a8"
  face({eyes = carries and "happy" or "half", mouth = carries and "grin" or "o", look = {1, 0}, brow = 14}, 4, -24, 0.8)
  polygon(4, 3, -7, -3, -7, 9) polygon(4, 3, 15, -3, 15, 9) thin "ink_light"
  if carries then line(8, -18, 6, -12, 42) line(8, 22, 6, 16, 42) return paint("white", "white_shade") end
  line(8, 20, 2, 38, -4) paint("white", "white_shade")
  polygon(38, -22, 56, -22, 54 + wave(t) * 3, 30, 38 + wave(t) * 3, 30) thin "#f2ecd8"
  for y = -16, 20, 6 do line(1.5, 42, y, 51, y) end mark "#8a7e68"
end
pictures.spr_ghostfollow = function(frame, row)
  placed(0, 10 + wave(turning(frame, row)) * 3, 6, 1, 1, cloth, turning(frame, row))
end
pictures.spr_ghostfollow_carry = function(frame, row) cloth(turning(frame, row), true) end
pictures.spr_icon_ghostfollow = function()
  circle(0, 0, 22) paint("ink_light")
  placed(-3, 3, 0, 0.36, 0.36, cloth, 0)
end
pictures.spr_icon_ghostfollowpumpkin = function()
  circle(0, 0, 22) paint("ink_light")
  placed(0, 0, 0, 0.6, 0.6, pumpkin, 0)
end

-- A spinning pizza cutter.
pictures.spr_skorvexe = function(frame, row)
  local t = turning(frame, row)
  placed(-40, 8, -100, 1, 1, flame, 0, 0, 12, t)
  line(13, -14, 2, -42, 8) paint("sauce", "sausage_dark")
  local teeth = {}
  for i = 0, 23 do
    local turned, reach = (i + t * 2) / 24 * 2 * math.pi, i % 2 == 0 and 42 or 32
    teeth[#teeth + 1], teeth[#teeth + 2] = 10 + math.cos(turned) * reach, math.sin(turned) * reach
  end
  polygon(table.unpack(teeth)) paint "steel"
  circle(10, 0, 27) mark "tv_metal"
  face({eyes = "open", mouth = "grit", look = {1, 0}, brow = 26}, 13 + frame % 2, -7, 0.95)
end

-- ---- Companions ----

-- The janitor: a mop with keys.
local function mop(pose)
  feet(pose, "boot", 8, 6)
  polygon(-15, -5, 15, -5, 19, -28, -19, -28) paint("water", "water_shade")
  line(4, -20, -28, 20, -28) paint "steel"
  line(6, 0, -30, 1, -52) paint("wood", "wood_dark")
  for i = -3, 3 do
    bend(6, i * 2, -76, i * 5, -78, i * 7, -66, i * 7 + wave(pose.t + i / 7) * 2, -50 + math.abs(i) * 2)
  end
  paint("dust", "dust_shade")
  face(pose, 4, -64, 0.62)
  local x, y = fist(pose, "wood", 3, -40, 20, 4)
  circle(x, y + 8, 6) thin "star" circle(x, y + 8, 3.5) mark "digit_shade"
  for i = -1, 1 do line(2.5, x + i * 3, y + 13, x + i * 6, y + 22) end thin "star"
end
foe_look("spr_divovu", mop, "sleep")
foe_look("spr_divovufollow_idle", mop, function(t) return {squash = 0.03 + wave(t) * 0.03, eyes = "half"} end)
foe_look("spr_divovufollow_walk", mop, "walk")
foe_look("spr_divovufollow_taunt", mop, function()
  return {reach = -0.4, lean = -12, eyes = "happy", mouth = "grin"}
end)
foe_look("spr_divovu_opendoor", mop, function(t, frame)
  return {reach = 0.8 + frame % 2 * 0.2, lean = t < 0.75 and 8 or -8,
          mouth = t < 0.75 and "tongue" or "grin", eyes = t < 0.75 and "half" or "happy"}
end)

local function bomb(pose)  -- an old tin of beans, swollen and lit
  feet(pose, "pepper", 8, 5)
  bend(3, 0, -42, 2, -52, 10, -54) thin "wood"
  star(12, -55, 5 + pose.frame % 2 * 3, pose.frame * 20) thin "danger_light"
  blob(-15, -4, -21, -24, -15, -43, 0, -46, 15, -43, 21, -24, 15, -4) paint "steel"
  box(-24, -37, 48, 26) mark "danger"
  face(pose, 3, -28, 0.62)
end
foe_look("spr_noisebomb_idle", bomb, function(t)
  return {step = t, hop = math.abs(wave(t)) * 4, mouth = "grin", brow = 18}
end)
foe_look("spr_noisebomb_intro", bomb, function(t)
  return {hop = wave(t / 2) * 40, turn = t * 360, mouth = "grin", eyes = "happy"}
end)

pictures.spr_ratfairy = function(frame, row)
  local flap = wave(turning(frame, row) * 2)
  ellipse(-6, -11, 5, 8 + flap * 3) ellipse(2, -12, 4, 7 + flap * 3) thin "spirit"
  bend(2, -10, 5, -18, 8, -20, -2) thin "tongue"
  blob(-12, 4, -6, -6, 8, -5, 19, 3, 6, 11, -8, 11) thin("steel", "steel_shade")
  circle(6, -7, 4) circle(19, 3, 2) thin "tongue"
  circle(11, 0, 1.5) plain "ink"
  polygon(-15, 11, -8, 3, 2, 3, 8, 12, 2, 10, -3, 14, -8, 10) thin "#ff9ad0"
end

local function shield(size)
  placed(0, 0, 0, size, size, function()
    circle(0, 0, 20) paint("crust", "crust_dark") circle(0, 0, 15.5) mark "cheese"
    for i = 0, 4 do circle(wave(i / 5) * 9, wave(i / 5 + 0.25) * 9, 3.2) end mark "sauce"
  end)
end
pictures.spr_pizzashield_collectible = function() shield(1) end
pictures.spr_pizzashield = function(frame, row)
  placed(30, 8 + wave(turning(frame, row)) * 3, 0, 0.5, 1, shield, 1.5)
end

-- ---- On the screen ----

pictures.spr_cheftask = function()  -- an order slip, with a stamp on it
  local edge = {108, -26, -108, -26}
  for i = 0, 18 do edge[#edge + 1], edge[#edge + 2] = i * 12 - 108, 22 + i % 2 * 6 end
  polygon(table.unpack(edge)) paint("#f2ecd8", "#c8bc98")
  placed(0, 0, -3, 1, 1, word, "WELL DONE!", 0, -13, 4, 5) mark "sauce"
end
pictures.spr_newclothes = function()
  plate(-96, -100, 192, 198, 12) paint("wood", "wood_dark")
  plate(-86, -90, 172, 144, 6) mark "spirit"
  line(7, -70, -30, -30, -78) line(3, -70, -12, -20, -72) mark "white"
  placed(0, 2, 0, 1.05, 1.05, chef_figure, {t = 0, frame = 0, mouth = "grin", eyes = "happy"})
  word("NEW CLOTHES!", 0, 66, 2.9, 3.6) thin "white"
end
pictures.spr_graffiticount = function(frame)
  local size = math.min(0.4 + frame * 0.25, 1)
  placed(0, 0, 0, size, size, function()
    for i = -2, 2 do circle(i * 20, i % 2 * 8 - 4, 23) end paint("#ff5ad0", "#c03a9c")
  end)
end

-- ---- In rooms ----

pictures.spr_graffiti = function(frame)
  box(-60, -44, 120, 88) paint("plaster", "dust_shade")
  if frame == 0 then word("KEEP", 0, -24, 3, 3) word("CLEAN", 0, 4, 3, 3) return mark "wood_dark" end
  placed(0, 0, -9, 1, 1, function() word("CHEF", 0, -34, 4.8, 7) word("WAS HERE", 0, 8, 2.7, 4) end) mark "#ff5ad0"
  for _, x in ipairs {-38, -6, 30} do line(2, x, -6, x, 6 + x % 5) end mark "#ff5ad0"
end

pictures.spr_finalhallwayface = function(frame, row)  -- a portrait whose eyes follow the player
  local turned = frame / (row.frames - 1)
  plate(-56, -60, 112, 120, 8) paint("star", "digit_shade")
  plate(-46, -50, 92, 100, 4) mark "breeches_shade"
  blob(-34, 48, -22, 22, 22, 22, 34, 48) dab "suit"
  ellipse(0, -6, 29, 35) thin("pale", "pale_shade")
  face({eyes = turned < 0.7 and "half" or "wide", mouth = turned < 0.7 and "flat" or "o",
        look = {turned * 2 - 1, 0}, brow = 10 - turned * 22}, turned * 14 - 7, -12, 1.1)
end

pictures.spr_shuttleparts = function(frame)
  flame(0, -6, 20, frame / 4)
  placed(0, 8, frame * 70, 1, 1, function()
    polygon(-26, -10, 6, -16, 14, -4, 27, -8, 20, 14, -20, 16) paint(frame % 2 == 0 and "steel" or "sauce")
    circle(-8, 2, 6) thin "water"
  end)
end
pictures.spr_climbingupstairs = function()
  for step = 0, 2 do box(step * 32, 66 - step * 32, 32, 28) end
  plain "brick"
  for step = 0, 2 do box(step * 32, 66 - step * 32, 32, 6) end
  mark "plaster"
end

-- ---- Saved from the tower ----

pictures.spr_zuraziexit = function(frame, row)  -- a slime with a suitcase
  pictures.spr_slimemove(frame, row)
  bend(2.5, -30, 28, -30, 20, -20, 20, -20, 28) thin "ink_light"
  plate(-38, 27, 26, 18, 3) paint("wood", "wood_dark") circle(-29, 36, 3.5) mark "water"
end
