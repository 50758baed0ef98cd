#include "level/objects/toys/charswitch.h"

#include "engine/draw.h"
#include "global.h"
#include "level/cycle/finds/pickup.h"
#include "level/objects/toys/charswitch_intro.h"
#include "player/core/followers.h"
#include "player/core/player.h"
#include "player/core/who_is_played.h"
#include "presentation/effects/particles.h"
#include "presentation/music.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(Booth)
DEFINE_KIND(obj_vavazuzswitch)
DEFINE_KIND(obj_vavevarswitch)
DEFINE_KIND(ShownFollowers)

Booth::Looks obj_vavazuzswitch::looks() const {
  return {.by_state = {in_his_looks(spr_vavazuzswitch), in_his_looks(spr_vavazuzswitch1),
                       in_his_looks(spr_vavazuzswitch2), spr_vavevarsign},
          .palette = chefs_palette()};
}
Booth::Looks obj_vavevarswitch::looks() const {
  return {.by_state = {spr_vavevarswitch, spr_vavevarswitch1, spr_vavevarswitch2, in_his_looks(spr_pepsign)},
          .palette = spr_vavevar_palette};
}

Booth::Booth() {
  mask = spr_vavazuzswitch;
  frame_speed = 0.35;
  depth = 5;
}

void Booth::create() {
  change_to(waits);
  global.switchbuffer = 0;
}

void Booth::change_to(State next) {
  state = next;
  sprite = looks().by_state[state];
}

Booth* Booth::partner() const {
  for (auto& other : all<Booth>())
    if (other.is_riders() != is_riders() && other.escape == escape) return &other;
  return nullptr;
}

bool Booth::works_now() const { return escape == global.panic; }
bool Booth::is_open() const {
  return state == is_away && stepped_off && global.switchbuffer == 0 && works_now();
}

std::string Booth::complaint() const { return partner() ? "" : "has no booth of the other kind with its `escape`"; }

// Loads the rider's pictures now, behind the fade, and not in the middle of play.
void Booth::room_start() {
  if (draw::ready())
    for (int page : draw::pages_of("vavevargroup")) draw::load_page(page);
  if (const auto* player = first<obj_player1>()) show_whether_inside(*player);
}

// A player who leaves the room before he has come out is shown again.
void Booth::room_end() {
  auto* player = first<obj_player1>();
  if (!player || !lets_out()) return;
  player->visible = true;
  if (player->state == states::actor) set_free(*player);
}

// Shows this booth's character inside, or the sign if he is played. Changes nothing while a booth lets somebody out.
void Booth::show_whether_inside(const obj_player& player) {
  for (const auto& booth : all<Booth>())
    if (booth.lets_out()) return;
  const bool is_played = player.isvavevar == is_riders();
  if (is_played) change_to(is_away);
  else if (state == is_away) change_to(waits);
}

void Booth::step() {
  const bool counts_for_all = this == first<Booth>();
  if (counts_for_all && global.switchbuffer > 0) --global.switchbuffer;
  auto* player = first<obj_player1>();
  if (!player) return;
  if (lets_out()) return let_out(*player);
  show_whether_inside(*player);
  if (!overlaps(*player)) stepped_off = true;
  else if (is_open() && !player->beyond_reach()) take_in(*player);
}

void Booth::take_in(obj_player& player) {
  Booth* other = partner();
  if (!other) return;
  sound_event_one_shot("event:/sfx/misc/pepgusswitch");
  create_particle(x, y, Puff::poof);
  player.state = states::actor;
  player.hsp = player.vsp = 0;
  player.visible = false;
  global.switchbuffer = 200;
  change_to(went_in);
  other->change_to(steps_out);
  other->frame = 0;
  auto& intro = make<obj_charswitch_intro>();
  intro.spr = other->is_riders() ? spr_charswitch_cardvavevar : in_his_looks(spr_charswitch_cardpep);
  intro.destination = other;
  make<ShownFollowers>().booth = other;  // or the followers would vanish with the player
}

void Booth::let_out(obj_player& player) {
  const bool was_interrupted = player.state != states::actor;  // something else has taken the player out of the booth
  if (was_interrupted) {
    player.visible = true;
    change_to(waits);
    return destroy_all<obj_charswitch_intro>();
  }
  const auto* intro = first<obj_charswitch_intro>();
  if (intro && intro->covers_booths()) frame = 0;  // the new one steps out once the screen shows it
  if (at_last_frame()) change_character(player);
}

// The music of two rooms has a part for the rider.
static constexpr struct {
  const char* room;
  int part;
} riders_music[] = {{.room = "street_jail", .part = 1}, {.room = "forest_G1", .part = 2}};

static void play_riders_music() {
  for (const auto& row : riders_music)
    if (current_room() == row.room) sound_event_instance_set_parameter(music_of_room(), "state", row.part);
}

void Booth::change_character(obj_player& player) {
  player.x = x;
  player.y = y;
  if (is_riders()) {
    scr_switchvavevar();
    create_particle(x, y, Puff::poof);
    play_riders_music();
  } else {
    scr_switchvavazuz();
  }
  global.switchbuffer = 100;
  change_to(is_away);
  stepped_off = false;
}

void Booth::draw() {
  const auto* player = first<obj_player1>();
  if (state == is_away && !works_now()) return;  // no sign, as nobody can change here now
  const bool still_stands = lets_out() && picture() == 0;
  const Sprite shown = still_stands ? looks().by_state[went_in] : Sprite(sprite);
  draw::sprite(shown, frame, x, y, {.effect = clothes(looks().palette, player ? player->paletteselect : 1)});
}

void ShownFollowers::end_step() {
  if (!booth || !booth->lets_out()) return remove(*this);
  for (auto& follower : all<obj_followcharacter>()) follower.visible = true;
}
