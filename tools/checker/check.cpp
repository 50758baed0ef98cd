#include "tools/checker/check.h"

#include <set>

#include "enemies/framework/baddie.h"
#include "enemies/monsters/monsters.h"
#include "engine/files.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "level/cycle/finds/secrets.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/blocks/monster_ground.h"
#include "level/objects/movers/hands.h"
#include "level/objects/movers/hooks.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/doors.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/piece.h"
#include "level/objects/rides/ride.h"
#include "level/objects/toys/golf.h"
#include "level/objects/toys/golf_course.h"
#include "player/core/player.h"
#include "sprites.h"
#include "tools/checker/survey.h"

// ---- The words of a fault ----------------------------------------------------------------------

static void refuse(Faults& faults, Room room, const std::string& why) { faults.push_back(room.name() + ": " + why); }

static void refuse(Faults& faults, const Instance& one, const std::string& why) {
  faults.push_back(placed_name(one) + " " + why);
}

// For what stands in the room's file, whether or not it is in the room.
static void refuse(Faults& faults, Room room, const Placed& thing, const std::string& why) {
  refuse(faults, room, concat("object ", thing.object, " (", thing.kind_name, ") ", why));
}

// ---- Rules: each looks at the current room and adds the faults that it finds -------------------

static bool can_be_cleared(const obj_solid& wall) {
  return wall.is<obj_destructibles>() || wall.is<IceBlock>() || wall.is<obj_iceblock_temp>();
}

static void enemies_have_room(Faults& faults) {
  for (auto& enemy : all<obj_baddie>())
    for (auto& wall : enemy.all_touching<obj_solid>()) {
      if (can_be_cleared(wall)) continue;
      refuse(faults, enemy, "stands in a wall");
      break;
    }
}

// The index of the build's pictures has a line "sprite NAME" for each.
static bool is_drawn(const std::string& name) {
  static const std::string index = "\n" + files::read(files::data("pictures/index.txt")).text;
  return index.find("\nsprite " + name + "\n") != std::string::npos;
}

static void ground_is_drawn(Faults& faults) {
  for (const Layer& layer : all_layers()) {
    const bool has_tiles = !layer.tileset.empty() && std::ranges::any_of(layer.tiles, std::identity());
    if (!has_tiles || is_drawn("tiles " + layer.tileset)) continue;
    refuse(faults, current_room(), "nobody has drawn the ground \"" + layer.tileset + "\"");
    return;  // one is enough to look into the room
  }
}

static void enemies_are_drawn(Faults& faults) {
  for (const Instance* enemy : obj_baddie::kind.members)  // also those that wait for the escape
    if (!enemy->sprite || !is_drawn(enemy->sprite->name)) refuse(faults, *enemy, "has no picture");
}

static void letters_are_given_once(Faults& faults) {
  std::set<std::string> letters;
  for (auto& marker : all<DoorMarker>()) {
    const bool is_new = letters.insert(marker.letter()).second;
    if (!is_new) refuse(faults, marker, "has the letter of another one");
  }
}

// Puts a player where he comes in at this marker.
static void place_at(const DoorMarker& marker, obj_player1& body) {
  constexpr int beside_marker = 16, beside_marker_crawling = 32;  // pixels
  const bool crawls = marker.touching<obj_boxofpizza>(marker.x, marker.y - 1) ||
                      marker.touching<obj_boxofpizza>(marker.x, marker.y + 1);
  body.mask = crawls ? spr_crouchmask : spr_player_mask;
  body.x = marker.x + (crawls ? beside_marker_crawling : beside_marker);
  body.y = marker.y + cell - floor_below;  // a marker fills the cell above the floor
}

static bool has_floor_below(const obj_player1& body) {
  constexpr int step_down = 16;
  double floor = body.y;
  while (floor < room_height() && !body.scr_solid(body.x, floor)) floor += step_down;
  return floor < room_height();
}

static void arrivals_stand_on_a_floor(Faults& faults) {
  obj_player1& body = make<obj_player1>();
  for (auto& marker : all<DoorMarker>()) {
    if (marker.touching<obj_verticalhallway>()) continue;  // the player flies on from there
    place_at(marker, body);
    if (body.scr_solid(body.x, body.y)) refuse(faults, marker, "is in a wall");
    if (!has_floor_below(body)) refuse(faults, marker, "is above a pit");
  }
  remove(body);
}

