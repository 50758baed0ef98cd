-- Pictures in the moon's ground.

local solid, looks = inlay.solid, inlay.looks
local bone, red, yellow, timber = inlay.bone, inlay.red, inlay.yellow, inlay.timber

function pictures.spr_inlay_space_ice()
  plate(-42, 10, 62, 38, 14) solid(bone) plate(-58, 10, 17, 34, 5) solid(inlay.iron)
  circle(-8, -14, 32) solid(bone) circle(-2, -14, 26) solid "#8cb0cc"
  circle(-5, -11, 17) solid "#e0a888" looks(0, -15, 0.9, "wide", {1, 0.2}) ellipse(4, -1, 4, 5) mark(inlay.dark)
  line(10, 8, 28, 48, 34, 60, 10) solid(bone)
  blob(14, -26, 26, -36, 42, -30, 44, -12, 32, -2, 24, 2, 24, 20, 18, 20, 17, 2, 12, -8) solid(inlay.pink)
  polygon(45, -32, 68, 8, 32, -2) solid(timber) circle(60, 8, 7) solid(bone)
end
function pictures.spr_inlay_space_coat()  -- several aliens in one coat
  local function head(y, eye, look) ellipse(0, y, 14, 11) solid "#90c068" looks(0, y, 0.75, eye, look) end
  for _, x in ipairs {-14, 12} do ellipse(x + 2, 44, 9, 4) end solid "#90c068"
  polygon(-20, -18, 20, -18, 38, 42, -38, 42) solid(timber)
  line(11, -18, -10, -42, 8, -34, 22) line(11, 18, -10, 44, 2, 54, -8) solid(timber)
  box(46, -26, 26, 17) solid(bone) box(50, -22, 18, 3) box(50, -16, 12, 3) mark(inlay.dark)
  circle(57, -8, 5) solid "#90c068"
  head(-24, "half") bend(5, -12, -15, -5, -19, 0, -17, 5, -19, 12, -15) plain(inlay.dark)
  box(-26, -36, 52, 5) box(-15, -48, 30, 13) solid "#7c7898" box(-15, -40, 30, 4) mark(red)
  ellipse(0, 4, 17, 12) ellipse(0, 30, 17, 12) mark(inlay.dark) head(5, "open") head(31, "wide", {1, 0})
end
function pictures.spr_inlay_space_cow()  -- a cow that has got stuck on the moon
  circle(0, 14, 33) solid(yellow) circle(-12, 22, 7) circle(12, 34, 5) circle(16, 12, 4) mark "#b89040"
  local white = "#ece4d8"
  for _, x in ipairs {-36, -26, 24, 34} do line(6, x * 0.8, -20, x, 8) end solid(white)
  bend(3, -34, -26, -48, -22, -50, -4) plain(white)
  blob(-36, -20, -26, -36, 0, -42, 26, -36, 36, -20, 24, -14, 0, -20, -24, -14) solid(white)
  ellipse(-14, -30, 9, 7) ellipse(14, -24, 8, 6) mark(inlay.dark)
  polygon(38, -34, 34, -44, 44, -38) polygon(56, -36, 64, -44, 60, -32) solid(bone)
  blob(34, -30, 48, -38, 62, -30, 60, -14, 64, -2, 50, 4, 40, -4, 42, -16) solid(white)
  ellipse(52, -4, 12, 8) solid(inlay.pink)
  looks(50, -22, 0.7, "half", {0, 1}, white)
end
