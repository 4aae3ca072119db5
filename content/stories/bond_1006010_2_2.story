; Seventeen have a number. The eighteenth is a tuft of the keeper's jumper, and has found a name by itself.
bg bg_farm
right keeper_calm
left 1006010
{gn.myName}> 老大，老二，老三……老十七。都挂好了。
{gn.myName}> 还剩一块。写什么？
sound whistle_hello1
wait 900
{gn.monName}: 它自己写好了。[l]不给看。
? 那怎么点名？ -> call
? 就看一眼 -> look
[call]
{gn.monName}: 你先点。点到了，它会答应。
-> roll
[look]
{gn.monName}: 它钻你口袋里去了。[l]你点名吧。它会答应。
[roll]
{gn.myName}> 老十五！
{gn.monName}: 到。
{gn.myName}> 老十六！老十七！
{gn.monName}: 到。到。
{gn.myName}> ……那个谁！
wait 1500
: 没有人答应。
wait 900
: 远处，阿麦在喊：[l]“{gn.myName}！吃饭啦！”
{gn.myName}> 来了！
wait 500
sound whistle_joy
: “来了！”[l]你的口袋里，也有一声。
right keeper_surprised
wait 1800
{gn.monName}: 你们商量一下，[l]谁先吃。
