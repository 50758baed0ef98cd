-- Pictures in the ice.

local solid, looks, red, yellow = inlay.solid, inlay.looks, inlay.red, inlay.yellow
local white, ice = "#ece8e4", "#9cc4dc"

function pictures.spr_inlay_freezer_bath()  -- a snowman in a bathtub
  for _, x in ipairs {-46, -26, 40} do bend(4, x, -8, x + 6, -18, x, -28, x + 6, -40) end plain "#8c94a8"
  box(-54, 36, 10, 10) box(44, 36, 10, 10) solid(yellow)
  blob(-64, -2, 64, -2, 60, 24, 40, 40, -40, 40, -60, 24) solid(white)
  ellipse(0, -2, 62, 11) solid(ice)
  ellipse(6, -16, 24, 5) box(-10, -46, 32, 30) solid "#7c7898" box(-10, -24, 32, 6) mark(red)
  circle(-4, -5, 3.5) circle(14, -5, 3.5) solid(inlay.dark) polygon(4, -3, 6, 5, 38, 4) solid "#e08848"
  bend(8, -44, -2, -48, 10, -44, 28) solid(red)
end
function pictures.spr_inlay_freezer_tongue()
  box(54, 14, 7, 32) solid(inlay.timber) plate(38, -46, 38, 64, 17) solid "#e08848" box(48, -34, 5, 40) mark "#f0b070"
  bend(7, -22, -14, 10, -6, 40, -14) solid(inlay.pink)
  ellipse(-60, 42, 12, 4) ellipse(-34, 42, 12, 4) solid(yellow)
  placed(-44, 8, -14, 1, 1, function()
    line(9, 12, -8, 28, 4) line(9, -12, -8, -28, -2) solid "#485070"
    ellipse(0, 4, 21, 32) circle(2, -28, 17) solid "#485070" ellipse(5, 8, 14, 25) mark(white)
    polygon(14, -34, 34, -32, 14, -25) polygon(14, -22, 32, -12, 12, -16) solid(yellow)
    looks(6, -34, 0.75, "wide", {1, 0.5})
  end)
end
function pictures.spr_inlay_freezer_match()
  ellipse(-10, 6, 68, 40) plain "#405878" plate(-4, -40, 80, 80, 8) solid(ice)
  polygon(12, 18, 62, 18, 62, -8, 50, -18) solid(yellow) circle(34, 10, 5) circle(52, 0, 4) mark "#b88c38"
  line(3, 4, -30, 4, -8) line(3, 12, -32, 22, -32) mark(white) ellipse(18, 42, 44, 4) plain(ice)
  placed(-48, 42, 0, 1.35, 1.35, house_mouse, "half")
  line(3, -30, 24, -16, 8) plain(inlay.timber) blob(-21, 6, -18, -4, -14, -14, -9, -2, -10, 8, -16, 11) solid "#f0a048"
end
