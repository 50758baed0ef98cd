-- Backgrounds of a factory that packs one pea. Each hall puts it into a bigger box.
-- The landmark is the great crate in dispatch.

local around, wide, at, row_of, sky = scenery.around, scenery.wide, scenery.at, scenery.row_of, scenery.sky

tiles("factorygroup", {
  factoryyard = {stone = {"sooty", "#c86454"}, inside = "#1e1014", floor = {"beam", "#f4c83c"},
                 platform = {"truss"}, edge = {"riveted", "#d89c3c"}},
  packinghall = {stone = {"cartons", "#cc9458"}, inside = "#24140e", floor = {"parceltape", "#f8ecc8"},
                 hem = "#dc5044", platform = {"plank", "#e0b070"}, edge = {"tape", "#e4bc84"}},
  sortingtower = {stone = {"casings", "#6c98c4"}, inside = "#0c1420", floor = {"gridding", "#e4f0f8"},
                  platform = {"truss"}, edge = {"barred", "#5880b0"}},
  inspection = {stone = {"casings", "#84a0cc"}, inside = "#0c1420", floor = {"gridding", "#e4f0f8"},
                platform = {"truss"}, edge = {"barred", "#6478b8"}},
  dispatch = {stone = {"counters", "#a4e8cc"}, inside = "#0c2020", floor = {"stamps", "#fff4e0"},
              hem = "#f07864", platform = {"truss", "#f8a088"}, edge = {"perforated", "#f0dcb8"}},
  unpacked = {stone = {"cartons", "#e0b070"}, inside = "#2c1a10", floor = {"parceltape", "#ffe08c"},
              hem = "#f0a83c", edge = {"tape", "#f0d090"}},
  boxingclub = {stone = {"cartons", "#b87464"}, inside = "#281014", floor = {"cloth", "#d84450"},
                hem = "#f4f0e4", platform = {"plank", "#e0b070"}, edge = {"tape", "#5c78b8"}},
  chute = {stone = {"casings", "#d8a058"}, inside = "#20140c", floor = {"gridding", "#fff0c8"},
           platform = {"truss"}, edge = {"barred", "#b87c40"}},
})

-- ---- The works behind the yard and the first hall. Its moving parts are the overlays below ----

local cogs, stamp, flue, belt = {220, 296}, {520, 176}, {850, 236}, 356  -- places of the bearings

local function works(iron, light)
  polygon(cogs[1] - 70, 760, cogs[1] - 16, cogs[2], cogs[1] + 16, cogs[2], cogs[1] + 70, 760)
  box(cogs[1] + 124, cogs[2] - 34, 14, 480)
  box(430, 120, 180, 26) box(436, 120, 18, 640) box(586, 120, 18, 640)  -- the frame in which the press hangs
  for x = 40, 1280, 160 do box(x, belt + 14, 12, 400) end
  plain(iron)
  polygon(flue[1] - 34, 760, flue[1] - 17, flue[2], flue[1] + 17, flue[2], flue[1] + 34, 760)
  box(flue[1] - 24, flue[2] - 4, 48, 14) plain(iron)
  box(430, 120, 180, 5) box(flue[1] - 24, flue[2] - 4, 48, 4) plain(light)
end

local function cog(x, y, size, teeth, turned, colour, middle)
  for i = 1, teeth do
    placed(x, y, turned + i * 360 / teeth, 1, 1, polygon, -size * 0.14, -size + 2, -size * 0.1,
           -size * 1.16, size * 0.1, -size * 1.16, size * 0.14, -size + 2)
  end
  circle(x, y, size) plain(colour)
  for i = 0, 4 do placed(x, y, turned + i * 72, 1, 1, ellipse, 0, -size * 0.6, size * 0.2, size * 0.22) end mark(middle)
  circle(x, y, size * 0.22) mark(middle)
end
local function parcel(x, y, wide_, high, colour, tape)
  box(x - wide_ / 2, y - high, wide_, high) plain(colour) box(x - 3, y - high, 6, high) mark(tape)
