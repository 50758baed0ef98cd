// The race against the horse, in the practice room "race"

#include "level/objects/toys/race.h"

#include "level/cycle/finds/collectibles.h"
#include "sprites.h"
#include "tests/level/objects/visit.h"
#include "tools/checker/reach.h"

namespace {

const std::string past_start = "right>500", past_finish = "right>1850";

TEST(Race, EachResultIsKeptWhenThePlayerReturns) {
  const struct {
    std::string keys;
    obj_horsey::Race horse;
    bool opens;      // the blocks behind the finish
    Kind* horse_at;  // the line at which the horse stands at the next visit
  } races[] = {
      {.keys = past_finish, .horse = obj_horsey::has_lost, .opens = true, .horse_at = &obj_raceend::kind},
      {.keys = past_start + " none*600 " + past_finish, .horse = obj_horsey::has_won, .opens = false,
       .horse_at = &obj_raceend::kind},
      {.keys = past_start, .horse = obj_horsey::runs, .opens = false, .horse_at = &obj_racestart::kind}};
  for (const auto& race : races) {
    SCOPED_TRACE(race.keys);
    Visit v("race");
    v.play(race.keys);
    EXPECT_EQ(global.horse, race.horse == obj_horsey::runs);
    EXPECT_EQ(v.find<obj_horsey>().state, race.horse);
    EXPECT_EQ(exists<obj_horseyblock>(), !race.opens);

    v.come_again();
    v.play(past_start);
    EXPECT_FALSE(global.horse) << "there should be only one try";
    EXPECT_EQ(v.find<obj_racestart>().sprite, spr_racestart_finished);
    EXPECT_EQ(v.find<obj_horsey>().state, race.horse);
    EXPECT_EQ(v.find<obj_horsey>().x, nth(*race.horse_at, 0)->x + 32);
    EXPECT_EQ(exists<obj_horseyblock>(), !race.opens);
  }
}

TEST(Race, TheHorseFollowsItsTrackAndDoorsAreShutDuringTheRace) {
  Visit v("race");
  const std::string to_the_door = "right>715 none*5 ";
  v.play(to_the_door + "up*5");
  EXPECT_EQ(v.player().state, states::normal);
  const double upper_track = nth<obj_horseyright>(1)->y + 16;  // the middle of the second piece, above the first
  EXPECT_EQ(v.run(90).find<obj_horsey>().y, upper_track);
  v.play("none*400 up*2");  // the race is over by now
  EXPECT_EQ(v.player().state, states::door);
}

TEST(Race, IsNotWonByAPlayerWhoHasNotStarted) {
  Visit v("race");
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
  EXPECT_TRUE(reach.reaches(finish));
  EXPECT_FALSE(reach.reaches(topping_behind_blocks));
}

}  // namespace
