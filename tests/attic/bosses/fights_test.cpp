// Fights of earlier plans, played with real keys: four bosses who fight in rounds, the satellite and the hidden copy.

#include "attic/bosses/gunslinger.h"
#include "attic/bosses/hidden_copy.h"
#include "attic/bosses/painter.h"
#include "attic/bosses/prankster.h"
#include "attic/bosses/rounds.h"
#include "attic/bosses/satellite.h"
#include "attic/bosses/seller.h"
#include "bosses/floor/boss.h"
#include "level/objects/hazards/junk.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "tests/bosses/fighter.h"
#include "tests/bosses/seeds.h"
#include "tests/bosses/slot.h"

namespace {

const Manners painter = {
    .harms = {{.picture = spr_dizirozad_shoulderstart, .hsp = 12},
              {.picture = spr_dizirozad_shoulderloop},
              {.picture = spr_dizirozad_fall, .vsp = 20, .wider = 20},
              {.picture = spr_dizirozad_groundpound},
              {.picture = spr_falling_brick, .wider = 10}},
    .open = {spr_dizirozad_idle, spr_dizirozad_move, spr_dizirozad_stun, spr_dizirozad_jump},
    .parries_at = 5};
const Manners gunslinger = {
    .harms = {{.picture = spr_playerV_divekick},
              {.picture = spr_playerV_divekickstart},
              {.picture = spr_playerV_bodyslam},
              {.picture = spr_playerV_crazyrun},
              {.picture = spr_playerV_superjump},
              {.picture = spr_playerV_mach3boost},
              {.picture = spr_revolver_shot},
              {.picture = spr_dynamite, .wider = 32},
              {.picture = spr_bombexplosion}},
    .open = {spr_playerV_idle, spr_playerV_bootsmove, spr_playerV_crouchmove, spr_playerV_hurt, spr_playerV_fall}};
const Manners prankster = {
    .harms = {{.picture = spr_playerN_spin},
              {.picture = spr_playerN_crouchslip},
              {.picture = spr_playerN_mach},
              {.picture = spr_playerN_mach1},
              {.picture = spr_playerN_mach3},
              {.picture = spr_playerN_jetpackboost},
              {.picture = spr_playerN_jetpackslide},
              {.picture = spr_playerN_noisebombspinjump},
              {.picture = spr_playerN_noisebomb, .wider = 20},
              {.picture = spr_bombexplosion}},
    .open = {spr_playerN_idle, spr_playerN_move, spr_playerN_fall, spr_playerN_hurt}};
// The seller's friends fight beside him, so what harms in their fights harms here, too.
const Manners seller = [] {
  Manners all{.harms = {{.picture = spr_mrstick_shield}},
              .open = {spr_mrstick_idle, spr_mrstick_run, spr_mrstick_hurt, spr_mrstick_tauntanim, spr_mrstick_jump,
                       spr_mrstick_fall, spr_mrstick_helicopterhat},
              .parries_at = 5};
  for (const Manners* friends : {&painter, &gunslinger, &prankster})
    all.harms.insert(all.harms.end(), friends->harms.begin(), friends->harms.end());
  return all;
}();

struct Guard {
  const char *room, *story;
  const Manners& manners;
  int seed = 1;  // with this one the bot wins
} guards[] = {{"boss_dizirozadOLD", "dizirozad2", painter},
              {"boss_vigilanteOLD", "vigilante2", gunslinger},
              {"boss_noiseOLD", "noise2", prankster},
              {"boss_mrstick", "mrstick3", seller}};

constexpr int longest_fight = 12 * 60 * 60;  // frames
constexpr double deadly = 30000;             // damage

// The bot starts the player's super attack as soon as its meter is full.
Manners with_super(Manners manners) {
  manners.other_kind = &par_boss::kind;
  manners.thinks = [](Fighter& chef) {
    const auto* fight = first<obj_bosscontrollerOLD>();
    if (fight && fight->super >= fight->supermax) chef.stage.tap(Key::shoot);
  };
  return manners;
}

void expect_home(Stage& s) {
  s.run(60);
  EXPECT_EQ(current_room(), "hub_mrstickarena");
  EXPECT_EQ(s.player().state, states::normal);
  EXPECT_EQ(s.player().targetDoor, "A");
  EXPECT_TRUE(s.player().visible && s.player().grounded);
  EXPECT_EQ(s.find<obj_camera>().targetzoom, 1);
  EXPECT_FALSE(exists<obj_bosscontrollerOLD>());
}

}  // namespace

