; 絮球, bond 1: seventeen, and each gust asks them where to.
event true
bg bg_farm
right keeper_calm
left 1006010
{gn.monName}: 嘘。我们在开会。
{gn.myName}> 讨论什么？
{gn.monName}: 风来了，往左还是往右。[l]吵完，风都走了。
{gn.monName}: 我们要选一个带头的。
? 轮流带头不行吗？ -> ask
? 我来做选票 -> yes
[ask]
{gn.monName}: 轮过。[l]轮到的那个，跟着前面那个。
? 我来做选票 -> yes
[yes]
{gn.monName}: 一匹【云絮布】，裁十七张。要不写名字的。[l]我们也没有名字。
