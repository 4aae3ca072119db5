#pragma once
// The keeper's mails. A mail expires after seven days.
#include "game/model/server_record.h"

class RewardVo;

class MailVo : public ServerRecord {
 public:
  FIELDS(ServerRecord, id, title, content, as("createTime", millis(date)), as("isRead", bit(read)), level,
         as("reward", json(reward)), as("isGetReward", bit(getReward)))

  int id = 0;
  std::string title, content;  // the content is HTML
  double date = 0;             // seconds
  bool read = false;
  int level = 0;
  Value reward;  // the attached reward, as the server sent it
  bool getReward = false;

  Ref<RewardVo> rewardVo() const;
  bool hasReward() const;
  bool holdsGift() const { return hasReward() && !getReward; }
  int overday() const;  // days left; 0 or less: expired
};

class MailBoxVo : public Object {
 public:
  std::vector<Ref<MailVo>> mails;
  Ref<MailVo> getMailById(int id) const;  // null if there is no such mail
};
