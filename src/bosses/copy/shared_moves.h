#pragma once
// The moves that the copy and its clones share: exaggerated moves of the chef.
//
//   struct obj_fakepepclone : MiddleGround, SharedMoves { obj_fakepepclone() : SharedMoves(*this, state) {} };
//
// The copy is a boss and a clone is not, so this is no kind of its own: it moves their bodies from outside. Each `scr_`
// function is one frame of a move, and sets states::walk when the move is over.

#include "frame/thing.h"
#include "player/core/player.h"
#include "sound/held.h"
#include "sprites.h"

class SharedMoves {
 public:
  void face_player();
  void drop_to_floor();

 protected:
  SharedMoves(Thing& body, int& state) : body(body), body_state(state) {}

  // Every frame
  void walk_to_player();
  void follow_state();  // after the state's script: sets its gravity, and frees the player once the grab is over
  bool dashes() const { return body_state == states::grabdash || runs_at(10); }  // fast enough to leave red copies
  void update_sounds();  // shared_sounds.cpp

  // Each move is a state. Its steps are told apart by the picture.

  // The grab
  void start_grabdash();
  void scr_fakepepboss_grabdash();
  void scr_fakepepboss_grabthrow();
  void free_player();  // lets go of the player in its grip, if there is one

  // The body slam
  void start_bodyslam();
  bool winds_up_slam() const { return body.sprite == spr_fakevavazuz_bodyslamstart; }
  void scr_fakepepboss_jump();
  void scr_fakepepboss_freefall();
  bool lies_after_slam() const { return body.sprite == spr_fakevavazuz_bodyslamland; }

  // The run over the floor, the walls and the ceiling
  enum Place { on_floor, up_wall, on_ceiling, down_wall };  // in the order of the run
  struct Run {
    double speed;               // pixels a frame at the start
    int speeds_up_for;          // frames, after which the run slows down
    bool ends_in_slam = false;  // the body drops from the ceiling as soon as it is above the player
  };
  void start_mach(const Run& run);
  void scr_fakepepboss_mach2();
  bool runs_at(double speed) const { return body_state == states::mach2 && attackspeed >= speed; }

  // The taunt
  enum Words { ring_of_words, single_word };
  void start_taunt(double vsp);
  void scr_fakepepboss_backbreaker(Words words);

  // The throw of the head, and the run without it
  void start_head_throw();
  bool pulls_at_head() const { return body.sprite == spr_fakevavazuz_throwhead; }  // until the throw is over
  bool lets_go_of_head() const { return body.picture() >= 32; }  // in the last drawings of the throw
  void start_headless_run();
  bool runs_headless() const { return body.sprite == spr_fakevavazuz_flailing; }
  // Whether the copy's run to its head has been fast enough to hurt. That lasts until the head is on again.
  bool races_for_head() const { return body_state == states::throwing && attackspeed > 4; }
  bool flail(double gain, double top_speed);  // runs headless for a frame. Returns false at a wall

  // The super jump
  void take_off();     // begins the flight
  void show_flight();  // dust, red copies and waves of force, in each frame of the flight

  // Drops and splashes, because the body is liquid
  bool is_liquid() const { return body.picture() <= 4; }  // in the first drawings of melting or rising
  void drip(Place place = on_floor, int pieces = 1) const;
  void splash(Place place) const;

 private:
  Thing& body;
  int& body_state;
  double attackspeed = 0;      // pixels a frame of the present move
  int grabstart = 0;           // frames of backing off until the grab
  Ref<obj_player> playerID;    // the player in its grip
  int bodyslamlandbuffer = 0;  // frames left on the floor after a slam
  Place machdir = on_floor;    // where the run is on its way round
  int machcooldown = 0;        // frames until the run slows down
  bool bodyslam = false;       // the run ends in a slam: see `Run`
  int in_flight = 0;           // frames since the last start of a super jump
  bool taunted = false;        // this taunt has sent its words
  HeldSound snd_bodyslam{"event:/sfx/fakepep/bodyslam", HeldSound::fades_out},
      snd_mach{"event:/sfx/fakepep/mach", HeldSound::fades_out},
      snd_superjump{"event:/sfx/fakepep/superjump", HeldSound::fades_out}, snd_grab{"event:/sfx/fakepep/grab"},
      snd_headoff{"event:/sfx/fakepep/headoff", HeldSound::fades_out},
      snd_flailing{"event:/sfx/fakepep/flailing", HeldSound::fades_out};

  void head_for_player(double speed, double gain);  // pixels a frame
  void back_off();
  void seize(obj_player& player);
  void throw_player();
  void prepare_leap();
  void land_slam();
  void lie_on_floor();
  void change_mach_speed();
  void run_on_floor();
  void run_on_wall(int down);  // 1: down, -1: up
  void run_on_ceiling();
  void send_words(Words words);
  void sound_super_jump() const;
  void sound_throw_of_head() const;
};
