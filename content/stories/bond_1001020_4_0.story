; 焰苗, bond 4: too bright to have ever seen a star.
event true
bg bg_farm_night
right keeper_calm
left 1001020
{gn.monName}: 大家都说，天上有星星。
{gn.myName}> 有啊，满天都是。
{gn.monName}: 我一抬头，就没了。
? 它们怕生 -> no
? 是你太亮了 -> yes
[yes]
left 1001020_happy
sound spark_joy
{gn.monName}: 噼啪。[l]……这下更没了。
left 1001020
{gn.myName}> 我去找两匹【雨丝绸】，给你遮一遮。
end
[no]
event false
{gn.monName}: 那我闭上眼睛。[l]它们出来了，你叫我。
