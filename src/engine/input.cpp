/*
 * Answers key queries from one stored snapshot, which `set` replaces whole.
 */
#include "engine/input.h"
namespace input {
static Snapshot snapshot;
const Snapshot& now() { return snapshot; }
void set(const Snapshot& s) { snapshot = s; }
// The index is unchecked: `key` must be 0 to 255.
bool down(int key) { return snapshot.down[key]; }
bool pressed(int key) { return snapshot.went_down[key]; }
bool released(int key) { return snapshot.went_up[key]; }
bool any_pressed() { return snapshot.went_down.any(); }
int last_key() { return snapshot.last_key; }
// Leaves `down` as it was.
void use(int key) { snapshot.went_down[key] = false; }
}
