// What is special about single bosses of earlier plans.

#include "attic/bosses/gunslinger.h"
#include "attic/bosses/hidden_copy.h"
#include "attic/bosses/painter.h"
#include "attic/bosses/prankster.h"
#include "attic/bosses/prankster_bombs.h"
#include "attic/bosses/rounds.h"
#include "attic/bosses/satellite.h"
#include "attic/bosses/seller.h"
#include "bosses/final/keeper.h"
#include "enemies/roster/tricksters/clone.h"
#include "level/objects/hazards/junk.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "tests/stage.h"

// Far more than any health seen here, such as the 4500 of the prankster's first life, so one blow
// is enough.
constexpr double deadly = 30000;  // damage

// Runs until this round, or a later one, has begun. Ends the round before at once.
static obj_bosscontrollerOLD& go_to_round(Stage& s, int number = 1) {
  auto& fight = s.find<obj_bosscontrollerOLD>();
  // Round 1 is only waited for, so a call without a number never cuts a running round short.
  if (number > 1) fight.round_timer = 1;
  // Both conditions are needed: the count already rises when the bell rings, while the fight still
  // pauses before the next round.
  run_until(s, [&] { return fight.state == fight.fights && fight.round_count >= number; }, half_a_minute);
  return fight;
}

// ---- The seller --------------------------------------------------------------------------------

TEST(SingleBosses, TheSellerHasAnotherHelperInEachRound) {
  Stage s(room_named("boss_mrstick"));
  // One fight runs through all rows, so they must stay in the order of the rounds. The seller
  // begins alone; then the same three helpers come twice, in phase 1 for rounds 2 to 4 and in
  // phase 6 for rounds 5 to 7.
  const struct {
    int round;
    const Kind* comes = nullptr;
    int phase = 0;
  } rounds[] = {{.round = 1},
                {.round = 2, .comes = &obj_dizirozadOLD::kind, .phase = 1},
                {.round = 3, .comes = &obj_vigilantebossOLD::kind, .phase = 1},
                {.round = 4, .comes = &obj_noisebossOLD::kind, .phase = 1},
                {.round = 5, .comes = &obj_dizirozadOLD::kind, .phase = 6},
                {.round = 6, .comes = &obj_vigilantebossOLD::kind, .phase = 6},
                {.round = 7, .comes = &obj_noisebossOLD::kind, .phase = 6}};
  for (const auto& [round, comes, phase] : rounds) {
    SCOPED_TRACE(round);
    auto& fight = go_to_round(s, round);
    // Nobody defends the player here, so his health is refilled in each round lest he lose before
    // the last one.
    fight.player_hp = fight.player_hpmax;
    s.run(100);
    // The seller is a `par_boss` too, so he counts as one and a helper makes it two.
    EXPECT_EQ(count<par_boss>(), comes ? 2 : 1);
    for (auto& boss : all<par_boss>()) {
      if (boss.is<obj_mrstickboss>()) continue;
      EXPECT_EQ(&boss.own_kind(), comes);
      EXPECT_EQ(boss.phase, phase);
    }
    // The bell of the last round decides the fight instead of starting a pause, so there is no
    // change of helpers left to check.
    if (round == fight.round_max) continue;
    fight.round_timer = 1;  // the bell rings in the next frame
    s.run(5);
    EXPECT_EQ(count<par_boss>(), 1) << "the helper leaves when the bell rings";
  }
}

TEST(SingleBosses, AHelperFightsOnWhenTheSellerFalls) {
  Stage s(room_named("boss_mrstick"));
  // Round 1 has to run before its clock can be cut to 1. A round that begins sets the clock to its
  // full 45 seconds, and the wait for round 2 lasts only half a minute.
  go_to_round(s);
  go_to_round(s, 2);
  ASSERT_TRUE(exists<obj_dizirozadOLD>());
  s.find<obj_mrstickboss>().boss_hurt(deadly, s.player());
  s.run(60);
  EXPECT_TRUE(exists<obj_dizirozadOLD>());
}

// ---- The prankster -----------------------------------------------------------------------------

TEST(SingleBosses, ThePranksterDiesTwice) {
  Stage s(room_named("boss_noiseOLD"));
  auto& fight = go_to_round(s);
  auto& boss = s.find<obj_noisebossOLD>();
  boss.boss_hurt(deadly, s.player());
  s.run(600);
  // The same instance has to survive its first death, as `boss` still refers to it below. That is
  // why this check ends the test on failure.
  ASSERT_TRUE(exists<obj_noisebossOLD>());
  EXPECT_EQ(boss.max_hp, 4500 / 2) << "the second time he has half his health";
  EXPECT_EQ(fight.round_max, 3) << "and three rounds";
  // Waits for a running round, without shortening it, before the second deadly blow falls.
  go_to_round(s);
  boss.boss_hurt(deadly, s.player());
  run_until(s, [] { return !exists<obj_noisebossOLD>(); }, half_a_minute);
  s.run(2);
  EXPECT_EQ(fight.state, fight.won);
}

