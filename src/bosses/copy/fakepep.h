#pragma once
// The copy of the chef, which guards the fourth floor. Two blows bring it down, and it lies there until the player
// grabs it. In the first phase it melts after each hit, and sends clones until it rises again. When it is beaten a wall
// breaks, and a giant head chases the player (chase.h).

#include "bosses/copy/heads.h"
#include "bosses/copy/shared_moves.h"
#include "bosses/fight/boss.h"

// The copy of the chef. It inherits from `SharedMoves` the moves that it shares with its clones.
struct obj_fakepepboss : Boss, SharedMoves {
  KIND(obj_fakepepboss, Boss)

  obj_fakepepboss();
  void create() override;
  std::string complaint() const override;
  void room_start() override;
  void step() override;
  void alarm(int which) override;
  void run_state() override;
  void watch() override;
  bool open() const override { return visible && awaits_grab(); }
  bool hurts() const override;
  void touch(obj_player& player) override;
  void recoil() override;
  void scr_enemy_hit() override;
  Sprite stunned_look() const override;
  void arenaintro() override;
  void clean_up() override;
  void draw_over(double shown_y, const draw::Look& look) const override;

 private:
  // ---- Every frame, and the choice of a move (fakepep.cpp) --------------------------------------
  bool formed = true;      // false from a hit of the first phase on, until the copy has melted and rises again
  int age = 0;             // frames since it appeared
  bool miniflash = false;  // lit in this frame: the copy blinks while it walks, five frames in fifteen

  void lie_still();
  bool leaves_red_copies() const;
  void blink_on_foot();
  void scr_fakepepboss_walk();
  void start_attack();

  // ---- The moves that its clones lack (fakepep_moves.cpp) ---------------------------------------
  enum { up = -1, down = 1 } superjumpdir = up;
  int superjumpbounce = 0;      // turns left in the super jump
  AnyRef hitboxID;              // hitbox of the super jump
  Ref<obj_fakepephead> headID;  // the head that the copy has thrown

  void start_super_jump();
  bool strikes_in_super_jump() const;
  void scr_fakepepboss_Sjumpprep();
  void scr_fakepepboss_Sjump();
  void end_leap();
  void bounce_back();
  void scr_fakepepboss_throwing();
  void throw_own_head();
  void run_to_head();

  // ---- Its clones, and how it melts (fakepep_clones.cpp) ----------------------------------------
  int deformed_timer = 0;             // frames until the copy stops sending clones and rises again
  int deformed_cooldown = 0;          // frames until the next clones
  std::size_t currentprojectile = 0;  // index of the next clones in their list
  std::array<int, 6> gaps{};          // place of the gap in each of the rows of clones that jump together

  void plan_clones();
  void scr_fakepepboss_do_projectiles(int after_hits);  // sends the next of the clones that follow so many hits
  bool next_clone_throws_head() const;
  void keep_sending_clones();
  void hush_clones() const;
  void melt();
  void scr_fakepepboss_deformed();
  void lie_melted();
  void reform();

  // ---- Blows (fakepep_blows.cpp) ----------------------------------------------------------------
  static constexpr double birdless = 100;  // frames of the longest stun without birds over the copy
  int subhp = 1;                           // blows that still only stagger the copy. The next one brings it down
  int staggerbuffer = 0;                   // frames until the copy can be struck again

  bool feels_blows() const;
  void feel_blow(obj_player& player);
  void be_staggered(int way);
  void scr_fakepepboss_staggered();
  void fade_after_blow();
  void be_brought_down(int way);

  void change_phase();  // fakepep_scenes.cpp
};
