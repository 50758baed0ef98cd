/*
 * Runs heaps of rats from the start of the room to their death, and the fairy that pays for
 * missing ones. A heap's picture selects its row in rat_rows, which supplies the mask, the other
 * pictures and some of the rules for killing it. Explosions and the hen's blow reach a heap
 * through touch(), while the player's own moves are tested in scr_ratblock_destroy(); shatter()
 * then makes the body, the noise and the pay. The fairy waits to be touched, then follows the
 * player and pays by alarm until its value is used up.
 */
#include "level/objects/blocks/rat_blocks.h"

#include "enemies/framework/baddie.h"
#include "enemies/framework/remains.h"
#include "frame/notifications.h"
#include "global.h"
#include "input/devices.h"
#include "level/cycle/run/random_runs.h"
#include "level/objects/blows/hen_blow.h"
#include "level/objects/piece.h"
#include "player/moveset/dynamite.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "sprites.h"

DEFINE_KIND(obj_ratblock)
DEFINE_KIND(obj_ratblock1x1)
DEFINE_KIND(obj_rattumble)
DEFINE_KIND(obj_rattumble_big)
DEFINE_KIND(obj_ratfairy)

struct RatRow {
  // A heap is recognised by look or bumped, and the first row that fits wins, so no two rows
  // should share one of these pictures.
  Sprite look, bumped, dead, mask;
  bool stands_like_pins = false;
  bool bomb_proof = false;  // survives bombs and dynamite
};
static constexpr RatRow rat_rows[] = {
    {.look = spr_ratblock, .bumped = spr_ratblock1_bump, .dead = spr_ratblock_dead, .mask = spr_ratblock1},
    {.look = spr_ratblock6, .bumped = spr_ratblock6_bump, .dead = spr_ratblock1x1_dead, .mask = spr_ratblock6},
    {.look = spr_rattumbleblock, .bumped = spr_rattumbleblock_bump, .dead = spr_rattumble_dead,
     .mask = spr_rattumbleblock, .stands_like_pins = true, .bomb_proof = true},
    {.look = spr_rattumbleblock_big, .bumped = spr_rattumbleblock_big_bump, .dead = spr_rattumble_big_dead,
     .mask = spr_rattumbleblock_big, .stands_like_pins = true},
    // Not rats at all: some rooms give the block this picture, for a motorcycle in the way.
    {.look = spr_motocycle, .bumped = spr_motocycle, .dead = spr_motocycle, .mask = spr_motocycle},
};

// Goes by the picture, not by the kind, because a room may change the picture.
const RatRow& obj_ratblock::row() const {
  // bumped has to count too: by look alone, a heap set up like pins would pass for ordinary rats
  // while it shows its bump.
  for (const RatRow& row : rat_rows)
    if (sprite == row.look || sprite == row.bumped) return row;
  // A picture that is in no row gets the rules of the ordinary large heap.
  return rat_rows[0];
}
bool obj_ratblock::stands_like_pins() const { return row().stands_like_pins; }

obj_ratblock::obj_ratblock() {
  look_like(spr_ratblock, 2);
  frame_speed = 0.35;
}
obj_ratblock1x1::obj_ratblock1x1() { sprite = spr_ratblock6; }
obj_rattumble::obj_rattumble() { sprite = spr_rattumbleblock; }
obj_rattumble_big::obj_rattumble_big() { sprite = spr_rattumbleblock_big; }

// ---- Living rats -------------------------------------------------------------------------------

// Rats that are set up like pins leave no fairy.
void obj_ratblock::leave_fairy() const {
  const bool small = is<obj_ratblock1x1>();
  // is_exactly is needed because kinds derived from obj_ratblock would pass a plain is<> as well.
  if (!small && !is_exactly<obj_ratblock>()) return;
  make<obj_ratfairy>(x + (small ? 16 : 32), y + (small ? 8 : 24));
}

static bool is_in_secret_world() {
  const auto* random_run = first<obj_randomsecret>();
  return random_run && !random_run->is_rush();
}

void obj_ratblock::room_start() {
  // Set here and not in the constructor, because the room may have given the block another picture
  // since then.
  mask = row().mask;
  const bool was_killed = global.saveroom.holds(id());
  const bool stays_away = is_in_secret_world() && global.laps >= 2;  // from the third round on
  // In the secret world a fairy pays for missing rats. Each of the two reasons leaves one, so there may be two.
  if (was_killed && is_in_secret_world()) leave_fairy();
  if (stays_away) leave_fairy();
  if (was_killed || stays_away) return remove(*this);

  if (use_sound && is_rightmost()) begin_to_sniff();  // a row of equal heaps is heard once
}

