-- What stands about in a town that forbids everything. Whoever does what a sign forbids gets on.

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
  kicking = {"paper", "red", 80},
  rats = {"red", "paper", 80},
  dashing = {"paper", "red", 80},
  punching = {"paper", "red", 80},
  jumping = {"blue", "paper", 80},
  up = {"red", "paper", 80},
  ladder = {"paper", "red", 80},
  cheese = {"paper", "red"},
  round = {"paper", "red", 80},
  through = {"blue", "paper", 80},
  walls = {"paper", "red"},
  gone = {"gold", "dark", 80},
  ramming = {"paper", "red", 80},
  grates = {"gold", "dark", 80},
  hats = {"gold", "dark"},
  lift = {"paper", "dark"},
  climbing = {"paper", "red"},
  sock = {"paper", "red"},
  no = {"red", "paper", 80},
  fetching = {"blue", "paper", 80},
  bowling = {"red", "paper", 80},
  taunting = {"paper", "red", 80},
  evidence = {"paper", "red"},
  read1 = {"red", "paper", 30}, read2 = {"red", "paper", 30}, read3 = {"red", "paper", 30},
  read4 = {"red", "paper", 30}, read5 = {"red", "paper", 30},  -- one after the other, for who runs home
})

-- ---- Where the way home was ----

function pictures.spr_traffic_bus()  -- it may stand here. It is in no hurry
  plate(-160, -160, 256, 154, 12) paint "sauce"
  plate(92, -96, 68, 90, 10) paint "sauce"
  box(-160, -20, 320, 16) paint "iron"
  box(-150, -58, 304, 8) mark "white"
  for i = 0, 4 do plate(-148 + i * 48, -142, 38, 44, 5) end paint "night_light"
  plate(-120, -92, 170, 24, 3) plain "#f4ecdc" word("NOT IN SERVICE", -35, -86, 1.9, 2.2) plain "#a83c3c"
  for _, x in ipairs {-96, 62} do circle(x, -22, 24) paint "iron" circle(x, -22, 9) paint "steel" end
  circle(150, -62, 8) paint "cheese" plate(120, -34, 44, 12, 4) paint "steel"
end

-- ---- The town's own jokes ----

function pictures.spr_traffic_sofa()  -- it has come in through the front
  plate(-120, -64, 240, 50, 16) props.soft "plum"
  plate(-132, -50, 34, 46, 12) plate(98, -50, 34, 46, 12) props.soft "plum"
  placed(4, -66, 18, 1, 1, function()
    plate(-92, -32, 184, 34, 12) plate(-44, -60, 96, 34, 14) props.soft "orange"
    for _, x in ipairs {-36, 8} do plate(x, -54, 36, 22, 5) end props.tint "blue"
    for _, x in ipairs {-56, 58} do circle(x, 0, 15) end props.soft "dark"
  end)
  box(-104, -8, 16, 8) box(88, -8, 16, 8) props.soft "wood"
end
function pictures.spr_traffic_cake()  -- happy birthday, and good luck
  box(-50, -36, 100, 8) line(6, -40, -30, -40, 0) line(6, 40, -30, 40, 0) props.soft "wood"
  plate(-36, -70, 72, 34, 6) props.soft "pink" for x = -30, 30, 12 do circle(x, -68, 6) end props.tint "paper"
  for i, x in ipairs {-20, -4, 14} do
    placed(x, -74, i * 9 - 16, 1, 1, function()
      box(-3, -26, 6, 30) props.soft "steel"
      for y = -24, 0, 5 do box(-3, y, 6, 1) end props.shadow "steel"
    end)
  end
end
function pictures.spr_traffic_socks()  -- all but one are a pair
  for i = -2, 2 do
    placed(i * 34, 0, 0, 1, 1, function()
      box(-6, 0, 12, 28) plate(-6, 22, 24, 13, 6) props.soft(i == 0 and "red" or "paper")
      box(-6, 4, 12, 5) box(-6, 13, 12, 4) props.shadow(i == 0 and "gold" or "paper")
    end)
  end
end
function pictures.spr_traffic_fridge(frame)  -- nobody fries inside a fridge unless it is forbidden
  plate(-42, -150, 84, 146, 10) box(-36, -8, 14, 8) box(22, -8, 14, 8) props.soft "paper"
  line(3, -42, -104, 42, -104) plate(24, -140, 6, 26, 3) plate(24, -94, 6, 40, 3) props.shadow "paper"
  plate(-26, -84, 32, 16, 3) props.soft "red" box(-22, -78, 24, 3) props.tint "paper"  -- a rasher, held by a magnet
  for i = 0, 3 do
    local rise = (i + frame / 4) * 20
    circle(8 + rise * 0.3 + math.sin(i + frame * 1.6) * 4, -158 - rise, 7 + rise * 0.13)
  end
  plain "#d8d4dc50"
end
