-- The pause menu and the pages of the options.

-- ---- The icons of both menus ----

local icons = {
  function() polygon(-9, -14, 15, 0, -9, 14) thin("pepper", "pepper_dark") end,
  function()
    for i = 0, 3 do placed(0, 0, i * 45, 1, 1, box, -18, -4, 36, 8) end
    circle(0, 0, 13) thin("tv_metal", "tv_metal_dark") circle(0, 0, 5) mark "ink"
  end,
  function()
    bend(6, 12, -8, 0, -15, -13, -6, -12, 8, 2, 15, 13, 8) polygon(5, -14, 19, -14, 15, 0) thin("digit", "digit_shade")
  end,
  function()
    box(-16, -16, 18, 32) thin("wood", "wood_dark")
    polygon(4, -4, 10, -4, 10, -12, 22, 0, 10, 12, 10, 4, 4, 4) thin("danger", "scarf_shade")
  end,
  function()
    polygon(-16, -6, -8, -6, 2, -15, 2, 15, -8, 6, -16, 6) thin("white", "letter_shade")
    bend(3, 8, -8, 13, 0, 8, 8) bend(3, 13, -13, 20, 0, 13, 13) thin "white"
  end,
  function()
    box(-7, 11, 14, 5) thin "tv_dark" box(-18, -13, 36, 24) thin("tv", "tv_dark") box(-14, -9, 28, 16) mark "water"
  end,
  function() placed(0, 17, 0, 0.9, 0.9, chef.hat, 0) end,
  function()
    blob(-21, -2, -14, -13, 14, -13, 21, -2, 18, 14, 8, 6, -8, 6, -18, 14) thin("tv_metal", "tv_metal_dark")
    circle(9, -6, 2.5) circle(14, -1, 2.5) mark "danger" box(-16, -5, 11, 3) box(-12, -9, 3, 11) mark "ink"
  end,
  function()
    blob(-12, -15, 12, -15, 9, 1, 0, 6, -9, 1) box(-3, 4, 6, 7) box(-9, 10, 18, 5) thin("digit", "digit_shade")
  end,
  function() plate(-11, -19, 22, 38, 4) thin("tv_metal", "tv_metal_dark") box(-8, -15, 16, 26) mark "water" end,
  function() star(0, 0, 19) thin("suit", "suit_shade") end,
}
-- The offset of each icon in its frame. The menus draw frames at different heights beside their labels. With these
-- offsets every icon is level with its label.
local offsets = {
  [0] = {8, 12}, {-8, 15}, {0, 0}, {0, 0}, {0, 14}, {0, 14}, {0, 14}, {-8, 6}, {-8, 12}, {0, 14}, {0, 14},
}
function pictures.spr_pause_icons(frame)
  local x, y = table.unpack(offsets[frame])
  placed(x, y, 0, 1, 1, function()
    circle(0, 0, 23) paint("#7a6cb0", "#52477c")
    placed(0, 0, 0, 0.85, 0.85, icons[frame + 1])
  end)
end

-- ---- The pause ----

function pictures.spr_pause_cursor(frame, row)
  placed(wave(frame / row.frames) * 4, 0, -90, 1.5, 1.5, pictures.spr_pizzaslice_collect, 0, {frames = 1})
end
function pictures.spr_pause_cursorN(frame, row)  -- the prankster's nose points at the entry
  local head = joined(prankster, {body = function() end})
  placed(wave(frame / row.frames) * 4 - 8, 8, 0, 0.85, 0.85, bust, head,
         {t = 0, frame = 0, eyes = "half", hat_size = 0.8})
end
function pictures.spr_pause_cursorhalloween(frame, row)
  placed(wave(frame / row.frames) * 4, 0, 0, 1, 1, pumpkin_face, 20)
end

-- The edge of a pizza that is larger than the screen
function pictures.spr_pause_border(frame)
  local holiday = frame == 1
  ellipse(16, 16, 138, 158) paint(holiday and "#5c3c7c" or "crust", holiday and "#3c2858" or "crust_dark")
  ellipse(16, 16, 116, 136) thin(holiday and "#6cc04a" or "sauce")
  ellipse(20, 20, 112, 131) circle(-68, -60, 12) circle(-34, -96, 11) mark(holiday and "#ff9a3c" or "cheese")
  for _, at in ipairs {{-22, -72, 14}, {-58, -26, 15}, {-8, -20, 12}} do
    circle(table.unpack(at)) thin(holiday and "eye" or "sausage", holiday and "white_shade" or "sausage_dark")
    circle(at[1] - 3, at[2] - 3, holiday and 5 or 2) mark(holiday and "ink" or "sausage_light")
  end
end

function pictures.spr_pause_vine(frame)
  local function sag(x) return 44 - (x / 232) ^ 2 * 52 end
  for x = -210, 210, 42 do placed(x, sag(x) - 9, x / 3 + 50, 1, 1, ellipse, 0, 0, 13, 6) end paint "pepper"
  bend(7, -232, sag(-232), -120, sag(-120), 0, sag(0), 120, sag(120), 232, sag(232)) paint "pepper"
  for i = -3, 3 do
    local x = i * 56
    local y = sag(x) + 26 + i % 2 * 14
    line(2, x, sag(x), x, y) thin "pepper_dark"
    if frame == 1 then
      placed(x, y, 0, 1, 1, pumpkin_face, 15)
    else
      ellipse(x, y, 16, 14) paint("sauce", "sausage_dark") circle(x - 6, y - 4, 3) mark "sauce_light"
      star(x, y - 12, 7) thin "pepper"
    end
  end
