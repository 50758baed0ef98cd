#include "bosses/fight/boss.h"

#include "bosses/fight/boss_key.h"
#include "bosses/fight/controller.h"
#include "bosses/fight/health_cards.h"
#include "bosses/final/rush.h"
#include "frame/screen.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(Boss)

// ---- Entering the room -------------------------------------------------------------------------

void Boss::create() {
  obj_baddie::create();
  row = &boss_row(own_kind());
  state = states::arenaintro;
  hits = row->hits;
  leave_hits(hits);
  zadivadaz = row->as_in_rush;
  cooldown = row->cooldown;
  if (row->enters) sprite = row->enters;
  if (!row->lit) return;
  spotlightID = make<obj_bossspotlight>(x, y);
  spotlightID->objectID = this;
}

std::string Boss::complaint() const {
  for (const char* name : row->layers)
    if (name && !layer_named(name)) return concat("misses the layer ", name);
  const bool lacks_place = leaves_key() && !exists<obj_bosskeyspawn>();
  return lacks_place ? "has no place for its key (obj_bosskeyspawn)" : "";
}

void Boss::room_start() {
  for (auto& fight : all<obj_bosscontroller>()) fight.bossID = this;
}

// ---- Every frame -------------------------------------------------------------------------------

void Boss::step() {
  wastedhits = hits - elitehit;
  obj_baddie::step();
}

void Boss::run_state() {
  switch (state) {
    case states::arenaintro: return skipintro ? scr_boss_genericintro(row->waits) : arenaintro();
    case states::phase1hurt: return scr_boss_phase1hurt();
    case states::zadivadazjump: return rise_through_roof(*this);
    case states::hit: case states::stun: case states::grabbed: case states::pummel: case states::staggered:
      return obj_baddie::run_state();
  }
}

// The boss's own checks come first. Whether it can be struck is decided last, when its state no longer changes.
void Boss::decide() {
  watch();
  if (!alive()) return;
  end_flight();
  if (in_rush()) boss_hurt_vavevar(*this);
  notice_hit();
  // While the player swings the rider, only the rider strikes the boss.
  invincible = !open() || flickertime > 0 || ends_in_scene() || rider_is_swung();
  blink();
  if (flashbuffer > 0) keep_flashing();
  leave_copies();
}

void Boss::alarm(int which) {
  switch (which) {
    case flash_on:
      flash = true;
      if (chimes()) sound_event_one_shot_3d("event:/sfx/misc/bossvulnerable", x, y);
      return;
    case flicker: return flicker_once();
    default: obj_baddie::alarm(which);
  }
}

void Boss::blink() {
  if (!blinks()) {
    flash = false;
    alarms[flash_on].stop();
  } else if (!flash && !alarms[flash_on].running()) {
    alarms[flash_on] = 9;
  }
}

// Keeps up the flash of a blow, which `blink` ends as long as the boss is not open.
void Boss::keep_flashing() {
  --flashbuffer;
  flash = flashbuffer > 0;
}

void Boss::leave_copies() {
  for (const auto& copies : row->copies)
    if (copies.in.hold(state) && !alarms[next_copy].running()) alarms[next_copy] = copies.every;
}

// ---- A blow, from which the boss flies off -----------------------------------------------------

void Boss::touch(obj_player& player) {
  if (hurts()) {
    player.flash = false;
    const int before = player.state;
    player.scr_hurtplayer(*this);
    if (player.state == states::hurt && before != states::hurt) has_hurt(player);
    return;
  }
  const bool strikes = player.instakillmove || player.state == states::handstandjump;
  const bool was_just_hurt = player.is(traits::in_pain);  // `instakillmove` still tells of the move before
  if (strikes && !was_just_hurt && ends_in_scene() && blinks()) last_touch(player);
}

static void fly_in_arc(Boss& boss) {
  boss.hsp = boss.hithsp = -22 * boss.facing();
  boss.vsp = boss.hitvsp = -7;
  boss.linethrown = boss.flash = false;
}

static void fly_straight_on(Boss& boss, double least_speed) {
  double& speed = std::abs(boss.hithsp) > std::abs(boss.hitvsp) ? boss.hithsp : boss.hitvsp;
  speed = sign(speed) * std::max(std::abs(speed), least_speed);
  boss.linethrown = true;
}