end

function pictures.spr_industrial_overlay1(frame, row)  -- two cogs
  local tooth = frame / row.frames
  cog(cogs[1], cogs[2], 84, 14, tooth * 360 / 14, "#745c58", "#54444c")
  cog(cogs[1] + 131, cogs[2] - 34, 42, 7, 11 - tooth * 360 / 7, "#8c6c58", "#54444c")
end
function pictures.spr_industrial_overlay2(frame, row)  -- the press
  local t = frame / row.frames
  local down = t < 0.2 and (t / 0.2) ^ 2 or t < 0.35 and 1 or 1 - (t - 0.35) / 0.65
  local y = stamp[2] + down * 98
  box(stamp[1] - 8, 146, 16, y - 140) plain "#8c7c74"
  plate(stamp[1] - 46, y, 92, 44, 5) plain "#745c58" box(stamp[1] - 46, y + 36, 92, 8) mark "#a08468"
end
function pictures.spr_industrial_overlay3(frame, row)  -- the chimney blows smoke rings
  for i = 0, 2 do
    local t = (i + frame / row.frames) / 3
    local x, y, size = flue[1] + wave(t / 2) * 26, flue[2] - 14 - t * 170, 16 + t * 34
    ellipse(x, y, size, size * 0.42) plain "#a8a090" ellipse(x, y - 1, size * 0.6, size * 0.2) erase()
  end
end
function pictures.spr_industrial_overlay4(frame, row)  -- the conveyor belt
  local moved = frame / row.frames * 160
  around(function()
    for i = -1, 7 do
      local x = i * 160 + moved + 24
      parcel(x, belt, 52, 36, "#94745c", "#b09478") parcel(x + 78, belt, 34, 24, "#846858", "#b09478")
    end
  end)
  box(0, belt, 1280, 14) plain "#4c4450" for x = -40, 1280, 20 do box(x + moved % 20, belt + 3, 8, 3) end mark "#8c7c74"
end

pictures.bg_factoryyard_still1 = wide(function()
  sky("#5c7c80", "#6c8884", "#809684", "#98a484", "#b0b088", "#c4b88c")
  scenery.clouds("#8c9c88", 9, 70, 300)
  around(function()
    for i = 0, 7 do  -- saw-tooth roofs, with a lit window
      local x = i * 160
      polygon(x, 400, x, 352, x + 110, 306, x + 110, 352, x + 160, 352, x + 160, 740, x, 740)
    end
    for _, x in ipairs {90, 690, 1130} do
      polygon(x - 20, 420, x - 12, 200 + x % 7 * 14, x + 12, 200 + x % 7 * 14, x + 20, 420)
    end
  end)
  plain "#7c8c80"
  for i = 0, 7 do for k = 0, 2 do plate(i * 160 + 20 + k * 34, 380, 22, 30, 3) end end plain "#8c9c88"
  plate(674, 380, 22, 30, 3) plain "#d0c890"
  works("#5c605c", "#7c7c70")
end)
function pictures.bg_factoryyard_stillH3()  -- a fence with bicycles
  around(function()
    for x = 0, 959, 24 do plate(x + 2, 356, 18, 120, 3) end box(0, 378, 960, 10)
  end)
  plain "#54504c"
  for _, x in ipairs {110, 170, 520, 860} do
    for side = -1, 1, 2 do circle(x + side * 24, 412, 18) end plain "#706860"
    for side = -1, 1, 2 do circle(x + side * 24, 412, 14) end plain "#54504c"
    line(4, x - 24, 412, x - 8, 388, x + 16, 388, x + 24, 412) line(4, x - 8, 388, x, 412, x + 16, 388)
    line(4, x + 8, 378, x + 18, 378) plain "#706860"
  end
  box(0, 430, 960, 310) plain "#4c4644"
  around(function()
    for y = 440, 739, 30 do for x = 0, 959, 60 do if chance(x, y) < 0.6 then plate(x + y % 60, y, 54, 24, 8) end end end
  end)
  plain "#443f40"
