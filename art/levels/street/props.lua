-- The scenery of a town that forbids everything. A player who does what a sign forbids gets on.

props.signs("street", "traffic_", {
  running = {"red", "paper", 80},
  boards = {"paper", "red", 80},
  borrowing = {"blue", "paper", 80},
  skating = {"paper", "red", 80},
  indoors = {"red", "paper"},
  leash = {"paper", "red", 80},
  throwing = {"blue", "paper", 80},
  stamping = {"gold", "dark"},
  leaning = {"paper", "dark"},
  digging = {"paper", "dark"},
  call = {"gold", "dark"},
  escaping = {"red", "paper", 80},
  fleeing = {"red", "paper", 80}, wanted = {"gold", "dark", 80},
  stopping = {"red", "paper", 80},
  kicking = {"paper", "red", 80},
  rats = {"red", "paper", 80},
  dashing = {"paper", "red", 80},
  punching = {"paper", "red", 80},
  jumping = {"blue", "paper", 80},
  up = {"red", "paper", 80},
  ladder = {"paper", "red", 80},
  cheese = {"paper", "red"},
  janitor = {"paper", "dark"},
  through = {"blue", "paper", 80},
  walls = {"paper", "red"},
  gone = {"gold", "dark", 80},
  ramming = {"paper", "red", 80},
  grates = {"gold", "dark", 80},
  lift = {"paper", "dark"},
  climbing = {"paper", "red"},
  sock = {"paper", "red"},
  no = {"red", "paper", 80},
  fetching = {"blue", "paper", 80},
  bowling = {"red", "paper", 80},
  taunting = {"paper", "red", 80},
  evidence = {"paper", "red"}, pets = {"red", "paper"},
})

-- ---- Obstacles on the old way home ----

function pictures.spr_traffic_bus()
  plate(-160, -160, 256, 154, 12) paint "sauce"
  plate(92, -96, 68, 90, 10) paint "sauce"
  box(-160, -20, 320, 16) paint "iron"
  box(-150, -58, 304, 8) mark "white"
  for i = 0, 4 do plate(-148 + i * 48, -142, 38, 44, 5) end paint "night_light"
  plate(-120, -92, 170, 24, 3) plain "#f4ecdc" word("NOT IN SERVICE", -35, -86, 1.9, 2.2) plain "#a83c3c"
  for _, x in ipairs {-96, 62} do circle(x, -22, 24) paint "iron" circle(x, -22, 9) paint "steel" end
  circle(150, -62, 8) paint "cheese" plate(120, -34, 44, 12, 4) paint "steel"
end

-- ---- Further scenery of the town ----

function pictures.spr_traffic_sofa()
  plate(-120, -64, 240, 50, 16) props.soft "plum"
  plate(-132, -50, 34, 46, 12) plate(98, -50, 34, 46, 12) props.soft "plum"
  placed(4, -66, 18, 1, 1, function()
    plate(-92, -32, 184, 34, 12) plate(-44, -60, 96, 34, 14) props.soft "orange"
    for _, x in ipairs {-36, 8} do plate(x, -54, 36, 22, 5) end props.tint "blue"
    for _, x in ipairs {-56, 58} do circle(x, 0, 15) end props.soft "dark"
  end)
  box(-104, -8, 16, 8) box(88, -8, 16, 8) props.soft "wood"
end
function pictures.spr_traffic_cake()  -- a cake with files for candles
  box(-50, -36, 100, 8) line(6, -40, -30, -40, 0) line(6, 40, -30, 40, 0) props.soft "wood"
  plate(-36, -70, 72, 34, 6) props.soft "pink" for x = -30, 30, 12 do circle(x, -68, 6) end props.tint "paper"
  for i, x in ipairs {-20, -4, 14} do
    placed(x, -74, i * 9 - 16, 1, 1, function()
      box(-3, -26, 6, 30) props.soft "steel"
      for y = -24, 0, 5 do box(-3, y, 6, 1) end props.shadow "steel"
    end)
  end
end
function pictures.spr_traffic_socks()
  for i = -2, 2 do
    placed(i * 34, 0, 0, 1, 1, function()
      box(-6, 0, 12, 28) plate(-6, 22, 24, 13, 6) props.soft(i == 0 and "red" or "paper")
      box(-6, 4, 12, 5) box(-6, 13, 12, 4) props.shadow(i == 0 and "gold" or "paper")
    end)
  end
