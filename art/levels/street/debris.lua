-- What secret blocks break into
for name, colour in pairs {street = "#a85c4c", house = "#b8844c", jail = "#8c9c90", bacon = "#c87c78"} do
  pictures["spr_street_" .. name .. "debris"] = function(frame)
    placed(0, 0, frame * 70, 1, 1, polygon, -9, -5, 1, -9 + frame, 9, -3, 6, 7 - frame, -6, 8) thin(colour, colour_between(colour, "#280f14", 0.4))
  end
end
