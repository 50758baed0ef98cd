#include "level/objects/movers/water.h"

#include "enemies/framework/baddie.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(Stream)
DEFINE_KIND(obj_water)
DEFINE_KIND(obj_piranneapplewater)
DEFINE_KIND(obj_current)
DEFINE_KIND(obj_cleaningwater)

// ---- Water -------------------------------------------------------------------------------------

void Stream::step() {
  const double surface = y - 1;
  for (auto& enemy : all_touching<obj_baddie>(x, surface))
    if (!enemy.breed->swims) destroy(enemy);
  for (auto& player : all_touching<obj_player>(x, surface)) receive(player);
}

obj_water::obj_water() { sprite = spr_water_surface; }

// A player at mach 3 is too fast to sink, also while he turns.
static bool runs_over_water(const obj_player& player) {
  return player.in(states::trashjump, states::trashstart, states::mach3, states::parry) ||
         player.sprite == player.spr_mach3boost;
}

static void bounce_off_water(obj_player& player) {
  player.frame = 0;
  player.vsp = -6;
}

// Lets the player leap out of the water, and a fish snap after him. The state is that of a leap out of a fire.
static void leap_out(obj_player& player) {
  sound_event_one_shot("event:/sfx/misc/watersplash");
  player.show(player.spr_scaredjump1);
  player.frame_speed = 0.35;
  player.state = states::fireass;
  player.movespeed = player.hsp;
  player.vsp = -14;
  make<obj_piranneapplewater>(player.x, player.y + 20);
  make<obj_superdashcloud>(player.x, player.y).sprite = spr_watereffect;
}

void obj_water::receive(obj_player& player) {
  if (player.beyond_reach() || runs_over_water(player)) return;
  if (player.state == states::trashroll) bounce_off_water(player);
  else leap_out(player);
}

void obj_piranneapplewater::create() {
  sprite = spr_piranneapplewater;
  frame_speed = 0.35;
  depth = -99;
  vsp = -8;
}

void obj_piranneapplewater::step() {
  if (vsp < 12) vsp += grav;
  y += std::floor(vsp);
  const bool bit_before = bites;
  bites = picture() == 3;  // the one in which its jaws shut
  if (bites && !bit_before) sound_event_one_shot_3d("event:/sfx/misc/piranhabite", x, y);
  if (outside_room(100)) remove(*this);
}

// ---- Currents ----------------------------------------------------------------------------------

obj_current::obj_current() { sprite = spr_current; }

// In pizza time the current flows the other way, over the same cells, but not for a player who brings the janitor.
void obj_current::room_start() {
  if (!escape || !global.panic || global.divovu) return;
  x += cell * scale_x;  // its other end, from which it reaches back
  scale_x = -scale_x;
}

static void splash(const obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/misc/waterslidesplash", player.x, player.y);
}

// Lets a player who slides in a dustbin, or surfs on a corpse, go on over the current by himself.
static void surf_on_current(obj_player& player) {
  splash(player);
  auto& cloud = make<obj_slidecloud>(player.x, player.y);
  cloud.scale_x = player.xscale;
  cloud.sprite = spr_watereffect;
  player.vsp = -6;
  player.frame = 0;
  if (player.state == states::trashroll) return;
  player.state = states::trashroll;
  player.movespeed = std::abs(player.movespeed) + 3;
  player.dir = player.xscale;
  player.sprite = spr_player_trashslide;
  make<obj_jumpdust>(player.x, player.y);
}

// Whether the player is at a move that the current does not interrupt.
static bool stands_firm(const obj_player& player) {
  return player.in(states::golf, states::tackle, states::stringfall, states::stringjump, states::stringfling);
}

static void slide_in_barrel(obj_player& player) {
  player.state = states::barrelslide;
  if (player.sprite != spr_player_barrelslipnslide) player.sprite = player.spr_barrelroll;
}

static void slide_on_back(obj_player& player) {
  const bool slides_already = player.state == states::slipnslide && player.sprite == player.spr_currentplayer;
  if (!slides_already) splash(player);
  player.state = states::slipnslide;
  player.sprite = player.spr_currentplayer;
}

void obj_current::receive(obj_player& player) {
  if (player.beyond_reach() || stands_firm(player)) return;
  if (player.in(states::trashjump, states::trashroll)) return surf_on_current(player);
  if (player.is(traits::in_barrel)) slide_in_barrel(player);
  else slide_on_back(player);
  player.xscale = sign(scale_x);
  player.movespeed = speed_is_signed(player.state) ? 20 * player.xscale : 20;
}

// ---- The shower --------------------------------------------------------------------------------

void obj_cleaningwater::add_touches(Kind& kind) { add_touch_rows<Self, obj_player>(kind); }

obj_cleaningwater::obj_cleaningwater() {
  sprite = spr_water;
  depth = -10;
  alpha = 0.7;
}

// A cheesed player who jumps through the shower stays cheesed.
void obj_cleaningwater::touch(obj_player& player) {
  const bool cheesed = player.is(traits::cheesed) && player.state != states::cheesepepjump;
  const bool washable = player.skateboarding || cheesed || player.state == states::boxxedpep;
  if (!washable) return;
  player.state = states::normal;
  player.skateboarding = false;
}
