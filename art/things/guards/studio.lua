-- The painter's fight: his marble statues, a plaster knight, and helpers with wet canvases. Everything that hurts has a
-- point.

local ground = 46
local marble = person(builds.marble_painter)

-- ---- The painter's statues ----

local poses = {
  {lean = -8, head = -12, eyes = "half", mouth = "smirk", hand = {14, 8, -30}, grip = "flat", hand2 = {32, -26},
   grip2 = "open"},
  {lean = 20, head = 12, y = 8, eyes = "shut", mouth = "flat", hand = {24, -6, -80}, hand2 = {16, 18}, foot = {16, 0},
   foot2 = {24, 0}},
  {view = "front", eyes = "happy", mouth = "grin", hand = {-30, -22}, hand2 = {30, -22}, head = -8},
}
local function plinth() box(-36, -18, 72, 18) box(-30, -24, 60, 10) paint "stone" box(-20, -13, 40, 7) mark "brass" end
local function rubble(...)
  for _, at in ipairs {...} do jagged(at[1], -at[3] * 0.7, 5, at[3], at[3] * 0.75, at[2], at[1]) end
  paint "marble"
end
local function cracks(...) line(2, ...) plain "stone_shade" end

local function statue(pose, damage)
  placed(0, ground - 20, 0, 0.86, 0.86, placed, 0, -ground, 0, 1, 1, marble, joined({t = 0, frame = 0}, pose))
  placed(0, ground, 0, 1, 1, function()
    if damage > 0 then cracks(-14, -66, -4, -56, -10, -48, 2, -38) cracks(18, -58, 10, -50, 16, -42) end
    if damage == 2 then  -- the face has fallen off
      polygon(-70, -130, 70, -130, 70, -58, 20, -64, 8, -56, -8, -66, -22, -58, -70, -62) erase()
      rubble({40, 10, 10}, {-42, 40, 8})
    elseif damage == 3 then
      polygon(-70, -130, 70, -130, 70, -36, 18, -40, 6, -32, -10, -42, -20, -34, -70, -38) erase()
      rubble({42, 10, 12}, {-44, 40, 10}, {30, 80, 7}, {-28, 0, 6})
    end
    plinth()
    if damage == 3 then line(2, -24, -18, -14, -10, -18, 0) line(2, 16, -20, 22, -8) plain "stone_shade" end
  end)
end
for number, pose in ipairs(poses) do
  pictures["spr_dizirozad_statues" .. number] = function(frame) statue(pose, frame) end
end
function pictures.spr_statue_prop() statue(poses[1], 0) end

-- Busts that fall through the ceiling, with their stand below.
local looks = {{eyes = "half", mouth = "smirk"}, {eyes = "happy", mouth = "scream"}, {eyes = "keen", mouth = "sad"}}
for number, look in ipairs(looks) do
  pictures["spr_dizirozad_bowlingball" .. number] = function(frame, row)
    placed(wave(frame / row.frames) * 1.5, 4, wave(frame / row.frames) * 5, 0.92, 0.92, function()
      polygon(-21, 22, 21, 22, 6, 32, 0, 46, -6, 32) paint "stone"
      placed(-2, -14, 0, 1, 1, bust, builds.marble_painter, joined({t = 0, frame = 0}, look))
    end)
  end
end

-- ---- The knight ----

local function knight(t, level)
  local rattle = wave(t * 2) * (level and 1.5 or 0.5)
  for _, x in ipairs {-18, 0, 18} do
    circle(x, -6, 6) paint "iron"
    placed(x, -6, t * 360 * (level and 2 or 1), 1, 1, line, 2, -4, 0, 4, 0) mark "steel"
  end
  plate(-26, -18, 52, 8, 2) paint "wood"
  placed(0, rattle - 14, level and 8 or 0, 1, 1, function()
    placed(level and 10 or 29, -34, level and 0 or -88, 1, 1, function()  -- the lance
      line(5, -20, 0, 34, 0) paint "sauce" polygon(30, -9, 58, 0, 30, 9) paint "steel"
    end)
    line(11, -8, 0, -8, -18) line(11, 8, 0, 8, -18) paint "marble"
    blob(-20, -14, -24, -44, 0, -52, 22, -44, 18, -14) paint "marble"
    line(2, -2, -46, 0, -18) mark "marble_shade"
    blob(-17, -48, -19, -74, 0, -84, 19, -74, 17, -48) paint "marble"
    box(0, -68, 22, 6) mark "ink" for x = 4, 14, 5 do box(x, -58, 2, 8) end mark "marble_shade"
    if level then circle(7, -65, 2) circle(14, -65, 2) mark "danger" end
    bend(5, -2, -80, -4, -94, 8, -100) blob(-24, -74, -18, -88, 4, -90, 20, -78, 8, -78, -10, -76) paint "pepper"
    circle(-12, -32, 9) paint "marble" line(9, -12, -32, level and 10 or 28, -34) paint "marble"
  end)
