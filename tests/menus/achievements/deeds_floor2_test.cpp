// The achievements of the second floor. proofs.h explains how each is proved.
#include "enemies/roster/set_pieces/totem.h"
#include "enemies/roster/walkers/bystanders.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "frame/utilities.h"
#include "level/cycle/escape/chasers.h"
#include "level/objects/blocks/bottles.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blocks/timedgate.h"
#include "level/objects/hazards/donkey.h"
#include "level/objects/toys/cards.h"
#include "menus/achievements/areas.h"
#include "tests/menus/achievements/proofs.h"
#include "transformations/packed/grave.h"

namespace proofs {

// Lets a totem watch the player skid. The rest of the stage stands still, or his skid would end.
static Act skids(int frames) {
  // The number of frames is copied into the act, which outlives this call.
  return [=](Stage& s) {
    auto& totem = make<obj_totem>(s.player().x + 200, s.player().y);
    // State and sprite are both set before the totem looks. They hold for the entire loop, as
    // nothing but the totem takes a step.
    s.player().state = states::machslide;
    s.player().sprite = s.player().spr_machslideboost;
    for (int i = 0; i < frames; ++i) totem.step();
  };
}

TEST(AchievementsNeedTheWholeDeed, InTheBadland) {
  // The least number of steps that earns the achievement. The miss uses 69, so a change of the
  // limit in either direction makes the proof fail.
  constexpr int enough_skidding = 70;  // frames
  prove({
      {.name = "badland1", .what = "a totem sees enough skidding",
       .earns = skids(enough_skidding), .misses = {skids(enough_skidding - 1)}},
      counts("badland2", "5 clerks are killed", 5, meets(obj_clerk::kind, {.right = 30}, "slap none*20") + recovers,
             /*not_counted=*/destroyed(obj_cheeseslime::kind)),
      avoids("badland3", "no donkey kicks the player", meets(obj_donkey::kind, {})),
  });
}

TEST(AchievementsNeedTheWholeDeed, InTheGraveyard) {
  // The state is entered first, and the pepper is given to the ghost afterwards.
  const Act hot_ghost = in_state(states::ghost) + [](Stage& s) {
    s.player().ghostpepper = 3;
  };
  // The slime is 40 pixels away and the ghost moves towards it for 30 frames. The recovery at the
  // end lets the act be repeated 20 times from the same footing. The kills that must not count are
  // of the same enemy, by a player who has recovered first.
  const Act ghost_kill = hot_ghost + meets(obj_cheeseslime::kind, {.right = 40}, "right*30") + recovers;
  prove({
      avoids("graveyard1", "the ghost does not catch the player", meets(obj_ghostfollow::kind, {}, "none*150")),
      counts("graveyard2", "a ghost kills 20 enemies", 20, ghost_kill,
             /*not_counted=*/recovers + destroyed(obj_cheeseslime::kind)),
      counts("graveyard3", "10 graves are surfed", 10, meets(obj_gravesurfing::kind, {}) + recovers),
  });
}

// Enemies stand in a watched area, and the player, who is ready for a super taunt, presses these keys.
static Act enemies_in_watched_area(int enemies, const char* then) {
  // The text is captured as a pointer, so it must live as long as the act. The literals passed
  // below do.
  return [=](Stage& s) {
    // The enemies stand 40 pixels apart. Three of them are 150, 190 and 230 pixels to the right of
    // the player.
    for (int i = 0; i < enemies; ++i) make<obj_cheeseslime>(s.player().x + 150 + i * 40, s.player().y);
    auto& marker = make<obj_achievement_enemiesdead>(0, 0);
    marker.scale_x = marker.scale_y = 40;  // as large as the hall
    constexpr double full = 10;
    s.player().supercharge = full;
    // Four idle frames come before the keys, and a second afterwards leaves time for the deaths to
    // be noticed. For a super taunt the whole text is "none*4 up+taunt none*60".
    s.play(concat("none*4 ", then, " none*60"));
  };
}

TEST(AchievementsNeedTheWholeDeed, OnTheFarm) {
  // The same three kills are tried in both rooms, so the room alone decides between earning and
  // missing.
  const Act on_farm = in_room("farm_4b"), in_secret = in_room("farm_secret1");
  const Act super_taunt_kills_2 = enemies_in_watched_area(2, "up+taunt");
  const Act super_taunt_kills_3 = enemies_in_watched_area(3, "up+taunt");
  // Here the three enemies die in the watched area without a taunt. This shows that their deaths
  // alone do not earn the achievement. The last three frames give the rule a chance to react
  // wrongly.
  const Act watches_3_die =
      enemies_in_watched_area(3, "none") + [](Stage&) { destroy_all<obj_baddie>(); } + keys("none*3");
  // Serves on both sides of the first proof of farm3: with the hen it loses the achievement,
  // without her it is allowed.
  const Act ouch = hurt_by(obj_forknight::kind);
  prove({
      in_any_level({.name = "farm1", .what = "a super taunt kills 3 hidden enemies, outside secrets",
                    .earns = on_farm + super_taunt_kills_3,
                    .misses = {on_farm + super_taunt_kills_2, in_secret + super_taunt_kills_3,
                               on_farm + watches_3_die}}),
      in_any_level({.name = "farm2", .what = "the cube of chicken breaks", .earns = destroyed(obj_mortblock::kind)}),
      avoids("farm3", "nothing hurts a player who has the hen", in_state(states::duva) + ouch, /*allowed=*/ouch),
      avoids("farm3", "a player who has the hen does not fall out of a room", in_state(states::duva) + falls_out),
  });
}

TEST(AchievementsNeedTheWholeDeed, InTheSaloon) {
  // The button gets its time before the player meets it. Nine presses earn only together with the
  // end of the level, because a tenth could still follow; 8 and 10 presses miss.
  const Act presses_timer_button = meets_prepared<obj_timedgateclock>([](auto& button) { button.time_max = 5; });
  prove({
      counts("saloon1", "58 beers break", 58, destroyed(obj_beer::kind)),
      {.name = "saloon2", .what = "exactly 9 presses of timer buttons",
       .earns = 9 * presses_timer_button + level_ends,
       .misses = {8 * presses_timer_button + level_ends, 10 * presses_timer_button + level_ends,
                  9 * presses_timer_button}},
      counts("saloon3", "8 sets of cards are turned", 8, meets(obj_flush::kind, {})),
  });
}

}  // namespace proofs
