-- Things that enemies come out of, and things that they leave behind.

local function hatch(open)  -- the swing door of a kitchen
  plate(-40, -74, 80, 120, 12) paint "steel"
  box(-32, -64, 64, 110) thin "ink"
  for side = -1, 1, 2 do
    placed(side * 32, 0, 0, side * math.max(1 - open, 0.15), 1, function()
      box(-31, -62, 31, 107) paint("sauce", "sausage_dark")
      circle(-16, -34, 9) thin "danger_light"
      box(-29, 24, 27, 16) thin "steel"
    end)
  end
end
function pictures.spr_arenadoor() hatch(0) end
function pictures.spr_arenadoor_open(frame, row) hatch(math.min(1, wave((frame + 1) / (row.frames + 1) / 2) * 1.5)) end

function pictures.spr_hardmode_ghost(frame, row)  -- a ghostly waiter with a dish cover
  local sway = wave(frame / row.frames) * 4
  blob(-26, 34, -28, -16, 0, -40, 28, -16, 26, 34, 14 + sway, 24, 0, 38, -14 + sway, 24) paint "spirit"
  polygon(-10, 10, 10, 20, 10, 10, -10, 20) thin "ink"
  face({eyes = "fire", brow = 20, mouth = "grin"}, 4, -14, 1.1)
  line(6, 22, 8, 42, -8 + sway) paint "spirit"
  line(3, 26, -13 + sway, 60, -13 + sway) blob(30, -15 + sway, 34, -30 + sway, 52, -30 + sway, 56, -15 + sway)
  paint "steel"
end

function pictures.spr_evilbanana_ground(frame)
  pictures.spr_slipnslide_peel()
  placed(0, 30 - frame % 2, 0, 0.6, 0.6, eyes.fire)
end
function pictures.spr_rancherbullet_debris() box(-5, -3, 10, 6) thin("star", "digit_shade") end
function pictures.spr_ufogrounded_bulletdestroy(frame)
  for i = 0, 5 do placed(0, 0, i * 60, 1, 1, circle, 5 + frame * 3, 0, 5 - frame * 0.8) end
  thin "danger_light"
end

-- ---- What forms leave behind, and what changes the player ----

function pictures.spr_duva_debris(frame)  -- a feather
  placed(0, 0, frame * 50, 1, 1, function()
    blob(-10, 0, -2, -5, 10, 0, -2, 5) thin "white"
    line(1, -11, 0, 8, 0) mark "white_shade"
  end)
end
function pictures.spr_vomit2(frame) circle(0, 0, 5 - frame * 0.2) thin("sauce", "sausage_dark") end

function pictures.spr_washingmachine(frame)
  plate(-31, -31, 62, 62, 5) paint "white" circle(-20, -23, 3) circle(-11, -23, 3) mark "scarf"
  circle(0, 6, 19) thin "steel" circle(0, 6, 14) thin "water"
  placed(0, 6, frame * 90, 1, 1, bend, 6, -7, -6, 5, -6, 7, 5) mark "scarf"
end
function pictures.spr_washingmachinemount(frame)
  placed(frame % 2 * 2 - 1, 14, 0, 1, 1, pictures.spr_washingmachine, frame)
end

-- A coin with the hat of the chef on one side, and of the prankster on the other
function pictures.spr_characterswitch(frame, row)
  local turn = math.cos(frame / row.frames * math.pi * 2 + 0.6)
  placed(0, 14, 0, math.abs(turn), 1, function()
    circle(0, 0, 28) paint("star", "digit_shade")
    placed(0, 15, 0, 0.8, 0.8, turn > 0 and chef.hat or prankster.hat, 0)
  end)
end
for name, build in pairs {flagvavazuz = chef, flagnoise = prankster} do
  pictures["spr_" .. name] = function(frame, row)
    local sway = wave(frame / row.frames) * 3
    blob(0, -40, 30, -44 + sway, 56, -40, 56, 4 + sway, 30, 0, 0, 4) paint "water"
    line(4, 0, -46, 0, 46) paint("wood", "wood_dark")
    placed(28, -3, 0, 0.8, 0.8, build.hat, 0)
  end
end
