; 絮球, bond 4: a great wind is coming, and they have packed.
event true
bg bg_farm
right keeper_calm
left 1006010
{gn.monName}: 明天有大风。我们的亲戚都走。
{gn.myName}> 你们呢？
{gn.monName}: 表决过了。[l]十七票，走。
? 再住一天吧 -> no
? 我给你们送点风 -> yes
[yes]
{gn.monName}: 五颗【微风晶】，路上用。[l]窝叠好了。
end
[no]
event false
{gn.monName}: 好。[l]这个不用表决。
