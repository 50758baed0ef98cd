-- Scenery for the last escape: a sign before each ride, and large things that show the way.

local dull, flat, soft, tint, shadow = props.dull, props.flat, props.soft, props.tint, props.shadow
local looks = props.looks

props.signs("exit", "exit_", {
  alley = {"plum", "cheese"}, vacancy = {"paper", "dark", 40}, wash = {"blue", "paper"}, lift = {"gold", "dark", 44},
  cheese = {"paper", "red", 44}, parking = {"blue", "paper", 50}, wet = {"paper", "blue"}, flight = {"dark", "flame"},
  railway = {"green", "paper", 44}, horses = {"red", "paper", 44}, surf = {"orange", "paper", 44},
  armour = {"steel", "dark", 44},
})

-- Ten peas as bowling pins, seven of them knocked down
function pictures.spr_exit_pins()
  for _, x in ipairs {-110, 110} do line(4, x, 0, x, 30) end soft "iron"
  plate(-146, 26, 292, 166, 12) soft "plum" plate(-132, 40, 264, 138, 8) soft "dark"
  for row = 0, 3 do
    for i = 0, row do
      local x, y = (i - row / 2) * 46, 62 + row * 30
      if (row + i) % 3 == 0 and row > 0 then
        circle(x, y + 2, 9) polygon(x - 11, y, x + 11, y, x + 6, y - 10, x - 6, y - 10) mark(dull.green[1])
      else
        line(4, x - 7, y - 7, x + 7, y + 7) line(4, x + 7, y - 7, x - 7, y + 7) mark(dull.red[1])
      end
    end
  end
end

function pictures.spr_exit_dial()
  circle(0, 0, 104) soft "steel" circle(0, 0, 84) soft "paper"
  for i = 0, 11 do
    local turn = i / 12
    line(i % 3 == 0 and 7 or 3, wave(turn) * 66, wave(turn + 0.25) * 66, wave(turn) * 78, wave(turn + 0.25) * 78)
  end
  tint "iron"
  placed(0, 0, 118, 1, 1, function() polygon(-12, 16, 12, 16, 5, -62, -5, -62) end) soft "red"
  circle(0, 0, 20) soft "iron" looks(0, -4, 0.8, "wide", "wobbly")
end

function pictures.spr_exit_meter()
  box(-5, -90, 10, 92) soft "iron"
  plate(-28, -154, 56, 74, 22) soft "steel" plate(-20, -146, 40, 26, 8) soft "red"
  looks(0, -104, 0.7, "half", "flat")
end

function pictures.spr_exit_gauge()
  box(-48, -224, 96, 224) soft "paper"
  for y = -200, -20, 20 do line(3, 26, y, y % 60 == 0 and 4 or 14, y) end tint "iron"
  blob(-44, -70, -20, -78, 6, -68, 30, -78, 44, -70, 44, -4, -44, -4) mark(dull.blue[1])
  polygon(-40, -150, -16, -162, -16, -138) line(4, -16, -150, 40, -150) mark(dull.red[1])
  box(-52, -8, 104, 10) soft "wood"
end

function pictures.spr_exit_surfer()
  plate(-78, -26, 156, 26, 6) soft "stone"
  blob(-52, -24, -52, -128, -30, -160, 0, -170, 30, -160, 52, -128, 52, -24) soft "stone"
  placed(0, -116, 12, 1, 1, function() ellipse(0, 0, 15, 98) end) soft "orange"
  placed(0, -116, 12, 1, 1, function() line(5, 0, -86, 0, 86) end) tint "paper"
  looks(0, -70, 1, "shut", "grin")
end

function pictures.spr_exit_helmet()
  blob(-6, -258, -30, -300, 10, -324, 70, -310, 116, -262, 132, -206, 96, -222, 60, -256, 20, -262) soft "red"
  blob(-118, -4, -126, -130, -96, -226, 0, -268, 96, -226, 126, -130, 118, -4) soft "steel"
  polygon(-104, -156, 104, -156, 88, -112, -88, -112) soft "dark"
  circle(-40, -134, 11) circle(40, -134, 11) mark(dull.flame[1])
  line(9, 0, -262, 0, -160) line(9, 0, -108, 0, -8) tint "iron"
  for side = -1, 1, 2 do for y = -84, -36, 24 do circle(side * 48, y, 6) end end shadow "iron"
  for x = -96, 96, 32 do circle(x, -18, 5) end tint "gold"
