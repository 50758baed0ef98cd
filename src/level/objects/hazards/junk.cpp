/*
 * Lets the player pick up, carry, throw and strike loose junk, with a barrel he can also ride and
 * a marker that follows a target. touch() links player and junk; from then on step() reads the
 * player's state each frame to decide whether the junk is held, thrown, left in the air or
 * dropped. Throws and blows both end in fly(), the one place that sets `thrown`. While that is
 * set, junk wounds enemies and breaks blocks; step() clears it once the junk is on the ground.
 */
#include "level/objects/hazards/junk.h"

#include "frame/marks.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/spikes.h"
#include "level/objects/movers/water.h"
#include "level/objects/piece.h"
#include "player/moveset/throw.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_junk)
DEFINE_KIND(obj_pepjunk)
DEFINE_KIND(obj_woodbarrel)
DEFINE_KIND(obj_grabmarker)

obj_junk::obj_junk() {
  sprite = spr_junk;
  mask = spr_player_mask;
  frame_speed = 0;
  depth = -5;
}

void obj_junk::create() { frame = chance_of_looks.whole(0, frames() - 1); }

void obj_junk::room_start() {
  if (global.saveroom.holds(id())) remove(*this);
}

void obj_junk::touch(obj_player& player) {
  if (grabbed || unpickable || !player.is(traits::grabs)) return;
  make<obj_punchdust>(x + 40 * player.xscale, y);
  sound_event_one_shot_3d("event:/sfx/pep/bombbounce", x, y);
  player.state = states::grab;
  player.show(player.spr_haulingstart);
  // Both sides keep a reference: the player's names what he carries, and `playerid` tells step()
  // whom to follow.
  player.baddiegrabbedID = this;
  player.grabbingenemy = true;
  player.heavy = false;
  playerid = player;
  grabbed = true;
}

void obj_junk::touch(obj_baddiecollisionbox& box) {
  if (!thrown || !box.baddieID) return;
  obj_baddie& enemy = *box.baddieID;
  // Junk goes on flying after a hit, so `invtime` keeps it from wounding an enemy who was hit a
  // moment ago.
  if (enemy.can_be_hit() && enemy.invtime == 0 && !spares(enemy)) enemy.be_wounded(*this);
}

void obj_junk::step() {
  // If the holder no longer exists, the junk must be let go before be_carried() uses the
  // reference.
  if (!playerid) grabbed = false;
  if (grabbed) be_carried(*playerid);  // the player may throw it now
  else if (grounded) thrown = false;

  // The order matters: be_carried() may just have thrown the junk, and then it breaks blocks and
  // moves within this same step.
  if (thrown) break_enemy_blocks(*this);
  if (!grabbed) lie_or_fly();
  // Junk in the player's hands is tested too, so a blow can knock it out of them.
  if (!thrown) feel_blows();  // which may throw it
  if (thrown) scr_destroy_destructibles(*this, hsp, 0);
  if (use_collision && !grabbed && has_left_room(*this)) remove(*this);
}

// Spikes push junk that lies on them to one side.
void obj_junk::lie_or_fly() {
  const auto* spike = touching<obj_spike>(x, y + 1);
  // On the ground the speed is set anew each step, so junk stops as soon as it lies on no spike.
  if (stands()) hsp = spike ? 2 * sign(spike->scale_x) : 0;
  if (use_collision) scr_collide();
}

// ---- In the player's hands ---------------------------------------------------------------------

// What the player does with the junk in his hands. `leaves_hanging`: it waits in the air until he has ended his move.
enum class Handling { holds, throws, leaves_hanging, drops };

static Handling handling_of(const obj_player& holder) {
  switch (holder.state) {
    case states::grab:
    case states::grabbing:
    case states::slam:
    case states::finishingblow:
    case states::tacklecharge: return Handling::holds;
    // The piledriver keeps its hold through the fall and lets go only with the picture of the
    // landing.
    case states::superslam: return holder.sprite == holder.spr_piledriverland ? Handling::throws : Handling::holds;
    case states::throwing:
    case states::uppunch:
    case states::shoulder: return Handling::throws;
    case states::punch:
    case states::backkick: return Handling::leaves_hanging;
    default: return Handling::drops;
  }
}

