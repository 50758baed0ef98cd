-- The cemetery's scenery.

local soft, tint, shadow = props.soft, props.tint, props.shadow
local lettering, words_of = props.lettering, props.words_of
local slate = {"#7c88a4", "#5c6888"}
local function stony() cover("anywhere", slate[1], slate[2], 3, 3, "#303458", 1) end
local function cut() mark(slate[2]) end

-- ---- Signs ----

props.signs("graveyard", "", {
  lawn_surf = {"paper", "red", 72}, lawn_wall = {"paper", "blue", 72}, lawn_ghosts = {"blue", "paper", 72},
  lawn_die = {"paper", "red", 72}, lawn_ready = {"gold", "dark", 72}, lawn_nothing = {"paper", "dark", 72},
  lawn_dig = {"wood", "paper", 72}, crypt_lid = {"red", "paper"}, crypt_quiet = {"paper", "red"},
  crypt_rice = {"paper", "dark"}, crypt_shortcut = {"paper", "red"}, crypt_open = {"paper", "blue"},
  crypt_slam = {"paper", "dark"}, hill_rail = {"blue", "paper", 72}, hill_pit = {"gold", "dark", 72},
  pit_wake = {"gold", "dark"}, hill_digger = {"paper", "red", 72}, tower_alive = {"red", "paper", 72},
  tower_lift = {"blue", "paper", 72}, tower_bell = {"gold", "dark", false, 158},
  funeral_1 = {"dark", "paper", 72}, funeral_2 = {"dark", "paper", 72}, funeral_3 = {"dark", "paper", 72},
  funeral_4 = {"dark", "gold", 72}, funeral_road = {"paper", "red", 72},
  state_jump = {"gold", "dark", 72}, drain_under = {"wood", "paper"},
  drain_peppers = {"red", "paper"}, limbo_number = {"paper", "blue"}, showroom_try = {"paper", "red", 72},
  showroom_jump = {"gold", "dark"}, showroom_him = {"paper", "dark"}, hothouse_dead = {"paper", "red"},
})

-- ---- The chef's own gravestones ----

