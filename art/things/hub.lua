-- Furniture of the tower's halls and side rooms. It cannot be touched. Things that stand have their origin at the foot,
-- and things that hang have it at the hook.

local paper, paper_shade, stone, stone_shade, slate = "#f2ecd8", "#c8bc98", "#a8a0b8", "#7a7290", "#3a3450"

-- Lines of capitals below each other, none wider than `wide`.
local function lettering(lines, top, wide, unit)
  for i, text in ipairs(lines) do
    local size = math.min(unit, wide / (#text * 5.2))
    word(text, 0, top + (i - 1) * unit * 9 + (unit - size) * 3, size, math.max(2, size * 1.15))
  end
end
local function board(lines, x, top, wide, colour, ink)
  placed(x, top, 0, 1, 1, function()
    plate(-wide / 2, 0, wide, #lines * 18 + 14, 3) paint(colour or paper, colour or paper_shade)
    lettering(lines, 10, wide - 16, 2) mark(ink or "ink")
  end)
end
local function signpost(lines, colour, ink)
  return function(_, row)
    box(-4, -50, 8, 52) paint "wood"
    placed(0, -row.height + 8, -2, 1, 1, board, lines, 0, 0, row.width - 12, colour, ink)
  end
end
local function chain(length) for y = 0, length, 9 do ellipse(0, y, 2.5, 5) end thin("steel_shade") end
local function slice(size)
  placed(0, 0, 0, size, size, function()
    polygon(-16, -14, 16, -14, 0, 20) thin("cheese", "cheese_dark")
    circle(-5, -5, 3.5) circle(5, -2, 3) circle(0, 8, 2.5) mark "sauce"
    line(7, -16, -16, 16, -16) thin("crust", "crust_dark")
  end)
end
local function pot(colour, dark)
  polygon(-20, -30, 20, -30, 14, 1, -14, 1) paint(colour, dark)
  box(-24, -36, 48, 9) paint(colour, dark)
end
local function bones() paint(paper, paper_shade) end

-- ---- On every floor ----

function pictures.spr_hub_chandelier()  -- a pizza, with sausages for candles
  chain(70)
  line(2, -58, 118, 0, 72, 58, 118) thin "steel_shade"
  for x = -54, 54, 27 do
    line(9, x, 120, x, 100) thin("sausage", "sausage_dark") flame(x, 92, 5, x / 50)
  end
  ellipse(0, 124, 72, 11) paint "crust"
  for x = -50, 50, 20 do line(6, x, 130, x, 138 + chance(x) * 12) end thin("cheese", "cheese_dark")
end
function pictures.spr_hub_torch()  -- a meatball on a long fork, which stands on the floor
  local top = -112
  circle(0, top - 44, 15) plain "#ffd06028"
  line(5, 0, -2, 0, top - 24)
  bend(3, -8, top - 36, -7, top - 24, 0, top - 22, 7, top - 24, 8, top - 36) thin("steel", "steel_shade")
  box(-11, -6, 22, 6) thin(slate)
  flame(0, top - 46, 10, 0.2) circle(0, top - 38, 9) thin("wood_dark", "shoe_shade")
end
function pictures.spr_hub_trophies()  -- hangs from the ceiling, and holds a level's sign and medals
  for x = -120, 120, 240 do line(3, x, 0, x, 204) end thin "steel_shade"
  plate(-156, 200, 312, 104, 5) paint("wood", "wood_dark")
end
function pictures.spr_hub_larder()
  line(5, -56, 4, 56, 4) paint "wood"
  for i, x in ipairs {-42, -14, 14, 42} do
    line(1.5, x, 6, x, 24) plain "dust_shade"
    if i % 2 == 1 then
      line(15, x, 30, x, 58 + i * 6) paint "sausage"
      for y = 34, 66, 10 do line(1.5, x - 8, y, x + 8, y + 4) end mark "dust"
    else for j = 0, 3 do circle(x + j % 2 * 8 - 4, 26 + j * 11, 7) thin("mushroom", "mushroom_dark") end end
  end
end
function pictures.spr_hub_basil()
  for i = -3, 3 do
    placed(0, -34, i * 20, 1, 1, function()
      line(2, 0, 0, 0, -24) plain "pepper_dark"
      ellipse(0, -34 - i % 2 * 10, 8, 15) thin("green", "green_shade")
    end)
  end
  pot("poncho", "poncho_shade")
end
function pictures.spr_hub_sacks()
  for _, at in ipairs {{-28, 0, -4}, {28, 0, 5}, {0, -36, -8}} do
    placed(at[1], at[2], at[3], 1, 1, function()
      blob(-28, 0, -29, -30, -12, -42, 12, -42, 29, -30, 28, 0) polygon(-10, -50, 10, -50, 0, -38) paint "dough"
      word("00", 0, -28, 2.4, 2.5) mark "trousers"
    end)
  end
end
function pictures.spr_hub_arrow()
  box(-4, -40, 8, 42) paint "wood"
  polygon(-34, -62, 8, -62, 8, -76, 38, -50, 8, -24, 8, -38, -34, -38) paint "green"
  line(4, -24, -50, 18, -50) line(4, 10, -58, 19, -50, 10, -42) mark "white"
end
function pictures.spr_hub_bossway()
  box(-4, -40, 8, 42) paint "wood"
  polygon(-70, -74, 40, -74, 40, -88, 76, -55, 40, -22, 40, -36, -70, -36) paint "danger"
  word("BOSS", -14, -66, 5, 5.4) mark "white"
end

-- Arrows with lamps that run towards the first level's door, for players who have not played that level yet.
local function marquee(text, towards)
  return function(frame)
    box(-5, -100, 10, 102) paint "wood"
    local tip, back = towards * 112, towards * -92
    polygon(back, -168, towards * 68, -168, towards * 68, -186, tip, -134, towards * 68, -82, towards * 68, -100,
            back, -100) paint("cheese", "cheese_dark")
    local unit = math.min(5, 30 / #text)
    word(text, towards * -7, -134 - 3 * unit, unit, 1.3 * unit) mark "ink"
    for i = 0, 6 do
      local lit = (i - frame) % 3 == 0
      for _, y in ipairs {-161, -107} do circle(towards * (i * 24 - 82), y, 5) thin(lit and "white" or "sauce") end
    end
  end
end
pictures.spr_hub_start = marquee("START", 1)
pictures.spr_hub_here = marquee("HERE", -1)
pictures.spr_hub_missed = marquee("MISSED IT", -1)
function pictures.spr_hub_fireexit() board({"IN CASE OF", "COLLAPSE ONLY"}, 0, -54, 150, "green_shade", "white") end
function pictures.spr_hub_liftends(frame, row) signpost({"LIFT ENDS HERE.", "YOU DO NOT."}, "cheese")(frame, row) end

-- The banners of the floors, each with its colour and its boss.
for floor, look in ipairs {{"#c84a48", "painter"}, {"#38988c", "gunslinger"}, {"#e0a030", "wasp"},
                           {"#d07428", "copy"}, {"#a82844", "clockkeeper"}} do
  pictures["spr_hub_banner" .. floor] = function()
    polygon(-32, 4, 32, 4, 32, 150, 0, 126, -32, 150) paint(look[1])
    line(2, -26, 8, -26, 136) line(2, 26, 8, 26, 136) word(tostring(floor), 0, 22, 7, 8) mark "cheese_light"
    placed(0, 100, 0, 1, 1, slice, 0.8)
    line(6, -40, 4, 40, 4) paint "wood"
  end
  pictures["spr_hub_portrait" .. floor] = function()
    box(-54, -164, 108, 128) paint("star", "digit_shade")
    box(-45, -155, 90, 110) thin(slate)
    placed(0, -96, 0, 1.1, 1.1, bust, builds[look[2]], {
      t = 0, frame = 0, mouth = floor % 2 == 0 and "flat" or "grin",
      eyes = floor == 4 and "wide" or "half", hat_size = 0.8,
    })
    box(-54, -50, 108, 14) paint("star", "digit_shade")
    board({"ASK FOR A RAISE"}, 0, -34, 176)
  end
end

-- ---- The entrance hall ----

function pictures.spr_hub_desk()
  box(-70, -52, 140, 54) paint "wood" for x = -60, 30, 44 do box(x, -42, 34, 34) end mark "wood_dark"
  box(-78, -60, 156, 10) paint("wood_light", "wood")
  blob(44, -61, 46, -72, 56, -76, 66, -72, 68, -61) circle(56, -79, 3) thin("star", "digit_shade")
  board({"RING TWICE", "FOR NOBODY"}, -22, -113, 96)
end
function pictures.spr_hub_hatstand()
  line(6, 0, 0, 0, -110) line(5, -18, 0, 18, 0) line(4, -22, -96, 0, -76, 22, -96) paint("wood_dark", "wood_dark")
  placed(-22, -92, -24, 0.6, 0.6, chef.hat, 0) placed(22, -92, 24, 0.6, 0.6, chef.hat, 0)
end
function pictures.spr_hub_directory()
  box(-76, -190, 152, 188) paint "wood" box(-69, -183, 138, 174) thin(paper)
  for i, colour in ipairs {"#9a5a6e", "#c0a078", "#cc7c48", "#a8ccc8", "#788470", "#5c4c7c"} do
    placed(-36 + i * i * 0.35, -14 - i * 22, i * 1.5, 1, 1, box, -24 + i, 0, 48 - i * 2, 22) thin(colour)
  end
  polygon(-44, -148, 0, -144, -18, -176) thin "sauce"
  placed(32, 0, 0, 1, 1, function() lettering({"YOU"}, -34, 60, 2) lettering({"HIM"}, -160, 60, 2) end) plain "sauce"
  line(2, 10, -28, -6, -26) line(2, 12, -152, 0, -138) plain "sauce"
  for y = -130, -48, 12 do line(2, 32, y, 32, y + 4) end plain(paper_shade)
end
function pictures.spr_hub_statue()  -- the founder
  placed(0, -128, 8, 1, 1, function()
    polygon(-56, -62, 56, -62, 0, 84) paint(stone, stone_shade)
    circle(-24, -40, 9) circle(26, -38, 8) circle(0, 40, 7) mark(stone_shade)
    line(22, -56, -68, 56, -68) paint("#c8c0d4", stone)
    face({eyes = "half", look = {1, 0}, brow = 10, mouth = "smirk"}, 0, -14, 1.4)
  end)
  box(-70, -52, 140, 54) paint(stone, stone_shade) box(-78, -60, 156, 10) paint("#c8c0d4", stone)
  lettering({"OUR FOUNDER", "(PART OF HIM)"}, -43, 126, 2) plain "ink"
end
function pictures.spr_hub_drain()
  circle(0, 44, 42) paint("steel_shade", "ink_light") circle(0, 44, 31) mark "ink"
  blob(-22, 60, 22, 60, 15, 100, 13, 226, -13, 226, -15, 100) box(-13, 100, 26, 124) thin("water", "water_shade")
  for i = 0, 5 do line(2, i % 3 * 7 - 7, 80 + i * 22, i % 3 * 7 - 7, 96 + i * 22) end mark "white"
  for x = -20, 20, 10 do circle(x, 218 - x % 20 / 5, 6) end thin "white"
end
pictures.spr_hub_wetfloor = signpost({"CAUTION:", "WET WATER"}, "cheese")

-- ---- Things that only one floor has ----

function pictures.spr_hub_armour()  -- armour made of pots and pans
  line(4, 34, 0, 34, -120) ellipse(34, -124, 9, 12) paint "wood"
  line(11, -9, -4, -9, -44) line(11, 9, -4, 9, -44) line(9, 16, -76, 32, -62) paint "steel"
  box(-20, -86, 40, 46) paint "steel" box(-23, -88, 46, 6) paint "steel"
  box(-15, -116, 30, 27) line(5, -15, -96, -36, -100) paint "steel" box(-9, -108, 22, 5) mark "ink"
  circle(-18, -58, 19) paint("poncho", "poncho_shade") circle(-18, -58, 4) thin(slate)
end
function pictures.spr_hub_cactus()
  line(22, 0, -30, 0, -96) bend(12, -28, -88, -26, -62, 0, -58) bend(12, 28, -78, 26, -52, 0, -48) paint "green"
  placed(1, -86, 0, 0.6, 0.6, eyes.half, {1, 0}, "green")
  ellipse(0, -104, 28, 5) blob(-12, -104, -10, -122, 10, -122, 12, -104) paint "wood"
  pot("bow", "bow_shade")
end
function pictures.spr_hub_parasol()
  line(4, 10, 0, -4, -110) paint "white"
  placed(-4, -104, -8, 1, 1, function()
    ellipse(0, 0, 62, 32) box(-66, 0, 132, 0.1) paint("white", "letter_shade")
    for x = -50, 50, 40 do polygon(0, -40, x - 12, 34, x + 14, 34) end mark "scarf"
    box(-70, 4, 140, 34) erase() line(2, -61, 4, 61, 4) plain "ink"
  end)
  line(4, 10, 0, -1, -100) thin "white"
  line(4, -56, -44, -20, 0) line(4, -46, 0, 6, -22) thin "wood"
  bend(6, -54, -42, -30, -18, 4, -22) thin("trousers", "trousers_shade")
end
function pictures.spr_hub_boiler()
  line(14, 20, -130, 20, -170, 56, -170) paint("steel_shade", "ink_light")
  plate(-44, -140, 88, 132, 22) box(-34, -12, 14, 14) box(20, -12, 14, 14) paint "poncho"
  for x = -32, 32, 16 do circle(x, -72, 2) circle(x, -128, 2) end mark "poncho_shade"
  box(-22, -56, 44, 32) thin(slate) flame(0, -36, 8, 0.3)
  circle(0, -100, 17) thin "white"
  polygon(0, -100, 18, -112, 18, -88) mark "danger"
  line(2, 0, -100, 13, -94) mark "ink"
end
local function card_game(cheats)  -- the rider and the rat play cards
  return function(frame, row)
    local beat = wave(frame / row.frames)
    for _, x in ipairs {-66, 66} do box(x - 20, 26, 40, 37) paint "wood" end
    placed(-62, -10 + beat, 0, 0.95, 0.95, bust, builds.rider, {
      t = 0, frame = 0, eyes = cheats and "wide" or "half", mouth = cheats and "wobbly" or "flat",
    })
    bend(4, 84, 30, 93, 10, 86, -8 + beat * 4) thin "tongue"
    ellipse(66, 12, 22, 26) paint "fur"
    placed(62, -18 - beat, 0, -1.1, 1.1, rat_head, {t = 0, eyes = cheats and "happy" or "bored"})
    for _, hand in ipairs {{-32, 2}, {36, cheats and 7 or 2}} do
      for i = 1, hand[2] do
        placed(hand[1], 18, (i - (hand[2] + 1) / 2) * 18, 1, 1, function()
          box(-5, -20, 10, 16) thin "white" circle(0, -14, 2) mark "sauce"
        end)
      end
    end
    line(7, 0, 30, 0, 61) line(5, -16, 61, 16, 61) paint(slate) box(-42, 20, 84, 9) paint "green"
    for i = 0, cheats and 5 or 2 do ellipse(12, 17 - i * 4, 8, 3) thin("cheese", "cheese_dark") end
  end
end
pictures.spr_gusbrickpoker1, pictures.spr_gusbrickpoker2 = card_game(true), card_game(false)
function pictures.spr_hub_candles()
  line(6, 0, -2, 0, -92) line(6, -16, -2, 16, -2) bend(5, -28, -86, -22, -62, 0, -56, 22, -62, 28, -86)
  paint("star", "digit_shade")
  for x = -28, 28, 28 do
    local y = x == 0 and -96 or -88
    line(8, x, y, x, y - 18) thin(paper, paper_shade)
    ellipse(x, y - 31, 4, 8) thin("#9cf0d0", "bow")
  end
end

-- ---- Side rooms ----

function pictures.spr_hub_customer()
  box(-50, -26, 100, 8) box(-44, -20, 8, 22) box(36, -20, 8, 22) paint(stone, stone_shade)
  line(5, -8, -30, 16, -32, 18, -2, 28, -2) line(5, -8, -30, -10, -72) bones()
  for y = -64, -44, 8 do line(4, -20, y, 2, y) end bones()
  line(4, -4, -66, 14, -56, 28, -70) bones()
  circle(-8, -88, 15) box(-13, -80, 18, 10) bones() circle(-9, -89, 4) circle(1, -89, 3.5) mark "ink"
  box(22, -96, 22, 26) thin "white" word("2", 33, -91, 2.6, 3) mark "sauce"
end
function pictures.spr_hub_waiting()  -- skeletons with their numbers, waiting down the slope
  local function waiter(i, number, body)
    placed(i * 100 - 100, i * 50 - 50, 0, 1, 1, function()
      line(5, -8, 0, -6, -36) line(5, 8, 0, 6, -36) line(5, 0, -34, 0, -80) bones()
      for y = -72, -52, 9 do line(4, -12, y, 12, y) end line(4, 0, -74, 16, -58, 28, -74) bones()
      circle(0, -98, 15) box(-5, -90, 18, 10) bones() circle(1, -99, 4) circle(10, -99, 3.5) mark "ink"
      body()
      box(20, -100, 24, 26) thin "white" word(number, 32, -95, 2.4, 3) mark "sauce"
    end)
  end
  waiter(0, "5", function()
    blob(-17, -102, -12, -122, 12, -122, 17, -102) plate(-22, -106, 44, 7, 3) paint("#c8843c", "#9c6030")
  end)
  waiter(1, "4", function()
    plate(-17, -118, 34, 36, 10) paint("#8c94ac", "#68708c") box(-2, -102, 19, 5) mark "ink"
    bend(7, 0, -118, -10, -134, -24, -128) paint("#a85058", "#7c3c50")
  end)
  waiter(2, "3", function()
    for y = -110, -14, 9 do
      local wide = y < -80 and 15 or 11
      line(5, -wide, y, wide, y + 4)
    end
    line(4, -10, -40, -30, -20, -26, 0) paint("#d0c8ac", "#a89c88") box(-2, -102, 16, 6) mark "ink"
  end)
end
function pictures.spr_hub_tickets()  -- a machine that gives out numbers
  box(-8, -60, 16, 62) paint(stone, stone_shade) plate(-44, -118, 88, 70, 10) paint("#a85058", "#7c3c50")
  board({"TAKE A", "NUMBER"}, 0, -168, 104) box(-26, -82, 52, 7) mark "ink"
  box(-26, -82, 52, 7) thin "ink" polygon(-18, -78, 18, -78, 20, -8, -10, -8) thin "white"
  word("9000", 2, -62, 1.6, 2) word("9001", 4, -30, 1.6, 2) mark "sauce" line(1.5, -14, -42, 19, -42) mark "dust_shade"
end
function pictures.spr_hub_counter()
  box(-70, -150, 140, 152) paint(stone, stone_shade) box(-52, -120, 104, 66) mark "ink"
  for i = 0, 4 do line(1, -52, -120, -52 + wave(i / 16) * 56, -120 + wave(i / 16 + 0.25) * 56) end
  for size = 18, 50, 16 do bend(1, -52 + size, -120, -52 + size * 0.6, -120 + size * 0.6, -52, -120 + size) end
  plain "dust_shade"
  box(-78, -56, 156, 10) paint("#c8c0d4", stone)
  board({"NOW SERVING", "NUMBER 1"}, 0, -196, 148, slate, "danger_light")
end
function pictures.spr_hub_fossil()
  circle(0, -84, 80) dab("#8c7250", "#74603f") circle(0, -84, 66) mark "#a08860"
  for i = 0, 5 do
    circle(wave(i / 6) * 42, -84 + wave(i / 6 + 0.25) * 42, 10)
    line(2, 0, -84, wave(i / 6 + 0.08) * 80, -84 + wave(i / 6 + 0.33) * 80)
  end
  mark "#74603f"
  board({"STILL WARM"}, 0, -36, 124)
end
pictures.spr_hub_bottomless = signpost({"BOTTOMLESS", "RAVINE"}, "sauce", "white")
pictures.spr_hub_bottom = signpost({"BOTTOM.", "WE GUESSED."})
pictures.spr_hub_queue = signpost({"ONLY 3 HOURS", "FROM HERE"}, "white")
pictures.spr_hub_queuelonger = signpost({"ONLY 4 HOURS", "FROM HERE"}, "white")
pictures.spr_hub_rideover = signpost({"THAT WAS IT.", "COME AGAIN!"}, "white")
function pictures.spr_hub_ride()
  for _, x in ipairs {-130, 130} do
    box(x - 9, -200, 18, 202) paint("white", "letter_shade")
    for y = -200, 0, 32 do line(9, x - 12, y, x + 12, y + 14) end mark "scarf"
  end
  plate(-150, -276, 300, 88, 16) paint("cap", "cap_shade")
  lettering({"THE MIGHTY", "STOMACH TURNER"}, -260, 260, 3.4) mark "cheese"
  for x = -136, 136, 17 do circle(x, -270, 2.5) circle(x, -195, 2.5) end mark "white"
end
function pictures.spr_hub_espresso()  -- a huge machine for one small cup
  for i = -1, 1 do bend(9, i * 60, -170, i * 84, -216, i * 30, -232 + i * 6) end paint "poncho"
  plate(-104, -186, 208, 120, 16) box(-104, -80, 50, 70) box(54, -80, 50, 70) paint "steel"
  for x = -64, 64, 64 do circle(x, -146, 20) thin "white" line(2, x, -146, x + 14, -154 + x / 6) mark "sauce" end
  for x = -80, 80, 20 do circle(x, -104, 5) thin(x % 40 == 0 and "sauce" or "pepper") end
  polygon(-26, -66, 26, -66, 3, -38, -3, -38) paint "steel" circle(0, -31, 1.5) plain "shoe"
  box(-112, -14, 224, 16) paint(slate)
  circle(7, -20, 3) box(-5, -24, 10, 9) thin "white"
end
function pictures.spr_hub_menu() board({"COFFEE $1", "CUP $900", "DECAF: GET OUT"}, 0, -74, 176, slate, "white") end
function pictures.spr_hub_table()
  line(6, 0, 0, 0, -42) line(5, -16, 0, 16, 0) paint(slate)
  polygon(-36, -48, 36, -48, 42, -28, -42, -28) paint("white", "letter_shade")
  for x = -36, 30, 16 do box(x, -48, 8, 10) box(x + 8, -38, 8, 10) end mark "scarf"
  circle(10, -55, 4) box(-6, -60, 14, 11) thin "white"
end
local function sprayed(lines, angle, colour, shade)
  placed(0, 0, angle, 1, 1, lettering, lines, 0, 290, 4.4) cover("anywhere", colour, shade, 0, 2, "ink", 2)
end
function pictures.spr_hub_tag1()
  placed(0, -100, 0, 1, 1, sprayed, {"NO GRAFFITI", "- THE MANAGEMENT"}, -4, "#ff5ad0", "#b0309c")
end
function pictures.spr_hub_tag2()
  placed(0, -104, 0, 1, 1, sprayed, {"THIS IS ART"}, 3, "cheese", "cheese_dark")
  placed(10, -52, 0, 0.8, 0.8, sprayed, {"NOT REALLY"}, -6, "water", "water_shade")
end
function pictures.spr_hub_tag3()
  placed(0, -100, 0, 1, 1, sprayed, {"PINEAPPLE DID", "NOTHING WRONG"}, -3, "#9ae04a", "#5cb030")
end
function pictures.spr_hub_tag4()
  placed(0, -100, 0, 1, 1, sprayed, {"HOW DO I GET", "DOWN FROM HERE"}, 4, "danger", "scarf_shade")
end
-- Ghosts on strike
for i, demand in ipairs {{"NO PAY", "NO BOO"}, {"A LIVING", "WAGE"}, {"CLEAN", "SHEETS NOW"}} do
  pictures["spr_hub_picket" .. i] = function()
    line(4, 22, -44, 22, -110) paint "wood"
    placed(14, -152, i * 5 - 10, 1, 1, board, demand, 0, 0, 108)
    blob(-34, -14, -32, -60, -12, -88, 10, -66, 24, -62, 12, -48, 12, -12, 2, -22, -8, -10, -20, -22) paint "spirit"
    face({eyes = i == 2 and "half" or "open", look = {1, 0}, brow = 20, mouth = i == 2 and "flat" or "open"},
         -9, -62, 0.85)
  end
end
pictures.spr_hub_hauntyourself = signpost({"ON STRIKE. PLEASE", "SCARE YOURSELF"})
function pictures.spr_hub_washer()
  plate(-40, -92, 80, 94, 5) paint("white", "letter_shade") line(2, -40, -72, 40, -72) mark "letter_shade"
  circle(-26, -82, 4) circle(26, -82, 3) thin "sauce"
  circle(0, -36, 27) thin("steel", "steel_shade")
  circle(0, -36, 20) thin("water", "water_shade")
  circle(-7, -42, 5) circle(6, -30, 3) mark "white"
end
function pictures.spr_hub_washing()  -- a red sock, and hats that it has dyed pink
  bend(2, -190, 2, 0, 26, 190, 2) plain "dust"
  for i = -2, 2 do
    placed(i * 70, 26 - i * i * 3.4, 0, 1, 1, function()
      if i == 0 then line(12, 0, 6, 0, 34, 14, 40) paint "scarf"
      else
        box(-13, 0, 26, 30) circle(-13, 36, 11) circle(0, 42, 13) circle(13, 36, 11)
        paint(i < 0 and "white" or "#ffb0c8", i < 0 and "letter_shade" or "#e080a8")
      end
      box(-2, -6, 4, 12) thin "wood"
    end)
  end
end
function pictures.spr_hub_socks()
  for i = 1, 90 do
    local high = 1 - i / 90
    placed((chance(i) - 0.5) * 230 * (1.05 - high), -14 - high * 120, chance(i, 2) * 360,
           1, 1, line, 11, 0, -12, 0, 6, 9, 9)
    thin(({"scarf", "trousers", "cheese", "green", "suit", "white", "bow"})[i % 7 + 1])
  end
  box(-2, -164, 4, 30) thin "wood" board({"ALL THE", "OTHER ONES"}, 0, -208, 124)
end
function pictures.spr_hub_speaker()
  plate(-36, -128, 72, 130, 4) paint("ink_light", "ink_light_shade")
  for _, at in ipairs {{-36, 26}, {-96, 17}} do
    circle(0, at[1], at[2]) thin(slate)
    circle(0, at[1], at[2] / 3) thin "suit"
  end
end
pictures.spr_hub_quiet = signpost({"QUIET PLEASE.", "LOUD INSIDE."})
pictures.spr_hub_shortcut = signpost({"WAY DOWN.", "VERY FAST."}, "cheese")
function pictures.spr_hub_mattress()
  plate(-64, -26, 128, 27, 9) paint(paper, paper_shade)
  for x = -52, 52, 13 do line(4, x, -28, x, 2) end mark "water_shade"
end
function pictures.spr_hub_gargoyle()
  polygon(-10, -50, -46, -92, -44, -44) paint(stone_shade, "ink_light")
  blob(-26, 1, -26, -40, 0, -62, 28, -44, 26, 1) paint(stone, stone_shade)
  for i = -1, 1 do polygon(i * 12 - 8, -56, i * 18, -76, i * 12 + 8, -56) end paint(stone_shade, "ink_light")
  face({eyes = "wide", look = {0.5, 1}, brow = -20, mouth = "wobbly"}, 6, -36, 0.9)  -- a frightened face
end

-- ---- The disco ----

local function pedal(colour, symbol)
  return function(frame)
    plate(-24, 2 + frame * 10, 48, 40 - frame * 10, 8) paint(colour)
    placed(0, 18 + frame * 7, 0, 1, 1 - frame * 0.3, symbol) mark "white"
    box(-30, 35, 60, 10) paint "steel"
  end
end
local function skip(way)
  return function()
    polygon(-14 * way, -9, -2 * way, 0, -14 * way, 9) polygon(-2 * way, -9, 10 * way, 0, -2 * way, 9)
    box(12 * way - 1.5, -9, 3, 18)
  end
end
pictures.spr_soundtest_button = pedal("cap", function() circle(0, 0, 7) end)
pictures.spr_soundtest_prev, pictures.spr_soundtest_next = pedal("trousers", skip(-1)), pedal("trousers", skip(1))
pictures.spr_soundtest_pause = pedal("scarf", function()
  polygon(-15, -9, -1, 0, -15, 9) box(3, -9, 4, 18) box(10, -9, 4, 18)
end)
function pictures.spr_nowplaying()
  line(2, -180, 0, -180, 24) line(2, 180, 0, 180, 24) plain "steel"
  plate(-236, 18, 472, 74, 12) paint "suit" plate(-228, 44, 456, 42, 8) mark(paper)
  word("NOW TOO LOUD:", 0, 25, 2.2, 2.5) mark "white"
end
local function king(dances)  -- a king oyster mushroom
  return function(frame, row)
    local beat = wave(frame / row.frames)
    placed(0, 46, dances and beat * 12 or 0, 1, 1 - math.abs(beat) * 0.08 - (dances and 0 or frame * 0.02), function()
      polygon(-14, -56, 14, -56, 28, -2, -28, -2) paint "scarf"
      for side = -1, 1, 2 do line(6, side * 12, -40, side * 26, dances and -54 - side * beat * 10 or -26) end
      paint "mushroom"
      blob(-15, 0, -17, -30, -12, -72, 12, -72, 17, -30, 15, 0) paint "mushroom"
      face({eyes = dances and "happy" or "half", look = {-1, 0}, brow = 0, mouth = dances and "grin" or "flat"},
           0, -52, 0.8)
      polygon(-13, -80, -16, -102, -6, -92, 0, -105, 6, -92, 16, -102, 13, -80) paint("star", "digit_shade")
      ellipse(0, -75, 27, 9) paint "wood"
    end)
  end
end
pictures.spr_king1, pictures.spr_king2 = king(false), king(true)

-- ---- The doors of the bosses, and the views through them ----

local function way_in() blob(20, 96, 20, 50, 30, 32, 50, 24, 70, 32, 80, 50, 80, 96) box(20, 60, 60, 36) end
for floor, look in ipairs {{"sauce", "pepper", builds.painter}, {"cheese", "wood", builds.gunslinger},
                           {"wasp", "sting", builds.wasp}, {"dough", "scarf", builds.copy}} do
  pictures["spr_bossdoor" .. floor] = function(frame)
    if frame == 1 then
      way_in() dab(shade(look[1]), shade(look[1]))
      word("VS", 50, 52, 4, 6) mark(look[2])
      return
    end
    plate(4, 14, 92, 100, 20) paint(look[1])
    for y = 34, 88, 18 do circle(11, y, 2.5) circle(89, y, 2.5) end mark(look[2])
    way_in() paint("#1c1430", "#1c1430")
    placed(50, 23, 0, 0.62, 0.62, look[3].hat, 0)
  end
  pictures["spr_gatebg_boss" .. floor] = function(frame)
    if frame == 0 then
      box(0, 0, 320, 144) plain(look[2])
      for x = 0, 319, 32 do polygon(x, 0, x + 16, 0, x + 16, 144, x, 144) end plain(shade(look[2]))
    elseif frame == 1 then
      for i = 0, 15 do star(i * 20 + 10, 16 + chance(i, floor) * 110, 4) end plain "cheese_light"
    else
      for x = 50, 290, 80 do
        placed(x, 66, 0, 0.9, 0.9, bust, look[3], {t = 0, frame = 0, mouth = "grin", brow = 20})
      end
    end
  end
end
function pictures.spr_clockhatch()  -- a closed hatch
  box(0, 0, 32, 32) thin("steel", "steel_shade")
  for _, x in ipairs {6, 26} do circle(x, 7, 2.5) circle(x, 25, 2.5) end mark "steel_shade"
  line(3, 9, 16, 23, 16) plain "#00000050"
end
function pictures.spr_zerodizazdoor()  -- the last boss's door, with a clock at one minute to twelve
  plate(4, 6, 92, 110, 30) paint "ink_light"
  way_in() paint("scarf_shade", "mouth") line(2, 50, 20, 50, 96) mark "ink"
  circle(50, 26, 23) paint("star", "digit_shade") circle(50, 26, 18) mark "white"
  line(3, 50, 26, 50, 16) line(2, 50, 26, 46, 11) mark "ink"
  circle(44, 70, 3) circle(56, 70, 3) thin("star", "digit_shade")
end
