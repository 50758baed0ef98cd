-- Palettes: each column is an outfit. Column 0 has the colours that are replaced, one a row. Rows 1 and 2 are the
-- cloth, on which a pattern is drawn.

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

local chef = {"ink", "coat", "coat_shade", "hat", "hat_shade", "scarf", "scarf_shade", "trousers", "trousers_shade",
              "shoe", "shoe_shade", "skin", "skin_shade", "nose"}

-- Cloth, scarf and trousers, each with its shade. The hat has the colour of the cloth unless it is given.
local function outfit(cloth, cloth_shade, scarf, scarf_shade, trousers, trousers_shade, hat, hat_shade)
  return {coat = cloth, coat_shade = cloth_shade, hat = hat or cloth, hat_shade = hat_shade or cloth_shade,
          scarf = scarf, scarf_shade = scarf_shade, trousers = trousers, trousers_shade = trousers_shade}
end
local function all_in(light, dark)  -- the whole figure in two colours
  local colours = {}
  for _, name in ipairs(chef) do colours[name] = name:find "shade" and dark or light end
  colours.ink = dark
  return colours
end

local outfits = {
  [2] = outfit("#8a94a8", "#5a6278", "#ff8a1f", "#c0501c", "#4c5468", "#343a4c"),  -- jetpack
  [3] = outfit("#3d3f52", "#282a3a", "#f2f2f2", "#b4b4c4", "#282a3a", "#1c1d2a", "#3d3f52", "#282a3a"),  -- unfunny
  [4] = outfit("#7ac74f", "#4a8f3a", "#ffdc4a", "#d09a24", "#2f6e3a", "#1f4a2c"),  -- money
  [5] = outfit("#ff9ec4", "#cf6a9c", "#6a3fc8", "#47288c", "#ffffff", "#c9c3dc"),  -- kova
  [6] = outfit("#c81f35", "#8a1230", "#2c1220", "#1a0a14", "#5c0f24", "#3c0a1a"),  -- blood
  [7] = outfit("#5fd0e8", "#3a90b8", "#ff5ad0", "#b02c98", "#ffe14a", "#c89a24"),  -- tv
  [8] = outfit("#4a3f78", "#302852", "#8f7ad8", "#5f4ca0", "#241c40", "#181230"),  -- dark
  [9] = outfit("#a8753f", "#74492a", "#c8c04a", "#8c8430", "#5c3a20", "#3e2616"),  -- shitty
  [10] = outfit("#ffd23f", "#d88e1c", "#fff3b0", "#e8bc50", "#c87818", "#8c4c14"),  -- golden
  [11] = outfit("#b6ff2e", "#5fd01a", "#ff2ee0", "#a81cb8", "#2ee8ff", "#1c90d0", "#ff8a1f", "#d0501c"),  -- garish
  [13] = all_in("#ff8097", "#a35b6f"),  -- the copy's clones
  [14] = all_in("#ffffff", "#ffffff"),
  [15] = outfit("#2f8f8a", "#1f605f", "#f2a83f", "#b8702a", "#7a2f5c", "#521e40"),  -- dizade
}
palette("spr_player_palette", chef, outfits)
palette("spr_palette", chef, {})

-- ---- The prankster's ----

local trickster = {"ink", "suit", "suit_shade", "cap", "cap_shade", "bow", "bow_shade"}
local function costume(suit, dark, cap, cap_dark, bow, bow_dark)
  return {suit = suit, suit_shade = dark, cap = cap, cap_shade = cap_dark, bow = bow, bow_shade = bow_dark}
