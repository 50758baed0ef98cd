// The traps that the king ghost haunts.

#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/movers/launchers.h"
#include "level/objects/toys/kingghost.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_trap)
DEFINE_KIND(obj_tvtrap)
DEFINE_KIND(obj_knighttrap)
DEFINE_KIND(obj_anchortrap)
DEFINE_KIND(obj_pinballtrap)

void obj_trap::step() {
  // Each trap bids for the one ghost when the player is near. A ghost that follows or has no trap
  // comes at once. Otherwise this trap must be nearer to the player than the present one, and that
  // one must agree to yield: at 120 pixels against 200, the ghost changes over. The trap that
  // already has him cannot win against itself, as its distance is not smaller.
  auto* ghost = first<obj_trapghost>();
  const auto* player = first<obj_player1>();
  if (!ghost || !player) return;
  const double away = distance(*this, *player);
  if (away >= ghost_distance_threshold) return;
  const auto& rival = ghost->trapid;
  const bool ghost_is_free = ghost->state == ghost->follows || !rival;
  if (ghost_is_free || (away < distance(*rival, *player) && rival->yields_to_nearer_trap())) ghost->call_to(*this);
}

bool obj_trap::haunted_at(double at_x, double at_y) const { return touching<obj_trapghost>(at_x, at_y); }

// ---- The television ----------------------------------------------------------------------------

obj_tvtrap::obj_tvtrap() { sprite = spr_idle = spr_kingghost_tv; }
void obj_tvtrap::threaten(const obj_player&) { sprite = spr_kingghost_tv2; }

void obj_tvtrap::touch(obj_player& player) {
  // Only a player in an instant-kill move or a handstand jump breaks the television; other contact
  // does nothing.
  if (!player.instakillmove && player.state != states::handstandjump) return;
  sound_event_one_shot_3d("event:/sfx/misc/beerbreak", x, y);
  player.scr_pummel();
  for (int piece = 0; piece < 4; ++piece) create_debris(x, y, spr_tvtrap_debris).frame = piece;
  destroy(*this);
}

// ---- The knight --------------------------------------------------------------------------------

obj_knighttrap::obj_knighttrap() {
  sprite = spr_idle = spr_kingghost_spike;
  ghost_distance_threshold = 300;
  player_distance_threshold = 400;
}

void obj_knighttrap::threaten(const obj_player& player) {
  // A strike in progress keeps its sprite and is not started again.
  if (state == strikes) return;
  sprite = spr_kingghost_spike2;
  constexpr int reach = 200, height = 100;  // pixels
  const bool in_reach = std::abs(player.x - x) < reach && std::abs(player.y - y) < height;
  // The warning sprite above appears even when the knight cannot strike yet.
  if (cooldown > 0 || !in_reach) return;
  state = strikes;
  show(spr_kingghost_spike3);
  sound_event_one_shot_3d("event:/sfx/enemies/pizzardelectricity", x, y);
  // The cooldown stands still during the strike, so the two add up: about 80 frames pass from one
  // strike to the next.
  attackbuffer = 30;
  cooldown = 50;
}

void obj_knighttrap::touch(obj_player& player) {
  if (state == strikes) player.scr_hurtplayer(*this);
}

void obj_knighttrap::rest(Sprite look) {
  state = rests;
  sprite = look;
}

void obj_knighttrap::end_step() {
  if (state == strikes && attackbuffer == 0) rest(spr_kingghost_spike2);
  // If the ghost leaves, even a strike under way is cut short. The cooldown goes on from where it
  // was.
  if (!haunted_at(x, y)) rest(spr_idle);
  if (state == strikes) --attackbuffer;
  else if (cooldown > 0) --cooldown;
}

// ---- The anchor --------------------------------------------------------------------------------

obj_anchortrap::obj_anchortrap() {
  sprite = spr_idle = spr_kingghost_anchor;
  player_distance_threshold = 500;
}

