-- Small things that fly around a figure: for `before` and `behind` of a pose, or as sprites of their own.

function star(x, y, size, angle)
  local points = {}
  for i = 0, 9 do
    local turned, reach = math.rad((angle or 0) + i * 36 - 90), i % 2 == 0 and size or size * 0.45
    points[#points + 1] = x + math.cos(turned) * reach
    points[#points + 1] = y + math.sin(turned) * reach
  end
  polygon(table.unpack(points))
end

-- The point at this distance from (0, 0), in this direction: 0 is right, 90 down.
function toward(angle, reach) return math.cos(math.rad(angle)) * reach, math.sin(math.rad(angle)) * reach end

-- Adds a jagged shape. With a `seed` its points differ in length.
function jagged(x, y, points, outer, inner, angle, seed)
  local places = {}
  for i = 0, points * 2 - 1 do
    local reach = i % 2 == 1 and inner or seed and mix(inner, outer, 0.45 + 0.55 * chance(i, seed)) or outer
    local dx, dy = toward((angle or 0) + i * 180 / points - 90, reach)
    places[#places + 1], places[#places + 2] = x + dx, y + dy
  end
  polygon(table.unpack(places))
end
function twinkle(x, y, size) jagged(x, y, 4, size, size * 0.3) end

-- Adds the beams of a sun.
function beams(x, y, count, reach, angle)
  for i = 1, count do
    local ax, ay = toward((angle or 0) + i * 360 / count, reach)
    local bx, by = toward((angle or 0) + (i + 0.5) * 360 / count, reach)
    polygon(x, y, x + ax, y + ay, x + bx, y + by)
  end
end

-- Like `paint`, for large things: with a thicker outline, and a shade as wide as `depth`.
function bold(colour, depth, thickness)
  cover("anywhere", colour, shade(colour), depth * 0.7, depth, "ink", thickness or 2)
end

-- Draws something in one colour, with outlines that are thicker by `wider` px.
function silhouette(colour, wider, draw, ...)
  local in_colour = cover
  function cover(where, _, _, _, _, outline, thickness)
    in_colour(where, colour, colour, 0, 0, outline and colour, outline and thickness + wider)
  end
  draw(...)
  cover = in_colour
end

-- Stars that circle around a head.
function dizzy_stars(x, y)
  return function(pose)
    for i = 0, 2 do
      local turned = (pose.t + i / 3) * 2 * math.pi
      star(x + math.cos(turned) * 22, y + math.sin(turned) * 6, 5.5, pose.t * 360)
      thin "star"
    end
  end
end

-- Drops that fly off, away from the middle.
function sweat(x, y, strength)
  return function(pose)
    for i = 0, 3 do
      local gone, side = (pose.t * 2 + i * 0.37) % 1, i % 2 * 2 - 1
      local at_x, at_y = x + side * (14 + gone * 12), y - 6 - wave(gone / 2) * 8 + i * 4
      if gone < 0.8 then ellipse(at_x, at_y, 2 * (strength or 1), 3 * (strength or 1)) thin "water" end
    end
  end
end

-- Puffs that rise.
function steam(x, y, colour)
  return function(pose)
    for i = 0, 2 do
      local gone = (pose.t * 2 + i / 3) % 1
      circle(x + wave(gone + i * 0.3) * 4, y - gone * 18, 2 + gone * 3)
      thin(colour or "white")
    end
  end
end

-- Lines behind a fast figure.
function speed_lines(...)
  local lines = {...}  -- the height of each line
  return function(pose)
    for i, y in ipairs(lines) do
      local far = -34 - chance(pose.frame, i) * 14
      line(1.6, far, y, far + 12 + chance(i, pose.frame) * 12, y)
    end
    dab "white"
  end
end

-- The trace of a blow from one angle to another around a point. It grows wider towards the end.
function swoosh(x, y, reach, from, to, width)
  local outer, inner = {}, {}
  for i = 0, 6 do
    local turned = math.rad(mix(from, to, i / 6))
    table.insert(outer, x + math.cos(turned) * reach)
    table.insert(outer, y + math.sin(turned) * reach)
    table.insert(inner, 1, y + math.sin(turned) * (reach - width * i / 6))
    table.insert(inner, 1, x + math.cos(turned) * (reach - width * i / 6))
  end
  for _, place in ipairs(inner) do table.insert(outer, place) end
  polygon(table.unpack(outer))
  dab "white"
end

function flame(x, y, size, t)
  local sway, lick = wave(t * 2) * 0.22, wave(t * 2 + 0.3) * 0.18
  local function tongues()
    ellipse(0, -0.36, 0.58, 0.46)
    polygon(-0.56, -0.4, -0.66, -0.75, -0.56 + lick, -1.2 - lick, -0.32, -0.78, -0.2 - sway * 0.5, -1.2, sway, -1.75,
            0.18 - sway * 0.5, -1.25, 0.3, -0.82, 0.56 - lick, -1.1 + lick, 0.64, -0.66, 0.56, -0.36)
  end
  placed(x, y, 0, size, size, tongues) thin "danger"
  placed(x, y, 0, -size * 0.55, size * 0.6, tongues) mark "danger_light"
end

function dust(x, y, size, t)  -- t goes from 0 to 1 while the cloud dissolves
  local rest = size * (1 - t * 0.7)
  circle(x - t * size * 1.4, y - rest * 0.6 - t * size * 0.6, rest * 0.7)
  circle(x - t * size * 0.2, y - rest - t * size * 0.8, rest)
  circle(x + t * size, y - rest * 0.5 - t * size * 0.3, rest * 0.6)
  cover("anywhere", "dust", "dust_shade", 1, 2, "ink", 1)
end
