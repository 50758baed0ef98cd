/*
 * Runs what the bosses share, from the entrance through hits and flicker to the blow that ends a
 * phase. step() counts the lost hits and hands over to the parent class, run_state() picks the
 * script for a state, and decide() notices a lost hit by comparing elitehit with prevhp. Such a
 * hit sets flickertime, which an alarm counts down while recovers() makes him hop. Two close-ups
 * share the state phase1hurt and the counter buildup_: one starts from a player's touch, the other
 * from be_shot_down(), which needs hangs_on_shot() in the frames after it.
 */
#include "bosses/floor/boss.h"

#include "bosses/final/rush.h"
#include "bosses/floor/cards.h"
#include "bosses/floor/controller.h"
#include "frame/screen.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/objects/blocks/blocks.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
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
  // prevhp starts level with elitehit, or notice_hit() would take the difference for a hit in the
  // first frame.
  prevhp = elitehit = hits = row->hits;
  zadivadaz = row->zadivadaz;
  cooldown = row->cooldown;
  if (row->enters) sprite = row->enters;
  if (!row->lit) return;
  spotlightID = make<obj_bossspotlight>(x, y);
  spotlightID->objectID = this;
}

// Names the first layer of his row that the room lacks, then asks for the key's place. An empty
// text means that nothing is missing.
std::string Boss::complaint() const {
  for (const char* name : row->layers)
    if (name && !layer_named(name)) return concat("misses the layer ", name);
  return !leaves_key() || exists<obj_bosskeyspawn>() ? "" : "has no place for its key (obj_bosskeyspawn)";
}

void Boss::room_start() {
  for (auto& fight : all<obj_bosscontroller>()) fight.bossID = this;
}

// ---- Every frame -------------------------------------------------------------------------------

static bool rider_is_swung() {
  for (const auto& rider : all<obj_vavevargrabbable>())
    if (rider.is_swung()) return true;
  return false;
}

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

// The order matters: watch() may end him, so alive() follows it, and notice_hit() comes before
// invincible is set, so that the flicker of a new hit protects him in the same frame.
void Boss::decide() {
  watch();
  if (!alive()) return;
  // One frame of being thrown is remembered for the rest of the stun, even if thrown is cleared
  // before he lands. Any other state forgets it.
  if (state == states::stun) savedthrown |= thrown;
  else savedthrown = false;
  if (savedthrown && stands()) {
    stunned = 1;  // gets up in the next frame
    fell_down();
  }
  boss_hurt_vavevar();
  notice_hit();
  // While the player swings the rider, only the rider strikes the boss.
  invincible = !open() || flickertime > 0 || ends_in_scene() || rider_is_swung();
  blink();
  leave_copies();
}

void Boss::alarm(int which) {
  switch (which) {
    case flash_on:
      flash = true;
      if (chimes()) sound_event_one_shot_3d("event:/sfx/misc/bossvulnerable", x, y);
      return;
    case flicker:
      alpha = alpha == 1 ? 0.5 : 1;
      // Phase 1 takes rest[0], later phases rest[1]. It is written again at each blink, so the
      // rest before his next attack is counted from the end of the flicker.
      cooldown = row->rest[phase > 1];
      // From the first hop on, the 11 blinks of recoil() run out at five frames each, about 55
      // frames. Before that he flickers without counting.
      if (flickertime > 0 && touchedground) --flickertime;
      if (flickertime > 0) alarms[flicker] = 5;
      else alpha = 1;
      return;
    default: obj_baddie::alarm(which);
  }
}

// Whoever stops blinking loses the waiting alarm too, or a late flash and chime would call him
// open when he is not.
void Boss::blink() {
  if (!blinks()) {
    flash = false;
    alarms[flash_on].stop();
  } else if (!flash && !alarms[flash_on].running()) {
    alarms[flash_on] = 9;
  }
}

void Boss::leave_copies() {
  for (const auto& copies : row->copies)
    if (copies.in.hold(state) && !alarms[copy].running()) alarms[copy] = copies.every;
}

// ---- A hit -------------------------------------------------------------------------------------

