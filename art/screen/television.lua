-- ---- Television ----

-- The set has a hole where its screen is: what lies behind it is spr_tv_bgfinal.
local screen = {left = -78, top = -50, right = 46, bottom = 46}
local function television(antenna)
  for _, cut in ipairs {{-300, -300, 600, 300 + screen.top}, {-300, screen.bottom, 600, 300}, {-300, -300, 300 + screen.left, 600}, {screen.right, -300, 300, 600}} do
    box(table.unpack(cut)) erase()
  end
  bend(3, -30, -58, -46 - antenna, -72) bend(3, -10, -58, 8 + antenna, -72) cover("anywhere", "tv_metal", "tv_metal", 0, 0, "ink", 1.5)
  circle(-46 - antenna, -72, 3.5) circle(8 + antenna, -72, 3.5) paint("danger", "danger")
  line(12, -60, 54, -66, 68) line(12, 56, 54, 62, 68) paint("tv_dark", "tv_dark")
  local l, t, r, b = screen.left, screen.top, screen.right, screen.bottom
  line(15, l, t, r, t, r, b, l, b, l, t) line(15, l + 6, t + 6, l + 6, t) box(r, t - 7, 36, b - t + 14) line(15, r + 30, t, r + 30, b)
  paint("tv", "tv_dark")
  line(2, l - 4, t - 4, r + 32, t - 4) mark "tv_light"
  box(r + 13, t + 6, 18, 54) cover("anywhere", "tv_dark", "tv_dark", 0, 0, "ink", 1)
  for y = 0, 4 do box(r + 15, t + 38 + y * 4, 14, 2) end mark "ink"
  circle(r + 22, t + 16, 6) circle(r + 22, t + 74, 7) cover("anywhere", "tv_metal", "tv_metal_dark", 1, 2, "ink", 1)
  line(2, r + 22, t + 16, r + 25, t + 12) line(2, r + 22, t + 74, r + 18, t + 70) mark "ink"
end

local skies = {"#4a3a6c", "#3c5a8c", "#7a5a48", "#8a7a3c", "#4a4a5c", "#b0703c", "#3c4a5c", "#6a8a3c", "#a85c3c", "#3c9ac0", "#3c7a4a", "#241c4c", "#5cb05c", "#6a6a7a", "#4a6a48", "#7a5a3c", "#8ac0e0", "#6a4a3c", "#c070a8", "#4c2c4c"}
function pictures.spr_tv_bgfinal(frame)
  local l, t, r, b = screen.left, screen.top, screen.right, screen.bottom
  box(l, t, r - l, b - t) dab(skies[frame + 1], skies[frame + 1])
  for i = 0, 7 do polygon(-16, 0, -16 + math.cos(i * 0.785) * 140, math.sin(i * 0.785) * 140, -16 + math.cos(i * 0.785 + 0.39) * 140, math.sin(i * 0.785 + 0.39) * 140) end
  mark "#ffffff28"
end

-- What the chef does in it, in the words of the pose sheets. Some are drawn at some frames only.
local function face(pose, shake, build)
  return function(frame, row)
    local t = frame / row.frames
    local now = {t = t, frame = frame}
    for field, value in pairs(pose) do
      if type(value) == "function" then value = value(t, frame) end
      now[field] = value
    end
    local jump = shake and (frame % 2 * 2 - 1) * shake or wave(t) * 1.5
    local chin = build == builds.partner and 6 or 16  -- his moustache would sink below the screen
    placed(-20, chin + jump, 0, 1.55, 1.55, bust, build or chef, now)
    television(shake and frame % 2 * 4 or 0)
  end
end
local function blink(t) return t > 0.8 and "shut" or "open" end

