#include "devtools/editor/catalogue.h"

#include <algorithm>
#include <set>
#include <stdexcept>

#include "devtools/editor/json.h"
#include "engine/files.h"
#include "frame/utilities.h"
#include "sprites.h"

using outside::Json;

const EditorCategory* EditorData::category(std::string_view name) const {
  const auto found = std::ranges::find(categories, name, &EditorCategory::name);
  return found == categories.end() ? nullptr : &*found;
}

const EditorObject* EditorData::find(std::string_view ID) const {
  for (const EditorCategory& category : categories)
    if (const auto found = std::ranges::find(category.objects, ID, &EditorObject::ID); found != category.objects.end())
      return &*found;
  return nullptr;
}

// ---- Reading -----------------------------------------------------------------------------------

static Sprite known_sprite(const Json& record, const char* key) {
  const std::string name = outside::text(record, key);
  const Sprite sprite = sprite_named(name);
  if (!sprite) throw std::runtime_error(concat("there is no sprite \"", outside::shown(name), "\""));
  return sprite;
}

static dock::Dock component_get_dock(std::string_view name) {
  static constexpr std::pair<std::string_view, dock::Dock> docks[] = {
      {"TopLeft", dock::top_left},       {"Top", dock::top},       {"TopRight", dock::top_right},
      {"Left", dock::left},              {"Right", dock::right},
      {"BottomLeft", dock::bottom_left}, {"Bottom", dock::bottom}, {"BottomRight", dock::bottom_right}};
  for (const auto& [known, place] : docks)
    if (known == name) return place;
  return dock::unknown;
}

static void read_component(const Json& record, std::vector<ComponentRecord>& components) {
  const std::string type = outside::text(record, "type");
  if (type != "mirror" && type != "resize") return;
  ComponentRecord& component = components.emplace_back();
  component.mirror = type == "mirror";
  if (component.mirror) return;
  component.dock = component_get_dock(outside::text(record, "dock"));
  component.snap = static_cast<int>(outside::number(record, "snap", 1, 4096));
  const Json& lock = outside::value(record, "lock");
  component.lock_x = outside::flag(lock, "x", false);
  component.lock_y = outside::flag(lock, "y", false);
  if (record.contains("clamp_lock")) {  // else it is true for both
    component.clamp_x = outside::flag(record["clamp_lock"], "x", true);
    component.clamp_y = outside::flag(record["clamp_lock"], "y", true);
  }
}

static void read_properties(const Json& record, EditorObject& entry) {
  for (const Json& property : outside::list(record, "properties", 64)) {
    const std::string name = property.is_string() ? property.get<std::string>() : "?";
    if (name == "scale_x") entry.keeps_scale_x = true;
    else if (name == "scale_y") entry.keeps_scale_y = true;
    else complain("editor/data.json: ", outside::shown(entry.ID), " has no property \"", outside::shown(name), "\"");
  }
}

static EditorObject read_entry(const Json& record) {
  EditorObject entry;
  entry.ID = outside::text(record, "ID");
  entry.name = outside::shown(outside::text(record, "name"));
  entry.object_index = outside::text(record, "object_index");
  entry.sprite_index = known_sprite(record, "sprite_index");
  entry.mask_index = record.contains("mask_index") ? known_sprite(record, "mask_index") : entry.sprite_index;
  if (entry.mask_index == spr_ladder) entry.mask_index = spr_wall;  // a ladder is taken hold of by its whole cell
  if (record.contains("snap")) entry.snap_tile_val = static_cast<int>(outside::number(record, "snap", 1, 4096));
  if (record.contains("yoffset")) entry.yoffset = outside::number(record, "yoffset", -4096, 4096);
  if (record.contains("components")) {
    for (const Json& component : outside::list(record, "components", 16)) read_component(component, entry.components);
    trace(outside::shown(entry.ID), ": ", record["components"].dump(-1, ' ', true));
  }
  if (record.contains("properties")) read_properties(record, entry);
  return entry;
}

// Adds an entry to its category, or reports what is wrong with it. `known` holds the IDs of all entries before.
static void add_entry(const Json& record, EditorCategory& category, std::set<std::string>& known) {
  try {
    EditorObject object = read_entry(record);
    const bool is_new = known.insert(object.ID).second;
    if (!is_new) throw std::runtime_error("its \"ID\" is used twice");
    category.objects.push_back(std::move(object));
  } catch (const std::runtime_error& fault) {
    const bool has_ID = record.is_object() && record.contains("ID") && record["ID"].is_string();
    const std::string name = has_ID ? record["ID"].get<std::string>() : "an entry";
    complain("editor/data.json: ", outside::shown(name), ": ", fault.what());
  }
}

static void add_category(const Json& record, EditorData& data, std::set<std::string>& known) {
  try {
    EditorCategory category{outside::shown(outside::text(record, "name")),
                            outside::number(record, "order", -1e6, 1e6), {}};
    for (const Json& entry : outside::list(record, "objects", 10'000)) add_entry(entry, category, known);
    data.categories.push_back(std::move(category));
  } catch (const std::runtime_error& fault) {
    complain("editor/data.json: a category: ", fault.what());
  }
}

static void read_backgrounds(const Json& root, EditorData& data) {
  if (!root.contains("backgrounds")) return;
  for (const Json& name : outside::list(root, "backgrounds", 10'000)) {
    const Sprite sprite = name.is_string() ? sprite_named(name.get<std::string>()) : Sprite();
    if (sprite) data.backgrounds.push_back(sprite);
    else complain("editor/data.json: there is no background ", outside::shown(name.dump(-1, ' ', true)));
  }
}

EditorData read_editor_data(std::string_view text) {
  const Json root = outside::parse(text);
  trace(root.dump(-1, ' ', true));
  EditorData data;
  std::set<std::string> known;
  for (const Json& record : outside::list(root, "objects", 1000)) add_category(record, data, known);
  std::ranges::stable_sort(data.categories, {}, &EditorCategory::order);
  read_backgrounds(root, data);
  return data;
}

void get_editor_data() {
  if (!editor_data.categories.empty()) return;
  const files::Text file = files::read(files::data("editor/data.json"));
  if (file.found != files::Found::whole) return complain("editor/data.json cannot be read");
  try {
    editor_data = read_editor_data(file.text);
  } catch (const std::runtime_error& fault) {
    complain("editor/data.json: ", fault.what());
  }
}
