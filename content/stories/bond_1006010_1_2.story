; Seventeen votes, all alike. That leaves one.
bg bg_farm
right keeper_calm
left 1006010
{gn.monName}: 投完了。请念。
{gn.myName}> 第一张：“不是我。”
{gn.myName}> 第二张：“不是我。”
wait 700
{gn.myName}> “不是我。”“不是我。”“也不是我。”
wait 900
right keeper_surprised
{gn.myName}> ……十七张，都是“不是我”。
{gn.monName}: 我们商量一下。
sound whistle_hello1
wait 400
sound whistle_hello2
wait 900
{gn.monName}: 那就是剩下的那个。
{gn.myName}> 剩下谁？
wait 1200
left 1006010_happy
: 十七个都抬起头，看着你。
wait 500
{gn.monName}: 恭喜。
sound effect_windy
wait 700
left 1006010
{gn.monName}: 风来了。请问，往哪边？
? 往左 -> go
? 往右 -> go
[go]
wait 900
: 谁也没有吵。
wait 900
: 谁也没有动。
wait 900
{gn.monName}: 带头的，[l]先飞。
