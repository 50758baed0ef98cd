-- A bad copy of the chef, or of the prankster, in dough, which lives in the fridge.

local dough = {
  neck = 27, arm = 30, coat = "dough", skin = "dough", trousers = "mould", scarf = "bruise",
  body = function() blob(-12, 5, -14, -8, -8, -22, 0, -28, 8, -20, 17, -6, 13, 8, 7, 1, 0, 9, -5, 2) paint "dough" end,
}

local function wrong(t)
  return {eyes = "wide", look = {wave(t), -1}, brow = 0, mouth = "tongue", head = 24 + wave(t) * 14, hat = 80,
          grip = "open", grip2 = "open"}
end
local grasping = {hand = {26, -6}, hand2 = {30, -14}, mouth = "grin"}

for whose, hero in pairs {[""] = chef, N = prankster} do
  for look, move in pairs {
    idle = like("idle", wrong), walk = like("move", wrong, grasping), land = like("land", wrong),
    jumpstart = like("land", wrong), jump = like("jump2", wrong, grasping), fall = like("fall", wrong),
  } do
    actor("spr_fakevavazuz_chase", person(joined(hero, dough)), {[look .. whose] = move})
  end
end

function pictures.spr_fakevavazuzspawner(frame)
  local open = wave(frame / 24) ^ 0.5
  plate(-32, -58, 64, 122, 7) paint "spirit"
  box(-26, -52, 52, 108) mark "night"
  for y = -20, 24, 44 do line(2, -26, y, 26, y) end mark "steel"
  local edge = mix(30, -58, open)
  polygon(-30, -56, edge, -56 - open * 8, edge, 60 + open * 8, -30, 60) paint "white"
  line(4, edge - 7 + open * 14, -12, edge - 7 + open * 14, 14) thin "steel"
  if frame > 0 then return end
  -- The copy holds the door shut from inside
  for y = -36, -24, 6 do line(5, 33, y, 24, y) end thin("dough", "dough_shade")
  blob(6, 58, 22, 54, 40, 60, 38, 64, 4, 64) thin("dough", "dough_shade")
end
