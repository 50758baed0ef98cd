-- Pictures that lie over the room at times: things that fall in long laps, lists, meters.

-- ---- Things that fall in long laps ----

-- Only a few pieces, since they fall in front of the player. Each stays within its own cell, so the tile has no seam.
local function falling(piece)
  return function(_, row)
    local across, down = 3, 3
    for i = 0, across * down - 1 do
      local x = (i % across + mix(0.2, 0.8, chance(i, 1))) * row.width / across
      local y = (i // across + mix(0.3, 0.8, chance(i, 2))) * row.height / down
      local size = mix(0.7, 1.2, chance(i, 3))
      line(2, x - 5, y - 44, x - 5, y - 24) line(2, x + 6, y - 36, x + 6, y - 22) dab "dust_shade"
      placed(x, y, chance(i, 4) * 180, size, size, piece)
    end
  end
end
pictures.bg_fallingbricksforefront = falling(function()
  polygon(-15, -8, 15, -8, 15, 2, 9, 8, -15, 8) paint("brick", "brick_joint")
  circle(-7, 0, 2) circle(0, 0, 2) circle(7, 0, 2) mark "ink"
end)
pictures.bg_zerodizazfallout = falling(function()  -- burnt slices of pizza
  polygon(-12, -11, 12, -11, 0, 16) paint("olive", "ink")
  circle(-4, -3, 3) circle(2, 4, 2.5) mark "danger"
  line(6, -12, -11, 12, -11) paint("wood_dark", "ink")
end)

-- ---- The list of deliveries ----

function pictures.spr_gnome_checklist()  -- slips on a string, with gaps through which the road can be seen
  line(3, 110, 60, 80, 110, 168, 110, 150, 170) plain "wood"
  for _, at in ipairs {{82, 55}, {47, 109}, {129, 105}, {48, 159}, {137, 160}} do  -- here the game draws the ticks
    local x, y = at[1], at[2]
    plate(x - 15, y - 23, 64, 47, 4) paint "dust"
    box(x - 10, y - 10, 20, 20) thin "white"
    circle(x + 33, y + 5, 8) thin "skin"
    blob(x + 25, y + 7, x + 33, y + 9, x + 41, y + 7, x + 33, y + 21) thin "white"
    polygon(x + 23, y + 1, x + 43, y + 1, x + 35, y - 19) thin "sauce"
  end
  plate(86, 26, 26, 12, 4) paint "steel"
end
function pictures.spr_gnome_checklist_tick() line(5, -9, -1, -2, 8) line(5, -2, 8, 11, -11) paint "pepper" end

-- ---- Meters ----

function pictures.spr_revolvercharge(frame, row)
  local full = frame / (row.frames - 1)
  plate(-29, -7, 58, 14, 5) paint("olive", "olive")
  if frame > 0 then box(-26, -4, 52 * full, 8) mark(full < 1 and "cheese" or "danger") end
end

-- Lives: cards with a hat on them.
local function life(name, card, hat)
  pictures["spr_bossfight_playerhp" .. name] = function(frame, row)
    placed(0, 0, wave(frame / row.frames) * 8, 1, 1, function() plate(-13, -16, 26, 32, 4) paint(card) hat() end)
  end
end
local function toque() circle(-5, -4, 5) circle(0, -7, 5) circle(5, -4, 5) box(-6, -2, 12, 11) end
life("", "scarf", function() toque() thin("hat", "hat_shade") end)
life("N", "bow", function() placed(0, 9, 0, 0.46, 0.5, prankster.hat, 0) end)

-- ---- Shots ----

function pictures.spr_Ovavazuz(frame)  -- the chef, astonished
  enlarged(96 + frame % 2 * 2, 130, 2.6, bust, chef,
           {t = 0, frame = frame, view = "front", eyes = "wide", look = {0, 0}, mouth = "o", hat_size = 0.7})
end
