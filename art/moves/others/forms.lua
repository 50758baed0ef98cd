-- Forms of the player: fire mouth, knight and ghost.

local open = stances.open_hands

-- ---- Fire mouth: red in the face, with a blowtorch ----

local function torch(length)
  return function(pose)
    placed(12, 14, 92, 1, length / 22, function()
      local flicker = wave(pose.t * 2 + 0.1) * 2
      blob(-2, 0, -9, -13, -11 + flicker, -24, -5, -21, -flicker, -36, 5, -22, 10 + flicker, -26, 9, -12, 2, 0)
      thin "danger"
      blob(0, -1, -5, -12, flicker, -25, 5, -12) mark "danger_light"
      ellipse(0, -8, 2, 6) mark "white"
    end)
    steam(-17, 0)(pose)
  end
end

local function chili()
  bend(6, 2, -2, 10, -6, 18, -2) thin("sauce", "sausage_dark") line(3, 0, 0, -3, 3) thin "pepper"
end
local function jug() plate(-3, -17, 14, 19, 3) thin "water" box(-3, -11, 14, 13) mark "white" end

local burning = {stage = "red", eyes = "wide", look = {0.8, 0.6}, brow = -22, mouth = "scream", worn = torch(26)}
local function fanning(t) return {hand = {-20, -4 + wave(t * 2) * 9}, hand2 = {24, 12 - wave(t * 2) * 5}} end

form(function(_, _, stage) return stage == "red" and {skin = "scald"} end, {
  firemouth = like("mach1", burning, open, {lean = 14, head = -16, worn = torch(32)}, fanning),
  firemouthidle = {in_drawings(4), burning, open, go_front(0, 9, 3), fanning, {lean = -6, worn = torch(15)}},
  firemouthdash = {in_drawings(3), stances.on_his_belly, burning, {rise = 16, smear = 30, worn = torch(36)}},
  firemouthspin = {spin(1), burning, open, {squash = 0.25, hat_size = 0.7, foot = {-4, -8, 40}, foot2 = {12, -10, 0}}},
  firemouthintro = acted({}, {2, hand = {24, -4}, hold = chili, eyes = "happy", mouth = "tongue"},
    {2, hand = {20, -8, 170}, hold = chili, eyes = "shut", mouth = "scream", head = -14},
    {2, eyes = "happy", mouth = "puffed", squash = 0.1}, {2, eyes = "happy", mouth = "smile", hand = {8, 12}},
    {4, eyes = "wide", look = {0, 0}, mouth = "flat"},
    {4, stage = "red", eyes = "wide", look = {0, 0}, mouth = "wobbly", brow = -22, worn = sweat(0, -10)},
    {4, stage = "red", eyes = "pinched", mouth = "puffed", head_size = 1.25, squash = 0.25, worn = steam(-17, 0)},
    {4, burning, open, squash = -0.3, head = -24, hat_off = {-4, -20, -20}, hand = {-26, -14}, hand2 = {24, 10},
     worn = torch(44)}),
  firemouthend = acted({},
                       {4, stage = "red", lean = -16, head = -30, eyes = "shut", mouth = "o", hand = {22, -14, -110},
                        hold = jug},
                       {2, eyes = "pinched", mouth = "puffed", belly = 0.4, worn = all(steam(-17, 0), steam(18, -8))},
                       {3, eyes = "wide", look = {0, 0}, mouth = "puffed", belly = 0.4, squash = 0.14},
                       {3, eyes = "half", mouth = "scream", lean = 12, head = -14, hat_off = {0, -8, -10},
                        worn = steam(30, 10, "soot")}),
})

-- ---- Knight: a pot with a slit, a carving knife, and a lid as the shield ----

local function carver()
  line(4, 0, 6, 0, -6) thin "wood"
  polygon(-4, -8, -4, -50, 3, -42, 6, -8) thin("white", "steel")
end
local function lid()
  ellipse(4, 0, 7, 17) paint "steel"
  ellipse(10, 0, 3, 4) thin "iron"
