; Who calls it by its name silences the whole pond.
@ stopBgm
bg bg_pond
music bgm_daily 0.6
right keeper_calm
left 1001030
{gn.myName}> 屑撒下去了。……来了好多！
{gn.monName}: 都这么小。都这么圆。
{gn.myName}> 哪条是它？
{gn.monName}: 游得有点晕的那条。
wait 900
{gn.myName}> ……都挺晕的。[l]我喊它的名字！
? 嘘—— -> soft
? 嘘！！！ -> loud
[soft]
silence
: 青蛙不叫了。[l]风也停了。
-> hush
[loud]
silence
shake bg 0 8 0.85
: 青蛙不叫了。[l]镇上有个哈欠，停在一半。
[hush]
wait 2500
sound bubble_hello1
: 咕噜。
wait 1200
left 1001030_happy
{gn.monName}: 是它。[l]就它不听话。
