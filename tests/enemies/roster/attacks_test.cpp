// When enemies attack, and what their attacks do to players.

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/shots.h"
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "level/objects/blows/bombs.h"
#include "sprites.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using Attacks = Meetings;
constexpr int to_notice = 3;  // frames after which an enemy has seen the player

TEST_F(Attacks, AGoblinThrowsAtAPlayerOnItsLevel) {
  struct Case {
    double side, above = 0;
    bool throws = false;
  };
  constexpr double sight = 400;  // pixels
  for (auto [side, above, throws] : {Case{.side = sight - 1, .throws = true}, Case{.side = 1 - sight, .throws = true},
                                     Case{.side = sight}, Case{.side = sight / 2, .above = 2 * cell}}) {
    SCOPED_TRACE(side);
    auto& goblin = put<obj_pizzagoblin>(side, above);
    goblin.movespeed = 0;
    stage.run(to_notice);
    EXPECT_EQ(goblin.state == states::throw_, throws);
    remove(goblin);
  }
}

TEST_F(Attacks, AGoblinsBombBurnsFor160Frames) {
  auto& goblin = put<obj_pizzagoblin>(300);
  stage.run(to_notice);
  EXPECT_NEAR(frames_until(exists<obj_pizzagoblinbomb>), 31, 2) << "it should aim first";
  stage.run(1);
  EXPECT_LT(stage.find<obj_pizzagoblinbomb>().x, goblin.x);
  EXPECT_NEAR(frames_until(exists<obj_canonexplosion>), 160, 2);
  EXPECT_EQ(count<obj_canonexplosion>(), 1);
  EXPECT_TRUE(goblin.alive());
}

TEST_F(Attacks, ABombThatIsHeldTooLongExplodesInThePlayersHands) {
  auto& bomb = make<obj_pizzagoblinbomb>(player.x, player.y);
  player.state = states::punch;
  player.vsp = -1;
  stage.run(1);
  EXPECT_EQ(player.state, states::bombgrab);
  EXPECT_EQ(bomb.state, states::grabbed);
  constexpr int burns_for_at_least = 240, burns_for_at_most = 252;  // frames
  stage.run(burns_for_at_least);
  EXPECT_NE(player.state, states::hurt);
  stage.run(burns_for_at_most - burns_for_at_least);
  EXPECT_EQ(player.state, states::hurt);
}

TEST_F(Attacks, AForkHurtsFromItsThirdFrameAndNotWhileTheKnightTurns) {
  auto& knight = make<obj_forknight>(player.x - 40, player.y);
  stage.run(2);
  EXPECT_NE(player.state, states::hurt);
  stage.run(2);
  EXPECT_EQ(player.state, states::hurt);
  knight.state = states::idle;
  knight.show(spr_forknight_turn);
  stage.run(2);
  EXPECT_FALSE(exists<obj_forkhitbox>());
}

TEST_F(Attacks, AnEliteRagesAtAPlayerInFrontOfIt) {
  struct Case {
    double side;
    bool rages = false;
  };
  constexpr double sight = 200;  // pixels ahead, to the left. The slime comes a pixel nearer in each frame
  for (auto [side, rages] : {Case{.side = sight - 1, .rages = true}, Case{.side = sight + 2}, Case{.side = -100}}) {
    auto& slime = put_elite<obj_cheeseslime>(side);
    stage.run(to_notice);
    EXPECT_EQ(slime.state == states::rage, rages) << side;
    remove(slime);
  }
}

TEST_F(Attacks, AnElitesRageCarriesItPastThePlayerAndHurtsHim) {
  auto& slime = put_elite<obj_cheeseslime>(150);
  stage.run(to_notice);
  const double players_place = player.x;
  double leftmost = slime.x;
  for (int i = 0; i < 60; ++i) {
    stage.run(1);
    leftmost = std::min<double>(leftmost, slime.x);
  }
  EXPECT_EQ(slime.state, states::walk);
  EXPECT_LT(leftmost, players_place);
  EXPECT_EQ(player.state, states::hurt);
}

TEST_F(Attacks, AnElitesDashIsFollowedByARestUnlessItWasInterrupted) {
  be_safe();
  constexpr double end_of_sight = 390;  // pixels
  constexpr int rest = 99;              // frames
  auto& knight = put_elite<obj_forknight>(-end_of_sight);
  frames_in(knight, states::rage);
  EXPECT_EQ(frames_in(knight, states::walk), rest);
  knight.be_thrown_back(0, 0);  // interrupts the next dash, so that its end sets no rest
  EXPECT_LT(frames_until([&] { return knight.state == states::rage; }), rest / 4);
}

TEST(Shots, ABoltEndsAtTheEdgeOfTheView) {
  Meeting meeting;
  const Ref<obj_pizzard_bolt> bolt = meeting.put<obj_pizzard_bolt>(100);
  bolt->hsp = 4;
  double last = 0;
  for (int i = 0; i < 300 && bolt; ++i) {
    last = bolt->x;
    meeting.stage.run(1);
  }
  EXPECT_NEAR(last, view.box().right, 40);
}

TEST(Shots, ASlopeStopsABoltButNoBullet) {
  for (Kind* kind : {&obj_pizzard_bolt::kind, &obj_rancher_bullet::kind, &obj_enemybullet::kind}) {
    Meeting meeting;
    meeting.put<obj_slope>(100, 16);
    auto& shot = static_cast<Shot&>(make(*kind, meeting.player.x + 40, meeting.player.y));
    const Ref<Shot> flying = shot;
    shot.hsp = 8;
    meeting.stage.run(20);
    EXPECT_EQ(flying.exists(), kind != &obj_pizzard_bolt::kind) << kind->name;
  }
}

}  // namespace
