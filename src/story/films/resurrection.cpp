/*
 * Plays a cutscene as a chain of member functions: `step` calls the one in `state` once a frame,
 * and `go_on` names the next and sets its countdown. The states hold the order of events and move
 * the figures, while the figures look after their own dust, flashes and held pictures. The flag
 * read from the save in `create` splits the chain in `think`: without it the chef walks off, with
 * it the treasures start the long way through the pillar and the keeper. Both ways meet again in
 * `leave`, which fades to the next room.
 */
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
DEFINE_KIND(obj_johnresurrection_pillar)

static constexpr double usual_speed = 0.35, walking_speed = 0.5;  // pictures of an animation a frame

// Called from `animation_end`, so that an animation plays once and then stands still. Whoever
// shows another picture afterwards must set `frame_speed` again, as `strike` and `be_quiet` do.
static void stay_on_last_frame(Instance& who) {
  who.frame = who.frames() - 1;
  who.frame_speed = 0;
}

// ---- The figures -------------------------------------------------------------------------------

struct obj_johnresurrection_vavazuz : Instance {  // the chef
  KIND(obj_johnresurrection_vavazuz, Instance)
  double hsp = 0, vsp = 0;  // of his hop

  obj_johnresurrection_vavazuz() {
    sprite = spr_player_idle;
    frame_speed = usual_speed;
    depth = -10;
  }
  void step() override;
  void draw() override;
  void walk();
  void hop();

 private:
  int steppy = 1;  // frames until his next step raises dust
};
DEFINE_KIND(obj_johnresurrection_vavazuz)

void obj_johnresurrection_vavazuz::step() {
  // Dust belongs to the walking picture alone. The countdown rests while he stands, and gives a
  // puff every 8 frames while he walks.
  if (sprite != spr_player_move) return;
  if (still_waits(steppy)) return;
  steppy = 8;
  create_particle(x, y + feet_below, Puff::step);
}
void obj_johnresurrection_vavazuz::draw() {
  // Needs an `obj_player1` in the room, even though the players are parked: the chef borrows that
  // player's likeness, palette and pattern.
  const auto& player = *first<obj_player1>();
  draw::sprite(
      player.likeness(sprite), frame, x, y,
      {.scale_x = scale_x, .effect = clothes(player.spr_palette, player.paletteselect, global.palettetexture)});
  // Drawn after him, so that it covers him. With `view.x` at -100 the rectangle is 100 wide and
  // ends exactly at the room's left edge, 0.
  if (view.x >= 0) return;
  draw::pen.colour = black;  // hide him left of the room, where he comes from
  draw::rectangle(view.x, view.y, -view.x, view.height);
}
void obj_johnresurrection_vavazuz::walk() {
  sprite = spr_player_move;
  frame_speed = walking_speed;
}
// Called once a frame while treasures are thrown. From the -4 and -5 of `burst_with_treasures` he
// rises 22.5 pixels, is back on the ground after 19 frames, and slides 78 pixels to the left
// within 40. `vsp` keeps growing on the ground, but the limit at `start_y` holds him there.
void obj_johnresurrection_vavazuz::hop() {
  hsp = Approach(hsp, 0, 0.1);
  vsp += 0.5;
  x += hsp;
  y = std::min(y + vsp, start_y);
}

struct obj_johnresurrection_divovu : Instance {  // the janitor
  KIND(obj_johnresurrection_divovu, Instance)
  obj_johnresurrection_divovu() {
    sprite = spr_johnresurrection_divovu;
    frame_speed = usual_speed;
  }
};
DEFINE_KIND(obj_johnresurrection_divovu)

struct obj_johnresurrection_zadivadaz : Instance {  // the keeper of the clock
  KIND(obj_johnresurrection_zadivadaz, Instance)
  double hsp = 0, vsp = 0;  // of his fall
  obj_johnresurrection_zadivadaz() {
    sprite = spr_zadivadaz_phase3_intro1;  // he lies where he has fallen
    frame_speed = usual_speed;
  }
  void animation_end() override {
    // Only the getting up is held. The lying picture before it repeats until `wake_keeper`
    // replaces it.
    if (sprite == spr_zadivadaz_phase3_intro2) stay_on_last_frame(*this);
  }
};
DEFINE_KIND(obj_johnresurrection_zadivadaz)

