; Dry for three seconds. And a first draft that stays.
bg bg_farm
right keeper_calm
left 3013010
{gn.monName}: 先别过来。让我远远地看一下。
wait 900
left 3013010_surprised
{gn.monName}: 它们……[l]一点都不滴。
? 闻闻看 -> smell
? 摸摸看 -> touch
[smell]
{gn.monName}: 橘子味。[l]原来太阳是橘子味的。
-> wet
[touch]
{gn.monName}: 脆的。[l]原来太阳是脆的。
[wet]
sound bubble_oops
shake left 8 0 0.8
{gn.monName}: 啊。……湿了。
left 3013010_sad
wait 700
{gn.monName}: 对不起。它们一共干了三秒。
right keeper_happy
{gn.myName}> 明天还有太阳，我再晒。
left 3013010_happy
wait 900
{gn.monName}: 第一稿：“谢谢。”[l]不改了。
