-- Conveyor belts, pipes, pads, gates and their switches.

local iron, iron_dark = "#6c6284", "#4a4462"

local function visage(x, y, size, eye, mouth)
  placed(x, y, 0, size, size, function()
    eyes[eye]({0, 0}) if mouth then placed(0, 13, 0, 0.8, 0.8, mouths[mouth]) end
  end)
end
local function stripes(left, top, width, height)
  box(left, top, width, height) thin "danger_light"
  for x = left - height, left + width, 12 do
    polygon(x, top + height, x + 6, top + height, x + 6 + height, top, x + height, top)
  end
  mark "ink"
end

-- ---- Conveyor belts. Their marks move 4 px a frame ----

local function belt(way, left, right)
  return function(frame)
    local from, to = left and 1 or -20, right and 31 or 52
    plate(from, 1, to - from, 30, 13) cover("anywhere", "#3c3654", "#3c3654", 0, 0, "ink", 1)
    for x = -16, 48, 16 do
      local at = x + way * frame * 4
      polygon(at - way * 4, 1, at + way, 1, at + way * 5, 5, at + way, 9, at - way * 4, 9, at, 5)
      box(x - way * frame * 4, 27, 6, 4)
    end
    mark "danger_light"
    placed(16, 18, way * frame * 22.5, 1, 1, function()
      circle(0, 0, 7) thin("tv_metal", "tv_metal_dark") line(2, -6, 0, 6, 0) line(2, 0, -6, 0, 6) mark(iron_dark)
    end)
    box(-32, 0, 32, 32) box(32, 0, 32, 32) erase()
  end
end
for name, parts in pairs {
  railparent = {1}, railh = {-1}, railhleft = {-1, true}, railhright = {-1, false, true},
  railh2 = {1}, railh2left = {1, true}, railh2right = {1, false, true}, left = {1, true}, right = {1, false, true},
} do pictures["spr_" .. name] = belt(table.unpack(parts)) end

local function lever(sign)
  return function(frame)
    placed(32, 34, frame == 0 and -35 or 50, 1, 1, function()
      line(5, 0, 0, 0, -24) thin("tv_metal", "tv_metal_dark")
      circle(0, -25, 6) thin(frame == 0 and "danger" or iron, iron_dark)
    end)
    plate(8, 30, 48, 33, 6) paint(iron, iron_dark) circle(32, 46, 13) thin "white"
    placed(32, 46, 0, 1, 1, sign)
  end
end
pictures.spr_railswitchslow = lever(function()  -- a snail
  line(3, -8, 6, 7, 6, 8, -2) plain "pepper_dark"
  circle(-2, 0, 6) thin("crust", "crust_dark")
  bend(1, -4, 2, -3, -3, 1, -1, -1, 1) mark "ink"
end)
pictures.spr_railswitchnone = lever(function() circle(0, 0, 10) plain "scarf" box(-7, -2, 14, 4) mark "white" end)

-- The spawner puts things onto the belt, and the despawner takes them off.
pictures.spr_conveyorspawner = function()
  polygon(-30, -30, 30, -30, 30, 2, 20, 22, -20, 22, -30, 2) paint("steel", "steel_shade")
  stripes(-23, 20, 46, 9) visage(0, -14, 0.8, "wide", "puffed")
end
pictures.spr_conveyordespawner = function()
  plate(1, 1, 30, 62, 6) paint("steel", "steel_shade") box(5, 22, 22, 38) thin "mouth"
  for x = 5, 21, 8 do polygon(x, 22, x + 7, 22, x + 3, 31) polygon(x, 60, x + 7, 60, x + 3, 51) end plain "white"
  visage(16, 11, 0.55, "wide")
end
pictures.spr_meatgrinder = function(frame)
  box(20, 52, 24, 11) paint("steel", "steel_shade") polygon(2, 1, 62, 1, 52, 16, 12, 16) paint("steel", "steel_shade")
  plate(6, 14, 52, 40, 8) paint("sausage", "sausage_dark") circle(32, 33, 15) mark "sausage_dark"
  placed(54, 34, frame * 90, 1, 1, function() line(3, 0, 0, 0, -7) thin "tv_metal" circle(0, -7, 3) thin "wood" end)
end

-- ---- Pipes and pads ----

local function mouth_of_pipe(colour, darker, gulps_at)
  return function(frame)
    local gulp = frame == 0 and 0 or math.max(0, 1 - math.abs(frame - gulps_at) / 4)
    blob(-34, -22, -12, -22 - gulp * 8, 14, -22, 14, 22, -12, 22 + gulp * 8, -34, 22)
    box(-32, -22, 46, 44) paint(colour, darker)
    for y = -14, 14, 7 do line(1.5, -32, y, 12, y) end mark(darker)
    plate(10, -30, 20, 60, 6) paint(colour, darker) ellipse(23, 0, 4 + gulp * 2, 23) mark "ink"
  end
end
pictures.spr_tubeenter = mouth_of_pipe("cheese", "cheese_dark", 8)  -- macaroni
pictures.spr_tubeexitmach = mouth_of_pipe("crust", "crust_dark", 4)

