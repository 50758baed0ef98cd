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

-- ---- His relations ----

foe("spitcheese", function(pose)
  blob(-20, 0, -22, -18, -14, -38, 10, -44, 22, -26, 20, 0) paint("#ffe08a", "#e0b04a") ellipse(-11, -12, 4, 3) ellipse(-4, -34, 3, 2.4) mark "#e0b04a" face(pose, 6, -24, 0.95)
end)
foe("bigcheese", function(pose)
  feet(pose, "cheese_dark", 20, 11) blob(-42, -10, -40, -50, -22, -76, 20, -80, 40, -52, 42, -10) paint("cheese", "cheese_dark") for _, hole in ipairs {{-26, -26, 7}, {26, -18, 5}, {-14, -64, 5}} do ellipse(table.unpack(hole)) end mark "cheese_dark" face(pose, 8, -48, 1.5) fist(pose, "cheese", -18, -34, 26, 11)
end)
foe("indiancheese", function(pose)  -- beats his own drum
  feet(pose, "cheese_dark", 8, 6) polygon(-19, -4, 19, -4, 17, -44, -13, -50) paint("cheese", "cheese_dark") line(4, -17, -36, 19, -33) mark "danger" face(pose, 4, -26, 0.8) ellipse(15, -8, 10, 4) box(5, -8, 20, 8) paint("sauce", "sausage_dark") fist(pose, "cheese", 0, -16, 14, 4.5)
end)
local function blobby(pose) local sway = wave(pose.t) * 4 blob(-32, 0, -34 + sway, -28, -20, -54 + sway, 0, -64, 20, -52 - sway, 34 - sway, -26, 32, 0) paint("cheese", "cheese_dark") for _, hole in ipairs {{-18, -14, 6}, {-8, -48, 4}, {22, -10, 4}} do ellipse(table.unpack(hole)) end mark "cheese_dark" face(pose, 6, -36, 1.25) end
foe("blobmonster", blobby)
foe("monstercheese", blobby)
