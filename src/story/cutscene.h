#pragma once
// Scenes that play by themselves: a list of steps, of which the current one is called once a frame.
//
//   do_dialog_cutscene({cutscene_set_player_actor(), cutscene_wait(30),
//                       cutscene_do_dialog({dialog_create("Becaw!")}), cutscene_waitfor_dialog(),
//                       [](obj_cutscene_handler& runner) {
//                         shake(3, 5);
//                         runner.cutscene_end_action();
//                       }});
//
// Each step takes at least one frame.

#include <functional>
#include <vector>

#include "engine/audio.h"
#include "engine/room.h"
#include "frame/marks.h"
#include "story/dialog.h"

struct obj_cutscene_handler;
struct obj_player;

using cutscene_step = std::function<void(obj_cutscene_handler& runner)>;

// Notes for the scenes of the attic, in which one step tells a later one what it has found
struct SceneNotes {
  double xscale = 1;     // direction in which the player looked
  Sprite spr_idle;       // the player's idle picture
  double movespeed = 3;  // of the pinball machine that the player rides
};

// Runs the steps of a scene, and goes along from room to room. Only one scene plays at a time: the runner of a second
// one destroys itself. In the forest it is the other way round: there a new scene ends the older ones (cook.cpp).
// The game cannot be paused during a scene that does not loop.
struct obj_cutscene_handler : Instance, PartOfRun, BarsPause, SceneNotes {
  KIND(obj_cutscene_handler, Instance)
  std::vector<cutscene_step> scene_info;  // all steps, given before the first frame
  std::size_t scene = 0;                  // number of the current step
  int timer = 0;                          // frames that the current step has waited
  bool loop = false;                      // begins again after the last step

  FIELDS(loop)
  obj_cutscene_handler() { persistent = true; }
  void create() override;
  void step() override;
  bool bars_pause() const override { return !loop; }
  void cutscene_end_action();  // ends the current step
};

// Begins a scene. Its runner stands at `x`, `y`, where it also makes the fade to another room.
obj_cutscene_handler& do_dialog_cutscene(std::vector<cutscene_step> steps, double x = 0, double y = 0);

// ---- Steps that are done at once ---------------------------------------------------------------

cutscene_step cutscene_set_player_pos(double x, double y);
cutscene_step cutscene_player_idleanim();
cutscene_step cutscene_set_player_actor();   // the keys no longer move the player
cutscene_step cutscene_set_player_normal();  // the keys move him again
cutscene_step cutscene_set_player_visible(bool visible);
cutscene_step cutscene_player_float(bool floats);  // a floating player does not fall

// These act on every instance of the kind: `cutscene_set_hsp(obj_player1::kind, 4)`.
cutscene_step cutscene_set_object_pos(const Kind& object, double x, double y);
cutscene_step cutscene_set_sprite(const Kind& object, Sprite sprite, double speed, double scale);
cutscene_step cutscene_image_index(const Kind& object, double frame);
cutscene_step cutscene_set_hsp(const Kind& object, double speed);
cutscene_step cutscene_set_vsp(const Kind& object, double speed);
cutscene_step cutscene_instance_create(Kind& object, double x, double y, double scale);

cutscene_step cutscene_soundeffect(audio::Sound sound);
cutscene_step cutscene_camera_shake(double magnitude, double decay);  // pixels, and how many fewer each frame
cutscene_step cutscene_do_dialog(Dialog dialog);
cutscene_step cutscene_save_game();

// ---- Steps that wait ---------------------------------------------------------------------------

cutscene_step cutscene_wait(int frames);
cutscene_step cutscene_waitfor_dialog();
cutscene_step cutscene_waitfor_sprite(const Kind& object);  // until one of them stays on its last frame
cutscene_step cutscene_check_collision(const Kind& one, const Kind& other);  // until any two of them touch
cutscene_step cutscene_player_check_ground(const Kind& player);              // until the player stands
cutscene_step cutscene_change_room(Room room);

// Each frame these cover the share `factor` of the remaining way, until they are nearly there.
cutscene_step cutscene_player_pos_lerp(double x, double y, double factor);
cutscene_step cutscene_move_actor(const Kind& object, double x, double y, double factor);
// The player walks until he is within `threshold` pixels of `x`, or stands before a wall.
cutscene_step cutscene_move_player(const Kind& player, double x, double top_speed, double threshold);
