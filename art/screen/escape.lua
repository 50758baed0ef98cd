-- The escape on the screen: the television's news, and the bar on which the pepper mill runs to the alarm clock.

-- ---- The news ----

function pictures.spr_itspizzatime(frame)
  placed(0, 0, 0, 1.85, 0.84, jagged, 0, 0, 14, 156, 112, frame * 13, frame) bold("danger_light", 0, 4)
  placed(0, 0, 0, 1.85, 0.84, jagged, 0, 0, 14, 134, 100, frame * 13, frame) mark("scarf")
  placed(0, -38, -3, 1, 1, headline, "EVERYBODY", 6.4, "white", "letter_shade", frame)
  placed(0, 34, -3, 1, 1, headline, "OUT!", 9.5, "digit", "digit_shade", frame)
end

function pictures.spr_lap2visual(frame)
  placed(0, 0, -4, 1, 1, function()
    box(-190, -52, 380, 104) bold("white", 0, 3)
    for i = 0, 18 do for row = i % 2, 4, 2 do box(i * 20 - 190, row * 21 - 52, 20, 21) end end mark "ink"
    box(-190, -31, 380, 63) mark "mint_shade"
    headline("LAP " .. frame + 2, 10, "white", "mint")
  end)
end

-- ---- The bar ----

function pictures.spr_timer_barback()
  box(2, 4, 314, 32) plain "night"
  for x = 14, 300, 20 do polygon(x, 12, x + 5, 12, x + 12, 20, x + 5, 28, x, 28, x + 7, 20) end mark "night_light"
end
function pictures.spr_timer_barfill()
  local stripe = 173 / 5
  box(0, 0, 173, 30) plain "scarf"
  for i = -1, 4 do placed(i * stripe, 0, 0, 1, 1, polygon, 20, 0, 20 + stripe / 2, 0, stripe / 2, 30, 0, 30) end
  mark "danger"
  box(0, 4, 173, 3) mark "#ffffff70"
  box(0, 25, 173, 5) mark "#40002050"
end
function pictures.spr_timer_bar()
  line(6, 1, 3, 316, 3, 316, 37, 1, 37, 1, 3) bold("brass", 2)
  line(1.5, 4, 2, 310, 2) mark "brass_light"
  for x = 53, 290, 50 do circle(x, 3, 1.5) circle(x, 37, 1.5) end mark "wood_dark"
end

function pictures.spr_tv_johnface(frame)
  local step = wave(frame / 6)
  for side = -1, 1, 2 do line(4, 0, 10, side * step * 9, 19, side * step * 9 + 4, 19) thin "wood_dark" end
  placed(0, 13 - math.abs(step) * 3, 12, 1, 1, function()
    polygon(-10, 0, 10, 0, 6, -11, -6, -11) ellipse(0, -21, 13, 12) paint "wood"
    line(3, -7, -9, 7, -9) circle(0, -36, 3.5) thin("brass", "brass_shade")
    placed(4, -24, 0, 0.6, 0.55, eyes.wide, {1, 0})
    ellipse(-1, -15, 6, 2.5) ellipse(10, -15, 5, 2.5) thin "white"
  end)
end

-- ---- The alarm clock at the bar's end ----

local function clock(colour, shake, frame, features)
  local ring = (frame % 2 * 2 - 1) * shake
  placed(ring, 0, ring * 3, 1, 1, function()
    for side = -1, 1, 2 do
      line(6, side * 16, 24, side * 24, 36) paint("tv_metal", "tv_metal_dark")
      placed(side * 22, -27, side * 38 + ring * 6, 1, 1, function()
        circle(0, -11, 2.5) blob(-13, 4, -10, -6, 0, -9, 10, -6, 13, 4) paint "brass"
      end)
    end
    circle(0, 0, 32) bold(colour, 4)
    circle(0, 0, 25) cover("anywhere", "carton", "carton_shade", -2, -2, "ink", 1)
    for hour = 0, 11 do placed(0, 0, hour * 30, 1, 1, line, 1.5, 0, -22, 0, -26) end mark "ink"
    features()
  end)
end
local function clock_face(look, mouth, brow)
  return function()
    placed(0, 11, 0, 1, 0.85, mouths[mouth])
    placed(0, -6, 0, 1.2, 1.1, function() eyes[look]({-1, 0}, "carton") brows(look, brow, true) end)
  end
end
local function nightcap(lift)
  placed(lift * 0.5, -24 - lift, lift, 1, 1, function()
    blob(-24, 0, -14, -20, 10, -26, 32, -14, 38, 6, 26, -6, 22, 0) paint "trousers"
    line(7, -23, 1, 0, -2, 23, 1) circle(38, 10, 5.5) paint "white"
  end)
end

function pictures.spr_tv_zerodizazcalm(frame, row)
  local breath = wave(frame / row.frames)
  placed(0, 36, 0, 1 + breath * 0.02, 1 - breath * 0.03, placed, 0, -36, 0, 1, 1, function()
    clock("scarf", 0, 0, clock_face("shut", "o"))
    nightcap(0)
  end)
end
function pictures.spr_tv_zerodizazwaking(frame)
  local look = frame < 3 and "shut" or frame < 7 and "half" or "wide"
  clock("scarf", frame // 4, frame, clock_face(look, frame < 7 and "flat" or "grit", 20))
  if frame < 11 then nightcap(math.max(frame - 6, 0) * 7) end
end
function pictures.spr_tv_zerodizazangry(frame)
  jagged(0, 0, 12, 54, 38, frame * 15, frame) paint "danger_light"
  clock("scarf", 2, frame, clock_face("fire", "scream", 28))
end

function pictures.spr_tv_towerface(frame)  -- for the escape from the tower
  slanted(wave(frame / 6) * 5, function()
    polygon(-24, 36, -20, -22, 20, -22, 24, 36) box(-27, -30, 54, 12)
    for i = -1, 1 do box(i * 21 - 6, -39, 12, 10) end
    bold("stone", 4)
    line(1.5, 12, -30, 8, -22, 14, -17) line(1.5, -24, 24, -14, 27, -12, 36) mark "ink"
    placed(0, 5, 0, 1, 1, clock_face("wide", "wobbly", -16))
  end)
end