obj_johnresurrection_pillar::obj_johnresurrection_pillar() {
  sprite = spr_johnresurrection_pillar;
  frame_speed = usual_speed;
  depth = -20;
}
void obj_johnresurrection_pillar::step() { fade = Approach(fade, 0, 0.1); }
void obj_johnresurrection_pillar::animation_end() {
  if (sprite == spr_johnresurrected_pillar4) stay_on_last_frame(*this);
}
void obj_johnresurrection_pillar::draw() {
  // The darkness comes before the pillar, so the pillar stays visible on it. At depth -20 it also
  // covers the chef at -10 and the treasures at -5.
  draw::cover_view(black, blackfade);
  draw::sprite(sprite, frame, x, y);
  draw::sprite(sprite, frame, x, y, {.alpha = std::min(fade, 1.0), .effect = draw::flat(white)});
}
void obj_johnresurrection_pillar::take_treasure() {
  // At 0.1 a frame the pillar stays wholly white for about 6 frames and has its own colours back
  // after 16. `draw` limits the alpha to 1.
  fade = 1.6;
  blackfade += 1 / 18.0;  // the room is black before the last treasures arrive
}

// A treasure on its way from the chef to the pillar
struct obj_johnresurrection_treasure : Instance {
  KIND(obj_johnresurrection_treasure, Instance)
  TOUCHES(obj_johnresurrection_pillar)
  double hsp = 0, vsp = 0, vsp_max = 16;
  int dir = 1;  // 1: it sets out downwards, and its way bends upwards. -1: the other way round

  obj_johnresurrection_treasure() {
    sprite = spr_treasure1;
    frame_speed = 0;
    depth = -5;
  }
  void step() override;
  void touch(obj_johnresurrection_pillar& pillar);
};
DEFINE_KIND(obj_johnresurrection_treasure)

void obj_johnresurrection_treasure::step() {
  const auto* pillar = first<obj_johnresurrection_pillar>();
  if (!pillar || outside_room(600)) return remove(*this);
  x = Approach(x, pillar->x, hsp);
  y += vsp;
  vsp = Approach(vsp, vsp_max * -dir, 0.5);
  hsp = Approach(hsp, 7, 0.5);
}
void obj_johnresurrection_treasure::touch(obj_johnresurrection_pillar& pillar) {
  pillar.take_treasure();
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
  // Gone after the first touch, so each treasure darkens the room only once.
  remove(*this);
}

// ---- The scene ---------------------------------------------------------------------------------

void start_Johnresurrectionroom() { app::set_caption(lang_get_value("caption_johnresurrection")); }

void obj_johnresurrection::create() {
  Ini& save = savesystem().ini_str;
  // A single level without its flag makes this false, and the chef then leaves without reviving
  // anything.
  treasure = std::ranges::all_of(tower_levels, [&](const char* level) { return save.flag("Treasure", level); });
  save.set("Game", "dara", treasure);  // the pillar's name. Written to the disk together with the judgement
  global.johnresurrection = treasure;
  if (treasure) notification_push(Notice::all_treasures_shown, {});
}

// These four take their figure for granted, so each must stand in the room. The keeper is removed
// in `let_keeper_glint`, and no state after that may ask for him.
static auto& the_chef() { return *first<obj_johnresurrection_vavazuz>(); }
static auto& the_janitor() { return *first<obj_johnresurrection_divovu>(); }
static auto& the_keeper() { return *first<obj_johnresurrection_zadivadaz>(); }
static auto& the_pillar() { return *first<obj_johnresurrection_pillar>(); }

void obj_johnresurrection::step() {
  park_players();
  // Fades before the state runs, so a state that sets `whitefade` gets its full value drawn in the
  // same frame.
  whitefade = Approach(whitefade, 0, 0.1);
  (this->*state)();
}

// The next state first runs in the next frame. Without a second argument the countdown is 0, which
// suits states that wait for a position or a picture instead.
void obj_johnresurrection::go_on(State next, int frames) {
  state = next;
  cutscenebuffer = frames;
}

void obj_johnresurrection::walk_up() {
  auto& chef = the_chef();
  chef.walk();
  const double before_janitor = the_janitor().x - 100;
  chef.x = Approach(chef.x, before_janitor, 5);
  // An exact comparison works because `Approach` ends on the target itself. With the janitor at
  // 500 he stops at 400.
  if (chef.x != before_janitor) return;
  chef.frame_speed = usual_speed;
  chef.show(spr_player_idle);
  go_on(&Self::think, 100);
}

