// For each achievement: the least that earns it, and the nearest misses. Where possible, the real sender gives the
// notice: a notice made by hand would not show that its values are read from the wrong place.
//
// A proof is made of acts. `+` does one act after the other, `*` repeats one:
//
//   {.name = "pal_badbones", .earns = 50 * ouch, .misses = {49 * ouch}}

#include <set>

#include "enemies/monsters/alert.h"
#include "enemies/monsters/monsters.h"
#include "enemies/roster/fighters/ninja.h"
#include "enemies/roster/fighters/robot.h"
#include "enemies/roster/flyers/bombers.h"
#include "enemies/roster/flyers/haunts.h"
#include "enemies/roster/flyers/santa.h"
#include "enemies/roster/set_pieces/totem.h"
#include "enemies/roster/shots.h"
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/tricksters/catchers.h"
#include "enemies/roster/tricksters/treasureguy.h"
#include "enemies/roster/walkers/bystanders.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/pizzaboy.h"
#include "enemies/roster/walkers/sausageman.h"
#include "enemies/roster/walkers/slime.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/rank.h"
#include "level/cycle/run/run.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/bottles.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blocks/timedgate.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/hazards/animals.h"
#include "level/objects/hazards/machines.h"
#include "level/objects/hazards/messes.h"
#include "level/objects/hazards/sauce.h"
#include "level/objects/movers/crumbling_platform.h"
#include "level/objects/toys/cards.h"
#include "level/objects/toys/golf.h"
#include "level/objects/toys/golf_course.h"
#include "level/objects/toys/kingghost.h"
#include "level/objects/toys/pigs.h"
#include "level/objects/toys/prizes.h"
#include "level/objects/toys/props.h"
#include "level/objects/toys/stringycheese.h"
#include "menus/achievements/achievement_things.h"
#include "menus/achievements/achievements.h"
#include "sprites.h"
#include "tests/enemies/hall.h"
#include "transformations/bubble.h"
#include "transformations/knight.h"
#include "transformations/packed/grave.h"
#include "transformations/priest.h"
#include "transformations/rider/brickball.h"

