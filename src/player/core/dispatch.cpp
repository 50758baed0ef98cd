// Which script runs a state, file by file. Who writes one turns its `to_come` into `written`. In an `unused`
// one nothing happens: only the name is left of it.

#include "player/core/dispatch.h"

#include <array>
#include <set>

#include "frame/utilities.h"
#include "player/core/player.h"

using Script = void (obj_player::*)();
struct Row {
  int state;
  Script script;
};
#define written(name) {states::name, &obj_player::scr_player_##name}
#define to_come(name) {states::name, nullptr}
#define unused(name) {states::name, &obj_player::do_nothing}

static constexpr Row rows[] = {
    // moveset/ground.cpp
    written(normal), written(animation),
    // moveset/air.cpp
    written(jump),
    // moveset/crouch.cpp
    written(crouch), written(crouchjump), written(crouchslide),
    // moveset/ladder.cpp
    written(ladder),
    // moveset/super_jump.cpp
    written(Sjumpprep), written(Sjump), written(Sjumpland),
    // moveset/body_slam.cpp
    written(freefallprep), written(freefall), written(freefallland),
    // moveset/mach.cpp
    written(mach2), written(mach3),
    // moveset/skid_roll.cpp
    written(machslide), written(bump), written(tumble),
    // moveset/climb_grind_ramp.cpp
    written(climbwall), written(grind), written(trickjump),
    // moveset/grab.cpp
    written(handstandjump), written(grab),
    // moveset/throw.cpp
    written(finishingblow), written(superslam),
    // moveset/uppercut.cpp
    written(punch), written(tackle), written(pummel),
    // moveset/taunt.cpp, parry.cpp
    written(backbreaker), written(parry),
    // moveset/hitlag_hurt.cpp
    written(chainsaw), written(hurt), written(stunned), written(hit), written(thrown),
    // moveset/boss_grab.cpp
    written(supergrab), written(playersuperattack),
    // moveset/ceremony.cpp
    written(titlescreen), written(actor), written(door), written(comingoutdoor), written(victory),
    written(keyget), written(gottreasure), written(taxi), {states::policecar, &obj_player::scr_player_taxi},
    written(timesup), written(gameover), written(ejected), written(backtohub), written(transitioncutscene),
    written(arenaintro), written(bossintro),
    // moveset/gimmicks.cpp
    written(slipnslide), written(slipbanan), written(tube), written(portal), written(spiderweb), written(golf),
    written(graffiti), written(bee), written(stringfall),
    // moveset/unreached.cpp
    written(bossdefeat), written(pizzathrow), written(smirk), written(stringjump), written(hook), written(current),
    written(boulder), written(runonball), written(blockstance), written(estampede),
    written(dashtumble), written(machfreefall), written(faceplant), written(mach1),
    unused(grabbing), unused(lungegrab), unused(lungeattack), unused(tacklecharge), unused(backkick),
    unused(uppunch), unused(shoulder), unused(throwing), unused(slap), unused(facestomp), unused(slam),
    unused(secondjump), unused(highjump), unused(boots),
    // moveset/second_character.cpp
    written(hang), written(pogo), written(machroll),
    // moveset/other_characters.cpp
    written(shoulderbash), written(revolver), written(dynamite), written(grabbed),
    // core/second_player.cpp
    written(gotoplayer),
    // devtools/free_flight.cpp
    written(debugstate),

    // transformations/, a form a line
    {states::hookshot, &obj_player::scr_playerN_hookshot},
    written(knightpep), written(knightpepslopes), to_come(knightpepattack), written(knightpepbump),
    written(ghost), to_come(ghostpossess),
    written(boxxedpep), written(boxxedpepspin), written(boxxedpepjump),
    written(cheeseball), to_come(cheeseballclimbwall),
    written(cheesepep), written(cheesepepstick), written(cheesepepjump), to_come(cheesepepfling),
    to_come(cheesepeplaunch), to_come(cheesepepstickside), to_come(cheesepepstickup),
    written(firemouth), written(fireass),
    written(duva), written(mortjump), written(mortattack), written(morthook),
    to_come(bombpep), written(bombgrab), written(bombpepside), written(bombpepup), written(bombdelete),
    written(barrel), written(barreljump), written(barrelclimbwall), written(barrelslide),
    written(rocket), written(rocketslide),
    to_come(shotgun), to_come(shotgunjump), to_come(shotguncrouch), to_come(shotguncrouchjump),
    to_come(shotgunshoot), to_come(shotgundash), to_come(shotgunfreefall),
    to_come(pistol), to_come(pistolaim),
    to_come(chainsawbump), to_come(chainsawpogo),
    to_come(rideweenie), to_come(ridecow), to_come(motorcycle), to_come(skateboard), to_come(meteorpep),
    written(trashjump), written(trashroll), written(balloon), to_come(stringfling), written(antigrav),
    to_come(noisejetpack), written(jetpackjump), to_come(animatronic),
    written(ratmount), written(ratmountjump), to_come(ratmountattack), to_come(ratmountspit),
    written(ratmountclimbwall), written(ratmounthurt), written(ratmountgroundpound), written(ratmountbounce),
    written(ratmountballoon), to_come(ratmounttumble), written(ratmountgrind), written(ratmounttrickjump),
    written(ratmountskid), written(ratmountpunch), written(ratmountcrouch), written(ratmountladder),
};
static_assert(std::size(rows) == 175);

static constexpr auto row_of = [] {
  std::array<const Row*, 304> by_state{};
  for (const Row& row : rows) by_state[row.state] = &row;
  return by_state;
}();

static const Row* find_row(int state) {
  return state >= 0 && state < static_cast<int>(std::size(row_of)) ? row_of[state] : nullptr;
}

StateScript script_of(int state) {
  const Row* row = find_row(state);
  if (!row || row->script == &obj_player::do_nothing) return StateScript::none;
  return row->script ? StateScript::written : StateScript::to_come;
}

void obj_player::run_state() {
  const Row* row = find_row(state);
  if (!row) return;  // whoever put him there lets him go
  const Script script = row->script;  // called straight from the table, g++ 12 takes a wrong one
  if (script) return (this->*script)();
#ifndef NDEBUG
  static std::set<int> missed;
  if (missed.insert(state).second) trace("nobody has written yet what a player does in state ", states::name(state));
#endif
}
