// Fights in rounds: their rules, against a boss who only stands there, and then all bosses who fight so.

#include "attic/bosses/rounds.h"

#include "attic/bosses/hitboxes.h"
#include "frame/utilities.h"
#include "global.h"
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

struct Ring {
  Stage s{ring};
  obj_bosscontrollerOLD& fight = make<obj_bosscontrollerOLD>(0, 0);
  par_boss& boss = make<par_boss>(700, 178);

  Ring() {
    boss.idlespr = boss.walkspr = boss.fallspr = boss.stunfallspr = boss.bumpspr = boss.spr_dead = spr_dizirozad_idle;
    boss.defeatplayerspr = boss.sprite = boss.mask = spr_dizirozad_idle;
    boss.hp = boss.max_hp = 1000;
    boss.max_phase = 9;
    boss.player_hurtstates = {{states::handstandjump, 30}};
    boss.room_start();
  }
  void until(int state, int at_most) {
    for (int frames = 0; frames < at_most && fight.state != state; ++frames) s.run(1);
    ASSERT_EQ(fight.state, state);
  }
  void until_round() { until(states::normal, 700); }
};
constexpr int round_lasts = 45 * 60;  // frames
struct Rounds : testing::Test, Ring {};

TEST_F(Rounds, EachBlowInARowThrowsTheBossFarther) {
  constexpr double damage = 20, meter_per_blow = 30;
  until_round();
  for (int speed : {9, 11, 13}) {
    boss.boss_hurt(damage, s.player());
    EXPECT_EQ(std::abs(boss.hithsp), speed);
    s.run(2);
  }
  EXPECT_EQ(boss.hp, boss.max_hp - 3 * damage);
  EXPECT_EQ(fight.super, 3 * meter_per_blow);
  s.run(200);
  EXPECT_EQ(boss.jugglecount, 0);
}

TEST_F(Rounds, ARoundLastsFortyFiveSecondsAndRaisesThePhase) {
  until_round();
  s.player().hsp = 5;
  s.run(round_lasts - 1);
  EXPECT_EQ(fight.round_count, 1);
  s.run(1);
  EXPECT_EQ(fight.round_count, 2);
  EXPECT_EQ(boss.phase, 2);
  s.run(170);  // time to walk to their ends
  EXPECT_EQ(s.player().state, states::actor);
  EXPECT_LT(s.player().x, room_width() / 4);
  EXPECT_GT(boss.x, room_width() * 3 / 4);
  until_round();
  EXPECT_EQ(fight.round_timer, round_lasts);
  EXPECT_EQ(s.player().state, states::normal);
}

TEST_F(Rounds, AShotFliesOnAfterTheBell) {
  until_round();
  make<obj_bosshitbox>(500, 50);
  fight.round_timer = 1;
  s.run(10);
  EXPECT_EQ(fight.state, states::arenaround);
  EXPECT_TRUE(exists<obj_bosshitbox>());
}

TEST_F(Rounds, TheLastRoundIsDecidedOnPoints) {
  const struct {
    double boss_has, player_has;  // of 1000 and 1500 points
    int ends_in;
  } cases[] = {{.boss_has = 500, .player_has = 750, .ends_in = states::victory},  // a tie
               {.boss_has = 400, .player_has = 1200, .ends_in = states::victory},
               {.boss_has = 501, .player_has = 750, .ends_in = states::gameover}};
  for (const auto& [boss_has, player_has, ends_in] : cases) {
    SCOPED_TRACE(concat("boss ", boss_has, ", player ", player_has));
    Ring other;
    other.until_round();
    other.fight.round_max = 1;
    other.fight.round_timer = 1;
    other.boss.hp = boss_has;
    other.fight.player_hp = player_has;
    other.until(ends_in, 900);
  }
}

TEST_F(Rounds, AParriedShotHurtsTheBoss) {
  until_round();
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
  until_round();
  fight.super = fight.supermax;
  s.run(1);
  const int clock = fight.round_timer;
  s.tap(Key::shoot).run(100);
  EXPECT_EQ(s.player().state, states::playersuperattack);
  EXPECT_LT(fight.super, fight.supermax);
  EXPECT_GE(fight.round_timer, clock - 2);
  s.run(400);
  constexpr double blows = 20, damage = 25, of_last_blow = 30;
  EXPECT_EQ(boss.hp, boss.max_hp - blows * damage - of_last_blow);
}

// ---- All bosses --------------------------------------------------------------------------------

static const char* const rings[] = {"boss_dizirozadOLD", "boss_vigilanteOLD", "boss_noiseOLD", "boss_mrstick"};

static void press_anything(Stage& s, int frame) {
  if (frame % 20) return;
  s.release();
  for (Key key : {Key::left, Key::right, Key::jump, Key::slap, Key::attack, Key::taunt, Key::down, Key::up})
    if (chance_of_looks.whole(0, 3) == 0) s.hold(key);
}

// Gives the player all his health, and the boss this share of his.
static void keep_both_alive(obj_bosscontrollerOLD& fight, double boss_has) {
  fight.player_hp = fight.player_hpmax;
  if (fight.bossID) fight.bossID->hp = boss_has * fight.bossID->max_hp;
}

