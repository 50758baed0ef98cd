// Every secret room has to work as the secret world enters it, too: by one who brings nothing along. To look at one
// that does not: tools/room secrets ROOM
#include "level/cycle/run/random_runs.h"
#include "tests/stage.h"
#include "tools/rooms/secrets.h"

struct InTheSecretWorld : testing::TestWithParam<Room> {};
TEST_P(InTheSecretWorld, HeGetsThroughInItsFirstRoundAndInItsThird) {
  for (const int round : {0, 2}) {
    const Stage tidies_up(TerrainText{"#"});
    EXPECT_EQ(play_secret(GetParam(), round).fault, "") << "round " << round + 1;
  }
}
INSTANTIATE_TEST_SUITE_P(Secrets, InTheSecretWorld, testing::ValuesIn(secret_rooms()),
                         [](const auto& one) { return one.param.name(); });
