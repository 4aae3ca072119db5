; 铃卷, bond 3: somebody is missing. Its bell is silent until the very end.
event true
bg bg_farm_night
right keeper_calm
left 1005010
{gn.myName}> 这么晚了，还不睡？
{gn.monName}: 少一个。
{gn.monName}: 从头数，少一个。从尾巴数，也少一个。
? 我在这儿呢 -> here
? 你今天没打哈欠 -> yawn
[here]
{gn.monName}: 数过你了。[l]没睡着。
-> yes
[yawn]
{gn.monName}: 它也在等。
[yes]
{gn.myName}> 点名吧。三块【回声石】，到家的敲一下。
{gn.monName}: 屋里一块，院里一块。[l]一块给没回来的。
