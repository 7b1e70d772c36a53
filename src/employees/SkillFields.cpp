/*
 * Hands the saved fields of a skill to a visitor, in the order the class declares them.
 */
#include "employees/Skill.h"

void Skill::VisitFields(FieldVisitor& visit)
{
    visit("skillPoints", skillPoints);
    visit("skillValue", skillValue);
    visit("active", active);
}
