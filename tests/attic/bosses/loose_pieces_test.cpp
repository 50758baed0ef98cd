// Blows and helpers of earlier bosses, which nobody uses any more.

#include "attic/bosses/limbs.h"
#include "enemies/framework/hurtboxes.h"
#include "player/moveset/shared.h"
#include "tests/stage.h"

static constexpr double on_yard = 178;  // y of a player who stands there

static TerrainText yard() {
  TerrainText rows(8, "#" + std::string(30, '.') + "#");
  rows[6][1] = 'P';
  rows[7] = std::string(32, '#');
  return rows;
}

TEST(LoosePieces, EachEndsByItself) {
  const struct {
    const char* name;
    int lasts;  // frames
  } pieces[] = {{"obj_moustachehitbox", 132},  // waits for 10, stays for 120, shrinks for 2
                {"obj_sausageeyes", 120},      // hops to the wall, 4 pixels a frame
                {"obj_zadivadazsword", 34},    // leaves the room, 16 pixels a frame
                {"obj_zadivadazstomp", 90},    // leaves the room, 40 pixels every 5 frames; then the last blast
                {"obj_zerodizazfallout", 1501}};
  for (const auto& [name, lasts] : pieces) {
    SCOPED_TRACE(name);
    Kind& kind = *kind_named(name);
    Stage s(yard());
    make(kind, 500, on_yard);
    int frames = 0;
    while (count(kind) && frames < 2000) s.run(1), ++frames;
    EXPECT_NEAR(frames, lasts, lasts / 10);
  }
}

TEST(LoosePieces, TheCarrierLetsItsEnemyOut) {
  Stage s(yard());
  const AnyRef carrier = make(*kind_named("obj_zerodizazbaddie"), 500, on_yard);
  s.run(20);  // it still rises
  EXPECT_EQ(count<obj_baddie>(), 0);
  s.run(120);  // it has landed
  EXPECT_FALSE(carrier.exists());
  EXPECT_EQ(count<obj_baddie>(), 1);
}

TEST(LoosePieces, ALimbStrikesAPlayerWhoComesNear) {
  Stage s(yard());
  make<obj_fakepeplimb>(400, on_yard);
  s.run(60);
  EXPECT_EQ(s.player().state, states::normal);
  s.player().x = 350;
  s.run(20);
  EXPECT_EQ(s.player().state, states::hurt);
}

TEST(LoosePieces, AHeavyLandingDazesALimbThatHasComeOut) {
  Stage s(yard());
  const auto& limb = make<obj_fakepeplimb>(400, on_yard);
  s.run(60);
  shake_all_off_their_feet();
  EXPECT_NE(limb.state, states::stun) << "nothing reaches a limb that still hides";
  s.player().x = 350;
  s.run(3);
  shake_all_off_their_feet();
  EXPECT_EQ(limb.state, states::stun);
  s.run(1);
  EXPECT_FALSE(exists<obj_forkhitbox>()) << "its blow should end";
}
