// Every secret room must also work in the secret world, where the player brings nothing along. To look at a room that
// fails: tools/room secrets ROOM

#include "level/cycle/run/random_runs.h"
#include "tests/rooms/run_stage.h"
#include "tools/rooms/secrets.h"

struct InTheSecretWorld : testing::TestWithParam<Room> {};

TEST_P(InTheSecretWorld, ThePlayerGetsThroughInTheFirstRoundAndInTheThird) {
  for (const int round : {1, 3}) {
    const RunStage stage;
    EXPECT_EQ(play_secret(GetParam(), round).fault, "") << "round " << round;
  }
}

INSTANTIATE_TEST_SUITE_P(Secrets, InTheSecretWorld, testing::ValuesIn(secret_rooms()),
                         [](const auto& one) { return one.param.name(); });
