-- A cheap airline flies to the moon, and has never landed yet. Landmark: the tower, tiny on its planet.

tiles("spacegroup", {
  terminal = {"sheets", "#8890a4", "#12141f", "carpet", "#f08838", "truss", hem = "#f8e0a0", edge = "hull", kerb = "#c8d0dc"},
  moon = {"boulders", "#9cbcdc", "#0c1224", "ledge", "#f0f8ff", "truss", edge = "ledges", kerb = "#c0d8f0"},
  belt = {"beds", "#c05c9c", "#240c24", "girder", "#f8d058", "truss", edge = "dunes", kerb = "#e89cc4"},
  jar = {"glazed", "#58a868", "#0c1e18", "drips", "#e8f48c", "bamboo", edge = "pipes", kerb = "#a8e0b0"},
  dutyfree = {"chequers", "#c4c4dc", "#1c1830", "carpet", "#f0509c", "runner", hem = "#60e0e0", edge = "fringe", kerb = "#f0f0ff"},
  lostluggage = {"planks", "#a87c58", "#1c1210", "boards", "#f0d0a0", "plank", edge = "poles", kerb = "#d0a878"},
  saucer = {"jellies", "#7c70d0", "#141034", "drips", "#8cf0c8", "truss", edge = "hull", kerb = "#b8b0f0"},
  simulator = {"planks", "#c8a070", "#20160f", "boards", "#f8e0b0", "loaf", edge = "poles", kerb = "#e8c898"},
  cockpit = {"sheets", "#5c7c8c", "#0c1418", "girder", "#f8a848", "truss", edge = "pipes", kerb = "#90b4c4"},
})

local placeholder = function(c) masons.niche(c, 240, 180, 150, 120) end
walls("jar", {"#10342c", "#184034", "#204c3c", "#285844", "#3c7458"}, masons.bubbles, placeholder, masons.columns)
walls("dutyfree", {"#2c2050", "#34285c", "#3c3068", "#443a74", "#5c5090"}, masons.striped, placeholder, masons.garlands)
walls("lostluggage", {"#243044", "#2c3a50", "#34445c", "#3e4e66", "#586a84"}, masons.boards, placeholder, masons.timbers)
walls("saucer", {"#143c3c", "#1c4848", "#245454", "#2c6060", "#407878"}, masons.bubbles, placeholder, masons.pipes)
walls("simulator", {"#1c2450", "#242e5c", "#2c3868", "#344274", "#4c5c90"}, masons.boards, placeholder, masons.timbers)
walls("cockpit", {"#281c34", "#322440", "#3c2c4c", "#463658", "#605074"}, masons.tiled, placeholder, masons.pipes)

-- ---- Outside ----

local sky, hills, stars = scenery.sky, scenery.hills, scenery.stars
for name, c in pairs {
  terminal = {"#2c2c5c", "#3c346c", "#543c78", "#704880", "#905c80", "#b07878", "#3c3460", "#2c2850"},
  moon = {"#0c0c20", "#0e0e26", "#10102c", "#141434", "#18183c", "#1e1e44", "#283048", "#1e2438"},
  belt = {"#141030", "#1c143c", "#241848", "#301c54", "#402060", "#50286c", "#30205c", "#241a48"},
} do
  pictures["bg_" .. name .. "_still1"] = scenery.wide(function() sky(table.unpack(c, 1, 6)) stars("#9c9cc8", 90) end)
  pictures["bg_" .. name .. "_stillH1"] = function() hills(c[7], 430, 40, 7) end
  pictures["bg_" .. name .. "_stillH3"] = function() hills(c[8], 500, 30, 11) end
end
