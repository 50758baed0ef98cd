#pragma once
// Where the view looks and how it shakes; beside that the score, a level's clocks and the end of combos.
//
// Play writes these fields; watchers/view.cpp and watchers/score.cpp act on them in every frame.
//
//   shake(3, 5);                  by 3 pixels, 5 fewer each second
//   camera->chargecamera = 0;     whoever places the player lets the view arrive centred

#include <vector>

#include "engine/world.h"

struct obj_player;

// Forgotten when a run ends.
struct CameraOfRun {
  enum { follows, glides } state = follows;  // the player, or on its way to `followtarget`
  bool lock = false;         // stays where it is
  Ref<Instance> targetgolf;  // is to be seen together with the player
  int previousrank = 0;      // D, C, B, A, S, P
  bool comboend = false;     // a combo runs, and will end
  bool ded = false;          // the clock has run out
};

struct obj_camera : Instance, CameraOfRun {
  KIND(obj_camera, Instance)

  // The view
  double shake_mag = 0, shake_mag_acc = 0;  // pixels, and how many fewer each frame
  double chargecamera = 0;     // how far it looks ahead, to the right
  AnyRef followtarget;
  double followspeed = 10;
  double cx = 0, cy = 0;       // the middle of the view
  bool bound_camera = false;   // held in a region of the level editor
  double targetzoom = 1, max_zoom = 100, zoomspd = 0.01;  // written down, and no more

  // The score, see score.cpp
  double alpha = 1;           // of its pizza and its number
  double hud_posY = 0;        // moves the score up, to -300 while the player is in the upper left corner of the room
  double collect_shake = 0;   // grows with each icon that lands
  double rank_scale = 1;
  int lastcollect = -1;       // the number that shows
  std::vector<int> color_array;  // and the colour of each digit

  // What the older HUD shows of the player's health
  int healthold = 8, healthshaketime = 0;
  double healthshake = 0;
  bool playerhealthup = false;

  enum Alarms { clock = 1, thrown_out = 2 };  // once a second; and when a fight's time is up
  void create() override;
  void room_start() override;
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
  void start_clock();  // that counts down `global.minutes` and `global.seconds`

 private:
  int jitter_x_ = 0, jitter_y_ = 0;

  void show_score();
  void place_view();
  void look_ahead(const obj_player& player);
  void follow(const obj_player& player);
  void glide();
  void show_around(double left, double top);
  int shaken() const;

  void watch_health();
  void run_clocks();
  void tick();
  void throw_out_players();
  bool shows_score() const;
  void count_score();
  void end_combo();
};

void shake(double pixels, double fewer_each_second);

void camera_zoom(double zoom, std::optional<double> speed = {});  // where it goes, and how fast

// A part of an edited level that the camera does not leave.
struct par_camera_editor : Instance {
  KIND(par_camera_editor, Instance)
  double width = 0, height = 0;
};
