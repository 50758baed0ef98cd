-- A pirate ship that ran aground and was made into a hotel. From the beach through lobby and bilge, up into the rigging,
-- and down to the grotto.

local sky, clouds, hills = scenery.sky, scenery.clouds, scenery.hills
local boards, niche, timbers = masons.boards, masons.niche, masons.timbers
local wood, gold, linen, bamboo = "#d89c58", "#f0c050", "#f4ecdc", "#e8d878"

tiles("beachgroup", {
  beach = {"boulders", "#dc7c8c", "#301424", "drips", "#fce088", "bamboo", shelf = bamboo, edge = "dunes", kerb = "#f8c878"},
  hotel = {"planks", "#84543c", "#1c0f14", "carpet", "#d43c50", "runner", hem = gold, edge = "hull", kerb = "#d8a04c"},
  bilge = {"planks", "#5c8468", "#0e1a18", "boards", "#c4d4a0", "plank", shelf = wood, edge = "hull", kerb = "#8cac84"},
  rigging = {"planks", "#b8845c", "#24141c", "cloth", "#60a0d0", "plank", hem = linen, shelf = wood, edge = "poles", kerb = "#f0dcb0"},
  grotto = {"boulders", "#8c68b8", "#150e2c", "drips", "#84f0d8", "bamboo", shelf = "#b8e8d0", edge = "ledges", kerb = "#b898d8"},
  beachhut = {"planks", "#dc9c6c", "#2c1420", "cloth", "#48b0b8", "runner", hem = linen, edge = "poles", kerb = linen},
  sundeck = {"planks", "#c8a060", "#24160f", "carpet", "#38a8b8", "runner", hem = gold, edge = "hull", kerb = gold},
  bottle = {"glazed", "#58a890", "#0c2420", "ledge", "#e0f4d0", "truss", shelf = "#d0f0e0"},
  tennisclub = {"bricks", "#c86c48", "#2a1014", "lawn", "#68c060", "runner", hem = linen, kerb = linen},
  openwater = {"boulders", "#5080b8", "#0c1630", "drips", "#fce8a0", "bamboo", shelf = bamboo, edge = "dunes", kerb = "#a0c8e8"},
})

local function alcove(c) niche(c, 240, 180, 150, 120) end
walls("hotel", {"#1c3440", "#24404c", "#2c4c58", "#345660", "#50747c"}, masons.striped, alcove, masons.columns)
walls("bilge", {"#2c2028", "#382a32", "#44343c", "#4e3e44", "#685458"}, boards, alcove, timbers)
walls("grotto", {"#1c1c40", "#24264c", "#2e305a", "#363a64", "#505880"}, masons.bubbles, alcove, timbers)
walls("beachhut", {"#44485c", "#50566a", "#5c6478", "#666e82", "#80889a"}, boards, alcove, masons.garlands)
walls("sundeck", {"#3c3450", "#48405e", "#544c6a", "#5e5674", "#786e8c"}, masons.striped, alcove, masons.garlands)
walls("tennisclub", {"#2c4450", "#36505c", "#405c68", "#4a6672", "#64808a"}, masons.lilies, alcove, masons.columns)

local function outside(name, colours, far, near)
  pictures["bg_" .. name .. "_still1"] = scenery.wide(function() sky(table.unpack(colours)) clouds("#b8d4d8", 6, 80, 260) end)
  pictures["bg_" .. name .. "_stillH1"] = function() hills(far, 420, 20, 7) end
  pictures["bg_" .. name .. "_stillH3"] = function() hills(near, 490, 20, 11) end
end
outside("beach", {"#4c94b8", "#5ca4c0", "#74b4c4", "#90c4c8", "#acd0c8"}, "#4898a8", "#5cacb0")
outside("rigging", {"#5890c0", "#68a0c8", "#80b0cc", "#9cc0d0", "#b4ccd0"}, "#88acb8", "#b0a894")
outside("bottle", {"#3c7c7c", "#488888", "#589490", "#68a098", "#7cac9c"}, "#508c84", "#42787c")
outside("openwater", {"#4484b0", "#5494b8", "#6ca4c0", "#88b4c4", "#a4c4c4"}, "#4484a4", "#3c7898")
