// When enemies attack, and what their attacks do to players.

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/flyers/bat.h"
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
  for (auto [side, above, throws] : {Case{.side = 399, .throws = true}, Case{.side = -399, .throws = true},
                                     Case{.side = 402}, Case{.side = 200, .above = 64}}) {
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
  stage.run(240);
  EXPECT_NE(player.state, states::hurt);
  stage.run(12);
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
  for (auto [side, rages] : {Case{.side = 199, .rages = true}, Case{.side = 202}, Case{.side = -100}}) {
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
  knight.be_thrown_back(0, 0);
  EXPECT_LT(frames_until([&] { return knight.state == states::rage; }), rest / 4);
}

// The rows of all kinds that throw
std::vector<const Breed*> throwers() {
  std::vector<const Breed*> rows;
  for (Kind* kind : all_kinds())
    if (const Breed& breed = breed_of(*kind); breed.kind == kind && breed.throws.frame) rows.push_back(&breed);
  return rows;
}

// Whether the enemy would throw at a player beside it. Others attack in their own way, throw up or down, or are asleep.
bool throws_ahead(const obj_baddie& enemy, const obj_player& player) {
  const Sight& sight = enemy.breed->sight;
  const bool looks_ahead = sight.above == sight.below, is_asleep = enemy.is<obj_pepbat>();
  return enemy.attacks(player) && looks_ahead && !is_asleep;
}

TEST(Throwers, EachThrowsBeforeItsAnimationEnds) {
  for (const Breed* breed : throwers())
    EXPECT_GT(breed->throws.look->frames, breed->throws.frame + 1) << breed->kind->name;
}

TEST(Throwers, EachThrowsOnceAndThenReloads) {
  int tried = 0;
  for (const Breed* breed : throwers()) {
    SCOPED_TRACE(breed->kind->name);
    Stage stage(hall);
    stage.run(1);
    constexpr double near = 150;  // pixels
    const double in_sight = breed->sight.width ? std::min(breed->sight.width - 10, near) : near;
    auto& enemy = static_cast<obj_baddie&>(make(*breed->kind, stage.player().x - in_sight, stage.player().y));
    if (!throws_ahead(enemy, stage.player())) continue;
    ++tried;
    int thrown = 0, before = 0;
    for (int i = 0; i < 90; ++i) {
      stage.run(1);
      const int now = count(*breed->throws.what);
      thrown += std::max(now - before, 0);
      before = now;
    }
    EXPECT_EQ(thrown, 1);
    EXPECT_TRUE(enemy.alive());
  }
  EXPECT_GE(tried, 10) << "most kinds should throw at a player beside them";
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
