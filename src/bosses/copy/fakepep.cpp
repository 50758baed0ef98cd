// The copy's fight. Each round goes like this: the copy walks, and makes a move. A first blow staggers it, the second
// brings it down, and a grab then takes a hit. In the first phase it melts after the hit (`deformed`) and sends clones,
// until it rises again at another place.

#include "bosses/copy/fakepep.h"

#include "bosses/copy/chase.h"
#include "bosses/copy/clones.h"
#include "bosses/floor/cards.h"
#include "enemies/framework/hurtboxes.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/hazards/junk.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_fakepepboss)

using Record = fakepep_projectile_record;

// ---- The order of moves and clones -------------------------------------------------------------

// The copy's moves, in the order in which its hits bring them
enum Move { grabs, slams, runs, superjumps, throws_head, taunts };
static constexpr int last_move = taunts;

static constexpr int walks_after(int move) { return move <= slams ? 80 : 120; }         // frames until the next move
static constexpr int lies_melted_after(int move) { return move == taunts ? 700 : 500; }  // frames, after the next hit

// Clones on both sides in turn, the right one first, with `cooldown` frames between them. `times`: how many pairs.
static std::vector<Record> from_both_sides(Record::Attack attack, int cooldown, int times = 1) {
  std::vector<Record> clones;
  for (int i = 0; i < times; ++i)
    for (int side : {1, -1}) clones.push_back({.attack = attack, .cooldown = cooldown, .direction = side});
  return clones;
}
static Record headless_runner(int side) { return {.attack = Record::flailing, .cooldown = 30, .direction = side}; }
static Record two_taunts(double left_jumps, double right_jumps) {
  return {.attack = Record::taunts, .cooldown = 80, .vsp1 = left_jumps, .vsp2 = right_jumps};
}

// The clones that come, a row for each hit that the copy has taken in the phase. Each row repeats from its start.
static const std::vector<Record> projectile_list[2][6] = {
    {   // in the first phase, while the copy is melted
        from_both_sides(Record::grab, 80),
        from_both_sides(Record::slam, 70),
        from_both_sides(Record::mach, 30),
        from_both_sides(Record::superjumps, 15, 3),
        from_both_sides(Record::flailing, 45),
        {two_taunts(-12, -14), two_taunts(-14, -12), headless_runner(1), two_taunts(-11, -11), two_taunts(-13, -8),
         two_taunts(-8, -13), headless_runner(-1)}},
    {   // in the second phase, all the time
        from_both_sides(Record::mach, 180),
        from_both_sides(Record::slam, 180),
        from_both_sides(Record::mach, 150),
        from_both_sides(Record::flailing, 120),
        from_both_sides(Record::flailing, 180),
        from_both_sides(Record::mach, 150)}};

void obj_fakepepboss::scr_fakepepboss_do_projectiles(int after_hits) {
  if (zadivadaz) return;
  const auto& list = projectile_list[phase > 1][std::clamp(after_hits, 0, last_move)];
  if (currentprojectile_ >= list.size()) currentprojectile_ = 0;
  Record next = list[currentprojectile_];
  if (next.attack == Record::superjumps && exists<obj_fakepepspawner>()) return;  // waits until the last row is gone
  deformed_cooldown_ = next.cooldown;
  next.emptyspot = emptyspots_[currentprojectile_];
  // In the first phase only the last clone throws its head. In the second, all do after the fourth hit.
  next.throwing = phase == 1 ? deformed_timer_ <= next.cooldown : wastedhits == 4;
  ++currentprojectile_;
  send_clones(next, *this);
}

// Sends clones one after the other in the second phase, as long as the copy is on its feet.
void obj_fakepepboss::keep_sending_clones() {
  if (in(states::stun, states::deformed)) return;
  const bool due = deformed_cooldown_ <= 0;
  --deformed_cooldown_;
  if (due) scr_fakepepboss_do_projectiles(wastedhits);
}

// ---- Every frame -------------------------------------------------------------------------------

obj_fakepepboss::obj_fakepepboss() : Dough(*this, state) {}

void obj_fakepepboss::create() {
  Boss::create();
  usepalette = true;  // the player's colours, which `step` copies
  for (int& spot : emptyspots_) spot = chance.whole(0, 10);
}

std::string obj_fakepepboss::complaint() const {
  const std::string lacks = Boss::complaint();
  return lacks.empty() && !exists<obj_fakepepsolid>() ? "has no wall that breaks (obj_fakepepsolid)" : lacks;
}

void obj_fakepepboss::room_start() {
  Boss::room_start();
  const bool comes_from_chase = exists<obj_fakepepflash>();  // which follows the first phase
  if (!comes_from_chase) return;
  phase = 2;
  prevhp = elitehit = 1;
  state = states::stun;
  show(spr_fakevavazuz_vulnerable);
  if (spotlightID) remove(*spotlightID);
}

