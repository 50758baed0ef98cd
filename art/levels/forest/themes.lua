-- A wood whose gnomes grow vegetables for the show, and starve in them. Landmark: the champion marrow.

tiles("forestgroup", {
  woodsedge = {"boulders", "#a88460", "#1c1814", "grass", "#9cc848", "plank", shelf = "#d8b070", edge = "ivy", kerb = "#7cac48"},
  allotment = {"soil", "#6c5460", "#180e18", "lawn", "#58c070", "bamboo", shelf = "#e0d080", edge = "poles", kerb = "#c8a868"},
  village = {"glazed", "#f0e0c4", "#34182c", "ridge", "#e04c68", "plank", shelf = "#f0d0a0", edge = "hull", kerb = "#e87c88"},
  glasshouse = {"bricks", "#7ca89c", "#0c201c", "girder", "#f0f8f0", "truss", edge = "pipes", kerb = "#d4ece4"},
  gardenshow = {"planks", "#d89c58", "#2c140f", "cloth", "#58a05c", "runner", hem = "#f4ecdc", edge = "fringe", kerb = "#f4ecdc"},
  leekside = {"sheets", "#a8d084", "#142414", "drips", "#f0fce0", "plank", shelf = "#d8e8a0", edge = "flutes", kerb = "#e0f4c8"},
  marrow = {"jellies", "#78b84c", "#102410", "ledge", "#f0e890", "bamboo", shelf = "#f0d8a0", edge = "ledges", kerb = "#c8e07c"},
  rootways = {"soil", "#84609c", "#180c24", "mosaic", "#f09c48", "plank", hem = "#d87038", edge = "roots", kerb = "#d8905c"},
  ratschool = {"bricks", "#b86c58", "#20101a", "boards", "#f0d090", "plank", shelf = "#e8b878", edge = "hull", kerb = "#f0d8b0"},
  pottingshed = {"planks", "#8c7458", "#1c1410", "boards", "#e8c88c", "plank", shelf = "#d8a868", edge = "hull", kerb = "#98b868"},
  cuptent = {"planks", "#b0544c", "#240c14", "carpet", "#f0b840", "runner", hem = "#f4ecdc", edge = "fringe", kerb = "#f4ecdc"},
  skittlealley = {"planks", "#b88858", "#22140f", "boards", "#f8dca0", "plank", shelf = "#e8b878", edge = "hull", kerb = "#d86850"},
  thornchimney = {"boulders", "#688c70", "#0f1c18", "grass", "#d86c9c", "bamboo", shelf = "#d8c880", edge = "roots", kerb = "#a88c6c"},
  canopy = {"shingles", "#6ca850", "#10200f", "grass", "#d8e068", "plank", shelf = "#d8a868", edge = "ivy", kerb = "#98cc58"},
})

local masonry, tiled, boards, striped, niche = masons.masonry, masons.tiled, masons.boards, masons.striped, masons.niche
local function alcove(c) niche(c, 240, 180, 150, 120) end
walls("glasshouse", {"#244c54", "#2c5860", "#34646a", "#3c6e72", "#548888"}, tiled, alcove, masons.pipes)
walls("leekside", {"#24483c", "#2c5446", "#346050", "#3c6a58", "#547f6c"}, striped, alcove, masons.columns)
walls("marrow", {"#4c3c24", "#5a482c", "#685434", "#725e3c", "#8c7850"}, masons.bubbles, alcove, masons.columns)
walls("rootways", {"#2c1c3c", "#382448", "#442c54", "#4e345e", "#684c78"}, masons.bubbles, alcove, masons.timbers)
walls("ratschool", {"#1c3c44", "#244850", "#2c545a", "#345e62", "#4c7878"}, boards, alcove, masons.garlands)
walls("pottingshed", {"#24343c", "#2c3e46", "#344850", "#3c5258", "#546c70"}, boards, alcove, masons.timbers)
walls("cuptent", {"#2c2450", "#382e60", "#44386e", "#50427a", "#685a90"}, striped, alcove, masons.garlands)
walls("skittlealley", {"#20344c", "#283e58", "#304864", "#38526e", "#506a84"}, boards, alcove, masons.timbers)
walls("thornchimney", {"#3c2444", "#482c50", "#54345c", "#5e3e66", "#78587e"}, masons.bubbles, alcove, masons.timbers)

local sky, hills = scenery.sky, scenery.hills
local function outside(name, colours, far, near)
  pictures["bg_" .. name .. "_still1"] = scenery.wide(function() sky(table.unpack(colours)) end)
  pictures["bg_" .. name .. "_stillH1"] = function() hills(far, 420, 40, 7) end
  pictures["bg_" .. name .. "_stillH3"] = function() hills(near, 490, 30, 11) end
end
outside("woodsedge", {"#5c90a0", "#70a0a4", "#88b0a4", "#a0bca0", "#b8c8a0"}, "#6c9c8c", "#54806c")
outside("allotment", {"#4c88a8", "#6098b0", "#78a8b4", "#94b8b4", "#b0c4b0"}, "#74a494", "#588470")
outside("village", {"#8488b8", "#9c94bc", "#b4a0b8", "#c8acb0", "#d8b8a8"}, "#9490ac", "#787898")
outside("gardenshow", {"#a87458", "#b88460", "#c8946c", "#d4a478", "#dcb488"}, "#b08464", "#8c6854")
outside("canopy", {"#3c7080", "#4c8084", "#609088", "#78a088", "#90b088"}, "#548474", "#3c6858")
