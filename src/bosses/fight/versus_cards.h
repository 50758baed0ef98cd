#pragma once

#include "sound/held.h"
#include "states.h"

struct Boss;
struct obj_bosscontroller;

// The versus cards before a boss fight. The shadows of the player and the boss slide in from both sides. When they
// meet, the screen turns white, and the two portraits appear.
class VersusCards {
 public:
  void begin(const obj_bosscontroller& fight);  // puts both shadows outside the screen
  void play(const obj_bosscontroller& fight);   // a frame, in which everybody in the arena is held
  bool are_over() const { return arenastate == over; }
  void draw(const obj_bosscontroller& fight) const;

 private:
  enum { player_comes, boss_comes, they_clash, cards_show, over } arenastate = player_comes;
  int arenabuffer = 0;                      // frames for which the cards still show
  int bossintrostate = states::arenaintro;  // the boss's state after the cards
  double playerx = 0, bossx = 0;            // places of the two shadows on the screen
  double whitefade = 0;                     // how white the screen is when they meet: all white from 1 on
  double introshake = 0;                    // pixels by which the cards shake
  double flamey = 0;                        // pixels that the flames behind the cards have moved
  HeldSound clash{"event:/sfx/misc/versusscreen"};

  void hold_everybody(Boss* boss);
  void slide_player_in();
  void slide_boss_in();
  void turn_white();
  void show_cards(Boss* boss);
  void draw_shadows(const obj_bosscontroller& fight) const;
  void draw_cards(const obj_bosscontroller& fight) const;
};