end

local function windows(c, light)
  for x = 40, 1240, 256 do plate(x, 40, 170, 110, 6) plain(c.bright) end
  for x = 40, 1240, 256 do for k = 0, 2 do for j = 0, 1 do box(x + 8 + k * 53, 48 + j * 50, 46, 44) end end end
  plain(light)
end
local function hall(c, light)
  return wide(function()
    box(0, 0, 1280, 740) plain(c.wall)
    around(function()
      for y = 0, 739, 40 do for x = 0, 1279, 80 do if chance(x, y) < 0.3 then box(x + y % 80, y, 76, 36) end end end
    end)
    plain(c.light)
    windows(c, light)
    works(c.deep, c.bright)
  end)
end
local slate = {deep = "#2c3450", wall = "#404c6c", light = "#465474", bright = "#5c6c88"}
pictures.bg_packinghall_still1 = hall(slate, "#74889c")

local function tower_of_cartons(x, foot, rows, seed)
  for row = 0, rows - 1 do
    local wide_, lean = 78 - row * 5 + chance(row, seed) * 16, (chance(seed, row) - 0.5) * 18
    box(x - wide_ / 2 + lean, foot - row * 46 - 44, wide_, 44) plain(row % 2 == 0 and "#6c5c5c" or "#625460")
    box(x - 4 + lean, foot - row * 46 - 44, 8, 20) plain "#847068"
    if (row + seed) % 3 == 0 then
      placed(x + lean + 22, foot - row * 46 - 22, seed * 90, 0.9, 0.9, function()
        polygon(-9, 0, 0, -12, 9, 0) box(-3, 0, 6, 11)
      end)
      plain "#847068"
    end
  end
end
function pictures.bg_packinghall_3()  -- 640 x 540
  for _, x in ipairs {90, 400} do box(x, 0, 30, 540) end box(0, 0, 640, 18) plain "#2c3450"
  for _, x in ipairs {90, 400} do box(x + 4, 0, 4, 540) end box(0, 3, 640, 3) plain "#404c6c"
  tower_of_cartons(230, 540, 6, 1) tower_of_cartons(318, 540, 3, 2) tower_of_cartons(560, 540, 8, 3)
end

-- ---- The sorting tower: pistons and chutes ----

walls("sortingtower", {
  shades = {"#2c1c2c", "#382434", "#442c3c", "#4e3444", "#6c4c58"},
  far = function(c)
    masons.grid(96, 64, function(x, y, column, row)
      plate(x + 2, y + 2, 92, 60, 4) plain((column + row) % 2 == 0 and c.light or c.wall)
      for k = 0, 1 do circle(x + 9 + k * 78, y + 9, 2) end plain(c.bright)
    end)
  end,
  middle = function(c, frame)
    for i, x in ipairs {70, 230, 390} do  -- pistons, each at another moment
      local down = wave(frame / 8 + i * 0.33) * 26
      plate(x - 34, 30, 68, 110, 8) plain(c.bright) plate(x - 26, 38, 52, 94, 5) plain(c.dark)
      box(x - 7, 130, 14, 74 + down) plain "#8c6c70" plate(x - 28, 198 + down, 56, 22, 4) plain(c.bright)
      plate(x - 40, 300, 80, 50, 6) plain(c.dark)
      for k = -1, 1 do circle(x + k * 22, 324, 6) plain((frame + i + k) % 4 == 0 and "#c09058" or c.bright) end
    end
    box(0, 346, 480, 12) plain(c.bright)
  end,
  near = function(c)
    for side = 0, 1 do  -- chutes
      local x = side * 320
      polygon(x + 40, 0, x + 92, 0, x + 250, 270, x + 198, 270)
      polygon(x + 250, 270, x + 198, 270, x + 40, 540, x + 92, 540) plain(c.deep)
      line(4, x + 46, 0, x + 204, 270, x + 46, 540) plain(c.dark)
      for i, t in ipairs {0.1, 0.45, 0.7} do  -- boxes, each smaller than the one before
        placed(x + 66 + t * 158, t * 270, 60, 1, 1, function()
          box(-24 + i * 2, -22 + i * 2, 48 - i * 4, 34 - i * 3) plain "#74544c"
          box(-4, -22 + i * 2, 8, 34 - i * 3) plain "#947468"
        end)
      end
      plate(x + 188, 250, 76, 40, 8) plain(c.deep) circle(x + 226, 270, 7) plain "#b88c5c"
    end
  end,
})

