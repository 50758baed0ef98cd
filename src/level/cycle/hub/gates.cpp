#include "level/cycle/hub/gates.h"

#include "frame/loadingscreen.h"
#include "frame/marks.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/props.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/random_runs.h"
#include "level/cycle/run/rank.h"
#include "level/cycle/run/run.h"
#include "level/objects/passages/fade.h"
#include "level/objects/passages/titlecard.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_startgate)
DEFINE_KIND(obj_bossdoor)
DEFINE_KIND(obj_exitgate)

// ---- What all gates have in common -------------------------------------------------------------

static bool walks_in(const obj_player& player) {
  // At full speed, the press that asks to be let in has already begun a super jump. Its first frame does not count.
  const bool prepares_jump = player.state == states::Sjumpprep && player.frame > 0;
  return player.key_up2 && player.is(traits::walks_in) && player.state != states::pogo && !prepares_jump;
}

// At the exit gate the rider may also hold up, and may arrive in a bounce.
static bool rides_in(const obj_player& player, const Instance& gate) {
  if (!player.vedir) return false;
  return gate.is<obj_exitgate>() ? player.key_up && player.is(traits::rides_in)
                                 : player.key_up2 && player.state == states::ratmount;
}

bool asked_to_enter(const Instance& gate) {
  const auto* player = first<obj_player1>();
  if (!player || !player->grounded || !gate.overlaps(*player)) return false;
  if (leaving_room() || exists<Lockdown>()) return false;
  return walks_in(*player) || rides_in(*player, gate);
}

// Begins the run and sends the players in: while they go in, they are in the state `victory`.
static void enter_level(const Passage& gate, const std::string& level) {
  start_run();
  global.leveltosave = level;
  global.leveltorestart = gate.targetRoom;
  global.exitrank = gate.targetRoom == "tower_finalhallway";
  auto& leader = *first<obj_player1>();
  leader.backtohubroom = current_room();
  leader.backtohubstartx = leader.x;
  leader.backtohubstarty = leader.y;
  for (auto& player : all<obj_player>()) {
    player.targetRoom = gate.targetRoom;
    player.targetDoor = gate.targetDoor;
    player.hsp = player.vsp = player.movespeed = 0;
    player.state = states::victory;
    player.show(player.spr_entergate);
  }
  for (auto& camera : all<obj_camera>()) camera.chargecamera = 0;
  sound_event_one_shot("event:/sfx/misc/door");
}

static bool is_going_in() {
  const auto* player = first<obj_player1>();
  return player && player->state == states::victory;
}

static bool has_gone_in() { return is_going_in() && first<obj_player1>()->at_last_frame() && !leaving_room(); }

// Watches the player go in at a gate that he has entered. Returns true once, when he is gone.
static bool see_in(bool& entered) {
  if (!is_going_in()) entered = false;  // something has kept the player from it
  if (!entered || !has_gone_in()) return false;
  entered = false;
  return true;
}

// Whether a player stands in the gate, in the state in which he goes through it.
static bool lets_through(const Instance& gate, int state) {
  for (const auto& player : all<obj_player>())
    if (player.state == state && player.overlaps(gate)) return true;
  return false;
}

// ---- A level's gate ----------------------------------------------------------------------------

static std::string field_of(const Placed& thing, std::string_view name) {
  const auto field = std::ranges::find(thing.fields, name, &PlacedField::name);
  return field == thing.fields.end() ? "" : field->text.text;
}

// Only a level's gate knows the groups, so this looks for that gate in the room files of the tower.
std::vector<std::string> groups_of_level(const Level& level) {
  for (Room room : rooms_with_files()) {
    if (!room.name().starts_with("tower_")) continue;
    for (const Placed& thing : load_room(room)->placed) {
      if (field_of(thing, "targetRoom") != level.first_room) continue;
      const std::string groups = field_of(thing, "group_arr");
      if (!groups.empty()) return string_split(groups + ',', ',');  // each piece ends with a comma
    }
  }
  return {};
}

obj_startgate::obj_startgate() : titlecard_sprite(spr_titlecard), title_sprite(spr_titles1) {
  sprite = spr_gate_tutorial;
  frame_speed = 0;
  depth = 103;
}

void obj_startgate::room_start() {
  if (global.panic) {
    make<obj_rubble>(x, y + 144);
    return remove(*this);
  }
  Passage::room_start();
  if (room_has_file(targetRoom)) scr_create_uparrowhitbox(*this);
  record = read_record(level);
  score_ = concat(record.score);
}

void obj_startgate::step() {
  scr_hub_bg_step(*this);
  if (asked_to_enter(*this) && leads_on()) {
    enter_level(*this, level);
    entered_ = true;
    return;
  }
  if (!see_in(entered_)) return;
  stop_music();
  if (level == "tutorial") make<obj_fadeout>(x, y).restarttimer = true;  // it has no title card
  else show_card();
}

