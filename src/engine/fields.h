#pragma once
// The fields that a room file may set. The macro FIELDS of world.h names those of a kind.
//
//   double speed = 0;
//   read_field({"2.5"}, speed);

#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/world.h"

class Room;

// The text of one field in a room file. `read_field` turns it into a value of the field's own type
// and throws a RoomError if the text does not fit.
struct FieldText {
  std::string text;
  Id object;  // for a field that names another placed object
};

struct RoomError : std::runtime_error {
  using std::runtime_error::runtime_error;
};

void read_field(const FieldText& text, double& field);
void read_field(const FieldText& text, int& field);
void read_field(const FieldText& text, bool& field);
void read_field(const FieldText& text, std::string& field);
void read_field(const FieldText& text, Sprite& field);
void read_field(const FieldText& text, Room& field);
void read_field(const FieldText& text, Kind*& field);
void read_field(const FieldText& text, Id& field);
void read_field(const FieldText& text, Colour& field);
std::vector<FieldText> split_field(const FieldText& text);  // at commas
template <class T, unsigned changes>  // for a field that reports its changes, see world.h
void read_field(const FieldText& text, Tracked<T, changes>& field) {
  T value = field;
  read_field(text, value);
  field = value;
}
template <class T>
void read_field(const FieldText& text, std::vector<T>& field) {
  field.clear();
  for (const FieldText& part : split_field(text)) read_field(part, field.emplace_back());
}

// A field and its name in a room file: `NamedField("depth", layer.depth)`
template <class T>
struct NamedField {
  NamedField(std::string_view name, T& field) : name(name), field(field) {}
  std::string_view name;
  T& field;
};

// Reads the text into the field whose name is `wanted`. False if none has that name.
template <class... Types>
bool set_named_field(std::string_view wanted, const FieldText& text, NamedField<Types>... fields) {
  auto set_if_wanted = [&](auto& candidate) {
    const bool is_wanted = candidate.name == wanted;
    if (is_wanted) read_field(text, candidate.field);
    return is_wanted;
  };
  return (set_if_wanted(fields) || ...);
}

// The same for the macro FIELDS, which has the names in one text, in the order of the fields: "targetRoom, targetDoor".
template <class... Fields>
bool set_one_of(std::string_view names, std::string_view wanted, const FieldText& text, Fields&... fields) {
  auto take_name = [&names] {  // off the front of the list
    std::size_t comma = names.find(',');
    std::string_view name = names.substr(0, comma);
    names.remove_prefix(comma == names.npos ? names.size() : comma + 1);
    name.remove_prefix(name.find_first_not_of(' '));
    return name.substr(0, name.find_last_not_of(' ') + 1);
  };
  return (set_named_field(wanted, text, NamedField(take_name(), fields)) || ...);
}
