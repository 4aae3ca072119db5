; 澜尾, bond 1: an audience.
event true
bg bg_pond
right keeper_calm
left 5022010
{gn.monName}: 跪下。
{gn.myName}> 为什么？
{gn.monName}: 鞋带散了。
wait 900
{gn.monName}: 顺便，进贡。五条【小鱼干】。
? 王不会自己抓吗？ -> ask
? 遵命 -> yes
[ask]
{gn.monName}: 会。[l]它们一见王，就排队来握手。下不去口。
? 遵命 -> yes
[yes]
{gn.monName}: 去吧。[l]系紧了再去。
