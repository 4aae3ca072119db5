; He doesn't dare to ask (task_1006002_3). Plays until level 37. No word here of the tide's name: task_1006003_1.
@ transparent
right keeper_calm
left octopus_calm
八爪老板: 下一趟水来了，我就问。
{gn.myName}> 上一趟你也这么说。
wait 700
left octopus_sad
八爪老板: 上一趟，我手心出汗。[l]八个。