for name, picture in pairs {
  idle = face {eyes = blink},
  idleN = face({eyes = blink, mouth = "smirk"}, nil, prankster),
  idleanim1N = face({eyes = "happy", mouth = "tongue", head = function(t) return wave(t * 2) * 12 end}, nil, prankster),
  idleanim2N = face({eyes = "wink", mouth = "grin", hat = function(t) return wave(t) * 50 end}, nil, prankster),
  idleanim1 = face {eyes = function(t) return t < 0.2 and "open" or t < 0.8 and "half" or "open" end, look = function(t) return {t < 0.5 and -1 or 1, 0} end, mouth = function(t) return t > 0.3 and t < 0.7 and "tongue" or "smile" end, head = function(t) return wave(t) * 14 end},
  idleanim2 = face {view = "front", eyes = function(t) return t > 0.3 and t < 0.7 and "wink" or "open" end, mouth = function(t) return t > 0.2 and t < 0.8 and "grin" or "smile" end, head = function(t) return wave(t * 2) * 8 end},
  hurt = face({view = "front", eyes = "pinched", mouth = "scream", head = function(t) return wave(t * 3) * 10 end}, 3),
  collect = face {view = "front", eyes = "happy", mouth = "grin", head = function(t) return wave(t) * 12 end},
  combo = face({eyes = "open", brow = 24, mouth = "grin", head = function(t) return wave(t) * 8 end}, 1),
  mach3 = face({eyes = "open", brow = 18, mouth = "grit", hat = 50, wind = 1}, 1),
  mach4 = face({eyes = "fire", mouth = "scream", hat = 70}, 2),
  escape = face({view = "front", eyes = "wide", look = {0, 0}, mouth = "scream"}, 2),
  scaredjump = face({view = "front", eyes = "wide", look = {0, 0}, mouth = "wobbly", hat_size = 1.2}, 2),
  tumble = face {eyes = "dizzy", mouth = "tongue", head = function(t) return t * 360 end},
  squished = face {view = "front", eyes = "pinched", mouth = "tongue", hat_size = 0.4},
  fireass = face({eyes = "wide", look = {-1, 0.5}, mouth = "scream"}, 2),
  firemouth = face({eyes = "fire", mouth = "scream"}, 1),
  golf = face {eyes = "half", mouth = "smirk"},
  shotgun = face {eyes = "half", brow = 20, mouth = "smirk"},
  skateboard = face {eyes = "happy", mouth = "grin", hat = 40},
  rocket = face({eyes = "wide", mouth = "grin", hat = 60}, 1),
  weenie = face {eyes = "happy", mouth = "open", head = function(t) return wave(t) * 10 end},
  ghost = face {view = "front", eyes = "half", mouth = "wobbly"},
  knight = face {eyes = "open", brow = 22, mouth = "flat"},
  barrel = face {eyes = "open", mouth = "flat", look = {0, 1}},
  bombpep = face({eyes = "wide", mouth = "wobbly", look = {0, -1}}, 1),
  boxxedpep = face {view = "front", eyes = "half", mouth = "sad"},
  cheesepep = face {view = "front", eyes = "half", mouth = "puffed"},
  cheeseball = face {eyes = "dizzy", mouth = "puffed", head = function(t) return t * 360 end},
  duva = face {eyes = "wide", mouth = "o"},
  vavevar = face({eyes = blink}, nil, builds.partner),
  vavevarcollect = face({view = "front", eyes = "happy", mouth = "grin"}, nil, builds.partner),
  vavevarescape = face({view = "front", eyes = "wide", look = {0, 0}, mouth = "scream"}, 2, builds.partner),
  vavevarhurt = face({view = "front", eyes = "pinched", mouth = "scream"}, 3, builds.partner),
} do pictures["spr_tv_" .. name] = picture end
for i = 1, 10 do  -- the more often he was hurt, the worse he looks
  local worse = {"sad", "wobbly", "grit", "tongue", "scream"}
  pictures["spr_tv_hurtmilestone" .. i] = face({view = "front", eyes = i < 5 and "half" or "dizzy", mouth = worse[(i + 1) // 2], head = i * 3, hat_size = 1 - i * 0.06}, i / 4)
end

function pictures.spr_tv_off()
  box(screen.left, screen.top, 130, 100) dab("#2a2438", "#2a2438")
  line(5, -60, -20, -30, -40) mark "#3c3450"
  television(0)
end
function pictures.spr_tv_open(frame, row)
  local open = frame / (row.frames - 1)
  box(screen.left, screen.top, 130, 100) dab("#2a2438", "#2a2438")
  ellipse(-16, -2, 66 * math.min(open * 2, 1), math.max(2, 54 * (open * 2 - 1))) mark "white"
  television(0)
end
function pictures.spr_tv_whitenoise(frame)
  local l, t, r, b = screen.left + 7, screen.top + 7, screen.right - 7, screen.bottom - 7
  for y = t, b, 4 do
    for x = l, r, 4 do box(x, y, 4, 4) local grey = math.floor(chance(x + frame * 31, y) * 4) + 1 dab(({"#2a2438", "#6a6480", "#b4aec8", "#ffffff"})[grey], "#ffffff") end
  end
end

