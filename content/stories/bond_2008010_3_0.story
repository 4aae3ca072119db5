; 灯羽, bond 3: a wrong word in the margins. The keeper has a reason to look at the moon (bond 4).
event true
bg bg_farm_night
right keeper_calm
left 2008010_surprised
{gn.monName}: 亲爱的{gn.myName}：出事了。
{gn.monName}: 今天的信，边上该戳“晚安”。[l]我戳成了“早安”。
{gn.myName}> 寄了几封？
{gn.monName}: 十二封。
wait 900
left 2008010
{gn.monName}: 又及：还好，会举起来看的，只有一位。[l]他睡得早。
? 万一不止一位呢？ -> maybe
? （看月亮） -> moon
[maybe]
{gn.monName}: 亲爱的{gn.myName}：没有万一。
-> yes
[moon]
{gn.monName}: 亲爱的{gn.myName}：你在看什么？
[yes]
{gn.myName}> 我还是去找三把【碎梦砂】吧。
