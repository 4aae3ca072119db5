; Its feet are small and the cloth is long. Trees walk when nobody looks.
bg bg_farm
right keeper_calm
left 1001010
{gn.myName}> 盖好了。你冷吗？
{gn.monName}: 树不冷。[l]树就是想盖。
wait 900
{gn.myName}> 还剩一匹半。
{gn.monName}: 那边还有一棵，没盖。
? 在哪儿？ -> where
? 是什么树？ -> kind
[kind]
{gn.monName}: 戴帽子的那种。
[where]
{gn.monName}: 在你后面。
out right
wait 900
sound whoosh
wait 1200
right keeper_surprised
{gn.myName}> 后面没有树。[l]……谁盖住了我的脚？
{gn.monName}: 树没有动。
right keeper_calm
{gn.myName}> 我又不是树。
wait 1200
left 1001010_happy
{gn.monName}: 站着别动，[l]就是了。
