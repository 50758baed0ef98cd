-- What the school ends in: a paper that somebody has bitten, before a blackboard full of good intentions.

local board, chalk = "#2e4a46", "#4a6a62"

function pictures.spr_diploma_board()
  for i = 0, 8 do
    local said = i == 8 and "I WILL NOT WA" or "I WILL NOT WALK IN THE HALL"
    word(said, i == 8 and 262 or 480 + i % 2 * 4, 16 + i * 54, 5.6, 4)
  end
  plain(chalk)
  for i = 0, 5 do ellipse(150 + i * 140, 130 + chance(i, 3) * 260, 90, 16) end plain "#2e4a4690"  -- a lazy sponge
  line(7, 500, 478, 516, 482) plain "#d8e4d8"
end

local function sausages(from_x, from_y, to_x, to_y, count)
  for i = 0, count - 1 do
    local share = (i + 0.5) / count
    local x, y = mix(from_x, to_x, share), mix(from_y, to_y, share)
    local along = math.abs(to_x - from_x) > 1 and math.abs(to_x - from_x) / count or math.abs(to_y - from_y) / count
    placed(x, y, from_x == to_x and 90 or 0, 1, 1, function()
      line(9, 8 - along / 2, 1, 0, -1, along / 2 - 8, 1) thin("sausage", "sausage_dark")
      line(2, 10 - along / 2, -2, -2, -4) mark "sausage_light"
    end)
  end
end

local function slice(x, y, turn)
  placed(x, y, turn, 1, 1, function()
    polygon(0, 22, -19, -12, 19, -12) paint("cheese", "cheese_dark")
    line(9, -19, -14, 0, -18, 19, -14) paint("crust", "crust_dark")
    circle(-5, -4, 4) circle(6, -2, 3.5) circle(0, 8, 3) mark "sauce"
  end)
end

function pictures.spr_diploma()
  placed(0, 0, -2, 1, 1, function()
    blob(-268, -196, -90, -201, 90, -197, 268, -200, 272, -60, 268, 70, 272, 196,
         90, 201, -90, 197, -270, 201, -273, 60, -268, -70)
    cover("anywhere", "#f8ecc8", "#e0c890", 5, 6, "ink", 3)
    for _, wider in ipairs {3, 0} do  -- it tasted of paper
      for i = 0, 2 do circle(258 - i * 24, -200 + i * 3, 17 + wider) end circle(274, -176, 17 + wider)
      if wider > 0 then mark "ink" else erase() end
    end
    sausages(-222, -178, 196, -178, 9) sausages(-222, 178, 222, 178, 9)
    sausages(-249, -148, -249, 148, 7) sausages(249, -110, 249, 148, 6)
    slice(-246, -174, 135) slice(-246, 174, 45) slice(246, 174, -45)
    placed(-10, -126, 0, 1, 1, headline, "DIPLOMA", 7.2, "sauce", "sausage_dark", 1)
    -- So that it is genuine
    ellipse(-190, 118, 34, 22) ellipse(-214, 136, 7, 5) ellipse(-150, 104, 5, 4) plain "#f0b080"
    ellipse(-190, 118, 25, 15) plain "#f8ecc8"
    placed(-132, 130, -6, 1, 1, word, "Granny", 0, -14, 4, 3) bend(2.5, -196, 148, -120, 134, -58, 142) plain "#4a66c8"
  end)
end

-- She has got up for this, nearly.
function pictures.spr_diploma_granny(frame, row)
  ellipse(0, 118, 104, 12) plain "#1c302c"
  enlarged(0, 0, 2.5, pictures.spr_tutorialgranny_talk, frame, row)
end
