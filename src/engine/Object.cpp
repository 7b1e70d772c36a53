/*
 * Does the counting for Ref and Link: the last Ref deletes the object, while links look at it
 * through a shared cell that is emptied when the object leaves. The counts are plain integers, so
 * an object must not be shared between threads without a lock.
 */
#include "engine/Object.h"

Object::~Object()
{
    Leave();
    ObjectCounter::Release(cell);
}

void Object::Leave()
{
    left = true;
    if (cell)
        cell->target = nullptr;
}

void ObjectCounter::Hold(Object* object)
{
    if (object)
        ++object->references;
}

void ObjectCounter::Release(Object* object)
{
    if (object && --object->references == 0)
        delete object;
}

LinkCell* ObjectCounter::Link(Object* object)
{
    if (!object || object->left)
        return nullptr;
    // The 1 is the object's own share, given up in its destructor. With the first link the count
    // is 2, so the cell outlasts whichever goes first.
    if (!object->cell)
        object->cell = new LinkCell{ object, 1 };
    ++object->cell->count;
    return object->cell;
}

void ObjectCounter::Hold(LinkCell* cell)
{
    if (cell)
        ++cell->count;
}

void ObjectCounter::Release(LinkCell* cell)
{
    if (cell && --cell->count == 0)
        delete cell;
}
