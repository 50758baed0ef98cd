// The scene after the beach: the painter comes home by boat, which falls to the water and then sails to the right.

#include "attic/tower/hub_steps.h"
#include "global.h"
#include "sprites.h"

// The painter sits in the middle of his boat.
static void seat_painter(const obj_actor& boat) {
  auto* painter = actor_with(spr_dizirozad_idle);
  if (!painter) return;
  painter->x = boat.x + boat.sprite->width / 2;
  painter->y = boat.y - 48;
}

Steps after_beach() {
  static constexpr double acceleration = 0.5;  // of the boat
  const auto bring_boat = [](Runner&) {
    const obj_actor& boat = bring(spr_cheeseboat, {632, 32});
    bring(spr_dizirozad_idle, {});
    seat_painter(boat);
  };
  const auto fall = [speed = 0.0](obj_actor& boat) mutable {
    constexpr double water = 448, top_speed = 20;
    boat.y = std::min(boat.y + speed, water);
    speed = std::min(speed + acceleration, top_speed);
    seat_painter(boat);
    return boat.y == water;
  };
  const auto sail = [speed = 0.0](obj_actor& boat) mutable {
    const double right_wall = room_width() - cell;
    global.beachcutscene = true;  // from now on, the rooms show their later state
    boat.x += speed;
    speed += acceleration;
    seat_painter(boat);
    return boat.x + boat.sprite->width >= right_wall;
  };
  return go_and_see(visit("hub_sewer", {923, 281}, in_air,
                          {cutscene_wait(60), once(bring_boat), move_actor(spr_cheeseboat, fall),
                           move_actor(spr_cheeseboat, sail), thud(4), cutscene_wait(60)}));
}
