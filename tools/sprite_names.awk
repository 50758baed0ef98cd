# Writes a header for each folder of code, with the sprites that it names, and headers.h with those that headers name:
#     awk -f tools/sprite_names.awk -v out=build/table/sprites -v folders="src_menus src_story" art/sprites.tsv
# A header that would not change is not written, so that nothing is compiled anew.
BEGIN { FS = "\t" }
{ name[NR] = $1; is_sprite[$1] = 1 }

function use(folder, sprite) {
  if (("headers", sprite) in used || (folder, sprite) in used) return
  used[folder, sprite] = 1
  names_in[folder] = names_in[folder] "SPRITE(" sprite ")\n"
}

# A macro may paste a name together: `spr_pizzakin##name##_idle` means all that fit.
function find_names(files,    search, folder, found, i) {
  search = "grep -roE '\\b(spr_|bg_|sprite[0-9])\\w+(##\\w+)*' --include='" files "' src tests tools | LC_ALL=C sort -u"
  while ((search | getline found) > 0) {
    folder = files == "*.h" ? "headers" : substr(found, 1, match(found, /\/[^\/]*:/) - 1)
    gsub(/[^A-Za-z0-9]/, "_", folder)
    sub(/.*:/, "", found)
    if (found in is_sprite) use(folder, found)
    if (gsub(/##[a-z]+(##)?/, ".*", found))
      for (i = 2; i <= NR; ++i) if (name[i] ~ "^" found "$") use(folder, name[i])
  }
}

function write(file, text,    old) {
  file = out "/" file ".h"
  getline old < file
  close(file)
  if (text != old) printf "%s", text > file
}

END {
  find_names("*.h")
  find_names("*.cpp")
  RS = "\001"  # a file is read in one piece
  write("headers", "#pragma once\n#define SPRITES_OF_FOLDER\n#include \"engine/sprite.h\"\n" names_in["headers"])
  for (i = split(folders, folder, " "); i > 0; --i)
    write(folder[i], "#include \"sprites/headers.h\"\n" names_in[folder[i]])
}
