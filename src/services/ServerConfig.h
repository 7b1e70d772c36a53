#pragma once

#include "engine/Object.h"

#include <cstdint>
#include <string>

/// A cloud account and the backup that lies there.
struct FirebaseUserData
{
    std::string name, email;
    int64_t sgl = 0; // city level of the backup
    int64_t sgd = 0; // its time stamp
    int64_t sgr = 0; // total city XP / 1000
};

/// Who the player is in rankings, and whether saves go to the cloud. The desktop has no cloud: nothing is sent.
class ServerConfig : public Object
{
public:
    std::string userID, userName;
    int globalScore = 0, globalRank = 0, globalMaxRank = 0;
    int dailyChallengeMode = 0;
    int64_t sessionToken = 0;
    int authStatus = 0; // 0 not asked, 1 connected, -1 declined
    FirebaseUserData firebaseUserData;

    void Init();
    void SetAuthStatus(int status, bool save);
    void LoginForCloudSave(bool) {}
    void Logout() {}
};
