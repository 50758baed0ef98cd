-- The view through a level's gate: three layers of 320 x 144 that drift past, the farthest first. The opening shows
-- only what lies below 50. A level can have layers of its own in art/levels/. Without them its gate shows its
-- backgrounds, from afar.

local function layers(...)
  local draw = {...}
  return function(frame) draw[frame + 1]() end
end
local function runner(x, stride)  -- a pupil who is late, and runs
  placed(x, 118, 24, 1, 1, function()
    line(4, -12 * stride, 16, 0, 4, 14, 6 + stride * 4) plain "#4a66c8"
    ellipse(0, -3, 8, 10) box(-4, -36, 11, 12) ellipse(1, -38, 10, 6) thin "#e8e4dc"
    circle(2, -18, 7) circle(10, -17, 3) thin "#f0b088" circle(5, -20, 1.2) plain "ink"
    line(3, 2, -11, -18, -8) plain "#d84448"
  end)
end

gate_views = {
  entrance = layers(function()
    placed(0, 30, 0, 1 / 3, 1 / 4, pictures.bg_entrance_still1)
  end, function()
    placed(0, -16, 0, 1 / 3, 1 / 3, pictures.bg_entrance_stillH1)
  end, function()
    for x = 30, 290, 130 do placed(x, 130, 0, 0.5, 0.5, scenery.broccoli, "#88b868", "#489048", "#68b050") end
    for x = 0, 319, 10 do if x % 160 > 50 and x % 160 < 130 then plate(x, 114, 7, 24, 3) end end plain "#e8dcc0"
    box(0, 132, 320, 12) for x = 0, 320, 10 do circle(x, 133, 5) end plain "#78c848"
  end),

  tutorial = layers(function()
    box(0, 0, 320, 144) plain "#56668a"
    for x = 40, 280, 80 do box(x - 16, 82, 32, 26) circle(x, 82, 16) end plain "#a8c0d4"
    for x = 40, 280, 80 do box(x - 1, 64, 2, 46) box(x - 16, 86, 32, 2) end plain "#56668a"
  end, function()
    for i = 0, 19 do
      local y = 54 + math.sin((i % 10 + 0.5) / 10 * math.pi) * 12
      polygon(i * 16 + 1, y, i * 16 + 15, y, i * 16 + 8, y + 13)
      plain(({"#d86060", "#e8c860", "#58b098", "#e8e4dc"})[i % 4 + 1])
    end
    box(0, 132, 320, 12) plain "#f0b868" box(0, 138, 320, 3) plain "#d85048"
  end, function()
    for i, x in ipairs {50, 130, 250} do placed(x, 0, 0, -1, 1, runner, 0, i % 2 + 0.5) end
  end),
}
