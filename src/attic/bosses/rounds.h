#pragma once
// A fight in rounds: title cards, a bell, the player's health in points, a meter for his super attack, and a decision
// on points when nobody has fallen. A fight goes on as long as its controller exists. A room may set the number of
// rounds, and functions that run when a round starts or ends.

#include "attic/bosses/round_boss.h"
#include "attic/bosses/title_cards.h"

struct obj_bosscontrollerOLD : Instance {
  KIND(obj_bosscontrollerOLD, Instance)
  enum Stage {  // the values of `state`
    shows_cards = states::arenaintro,
    pauses = states::arenaround,  // the fighters walk to their ends, and wait for the bell
    fights = states::normal,
    shows_last_blow = states::transitioncutscene,  // a fighter has fallen, or the boss pretends to
    won = states::victory,                         // the boss is dead
    lost = states::gameover,                       // the boss has let go of the player
  };
  int state = shows_cards;
  Ref<par_boss> bossID;
  double player_hp = 1500, player_hpmax = 1500;
  double super = 0, supermax = 1000;  // the meter of the player's super attack, and its full length
  int round_count = 1, round_max = 6;
  int round_timer = 2700, round_timermax = 2700;  // frames that are left of the round, and its length
  void (*startroundfunc)() = nullptr;
  void (*endroundfunc)() = nullptr;

  void create() override;
  void step() override;
  void alarm(int which) override;
  void draw() override;
  void draw_screen() override;
  void pretend_death();  // the boss falls, and gets up again for three more rounds

 private:
  enum Alarms { scene_is_over };  // the one after the last blow
  static constexpr int pause_lasts = 180, bell_rings = 70;  // frames
  static constexpr double number_x = 480, number_y = 437;   // place of the round's number, between two rounds
  static constexpr double below_screen = 641;

  TitleCards cards;
  int intro_buffer = 300;          // frames for which the cards are still shown
  int timer_buffer = pause_lasts;  // frames until the next round begins
  int bell_buffer = 0;             // frames for which the bell still rings
  bool fakedeath = false;          // the boss only pretends to be beaten
  double fade = 1;                 // strength of the white flash
  double round_x = number_x, round_y = below_screen;  // the round's number, which rises between two rounds
  double barfill_x = 0, bg_super_y = 0;  // how far the clock's pattern and the super attack's backdrop have moved

  void run_state();

  // Before a round
  void hold_fighters_for_cards();
  void run_pause();
  void raise_number();
  void fill_clock();
  void begin_round();

  // During a round
  void fight();
  void run_clock();
  void end_round();

  // The end, in rounds_end.cpp
  void judge_fighters();
  void decide_on_points(par_boss& boss);
  void beat_player(par_boss& boss);
  void show_last_blow(const Instance& loser);
  void run_last_blow();
  bool holds_loser() const;
  void fade_flash();
  void end_fight(Stage result);  // won or lost
  void revive();
  void leave();

  // In rounds_drawing.cpp
  void draw_cards() const;
  void draw_portraits() const;
  void draw_clock() const;
  void draw_super() const;
};

void state_player_arenaround(obj_player& player);  // walks him to the nearer end of the arena, for a frame
