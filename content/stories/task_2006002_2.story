; The new door is ready, but the old one doesn't come off. Next: grandmother herself.
bg bg_mine_door
right keeper_calm
left smith_calm
铁匠: 新门好了。旧的，卸。
shake left 8 0 0.85
wait 900
left smith_surprised
铁匠: ……卸不下来。
{gn.myName}> 钉死了？
out left
left 1001040_sad
石爪: 我们没有拉着。
wait 900
石爪: 我们三十个，[l]都没有拉着。
out left
left smith_sad
wait 500
铁匠: 算了。[l]让她自己来说吧。
