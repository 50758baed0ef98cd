// The race against the horse, in the practice room "race"

#include "level/objects/toys/race.h"

#include "level/cycle/finds/collectibles.h"
#include "level/objects/piece.h"
#include "sprites.h"
#include "tests/level/objects/visit.h"
#include "tests/menus/sitting.h"
#include "tools/checker/reach.h"

namespace {

// Key scripts that end beyond the start line and beyond the finish. They are joined with a space
// between steps, as in the race that the horse wins.
const std::string past_start = "right>500", past_finish = "right>1850";
constexpr double half_a_line = 32;  // the horse rests in the middle of a line

TEST(Race, EachResultIsKeptWhenThePlayerReturns) {
  using enum obj_horsey::State;
  // Each row is a race in a visit of its own. The horse waits, runs, and then has won or lost. A
  // race that was left halfway is not resumed: the horse is back at the start, but the player's
  // try is spent.
  const struct {
    const char* what;
    std::string keys;
    obj_horsey::State horse, horse_later;  // after these keys, and at the next visit
    const Kind& rests_at;                  // the line at which the horse stands then
    bool opens_blocks;                     // behind the finish
  } races[] = {{.what = "the player wins", .keys = past_finish, .horse = has_lost, .horse_later = has_lost,
                .rests_at = obj_raceend::kind, .opens_blocks = true},
               {.what = "the horse wins", .keys = past_start + " none*600 " + past_finish, .horse = has_won,
                .horse_later = has_won, .rests_at = obj_raceend::kind, .opens_blocks = false},
               {.what = "the player leaves", .keys = past_start, .horse = runs, .horse_later = waits,
                .rests_at = obj_racestart::kind, .opens_blocks = false}};
  for (const auto& race : races) {
    SCOPED_TRACE(race.what);
    Visit v("race");
    v.play(race.keys);
    // The flag is set just while a race is on, so of these rows only the one that the player
    // leaves expects it.
    EXPECT_EQ(global.horse, race.horse == runs);
    EXPECT_EQ(v.find<obj_horsey>().state, race.horse);
    EXPECT_EQ(exists<obj_horseyblock>(), !race.opens_blocks);

    v.come_again();
    // Crosses the start line a second time, which must not begin another race.
    v.play(past_start);
    EXPECT_FALSE(global.horse) << "there should be only one try";
    EXPECT_EQ(v.find<obj_racestart>().sprite, spr_racestart_finished);
    EXPECT_EQ(v.find<obj_horsey>().state, race.horse_later);
    EXPECT_EQ(v.find<obj_horsey>().x, nth(race.rests_at, 0)->x + half_a_line);
    EXPECT_EQ(exists<obj_horseyblock>(), !race.opens_blocks);
  }
}

TEST(Race, TheHorseFollowsItsTrackAndDoorsAreShutDuringTheRace) {
  Visit v("race");
  const std::string to_the_door = "right>715 none*5 ";
  v.play(to_the_door + "up*5");
  EXPECT_EQ(v.player().state, states::normal);
  // The index counts from 0, so 1 is the second piece. The horse's y must equal the middle of that
  // piece exactly.
  const double upper_track = middle(nth<obj_horseyright>(1)->box()).y;  // the second piece lies above the first
  EXPECT_EQ(v.run(90).find<obj_horsey>().y, upper_track);
  v.play("none*400 up*2");  // the race is over by now
  // The same key at the same spot now opens the door, which proves that the player stood at one
  // during the race.
  EXPECT_EQ(v.player().state, states::door);
}

struct RestartedRace : Sitting {};
TEST_F(RestartedRace, GivesAnotherTry) {
  begin_in("race", "entrance");
  play(past_start);
  // The race must be on before the restart, or the checks below would show nothing.
  ASSERT_TRUE(global.horse);
  restart_by_pause();
  play("none*200");
  EXPECT_FALSE(global.horse);
  // Unlike a return by the door, a restart gives the try back, so the same walk starts a race
  // again.
  play(past_start);
  EXPECT_TRUE(global.horse);
}

TEST(Race, IsNotWonByAPlayerWhoHasNotStarted) {
  Visit v("race");
  // Puts the player straight at the finish, so he never crosses the start line.
  v.stand_at(v.find<obj_raceend>()).run(3);
  EXPECT_TRUE(exists<obj_horseyblock>());
}

TEST(Race, DoesNotStartWithoutAHorse) {
  Visit v("race");
  remove(v.find<obj_horsey>());
  v.stand_at(v.find<obj_racestart>()).run(3);
  EXPECT_FALSE(global.horse);
}

TEST(Race, TheLevelCheckerTreatsTheRacesBlocksAsWalls) {
  Reach reach({room_named("race")}, RunPhase::calm);
  reach.start_at(reach.arrival(room_named("race"), "A"));
  const auto& finish = *reach.spots(obj_raceend::kind).at(0);
  const auto& topping_behind_blocks = *reach.spots(obj_collect::kind).at(0);
  // The finish can be reached, so it is the blocks behind it, and not the way there, that keep the
  // topping out of reach.
  EXPECT_TRUE(reach.reaches(finish));
  EXPECT_FALSE(reach.reaches(topping_behind_blocks));
}

}  // namespace
