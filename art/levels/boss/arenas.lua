-- The arenas of the tower's guards. Which layer of a room shows what stands in rooms/boss/*.theme; what a fight puts
-- on while it lasts is called bg_BOSS_..., and has its row in art/sprites.tsv.

-- A picture of 960 x 720, so that it fills a 4:3 screen. The room is its upper 540 rows. What lies 90 px above the
-- room is drawn once more at the lower edge, since a picture repeats.
arenas = {}
function arenas.picture(draw)
  return function(...)
    draw(...)
    placed(0, 720, 0, 1, 1, function(...)
      box(-200, -90, 1360, 200) erase()
      draw(...)
      box(-200, 0, 1360, 900) erase()
    end, ...)
  end
end

-- For five frames, when a phase ends
function pictures.bg_boss_flash()
  box(0, 0, 960, 720) plain "#fff4d0"
  beams(480, 300, 18, 900) plain "#ffd84a"
end
