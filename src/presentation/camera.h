#pragma once
// The camera: where the view looks and how it shakes. It lives on from room to room. That is why it also keeps the
// score, a level's clocks and the end of combos.
//
// Play writes these fields. In every frame the files in watchers/ act on them: view.cpp, score.cpp and clocks.cpp.
//
//   shake(3, 5);                  by 3 pixels, 5 fewer each second
//   camera->chargecamera = 0;     centres the view after the player was put into another place

#include <optional>
#include <vector>

#include "engine/world.h"

struct obj_player;

// The fields that are reset when a run ends.
struct CameraOfRun {
  enum { follows, glides } state = follows;  // it follows the player, or glides to `followtarget`
  bool lock = false;         // the view stays where it is
  Ref<Instance> targetgolf;  // kept in view together with the player
  int previousrank = 0;      // the rank that shows, 0 to 5: D, C, B, A, S, P
  bool comboend = false;     // a combo runs, whose end must still be shown
  bool ded = false;          // time was up, and what follows from that has begun
};

// The score in the corner. The camera's `alpha` is the opacity of its pizza and its number.
struct ScoreDisplay {
  double hud_posY = 0;           // moves the score up, to -300 while the player is in the room's upper left corner
  double collect_shake = 0;      // grows with each icon that lands
  double rank_scale = 1;         // a new rank is large at first
  int lastcollect = -1;          // the number that shows
  std::vector<int> color_array;  // the colour of each of its digits
};

// What the older HUD shows of the player's health.
struct HealthDisplay {
  int healthold = 8;            // the health that was seen last
  int healthshaketime = 0;      // frames for which the display still shakes
  double healthshake = 0;       // pixels
  bool playerhealthup = false;  // the last change was a gain
};

// What `camera_zoom` was last asked for. Nothing acts on it.
struct WishForZoom {
  double targetzoom = 1, max_zoom = 100;
  double zoomspd = 0.01;
};

struct obj_camera : Instance, CameraOfRun, ScoreDisplay, HealthDisplay, WishForZoom {
  KIND(obj_camera, Instance)

  double shake_mag = 0;        // strength of the shaking in pixels
  double shake_mag_acc = 0;    // pixels that it loses each frame
  double chargecamera = 0;     // how far the view looks ahead, in pixels to the right
  AnyRef followtarget;
  double followspeed = 10;     // pixels a frame on the way to `followtarget`
  double cx = 0, cy = 0;       // the middle of the view
  bool bound_camera = false;   // the view stays in the player's `cam`, a region of the level editor

  enum Alarms { clock = 1, thrown_out = 2 };  // once a second; when a fight's time is up
  void create() override;
  void room_start() override;
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
  void start_clock();  // starts to count down `global.minutes` and `global.seconds`

 private:
  int jitter_x_ = 0, jitter_y_ = 0;  // moves the score while icons land

  void place_view();  // view.cpp
  void follow(const obj_player& player);
  void look_ahead(const obj_player& player);
  void glide();
  void show_around(double left, double top);

  void watch_combo();  // score.cpp
  bool shows_score() const;
  void move_score();
  void update_score();

  void run_clocks();    // clocks.cpp
  void watch_health();  // older_hud_corner.cpp
};

void shake(double pixels, double loss_a_second);

// Only notes the wish, which the console can state: the view never zooms.
void camera_zoom(double zoom, std::optional<double> speed = {});

// A region of an edited level. While the player is in it, the view does not leave it.
struct par_camera_editor : Instance {
  KIND(par_camera_editor, Instance)
  double width = 0, height = 0;
};
