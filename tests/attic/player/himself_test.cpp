// The character who is played, in all states, with all things and in all rooms, those of the attic too.

#include "devtools/all_rooms.h"
#include "frame/room_facts.h"
#include "level/culling.h"
#include "tests/player/core/witness.h"
#include "tests/transformations/givers.h"

namespace {

TEST_P(Always, ShowsThePlayedCharacterInEveryState) {
  for (int state = 0; state <= states::lapghostwait; ++state) {
    const bool beyond_him = GetParam().rides && traits_of(state) & traits::a_form;  // see rider_takes
    if (!has_script(state) || beyond_him) continue;
    Stage s(hall_of(200, 40));
    play_as(GetParam(), s.run(3));
    s.player().state = state;
    EXPECT_EQ(others_seen(s, "none*5 right*30 up*3 none*60"), Names()) << state;
  }
}

// Doors, rides, weapons, enemies, and everything else that can take hold of the player
TEST_P(Always, ShowsThePlayedCharacterWithEverythingThatTouchesHim) {
  const auto touches_him = [](const TouchRow& row) { return obj_player1::kind.is(*row.partner); };
  for (Kind* kind : all_kinds()) {
    const std::string_view name = kind->name;  // "OLD": from earlier plans
    const bool is_there = name.starts_with("obj_") && !name.ends_with("OLD") && !kind->is(obj_player::kind) &&
                          name != "obj_vavazuzclone";  // a copy of the chef, whoever is played
    if (!is_there || std::ranges::none_of(kind->touches, touches_him)) continue;
    Stage s(hall_of(200, 40));
    play_as(GetParam(), s.run(3));
    make(*kind, s.player().x + 60, s.player().y);
    EXPECT_EQ(others_seen(s, "none*5 right*30 up*3 none*60"), Names()) << kind->name;
  }
}

INSTANTIATE_TEST_SUITE_P(Played, Always, testing::ValuesIn(who_is_played),
                         [](const auto& info) { return info.param.name; });

// Everything that sleeps in the room is woken. Bosses get time for their fight.
TEST_F(ThePrankster, FindsNoChefInAnyRoom) {
  for (Room room : scr_getallrooms()) {
    if (!room_loads(room)) continue;
    s.player().state = states::normal;
    go_to_room(room);
    s.run(2);
    destroy_all<obj_cullingsystem>();
    for (Instance* one : std::vector(Instance::kind.members)) wake(*one);
    const Witness witness(prankster);
    s.run(facts_of(room).boss ? 900 : 20);
    EXPECT_EQ(witness.others(), Names()) << room.name();
  }
}

}  // namespace