// A struck boss flies straight ahead, faster if the player ran at full speed, or in an arc after a punch or a slam.
static void fly_off(Boss& boss) {
  const int blow = boss.holder()->tauntstoredstate;  // the move with which the player struck
  const bool flies_in_arc = blow == states::punch || blow == states::freefall || blow == states::superslam;
  if (flies_in_arc) fly_in_arc(boss);
  else fly_straight_on(boss, blow == states::mach3 ? 25 : 15);
}

void Boss::scr_enemy_hit() {
  const bool was_bumped = mach2;  // by a running player. The framework forgets it when the boss is let go
  const bool awaits_blows = in_rush() && zadivadaz_subhp > 0;  // a series of them comes before the hit
  if (awaits_blows && !was_bumped) return scr_boss_grabbed();
  obj_baddie::scr_enemy_hit();
  if (!alive() || state != states::stun) return;
  if (!was_bumped) return fly_off(*this);
  // The boss does not fly, but is dazed: by a run or a roll for longer than by a skid or the rider's dash.
  const obj_player& player = *holder();
  if (player.within(states::mach2) || player.within(states::tumble)) stunned *= 5;
}

// A boss that was thrown gets up as soon as it lands.
void Boss::end_flight() {
  savedthrown = state == states::stun && (thrown || savedthrown);
  if (!savedthrown || !stands()) return;
  stunned = 1;  // the boss gets up in the next frame
  fell_down();
}

// ---- A hit, which the boss loses where its flight ends -----------------------------------------

// Drops a health card for every third hit.
static void count_for_card(const Boss& boss) {
  constexpr int hits_for_card = 3;
  ++global.playerhit;
  if (global.playerhit < hits_for_card) return;
  global.playerhit = 0;
  make<obj_hppickup>(boss.target().x, boss.row->card_from);
}

void Boss::notice_hit() {
  const bool has_lost_hit = elitehit < prevhp;
  prevhp = elitehit;
  if (!has_lost_hit) return;
  if (row->cry && chance_of_sound.whole(0, 100) <= row->cry_chance) sound_event_one_shot_3d(row->cry, x, y);
  recoil();
  zadivadaz_subhp = zadivadaz_maxsubhp;
  count_for_card(*this);
  was_hit();
}

static constexpr int frames_of_blink = 5;

void Boss::recoil() {
  touchedground = false;
  hsp -= 5 * facing();
  flickertime = 11;
  alarms[flicker] = frames_of_blink;
}

// The flicker lasts until some time after the first hop. The pause before the next attack begins when it is over.
void Boss::flicker_once() {
  cooldown = row->rest_in(phase);
  if (flickertime > 0 && touchedground) --flickertime;
  if (flickertime <= 0) {
    alpha = 1;
    return;
  }
  alpha = alpha == 1 ? 0.5 : 1;
  alarms[flicker] = frames_of_blink;
}

bool Boss::recover() {
  if (grounded) hsp = Approach(hsp, 0, row->brake);
  if (flickertime <= 0) return false;
  sprite = row->hops;
  if (!stands() || flickertime <= row->still_blinks) return true;
  hsp = Approach(hsp, 0, row->hop_brake);
  create_particle(x, y + row->hop_dust_y, Puff::landing);
  vsp = -5;
  touchedground = true;
  return true;
}

void Boss::destroyed() {
  obj_baddie::destroyed();
  const bool is_beaten = destroyable && elitehit <= 0;
  if (in_rush() && is_beaten) go_on_with_rush(*this);
}

// In the rush a hit is four pips: the blows of a grab take three, and the throw at its end the fourth. The bar has room
// for two hits. It is full with four hits left, half full with three, and full again with two.
int Boss::pips_in_rush() const {
  if (elitehit <= 0) return 0;
  const int of_this_hit = zadivadaz_subhp + 1, of_next_hit = zadivadaz_maxsubhp + 1;
  const bool next_hit_is_on_bar = elitehit % 2 == 0;
  return next_hit_is_on_bar ? of_this_hit + of_next_hit : of_this_hit;
}

// ---- Entrances ---------------------------------------------------------------------------------

