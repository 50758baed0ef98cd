/*
 * Turns the text of the catalogue file into an EditorData: categories with their entries, and
 * backgrounds. Control runs from get_editor_data through read_editor_data down to add_category,
 * add_entry and read_entry, and a fault travels back up as a std::runtime_error. Both adders catch
 * it at their own level, so that a bad entry does not cost its category, nor a bad category the
 * others. One set of used IDs is handed down through all categories, because EditorData::find
 * searches them all and stops at the first match.
 */
#include "devtools/editor/catalogue.h"

#include <algorithm>
#include <set>
#include <stdexcept>

#include "devtools/editor/json.h"
#include "engine/files.h"
#include "frame/utilities.h"
#include "sprites.h"

using outside::Json;

static constexpr const char* catalogue_file = "editor/data.json";
static constexpr std::size_t most_categories = 1000, most_entries = 10'000, most_components = 16, most_properties = 64;

// The pointer leads into `categories` and holds only as long as that vector is not changed. If two
// categories share a name, the first by order is found.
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

static std::string one_line(const Json& json) { return json.dump(-1, ' ', /*ensure_ascii=*/true); }

// An unknown name throws, which makes add_entry drop the whole entry, whether the picture or the
// mask is at fault.
static Sprite known_sprite(const Json& record, const char* key) {
  const std::string name = outside::text(record, key);
  const Sprite sprite = sprite_named(name);
  if (!sprite) throw std::runtime_error(concat("there is no sprite \"", outside::shown(name), "\""));
  return sprite;
}

// The cast cuts off a fraction: 32.7 becomes 32.
static int read_snap(const Json& record) { return static_cast<int>(outside::number(record, "snap", 1, 4096)); }

static dock::Dock component_get_dock(std::string_view name) {
  const auto found = std::ranges::find(dock::sides, name, &dock::Side::name);
  // The position in dock::sides becomes the Dock value, so the table and the enum must keep the
  // same order. A name that is not in the table gives dock::unknown and does not throw.
  return found == std::end(dock::sides) ? dock::unknown : static_cast<dock::Dock>(found - dock::sides);
}

static ComponentRecord read_resize_handle(const Json& record) {
  ComponentRecord handle;
  handle.dock = component_get_dock(outside::text(record, "dock"));
  handle.snap = read_snap(record);
  const Json& lock = outside::value(record, "lock");
  handle.lock = {outside::flag(lock, "x", false), outside::flag(lock, "y", false)};
  // Without "clamp_lock" both clamps keep the record's default, true. The check must come first,
  // because operator[] on a const Json may not be asked for a missing key.
  if (!record.contains("clamp_lock")) return handle;
  handle.xclamp = outside::flag(record["clamp_lock"], "x", true);
  handle.yclamp = outside::flag(record["clamp_lock"], "y", true);
  return handle;
}

static std::vector<ComponentRecord> read_components(const Json& entry) {
  std::vector<ComponentRecord> components;
  for (const Json& record : outside::list(entry, "components", most_components)) {
    const std::string type = outside::text(record, "type");  // the editor passes over those that it does not know
    if (type == "mirror") components.push_back({.type = ComponentRecord::mirror});
    if (type == "resize") components.push_back(read_resize_handle(record));
  }
  return components;
}

static void read_properties(const Json& record, EditorObject& entry) {
  for (const Json& property : outside::list(record, "properties", most_properties)) {
    // A property that is no string becomes "?", which matches neither name and so ends in the
    // complaint below. The entry itself is kept.
    const std::string name = property.is_string() ? property.get<std::string>() : "?";
    if (name == "scale_x") entry.keeps_scale_x = true;
    else if (name == "scale_y") entry.keeps_scale_y = true;
    else complain(catalogue_file, ": ", outside::shown(entry.ID), " has no property \"", outside::shown(name), "\"");
  }
}

