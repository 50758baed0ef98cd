#pragma once
// A totem wakes while howlers dance round it, or a player skids to and fro. Clouds of its number then thunder.

#include <array>

#include "enemies/framework/hurtboxes.h"
#include "level/objects/piece.h"

struct obj_indiancheese;

struct obj_totem : Instance {
  KIND(obj_totem, Instance)
  FIELDS(trigger)
  int trigger = 1;
  bool active = false;
  std::array<Ref<obj_indiancheese>, 2> cheeseID;
  int machslidecount = 0;   // frames of skidding so far
  int machslidebuffer = 0;  // and until they are forgotten
  SoundEvent snd;           // sounds while it is active

  void create() override;
  void step() override;
  void clean_up() override { destroy_sounds({snd}); }
  int totem_count() const;
  bool totem_empty() const { return totem_count() < std::ssize(cheeseID); }  // there is room for one more

 private:
  void totem_clear();
  void totem_add(obj_indiancheese& cheese);
  void recruit();
  void count_skids();
};

struct obj_totemcloud : Instance {
  KIND(obj_totemcloud, Instance)
  FIELDS(trigger, do_sound)
  static constexpr int strikes_on = 11;
  int trigger = 1;
  bool do_sound = true;  // one of several is enough
  bool active = false;
  bool shot = false;

  void create() override;
  std::string complaint() const override { return missing_partner<obj_totem>(trigger); }
  void alarm(int which) override;
  void step() override;
  void clean_up() override { destroy_sounds({snd_}); }

 private:
  SoundEvent snd_;
  void show(Sprite look) { sprite = look, frame = 0, frame_speed = 0.35; }
};

// No parry turns it.
struct obj_totemthunder : Instance {
  KIND(obj_totemthunder, Instance)
  TOUCHES(obj_player)
  Ref<obj_totemcloud> cloudID;
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
};

// The howler. He is an elite unless his room says otherwise, and throws his knife.
struct obj_indiancheese : obj_baddie {
  KIND(obj_indiancheese, obj_baddie)
  Ref<obj_totem> totemID;
  int totemdir = 1;  // the side of it to which he is on his way

  void run_state() override;
  void turn_round(bool at_ledge) override;
  bool may_rage() const override { return sprite == walkspr; }
  void rage() override;
  void charge() override;
  void head_across();  // the totem

 private:
  void dance();
  void howl(double rise, int team);
  void be_steered();
};

// His knife flies in an arc, through everything.
struct obj_arcprojectile : obj_baddiehurtbox {
  KIND(obj_arcprojectile, obj_baddiehurtbox)
  void create() override;
  void alarm(int which) override;
  void step() override;
  bool turn_back(const Instance&) override { return vsp = -7, turn_round(*this); }
  void clean_up() override { destroy_sounds({snd_}); }

 private:
  SoundEvent snd_;
};
