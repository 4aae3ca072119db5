; Rules of the bath.
@ transparent
left soaker_calm
老泡: 泡澡三条规矩。先冲，别游，别聊工作。
? 石头有工作？ -> work
? 泡多久合适？ -> long
[work]
left soaker_sad
老泡: 你看，[l]你先聊的。
end
[long]
left soaker_happy
老泡: 手指起皱就出来。[l]我没有手指。
