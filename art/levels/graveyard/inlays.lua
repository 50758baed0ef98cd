-- Pictures in the cemetery's ground.

local solid = inlay.solid

local function coffin(top, high)
  polygon(-76, top + high / 2, -62, top, 60, top, 76, top + 8, 76, top + high - 8, 60, top + high, -62, top + high)
  solid(inlay.timber)
  polygon(-70, top + high / 2, -59, top + 5, 58, top + 5, 71, top + 11, 71, top + high - 11,
          58, top + high - 5, -59, top + high - 5)
  mark(inlay.dark)
end
-- A skeleton plays the trumpet, and its neighbour knocks on the wall
function pictures.spr_inlay_graveyard_neighbours()
  coffin(-46, 50) coffin(6, 40)
  line(4, -34, -6, 30, -6, 62, -10) line(4, -34, -6, -30, -14, -14, -10, -8, -22) solid(inlay.bone)
  line(4, -22, -26, 28, -26) line(4, -8, -18, 34, -18) polygon(24, -30, 44, -38, 44, -14, 24, -22) solid(inlay.yellow)
  inlay.skull(-38, -26, -6)
  line(4, -30, 34, 30, 34, 62, 36) line(4, -24, 32, -14, 22, -2, 24) solid(inlay.bone)
  line(4, -2, 14, 0, 34) solid(inlay.timber) plate(-12, 8, 20, 8, 2) solid(inlay.yellow)
  placed(-42, 26, -8, 0.85, 0.85, inlay.skull, 0, 0, 0)
  for x = -1, 1, 2 do line(2, -2 + x * 15, 10, -2 + x * 21, 7) line(2, -2 + x * 14, 14, -2 + x * 21, 15) end
  plain(inlay.bone)
end
function pictures.spr_inlay_graveyard_dog()
  line(5, -50, -10, 8, -12, 28, -24) line(4, -50, -10, -60, -30, -74, -34)
  for x = -30, 0, 8 do bend(3, x, -10, x - 4, 2, x + 2, 12) end
  line(5, -50, -8, -56, 14, -50, 42, -42, 42) line(5, -44, -8, -34, 14, -38, 42, -30, 42)
  line(5, 8, -10, 6, 16, 8, 42, 16, 42)
  polygon(28, -34, 20, -14, 34, -22) solid(inlay.bone)
  blob(26, -30, 34, -44, 48, -40, 70, -28, 70, -20, 46, -20, 32, -18) solid(inlay.bone)
  circle(44, -31, 4) circle(68, -27, 2.5) mark(inlay.dark) for x = 50, 64, 5 do box(x, -23, 1.5, 5) end mark(inlay.dark)
  line(5, 42, -13, 58, -18, 73, -13, 77, -5) circle(42, -13, 4) solid(inlay.bone)
  line(6, 20, -24, 28, -12) solid(inlay.red) circle(27, -6, 4) solid(inlay.yellow)
end
function pictures.spr_inlay_graveyard_snooze()  -- a hand comes out of a coffin and reaches for an alarm clock
  polygon(-74, 2, 18, 2, 12, 42, -68, 42) solid(inlay.timber) polygon(-74, 2, 18, 2, 16, 12, -72, 12) mark(inlay.dark)
  inlay.looks(-20, 3, 0.9, "half", {1, 0}, inlay.bone) box(-32, 22, 24, 4) box(-22, 16, 4, 20) plain "#805c40"
  polygon(-78, -2, -74, -10, 22, -26, 26, -16, -74, 4) solid(inlay.timber)
  circle(48, 18, 23) solid(inlay.red)
  line(5, 34, 36, 28, 43) line(5, 62, 36, 68, 43) solid(inlay.red)
  circle(48, 18, 17) solid(inlay.bone)
  line(2.5, 48, 18, 48, 6) line(2.5, 48, 18, 56, 22) mark(inlay.dark)
  for x = 34, 62, 28 do circle(x, -6, 8) end solid(inlay.yellow)
  line(5, 2, 0, 16, -20, 46, -24, 48, -12) for x = 40, 56, 4 do line(3, 48, -13, x, -6) end solid(inlay.bone)
  for side = -1, 1, 2 do
    for i = 0, 1 do line(2, 48 + side * (25 + i * 2), -8 - i * 12, 48 + side * (30 + i), -12 - i * 16) end
  end
  plain(inlay.yellow)
end
