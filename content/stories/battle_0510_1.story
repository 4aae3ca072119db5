; In the middle of the fight at the highest window: the third round comes before its time.
@ transparent
right keeper_calm
left 9998024
明天: 我是不是来早了？
{gn.myName}> 今天还没完。[l]坐会儿？
明天: 坐过了。[l]地板塌了。
