// Plays against each enemy in its practice room, with keys alone: the enemy lands its attack, and can be beaten.

#include "enemies/roster/flyers/bee.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/hazards/toxic.h"
#include "tests/enemies/roster/meeting.h"

namespace {

// A row leads the player to one enemy by room and door, and `approach` brings him to where it can
// attack. With `beaten_by_hand` false, the enemy is still tested for its attack but left out of
// the test in which he answers.
struct Encounter {
  const char *room, *door, *kind;
  const char* approach;           // keys; afterwards the player stands and waits
  int hurts_into = states::hurt;  // the player's state once the enemy's attack has met him
  bool beaten_by_hand = true;
};
// A kind may fill more than one row, as the tanks at doors D and E do, because the door decides
// which of them is met.
const Encounter encounters[] = {
    {.room = "foes_pots", .door = "A", .kind = "obj_smokingpizzaslice", .approach = "right*60"},
    {.room = "foes_pots", .door = "B", .kind = "obj_smokingpizzaslice", .approach = "right*30"},
    {.room = "foes_pots", .door = "C", .kind = "obj_cheeserobot", .approach = "right*30",
     .hurts_into = states::cheesepep},
    {.room = "foes_pots", .door = "D", .kind = "obj_invtrash", .approach = "right*8 right+jump*30 right*60",
     .hurts_into = states::cheeseball, .beaten_by_hand = false},
    {.room = "foes_farmers", .door = "A", .kind = "obj_farmerbaddie", .approach = "right*35"},
    {.room = "foes_farmers", .door = "B", .kind = "obj_farmerbaddie2", .approach = "right>1540"},
    {.room = "foes_farmers", .door = "C", .kind = "obj_farmerbaddie3", .approach = "right>2350",
     .hurts_into = states::fireass},
    {.room = "foes_farmers", .door = "D", .kind = "obj_peasanto", .approach = "right*8 right+jump*30 right*10",
     .hurts_into = states::fireass},
    {.room = "foes_runners", .door = "A", .kind = "obj_badrat", .approach = "right*30"},
    {.room = "foes_runners", .door = "B", .kind = "obj_weeniesquire", .approach = "right*40"},
    {.room = "foes_runners", .door = "C", .kind = "obj_snowman", .approach = "right*20"},
    {.room = "foes_runners", .door = "D", .kind = "obj_banditochicken", .approach = "right*68"},
    {.room = "foes_runners", .door = "E", .kind = "obj_noisey", .approach = "right*30"},
    {.room = "foes_fighters", .door = "A", .kind = "obj_thug_red", .approach = "right*8 right+jump*30 right*4"},
    {.room = "foes_fighters", .door = "B", .kind = "obj_ninja", .approach = "right*45"},
    {.room = "foes_fighters", .door = "C", .kind = "obj_soldier", .approach = "right*30"},
    {.room = "foes_fighters", .door = "D", .kind = "obj_tank", .approach = "right*30"},
    {.room = "foes_fighters", .door = "E", .kind = "obj_tank", .approach = "right*10"},
    {.room = "foes_fighters", .door = "G", .kind = "obj_thug_green", .approach = "right*30"},
    {.room = "foes_flyers", .door = "A", .kind = "obj_ancho", .approach = "right*30"},
    {.room = "foes_flyers", .door = "B", .kind = "obj_kentukybomber", .approach = "right*45"},
    {.room = "foes_flyers", .door = "C", .kind = "obj_miniufo", .approach = "right*75"},
    {.room = "foes_flyers", .door = "D", .kind = "obj_pepbat", .approach = "right*35", .hurts_into = states::tumble},
    {.room = "foes_flyers", .door = "E", .kind = "obj_ghoul", .approach = "right*8 right+jump*30 right>4170"},
    {.room = "foes_flyers", .door = "F", .kind = "obj_ghostknight", .approach = "right*40", .beaten_by_hand = false},
    {.room = "foes_pests", .door = "B", .kind = "obj_fakesanta", .approach = "right*8 right+jump*30 right*30",
     .beaten_by_hand = false},
};

// Puts the player at the door and picks the enemy of the row's kind that is nearest to a point 400
// pixels to his right. The result of `nearest` is used unchecked and cast, so a row must name a
// kind that is in its room and is an `obj_baddie`.
obj_baddie& enter(Stage& stage, const Encounter& one) {
  enter_by(stage, one.door);
  constexpr double beyond_door = 400;  // pixels: each door has an enemy to its right
  const obj_player& player = stage.player();
  return static_cast<obj_baddie&>(*nearest(*kind_named(one.kind), player.x + beyond_door, player.y));
}

// ---- The enemy attacks -------------------------------------------------------------------------

TEST(Encounters, EachFoeLandsItsAttack) {
  for (const Encounter& one : encounters) {
    Stage stage(room_named(one.room));
    enter(stage, one);
    bool hit = false;
    // Keeps a hit once it has been seen, since the player may have recovered before the keys end.
    auto look = [&](const obj_player& player) { hit |= player.state == one.hurts_into; };
    stage.play(one.approach, look);
    // Waits for up to 40 times 20, or 800 frames, after the approach, and stops early once he has
    // been hit.
    for (int waits = 0; waits < 40 && !hit; ++waits) stage.play("none*20", look);
    EXPECT_TRUE(hit) << one.kind << " at " << one.door << ", the player: " << states::name(stage.player().state);
  }
}

// ---- The player answers ------------------------------------------------------------------------

bool runs_at(const obj_player& player, const obj_baddie& foe) {
  constexpr double running_speed = 4, same_level = 40;  // pixels a frame, and pixels
  // The sign makes the side irrelevant: an enemy on the right with a speed of -6 and one on the
  // left with 6 both give -6, which is below -4 and counts as running at him. One that walks at 3
  // gives -3 and does not.
  const bool comes_nearer = foe.hsp * sign(foe.x - player.x) < -running_speed;
  return comes_nearer && std::abs(foe.y - player.y) < same_level && player.grounded;
}

// Until the enemy is within 90 pixels he stands still for a turn and looks again. Taunting sooner
// could end the parry before the blow comes.
std::string keys_to_parry(const obj_baddie& foe, const obj_player& player) {
  constexpr double near_enough = 90;  // pixels
  return std::abs(foe.x - player.x) < near_enough ? "none taunt none*10" : "none";
}

// Plays like a careful player: parries an enemy that runs at him, and otherwise slams or strikes upwards.
std::string keys_against(const obj_baddie& foe, const obj_player& player) {
  // The parry is tried first, because an enemy at a run would reach him before a slower blow could
  // land.
  if (runs_at(player, foe)) return keys_to_parry(foe, player);
  constexpr int frames_to_strike = 24;
  // Aims at where the enemy will be in 24 frames. If it is 100 pixels to the right and comes
  // nearer by 2 a frame, the result is 100 - 48 = 52, which is still 2 too far for the uppercut.
  const double to_right = foe.x + foe.hsp * frames_to_strike - player.x;  // pixels to where the blow would meet it
  // `up` is positive when the enemy is above the player, since y grows downwards.
  const double gap = std::abs(to_right), up = player.y - foe.y;
  // The uppercut needs an enemy 30 to 130 pixels above him, the slam one more than 20 below. An
  // enemy on his own level suits neither, so he has to jump first and choose again in the air.
  const bool uppercut_hits = gap < 50 && up > 30 && up < 130, slam_hits = gap < 20 && up < -20;
  if (uppercut_hits) return "none up+slap none*15";
  if (slam_hits) return "none down*15";
  const std::string way = to_right > 0 ? "right" : "left";
  // This close, walking on would only bring him into the enemy. A jump brings him above it, where
  // a later turn can find `slam_hits` true.
  const bool jump_leads_over_it = gap < 140;
  const bool is_blocked = player.scr_solid(player.x + 20 * player.xscale, player.y - 20);
  // Off the ground he just steers towards the enemy, for the jump has already been made.
  return player.grounded && (jump_leads_over_it || is_blocked) ? "none " + way + "+jump*14" : way;
}

TEST(Encounters, EachFoeWithinReachIsBeatenWithBareHands) {
  for (const Encounter& one : encounters) {
    if (!one.beaten_by_hand) continue;
    Stage stage(room_named(one.room));
    const Ref<obj_baddie> foe = enter(stage, one);
    // Noted beforehand, because once the enemy is gone `foe` is empty and can no longer be asked
    // for its id.
    const Id who = foe->id();
    // A turn lasts as long as the keys chosen for it, so the limit counts decisions and not
    // frames. The loop also ends as soon as the enemy is gone.
    for (int turn = 0; turn < 1500 && foe; ++turn) stage.play(keys_against(*foe, stage.player()));
    // An enemy that has merely vanished is not enough: its id must also stand in `baddieroom`.
    EXPECT_TRUE(global.baddieroom.holds(who))
        << one.kind << " at " << one.door << " should be beaten. To slam it, the player needs a room 5 cells high. If "
        << "it takes more than bare hands, its row says `beaten_by_hand = false`.";
  }
}

// The player runs from side to side over the button that sprays, until the bee flies into a cloud.
TEST(Encounters, TheBeeStingsAndDiesInTheSpray) {
  Stage stage(room_named("foes_bee"));
  const obj_player& player = stage.player();
  const double button = stage.find<obj_toxicbutton>().x;
  bool stung = false;
  // The limit only keeps the test from running on for ever; the death of the bee is what normally
  // ends the loop.
  for (int frame = 0; frame < 20000 && exists<obj_bee>(); ++frame) {
    stage.play(player.x < button ? "right" : "left");
    // Looked at after every turn, because the sting may pass long before the bee dies.
    stung |= player.state == states::bee;
  }
  EXPECT_TRUE(stung);
  EXPECT_FALSE(exists<obj_bee>());
}

// Plays the same keys twice in each room, on a new stage each time, and compares the two outcomes
// as text. Anything that carries over from one stage to the next, or that hangs on something other
// than the keys, can make them differ.
TEST(Encounters, EndTheSameWithTheSameKeys) {
  auto fight = [](const char* room) {
    Stage stage(room_named(room));
    constexpr auto run_leap_grab_throw_and_taunt =
        "right+attack*70 right+attack+jump*20 right+slap*20 none*40 slap*3 taunt*2";
    for (int i = 0; i < 8; ++i) stage.play(run_leap_grab_throw_and_taunt);
    // The number drawn at the end betrays a run that used up more or fewer random numbers than the
    // other, even if everything in sight ended up the same.
    std::string outcome = concat(stage.player().x, " ", global.collect, " ", chance.whole(0, 1000000));
    // The enemies are written down in the order in which they are listed, so a change of that
    // order counts as a difference, too.
    for (auto& enemy : all<obj_baddie>()) outcome += concat(", ", enemy.x, " ", enemy.y, " ", enemy.state);
    return outcome;
  };
  for (const char* room : {"foes_pots", "foes_farmers", "foes_runners", "foes_fighters", "foes_flyers", "foes_pests"})
    EXPECT_EQ(fight(room), fight(room)) << room;
}

}  // namespace
