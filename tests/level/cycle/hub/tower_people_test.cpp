/*
 * Checks who lives in which room of the tower, and how these people react to the player, to pizza
 * time, to Halloween and to title cards. Tenants walks through a fixed list of rooms and notes
 * whom it finds, and `approach` puts the player next to one of them. The save and the globals are
 * changed before a room is entered, so that its people are chosen under the new conditions. Tailor
 * builds on this with the money for an outfit.
 */
#include "level/cycle/hub/tower_people.h"

#include <map>

#include "frame/holidays.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/notice.h"
#include "level/objects/passages/titlecard.h"
#include "sprites.h"
#include "tests/level/cycle/hub/earn.h"
#include "tests/level/objects/visit.h"

namespace {

struct Tenants : testing::Test {
  Visit s{"stories"};
  Ini& game = savesystem().ini_str;

  // The frame at the end belongs to the entry: `at_home` files what it finds under the name of the
  // current room, which must be the new one by then.
  void enter(const char* room) {
    s.player().targetDoor = "HUB";
    go_to_room(room_named(room));
    s.run(1);
  }
  // Puts the player beside the room's first T, and returns that T.
  template <class T>
  T& approach(double beside, int facing = 1) {
    // A positive `beside` is to the right of the tenant, and a `facing` of 1 looks right. The
    // state is reset so that an earlier move does not count, and two frames give the tenant time
    // to react.
    T& tenant = s.find<T>();
    s.player().x = tenant.x + beside;
    s.player().y = tenant.y;
    s.player().xscale = facing;
    s.player().state = states::normal;
    s.run(2);
    return tenant;
  }
  // Calls `meet` for everybody who is at home, room by room.
  template <class Meet>
  void visit_all(Meet meet) {
    for (const char* room : {"tower_1", "tower_2", "tower_3", "tower_5", "tower_ruinsecret", "tower_ravine",
                             "tower_pizzaland", "tower_radovevacafe", "tower_graffiti", "tower_laundryroom",
                             "tower_mansion"}) {
      enter(room);
      for (const auto& tenant : all<Tenant>()) meet(tenant);
    }
  }
  using Homes = std::map<std::string, std::string>;  // the kinds of the tenants of each room
  Homes at_home() {
    Homes homes;
    visit_all([&](const Tenant& tenant) {
      // An entry comes into being with the first tenant found, so an empty room has none. Tests
      // therefore erase a room from the expected map instead of giving it an empty text. Two
      // tenants of one kind are named twice.
      std::string& kinds = homes[current_room().name()];
      kinds += concat(kinds.empty() ? "" : " ", tenant.own_kind().name);
    });
    return homes;
  }
  static void begin_halloween() {
    global.holiday = holidays::halloween;
    global.forcehalloween = true;
  }
};

TEST_F(Tenants, EachIsAtHomeAtHisTimes) {
  Homes homes{{"tower_1", "obj_gusbrickchase obj_gusbrickchase"},
              {"tower_2", "obj_gusbrickfightball"},
              {"tower_3", "obj_gusbrickhurt"},
              {"tower_5", "obj_gusbrickhub"},
              {"tower_ruinsecret", "obj_dizirozadvengeful"},
              {"tower_ravine", "obj_vigilanteunsure"},
              {"tower_pizzaland", "obj_noisevengeful obj_cheesedragontower"},
              {"tower_radovevacafe", "obj_radovevacafe"},
              {"tower_graffiti", "obj_skorvtower"},
              {"tower_laundryroom", "obj_noisewashingmachinetower"},
              {"tower_mansion", "obj_meatballtower"}};
  EXPECT_EQ(at_home(), homes);

  // The rider and his rat move on as the player gets further up.
  game.set("w1radav", "door", 1);
  // The two doors and the score together empty the first three floors, while the fifth keeps its
  // tenant.
  game.set("w2radav", "door", 1);
  game.set("Highscore", "forest", 10);
  for (const char* room : {"tower_1", "tower_2", "tower_3"}) homes.erase(room);
  EXPECT_EQ(at_home(), homes);

  begin_halloween();
  for (const char* room : {"tower_5", "tower_ruinsecret", "tower_ravine"}) homes[room] = "obj_halloweennpc";
  homes["tower_pizzaland"] = "obj_halloweennpc obj_cheesedragontower";
  EXPECT_EQ(at_home(), homes);
}

TEST_F(Tenants, OnlyAFewStayInPizzaTime) {
  global.panic = true;
  global.fill = 9000;
  // The parentheses are needed: the macro would take the commas between the braces for the ends of
  // its arguments.
  EXPECT_EQ(at_home(), (Homes{{"tower_pizzaland", "obj_cheesedragontower"},
                              {"tower_radovevacafe", "obj_radovevacafe"},
                              {"tower_graffiti", "obj_skorvtower"},
                              {"tower_mansion", "obj_meatballtower"}}));
}

TEST_F(Tenants, HavePicturesThatTheTowerHasLoaded) {
  visit_all([](const Tenant& tenant) {
    const std::string group = tenant.sprite->group;
    EXPECT_TRUE(group == "hubgroup" || group == "baddiegroup") << tenant.own_kind().name << " is in " << group;
  });
}

TEST_F(Tenants, AKilledSlimeIsATransparentGhostAtHalloween) {
  begin_halloween();
  make<obj_zurazi>(s.player().x, s.player().y);
  EXPECT_FALSE(exists<obj_zurazi>());
  auto& ghost = s.find<obj_halloweennpc>();
  EXPECT_EQ(ghost.sprite, spr_zurazighost);
  // A copy of the picture with the ghost as it was made. If drawing ignored its alpha, or if that
  // were already 1, the second picture would be the same.
  const auto seen_through = s.picture().rows;
  ghost.alpha = 1;
  EXPECT_NE(s.picture().rows, seen_through);
}

TEST_F(Tenants, TheChaseCrossesTheWholeFloorAndTheRatNeverCatchesUp) {
  enter("tower_1");
  const auto &man = *nth<obj_gusbrickchase>(0), &rat = *nth<obj_gusbrickchase>(1);
  constexpr double below_floor = 1100, left_end = 20, right_end = 4150, never_nearer_than = 90;
  constexpr int whole_round = 2700;  // frames
  double leftmost = man.x, rightmost = man.x;
  for (int frame = 0; frame < whole_round; ++frame) {
    s.run(1);
    leftmost = std::min<double>(leftmost, man.x);
    rightmost = std::max<double>(rightmost, man.x);
    ASSERT_LT(man.y, below_floor) << "the chase should stay on the floor";
    // While only one of the two has turned, there is no lead to measure. Otherwise the facing
    // gives the distance its sign: with both running left, the man at 500 and the rat at 700, it
    // is (500 - 700) * -1 = 200.
    if (man.facing() == rat.facing()) {
      const double lead = (man.x - rat.x) * man.facing();
      ASSERT_GT(lead, never_nearer_than) << "in frame " << frame;
    }
  }
  EXPECT_GE(leftmost, 0);
  // With the next check, this shows that the round was long enough to reach both ends of the
  // floor.
  EXPECT_LT(leftmost, left_end);
  EXPECT_GT(rightmost, right_end);
}

TEST_F(Tenants, TheFightFallsSilentWhenATitleCardAppears) {
  enter("tower_2");
  auto& fight = s.run(30).find<obj_gusbrickfightball>();
  // Has to run first, or its silence after the title card would prove nothing.
  EXPECT_TRUE(fight.alarms[fight.blow_alarm].running());
  make<obj_titlecard>();
  s.run(60);
  EXPECT_FALSE(fight.alarms[fight.blow_alarm].running());
  EXPECT_TRUE(fight.alarms[fight.puff_alarm].running()) << "the puffs of dust should go on";
}

TEST_F(Tenants, ReactToAPlayerWhoComesNear) {
  enter("tower_5");
  // The player stands on the right, so facing 1 looks away. The three cases show that both the
  // look and the distance count: only 80 pixels with a look at them gives the other sprite.
  const int looks_away = 1, looks_at_them = -1;
  EXPECT_EQ(approach<obj_gusbrickhub>(80, looks_away).sprite, spr_gusbrickscared);
  EXPECT_EQ(approach<obj_gusbrickhub>(80, looks_at_them).sprite, spr_gusbricknotscared);
  EXPECT_EQ(approach<obj_gusbrickhub>(120, looks_at_them).sprite, spr_gusbrickscared);
  enter("tower_ravine");
  EXPECT_EQ(approach<obj_vigilanteunsure>(-160).sprite, spr_vigilanteunsure);
  EXPECT_EQ(approach<obj_vigilanteunsure>(-90).sprite, spr_vigilanteunsure2);
  enter("tower_graffiti");
  EXPECT_EQ(approach<obj_skorvtower>(-40).facing(), -1);
  // The player is now on the right, but 28 pixels are too near, so the guest keeps the direction
  // he took for the player on his left.
  EXPECT_EQ(approach<obj_skorvtower>(28).facing(), -1) << "a guest should not turn for a player right before him";
}

TEST_F(Tenants, AMeatballIsThrownUpByASlamAndRollsOn) {
  enter("tower_mansion");
  auto& meatball = approach<obj_meatballtower>(-300);
  s.play("jump*12 down none?freefallland none*10");
  EXPECT_TRUE(meatball.tossed);
  // A smaller y is higher up, so the meatball is more than 60 pixels above its place.
  EXPECT_LT(meatball.y, meatball.start_y - 60);
  s.run(90);
  EXPECT_EQ(meatball.hsp, -5) << "the meatball should roll on, towards the player on its left";
}

// The tailor, on the fifth floor. He wants to see the price of his outfit.
struct Tailor : Tenants {
  static constexpr int spent = 210;  // on the last boss door
  static constexpr int price = obj_mrdizade::maxscore;

