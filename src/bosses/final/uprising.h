#pragma once
// The scene between the round with the revolver and the return of the guards. The keeper of the clock gets up, pulls
// the four guards out of the floor, and throws them into the arena. The chef screams. Three of them run away, and the
// chef charges at the painter, who is too slow.

#include "bosses/final/keepers_steps.h"
#include "frame/marks.h"
#include "sound/held.h"

struct obj_player;

// A guard whom the keeper throws through the air, and who lands on his feet.
struct obj_zerodizazp3_prop : Thing {
  KIND(obj_zerodizazp3_prop, Thing)
  int who = 0;                // index in `guards` (uprising.cpp)
  bool start = false;         // has landed. The scene goes on once all four have
  bool use_collision = true;  // false: runs off, through the floor
  obj_zerodizazp3_prop();
  void appear_as(int guard);  // index in `guards`
  void be_thrown();
  void step() override;
  void alarm(int which) override;
  void draw() override;
  void run_off();

 private:
  enum Alarms { next_spark };
  void go_on_running_off();
  void land();
};

// The keeper, who directs the scene
struct obj_zerodizazboss_p3intro : Thing, BarsPause {
  KIND(obj_zerodizazboss_p3intro, Thing)
  void create() override;
  void begin_step() override;
  void end_step() override;
  void draw_screen() override;

 private:
  // The steps of the scene, in order
  enum Scene {
    lies,             // the keeper on the floor
    stirs,
    recovers,
    walks,            // to the wall
    fishes,           // reaches for the next guard
    lifts,            // pulls him out of the floor
    throws,
    gathers,          // waits until all guards stand
    laughs,
    player_stares,
    player_screams,
    player_charges,   // at the painter
    zooms,            // the view closes in on the two
    darkens
  };
  Scene introstate = lies;
  int introbuffer = 0;       // frames left of the step
  bool has_sounded = false;  // the step has had its sound or scream
  int next_guard = 0;        // index in `guards`
  double camzoom = 1;        // share of the view that is shown
  KeepersSteps steps;
  HeldSound snd_spin{"event:/sfx/zadivadaz/spin"}, snd_laugh{"event:/sfx/voice/zadivadaz"};
  Ref<obj_zerodizazp3_prop> propID;       // the guard in the keeper's hand
  Ref<obj_zerodizazp3_prop> dizirozadid;  // the painter, who is too slow to escape

  void go_to(Scene next, int frames = 0);               // `frames`: for `introbuffer`
  void go_to(Scene next, Sprite look, int frames = 0);  // shows another picture, too
  bool time_is_up() const { return introbuffer == 0; }

  // A frame of each step
  void lie();
  void stir();
  void recover(obj_player& player);
  void walk();
  void fish();
  void lift_guard();
  void finish_throw();
  void wait_for_guards();
  void laugh(obj_player& player);
  void let_player_stare(obj_player& player);
  void let_player_scream(obj_player& player);
  void let_player_charge(obj_player& player);
  void zoom_in_on(obj_player& player);
  void darken(obj_player& player);

  // What happens once between them
  void make_guard();
  void frighten_all();
  void let_player_leap(obj_player& player);
};
