-- The last house that is still open: the street before it, its bar, its cellar, and the rooms where it cheats.

local masonry, tiled, boards, striped = masons.masonry, masons.tiled, masons.boards, masons.striped
local sky, clouds, hills, stars, at, around = scenery.sky, scenery.clouds, scenery.hills, scenery.stars, scenery.at,
                                              scenery.around
local niche, columns, timbers, pipes = masons.niche, masons.columns, masons.timbers, masons.pipes
local brass = "#f0b848"

tiles("saloongroup", {
  laststreet = {"planks", "#8488a4", "#12101e", "boardwalk", "#e4d0a8", "plank", edge = "battens", kerb = "#a8a4b8"},
  longbar = {"panels", "#a8503c", "#1c0c10", "counter", "#f4bc70", "runner", hem = brass, edge = "brassrail",
             kerb = "#e8b048"},
  beercellar = {"bricks", "#a87c54", "#1c1210", "foam", "#fff0cc", "plank", shelf = "#d0985c", edge = "hoops",
                kerb = "#c08850"},
  cardrooms = {"chequers", "#b83c48", "#200a14", "felt", "#48b070", "runner", hem = "#8c4c34", edge = "chips",
               kerb = "#e06058"},
  clockwork = {"dials", "#b88c50", "#18100e", "minutes", "#fff4dc", "truss", edge = "teeth", kerb = "#e0b058"},
  racecourse = {"planks", "#d0a468", "#201410", "lawn", "#84cc54", "plank", shelf = "#f4f0e0", edge = "poles",
                kerb = "#f0ece0"},
  cardhouse = {"cards", "#5078c0", "#0e1024", "felt", "#e85c58", "runner", hem = "#f4ecd8", edge = "chips",
               kerb = "#f4ecd8"},
  horsestall = {"planks", "#b87c4c", "#1e120e", "straw", "#f8d468", "plank", edge = "battens", kerb = "#c89c60"},
})
