// The scenes of the copy's fight: its entrance, and how the second phase and the chase begin.

#include "bosses/copy/chase.h"
#include "bosses/copy/fakepep.h"
#include "bosses/fight/health_cards.h"
#include "frame/utilities.h"
#include "level/objects/hazards/junk.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- The entrance ------------------------------------------------------------------------------

static void notice_chef(obj_fakepepboss& copy) {
  repeat_last(copy);
  copy.hold_players(spr_player_gnomecutscene1);
  if (copy.introbuffer > 0) return;
  copy.show(spr_fakevavazuz_intro2);
  copy.introbuffer = 70;
  copy.hold_players(spr_player_gnomecutscene2);
}

static void stare(obj_fakepepboss& copy) {
  repeat_last(copy);
  if (copy.introbuffer > 0) return;
  copy.show(spr_fakevavazuz_intro3);
  copy.introbuffer = 130;
  sound_event_one_shot_3d("event:/sfx/voice/fakepepscream", copy.x, copy.y);
  sound_event_one_shot_3d("event:/sfx/pep/screamboss", copy.target().x, copy.target().y);
  copy.hold_players(spr_player_gnomecutscene3);
}

static void scream(obj_fakepepboss& copy) {
  constexpr int screams = 4;  // drawings that repeat
  repeat_last(copy, screams);
  if (copy.introbuffer <= 0) copy.show(spr_fakevavazuz_intro4);
}

static void show_where_to_grab(obj_fakepepboss& copy) {
  auto& marker = make<obj_grabmarker>(copy.x, copy.y);
  marker.ID = copy;
  marker.offset = {-12, -55};
  marker.while_it_walks = true;
}

// The copy notices the chef, stares at him, and screams. The chef screams back.
void obj_fakepepboss::arenaintro() {
  if (introbuffer > 0) --introbuffer;
  if (sprite == spr_fakevavazuz_intro1) return notice_chef(*this);
  hold_players();
  if (sprite == spr_fakevavazuz_intro2) return stare(*this);
  if (sprite == spr_fakevavazuz_intro3) return scream(*this);
  const bool has_calmed_down = at_last_frame();
  if (!has_calmed_down) return;
  state = states::walk;
  show_where_to_grab(*this);
  begin_fight(spr_player_screamtransition);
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
  constexpr bool into_next_room = true;
  for (auto& card : all<obj_hppickup>()) card.scr_collect_hat(into_next_room);
  copy.set_backdrop("Backgrounds_Ring", bg_fakepep_chase);
}

void obj_fakepepboss::change_phase() {
  const bool has_risen_again = formed;
  if (phase == 2) begin_chase(*this);
  else if (has_risen_again) begin_second_phase(*this);
}