void obj_junk::be_carried(obj_player& holder) {
  scale_x = -holder.xscale;
  hsp = vsp = 0;
  holder.baddiegrabbedID = this;
  const Handling handling = handling_of(holder);
  // Returns before the position is set: with no speed, and `grabbed` still true so that
  // lie_or_fly() is skipped, the junk stays in the air.
  if (handling == Handling::leaves_hanging) return;
  // Start from the player's own place, so that a throw or a drop does not begin at the spot where
  // his hands held the junk.
  x = holder.x;
  y = holder.y;
  grounded = false;
  depth = -5;
  if (handling == Handling::throws) return be_thrown(holder);
  if (handling == Handling::holds) return be_held(holder);
  grabbed = false;
  // When he drops it, the player's reference must go too, or he would still seem to carry it.
  holder.baddiegrabbedID.reset();
}

// The place of the player's hands, relative to his own.
struct Hands {
  int ahead = 0, up = 0;  // pixels
  double depth = -5;
};

// Pixels ahead of the player, in each picture of a whirl and of a piledriver. The junk circles round him.
static constexpr int whirl[] = {25, 0, -25, -50, -25, 0, 25, 50}, piledriver[] = {10, 5, 0, -5, -10, -5, 0, 5};

// Tests the states before the sprites, so a blow or a slam decides the place whatever picture is
// shown. The last line covers plain carrying: pictures 0 to 3 of the lift raise the junk 20, 30,
// 40 and 50 pixels, and afterwards it rests at 60.
static Hands hands_of(const obj_player& holder) {
  constexpr double in_front = -8, behind = 0;  // of the player: depths
  const int picture = holder.picture() % 8;
  if (holder.state == states::finishingblow) return {.ahead = 50};
  if (holder.state == states::tacklecharge) return {.ahead = 15};
  if (holder.state == states::superslam && !holder.is_chef()) return {.up = 40, .depth = -7};
  if (holder.state == states::superslam)
    return {.ahead = piledriver[picture], .depth = picture < 5 ? behind : in_front};
  // Picture 3 gives -50: 50 pixels behind the player, and at the depth behind him. From picture 5
  // on the junk is ahead of him again, but still passes behind.
  if (holder.sprite == holder.spr_swingding)
    return {.ahead = whirl[picture], .depth = picture < 3 ? in_front : behind};
  const bool still_lifts = holder.sprite == holder.spr_haulingstart;
  return {.up = still_lifts ? 20 + 10 * std::min(picture, 3) : 60};
}

void obj_junk::be_held(const obj_player& holder) {
  const Hands hands = hands_of(holder);
  // `ahead` is turned by xscale: -50 for a player who faces left (-1) puts the junk 50 pixels to
  // his right.
  x = holder.x + hands.ahead * holder.xscale;
  y = holder.y - hands.up;
  depth = hands.depth;
}

// ---- Thrown and struck -------------------------------------------------------------------------

// The speed of a throw, in pixels a frame: ahead, and down.
static Point speed_of_throw(const obj_player& thrower) {
  if (thrower.state == states::uppunch) return {2, -20};
  if (thrower.state != states::shoulder) return {10, -10};
  if (thrower.sprite == spr_player_shoulder) return {0, 15};
  if (thrower.sprite == spr_player_diagonalupthrow) return {10, -15};
  return {10, 15};
}

void obj_junk::be_thrown(const obj_player& thrower) {
  if (thrower.state == states::uppunch) make<obj_bumpeffect>(x - 15 * thrower.xscale, y - 50);
  if (thrower.state == states::shoulder) make<obj_bumpeffect>(x, y + 20);
  const bool is_struck = thrower.state != states::throwing;
  if (is_struck) burst(*this);
  const Point speed = speed_of_throw(thrower);
  // A plain throw to the left gives hsp = 10 * -1 = -10 and vsp = -10.
  fly(speed.x * thrower.xscale, speed.y);
}

