#include "story/films/resurrection.h"

#include "engine/app.h"
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/notifications.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"
#include "story/films/film.h"

DEFINE_KIND(obj_johnresurrection)
DEFINE_KIND(obj_johnresurrection_vavazuz)
DEFINE_KIND(obj_johnresurrection_divovu)
DEFINE_KIND(obj_johnresurrection_zadivadaz)
DEFINE_KIND(obj_johnresurrection_pillar)
DEFINE_KIND(obj_johnresurrection_treasure)

void start_Johnresurrectionroom() { app::set_caption(lang_get_value("caption_johnresurrection")); }

static void show(Instance& who, Sprite picture, double frame = 0) {
  who.sprite = picture;
  who.frame = frame;
}

// ---- The figures -------------------------------------------------------------------------------

obj_johnresurrection_vavazuz::obj_johnresurrection_vavazuz() {
  sprite = spr_player_idle;
  frame_speed = 0.35;
  depth = -10;
}
void obj_johnresurrection_vavazuz::step() {
  if (sprite != spr_player_move) return;
  if (wait_on(steppy)) return;
  steppy = 8;
  create_particle(x, y + feet_below, Puff::step);
}
void obj_johnresurrection_vavazuz::draw() {
  const auto& player = *first<obj_player1>();
  draw::sprite(
      player.likeness(sprite), frame, x, y,
      {.scale_x = scale_x, .effect = clothes(player.spr_palette, player.paletteselect, global.palettetexture)});
  if (view.x >= 0) return;
  draw::pen.colour = black;  // hide him left of the room, where he comes from
  draw::rectangle(view.x, view.y, -view.x, view.height);
  draw::pen = {};
}

obj_johnresurrection_divovu::obj_johnresurrection_divovu() {
  sprite = spr_johnresurrection_divovu;
  frame_speed = 0.35;
}
obj_johnresurrection_zadivadaz::obj_johnresurrection_zadivadaz() {
  sprite = spr_zadivadaz_phase3_intro1;  // the keeper lies where he has fallen
  frame_speed = 0.35;
}
void obj_johnresurrection_zadivadaz::animation_end() {
  if (sprite == spr_zadivadaz_phase3_intro2) {
    frame = frames() - 1;
    frame_speed = 0;
  }
}

obj_johnresurrection_pillar::obj_johnresurrection_pillar() {
  sprite = spr_johnresurrection_pillar;
  frame_speed = 0.35;
  depth = -20;
}
void obj_johnresurrection_pillar::animation_end() {
  if (sprite == spr_johnresurrected_pillar4) {
    frame = frames() - 1;
    frame_speed = 0;
  }
}
void obj_johnresurrection_pillar::draw() {
  draw::pen = {.colour = black, .alpha = std::min(blackfade, 1.0)};
  draw::rectangle(-200, -200, room_width() + 400, room_height() + 400);
  draw::pen = {};
  draw::sprite(sprite, frame, x, y);
  draw::sprite(sprite, frame, x, y, {.alpha = std::min(fade, 1.0), .effect = draw::flat(white)});
}

// ---- A treasure on its way ---------------------------------------------------------------------

obj_johnresurrection_treasure::obj_johnresurrection_treasure() {
  sprite = spr_treasure1;
  frame_speed = 0;
  depth = -5;
}
void obj_johnresurrection_treasure::step() {
  const auto* pillar = first<obj_johnresurrection_pillar>();
  if (!pillar || outside_room(600)) return remove(*this);
  x = Approach(x, pillar->x, hsp);
  y += vsp;
  vsp = Approach(vsp, vsp_max * -dir, 0.5);  // against the direction in which it set out
  hsp = Approach(hsp, 7, 0.5);
}
void obj_johnresurrection_treasure::touch(obj_johnresurrection_pillar& pillar) {
  pillar.fade = 1.6;
  pillar.blackfade += 1 / 18.0;  // the room is black before the last treasures arrive
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
  remove(*this);
}

// ---- The scene ---------------------------------------------------------------------------------

void obj_johnresurrection::create() {
  Ini& save = savesystem().ini_str;
  treasure = std::ranges::all_of(tower_levels, [&](const char* level) { return save.flag("Treasure", level); });
  save.set("Game", "dara", treasure);  // the pillar's name. Written to the disk together with the judgement
  global.johnresurrection = treasure;
  if (treasure) notification_push(Notice::all_treasures_shown, {});
}

void obj_johnresurrection::step() {
  park_players();
  whitefade_ = Approach(whitefade_, 0, 0.1);
  if (!is_over_) return play();
  fade_ = Approach(fade_, 1, 0.01);
  if (reached(fade_, 1) && !exists<obj_fadeout>()) leave();
}

