#include "bosses/final/clock.h"

#include "bosses/fight/out_of_wall.h"
#include "bosses/floor/pickleyard.h"
#include "enemies/roster/chargers/badrat.h"
#include "enemies/roster/chargers/chicken.h"
#include "enemies/roster/chargers/minijohn.h"
#include "enemies/roster/fighters/ninja.h"
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "frame/marks.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "level/objects/passages/door_markers.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/watchers/draw_enemies.h"
#include "sprites.h"

DEFINE_KIND(obj_zerodizazboss)
DEFINE_KIND(obj_zerodizazhitbox)

// Enemies that the clock sends: at first only slimes, and one kind more after each hit that it has taken. The last kind
// stands here twice, and so comes more often.
static Kind* const creatures[] = {&obj_cheeseslime::kind, &obj_forknight::kind, &obj_badrat::kind,
                                  &obj_banditochicken::kind, &obj_spitcheese::kind, &obj_ninja::kind,
                                  &obj_minijohn::kind, &obj_minijohn::kind};

void obj_zerodizazboss::create() {
  Boss::create();
  make<obj_zerodizazhitbox>(x, y).baddieID = this;
}

void obj_zerodizazboss::room_start() {
  Boss::room_start();
  for (auto& fight : all<Fight>()) fight.mood = Fight::tense;
}

static bool has_spot_on_each_side() {
  bool left = false, right = false;
  for (const auto& spot : all<obj_vigilantespot>()) {
    if (spot.x < room_width() / 2) left = true;
    else right = true;
  }
  return left && right;
}

std::string obj_zerodizazboss::complaint() const {
  if (!has_spot_on_each_side()) return "has no spot for the gunslinger on each side (obj_vigilantespot)";
  if (!exists<obj_doorB>()) return "has no door B, where the fight restarts (obj_doorB)";
  return Boss::complaint();
}

// ---- Every frame -------------------------------------------------------------------------------

void obj_zerodizazboss::step() {
  destroyable = false;  // no blow kills the clock
  const bool floats = state == states::walk && flickertime <= 0;
  grav = floats ? 0 : 0.5;
  Boss::step();
}

void obj_zerodizazboss::run_state() {
  if (is_in_short_entrance()) stand_ready();
  switch (state) {
    case states::walk: return scr_zerodizaz_normal();
    case states::ram: return scr_zerodizaz_ram();
    case states::transitioncutscene: return scr_zerodizaz_transitioncutscene();
    default: Boss::run_state();
  }
}

void obj_zerodizazboss::watch() {
  if (superslambuffer > 0) --superslambuffer;
  if (state != states::walk) on_y = true;  // its height protects the clock only while it floats
  if (state == states::phase1hurt) depth = -6.8;  // in front of the blackout, behind the player's fist
  snd_ram.sound_while(state == states::ram && (substate == rams || substate == winds_up), x, y);
  snd_haywire.sound_while(state == states::transitioncutscene, x, y);
  snd_wind.sound_while(state == states::arenaintro, x, y);
}

void obj_zerodizazboss::draw() { draw_enemy(*this, false); }

// The clock leaves red copies behind while it rams, but not while it settles.
void obj_zerodizazboss::alarm(int which) {
  if (which == next_copy && substate == settles) return;
  if (which == blinks_up) blink_while_rising();
  else Boss::alarm(which);
}

static constexpr int frames_of_blink = 5;

void obj_zerodizazboss::blink_while_rising() {
  const bool rises = state == states::walk && !on_y, was_opaque = alpha == 1;
  alpha = rises && was_opaque ? 0.5 : 1;
  if (rises) alarms[blinks_up] = frames_of_blink;
}

obj_baddie& obj_zerodizazboss::send_creature(double from_x, double from_y) {
  const int newest = std::min<int>(wastedhits, std::size(creatures) - 1);
  Kind& kind_of_creature = *creatures[chance.whole(0, newest)];
  auto& creature = static_cast<obj_baddie&>(make(kind_of_creature, from_x, from_y));
  creature.important = true;
  creature.state = states::zadivadazjump;  // flies, also up through the roof, until it lands
  return creature;
}

