#include "tools/checker/check.h"

#include <memory>

#include "bosses/final/finale.h"
#include "enemies/framework/baddie.h"
#include "enemies/monsters/monsters.h"
#include "engine/files.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/blocks/monster_ground.h"
#include "level/objects/movers/hands.h"
#include "level/objects/movers/hooks.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/piece.h"
#include "level/objects/toys/golf/course.h"
#include "level/objects/toys/golf/golf.h"
#include "player/core/player.h"
#include "sprites.h"
#include "story/films/ending.h"
#include "story/films/resurrection.h"

void refuse(Faults& faults, const Instance& thing, const std::string& why) {
  faults.push_back(placed_name(thing) + " " + why);
}
void refuse(Faults& faults, Room room, const Placed& thing, const std::string& why) {
  faults.push_back(concat(room, ": object ", thing.object, " (", thing.kind_name, ") ", why));
}

// ---- Rules: each looks at the current room and adds the faults that it finds -------------------

static bool can_be_cleared(const obj_solid& wall) {
  return wall.is<obj_destructibles>() || wall.is<IceBlock>() || wall.is<obj_iceblock_temp>();
}

static bool is_walled_in(const obj_baddie& enemy) {
  for (const auto& wall : enemy.all_touching<obj_solid>())
    if (!can_be_cleared(wall)) return true;
  return false;
}

static void enemies_have_room(Faults& faults) {
  for (const auto& enemy : all<obj_baddie>())
    if (is_walled_in(enemy)) refuse(faults, enemy, "stands in a wall");
}

// The index of the build's pictures has a line "sprite NAME" for each.
static bool is_drawn(const std::string& name) {
  static const std::string index = "\n" + files::read(files::data("pictures/index.txt")).text;
  return index.find("\nsprite " + name + "\n") != std::string::npos;
}

static void ground_is_drawn(Faults& faults) {
  for (const Layer& layer : all_layers()) {
    const bool is_bare = std::ranges::count(layer.tiles, 0) == std::ssize(layer.tiles);
    if (layer.tileset.empty() || is_bare || is_drawn("tiles " + layer.tileset)) continue;
    faults.push_back(concat(current_room(), ": nobody has drawn the ground \"", layer.tileset,
                            "\": write the theme= of a neighbouring room into the map"));
    return;  // one is enough to look into the room
  }
}

static void enemies_are_drawn(Faults& faults) {
  for (const Instance* enemy : obj_baddie::kind.members)  // also those that wait for the escape
    if (!enemy->sprite || !is_drawn(enemy->sprite->name)) refuse(faults, *enemy, "has no picture");
}

static void barriers_can_be_opened(Faults& faults) {
  const auto* barrier = first<obj_pizzaballblock>();
  if (barrier && !exists<obj_pizzaball>()) refuse(faults, *barrier, "has no ball");
  if (barrier && !exists<obj_ballgoal>()) refuse(faults, *barrier, "has no goal");
}

// Also checks monsters that sleep until pizza time.
static void monsters_have_ground(Faults& faults) {
  for (const Instance* monster : obj_robotmonster::kind.members) {
    const Box box = monster->box(), below{box.left, box.bottom, box.right, room_height()};
    if (!first_in<obj_monstersolid>(below) && !first_in<obj_monsterslope>(below))
      refuse(faults, *monster, "has no monster ground below it");
  }
}

static void nobody_complains(Faults& faults) {
  faults.insert(faults.end(), room_complaints().begin(), room_complaints().end());
}

// A scene without its director would never play, nor end.
static void scenes_have_a_director(Faults& faults) {
  static constexpr struct {
    const char* room;
    const Kind& director;
  } scenes[] = {{"boss_zerodizazfinale", obj_zadivadaz_finalecutscene::kind},
                {"Endingroom", obj_ending::kind},
                {"Johnresurrectionroom", obj_johnresurrection::kind},
                {"Creditsroom", obj_ending::kind}};
  for (const auto& scene : scenes)
    if (current_room() == scene.room && count(scene.director) == 0)
      faults.push_back(concat(current_room(), ": has no ", scene.director.name));
}

// Puts the player's feet on the ladder's upper end.
static void place_on_top(const Climbable& ladder, obj_player1& body) {
  const Box steps = ladder.box();
  body.mask = spr_player_mask;
  body.x = ladder.is<obj_ladder>() ? ladder.x + cell / 2 : middle(steps).x;
  body.y = steps.top - floor_below;
}

// Whether something takes the player further at the ladder's upper end, so that he needs no floor there.
static bool leads_on(const Climbable& ladder, const obj_player1& at_top) {
  return ladder.is<obj_hookup>() || at_top.touching<Climbable>() || at_top.touching<obj_grabbiehand>() ||
         at_top.touching<obj_verticalhallway>(at_top.x, ladder.box().top);
}

static bool is_on_floor(const obj_player1& body) { return body.scr_solid(body.x, body.y + 1); }

// A ladder that ends in the air would catch the player again and again, for as long as he holds up.
static void ladders_end_at_a_floor(Faults& faults) {
  obj_player1& body = make<obj_player1>();
  for (auto& ladder : all<Climbable>()) {
    place_on_top(ladder, body);
    if (leads_on(ladder, body)) continue;
    for (int drop = 1; drop < cell && !is_on_floor(body); ++drop) ++body.y;  // the floor may be a little lower
    if (!is_on_floor(body)) refuse(faults, ladder, "ends in the air");
  }
  remove(body);
}

static constexpr void (*rules[])(Faults&) = {
    enemies_have_room,
    ground_is_drawn,
    enemies_are_drawn,
    check_passages,
    barriers_can_be_opened,
    monsters_have_ground,
    nobody_complains,
    scenes_have_a_director,
    ladders_end_at_a_floor,
};

// ---- The whole room ------------------------------------------------------------------------------

// Sets a field as its room's file says. Returns what is wrong with it, or an empty text.
static std::string mistake_in(const PlacedField& field, Instance& thing) try {
  const bool is_known = thing.set_field(field.name, field.text);
  return is_known ? "" : "has no field " + field.name;
} catch (const RoomError& error) {
  return field.name + ": " + error.what();
}

static void kinds_and_fields_exist(const RoomData& room, Faults& faults) {
  for (const Placed& thing : room.placed) {
    if (!thing.kind) {
      refuse(faults, room.room, thing, "is of no kind that there is");
      continue;
    }
    const std::unique_ptr<Instance> one(thing.kind->build());
    for (const PlacedField& field : thing.fields) {
      const std::string mistake = mistake_in(field, *one);
      if (!mistake.empty()) refuse(faults, room.room, thing, mistake);
    }
  }
}

Faults check_room(Room room) {
  Faults faults;
  const auto scripts = set_room_scripts({});  // some scripts go on to another room at once
  try {
    kinds_and_fields_exist(*load_room(room), faults);
    begin_game(room);
    for (auto rule : rules) rule(faults);
    check_hallways(room, faults);
  } catch (const RoomError& error) {
    faults.push_back(error.what());
  }
  set_room_scripts(scripts);
  empty_world();
  return faults;
}
