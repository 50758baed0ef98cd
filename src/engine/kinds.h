#pragma once
// Kinds are the classes of what lives in the world. These macros make a class one; to use them, include world.h.

#include <string_view>
#include <vector>

class Instance;
struct Kind;

// A partner to which a kind reacts: `run` is called once a frame for each overlapping instance of it.
struct TouchRow {
  Kind* partner;
  void (*run)(Instance& self, Instance& partner);
};

// The handlers that a kind may have. A phase of the frame visits only instances whose kind has the handler for it.
enum Handles : unsigned {
  handles_begin_step = 1, handles_step = 2, handles_end_step = 4, handles_touches = 8,
  handles_draw_screen = 16, handles_animation_end = 32, handles_draw = 64,
};

struct Kind {
  Kind(const char* name, Kind* parent, Instance* (*build)(), void (*describe)(Kind&));

  const char* name;
  Kind* parent;
  Instance* (*build)();
  void (*describe)(Kind&);  // fills in fields, handlers and touches from the class
  Kind* registered_before;  // links all kinds until `all_kinds` has sorted them

  const char* fields = "";         // names of those that a room file may set, without the parents'
  unsigned handlers = 0;           // bits of Handles
  std::vector<TouchRow> touches;   // its own and those of its parents
  int number = 0, last = 0;        // in tree order: number..last are this kind and its children
  std::vector<Instance*> members;  // instances of it and its children, oldest first, also asleep

  bool is(const Kind& other) const { return number >= other.number && number <= other.last; }
  bool handles(unsigned any_of) const { return handlers & any_of; }  // bits of Handles
};

Kind* kind_named(std::string_view name);  // case counts; nullptr if there is none
const std::vector<Kind*>& all_kinds();    // parents before their children, siblings by name

// KIND(obj_superspring, obj_solid) stands first in the class, DEFINE_KIND(obj_superspring) once in the
// .cpp of its family. That is all it takes to make it, to find it by name and to place it in a room.
#define KIND(self, parent_kind) \
  using Self = self;            \
  using Parent = parent_kind;   \
  static Kind kind;             \
  Kind& own_kind() const override { return kind; }
#define DEFINE_KIND(name) \
  Kind name::kind{#name, &name::Parent::kind, &build_kind<name>, &describe_kind<name>};

// TOUCHES(obj_player, obj_baddie) stands in a class that has `void touch(obj_player&)` and `void touch(obj_baddie&)`.
// Each runs once a frame for every overlapping partner, as long as the overlap lasts, but not for a partner that was
// destroyed meanwhile. Make them virtual if a child kind may have its own.
#define TOUCHES(...) \
  static void add_touches(Kind& kind) { add_touch_rows<Self, __VA_ARGS__>(kind); }

// TOUCHED_BY(obj_player, obj_bombexplosion) does the same for kinds with thousands of instances. Here the partners
// search for overlaps, so that an instance which nothing touches costs no time. The handlers are written as above, but
// a child's own runs besides its parent's, where TOUCHES replaces it.
#define TOUCHED_BY(...) \
  static void add_touched_by() { add_touched_rows<Self, __VA_ARGS__>(); }

// FIELDS(targetRoom, targetDoor) names the fields that a room file may set. It needs fields.h.
#define FIELDS(...)                                                                     \
  static constexpr const char* own_fields = #__VA_ARGS__;                               \
  bool set_field(std::string_view field_name, const FieldText& field_text) override {   \
    if (set_one_of(#__VA_ARGS__, field_name, field_text, __VA_ARGS__)) return true;     \
    return Parent::set_field(field_name, field_text);                                   \
  }
