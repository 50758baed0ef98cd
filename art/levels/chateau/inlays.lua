-- Pictures in the manor's ground.

local solid, looks = inlay.solid, inlay.looks
local bone, red, blue, yellow, timber = inlay.bone, inlay.red, inlay.blue, inlay.yellow, inlay.timber
local white = "#ece8f0"

function pictures.spr_inlay_chateau_mouse()
  box(-58, 8, 52, 7) line(5, -54, 14, -58, 46) line(5, -10, 14, -6, 46) box(-60, -22, 6, 32) solid(timber)
  for _, x in ipairs {-38, -24} do line(5, x, -10, x, 6) ellipse(x + 3, 6, 7, 3.5) end solid(red)
  blob(-56, -8, -50, -34, -32, -47, -14, -36, -8, -12, -14, -6, -22, -12, -30, -6, -40, -12, -48, -4) solid(white)
  line(8, -14, -18, 2, -26) line(8, -48, -20, -60, -34) solid(white)
  looks(-26, -30, 1, "wide", {1, 1}) ellipse(-25, -16, 4, 5) mark(inlay.dark)
  placed(50, 46, 0, -0.9, 0.9, house_mouse, "open")
end
function pictures.spr_inlay_chateau_pea()
  local skin = "#e8b898"
  line(6, 40, 38, 62, 38) ellipse(66, 34, 4, 7) solid(skin) line(6, -40, 40, -56, 44) solid(skin)
  for i, colour in ipairs {blue, bone, red, yellow, blue, red} do
    plate(-44 + i % 2 * 5, 34 - i * 10, 84, 11, 5) solid(colour)
  end
  circle(-56, 32, 11) solid(skin) looks(-56, 32, 0.7, "half", {-1, 0}, skin)
  polygon(-66, 24, -68, 10, -61, 17, -56, 8, -51, 17, -44, 10, -46, 24) solid(yellow)
  circle(0, -36, 10) solid "#98d060" looks(0, -37, 0.75, "wide", {0, -1})
end
function pictures.spr_inlay_chateau_wardrobe()
  box(-34, -46, 68, 92) solid(timber) box(-28, -40, 56, 80) mark "#3c2c40"
  line(3, -28, -34, 28, -34) mark(inlay.iron)
  polygon(-34, -46, -62, -42, -62, 46, -34, 46) polygon(34, -46, 62, -42, 62, 46, 34, 46) solid "#bc9060"
  circle(-56, 4, 3) circle(56, 4, 3) solid(yellow)
  line(4, -4, 20, -8, 40) line(4, 4, 20, 8, 40)
  line(4, 0, -4, 0, 20) for y = 2, 9, 7 do line(3, -10, y, 10, y) end solid(bone)
  line(4, 0, -2, -16, 4, -6, 20) line(4, 0, -2, 16, 4, 6, 20) solid(bone)
  polygon(-14, 18, 14, 18, 12, 32, -12, 32) solid(red) circle(-7, 21, 3) circle(7, 21, 3) solid(bone)
  inlay.skull(-2, -16, 0)
end