void obj_fakepepboss::step() {
  const obj_player& player = target();
  spr_palette = player.spr_palette;
  paletteselect = player.paletteselect;
  destroyable = zadivadaz && elitehit <= 1;  // in its own arena it melts instead
  Boss::step();
}

// A grab leaves afterimages of a deeper red than any other move.
void obj_fakepepboss::alarm(int which) {
  Boss::alarm(which);
  if (which == copy && state == states::grabdash) global.afterimage_list.back().identifier = afterimages::deepred;
}

void obj_fakepepboss::run_state() {
  if (state != states::mach2) frame_speed = 0.35;
  switch (state) {
    case states::walk: return scr_fakepepboss_walk();
    case states::deformed: return scr_fakepepboss_deformed();
    case states::staggered: return scr_fakepepboss_staggered();
    case states::grabdash: return scr_fakepepboss_grabdash();
    case states::grabthrow:
      scr_fakepepboss_grabthrow();
      if (state == states::walk) cooldown = 150;  // longer than after a grab that has missed
      return;
    case states::jump: return scr_fakepepboss_jump();
    case states::freefall: return scr_fakepepboss_freefall();
    case states::mach2: return scr_fakepepboss_mach2();
    case states::Sjumpprep: return scr_fakepepboss_Sjumpprep();
    case states::Sjump: return scr_fakepepboss_Sjump();
    case states::throwing: return scr_fakepepboss_throwing();
    case states::backbreaker: return scr_fakepepboss_backbreaker(false);
    default: Boss::run_state();
  }
}

void obj_fakepepboss::watch() {
  if (phase == 2) {
    formed_ = true;
    keep_sending_clones();
  }
  if (state == states::stun) lie_still();
  if (state != states::grabthrow) free_player();
  constexpr int turns = 11;  // drawing between two super jumps from which the copy strikes nobody
  const bool shoots = state == states::Sjump || (state == states::Sjumpprep && picture() < turns);
  if (hitboxID_ && !shoots) remove(*hitboxID_.get());
  grav = state == states::jump ? 0.4 : 0.5;

  if (leaves_red_copies() && !alarms[copy].running()) alarms[copy] = 10;
  blink_on_its_feet();
  update_sounds();
  constexpr double loudest = 10;  // clones with which the music is as full as can be
  sound_set_parameter("clones", std::min(count<obj_fakepepclone>() / loudest, 1.0));
  if (wastedhits >= row->hits && visible && !zadivadaz) change_phase();
}

// The copy lies there until the player grabs it. After a throw it will melt.
void obj_fakepepboss::lie_still() {
  stunned = 100;
  cooldown = 0;
  if (thrown) formed_ = false;
  destroy_all<obj_grabmarker>();
}

// Fades in and out while no blow is felt, and flashes while the copy walks.
void obj_fakepepboss::blink_on_its_feet() {
  if (staggerbuffer_ > 0) {
    --staggerbuffer_;
    alpha = staggerbuffer_ / 5 % 2 ? 0.5 : 1;
  }
  ++steps_;
  miniflash = state == states::walk && formed_ && steps_ % 15 < 5;
}

bool obj_fakepepboss::leaves_red_copies() const {
  const bool races = (state == states::mach2 && attackspeed >= 10) || (state == states::throwing && attackspeed > 4);
  return races || state == states::grabdash || sprite == spr_fakevavazuz_bodyslamfall;
}

void obj_fakepepboss::decide() {
  Boss::decide();
  if (flashbuffer_ <= 0) return;
  --flashbuffer_;
  flash = flashbuffer_ > 0;
}

void obj_fakepepboss::clean_up() {
  free_player();
  sound_set_parameter("clones", 0);
  Boss::clean_up();
}

void obj_fakepepboss::draw_over(double shown_y, const draw::Look& look) const {
  if (!miniflash) return;
  draw::Look over = look;
  over.effect = clothes(spr_player_palette, 14);
  draw::sprite(sprite, frame, x, shown_y, over);
}

// ---- Between its moves -------------------------------------------------------------------------

void obj_fakepepboss::scr_fakepepboss_walk() {
  if (!visible) return;
  if (phase == 2 && (flickertime > 0 || !grounded)) {
    recover();
    return;
  }
  if (!formed_) {
    if (!stands()) return;
    sound_event_one_shot_3d("event:/sfx/fakepep/deform", x, y);
    state = states::deformed;
    return show(spr_fakevavazuz_deform);
  }
  walk_to_player();
  if (cooldown > 0) --cooldown;
  else if (stands()) start_attack();
}

