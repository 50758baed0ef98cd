#pragma once
// Runs a boss fight, in this order: the versus cards (versus_cards.cpp), the fight with both health bars
// (health_bars.cpp), and victory or defeat. A fight is on as long as its controller exists. The room sets the pictures
// and the size of the boss's bar (rooms/current/bosses.cpp).

#include <optional>
#include <vector>

#include "engine/draw.h"
#include "frame/marks.h"
#include "states.h"

struct Boss;
struct obj_player;

// A health bar: rows of pips, in layers that lie on each other. The first pip is number 1.
struct PipGrid {
  int rowmax = 2, columnmax = 4;
  double x = 0, y = 50;  // place of the first pip, on a screen of 960 x 540
  static constexpr double xpad = 44, ypad = 42;

  int slots() const { return rowmax * columnmax; }
};
// Place of pip `n` on the screen, or nothing if a bar with this capacity has no layer for it.
std::optional<Point> scr_bosscontroller_get_health_pos(int n, const PipGrid& grid, int capacity);

struct obj_bosscontroller : Fight {
  KIND(obj_bosscontroller, Fight)
  enum Alarms { key_drops, flash_ends, music_starts };

  int state = states::arenaintro;  // arenaintro (the versus cards), normal (the fight), victory
  bool bossdead = false;           // the boss is gone for good, and the player celebrates

  // Set by the room
  Sprite bossspr, playerspr, vstitle, backdrop, boss_hpsprite;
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

  // The player's bar
  void lose_pips() override;
  void gain_pip(Point at);
  bool has_free_gap() const;  // a gap that no flying health card will fill
  Point next_gap() const;     // place of the first gap, in the room

 private:
  int scr_boss_hp() const;
  void scr_bosscontroller_normal();
  void scr_bosscontroller_victory();
  bool is_won() const;
  bool is_against_copy() const;  // of the player, which wears his colours
  void celebrate();
  void drop_key();
  static void start_fight_music();
  static draw::Effect players_colours();
  int victory_buffer_ = 0;  // frames until the next pip becomes a hat

  // ---- The versus cards --------------------------------------------------------------------------
  enum { player_comes, boss_comes, they_clash, cards_show } arenastate_ = player_comes;  // their step
  int arenabuffer_ = 0;                      // frames for which the cards still show
  int bossintrostate_ = states::arenaintro;  // the boss's state after the cards
  double playerx_ = 0, bossx_ = 0;           // places of the two shadows on the screen
  double whitefade_ = 0;                     // how white the screen is when they meet: 1 is all white
  double introshake_ = 0;                    // pixels by which the cards shake
  double flamey_ = 0;                        // pixels that the flames behind the cards have moved
  void scr_bosscontroller_intro();
  void slide_player_in();
  void slide_boss_in();
  void turn_white();
  void show_cards();
  void hold_everybody();
  void release_boss();
  void draw_shadows() const;
  void draw_cards() const;

  // ---- The health bars ---------------------------------------------------------------------------
  // A pip that falls off a bar, or a burst where a pip appears. Its place is on the screen.
  struct boss_hud_particle {
    Sprite sprite;
    double frame = 0, x = 0, y = 0, hsp = 0, vsp = 0;
    draw::Effect effect{};
    bool falls = false;
    void move();
    bool is_over() const;
  };
  std::vector<boss_hud_particle> particlelist_;
  int boss_prevhpbuffer_ = 0;  // frames until the boss's bar gains the next pip
  void follow_bar();
  PipGrid boss_grid_here() const;
  draw::Effect boss_colours(int layer) const;
  void scr_bosscontroller_particle_hp(Sprite pip, Point at, int way, const draw::Effect& colours);  // one that falls
  void scr_bosscontroller_particle_anim(Point at);                                                  // a burst
  void draw_bars() const;
  void play_particles();  // moves and draws them: they stand still while the bars are hidden
};
