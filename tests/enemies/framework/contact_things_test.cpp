// What happens to an enemy that is touched by something other than a player.

#include "bosses/final/rush.h"
#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/walkers/slime.h"
#include "global.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/hazards/junk.h"
#include "sprites.h"
#include "tests/enemies/hall.h"

namespace {

enum End { unharmed, held, dead };  // in the frame of the touch. An enemy that is held dies a few frames later

// Makes a thing as large as a player, right on the enemy.
template <class T>
T& put_on(const obj_baddie& enemy) {
  T& thing = make<T>(enemy.x, enemy.y);
  thing.mask = spr_player_mask;
  return thing;
}

void send_shot_back_at(obj_baddie& enemy) {
  put_on<obj_baddiehurtbox>(enemy).team = obj_baddiehurtbox::against_enemies;
}
void send_shot_back_after_bump(obj_baddie& enemy) {
  enemy.invtime = 9;  // frames for which nothing else can hurt it
  send_shot_back_at(enemy);
}
void bomb(obj_baddie& enemy) { make<obj_canonexplosion>(enemy.x, enemy.y); }
void throw_friend_at(obj_baddie& enemy) {
  auto& thrown = make<obj_cheeseslime>(enemy.x - 30, enemy.y - 10);
  thrown.state = states::stun;
  thrown.thrown = true;
  thrown.hsp = 20;
  thrown.step();  // makes its contact box
}

End end_of(const obj_baddie& enemy) {
  if (!enemy.alive()) return dead;
  return enemy.state == states::hit ? held : unharmed;
}

TEST(EnemyMeets, JunkShotsBlastsAndOtherEnemies) {
  const struct {
    const char* what;
    void (*meet)(obj_baddie& enemy);
    End end;
    Kind* kind = &obj_cheeseslime::kind;
  } cases[] = {
      {"junk that lies there", [](obj_baddie& enemy) { put_on<obj_junk>(enemy); }, unharmed},
      {"junk that was thrown", [](obj_baddie& enemy) { put_on<obj_junk>(enemy).thrown = true; }, dead},
      {"an enemy's shot", [](obj_baddie& enemy) { put_on<obj_baddiehurtbox>(enemy); }, unharmed},
      {"a shot that was sent back", send_shot_back_at, dead},
      {"a returned shot after a bump", send_shot_back_after_bump, dead},
      {"a player's blast", [](obj_baddie& enemy) { put_on<obj_playerexplosion>(enemy); }, held},
      {"a bomb's blast", bomb, dead},
      {"a bomb's blast, on a goblin", bomb, unharmed, &obj_pizzagoblin::kind},
      {"a friend who walks", [](obj_baddie& enemy) { make<obj_cheeseslime>(enemy.x, enemy.y); }, unharmed},
      {"a friend who was thrown", throw_friend_at, dead},
  };
  for (const auto& row : cases) {
    SCOPED_TRACE(row.what);
    Stage stage{hall};
    auto& enemy = static_cast<obj_baddie&>(make(*row.kind, 300, stage.player().y));
    stage.run(2);
    row.meet(enemy);
    stage.run(1);
    EXPECT_EQ(end_of(enemy), row.end);
  }
}

TEST(EnemyMeets, ABombsBlastOutOfSightAndItsDeathPays) {
  Stage stage{{"P" + std::string(100, '.'), std::string(101, '#')}};
  const Ref<obj_cheeseslime> enemy = make<obj_cheeseslime>(2500, stage.player().y);  // out of sight
  stage.run(2);
  global.prank_cankillenemy = true;
  make<obj_canonexplosion>(enemy->x, enemy->y);
  stage.run(1);
  EXPECT_FALSE(enemy.exists());
  EXPECT_EQ(global.combo, 1);
  EXPECT_EQ(global.enemykilled, 1);
  EXPECT_EQ(global.collect, 10);
  EXPECT_TRUE(global.prank_enemykilled);
}

// An enemy that joins the last fight rises through the floor. A blow ends that, and then the floor must stop its fall.
TEST(EnemyMeets, TheFloorAgainWhenItIsStruckAsItRisesIntoTheLastFight) {
  for (Kind* kind : {&obj_cheeseslime::kind, &obj_vavevargrabbable::kind}) {
    Stage stage(room_named("boss_zerodizaz"));
    stage.run(2);
    const Ref<obj_baddie> enemy =
        static_cast<obj_baddie&>(make(*kind, stage.player().x + 100, stage.player().y - 60));
    enemy->state = states::zadivadazjump;
    enemy->vsp = -8;
    stage.run(3);
    ASSERT_FALSE(enemy->use_collision);
    constexpr int held_frames = 5, flying_frames = 85;
    enemy->be_struck(held_frames);
    stage.run(held_frames + flying_frames);
    EXPECT_TRUE(!enemy || enemy->grounded) << kind->name << " should lie on the floor, or have died there";
  }
}

}  // namespace
