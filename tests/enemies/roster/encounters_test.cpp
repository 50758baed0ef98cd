// Plays against each enemy in its practice room, with keys alone: the enemy lands its attack, and can be beaten.

#include "enemies/framework/baddie.h"
#include "enemies/roster/breeds.h"
#include "enemies/roster/flyers/bee.h"
#include "enemies/roster/throwers/throwers.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/hazards/toxic.h"
#include "tests/enemies/hall.h"

namespace {

enum MeansToBeat { bare_hands, not_by_hand };

struct Encounter {
  const char *room, *door, *kind;
  const char* approach;  // keys; afterwards the player stands and waits
  int state_when_hit;    // of the player
  MeansToBeat beaten_with = bare_hands;
};
const Encounter encounters[] = {
    {"foes_pots", "A", "obj_smokingpizzaslice", "right*60", states::hurt},
    {"foes_pots", "B", "obj_smokingpizzaslice", "right*30", states::hurt},
    {"foes_pots", "C", "obj_cheeserobot", "right*30", states::cheesepep},
    {"foes_pots", "D", "obj_invtrash", "right*8 right+jump*30 right*60", states::cheeseball, not_by_hand},
    {"foes_farmers", "A", "obj_farmerbaddie", "right*35", states::hurt},
    {"foes_farmers", "B", "obj_farmerbaddie2", "right>1540", states::hurt},
    {"foes_farmers", "C", "obj_farmerbaddie3", "right>2350", states::fireass},
    {"foes_farmers", "D", "obj_peasanto", "right*8 right+jump*30 right*10", states::fireass},
    {"foes_runners", "A", "obj_badrat", "right*30", states::hurt},
    {"foes_runners", "B", "obj_weeniesquire", "right*40", states::hurt},
    {"foes_runners", "C", "obj_snowman", "right*20", states::hurt},
    {"foes_runners", "D", "obj_banditochicken", "right*68", states::hurt},
    {"foes_runners", "E", "obj_noisey", "right*30", states::hurt},
    {"foes_fighters", "A", "obj_thug_red", "right*8 right+jump*30 right*4", states::hurt},
    {"foes_fighters", "B", "obj_ninja", "right*45", states::hurt},
    {"foes_fighters", "C", "obj_soldier", "right*30", states::hurt},
    {"foes_fighters", "D", "obj_tank", "right*30", states::hurt},
    {"foes_fighters", "E", "obj_tank", "right*10", states::hurt},
    {"foes_fighters", "G", "obj_thug_green", "right*30", states::hurt},
    {"foes_flyers", "A", "obj_ancho", "right*30", states::hurt},
    {"foes_flyers", "B", "obj_kentukybomber", "right*45", states::hurt},
    {"foes_flyers", "C", "obj_miniufo", "right*75", states::hurt},
    {"foes_flyers", "D", "obj_pepbat", "right*35", states::tumble},
    {"foes_flyers", "E", "obj_ghoul", "right*8 right+jump*30 right>4170", states::hurt},
    {"foes_flyers", "F", "obj_ghostknight", "right*40", states::hurt, not_by_hand},
    {"foes_pests", "B", "obj_fakesanta", "right*8 right+jump*30 right*30", states::hurt, not_by_hand},
};

obj_baddie& enter(Stage& stage, const Encounter& one) {
  stage.player().targetDoor = one.door;
  restart_room();
  stage.run(5);
  // The room holds an enemy for each door, to the right of it.
  return static_cast<obj_baddie&>(*nearest(*kind_named(one.kind), stage.player().x + 400, stage.player().y));
}

TEST(Encounters, EachFoeLandsItsAttack) {
  for (const Encounter& one : encounters) {
    Stage stage(room_named(one.room));
    enter(stage, one);
    bool hit = false;
    auto look = [&](const obj_player& player) { hit |= player.state == one.state_when_hit; };
    stage.play(one.approach, look);
    for (int i = 0; i < 40 && !hit; ++i) stage.play("none*20", look);
    EXPECT_TRUE(hit) << one.kind << " at " << one.door << ", the player: " << states::name(stage.player().state);
  }
}

// Plays like a careful player: parries an enemy that runs at him, and otherwise slams or strikes upwards.
std::string keys_against(const obj_baddie& foe, const obj_player& player) {
  const double to_foe = foe.x - player.x;
  const double foe_height = player.y - foe.y;  // above the player; negative: below
  const bool comes = foe.hsp * sign(to_foe) < -4 && std::abs(foe_height) < 40 && player.grounded;
  if (comes) return std::abs(to_foe) < 90 ? "none taunt none*10" : "none";

  const double meeting_x = foe.x + foe.hsp * 24;  // where the enemy will be in 24 frames
  const double to_meeting = std::abs(meeting_x - player.x);
  const std::string way = meeting_x > player.x ? "right" : "left";
  const bool blocked = player.scr_solid(player.x + 20 * player.xscale, player.y - 20);
  if (to_meeting < 50 && foe_height > 30 && foe_height < 130) return "none up+slap none*15";
  if (to_meeting < 20 && foe_height < -20) return "none down*15";
  if (player.grounded && (to_meeting < 140 || blocked)) return "none " + way + "+jump*14";
  return way;
}

TEST(Encounters, EachFoeWithinReachIsBeatenWithBareHands) {
  for (const Encounter& one : encounters) {
    if (one.beaten_with != bare_hands) continue;
    Stage stage(room_named(one.room));
    const Ref<obj_baddie> foe = enter(stage, one);
    const Id who = foe->id();
    for (int turn = 0; turn < 1500 && foe; ++turn) stage.play(keys_against(*foe, stage.player()));
    EXPECT_TRUE(global.baddieroom.holds(who)) << one.kind << " at " << one.door;
  }
}

// The player runs from side to side over the button that sprays, until the bee flies into a cloud.
TEST(Encounters, TheBeeStingsAndDiesInTheSpray) {
  Stage stage(room_named("foes_bee"));
  const obj_player& player = stage.player();
  const double button = stage.find<obj_toxicbutton>().x;
  bool stung = false;
  for (int frame = 0; frame < 20000 && exists<obj_bee>(); ++frame) {
    stage.play(player.x < button ? "right" : "left");
    stung |= player.state == states::bee;
  }
  EXPECT_TRUE(stung);
  EXPECT_FALSE(exists<obj_bee>());
}

// An enemy that stands still must not play its walking animation.
TEST(Encounters, NoEnemyWalksOnTheSpot) {
  for (const Breeds* family : {&walker_breeds, &thrower_breeds, &charger_breeds, &fighter_breeds, &flyer_breeds,
                               &trickster_breeds, &set_piece_breeds})
    for (const Breed& breed : *family) {
      const bool rolls_on_wheels = breed.kind == &obj_bazookabaddie::kind;
      if (!breed.kind->is(obj_baddie::kind) || rolls_on_wheels) continue;
      for (double side : {60, 500}) {
        Stage stage(hall);
        stage.player().invtime = 1000;
        auto& foe = static_cast<obj_baddie&>(make(*breed.kind, stage.player().x + side, stage.player().y));
        foe.state = states::stun;  // it gets up and walks, also if it usually lies in wait
        int strides = 0;
        for (int i = 0; i < 300 && foe.alive(); ++i) {
          const double was = foe.x;
          stage.run(1);
          // An enemy that vanishes and comes back (`alpha`) may stand still meanwhile.
          const bool on_foot = foe.alpha == 1 && foe.in(states::walk, states::chase, states::charge);
          strides += on_foot && foe.x == was && std::string_view(foe.sprite->name).ends_with("_walk");
        }
        EXPECT_LT(strides, 60) << breed.kind->name << " from " << side;
      }
    }
}

TEST(Encounters, EndTheSameWithTheSameKeys) {
  auto fight = [](const char* room) {
    Stage stage(room_named(room));
    for (int i = 0; i < 8; ++i) stage.play("right+attack*70 right+attack+jump*20 right+slap*20 none*40 slap*3 C*2");
    std::string outcome = concat(stage.player().x, " ", global.collect, " ", chance.whole(0, 1000000));
    for (auto& enemy : all<obj_baddie>()) outcome += concat(", ", enemy.x, " ", enemy.y, " ", enemy.state);
    return outcome;
  };
  for (const char* room : {"foes_pots", "foes_farmers", "foes_runners", "foes_fighters", "foes_flyers", "foes_pests"})
    EXPECT_EQ(fight(room), fight(room)) << room;
}

}  // namespace
