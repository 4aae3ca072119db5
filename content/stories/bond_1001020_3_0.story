; 焰苗, bond 3: somebody sits behind the henhouse, where it is darkest. Its fear it lends to the table (m1001020_3_1).
event true
bg bg_farm_night
right keeper_calm
left 1001020
{gn.monName}: 桌子说，外面有人吸鼻子。
{gn.myName}> 桌子听得见？
{gn.monName}: 怕黑的，耳朵都好。
wait 700
{gn.monName}: 在鸡窝后面。[l]……最黑的那边。
? 我们去看看 -> yes
? 你不怕吗？ -> table
[table]
{gn.monName}: 桌子怕。[l]所以桌子留下。
[yes]
{gn.monName}: 带四撮【萤光粉】来。[l]我先过去。……先过去一半。
