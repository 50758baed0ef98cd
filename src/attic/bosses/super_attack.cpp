#include "attic/bosses/super_attack.h"

#include "attic/bosses/round_boss.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "sprites.h"

bool in_super_attack() {
  for (const auto& player : all<obj_player>())
    if (player.state == states::playersuperattack) return true;
  return false;
}

// ---- The beginning -----------------------------------------------------------------------------

// The flash around a player whose super attack begins.
struct obj_finishereffect : Instance {
  KIND(obj_finishereffect, Instance)
  Ref<obj_player> playerid;
  void create() override {
    sprite = spr_super_start_fx;
    frame_speed = 0.35;
    depth = -8;
  }
  void end_step() override {
    if (!playerid) return;
    x = playerid->x;
    y = playerid->y;
  }
  void animation_end() override { remove(*this); }
};
DEFINE_KIND(obj_finishereffect)

void begin_super_attack(obj_player& player, par_boss& boss) {
  if (boss.outside_room()) {  // the player could not reach him there
    boss.x = std::clamp<double>(boss.x, room_width() / 8, room_width() * 7 / 8);
    boss.y = player.y;
  }
  player.state = boss.state = states::playersuperattack;
  player.hitLag = boss.hitLag = 60;  // frames until the player rushes
  player.hitX = player.x;
  player.hitY = player.y;
  boss.hitX = boss.x;
  boss.hitY = boss.y;
  boss.sprite = boss.stunfallspr;
  player.superattackstate = SuperAttack::stands;
  player.bossID = boss;
  make<obj_finishereffect>(player.x, player.y).playerid = player;
}

// ---- A frame of each part ----------------------------------------------------------------------

static void hold_before_rush(obj_player& player, par_boss& boss) {
  player.sprite = player.spr_rageidle;
  player.hsp = player.vsp = boss.hsp = boss.vsp = 0;
  player.x = player.hitX;
  player.y = player.hitY;
  boss.x = boss.hitX;
  boss.y = boss.hitY;
  if (player.hitLag > 0) --player.hitLag;
  if (player.hitLag == 0) player.superattackstate = SuperAttack::rushes;
}

// The player flies straight at the boss, through walls, and begins to strike as soon as he reaches him.
static void rush_at(obj_player& player, const par_boss& boss) {
  constexpr double speed = 20;  // pixels a frame
  constexpr int blows = 20;     // before the last one
  player.sprite = player.spr_grab;
  const double distance = std::hypot(boss.x - player.x, boss.y - player.y);
  const double share_of_way = std::min(speed / std::max(distance, 1.0), 1.0);
  player.x += share_of_way * (boss.x - player.x);
  player.y += share_of_way * (boss.y - player.y);
  if (!player.overlaps(boss)) return;
  player.superattackstate = SuperAttack::strikes;
  player.punchcount = blows;
  player.next_blow();
}

// Throws the boss off for good.
static void strike_last_super_blow(obj_player& player, par_boss& boss) {
  constexpr double damage = 30;
  boss.boss_hurt_noplayer(damage, sign(player.xscale));
  boss.hitvsp = -11;
  boss.hithsp = 12 * player.xscale;
  boss.movespeed = 12;
  boss.hitLag = 10;
  boss.stunned = 10;
  player.superattackstate = SuperAttack::ends;
  player.show(chance.one_of({player.spr_finishingblow1, player.spr_finishingblow2, player.spr_finishingblow3,
                             player.spr_finishingblow4, player.spr_finishingblow5}));
}

// Pushes the boss along, and strikes him whenever the picture of a blow has ended.
static void strike_super_blows(obj_player& player, par_boss& boss) {
  constexpr double damage = 25;  // of each blow
  player.vsp = boss.vsp = 0;
  player.hsp = boss.hsp = 2 * player.xscale;
  boss.x = player.x;
  boss.y = player.y;
  boss.scale_x = -player.xscale;
  if (!player.at_last_frame()) return;
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", player.x, player.y);
  if (player.punchcount <= 0) return strike_last_super_blow(player, boss);
  --player.punchcount;
  player.next_blow();
  boss.boss_hurt_noplayer(damage, sign(player.xscale));
  boss.state = states::playersuperattack;  // the blow has thrown the boss off: keep him here for the next one
}

static void hop_off_after_super_attack(obj_player& player) {
  player.hsp = player.vsp = 0;
  if (!player.at_last_frame()) return;
  player.vsp = -4;
  player.hsp = -4 * player.xscale;
  player.state = states::normal;
}

static void scr_player_playersuperattack(obj_player& player) {
  auto* boss = player.bossID ? player.bossID.get()->as<par_boss>() : nullptr;
  if (!boss) {
    player.state = states::normal;
    return;
  }
  player.frame_speed = 0.5;
  switch (player.superattackstate) {
    case SuperAttack::stands: return hold_before_rush(player, *boss);
    case SuperAttack::rushes: return rush_at(player, *boss);
    case SuperAttack::strikes: return strike_super_blows(player, *boss);
    default: return hop_off_after_super_attack(player);
  }
}

static const AddedRows<StateRow> super_attack = {
    {states::playersuperattack, scr_player_playersuperattack},
};
