; Praise makes it blaze, and the ruler is of wood (burnt, it smells of oranges: 30001).
bg bg_farm
right keeper_calm
left 1001020
{gn.myName}> 站直。一根，两根。[l]你有两根高。
{gn.monName}: 才两根？
? 两根，真高！ -> tall
? 两根，刚刚好 -> fit
[tall]
{gn.monName}: 也、也就一般高。
-> fire
[fit]
{gn.monName}: “刚刚好”……也算夸吧？
[fire]
left 1001020_happy
sound spark_joy
flash bg ffb13d 500
{gn.monName}: 噼啪！
right keeper_surprised
{gn.myName}> 尺子着了！
wait 700
: 一股橘子味。[l]尺子短了一截。
right keeper_calm
left 1001020
{gn.monName}: 再量。
{gn.myName}> 一根，两根……[l]两根半。
left 1001020_happy
{gn.monName}: 你看！
{gn.myName}> 是尺子短了。
left 1001020
{gn.monName}: 那就是我长了。
wait 1200
{gn.myName}> ……你真会算。
left 1001020_happy
sound spark_joy
flash bg ffb13d 500
{gn.monName}: 噼啪！
wait 700
{gn.myName}> 三根。
wait 900
left 1001020
{gn.monName}: 再量一次。[l]先夸，再量。
