-- The chef's build: a big head, big hands, a round belly, a tall hat and a long scarf.

local function puff() circle(-11, -1, 8) circle(0, -5, 10) circle(11, -1, 8) end

-- The hat: a pleated tube with a puff on top. The wind bends the tube and stretches it.
local function toque(bent)
  local length, curve = 21 + math.abs(bent) / 14, math.rad(bent * 0.65)
  -- Points up along the tube, `out` px from its middle. Also returns where the tube's middle ends.
  local function seam(out)
    local places, x, y = {out, -1}, 0, -1
    for i = 1, 4 do
      local sine, cosine = math.sin(curve * i / 4), math.cos(curve * i / 4)
      x, y = x - sine * length / 4, y - cosine * length / 4
      table.move({x + cosine * out, y - sine * out}, 1, 2, #places + 1, places)
    end
    return places, x, y
  end
  local rim, right = seam(-11), seam(11)
  for i = #right - 1, 1, -2 do table.move(right, i, i + 1, #rim + 1, rim) end
  polygon(table.unpack(rim))
  local _, x, y = seam(0)
  placed(x, y, -math.deg(curve), 1, 1, puff)
  paint "hat"
  for out = -4, 4, 8 do bend(1.2, table.unpack((seam(out)))) end
  mark "hat_shade"
  blob(-13, 1, -13, -4, 0, -6, 13, -4, 13, 1, 0, -0.5)
  paint "hat"
end

-- The whole hat. When it bends, it slides around the head and leaves the face free.
local function hat(bent) placed(0, 13, -bent * 0.45, 1, 1, placed, 0, -13, 0, 1, 1, toque, bent) end

local function body(view)
  if view == "side" then
    blob(-11, 1, -13, -8, -9, -20, 0, -25, 9, -20, 16, -9, 13, 1, 0, 4)
  else
    blob(-13, 1, -15, -8, -10, -20, 0, -25, 10, -20, 15, -8, 13, 1, 0, 4)
  end
  paint "coat"
  if view == "back" then return end
  for _, x in ipairs(view == "side" and {4, 10} or {-4, 4}) do circle(x, -12, 1.3) circle(x * 1.1, -5, 1.3) end
  mark "ink"
end

-- Curls, as brown as the shoes, which no outfit recolours. Those on top show when the hat moves off them.
local curls = {
  side = {{-18, -1}, {-16, -7}, {-12, -12}, {-6, -15}, {0, -17}, {5, -16}},
  front = {{-16, -8}, {-11, -14}, {-4, -17}, {4, -17}, {11, -14}, {16, -8}},
  back = {{-12, -6}, {-4, -4}, {4, -4}, {12, -6}, {-6, -13}, {6, -13}},
}
local function hair(view)
  for _, at in ipairs(curls[view]) do circle(at[1], at[2], view == "back" and 6 or 4) end
  paint "shoe"
end

local function nose(x, y) ellipse(x, y, 6, 4.8) thin("nose", "skin_shade") end

chef = {
  name = "chef",
  leg = 22, neck = 23, arm = 22, limb = 7,
  coat = "coat", trousers = "trousers", shoe = "shoe", skin = "skin", scarf = "scarf",
  skull = function() blob(-16, 0, -13, -12, 0, -16, 13, -12, 16, -1, 17, 9, 8, 15, -5, 15, -14, 10) end,
  body = body, hair = hair, nose = nose, hat = hat, cap = "hat",
}
chef_figure = person(chef)
cast("spr_player_", chef_figure)
