-- What stands about at the party. The signs are by those who are hiding, and cannot keep quiet.

props.signs("kidsparty", "kidsparty_", {
  welcome = {"paper", "red", 72}, count = {"paper", "dark", 72}, sleep = {"red", "paper", 72}, today = {"gold", "dark", 72},
  tidy = {"paper", "red", 72}, rafters = {"paper", "dark", 72}, wish = {"gold", "dark", 72}, quiet = {"paper", "dark", 72},
  toys = {"paper", "red", 72}, race = {"red", "paper", 72},
})

function pictures.spr_kidsparty_banner()  -- between two candles, and a letter has fallen off
  for side = -1, 1, 2 do plate(side * 268 - 12, -190, 24, 190, 6) props.soft "paper" for y = -170, -20, 30 do polygon(side * 268 - 12, y, side * 268 + 12, y - 12, side * 268 + 12, y, side * 268 - 12, y + 12) end props.tint "red" end
  bend(4, -268, -182, 0, -140, 268, -182) props.soft "wood"
  local letters = props.words_of("kidsparty_banner")[1]
  for i = 1, #letters do
    local x = (i - (#letters + 1) / 2) * 60
    placed(x, i == 6 and -20 or -152 + (1 - (x / 268) ^ 2) * 14, i == 6 and 24 or (i % 2) * 8 - 4, 1, 1, function()
      plate(-25, 0, 50, 62, 5) props.soft(({"red", "gold", "green"})[i % 3 + 1]) word(letters:sub(i, i), 0, 10, 7, 7) props.tint "paper"
    end)
  end
end
