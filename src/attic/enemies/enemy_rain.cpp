#include "enemies/roster/chargers/chicken.h"
#include "enemies/roster/chargers/fencer.h"
#include "enemies/roster/chargers/minijohn.h"
#include "enemies/roster/flyers/ancho.h"
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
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

static Kind* const falling_kinds[] = {&obj_minijohn::kind, &obj_banditochicken::kind, &obj_ancho::kind,
                                      &obj_cheeseslime::kind, &obj_forknight::kind, &obj_fencer::kind,
                                      &obj_noisegoblin::kind};

static bool corner_is_in(const Kind& walls, double x, double y) {
  const Box corner{pixel(x), pixel(y), pixel(x), pixel(y)};
  return first_in(corner, walls);
}

// Moves a place down from a ceiling and then up from the floor, each time nearer to the player. An enemy that appeared
// inside a wall would die at once.
static Point out_of_walls(Point place, double player_x) {
  constexpr double reach = 50;  // half the width and height of the space that an enemy needs, in pixels
  for (const Kind* walls : {&obj_solid::kind, &obj_slope::kind, &obj_destructibles::kind}) {
    for (const int way : {1, -1}) {  // down, up
      const auto is_blocked = [&] {
        const double edge = place.y - way * reach;
        return corner_is_in(*walls, place.x - reach, edge) || corner_is_in(*walls, place.x + reach, edge);
      };
      while (is_blocked()) place = {Approach(place.x, player_x, 1), place.y + way};
    }
  }
  return place;
}

void obj_enemyrain::alarm(int) {
  constexpr int most_enemies = 20;
  constexpr double spread = 500, above = 200;  // pixels from the player
  constexpr double margin = 200;               // pixels to either end of the room
  alarms[drops_enemy] = between_enemies;
  const auto* player = first<obj_player1>();
  if (!player || count<obj_baddie>() >= most_enemies) return;
  const Point place = out_of_walls({player->x + chance.real(-spread, spread), player->y - above}, player->x);
  const double last_x = std::max(room_width() - margin, margin);
  auto& enemy = static_cast<obj_baddie&>(
      make(*chance.one_of(falling_kinds), std::clamp(place.x, margin, last_x), place.y));
  enemy.important = true;
  enemy.state = states::stun;
  enemy.stunned = 50;
  make<obj_pizzaportalfade>(enemy.x, enemy.y);
}
