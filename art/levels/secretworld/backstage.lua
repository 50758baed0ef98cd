-- The back of the stage, where all secret doors come out.

tiles("hubgroup", {
  backstage = {stone = {"planks", "#8c7458"}, inside = "#0c1224", floor = {"boards", "#e8c888"},
               platform = {"plank", "#c8a470"}, edge = {"poles", "#c09860"}},
})

local levels = {"#e0a058", "#8c9cb4", "#a8b470", "#70588c", "#d88450", "#6c80a8",
                "#c8b060", "#b86848", "#58a8b8", "#68a058",
                "#7868b8", "#88b868", "#a07098", "#74a078", "#98806c", "#88b8d8", "#885c84", "#d890a8", "#94a058"}

-- One of 57 round doors. Some have a peephole with an eye in it.
local function round_door(c, x, y, colour, n, watched)
  circle(x, y, 22) plain(c.deep) circle(x, y, 18) plain(colour) circle(x + 10, y + 2, 2.5) mark(c.deep)
  line(1.5, x - 6, y - 16, x - 6, y + 16) mark(c.wall)
  if not watched then return end
  ellipse(x, y - 4, 9, 6) mark "#e8e0d0" circle(x + n % 3 * 2 - 2, y - 4, 3) mark(c.deep)
end
walls("backstage", {
  shades = {"#0a1020", "#101a30", "#16223c", "#1e2c4a", "#2c3e60"}, far = masons.boards,
  middle = function(c)
    for i = 0, 18 do  -- three pictures of these 19 doors show one door for each secret
      local colour = colour_between("#16223c", levels[i + 1], 0.55)
      round_door(c, 36 + i % 8 * 58 + i // 8 % 2 * 10, 70 + i // 8 * 92, colour, i, i % 5 == 2)
    end
  end,
  near = function(c)
    for _, x in ipairs {40, 380} do  -- stage scenery from behind
      box(x, 120, 190, 420) plain "#4c4034" box(x + 10, 132, 170, 396) plain "#3c3430"
      box(x, 310, 190, 12) line(10, x + 6, 530, x + 184, 326) plain "#4c4034"
    end
    box(0, 0, 640, 14) box(306, 0, 4, 90) plain(c.bright)  -- a lamp
    polygon(286, 112, 330, 112, 318, 86, 298, 86) plain "#5c6478" ellipse(308, 114, 17, 5) plain "#e8d8a0"
    polygon(286, 116, 330, 116, 420, 540, 196, 540) plain "#e8d8a008"
  end,
})
function pictures.bg_backstage_ropes()
  for i = 0, 7 do
    bend(6, i * 120, 64, i * 120 + 60, 20 + i % 2 * 12, i * 120 + 120, 64) circle(i * 120 + 60, 44 + i % 2 * 6, 7)
  end
  plain "#060a14"
end

-- ---- The stagehands ----

local soft, tint = props.soft, props.tint
props.signs("secretworld", "backstage_", {cardboard = {"paper", "dark", 72}, real = {"paper", "dark", 72}})
function pictures.spr_backstage_hand(frame)  -- a stagehand with a finger at the lips
  blob(-22, 0, -24, -64, 0, -84, 24, -64, 22, 0) soft "dark" circle(0, -98, 18) soft "stone"
  polygon(-19, -102, -14, -120, 14, -120, 19, -102) soft "blue" ellipse(6, -103, 20, 4) tint "blue"
  circle(-6, -96, 3) circle(6, -96, 3) tint "dark"
  line(7, 18, -64, 26, -78) line(7, 26, -78, 4, -86) soft "dark" line(5, 3, -82, 3, -94 - frame) soft "stone"
end
function pictures.spr_backstage_flat()  -- the front of a painted palm tree
  box(-46, -150, 92, 154) soft "paper" box(-38, -142, 76, 138) tint "blue" circle(20, -116, 13) tint "flame"
  bend(9, -6, -6, 2, -60, -4, -100) tint "wood"
  for i = -2, 2 do bend(6, -4, -100, i * 14, -122 + math.abs(i) * 4, i * 20, -92 + math.abs(i) * 4) end tint "green"
end

-- ---- The card: the chef tiptoes in ----

function pictures.spr_titlecard_secret()
  box(0, 0, 960, 540) plain "#16223c" for x = 0, 960, 80 do box(x, 0, 4, 540) end mark "#101a30"
  box(0, 462, 960, 78) plain "#4c4034" box(0, 462, 960, 7) plain "#8c7458"
  for i = 0, 20 do
    local x, y = 70 + i % 7 * 138 + i // 7 % 2 * 60, 100 + i // 7 * 122
    if x < 380 or x > 600 or y < 240 then
      circle(x, y, 46) bold(levels[i % 19 + 1], 3, 2) circle(x, y, 33) plain "#0a1020"
      for side = -1, 1, 2 do ellipse(x + side * 11, y, 9, 12) end plain "#f4ecdc"
      for side = -1, 1, 2 do circle(x + side * 11 + (490 - x) / 110, y + 3, 4) end plain "#0a1020"
    end
  end
  box(392, 226, 190, 238) circle(487, 226, 95) bold("wood", 8, 3)
  box(408, 226, 158, 238) circle(487, 226, 79) plain "#e8d8a0"
  polygon(408, 464, 566, 464, 700, 540, 300, 540) plain "#e8d8a060"
  enlarged(500, 404, 2.7, chef_figure, {
    t = 0.1, frame = 0, lean = 10, eyes = "wide", mouth = "flat", hand = {-14, -26}, hand2 = {14, -26},
    foot = {-12, 0, 30}, foot2 = {18, -8, -20},
  })
end
