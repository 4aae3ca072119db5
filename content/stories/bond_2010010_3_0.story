; 菇伞, bond 3: it doesn't look grim, and can't help it.
event true
bg bg_farm
right keeper_surprised
left 2010010_happy
{gn.myName}> 你今天……不凶？
{gn.monName}: 眉毛上去了。[l]下不来。
right keeper_calm
{gn.monName}: 梦见六点开饭，都到齐了。[l]醒了就这样。
: 瓢虫问：[l]“它没有凶我。我是不是病了？”
? 烦它一下就好了 -> yes
? 疼不疼？ -> hurt
[hurt]
{gn.monName}: 酸。[l]没举过这么久。
[yes]
{gn.myName}> 三个【生锈的齿轮】，一起转。[l]那声音，谁听了都烦！
