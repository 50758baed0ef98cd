# Turns art/sprites.tsv into all names of sprites (names) and the table that rules use (sprites.cpp):
#     awk -f tools/sprites.awk -v header=names -v source=sprites.cpp art/sprites.tsv
BEGIN {
  FS = "\t"
  print "#pragma once" > header
  print "#include \"sprites.h\"\n" > source
}
NR == 1 { for (i = 1; i <= NF; ++i) column[$i] = i; next }
{
  name[++count] = $1
  print "SPRITE(" $1 ")" > header
  box = $column["box"]
  sub(/none/, "", box)
  printf "const SpriteInfo row_of_%s{\"%s\", \"%s\", %d, %d, %d, %s, {%s}, %d};\n", $1, $1, $column["group"],
         $column["frames"], $column["width"], $column["height"], $column["origin"], box, count > source
}

# All looks of an enemy need the box of its stunned look, as an enemy that grows could end up in a wall.
# A look is a sprite whose box ends at the floor, 46 below the origin.
$column["group"] == "baddiegroup" && box ~ /,45$/ && match($1, /_[^_]+$/) && $1 !~ /(hitbox|_kick)$/ {
  look_box[$1] = box
  kind_of[$1] = substr($1, 1, RSTART - 1)
}
END {
  for (look in kind_of) {
    stunned = kind_of[look] "_stun"
    if (stunned in look_box && look_box[look] != look_box[stunned]) {
      printf "%s: %s has the box %s, %s has %s\n", FILENAME, look, look_box[look], stunned, look_box[stunned]
      fault = 1
    }
  }
  print "\nstatic constexpr Sprite table[] = {" > source
  for (i = 1; i <= count; ++i) print "  " name[i] "," > source
  print "};\n\nvoid set_game_sprites() { set_sprites(table); }" > source
  exit fault
}
