-- Pictures in the cake.

local solid, looks = inlay.solid, inlay.looks
local bone, red, blue, yellow, pink = inlay.bone, inlay.red, inlay.blue, inlay.yellow, inlay.pink

function pictures.spr_inlay_kidsparty_surprise()  -- a skeleton with a party hat waits inside a present
  box(-46, -14, 92, 60) solid(blue) box(-38, -14, 76, 53) mark "#3c2c40"
  line(4, -14, 14, -22, 36, 4, 20, 10, 37) line(4, -14, 18, 4, 16, 20, 4) solid(bone)
  line(5, 4, 15, 32, 10) solid(yellow) for x = 10, 30, 7 do box(x, 4, 3, 14) end mark(red)
  inlay.skull(-10, 6, 0)
  polygon(-22, -3, 2, -4, -12, -32) solid(yellow) for i = 0, 1 do line(3, -22, -9 - i * 9, 2, -14 - i * 9) end mark(red)
  placed(0, -30, -9, 1, 1, function()
    plate(-54, -8, 108, 13, 3) solid(blue) box(-8, -8, 16, 13) mark(red)
    ellipse(-12, -13, 11, 6) ellipse(12, -13, 11, 6) solid(red)
  end)
end
function pictures.spr_inlay_kidsparty_hiding()  -- an elephant hides behind a lollipop
  local skin = "#98a0c0"
  blob(-34, 46, -40, 22, -24, 8, 24, 8, 40, 22, 34, 46) solid(skin)
  blob(-20, -30, -50, -40, -70, -22, -62, 8, -40, 18, -20, 6)
  blob(20, -30, 50, -40, 70, -22, 62, 8, 40, 18, 20, 6) solid(skin)
  blob(-26, -22, -48, -30, -60, -18, -54, 4, -40, 8) blob(26, -22, 48, -30, 60, -18, 54, 4, 40, 8) mark(pink)
  ellipse(0, -12, 31, 30) solid(skin)
  bend(13, 4, 0, 6, 22, 22, 34, 42, 28, 48, 16) solid(skin)
  looks(-17, -16, 1.1, "shut") looks(17, -16, 1.1, "shut")
  line(5, 0, 0, 0, 48) solid(bone) circle(0, -8, 17) solid(red)
  for i = 0, 3 do placed(0, -8, i * 90, 1, 1, bend, 4, 0, 0, 9, -3, 13, -12) end mark(bone)
end
function pictures.spr_inlay_kidsparty_hat()
  local fur, skin = "#ece4e0", "#e8b898"
  ellipse(-52, -32, 5, 15) ellipse(-38, -33, 5, 14) solid(fur) ellipse(-44, 26, 20, 20) circle(-45, -8, 15) solid(fur)
  looks(-41, -10, 0.85, "happy")
  ellipse(-36, 43, 12, 4) solid(fur)
  box(4, 12, 48, 34) solid "#7c7898" box(4, 34, 48, 7) mark(red)
  line(8, 18, -6, 2, -18) line(8, 38, -6, 56, -14) solid "#7c7898"
  polygon(14, -10, 42, -10, 42, 10, 14, 10) solid "#7c7898" polygon(22, -10, 34, -10, 28, 6) mark(bone)
  line(3, 56, -14, 70, -28) solid(bone)
  circle(28, -20, 13) solid(skin)
  looks(28, -23, 0.8, "wide", {-1, -0.5}) bend(4, 18, -10, 24, -15, 28, -13, 32, -15, 38, -10) plain(inlay.dark)
  blob(16, -26, 20, -34, 26, -46, 32, -34, 40, -26, 28, -30) solid "#8c5840"
  ellipse(28, 10, 34, 5) solid "#7c7898"
  line(8, -34, 14, -8, 2, 6, -24, 22, -40) solid(fur)
end
