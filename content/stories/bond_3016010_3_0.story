; 纸鸢, bond 3: no wind for three days.
event true
bg bg_farm
right keeper_calm
left 3016010_sad
{gn.monName}: 没有风。三天了。[l]我现在是一张纸呀。
{gn.myName}> 你还是你。
{gn.monName}: 刚才有人拿我垫了锅。
? 我去找风 -> yes
? 谁的锅？ -> pot
[pot]
{gn.monName}: 挺暖和的呀。[l]就是不会飞。
[yes]
{gn.myName}> 五颗【微风晶】，一起打开，总够一阵！
{gn.monName}: 别攥紧呀。它会从手指缝里溜走的。
