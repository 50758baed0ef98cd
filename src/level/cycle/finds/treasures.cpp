#include "level/cycle/finds/treasures.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/story_flags.h"
#include "presentation/hud/television.h"
#include "sprites.h"

DEFINE_KIND(HeldUp)
DEFINE_KIND(obj_treasure)
DEFINE_KIND(obj_giantkey)
DEFINE_KIND(obj_treasureshadow)
DEFINE_KIND(obj_hubtreasure)
DEFINE_KIND(FlagTreasure)
DEFINE_KIND(obj_papertreasure)
DEFINE_KIND(obj_burgertreasure)
DEFINE_KIND(obj_bottletreasure)
DEFINE_KIND(obj_hattreasure)
DEFINE_KIND(obj_gasolinetreasure)
DEFINE_KIND(obj_graffititreasure)
DEFINE_KIND(obj_beertreasure)

// ---- The pose ----------------------------------------------------------------------------------

void HeldUp::touched_by(obj_player& player) {
  if (got) return;
  got = true;
  playerid = player;
  player.state = states::gottreasure;
  player.hsp = player.vsp = player.movespeed = 0;
  depth = -20;
  alarms[pose_ends] = 150;
  found();
}

void HeldUp::end_step() {
  if (!got) return;
  if (!playerid || playerid->state != states::gottreasure) return destroy(*this);
  constexpr double above_player = 35;  // pixels
  x = playerid->x;
  y = playerid->y - above_player;
}

void HeldUp::end_pose() {
  if (playerid && playerid->state == states::gottreasure) set_free(*playerid);
  destroy(*this);
}

void HeldUp::room_end() {
  if (got) end_pose();
}

void HeldUp::draw() {
  constexpr double above_hat = 36;  // pixels by which a held find is drawn higher, to clear the player's tall hat
  const double drawn_y = y + (got ? -above_hat : Wave(-3, 3, 2, 0));
  draw::sprite(spr_treasureeffect, frame_clock.frame() / 4 % spr_treasureeffect->frames, x, drawn_y);
  draw::sprite(sprite, frame, x, drawn_y);
}

// ---- In levels ---------------------------------------------------------------------------------

obj_treasure::obj_treasure() {
  sprite = spr_treasure1;
  frame_speed = 0;
}

void obj_treasure::found() {
  global.treasure = true;
  sound_event_one_shot("event:/sfx/misc/foundtreasure");
  tv_shout(lang_get_value("shout_treasure"), 200);
}

// The treasure pays when the pose is over, not when it is taken.
void obj_treasure::destroyed() {
  if (!got || !global.treasure) return;  // the run has ended while the player held it
  if (global.saveroom.add(id())) pay_points(x, y, 3000, spr_bigcollect);
}

obj_giantkey::obj_giantkey() { sprite = spr_giantkey; }

void obj_giantkey::found() {
  global.giantkey = true;
  global.saveroom.add(id());
  sound_event_one_shot("event:/sfx/misc/secretfound");
  tv_shout(lang_get_value("shout_giantkey"), 200);
}

obj_treasureshadow::obj_treasureshadow() {
  sprite = spr_treasureshadow;
  depth = 10;
}

void obj_treasureshadow::end_step() {
  Instance* found = playerid ? nth(*playerid, 0) : nullptr;  // the first one of that kind
  const auto* player = found ? found->as<obj_player>() : nullptr;
  visible = player && takes_things(*player);
  if (!visible) return;
  x = player->x;
  if (player->grounded) y = player->box().bottom;
  scale_x = player->xscale * (player->grounded ? 1 : 0.6);  // narrower under a player in the air
}

// ---- In the tower ------------------------------------------------------------------------------

void obj_hubtreasure::touched_by(obj_player& player) {
  if (player.grounded && player.state != states::gotoplayer) HeldUp::touched_by(player);
}

void obj_hubtreasure::found() {
  if (spr_got) sprite = spr_got;
  sound_event_one_shot("event:/sfx/misc/foundtreasure");
  if (got_func) got_func();
}

// A find in the tower that is a step of a side story
struct SideStory {
  using Step = StoryFlag StoryGlobals::*;
  const Kind* kind = nullptr;
  Sprite sprite{}, held{};        // unset `held`: the player holds it up as it lies there
  Step tells = nullptr;           // the step that is done once the find is taken
  Step needs = nullptr;           // the step before it, without which the find is not there; unset: it is the first
  bool or_after_a_level = false;  // also there when the player comes from a rank screen
};
static constexpr SideStory side_stories[] = {
    {.kind = &obj_papertreasure::kind, .sprite = spr_papertreasure, .held = spr_papertreasure_got,
     .tells = &Global::papercutscene},
    {.kind = &obj_burgertreasure::kind, .sprite = spr_burgertreasure, .held = spr_burgertreasure_got,
     .tells = &Global::burgercutscene},
    {.kind = &obj_bottletreasure::kind, .sprite = spr_bottletreasure, .tells = &Global::bottlecutscene},
    {.kind = &obj_hattreasure::kind, .sprite = spr_hattreasure, .tells = &Global::hatcutscene2,
     .needs = &Global::hatcutscene1},
    {.kind = &obj_gasolinetreasure::kind, .sprite = spr_gasolinetreasure, .tells = &Global::gasolinecutscene,
     .needs = &Global::mansioncutscene, .or_after_a_level = true},
    {.kind = &obj_graffititreasure::kind, .sprite = spr_graffititreasure, .tells = &Global::graffiticutscene,
     .needs = &Global::streetcutscene, .or_after_a_level = true},
    {.kind = &obj_beertreasure::kind, .sprite = spr_beertreasure, .tells = &Global::beercutscene,
     .needs = &Global::pinballcutscene, .or_after_a_level = true},
};

static bool is_done(SideStory::Step step) { return story_knows(global.*step); }

static bool is_due(const SideStory& story) {
  const bool is_first_step = !story.needs;
  if (is_first_step || is_done(story.needs)) return true;
  return story.or_after_a_level && global.levelcomplete;
}

void FlagTreasure::create() {
  const SideStory& story = own_row(*this, side_stories);
  const bool is_there = story.kind && is_due(story) && !is_done(story.tells);
  if (!is_there) return remove(*this);
  sprite = story.sprite;
  if (story.held) spr_got = story.held;
  frame_speed = 0.2;
  got_func = [step = story.tells] { tell_story(global.*step); };
}
