#include "level/objects/blocks/story_blocks.h"

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/story_flags.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/piece.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(StoryBlock)
DEFINE_KIND(obj_motorcycleblock)
DEFINE_KIND(obj_dungeonblock)
DEFINE_KIND(obj_factoryblock)
DEFINE_KIND(obj_warblock)
DEFINE_KIND(obj_freezerblock)

namespace {

bool is_rammed(const Instance& block) {
  for (const auto& player : all<obj_player>())
    if (player.state == states::motorcycle && player.overlaps(block, player.x + player.hsp, player.y)) return true;
  return false;
}
bool is_shelled(const Instance& block) { return block.touching<obj_canonexplosion>(block.x, block.y - 1); }

struct Story {
  const Kind* kind = nullptr;
  Sprite look;
  bool (*breaks)(const Instance&) = nullptr;
  StoryFlag Global::*flag = nullptr;
  const char* key = "";
  bool writes = false;  // sets the flag when it breaks; else a scene sets it
  bool reads = false;   // is gone once the flag is set; else its room removes it
};
constexpr Story stories[] = {
    {&obj_motorcycleblock::kind, spr_motorcycleblock, is_rammed, &Global::chieftaincutscene2, "chieftain2", true},
    {&obj_dungeonblock::kind, spr_dungeonblock, is_shelled, &Global::ruincutscene3, "ruin3", true},
    {&obj_factoryblock::kind, spr_factoryblock, is_shelled, &Global::factoryblock, "factoryblock", true, true},
    {&obj_warblock::kind, spr_warblock, is_shelled, &Global::warcutscene, "war", false, true},
    {&obj_freezerblock::kind, spr_freezerblock, nullptr, &Global::freezercutscene, "freezer", false, true},
};

}  // namespace

void StoryBlock::create() {
  const Story& story = own_row(*this, stories);
  sprite = story.look;
  visible = true;
  if (story.reads && story_knows(global.*story.flag, story.key)) remove(*this);
}

void StoryBlock::step() {
  const Story& story = own_row(*this, stories);
  if (!story.breaks || !story.breaks(*this)) return;
  if (story.writes) {
    tell_story(global.*story.flag, story.key);
    gamesave_async_save();
  }
  const bool rock = is<obj_motorcycleblock>();
  for (int i = 0; i < (rock ? 7 : 4); ++i)
    create_debris(x + 32, y + 32, rock ? spr_rockblock_debris : spr_bombblock_debris);
  destroy(*this);
}

void StoryBlock::draw() { draw_repeated(*this, x, y); }