void obj_fakepepboss::start_attack() {
  constexpr int on_roof[] = {grabs, slams, throws_head, taunts};  // where four hits beat the copy
  const int move = zadivadaz ? on_roof[std::clamp(wastedhits, 0, 3)] : std::clamp(wastedhits, 0, last_move);
  if (move == grabs && std::abs(target().x - x) > 330) return;
  cooldown = walks_after(move);
  if (move != taunts) face_player();
  switch (move) {
    case grabs: return start_grabdash();
    case slams: return start_bodyslam();
    case runs:
      attackspeed = 0;
      return start_mach(220);
    case superjumps:
      attackspeed = hsp = 0;
      superjumpbounce_ = 3;
      state = states::Sjumpprep;
      return show(spr_fakevavazuz_superjumpstart);
    case throws_head:
      attackspeed = hsp = 0;
      state = states::throwing;
      return show(spr_fakevavazuz_throwhead);
    case taunts: return start_taunt(-15);
  }
}

// ---- Melted ------------------------------------------------------------------------------------

void obj_fakepepboss::scr_fakepepboss_deformed() {
  hsp = vsp = 0;
  const bool ended = at_last_frame();
  if (!ended && picture() <= drips_until) drip();
  if (sprite == spr_fakevavazuz_reform) {
    if (!ended) return;
    state = states::walk;
    return show(spr_fakevavazuz_idle);
  }
  if (ended) frame = frames() - 1;
  if (deformed_timer_ > 0) --deformed_timer_;
  if (deformed_cooldown_ > 0) --deformed_cooldown_;
  else if (deformed_timer_ > 0) scr_fakepepboss_do_projectiles(wastedhits - 1);
  else if (!exists<obj_fakepepclone>() && !exists<obj_fakepepspawner>()) reform();
}

// Lets the copy rise again, at another place.
void obj_fakepepboss::reform() {
  destroy_all<obj_fakepephead>();
  x = chance.whole(101, room_width() - 101);
  drop_to_floor();
  sound_event_one_shot_3d("event:/sfx/fakepep/reform", x, y);
  subhp_ = 1;
  formed_ = true;
  show(spr_fakevavazuz_reform);
}

// ---- The super jump ----------------------------------------------------------------------------

// Whether this picture of the super jump points up.
static bool flies_up(Sprite look) {
  return look == spr_fakevavazuz_superjump || look == spr_fakevavazuz_superjumpstart;
}

void obj_fakepepboss::scr_fakepepboss_Sjumpprep() {
  hsp = vsp = 0;
  if (!at_last_frame()) return;
  const bool up = flies_up(sprite);
  state = states::Sjump;
  show(up ? spr_fakevavazuz_superjump : spr_fakevavazuz_superjumpdown);
  flight_ = 0;
}

// The free pixels above the copy (`down`: -1) or below it (1), but at most `reach`.
static int room_ahead(const Thing& copy, int down, int reach) {
  int far = 0;
  while (far < reach && !copy.scr_solid(copy.x, copy.y + down * (far + 1))) ++far;
  return far;
}

// Flies up, down, up and down again, and bounces off the side walls.
void obj_fakepepboss::scr_fakepepboss_Sjump() {
  if (!hitboxID_) {
    auto& force = strike_out(obj_forkhitbox::kind);
    force.mask = sprite;
    hitboxID_ = force;
  }
  const bool up = flies_up(sprite);
  hsp = 11 * facing();
  vsp = up ? -22 : 22;
  ++flight_;
  rise_with_force(flight_);
  if (scr_solid(x + facing(), y)) {
    scale_x = -scale_x;
    hsp = -hsp;
    return;
  }
  const int down = up ? -1 : 1, reach = up ? 75 : 180;  // pixels from which it gets to the ceiling, or to the floor
  const int far = room_ahead(*this, down, reach);
  if (far == reach) return;
  y += down * far;
  hsp = vsp = 0;
  const bool is_last = superjumpbounce_ <= 0;
  --superjumpbounce_;
  if (!is_last || up) return bounce_back();
  state = states::walk;
  show(spr_fakevavazuz_idle);
}

// The copy splashes against the floor or the ceiling, and flies back.
void obj_fakepepboss::bounce_back() {
  const bool up = flies_up(sprite);
  drip(up ? 0 : -feet_below, 10);
  splash(up ? -20 : -30, up);
  state = states::Sjumpprep;
  show(up ? spr_fakevavazuz_superjumpdownstart : spr_fakevavazuz_superjumpstart);
  constexpr int crouches = 7;  // drawing: a bounce needs no longer start
  frame = crouches;
  face_player();
}

// ---- The head ----------------------------------------------------------------------------------