void obj_junk::feel_blows() {
  const auto* blow = touching<obj_swordhitbox>();
  if (!blow || !blow->playerid) return;
  const obj_player& striker = *blow->playerid;
  burst(*this);
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", x, y);
  // Held out in front, the junk may be inside a wall, where it could not fly. The striker's own
  // place serves as the start instead.
  if (scr_solid(x, y)) {
    x = striker.x;
    y = striker.y;
  }
  if (striker.sprite == striker.spr_uppercutfinishingblow) fly(0, -25);
  else fly(15 * striker.xscale, -6);
}

void obj_junk::fly(double across, double down) {
  // `grounded` is cleared as well, because step() takes `thrown` away from junk that is on the
  // ground.
  grabbed = grounded = false;
  thrown = true;
  hsp = across;
  vsp = down;
}

void obj_junk::destroyed() {
  const bool is_first_time = global.saveroom.add(id());
  // The debris keeps the picture that create() drew by chance, so the piece matches the junk that
  // broke.
  if (is_first_time) create_debris(x, y, sprite).frame = frame;
}

obj_pepjunk::obj_pepjunk() { sprite = spr_pepjunk; }

// What the boss has thrown himself does not hit him.
bool obj_pepjunk::spares(const obj_baddie& enemy) const {
  const auto* fight = first<Fight>();
  // Outside a boss fight there is nobody to spare, and the junk hits every enemy alike.
  return noisethrow && fight && fight->bossID == enemy;
}

// ---- The barrel --------------------------------------------------------------------------------

obj_woodbarrel::obj_woodbarrel() {
  sprite = spr_woodbarrel;
  depth = -8;
}

void obj_woodbarrel::step() {
  const bool floats = touching<obj_water>();
  // Choose the picture before the common step, which may destroy or remove the barrel.
  sprite = floats ? spr_woodbarrel_float : spr_woodbarrel;
  frame_speed = floats ? 0.35 : 0;
  obj_junk::step();
}

void obj_woodbarrel::touch(obj_player& player) {
  // Grabbing comes first: a player on the ground who can grab picks the barrel up even at a run.
  // In the air, or without that trait, a run takes him into it.
  const bool grabs_it = player.is(traits::grabs) && player.grounded;
  if (grabs_it) return obj_junk::touch(player);
  const bool runs_into_it = player.in(states::mach2, states::mach3);
  // The plain `grounded` is the barrel's own, not the player's.
  const bool rolls_into_it = player.state == states::machroll && grounded;
  if (!runs_into_it && !rolls_into_it) return;
  create_particle(x, y, Puff::poof);
  player.state = states::barrel;
  player.sprite = player.spr_barrelroll;
  player.mask = spr_crouchmask;
  player.x = x;
  player.y = y;
  player.vsp = 0;
  // The speed carries a sign here: 12 to the right, -12 to the left.
  player.movespeed = 12 * player.xscale;
  destroy(*this);
}

// ---- The marker --------------------------------------------------------------------------------

obj_grabmarker::obj_grabmarker() {
  sprite = spr_grabmarker;
  frame_speed = 0.35;
}

void obj_grabmarker::step() {
  // Tells a target that has vanished from one that was never set. Without a target the marker
  // stays where it is; when its target vanishes, it goes too.
  const bool target_is_gone = ID != AnyRef() && !ID.exists();
  if (target_is_gone) return destroy(*this);
  if (!ID) return;
  if (const auto* enemy = ID->as<obj_baddie>()) {
    if (enemy->state == states::grabbed) return destroy(*this);
    visible = !while_it_walks || enemy->state == states::walk;
  }
  x = ID->x + offset.x;
  y = ID->y + offset.y;
}
