#pragma once
// Scenes that play by themselves: a list of steps, one call of one step a frame.
//
//   do_dialog_cutscene({cutscene_set_player_actor(), cutscene_wait(30),
//                       cutscene_do_dialog({dialog_create("Becaw!")}), cutscene_waitfor_dialog(),
//                       [](obj_cutscene_handler& runner) { shake(3, 5), runner.cutscene_end_action(); }});
//
// A step that has nothing to wait for still takes its frame.

#include <functional>
#include <vector>

#include "engine/audio.h"
#include "engine/room.h"
#include "frame/marks.h"
#include "level/cycle/run/run.h"
#include "story/dialog.h"

struct obj_cutscene_handler;
struct obj_player;

using cutscene_step = std::function<void(obj_cutscene_handler& runner)>;

// Goes along from room to room. One at a time, but in the forest: a newcomer is gone at once. The game cannot
// be paused while there is one that does not loop.
struct obj_cutscene_handler : Instance, PartOfRun, BarsPause {
  KIND(obj_cutscene_handler, Instance)
  std::vector<cutscene_step> scene_info;  // given by its maker before its first frame
  std::size_t scene = 0;
  int timer = 0;
  bool loop = false;
  double xscale = 1, movespeed = 3;  // what one step leaves for the next, see level_scenes.h
  Sprite spr_idle;

  FIELDS(loop)
  obj_cutscene_handler() { persistent = true; }
  void create() override;
  void step() override;
  bool bars_pause() const override { return !loop; }
  void cutscene_end_action();  // the step of the moment is done
};

obj_cutscene_handler& do_dialog_cutscene(std::vector<cutscene_step> steps, double x = 0, double y = 0);

// ---- Steps that are done at once ---------------------------------------------------------------

cutscene_step cutscene_set_player_pos(double x, double y);
cutscene_step cutscene_player_idleanim();
cutscene_step cutscene_set_player_actor();
cutscene_step cutscene_set_player_normal();
cutscene_step cutscene_set_player_visible(bool visible);
cutscene_step cutscene_player_float(bool floats);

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
cutscene_step cutscene_waitfor_sprite(const Kind& object);  // until one of them is held on its last picture
cutscene_step cutscene_check_collision(const Kind& one, const Kind& other);
cutscene_step cutscene_player_check_ground(const Kind& player);
cutscene_step cutscene_change_room(Room room);

// By that share of the remaining way each frame, until they are nearly there.
cutscene_step cutscene_player_pos_lerp(double x, double y, double factor);
cutscene_step cutscene_move_actor(const Kind& object, double x, double y, double factor);
// On foot, until he is within `threshold` of that place or stands before a wall.
cutscene_step cutscene_move_player(const Kind& player, double x, double top_speed, double threshold);
