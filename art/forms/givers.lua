-- Things that give a form, or take it away. Each shows from afar what it gives, and how to take it.

local function at(x, y, angle, draw, ...) placed(x, y, angle, 1, 1, draw, ...) end
local function looks(eyes, mouth, more)
  return joined({eyes = eyes, mouth = mouth, look = {0.4, 0}, brow = 0, t = 0, frame = 0}, more or {})
end
local function arrow() polygon(-12, -4, 1, -4, 1, -11, 13, 0, 1, 11, 1, 4, -12, 4) thin "sauce" end
local function arrow_down(x, y, size) placed(x, y, 90, size, size, arrow) end
local function chunks(name, colour)
  pictures[name] = function(frame, row)
    jagged(0, 0, 3, row.width * 0.44, row.width * 0.26, frame * 40, frame) thin(colour)
  end
end

-- ---- Knight ----

function pictures.spr_swordstone(frame)
  if frame == 0 then
    polygon(-6, 16, -6, -34, 8, -34, 8, 16) thin("white", "steel")
    line(8, 0, -38, 0, -60) paint "wood" circle(0, -45, 1.5) circle(0, -55, 1.5) mark "brass"
    line(6, -14, -35, 15, -35) paint "brass"
    twinkle(17, -18, 8) twinkle(-16, -56, 6) thin "star"
  end
  blob(-31, 46, -30, 20, -16, 3, 12, 3, 29, 18, 32, 46, 0, 47) paint "stone"
  if frame == 1 then line(3, -6, 7, 8, 7) mark "ink" end
  face(frame == 0 and looks("pinched", "grit") or looks("happy", "smile"), 0, 23, 0.85, "stone")
end
function pictures.spr_swordstonetaken() pictures.spr_swordstone(1) end

function pictures.spr_thunder(frame)
  placed(0, 0, 0, frame % 2 * 2 - 1, 1, polygon, -6, -62, 20, -62, 6, -22, 22, -24, 2, 18, 14, 16, -6, 62,
         -2, 28, -16, 30, -4, -8, -20, -6)
  paint(frame < 2 and "danger_light" or "white")
end

function pictures.spr_metaldetector(frame)
  for x = -24, 24, 48 do plate(x - 6, -72, 12, 118, 3) paint "steel" end
  for y = -56, 36, 13 do line(1, -16, y + frame * 3, 16, y + frame * 3) end plain "mint"
  plate(-12, -111, 24, 18, 8) paint(frame % 2 == 0 and "danger" or "danger_light")
  plate(-34, -100, 68, 36, 6) paint "steel"
  circle(0, -82, 17) thin "white"
  placed(0, -82, 0, 0.36, 0.36, pictures.spr_shotgunback, 0, sprites.spr_shotgunback)
  line(3, -12, -94, 12, -70) plain "sauce"
end

-- ---- Bombs ----

function pictures.spr_bomblit(frame) placed(0, 0, 0, 1.1, 1.05, live_bomb, true, frame) end

function pictures.spr_bombdelete(frame, row)  -- a bomb in an egg cup
  at(0, 12 + wave(frame / row.frames), 0, live_bomb, false, frame)
  polygon(-13, 45, -3, 34, 3, 34, 13, 45) blob(-17, 20, 0, 22, 17, 20, 10, 34, -10, 34) paint "white"
  line(3, -18, 27, 18, 27) mark "water_shade"
end

function pictures.spr_noisebombspawner(frame)  -- a toaster that throws out bombs
  local squash = ({0.12, 0.26, -0.3, -0.12, 0.06, 0, 0, 0})[frame + 1]
  placed(0, 46, 0, 1 + squash / 2, 1 - squash, function()
    if frame < 2 then at(4, -50, 0, live_bomb, true, frame) end
    box(-26, -6, 10, 6) box(16, -6, 10, 6) paint "iron"
    line(6, -32, frame < 2 and -14 or -36, -40, frame < 2 and -14 or -36) paint "danger"
    plate(-32, -48, 64, 44, 13) paint "steel"
    line(5, -16, -45, 22, -45) mark "ink" bend(3, -26, -14, -27, -30, -22, -38) mark "white"
    face(frame < 2 and looks("pinched", "cheeks") or frame < 5 and looks("wide", "open") or looks("glare", "grin"),
         8, -30, 0.85, "steel")
  end)
  if frame > 1 and frame < 6 then dust(10, -18, 9, (frame - 2) / 4) end
