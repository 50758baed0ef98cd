-- The scenery of the monsters' street.

local soft, tint, shadow = props.soft, props.tint, props.shadow

props.signs("trickytreat", "treat_", {
  home = {"paper", "red", 72}, quiet = {"gold", "dark", 72}, cellar = {"wood", "paper", 72},
  gate = {"paper", "dark", 72},
  hot = {"red", "paper"}, stairs = {"paper", "red"}, coats = {"gold", "dark", 72}, cross = {"paper", "red", 72},
  nap = {"paper", "dark", 72}, bats = {"blue", "paper"}, more = {"gold", "dark", 72}, bed = {"paper", "blue", 72},
})

-- The wrappers of eaten sweets, which lead to the hidden ones.
function pictures.spr_treat_wrappers(frame, row)
  for i = 0, 2 do
    placed(i * 24 - 24 + i % 2 * 4, -5 - i % 2, i * 70 - 40, 1, 1, function()
      polygon(-12, -6, -5, 0, -12, 6) polygon(12, -6, 5, 0, 12, 6) ellipse(0, 0, 7, 5)
      soft(({"pink", "gold", "plum"})[i + 1])
    end)
  end
end
function pictures.spr_treat_way()  -- a doorway with an arrow
  plate(-34, -136, 68, 140, 8) soft "wood"
  box(-25, -127, 50, 130) tint "dark"
  polygon(-9, -100, 3, -100, 3, -108, 17, -94, 3, -80, 3, -88, -9, -88) tint "flame"
end
function pictures.spr_treat_lantern()
  box(-4, -92, 8, 96) soft "iron"
  plate(-17, -132, 34, 42, 6) soft "iron"
  plate(-11, -126, 22, 30, 4) tint "flame"
  polygon(-22, -130, 22, -130, 0, -148) soft "iron"
end
function pictures.spr_treat_dentist()
  blob(-20, 0, -22, -66, 0, -84, 22, -66, 20, 0) soft "paper" circle(0, -98, 17) soft "stone"
  polygon(-17, -104, 0, -98, 17, -104, 14, -118, -14, -118) tint "dark" circle(0, -116, 7) tint "paper"
  plate(-14, -97, 28, 13, 4) tint "blue" circle(-6, -102, 2.5) circle(6, -102, 2.5) tint "dark"
  line(5, 18, -60, 36, -74) line(3, 36, -74, 44, -88) soft "steel"
end
function pictures.spr_treat_inspector()  -- a ghoul dressed as a tax inspector
  blob(-22, 0, -22, -62, 0, -80, 22, -62, 22, 0) soft "dark" circle(0, -94, 17) soft "green"
  box(-22, -112, 44, 6) box(-13, -128, 26, 18) soft "dark" polygon(-4, -78, 4, -78, 3, -48, -3, -48) tint "red"
  circle(-6, -96, 4) circle(6, -96, 4) tint "paper" circle(-6, -96, 2) circle(6, -96, 2) tint "dark"
  plate(10, -62, 26, 34, 2) soft "paper" for i = 0, 3 do box(14, -56 + i * 7, 18, 2) end tint "dark"
end
function pictures.spr_treat_neighbour()  -- a mummy dressed as a neighbour, with a holiday picture
  blob(-21, 0, -22, -58, 0, -76, 22, -58, 21, 0) soft "orange" circle(0, -92, 18) soft "paper"
  for i = -1, 1 do line(4, -18, -92 + i * 9, 18, -96 + i * 9) end shadow "paper" circle(7, -93, 4) tint "dark"
  ellipse(0, -108, 24, 5) box(-13, -120, 26, 12) soft "gold"
  plate(-34, -52, 30, 22, 2) soft "blue" circle(-19, -41, 6) tint "gold"
end
function pictures.spr_treat_stone()  -- a gravestone with a doorbell
  plate(-24, -62, 48, 66, 20) soft "stone"
  circle(0, -34, 8) tint "gold" circle(0, -34, 3) tint "dark"
  word("7", 0, -58, 2.4, 3) shadow "stone"
end
function pictures.spr_treat_cot()
  box(-58, -34, 116, 18) soft "wood"
  box(-62, -62, 8, 66) box(54, -44, 8, 48) soft "wood"
  plate(-52, -48, 106, 18, 7) soft "paper"
  plate(-20, -50, 74, 22, 7) soft "plum"
end

-- ---- The player's sweets ----

