; A call takes until tomorrow. Plays until a 灯羽 has grown up; it can't pass a lamp.
@ transparent
right keeper_calm
left sunny_calm
太阳: 楼太高。喊上去，要明天才到。
太阳: 昨天有人喊“吃了吗”。[l]刚才她答“吃了”，吓我一跳。
{gn.myName}> 有没有快一点的？
left sunny_happy
太阳: 养只【灯羽】。它见了灯就走不动。[l]那不叫送信，叫顺路。
