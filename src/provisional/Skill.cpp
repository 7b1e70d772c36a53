/*
 * Defines the constructor and destructor of Skill as defaulted.
 */
#include "employees/Skill.h"

Skill::Skill() = default;
Skill::~Skill() = default;