end

function pictures.spr_exit_cheddar()
  plate(-122, -48, 244, 48, 6) soft "stone" box(-104, -66, 208, 20) soft "stone"
  polygon(-96, -66, 96, -66, 96, -128, -96, -150) soft "cheese"
  polygon(-96, -150, 96, -128, 20, -206) soft "gold"
  circle(-56, -104, 13) circle(62, -92, 10) circle(-10, -82, 8) circle(14, -160, 9) shadow "cheese"
  looks(8, -112, 1.1, "half", "smirk")
end

-- The column below a turret. Its foot stands in the ground.
function pictures.spr_exit_column()
  box(-17, -120, 34, 120) soft "stone"
  for x = -9, 9, 9 do line(2, x, -108, x, 0) end shadow "stone"
  box(-28, -128, 56, 10) box(-22, -118, 44, 7) soft "stone"
end

function pictures.spr_exit_signal()
  box(-6, -236, 12, 238) soft "iron" box(-26, -8, 52, 10) soft "iron"
  placed(0, -216, -28, 1, 1, function() box(0, -9, 40, 18) end) soft "red"
  placed(0, -176, 28, 1, 1, function() box(0, -9, 40, 18) end) soft "green"
  circle(0, -216, 8) circle(0, -176, 8) mark(dull.flame[1])
end

-- The falling pieces of the tower: blocks with mortar, half an arch, a beam, a window
function pictures.spr_exit_masonry(frame)
  local stone = frame % 2 == 0 and "stone" or "plum"
  if frame < 3 then
    polygon(-36, -18, -14, -28, 34, -22, 38, 10, 16, 28, -30, 22) soft(stone)
    line(3, -36, -2, 36, -4) line(3, -8 + frame * 8, -26, -6 + frame * 8, -2)
    line(3, -20 + frame * 9, -2, -22 + frame * 9, 24)
    shadow(stone)
  elseif frame == 3 then
    polygon(-38, 28, -38, 4, -26, -18, -2, -30, 26, -30, 26, -8, 4, -6, -12, 8, -14, 28) soft(stone)
    line(3, -26, -18, -8, 2) line(3, -2, -30, 4, -6) shadow(stone)
  elseif frame == 4 then
    placed(0, 0, 12, 1, 1, function() box(-40, -9, 80, 18) end) soft "wood"
    placed(0, 0, 12, 1, 1, function() line(2, -34, -2, 30, -3) line(2, -20, 4, 36, 3) end) shadow "wood"
  else
    plate(-26, -30, 52, 60, 8) soft "stone" plate(-18, -22, 36, 44, 6) soft "dark"
    line(4, 0, -22, 0, 22) line(4, -18, 0, 18, 0) shadow "stone"
  end
end

-- A crack that runs down the wall: its trunk, and a branch as soon as the trunk has passed it. Each is a jagged wedge
-- with a light edge, which makes it visible on dark walls.
local cracks = {  -- for each crack: start, width, end, number of jags
  {0, 0, 26, 6, 440, 13}, {12, 104, 12, 66, 214, 5}, {-10, 170, 12, -64, 276, 5}, {10, 270, 9, 52, 346, 4},
}
function pictures.spr_exit_crack(frame)
  local reached = 440 * (frame + 1) / 6
  local function gap(edge)
    for _, crack in ipairs(cracks) do
      local x, y, wide, to_x, to_y, jags = table.unpack(crack)
      local long = math.min(1, (reached - y) / (to_y - y))
      local near, far = {}, {}
      for i = 0, jags do
        local part = i / jags * long
        local jag = (i % 2 - 0.5) * (i % 3 + 1) * 0.4 * (wide + 8)
        local half = wide / 2 * (1 - i / jags) * (i % 3 == 1 and 1.3 or 0.8) + edge
        local middle, down = x + (to_x - x) * part + jag, y + (to_y - y) * part
        near[#near + 1], near[#near + 2] = middle - half, down - i % 2 * 5
        table.insert(far, 1, down + i % 2 * 5) table.insert(far, 1, middle + half)
      end
      table.move(far, 1, #far, #near + 1, near)
      if long > 0 then polygon(table.unpack(near)) end
    end
  end
  gap(2.5) flat "stone"
  gap(0) plain "#1c1428"
end

function pictures.spr_exit_stripes() props.stripes(48) end