void Boss::notice_hit() {
  // prevhp is brought up to date before the early return, so a loss is noticed once. Two hits lost
  // within one frame count as one.
  const bool has_lost_hit = elitehit < prevhp;
  prevhp = elitehit;
  if (!has_lost_hit) return;
  if (row->cry && chance_of_sound.whole(0, 100) <= row->cries) sound_event_one_shot_3d(row->cry, x, y);
  recoil();
  // The blows that come before a hit start over, so his next grab is a series again.
  zadivadaz_subhp = zadivadaz_maxsubhp;
  if (++global.playerhit >= 3) {
    global.playerhit = 0;
    make<obj_hppickup>(target().x, row->card_from);
  }
  was_hit();
}

void Boss::recoil() {
  touchedground = false;
  hsp -= 5 * facing();
  flickertime = 11;
  alarms[flicker] = 5;
}

// He hops each time he stands, until two blinks are left. Those still return true, so he comes to
// rest before he walks. With the default brakes, a speed of 5 falls to 4.75 on the ground and to
// 4.25 with the hop.
bool Boss::recovers() {
  if (grounded) hsp = Approach(hsp, 0, row->brake);
  if (flickertime <= 0) return false;
  sprite = row->hops;
  if (!stands() || flickertime <= 2) return true;
  hsp = Approach(hsp, 0, row->hop_brake);
  create_particle(x, y + row->hop_dust, Puff::landing);
  vsp = -5;
  touchedground = true;
  return true;
}

// A struck boss flies straight ahead, faster if the player ran at full speed, or in an arc after a punch or a slam.
void Boss::scr_enemy_hit() {
  if (zadivadaz && zadivadaz_subhp > 0) return scr_boss_grabbed();  // more blows come before the hit
  // Read before the parent's script runs, since that may change mach2.
  const bool bumped = mach2;
  obj_baddie::scr_enemy_hit();
  if (!alive() || state != states::stun) return;
  if (bumped) {
    stunned *= 5;
    return;
  }
  const int blow = holder()->tauntstoredstate;
  if (blow == states::punch || blow == states::freefall || blow == states::superslam) {
    hsp = hithsp = -22 * facing();
    vsp = hitvsp = -7;
    linethrown = flash = false;
    return;
  }
  // Only the larger part of the flight is raised to the least speed, and its direction stays. A
  // hithsp of -12 becomes -15, or -25 after mach3, while -30 is kept.
  double& fastest = std::abs(hithsp) > std::abs(hitvsp) ? hithsp : hitvsp;
  fastest = sign(fastest) * std::max(std::abs(fastest), blow == states::mach3 ? 25.0 : 15.0);
  linethrown = true;
}

// has_hurt() runs only if this touch put the player into the hurt state, so one who was hurt
// before, or whom scr_hurtplayer() spared, does not count.
void Boss::touch(obj_player& player) {
  if (hurts()) {
    player.flash = false;
    const int before = player.state;
    player.scr_hurtplayer(*this);
    if (player.state == states::hurt && before != states::hurt) has_hurt(player);
  } else if (ends_in_scene() && blinks() && (player.instakillmove || player.state == states::handstandjump)) {
    last_touch(player);
  }
}

// ---- Grabbed -----------------------------------------------------------------------------------

// A grabbed boss is not carried: the player punches it, and it flies off (boss_grab.cpp).
void Boss::scr_boss_grabbed() {
  // scr_enemy_hit() comes back here between the blows. The setup below runs only if the player
  // does not hold this boss yet, or each blow would start the series anew. There must be a holder.
  if (zadivadaz) clear_for_blows();
  obj_player& player = *holder();
  if (player.state != states::supergrab || player.baddiegrabbedID != AnyRef(this)) {
    if (elitehit <= 1) destroyable = true;
    player.punchcount = zadivadaz ? blows() : 0;
    // With 6 hits left, blows() gives 20 - 12 = 8, and 8 / (3 + 1) makes 2 punches for each part
    // of the hit. Fewer hits left mean more punches.
    player.subhpshot = player.subhpshot_max = player.punchcount / (zadivadaz_maxsubhp + 1);
    player.zadivadaz = zadivadaz;
    // True if less than 100 pixels lie between the player and the edge of the room he faces. At x
    // = 900 in a room 960 wide, facing right, 60 are left.
    player.reposition = zadivadaz && (player.xscale > 0 ? room_width() - player.x : +player.x) < 100;
    player.supergrabx = x - player.x;
    player.supergraby = y - player.y;
    player.camzoom = std::exchange(camzoom, 1);
    player.baddiegrabbedID = this;
    player.state = states::supergrab;
    player.supergrabstate = states::punch;
    player.next_blow();
    player.frame = player.frames() - 1;
  }
  scale_x = -player.xscale;
  sprite = stunfallspr;
  state = states::supergrab;
}