void obj_johnresurrection::think() {
  if (still_waits(cutscenebuffer)) return;
  if (treasure) return burst_with_treasures();
  the_chef().show(spr_player_idlefrown);
  go_on(&Self::frown, 50);
}

void obj_johnresurrection::frown() {
  auto& chef = the_chef();
  // Set anew in each frame, so that the frown stays on its last picture instead of starting over.
  if (chef.at_last_frame()) chef.frame = chef.frames() - 1;
  if (!still_waits(cutscenebuffer)) go_on(&Self::go_away);
}

void obj_johnresurrection::go_away() {
  auto& chef = the_chef();
  chef.scale_x = -1;
  chef.walk();
  chef.x -= 5;
  if (chef.x < -200) go_on(&Self::leave);
}

// The treasures burst out of the chef, and throw him back.
void obj_johnresurrection::burst_with_treasures() {
  auto& chef = the_chef();
  chef.hsp = -4;
  chef.vsp = -5;
  chef.show(spr_player_bump);
  // The first treasure leaves here, more slowly than the rest, so `treasure_index` is already 1
  // when `throw_treasures` begins.
  throw_treasure(12);
  go_on(&Self::throw_treasures, 10);
}

void obj_johnresurrection::throw_treasures() {
  // Starts the sound, and starts it again if it ends while treasures are still being thrown.
  if (!sound_event_instance_is_playing(snd.event)) sound_event_instance_play(snd.event);
  the_chef().hop();
  if (still_waits(cutscenebuffer)) return;
  // Each picture of the sprite is one treasure, thrown once. The 60 frames let the last ones
  // finish their flight.
  if (treasure_index == spr_treasure1->frames) return go_on(&Self::revive_pillar, 60);
  throw_treasure(16);
  cutscenebuffer = 8;
}

// Throws the next treasure: upwards and downwards in turn.
void obj_johnresurrection::throw_treasure(double speed) {
  auto& thrown = make<obj_johnresurrection_treasure>(the_chef().x, the_chef().y);
  thrown.frame = treasure_index;
  ++treasure_index;
  thrown.dir = treasure_dir;
  thrown.vsp = speed * treasure_dir;
  thrown.vsp_max = speed;
  treasure_dir = -treasure_dir;
}

void obj_johnresurrection::revive_pillar() {
  if (still_waits(cutscenebuffer)) return;
  // At 0.1 a frame the screen stays wholly white for about 10 frames and clears over 10 more. The
  // new pictures and the end of the darkness are hidden behind it.
  whitefade = 2;
  the_pillar().blackfade = 0;
  the_janitor().show(spr_johnresurrected_divovu1);
  the_pillar().show(spr_johnresurrected_pillar2);
  the_chef().show(spr_player_idle);
  go_on(&Self::wake_keeper, 179);
}

void obj_johnresurrection::wake_keeper() {
  if (still_waits(cutscenebuffer)) return;
  auto& keeper = the_keeper();
  keeper.scale_x = -keeper.scale_x;
  constexpr int straightens = 15;  // the picture in which he begins to stand up
  keeper.show(spr_zadivadaz_phase3_intro2);
  keeper.frame = straightens;
  go_on(&Self::let_keeper_get_up, 190);
}

void obj_johnresurrection::let_keeper_get_up() {
  if (still_waits(cutscenebuffer)) return;
  the_pillar().show(spr_johnresurrected_pillar3);
  the_pillar().hsp = 6;
  go_on(&Self::wind_up);
}

// The pillar turns, faster each time, until it strikes.
void obj_johnresurrection::wind_up() {
  auto& pillar = the_pillar();
  // Starting at 6 and losing 0.2 a frame, the pillar slides 93 pixels in 30 frames.
  pillar.x += pillar.hsp;
  pillar.hsp = Approach(pillar.hsp, 0, 0.2);
  // A slow picture lasts several frames, about three at 0.35. Only the first frame of the last
  // picture counts, or one turn would speed the pillar up repeatedly.
  const bool was_counted = shot;
  shot = pillar.at_last_frame();
  if (!shot || was_counted) return;
  pillar.frame_speed += 0.1;
  // From 0.35 in steps of 0.1 this is passed at 2.05, after 17 counted turns.
  if (pillar.frame_speed <= 2) return;
  pillar.frame_speed = usual_speed;
  pillar.show(spr_johnresurrected_pillar4);
  go_on(&Self::strike);
}

