#include "global.h"

Global::Global() = default;
Global::Global(const Global&) = default;
Global& Global::operator=(const Global&) = default;
Global::~Global() = default;

Global global;
