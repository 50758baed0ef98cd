#include "enemies/roster/walkers/sausageman.h"

#include "tests/enemies/roster/meeting.h"

namespace {

// A sausage man who carries a tin leaves it behind. A glove comes out of it.
struct SausageMan : Meetings {
  obj_whoophand* glove() { return first<obj_whoophand>(); }
  SausageMan() {
    auto& man = put<obj_sausageman>(200);
    man.whoopass = true;
    destroy(man);
    run_until([&] { return glove(); });
  }
};

TEST_F(SausageMan, TheGloveFromHisTinHurts) {
  run_until([&] { return player.state == states::hurt; });
}

TEST_F(SausageMan, AParriedGloveFromHisTinKillsOthers) {
  put<obj_sausageman>(330).movespeed = 0;
  parry(*glove());
  run_until([] { return !exists<obj_sausageman>(); });
  run_until([&] { return !glove(); });
  EXPECT_FALSE(player.hurted);
}

}  // namespace