// Debris and an explosion where the pillar hits the keeper
static void show_blow(const Instance& keeper) {
  for (int i = 0; i < 8; ++i) {
    const int speed = chance_of_looks.whole(5, 11);
    const Sprite look = i < 3 ? spr_johnresurrection_debris1 : spr_johnresurrection_debris2;
    create_debris(keeper.x, keeper.y, look).vsp = -speed;
  }
  make<obj_explosioneffect>(keeper.x, keeper.y).sprite = spr_bombexplosion;
}

void obj_johnresurrection::strike() {
  constexpr int hits = 3;  // the picture in which the pillar hits the keeper
  // Not an equality, so the blow still lands if the animation steps over that picture.
  if (the_pillar().picture() < hits) return;
  auto& keeper = the_keeper();
  // Before the keeper is moved, so that the debris flies from where he stood.
  show_blow(keeper);
  keeper.show(spr_zadivadaz_phase3stunned);
  // His getting up ended with a speed of 0, which would freeze this picture and later the glint.
  keeper.frame_speed = usual_speed;
  keeper.x = the_pillar().x + 64;
  keeper.y = the_pillar().y - 128;
  keeper.depth = 0;
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", keeper.x, keeper.y);
  shake(5, 5);
  go_on(&Self::let_keeper_fly);
}

void obj_johnresurrection::let_keeper_fly() {
  auto& keeper = the_keeper();
  constexpr double turns_at = -400, falls_from = -40;  // above the room
  keeper.y -= 20;
  // Well above the room he is out of sight, so the jump to -40 and the change to the dark picture
  // go unseen.
  if (keeper.y >= turns_at) return;
  keeper.y = falls_from;
  keeper.vsp = 0;
  keeper.hsp = 8;
  keeper.show(spr_johnresurrected_zadivadazdark);
  go_on(&Self::let_keeper_fall);
}

// The keeper falls far away, and becomes ever smaller.
void obj_johnresurrection::let_keeper_fall() {
  auto& keeper = the_keeper();
  // Here a positive `hsp` leads to the left: from 8 down to 0 he drifts 324 pixels in 80 frames.
  keeper.x -= keeper.hsp;
  keeper.y += keeper.vsp;
  keeper.hsp = Approach(keeper.hsp, 0, 0.1);
  if (keeper.vsp < 10) keeper.vsp += 0.1;
  keeper.angle += 10;
  // Both scales follow `scale_y`, which also ends the mirroring from `wake_keeper`. From 1 he
  // shrinks to nothing in about 25 frames, unless he reaches 120 pixels below the middle of the
  // room first.
  if (keeper.y > 100) keeper.scale_x = keeper.scale_y = keeper.scale_y - 0.04;
  if (keeper.scale_y > 0 && keeper.y < room_height() / 2 + 120) return;
  sound_event_one_shot("event:/sfx/ending/star");
  // The same instance now shows the glint, which would be invisible at a scale of 0.
  keeper.scale_x = keeper.scale_y = 1;
  keeper.angle = 0;
  keeper.show(spr_glint);
  go_on(&Self::let_keeper_glint);
}

void obj_johnresurrection::let_keeper_glint() {
  if (!the_keeper().at_last_frame()) return;
  remove(the_keeper());
  go_on(&Self::be_quiet, 50);
}

void obj_johnresurrection::be_quiet() {
  if (still_waits(cutscenebuffer)) return;
  the_pillar().show(spr_johnresurrected_pillar2);
  // The strike ended with the pillar held at speed 0, so it has to be set moving again.
  the_pillar().frame_speed = usual_speed;
  the_janitor().show(spr_johnresurrected_divovu2);
  sound_event_one_shot("event:/sfx/misc/cheers");
  the_chef().show(spr_player_smirk);
  go_on(&Self::cheer, 100);
}

void obj_johnresurrection::cheer() {
  if (!still_waits(cutscenebuffer)) go_on(&Self::leave);
}

void obj_johnresurrection::leave() {
  // The picture takes 100 frames to turn black, and the change of room waits for that.
  fade = Approach(fade, 1, 0.01);
  if (reached(fade, 1)) fade_to(room_named("Creditsroom"), "A");
}

void obj_johnresurrection::draw_screen() {
  draw::cover_screen(black, fade);
  draw::cover_screen(white, whitefade);
}