end
palette("spr_playerN_palette", trickster, {  -- the columns are the same outfits as in the chef's palette
  [2] = costume("#ff9a3c", "#d0641c", "#4a3070", "#302050", "#a8ff5a", "#68b830"),
  [3] = costume("#3d3f52", "#282a3a", "#f2f2f2", "#b4b4c4", "#8a94a8", "#5a6278"),
  [4] = costume("#7ac74f", "#4a8f3a", "#2f6e3a", "#1f4a2c", "#ffdc4a", "#d09a24"),
  [5] = costume("#ff9ec4", "#cf6a9c", "#fff6e0", "#c9c3dc", "#6a3fc8", "#47288c"),
  [6] = costume("#c81f35", "#8a1230", "#2c1220", "#1a0a14", "#f2ecd8", "#c4b89c"),
  [7] = costume("#5fd0e8", "#3a90b8", "#ff5ad0", "#b02c98", "#ffe14a", "#c89a24"),
  [8] = costume("#4a3f78", "#302852", "#8f7ad8", "#5f4ca0", "#c8b8ff", "#9080d0"),
  [9] = costume("#a8753f", "#74492a", "#c8c04a", "#8c8430", "#5cb05c", "#3a7c48"),
  [10] = costume("#ffd23f", "#d88e1c", "#fff3b0", "#e8bc50", "#c87818", "#8c4c14"),
  [11] = costume("#b6ff2e", "#5fd01a", "#ff2ee0", "#a81cb8", "#2ee8ff", "#1c90d0"),
  [15] = costume("#2f8f8a", "#1f605f", "#f2a83f", "#b8702a", "#7a2f5c", "#521e40"),
})

-- The prankster as the boss of the third floor: the same outfit in a wasp's colours.
palette("spr_noiseboss_palette", trickster, {
  costume(colours.wasp, colours.wasp_shade, colours.sting, colours.sting_shade, colours.ruff, colours.ruff_shade),
})

-- ---- Other palettes ----

palette("spr_cheeseslime_palette", {"cheese", "cheese_dark", "cheese_light"}, {
  {cheese = "#b8b4c4", cheese_dark = "#8a84a0", cheese_light = "#e4e0ec"},
})
palette("spr_kentukykenny_palette", {"crust", "crust_dark", "crust_light"}, {
  {crust = "#c8342c", crust_dark = "#6c1c30", crust_light = "#ffd83d"},  -- extra hot
})
palette("spr_sausageman_palette", {"sausage", "sausage_dark"}, {{sausage = "#e06a6a", sausage_dark = "#a83c54"}})
palette("spr_pickle_palette", {"pepper", "pepper_dark"}, {{pepper = "#7fa83c", pepper_dark = "#4c7430"}})
palette("spr_coolpinea_palette", {"crust", "crust_dark"}, {{crust = "#e88838", crust_dark = "#b0582c"}})  -- tanned
palette("spr_pizzaslug_palette", {"eel", "eel_shade"}, {{eel = "#8c4858", eel_shade = "#50283c"}})  -- smoked
palette("spr_shrimp_palette", {"jacket", "jacket_shade"}, {
  {jacket = "#3c78e0", jacket_shade = "#2848a0"},
  {jacket = "#48b048", jacket_shade = "#2c7440"},
})
palette("spr_ninja_palette", {"sash", "sash_shade"}, {
  {sash = "#d83040", sash_shade = "#901c38"},
  {sash = "#8848d8", sash_shade = "#582c98"},
  {sash = "#f08828", sash_shade = "#b85420"},
})
-- The pips that show a boss's health are hats. Each further layer of them is of another metal.
local hats = {"pepper", "pepper_dark", "wood", "wood_dark", "wasp", "wasp_shade", "sting", "sting_shade", "ruff",
              "ruff_shade"}
local function metal(light, dark)
  local colours = {}
  for i, name in ipairs(hats) do colours[name] = i % 2 == 1 and light or dark end
  return colours
end
palette("spr_pip_palette", hats, {
  metal("#ffd04a", "#d8881c"), metal("#f8604c", "#a81d44"), metal("#c8b8ff", "#7a5cc8"),
})

palette("spr_noisey_palette", {"ham", "ham_shade"}, {{ham = "#8cd04a", ham_shade = "#4c9038"}})
local to_match = {}  -- the rider's cloth has the colours of the chef's
for column, colours in pairs(outfits) do to_match[column] = {green = colours.coat, green_shade = colours.coat_shade} end
palette("spr_vavevar_palette", {"ink", "green", "green_shade"}, to_match)
palette("spr_camera_digitpalette", {"digit", "digit_shade"}, {
  {digit = "#ff9a8a", digit_shade = "#e0485c"},
  {digit = "#b0f07a", digit_shade = "#4fae4a"},
  {digit = "#a8e4ff", digit_shade = "#4c94e0"},
})

-- ---- Cloth ----

