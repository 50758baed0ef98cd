-- The second character: lanky, in a loud suit, with a long nose and a cap whose bell comes late.

local function cap(bent)
  local lag = bent / 90
  local x, y = -14 - lag * 26, -34 + math.abs(lag) * 14
  blob(-15, 1, -13, -12, x - 5, y, x + 3, y - 3, 13, -14, 15, 1) paint "cap"
  line(5, -15, 0, 15, 0) paint "suit"
  circle(x - 3, y + 1, 5) paint("star", "digit_shade")
end

prankster = {
  leg = 18, neck = 23, arm = 24, limb = 6,
  coat = "suit", trousers = "breeches", shoe = "boot", skin = "pale", scarf = "bow", cap = "cap",
  skull = function() blob(-14, 0, -12, -13, 0, -15, 13, -12, 15, 0, 13, 13, 6, 19, -5, 17, -13, 8) end,
  body = function(view)
    blob(-9, 0, -10, -12, -8, -21, 0, -24, 8, -21, 11, -11, 10, 0, 0, 4) paint "suit"
    for x = -9, 9, 6 do line(2, x, -26, x, 6) end mark "suit_shade"
  end,
  nose = function(x, y) blob(x - 5, y - 3, x + 4, y - 5, x + 14, y + 1, x + 4, y + 4, x - 5, y + 4) paint("bow", "bow_shade") end,
  hat = cap,
}
cast("spr_playerN_", person(prankster))