end

-- ---- Bubble and balloon ----

local function soap_film(x, y, wide, high)
  ellipse(x, y, wide, high) paint "water"
  ellipse(x, y, wide * 0.9, high * 0.9) mark "spirit"
  trace_round(x, y, wide * 0.74, high * 0.74, 190, 255, wide / 6) circle(x + wide / 2, y + high / 2, wide / 14)
  mark "white"
end

local function soap_bottle(colour, pose, squash)
  placed(0, 46, 0, 1 + squash, 1 - squash, function()
    line(5, 0, -50, 0, -66) paint "ham"
    plate(-10, -56, 20, 12, 3) paint "white"
    blob(-29, -2, -31, -30, -14, -48, 14, -48, 31, -30, 29, -2, 0, 1) paint(colour)
    face(pose, 0, -30, 0.95, colour)
  end)
  ellipse(0, -24 + squash * 66, 19, 6) paint "ham" ellipse(0, -24 + squash * 66, 12, 2.5) mark "ink"
end

function pictures.spr_antigrav(frame, row)
  local t = frame / row.frames
  soap_film(0, -46 - wave(t) * 2, 22 - wave(t) * 2, 22 + wave(t) * 2)
  placed(0, -46, -90, 0.9, 0.9, arrow)
  for i = 0, 1 do soap_film(i * 76 - 38, -10 - (t + i / 2) % 1 * 50, 6, 6) end
  soap_bottle("mint", looks("open", "cheeks", {look = {0, -1}}), wave(t) * 0.03)
end
function pictures.spr_antigrav_activate(frame)
  if frame > 3 then soap_film(0, -26 - (frame - 3) * 4.5, (frame - 3) * 5, (frame - 3) * 5) end
  soap_bottle("mint", looks("pinched", frame < 4 and "o" or "cheeks"),
              ({0.3, 0.2, -0.2, -0.1, 0.05, 0, 0, 0})[frame + 1])
end
function pictures.spr_antigravdeactivate() soap_bottle("soot", looks("shut", "sad"), 0.18) end
function pictures.spr_antigrav_bubble(frame) soap_film(0, -4, 60 + wave(frame / 4) * 3, 60 - wave(frame / 4) * 3) end
function pictures.spr_antigrav_bubblesquish(frame)
  local flat = ({1, 0.8, 0.2, -0.4, -0.2, 0})[frame + 1]
  soap_film(0, -4 + flat * 12, 60 + flat * 9, 60 - flat * 20)
end
function pictures.spr_antigravbubbleeffect() soap_film(0, 0, 8, 8) end

-- A balloon in the shape of a rat. The tail is its string.
function rat_balloon(pose, sway, slack)
  bend(2.5, 0, 18, sway, 30, -sway, 42, sway / 2, 58) thin "tongue"
  circle(-15, -18, 9) circle(15, -18, 9) paint "ham" circle(-16, -19, 5) circle(16, -19, 5) mark "ham_shade"
  polygon(0, 16, -5, 26, 5, 26) ellipse(0, 0, 23 - (slack or 0), 22) paint "ham"
  trace_round(0, 0, 17, 16, 185, 240, 4) mark "white"
  face(pose, 2, -5, 0.8, "ham", function()
    for side = -1, 1, 2 do line(1.2, 3, 8, 3 + side * 32, 2) line(1.2, 3, 8, 3 + side * 32, 13) end dab "ink"
    box(-1, 10, 4, 9) box(3, 10, 4, 9) thin "eye"
    circle(3, 8, 4) thin "sauce"
  end)
end
function pictures.spr_balloongrabbable(frame, row)
  local t = frame / row.frames
  at(0, -16 + wave(t) * 2, wave(t + 0.25) * 4, rat_balloon, looks("open", "none"), wave(t) * 4)
