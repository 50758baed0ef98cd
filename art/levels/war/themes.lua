-- Backgrounds of a war between peas and garden peas.
-- The landmark is one enormous tin. It stands on the horizon of the trenches and in front of the sky of the front, and
-- later it has been broken open.

local around, wide, sky, clouds, hills = scenery.around, scenery.wide, scenery.sky, scenery.clouds, scenery.hills

tiles("wargroup", {
  depot = {stone = {"corrugated", "#8c9c50"}, inside = "#12180c", floor = {"lightened", "#f4c840"},
           platform = {"truss"}, edge = {"canrim", "#b4bc7c"}},
  trenches = {stone = {"mash", "#ffeeb4"}, inside = "#54301a", floor = {"gravy", "#d8843c"},
              platform = {"plank", "#c89864"}, edge = {"dollops", "#fcecc0"}},
  peafront = {stone = {"rusted", "#d07848"}, inside = "#20100e", floor = {"parsley", "#84cc54"},
              platform = {"lid", "#c8d0dc"}, edge = {"garnish", "#d88860"}},
  cannery = {stone = {"lids", "#b4c8d8"}, inside = "#0e141c", floor = {"lattice", "#e8503c"},
             platform = {"truss"}, edge = {"duct", "#d05444"}},
  smokestack = {stone = {"bricks", "#c87850"}, inside = "#220f0e", floor = {"girder", "#f0c444"},
                platform = {"truss"}, edge = {"pipes", "#e0a878"}},
  canroof = {stone = {"slates", "#a48cac"}, inside = "#1a0e1c", floor = {"ridge", "#e8604c"},
             platform = {"lid", "#c8d0dc"}, edge = {"duct", "#b8a0b4"}},
})

-- ---- Tins of both sides ----

local function tin(x, foot, wide_, high, metal, light, label, pea)
  plate(x - wide_ / 2, foot - high, wide_, high, 3) plain(metal)
  box(x - wide_ / 2, foot - high + 4, wide_, 2) box(x - wide_ / 2, foot - 6, wide_, 2) mark(light)
  box(x - wide_ / 2, foot - high * 0.78, wide_, high * 0.56) mark(label)
  circle(x, foot - high / 2, math.min(wide_, high) * 0.17) mark(pea)
end

-- ---- The depot ----

local store = {deep = "#261e34", dark = "#302742", wall = "#453a5a", light = "#50446a", bright = "#685a80"}

pictures.bg_depot_still1 = wide(function()
  box(0, 0, 1280, 740) plain(store.wall)
  for x = 0, 1279, 16 do box(x, 0, 6, 740) end plain "#4a3f60"
  for x = 30, 1230, 250 do  -- windows with a blue sky
    plate(x, 150, 190, 84, 8) plain(store.bright)
    for k = 0, 3 do box(x + 8 + k * 45, 158, 40, 68) end plain "#8c98a8"
    for k = 0, 3 do box(x + 8 + k * 45, 202, 40, 24) end plain "#b0a4a0"
    polygon(x + 10, 234, x + 180, 234, x + 130, 680, x - 90, 680) plain "#c0c0c80c"
  end
  around(function()  -- stacks of tins
    for i, top in ipairs {2, 4, 1, 3, 5, 2, 0, 3} do
      for row = 0, top + 3 do
        for k = 0, 2 do
          tin(i * 160 - 140 + k * 44 + row % 2 * 6, 740 - row * 52, 42, 50, "#5c5068", "#6c6078",
              (row + k) % 2 == 0 and "#56645a" or "#5e5666", "#708264")
        end
      end
    end
  end)
end)
function pictures.bg_depot_hooks()  -- tins on hooks, one of which waves. 960 x 540
  box(0, 20, 960, 9) plain(store.bright) for x = 0, 959, 40 do box(x, 29, 4, 7) end plain(store.deep)
  for i = 0, 7 do
    local x = i * 120 + 60
    circle(x, 30, 7) line(3, x, 30, x, 62) bend(3, x, 62, x + 10, 72, x, 80, x - 8, 72) plain "#7c6c84"
    tin(x, 128, 38, 48, "#746880", "#8c8094", i % 2 == 0 and "#647450" or "#6c7858", "#94a868")
    if i == 3 then
      line(4, x + 18, 100, x + 30, 84) circle(x + 30, 82, 4) circle(x - 6, 92, 3) circle(x + 6, 92, 3) plain "#94a868"
    end
  end