end
local function sledge() ellipse(0, -4, 28, 4.5) paint "steel" end

local function armour(hero, pose, stage)
  if stage == "bare" then return end
  local metal = stage == "bones" and "ink" or "steel"
  local build = {limb = 9, coat = metal, trousers = stage == "bones" and "white" or "iron", shoe = metal}
  function build.body()
    blob(-15, 2, -17, -10, -12, -22, 12, -22, 19, -10, 15, 2, 0, 5) paint(metal)
    for y = -14, -2, 6 do bend(stage == "bones" and 3 or 1.2, -12, y, 2, y + 3, 15, y) end
    mark(stage == "bones" and "white" or "steel_shade")
  end
  if stage == "plates" then return build end
  if stage == "bones" then return joined(build, {skin = "white", hair = false, nose = function() end}) end
  function build.nose(x, y)  -- the pot is drawn last, over the face: only the eyes and the nose are visible
    plate(-18, -17, 37, 35, 6) line(4, -18, -8, -25, -8) paint "steel"
    plate(-4, -12, 24, 14, 4) mark "ink" plate(-3, -11, 22, 12, 4) mark(shade(hero.skin))
    for bar = 2, 14, 6 do line(1.5, bar, 9, bar, 15) end mark "ink"
    placed(8, -5, 0, 0.6, 0.6, eyes[pose.eyes or "open"], pose.look or {1, 0}, hero.skin)
    hero.nose(x + 1, y + 1)
  end
  return build
end

local armed = {hold = carver, hold2 = lid, hand = {-14, 12, -14}, hand2 = {18, 8, 0}, mouth = "none", hat_size = 0.7}
local raised = {hold = carver, hand = {-18, -30, 0}, hand2 = {16, 12}, foot = {-16, 0}, foot2 = {12, 0}, look = {0, -1}}
local function sliding(slope)
  return {in_drawings(2), armed, tremble(0.5),
          {hold2 = false, behind = lying_at(0, 0, slope, sledge), rise = 7, turn = slope, squash = 0.3, lean = 14,
           hand = {24, 4, 80}, hand2 = {-26, -4}, wind = 1, scarf = 30, hat = 50, eyes = "keen"}}
end
local function lightning(pose) jagged(0, -50, 9, 74, 34, pose.frame * 20, pose.frame) thin "danger_light" end
local struck = joined(open,
                      {hand = {-26, -22}, hand2 = {26, -18}, foot = {-22, -8, 40}, foot2 = {20, -10, -40},
                       mouth = "grit", eyes = "wide", look = {0, 0}, hat_off = {0, -14, 0}, wind = 1.8})
local bones = joined(struck, {stage = "bones", behind = lightning})
local jolt = joined(struck, {mouth = "none", squash = -0.15})
local panting = {in_drawings(4), armed,
                 function(t) return {squash = 0.08 + wave(t) * 0.06, lean = 6, eyes = "half"} end}

