; Whoever ran from the tide held a lifebuoy (task_1002003_2), and one was lost each year.
bg bg_stage_0601
right keeper_calm
left captain_surprised
独眼船长: 我的救生圈！三十个！
{gn.myName}> 你丢的？
left captain_calm
独眼船长: 每年少一个。[l][r]我还当是，每年有人学会了游泳。
out right
right 9998029
救生圈> 报告。一个没漏气。
left captain_happy
独眼船长: 好！都跟我回家。
wait 600
救生圈> 不行。
left captain_surprised
独眼船长: 为什么？
救生圈> 嘘。小声点。[l]它不会游泳。
