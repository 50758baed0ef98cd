#include "bosses/final/finale.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_zadivadaz_finalecutscene)

// Fifteen poses of a very thorough cook
static constexpr Sprite poses[] = {
    spr_zadivadaz_beatdown1,  spr_zadivadaz_beatdown2,  spr_zadivadaz_beatdown3,  spr_zadivadaz_beatdown4,
    spr_zadivadaz_beatdown5,  spr_zadivadaz_beatdown6,  spr_zadivadaz_beatdown7,  spr_zadivadaz_beatdown8,
    spr_zadivadaz_beatdown9,  spr_zadivadaz_beatdown10, spr_zadivadaz_beatdown11, spr_zadivadaz_beatdown12,
    spr_zadivadaz_beatdown13, spr_zadivadaz_beatdown14, spr_zadivadaz_beatdown15};

static constexpr const char* skies[] = {"Backgrounds_sky4", "Backgrounds_sky5", "Backgrounds_sky3"};

void obj_zadivadaz_finalecutscene::create() {
  depth = -20;
  sprite = poses[0];
  in_sky_ = current_room() == "boss_zerodizazfinale";
  frame_speed = in_sky_ ? 2 : 0.5;
  if (!in_sky_) return;
  alarms[turns_over] = 250;
  constexpr double speeds[] = {1.8, 1.7, 1.9};
  for (int i = 0; i < 3; ++i) layer(skies[i]).vspeed = speeds[i];
}

void obj_zadivadaz_finalecutscene::step() {
  if (doing_ == trembles) {
    x = hitX_ + chance_of_looks.whole(-4, 4);
    y = hitY_ + chance_of_looks.whole(-4, 4);
    if (--hitLag_ > 0) return;
    x = hitX_;
    y = hitY_;
    doing_ = beats;
  }
  if (doing_ == falls) {
    constexpr double speeds[] = {-8, -9, -10};
    for (int i = 0; i < 3; ++i) layer(skies[i]).vspeed = Approach(layer(skies[i]).vspeed, speeds[i], 0.1);
    frame_speed = std::min(frame_speed + 0.01, piledrivershot_ ? 1 : 0.6);
    return;
  }
  if (superslam_) {
    sound_event_instance_play(snd_.event);
    doing_ = falls;
    sprite = spr_zadivadaz_piledriverfinal;
    frame = 0;
    frame_speed = 0.35;
    return;
  }
  if (in_sky_) return;
  vsp_ = Approach(vsp_, -10, 0.1);
  if (vsp_ < 0) y += vsp_;
}

// ---- Blows -------------------------------------------------------------------------------------

void obj_zadivadaz_finalecutscene::animation_end() {
  if (doing_ != beats) return;
  frame_speed = std::min(frame_speed + 0.1, in_sky_ ? 4.0 : 2.0);
  if (!in_sky_ && y < -200) leave_roof();
  beat();
  next_pose();
}

void obj_zadivadaz_finalecutscene::leave_roof() {
  for (auto& player : all<obj_player>()) {
    player.targetRoom = room_named("boss_zerodizazfinale");
    player.targetDoor = "B";
  }
  instance_create_unique<obj_fadeout>(0, 0);
}

void obj_zadivadaz_finalecutscene::beat() {
  doing_ = trembles;
  hitX_ = x;
  hitY_ = y;
  hitLag_ = 5;
  auto& bang = make<obj_explosioneffect>(x, y);
  bang.sprite = chance_of_looks.one_of({spr_explosioneffect_punch1, spr_explosioneffect_punch2,
                                        spr_explosioneffect_punch3, spr_explosioneffect_punch4});
  bang.frame_speed = 0.6;
  bang.depth = depth - 1;
  for (int i = 0; i < 3; ++i) create_debris(x, y, spr_boss_hit_debris).vsp = -chance_of_looks.whole(8, 11);
  make<obj_parryeffect>(x + chance_of_looks.whole(-40, 40), y + chance_of_looks.whole(-40, 40));
  for (int left = chance_of_looks.whole(4, 10); left > 0; --left) {
    auto& copy = create_blur_afterimage(x, y, sprite, frame, scale_x);
    copy.hsp = chance_of_looks.whole(5, 11) * chance_of_looks.one_of({-1, 1});
    copy.vsp = chance_of_looks.whole(5, 11) * chance_of_looks.one_of({-1, 1});
  }
  sound_event_one_shot_3d("event:/sfx/zadivadaz/beatdown", x, y);
}

// Through all of them to the right, and back to the left
void obj_zadivadaz_finalecutscene::next_pose() {
  const int way = scale_x > 0 ? 1 : -1, next = pose_ + way;
  if (next < 0 || next >= static_cast<int>(std::size(poses))) {
    scale_x = -scale_x;
    pose_ = next < 0 ? 0 : pose_ - 1;
  } else {
    pose_ = next;
  }
  sprite = poses[pose_];
  frame = 0;
}

// ---- Down --------------------------------------------------------------------------------------

void obj_zadivadaz_finalecutscene::show_tower(bool shown) const {
  for (const char* name : {"Backgrounds_tower1", "Backgrounds_tower2", "Backgrounds_tower3", "Backgrounds_tower4",
                           "Backgrounds_tower5", "Backgrounds_towermeteor"})
    layer(name).visible = shown;
  layer("Backgrounds_towermeteor").vspeed = shown ? 0.3 : 0;
}

static void finale_music(const HeldSound& sound, double state) {
  sound_event_instance_set_parameter(sound.event, "state", state);
}

void obj_zadivadaz_finalecutscene::alarm(int which) {
  if (which == turns_over) {
    superslam_ = true;
    for (const char* sky : skies) layer(sky).vspeed = 0;
    alarms[tower_passes] = 100;
  } else if (which == tower_passes) {
    show_tower(true);
    finale_music(snd_, piledrivershot_ ? 3 : 1);
    alarms[piledrivershot_ ? hits_roof : comes_close] = piledrivershot_ ? 120 : 200;
    if (piledrivershot_) sprite = spr_zadivadaz_piledriverfinal, x = room_width() / 2, y = room_height() / 2;
  } else if (which == comes_close) {
    show_tower(false);
    sprite = bg_piledrivercloseshot;
    x = y = 0;
    scale_x = 1;
    frame_speed = 1;
    piledrivershot_ = true;
    finale_music(snd_, 2);
    alarms[tower_passes] = 200;
  } else if (which == hits_roof) {
    auto& white = make<obj_zadivadaz_whitefade>(0, 0);
    white.persistent = true;
    white.whitefade = 1.3;
    white.deccel = 0.005;
    finale_music(snd_, 4);
    sound_event_one_shot("event:/sfx/zadivadaz/finaleexplosion");
    for (auto& player : all<obj_player>()) player.targetRoom = room_named("boss_zerodizazhub"), player.targetDoor = "B";
    scr_room_goto(room_named("boss_zerodizazhub"));
  }
}

void obj_zadivadaz_finalecutscene::draw() {
  const auto* player = first<obj_player1>();
  draw::sprite(sprite, frame, x, y, {.scale_x = scale_x, .scale_y = scale_y,
                                     .effect = clothes(spr_player_palette, player ? player->paletteselect : 1)});
}