namespace deeds {

using enum Notice;
using Act = std::function<void(Stage&)>;

Act operator+(Act first, Act second) {
  return [=](Stage& s) {
    first(s);
    second(s);
  };
}
Act operator*(int times, Act act) {
  return [=](Stage& s) {
    for (int i = 0; i < times; ++i) act(s);
  };
}

Act keys(const char* script) { return [=](Stage& s) { s.play(script); }; }
Act told(Notice type, std::vector<Told> payload = {}) {
  return [=](Stage& s) {
    notification_push(type, payload);
    s.run(1);
  };
}
Act in_room(const char* name) {
  return [=](Stage& s) {
    add_room(room_of_terrain(room_named(name), hall));
    remove(s.player());
    go_to_room(room_named(name));
    s.run(2).player().state = states::normal;
  };
}
Act saved(const char* section, std::vector<std::string> names, auto value) {
  return [=](Stage&) { for (const std::string& name : names) savesystem().ini_str.set(section, name, value); };
}
Act with(auto field, auto value) { return [=](Stage&) { global.*field = value; }; }
Act as(int state) { return [=](Stage& s) { s.player().state = state; }; }
const Act level_ends = [](Stage&) { scr_do_rank(); };
const Act tries_again = [](Stage& s) {
  scr_playerreset();
  s.run(1);
};
const Act enters_next_level = [](Stage&) { start_run(); };  // begins a run, too, but leaves the player as he is
const Act panic = with(&Global::panic, true) + with(&Global::fill, 9000);
const Act falls_out = [](Stage& s) {
  s.player().y = 2000;
  s.run(2);
};

Act destroyed(Kind& kind) {
  return [&kind](Stage& s) {
    destroy(make(kind, 64, 100));
    s.run(1);
  };
}
// Lets the player meet a thing that appears at this distance from him.
Act meets(Kind& kind, double across, double down, const char* then = "none*3") {
  return [=, &kind](Stage& s) {
    const AnyRef thing = make(kind, s.player().x + across, s.player().y + down);
    s.play(then);
    if (thing.exists()) remove(*thing.get());
  };
}
const Act recovers = [](Stage& s) {
  obj_player1& player = s.player();
  player.x = player.start_x;
  player.y = player.start_y;
  player.state = states::normal;
  player.sprite = player.spr_idle;
  player.hsp = player.vsp = player.movespeed = player.hurted = 0;
  player.xscale = 1;
  s.run(3);
};
Act hurt_by(Kind& kind) {
  return Act([&kind](Stage& s) {
    Instance& source = make(kind, 64, -500);
    s.player().scr_hurtplayer(source);
    remove(source);
  }) + recovers;
}
Act parries(Kind& kind) { return keys("taunt none") + meets(kind, 20, 0) + recovers; }
template <class Shot>
Act shot_by_own_side(Kind& kind) {
  return [&kind](Stage& s) {
    const Instance& enemy = make(kind, 200, s.player().y);
    s.run(2);
    make<Shot>(enemy.x, enemy.y + 10).team = Shot::against_enemies;
    s.run(20);
  };
}
const Act blessed = meets(obj_priest::kind, 0, 0) + recovers;
const Act knight = meets(obj_swordstone::kind, 30, 0, "slap none*20") + as(states::knightpep);
// Slides as a knight until he bumps into a wall.
const Act knight_bumps = as(states::knightpepslopes) + [](Stage& s) { s.player().movespeed = 12; } +
                         keys("none?knightpepbump");
// Lets the player meet a T that `prepare` has changed, as a room file would.
template <class T>
Act meets(std::function<void(T&)> prepare, double across, double down, const char* then = "none*3") {
  return [=](Stage& s) {
    const Ref<T> thing = make<T>(s.player().x + across, s.player().y + down);
    prepare(*thing);
    s.play(then);
    if (thing.exists()) remove(*thing);
  };
}
const Act rolls_as_ball = [](Stage& s) {
  obj_player1& player = s.player();
  player.state = states::tumble;
  player.sprite = player.spr_tumble;
  player.movespeed = 10;
};
// Puts enemies into a watched area, and then presses these keys.
Act with_watched(int enemies, const char* then) {
  return [=](Stage& s) {
    for (int i = 0; i < enemies; ++i) make<obj_cheeseslime>(s.player().x + 150 + i * 40, s.player().y);
    auto& marker = make<obj_achievement_enemiesdead>(0, 0);
    marker.scale_x = marker.scale_y = 40;
    s.player().supercharge = 10;
    s.play(concat("none*4 ", then, " none*60"));
  };
}
Act combo_of(int count) {
  return [=](Stage& s) {
    global.combo = global.savedcombo = count;
    global.combotime = 1;
    s.run(20);
  };
}
Act after(int minutes, double seconds) {
  return with(&Global::level_minutes, minutes) + with(&Global::level_seconds, seconds);
}
const Act armed = [](Stage& s) { s.player().shotgunAnim = true; };
const Act shot_missed = armed + keys("slap none*60") + recovers;
const Act shot_hit_then_missed = armed + meets(obj_cheeseslime::kind, 90, 0, "slap none*17 slap*2 none*60") + recovers;
const Act shot_hit = armed + meets(obj_cheeseslime::kind, 90, 0, "slap none*60") + recovers;

// The level of an achievement such as "entrance1". The others have none.
std::string level_in(const std::string& achievement) {
  const std::string level = achievement.substr(0, achievement.find_first_of("123"));
  return level_named(level) ? level : "";
}

struct Proof {
  std::string name;                    // of the achievement
  std::string level = level_in(name);  // in which it is tried
  Act earns;
  std::vector<Act> misses = {};  // each is tried by itself, and must not earn it
};
// For doing `one` thing often enough in a run. One time too few is a miss, also if `other` or a new run follows.
Proof counts(const char* name, int goal, Act one, Act other = [](Stage&) {}) {
  return {.name = name,
          .earns = goal * one,
          .misses = {(goal - 1) * one + other, (goal - 1) * one + enters_next_level + one}};
}
// For a run without a `slip`. A slip in an earlier run and a `harmless` act do not count.
Proof avoids(const char* name, Act slip, Act harmless = [](Stage&) {}) {
  return {.name = name,
          .earns = slip + recovers + tries_again + recovers + harmless + level_ends,
          .misses = {slip + level_ends, harmless}};
}

bool is_earned(const Proof& proof, const Act& act, const std::string& level) {
  Stage s(hall, level);
  savesystem().ini_str_options = {};
  auto& tracker = make<obj_achievementtracker>();
  act(s.run(3));
  tracker.step();
  return achievement_get_struct(proof.name)->unlocked;
}

void expect_it_only_in_its_level(const Proof& proof) {
  // The rules of these do not ask for the level, because what they count exists only there.
  static const std::set<std::string> earned_in_any_level = {
      "farm1",   "farm2",   "minigolf1",   "minigolf2", "minigolf3",
      "street1", "street3", "industrial2", "space1",    "kidsparty2"};
  EXPECT_EQ(is_earned(proof, proof.earns, "pinball"), earned_in_any_level.contains(proof.name))
      << proof.name << " in another level";
}

void prove(const std::vector<Proof>& proofs) {
  for (const Proof& proof : proofs) {
    EXPECT_TRUE(is_earned(proof, proof.earns, proof.level)) << proof.name;
    for (std::size_t i = 0; i < proof.misses.size(); ++i)
      EXPECT_FALSE(is_earned(proof, proof.misses[i], proof.level)) << proof.name << ", miss " << i + 1;
    if (!proof.level.empty()) expect_it_only_in_its_level(proof);
  }
}

TEST(Deeds, OfTheFirstFloor) {
  const Act slime_ahead = meets(obj_cheeseslime::kind, 70, 0, "none*40");
  const auto rises_for = [](int frames) -> Act {
    return [=](Stage& s) {
      for (int i = 0; i < frames; ++i) {
        s.player().state = states::Sjump;
        s.player().y = 60;
        s.run(1);
      }
      recovers(s);
    };
  };
  const auto blows_up_rat = [](bool an_enemys) -> Act {
    return [=](Stage& s) {
      make<obj_ratblock>(200, 100);
      make<obj_canonexplosion>(220, 130).baddie = an_enemys;
      s.run(3);
    };
  };
  constexpr int two_seconds = 120;  // frames
  prove({
      counts("entrance1", 16, destroyed(obj_deadjohnparent::kind), destroyed(obj_smallforestblock::kind)),
      {.name = "entrance2",
       .earns = after(2, 0.9) + level_ends,
       .misses = {after(2, 1) + level_ends, after(3, 0) + level_ends}},
      {.name = "entrance3", .earns = combo_of(99), .misses = {combo_of(98)}},
      {.name = "entrance3",
       .earns = with(&Global::combo, 98) + with(&Global::combotime, 60) + rolls_as_ball + slime_ahead,
       .misses = {with(&Global::combo, 97) + with(&Global::combotime, 60) + rolls_as_ball + slime_ahead}},
      {.name = "medieval1",
       .earns = knight + knight_bumps + blessed + 5 * (knight + blessed),
       .misses = {knight + knight_bumps + blessed + 4 * (knight + blessed), 5 * (as(states::knightpep) + blessed)}},
      counts("medieval2", 10, parries(obj_forknight::kind), destroyed(obj_forknight::kind)),
      {.name = "medieval3", .earns = rolls_as_ball + slime_ahead, .misses = {destroyed(obj_cheeseslime::kind)}},
      avoids("ruin1", meets(obj_canonexplosion::kind, 0, 0), hurt_by(obj_forknight::kind)),
      {.name = "ruin2", .earns = blows_up_rat(true), .misses = {blows_up_rat(false)}},
      counts("ruin3", 350, meets(obj_destructibleplatform::kind, -16, 46)),
      avoids("dungeon1", meets(obj_boilingsauce::kind, -16, 20)),
      {.name = "dungeon2",
       .earns = panic + rises_for(two_seconds),
       .misses = {panic + rises_for(two_seconds - 1), rises_for(two_seconds)}},
      avoids("dungeon3", meets(obj_pizzacutter2::kind, 0, 0), hurt_by(obj_forknight::kind)),
  });
}

TEST(Deeds, OfTheSecondFloor) {
  const Act hot_ghost = as(states::ghost) + [](Stage& s) { s.player().ghostdash = true; s.player().ghostpepper = 3; };
  const Act ghost_kill = hot_ghost + meets(obj_cheeseslime::kind, 40, 0, "right*30") + recovers;
  const auto skids = [](int frames) -> Act {
    return [=](Stage& s) {
      auto& totem = make<obj_totem>(s.player().x + 200, s.player().y);
      s.player().state = states::machslide;
      s.player().sprite = s.player().spr_machslideboost;
      for (int i = 0; i < frames; ++i) totem.step();
    };
  };
  const Act press = meets<obj_timedgateclock>([](auto& button) { button.time_max = 5; }, 0, 0);
  prove({
      {.name = "badland1", .earns = skids(70), .misses = {skids(69)}},
      counts("badland2", 5, meets(obj_clerk::kind, 30, 0, "slap none*20") + recovers, destroyed(obj_cheeseslime::kind)),
      avoids("badland3", meets(obj_donkey::kind, 0, 0)),
      avoids("graveyard1", meets(obj_ghostfollow::kind, 0, 0, "none*150")),
      counts("graveyard2", 20, ghost_kill, recovers + destroyed(obj_cheeseslime::kind)),
      counts("graveyard3", 10, meets(obj_gravesurfing::kind, 0, 0) + recovers),
      {.name = "farm1",
       .earns = in_room("farm_4b") + with_watched(3, "up+taunt"),
       .misses = {in_room("farm_4") + with_watched(2, "up+taunt"),
                  in_room("farm_secret1") + with_watched(3, "up+taunt"),
                  in_room("farm_4") + with_watched(3, "none") + [](Stage&) { destroy_all<obj_baddie>(); } +
                      keys("none*3")}},
      {.name = "farm2", .earns = destroyed(obj_mortblock::kind)},
      avoids("farm3", as(states::duva) + hurt_by(obj_forknight::kind), hurt_by(obj_forknight::kind)),
      avoids("farm3", as(states::duva) + falls_out),
      counts("saloon1", 58, destroyed(obj_beer::kind)),
      {.name = "saloon2",
       .earns = 9 * press + level_ends,
       .misses = {8 * press + level_ends, 10 * press + level_ends, 9 * press}},
      counts("saloon3", 8, meets(obj_flush::kind, 0, 0)),
  });
}

TEST(Deeds, OfTheThirdFloor) {
  const Act saucer = destroyed(obj_miniufo::kind);
  const Act slam = [](Stage& s) { s.player().y = -600; s.play("none*2 down?freefall none"); };
  const Act stroke = meets(obj_pizzaball::kind, 60, 0, "right+attack*40") + recovers;
  const Act burger = told(ball_struck, {obj_golfburger::kind});
  const auto flies_at = [](Kind& target, int strokes = 1) -> Act {
    return [&target, strokes](Stage& s) {
      global.golfhit = strokes;
      const AnyRef met = make(target, 200, 100);
      auto& golf_ball = make<obj_pizzaball>(200, 110);
      golf_ball.scr_pizzaball_go_to_thrown(4, 0);
      s.run(4);
      for (auto& one : all<obj_pizzaball>()) remove(one);
      if (met.exists()) remove(*met.get());
    };
  };
  const Act holed = flies_at(obj_ballgoal::kind, 99), hit = flies_at(obj_cheeseslime::kind);
  const Act bumps = [](Stage& s) {
    s.player().y = 700;
    auto& bubble = make<obj_antigravbubble>();
    bubble.sprite = spr_antigrav_bubblesquish;
    for (int look = 0; look < 2; ++look) s.find<obj_achievementtracker>().step();
    remove(bubble);
  };
  const Act shaft = [](Stage& s) {
    add_room(room_of_terrain(room_named("space_10"), TerrainText(40, "#....#")));
    s.player().targetDoor = "HUB";
    s.player().backtohubstartx = 96;
    s.player().backtohubstarty = 900;
    go_to_room(room_named("space_10"));
    s.run(1).player().y = 900;
  };
  const Act digs = [](Stage& s) {
    auto& guy = make<obj_treasureguy>(s.player().x + 60, s.player().y);
    guy.state = states::underground;
    s.play("jump*12 down none?freefallland none*5");
    remove(guy);
    recovers(s);
  };
  const Act rises = [](Stage& s) { s.player().y = 600; s.run(2); };
  prove({
      {.name = "plage1",
       .earns = shot_by_own_side<obj_canongoblinbomb>(obj_canongoblin::kind),
       .misses = {shot_by_own_side<obj_canongoblinbomb>(obj_cheeseslime::kind)}},
      counts("plage2", 7, digs),
      avoids("plage3", meets(obj_canonexplosion::kind, 0, 0)),
      {.name = "forest1",
       .earns = meets(obj_beedeco::kind, 200, 0, "taunt none*10"),
       .misses = {meets(obj_beedeco::kind, 200, 0, "none*10"), meets(obj_beedeco::kind, 500, 0, "taunt none*10")}},
      {.name = "forest2",
       .earns = 182 * destroyed(obj_smallforestblock::kind) + destroyed(obj_bigforestblock::kind),
       .misses = {182 * destroyed(obj_smallforestblock::kind) + destroyed(obj_deadjohnparent::kind)}},
      {.name = "forest3",
       .earns = shot_by_own_side<obj_noisegoblin_arrow>(obj_noisegoblin::kind),
       .misses = {shot_by_own_side<obj_canongoblinbomb>(obj_noisegoblin::kind)}},
      {.name = "space1", .earns = shaft + rises, .misses = {shaft + bumps + rises, shaft, rises}},
      counts("space2", 18, destroyed(obj_asteroid::kind)),
      {.name = "space3",
       .earns = slam + 5 * saucer,
       .misses = {slam + 4 * saucer + keys("none?normal") + slam + saucer, 5 * saucer}},
      counts("minigolf1", 9, flies_at(obj_ballgoal::kind), holed),
      {.name = "minigolf2", .earns = stroke + 2 * hit + burger + hit, .misses = {2 * hit + stroke + hit}},
      {.name = "minigolf3", .earns = burger + holed, .misses = {burger + stroke + holed}},
  });
}

TEST(Deeds, OfTheFourthFloor) {
  const Act flung = meets(obj_stringycheese::kind, 0, -130, "jump*10 none*120") + recovers;
  const auto bowls = [](int pins) -> Act {
    return [=](Stage& s) {
      for (int i = 0; i < pins; ++i) make<obj_cheeseslime>(s.player().x + 200 + i * 60, s.player().y);
      meets(obj_brickball::kind, 100, 0, "none*60")(s);
    };
  };
  const Act frees_bird = [](Stage& s) {
    auto& ice = make<obj_iceblock_breakable>(64, 64);
    ice.bird = true;
    destroy(ice);
    s.run(1);
  };
  const Act secret = in_room("industrial_secret1"), sausage = destroyed(obj_sausageman::kind);
  const Act leaves = told(secret_left, {room_named("industrial_secret1")});
  prove({
      {.name = "street1", .earns = in_room("street_bacon") + keys("none*61"), .misses = {keys("none*61")}},
      {.name = "street2", .earns = bowls(3), .misses = {bowls(2) + bowls(1)}},
      counts("street3", 14, meets(obj_pigcitizen::kind, 40, 0, "taunt none*25")),
      avoids("sewer1", destroyed(obj_pizzaboy::kind)),
      counts("sewer2", 10, parries(obj_ninja::kind), parries(obj_forknight::kind)),
      avoids("sewer3", panic + flung, flung),
      counts("industrial1", 4, as(states::boxxedpep) + blessed, as(states::knightpep) + blessed),
      {.name = "industrial2",
       .earns = hurt_by(obj_forknight::kind) + secret + 11 * sausage + leaves,
       .misses = {sausage + secret + 10 * sausage + leaves,
                  secret + 11 * sausage + hurt_by(obj_forknight::kind) + leaves}},
      counts("industrial3", 31, destroyed(obj_robot::kind), destroyed(obj_cheeseslime::kind)),
      counts("freezer1", 13, frees_bird),
      counts("freezer2", 5, destroyed(obj_fakesanta::kind)),
      {.name = "freezer3", .earns = level_ends, .misses = {falls_out + level_ends}},
  });
}

TEST(Deeds, OfTheFifthFloor) {
  const Act heap = [](Stage& s) {
    auto& area = make<obj_achievement_custom>(64, 64);
    scr_custom_notification_destructibles(area);
    meets(obj_destroyable::kind, 64 - s.player().x, 64 - s.player().y)(s);
    s.run(3);
  };
  const auto clock_shows = [](int minutes, int seconds) -> Act {
    return [=](Stage&) {
      auto& clock = make<obj_wartimer>();
      clock.minutes = minutes;
      clock.seconds = seconds;
    };
  };
  const Act monster = destroyed(obj_puppetmonster::kind), ouch = hurt_by(obj_forknight::kind);
  const Act alarm = meets(obj_soundtrap::kind, 0, 0) + recovers;
  const Act caught = meets<obj_puppetmonster>([](auto& puppet) { puppet.state = states::monsterchase; }, 0, 0,
                                              "none?actor none*130");
  const Act pillar = in_room("kidsparty_dara") + destroyed(obj_hungrypillar::kind);
  prove({
      counts("chateau1", 30, destroyed(obj_ghostknight::kind)),
      avoids("chateau2", hurt_by(obj_anchortrap::kind), ouch),
      avoids("chateau2", hurt_by(obj_knighttrap::kind)),
      counts("chateau3", 10, heap),
      {.name = "kidsparty1",
       .earns = panic + 9 * monster,
       .misses = {monster + panic + 8 * monster, panic + in_room("kidsparty_secret1") + 9 * monster}},
      {.name = "kidsparty2",
       .earns = 6 * alarm + panic + alarm + pillar,
       .misses = {7 * alarm + pillar, destroyed(obj_hungrypillar::kind)}},
      avoids("kidsparty3", caught),
      {.name = "war1", .earns = 3 * ouch + level_ends, .misses = {4 * ouch + level_ends}},
      {.name = "war2",
       .earns = 3 * shot_missed + 2 * shot_hit + level_ends,
       .misses = {shot_hit + 4 * shot_missed + level_ends}},
      {.name = "war2",
       .earns = 3 * shot_hit_then_missed + level_ends,
       .misses = {4 * shot_hit_then_missed + level_ends}},
      {.name = "war3", .earns = clock_shows(1, 0) + level_ends, .misses = {clock_shows(0, 59) + level_ends}},
  });
}

TEST(Deeds, OfRanksBossesAndTheHoliday) {
  const Act ranked = told(level_ranked), fifth = told(boss_beaten, {room_named("boss_zerodizazhub")});
  const Act pumpkin = told(pumpkin_touched, {1}), trip = in_room("trickytreat_2b");
  const Act door = told(pumpkin_door_entered, {room_named("trickytreat_1")});
  const Act two_of_three = saved("Ranks", {"chateau", "war"}, "p");
  prove({
      {.name = "sranks5",
       .earns = two_of_three + saved("Ranks", {"kidsparty"}, "s") + ranked,
       .misses = {two_of_three + saved("Ranks", {"kidsparty"}, "a") + ranked,
                  two_of_three + saved("Ranks", {"kidsparty"}, "sp") + ranked}},
      {.name = "pranks3",
       .earns = saved("Ranks", {"plage", "forest", "space", "minigolf"}, "p") + ranked,
       .misses = {saved("Ranks", {"plage", "forest", "space"}, "p") + saved("Ranks", {"minigolf"}, "s") + ranked}},
      {.name = "zerodizaz",
       .earns = fifth,
       .misses = {with(&Global::bossplayerhurt, true) + fifth, told(boss_beaten, {room_named("boss_noise")})}},
      {.name = "halloween1", .earns = told(pumpkin_touched, {30}), .misses = {told(pumpkin_touched, {29})}},
      {.name = "halloween2",
       .earns = trip + 10 * pumpkin + door,
       .misses = {pumpkin + trip + 9 * pumpkin + door, trip + 9 * pumpkin + told(pumpkin_run_began) + pumpkin + door,
                  trip + 9 * pumpkin + door + pumpkin + door}},
  });
}

TEST(Deeds, ThatEarnClothes) {
  const std::vector<std::string> levels(std::begin(tower_levels), std::end(tower_levels));
  // So many names from the first level on, with some for each: "entrance1", "entrance2", ..., "medieval1", ...
  const auto numbered = [&](int count, int for_each_level) {
    std::vector<std::string> names;
    for (int i = 0; i < count; ++i) names.push_back(concat(levels[i / for_each_level], i % for_each_level + 1));
    return names;
  };
  const std::vector<std::string> toppins = numbered(40, 5);
  std::vector<std::string> walls = numbered(3 * 19, 3);
  for (int floor = 1; floor <= 5; ++floor) walls.push_back(concat("sranks", floor));
  const Act ranked = told(level_ranked), ending = told(first_ending);
  const Act four_bosses = saved("achievements", {"dizirozad", "vigilante", "noise", "fakepep"}, 1);
  const Act fifth = told(boss_beaten, {room_named("boss_zerodizazhub")});
  const Act first_floor = saved("Highscore", {"entrance", "medieval", "ruin", "dungeon"}, 9);
  const Act taunt = keys("taunt none*21");
  const Act rat = rolls_as_ball + meets(obj_rattumble::kind, 40, -18, "none*12") + recovers;
  const Act ouch = hurt_by(obj_forknight::kind), punched = meets(obj_grandpa::kind, 10, 0, "none*30");
  const auto minutes = [](int played) { return with(&Global::file_minutes, played); };
  prove({
      {.name = "pal_unfunny", .earns = combo_of(75), .misses = {combo_of(74)}},
      {.name = "pal_unfunny", .earns = with(&Global::combo, 75) + level_ends},
      {.name = "pal_funny", .earns = combo_of(70), .misses = {combo_of(69), combo_of(75)}},
      {.name = "pal_kova",
       .earns = first_floor + minutes(59) + ranked,
       .misses = {first_floor + minutes(60) + ranked, ranked}},
      {.name = "pal_money",
       .earns = saved("Toppin", toppins, 1) + saved("w1radav", {"reduction"}, 100) + ranked,
       .misses = {saved("Toppin", toppins, 1) + saved("w2radav", {"reduction"}, 110) + ranked}},
      {.name = "pal_blood",
       .earns = saved("Game", {"enemies"}, 1000) + ranked,
       .misses = {saved("Game", {"enemies"}, 999) + ranked}},
      {.name = "pal_tv",
       .earns = saved("Ranks", levels, "p") + ranked,
       .misses = {saved("Ranks", levels, "p") + saved("Ranks", {"war"}, "s") + ranked}},
      {.name = "pal_golden",
       .earns = saved("Ranks", levels, "s") + saved("Ranks", {"war"}, "p") + ranked,
       .misses = {saved("Ranks", levels, "s") + saved("Ranks", {"war"}, "a") + ranked}},
      {.name = "pal_dark", .earns = four_bosses + fifth, .misses = {fifth}},
      {.name = "pal_velmarre",
       .earns = four_bosses + saved("achievements", walls, 1) + fifth,
       .misses = {four_bosses + saved("achievements", walls, 1) + saved("achievements", {"war3"}, 0) + fifth}},
      {.name = "pal_shitty",
       .earns = meets(obj_poodebris::kind, 0, 30, "down*610"),
       .misses = {meets(obj_poodebris::kind, 0, 30, "down*590")}},
      {.name = "pal_garish", .earns = 49 * taunt + tries_again + recovers + taunt, .misses = {49 * taunt}},
      {.name = "pal_stripes", .earns = 30 * rat, .misses = {29 * rat + destroyed(obj_ratblock::kind)}},
      {.name = "pal_badbones", .earns = 50 * ouch, .misses = {49 * ouch}},
      {.name = "pal_itchy", .level = "street", .earns = punched, .misses = {ouch}},
      {.name = "pal_pizza", .earns = ending},
      {.name = "pal_pp", .earns = 2 * ending, .misses = {ending}},
      {.name = "pal_war",
       .level = "war",
       .earns = with(&Global::levelattempts, 1) + level_ends,
       .misses = {with(&Global::levelattempts, 2) + level_ends}},
      {.name = "pal_dara",
       .earns = minutes(134) + told(all_treasures_shown),
       .misses = {minutes(135) + told(all_treasures_shown)}},
      {.name = "pal_candy", .earns = told(pumpkin_touched, {5}), .misses = {told(pumpkin_touched, {4})}},
      {.name = "pal_flesh", .earns = told(pumpkin_touched, {30}), .misses = {told(pumpkin_touched, {29})}},
  });
}

TEST(Deeds, ASleepingEnemyDoesNotCountAsGone) {
  Stage s(hall);
  auto& heard = make<Listener>().notify_queue;
  auto& slime = make<obj_cheeseslime>(100, 100);
  make<obj_achievement_enemiesdead>(64, 64).scale_y = 4;
  put_to_sleep(slime);
  s.run(5);
  EXPECT_TRUE(heard.empty());
  remove(slime);
  s.run(5);
  ASSERT_EQ(heard.size(), 1u);
  EXPECT_EQ(heard[0].type, watched_enemy_gone);
  EXPECT_TRUE(heard[0].tells(0, obj_cheeseslime::kind));
}

}  // namespace deeds
