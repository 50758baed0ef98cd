-- The pieces into which secret blocks break
for name, colour in pairs {street = "#a85c4c", house = "#b8844c", jail = "#8c9c90", bacon = "#c87c78"} do
  pictures["spr_street_" .. name .. "debris"] = function(frame)
    placed(0, 0, frame * 70, 1, 1, polygon, -9, -5, 1, -9 + frame, 9, -3, 6, 7 - frame, -6, 8)
    thin(colour, colour_between(colour, "#280f14", 0.4))
  end
end

function pictures.spr_baconcollect(frame)  -- a rasher that ripples
  local function strip(width, y)
    for i = 0, 3 do
      local up = 2.5 * wave(i / 2.5 + frame / 8)
      line(width, 6 * i - 12, y + up, 6 * i - 6, y + 2.5 * wave((i + 1) / 2.5 + frame / 8))
    end
  end
  strip(14, 0) paint "sausage"
  strip(3, -3) mark "mushroom"
  strip(2, 3) mark "mushroom"
end
