#pragma once
// A ranking, as the server sends it.
#include "game/model/server_record.h"

struct RankType {
  static constexpr const char *STAGE_STAR = "rank_stage_star", *LEVEL = "rank_level", *MON_LIB = "rank_mon_lib",
                              *PVE_LAH = "rank_pve_lah", *PVE_BSLM = "rank_pve_bslm", *PVE_NSLM = "rank_pve_nslm",
                              *PVE_LRJ = "rank_pve_lrj";
  static std::string rankName(const std::string& rankType);  // heading of the column with the values
};

class RankDataVo : public ServerRecord {
 public:
  FIELDS(ServerRecord, roleName, as("level", roleLevel), as("avatar", roleAvatar))

  int rank = 0, point = 0;
  std::string roleName;  // empty if the keeper isn't in the ranking
  int roleLevel = 0, roleAvatar = 0;
  void onData(const Value& record);
};

class RankVo : public Object {
 public:
  std::string rankType;
  int64_t rankTime = 0;  // time of the reply, in seconds
  Ref<RankDataVo> myData;
  std::vector<Ref<RankDataVo>> datas;
  void onData(const Value& reply);
};
