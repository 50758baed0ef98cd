#pragma once
// Runs a boss fight: first the versus cards, then the fight itself, and at last victory or defeat. A fight is on as
// long as its controller exists.

#include "bosses/fight/health_bars.h"
#include "bosses/fight/versus_cards.h"
#include "frame/marks.h"
#include "states.h"

struct obj_hpeffect;

struct obj_bosscontroller : Fight {
  KIND(obj_bosscontroller, Fight)
  enum Alarms { key_drops, flash_ends, music_starts };

  int state = states::arenaintro;  // arenaintro (the versus cards), normal (the fight), victory
  bool bossdead = false;           // the boss is gone for good, and the player celebrates

  // Set by the room
  Sprite bossspr, playerspr;  // portraits on the versus cards
  Sprite vstitle, backdrop;   // the title in front of them, and the picture behind
  Sprite boss_hpsprite;       // a pip of the boss
  PipGrid boss_grid{.x = 762};
  int boss_maxhp = 8;

  // The health of both, in pips
  int player_hp = 6, player_maxhp = 6;
  int boss_hp = 0;
  int boss_prevhp = 0;  // pips that the boss's bar shows: it gains them one by one

  obj_bosscontroller();
  void create() override;
  void room_start() override;
  void room_end() override;
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

  void start_victory();  // gives the player a hat for each pip that he has left
  static draw::Effect players_colours();  // the chef's or the prankster's, also while the rider is played
  bool is_against_copy() const;  // the chef's copy, which wears the player's colours

  // The player's bar (controller_pips.cpp)
  void lose_pips() override;
  void gain_pip(Point at);    // `at`: on the screen, for the burst
  bool has_free_gap() const;  // a gap that no flying health card will fill
  Point next_gap() const { return place_of_pip(player_hp + 1); }

 private:
  VersusCards versus_cards;
  int victory_buffer = 0;  // frames until the next pip becomes a hat

  void skip_cards();
  void scr_bosscontroller_intro();
  void scr_bosscontroller_normal();
  void scr_bosscontroller_victory();
  static bool is_chase();  // the copy's giant head chases the player through the hallway
  static int count_boss_pips();
  bool is_won() const;
  void celebrate();
  void drop_key();
  void throw_next_hat();

  // Both bars (controller_pips.cpp)
  PipEffects pip_effects;
  int boss_prevhpbuffer = 0;  // frames until the boss's bar gains the next pip
  HealthBar player_bar() const;
  HealthBar boss_bar() const;
  void draw_bars();
  void update_boss_pips();
  void lose_boss_pips();
  void gain_boss_pip();
  void lose_flying_card(obj_hpeffect& card);
  void drop_players_pip(Point at, int way);  // `way`: see `PipEffects`
  Point place_of_pip(int pip) const;         // of the player, in the room
};
