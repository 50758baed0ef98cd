-- The rider as a playable character, on his rat and on foot.

local open = stances.open_hands
local rider = person(builds.rider)
local function breathing(t) return {squash = 0.03 + wave(t) * 0.03} end

-- ---- On the rat ----

-- A row's `stage` says what the rat does, and may give it another `size` or `shape`. Rider and rat turn together, at
-- the rat's `x`.
function mounted(pose)
  local beast, turn = joined({t = pose.t, legs = "stand", eyes = "open"}, pose.stage or {}), pose.turn or 0
  local seat = {rise = 26, shift = -10, foot = {4, 4, 10}, foot2 = {10, -4, 0}, hand = {16, 10}, hand2 = {16, 8}}
  if pose.behind then placed(0, 46, 0, 1, 1, pose.behind, pose) end
  pose.stage, pose.turn, pose.behind = nil, nil, nil
  placed(beast.x or 0, 6, turn, 1, 1, placed, 0, -6, 0, 1, 1, function()
    local size = beast.size or {1, 1}
    placed(0, 46, 0, size[1], size[2], beast.shape or rat, beast)
    rider(joined(seat, pose))
  end)
end

local function jolted(height)
  return function(t) return {y = -math.abs(wave(t)) * height, hat = wave(t * 2) * 20} end
end
local charging = {lean = 34, head = -20, eyes = "keen", mouth = "grin", wind = 1, scarf = 24, hat = 60}
local thrown = joined(open, {turn = -24, lean = -24, rise = 32, eyes = "pinched", mouth = "scream", hand = {-22, -16},
                             hand2 = {20, -20}, stage = {legs = "leap", eyes = "pinched", mouth = "scream", nod = -20}})
local function tumbling(eyes)
  return {spin(1), {squash = 0.3, lean = 30, eyes = eyes, mouth = "open", stage = {legs = "leap", eyes = eyes}}}
end
local function posing(_, frame)
  local side = frame % 2 * 2 - 1
  return {view = frame < 4 and "front" or "side", rise = 26 + frame % 3 * 8, turn = frame % 4 * -6, lean = side * 14,
          hand = {-20, -10 + side * 16}, hand2 = {20, -10 - side * 16}, grip = "thumb", grip2 = "open",
          eyes = ({"happy", "wink", "keen"})[frame % 3 + 1], mouth = side > 0 and "grin" or "scream",
          stage = {eyes = side > 0 and "happy" or "bored", nod = side * 20}}
end
local function glory(pose)
  jagged(0, -46, 12, 86 + pose.frame % 2 * 14, 40, pose.frame * 9) plain(pose.frame % 2 == 0 and "star" or "white")
end

-- The rat falls faster than the rider, who holds on by its ears.
local function adrift(t)
  return {turn = 14, rise = 38 + wave(t) * 2, lean = 34, head = -24, eyes = "wide", look = {0.5, 1}, mouth = "o",
          foot = {-22, -8 + wave(t) * 4, 70}, foot2 = {-14, -14 - wave(t) * 4, 60}, hand = {18, 20}, hand2 = {18, 18},
          wind = 2, stage = {legs = "leap", eyes = "happy"}}
end
local function thud() jagged(0, -10, 11, 72, 34, 8) box(-80, 0, 160, 1) plain "white" box(-80, 1, 160, 70) erase() end
local function jet(pose)
  for i = 0, 2 do dust(12 + i * 3, 22 + i * 9, 10 - i * 2, (pose.t + i / 3) % 1) end
end
local function blown_up(size)
  local function balloon(pose)
    bend(4, -34, -26, -48, -22 + wave(pose.t) * 4, -58, -32) paint "ham"
    for x = -22, 22, 44 do line(5, x, -12, x * 1.3, -2) end paint "ham"
    circle(0, -34, 36) paint "fur" ellipse(2, -8, 26, 14) mark "dust_shade"
    ellipse(-18, -54, 8, 4) mark "white_shade"
    placed(30, -38, 0, 0.8, 0.8, rat_head, {t = pose.t, eyes = "wide"})
  end
  return {rise = 66 * size - 10, stage = {shape = balloon, size = {1, size}}}
end

