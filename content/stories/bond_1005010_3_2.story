; Who is in the house knocks, and who is in the yard. One stone is left, and who hasn't been counted.
bg bg_farm_night
right keeper_calm
left 1005010
{gn.monName}: 屋里的。
sound effect_knock
wait 700
: 笃。笃，笃。[l]……笃。
{gn.monName}: 齐了。院子里的。
sound effect_knock
wait 700
: 笃，笃。咕咕。笃。
{gn.monName}: 也齐了。
wait 900
{gn.monName}: 还是少一个。
wait 1500
: 还剩一块石头。[l]你把它推到了{gn.monName}面前。
wait 2500
{gn.monName}: ……我也算？
? 你也算 -> count
? 敲一下试试 -> knock
[knock]
{gn.monName}: 没出去过，[l]敲了也不算回来。
[count]
wait 1200
{gn.monName}: 那我重新回来一次。
out left
wait 2200
sound effect_knock
: 笃。
wait 900
left 1005010_happy
{gn.monName}: 齐了。
wait 1200
{gn.monName}: 叮。
