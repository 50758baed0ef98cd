-- Reads the sheets in art/moves/. A row begins with what the whole move has in common, in tables or functions. Its keys
-- follow: the number of a frame, and the fields that have changed by then.
--
--   land = {standing, {0, squash = 0.5}, {3, squash = 0, mouth = "smile"}},
--
-- Between two keys numbers change evenly, and words stay as they are. A move that repeats returns to its first key.
-- sprites.tsv has the number of frames.

local function steps_to(a, b, share)
  if type(a) == "number" then return mix(a, b, share) end
  if type(a) ~= "table" then return a end
  local mixed = {}
  for i = 1, math.max(#a, #b) do mixed[i] = mix(a[i] or 0, b[i] or 0, share) end
  return mixed
end

-- The value of a field at a frame, from the keys that name it. A word holds from its key on.
local function value_at(keys, field, frame, frames, repeats)
  local before, after, first, last
  for _, key in ipairs(keys) do
    if key[field] ~= nil then
      first, last = first or key, key
      if key[1] <= frame then before = key elseif not after then after = key end
    end
  end
  if before and after then
    return steps_to(before[field], after[field], (frame - before[1]) / (after[1] - before[1]))
  end
  if not before and type(after[field]) == "string" then return end
  if not repeats or first == last then return (before or after)[field] end
  local gap = first[1] + frames - last[1]
  local gone = frame - last[1] + (before and 0 or frames)
  return steps_to(last[field], first[field], gone / gap)
end

-- The pose of a move at a frame. The keys are spread over all frames of the picture, also if the chef's has more or
-- fewer.
function pose_at(move, frame, row)
  local last = move.frames and move.frames - 1 or row.frames - 1
  local pose, keys = {t = frame / row.frames, frame = frame}, {}
  frame = last > 0 and frame * last / math.max(row.frames - 1, 1) or 0
  for _, part in ipairs(move) do
    if type(part) == "function" then part = part(pose.t, pose.frame, row) end
    if type(part[1]) == "number" then
      if part[1] > last then error(row.name .. " has only " .. last + 1 .. " frames, none " .. part[1]) end
      keys[#keys + 1] = part
    else
      for field, value in next, part do pose[field] = value end
    end
  end
  local repeats = row.plays == "loop"
  for _, key in ipairs(keys) do
    for field in next, key do
      if field ~= 1 then pose[field] = value_at(keys, field, frame, last + 1, repeats) or pose[field] end
    end
  end
  return pose
end

-- ---- People ----

moves = {}  -- every row of the sheets, by its name
local people, common = {}, {}  -- common: the sprites that `sheet` has drawn, which an `actor` may replace

-- Adds a person: `figure` draws each move for which the table has a sprite with this prefix.
function cast(prefix, figure) people[#people + 1] = {prefix = prefix, figure = figure} end

-- Draws a sprite by a move. From 16 frames on only every second one is a new drawing, which halves the room they need.
local function draw_move(sprite, figure, move)
  pictures[sprite] = function(frame, row)
    figure(pose_at(move, row.frames >= 16 and frame - frame % 2 or frame, row))
  end
end

-- Moves that everybody in art/cast/ can make. Their frames are counted as in the chef's pictures.
function sheet(rows)
  for name, move in pairs(rows) do
    local row = sprites["spr_player_" .. name] or sprites["spr_playerN_" .. name]
    if not row then error("sprites.tsv has no spr_player_" .. name, 2) end
    move.frames = move.frames or row.frames
    moves[name] = move
    for _, one in ipairs(people) do
      if sprites[one.prefix .. name] then
        draw_move(one.prefix .. name, one.figure, move)
        common[one.prefix .. name] = true
      end
    end
  end
end

-- A move with something changed: like("move", {hold = gun})
function like(name, ...)
  local move = {frames = moves[name].frames}
  for _, part in ipairs(moves[name]) do move[#move + 1] = part end
  for _, part in ipairs {...} do move[#move + 1] = part end
  return move
end

-- Pictures of one person, which replace the common ones. Each look is a row, or the name of a move.
function actor(prefix, figure, looks)
  for look, move in pairs(looks) do
    if not sprites[prefix .. look] then error("sprites.tsv has no " .. prefix .. look, 2) end
    if type(move) == "string" then move = moves[move] or error("there is no move \"" .. move .. "\"", 2) end
    if common[prefix .. look] then common[prefix .. look], pictures[prefix .. look] = nil, nil end
    draw_move(prefix .. look, figure, move)
  end
end

-- ---- Forms ----

heroes = {}  -- the builds of the playable characters, by the prefix of their sprites

-- Moves of the playable characters in another form. `dress(build, pose, stage)` returns the fields of the build that
-- differ. A row may have a `stage`, which says how far the change has come.
function form(dress, rows)
  for name, move in pairs(rows) do
    if not (sprites["spr_player_" .. name] or sprites["spr_playerN_" .. name]) then
      error("sprites.tsv has no spr_player_" .. name, 2)
    end
    for prefix, hero in pairs(heroes) do
      if sprites[prefix .. name] then actor(prefix, dressed(hero, dress), {[name] = move}) end
    end
  end
end

function dressed(build, dress)
  return function(pose)
    local stage = pose.stage
    pose.stage = nil
    person(joined(build, dress(build, pose, stage) or {}))(pose)
  end
end
