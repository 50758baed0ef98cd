#include "enemies/roster/walkers/sausageman.h"

#include "tests/enemies/roster/meeting.h"

namespace {

// A sausage man who carries a tin leaves it behind. A glove comes out of it.
struct Tin : Meeting {
  obj_whoophand* glove() { return first<obj_whoophand>(); }
  Tin() {
    auto& man = put<obj_sausageman>(200);
    man.whoopass = true;
    destroy(man);
    run_until([&] { return glove(); });
  }
};

TEST(SausageMan, TheGloveFromHisTinHurts) {
  Tin s;
  s.run_until([&] { return s.player.state == states::hurt; });
}

TEST(SausageMan, AParriedGloveFromHisTinKillsOthers) {
  Tin s;
  s.put<obj_sausageman>(330).movespeed = 0;
  s.parry(*s.glove());
  s.run_until([] { return !exists<obj_sausageman>(); });
  s.run_until([&] { return !s.glove(); });
  EXPECT_FALSE(s.player.hurted);
}

}  // namespace
