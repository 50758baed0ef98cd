-- What flies, puffs and flashes, and is gone after its last frame. The player's feet are 46 below its origin.

local feet = 46
local function puff(colour, shade) cover("anywhere", colour or "dust", shade or "dust_shade", 1, 2, "ink", 1) end

-- Each of these is called with its time, from 0 to 1, and the frame.
local function particles(names, draw)
  for name in names:gmatch "%S+" do
    pictures["spr_" .. name] = function(frame, row) draw((frame + 0.5) / row.frames, frame, row) end
  end
end

-- ---- Dust ----

-- Puffs that go apart on the ground: how far, how large, how many on a side.
local function ground_dust(reach, size, count, one_side)
  return function(t)
    for i = 1, count do
      local gone = 1 - (1 - t) ^ 2
      local x, rest = reach * gone * i / count, size * (1 - t) ^ 0.7 * (1 - (i - 1) * 0.18)
      if rest > 1 then
        circle(-x, feet - rest - gone * i * 3, rest)
        if not one_side then circle(x, feet - rest - gone * i * 3, rest) end
      end
    end
    puff()
  end
end
particles("particle_landing landcloud jumpdust", ground_dust(26, 7, 2))
particles("particle_startdust slidecloud ratdust dashcloud dashcloud2 cheesepep_chunk", ground_dust(28, 9, 3, true))
particles("particle_dash superdashcloud", ground_dust(44, 14, 4, true))
particles("particle_groundpound groundpoundeffect", function(t)
  ground_dust(72, 15, 4)(t)
  ellipse(0, feet - 3, 76 * t ^ 0.5, 7 * (1 - t)) cover("anywhere", "white", "white")
  ground_dust(60, 11, 3)(t)
end)
particles("particle_jumpcloud particle_formjump highjumpcloud1 highjumpcloud2", function(t)
  for i = 0, 6 do
    local turned = i / 7 * 2 * math.pi
    circle(math.cos(turned) * 24 * t ^ 0.5, feet - 5 + math.sin(turned) * 5 * t ^ 0.5, 7 * (1 - t) ^ 0.7)
  end
  puff()
end)
particles("particle_step", function(t) circle(-2 - t * 5, -t * 6, 4 * (1 - t * 0.7)) puff() end)
particles("deadjohnsmoke punchdust chainsawpuff particle_poof particle_deflate gusbrickcloud genericpoofeffect cloudeffect baddiespawn towerending_puff teleporteffect escapespawn smokingprojectile_puff heatpuff", function(t, _, row)
  local size = row.width * 0.24
  for i = 0, 5 do
    local turned = i / 6 * 2 * math.pi + 0.4
    circle(math.cos(turned) * size * (0.5 + t), math.sin(turned) * size * (0.5 + t) - t * 6, size * 0.75 * (1 - t) ^ 0.6)
  end
  if t < 0.4 then circle(0, 0, size) end
  puff()
end)
particles("stampedeclouds", function(t) for i = -1, 1 do circle(i * 22, -10 - t * 16, 16 * (1 - t)) end puff() end)

-- Steps on other ground
for name, colours in pairs {beachsandparticle = {"#f8dc94", "#d8ac64"}, sandparticle = {"#e8bc74", "#c08c4c"}, snowparticle = {"#ffffff", "#b8d0f0"}, planetparticle = {"#b8a8d8", "#8070ac"}} do
  particles(name, function(t) circle(-3, -2 - t * 6, 3 * (1 - t * 0.6)) circle(3 + t * 2, -1 - t * 3, 2.4 * (1 - t * 0.6)) puff(colours[1], colours[2]) end)
end

-- ---- Speed: all round the body's middle, 15 below the origin ----

particles("speedlines", function(_, frame)
  for i = 0, 4 do
    local y, far = -28 + i * 15, -90 + chance(frame, i) * 40
    line(2, far, y + 8, far + 30 + chance(i, frame) * 26, y + 8)
  end
  cover("anywhere", "white", "white")
end)
particles("speedlinesup", function(_, frame)
  for i = 0, 5 do
    local x, low = -44 + i * 17, 50 + chance(frame, i) * 40
    line(2, x, low, x, low - 30 - chance(i, frame) * 30)
  end
  cover("anywhere", "white", "white")
end)
-- A bow of air before him, which glows when he is at his fastest
local function bow(colour, light)
  return function(_, frame)
    local sway = frame % 2 * 3
    blob(-70 + sway, -32, -10, -38, 44, -22, 62 + sway, 14, 44, 44, -10, 46, -80 + sway, 44, -20, 36, 30, 32, 48, 14, 32, -12, -14, -28)
    cover("anywhere", colour, colour)
    bend(2, -30, -31, 26, -20, 50 + sway, 4) mark(light)
  end
