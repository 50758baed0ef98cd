-- Small things that fly round somebody: for `before` and `behind` of a pose, or as sprites of their own.


function star(x, y, size, angle)
  local points = {}
  for i = 0, 9 do
    local turned, reach = math.rad((angle or 0) + i * 36 - 90), i % 2 == 0 and size or size * 0.45
    points[#points + 1] = x + math.cos(turned) * reach
    points[#points + 1] = y + math.sin(turned) * reach
  end
  polygon(table.unpack(points))
end

-- Stars that go round a head.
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

-- Lines that stay behind somebody fast.
function speed_lines(...)
  local lines = {...}  -- heights
  return function(pose)
    for i, y in ipairs(lines) do
      local far = -34 - chance(pose.frame, i) * 14
      line(1.6, far, y, far + 12 + chance(i, pose.frame) * 12, y)
    end
    dab "white"
  end
end

-- What a blow leaves in the air: from one angle to another round a point, growing wider.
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
  local sway = wave(t * 2) * size * 0.2
  blob(x - size * 0.6, y, x - size * 0.4, y - size * 0.7, x + sway, y - size * 1.7, x + size * 0.4, y - size * 0.8, x + size * 0.6, y)
  thin "danger"
  blob(x - size * 0.3, y, x - size * 0.2, y - size * 0.4, x + sway * 0.5, y - size * 0.9, x + size * 0.2, y - size * 0.4, x + size * 0.3, y)
  mark "danger_light"
end

function dust(x, y, size, t)  -- t: from its birth to its end
  local rest = size * (1 - t * 0.7)
  circle(x - t * size * 1.4, y - rest * 0.6 - t * size * 0.6, rest * 0.7)
  circle(x - t * size * 0.2, y - rest - t * size * 0.8, rest)
  circle(x + t * size, y - rest * 0.5 - t * size * 0.3, rest * 0.6)
  cover("anywhere", "dust", "dust_shade", 1, 2, "ink", 1)
end
