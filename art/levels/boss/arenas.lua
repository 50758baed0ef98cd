-- The arenas of the tower's bosses. rooms/boss/*.theme says which layer of a room shows which picture. Pictures that a
-- fight shows only for a while are called bg_BOSS_..., and have their rows in art/sprites.tsv.

-- Shown for five frames when a phase ends
function pictures.bg_boss_flash()
  box(0, 0, 960, 540) plain "#fff4d0"
  beams(480, 260, 18, 900) plain "#ffd84a"
end
