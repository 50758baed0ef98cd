#pragma once
// Steps for scenes with dialogs and changes of room, besides those of story/cutscene.h.
//
//   do_dialog_cutscene({cutscene_set_player_actor(), cutscene_wait(30),
//                       cutscene_do_dialog({dialog_create("Becaw!")}), cutscene_waitfor_dialog()});

#include "attic/story/dialog.h"
#include "engine/audio.h"
#include "story/step_making.h"

// ---- What steps are made of --------------------------------------------------------------------

// Steps that call `act` once for all players, or for those who take part in the game.
template <class Act>
cutscene_step for_players(Act act) { return for_all<obj_player>(obj_player::kind, act); }
template <class Act>
cutscene_step for_active_players(Act act) {
  return for_players([act](obj_player& player) {
    if (check_player_coop(player)) act(player);
  });
}

// As `until_any`, for a kind that the room must contain. If it is missing, the step complains and ends: otherwise the
// scene would hold the player for ever.
template <class T, class Act>
cutscene_step until_required(Act act) {
  return until([act](Runner& runner) {
    bool done = !exists<T>();
    if (done) complain(current_room(), ": a cutscene waits for an ", T::kind.name, ", and there is none");
    for (T& one : all<T>()) done |= act(runner, one);
    return done;
  });
}

// ---- Steps that are done at once ---------------------------------------------------------------

cutscene_step cutscene_set_player_pos(double x, double y);
cutscene_step cutscene_player_idleanim();
cutscene_step cutscene_set_player_actor();   // the keys no longer move the player
cutscene_step cutscene_set_player_normal();  // the keys move him again
cutscene_step cutscene_set_player_visible(bool visible);
cutscene_step cutscene_player_float(bool floats);  // a floating player does not fall

// These act on every instance of the kind.
cutscene_step cutscene_set_object_pos(const Kind& object, double x, double y);
cutscene_step cutscene_image_index(const Kind& object, double frame);
cutscene_step cutscene_set_vsp(const Kind& object, double speed);
cutscene_step cutscene_instance_create(Kind& object, double x, double y, double scale);

cutscene_step cutscene_soundeffect(audio::Sound sound);
cutscene_step cutscene_camera_shake(double magnitude, double decay);  // pixels, and how many fewer each frame
cutscene_step cutscene_do_dialog(Dialog dialog);
cutscene_step cutscene_save_game();

// ---- Steps that wait ---------------------------------------------------------------------------

cutscene_step cutscene_waitfor_dialog();
cutscene_step cutscene_waitfor_sprite(const Kind& object);  // until one of them stays on its last frame
cutscene_step cutscene_player_check_ground(const Kind& player);  // until the player stands
cutscene_step cutscene_change_room(Room room);
// Covers the share `factor` of the remaining way each frame, until the players are nearly there.
cutscene_step cutscene_player_pos_lerp(double x, double y, double factor);
