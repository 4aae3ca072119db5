; The pot makes up its own mind (task_1005010_2).
@ transparent
right keeper_calm
left maoniang_calm
猫老板娘: 嘘。锅在想今晚做什么。
{gn.myName}> 昨天想出什么了？
wait 700
猫老板娘: 粥。
wait 700
left maoniang_happy
猫老板娘: 想了一下午的粥。
