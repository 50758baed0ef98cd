#include "enemies/roster/set_pieces/totem.h"
#include "enemies/roster/walkers/bystanders.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "frame/utilities.h"
#include "level/cycle/escape/chasers.h"
#include "level/objects/blocks/bottles.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blocks/timedgate.h"
#include "level/objects/hazards/animals.h"
#include "level/objects/toys/cards.h"
#include "menus/achievements/achievement_things.h"
#include "tests/menus/achievements/deeds_acts.h"
#include "transformations/packed/grave.h"

namespace deeds {

// Puts enemies into a watched area, and then presses these keys.
static Act with_watched(int enemies, const char* then) {
  return [=](Stage& s) {
    for (int i = 0; i < enemies; ++i) make<obj_cheeseslime>(s.player().x + 150 + i * 40, s.player().y);
    auto& marker = make<obj_achievement_enemiesdead>(0, 0);
    marker.scale_x = marker.scale_y = 40;
    s.player().supercharge = 10;
    s.play(concat("none*4 ", then, " none*60"));
  };
}

TEST(Deeds, OfTheSecondFloor) {
  const Act hot_ghost = as(states::ghost) + [](Stage& s) {
    s.player().ghostdash = true;
    s.player().ghostpepper = 3;
  };
  const Act ghost_kill = hot_ghost + meets(obj_cheeseslime::kind, 40, 0, "right*30") + recovers;
  const auto skids = [](int frames) -> Act {
    return [=](Stage& s) {
      auto& totem = make<obj_totem>(s.player().x + 200, s.player().y);
      s.player().state = states::machslide;
      s.player().sprite = s.player().spr_machslideboost;
      for (int i = 0; i < frames; ++i) totem.step();
    };
  };
  const Act press = meets_prepared<obj_timedgateclock>([](auto& button) { button.time_max = 5; }, 0, 0);
  prove({
      {.name = "badland1",
       .what = "a totem sees enough skidding",
       .earns = skids(70),
       .misses = {skids(69)}},
      counts("badland2", "5 clerks are killed", 5,
             meets(obj_clerk::kind, 30, 0, "slap none*20") + recovers, destroyed(obj_cheeseslime::kind)),
      avoids("badland3", "no donkey kicks the player", meets(obj_donkey::kind, 0, 0)),
      avoids("graveyard1", "the ghost does not catch the player", meets(obj_ghostfollow::kind, 0, 0, "none*150")),
      counts("graveyard2", "a ghost kills 20 enemies", 20, ghost_kill, recovers + destroyed(obj_cheeseslime::kind)),
      counts("graveyard3", "10 graves are surfed", 10, meets(obj_gravesurfing::kind, 0, 0) + recovers),
      {.name = "farm1",
       .what = "a super taunt kills 3 hidden enemies",
       .earns = in_room("farm_4b") + with_watched(3, "up+taunt"),
       .misses = {in_room("farm_4") + with_watched(2, "up+taunt"),
                  in_room("farm_secret1") + with_watched(3, "up+taunt"),
                  in_room("farm_4") + with_watched(3, "none") + [](Stage&) { destroy_all<obj_baddie>(); } +
                      keys("none*3")}},
      {.name = "farm2",
       .what = "the cube of chicken breaks",
       .earns = destroyed(obj_mortblock::kind)},
      avoids("farm3", "nothing hurts a player who has the hen, and he does not fall",
             as(states::duva) + hurt_by(obj_forknight::kind), hurt_by(obj_forknight::kind)),
      avoids("farm3", "nothing hurts a player who has the hen, and he does not fall", as(states::duva) + falls_out),
      counts("saloon1", "58 beers break", 58, destroyed(obj_beer::kind)),
      {.name = "saloon2",
       .what = "exactly 9 presses of timer buttons",
       .earns = 9 * press + level_ends,
       .misses = {8 * press + level_ends, 10 * press + level_ends, 9 * press}},
      counts("saloon3", "8 sets of cards are turned", 8, meets(obj_flush::kind, 0, 0)),
  });
}

}  // namespace deeds
