// The dash of the fork knight, and what it and a slime do with a ghost inside

#include "enemies/roster/throwers/pots.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using ElitesDash = Meetings;

TEST_F(ElitesDash, IsFollowedByARestUnlessItWasInterrupted) {
  be_safe();
  auto& knight = put_elite<obj_forknight>(-390);
  frames_in(knight, states::rage);
  EXPECT_EQ(frames_in(knight, states::walk), 99);
  knight.be_thrown_back(0, 0);
  EXPECT_LT(frames_until([&] { return knight.state == states::rage; }), 25);
}

TEST(Possessed, ASlimeAndAKnightAttackOtherEnemies) {
  for (Kind* kind : {&obj_cheeseslime::kind, &obj_forknight::kind}) {
    Meeting meeting;
    obj_player1& ghost = meeting.player;
    auto& host = static_cast<obj_baddie&>(make(*kind, ghost.x + 200, ghost.y));
    const Ref<obj_cheeserobot> pot = meeting.put<obj_cheeserobot>(100);
    host.scale_x = -1;
    host.state = ghost.state = states::ghostpossess;
    host.playerid = ghost;
    ghost.possessID = host;
    meeting.stage.run(2).tap(Key::slap).run(70);
    EXPECT_FALSE(pot) << kind->name;
    EXPECT_EQ(host.sprite, host.idlespr) << kind->name;
  }
}

}  // namespace