end
particles("chargeeffect charge_fx", bow("#ff8a3c", "#ffe48a"))
particles("crazyruneffect", bow("#ff3c5a", "#ffd23f"))
particles("piledrivereffect superslameffect knightpep_downcloud", function(t, frame)
  blob(-40, -20, -46, 30, -20, 62, 0, 70, 20, 62, 46, 30, 40, -20, 30, 26, 0, 48, -30, 26)
  cover("anywhere", frame % 2 == 0 and "#ffffff" or "#a8e4ff")
end)

-- ---- Sparks and stars ----

particles("grindeffect", function(_, frame)
  for i = 0, 6 do
    local turned = math.rad(180 + chance(frame, i) * 70)
    local near, far = 6 + chance(i, frame) * 10, 20 + chance(i + 3, frame) * 22
    line(2, math.cos(turned) * near, feet - 2 + math.sin(turned) * near, math.cos(turned) * far, feet - 2 + math.sin(turned) * far)
  end
  cover("anywhere", frame % 2 == 0 and "star" or "white")
end)
particles("pogoeffect", ground_dust(40, 9, 3))
particles("slapstar hurtstars", function(t, frame) star(0, 0, 13 - frame, frame * 15) thin("star", "digit_shade") end)
particles("superchargeeffect1 superchargeeffect2 superchargeeffect3 superchargeeffect4 superchargeeffect5 particle_keysparkle particle_teleport tinytaunt grabeffect crossshine glint factorycreateeffect", function(t, _, row)
  local size = row.width * 0.45 * wave(t / 2)
  polygon(0, -size, size * 0.22, -size * 0.22, size, 0, size * 0.22, size * 0.22, 0, size, -size * 0.22, size * 0.22, -size, 0, -size * 0.22, -size * 0.22)
  cover("anywhere", "cheese_light")
end)

