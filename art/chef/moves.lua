pictures.spr_player_idle = function(frame, row)
  local t = frame / row.frames
  chef {squash = 0.03 + 0.04 * wave(t), flutter = t, wind = 0.15}
end
pictures.spr_player_mach4 = function(frame, row)
  local t = frame / row.frames
  chef {squash = 0.03 + 0.04 * wave(t), flutter = t, wind = 1, lean = 30, hat = 40, foot = {12, -4, -20}, foot2={-14,-8,50}, hand={-20,-5}, hand2={-16,-10},mouth="scream",eyes="wide"}
end
