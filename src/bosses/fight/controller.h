#pragma once
// Runs a boss fight: first the versus cards, then the fight itself, and at last victory or defeat. A fight is on as
// long as its controller exists.

#include "bosses/fight/health_bars.h"
#include "bosses/fight/versus_cards.h"
#include "frame/marks.h"
#include "states.h"

struct obj_hpeffect;
struct obj_player1;

struct obj_bosscontroller : Fight {
  KIND(obj_bosscontroller, Fight)
  enum Alarms { key_drops, flash_ends, music_starts };

  int state = states::arenaintro;  // arenaintro (the versus cards), normal (the fight), victory
  bool bossdead = false;           // the boss is gone for good, and the player celebrates

  // Set by the room
  Sprite bossspr, playerspr;  // portraits on the versus cards
  Sprite vstitle, backdrop;   // and what is in front of them and behind
  Sprite boss_hpsprite;       // a pip of the boss
  PipGrid boss_grid{.x = 762};
  int boss_maxhp = 8;

  PipGrid player_grid{.columnmax = 3, .x = 64};
  int player_hp = 6, player_maxhp = 6;
  int boss_hp = 0;      // pips that the boss has left
  int boss_prevhp = 0;  // pips that its bar shows

  obj_bosscontroller();
  void create() override;
  void room_start() override;
  void room_end() override;
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

  void skip_cards();
  void start_victory();  // gives the player a hat for each pip that he has left
  static draw::Effect players_colours();
  bool is_against_copy() const;  // the chef's copy, which wears the player's colours

  // The player's bar (health_bars.cpp)
  void lose_pips() override;
  void gain_pip(Point at);    // `at`: on the screen, for the burst
  bool has_free_gap() const;  // a gap that no flying health card will fill
  Point next_gap() const;     // place of the first gap, in the room

 private:
  VersusCards cards_;
  int victory_buffer_ = 0;  // frames until the next pip becomes a hat

  void scr_bosscontroller_intro();
  void scr_bosscontroller_normal();
  void scr_bosscontroller_victory();
  static void start_fight_music();
  int scr_boss_hp() const;
  bool is_won() const;
  void celebrate();
  void drop_key();
  void throw_next_hat();

  // Both bars (health_bars.cpp)
  PipEffects pip_effects_;
  int boss_prevhpbuffer_ = 0;  // frames until the boss's bar gains the next pip
  void follow_bar();           // lets the boss's bar show what has changed
  void lose_boss_pips();
  void gain_boss_pip();
  void lose_flying_card(obj_hpeffect& card);
  void drop_players_pip(Point at, int way);  // `way`: see `PipEffects`
  PipGrid boss_grid_here() const;            // on a screen of this width
  draw::Effect boss_colours(int layer) const;
  void draw_bars() const;
};
