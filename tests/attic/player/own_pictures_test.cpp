// Checks in every state and room, and with every thing, that no picture shows another character than the played one.
// The fixtures `PlayedCharacter` and `ThePrankster` stand in witness.h.

#include "devtools/all_rooms.h"
#include "frame/room_facts.h"
#include "level/culling.h"
#include "tests/player/core/witness.h"
#include "tests/transformations/givers.h"

namespace {

constexpr int last_state = states::lapghostwait;  // the one with the highest number
constexpr const char* stand_run_and_look_up = "none*5 right*30 up*3 none*60";

TEST_P(PlayedCharacter, IsShownInEveryState) {
  for (int state = 0; state <= last_state; ++state) {
    const bool is_closed_to_rider = traits_of(state) & traits::a_form;  // as most forms are
    if (!has_script(state) || (GetParam().rides && is_closed_to_rider)) continue;
    Stage s(hall_of(200, 40));
    play_as(GetParam(), s.run(3));
    s.player().state = state;
    EXPECT_EQ(strangers_seen(s, stand_run_and_look_up), nobody) << states::name(state);
  }
}

// True for doors, rides, enemies, and everything else that searches for the player. Finds and blocks are not tried: the
// player searches for them.
bool touches_the_player(const Kind& kind) {
  return std::ranges::any_of(kind.touches, [](const TouchRow& row) { return obj_player1::kind.is(*row.partner); });
}

bool may_show_the_chef(std::string_view name) {
  const bool is_of_earlier_plans = name.ends_with("OLD"), is_his_copy = name == "obj_vavazuzclone";
  return is_of_earlier_plans || is_his_copy;
}

bool can_be_tried(const Kind& kind) {
  const std::string_view name = kind.name;
  const bool can_be_placed = name.starts_with("obj_");  // the others are only parents of such kinds
  return can_be_placed && !may_show_the_chef(name) && !kind.is(obj_player::kind) && touches_the_player(kind);
}

TEST_P(PlayedCharacter, IsShownWithEverythingThatTouchesHim) {
  for (Kind* kind : all_kinds()) {
    if (!can_be_tried(*kind)) continue;
    Stage s(hall_of(200, 40));
    play_as(GetParam(), s.run(3));
    make(*kind, s.player().x + 60, s.player().y);
    EXPECT_EQ(strangers_seen(s, stand_run_and_look_up), nobody) << kind->name;
  }
}

INSTANTIATE_TEST_SUITE_P(Each, PlayedCharacter, testing::ValuesIn(others_than_chef),
                         [](const auto& info) { return info.param.name; });

TEST_F(ThePrankster, FindsNoChefInAnyRoom) {
  for (Room room : scr_getallrooms()) {
    if (!room_loads(room)) continue;
    s.player().state = states::normal;
    go_to_room(room);
    s.run(2);
    destroy_all<obj_cullingsystem>();  // it would put everything far from the view to sleep again
    for (Instance* one : std::vector(Instance::kind.members)) wake(*one);  // a copy, as waking changes the list
    const Witness witness(played_prankster);
    constexpr int short_visit = 20, long_visit = 900;  // frames. A fight shows most of its pictures late
    const bool may_be_fight = facts_of(room).without_score;
    s.run(may_be_fight ? long_visit : short_visit);
    EXPECT_EQ(witness.strangers(), nobody) << room.name();
  }
}

}  // namespace
