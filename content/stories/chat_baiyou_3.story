; She remembers everybody's birthday. A cake a year: what else should it think (task_1006002_1)?
@ transparent
right keeper_calm
left baiyou_calm
白柚: 给岛上登记。姓名，对面。住址，对面。
{gn.myName}> 生日呢？
wait 700
白柚: 它说不知道。[l][r]就是每年有一天，会来个蛋糕。
wait 1200
left baiyou_happy
白柚: 我填上了。