  // The first value brings the tailor to the floor, and the second takes 210 dollars off the spare
  // money.
  void buy_last_door() {
    game.set("w5radav", "unlocked", 1);
    game.set("w5radav", "reduction", spent);
  }
  void ask() {
    approach<obj_mrdizade>(0);
    s.play("up none*3");
  }
};

TEST_F(Tailor, ComesAfterTheLastSellerAndGivesNothingToAPoorPlayer) {
  // Once the door has taken its 210 dollars, the player is one toppin short of the price.
  earn(spent + price - dollars_a_toppin);
  enter("tower_5");
  EXPECT_FALSE(exists<obj_mrdizade>());
  buy_last_door();
  enter("tower_5");
  EXPECT_FALSE(exists<obj_mrsticknotification>());
  EXPECT_TRUE(approach<obj_mrdizade>(0).showmoney);
  ask();
  EXPECT_FALSE(game.flag("w5radav", "dizadeunlocked"));
}

TEST_F(Tailor, GivesHisOutfitForTheSightOfTheMoneyAndIsGone) {
  buy_last_door();
  earn(spent + price);
  enter("tower_5");
  EXPECT_EQ(s.find<obj_mrsticknotification>().sprite, spr_mrdizade_notification);
  ask();
  EXPECT_TRUE(savesystem().ini_str_options.flag("Palettes", "dizade"));
  EXPECT_EQ(spare_money(), price) << "the money should only be shown";
  enter("tower_5");
  EXPECT_FALSE(exists<obj_mrdizade>());
  EXPECT_FALSE(exists<obj_pigtotal>());
}

}  // namespace
