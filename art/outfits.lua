-- Palettes: one column an outfit. Column 0 lists the colours that are looked for, row by row; rows 1 and 2 are the
-- cloth on which a pattern lies.

local function palette(name, rows, columns)
  local row = sprites[name]
  row.whole = 1
  pictures[name] = function()
    for column = 0, row.width - 1 do
      for number, colour in ipairs(rows) do
        box(column, number - 1, 1, 1)
        plain(columns[column] and columns[column][colour] or colour)
      end
    end
  end
end

-- ---- The chef's ----

local chef = {"ink", "coat", "coat_shade", "hat", "hat_shade", "scarf", "scarf_shade", "trousers", "trousers_shade", "shoe", "shoe_shade",
              "skin", "skin_shade", "nose"}

-- Cloth with its shade, scarf, trousers; the hat is of the same cloth unless it is named.
local function outfit(cloth, cloth_shade, scarf, scarf_shade, trousers, trousers_shade, hat, hat_shade)
  return {coat = cloth, coat_shade = cloth_shade, hat = hat or cloth, hat_shade = hat_shade or cloth_shade, scarf = scarf, scarf_shade = scarf_shade,
          trousers = trousers, trousers_shade = trousers_shade}
end
local function all_in(light, dark)  -- a shape in two colours
  local colours = {}
  for _, name in ipairs(chef) do colours[name] = name:find "shade" and dark or light end
  colours.ink = dark
  return colours
end

palette("spr_player_palette", chef, {
  [2] = outfit("#8a94a8", "#5a6278", "#ff8a1f", "#c0501c", "#4c5468", "#343a4c"),                       -- jetpack
  [3] = outfit("#3d3f52", "#282a3a", "#f2f2f2", "#b4b4c4", "#282a3a", "#1c1d2a", "#3d3f52", "#282a3a"),  -- unfunny
  [4] = outfit("#7ac74f", "#4a8f3a", "#ffdc4a", "#d09a24", "#2f6e3a", "#1f4a2c"),                       -- money
  [5] = outfit("#ff9ec4", "#cf6a9c", "#6a3fc8", "#47288c", "#ffffff", "#c9c3dc"),                       -- kova
  [6] = outfit("#c81f35", "#8a1230", "#2c1220", "#1a0a14", "#5c0f24", "#3c0a1a"),                       -- blood
  [7] = outfit("#5fd0e8", "#3a90b8", "#ff5ad0", "#b02c98", "#ffe14a", "#c89a24"),                       -- tv
  [8] = outfit("#4a3f78", "#302852", "#8f7ad8", "#5f4ca0", "#241c40", "#181230"),                       -- dark
  [9] = outfit("#a8753f", "#74492a", "#c8c04a", "#8c8430", "#5c3a20", "#3e2616"),                       -- shitty
  [10] = outfit("#ffd23f", "#d88e1c", "#fff3b0", "#e8bc50", "#c87818", "#8c4c14"),                      -- golden
  [11] = outfit("#b6ff2e", "#5fd01a", "#ff2ee0", "#a81cb8", "#2ee8ff", "#1c90d0", "#ff8a1f", "#d0501c"), -- garish
  [13] = all_in("#ff4a6a", "#7c1432"),
  [14] = all_in("#ffffff", "#ffffff"),
  [15] = outfit("#2f8f8a", "#1f605f", "#f2a83f", "#b8702a", "#7a2f5c", "#521e40"),                      -- dizade
})
palette("spr_palette", chef, {})

-- ---- The prankster's ----

local trickster = {"ink", "suit", "suit_shade", "cap", "cap_shade", "bow", "bow_shade", "breeches", "breeches_shade", "boot", "boot_shade", "pale", "pale_shade"}
local function costume(suit, dark, cap, cap_dark, bow, bow_dark)
  return {suit = suit, suit_shade = dark, cap = cap, cap_shade = cap_dark, bow = bow, bow_shade = bow_dark}
