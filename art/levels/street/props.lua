-- What stands about in a town that forbids everything. Whoever does what a sign forbids gets on.

props.signs("street", "traffic_", {
  running = {"red", "paper", 44},
  boards = {"paper", "red", 44},
  borrowing = {"blue", "paper", 44},
  skating = {"paper", "red", 44},
  indoors = {"red", "paper"},
  leash = {"paper", "red", 44},
  throwing = {"blue", "paper", 44},
  stamping = {"gold", "dark"},
  leaning = {"paper", "dark"},
  digging = {"paper", "dark"},
  call = {"gold", "dark"},
  escaping = {"red", "paper", 44},
  kicking = {"paper", "red", 44},
  rats = {"red", "paper", 44},
  dashing = {"paper", "red", 44},
  grates = {"gold", "dark", 44},
  hats = {"gold", "dark"},
  lift = {"paper", "dark"},
  flyers = {"paper", "dark"},
  climbing = {"paper", "red"},
  sock = {"paper", "red"},
  no = {"red", "paper", 44},
  fetching = {"blue", "paper", 44},
  evidence = {"paper", "red"},
})

-- ---- Where the way home was ----

function pictures.spr_traffic_bus()  -- it may stand here. It is in no hurry
  plate(-160, -160, 256, 154, 12) paint "sauce" plate(92, -96, 68, 90, 10) paint "sauce" box(-160, -20, 320, 16) paint "iron"
  box(-150, -58, 304, 8) mark "white"
  for i = 0, 4 do plate(-148 + i * 48, -142, 38, 44, 5) end paint "night_light"
  plate(-120, -92, 170, 24, 3) plain "#f4ecdc" word("NOT IN SERVICE", -35, -86, 1.9, 2.2) plain "#a83c3c"
  for _, x in ipairs {-96, 62} do circle(x, -22, 24) paint "iron" circle(x, -22, 9) paint "steel" end
  circle(150, -62, 8) paint "cheese" plate(120, -34, 44, 12, 4) paint "steel"
end
