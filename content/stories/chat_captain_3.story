; Before he tells of it (task_1006001_1): somebody sings at low tide.
@ transparent
left captain_calm
独眼船长: 昨晚退潮，我又听见有人唱歌。
? 全城不是睡了吗？ -> asleep
? 唱得好吗？ -> good
[asleep]
独眼船长: 睡了。我数过呼噜，[l]一个不少。
end
[good]
left captain_surprised
独眼船长: 跑调。[l]我们这儿，没人跑那么远。
