-- Pictures in the castle's ground.

local solid = inlay.solid
local scales, steel = "#78b060", "#c4ccd8"

function pictures.spr_inlay_medieval_hoard()  -- a dragon with one coin
  inlay.burrow()
  polygon(6, -10, 20, -42, 34, -30, 46, -38, 48, -10) solid "#58884c"
  line(9, 40, 12, 62, 10, 66, 26, 44, 34) ellipse(24, 12, 34, 24) solid(scales)
  line(12, 8, 6, -14, -12, -24, -6) blob(-12, -18, -30, -24, -36, -10, -58, -2, -56, 8, -30, 10, -14, 2) solid(scales)
  polygon(-20, -18, -12, -34, -10, -16) solid(inlay.bone)
  inlay.looks(-29, -10, 0.65, "keen", {-1, 1}) circle(-52, 0, 1.5) mark(inlay.dark)
  circle(-36, 27, 10) solid(inlay.yellow) circle(-36, 27, 6) mark "#b88c38"
  line(8, 12, 20, -10, 34, -28, 33) solid(scales)
end
function pictures.spr_inlay_medieval_sword()  -- a mouse screws the sword to the stone from below
  inlay.burrow()
  line(6, -16, -45, -16, -30) line(6, -32, -28, 0, -28) solid(inlay.yellow)
  polygon(-22, -25, -10, -25, -10, 34, -16, 42, -22, 34) solid(steel)
  blob(-62, -4, -54, -20, -16, -22, 20, -20, 30, -4, 18, 8, -50, 8) solid(inlay.iron)
  line(2, -48, -8, -38, -14) line(2, 8, -2, 18, -8) mark "#707890"
  box(-32, 12, 32, 14) solid(inlay.yellow) for x = -24, -9, 15 do box(x, 12, 2, 14) end mark "#b88c38"
  placed(45, 42, 0, -1, 1, house_mouse, "happy")
  line(6, 10, 19, 26, 27) line(4, 2, 10, 10, 15) line(4, 2, 27, 10, 22) solid(inlay.red)
end
function pictures.spr_inlay_medieval_tin()  -- knights in a tin
  plate(-60, -34, 120, 80, 18) solid(inlay.iron) plate(-53, -27, 106, 66, 13) mark(inlay.dark)
  for i, plume in ipairs {inlay.red, inlay.yellow, inlay.blue} do
    placed(i * 34 - 68, 6, i == 2 and 180 or 0, 1, 1, function()
      line(5, -6, 22, -7, 30) line(5, 6, 22, 7, 30) plate(-13, -4, 26, 28, 8) solid(steel)
      bend(6, -1, -24, 8, -29, 14, -22) solid(plume)
      blob(-12, -4, -13, -18, 0, -25, 13, -18, 12, -4) solid(steel)
      box(-8, -16, 18, 4) for x = -3, 5, 4 do box(x, -9, 2, 4) end mark(inlay.dark)
    end)
  end
  plate(-64, -46, 128, 17, 8) solid(inlay.iron) box(-58, -40, 116, 2) mark "#707890"
  line(4, 64, -38, 70, -38) circle(73, -38, 5) solid(inlay.yellow) circle(73, -38, 2) erase()
end