-- A coat is 25 px wide, so a motif must be tiny to be seen twice. It is written pixel by pixel, with a digit for each
-- colour, and repeats. Every second band is shifted by `drop`. A moving pattern rises.
local function pattern(name, colours_of, motif, drop)
  local lines = {}
  for text in motif:gmatch "%S+" do lines[#lines + 1] = text end
  sprites["spr_pattern_" .. name].whole = 1
  pictures["spr_pattern_" .. name] = function(frame, row)
    local risen = frame * #lines * 2 // row.frames
    for number, colour in ipairs(colours_of) do
      for y = 0, row.height - 1 do
        local text, shift = lines[(y + risen) % #lines + 1], (y + risen) // #lines % 2 * (drop or 0)
        for x = 0, row.width - 1 do
          local at = (x + shift) % #text + 1
          if (tonumber(text:sub(at, at)) or 0) + 1 == number then box(x, y, 1, 1) end
        end
      end
      plain(colour)
    end
  end
end

pattern("funny", {"#ffe14a", "#ff5a4a", "#4a8aff"}, [[
  ................
  ..111.....222...
  .11111...22222..
  .11111...22222..
  .11111...22222..
  ..111.....222...
  ................
  ................]], 12)
pattern("itchy", {"#c8b08a", "#7a5a3a", "#e8d8b4"}, "11.2 ...2 .211 .2..")
pattern("pizza", {"#ffc84a", "#d8402c", "#5a9a3a"}, [[
  ........
  .111....
  11111...
  11111...
  .111....
  ......2.
  .....22.
  ........]], 4)
pattern("stripes", {"#ffffff", "#2f5ac8"}, "11..")
pattern("velmarre", {"#7a2f8a", "#e0b04a"}, [[
  ...1....
  ..111...
  .11.11..
  11...11.
  .11.11..
  ..111...
  ...1....
  .......1]])
pattern("bones", {"#3a3450", "#f2ecd8"}, [[
  ................
  .11.....11......
  .111111111......
  .111111111....1.
  .11.....11......
  ................
  ................
  ................]], 8)
pattern("pp", {"#fff3a0", "#ffb01f"}, "11...... ..1....1 ...1111. ........")
pattern("war", {"#6a7a4a", "#3c4a28", "#b8a878"}, [[
  .111......22....
  11111....2222...
  .11111....222..1
  ...11..........1
  .......111......
  ..22..11111..22.
  .2222..111..222.
  ..22............]], 5)
pattern("dara", {"#5fd0c4", "#22686e"}, "1111.... 1111.... 1111.... 1111....", 4)
pattern("candy", {"#ffffff", "#f0405a"}, "1111.... 111....1 11....11 1....111", 4)
pattern("bloodstained", {"#f2ecd8", "#b01c30"}, [[
  ..11.......1....
  .11111..........
  111111..1....11.
  .1111.......111.
  ..1.1........1..
  ..1.....11......
  ..1.....11......
  ................]], 7)
pattern("bat", {"#a888e0", "#1c1230"}, [[
  ................
  .1...1.1...1....
  111..111..111...
  1111111111111...
  1.11.111.11.1...
  ......1.........
  ................
  ................]], 8)
pattern("pumpkin", {"#ff8f1f", "#3a1c10", "#d0641c"}, [[
  ..............2.
  ...1.....1....2.
  ..111...111...2.
  ..............2.
  .1.11.1.11.1..2.
  ..111111111...2.
  ...1..1..1....2.
  ..............2.]], 8)
pattern("fur", {"#b8803f", "#74492a", "#e0b070"}, "1.2. 1..1 .11. ....", 2)
pattern("flesh", {"#e88a80", "#b8505c", "#f8d0c0"}, "11....11 ..1111.. 22....22 ..2222..", 4)
local chevrons = "...11... ..1111.. .11..11. 11....11 1......1 ........ ........ ........"
pattern("lap", {"#ff5ad0", "#7a1fc8"}, chevrons)
pattern("lapp", {"#2ee8ff", "#1c4ae0"}, chevrons)
pattern("hellflame", {"#a81418", "#ff8a1f", "#ffe14a"}, [[
  ...1....
  ...1....
  ..11....
  ..111.1.
  .11211..
  .12221..
  .12221..
  ..111...]], 4)
