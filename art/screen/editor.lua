-- The level editor's panels and icons.

local panel, rim, lit, chosen, paper = "#3a4a70", "#55699c", "#5f78b4", "#c87a3c", "#e8eefc"

local function tile(width, height, colour) box(0, 0, width, height) plain(colour) end

function pictures.spr_panel(_, row)
  tile(row.width, row.height, panel)
  box(row.width - 2, 0, 2, row.height) plain(rim)
end
pictures.spr_panel_toolbar = pictures.spr_panel

function pictures.spr_editor_mainmenu_bg(_, row)  -- an empty sheet of paper
  tile(row.width, row.height, "#1a2646")
  for x = 0, row.width, 32 do box(x, 0, 1, row.height) end
  for y = 0, row.height, 32 do box(0, y, row.width, 1) end
  plain "#223056"
end

function pictures.spr_button(frame, row)
  tile(row.width, row.height, rim)
  box(2, 2, row.width - 4, row.height - 4) plain(({panel, lit, chosen})[frame + 1])
end
function pictures.spr_itemlist(_, row) tile(row.width, row.height, "#1e2840") end
function pictures.spr_itemlist_row(frame, row)
  tile(row.width, row.height, ({"#2a3658", lit, chosen})[frame + 1])
  box(0, row.height - 1, row.width, 1) plain "#1e2840"
end
function pictures.spr_emptybg(_, row)
  tile(row.width, row.height, "#2a3658")
  box(0, 0, 16, 16) box(16, 16, 16, 16) plain "#33426a"
end

function pictures.spr_editor_cursor()
  polygon(0, 0, 0, 14, 4, 11, 7, 16, 10, 15, 7, 10, 11, 9) paint "white"
end

-- ---- Icons ----

local function arrow(turn)
  placed(0, 0, turn, 1, 1, function() polygon(-8, 0, 0, -9, 8, 0, 3, 0, 3, 9, -3, 9, -3, 0) thin "white" end)
end
function pictures.spr_editor_layericons(frame)
  if frame == 0 then box(-8, -2, 17, 5) box(-2, -8, 5, 17) thin "white"
  elseif frame == 1 then box(-8, -2, 17, 5) thin "white"
  else arrow(frame == 2 and 0 or 180) end
end

local icons = {
  function()  -- a crate and a slime
    box(-20, -18, 26, 26) thin("wood_light", "wood") line(3, -17, -15, 3, 5) thin "wood"
    blob(-2, 18, 0, 4, 10, -2, 18, 6, 20, 18) thin("cheese", "cheese_dark")
    circle(7, 8, 1.5) circle(13, 8, 1.5) mark "ink"
  end,
  function()  -- bricks
    for y = 0, 2 do for x = 0, 2 do box(-20 + x * 14 - y % 2 * 5, -16 + y * 11, 12, 9) end end
    thin("brick", "brick_joint")
  end,
  function()  -- a landscape in its frame
    plate(-21, -17, 42, 34, 3) thin "white"
    box(-18, -14, 36, 28) plain "#8cc4ec" circle(9, -6, 5) plain "#ffe27a"
    polygon(-18, 14, -18, 6, -8, -6, 0, 4, 6, -1, 18, 10, 18, 14) plain "#5a9a5c"
  end,
  function()  -- two sheets
    plate(-20, -18, 26, 22, 2) thin(rim) plate(-6, -4, 26, 22, 2) thin "white"
    box(-2, 0, 18, 2) box(-2, 5, 18, 2) box(-2, 10, 12, 2) plain(rim)
  end,
  function()  -- a cog
    for turn = 0, 315, 45 do placed(0, 0, turn, 1, 1, box, -4, -20, 8, 10) end circle(0, 0, 14) thin "steel"
    circle(0, 0, 5) mark "ink"
  end,
  function()  -- three lines
    for y = -12, 12, 12 do plate(-16, y - 3, 32, 6, 2) end thin "white"
  end,
}
function pictures.spr_editor_toolbaricons(frame) icons[frame + 1]() end

-- ---- Handles ----

function pictures.spr_resizecomponent() box(-7, -7, 14, 14) thin "white" box(-4, -4, 8, 8) plain(chosen) end
function pictures.spr_roomresize() circle(0, 0, 13) thin "white" circle(0, 0, 8) plain(chosen) end
function pictures.spr_buttoncomponent()  -- two arrows that point away from a line
  plate(1, 1, 30, 30, 5) thin(paper)
  box(15, 6, 2, 20) polygon(12, 10, 12, 22, 4, 16) polygon(20, 10, 20, 22, 28, 16) plain(panel)
end

function pictures.spr_itemwheel(frame)
  circle(0, 0, 126) thin(panel)
  if frame > 0 then  -- the slot under the mouse pointer
    local from = (frame - 1) * 45
    local points = {0, 0}
    for turn = from, from + 45, 9 do
      points[#points + 1] = 122 * math.cos(math.rad(turn))
      points[#points + 1] = -122 * math.sin(math.rad(turn))
    end
    polygon(table.unpack(points)) plain(lit)
  end
  for turn = 0, 135, 45 do placed(0, 0, turn, 1, 1, box, -124, -1, 248, 2) end plain(rim)
end
