#pragma once
// The copy of the player, who guards the fourth floor. Two blows bring it down, and then it lies there until it is
// grabbed. In the first phase it melts after each hit, and clones answer for it. At last it is gone, and a wall with
// it: behind that something larger has risen (chase.h).

#include "bosses/floor/boss.h"
#include "bosses/floor/clones.h"

struct obj_fakepepboss : Boss, Dough {
  KIND(obj_fakepepboss, Boss)
  bool miniflash = false;  // blinks while it walks

  obj_fakepepboss();
  void create() override;
  std::string complaint() const override;
  void room_start() override;
  void step() override;
  void alarm(int which) override;
  void run_state() override;
  void watch() override;
  void decide() override;
  bool open() const override { return visible && state == states::stun && !thrown && !savedthrown; }
  bool hurts() const override;
  void touch(obj_player& player) override;
  void recoil() override;
  void scr_enemy_hit() override;
  Sprite stunned_look() const override;
  void arenaintro() override;
  void clean_up() override;
  void draw_over(double shown_y, const draw::Look& look) const override;

 private:
  bool formed_ = true;     // or a puddle
  int subhp_ = 1;          // blows that it takes before one brings it down
  int staggerbuffer_ = 0;  // frames until the next blow is felt,
  int flashbuffer_ = 0;    // and left of its flash
  int deformed_timer_ = 0;     // until it rises again
  int deformed_cooldown_ = 0;  // until the next clones
  std::size_t currentprojectile_ = 0;
  std::array<int, 6> emptyspots_{};  // in the rows of rockets
  int superjumpbounce_ = 0, flight_ = 0;
  Ref<obj_fakepephead> headID_;
  AnyRef hitboxID_;  // of its rocket
  int steps_ = 0;

  void show(Sprite look) { Dough::show(look); }
  void scr_fakepepboss_walk();
  void start_attack();
  void scr_fakepepboss_deformed();
  void reform();
  void scr_fakepepboss_staggered();
  void scr_fakepepboss_Sjumpprep();
  void scr_fakepepboss_Sjump();
  void scr_fakepepboss_throwing();
  void scr_fakepepboss_do_projectiles(int row);
  bool feels_blows() const;
  void feel_blow(obj_player& player);
  void change_phase();
};
