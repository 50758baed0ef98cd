-- The pieces into which secret blocks break, in the colours of each hall's walls.

for i, colour in ipairs {"#cc9458", "#78a8bc", "#c8d0d8"} do
  pictures["spr_industrial_debris" .. i] = function(frame)
    placed(0, 0, frame * 70, 1, 1, polygon, -9, -6, 7, -9 + frame, 9, 5, -3, 8 - frame)
    thin(colour, colour_between(colour, "#28140f", 0.4))
  end
end
