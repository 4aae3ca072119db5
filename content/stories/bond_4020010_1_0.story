; 陶瓮, bond 1: old houses by the wayside.
event true
bg bg_farm
right keeper_calm
left 4020010
{gn.monName}: 有件小事想麻烦您。[l]太小了，还是算了。
{gn.myName}> 你说。
{gn.monName}: 五片【蛋壳碎片】。大家一搬走，老房子就扔在路边了。
? 碎了还有用吗？ -> ask
? 我去捡回来 -> yes
[ask]
{gn.monName}: 没用没用，见笑了。[l]就是天黑了，它们还在外头。
? 我去捡回来 -> yes
[yes]
{gn.monName}: 哪里哪里，这怎么敢当。[l]……小片的也要。