TEST(SingleBosses, ThePrankstersBombHopsOnWhileItFlashes) {
  Stage s({"#..............................#",
           "#......P.......................#",  // out of the bomb's way
           "#......#.......................#",
           "#..............................#",
           "#..............................#",
           "#..............................#",
           "#..............................#",
           "################################"});
  constexpr double on_floor = 178, length_of_hop = 126;  // pixels
  auto& bomb = make<obj_noisebossbomb>(100, on_floor);
  bomb.be_thrown();
  run_until(s, [&] { return bomb.sprite == spr_playerN_noisebombflash; });
  // The place where the flashing starts. From here the bomb has to get more than two hops further,
  // 2 * 126 = 252 pixels, before it explodes; one that stopped to flash would stay near this x.
  const double flashes_from = bomb.x;
  double explodes_at = bomb.x;
  // The bomb is gone when the wait ends, so its x is noted during the wait and the last value
  // kept.
  run_until(s, [] { return !exists<obj_noisebossbomb>(); }, half_a_minute, [&] { explodes_at = bomb.x; });
  EXPECT_GT(explodes_at - flashes_from, 2 * length_of_hop);
}

// ---- The painter -------------------------------------------------------------------------------

// A player who parries the painter's last charge begins a fist match.
TEST(SingleBosses, AFistMatchIsWonBySlaps) {
  Stage s(room_named("boss_dizirozadOLD"));
  go_to_round(s);
  auto& boss = s.find<obj_dizirozadOLD>();
  // Last phase, little health and the charge itself are set by hand, so that the test need not
  // wait for the boss to get there.
  boss.phase = boss.max_phase;
  boss.hp = 300;
  boss.state = states::superslam;
  auto parry_charge = [&] {
    constexpr double within = 110;  // pixels
    const bool near = std::hypot(boss.x - s.player().x, boss.y - s.player().y) < within;
    // Taunts only from the normal state, so that a parry already under way is not disturbed by
    // another press. At 110 pixels, measured straight between the two, the charge is close enough
    // to be met.
    if (near && s.player().state == states::normal) s.tap(Key::taunt);
  };
  run_until(s, [&] { return boss.state == states::fistmatch; }, half_a_minute, parry_charge);
  // At most 180 slaps, one every 2 frames, so the match has to be won within 360 frames.
  for (int slaps = 0; slaps < 180 && !boss.finished; ++slaps) s.tap(Key::slap).run(2);
  EXPECT_TRUE(boss.finished);
}

// ---- The gunslinger ----------------------------------------------------------------------------

TEST(SingleBosses, AParriedShotHurtsTheGunslinger) {
  Stage s(room_named("boss_vigilanteOLD"));
  go_to_round(s);
  const auto& boss = s.find<obj_vigilantebossOLD>();
  auto parry_shot = [&] {
    constexpr double within = 100;  // pixels
    const auto* shot = first<obj_revolvershot>();
    // There is often no shot in the room, so the pointer is tested first. Only the distance along
    // x counts.
    if (shot && std::abs(shot->x - s.player().x) < within) s.tap(Key::taunt);
  };
  run_until(s, [&] { return boss.hp < boss.max_hp; }, 2 * half_a_minute, parry_shot);
  constexpr double damage_of_parried_shot = 100;
  // The wait ends with his first loss of health, so the exact difference shows what a single
  // parried shot costs him.
  EXPECT_EQ(boss.hp, boss.max_hp - damage_of_parried_shot);
}

struct Duel {
  Stage s{room_named("boss_vigilanteOLD")};
  // These members depend on their order: the stage must exist before the fight is looked up, and
  // the initializer of `fight` already runs the room until the first round has begun.
  obj_bosscontrollerOLD& fight = go_to_round(s);
  obj_vigilantebossOLD& boss = s.find<obj_vigilantebossOLD>();

  Duel() {
    constexpr double little_health = 290;  // below 300, he asks for a duel
    boss.phase = boss.max_phase;
    boss.hp = little_health;
    // Without a wait between attacks he can choose the next one at once; with 290 health in his
    // last phase, that is the duel.
    boss.attack_cooldown = 0;
    run_until(s, [&] { return boss.state == states::superattack; }, half_a_minute);
  }
};

TEST(SingleBosses, ADuelIsWonByShootingAtTheFlash) {
  Duel duel;
  const double had = duel.fight.player_hp;
  auto shoot_at_flash = [&] {
    // The cloud serves as the sign for the flash: no key is pressed before it appears, since the
    // duel is about waiting for it.
    if (exists<obj_cloudeffect>()) duel.s.tap(Key::slap);
  };
  run_until(duel.s, [&] { return duel.boss.finished; }, half_a_minute, shoot_at_flash);
  // Unchanged health shows that the player was not hit even once on the way to winning.
  EXPECT_EQ(duel.fight.player_hp, had);
}