void obj_fakepepboss::scr_fakepepboss_throwing() {
  if (sprite == spr_fakevavazuz_throwhead) {
    if (picture() < head_leaves) face_player();
    else if (!headID_) headID_ = throw_head(*this);
    if (!at_last_frame()) return;
    repeat_last(*this);
    const bool head_flies = headID_ && (headID_->thrown || !headID_->stands());
    if (head_flies) return;
    attackspeed = 0;
    return show(spr_fakevavazuz_flailing);
  }
  if (sprite == spr_fakevavazuz_flailing) {
    attackspeed = std::min(attackspeed + 0.5, 20.0);
    hsp = attackspeed * facing();
    const bool head_lies_ahead = headID_ && (x - headID_->x) * facing() < 0;
    if (head_lies_ahead && !scr_solid(x + facing(), y)) return;
    if (headID_) remove(*headID_);
    hsp = attackspeed = 0;
    return show(spr_fakevavazuz_gethead);
  }
  if (at_last_frame()) state = states::walk;
}

// ---- Blows -------------------------------------------------------------------------------------

// Blows count while the copy walks, and whenever a move begins or ends.
bool obj_fakepepboss::feels_blows() const {
  switch (state) {
    case states::walk: case states::Sjumpprep: return true;
    case states::jump: return sprite == spr_fakevavazuz_bodyslamstart;
    case states::freefall: return sprite == spr_fakevavazuz_bodyslamland;
    case states::mach2: return attackspeed < 18;
    case states::throwing: return sprite != spr_fakevavazuz_flailing;
    default: return false;
  }
}

bool obj_fakepepboss::hurts() const {
  return in(states::freefall, states::Sjump) || (state == states::mach2 && attackspeed >= 18) ||
         (state == states::throwing && attackspeed > 4);
}

void obj_fakepepboss::touch(obj_player& player) {
  if (!visible) return;
  const bool strikes = player.state == states::handstandjump || player.instakillmove;
  if (strikes && staggerbuffer_ <= 0 && flickertime <= 0 && feels_blows()) return feel_blow(player);
  if (!hurts()) return;
  if (player.flash) flash = false;
  player.scr_hurtplayer(*this);
}

static constexpr double birdless = 100;  // the longest stun without birds over it

void obj_fakepepboss::be_staggered(int way) {
  --subhp_;
  staggerbuffer_ = 100;
  if (state != states::walk) return;  // a move goes on
  state = states::staggered;
  show(spr_fakevavazuz_stagger);
  scale_x = -way;
  hsp = 20 * way;
  vsp = 0;
}

void obj_fakepepboss::be_brought_down(int way) {
  for (auto& head : all<obj_fakepephead>()) {
    create_particle(head.x, head.y, Puff::poof);
    remove(head);
  }
  state = states::stun;
  show(spr_fakevavazuz_vulnerable);
  scale_x = -way;
  hsp = 8 * way;
  vsp = -6;
  thrown = false;
  stunned = birdless;
}

void obj_fakepepboss::feel_blow(obj_player& player) {
  throw_pieces(spr_boss_hit_debris);
  flashbuffer_ = 9;
  if (subhp_ > 0) be_staggered(player.xscale);
  else be_brought_down(player.xscale);
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", player.x, player.y);
  player.state = states::tackle;
  player.movespeed = 4;
  player.show(chance.one_of({spr_player_finishingpunch1, spr_player_finishingpunch2, spr_player_finishingpunch3,
                             spr_player_finishingpunch4}));
}

void obj_fakepepboss::scr_enemy_hit() {
  Boss::scr_enemy_hit();
  stunned = std::min(stunned, birdless);
}

Sprite obj_fakepepboss::stunned_look() const {
  return !thrown && sprite == spr_fakevavazuz_vulnerable ? spr_fakevavazuz_vulnerable : Boss::stunned_look();
}

void obj_fakepepboss::scr_fakepepboss_staggered() {
  hsp = Approach(hsp, 0, 0.25);
  cooldown = 0;
  if (!dashcloudid) {
    auto& cloud = make<obj_dashcloud2>(x, y);
    cloud.scale_x = sign(hsp);
    dashcloudid = cloud;
  }
  if (!at_last_frame()) return;
  frame = frames() - 1;
  if (hsp == 0) state = states::walk;
}

void obj_fakepepboss::recoil() {
  destroy_all<obj_grabmarker>();
  currentprojectile_ = 0;
  subhp_ = 1;
  state = states::walk;
  const int last = std::clamp(wastedhits, 0, last_move);  // the copy's move before this hit
  deformed_timer_ = lies_melted_after(last);
  deformed_cooldown_ = projectile_list[phase > 1][last][0].cooldown;
  if (phase == 1) formed_ = false;
  else Boss::recoil();
}
