#include "global.h"

// Defined here, so that only this file compiles the copying of all those members.
Global::Global() = default;
Global::Global(const Global&) = default;
Global& Global::operator=(const Global&) = default;
Global::~Global() = default;

Global global;