// ---- Floating ----------------------------------------------------------------------------------

void obj_zerodizazboss::scr_zerodizaz_normal() {
  move_out_of_wall(*this);
  const bool still_hops = recover();  // over the roof, after a hit
  if (!still_hops) return float_about();
  on_y = false;
  if (!wall_ahead(hsp)) return;
  hsp = -hsp;
  scale_x = -scale_x;
}

// The clock floats from wall to wall, and rises to its height if it is below.
void obj_zerodizazboss::float_about() {
  scale_x = 1;
  hsp = 5 * floatdir;
  vsp = 0;
  const double height = std::floor(room_height() * 0.3);
  y = Approach(y, height, 2);
  const bool has_risen = y == height;
  if (has_risen) on_y = true;
  else if (!alarms[blinks_up].running()) alarms[blinks_up] = frames_of_blink;
  if (wall_ahead(floatdir)) floatdir = -floatdir;
  act_while_floating();
}

// The clock ends a spit that has begun. Otherwise it rises, settles at its height, and then attacks from there.
void obj_zerodizazboss::act_while_floating() {
  if (spits()) return spit();
  if (!on_y) {
    sprite = spr_zerodizaz_recovering;
    return;
  }
  const bool has_just_come_up = sprite == spr_zerodizaz_recovering;
  if (has_just_come_up) return settle();
  sprite = spr_zerodizaz;
  --attackbuffer;
  if (attackbuffer <= 0) next_attack();
}

// The clock comes to rest: when it has risen to its height, and after a ram.
void obj_zerodizazboss::settle() {
  state = states::ram;
  substate = settles;
  hsp = 0;
  show(spr_zerodizaz_attackend);
}

// Begins the next attack. Spits and rams take turns.
void obj_zerodizazboss::next_attack() {
  attackbuffer = 120 - 15 * wastedhits;  // frames: each hit makes the clock faster
  const bool rams_now = !nosespit;
  nosespit = !nosespit;
  if (rams_now) return begin_ram();
  nosecount = wastedhits / 3;
  open_little_door();
}

void obj_zerodizazboss::open_little_door() {
  sound_event_one_shot_3d("event:/sfx/zerodizaz/spit", x, y);
  show(spr_zerodizaz_nosespit1);
}

// The picture tells how far a spit is. A hit changes the picture, and so ends the spit.
bool obj_zerodizazboss::spits() const {
  return sprite == spr_zerodizaz_nosespit1 || sprite == spr_zerodizaz_nosespit2 || sprite == spr_zerodizaz_nosespit3;
}

// Spits an enemy out of the little door, and opens it again if more are to come.
void obj_zerodizazboss::spit() {
  if (!at_last_frame()) return;
  if (sprite == spr_zerodizaz_nosespit1) {
    show(spr_zerodizaz_nosespit2);
    send_creature(x, y).vsp = 10;
  } else if (sprite == spr_zerodizaz_nosespit2) {
    show(spr_zerodizaz_nosespit3);
  } else if (nosecount > 0) {
    --nosecount;
    open_little_door();
  } else {
    sprite = spr_zerodizaz;
  }
}

// ---- The ram -----------------------------------------------------------------------------------

void obj_zerodizazboss::begin_ram() {
  state = states::ram;
  substate = winds_up;
  show(spr_zerodizaz_attackstart);
  constexpr double players_y = 402;  // on the roof's floor
  ramdir = std::atan2(players_y - y, target().x + chance.whole(-50, 50) - x);
  constexpr double backwards = -6;  // pixels a frame, before it darts ahead
  ramhsp = backwards * std::cos(ramdir);
  ramvsp = backwards * std::sin(ramdir);
  face(target());
}

void obj_zerodizazboss::scr_zerodizaz_ram() {
  switch (substate) {
    case winds_up: return wind_up();
    case rams: return ram_on();
    case sticks_in_floor: return stick_in_floor();
    case hops_up: return hop_up();
    case settles:
      hsp = vsp = 0;
      if (at_last_frame()) state = states::walk;
  }
}

