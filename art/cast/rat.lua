-- The rider's rat, as large as a pony. It stands on (0, 0) and looks to the right.
-- `legs` is "stand", "trot", "blur" or "leap". The other fields are those of a face.

local function paws(pose, side)
  if pose.legs == "blur" then
    ellipse(0, -7, 34, 7) paint "ham"
    for i = 0, 2 do box(14 - (pose.t * 2 + i / 3) % 1 * 50, i * 3 - 11, 16, 1.5) end
    return mark "ham_shade"
  end
  for _, x in ipairs {-20, 14} do
    local phase, ahead, lift = pose.t + x / 70 + side / 8, side * 3, 0
    if pose.legs == "trot" then ahead, lift = wave(phase) * 11, math.max(0, wave(phase + 0.25)) * 6 end
    if pose.legs == "leap" then ahead, lift = x + side * 3, 6 end
    line(5, x, -14, x + ahead, -4 - lift) ellipse(x + ahead + 3, -3 - lift, 6.5, 3) paint "ham"
  end
end

function rat_head(pose)
  circle(2, -17, 9) paint "fur"
  blob(-13, -6, -2, -13, 12, -8, 27, 2, 24, 8, 2, 12, -11, 8) paint "fur"
  circle(-11, -15, 10) paint "fur" circle(-11, -15, 6) mark "ham"
  if pose.mouth == "scream" then blob(6, 7, 22, 7, 18, 19, 8, 17) thin "mouth" end
  box(15, 8, 7, 7) thin "eye" line(1, 18.5, 8, 18.5, 15) mark "ink"
  circle(27, 2, 4) thin("ham", "ham_shade")
  line(1, 15, 3, 2, 5) line(1, 15, 5, 4, 10) dab "ink"
  face({eyes = pose.eyes, look = pose.look or {1, 0}, brow = 0, mouth = "none", t = pose.t}, 6, -6, 0.62, "fur")
end

function rat(pose)
  local sway, flies = wave(pose.t) * 4, pose.legs == "blur" or pose.legs == "leap"
  local tail = flies and {-52, sway - 18, -66, -16} or {-52, -24, sway - 47, -36}
  bend(4, -28, -16, -42, -13 - sway / 2, table.unpack(tail))
  paint "ham"
  paws(pose, 1)
  blob(-33, -14, -27, -32, -6, -36, 18, -32, 26, -16, 14, -7, -20, -7) paint "fur"
  ellipse(0, -7, 20, 6) mark "dust_shade"
  if pose.legs ~= "blur" then paws(pose, -1) end
  placed(28, -27 + sway / 4, pose.nod or 0, 1, 1, rat_head, pose)
end

-- ---- Without the rider, the picture has room only for the rat's head and haunches ----

local function curled(pose)
  bend(3.5, -12, 8, -4, 18, 12, 15, 19, 2) paint "ham"
  circle(0, 0, 15) paint "fur"
  placed(1, -2, 30, 0.62, 0.62, rat_head, pose)
end

function sitting_rat(pose)
  bend(3.5, -10, -4, -22, -3, -26 + wave(pose.t) * 4, -16) paint "ham"
  blob(-15, -2, -11, -22, 8, -24, 13, -2) paint "fur" ellipse(5, -9, 6, 8) mark "dust_shade"
  ellipse(-2, -2, 6, 2.5) ellipse(12, -2 - math.max(0, wave(pose.t * 2)) * 3, 6, 2.5) paint "ham"  -- one foot taps
  placed(1, -28, pose.nod or 0, 0.75, 0.75, rat_head, pose)
end

local function alone(look, draw)
  pictures["spr_lonebrick_" .. look] = function(frame, row) draw(frame / row.frames) end
end
alone("wait", function(t) placed(0, 46, 0, 1, 1, sitting_rat, {t = t, eyes = "bored"}) end)
alone("roll", function(t) placed(0, 29, t * 360, 1, 1, curled, {t = t, eyes = "pinched"}) end)
alone("comeback", function(t) placed(0, 42, -8, 0.6, 0.6, rat, {t = t, legs = "leap", eyes = "happy"}) end)
alone("hurt", function(t) placed(0, 0, 0, 0.7, 1.5, curled, {t = t, eyes = "spiral", mouth = "scream"}) end)