bool obj_ratblock::is_rightmost() const {
  const auto* next = touching<obj_ratblock>(x + 1, y);
  // Only a neighbour of the very same kind takes over the sniffing. Of three small heaps in a row
  // the right one alone is heard, but a small heap to the left of a large one sniffs for itself.
  return !next || &next->own_kind() != &own_kind();
}

void obj_ratblock::begin_to_sniff() {
  sniffsnd = sound_event_create_instance("event:/sfx/rat/ratsniff");
  sound_event_instance_set_3d_attributes(sniffsnd, x, y);
  alarms[next_sniff] = 1;
}

// Begins the sniffing anew when it has ended.
void obj_ratblock::alarm(int) {
  // Looks every 10 frames, so a sniff that has ended starts again within that time.
  if (!sound_event_instance_is_playing(sniffsnd)) sound_event_instance_play(sniffsnd);
  alarms[next_sniff] = 10;
}

void obj_ratblock::stop_sniffing() {
  destroy_sounds({sniffsnd});
  // Emptied so that no later call gets hold of a sound that has been destroyed.
  sniffsnd = {};
}

void obj_ratblock::bump() { show(row().bumped); }
void obj_ratblock::animation_end() { sprite = row().look; }

void bounce_off_rats(obj_player& player) {
  const bool runs = player.in(states::handstandjump, states::mach2, states::mach3) ||
                    (player.state == states::tumble && player.sprite == player.spr_crouchslip);
  if (!runs) return;
  // When he has no speed across, the first side is 0 and the test is made where he stands; the
  // side he faces is tried next. The first heap found ends the search, so he is thrown back once.
  for (int side : {sign(player.hsp), sign(player.xscale)}) {  // he may move one way and face the other
    auto* heap = player.touching<obj_ratblock>(player.x + side, player.y);
    if (!heap) continue;
    heap->bump();
    player.state = states::bump;
    // Goes by the side he faces, not by his speed: with xscale 1 he is thrown to the left at 5
    // pixels a frame.
    player.hsp = -5 * player.xscale;
    player.vsp = -2;
    player.sprite = player.spr_bump;
    return sound_event_one_shot_3d("event:/sfx/pep/bumpwall", player.x, player.y);
  }
}

// ---- Killing rats ------------------------------------------------------------------------------

void obj_ratblock::add_touched_by() { add_touched_rows<obj_ratblock, obj_dynamiteexplosion, obj_morthitbox>(); }

bool obj_ratblock::breaks_at_touch_of(const Instance& by) const {
  if (by.is<obj_morthitbox>()) return true;
  if (by.is<obj_canonexplosion>()) return static_cast<const obj_canonexplosion&>(by).rat;  // its maker has decided
  // bomb_proof matters only here. The hen's blow and cannon blasts have been answered above, so
  // they can break such heaps too.
  return (by.is<obj_bombexplosion>() || by.is<obj_dynamiteexplosion>()) && !row().bomb_proof;
}

void obj_ratblock::touch(Instance& by) {
  const auto* blast = by.as<obj_canonexplosion>();
  if (blast && blast->baddie && blast->rat) notification_push(Notice::rat_blown_up_by_enemy);
  if (by.is<obj_morthitbox>()) sound_event_one_shot_3d("event:/sfx/duva/mortslap", x, y);
  // Comes last because it may break the heap, whose place the sound above still needs.
  Breakable::touch(by);
}

static bool reaches(const obj_player& player, const obj_ratblock& heap, double dx, double dy) {
  return player.overlaps(heap, player.x + dx, player.y + dy);
}
static bool is_beside(const obj_player& player, const obj_ratblock& heap) {
  return reaches(player, heap, -1, 0) || reaches(player, heap, 1, 0);
}

// Whether the player tumbles into rats that are set up like pins.
static bool knocks_down(const obj_player& player, const obj_ratblock& heap) {
  const bool player_tumbles = player.sprite == player.spr_tumble || player.state == states::trashroll;
  return player_tumbles && heap.stands_like_pins() && is_beside(player, heap);
}