-- ---- Quality control, with eyes that watch ----

local function judges(marks)
  return function(c, frame)
    for i, x in ipairs {80, 240, 400} do
      plate(x - 66, 60, 132, 128, 10) plain(c.bright) plate(x - 57, 69, 114, 110, 5) plain "#747c58"
      blob(x - 40, 190, x - 34, 136, x, 120, x + 34, 136, x + 40, 190)
      ellipse(x, 112, 21, 25) line(5, x, 90, x + 5, 76) mark(c.dark)
      ellipse(x - 7, 110, 4, 3) ellipse(x + 8, 110, 4, 3) mark "#747c58"
      local mark_ = marks[i][frame + 1]
      if mark_ then plate(x + 14, 120, 38, 44, 3) plain "#a8a888" word(mark_, x + 33, 130, 4, 4.5) plain(c.dark) end
      box(x - 72, 182, 144, 14) plain(c.bright)
      for k = -2, 2 do box(x + k * 24 - 7, 290 + (k + i) % 2 * 10, 14, 60) end plain(c.light)
    end
    box(0, 346, 480, 10) plain(c.bright)
  end
end
local olive = {"#20281c", "#2a3424", "#343f2c", "#3e4a34", "#586448"}
walls("inspection", {
  shades = olive, far = masons.tiled,
  middle = judges {{"4", "4", nil, "3"}, {nil, "5", "5", "5"}, {"2", nil, "2", "1"}},
  near = function(c)
    masons.pipes(c)
    for _, x in ipairs {200, 520} do
      box(x - 70, 30, 140, 16) plain(c.deep)
      box(x - 62, 42, 124, 6) plain "#98a074"
    end
  end,
})
function pictures.bg_inspection_zero2()
  judges {{"0"}, {"0"}, {"0"}} ({dark = olive[2], light = olive[4], bright = olive[5]}, 0)
end

-- ---- Dispatch: an open roof, and the great crate ----

local crane, wheel, slide = {330, 150}, {800, 300}, {560, 210}

local function swinging(x, y, angle, draw) placed(x, y, angle, 1, 1, draw) end
function pictures.spr_industrial_overlay5(frame, row)  -- a crane that moves to and fro
  local t = wave(frame / row.frames)
  box(crane[1] - 22 + t * 30, crane[2] - 12, 44, 16) plain "#5c5870"
  swinging(crane[1] + t * 30, crane[2], -t * 7, function()
    line(3, 0, 0, 0, 84) plain "#5c5870"
    box(-38, 84, 76, 52) plain "#7c6c70"
    box(-4, 84, 8, 52) box(-38, 106, 76, 5) mark "#988480"
  end)
end
function pictures.spr_industrial_overlay6(frame, row)  -- parcels on a Ferris wheel
  local turned = frame / row.frames * 45
  for i = 0, 3 do placed(wheel[1], wheel[2], turned + i * 45, 1, 1, box, -3, -104, 6, 208) end plain "#5c5870"
  circle(wheel[1], wheel[2], 16) plain "#746c84"
  for i = 0, 7 do
    local x, y = toward(turned + i * 45, 104)
    parcel(wheel[1] + x, wheel[2] + y + 30, 36, 28, i % 2 == 0 and "#7c6c70" or "#6c6070", "#988480")
  end
end
function pictures.spr_industrial_overlay7(frame, row)  -- parcels on a ropeway
  for i = 0, 5 do
    local t = (i + frame / row.frames) / 6
    local x, y = slide[1] - 110 + t * 190, slide[2] - 30 + t * 60 + wave(t / 2) * 14
    line(2, x, y, x, y + 14) plain "#5c5870" parcel(x, y + 34, 22, 20, "#846c70", "#988480")
  end
