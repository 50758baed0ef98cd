-- Achievements, and the faces of the older screen.

local function badge(draw, locked)
  plate(-44, -44, 88, 88, 12) paint(locked and "#6a6280" or "digit", locked and "#4a4462" or "digit_shade")
  plate(-35, -35, 70, 70, 8) mark(locked and "#4a4462" or "white")
  if locked then bend(6, -12, -4, -12, -18, 0, -24, 12, -18, 12, -4) thin("steel", "steel_shade") box(-17, -6, 34, 28) thin("steel", "steel_shade") else draw() end
end
local marks = {function() star(22, 22, 12) thin("digit", "digit_shade") end, function() circle(22, 22, 10) thin("danger", "scarf_shade") end, function() polygon(14, 30, 30, 30, 22, 12) thin("pepper", "pepper_dark") end}
local names = {beach = "plage", dara = "secret", halloween = "chateau", prank = "exit", srank = "exit", bosses = "dungeon"}
for _, row in ipairs(sprites) do
  local name = row.name:match "^spr_achievement_(%w+)$"
  if row.width == 96 and (name or row.name:find "^bg_KOVA") and not pictures[row.name] then
    local got = row.name:find "^bg" and 1 or row.frames == 6 and (name == "prank" or name == "srank") and 5 or row.frames // 2
    pictures[row.name] = function(frame)
      local sign = level_signs[names[name] or name] or (row.name:find "rank" and function() letter("S", {left = -5, top = -7, unit_x = 2.6, unit_y = 2.4, width = 4}) thin "digit" end) or function() placed(0, 10, 0, 0.8, 0.8, chef.hat, 0) end
      local locked = row.name:find "^bg" and frame == 0 or not row.name:find "^bg" and frame >= got
      badge(function() placed(0, 0, 0, 1.9, 1.9, sign) marks[frame % 3 + 1]() end, locked)
    end
  end
end

-- ---- The older screen's faces ----

local faces = {
  action = {brow = 20, mouth = "grit"}, angry = {brow = 24, mouth = "scream"}, bombend = {eyes = "dizzy", mouth = "tongue"}, combo = {eyes = "happy", mouth = "grin"}, crazyrun = {eyes = "fire", mouth = "scream"}, escape = {eyes = "wide", mouth = "scream"},
  gameover = {eyes = "dizzy", mouth = "sad"}, happy = {eyes = "happy", mouth = "grin"}, hurt = {eyes = "pinched", mouth = "scream"}, hurtwalk = {eyes = "half", mouth = "wobbly"}, idle = {}, knight = {brow = 20, mouth = "flat"}, knightthunder = {eyes = "wide", mouth = "scream"},
  landing = {eyes = "pinched", mouth = "grit"}, mach2 = {mouth = "grit"}, mach3 = {eyes = "wide", mouth = "scream"}, panic = {eyes = "wide", mouth = "wobbly"}, rolling = {eyes = "dizzy", mouth = "puffed"}, shove = {brow = 16, mouth = "grin"},
}
for _, row in ipairs(sprites) do
  local who, name = row.name:match "^spr_oldhud_face(N?)_(%w+)$"
  local tv = row.name:match "^spr_oldhud_tv_(%w+)$"
  if who then
    pictures[row.name] = function(frame, row)
      local pose = {t = frame / row.frames, frame = frame, view = "front", hat_size = 0.6, head = wave(frame / row.frames) * 4}
      for field, value in pairs(faces[name] or {}) do pose[field] = value end
      placed(0, 12, 0, 1.1, 1.1, bust, who == "N" and prankster or chef, pose)
    end
  elseif tv then  -- the set of today with another face
    local like = ({combo = "combo", comboend = "collect", escape = "escape", hurt = "hurt", skateboard = "skateboard", timesup = "scaredjump", victory = "collect", ranka = "collect", rankb = "collect", rankc = "collect", idle = "idle"})[tv] or "hurt"
    pictures[row.name] = function(frame) pictures["spr_tv_" .. like](frame, sprites["spr_tv_" .. like]) end
  end
end
pictures.spr_oldhud_pizzahealth = function(frame) for i = 0, 7 - frame do placed(0, 0, i * 45, 2.6, 2.6, function() polygon(0, 0, -8, -19, 8, -19) end) end if frame < 8 then paint("cheese", "cheese_dark") end end
for _, name in ipairs {"speedbar", "speedbarfull"} do
  pictures["spr_oldhud_" .. name] = function(frame) for i = 0, 3 do polygon(-58 + i * 29, 8, -50 + i * 29, -8, -30 + i * 29, -8, -38 + i * 29, 8) paint((i < frame or name ~= "speedbar") and (frame % 2 == 0 and "danger" or "digit") or "#4a4462") end end
end
pictures.spr_oldhud_inventory = function() plate(-22, -22, 44, 44, 8) paint("#52477c", "#3c3460") end
pictures.spr_oldhud_key = function() pictures.spr_keyfollow(0, {frames = 6}) end
pictures.spr_oldhud_combobar = function() line(3, -60, -5, 60, -5, 60, 5, -60, 5, -60, -5) paint("tv", "tv_dark") end
pictures.spr_oldhud_combobarfill = function() box(-60, -5, 120, 10) plain "sauce" end