static EditorObject read_entry(const Json& record) {
  EditorObject entry;
  // The ID stays exactly as it stands in the file, because find compares it. Only the copies for
  // messages and the entry's name go through outside::shown.
  entry.ID = outside::text(record, "ID");
  entry.name = outside::shown(outside::text(record, "name"));
  entry.object_index = outside::text(record, "object_index");
  entry.sprite_index = known_sprite(record, "sprite_index");
  entry.mask_index = record.contains("mask_index") ? known_sprite(record, "mask_index") : entry.sprite_index;
  // This follows the fallback above, so an entry with spr_ladder as its picture and no mask of its
  // own gets the wall's shape too.
  if (entry.mask_index == spr_ladder) entry.mask_index = spr_wall;  // a ladder is taken hold of by its whole cell
  if (record.contains("snap")) entry.snap_tile_val = read_snap(record);
  if (record.contains("yoffset")) entry.yoffset = outside::number(record, "yoffset", -4096, 4096);
  if (record.contains("components")) {
    entry.components = read_components(record);
    trace(outside::shown(entry.ID), ": ", one_line(record["components"]));
  }
  if (record.contains("properties")) read_properties(record, entry);
  return entry;
}

// Adds an entry to its category, or reports what is wrong with it.
static void add_entry(const Json& record, EditorCategory& category, std::set<std::string>& used_IDs) {
  try {
    EditorObject object = read_entry(record);
    // The ID is entered only after the whole entry has been read. A faulty entry therefore does
    // not use up its ID, and a later sound one may still have it. Of two sound entries with the
    // same ID, the first in the file stays.
    const bool is_new = used_IDs.insert(object.ID).second;
    if (!is_new) throw std::runtime_error("its \"ID\" is used twice");
    category.objects.push_back(std::move(object));
  } catch (const std::runtime_error& fault) {
    // The record can be any JSON value, even a bare number, so its shape is checked step by step
    // before the ID is taken. An exception thrown inside this handler would not be caught here.
    const bool has_ID = record.is_object() && record.contains("ID") && record["ID"].is_string();
    const std::string name = has_ID ? record["ID"].get<std::string>() : "an entry";
    complain(catalogue_file, ": ", outside::shown(name), ": ", fault.what());
  }
}

static void add_category(const Json& record, EditorData& data, std::set<std::string>& used_IDs) {
  try {
    // A fault in the name, the order or the list itself drops the category before any of its IDs
    // enters `used_IDs`.
    EditorCategory category{outside::shown(outside::text(record, "name")), outside::number(record, "order", -1e6, 1e6)};
    for (const Json& entry : outside::list(record, "objects", most_entries)) add_entry(entry, category, used_IDs);
    data.categories.push_back(std::move(category));
  } catch (const std::runtime_error& fault) {
    complain(catalogue_file, ": a category: ", fault.what());
  }
}

static void read_backgrounds(const Json& root, EditorData& data) {
  for (const Json& name : outside::list(root, "backgrounds", most_entries)) {
    // A value that is no string gives an empty Sprite, and so gets the same complaint as an
    // unknown name.
    const Sprite sprite = name.is_string() ? sprite_named(name.get<std::string>()) : Sprite();
    if (sprite) data.backgrounds.push_back(sprite);
    else complain(catalogue_file, ": there is no background ", outside::shown(one_line(name)));
  }
}

EditorData read_editor_data(std::string_view text) {
  const Json root = outside::parse(text);
  trace(one_line(root));
  EditorData data;
  std::set<std::string> used_IDs;
  for (const Json& record : outside::list(root, "objects", most_categories)) add_category(record, data, used_IDs);
  // Stable, so categories of equal order stay as in the file: orders 2, 1, 1 give the two ones in
  // their old sequence, then the 2. Which duplicate ID wins was settled before this, by the file's
  // sequence.
  std::ranges::stable_sort(data.categories, {}, &EditorCategory::order);
  if (root.contains("backgrounds")) read_backgrounds(root, data);
  return data;
}

void get_editor_data() {
  // After a failed reading the categories are still empty, so the next call tries again. Once
  // there are some, the data is not replaced here, and pointers got from find stay good.
  if (!editor_data.categories.empty()) return;
  const files::Text file = files::read(files::data(catalogue_file));
  if (file.found != files::Found::whole) return complain(catalogue_file, " cannot be read");
  try {
    // The assignment happens only if the reading returns, so a throw leaves editor_data as it was.
    editor_data = read_editor_data(file.text);
  } catch (const std::runtime_error& fault) {
    complain(catalogue_file, ": ", fault.what());
  }
}
