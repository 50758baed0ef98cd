#include "attic/tower/pinball_ride.h"

#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/story_flags.h"
#include "level/objects/rides/ride.h"
#include "player/core/player.h"
#include "sprites.h"
#include "story/step_making.h"

DEFINE_KIND(obj_superpinballmachine)

Steps pinball_ride() {
  return {cutscene_superpinball_start(),
          cutscene_superpinball_middle(),   // the machine slides to the left
          cutscene_superpinball_middle2(),  // the players bounce out of the room
          cutscene_change_room(room_named("hub_superpinball3")),
          cutscene_set_player_pos(1060, 270),
          cutscene_superpinball_middle3(),  // they bounce once more,
          cutscene_superpinball_middle4(),  // and fall out of sight
          cutscene_change_room(room_named("hub_pubentrance")),
          cutscene_superpinball_middle5(),  // they fall straight down
          cutscene_set_player_pos(576, -10),
          cutscene_player_check_ground(obj_player1::kind),
          thud(4),
          cutscene_wait(100),
          cutscene_change_room(room_named("hub_pub")),
          cutscene_set_player_pos(700, 562),
          cutscene_superpinball_end()};
}

obj_superpinballmachine::obj_superpinballmachine() { sprite = spr_superpinballmachine; }

template <class Act>
static void each_active_player(Act act) {
  for (auto& player : all<obj_player>())
    if (check_player_coop(player)) act(player);
}

cutscene_step cutscene_superpinball_start() {
  return until_required<obj_player1>([](Runner&, obj_player1& leader) {
    if (leader.is(traits::passing)) return false;
    each_active_player([](obj_player& player) {
      player.state = states::actor;
      player.sprite = player.spr_idle;
    });
    return true;
  });
}

// The machine slides to the left, faster and faster, with the players on it.
cutscene_step cutscene_superpinball_middle() {
  return until_required<obj_superpinballmachine>([](Runner& runner, obj_superpinballmachine& machine) {
    machine.x -= runner.movespeed;
    runner.movespeed += 0.25;
    const Point seat{machine.x + machine.sprite->width * machine.scale_x / 2, machine.box().top - double{floor_below}};
    each_active_player([&](obj_player& player) {
      player.x = seat.x;
      player.y = seat.y;
    });
    constexpr double near_left_wall = 96;
    return machine.x < near_left_wall;
  });
}

static void bounce_left(obj_player& player) {
  player.hsp = -10;
  player.vsp = -12;
}

// The players bounce again whenever they begin to fall, until they have left the room.
cutscene_step cutscene_superpinball_middle2() {
  return until_required<obj_player1>([](Runner&, obj_player1& leader) {
    each_active_player([](obj_player& player) {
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
    player.hsp = 0;
    player.vsp = 20;
  });
}

cutscene_step cutscene_superpinball_end() {
  return once([](Runner&) {
    release_actors();
    tell_story(global.pubcutscene, "pub");
    gamesave_async_save();
  });
}
