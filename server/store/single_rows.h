#pragma once
// What the server sends and stores beside whole records, from the keeper's record.
#include "runtime/core/value.h"

struct Abilities;
class MasterVo;

Value rowOf(const Abilities& abilities);  // all eighteen

Value secondRow(const MasterVo& master);
Value activityRow(const MasterVo& master);
Value payRow(const MasterVo& master);
Value eventTimersRow(const MasterVo& master);
Value eventsRow(const MasterVo& master);
