// The last fight on the tower's roof, played by a bot that pauses, loses or leaves

#include "bosses/copy/fakepep.h"
#include "bosses/final/backdrop.h"
#include "bosses/final/clock.h"
#include "bosses/final/keeper.h"
#include "bosses/final/rush.h"
#include "bosses/final/showman.h"
#include "bosses/final/thunderdark.h"
#include "bosses/floor/dizirozad.h"
#include "bosses/floor/noise.h"
#include "bosses/floor/vigilante.h"
#include "sprites.h"
#include "tests/bosses/guards.h"
#include "tests/bosses/long_fight.h"
#include "tests/bosses/roof.h"

namespace {

// ---- The rounds ---------------------------------------------------------------------------------

// The rounds of the fight in their order, each with its boss
struct Round {
  const char* name;
  const Kind* boss;
  bool has_begun() const {
    const auto* present = first<Boss>();
    if (!present || !present->own_kind().is(*boss) || present->state != states::walk) return false;
    const bool waits_for_revolver = present->is<obj_zerodizazboss_p2>() && !global.pistol;
    return !waits_for_revolver;
  }
};
const Round rounds[] = {{"the clock", &obj_zerodizazboss::kind},  {"the revolver", &obj_zerodizazboss_p2::kind},
                        {"the painter", &obj_dizirozad::kind},    {"the gunslinger", &obj_vigilanteboss::kind},
                        {"the prankster", &obj_noiseboss::kind},  {"the copy", &obj_fakepepboss::kind},
                        {"the last one", &obj_zerodizazboss_p3::kind}};

// Begins a fight for each round, lets the bot win those before it without a loss of pips, and goes on from there.
void in_each_round(const std::function<void(Roof&)>& go_on) {
  for (const Round& round : rounds) {
    SCOPED_TRACE(round.name);
    Roof s;
    global.boss_invincible = true;
    s.bot.fight_until([&] { return round.has_begun(); });
    ASSERT_TRUE(round.has_begun());
    go_on(s);
  }
}

// Skips all rounds before that of this boss. The guards follow each other as in the rush: each one sends the next.
void begin_round_of(const Kind& boss) {
  if (&boss == &obj_zerodizazboss::kind) return;
  Boss& clock = *first<Boss>();
  if (&boss == &obj_zerodizazboss_p2::kind) begin_revolver_round(clock);
  else begin_rush();
  remove(clock);
  while (!first<Boss>()->own_kind().is(boss)) {
    Boss& guard = *first<Boss>();
    guard.zoom(1);  // the painter comes in a close-up, which his defeat would end
    go_on_with_rush(guard);
    remove(guard);
  }
}

// ---- Pauses -------------------------------------------------------------------------------------

// What is compared after each frame of two fights
std::string moment_of(Stage& s) {
  const auto& boss = s.find<Boss>();
  const bool trembles = boss.sprite == spr_zerodizaz_attackland;  // by a chance that the menu draws from too
  const std::string place = trembles ? "" : concat(boss.x, " ", boss.y);
  return concat("boss ", place, " ", boss.sprite->name, " ", boss.frame, ", player ", s.player().x, ", enemies ",
                count<obj_baddie>(), ", pips ", s.find<obj_bosscontroller>().player_hp, ", view ", view.width);
}

// What is seen in fifteen seconds of a round
std::vector<std::string> moments_of_round(const Kind& boss, Pauses pauses) {
  Roof s;
  const auto boss_walks = [] { return first<Boss>()->state == states::walk; };
  run_until(s, boss_walks, half_a_minute);
  begin_round_of(boss);
  run_until(s, boss_walks, half_a_minute);
  constexpr std::size_t fifteen_seconds = 15 * 60;  // frames
  return watch_fight(s, pauses, fifteen_seconds, moment_of);
}

TEST(LastFightWhole, APauseChangesNothing) {
  for (const Kind* boss : {&obj_zerodizazboss::kind, &obj_zerodizazboss_p2::kind, &obj_dizirozad::kind,
                           &obj_zerodizazboss_p3::kind}) {
    SCOPED_TRACE(boss->name);
    const auto plain = moments_of_round(*boss, without_pauses), stopped = moments_of_round(*boss, with_pauses);
    for (std::size_t i = 0; i < plain.size(); ++i) ASSERT_EQ(plain[i], stopped[i]) << "in frame " << i;
  }
}

// ---- Losing, leaving and fighting again ---------------------------------------------------------

// Presses no key until the player has lost.
void lose(Roof& s) {
  global.boss_invincible = false;
  s.release();
  run_until(s, [] { return current_room() != Roof::room; }, ten_minutes);
}

// Each further try also looks the same as the first one.
TEST(LastFightWhole, ABeatenPlayerStartsAgainAtTheClock) {
  std::optional<draw::Pixels> first_try;
  in_each_round([&](Roof& s) {
    lose(s);
    EXPECT_EQ(current_room(), "tower_outside");
    s.play("none?normal right*30");
    constexpr double beside_mattress = 560;  // x: the player has landed on the mattress
    EXPECT_GT(s.player().x, beside_mattress) << "the player should be free to walk";

    s.enter_again();
    s.run(20);
    const draw::Pixels picture = s.picture();
    draw::close_offscreen();  // drawing would slow down the next fight
    if (!first_try) first_try = picture;
    EXPECT_TRUE(picture.rows == first_try->rows) << "the roof should look the same";
  });
}

void expect_nothing_left() {
  EXPECT_EQ(view.width, usual_view);
  EXPECT_FALSE(global.pistol);
  for (const Kind* left : {&obj_zerodizaz_thunderdark::kind, &obj_zadivadaz_blackfade::kind,
                           &obj_viginoiseyspawner::kind, &obj_vavevargrabbable::kind,
                           &obj_zerodizazboss_p2background::kind})
    EXPECT_EQ(count(*left), 0) << left->name;
}

TEST(LastFightWhole, ARestartInAnyRoundLeavesNothingBehind) {
  in_each_round([](Roof& s) {
    s.release();
    restart_fight(s);
    EXPECT_EQ(current_room().name(), Roof::room);
    expect_nothing_left();
    EXPECT_TRUE(exists<obj_zerodizazboss>());
    EXPECT_EQ(s.find<obj_bosscontroller>().player_hp, full_health);
  });
}

// In rounds without the revolver, the player leaves while he pummels the boss.
TEST(LastFightWhole, AnExitInAnyRoundLeavesNothingBehind) {
  in_each_round([](Roof& s) {
    if (!global.pistol) s.bot.fight_until([&] { return s.player().state == states::supergrab; });
    s.release();
    exit_fight(s);
    EXPECT_EQ(current_room().name(), "tower_outside");
    expect_nothing_left();
  });
}

// Leaves out the clock, whose creatures stay until somebody throws them.
TEST(LastFightWhole, NothingPilesUpInTenMinutes) {
  in_each_round([](Roof& s) {
    if (!exists<obj_zerodizazboss>()) expect_nothing_gathers(s);
  });
}

}  // namespace