TEST(OlderBosses, StayWithinReachWhateverThePlayerPresses) {
  constexpr double edge = 40, lowest = 420;                     // pixels: from a wall, and down to a boss who stands
  constexpr int longest_absence = 700, longest_fight = 20'000;  // frames
  constexpr int enough_to_see = 3000;                           // frames
  chance_of_looks.seed(1);
  for (const char* room : rings) {
    SCOPED_TRACE(room);
    Stage s(room_named(room));
    auto& fight = s.find<obj_bosscontrollerOLD>();
    int away = 0, frames_of_fight = 0;
    for (int frames = 0; frames < longest_fight && current_room() == room; ++frames) {
      press_anything(s, frames);
      const double share = frames % 2 ? 0.5 : 1;  // so that he also chooses the attacks of the weak
      keep_both_alive(fight, share);
      s.run(1);
      const auto* boss = first<par_boss>();
      if (!boss || current_room() != room) break;
      if (boss->state != states::arenaround) ++frames_of_fight;
      const bool outside = boss->x < edge || boss->x > room_width() - edge || boss->y > lowest;
      away = outside ? away + 1 : 0;
      ASSERT_LT(away, longest_absence)
          << states::name(boss->state) << " " << boss->x << " " << boss->y << " phase " << boss->phase;
    }
    EXPECT_GT(frames_of_fight, enough_to_see);
  }
}

// Fights with random keys for so many frames of a round. Nobody is beaten meanwhile.
static void fight_on(Stage& s, obj_bosscontrollerOLD& fight, int frames, double boss_hp) {
  for (int fought = 0; fought < frames;) {
    press_anything(s, fought);
    fight.player_hp = fight.player_hpmax;
    fight.bossID->hp = boss_hp;
    s.run(1);
    if (fight.state == states::normal) ++fought;
  }
}

static void play_super_attack(Stage& s, obj_bosscontrollerOLD& fight) {
  fight.super = fight.supermax;
  s.tap(Key::shoot).run(1);
  for (int frames = 0; frames < 900 && s.player().state == states::playersuperattack; ++frames) s.run(1);
  ASSERT_NE(s.player().state, states::playersuperattack);
}

// Ends the first of several rounds in the next frame.
static void ring_bell(obj_bosscontrollerOLD& fight) {
  fight.round_count = 1;
  fight.round_timer = 1;
}

struct PlanOfRound {
  int phase, frames_until_bell;
  double boss_hp;
  bool ends_in_super_attack = false;
};

// Each round tries another phase, and lasts for another time, so that the bell ends many moves. In every fifth one the
// boss is weak in his last phase: then he begins duels and fist matches.
static PlanOfRound plan_of(int round, const par_boss& boss) {
  constexpr int last_phase = 6;
  constexpr double little_health = 290;
  const int frames_until_bell = 50 + 37 * round % 600;  // 50 to 649, scattered
  const bool is_fifth = round % 5 == 4, is_second = round % 2 == 1;
  if (is_fifth) return {.phase = last_phase, .frames_until_bell = frames_until_bell, .boss_hp = little_health};
  return {.phase = 1 + round % boss.max_phase,
          .frames_until_bell = frames_until_bell,
          .boss_hp = boss.max_hp,
          .ends_in_super_attack = is_second};
}

// Fights until the bell rings, and returns the moves that it has ended.
static std::string fight_to_the_bell(Stage& s, obj_bosscontrollerOLD& fight, int round) {
  par_boss& boss = *fight.bossID;
  const PlanOfRound plan = plan_of(round, boss);
  boss.phase = plan.phase;
  fight_on(s, fight, plan.frames_until_bell, plan.boss_hp);
  const std::string moves = concat(states::name(boss.state), " and ", states::name(s.player().state));
  s.release();
  if (plan.ends_in_super_attack) play_super_attack(s, fight);
  ring_bell(fight);
  s.run(1);
  return moves;
}

static void expect_both_at_their_ends(Stage& s, const par_boss& boss) {
  EXPECT_EQ(boss.state, states::arenaround);
  EXPECT_EQ(s.player().state, states::actor);
  EXPECT_TRUE(boss.colliding);
  EXPECT_TRUE(boss.grounded);
  EXPECT_TRUE(s.player().grounded);
  EXPECT_GT(std::abs(boss.x - s.player().x), room_width() / 2);
}

TEST(OlderBosses, NoMoveOutlivesItsRound) {
  chance_of_looks.seed(1);
  for (const char* room : rings) {
    SCOPED_TRACE(room);
    Stage s(room_named(room));
    auto& fight = s.find<obj_bosscontrollerOLD>();
    for (int round = 0; round < 40; ++round) {
      const std::string moves = fight_to_the_bell(s, fight, round);
      SCOPED_TRACE(concat("round ", round, ": ", moves));
      ASSERT_EQ(fight.state, states::arenaround);
      s.run(180);
      expect_both_at_their_ends(s, *fight.bossID);
      EXPECT_FALSE(exists<obj_bosshitbox>());
    }
  }
}

// The player holds the same keys before and after the pause.
static void pause_and_go_on(Stage& s) {
  const auto held = s.person;
  s.tap(Key::start).run(1).release().run(40);
  EXPECT_TRUE(global.pause);
  s.tap(Key::start).run(1);
  s.person = held;
}

// Runs to and fro for a while, and returns all that counts then.
static std::map<std::string, double> end_of_fight(const char* room, bool pauses) {
  Stage s(room_named(room));
  for (int frames = 0; frames < 1500; ++frames) {
    if (frames % 50 == 0) s.release().hold(frames % 100 ? Key::left : Key::right, Key::attack);
    const bool pauses_now = pauses && frames % 300 == 299;
    if (pauses_now) pause_and_go_on(s);
    else s.run(1);
  }
  const auto& fight = s.find<obj_bosscontrollerOLD>();
  const par_boss& boss = *fight.bossID;
  return {{"player's x", s.player().x},         {"boss's x", boss.x},       {"boss's y", boss.y},
          {"player's health", fight.player_hp}, {"boss's health", boss.hp}, {"meter", fight.super},
          {"frames left", fight.round_timer}};
}

TEST(OlderBosses, APauseChangesNothing) {
  for (const char* room : rings) EXPECT_EQ(end_of_fight(room, true), end_of_fight(room, false)) << room;
}
