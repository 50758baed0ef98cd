-- Pictures in the town's ground.

local solid, looks, bone, red, blue, yellow = inlay.solid, inlay.looks, inlay.bone, inlay.red, inlay.blue, inlay.yellow

function pictures.spr_inlay_street_redlight()  -- a skeleton in a car waits at a red light
  box(57, 4, 6, 42) plate(46, -47, 28, 58, 5) solid(inlay.iron)
  circle(60, -34, 9) plain "#ff5848" circle(60, -16, 7) circle(60, 0, 7) plain "#4c4860"
  blob(-44, 8, -34, -24, 4, -24, 20, 8) solid(blue) polygon(-34, 6, -27, -17, 2, -17, 12, 6) mark(inlay.dark)
  inlay.skull(-14, -10, 8)
  plate(-70, 4, 108, 28, 10) solid(blue) line(4, -10, 8, 6, 14, 14, 4) solid(bone)
  circle(-46, 32, 12) circle(14, 32, 12) solid "#3c3450" circle(-46, 32, 5) circle(14, 32, 5) solid(inlay.iron)
  circle(34, 14, 4) solid(yellow)
  line(1, 6, -20, 46, -30) line(1, 16, -6, 46, -12) line(1, 30, 4, 46, 4) line(1, 46, -4, 8, -18)
  bend(1, 20, -23, 26, -9, 36, 4) bend(1, 32, -27, 35, -10, 42, 4) plain(bone)
end
function pictures.spr_inlay_street_chase()  -- a police snail chases a robber
  local skin = "#d0c090"
  local function snail(x, shell, eye)
    placed(x, 42, 0, 1, 1, function()
      blob(-38, 2, -20, -8, 6, -8, 14, -30, 28, -36, 37, -24, 30, 2) solid(skin)
      if eye == "wide" then box(10, -33, 30, 13) mark(inlay.dark) end
      circle(-10, -24, 21) solid(shell)
      local spiral = {}
      for i = 0, 13 do
        spiral[2 * i + 1], spiral[2 * i + 2] = -10 + i * 1.1 * math.cos(i * 0.8), -24 + i * 1.1 * math.sin(i * 0.8)
      end
      bend(3, table.unpack(spiral)) mark(inlay.dark)
      looks(27, -27, 0.75, eye)
    end)
  end
  snail(-40, blue, "keen") box(-64, -7, 28, 5) solid(inlay.iron)
  blob(-59, -7, -57, -22, -43, -22, -41, -7) solid "#80c0ff"
  for i = 0, 2 do placed(-50, -14, i * 45 - 45, 1, 1, line, 3, 0, -15, 0, -26) end plain "#b0dcff"
  snail(38, red, "wide") blob(14, -2, 6, -20, 18, -30, 14, -40, 28, -40, 26, -30, 42, -20, 36, -2) solid(bone)
  word("$", 25, -23, 2.2, 2.4) mark(inlay.dark)
end
function pictures.spr_inlay_street_roadworks()
  inlay.burrow()
  local fur, earth = "#b0acc8", "#a88468"
  local function mole(x, y, eye)
    blob(x - 13, y + 42, x - 12, y + 6, x, y - 8, x + 11, y + 6, x + 12, y + 42) solid(fur)
    blob(x - 13, y - 2, x - 9, y - 14, x + 6, y - 14, x + 13, y - 2) solid(yellow)
    looks(x + 1, y + 6, 0.65, eye, {1, 0}, fur) circle(x + 9, y + 13, 3.5) solid(inlay.pink)
  end
  for i = 0, 2 do
    local x = i * 29 - 62
    mole(x, i % 2 * 4 - 4, "half")
    box(x + 2, 18, 10, 10) solid(bone) circle(x, 23, 4) solid(inlay.pink)
  end
  placed(46, 4, 12, 1, 0.9, mole, 0, 0, "wide")
  line(4, 34, 26, 64, -16) solid(inlay.timber) polygon(56, -12, 72, -6, 76, -26, 64, -30) solid(inlay.iron)
  circle(40, 20, 4) circle(54, 0, 4) solid(inlay.pink)
  blob(20, 44, 28, 32, 42, 36, 56, 32, 72, 36, 79, 44) solid(earth)
  circle(54, -32, 4) circle(44, -38, 3) circle(36, -26, 3) solid(earth)
end
