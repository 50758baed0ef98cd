#include "attic/bosses/gunslinger.h"

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/television.h"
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
  boss_hurtstates = {{states::punch, 60},         {states::crouchslide, 30},  {states::uppunch, 30},
                     {states::handstandjump, 30}, {states::millionpunch, 20}, {states::freefall, 60}};
}

int obj_vigilantebossOLD::attack_max() const {
  constexpr int frames_of_rest[] = {120, 80, 70, 70, 80, 80};  // by phase
  return frames_of_rest[phase - 1];
}

// ---- Respect -----------------------------------------------------------------------------------

static bool a_player_uses_weapon() {
  if (exists<obj_shotgunbullet>()) return true;
  for (const auto& player : all<obj_player>())
    if (player.state == states::chainsawbump) return true;  // runs with the chainsaw
  return false;
}

// A gunslinger with honor fights with his fists from phase 4 on, but for the duel. If a player uses a weapon then, he
// shoots back from the next round on.
static void watch_player(obj_vigilantebossOLD& boss) {
  if (boss.state == states::arenaround) boss.honor = boss.honor && boss.nexthonor;
  const bool is_unarmed = boss.uses_fists() && boss.state != states::superattack;
  const bool is_betrayed = boss.important && boss.nexthonor && is_unarmed && a_player_uses_weapon();
  if (!is_betrayed) return;
  boss.nexthonor = false;
  tv_shout("NO HONOR", frames_of_shout);
}

// ---- His frame ---------------------------------------------------------------------------------

void obj_vigilantebossOLD::step() {
  watch_player(*this);
  par_boss::step();
  if (traits().blurred) leave_copies(frame);
}

void obj_vigilantebossOLD::animate(Rate rate) {
  frame_speed = phase == max_phase ? rate.in_last_phase : rate.usual;
}

void obj_vigilantebossOLD::enter(int attack, Sprite look) {
  targetstunned = 0;
  state = attack;
  show(look);
}

void obj_vigilantebossOLD::jump_off(double up) {
  vsp = -up;
  make<obj_highjumpcloud2>(x, y).scale_x = facing();
}

// ---- Blows -------------------------------------------------------------------------------------

void obj_vigilantebossOLD::end_round() {
  par_boss::end_round();
  combo_count = 0;
  hitstate = states::normal;
}

void obj_vigilantebossOLD::player_hurt(double damage, obj_player& player) {
  const bool comes_down = state == states::uppunch && vsp >= 0;  // the uppercut strikes only on its way up
  if (!comes_down) par_boss::player_hurt(damage, player);
}

void obj_vigilantebossOLD::boss_destroy(obj_player& player) {
  const bool fell_in_duel = hitstate == states::superattack;  // as `be_shot` has noted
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
