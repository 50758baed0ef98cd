#pragma once

// The players' lasting sounds (running, falling, sliding, rolling) follow from what they do; no move
// starts them. The sound layer looks once a frame.
void scr_playersounds();
