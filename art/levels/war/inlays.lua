-- Pictures in the war's ground.

local solid, looks = inlay.solid, inlay.looks
local bone, red, blue, iron, yellow = inlay.bone, inlay.red, inlay.blue, inlay.iron, inlay.yellow
local green = "#90c860"

function pictures.spr_inlay_war_periscopes()  -- two soldiers look at each other through periscopes
  for side = -1, 1, 2 do placed(0, 0, 0, side, 1, function()
    plate(-78, -8, 66, 54, 10) plain(inlay.soil)
    line(10, -28, 20, -28, -32, -12, -32) solid(iron) box(-15, -41, 8, 18) solid(iron)
    circle(-52, 26, 18) solid(green) blob(-72, 20, -66, 2, -52, -3, -38, 2, -32, 20) solid(side < 0 and red or blue)
    ellipse(-7, -32, 6, 9) solid "#f8f8f8" circle(-4, -32, 3) mark(inlay.dark)
    line(5, -44, 34, -28, 24) solid(green)
  end) end
end
function pictures.spr_inlay_war_lamp()  -- a pea reads by the light of a bomb's fuse
  inlay.burrow()
  circle(-22, -26, 30) mark "#a88858"
  circle(-44, 16, 25) solid "#7c80a0" bend(5, -56, 6, -52, 0, -46, -3) mark "#b8bcd4"
  placed(-32, -8, 28, 1, 1, box, -7, -4, 14, 8) solid "#7c80a0"
  bend(3, -30, -12, -24, -20, -22, -26) plain(bone)
  for i = 0, 3 do placed(-22, -28, i * 45, 1, 1, line, 3, -11, 0, 11, 0) end plain "#ffc850"
  circle(-22, -28, 4) plain "#fff4c0"
  circle(38, 8, 19) solid(green) looks(34, 6, 1, "half", {-1, 1}, green)
  blob(20, -2, 26, -16, 44, -20, 64, -8, 72, 8, 66, 10, 56, 0) circle(69, 11, 5) solid(red)
  plate(2, 26, 72, 18, 7) solid(iron)
  polygon(-6, 8, 8, 14, 8, 34, -6, 28) polygon(8, 14, 22, 8, 22, 28, 8, 34) solid(bone)
end
function pictures.spr_inlay_war_medals()  -- a pea has so many medals that a second one holds them up
  line(5, 64, 34, 65, 44) line(5, 54, 34, 53, 44) circle(59, 25, 15) solid(green)
  looks(58, 27, 0.75, "pinched") line(5, 46, 24, 44, 10) line(5, 72, 24, 74, 10) solid(green)
  line(9, -54, 34, -55, 44) line(9, -36, 34, -35, 44) solid "#7c7898" circle(-46, 8, 30) solid(green)
  looks(-44, -10, 1, "half", {1, 0}, green)
  blob(-62, 4, -54, -3, -44, 1, -34, -3, -26, 4, -36, 5, -44, 4, -52, 5) solid(bone)
  blob(-74, -18, -70, -42, -46, -47, -22, -42, -16, -18, -46, -24) solid(red)
  line(6, -72, -20, -46, -25, -14, -18) solid(yellow)
  plate(-72, 7, 150, 10, 4) solid(red)
  for x = -64, 36, 14 do
    box(x - 3, 14, 6, 9) solid(x // 14 % 2 == 0 and blue or bone)
    circle(x, 27, 6) solid(yellow)
  end
end