struct OlderFight : testing::TestWithParam<Guard> {};
TEST_P(OlderFight, CanBeWon) {
  const Guard& guard = GetParam();
  const int seed = seed_or(guard.seed);
  Stage s(room_named(guard.room));
  open_slot(s);
  restart_room();
  s.run(2);
  chance.seed(seed);
  Fighter chef(s, with_super(guard.manners));
  double health_left = 0;
  while (chef.frames < longest_fight && chef.play_frame())
    if (const auto* fight = first<obj_bosscontrollerOLD>()) health_left = fight->player_hp;
  ASSERT_GT(health_left, 0) << find_another_seed(seed);
  expect_home(s);
  wait_for_disk(s);
  EXPECT_TRUE(savesystem().text_of_slot(1).flag("cutscene", guard.story));
}
INSTANTIATE_TEST_SUITE_P(Each, OlderFight, testing::ValuesIn(guards),
                         [](const auto& row) { return std::string(row.param.story); });

TEST(OlderFights, APlayerWhoStandsStillLoses) {
  for (const Guard& guard : guards) {
    SCOPED_TRACE(guard.room);
    Stage s(room_named(guard.room));
    bool fell = false;
    int frames = 0;
    for (; frames < longest_fight && current_room() == guard.room; ++frames) {
      s.run(1);
      const auto* fight = first<obj_bosscontrollerOLD>();
      fell |= fight && fight->player_hp <= 0;
    }
    EXPECT_TRUE(fell);
    expect_home(s);
  }
}

// ---- Single bosses -----------------------------------------------------------------------------

static void run_until(Stage& s, int at_most, const std::function<bool()>& happens) {
  for (int frames = 0; frames < at_most && !happens(); ++frames) s.run(1);
}

// Runs until the fight is on, in this round or a later one. Ends the round before at once.
static obj_bosscontrollerOLD& until_round(Stage& s, int number = 1) {
  auto& fight = s.find<obj_bosscontrollerOLD>();
  if (number > 1) fight.round_timer = 1;
  run_until(s, 900, [&] { return fight.state == states::normal && fight.round_count >= number; });
  return fight;
}

TEST(OlderFights, TheSellerPaysForAFriendARound) {
  Stage s(room_named("boss_mrstick"));
  const struct {
    const Kind* comes = nullptr;
    int phase = 0;
  } rounds[] = {{},
                {.comes = &obj_dizirozadOLD::kind, .phase = 1},
                {.comes = &obj_vigilantebossOLD::kind, .phase = 1},
                {.comes = &obj_noisebossOLD::kind, .phase = 1},
                {.comes = &obj_dizirozadOLD::kind, .phase = 6},
                {.comes = &obj_vigilantebossOLD::kind, .phase = 6},
                {.comes = &obj_noisebossOLD::kind, .phase = 6}};
  int round = 0;
  for (const auto& [comes, phase] : rounds) {
    ++round;
    SCOPED_TRACE(round);
    auto& fight = until_round(s, round);
    fight.player_hp = 1500;
    s.run(100);
    EXPECT_EQ(count<par_boss>(), comes ? 2 : 1);
    for (auto& boss : all<par_boss>()) {
      if (boss.is<obj_mrstickboss>()) continue;
      EXPECT_EQ(&boss.own_kind(), comes);
      EXPECT_EQ(boss.phase, phase);
    }
    if (round == fight.round_max) continue;
    fight.round_timer = 1;
    s.run(5);
    EXPECT_EQ(count<par_boss>(), 1) << "the friend leaves when the bell rings";
  }
}

TEST(OlderFights, AFriendFightsOnWhenTheSellerFalls) {
  Stage s(room_named("boss_mrstick"));
  until_round(s);
  until_round(s, 2);
  ASSERT_TRUE(exists<obj_dizirozadOLD>());
  s.find<obj_mrstickboss>().boss_hurt(deadly, s.player());
  s.run(60);
  EXPECT_TRUE(exists<obj_dizirozadOLD>());
}

TEST(OlderFights, ThePranksterDiesTwice) {
  Stage s(room_named("boss_noiseOLD"));
  auto& fight = until_round(s);
  auto& boss = s.find<obj_noisebossOLD>();
  boss.boss_hurt(deadly, s.player());
  s.run(600);
  ASSERT_TRUE(exists<obj_noisebossOLD>());
  EXPECT_EQ(boss.max_hp, 2250);
  EXPECT_EQ(fight.round_max, 3);
  until_round(s);
  boss.boss_hurt(deadly, s.player());
  run_until(s, 500, [] { return !exists<obj_noisebossOLD>(); });
  ASSERT_FALSE(exists<obj_noisebossOLD>());
  s.run(2);
  EXPECT_EQ(fight.state, states::victory);
}