void obj_johnresurrection::leave() {
  for (auto& player : all<obj_player>()) {
    player.targetRoom = room_named("Creditsroom");
    player.targetDoor = "A";
  }
  make<obj_fadeout>(0, 0);
}

static auto& the_chef() { return *first<obj_johnresurrection_vavazuz>(); }
static auto& the_janitor() { return *first<obj_johnresurrection_divovu>(); }
static auto& the_keeper() { return *first<obj_johnresurrection_zadivadaz>(); }
static auto& the_pillar() { return *first<obj_johnresurrection_pillar>(); }

void obj_johnresurrection::go_on(State next, int frames) {
  state = next;
  frames_left_ = frames;
}

void obj_johnresurrection::play() {
  switch (state) {
    case chef_walks_up: return walk_up();
    case chef_thinks: return think();
    case chef_frowns: return frown();
    case chef_goes: return go_away();
    case treasures_fly: return throw_all();
    case treasures_arrive: return wait_for_treasures();
    case pillar_lives: return wake_keeper();
    case keeper_gets_up: return let_keeper_get_up();
    case pillar_winds_up: return wind_up();
    case pillar_strikes: return strike();
    case keeper_flies_off: return let_keeper_fly();
    case keeper_falls: return let_keeper_fall();
    case keeper_glints: return let_keeper_glint();
    case all_is_quiet: return be_quiet();
    case all_cheer: return cheer();
  }
}

void obj_johnresurrection::walk_up() {
  auto& chef = the_chef();
  chef.sprite = spr_player_move;
  chef.frame_speed = 0.5;
  const double before_janitor = the_janitor().x - 100;
  chef.x = Approach(chef.x, before_janitor, 5);
  if (chef.x != before_janitor) return;
  chef.frame_speed = 0.35;
  show(chef, spr_player_idle);
  go_on(chef_thinks, 100);
}

void obj_johnresurrection::think() {
  if (wait_on(frames_left_)) return;
  if (treasure) return hurl_treasures();
  show(the_chef(), spr_player_idlefrown);
  go_on(chef_frowns, 50);
}

void obj_johnresurrection::frown() {
  auto& chef = the_chef();
  if (chef.at_last_frame()) chef.frame = chef.frames() - 1;
  if (!wait_on(frames_left_)) go_on(chef_goes);
}

// The treasures burst out of the chef, and throw him back. The first one sets out upwards.
void obj_johnresurrection::hurl_treasures() {
  auto& chef = the_chef();
  floor_ = chef.y;
  chef.hsp = -4;
  chef.vsp = -5;
  show(chef, spr_player_bump);
  treasure_dir_ = 1;
  auto& first_one = throw_treasure();
  first_one.dir = -1;
  first_one.vsp_max = 12;
  first_one.vsp = -12;
  go_on(treasures_fly, 10);
}

void obj_johnresurrection::go_away() {
  auto& chef = the_chef();
  chef.scale_x = -1;
  chef.sprite = spr_player_move;
  chef.frame_speed = 0.5;
  chef.x -= 5;
  is_over_ = chef.x < -200;
}

// Throws the treasures upwards and downwards in turn.
void obj_johnresurrection::throw_all() {
  if (!sound_event_instance_is_playing(snd_.event)) sound_event_instance_play(snd_.event);
  hop();
  if (wait_on(frames_left_)) return;
  if (treasure_index_ == spr_treasure1->frames) return go_on(treasures_arrive, 60);
  auto& next = throw_treasure();
  next.dir = treasure_dir_;
  next.vsp = 16 * treasure_dir_;
  treasure_dir_ = -treasure_dir_;
  frames_left_ = 8;
}

obj_johnresurrection_treasure& obj_johnresurrection::throw_treasure() {
  auto& thrown = make<obj_johnresurrection_treasure>(the_chef().x, the_chef().y);
  thrown.frame = treasure_index_;
  ++treasure_index_;
  return thrown;
}

void obj_johnresurrection::hop() {
  auto& chef = the_chef();
  chef.hsp = Approach(chef.hsp, 0, 0.1);
  chef.vsp += 0.5;
  chef.x += chef.hsp;
  chef.y = std::min<double>(chef.y + chef.vsp, floor_);
}

void obj_johnresurrection::wait_for_treasures() {
  if (!wait_on(frames_left_)) revive();
}

void obj_johnresurrection::revive() {
  whitefade_ = 2;
  the_pillar().blackfade = 0;
  show(the_janitor(), spr_johnresurrected_divovu1);
  show(the_pillar(), spr_johnresurrected_pillar2);
  show(the_chef(), spr_player_idle);
  go_on(pillar_lives, 179);
}

