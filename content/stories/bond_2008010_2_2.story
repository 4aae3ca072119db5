; Who holds it up to the light? This time it is the other way round.
bg bg_farm_night
right keeper_calm
left 2008010
{gn.myName}> 你的绸子，有回信了！
{gn.monName}: 亲爱的{gn.myName}：请念。[l]又及：慢一点。
: “来信收到。绸子也蛀了。”
wait 1200
: “不过，这次的虫子，排得很整齐。”
sound spark_joy
shake left 0 12 0.8
{gn.monName}: 又及！整齐！
wait 900
right keeper_surprised
{gn.myName}> 咦，他这张纸，边上也有洞。
{gn.monName}: 亲爱的{gn.myName}：那是虫子。
? 举起来，对着灯 -> lamp
? 虫子会写字吗？ -> bug
[bug]
wait 700
{gn.monName}: ……请举起来。
[lamp]
flash left fff2b0 700
wait 1800
right keeper_calm
{gn.myName}> “晚……安”。[l]戳歪了。
left 2008010_surprised
wait 2200
left 2008010
{gn.monName}: 又及：床头那封，[l]可以换一张了。
