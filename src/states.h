#pragma once
// What a thing is doing: one list of numbers for players, enemies, bosses and a few controllers, so
// that anybody can put anybody into a state. `state == states::mach3`. The numbers are stored in
// room files and replays and never change; numbers that are missing here are free.

#include <string>
#include <string_view>

#define ALL_STATES(S) \
  S(normal, 0) S(revolver, 1) S(dynamite, 2) S(boots, 3) S(grabbed, 4) S(tumble, 5) S(finishingblow, 6)        \
  S(ejected, 7) S(transitioncutscene, 8) S(fireass, 9) S(firemouth, 10) S(duva, 11) S(mortjump, 12)            \
  S(mortattack, 13) S(morthook, 14) S(hook, 15) S(ghost, 16) S(ghostpossess, 17) S(titlescreen, 18)            \
  S(hookshot, 19) S(tacklecharge, 20) S(cheeseball, 21) S(cheeseballclimbwall, 22) S(slap, 23)                 \
  S(cheesepep, 24) S(cheesepepstick, 25) S(cheesepepjump, 26) S(cheesepepfling, 27) S(cheesepeplaunch, 28)     \
  S(cheesepepstickside, 29) S(cheesepepstickup, 30) S(rideweenie, 31) S(motorcycle, 32) S(boxxedpep, 33)       \
  S(boxxedpepspin, 34) S(boxxedpepjump, 35) S(pistolaim, 36) S(climbwall, 37) S(knightpepslopes, 38)           \
  S(portal, 39) S(secondjump, 40) S(chainsawbump, 41) S(handstandjump, 42) S(lungeattack, 43) S(lungegrab, 44) \
  S(dashtumble, 45) S(gottreasure, 46) S(knightpep, 47) S(knightpepattack, 48) S(knightpepbump, 49)            \
  S(meteorpep, 50) S(bombpep, 51) S(bombgrab, 52) S(bombpepside, 53) S(bombpepup, 54) S(grabbing, 55)          \
  S(chainsawpogo, 56) S(shotgunjump, 57) S(pogo, 58) S(stunned, 59) S(highjump, 60) S(chainsaw, 61)            \
  S(facestomp, 62) S(timesup, 64) S(machroll, 65) S(shotgun, 66) S(shotguncrouch, 67) S(shotguncrouchjump, 68) \
  S(shotgunshoot, 69) S(shotgundash, 70) S(shotgunfreefall, 71) S(pistol, 72) S(machfreefall, 73)              \
  S(throwing, 74) S(slam, 75) S(superslam, 76) S(skateboard, 77) S(grind, 78) S(grab, 79) S(punch, 80)         \
  S(backkick, 81) S(uppunch, 82) S(shoulder, 83) S(backbreaker, 84) S(graffiti, 85) S(bossdefeat, 86)          \
  S(pizzathrow, 87) S(bossintro, 88) S(gameover, 89) S(keyget, 90) S(tackle, 91) S(jump, 92) S(ladder, 93)     \
  S(slipnslide, 94) S(comingoutdoor, 95) S(smirk, 96) S(Sjump, 97) S(victory, 98) S(Sjumpprep, 99)             \
  S(crouch, 100) S(crouchjump, 101) S(crouchslide, 102) S(mach1, 103) S(mach2, 104) S(machslide, 105)          \
  S(bump, 106) S(hurt, 107) S(freefall, 108) S(hang, 109) S(freefallland, 111) S(door, 112) S(barrel, 113)     \
  S(barreljump, 114) S(barrelclimbwall, 115) S(barrelslide, 116) S(current, 117) S(boulder, 118) S(taxi, 119)  \
  S(runonball, 120) S(mach3, 121) S(freefallprep, 122) S(Sjumpland, 123) S(faceplant, 124) S(rage, 125)        \
  S(idle, 126) S(bounce, 127) S(charge, 128) S(throw_, 129) S(turn, 130) S(rolling, 133) S(walk, 134)          \
  S(fall, 135) S(land, 136) S(hit, 137) S(stun, 138) S(chase, 141) S(wavestart, 142) S(wavefight, 143)         \
  S(arenaintro, 144) S(arenaround, 145) S(roundintro, 145) S(actor, 146) S(parry, 147) S(golf, 148)            \
  S(float_, 149) S(tube, 150) S(policecar, 152) S(arrested, 152) S(shoulderbash, 153) S(pummel, 154)           \
  S(staggered, 155) S(thrown, 156) S(supershoulderbash, 157) S(superattackstart, 158)                          \
  S(superattackcharge, 159) S(superattack, 160) S(shoulderturn, 161) S(fistmatch, 162) S(fistmatchend, 163)    \
  S(groundpunchstart, 164) S(slipbanan, 165) S(millionpunch, 166) S(skateboardturn, 167) S(bombkick, 168)      \
  S(bombpogo, 169) S(jetpackstart, 170) S(jetpack, 171) S(jetpackcancel, 172) S(jetpackspin, 173)              \
  S(shield, 174) S(helicopterhat, 175) S(panicjump, 176) S(smokebombstart, 177) S(smokebombcrawl, 178)         \
  S(springshoes, 179) S(cardboard, 180) S(cardboardend, 181) S(mockery, 182) S(bombdelete, 183) S(rocket, 184) \
  S(rocketslide, 185) S(gotoplayer, 186) S(trickjump, 187) S(totemdance, 188) S(underground, 189)              \
  S(ridecow, 190) S(ratmount, 191) S(ratmountjump, 192) S(ratmountattack, 193) S(ratmountspit, 194)            \
  S(ratmountclimbwall, 195) S(ratmounthurt, 196) S(ratmountgroundpound, 197) S(ratmountbounce, 198)            \
  S(ratmountballoon, 200) S(ratmounttumble, 201) S(ratmountgrind, 202) S(ratmounttrickjump, 203)               \
  S(ratmountskid, 204) S(ratgrabbed, 205) S(blockstance, 206) S(balloon, 207) S(debugstate, 208)               \
  S(trashstart, 209) S(trashjump, 210) S(trashroll, 211) S(stringfling, 212) S(stringjump, 213)                \
  S(stringfall, 214) S(noisejetpack, 215) S(spiderweb, 216) S(monsteridle, 217) S(monsteralert, 218)           \
  S(monsterpatrol, 219) S(monsterchase, 220) S(monsterinvestigate, 221) S(monsterroam, 222)                    \
  S(cardfacedown, 223) S(cardfaceup, 224) S(animatronic, 225) S(moustache, 226) S(mouth, 227) S(eyes, 228)     \
  S(nose, 229) S(ram, 230) S(phase2transition, 231) S(look, 232) S(fishing, 233) S(bombrun, 235)               \
  S(npcthrow, 236) S(portraitthrow, 237) S(enguarde, 238) S(sexypicture, 239) S(pullinglevel, 240) S(eat, 241) \
  S(surprisebox, 242) S(spinningrun, 243) S(spinningkick, 244) S(spinningpunch, 245) S(groundpunch, 246)       \
  S(bigkick, 247) S(slamhead, 248) S(slamhead2, 249) S(tvnoise, 250) S(tvexpression, 251)                      \
  S(playersuperattack, 252) S(jetpackjump, 254) S(bee, 257) S(ratmountpunch, 259) S(ratmountcrouch, 260)       \
  S(ratmountladder, 261) S(supergrab, 262) S(magnetpull, 264) S(antigrav, 265) S(secrethide, 266)              \
  S(contemplate, 267) S(mini, 268) S(reloading, 269) S(estampede, 270) S(dropstart, 271) S(drop, 272)          \
  S(phase1hurt, 273) S(duel, 274) S(deformed, 275) S(grabdash, 276) S(grabthrow, 277) S(wait, 278)             \
  S(flamethrower, 279) S(machinegun, 280) S(bazooka, 281) S(crate, 282) S(noisecrusher, 283) S(droptrap, 284)  \
  S(skateboardride, 285) S(noiseballooncrash, 286) S(swinging, 287) S(stomp, 288) S(finale, 289)               \
  S(backtohub, 290) S(ghostcaught, 291) S(shuttleride, 292) S(animation, 293) S(zadivadazjump, 294)            \
  S(fightball, 295) S(secretportal, 296) S(teleport, 297) S(zadivadazKO, 298) S(cameraglide, 299)              \
  S(lapghostwait, 400)

namespace states {

#define S(name, number) inline constexpr int name = number;
ALL_STATES(S)
#undef S

// For logs and the console: "mach3", or the bare number as text where a number has no name.
std::string name(int state);
// The number behind a name, -1 when there is none.
int named(std::string_view name);

}  // namespace states