void obj_johnresurrection::wake_keeper() {
  if (wait_on(frames_left_)) return;
  auto& keeper = the_keeper();
  keeper.scale_x = -keeper.scale_x;
  constexpr int straightens = 15;  // the picture in which he begins to stand up
  show(keeper, spr_zadivadaz_phase3_intro2, straightens);
  go_on(keeper_gets_up, 190);
}

void obj_johnresurrection::let_keeper_get_up() {
  if (wait_on(frames_left_)) return;
  show(the_pillar(), spr_johnresurrected_pillar3);
  the_pillar().hsp = 6;
  go_on(pillar_winds_up);
}

// The pillar turns, faster each time, until it strikes.
void obj_johnresurrection::wind_up() {
  auto& pillar = the_pillar();
  pillar.x += pillar.hsp;
  pillar.hsp = Approach(pillar.hsp, 0, 0.2);
  const bool ended_turn_before = ends_turn_;
  ends_turn_ = pillar.at_last_frame();
  if (!ends_turn_ || ended_turn_before) return;
  pillar.frame_speed += 0.1;
  if (pillar.frame_speed <= 2) return;
  pillar.frame_speed = 0.35;
  show(pillar, spr_johnresurrected_pillar4);
  go_on(pillar_strikes);
}

void obj_johnresurrection::strike() {
  constexpr int hits = 3;  // the picture in which the pillar hits the keeper
  if (the_pillar().picture() < hits) return;
  auto& keeper = the_keeper();
  for (int i = 0; i < 8; ++i) {
    const int speed = chance_of_looks.whole(5, 11);
    const Sprite look = i < 3 ? spr_johnresurrection_debris1 : spr_johnresurrection_debris2;
    create_debris(keeper.x, keeper.y, look).vsp = -speed;
  }
  make<obj_explosioneffect>(keeper.x, keeper.y).sprite = spr_bombexplosion;
  show(keeper, spr_zadivadaz_phase3stunned);
  keeper.frame_speed = 0.35;
  keeper.x = the_pillar().x + 64;
  keeper.y = the_pillar().y - 128;
  keeper.depth = 0;
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", keeper.x, keeper.y);
  shake(5, 5);
  go_on(keeper_flies_off);
}

void obj_johnresurrection::let_keeper_fly() {
  auto& keeper = the_keeper();
  constexpr double turns_at = -400, falls_from = -40;  // above the room
  keeper.y -= 20;
  if (keeper.y >= turns_at) return;
  keeper.y = falls_from;
  keeper.vsp = 0;
  keeper.hsp = 8;
  show(keeper, spr_johnresurrected_zadivadazdark);
  go_on(keeper_falls);
}

// The keeper falls far away, and becomes ever smaller.
void obj_johnresurrection::let_keeper_fall() {
  auto& keeper = the_keeper();
  keeper.x -= keeper.hsp;
  keeper.y += keeper.vsp;
  keeper.hsp = Approach(keeper.hsp, 0, 0.1);
  if (keeper.vsp < 10) keeper.vsp += 0.1;
  keeper.angle += 10;
  if (keeper.y > 100) keeper.scale_x = keeper.scale_y = keeper.scale_y - 0.04;
  if (keeper.scale_y > 0 && keeper.y < room_height() / 2 + 120) return;
  sound_event_one_shot("event:/sfx/ending/star");
  keeper.scale_x = keeper.scale_y = 1;
  keeper.angle = 0;
  show(keeper, spr_glint);
  go_on(keeper_glints);
}

void obj_johnresurrection::let_keeper_glint() {
  if (!the_keeper().at_last_frame()) return;
  remove(the_keeper());
  go_on(all_is_quiet, 50);
}

void obj_johnresurrection::be_quiet() {
  if (wait_on(frames_left_)) return;
  show(the_pillar(), spr_johnresurrected_pillar2);
  the_pillar().frame_speed = 0.35;
  show(the_janitor(), spr_johnresurrected_divovu2);
  sound_event_one_shot("event:/sfx/misc/cheers");
  show(the_chef(), spr_player_smirk);
  go_on(all_cheer, 100);
}

void obj_johnresurrection::cheer() {
  if (!wait_on(frames_left_)) is_over_ = true;
}

void obj_johnresurrection::draw_screen() {
  for (const auto& [colour, share] : {std::pair(black, fade_), std::pair(white, whitefade_)}) {
    draw::pen = {.colour = colour, .alpha = std::min(share, 1.0)};
    draw::rectangle(0, 0, draw::width(), draw::height());
  }
  draw::pen = {};
}
