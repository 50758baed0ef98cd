-- The screen after a fall out of the room: white noise, and an apology.

function pictures.spr_tvstatic(frame)
  frame = frame % 4  -- only four pictures differ: equal ones are stored once, and each fills an eighth of a page
  box(0, 0, 960, 540) plain "#6c6884"
  for shade, colour in ipairs {"#2c2840", "#a8a4c0", "#ece8f8"} do
    for i = 1, 700 do
      box(chance(i, frame + shade * 9) * 166 // 1 * 6 - 30,
          chance(i + 0.5, frame + shade * 9) * 90 // 1 * 6, 6 + i % 5 * 6, 6)
    end
    plain(colour)
  end
end

function pictures.spr_technicaldifficulty_bg()  -- a test card
  box(0, 0, 960, 540) plain "#d868a0"
  for i, colour in ipairs {"white", "star", "water", "pepper", "suit", "sauce", "trousers", "ink_light"} do
    box(i * 120 - 120, 0, 120, 150) plain(colour)
  end
  circle(300, 352, 166) paint("#f8e0ec", "#e8b8d0")
  word("PLEASE", 700, 230, 9, 9) word("STAND BY", 700, 310, 9, 9) paint("white", "letter_shade")
  word("THE CHEF IS BEING FETCHED", 700, 410, 3, 3) thin "star"
end

local function sorry(build, pose)
  pose.t, pose.frame = 0, 0
  return function() enlarged(0, 30, 3, build == prankster and joker or person(build), pose) end
end
pictures.spr_technicaldifficulty_vavazuz1 = sorry(chef, {
  view = "front", eyes = "half", mouth = "flat", hand = {-22, 2}, hand2 = {22, 2},
  grip = "open", grip2 = "open", hat = 50, rise = 10,
})
pictures.spr_technicaldifficulty_vavazuz2 = sorry(chef, {
  turn = 180, eyes = "dizzy", mouth = "tongue", hat_size = 0.3, foot = {-16, -8}, foot2 = {16, -4}, rise = 22,
})
pictures.spr_technicaldifficulty_vavazuz3 = sorry(chef, {
  view = "front", squash = 0.55, eyes = "wide", look = {0, 0}, mouth = "wobbly", rise = 24,
})
pictures.spr_technicaldifficulty_vavazuz1N = sorry(prankster, {
  view = "front", stage = "round", eyes = "happy", mouth = "grin", hand = {-22, -10}, hand2 = {22, -10},
  grip = "open", grip2 = "open", hat_size = 0.7,
})
pictures.spr_technicaldifficulty_vavazuz2N = sorry(prankster, {
  stage = "limp", eyes = "wide", look = {1, 1}, mouth = "wobbly", lean = 10, squash = 0.1, hat_size = 0.7,
})
pictures.spr_technicaldifficulty_vavazuz3N = sorry(prankster, {
  turn = 180, eyes = "half", mouth = "smirk", hat_size = 0.4, hand = {14, 9}, hand2 = {-14, 11},
  foot = {-18, -6, 40}, foot2 = {18, -6, -40}, rise = 10,
})
pictures.spr_technicaldifficulty_vavevar = sorry(builds.rider, {
  view = "front", eyes = "shut", mouth = "sad", rise = 14,
})
