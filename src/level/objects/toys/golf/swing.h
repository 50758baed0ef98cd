#pragma once
// The player's golf swing: he stands over the ball with a club, and the club meets the ball half way through the swing.

struct obj_player;
struct Thing;

void address_ball(obj_player& golfer);  // takes the club: the player's state is `golf` from now on
void tee_up(Thing& ball, const obj_player& golfer);  // puts the ball at the golfer's feet
bool club_meets_ball(const obj_player& golfer);
