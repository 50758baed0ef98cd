-- How the sheets in art/moves/ are read. A row begins with what the whole move has in common, one table or function after
-- the other, and goes on with its keys: a frame, and what has changed by then.
--
--   land = {standing, {0, squash = 0.5}, {3, squash = 0, mouth = "smile"}},
--
-- Between two keys numbers change evenly; words stay until the next one. A move that repeats comes back to its
-- first key. How many frames there are stands in sprites.tsv.

local function steps_to(a, b, share)
  if type(a) == "number" then return mix(a, b, share) end
  if type(a) ~= "table" then return a end
  local mixed = {}
  for i = 1, math.max(#a, #b) do mixed[i] = mix(a[i] or 0, b[i] or 0, share) end
  return mixed
end

-- What a field is at a frame, by the keys that say something about it; words begin with their key.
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

local function pose_at(move, frame, row)
  local pose, keys = {t = frame / row.frames, frame = frame}, {}
  for _, part in ipairs(move) do
    if type(part) == "function" then part = part(pose.t, frame, row) end
    if type(part[1]) == "number" then
      if part[1] >= row.frames then error(row.name .. " has only " .. row.frames .. " frames, none " .. part[1]) end
      keys[#keys + 1] = part
    else
      for field, value in pairs(part) do pose[field] = value end
    end
  end
  local repeats = row.plays == "loop"
  for _, key in ipairs(keys) do
    for field in pairs(key) do
      if field ~= 1 then pose[field] = value_at(keys, field, frame, row.frames, repeats) or pose[field] end
    end
  end
  return pose
end

-- ---- People ----

local people = {}

-- Somebody whose pictures begin with that, and who can do every move for which the table has one.
function cast(prefix, figure) people[#people + 1] = {prefix = prefix, figure = figure} end

-- A picture for each row: see above.
function draw_moves(prefix, figure, moves)
  for name, move in pairs(moves) do
    if sprites[prefix .. name] then
      pictures[prefix .. name] = function(frame, row) figure(pose_at(move, frame, row)) end
    end
  end
end

-- Moves of everybody in art/cast/.
function sheet(moves)
  for name in pairs(moves) do
    if not sprites["spr_player_" .. name] then error("sprites.tsv has no spr_player_" .. name, 2) end
  end
  for _, one in ipairs(people) do draw_moves(one.prefix, one.figure, moves) end
end
