// "Hay Day": a farm that vegetables run, on the day of its show. The chef has their prize hen on his hat.

#include <algorithm>
#include <cmath>
#include <numbers>

#include "frame/room_facts.h"
#include "global.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/movers/launchers.h"
#include "menus/achievements/rules.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sound/events.h"
#include "sprites.h"
#include "transformations/hen.h"

// The sails turn inside the mill. A fork takes whoever comes near, carries him round to the left, and throws him up.
struct MillSails : Instance {
  KIND(MillSails, Instance)
  void create() override {
    sprite = sprite_named("spr_farm_sails");
    frame_speed = 0;
    depth = 120;
  }
  void step() override {
    auto* player = first<obj_player1>();
    const double off = player ? std::hypot(player->x - x, player->y - y) : reach + 1;
    if (off > reach || player->is(traits::out_of_play)) {
      rides_ = threw_ = false;
      angle -= 1;
    } else if (!threw_) {
      if (!rides_) take(*player);
      carry(*player);
    }
  }

 private:
  static constexpr double reach = 236, grip = 220, left = 180;  // grip: he stands on the floor below the hub

  void take(const obj_player1& player) {
    rides_ = true;
    bearing_ = std::atan2(player.y - y, player.x - x) * 180 / std::numbers::pi;
    sound_event_one_shot_3d("event:/sfx/misc/pepbotkick", x, y);
    make<obj_bangeffect>(player.x, player.y);
  }

  void carry(obj_player1& player) {
    bearing_ = std::min(bearing_ + 6, left);
    angle = -bearing_;  // a fork is where he is
    player.x = x + grip * std::cos(bearing_ * std::numbers::pi / 180);
    player.y = y + grip * std::sin(bearing_ * std::numbers::pi / 180);
    player.hsp = player.movespeed = player.vsp = 0;
    player.grounded = false;
    if (bearing_ < left) return;
    threw_ = true;
    player.vsp = -31;
    player.jumpstop = true;
    make<obj_speedlinesup>(player.x, player.y).playerid = player;
    sound_event_one_shot_3d("event:/sfx/misc/superspring", player.x, player.y);
  }

  double bearing_ = 0;  // of whom it carries: clockwise, from the right
  bool rides_ = false, threw_ = false;
};
DEFINE_KIND(MillSails)

// Nobody climbs a wall with a hen: the way back is run without her, and the pad that takes her points the other way.
static void start_any() {
  if (!global.panic) return;
  destroy_all<obj_well>();
  destroy_all<obj_dashpad>();
}

// Blocks hide all three portals; what is left of the rule is that they stand open.
static void start_farm_2() {
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = room_named("farm_12");
  if (secret_rules_are_due()) secret_add(nullptr, [](obj_secretmanager&) { secret_open_portal(0); });
}

static void start_mill() { make<MillSails>(2240, 1238); }

// ---- Its achievements ---------------------------------------------------------------------------

static bool taunted_away_on_the_farm(const notification& gone) {
  const auto* player = first<obj_player1>();
  const std::string letters = facts_of(gone.told<Room>(1)).letters;
  return player && player->state == states::backbreaker && (letters == "farm" || letters == "farmb");
}

static bool hen_unharmed(achievement_record& self, const notification& news) {
  if (news.type == Notice::player_hurt || news.type == Notice::fell_out_of_room)
    if (traits_of(news.told<double>(1)) & traits::with_hen) self.counter("f3_hurted") = true;
  return ends_level(self, news) && !self.counter("f3_hurted");
}

static SheetOfDeeds farm_deeds() {
  using enum Notice;
  return {spr_achievement_farm,
          {{2, count_to(3, "f1_count", anywhere({watched_enemy_gone, taunted_away_on_the_farm}))},
           {1, at_once(anywhere({duva_block_broken}))},
           {0, {.counters = {"f3_hurted"}, .hears = hen_unharmed}}}};
}

DEFINE_LEVEL(farm, .first_room = "farm_2", .srank = 19000, .television = 7,
             .music = {"event:/music/w2/farm", "event:/music/w2/farmsecret",
                       {{"farm_2", 0}, {"farm_6", 0}, {"farm_9", 1}}},
             .pillars = {{"farm_12", 90}}, .deeds = farm_deeds, .every_room = start_any,
             .scripts = {{"farm_2", start_farm_2}, {"farm_8", start_mill}})
