-- On the tower's roof: the hands of its clock, its bells, and torn flags in front of everything.

local function hand(name, length, width)
  pictures["spr_towerclock_" .. name] = function()
    polygon(-width, 20, -width * 0.5, -length, width * 0.5, -length, width, 20) circle(0, 0, 13) plain "#8c84c0"
    circle(0, 0, 5) plain "#2b2958"
  end
end
hand("hours", 96, 9)
hand("minutes", 136, 5)

function pictures.spr_towerbell()  -- hangs from (0, 0)
  box(-4, -2, 8, 14) plain "#4c4880"
  blob(-44, 92, -30, 36, 0, 10, 30, 36, 44, 92, 0, 96) cover("anywhere", "#6c6498", "#544c80", 6, 0, "#2c2850", 2)
  box(-44, 80, 88, 4) mark "#544c80"
end
function pictures.spr_towerbell_clapper()
  line(4, 0, 30, 0, 92) circle(0, 98, 9) cover("anywhere", "#544c80", "#443c6c", 2, 2, "#2c2850", 2)
end

function pictures.spr_towerflags(frame)
  bend(3, -290, -4, -140, 12, 0, 15, 140, 12, 290, -4) plain "#100e22"
  for i = -4, 4 do
    if math.abs(i) > 1 then  -- no flag hangs in front of the clock's twelve
      local x, y, sway, long = i * 61, 15 - i * i * 0.9, wave(frame / 4 + i * 0.17) * 7, 26 + chance(i, 3) * 22
      polygon(x - 17, y, x + 17, y, x + 13 + sway * 0.5, y + long * 0.6, x + 7 + sway, y + long,
              x + 3 + sway * 0.7, y + long * 0.55, x - 3 + sway, y + long * 1.2, x - 8 + sway * 0.5, y + long * 0.5)
      plain(i % 2 == 0 and "#3c1c40" or "#1c1a3c")
    end
  end
end