end
palette("spr_playerN_palette", trickster, {
  [2] = costume("#3d3f52", "#282a3a", "#f2f2f2", "#b4b4c4", "#ff8a1f", "#c0501c"), [3] = costume("#7ac74f", "#4a8f3a", "#2f6e3a", "#1f4a2c", "#ffdc4a", "#d09a24"),
  [4] = costume("#ff9a3c", "#d0641c", "#4a3070", "#302050", "#a8ff5a", "#68b830"), [5] = costume("#5fd0e8", "#3a90b8", "#ff5ad0", "#b02c98", "#ffe14a", "#c89a24"),
  [6] = costume("#c81f35", "#8a1230", "#2c1220", "#1a0a14", "#f2ecd8", "#c4b89c"), [7] = costume("#f2ecd8", "#c4b89c", "#d8402c", "#98282c", "#4a66c8", "#33448c"),
  [8] = costume("#4a3f78", "#302852", "#8f7ad8", "#5f4ca0", "#c8b8ff", "#9080d0"), [9] = costume("#a8753f", "#74492a", "#c8c04a", "#8c8430", "#5cb05c", "#3a7c48"),
  [10] = costume("#ffd23f", "#d88e1c", "#fff3b0", "#e8bc50", "#c87818", "#8c4c14"), [11] = costume("#b6ff2e", "#5fd01a", "#ff2ee0", "#a81cb8", "#2ee8ff", "#1c90d0"),
})

-- ---- Foes': their usual colours, and others ----

local function foe_palette(name, rows, ...)
  local columns = {}
  for number, colours_of in ipairs {...} do
    columns[number] = {}
    for i, colour in ipairs(colours_of) do columns[number][rows[i]] = colour end
  end
  palette("spr_" .. name .. "_palette", rows, columns)
end
foe_palette("cheeseslime", {"cheese", "cheese_dark", "cheese_light"}, {"#b8b4c4", "#8a84a0", "#e4e0ec"})
foe_palette("kentukykenny", {"crust", "crust_dark", "crust_light"}, {"#c8342c", "#6c1c30", "#ffd83d"})  -- extra hot
palette("spr_vavevar_palette", {"ink", "green", "green_shade", "white", "letter_shade", "cheese", "cheese_dark"}, {
  [2] = {green = "#4a66c8", green_shade = "#33448c"}, [3] = {green = "#d8402c", green_shade = "#98282c"}, [4] = {green = "#8f7ad8", green_shade = "#5f4ca0"},
})
palette("spr_camera_digitpalette", {"digit", "digit_shade"}, {
  {digit = "#ff9a8a", digit_shade = "#e0485c"}, {digit = "#b0f07a", digit_shade = "#4fae4a"}, {digit = "#a8e4ff", digit_shade = "#4c94e0"},
})

-- ---- Cloth ----

local function pattern(name, ground, draw)
  sprites["spr_pattern_" .. name].whole = 1
  pictures["spr_pattern_" .. name] = function(frame, row)
    box(0, 0, 32, 32) dab(ground, ground)
    -- What reaches over an edge comes in again on the other side
    for x = -32, 32, 32 do for y = -32, 32, 32 do placed(x, y, 0, 1, 1, draw, frame / row.frames) end end
  end
end

pattern("funny", "#ffe14a", function() circle(8, 8, 5) circle(24, 24, 5) plain "#ff5a4a" circle(24, 8, 4) circle(8, 24, 4) plain "#4a8aff" end)
pattern("itchy", "#c8b08a", function() for i = 0, 15 do line(1, chance(i) * 32, chance(i, 2) * 32, chance(i) * 32 + 4, chance(i, 2) * 32 + 3) end plain "#7a5a3a" end)
pattern("pizza", "#ffc84a", function() for _, at in ipairs {{7, 7}, {23, 12}, {10, 24}, {27, 27}} do circle(at[1], at[2], 4) end plain "#d8402c"
  circle(16, 4, 2) circle(18, 20, 2) circle(3, 16, 2) plain "#5a9a3a" end)
