// Enemies that a ghost has taken over, and steers

#include "enemies/roster/throwers/pots.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "tests/enemies/roster/meeting.h"

namespace {

// Ties the two together in both directions: the host holds its ghost in `playerid`, the ghost its
// host in `possessID`, and both are put into the same state.
void possess(obj_baddie& host, obj_player& ghost) {
  host.state = ghost.state = states::ghostpossess;
  host.playerid = ghost;
  ghost.possessID = host;
}

TEST(Possessed, ASlimeAndAKnightAttackOtherEnemies) {
  for (Kind* kind : {&obj_cheeseslime::kind, &obj_forknight::kind}) {
    SCOPED_TRACE(kind->name);
    Meeting meeting;
    auto& host = meeting.put(*kind, 200);
    const Ref<obj_cheeserobot> pot = meeting.put<obj_cheeserobot>(100);
    host.scale_x = -1;  // to the pot
    possess(host, meeting.player);
    // The 70 frames have to cover the whole attack, since the host should be back at its idle
    // sprite afterwards.
    meeting.stage.run(2).tap(Key::slap).run(70);
    EXPECT_FALSE(pot) << "the host should have killed the fondue pot";
    EXPECT_EQ(host.sprite, host.idlespr) << "the attack should be over";
  }
}

}  // namespace
