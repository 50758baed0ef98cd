-- Faces of enemies, and of everything else that is alive but no person. They know the names in faces.lua, and some more
-- that would be too much for the chef. Each face is drawn around the place between its eyes, and looks to the right.

local function eyeball(x, y, width, height)
  ellipse(x, y, width, height)
  thin "eye"
end

-- An eye whose lid comes down to `height`, and slopes down by `slope` towards the right.
local function lidded(x, pose, skin, height, slope)
  eyeball(x, 0, 5.5, 7)
  ellipse(x + pose.look[1] * 2.5, 2 + pose.look[2] * 2, 2, 2.6) mark "ink"
  polygon(x - 7, -9, x + 7, -9, x + 7, height + slope, x - 7, height - slope) mark(shade(skin))
  line(2, x - 7, height - slope, x + 7, height + slope) mark "ink"
end

local function spiral(x, size, t)
  eyeball(x, 0, size, size + 0.5)
  local points = {}
  for i = 0, 8 do
    local turned, reach = (i / 5 + t) * 2 * math.pi, i / 8 * (size - 0.5)
    table.insert(points, x + math.cos(turned) * reach)
    table.insert(points, math.sin(turned) * reach)
  end
  bend(1.2, table.unpack(points)) mark "ink"
end

-- An eye that pops out of the head like a telescope.
local function popped(x, y, out)
  for i = 0, 2 do eyeball(x + out * i / 2, y - out * i / 7, 4 + i * 2.2, 6 + i * 3) end
  x, y = x + out, y - out / 3.5
  line(1, x - 9, y - 4, x - 5, y - 2, x - 3, y - 4) line(1, x - 8, y + 6, x - 4, y + 4) mark "scarf"
  circle(x + 4, y, 1.6) mark "ink"
end

local foe_eyes = {
  glare = function(pose, skin)
    lidded(-5.5, pose, skin, -2, 3.5) lidded(5.5, pose, skin, -2, -3.5)
    line(3, -12, -8, 0, -2, 12, -8) dab "ink"
  end,
  bored = function(pose, skin) lidded(-5.5, pose, skin, -0.5, 0) lidded(5.5, pose, skin, -0.5, 0) end,
  spiral = function(pose) spiral(6.5, 6, -pose.t) spiral(-6, 7.5, pose.t) end,
  popped = function(pose)
    local out = ({14, 24, 17, 27})[pose.frame % 4 + 1]
    popped(6, -3, out + 4) popped(-6, 0, out - 3)
  end,
  beaten = function()  -- a black eye, and one that hangs out on a spring
    ellipse(-6, 0, 7, 7) thin "bruise"
    line(2, -10, -4, -2, 4) line(2, -2, -4, -10, 4) mark "ink"
    circle(6, 0, 3) line(1.5, 6, 0, 11, -6, 14, 0, 17, -9, 20, -3, 24, -10) dab "ink"
    eyeball(27, -12, 6.5, 6.5) circle(28, -15, 1.8) mark "ink"
  end,
}

local function tongue(width, ...) bend(width, ...) thin "tongue" end

local foe_mouths = {
  fangs = function()
    bend(2, -8, 2, 0, 0, 9, 1.5) dab "ink"
    polygon(-6, 1, -4, -5, -2, 0) polygon(3, 0, 5.5, -5, 7, 1) thin "eye"
  end,
  dropped = function(pose)
    local low, flap = 20 + pose.frame % 2 * 4, wave(pose.frame / 4 + 0.1) * 4
    blob(-9, -3, 1, -5, 11, -3, 9, low / 2, 10, low, 0, low + 3, -9, low - 1, -7, low / 2) thin "mouth"
    box(-8, -6, 5, 6) box(-2, -6, 5, 7) box(4, -6, 5, 6) box(-5, low - 1, 4, 5) box(2, low - 1, 4, 5) mark "eye"
    tongue(4.5, -1, low - 7, 8, low - 10 + flap, 15, low - 8 - flap, 23, low - 11 + flap)
  end,
  lolling = function(pose)
    blob(-7, -1, 0, -2, 9, -3, 7, 3, -4, 4) thin "mouth"
    tongue(5.5, 2, 2, 5, 5, 5 + wave(pose.t) * 3, 11)
  end,
  gaps = function()
    blob(-10, -2, 0, -4, 11, -3, 9, 8, 0, 10, -8, 8) thin "mouth"
    box(-7, -5, 4, 6) box(4, -5, 4, 5) box(-3, 6, 4, 5) mark "eye"
    tongue(5.5, 2, 5, 12, 8, 20, 4, 28, 8)
  end,
  cheeks = function(_, skin)
    circle(-8, 0, 7.5) circle(10, 0, 7.5) thin(skin, shade(skin))
    ellipse(1, 1, 3, 3.5) thin "tongue"
  end,
  spits = function() ellipse(11, 0, 6, 8) thin "tongue" ellipse(12, 0, 3, 5) mark "mouth" end,
}

-- Draws a face. `nose` is drawn after the mouth and before the eyes. The lids have the colour `skin`.
function face(pose, x, y, size, skin, nose)
  placed(x, y, 0, size, size, function()
    placed(2, 12, 0, 0.9, 0.9, foe_mouths[pose.mouth] or mouths[pose.mouth], foe_mouths[pose.mouth] and pose, skin)
    if nose then nose(pose) end
    if foe_eyes[pose.eyes] then return foe_eyes[pose.eyes](pose, skin) end
    eyes[pose.eyes](pose.look, skin or "white")
    brows(pose.eyes, pose.brow)
  end)
end
