#pragma once
// Two lists of gifts for players who spend money: PayPointPanel counts all points ever earned, PayPointTimePanel the
// payments during an event. Each tier gives its reward once. Create a new instance for each showing:
//   make<PayPointTimePanel>("harvest")->popIn();
#include <set>

#include "ui/popups/trel_pop_panel.h"

class RewardResultVo;
struct PayPointPanelUI;
struct PayTierRow;
template <class Row>
class Rows;

class PayTierPanel : public TRELPopPanel {
 public:
  // The cells of the list use this function. The data of each cell is the id of a tier.
  virtual const Rows<PayTierRow>& tiers() const = 0;
  virtual std::string label() const = 0;
  virtual int points() const = 0;
  virtual bool claimed(const std::string& tier) const = 0;

 protected:
  explicit PayTierPanel(std::string artClass) : artClass_(std::move(artClass)) {}
  void created() override;
  void init() override;
  void showTiers(const std::vector<const PayTierRow*>& tiers);
  void updateInfo();
  virtual void claim(const std::string& tier) = 0;
  Ref<PayPointPanelUI> ui_;

 private:
  void selectHandler();
  std::string artClass_;
};

class PayPointPanel : public PayTierPanel {
 public:
  PayPointPanel() : PayTierPanel("ui.PayPointPanelUI") {}
  const Rows<PayTierRow>& tiers() const override;
  std::string label() const override;
  int points() const override;
  bool claimed(const std::string& tier) const override;

 private:
  void init() override;
  void claim(const std::string& tier) override;
  void rewardHandler(const Ref<RewardResultVo>& reward);
};

class PayPointTimePanel : public PayTierPanel {
 public:
  explicit PayPointTimePanel(std::string team) : PayTierPanel("ui.PayPointTimePanelUI"), curTeam_(std::move(team)) {}
  const Rows<PayTierRow>& tiers() const override;
  std::string label() const override;
  int points() const override { return countPayPoint_; }
  bool claimed(const std::string& tier) const override { return getRecords_.contains(tier); }

 private:
  void init() override;
  void loadChargeInfoHandler(const std::vector<const PayTierRow*>& tiers, const Value& reply);
  void claim(const std::string& tier) override;
  void rewardHandler(const Value& reward);
  std::string curTeam_;
  int countPayPoint_ = 0;
  std::set<std::string> getRecords_;
};
