/*
 * Plays the final beating as a first half that climbs from the roof by its own speed, and a second
 * that hangs still while the sky layers move past. The end of each animation lands a blow, brings
 * on the next pair of pictures and freezes it for a short tremble, after which step() lets it run
 * again. In the sky a chain of alarms, each but the last setting the next, moves stage, tower and
 * music along until the room changes.
 */
#include "bosses/final/finale.h"

#include "bosses/fight/boss_effects.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "presentation/watchers/draw_controller.h"
#include "sprites.h"

DEFINE_KIND(obj_zadivadaz_finalecutscene)

// The pictures of the two fighters, a pair for each blow. After the last pair they come back in reverse order,
// mirrored.
static constexpr struct {
  Sprite keeper, chef;
} blow_pictures[] = {
    {spr_zadivadaz_beatdown1, spr_zadivadaz_cook1},       {spr_zadivadaz_beatdown2, spr_zadivadaz_cook2},
    {spr_zadivadaz_beatdown3, spr_zadivadaz_cook3},       {spr_zadivadaz_beatdown4, spr_zadivadaz_cook4},
    {spr_zadivadaz_beatdown5, spr_zadivadaz_cook5},       {spr_zadivadaz_beatdown6, spr_zadivadaz_cook6},
    {spr_zadivadaz_beatdown7, spr_zadivadaz_cook7},       {spr_zadivadaz_beatdown8, spr_zadivadaz_cook8},
    {spr_zadivadaz_beatdown9, spr_zadivadaz_cook9},       {spr_zadivadaz_beatdown10, spr_zadivadaz_cook10},
    {spr_zadivadaz_beatdown11, spr_zadivadaz_cook11},     {spr_zadivadaz_beatdown12, spr_zadivadaz_cook12},
    {spr_zadivadaz_beatdown13, spr_zadivadaz_cook13},     {spr_zadivadaz_beatdown14, spr_zadivadaz_cook14},
    {spr_zadivadaz_beatdown15, spr_zadivadaz_cook15}};

// The rooms that follow the one with the roof
static constexpr std::string_view room_in_sky = "boss_zerodizazfinale", room_in_ruins = "boss_zerodizazhub";

// `in_rise`, `in_fall`: pixels a frame that the layer moves down while the two rise, and while they fall
static constexpr struct {
  const char* layer;
  double in_rise, in_fall;
} skies[] = {{"Backgrounds_sky4", 1.8, -8}, {"Backgrounds_sky5", 1.7, -9}, {"Backgrounds_sky3", 1.9, -10}};

// Over the roof no alarm is set, and the height reached ends that half. In the sky the alarms
// follow each other after 250, 100, 200, 200 and 120 frames, 870 in all.
void obj_zadivadaz_finalecutscene::create() {
  depth = -21;  // in front of its own bursts
  if (current_room() == room_in_sky) {
    stage = in_sky;
    pace = 2;
    alarms[blows_end] = 250;
    for (const auto& sky : skies) layer(sky.layer).vspeed = sky.in_rise;
  }
  show_blow();
  frame_speed = pace;
}

// A tremble ends the step early, so the two neither rise nor turn over until hitLag has run out.
// The next step takes back the shake and restores the speed that animation_end() set to 0.
void obj_zadivadaz_finalecutscene::step() {
  if (stage == falls) return fall();
  if (hitLag > 0) return tremble();
  shaken = {};
  frame_speed = pace;
  if (stage == turns_over) turn_over();
  if (stage == over_roof) rise_from_roof();
}

void obj_zadivadaz_finalecutscene::tremble() {
  --hitLag;
  shaken.x = chance_of_looks.whole(-4, 4);
  shaken.y = chance_of_looks.whole(-4, 4);
}

// vsp starts at 10 and loses 0.1 a step, so y stands still for about 100 steps, not counting those
// spent trembling.
void obj_zadivadaz_finalecutscene::rise_from_roof() {
  vsp = Approach(vsp, -10, 0.1);
  if (vsp < 0) y += vsp;
}

// ---- Blows -------------------------------------------------------------------------------------

void obj_zadivadaz_finalecutscene::show_blow() {
  // The chef has no frame of his own: draw() uses the keeper's for both, so the drawings of a pair
  // must match.
  show(blow_pictures[blow].keeper);
  chef = blow_pictures[blow].chef;
}

void obj_zadivadaz_finalecutscene::next_blow() {
  constexpr int last = std::size(blow_pictures) - 1;
  const bool forwards = scale_x > 0;
  blow += forwards ? 1 : -1;
  // The sign of scale_x is also the direction through the table. With 15 pairs, a step forwards
  // from 14 gives 15, so the pictures flip and go on at 13. A step back from 0 gives -1, and they
  // flip again at 0.
  if (blow < 0 || blow > last) {
    scale_x = -scale_x;
    blow = forwards ? last - 1 : 0;  // the first pair shows twice, once mirrored
  }
  show_blow();
}