// A player who parries the painter's last charge begins a fist match.
TEST(OlderFights, AFistMatchIsWonBySlaps) {
  Stage s(room_named("boss_dizirozadOLD"));
  until_round(s);
  auto& boss = s.find<obj_dizirozadOLD>();
  boss.phase = boss.max_phase;
  boss.hp = 300;
  boss.state = states::superslam;
  for (int frames = 0; frames < 300 && boss.state != states::fistmatch; ++frames) {
    const bool near = std::hypot(boss.x - s.player().x, boss.y - s.player().y) < 110;
    if (near && s.player().state == states::normal) s.tap(Key::taunt);
    s.run(1);
  }
  ASSERT_EQ(boss.state, states::fistmatch);
  for (int slaps = 0; slaps < 180 && !boss.finished; ++slaps) s.tap(Key::slap).run(2);
  EXPECT_TRUE(boss.finished);
}

TEST(OlderFights, AParriedShotHurtsTheGunslinger) {
  Stage s(room_named("boss_vigilanteOLD"));
  until_round(s);
  const auto& boss = s.find<obj_vigilantebossOLD>();
  for (int frames = 0; frames < 3000 && boss.hp == boss.max_hp; ++frames) {
    const auto* shot = first<obj_revolvershot>();
    if (shot && std::abs(shot->x - s.player().x) < 100) s.tap(Key::taunt);
    s.run(1);
  }
  EXPECT_EQ(boss.hp, boss.max_hp - 100);
}

TEST(OlderFights, ADuelIsWonByShootingAtTheFlash) {
  for (bool shoots : {true, false}) {
    SCOPED_TRACE(shoots);
    Stage s(room_named("boss_vigilanteOLD"));
    auto& fight = until_round(s);
    auto& boss = s.find<obj_vigilantebossOLD>();
    boss.phase = boss.max_phase;
    boss.hp = 290;  // below 300, he asks for a duel
    boss.attack_cooldown = 0;
    run_until(s, 900, [&] { return boss.state == states::superattack; });
    ASSERT_EQ(boss.state, states::superattack);
    const double had = fight.player_hp;
    for (int frames = 0; frames < 400 && !boss.finished && fight.player_hp == had; ++frames) {
      if (shoots && exists<obj_cloudeffect>()) s.tap(Key::slap);
      s.run(1);
    }
    EXPECT_EQ(boss.finished, shoots);
    EXPECT_EQ(fight.player_hp, shoots ? had : had - 150);
  }
}

TEST(OlderFights, NobodyLeavesBeforeTheSatelliteIsBeaten) {
  Stage s(room_named("satellite"));
  s.play("right>215 none*20 up*20");
  EXPECT_EQ(current_room(), "satellite");
  EXPECT_EQ(s.find<obj_noisesatellite>().state, states::stun) << "the satellite lies dazed for the whole fight";
  s.play("right+attack*200 none?ground");
  s.hold(Key::right, Key::attack);
  for (int dashes = 0; dashes < 15 && exists<obj_noisesatellite>(); ++dashes) s.tap(Key::slap).run(60);
  ASSERT_FALSE(exists<obj_noisesatellite>());
  s.release().run(300);
  EXPECT_EQ(s.player().state, states::normal);
  s.play("left?ground");
  s.play("left<270 none*30 up@loose_pieces");
}

// Throws junk into the next head, which drags the copy out.
static void drag_out_copy(Stage& s) {
  run_until(s, 900, [] { return exists<obj_pf_fakepepgianthead>(); });
  auto& head = s.find<obj_pf_fakepepgianthead>();
  head.x = room_width() / 2;
  make<obj_junk>(head.x, head.y).thrown = true;
  s.run(3);
}

// Runs after the copy and slaps, until it is beaten or has hidden again.
static void grab_copy(Stage& s, const obj_pf_fakepep& copy) {
  for (int frames = 0; frames < 400 && exists<obj_pf_fakepep>() && copy.state != states::walk; ++frames) {
    s.release().hold(copy.x > s.player().x ? Key::right : Key::left);
    if (frames % 20 == 0) s.tap(Key::slap);
    s.run(1);
  }
  s.release();
}

TEST(OlderFights, TheKeeperComesOnceTheHiddenCopyIsBeaten) {
  Stage s(room_named("boss_fakepepOLD"));
  s.run(60);
  const auto& copy = s.find<obj_pf_fakepep>();
  for (int tries = 0; tries < 20 && exists<obj_pf_fakepep>(); ++tries) {
    drag_out_copy(s);
    ASSERT_EQ(copy.state, states::stun);
    grab_copy(s, copy);
  }
  EXPECT_FALSE(exists<obj_pf_fakepep>());
  EXPECT_TRUE(exists<Boss>());
}
