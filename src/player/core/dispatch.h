#pragma once

// What a player does in a state. `to_come`: a form that nobody has written; it would hold him for good.
enum class StateScript { none, to_come, written };
StateScript script_of(int state);
