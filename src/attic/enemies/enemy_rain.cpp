#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"

// Drops an enemy near the player every few seconds. A room may place it.
struct obj_enemyrain : Instance {
  KIND(obj_enemyrain, Instance)
  void create() override { alarms[drops_enemy] = between_enemies; }
  void alarm(int) override;

 private:
  enum Alarms { drops_enemy };
  static constexpr int between_enemies = 150;  // frames
};
DEFINE_KIND(obj_enemyrain)

void obj_enemyrain::alarm(int) {
  constexpr int most_enemies = 20;
  constexpr double spread = 500, above = 200;  // pixels from the player
  constexpr double margin = 200;               // pixels to either end of the room
  alarms[drops_enemy] = between_enemies;
  const auto* player = first<obj_player1>();
  if (!player || count<obj_baddie>() >= most_enemies) return;
  const std::vector<Kind*> kinds = breeds_with(&Breed::dropped_by_ghost);
  const double last_x = std::max(room_width() - margin, margin);
  const double at = std::clamp(player->x + chance.real(-spread, spread), margin, last_x);
  auto& enemy = static_cast<obj_baddie&>(make(*chance.one_of(kinds), at, player->y - above));
  enemy.important = true;
  enemy.state = states::stun;
  enemy.stunned = 50;
  make<obj_pizzaportalfade>(enemy.x, enemy.y);
}
