-- All colours, by name. The colour "coat" is shaded with "coat_shade", if there is one.
-- The game finds the colours of an outfit by their exact value, so no two names on one character may share a value.

colours = {
  ink = "#241a38",
  white = "#ffffff", white_shade = "#c4bce0",
  black = "#000000",

  -- letters
  letter_shade = "#c4bce0",
  digit = "#ffe45c", digit_shade = "#f49a2c",

  -- the chef
  coat = "#f6f2e6", coat_shade = "#c9c3dc",
  skin = "#f9b98a", skin_shade = "#e08a6a",
  scarf = "#e8313e", scarf_shade = "#a81d44",
  trousers = "#4a66c8", trousers_shade = "#33448c",
  shoe = "#8a4a2c", shoe_shade = "#5c2c28",
  hat = "#fffdf8", hat_shade = "#d4d4ec",
  eye = "#fefefe",
  mouth = "#7c1432", tongue = "#f2768c",
  nose = "#f0805c",

  -- food
  crust = "#e0984a", crust_dark = "#b0642c", crust_light = "#f4c07a", sauce = "#d83a2c", sauce_light = "#ff7a5a",
  cheese = "#ffd04a", cheese_dark = "#eca02c", cheese_light = "#fff0a0", pepper = "#6cc04a", pepper_dark = "#3c8a3c",
  sausage = "#d0483c", sausage_dark = "#9c2c34", sausage_light = "#f08a6a", olive = "#3c3450", mushroom = "#f2e4d0",
  mushroom_dark = "#c8a890",

  wood = "#c8844a", wood_dark = "#8a5230", wood_light = "#e8b070",

  -- other people
  suit = "#d84aa0", suit_shade = "#98307c", breeches = "#5a4a8c", breeches_shade = "#3c3064",
  boot = "#3c3450", boot_shade = "#282238", pale = "#fbd8b0", pale_shade = "#e0a888",
  bow = "#3cc0a8", bow_shade = "#288478", cap = "#6c4ad8", cap_shade = "#4830a0", green = "#5cb05c",
  green_shade = "#3a7c48", poncho = "#c8743c", poncho_shade = "#8c4a30",
  wasp = "#ffc21a", wasp_shade = "#d8801c", sting = "#3c3446", sting_shade = "#241f2e",
  ruff = "#f04838", ruff_shade = "#a82440",
  scald = "#f8604c", scald_shade = "#c83840",
  steel = "#a8b4cc", steel_shade = "#7480a4", spirit = "#c8e8f0", spirit_shade = "#90bcd8", dough = "#f0d8a8",
  dough_shade = "#ccac7c", ink_light = "#4c4468", ink_light_shade = "#322c4a",

  -- foes
  goblin = "#a8d05a", goblin_shade = "#6c9a38", iron = "#4a4462", iron_shade = "#2a2440", bruise = "#7a4a9c",
  soot = "#5c5468", soot_shade = "#3c3448", mould = "#6c9cc8", mould_shade = "#42709c",
  eel = "#b8823c", eel_shade = "#7c4c2c", belly = "#f4d890", turnip = "#b858b8", turnip_shade = "#7c3890",
  prawn = "#ff9470", prawn_shade = "#dc5c50", jacket = "#d02c48", jacket_shade = "#881c40", plum = "#74402c",
  plum_shade = "#4a2428", leek = "#48a860", leek_shade = "#28704c", sash = "#303050", sash_shade = "#201c38",
  pea = "#9ce04c", pea_shade = "#5cac38", fish = "#70b4d8", fish_shade = "#4474b0", copper = "#e8783c",
  copper_shade = "#a84428",
  robe = "#7a4ac8", robe_shade = "#4c2a8c", ham = "#ff9ab0", ham_shade = "#d0607c",
  fur = "#8a82a0", fur_shade = "#5e5878",

  -- the television: none of the chef's colours, which his outfit would recolour there
  tv = "#f08a3c", tv_dark = "#b4562c", tv_light = "#ffb86a", tv_metal = "#c4cce0", tv_metal_dark = "#8a94b4",

  -- the ranks
  rank_d = "#8a9cd0", rank_d_shade = "#5a68a4", rank_c = "#4aa8f0", rank_c_shade = "#2a68c0",
  rank_b = "#5fcc6a", rank_b_shade = "#2f8a5c", rank_a = "#ff5a50", rank_a_shade = "#c02c48",
  rank_s = "#ffc828", rank_s_shade = "#e8861c", rank_p = "#c05cff", rank_p_shade = "#7a2cc8",

  -- things
  brass = "#ffcc44", brass_shade = "#d8881c", brass_light = "#fff2b0",
  stone = "#b4acc4", stone_shade = "#847a9c", stone_light = "#dcd6e8",
  carton = "#fff6e0", carton_shade = "#d8c4a4",
  mint = "#5ce8b8", mint_shade = "#28a890",
  night = "#2c2448", night_light = "#443a68",
  marble = "#e4e0f0", marble_shade = "#a8a2c4", linen = "#f0ece4", linen_shade = "#c0b8cc",

  -- the tower
  dust = "#f2e6d0", dust_shade = "#cbb8a8", star = "#ffdc4a", water = "#8fdcff", water_shade = "#4fa4e0",
  danger = "#ff5a1f", danger_light = "#ffd83d",

  brick = "#7a5a78", brick_joint = "#644a68", plaster = "#e8c890",
}
