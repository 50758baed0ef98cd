/*
 * Builds steps for a scene by wrapping small functions in for_players, for_all, once and until.
 * Their numbers are captured by copy, because the functions run after the call that made the step
 * has returned. The first group acts and is done; the second is asked again until its condition
 * holds. A step that starts something, such as cutscene_do_dialog, therefore needs its waiting
 * partner behind it if the scene is to pause.
 */
#include "attic/story/scene_steps.h"

#include "frame/savesystem.h"
#include "level/objects/passages/fade.h"
#include "level/objects/rides/ride.h"
#include "presentation/camera.h"
#include "sound/plain.h"

// ---- Steps that are done at once ---------------------------------------------------------------

cutscene_step cutscene_set_player_pos(double x, double y) {
  // Moves only the players who take part, whereas the steps for the idle picture, visibility and
  // floating reach all of them.
  return for_active_players([=](obj_player& player) {
    player.x = x;
    player.y = y;
  });
}
cutscene_step cutscene_player_idleanim() {
  return for_players([](obj_player& player) {
    player.sprite = player.spr_idle;
    player.frame_speed = 0.35;
  });
}
cutscene_step cutscene_set_player_actor() {
  return for_active_players([](obj_player& player) {
    player.state = states::actor;
    player.frame_speed = 0.35;
  });
}
cutscene_step cutscene_set_player_normal() {
  return for_active_players([](obj_player& player) { player.state = states::normal; });
}
cutscene_step cutscene_set_player_visible(bool visible) {
  return for_players([=](obj_player& player) { player.visible = visible; });
}
cutscene_step cutscene_player_float(bool floats) {
  return for_players([=](obj_player& player) { player.float_ = floats; });
}

cutscene_step cutscene_set_object_pos(const Kind& object, double x, double y) {
  return for_all(object, [=](Instance& one) {
    one.x = x;
    one.y = y;
  });
}
cutscene_step cutscene_image_index(const Kind& object, double frame) {
  return for_all(object, [=](Instance& one) { one.frame = frame; });
}
cutscene_step cutscene_set_vsp(const Kind& object, double speed) {
  return for_all<Thing>(object, [=](Thing& one) { one.vsp = speed; });
}
cutscene_step cutscene_instance_create(Kind& object, double x, double y, double scale) {
  // The kind is captured by reference, so it must outlive the step.
  return once([=, &object](Runner& runner) {
    Instance& made = make(object, x, y);
    made.depth = runner.depth;
    face(made, scale);
  });
}

cutscene_step cutscene_soundeffect(audio::Sound sound) {
  return once([=](Runner&) { scr_soundeffect({sound}); });
}
cutscene_step cutscene_camera_shake(double magnitude, double decay) {
  // Replaces the strength and decay of a shake in progress instead of adding to them.
  return for_all<obj_camera>(obj_camera::kind, [=](obj_camera& camera) {
    camera.shake_mag = magnitude;
    camera.shake_mag_acc = decay;
  });
}
cutscene_step cutscene_do_dialog(Dialog dialog) {
  // The runner is the owner, so the callbacks of the lines receive it as long as it exists.
  return once([=](Runner& runner) { do_dialog(runner, dialog); });
}
cutscene_step cutscene_save_game() {
  return once([](Runner&) { gamesave_async_save(); });
}

// ---- Steps that wait ---------------------------------------------------------------------------

cutscene_step cutscene_waitfor_dialog() {
  // Passes at once if there is no box, as after an empty dialog.
  return until([](Runner&) { return !exists<obj_dialogcontroller>(); });
}
cutscene_step cutscene_waitfor_sprite(const Kind& object) {
  return until_any(object, [](Instance& one) {
    // With 8 frames, last is 7: at 7.0 the step still waits, and at 7.35 it puts the frame back to
    // 7 and ends.
    const double last = one.frames() - 1;
    if (one.frame <= last) return false;
    one.frame = last;
    return true;
  });
}
cutscene_step cutscene_player_check_ground(const Kind& player) {
  return until_any<obj_player>(player, [](obj_player& who) { return who.grounded; });
}

// Ends a scene that leads to a missing room. It would fade for ever, and the game could not be paused.
static void give_up(Runner& runner, Room room) {
  complain(current_room(), ": a cutscene leads to ", room, ", which cannot be entered");
  release_actors();
  // An earlier step of the scene may have hidden them.
  for (auto& player : all<obj_player>()) player.visible = true;
  destroy(runner);
}

cutscene_step cutscene_change_room(Room room) {
  return until([=](Runner& runner) {
    if (!room_has_file(room)) {
      give_up(runner, room);
      return false;
    }
    // Repeated each time the step is asked, until the room has changed. Every player gets the
    // target, even one who does not take part.
    for (auto& player : all<obj_player>()) player.targetRoom = room;
    begin_fade({runner.x, runner.y});
    return current_room() == room;
  });
}

cutscene_step cutscene_player_pos_lerp(double x, double y, double factor) {
  return until_any<obj_player>(obj_player::kind, [=](obj_player& player) {
    // Every player is stopped, but one who does not take part returns false and so cannot end the
    // step.
    player.hsp = player.vsp = 0;
    if (!check_player_coop(player)) return false;
    return glide(player, {x, y}, factor, 4);
  });
}
