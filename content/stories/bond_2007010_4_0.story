; 螺灯, bond 4: the only way it knows has three parts, and leads home when no lamp burns (m2007010_5_1).
event true
bg bg_elm
right keeper_calm
left 2007010
{gn.monName}: 左转。[l]直走。
wait 1500
{gn.myName}> 怎么停了？
{gn.monName}: 第二棵树没了。[l]昨晚的风，吹倒的。
{gn.myName}> 我窗台上还有灯呢。
{gn.monName}: 灯会没油。[l]树不会。
? 走到第三棵再转？ -> ask
? 我们再种一棵 -> yes
[ask]
{gn.monName}: 试过了。[l]第三棵，通到池塘里。
? 我们再种一棵 -> yes
[yes]
{gn.monName}: 两块【老榆木芯】。[l]要种成第二棵。
