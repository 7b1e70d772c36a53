#pragma once

class EmployeeData;

/// Until the offer gives way to another one; 0 or less when that is due.
int SecondsLeftOfWorkerOffer();
/// Until the employees of the request that was started last come back; 0 or less when that time is over.
int SecondsLeftOfWorkerRequest();
/// How much of its time has passed, 0 to 1.
float ShareOfWorkerRequestDone();
/// Whether the player has filled the last place.
bool IsWorkerRequestStaffed();
/// The player's choice for the last place, in place of an earlier one.
void ChooseForWorkerRequest(const EmployeeData& employee);
