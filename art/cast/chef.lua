-- The chef's build: big head and hands, short legs, a tall hat, a long scarf.

-- Its upper part lags behind.
local function hat(bent)
  local lag = bent / 90
  local x, y = -lag * 24, -29 + math.abs(lag) * 10
  local side = x * 0.4
  polygon(-13, 0, 13, 0, 12 + side, -16, -12 + side, -16)
  circle(x - 10, y + 2, 8) circle(x + 1, y - 3, 10.5) circle(x + 12, y + 3, 8) ellipse(x * 0.8 + 1, y + 9, 15, 7)
  paint "hat"
  bend(1.2, -5 + x * 0.2, -6, -5 + x * 0.5, -12, -6 + x * 0.8, -18)
  bend(1.2, 5 + x * 0.2, -6, 5 + x * 0.5, -12, 7 + x * 0.8, -19)
  mark "hat_shade"
  polygon(-14, 2, 14, 2, 14, -5, -14, -5)
  paint "hat"
end

local function body(view)
  blob(-12, 0, -14, -8, -11, -22, 0, -27, 10, -22, 15, -9, 13, 0, 0, 5)
  paint "coat"
  if view == "back" then return end
  local x = view == "side" and 7 or 0
  circle(x - x / 4, -17, 1.4) circle(x + x / 7, -11, 1.4) circle(x + x / 7, -5, 1.4)
  mark "ink"
end

local function nose(x, y) ellipse(x, y, 7, 5.5) paint("nose", "skin_shade") end

chef = {
  leg = 15, neck = 25, arm = 21, limb = 8,
  coat = "coat", trousers = "trousers", shoe = "shoe", skin = "skin", scarf = "scarf",
  skull = function() blob(-17, 0, -14, -13, 0, -15, 14, -12, 17, 0, 16, 10, 8, 15, -6, 15, -15, 10) end,
  body = body, nose = nose, hat = hat, cap = "hat",
}
chef_figure = person(chef)
cast("spr_player_", chef_figure)
