; Black ground, no figure: nobody sees anything. What everybody has overlooked.
@ stopBgm
: 很黑。什么也看不见。
{gn.monName}: 坐。[l]那是我的脚。
{gn.myName}> 对不起。[l]……这个呢？软软的。
wait 900
{gn.monName}: 你摸到什么了？
{gn.myName}> 耳朵。
wait 1800
{gn.monName}: 我有耳朵？
{gn.myName}> 一直有。
wait 1500
{gn.monName}: 没有人说过。[l]他们都只看上面。
wait 1800
{gn.monName}: 好看吗？
{gn.myName}> 太黑了，看不见。
wait 2600
{gn.monName}: ……那你，点灯吧。
out dialog
wait 500
bg cg_photo_4021010
flash bg ffd98a 1200
wait 1500
wait click