void obj_anchortrap::threaten(const obj_player& player) {
  sprite = spr_kingghost_anchor2;
  constexpr int to_either_side = 100, far_down = 500;  // pixels
  // y grows downwards, so the player must be lower than the anchor, by less than 500 pixels, and
  // within 100 to either side.
  const bool is_below = std::abs(player.x - x) < to_either_side && player.y > y && player.y < y + far_down;
  // An anchor that falls or is on its way up cannot be dropped again until it hangs at its start.
  if (state != hangs || !is_below) return;
  sound_event_one_shot_3d("event:/sfx/enemies/presentfall", x, y);
  state = falls;
  vsp = 10;
}

void obj_anchortrap::touch(obj_player& player) {
  if (state == falls) player.scr_hurtplayer(*this);
}

void obj_anchortrap::end_step() {
  ++frames;
  if (state == falls) {
    fall();
  } else if (state == is_hauled_up) {
    // Rises by 2 pixels a frame, so a drop of 300 pixels takes 150 frames to undo. Approach()
    // lands exactly on start_y, which makes the comparison below work.
    y = Approach(y, start_y, 2);
    if (y == start_y) state = hangs;
  }
  // Ten frames solid, ten frames faint: frames 10 to 19 give 1, frames 20 to 29 give 2 and so 0
  // after the remainder.
  const bool is_faint = state == is_hauled_up && frames / 10 % 2 == 1;  // blinks on its way up
  alpha = is_faint ? 0.4 : 1;
  // The ghost stays up where the anchor hangs, while the anchor falls.
  if (!haunted_at(x, y) && !haunted_at(start_x, start_y)) sprite = spr_idle;
}

void obj_anchortrap::fall() {
  // Clears the way one pixel beyond this frame's move, before scr_collide() could stop the anchor
  // on a block it should break.
  scr_destroy_destructibles(*this, 0, vsp + 1);
  if (auto* metal = touching<obj_metalblock>(x, y + vsp + 1)) destroy(*metal);
  scr_collide();
  if (frames % 10 == 0) create_red_afterimage(x, y, sprite, frame, scale_x);
  // Without a floor the anchor would fall forever; 100 pixels below the room it turns back.
  if (y > room_height() + 100) state = is_hauled_up;
  // Breakable things directly underneath do not count as a landing: the anchor stays in its fall
  // and smashes them in the next step.
  const bool breaks_through = touching<obj_destructibles>(x, y + 1) || touching<obj_metalblock>(x, y + 1);
  if (!grounded || breaks_through) return;
  state = is_hauled_up;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  create_particle(x, y, Puff::landing);
  shake(5, 3);
}

// ---- The trap that kicks -----------------------------------------------------------------------

obj_pinballtrap::obj_pinballtrap() { sprite = spr_idle = spr_kingghost_pinball; }
void obj_pinballtrap::room_start() {
  xoffset = 32 * facing();
  yoffset = -16;
}

// The sprite itself serves as the state, so whoever changes it also ends or starts the kick.
bool obj_pinballtrap::kicks() const { return sprite == spr_kingghost_pinball3; }

void obj_pinballtrap::threaten(const obj_player&) {
  if (!kicks()) sprite = spr_kingghost_pinball2;
}

void obj_pinballtrap::touch(obj_player& player) {
  const auto* ghost = first<obj_trapghost>();
  // Contact with the ghost is not enough here: he must sit in this very trap, not pass by on his
  // way to another.
  const bool is_haunted = ghost && ghost->state == ghost->sits_in_trap && ghost->trapid.get() == this;
  if (!is_haunted || !can_be_kicked(player, *this)) return;
  kick_into_tumble(player, *this);
  show(spr_kingghost_pinball3);
}

void obj_pinballtrap::end_step() {
  // The kick ends with its animation and goes back to the threatening look; without the ghost, the
  // line below makes it idle at once.
  if (kicks() && at_last_frame()) sprite = spr_kingghost_pinball2;
  if (!haunted_at(x, y)) sprite = spr_idle;
}
