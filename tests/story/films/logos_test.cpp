#include "story/films/logos.h"

#include "tests/stage.h"

TEST(Logos, ALogoFadesOrIsSkipped) {
  constexpr int shown = 150, fades = 33;  // frames: two and a half seconds, and half a second
  Stage s({"P.", "##"});
  make<obj_logoprop>();
  s.run(shown - 1);
  EXPECT_EQ(s.find<obj_logoprop>().alpha, 1);
  s.run(1 + fades);
  EXPECT_FALSE(exists<obj_logoprop>()) << "the logo should have faded";
  make<obj_logoprop>();
  s.tap(Key::jump).run(1);
  EXPECT_FALSE(exists<obj_logoprop>()) << "a press should have ended the logo";
}
