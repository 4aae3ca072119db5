; A very small wind, to whom the weather is too large. Surprised, the eye is shut.
bg bg_farm
right keeper_calm
left 2009010
{gn.myName}> 抬头，别动。
sound effect_drop2
left 2009010_surprised
wait 900
{gn.monName}: 我没动。[l]是它在动。
sound whistle_hello1
left 2009010
wait 500
: 一小股风，从它眼睛里钻了出来。
{gn.monName}: 三角的。[l]……这么小。
wait 700
sound effect_windy
shake bg 14 0 0.92
wait 1200
: 刮大风了。[l]小风不见了。
right keeper_surprised
{gn.myName}> 它去哪儿了？
sound whistle_oops
left 2009010_surprised
wait 1200
{gn.monName}: ……又进来了。
right keeper_calm
? 再洗一次？ -> wash
? 让它待着？ -> stay
[wash]
{gn.monName}: 外面那么大。[l]它才这么点。
-> match
[stay]
{gn.monName}: 就今天。[l]不许踢。
[match]
left 2009010
{gn.monName}: 那十一场，是它从里面推的。不算。
{gn.monName}: 重新比！三，二——
wait 1200
sound whistle_hello2 0.3
: 里面，有谁打了个很小的呼噜。
wait 1200
left 2009010_surprised
wait 1800
{gn.monName}: （小声）宣布一下。[l]熄灯。
