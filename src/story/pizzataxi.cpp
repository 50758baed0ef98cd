#include "story/pizzataxi.h"

#include "frame/utilities.h"
#include "global.h"
#include "level/objects/passages/fade.h"
#include "level/objects/rides/ride.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "story/step_making.h"

// Fetches a player, and drives him to another room.
struct obj_taxi_cutscene : Instance {
  KIND(obj_taxi_cutscene, Instance)
  Ref<obj_player> targetplayer;
  Room targetRoom;
  std::string targetDoor = "E";  // in the cook's room, on his floor
  bool pickedup = false;

  obj_taxi_cutscene() {
    sprite = spr_taximove;
    frame_speed = 0.35;
    depth = -127;
  }
  void step() override;
  void change_room() const;
};
DEFINE_KIND(obj_taxi_cutscene)

void obj_taxi_cutscene::step() {
  if (!targetplayer) return remove(*this);
  x += 10;
  y = targetplayer->y;
  if (!pickedup && overlaps(*targetplayer)) {
    pickedup = true;
    take_aboard(*targetplayer, states::taxi);
    make<obj_genericpoofeffect>(x, y);
  }
  const bool has_driven_off = pickedup && outside_view();
  if (has_driven_off && !exists<obj_fadeout>()) change_room();
}

void obj_taxi_cutscene::change_room() const {
  aim_players(targetRoom, targetDoor);
  for (auto& player : all<obj_player>()) {
    player.lastroom = current_room();
    player.frame = 0;
  }
  centre_view();
  begin_fade({x, y}, {.roomreset = targetRoom == current_room()});
}

cutscene_step cutscene_taxi_start(Ref<obj_player> player) {
  return once([=](Runner&) {
    global.failcutscene = true;  // nothing hurts the player until the scene at the oven has begun
    global.showgnomelist = false;
    player->state = states::actor;
    player->show(spr_player_outofpizza1);
    player->frame_speed = 0.35;
    player->vsp = -14;
  });
}

cutscene_step cutscene_taxi_end(Ref<obj_player> player, Room room) {
  return until([=](Runner&) {
    player->state = states::actor;
    if (!player->stands()) return false;  // the player has jumped up in despair
    player->hsp = player->vsp = 0;
    constexpr double beyond_the_view = 1000;
    auto& taxi = make<obj_taxi_cutscene>(player->x - beyond_the_view, player->y);
    taxi.targetplayer = player;
    taxi.targetRoom = room;
    global.failcutscene = true;  // also for a scene without `cutscene_taxi_start`
    return true;
  });
}
