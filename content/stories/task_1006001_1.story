; The town sings when the tide comes, and sleeps when it goes (task_1002003_6). Six hours later, somebody sings on the other side: why, task_1006002_1.
; His eyes take shifts (chat_captain_1). For thirty years nobody has had a bite of those cakes (task_1002003_2).
@ stopBgm
bg bg_stage_0201
sound effect_sea
right keeper_calm
left captain_calm
独眼船长: 嘘。退潮了，全城睡觉。[l]我睡了一只眼。
wait 900
out left
: ♪ 祝你生日快乐……
wait 900
right keeper_surprised
{gn.myName}> 谁在唱？
left captain_calm
独眼船长: 天天这样。我们唱完，[r]过六个钟头，那边唱一遍。
? 是回声吧？ -> echo
? 那边是哪边？ -> there
[echo]
独眼船长: 回声不跑调。
[there]
独眼船长: 那是对面。[l]图上打叉的岛，谁也没去过。
out left
left octopus_surprised
八爪老板: 对面？！
wait 500
八爪老板: 我那三十个蛋糕，[l]全是往那边漂的！
right keeper_happy
{gn.myName}> 去看看？
八爪老板: 等等，我换条围裙。
wait 900
left octopus_sad
八爪老板: ……万一有人吃过。