pattern("stripes", "#ffffff", function() box(0, 0, 4, 32) box(8, 0, 4, 32) box(16, 0, 4, 32) box(24, 0, 4, 32) plain "#2f5ac8" end)
pattern("velmarre", "#7a2f8a", function() polygon(8, 0, 16, 8, 8, 16, 0, 8) polygon(24, 16, 32, 24, 24, 32, 16, 24) plain "#e0b04a" end)
pattern("bones", "#2a2438", function() line(3, 6, 6, 14, 14) line(3, 22, 26, 28, 18) circle(5, 8, 2) circle(8, 5, 2) circle(13, 16, 2) circle(16, 13, 2) plain "#f2ecd8" end)
pattern("pp", "#fff3a0", function() bend(3, 6, 4, 12, 10, 6, 16, 12, 22) bend(3, 22, 10, 28, 16, 22, 22, 28, 28) plain "#ffb01f" end)
pattern("war", "#6a7a4a", function() blob(2, 4, 12, 2, 14, 10, 5, 12) blob(18, 18, 30, 16, 28, 26, 20, 28) plain "#48562f" blob(18, 4, 26, 3, 27, 10, 20, 9) blob(3, 20, 12, 18, 10, 28) plain "#a89a6a" end)
pattern("dara", "#3fb0a8", function() box(0, 0, 16, 16) box(16, 16, 16, 16) plain "#2a7a80" end)
pattern("candy", "#ffffff", function() for i = 0, 3 do polygon(i * 16 - 16, 0, i * 16 - 8, 0, i * 16 - 40, 32, i * 16 - 48, 32) end for i = 2, 4 do polygon(i * 16, 0, i * 16 + 8, 0, i * 16 - 24, 32, i * 16 - 32, 32) end plain "#f0405a" end)
pattern("bloodstained", "#f2ecd8", function() circle(9, 9, 6) circle(15, 13, 3) circle(25, 24, 5) line(3, 9, 12, 9, 22) circle(20, 30, 2) plain "#b01c30" end)
pattern("bat", "#4a3070", function() polygon(3, 10, 8, 5, 10, 8, 12, 8, 14, 5, 19, 10, 14, 10, 11, 14, 8, 10) polygon(19, 26, 23, 22, 25, 24, 27, 22, 31, 26, 27, 26, 25, 29, 23, 26) plain "#1c1230" end)
pattern("pumpkin", "#ff8f1f", function() polygon(4, 8, 10, 8, 7, 3) polygon(14, 8, 20, 8, 17, 3) polygon(3, 12, 21, 12, 17, 18, 14, 14, 10, 18, 7, 14) plain "#3a1c10" line(1, 28, 0, 28, 32) plain "#d0641c" end)
pattern("fur", "#b8803f", function() for i = 0, 30 do line(1.4, chance(i) * 32, chance(i, 5) * 32, chance(i) * 32 + 1, chance(i, 5) * 32 + 5) end plain "#8a5a28" end)
pattern("flesh", "#e88a80", function() bend(2, 0, 6, 8, 10, 16, 5, 24, 9, 32, 6) bend(2, 0, 22, 8, 26, 16, 20, 24, 25, 32, 22) plain "#b8505c" circle(20, 15, 3) plain "#f8c0b0" end)
pattern("lap", "#ff5ad0", function() polygon(0, 16, 16, 0, 32, 16, 24, 16, 16, 8, 8, 16) polygon(0, 32, 16, 16, 32, 32, 24, 32, 16, 24, 8, 32) plain "#7a1fc8" end)
pattern("lapp", "#2ee8ff", function() polygon(0, 16, 16, 0, 32, 16, 24, 16, 16, 8, 8, 16) polygon(0, 32, 16, 16, 32, 32, 24, 32, 16, 24, 8, 32) plain "#1c4ae0" end)
pattern("hellflame", "#a81418", function(t)
  for i = 0, 3 do
    local x, y = i * 8 + 4, (32 - t * 32 + i * 11) % 32
    blob(x - 3, y + 8, x - 3, y, x + wave(t + i / 4) * 2, y - 10, x + 3, y, x + 3, y + 8)
  end
  plain "#ff8a1f"
end)
