// The fights against the guards of the floors, from the seller to the lift. A new guard is a row in `guards`.

#include <set>
#include <source_location>

#include "bosses/floor/boss.h"
#include "bosses/floor/cards.h"
#include "bosses/floor/chase.h"
#include "bosses/floor/circus.h"
#include "bosses/floor/controller.h"
#include "bosses/floor/defeat.h"
#include "bosses/floor/dizirozad.h"
#include "bosses/floor/noise.h"
#include "bosses/floor/vigilante.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/elevators.h"
#include "level/cycle/hub/money.h"
#include "sound/layer.h"
#include "sprites.h"
#include "startup.h"
#include "tests/bosses/long_fight.h"
#include "tests/bosses/manners.h"
#include "tests/bosses/seeds.h"
#include "tests/bosses/slot.h"

namespace {

struct Guard {
  const char* name;
  const Manners& manners;
  const char *hall, *upstairs;  // the floor of the tower, and the floor to which its lift goes
  const char* gate;             // its section in the save
  int hats;                     // hats that rank P is worth
  int seeds[2] = {1, 1};        // the bot is never hit with these, as the chef and as the prankster
};
const Guard guards[] = {
    {.name = "dizirozad", .manners = painter, .hall = "tower_1", .upstairs = "tower_1up",
     .gate = "w1radav", .hats = 12},
    {.name = "vigilante", .manners = gunslinger, .hall = "tower_2", .upstairs = "tower_2up",
     .gate = "w2radav", .hats = 12},
    {.name = "noise", .manners = prankster, .hall = "tower_3", .upstairs = "tower_3up",
     .gate = "w3radav", .hats = 11, .seeds = {20, 20}},
    {.name = "fakepep", .manners = copycat, .hall = "tower_4", .upstairs = "tower_4up",
     .gate = "w4radav", .hats = 10, .seeds = {2, 2}},
};

const Guard& who_has(const Manners& manners) {
  return *std::ranges::find(guards, &manners, [](const Guard& guard) { return &guard.manners; });
}

Ini& saved() { return savesystem().ini_str; }
Room arena(const Guard& guard) { return room_named(concat("boss_", guard.name)); }

// The player's place before a door of the guard's hall. The seller's door and the guard's are in the same place.
Point before(const Guard& guard, const Kind& door) {
  for (const Placed& thing : load_room(room_named(guard.hall))->placed)
    if (thing.kind == &door) return {thing.x + 50, thing.y + 50};  // the middle of the door
  throw std::logic_error(concat("there is no ", door.name));
}
void stand_before(const Guard& guard, Stage& s) {
  restart_room();
  s.run(1);
  const Point shop = before(guard, obj_radav_forsale::kind);
  s.player().x = shop.x;
  s.player().y = shop.y;
}

// Plays on until `is_there` says true. Fails the test if that takes more than half a minute.
void run_until(Stage& s, const std::function<bool()>& is_there, const std::function<void()>& before_each_frame = [] {},
               const std::source_location& here = std::source_location::current()) {
  for (int frames = 0; !is_there(); ++frames) {
    if (frames == 60 * 30) throw std::runtime_error(concat("line ", int(here.line()), " waits in vain"));
    before_each_frame();
    s.run(1);
  }
}

// Takes a boss to a later moment of its phase, without the hits that lead there.
void leave_hits(Boss& boss, int hits) { boss.elitehit = boss.prevhp = hits; }

struct Fight : Stage {
  const Guard& guard;
  explicit Fight(const Guard& guard, int seed = 1) : Stage(arena(guard)), guard(guard) {
    chance.seed(seed);
    chance_of_looks.seed(seed);
    global.leveltosave = concat("b_", guard.name);
    global.leveltorestart = arena(guard);
    player().backtohubroom = room_named(guard.hall);
    player().backtohubstartx = before(guard, obj_radav_forsale::kind).x;
    player().backtohubstarty = before(guard, obj_radav_forsale::kind).y;
  }
  bool wins() {
    Fighter(*this, guard.manners).fight(60 * 600);
    return current_room() == "rank_room";
  }
  void begin() {
    Fighter(*this, guard.manners).fight(900);  // some bosses wait for the player
    release();
  }
  void begin_without_losing_pips() {
    global.boss_invincible = true;
    begin();
  }
  void lose() {
    for (int frames = 0; frames < 60 * 300 && current_room().name().starts_with("boss_"); ++frames) run(1);
    play("none?normal");
  }
};

TEST(Guards, AnUnfinishedArenaIsReported) {
  for (const Guard& guard : guards) {
    RoomData half;
    auto copy_arena = [&] {
      half = *load_room(arena(guard));
      half.room = room_named("half_an_arena");
    };
    auto begin_there = [&] {
      add_room(half);
      begin_game(half.room);
    };
    auto expect_complaint = [&](const char* what) {
      begin_there();
      ASSERT_EQ(room_complaints().size(), 1) << what;
      EXPECT_PRED_FORMAT2(testing::IsSubstring, what, room_complaints()[0]);
    };
    SCOPED_TRACE(guard.name);
    copy_arena();
    begin_there();
    EXPECT_TRUE(room_complaints().empty());
    std::erase_if(half.placed, [](const Placed& thing) { return thing.kind == &obj_bosskeyspawn::kind; });
    expect_complaint("no place for its key");
    copy_arena();
    if (std::erase_if(half.placed, [](const Placed& thing) { return thing.kind == &obj_fakepepsolid::kind; }))
      expect_complaint("no wall that breaks");
    copy_arena();
    std::erase_if(half.layers, [](const Layer& layer) { return layer.name == "Backgrounds_1"; });
    expect_complaint("misses the layer Backgrounds_1");
  }
}

// Plays either character from the seller to the next floor. The next day everything is as he left it.
TEST(Guards, AreBeatenOnTheWayUp) {
  for (const Guard& guard : guards)
    for (const char* who : {"P", "N"}) {
      Stage s(room_named(guard.hall));
      open_slot(s);
      for (int i = 0; i < 25; ++i)  // money for the seller: all toppins of five levels
        saved().set("Toppin", concat(tower_levels[i / 5], i % 5 + 1), 1);
      s.player().character = who;
      s.player().scr_characterspr();
      stand_before(guard, s);
      s.play("none*120 up none*100");
      s.play("none?normal up none@" + arena(guard).name());
      Fighter bot(s, guard.manners);
      bot.fight(900);     // some bosses wait for the player
      s.play("left*120");  // down from any platform
      for (int frames = 0; frames < 60 * 60 && !global.bossplayerhurt; ++frames) s.run(1);
      global.boss_invincible = true;  // one hit is enough to cost rank and medal
      bot.fight(60 * 600);
      ASSERT_EQ(current_room().name(), "rank_room") << guard.name << who;
      s.play("none*600 jump none*60 jump none?normal");
      EXPECT_EQ(current_room(), guard.hall);
      EXPECT_NEAR(s.player().x, before(guard, obj_radav_forsale::kind).x, 60);

      wait_for_disk(s);
      start_game_in(room_named(guard.hall));
      open_slot(s);
      const std::string rank = saved().text("Ranks", concat("b_", guard.name), "");
      EXPECT_TRUE(!rank.empty() && rank != "p") << rank;
      EXPECT_FALSE(saved().flag("achievements", guard.name));
      stand_before(guard, s);
      const double lift = before(guard, obj_doornexthub::kind).x;
      s.play(concat("none*60 ", lift < s.player().x ? "left<" : "right>", lift, " none*20 up none@", guard.upstairs));
      files::finish();
      std::filesystem::remove_all(files::save_folder());
    }
}

struct Unhurt : testing::TestWithParam<std::tuple<Guard, const char*>> {};
TEST_P(Unhurt, HasRankPAndAMedal) {
  const auto& [guard, who] = GetParam();
  const std::string fight = concat("b_", guard.name);
  const int seed = seed_or(guard.seeds[who == std::string("N")]);
  Fight s(guard, seed);
  s.player().character = who;
  s.player().scr_characterspr();
  ASSERT_TRUE(s.wins() && !global.bossplayerhurt) << find_another_seed(seed);
  EXPECT_EQ(saved().text("Ranks", fight, ""), "p");
  EXPECT_TRUE(saved().flag("achievements", guard.name));
  EXPECT_EQ(saved().whole("Hats", fight) + saved().whole("Extrahats", fight), guard.hats);
}
INSTANTIATE_TEST_SUITE_P(Guards, Unhurt, testing::Combine(testing::ValuesIn(guards), testing::Values("P", "N")),
                         [](const auto& row) {
                           return concat(std::get<0>(row.param).name, std::get<1>(row.param));
                         });

// Stops pressing keys until the player has lost, then enters the arena once more.
void lose_and_try_again(Fight& s) {
  s.release();
  s.lose();
  EXPECT_EQ(current_room(), s.guard.hall);
  EXPECT_NEAR(s.player().x, before(s.guard, obj_radav_forsale::kind).x, 2);
  const double from = s.player().x;
  s.play("left*40");
  EXPECT_LT(s.player().x, from - 100);
  EXPECT_EQ(view.width, 960);

  s.player().targetDoor = "A";
  go_to_room(arena(s.guard));
  s.run(60);
  const auto& fight = s.find<obj_bosscontroller>();
  EXPECT_EQ(fight.state, states::normal) << "no cards";
  EXPECT_EQ(fight.player_hp, 6);
  EXPECT_EQ(s.player().state, states::normal);
}

TEST(Guards, ABeatenPlayerFightsAgainWithoutTheCards) {
  for (const Guard& guard : guards) {
    Fight s(guard);
    s.begin();
    s.play("left*120");  // down from any platform
    lose_and_try_again(s);
  }
}

TEST(Guards, APlayerWhoLosesHisLastPipWithTheLastBlowWins) {
  Fight s(who_has(painter));
  s.begin();
  s.play("none?normal");
  auto& fight = s.find<obj_bosscontroller>();
  fight.player_hp = 0;
  destroy_all<Boss>();
  s.run(2);
  EXPECT_TRUE(fight.bossdead);
  EXPECT_FALSE(exists<obj_bossplayerdeath>());
}

TEST(Guards, AHitThatCountsCausesNoHitStop) {
  for (const Guard& guard : guards) {
    Fight s(guard);
    s.begin();
    s.play("none?normal");
    take_held_frames();
    --s.find<Boss>().elitehit;
    s.run(2);
    EXPECT_EQ(take_held_frames(), 0) << guard.name;
  }
}

TEST(Guards, ABeatenPlayerLiesForTwoHundredFramesWhateverHePresses) {
  Fight s(who_has(painter));
  s.begin();
  s.find<obj_bosscontroller>().player_hp = 0;
  run_until(s, [&] { return s.player().sprite == spr_player_outofpizza3; });
  s.hold(Key::jump);
  int frames = 0;
  run_until(s, [&] { return current_room() != arena(s.guard); }, [&] { ++frames; });
  EXPECT_NEAR(frames, 200, 5);
}

TEST(Guards, TheGunslingersJumpFiresOneBulletToTheLeft) {
  Fight s(who_has(gunslinger));
  s.begin_without_losing_pips();
  auto& boss = s.find<obj_vigilanteboss>();
  leave_hits(boss, boss.row->hits - 2);  // the gunslinger draws this weapon after two hits
  run_until(s, [&] { return boss.sprite == spr_vigilante_uzi; });
  std::set<Id> left, right;
  run_until(s, [&] { return boss.state != states::machinegun; }, [&] {
    for (const auto& bullet : all<obj_uziprojectile>())
      if (std::abs(bullet.hsp) > 1) (bullet.hsp < 0 ? left : right).insert(bullet.id());
  });
  EXPECT_EQ(left.size(), 1);
  EXPECT_GT(right.size(), 2);
}

TEST(Guards, TheTrolleyHurtsAPlayerInTheCornerTwice) {
  Fight s(who_has(prankster));
  s.begin_without_losing_pips();
  const auto& boss = s.find<obj_noiseboss>();
  int most = 0;
  for (int ride = 0; ride < 3; ++ride) {
    run_until(s, [&] { return boss.state == states::mach2; });
    int hurts = 0;
    bool was_hurt = true;
    run_until(s, [&] { return !boss.in(states::mach2, states::machslide); }, [&] {
      s.player().x = 80;
      const bool is_hurt = s.player().state == states::hurt;
      if (is_hurt && !was_hurt) ++hurts;
      was_hurt = is_hurt;
    });
    most = std::max(most, hurts);
  }
  EXPECT_GE(most, 2);
}

TEST(Guards, ATrolleyThrowsItsPassengerBackForTheSameTimeAfterEveryRide) {
  std::set<int> lengths;
  for (int ride = 2; ride < 20; ++ride) {
    Stage s({std::string(30, '.'), std::string(30, '.'), "P" + std::string(ride, '.') + "#", std::string(30, '#')});
    make<obj_skateboardnoise>(s.player().x, s.player().y);
    s.play("none?bump");
    int frames = 0;
    run_until(s, [&] { return s.player().state != states::bump; }, [&] { ++frames; });
    lengths.insert(frames);
  }
  EXPECT_EQ(lengths.size(), 1) << "from " << *lengths.begin() << " to " << *lengths.rbegin() << " frames";
}

// Until a player comes near, the trap looks like the prankster taking a bow.
TEST(Guards, AnArmedTrapBlinksLikeThePrankster) {
  Fight s(who_has(prankster));
  s.begin_without_losing_pips();
  auto& boss = s.find<obj_noiseboss>();
  leave_hits(boss, 0);
  auto stay_far_away = [&] { s.player().x = boss.x < 480 ? 860 : 100; };
  run_until(s, [&] { return boss.phase > 1 && !exists<obj_noiseballooncrash>(); }, stay_far_away);
  run_until(s, [&] { return boss.sprite == spr_playerN_bodyslamland; }, stay_far_away);
  int blinks = 0;
  for (int frames = 0; frames < 400; ++frames) {
    stay_far_away();
    s.run(1);
    blinks += boss.flash;
  }
  EXPECT_EQ(boss.state, states::walk) << "the boss waits";
  EXPECT_GT(blinks, 100);
  s.player().x = boss.x - 190;
  s.run(1);
  EXPECT_EQ(boss.sprite, spr_noise_copyexplode);
}

TEST(Guards, APlayerCaughtInTheHallwayFightsAgainWithoutTheCards) {
  Fight s(who_has(copycat));
  Fighter bot(s, copycat);
  for (int frames = 0; current_room() != "boss_fakepephallway"; ++frames)
    ASSERT_TRUE(frames < 60 * 600 && bot.fights());
  lose_and_try_again(s);
}

// The player shoots too early, too late, and in time. The key that closes the pause does not count as a shot.
TEST(Guards, ADuelIsLostTwiceAndThenWon) {
  Fight s(who_has(gunslinger));
  global.boss_invincible = true;
  Fighter bot(s, gunslinger);
  const auto& boss = s.find<obj_vigilanteboss>();
  auto faces_him = [&] {
    for (int frames = 0; boss.state != states::duel; ++frames)
      if (frames == 60 * 600 || !bot.fights()) return false;
    s.release();
    run_until(s, [] { return !exists<obj_vigilante_duelintro>(); });
    return true;
  };
  auto is_shot = [&] {
    EXPECT_EQ(s.player().state, states::hurt);
    s.play("none*90");
    EXPECT_EQ(boss.elitehit, 1);
  };

  ASSERT_TRUE(faces_him());
  s.play("start none*10 slap none*10");
  EXPECT_FALSE(global.pause);
  EXPECT_EQ(s.player().state, states::duel);
  s.play("slap");
  is_shot();

  ASSERT_TRUE(faces_him());
  for (int frames = 0; frames < 600 && s.player().state == states::duel; ++frames) s.run(1);
  EXPECT_EQ(boss.signspr, spr_duel_shoot);
  is_shot();

  ASSERT_TRUE(faces_him());
  EXPECT_TRUE(s.wins());
}

// For the last two hits of a phase, running into a wall does not open the painter.
TEST(Guards, ThePainterIsOpenWhileHeSticksFallsOrHasRunIntoAWall) {
  Fight s(who_has(painter));
  s.begin_without_losing_pips();
  auto& boss = s.find<obj_dizirozad>();
  auto open_for = [&](int hits_before, int during) {
    leave_hits(boss, boss.row->hits - hits_before);
    run_until(s, [&] { return boss.state == during; });
    int open = 0;
    run_until(s, [&] { return boss.state != during; }, [&] {
      EXPECT_TRUE(boss.invincible || during != states::rolling || boss.vsp >= 0) << "the painter rises";
      open += !boss.invincible;
    });
    return open;
  };
  EXPECT_GT(open_for(0, states::stun), 40);
  EXPECT_EQ(open_for(4, states::freefallland), 90);
  EXPECT_GT(open_for(6, states::rolling), 20);
  EXPECT_EQ(open_for(8, states::stun), 0);
}

TEST(Guards, ThrownJunkOpensTheGunslinger) {
  Fight s(who_has(gunslinger));
  s.begin();
  auto& boss = s.find<obj_vigilanteboss>();
  auto& junk = make<obj_junk>(boss.x, boss.y);
  junk.thrown = true;
  s.run(2);
  EXPECT_EQ(boss.state, states::stun);
  EXPECT_TRUE(boss.open());
  EXPECT_FALSE(exists<obj_junk>());
}

TEST(Guards, NoDuelBeginsOnceTheChefHasFallen) {
  Fight s(who_has(gunslinger));
  s.begin();
  auto& boss = s.find<obj_vigilanteboss>();
  boss.phase = 2;
  boss.elitehit = s.find<obj_bosscontroller>().player_hp = 0;  // player and boss lose their last pip at once
  s.run(5);
  EXPECT_NE(boss.state, states::duel);
  lose_and_try_again(s);
}

TEST(Guards, ASecondVictoryNeedsNoKeyAndKeepsTheBetterRank) {
  for (const Guard& guard : guards) {
    Fight s(guard);
    global.boss_invincible = true;
    saved().set(guard.gate, "bosskey", 1);
    saved().set("Ranks", global.leveltosave, "p");
    saved().set("Extrahats", global.leveltosave, 20);
    ASSERT_TRUE(s.wins()) << guard.name;
    EXPECT_EQ(saved().text("Ranks", global.leveltosave, ""), "p");
    EXPECT_EQ(saved().whole("Extrahats", global.leveltosave), 20);
  }
}

TEST(Guards, NothingPilesUpInTenMinutes) {
  for (const Guard& guard : guards)
    for (const int phase : {1, 2}) {
      Fight s(guard, 2);
      global.boss_invincible = true;
      Fighter bot(s, guard.manners);
      for (int frames = 0; first<Boss>()->phase < phase || first<Boss>()->wastedhits < 1; ++frames)
        ASSERT_TRUE(frames < 60 * 600 && bot.fights());
      SCOPED_TRACE(concat(guard.name, phase));
      expect_nothing_gathers(s);
    }
}

// A moment in which a player may leave the fight. Not every guard has all of them.
struct Moment {
  const char* name;
  bool (*is)();
  bool stands_still = false;  // the player waits for it without a key
  bool is_copys = false;      // only the copy's fight has it
};
const Moment moments[] = {
    {"the cards", [] { return first<obj_bosscontroller>()->state == states::arenaintro; }},
    {"the guard's entrance", [] { return exists<Boss>() && first<Boss>()->state == states::arenaintro; }},
    {"a hit", [] { return exists<Boss>() && first<Boss>()->thrown; }},
    {"the zoom", [] { return exists<Boss>() && first<Boss>()->state == states::phase1hurt && view.width < 700; }},
    {"a later phase", [] { return exists<Boss>() && first<Boss>()->phase > 1; }},
    {.name = "the copy's grip",
     .is = [] { return exists<obj_player1>() && first<obj_player1>()->state == states::grabthrow; },
     .stands_still = true,
     .is_copys = true},
    {.name = "the hallway",
     .is = [] { return current_room() == "boss_fakepephallway" && first<obj_player1>()->x > 1500; },
     .is_copys = true},
    {.name = "the larder", .is = [] { return current_room() == "boss_fakepepkey"; }, .is_copys = true},
};

// Fights on until that moment. False if this fight has no such moment.
bool reach(const Moment& moment, Fight& s) {
  global.boss_invincible = true;
  Fighter bot(s, s.guard.manners);
  auto goes_on = [&] {
    if (moment.stands_still) return s.run(1), current_room() == arena(s.guard);
    auto* boss = first<Boss>();
    if (boss && boss->elitehit > 2) leave_hits(*boss, 2);  // so that later phases come soon
    return bot.fights();
  };
  for (int frames = 60 * 400; frames > 0 && !moment.is() && goes_on();) --frames;
  return moment.is();
}

void expect_new_fight(Fight& s) {
  EXPECT_EQ(s.find<obj_bosscontroller>().state, states::normal) << "no cards";
  EXPECT_EQ(s.find<obj_bosscontroller>().player_hp, 6);
  EXPECT_EQ(s.find<Boss>().phase, 1);
  EXPECT_EQ(s.find<Boss>().wastedhits, 0);
}

TEST(Guards, ARestartAndAnExitLeaveNothingBehind) {
  std::set<std::string> seen;
  for (const Guard& guard : guards)
    for (const Moment& moment : moments)
      for (const bool restarts : {true, false}) {
        if (moment.is_copys && &guard.manners != &copycat) continue;
        SCOPED_TRACE(concat(guard.name, ": ", moment.name, restarts ? ", restart" : ", exit"));
        Fight s(guard);
        if (!reach(moment, s)) continue;
        seen.insert(moment.name);
        s.play(restarts ? "start none*5 down none down none jump none*40" : "start none*5 up none jump none*40");
        s.play("none?normal");
        EXPECT_EQ(current_room(), restarts ? arena(guard) : room_named(guard.hall));
        EXPECT_EQ(view.width, 960);
        EXPECT_FALSE(exists<obj_bossdark>() || exists<obj_blackoutline>() || exists<obj_superattackeffect>());
        EXPECT_FALSE(global.pistol);
        if (restarts) expect_new_fight(s);
      }
  for (const Moment& moment : moments) EXPECT_TRUE(seen.contains(moment.name)) << moment.name;
}

// Compares the same minute with and without a pause every second.
TEST(Guards, APauseChangesNothing) {
  for (const Guard& guard : guards) {
    auto minute = [&](bool pauses) {
      Fight s(guard);
      global.option_screenshake = false;  // the shaking follows the clock, which runs on during a pause
      s.begin_without_losing_pips();
      std::vector<std::string> seen;
      for (int frames = 0; seen.size() < 2500; ++frames) {
        if (pauses && frames % 60 < 20) s.play(frames % 60 == 0 || frames % 60 == 19 ? "start" : "none");
        else s.run(1);
        if (global.pause || !exists<Boss>()) continue;
        const auto& boss = s.find<Boss>();
        std::string now =
            concat(boss.x, " ", boss.y, " ", boss.sprite->name, " ", boss.frame, " ", s.player().x, " ", s.player().y,
                   " ", s.find<obj_bosscontroller>().player_hp, " ", view.x, " ", view.width);
        if (seen.empty() || seen.back() != now) seen.push_back(std::move(now));
      }
      return seen;
    };
    const auto plain = minute(false), stopped = minute(true);
    for (std::size_t i = 0; i < plain.size(); ++i) ASSERT_EQ(plain[i], stopped[i]) << i;
  }
}

TEST(Guards, ABombHopsOnWithoutARest) {
  Stage s({"....................", "....................", "P...................", "####################"});
  make<obj_noisebombboss>(150, 0);
  double reached = 0;
  run_until(s, [] { return !exists<obj_noisebombboss>(); }, [&] { reached = first<obj_noisebombboss>()->x; });
  EXPECT_GT(reached, 150 + 3 * 120) << "the bomb should hop three times";
}

}  // namespace
