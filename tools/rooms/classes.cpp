/*
 * Prints an XML list of object types for a map editor, built from the game's own table of kinds.
 * Each kind that can be placed gets a colour by its family and a string property for each field,
 * its parents' included.
 */
#include <cstdio>

#include "engine/fields.h"
#include "tools/rooms/commands.h"

static const char* colour_in_editor(const Kind& kind) {
  static constexpr struct {
    const char *family, *colour;
  } colours[] = {{"obj_baddie", "#e05040"},   {"obj_solid", "#806a90"}, {"obj_slope", "#806a90"},
                 {"obj_platform", "#d6a048"}, {"Passage", "#50b060"},   {"DoorMarker", "#f0d040"},
                 {"obj_player", "#f09048"}};
  // The first family that fits decides, so the order of the rows matters for a kind that belongs
  // to two. Each family must be the name of a real kind, as the result of `kind_named` is
  // dereferenced.
  for (const auto& [family, colour] : colours)
    if (kind.is(*kind_named(family))) return colour;
  return "#60a0d0";
}

// Prints the fields of a kind, then those of its parents. `Kind::fields` has their names in one text, with commas.
static void print_fields(const Kind& kind) {
  for (const Kind* one = &kind; one; one = one->parent)
    for (const FieldText& name : split_field({one->fields, {}}))
      std::printf("  <property name=\"%s\" type=\"string\"/>\n", name.text.c_str());
}

int classes_command(const std::vector<std::string>&) {
  std::puts("<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<objecttypes>");
  for (const Kind* kind : all_kinds()) {
    // Kinds left out here still count as parents: their fields are printed with those of their
    // descendants.
    const bool can_be_placed = kind->build && std::string_view(kind->name).starts_with("obj");
    if (!can_be_placed) continue;
    std::printf(" <objecttype name=\"%s\" color=\"%s\">\n", kind->name, colour_in_editor(*kind));
    print_fields(*kind);
    std::puts(" </objecttype>");
  }
  std::puts("</objecttypes>");
  return 0;
}
