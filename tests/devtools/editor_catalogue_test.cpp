#include "devtools/editor/catalogue.h"

#include "devtools/editor/json.h"
#include "tests/devtools/editor_stage.h"

TEST(EditorCatalogue, DropsEntriesThatMakeNoSense) {
  const EditorData data = read_editor_data(R"({"objects": [{"name": "General", "order": 0, "objects": [
      {"ID": "a", "name": "sound", "object_index": "obj_solid", "sprite_index": "spr_solid",
       "properties": ["scale_x", "id"]},
      {"ID": "a", "name": "its ID is taken", "object_index": "obj_solid", "sprite_index": "spr_solid"},
      {"ID": "b", "name": "its picture is missing", "object_index": "obj_solid", "sprite_index": "spr_nowhere"},
      {"ID": "c", "name": "its grid is too fine", "object_index": "obj_solid", "sprite_index": "spr_solid", "snap": 0},
      {"ID": "d", "name": "one of its components is unknown", "object_index": "obj_solid", "sprite_index": "spr_solid",
       "components": [{"type": "wheels"}, {"type": "mirror"}]},
      7]}, {"name": "without things"}], "backgrounds": ["spr_solid", 7]})");
  std::vector<std::string> kept;
  for (const EditorObject& entry : data.categories[0].objects) kept.push_back(entry.name);
  ASSERT_EQ(kept, (std::vector<std::string>{"sound", "one of its components is unknown"}));
  EXPECT_TRUE(data.find("a")->keeps_scale_x);
  EXPECT_EQ(data.find("d")->components.size(), 1u);
  EXPECT_EQ(data.backgrounds.size(), 1u);
}

TEST(EditorCatalogue, ShowsForeignTextWithoutControlCodes) {
  EXPECT_EQ(outside::shown("a\x1b[31m\xc2\x9b\xff\xc3\xa9"), "a[31m\xc3\xa9");
}

TEST_F(EditorTest, EveryCatalogueEntryIsUsable) {
  std::size_t entries = 0;
  for (const EditorCategory& category : editor_data.categories) {
    entries += category.objects.size();
    for (const EditorObject& entry : category.objects) EXPECT_TRUE(kind_named(entry.object_index)) << entry.ID;
  }
  for (const EditorObject& enemy : editor_data.category("Enemies")->objects) {
    const double feet = enemy.yoffset + enemy.sprite_index->box.bottom + 1;  // below a line of the grid
    EXPECT_EQ(std::fmod(feet, cell), 0) << enemy.ID << " should stand on the floor of a cell";
  }
  EXPECT_GE(editor_data.categories.size(), 5u);
  EXPECT_GE(entries, 80u);
  const outside::Json file = outside::parse(files::read(files::data("editor/data.json")).text);
  EXPECT_EQ(editor_data.backgrounds.size(), file["backgrounds"].size()) << "every background should have a picture";
}
