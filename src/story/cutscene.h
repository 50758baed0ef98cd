#pragma once
// Scenes that play by themselves: a list of steps, of which the current one is called once a frame.
//
//   do_dialog_cutscene({cutscene_wait(30), cutscene_set_hsp(obj_player1::kind, 4),
//                       [](obj_cutscene_handler& runner) {
//                         shake(3, 5);
//                         runner.cutscene_end_action();
//                       }});
//
// Each step takes at least one frame.

#include <functional>
#include <vector>

#include "frame/marks.h"

struct obj_cutscene_handler;

using cutscene_step = std::function<void(obj_cutscene_handler& runner)>;

// Runs the steps of a scene, and goes along from room to room. Only one scene plays at a time: the runner of a second
// one destroys itself. In the forest it is the other way round: there a new scene ends the older ones (cook.cpp).
// The game cannot be paused during a scene that does not loop.
struct obj_cutscene_handler : Instance, PartOfRun, BarsPause {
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

// These act on every instance of the kind.
cutscene_step cutscene_set_sprite(const Kind& object, Sprite sprite, double speed, double scale);
cutscene_step cutscene_set_hsp(const Kind& object, double speed);

// ---- Steps that wait ---------------------------------------------------------------------------

cutscene_step cutscene_wait(int frames);
cutscene_step cutscene_check_collision(const Kind& one, const Kind& other);  // until any two of them touch
// An actor covers the share `factor` of the remaining way each frame, until it is nearly there.
cutscene_step cutscene_move_actor(const Kind& object, double x, double y, double factor);
// The player walks until he is within `threshold` pixels of `x`, or stands before a wall.
cutscene_step cutscene_move_player(const Kind& player, double x, double top_speed, double threshold);
