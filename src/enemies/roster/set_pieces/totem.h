#pragma once
// A totem is active while howlers (obj_indiancheese) dance round it, or a player skids to and fro near it. Meanwhile
// the clouds with the same `trigger` thunder.

#include <array>
#include <string>

#include "level/objects/partners.h"
#include "player/core/player.h"
#include "sound/held.h"

struct obj_indiancheese;

struct obj_totem : Instance {
  KIND(obj_totem, Instance)
  FIELDS(trigger)
  int trigger = 1;
  bool active = false;
  std::array<Ref<obj_indiancheese>, 2> cheeseID;  // the howlers that dance round it
  int machslidecount = 0;                         // frames of skidding so far
  int machslidebuffer = 0;                        // frames until the skidding is forgotten

  void create() override;
  void step() override;
  int totem_count() const;  // how many howlers dance

 private:
  HeldSound snd{"event:/sfx/enemies/tribaldance"};
  bool has_room() const { return totem_count() < std::ssize(cheeseID); }  // for one more howler
  void totem_clear();  // forgets howlers that no longer dance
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
  bool active = false;   // has come out

  void create() override;
  std::string complaint() const override { return missing_partner<obj_totem>(trigger); }
  void attack_after(int frames) { if (active) alarms[next_attack] = frames; }
  void alarm(int which) override;
  void step() override;

 private:
  enum Alarms { next_attack };
  bool shot = false;  // this attack has made its bolt
  HeldSound snd{"event:/sfx/misc/thundercloud"};
  void show(Sprite look) { Instance::show(look); frame_speed = 0.35; }
  void come_or_go();
  void strike();
  void end_animation();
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

 private:
  enum Alarms { ends };
};
