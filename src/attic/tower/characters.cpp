#include "attic/tower/characters.h"

#include "attic/tower/flags.h"
#include "frame/languages.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_dialognpc)
DEFINE_KIND(obj_chieftainNPC)
DEFINE_KIND(obj_dizirozadNPC)
DEFINE_KIND(obj_vigilanteNPC)
DEFINE_KIND(obj_duva_inline)

// ---- People who talk ---------------------------------------------------------------------------

void obj_dialognpc::touch(obj_player& player) {
  if (player.key_up2 && player.state == states::normal) dialog_func(*this);
}

obj_chieftainNPC::obj_chieftainNPC() {
  sprite = spr_chieftainNPC;
  dialog = {dialog_create(lang_get_value("chieftain1"), {}, tells("chieftain"))};
}

obj_dizirozadNPC::obj_dizirozadNPC() {
  sprite = spr_dizirozad_idle;
  dialog = {dialog_create(lang_get_value("dizirozad1")),
            dialog_create(lang_get_value("dizirozad2")),
            dialog_create(lang_get_value("dizirozad3"), {}, tells("dizirozad1"))};
}

// ---- People who bar the way --------------------------------------------------------------------

// Whether somebody who has hurt a player can speak to him: all players are on their feet, and no other dialog runs.
static bool can_speak_to_players() {
  for (const auto& player : all<obj_player>())
    if (player.is(traits::in_pain)) return false;
  return !exists<obj_dialogcontroller>();
}

// Notes in the save that the gunslinger has spoken to the player.
static void vigilante_add_battle(Instance&) { mark_as_told("vigilante1"); }

obj_vigilanteNPC::obj_vigilanteNPC() { sprite = spr_vigilanteNPC; }

void obj_vigilanteNPC::challenge(const char* line) {
  do_dialog(*this, {dialog_create(lang_get_value(line), {}, vigilante_add_battle)});
}

void obj_vigilanteNPC::warn_or_strike(obj_player& player) {
  constexpr double warns_within = 300, strikes_within = 200;  // pixels
  const double apart = std::abs(player.x - x);
  if (!warned && apart < warns_within) {
    warned = true;
    challenge("vigilante_warning");
  } else if (warned && apart < strikes_within) {
    step_out_of_host(player);
    player.scr_hurtplayer(*this);
    waitforhurt = true;
  }
}

void obj_vigilanteNPC::step() {
  for (auto& player : all<obj_player>())
    if (check_player_coop(player) && !exists<obj_dialogcontroller>()) warn_or_strike(player);
  if (!waitforhurt || !can_speak_to_players()) return;
  waitforhurt = false;
  challenge("vigilante_challenge");
}

obj_duva_inline::obj_duva_inline() {
  sprite = spr_mortwalk;
  frame_speed = 0.35;
}

// While kung fu is on, a player at the hen's very place is knocked the way in which her `scale_x` points. So it points
// back along the queue, and only her picture looks ahead.
void obj_duva_inline::room_start() {
  dir = scale_x;
  scale_x = -dir;
  draw_scale_x = -1;
}

// Whether the player has gone past the hen, or has come too near her.
static bool jumps_queue(const obj_player& player, const obj_duva_inline& hen) {
  constexpr double nearest = 50;                                  // pixels
  const double still_to_go = (hen.x - player.x) * sign(hen.dir);  // below 0: he has passed her
  return still_to_go < nearest;
}

void obj_duva_inline::step() {
  for (auto& player : all<obj_player>()) {
    const bool is_in_scene = player.state == states::actor || exists<obj_dialogcontroller>();
    if (is_in_scene || !check_player_coop(player) || !jumps_queue(player, *this)) continue;
    player.scr_hurtplayer(*this);
    waitforhurt = true;
  }
  if (!waitforhurt || !can_speak_to_players()) return;
  waitforhurt = false;
  do_dialog(*this, {dialog_create(lang_get_value("duva_inline1")), dialog_create(lang_get_value("duva_inline2"))});
}
