-- The beach's scenery, and the bananas that are collected there.

function pictures.spr_bananacollect(frame, row)
  local t = frame / row.frames
  placed(0, wave(t + 0.25) * 1.5, wave(t) * 10, 1, 1, function()
    bend(8, -11, -5, -7, 6, 4, 8, 11, 0) thin("star", "cheese_dark")
    line(4, -11, -6, -12, -11) thin("crust", "crust_dark")
    bend(2, -7, 0, -3, 5, 4, 5) mark "cheese_light"
  end)
end

for i, colour in ipairs {"#dc7c8c", "#b87c4c"} do  -- pieces of the beach's boulders and of the ship's boards
  pictures["spr_plage_debris" .. i] = function(frame)
    placed(0, 0, frame * 70, 1, 1, polygon, -9, -5, 1, -10 + frame, 9, -3, 6, 7 - frame, -6, 8)
    thin(colour, colour_between(colour, "#280f14", 0.4))
  end
end

pictures.spr_bay_spade = function()  -- a spade, stuck in the sand
  placed(0, -2, 12, 1, 1, function()
    line(5, 0, -8, 0, -50) props.soft "wood" line(6, -9, -52, 9, -52) props.soft "red"
    blob(-11, -18, 11, -18, 9, 4, 0, 10, -9, 4) props.soft "red"
  end)
  ellipse(0, 0, 22, 6) props.soft "cheese"
end