end
function pictures.bg_depot_3()  -- 640 x 540: girders, and lamps under colanders
  for _, x in ipairs {60, 420} do
    box(x, 0, 34, 540) plain "#5c5040"
    for y = 14, 520, 40 do plate(x + 9, y, 16, 24, 7) end plain(store.wall)
    box(x + 2, 0, 4, 540) plain "#74664a"
  end
  box(0, 0, 640, 30) plain "#5c5040" for x = 10, 620, 40 do plate(x, 9, 24, 12, 5) end plain(store.wall)
  for _, x in ipairs {230, 530} do
    box(x - 1, 30, 3, 70) blob(x - 44, 134, x - 34, 108, x, 96, x + 34, 108, x + 44, 134) plain "#6c6078"
    for k = -2, 2 do circle(x + k * 14, 118 + math.abs(k) * 3, 3) end mark "#d8c88c"
    polygon(x - 42, 134, x + 42, 134, x + 110, 540, x - 110, 540) plain "#f0e0a00e"
  end
end
function pictures.bg_depot_helmets()  -- in front of the ground: a row of colanders
  for i = 0, 11 do
    local x = i * 80 + 40
    if i % 4 == 3 then
      plate(x - 20, 14, 40, 60, 4) box(x - 23, 12, 46, 5)
    else
      ellipse(x, 58, 30, 30) box(x - 38, 52, 76, 7)
    end
  end
  plain "#0c1008"
end

-- ---- The great tin ----

local function great_tin(x, foot, size, c, open)
  placed(x, foot, 0, size, size, function()
    box(-100, -340, 200, 400) ellipse(0, -340, 100, 20) plain(c.metal)
    if open then  -- a hole, with peas that run out
      ellipse(0, -340, 88, 15) plain(c.dark) placed(-96, -344, -62, 1, 1, ellipse, 90, 0, 96, 12) plain(c.light)
      for i = 0, 5 do circle(-60 + i * 24, -346 - i % 3 * 9, 13) end plain(c.pea)
    else
      ellipse(0, -342, 88, 15) plain(c.light)
      ellipse(0, -343, 74, 11) plain(c.metal)
      bend(6, -20, -348, 0, -366, 20, -348) plain(c.light)
    end
    for y = -314, 40, 354 do box(-100, y, 200, 5) end plain(c.light)
    box(-100, -286, 200, 262) plain(c.label) box(-100, -286, 200, 8) box(-100, -32, 200, 8) plain(c.light)
    circle(0, -196, 56) plain(c.pea) ellipse(-18, -218, 16, 10) plain(c.light)
    word("PEAS", 0, -116, 7, 9) plain(c.light)
    box(76, -340, 24, 400) plain "#1c102020"
  end)
end

-- ---- The trenches: a land of mash ----

pictures.bg_trenches_still1 = wide(function()
  sky("#6c80a0", "#7c8ca8", "#9098ac", "#a8a4ac", "#c0aca4", "#d0b49c")
  clouds("#a4a4b4", 10, 50, 260)
  great_tin(820, 440, 0.34, {metal = "#948c9c", light = "#a8a0a8", label = "#8c9888",
                             pea = "#a0ac90", dark = "#6c6478"})
  around(function() for i = 0, 4 do ellipse(i * 256 + 90, 470 + i % 2 * 14, 190, 60) end end)
  box(0, 470, 1280, 280) plain "#a89c9c"
end)
function pictures.bg_trenches_pods()  -- 960 x 540. The pods float like balloons, one of them with a basket.
  for i, at in ipairs {{140, 120, 1}, {470, 210, 0.7}, {760, 90, 0.85}} do
    placed(at[1], at[2], i * 4 - 8, at[3], at[3], function()
      blob(-84, 0, -50, -22, 0, -28, 54, -20, 88, -4, 50, 20, 0, 26, -50, 20) plain "#7c9070"
      for k = -2, 2 do circle(k * 26, 0, 15 - math.abs(k) * 2) end mark "#94a880"
      line(3, -84, 0, -98, -8) line(2, -24, 24, -14, 44) line(2, 24, 22, 14, 44)
      plate(-17, 44, 34, 18, 4) plain "#746c6c"
      circle(0, 38, 8) plain "#94a880"
    end)
  end
