// Duels with strollers, tricksters, catchers and hazards in their practice rooms, played with keys alone.

#include "enemies/framework/baddie.h"
#include "enemies/roster/walkers/bystanders.h"
#include "frame/utilities.h"
#include "tests/stage.h"

namespace {

// A bot that sees the game, and only presses keys.
struct Duellist {
  // The stage must outlive the bot, and must be declared before `player`, which is taken from it.
  // `foe` turns false when the enemy is gone, and `gap` and `way` may be called only while it is
  // there.
  Stage& stage;
  Ref<Instance> foe;
  const obj_player& player = stage.player();
  bool has_lifted = false;

  double gap() const { return std::abs(foe->x - player.x); }
  std::string way() const { return foe->x > player.x ? "right" : "left"; }
  // Looks 20 pixels ahead, the way he faces, and slightly above his feet. In the air nothing
  // counts as blocking, so a jump over an obstacle is not begun twice.
  bool blocked() const { return player.grounded && player.scr_solid(player.x + 20 * player.xscale, player.y - 4); }
  // The leading `none` lets go of the keys, so that jump counts as newly pressed. The direction is
  // worked out anew at each call, and the bot turns round if it has passed the enemy.
  void advance() { stage.play(blocked() ? "none " + way() + "+jump*14" : way()); }

