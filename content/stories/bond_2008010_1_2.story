; The address stands. Its owner doesn't.
bg bg_farm
right keeper_calm
left 2008010
{gn.myName}> 牌子钉好了。“旁边”。
{gn.monName}: 亲爱的{gn.myName}：我去寄信。[l]又及：你别动。
out left
wait 900
bg bg_farm_night
wait 1800
bg bg_farm
wait 900
left 2008010
: 信到了。[l]上面写着：“到了吗？”
? 到了 -> here
? 写了什么要紧事？ -> what
[here]
{gn.monName}: 亲爱的{gn.myName}：我也到了。
-> hens
[what]
{gn.monName}: 亲爱的{gn.myName}：就是这件。
[hens]
{gn.myName}> 那我去喂鸡了。
out left
out right
wait 1500
: 你走了二十步。[l]身后沙沙地响。
right keeper_surprised
{gn.myName}> ……你怎么把牌子拔了？
wait 1200
left 2008010
{gn.monName}: 又及：你走了，[l]旁边也得走。