// ---- On the tower's roof ------------------------------------------------------------------------

// The rider dazes a boss when he is thrown at it, or swung into it.
void Boss::boss_hurt_vavevar() {
  // In these states he is already in a flight, a grab or a jump, so the rider is not spent on him.
  if (!zadivadaz || in(states::hit, states::grabbed, states::supergrab, states::zadivadazjump)) return;
  for (auto& rider : all<obj_vavevargrabbable>()) {
    const bool swung = rider.is_swung();
    if (!rider.thrown && !swung) continue;
    constexpr int reach = 32;  // pixels to both sides of the rider
    auto strikes_when_moved = [&](int dx) { return box().touches(rider.box().moved(dx, 0)); };
    if (!strikes_when_moved(pixel(rider.hsp)) && !strikes_when_moved(reach) && !strikes_when_moved(-reach)) continue;
    // He turns towards the rider, and so is knocked back the way the rider was moving: an hsp of
    // 10 gives scale_x -1, and -8 * -1 = 8 below. A rider at rest leaves his facing as it is.
    if (rider.hsp != 0) scale_x = -sign(rider.hsp);
    state = states::stun;
    stunned = 1000;
    thrown = false;
    hsp = -8 * facing();
    vsp = -4;
    // The rider is gone from here on, which is why swung was stored above and the loop is left.
    // Players who swung him must let go of the reference as well.
    remove(rider);
    if (swung)
      for (auto& player : all<obj_player>()) player.baddiegrabbedID = nullptr;
    return;
  }
}

void Boss::destroyed() {
  obj_baddie::destroyed();
  if (zadivadaz && destroyable && elitehit <= 0) go_on_with_rush(*this);
}

// A bar of eight pips lasts for two hits. Each hit takes one pip, and the blows before it take three.
int Boss::pips_of_many_blows() const {
  // At 8 hits and 3 parts the bar shows 2 + 3 + 3 = 8 pips, and at 8 hits and no parts 5. The hit
  // itself leads to 7 hits with the parts refilled, 1 + 0 + 3 = 4. Without hits the refilled parts
  // must not show, hence the early 0.
  if (elitehit <= 0) return 0;
  const int hits = elitehit % 2 ? 1 : 2;
  return hits + (hits - 1) * zadivadaz_maxsubhp + zadivadaz_subhp;
}

// ---- The last blow of a phase ------------------------------------------------------------------

void Boss::zoom(double size) {
  camzoom = size;
  zoom_view(size);
}

void Boss::end_wound(obj_player& player) {
  player.hurted = player.inv_frames = false;
  player.alpha = 1;
  // Any of these alarms, still running from an earlier wound, could change the player's blinking
  // or safety in the middle of the scene.
  for (int blinking : {obj_player::blink_off, obj_player::blink_on, obj_player::safety_ends, obj_player::hurt_ends})
    player.alarms[blinking].stop();
}

static constexpr int star_to_blow = 40;  // frames from the star at the player's fist to the blow

void Boss::scr_boss_do_hurt_phase2(obj_player& player, int build_up) {
  player.state = states::phase1hurt;
  player.invtime = build_up + 40;
  end_wound(player);
  player.show(player.spr_finishingblow1);
  player.hitX = player.x;
  player.hitY = player.y;

  state = states::phase1hurt;
  buildup_ = build_up;
  // A build-up of 100 shows the star in the 60th frame. One of 40 or less shows none, as the
  // counter is then below zero at its first check.
  flashbuffer_ = build_up - star_to_blow;
  buildup_playerID_ = player;
  camzoom = 1;
  scale_x = -player.xscale;
  use_collision = false;  // the boss hangs beside the player, even inside a wall
  sound_event_one_shot("event:/sfx/misc/blackoutpunch");
  instance_create_unique<obj_superattackeffect>(0, 0);
  instance_create_unique<obj_blackoutline>(view.x, view.y);
  make<obj_bossdark>();
}