actor("spr_player_ratmount", mounted, {
  idle = {in_drawings(4), breathing},
  move = {jolted(5), {lean = 12, mouth = "grin", wind = 0.9, stage = {legs = "trot"}}},
  attack = {jolted(3), charging, {stage = {legs = "trot", eyes = "glare", nod = 20}}},
  mach3 = {jolted(2), charging, {lean = -20, mouth = "scream", eyes = "wide", stage = {legs = "blur", eyes = "glare"}}},
  dashjump = {jolted(2), charging, {turn = -10, stage = {legs = "leap", eyes = "glare"}}},
  jump = acted({mouth = "grin", wind = 0},
               {2, rise = 16, squash = 0.35, stage = {size = {1.15, 0.72}, eyes = "pinched"}},
               {3, turn = -28, lean = -16, squash = -0.2, look = {-1, 0.5}, mouth = "o",
                stage = {legs = "leap", eyes = "happy", nod = -14}},
               {3, turn = -10, rise = 32, hand = {-20, -12}, grip = "open", stage = {legs = "leap", eyes = "happy"}}),
  fall = {adrift},
  land = acted({}, {2, rise = 12, squash = 0.4, eyes = "pinched", mouth = "grit",
                    stage = {size = {1.2, 0.65}, eyes = "bored"}}, {2, rise = 30, squash = -0.1}),
  idleanim = acted({},
                   {4, hand2 = {30, -6}, grip2 = "point", mouth = "open", stage = {eyes = "bored", look = {-1, 0}}},
                   {4, hand2 = {32, -8}, grip2 = "point", eyes = "keen", mouth = "scream", lean = 14,
                    stage = {eyes = "shut", nod = -24, size = {-1, 1}}},
                   {6, look = {0, 1}, mouth = "o", eyes = "wide", stage = {eyes = "happy", size = {-1, 1}}},
                   {6, mirrored = true, shift = 10, eyes = "half", mouth = "flat", stage = {eyes = "happy"}},
                   {4, eyes = "half", mouth = "sad", stage = {eyes = "bored"}}),
  bounce = acted({mouth = "grit"},
                 {2, rise = 2, squash = 0.55, eyes = "pinched", hat_off = {0, -22, 10}, hand = {-30, 0},
                  hand2 = {30, 0}, behind = thud, stage = {size = {1.65, 0.3}, eyes = "pinched"}},
                 {2, rise = 40, squash = -0.25, lean = -18, eyes = "dizzy", mouth = "o", stage = {size = {0.9, 1.1}}},
                 {1, lean = 14}),
  bounceside = acted({turn = -90, shift = -10, eyes = "wide", mouth = "scream", wind = -0.2, look = {-1, 0}},
                     {3, rise = 12, squash = 0.4, eyes = "pinched",
                      stage = {x = -24, size = {1.2, 0.6}, eyes = "pinched"}},
                     {3, rise = 22, lean = -30, stage = {x = -24, size = {1.05, 0.85}, eyes = "glare", nod = -40}}),
  balloon = {function(t) return {turn = wave(t) * 5, lean = -wave(t) * 10} end, blown_up(1),
             {eyes = "wide", look = {0.3, 1}, mouth = "wobbly", brow = -20}},
  balloonend1 = {blown_up(0.6), tremble(2), open,
                 {turn = -70, lean = -30, eyes = "pinched", mouth = "scream", wind = -0.2, scarf = 24, behind = jet}},
  balloonend2 = {function(t) return {turn = -70 - t * 290} end,
                 {rise = 14, eyes = "dizzy", mouth = "o",
                  stage = {legs = "leap", eyes = "spiral", size = {1.2, 0.55}}}},
  balloonend3 = {adrift, {eyes = "dizzy", mouth = "tongue"}},
  bump = {thrown, tremble(1), {eyes = "dizzy", mouth = "o"}},
  hurt = {thrown, tremble(2)},
  walljump = tumbling "pinched",
  mushroombounce = tumbling "happy",
  spit = acted({mouth = "grin"}, {2, lean = -10, stage = {eyes = "pinched", nod = -30}},
               {4, lean = 10, stage = {eyes = "glare", mouth = "scream", nod = -8},
                before = lying_at(70, -20, 0, sweat(0, 0, 1.5))},
               {3}),
  taunt = {function(_, frame) return posing(0, frame // 2) end},
  supertaunt = {function(_, frame) return posing(0, frame // 4) end, {eyes = "fire", behind = glory}},
  timesup = {in_drawings(4), stances.despair, tremble(1), {stage = {eyes = "wide", mouth = "scream", nod = -24}}},
})
actor("spr_ratmount_", mounted, {
  skid = {tremble(1), open,  -- the rat has already turned around, the rider has not
          {turn = 12, mirrored = true, shift = -16, lean = 30, eyes = "wide", mouth = "scream", hand = {26, -4},
           hand2 = {28, -12}, wind = 1, behind = function(pose) dust(-38, 0, 11, pose.t) end,
           stage = {eyes = "glare", size = {1.05, 0.88}}}},
  enterdoor = {breathing, {view = "back", hand = {-10, 14}, hand2 = {16, -18}, stage = {eyes = "happy", nod = -20}}},
  exitdoor = {jolted(4), {view = "front", look = {0, 0}, hand = {-10, 14}, hand2 = {10, 14}, stage = {legs = "trot"}}},
})

-- ---- On foot ----

local function dangling(pace)
  return function(t)
    local swing = wave(t) * pace
    return {rise = -12, lean = swing * -6, hand = {-12 + swing * 7, -32 + math.max(0, wave(t + 0.25)) * pace * 6},
            hand2 = {14 - swing * 7, -32}, foot = {-8 - swing * 9, 0, 50}, foot2 = {6 + swing * 9, -2, 40},
            head_y = 4, wind = 0, mouth = "grit", brow = -18, look = {pace, 1 - pace}}
  end
end
local function kick_trace() swoosh(6, -30, 52, 110, -14, 16) end

actor("spr_lonevavevar_", rider, {
  -- The rider points at himself with both thumbs, to be thrown
  grabbable = {function(t)
    return {eyes = "happy", mouth = "grin", squash = 0.05 + wave(t) * 0.05, hand = {-6, 2 + wave(t * 2) * 3, 0},
            hand2 = {10, 2 + wave(t * 2) * 3, 180}, foot = {-14, 0}, foot2 = {14, 0}}
  end},
  hang = {dangling(0.25)},
  hangwalk = {dangling(1)},
  kick = acted({eyes = "keen", mouth = "grit"},
               {1, lean = 30, foot = {-34, -22, 110}, hand = {-24, -10}, hand2 = {22, 4}},
               {3, lean = -48, head = 20, foot = {48, -34, -70}, foot2 = {-6, 0}, hand = {-26, 8}, hand2 = {-4, -26},
                mouth = "scream", hat_off = {-6, -10, -20}, behind = kick_trace, wind = 1},
               {3, lean = -14, foot = {20, -10, -40}, eyes = "open", mouth = "o", hand2 = {16, -22, 0},
                grip2 = "flat"}),
  punch = {function(t, frame)
    return {lean = 62, head = -44, x = -14, y = -10, squash = -0.15, hand = {44 + frame % 3 * 5, -2, 0}, grip = "big",
            hand_size = 1.3, hand2 = {-20, 6}, foot = {-38, -14 + wave(t) * 4, 120}, foot2 = {-32, -24, 140},
            eyes = "keen", mouth = "scream", wind = 1, scarf = 30, hat = 70, behind = speed_lines(-50, -34, -18)}
  end},
})
actor("spr_player_ratmount", rider, {gameover = "deathend", groundpound = "jump", groundpoundfall = "fall"})

-- ---- Things that the rat leaves behind, and the end of the rider ----

function pictures.spr_ratdust(frame, row) dust(0, 45, 15, frame / row.frames) end
function pictures.spr_brickballspeedline(frame) placed(-2, 0, 0, 1, 1, speed_lines(18, 29, 40), {frame = frame}) end
function pictures.spr_ratmountgroundpound(frame)
  plate(-24, -24, 48, 48, 8) paint "fur"
  placed(-6, 0, 0, 0.85, 0.85, rat_head, {t = frame / 2, eyes = "pinched"})
end
function pictures.spr_ratmountgroundpound_dead() placed(0, 46, 0, 1, 1, sitting_rat, {t = 0, eyes = "spiral"}) end
function pictures.spr_brickvavevar() placed(0, 46, 0, 1.2, 1.2, sitting_rat, {t = 0, eyes = "happy"}) end
