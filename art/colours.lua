-- The colours of everything, by name. A colour "coat" is shaded with "coat_shade" if there is one.
-- What is recoloured is found by its exact colour: no two names of a character share one.

colours = {
  ink = "#241a38",
  white = "#ffffff",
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

  -- the tower
  dust = "#f2e6d0", dust_shade = "#cbb8a8", star = "#ffdc4a", water = "#8fdcff", water_shade = "#4fa4e0",
  danger = "#ff5a1f", danger_light = "#ffd83d",

  brick = "#7a5a78", brick_joint = "#644a68", plaster = "#e8c890",
}
