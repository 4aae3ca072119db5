; No ground: it is dark before the door, and behind it. Calm, its eyes are shut; happy, they are open.
wait 700
: 天黑透了。你背着两筐萝卜，走到家门口。
right keeper_sad
{gn.myName}> 呼……门都推不动了。
sound effect_rollover
wait 700
left 9001010
{gn.monName}: 到了。这次三秒。
{gn.monName}: 您请。[l]我闭上眼睛了。
wait 1500
: 可是，坡还没到头。
sound effect_rollover
out left
wait 900
sound effect_knock
shake dialog 0 12 0.85
wait 700
: 门开了。[l]它滚了进去。
wait 1500
{gn.monName}: 我进来了。[l]您的肚子真宽敞。
right keeper_surprised
wait 900
sound effect_knock
{gn.monName}: 哎哟。[l]……您吃过桌子？
? 那是我家的桌子 -> home
? 你睁开眼睛 -> home
[home]
wait 1200
right keeper_calm
left 9001010_happy
wait 1500
{gn.monName}: ……您没有吃我。
{gn.myName}> 没有。
{gn.monName}: 可是，门开了。
wait 2000
{gn.monName}: ……那是谁的力气？
