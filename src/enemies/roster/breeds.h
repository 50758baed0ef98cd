#pragma once

// An attack whose look ends before the picture on which it strikes would be harmless, and nobody would know
// why. Throws a std::logic_error that names it.
void check_attack_looks();