end
pictures.bg_trenches_stillH1 = function()
  hills("#8c8088", 470, 60, 5, function(n)
    -- A fork, stuck in the ground
    if n % 3 == 0 then
      line(5, 0, 12, 0, -56) for k = -1, 1 do line(3, k * 9, -56, k * 9, -86) end line(4, -10, -56, 10, -56)
    elseif n % 3 == 1 then
      ellipse(0, 6, 70, 30) ellipse(-12, -12, 34, 20)
    else
      line(5, 0, 8, 6, -50) ellipse(8, -66, 13, 19)
    end
  end)
  for i = 0, 17 do local x = i * 54 bend(3, x, 520 + i % 3 * 22, x + 18, 510 + i % 3 * 22, x + 36, 520 + i % 3 * 22) end
  plain "#988c90"
end
function pictures.bg_trenches_stillH3()
  around(function()  -- bags of rice, and barbed wire of noodles
    for row = 0, 3 do for i = 0, 5 do
      local x = i * 66 + row % 2 * 33 + 20
      if row < 3 or i % 5 ~= 0 then ellipse(x, 488 - row * 25, 36, 15) end
    end end
  end)
  cover("anywhere", "#7c706c", "#685c60", 0, 4)
  for i = 0, 3 do word("RICE", 86 + i * 66, 480, 2.2, 2.4) end plain "#948680"
  for i = 0, 3 do
    local x = 480 + i * 140
    line(6, x, 500, x, 420) line(5, x - 13, 420, x + 13, 420)
    for k = -1, 1 do line(4, x + k * 12, 420, x + k * 12, 388) end
  end
  for i = 0, 11 do circle(470 + i * 42, 446 + i % 2 * 8, 20) end plain "#6c6068"
  for i = 0, 11 do circle(470 + i * 42, 446 + i % 2 * 8, 17) end erase()
  for i = 0, 3 do line(6, 480 + i * 140, 500, 480 + i * 140, 420) end plain "#6c6068"
  box(0, 496, 960, 250) plain "#6c6068"
  for i = 0, 30 do
    local x, y = chance(i, 1) * 940, 520 + chance(i, 2) * 200
    bend(2.5, x, y, x + 12, y - 6, x + 26, y) bend(2.5, x, y + 8, x + 12, y + 2, x + 26, y + 8)
  end
  plain "#776b70"
end
function pictures.bg_trenches_spoons()
  for i = 0, 9 do
    local x = i * 96 + 48
    if i % 3 == 0 then ellipse(x, 30, 13, 19) line(6, x, 40, x, 70) else ellipse(x, 64, 44, 20 + i % 4 * 6) end
  end
  plain "#1c120c"
end

-- ---- The front: a burning sky ----

local function front(x, foot, size, open)
  return wide(function()
    sky("#5c3c58", "#74485c", "#90585c", "#a86858", "#c07c58", "#d09060")
    circle(330, 330, 70) plain "#e0a86c" for i = 0, 3 do box(240, 330 + i * 18, 180, 5 + i * 2) end plain "#c07c58"
    clouds("#7c5060", 8, 40, 190)
    if x then
      great_tin(x, foot, size,
                {metal = "#74505c", light = "#9c6c64", label = "#6c5c50", pea = "#8c8058", dark = "#402c40"}, open)
    end
    around(function() for i = 0, 5 do ellipse(i * 214 + 60, 500 + i % 2 * 16, 170, 46) end end)
    box(0, 496, 1280, 260) plain "#7c4c50"
  end)
end
pictures.bg_peafront_still1 = front(800, 500, 0.74)
pictures.bg_peafront_near = front(780, 500, 1.15)
pictures.bg_peafront_sky = front()  -- for rooms on top of the great tin
pictures.bg_peafront_open = front(420, 500, 0.8, true)

function pictures.bg_peafront_flak(frame, row)  -- flying corks. 960 x 540
  for i = 0, 8 do
    local t = (frame / row.frames + i * 0.37) % 1
    local x, y = 60 + i * 104, 70 + chance(i, 4) * 190
    if t < 0.34 then  -- the cork goes up
      placed(x - 30 + t * 88, y + 150 - t * 440, 20 + t * 300, 1, 1, function()
        plate(-6, -9, 12, 18, 3) plain "#a87c60"
        box(-6, -2, 12, 3) mark "#c8a07c"
      end)
    elseif t < 0.85 then
      local size = (t - 0.34) * 46
      for k = 0, 5 do local dx, dy = toward(k * 60 + i * 20, 8 + size) circle(x + dx, y + dy, 15 - size * 0.45) end
      circle(x, y, math.max(0.5, 14 - size * 0.7)) plain "#684458"
    end
  end
