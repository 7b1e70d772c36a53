#pragma once

/// How the employee card opens: only to read, to assign, or to hire.
enum class EmployeeCardOption : int
{
    NONE = 0,
    SELECT,
    BUY
};
