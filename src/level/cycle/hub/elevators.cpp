#include "level/cycle/hub/elevators.h"

#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/hub/props.h"
#include "level/cycle/run/record.h"
#include "level/objects/passages/fade.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_doornexthub)
DEFINE_KIND(obj_hubelevator)

// ---- The elevator to the next floor ------------------------------------------------------------

obj_doornexthub::obj_doornexthub() {
  sprite = spr_doornexthub;
  frame_speed = 0;
  depth = 103;
}

void obj_doornexthub::room_start() {
  if (global.panic) {
    make<obj_rubble>(x + 50, y + 96);
    return remove(*this);
  }
  const Ini& game = savesystem().ini_str;
  open = game.flag(save, "door");
  frame = open;
  if (open && targetRoom2) targetRoom = targetRoom2;
  Passage::room_start();
  scr_create_uparrowhitbox(*this);
  const auto* player = first<obj_player1>();
  if (open || !player || !game.flag(save, "bosskey")) return;
  key_ = make<obj_keyfollow>(player->x, player->y);
  key_->sprite = spr_giantkey;
  key_->xoffset = 75;
  key_->persistent = false;  // it belongs to this door, which makes a new one with the room
}

void obj_doornexthub::step() {
  const auto* player = first<obj_player1>();
  const bool has_cheered = unlocking_ && player && player->at_last_frame();
  if (has_cheered) {
    unlocking_ = false;
    if (player->state == states::victory && !exists<obj_fadeout>()) fade_out(*player);
  }
  if (!asked_to_enter(*this)) return;
  if (global.horse || touching<obj_doorblocked>()) return;  // a horse race shuts all doors
  const bool is_locked = !open && !key_;
  if (is_locked || !leads_on()) sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x + 50, y + 50);
  else go_in(*player);  // there is a player, or nobody would have asked
}

void obj_doornexthub::go_in(const obj_player& player) {
  take_players_in();
  if (!open) return unlock();  // the ride begins once the player has cheered
  sound_event_one_shot("event:/sfx/misc/elevatorstart");
  fade_out(player);
}

void obj_doornexthub::take_players_in() {
  for (auto& player : all<obj_player>()) {
    set_target(player);
    player.lastroom = current_room();
    player.state = open ? states::door : states::victory;
    player.show(open ? player.spr_lookdoor : player.spr_victory);
  }
  for (auto& camera : all<obj_camera>()) camera.chargecamera = 0;
}

void obj_doornexthub::unlock() {
  open = unlocking_ = true;
  frame = 1;
  savesystem().ini_str.set(save, "door", 1);
  gamesave_async_save();
  create_debris(x + 50, y + 60, spr_lock).vsp = -9;
  sound_event_one_shot("event:/sfx/misc/keyunlock");
  remove(*key_);
}

// ---- The elevator to any floor -----------------------------------------------------------------

obj_hubelevator::obj_hubelevator() {
  sprite = spr_hubelevator;
  depth = 103;
}

void obj_hubelevator::room_start() {
  if (global.panic || !global.kestrune) return remove(*this);
  scr_create_uparrowhitbox(*this);
  for (int number = 1; number <= 5; ++number) {
    const bool is_open = number == 1 || savesystem().ini_str.flag(section_of_floor(number - 1), "door");
    if (!is_open) continue;
    const Room room = room_named(concat("tower_", number));
    const std::string name = embed_value_string(lang_get_value("elevator_floor"), {concat(number)});
    if (room_has_file(room)) floors_.push_back({room, name});
    else trace(placed_name(*this), " leads to \"", room, "\", which is no room");
  }
}

void obj_hubelevator::step() {
  auto* player = first<obj_player1>();
  if (!player || player->state != states::actor) choosing_ = false;
  if (choosing_) return choose(*player);
  if (floors_.empty() || !asked_to_enter(*this)) return;
  choosing_ = true;
  for (std::size_t i = 0; i < floors_.size(); ++i)
    if (floors_[i].room == current_room()) chosen_ = static_cast<int>(i);
  player->state = states::actor;
  player->hsp = player->movespeed = 0;
  player->sprite = player->spr_idle;
  player->frame_speed = 0.35;
  sound_event_one_shot("event:/sfx/misc/elevatorsqueak");
}

void obj_hubelevator::choose(obj_player& player) {
  const int highest = static_cast<int>(floors_.size()) - 1;
  const int next = std::clamp(chosen_ + player.key_up2 - player.key_down2, 0, highest);
  if (next != chosen_) sound_event_one_shot("event:/sfx/ui/step");
  chosen_ = next;
  if (!player.key_jump && !player.key_slap2 && !player.key_attack2) return;

  choosing_ = false;
  const Room room = floors_[chosen_].room;
  if (!player.key_jump || room == current_room() || !room_loads(room)) {
    player.state = player.plain_state();
    player.input_buffer_jump = player.input_buffer_slap = 0;  // the press was meant for the list of floors
    sound_event_one_shot("event:/sfx/ui/back");
    return;
  }
  for (auto& each : all<obj_player>()) {
    each.visible = false;
    each.targetRoom = room;
    each.targetDoor = "LE";
  }
  sound_event_one_shot("event:/sfx/misc/elevatorstart");
  make<obj_fadeout>(x, y);
}

static void draw_board(double left, double top, double width, double height) {
  constexpr double frame = 6;
  draw::pen.colour = {200, 160, 92};
  draw::rectangle(left - frame, top - frame, width + 2 * frame, height + 2 * frame);
  draw::pen.colour = {36, 26, 56};
  draw::outline(left - frame, top - frame, width + 2 * frame, height + 2 * frame, 2);
  draw::rectangle(left, top, width, height);
}

static void draw_floor(double left, double y, const std::string& name, bool is_chosen) {
  constexpr double button_x = 26, name_x = 52;
  draw::pen.colour = is_chosen ? Colour{255, 228, 92} : Colour{122, 114, 144};
  draw::circle(left + button_x, y, is_chosen ? 12 : 8);
  draw::text(left + name_x, y, name);
}

// Draws the elevator's buttons beside it, the highest floor on top.
void obj_hubelevator::draw_screen() {
  if (!choosing_) return;
  constexpr double width = 260, row_height = 44, margin = 8;  // of the board
  constexpr double elevator_width = 100, gap = 30;
  const int count = static_cast<int>(floors_.size());
  const double height = row_height * count + 2 * margin;
  const double top = std::floor((draw::height() - height) / 2);
  const double seen_at = std::floor(x - view.x);
  const bool room_on_right = seen_at < draw::width() / 2;
  const double left = room_on_right ? seen_at + elevator_width + gap : seen_at - gap - width;
  draw_board(left, top, width, height);

  draw::pen.font = lang_get_font("bigfont");
  draw::pen.align_y = draw::Align::middle;
  const double lowest_row = top + height - margin - row_height / 2;
  for (int i = 0; i < count; ++i) draw_floor(left, lowest_row - row_height * i, floors_[i].name, i == chosen_);
}
