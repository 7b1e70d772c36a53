/*
 * Defaults construction and destruction of NpcData, and visits no fields.
 */
#include "heroes/NpcData.h"

NpcData::NpcData() = default;
NpcData::~NpcData() = default;
void NpcData::VisitFields(FieldVisitor&) {}
