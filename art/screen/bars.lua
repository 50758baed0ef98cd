-- Speech bubbles, banners and the loading screen.

-- ---- Speech ----

-- 896 x 96. The game only ever makes it taller. Frame 0 is the filled shape, frame 1 its edge.
local function speech(frame, colour, dark)
  plate(2, 2, 892, 92, 16)
  if frame == 0 then plain "white" return end
  cover("anywhere", colour, dark, 0, 2, "ink", 2)
  plate(7, 8, 882, 80, 12) erase()
end
pictures.spr_tutorialbubble = function(frame) speech(frame, "wood", "wood_dark") end
pictures.spr_computer_bubble = function(frame) speech(frame, "steel", "steel_shade") end
pictures.spr_tutorialbubble_rope = function() bend(5, 0, -70, 1, -30, 0, 4) thin("wood_light", "wood") end
pictures.spr_tutorialbubble_bg = function()
  box(0, 0, 64, 64) plain "#fff4d8"
  for i = 0, 1 do
    polygon(i * 32, 0, i * 32 + 16, 0, i * 32 + 32, 16, i * 32 + 32, 32)
    polygon(i * 32, 32, i * 32 + 32, 64, i * 32 + 16, 64, i * 32, 48)
  end
  mark "#fcecc4"
end
pictures.spr_computer_bubblebg = function()
  box(0, 0, 64, 64) plain "#2a4438"
  for y = 0, 60, 4 do box(0, y, 64, 1) end mark "#345444"
end

local function bubble(open)  -- 320 x 104, with a tail towards the television
  return function(frame, row)
    local share = open == 0 and 1 or open > 0 and (frame + 1) / row.frames or 1 - frame / row.frames
    if share <= 0.05 then return end
    local sway = open == 0 and frame % 2 or 0
    placed(120 * (1 - share), 0, 0, share, share, function()
      polygon(126, -8, 158, 4, 126, 16)
      blob(-152, 0, -146, -40 - sway, -110, -46, 0, -48 - sway, 110, -46, 134, -38, 140, 0,
           134, 40, 110, 46, 0, 47 + sway, -110, 46, -146, 40)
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
  line(3, -180, -40, -180, -4) line(3, 180, -40, 180, -4) thin("wood_light", "wood")
  box(-214, -9, 428, 34) paint("wood", "wood_dark")
  line(1.5, -210, -2, 210, -2) line(1.5, -210, 18, 210, 18) mark "wood_dark"
end
pictures.spr_loadingscreen = function(frame)
  box(2, 2, 316, 28) paint(frame == 0 and "#3c3460" or "cheese", frame == 0 and "#2a2448" or "cheese_dark")
  if frame == 1 then for x = 16, 300, 32 do circle(x, 12 + x % 3 * 4, 4) end mark "sauce" end
end
pictures.spr_clock = function(frame)  -- a stopwatch. Its frame says how many eighths of the time are left.
  plate(-6, -31, 12, 9, 2) paint "brass"
  circle(0, 3, 27) paint "brass" circle(0, 3, 22) thin "white"
  local function on_dial(turn, reach)
    return math.sin(turn * 2 * math.pi) * reach, 3 - math.cos(turn * 2 * math.pi) * reach
  end
  local gone, places = 1 - frame / 8, {0, 3}
  for i = 32 - frame * 4, 32 do places[#places + 1], places[#places + 2] = on_dial(i / 32, 19) end
  if frame > 0 then polygon(table.unpack(places)) plain(frame > 3 and "pepper" or "danger") end
  line(3, 0, 3, on_dial(gone, 18)) circle(0, 3, 3.5) plain "ink"
end
for i = 1, 4 do
  pictures["spr_heatmeter" .. i] = function()
    box(-78, -14, 156, 28) paint("#3c3460", "#2a2448")
    for n = 0, i - 1 do flame(-57 + n * 38, 12, 14, n * 0.3) end
  end
end