end
function pictures.spr_traffic_fridge(frame)  -- a fridge that smokes
  plate(-42, -150, 84, 146, 10) box(-36, -8, 14, 8) box(22, -8, 14, 8) props.soft "paper"
  line(3, -42, -104, 42, -104) plate(24, -140, 6, 26, 3) plate(24, -94, 6, 40, 3) props.shadow "paper"
  plate(-26, -84, 32, 16, 3) props.soft "red" box(-22, -78, 24, 3) props.tint "paper"  -- a rasher, held by a magnet
  for i = 0, 3 do
    local rise = (i + frame / 4) * 20
    circle(8 + rise * 0.3 + math.sin(i + frame * 1.6) * 4, -158 - rise, 7 + rise * 0.13)
  end
  plain "#d8d4dc50"
end
function pictures.spr_traffic_lamp()  -- an elephant disguised as a floor lamp
  polygon(-56, -222, 56, -222, 128, -6, -128, -6) plain "#f0d08012"
  bend(5, 66, -64, 90, -70, 96, -44) props.soft "iron"
  for side = -1, 1, 2 do plate(side * 32 - 27, -50, 54, 48, 10) end props.soft "iron"
  for side = -1, 1, 2 do for i = -1, 1 do ellipse(side * 32 + i * 15, -6, 6, 5) end end props.tint "paper"
  blob(-68, -24, -70, -96, -40, -176, 40, -176, 70, -96, 68, -24) props.soft "iron"
  for side = -1, 1, 2 do ellipse(side * 54, -202, 36, 38) end props.soft "iron"
  for side = -1, 1, 2 do ellipse(side * 58, -200, 24, 27) end props.tint "pink"
  circle(0, -200, 42) props.soft "iron"
  props.looks(0, -202, 1.3, "open", "none")
  bend(22, 0, -180, 4, -140, -2, -104, 14, -84) props.soft "iron"
  for y = -158, -104, 16 do box(-9, y, 22, 2) end props.shadow "iron"
  line(2, 16, -80, 16, -50) circle(16, -46, 5) props.soft "gold"  -- the switch
  polygon(-34, -296, 34, -296, 70, -218, -70, -218) props.soft "gold"
  polygon(-63, -234, 63, -234, 70, -218, -70, -218) for x = -56, 56, 16 do circle(x, -217, 5) end props.shadow "gold"
end
function pictures.spr_traffic_longjohns()  -- long underwear for an elephant
  bend(2, -192, 6, 0, 16, 192, 6) props.soft "dark" circle(-192, 6, 5) circle(192, 6, 5) props.soft "steel"
  plate(-120, 10, 240, 76, 14) for i = 0, 3 do plate(-116 + i * 62, 50, 46, 116, 12) end
  bend(30, 108, 34, 150, 44, 160, 84, 156, 130) props.soft "paper"
  for y = 26, 150, 22 do box(-124, y, 300, 9) end props.tint "red"
  for i = 0, 3 do plate(-119 + i * 62, 154, 52, 14, 5) end plate(138, 124, 36, 14, 5) props.soft "red"
  plate(-108, 40, 42, 34, 5) props.soft "paper" circle(-100, 47, 3) circle(-74, 47, 3) props.tint "dark"
  for x = -104, 104, 52 do box(x - 3, 2, 6, 20) end props.soft "wood"
end
function pictures.spr_traffic_earmuffs()
  bend(2, -136, 6, 0, 16, 136, 6) props.soft "dark" circle(-136, 6, 5) circle(136, 6, 5) props.soft "steel"
  bend(13, -76, 76, -50, 20, 50, 20, 76, 76) props.soft "gold"
  for side = -1, 1, 2 do
    ellipse(side * 76, 90, 38, 46)
    for i = 0, 13 do circle(side * 76 + wave(i / 14) * 38, 90 + wave(i / 14 + 0.25) * 46, 10) end
  end
  props.soft "blue"
  for side = -1, 1, 2 do
    for i = 0, 9 do circle(side * 76 + wave(i / 10) * 22, 90 + wave(i / 10 + 0.25) * 28, 4) end
  end
  props.shadow "blue"
  for _, x in ipairs {-30, 24} do box(x, 6, 6, 20) end props.soft "wood"