form(armour, {
  knightpepidle = panting,
  knightpepwalk = {in_drawings(6), go(13, 7, 5, 0.5), armed, function(t) return {lean = 4 + wave(t * 2) * 4} end},
  knightpepjumpstart = acted(armed, {2, squash = 0.2}, {2, squash = 0.4, eyes = "pinched"}),
  knightpepjump = acted(joined(armed, {foot = {-10, 0, 60}, foot2 = {4, 0, 60}, wind = 0}), {2, squash = -0.22}, {3}),
  knightpepfall = {armed, tremble(0.5),
                   {foot = {-6, 2, 40}, foot2 = {6, 2, 40}, hand = {-24, -10, -30}, hand2 = {22, -8, -40},
                    eyes = "wide", look = {0, 1}, wind = 2, hat_off = {0, -10, 0}}},
  knightpepland = acted(joined(armed, {foot = {-20, 0}, foot2 = {16, 0}}),
                        {3, squash = 0.48, head_y = 6, eyes = "pinched"}, {2, squash = 0.2}),
  knightpepcharge = {in_drawings(2), armed, tremble(0.5),
                     {lean = 24, squash = 0.25, foot = {-24, 0, 30}, foot2 = {16, 0, -20}, hand = {-24, 2, -60},
                      hand2 = {30, 0, 0}, eyes = "keen", wind = 1, scarf = 30, hat = 50}},
  knightpepdownslope = sliding(20),
  knightpepstart = acted(raised, {2, stage = "bare", hand = {20, 16, 170}, lean = 24, mouth = "grit", eyes = "pinched"},
                         {4, stage = "bare", squash = -0.2, mouth = "grin"},
                         {4, stage = "plates", squash = 0.16, eyes = "wide", mouth = "o"},
                         {2, squash = 0.3, mouth = "none", eyes = "pinched", hat_off = {0, -14, 0}},
                         {6, mouth = "none", hat_size = 0.7}),
  knightpepthunder = acted({}, {2, bones}, {1, jolt}, {2, bones}, {1, jolt}, {2, bones},
                           {4, armed, eyes = "dizzy", squash = 0.14, worn = steam(-12, -18, "soot")}),
})
function knight_figure(pose) dressed(chef, armour)(pose) end
actor("spr_knightpep_", knight_figure, {
  attack = acted(joined(armed, {eyes = "keen"}), {2, lean = -20, hand = {-28, 4, 84}, squash = 0.16},
                 {4, lean = 34, hand = {38, 0, 90}, hand2 = {-28, 0}, foot = {-28, 0, 40}, foot2 = {20, 0}, wind = 1},
                 {2, hand = {16, 8, 60}}),
})
local in_the_pot = {
  bump = {armed,
          {lean = -30, head = -14, eyes = "dizzy", hand = {-24, -12, -60}, foot = {4, -4, -30}, foot2 = {20, -10, -50},
           hat_off = {8, -10, 30}}},
  doublejump = {in_drawings(3), armed, {eyes = "pinched", foot = {-10, -4, 50}, foot2 = {6, -8, 20}}, function(t)
    return {hand = {-26, wave(t) * 14, -80 - wave(t) * 30}, hand2 = {26, wave(t) * 14, -90 + wave(t) * 30}}
  end},
  downtrust = {armed, tremble(0.5),
               {hand = {10, 18, 180}, hand2 = {20, -14, -60}, foot = {-20, -14, 60}, foot2 = {22, -16, -50},
                eyes = "keen", look = {0, 1}, wind = 2.2, scarf = 24}},
  upslope = sliding(-20),
  fly = sliding(-8),
}
actor("spr_knightpep_", knight_figure, in_the_pot)
actor("spr_playerN_knightpep_", dressed(prankster, armour), in_the_pot)
function pictures.spr_knightpep_downcloud(frame)
  ellipse(0, -frame * 4, 22 + frame * 7, 7 + frame * 1.5) thin "white"
  ellipse(0, -frame * 4 - 1, 13 + frame * 8.2, 3 + frame * 2) erase()
end

-- ---- Ghost: a tablecloth in place of legs ----

local function spirit(hero, pose, stage)
  if stage == "alive" then return end
  local sway, inside = wave(pose.t) * 5, {pose.x or 0, 2 - hero.leg}
  pose.foot, pose.foot2 = inside, inside
  return {
    coat = "spirit", trousers = "spirit", shoe = "spirit", skin = "spirit",
    scarf = hero.scarf and "spirit_shade", hair = false,
    nose = function(x, y) ellipse(x, y, 6, 4.8) thin("spirit", "spirit_shade") end,
    body = function()
      blob(-13, -6, -9, -21, 9, -21, 18, -8, 19, 4, 0, 10)
      polygon(-14, -6, 19, 0, 21 + sway, 20, 12 + sway, 14, 5 + sway, 23, -3 + sway, 15, -11 + sway, 24, -16 + sway, 15,
              -26 + sway, 19)
      paint "spirit"
      checks(-30, -17, 60, 44, "spirit_shade")
    end,
  }
