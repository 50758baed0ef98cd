#include "bosses/final/finale.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "presentation/draw_controller.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_zadivadaz_finalecutscene)

// Fifteen recipes of a very thorough cook. Each takes two blows, and there is time for four before the roof is too far
// below.
static constexpr struct {
  Sprite keeper, cook;
} recipes[] = {
    {spr_zadivadaz_beatdown1, spr_zadivadaz_cook1},
    {spr_zadivadaz_beatdown2, spr_zadivadaz_cook2},
    {spr_zadivadaz_beatdown3, spr_zadivadaz_cook3},
    {spr_zadivadaz_beatdown4, spr_zadivadaz_cook4},
    {spr_zadivadaz_beatdown5, spr_zadivadaz_cook5},
    {spr_zadivadaz_beatdown6, spr_zadivadaz_cook6},
    {spr_zadivadaz_beatdown7, spr_zadivadaz_cook7},
    {spr_zadivadaz_beatdown8, spr_zadivadaz_cook8},
    {spr_zadivadaz_beatdown9, spr_zadivadaz_cook9},
    {spr_zadivadaz_beatdown10, spr_zadivadaz_cook10},
    {spr_zadivadaz_beatdown11, spr_zadivadaz_cook11},
    {spr_zadivadaz_beatdown12, spr_zadivadaz_cook12},
    {spr_zadivadaz_beatdown13, spr_zadivadaz_cook13},
    {spr_zadivadaz_beatdown14, spr_zadivadaz_cook14},
    {spr_zadivadaz_beatdown15, spr_zadivadaz_cook15}};
static constexpr int blows_each = 2, on_roof = 4;

static constexpr int close_for = 200, crash_after = 120, clock_y = 150;  // where they hit the tower, in its picture
static constexpr const char* skies[] = {"Backgrounds_sky4", "Backgrounds_sky5", "Backgrounds_sky3"};
static constexpr struct {
  const char* layer;
  double near;  // the nearer, the faster it comes up
} land[] = {{"Backgrounds_tower1", 0.5}, {"Backgrounds_tower2", 0.7}, {"Backgrounds_tower3", 1},
            {"Backgrounds_tower4", 1},   {"Backgrounds_tower5", 1.3}};

void obj_zadivadaz_finalecutscene::create() {
  depth = -20;
  in_sky_ = current_room() == "boss_zerodizazfinale";
  if (in_sky_) {
    blows_ = blows_each * on_roof;
    alarms[turns_over] = 250;
    constexpr double speeds[] = {1.8, 1.7, 1.9};
    for (int i = 0; i < 3; ++i) layer(skies[i]).vspeed = speeds[i];
  }
  go_on_cooking();
}

void obj_zadivadaz_finalecutscene::step() {
  if (falls_) return fall();
  if (!in_sky_) {
    vsp_ = Approach(vsp_, -10, 0.1);
    y += std::min(vsp_, 0.0);
  }
  if (hitLag_ > 0) {
    shaken_.x = chance_of_looks.whole(-4, 4);
    shaken_.y = chance_of_looks.whole(-4, 4);
    if (--hitLag_ > 0) return;
    shaken_ = {};
    go_on_cooking();
  }
  if (superslam_) turn_over();
}

// ---- Blows -------------------------------------------------------------------------------------

void obj_zadivadaz_finalecutscene::go_on_cooking() {
  const auto& recipe = recipes[std::min<int>(blows_ / blows_each, std::size(recipes) - 1)];
  sprite = recipe.keeper;
  cook_ = recipe.cook;
  frame = 0;
  frame_speed = 0.35 + blows_ * 0.034;
}

void obj_zadivadaz_finalecutscene::animation_end() {
  if (falls_) return;
  if (!in_sky_ && y < -200) leave_roof();
  frame = frames() - 1;
  frame_speed = 0;
  hitLag_ = 5;
  ++blows_;
  strike();
}

void obj_zadivadaz_finalecutscene::leave_roof() {
  for (auto& player : all<obj_player>()) {
    player.targetRoom = room_named("boss_zerodizazfinale");
    player.targetDoor = "B";
  }
  instance_create_unique<obj_fadeout>(0, 0);
}

// All that a blow throws up lies behind the two of them.
void obj_zadivadaz_finalecutscene::strike() {
  auto& bang = make<obj_explosioneffect>(x + 100, y + 10);
  bang.sprite = chance_of_looks.one_of({spr_explosioneffect_punch1, spr_explosioneffect_punch2,
                                        spr_explosioneffect_punch3, spr_explosioneffect_punch4});
  bang.frame_speed = 1.2;
  bang.depth = depth + 1;
  for (const int side : {-1, 1, 1}) {
    auto& piece = create_debris(x + 230 * side, y + 110, spr_boss_hit_debris);
    piece.hsp = side * chance_of_looks.real(0, 3);
    piece.vsp = -chance_of_looks.whole(8, 11);
  }
  sound_event_one_shot_3d("event:/sfx/zadivadaz/beatdown", x, y);
}

