// Shots of earlier editions, and other things that the player has sent off.

#include "level/objects/blocks/rocks.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"

TEST(OlderShots, DisappearByThemselves) {
  for (const char* name : {"obj_shotgunbullet857", "obj_playernoisearrow", "obj_playersmokehitbox",
                           "obj_playerspikecheese", "obj_firemouth_projectile", "obj_mortflyaway",
                           "obj_ratmountgroundpound"}) {
    Stage s(plain);
    const obj_player& player = s.run(3).player();
    // Kinds are looked up by name so that one loop covers unrelated types. The reference can still
    // be asked once its instance is gone.
    const AnyRef thing = make(*kind_named(name), player.x, player.y - 80);
    s.run(2);
    EXPECT_TRUE(thing.exists()) << name;
    s.run(200);
    EXPECT_FALSE(thing.exists()) << name;
  }
}

TEST(OlderShots, AFlameSetsOffTntButNoRock) {
  for (const auto& [block_kind, breaks] : {std::pair{&obj_tntblock::kind, true}, {&obj_rockblock::kind, false}}) {
    Stage s(plain);
    constexpr double x = 600, y = 0;  // out of the player's reach
    const AnyRef block = make(*block_kind, x, y);
    // Ten pixels right of and below the block's position, with the player's mask, the flame
    // touches the block at once, so a single frame is enough.
    make(*kind_named("obj_firemouth_projectile"), x + 10, y + 10).mask = spr_player_mask;
    s.run(1);
    // `!block` is true once the block is destroyed: expected for the TNT, not for the rock.
    EXPECT_EQ(!block, breaks) << block_kind->name;
  }
}