end

pictures.bg_dispatch_still1 = wide(function()
  box(0, 0, 1280, 740) plain "#44405c"
  for y = 240, 739, 40 do for x = 0, 1279, 40 do if (x + y) // 40 % 2 == 0 then box(x, y, 40, 40) end end end
  plain "#494562"
  for i = 0, 4 do  -- skylights, with the evening sky
    local x = i * 256
    polygon(x + 26, 30, x + 230, 30, x + 204, 120, x + 52, 120) plain "#8c7c98"
    polygon(x + 34, 36, x + 222, 36, x + 212, 70, x + 44, 70) plain "#b88c98"
    polygon(x + 44, 74, x + 211, 74, x + 199, 114, x + 57, 114) plain "#d0a494"
    box(x + 125, 30, 6, 90) box(x + 80, 30, 5, 90) box(x + 172, 30, 5, 90) plain "#8c7c98"
    polygon(x + 60, 124, x + 196, 124, x + 150, 420, x - 40, 420) plain "#d0a49412"
  end
  box(0, crane[2] - 18, 1280, 8) plain "#5c5870"
  box(wheel[1] - 6, wheel[2], 12, 300) line(10, wheel[1] - 60, 560, wheel[1], wheel[2], wheel[1] + 60, 560)
  plain "#38344c"
  bend(2, slide[1] - 120, slide[2] - 32, slide[1] - 10, slide[2] + 16, slide[1] + 92, slide[2] + 34) plain "#5c5870"
  box(slide[1] + 84, slide[2] + 20, 14, 420) box(slide[1] - 126, slide[2] - 44, 14, 480) plain "#38344c"
end)
function pictures.bg_dispatch_2()  -- pigeon holes, with a pigeon in one of them
  for row = 0, 3 do
    for i = 0, 5 do
      local x, y = 12 + i * 40, 200 + row * 42
      plate(x, y, 36, 38, 3) plain "#585470" plate(x + 4, y + 4, 28, 30, 2) plain "#302c44"
      if chance(i, row) < 0.5 then box(x + 8, y + 14, 18, 19) plain "#6c6070" end
    end
  end
  ellipse(12 + 3 * 40 + 18, 200 + 42 + 24, 10, 8) circle(12 + 3 * 40 + 25, 200 + 42 + 14, 5) plain "#8c88a0"
  box(4, 368, 250, 16) plain "#585470"
end
function pictures.bg_dispatch_3()
  for _, x in ipairs {300} do
    box(x, 0, 44, 540) plain "#302c44"
    box(x + 6, 0, 5, 540) plain "#44405c"
    plate(x - 14, 0, 72, 30, 8) plate(x - 10, 486, 64, 60, 6) plain "#302c44"
  end
end

-- ---- The treasure room and the secret rooms ----

