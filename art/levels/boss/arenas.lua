-- The arenas of the tower's guards. Which layer of a room shows what stands in rooms/boss/*.theme; what a fight puts
-- on while it lasts is called bg_BOSS_..., and has its row in art/sprites.tsv.

-- For five frames, when a phase ends
function pictures.bg_boss_flash()
  box(0, 0, 960, 540) plain "#fff4d0"
  beams(480, 260, 18, 900) plain "#ffd84a"
end
