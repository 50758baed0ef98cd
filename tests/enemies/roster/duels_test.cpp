// Duels with strollers, tricksters, catchers and hazards in their practice rooms, played with keys alone.

#include "enemies/framework/baddie.h"
#include "enemies/roster/walkers/bystanders.h"
#include "tests/enemies/roster/meeting.h"

namespace {

// A bot that sees the game, and only presses keys.
struct Duellist {
  Stage& stage;
  Ref<Instance> foe;
  const obj_player& player = stage.player();
  bool has_lifted = false;

  double gap() const { return std::abs(foe->x - player.x); }
  std::string way() const { return foe->x > player.x ? "right" : "left"; }
  bool blocked() const { return player.grounded && player.scr_solid(player.x + 20 * player.xscale, player.y - 4); }
  void advance() { stage.play(blocked() ? "none " + way() + "+jump*14" : way()); }

  // Pixels to the enemy within which a move reaches it
  static constexpr double reach_of_grab = 110, reach_of_uppercut = 70, reach_of_slam = 25, reach_of_jump = 140,
                          reach_of_parry = 130;

  void grab_and_throw() {
    const bool carries_it = player.state == states::grab;
    const bool is_above_foe = !player.grounded && gap() < 60;
    const bool can_grab = player.grounded && gap() < reach_of_grab && !blocked();
    has_lifted |= carries_it;
    if (carries_it) stage.play("none*5 slap*2 none*40");
    else if (is_above_foe) stage.play(player.xscale > 0 ? "right" : "left");  // on, and down beside it
    else if (can_grab) stage.play("none " + way() + "+slap*12");
    else advance();
  }
  void uppercut() {
    if (gap() < reach_of_uppercut && player.grounded) stage.play("none up+slap none*15");
    else advance();
  }
  void slam() {
    if (gap() < reach_of_slam && player.y < foe->y - 20) stage.play("none down*15");
    else if (gap() < reach_of_jump && player.grounded) stage.play("none " + way() + "+jump*14");
    else advance();
  }
  void parry() { stage.play(gap() < reach_of_parry ? "none taunt none*10" : "none"); }
};

constexpr int harmless = -1;            // for `hurts_into`: there is no attack to wait for
constexpr double from_anywhere = 2000;  // for `waits_at`: the player comes no nearer
enum class Ending { beaten, leaves_a_trap, withstands, is_only_lifted };

// The player comes near and waits until the enemy's attack has met him. Then he answers until the duel has ended.
struct Duel {
  const char *room, *door, *kind;
  double near_x;  // the enemy nearest to this x is meant
  void (Duellist::*answer)();
  double waits_at = 10;           // pixels from the enemy at which the player stops
  int hurts_into = states::hurt;  // the player's state once the enemy's attack has met him, or `harmless`
  Ending ending = Ending::beaten;
  const char* opening = "none";  // keys with which the player comes near
};
constexpr auto grab = &Duellist::grab_and_throw, uppercut = &Duellist::uppercut, slam = &Duellist::slam,
               parry = &Duellist::parry;
const Duel duels[] = {
    {.room = "foes_strollers", .door = "A", .kind = "obj_clownmato", .near_x = 464, .answer = uppercut,
     .hurts_into = states::bump},
    {.room = "foes_strollers", .door = "B", .kind = "obj_sausageman", .near_x = 1488, .answer = grab,
     .hurts_into = harmless},
    {.room = "foes_strollers", .door = "B", .kind = "obj_sausageman", .near_x = 1328, .answer = grab,
     .hurts_into = harmless, .ending = Ending::leaves_a_trap},
    {.room = "foes_strollers", .door = "C", .kind = "obj_clerk", .near_x = 2816, .answer = grab,
     .hurts_into = harmless},
    {.room = "foes_strollers", .door = "C", .kind = "obj_grandpa", .near_x = 3088, .answer = slam,
     .ending = Ending::withstands},
    {.room = "foes_totem", .door = "B", .kind = "obj_indiancheese", .near_x = 1136, .answer = grab,
     .waits_at = from_anywhere, .opening = "right*8"},
    {.room = "foes_tricksters", .door = "A", .kind = "obj_pizzice", .near_x = 464, .answer = grab, .waits_at = 40},
    {.room = "foes_tricksters", .door = "B", .kind = "obj_pickle", .near_x = 1616, .answer = slam, .waits_at = 150},
    {.room = "foes_tricksters", .door = "D", .kind = "obj_coolpineapple", .near_x = 3024, .answer = slam},
    {.room = "foes_tricksters", .door = "E", .kind = "obj_vavazuzclone", .near_x = 4240, .answer = uppercut,
     .waits_at = 45, .opening = "right>3600 none*150"},
    {.room = "foes_catchers", .door = "B", .kind = "obj_bigcheese", .near_x = 1232, .answer = slam,
     .hurts_into = states::tumble, .ending = Ending::withstands},
    {.room = "foes_catchers", .door = "C", .kind = "obj_golfburger", .near_x = 2320, .answer = grab,
     .hurts_into = harmless},
    {.room = "foes_hazards", .door = "A", .kind = "obj_boulder", .near_x = 336, .answer = grab, .hurts_into = harmless,
     .ending = Ending::is_only_lifted, .opening = "jump*20 down*30"},
    {.room = "foes_hazards", .door = "B", .kind = "obj_autocanon", .near_x = 2112, .answer = slam, .waits_at = 200,
     .ending = Ending::withstands},
    {.room = "foes_hazards", .door = "C", .kind = "obj_piraneapple", .near_x = 2944, .answer = parry,
     .waits_at = from_anywhere, .opening = "right>2570"},
};

// Comes near and waits, until the enemy's attack has met the player. Returns whether it has.
bool meet(const Duel& duel, Duellist& bot) {
  auto has_met = [&] {
    return duel.hurts_into == harmless ? bot.gap() <= duel.waits_at : bot.player.state == duel.hurts_into;
  };
  constexpr int patience = 1200;  // turns: a step, or a jump of 15 frames
  for (int turns = 0; turns < patience && bot.foe && !has_met(); ++turns) {
    if (bot.gap() > duel.waits_at) bot.advance();
    else bot.stage.play("none");
  }
  return bot.foe && has_met();
}

// Something that the beaten enemy has left behind hurts the player.
void expect_trap(Stage& stage) {
  for (int turns = 0; turns < 300 && stage.player().state != states::hurt; ++turns) stage.play("none");
  EXPECT_EQ(stage.player().state, states::hurt) << "what the enemy has left behind should hurt";
}

void expect_ending(const Duel& duel, const Duellist& bot) {
  const bool is_beaten = duel.ending == Ending::beaten || duel.ending == Ending::leaves_a_trap;
  EXPECT_EQ(!bot.foe, is_beaten) << "the foe should be beaten, or withstand all blows and throws";
  if (duel.ending == Ending::leaves_a_trap) expect_trap(bot.stage);
  EXPECT_TRUE(duel.ending != Ending::is_only_lifted || bot.has_lifted);
}

TEST(Duels, EachFoeLandsItsAttackAndIsAnswered) {
  for (const Duel& duel : duels) {
    SCOPED_TRACE(duel.kind);
    Stage stage(room_named(duel.room));
    const obj_player& player = stage.player();
    enter_by(stage, duel.door);
    stage.play(duel.opening);
    Duellist bot{stage, *nearest(*kind_named(duel.kind), duel.near_x, player.y)};

    EXPECT_TRUE(meet(duel, bot)) << "the player stands at " << player.x;
    EXPECT_EQ(player.hurted, duel.hurts_into == states::hurt);

    for (int turns = 0; turns < 900 && bot.foe; ++turns) (bot.*duel.answer)();
    expect_ending(duel, bot);
  }
}

TEST(Duels, GrandpaGivesWayToAPlayerWithTheSword) {
  Stage stage(room_named("foes_strollers"));
  enter_by(stage, "C");
  stage.play("left*2 left+slap?knightpep none*120 right>3100");  // grandpa's place
  EXPECT_FALSE(exists<obj_grandpa>());
}

}  // namespace
