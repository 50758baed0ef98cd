#include "attic/bosses/gunslinger.h"

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "presentation/effects/afterimages.h"
#include "sprites.h"

DEFINE_KIND(obj_vigilantebossOLD)

void obj_vigilantebossOLD::create() {
  par_boss::create();
  max_phase = 6;
  hp = max_hp = 3000;
  portrait = 1;
  sprite = idlespr = defeatplayerspr = spr_playerV_idle;
  walkspr = spr_playerV_bootsmove;
  fallspr = spr_playerV_fall;
  stunfallspr = bumpspr = spr_dead = spr_playerV_hurt;
  // What each attack costs, in points: first the player's, then his own
  player_hurtstates = {
      {states::handstandjump, 30}, {states::chainsawbump, 50}, {states::mach2, 20}, {states::mach3, 30}};
  boss_hurtstates = {{kicks, 60}, {dives, 30}, {uppercuts, 30}, {dashes, 30}, {pummels, 20}, {slams, 60}};
}

int obj_vigilantebossOLD::attack_max() const {
  constexpr int frames_of_rest[] = {120, 80, 70, 70, 80, 80};  // by phase
  return frames_of_rest[phase - 1];
}

bool obj_vigilantebossOLD::attacks() const {
  return in(shoots, runs, draws_leg_back, kicks, leaps_to_slam, pummels, slams, uppercuts, dashes, duels, walks_to_mark,
            dives);
}

void obj_vigilantebossOLD::step() {
  watch_player();
  par_boss::step();
  const bool leaves_copies = in(runs, skids, dives, uppercuts, kicks, pummels, dashes);
  if (!leaves_copies) return;
  constexpr int between_copies = 6;  // frames
  ++trail_frames;
  if (trail_frames % between_copies == 0) create_blur_afterimage(x, y, sprite, frame, facing());
}

void obj_vigilantebossOLD::animate(Rate rate) {
  frame_speed = phase == max_phase ? rate.in_last_phase : rate.usual;
}

void obj_vigilantebossOLD::run_state() {
  switch (state) {
    case states::normal:
      if (phase < 4) return walk_before_phase4();
      return walk_from_phase4();
    case changes_side: return change_side();
    case shoots: return shoot();
    case runs: return run();
    case skids: return skid();
    case dives: return dive();
    case jumps: return jump();
    case throws: return finish_throw();
    case draws_leg_back: return draw_leg_back();
    case kicks: return kick();
    case leaps_to_slam: return leap_to_slam();
    case turns_over: return turn_over();
    case slams: return slam();
    case lies: return lie();
    case pummels: return pummel();
    case uppercuts: return uppercut();
    case dashes: return dash();
    case walks_to_mark: return walk_to_mark();
    case duels: return fight_duel();
    default: return par_boss::run_state();
  }
}

// ---- Respect -----------------------------------------------------------------------------------

static bool a_player_shoots() {
  if (exists<obj_shotgunbullet>()) return true;
  for (const auto& player : all<obj_player>())
    if (player.state == states::chainsawbump) return true;
  return false;
}

// From phase 4 on, a gunslinger with honor is unarmed, but for the duel. If a player shoots then, he shoots back from
// the next round on.
void obj_vigilantebossOLD::watch_player() {
  if (state == states::arenaround) honor = honor && nexthonor;
  const bool is_unarmed = phase >= 4 && state != duels;
  if (important && is_unarmed && a_player_shoots()) nexthonor = false;
}

// ---- Blows -------------------------------------------------------------------------------------

void obj_vigilantebossOLD::end_round() {
  par_boss::end_round();
  combo_count = 0;
  hitstate = states::normal;
}

void obj_vigilantebossOLD::player_hurt(double damage, obj_player& player) {
  const bool comes_down = state == uppercuts && vsp >= 0;  // the uppercut strikes only on its way up
  if (!comes_down) par_boss::player_hurt(damage, player);
}

void obj_vigilantebossOLD::boss_destroy(obj_player& player) {
  const bool fell_in_duel = hitstate == duels;  // as `be_shot` has noted
  par_boss::boss_destroy(player);
  if (fell_in_duel) {  // each stands on his own side, and not in the middle as after other fights
    const double players_side = room_width() / 2.5, his_side = room_width() - players_side;
    x = hitX = std::floor(his_side);
    player.x = player.hitX = std::floor(players_side);
    player.show(spr_player_pistolshotend);
  }
  hitstate = states::normal;
  targetstunned = stunned = 1000;  // longer than he lives
  global.vigilantecutscene2 = true;
  savesystem().ini_str.set("cutscene", "vigilante2", 1);
}
