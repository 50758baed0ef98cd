// All bosses who fight in rounds, against a player who presses anything.

#include "attic/bosses/hitboxes.h"
#include "attic/bosses/rounds.h"
#include "frame/utilities.h"
#include "global.h"
#include "tests/stage.h"

static const char* const rings[] = {"boss_dizirozadOLD", "boss_vigilanteOLD", "boss_noiseOLD", "boss_mrstick"};

static void press_anything(Stage& s, int frame) {
  if (frame % 20) return;
  s.release();
  for (Key key : {Key::left, Key::right, Key::jump, Key::slap, Key::attack, Key::taunt, Key::down, Key::up})
    if (chance_of_looks.whole(0, 3) == 0) s.hold(key);
}

// ---- One long fight ----------------------------------------------------------------------------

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

// ---- Rounds that end in any move ---------------------------------------------------------------

// Fights with random keys for so many frames of a round. Nobody is beaten meanwhile.
static void fight_on(Stage& s, obj_bosscontrollerOLD& fight, int frames, double boss_hp) {
  for (int fought = 0; fought < frames;) {
    press_anything(s, fought);
    fight.player_hp = fight.player_hpmax;
    fight.bossID->hp = boss_hp;
    s.run(1);
    if (fight.state == fight.fights) ++fought;
  }
}

static void play_super_attack(Stage& s, obj_bosscontrollerOLD& fight) {
  fight.super = fight.supermax;
  s.tap(Key::shoot).run(1);
  for (int frames = 0; frames < 900 && s.player().state == states::playersuperattack; ++frames) s.run(1);
  ASSERT_NE(s.player().state, states::playersuperattack);
}

// Fights until the bell rings, and returns the moves that it has ended. Each round tries another phase and lasts for
// another time. In every fifth one the boss is weak in his last phase: then he begins duels and fist matches.
static std::string fight_to_the_bell(Stage& s, obj_bosscontrollerOLD& fight, int round) {
  constexpr int last_phase = 6;
  constexpr double little_health = 290;
  par_boss& boss = *fight.bossID;
  const bool boss_is_weak = round % 5 == 4, has_super_attack = round % 2 == 1 && !boss_is_weak;
  const int frames_until_bell = 50 + 37 * round % 600;  // 50 to 649, scattered
  boss.phase = boss_is_weak ? last_phase : 1 + round % boss.max_phase;
  fight_on(s, fight, frames_until_bell, boss_is_weak ? little_health : boss.max_hp);
  const std::string moves = concat(states::name(boss.state), " and ", states::name(s.player().state));
  s.release();
  if (has_super_attack) play_super_attack(s, fight);
  fight.round_count = 1;  // of several, so that the fight goes on
  fight.round_timer = 1;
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
      ASSERT_EQ(fight.state, fight.pauses);
      s.run(180);
      expect_both_at_their_ends(s, *fight.bossID);
      EXPECT_FALSE(exists<obj_bosshitbox>());
    }
  }
}

// ---- Pauses ------------------------------------------------------------------------------------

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
