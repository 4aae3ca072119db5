; 菇伞, bond 2: whoever is caught by the rain stands below its hat.
@ stopBgm
event true
bg bg_rain
music bgm_rain 0.7
right keeper_calm
left 2010010
{gn.monName}: 烦死了。又来两个。
{gn.myName}> 伞底下，一共几个？
{gn.monName}: 四十个。[l]有九个，站在我脚上。
? 挤一挤，暖和 -> no
? 一人做一把伞！ -> yes
[yes]
{gn.monName}: 四匹【云絮布】。四十把。[l]没有你的。
end
[no]
event false
{gn.monName}: 他们也这么说。[l]谁问他们了。
