; Grandmother is on her way, and sits down wherever somebody says hello. Plays until level 36.
@ transparent
left miner_calm
老矿工: 你外婆出门了。[l]牧场满三十六级，她就走到这儿。
? 怎么这么久？ -> long
? 我去接她 -> meet
[long]
老矿工: 三年没回来，[l]一路都是要打招呼的。
end
[meet]
老矿工: 我接过。[l]她让我先走，她还没聊完。