// Whether the player's form kills the rats that he touches.
static bool form_kills(const obj_player& player, const obj_ratblock& heap) {
  const bool touches = is_beside(player, heap) || reaches(player, heap, 0, -1) || reaches(player, heap, 0, 1);
  // The tests reach one pixel out in each direction, since a heap is solid and the player normally
  // stands against it, not inside it.
  if (!touches || !player.is_transformed()) return false;
  switch (player.state) {
    case states::duva:  // with the hen, only her blow kills them
    case states::mortjump:
    case states::morthook:
    case states::boxxedpep:  // a box has to spin
    case states::boxxedpepjump:
    case states::knightpep:  // a knight has to slide
    case states::knightpepbump:
    case states::bombgrab:
    case states::gotoplayer: return false;
    case states::barrel: return !reaches(player, heap, 0, -12);  // a barrel crushes only what is below it
    case states::boxxedpepspin: return true;
    case states::bombpep: return !player.shows(player.spr_bombpepend, player.spr_bombpepintro);
    // A form without a case of its own kills ordinary heaps, but leaves those set up like pins
    // standing. A new form that should spare all rats needs a case above.
    default: return !heap.stands_like_pins();
  }
}

void scr_ratblock_destroy(obj_player& player) {
  // One pixel of margin finds the heaps that he merely touches, in line with the one-pixel tests
  // in knocks_down() and form_kills().
  for (auto& heap : all_in<obj_ratblock>(player.box().grown(1))) {
    if (!heap.bbox_in_camera()) continue;
    // Tried first, so that a heap he knocks down is destroyed once and without the side effects of
    // the forms below.
    if (knocks_down(player, heap)) {
      destroy(heap);
    } else if (form_kills(player, heap)) {
      if (player.state == states::boxxedpepspin) player.vsp = -6;
      if (player.state == states::bombpep) blow_up(player);
      destroy(heap);
    }
  }
}

void obj_ratblock::shatter() {
  const auto [middle_x, middle_y] = middle(box());
  auto& body = make<obj_sausageman_dead>(middle_x, middle_y);
  // row() also knows the bumped picture, so a heap killed in the middle of a bump still leaves the
  // right body.
  body.sprite = row().dead;
  body.scale_x = scale_x;
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  sound_event_one_shot_3d(stands_like_pins() ? "event:/sfx/rat/ratbowling" : "event:/sfx/rat/ratdead", x, y);
  pay_for_kill();
  for (int i = 0; i < 3; ++i) scatter_debris(middle_x, middle_y, spr_ratblock_debris);
  make<obj_bangeffect>(middle_x, middle_y);
  notification_push(stands_like_pins() ? Notice::tumbling_rat_broken : Notice::rat_block_broken);
  shake(3, 3);
  GamepadSetVibration(0, 0.8, 0.8, 0.65);
}

// ---- The fairy ---------------------------------------------------------------------------------

static constexpr int fairy_pays_every = 5;  // frames

obj_ratfairy::obj_ratfairy() { sprite = spr_ratfairy; }

void obj_ratfairy::touched_by(obj_player&) {
  // Without this, staying in contact would set the alarm back to 5 frames again and again, and no
  // payment would ever fall due.
  if (caught) return;
  caught = true;
  alarms[next_payment] = fairy_pays_every;
}

void obj_ratfairy::step() {
  const auto* player = first<obj_player1>();
  if (!player || !caught) return;
  constexpr double above_player = 40;
  // Covers a quarter of the remaining distance each frame: from 80 pixels away it moves 20, then
  // 15, and so slows down as it comes near.
  x += (player->x - x) / 4;
  y += (player->y - above_player - y) / 4;
}

void obj_ratfairy::pay() {
  // At least one point is paid even if minus is 0 or less. That makes value fall with each
  // payment, so the payments come to an end.
  const int points = std::max(minus, 1);
  value -= points;
  pay_points(x, y, points, some_topping());
  cheer_small_find(x, y);
}

void obj_ratfairy::alarm(int) {
  if (value > 0) pay();
  // Asks again because pay() has just lowered value. The fairy thus disappears together with its
  // last payment, not 5 frames later.
  if (value > 0) {
    alarms[next_payment] = fairy_pays_every;
    return;
  }
  create_particle(x, y, Puff::poof);
  remove(*this);
}
