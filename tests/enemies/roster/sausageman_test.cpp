#include "enemies/roster/walkers/sausageman.h"

#include "tests/enemies/roster/meeting.h"

namespace {

struct SausageMan : Meetings {
  // Kills a sausage man who carries a tin, and waits until the glove comes out of that.
  obj_whoophand& let_out_glove() {
    auto& man = put<obj_sausageman>(200);
    man.whoopass = true;
    destroy(man);
    run_until([] { return exists<obj_whoophand>(); });
    return stage.find<obj_whoophand>();
  }
};

TEST_F(SausageMan, TheGloveFromHisTinHurts) {
  let_out_glove();
  run_until([&] { return player.state == states::hurt; });
}

TEST_F(SausageMan, AParriedGloveFromHisTinKillsOthers) {
  auto& glove = let_out_glove();
  put<obj_sausageman>(330).movespeed = 0;
  parry(glove);
  EXPECT_EQ(player.facing(), 1) << "the player should face the way the glove flies back";
  run_until([] { return !exists<obj_sausageman>(); });
  run_until([] { return !exists<obj_whoophand>(); });
  EXPECT_FALSE(player.hurted);
}

}  // namespace
