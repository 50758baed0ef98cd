-- Pictures in the beach's ground.

local solid, looks, skull = inlay.solid, inlay.looks, inlay.skull
local bone, red, blue, yellow = inlay.bone, inlay.red, inlay.blue, inlay.yellow

function pictures.spr_inlay_plage_shark()
  ellipse(0, 0, 78, 46) plain "#c0a088" box(-80, -6, 160, 54) mark(blue)
  blob(-30, -4, -14, -30, 14, -45, 16, -28, 24, -4) solid "#74788c"
  line(2.5, -26, -4, -6, 18, 10, 18, 22, -4) plain(inlay.dark)
  ellipse(2, 18, 16, 10) polygon(-12, 18, -28, 8, -26, 28) solid(yellow) looks(10, 15, 0.5, "keen")
end
function pictures.spr_inlay_plage_barber()
  ellipse(0, 0, 78, 46) plain "#7c5c6c"
  bend(7, 30, -26, 14, -26, 8, -8, 12, 10) bend(7, 36, -30, 54, -28, 62, -8, 58, 14)
  bend(7, 34, -30, 20, -36, 4, -24) solid "#78a868"
  polygon(36, 2, 68, 40, 8, 40) solid(bone)
  for _, x in ipairs {-4, 2, 8, 64, 70} do bend(3, x - 3, 40, x, 37, x + 4, 40) end plain "#78a868"
  skull(36, -12, 0) blob(22, -16, 26, -30, 38, -32, 52, -24, 52, -16) solid "#78a868"
  for i = -1, 1 do line(3, -40 + i * 14, 24, -44 + i * 20, 38) end ellipse(-40, 18, 24, 14) solid(red)
  line(3, -46, 8, -48, -8) line(3, -34, 8, -32, -8) plain(red) looks(-40, -12, 0.8, "half", {1, 0}, red)
  line(6, -20, 14, -8, 2) solid(red)
  placed(-2, -8, 35, 1, 1, function() blob(-9, 6, -12, -8, -4, -20, -1, -4, 6, -20, 12, -8, 8, 6) solid(red) end)
end
function pictures.spr_inlay_plage_lowtide()
  box(-78, -44, 46, 7) box(-72, -37, 7, 82) solid(inlay.timber)
  for y = -24, 32, 14 do box(-72, y, 7, 2) end mark(inlay.dark)
  placed(8, -6, 38, 1, 1, function()
    line(5, 2, -3, -28, -9, -54, -3) line(5, 2, 3, -28, 6, -54, 4) line(4, 0, 0, 34, 0) inlay.ribs(16, 28, 0, 10)
    line(4, 32, -2, 44, -17, 72, -3) line(4, 32, 2, 44, 17, 72, 3) solid(bone)
    ellipse(4, 0, 9, 20) solid(red) box(-8, -7, 24, 14) mark(bone)
    skull(46, 0, 0)
  end)
end
