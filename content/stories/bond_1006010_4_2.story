; Seventeen votes for going. They are eighteen.
@ stopBgm
bg bg_farm
right keeper_calm
left 1006010
{gn.myName}> 五颗都打开了。路上小心。
{gn.monName}: 我们走了。
wait 900
sound effect_windy
shake bg 16 0 0.9
out left
wait 2500
music bgm_memory 0.5
: 牧场里很静。[l]没有人打喷嚏。
wait 2500
: 你的口袋里，有什么动了一下。
wait 900
right keeper_surprised
{gn.myName}> ……你没走？
: 它摇了摇头。[l]它全身都是头。
wait 1800
sound effect_windy
wait 900
left 1006010
{gn.monName}: 有一票反对。我们回来接它。
wait 900
right keeper_calm
{gn.myName}> 接到了，还走吗？
wait 2500
{gn.monName}: 再表决一下。[l]这次，可能要很久。
out left
out right
out dialog
wait 500
bg cg_photo_1006010
flash bg ffffff 700
wait 1500
wait click
