; The two 回声石 are there, as many bring them along: one knock, two sounds. Transparent as the step's task_1001006_3.
@ transparent
left maoniang_calm
猫老板娘: 石头都在。看好，我只敲一下。
sound effect_knock
回声石> 当。
wait 500
sound effect_knock 0.5
回声石> ……当。
left maoniang_happy
猫老板娘: 后面那下，不是我。
