/*
 * Blocks that stay broken once the story has moved past them. One table drives all of them: each
 * row of `stories` joins a kind to its picture, the test that breaks it, and the flag in `global`
 * that remembers it. A `StoryBlock` looks up its own row when it is created and again in each
 * step, and keeps no state itself. The pillar stands apart from the table and is remembered by its
 * id in `global.saveroom`.
 */
#include "level/objects/blocks/story_blocks.h"

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/story_flags.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/strip.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(StoryBlock)
DEFINE_KIND(obj_motorcycleblock)
DEFINE_KIND(obj_dungeonblock)
DEFINE_KIND(obj_factoryblock)
DEFINE_KIND(obj_warblock)
DEFINE_KIND(obj_freezerblock)
DEFINE_KIND(obj_solidpillar)

namespace {

// Looks at where this frame's `hsp` will take the player, not at where he is: the block is solid,
// so a test at his present place would come too late to let him through.
bool is_rammed(const Instance& block) {
  for (const auto& player : all<obj_player>())
    if (player.state == states::motorcycle && player.overlaps(block, player.x + player.hsp, player.y)) return true;
  return false;
}
// Seen from one pixel higher, the block also notices an explosion that rests on its top without
// overlapping it.
bool is_shelled(const Instance& block) { return block.touching<obj_canonexplosion>(block.x, block.y - 1); }

// Once the flag of a block is set, the block is gone at every later visit.
struct Story {
  const Kind* kind = nullptr;
  Sprite look;
  bool (*breaks)(const Instance&) = nullptr;  // null: the player cannot break it
  // Names a field of `global`, read as `global.*story.flag`. It may stay null only in a row that
  // has neither `sets_flag` nor `removes_itself`.
  StoryFlag Global::*flag = nullptr;
  bool sets_flag = false;       // when it breaks; otherwise a scene sets the flag
  bool removes_itself = false;  // at later visits; otherwise the script of its room removes it
  Sprite debris = spr_bombblock_debris;
  int pieces = 4;
};
constexpr Story stories[] = {
    {.kind = &obj_motorcycleblock::kind, .look = spr_motorcycleblock, .breaks = is_rammed,
     .flag = &Global::chieftaincutscene2, .sets_flag = true, .debris = spr_rockblock_debris, .pieces = 7},
    {.kind = &obj_dungeonblock::kind, .look = spr_dungeonblock, .breaks = is_shelled,
     .flag = &Global::ruincutscene3, .sets_flag = true},
    {.kind = &obj_factoryblock::kind, .look = spr_factoryblock, .breaks = is_shelled,
     .flag = &Global::factoryblock, .sets_flag = true, .removes_itself = true},
    {.kind = &obj_warblock::kind, .look = spr_warblock, .breaks = is_shelled,
     .flag = &Global::warcutscene, .removes_itself = true},
    {.kind = &obj_freezerblock::kind, .look = spr_freezerblock,
     .flag = &Global::freezercutscene, .removes_itself = true},
};

}  // namespace

void StoryBlock::create() {
  const Story& story = own_row(*this, stories);
  sprite = story.look;
  visible = true;
  if (story.removes_itself && story_knows(global.*story.flag)) remove(*this);
}

void StoryBlock::step() {
  const Story& story = own_row(*this, stories);
  // The freezer block has no test and leaves here in each step. The null check has to come first.
  if (!story.breaks || !story.breaks(*this)) return;
  // The war block breaks without setting its flag, so its breaking alone is not remembered here.
  if (story.sets_flag) tell_story(global.*story.flag);
  for (int i = 0; i < story.pieces; ++i) create_debris(x + 32, y + 32, story.debris);
  destroy(*this);
}

void StoryBlock::draw() { draw_repeated(*this, x, y); }

obj_solidpillar::obj_solidpillar() {
  sprite = spr_solidpillar;
  visible = true;
}

void obj_solidpillar::room_start() {
  if (global.saveroom.holds(id())) remove(*this);
}

void obj_solidpillar::destroyed() {
  // In this class, `destroy` is the flag and hides the function of the same name that
  // `StoryBlock::step` calls.
  const bool was_broken_by_scene = destroy;
  // Without the flag, the id is not stored either, so the next `room_start` does not remove the
  // pillar on this account.
  if (!was_broken_by_scene) return;
  global.saveroom.add(id());
  blow_up_pillar(*this);
}
