// The scenes of the copy's fight: how it enters, how the second phase begins, and how the chase does.

#include "bosses/copy/chase.h"
#include "bosses/copy/fakepep.h"
#include "bosses/floor/cards.h"
#include "frame/utilities.h"
#include "level/objects/hazards/junk.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- The entrance ------------------------------------------------------------------------------

// The copy notices the chef, and screams. The chef screams back.
void obj_fakepepboss::arenaintro() {
  if (introbuffer > 0) --introbuffer;
  if (sprite == spr_fakevavazuz_intro1) {
    repeat_last(*this);
    hold_players(spr_player_gnomecutscene1);
    if (introbuffer > 0) return;
    show(spr_fakevavazuz_intro2);
    introbuffer = 70;
    return hold_players(spr_player_gnomecutscene2);
  }
  hold_players();
  if (sprite == spr_fakevavazuz_intro2) {
    repeat_last(*this);
    if (introbuffer > 0) return;
    show(spr_fakevavazuz_intro3);
    introbuffer = 130;
    sound_event_one_shot_3d("event:/sfx/voice/fakepepscream", x, y);
    sound_event_one_shot_3d("event:/sfx/pep/screamboss", target().x, target().y);
    return hold_players(spr_player_gnomecutscene3);
  }
  if (sprite == spr_fakevavazuz_intro3) {
    repeat_last(*this, 4);
    if (introbuffer <= 0) show(spr_fakevavazuz_intro4);
  } else if (at_last_frame()) {
    state = states::walk;
    auto& marker = make<obj_grabmarker>(x, y);
    marker.ID = this;
    marker.offset = {-12, -55};
    marker.while_it_walks = true;
    begin_fight(spr_player_screamtransition);
  }
}

// ---- The next phase ----------------------------------------------------------------------------

static void begin_second_phase(obj_fakepepboss& copy) {
  create_heatattack_afterimage(copy.x, copy.y, copy.sprite, copy.frame, copy.scale_x);
  shake(3, 5);
  copy.start_phase(2);
  sound_event_one_shot_3d("event:/sfx/enemies/kill", copy.x, copy.y);
  copy.set_backdrop("Backgrounds_2", bg_fakepep_phase2);
}

// The copy vanishes, a wall breaks, and a giant head waits behind it.
static void begin_chase(obj_fakepepboss& copy) {
  sound_event_one_shot("event:/sfx/fakepep/chasebegin");
  create_particle(copy.x, copy.y, Puff::poof);
  copy.phase = 3;
  copy.visible = false;
  copy.state = states::actor;
  copy.hsp = 0;
  if (!exists<obj_fakepepsolid>()) return remove(copy);  // without that wall the fight is won
  destroy_all<obj_fakepepsolid>();
  for (auto& card : all<obj_hppickup>()) {
    scr_collect_hat(card, true);
    remove(card);
  }
  copy.set_backdrop("Backgrounds_Ring", bg_fakepep_chase);
}

void obj_fakepepboss::change_phase() {
  const bool has_risen_again = formed_;
  if (phase > 1) begin_chase(*this);
  else if (has_risen_again) begin_second_phase(*this);
}
