-- A marshal with a board at each hole. He gets hit by more balls from hole to hole.

local flat, soft, looks, words_of, lettering = props.flat, props.soft, props.looks, props.words_of, props.lettering

-- `hole` is how many balls have hit the marshal.
local function board(hole, text, colour)
  local wide, high = 98 - hole * 6, 58 - hole * 4
  line(4, 30, -96, 34, -150) soft "wood"
  placed(34, -148, hole * 2 - 4, 1, 1, function()
    plate(-wide / 2, -high, wide, high, 4) soft "paper" lettering(words_of(text), wide - 8, 4 - high, -4, colour)
  end)
end
local function marshal(hole, shouts, frame)
  for side = -1, 1, 2 do line(11, side * 10, -36, side * 11, -6) end soft "dark"
  if hole > 3 then
    plate(2, -36, 19, 34, 5) soft "paper"
    line(2, 4, -26, 20, -20) line(2, 4, -14, 20, -10) flat "iron"
  end
  if hole > 7 then line(5, -40, -76, -34, 0) line(5, -46, -76, -32, -76) soft "wood" end
  plate(-23, -90, 46, 58, 11) soft "red" box(-2, -84, 4, 48) flat "gold" polygon(-9, -90, 9, -90, 0, -74) flat "paper"
  if hole > 2 then bend(11, -18, -78, -26, -58, 4, -54) soft "paper" line(3, -18, -60, 12, -88) flat "paper"
  else line(11, -18, -80, -30, -60, -20, -44) soft "red" end
  if hole > 5 then plate(-22, -62, 44, 18, 4) soft "paper" end
  line(11, 16, -80, 32, -98) soft "red" circle(32, -98, 8) soft(hole > 4 and "paper" or "pink")
  placed(0, -106 - (shouts and frame % 2 * 3 or 0), hole > 6 and -8 or 0, 1, 1, function()
    circle(0, 0, 20) soft "pink" ellipse(-4, 6, 14, 5) flat "paper"
    looks(2, -3, 0.85, shouts and "wide" or "shut", shouts and "scream" or "flat")
    blob(-22, -8, -17, -22, 0, -26, 17, -22, 20, -9) soft "green" box(-22, -11, 54, 5) soft "green"
    if hole > 1 then line(7, -20, -14, 20, -4) soft "paper" end
    if hole > 4 then line(7, -19, 2, 18, -14) soft "paper" end
    if hole > 6 then circle(14, -26, 7) soft "pink" end
  end)
  board(hole, shouts and "golf_fore" or "golf_quiet", shouts and "red" or "green")
end
for hole = 1, 9 do
  pictures["spr_golf_marshal" .. hole] = function(frame) marshal(hole, false, frame) end
  pictures["spr_golf_fore" .. hole] = function(frame) marshal(hole, true, frame) end
end
