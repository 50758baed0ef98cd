/*
 * Checks how the editor's catalogue of objects and backgrounds is read from JSON. One test feeds
 * read_editor_data() a text with faulty entries, and the others look at the data that the running
 * editor has loaded, partly against a second, plain reading of the file.
 */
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
  // An unknown component costs an entry only that component, while the other faults cost the whole
  // entry. The test stops here on a mismatch, since the result of find() is used without a check
  // below.
  ASSERT_EQ(kept, (std::vector<std::string>{"sound", "one of its components is unknown"}));
  EXPECT_TRUE(data.find("a")->keeps_scale_x);
  EXPECT_EQ(data.find("d")->components.size(), 1u);
  EXPECT_EQ(data.backgrounds.size(), 1u);
}

TEST_F(EditorTest, EveryCatalogueEntryIsUsable) {
  const outside::Json file = outside::parse(files::read(files::data("editor/data.json")).text);
  std::size_t listed = 0, kept = 0;
  // Counts the raw entries, so that one dropped by the reader shows as a difference.
  for (const outside::Json& category : file["objects"]) listed += category["objects"].size();
  for (const EditorCategory& category : editor_data.categories) {
    kept += category.objects.size();
    for (const EditorObject& entry : category.objects) EXPECT_TRUE(kind_named(entry.object_index)) << entry.ID;
  }
  EXPECT_EQ(kept, listed) << "the log should tell what is wrong with the others";
  // An empty file would pass the comparison above with 0 on both sides.
  EXPECT_GE(kept, 80u) << "most of the file is missing";
  EXPECT_EQ(editor_data.backgrounds.size(), file["backgrounds"].size()) << "every background should have a picture";
}

TEST_F(EditorTest, EnemiesArePlacedWithTheirFeetOnTheFloor) {
  for (const EditorObject& enemy : editor_data.category("Enemies")->objects) {
    // The bottom of the box is its last row of pixels, so the feet end one below it.
    const double feet = enemy.yoffset + enemy.sprite_index->box.bottom + 1;  // below a line of the grid
    EXPECT_EQ(std::fmod(feet, cell), 0) << enemy.ID;
  }
}
