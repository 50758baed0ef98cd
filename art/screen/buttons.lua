-- Keys and pad buttons for texts and for the page of bindings: 32 x 32, drawn from the upper left corner.

local function arrow(x, y, turned, size)  -- `turned` 0 points up, and further numbers go clockwise
  placed(x, y, turned * 90, size, size, function() polygon(0, -5, 5, 1, 2, 1, 2, 5, -2, 5, -2, 1, -5, 1) end)
end

-- ---- Keys. The game writes the name of a letter key onto it ----

local function cap()
  line(8, 6, 7, 26, 7, 26, 25, 6, 25, 6, 7) box(6, 7, 20, 18) thin("#a89cc4", "#a89cc4")
  line(6, 7, 6, 25, 6, 25, 20, 7, 20, 7, 6) box(7, 6, 18, 14) mark "#fbf6ff"
end
pictures.spr_tutorialkey = cap

local function word(text)  -- small letters, side by side
  local width = 24 / #text
  for i = 1, #text do
    letter(text:sub(i, i), {left = 5 + (i - 1) * width, top = 10, unit_x = width / 6, unit_y = 1.6, width = 1.5})
  end
end
local signs = {
  [0] = function()  -- spelt out, since the usual sign looks like an arrow key
    for i, left in ipairs {5.5, 10.5, 15.5, 18.5, 23.5} do
      letter(("SHIFT"):sub(i, i), {left = left, top = 8.5, unit_x = 0.75, unit_y = 5 / 3, width = 1.2})
    end
  end,
  function() word "CTR" end,
  function() line(2, 8, 12, 8, 17, 24, 17, 24, 12) end,
  function() arrow(16, 13, 0, 1.3) end,
  function() arrow(16, 13, 2, 1.3) end,
  function() arrow(16, 13, 1, 1.3) end,
  function() arrow(16, 13, 3, 1.3) end,
  function() word "ESC" end,
}
function pictures.spr_tutorialkeyspecial(frame)
  cap()
  signs[frame]() mark "ink"
end

-- ---- Pad buttons, shown by their places, since each maker prints other signs on them ----

local function round(colour, shade) circle(16, 16, 13) thin(colour, shade) end
local function shoulder(side, lower)
  if lower then blob(4, 26, 5, 12, 16, 4, 27, 12, 28, 26, 16, 28) else line(13, 9, 16, 23, 16) end
  thin("#8a7cc0", "#5c4c94")
  letter(side, {left = 12, top = 11, unit_x = 2, unit_y = 1.8, width = 2.5}) mark "white"
end
local function face(pressed)
  round("#5e548c", "#3c3460")
  for place, at in pairs {[0] = {16, 23}, {23, 16}, {9, 16}, {16, 9}} do
    circle(at[1], at[2], place == pressed and 4.5 or 2.5) mark(place == pressed and "digit" or "#8a7cc0")
  end
end
local function cross(way)
  line(10, 16, 6, 16, 26) line(10, 6, 16, 26, 16) thin("#5e548c", "#3c3460")
  arrow(16, 16, way, 1.2) mark "digit"
end
local function stick()
  round("#5e548c", "#3c3460")
  circle(16, 16, 7) thin("#8a7cc0", "#5c4c94")
end

function pictures.spr_gamepadicons(frame)
  if frame < 4 then face(frame)
  elseif frame < 8 then shoulder((frame == 4 or frame == 7) and "L" or "R", frame < 6)
  elseif frame < 10 then
    stick() letter(frame == 8 and "L" or "R", {left = 13, top = 12, unit_x = 1.6, unit_y = 1.4, width = 2}) mark "white"
  elseif frame < 14 then cross(frame - 10)
  elseif frame == 14 then round("#5e548c", "#3c3460") polygon(12, 9, 23, 16, 12, 23) mark "white"
  else round("#5e548c", "#3c3460") box(9, 10, 14, 3) box(9, 15, 14, 3) box(9, 20, 14, 3) mark "white" end
end
function pictures.spr_joystickicons(frame)  -- left, right, up, down of the left stick, then of the right one
  round("#5e548c", "#3c3460")
  arrow(16, 16, ({[0] = 3, 1, 0, 2})[frame % 4], 1.7) mark(frame < 4 and "digit" or "#ff8ab0")
end
pictures.spr_gamepadbuttons = function(frame)  -- the same in an older order
  pictures.spr_gamepadicons(({2, 0, 1, 3, 10, 12, 4, 6, 7, 5, 8, 9, 15, 14, 15, 14, 13, 11})[frame + 1])
end
