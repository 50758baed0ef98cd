-- The drains' scenery.

local dull, soft, tint, shadow = props.dull, props.soft, props.tint, props.shadow

props.signs("sewer", "drain_sign_", {
  step = {"paper", "red", 72}, notb = {"paper", "dark", 72}, lamp = {"gold", "dark", 72}, duck = {"red", "paper", 72},
  read = {"paper", "blue"}, hands = {"blue", "paper"}, dirty = {"wood", "paper"}, wash = {"paper", "blue"},
  brakes = {"red", "paper"}, pizza = {"gold", "dark"}, junk = {"paper", "red"}, tap = {"blue", "paper"},
  lift = {"paper", "dark"}, weir = {"paper", "blue", 72}, salmon = {"pink", "dark"}, socks = {"paper", "dark"},
  six = {"gold", "dark"}, marble = {"paper", "red"}, skip = {"paper", "blue"}, first = {"wood", "paper"},
})

-- ---- Pipes along every tube, which show the way ----

local function pipe(long)  -- goes to the right from (0, 0), which is on its middle line
  box(0, -19, long, 38) soft "orange" box(0, -13, long, 6) tint "cheese" box(0, 10, long, 9) shadow "orange"
end
local function ring(x)
  plate(x - 7, -24, 14, 48, 4) soft "orange"
  for y = -16, 16, 16 do circle(x, y, 2.5) end shadow "orange"
end
function pictures.spr_pipe_across() placed(-64, -32, 0, 1, 1, pipe, 128) placed(0, -32, 0, 1, 1, ring, 0) end
function pictures.spr_pipe_up() placed(0, 0, -90, 1, 1, pipe, 128) placed(0, -64, -90, 1, 1, ring, 0) end
function pictures.spr_pipe_bend()  -- from below to the right
  ellipse(32, 0, 51, 51) soft "orange" ellipse(32, 0, 13, 13) erase() box(32, -80, 60, 160) box(-60, 0, 160, 80) erase()
  placed(32, -32, 0, 1, 1, ring, 0) placed(0, 0, -90, 1, 1, ring, 0)
