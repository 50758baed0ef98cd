-- A cemetery for dishes. Landmark: the bell tower on the hill, which is seen from the gate and climbed in the end.

tiles("graveyardgroup", {
  graves = {"boulders", "#6c80a0", "#0e1424", "grass", "#5cb8e0", "plank", shelf = "#b8a88c", edge = "roots", kerb = "#7c8ca8"},
  crypt = {"bricks", "#dcd4b4", "#141c14", "ledge", "#9ce07c", "truss", edge = "flutes", kerb = "#c8c8a0"},
  chapel = {"blocks", "#9870c8", "#180e2a", "drips", "#f0d8ff", "plank", shelf = "#d8a8c8", edge = "ivy", kerb = "#6c9c8c"},
  mausoleum = {"marble", "#484860", "#08080f", "carpet", "#c83c5c", "runner", hem = "#f0c050", edge = "meander", kerb = "#c8a058"},
  drain = {"beds", "#a8704c", "#1c100e", "mosaic", "#b8e0a0", "bamboo", edge = "roots", kerb = "#c89868"},
  limbo = {"glazed", "#88b8d0", "#101c30", "carpet", "#f8f4e8", "runner", hem = "#f0c050", edge = "fringe", kerb = "#e8e0f0"},
  showroom = {"planks", "#b8906c", "#1e1410", "boards", "#f0d8a8", "plank", edge = "poles", kerb = "#d8b888"},
  hothouse = {"sheets", "#6c9c78", "#0c1c14", "girder", "#f0f4d8", "truss", edge = "pipes", kerb = "#d0e0c8"},
  wake = {"planks", "#8c5c54", "#1c0e14", "carpet", "#3c9c88", "runner", hem = "#f0d090", edge = "fringe", kerb = "#d8b070"},
})

walls("crypt", {"#10241c", "#183024", "#20382c", "#284434", "#3c5c48"}, masons.masonry(48, 24), function(c) masons.niche(c, 240, 180, 150, 120) end, masons.columns)
walls("mausoleum", {"#1c1424", "#261c30", "#30243c", "#382c46", "#54465c"}, masons.tiled, function(c) masons.niche(c, 240, 180, 150, 120) end, masons.columns)
walls("drain", {"#241c2c", "#2c2434", "#342c3c", "#3c3444", "#54485c"}, masons.bubbles, function(c) masons.niche(c, 240, 180, 150, 120) end, masons.timbers)
walls("limbo", {"#2c3c64", "#34466e", "#3c5078", "#465a82", "#607498"}, masons.striped, function(c) masons.niche(c, 240, 180, 150, 120) end, masons.garlands)
walls("showroom", {"#242c40", "#2c344a", "#343e54", "#3e485e", "#586078"}, masons.boards, function(c) masons.niche(c, 240, 180, 150, 120) end, masons.timbers)
walls("hothouse", {"#183840", "#20424a", "#284c54", "#32585e", "#4c7478"}, masons.tiled, function(c) masons.niche(c, 240, 180, 150, 120) end, masons.pipes)
walls("wake", {"#243040", "#2c3a4a", "#344454", "#3e4e5e", "#5c6878"}, masons.lilies, function(c) masons.niche(c, 240, 180, 150, 120) end, masons.garlands)

-- ---- Outside ----

local sky, hills, stars = scenery.sky, scenery.hills, scenery.stars
pictures.bg_graves_still1 = scenery.wide(function()
  sky("#1c2c58", "#243868", "#2c4474", "#385480", "#48688c", "#5c7c98")
  stars("#8c9cc0", 40) circle(860, 170, 86) plain "#d8c88c"
end)
function pictures.bg_graves_stillH1() hills("#2c4468", 420, 40, 7) end
function pictures.bg_graves_stillH3() hills("#20385a", 490, 30, 11) end
pictures.bg_chapel_still1 = scenery.wide(function()
  sky("#2c4858", "#345864", "#40686c", "#507c78", "#689080", "#80a088")
end)
function pictures.bg_chapel_stillH1() hills("#3c6468", 420, 40, 5) end
function pictures.bg_chapel_stillH3() hills("#2c5058", 490, 30, 3) end
