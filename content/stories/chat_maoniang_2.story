; She isn't a cat.
bg bg_4
right keeper_calm
left maoniang_calm
猫老板娘: 总有人说我像猫。
? 哪儿像？ -> where
? 是有一点 -> bit
[where]
猫老板娘: 我也想知道。
-> cup
[bit]
猫老板娘: 你也这么说？
[cup]
wait 500
sound glass_break
left maoniang_surprised
{gn.myName}> ……杯子掉了。
left maoniang_calm
猫老板娘: 它自己走到桌边的。