local function pad(colour, rising)
  return function(frame)
    for i = 0, 2 do
      local t = (i + (rising and frame or 3 - frame) / 4) / 3
      ellipse(0, 8 - t * 48, 24 - t * 8, 3) plain(colour)
    end
    blob(-36, 25, -30, 14, 0, 11, 30, 14, 36, 25) box(-34, 20, 68, 5) paint("tv_metal", "tv_metal_dark")
    for x = -20, 20, 20 do circle(x, 19, 3) end mark(frame % 2 == 0 and colour or "white")
  end
end
pictures.spr_teleporter, pictures.spr_teleportmachine = pad("#5ae8c8", true), pad("#ff8ad0")

pictures.spr_pitfall = function(frame)
  plate(-46, 1, 92, 110, 14) paint("#1c1430")
  for i = 0, 2 do local y = (i * 32 + frame * 8) % 96 line(4, -14, y, 0, y + 10, 14, y) end mark "#4c4468"
end

pictures.spr_ramp = function(frame)
  polygon(0, 63, 63, 1, 63, 63) paint("wood", "wood_dark")
  line(2, 24, 44, 62, 62) line(2, 44, 22, 44, 63) mark "wood_dark"
  line(9, 0, 66, 66, 0) mark(frame == 0 and "danger_light" or "#5ad08a")
  for x = 10, 58, 16 do line(2, x - 6, 66 - x, x, 66 - x, x, 72 - x) end mark "ink"
end
pictures.spr_skateboard = function()
  circle(-17, 9, 6) circle(17, 9, 6) thin("cheese", "cheese_dark")
  bend(7, -28, -7, -18, 0, 18, 0, 28, -7) paint("crust", "crust_dark")  -- a baguette
  for x = -14, 14, 9 do line(1.5, x, 1, x + 4, -3) end mark "crust_light"
end

-- A boiler with a boot, which kicks.
local function kicker(swing, eye)
  line(6, 22, -24, 20, -4) thin("tv_metal", "tv_metal_dark") ellipse(22, -4, 12, 4) thin(iron)
  line(2, 20, -72, 16, -82) circle(16, -82, 3) thin "danger"
  plate(2, -72, 40, 50, 12) paint("#7ac070", "#4a8a50") visage(25, -56, 0.7, eye, "grit")
  placed(32, -30, -swing, 1, 1, function()
    line(6, 0, 0, 0, 14) thin("tv_metal", "tv_metal_dark")
    blob(-9, 8, 7, 8, 9, 16, 24, 19, 24, 28, -9, 28) paint("scarf", "scarf_shade")
  end)
end
pictures.spr_goblinbot = function(frame, row) kicker(wave(frame / row.frames) * 8 - 8, "half") end
pictures.spr_goblinbot_kick = function(frame) kicker(({-40, 70, 100, 100, 90, 60, 30, 10})[frame + 1], "pinched") end

-- ---- Gates and their switches ----

local function shutter(shut)
  local low = 18 + shut * 172
  box(6, 4, 52, low - 4) paint("steel", "steel_shade")
  for y = low - 24, 0, -12 do line(1.5, 6, y, 58, y) end mark "steel_shade"
  stripes(6, low - 10, 52, 10) plate(1, 1, 62, 12, 4) paint(iron, iron_dark)
end
pictures.spr_factorygate_opened = function() shutter(0.03) end
pictures.spr_factorygate_close = function(frame, row) shutter(((frame + 1) / row.frames) ^ 2) end
pictures.spr_factorygate_open = function(frame, row) shutter(1 - (frame + 1) / row.frames * 0.97) end

-- A railing that ghosts can pass.
local function railing()
  for x = 4, 28, 8 do box(x - 1.5, 4, 3, 28) end thin("spirit", "spirit_shade")
  for x = 8, 24, 16 do circle(x, 19, 4) circle(x, 19, 1.8) end thin("spirit", "spirit_shade")
  for x = 8, 24, 16 do circle(x, 19, 1.8) end mark "#5a7ca8"
  box(-2, 1, 36, 6) thin("spirit", "spirit_shade")
end
function pictures.spr_ghostwall() railing() end
function pictures.spr_ghostwall_deactivated()  -- the remains of the railing
  for x = 4, 28, 8 do box(x - 1, 29, 2, 3) box(x - 1, 1, 2, 3) end plain "spirit_shade"
end

-- The switch's face, in the colour of the blocks that are solid at the moment.
local function mood(happy, squash)
  placed(32, 32, 0, 1 + squash, 1 - squash, function()
    circle(0, 0, 24) paint(happy and "#5ac8e8" or "#ff7aa8", happy and "#2a90b8" or "#c84a80")
    visage(0, -6, 0.9, happy and "happy" or "half", happy and "grin" or "sad")
  end)
end
for name, happy in pairs {switchblock_happy = true, spaceblockswitch_sad = false} do
  pictures["spr_" .. name] = function(frame, row) mood(happy, wave(frame / row.frames) * 0.04) end
end
for name, happy in pairs {spaceblockswitch_tohappy = true, spaceblockswitch_tosad = false} do
  pictures["spr_" .. name] = function(frame, row)
    mood(happy, wave((frame + 1) / 4) * 0.25 * (1 - frame / row.frames))
  end
end
