// The achievements of the fifth floor. proofs.h explains how each is proved.
#include "enemies/monsters/alert.h"
#include "enemies/monsters/monsters.h"
#include "enemies/roster/flyers/haunts.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/escape/pillar.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/toys/kingghost.h"
#include "menus/achievements/areas.h"
#include "tests/menus/achievements/proofs.h"

namespace proofs {

TEST(AchievementsNeedTheWholeDeed, InTheChateau) {
  const Act clears_heap = [](Stage& s) {
    auto& area = make<obj_achievement_custom>(64, 64);
    // The area gets its rule before there is a block, so that it can watch the block appear and
    // vanish.
    scr_custom_notification_destructibles(area);
    const Ref<obj_destroyable> block = make<obj_destroyable>(area.x, area.y);
    // The area must see the block first. If the block were removed without these frames, the heap
    // would never have been there for the rule. The three frames after the removal let it notice
    // that the place is empty.
    s.run(3);
    remove(*block);
    s.run(3);
  };
  prove({
      counts("chateau1", "30 ghost knights are killed", 30, destroyed(obj_ghostknight::kind)),
      avoids("chateau2", "no haunted thing hurts the player", hurt_by(obj_anchortrap::kind),
             /*allowed=*/hurt_by(obj_forknight::kind)),
      avoids("chateau2", "no haunted thing hurts the player", hurt_by(obj_knighttrap::kind)),
      counts("chateau3", "10 heaps of blocks are cleared", 10, clears_heap),
  });
}

TEST(AchievementsNeedTheWholeDeed, AtTheParty) {
  const Act monster = destroyed(obj_puppetmonster::kind);
  // The recovery makes the alarm repeatable. Six alarms before pizza time and one within it still
  // earn kidsparty2, while seven before it miss.
  const Act alarm = meets(obj_soundtrap::kind, {}) + recovers;
  // The puppet already chases when it meets the player. The keys wait until he is in the state of
  // an actor, then leave 130 frames for the scare to run.
  const Act caught = meets_prepared<obj_puppetmonster>([](auto& puppet) { puppet.state = states::monsterchase; },
                                                       "none?actor none*130");
  // The room is part of the deed: the same pillar destroyed without entering it is one of the
  // misses.
  const Act pillar = in_room("kidsparty_dara") + destroyed(obj_hungrypillar::kind);
  // For kidsparty1, a monster killed before pizza time does not count: one before and eight during
  // it are nine deaths but miss.
  prove({
      {.name = "kidsparty1", .what = "9 monsters die in pizza time, outside secrets",
       .earns = panic + 9 * monster,
       .misses = {monster + panic + 8 * monster, panic + in_room("kidsparty_secret1") + 9 * monster}},
      in_any_level({.name = "kidsparty2", .what = "the pillar breaks after 6 alarms at most",
                    .earns = 6 * alarm + panic + alarm + pillar,  // in pizza time, alarms do not count
                    .misses = {7 * alarm + pillar, destroyed(obj_hungrypillar::kind)}}),
      avoids("kidsparty3", "no jump scare", caught),
  });
}

const Act armed = [](Stage& s) { s.player().shotgunAnim = true; };
// The player is armed anew in each round, so a round does not depend on what the one before left
// him.
static Act shoots_at_slime(const char* shots) {
  return armed + meets(obj_cheeseslime::kind, {.right = 90}, shots) + recovers;
}

static Act clock_shows(int minutes, int seconds) {
  // Makes the clock itself, so the time left is exact when the level ends: 1:00 earns war3 and
  // 0:59 misses it.
  return [=](Stage&) {
    auto& clock = make<obj_wartimer>();
    clock.minutes = minutes;
    clock.seconds = seconds;
  };
}

TEST(AchievementsNeedTheWholeDeed, InTheWar) {
  const Act ouch = hurt_by(obj_forknight::kind);
  // There is no enemy to hit here, so the shot must count as a miss once its 60 frames are over.
  const Act miss = armed + keys("slap none*60") + recovers;
  // The slime stands 90 pixels to the right. Hits must not use up the allowance: three misses and
  // two hits earn war2, but one hit and four misses do not.
  const Act hit = shoots_at_slime("slap none*60");
  // The second shot follows as soon as the gun is ready again. By then the enemy is gone.
  const Act hit_then_miss = shoots_at_slime("slap none*17 slap*2 none*60");
  prove({
      {.name = "war1", .what = "the player is hurt 3 times at most",
       .earns = 3 * ouch + level_ends, .misses = {4 * ouch + level_ends}},
      {.name = "war2", .what = "3 shots miss at most",
       .earns = 3 * miss + 2 * hit + level_ends, .misses = {hit + 4 * miss + level_ends}},
      {.name = "war2", .what = "3 shots miss at most, each right after a hit",
       .earns = 3 * hit_then_miss + level_ends, .misses = {4 * hit_then_miss + level_ends}},
      {.name = "war3", .what = "a minute is left on the clock",
       .earns = clock_shows(1, 0) + level_ends, .misses = {clock_shows(0, 59) + level_ends}},
  });
}

}  // namespace proofs
