// The scene after the war: a plane drops a bomb, which blows up the tower's entrance. The explosions go on in the
// laundry room next to it.

#include "attic/tower/hub_steps.h"
#include "level/objects/blows/blasts.h"
#include "sprites.h"

static cutscene_step explode(double x, double y) {
  return once([=](Runner&) { make<obj_canonexplosion>(x, y); });
}

// Three explosions, one soon after the other, from the top down
static Steps explode_downwards(double x, double top, double middle, double bottom) {
  return {explode(x, top), cutscene_wait(3), explode(x, middle), cutscene_wait(3), explode(x, bottom)};
}

static constexpr double plane_speed = 8, bomb_speed = 10;  // pixels a frame

static bool cross_half_of_room(obj_actor& plane) {
  plane.x -= plane_speed;
  return plane.x < room_width() / 2;
}

static void drop_bomb(Runner&) {
  if (const auto* plane = actor_with(spr_crashingplane)) bring(spr_bomb, {plane->x, plane->y});
}

static bool fall_while_plane_goes_on(obj_actor& bomb) {
  constexpr double out_of_sight = 50;  // pixels below the room
  if (auto* plane = actor_with(spr_crashingplane)) plane->x -= plane_speed;
  bomb.y += bomb_speed;
  return bomb.y > room_height() + out_of_sight;
}

static bool fall_on_entrance(obj_actor& bomb) {
  constexpr double entrance = 390;
  bomb.y += bomb_speed;
  if (bomb.y <= entrance) return false;
  remove(bomb);
  return true;
}

Steps after_war() {
  const Steps plane{cutscene_wait(20), once([](Runner&) { bring(spr_crashingplane, {1056, 128}); }),
                    move_actor(spr_crashingplane, cross_half_of_room), once(drop_bomb),
                    move_actor(spr_bomb, fall_while_plane_goes_on)};
  const Steps bomb{once([](Runner&) { bring(spr_bomb, {1344, -60}); }), move_actor(spr_bomb, fall_on_entrance)};
  const Steps blast = joined({bomb, explode_downwards(1342, 385, 477, 531), {cutscene_wait(40)}});
  const Steps next_door = joined({{cutscene_wait(50)}, explode_downwards(267, 4, 63, 125), {cutscene_wait(103)}});
  return go_and_see(joined({visit("hub_tutorial", {100, 100}, in_air, plane),
                            visit("hub_topentrance", {1350, 200}, in_air, blast),
                            visit("hub_laundryroom", {300, 300}, in_air, next_door)}));
}
