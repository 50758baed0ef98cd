-- Cheese that walks.

-- The slime: a fat drop with holes, and a smile that means no harm until it does.
local function slime(pose)
  local sway = wave(pose.step or pose.t) * 3
  blob(-19, 0, -20, -10, -17, -26, -9, -40 + sway * 0.4, 2 + sway, -48, 12, -38, 18, -24, 21, -9, 20, 0, 0, 1)
  paint("cheese", "cheese_dark")
  for _, hole in ipairs {{-12, -12, 3.5}, {-7, -32, 2.6}, {13, -7, 2.6}, {0, -4, 2}} do ellipse(table.unpack(hole)) end
  mark "cheese_dark"
  bend(2.5, -12, -24, -9, -34, -2 + sway, -42) mark "cheese_light"
  face(pose, 7, -25, 0.85)
end

foe("cheeseslime", slime, {
  -- Crouches until frame 11, then leaps at him
  rage = function(_, frame)
    if frame < 11 then return {squash = 0.1 + frame * 0.03, lean = -frame * 2, brow = 24, mouth = "grit", shift = frame % 2} end
    local gone = (frame - 11) / 9
    return {squash = -0.25 * (1 - gone), lean = 34 * (1 - gone), brow = 24, mouth = "scream"}
  end,
})
foe_look("spr_slimeidle", slime, "idle")
foe_look("spr_slimemove", slime, function(t) return {step = t, squash = 0.12 * wave(t), lean = 6, mouth = "smile"} end)

for _, look in ipairs {"idle", "jump", "fall"} do
  foe_look("spr_tinyslime_" .. look, function(pose) placed(0, 0, 0, 0.35, 0.35, slime, pose) end, look)
end
foe_look("spr_cheeseballspawner_idle", function(pose) placed(0, 0, 0, 2.2, 1.9, slime, pose) end, "idle")
foe_look("spr_cheeseballspawner_burp", function(pose) placed(0, 0, 0, 2.2, 1.9, slime, pose) end, function(t, frame)
  return frame == 0 and {mouth = "puffed", squash = 0.1} or {mouth = "scream", eyes = "shut", squash = -0.12 * (1 - t)}
end)
