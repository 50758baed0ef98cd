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

class SharedMoves {
 public:
  void face_player();
  void drop_to_floor();

 protected:
  double attackspeed = 0;  // pixels a frame of the present move
  bool bodyslam = false;   // ends a run on the ceiling above the player, and drops straight down from there

  SharedMoves(Thing& body, int& state) : body_(body), state_(state) {}
  void walk_to_player();
  void start_grabdash();
  void scr_fakepepboss_grabdash();
  void scr_fakepepboss_grabthrow();
  void free_player();  // lets go of the player in its grip, if there is one
  void start_bodyslam();
  void scr_fakepepboss_jump();
  void scr_fakepepboss_freefall();
  void start_mach(int machcooldown);  // speeds up for so many frames, and slows down then
  void scr_fakepepboss_mach2();
  void start_taunt(double vsp);
  enum Words { ring_of_words, single_word };
  void scr_fakepepboss_backbreaker(Words words);
  void update_sounds();  // shared_sounds.cpp

  enum Place { on_floor, up_wall, on_ceiling, down_wall };
  void show(Sprite look) const;
  bool is_liquid() const;  // in the first drawings of melting or rising, in which the body drips
  void drip(Place place = on_floor, int pieces = 1) const;
  void splash(Place place) const;
  void rise_with_force(int frames) const;  // dust and force around a super jump

 private:
  Thing& body_;
  int& state_;
  int grabstart_ = 0;           // frames of backing off until the grab
  Ref<obj_player> playerID;    // the player in its grip
  int bodyslamlandbuffer_ = 0;  // frames left on the floor after a slam
  Place machdir_ = on_floor;    // where the run is on its way round
  int machcooldown_ = 0;        // frames until the run slows down
  bool taunted_ = false;        // this taunt has sent its words
  HeldSound snd_bodyslam_{"event:/sfx/fakepep/bodyslam"}, snd_mach_{"event:/sfx/fakepep/mach"},
      snd_superjump_{"event:/sfx/fakepep/superjump"}, snd_grab_{"event:/sfx/fakepep/grab"},
      snd_headoff_{"event:/sfx/fakepep/headoff"}, snd_flailing_{"event:/sfx/fakepep/flailing"};

  void seize(obj_player& player);
  void throw_player();
  void steer_at_player();
  void change_mach_speed();
  void run_on_floor();
  void run_on_wall(int down);  // 1: down, -1: up
  void run_on_ceiling();
  void send_words(Words words);
};