static void show_star_at_fist(const obj_player& player) {
  auto& star = make<obj_explosioneffect>(player.x - 61 * player.xscale, player.y - 21);
  star.sprite = chance_of_looks.one_of({spr_starflash1, spr_starflash2});
  star.frame_speed = 0.3;
  star.depth = -12;
  sound_event_one_shot_3d("event:/sfx/ending/star", player.x, player.y);
}

// The boss hangs in front of the player's fist while the view closes in. Then the blow lands.
void Boss::scr_boss_phase1hurt() {
  // If the player has left the game there is nobody to strike the blow, so the boss walks on
  // instead of hanging forever.
  if (!buildup_playerID_) return walk_on();
  obj_player& player = *buildup_playerID_;
  frame_speed = hsp = vsp = 0;
  x = player.x + 60 * player.xscale;
  y = player.y;
  if (--flashbuffer_ == 0) show_star_at_fist(player);
  if (buildup_ > 0) {
    --buildup_;
    // Each frame goes a tenth of the way that is left to 0.5: from 1 to 0.95, then to 0.905.
    zoom(camzoom + (0.5 - camzoom) / 10);
    player.x = player.hitX;
    player.y = player.hitY;
    player.invtime = 30;
    player.hsp = player.vsp = player.frame = player.frame_speed = 0;
    return;
  }
  destroy_all<obj_superattackeffect>();
  destroy_all<obj_blackoutline>();
  zoom(camzoom + (1 - camzoom) / 2);
  // Entered once, to start the punch from its first drawing. Later frames skip it and wait for the
  // fist to land.
  if (player.state != states::finishingblow) {
    player.state = states::finishingblow;
    player.frame = player.hsp = player.vsp = player.movespeed = 0;
    player.frame_speed = 0.35;
  }
  constexpr int fist_lands = 4;  // drawing of the player's blow
  if (player.picture() >= fist_lands) be_struck_down(player);
}

void Boss::be_struck_down(obj_player& player) {
  end_blackout();
  zoom(1);
  make<obj_parryeffect>(x, y);
  GamepadSetVibration(player.is<obj_player2>(), 0.8, 0.8, 0.65);
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", x, y);
  sound_event_one_shot_3d("event:/sfx/pep/punch", x, y);
  burst(*this);
  make<obj_bangeffect>(x, y);
  throw_pieces(spr_boss_hit_debris);
  create_heatattack_afterimage(x, y, sprite, frame, scale_x);
  shake(3, 5);

  player.state = states::tackle;
  player.vsp = -6;
  player.hsp = -4 * player.xscale;
  player.movespeed = 4;
  player.hit_stop(15);

  // The boss is held for as long as the player's hit-stop, and then flies off.
  for (int i = 0; i < 2; ++i) check_grabbed_solid(player);
  // Collisions were off while he hung beside the player, and return only after both checks for
  // walls.
  use_collision = true;
  frame_speed = 0.35;
  grabbedby = player.is<obj_player2>() ? 2 : 1;
  hitX = x;
  hitY = y;
  hithsp = 25 * player.xscale;
  hitvsp = -8;
  hitLag = 15;
  // Left on, mach2 would make scr_enemy_hit() treat this blow as a bump, with a stun five times as
  // long.
  mach2 = false;
  state = states::hit;
  struck_down();
}

// No player is noted for a blow here, so the boss's own run_state() has to call hangs_on_shot() in
// phase1hurt instead of the shared script.
void Boss::be_shot_down(Sprite look) {
  sound_event_one_shot("event:/sfx/misc/blackoutpunch");
  instance_create_unique<obj_superattackeffect>(0, 0);
  instance_create_unique<obj_blackoutline>(view.x, view.y);
  instance_create_unique<obj_bossdark>(0, 0);
  state = states::phase1hurt;
  sprite = look;
  buildup_ = 100;
  camzoom = 1;
  hitX = x;
  hitY = y;
  for (auto& player : all<obj_player>()) end_wound(player);
}