TEST(SingleBosses, APlayerWhoWaitsIsShotInTheDuel) {
  constexpr double damage = 150;
  Duel duel;
  const double had = duel.fight.player_hp;
  // No key is pressed at all. The wait ends with the first loss, so exactly one shot is measured.
  run_until(duel.s, [&] { return duel.fight.player_hp < had; }, half_a_minute);
  EXPECT_EQ(duel.fight.player_hp, had - damage);
  EXPECT_FALSE(duel.boss.finished);
}

// ---- The satellite -----------------------------------------------------------------------------

TEST(SingleBosses, NobodyLeavesBeforeTheSatelliteIsBeaten) {
  Stage s(room_named("satellite"));
  s.play("right>215 none*20 up*20");
  EXPECT_EQ(current_room(), "satellite") << "the door stays shut";
  EXPECT_EQ(s.find<obj_noisesatellite>().state, states::stun) << "the satellite lies dazed for the whole fight";
  s.play("right+attack*200 none?ground");
  s.hold(Key::right, Key::attack);
  // Right and attack stay held while a slap every 60 frames starts the next try. 15 tries are the
  // limit, so a satellite that cannot be beaten fails the check below instead of running on.
  for (int dashes = 0; dashes < 15 && exists<obj_noisesatellite>(); ++dashes) s.tap(Key::slap).run(60);
  ASSERT_FALSE(exists<obj_noisesatellite>());
  s.release().run(300);
  EXPECT_EQ(s.player().state, states::normal);
  s.play("left?ground");
  s.play("left<270 none*30 up@loose_pieces");  // now the door leads on
}

// ---- The hidden copy ---------------------------------------------------------------------------

TEST(SingleBosses, ACloneThrownIntoAHeadTakesAllOthersWithIt) {
  Stage s(room_named("boss_fakepepOLD"));
  // Two clones are the least that can show the effect: one is thrown, and another must die without
  // being touched.
  run_until(s, [] { return exists<obj_pf_fakepepgianthead>() && count<obj_vavazuzclone>() >= 2; }, half_a_minute);
  auto& head = s.find<obj_pf_fakepepgianthead>();
  auto& clone = s.find<obj_vavazuzclone>();
  head.x = clone.x = room_width() / 2;
  clone.y = head.y;
  // These three fields put the clone into the condition of one that was just thrown, without a
  // player who grabs it. Head and clone share the same place, so they meet in the next frame.
  clone.state = states::stun;
  clone.thrown = true;
  clone.grounded = false;
  // Counted before the blow, because afterwards there are no clones left to compare the explosions
  // with.
  const int clones = count<obj_vavazuzclone>();
  s.run(1);
  EXPECT_EQ(count<obj_vavazuzclone>(), 0);
  EXPECT_EQ(count<obj_explosioneffect>(), clones) << "each one should be seen to die";
  EXPECT_EQ(s.find<obj_pf_fakepep>().state, states::stun);
}

// Throws junk into the next head, which drags the copy out.
static void drag_out_copy(Stage& s) {
  run_until(s, [] { return exists<obj_pf_fakepepgianthead>(); }, half_a_minute);
  auto& head = s.find<obj_pf_fakepepgianthead>();
  head.x = room_width() / 2;
  // Junk made right on the head and marked as thrown hits it without any throw by the player.
  make<obj_junk>(head.x, head.y).thrown = true;
  s.run(3);
}

// Runs after the copy and slaps, until it is beaten or has hidden again.
static void grab_copy(Stage& s, const obj_pf_fakepep& copy) {
  // Existence is tested before the state, so that a beaten copy's state is not read. `walk` is the
  // state of a copy that hides again, and 400 frames bound a chase that leads nowhere.
  for (int frames = 0; frames < 400 && exists<obj_pf_fakepep>() && copy.state != states::walk; ++frames) {
    s.release().hold(copy.x > s.player().x ? Key::right : Key::left);
    // A slap every 20 frames, the first one at once; in between, the player just runs toward the
    // copy's side.
    if (frames % 20 == 0) s.tap(Key::slap);
    s.run(1);
  }
  s.release();
}

TEST(SingleBosses, TheKeeperComesOnceTheHiddenCopyIsBeaten) {
  Stage s(room_named("boss_fakepepOLD"));
  s.run(60);
  // Found once for all tries: a copy that escapes goes back into hiding as the same instance, so
  // the reference holds until it is beaten.
  const auto& copy = s.find<obj_pf_fakepep>();
  // One try may not be enough, as the copy can hide again. Each try needs a new head to drag it
  // out, and the loop ends early once the copy is gone.
  for (int tries = 0; tries < 20 && exists<obj_pf_fakepep>(); ++tries) {
    drag_out_copy(s);
    ASSERT_EQ(copy.state, states::stun);
    grab_copy(s, copy);
  }
  EXPECT_FALSE(exists<obj_pf_fakepep>());
  EXPECT_EQ(count<obj_zerodizazboss_p3>(), 1) << "the keeper of the clock";
}
