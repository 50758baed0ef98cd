-- What the ground of each level wears: the order of the tiles stands in src/rooms/terrain.h.

local function tiles(level, group, draw)
  local row = {name = "tiles " .. level, group = group, frames = 16 * 17, width = 32, height = 32, margin = 0}
  sprites[#sprites + 1] = row
  sprites[row.name] = row
  pictures[row.name] = function(frame) draw(frame % 16, frame // 16) end
end

local function bricks(column, row)
  box(0, 0, 32, 32) dab "brick"
  for y = 0, 3 do
    box(0, y * 8 + 7, 32, 1) box(y % 2 * 8 + 7, y * 8, 1, 8) box(y % 2 * 8 + 23, y * 8, 1, 8)
  end
  dab "brick_joint"
  if column & 1 ~= 0 then box(0, 0, 32, 5) dab "plaster" box(0, 5, 32, 1) dab "ink" end
end
tiles("tower", "hubgroup", bricks)
tiles("test", "hubgroup", bricks)
