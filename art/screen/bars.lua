-- Combo results, the escape's bar, speech, banners and loading.

-- ---- Combo ----

local praise = {"TASTY", "CRISPY", "SPICY", "JUICY", "SIZZLING", "AL DENTE", "EXTRA HOT", "FLAMBE", "OVERDONE", "ON FIRE", "ILLEGAL", "STOP IT", "HE COOKS", "NO MERCY", "UNREAL", "GRANDE"}
local colours = {{"#ffe45c", "#f4902c"}, {"#ff8a5c", "#d8402c"}, {"#8ae06a", "#3ca050"}, {"#6cc8ff", "#3c7cd8"}, {"#ff7ac0", "#c83a8a"}, {"#c89aff", "#7a4ad0"}}
pictures.spr_comboend_title1 = function(frame)
  local text, way = praise[frame // 2 + 1], colours[frame // 2 % #colours + 1]
  placed(0, 0, frame % 2 == 0 and -3 or 3, 1, 1, word, text, 0, -11, math.min(3.7, 190 / (#text * 5.4)), 5.5)
  cover("anywhere", way[1], way[2], 0, 3, "ink", 2)
end
pictures.spr_comboend = function()
  blob(-96, 30, -84, -2, 0, -6, 84, -2, 96, 30, 88, 84, 0, 92, -88, 84) paint("#3c3460", "#2a2448")
  blob(-88, 32, -78, 5, 0, 1, 78, 5, 88, 32, 80, 77, 0, 84, -80, 77) dab("#52477c", "#3c3460")
end
pictures.spr_combovery = function() placed(0, 0, -6, 1, 1, word, "VERY", 0, -6, 2.1, 3.2) cover("anywhere", "#ff6a6a", "#c02c48", 0, 2, "ink", 1.5) end

-- ---- The escape's bar ----

pictures.spr_timer_bar = function()
  line(6, 4, 4, 314, 4, 314, 36, 4, 36, 4, 4) paint("tv", "tv_dark")
  for x = 40, 280, 40 do box(x, 3, 2, 8) end dab "ink"
end
pictures.spr_timer_barfill = function()
  box(0, 0, 173, 30) plain "sauce"
  for x = -1, 4 do polygon(x * 43.25, 0, x * 43.25 + 20, 0, x * 43.25 + 42, 30, x * 43.25 + 22, 30) end mark "danger"
  box(0, 3, 173, 4) mark "#ffffff60"
end
-- The pepper mill that the chase began with: it runs along on the bar
pictures.spr_tv_johnface = function(frame)
  local step = wave(frame / 6)
  line(4, -4, 8, -5 - step * 5, 17) line(4, 4, 8, 5 + step * 5, 17) thin "wood_dark"
  blob(-8, 10, -6, 0, -9, -8, 9, -8, 6, 0, 8, 10) thin("wood", "wood_dark") circle(0, -11, 7) thin("wood", "wood_dark") circle(0, -19, 3) thin("star", "digit_shade")
  placed(3, -2, 0, 0.42, 0.42, eyes.wide, {1, 0})
end
local function alarm_clock(mouth, eye, shake)
  return function(frame)
    placed(frame % 2 * shake, 0, shake * (frame % 2 * 8 - 4), 1, 1, function()
      circle(-20, -24, 10) circle(20, -24, 10) paint("star", "digit_shade") line(5, -18, 26, -26, 36) line(5, 18, 26, 26, 36) paint("tv_metal", "tv_metal_dark")
      circle(0, 0, 30) paint(shake > 0 and "danger" or "#7a9ad8", shake > 0 and "scarf_shade" or "#4a62a8") circle(0, 0, 23) mark "white"
      placed(0, -4, 0, 0.95, 0.95, function() eyes[eye]({0, 0}) placed(0, 14, 0, 0.9, 0.9, mouths[mouth]) end)
    end)
  end
end
pictures.spr_tv_towerface = alarm_clock("wobbly", "wide", 1)
pictures.spr_tv_zerodizazcalm = alarm_clock("o", "shut", 0)
pictures.spr_tv_zerodizazwaking = function(frame) alarm_clock(frame < 6 and "flat" or "grit", frame < 4 and "shut" or frame < 8 and "half" or "open", frame / 12)(frame) end
pictures.spr_tv_zerodizazangry = alarm_clock("scream", "fire", 2)

-- ---- Speech ----

-- Wide: 896 x 96, and only ever made taller. Frame 0 is its shape, frame 1 its edge.
local function speech(frame, colour, dark)
  plate(2, 2, 892, 92, 16)
  if frame == 0 then plain "white" return end
  cover("anywhere", colour, dark, 0, 2, "ink", 2)
  plate(7, 8, 882, 80, 12) erase()
end
pictures.spr_tutorialbubble = function(frame) speech(frame, "wood", "wood_dark") end
pictures.spr_computer_bubble = function(frame) speech(frame, "steel", "steel_shade") end
pictures.spr_tutorialbubble_rope = function() bend(5, 0, -70, 1, -30, 0, 4) thin("wood_light", "wood") end
pictures.spr_tutorialbubble_bg = function() box(0, 0, 64, 64) plain "#fff4d8" for i = 0, 1 do polygon(i * 32, 0, i * 32 + 16, 0, i * 32 + 32, 16, i * 32 + 32, 32) polygon(i * 32, 32, i * 32 + 32, 64, i * 32 + 16, 64, i * 32, 48) end mark "#fcecc4" end
pictures.spr_computer_bubblebg = function() box(0, 0, 64, 64) plain "#2a4438" for y = 0, 60, 4 do box(0, y, 64, 1) end mark "#345444" end

local function bubble(open)  -- 320 x 104, with a tail towards the television
  return function(frame, row)
    local share = open == 0 and 1 or open > 0 and (frame + 1) / row.frames or 1 - frame / row.frames
    if share <= 0.05 then return end
    local sway = open == 0 and frame % 2 or 0
    placed(120 * (1 - share), 0, 0, share, share, function()
      polygon(126, -8, 158, 4, 126, 16) blob(-152, 0, -146, -40 - sway, -110, -46, 0, -48 - sway, 110, -46, 134, -38, 140, 0, 134, 40, 110, 46, 0, 47 + sway, -110, 46, -146, 40)
    end)
    paint("white", "letter_shade")
  end
end
pictures.spr_tv_bubble = bubble(0)
pictures.spr_tv_bubbleopen = bubble(1)
pictures.spr_tv_bubbleclose = bubble(-1)
pictures.spr_tv_bubbleclosed = function() end

-- ---- Banners ----

pictures.spr_roomname = function()
  line(3, -180, -14, -180, 10) line(3, 180, -14, 180, 10) thin("wood_light", "wood")
  box(-214, 4, 428, 34) paint("wood", "wood_dark") line(1.5, -210, 14, 210, 14) line(1.5, -210, 30, 210, 30) mark "wood_dark"
end
pictures.spr_loadingscreen = function(frame)
  box(2, 2, 316, 28) paint(frame == 0 and "#3c3460" or "cheese", frame == 0 and "#2a2448" or "cheese_dark")
  if frame == 1 then for x = 16, 300, 32 do circle(x, 12 + x % 3 * 4, 4) end mark "sauce" end
end
pictures.spr_itspizzatime = function(frame)
  placed(0, 0, frame % 2 * 4 - 2, 1 + frame % 2 * 0.04, 1 + frame % 2 * 0.04, function() word("EVERYBODY", 0, -66, 8, 13) word("OUT", 0, 2, 11, 18) end)
  cover("anywhere", frame % 2 == 0 and "digit" or "danger", frame % 2 == 0 and "digit_shade" or "scarf_shade", 0, 5, "ink", 4)
end
pictures.spr_lap2visual = function(frame) word("LAP " .. frame + 2, 0, -34, 11, 17) cover("anywhere", "#7af0b0", "#2a9a6c", 0, 5, "ink", 4) end
pictures.spr_clock = function(frame)  -- eighths of the time that is left
  circle(0, 0, 27) paint("white", "letter_shade")
  if frame < 8 then
    local places = {0, 0}
    for i = 0, 8 - frame do places[#places + 1] = math.sin(i * math.pi / 4) * 22 places[#places + 1] = -math.cos(i * math.pi / 4) * 22 end
    if #places >= 6 then polygon(table.unpack(places)) mark(frame < 5 and "pepper" or "danger") end
  end
end
for i = 1, 4 do pictures["spr_heatmeter" .. i] = function() box(-78, -14, 156, 28) paint("#3c3460", "#2a2448") for n = 0, i - 1 do flame(-57 + n * 38, 12, 14, n * 0.3) end end end
