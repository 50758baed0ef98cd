// The scene after the freezer: a dragon flies from the lobby to another tower, and breaks the ice there.

#include "attic/tower/hub_steps.h"
#include "attic/tower/level_scenes.h"
#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/story_blocks.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

template <class T>
static cutscene_step remove_all() {
  return once([](Runner&) {
    for (auto& one : all<T>()) remove(one);
  });
}

// The dragon wakes up in the lobby, and flies away.
static Steps dragon_leaves() {
  const auto wake_up = [](obj_actor& dragon) {
    dragon.sprite = spr_cheesedragon_goingup;
    dragon.frame_speed = 0.35;
    for (int i = 0; i < 3; ++i) create_debris(dragon.x, dragon.y, spr_cheese_debris);
    return true;
  };
  const auto rise = [](obj_actor& dragon) {
    dragon.y -= 5;
    return dragon.y < -100;
  };
  return {cutscene_medieval_start(),  // as after the medieval level, doubles stand in for the players meanwhile
          cutscene_waitfor_sprite(obj_player1::kind),
          cutscene_medieval_start2(),
          cutscene_set_player_visible(false),
          cutscene_player_idleanim(),
          cutscene_player_float(true),
          cutscene_player_pos_lerp(832, 288, 0.07),  // the view follows the hidden player to the dragon
          cutscene_wait(40),
          move_actor(spr_cheesedragon_idle, wake_up),
          move_actor(spr_cheesedragon_goingup, rise)};
}

// Whether there is ground so many pixels below the dragon's feet. The room's last row counts as ground, too.
static bool has_ground_below(const obj_actor& dragon, double pixels) {
  constexpr double feet_below = 127;
  const int x = pixel(dragon.x), at = pixel(dragon.y + feet_below + pixels);
  return first_in<obj_solid>({x, at, x, at}) || at >= room_height() - cell;
}

static constexpr double tower_x = 1407;  // in the room hub_grandpizzardtower

// The dragon comes down in front of another tower. Its stomp begins above the ground.
static Steps dragon_lands() {
  static constexpr double fall_speed = 5;  // pixels a frame
  const auto fall = [](obj_actor& dragon) {
    constexpr double stomp_begins = 128;  // pixels above the ground
    dragon.y += fall_speed;
    if (!has_ground_below(dragon, stomp_begins)) return false;
    dragon.show(spr_cheesedragon_stomp);
    return true;
  };
  const auto touch_down = [](obj_actor& dragon) {
    const bool is_near_ground = has_ground_below(dragon, fall_speed);
    dragon.y += is_near_ground ? 1 : fall_speed;  // the last pixels one by one, so that it stops on the ground
    return has_ground_below(dragon, 0);
  };
  const auto end_stomp = [](obj_actor& dragon) {
    if (!dragon.at_last_frame()) return false;
    dragon.sprite = spr_cheesedragon_idle;
    return true;
  };
  return {cutscene_wait(20),
          once([](Runner&) { bring(spr_cheesedragon_idle, {tower_x, -125}); }),
          move_actor(spr_cheesedragon_idle, fall),
          move_actor(spr_cheesedragon_stomp, touch_down),
          thud(5),
          move_actor(spr_cheesedragon_stomp, end_stomp)};
}

// The view comes back to this room, where the players left the hub.
static Steps come_back() {
  const auto* player = first<obj_player1>();
  return {cutscene_change_room(current_room()),
          cutscene_set_player_pos(player->backtohubstartx, player->backtohubstarty),
          cutscene_set_player_visible(true),
          cutscene_player_float(false),
          remove_all<obj_actor>()};
}

Steps after_freezer() {
  const Steps ice_breaks{cutscene_wait(50), remove_all<obj_freezerblock>(), cutscene_wait(50)};
  return joined({dragon_leaves(),
                 visit("hub_grandpizzardtower", {tower_x, 415}, in_air, joined({dragon_lands(), ice_breaks})),
                 // The stomp is felt on the plains, too.
                 visit("hub_plains", {190, 600}, in_air, joined({{thud(5)}, ice_breaks})),
                 come_back()});
}
