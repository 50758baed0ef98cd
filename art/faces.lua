-- Eyes and mouths, by the names that poses use. Each is drawn around its own middle.

-- `look` says where the pupils are: {1, 0} is ahead, {0, 1} down.
local function eyeball(x, width, height, pupil, look)
  ellipse(x, 0, width, height)
  thin "eye"
  ellipse(x + look[1] * (width - pupil * 0.8), look[2] * (height - pupil), pupil, pupil * 1.3)
  mark "ink"
end

eyes = {
  none = function() end,
  open = function(look) eyeball(-5.5, 5, 7.5, 2, look) eyeball(5, 5, 7.5, 2, look) end,
  wide = function(look)  -- the pupils move less, since small ones would be lost in the outline
    for _, x in ipairs {-6, 6.5} do eyeball(x, 6, 9.5, 1.6, {look[1] * 0.65, look[2] * 0.7}) end
  end,
  half = function(look, skin)  -- tired or unimpressed
    for _, x in ipairs {-5.5, 5} do
      eyeball(x, 5, 7.5, 2, {look[1], math.max(look[2], 0.45)})
      box(x - 6, -9, 12, 9) mark(skin or "white")
      line(1.6, x - 6, 0, x + 6, 0) mark "ink"
    end
  end,
  keen = function(look)  -- determined
    for side = -1, 1, 2 do
      blob(side * 0.5, -2, side * 9.5, -6.5, side * 10.5, 1, side * 6, 6.5, side, 4) thin "eye"
      ellipse(side * 5.3 + look[1] * 2.6, 1 + look[2] * 3, 2, 2.6) mark "ink"
      line(3, side, -2.5, side * 11, -8) dab "ink"
    end
  end,
  shut = function() bend(2, -10, 0, -5.5, 3, -1, 0) bend(2, 1.5, 0, 5.5, 3, 10, 0) dab "ink" end,
  happy = function() bend(2, -10, 3, -5.5, -4, -1, 3) bend(2, 1.5, 3, 5.5, -4, 10, 3) dab "ink" end,
  pinched = function() line(2, -10, -5, -2, 0, -10, 5) line(2, 10, -5, 2, 0, 10, 5) dab "ink" end,
  wink = function(look) eyeball(-5.5, 5, 7.5, 2, look) line(2, 10, -4, 2, 0, 10, 4) dab "ink" end,
  dizzy = function()
    for _, x in ipairs {-5.5, 5.5} do
      ellipse(x, 0, 5.5, 7) thin "eye"
      line(1.4, x - 3, -4, x + 3, 4) line(1.4, x + 3, -4, x - 3, 4) mark "ink"
    end
  end,
  fire = function()
    for _, x in ipairs {-5.5, 5.5} do ellipse(x, 0, 5, 7) thin "danger" ellipse(x, 2, 2.5, 4) mark "danger_light" end
  end,
}
local browless = {none = true, shut = true, happy = true, pinched = true, dizzy = true, keen = true, half = true}

-- Draws the eyebrows. A positive angle is a frown, a negative one worry.
function brows(kind, angle)
  if browless[kind] or angle == 0 then return end
  local up = kind == "wide" and -10.5 or -8
  for side = -1, 1, 2 do placed(side * 6, up, -side * angle, 1, 1, line, 3, -4, 0, 4, 0) end
  dab "ink"
end

mouths = {
  none = function() end,
  smile = function() bend(2, -7, -1, 0, 2.5, 8, -2) dab "ink" end,
  smirk = function() bend(2, -4, 1.5, 3, 1.5, 9, -3) dab "ink" end,
  flat = function() line(2, -5, 0, 6, 0) dab "ink" end,
  sad = function() bend(2, -6, 2.5, 0, -1.5, 6, 2) dab "ink" end,
  wobbly = function() bend(2, -8, 1, -4, -1, 0, 1, 4, -1, 8, 1) dab "ink" end,
  grit = function()
    blob(-9, -3, 0, -4, 10, -3, 9, 5, 0, 5, -9, 5) thin "eye"
    line(1.2, -10, 1, -5, -0.5, -1, 2, 3, -0.5, 7, 2, 10, 0) mark "ink"
  end,
  grin = function()
    blob(-11, -4, 0, -1, 12, -5, 9, 4, 0, 7, -8, 4) thin "eye"
    line(1.2, -4, -5, -4, 7) line(1.2, 3, -5, 3, 7) mark "white_shade"
  end,
  o = function() ellipse(1, 1, 3.5, 4) thin "mouth" end,
  open = function()
    blob(-7, -3, 1, -3.5, 9, -3, 7, 5, 0, 7, -5, 5) thin "mouth"
    ellipse(1, 6, 5, 3) mark "tongue"
  end,
  scream = function()
    blob(-10, -4, 1, -5, 12, -4, 12, 8, 1, 14, -9, 8) thin "mouth"
    ellipse(1, 13, 7, 5) mark "tongue"
    line(3.5, -11, -4, 13, -4) mark "eye"
  end,
  tongue = function()
    bend(2, -7, -1, 0, 1.5, 8, -2) dab "ink"
    ellipse(3, 5, 3.5, 5) thin "tongue"
  end,
  puffed = function() ellipse(1, 0, 2, 2.5) thin "mouth" ellipse(-11, 0, 4, 3) ellipse(13, 0, 4, 3) dab "nose" end,
}

for what, kinds in pairs {eyes = eyes, mouth = mouths} do
  setmetatable(kinds, {__index = function(_, name) error("there is no " .. what .. " \"" .. name .. "\"", 2) end})
end
