// "Last Round": a saloon where a horse takes every bet. A race or a clock to a room, and the street home over the
// roofs.

#include <cmath>
#include <iterator>

#include "enemies/roster/throwers/throwers.h"
#include "engine/draw.h"
#include "frame/languages.h"
#include "global.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/bottles.h"
#include "level/objects/blocks/timedgate.h"
#include "menus/achievements/rules.h"
#include "player/core/player.h"
#include "sound/events.h"
#include "sprites.h"

// The last rancher of the street counts to ten before he shoots. He leaves out most of it.
struct Duel : Instance {
  KIND(Duel, Instance)
  void create() override {
    depth = -100;
    for (auto& rancher : all<obj_rancher>())
      if (!rival_ || rancher.x > rival_->x) rival_ = rancher;
  }
  void step() override {
    const auto* player = first<obj_player1>();
    if (!rival_ || rival_->state != states::walk || !player) return remove(*this);
    if (frames_ == 0 && (std::abs(player->x - rival_->x) > 480 || std::abs(player->y - rival_->y) > 200)) return;
    if (frames_ % beat == 0) sound_event_one_shot_3d("event:/sfx/misc/bossdefeattonk", rival_->x, rival_->y);
    rival_->bombreset = 2;
    if (++frames_ == beat * std::ssize(numbers)) remove(*this);
  }
  void draw() override {
    if (frames_ == 0 || !rival_) return;
    draw::pen.font = lang_get_font("bigfont");
    draw::pen.align_x = draw::Align::centre;
    draw::text(rival_->x, rival_->y - 110, lang_get_value(numbers[frames_ / beat]));
  }

 private:
  static constexpr int beat = 35;
  static constexpr const char* numbers[] = {"saloon_duel_one", "saloon_duel_two", "saloon_duel_ten"};
  Ref<obj_rancher> rival_;
  int frames_ = 0;  // since he began
};
DEFINE_KIND(Duel)

// No room numbers a portal or shuts one, so all three are open from the start.
static void start_saloon() {
  if (!secret_rules_are_due()) return;
  secret_add([](obj_secretmanager& manager) { manager.touchedtriggers = 0; },
             [](obj_secretmanager& manager) {
               if (manager.touchedtriggers >= 6) secret_open_portal(0);
             });
  secret_add(nullptr, [](obj_secretmanager&) {
    if (secret_check_trigger(1)) secret_open_portal(1);
  });
}

static void start_saloon_lap() {
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = room_named("saloon_6");
}

static void start_saloon_6() {
  if (!global.panic) make<Duel>(0, 0);
}

// ---- Its achievements ---------------------------------------------------------------------------

static SheetOfDeeds saloon_deeds() {
  using enum Notice;
  return {spr_achievement_saloon,
          {{0, count_to(58, "s1_beer", {beer_broken})},
           {1, end_with(9, 9, "s2_count", {timed_gate_pressed})},
           {2, count_to(8, "s3_count", {cards_turned})}}};
}

DEFINE_LEVEL(saloon, .first_room = "saloon_1", .srank = 20000, .television = 8,
             .music = {"event:/music/w2/saloon", "event:/music/w2/saloonsecret"},
             .pillars = {{"saloon_6", 140}}, .counted = {{&obj_beer::kind, 58}, {&obj_timedgateclock::kind, 9}},
             .deeds = saloon_deeds, .every_room = start_saloon,
             .scripts = {{"saloon_6", start_saloon_6}, {"saloon_lap", start_saloon_lap}})
