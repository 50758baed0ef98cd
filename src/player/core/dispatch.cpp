// Which script runs a state, file by file. In an `unused` one nothing happens: only the name is left of it.

#include "player/core/dispatch.h"

#include <array>

#include "frame/utilities.h"
#include "player/core/player.h"

using Script = void (obj_player::*)();
struct Row {
  int state;
  Script script;
};
#define written(name) {states::name, &obj_player::scr_player_##name}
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
    written(knightpep), written(knightpepslopes), written(knightpepattack), written(knightpepbump),
    written(ghost), written(ghostpossess),
    written(boxxedpep), written(boxxedpepspin), written(boxxedpepjump),
    written(cheeseball), written(cheeseballclimbwall),
    written(cheesepep), written(cheesepepstick), written(cheesepepjump), written(cheesepepfling),
    written(cheesepeplaunch), written(cheesepepstickside), written(cheesepepstickup),
    written(firemouth), written(fireass),
    written(duva), written(mortjump), written(mortattack), written(morthook),
    written(bombpep), written(bombgrab), written(bombpepside), written(bombpepup), written(bombdelete),
    written(barrel), written(barreljump), written(barrelclimbwall), written(barrelslide),
    written(rocket), written(rocketslide),
    written(shotgun), written(shotgunjump), written(shotguncrouch), written(shotguncrouchjump),
    written(shotgunshoot), written(shotgundash), written(shotgunfreefall),
    written(pistol), written(pistolaim),
    written(chainsawbump), written(chainsawpogo),
    written(rideweenie), written(ridecow), written(motorcycle), written(skateboard), written(meteorpep),
    written(trashjump), written(trashroll), written(balloon), written(stringfling), written(antigrav),
    written(noisejetpack), written(jetpackjump), written(animatronic),
    written(ratmount), written(ratmountjump), written(ratmountattack), written(ratmountspit),
    written(ratmountclimbwall), written(ratmounthurt), written(ratmountgroundpound), written(ratmountbounce),
    written(ratmountballoon), written(ratmounttumble), written(ratmountgrind), written(ratmounttrickjump),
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

bool has_script(int state) {
  const Row* row = find_row(state);
  return row && row->script != &obj_player::do_nothing;
}

void obj_player::run_state() {
  const Row* row = find_row(state);
  if (!row) return;  // whoever put him there lets him go
  const Script script = row->script;  // called straight from the table, g++ 12 takes a wrong one
  (this->*script)();
}
