#pragma once
// The poses of a player, the same for each character. Moves show and compare poses (`sprite = spr_idle`); looks.cpp
// gives each pose the character's own picture.

#include "engine/sprite.h"

// Every character has these. A player can copy them from another one: `same_pose` finds his own picture of the pose. If
// two poses share a picture, it stands for the first of them.
#define COMMON_POSES(P) \
  P(idle) P(move) P(crawl) P(hurt) \
  P(jump) P(jump2) P(fall) P(fall2) \
  P(crouch) P(crouchjump) P(crouchfall) \
  P(bump) P(land) P(land2) \
  P(lookdoor) P(walkfront) P(victory) \
  P(Ladder) P(laddermove) \
  P(mach1) P(mach) P(secondjump1) P(secondjump2) \
  P(machslidestart) P(machslide) P(machslideend) P(machslideboost) \
  P(punch) P(backkick) P(shoulder) P(uppunch) \
  P(stomp) P(stompprep) \
  P(crouchslide) P(climbwall) \
  P(grab) P(mach2jump) \
  P(Timesup) P(deathstart) P(deathend) P(machpunch1) P(machpunch2) P(hurtjump) \
  P(entergate) P(gottreasure) P(bossintro) \
  P(hurtidle) P(hurtwalk) \
  P(suplexmash1) P(suplexmash2) P(suplexmash3) P(suplexmash4) \
  P(tackle) P(airdash1) P(airdash2) \
  P(idle1) P(idle2) P(idle3) P(idle4) P(idle5) P(idle6) \
  P(piledriver) P(piledriverland) \
  P(charge) P(mach3jump) P(mach4) P(machclimbwall) \
  P(dive) P(machroll) P(hitwall) P(superjumpland) P(walljumpstart) \
  P(superjumpprep) P(superjump) P(superjumppreplight) P(superjumpright) P(superjumpleft) \
  P(machfreefall) P(mach3hit) \
  P(knightpepwalk) P(knightpepjump) P(knightpepfall) P(knightpepidle) \
  P(knightpepjumpstart) P(knightpepthunder) P(knightpepland) \
  P(knightpepdownslope) P(knightpepstart) P(knightpepcharge) \
  P(bodyslamfall) P(bodyslamstart) P(bodyslamland) \
  P(crazyrun) P(bombpeprun) P(bombpepintro) P(bombpeprunabouttoexplode) P(bombpepend) \
  P(fireass) P(fireassground) P(fireassend) \
  P(tumblestart) P(tumbleend) P(tumble) P(stunned) \
  P(downpizzabox) P(uppizzabox) P(slipnslide) \
  P(mach3boost) \
  P(facehurtup) P(facehurt) P(walljumpend) \
  P(suplexdash) P(suplexdashjumpstart) P(suplexdashjump) P(shotgunsuplexdash) P(rollgetup) \
  P(swingding) P(swingdingend) \
  P(haulingjump) P(haulingidle) P(haulingwalk) P(haulingfall) P(haulingland) \
  P(winding) P(3hpwalk) P(3hpidle) \
  P(panic) P(facestomp) P(freefall) \
  P(shotgunland) P(shotgunshoot) P(shotgunidle) P(shotgunwalk) P(shotgunfall) \
  P(shotgunjump) P(shotgunjump1) P(shotgunjump2) P(shotgunjump3) \
  P(shotgunpullout) P(shotgunduck) P(shotguncrawl) P(shotgungoduck) \
  P(fightball) P(squished) \
  P(supertaunt1) P(supertaunt2) P(supertaunt3) P(supertaunt4) P(taunt) P(rideweenie)

// Every character has these, too, but `same_pose` does not look for them.
#define UNCOPIED_POSES(P) \
  P(couchstart) P(ladderdown) P(keyget) P(crouchslip) P(haulingstart) P(uppercutfinishingblow) P(finishingblow1) \
  P(finishingblow2) P(finishingblow3) P(finishingblow4) P(finishingblow5)

// Only the chef and the prankster have these.
#define FURTHER_POSES(P) \
  P(pistolshot) P(pistolwalk) \
  P(wallsplat) P(dashpadmach) P(machslideboostfall) P(mach3boostfall) \
  P(backslide) P(backslideland) \
  P(longjump) P(longjumpend) \
  P(Sjumpcancelstart) P(Sjumpcancel) \
  P(poundcancel1) P(poundcancel2) \
  P(suplexbump) P(suplexland) P(suplexcancel) \
  P(grind) P(superspringplayer) \
  P(slipbanan1) P(slipbanan2) \
  P(parry1) P(parry2) P(parry3) \
  P(breakdance) P(breakdancesuper) P(breakdanceuppercut) P(breakdanceuppercutend) \
  P(rageidle) P(ragemove) \
  P(scaredjump1) P(scaredjump2) P(currentplayer) P(dead) \
  P(golfidle) P(golfswing) \
  P(clown) P(clownbump) P(clowncrouch) P(clownfall) P(clownjump) P(clownwallclimb) \
  P(firemouthintro) P(firemouth) P(firemouthend) \
  P(ghostidle) P(ghostdash) P(ghostjump) P(ghostend) \
  P(mortdoublejumpstart) P(mortdoublejump) P(mortthrow) \
  P(barrelroll) P(cheeseballplayer) \
  P(boxxedpepintro) P(boxxedpepidle) P(boxxedpepwalk) P(boxxedpepair) \
  P(boxxedpepdashstart) P(boxxedpepdash) P(boxxedpepdashend) \
  P(cheesepepintro) P(cheesepepidle) P(cheesepepwalk) \
  P(cheesepepjumpstart) P(cheesepepjump) P(cheesepepfall) P(cheesepepland) \
  P(cheesepepstickside) P(cheesepepstickceiling) P(cheesepepstickfloor) \
  P(rocketstart) P(rocket) P(rockethitwall)

#define ALL_POSES(P) COMMON_POSES(P) UNCOPIED_POSES(P) FURTHER_POSES(P)

struct Poses {
#define P(name) Sprite spr_##name;
  ALL_POSES(P)
#undef P
};
