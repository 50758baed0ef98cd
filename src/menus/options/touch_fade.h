#pragma once

// Fades the touch controls out for some scenes, and in again for play. Called every frame, because the controls
// themselves know no scenes.
void fade_touch_controls();
