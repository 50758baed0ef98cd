-- Faces for the older television.

local faces = {
  action = {brow = 20, mouth = "grit"}, angry = {brow = 24, mouth = "scream"},
  bombend = {eyes = "dizzy", mouth = "tongue"}, combo = {eyes = "happy", mouth = "grin"},
  crazyrun = {eyes = "fire", mouth = "scream"}, escape = {eyes = "wide", mouth = "scream"},
  gameover = {eyes = "dizzy", mouth = "sad"}, happy = {eyes = "happy", mouth = "grin"},
  hurt = {eyes = "pinched", mouth = "scream"}, hurtwalk = {eyes = "half", mouth = "wobbly"}, idle = {},
  knight = {brow = 20, mouth = "flat"}, knightthunder = {eyes = "wide", mouth = "scream"},
  landing = {eyes = "pinched", mouth = "grit"}, mach2 = {mouth = "grit"},
  mach3 = {eyes = "wide", mouth = "scream"}, panic = {eyes = "wide", mouth = "wobbly"},
  rolling = {eyes = "dizzy", mouth = "puffed"}, shove = {brow = 16, mouth = "grin"},
}
local programmes = {comboend = "collect", victory = "collect", timesup = "scaredjump"}
for _, row in ipairs(sprites) do
  local who, name = row.name:match "^spr_oldhud_face(N?)_(%w+)$"
  local tv = row.name:match "^spr_oldhud_tv_(%w+)$"
  if who then
    pictures[row.name] = function(frame, row)
      local pose = {t = frame / row.frames, frame = frame, view = "front", hat_size = 0.6,
                    head = wave(frame / row.frames) * 4}
      for field, value in pairs(faces[name] or {}) do pose[field] = value end
      placed(0, 12, 0, 1.1, 1.1, bust, who == "N" and prankster or chef, pose)
    end
  elseif tv then  -- today's television with another face
    local hurts, rank = tv:match "hurtcount(%d)", tv:match "rank(%a)"
    local like = "spr_tv_" .. (hurts and "hurtmilestone" .. hurts * 2 or rank and "collect" or programmes[tv] or tv)
    pictures[row.name] = function(frame)
      pictures.spr_tv_bgfinal(0)  -- fills the hole that is today's screen
      pictures[like](frame, sprites[like])
      if rank then placed(-62, 30, 0, 0.7, 0.7, pictures.spr_ranks_hudfill, ("dcba"):find(rank) - 1) end
    end
  end
end
pictures.spr_oldhud_pizzahealth = function(frame)
  for i = 0, 7 - frame do placed(0, 0, i * 45, 2.6, 2.6, function() polygon(0, 0, -8, -19, 8, -19) end) end
  if frame < 8 then paint("cheese", "cheese_dark") end
  for i = 0, 7 - frame do placed(0, 0, i * 45, 2.6, 2.6, line, 3, -7, -18, 7, -18) end mark "crust"
  for i = 0, 7 - frame do placed(0, 0, i * 45, 2.6, 2.6, circle, 0, -12, 2.4) end mark "sauce"
end
for _, name in ipairs {"speedbar", "speedbarfull"} do
  pictures["spr_oldhud_" .. name] = function(frame)
    for i = 0, 3 do
      polygon(-58 + i * 29, 8, -50 + i * 29, -8, -30 + i * 29, -8, -38 + i * 29, 8)
      paint((i < frame or name ~= "speedbar") and (frame % 2 == 0 and "danger" or "digit") or "#4a4462")
    end
  end
end
pictures.spr_oldhud_inventory = function()
  line(5, -19, -19, 19, -19, 19, 19, -19, 19, -19, -19) paint("#52477c", "#3c3460")
end
pictures.spr_oldhud_key = function() pictures.spr_keyfollow(0, {frames = 6}) end
pictures.spr_oldhud_combobar = function() line(3, -60, -5, 60, -5, 60, 5, -60, 5, -60, -5) paint("tv", "tv_dark") end
pictures.spr_oldhud_combobarfill = function() box(-60, -5, 120, 10) plain "sauce" end
