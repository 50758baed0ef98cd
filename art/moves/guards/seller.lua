-- The seller, in the tower and in his fight. What he throws is in art/things/.

local seller = person(builds.sticks)
local open = stances.open_hands
local function breathing(t) return {squash = 0.03 + wave(t) * 0.03} end

-- ---- Things that the seller carries ----

local function coin() ellipse(0, 0, 5, 5) thin("star", "digit_shade") end
local function rotor(pose)
  local reach = ({30, 12, 26, 6})[pose.frame % 4 + 1]
  line(2, 2, -46, 2, -53) thin "steel"
  line(3, 2 - reach, -54, 2 + reach, -54) thin "white"
end
local function takings()
  blob(-2, 4, -12, 16, -9, 26, 9, 26, 12, 16, 2, 4) paint "dough"
  circle(0, 18, 4) mark "star"
end
local function notes()
  for i = -1, 1 do
    placed(4, 0, i * 20 - 50, 1, 1, function()
      box(0, -4, 17, 8) thin("pepper", "pepper_dark") circle(8, 0, 2) mark "white"
    end)
  end
end
local function ledger()  -- a thick book
  plate(2, -34, 12, 68, 2) paint "jacket" box(5, -32, 9, 64) thin("carton", "carton_shade")
  for y = -28, 28, 4 do line(1, 5, y, 14, y) end mark "carton_shade"
  plate(13, -34, 7, 68, 2) paint "jacket" box(13, -20, 7, 8) box(13, 12, 7, 8) mark "brass"