end
function pictures.spr_traffic_case()  -- a board with five pieces of evidence
  plate(-200, -196, 400, 192, 6) props.soft "wood" box(-190, -186, 380, 172) props.shadow "gold"
  for i = 0, 4 do  -- the evidence: five crumbs
    local x, y = -158 + i % 3 * 66, -146 + i // 3 * 74
    placed(x, y, i * 7 - 14, 1, 1, function()
      plate(-24, -26, 48, 52, 3) props.soft "paper" word(tostring(i + 1), -13, -21, 1.8, 1.8) props.tint "red"
      blob(-9, 4, -5 + i, -6, 7, -5, 11, 4, 2, 10 - i) props.soft "orange"
    end)
  end
  placed(112, -106, 4, 1, 1, function()  -- a photograph of a mouse with crumbs around its mouth
    plate(-62, -68, 124, 136, 4) props.soft "paper" box(-52, -58, 104, 92) props.tint "blue"
    ellipse(0, 30, 42, 26) circle(-28, -30, 17) circle(28, -30, 17) ellipse(0, -2, 44, 34) props.soft "steel"
    circle(-28, -30, 9) circle(28, -30, 9) props.tint "pink"
    props.looks(0, -14, 1, "open", "none") circle(0, 0, 4) props.tint "pink"
    for i = 0, 8 do circle(-32 + i * 8, 10 + i * 5 % 9, 2.5) end props.flat "orange"
    box(-60, 34, 120, 32) props.flat "paper"
    for i, text in ipairs(props.words_of "street_suspect") do word(text, 0, 22 + i * 15, 1.9, 2) end props.flat "dark"
  end)
  for i = 0, 4 do line(2, -158 + i % 3 * 66, -170 + i // 3 * 74, 110, -168) end
  for i = 0, 4 do circle(-158 + i % 3 * 66, -170 + i // 3 * 74, 4) end circle(110, -168, 5) props.flat "red"
end

-- ---- For players who go from rope to rope: billboards that quarrel, and a pianist ----

function pictures.spr_traffic_cloud()  -- rains in one place only. (0, 0) is where the rain begins
  ellipse(-38, -10, 34, 20) ellipse(36, -8, 38, 20) ellipse(-8, -28, 36, 28) ellipse(28, -26, 26, 20) props.soft "steel"
end
function pictures.spr_traffic_legs()  -- under a clean board
  for x = -48, 48, 96 do box(x - 4, -48, 8, 48) end props.soft "wood"
end
function pictures.spr_traffic_slate()  -- for somebody with chalk
  for x = -22, 22, 44 do box(x - 3, -34, 6, 34) end props.soft "wood" plate(-34, -120, 68, 92, 4) props.soft "dark"
end
function pictures.spr_traffic_post()
  box(-8, -336, 16, 336) props.soft "iron"
  for y = -316, -20, 48 do box(-8, y, 16, 4) end props.shadow "iron"
end
local function billboard(name, colour, ink, side, speaker)  -- `speaker` stands at this `side` of the billboard
  for x = -110, 110, 110 do line(3, x, -84, x, -104, x + 14, -104) end props.soft "iron"
  plate(-156, -84, 312, 168, 8) props.soft "iron"
  plate(-146, -74, 292, 148, 4) props.soft(colour)
  local lines = props.words_of(name)
  for i, text in ipairs(lines) do
    local unit = math.min(6, 184 / #text / 5.4)
    word(text, side * -46, (i - 0.5 - #lines / 2) * 56 - 3 * unit, unit, unit * 1.2)
  end
  props.tint(ink)
  placed(side * 98, 8, 0, 1, 1, speaker)
end
local function constable(brow)
  return function()
    ellipse(0, 8, 38, 46) props.soft "pink"
    polygon(-36, -32, -44, -64, 44, -64, 36, -32) plate(-42, -38, 84, 12, 5) props.soft "blue"
    circle(0, -50, 8) props.tint "gold"
    ellipse(0, 18, 16, 11) props.soft "pink" for x = -6, 6, 12 do ellipse(x, 18, 3, 4) end props.tint "dark"
    props.looks(0, -6, 1.3, "open", "none")
    for i = -1, 1, 2 do line(5, i * 4, -12, i * 22, -12 - brow) end bend(4, -14, 42, 0, 35, 14, 42) props.flat "dark"
  end
end
local function slice()
  polygon(-42, -42, 42, -42, 4, 62) props.soft "cheese"
  for _, at in ipairs {{-24, -18}, {26, -20}, {3, 36}} do circle(at[1], at[2], 8) end props.tint "red"
  plate(-46, -56, 92, 22, 10) props.soft "orange" props.looks(0, -10, 1.2, "half", "smirk")
end
function pictures.spr_traffic_quarrel1() billboard("street_quarrel1", "paper", "red", 1, constable(8)) end
function pictures.spr_traffic_quarrel2() billboard("street_quarrel2", "blue", "paper", -1, slice) end
function pictures.spr_traffic_quarrel3() billboard("street_quarrel3", "paper", "red", 1, constable(16)) end

function pictures.spr_traffic_cable() box(-3, -224, 6, 224) props.soft "iron" end
function pictures.spr_traffic_piano(frame)
  line(3, -118, 80, 0, -104, 118, 80) bend(7, 0, -124, 12, -112, 0, -100) props.soft "iron"
  plate(-128, 78, 256, 14, 4) props.soft "wood"
  plate(8, -20, 114, 98, 6) props.soft "plum" plate(18, -10, 94, 30, 4) props.shadow "plum"
  plate(24, 30, 88, 40, 3) props.soft "paper"
  for i, text in ipairs(props.words_of "street_piano") do word(text, 68, 18 + i * 17, 1.5, 2) end props.tint "red"
  plate(-18, 28, 46, 14, 3) props.soft "paper" for x = -12, 22, 8 do box(x, 28, 3, 8) end props.tint "dark"
  box(-100, 56, 56, 8) box(-94, 62, 6, 16) box(-56, 62, 6, 16) props.soft "wood"
  ellipse(-70, 30, 32, 32) line(15, -60, 54, -38, 56, -38, 70) props.soft "steel"
  local down = frame == 0
  placed(-56, -20, down and 6 or -5, 1, 1, function()
    ellipse(0, 0, 30, 28) props.soft "steel"
    ellipse(-26, 2, 22, 28) props.soft "steel" ellipse(-26, 3, 14, 19) props.tint "pink"
    props.looks(12, -8, 1, "happy", "none")
  end)
  bend(12, -34, -12, -12, -18, 4, -6, down and -8 or 12, 24) props.soft "steel"
  for i = 0, 2 do
    local x, y = 34 + i * 28, -34 - (i * 17 + frame * 24) % 48
    ellipse(x, y, 7, 5) line(3, x + 6, y, x + 6, y - 22, x + 14, y - 16)
  end
  props.flat "gold"
end

-- ---- For players who flee over the planks: screens that show them ----

function pictures.spr_traffic_airship()
  polygon(120, 0, 172, -44, 160, 0, 172, 44) props.soft "gold"
  ellipse(0, 0, 146, 44) props.soft "plum" ellipse(0, 10, 130, 8) props.shadow "plum"
  word("TV 4", 0, -20, 5, 6) props.tint "gold"
end
local function screen(name, show)  -- `show` is drawn on the screen, which hangs from (0, 0)
  return function(frame)
    for x = -70, 70, 140 do line(4, x, -116, x, -84) end props.soft "iron"
    plate(-122, -88, 244, 166, 10) props.soft "iron"
    plate(-112, -78, 224, 108, 6) props.soft "blue"
    for y = -70, 20, 12 do box(-112, y, 224, 3) end props.shadow "blue"
    show(frame)
    plate(-112, 34, 224, 38, 4) props.soft "red"
    local text = props.words_of(name)[1]
    local unit = 206 / #text / 5.4
    word(text, 0, 53 - 3 * unit, unit, unit * 1.2) props.tint "paper"
  end
end
pictures.spr_traffic_air1 = screen("street_air1", function(frame)
  placed(0, -30, 0, -1, 1, pictures.spr_player_ratmountmove, frame * 4, sprites.spr_player_ratmountmove)
end)
pictures.spr_traffic_air2 = screen("street_air2", function(frame)  -- a face, very close
  ellipse(0, -22, 74, 48) props.soft "pink"
  placed(0, -26, 0, 3.4, 3.4, eyes.open, {frame * 2 - 1, 0.2})
end)
pictures.spr_traffic_air3 = screen("street_air3", function(frame)
  placed(0, -24, frame * 6 - 3, 1, 1, function()
    plate(-34, -48, 68, 96, 4) props.soft "paper" box(-26, -40, 52, 16) props.tint "red"
    for i = 0, 4 do box(-26, -16 + i * 12, i % 2 == 0 and 52 or 38, 4) end props.tint "dark"
  end)
  for side = -1, 1, 2 do
    local y = -24 + frame * side * 5
    circle(side * 74, y, 22) props.soft "gold" word("2", side * 74, y - 11, 3.6, 4) props.tint "dark"
  end
end)
pictures.spr_traffic_air4 = screen("street_air4", function(frame)  -- a rat at a microphone
  for side = -1, 1, 2 do circle(side * 40 - 10, -52, 20) end props.soft "steel"
  for side = -1, 1, 2 do circle(side * 40 - 10, -52, 12) end props.tint "pink"
  blob(-78, -8, -46, -46, 14, -52, 40, -24, 24, 16, -40, 14) props.soft "steel"
  circle(-80, -8, 7) props.soft "pink" placed(-20, -26, 0, 1.6, 1.6, eyes.half, {frame * 2 - 1, 0}, "#a0acbc")
  line(6, -112, 24, -94, 10) circle(-92, 8, 9) props.soft "dark"
end)
