#include <cstdio>

#include "engine/fields.h"
#include "tools/rooms/commands.h"

int classes_command(const std::vector<std::string>&) {
  const struct {
    const char *family, *colour;
  } colours[] = {  // the first that fits counts; every kind is an Instance
                 {"obj_baddie", "#e05040"},   {"obj_solid", "#806a90"}, {"obj_slope", "#806a90"},
                 {"obj_platform", "#d6a048"}, {"Passage", "#50b060"},   {"DoorMarker", "#f0d040"},
                 {"obj_player", "#f09048"},   {"Instance", "#60a0d0"}};
  std::puts("<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<objecttypes>");
  for (const Kind* kind : all_kinds()) {
    if (!kind->build || !std::string_view(kind->name).starts_with("obj")) continue;
    const auto* look = std::find_if(std::begin(colours), std::end(colours),
                                    [&](auto& one) { return kind->is(*kind_named(one.family)); });
    std::printf(" <objecttype name=\"%s\" color=\"%s\">\n", kind->name, look->colour);
    for (const Kind* parent = kind; parent; parent = parent->parent)
      for (const FieldText& field : split_field({parent->fields, {}}))
        std::printf("  <property name=\"%s\" type=\"string\"/>\n", field.text.c_str());
    std::puts(" </objecttype>");
  }
  std::puts("</objecttypes>");
  return 0;
}
