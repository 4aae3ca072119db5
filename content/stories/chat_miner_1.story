; The echo is early now (task_1001009_4).
@ transparent
left miner_calm
老矿工: 回声现在天天抢先跟我打招呼。
? 那多好 -> nice
? 它说什么？ -> what
[nice]
老矿工: 我还没到洞口，它就说“来啦”。
-> bye
[what]
老矿工: “来啦”。我人还在家里。
[bye]
wait 500
left miner_surprised
老矿工: 今天我刚坐下，[l]它说“慢走”。
