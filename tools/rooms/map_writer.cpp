/*
 * Turns the words of layout lines into nodes of the map's XML. Each line either describes the map,
 * begins a layer or puts things into the current one, so the order of the lines matters. Objects
 * without a number of their own are written with id 0, and finish() replaces these once all lines
 * are in and the taken numbers are known.
 */
#include "tools/rooms/map_writer.h"

#include "frame/utilities.h"
#include "tools/rooms/map_xml.h"
#include "tools/rooms/places.h"

namespace {

void set_property(pugi::xml_node of, const std::string& name, const std::string& value) {
  pugi::xml_node properties = of.child("properties") ? of.child("properties") : of.prepend_child("properties");
  // An older property of the same name goes first, so the last value given wins and no name stands
  // twice.
  properties.remove_child(properties.find_child_by_attribute("name", name.c_str()));
  pugi::xml_node property = properties.append_child("property");
  property.append_attribute("name") = name.c_str();
  const bool object = names_an_object(value);  // "#12", of which the map keeps the number
  if (object) property.append_attribute("type") = "object";
  property.append_attribute("value") = value.substr(object ? 1 : 0).c_str();
}

const Kind* kind_of(const std::string& name) {  // most names leave out "obj_"
  // If a name exists both with and without "obj_", the one with it is taken.
  const Kind* usual = kind_named("obj_" + name);
  return usual ? usual : kind_named(name);
}
bool is_thing(const std::string& name) { return kind_of(name) || sprite_named(name); }

bool has_field(const Kind& kind, const std::string& field, const std::string& value) {
  const bool is_for_all = field == "rotation" || field.starts_with("early.");
  if (is_for_all) return true;
  // The instance is built only for this question and deleted on return.
  const std::unique_ptr<Instance> trial(kind.build());  // only an instance knows which fields it takes
  return trial->set_field(field, {value});
}

Words::const_iterator end_of_name(const Words& words) {
  // Finds the first word that ends in a colon, since a layer's name may have several words: in
  // "Pizza time: depth=140" it is the second.
  return std::ranges::find_if(words, [](const std::string& word) { return word.ends_with(':'); });
}

// A layer's line begins with its name and a colon. A thing's line may have a colon too, in a text.
bool begins_a_layer(const Words& words) { return end_of_name(words) != words.end() && !is_thing(words[0]); }

}  // namespace

MapWriter::MapWriter(pugi::xml_node map, const TerrainText& grid) : map_(map), grid_(grid) {
  while (map.remove_child("objectgroup")) {}
  map.remove_child("properties");
  // Runs after the object layers are gone, so only the layers that stay count and the numbers of
  // the removed ones can be used again.
  for (pugi::xml_node layer : map.children()) last_layer_ = std::max(last_layer_, layer.attribute("id").as_int());
}

void MapWriter::add_line(const Words& words) {
  // Only the first word decides, so it must exist; the caller skips lines without words. A later
  // "text=..." does not make a thing's line one about the map.
  const bool is_about_the_map = words[0].find('=') != words[0].npos;
  if (is_about_the_map) describe_map(words);           // theme=pantry width=30
  else if (begins_a_layer(words)) begin_layer(words);  // Pizza time: depth=140
  else put_things(words);                              // sign 4,2 text="Mind the gap:"
}

void MapWriter::describe_map(const Words& words) {
  for (const std::string& word : words) {
    const auto [name, value] = field_of(word);
    set_property(map_, name, value);
  }
}

// ---- Layers --------------------------------------------------------------------------------------

void MapWriter::add_layer(const std::string& name) {
  ++last_layer_;
  group_ = map_.append_child("objectgroup");
  group_.append_attribute("id") = last_layer_;
  group_.append_attribute("name") = name.c_str();
}

void MapWriter::begin_layer(const Words& words) {
  const auto behind_name = end_of_name(words) + 1;
  std::string name = words[0];
  // Joins the words up to the colon with single blanks, so several blanks within a name shrink to
  // one.
  for (const std::string& word : std::span(words.begin() + 1, behind_name)) name += " " + word;
  name.pop_back();  // the colon
  add_layer(name);
  for (const std::string& word : std::span(behind_name, words.end())) {
    const auto [field, value] = field_of(word);
    if (std::ranges::count(layer_attributes, field)) group_.append_attribute(field.c_str()) = value.c_str();
    else set_property(group_, field, value);
  }
}

