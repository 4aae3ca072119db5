; The ranch is put right, and the map leads home.
bg bg_stage_0102
right keeper_calm
left 2007010
{gn.myName}> 三块礁石，放好了。
{gn.monName}: 对了。[l]礁石前面，是灯塔。
{gn.myName}> 那是稻草人。
wait 1200
{gn.monName}: ……它今天没亮。
? 它从来不亮 -> dark
? 它白天休息 -> day
[dark]
{gn.monName}: 难怪。[l]你看，有只乌鸦撞上去了。
-> go
[day]
{gn.monName}: 那我们小声点过去。
[go]
out left
out right
wait 900
: 你们绕过礁石，绕过灯塔。[l]两边都是海草，长得很像草。
bg bg_farm
wait 700
right keeper_calm
left 2007010
{gn.monName}: 到了。[l]图上画着一座小房子。
{gn.myName}> 这是我家。
{gn.monName}: 嗯。图上也写着，“我家”。
wait 1800
left 2007010_happy
{gn.monName}: 你看。[l]地方也对了。
