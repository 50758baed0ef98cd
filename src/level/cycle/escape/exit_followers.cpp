#include "level/cycle/escape/exit_followers.h"

#include "engine/draw.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/tower_people.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_exitfollower)
DEFINE_KIND(obj_exitfollowercollect)
DEFINE_KIND(obj_vavevarfollower)
DEFINE_KIND(obj_stickfollower)
DEFINE_KIND(obj_zurazifollower)
DEFINE_KIND(obj_fakepepfollower)
DEFINE_KIND(obj_noisefollower)
DEFINE_KIND(obj_vigilantefollower)
DEFINE_KIND(obj_mortfollower)
DEFINE_KIND(obj_dizirozadfollower)
DEFINE_KIND(obj_divovufollower)
DEFINE_KIND(obj_zuraziexit)

namespace {
struct Person {
  const Kind* kind = nullptr;
  bool Global::*saved = nullptr;  // set once the person has joined the player
  Sprite idle, walk;  // unset `walk`: as the person stands
  const char* voice = nullptr;  // the sound of joining
  double yoffset = 0;           // pixels by which the person is drawn lower
  Sprite palette;               // see `clothes_in`
  int column = 0;               // of the palette
};
constexpr Person people[] = {
    {.kind = &obj_vavevarfollower::kind, .saved = &Global::vavevarexitfollower, .idle = spr_player_ratmountidle,
     .walk = spr_player_ratmountmove, .voice = "event:/sfx/voice/gusok", .palette = spr_vavevar_palette},
    {.kind = &obj_stickfollower::kind, .saved = &Global::stickexitfollower, .idle = spr_radav_idle,
     .walk = spr_radav_fly, .voice = "event:/sfx/voice/mrstick", .yoffset = 2},
    // The slime, as two kinds: only `obj_zuraziexit`, the one in the tower, stays away if he was killed in this save.
    {.kind = &obj_zuraziexit::kind, .saved = &Global::zuraziexitfollower, .idle = spr_zuraziexit},
    {.kind = &obj_zurazifollower::kind, .saved = &Global::zuraziexitfollower, .idle = spr_zuraziexit},
    {.kind = &obj_fakepepfollower::kind, .saved = &Global::fakepepexitfollower, .idle = spr_fakevavazuz_idle,
     .walk = spr_fakevavazuz_walk, .voice = "event:/sfx/voice/fakepeppositive"},
    {.kind = &obj_noisefollower::kind, .saved = &Global::noiseexitfollower, .idle = spr_playerN_idle,
     .walk = spr_playerN_move, .voice = "event:/sfx/voice/noisepositive", .palette = spr_noiseboss_palette,
     .column = 1},  // dressed as a guard, so that nobody takes him for the player
    {.kind = &obj_vigilantefollower::kind, .saved = &Global::vigiexitfollower, .idle = spr_playerV_panic,
     .walk = spr_playerV_bootsmove, .voice = "event:/sfx/voice/vigiintro"},
    {.kind = &obj_mortfollower::kind, .saved = &Global::mortexitfollower, .idle = spr_mortidle, .walk = spr_mortwalk,
     .voice = "event:/sfx/duva/mortpickup"},
    {.kind = &obj_dizirozadfollower::kind, .saved = &Global::dizirozadexitfollower, .idle = spr_dizirozad_idle,
     .walk = spr_dizirozad_move, .voice = "event:/sfx/voice/dizirozadlaugh", .yoffset = 5},
    {.kind = &obj_divovufollower::kind, .saved = &Global::divovuexitfollower, .idle = spr_divovufollow_idle,
     .walk = spr_divovufollow_walk, .voice = "event:/sfx/voice/divovugot"},
};
}  // namespace

// Column 0 stands for the one that matches the player's clothes. Without a palette, a person is drawn in the picture's
// own colours.
static draw::Effect clothes_in(Sprite palette, int column) {
  const auto* player = first<obj_player1>();
  if (!palette || !player) return {};
  return clothes(palette, column > 0 ? column : player->paletteselect);
}

// ---- Waiting for the player --------------------------------------------------------------------

void obj_exitfollowercollect::create() {
  const Person& person = own_row(*this, people);
  // A room's map may have given the person other pictures.
  if (!idlespr) idlespr = person.idle;
  if (!walkspr) walkspr = person.walk ? person.walk : person.idle;
  sprite = idlespr;
  frame_speed = 0.35;
}

void obj_exitfollowercollect::room_start() {
  if (!global.panic || global.exitrank || global.saveroom.holds(id())) remove(*this);
}

void obj_exitfollowercollect::step() {
  if (global.exitrank) return remove(*this);
  const auto* player = first<obj_player1>();
  if (!player) return;
  frame_speed = player->frame_speed;  // moves in time with the player
  constexpr double notices_within = 300;  // pixels
  if (global.panic && distance(*this, *player) <= notices_within) join();
}

void obj_exitfollowercollect::join() {
  const Person& person = own_row(*this, people);
  global.saveroom.add(id());
  if (person.saved) global.*person.saved = true;
  sound_event_one_shot_3d("event:/sfx/misc/collecttoppin", x, y);
  if (person.voice) sound_event_one_shot_3d(person.voice, x, y);
  auto& follower = make<obj_exitfollower>(x, y);
  follower.sprite = follower.idlespr = idlespr;
  follower.walkspr = walkspr;
  follower.yoffset = person.yoffset;
  follower.spr_palette = person.palette;
  follower.column = person.column;
  remove(*this);
}

void obj_exitfollowercollect::draw() {
  const Person& person = own_row(*this, people);
  draw::sprite(sprite, frame, x, y,
               {.scale_x = scale_x, .scale_y = scale_y, .effect = clothes_in(person.palette, person.column)});
}

// A slime that was killed in this save cannot be rescued: `obj_zurazi` stands in his place.
void obj_zuraziexit::room_start() {
  if (!savesystem().ini_str.flag("Game", "zurazi")) return obj_exitfollowercollect::room_start();
  if (global.panic) make<obj_zurazi>(x, y);
  remove(*this);
}

// ---- Running along -----------------------------------------------------------------------------

void obj_exitfollower::end_step() {
  const Point before{x, y};
  obj_followcharacter::end_step();
  const bool stands = x == before.x && y == before.y;
  sprite = stands ? idlespr : walkspr;
  const auto* player = first<obj_player1>();
  visible = player && player->visible && current_room() != "timesuproom";
}

void obj_exitfollower::draw() {
  draw::sprite(sprite, frame, x, y + yoffset,
               {.scale_x = scale_x, .scale_y = scale_y, .angle = angle, .tint = tint, .alpha = alpha,
                .effect = clothes_in(spr_palette, column)});
}
