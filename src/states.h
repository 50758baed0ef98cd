/*
 * Turns one macro list into compile-time constants here and into a table of names and numbers in
 * states.cpp, so a state is added in a single place and both stay in step. ALL_STATES produces
 * nothing by itself: whoever expands it passes two macros that decide what an entry becomes. The
 * constants serve code that sets or compares a state, while name() and named() search the table
 * from its start. They compare instead of indexing, since the numbers have gaps, as from 299 to
 * 400. Where two names share a number, name() gives the one listed first: 145 gives "arenaround",
 * though named() accepts "roundintro" too.
 */
#pragma once
// What a player, an enemy, a boss or a controller is doing: `state == states::mach3`. All share one list, and can set
// each other's state. Room files and replays store the numbers, so they never change.
//
// A number that the list lacks is free. Each of its lines has up to five: the states from 60 to 64, from 65 to 69, and
// so on. A player's state lies below 300.

#include <string>
#include <string_view>

// S: a state. P: a state for which the player has a script, such as `scr_player_mach3`. What he does in it stands in
// player/core/dispatch.cpp. Two states have two names: `arenaround` or `roundintro`, and `policecar` or `arrested`.
#define ALL_STATES(S, P)                                                                                              \
  P(normal, 0) S(revolver, 1) S(dynamite, 2) S(boots, 3) S(grabbed, 4)                                                \
  P(tumble, 5) P(finishingblow, 6) P(ejected, 7) S(transitioncutscene, 8) P(fireass, 9)                               \
  P(firemouth, 10) P(duva, 11) P(mortjump, 12) P(mortattack, 13) P(morthook, 14)                                      \
  S(hook, 15) P(ghost, 16) S(ghostpossess, 17) P(titlescreen, 18) S(hookshot, 19)                                     \
  S(tacklecharge, 20) P(cheeseball, 21) S(cheeseballclimbwall, 22) S(slap, 23) P(cheesepep, 24)                       \
  P(cheesepepstick, 25) P(cheesepepjump, 26) S(cheesepepfling, 27) S(cheesepeplaunch, 28) S(cheesepepstickside, 29)   \
  S(cheesepepstickup, 30) P(rideweenie, 31) P(motorcycle, 32) P(boxxedpep, 33) P(boxxedpepspin, 34)                   \
  P(boxxedpepjump, 35) S(pistolaim, 36) P(climbwall, 37) P(knightpepslopes, 38) P(portal, 39)                         \
  S(secondjump, 40) S(chainsawbump, 41) P(handstandjump, 42) S(lungeattack, 43) S(lungegrab, 44)                      \
  S(dashtumble, 45) P(gottreasure, 46) P(knightpep, 47) S(knightpepattack, 48) P(knightpepbump, 49)                   \
  S(meteorpep, 50) S(bombpep, 51) P(bombgrab, 52) P(bombpepside, 53) P(bombpepup, 54)                                 \
  S(grabbing, 55) S(chainsawpogo, 56) S(shotgunjump, 57) P(pogo, 58) P(stunned, 59)                                   \
  S(highjump, 60) P(chainsaw, 61) S(facestomp, 62) P(timesup, 64)                                                     \
  P(machroll, 65) P(shotgun, 66) S(shotguncrouch, 67) S(shotguncrouchjump, 68) P(shotgunshoot, 69)                    \
  S(shotgundash, 70) S(shotgunfreefall, 71) S(pistol, 72) S(machfreefall, 73) S(throwing, 74)                         \
  S(slam, 75) P(superslam, 76) S(skateboard, 77) P(grind, 78) P(grab, 79)                                             \
  P(punch, 80) S(backkick, 81) S(uppunch, 82) S(shoulder, 83) P(backbreaker, 84)                                      \
  P(graffiti, 85) S(bossdefeat, 86) S(pizzathrow, 87) P(bossintro, 88) P(gameover, 89)                                \
  P(keyget, 90) P(tackle, 91) P(jump, 92) P(ladder, 93) P(slipnslide, 94)                                             \
  P(comingoutdoor, 95) S(smirk, 96) P(Sjump, 97) P(victory, 98) P(Sjumpprep, 99)                                      \
  P(crouch, 100) P(crouchjump, 101) P(crouchslide, 102) S(mach1, 103) P(mach2, 104)                                   \
  P(machslide, 105) P(bump, 106) P(hurt, 107) P(freefall, 108) P(hang, 109)                                           \
  P(freefallland, 111) P(door, 112) P(barrel, 113) P(barreljump, 114)                                                 \
  P(barrelclimbwall, 115) P(barrelslide, 116) S(current, 117) S(boulder, 118) P(taxi, 119)                            \
  S(runonball, 120) P(mach3, 121) P(freefallprep, 122) P(Sjumpland, 123) S(faceplant, 124)                            \
  S(rage, 125) S(idle, 126) S(bounce, 127) S(charge, 128) S(throw_, 129)                                              \
  S(turn, 130) S(rolling, 133) S(walk, 134)                                                                           \
  S(fall, 135) S(land, 136) P(hit, 137) S(stun, 138)                                                                  \
  S(chase, 141) S(wavestart, 142) S(wavefight, 143) P(arenaintro, 144)                                                \
  S(arenaround, 145) S(roundintro, 145) P(actor, 146) P(parry, 147) P(golf, 148) S(float_, 149)                       \
  P(tube, 150) S(policecar, 152) S(arrested, 152) S(shoulderbash, 153) P(pummel, 154)                                 \
  S(staggered, 155) P(thrown, 156) S(supershoulderbash, 157) S(superattackstart, 158) S(superattackcharge, 159)       \
  S(superattack, 160) S(shoulderturn, 161) S(fistmatch, 162) S(fistmatchend, 163) S(groundpunchstart, 164)            \
  P(slipbanan, 165) S(millionpunch, 166) S(skateboardturn, 167) S(bombkick, 168) S(bombpogo, 169)                     \
  S(jetpackstart, 170) S(jetpack, 171) S(jetpackcancel, 172) S(jetpackspin, 173) S(shield, 174)                       \
  S(helicopterhat, 175) S(panicjump, 176) S(smokebombstart, 177) S(smokebombcrawl, 178) S(springshoes, 179)           \
  S(cardboard, 180) S(cardboardend, 181) S(mockery, 182) P(bombdelete, 183) P(rocket, 184)                            \
  P(rocketslide, 185) S(gotoplayer, 186) P(trickjump, 187) S(totemdance, 188) S(underground, 189)                     \
  S(ridecow, 190) P(ratmount, 191) P(ratmountjump, 192) S(ratmountattack, 193) S(ratmountspit, 194)                   \
  P(ratmountclimbwall, 195) P(ratmounthurt, 196) P(ratmountgroundpound, 197) P(ratmountbounce, 198)                   \
  P(ratmountballoon, 200) S(ratmounttumble, 201) P(ratmountgrind, 202) P(ratmounttrickjump, 203) P(ratmountskid, 204) \
  S(ratgrabbed, 205) S(blockstance, 206) P(balloon, 207) P(debugstate, 208) S(trashstart, 209)                        \
  P(trashjump, 210) P(trashroll, 211) S(stringfling, 212) S(stringjump, 213) P(stringfall, 214)                       \
  S(noisejetpack, 215) P(spiderweb, 216) S(monsteridle, 217) S(monsteralert, 218) S(monsterpatrol, 219)               \
  S(monsterchase, 220) S(monsterinvestigate, 221) S(monsterroam, 222) S(cardfacedown, 223) S(cardfaceup, 224)         \
  P(animatronic, 225) S(moustache, 226) S(mouth, 227) S(eyes, 228) S(nose, 229)                                       \
  S(ram, 230) S(phase2transition, 231) S(look, 232) S(fishing, 233)                                                   \
  S(bombrun, 235) S(npcthrow, 236) S(portraitthrow, 237) S(enguarde, 238) S(sexypicture, 239)                         \
  S(pullinglevel, 240) S(eat, 241) S(surprisebox, 242) S(spinningrun, 243) S(spinningkick, 244)                       \
  S(spinningpunch, 245) S(groundpunch, 246) S(bigkick, 247) S(slamhead, 248) S(slamhead2, 249)                        \
  S(tvnoise, 250) S(tvexpression, 251) S(playersuperattack, 252) P(jetpackjump, 254)                                  \
  P(bee, 257) P(ratmountpunch, 259)                                                                                   \
  P(ratmountcrouch, 260) P(ratmountladder, 261) P(supergrab, 262) S(magnetpull, 264)                                  \
  P(antigrav, 265) S(secrethide, 266) S(contemplate, 267) S(mini, 268) S(reloading, 269)                              \
  S(estampede, 270) S(dropstart, 271) S(drop, 272) S(phase1hurt, 273) S(duel, 274)                                    \
  S(deformed, 275) S(grabdash, 276) S(grabthrow, 277) S(wait, 278) S(flamethrower, 279)                               \
  S(machinegun, 280) S(bazooka, 281) S(crate, 282) S(noisecrusher, 283) S(droptrap, 284)                              \
  S(skateboardride, 285) S(noiseballooncrash, 286) S(swinging, 287) S(stomp, 288) S(finale, 289)                      \
  P(backtohub, 290) S(ghostcaught, 291) S(shuttleride, 292) P(animation, 293) S(zadivadazjump, 294)                   \
  S(fightball, 295) S(secretportal, 296) S(teleport, 297) S(zadivadazKO, 298) S(cameraglide, 299)                     \
  S(lapghostwait, 400)

namespace states {

#define S(name, number) inline constexpr int name = number;
// A name entered twice fails to compile here as a redefinition, but a number entered twice passes
// unnoticed, and name() then reports only the earlier entry. The lookups in states.cpp drop a
// trailing underscore in both directions: name(129) is "throw" and named("throw") is 129, but
// named("throw_") is -1. A free number such as 63 gets no constant; name(63) returns "63", and
// named("63") does not turn that back but returns -1. S is undefined right afterwards, so that so
// short a macro does not reach the including files, and states.cpp can give it another body.
ALL_STATES(S, S)
#undef S

// The name of a state, for logs and the console: "mach3". A number without a name is returned as text.
std::string name(int state);
// The number of the state with this name, or -1.
int named(std::string_view name);

}  // namespace states