void obj_zerodizazboss::wind_up() {
  hsp = ramhsp = Approach(ramhsp, 0, 0.3);
  vsp = ramvsp = Approach(ramvsp, 0, 0.3);
  if (!at_last_frame()) return;
  substate = rams;
  const double speed = 18 + wastedhits;
  ramhsp = speed * std::cos(ramdir);
  ramvsp = speed * std::sin(ramdir);
  show(spr_zerodizaz_attack);
}

// The ram ends at the floor or at a wall. One that would rise steeply dives instead.
void obj_zerodizazboss::ram_on() {
  constexpr double steepest_rise = -5, dive = 12;  // pixels a frame
  hsp = ramhsp;
  vsp = ramvsp < steepest_rise ? dive : ramvsp;
  if (stands() || wall_ahead(sign(hsp))) land_ram();
}

void obj_zerodizazboss::land_ram() {
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  substate = sticks_in_floor;
  hitX = x;
  hitY = y;
  hsp = vsp = 0;
  show(spr_zerodizaz_attackland);
  shake(3, 5);
  constexpr int most_enemies = 6;  // with the clock itself
  if (count<obj_baddie>() < most_enemies) send_creature(chance.whole(50, room_width() - 50), room_height() + 30);
}

void obj_zerodizazboss::stick_in_floor() {
  hsp = 0;
  x = hitX + chance_of_looks.whole(-1, 1);
  y = hitY + chance_of_looks.whole(-1, 1);
  if (!at_last_frame()) return;
  sound_event_one_shot_3d("event:/sfx/zerodizaz/jump", x, y);
  substate = hops_up;
  show(spr_zerodizaz_attackjump);
  x = hitX;
  y = hitY;
  vsp = -14;
}

void obj_zerodizazboss::hop_up() {
  repeat_last(*this);
  if (vsp > 0) settle();
}

// ---- Stunned -----------------------------------------------------------------------------------

bool obj_zerodizazboss::can_be_stunned() const {
  const bool flies_off = state == states::hit || (state == states::stun && thrown);
  const bool is_held = in(states::phase1hurt, states::supergrab, states::grabbed);
  const bool is_in_scene = in(states::arenaintro, states::actor, states::transitioncutscene);
  return on_y && flickertime <= 0 && !flies_off && !is_held && !is_in_scene;
}

void obj_zerodizazboss::be_stunned_by(const Thing& missile) {
  scale_x = missile.hsp != 0 ? -sign(missile.hsp) : missile.facing();
  be_dazed();
}

void obj_zerodizazboss::touch(obj_junk& junk) {
  if (!junk.thrown || state == states::stun || !can_be_stunned()) return;
  be_stunned_by(junk);
  for (auto& piece : all<obj_junk>()) remove(piece);
}

void obj_zerodizazhitbox::end_step() {
  if (!baddieID) return remove(*this);
  x = baddieID->x;
  y = baddieID->y;
  mask = baddieID->state == states::walk ? spr_zerodizaz_attackend : spr_zerodizaz;
}

void obj_zerodizazhitbox::touch(obj_baddie& enemy) {
  if (baddieID) baddieID->be_hit_by(enemy);
}

void obj_zerodizazboss::be_hit_by(obj_baddie& enemy) {
  if (&enemy == this || enemy.state == states::hit) return;
  const bool slammed = enemy_is_superslam(enemy);
  const bool strikes = enemy.thrown || (slammed && superslambuffer <= 0);
  if (!strikes || !can_be_stunned()) return;
  be_stunned_by(enemy);
  make<obj_bangeffect>(enemy.x, enemy.y);
  if (slammed) superslambuffer = 80;
  else remove(enemy);
}

// ---- Hits --------------------------------------------------------------------------------------

void obj_zerodizazboss::was_hit() {
  attackbuffer = 0;
  on_y = false;
  x -= 30 * facing();
  if (elitehit <= 0) end_round();
}

// The clock is larger than other bosses. It stays out of the arena's walls, floor and ceiling.
void obj_zerodizazboss::take_last_punch(obj_player& player) {
  Boss::take_last_punch(player);
  constexpr double left = 66, from_right = 76, top = 65, bottom = 382;
  x = std::clamp<double>(x, left, room_width() - from_right);
  y = std::clamp<double>(y, top, bottom);
}
