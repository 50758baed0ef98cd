-- Poses for the choice of a character. The chef cooks, and the prankster cheats.

local function on_stage(build) return sized(person(build), 1.7, 0) end

local function spinning_pizza(pose)
  placed(0, -16, 0, 1.5, 1.2, function() placed(-4, 7, wave(pose.t * 2) * 6, 1, 1, kitchen.pizza) end)
end
local function shine() beams(0, -50, 9, 84) plain "star" end
local hopeful = {view = "front", eyes = "wide", look = {0, -0.6}, mouth = "grin", hand = {6, 14}, hand2 = {-6, 14}}
actor("spr_vavazuz", on_stage(chef), {
  select = {hopeful, function(t) return {squash = wave(t) * 0.04, lean = wave(t) * 3, worn = sweat(0, -4, 0.8)} end},
  selected = acted({view = "front", mouth = "grin", eyes = "happy", hand = {-10, 12}, grip2 = "point"},
    {2, squash = 0.35, eyes = "pinched", hand2 = {14, 10, 0}, hold2 = kitchen.pizza},
    {2, squash = -0.2, rise = 12, hand2 = {14, -30}, before = lying_at(20, -124, 20, kitchen.pizza, 1.3)},
    {2, turn = 120, rise = 26, before = lying_at(20, -140, 160, kitchen.pizza, 1.4)},
    {2, turn = 240, rise = 22, before = lying_at(24, -130, 300, kitchen.pizza, 1.4)},
    {2, squash = 0.35, eyes = "wide", look = {0.6, -1}, before = lying_at(26, -96, 0, kitchen.pizza, 1.5)},
    {6, lean = -8, eyes = "wink", hand2 = {26, -24, -90}, grip = "thumb", hand = {-22, 0}, behind = shine,
     hold2 = lying_at(0, 0, 90, spinning_pizza)}),
})

local function own_mark()
  line(3, 0, 6, 0, -14) thin "wood"
  box(-17, -38, 34, 26) paint "white" word("11", 0, -33, 2.7, 3.2) mark "sauce"
end
actor("spr_noise", on_stage(prankster), {
  select = {{mirrored = true, lean = -10, eyes = "half", mouth = "smirk", hand = {-12, 12}, foot = {8, 0, 40},
             foot2 = {0, 0}, grip2 = "claw"},
            function(t) return {hand2 = {26, -4 + wave(t * 2) * 2, -70}, head = wave(t) * 4} end},
  selected = acted({view = "front", mouth = "grin", eyes = "keen"},
    {2, squash = 0.4, hand = {4, 10}, hand2 = {-4, 10}},
    {4, squash = -0.25, rise = 24, mouth = "tongue", eyes = "wide", hand = {-24, -20}, hand2 = {24, -20}},
    {2, rise = 14, foot = {-34, -20, 60}, foot2 = {34, -20, -60}, hand = {-26, -10}, hand2 = {26, -10}},
    {8, y = 22, foot = {-36, 0, 70}, foot2 = {36, 0, -70}, eyes = "happy", mouth = "scream", hand = {-26, -14},
     grip = "thumb", hand2 = {28, -16, 10}, hold2 = own_mark, behind = shine}),
})

local function pointer(name, text, colour, bob)
  pictures[name] = function(frame, row)
    placed(44, 26 + wave(frame / row.frames) * bob, 0, 1, 1, function()
      plate(-26, -22, 52, 34, 8) polygon(-16, 10, 16, 10, 0, 32) paint(colour)
      word(text, 0, -14, 3.4, 4.4) mark "ink"
    end)
  end
end
pointer("spr_player1cursor", "1P", "white", 4)
pointer("spr_player1cursorselected", "ME", "digit", 1)
pointer("spr_player2cursor_start", "2P", "steel", 0)

function pictures.bg_characterselect_4()
  box(0, 0, 960, 540) plain "#4c1a38"
  for x = 0, 960, 60 do box(x, 0, 22, 420) end plain "#3e1430"
  box(0, 400, 960, 140) plain "#6c4030"
  for y = 400, 540, 28 do box(0, y, 960, 3) end plain "#54302a"
  for _, x in ipairs {388, 572} do
    polygon(x - 24, 0, x + 24, 0, x + 88, 400, x - 88, 400) plain "#7c3450"
    ellipse(x, 426, 90, 24) plain "#b07c4c"
  end
  for x = 0, 960, 120 do ellipse(x, 0, 70, 66) end paint "scarf"
  placed(480, 36, 0, 1, 1, headline, "CHEF WANTED", 6, "digit", "danger")
  placed(480, 496, 0, 1, 1, headline, "NO PAY. SOME RUNNING.", 3.2, "white", "white_shade")
  placed(770, 430, 0, -1.9, 1.9, sitting_rat, {t = 0, eyes = "bored"})  -- the rat as the jury
  box(716, 404, 110, 44) paint "wood" word("JURY", 771, 417, 3, 3.6) mark "ink"
end