end
for _, number in ipairs {"8", "8A", "8C", "9"} do
  pictures["spr_house_" .. number:lower()] = function()
    plate(-34, -50, 68, 46, 8) soft "blue"
    word(number, 0, -42, #number > 1 and 4.6 or 5.6, 5.4) tint "paper"
  end
end

-- ---- Mopeds. Only those of one kind have their lamp lit ----

local function moped(colour)
  circle(-44, -18, 18) circle(44, -18, 18) soft "dark" circle(-44, -18, 7) circle(44, -18, 7) tint "steel"
  plate(-52, -52, 60, 24, 9) plate(-10, -36, 50, 12, 5) soft(colour)
  line(8, 34, -26, 24, -84) line(6, 10, -84, 34, -84) soft "iron"
  plate(-62, -92, 48, 38, 4) soft "red" box(-56, -80, 36, 6) tint "paper"
end
function pictures.spr_moped_real()
  polygon(38, -74, 160, -104, 178, -94, 188, -78, 188, -56, 178, -38, 160, -28) plain "#f8e8a038"
  polygon(38, -74, 116, -93, 128, -82, 130, -70, 126, -58, 114, -50) plain "#f8e8a030"
  moped "blue" circle(34, -72, 10) soft "cheese" circle(34, -72, 5) plain "#fff8d8"
end
function pictures.spr_moped_cardboard()  -- made of cardboard
  plate(-66, -96, 128, 92, 4) soft "wood"
  circle(-40, -20, 14) circle(40, -20, 14) tint "dark"
  box(-50, -56, 84, 18) tint "paper"
  line(5, 30, -30, 24, -84) tint "dark"
  circle(34, -72, 8) tint "dark" line(7, -20, -8, -58, 0) soft "wood" box(-4, -94, 26, 9) tint "cheese"
end

-- ---- Lost delivery boys ----

-- A mouse with a delivery boy's cap, and a beard that tells how long he has been lost
local function lost_boy(x, eye, beard)
  placed(x, 0, 0, 1.5, 1.5, house_mouse, eye)
  placed(x, 0, 0, 1.5, 1.5, function()
    blob(16, -14, 28, -14, 26, -14 + beard * 0.6, 22, -12 + beard, 17, -14 + beard * 0.6) soft "steel"
    ellipse(13, -35, 14, 6) box(20, -37, 14, 4) soft "red"
  end)
end
function pictures.spr_boy_map()
  lost_boy(-20, "half", 10)
  placed(46, -34, -8, 1, 1, function()
    box(-26, -22, 52, 44) soft "paper"
    line(3, -20, 10, -6, -8, 8, 6, 20, -14) tint "red"
  end)
end
function pictures.spr_boys_camp()  -- a delivery boy asleep in a tent
  polygon(-110, 0, -50, -84, 10, 0) soft "orange" polygon(-64, 0, -50, -34, -36, 0) tint "dark"
  lost_boy(34, "shut", 12)
  for i = 0, 2 do placed(92, -4, i * 60, 1, 1, box, -22, -4, 44, 8) end soft "wood"
  ellipse(92, -18, 9, 13) plain(dull.flame[2])
end

-- ---- Things that the town has lost ----

function pictures.spr_drain_socks()
  bend(3, -110, -84, 0, -62, 110, -84) plain(dull.iron[1])
  for x = -110, 110, 220 do circle(x, -84, 4) end soft "iron"  -- hooks in the wall
  for i, x in ipairs {-80, -40, 0, 40, 80} do
    local colour = ({"red", "blue", "green", "plum", "orange"})[i]
    box(x - 8, -74, 17, 36) plate(x - 8, -46, 30, 16, 7) soft(colour) box(x - 8, -66, 17, 5) tint "paper"
  end
end
function pictures.spr_drain_keys()
  for i = 0, 8 do
    placed(chance(i, 4) * 110 - 55, -8 - chance(i, 2) * 22, i * 47, 1, 1, function()
      circle(-12, 0, 8) line(5, -4, 0, 16, 0) line(4, 10, 0, 10, 7) soft "gold"
      circle(-12, 0, 3) tint "dark"
    end)
  end
end
function pictures.spr_drain_duck()
  ellipse(0, -16, 28, 17) circle(20, -38, 14) soft "cheese"
  polygon(32, -40, 48, -35, 32, -30) soft "orange"
  circle(24, -41, 3) tint "dark"
end
-- A gutter round a current that lies free, or ends at an edge
function pictures.spr_gutter_end() plate(-5, 2, 10, 33, 3) soft "steel" end
function pictures.spr_gutter_floor() box(0, 0, 32, 8) plain "#343a48" box(0, 2, 32, 4) tint "steel" end
function pictures.spr_drain_deep() box(0, 0, 32, 24) plain "#4aa4e8" end  -- between two layers of water
function pictures.spr_drain_ladder()  -- leads to a lid
  for x = -20, 20, 40 do line(6, x, 0, x, -190) end for y = -16, -180, -26 do line(5, -20, y, 20, y) end soft "iron"
  ellipse(0, -194, 46, 8) soft "steel"
end
function pictures.spr_drain_fork()  -- a fondue fork
  line(8, 0, 0, 0, -110) for x = -16, 16, 16 do line(6, x, -110, x, -150) end line(7, -16, -110, 16, -110) soft "steel"
  plate(-22, -186, 44, 40, 7) soft "orange"
  circle(-6, -170, 5) circle(9, -158, 4) tint "wood"
end
function pictures.spr_drain_fondue()  -- hangs from the ceiling
  for x = -90, 90, 180 do line(8, x, -232, x, -320) end soft "iron"
  plate(-226, -212, 130, 30, 14) soft "wood"
  blob(-110, -230, 0, -250, 110, -230, 128, -120, 70, -26, 0, -18, -70, -26, -128, -120) soft "red"
  ellipse(0, -228, 118, 26) soft "cheese"
  for i, long in ipairs {66, 120, 44, 92} do
    local x = i * 50 - 130
    plate(x, -226, 26, long, 13) soft "cheese"
  end
end
function pictures.spr_cistern_chain()  -- a chain as thick as the chef
  for y = -236, -60, 34 do ellipse(0, y, 13, 21) soft "gold" end
  for y = -236, -60, 34 do ellipse(0, y, 5, 12) tint "dark" end
  plate(-20, -56, 40, 54, 12) soft "red"
end

-- ---- Number 8b ----

function pictures.spr_8b_door()
  plate(-60, -176, 120, 176, 10) soft "wood"
  plate(-48, -164, 96, 164, 8) soft "green"
  for y = -104, -20, 84 do plate(-34, y - 46, 68, 54, 5) end shadow "green"
  word("8B", 0, -148, 7, 6) tint "cheese" box(-18, -84, 36, 9) tint "gold" circle(34, -74, 5) tint "gold"
  circle(76, -96, 9) soft "gold" circle(76, -96, 4) tint "red"
end
function pictures.spr_8b_mat()
  polygon(-70, 0, 70, 0, 58, -12, -58, -12) soft "plum"
  word("GO AWAY", 0, -10, 1.2, 1.2) tint "paper"
end
function pictures.spr_8b_chair()
  plate(-48, -96, 96, 60, 16) plate(-56, -46, 112, 30, 10) soft "red"
  box(-44, -18, 12, 18) box(32, -18, 12, 18) soft "wood"
  ellipse(-20, -2, 16, 5) ellipse(22, -2, 16, 5) soft "blue"
end
function pictures.spr_drain_shower()  -- somebody behind a shower curtain
  line(12, 96, 0, 96, -290) line(12, 96, -290, 20, -290) line(12, 20, -290, 20, -274) soft "steel"
  polygon(6, -278, 34, -278, 54, -256, -14, -256) soft "steel" circle(96, -150, 13) soft "red"
  for x = -10, 50, 12 do line(2, x, -252, x * 1.4 - 8, -206) end plain "#a8d0e070"
  line(6, -106, -214, 106, -214) soft "wood"
  polygon(-100, -208, 88, -208, 82, -36, -94, -36) soft "paper"
  -- A shadow with a cap, a long snout and a back brush
  blob(-18, -36, -26, -96, -4, -132, 34, -126, 52, -84, 48, -36)
  polygon(-8, -146, -84, -138, -88, -124, -8, -112) circle(8, -134, 24) circle(-80, -140, 7) circle(-12, -152, 8)
  bend(11, 36, -102, 62, -122, 50, -152) line(5, 58, -190, 42, -130) plate(48, -200, 20, 14, 4)
  mark "#8ca0a0" for i = -2, 2 do circle(10 + i * 11, -156 + i * i * 2, 10) end mark "#a0b0ac"
  for x = -78, 82, 32 do line(3, x, -208, x - 3, -36) end mark "#c8bca4"
  for x = -96, 88, 23 do circle(x, -212, 5) end soft "gold"
  bend(15, 46, -14, 84, -8, 120, -16, 132, -34) soft "green"  -- a green tail
  plate(-112, -40, 212, 36, 12) soft "blue" for _, x in ipairs {-92, 66} do box(x, -8, 18, 8) end soft "gold"
end