end
function pictures.spr_balloongrabbableeffect(frame)
  placed(0, 0, 90, 0.8, 0.5, rat_balloon, looks("spiral", "lolling", {t = frame / 4}),
         wave(frame / 4) * 12, frame % 2 * 6)
end

-- ---- Pepper and jetpack ----

function chili_rocket(colour, pose)  -- a bell pepper, around its middle
  bend(4, 0, -17, 1, -23, 6, -25) thin "pepper"
  for x = -6, 6, 6 do line(13, x * 1.1, -12, x * 0.8, 9 + (x == 0 and 2 or 0)) end paint(colour)
  for x = -4, 4, 8 do line(1.2, x, 8, x * 0.7, 18) end mark(shade(colour))
  blob(-10, -17, 0, -21, 10, -17, 0, -13) thin "pepper"
  if pose then face(pose, 0, -5, 0.66, colour) end
end

function pictures.spr_pizzapepper(frame, row)
  local t = frame / row.frames
  at(0, 10 + wave(t) * 2, 180, flame, 0, 0, 10, t)
  at(0, -3 + wave(t) * 2, 0, chili_rocket, "sauce", looks("wide", "grit", {look = {0, -1}}))
end
function pictures.spr_jetpackdebris() placed(0, 2, 0, 0.85, 0.85, chili_rocket, "soot", looks("dizzy", "wobbly")) end
function pictures.spr_noisejetpack(frame, row)
  local t = frame / row.frames
  for x = -13, 13, 26 do
    at(x, 12 + wave(t), 180, flame, 0, 0, 9, t + x / 50)
    placed(x, -2 + wave(t), 0, 0.95, 1, chili_rocket, "brass", looks("keen", "grin"))
  end
  twinkle(wave(t) * 22, -20, 7) thin "white"
end

-- ---- Box ----

local function press(pose, squash, lying)
  if not lying then box(-8, -114, 16, 90) paint "steel" end
  placed(0, 46, 0, 1 + squash * 0.6, 1 - squash, function()
    plate(-24, -106, 48, 16, 4) paint "iron"
    plate(-46, -96, 92, 78, 9) paint "mould"
    for x = -38, 38, 76 do circle(x, -88, 2.5) circle(x, -28, 2.5) end mark "ink"
    box(-48, -20, 96, 19) paint "danger_light"
    for x = -56, 44, 20 do polygon(x, 0, x + 10, 0, x + 22, -20, x + 12, -20) end mark "ink"
    box(-16, -30, 32, 24) thin("wood_light", "wood") box(-3, -30, 6, 24) mark "carton"
    face(pose, 0, -70, 1.7, "mould")
  end)
end

function pictures.spr_boxcrusher_idle(frame)
  press(looks(frame == 3 and "shut" or "bored", "flat", {look = {0, 1}}), 0)
end
function pictures.spr_boxcrusher_fall(frame)
  for x = -54, 54, 108 do line(2, x, -70 + frame * 14, x, -20 + frame * 14) end plain "white"
  press(looks("bored", "o", {look = {0, 1}}), -0.08)
end
function pictures.spr_boxcrusher_land(frame)
  press(looks(frame < 2 and "shut" or "bored", frame < 2 and "flat" or "open"),
        ({0.3, 0.22, -0.05, 0.04, 0, 0})[frame + 1])
  for side = -1, 1, 2 do placed(side * 48, 46, 0, side, 1, dust, 0, 0, 8, frame / 6) end
end
function pictures.spr_boxcrusher_sleeping(frame)
  press(looks("shut", "o"), 0.14 + wave(frame / 4) * 0.02, true)
  snoring(28, -58) {t = frame / 4}
end

function pictures.spr_dashpad_box(frame)  -- a fan
  for i = 0, 2 do bend(1.6, 2 + (frame + i * 2) % 4 * 4, 6 + i * 7, 16, 4 + i * 7, 30, 6 + i * 7) end plain "white"
  plate(-32, 25, 64, 7, 3) paint "ink_light"
  plate(-28, 8, 18, 14, 6) line(4, -20, 20, -20, 26) paint "wood_light"
  ellipse(-7, 14, 4, ({13, 8, 3, 8})[frame + 1]) thin "mint" circle(-6, 14, 3) thin "brass"
