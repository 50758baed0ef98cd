-- Granny, who explains the controls. Her rocking chair stands on (0, 0), and she looks to the right.

local function chair()
  bend(6, -44, -12, -22, -4, 0, -2, 22, -4, 44, -12) paint "wood_dark"
  line(6, -24, -6, -26, -30) line(6, 22, -6, 22, -30) line(7, -27, -30, -40, -92) circle(-41, -96, 6)
  line(7, -28, -29, 26, -29) paint "wood"
end

local function body()
  for x = 26, 34, 8 do
    line(5, x - 4, -30, x + 2, -16) thin "pale"
    ellipse(x + 7, -13, 9, 5) thin "tongue" circle(x + 12, -18, 3) thin "white"
  end
  blob(-26, -32, -28, -56, -8, -66, 12, -52, 32, -44, 34, -26, 10, -26) paint "cap"
  for i = 0, 8 do circle(-18 + i * 6, -32 - i % 2 * 9, 1.5) end mark "white"
  blob(-30, -50, -26, -68, -6, -74, 14, -64, 14, -50, -8, -44) paint "bow"
  for x = -28, 12, 7 do circle(x, -47 - math.abs(x + 8) / 5, 2.5) end thin "white"
end

local function head(awake, talks)
  line(2, -26, -40, 4, -22) line(2, 8, -44, -16, -20) thin "brass"
  circle(-8, -28, 10) paint "white"
  circle(-14, -6, 10) circle(-6, -15, 11) circle(8, -15, 10) paint "white"
  ellipse(2, 2, 18, 15) circle(10, 13, 7) paint "pale"
  circle(-8, 7, 4) mark "tongue"
  circle(-14, -6, 6) circle(-6, -13, 6) circle(4, -14, 6) dab "white"
  if talks or not awake then ellipse(9, 13, awake and 5 or 3, 4) thin "mouth" box(8, 9, 3, 3) mark "white"
  else bend(1.5, 3, 11, 9, 14, 15, 11) plain "ink" end
  for x = 1, 18, 17 do  -- glasses make her eyes look very large
    circle(x, -2, 7.5) cover("anywhere", "white", "water", 1, 2, "ink", 2)
    if awake then ellipse(x + 2, -2, 3, 4) mark "ink" circle(x + 1, -4, 1.2) mark "white"
    else bend(1.5, x - 5, -2, x, 1, x + 5, -2) mark "ink" end
  end
  ellipse(12, 6, 4.5, 3.5) thin "nose"
end

local function book(angle)
  placed(14, -47, angle, 1, 1, function()
    polygon(-15, 2, 0, -9, 15, 2) thin "carton" line(4, -15, 0, 0, -10, 15, 0) thin("sauce", "sausage_dark")
  end)
end

local function in_chair(draw)
  return function(frame, row)
    local t = frame / row.frames
    placed(wave(t) * 2, 46, wave(t) * 3, 1, 1, function() chair() body() draw(t, frame) end)
  end
end

pictures.spr_tutorialgranny_sleep = in_chair(function(t)
  placed(-10, -80, -22 + wave(t) * 3, 1, 1, head, false)
  book(6)
  bend(7, -10, -60, -14, -44, -10, -30) paint "bow" circle(-9, -25, 5) paint "pale"
  for i = 0, 1 do
    local up = (t + i) / 2
    letter("Z", {left = 20 + up * 18, top = -96 - up * 30, unit_x = 1.3 + up * 1.4, unit_y = 1 + up, width = 2.5})
  end
  thin "white"
end)

pictures.spr_tutorialgranny_talk = in_chair(function(t, frame)  -- granny beats time with the rolling pin
  placed(-2, -84 + frame % 2, 4, 1, 1, head, true, frame % 3 > 0)
  book(-4)
  bend(7, 0, -58, 20, -56, 34, -66) paint "bow"
  placed(36, -68, 20 + wave(t) * 22, 1, 1, function()
    line(4, 0, 4, 0, -46) thin "wood_dark" plate(-5.5, -39, 11, 30, 3) paint("wood_light", "wood")
    circle(0, 0, 5.5) paint "pale"
  end)
end)

function pictures.spr_grannypizzasign()  -- tally marks on a board
  line(5, -26, 0, -32, 29) line(5, 26, 0, 32, 29) paint "wood"
  plate(-42, -36, 84, 52, 4) paint "wood" box(-36, -30, 72, 40) thin "#2c4c44"
  word("SO FAR", 0, -26, 2, 2) for x = -26, -8, 6 do line(2, x, -7, x, 5) end line(2, -30, 3, -4, -5)
  line(2, 6, -7, 6, 5) line(2, 12, -7, 13, 5) mark "white"
end
