; 月鹿, bond 4: the new moon again (m4021010_4_1), by day: the picture's night has a full one. It doesn't show itself.
event true
bg bg_farm
right keeper_calm
{gn.monName}: 今晚是新月。
{gn.myName}> 我知道。我坐门口。
wait 900
{gn.monName}: ……今晚，你可以进来。
? 门口也很好 -> no
? 我来了 -> yes
[yes]
{gn.monName}: 先遮窗户。两匹【雨丝绸】。[l]星星也不许看。
end
[no]
event false
{gn.monName}: 那扇门，已经被你看旧了。
