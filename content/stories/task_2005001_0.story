; Number three is his by inheritance (task_1005001_2), but not the wish. Yes (also a skip) takes the quest.
event true
bg bg_city_5
right keeper_calm
left watchman_sad
守夜人: 三号，是我爷爷排的。[l]叫到我们家了，我不敢去。
{gn.myName}> 为什么？
守夜人: 他排着排着睡着了，忘了告诉我要许什么。
? 你也睡一觉试试 -> no
? 我帮你想 -> yes
[yes]
left watchman_calm
守夜人: 好像是……一种声音。[l]远远的，一下一下的。
{gn.myName}> 【会唱歌的贝壳】？
守夜人: 两只。[l]我有两个耳朵。
end
[no]
event false
守夜人: 也对。[l]说不定它还在那边。
