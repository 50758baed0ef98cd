#pragma once

// In pizza time every door of the room lies under rubble: only hallways lead on. Called by start scripts.
void bury_doors();
