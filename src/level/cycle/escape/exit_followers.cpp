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
EXIT_FOLLOWERS(DEFINE_KIND)
DEFINE_KIND(obj_zuraziexit)

namespace {
struct Person {
  const Kind* kind = nullptr;
  bool LevelGlobals::*saved = nullptr;  // set once the person has joined the player
  Sprite idle, walk;
  const char* voice = nullptr;  // the sound of joining
  double yoffset = 0;           // pixels by which the person is drawn lower
  Sprite palette;               // see `spr_palette`
};
using G = LevelGlobals;
constexpr Person people[] = {
    {&obj_vavevarfollower::kind, &G::vavevarexitfollower, spr_player_ratmountidle, spr_player_ratmountmove,
     "event:/sfx/voice/gusok", 0, spr_vavevar_palette},
    {&obj_stickfollower::kind, &G::stickexitfollower, spr_radav_idle, spr_radav_fly, "event:/sfx/voice/mrstick", 2},
    {&obj_zurazifollower::kind, &G::zuraziexitfollower, spr_zuraziexit, spr_zuraziexit},
    {&obj_zuraziexit::kind, &G::zuraziexitfollower, spr_zuraziexit, spr_zuraziexit},
    {&obj_fakepepfollower::kind, &G::fakepepexitfollower, spr_fakevavazuz_idle, spr_fakevavazuz_walk,
     "event:/sfx/voice/fakepeppositive"},
    {&obj_noisefollower::kind, &G::noiseexitfollower, spr_playerN_idle, spr_playerN_move,
     "event:/sfx/voice/noisepositive"},
    {&obj_vigilantefollower::kind, &G::vigiexitfollower, spr_playerV_panic, spr_playerV_bootsmove,
     "event:/sfx/voice/vigiintro"},
    {&obj_mortfollower::kind, &G::mortexitfollower, spr_mortidle, spr_mortwalk, "event:/sfx/duva/mortpickup"},
    {&obj_dizirozadfollower::kind, &G::dizirozadexitfollower, spr_dizirozad_idle, spr_dizirozad_move,
     "event:/sfx/voice/dizirozadlaugh", 5},
    {&obj_divovufollower::kind, &G::divovuexitfollower, spr_divovufollow_idle, spr_divovufollow_walk,
     "event:/sfx/voice/divovugot"},
};
}  // namespace

void obj_exitfollowercollect::create() {
  const Person& person = own_row(*this, people);
  if (!idlespr) idlespr = person.idle;
  if (!walkspr) walkspr = person.walk;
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
  frame_speed = player->frame_speed;
  if (!global.panic || distance(*this, *player) > 300) return;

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
  remove(*this);
}

// A slime that was killed in this save cannot be rescued: `obj_zurazi` stands in his place.
void obj_zuraziexit::room_start() {
  if (!savesystem().ini_str.flag("Game", "zurazi")) return obj_exitfollowercollect::room_start();
  if (global.panic) make<obj_zurazi>(x, y);
  remove(*this);
}

void obj_exitfollower::end_step() {
  const double before = x;
  obj_followcharacter::end_step();
  sprite = x == before ? idlespr : walkspr;
  const auto* player = first<obj_player1>();
  visible = player && player->visible && !in_one_of({"timesuproom"});
}

void obj_exitfollower::draw() {
  const auto* player = first<obj_player1>();
  if (!spr_palette || !player) return obj_followcharacter::draw();
  draw::sprite(sprite, frame, x, y + yoffset,
               {.scale_x = scale_x, .scale_y = scale_y, .alpha = alpha,
                .effect = clothes(spr_palette, player->paletteselect)});
}