end

-- ---- Barrel and dustbin ----

function open_barrel(inside)  -- standing on the ground
  ellipse(0, -50, 21, 6) paint "wood_dark" ellipse(0, -50, 17, 4) mark "ink"
  if inside then inside() end
  polygon(-21, -49, -10, -45, 10, -45, 21, -49, 26, -34, 26, -16, 20, 0, -20, 0, -26, -16, -26, -34) paint "wood"
  for x = -14, 14, 9 do bend(1.2, x * 0.85, -46, x * 1.1, -24, x * 0.85, 0) end mark "wood_dark"
  bend(4, -27, -40, 0, -36, 27, -40) bend(4, -26, -12, 0, -8, 26, -12) mark "steel"
end
function pictures.spr_barrel() at(0, 46, 0, open_barrel) arrow_down(0, -26, 1.1) end
function pictures.spr_barrelfloat(frame) at(0, wave(frame / 4) * 2 - 2, wave(frame / 4) * 4, pictures.spr_barrel) end

function pictures.spr_barrelspawner(frame)
  line(5, 0, 30, 0, -30) paint "wood"
  plate(-22, -70, 44, 44, 5) paint "carton" placed(0, -31, 0, 0.6, 0.6, open_barrel)
  plate(-24, 26, 48, 16, 7) paint "danger" plate(-33, 37, 66, 9, 3) paint "iron"
  for x = -17, 17, 34 do arrow_down(x, 2 + frame % 2 * 5, 0.9) end
end

-- A dustbin. `rim` is how far below the origin its rim lies.
local function dustbin(rim, belly, pose, lid)
  at(-25, rim, lid, function() line(4, 20, -9, 32, -9) ellipse(26, -3, 27, 4.5) paint "steel" end)
  blob(-21, 46, -23 - belly, (rim + 46) / 2, -24, rim, 24, rim, 23 + belly, (rim + 46) / 2, 21, 46, 0, 47) paint "steel"
  for x = -17, 17, 34 do bend(2, x, rim + 7, x * (1 + belly / 22), (rim + 46) / 2, x * 0.9, 42) end mark "steel_shade"
  ellipse(0, rim, 27, 6) paint "steel" ellipse(0, rim, 21, 3.5) mark "ink"
  face(pose, 3, rim + 20, 0.9, "steel")
end
function pictures.spr_trash() dustbin(-10, 0, looks("open", "lolling", {look = {1, -0.6}}), -75) end
function pictures.spr_trash_flingstart(frame)
  if frame < 10 then
    local gulp = frame > 5 and (frame - 5) * 3.5 or frame
    return dustbin(({-10, -7, -2, 2, 2})[frame + 1] or 6, gulp,
                   frame < 4 and looks("wide", "wobbly", {look = {0, -1}}) or looks("pinched", "cheeks"), -105)
  end
  local rim = ({-44, -30, -2, -12})[frame - 9]
  dustbin(rim, rim / 5, looks(frame < 12 and "wide" or "spiral", frame < 12 and "scream" or "lolling"), rim - 66)
end

-- ---- Graveyard ----

local function bone(...) line(3.5, ...) thin "white" end
local function skull(x, y, angle, pose)
  at(x, y, angle, function()
    circle(0, 0, 10) plate(-6, 4, 12, 10, 3) paint "white"
    for x = -4, 4, 8 do
      if pose == "calm" then bend(1.5, x - 3, 0, x, 3, x + 3, 0) else circle(x, 1, 3) end
    end
    bend(1.2, -4, 9, 0, 11, 4, 9) mark "ink"
  end)
end

