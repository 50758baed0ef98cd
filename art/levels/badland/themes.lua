-- It has not rained for forty years, and five shops sell umbrellas. From the highway through the mesas to the bed of the
-- lake, by night.

local sky, clouds, hills = scenery.sky, scenery.clouds, scenery.hills
local boards, tiled, niche, shelves, timbers = masons.boards, masons.tiled, masons.niche, masons.shelves, masons.timbers
local wood = "#d89c58"

tiles("badlandgroup", {
  highway = {"boulders", "#dca43c", "#2c1a14", "drips", "#f8e4a8", "plank", shelf = wood, edge = "dunes", kerb = "#f0cc80"},
  mesas = {"beds", "#c4503c", "#280f14", "boards", "#f0b868", "plank", shelf = wood, edge = "ledges", kerb = "#e88c58"},
  drywell = {"bricks", "#a85444", "#220e14", "boards", "#e8b070", "plank", shelf = wood, edge = "poles", kerb = "#d8a070"},
  lakebed = {"boulders", "#7c5cb0", "#140e2a", "ledge", "#d0c8e8", "bamboo", shelf = "#e0d8c0", edge = "ledges", kerb = "#a890d0"},
  lastshop = {"glazed", "#68c4a4", "#0e2824", "mosaic", "#f0f4e8", "truss", hem = "#e05c58", shelf = "#f0f0e0"},
  stormcellar = {"sheets", "#7088a4", "#10182a", "girder", "#f0d860", "truss"},
  kiln = {"bricks", "#c86038", "#280c10", "drips", "#f8c048", "plank", shelf = wood, edge = "crust", kerb = "#f0a050"},
  donkeytrack = {"planks", "#a8844c", "#20160f", "lawn", "#d8c058", "plank", shelf = wood, edge = "poles", kerb = "#e8d0a0"},
  bankvault = {"sheets", "#5c8498", "#0e1a24", "carpet", "#48a0c0", "truss", hem = "#f0c050", shelf = "#c0d0d8"},
})

local function alcove(c) niche(c, 240, 180, 150, 120) end
walls("drywell", {"#2c2440", "#382e4c", "#443858", "#4c4060", "#64547c"}, masons.masonry(48, 24), alcove, timbers)
walls("lastshop", {"#402838", "#4c3242", "#583c4c", "#624654", "#7c5c68"}, tiled, alcove, masons.garlands)
walls("stormcellar", {"#382430", "#442c38", "#503642", "#5a404a", "#745860"}, boards, alcove, timbers)
walls("kiln", {"#20283c", "#2a3448", "#344054", "#3c485c", "#54607c"}, masons.masonry(48, 24), alcove, timbers)
walls("bankvault", {"#382c24", "#44362c", "#504034", "#5a483c", "#786450"}, tiled, alcove, masons.columns)

local function outside(name, colours, far, near)
  pictures["bg_" .. name .. "_still1"] = scenery.wide(function() sky(table.unpack(colours)) end)
  pictures["bg_" .. name .. "_stillH1"] = function() hills(far, 420, 40, 7) end
  pictures["bg_" .. name .. "_stillH3"] = function() hills(near, 490, 30, 11) end
end
outside("highway", {"#a8b4b8", "#b8c0bc", "#c4c8bc", "#d0ccb8", "#d8d0b4"}, "#a8a4a4", "#a09488")
outside("mesas", {"#a86450", "#b87850", "#c88c54", "#d49c60", "#dca870"}, "#985858", "#7c4850")
outside("lakebed", {"#1c2044", "#242850", "#2c305c", "#383868", "#484474"}, "#2c2c58", "#24244c")
outside("donkeytrack", {"#5c7c98", "#7090a0", "#88a0a4", "#a0aca4", "#b4b8a4"}, "#7c8c8c", "#647878")
