-- How to draw. A shape is gathered from ellipse, polygon, blob, line and bend (tools/artist/shapes.cpp),
-- then painted in one colour:
--
--   ellipse(0, -20, 14, 12)  line(8, 0, -20, 10, 0)  paint "coat"
--
-- (0, 0) is the sprite's origin, y grows downwards, angles are degrees clockwise. `paint` gives the shape a
-- clean outline, `dab` does not, `mark` stays within what was painted last.
--
-- `pictures` has a function for each sprite, called for each of its frames, with the sprite's row of the table:
--
--   function pictures.spr_door(frame, row) ... end

-- ---- Painting ----

pen = {outline = "ink", thickness = 1.5, fine = 1, shade_x = 2, shade_y = 3}

function shade(colour)  -- the darker colour that belongs to it, or itself
  return colours[colour .. "_shade"] and colour .. "_shade" or colours[colour .. "_dark"] and colour .. "_dark" or
         colour
end

function paint(colour, darker)
  cover("anywhere", colour, darker or shade(colour), pen.shade_x, pen.shade_y, pen.outline, pen.thickness)
end
function dab(colour, darker) cover("anywhere", colour, darker or shade(colour), pen.shade_x, pen.shade_y) end
function mark(colour) cover("inside", colour) end
function erase() cover("erase") end

-- ---- More shapes ----

function circle(x, y, radius) ellipse(x, y, radius, radius) end
function box(x, y, width, height) polygon(x, y, x + width, y, x + width, y + height, x, y + height) end
-- Adds a box with round corners.
function plate(x, y, width, height, round)
  for _, at in ipairs {{x + round, y + round}, {x + width - round, y + round}, {x + round, y + height - round},
                       {x + width - round, y + height - round}} do
    ellipse(at[1], at[2], round)
  end
  box(x + round, y, width - 2 * round, height)
  box(x, y + round, width, height - 2 * round)
end

-- ---- Numbers ----

function mix(a, b, share) return a + (b - a) * share end
function wave(turns) return math.sin(turns * 2 * math.pi) end  -- 0, up to 1, down to -1, and back
function between(low, value, high) return math.max(low, math.min(value, high)) end

function colour_between(from, to, share)  -- both written as "#rrggbb"
  local function part(at)
    return math.floor(mix(tonumber(from:sub(at, at + 1), 16), tonumber(to:sub(at, at + 1), 16), share) + 0.5)
  end
  return ("#%02x%02x%02x"):format(part(2), part(4), part(6))
end

-- A chance from 0 to 1 that is the same in every build for the same numbers.
function chance(a, b)
  local value = math.sin(a * 12.9898 + (b or 0) * 78.233) * 43758.5453
  return value - math.floor(value)
end

-- Paints a shape with a thin outline: for small things and for parts of faces.
function thin(colour, shade)
  cover("anywhere", colour, shade or colour, shade and pen.fine or 0, shade and pen.fine * 2 or 0, "ink", pen.fine)
end
function plain(colour) cover("anywhere", colour, colour) end  -- without an outline
