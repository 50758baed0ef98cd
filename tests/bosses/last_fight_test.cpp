// The last fight on the tower's roof: each round leads to the next, and at the end waits the last key.

#include "bosses/final/clock.h"
#include "bosses/final/finale.h"
#include "bosses/final/keeper.h"
#include "bosses/final/pockets.h"
#include "bosses/final/rush.h"
#include "bosses/final/showman.h"
#include "bosses/final/thunderdark.h"
#include "bosses/final/uprising.h"
#include "bosses/floor/controller.h"
#include "bosses/floor/dizirozad.h"
#include "bosses/floor/fakepep.h"
#include "bosses/floor/noise.h"
#include "bosses/floor/vigilante.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/run/losing.h"
#include "presentation/effects/effects.h"
#include "presentation/palette.h"
#include "sound/layer.h"
#include "sprites.h"
#include "startup.h"
#include "tests/bosses/long_fight.h"
#include "tests/bosses/roof.h"
#include "tests/bosses/seeds.h"
#include "tests/bosses/slot.h"

namespace {

struct LastFight : testing::Test {
  Stage stage{room_named("boss_zerodizaz")};
  template <class T>
  void wait_for(int frames, T there) {
    for (int i = 0; i < frames && !there(); ++i) stage.run(1);
    ASSERT_TRUE(there());
  }
  // Ends the clock's round as soon as it has begun, so that another can be tried.
  void send_clock_off() {
    wait_for(1500, [] { return first<obj_zerodizazboss>()->state == states::walk; });
    remove(stage.find<obj_zerodizazboss>());
  }
  // Takes a guard's last hit: he is dazed, so the chef grabs and pummels him.
  template <class Guard>
  void beat() {
    wait_for(900, [] { return first<Guard>() && first<Guard>()->state == states::walk; });
    auto& guard = stage.find<Guard>();
    EXPECT_EQ(count<Boss>(), 1);
    guard.elitehit = guard.prevhp = 1;
    guard.flickertime = 0;
    guard.state = states::stun;
    guard.thrown = false;
    guard.stunned = 500;
    stage.player().state = states::normal;
    stage.player().x = 300;
    guard.x = 410;
    stage.play("none*3 right+slap right?supergrab");
  }
};

TEST_F(LastFight, TheChefShootsUpThroughTheRoofAndLooksAtTheClock) {
  double highest = 400;
  for (const bool again : {false, true}) {
    wait_for(1500, [&] {
      highest = std::min<double>(highest, stage.player().y);
      EXPECT_EQ(stage.player().xscale, 1);
      return first<obj_zerodizazboss>()->state == states::walk;
    });
    EXPECT_LT(highest, 300);
    EXPECT_TRUE(stage.player().grounded);
    if (!again) restart_room();
    stage.run(1);
  }
}

TEST_F(LastFight, TheClockFallsWhenHitByItsOwnCreatureAndABlowCostsItOneHit) {
  wait_for(1500, [] { return first<obj_zerodizazboss>()->state == states::walk; });
  auto& clock = stage.find<obj_zerodizazboss>();
  wait_for(900, [&] { return clock.on_y && count<obj_baddie>() > 1; });
  obj_baddie* creature = nth<obj_baddie>(1);
  creature->state = states::stun;
  creature->thrown = true;
  creature->hsp = 10;
  creature->x = clock.x;
  creature->y = clock.y;
  wait_for(30, [&] { return clock.state == states::stun; });
  wait_for(200, [&] { return clock.grounded; });
  stage.player().x = clock.x - 110;
  stage.play("right+slap right?supergrab");
  wait_for(200, [&] { return clock.elitehit == 7; });
  const double at_wall = clock.x;
  stage.run(20);
  EXPECT_LT(clock.x, at_wall - 50) << "the clock bounces off the wall";
  wait_for(600, [&] { return clock.state == states::walk && clock.on_y; });
}

// The keeper fights until he has used everything in his coat; 22 bullets cost him one hit.
TEST_F(LastFight, TheKeeperUsesEverythingInHisCoat) {
  auto& keeper = make<obj_zerodizazboss_p2>(480, 190);
  remove(stage.find<obj_zerodizazboss>());
  wait_for(900, [&] { return keeper.state == states::walk; });
  wait_for(600, [] { return exists<obj_pistolpickup>(); });
  remove(stage.find<obj_pistolpickup>());
  global.pistol = true;
  std::set<std::string> seen;
  for (int i = 0; i < 20'000 && seen.size() < 7; ++i) {
    stage.player().invtime = 100;
    for (const char* name : {"obj_zadivadazportrait", "obj_zadivadazbullet", "obj_zadivadazminigun",
                             "obj_vigilantedynamite", "obj_zadivadazbrickball", "obj_medievalprojectile",
                             "obj_zadivadazswordstone"})
      if (count(*kind_named(name)) > 0) seen.insert(name);
    stage.run(1);
  }
  EXPECT_EQ(seen.size(), 7u);

  stage.player().x = 480;
  for (int shots = 0; keeper.elitehit == 8 && shots < 400; ++shots) {
    auto& bullet = make<obj_pistolbullet>(keeper.x - 30, keeper.y);
    bullet.scale_x = 1;
    stage.run(2);
  }
  EXPECT_EQ(keeper.elitehit, 7);
  EXPECT_EQ(keeper.bullethit, 0);
}

// The keeper throws blindly: one step aside does not save the player from all five.
TEST_F(LastFight, TheKeepersDynamiteLandsInDifferentPlaces) {
  auto& keeper = make<obj_zerodizazboss_p2>(480, 190);
  remove(stage.find<obj_zerodizazboss>());
  wait_for(900, [&] { return keeper.state == states::walk; });
  keeper.x = 760;
  keeper.scale_x = 1;
  keeper.state = states::shotgun;
  keeper.substate = keeper.throws;
  keeper.show(spr_zadivadaz_grabdynamite);
  wait_for(200, [] { return count<obj_vigilantedynamite>() == 5; });
  std::set<double> where;
  wait_for(200, [&] {
    for (const auto& blast : all<obj_canonexplosion>()) where.insert(blast.x);
    return !exists<obj_vigilantedynamite>();
  });
  EXPECT_GE(where.size(), 4u);
  EXPECT_GT(*where.rbegin() - *where.begin(), 60);
  EXPECT_LT(*where.rbegin(), keeper.x) << "the dynamite flies away from his wall";
}

TEST_F(LastFight, TheGunslingersShotsVanishWhileHeIsBeaten) {
  send_clock_off();
  auto& painter = make<obj_dizirozad>(480, 400);
  go_on_with_rush(painter);
  remove(painter);
  auto& gunslinger = stage.find<obj_vigilanteboss>();
  wait_for(900, [&] { return gunslinger.state == states::walk; });
  make<obj_vigilantecow>(700, 300);
  make<obj_vigilanteshot>(700, 300);
  gunslinger.grabbedby = 1;
  gunslinger.state = states::grabbed;
  stage.run(1);
  EXPECT_EQ(stage.player().state, states::supergrab);
  EXPECT_FALSE(exists<obj_vigilantecow>() || exists<obj_vigilanteshot>());
}

// The chef needs the rider as a missile: no run kills him or knocks him away, but a grab still takes him.
TEST_F(LastFight, TheRiderCanOnlyBeGrabbed) {
  send_clock_off();
  auto& player = stage.player();
  auto& rider = make<obj_vavevargrabbable>(480, player.y);
  rider.vsp = 0;
  for (const int run : {states::mach2, states::mach3}) {
    wait_for(100, [&] { return rider.state == states::walk; });
    player.x = 300;
    player.xscale = 1;
    player.state = run;
    player.movespeed = 12;
    stage.play("right+attack>600");
    EXPECT_EQ(rider.state, states::walk);
  }
  player.x = 380;
  player.state = states::normal;
  stage.play("none*3 right+slap right?grab");
  EXPECT_FALSE(player.heavy);
}

TEST_F(LastFight, TheRiderIsDressedLikeTheChef) {
  stage.player().paletteselect = 5;
  global.palettetexture = spr_pattern_hellflame;
  const draw::Effect worn = clothes_of(make<obj_vavevargrabbable>(480, 300));
  global.palettetexture = {};
  EXPECT_EQ(worn.palette, spr_vavevar_palette);
  EXPECT_EQ(worn.column, 5);
  EXPECT_EQ(worn.pattern, spr_pattern_hellflame);
}

// A rider who is swung or driven into a guard opens him. The blows must then go to the guard, not to the rider, or the
// guard would wait for them for ever.
TEST_F(LastFight, ARiderInTheChefsHandsOpensAGuard) {
  send_clock_off();
  auto& gunslinger = make<obj_vigilanteboss>(480, 400);
  go_on_with_rush(gunslinger);
  remove(gunslinger);
  for (const bool whirls : {true, false}) {
    wait_for(900, [] { return first<obj_noiseboss>()->open() && first<obj_noiseboss>()->flickertime <= 0; });
    auto& guard = stage.find<obj_noiseboss>();
    auto& player = stage.player();
    auto& rider = make<obj_vavevargrabbable>(player.x, player.y);
    rider.state = states::grabbed;
    rider.grabbedby = 1;
    player.baddiegrabbedID = rider;
    player.grabbingenemy = true;
    player.state = whirls ? states::grab : states::superslam;
    player.show(whirls ? player.spr_swingding : player.spr_piledriver);
    player.movespeed = 12;
    player.vsp = 10;
    player.xscale = player.dir = 1;
    guard.x = 480;
    guard.hsp = 0;
    guard.cooldown = 500;
    player.x = guard.x - (whirls ? 150 : 0);
    player.y = guard.y - (whirls ? 0 : 150);
    const int hits = guard.elitehit;
    wait_for(300, [&] { return guard.elitehit < hits && guard.state == states::walk; });
  }
}

// A run into a wall shakes the keeper off his feet: he keeps laughing, but cannot be grabbed any more.
TEST_F(LastFight, ATremorEndsTheKeepersOpenMoment) {
  send_clock_off();
  global.boss_invincible = true;
  begin_last_round();
  auto& keeper = stage.find<obj_zerodizazboss_p3>();
  wait_for(1500, [&] { return keeper.open(); });
  stage.run(10);
  ASSERT_TRUE(keeper.open());
  auto& player = stage.player();
  player.x = keeper.x < 480 ? 800 : 160;
  player.xscale = keeper.x < 480 ? 1 : -1;
  player.state = states::mach2;
  player.movespeed = 11;
  stage.play(keeper.x < 480 ? "right+attack?bump" : "left+attack?bump");
  stage.run(2);
  EXPECT_FALSE(keeper.grounded);
  EXPECT_FALSE(keeper.open());
  wait_for(60, [&] { return keeper.grounded; });
  stage.run(2);
  EXPECT_EQ(keeper.sprite, spr_zadivadaz_intro4);
  EXPECT_FALSE(keeper.open());
}

// The keeper's boot shakes the whole roof, and the clock may lose its last hit while the player falls.
TEST_F(LastFight, LeavesABeatenChefAlone) {
  wait_for(1500, [] { return first<obj_zerodizazboss>()->state == states::walk; });
  auto& clock = stage.find<obj_zerodizazboss>();
  stage.find<obj_bosscontroller>().player_hp = 0;
  stage.run(2);
  clock.elitehit = 0;
  stage.run(2);
  EXPECT_EQ(clock.state, states::walk) << "the clock has burst";
  remove(clock);
  begin_last_round();
  wait_for(100, [&] { return stage.player().grounded; });
  auto& keeper = stage.find<obj_zerodizazboss_p3>();
  wait_for(100, [&] { return keeper.state == states::walk; });
  keeper.state = states::stomp;
  keeper.show(spr_zadivadaz_stomp);
  for (int i = 0; i < 80; ++i) {
    stage.run(1);
    ASSERT_TRUE(stage.player().grounded);
  }
}

TEST_F(LastFight, EndsInTheRuinsWithTheLastKey) {
  wait_for(1500, [] { return first<obj_zerodizazboss>()->state == states::walk; });
  stage.find<obj_zerodizazboss>().elitehit = 0;
  wait_for(1200, [] { return first<obj_zerodizazboss_p2>() && first<obj_zerodizazboss_p2>()->state == states::walk; });
  EXPECT_EQ(first<obj_bosscontroller>()->boss_hp, 8);
  stage.find<obj_zerodizazboss_p2>().elitehit = 0;

  // The keeper pulls up all four guards. Three run from the chef's scream. The chef holds the painter: that is the
  // first hit.
  wait_for(1500, [] { return count<obj_zerodizazp3_prop>() == 4; });
  wait_for(600, [] { return count<obj_zerodizazp3_prop>() == 1; });
  wait_for(400, [] { return exists<obj_dizirozad>(); });
  stage.run(1);
  EXPECT_GE(stage.player().punchcount, 19);
  EXPECT_EQ(first<obj_bosscontroller>()->boss_hp, 4);
  wait_for(900, [] { return first<obj_dizirozad>()->elitehit == 4; });
  stage.run(3);
  EXPECT_EQ(first<obj_bosscontroller>()->boss_hp, 8);  // two hits are eight pips, and a blow takes one
  beat<obj_dizirozad>();

  // The gunslinger opens up only when the rider is thrown at him.
  wait_for(900, [] { return first<obj_vigilanteboss>() && first<obj_vigilanteboss>()->state == states::walk; });
  wait_for(900, [] { return first<obj_vavevargrabbable>() && first<obj_vavevargrabbable>()->state == states::walk; });
  auto& rider = stage.find<obj_vavevargrabbable>();
  rider.state = states::stun;
  rider.thrown = true;
  rider.hsp = 10;
  rider.x = first<obj_vigilanteboss>()->x;
  rider.y = first<obj_vigilanteboss>()->y;
  wait_for(10, [] { return first<obj_vigilanteboss>()->state == states::stun; });
  beat<obj_vigilanteboss>();
  beat<obj_noiseboss>();
  beat<obj_fakepepboss>();
  beat<obj_zerodizazboss_p3>();
  wait_for(900, [] { return exists<obj_zadivadaz_finalecutscene>(); });
  // The scene shows fifteen poses, then the same in reverse. Each blow changes the pose.
  std::vector<Sprite> poses;
  wait_for(600, [&] {
    if (current_room() == "boss_zerodizazfinale") return true;
    const auto& scene = stage.find<obj_zadivadaz_finalecutscene>();
    if (!poses.empty() && poses.back() == scene.sprite) return false;
    bool bursts = poses.empty();
    for (const auto& burst : all<obj_explosioneffect>()) bursts |= burst.frame < 1 && burst.y == scene.y;
    EXPECT_TRUE(bursts) << poses.size();
    poses.push_back(scene.sprite);
    return false;
  });
  ASSERT_GT(poses.size(), 30u);
  EXPECT_EQ(std::set(poses.begin(), poses.begin() + 15).size(), 15u);
  for (int i = 1; i < 15; ++i) EXPECT_EQ(poses[14 + i], poses[14 - i]) << i;
  int in_the_sky = 0;
  wait_for(1200, [&] { return ++in_the_sky, current_room() == "boss_zerodizazhub"; });
  EXPECT_NEAR(in_the_sky, 870, 2);
  EXPECT_TRUE(savesystem().ini_str.flag("w5radav", "bosskey"));
  wait_for(900, [&] { return stage.player().state == states::normal; });
  stage.play("right>820 none*5 up@tower_zerodizazhall");
}

// ---- The whole fight, played by a bot -----------------------------------------------------------

struct Roof : Stage {
  RoofFighter bot{*this};
  explicit Roof(int seed = 1) : Stage(room_named("boss_zerodizaz")) {
    chance.seed(seed);
    chance_of_looks.seed(seed);
  }
};

// Plays either character from the seller to the hall behind the roof. The next day the last key is still his.
TEST(LastFightWhole, IsWonOnTheWayUp) {
  for (const char* who : {"P", "N"}) {
    SCOPED_TRACE(who);
    Stage s(room_named("tower_5"));
    open_slot(s);
    Ini& saved = savesystem().ini_str;
    for (const char* level : tower_levels)
      for (int i = 1; i <= 5; ++i) saved.set("Toppin", concat(level, i), 1);
    saved.set("Treasure", "entrance", 1);
    s.player().character = who;
    s.player().scr_characterspr();
    restart_room();
    s.run(1);
    const auto& seller = s.find<obj_radav_forsale>();
    s.player().x = seller.x + 50;
    s.player().y = seller.y + 50;
    s.play("none*120 up none*100");
    const int before = get_percentage(saved);
    s.play("none@tower_zerodizazhall none?normal right@tower_outside");
    s.play("none?normal right>690 right+jump*20 right>1066 none*12 up?ladder up?normal right>1418 none*12 up?ladder");
    s.play("up?normal left<725 none*14 up?ladder up?normal right>1376 none*20 up none@boss_zerodizaz");
    global.boss_invincible = true;
    RoofFighter(s).fight_until([] { return current_room() == "boss_zerodizazhub"; });
    ASSERT_EQ(current_room().name(), "boss_zerodizazhub");
    s.play("none?normal right>820 none*5 up@tower_zerodizazhall none?normal");
    EXPECT_NEAR(s.player().x, 52 * 32 + 16, 40) << "door D";
    s.play("left<1610 none*5 up@tower_finalhallwaytitlecard none@tower_finalhallway none?normal right*60");
    EXPECT_FALSE(global.exitrank) << "the ending waits below";
    lose_the_escape();
    s.play("none@tower_outside none?normal");

    wait_for_disk(s);
    start_game_in(room_named("tower_5"));
    open_slot(s);
    EXPECT_TRUE(savesystem().ini_str.flag("w5radav", "bosskey"));
    EXPECT_GT(get_percentage(savesystem().ini_str), before);
    files::finish();
    std::filesystem::remove_all(files::save_folder());
  }
}

// The rounds of the fight, each with its boss
struct Round {
  const char* name;
  const Kind* boss;
};
const Round rounds[] = {{"the clock", &obj_zerodizazboss::kind},  {"the revolver", &obj_zerodizazboss_p2::kind},
                        {"the painter", &obj_dizirozad::kind},    {"the gunslinger", &obj_vigilanteboss::kind},
                        {"the prankster", &obj_noiseboss::kind},  {"the copy", &obj_fakepepboss::kind},
                        {"the last one", &obj_zerodizazboss_p3::kind}};
bool fights_now(const Round& round) {
  const auto* boss = first<Boss>();
  // The keeper waits until the player has the revolver.
  const bool unarmed = boss && boss->is<obj_zerodizazboss_p2>() && !global.pistol;
  return boss && boss->own_kind().is(*round.boss) && boss->state == states::walk && !unarmed;
}

// Numbers of rounds: the four guards come one after the other, from the painter on.
constexpr int clock_round = 1, revolver_round = 2, painters_round = 3, last_round = 7;

// Skips all rounds before this one.
void begin_last_fight_in(int round) {
  Boss& clock = *first<Boss>();
  if (round == revolver_round) begin_revolver_round(clock);
  if (round >= painters_round) begin_rush();
  if (round != clock_round) remove(clock);
  for (int beaten = painters_round; beaten < round; ++beaten) {
    Boss& guard = *first<Boss>();
    guard.zoom(1);
    go_on_with_rush(guard);
    remove(guard);
  }
}

// Compares fifteen seconds of a round with and without a pause every second.
TEST(LastFightWhole, APauseChangesNothing) {
  for (const int round : {clock_round, revolver_round, painters_round, last_round}) {
    auto seen = [&](bool pauses) {
      Roof s;
      while (first<obj_zerodizazboss>()->state != states::walk) s.run(1);
      begin_last_fight_in(round);
      while (first<Boss>()->state != states::walk) s.run(1);
      std::vector<std::string> all_seen;
      for (int frames = 0; all_seen.size() < 900; ++frames) {
        if (pauses && frames % 60 < 20) s.play(frames % 60 == 0 || frames % 60 == 19 ? "start" : "none");
        else s.run(1);
        if (global.pause || !exists<Boss>()) continue;
        const auto& boss = s.find<Boss>();
        const bool trembles = boss.sprite == spr_zerodizaz_attackland;  // by a chance that the menu draws from too
        std::string now = concat(trembles ? 0 : +boss.x, " ", trembles ? 0 : +boss.y, " ", boss.sprite->name, " ",
                                 boss.frame, " ", s.player().x, " ", count<obj_baddie>(), " ",
                                 s.find<obj_bosscontroller>().player_hp, " ", view.width);
        if (all_seen.empty() || all_seen.back() != now) all_seen.push_back(std::move(now));
      }
      return all_seen;
    };
    const auto plain = seen(false), stopped = seen(true);
    for (std::size_t i = 0; i < plain.size(); ++i) ASSERT_EQ(plain[i], stopped[i]) << i << " of round " << round;
  }
}

// The last medal of a save also unlocks two suits: one for the guards, one for every wall of the tower.
struct UnhurtOnTheRoof : testing::TestWithParam<std::pair<const char*, int>> {};  // the character and his seed
TEST_P(UnhurtOnTheRoof, HasItsMedal) {
  const auto& [who, own_seed] = GetParam();
  const int seed = seed_or(own_seed);
  Roof s(seed);
  s.player().character = who;
  s.player().scr_characterspr();
  for (const char* medal : {"dizirozad", "vigilante", "noise", "fakepep"})
    savesystem().ini_str.set("achievements", medal, 1);
  for (int floor = 1; floor <= 5; ++floor) savesystem().ini_str.set("achievements", concat("sranks", floor), 1);
  for (const char* level : tower_levels)
    for (int deed = 1; deed <= 3; ++deed) savesystem().ini_str.set("achievements", concat(level, deed), 1);
  s.bot.fight_until([] { return global.bossplayerhurt; });
  ASSERT_TRUE(current_room() == "boss_zerodizazhub") << find_another_seed(seed);
  s.run(60);
  EXPECT_TRUE(savesystem().ini_str.flag("achievements", "zerodizaz"));
  for (const char* suit : {"dark", "velmarre"})
    EXPECT_TRUE(savesystem().ini_str_options.flag("Palettes", suit)) << suit;
}
INSTANTIATE_TEST_SUITE_P(LastFightWhole, UnhurtOnTheRoof, testing::Values(std::pair("P", 155), std::pair("N", 155)));

// A player who loses in any round starts again at the clock, and the fight looks the same as the first time.
TEST(LastFightWhole, ABeatenPlayerStartsAgainAtTheClock) {
  std::optional<draw::Pixels> first_try;
  for (const Round& round : rounds) {
    SCOPED_TRACE(round.name);
    Roof s;
    global.boss_invincible = true;
    s.bot.fight_until([&] { return fights_now(round); });
    ASSERT_TRUE(fights_now(round));
    global.boss_invincible = false;
    s.release();
    for (int frames = 0; frames < 60 * 600 && current_room() == "boss_zerodizaz"; ++frames) s.run(1);
    EXPECT_EQ(current_room(), "tower_outside");
    s.play("none?normal right*30");
    EXPECT_GT(s.player().x, 560);
    s.player().targetDoor = "A";
    go_to_room(room_named("boss_zerodizaz"));
    chance_of_looks.seed(1);
    s.run(20);
    const draw::Pixels picture = s.picture();
    draw::close_offscreen();  // drawing would slow down the next fight
    if (!first_try) first_try = picture;
    int others = 0;
    for (std::size_t i = 0; i < picture.rows.size(); ++i) others += picture.rows[i] != first_try->rows[i];
    EXPECT_EQ(others, 0);
  }
}

// Leaves through the pause menu: from each round, and while the blows of a round fall.
TEST(LastFightWhole, ARestartAndAnExitLeaveNothingBehind) {
  for (const Round& round : rounds)
    for (const bool restarts : {true, false}) {
      SCOPED_TRACE(concat(round.name, restarts ? ", restart" : ", exit"));
      Roof s;
      global.boss_invincible = true;
      s.bot.fight_until([&] { return fights_now(round); });
      if (!restarts && !global.pistol) s.bot.fight_until([&] { return s.player().state == states::supergrab; });
      s.release();
      s.play(restarts ? "start none*5 down none down none jump none*40" : "start none*5 up none jump none*40");
      s.play("none?normal");
      EXPECT_EQ(current_room().name(), restarts ? "boss_zerodizaz" : "tower_outside");
      EXPECT_EQ(view.width, 960);
      EXPECT_FALSE(global.pistol);
      for (const Kind* left : {&obj_zerodizaz_thunderdark::kind, &obj_zadivadaz_blackfade::kind,
                               &obj_viginoiseyspawner::kind, &obj_vavevargrabbable::kind,
                               &obj_zerodizazboss_p2background::kind})
        EXPECT_EQ(count(*left), 0) << left->name;
      if (!restarts) continue;
      EXPECT_TRUE(exists<obj_zerodizazboss>());
      EXPECT_EQ(s.find<obj_bosscontroller>().player_hp, 6);
    }
}

// Pauses once a second, and wins twice on the same save.
TEST(LastFightWhole, IsWonWithPausesAndASecondTime) {
  Roof s(2);
  global.boss_invincible = true;
  for (int victories = 0; victories < 2; ++victories) {
    int frames = 0, pauses = 0;
    s.bot.fight_until([&] {
      if (++frames % 60 || current_room() != "boss_zerodizaz") return false;
      s.release().play("start none*10");
      pauses += global.pause;
      if (global.pause) s.play("start");
      return false;
    });
    EXPECT_GT(pauses, 150);
    ASSERT_EQ(current_room().name(), "boss_zerodizazhub");
    s.run(10);
    EXPECT_TRUE(savesystem().ini_str.flag("w5radav", "bosskey"));
    s.player().targetDoor = "A";
    go_to_room(room_named("boss_zerodizaz"));
    s.run(5);
  }
}

// Leaves out the clock, whose creatures stay until somebody throws them.
TEST(LastFightWhole, NothingPilesUpInTenMinutes) {
  for (const Round& round : rounds) {
    if (round.boss == &obj_zerodizazboss::kind) continue;
    SCOPED_TRACE(round.name);
    Roof s;
    global.boss_invincible = true;
    s.bot.fight_until([&] { return fights_now(round); });
    expect_nothing_gathers(s);
  }
}

}  // namespace
