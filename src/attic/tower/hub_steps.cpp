/*
 * Builds hub scenes as flat lists of steps: go_and_see puts a fixed start and a way back around
 * the visits, and each visit puts a change of room and a hidden player before the steps played
 * there. Steps share actors only through their sprites, so a later step finds an actor by the
 * picture an earlier one left on it.
 */
#include "attic/tower/hub_steps.h"

#include "attic/tower/level_scenes.h"
#include "player/core/player.h"
#include "presentation/camera.h"

Steps joined(std::initializer_list<Steps> parts) {
  Steps all;
  for (const Steps& part : parts) all.insert(all.end(), part.begin(), part.end());
  return all;
}

Steps visit(const char* room, Point place, HiddenPlayer player, const Steps& there) {
  return joined({{cutscene_change_room(room_named(room)), cutscene_set_player_visible(false),
                  cutscene_player_float(player == in_air), cutscene_set_player_pos(place.x, place.y)},
                 there});
}

Steps go_and_see(const Steps& visits) {
  const Room hub_room = current_room();  // the scene is put together before the view leaves this room
  return joined({{cutscene_entrance_start(), cutscene_waitfor_sprite(obj_player1::kind), cutscene_player_idleanim()},
                 visits,
                 {cutscene_change_room(hub_room), cutscene_player_float(false), cutscene_set_player_visible(true)}});
}

cutscene_step thud(double pixels) {
  return once([pixels](Runner&) {
    sound_event_one_shot("event:/sfx/pep/groundpound");
    shake(pixels, 3);
  });
}

obj_actor& bring(Sprite picture, Point place) {
  auto& actor = make<obj_actor>(place.x, place.y);
  actor.sprite = picture;
  actor.frame_speed = 0.35;
  return actor;
}

// If several actors show the picture, the first one found is taken.
obj_actor* actor_with(Sprite picture) {
  for (auto& actor : all<obj_actor>())
    if (actor.sprite == picture) return &actor;
  return nullptr;
}

cutscene_step move_actor(Sprite picture, std::function<bool(obj_actor&)> act) {
  return until([=](Runner&) {
    // The actor is looked up anew on each call. An act that changes the sprite must therefore
    // return true in the same call; otherwise the next lookup misses the actor and the step ends
    // early.
    auto* actor = actor_with(picture);
    return !actor || act(*actor);
  });
}
