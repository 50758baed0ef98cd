-- The pepper mill and the icing gun: where they are found, their shots, and targets.

local function drawn(names, draw)
  for name in names:gmatch "%S+" do pictures[name] = function(frame, row) draw(frame / row.frames, frame) end end
end

-- ---- The pepper mill ----

drawn("spr_shotgun spr_minigun", function() placed(-8, 33, -6, 1.35, 1.35, kitchen.mill) end)
drawn("spr_shotgunback", function() placed(-6, 2, 0, 1.1, 1.1, kitchen.mill) end)
shards("shotgun_debris boss_hit_debris", "wood", "wood_dark")

-- Fire while the shot hurts, then a cloud of pepper. Peppercorns fly ahead.
local function blast(length, width)
  return function(_, frame)
    local gone = math.max(frame - 3, 0) / 5
    if frame < 4 then
      local reach = length * (0.7 + frame * 0.1)
      local function cone(share)
        polygon(0, -5 * share, reach * 0.7 * share, -width * share, reach * 0.7 * share, width * share, 0, 5 * share)
        jagged(reach * 0.66 * share, 0, 9, width * 1.15 * share, width * 0.7 * share, frame * 20, frame)
      end
      cone(1) paint "danger" cone(0.75) mark "danger_light" cone(0.4) mark "white"
    else
      for i = 1, 5 do circle(length * (0.2 + i * 0.12), (chance(i) - 0.5) * width * 1.4, (8 + i * 1.5) * (1 - gone)) end
      thin("soot", "soot_shade")
    end
    for i = 1, 12 - frame do
      local far = math.min(0.45 + chance(i, 2) * 0.3 + frame * 0.05, 1)
      circle(length * far, (chance(i, 1) - 0.5) * width * 2.2 * far, 2.2)
    end
    thin "olive"
  end
end
drawn("spr_shotgunblast", function(t, frame) placed(-22, 0, 0, 1, 1, blast(94, 27), t, frame) end)
drawn("spr_shotgunblastdown", function(t, frame) placed(0, 30, 90, 1, 1, blast(104, 30), t, frame) end)

local function corn() polygon(0, -4, -15, 0, 0, 4) plain "danger_light" circle(2, 0, 6) thin("olive", "ink") end
drawn("spr_shotgunbullet", corn)
drawn("sprite10391", function() placed(0, 0, 90, 1, 1, corn) end)

-- ---- The icing gun ----

drawn("spr_pistolpickup", function()  -- a cake box with a window
  box(-27, 4, 54, 41) paint "carton" box(-30, -4, 60, 9) paint "ham"
  plate(-23, 10, 46, 29, 4) thin "night"
  placed(-7, 27, -8, 0.9, 0.9, function() line(7, 0, -2, -2, 8) thin("wood", "wood_dark") kitchen.icing_gun() end)
  ellipse(-8, -9, 8, 4) ellipse(8, -9, 8, 4) thin "sauce" circle(0, -7, 3) thin "sauce"
end)

local function dollop(size)
  return function()
    placed(0, 0, 0, size, size, function()
      ellipse(-7, 0, 6, 6.5) ellipse(0, 0, 5, 5) polygon(2, -4, 14, -1, 2, 4)
    end)
    paint "ham"
    placed(0, 0, 0, size, size, function() bend(1, -4, -6, -2, 0, -4, 6) bend(1, 3, -4, 4, 0, 3, 4) end)
    mark "ham_shade"
  end
end
local function cake()  -- the cherry flies ahead
  for tier, at in ipairs {{-30, 23}, {-10, 17}, {10, 11}} do
    plate(at[1], -at[2], 20, at[2] * 2, 3) paint "crust_light"
    box(at[1] + 14, -at[2], 7, at[2] * 2)
    for y = 4 - at[2], at[2], 8 do circle(at[1] + 14, y, 3.5) end
    mark(tier == 2 and "white" or "ham")
  end
  circle(35, 0, 6) thin("sauce", "sausage_dark")
end
drawn("spr_vavazuzbullet spr_vavazuzbullet_dead", dollop(1))
drawn("spr_vavazuzbulletGIANT", function(_, frame)
  jagged(-26, 0, 9, 20, 11, frame * 13, frame) plain(frame % 2 == 0 and "star" or "white")
  cake()
end)
drawn("spr_vavazuzbulletGIANT_dead", cake)

local function squirt(size)
  return function(t)
    for i = -2, 2 do
      local x, y = toward(i * 26, size * (0.3 + t * 0.7))
      circle(x - size * 0.2, y, size * 0.26 * (1 - t))
    end
    thin("ham", "ham_shade")
    if t < 0.4 then twinkle(0, 0, size * 0.7) thin "white" end
  end
end
drawn("spr_player_pistoleffect", squirt(24))
drawn("spr_giantpistoleffect", squirt(46))

-- ---- Ammunition ----

local function cartridge()
  plate(-7, -14, 14, 20, 6) paint "ham" box(-8, -2, 16, 16) paint "brass" box(-8, 9, 16, 2) mark "ink"
end
drawn("spr_bulletHUD", function() placed(0, 29, 0, 1, 1, cartridge) end)
drawn("spr_bulletcollectible", function(t) placed(0, wave(t) * 2, 20, 1.2, 1.2, cartridge) end)
drawn("spr_fuelHUD", function()  -- a bottle of olive oil
  box(5, 15, 6, 8) thin "steel" plate(-12, 21, 24, 23, 3) paint "pepper" ellipse(0, 33, 4, 6) mark "star"
end)
