-- The hen, and the traces of the player's blows with her.

-- The hen stands on (0, 0). A pose may have: sits, step, neck (how much longer it is), wing (its angle), screams, eyes,
-- look.
function hen(pose)
  local neck, step = pose.neck or 0, wave(pose.step or 0) * 6
  if not pose.sits then
    line(3, -3, -14, -3 + step, -2, 3 + step, -2) line(3, 4, -14, 4 - step, -2, 10 - step, -2) thin "danger_light"
  end
  placed(0, pose.sits and -12 or -24, 0, 1, 1, function()
    local x, y = 11 - math.min(neck, 8), -20 - neck
    circle(x - 6, y - 10, 4) circle(x - 1, y - 13, 4.5) circle(x + 5, y - 11, 4) ellipse(x + 7, y + 11, 3, 5)
    thin("sauce", "sausage_dark")
    ellipse(-2, 0, 19, 13) polygon(-14, -7, -25, -20, -24, -9, -31, -10, -26, -2, -17, 8)
    line(11, 8, -3, x, y) circle(x, y, 9.5) paint "white"
    local gape = pose.screams and 6 or 0
    polygon(x + 7, y + 3, x + 18, y + 6 + gape, x + 7, y + 8)
    polygon(x + 7, y - 1, x + 20, y + 4 - gape, x + 7, y + 4)
    thin "danger_light"
    face({eyes = pose.eyes or "wide", look = pose.look or {0.6, 0}, brow = -24, mouth = "none", t = pose.step or 0},
         x + 1, y - 3, 0.62, "white")
    placed(3, -3, pose.wing or -8, 1, 1, blob, 3, 0, -6, -5, -23, -3, -17, 2, -19, 6, -5, 8)
    thin("white", "white_shade")
  end)
end

local function hen_pictures(rows)
  for name, pose_of in pairs(rows) do
    pictures[name] = function(frame, row)
      local pose = pose_of(frame / row.frames, frame)
      local squash = pose.squash or 0
      placed(0, 46, 0, 1 + squash / 2, 1 - squash, hen, pose)
    end
  end
end

hen_pictures {
  spr_mortidle = function(t) return {look = {t < 0.5 and 1 or -1, 0}, neck = math.abs(wave(t)) * 4} end,
  spr_mortwalk = function(t) return {step = t, neck = wave(t * 2) * 2} end,
  spr_mortspawn = function(t) return {squash = -0.12, neck = 6, screams = true, wing = wave(t * 2) * 50 + 20} end,
  spr_mortfall = function(t) return {screams = true, look = {0, 1}, step = t, wing = 40 + wave(t) * 40} end,
  spr_mortland = function(t) return {squash = 0.45 * (1 - t), eyes = "pinched"} end,
}

function pictures.spr_duva_dead()  -- roasted
  for x = 8, 18, 10 do line(3, x - 4, 0, x + 4, -16) circle(x + 5, -18, 3) end thin "white"
  ellipse(2, 6, 20, 13) ellipse(10, -2, 8, 8) paint "crust"
  circle(-22, -10, 3.5) circle(-17, -12, 3.5) thin "sauce"
  circle(-19, -2, 8.5) paint "white"
  polygon(-25, 0, -30, 8, -21, 5) thin "danger_light"
  face({eyes = "dizzy", mouth = "none", look = {0, 0}, brow = 0}, -18, -3, 0.5, "white")
end

-- Each arc covers the area that the swing hits: 72 by 48.
for name, turned in pairs {spr_mortswing = 0, spr_mortswingup = -90, spr_mortswingdown = 90} do
  pictures[name] = function(frame)
    placed(0, 0, turned, 1, 0.36, swoosh, 0, 0, 72, -85 + frame * 22, 85, 34 - frame * 7)
    thin "white"
  end
end
