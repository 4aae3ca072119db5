; One compliment, one drop. One is left when the water is gone; nobody else hears it.
bg bg_farm
right keeper_calm
left 1001020
{gn.monName}: 干草在左边，水在右边。夸吧。
{gn.myName}> 你的火苗真亮。
left 1001020_happy
sound spark_joy
{gn.monName}: 噼——
sound effect_drop2
: 嗤。
{gn.myName}> 你守夜，大家都睡得香。
sound spark_joy
{gn.monName}: 噼——
sound effect_drop2
: 嗤。
? 你个子真高 -> tall
? 你有点矮 -> short
[tall]
sound spark_joy
flash bg ffb13d 400
{gn.monName}: 噼啪啪——
sound effect_drop2
wait 250
sound effect_drop2
: 嗤。嗤。[l]这一句，用了两滴。
-> last
[short]
left 1001020
{gn.monName}: 这句不用水。[l]……下一句。
left 1001020_happy
[last]
wait 700
: 后来，水用完了。
right keeper_surprised
{gn.myName}> 可我还有一句。
left 1001020
wait 1200
{gn.monName}: ……小声点说。
right keeper_calm
: 你凑过去，小声说了。
wait 1800
{gn.monName}: 噼。
wait 500
sound whoosh
out left
wait 2000
sound effect_fireShoot
flash bg ffb13d 900
shake bg 14 0 0.88
: 山坡那边，亮了一下。
wait 1800
left 1001020
{gn.monName}: 刚才那句，[l]还有吗？
