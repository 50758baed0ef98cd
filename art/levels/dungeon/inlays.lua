-- Pictures in the dungeon's ground.

local solid = inlay.solid

function pictures.spr_inlay_dungeon_noodle()  -- a noodle that could slip out between its bars
  plate(-70, -46, 112, 78, 6) solid(inlay.iron) box(-62, -38, 96, 62) mark(inlay.dark)
  for x = -54, -42, 6 do line(2, x, -32, x, -18) end line(2, -58, -20, -38, -30) plain(inlay.bone)
  bend(8, -56, 16, -38, 8, -28, 20, -8, 14, 0, 0, 10, 4) solid(inlay.yellow)
  for x = -46, 22, 17 do box(x - 2.5, -40, 5, 66) end solid(inlay.iron)
  bend(8, 2, 0, 16, -2, 34, 0, 50, 12, 56, 24) circle(57, 27, 10) solid(inlay.yellow)
  placed(58, 23, 0, 0.85, 0.85, function() eyes.half({0, 1}, inlay.yellow) placed(0, 12, 0, 0.8, 0.8, mouths.sad) end)
end
function pictures.spr_inlay_dungeon_key()  -- a skeleton reaches for a key, with a mouse in its ring
  box(-74, -44, 56, 86) solid(inlay.dark)
  line(4, -48, 8, -50, 26, -60, 40) line(4, -50, 26, -36, 40) inlay.ribs(-60, -40, 14, 6) solid(inlay.bone)
  for _, x in ipairs {-74, -54, -20} do box(x, -44, 4, 86) end box(-78, -46, 64, 6)
  box(-78, 38, 64, 6) solid(inlay.iron)
  inlay.skull(-36, -14, 0)
  line(4, -46, 12, -30, 18, 6, 12) for y = 7, 17, 5 do line(2.5, 4, 12, 14, y) end solid(inlay.bone)
  line(2, 44, -46, 44, -28) plain(inlay.iron)
  circle(44, -4, 26) solid(inlay.yellow) circle(44, -4, 20) erase()
  placed(41, 16, -6, 0.9, 0.9, house_mouse, "happy")
  box(41, 20, 6, 26) box(46, 30, 9, 5) box(46, 39, 9, 6) solid(inlay.yellow)
end
function pictures.spr_inlay_dungeon_snail()  -- a snail, behind bars in its own shell
  blob(-70, 40, -60, 33, -30, 24, 24, 24, 40, 30, 46, 41) solid "#c8b878"
  circle(-10, -6, 39) solid "#d88850" bend(4, -38, 14, -42, -14, -20, -37, 8, -36, 24, -12, 18, 14) mark "#a86038"
  plate(-35, -24, 50, 42, 6) solid(inlay.dark)
  line(4, -17, 8, -19, -8) line(4, -3, 8, -1, -8) ellipse(-10, 15, 15, 12) mark "#c8b878"
  for _, x in ipairs {-19.5, -0.5} do circle(x, -11, 7) mark "#f0ece0" circle(x, -7.5, 2.5) mark(inlay.dark) end
  placed(-10, 12, 0, 0.8, 0.8, mouths.sad)
  for x = -29, 9, 19 do box(x - 2, -25, 4, 46) end solid(inlay.iron)
  bend(3, 38, 34, 44, 28, 52, 32) plain(inlay.iron)
  circle(63, 29, 13) solid(inlay.iron)
  circle(59, 25, 3) mark(inlay.bone)
end