function pictures.spr_gravesurfing()
  blob(-12, 40, -27, 0, -20, -44, -12, -62, -4, -44, 3, 0) paint "stone"
  line(3, -12, -58, -12, 40) mark "mint" line(3, -20, -30, -4, -30) mark "mint"
  bone(16, 28, 20, 12, 30, 4) plate(28, -4, 13, 12, 4) bend(4, 30, -2, 27, -7, 22, -10) thin "white"
  for y = 0, 4, 4 do line(1, 34, y, 42, y) end mark "ink"
  skull(6, 16, 10)
  blob(-38, 46, -26, 29, 0, 25, 28, 29, 38, 46, 0, 47) paint "shoe"
end
chunks("spr_gravesurfing_debris", "shoe")

local function skeleton()  -- a skeleton on its back, with the head in front
  bone(-14, -3, -44, -3, -47, -13)
  ellipse(2, -5, 19, 7) paint "white"
  for x = -10, 14, 6 do line(1.5, x, -8, x - 1, 2) end mark "ink"
  bone(18, -6, 24, -15) circle(25, -17, 3) thin "white"
  skull(37, -7, 70, "calm")
end
function pictures.spr_corpsesurf(frame) at(0, 43, wave(frame / 4) * 2, skeleton) end
function pictures.spr_corpsestart(frame) at(0, 43, ({-50, -35, -20, 10, 6, 0, -3, 0})[frame + 1] / 3, skeleton) end
function pictures.spr_gravecorpse_debris() placed(0, 8, 0, 0.9, 0.9, skeleton) end

local function headstone(text)
  plate(-23, -16, 46, 62, 20) box(-23, 20, 46, 26) paint "stone"
  word(text, 0, 0, 2.2, 3) mark "iron"
  polygon(-3, 21, 3, 21, 3, 28, 9, 28, 0, 38, -9, 28, -3, 28) mark "iron"
end
function pictures.spr_tombstone() headstone "YOU" placed(-4, -13, -14, 0.6, 0.45, chef.hat, 20) end
function pictures.spr_tombstone2()
  pictures.spr_tombstone()
  blob(-34, 46, -24, 38, 0, 42, 24, 37, 34, 46) paint "green"
end
function pictures.spr_bigtombstone() placed(0, 46, 0, 1.5, 1.6, at, 0, -46, 0, headstone, "HIM") end

function checks(left, top, wide, high, colour)  -- the checks of a tablecloth, on the shape that was painted last
  for x = left, left + wide, 14 do box(x, top, 5, high) end
  for y = top, top + high, 14 do box(left, y, wide, 5) end
  mark(colour)