// Some poses of an entrance lead on to another one, or stay on their last drawing.
static void go_on_with_pose(obj_player& player) {
  if (!player.at_last_frame()) return;
  if (player.sprite == spr_player_gnomecutscene2) player.frame_speed = 0;
  if (player.sprite == spr_player_gnomecutscene3) player.show(spr_player_gnomecutscene4);
  if (player.sprite == spr_player_idlefrown) player.show(player.spr_idle);
}

void Boss::hold_players(Sprite pose) const {
  for (auto& player : all<obj_player>()) {
    player.state = states::actor;
    player.frame_speed = 0.35;
    player.hsp = player.vsp = player.movespeed = 0;
    player.flash = false;
    player.x = player.roomstartx;
    player.xscale = -facing();
    if (pose && player.sprite != pose) player.show(pose);
    go_on_with_pose(player);
  }
}

void Boss::begin_fight(Sprite pose) {
  if (spotlightID) spotlightID->expand = true;
  for (auto& player : all<obj_player>()) {
    player.landAnim = false;
    player.tauntstoredstate = states::normal;
    player.state = pose ? states::animation : states::normal;
    player.show(pose ? pose : player.spr_idle);
    player.frame_speed = 0.35;
  }
}

void Boss::scr_boss_genericintro(Sprite look) {
  if (sprite != look) show(look);
  introbuffer = std::min(introbuffer, 30);
  hold_players(target().spr_idle);
  --introbuffer;
  if (introbuffer > 0) return;
  state = states::walk;
  begin_fight();
}

// ---- Helpers -----------------------------------------------------------------------------------

bool Boss::wall_ahead(double by) const {
  return scr_solid(x + by, y) && !touching<obj_slope>(x + by, y) && !touching<obj_destructibles>(x + by, y);
}

void Boss::start_phase(int next) {
  phase = next;
  leave_hits(row->hits);
  wastedhits = 0;
  flash_backdrop();
  scr_sleep(25);
}

void Boss::be_dazed() {
  state = states::stun;
  stunned = 1000;  // frames: time enough for a grab
  thrown = false;
  hsp = -8 * facing();
  vsp = -4;
  alpha = 1;  // the gunslinger may have been faint, on his way to another spot
}

void Boss::throw_pieces(Sprite pieces) const {
  for (int i = 0; i < 4; ++i) {
    const double dx = chance_of_looks.whole(-64, 64), dy = chance_of_looks.whole(-64, 64);
    auto& piece = create_debris(x + dx, y + dy, pieces, true);  // animated
    piece.hsp = chance_of_looks.real(-5, 5);
    piece.vsp = chance_of_looks.real(-10, 10);
    piece.frame_speed = 0.4;
  }
}

void Boss::send_flying(const obj_player& player, double up, int hit_stop) {
  state = states::hit;
  hitLag = hit_stop;
  hitX = x;
  hitY = y;
  hithsp = 25 * player.xscale;
  hitvsp = -up;
  mach2 = false;  // it was not just bumped by a running player
}

void Boss::end_wound(obj_player& player) {
  player.hurted = player.inv_frames = false;
  player.alpha = 1;
  for (int blinking : {obj_player::blink_off, obj_player::blink_on, obj_player::safety_ends, obj_player::hurt_ends})
    player.alarms[blinking].stop();
}

void Boss::knock_back(obj_player& player, double speed, double up) {
  player.state = states::tackle;
  player.xscale = player.x > room_width() / 2 ? 1 : -1;
  player.movespeed = speed;
  player.hsp = -speed * player.xscale;
  player.vsp = -up;
  player.grounded = false;
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", player.x, player.y);
  make<obj_bumpeffect>(player.x, player.y);
}

// ---- Around the fight --------------------------------------------------------------------------

void Boss::zoom(double size) {
  camzoom = size;
  zoom_view(size);
}

void Boss::flash_backdrop() const {
  layer("Backgrounds_1").visible = true;
  for (auto& fight : all<obj_bosscontroller>()) fight.alarms[obj_bosscontroller::flash_ends] = 5;
}

void Boss::set_backdrop(const char* name, Sprite picture, double hspeed) const {
  Layer& backdrop = layer(name);
  backdrop.sprite = picture;
  backdrop.hspeed = hspeed;
}

void Boss::music_state(double value) { sound_event_instance_set_parameter(music_of_room(), "state", value); }
