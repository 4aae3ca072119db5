; Who has two eyes can lose twice. The prizes are given in order.
bg bg_farm
right keeper_calm
left 2009010
{gn.monName}: 看着我。三，二，一！
: “一！”“一！”[l]……“一！”
wait 700
{gn.monName}: 请后排安静。
wait 1800
{gn.myName}> ……我眨了。
left 2009010_happy
{gn.monName}: 宣布一下！第一名，我！
sound effect_applause
wait 1200
{gn.monName}: 第二名，你的左眼。[l]第三名，你的右眼。
{gn.myName}> 都是我？
{gn.monName}: 右眼先眨的。
? 有奖品吗？ -> prize
? 恭喜冠军 -> cheer
[cheer]
{gn.monName}: 别急。[l]你们也有。
[prize]
left 2009010
{gn.monName}: 现在颁奖。请伸手。
{gn.monName}: 左手，第二名。[l]右手，第三名。
{gn.myName}> 伸好了。然后呢？
wait 1800
left 2009010_happy
{gn.monName}: 第一名，[l]站中间。