local function sweet(x, y, turn, colour)
  placed(x, y, turn, 1, 1, function()
    polygon(-12, -6, -5, 0, -12, 6) polygon(12, -6, 5, 0, 12, 6) ellipse(0, 0, 7.5, 6) thin(colour)
  end)
end
function pictures.spr_treat_stuffing(frame)  -- sweets from inside a wall
  placed(0, 0, frame * 50 - 60, 0.9, 0.9, sweet, 0, 0, 0, ({"scarf", "cheese", "mint", "turnip"})[frame + 1])
end
-- The ranks: one raisin, a few sweets, a bag, a heap, a bucket, and a bucket that runs over
function pictures.spr_trickytreatrank(frame)
  if frame == 0 then ellipse(0, 2, 6, 5) thin "plum" line(1, -3, 1, 2, 4) mark "ink" return end
  if frame >= 4 then
    for i = 0, frame == 5 and 7 or 3 do
      sweet(-18 + i * 11 % 38, -10 - i // 4 * 9 - i % 2 * 5, i * 50, ({"scarf", "cheese", "mint", "turnip"})[i % 4 + 1])
    end
    polygon(-22, -6, 22, -6, 17, 26, -17, 26) paint "sausage_light"
    circle(-7, 8, 3) circle(7, 8, 3) bend(2.5, -8, 15, 0, 20, 8, 15) mark "ink"
    return
  end
  if frame == 2 then polygon(-15, -8, 15, -8, 20, 26, -20, 26) paint "carton" end
  for i = 0, ({2, 3, 9})[frame] do
    local row = i < 5 and 0 or i < 8 and 1 or 2
    sweet(frame == 3 and ({-22, -11, 0, 11, 22, -16, 0, 16, -8, 8})[i + 1] or i * 14 - 16,
          frame == 3 and 18 - row * 12 or frame == 2 and -12 - i % 2 * 5 or i % 2 * 12,
          i * 40, ({"scarf", "cheese", "mint", "turnip"})[i % 4 + 1])
  end
end

-- ---- The ghost at the chef's wake ----

-- The chef's wake, with two guests.
function pictures.spr_softlockcrash_picture(frame)
  box(0, 0, 960, 540) plain "#241a30" for x = 0, 960, 96 do box(x, 0, 40, 540) end mark "#2c2038"
  box(0, 430, 960, 110) plain "#3c2434" box(0, 430, 960, 6) plain "#6c4050"
  plate(380, 60, 200, 220, 12) plain "#8c6c44" plate(396, 76, 168, 188, 8) plain "#181024"
  placed(480, 236, 0, 2, 2, function()
    circle(0, -14, 17) plain "#a89088"
    placed(0, -30, 0, 1, 1, chef.hat, 30) placed(0, -14, 0, 1, 1, eyes.happy, {0, 0})
  end)
  line(26, 380, 130, 460, 60) plain "#0c0814"
  for i = 0, 8 do  -- chairs, most of them free
    local x, y = 90 + i % 3 * 74 + i // 3 * 12, 400 + i // 3 * 44
    box(x, y - 50, 44, 8) box(x, y - 50, 6, 60) box(x, y - 14, 44, 8) box(x + 38, y - 14, 6, 24) plain "#584058"
  end
  blob(250, 396, 250, 330, 272, 306, 296, 330, 296, 396) plain "#74647c"
  ellipse(266, 332, 3, 5) ellipse(280, 332, 3, 5) mark "#181024"
  box(640, 380, 240, 14) box(660, 394, 10, 80) box(850, 394, 10, 80) plain "#584058"
  plate(690, 330, 140, 50, 8) plain "#b8988c"
  box(690, 350, 140, 8) mark "#94586c"
  box(756, 306, 6, 26) plain "#d8c4a0"
  local hover = wave(frame / 6) * 7  -- the ghost in the door
  circle(590, 402 + hover, 78) plain "#c8e8f010"
  blob(556, 470 + hover, 550, 390 + hover, 590, 348 + hover, 630, 390 + hover, 624, 470 + hover,
       606, 456 + hover, 590, 472 + hover, 574, 456 + hover)
  paint "spirit"
  placed(590, 356 + hover, 0, 1.4, 1.4, chef.hat, 26)
  placed(590, 396 + hover, 0, 1.6, 1.6, function() eyes.wide({-0.6, 0}) ellipse(0, 16, 5, 7) mark "ink" end)
end
function pictures.spr_softlockcrash_static(frame)
  box(0, 0, 960, 540) plain "#1c1830"
  snow(0, 0, 960, 540, 12, frame)
end
