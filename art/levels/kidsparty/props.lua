-- The party's scenery. Its signs are written by the hidden guests.

props.signs("kidsparty", "kidsparty_", {
  welcome = {"paper", "red", 72}, count = {"paper", "dark", 72},
  scream = {"red", "paper", 72}, today = {"gold", "dark", 72},
  tidy = {"paper", "red", 72}, rafters = {"paper", "dark", 72},
  face = {"red", "paper", 72},
  wish = {"gold", "dark", 72}, quiet = {"paper", "dark", 72},
  toys = {"paper", "red", 72}, race = {"red", "paper", 72},
  chairs = {"gold", "dark", 72}, seat = {"red", "paper", 72},
  wished = {"gold", "dark", 72}, table = {"paper", "red", 72},
})

function pictures.spr_kidsparty_banner()  -- hangs between two candles, and has lost a letter
  for side = -1, 1, 2 do
    plate(side * 268 - 12, -190, 24, 190, 6) props.soft "paper"
    for y = -170, -20, 30 do
      polygon(side * 268 - 12, y, side * 268 + 12, y - 12, side * 268 + 12, y, side * 268 - 12, y + 12)
    end
    props.tint "red"
  end
  bend(4, -268, -182, 0, -140, 268, -182) props.soft "wood"
  local letters = props.words_of("kidsparty_banner")[1]
  for i = 1, #letters do
    local x = (i - (#letters + 1) / 2) * 60
    placed(x, i == 6 and -20 or -152 + (1 - (x / 268) ^ 2) * 14, i == 6 and 24 or (i % 2) * 8 - 4, 1, 1, function()
      plate(-25, 0, 50, 62, 5) props.soft(({"red", "gold", "green"})[i % 3 + 1])
      word(letters:sub(i, i), 0, 10, 7, 7) props.tint "paper"
    end)
  end
end

-- The cloth of a table whose top is ground. It hangs so low that players roll under it.
function pictures.spr_kidsparty_cloth()
  for side = -1, 1, 2 do box(side * 116 - 7, -36, 14, 36) end
  props.soft "wood"
  for i = -3.5, 3.5 do blob(i * 32 - 17, -40, i * 32 + 17, -40, i * 32 + 12, -22, i * 32, -16, i * 32 - 12, -22) end
  props.soft "paper"
  for i = -3.5, 3.5 do circle(i * 32, -24, 3) end
  props.tint "red"
end

function pictures.spr_kidsparty_stool()  -- a stool, whose cushion is an enemy button
  for side = -1, 1, 2 do line(6, side * 18, -28, side * 24, 0) end
  box(-20, -14, 40, 4) box(-30, -33, 60, 8) props.soft "wood"
end

-- ---- Lit things, drawn in front of the dark veil: a landmark for each tier, and the lamps ----

local function lit(colour, shade) cover("anywhere", colour, shade, 4, 5, "#40304c", 1) end
local function glow(x, y, size, colour)
  for i = 1, 3 do circle(x, y, size * (1.3 - i * 0.3)) plain(colour .. "18") end
end
local function flame(x, y, size, frame)
  glow(x, y - size, size * 4, "#ffd060")
  placed(x, y, (frame - 1) * 5, 1, 1, function()
    blob(-size * 0.5, -size * 0.4, 0, -size * 2.2 - frame * size * 0.1, size * 0.5, -size * 0.4, 0, 0) plain "#f0a040"
    ellipse(0, -size * 0.6, size * 0.26, size * 0.5) plain "#fff0c0"
  end)
end

function pictures.spr_kidsparty_lights(frame)  -- bulbs on a wire. Every other one is lit in turn.
  local function hang(x) return 4 + 40 * (1 - (x / 240 - 1) ^ 2) end
  local wire = {} for x = 0, 480, 24 do wire[#wire + 1] = x wire[#wire + 1] = hang(x) end
  line(2, table.unpack(wire)) plain "#3c2c50"
  for i = 0, 7 do
    local x, colour = 30 + i * 60, ({"#f0c860", "#e87890", "#78c8d0", "#a0d080"})[i % 4 + 1]
    if i % 2 == frame then glow(x, hang(x) + 13, 30, colour) end
    box(x - 3, hang(x) - 1, 6, 7) plain "#3c2c50"
    ellipse(x, hang(x) + 13, 6, 8) plain(i % 2 == frame and colour or colour_between(colour, "#3c2c50", 0.45))
  end
end

function pictures.spr_kidsparty_presents()  -- the landmark of the lowest tier
  glow(0, -130, 150, "#ffc870")
  for _, at in ipairs {{-66, 0, 120, 96, "#4c98a8", "#38748c", "#e8d8a8"},
                       {64, 0, 112, 80, "#9470b8", "#705094", "#e0b050"},
                       {-4, -92, 130, 84, "#d8a048", "#b07838", "#c04860"},
                       {10, -176, 76, 54, "#b85874", "#8c3c60", "#e8d8a8"}} do
    local x, y, wide, high, colour, dark, ribbon = table.unpack(at)
    box(x - wide / 2, y - high, wide, high) lit(colour, dark)
    box(x - 8, y - high, 16, high) box(x - wide / 2, y - high * 0.6, wide, 14) mark(ribbon)
    plate(x - wide / 2 - 5, y - high - 8, wide + 10, 20, 4)
    lit(colour, dark) box(x - 8, y - high - 8, 16, 20) mark(ribbon)
  end
  for side = -1, 1, 2 do
    blob(10, -238, 10 + side * 18, -272, 10 + side * 54, -270, 10 + side * 46, -244)
    lit("#e8d8a8", "#c0a880")
  end
  circle(10, -242, 11)
  lit("#e8d8a8", "#c0a880")
end

function pictures.spr_kidsparty_trifle()  -- the landmark of the second tier
  glow(0, -190, 150, "#b0f0c8")
  ellipse(0, -6, 62, 9) box(-8, -64, 16, 60) lit("#b8d0dc", "#88a4bc")
  polygon(-92, -270, 92, -270, 58, -60, -58, -60) lit("#c8dce4", "#98b4c8")
  for i, layer in ipairs {{"#d8a860", 40}, {"#c84c68", 34}, {"#74b06c", 48}, {"#e8d8b0", 26}, {"#c84c68", 40}} do
    box(-84, -74 - i * 36, 168, layer[2]) mark(layer[1])
  end
  polygon(-76, -256, -60, -256, -48, -80, -56, -80) mark "#ffffff50"
  for _, at in ipairs {{-62, -276, 30}, {58, -278, 32}, {0, -284, 42}, {-26, -314, 26},
                       {24, -318, 26}, {0, -338, 18}} do
    circle(table.unpack(at))
  end
  lit("#f4e8d8", "#d0b8c0")
  bend(3, 2, -368, 10, -392, 30, -400) plain "#5c8c48" circle(0, -360, 15) lit("#c83c54", "#902c4c")
end

-- Guests carried off by balloons, and an elephant whose trunk is as long as the shaft.
local function grey() lit("#8c9cb8", "#68789c") end
function pictures.spr_kidsparty_sipper(frame)
  for i, at in ipairs {{-74, -196, "#c84c68"}, {2, -226, "#e0b050"}, {76, -192, "#60a0b8"}} do
    line(2, at[1], at[2] + 40, 0, -60) plain "#e8d8b0"
    ellipse(at[1], at[2], 36, 44) polygon(at[1] - 7, at[2] + 52, at[1] + 7, at[2] + 52, at[1], at[2] + 40)
    lit(at[3], colour_between(at[3], "#40304c", 0.35))
    ellipse(at[1] - 13, at[2] - 16, 7, 11) mark "#ffffff60"
  end
  for side = -1, 1, 2 do line(30, side * 26, 78, side * 34, 116 + (frame == 1 and side * 5 or 0)) end grey()
  bend(5, -58, 60, -88, 66, -92, 92) grey()
  ellipse(0, 52, 66, 56) grey() ellipse(4, 60, 44, 38) mark "#a8b4cc"
  for side = -1, 1, 2 do ellipse(side * 66, -18, 38, 46) end grey()
  for side = -1, 1, 2 do ellipse(side * 68, -16, 24, 32) end mark "#d08ca0"
  ellipse(0, -14, 52, 48) grey()
  for side = -1, 1, 2 do ellipse(side * 30, 8, 12 + frame * 3, 10 + frame * 3) end mark "#d08ca0"
  placed(0, -28, 0, 1.7, 1.7, eyes.half, {0, 1}, "#68789c")
  polygon(-26, -56, 22, -58, -8, -108) lit("#c84c68", "#903c60") circle(-8, -108, 8) lit("#f4e8d8", "#d0b8c0")
  bend(34, 0, 4, 44, 20, 100, 6, 110, 60, 110, 130) grey()
end
function pictures.spr_kidsparty_trunk(frame)  -- a piece of the elephant's trunk, with something that moves up inside
  box(-17, -96, 34, 96) plain "#8c9cb8" box(8, -96, 9, 96) mark "#68789c"
  local up = -frame * 24 - 12
  for y = up - 96, up + 96, 96 do ellipse(0, y, 23, 20) end plain "#c88ca4"
  for y = up - 96, up + 96, 96 do ellipse(-6, y - 5, 7, 6) end mark "#e8b8c8"
  for y = -84, -12, 24 do bend(3, -15, y, 0, y + 6, 15, y) end plain "#68789c"
end
function pictures.spr_kidsparty_queue(frame)
  box(-150, -96, 8, 92) lit("#96704c", "#74523c")
  plate(-214, -124, 136, 56, 5) lit("#e8d8a8", "#c0a880")
  placed(-152, 0, 0, 1, 1, props.lettering, props.words_of "kidsparty_queue", 110, -118, -72, "red")
  for i = 0, 2 do
    placed(-40 + i * 96, -2, 0, -1.9, 1.9, function()
      house_mouse(i == 1 and "half" or "open")
      polygon(-1, -35, 15, -38, 4, -56) lit(({"#c84c68", "#e0b050", "#60a0b8"})[i + 1], "#584068")
    end)
    line(5, -98 + i * 96, -8, -92 + i * 96, -64 - (frame == i and 12 or 0)) lit("#f4e8d8", "#c84c68")
  end
  local function strand(turn, part)  -- a place on a spider's web, which hangs in the bend of the last tail
    return 205 - wave(turn) * 48 * part, -3 - wave(turn + 0.25) * 34 * part
  end
  for i = 0, 3 do line(1.5, 205, -3, strand(i / 12, 1)) end
  for part = 0.4, 1, 0.3 do
    local thread = {}
    for i = 0, 3 do thread[#thread + 1], thread[#thread + 2] = strand(i / 12, part) end
    line(1.5, table.unpack(thread))
  end
  plain "#c8d8d8"
end

function pictures.spr_kidsparty_fountain(frame)  -- the landmark of the third tier
  glow(0, -170, 170, "#ffc070")
  box(-12, -300, 24, 296) plate(-84, -16, 168, 16, 6) lit("#d0a860", "#a07c48")
  for i, at in ipairs {{-60, 104}, {-170, 70}, {-264, 42}} do
    local y, wide = at[1], at[2]
    if i > 1 then  -- chocolate falls into the next bowl
      for k = -2.5, 2.5 do bend(10, k * wide * 0.34, y - 6, k * wide * 0.44, y + 20, k * wide * 0.46, y + 98) end
      lit("#8c5440", "#6c3c38")
      for k = -2.5, 2.5 do
        local at = y + 16 + (frame * 22 + k * 26) % 66
        line(4, k * wide * 0.45, at, k * wide * 0.46, at + 14)
      end
      mark "#c08860"
    end
    blob(-wide, y - 8, wide, y - 8, wide * 0.5, y + 24, -wide * 0.5, y + 24)
    lit("#d0a860", "#a07c48") ellipse(0, y - 8, wide, 10)
    lit("#8c5440", "#6c3c38")
  end
  for k = -1, 1 do ellipse(k * 9, -288 - (k == 0 and 10 or 0) - frame * 2, 9, 13) end lit("#8c5440", "#6c3c38")
end

function pictures.spr_kidsparty_age(frame)  -- the landmark of the top tier
  for i, sign in ipairs {"9", "?"} do
    local x = i * 140 - 210
    placed(x, 0, i == 1 and -3 or 4, 1, 1, function()
      flame(0, -196, 17, (frame + i) % 3) line(3, 0, -184, 0, -200) plain "#584058"
      plate(-40, -14, 80, 14, 5) lit("#e8d0d8", "#b898b0")
      word(sign, 0, -172, 24, 28)
      lit(i == 1 and "#d87098" or "#60a0b8", i == 1 and "#a84c80" or "#40789c")
      word(sign, -4, -174, 24, 5) mark(i == 1 and "#f0a8c0" or "#98ccd8")
    end)
  end
end

function pictures.spr_kidsparty_growth()  -- a chart for children's heights
  glow(10, -420, 130, "#ffd890")
  for _, x in ipairs {-64, -30, 34, 64} do box(x - 11, -150, 22, 146) plate(x - 13, -16, 26, 16, 4) end
  bend(6, -84, -200, -112, -170, -104, -130) circle(-104, -126, 9)
  ellipse(0, -178, 92, 54) polygon(22, -190, 84, -190, 64, -470, 30, -470) lit("#d8a850", "#b07c40")
  for i = 0, 8 do ellipse(i * 19 - 76, -204 + chance(i, 2) * 50, 10, 8) end
  for i = 9, 22 do ellipse(30 + chance(i) * 38, -16 - i * 20, 10, 8) end
  mark "#a0643c"
  for side = -1, 1, 2 do line(6, 46 + side * 12, -500, 46 + side * 18, -526) circle(46 + side * 19, -528, 7) end
  ellipse(14, -500, 16, 9) blob(24, -478, 22, -512, 60, -520, 76, -490, 110, -478, 112, -456, 60, -452)
  lit("#d8a850", "#b07c40") blob(88, -480, 114, -478, 114, -454, 88, -454) mark "#e8d0a0"
  bend(3, 52, -494, 59, -489, 66, -494) bend(3, 84, -460, 96, -462, 108, -466) plain "#40304c"
  polygon(24, -516, 66, -518, 40, -566) lit("#c85870", "#944058") circle(40, -566, 7) lit("#e8d8a8", "#c0a880")
  box(112, -440, 34, 436) lit("#e8dcc0", "#c0a890")  -- the rule on the chart
  for i = 0, 6 do
    local y = -46 - i * 62
    box(112, y, 20, 4) word(({"3", "4", "5", "6", "7", "8", "9"})[i + 1], 130, y - 20, 2.4, 2.4)
  end
  mark "#a84c58"
end