end
function pictures.bg_peafront_stillH3()
  around(function()
    for i = 0, 4 do  -- dented tins, with plants growing out of them
      local x = i * 196 + 70
      placed(x, 500, (i % 3 - 1) * 17, 1, 1, function()
        plate(-40, -92, 80, 130, 6) plain "#6c4048" box(-40, -84, 80, 4) box(-40, -10, 80, 4) mark "#885450"
        if i % 2 == 0 then
          circle(0, -46, 17) mark "#7c5850"
        else
          for k = 0, 2 do circle(-20 + k * 20, -62 + k * 14, 5) end mark "#502c3c"
        end
      end)
      for k = -2, 2 do
        line(4, x + 92, 506, x + 92 + k * 14, 452 + k * k * 5)
        for j = 0, 2 do circle(x + 92 + k * 15 + j * 9 - 9, 450 + k * k * 6 - j % 2 * 9, 10) end
      end
      plain "#5c5444"
    end
  end)
  box(0, 496, 960, 250) plain "#583840"
  for i = 0, 22 do local x, y = chance(i, 1) * 920, 520 + chance(i, 2) * 190 ellipse(x, y, 24, 7) end plain "#633f45"
end
function pictures.bg_peafront_corks()
  for i = 0, 10 do
    local x = i * 88 + 40
    if i % 3 == 1 then
      plate(x - 13, 24, 26, 50, 5)
    else
      for k = -2, 2 do circle(x + k * 13, 42 + k * k * 4, 13) end box(x - 26, 50, 52, 20)
    end
  end
  plain "#160a0c"
end

-- ---- The cannery: gauges in the red, and lids that rattle ----

local plant = {deep = "#16262c", dark = "#1e3238", wall = "#284046", light = "#304a50", bright = "#446068"}

local function works(glow, low)
  return wide(function()
    box(0, 0, 1280, 740) plain(plant.wall)
    for y = 0, 739, 40 do for x = 0, 1279, 40 do if (x + y) // 40 % 2 == 0 then box(x, y, 40, 40) end end end
    plain "#2b444a"
    for i = 0, 4 do
      local x = i * 256 + 128
      masons.arch(x, 130, 168, 190) plain(plant.bright)
      masons.arch(x, 132, 148, 180) plain(glow)
      box(x - 74, 236, 148, 76) plain(low)
      if i % 2 == 0 then
        polygon(x - 50, 312, x - 36, 180, x - 14, 180, x, 312) box(x + 10, 262, 64, 50)
      else
        ellipse(x, 316, 70, 34)
      end
      plain "#40283c"
      for k = -1, 1 do box(x + k * 37 - 2, 50, 5, 262) end box(x - 74, 170, 148, 5) plain(plant.bright)
    end
    -- Boilers
    around(function() for i = 0, 3 do plate(i * 320 + 20, 420, 230, 330, 40) box(i * 320 + 240, 470, 80, 26) end end)
    plain(plant.dark)
    for i = 0, 3 do for y = 450, 700, 60 do for k = 0, 8 do circle(i * 320 + 34 + k * 25, y, 3) end end end
    plain(plant.bright)
  end)
end
pictures.bg_cannery_still1 = works("#a85450", "#c8705c")
pictures.bg_cannery_now = works("#c83c40", "#f07050")  -- the sky shows in the windows

local function gauge(x, y, size, turn)
  circle(x, y, size) plain(plant.bright) circle(x, y, size * 0.84) plain "#8c9c94"
  for a = -120, 120, 40 do local dx, dy = toward(a, size * 0.66) circle(x + dx, y + dy, a > 60 and 4 or 2) end
  mark(plant.deep)
  for a = 80, 130, 12 do local dx, dy = toward(a, size * 0.68) circle(x + dx, y + dy, 4) end mark "#b04c48"
  local dx, dy = toward(turn, size * 0.62) line(3, x, y, x + dx, y + dy) circle(x, y, 5) plain(plant.deep)
