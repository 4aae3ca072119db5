; 炭丸, bond 2: the white cat is against it by day, and comes each night (m2012010_4_1).
event true
bg bg_farm
right keeper_calm
left 2012010
{gn.monName}: 白猫说，以后睡觉，隔三寸。
{gn.myName}> 为什么？
{gn.monName}: 它早上起来，是灰猫。
{gn.myName}> 三寸是多远？
{gn.monName}: 凉的那么远。
? 它不来睡不就行了 -> no
? 我给你们摆条线 -> yes
[yes]
{gn.monName}: 三根【晒干的木枝】，接起来。[l]它伸懒腰，很长。
end
[no]
event false
{gn.monName}: 我也这么说。[l]它说它困了，明天再吵。
