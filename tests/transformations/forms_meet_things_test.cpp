// What becomes of a form that touches something of a level

#include "global.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blows/spikes.h"
#include "tests/transformations/givers.h"

namespace {

// Pixels from the player's origin down to the place of a thing
constexpr double in_floor = floor_below;    // one that lies in the floor on which he stands
constexpr double on_floor = in_floor - 32;  // one of a cell's height that lies on this floor

// Each row plays one meeting in a hall of its own, so nothing carries over from the row before.
// The form is given, the thing is made on the player, and two frames later the name of his state
// is compared. A row fails without stopping the others, and its message names the pair.
TEST(Forms, EndOrStayDependingOnWhatTheyTouch) {
  const struct {
    // A form must be known to give(), which throws for any other name. What it becomes is the name
    // of a state, not of a form, so a ghost that stays one reads "ghost" again.
    const char *form, *meets, *becomes;
    // Counted downwards from the player's origin. Rows that leave it out put the thing at his own
    // height.
    double below = 0;
  } meetings[] = {
      {.form = "knight", .meets = "obj_spike", .becomes = "bump", .below = in_floor},
      {.form = "knight", .meets = "obj_movingoutlet", .becomes = "bump"},
      {.form = "knight", .meets = "obj_superspring", .becomes = "Sjump", .below = on_floor},
      {.form = "knight", .meets = "obj_iceblock", .becomes = "knightpepslopes", .below = in_floor},
      {.form = "knight", .meets = "obj_canonexplosion", .becomes = "knightpep"},
      {.form = "knight", .meets = "obj_bombexplosion", .becomes = "knightpep"},
      {.form = "knight", .meets = "obj_boilingsauce", .becomes = "fireass", .below = in_floor},
      {.form = "box", .meets = "obj_cleaningwater", .becomes = "normal"},
      {.form = "box", .meets = "obj_movingoutlet", .becomes = "bump"},
      {.form = "box", .meets = "obj_dashpad", .becomes = "boxxedpep", .below = on_floor},
      {.form = "barrel", .meets = "obj_spike", .becomes = "bump", .below = in_floor},
      {.form = "barrel", .meets = "obj_current", .becomes = "barrelslide", .below = in_floor},
      {.form = "barrel", .meets = "obj_canonexplosion", .becomes = "hurt"},
      {.form = "hen", .meets = "obj_canonexplosion", .becomes = "hurt"},
      {.form = "ghost", .meets = "obj_spike", .becomes = "ghost", .below = on_floor},
      {.form = "rocket", .meets = "obj_canonexplosion", .becomes = "rocket"},
      {.form = "bubble", .meets = "obj_priest", .becomes = "antigrav"},
      {.form = "bubble", .meets = "obj_canonexplosion", .becomes = "hurt"},
      {.form = "cheese", .meets = "obj_cleaningwater", .becomes = "normal"},
      {.form = "cheese", .meets = "obj_movingoutlet", .becomes = "bump"},
  };
  for (const auto& meeting : meetings) {
    Stage s(hall_of(60, 20));
    give(s.run(3), meeting.form);
    // The place is read only now, because the keys that take a form may have moved him.
    const obj_player& player = s.run(1).player();
    make(*kind_named(meeting.meets), player.x - 8, player.y + meeting.below);
    EXPECT_EQ(states::name(s.run(2).player().state), meeting.becomes) << meeting.form << " and " << meeting.meets;
  }
}

// Runs six halls, three forms in two directions. The player walks into the spikes until he is
// thrown back, and then has 60 frames without keys in which a late hurt would still show.
TEST(Forms, AreThrownBackBySpikesAndNotHurt) {
  for (const char* form : {"knight", "barrel", "steed"})
    for (const char* keys : {"right?bump none*60", "left?bump none*60"}) {
      Stage s(hall_of(120, 20));
      give(s.run(3), form);
      const double x = s.player().x, y = s.player().y + on_floor;
      constexpr int way_to_spikes = 300;  // pixels to either side
      // Three spikes lie side by side at each end. With a cell of 32 pixels they are 300, 332 and
      // 364 away on both sides, so one layout serves both rows of keys.
      for (int side : {-1, 1})
        for (int i = 0; i < 3; ++i) make<obj_spike>(x + side * (way_to_spikes + i * cell), y);
      s.play(keys);
      EXPECT_EQ(global.player_damage, 0) << form << " " << keys;
    }
}

// The counterpart of the test above: the first spike only takes the armour away, but the next one
// finds a player without a form and hurts him.
TEST(Forms, DoNotProtectFromTheSpikesAfterTheFirst) {
  Stage s(hall_of(120, 20));
  give(s.run(3), "knight");
  const double x = s.player().x, y = s.player().y + on_floor;
  // Sixteen spikes, from eight cells to his left to seven to his right, so that wherever the first
  // one throws him he comes down on another.
  for (int i = -8; i < 8; ++i) make<obj_spike>(x + i * cell, y);
  // The places of the spikes were worked out before this, so they stay on the floor while he is
  // lifted.
  s.player().y -= 100;  // and drops onto them
  s.play("none?bump none?hurt");
  // Exactly one, as the touch that took the armour must not count as damage.
  EXPECT_EQ(global.player_damage, 1);
}

// An upright barrel on a spike only ends in a bump, as the table of meetings shows. These three
// states of the same form must end in a hurt.
TEST(Forms, OfABarrelProtectFromSpikesOnlyWhileItStandsUpright) {
  for (const int state : {states::barreljump, states::barrelslide, states::barrelclimbwall}) {
    Stage s(hall_of(60, 20));
    obj_player& player = s.run(3).player();
    // In the air and with attack held, none of these states ends by itself.
    player.y -= 60;
    // The key stays held through the later frames, until something releases it.
    s.hold(Key::attack).run(1);
    // The state is set directly, which skips the moves that lead to it. That is why he must
    // already be in the air with attack held.
    player.state = state;
    make<obj_spike>(player.x - 16, player.y);
    s.run(1);
    EXPECT_EQ(player.state, states::hurt) << states::name(state);
  }
}

TEST(Forms, ThatSlideOrFlyStopAtTheShutSideOfAOneWayBlock) {
  for (const char* form : {"rocket", "grave"}) {
    Stage s(hall_of(80, 12));
    obj_player& player = s.run(3).player();
    constexpr int height = 2 * cell;
    // The bottom of a box is its last pixel, so one more gives the line of the floor. If the
    // bottom is 351, the block begins at 352 - 64 = 288 and stands exactly on the floor.
    make<obj_onewaybigblock>(player.x + 800, player.box().bottom + 1 - height);  // its left side is shut
    // The block is already there, because the form may start moving while it is being given, and
    // the distance is meant from where he stood.
    give(s, form);
    // No keys are needed, as both forms move by themselves. He has to bump first and then be back
    // on his feet.
    s.play("none?bump none?normal");
    EXPECT_TRUE(exists<obj_onewaybigblock>()) << form;
  }
}

}  // namespace
