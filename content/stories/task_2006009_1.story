; He has been looking for the addressee ever since. The road has lost him, as he says (task_2005010_wait). Then the fight.
bg bg_stage_0106
right keeper_calm
left watchman_calm
守夜人: 邮差？昨晚过去了三趟。
{gn.myName}> 他在找什么？
守夜人: 找人。有封信，怎么都送不出去。
守夜人: 全镇的门，他都敲了。[l]还敲了我的灯笼。
wait 700
{gn.myName}> 他怎么老在这儿转？
left watchman_surprised
守夜人: 他没转。[l]是路在转。
out left
left 1001010
路标: 这边，这边！
wait 500
路标: ……那边也行！
