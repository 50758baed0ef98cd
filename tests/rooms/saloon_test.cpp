// Checks of the saloon that its played runs (rooms/saloon/) do not make

#include <map>

#include "enemies/framework/baddie.h"
#include "level/objects/toys/race.h"
#include "tests/rooms/run_stage.h"

namespace {

struct Race {
  bool is_won = false;
  double lead = 0;  // frames that the horse still had to run when the race ended
};

// The races of a run, by room. Races in secrets are left out.
std::map<std::string, Race> races_of(const char* name) {
  RunStage s;
  const PlayedRun run = run_named("saloon", name);
  begin_run(run);
  std::map<std::string, Race> races;
  for (const RunLine& line : run.lines)
    s.play(line.keys, [&](const obj_player1&) {
      const std::string& room = current_room().name();
      const auto* horse = first<obj_horsey>();
      if (!horse || room.starts_with("saloon_secret")) return;
      const bool still_runs = horse->state == horse->runs;  // its last frame of running counts
      if (still_runs) races[room].lead = std::abs(s.find<obj_raceend>().x - horse->x) / horse->spd;
      if (horse->state == horse->has_lost) races[room].is_won = true;
    });
  return races;
}

TEST(Saloon, RankPNeedsNoWonRace) {
  constexpr std::size_t races_on_the_way = 3;
  const auto races = races_of("perfect");
  EXPECT_EQ(races.size(), races_on_the_way);
  for (const auto& [room, race] : races) EXPECT_FALSE(race.is_won) << room;
}

TEST(Saloon, TheRaceAlongTheLongestBarIsWonByLessThanASecond) {
  const Race race = races_of("fast").at("saloon_4");
  constexpr int a_second = 60;  // frames
  EXPECT_TRUE(race.is_won);
  EXPECT_LT(race.lead, a_second);
}

// The prankster runs up no walls. He charges himself up, and rises to the gate by a super jump.
TEST(Saloon, ThePranksterReachesTheGateAboveTheShaftInTime) {
  Stage s(room_named("saloon_secret1"));
  for (auto& enemy : all<obj_baddie>()) remove(enemy);
  auto& player = s.player();
  player.character = "N";
  player.scr_characterspr();
  player.x = 2100;
  player.y = 754;
  EXPECT_NO_THROW(s.play("left+attack*65 none?normal right>2100 none*2 up+attack?Sjump right>2420"))
      << "the gate should still be open";
}

}  // namespace
