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
  double attackspeed = 0;  // pixels a frame of the present move
  bool bodyslam = false;   // ends a run on the ceiling above the player, and drops straight down from there

  SharedMoves(Thing& body, int& state) : body(body), body_state(state) {}
  void walk_to_player();
  void start_grabdash();
  void scr_fakepepboss_grabdash();
  void scr_fakepepboss_grabthrow();
  void free_player();  // lets go of the player in its grip, if there is one
  void start_bodyslam();
  void scr_fakepepboss_jump();
  void scr_fakepepboss_freefall();
  void start_mach(int frames);  // speeds up for so many frames, and slows down then
  void scr_fakepepboss_mach2();
  void start_taunt(double vsp);
  enum Words { ring_of_words, single_word };
  void scr_fakepepboss_backbreaker(Words words);
  void take_off();         // begins the flight of a super jump
  void rise_with_force();  // dust and force around the body, in each frame of that flight
  void update_sounds();    // shared_sounds.cpp

  // Steps of a move, which only the picture tells apart
  bool winds_up_slam() const { return body.sprite == spr_fakevavazuz_bodyslamstart; }
  bool lies_after_slam() const { return body.sprite == spr_fakevavazuz_bodyslamland; }
  bool pulls_at_head() const { return body.sprite == spr_fakevavazuz_throwhead; }  // and throws it
  bool runs_headless() const { return body.sprite == spr_fakevavazuz_flailing; }

  enum Place { on_floor, up_wall, on_ceiling, down_wall };
  void show(Sprite look) const;
  bool is_liquid() const { return body.picture() <= 4; }  // in the first drawings of melting or rising
  void drip(Place place = on_floor, int pieces = 1) const;
  void splash(Place place) const;

 private:
  Thing& body;
  int& body_state;
  int grabstart = 0;           // frames of backing off until the grab
  Ref<obj_player> playerID;    // the player in its grip
  int bodyslamlandbuffer = 0;  // frames left on the floor after a slam
  Place machdir = on_floor;    // where the run is on its way round
  int machcooldown = 0;        // frames until the run slows down
  int in_flight = 0;           // frames since the last start of a super jump
  bool taunted = false;        // this taunt has sent its words
  HeldSound snd_bodyslam{"event:/sfx/fakepep/bodyslam", HeldSound::fades_out},
      snd_mach{"event:/sfx/fakepep/mach", HeldSound::fades_out},
      snd_superjump{"event:/sfx/fakepep/superjump", HeldSound::fades_out}, snd_grab{"event:/sfx/fakepep/grab"},
      snd_headoff{"event:/sfx/fakepep/headoff", HeldSound::fades_out},
      snd_flailing{"event:/sfx/fakepep/flailing", HeldSound::fades_out};

  void head_for_player(double speed, double gain);  // pixels a frame
  void seize(obj_player& player);
  void throw_player();
  void land_slam();
  void change_mach_speed();
  void run_on_floor();
  void run_on_wall(int down);  // 1: down, -1: up
  void run_on_ceiling();
  void send_words(Words words);
  void sound_super_jump() const;
  void sound_throw_of_head() const;
};
