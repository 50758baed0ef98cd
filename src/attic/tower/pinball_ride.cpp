/*
 * Builds a cutscene as a list of steps that run in order through four rooms. A step that waits
 * returns false until its condition holds; apart from the machine's slide, these waits look at
 * obj_player1 alone, though the movement applies to all active players. Players stay in
 * states::actor from the first step until release_actors in the last. Speeds set in one step carry
 * on into the following ones, so the order in pinball_ride matters.
 */
#include "attic/tower/pinball_ride.h"

#include "attic/tower/flags.h"
#include "frame/savesystem.h"
#include "level/objects/rides/ride.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_superpinballmachine)

obj_superpinballmachine::obj_superpinballmachine() { sprite = spr_superpinballmachine; }

template <class Act>
static void each_active_player(Act act) {
  for (auto& player : all<obj_player>())
    if (check_player_coop(player)) act(player);
}

cutscene_step cutscene_superpinball_start() {
  return until_required<obj_player1>([](Runner&, obj_player1& leader) {
    // While the leader is still passing, nobody becomes an actor, and the step tries again.
    if (leader.is(traits::passing)) return false;
    each_active_player([](obj_player& player) {
      player.state = states::actor;
      player.sprite = player.spr_idle;
    });
    return true;
  });
}

cutscene_step cutscene_superpinball_middle() {
  return until_required<obj_superpinballmachine>([](Runner&, obj_superpinballmachine& machine) {
    constexpr double near_left_wall = 96;
    // Moves first and speeds up afterwards: 3, 3.25, then 3.5, which makes 9.75 pixels after three
    // frames.
    machine.x -= machine.movespeed;
    machine.movespeed += 0.25;
    const Point seat{machine.x + machine.sprite->width * machine.scale_x / 2, machine.box().top - double{floor_below}};
    each_active_player([&](obj_player& player) {
      player.x = seat.x;
      player.y = seat.y;
    });
    return machine.x < near_left_wall;
  });
}

static void bounce_left(obj_player& player) {
  player.hsp = -10;
  player.vsp = -12;
}

cutscene_step cutscene_superpinball_middle2() {
  return until_required<obj_player1>([](Runner&, obj_player1& leader) {
    each_active_player([](obj_player& player) {
      // Negative vsp is upward. A player is thrown again as soon as he stops rising, without
      // having to land.
      if (player.vsp >= 0) bounce_left(player);
    });
    return leader.x < 0;
  });
}

cutscene_step cutscene_superpinball_middle3() { return for_active_players(bounce_left); }

cutscene_step cutscene_superpinball_middle4() {
  return until_required<obj_player1>([](Runner&, obj_player1& leader) { return leader.y > screen_height; });
}

cutscene_step cutscene_superpinball_middle5() {
  return for_active_players([](obj_player& player) {
    // Clears the -10 that bounce_left gave, or the players would drift sideways while they fall.
    player.hsp = 0;
    player.vsp = 20;
  });
}

cutscene_step cutscene_superpinball_end() {
  return once([](Runner&) {
    // The ride is marked before the save starts, so that the save can include it.
    release_actors();
    mark_as_told("pub");
    gamesave_async_save();
  });
}

Steps pinball_ride() {
  const Steps ride_out{cutscene_superpinball_start(), cutscene_superpinball_middle(), cutscene_superpinball_middle2()};
  const Steps bounce_on{cutscene_change_room(room_named("hub_superpinball3")), cutscene_set_player_pos(1060, 270),
                        cutscene_superpinball_middle3(), cutscene_superpinball_middle4()};
  const Steps land_at_pub{cutscene_change_room(room_named("hub_pubentrance")), cutscene_superpinball_middle5(),
                          cutscene_set_player_pos(576, -10), cutscene_player_check_ground(obj_player1::kind),
                          thud(4), cutscene_wait(100)};
  const Steps go_in{cutscene_change_room(room_named("hub_pub")), cutscene_set_player_pos(700, 562),
                    cutscene_superpinball_end()};
  return joined({ride_out, bounce_on, land_at_pub, go_in});
}