walls("unpacked", {
  shades = {"#34284c", "#3e3058", "#483a62", "#52446c", "#6c5c80"}, far = masons.bubbles,
  near = function(c) box(0, 0, 640, 20) plain(c.deep) end,
  middle = function(c)
    for i = 0, 6 do  -- boxes inside boxes
      local half = 186 - i * 27
      box(240 - half, 200 - half * 0.8, half * 2, half * 1.6) plain(i % 2 == 0 and "#6c5460" or "#7c6068")
      polygon(240 - half, 200 - half * 0.8, 240 - half - 12, 200 - half * 0.8 - 14, 240 - half * 0.3, 200 - half * 0.8)
      plain "#8c7070"
    end
  end,
})
walls("boxingclub", {
  shades = {"#202c48", "#283654", "#304060", "#3a4a6c", "#546488"}, far = masons.boards, near = masons.timbers,
  middle = function(c)
    for i, x in ipairs {80, 240, 400} do  -- portraits of two boxing champions, and of a box
      plate(x - 56, 50, 112, 140, 5) plain(c.bright) plate(x - 48, 58, 96, 124, 3) plain(c.dark)
      if i < 3 then
        plate(x - 20, 84, 40, 98, 18) plain "#8c6058"
        for side = -1, 1, 2 do circle(x + side * 32, 140 - i * 6, 14) end plain "#a05858"
      else box(x - 34, 116, 68, 66) plain "#846c60" box(x - 5, 116, 10, 30) plain "#a08c78" end
    end
    for x = 30, 470, 52 do plate(x - 12, 270, 24, 34, 10) line(2, x, 230, x, 270) end
    box(0, 226, 480, 5) plain "#704c5c"
  end,
})
walls("chute", {
  shades = {"#14303c", "#1a3a46", "#214450", "#294e5a", "#40686f"}, far = masons.striped, near = masons.pipes,
  middle = function(c)
    for i, x in ipairs {60, 200, 340} do  -- returned letters
      local y = i * 97 % 220 + 40
      placed(x, y, i * 31 - 50, 1, 1, function()
        box(-46, -34, 92, 68) plain "#546468"
        box(-6, -34, 12, 68) plain "#6c7c7c"
        word("NO", 0, -14, 5, 5) plain "#8c5c5c"
      end)
    end
  end,
})

-- ---- In front of the ground ----

local function helmet() ellipse(0, -18, 24, 20) ellipse(2, -12, 32, 6) end
local function bollard() plate(-9, -44, 18, 60, 6) plate(-13, -36, 26, 7, 3) end
local function lunchbox() plate(-26, -26, 52, 40, 8) bend(5, -10, -26, 0, -40, 10, -26) end
local function tape_roll() ellipse(0, -16, 21, 21) end
local function carton(i)
  box(-24, -22 - i % 3 * 8, 48, 60) polygon(-24, -22 - i % 3 * 8, -40, -34 - i % 3 * 8, -18, -22 - i % 3 * 8)
end
local function bolt() box(-7, -34, 14, 50) plate(-15, -40, 30, 14, 3) end
local function nut() circle(0, -10, 17) end
local function letterbox() plate(-20, -44, 40, 70, 14) end
local function scales() box(-28, -16, 56, 40) circle(0, -30, 17) end
pictures.bg_factoryyard_helmets = row_of("#1c1418", 120, helmet, bollard, lunchbox, bollard)
pictures.bg_packinghall_rolls = row_of("#18121c", 96, tape_roll, carton, carton, tape_roll, carton)
pictures.bg_sortingtower_bolts = row_of("#0c0c18", 80, bolt, nut, nut)
pictures.bg_dispatch_scales = row_of("#101820", 120, letterbox, scales, carton)

-- ---- Pizza time ----

function pictures.bg_industrial_rain()  -- falling boxes
  for i = 0, 15 do
    around(function()
      local x, y = i * 60 + chance(i, 1) * 30, chance(i, 2) * 440 + 50
      placed(x, y, chance(i, 3) * 90, 0.7 + i % 3 * 0.3, 0.7 + i % 3 * 0.3, function()
        box(-24, -17, 48, 34) plain "#94685c" box(-4, -17, 8, 34) mark "#b48470"
        if i % 2 == 0 then polygon(-24, -17, -38, -28, -14, -17) polygon(24, -17, 38, -28, 14, -17) plain "#7c5450" end
      end)
    end)
  end
end
function pictures.bg_industrial_lamps(frame)
  for i, x in ipairs {200, 680} do
    at(x, 190, 1, function()
      placed(0, 0, frame * 30 + i * 40, 1, 1, function()
        polygon(0, 0, 380, -84, 380, 84) polygon(0, 0, -380, -84, -380, 84)
      end)
      plain "#ff443c24"
      box(-3, -190, 6, 180) plain "#40242c"
      plate(-20, -22, 40, 12, 4) plain "#40242c"
      ellipse(0, -4, 15, 15) plain "#e0483c"
      ellipse(-4, -8, 5, 5) plain "#ffa080"
    end)
  end
end