for _, name in ipairs {"chef", "again", "him", "oh", "ditto", "still", "sigh", "left",
                       "ticket", "spare", "key", "half", "wait"} do
  local lines = words_of("graveyard_stone_" .. name)
  pictures["spr_tombstone_" .. name] = function()  -- stands 46 px below the origin, like all tombstones
    plate(-29, -28, 58, 74, 24) box(-29, 14, 58, 32) paint "stone"
    local unit = #lines == 1 and #lines[1] < 5 and 3 or 1.7
    for i, line in ipairs(lines) do
      local size = math.min(unit, 46 / (#line * 5.2))  -- a long word would stick out of the stone
      word(line, 0, -5 + (i - (#lines + 1) / 2) * 16 - size * 3, size, size * 1.4)
    end
    mark "iron"
    polygon(-3, 19, 3, 19, 3, 26, 9, 26, 0, 36, -9, 26, -3, 26) mark "iron"
    placed(-5, -25, -14, 0.6, 0.45, chef.hat, 20)
    blob(-40, 46, -28, 38, 0, 42, 28, 37, 40, 46) paint "green"
  end
end

-- ---- Other gravestones ----

local shapes = {
  -- Toast
  function(w, h)
    box(-w * 0.4, -h * 0.7, w * 0.8, h * 0.7) circle(-w * 0.24, -h * 0.74, w * 0.25)
    circle(w * 0.24, -h * 0.74, w * 0.25)
  end,
  function(w, h) plate(-w * 0.42, -h, w * 0.84, h, w * 0.38) box(-w * 0.42, -h * 0.4, w * 0.84, h * 0.4) end,
  function(w, h) ellipse(0, -h * 0.5, w * 0.44, h * 0.5) box(-w * 0.36, -h * 0.24, w * 0.72, h * 0.24) end,  -- egg
  function(w, h) polygon(-w * 0.46, 0, -w * 0.4, -h * 0.82, 0, -h, w * 0.4, -h * 0.82, w * 0.46, 0) end,
  function(w, h) box(-w * 0.42, -h * 0.8, w * 0.84, h * 0.8) plate(-w * 0.48, -h, w * 0.96, h * 0.22, 5) end,
}
for name, shape in pairs {souffle = 2, soup = 5, toast = 1, egg = 3, ice = 4, salad = 2, pasta = 5,
                          biscuit = 1, pie = 4, cake = 2, hiding = 5} do
  local lines = words_of("graveyard_grave_" .. name)
  pictures["spr_grave_" .. name] = function(_, row)
    local wide, high = row.width - 12, row.height - 8
    shapes[shape](wide, high) stony()
    placed(0, 0, 0, 1, 1, lettering, lines, wide * 0.72, -high * 0.78, -high * 0.2, "dark")
    if name == "hiding" then return end  -- these hang in walls, and have no grass
    for i = -2, 2 do bend(3, i * wide * 0.2, 2, i * wide * 0.2 + 2, -5, i * wide * 0.24, -10 - i % 2 * 4) end
    plain "#4c94b8"
  end
end

-- ---- The lawn ----

local function parsley(x, y, size)
  for i = 0, 2 do circle(x + (i - 1) * size * 0.7, y - i % 2 * size * 0.6, size * 0.6) end
end
local function wreath(x, y, size)
  for turn = 0, 330, 30 do placed(x, y, turn, 1, 1, parsley, 0, -size, size * 0.5) end soft "green"
  circle(x, y, size * 0.55) erase()
  polygon(x - 5, y + size, x - 20, y + size * 2, x - 4, y + size * 2)
  polygon(x + 5, y + size, x + 20, y + size * 2, x + 4, y + size * 2) soft "plum"
end
function pictures.spr_lawn_gate()
  for side = -1, 1, 2 do
    box(side * 116 - 16, -176, 32, 176) box(side * 116 - 22, -190, 44, 16) box(side * 116 - 22, -14, 44, 14)
    stony() circle(side * 116, -200, 12) stony()
  end
  bend(9, -100, -160, 0, -250, 100, -160) bend(6, -100, -140, 0, -226, 100, -140) soft "iron"
  for i = -4, 4 do line(4, i * 20, -186 + i * i * 2.2, i * 20, -202 + i * i * 2.4) end soft "iron"
  plate(-84, -178, 168, 36, 6) soft "dark" word("COLD EARTH", 0, -172, 2.7, 3.6) tint "paper"
end
function pictures.spr_lawn_wreath() line(4, 0, 0, 0, -40) soft "wood" wreath(0, -58, 24) end
function pictures.spr_lawn_widow()  -- a mourning mouse with a biscuit
  box(-60, -32, 120, 10) box(-48, -24, 12, 24) box(36, -24, 12, 24) soft "wood"
  placed(0, -31, 0, 1.1, 1.1, house_mouse, "shut") blob(-4, -56, -10, -66, 8, -76, 26, -66, 30, -50, 8, -54) soft "dark"
  circle(44, -38, 7) soft "cheese"
end
function pictures.spr_lawn_yew()  -- an artichoke that serves as a yew
  box(-8, -40, 16, 40) soft "wood"
  blob(-46, -44, -52, -110, 0, -196, 52, -110, 46, -44, 0, -30) soft "green"
  for row = 0, 4 do for i = -2, 2 do
    local x, y = i * (22 - row * 4) + row % 2 * 10 - 5, -52 - row * 28
    bend(4, x - 11, y + 4, x, y - 20, x + 11, y + 4)
  end end
  shadow "green"
end
function pictures.spr_lawn_lantern()
  line(7, 0, 0, 0, -96) bend(6, 0, -96, 0, -124, 26, -124) soft "iron" ellipse(0, -3, 16, 5) soft "iron"
  circle(26, -98, 30) plain "#f0d08018" plate(14, -118, 24, 34, 5) soft "iron" plate(18, -112, 16, 24, 3) tint "cheese"
end
function pictures.spr_lawn_can()  -- a watering can for gravy
  plate(-26, -44, 44, 44, 6) soft "steel"
  line(6, 14, -16, 46, -46) circle(48, -48, 7) soft "steel"
  bend(5, -24, -38, -50, -30, -26, -8) soft "steel"
  word("GRAVY", -4, -30, 1.5, 2) tint "dark"
end
function pictures.spr_lawn_crypt()  -- the crypt, out of whose floor the dead come in pizza time
  for side = -1, 1, 2 do box(side * 150 - 18, -150, 36, 150) stony() box(side * 150 - 24, -12, 48, 12) stony() end
  polygon(-190, -148, 0, -222, 190, -148) stony() box(-182, -160, 364, 20) stony()
  plate(-92, -158, 184, 18, 3) soft "dark" word("FAMILY CASSEROLE", 0, -155, 1.9, 2) tint "paper"
  circle(0, -186, 13) tint "dark"
end

-- ---- The crypt ----

function pictures.spr_crypt_urn()
  blob(-12, 0, -33, -34, -24, -72, 24, -72, 33, -34, 12, 0) soft "pink"
  plate(-24, -60, 48, 34, 3) tint "paper" lettering(words_of "graveyard_crypt_urn", 44, -59, -27, "dark")
  box(-24, -82, 48, 12) soft "plum" circle(0, -88, 7) soft "plum"
end
function pictures.spr_crypt_urns()
  placed(-52, 0, 0, 1, 1, pictures.spr_crypt_urn) placed(52, 0, 0, 0.9, 0.9, pictures.spr_crypt_urn)
  placed(0, -16, 84, 1, 1, pictures.spr_crypt_urn) circle(-8, -4, 5) circle(4, -3, 4) circle(14, -4, 5) soft "stone"
end
function pictures.spr_crypt_fridge()  -- an open fridge, whose light is green
  polygon(-44, -150, -150, -190, -150, 10, -44, 0) plain "#a8e08812"
  plate(-44, -160, 96, 160, 8) soft "steel" box(-36, -150, 78, 140) tint "green"
  for y = -112, -30, 40 do box(-36, y, 78, 4) end tint "paper"
  circle(-16, -122, 9) soft "red" box(8, -136, 16, 24) soft "blue"
  box(-28, -88, 44, 16) soft "orange"
  circle(26, -80, 8) soft "cheese"
  placed(4, -34, 0, 0.9, 0.9, house_mouse, "wide")
  polygon(-44, -158, -96, -142, -96, 8, -44, 0) soft "steel" box(-92, -80, 6, 26) soft "iron"
end
function pictures.spr_crypt_boxes()  -- lunch boxes
  for i, x in ipairs {-52, 4, 56} do
    plate(x - 26, -34, 52, 34, 6) soft(({"red", "blue", "green"})[i])
    box(x - 26, -22, 52, 3) shadow(({"red", "blue", "green"})[i])
    bend(4, x - 9, -34, x, -47, x + 9, -34) soft "iron"
  end
  placed(-24, -34, 0, 1, 1, function()
    plate(-22, -28, 44, 28, 5) soft "cheese"
    bend(4, -8, -28, 0, -40, 8, -28) soft "iron"
  end)
end
function pictures.spr_crypt_sandwich()
  box(-100, -30, 200, 30) box(-110, -40, 220, 12) stony() for x = -80, 60, 35 do box(x, -24, 22, 18) end cut()
  plate(-78, -58, 156, 18, 9) soft "orange" for x = -70, 70, 20 do circle(x, -58, 8) end soft "green"
  box(-72, -68, 144, 8) soft "red"
  plate(-78, -90, 156, 22, 11) soft "orange"
  line(3, 0, -86, 0, -112) soft "wood"
  circle(0, -114, 7) soft "green"
end

-- ---- Chapel hill ----

function pictures.spr_hill_hearse()
  blob(50, -30, 50, -104, 100, -104, 136, -66, 150, -60, 150, -30) soft "dark" plate(70, -94, 36, 32, 6) tint "blue"
  plate(-150, -112, 210, 84, 10) soft "dark" plate(-136, -104, 180, 50, 6) tint "plum"
  placed(-45, 0, 0, 1, 1, lettering, words_of "graveyard_hearse", 196, -50, -34, "gold")
  -- The pizza box in the hearse
  box(-104, -96, 116, 42) soft "paper" box(-104, -86, 116, 4) tint "red" word("PIZZA", -46, -78, 2.8, 2.8) tint "red"
  box(-152, -118, 216, 8) soft "gold"
  for x = -100, 100, 200 do circle(x, -22, 22) soft "iron" circle(x, -22, 9) tint "steel" end
end
function pictures.spr_hill_scoop()  -- a heap of earth with a spade
  blob(-70, 0, -56, -26, -20, -36, 10, -30, 40, 0) soft "wood"
  circle(-30, -32, 24) circle(6, -28, 20) soft "wood"
  circle(-12, -56, 21) soft "wood"
  placed(66, -8, 14, 1, 1, function()
    line(10, 0, 0, 0, -62) soft "red"
    line(6, 0, -62, 0, -80) soft "steel"
    circle(0, -98, 22) soft "steel" box(-26, -122, 52, 20) erase()
    ellipse(0, -102, 21, 6) soft "iron"
  end)
end
function pictures.spr_belfry_bell()  -- the bell, in the shape of a dish cover
  line(9, 0, 0, 0, 104) soft "wood" circle(0, 110, 11) soft "gold"
  blob(-88, 206, -84, 160, -46, 122, 0, 114, 46, 122, 84, 160, 88, 206) soft "gold" box(-100, 200, 200, 14) soft "gold"
  bend(6, -66, 188, -62, 156, -38, 138) tint "paper"
  line(6, 0, 212, 0, 224) circle(0, 228, 9) soft "iron"
end
-- A mourning mouse. `veil` gives it a veil in place of a hat.
local function mourner(x, eye, veil)
  placed(x, 0, 0, 1.25, 1.25, house_mouse, eye)
  placed(x, 0, 0, 1.25, 1.25, function()
    if veil then
      blob(2, -30, 0, -44, 14, -50, 27, -40, 30, -22, 20, -32) soft "dark"
    else
      ellipse(13, -36, 15, 3) box(5, -52, 16, 15) soft "dark"
    end
  end)
end
local function tears(x) for i = 0, 1 do ellipse(x + 30 + i * 6, -26 + i * 10, 2.5, 4) end plain "#8cb8d8" end
function pictures.spr_mourners_1()
  for i, x in ipairs {-104, -52, 44, 92} do mourner(x, "shut", i % 2 == 0) tears(x) end
  blob(-14, 0, -20, -20, -4, -34, 0, -48, 4, -34, 20, -20, 14, 0) soft "orange"
  bend(2, -8, -4, -12, -20, -2, -32) bend(2, 8, -4, 12, -20, 2, -32) shadow "orange"
end
function pictures.spr_mourners_2()  -- mice with a watch and with a piece of cheese
  for i, x in ipairs {-104, -40, 30, 92} do mourner(x, "half", i % 2 == 1) end
  circle(-68, -20, 7) soft "gold" line(1.5, -68, -20, -68, -25) line(1.5, -68, -20, -64, -18) tint "dark"
  polygon(62, -20, 82, -20, 72, -34) soft "cheese"
end
function pictures.spr_mourners_3()  -- one mouse sleeps in a deckchair, one reads the news
  line(5, -112, 0, -66, -40) line(5, -66, 0, -118, -52) soft "wood" placed(-92, -14, -20, 1.2, 1.2, house_mouse, "shut")
  for i = 0, 2 do word("Z", -66 + i * 14, -70 - i * 15, 1.6 + i * 0.5, 2 + i * 0.5) end tint "paper"
  mourner(20, "half", false) box(28, -34, 24, 18) soft "paper" word("NEWS", 40, -31, 1, 1.4) tint "dark"
  placed(88, 0, 0, -1.2, 1.2, house_mouse, "half")
end

-- ---- The mausoleum and below ----

function pictures.spr_state_flowers()
  for i, at in ipairs {{-44, -52}, {-16, -70}, {14, -62}, {42, -50}, {-30, -84}, {28, -88}} do
    line(4, at[1] * 0.4, -30, at[1], at[2]) soft "green"
    parsley(at[1], at[2], 13) soft(i % 2 == 0 and "green" or "pink")
  end
  polygon(-34, -36, 34, -36, 24, 0, -24, 0) soft "gold"
end
function pictures.spr_state_book()
  line(7, 0, 0, 0, -60) ellipse(0, -4, 26, 5) soft "gold"
  placed(0, -66, -10, 1, 1, function()
    box(-44, -26, 88, 30) soft "wood"
    box(-40, -30, 38, 30) box(2, -30, 38, 30) soft "paper"
  end)
  placed(0, -66, -10, 1, 1, lettering, words_of "graveyard_state_book", 70, -28, -2, "dark")
end
local function portrait(number, face)  -- portraits of the chef
  return function()
    placed(0, 34, 0, 1, 1, function()
      plate(-70, -186, 140, 150, 6) soft "gold" box(-58, -174, 116, 126) tint "plum"
      polygon(-46, -48, -30, -76, 30, -76, 46, -48) tint(number == 3 and "dark" or "paper")
      face()
      box(-24, -152, 48, 22) circle(-22, -152, 12) circle(0, -158, 14) circle(22, -152, 12) tint "paper"
    end)
    plate(-66, -186, 132, 28, 3) soft "gold"
    lettering(words_of("graveyard_portrait_" .. number), 120, -184, -160, "dark")
  end
end
local function living(old)
  return function()
    ellipse(0, -106, 27, 29) tint "orange"
    for x = -10, 10, 20 do circle(x, -114, 5) end tint "paper"
    for x = -9, 11, 20 do circle(x, -113, 2.5) end tint "dark"
    if old then ellipse(0, -82, 22, 20) tint "paper" else ellipse(0, -94, 20, 6) tint "dark" end
    circle(0, -104, 6) tint "red"
  end
end
pictures.spr_state_portrait1 = portrait(1, living(false))
pictures.spr_state_portrait2 = portrait(2, living(true))
pictures.spr_state_portrait3 = portrait(3, function()
  ellipse(0, -110, 27, 25) box(-15, -94, 30, 18) tint "paper"
  for x = -10, 10, 20 do circle(x, -108, 7) end polygon(0, -102, -4, -94, 4, -94)
  for x = -8, 8, 8 do box(x - 1, -86, 2, 10) end tint "dark"
end)
function pictures.spr_state_ropes()
  bend(5, -100, -48, -50, -18, 0, -48) bend(5, 0, -48, 50, -18, 100, -48) soft "red"
  for x = -100, 100, 100 do line(6, x, -4, x, -52) circle(x, -56, 7) ellipse(x, -3, 13, 4) end soft "gold"
end
function pictures.spr_drain_coffin()  -- a coffin that hangs from above, with feet that stick out
  box(-110, 0, 220, 16) soft "wood" polygon(-104, 14, 60, 14, 104, 14, 92, 50, 50, 62, -96, 46) soft "wood"
  for x = -70, 70, 28 do line(2, x, 18, x - 2, 50) end shadow "wood"
  for side = 0, 1 do
    line(7, -60 + side * 22, 44, -60 + side * 22, 66) ellipse(-54 + side * 22, 70, 12, 6) soft "red"
  end
end
function pictures.spr_drain_neighbour(frame)  -- a ghost that hangs on two ropes. (0, 0) is its lower edge.
  for x = -80, 80, 160 do line(5, x, -300, x, -50) end soft "iron"
  local wave_ = frame == 0 and -10 or 10
  for side = -1, 1, 2 do
    line(8, side * 16, 6, side * 44, 38 + side * wave_) circle(side * 46, 42 + side * wave_, 9)
  end
  soft "paper"
  blob(-30, -8, -34, 28, 0, 48, 34, 28, 30, -8) soft "paper"
  placed(0, 26, 180, 1.3, 1.3, eyes.wide, {0, 1}) ellipse(0, 8, 9, 6) tint "dark"
  polygon(-100, 0, -88, -8, -52, 68, -70, 74) soft "wood"  -- the lid
  polygon(-104, -54, 104, -54, 92, -14, 50, 0, -96, -6) soft "wood"
  for x = -70, 70, 28 do line(2, x, -48, x - 2, -14) end shadow "wood"
end
function pictures.spr_drain_bucket()
  polygon(-26, -40, 26, -40, 19, 0, -19, 0) soft "steel"
  ellipse(0, -40, 26, 7) soft "blue"
  bend(3, -26, -42, 0, -70, 26, -42) soft "iron"
  placed(0, -42, 0, 0.8, 0.8, house_mouse, "happy")
end

-- ---- The secrets and the wake ----

function pictures.spr_limbo_desk()  -- a ghost at the reception
  plate(-96, -66, 192, 66, 6) soft "blue" box(-104, -76, 208, 13) soft "paper"
  blob(-22, -76, -24, -112, 0, -134, 24, -112, 22, -76) soft "paper"
  placed(0, -112, 0, 0.9, 0.9, eyes.half, {1, 0}) circle(0, -96, 3) tint "dark"
  ellipse(60, -80, 18, 4) soft "gold"
  circle(60, -86, 10) soft "gold"
  box(-80, -98, 30, 22) soft "paper"
  box(-75, -92, 20, 2) box(-75, -86, 14, 2) tint "dark"
end
function pictures.spr_showroom_mason()  -- a mole that carves gravestones
  box(-86, -44, 78, 44) soft "paper" word("HIM", -46, -34, 4, 4.6) tint "dark"
  ellipse(42, -34, 30, 34) soft "iron"
  circle(46, -74, 22) soft "iron"
  ellipse(66, -70, 9, 7) soft "pink"
  circle(40, -78, 7) circle(56, -80, 7) soft "paper"
  circle(41, -77, 2) circle(57, -79, 2) tint "dark"
  line(6, 22, -44, -8, -56) soft "iron"
  line(5, -8, -58, -18, -44) soft "wood"
  box(-30, -68, 24, 14) soft "steel"
  plate(24, -98, 42, 14, 5) soft "cheese"
end
function pictures.spr_hothouse_pots()
  for i, x in ipairs {-54, 0, 54} do
    for n = -1, 1 do line(4, x, -30, x + n * 14, -54 - i % 2 * 10) end soft "green"
    for n = -1, 1 do parsley(x + n * 16, -58 - i % 2 * 10, 12) end soft "green"
    polygon(x - 22, -34, x + 22, -34, x + 16, 0, x - 16, 0) soft "orange" box(x - 25, -40, 50, 9) soft "orange"
  end
end
function pictures.spr_wake_table()  -- mice at a table with an empty chair
  for _, x in ipairs {-214, -120, 120, 214} do
    box(x - 22, -92, 8, 92) box(x - 22, -46, 44, 8) box(x + 14, -42, 7, 42) soft "wood"
    placed(x, -46, 0, x < 0 and 1.5 or -1.5, 1.5, house_mouse, math.abs(x) == 120 and "half" or "shut")
    placed(x, -46, 0, x < 0 and 1.5 or -1.5, 1.5, function()
      ellipse(13, -36, 15, 3) box(5, -52, 16, 15) soft "dark"
    end)
  end
  for x = -166, 166, 332 do
    box(x - 76, -66, 152, 12) soft "paper"
    box(x - 5, -56, 10, 56) box(x - 30, -6, 60, 6) soft "wood"
    circle(x - 30, -74, 10) soft "cheese"
    polygon(x + 10, -66, x + 40, -66, x + 25, -86) soft "cheese"
    box(x - 8, -84, 10, 18) soft "green"
  end
end
function pictures.spr_wake_chair()
  box(-40, -116, 12, 116) box(28, -60, 12, 60) box(-40, -62, 80, 12) plate(-40, -126, 22, 74, 6) soft "red"
  plate(-30, -48, 60, 32, 4) soft "paper" lettering(words_of "graveyard_wake_chair", 54, -46, -18, "red")
end

-- ---- Pieces that fly out of a hidden wall ----

function pictures.spr_gravesdebris_bone(frame)
  local way = frame * 0.8
  local x, y = 8 * math.cos(way), 8 * math.sin(way)
  line(5, -x, -y, x, y) circle(-x, -y, 3.5) circle(x, y, 3.5) paint "white"
end

function pictures.spr_gravesdebris_root(frame)
  local bend = frame * 3 - 5
  line(5, -9, bend, 0, -bend) line(4, 0, -bend, 9, bend) paint "wood"
end