// ---- Down --------------------------------------------------------------------------------------

static void finale_music(const HeldSound& sound, double state) {
  sound_event_instance_set_parameter(sound.event, "state", state);
}

void obj_zadivadaz_finalecutscene::alarm(int which) {
  switch (which) {
    case turns_over:
      superslam_ = true;
      for (const char* sky : skies) layer(sky).vspeed = 0;
      alarms[tower_passes] = 100;
      return;
    case tower_passes:
      show_tower(true);
      beyond_ = std::max({view.width - room_width(), view.height - room_height(), 0.0}) / 2;
      finale_music(snd_, 1);
      alarms[comes_close] = 200;
      return;
    case comes_close:
      show_tower(false);
      sprite = bg_piledrivercloseshot;
      cook_ = spr_zadivadaz_cookclose;
      frame_speed = 1;
      finale_music(snd_, 2);
      alarms[is_far] = close_for;
      return;
    case is_far:
      show_tower(true);
      sprite = spr_zadivadaz_piledriverfinal;
      cook_ = spr_zadivadaz_cookfalls;
      x = room_width() / 2;
      scale_x = scale_y = 0.25;
      for (const char* sky : skies) layer(sky).vspeed = 0;
      layer("Backgrounds_sky4").visible = false;
      layer("Backgrounds_towermeteor").visible = true;
      layer("Backgrounds_towermeteor").repeat_y = false;
      finale_music(snd_, 3);
      alarms[hits_roof] = crash_after;
      return;
    case hits_roof: return leave_sky();
  }
}

void obj_zadivadaz_finalecutscene::turn_over() {
  sound_event_instance_play(snd_.event);
  falls_ = true;
  sprite = spr_zadivadaz_piledriverfinal;
  cook_ = spr_zadivadaz_cookfalls;
  frame = 0;
  frame_speed = 0.35;
}

void obj_zadivadaz_finalecutscene::fall() {
  if (sprite == bg_piledrivercloseshot) return push_in();
  frame_speed = std::min(frame_speed + 0.01, 0.6);
  if (alarms[hits_roof].running()) {  // seen from the town: a spark first, and then they are there
    const double gone = 1 - alarms[hits_roof].left() / double(crash_after);
    y = clock_y - 180 * (1 - gone * gone);
    layer("Backgrounds_towermeteor").y += y - 300;
  } else {
    constexpr double speeds[] = {-8, -9, -10};
    for (int i = 0; i < 3; ++i) layer(skies[i]).vspeed = Approach(layer(skies[i]).vspeed, speeds[i], 0.1);
    y = Approach(y, 190, 1);
    land_below_ = Approach(land_below_, 300, 0.6);
    beyond_ = Approach(beyond_, 0, 2);
    for (const auto& part : land) layer(part.layer).y += part.near * land_below_;
  }
}

// From both faces to the eyes of him who is below
void obj_zadivadaz_finalecutscene::push_in() {
  const double gone = 1 - alarms[is_far].left() / double{close_for}, fills = std::max(view.width / 960, 1.0);
  scale_x = scale_y = fills * (1 + 0.8 * gone);
  x = room_width() / 2 - 300 * fills * gone;
  y = room_height() / 2 + 130 * fills * gone;
}

void obj_zadivadaz_finalecutscene::show_tower(bool shown) const {
  for (const auto& part : land) layer(part.layer).visible = shown, layer(part.layer).repeat_y = false;
}

void obj_zadivadaz_finalecutscene::leave_sky() {
  auto& white = make<obj_zadivadaz_whitefade>(0, 0);
  white.persistent = true;
  white.whitefade = 1.3;
  white.deccel = 0.005;
  finale_music(snd_, 4);
  sound_event_one_shot("event:/sfx/zadivadaz/finaleexplosion");
  for (auto& player : all<obj_player>()) player.targetRoom = room_named("boss_zerodizazhub"), player.targetDoor = "B";
  scr_room_goto(room_named("boss_zerodizazhub"));
}

void obj_zadivadaz_finalecutscene::draw() {
  draw::Look look{.scale_x = scale_x, .scale_y = scale_y};
  draw::sprite(sprite, frame, x + shaken_.x, y + shaken_.y, look);
  if (const auto* player = first<obj_player1>())
    look.effect = clothes(player->spr_palette, player->paletteselect, global.palettetexture);
  draw::sprite(in_his_looks(cook_), frame, x + shaken_.x, y + shaken_.y, look);
  if (!in_sky_ || layer(land[0].layer).visible) draw_room_borders(beyond_);  // the sky goes on, the land does not
}
