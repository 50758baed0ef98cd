#pragma once
// The camera: where the view looks and how it shakes. Play writes these fields, and watchers/view.cpp acts on them in
// every frame.
//
//   shake(3, 5);      by 3 pixels, 5 fewer each second
//   centre_view();    after the player was put into another place
//
// The camera lives on from room to room. That is why it also carries the score, see score_display.h, and runs the clock
// of a level.

#include <optional>

#include "engine/world.h"
#include "presentation/hud/score_display.h"

struct obj_player;

// The fields that are reset when a run ends.
struct CameraOfRun {
  enum { follows, glides } state = follows;  // it follows the player, or glides to `followtarget`
  bool lock = false;         // the view stays where it is
  Ref<Instance> targetgolf;  // kept in view together with the player
  int previousrank = 0;      // the rank that shows, 0 to 5: D, C, B, A, S, P
  bool comboend = false;     // a combo runs, whose end must still be shown
  bool ded = false;          // the level's clock has come to 0:00 and stopped
};

// What `camera_zoom` was last asked for. Nothing acts on it.
struct WishForZoom {
  double targetzoom = 1, max_zoom = 100;
  double zoomspd = 0.01;
};

struct obj_camera : Instance, CameraOfRun, ScoreDisplay, HealthDisplay, WishForZoom {
  KIND(obj_camera, Instance)

  double shake_mag = 0;        // strength of the shaking in pixels
  double shake_mag_acc = 0;    // pixels that it loses each frame: a sixtieth of what `shake` is given
  double chargecamera = 0;     // how far the view looks ahead, in pixels to the right
  AnyRef followtarget;         // what the view looks at while `state` is `glides`
  double followspeed = 10;     // pixels a frame on the way to `followtarget`
  bool bound_camera = false;   // the view stays in the player's `cam`, a region of the level editor

  // `clock` ticks once a second. `thrown_out` rings when the time of a fight is up.
  enum Alarms { clock = 1, thrown_out = 2 };
  void create() override;
  void room_start() override;
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
  void start_clock(int until_first_tick = 60);  // frames. Counts down `global.minutes` and `global.seconds`

 private:
  double cx = 0, cy = 0;  // the middle of the view
  void place_view();      // watchers/view.cpp
  void follow(const obj_player& player);
  void glide();

  void run_clocks();    // watchers/clocks.cpp
  void watch_combo();   // watchers/score.cpp
  void update_score();
};

void shake(double pixels, double loss_a_second);
void centre_view();  // looks at the player at once, no longer ahead of him
void show_around(double x, double y, double shake = 0);  // for a scene that has locked the camera

// Only notes the wish, which the console can state: the view never zooms.
void camera_zoom(double zoom, std::optional<double> speed = {});

// A region of an edited level. While the player is in it, the view does not leave it.
struct par_camera_editor : Instance {
  KIND(par_camera_editor, Instance)
  double width = 0, height = 0;
};
