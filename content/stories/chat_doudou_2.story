; A queue.
@ transparent
left doudou_calm
豆老板: 昨天有个人，在我店里站了一下午。
? 他要买什么？ -> buy
? 你没问他？ -> ask
[buy]
豆老板: 他说，他在排队。
-> end2
[ask]
豆老板: 问了。他叫我别插队。
[end2]
wait 500
豆老板: 我就排在他后面。[l]今天轮到我了，什么都有！