// ---- Things --------------------------------------------------------------------------------------

struct MapWriter::Line {
  const Kind* kind = nullptr;  // of things; pictures have none
  Sprite picture;
  std::vector<Placement> places;
  std::vector<std::pair<std::string, std::string>> fields;
  int number = 0;  // by which other things name it; 0: none do
};

MapWriter::Line MapWriter::read_line(const Words& words) const {
  // The layer's name decides how the first word is read: as a kind in "things", as a picture in
  // any other layer.
  const bool decorates = group_.attribute("name").value() != things_layer;
  Line line;
  if (decorates) line.picture = sprite_named(words[0]);
  else line.kind = kind_of(words[0]);
  if (!line.kind && !line.picture)
    throw RoomError(concat("there is no ", decorates ? "picture " : "kind ", words[0]));
  Shape shape = line.kind ? shape_of(*line.kind) : shape_of(line.picture);
  // Looked up before the loop because placements_at needs the direction, and "left" may stand
  // behind the place.
  shape.mirrored = std::ranges::count(words, "left");

  for (const std::string& word : std::span(words).subspan(1)) {
    if (names_an_object(word)) line.number = std::stoi(word.substr(1));
    else if (std::isalpha(word[0]) && word.find('=') != word.npos) line.fields.push_back(field_of(word));
    else if (word != "left") std::ranges::copy(placements_at(word, shape, grid_), std::back_inserter(line.places));
  }
  if (line.places.empty()) throw RoomError(words[0] + " has no place");
  return line;
}

void MapWriter::put_things(const Words& words) {
  // Things may come before any layer's head, and then open the layer "things" themselves.
  if (!group_) add_layer(std::string(things_layer));
  const Line line = read_line(words);
  if (line.number) {
    const bool is_free = numbers_.insert(line.number).second;
    // An id belongs to one object, so a numbered line must have exactly one place, and a number
    // can be used once in the whole map.
    if (line.places.size() > 1 || !is_free) throw RoomError(concat("#", line.number, " can name one thing only"));
  }
  // All fields are checked before the first object is added. Pictures have no kind to ask, so
  // their fields go unchecked.
  for (const auto& [field, value] : line.fields)
    if (line.kind && !has_field(*line.kind, field, value)) throw RoomError(words[0] + " has no field " + field);
  for (const Placement& place : line.places) add_object(line, place);
}

void MapWriter::add_object(const Line& line, const Placement& place) {
  pugi::xml_node object = group_.append_child("object");
  // 0 if the line gives no number, which is what finish() searches for.
  object.append_attribute("id") = line.number;
  if (line.kind) object.append_attribute("type") = line.kind->name;
  object.append_attribute("x") = number_text(place.x).c_str();
  object.append_attribute("y") = number_text(place.y).c_str();
  if (line.picture) set_property(object, "sprite", line.picture->name);
  if (place.scale_x != 1) set_property(object, "scale_x", number_text(place.scale_x));
  if (place.scale_y != 1) set_property(object, "scale_y", number_text(place.scale_y));
  // Comes after the scales of the place, so a scale_x among the line's fields replaces the one set
  // above.
  for (const auto& [field, value] : line.fields)
    if (field == "rotation") object.append_attribute("rotation") = value.c_str();
    else set_property(object, field, value);
  object.append_child("point");
}

void MapWriter::finish() {
  if (!group_) add_layer(std::string(things_layer));
  int last = 0;
  for (const pugi::xpath_node& object : map_.select_nodes("objectgroup/object[@id=0]")) {  // those without a number
    // Counts up past the numbers in use. If 1 and 3 are taken, three objects get 2, 4 and 5, and
    // nextobjectid becomes 6. If only 12 is taken, one object gets 1, and nextobjectid is 13.
    do ++last;
    while (numbers_.contains(last));
    object.node().attribute("id") = last;
  }
  map_.attribute("nextobjectid") = std::max(last, numbers_.empty() ? 0 : *numbers_.rbegin()) + 1;
  map_.attribute("nextlayerid") = last_layer_ + 1;
}
