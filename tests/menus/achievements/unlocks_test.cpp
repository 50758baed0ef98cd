// Unlocks in the whole game: what becomes of them when the player pauses, leaves, or goes on another day.
#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "menus/achievements/achievements.h"
#include "presentation/hud/unlock_card.h"
#include "tests/menus/sitting.h"

namespace {

constexpr int garish_column = 11;  // of the palette

struct Unlocks : Sitting {};

TEST_F(Unlocks, AreKeptEvenIfThePlayerPausesLeavesOrQuitsAtOnce) {
  // The player chooses this entry in the frame of the unlock. By keys, it would take some frames more.
  const auto choose_at_once = [](void (obj_pause::*entry)()) {
    pause().pause_open_menu();
    (pause().*entry)();
    play("none*30");
  };
  const struct {
    const char* what;
    std::function<void()> happens;
  } cases[] = {
      {"pauses", [] { play("start"); }},
      {"restarts", [&] { choose_at_once(&obj_pause::restart); }},
      {"leaves", [&] { choose_at_once(&obj_pause::exit); }},
      {"quits", [] {}},
  };
  constexpr int pillars_for_the_medal = 16;
  for (const auto& [what, happens] : cases) {
    put(1, "");  // an empty save
    begin_in("entrance_1", "entrance");
    for (int pillar = 0; pillar < pillars_for_the_medal; ++pillar) destroy(make<obj_deadjohnparent>(0, -500));
    happens();
    end_program();
    EXPECT_TRUE(on_disk(1).flag("achievements", "entrance1")) << what;
  }
}

TEST_F(Unlocks, ChangeNothingInTheRun) {
  const auto end_of_run = [](bool unlocks) {
    chance.seed(1);
    begin_in("entrance_1", "entrance");
    play("right+attack*100");
    if (unlocks) {
      achievement_unlock("entrance1");
      palette_unlock("pal_garish", "garish", garish_column);
    }
    play("right+attack*500");
    return concat(current_room(), " ", double(player().x), " ", global.collect, " ", chance.whole(0, 1000000));
  };
  const std::string without = end_of_run(false);
  EXPECT_EQ(end_of_run(true), without);
}

TEST_F(Unlocks, CountTauntsOverSeveralStartsButOnlyThoseOfTheirSlot) {
  const auto taunts = [](int times) {
    for (int i = 0; i < times; ++i) play("taunt none*21");  // waits until he has finished
  };
  constexpr int for_the_outfit = 50, on_the_first_day = 30, in_the_other_slot = 25;
  put(1, "[achievements_variables]\ngarish_count=-7\nstripes_count=many\n");  // counts that make no sense begin at 0
  begin_in("tower_1");
  taunts(on_the_first_day);
  end_program();
  EXPECT_EQ(on_disk(1).whole("achievements_variables", "garish_count"), on_the_first_day);

  begin_in("tower_1");
  load_slot(2);
  taunts(in_the_other_slot);
  load_slot(1);
  taunts(for_the_outfit - on_the_first_day - 1);
  EXPECT_FALSE(exists<obj_cheftask>()) << "one taunt should still be missing";
  taunts(1);
  EXPECT_EQ(the<obj_cheftask>().paletteselect, garish_column);
  end_program();

  begin_in("tower_1");
  EXPECT_EQ(achievement_get_struct("pal_garish"), nullptr) << "an owned outfit should have no rule";
}

}  // namespace