-- A jagged flash that opens and leaves a ring.
local function bang(points, colour, light)
  return function(t, frame, row)
    local size = row.width * 0.46
    local outer = {}
    for i = 0, points * 2 - 1 do
      local turned, reach = i / points * math.pi + frame, size * (i % 2 == 0 and 1 or 0.55) * (0.55 + t * 0.5)
      outer[#outer + 1] = math.cos(turned) * reach
      outer[#outer + 1] = math.sin(turned) * reach
    end
    polygon(table.unpack(outer)) cover("anywhere", colour, colour, 0, 0, "ink", 1.5)
    circle(0, 0, size * 0.5 * (0.7 + t * 0.4)) mark(light)
    if t > 0.35 then circle(0, 0, size * (t - 0.2) * 1.25) erase() end
  end
end
particles("particle_impact parryeffect bangeffect spikehurteffect bumpeffect stompeffect machalleffect pistoleffect giantpistoleffect grabhangeffect", bang(7, "star", "white"))
particles("kungfueffect shotgunimpact particle_pop balloonpop", bang(6, "white", "star"))
particles("taunteffect baddietaunteffect tauntafterimage super_start_fx vavazuzteleporteffect", function(t, frame, row)
  local reach = row.width * 0.5 * (0.6 + 0.4 * wave(t / 2))
  for i = 0, 9 do  -- rays round the body
    local from = math.rad(i * 36 + frame * 7)
    polygon(math.cos(from) * reach * 0.4, 15 + math.sin(from) * reach * 0.4, math.cos(from + 0.12) * reach, 15 + math.sin(from + 0.12) * reach,
            math.cos(from + 0.34) * reach * 0.4, 15 + math.sin(from + 0.34) * reach * 0.4)
  end
  cover("anywhere", frame % 2 == 0 and "digit" or "white", "digit_shade")
end)
particles("starflash", function(t, frame, row) star(0, 0, 46 * wave(t / 2) + 2, frame * 12) thin("white", "star") end)
particles("morthookgrabeffect pizzaportalfade particle_bubblepop", function(t, _, row)
  circle(0, 0, row.width * 0.48 * t ^ 0.5) cover("anywhere", "white")
  circle(0, 0, row.width * 0.48 * t ^ 0.5 - 6 * (1 - t) - 1) erase()
end)

-- ---- Fire ----

local function explosion(t, frame, row)
  local size = row.width * 0.42
  if t < 0.62 then
    for i = 0, 8 do
      local turned = i / 9 * 2 * math.pi + frame * 0.2
      circle(math.cos(turned) * size * (0.3 + t * 0.6), math.sin(turned) * size * (0.3 + t * 0.6), size * 0.46)
    end
    cover("anywhere", "danger", "scarf_shade", 2, 4, "ink", 2)
    for i = 0, 6 do
      local turned = i / 7 * 2 * math.pi - frame * 0.3
      circle(math.cos(turned) * size * (0.2 + t * 0.4), math.sin(turned) * size * (0.2 + t * 0.4), size * 0.34 * (1 - t))
    end
    mark "danger_light"
    circle(0, 0, size * 0.5 * (0.8 - t)) mark "white"
  else
    for i = 0, 6 do
      local turned = i / 7 * 2 * math.pi
      circle(math.cos(turned) * size * t * 0.8, math.sin(turned) * size * t * 0.8 - t * 12, size * 1.1 * (1 - t))
    end
    cover("anywhere", "#7a6a80", "#544860", 2, 3, "ink", 1)
  end
end
particles("bombexplosion playerexplosion particle_explosion dynamiteexplosion explosioneffect explosioneffect_punch1 explosioneffect_punch2 explosioneffect_punch3 explosioneffect_punch4 finale_explosions noisedynamiteexplode", explosion)
particles("player_firemouthjumpdust", function(t) for i = -1, 1 do flame(i * 16 * (1 + t), 46, 14 * (1 - t), t + i) end end)

particles("flamecloud firemouthflame", function(t, _, row)
  local size = row.width * 0.3
  for i = -1, 1 do flame(i * size * (0.5 + t), row.width > 50 and feet or size * 0.6, size * (1 - t * 0.8), t + i * 0.3) end
end)
particles("crazyrunothereffect", function(t)  -- hangs in the air where the rush began
  blob(-80 * (1 - t), 8, -20, -14 * (1 - t), 80, 4, 86, 14, 80, 24, -20, 40 * (1 - t), -80 * (1 - t), 22) cover("anywhere", "#ffb86a", "#ff8a3c")
  line(3 * (1 - t) + 0.5, -60 * (1 - t), 14, 70, 14) mark "white"
end)

-- ---- Water, sweat, bubbles, notes ----

particles("watereffect", function(t) for i = -3, 3 do ellipse(i * 14 * (0.5 + t), feet - 10 - 26 * wave(t / 2) + math.abs(i) * 5, 4 * (1 - t * 0.5), 7 * (1 - t * 0.5)) end thin("water", "water_shade") end)
particles("sweat", function(t) ellipse(t * 6, t * 4 - 4, 3.5, 5) thin("water", "water_shade") end)
particles("bubbles antigravbubbleeffect", function(_, frame) circle(0, 0, 5 + frame % 2) thin("#c8f0ff", "#8fdcff") circle(-2, -2, 1.5) mark "white" end)
particles("notes", function(_, frame)
  ellipse(-5, 8, 4.5, 3.5) line(2.5, -1, 8, -1, -9)
  if frame % 2 == 0 then ellipse(8, 5, 4.5, 3.5) line(2.5, 12, 5, 12, -11) line(4, -1, -8, 12, -11) else line(3, -1, -9, 6, -5) end
  thin(({"star", "scarf", "water", "pepper"})[frame + 1])
end)

-- ---- Pieces ----

-- Shards with a jagged edge, another shape each frame.
local function shards(names, size, colour, dark)
  particles(names, function(_, frame)
    local places = {}
    for i = 0, 5 do
      local turned, reach = i / 6 * 2 * math.pi + frame, size * (0.6 + 0.5 * chance(frame, i))
      places[#places + 1] = math.cos(turned) * reach
      places[#places + 1] = math.sin(turned) * reach
    end
    polygon(table.unpack(places)) thin(colour, dark)
  end)
end
shards("metaldebris", 11, "tv_metal", "tv_metal_dark")
shards("glassdebris", 8, "#c8f0ff", "#8fc8e8")
shards("deadjohn_debris", 11, "wood", "wood_dark")
shards("cheese_debris slimedebris", 8, "cheese", "cheese_dark")
shards("pizzadebris", 9, "crust", "sauce")
shards("forestblock_debris", 8, "#7cbf4a", "#4c8a3c")
shards("tntblockdebris", 11, "sauce", "sausage_dark")
shards("tube_debris object189", 9, "#5cc8a8", "#358a80")
shards("knightdebris shotgun_debris", 11, "tv_metal", "tv_metal_dark")
shards("boxxeddebris", 11, "#d8a468", "#a87444")
particles("wooddebris barrel_debris ", function(_, frame) placed(0, 0, frame * 50, 1, 1, box, -11, -4, 22, 8) thin("wood", "wood_dark") end)
