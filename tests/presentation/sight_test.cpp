// The chef can be seen at full speed. Draws played runs of levels that look different, and checks a sample of their
// fast frames. `tools/room seen LEVEL fast out.png` shows what hides him.

#include "tools/rooms/sight.h"

#include "engine/files.h"
#include "tests/stage.h"

struct TheChef : testing::TestWithParam<const char*> {};
TEST_P(TheChef, IsSeenAtFullSpeed) {
  const Stage tidies_up(TerrainText{"#"});  // at its end: the run leaves a world behind
  draw::add_pictures(files::data("pictures"));
  constexpr int one_in = 19;  // checks one fast frame in 19
  const FastFrames checked = sum_of(sight_in(run_named(GetParam(), "fast"), one_in));
  ASSERT_GT(checked.fast, 50) << "the sample should be large enough";
  EXPECT_LE(checked.hidden, checked.fast / 20) << "only bodies and explosions may cover him, for a moment";
}
INSTANTIATE_TEST_SUITE_P(Levels, TheChef, testing::Values("entrance", "medieval", "farm", "street", "war", "space"));
