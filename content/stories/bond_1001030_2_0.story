; 泉角, bond 2: a wave for the little fish in its horn.
event true
bg bg_farm
right keeper_calm
left 1001030
sound bubble_hello1
: 咕噜。
{gn.monName}: 角里的小鱼说，它想要一个浪。[l]小的。
{gn.myName}> 它不是会晕水吗？
{gn.monName}: 别人的浪，晕。[l]自己的，不晕。
? 你晃晃头？ -> ask
? 我去找点风 -> yes
[ask]
sound bubble_sulk
: 咕噜。
{gn.monName}: 它说，[l]请你先晃晃你家。
? 我去找点风 -> yes
[yes]
{gn.monName}: 三颗【微风晶】。[l]它说，先开一颗。