end
local function knight_look(name, level)
  pictures["spr_sliding_knight" .. name] = function(frame, row)
    placed(0, 32, 0, 0.95, 0.95, knight, frame / row.frames, level)
  end
end
knight_look("", true)
knight_look("_wait", false)
function pictures.spr_sliding_knight_dust(frame, row) dust(0, 16, 13, frame / row.frames) end

-- ---- Radishes behind wet canvases ----

local works = {
  function()
    blob(-12, 8, -10, -14, 2, -18, 14, -12, 14, 12) mark "robe"
    blob(-16, -8, -10, -20, 4, -22, 16, -12) mark "pepper"
    ellipse(0, -4, 3, 4) ellipse(9, -4, 3, 4) mark "white" bend(2, -4, 5, 4, 7, 11, 3) mark "ink"
  end,
  function()
    box(-30, 8, 60, 30) mark "wood" box(-12, -12, 12, 24) box(-9, -22, 6, 12) mark "green" circle(12, 5, 7) mark "sauce"
  end,
  function()
    box(-30, -30, 60, 34) mark "water" circle(12, -16, 6) mark "star"
    polygon(-30, 14, -8, -12, 6, 6, 16, -4, 34, 16) mark "robe"
    box(-30, 10, 60, 30) mark "green"
  end,
}
for number, work in ipairs(works) do
  pictures["spr_dizirozad_artdude" .. number] = function(frame, row)
    local t = frame / row.frames
    placed(0, 48, 0, 1, 1, function()
      feet({t = t, step = t, stride = 9}, "boot", 11, 8)
      placed(0, -8 - math.abs(wave(t)) * 4, wave(t) * 5, 1, 1, function()
        for side = -1, 1 do bend(5, side * 5, -76, side * 10, -92, side * 20 + 2, -100 + math.abs(side) * 8) end
        paint "leek"
        ellipse(0, -66, 22, 16) paint "ham" ellipse(0, -52, 20, 14) mark "white"
        for _, y in ipairs {-52, -16} do  -- the brushes, held like spears
          line(3, 20, y, 42, y + 2) thin "wood" polygon(40, y - 4, 54, y + 3, 40, y + 8) thin "sauce"
        end
        box(-32, -60, 64, 62) paint "crust" box(-27, -55, 54, 52) paint "white"
        placed(0, -28, 0, 1, 1, work)
        placed(0, -66, 0, 0.62, 0.62, eyes.keen, {1, 0})
        for i = 0, 2 do line(4, i * 18 - 20, -2, i * 18 - 20, 4 + (frame + i * 3) % 8) end thin "sauce"
      end)
    end)
  end
end

-- ---- Other things ----

local function portrait(hero)  -- the painter has drawn a moustache on the portrait
  box(-34, -46, 68, 90) paint "brass" box(-27, -39, 54, 76) paint "mint_shade"
  placed(-1, 4, 0, 0.78, 0.78, bust, hero,
         {t = 0, frame = 0, view = "front", eyes = "half", mouth = "sad", hat_size = 0.8})
  bend(3, -15, 14, -8, 9, -1, 13, 6, 9, 13, 14) bend(2.5, -12, -18, -18, -28) bend(2.5, 10, -18, 16, -28) plain "robe"
  box(-34, 37, 68, 7) paint "brass"
end
function pictures.spr_portrait_prop() portrait(chef) end
function pictures.spr_portrait_propN() portrait(prankster) end
shards("marble_debris", "marble", "marble_shade")
shards("crate_debris", "wood", "wood_dark")
