-- Where food does its time: down from the reception through the vats to the oldest cells.

local masonry, tiled, striped, boards = masons.masonry, masons.tiled, masons.striped, masons.boards
local bubbles, lilies, niche, shelves = masons.bubbles, masons.lilies, masons.niche, masons.shelves
local columns, timbers, pipes = masons.columns, masons.timbers, masons.pipes

tiles("dungeongroup", {
  reception = {"bricks", "#7c9c84", "#141e20", "ledge", "#dce4c0", "truss"},
  vats = {"sheets", "#c87850", "#1c0e10", "girder", "#c8dce0", "truss", edge = "pipes"},
  liftshaft = {"sheets", "#5c6478", "#08080c", "girder", "#f0c848", "truss"},
  darkhole = {"boulders", "#3c4878", "#080a18", "drips", "#f4ecd0", "plank"},
  solitary = {"cheeses", "#c8a454", "#201a14", "drips", "#78b0a0", "plank"},
  slicery = {"chequers", "#d87888", "#241018", "ledge", "#f4e8e0", "truss"},
  cobwebs = {"planks", "#8c7c9c", "#16121e", "boards", "#d8d0e4", "plank"},
  biscuittin = {"blocks", "#d89c58", "#28160e", "drips", "#fff0d8", "loaf", edge = "crust"},
  lastcell = {"boulders", "#94704c", "#1c120c", "ledge", "#d8c8a0", "plank", edge = "roots"},
})

walls("reception", {"#283444", "#304050", "#3a4c5c", "#425664", "#586e7c"}, masonry(48, 24), function(c)
  niche(c, 240, 170, 90, 120)
end, columns)
walls("vats", {"#14262c", "#1a3036", "#223c42", "#2a484c", "#3c5c60"}, masonry(96, 48), function(c)
  niche(c, 240, 170, 230, 130)
end, pipes)
walls("liftshaft", {"#4c3c38", "#5c4a40", "#6a5648", "#746050", "#8c745c"}, masonry(48, 24), function(c)
  niche(c, 240, 170, 90, 120)
end, pipes)
walls("darkhole", {"#5470a0", "#607cac", "#6c88b4", "#7894bc", "#8ca8cc"}, bubbles, function(c)
  niche(c, 240, 170, 90, 120)
end, columns)
walls("solitary", {"#342c44", "#403650", "#4a405c", "#524866", "#68607c"}, bubbles, function(c)
  niche(c, 240, 170, 90, 120)
end, columns)
walls("slicery", {"#183830", "#20443a", "#285044", "#30584c", "#447060"}, tiled, function(c)
  niche(c, 240, 170, 90, 120)
end, pipes)
walls("cobwebs", {"#382838", "#443044", "#4e384c", "#564054", "#6c546c"}, boards, function(c)
  niche(c, 240, 170, 90, 120)
end, timbers)
walls("biscuittin", {"#20305c", "#283a6c", "#30447a", "#384c84", "#4c649c"}, lilies, function(c)
  niche(c, 240, 170, 90, 120)
end, columns)
walls("lastcell", {"#2c3440", "#343e4c", "#3e4858", "#465062", "#5c6878"}, masonry(48, 24), function(c)
  niche(c, 240, 170, 90, 120)
end, columns)
