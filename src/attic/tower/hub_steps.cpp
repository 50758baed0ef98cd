#include "attic/tower/hub_steps.h"

#include "attic/tower/flags.h"
#include "attic/tower/level_scenes.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "story/step_making.h"

Steps joined(std::initializer_list<Steps> parts) {
  Steps all;
  for (const Steps& part : parts) all.insert(all.end(), part.begin(), part.end());
  return all;
}

Steps visit(const char* room, double x, double y, HiddenPlayer player, const Steps& there) {
  return joined({{cutscene_change_room(room_named(room)), cutscene_set_player_visible(false),
                  cutscene_player_float(player == in_air), cutscene_set_player_pos(x, y)},
                 there});
}

Steps go_and_see(const Steps& visits, const Steps& end) {
  const Room hub_room = current_room();  // where the player comes back, and the scene is put together
  return joined({{cutscene_entrance_start(), cutscene_waitfor_sprite(obj_player1::kind), cutscene_player_idleanim()},
                 visits,
                 {cutscene_change_room(hub_room), cutscene_player_float(false), cutscene_set_player_visible(true)},
                 end});
}

cutscene_step arrive(const char* flag) {
  return once([flag](Runner&) {
    arrive_in_hub();
    global.levelcompletename.clear();  // the return from the level is over
    mark_as_told(flag);
  });
}

cutscene_step thud(double pixels) {
  return once([pixels](Runner&) {
    sound_event_one_shot("event:/sfx/pep/groundpound");
    shake(pixels, 3);
  });
}

obj_actor& bring(Sprite sprite, double x, double y) {
  auto& actor = make<obj_actor>(x, y);
  actor.sprite = sprite;
  actor.frame_speed = 0.35;
  return actor;
}

obj_actor* actor_with(Sprite sprite) {
  for (auto& actor : all<obj_actor>())
    if (actor.sprite == sprite) return &actor;
  return nullptr;
}

cutscene_step move_actor(Sprite sprite, std::function<bool(obj_actor&)> act) {
  return until([=](Runner&) {
    auto* actor = actor_with(sprite);
    return !actor || act(*actor);
  });
}