end

local function headstone()
  plate(-46, -40, 30, 46, 13) paint "steel" line(2, -38, -26, -24, -26) line(2, -38, -20, -24, -20) mark "ink"
end
local function below_ground() box(-70, 0, 140, 110) erase() end
local floating = {grip = "flat", grip2 = "flat", hand = {14, 8, 60}, hand2 = {22, 2, 60}, eyes = "half", mouth = "o",
                  rise = 4}
local climbing_out = joined(open,
                            {stage = "alive", hand = {-22, -16}, hand2 = {24, -16}, mouth = "grit", eyes = "pinched"})

local function rushing_ghost(turn, pose)
  return {floating, {turn = turn, squash = -0.2, eyes = "keen", mouth = "scream", hat = 50, scarf = 24, smear = 22},
          pose}
end

form(spirit, {
  ghostidle = {in_drawings(4), floating,
               function(t) return {rise = 5 + wave(t) * 3, hat_off = {0, -5 + wave(t - 0.2) * 3, 0}} end},
  ghostjump = {in_drawings(2), floating,
               {squash = -0.3, hand = {-14, 18}, hand2 = {14, 18}, look = {0.4, -1}, wind = -0.2}},
  ghostdash = {in_drawings(2), floating, {turn = 60, head = -44, hand = {-14, 18}, hand2 = {24, -20}, eyes = "keen",
               mouth = "scream", hat = 60, wind = 1, scarf = 30}},
  ghostdashright = rushing_ghost(82, {head = -66, hand = {8, -34}, hand2 = {16, -30}, wind = 1}),
  ghostdashupright = rushing_ghost(42, {head = -30, hand = {-16, 18}, hand2 = {14, -36}, wind = 0.4}),
  ghostdashup = rushing_ghost(0, {head = -20, hand = {-8, 20}, hand2 = {10, 20}, look = {0, -1}, hat = 0, wind = -0.3}),
  ghostdashdownright = rushing_ghost(130, {head = -50, hand = {-30, 6}, hand2 = {28, 10}, wind = 1.6}),
  ghostdashdown = rushing_ghost(180, {hand = {-16, -32}, hand2 = {16, -32}, look = {0, -1}, hat_size = 0.4, hat = 0,
                                      rise = 10, wind = 2.3}),
  ghostend = acted({behind = headstone, before = below_ground}, {2, floating, rise = -6, mouth = "sad"},
                   {2, floating, rise = -50, eyes = "wide"}, {2, floating, rise = -120}, {2, climbing_out, rise = -50},
                   {2, climbing_out, rise = -22, hand = {-22, 12}, hand2 = {24, 12}},
                   {2, stage = "alive", eyes = "dizzy", squash = 0.1}),
})

-- ---- Two fighters in a cloud of dust ----

for prefix, hero in pairs(heroes) do
  pictures[prefix .. "fightball"] = function(frame, row)
    local turned = frame / row.frames * 360
    placed(0, 8, turned + 20, 1, 1, function()
      placed(0, -28, 0, 0.9, 0.9, hero.hat, 40)
      line(hero.limb, 0, 0, -40, 16) paint(hero.trousers) ellipse(-44, 14, 5, 10) paint(hero.shoe)
      line(hero.limb, 0, 0, 40, 12) paint(hero.coat) circle(43, 13, 7) paint(hero.skin)
    end)
    for i = 0, 6 do circle(wave(i / 7 + frame / 15) * 20, 10 + wave(i / 7 + frame / 15 + 0.25) * 17, 15 + i % 2 * 3) end
    paint "dust"
    face({eyes = frame % 2 == 0 and "glare" or "pinched", look = {1, 0}, mouth = "grit"}, wave(frame / 3) * 10, 2, 0.9,
         "dust")
    star(32, -24, 8, frame * 30) star(-36, 30, 6, frame * 30) thin "star"
  end
end
