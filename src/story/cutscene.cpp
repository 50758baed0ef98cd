/*
 * Plays a scene as a list of functions and builds the ready-made ones. do_dialog_cutscene makes a
 * runner and hands it the list; the runner then calls the current entry once a frame, passing
 * itself. An entry stays current until cutscene_end_action moves the index on, which after the
 * last one either starts over or destroys the runner. Waiting steps therefore do a little work per
 * call and keep what they must remember in the runner or in the actors.
 */
#include "story/cutscene.h"

#include "frame/room_facts.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "story/step_making.h"

DEFINE_KIND(obj_cutscene_handler)

// ---- The runner --------------------------------------------------------------------------------

void obj_cutscene_handler::create() {
  // The runner counts itself, so 1 means that no other exists.
  const bool is_alone = count<obj_cutscene_handler>() == 1;
  const bool will_end_others = room_facts().letters == "forest";  // by its first step (cook.cpp)
  if (!is_alone && !will_end_others) destroy(*this);
}

void obj_cutscene_handler::step() {
  // An index past the end and an empty function both fall through to the complaint.
  if (scene < scene_info.size() && scene_info[scene]) return scene_info[scene](*this);
  complain(current_room(), ": a cutscene has no step ", scene);
  destroy(*this);  // otherwise the game could never be paused again
}

void obj_cutscene_handler::cutscene_end_action() {
  ++scene;
  if (scene < scene_info.size()) return;
  if (loop) scene = 0;
  else destroy(*this);
}

obj_cutscene_handler& do_dialog_cutscene(std::vector<cutscene_step> steps, double x, double y) {
  auto& runner = make<obj_cutscene_handler>(x, y);
  runner.scene_info = std::move(steps);
  return runner;
}

// ---- What steps are made of --------------------------------------------------------------------

void face(Instance& who, double scale) {
  if (auto* player = who.as<obj_player>()) player->xscale = scale;
  else who.scale_x = scale;
}

bool glide(Instance& who, Point to, double factor, double close_enough) {
  // The distance is measured after the move. From 20 pixels away with a factor of 0.5, 10 remain,
  // then 5, which is within 6. The actor is not set on the target itself.
  who.x += (to.x - who.x) * factor;
  who.y += (to.y - who.y) * factor;
  return std::abs(to.x - who.x) < close_enough && std::abs(to.y - who.y) < close_enough;
}

// ---- Steps that are done at once ---------------------------------------------------------------

cutscene_step cutscene_set_sprite(const Kind& object, Sprite sprite, double speed, double scale) {
  return for_all(object, [=](Instance& one) {
    one.show(sprite);
    one.frame_speed = speed;
    face(one, scale);
  });
}
cutscene_step cutscene_set_hsp(const Kind& object, double speed) {
  return for_all<Thing>(object, [=](Thing& one) { one.hsp = speed; });
}

// ---- Steps that wait ---------------------------------------------------------------------------

cutscene_step cutscene_wait(int frames) {
  return until([=](Runner& runner) {
    // Counting comes before the test, so a wait of 1 ends in its first call, as does one of 0.
    ++runner.timer;
    if (runner.timer < frames) return false;
    // The next wait counts in the same field and must find it at 0.
    runner.timer = 0;
    return true;
  });
}
cutscene_step cutscene_check_collision(const Kind& one, const Kind& other) {
  return until_any(one, [&other](Instance& who) { return first_in(who.box(), other, &who) != nullptr; });
}
cutscene_step cutscene_move_actor(const Kind& object, double x, double y, double factor) {
  return until_any(object, [=](Instance& one) { return glide(one, {x, y}, factor, 6); });
}

static void raise_dust(obj_player& player) {
  if (player.move == 0 || player.character == "V") return;  // "V", of earlier plans, has another walk
  constexpr int left_foot = 3, right_foot = 8;              // the pictures in which a foot comes down
  const bool treads = player.picture() == left_foot || player.picture() == right_foot;
  if (treads && !player.steppy) make<obj_cloudeffect>(player.x, player.y + feet_below);
  // Remembers the footfall, so that a picture shown for several frames makes only one cloud.
  player.steppy = treads;
}

// Speeds the player up in a direction: -1 to the left, 1 to the right. 0 stops him.
static void walk(obj_player& player, int direction, double top_speed) {
  player.sprite = player.spr_move;
  player.frame_speed = 0.6;
  if (direction != 0) player.xscale = direction;
  // Speed is measured along the direction: at hsp -3 going left it is 3, and becomes 3.5.
  // Direction 0 makes the product 0.
  const double speed = player.hsp * direction, next_speed = speed < top_speed ? speed + 0.5 : top_speed;
  player.hsp = direction * next_speed;
  raise_dust(player);
}

cutscene_step cutscene_move_player(const Kind& player, double x, double top_speed, double threshold) {
  return until_any<obj_player>(player, [=](obj_player& who) {
    if (!check_player_coop(who)) return false;
    const bool has_arrived = std::abs(x - who.x) <= threshold;
    const int direction = has_arrived ? 0 : sign(x - who.x);
    // Also called on arrival, since direction 0 is what stops him.
    walk(who, direction, top_speed);
    return direction == 0 || who.touching<obj_solid>(landing(who.x + who.hsp, direction), who.y);
  });
}
