-- On the tower's roof: the hands of its clock, whose tips carry a pip, and its bells.

local function hand(name, length, width)
  pictures["spr_towerclock_" .. name] = function()
    polygon(-width, 20, -width * 0.5, -length, width * 0.5, -length, width, 20) circle(0, 0, 13) plain "#8c84c0"
    circle(0, 0, 5) plain "#2b2958"
  end
end
hand("boss", 96, 9)
hand("player", 136, 5)

function pictures.spr_towerbell()  -- it hangs from (0, 0)
  box(-4, -2, 8, 14) plain "#4c4880"
  blob(-44, 92, -30, 36, 0, 10, 30, 36, 44, 92, 0, 96) cover("anywhere", "#6c6498", "#544c80", 6, 0, "#2c2850", 2)
  box(-44, 80, 88, 4) mark "#544c80"
end
function pictures.spr_towerbell_clapper()
  line(4, 0, 30, 0, 92) circle(0, 98, 9) cover("anywhere", "#544c80", "#443c6c", 2, 2, "#2c2850", 2)
end
