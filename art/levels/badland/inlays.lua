-- Pictures in the desert's ground.

local solid = inlay.solid

function pictures.spr_inlay_badland_fish()  -- a fish with a suitcase, and a bowl of water on its head
  line(5, -12, 20, -16, 40, -6, 40) line(5, 6, 20, 16, 38, 26, 36) solid(inlay.yellow)
  polygon(-34, 4, -62, -14, -56, 8, -60, 26) blob(-40, 4, -14, -22, 20, -20, 34, -2, 16, 20, -14, 24) solid "#dc8c54"
  for x = -16, 0, 8 do bend(2, x, -8, x + 4, 0, x, 8) end mark "#a86038"
  circle(26, -10, 27) cover("anywhere", "#8cb8d8", "#8cb8d8", 0, 0, inlay.dark, 1) box(-2, -40, 60, 12) erase()
  blob(2, -14, 18, -22, 38, -18, 47, -4, 34, 8, 6, 10) mark "#dc8c54" ellipse(26, -27, 21, 4) solid "#c8e0f0"
  inlay.looks(30, -10, 0.9, "half", {1, 0}, "#dc8c54")
  line(4, 2, 14, -30, 22) solid "#dc8c54" box(-46, 20, 30, 20) solid(inlay.timber)
end
function pictures.spr_inlay_badland_snake()
  bend(9, -76, 30, -66, 36, -52, 22, -40, 10) solid "#78b060"
  polygon(-44, 6, -34, 4, -30, -22, -14, -42, 4, -44, 8, -10, 8, 20, 4, 46, -14, 44, -30, 28, -36, 12) solid "#78b060"
  for y = -24, 32, 14 do line(2, -34, 6, 6, y + 2) end mark "#4c7c44"
  line(11, 4, 2, 44, 2) solid "#78b060" ellipse(54, 0, 18, 13) solid "#78b060" inlay.looks(54, -8, 0.8, "wide")
  bend(4, 62, 6, 74, 6, 76, -4, 70, -8) solid(inlay.red)
end
function pictures.spr_inlay_badland_cactus()  -- a cactus that has burst one balloon and holds the next
  inlay.burrow()
  line(16, -6, 32, -6, -14) line(9, -8, 20, -34, 20, -34, 0) line(9, -4, 12, 22, 12, 22, -6) solid "#68a05c"
  for y = -10, 26, 11 do line(1.5, -14, y, -18, y - 3) line(1.5, 2, y + 4, 6, y + 1) line(1.5, -5, y + 3, -5, y) end
  plain(inlay.bone)
  polygon(-16, -22, 4, -22, -6, -42) solid(inlay.yellow)
  inlay.looks(-5, -8, 0.8, "wide", {1, -0.5}) placed(-5, 5, 0, 0.8, 0.8, mouths.sad)
  line(1.5, 22, -6, 46, -18) plain(inlay.bone)
  ellipse(52, -26, 13, 15) polygon(47, -9, 52, -13, 57, -9) solid(inlay.red)
  bend(1.5, -34, 0, -44, 16, -42, 32) plain(inlay.bone)
  polygon(-52, 32, -42, 28, -32, 32, -36, 40, -41, 35, -47, 40) solid(inlay.blue)
end
