#include "attic/tower/level_scenes.h"

#include "attic/tower/characters.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/story_flags.h"
#include "level/objects/blocks/story_blocks.h"
#include "level/objects/hazards/sauce.h"
#include "level/objects/movers/platforms.h"
#include "level/objects/rides/ride.h"
#include "level/objects/toys/props.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "sprites.h"
#include "story/step_making.h"
#include "story/story_props.h"

// The double stands in for a player who leaves to show other places. It stays hidden until he does.
static void leave_double(const obj_player& player) {
  auto& copy = make<obj_actor>(player.x, player.y);
  copy.visible = false;
  copy.use_palette = true;
  copy.spr_palette = player.spr_palette;
  copy.paletteselect = player.paletteselect;
  copy.depth = player.depth;
  copy.frame_speed = 0.35;
  copy.sprite = player.sprite;
  copy.scale_x = player.xscale;
  copy.spr_idle = player.spr_idle;
}

static cutscene_step walk_in(bool leaves_double) {
  return once([=](Runner& runner) {
    for (auto& player : all<obj_player>()) {
      if (!check_player_coop(player)) continue;
      player.state = states::actor;
      player.sprite = player.spr_walkfront;
      player.frame_speed = 0.35;
      runner.xscale = player.xscale;
      runner.spr_idle = player.spr_idle;
      if (leaves_double) leave_double(player);
    }
  });
}
cutscene_step cutscene_entrance_start() { return walk_in(false); }
cutscene_step cutscene_medieval_start() { return walk_in(true); }

// Shows the doubles.
cutscene_step cutscene_medieval_start2() {
  return for_all<obj_actor>(obj_actor::kind, [](obj_actor& actor) {
    if (actor.spr_idle) actor.sprite = actor.spr_idle;
    actor.visible = true;
  });
}

// The pillars fall.
cutscene_step cutscene_entrance_middle() {
  return for_all<obj_solidpillar>(obj_solidpillar::kind, [](obj_solidpillar& pillar) {
    pillar.destroy = true;  // a mark of the pillar's: it bursts when it goes, and stays gone
    destroy(pillar);
  });
}

// The pots fall.
cutscene_step cutscene_dungeon_middle() {
  return once([](Runner&) { destroy_all<obj_lavapot>(); });
}

// The platforms rise.
cutscene_step cutscene_medieval_middle() {
  return until_required<obj_knightplatform>([](Runner&, obj_knightplatform& platform) {
    shake(5, 10);
    platform.y = Approach(platform.y, platform.y_to, 5);
    return platform.y == platform.y_to;
  });
}

// The queue of hens goes home. The step ends as soon as one of them is out of view.
cutscene_step cutscene_farm_middle() {
  return until([](Runner&) {
    bool has_gone = !exists<obj_duva_inline>();  // a room may have no queue
    for (auto& waiting : all<obj_duva_inline>()) {
      waiting.sprite = spr_mortwalk;
      waiting.x += 5 * waiting.dir;
      has_gone |= !point_in_camera(waiting.x, waiting.y);
    }
    return has_gone;
  });
}

// The boat lands.
cutscene_step cutscene_space_middle() {
  return once([](Runner&) { make<obj_cheeseboat>(1024, -128); });
}

static void remember_scene(StoryFlag& flag, const char* key) {
  tell_story(flag, key);
  gamesave_async_save();
}

static constexpr struct {
  const char* level;
  StoryFlag StoryGlobals::*seen;
  bool removes_doubles = false;  // of the players
} level_ends[] = {
    {.level = "entrance", .seen = &StoryGlobals::entrancecutscene},
    {.level = "medieval", .seen = &StoryGlobals::medievalcutscene, .removes_doubles = true},
    {.level = "dungeon", .seen = &StoryGlobals::dungeoncutscene},
    {.level = "desert", .seen = &StoryGlobals::desertcutscene},
    {.level = "forest", .seen = &StoryGlobals::forestcutscene},
    {.level = "sewer", .seen = &StoryGlobals::sewercutscene},
    {.level = "factory", .seen = &StoryGlobals::factorycutscene},
    {.level = "ruin", .seen = &StoryGlobals::ruincutscene},
    {.level = "graveyard", .seen = &StoryGlobals::graveyardcutscene},
    {.level = "farm", .seen = &StoryGlobals::farmcutscene},
    {.level = "beach", .seen = &StoryGlobals::beachcutscene},
    {.level = "space", .seen = &StoryGlobals::spacecutscene},
};

void arrive_in_hub() {
  for (auto& player : all<obj_player>()) {
    if (!check_player_coop(player)) continue;
    player.state = states::normal;
    player.x = player.backtohubstartx;
    player.y = player.backtohubstarty;
  }
  global.levelcomplete = false;
}

cutscene_step cutscene_level_end(std::string_view level) {
  const auto* end = std::ranges::find_if(level_ends, [&](const auto& one) { return level == one.level; });
  if (end == std::end(level_ends)) throw std::logic_error(concat("no scene ends the level ", level));
  return once([end](Runner&) {
    if (end->removes_doubles) destroy_all<obj_actor>();
    arrive_in_hub();
    remember_scene(global.*end->seen, end->level);
  });
}
