#pragma once
// A totem is active while howlers dance round it, or a player skids to and fro near it. Meanwhile the clouds with the
// same `trigger` thunder.

#include <array>

#include "enemies/framework/hurtboxes.h"
#include "level/objects/piece.h"

struct obj_indiancheese;

struct obj_totem : Instance {
  KIND(obj_totem, Instance)
  FIELDS(trigger)
  int trigger = 1;
  bool active = false;
  std::array<Ref<obj_indiancheese>, 2> cheeseID;  // the howlers that dance round it
  int machslidecount = 0;                         // frames of skidding so far
  int machslidebuffer = 0;                        // frames until the skidding is forgotten
  SoundEvent snd;                                 // sounds while it is active

  void create() override;
  void step() override;
  void clean_up() override { destroy_sounds({snd}); }
  int totem_count() const;
  bool totem_empty() const { return totem_count() < std::ssize(cheeseID); }  // whether one more howler can join

 private:
  void totem_clear();
  void totem_add(obj_indiancheese& howler);
  void recruit();
  void count_skids();
};

// A cloud that comes out and throws a bolt again and again, as long as a totem with its `trigger` is active.
struct obj_totemcloud : Instance {
  KIND(obj_totemcloud, Instance)
  FIELDS(trigger, do_sound)
  static constexpr int strikes_on = 11;  // the frame of its attack in which the bolt comes
  int trigger = 1;
  bool do_sound = true;  // its thunder is heard; of several clouds, one is enough
  bool active = false;
  bool shot = false;  // this attack has made its bolt

  void create() override;
  std::string complaint() const override { return missing_partner<obj_totem>(trigger); }
  void alarm(int which) override;
  void step() override;
  void clean_up() override { destroy_sounds({snd_}); }

 private:
  SoundEvent snd_;
  void show(Sprite look) {
    sprite = look;
    frame = 0;
    frame_speed = 0.35;
  }
};

// The bolt of a cloud. It cannot be parried.
struct obj_totemthunder : Instance {
  KIND(obj_totemthunder, Instance)
  TOUCHES(obj_player)
  Ref<obj_totemcloud> cloudID;
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
};

// The howler. It is an elite unless its room says otherwise, and throws a knife.
struct obj_indiancheese : obj_baddie {
  KIND(obj_indiancheese, obj_baddie)
  Ref<obj_totem> totemID;
  int totemdir = 1;  // the side of the totem to which it is on its way: -1 or 1

  void run_state() override;
  void turn_round(bool at_ledge) override;
  bool may_rage() const override { return sprite == walkspr; }
  void rage() override;
  void charge() override;
  void head_across();  // turns to the other side of the totem

 private:
  void dance();
  void go_on_howling(double knife_rises, int knifes_team);  // the teams are those of obj_baddiehurtbox
  void be_steered();
  void jump();
  void hold_last_frame();  // where the animation would begin again
};

// The howler's knife. It flies in an arc, through everything.
struct obj_arcprojectile : obj_baddiehurtbox {
  KIND(obj_arcprojectile, obj_baddiehurtbox)
  void create() override;
  void alarm(int which) override;
  void step() override;
  bool turn_back(const Instance& parry) override;
  void clean_up() override { destroy_sounds({snd_}); }

 private:
  SoundEvent snd_;
};
