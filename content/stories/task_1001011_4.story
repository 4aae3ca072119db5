; The third question is answered, and the elm nods, without a wind this time. Next: 阿麦 asks for the plan (task_1001012_1).
@ stopBgm
bg bg_elm
music bgm_memory 0.6
right keeper_calm
left elm_calm
老榆树: 走到头了……[l]还想往前？
{gn.myName}> 想。
wait 900
shake left 0 10 0.9
wait 900
老榆树: 那……图纸拿着。[l]白的那块，不是我画的。