end

-- Eaten toppings that fly up, with wings and a halo, or as devils in autumn.
for i, body in ipairs {"shroom", "tomato", "cheese"} do
  local function floating(wing, crown)
    return function(frame, row)
      local beat = wave(frame / row.frames)
      for side = -1, 1, 2 do placed(side * 26, 0, side * beat * 18, side, 1, wing) end
      placed(0, beat * 5 - 40, 0, 1.9, 1.9, pictures["spr_pizzakin" .. body .. "_taunt"], 0, row)
      placed(-8, -66 + beat * 3, 0, 1, 1, crown)
    end
  end
  pictures["spr_pause_priest" .. i] = floating(
    function() blob(0, 6, 8, -16, 44, -30, 42, -12, 34, -6, 32, 4, 20, 6, 14, 14) paint "white" end,
    function() ellipse(0, 0, 26, 7) thin("digit", "digit_shade") ellipse(0, 0, 18, 3) erase() end)
  pictures["spr_pause_priesthalloween" .. i] = floating(
    function() polygon(0, 6, 12, -22, 48, -26, 38, -10, 42, 4, 26, 0, 20, 16, 12, 6) paint "ink_light" end,
    function() polygon(-24, 16, -26, -10, -10, 10) polygon(24, 16, 26, -10, 10, 10) thin("sauce", "sausage_dark") end)
end

function pictures.spr_treasurefound_pause(frame)
  local found = frame == 0
  if found then star(0, -6, 44, 36) star(0, -6, 44) plain "cheese_light" end
  plate(-32, -26, 64, 34, 14) box(-32, -4, 64, 34) paint(found and "wood" or "ink_light")
  box(-32, -3, 64, 4) box(-22, -26, 6, 56) box(16, -26, 6, 56) mark(found and "digit" or "ink_light_shade")
  plate(-7, -8, 14, 18, 4) thin(found and "digit" or "steel_shade") circle(0, 0, 2.5) mark "ink"
end

-- ---- The options ----

-- Dark, so that disabled entries can be read. Each group of pages has its own colour and pattern.
local backdrops = {
  {"#34204c", "#40285c", function() polygon(-12, -8, 12, -8, 0, 14) end},
  {"#1c3050", "#243c62", function() circle(-4, 8, 6) box(-1, -12, 3, 20) box(-1, -12, 11, 5) end},
  {"#482420", "#582e28", function() plate(-12, -7, 24, 18, 4) line(2, -6, -13, 0, -7, 6, -13) end},
  {"#183c30", "#204a3c", function() box(-7, 0, 14, 11) circle(-7, -4, 6) circle(0, -7, 7) circle(7, -4, 6) end},
  {"#40341c", "#4e4024", function() box(-12, -4, 24, 8) box(-4, -12, 8, 24) end},
  {"#48203c", "#58284a", function() star(0, 0, 13) end},
  {"#24243c", "#2e2e4a", function() circle(-5, -4, 6) circle(5, -4, 6) polygon(-10, 0, 10, 0, 0, 11) end},
}
function pictures.spr_option_bg(frame)
  local ground, colour, pattern = table.unpack(backdrops[frame + 1])
  box(0, 0, 64, 64) plain(ground)
  placed(16, 16, -12, 1, 1, pattern) placed(48, 48, 12, 1, 1, pattern) plain(colour)
end

function pictures.spr_slider() box(1, 10, 198, 12) cover("anywhere", "white", "letter_shade", 0, 3, "ink", 1) end
function pictures.spr_option_knob(frame) plate(-8, 2, 16, 28, 4) paint(frame == 0 and "digit" or "scarf") end
function pictures.spr_option_knobsound(frame)  -- opens its mouth while it is moved
  ellipse(0, 16, 10, 12) paint "digit"
  circle(-4, 12, 1.5) circle(4, 12, 1.5) ellipse(0, 20, 4, 1 + frame * 3.5) mark "ink"
end

function pictures.spr_restart(frame)
  if frame == 0 then headline("THIS NEEDS A RESTART", 3.2, "white", "letter_shade")
  else headline("THE GAME WILL RESTART!", 3.2, "digit", "digit_shade") end
end

-- Below the credits: the chef with piles of dirty dishes.
function pictures.spr_credits()
  for _, pile in ipairs {{-190, 9}, {-110, 14}, {110, 12}, {190, 6}} do
    for i = 1, pile[2] do
      ellipse(pile[1] + wave(i / 9 + pile[1]) * i, 158 - i * 10, 34, 6) paint "white"
      if chance(i, pile[1]) > 0.5 then circle(pile[1] + chance(i) * 30 - 15, 160 - i * 10, 5) mark "sauce" end
    end
  end
  sized(chef_figure, 1.4, 156) {t = 0, frame = 0, view = "front", eyes = "half", look = {0, 0},
                                mouth = "wobbly", hat = 60}
end