end
local function tablecloth(t)
  local hem = {}
  for i = 0, 6 do hem[#hem + 1], hem[#hem + 2] = 25 - i * 8.5 - wave(t) * 3, 22 + i % 2 * 8 + wave(t + i / 5) * 3 end
  circle(0, -8, 20) polygon(-20, -8, 20, -8, table.unpack(hem)) paint "white"
  checks(-37, -30, 70, 70, "ham")
end
function pictures.spr_ghosthazard(frame, row)
  local t = frame / row.frames
  for side = -1, 1, 2 do line(9, side * 16, 0, side * 29, -14 + wave(t) * 4) end paint "white"
  tablecloth(t)
  face(looks("glare", "scream"), 0, -10, 0.9, "white")
end
function pictures.spr_ghostmushroom_really(frame)  -- a ghost that sits there like a mushroom
  blob(-10, 0, 10, 0, 14, 24, -14, 24) paint "white"
  blob(-27, 0, -20, -20, 0, -27, 20, -20, 27, 0, 0, 5) paint "spirit"
  circle(-11, -11, 5) circle(8, -17, 4) circle(16, -6, 4) mark "white"
  face(looks("bored", "flat", {look = {wave(frame / 4), 0}}), 0, 9, 0.6, "white")
end
function pictures.spr_ghostdrapes()
  placed(0, 0, 0, 1.4, 0.9, tablecloth, 0) circle(-7, -9, 4) circle(7, -9, 4) erase()
end

function pictures.spr_ghostdashpad(frame, row)
  local t = frame / row.frames
  jagged(0, 0, 10, 30, 23, t * 36) thin "spirit"
  placed(0, 3 + wave(t) * 2, 14, 0.95, 0.95, chili_rocket, "scald", looks("shut", "o"))
end
chunks("spr_ghostdashpad_debris", "scald")
function pictures.spr_ghostblock(frame, row)
  plate(1, 1, 62, 62, 5) cover("anywhere", "robe", "robe_shade", 3, 4, "ink", 1)
  face(looks("bored", "smirk", {look = {wave(frame / row.frames), 0}}), 32, 15, 0.9, "robe")
  for x = 13, 51, 19 do placed(x, 48, 10, 0.55, 0.6, chili_rocket, "scald") end
end
chunks("spr_ghostblock_debris", "robe")

-- ---- The hen's yard ----

function pictures.spr_well()
  line(5, -26, 8, -26, -42) line(5, 26, 8, 26, -42) paint "wood"
  polygon(-42, -38, 0, -70, 42, -38) paint "sauce"
  ellipse(0, -51, 6, 8) thin("carton", "carton_shade")
  placed(0, 39, 0, 1, 1, hen, {sits = true, neck = 8})
  plate(-33, 6, 66, 40, 4) paint "stone"
  for y = 19, 33, 13 do line(1.5, -33, y, 33, y) end
  for row = 0, 2 do
    for x = row % 2 * 12 - 20, 30, 30 do line(1.5, x, 6 + row * 13, x, 19 + row * 13) end
  end
  mark "stone_shade"
end

local function husks() blob(2, 34, 12, 52, 16, 63, 3, 60) blob(30, 34, 20, 52, 16, 63, 29, 60) paint "pepper" end
function pictures.spr_mortgrain(frame)
  plate(4, 2, 24, 58, 11) paint "cheese"
  for y = 8, 56, 6 do line(1, 4, y, 28, y) end line(1, 11, 2, 11, 60) line(1, 20, 2, 20, 60) mark "cheese_dark"
  face(looks("wide", "wobbly", {look = {wave(frame / 4), 0}, brow = -20}), 16, 20, 0.75, "cheese")
  husks()
end
function pictures.spr_corneaten()
  plate(11, 10, 10, 50, 4) ellipse(16, 9, 9, 6) paint "dough"
  face(looks("dizzy", "flat"), 16, 22, 0.55, "dough")
  husks()
end

function pictures.spr_mortblock(frame)  -- a square egg
  plate(1, 1, 62, 62, 10) cover("anywhere", "carton", "carton_shade", 3, 4, "ink", 1)
  for i = 1, 9 do circle(6 + chance(i, 1) * 52, 6 + chance(i, 2) * 52, 1.5) end mark "wood_light"
  line(1.5, 0, 14, 9, 20, 15, 11, 24, 17, 32, 8, 42, 16, 50, 10, 64, 18) mark "ink"
  placed(30, 57 - frame // 5, 0, 0.62, 0.62, hen, {})
end
chunks("spr_mortblock_debris", "carton")

function pictures.spr_morthook(frame)
  at(0, -36, wave(frame / 4) * 5, function()
    bend(6, 0, 6, 0, 20, 13, 34, 6, 52, -10, 52, -14, 38) paint "brass"
    circle(0, 4, 5) paint "brass" circle(0, 4, 2) mark "ink"
    placed(-10, 20, -30, 0.9, 0.9, pictures.spr_duva_debris, 0, sprites.spr_duva_debris)
  end)
end
function pictures.spr_morthookgrabeffect(frame)
  jagged(0, 0, 9, 22 + frame * 4, 15 + frame * 4, frame * 8) thin "white"
  circle(0, 0, 5 + frame * 5.8) erase()
end
function pictures.spr_chickenpickup(frame)
  line(3, -6, 34, -6, 44, 0, 44) line(3, 6, 34, 6, 44, 12, 44) thin "danger_light"
  at(0, 36, wave(frame / 4) * 8, function()
    blob(0, -42, 15, -24, 15, -5, 0, 1, -15, -5, -15, -24) paint "carton"
    polygon(-9, -27, 14, -28, 15, -15, -10, -15) mark "ink"
    face(looks("wide", "none"), 3, -21, 0.5, "carton")
  end)
end
