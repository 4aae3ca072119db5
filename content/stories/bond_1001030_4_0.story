; 泉角, bond 4: the fish sleeps out, in a teacup (m1001030_5_2).
event true
bg bg_farm
right keeper_surprised
left 1001030
sound effect_drop2
: 扑通。
{gn.myName}> ……我的茶还没喝完。
{gn.monName}: 小鱼说，今晚住这儿。[l]水温正好。
right keeper_calm
? 那我喝什么？ -> ask
? 它一个人睡得着吗？ -> yes
[ask]
{gn.monName}: 你喝你的。[l]它往边上靠一靠。
? 它一个人睡得着吗？ -> yes
[yes]
{gn.monName}: 平时，是我滴水给它听。[l]今晚，要一只【会唱歌的贝壳】。
