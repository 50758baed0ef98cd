#include "player/moveset/breakdance.h"

#include "frame/utilities.h"
#include "global.h"
#include "level/objects/piece.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_beatbox)

// While the taunt key is held, the player dances faster and faster, until a music box drops in.
void obj_player::breakdance_on() {
  const bool dances = key_taunt && !shotgunAnim && !global.pistol;
  breakdance_pressed = dances ? breakdance_pressed + 1 : 0;
  breakdance_speed = breakdance_pressed >= 10 ? Approach(breakdance_speed, 0.6, 0.005) : 0.25;
  const bool has_music = reached(breakdance_speed, 0.5);
  if (has_music) {
    --notecreate;
    if (!exists<obj_beatbox>()) {
      make<obj_genericpoofeffect>(x, y);
      make<obj_beatbox>(x, y);
    }
  }
  if (notecreate <= 0 && !shotgunAnim) {
    notecreate = 10;
    const Point place = somewhere_near(*this, 70);
    make<obj_notes>(place.x, place.y);
  }
}

void obj_beatbox::create() {
  sprite = spr_beatbox;
  frame_speed = 0.35;
  vsp = -11;
  snd_ = sound_event_create_instance("event:/sfx/misc/breakdancemusic");
  scr_event_soundeffect(snd_, x, y);
  sound_event_one_shot_3d("event:/sfx/misc/breakdance", x, y);
}
void obj_beatbox::step() {
  const auto* player = first<obj_player1>();
  const bool is_over = !player || player->sprite != player->spr_breakdance;
  if (is_over) {
    make<obj_genericpoofeffect>(x, y);
    return remove(*this);
  }
  scr_collide();
  sound_event_instance_set_3d_attributes(snd_, x, y);
}
