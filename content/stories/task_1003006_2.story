; The turn: who set the wheel going again, that night. Next: many people.
@ stopBgm
bg bg_4
music bgm_memory 0.5
right keeper_calm
left director_calm
园长: 碰碰车撞不走你。[l]坐吧。
{gn.myName}> 它为什么不能停？
wait 600
园长: 它停的那次，灯全灭了。没有音乐，也没有爆米花。
left director_sad
园长: 说好第二天就闭园。[l]我就去推它。
? 一个人？ -> alone
? 推得动吗？ -> heavy
[alone]
园长: 别人都回家了。
-> night
[heavy]
园长: 推不动。[l]可我也没有别的事做。
[night]
园长: 推了一整夜。天快亮的时候，它动了。
wait 700
园长: 那年我二十。
wait 1200
园长: 要是再停一次，[l]我推不动了。
right keeper_surprised
{gn.myName}> 它知道吗？
left director_surprised
园长: 别告诉它！[l]它会以为是自己胖了。
wait 600
right keeper_happy
{gn.myName}> 那这次，多叫几个人。
