; 灯羽, bond 4: the margin is its own, the middle the keeper's (m2008010_1_2). It has never looked.
event true
bg bg_farm
right keeper_calm
left 2008010
{gn.monName}: 亲爱的{gn.myName}：
wait 1200
{gn.monName}: 又及：没事。
{gn.myName}> 你想问什么？
{gn.monName}: 亲爱的{gn.myName}：信纸边上归我，中间归你。很公道。
{gn.monName}: 又及：中间写的什么？
? 没写什么 -> no
? 今晚念给你听 -> yes
[yes]
{gn.monName}: 亲爱的{gn.myName}：那今晚你照亮。要五撮【萤光粉】。[l]又及：我坐着。
end
[no]
event false
{gn.monName}: 亲爱的{gn.myName}：我相信你。[l]又及：没写什么，写了三页。
