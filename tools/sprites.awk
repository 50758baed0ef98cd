# Turns art/sprites.tsv into the names that code uses (sprites.h) and the measures that rules use
# (sprites.cpp): awk -f sprites.awk -v header=sprites.h -v source=sprites.cpp art/sprites.tsv
BEGIN {
  FS = "\t"
  print "#pragma once\n#include \"engine/sprite.h\"\n" > header
  print "#include \"sprites.h\"\n\nstatic constexpr SpriteInfo table[] = {\n  {\"\", \"\", 1, 0, 0, 0, 0, {}}," > source
}
NR == 1 { for (i = 1; i <= NF; ++i) column[$i] = i; next }
{
  printf "inline constexpr Sprite %s{%d};\n", $1, ++count > header
  box = $column["box"]
  sub(/none/, "", box)
  printf "  {\"%s\", \"%s\", %d, %d, %d, %s, {%s}},\n", $1, $column["group"], $column["frames"], $column["width"],
         $column["height"], $column["origin"], box > source
}
END {
  print "\nvoid set_game_sprites();" > header
  print "};\n\nvoid set_game_sprites() { set_sprites(table); }" > source
}
