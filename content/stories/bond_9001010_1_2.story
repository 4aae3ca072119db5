; It comes after the bread, and is exactly one mouthful.
bg bg_farm
right keeper_calm
left 9001010
{gn.myName}> 买回来了。
{gn.monName}: 您先吃它。[l]我可以等。
wait 1200
{gn.monName}: 边上也吃。边上顶饱。
wait 1200
{gn.monName}: 渣也吃。
wait 1500
{gn.monName}: ……还饿吗？
? 饱了 -> full
? 还差一口 -> bite
[bite]
wait 1800
{gn.monName}: 一口的话……[l]您喝口水。
wait 900
{gn.myName}> 饱了。
[full]
wait 900
left 9001010_happy
{gn.monName}: 那真是……[l]不巧。
wait 1200
{gn.monName}: 明天，[l]您也先垫一垫。