end
local function bulging(much)  -- 480 x 384, 8 frames
  return function(frame, row)
    local breath = wave(frame / row.frames)
    gauge(84, 70, 40, 30 + much * 22 + breath * 9) gauge(330, 56, 28, 20 + much * 26 - breath * 12)
    box(78, 110, 12, 190) box(324, 84, 12, 216) plain(plant.bright)
    box(0, 300, 480, 14) plain "#7c4c4c"
    for x = 6, 470, 24 do circle(x + frame / row.frames * 24, 307, 4) end plain(plant.deep)
    for i = 0, 4 do
      local x, lift = i * 96 + 48, 3 + much * 6 + (i % 2 == 0 and breath or -breath) * (1 + much)
      local belly = much * 4
      blob(x - 30, 300, x - 30 - belly, 262, x - 30, 222, x + 30, 222, x + 30 + belly, 262, x + 30, 300) plain "#5c7478"
      ellipse(x, 222, 31, lift) plain "#74898a" box(x - 46, 240, 92, 42) mark "#5c7478"
      plate(x - 29, 240, 58, 42, 4) plain "#566c58" circle(x, 261, 12) plain "#7c9468"
      if much > 1 then
        line(2, x - 34 - belly, 214 - lift, x - 42 - belly, 206 - lift)
        line(2, x + 34 + belly, 214 - lift, x + 42 + belly, 206 - lift) plain "#8ca09c"
      end
    end
  end
end
pictures.bg_cannery_2 = bulging(0)
pictures.bg_cannery_tight2 = bulging(1)
pictures.bg_cannery_tighter2 = bulging(2)
pictures.bg_cannery_now2 = bulging(3.4)
function pictures.bg_cannery_3()  -- 640 x 540
  for _, x in ipairs {40, 350} do
    box(x, 0, 26, 540) plain "#5c3438"
    box(x + 4, 0, 4, 540) plain "#784448"
    for y = 50, 500, 150 do plate(x - 6, y, 38, 18, 4) end plain(plant.bright)
  end
  box(0, 24, 640, 22) plain "#5c3438"
  box(0, 28, 640, 4) plain "#784448"
  for x = 150, 600, 220 do plate(x, 18, 18, 34, 4) end plain(plant.bright)
end
function pictures.bg_cannery_lids()
  for i = 0, 9 do
    local x = i * 96 + 40
    if i % 2 == 0 then circle(x, 54, 28) else plate(x - 24, 22, 48, 60, 5) ellipse(x, 22, 24, 7) end
  end
  plain "#080c10"
end

-- ---- The cannery's roof, under a boiling sky ----

pictures.bg_canroof_still1 = wide(function()
  sky("#341c38", "#54283f", "#7c3644", "#a44c48", "#c46c4c", "#d89058")
  clouds("#6c3044", 9, 60, 250)
  great_tin(900, 520, 0.6,
            {metal = "#6c4050", light = "#94585c", label = "#60483f", pea = "#807848", dark = "#341c30"}, true)
  around(function() for i = 0, 5 do ellipse(i * 214 + 60, 520 + i % 2 * 16, 170, 40) end end)
  box(0, 516, 1280, 240) plain "#5c2c3c"
end)
function pictures.bg_canroof_stacks()  -- 960 x 720. Peas come out of the chimneys.
  for _, at in ipairs {{110, 300, 1}, {400, 350, 0.8}, {690, 280, 1.1}} do
    local x, top, size = at[1], at[2], at[3]
    for k = 0, 5 do circle(x + k * 15 * size, top - 26 - k * 30, (15 + k * 5) * size) end plain "#74404c"
    for k = 0, 2 do circle(x + 16 + k * 26, top - 50 - k * 46, 8) end plain "#7c7c50"
    polygon(x - 24 * size, top, x + 24 * size, top, x + 34 * size, 720, x - 34 * size, 720) plain "#482438"
    box(x - 30 * size, top - 4, 60 * size, 16) box(x - 30 * size, top + 60, 60 * size, 8) plain "#68364a"
  end
  for i = 0, 7 do polygon(i * 120, 640, i * 120 + 96, 580, i * 120 + 120, 580, i * 120 + 120, 640) end
  box(0, 638, 960, 90) plain "#3c1e30"
end
