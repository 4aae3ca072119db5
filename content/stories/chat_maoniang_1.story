; After the end, at the ranch: on the moon the soup was too salty as well, but there was nobody to blame (task_1005004_2).
@ transparent
right keeper_calm
left maoniang_calm
猫老板娘: 你外婆说，今天的汤咸了。
{gn.myName}> 怪谁？
left maoniang_happy
猫老板娘: 怪我。[l]她可高兴了，说总算有人可怪了。
