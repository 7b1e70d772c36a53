#pragma once

#include "engine/Scene.h"

/// The bridge to the chat platform of that edition: it will carry saves and settings to and from its host.
class VossiksApi : public Component
{
public:
    bool privacyAccepted = true; // without a host nobody is asked
    bool mobileVersion = false;
    bool exitOnSave = false;
};
