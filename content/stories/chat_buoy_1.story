; The lifebuoys' new work (task_1006002_2).
@ transparent
right keeper_calm
left 9998029
救生圈: 嘘。我们在教它游泳。
{gn.myName}> 学到哪儿了？
wait 700
救生圈: 第一课，抱紧。[l]它学得可真好。
