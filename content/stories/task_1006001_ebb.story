; The song comes with the ebb (task_1006001_1). Plays until level 35.
@ transparent
left captain_calm
独眼船长: 嘘。[l]还没退潮。
? 什么时候退？ -> when
? 听什么？ -> what
[when]
独眼船长: 牧场满三十五级。[l]海记着呢，我记不住。
end
[what]
left captain_happy
独眼船长: 退了潮，你就听见了。
