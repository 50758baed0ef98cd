// The rules of a fight in rounds, against a boss who only stands there.

#include "attic/bosses/rounds.h"

#include "attic/bosses/hitboxes.h"
#include "frame/utilities.h"
#include "sprites.h"
#include "tests/stage.h"

static const TerrainText ring = {"#..............................#",
                                 "#..............................#",
                                 "#..............................#",
                                 "#..............................#",
                                 "#..............................#",
                                 "#..............................#",
                                 "#......P.......................#",
                                 "################################"};

// A fight whose first round has just begun
struct Ring {
  // The order of these members counts: the controller and the boss are made in the room that `s`
  // sets up, so the stage has to come first.
  Stage s{ring};
  obj_bosscontrollerOLD& fight = make<obj_bosscontrollerOLD>(0, 0);
  par_boss& boss = make<par_boss>(700, 178);

  Ring() {
    // One picture serves for every pose set here, so the boss looks the same whether he stands,
    // walks, falls or is stunned.
    boss.idlespr = boss.walkspr = boss.fallspr = boss.stunfallspr = boss.bumpspr = boss.spr_dead = spr_dizirozad_idle;
    boss.defeatplayerspr = boss.sprite = boss.mask = spr_dizirozad_idle;
    boss.hp = boss.max_hp = 1000;
    boss.max_phase = 9;
    boss.player_hurtstates = {{states::handstandjump, 30}};
    boss.room_start();
    // Comes last, since the boss needs his sprites, health and phases before he fights. The tests
    // start with the clock still full.
    until_round();
  }
  // Looks at the state before each frame, so it runs none if the state is already there, and
  // otherwise stops right after the frame that brings it. The assertion leaves only this helper: a
  // test that calls it goes on after a failure.
  void until(int state, int at_most) {
    for (int frames = 0; frames < at_most && fight.state != state; ++frames) s.run(1);
    ASSERT_EQ(fight.state, state);
  }
  void until_round() { until(fight.fights, 700); }
  void end_round() {
    // With one frame left, the bell rings in the next frame, however much of the 2700 was still to
    // come.
    fight.round_timer = 1;
    s.run(1);
  }
};
constexpr int round_lasts = 45 * 60;  // frames
struct Rounds : testing::Test, Ring {};

TEST_F(Rounds, EachBlowInARowFillsTheMeterAndThrowsTheBossFarther) {
  constexpr double damage = 20, meter_per_blow = 30;
  // Each further blow in the row throws him 2 faster. The sign of `hithsp` is only the direction,
  // so it is dropped.
  for (int speed : {9, 11, 13}) {
    boss.boss_hurt(damage, s.player());
    EXPECT_EQ(std::abs(boss.hithsp), speed);
    s.run(2);
  }
  EXPECT_EQ(boss.hp, boss.max_hp - 3 * damage);
  EXPECT_EQ(fight.super, 3 * meter_per_blow);
  s.run(200);
  EXPECT_EQ(boss.jugglecount, 0) << "the row should end while the boss stands";
}

TEST_F(Rounds, ARoundLastsFortyFiveSecondsAndRaisesThePhase) {
  // After 2699 frames the first round still runs, and the 2700th ends it. Count and phase rise
  // with the bell itself, not after the pause.
  s.run(round_lasts - 1);
  EXPECT_EQ(fight.round_count, 1);
  s.run(1);
  EXPECT_EQ(fight.round_count, 2);
  EXPECT_EQ(boss.phase, 2);
}

TEST_F(Rounds, BothWalkToTheirEndsOfTheArenaBeforeTheNextRound) {
  s.player().x = 450;
  boss.x = 600;
  end_round();
  s.run(170);  // time to walk there
  EXPECT_EQ(s.player().state, states::actor);
  EXPECT_LT(s.player().x, room_width() / 4);
  EXPECT_GT(boss.x, room_width() * 3 / 4);
  until_round();
  EXPECT_EQ(fight.round_timer, round_lasts);
  EXPECT_EQ(s.player().state, states::normal);
}

TEST_F(Rounds, AShotFliesOnAfterTheBell) {
  // High above both fighters, who stand near y = 178, so that it meets neither of them.
  make<obj_bosshitbox>(500, 50);
  end_round();
  s.run(9);
  EXPECT_EQ(fight.state, fight.pauses);
  EXPECT_TRUE(exists<obj_bosshitbox>());
}

TEST_F(Rounds, AParriedShotHurtsTheBoss) {
  auto& shot = make<obj_bosshitbox>(boss.x, boss.y);
  shot.mask = spr_dizirozad_idle;
  shot.parryable = true;
  s.run(2);
  EXPECT_EQ(boss.hp, boss.max_hp) << "his own shot does not hurt him";
  shot.x = s.player().x;
  shot.y = s.player().y;
  s.tap(Key::taunt).run(3);
  EXPECT_EQ(fight.player_hp, fight.player_hpmax) << "a parry costs nothing";
  EXPECT_TRUE(shot.parried);
  shot.x = boss.x;
  shot.y = boss.y;
  s.run(2);
  EXPECT_EQ(boss.hp, boss.max_hp - shot.dmg);
}

TEST_F(Rounds, AFullMeterStartsTheSuperAttackAndTheClockWaits) {
  fight.super = fight.supermax;
  s.run(1);
  const int clock = fight.round_timer;
  s.tap(Key::shoot).run(100);
  EXPECT_EQ(s.player().state, states::playersuperattack);
  EXPECT_LT(fight.super, fight.supermax);
  // 100 frames have passed, but the clock may have lost only the 2 around the start of the attack.
  EXPECT_GE(fight.round_timer, clock - 2);
  s.run(400);
  constexpr double blows = 20, damage = 25, of_last_blow = 30;
  // 20 * 25 + 30 = 530 points, which leaves the boss 470 of his 1000.
  EXPECT_EQ(boss.hp, boss.max_hp - blows * damage - of_last_blow);
}

TEST(LastRound, IsDecidedOnPoints) {
  // What counts is the share of full health: 500 of 1000 and 750 of 1500 are both one half, and
  // the player wins this tie. With 501 the boss has 0.501 against 0.5, and the player loses.
  const struct {
    double boss_has, player_has;  // of 1000 and 1500 points
    int ends_in;
  } cases[] = {{.boss_has = 500, .player_has = 750, .ends_in = obj_bosscontrollerOLD::won},  // a tie
               {.boss_has = 400, .player_has = 1200, .ends_in = obj_bosscontrollerOLD::won},
               {.boss_has = 501, .player_has = 750, .ends_in = obj_bosscontrollerOLD::lost}};
  for (const auto& [boss_has, player_has, ends_in] : cases) {
    SCOPED_TRACE(concat("boss ", boss_has, ", player ", player_has));
    Ring last;
    last.fight.round_max = 1;
    last.boss.hp = boss_has;
    last.fight.player_hp = player_has;
    last.end_round();
    last.until(ends_in, 900);
  }
}