end
local function invoice(length)  -- a bill longer than his arm
  return function()
    local way = {}
    for i = 0, 8 do way[#way + 1] = 4 + wave(i / 4) * 3 + math.max(0, i - 5) * 3 way[#way + 1] = -4 + i * length / 8 end
    line(16, table.unpack(way)) thin "white"
    for i = 1, 7 do line(1.4, way[2 * i + 1] - 5, way[2 * i + 2], way[2 * i + 1] + 5, way[2 * i + 2]) end mark "ink"
  end
end
local function loses_coins(pose)
  for i = 0, 4 do
    local gone = (pose.t + i * 0.37) % 1
    placed((i - 2) * 16 * (0.6 + gone), -60 - wave(gone / 2) * 26 + gone * 50, 0, 0.9, 0.9, coin)
  end
end

-- ---- In the tower ----

actor("spr_radav_", seller, {
  idle = {breathing,
          {lean = -6, head = -6, eyes = "half", mouth = "smirk", hand = {-10, 14}, foot = {6, 0, 40}, foot2 = {-2, 0},
           hand2 = {24, 6, 0}, grip2 = "flat"},
          function(t) return {look = {1, -wave(t / 2)}, hold2 = lying_at(4, -8 - wave(t / 2) * 26, 0, coin)} end},
  fly = {{worn = rotor, lean = 8, eyes = "happy", mouth = "grin", hand = {-18, 14}, hold = takings, hand2 = {20, -14},
          grip2 = "open"},
         function(t) return {foot = {-14 + wave(t) * 3, 0, 70}, foot2 = {-6 - wave(t) * 3, 2, 60}} end},
  laugh = {{lean = -22, head = -24, eyes = "happy", mouth = "scream", hand = {8, 12}, hand2 = {26, -12},
            hold2 = takings},
           function(_, frame) return {squash = frame % 2 * 0.12, hat_off = {0, frame % 2 * -8, 0}} end},
  refuse = {{lean = -14, head = -20, eyes = "shut", mouth = "sad", hand = {-10, 14}, grip2 = "open"},
            function(t)
              return {hand2 = {30 + wave(t * 2) * 4, -6, -90 + wave(t * 2) * 30}, head = -20 + wave(t * 2) * 6}
            end},
})

-- ---- In the ring ----

local behind_the_ledger = {lean = -10, squash = 0.18, eyes = "wide", mouth = "wobbly", hand = {18, 6, 0},
                           hand2 = {22, 0, 0}, hold2 = ledger, foot = {-10, 0}, foot2 = {6, 0}}
actor("spr_mrstick_", seller, {
  idle = {breathing, {lean = -10, eyes = "wide", brow = -14, mouth = "wobbly", hand = {-12, 12}, hold2 = notes},
          function(t) return {hand2 = {26 + wave(t) * 5, -8, 0}, head = wave(t) * 4} end},
  run = {go(16, 14, 6, 0.4), open, {lean = 20, head = -14, eyes = "wide", mouth = "scream"},
         function(t) return {hand = {-20, -22 + wave(t) * 5, -120}, hand2 = {10, -26 - wave(t) * 5, -80}} end},
  jump = {open,
          {0, squash = 0.35, eyes = "pinched", mouth = "grit", foot = {-10, 0}, foot2 = {8, 0}, hand = {-16, 12},
           hand2 = {14, 12}},
          {2, squash = -0.2, eyes = "wide", mouth = "scream", foot = {-8, -2, 50}, foot2 = {4, -12, 20},
           hand = {-16, -24, -110}, hand2 = {16, -24, -70}},
          {5, squash = -0.05, foot = {-12, -12, 40}, foot2 = {10, -16, 0}}},
  fall = {flail(1), {eyes = "wide", look = {0, 1}, mouth = "scream", hat_off = {0, -10, -8}}},
  hurt = {flail(0.8), {lean = -20, head = -16, eyes = "dizzy", mouth = "tongue", before = loses_coins}},
  helicopterhat = {{worn = rotor, lean = 6, eyes = "wide", look = {0, 1}, mouth = "wobbly", hand = {-16, 12},
                    hold = takings, hand2 = {10, -30, -90}, grip2 = "open"},
                   function(t) return {foot = {-12 + wave(t) * 6, -2, 60}, foot2 = {4 - wave(t) * 6, -2, 50}} end},
  shield = {behind_the_ledger, tremble(1), function(_, frame) return {look = {1, frame % 4 < 2 and -0.6 or 0.6}} end},
  tauntanim = {{lean = -16, head = -12, eyes = "happy", mouth = "scream", hand = {-14, 10}},
               function(t, frame)
                 return {hand2 = {26, -16, 0}, hold2 = invoice(12 + math.min(t * 1.4, 1) * 36),
                         squash = frame % 4 < 2 and 0.1 or 0}
               end},
})

function pictures.spr_mrstick_cardboard()  -- a cardboard figure of the seller, with a price on it
  local function likeness()
    seller {t = 0, frame = 0, eyes = "half", mouth = "grin", hand = {-10, 14}, hand2 = {22, -12}, grip2 = "thumb"}
  end
  polygon(-20, 46, -4, 0, 6, 46) paint("wood_light", "wood")
  silhouette("ink", 5, likeness) silhouette("carton", 3.5, likeness) likeness()
  line(1.4, 8, -4, 16, 6) dab "ink"
  placed(18, 12, 14, 1, 1, function()
    polygon(-14, 0, -8, -8, 16, -8, 16, 8, -8, 8) thin("star", "digit_shade") word("$1", 5, -5, 1.6, 2) mark "ink"
  end)
end

-- ---- The seller at a door that he has bought ----

-- The game writes the price onto the till.
local function till(pose)
  local rings = pose.frame > 10
  line(6, 0, 0, 0, -68) line(6, -14, 0, 14, 0) paint "iron"
  plate(-32, -100, 64, 34, 5) paint "jacket" plate(-27, -96, 54, 25, 3) mark "ink"
  plate(-16, -66, 32, rings and 14 or 9, 2) paint "brass"
  if rings then for i = -1, 1 do line(2.5, i * 20, -106, i * 27, -116) end dab "white" end
end
actor("spr_", seller, {
  gatekeeper = {breathing, {shift = -56, lean = -4, eyes = "half", mouth = "smirk", hand = {-12, 12}, grip2 = "flat",
                            before = till},
                function(t) return {hand2 = {28, 2 + wave(t) * 4, 0}, look = {1, wave(t)}} end},
})

function pictures.spr_stick_hat(frame)  -- the seller's eyeshade, with a rotor that carries him away
  placed(0, -36, 0, 1, 1, function()
    local reach = ({24, 10, 20, 5})[frame + 1]
    line(2.5, 0, -6, 0, -20) thin "steel" line(4, -reach, -21, reach, -21) thin "white"
    blob(-17, 4, -14, -8, 0, -12, 14, -8, 17, 4) paint "bow"
    polygon(2, 0, 17, -2, 31, 8, 8, 7) thin("mint", "mint_shade")
  end)
end

-- ---- The seller's goods ----

local function tag(x, y, text)
  line(1.4, x, y - 8, x - 6, y - 18) dab "ink"
  placed(x, y, -12, 1, 1, function()
    polygon(-14, -1, -8, -8, 16, -8, 16, 7, -8, 7) thin("star", "digit_shade") word(text, 5, -5, 1.5, 1.8) mark "ink"
  end)
end
local stock = {
  function()  -- a safe
    plate(-28, -30, 56, 66, 4) paint "iron" plate(-22, -24, 44, 52, 3) thin "steel"
    circle(0, 2, 11) thin "ink_light"
    for i = 0, 2 do placed(0, 2, i * 60, 1, 1, line, 3, -15, 0, 15, 0) end thin "brass"
    box(-24, 36, 12, 6) box(12, 36, 12, 6) paint "iron" tag(12, -26, "$9")
  end,
  function()  -- a bath tub
    line(4, 26, -10, 26, -30, 14, -30) paint "steel"
    blob(-34, -8, 34, -8, 28, 22, 12, 32, -12, 32, -28, 22) paint "white" plate(-36, -12, 72, 8, 4) paint "white"
    for side = -1, 1, 2 do circle(side * 16, 35, 6) end paint "brass" tag(-14, 8, "$3")
  end,
  function()  -- a piano that lacks one key
    box(-32, -28, 64, 66) paint("plum", "plum_shade") box(-34, -4, 68, 12) paint "white"
    for x = -28, 28, 8 do box(x, -4, 4, 7) end mark "ink" box(9, -4, 8, 12) mark "ink"
    box(-26, 14, 52, 16) mark "plum_shade" tag(6, -18, "$5")
  end,
  function()  -- an anvil
    polygon(-34, -18, 30, -18, 30, -4, 12, 6, 10, 20, 24, 36, -24, 36, -10, 20, -14, 4) paint "iron"
    line(3, -26, -14, 26, -14) mark "steel" tag(6, 22, "$8")
  end,
  function()  -- an armchair
    plate(-28, -32, 56, 50, 12) paint "turnip" plate(-20, 6, 40, 18, 6) paint "turnip"
    for side = -1, 1, 2 do plate(side * 28 - 8, -4, 16, 38, 7) end paint "turnip"
    for side = -1, 1, 2 do box(side * 26 - 4, 34, 8, 7) end paint "wood" tag(4, -16, "$2")
  end,
  function()  -- the till
    plate(-20, -34, 40, 20, 3) paint "jacket" box(-16, -30, 32, 11) mark "ink"
    word("BYE", 0, -29, 1.6, 1.8) mark "pepper"
    polygon(-28, 30, -20, -14, 20, -14, 28, 30) paint "jacket"
    for x = -12, 12, 8 do for y = -7, 9, 8 do circle(x, y, 2.8) end end mark "white"
    plate(-32, 22, 64, 16, 3) paint "brass" circle(0, 30, 3) mark "ink"
  end,
}
function pictures.spr_falling_junk(frame) stock[frame + 1]() end