// Every way has to lead to an existing room, except a locked door.
static void ways_lead_somewhere(Faults& faults) {
  auto must_exist = [&](const Instance& way, Room target) {
    if (target && !room_has_file(target)) refuse(faults, way, "leads to " + target.name() + ", which is no room");
  };
  for (auto& portal : all<obj_secretportal>()) must_exist(portal, portal.targetRoom);
  for (auto& passage : all<Passage>()) {
    const auto* door = passage.as<obj_door>();
    if (!door || !door->locked) must_exist(passage, passage.targetRoom);
  }
}

static bool room_holds(Room room, const Kind& kind) {
  return std::ranges::any_of(load_room(room)->placed, [&](const Placed& thing) { return thing.kind == &kind; });
}

static void ways_lead_to_a_marker(Faults& faults) {
  for (auto& passage : all<Passage>()) {
    const std::string letter = passage.letter();
    const Kind* marker = kind_named("obj_door" + letter);
    if (!room_has_file(passage.targetRoom) || !marker || passage.is<Ride>()) continue;
    if (!room_holds(passage.targetRoom, *marker))
      refuse(faults, passage, "leads to letter " + letter + " of " + passage.targetRoom.name() + ", which has none");
  }
}

// Reads the map, as some rides are in the room in pizza time only.
static void rides_have_a_stop(Faults& faults) {
  for (const Placed& thing : load_room(current_room())->placed) {
    if (!thing.kind || !thing.kind->is(Ride::kind)) continue;
    const std::unique_ptr<Ride> ride(static_cast<Ride*>(thing.kind->build()));
    for (const PlacedField& field : thing.fields) ride->set_field(field.name, field.text);
    if (room_has_file(ride->targetRoom) && !room_holds(ride->targetRoom, ride->stop()))
      refuse(faults, current_room(), thing,
             concat("leads to ", ride->targetRoom, ", which has no ", ride->stop().name));
  }
}

static void barriers_can_be_opened(Faults& faults) {
  const auto* barrier = first<obj_pizzaballblock>();
  if (barrier && !exists<obj_pizzaball>()) refuse(faults, *barrier, "has no ball");
  if (barrier && !exists<obj_ballgoal>()) refuse(faults, *barrier, "has no goal");
}

// Also checks monsters that sleep until pizza time.
static void monsters_have_ground(Faults& faults) {
  for (const Instance* monster : obj_robotmonster::kind.members) {
    Box below = monster->box();
    below.top = below.bottom;
    below.bottom = room_height();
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
    const char *room, *director;
  } scenes[] = {{"boss_zerodizazfinale", "obj_zadivadaz_finalecutscene"},
                {"Endingroom", "obj_ending"},
                {"Johnresurrectionroom", "obj_johnresurrection"},
                {"Creditsroom", "obj_ending"}};
  for (const auto& scene : scenes)
    if (current_room() == scene.room && count(*kind_named(scene.director)) == 0)
      refuse(faults, current_room(), concat("has no ", scene.director));
}

// Puts the player's feet on the ladder's upper end.
static void place_on_top(const Climbable& ladder, obj_player1& body) {
  const Box steps = ladder.box();
  body.mask = spr_player_mask;
  body.x = ladder.is<obj_ladder>() ? ladder.x + cell / 2 : middle(steps).x;
  body.y = steps.top - (spr_player_mask->box.bottom + 1);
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
    letters_are_given_once,
    arrivals_stand_on_a_floor,
    ways_lead_somewhere,
    ways_lead_to_a_marker,
    rides_have_a_stop,
    barriers_can_be_opened,
    monsters_have_ground,
    nobody_complains,
    scenes_have_a_director,
    ladders_end_at_a_floor,
};

// ---- Rooms and scripts -------------------------------------------------------------------------

static void kinds_and_fields_exist(const RoomData& room, Faults& faults) {
  for (const Placed& thing : room.placed) {
    if (!thing.kind) {
      refuse(faults, room.room, thing, "is of no kind that there is");
      continue;
    }
    const std::unique_ptr<Instance> one(thing.kind->build());
    for (const PlacedField& field : thing.fields) {
      try {
        const bool is_known = one->set_field(field.name, field.text);
        if (!is_known) refuse(faults, room.room, thing, "has no field " + field.name);
      } catch (const RoomError& error) {
        refuse(faults, room.room, thing, field.name + ": " + error.what());
      }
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

Faults check_scripts(const std::vector<RoomScripts>& scripts, const Level* level) {
  Faults faults;
  std::set<std::string_view> rooms;
  for (const RoomScripts& one : scripts) {
    const Room room = room_named(one.room);
    const bool is_new = rooms.insert(one.room).second;
    if (!is_new) refuse(faults, room, "has two scripts");
    if (!room_has_file(room)) refuse(faults, room, "has a script, and is not there");
    else if (level_of(room) != level) refuse(faults, room, "has a script outside its level's record");
  }
  return faults;
}
