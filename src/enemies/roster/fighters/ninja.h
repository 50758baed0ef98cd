#pragma once

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/fighters/footwork.h"

// Disguised as a delivery boy until a player comes near. Then it springs out, and nothing harms it during that leap.
// Afterwards it keeps its distance, and kicks every three seconds. An elite punches instead, and fires bullets.
struct obj_ninja : obj_baddie {
  KIND(obj_ninja, obj_baddie)
  static constexpr int strikes_from = 4, strikes_until = 14;  // frames of its kicks and punches

  bool disguised() const;
  void create() override;
  void decide() override;
  bool may_be_scared() const override { return state != states::charge && !disguised(); }
  void charge() override;  // the leap out of the disguise

 private:
  int attack_buffer = 180;  // frames until the next kick or punch
  int inv_timer = 0;        // frames for which nothing harms it
  Footwork feet{.speed = Footwork::top_speed};
  bool shot = false;  // fired in the last frame
  void wait_for(const obj_player& player);
  void spring_out(const obj_player& player);
  void fight(const obj_player& player);
  void attack();
  void fire_bullets();
  void strike(double ahead);
};
