-- What the toys in art/toys/ have in common.

toy = {}

-- Draws spr_NAME by `draw(t, frame)`: t goes from 0 to 1 through its frames.
function toy.picture(name, draw)
  pictures["spr_" .. name] = function(frame, row) draw(frame / row.frames, frame) end
end

-- Draws a face with these eyes and this mouth. `more` has further fields of the pose.
function toy.face(x, y, size, skin, its_eyes, mouth, more)
  face(joined({eyes = its_eyes, mouth = mouth, look = {1, 0}, brow = 0, t = 0, frame = 0}, more or {}), x, y, size,
       skin, more and more.nose)
end

-- Draws something squashed, standing on (x, y). It keeps its volume.
function toy.squashed(x, y, squash, draw, ...) placed(x, y, 0, 1 / math.sqrt(1 - squash), 1 - squash, draw, ...) end

-- Crumbs: another shape in each frame.
function toy.crumbs(name, size, colour, darker, detail)
  toy.picture(name, function(_, frame)
    jagged(0, 0, 3 + frame % 2, size, size * 0.7, frame * 40, frame + 1) paint(colour, darker)
    if detail then circle(-size / 5, frame % 3 - 1, size / 4) mark(detail) end
  end)
end

function toy.chequered(left, top, columns, rows, size)  -- a pattern on the shape that was painted last
  for column = 0, columns - 1 do
    for row = column % 2, rows - 1, 2 do box(left + column * size, top + row * size, size, size) end
  end
  mark "ink"
end