void obj_startgate::show_card() {
  auto& card = make<obj_titlecard>(x, y);
  card.titlecard_sprite = titlecard_sprite;
  card.titlecard_index = titlecard_index;
  card.title_sprite = title_sprite;
  card.title_index = title_index;
  card.title_music = title_music;
  card.group_arr = group_arr;
}

bool obj_startgate::bars_pause() const { return lets_through(*this, states::victory); }

void obj_startgate::draw() {
  draw::sprite(sprite, 0, x, y);
  draw::sprite(sprite, 1, x, y);
  scr_hub_bg_draw(*this, 1);
  const auto* player = first<obj_player1>();
  constexpr double seen_from = 250;  // pixels from which the record begins to show
  const double away = player ? box_distance(*this, *player) : seen_from;
  if (away < seen_from && level != "tutorial") draw_record(std::min((seen_from - away) / 50, 1.0));
}

// ---- A boss's door -----------------------------------------------------------------------------

obj_bossdoor::obj_bossdoor() {
  sprite = spr_bossdoor1;
  frame_speed = 0;
  bg_useparallax = true;
}

void obj_bossdoor::room_start() {
  Passage::room_start();
  if (!room_has_file(targetRoom) && uparrowID) remove(*uparrowID);
}

void obj_bossdoor::step() {
  scr_hub_bg_step(*this);
  if (state == falls) return fall();
  if (asked_to_enter(*this) && leads_on()) return enter();
  if (!see_in(entered_)) return;
  stop_music();
  auto& fade = make<obj_fadeout>(x, y);
  fade.restarttimer = true;
  fade.group_arr = group_arr;
  fade.offload_arr = groups_of_other_levels(group_arr);
}

void obj_bossdoor::fall() {
  vsp = std::min(vsp + 0.5, 20.0);
  y = std::min(y + vsp, start_y);
  if (y < start_y) return;
  state = stands_open;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  shake(5, 20);
  for (int side : {10, 90}) create_particle(x + side, y + 50, Puff::landing);
}

// The key under which the save keeps a fight: "b_noise" for the room "boss_noise".
static std::string save_key_of(const std::string& room) {
  const std::string_view boss = "boss_";
  return room.starts_with(boss) ? "b_" + room.substr(boss.size()) : room;
}

void obj_bossdoor::enter() {
  const std::string fight = save_key_of(targetRoom.name());
  const std::string meeting = concat(savesystem().slot, fight);
  if (global.lastfight != meeting) global.bossintro = false;  // shown once, not at every try
  global.lastfight = meeting;
  enter_level(*this, fight);
  entered_ = true;
}

void obj_bossdoor::draw() {
  draw::sprite(sprite, 0, x, y);
  scr_hub_bg_draw(*this, 1);
}

// ---- The way out -------------------------------------------------------------------------------

obj_exitgate::obj_exitgate() {
  sprite = spr_exitgate;
  frame_speed = 0.35;
  depth = 103;
}

void obj_exitgate::room_start() {
  if (!drop || !global.panic) return;
  if (drop_y == 0) drop_y = y;
  hand_y_ = y = drop_y - 400;
  state_ = held;
}

void obj_exitgate::step() {
  const bool opens = in_escape() || exit_is_rush_door();
  if (opens && sprite != spr_exitgate_open) {  // it stays open from then on
    sprite = spr_exitgate_open;
    scr_create_uparrowhitbox(*this);
  }
  auto* player = first<obj_player1>();
  if (!player) return;
  if (state_ != standing) return come_down(*player);
  if (exit_is_rush_door() && asked_to_enter(*this)) return enter_rush_door(*player);
  if (!lets_out()) return;
  global.noisejetpack = false;
  player->x = x;
  scr_do_rank();
}

// The gate in the entrance hall ends the game, and is open only on the way out of the tower.
bool obj_exitgate::lets_out() const {
  const bool out_of_tower = current_room() == "tower_entrancehall";
  const bool ends_a_run = out_of_tower ? global.leveltosave == "exit" : !global.leveltosave.empty();
  return ends_a_run && in_escape() && asked_to_enter(*this);
}

void obj_exitgate::come_down(const obj_player& player) {
  if (state_ == held && std::abs(player.x - x) > 300) return;
  state_ = falling;
  vsp += 0.5;
  y = std::min(y + vsp, drop_y);
  hand_y_ -= vsp;
  if (y < drop_y) return;
  state_ = standing;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  shake(3, 3);
}

bool obj_exitgate::bars_pause() const { return lets_through(*this, states::door); }

void obj_exitgate::draw() {
  draw_self();
  if (state_ != standing) draw::sprite(spr_exitgate_hand, 0, x, hand_y_ - 112);
}
