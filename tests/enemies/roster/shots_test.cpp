// How the shots of enemies end, and what only the shots of a player kill

#include "enemies/roster/shots.h"

#include "enemies/roster/flyers/haunts.h"
#include "enemies/roster/flyers/potato.h"
#include "enemies/roster/set_pieces/turret.h"
#include "enemies/roster/throwers/arrow.h"
#include "enemies/roster/throwers/pots.h"
#include "tests/enemies/roster/meeting.h"

namespace {

TEST(Shots, ABoltEndsAtTheEdgeOfTheView) {
  Meeting meeting;
  const Ref<obj_pizzard_bolt> bolt = meeting.put<obj_pizzard_bolt>(100);
  bolt->hsp = 4;
  double last = 0;  // x
  for (int frame = 0; frame < 300 && bolt; ++frame) {
    // Once the bolt is gone its place cannot be read, so it is noted before each step.
    last = bolt->x;
    meeting.stage.run(1);
  }
  constexpr double less_than_its_length = 40;  // pixels
  EXPECT_NEAR(last, view.box().right, less_than_its_length);
}

TEST(Shots, ASlopeStopsABoltButNoBullet) {
  for (Kind* kind : {&obj_pizzard_bolt::kind, &obj_rancher_bullet::kind, &obj_enemybullet::kind}) {
    Meeting meeting;
    meeting.put<obj_slope>(100, 16);
    const Ref<Shot> shot = static_cast<Shot&>(make(*kind, meeting.player.x + 40, meeting.player.y));
    shot->hsp = 8;
    // In 20 frames a shot at this speed gets from 40 to 40 + 20 * 8 = 200 pixels, well past the
    // slope at 100, so one that still exists was not stopped there.
    meeting.stage.run(20);
    EXPECT_EQ(shot.exists(), kind != &obj_pizzard_bolt::kind) << kind->name;
  }
}

TEST(Shots, APlayerWhoParriesAnArrowTurnsToWhereItCameFrom) {
  for (double side : {-30, 30}) {  // it flies to the right, and is about to reach the player, or has just passed him
    Meeting meeting;
    meeting.be_safe();
    auto& arrow = meeting.put<obj_noisegoblin_arrow>(side);
    arrow.hsp = 6;
    // He faces right at first, so that the turn shows. In both cases he should end up facing left,
    // even when the arrow is already on his right: its flight counts, not its place.
    meeting.player.xscale = 1;
    meeting.stage.tap(Key::taunt);
    meeting.run_until([&] { return meeting.player.state == states::parry; }, 10);
    EXPECT_EQ(meeting.player.xscale, -1) << side;
  }
}

TEST(Shots, OfAShotgunKillEnemiesThatHandsCannot) {
  Meeting meeting;
  meeting.be_safe();
  obj_player1& player = meeting.player;
  player.shotgunAnim = true;
  const double middle = player.x;
  for (Kind* kind : {&obj_ghostknight::kind, &obj_electricpotato::kind, &obj_turret::kind, &obj_cheeserobot::kind}) {
    player.x = middle;
    player.xscale = 1;
    const AnyRef foe = make(*kind, player.x + 70, player.y);
    if (auto* pot = foe.get()->as<obj_cheeserobot>()) pot->bombreset = 1000;  // throws nothing meanwhile
    // Each foe gets up to four shots, with 50 frames after each; the loop ends once the `AnyRef`
    // finds nothing.
    for (int shot = 0; shot < 4 && foe; ++shot) meeting.stage.play("none slap none*50");
    EXPECT_FALSE(foe) << kind->name;
  }
}

}  // namespace
