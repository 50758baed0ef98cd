-- The farm on the day of its show. Vegetables run it, and grow cutlery. Landmark: the mill, which is seen from the yard
-- and gone round in the middle.

local sky, clouds, hills = scenery.sky, scenery.clouds, scenery.hills
local masonry, tiled, boards, striped = masons.masonry, masons.tiled, masons.boards, masons.striped
local niche, timbers, garlands = masons.niche, masons.timbers, masons.garlands
local straw, wood, linen, gold = "#f0cc60", "#d89c58", "#f4ecdc", "#f0c050"

tiles("farmgroup", {
  barnyard = {"planks", "#c8504c", "#24101a", "boards", straw, "plank", shelf = wood, edge = "hull", kerb = "#f0dcc0"},
  hayloft = {"planks", "#b0643c", "#1e1014", "boards", straw, "plank", shelf = wood, edge = "poles", kerb = "#d8a860"},
  fields = {"boulders", "#9c6440", "#22120f", "grass", "#84d048", "plank", shelf = wood, edge = "roots", kerb = "#c89460"},
  mill = {"bricks", "#e4dcd0", "#2c2834", "drips", "#fffaf0", "plank", shelf = wood, edge = "hull", kerb = "#b87c4c"},
  stockcube = {"glazed", "#e0a83c", "#38180c", "girder", "#f8e078", "truss", edge = "crust", kerb = "#f8dc90"},
  showground = {"planks", "#5c74b8", "#141430", "cloth", "#e0505c", "runner", hem = linen, edge = "fringe", kerb = gold},
  showtent = {"planks", "#a85c80", "#20102a", "cloth", "#48b0a0", "runner", hem = linen, edge = "fringe", kerb = gold},
  rootcellar = {"boulders", "#a87c5c", "#1c1014", "boards", "#e8c88c", "plank", shelf = wood, edge = "roots", kerb = "#d8b080"},
  millcap = {"shingles", "#bc7450", "#20121a", "boards", "#f4dcb0", "plank", shelf = wood, edge = "poles", kerb = "#e0b070"},
  cowshed = {"blocks", "#88a0a8", "#141c28", "boards", straw, "plank", shelf = wood, edge = "hull", kerb = "#c8905c"},
  nest = {"planks", "#c8964c", "#2a180c", "boards", "#f8e088", "plank", shelf = straw, edge = "poles", kerb = "#f0d070"},
})

local function alcove(c) niche(c, 240, 180, 150, 120) end
walls("hayloft", {"#1c2c3c", "#243848", "#2c4452", "#344c58", "#4c6870"}, boards, alcove, timbers)
walls("mill", {"#2c3450", "#36405e", "#404c6a", "#4a5674", "#64708c"}, masonry(48, 24), alcove, timbers)
walls("stockcube", {"#481c1c", "#5c2824", "#6c3028", "#783a2c", "#94503c"}, tiled, alcove, garlands)
walls("showtent", {"#2c2450", "#382e60", "#44386e", "#50427a", "#685a90"}, striped, alcove, garlands)
walls("rootcellar", {"#20303c", "#2a3c46", "#344850", "#3c5058", "#546870"}, masons.bubbles, alcove, timbers)
walls("millcap", {"#283c58", "#304866", "#3a5474", "#445e7e", "#5c7894"}, boards, alcove, timbers)
walls("cowshed", {"#3c2430", "#4a2e38", "#583840", "#624248", "#7c5c5c"}, boards, alcove, timbers)
walls("nest", {"#3c2c4c", "#4a385a", "#584468", "#624e70", "#7c688c"}, boards, alcove, timbers)

local function outside(name, colours, far, near)
  pictures["bg_" .. name .. "_still1"] = scenery.wide(function() sky(table.unpack(colours)) clouds("#c8b0a8", 6, 80, 300) end)
  pictures["bg_" .. name .. "_stillH1"] = function() hills(far, 420, 40, 7) end
  pictures["bg_" .. name .. "_stillH3"] = function() hills(near, 490, 30, 11) end
end
outside("barnyard", {"#6c80a8", "#8490ac", "#a0a0a8", "#b8a8a0", "#c8b498"}, "#88949c", "#708484")
outside("fields", {"#4c84b4", "#609cc0", "#78acc4", "#94bcc4", "#acc8bc"}, "#7ca49c", "#64907c")
outside("showground", {"#3c3868", "#504478", "#70507c", "#985c78", "#c07c74"}, "#5c4874", "#483c64")