void obj_zadivadaz_finalecutscene::animation_end() {
  if (stage == falls) return;
  const double fastest = stage == over_roof ? 2 : 4;
  // Over the roof, 15 blows bring the pace from 0.5 to 2. In the sky, 20 blows bring it from 2 to
  // 4.
  pace = std::min(pace + 0.1, fastest);
  const bool has_left_roof = stage == over_roof && y < -200;
  if (has_left_roof) fade_to(room_named(room_in_sky), "B");
  frame = frames() - 1;  // for the copies that the blow leaves behind
  // Must come before next_blow(), which changes the picture and may flip scale_x, or the copies
  // would show the wrong blow.
  strike();
  next_blow();
  frame_speed = 0;
  hitLag = 5;
}

void obj_zadivadaz_finalecutscene::strike() {
  show_blow_burst({x, y}, /*pace=*/0.6, /*depth=*/-20);
  for (Sprite piece : {spr_boss_hit_debris, spr_boss_hit_debris, spr_metaldebris})
    create_debris(x, y, piece).vsp = -chance_of_looks.whole(8, 11);
  const int aside = chance_of_looks.whole(-40, 40), below = chance_of_looks.whole(-40, 40);
  make<obj_parryeffect>(x + aside, y + below);
  scatter_copies(*this, scale_x, first<obj_player1>());
  sound_event_one_shot_3d("event:/sfx/zadivadaz/beatdown", x, y);
}

// ---- The fall ----------------------------------------------------------------------------------

// Values of the music's parameter "state", which is 0 when the two turn over
enum FinaleMusic { with_tower = 1, with_close_up, from_afar, with_explosion };

static void go_on_with_music(const HeldSound& sound, FinaleMusic part) {
  sound_event_instance_set_parameter(sound.event, "state", part);
}

void obj_zadivadaz_finalecutscene::alarm(int which) {
  switch (which) {
    case blows_end:
      alarms[shows_tower] = 100;
      stage = turns_over;
      // The rise stops at once. fall() then starts from 0 and needs about 80 steps to bring the
      // first layer to -8.
      for (const auto& sky : skies) layer(sky.layer).vspeed = 0;
      return;
    case shows_tower:
      alarms[comes_close] = 200;
      show_tower(true);
      go_on_with_music(snd, with_tower);
      return;
    case comes_close:
      alarms[shows_tower_again] = 200;
      show_tower(false);
      sprite = bg_piledrivercloseshot;
      chef = spr_zadivadaz_cookclose;
      x = y = 0;
      frame_speed = 1;
      go_on_with_music(snd, with_close_up);
      return;
    case shows_tower_again:
      alarms[hits_roof] = 120;
      show_tower(true);
      sprite = chef = {};  // the meteor's layer shows the two from afar
      go_on_with_music(snd, from_afar);
      return;
    case hits_roof: return leave_sky();
  }
}

void obj_zadivadaz_finalecutscene::turn_over() {
  sound_event_instance_play(snd.event);
  stage = falls;
  // The blows may have ended while mirrored, and the close-up keeps this value too.
  scale_x = 1;
  show(spr_zadivadaz_piledriverfinal);
  chef = spr_zadivadaz_cookfalls;
  frame_speed = 0.35;
}

void obj_zadivadaz_finalecutscene::fall() {
  if (frame_speed < 0.6) frame_speed += 0.01;
  for (const auto& sky : skies) layer(sky.layer).vspeed = Approach(layer(sky.layer).vspeed, sky.in_fall, 0.1);
}

void obj_zadivadaz_finalecutscene::show_tower(bool shown) const {
  for (const char* part : {"Backgrounds_tower1", "Backgrounds_tower2", "Backgrounds_tower3", "Backgrounds_tower4",
                           "Backgrounds_tower5", "Backgrounds_towermeteor"})
    layer(part).visible = shown;
  // At 0.3 the meteor moves down about 60 pixels in the 200 frames of the first showing. It halts
  // while hidden, and so goes on from the same place.
  layer("Backgrounds_towermeteor").vspeed = shown ? 0.3 : 0;
}

void obj_zadivadaz_finalecutscene::leave_sky() {
  auto& white = make<obj_zadivadaz_whitefade>(0, 0);
  white.persistent = true;
  white.whitefade = 1.3;
  white.deccel = 0.005;
  go_on_with_music(snd, with_explosion);
  sound_event_one_shot("event:/sfx/zadivadaz/finaleexplosion");
  const Room ruins = room_named(room_in_ruins);
  aim_players(ruins, "B");
  scr_room_goto(ruins);
}

void obj_zadivadaz_finalecutscene::draw() {
  if (sprite) {
    draw::Look look{.scale_x = scale_x};
    draw::sprite(sprite, frame, x + shaken.x, y + shaken.y, look);
    if (const auto* player = first<obj_player1>())
      look.effect = clothes(player->spr_palette, player->paletteselect, global.palettetexture);
    draw::sprite(in_his_looks(chef), frame, x + shaken.x, y + shaken.y, look);
  }
  // The stage is tested first, so the layer is not looked up over the roof. One layer answers for
  // all, since show_tower() switches them together.
  const bool tower_shows = stage != over_roof && layer("Backgrounds_tower4").visible;
  if (tower_shows) draw_room_borders();  // which this room otherwise does without (room_facts.cpp)
}
