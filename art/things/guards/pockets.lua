-- Things that the keeper of the clock pulls out of his coat, and the damaged clock.

local drawn = toy.picture
local function picture(name, draw) pictures["spr_zadivadaz_" .. name] = draw end

-- ---- The clock after the explosion ----

picture("haywire", function(frame, row)
  placed(0, 0, 0, 0.6, 0.6, alarm_clock {hurt = true, lean = wave(frame / row.frames) * 14}, frame, row)
  for i = -1, 1, 2 do bend(3, i * 20, -30, i * 34, -46, i * 40, -34 + frame % 2 * 6) end thin "steel"
end)
picture("haywireattack", function(frame, row)  -- the clock coughs first
  local coughs = frame < 11
  placed(0, coughs and frame % 2 * 3 or 6, 0, 0.6, 0.6,
         alarm_clock {jaw = coughs and 0.1 or 1.2, ring = 5, hands = 20, lean = coughs and frame % 2 * 10 - 5 or 0},
         frame, row)
end)
drawn("cog", function(t)
  placed(0, 28, t * 360, 1, 1, function()
    for turn = 0, 315, 45 do placed(0, 0, turn, 1, 1, box, -4, -20, 8, 10) end
    circle(0, 0, 15) paint("star", "digit_shade")
    circle(0, 0, 5) mark "ink" line(2, 0, -11, 0, -8) mark "white"
  end)
end)

-- ---- The television ----

local function television(wide, high, frame)
  placed(0, 46, 0, wide, high, function()
    line(4, -4, -44, -16, -62) line(4, 4, -44, 18, -60) thin "tv_metal"
    box(-28, -44, 56, 40) paint("tv", "tv_dark") box(-22, -38, 34, 28) mark "#4c3c74"
    face({eyes = frame % 2 == 0 and "keen" or "happy", mouth = "grin", look = {0.4, 0}, brow = 0, t = 0},
         -5, -28, 0.8, "white")
    circle(20, -30, 3) circle(20, -20, 3) thin "tv_metal"
    line(6, -18, -4, -22, 0) line(6, 18, -4, 22, 0) paint "tv_dark"
  end)
end
picture("TVprojectile", function(frame) television(1, 1, frame) end)
picture("TVprojectilebounce", function(frame, row)
  local flat = 1 - frame / (row.frames - 1)
  television(1 + flat * 0.3, 1 - flat * 0.35, frame)
end)
function pictures.spr_bg_television(frame)
  for i, at in ipairs {{-90, -40, -14}, {20, 30, 8}, {100, -50, 20}} do
    placed(at[1], at[2], at[3], 1.1, 1.1, function()
      line(3, -4, -26, -12, -42) line(3, 4, -26, 14, -40) plain "#5c4c7c"
      box(-34, -28, 68, 52) plain "#5c4c7c"
      box(-27, -21, 42, 38) plain(({"#806ca0", "#74609a", "#8c78a8"})[(frame + i) % 3 + 1])
      for y = -16, 10, 9 do box(-24, y + (frame * 3 + i) % 6, 36, 2) end plain "#9c88b8"
    end)
  end
end

-- ---- The shots of the barrel organ ----

drawn("minigun_bullet", function(_, frame)  -- a note
  jagged(0, 0, 9, 15, 8, frame * 20, frame) plain "danger"
  ellipse(-3, 4, 6, 5) box(1, -11, 3, 15) polygon(1, -11, 10, -7, 10, -3, 1, -6) thin "danger_light"
end)
drawn("thrown_gun", function(t)
  placed(0, 0, t * 360, 1, 1, function()
    plate(-26, -13, 34, 26, 4) paint "wood"
    for i = -1, 1 do box(8, i * 8 - 3, 26, 6) end paint "brass"
    box(-20, -7, 22, 7) mark "star"
  end)
end)

-- ---- The castle ----

picture("pullupgraphic", function()  -- painted cardboard
  box(-84, 14, 168, 82) for x = -84, 60, 36 do box(x, 0, 22, 16) end paint("stone", "stone_shade")
  for x = -66, 60, 44 do for y = 28, 80, 20 do box(x + y % 3 * 8, y, 20, 8) end end mark "stone_shade"
  plate(-16, 50, 32, 46, 12) mark "ink_light" line(3, -84, 90, -60, 60) mark "crust_light"
end)
drawn("medieval_missile", function(_, frame)  -- a fork with its tines down
  line(7, 0, -34, 0, 8) paint "wood" bend(5, -9, 26, -10, 6, 10, 6, 9, 26) line(5, 0, 8, 0, 28) paint "steel"
  polygon(-5, -34, -10 + frame % 2 * 4, -46, 10 - frame % 2 * 6, -46, 5, -34) thin "danger"
end)

-- ---- The weather ----

drawn("thunder_strike", function(_, frame)
  local x = 0
  local points = {0, 0}
  for y = 40, 440, 40 do x = (chance(y, frame) - 0.5) * 90 points[#points + 1] = x points[#points + 1] = y end
  line(12 - frame, table.unpack(points)) plain "#c8c0ff" line(5, table.unpack(points)) plain "#ffffff"
end)
