#include "level/cycle/hub/gates.h"

#include "frame/loadingscreen.h"
#include "frame/marks.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/props.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/cycle/run/run.h"
#include "level/objects/passages/fade.h"
#include "level/objects/passages/titlecard.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_startgate)
DEFINE_KIND(obj_bossdoor)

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

bool has_player_in(const Instance& gate, int state) {
  for (const auto& player : all<obj_player>())
    if (player.state == state && player.overlaps(gate)) return true;
  return false;
}

// ---- The way in --------------------------------------------------------------------------------

void WayIn::begin_entry(const Passage& gate, const std::string& level) {
  entered = true;
  start_run();
  global.leveltosave = level;
  global.leveltorestart = gate.targetRoom;
  // The way out of the tower ends with a rank if it begins at its own gate. Otherwise it ends the game.
  global.exitrank = gate.targetRoom == "tower_finalhallway";
  remember_place_in_hub();
  aim_players(gate.targetRoom, gate.targetDoor);
  for (auto& player : all<obj_player>()) {
    player.hsp = player.vsp = player.movespeed = 0;
    player.state = states::victory;  // the state of going in
    player.show(player.spr_entergate);
  }
  centre_view();
  sound_event_one_shot("event:/sfx/misc/door");
}

void WayIn::watch_player() {
  const auto* player = first<obj_player1>();
  const bool is_going_in = player && player->state == states::victory;
  if (!is_going_in) entered = false;  // something has kept the player from it
  if (!entered || !player->at_last_frame() || leaving_room()) return;
  entered = false;
  lead_on();
}

// ---- A level's gate ----------------------------------------------------------------------------

static FieldText field_of(const Placed& thing, std::string_view name) {
  const auto field = std::ranges::find(thing.fields, name, &PlacedField::name);
  return field == thing.fields.end() ? FieldText{} : field->text;
}

// Only a level's gate knows the groups, so this looks for that gate in the room files of the tower.
std::vector<std::string> groups_of_level(const Level& level) {
  for (Room room : rooms_with_files()) {
    if (!room.name().starts_with("tower_")) continue;
    for (const Placed& thing : load_room(room)->placed) {
      if (field_of(thing, "targetRoom").text != level.first_room) continue;
      std::vector<std::string> groups;
      read_field(field_of(thing, "group_arr"), groups);
      if (!groups.empty()) return groups;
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
  score_text = concat(record.score);
}

void obj_startgate::step() {
  scr_hub_bg_step(*this);
  if (asked_to_enter(*this) && leads_on()) begin_entry(*this, level);
  else watch_player();
}

void obj_startgate::lead_on() {
  stop_music();
  if (leads_to_tutorial()) begin_fade({x, y}, {.restarttimer = true});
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

bool obj_startgate::bars_pause() const { return has_player_in(*this, states::victory); }

void obj_startgate::draw() {
  draw::sprite(sprite, 0, x, y);
  draw::sprite(sprite, 1, x, y);
  scr_hub_bg_draw(*this, 1);
  const auto* player = first<obj_player1>();
  if (!player || leads_to_tutorial()) return;
  constexpr double seen_from = 250, clear_from = 200;  // pixels between which the record fades in
  const double alpha = (seen_from - box_distance(*this, *player)) / (seen_from - clear_from);
  if (alpha > 0) draw_record(std::min(alpha, 1.0));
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
  if (asked_to_enter(*this) && leads_on()) enter();
  else watch_player();
}

void obj_bossdoor::fall() {
  vsp = std::min(vsp + 0.5, 20.0);
  y = std::min(y + vsp, start_y);
  if (y < start_y) return;
  state = stands_open;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  shake(5, 20);
  for (int side : {10, 90}) create_particle(x + side, y + 50, Puff::landing);  // at both of its edges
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
  begin_entry(*this, fight);
}

void obj_bossdoor::lead_on() {
  stop_music();
  begin_fade({x, y}, {.restarttimer = true, .group_arr = group_arr, .offload_arr = groups_of_other_levels(group_arr)});
}

void obj_bossdoor::draw() {
  draw::sprite(sprite, 0, x, y);
  scr_hub_bg_draw(*this, 1);
}