  void grab_and_throw() {
    // Noted before the keys are played, because the throw is over by the time `play` returns. Once
    // true, it stays true.
    has_lifted |= player.state == states::grab;
    if (player.state == states::grab) stage.play("none*5 slap*2 none*40");
    // Steer away from the enemy's head.
    else if (!player.grounded && gap() < 60) stage.play(player.xscale > 0 ? "right" : "left");
    else if (gap() < 110 && player.grounded && !blocked()) stage.play("none " + way() + "+slap*12");
    else advance();
  }
  void uppercut() {
    if (gap() < 70 && player.grounded) stage.play("none up+slap none*15");
    else advance();
  }
  // Jumps from within 140 pixels, steers in the air, and drops once he is within 25 pixels
  // sideways and more than 20 above the enemy.
  void slam() {
    if (gap() < 25 && player.y < foe->y - 20) stage.play("none down*15");
    else if (gap() < 140 && player.grounded) stage.play("none " + way() + "+jump*14");
    else advance();
  }
  // Does not walk: the shot or enemy has to come within 130 pixels by itself.
  void parry() { stage.play(gap() < 130 ? "none taunt none*10" : "none"); }
};

constexpr int no_attack = -1;
// As a waiting distance this exceeds the gap from the start, so the bot stands still and the enemy
// must come to him.
constexpr double anywhere = 2000;
enum class Ending { beaten, avenged, withstands };  // avenged: what the enemy leaves behind hurts the player

// One row of the table: how to reach an enemy, what it does to the player, how he answers, and how
// that ends. `near_x` tells apart enemies of one kind in one room, such as the two sausagemen at
// 1488 and 1328.
struct Duel {
  const char *room, *door, *kind;
  double near_x;    // the enemy nearest to this x is meant
  double waits_at;  // pixels from the enemy at which the player stops
  int suffers;
  void (Duellist::*answer)();
  Ending ending = Ending::beaten;
  const char* opening = "none";  // keys with which the player comes near
};
constexpr auto grab = &Duellist::grab_and_throw, uppercut = &Duellist::uppercut, slam = &Duellist::slam,
               parry = &Duellist::parry;
const Duel duels[] = {
    {"foes_strollers", "A", "obj_clownmato", 464, 10, states::bump, uppercut},
    {"foes_strollers", "B", "obj_sausageman", 1488, 10, no_attack, grab},
    {"foes_strollers", "B", "obj_sausageman", 1328, 10, no_attack, grab, Ending::avenged},
    {"foes_strollers", "C", "obj_clerk", 2816, 10, no_attack, grab},
    {"foes_strollers", "C", "obj_grandpa", 3088, 10, states::hurt, slam, Ending::withstands},
    {"foes_totem", "B", "obj_indiancheese", 1136, anywhere, states::hurt, grab, Ending::beaten, "right*8"},
    {"foes_tricksters", "A", "obj_pizzice", 464, 40, states::hurt, grab},
    {"foes_tricksters", "B", "obj_pickle", 1616, 150, states::hurt, slam},
    {"foes_tricksters", "D", "obj_coolpineapple", 3024, 10, states::hurt, slam},
    {"foes_tricksters", "E", "obj_vavazuzclone", 4240, 45, states::hurt, uppercut, Ending::beaten,
     "right>3600 none*150"},
    {"foes_catchers", "B", "obj_bigcheese", 1232, 10, states::tumble, slam, Ending::withstands},
    {"foes_catchers", "C", "obj_golfburger", 2320, 10, no_attack, grab},
    {"foes_hazards", "A", "obj_boulder", 336, 10, no_attack, grab, Ending::withstands, "jump*20 down*30"},
    {"foes_hazards", "B", "obj_autocanon", 2112, 200, states::hurt, slam, Ending::withstands},
    {"foes_hazards", "C", "obj_piraneapple", 2944, anywhere, states::hurt, parry, Ending::beaten, "right>2570"},
};

// Each duel has a fresh stage and up to three phases: the bot approaches until the enemy has
// struck or is reached, answers until it is gone, and for `avenged` waits for what it left behind.
// The limits count turns, and one turn can last many frames.
TEST(Duels, EachFoeLandsItsAttackAndIsAnswered) {
  for (const Duel& duel : duels) {
    SCOPED_TRACE(duel.kind);
    Stage stage(room_named(duel.room));
    const obj_player& player = stage.player();
    stage.player().targetDoor = duel.door;
    // The door must be set before the restart, which brings the player in through it.
    restart_room();
    stage.run(5).play(duel.opening);
    Duellist bot{stage, *nearest(*kind_named(duel.kind), duel.near_x, player.y)};

    int turns = 0;
    auto has_met = [&] {
      // An enemy without an attack is met once the bot is near enough, any other when the player
      // enters the state it causes. This reads the gap, so `bot.foe` must be tested first, as both
      // uses below do.
      return duel.suffers == no_attack ? bot.gap() <= duel.waits_at : player.state == duel.suffers;
    };
    for (; turns < 1200 && bot.foe && !has_met(); ++turns) {
      if (bot.gap() > duel.waits_at) bot.advance();
      else stage.play("none");
    }
    EXPECT_TRUE(bot.foe && has_met()) << "the player stands at " << player.x;
    // Must hold both ways: a bump or a tumble may not count as being hurt.
    EXPECT_EQ(player.hurted, duel.suffers == states::hurt);

    // For an enemy that withstands, all 900 turns are played, so it has to survive every one of
    // them.
    for (turns = 0; turns < 900 && bot.foe; ++turns) (bot.*duel.answer)();
    EXPECT_EQ(!bot.foe, duel.ending != Ending::withstands);
    // Matters for an enemy that is grabbed but survives, like the boulder: it must have been
    // lifted at least once.
    EXPECT_TRUE(!bot.foe || duel.answer != grab || bot.has_lifted) << "the enemy should be carried";

    if (duel.ending != Ending::avenged) continue;
    for (turns = 0; turns < 300 && player.state != states::hurt; ++turns) stage.play("none");
    EXPECT_EQ(player.state, states::hurt);
  }
}

TEST(Duels, GrandpaGivesWayToAPlayerWithTheSword) {
  Stage stage(room_named("foes_strollers"));
  stage.player().targetDoor = "C";
  restart_room();
  // In the table, Grandpa is looked for near 3088 and withstands a slam. Walking on to 3100 takes
  // the player past that place.
  stage.run(5).play("left*2 left+slap?knightpep none*120 right>3100");
  EXPECT_FALSE(exists<obj_grandpa>());
}

}  // namespace
