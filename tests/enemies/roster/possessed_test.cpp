// What enemies do with a ghost inside

#include "enemies/roster/throwers/pots.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "tests/enemies/roster/meeting.h"

namespace {

void possess(obj_baddie& host, obj_player& ghost) {
  host.state = ghost.state = states::ghostpossess;
  host.playerid = ghost;
  ghost.possessID = host;
}

TEST(Possessed, ASlimeAndAKnightAttackOtherEnemies) {
  for (Kind* kind : {&obj_cheeseslime::kind, &obj_forknight::kind}) {
    Meeting meeting;
    obj_player1& ghost = meeting.player;
    auto& host = static_cast<obj_baddie&>(make(*kind, ghost.x + 200, ghost.y));
    const Ref<obj_cheeserobot> pot = meeting.put<obj_cheeserobot>(100);
    host.scale_x = -1;
    possess(host, ghost);
    meeting.stage.run(2).tap(Key::slap).run(70);
    EXPECT_FALSE(pot) << kind->name;
    EXPECT_EQ(host.sprite, host.idlespr) << kind->name;
  }
}

}  // namespace
