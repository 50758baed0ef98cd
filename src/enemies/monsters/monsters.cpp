// What the four monsters share. Each has a file of its own, too.

#include "enemies/monsters/monsters.h"

#include "enemies/framework/remains.h"
#include "enemies/monsters/jumpscare.h"
#include "enemies/monsters/sentries.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/escape.h"
#include "level/cycle/finds/secrets.h"
#include "level/objects/blocks/space_blocks.h"
#include "level/objects/passages/fade.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_monster)

void obj_monster::room_start() {
  if (escape) keep_until_escape(*this);
}

// Also clears the speed and the picture, so that nothing of the last hunt carries over. The blob
// extends this to turn its gravity back.
void obj_monster::go_home() {
  x = start_x;
  y = start_y;
  hsp = vsp = 0;
  state = states::monsteridle;
  sprite = spr_introidle;
}

void obj_monster::step() {
  const auto* target = first<obj_player1>();
  if (state == states::monsteridle) {
    hsp = 0;
    sprite = spr_introidle;
  } else if (state == states::monsteralert) {
    wake_up();
  } else if (target) {
    // Every state but idle and alert ends up here, also `fall`, so a monster's own `chase` has to
    // deal with it. Without a player, the monster keeps its state and waits.
    chase(*target);
  }
}

// Plays the intro once, and then begins the chase.
void obj_monster::wake_up() {
  hsp = 0;
  // The picture itself records that the intro runs. `go_home` puts back `spr_introidle`, so the
  // next alert plays the intro anew.
  const bool has_begun = sprite == spr_intro;
  if (!has_begun) {
    show(spr_intro);
  } else if (at_last_frame()) {
    state = states::monsterchase;
    sprite = chasespr;
  }
}

static bool safe_from_monsters(const obj_player& player) {
  for (const auto& portal : all<obj_secretportal>())
    if (portal.touched) return true;
  // A running jump scare is an `Interlude` too, so a second monster that touches the player
  // meanwhile starts no other.
  return exists<obj_fadeout>() || exists<Interlude>() || player.cutscene || player.beyond_reach();
}

// The second secret room has a puzzle of levers and patrollers, which every catch resets.
static void reset_puzzle() {
  global.spaceblockswitch = true;
  for (auto& lever : all<obj_spaceblockswitch>()) lever.sprite = spr_switchblock_happy;
  for (auto& patroller : all<obj_patroller>()) {
    patroller.x = patroller.start_x;
    patroller.y = patroller.start_y;
    patroller.walk_on();
  }
}

// Catches the player: a jump scare begins.
void obj_monster::touch(obj_player& player) {
  if (!catches() || safe_from_monsters(player)) return;
  if (current_room() == "kidsparty_secret2") reset_puzzle();
  auto& scare = make<obj_jumpscare>(x, y);
  scare.monsterid = monsterid;
  // Has to be read before the room is added below, or the first catch in a room could already show
  // the joke. From the second catch on, its chance is about one in ten.
  const bool was_scared_here = std::ranges::count(global.scarerooms, current_room());
  if (was_scared_here) scare.oktoberfest = chance.real(0, 100) <= 10;  // a joke
  sound_event_one_shot(scare.oktoberfest ? "event:/sfx/voice/yodeling" : "event:/sfx/enemies/jumpscare");
  ds_list_add_unique(global.scarerooms, current_room());
}

void obj_monster::touch(obj_shotgunbullet&) { destroy(*this); }

void obj_monster::end_step() {
  // With a room 540 pixels high and a picture 100 high, the monster falls on until `y` is beyond
  // 740, well out of sight.
  const bool has_fallen_out = y > room_height() + 2 * sprite->height;
  if (!has_fallen_out) return;
  destroy(*this);
  // Sounds at the player's height, because the monster itself is far below the room.
  if (const auto* player = first<obj_player1>()) sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, player->y);
  shake(5, 15);
}

void monster_remains(const Instance& killed, Sprite body) {
  for (int i = 0; i < 3; ++i) scatter_debris(killed.x, killed.y, spr_monster_debris);
  sound_event_one_shot_3d("event:/sfx/enemies/kill", killed.x, killed.y);
  make<obj_bangeffect>(killed.x, killed.y);
  shake(3, 3);
  make<obj_sausageman_dead>(killed.x, killed.y).sprite = body;
}

void obj_monster::destroyed() {
  monster_remains(*this, spr_dead);
  // Outside pizza time `&&` stops before `add`, so such a kill is not recorded and cannot use up
  // the later notice. The combo counts either way.
  const bool is_first_in_escape = global.panic && global.baddieroom.add(id());
  if (is_first_in_escape) notification_push(Notice::monster_destroyed, {own_kind()});
  ++global.combo;
  ++global.enemykilled;
  global.combotime = full_combotime;
}
