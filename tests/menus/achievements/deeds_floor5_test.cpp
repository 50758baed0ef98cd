#include "enemies/monsters/alert.h"
#include "enemies/monsters/monsters.h"
#include "enemies/roster/flyers/haunts.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/escape/pillar.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/toys/kingghost.h"
#include "menus/achievements/achievement_things.h"
#include "tests/menus/achievements/deeds_acts.h"

namespace deeds {

// The proofs are written in the language of deeds_acts.h.

const Act armed = [](Stage& s) { s.player().shotgunAnim = true; };
const Distance within_range{.right = 90};
const Act shot_missed = armed + keys("slap none*60") + recovers;
const Act shot_hit = armed + meets(obj_cheeseslime::kind, within_range, "slap none*60") + recovers;
// The second shot follows as soon as the gun is ready again. By then the enemy is gone.
const Act shot_hit_then_missed =
    armed + meets(obj_cheeseslime::kind, within_range, "slap none*17 slap*2 none*60") + recovers;

TEST(Deeds, OfTheFifthFloor) {
  const Act clears_heap = [](Stage& s) {
    auto& area = make<obj_achievement_custom>(64, 64);
    scr_custom_notification_destructibles(area);
    const Ref<obj_destroyable> block = make<obj_destroyable>(area.x, area.y);
    s.run(3);
    remove(*block);
    s.run(3);
  };
  const auto clock_shows = [](int minutes, int seconds) -> Act {
    return [=](Stage&) {
      auto& clock = make<obj_wartimer>();
      clock.minutes = minutes;
      clock.seconds = seconds;
    };
  };
  const Act monster = destroyed(obj_puppetmonster::kind), hurt_by_knight = hurt_by(obj_forknight::kind);
  const Act alarm = meets(obj_soundtrap::kind, {}) + recovers;
  const Act caught = meets_prepared<obj_puppetmonster>([](auto& puppet) { puppet.state = states::monsterchase; },
                                                       "none?actor none*130");
  const Act pillar = in_room("kidsparty_dara") + destroyed(obj_hungrypillar::kind);
  prove({
      counts("chateau1", "30 ghost knights are killed", 30, destroyed(obj_ghostknight::kind)),
      avoids("chateau2", "no haunted thing hurts the player", hurt_by(obj_anchortrap::kind),
             {.allowed = hurt_by_knight}),
      avoids("chateau2", "no haunted thing hurts the player", hurt_by(obj_knighttrap::kind)),
      counts("chateau3", "10 heaps of blocks are cleared", 10, clears_heap),
      {.name = "kidsparty1",
       .what = "9 monsters die in pizza time, outside secrets",
       .earns = panic + 9 * monster,
       .misses = {monster + panic + 8 * monster, panic + in_room("kidsparty_secret1") + 9 * monster}},
      in_any_level({.name = "kidsparty2",
                    .what = "the pillar breaks after 6 alarms at most",
                    .earns = 6 * alarm + panic + alarm + pillar,  // in pizza time, alarms do not count
                    .misses = {7 * alarm + pillar, destroyed(obj_hungrypillar::kind)}}),
      avoids("kidsparty3", "no jump scare", caught),
      {.name = "war1",
       .what = "the player is hurt 3 times at most",
       .earns = 3 * hurt_by_knight + level_ends,
       .misses = {4 * hurt_by_knight + level_ends}},
      {.name = "war2",
       .what = "3 shots miss at most",
       .earns = 3 * shot_missed + 2 * shot_hit + level_ends,
       .misses = {shot_hit + 4 * shot_missed + level_ends}},
      {.name = "war2",
       .what = "3 shots miss at most",
       .earns = 3 * shot_hit_then_missed + level_ends,
       .misses = {4 * shot_hit_then_missed + level_ends}},
      {.name = "war3",
       .what = "a minute is left on the clock",
       .earns = clock_shows(1, 0) + level_ends,
       .misses = {clock_shows(0, 59) + level_ends}},
  });
}

}  // namespace deeds
