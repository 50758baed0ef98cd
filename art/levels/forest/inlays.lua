-- Pictures in the ground of the allotments.

local solid, looks = inlay.solid, inlay.looks
local bone, timber, iron, yellow = inlay.bone, inlay.timber, inlay.iron, inlay.yellow

function pictures.spr_inlay_forest_vault()  -- a squirrel with a safe for its acorn
  inlay.burrow()
  plate(-2, -38, 60, 76, 6) solid(iron) box(8, -28, 40, 56) solid(inlay.dark)
  polygon(58, -38, 74, -30, 74, 30, 58, 38) solid(iron) circle(66, 0, 5) solid(yellow)
  box(14, 14, 28, 14) solid(inlay.red)
  ellipse(28, 3, 9, 11) solid(yellow) blob(17, -2, 20, -11, 28, -13, 36, -11, 39, -2) solid(timber)
  line(3, 28, -12, 30, -18) plain(timber)
  local fur = "#d08050"
  bend(19, -46, 30, -66, 10, -58, -18, -40, -22) solid(fur)
  ellipse(-32, 20, 15, 18) solid(fur)
  polygon(-34, -18, -30, -32, -24, -18) polygon(-22, -18, -16, -31, -13, -16)
  blob(-36, -8, -28, -20, -14, -18, -4, -6, -16, 4, -30, 4) solid(fur)
  looks(-20, -8, 0.6, "happy") line(5, -26, 14, -12, 12) solid(fur)
end
function pictures.spr_inlay_forest_gnome()
  local skin = "#e8b090"
  plate(-30, 16, 44, 28, 9) solid(inlay.blue) line(9, -24, 24, -38, 34) line(9, 8, 24, 30, 18, 40, -2) solid(inlay.blue)
  ellipse(-18, 44, 12, 4) ellipse(4, 44, 12, 4) solid(timber)
  blob(-28, 2, -24, -14, -8, -47, 8, -14, 12, 2) ellipse(-8, 2, 20, 14) solid(skin)
  blob(-30, 4, -8, 8, 14, 4, 8, 22, -8, 34, -24, 22) solid "#ece4e0" circle(-7, 4, 6) solid(skin)
  looks(-8, -7, 0.8, "half", {1, 0}, skin)
  placed(44, 0, 12, 1, 1, function() blob(-20, 4, -16, -10, 0, -44, 16, -10, 20, 4, 0, 7) solid(inlay.red) end)
  circle(40, -2, 6) solid(skin)
end
function pictures.spr_inlay_forest_beaver()
  inlay.burrow()
  polygon(24, -46, 56, -46, 54, -16, 42, -2, 26, -16) polygon(42, -2, 56, 18, 56, 40, 24, 40, 26, 18) solid "#e0c088"
  line(2, -40, -40, -28, -30, -34, -24, -22, -16) line(2, 4, -44, 0, -32, 8, -26) plain(inlay.dark)
  local fur = "#d08c60"
  placed(-56, 30, -16, 1, 1, function() ellipse(0, 0, 20, 8) solid "#8c7c94" end)
  ellipse(-22, 20, 24, 20) solid(fur)
  circle(-22, -16, 5) blob(-26, -4, -18, -18, 2, -18, 14, -4, 4, 8, -16, 8) solid(fur)
  box(4, 4, 5, 9) box(9.5, 4, 5, 9) solid "#f8f4e8" ellipse(14, -4, 5, 4) solid(inlay.dark)
  looks(-2, -11, 0.75, "wide", {0.4, -1})
end
