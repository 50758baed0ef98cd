-- What is walled into the ground of the farm.

local solid = inlay.solid

function pictures.spr_inlay_farm_missing()  -- she is on holiday
  inlay.burrow()
  placed(-52, 14, -4, 1, 1, function()
    box(-19, -34, 38, 46) solid(inlay.bone) box(-14, -23, 28, 30) mark(inlay.blue)
    placed(0, 4, 0, 0.5, 0.5, function() ellipse(-2, -16, 17, 11) line(10, 8, -18, 10, -34) circle(10, -36, 8) polygon(-13, -18, -26, -30, -20, -10) mark(inlay.bone) end)
    box(-14, -30, 28, 4) mark(inlay.red)
  end)
  line(3, 40, 40, 34, -30) solid(inlay.timber)
  blob(-8, -10, 4, -32, 30, -44, 58, -38, 72, -20, 50, -18, 30, -16, 10, -12) solid(inlay.red)
  polygon(18, -14, 22, -42, 34, -46, 42, -17) mark(inlay.bone)
  plate(-24, 34, 74, 8, 3) solid(inlay.blue)
  placed(4, 36, -12, 1.1, 1.1, function()
    hen {sits = true, eyes = "shut"}
    plate(2, -38, 10, 7, 2) plate(14, -38, 9, 7, 2) line(2, 0, -37, 22, -37) plain(inlay.dark)
  end)
  polygon(50, 12, 68, 12, 59, 24) line(2, 59, 24, 59, 36) line(3, 53, 38, 65, 38) solid(inlay.yellow) line(2, 60, 12, 66, 2) plain(inlay.red)
end
local function root(x, colour, dress)
  placed(x, -46, 0, 1, 1, function()
    box(-15, 0, 30, 8) blob(-15, 4, -14, 20, -8, 46, 0, 74, 8, 46, 14, 20, 15, 4) solid(colour)
    for y = 8, 60, 17 do line(1.5, -16, y, -7, y + 1) line(1.5, 16, y + 7, 8, y + 8) end mark(inlay.soil)
    dress()
  end)
end
local function pants(colour) polygon(-16, 22, 16, 22, 21, 50, 4, 50, 0, 42, -4, 50, -21, 50) solid(colour) end
function pictures.spr_inlay_farm_roots()  -- nobody sees them from above
  inlay.burrow()
  root(-48, "#dc8c54", function()
    pants "#f0ece0"
    for _, at in ipairs {{-10, 30}, {8, 32}, {-12, 42}, {13, 43}} do
      circle(at[1] - 2, at[2], 2.5) circle(at[1] + 2, at[2], 2.5) polygon(at[1] - 4, at[2] + 1, at[1] + 4, at[2] + 1, at[1], at[2] + 6)
    end
    mark(inlay.red)
  end)
  root(0, "#b878b0", function()
    pants(inlay.yellow) for x = -20, 16, 9 do box(x, 22, 4, 30) end mark(inlay.dark)
  end)
  root(48, "#e0d0a0", function()
    polygon(-9, 44, 9, 44, 5, 66, 18, 74, 14, 82, -4, 78, -6, 64) solid(inlay.blue) box(-12, 50, 24, 5) mark(inlay.bone)
  end)
  placed(-24, 42, 0, 0.8, 0.8, house_mouse, "wide")
end
function pictures.spr_inlay_farm_periscope()  -- she has seen you
  inlay.burrow()
  for _, x in ipairs {-52, -40, -16, -4} do line(7, x, 18, x, 38) end solid "#f0ece0"
  bend(3, -58, -2, -70, 8, -68, 26) solid "#f0ece0" ellipse(-14, 28, 9, 7) solid(inlay.pink)
  plate(-60, -10, 62, 36, 12) solid "#f0ece0" ellipse(-44, -2, 12, 9) ellipse(-18, 14, 11, 8) mark "#584860"
  polygon(-4, -30, -8, -42, 2, -34) polygon(12, -32, 18, -42, 18, -30) solid(inlay.yellow) ellipse(-12, -24, 9, 5) solid "#584860"
  blob(-8, -10, -8, -30, 8, -36, 20, -28, 22, 0, 8, 6) solid "#f0ece0" ellipse(16, 1, 13, 9) solid(inlay.pink) circle(20, -1, 1.5) mark(inlay.dark)
  box(38, -48, 12, 88) box(30, 32, 28, 8) box(20, -26, 20, 12) solid(inlay.iron) line(4, 34, -4, 60, -4) solid(inlay.red)
end