// The view closes in on the boss, and the players stand still.
bool Boss::hangs_on_shot() {
  hsp = vsp = 0;
  // The shaking is measured from the stored place, so it cannot add up and carry him away.
  x = hitX + chance_of_looks.whole(-1, 1);
  y = hitY + chance_of_looks.whole(-1, 1);
  for (auto& player : all<obj_player>()) {
    player.state = states::actor;
    player.actorbuffer = 10000;
    player.hsp = player.vsp = 0;
    player.pistolanim = {};
    player.sprite = spr_player_pistolshotend;
    player.invtime = 30;
  }
  // A buildup_ of 100 holds him for 100 calls, and the next one returns false and frees everybody.
  const bool over = --buildup_ < 0;
  for (auto& camera : all<obj_camera>()) camera.lock = !over;
  if (!over) {
    zoom(camzoom + (0.5 - camzoom) / 5);
    // The inner max keeps the upper bound at 0 in a room narrower than the view, since std::clamp
    // needs bounds in order.
    view.x = std::clamp(x - view.width / 2, 0.0, std::max(room_width() - view.width, 0.0));
    view.y = std::clamp(y - view.height / 2, 0.0, std::max(room_height() - view.height, 0.0));
    return true;
  }
  end_blackout();
  make<obj_zadivadaz_whitefade>(0, 0);
  zoom(1);
  for (auto& player : all<obj_player>()) player.state = player.plain_state();
  return false;
}

// A restart or an exit may interrupt the close-up of the last blow.
void Boss::room_end() {
  if (state == states::phase1hurt) zoom(1);
}

// ---- Entrances ---------------------------------------------------------------------------------

void Boss::hold_players(Sprite pose) const {
  for (auto& player : all<obj_player>()) {
    player.state = states::actor;
    player.frame_speed = 0.35;
    player.hsp = player.vsp = player.movespeed = 0;
    player.flash = false;
    player.x = player.roomstartx;
    player.xscale = -facing();
    // A pose that is handed over in every frame is started once, because show() runs only if the
    // picture differs.
    if (pose && player.sprite != pose) player.show(pose);
    if (!player.at_last_frame()) continue;
    if (player.sprite == spr_player_gnomecutscene2) player.frame_speed = 0;
    if (player.sprite == spr_player_gnomecutscene3) player.show(spr_player_gnomecutscene4);
    if (player.sprite == spr_player_idlefrown) player.show(player.spr_idle);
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
  // Cuts the wait of 80 frames down to 30, and has no effect once the counter is below that.
  introbuffer = std::min(introbuffer, 30);
  hold_players(target().spr_idle);
  if (--introbuffer > 0) return;
  state = states::walk;
  begin_fight();
}

// ---- Helpers -----------------------------------------------------------------------------------

bool Boss::wall_ahead(double by) const {
  return scr_solid(x + by, y) && !touching<obj_slope>(x + by, y) && !touching<obj_destructibles>(x + by, y);
}

void Boss::start_phase(int next) {
  phase = next;
  prevhp = elitehit = row->hits;
  // step() took wastedhits before this frame's script, so the old phase's count would otherwise
  // last until the next frame.
  wastedhits = 0;
  flash_backdrop();
  scr_sleep(25);
}

void Boss::throw_pieces(Sprite pieces) const {
  for (int i = 0; i < 4; ++i) {
    const double dx = chance_of_looks.whole(-64, 64), dy = chance_of_looks.whole(-64, 64);
    auto& piece = create_debris(x + dx, y + dy, pieces, true);
    piece.hsp = chance_of_looks.real(-5, 5);
    piece.vsp = chance_of_looks.real(-10, 10);
    piece.frame_speed = 0.4;
  }
}

void Boss::flash_backdrop() const {
  layer("Backgrounds_1").visible = true;
  // The controller's alarm ends the flash, so calling this again within the 5 frames starts them
  // over.
  for (auto& fight : all<obj_bosscontroller>()) fight.alarms[obj_bosscontroller::flash_ends] = 5;
}

void Boss::set_backdrop(const char* name, Sprite picture, double hspeed) const {
  Layer& backdrop = layer(name);
  backdrop.sprite = picture;
  backdrop.hspeed = hspeed;
}

void Boss::music_state(double value) {
  const auto* controller = first<obj_music>();
  if (controller && controller->music) sound_event_instance_set_parameter(controller->music->event, "state", value);
}
